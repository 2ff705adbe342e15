#pragma once

#include "fileio/knownFiles.h"
#include "textedit/textEncoding.h"

#include <Qsci/qsciscintilla.h>

// One document of the text editor: the text with the file that it belongs to, its colours, and whether it holds unsaved
// changes. It belongs to the GUI thread; other threads only send it requests.
class textDisplay : public QsciScintilla {
    Q_OBJECT

 public:
    textDisplay();
    ~textDisplay() override;

    QString fileName;  // empty until the document is saved or read
    // The same for the user: empty when a script has read another file into the document since it got that name.
    QString ownFile() const { return fileName == nameBefore ? QString() : fileName; }
    knownFiles files;  // that the text was read from or saved to
    QString title;     // what the list of documents shows in place of the file's name

    QString wholeText() const;  // also what follows a zero character
    // What a Python file declares as its encoding; empty without a declaration.
    QString pyCoding(QString text) { return pythonCoding(text); }

    bool searching = false;  // a search has found something and can go on
    QString searched;        // the text that was searched for last, with or without success
    // What Replace has written passes for done, until another text is searched for or written.
    void replaceSelection(const QString& text);
    void passReplacements();  // to the next match, if there is one
    void forgetReplacements();

    using QsciScintilla::setLexer;

 signals:
    void updateFiles();  // modified() has changed
    void askSetText(QString text);
    void askSetLexer(QString name);

 public slots:
    // Colours the text as a language such as "cpp", "python", "gds" or "errorReport"; as plain text for any other word.
    void setLexer(QString lexer);
    // Both return whether it was done. If not, text or file are as they were, and a report tells why, except about a
    // file that isn't there.
    bool saveFile(QString fileName);
    bool openFile(QString fileName);
    void detectLexer(QString fileName);
    // What the file holds: "macro", the language of the lexer, the word of a layout format, or nothing.
    QString detectType();
    void convert(QString format);  // does nothing; macros may call it

    // Undoing every change doesn't make a document unmodified, only saving does.
    bool modified() { return modifiedFlag; }
    void setModifyChanged() { setModified(true); }
    void setModifyAdded() { setModified(true); }
    void setModifySaved() { setModified(false); }

    // From any thread: done when the GUI thread gets to it.
    void doSetText(QString s) { emit askSetText(s); }
    void doSetLexer(QString s) { emit askSetLexer(s); }

 private slots:
    void setLinesMargin();

 private:
    void setModified(bool b) override;
    bool openGds(const QString& file);
    bool saveGds(const QString& file);
    bool isReplacement() const;  // where the selection begins
    void finishOpening(const QString& file);
    void finishSaving(const QString& file);

    const int replaced = indicatorDefine(HiddenIndicator);  // a value for each place
    int replacements = 0;
    QString replacement;
    std::unique_ptr<QsciLexer> currentLexer;
    bool modifiedFlag = false;
    textEncoding encoding;
    QString nameBefore;  // of a file that the text isn't from
};
