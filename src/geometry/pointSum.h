#pragma once

#include "geometry/rounding.h"

#include <QPoint>

// Sums of coordinates stay at the ends of 32 bits instead of wrapping to the other side of the design.

inline QPoint sum(QPoint a, QPoint b) {
    return QPoint(saturate(std::int64_t(a.x()) + b.x()), saturate(std::int64_t(a.y()) + b.y()));
}

inline QPoint middle(QPoint a, QPoint b) {  // halves toward plus infinity
    return QPoint(int((std::int64_t(a.x()) + b.x() + 1) >> 1), int((std::int64_t(a.y()) + b.y() + 1) >> 1));
}

inline QPoint difference(QPoint a, QPoint b) {
    return QPoint(saturate(std::int64_t(a.x()) - b.x()), saturate(std::int64_t(a.y()) - b.y()));
}
