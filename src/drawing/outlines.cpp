/*
 * Turns a few entered points into outlines, leaving the curves themselves to element and adding
 * the rounding, range and closing rules around them. Arc, sector and polygonArc share one path:
 * sweep measures the turn between the entered directions, project brings a point to the wanted
 * radius, and arcBetween draws between the rounded ends. Nothing is kept between calls, but the
 * step is read from the setup each time.
 */
#include "drawing/outlines.h"

#include "database/element.h"
#include "drawing/handles.h"
#include "setup/setup.h"

#include <algorithm>
#include <cmath>

namespace {

// How far the direction of `end` lies behind that of `start`, above 0 up to a full turn.
double sweep(QPoint centre, QPoint start, QPoint end) {
    const double turn = element::angle(centre, end) - element::angle(centre, start);
    // From 350 to 10 degrees the difference is -340, so the sweep is 20. Equal directions give
    // 360, not 0.
    return turn > 0 ? turn : turn + 360;
}

// Points moved to a whole unit can change places. The clicked directions tell whether the arc is a sliver or nearly a
// full turn.
pointArray arcBetween(QPoint centre, QPoint start, QPoint end, double clickedSweep) {
    const double rounded = sweep(centre, start, end);
    // Clicked 0.1 degrees, but rounding put the end on or behind the start, so the sweep now reads
    // about 360: a sliver, drawn as a straight line.
    if (rounded - clickedSweep > 180) return {start, end};
    // The reverse case: clicked 359.9, rounded 0.1. Drawing up to the start gives the full turn,
    // and the last point is then set to the real end.
    pointArray arc =
        element::spirale(centre, start, clickedSweep - rounded > 180 ? start : end, outlines::circularStep());
    arc.last() = end;
    return arc;
}

bool drawable(double coordinate) { return std::isfinite(coordinate) && std::abs(coordinate) < 2147483647.0; }

}  // namespace

double outlines::circularStep() {
    const double step = setup::circularDefault;
    // Zero, negative and non-finite settings become 5; tiny ones are raised to 0.01, which bounds
    // the number of points.
    return std::isfinite(step) && step > 0 ? std::max(step, 0.01) : 5;
}

QPoint outlines::project(QPoint centre, QPoint radius, QPoint p) {
    const double distance = element::distance(centre, p);
    // The centre itself has no direction, and the division below would be by zero.
    if (distance == 0) return centre;
    const double factor = element::distance(centre, radius) / distance;
    return QPoint(roundUp(centre.x() + (double(p.x()) - centre.x()) * factor),
                  roundUp(centre.y() + (double(p.y()) - centre.y()) * factor));
}

pointArray outlines::circle(QPoint centre, QPoint edge) { return element::spirale(centre, edge, edge, circularStep()); }

pointArray outlines::circleBox(QPoint corner, QPoint opposite) {
    // Widened first, as the difference of two int coordinates can overflow. A box of 10 by 6 gets
    // radius 3.
    const std::int64_t width = std::abs(std::int64_t(corner.x()) - opposite.x());
    const std::int64_t height = std::abs(std::int64_t(corner.y()) - opposite.y());
    const QPoint centre = middle(corner, opposite);
    return circle(centre, QPoint(saturate(centre.x() + std::min(width, height) / 2), centre.y()));
}

pointArray outlines::ellipse(QPoint corner, QPoint opposite) {
    const std::int64_t width = std::int64_t(corner.x()) - opposite.x();
    const std::int64_t height = std::int64_t(corner.y()) - opposite.y();
    return element::ellipse(middle(corner, opposite), int(width / 2), int(height / 2), circularStep());
}

// Points on a line have no circle, or one of which nothing can be drawn.
pointArray outlines::circleFit(const pointArray& points) {
    const pointArray circle = element::fitToCircle(points, true);
    if (circle.size() < 4) return {};
    // The point half way through the list lies opposite the first, so this is about the diameter.
    const double diameter = element::distance(circle.at(0), circle.at(circle.size() / 2));
    return diameter > 0 && drawable(diameter) ? circle : pointArray();
}

pointArray outlines::arc(QPoint centre, QPoint start, QPoint end) {
    // The sweep comes from the end as entered, since the projected one is already rounded.
    return arcBetween(centre, start, project(centre, start, end), sweep(centre, start, end));
}

pointArray outlines::sector(QPoint centre, QPoint start, QPoint end) {
    pointArray outline = arc(centre, start, end);
    outline << centre << outline.first();
    return outline;
}

pointArray outlines::polygonArc(QPoint centre, QPoint start, QPoint end) {
    pointArray outline = arc(centre, start, end);
    // With centre (0,0), start (10,0) and end (0,20), this arc runs from (20,0) to (0,20).
    // Appended in reverse, it leads back beside the first.
    const pointArray second = arcBetween(centre, project(centre, end, start), end, sweep(centre, start, end));
    if (outline == second) return {};  // of one radius
    std::reverse_copy(second.begin(), second.end(), std::back_inserter(outline));
    outline << outline.first();
    return outline;
}

pointArray outlines::spiral(QPoint centre, QPoint start, QPoint end) {
    return element::spirale(centre, start, end, circularStep());
}

pointArray outlines::bezier2(QPoint start, QPoint end, QPoint control) {
    return element::bezier2(start, end, control, -2);
}

pointArray outlines::bezier3(QPoint start, QPoint end, QPoint control1, QPoint control2) {
    return element::bezier3(start, end, control1, control2, -2);
}
