#include "database/cell.h"
#include "database/cellList.h"
#include "design/undoSteps.h"

// Which cell is current. Undo is about one cell: its history rests while others are shown, and ends when they are
// edited.

void layoutDesign::turnTo(cell* c) {
    reset();
    currentCell = c;
    recordUndoable(steps->areAbout(c));
    historyChanged();
}

void layoutDesign::makeCurrent(cell* c) {
    turnTo(c);
    cellShown();
}

void layoutDesign::setCell(const cell* c) {
    EIP_Reset();
    makeCurrent(const_cast<cell*>(c));
}

bool layoutDesign::setCell(const QString& name) {
    cell* const c = findCell(name);
    if (c) setCell(c);
    return c;
}

void layoutDesign::cellUp() {
    for (cell* c : cellWalk(firstCell))
        if (!c->placesNothing() && c->useCell(currentCell)) return setCell(c);
}
