#pragma once

#include "geometry/pointSum.h"

#include <QPoint>

#include <array>

// The vector from a to b, cut off where it leaves 32 bits.
inline QPoint offset(QPoint a, QPoint b) { return difference(b, a); }

// The points by which the mouse takes a selection: the corners from the lower left clockwise, the middles of the left,
// upper, right and lower side, and the centre, which moves instead of scaling.
inline std::array<QPoint, 9> handles(QPoint lower, QPoint upper) {
    const QPoint a = lower, b(lower.x(), upper.y()), c = upper, d(upper.x(), lower.y());
    return {a, b, c, d, middle(a, b), middle(b, c), middle(c, d), middle(d, a), middle(a, c)};
}
