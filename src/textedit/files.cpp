#include "dialogs/question.h"
#include "fileio/filedialog.h"
#include "textedit/guiWorkThread3.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

// Opening and saving documents. While a dialog is open, and when a save fails, a report may come up as a new document:
// whoever goes on then holds on to its document, not to the one that is shown.

// A macro belongs beside the design or the library that uses it.
static QString folderOf(const textEdit* window) {
    const QString file = window->drawing->fileName;
    return file.isEmpty() ? filedialog::getLastPath() : QFileInfo(file).absolutePath();
}

// A macro is found by its ending: lists and menus of macros show no other files.
static QString fileToWrite(textEdit* window, const textDisplay& document) {
    QFileDialog dialog(window, QString(), folderOf(window));
    dialog.setAcceptMode(QFileDialog::AcceptSave);
    if (document.text().startsWith("#!/usr/bin/razive")) dialog.setDefaultSuffix("razive");
    return dialog.exec() ? dialog.selectedFiles().value(0) : QString();
}

void textEdit::open(QString file) {
    if (handOver([=, this] { open(file); })) return;
    if (drawing->length() || !drawing->fileName.isEmpty()) newDoc();
    textDisplay* opened = drawing;
    // A file that is there but wasn't read must not be written over. One that isn't there begins here.
    if (!opened->openFile(file) && QFileInfo::exists(file)) return;
    emit lastFilesAdd(file);
    opened->fileName = file;
    setTitle(file);
    opened->setModifySaved();
    emit updateRequest();
}

void textEdit::chooseGui() {
    const QString file = QFileDialog::getOpenFileName(this, QString(), folderOf(this));
    if (!file.isEmpty()) open(file);
}

// The document takes the name when it is in that file.
bool textEdit::saveTo(const QPointer<textDisplay>& document, const QString& file) {
    if (!document || file.isEmpty() || !document->saveFile(file)) return false;
    document->fileName = file;
    if (document == drawing) showTitle();
    emit updateRequest();
    return true;
}

// For the user, who may have written the file with another program meanwhile. Macros and scripts call save().
bool textEdit::save(const QPointer<textDisplay>& document) {
    const QString known = document->ownFile();
    if (document->files.changedElsewhere(known) && !confirmedLoss(this, changedQuestion(known))) return false;
    return saveTo(document, known.isEmpty() ? fileToWrite(this, *document) : known);
}

void textEdit::save() {
    if (getFileName().isEmpty()) return saveAs();
    if (!handOver([this] { save(); })) drawing->saveFile(drawing->fileName);
}

void textEdit::saveAs() {
    const QPointer<textDisplay> document(drawing);
    const bool here = onGuiThread();
    QString file;
    if (here) {
        file = fileToWrite(this, *document);
    } else {
        file = workThread->getSaveFilename();
    }
    if (file.isEmpty()) return;  // also when the window is gone
    const auto write = [=, this] {
        if (!saveTo(document, file)) return;
        if (!here) emit lastFilesAdd(file);
    };
    if (!handOver(write)) write();
}

void textEdit::askSaveFilename() {
    const quint64 ticket = workThread->begin();
    if (!ticket) return;
    const QPointer<textEdit> alive(this);
    const QString file = fileToWrite(this, *drawing);
    if (alive) workThread->end(ticket, [&] { workThread->answerText = file; });
}

void textEdit::saveGui() { save(QPointer(drawing)); }

void textEdit::saveAsGui() { saveAs(); }

// Ends when the user gives an untitled document no name.
void textEdit::saveAllGui() {
    QList<QPointer<textDisplay>> all;
    for (int i = 0; i < countFiles(); i++) all << document(i);
    for (const auto& document : all)
        if (document && !save(document) && document && document->fileName.isEmpty()) return;
}
