/*
 * Turns clicked points into outlines and adds them to the current cell as polygons or paths on the
 * active layer. The curves with a fixed number of clicks are described by constants of one struct,
 * and a press template feeds each to pressSequence; the circle in a box and the fitted circle have
 * handlers of their own, because keys or an open number of points decide there. All of them end in
 * addCurve, which also records the clicks. The previews call the same outline functions as the
 * final shapes, so both agree for equal points.
 */
#include "database/cell.h"
#include "database/path.h"
#include "database/polygon.h"
#include "drawing/drawingField.h"
#include "drawing/modes/overlay.h"
#include "drawing/modes/tracking.h"
#include "drawing/outlines.h"

// Circles, arcs, spirals and Bezier curves: a fixed number of clicks each, except for the fitted circle. What the
// clicks define stands in outlines.h; in the previews the mouse takes the place of the last one.

enum curveKind { closed, open };

// Returns true when the clicks are used up, which includes an outline without area: that one is
// dropped, and the callers go on as after a success. False means that the design did not take the
// shape. The clicks are recorded rather than the outline, so a replay computes the curve again.
static bool addCurve(drawingField& d, const pointArray& outline, curveKind kind, const pointArray& clicks,
                     const char* command) {
    std::unique_ptr<element> shape;
    if (kind == open)
        shape = std::make_unique<::path>(outline, d.activeLayer);
    else
        shape = std::make_unique<::polygon>(outline, d.activeLayer);
    if (hasNoArea(d, *shape)) return true;
    // The shape is released only when the design really calls the function; if the change is
    // refused, the unique_ptr still owns the shape and deletes it.
    return addToDesign(
        d, [&] { return d.currentCell->addElement(shape.release()); }, statements(clicks, command));
}

// Describes a curve by its number of clicks. The number has to cover the highest index that the
// outline function reads: bezier3 reads p.at(3) and so needs 4. The functions are lambdas without
// captures, which is what lets them become plain pointers in a constexpr object.
struct curve {
    int clicks;
    curveKind kind;
    const char* command;
    pointArray (*outline)(const pointArray& clicked);
};

// clang-format off
static constexpr curve
    centredCircle{2, closed, "circle()",  [](const pointArray& p) { return outlines::circle(p.at(0), p.at(1)); }},
    sectorCurve{3, closed, "sector()",    [](const pointArray& p) { return outlines::sector(p.at(0), p.at(1), p.at(2)); }},
    ringCurve{3, closed, "polygonArc()",  [](const pointArray& p) { return outlines::polygonArc(p.at(0), p.at(1), p.at(2)); }},
    arcCurve{3, open, "arc()",            [](const pointArray& p) { return outlines::arc(p.at(0), p.at(1), p.at(2)); }},
    spiralCurve{3, open, "spiral()",      [](const pointArray& p) { return outlines::spiral(p.at(0), p.at(1), p.at(2)); }},
    bezier2Curve{3, open, "bezier2()",    [](const pointArray& p) { return outlines::bezier2(p.at(0), p.at(1), p.at(2)); }},
    bezier3Curve{4, open, "bezier3()",    [](const pointArray& p) { return outlines::bezier3(p.at(0), p.at(1), p.at(2), p.at(3)); }};
// clang-format on

static pointArray clicked(const drawingField& d) {
    // The list can be longer than the step, as one more point may follow the mouse. With step 2
    // and three points the first two are kept.
    pointArray points = d.currentPoints();
    points.resize(d.step);
    return points;
}

// The curve is a template argument, so each one gets a function with the plain signature that
// mouseMode::press expects, without a lookup at run time.
template <const curve& c>
static void press(drawingField& d, Qt::MouseButton button) {
    pressSequence(d, button, c.clicks, [&] {
        // Read inside the callback and not before it, because the last click has to be counted in
        // d.step by then; otherwise the outline function would miss its last point.
        const pointArray points = clicked(d);
        return addCurve(d, c.outline(points), c.kind, points, c.command);
    });
}

// The keys at the second corner decide: a circle, one in a square, or an ellipse.
static void pressCircleBox(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == ctrlClick || g == middleClick) return startOverOrLeave(d);
    if (g == 0) return;
    QPoint p = snapPointer(d);
    // Only the second corner can be squared. For the first one Shift makes no difference, as there
    // is nothing to measure from.
    if (g == shiftClick && d.step == 1) p = drawingField::square(p, d.enteredPoint(0));
    enterNext(d, p, 2, [&] {
        const pointArray corners = clicked(d);
        const QPoint a = corners.at(0), b = corners.at(1);
        // The circle in a square needs no case of its own: its corner was already moved by
        // square(), so circleBox() draws and records it like any other box.
        return g == ctrlShiftClick ? addCurve(d, outlines::ellipse(a, b), closed, corners, "ellipse()")
                                   : addCurve(d, outlines::circleBox(a, b), closed, corners, "circleBox()");
    });
}

static void finishCircleFit(drawingField& d) {
    // With no points entered, the finishing gestures leave the mode instead.
    if (d.step == 0) return leaveMode(d);
    const pointArray points = clicked(d), outline = outlines::circleFit(points);
    // An empty outline means that no circle fits the points. A single point is dropped silently,
    // while from two points on the user is told.
    if (outline.isEmpty()) {
        d.setModifyChanged();
        if (d.step > 1) tellNoArea(d);
        return startOver(d);
    }
    // If the design refuses the circle, the points stay entered and the fit can be tried again.
    if (addCurve(d, outline, closed, points, "circleFit()")) startOver(d);
}

static void pressCircleFit(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == click) {
        enterPoint(d, snapPointer(d));
    } else if (g == ctrlShiftClick) {
        takeBack(d);
    } else if (g == shiftClick || g == ctrlClick || g == middleClick) {
        // Returns before the trimming below, since finishing has already reset or left the mode,
        // or keeps the points for another try.
        return finishCircleFit(d);
    }
    d.resizeEnteredPoints(d.step);  // nothing follows the mouse
    d.update();
}

static void previewCircleFit(overlay& o) {
    // Fits all of o.points, so the list must hold nothing but entered points; that is why
    // pressCircleFit trims it to d.step after each press.
    if (o.step >= 2) o.polyline(outlines::circleFit(o.points));
}

static void markEntered(overlay& o) {
    for (int i = 0; i < o.step; ++i) o.cross(o.point(i));
}

static void previewCircleBox(overlay& o) {
    if (o.step < 1) return;
    // The comparison wants exactly Ctrl and Shift, the keys that make pressCircleBox choose the
    // ellipse. Shift alone needs no case here, because trackCircleBox has already moved the mouse
    // position onto the square.
    const bool ellipse = o.drawing.keyModifiers == (Qt::ControlModifier | Qt::ShiftModifier);
    o.polyline(ellipse ? outlines::ellipse(o.point(0), o.mouse) : outlines::circleBox(o.point(0), o.mouse));
    // The box itself is dotted to set it apart from the curve; the last call goes back to the
    // usual pen for whatever is drawn next.
    o.usePen(Qt::DotLine);
    o.rectangle(o.mouse, o.point(0));
    o.usePen();
}

static void previewCircle(overlay& o) {
    if (o.step >= 1) o.polyline(outlines::circle(o.point(0), o.mouse));
}

template <pointArray outline(QPoint, QPoint, QPoint)>
static void previewAround(overlay& o) {
    // Starts after the second click, as these outlines need three points. A mouse on the centre is
    // left out, because it gives neither a radius nor a direction.
    if (o.step >= 2 && o.mouse != o.point(0)) o.polyline(outline(o.point(0), o.point(1), o.mouse));
}

static void markCentre(overlay& o) {
    if (o.step >= 1) o.cross(o.point(0));
}

static void previewBezier2(overlay& o) {
    // The clicks run start, end, control point. After the first there is just a straight line to
    // show; after the second the mouse bends the curve as its control point.
    if (o.step == 1) o.line(o.mouse, o.point(0));
    if (o.step >= 2) o.polyline(outlines::bezier2(o.point(0), o.point(1), o.mouse));
}

static void previewBezier3(overlay& o) {
    if (o.step == 1) o.line(o.mouse, o.point(0));
    // With the second control point still missing, the mouse stands in for both. From step 3 on
    // the first is fixed and the mouse moves the second alone.
    if (o.step == 2) o.polyline(outlines::bezier3(o.point(0), o.point(1), o.mouse, o.mouse));
    if (o.step == 3) o.polyline(outlines::bezier3(o.point(0), o.point(1), o.point(2), o.mouse));
}

// --- Following the mouse ---

static void trackCircleBox(drawingField& d) {
    const int keys = held(d);
    // Other key combinations leave the shown position as it was. Ctrl with Shift passes, so that
    // the ellipse can follow the mouse, but its corner is not squared.
    if (!(keys & (noKeys | shiftHeld | ctrlShiftHeld))) return;
    snapMoved(d);
    // Before the first corner there is nothing to measure from, so just the position is told.
    if (d.step <= 0) return tell(d);
    if (keys == shiftHeld) d.mousePos = drawingField::square(d.mousePos, d.enteredPoint(0));
    tellFrom(d, d.enteredPoint(0));
}

// The way is of interest only between the two ends.
static void trackBezier(drawingField& d) {
    if (held(d) != noKeys) return;
    snapMoved(d);
    // Only at step 1 is the mouse an end of the curve; later it is a control point, whose distance
    // from the start says nothing about the curve.
    d.step == 1 ? tellFrom(d, d.enteredPoint(0)) : tell(d);
}

// The finishing gestures are offered from step 2 on, the same step from which previewCircleFit
// draws a circle.
static constexpr mouseHelpStep circleFitHelp[] = {
    {0, 0, {{{click, "Circle fit:\npoint %1"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "Circle fit:\npoint %1"}}}},
    {lowestStep, -1, {{{click, "Circle fit:\npoint %1"}}}},
    {2,
     highestStep,
     {{{click, "Circle fit:\npoint %1"},
       {shiftClick, "fit to circle"},
       {ctrlClick, "fit to circle"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "fit to circle"}}}},
};

static constexpr mouseHelpStep circleBoxHelp[] = {
    {0, 0, {{{click, "Circle: 1st corner"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "2nd corner"},
       {shiftClick, "Circle in square"},
       {ctrlShiftClick, "Ellipse"},
       {ctrlClick, "abort"},
       {middleClick, "abort"}}}},
};

// Needs one entry per click: three clicks in spiralCurve give steps 0 to 2 here. A change to the
// number of clicks has to be made in both places, and likewise for the tables below.
static constexpr mouseHelpStep spiralHelp[] = {
    {0, 0, {{{click, "Spiral: center"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set start radius"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {2, 2, {{{click, "set end radius"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep circleHelp[] = {
    {0, 0, {{{click, "Circle: center"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set radius"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep sectorHelp[] = {
    {0, 0, {{{click, "Sector: center"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set radius"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {2, 2, {{{click, "set arc"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep arcHelp[] = {
    {0, 0, {{{click, "Arc: center"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set radius"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {2, 2, {{{click, "set arc"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep polygonArcHelp[] = {
    {0, 0, {{{click, "Polygon Arc:\ncenter"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set start"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {2, 2, {{{click, "set arc"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep bezier2Help[] = {
    {0, 0, {{{click, "Bezier2:\nstart"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set end"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {2, 2, {{{click, "set bezier\npoint"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

// Four clicks, so the steps run from 0 to 3; the ends come first and the two control points after
// them, in the order in which previewBezier3 reads them.
static constexpr mouseHelpStep bezier3Help[] = {
    {0, 0, {{{click, "Bezier3:\nstart"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set end"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {2, 2, {{{click, "set bezier\nstart point"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
    {3, 3, {{{click, "set bezier\nend point"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

// The number of points is open, so each entered one is marked with a cross, and the tracking
// measures no distance from the first.
const mouseMode modes::circleFit{.number = 188,
                                 .draws = true,
                                 .press = pressCircleFit,
                                 .output = trackSnapped<noKeys>,
                                 .preview = previewCircleFit,
                                 .marks = markEntered,
                                 .help = circleFitHelp};
const mouseMode modes::circleBox{.number = 189,
                                 .draws = true,
                                 .press = pressCircleBox,
                                 .output = trackCircleBox,
                                 .preview = previewCircleBox,
                                 .help = circleBoxHelp};
// The outline named for the preview has to be the one that spiralCurve uses, or the finished shape
// would differ from what was shown. The same holds for the sector, arc and polygon arc modes.
const mouseMode modes::spiral{.number = 190,
                              .draws = true,
                              .press = press<spiralCurve>,
                              .output = trackFromFirst<noKeys>,
                              .preview = previewAround<outlines::spiral>,
                              .marks = markCentre,
                              .help = spiralHelp};
const mouseMode modes::circle{.number = 191,
                              .draws = true,
                              .press = press<centredCircle>,
                              .output = trackFromFirst<noKeys>,
                              .preview = previewCircle,
                              .marks = markCentre,
                              .help = circleHelp};
const mouseMode modes::sector{.number = 192,
                              .draws = true,
                              .press = press<sectorCurve>,
                              .output = trackFromFirst<noKeys>,
                              .preview = previewAround<outlines::sector>,
                              .marks = markCentre,
                              .help = sectorHelp};
const mouseMode modes::arc{.number = 193,
                           .draws = true,
                           .press = press<arcCurve>,
                           .output = trackFromFirst<noKeys>,
                           .preview = previewAround<outlines::arc>,
                           .marks = markCentre,
                           .help = arcHelp};
const mouseMode modes::polygonArc{.number = 194,
                                  .draws = true,
                                  .press = press<ringCurve>,
                                  .output = trackFromFirst<noKeys>,
                                  .preview = previewAround<outlines::polygonArc>,
                                  .marks = markCentre,
                                  .help = polygonArcHelp};
// Uses trackBezier instead of trackFromFirst, since a distance from the first point would be
// misleading once the control point is being set.
const mouseMode modes::bezier2{.number = 195,
                               .draws = true,
                               .press = press<bezier2Curve>,
                               .output = trackBezier,
                               .preview = previewBezier2,
                               .help = bezier2Help};
const mouseMode modes::bezier3{.number = 196,
                               .draws = true,
                               .press = press<bezier3Curve>,
                               .output = trackBezier,
                               .preview = previewBezier3,
                               .help = bezier3Help};
