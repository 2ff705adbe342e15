#pragma once

#include "geometry/extent.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "geometry/strans.h"

inline extent moved(const extent& e, QPoint by) { return {sum(e.lower, by), sum(e.upper, by)}; }
inline QRect rectOf(const extent& e, QPoint at = {}) { return rectangle::between(sum(e.lower, at), sum(e.upper, at)); }

// Where the shapes of a cell lie that stands, turned by its own placement, at a position within `outer`.
inline strans placedAt(strans outer, QPoint position, const strans& own) {
    outer.translate(position.x(), position.y());
    if (own.mirror_x) outer.toggleMirror_x();
    outer.rotate(own.angle);
    outer.scale(own.magnification);
    return outer;
}

// The upright box around a placed one.
inline extent placedBox(const extent& box, const affine& place) {
    extent placed;
    if (box.isEmpty()) return placed;
    for (int corner = 0; corner < 4; corner++)
        placed.add(
            place.map(QPoint(corner & 1 ? box.lower.x() : box.upper.x(), corner & 2 ? box.lower.y() : box.upper.y())));
    return placed;
}

// A unit larger on every side, for what rounding moves.
inline extent widened(const extent& e) {
    return e.isEmpty() ? e : extent{sum(e.lower, {-1, -1}), sum(e.upper, {1, 1})};
}

// The box around all that lies in a placed one, wherever rounding puts it.
inline extent placedAround(const extent& box, const affine& place) {
    const auto isWhole = [](double v) { return v == std::floor(v); };
    const bool exact = isWhole(place.m11) && isWhole(place.m12) && isWhole(place.m21) && isWhole(place.m22);
    return exact ? placedBox(box, place) : widened(placedBox(box, place));
}
