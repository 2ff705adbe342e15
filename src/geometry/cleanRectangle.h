#pragma once

#include "geometry/pointArray.h"

#include <utility>

// Whether a ring is an upright rectangle with some area, as most shapes of a layout are.
inline bool isUprightRectangle(const pointArray& ring) {
    if (ring.size() != 5 || ring.at(0) != ring.at(4)) return false;
    const QPoint a = ring.at(0), b = ring.at(1), c = ring.at(2), d = ring.at(3);
    if (a.x() == c.x() || a.y() == c.y()) return false;
    const bool levelFirst = a.y() == b.y() && b.x() == c.x() && c.y() == d.y() && d.x() == a.x();
    const bool uprightFirst = a.x() == b.x() && b.y() == c.y() && c.x() == d.x() && d.y() == a.y();
    return levelFirst || uprightFirst;
}

// Cleans such a ring at once: nothing but its direction can be wrong. False, and unchanged, when it is anything else.
inline bool cleanRectangle(pointArray& ring) {
    if (!isUprightRectangle(ring)) return false;
    const QPoint a = ring.at(0), c = ring.at(2);
    const bool levelFirst = a.y() == ring.at(1).y(), risesToTheRight = (c.x() > a.x()) == (c.y() > a.y());
    if (levelFirst != risesToTheRight) std::swap(ring[1], ring[3]);
    return true;
}
