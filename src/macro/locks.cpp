#include "app/guiWorkThread.h"
#include "database/deletedParts.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "macro/macro.h"
#include "macro/mutexHandler.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"

#include <QCoreApplication>

// A run that manages its locks takes each one when it first needs it, and gives them back at its end.

enum { never, held, released };

void macro::manageMutexes() {
    mutexes = new mutexHandler;
    ownsMutexes = true;
}

void macro::setMutexes(mutexHandler* record) {
    if (!mutexes) mutexes = record;
}

// The GUI thread answers the questions of the worker that has the design while it waits for it.
static void waitFor(drawingField* drawing) {
    if (QThread::currentThread() == qApp->thread())
        guiWorkThread::serveWhile([drawing] { return !drawing->mutexChangeTryLock(); });
    else
        drawing->mutexChangeLock();
}

void macro::lockRazive() {
    if (!mutexes || !raziveWindow || mutexes->raziveLock == held) return;
    waitFor(raziveWindow->drawing);
    // Others may have deleted what the macro's variables point at.
    if (mutexes->raziveLock == released) deletedParts++;
    mutexes->raziveLock = held;
}

void macro::lockSchematic() {
    if (!mutexes || !schematicWindow || mutexes->schematicLock == held) return;
    schematicWindow->drawing->mutexChangeLock();
    mutexes->schematicLock = held;
}

void macro::releaseAllMutex() {
    if (!mutexes) return;
    if (mutexes->raziveLock == held) {
        raziveWindow->drawing->mutexChangeUnlock();
        mutexes->raziveLock = released;
    }
    if (mutexes->schematicLock == held) {
        schematicWindow->drawing->mutexChangeUnlock();
        mutexes->schematicLock = released;
    }
}

void macro::relockMutex() {
    if (!mutexes) return;
    if (mutexes->raziveLock == released) lockRazive();
    if (mutexes->schematicLock == released) lockSchematic();
}
