/*
 * Moves a point p so that it lies in a permitted direction from the fixed point q, and makes
 * rectangles from two points. Differences are taken in 64 bits, because two int coordinates can be
 * further apart than an int can hold.
 */
#include "drawing/drawingField.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

#include <cmath>
#include <numbers>

// Directions in which a new point may lie from the one before, and the rectangles that two points span.

namespace {

struct span {
    span(QPoint p, QPoint q)
        : x(std::int64_t(p.x()) - q.x()), y(std::int64_t(p.y()) - q.y()), width(std::abs(x)), height(std::abs(y)) {}
    std::int64_t x, y, width, height;
};

int along(int from, std::int64_t direction, std::int64_t distance) {
    return saturate(direction < 0 ? from - distance : from + distance);
}

// The smaller span stays, the larger one is cut down to it.
QPoint diagonal(QPoint p, QPoint q, const span& d) {
    // With q at (0, 0) and p at (10, 6) the result is (6, 6).
    if (d.width >= d.height) return QPoint(along(q.x(), d.x, d.height), p.y());
    return QPoint(p.x(), along(q.y(), d.y, d.width));
}

// (0, 0) to (4, 4) becomes a rectangle that starts at (4, 4) with width and height -4. Its outline
// therefore runs through both corners.
QRect paintedAt(const QRect& r) { return QRect(QPoint(r.right(), r.bottom()), QPoint(r.left() - 1, r.top() - 1)); }

}  // namespace

QPoint drawingField::perpendicular(QPoint p, QPoint q) {
    const span d(p, q);
    return d.width < d.height ? QPoint(q.x(), p.y()) : QPoint(p.x(), q.y());
}

QPoint drawingField::angle45(QPoint p, QPoint q) {
    const span d(p, q);
    const std::int64_t difference = std::abs(d.width - d.height);
    // Spans 10 and 6 differ by 4 and give a diagonal; 10 and 5 differ by 5 and give a straight
    // line.
    return d.width > difference && d.height > difference ? diagonal(p, q, d) : perpendicular(p, q);
}

QPoint drawingField::angleFine(QPoint p, QPoint q) {
    const span d(p, q);
    if (!d.x && !d.y) return p;
    double degrees = std::atan2(double(d.y), double(d.x)) * 180 / std::numbers::pi;
    if (degrees < 0) degrees += 360;
    // 47 degrees become 49.5 / 5, cut to 9, so 45.
    const double slope = std::tan(5 * std::trunc((degrees + 2.5) / 5) * std::numbers::pi / 180);
    if (d.width > d.height) return QPoint(p.x(), roundAway(q.y() + d.x * slope));
    // Here the direction is at least 45 degrees steep, so slope isn't near zero.
    return QPoint(roundAway(q.x() + d.y / slope), p.y());
}

QPoint drawingField::square(QPoint p, QPoint q) { return p == q ? p : diagonal(p, q, span(p, q)); }

QRect drawingField::makeRect(QPoint a, QPoint b) { return rectangle::between(a, b); }

QRect drawingField::makeDot(QPoint a, QPoint b) {
    // b is the centre and a gives the reach: (3, 1) around (0, 0) spans (-3, -1) to (3, 1).
    const span d(a, b);
    return rectangle::make(saturate(b.x() - d.width), saturate(b.y() - d.height), saturate(b.x() + d.width),
                           saturate(b.y() + d.height));
}

QRect drawingField::makeRectPaintEvent(QPoint a, QPoint b) { return paintedAt(makeRect(a, b)); }

QRect drawingField::makeDotPaintEvent(QPoint a, QPoint b) { return paintedAt(makeDot(a, b)); }
