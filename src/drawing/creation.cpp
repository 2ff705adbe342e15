#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/polygon.h"
#include "drawing/drawingField.h"
#include "drawing/outlines.h"
#include "geometry/convexHull.h"
#include "geometry/rectangle.h"
#include "setup/setup.h"

// New elements from the entered points. The points are spent then.

namespace {

// The entered points, without the one that follows the mouse.
pointArray taken(const drawingField* drawing) {
    pointArray points = drawing->currentPoints();
    points.resize(std::max(int(drawing->step), 0));
    return points;
}

void added(drawingField* drawing) {
    drawing->step = 0;
    drawing->setModifyAdded();
}

void addBox(drawingField* drawing, const QRect& rect) {
    drawing->currentCell->addBox(rect, drawing->activeLayer);
    added(drawing);
}

// An outline that the points don't define adds nothing, and more points can follow.
void addPolygon(drawingField* drawing, const pointArray& outline) {
    auto shape = std::make_unique<polygon>(outline, drawing->activeLayer);
    if (!shape->correct()) return;
    drawing->currentCell->addElement(shape.release());
    added(drawing);
}

void addPath(drawingField* drawing, const pointArray& line, int width = 0, int cap = 0) {
    if (line.isEmpty()) return;
    element* e = drawing->currentCell->addPath(line, drawing->activeLayer);
    e->setCap(cap);
    e->setWidth(width);
    added(drawing);
}

// Looks for the cell to place; whether the current cell may hold it.
bool findPlaceable(drawingField* drawing, const QString& name) {
    drawing->placeCell = drawing->findCell(name);
    return drawing->placeCell && !drawing->currentCell->wouldCycle(drawing->placeCell);
}

// A cell that can't be placed leaves the mode alone; the window's mode display comes back to it.
bool startPlacing(drawingField* drawing, cell* c, int placementMode) {
    if (!c || drawing->refusesInput() || drawing->currentCell->wouldCycle(c)) {
        emit drawing->newMode(placementMode);
        emit drawing->newMode(drawing->mode);
        return false;
    }
    drawing->enterMode(placementMode);
    drawing->placeCell = c;
    drawing->placementTrans.reset();
    return true;
}

}  // namespace

void drawingField::box() {
    if (step >= 2) addBox(this, makeRect(enteredPoint(0), enteredPoint(1)));
}

void drawingField::dot() {
    if (step >= 2) addBox(this, makeDot(enteredPoint(0), enteredPoint(1)));
}

void drawingField::path() {
    if (step >= 2) addPath(this, taken(this), setup::defaultPathWidth, setup::defaultPathCap);
}

void drawingField::polygon() {
    if (step < 3) return;
    pointArray outline = taken(this);
    outline.append(outline.first());
    addPolygon(this, outline);
}

void drawingField::text(QString s) {
    if (step < 1) return;
    element* e = currentCell->addText(activeLayer, enteredPoint(0), s);
    e->setWidth(setup::defaultTextWidth);
    e->setPresentation(setup::defaultTextPresentation);
    added(this);
}

void drawingField::cellRef(QString name) {
    if (step < 1 || !findPlaceable(this, name)) return;
    currentCell->addCellref(placeCell, enteredPoint(0));
    added(this);
}

void drawingField::cellrefarray(QString name, int nx, int ny) {
    if (step < 2 || !findPlaceable(this, name)) return;
    currentCell->addCellrefArray(placeCell, enteredPoint(0), enteredPoint(1), nx, ny);
    added(this);
}

void drawingField::addBoundingBox() {
    if (step >= 2) addBox(this, taken(this).dimension());
}

void drawingField::addConvexPolygon() {
    if (step >= 3) addPolygon(this, convexHull(taken(this)));
}

void drawingField::circle() {
    if (step >= 2) addPolygon(this, outlines::circle(enteredPoint(0), enteredPoint(1)));
}

void drawingField::circleFit() {
    if (step >= 2) addPolygon(this, outlines::circleFit(taken(this)));
}

void drawingField::circleBox() {
    if (step >= 2) addPolygon(this, outlines::circleBox(enteredPoint(0), enteredPoint(1)));
}

void drawingField::ellipse() {
    if (step >= 2) addPolygon(this, outlines::ellipse(enteredPoint(0), enteredPoint(1)));
}

void drawingField::sector() {
    if (step >= 3) addPolygon(this, outlines::sector(enteredPoint(0), enteredPoint(1), enteredPoint(2)));
}

void drawingField::arc() {
    if (step >= 3) addPath(this, outlines::arc(enteredPoint(0), enteredPoint(1), enteredPoint(2)));
}

void drawingField::polygonArc() {
    if (step >= 3) addPolygon(this, outlines::polygonArc(enteredPoint(0), enteredPoint(1), enteredPoint(2)));
}

void drawingField::spiral() {
    if (step >= 3) addPath(this, outlines::spiral(enteredPoint(0), enteredPoint(1), enteredPoint(2)));
}

void drawingField::bezier2() {
    if (step >= 3) addPath(this, outlines::bezier2(enteredPoint(0), enteredPoint(1), enteredPoint(2)));
}

void drawingField::bezier3() {
    if (step >= 4) addPath(this, outlines::bezier3(enteredPoint(0), enteredPoint(1), enteredPoint(2), enteredPoint(3)));
}

// --- placement modes

void drawingField::setCellrefMode(cell* c) { startPlacing(this, c, 120); }

// The numbers of columns and rows travel in the third point.
void drawingField::setCellrefArrayMode(cell* c, int nx, int ny) {
    if (!startPlacing(this, c, 130)) return;
    resizeEnteredPoints(3);
    setEnteredPoint(2, QPoint(std::max(nx, 1), std::max(ny, 1)));
}
