#pragma once

#include <QObject>
#include <QStringList>

// Recognises the files of the layout side, and asks the user for their names. Everything is static. The dialogs belong
// to the GUI thread; recognition works on every thread.
class filedialog : public QObject {
    Q_OBJECT
 public:
    explicit filedialog(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // --- What a file is ---

    // The type word of a file ("gds", "oasis", "gerber.razive" ...), by its name first, then by its first bytes; empty
    // when neither tells. A file whose name tells need not exist.
    static QString getFileType(QString fileName);
    // The text behind the last dot, two words for "x.razive" and "x.gz"; empty without a dot or when only the first
    // character is one.
    static QString extension(QString name);

    // Whether an extension belongs to a format. odbExtension takes the last 14 characters of the whole name.
    static bool gdsExtension(QString ext) { return accepts("gds", ext); }
    static bool dxfExtension(QString ext) { return accepts("dxf", ext); }
    static bool cifExtension(QString ext) { return accepts("cif", ext); }
    static bool oasisExtension(QString ext) { return accepts("oasis", ext); }
    static bool apExtension(QString ext) { return accepts("ap", ext); }
    static bool tldExtension(QString ext) { return accepts("tld", ext); }
    static bool svgExtension(QString ext) { return accepts("svg", ext); }
    static bool lefExtension(QString ext) { return accepts("lef", ext); }
    static bool defExtension(QString ext) { return accepts("def", ext); }
    static bool csvExtension(QString ext) { return accepts("csv", ext); }
    static bool gerberExtension(QString ext) { return accepts("gerber", ext); }
    static bool gerberMacroExtension(QString ext) { return accepts("gerber.razive", ext); }
    static bool raziveBundleExtension(QString ext) { return accepts("bundle.razive", ext); }
    static bool raziveDumpExtension(QString ext) { return accepts("dump.razive", ext); }
    static bool odbExtension(QString tail) { return accepts("odb++", tail); }
    static bool psExtension(QString ext) { return accepts("ps", ext); }
    static bool sourceExtension(QString ext) { return accepts("source", ext); }
    static bool epsExtension(QString ext) { return accepts("eps", ext); }
    static bool pixelExtension(QString ext) { return accepts("pixel", ext); }
    static bool eagleExtension(QString ext) { return accepts("eagle", ext); }
    static bool oaExtension(QString ext) { return accepts("oa", ext); }
    static bool electromaskExtension(QString ext) { return accepts("emask", ext); }
    static bool macroExtension(QString ext) { return accepts("macro", ext); }
    static bool mebesJobExtension(QString ext) { return accepts("mebes.job", ext); }
    static bool dc2Extension(QString ext) { return accepts("dc2", ext); }

    // --- Asking for a name; all return an absolute path, empty when the user cancels ---

    static QString getOpenFileName();
    // fileName is proposed. The filter that the user leaves selected completes a name without its extension.
    static QString getSaveFileName(QString fileName);
    // A picture to write, PNG by default. The other filter stands before those of the pictures.
    static QString getImageFileName(QString title, QString otherFilter = QString());
    // The format in which a picture of this name is written: that of its ending, or PNG.
    static QByteArray imageFormat(const QString& fileName);
    // For users who have typed the ending of another format; empty for a picture.
    static QString noPicture(const QString& fileName);
    // The name that the save dialog returns for a typed name and the selected filter.
    static QString completeName(const QString& fileName, const QString& filter);

    // --- The folder in which the dialogs start; empty: the home folder ---

    static void setLastPath(QString path) { lastPath = path; }
    static QString getLastPath() { return lastPath; }
    // The folder of a file that exists. That of an OpenAccess view is no place for others.
    static void setLastFile(QString file);

    // --- Name filters ---

    static const QString gdsFilter, dxfFilter, dc2Filter, oasisFilter, cifFilter, svgFilter, lefFilter, defFilter;
    static const QString csvFilter, psFilter, epsFilter, odbFilter, oaFilter, mebesJobFilter, sourceFilter;
    static const QString gerberMacroFilter, raziveBundleFilter, raziveDumpFilter, electromaskFilter, eagleFilter;
    static const QString gerberFilter;
    static QStringList pixelFilter;  // one for each picture format, made by the first save dialog
    static void setPixelFilter();

 private:
    static bool accepts(const char* word, const QString& extension);
    static QString lastPath;
};
