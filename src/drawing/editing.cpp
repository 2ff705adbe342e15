#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/elementList.h"
#include "drawing/copySeries.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/shiftSelection.h"

#include <cmath>

// Changing the selected elements of the current cell.

// Commands that work on entered points spend them, and mark the design when there were enough.
static bool spend(drawingField* drawing, int needed) {
    const bool enough = drawing->step >= needed;
    drawing->step = 0;
    if (enough) drawing->setModifyChanged();
    return enough;
}

// The way from the first entered point to the second; a single one is the way itself.
static QPoint way(const drawingField* drawing, int points) {
    const QPoint first = drawing->enteredPoint(0);
    return points > 1 ? offset(first, drawing->enteredPoint(1)) : first;
}

void drawingField::move() {
    const int points = step;
    if (spend(this, 1)) shiftInside(*this, &cell::moveSelect, way(this, points));
}

void drawingField::moveX() {
    if (spend(this, 2)) shiftInside(*this, &cell::moveSelect, QPoint(way(this, 2).x(), 0));
}

void drawingField::moveY() {
    if (spend(this, 2)) shiftInside(*this, &cell::moveSelect, QPoint(0, way(this, 2).y()));
}

void drawingField::copy() {
    const int points = step;
    if (spend(this, 1)) shiftInside(*this, &cell::copySelect, way(this, points));
}

void drawingField::mirror() {
    if (spend(this, 2)) currentCell->mirrorSelect(enteredPoint(1), enteredPoint(0));
}

void drawingField::copyMirror() {
    if (!spend(this, 2)) return;
    currentCell->copySelect(QPoint(0, 0));
    currentCell->mirrorSelect(enteredPoint(1), enteredPoint(0));
}

void drawingField::cut() {
    if (spend(this, 2)) currentCell->cutSelect(enteredPoint(1), enteredPoint(0));
}

void drawingField::rotate(double angle) {
    if (spend(this, 1)) currentCell->rotateSelect(angle, enteredPoint(0));
}

void drawingField::scale() {
    if (spend(this, 3)) currentCell->scaleSelect(enteredPoint(0), enteredPoint(1), enteredPoint(2));
}

// Every placement of the cell keeps its appearance. Other cells change with it, which no snapshot holds.
void drawingField::moveOrigin() {
    if (!spend(this, 1)) return;
    resetUndo();
    const QPoint origin = enteredPoint(0);
    currentCell->deselectAll();
    currentCell->move(offset(origin, QPoint(0, 0)));
    for (cell* c : cellWalk(firstCell))
        if (c != currentCell) c->moveOrigin(currentCell, origin);
}

// Row by row; a step back of a whole row starts the next.
void drawingField::arrayCopy(int nx, int ny) {
    const int points = step;
    if (!spend(this, 1)) return;
    copySeries copies(currentCell);
    if (copies.isEmpty()) return;
    const QPoint pitch = way(this, points);
    const QPoint back(saturate((1 - std::int64_t(nx)) * pitch.x()), pitch.y());
    for (int row = 0; row < ny; ++row) {
        for (int column = 1; column < nx; ++column) copies.next(QPoint(pitch.x(), 0));
        if (row < ny - 1) copies.next(back);
    }
}

// --- alignment

QRect drawingField::selectionExtent() const {
    QPoint lower(2147483647, 2147483647), upper(-2147483647 - 1, -2147483647 - 1);
    currentCell->minimumSelect(&lower);
    currentCell->maximumSelect(&upper);
    return QRect(QPoint(lower.x(), upper.y()), QPoint(upper.x(), lower.y()));
}

static QPoint centre(const QRect& r) { return middle(r.topLeft(), r.bottomRight()); }

void drawingField::alignLeft() {
    if (spend(this, 1)) currentCell->moveSelect(QPoint(offset(selectionExtent().bottomLeft(), enteredPoint(0)).x(), 0));
}

void drawingField::alignRight() {
    if (spend(this, 1)) currentCell->moveSelect(QPoint(offset(selectionExtent().topRight(), enteredPoint(0)).x(), 0));
}

void drawingField::alignTop() {
    if (spend(this, 1)) currentCell->moveSelect(QPoint(0, offset(selectionExtent().topRight(), enteredPoint(0)).y()));
}

void drawingField::alignBottom() {
    if (spend(this, 1)) currentCell->moveSelect(QPoint(0, offset(selectionExtent().bottomLeft(), enteredPoint(0)).y()));
}

void drawingField::centerXY() {
    if (spend(this, 1)) currentCell->moveSelect(offset(centre(selectionExtent()), enteredPoint(0)));
}

void drawingField::centerX() {
    if (spend(this, 1)) currentCell->moveSelect(QPoint(offset(centre(selectionExtent()), enteredPoint(0)).x(), 0));
}

void drawingField::centerY() {
    if (spend(this, 1)) currentCell->moveSelect(QPoint(0, offset(centre(selectionExtent()), enteredPoint(0)).y()));
}

void drawingField::alignCenterXY() {
    if (spend(this, 2))
        currentCell->moveSelect(offset(centre(selectionExtent()), middle(enteredPoint(0), enteredPoint(1))));
}

void drawingField::alignCenterX() {
    if (!spend(this, 2)) return;
    const QPoint d = offset(centre(selectionExtent()), middle(enteredPoint(0), enteredPoint(1)));
    currentCell->moveSelect(QPoint(d.x(), 0));
}

void drawingField::alignCenterY() {
    if (!spend(this, 2)) return;
    const QPoint d = offset(centre(selectionExtent()), middle(enteredPoint(0), enteredPoint(1)));
    currentCell->moveSelect(QPoint(0, d.y()));
}

// What was at the second point ends at this distance from the first.
void drawingField::alignValue(int value) {
    if (!spend(this, 2)) return;
    const QPoint to = enteredPoint(0), from = enteredPoint(1);
    const double distance = element::distance(to, from);
    if (distance == 0) return;
    const double share = (distance - value) / distance;
    currentCell->moveSelect(
        QPoint(roundAway((double(to.x()) - from.x()) * share), roundAway((double(to.y()) - from.y()) * share)));
}

// --- commands without points

template <typename function, typename... arguments>
static void edit(drawingField* drawing, function apply, arguments... values) {
    (drawing->currentCell->*apply)(values...);
    drawing->setModifyChanged();
}

void drawingField::deleteSelect() { edit(this, &cell::deleteSelect); }
void drawingField::mergeSelect() { edit(this, qOverload<>(&cell::mergeSelect)); }
void drawingField::toBox() { edit(this, &cell::toBoxSelect); }
void drawingField::toCircle() { edit(this, &cell::toCircleSelect); }
void drawingField::toLines() { edit(this, &cell::toLinesSelect); }
void drawingField::toPolygon() { edit(this, &cell::toPolygonSelect); }
void drawingField::toPath() { edit(this, &cell::toPathSelect); }
void drawingField::closeToPolygon() { edit(this, &cell::closeToPolygonSelect); }
void drawingField::closedPathToPolygon() { edit(this, &cell::convertToPolygonIfClosedSelect); }
void drawingField::stripIdenticalElements() { edit(this, &cell::stripIdenticalElements); }
void drawingField::setWidth(int w) { edit(this, &cell::setWidthSelect, w); }
void drawingField::setCap(int c) { edit(this, &cell::setCapSelect, c); }

void drawingField::flat() {
    prepareUndo();
    edit(this, &cell::flatSelect);
}

void drawingField::flatAll() {
    prepareUndo();
    edit(this, &cell::flatAllSelect);
}
