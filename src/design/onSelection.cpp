#include "design/onSelection.h"

#include "database/cell.h"
#include "database/scriptHandles.h"
#include "design/layoutDesign.h"

onSelection::onSelection(layoutDesign& d, lock taken) : design(d) {
    if (scriptHandles::any() || design.scriptLocks) return;
    restingRuns& resting = *design.resting;
    const unsigned own = taken == changing;
    const unsigned before = design.designLock.changes() - own + scriptHandles::sofar();
    runs.emplace(resting, design.currentCell, before);
    resting.state = before + own;
}

// The next one to need the extent, such as the painter, would have to look at the whole cell.
onSelection::~onSelection() {
    if (restingRuns::in(design.currentCell).empty()) return;
    QPoint lower, upper;
    unsigned long long shapes;
    design.currentCell->paintInfoGet(&lower, &upper, &shapes);
}

void onSelection::forget(layoutDesign& design) { design.resting->state--; }
