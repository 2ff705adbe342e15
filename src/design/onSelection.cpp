#include "design/onSelection.h"

#include "database/cell.h"
#include "design/layoutDesign.h"

static bool take(layoutDesign& design, onSelection::purpose wanted) {
    switch (wanted) {
        case onSelection::looking:
            return design.mutexReadTryLock();
        case onSelection::selecting:
            return design.mutexReadGuiTryLock();
        case onSelection::adding:
            return design.mutexAddGuiTryLock();
        case onSelection::changing:
            return design.mutexChangeGuiTryLock();
    }
    return false;
}

onSelection::onSelection(layoutDesign& d, purpose p, bool anything) : design(d), wanted(p), taken(take(d, p)) {
    if (!taken) return;
    if (wanted == selecting) design.stopPainting();  // it shares the lock, and reads the selection
    if (anything) forget(design);
    if (anything || design.scriptLocks) return;
    restingRuns& resting = *design.resting;
    const unsigned own = wanted == adding || wanted == changing;
    const unsigned before = design.designLock.changes() - own;
    runs.emplace(resting, design.currentCell, before, own);
    resting.state = before + own;
}

onSelection::~onSelection() {
    if (!taken) return;
    if (!restingRuns::in(design.currentCell).empty()) {
        // The next one to need the extent, such as the painter, would have to look at the whole cell.
        QPoint lower, upper;
        unsigned long long shapes;
        design.currentCell->paintInfoGet(&lower, &upper, &shapes);
    }
    runs.reset();
    if (wanted == changing)
        design.mutexChangeUnlock();
    else if (wanted == adding)
        design.mutexAddUnlock();
    else
        design.mutexReadUnlock();
}

void onSelection::forget(layoutDesign& design) { design.resting->state--; }
