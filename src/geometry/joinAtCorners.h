#pragma once

#include "geometry/pointArray.h"

#include <QSet>

#include <algorithm>

// Goes round the ring on the way, from a corner that both have.
inline bool takeInAtCorner(pointArray& outline, const pointArray& ring) {
    const QSet<QPoint> corners(ring.begin(), ring.end());
    const auto common = std::ranges::find_if(std::as_const(outline), [&](QPoint p) { return corners.contains(p); });
    if (common == outline.cend()) return false;
    const qsizetype at = common - outline.cbegin() + 1, start = ring.indexOf(*common);
    outline = pointArray(outline.mid(0, at) + ring.mid(start + 1) + ring.mid(1, start) + outline.mid(at));
    return true;
}

// The first ring takes in those that it reaches by common corners. The others stay behind it.
inline void joinAtCorners(QList<pointArray>& rings) {
    if (rings.size() < 2) return;
    pointArray whole = rings.takeFirst();
    while (rings.removeIf([&](const pointArray& ring) { return takeInAtCorner(whole, ring); })) continue;
    rings.prepend(whole);
}
