/*
 * Places the outline at both ends of the move and takes the hull of all corners, which fills any
 * dent the outline had.
 */
#include "formats/board/sweptOutline.h"

#include "geometry/convexHull.h"
#include "geometry/pointSum.h"

pointArray sweptOutline(const pointArray& outline, QPoint from, QPoint to) {
    pointArray corners;
    for (QPoint p : outline) corners << sum(from, p) << sum(to, p);
    pointArray hull = convexHull(corners);
    hull.flip();
    hull.removeLast();
    return hull;
}
