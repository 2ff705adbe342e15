/*
 * Makes boxes, polygons, paths and texts from numbers or points and adds them to the cell through
 * addElement. Round shapes become polygons whose points come from element::spirale or
 * element::ellipse, spaced by an angular step from the setup unless a number of segments is given.
 * Sums that could leave the range of int are formed in 64 bits or as double and then brought back.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "geometry/rounding.h"
#include "setup/setup.h"

#include <algorithm>

// The angular step of round shapes. Whatever the setting holds, a full turn has to end.
static double step() { return setup::circularDefault > 0 ? double(setup::circularDefault) : 5.0; }

// Eight segments give steps of 45 degrees; zero or a negative number falls back to the step of the
// setup.
static double stepOf(int segments) { return segments > 0 ? 360.0 / segments : step(); }

// The point at an angle on a circle.
static QPoint onCircle(QPoint center, int radius, double angle) {
    affine turn;
    turn.translate(center.x(), center.y());
    // The transformation called last acts first: the point is turned about the origin and then
    // moved to the centre. In the other order the centre itself would be turned as well.
    turn.rotate(angle);
    return turn.map(QPoint(radius, 0));
}

static pointArray arc(QPoint center, int radius, double startAngle, double endAngle) {
    return element::spirale(center, onCircle(center, radius, startAngle), onCircle(center, radius, endAngle), step());
}

// --- boxes, polygons, paths, texts

element* cell::addBox(int x, int y, int width, int height, int layer) {
    return addElement(new box(x, y, width, height, layer));
}

element* cell::addBox(QRect r, int layer) { return addElement(new box(r, layer)); }

element* cell::addBox(pointArray points, int layer) { return addElement(newBox(points, layer)); }

// Returns an element that isn't in any cell yet; the caller has to add it. Whatever isn't
// recognised as an upright rectangle becomes a polygon with the same points.
element* cell::newBox(const pointArray& points, int layer) {
    if (points.size() == 2) return new box(points.dimension(), layer);  // what a box says of itself
    if (points.size() != 5 || points.at(4) != points.at(0)) return new polygon(points, layer);
    const QRect r = points.dimension();
    for (int i = 0; i < 4; i++) {
        const QPoint p = points.at(i);
        // Both tests are needed. The points (0,0), (10,10), (10,0), (0,10), (0,0) are all corners
        // of their bounding rectangle, but the first edge is a diagonal, so they make a polygon.
        const bool corner = (p.x() == r.left() || p.x() == r.right()) && (p.y() == r.top() || p.y() == r.bottom());
        const bool upright = p.x() == points.at(i + 1).x() || p.y() == points.at(i + 1).y();
        if (!corner || !upright) return new polygon(points, layer);
    }
    return new box(r, layer);
}

element* cell::addPolygon(pointArray points, int layer) { return addElement(new polygon(points, layer)); }
element* cell::addPath(pointArray points, int layer) { return addElement(new path(points, layer)); }

element* cell::addPath(pointArray points, int layer, int width) {
    element* e = addPath(points, layer);
    e->setWidth(width);
    return e;
}

element* cell::addText(int layer, QPoint position, QString text) { return addElement(new txt(layer, position, text)); }

// --- round shapes

element* cell::addCircle(int layer, QPoint center, int radius, int segments) {
    return addCircle(layer, center, QPoint(saturate(std::int64_t(center.x()) + radius), center.y()), segments);
}

element* cell::addCircle(int layer, QPoint center, QPoint rim, int segments) {
    // The rim is both start and end, which makes a full turn, and its distance from the centre
    // sets the radius.
    return addPolygon(element::spirale(center, rim, rim, stepOf(segments)), layer);
}

element* cell::addCircleBox(QPoint corner1, QPoint corner2, int layer) {
    const auto middle = [](int a, int b) { return roundUp((double(a) + b) * 0.5); };
    const QPoint center(middle(corner1.x(), corner2.x()), middle(corner1.y(), corner2.y()));
    const std::int64_t width = std::abs(std::int64_t(corner1.x()) - corner2.x());
    const std::int64_t height = std::abs(std::int64_t(corner1.y()) - corner2.y());
    // The shorter side decides, so that the circle fits between the corners: 100 by 65 gives a
    // radius of 32, the half being dropped.
    return addCircle(layer, center, saturate(std::min(width, height) / 2), 0);
}

element* cell::addEllipse(int layer, QPoint center, int rx, int ry) {
    return addPolygon(element::ellipse(center, rx, ry, step()), layer);
}

element* cell::addSector(QPoint center, int radius, double startAngle, double endAngle, int layer) {
    pointArray points = arc(center, radius, startAngle, endAngle);
    // The centre turns the arc into a wedge, and repeating the first point closes it.
    points.attachPoint(center);
    points.attachPoint(points[0]);
    return addPolygon(points, layer);
}

element* cell::addPolygonArc(QPoint center, int radius1, int radius2, double startAngle, double endAngle, int layer) {
    pointArray back = arc(center, radius1, startAngle, endAngle);
    // The arc of radius1 is walked backwards, so that the outline goes out along one arc and
    // returns along the other. Unflipped, the joining lines would run across the ring.
    back.flip();
    return addPolygon(pointArray(arc(center, radius2, startAngle, endAngle) + back), layer);
}

element* cell::addDonut(int layer, QPoint center, int inner, int outer) {
    // Without a hole of at least 1 the result is a plain full circle.
    if (inner < 1) return addCircle(layer, center, outer, 0);
    const auto circle = [center](int radius) {
        const QPoint top(center.x(), saturate(std::int64_t(center.y()) + radius));
        return element::spirale(center, top, top, step());
    };
    pointArray rim = circle(outer);
    // Both circles start above the centre. Flipping one makes them run in opposite directions, so
    // the single outline goes round the hole one way and round the rim the other.
    rim.flip();
    return addPolygon(pointArray(circle(inner) + rim), layer);  // joined by a cut above the centre
}

// --- boxes with other corners

// Drawn from the origin on, so that only what lies beyond the coordinates is cut off.
static element* addOutline(cell* c, std::int64_t x, std::int64_t y, pointArray points, int layer) {
    for (QPoint& p : points) p = QPoint(saturate(x + p.x()), saturate(y + p.y()));
    return c->addPolygon(points, layer);
}

element* cell::addRoundedBox(int x, int y, int width, int height, int radius, int layer) {
    if (radius == 0) return addBox(x, y, width, height, layer);
    const int right = saturate(std::abs(std::int64_t(width))), top = saturate(std::abs(std::int64_t(height)));
    // Two radii have to fit on each side: a width of 100 takes a radius of 50 but not 51.
    // Otherwise nothing is added and the caller gets null.
    if (right < 2 * std::int64_t(radius) || top < 2 * std::int64_t(radius)) return nullptr;
    const int endX = saturate(right - std::int64_t(radius)), endY = saturate(top - std::int64_t(radius));
    pointArray points{QPoint(radius, 0)};
    const auto corner = [&](int cx, int cy, QPoint from, QPoint to) {
        points += element::spirale(QPoint(cx, cy), from, to, step());
    };
    // With right = 100 and radius = 10 this arc runs about (90,10) from (90,0) to (100,10). The
    // straight sides arise between the end of one arc and the start of the next, and the fourth
    // arc ends at the first point.
    corner(endX, radius, QPoint(endX, 0), QPoint(right, radius));
    corner(endX, endY, QPoint(right, endY), QPoint(endX, top));
    corner(radius, endY, QPoint(radius, top), QPoint(0, endY));
    corner(radius, radius, QPoint(0, radius), QPoint(radius, 0));
    // The outline was drawn with positive sizes, so a negative size moves its origin: x = 100 with
    // width = -40 covers 60 to 100.
    return addOutline(this, x + std::min<std::int64_t>(width, 0), y + std::min<std::int64_t>(height, 0), points, layer);
}

element* cell::addChamferedBox(int x, int y, int width, int height, int chamfer, int layer) {
    // For 100 by 60 with a chamfer of 10, right is 90 and top is 50, so the first cut runs from
    // (90,0) to (100,10).
    const int right = saturate(std::int64_t(width) - chamfer), top = saturate(std::int64_t(height) - chamfer);
    return addOutline(this, x, y,
                      {{chamfer, 0},
                       {right, 0},
                       {width, chamfer},
                       {width, top},
                       {right, height},
                       {chamfer, height},
                       {0, top},
                       {0, chamfer},
                       {chamfer, 0}},
                      layer);
}
