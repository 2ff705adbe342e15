#include "formats/graphics/letterLine.h"

#include "database/txt.h"
#include "geometry/pointSum.h"
#include "geometry/rounding.h"
#include "render/dots.h"

extent letterLine(const txt* t, double size, double angle) {
    strans turn;
    turn.rotate(-angle);
    extent all;
    for (const double x : {0.0, writtenLength(t) * size})
        for (const double y : {-size / 3, size})  // some letters hang below their line
            all.add(sum(t->pos, turn.mapIn(QPoint(roundAway(x), roundAway(y)))));
    return all;
}
