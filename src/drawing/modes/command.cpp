/*
 * Each click snaps a point, records it as a statement and enters it for the waiting command;
 * Ctrl+Shift takes the last one back, and Ctrl or the middle button drops the points or leaves.
 * The tracking applies the same perpendicular rule as the press, so the pointer shows where a
 * Shift click would land.
 */
#include "design/command.h"
#include "drawing/modes/tracking.h"

// Collects points for a command that is typed or replayed.

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == click || g == shiftClick) {
        QPoint p = snapPointer(d);
        // Shift needs a point to be perpendicular to; without one the first point is taken as it
        // is.
        if (g == shiftClick && d.step > 0) p = drawingField::perpendicular(p, d.enteredPoint(d.step - 1));
        d.macroAddEdit(pointStatement(p));
        enterPoint(d, p);
    } else if (g == middleClick || g == ctrlClick) {
        d.leavePoints();
        startOverOrLeave(d);
    } else if (g == ctrlShiftClick) {
        takeBack(d);
    }
}

static void output(drawingField& d) {
    if (!(held(d) & (noKeys | shiftHeld))) return;
    const QPoint p = snapMoved(d);
    if (held(d) == noKeys || d.step <= 0) return tell(d);
    const QPoint last = d.enteredPoint(d.step - 1);
    d.mousePos = drawingField::perpendicular(p, last);
    tellFrom(d, last);
}

static constexpr mouseHelpStep help[] = {
    {lowestStep, 0, {{{click, "point %1"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     highestStep,
     {{{click, "point %1"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "abort"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "abort"}}}},
};

const mouseMode modes::command{.number = 1, .press = press, .output = output, .help = help};
