/*
 * Draws a box from two clicks. The first enters a point at step 0; the second calls complete(),
 * where Shift makes the box square, Ctrl centres it on the first point, and both keys do both.
 * While the mouse moves, output() and preview() follow the same keys, so the user sees what the
 * second click would add.
 */
#include "database/box.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"

static void complete(drawingField& d, bool square, bool centred) {
    const QPoint first = d.enteredPoint(0);
    QPoint p = snapPointer(d);
    if (square) p = d.mousePos = drawingField::square(p, first);
    const QRect r = centred ? drawingField::makeDot(p, first) : drawingField::makeRect(p, first);
    // The centre is the last point of a dot.
    const QStringList recorded = centred ? statements({p, first}, "dot()") : statements({first, p}, "box()");
    auto shape = std::make_unique<::box>(r, d.activeLayer);
    // Two clicks at one place end here with the step still 1, so the first point stays entered.
    if (hasNoArea(d, *shape)) return;  // another click may be meant
    // The shape is released only inside the lambda, so it is still freed if that never runs. The
    // step goes back to 0 only after success.
    if (addToDesign(
            d, [&] { return d.currentCell->addElement(shape.release()); }, recorded))
        d.step = 0;
}

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == 0) return;
    if (g == middleClick) return startOverOrLeave(d);
    // Only the keys of the second click count; at step 0 a Ctrl click enters a point like a plain
    // one.
    if (d.step == 1) return complete(d, g == shiftClick || g == ctrlShiftClick, g == ctrlClick || g == ctrlShiftClick);
    enterFirst(d);
}

static void output(drawingField& d) {
    const int keys = held(d);
    if (keys == otherHeld) return;
    snapMoved(d);
    if (d.step != 1) return tell(d);
    const QPoint first = d.enteredPoint(0);
    // Ctrl alone is left out, since centring changes the box but not the mouse point.
    if (keys & (shiftHeld | ctrlShiftHeld)) d.mousePos = drawingField::square(d.mousePos, first);
    tellFrom(d, first);
}

static void preview(overlay& o) {
    if (o.step != 1) return;
    const bool centred = o.drawing.keyModifiers == Qt::ControlModifier ||
                         o.drawing.keyModifiers == (Qt::ControlModifier | Qt::ShiftModifier);
    o.rectangle(centred ? drawingField::makeDotPaintEvent(o.mouse, o.point(0))
                        : drawingField::makeRectPaintEvent(o.mouse, o.point(0)));
}

static constexpr mouseHelpStep help[] = {
    {0, 0, {{{click, "Box: 1st corner"}, {ctrlClick, "Box: center"}, {middleClick, "end mode"}}}},
    {lowestStep,
     highestStep,
     {{{click, "Box: 2nd corner"},
       {shiftClick, "square"},
       {ctrlClick, "centered\nbox"},
       {ctrlShiftClick, "centered\nsquare"},
       {middleClick, "abort"}}}},
};

const mouseMode modes::box{
    .number = 100, .draws = true, .press = press, .output = output, .preview = preview, .help = help};
