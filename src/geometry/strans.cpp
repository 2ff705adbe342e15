/*
 * Keeps a transformation twice, as a matrix and as magnification, angle and mirror flag. mapIn()
 * and mapOut() work from the three plain values, so translation doesn't reach them, while
 * mapDraw() works from the matrix. A change made to one description alone makes the two kinds of
 * mapping disagree.
 */
#include "geometry/strans.h"

#include "geometry/rounding.h"

#include <cmath>

// A factor of -2 at 30 degrees becomes 2 at 210. The angle may pass 360 here, so callers bring it
// back afterwards.
void strans::takeHalfTurnFromSign() {
    if (magnification >= 0) return;
    magnification = -magnification;
    angle += 180;
}

// Corrects by one turn at most, so the angle has to come in from -360 to just under 720.
void strans::normaliseAngle() {
    if (angle >= 360) angle -= 360;
    if (angle < 0) angle += 360;
}

void strans::scale(double factor) {
    magnification *= factor;
    takeHalfTurnFromSign();
    if (angle >= 360) angle -= 360;
    matrix.scale(factor, factor);
}

void strans::scale(double sx, double sy) {
    if (sx == -sy) {  // a mirror image of an even scale, whose mean would be 0
        // For (-1, 1) this mirrors by (1, -1) and then scales by -1, which the plain values record
        // as a half turn.
        toggleMirror_x();
        if (sx != 1) scale(sx);
        return;
    }
    magnification *= (sx + sy) * 0.5;
    takeHalfTurnFromSign();
    if (angle >= 360) angle -= 360;
    matrix.scale(sx, sy);
}

void strans::toggleMirror_x() {
    mirror_x = !mirror_x;
    matrix.scale(1, -1);
}

void strans::setMirror_x() {
    if (!mirror_x) toggleMirror_x();
}

void strans::clearMirror_x() {
    if (mirror_x) toggleMirror_x();
}

void strans::rotate(double a) {
    // The remainder lies strictly between -360 and 360, near enough for the single correction in
    // normaliseAngle().
    a = std::isfinite(a) ? std::fmod(a, 360) : 0;  // files hold any number
    angle += mirror_x ? a : -a;
    normaliseAngle();
    matrix.rotate(a);
}

void strans::translate(int dx, int dy) { matrix.translate(dx, dy); }

void strans::invert() {
    matrix = matrix.inverted();
    if (!mirror_x) angle = -angle;  // a mirrored turn is its own inverse
    normaliseAngle();
    if (magnification != 0) magnification = 1 / magnification;
}

strans& strans::operator*=(const strans& next) {
    magnification *= next.magnification;
    takeHalfTurnFromSign();
    angle += mirror_x == next.mirror_x ? -next.angle : next.angle;
    normaliseAngle();
    mirror_x = mirror_x != next.mirror_x;
    matrix = matrix * next.matrix;
    return *this;
}

QPoint strans::mapIn(QPoint p) const {
    if (angle == 0 && magnification == 1 && !mirror_x) return p;
    affine map;
    map.rotate(angle);
    map.scale(magnification, magnification);
    const QPoint placed = map.map(p);
    // Negated in 64 bits, as the lowest int has no positive counterpart; it saturates to the
    // highest.
    return mirror_x ? QPoint(placed.x(), saturate(-std::int64_t(placed.y()))) : placed;
}

QPoint strans::mapOut(QPoint p) const {
    if (angle == 0 && magnification == 1 && !mirror_x) return p;
    if (magnification == 0) return QPoint(0, 0);
    // mapIn() mirrors last, so the way back has to undo that first.
    if (mirror_x) p.setY(saturate(-std::int64_t(p.y())));
    affine map;
    map.scale(1 / magnification, 1 / magnification);
    map.rotate(-angle);
    return map.map(p);
}

QPoint strans::mapDraw(QPoint p) const {
    // Only the diagonal is read, so angle 0 has to mean that the matrix holds no turn.
    if (angle == 0) return QPoint(truncate(matrix.m11 * p.x() + matrix.dx), truncate(matrix.m22 * p.y() + matrix.dy));
    const QPointF mapped = mapDrawF(p);
    return QPoint(truncate(mapped.x()), truncate(mapped.y()));
}
