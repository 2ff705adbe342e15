/*
 * Gets a clockwise arc by asking spirale for the way from `to` to `from` and flipping the points,
 * so that it begins at `from` again.
 */
#include "formats/board/boardArc.h"

#include "database/element.h"
#include "setup/setup.h"

pointArray boardArc(QPoint from, QPoint to, QPoint centre, bool isClockwise) {
    if (!isClockwise) return element::spirale(centre, from, to, setup::circularDefault);
    pointArray points = element::spirale(centre, to, from, setup::circularDefault);
    points.flip();
    return points;
}
