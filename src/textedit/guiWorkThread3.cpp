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
    connect(qApp, &QCoreApplication::aboutToQuit, this, &guiWorkThread3::finish, Qt::DirectConnection);
}

guiWorkThread3::~guiWorkThread3() { finish(); }

void guiWorkThread3::startOperation(QString operation, QString fileName, QString entry, int i1, int i2, int i3, int i4,
                                    int i5, bool b, double d1, double d2) {
    QMutexLocker lock(&requestMutex);
    if (isRunning() || closing) {
        std::printf("error for%s\n", qPrintable(operation));
        return;
    }
    request = {operation, fileName, entry, i1, i2, i3, i4, i5, b, d1, d2};
    std::atomic_ref(abortFlag).store(false);
    start();
}

QString guiWorkThread3::getSaveFilename() {
    QString file;
    askers++;
    ask([this] { emit askSaveFilename(); }, [&] { file = answerText; });
    askers--;
    return file;
}

// --- Ending ---

bool guiWorkThread3::refused(QThread* asker) { return closing || (asker == this && std::atomic_ref(abortFlag).load()); }

void guiWorkThread3::requestAbort() {
    std::atomic_ref(abortFlag).store(true);
    withdraw();
}

void guiWorkThread3::abortOperation() {
    requestAbort();
    const QDeadlineTimer limit(10000);
    guiWorkThread::serveWhile([&] { return isRunning() && !limit.hasExpired(); });
}

void guiWorkThread3::stop() {
    {
        QMutexLocker lock(&askMutex);
        closing = true;
    }
    std::atomic_ref(abortFlag).store(true);
    withdraw();
}

void guiWorkThread3::finish() {
    stop();
    guiWorkThread::serveWhile([this] { return isRunning() || askers; });
    wait();
}

// --- On the worker thread ---

void guiWorkThread3::run() {
    requestMutex.lock();
    const workRequest r = request;
    requestMutex.unlock();
    if (r.operation == "macro") runMacro(r);
    if (r.operation == "openDesign") openDesign(r.s1);
}

void guiWorkThread3::runMacro(const workRequest& r) {
    QString file = r.s1, name, help;
    macro::isMacro(&file, &name, &help, nullptr);
    errorreport report;
    report.setTitle(QString("Executing Macro \"%1\" (%2).").arg(name, file));
    macro run(&abortFlag);
    run.load(&file);
    run.setNotewerk(editor);
    if (razive* window = editor->raziveWindow; project::validRazive(window)) run.setRazive(window);
    if (schematic* window = editor->schematicWindow; project::validSchematic(window)) run.setSchematic(window);
    run.manageMutexes();
    if (int code = run.execute(&report, r.s2))
        report.addItem(tr("main function exit code: ") + QString::number(code), 2);
    if (!closing) report.showReport();
    guiWorkThread::refreshAfter(run);
    emit updateGui();
}

// The layout window reads the file itself, as it does for its own menu.
void guiWorkThread3::openDesign(const QString& file) {
    razive* window = project::newRazive(viewModeType::full);
    if (!window) return errorreport::showReport(tr("There are too many windows to open another one."), file, 0);
    if (!project::validRazive(editor->raziveWindow)) editor->raziveWindow = window;
    window->doShow();
    window->workThread->startOperation("open", file, "", 0, 0, 0, 0, 0, false, 0, 0);
}

#include "moc_guiWorkThread3.cpp"
