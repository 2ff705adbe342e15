/*
 * Turns the points given so far into elements of the current cell. Each command first checks that
 * it has enough points, then mostly hands a rectangle, outline or line to a helper; with too few,
 * nothing changes and the points stay. recordLayer() comes before a shape or text is added, and
 * added() after it. The placement modes add nothing yet: they store the cell and leave the rest to
 * the mode.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/polygon.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "drawing/outlines.h"
#include "geometry/convexHull.h"
#include "geometry/rectangle.h"
#include "setup/setup.h"

// New elements from the entered points. The points are spent then.

namespace {

void added(drawingField* drawing) {
    // Reached only when an element has been added: a command that gives up earlier keeps its
    // points.
    drawing->spendPoints();
    drawing->setModifyAdded();
}

void addBox(drawingField* drawing, const QRect& rect) {
    recordLayer(*drawing);
    drawing->currentCell->addBox(rect, drawing->activeLayer);
    added(drawing);
}

// An outline that the points don't define adds nothing, and more points can follow.
void addPolygon(drawingField* drawing, const pointArray& outline) {
    auto shape = std::make_unique<polygon>(outline, drawing->activeLayer);
    // Tested before recordLayer(), so a rejected outline records nothing. The unique_ptr then
    // deletes it, while release() passes a good one on to the cell.
    if (!shape->correct()) return;
    recordLayer(*drawing);
    drawing->currentCell->addElement(shape.release());
    added(drawing);
}

// Curves such as arc() and spiral() leave width and cap at 0; path() alone passes those of the
// setup.
void addPath(drawingField* drawing, const pointArray& line, int width = 0, int cap = 0) {
    if (line.isEmpty()) return;
    recordLayer(*drawing);
    element* e = drawing->currentCell->addPath(line, drawing->activeLayer);
    e->setCap(cap);
    e->setWidth(width);
    added(drawing);
}

// Null for one that the current cell may not hold.
cell* findPlaceable(drawingField* drawing, const QString& name) {
    cell* c = drawing->findCell(name);
    // A cell placed within itself, directly or through others, would never end.
    return c && !drawing->currentCell->wouldCycle(c) ? c : nullptr;
}

// A cell that can't be placed leaves the mode alone; the window's mode display comes back to it.
bool startPlacing(drawingField* drawing, cell* c, int placementMode) {
    if (!c || drawing->refusesInput() || drawing->currentCell->wouldCycle(c)) {
        emit drawing->newMode(placementMode);
        emit drawing->newMode(drawing->mode);
        return false;
    }
    // The mode is entered first, so that the cell and the reset transformation set after it are
    // those of the new placement.
    drawing->enterMode(placementMode);
    drawing->placeCell = c;
    drawing->placementTrans.reset();
    return true;
}

}  // namespace

void drawingField::box() {
    // Only the first two points count; addBoundingBox() takes all of them.
    if (givenCount() >= 2) addBox(this, makeRect(given(0), given(1)));
}

void drawingField::dot() {
    if (givenCount() >= 2) addBox(this, makeDot(given(0), given(1)));
}

void drawingField::path() {
    if (givenCount() >= 2) addPath(this, givenPoints(), setup::defaultPathWidth, setup::defaultPathCap);
}

void drawingField::polygon() {
    if (givenCount() < 3) return;
    pointArray outline = givenPoints();
    // Closes the outline: A, B, C becomes A, B, C, A.
    outline.append(outline.first());
    addPolygon(this, outline);
}

void drawingField::text(QString s) {
    if (givenCount() < 1) return;
    recordLayer(*this);
    element* e = currentCell->addText(activeLayer, given(0), s);
    e->setWidth(setup::defaultTextWidth);
    e->setPresentation(setup::defaultTextPresentation);
    added(this);
}

void drawingField::cellRef(QString name) {
    cell* placed = givenCount() < 1 ? nullptr : findPlaceable(this, name);
    if (!placed) return;
    currentCell->addCellref(placed, given(0));
    added(this);
}

void drawingField::cellrefarray(QString name, int nx, int ny) {
    // The number of points is tested before the name, so no cell is searched for in vain.
    cell* placed = givenCount() < 2 ? nullptr : findPlaceable(this, name);
    if (!placed) return;
    currentCell->addCellrefArray(placed, given(0), given(1), nx, ny);
    added(this);
}

void drawingField::addBoundingBox() {
    if (givenCount() >= 2) addBox(this, givenPoints().dimension());
}

void drawingField::addConvexPolygon() {
    if (givenCount() >= 3) addPolygon(this, convexHull(givenPoints()));
}

void drawingField::circle() {
    if (givenCount() >= 2) addPolygon(this, outlines::circle(given(0), given(1)));
}

void drawingField::circleFit() {
    // Fitted to all points, whereas circle() uses just the first two.
    if (givenCount() >= 2) addPolygon(this, outlines::circleFit(givenPoints()));
}

void drawingField::circleBox() {
    if (givenCount() >= 2) addPolygon(this, outlines::circleBox(given(0), given(1)));
}

void drawingField::ellipse() {
    if (givenCount() >= 2) addPolygon(this, outlines::ellipse(given(0), given(1)));
}

void drawingField::sector() {
    if (givenCount() >= 3) addPolygon(this, outlines::sector(given(0), given(1), given(2)));
}

void drawingField::arc() {
    if (givenCount() >= 3) addPath(this, outlines::arc(given(0), given(1), given(2)));
}

void drawingField::polygonArc() {
    if (givenCount() >= 3) addPolygon(this, outlines::polygonArc(given(0), given(1), given(2)));
}

void drawingField::spiral() {
    if (givenCount() >= 3) addPath(this, outlines::spiral(given(0), given(1), given(2)));
}

void drawingField::bezier2() {
    if (givenCount() >= 3) addPath(this, outlines::bezier2(given(0), given(1), given(2)));
}

void drawingField::bezier3() {
    if (givenCount() >= 4) addPath(this, outlines::bezier3(given(0), given(1), given(2), given(3)));
}

// --- placement modes

void drawingField::setCellrefMode(cell* c) { startPlacing(this, c, 120); }

// The numbers of columns and rows travel in the third point.
void drawingField::setCellrefArrayMode(cell* c, int nx, int ny) {
    // If the mode wasn't entered, the points still belong to another one and must not be touched.
    if (!startPlacing(this, c, 130)) return;
    resizeEnteredPoints(3);
    // At least one column and one row: 0 and 4 become 1 and 4.
    setEnteredPoint(2, QPoint(std::max(nx, 1), std::max(ny, 1)));
}
