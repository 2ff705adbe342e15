#pragma once

#include "geometry/extent.h"
#include "geometry/strans.h"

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
