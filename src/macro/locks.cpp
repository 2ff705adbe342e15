#include "design/locksOfScripts.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "macro/failure.h"
#include "macro/macro.h"
#include "macro/mutexHandler.h"
#include "netlist/netListModule.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"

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
    for (razive* window : windows) window->drawing->maybeModified = true;
    if (mutexes)
        for (schematic* window : mutexes->sheets) window->drawing->maybeModified = true;
}

// What the user is being asked about comes first, and his picture goes on meanwhile.
static bool lock(drawingField* drawing, const std::function<bool()>& aborted) {
    const auto hasToWait = [&] { return drawing->answers || aborted(); };
    for (;;) {
        while (drawing->answers && !aborted()) QThread::msleep(10);
        if (drawing->mutexChangeLock(hasToWait)) return true;
        if (aborted()) return false;
    }
}

void macro::lockRazive(razive* window) {
    if (!window) window = raziveWindow;
    expectChanges();
    if (!mutexes || !window) return;
    drawingField* drawing = bind(window)->drawing;
    if (designsOfThread.contains(window)) return;
    if (!lock(drawing, [this] { return aborted(); })) throw failure::aborted;
    mutexes->designs.append({window, drawing->mode});
    designsOfThread << window;
    drawing->beginUndoRun();
}

void macro::lockNet(razive* window) {
    if (!window) window = raziveWindow;
    lockRazive(window);
    if (!mutexes || !window || mutexes->netlists.contains(window)) return;
    std::unique_lock lock = window->netlistTool->holdForCall([this] { return aborted(); });
    if (aborted()) throw failure::aborted;
    if (lock.release()) mutexes->netlists << window;
}

static void release(const mutexHandler::design& d) {
    drawingField* drawing = d.window->drawing;
    if (!drawing->endUndoRun()) emit drawing->message(macro::tr("What this macro has done can't be undone."));
    drawing->leaveCommandMode(d.mode);
    drawing->mutexChangeUnlock();
}

void macro::lockSchematic() {
    if (!mutexes || !schematicWindow || mutexHandler::holdsSheets(schematicWindow)) return;
    schematicWindow->drawing->mutexChangeLock();
    mutexes->sheets << schematicWindow;
    sheetsOfThread << schematicWindow;
}

void macro::releaseAllMutex() {
    if (!mutexes) return;
    for (razive* window : std::exchange(mutexes->netlists, {})) window->netlistTool->netMutexUnlock();
    for (const mutexHandler::design& d : std::exchange(mutexes->designs, {})) {
        designsOfThread.removeOne(d.window);
        release(d);
        if (!mutexes->mayDiffer.contains(d.window)) mutexes->mayDiffer << d.window;
    }
    for (schematic* window : std::exchange(mutexes->sheets, {})) {
        sheetsOfThread.removeOne(window);
        window->drawing->mutexChangeUnlock();
        if (!mutexes->sheetsMayDiffer.contains(window)) mutexes->sheetsMayDiffer << window;
    }
}

void macro::relockMutex() {
    if (!mutexes) return;
    for (razive* window : QList(mutexes->mayDiffer)) lockRazive(window);
    if (!mutexes->sheetsMayDiffer.isEmpty()) lockSchematic();
}
