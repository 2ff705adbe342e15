/*
 * Arithmetic on maps that multiply a point as a row from the left. Since scale(), rotate() and
 * translate() put their step in front, the last call in a chain is the first to act on a point.
 */
#include "geometry/affine.h"

#include "geometry/rounding.h"

#include <cmath>
#include <numbers>

void affine::scale(double sx, double sy) {
    m11 *= sx;
    m12 *= sx;
    m21 *= sy;
    m22 *= sy;
}

void affine::rotate(double degrees) {
    double sine, cosine;
    const double quarters = degrees / 90;
    if (quarters == std::trunc(quarters)) {
        // fmod keeps the sign, hence the 4 added: -90 degrees give -1, then 3, and 450 give 5,
        // then 1.
        const int turn = int(std::fmod(quarters, 4) + 4) % 4;
        sine = turn == 1 ? 1 : turn == 3 ? -1 : 0;
        cosine = turn == 0 ? 1 : turn == 2 ? -1 : 0;
    } else {
        const double radians = degrees * std::numbers::pi / 180;
        sine = std::sin(radians);
        cosine = std::cos(radians);
    }
    // Each new row mixes both old ones, so they are needed unchanged until the end.
    const affine old = *this;
    m11 = cosine * old.m11 + sine * old.m21;
    m12 = cosine * old.m12 + sine * old.m22;
    m21 = -sine * old.m11 + cosine * old.m21;
    m22 = -sine * old.m12 + cosine * old.m22;
}

void affine::translate(double x, double y) {
    // The way goes through the matrix: after scale(2, 2), translate(5, 0) adds 10 to dx.
    dx += x * m11 + y * m21;
    dy += x * m12 + y * m22;
}

affine affine::inverted() const {
    const double determinant = m11 * m22 - m12 * m21;
    // The second test catches determinants so small that their reciprocal overflows, and NaN.
    if (determinant == 0 || !std::isfinite(1 / determinant)) return {};
    affine result;
    result.m11 = m22 / determinant;
    result.m12 = -m12 / determinant;
    result.m21 = -m21 / determinant;
    result.m22 = m11 / determinant;
    // The old offset, sent back through the inverse: scale 2 with dx 10 gives -20 / 4 = -5.
    result.dx = (m21 * dy - m22 * dx) / determinant;
    result.dy = (m12 * dx - m11 * dy) / determinant;
    return result;
}

affine affine::operator*(const affine& next) const {
    affine result;
    result.m11 = m11 * next.m11 + m12 * next.m21;
    result.m12 = m11 * next.m12 + m12 * next.m22;
    result.m21 = m21 * next.m11 + m22 * next.m21;
    result.m22 = m21 * next.m12 + m22 * next.m22;
    result.dx = dx * next.m11 + dy * next.m21 + next.dx;
    result.dy = dx * next.m12 + dy * next.m22 + next.dy;
    return result;
}

QPoint affine::map(QPoint p) const {
    return QPoint(roundUp(m11 * p.x() + m21 * p.y() + dx), roundUp(m12 * p.x() + m22 * p.y() + dy));
}
