/*
 * Turns presses into gestures, keeps the list of points that a mode collects, and puts finished
 * elements into the design. The state lives in the canvas: step counts what has been entered, and
 * the list may hold one more point that follows the mouse. A press goes through gesture(), and
 * then a point is entered, or the mode starts over or is left; the last point runs a callback that
 * builds the shape. addToDesign makes the change under a lock, with undo, drawing and macro
 * recording in a fixed order.
 */
#include "drawing/modes/gesture.h"

#include "database/element.h"
#include "database/elementList.h"
#include "database/txt.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "design/recording.h"
#include "drawing/baseMode.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

#include <QPointer>

#include <utility>

int gesture(const drawingField& d, Qt::MouseButton button) { return gesture(button, d.keyModifiers); }

int gesture(Qt::MouseButton button, Qt::KeyboardModifiers keys) {
    constexpr Qt::KeyboardModifiers none, shift = Qt::ShiftModifier, ctrl = Qt::ControlModifier;
    if (button == Qt::MiddleButton && keys == none) return middleClick;
    if (button != Qt::LeftButton) return 0;
    if (keys == none) return click;
    if (keys == shift) return shiftClick;
    if (keys == ctrl) return ctrlClick;
    return keys == (shift | ctrl) ? ctrlShiftClick : 0;
}

// The release that follows means nothing in the mode that it meets.
void leaveMode(drawingField& d) {
    d.pressState = -1;
    d.setDefaultMode();
}

void startOver(drawingField& d) {
    d.step = 0;
    d.update();
}

void startOverOrLeave(drawingField& d) { d.step == 0 ? leaveMode(d) : startOver(d); }

void letGo(drawingField& d) {
    d.dragTimer.stop();
    d.mouseButtons = {};
}

bool ask(drawingField& d, const std::function<bool()>& dialog) {
    letGo(d);
    const QPointer<drawingField> alive(&d);
    // The dialog has to run before the check: the canvas can go while it is open, and the pointer
    // is null by then.
    return dialog() && alive;
}

// With step at 0, a mode that selects gives -1 here, so callers test for less than 1 or more than
// 0, not for equality with 0.
int enteredCount(const drawingField& d) { return modeIs(d.mode, &mouseMode::selects) ? d.step - 1 : int(d.step); }

// What follows the mouse behind the last point stays.
bool takeBack(drawingField& d) {
    if (enteredCount(d) < 1 || d.refusesInput()) return false;
    if (modeIs(d.mode, &mouseMode::endsAtOnce) || modeIs(d.mode, &mouseMode::placesCell)) {  // not only points
        startOver(d);
    } else if (d.mode <= 600 || !d.addOnMode || !d.addOnMode->takeBack()) {
        pointArray points = d.currentPoints();
        // The step goes down first and is then the index of the last point. At step 2 with A, B
        // and the mouse's point, step becomes 1, B goes and the mouse's point moves up behind A.
        if (--d.step < points.size()) points.removeAt(d.step);
        d.setEnteredPoints(points);
        if (d.mode == modes::command) d.macroAddEdit(onDrawing("delPoint()"));
    }
    if (d.mouseInside) d.prepareOutput();
    d.setMouseHelp();
    d.update();
    return true;
}

bool hasBegunShape(const drawingField& d) { return modeIs(d.mode, &mouseMode::draws) && enteredCount(d) > 0; }

bool isWholeShape(const drawingField& d) {
    const mouseMode* const row = findMode(d.mode);
    return row && row->corners && d.step >= row->corners;
}

bool endShape(drawingField& d) {
    const mouseMode* const row = findMode(d.mode);
    const bool isOfTool = row && row->corners && !row->press && d.step > 0;  // more of it may be drawn already
    // Both conditions require a row, so it is not null from here on.
    if (!(isOfTool || isWholeShape(d)) || d.refusesInput()) return false;
    d.keyModifiers = {};  // who holds Shift for an upright edge means the end all the same
    if (row->press) {
        row->press(d, Qt::MiddleButton);
    } else {  // a tool asks which button it was
        const Qt::MouseButtons held = std::exchange(d.mouseButtons, Qt::MiddleButton);
        d.addOnMode->mouseReleased();
        d.mouseButtons = held;
    }
    d.setMouseHelp();
    return true;
}

QPoint snapPointer(drawingField& d) { return d.mousePos = d.snap(d.mousePos); }

void enterFirst(drawingField& d) {
    d.setEnteredPoints({snapPointer(d)});
    d.step = 1;
}

void enterPoint(drawingField& d, QPoint p) {
    d.mousePos = p;
    // From step 1 the list grows to three: index 1 takes the point, index 2 the copy that follows
    // the mouse, and step is 2.
    d.resizeEnteredPoints(++d.step + 1);
    d.setEnteredPoint(d.step - 1, p);
    d.setEnteredPoint(d.step, p);
    emit d.mousePosChange(p);
}

void enterNext(drawingField& d, QPoint p, int count, const std::function<bool()>& complete) {
    enterPoint(d, p);
    if (d.step < count) return;
    const QPointer<drawingField> alive(&d);
    const bool done = complete();
    // With a count of 3, a refused third point puts step back to 2, so the next click writes index
    // 2 again and completes anew. The canvas is touched only if it has survived the callback.
    if (alive && !d.refusesInput()) d.step = done ? 0 : count - 1;  // a macro may have begun during a dialog
}

void pressSequence(drawingField& d, Qt::MouseButton button, int count, const std::function<bool()>& complete) {
    const int g = gesture(d, button);
    if (g == click) return enterNext(d, snapPointer(d), count, complete);
    if (g == shiftClick || g == ctrlClick || g == middleClick) startOverOrLeave(d);
}

QPoint constrained(QPoint p, QPoint from) {
    switch (setup::defaultShapeConstraint) {
        case 1:
            return drawingField::angleFine(p, from);
        case 2:
            return drawingField::angle45(p, from);
        case 3:
            return drawingField::perpendicular(p, from);
        default:
            return p;
    }
}

QStringList statements(const pointArray& points, const QString& call) {
    QStringList list;
    for (QPoint p : points) list << pointStatement(p);
    return list << onDrawing(call);
}

QString selectionStatement(const drawingField& d, element* e, bool selects) {
    return onElement(d, e)(selects ? "e->selectAll();" : "e->deselectAll();");
}

void tellNoArea(drawingField& d) { emit d.warn(drawingField::tr("Nothing drawn: the points have no area.")); }

bool hasNoArea(drawingField& d, element& drawn) {
    const QPoint a = drawn.minimum(), b = drawn.maximum();
    // Points (0,0) and (0,50) pass as a path but are flat for any other element. correct() runs
    // only on what is not flat, and its failure is reported the same way.
    const bool isFlat = drawn.isPath() ? a == b : a.x() == b.x() || a.y() == b.y();  // a path without width is a line
    if (!isFlat && drawn.correct()) return false;
    tellNoArea(d);
    return true;
}

void showDrawnLayer(drawingField& d, int layer) {
    if (layers::at(layer).visible) return;
    layers::num[layer].enabled = layers::num[layer].visible = true;
    if (auto* window = qobject_cast<razive*>(d.window())) return window->showLayerTable();
    d.paint();
}

// Who runs the macro may have other widths for new shapes. A recording without a setting leaves them to him.
static void recordWidth(drawingField& d, element& e) {
    const bool isPath = e.isPath();
    if (d.macroSetting.isEmpty() || !(isPath || e.isText())) return;
    // The statement addresses the first element of the cell, so it must be recorded after the
    // statements that add this one.
    d.macroAddEdit(
        QString("{element *e=razive->drawing->currentCell->firstElement->thisElement; e->setWidth(%1); e->%2(%3);}")
            .arg(e.getWidth())
            .arg(isPath ? "setCap" : "setPresentation")
            .arg(isPath ? e.getCap() : e.getText()->presentation));
}

bool addToDesign(drawingField& d, const std::function<element*()>& make, const QStringList& statements) {
    int layer = -1;
    {
        const commandLock lock(d, commandLock::adding);
        if (!lock) return false;
        // Undo is prepared before make changes the cell; when make yields nothing, the edit
        // prepared for it is dropped again.
        d.prepareUndo();
        element* added = make();
        if (!added) {
            d.dropIdleEdit();
            return false;
        }
        // The layer stays -1 for an element whose depend() is true, and then no layer is recorded.
        if (!added->depend()) layer = added->layerNum;
        if (d.paintEnabled) d.drawElement(added);
        if (layer >= 0) recordLayer(d);
        // The list is a reference and is read only after make has run, so make may still fill it,
        // as placeDimension does.
        for (const QString& s : statements) d.macroAddEdit(s);
        recordWidth(d, *added);
        d.setModifyAdded();
    }
    // What surrounds a cell that is edited in place may show it once more.
    if (d.surroundView && !d.editInPlaceStack.isEmpty()) d.paint();
    showDrawnLayer(d, layer);
    d.update();
    return true;
}
