#pragma once

#include "geometry/pointArray.h"

#include <utility>

// Cleans a ring at once when it is an upright rectangle, as most shapes of a layout are: nothing but its direction can
// be wrong. False, and unchanged, when it is anything else.
inline bool cleanRectangle(pointArray& ring) {
    if (ring.size() != 5 || ring.at(0) != ring.at(4)) return false;
    const QPoint a = ring.at(0), b = ring.at(1), c = ring.at(2), d = ring.at(3);
    if (a.x() == c.x() || a.y() == c.y()) return false;
    const bool levelFirst = a.y() == b.y() && b.x() == c.x() && c.y() == d.y() && d.x() == a.x();
    const bool uprightFirst = a.x() == b.x() && b.y() == c.y() && c.x() == d.x() && d.y() == a.y();
    if (!levelFirst && !uprightFirst) return false;
    const bool risesToTheRight = (c.x() > a.x()) == (c.y() > a.y());
    if (levelFirst != risesToTheRight) std::swap(ring[1], ring[3]);
    return true;
}
