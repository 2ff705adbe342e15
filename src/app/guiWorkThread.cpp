#include "app/guiWorkThread.h"

#include "app/guiThreadManager.h"
#include "app/project.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "macro/macro.h"
#include "macro/mutexHandler.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"

guiWorkThread::guiWorkThread(razive* window) : window(window) {
    connect(qApp, &QCoreApplication::aboutToQuit, this, &guiWorkThread::finish, Qt::DirectConnection);
}

guiWorkThread::~guiWorkThread() { finish(); }

void guiWorkThread::finish() {
    {
        QMutexLocker lock(&askMutex);
        closing = true;
    }
    abortOperation();
    serveWhile([this] { return isRunning(); });
    wait();
}

void guiWorkThread::startOperation(QString operation, QString stringArg1, QString stringArg2, int intArg1, int intArg2,
                                   int intArg3, int intArg4, int intArg5, bool boolArg, double doubleArg1,
                                   double doubleArg2) {
    QMutexLocker lock(&requestMutex);
    if (isRunning() || waiting || closing) {
        emit showMessage(tr("Error: Operation in progress. Please wait!"));
        return;
    }
    request = {operation, stringArg1, stringArg2, intArg1,    intArg2,   intArg3,
               intArg4,   intArg5,    boolArg,    doubleArg1, doubleArg2};
    std::atomic_ref(abortFlag).store(false);  // here, so that an abort between start and run counts
    start();
}

bool guiWorkThread::macroRunning() {
    QMutexLocker lock(&requestMutex);
    return isRunning() && request.operation == "macro";
}

bool guiWorkThread::aborted() { return std::atomic_ref(abortFlag).load(); }

void guiWorkThread::abortOperation() {
    std::atomic_ref(abortFlag).store(true);
    withdraw();
    if (project::staticProject) project::staticProject->withdraw();  // it may wait for a new window
}

bool guiWorkThread::refused(QThread* asker) { return closing || (asker == this && aborted()); }

void guiWorkThread::serveWhile(std::function<bool()> busy) {
    while (busy()) {
        QCoreApplication::sendPostedEvents(nullptr, QEvent::MetaCall);
        QThread::msleep(5);
    }
}

void guiWorkThread::whenIdle(std::function<void()> action) {
    bool polling = waiting.exchange(true);
    idleAction = action;
    if (!polling) tryIdle();
}

void guiWorkThread::tryIdle() {
    if (isRunning() || openSlots || users || !window->drawing->mutexChangeTryLock()) {
        QTimer::singleShot(50, window, [this] { tryIdle(); });
        return;
    }
    wait();
    waiting = false;
    std::exchange(idleAction, {})();
}

// --- On the worker thread ---

void guiWorkThread::run() {
    requestMutex.lock();
    const workRequest r = request;
    requestMutex.unlock();
    try {
        if (r.operation == "macro") {
            runMacro(r);
        } else {
            runOperation(r);
        }
    } catch (const std::exception& e) {
        releaseLock();
        emit showMessage(QString("Error: ") + e.what());
        emit operationTime(clock.elapsed());
    }
}

bool guiWorkThread::takeLock(designLock kind) {
    drawingField* drawing = window->drawing;
    bool taken = kind == designLock::read     ? drawing->mutexReadGuiTryLock()
                 : kind == designLock::add    ? drawing->mutexAddGuiTryLock()
                 : kind == designLock::change ? drawing->mutexChangeGuiTryLock()
                                              : true;
    if (taken) heldLock = kind;
    return taken;
}

void guiWorkThread::releaseLock() {
    drawingField* drawing = window->drawing;
    if (heldLock == designLock::read) drawing->mutexReadUnlock();
    if (heldLock == designLock::add) drawing->mutexAddUnlock();
    if (heldLock == designLock::change) drawing->mutexChangeUnlock();
    heldLock = designLock::none;
}

void guiWorkThread::needChangeLock() {
    if (heldLock != designLock::read) return;
    releaseLock();
    window->drawing->mutexChangeLock();
    heldLock = designLock::change;
}

void guiWorkThread::announce(const char* icon) {
    clock.start();
    emit operationIcon(QLatin1String(":/icons/") + QLatin1String(icon));
    emit operationTime(-1);
}

static const workOperation* findOperation(const QString& name) {
    for (auto table : {fileOperations(), editOperations(), ruleOperations()})
        for (const workOperation& operation : table)
            if (name == QLatin1String(operation.name)) return &operation;
    return nullptr;
}

bool guiWorkThread::changesDesign() {
    QMutexLocker lock(&requestMutex);
    if (!isRunning()) return false;
    const workOperation* operation = findOperation(request.operation);
    return operation ? operation->lock == designLock::add || operation->lock == designLock::change
                     : request.operation == "macro";
}

void guiWorkThread::runOperation(const workRequest& r) {
    const workOperation* operation = findOperation(r.operation);
    if (!operation || !takeLock(operation->lock)) return;
    announce(operation->icon);
    for (const char* step = operation->steps; *step; step++) runStep(*step, *operation, r);
}

void guiWorkThread::runStep(char step, const workOperation& operation, const workRequest& r) {
    switch (step) {
        case 'U':
            return window->drawing->prepareUndo();
        case 'w':
            return operation.work(window, r);
        case 'R':
            return window->drawing->macroAddEdit(operation.statement(r));
        case 'M':
            return heldLock == designLock::add ? window->drawing->setModifyAdded()
                                               : window->drawing->setModifyChanged();
        case 'X':
            return releaseLock();
        case 'T':
            emit operationTime(clock.elapsed());
            return;
        case 'C':
            emit cellsUpdate();
            return;
        case 'B':
            emit updateSetupLayerbutton();
            return;
        case 'S':
            emit recountSelect();
            return;
        case 'P':
            return window->drawing->paint();
        case 'D':
            QMetaObject::invokeMethod(window->getReceiver("drcTool"), "updateGui");
            return;
    }
}

void guiWorkThread::runMacro(const workRequest& r) {
    announce("macroexecuteicon.png");
    drawingField* drawing = window->drawing;
    const bool recording = drawing->macroRecording.exchange(false);
    drawing->paintEnabled = false;

    QString file = r.s1, name, help;
    macro::isMacro(&file, &name, &help, nullptr);
    errorreport report;
    report.setTitle(QString("Executing Macro \"%1\" (%2).").arg(name, file));
    macro run(&abortFlag);
    run.load(&file);
    run.setRazive(window);
    run.manageMutexes();
    if (int code = run.execute(&report, r.s2)) {
        report.addItem(tr("main function exit code: ") + QString::number(code), 2);
        emit showMessage(report.getMostErrorMessage());
    }
    report.showReport();

    drawing->paintEnabled = true;
    drawing->macroRecording = recording;
    window->recordMacro(r.s1, r.s2, !run.mutexes->mayDiffer.isEmpty());
    refreshAfter(run);
    drawing->paint();
    emit updateSetupLayerbutton();
    emit updateGui();
    emit operationTime(clock.elapsed());
}

static void refresh(razive* window) {
    drawingField* drawing = window->drawing;
    guiWorkThread* worker = window->workThread;
    drawing->mutexChangeLock();
    drawing->firstCell->paintInfoClear();
    drawing->mutexChangeUnlock();
    emit worker->recountSelect();
    emit worker->cellsUpdate();
    emit worker->updateGrid();
    drawing->setModifyChanged();
    emit worker->trigger3dProcessRequest();
    drawing->paint();
    emit worker->updateSetupLayerbutton();
    emit worker->updateGui();
}

static void refresh(schematic* window) {
    schematicDisplay* sheets = window->drawing;
    sheets->paint();
    sheets->setModifyChanged();
    emit sheets->sheetsChange();
}

// What the macro had locked, it may have changed.
void guiWorkThread::refreshAfter(const macro& run) {
    constexpr int released = 2;
    if (!run.mutexes) return;
    for (razive* window : run.mutexes->mayDiffer) refresh(window);
    if (run.mutexes->schematicLock == released && project::validSchematic(run.schematicWindow))
        refresh(run.schematicWindow);
}

#include "moc_guiWorkThread.cpp"
