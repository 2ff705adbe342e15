/*
 * Takes cap 1 with exactly two points, and cap 2 if each segment runs along an axis; there an odd
 * width allows two points at most.
 */
#include "formats/board/apertureWire.h"

#include "database/path.h"

bool isApertureWire(const path& wire) {
    const pointArray& points = wire.points;
    if (wire.cap == 1) return points.size() == 2;
    if (wire.cap != 2 || (wire.width % 2 != 0 && points.size() > 2)) return false;
    for (qsizetype i = 1; i < points.size(); ++i)
        if (points[i].x() != points[i - 1].x() && points[i].y() != points[i - 1].y()) return false;
    return true;
}
