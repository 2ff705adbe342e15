#pragma once

#include "geometry/rounding.h"

#include <QPoint>

// Sums of coordinates stay at the ends of 32 bits instead of wrapping to the other side of the design.

inline QPoint sum(QPoint a, QPoint b) {
    return QPoint(saturate(std::int64_t(a.x()) + b.x()), saturate(std::int64_t(a.y()) + b.y()));
}

inline QPoint difference(QPoint a, QPoint b) {
    return QPoint(saturate(std::int64_t(a.x()) - b.x()), saturate(std::int64_t(a.y()) - b.y()));
}
