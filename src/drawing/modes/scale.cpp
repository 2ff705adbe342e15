/*
 * Scales the selection about an origin so that a source point is carried towards a destination.
 * pressSequence gathers the three points and then calls scale, which hands the work and its
 * statements to placeSelection. From step 2 on, the preview applies the same three points to the
 * view, with the mouse as destination.
 */
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "drawing/scaledSelection.h"
#include "drawing/shiftSelection.h"

static bool scale(drawingField& d) {
    const QPoint origin = d.enteredPoint(0), source = d.enteredPoint(1), target = d.enteredPoint(2);
    // The points are copied into the work, so it does not depend on the entered points staying as
    // they are.
    return placeSelection(
        d, [=, &d](cell* c) { scaleSelection(d, c, origin, source, target); },
        statements({origin, source, target}, "scale()"));
}

static void press(drawingField& d, Qt::MouseButton button) {
    pressSequence(d, button, 3, [&] { return scale(d); });
    // A source on the origin says nothing about the size.
    if (d.step == 2 && d.enteredPoint(1) == d.enteredPoint(0)) d.step = 1;
}

static void preview(overlay& o) {
    if (o.step < 2) return;
    const QPoint fixed = o.point(0), grabbed = o.point(1), target = o.mouse;
    o.line(target, grabbed);
    o.selection([=](strans& t) {
        t.translate(fixed.x(), fixed.y());
        // Each axis has a factor of its own, so width and height can change by different amounts.
        // The translations around it keep the origin fixed.
        t.scale(scaleFactor(fixed.x(), grabbed.x(), target.x()), scaleFactor(fixed.y(), grabbed.y(), target.y()));
        t.translate(-fixed.x(), -fixed.y());
    });
}

static void marks(overlay& o) {
    if (o.step >= 1) o.cross(o.point(0));
}

static constexpr mouseHelpStep help[] = {
    {0, 0, {{{click, "Scale: set origin"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set source\npoint"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {2, 2, {{{click, "set destination\npoint"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

const mouseMode modes::scale{
    .number = 350, .press = press, .output = trackFromLast<noKeys>, .preview = preview, .marks = marks, .help = help};
