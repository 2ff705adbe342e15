/*
 * Most commands here take one path: they count the entered points, spend them, and with enough of
 * them change the selection of the current cell. Shifts go through shiftInside as a single vector,
 * other placements through placeInside as a function on the cell. The alignment commands first
 * turn the selection's extent and a target point into such a vector. Commands without points run
 * through tellUntreated instead and mark the design afterwards, most of them only when something
 * is selected.
 */
#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/flattening.h"
#include "design/command.h"
#include "design/extractedDevices.h"
#include "drawing/alignedSelection.h"
#include "drawing/copySeries.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/scaledSelection.h"
#include "drawing/shiftSelection.h"

#include <atomic>
#include <cmath>

// Changing the selected elements of the current cell.

// Commands that work on entered points spend them, and mark the design when there were enough.
static bool spend(drawingField* drawing, int needed) {
    // The count is taken first, and spendPoints runs even when there were too few. Callers that
    // need the count read it before calling this, but read the points themselves with given()
    // afterwards.
    const bool enough = drawing->givenCount() >= needed;
    drawing->spendPoints();
    if (enough) drawing->setModifyChanged();
    return enough;
}

// The way from the first entered point to the second; a single one is the way itself.
static QPoint way(const drawingField* drawing, int points) {
    // Points (10, 20) and (15, 50) give (5, 30); a single point (5, 30) gives the same.
    const QPoint first = drawing->given(0);
    return points > 1 ? offset(first, drawing->given(1)) : first;
}

void drawingField::move() {
    const int points = givenCount();
    if (spend(this, 1)) shiftInside(*this, &cell::moveSelect, way(this, points));
}

void drawingField::moveX() {
    // Only the horizontal part counts: from (10, 20) to (15, 50) the selection moves by (5, 0).
    if (spend(this, 2)) shiftInside(*this, &cell::moveSelect, QPoint(way(this, 2).x(), 0));
}

void drawingField::moveY() {
    if (spend(this, 2)) shiftInside(*this, &cell::moveSelect, QPoint(0, way(this, 2).y()));
}

void drawingField::copy() {
    const int points = givenCount();
    if (spend(this, 1)) shiftInside(*this, &cell::copySelect, way(this, points));
}

void drawingField::mirror() {
    if (spend(this, 2)) placeInside(*this, [this](cell* c) { c->mirrorSelect(given(1), given(0)); });
}

void drawingField::copyMirror() {
    if (!spend(this, 2)) return;
    placeInside(*this, [this](cell* c) {
        // The copy with no offset comes first, because mirroring alone would leave nothing at the
        // old place.
        c->copySelect(QPoint(0, 0));
        c->mirrorSelect(given(1), given(0));
    });
}

void drawingField::cut() {
    if (spend(this, 2)) currentCell->cutSelect(given(1), given(0));
}

void drawingField::rotate(double angle) {
    if (spend(this, 1)) placeInside(*this, [=, this](cell* c) { c->rotateSelect(angle, given(0)); });
}

void scaleSelection(drawingField& d, cell* c, QPoint origin, QPoint from, QPoint to) {
    c->scaleSelect(origin, from, to);
    // Signs are dropped, so factors of 2 and -2 count as equal and a mirroring isn't reported as
    // stretching. The tolerance is relative to the factor.
    const double sx = std::abs(scaleFactor(origin.x(), from.x(), to.x()));
    const double sy = std::abs(scaleFactor(origin.y(), from.y(), to.y()));
    if (std::abs(sx - sy) < 1e-9 * sx) return;
    const elementCount selected = c->countSelect();
    if (selected.cellrefs + selected.cellrefArrays > 0)
        emit d.message(drawingField::tr("Placed cells can't be stretched: they have the mean of both factors now."));
}

void drawingField::scale() {
    if (spend(this, 3)) placeInside(*this, [this](cell* c) { scaleSelection(*this, c, given(0), given(1), given(2)); });
}

void drawingField::moveOrigin() {
    if (spend(this, 1)) moveOriginTo(given(0));
}

// Every placement of the cell keeps its appearance.
void drawingField::moveOriginTo(QPoint origin) {
    if (origin == QPoint()) return;
    // The contents go the opposite way: a new origin at (100, 50) shifts them by (-100, -50). The
    // limit is checked before any cell is touched.
    const QPoint way = offset(origin, QPoint(0, 0));
    if (!staysInside(extentOf(currentCell), way)) {
        emit message(tr("The cell would lie outside the drawing area!"));
        return;
    }
    otherCellsChange();
    currentCell->deselectAll();
    currentCell->move(way);
    // The other cells are told the new origin so that their placements make up for the shift; the
    // current cell's own elements have already moved.
    for (cell* c : cellWalk(firstCell))
        if (c != currentCell) c->moveOrigin(currentCell, origin);
    setModifyChanged();
}

// Row by row; a step back of a whole row starts the next.
void drawingField::arrayCopy(int nx, int ny) {
    const int points = givenCount();
    if (!spend(this, 1)) return;
    const QPoint pitch = way(this, points);
    const QRect selection = selectionExtent();
    // The farthest copy is nx - 1 pitches across and ny - 1 up, so each axis is checked for its
    // full run before the first copy is made.
    if (!staysInside(selection, QPoint(pitch.x(), 0), nx - 1) ||
        !staysInside(selection, QPoint(0, pitch.y()), ny - 1)) {
        emit message(tr("The last copies would lie outside the drawing area!"));
        return;
    }
    copySeries copies(currentCell);
    if (copies.isEmpty()) return;
    // With nx = 4 and a pitch of (10, 20), this is (-30, 20): from the last column to the first of
    // the next row. The product is formed in 64 bits and then limited to int.
    const QPoint back(saturate((1 - std::int64_t(nx)) * pitch.x()), pitch.y());
    for (int row = 0; row < ny; ++row) {
        // Columns start at 1 because the first member of the row is already there. For 3 by 2 that
        // makes 2 + 1 + 2 = 5 copies beside the original.
        for (int column = 1; column < nx; ++column) copies.next(QPoint(pitch.x(), 0));
        // After the last row a step back would add a member to a row too many.
        if (row < ny - 1) copies.next(back);
    }
}

// --- alignment

QRect drawingField::selectionExtent() const { return selectionOf(currentCell); }

// The result is a shift, not a position: a left edge at 100 and a target at 130 give (30, 0). The
// other coordinate stays zero, so the selection slides along one axis.
QPoint alignedSelection::left(const QRect& selection, QPoint to) {
    return QPoint(offset(selection.bottomLeft(), to).x(), 0);
}
QPoint alignedSelection::right(const QRect& selection, QPoint to) {
    return QPoint(offset(selection.topRight(), to).x(), 0);
}
QPoint alignedSelection::top(const QRect& selection, QPoint to) {
    return QPoint(0, offset(selection.topRight(), to).y());
}
QPoint alignedSelection::bottom(const QRect& selection, QPoint to) {
    return QPoint(0, offset(selection.bottomLeft(), to).y());
}
QPoint alignedSelection::centre(const QRect& selection, QPoint to) {
    return offset(middle(selection.topLeft(), selection.bottomRight()), to);
}
QPoint alignedSelection::centreX(const QRect& selection, QPoint to) { return QPoint(centre(selection, to).x(), 0); }
QPoint alignedSelection::centreY(const QRect& selection, QPoint to) { return QPoint(0, centre(selection, to).y()); }

// Gives the shift that brings `from` to the wanted distance from `to`, along the line between
// them. From (0, 0) to (100, 0) with distance 30, the share is 0.7 and the shift (70, 0), leaving
// 30. A distance of 150 gives -0.5, thus (-50, 0), away from the target.
QPoint alignedSelection::toDistance(QPoint from, QPoint to, int distance) {
    const double present = element::distance(to, from);
    // Coinciding points have no direction, and the share would divide by zero.
    if (present == 0) return QPoint();
    const double share = (present - distance) / present;
    return QPoint(roundAway((double(to.x()) - from.x()) * share), roundAway((double(to.y()) - from.y()) * share));
}

// The parameter `way` is one of the alignedSelection functions and hides the function of that name
// above.
static void align(drawingField* drawing, alignedSelection::way way) {
    if (spend(drawing, 1)) shiftInside(*drawing, &cell::moveSelect, way(drawing->selectionExtent(), drawing->given(0)));
}

static void alignToMiddle(drawingField* drawing, alignedSelection::way way) {
    if (!spend(drawing, 2)) return;
    // Points (0, 0) and (100, 40) make (50, 20) the target for the selection's centre.
    const QPoint to = middle(drawing->given(0), drawing->given(1));
    shiftInside(*drawing, &cell::moveSelect, way(drawing->selectionExtent(), to));
}

void drawingField::alignLeft() { align(this, alignedSelection::left); }
void drawingField::alignRight() { align(this, alignedSelection::right); }
void drawingField::alignTop() { align(this, alignedSelection::top); }
void drawingField::alignBottom() { align(this, alignedSelection::bottom); }
void drawingField::centerXY() { align(this, alignedSelection::centre); }
void drawingField::centerX() { align(this, alignedSelection::centreX); }
void drawingField::centerY() { align(this, alignedSelection::centreY); }
void drawingField::alignCenterXY() { alignToMiddle(this, alignedSelection::centre); }
void drawingField::alignCenterX() { alignToMiddle(this, alignedSelection::centreX); }
void drawingField::alignCenterY() { alignToMiddle(this, alignedSelection::centreY); }

void drawingField::alignValue(int value) {
    // The second entered point is the one that travels with the selection; the first stays as the
    // reference.
    if (spend(this, 2)) shiftInside(*this, &cell::moveSelect, alignedSelection::toDistance(given(1), given(0), value));
}

// --- commands without points

template <typename function, typename... arguments>
static void edit(drawingField* drawing, function apply, arguments... values) {
    // The arguments are captured by value and handed to the cell's method when the function runs.
    tellUntreated(*drawing, [=] { (drawing->currentCell->*apply)(values...); });
    drawing->setModifyChanged();
}

static bool hasSelection(cell* c) {
    // Atomic, so that the callback may run on several threads; it only ever sets true, so their
    // order doesn't matter.
    std::atomic<bool> isAny = false;
    eachSelectedNode(c, [&](elementList*) { isAny = true; });
    return isAny;
}

// Where nothing is selected, nobody hears of a change: what was found out about the design still holds.
template <typename function, typename... arguments>
static void editSelected(drawingField* drawing, function apply, arguments... values) {
    if (hasSelection(drawing->currentCell)) edit(drawing, apply, values...);
}

void drawingField::deleteSelect() { editSelected(this, &cell::deleteSelect); }
// mergeSelect is overloaded; this picks the one without parameters.
void drawingField::mergeSelect() { editSelected(this, qOverload<>(&cell::mergeSelect)); }
void drawingField::toBox() { editSelected(this, &cell::toBoxSelect); }
void drawingField::toCircle() { editSelected(this, &cell::toCircleSelect); }
void drawingField::toLines() { editSelected(this, &cell::toLinesSelect); }
void drawingField::toPolygon() { editSelected(this, &cell::toPolygonSelect); }
void drawingField::toPath() { editSelected(this, &cell::toPathSelect); }
void drawingField::closeToPolygon() { editSelected(this, &cell::closeToPolygonSelect); }
void drawingField::closedPathToPolygon() { editSelected(this, &cell::convertToPolygonIfClosedSelect); }
// Runs without asking for a selection, unlike its neighbours.
void drawingField::stripIdenticalElements() { edit(this, &cell::stripIdenticalElements); }
void drawingField::setWidth(int w) { editSelected(this, &cell::setWidthSelect, w); }
void drawingField::setCap(int c) { editSelected(this, &cell::setCapSelect, c); }

static void flatten(drawingField* drawing, bool toShapes) {
    // This comes before the selection is tested, so it happens even when nothing is flattened.
    drawing->prepareUndo();
    if (!hasSelection(drawing->currentCell)) return;
    tellUntreated(*drawing, [=] { flattenSelected(drawing->currentCell, toShapes, isPlacedDevice); });
    drawing->setModifyChanged();
}

void drawingField::flat() { flatten(this, false); }
void drawingField::flatAll() { flatten(this, true); }
