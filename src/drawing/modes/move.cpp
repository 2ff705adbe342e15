/*
 * Shifts or copies the selection by the offset between two clicked points, either freely or along
 * one axis. At step 0 a plain click enters the first point; at the next click the press functions
 * work out the offset and pass it to apply, which hands the work to shiftSelection together with
 * the statements that repeat it. Until then the tracking functions report the offset, and the
 * previews draw the selection where that click would put it.
 */
#include "database/cell.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "drawing/shiftSelection.h"

// The points recorded are those clicked; moveX and moveY take their axis of them again.
static void apply(drawingField& d, void (cell::*work)(QPoint), QPoint way, const char* command) {
    // The second recorded point is d.mousePos, so callers must have snapped or constrained it
    // before they come here. The step returns to 0 only on success; otherwise the first point
    // stays and the second click can be repeated.
    if (shiftSelection(d, work, way, statements({d.enteredPoint(0), d.mousePos}, command))) d.step = 0;
}

static void pressAxis(drawingField& d, Qt::MouseButton button, bool x) {
    const int g = gesture(d, button);
    if (g == shiftClick || g == ctrlClick || g == middleClick) return startOver(d);
    if (g != click) return;
    if (d.step == 0) return enterFirst(d);
    // From (10, 10) to (35, 18) the way is (25, 8): moveX shifts by (25, 0) and moveY by (0, 8).
    const QPoint way = offset(d.enteredPoint(0), snapPointer(d));
    apply(d, &cell::moveSelect, x ? QPoint(way.x(), 0) : QPoint(0, way.y()), x ? "moveX()" : "moveY()");
}

static void pressX(drawingField& d, Qt::MouseButton button) { pressAxis(d, button, true); }
static void pressY(drawingField& d, Qt::MouseButton button) { pressAxis(d, button, false); }

static void pressFirst(drawingField& d, int g) {
    if (g == click) return enterFirst(d);
    if (g != shiftClick) return leaveMode(d);
    letGo(d);
    emit d.moveByRequest();
}

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    // Dropped before the step is looked at, since pressFirst would take Ctrl+Shift as a wish to
    // leave the mode.
    if (g == 0 || g == ctrlShiftClick) return;
    if (d.step == 0) return pressFirst(d, g);
    const QPoint from = d.enteredPoint(0);
    snapPointer(d);
    // Written back to d.mousePos, because both the offset and the recorded second point are read
    // from there; a replay would otherwise move by another distance.
    if (g == shiftClick) d.mousePos = drawingField::perpendicular(d.mousePos, from);
    const bool copies = g == ctrlClick || g == middleClick;
    apply(d, copies ? &cell::copySelect : &cell::moveSelect, offset(from, d.mousePos), copies ? "copy()" : "move()");
}

// Only the reported offset is cut to the axis; the position is still that of the snapped pointer.
// Nothing is updated while a key is held.
static void trackAxis(drawingField& d, bool x) {
    if (held(d) != noKeys) return;
    snapMoved(d);
    if (d.step <= 0) return tell(d);
    const QPoint way = offset(d.enteredPoint(0), d.mousePos);
    emit d.mousePosDifChange(d.mousePos, x ? QPoint(way.x(), 0) : QPoint(0, way.y()));
}

static void trackX(drawingField& d) { trackAxis(d, true); }
static void trackY(drawingField& d) { trackAxis(d, false); }

static void preview(overlay& o) {
    if (o.step < 1) return;
    o.line(o.mouse, o.point(0));
    o.movedSelection(o.moved());
}

// A solid line shows the way of the selection, a dotted one where the mouse is.
static void previewAxis(overlay& o, QPoint corner, QPoint way) {
    o.line(o.point(0), corner);
    o.usePen(Qt::DotLine);
    o.line(corner, o.mouse);
    o.usePen();
    o.movedSelection(way);
}

static void previewX(overlay& o) {
    // The corner takes its x from the mouse and its y from the first point. From (0, 0) with the
    // mouse at (30, 12), the solid line ends at (30, 0), the dotted one goes on to (30, 12), and
    // the selection appears shifted by (30, 0).
    if (o.step >= 1) previewAxis(o, QPoint(o.mouse.x(), o.point(0).y()), QPoint(o.moved().x(), 0));
}

static void previewY(overlay& o) {
    if (o.step >= 1) previewAxis(o, QPoint(o.point(0).x(), o.mouse.y()), QPoint(0, o.moved().y()));
}

static constexpr mouseHelpStep moveXHelp[] = {
    {0, 0, {{{click, "Move X: source\npoint"}}}},
    {1, 1, {{{click, "set destination\npoint"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep moveYHelp[] = {
    {0, 0, {{{click, "Move Y: source\npoint"}}}},
    {1, 1, {{{click, "set destination\npoint"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep moveHelp[] = {
    {0,
     0,
     {{{click, "Move: source\npoint"}, {shiftClick, "move by"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "set destination\npoint"},
       {shiftClick, "perpendicular\nmove"},
       {ctrlClick, "copy"},
       {middleClick, "copy"}}}},
};

const mouseMode modes::moveX{.number = 308, .press = pressX, .output = trackX, .preview = previewX, .help = moveXHelp};
const mouseMode modes::moveY{.number = 309, .press = pressY, .output = trackY, .preview = previewY, .help = moveYHelp};
const mouseMode modes::move{.number = 310,
                            .press = press,
                            .output = trackFromFirst<noKeys | shiftHeld, shiftHeld>,
                            .preview = preview,
                            .help = moveHelp};
