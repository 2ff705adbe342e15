/*
 * Passes the selection commands on to the current cell, which does the actual selecting. The
 * simple commands are single calls, while those that work by entered points share selectByPoints.
 * That helper reads the first two points, runs either a pick for one point or a rectangle method
 * of the cell for two, and then spends the points. Each point command therefore supplies two
 * things: a lambda for the single point and a pointer to the cell method for the rectangle.
 */
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "drawing/drawingField.h"

// Selecting elements of the current cell: all of a kind, or by the entered points.

void drawingField::selectAll() { currentCell->selectAll(); }
void drawingField::deselectAll() { currentCell->deselectAll(); }
void drawingField::invertSelect() { currentCell->invertSelect(); }
void drawingField::selectVisible() { currentCell->selectVisible(); }
void drawingField::selectActiveLayer() { currentCell->selectLayer(activeLayer); }
void drawingField::deselectActiveLayer() { currentCell->deselectLayer(activeLayer); }
void drawingField::pathSelect() { currentCell->pathSelectVisible(); }
void drawingField::pathDeselect() { currentCell->pathDeselect(); }
void drawingField::boxSelect() { currentCell->boxSelectVisible(); }
void drawingField::boxDeselect() { currentCell->boxDeselect(); }
void drawingField::polygonSelect() { currentCell->polygonSelectVisible(); }
void drawingField::polygonDeselect() { currentCell->polygonDeselect(); }
void drawingField::textSelect() { currentCell->textSelectVisible(); }
void drawingField::textDeselect() { currentCell->textDeselect(); }
void drawingField::selectText(QString s) { currentCell->selectText(s, -1); }
void drawingField::selectCellref(QString name) { currentCell->selectCellref(name); }

// Unlike the plain selection calls above, this one asks for a repaint itself.
void drawingField::nextPoint() {
    currentCell->nextPoint();
    paint();
}

// One point picks with `nearest`, two span a rectangle for `inside`. The points are spent.
template <typename pick>
static void selectByPoints(drawingField* drawing, pick nearest, void (cell::*inside)(QRect)) {
    const QPoint a = drawing->given(0), b = drawing->given(1);
    if (drawing->givenCount() == 1) nearest(a);
    // Points after the second are ignored: with three entered, the rectangle still spans the first
    // two. With none entered neither branch runs, but spendPoints is still called.
    if (drawing->givenCount() >= 2) (drawing->currentCell->*inside)(drawingField::makeRect(b, a));
    drawing->spendPoints();
}

void drawingField::fSelect() {
    const auto nearest = [this](QPoint p) {
        // A null result means that nothing was found near the point, and the selection stays as it
        // was.
        if (elementList* found = currentCell->nearestForm(p, false)) currentCell->select(found);
    };
    selectByPoints(this, nearest, &cell::fSelect);
}

void drawingField::fDeselect() {
    const auto nearest = [this](QPoint p) {
        if (elementList* found = currentCell->nearestForm(p, false)) currentCell->deselect(found);
    };
    selectByPoints(this, nearest, &cell::fDeselect);
}

// Works with a rectangle only. The empty lambda makes a single point select nothing, yet that
// point is spent like the others.
void drawingField::fAllSelect() {
    selectByPoints(
        this, [](QPoint) {}, &cell::fAllSelect);
}

void drawingField::fAllDeselect() {
    selectByPoints(
        this, [](QPoint) {}, &cell::fAllDeselect);
}

void drawingField::cSelect() {
    const auto nearest = [this](QPoint p) {
        if (elementList* found = currentCell->nearestCell(p, false)) currentCell->select(found);
    };
    selectByPoints(this, nearest, &cell::cSelect);
}

void drawingField::cDeselect() {
    const auto nearest = [this](QPoint p) {
        if (elementList* found = currentCell->nearestCell(p, false)) currentCell->deselect(found);
    };
    selectByPoints(this, nearest, &cell::cDeselect);
}

// Every vertex at the position of the nearest one.
void drawingField::pSelect() {
    const auto nearest = [this](QPoint p) {
        QPoint vertex(2147483647, 2147483647);
        // The rectangle has the found vertex as both corners, so it covers just that position.
        // Without a hit the start value of vertex is not used and nothing is selected.
        if (currentCell->nearestPoint(p, &vertex, false)) currentCell->pSelect(makeRect(vertex, vertex));
    };
    selectByPoints(this, nearest, &cell::pSelect);
}

void drawingField::pDeselect() {
    const auto nearest = [this](QPoint p) {
        QPoint vertex(2147483647, 2147483647);
        if (currentCell->nearestPoint(p, &vertex, false)) currentCell->pDeselect(makeRect(vertex, vertex));
    };
    selectByPoints(this, nearest, &cell::pDeselect);
}
