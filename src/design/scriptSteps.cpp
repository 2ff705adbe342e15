/*
 * Keeps, for each design that a running script enters, the cell that was current then and whether
 * a step of undo exists for it. The table belongs to the thread that called setRunning(true): in
 * others, entering and noting do nothing and the questions find nothing, while isRunning() answers
 * in any thread.
 */
#include "design/scriptSteps.h"

#include "design/layoutDesign.h"

#include <atomic>
#include <optional>

struct ownSteps {
    cell* first;
    bool exist = false;
};
static std::atomic<bool> runs = false;
static thread_local std::optional<QHash<const layoutDesign*, ownSteps>> entered;

void scriptSteps::setRunning(bool now) {
    runs = now;
    entered.reset();
    if (now) entered.emplace();
}

bool scriptSteps::isRunning() { return runs; }

static ownSteps* stepsIn(const layoutDesign* design) {
    if (!entered) return nullptr;
    const auto found = entered->find(design);
    return found == entered->end() ? nullptr : &*found;
}

void scriptSteps::enter(const layoutDesign* design) {
    // Entering again keeps the first cell.
    if (entered && !stepsIn(design)) entered->insert(design, {design->currentCell});
}

cell* scriptSteps::firstCell(const layoutDesign* design) {
    const ownSteps* const steps = stepsIn(design);
    return steps ? steps->first : nullptr;
}

bool scriptSteps::isMissing(const layoutDesign* design) {
    const ownSteps* const steps = stepsIn(design);
    // False, too, for a design that was never entered.
    return steps && !steps->exist;
}

void scriptSteps::note(const layoutDesign* design) {
    if (ownSteps* const steps = stepsIn(design)) steps->exist = true;
}

void scriptSteps::forget(const layoutDesign* design) {
    if (ownSteps* const steps = stepsIn(design)) steps->exist = false;
}
