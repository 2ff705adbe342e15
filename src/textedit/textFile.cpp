/*
 * Reads files into a document and writes them back, layout files in GDS as text records and others
 * through textEncoding. Each way ends in finishOpening() or finishSaving(), which clear the mark
 * for unsaved changes and keep track of whether the text belongs to the document's own file.
 * Failures of text files are shown in a report, and the caller gets false.
 */
#include "fileio/fileFailure.h"
#include "fileio/filedialog.h"
#include "fileio/textValues.h"
#include "formats/mask/gds.h"
#include "setup/errorreport.h"
#include "setup/saveWhole.h"
#include "textedit/textDisplay.h"

#include <QFileInfo>

#include <new>

// A document and its file.

static bool fail(const QString& title, const QString& file, const QString& message) {
    errorreport report;
    report.setTitle(title + " \"" + file + "\"");
    report.abort(message);
    report.showReport();
    return false;
}

// --- Reading ---

bool textDisplay::openFile(QString file) {
    files.remember(file);
    if (filedialog::getFileType(file) == "gds") return openGds(file);

    if (!QFileInfo::exists(file)) return false;  // nothing went wrong: it may be about to be written
    try {
        const QByteArray bytes = contentOf(file, errorreport().checkFile(file, false));
        // A local one until the text is in place: a read that fails must not change how the old
        // text is saved.
        textEncoding its;
        const std::optional<QString> content = its.decode(bytes, file);
        if (!content) throw fileFailure(tr("The file isn't a text."));
        SendScintilla(SCI_SETSTATUS, 0);
        setText(*content);
        // Scintilla tells of lacking memory by its status instead of an exception. It was reset
        // before setText(), so an older failure isn't taken for this one.
        if (SendScintilla(SCI_GETSTATUS)) throw std::bad_alloc();
        encoding = its;
        const qsizetype line = content->indexOf('\n');  // new lines end like the first one
        // In "a\r\nb" the line feed is at 2 with "\r" before it, which gives Windows ends. A text
        // without a line feed, or with one at its very beginning, gets Unix ends.
        setEolMode(line > 0 && content->at(line - 1) == '\r' ? EolWindows : EolUnix);
    } catch (const std::exception& e) {
        return fail(tr("Open of Text-File"), file, fileFailure::textOf(e));
    }
    finishOpening(file);
    detectLexer(file);
    return true;
}

static constexpr char terminated[] = "\r\nLoading terminated\r\n";

bool textDisplay::openGds(const QString& file) {
    const QString records = gds::toGdsText(file);
    clear();
    setLexer("GDS");  // first: a text that is there is coloured whole, a new one as far as it is seen
    setText(records);
    setEolMode(EolWindows);
    finishOpening(file);
    return !records.endsWith(terminated);
}

void textDisplay::finishOpening(const QString& file) {
    // If "a.txt" reads "b.txt", nameBefore becomes "a.txt" and ownFile() is empty, so the foreign
    // text isn't taken for the content of "a.txt". Reading the own file clears it.
    nameBefore = QFileInfo(file) == QFileInfo(fileName) ? QString() : fileName;
    setModifySaved();
}

// --- Writing ---

bool textDisplay::saveFile(QString file) {
    if (filedialog::getFileType(file) == "gds") return saveGds(file);

    const auto refuse = [&](const QString& message) { return fail(tr("Save of Text-File"), file, message); };
    const QString content = wholeText();
    const std::optional<QByteArray> bytes = encoding.encode(content, file);
    // Refused before saveWhole() is called, so the file isn't touched.
    if (!bytes)
        return refuse(tr("The text holds characters that its encoding \"%1\" lacks.")
                          .arg(QString(textEncoding::declared(content, file))));
    // A null string means success; an empty one that isn't null would count as a failure.
    if (const QString reason = saveWhole(file, *bytes); !reason.isNull()) {
        // Marked as changed, so that closing the window asks about it.
        if (!QFileInfo::exists(file)) setModifyChanged();  // the text is all that there is
        return refuse(reason);
    }
    finishSaving(file);
    return true;
}

bool textDisplay::saveGds(const QString& file) {
    QStringList records;
    for (int line = 0; line < lines(); line++) records << text(line);
    if (gds::writeFromGdsText(file, records) != fileResult::done) return false;
    finishSaving(file);
    return true;
}

void textDisplay::finishSaving(const QString& file) {
    files.remember(file);
    // Once written to that file, the text is its content again, and ownFile() gives the name.
    if (file == nameBefore) nameBefore.clear();
    setModifySaved();
}
