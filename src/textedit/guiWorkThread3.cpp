/*
 * Runs the macros of a text editor window, and opens designs from it, on a worker thread.
 * startMacro() and openDesign() pass the job to startWork() and print a line when it is turned
 * down. The job reads the editor's layout and schematic windows, and ends by asking the editor to
 * repaint through a queued signal, as widgets belong to the GUI thread.
 */
#include "textedit/guiWorkThread3.h"

#include "app/guiWorkThread.h"
#include "app/project.h"
#include "layoutwindow/razive.h"
#include "macro/macro.h"
#include "schematic/schematic.h"
#include "setup/errorreport.h"
#include "textedit/textEdit.h"

#include <cstdio>

guiWorkThread3::guiWorkThread3(textEdit* editor) : editor(editor) {
    connect(this, &guiWorkThread3::updateGui, editor, qOverload<>(&QWidget::update), Qt::QueuedConnection);
}

guiWorkThread3::~guiWorkThread3() { finish(); }

static void tellDropped(const QString& file) { std::printf("error for%s\n", qPrintable(file)); }

void guiWorkThread3::startMacro(const QString& file) {
    if (!startWork([=, this] { runMacro(file); })) tellDropped(file);
}

void guiWorkThread3::openDesign(const QString& file) {
    if (!startWork([=, this] { openInNewWindow(file); })) tellDropped(file);
}

QString guiWorkThread3::getSaveFilename() {
    QString file;
    // busy() counts the askers, so the window stays while a thread waits here for the answer.
    // Without an answer the file name stays empty.
    askers++;
    ask([this] { emit askSaveFilename(); }, [&] { file = answerText; });
    askers--;
    return file;
}

void guiWorkThread3::abortOperation() {
    requestAbort();
    const QDeadlineTimer limit(10000);
    serveWhile([&] { return isRunning() && !limit.hasExpired(); });
}

// --- On the worker thread ---

void guiWorkThread3::runMacro(const QString& file) {
    errorreport report;
    macro run(&abortFlag);
    run.setNotewerk(editor);
    // The user may have closed the window since the editor noted it, so the pointer is checked
    // before the macro gets it.
    if (razive* window = editor->raziveWindow; project::validRazive(window)) run.setRazive(window);
    if (schematic* window = editor->schematicWindow; project::validSchematic(window)) run.setSchematic(window);
    run.manageMutexes();
    run.executeFile(file, &report);
    // Nobody is left to read a report when the window is closing.
    if (!closing) report.showReport();
    guiWorkThread::refreshAfter(run);
    emit updateGui();
}

// The layout window reads the file itself, as it does for its own menu.
void guiWorkThread3::openInNewWindow(const QString& file) {
    razive* window = project::newRazive(viewModeType::full);
    if (!window) return errorreport::showReport(tr("There are too many windows to open another one."), file, 0);
    // Later macros of this editor work on the new window, unless the editor still has a valid one.
    if (!project::validRazive(editor->raziveWindow)) editor->raziveWindow = window;
    window->doShow();
    window->workThread->startOperation(operations::openFile, [=] { window->open(file); });
}

#include "moc_guiWorkThread3.cpp"
