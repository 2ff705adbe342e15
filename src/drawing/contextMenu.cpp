#include "app/widgets/askNumber.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/pointerPicking.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "drawing/editProperties.h"
#include "drawing/handles.h"
#include "drawing/modes/gesture.h"
#include "drawing/shiftSelection.h"
#include "geometry/rectangle.h"

#include <QPointer>

// Commands of the canvas's context menu. They work on the selection; without one, on the element under the pointer.

void drawingField::contextMainMenu() { emit rightclick(); }

void drawingField::contextAddElementUsed() {
    if (currentCell->countSelect().elements()) return;
    if (hoverNode && hoverNode->thisElement) {
        const picked taken = repeatablePick(currentCell, hoverNode, mousePos);
        currentCell->select(taken.node);
        recordEdit(*this, selectionStatements(*this, taken));
    }
    recountSelect();
}

static bool editSelection(drawingField* drawing, const QStringList& statements, const std::function<void()>& work) {
    const auto edit = [&] {
        drawing->contextAddElementUsed();
        work();
    };
    return changeCurrentCell(*drawing, edit, statements);
}

void drawingField::contextMoveLayer() {
    editSelection(this, {onDrawing("currentCell->moveToLayerSelect(razive->drawing->activeLayer)")},
                  [this] { currentCell->moveToLayerSelect(activeLayer); });
}

void drawingField::contextToPolygon() {
    editSelection(this, {onDrawing("currentCell->toPolygonSelect()")}, [this] { toPolygon(); });
}

void drawingField::contextDelete() {
    editSelection(this, {onDrawing("currentCell->deleteSelect()")}, [this] { deleteSelect(); });
}

void drawingField::contextFlat() {
    editSelection(this, {onDrawing("flat()")}, [this] { currentCell->flatSelect(); });
}

void drawingField::contextGroup() {
    if (editSelection(this, {onDrawing("group()")}, [this] { group(); })) emit cellsChange();
}

static QPoint centreOf(const QRect& r) { return middle(r.topLeft(), r.bottomRight()); }

void drawingField::contextRotate() {
    double angle = 0;
    if (!askNumber(this, tr("Rotate"), tr("Enter Angle:"), {-360, 360, 3}, &angle)) return;
    editSelection(this, {}, [&] {
        const QPoint centre = centreOf(selectionExtent());
        if (!placeInside(*this, [=](cell* c) { c->rotateSelect(angle, centre); })) return;
        recordEdit(*this, {pointStatement(centre), onDrawing("rotate(" + QString::number(angle, 'f', 6) + ")")});
    });
}

void drawingField::contextMirror() {
    editSelection(this, {}, [&] {
        const QPoint centre = centreOf(selectionExtent()), above = centre + QPoint(0, 10);
        if (!placeInside(*this, [=](cell* c) { c->mirrorSelect(centre, above); })) return;
        recordEdit(*this, {pointStatement(centre), pointStatement(above), onDrawing("mirror()")});
    });
}

void drawingField::contextProperties() {
    changeWithoutUndo(*this, [this] { editProperties(*this, hoverNode, false); }, {});
}

// --- actions that the next clicks complete

// The click that names the shape makes the change.
static void combineNext(drawingField* drawing, int step) {
    if (!selectInDesign(*drawing, [drawing] { drawing->contextAddElementUsed(); }, {})) return;
    drawing->leavePoints();
    drawing->mode = 0;
    drawing->step = step;
}

void drawingField::contextAddTo() { combineNext(this, 300); }
void drawingField::contextSubtractFrom() { combineNext(this, 301); }

static bool frameSelection(drawingField* drawing, QRect* frame) {
    {
        const commandLock lock(*drawing, commandLock::selecting);
        if (!lock) return false;
        drawing->contextAddElementUsed();
        *frame = drawing->selectionExtent();
    }
    drawing->paint();
    return true;
}

void drawingField::contextCopyMove() {
    QRect frame;
    if (!frameSelection(this, &frame)) return;
    leavePoints();
    mousePos = snap(mousePos);
    setEnteredPoints({rectangle::lower(frame), rectangle::upper(frame), mousePos, mousePos});
    mode = 0;
    step = 4;
}

void drawingField::contextMoveScale() {
    QRect frame;
    if (!frameSelection(this, &frame)) return;
    leavePoints();
    mousePos = snap(mousePos);
    pointArray points{rectangle::lower(frame), rectangle::upper(frame), mousePos};
    points.resize(10);  // the handles stand behind
    for (QPoint handle : handles(points.at(0), points.at(1))) points << handle;
    setEnteredPoints(points);
    mode = 0;
    step = 2;
}
