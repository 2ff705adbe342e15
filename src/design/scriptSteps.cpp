#include "design/scriptSteps.h"

#include <QSet>

#include <atomic>
#include <optional>

static std::atomic<bool> runs = false;
static thread_local std::optional<QSet<const layoutDesign*>> withStep;

void scriptSteps::setRunning(bool now) {
    runs = now;
    withStep.reset();
    if (now) withStep.emplace();
}

bool scriptSteps::isRunning() { return runs; }

bool scriptSteps::isMissing(const layoutDesign* design) { return withStep && !withStep->contains(design); }

void scriptSteps::note(const layoutDesign* design) {
    if (withStep) withStep->insert(design);
}

void scriptSteps::forget(const layoutDesign* design) {
    if (withStep) withStep->remove(design);
}
