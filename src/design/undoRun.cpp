#include "design/undoRun.h"

#include "design/undoSteps.h"

#include <QCoreApplication>
#include <QTimer>

#include <atomic>
#include <optional>
#include <unordered_map>
#include <utility>

namespace {

struct scriptAtWork {
    const unsigned run = undoSteps::newRun();
    std::unordered_map<layoutDesign*, cell*> shown;  // what each showed when the script came there
};
thread_local std::optional<scriptAtWork> own;
std::atomic<unsigned> atWork = 0;

// Another thread of the script may have the design for some time yet.
void end(layoutDesign* design, unsigned run) {
    if (!layoutDesign::open().contains(design) || design->steps->runAtWork != run) return;
    const bool isMine = design->takenByThread();
    if (!isMine && !design->mutexChangeTryLock()) {
        design->steps->isRunOver = true;
        return QTimer::singleShot(50, qApp, [=] { end(design, run); });
    }
    if (!design->steps->endRun(run))
        design->tell(QCoreApplication::translate("scriptChange", "What this script has done can't be undone."));
    if (isMine) return;
    design->mutexChangeUnlock();
    design->paint();  // the lock has stopped that
}

}  // namespace

undoRun::undoRun() : isOutermost(!own) {
    if (!isOutermost) return;
    own.emplace();
    atWork = own->run;
}

undoRun::~undoRun() {
    if (!isOutermost) return;
    atWork = 0;
    const scriptAtWork ended = *std::exchange(own, std::nullopt);
    for (layoutDesign* design : layoutDesign::open()) end(design, ended.run);
}

unsigned undoRun::number() {
    const unsigned script = atWork;
    return script ? script : undoSteps::newRun();
}

bool undoRun::goesOn(unsigned run) { return atWork == run; }

void undoRun::enter(layoutDesign& design, bool isEdit) {
    if (!own) return;
    cell* const shown = own->shown.try_emplace(&design, design.currentCell).first->second;
    const bool isMissing = isEdit && design.currentCell && !design.steps->runAtWork;
    if (isMissing && dynamic_cast<QObject*>(&design))
        design.steps->beginRun(own->run, shown);  // a canvas: it has a user
}
