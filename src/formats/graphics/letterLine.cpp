/*
 * Finds the extent of a text's letters as they stand on its line: scaled letter corners are
 * rounded away from zero, rotated by the negative angle and moved to its place.
 */
#include "formats/graphics/letterLine.h"

#include "database/txt.h"
#include "geometry/pointSum.h"
#include "geometry/rounding.h"
#include "render/dots.h"

extent letterLine(const txt* t, double size, double angle) {
    constexpr double there = 0.83;  // our letters are larger than others of the same size
    constexpr int onLine = 8;
    strans turn;
    turn.rotate(-angle);
    extent all;
    for (QPointF corner : letterCorners(t, size * there, onLine))
        all.add(sum(t->pos, turn.mapIn(QPoint(roundAway(corner.x()), roundAway(corner.y())))));
    return all;
}
