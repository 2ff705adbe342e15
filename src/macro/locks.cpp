#include "database/deletedParts.h"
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

enum { never, held, released };

void macro::manageMutexes() {
    mutexes = new mutexHandler;
    ownsMutexes = true;
}

void macro::setMutexes(mutexHandler* record) {
    if (!mutexes) mutexes = record;
}

void macro::expectChanges() const {
    for (razive* window : windows) window->drawing->maybeModified = true;
    if (mutexes && mutexes->schematicLock == held) schematicWindow->drawing->maybeModified = true;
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
    for (const mutexHandler::design& d : mutexes->designs)
        if (d.window == window) return;
    drawingField* drawing = bind(window)->drawing;
    if (!lock(drawing, [this] { return aborted(); })) throw failure::aborted;
    // Others may have deleted what the macro's variables point at.
    if (mutexes->mayDiffer.contains(window)) deletedParts++;
    mutexes->designs.append({window, drawing->mode});
    mutexes->raziveLock = held;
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
    if (!mutexes || !schematicWindow || mutexes->schematicLock == held) return;
    schematicWindow->drawing->mutexChangeLock();
    mutexes->schematicLock = held;
    mutexHandler::sheetsHeld = schematicWindow;
}

void macro::releaseAllMutex() {
    if (!mutexes) return;
    if (mutexes->raziveLock == held) mutexes->raziveLock = released;
    for (razive* window : std::exchange(mutexes->netlists, {})) window->netlistTool->netMutexUnlock();
    for (const mutexHandler::design& d : std::exchange(mutexes->designs, {})) {
        release(d);
        if (!mutexes->mayDiffer.contains(d.window)) mutexes->mayDiffer << d.window;
    }
    if (mutexes->schematicLock == held) {
        mutexHandler::sheetsHeld = nullptr;
        schematicWindow->drawing->mutexChangeUnlock();
        mutexes->schematicLock = released;
    }
}

void macro::relockMutex() {
    if (!mutexes) return;
    for (razive* window : QList(mutexes->mayDiffer)) lockRazive(window);
    if (mutexes->schematicLock == released) lockSchematic();
}
