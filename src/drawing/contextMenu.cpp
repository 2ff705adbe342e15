/*
 * Carries out the menu's commands in two stages. First the selection is settled under a lock,
 * taking the hovered element where needed; then the change goes on together with the statements
 * that repeat it in a macro. Copying, moving, scaling and combining stop after the first stage and
 * leave points and a step for the next clicks. If the first lock can't be had, the command ends
 * there.
 */
#include "app/widgets/askNumber.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "drawing/editProperties.h"
#include "drawing/handles.h"
#include "drawing/modes/gesture.h"
#include "drawing/modes/tracking.h"
#include "drawing/shiftSelection.h"
#include "drawing/showPlace.h"
#include "geometry/rectangle.h"
#include "layoutwindow/changeSelection.h"

#include <QPointer>

// Commands of the canvas's context menu. They work on the selection, or without one on the element nearest to the
// pointer. While nothing of the selection can be seen, an element that was really clicked is meant.

void drawingField::contextMainMenu() { emit rightclick(); }

// Whether something is hovered that can be selected. The user is told of locked shapes.
static bool hasUsable(drawingField& d) {
    element* const e = hovered(d);
    // For a placed cell refusesEdits() isn't asked.
    return e && (e->depend() || !refusesEdits(d, *e));
}

void drawingField::contextAddElementUsed() {
    const bool isSelected = currentCell->countSelect().elements();
    // A selection in view stays, and so does one out of view unless the click points past it.
    // Otherwise it gives way to the hovered element.
    if (isSelected && (showsSelection(*this) || !pointsPastSelection(*this))) return;
    if (isSelected) {
        recordEdit(*this, {onDrawing("deselectAll()")});
        deselectAll();
    }
    if (hasUsable(*this)) {
        recordEdit(*this, {selectionStatement(*this, hoverNode->thisElement)});
        currentCell->select(hoverNode);
    }
    recountSelect();
}

static bool selectUsed(drawingField* drawing) {
    // No statements are passed, because contextAddElementUsed() records its own. The answer true
    // means that the lock was had, not that something is selected.
    return selectInDesign(*drawing, [drawing] { drawing->contextAddElementUsed(); }, {});
}

void drawingField::contextMoveLayer() {
    if (!selectUsed(this)) return;
    // The user may choose another layer before the worker has ended.
    const QString recorded = goesToWorker(*this) ? macroLayer(*this, activeLayer) : "razive->drawing->activeLayer";
    changeSelection(*this, [this, layer = activeLayer] { currentCell->moveToLayerSelect(layer); },
                    {onDrawing("currentCell->moveToLayerSelect(" + recorded + ")")});
}

void drawingField::contextToPolygon() {
    if (selectUsed(this))
        changeSelection(*this, [this] { toPolygon(); }, {onDrawing("currentCell->toPolygonSelect()")});
}

void drawingField::contextDelete() {
    if (selectUsed(this))
        changeSelection(*this, [this] { deleteSelect(); }, {onDrawing("currentCell->deleteSelect()")});
}

void drawingField::contextDeleteHovered() {
    bool isUsable = false;
    const auto selectHovered = [&] {
        // Tested before anything is deselected, so that a click on a locked shape leaves the
        // selection as it was.
        isUsable = hasUsable(*this);
        if (!isUsable) return;
        deselectAll();
        recordEdit(*this, {onDrawing("deselectAll()")});
        // Nothing is selected any more, so this takes the hovered element, and contextDelete()
        // then finds it as the selection.
        contextAddElementUsed();
    };
    if (selectInDesign(*this, selectHovered, {}) && isUsable) contextDelete();
}

void drawingField::contextFlat() {
    if (selectUsed(this)) flattenSelection(*this);
}

void drawingField::contextGroup() {
    if (selectUsed(this))
        changeSelection(
            *this, [this] { group(); }, {onDrawing("group()")}, operations::group);
}

static bool frameSelection(drawingField* drawing, QRect* frame) {
    {
        // The inner block gives the lock back before paint() is called. The extent is read within
        // it, while the selection can't change.
        const commandLock lock(*drawing, commandLock::selecting);
        if (!lock) return false;
        drawing->contextAddElementUsed();
        *frame = drawing->selectionExtent();
    }
    drawing->paint();
    return true;
}

static QPoint centreOf(const QRect& r) { return middle(r.topLeft(), r.bottomRight()); }

void drawingField::contextRotate() {
    double angle = 0;
    QRect frame;
    // Asked before the lock is taken: the dialog holds up nobody, and cancelling it leaves the
    // selection alone.
    if (!askNumber(this, tr("Rotate"), tr("Enter Angle:"), {-360, 360, 3}, &angle)) return;
    if (!frameSelection(this, &frame)) return;
    const QPoint centre = centreOf(frame);
    // Angle and centre are captured by value, so the work doesn't hang on the locals of this
    // function.
    placeSelection(*this, [=](cell* c) { c->rotateSelect(angle, centre); },
                   {pointStatement(centre), onDrawing("rotate(" + QString::number(angle, 'f', 6) + ")")});
}

void drawingField::contextMirror() {
    QRect frame;
    if (!frameSelection(this, &frame)) return;
    // The two points have the same x, as (50, 20) and (50, 30), which makes the axis upright. The
    // 10 gives only its direction.
    const QPoint centre = centreOf(frame), above = centre + QPoint(0, 10);
    placeSelection(*this, [=](cell* c) { c->mirrorSelect(centre, above); },
                   {pointStatement(centre), pointStatement(above), onDrawing("mirror()")});
}

void drawingField::contextProperties() {
    // No undo state is prepared at this place, and the hovered element is meant even if others are
    // selected.
    changeWithoutUndo(*this, [this] { editProperties(*this, hoverNode, false); }, {});
}

// --- actions that the next clicks complete

// The click that names the shape makes the change.
static void combineNext(drawingField* drawing, int step) {
    if (!selectUsed(drawing)) return;
    drawing->leavePoints();
    drawing->mode = 0;
    // 300 stands for adding and 301 for subtracting; this number is all that sets the two commands
    // apart.
    drawing->step = step;
}

void drawingField::contextAddTo() { combineNext(this, 300); }
void drawingField::contextSubtractFrom() { combineNext(this, 301); }

void drawingField::contextCopyMove() {
    QRect frame;
    if (!frameSelection(this, &frame)) return;
    leavePoints();
    mousePos = snap(mousePos);
    // The pointer's place goes in twice, so the last two points start with no distance between
    // them.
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
    // Fills places 3 to 9 with empty points, so that the first handle has index 10. The corners
    // are at 0 and 1, the pointer at 2.
    points.resize(10);  // the handles stand behind
    for (QPoint handle : handles(points.at(0), points.at(1))) points << handle;
    setEnteredPoints(points);
    mode = 0;
    step = 2;
}
