#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "drawing/drawingField.h"

#include <limits>

// Moving the selection into a cell of its own, which a reference then places.

// The new cell, with its lower left corner at its origin, and where that corner was. Null when nothing was selected.
static cell* groupSelection(drawingField* drawing, QPoint* place) {
    cell* c = drawing->addCell(drawing->freeName("grouped_"));
    drawing->keepForUndo(c);
    drawing->currentCell->group(c);
    if (!c->firstElement) return nullptr;
    *place = QPoint(std::numeric_limits<int>::max(), std::numeric_limits<int>::max());
    c->minimum(place);
    if (place->x() == std::numeric_limits<int>::max())  // only references to cells that are still empty
        for (element* e : c->elements()) {
            const QPoint origin = e->getPoints().value(0);
            *place = QPoint(std::min(place->x(), origin.x()), std::min(place->y(), origin.y()));
        }
    c->move(-*place);
    c->deselectAll();
    return c;
}

static void placeGroup(drawingField* drawing, cell* c, QPoint place) {
    drawing->currentCell->addCellref(c, place);
    drawing->setModifyChanged();
}

void drawingField::groupSimple() {
    QPoint place;
    if (cell* c = groupSelection(this, &place)) placeGroup(this, c, place);
}

// An equal cell serves as well. One that uses the current cell can't be placed in it.
static cell* groupOrReuse(drawingField* drawing) {
    QPoint place;
    cell* grouped = groupSelection(drawing, &place);
    if (!grouped) return nullptr;
    cell* known = nullptr;
    const int size = grouped->countElements();
    for (cell* c : cellWalk(drawing->firstCell)) {
        if (abortCheck::isAbortedNow()) break;
        if (c == grouped || c == drawing->currentCell || c->countElements() != size) continue;
        if (grouped->identical(c) && !drawing->currentCell->wouldCycle(c)) known = c;
    }
    if (known) drawing->deleteCell(grouped);
    placeGroup(drawing, known ? known : grouped, place);
    return known ? known : grouped;
}

void drawingField::group() { groupOrReuse(this); }

int drawingField::groupStructure() {
    cell* c = groupOrReuse(this);
    return c ? currentCell->groupStructure(c) + 1 : 0;
}

static unsigned long long shapes(cell* c) {
    QPoint lower, upper;
    unsigned long long count = 0;
    c->paintInfoGet(&lower, &upper, &count);
    return count;
}

int drawingField::groupGlobal() {
    cell* grouped = groupOrReuse(this);
    if (!grouped) return 0;
    int here = 0, elsewhere = 0;
    const unsigned long long least = shapes(grouped);
    for (cell* c : cellWalk(firstCell))
        if (c != grouped && shapes(c) > least) (c == currentCell ? here : elsewhere) += c->groupStructure(grouped);
    if (elsewhere > 0) otherCellsChange();
    return 1 + here + elsewhere;
}
