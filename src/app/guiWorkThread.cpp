/*
 * Runs a window's long operations and macros on a worker thread, one at a time. launch() hands the
 * work over; on the worker, run() brackets it with the memory limit and catches what it throws,
 * while runOperation() or runMacro() does it, reports the end and refreshes the views through
 * signals. An operation holds a design lock, noted in heldLock, from takeLock() to releaseLock().
 * Abort and full memory share one abort flag, and isFull tells them apart. Steps queued by
 * startInTurn() are started one after another by nextTurn(), which also runs when the thread
 * finishes.
 */
#include "app/guiWorkThread.h"

#include "app/guiThreadManager.h"
#include "app/project.h"
#include "database/abortCheck.h"
#include "database/cellList.h"
#include "design/command.h"
#include "design/cellSearch.h"
#include "design/recording.h"
#include "drc/drc.h"
#include "drawing/drawingField.h"
#include "fileio/fileFailure.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "macro/macro.h"
#include "macro/mutexHandler.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"

#include <QScopeGuard>

#include <algorithm>
#include <new>
#include <optional>

guiWorkThread::guiWorkThread(razive* window) : window(window) {
    // The signal comes from the worker thread while this object lives in the thread that made it,
    // so nextTurn() is queued there and runs a little after the end.
    connect(this, &QThread::finished, this, &guiWorkThread::nextTurn);
}

// Called here and not left to the base class, because running work uses the members of this class,
// which are gone once this destructor has ended.
guiWorkThread::~guiWorkThread() { finish(); }

bool guiWorkThread::launch(bool isMacro, const workOperation& operation, std::function<void()> work) {
    // While an action waits in whenIdle(), nothing new starts, or the window might never become
    // idle.
    if (waiting || !startWork(std::move(work))) {
        emit showMessage(tr("Error: Operation in progress. Please wait!"));
        return false;
    }
    // The worker may be running already when these are set, so until then changesDesign() and
    // makes() can still answer for the operation before.
    runningMacro = isMacro;
    changing = operation.lock == designLock::add || operation.lock == designLock::change;
    making = operation.makes;
    return true;
}

bool guiWorkThread::startOperation(const workOperation& operation, std::function<void()> work,
                                   const QStringList& statements) {
    // It works on what was there when the user asked for it, whatever comes next.
    std::shared_ptr<void> kept = operation.lock == designLock::read     ? window->drawing->keepForReader()
                                 : operation.lock == designLock::change ? window->drawing->keepForChange()
                                                                        : nullptr;
    // With something kept for it, a change waits for its lock instead of giving up at once. kept
    // is let go only after the attempt, so it lasts until the lock is held.
    return launch(false, operation, [=, waits = kept || operation.waits, this]() mutable {
        const bool taken = takeLock(operation.lock, waits);
        kept.reset();
        if (taken) return runOperation(operation, work, statements);
        if (aborted()) emit showMessage(razive::tr("Aborted."));
        requestAbort();  // of the steps that wait for this one
    });
}

void guiWorkThread::startInTurn(const workOperation& operation, std::function<void()> work,
                                std::function<void()> dropped) {
    nextTurn();  // the news that the last step has ended may be on its way
    const cell* const shown = window->drawing->currentCell;
    // Checked again on the worker, as another cell may have been opened between the start of the
    // step and this moment.
    const auto workThere = [=, this] { window->drawing->currentCell == shown ? work() : dropped(); };
    turns.push_back({shown, [=, this] { return startOperation(operation, workThere); }, dropped});
    // If a step still runs, its finished signal brings the new one its turn.
    if (!inTurn) nextTurn();
}

void guiWorkThread::nextTurn() {
    if (inTurn && isRunning()) return;
    // Must be asked before inTurn is cleared: only the abort of a queued step empties the queue,
    // not that of an operation started on its own. The steps cleared here don't get their dropped
    // call.
    if (inTurn && aborted()) turns.clear();
    inTurn = false;
    const auto isForAnother = [this](const turn& t) { return t.shown != window->drawing->currentCell; };
    if (const auto first = std::ranges::find_if(turns, isForAnother); first != turns.end()) {
        // Copied, as erasing destroys the turn it belongs to. Only the first is told: of three
        // steps meant for another cell, all three go but one dropped call is made.
        const std::function<void()> tell = first->dropped;
        std::erase_if(turns, isForAnother);
        tell();
    }
    // A step that can't start is discarded and the next one tried; one that starts sets inTurn, is
    // taken off the queue and ends the loop. With A and B waiting and A refused, B starts in the
    // same call.
    for (; !inTurn && !turns.empty(); turns.pop_front()) inTurn = turns.front().start();
}

bool guiWorkThread::startMacro(const QString& file, const QString& parameter) {
    // The lock named here only makes changesDesign() true; runMacro() never calls takeLock(),
    // since the macro manages its locks itself.
    return launch(true, {designLock::change}, [=, this] { runMacro(file, parameter); });
}

bool guiWorkThread::aborted() {
    // Comes first, so that work on all cells is stopped neither by a request nor by the memory
    // limit.
    if (making == workOperation::product::allCells) return false;
    if (windowWorker::aborted()) return true;
    if (!limit.isReached(this)) return false;
    // Set before the abort flag, so that whoever sees the abort can also see its reason. Later
    // calls return at the flag without asking the limit again.
    isFull = true;
    std::atomic_ref(abortFlag).store(true);
    return true;
}

void guiWorkThread::abortOperation() {
    if (makes() == workOperation::product::allCells) emit showMessage(tr("Error: Operation in progress. Please wait!"));
    requestAbort();
    if (project::staticProject) project::staticProject->withdraw();  // it may wait for a new window
}

void guiWorkThread::whenIdle(std::function<void()> action) {
    // The exchange tells whether a timer chain runs already; a second call then only replaces the
    // action.
    bool polling = waiting.exchange(true);
    idleAction = action;
    if (!polling) tryIdle();
}

void guiWorkThread::tryIdle() {
    // The lock is tried last: if it came earlier, a later condition that fails would leave the
    // design locked until nobody knows when. The window is the timer's context, so the polling
    // ends with it.
    if (isRunning() || openSlots || users || receiving || !window->drawing->mutexChangeTryLock()) {
        QTimer::singleShot(50, window, [this] { tryIdle(); });
        return;
    }
    wait();
    // Cleared before the action runs, and the action is taken out of its field first, so that it
    // may start an operation or call whenIdle() again.
    waiting = false;
    std::exchange(idleAction, {})();
}

// --- On the worker thread ---

void guiWorkThread::run() {
    isFull = false;
    limit.begin();
    const auto end = qScopeGuard([this] { limit.end(); });
    const layersOfDesign::forRun own(window->drawing);
    try {
        windowWorker::run();
    } catch (const std::exception& e) {
        // The exception has skipped the release at the end of runOperation(). Without a held lock
        // this does nothing.
        releaseLock();
        emit showMessage("Error: " + fileFailure::textOf(e));
        emit operationTime(clock.elapsed());
        requestAbort();  // of the steps that wait for this one
    }
}

bool guiWorkThread::takeLock(designLock kind, bool waits) {
    drawingField* drawing = window->drawing;
    // Only a change can wait; the wait ends when the operation is aborted or the window closes.
    // The other kinds are tried without this way out.
    const auto change = [=, this] {
        return waits ? drawing->mutexChangeLock([this] { return aborted() || closing; })
                     : drawing->mutexChangeGuiTryLock();
    };
    const bool taken = kind == designLock::read     ? drawing->mutexReadGuiTryLock()
                       : kind == designLock::add    ? drawing->mutexAddGuiTryLock()
                       : kind == designLock::change ? change()
                                                    : true;
    // Noted only on success, so that releaseLock() gives back just what was taken. The kind none
    // counts as taken.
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
    // The read lock has to go first, or the wait for the change lock would be held up by it. In
    // between, another thread may change the design, so what was read before may no longer hold.
    releaseLock();
    window->drawing->mutexChangeLock();
    heldLock = designLock::change;
}

// A macro can be ended behind the call.
void guiWorkThread::beginLasting() {
    // For a macro, allCells would make aborted() answer false, and it could no longer be stopped.
    if (runningMacro) return;
    making = workOperation::product::allCells;
}

void guiWorkThread::announce(const char* icon) {
    clock.start();
    emit operationIcon(QLatin1String(":/icons/") + QLatin1String(icon));
    emit operationTime(-1);
}

void guiWorkThread::runOperation(const workOperation& operation, const std::function<void()>& work,
                                 const QStringList& statements) {
    announce(operation.icon);
    making = operation.makes;  // the GUI thread may not have got that far
    const bool isUndoable = operation.undo == workOperation::history::prepared;
    if (isUndoable) window->drawing->prepareUndo();
    try {
        isUndoable ? tellUntreated(*window->drawing, work) : work();
    } catch (const workAborted&) {  // the steps that follow take back what it did
    } catch (const std::bad_alloc&) {
        isFull = true;
        requestAbort();
    }
    // Read after the work, because exports() may have turned savedDesign into file meanwhile.
    const bool isSaved = making == workOperation::product::savedDesign;
    // An undoable operation reports its end in markModified() instead. After a saved design an
    // abort isn't announced, but a full memory is.
    if (!isUndoable && (isFull || (aborted() && !isSaved))) tellEnd();
    if (!aborted() && !isFull)
        recordEdit(*window->drawing, statements);
    else if (!isUndoable && !statements.isEmpty())
        window->drawing->tellNotRecorded();
    // This and the search's preparation read heldLock, so both must come before releaseLock().
    if (isUndoable) markModified();
    if (heldLock == designLock::add || heldLock == designLock::change) window->drawing->search->prepareNext();
    releaseLock();
    emit operationTime(clock.elapsed());
    refreshViews(operation.refreshed);
}

void guiWorkThread::tellEnd() {
    // A full memory raises the abort flag too, so isFull decides: after a bad_alloc the user reads
    // the memory error, not "Aborted."
    emit showMessage(isFull ? "Error: " + fileFailure::textOf(std::bad_alloc()) : razive::tr("Aborted."));
}

// Of an aborted change nothing stays, which may take a while. What adds has marked the design itself if it was done
// before.
void guiWorkThread::markModified() {
    if (aborted()) emit showMessage(tr("Aborted. What has changed is being taken back."));
    const bool isIdle = window->drawing->dropIdleEdit();
    if (aborted() || isFull) tellEnd();
    if (isIdle) return;
    heldLock == designLock::add ? window->drawing->setModifyAdded() : window->drawing->setModifyChanged();
}

void guiWorkThread::refreshViews(workOperation::view changed) {
    using enum workOperation::view;
    // The cases build on each other: cellsAndLayers refreshes the layer buttons, then the cells,
    // then the picture, while picture only paints.
    switch (changed) {
        case none:
            return;
        case cellsAndLayers:
            emit updateSetupLayerbutton();
            [[fallthrough]];
        case cells:
            emit cellsUpdate();
            [[fallthrough]];
        case picture:
            return window->drawing->paint();
        case violations:
            // invokeMethod passes the call to the thread the tool lives in, as this code runs on
            // the worker.
            QMetaObject::invokeMethod(window->drcTool, &drc::updateGui);
            return;
        case netlists:
            QMetaObject::invokeMethod(window->netlistTool, &netListModule::rebuildGui);
            return;
    }
}

void guiWorkThread::runMacro(const QString& file, const QString& parameter) {
    announce("macroexecuteicon.png");
    // Set in advance: if an exception ends the macro before executeFile() returns, it still counts
    // as failed.
    exitCode = 1;  // also when the memory is full
    drawingField* drawing = window->drawing;
    const bool recording = drawing->macroRecording;
    // Optional, so that it can end at reset(), before recordMacro(), and not only at the end of
    // the method.
    std::optional<unrecorded> work(std::in_place);
    drawing->paintEnabled = false;

    errorreport report;
    macro run(&abortFlag);
    run.setRazive(window);
    run.manageMutexes();
    exitCode = run.executeFile(file, &report, parameter);
    if (exitCode) emit showMessage(report.getMostErrorMessage());
    report.showReport();

    drawing->paintEnabled = true;
    work.reset();
    if (recording) window->recordMacro(file, parameter, !run.mutexes->mayDiffer.isEmpty());
    refreshAfter(run);
    drawing->paint();
    if (isFull) tellEnd();
    emit updateGui();
    emit operationTime(clock.elapsed());
}

static void refresh(razive* window) {
    drawingField* drawing = window->drawing;
    guiWorkThread* worker = window->workThread;
    // Nothing is done under the lock; taking it waits until whoever else holds the design has let
    // go.
    drawing->mutexChangeLock();
    drawing->mutexChangeUnlock();
    emit worker->recountSelect();
    emit worker->cellsUpdate();
    emit worker->updateGrid();
    window->setTitle(window->designName());
    emit worker->trigger3dProcessRequest();
    drawing->paint();
    emit worker->updateSetupLayerbutton();
    emit worker->updateGui();
}

static void refresh(schematic* window) {
    schematicDisplay* sheets = window->drawing;
    sheets->paint();
    emit sheets->sheetsChange();
}

// What the macro had locked, it may have changed.
void guiWorkThread::refreshAfter(const macro& run) {
    // The window may have been closed by now, so it is checked before use.
    if (project::validRazive(run.raziveWindow)) emit run.raziveWindow->workThread->updateSetupLayerbutton();
    if (!run.mutexes) return;
    for (razive* window : run.mutexes->mayDiffer) refresh(window);
    for (schematic* window : run.mutexes->sheetsMayDiffer)
        if (project::validSchematic(window)) refresh(window);
}

#include "moc_guiWorkThread.cpp"
