/*
 * Takes and gives back a macro run's locks on designs, netlists and schematic sheets. Locked
 * designs and sheets are entered both in the run's mutexHandler and in a list of the thread, so
 * that a nested run on the same thread doesn't wait for itself. Waiting goes through takeInTurn(),
 * which may release everything and lock it again, so others may have changed a design during a
 * lock call. releaseAllMutex() notes the windows that relockMutex() takes again.
 */
#include "app/project.h"
#include "design/locksOfScripts.h"
#include "design/scriptCalls.h"
#include "design/undoSteps.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "macro/failure.h"
#include "macro/macro.h"
#include "macro/mutexHandler.h"
#include "netlist/netListModule.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/window/guiWorkThread2.h"

#include <QDeadlineTimer>
#include <QRandomGenerator>
#include <QThread>

#include <functional>
#include <utility>

// A run that manages its locks takes each one when it first needs it, and gives them back at its end.

// What the runs of a thread may change by now. One that another one calls goes on with that.
static thread_local QList<const razive*> designsOfThread;
static thread_local QList<const schematic*> sheetsOfThread;

bool mutexHandler::holdsSheets(const schematic* window) {
    return sheetsOfThread.contains(window) ||
           locksOfScripts::threadHas(&window->drawing->scripts, locksOfScripts::change);
}

// The caller's design enters the list of the thread but not mutexes->designs, so lockRules()
// passes it by and releaseAllMutex() leaves its lock alone.
void macro::manageMutexes(razive* callers) {
    mutexes = new mutexHandler{.callers = callers};
    ownsMutexes = true;
    if (callers) designsOfThread << callers;
}

void macro::endMutexes() {
    releaseAllMutex();
    if (!ownsMutexes) return;
    designsOfThread.removeOne(mutexes->callers);
    delete mutexes;
}

void macro::setMutexes(mutexHandler* record) {
    if (!mutexes) mutexes = record;
}

void macro::expectChanges() const {
    for (razive* window : windows)
        if (!mutexes || designsOfThread.contains(window)) window->drawing->maybeModified = true;
}

// What the user is being asked about comes first, and his picture goes on meanwhile.
static bool lock(drawingField* drawing, const std::function<bool()>& aborted) {
    // A question that comes up meanwhile also ends the wait for the lock; the loop then waits for
    // the answer and tries again. Only an abort makes this return false.
    const auto hasToWait = [&] { return drawing->answers || aborted(); };
    for (;;) {
        while (drawing->answers && !aborted()) QThread::msleep(10);
        if (drawing->mutexChangeLock(hasToWait)) return true;
        if (aborted()) return false;
    }
}

// Who has what a run waits for may be waiting for what the run has. So it gives that back when it has to wait for long,
// and takes it again. Two that do so must not meet each time.
void macro::takeInTurn(const lockCall& lock, const std::function<void()>& unlock) {
    for (;;) {
        const bool hasOthers = mutexes && !(mutexes->designs.isEmpty() && mutexes->sheets.isEmpty());
        // bounded(500) gives 0 to 499, so patience lasts 500 to 999 ms. With no designs or sheets
        // to give back it is -1, which never expires.
        const QDeadlineTimer patience(hasOthers ? 500 + QRandomGenerator::global()->bounded(500) : -1);
        if (lock([&] { return aborted() || patience.hasExpired(); })) return;
        // A lock that fails before the deadline was refused, as by a schematic that is closing,
        // and that ends the run too. Without a record the deadline never expires, so mutexes isn't
        // null below.
        if (aborted() || !patience.hasExpired()) throw failure::aborted;
        // Copied first, because releaseAllMutex() empties the list and relockMutex() brings back
        // only designs and sheets.
        const QList<razive*> netlists = mutexes->netlists;
        releaseAllMutex();
        // With A held and B wanted: A is released, B awaited without a deadline and dropped again,
        // A retaken, and the loop tries B once more.
        if (!lock([this] { return aborted(); })) throw failure::aborted;
        unlock();
        relockMutex();
        for (razive* window : netlists) lockNet(window);
    }
}

void macro::lockRazive(razive* window) {
    lockRules(window);
    expectChanges();
}

void macro::lockRules(razive* window) {
    if (!window) window = raziveWindow;
    if (!mutexes || !window) return;
    // Bound before the look at the thread's list, so that a design locked by an outer run also
    // stays open for this one.
    drawingField* drawing = bind(window)->drawing;
    if (designsOfThread.contains(window)) return;
    takeInTurn([=](const auto& givenUp) { return lock(drawing, givenUp); }, [=] { drawing->mutexChangeUnlock(); });
    mutexes->designs.append({window, drawing->mode});
    designsOfThread << window;
    drawing->steps->beginMacro(mutexes->run);
}

void macro::lockNet(razive* window) {
    if (!window) window = raziveWindow;
    lockRazive(window);
    if (!mutexes || !window || mutexes->netlists.contains(window)) return;
    std::unique_lock lock = window->netlistTool->holdForCall([this] { return aborted(); });
    if (aborted()) throw failure::aborted;
    // release() detaches the mutex without unlocking it, so it stays locked until
    // releaseAllMutex() calls netMutexUnlock(). Null means that no mutex was held, and nothing is
    // recorded.
    if (lock.release()) mutexes->netlists << window;
}

static void release(const mutexHandler::design& d, unsigned run) {
    drawingField* drawing = d.window->drawing;
    if (!drawing->steps->endMacro(run)) emit drawing->message(macro::tr("What this macro has done can't be undone."));
    // Undo step, modified state and command mode are settled under the lock, which goes last.
    drawing->setModifyByMacro();  // before anybody else has the design, who may save it
    drawing->leaveCommandMode(d.mode);
    drawing->mutexChangeUnlock();
}

// The schematic of another window may be closing: that waits for who is inside.
static bool lock(schematicDisplay* drawing, bool onlyReads, const std::function<bool()>& aborted) {
    if (!scriptCalls::begin(&drawing->scripts)) return false;
    const bool taken = drawing->lockForScript(onlyReads, aborted);
    scriptCalls::end(&drawing->scripts);
    return taken;
}

void macro::lockSchematic(schematic* window) {
    if (!window) window = schematicWindow;
    if (!mutexes || !window || sheetsOfThread.contains(window)) return;
    if (!project::validSchematic(window)) throw failure::nullPointer;
    schematicDisplay* const drawing = window->drawing;
    // The thread may have the change lock by other means than a macro. The sheet is then recorded
    // with isOwn false: its undo run is still opened and closed, but the lock stays with its
    // holder.
    const bool isOwn = !mutexHandler::holdsSheets(window);
    const auto unlock = [=] { drawing->mutexChangeUnlock(); };
    if (isOwn) takeInTurn([=](const auto& givenUp) { return lock(drawing, false, givenUp); }, unlock);
    mutexes->sheets.append({window, isOwn});
    sheetsOfThread << window;
    drawing->beginUndoRun();
}

std::shared_ptr<void> macro::readSchematic(schematic* window) {
    schematicDisplay* const drawing = window->drawing;
    if (drawing->ofThread() != schematicDesign::hold::none) return {};
    const auto unlock = [=] { drawing->mutexReadUnlock(); };
    takeInTurn([=](const auto& givenUp) { return lock(drawing, true, givenUp); }, unlock);
    // The deleter runs although the pointer is null. So the result tests false even while it holds
    // the lock: keep it, don't test it.
    return {nullptr, [=](void*) { unlock(); }};
}

static void release(const mutexHandler::schematicLock& s, unsigned run) {
    if (!s.window->drawing->endUndoRun(run))
        emit s.window->worker->showMessage(macro::tr("What this macro has done on other sheets can't be undone."));
    if (s.isOwn) s.window->drawing->mutexChangeUnlock();
}

void macro::releaseAllMutex() {
    if (!mutexes) return;
    for (razive* window : std::exchange(mutexes->netlists, {})) window->netlistTool->netMutexUnlock();
    for (const mutexHandler::design& d : std::exchange(mutexes->designs, {})) {
        designsOfThread.removeOne(d.window);
        release(d, mutexes->run);
        if (!mutexes->mayDiffer.contains(d.window)) mutexes->mayDiffer << d.window;
    }
    for (const mutexHandler::schematicLock& s : std::exchange(mutexes->sheets, {})) {
        sheetsOfThread.removeOne(s.window);
        release(s, mutexes->run);
        if (!mutexes->sheetsMayDiffer.contains(s.window)) mutexes->sheetsMayDiffer << s.window;
    }
}

void macro::relockMutex() {
    if (!mutexes) return;
    // Loops over copies, because lockRazive() and lockSchematic() can get to releaseAllMutex()
    // through takeInTurn(), and that appends to these lists.
    for (razive* window : QList(mutexes->mayDiffer)) lockRazive(window);
    for (schematic* window : QList(mutexes->sheetsMayDiffer)) lockSchematic(window);
}
