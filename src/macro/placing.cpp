/*
 * Checks what macros put into cells before it gets there. For a reference, the open designs are
 * asked first whether they hold the cell, then comes the test for a cycle, and only after both is
 * the cell handed on or set. Shapes go to their cell or, without an area, to the run.
 */
#include "macro/placing.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/standsBelow.h"
#include "drawing/drawingField.h"
#include "macro/interpreter.h"
#include "macro/macro.h"

#include <functional>

// The callers go on as if the check had passed, so they rely on fail() not returning.
[[noreturn]] static void refuse(macro& run, cell* placed) {
    run.running->fail(macro::tr("Cell can not be placed here: ") + placed->cellName);
}

// What a design places has to be in it: another window's may close first. A parent in no design may place any.
static void checkOpen(macro& run, cell* placed, const std::function<bool(drawingField*)>& holdsParent) {
    bool open = false;
    for (drawingField* design : run.designs()) {
        const bool holds = design->validCell(placed);
        // With the parent in design A and the cell only in B, A refuses, although B holds the
        // cell.
        if (!holds && holdsParent(design)) refuse(run, placed);
        open = open || holds;
    }
    if (!open) refuse(run, placed);
}

// Compares addresses only and goes through the elements of the whole design.
static bool holds(drawingField* design, element* searched) {
    for (cell* c : cellWalk(design->firstCell))
        for (element* e : c->elements())
            if (e == searched) return true;
    return false;
}

cell* placeable(macro& run, cell* parent, cell* placed) {
    checkOpen(run, placed, [parent](drawingField* design) { return design->validCell(parent); });
    if (parent->wouldCycle(placed)) refuse(run, placed);
    return placed;
}

void setReference(macro& run, element* reference, cell* placed) {
    checkOpen(run, placed, [reference](drawingField* design) { return holds(design, reference); });
    if (standsBelow(reference, placed)) refuse(run, placed);
    reference->setCellRef(placed);
}

void tellNoArea(macro& run) {
    run.running->tell(macro::tr("The points have no area: nothing is added. addBox() takes the two corners of a box."));
}

element* placeShape(macro& run, cell* parent, std::unique_ptr<element> shape) {
    // Ownership leaves the pointer either way: to the parent cell here, to the run below.
    if (shape->correct()) return parent->addElement(shape.release());
    tellNoArea(run);
    return run.keepAside(shape.release());
}
