#pragma once

#include "geometry/pointArray.h"

// The area of a closed ring, positive when it runs counter-clockwise.
inline double signedArea(const pointArray& ring) {
    double twice = 0;
    for (qsizetype i = 1; i < ring.size(); i++) {
        const QPointF p = QPointF(ring.at(i - 1)) - ring.first(), q = QPointF(ring.at(i)) - ring.first();
        twice += p.x() * q.y() - p.y() * q.x();
    }
    return twice / 2;
}
