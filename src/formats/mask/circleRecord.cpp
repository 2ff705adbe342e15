/*
 * Draws a ring from the polygon's centre and radius alone, with the default setting for circles,
 * and compares the points.
 */
#include "formats/mask/circleRecord.h"

#include "database/polygon.h"
#include "geometry/rounding.h"
#include "setup/setup.h"

bool fitsCircleRecord(polygon* p, bool aroundOrigin, QPoint* center, int* radius) {
    if (!p->isCircle(center, radius)) return false;
    const QPoint middle = aroundOrigin ? QPoint(0, 0) : *center;
    // Added in 64 bits, as centre plus radius can exceed an int.
    const QPoint rim(saturate(std::int64_t(middle.x()) + *radius), middle.y());
    pointArray ring = element::spirale(middle, rim, rim, setup::circularDefault);
    if (aroundOrigin) ring.move(*center);
    ring.clean();
    return ring.identical(p->points);
}
