#include "macro/placing.h"

#include "database/cell.h"
#include "database/element.h"
#include "drawing/drawingField.h"
#include "macro/interpreter.h"
#include "macro/macro.h"

#include <QSet>

[[noreturn]] static void refuse(macro& run, cell* placed) {
    run.running->fail(macro::tr("Cell can not be placed here: ") + placed->cellName);
}

static void checkOpen(macro& run, cell* placed) {
    for (drawingField* design : run.designs())
        if (design->validCell(placed)) return;
    refuse(run, placed);
}

cell* placeable(macro& run, cell* parent, cell* placed) {
    checkOpen(run, placed);
    if (parent->wouldCycle(placed)) refuse(run, placed);
    return placed;
}

void setReference(macro& run, element* reference, cell* placed) {
    checkOpen(run, placed);
    // An element doesn't know its cell: look for it in what would come below.
    QSet<cell*> seen{placed};
    QList<cell*> open{placed};
    while (!open.isEmpty())
        for (element* e : open.takeLast()->elements()) {
            if (e == reference) refuse(run, placed);
            cell* below = e->depend();
            if (!below || seen.contains(below)) continue;
            seen << below;
            open << below;
        }
    reference->setCellRef(placed);
}
