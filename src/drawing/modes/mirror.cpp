/*
 * Mirrors the selection, or a copy of it, across an axis through two clicked points. The first
 * click stores a point, the preview then shows the mirrored selection for the current mouse
 * position, and the second click hands the change to placeSelection together with the macro
 * statements that repeat it. Shift straightens the axis, and Ctrl keeps the original.
 */
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "drawing/shiftSelection.h"

#include <cmath>
#include <numbers>

static void mirror(drawingField& d, bool copies, bool straight) {
    const QPoint first = d.enteredPoint(0);
    snapPointer(d);
    if (straight) d.mousePos = drawingField::perpendicular(d.mousePos, first);
    const QPoint second = d.mousePos;
    const auto work = [=](cell* c) {
        // The copy lies on the original, so it has to be made before mirrorSelect moves the
        // selected elements away.
        if (copies) c->copySelect(QPoint(0, 0));
        c->mirrorSelect(second, first);
    };
    if (placeSelection(d, work, statements({first, second}, copies ? "copyMirror()" : "mirror()"))) d.step = 0;
}

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == 0) return;
    if (g == middleClick) return startOverOrLeave(d);
    if (d.step == 0) return g == ctrlClick ? leaveMode(d) : enterFirst(d);
    mirror(d, g == ctrlClick || g == ctrlShiftClick, g == shiftClick || g == ctrlShiftClick);
}

static void preview(overlay& o) {
    if (o.step < 1) return;
    const QPoint start = o.point(0), end = o.mouse;
    o.line(end, start);
    o.selection([start, end](strans& t) {
        if (start == end) {
            // Equal points give no direction, so the preview turns about the point: (12,10) about
            // (10,10) lands at (8,10).
            t.translate(start.x(), start.y());
            t.scale(-1.0);
            t.translate(-start.x(), -start.y());
            return;
        }
        const double dx = double(end.x()) - start.x(), dy = double(end.y()) - start.y();
        // A vertical axis would divide by zero. atan gives -90 to 90 degrees, which is enough for
        // a line without direction.
        const double axis = dx == 0 ? 90 : std::atan(dy / dx) * 180 / std::numbers::pi;
        t.translate(end.x(), end.y());
        t.rotate(axis);
        t.toggleMirror_x();
        t.rotate(-axis);
        t.translate(-end.x(), -end.y());
    });
}

static constexpr mouseHelpStep help[] = {
    {0, 0, {{{click, "Mirror:\npoint %1"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "Mirror:\npoint %1"},
       {shiftClick, "axis mirror"},
       {ctrlClick, "copy mirror"},
       {ctrlShiftClick, "axis\ncopy mirror"},
       {middleClick, "abort"}}}},
    {lowestStep, highestStep, {{{click, "Mirror:\npoint %1"}}}},
};

const mouseMode modes::mirror{
    .number = 300,
    .press = press,
    .output = trackFromFirst<noKeys | shiftHeld | ctrlHeld | ctrlShiftHeld, shiftHeld | ctrlShiftHeld>,
    .preview = preview,
    .help = help};
