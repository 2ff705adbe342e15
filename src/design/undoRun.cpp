/*
 * Keeps the number of the script run that is going on in atWork, and ties what a design does
 * meanwhile to it. enter() passes the number to the design's undoSteps, and the destructor clears
 * it before it ends the run in each open design. Where another thread holds a design, end() tries
 * again by timer.
 */
#include "design/undoRun.h"

#include "design/undoSteps.h"

#include <QCoreApplication>
#include <QTimer>

#include <atomic>

static std::atomic<unsigned> atWork = 0;

// Another thread of the script may have the design for some time yet.
static void end(layoutDesign* design, unsigned run) {
    // Checked again on each try: by then the design may be closed, or the run ended in another
    // way.
    if (!layoutDesign::open().contains(design) || design->steps->runAtWork != run) return;
    const bool isMine = design->takenByThread();
    if (!isMine && !design->mutexChangeTryLock()) {
        // With this set, the next command or undo ends the run itself and needn't wait for the
        // timer.
        design->steps->isRunOver = true;
        return QTimer::singleShot(50, qApp, [=] { end(design, run); });
    }
    if (!design->steps->endRun(run))
        design->tell(QCoreApplication::translate("scriptChange", "What this script has done can't be undone."));
    if (isMine) return;
    design->mutexChangeUnlock();
    design->paint();  // the lock has stopped that
}

undoRun::undoRun() : run(atWork ? 0 : undoSteps::newRun()) {
    if (run) atWork = run;
}

undoRun::~undoRun() {
    if (!run) return;
    atWork = 0;
    for (layoutDesign* design : layoutDesign::open()) end(design, run);
}

unsigned undoRun::number() {
    const unsigned script = atWork;
    return script ? script : undoSteps::newRun();
}

bool undoRun::goesOn(unsigned run) { return atWork == run; }

void undoRun::enter(layoutDesign& design, bool isEdit) {
    const unsigned run = atWork;
    if (!run || design.steps->runAtWork == run || !design.currentCell) return;
    if (!dynamic_cast<QObject*>(&design)) return;  // only a canvas has a user
    design.steps->enter(run, isEdit);
    if (!goesOn(run)) design.steps->endRun(run);  // the thread was late
}
