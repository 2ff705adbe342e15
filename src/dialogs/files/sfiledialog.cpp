/*
 * Asks for schematic, netlist and library files through the local run(), which sets up one dialog
 * and returns the path together with the filter selected at the end. From that filter the callers
 * derive the netlist format or the kind of library; if it is still the first one, the file's name
 * decides. Opening, saving and the user's own library share lastPath, while importing keeps
 * lastLibPath.
 */
#include "dialogs/files/sfiledialog.h"

#include "dialogs/files/fileChoice.h"
#include "dialogs/files/iconProvider.h"
#include "formats/schematic/sheetFormat.h"
#include "netlist/files/deviceLines.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QFileDialog>
#include <QFileInfo>
#include <QMap>

QString sfiledialog::lastPath;
QString sfiledialog::lastLibPath;

void sfiledialog::setLastFile(const QString& file) {
    const QFileInfo info(file);
    // A missing file or an ".oa" path leaves the remembered folders alone.
    if (!info.exists() || file.endsWith(".oa")) return;
    lastPath = info.absolutePath();
    // The import folder is set here only while it is empty; afterwards it goes its own way.
    if (lastLibPath.isEmpty()) lastLibPath = lastPath;
}

QString sfiledialog::extension(QString name) {
    const qsizetype point = name.lastIndexOf(u'.');
    // "amp.sch" gives "sch", while "amp" and ".sch" give nothing. The name should come without its
    // folder, because a point in the folder would count, too.
    return point > 0 ? name.mid(point + 1) : QString();
}

bool sfiledialog::isSchematicFile(QString name) {
    const sheetFormat* format = sheetFormat::find(name);
    // A format that can only be read or only be written isn't enough.
    return format && format->load && format->save;
}

namespace {

struct chosen {
    QString file, filter;  // the file is empty when the user cancelled
};

chosen run(const QString& title, bool save, const QStringList& filters, QString* folder,
           QFileDialog::FileMode mode = QFileDialog::AnyFile) {
    iconProvider icons;
    QFileDialog dialog;
    dialog.setOption(QFileDialog::DontUseNativeDialog);  // a native one ignores icons and side bar
    dialog.setIconProvider(&icons);
    dialog.setAcceptMode(save ? QFileDialog::AcceptSave : QFileDialog::AcceptOpen);
    dialog.setWindowTitle(title);
    dialog.setModal(true);
    dialog.setNameFilters(filters);
    dialog.setFileMode(mode);
    if (!save) dialog.setSidebarUrls(fileChoice::sidebar());
    // Runs after the dialog was accepted, so it asks for the filter then and not when the lambda
    // is made.
    const auto complete = [&](const QString& name) {
        const QString filter = dialog.selectedNameFilter();
        const bool isUntouched = filter == filters.first();  // which is selected before the user says anything
        const sheetFormat* typed = sheetFormat::find(name);
        const bool tellsFormat = name.endsWith(".oa") || (typed && typed->save) || !netlistFormatOf(name).isEmpty();
        // Under the first filter a name that already tells a format is kept. Any other filter was
        // picked by the user and decides the ending.
        return isUntouched && tellsFormat ? name : sfiledialog::completeName(name, filter);
    };
    const QString file =
        save ? fileChoice::runToSave(dialog, folder, {}, complete) : fileChoice::run(dialog, folder).value(0);
    return {file, dialog.selectedNameFilter()};
}

QString allFiles() { return sfiledialog::tr("All Files") + " (*)"; }

QString supportedFormats() {
    QStringList patterns;
    for (const sheetFormat& format : sheetFormat::all())
        if (format.load)
            for (const QString& suffix : QString(format.suffixes).split(u' '))
                patterns << "*." + suffix << "*." + suffix.toUpper();
    return sfiledialog::tr("supported Formats") + '(' + patterns.join(u' ') + " *.oa )";
}

// By filter, the netlist format that it stands for.
QMap<QString, QString> netlistFilters() {
    QMap<QString, QString> filters;
    for (const QString& format : setup::netlistFormats()) {
        const QString pattern = format == "qucs"                          ? "(netlist-qucs.txt)"
                                : format == "spice" || format == "hspice" ? "(*.cir)"
                                                                          : "(netlist.*)";
        // The shown text is the key, as in "spice netlist (*.cir)". completeName() recognizes
        // these filters by " netlist (" and reads the ending out of the brackets, so both must
        // keep this form.
        filters.insert(format + " netlist " + pattern, format);
    }
    return filters;
}

}  // namespace

QString sfiledialog::getOpenFileName() {
    return run(tr("Open"), false, {supportedFormats(), allFiles()}, &lastPath, QFileDialog::ExistingFile).file;
}

// The suffix is that of the name alone: a folder may have a point too.
QString sfiledialog::completeName(const QString& name, const QString& filter) {
    const QString suffix = extension(QFileInfo(name).fileName());
    // A sheet filter accepts any suffix of its format and otherwise appends the first one listed.
    for (const sheetFormat& format : sheetFormat::all())
        if (format.filter && filter == format.filter)
            return format.hasSuffix(suffix) ? name : name + '.' + QString(format.suffixes).section(u' ', 0, 0);
    if (filter.contains(" netlist (")) {
        // The text behind the last point loses its bracket: "cir)" becomes "cir". For
        // "(netlist.*)" this leaves "*", which gives no ending, so the name stays as typed.
        const QString usual = filter.section(u'.', -1).chopped(1);  // "(*.cir)"
        return suffix.isEmpty() && usual != u"*" ? name + '.' + usual : name;
    }
    return suffix.isEmpty() ? name + ".mwx" : name;
}

QString sfiledialog::getSaveFileName(QString* format) {
    QStringList filters;
    for (const sheetFormat& f : sheetFormat::all())
        if (f.filter) filters += f.filter;
    // A caller who passes no format isn't offered netlists.
    const QMap<QString, QString> netlists = format ? netlistFilters() : QMap<QString, QString>();
    // Cleared before the dialog runs, so that it is empty after a cancel, too.
    if (format) format->clear();
    const chosen answer = run(tr("Save"), true, filters + netlists.keys() + QStringList{allFiles()}, &lastPath);
    // A sheet filter other than the first isn't among the netlists, so the lookup below gives an
    // empty format for it.
    const bool isUntouched = answer.filter == filters.first();
    if (!answer.file.isEmpty() && format)
        *format = isUntouched ? netlistFormatOf(answer.file) : netlists.value(answer.filter);
    return answer.file;
}

QString sfiledialog::getLibraryName(const QString& filter) {
    const QString title = QCoreApplication::translate("editComponent_", "Component Library");
    // The default mode is AnyFile, which also accepts the name of a library that doesn't exist
    // yet.
    return run(title, false, {filter, allFiles()}, &lastPath).file;
}

QString sfiledialog::getImportLibName(QString* kind) {
    const struct {
        const char *filter, *kind, *suffix;
    } rows[] = {{"Maskwerk Library (*.mwk )", "Mwk", "mwk"},
                {"LT-Spice Component (*.asy *.ASY )", "LT-Spice", "asy"},
                {"Qucs Library (*.lib *.LIB )", "Qucs", "lib"},
                {"Eagle Library (*.lbr )", "Eagle", "lbr"},
                {"OpenAccess (*.oa )", "oa", "oa"}};
    QStringList filters{"supported formats(*.asy *.ASY *.lib *.LIB *.mwk *.oa *.lbr )"};
    for (const auto& row : rows) filters += row.filter;
    // No file has the name of an OpenAccess library.
    const chosen answer = run(tr("Import to Library"), false, filters, &lastLibPath);
    // After a cancel *kind keeps the value that the caller gave it.
    if (answer.file.isEmpty() || !kind) return answer.file;
    const QString suffix = QFileInfo(answer.file).suffix().toLower();
    *kind = "unknown";
    // The row of a selected filter decides, whatever the file's ending is. Under the first filter
    // the ending does, in small letters: "R.ASY" gives "LT-Spice". If no row fits, "unknown"
    // remains.
    for (const auto& row : rows)
        if (answer.filter == row.filter || (answer.filter == filters.first() && suffix == row.suffix)) *kind = row.kind;
    return answer.file;
}

#include "moc_sfiledialog.cpp"
