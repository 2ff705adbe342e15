#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"

// Which cell is current. Snapshots belong to one cell, so its history ends with another one.

void layoutDesign::makeCurrent(cell* c) {
    resetUndo();
    reset();
    currentCell = c;
    firstCell->paintInfoClear();  // the edited cell may lie any number of levels below
    cellShown();
}

void layoutDesign::setCell(const cell* c) {
    EIP_Reset();
    makeCurrent(const_cast<cell*>(c));
}

bool layoutDesign::setCell(const QString& name) {
    resetUndo();
    reset();
    EIP_Reset();
    cell* c = findCell(name);
    if (c) makeCurrent(c);
    return c;
}

void layoutDesign::cellUp() {
    for (cell* c : cellWalk(firstCell))
        if (c->useCell(currentCell)) return makeCurrent(c);
}
