/*
 * Keeps the documents of an editor window in a stack and works on one of them, the one that
 * drawing points to. That may also be a document outside the stack, put there by workOn(); when it
 * is closed or destroyed, drawing goes back to the current one of the stack. Scripts may call most
 * of these methods from their own thread: the method hands itself over to the GUI thread, where
 * the same call runs again and does the work.
 */
#include "macro/inGui.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"
#include "textedit/textFileDock.h"
#include "textedit/textFileWidget.h"

#include <QPointer>

// The stack of documents.

// Off the GUI thread: lets that thread do the operation, and returns true when it is done.
bool textEdit::handOver(std::function<void()> operation) {
    if (onGuiThread()) return false;
    // When the window is gone before its turn comes, the operation is skipped and the result is
    // still true. The getters then return their empty local string and don't touch drawing.
    inGui([&, still = QPointer(this)] {
        if (still) operation();
    });
    return true;
}

textDisplay* textEdit::document(int i) { return static_cast<textDisplay*>(documents->widget(i)); }

int textEdit::countFiles() { return documents->count(); }

void textEdit::newFile() {
    if (handOver([this] { newFile(); })) return;
    auto* added = new textDisplay;
    added->setLexer("");  // the colours of the desktop
    documents->addWidget(added);
    connect(added, &textDisplay::updateFiles, fileDock->fileWidget, &textFileWidget::updateFiles, Qt::QueuedConnection);
    // The list of files is only of use for two or more; closeFile() hides it again.
    if (countFiles() > 1) fileDock->show();
    emit updateRequest();
}

void textEdit::setFile(int i) {
    if (handOver([=, this] { setFile(i); }) || i < 0) return;
    // An index past the end leaves drawing as it is, a negative one has ended the call above.
    if (i < countFiles()) documents->setCurrentWidget(drawing = document(i));
    showTitle();
    emit updateRequest();
}

void textEdit::showTitle() {
    const QString name = drawing->fileName.isEmpty() ? drawing->title : drawing->fileName;
    setTitle(name.isEmpty() ? "Notewerk" : name);
}

void textEdit::closeFile() {
    if (handOver([this] { closeFile(); })) return;
    // A document from outside isn't ours to delete, it is only let go.
    if (documents->indexOf(drawing) < 0) return leaveForeign();
    documents->removeWidget(drawing);
    drawing->hide();
    drawing->deleteLater();
    // The stack must not stay empty, or document(0) below would be null and drawing with it.
    if (!countFiles()) newFile();
    documents->setCurrentWidget(drawing = document(0));
    showTitle();
    emit updateRequest();
    if (countFiles() < 2) fileDock->hide();
}

// One of a script or of another window may end at any time.
void textEdit::workOn(textDisplay* document) {
    drawing = document;
    if (documents->indexOf(document) >= 0) return;
    connect(document, &QObject::destroyed, this, [this](QObject* gone) {
        // Only the address is compared, since the text part of the object is already destroyed
        // here. If the window has moved on to another document, nothing changes.
        if (drawing == gone) leaveForeign();
    });
}

void textEdit::leaveForeign() { drawing = document(documents->currentIndex()); }

void textEdit::newDoc() {
    newFile();
    // newFile() only adds to the stack. With two documents there before, the new one has index 2
    // and becomes the one worked on here.
    setFile(countFiles() - 1);
}

void textEdit::closeDesignGui() {
    if (mayDrop(drawing)) closeFile();
}

// --- The document that is shown ---

void textEdit::setTitle(QString title) {
    if (!handOver([=, this] { setTitle(title); })) setWindowTitle(title);
}

void textEdit::setText(QString text) {
    if (!handOver([=, this] { setText(text); })) drawing->setText(text);
}

void textEdit::setLexer(QString name) {
    if (!handOver([=, this] { setLexer(name); })) drawing->setLexer(name);
}

void textEdit::setFileName(QString name) {
    if (!handOver([=, this] { setFileName(name); })) drawing->fileName = name;
}

void textEdit::setFileTitle(QString title) {
    if (!handOver([=, this] { setFileTitle(title); })) drawing->title = title;
}

QString textEdit::getFileName() {
    QString name;
    return handOver([&] { name = drawing->fileName; }) ? name : drawing->fileName;
}

QString textEdit::getFileTitle() {
    QString title;
    return handOver([&] { title = drawing->title; }) ? title : drawing->title;
}
