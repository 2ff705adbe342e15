/*
 * Sorts the points, then builds the hull in one ring by two passes, left to right and back,
 * dropping points that make no right turn.
 */
#include "geometry/convexHull.h"

#include <algorithm>
#include <vector>

pointArray convexHull(const pointArray& points) {
    std::vector<QPoint> sorted(points.begin(), points.end());
    std::sort(sorted.begin(), sorted.end(),
              [](QPoint a, QPoint b) { return a.x() != b.x() ? a.x() < b.x() : a.y() < b.y(); });
    const auto turnsRight = [](QPoint a, QPoint b, QPoint c) {
        // Differences of two ints can need 33 bits, so their products could overflow 64.
        const auto x = [](QPoint from, QPoint to) { return __int128(to.x()) - from.x(); };
        const auto y = [](QPoint from, QPoint to) { return __int128(to.y()) - from.y(); };
        return x(a, b) * y(b, c) - y(a, b) * x(b, c) < 0;
    };
    pointArray hull;
    const auto walk = [&](auto begin, auto end) {
        // Keeps the return pass from removing the first pass's points, its rightmost end included.
        const qsizetype start = std::max<qsizetype>(hull.size(), 1);
        for (auto p = begin; p != end; ++p) {
            while (hull.size() > start && !turnsRight(hull.at(hull.size() - 2), hull.last(), *p)) hull.removeLast();
            if (hull.isEmpty() || hull.last() != *p) hull << *p;
        }
    };
    walk(sorted.begin(), sorted.end());
    // Skips the rightmost point, already in the ring; ends by repeating the first, which closes
    // it.
    walk(sorted.rbegin() + (sorted.empty() ? 0 : 1), sorted.rend());
    if (hull.size() == 1) hull << hull.first();
    return hull;
}
