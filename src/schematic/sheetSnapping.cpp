/*
 * Finds what lies near a point of a sheet: the place to which something snaps, the element meant
 * by a click, and the elements in a rectangle. Each query walks the elements afresh and stores
 * nothing, so their order settles ties.
 */
#include "schematic/connection.h"
#include "schematic/nearestConnection.h"
#include "schematic/sheet.h"

#include <cstdlib>

QPoint sheet::snap(QPoint p, const pointArray& around, int distance, QPoint otherwise,
                   const std::vector<sElement*>& moved) const {
    const QSet<const sElement*> leaving(moved.begin(), moved.end());
    std::int64_t bestX = distance / 20, bestY = bestX;
    QPoint place = otherwise;
    for (const sElement* e : elements())
        for (QPoint pin : e->getSnapPoints())
            for (QPoint offset : leaving.contains(e) ? pointArray{pin} : around) {
                // Each axis is settled by itself, perhaps by different pins. With a distance of
                // 100, p at 0,0, an offset of 10,0 and a pin at 13,40, x is 3, below 5, and is
                // taken; y is 40 and is not. For a moved element the pin is its own offset, so the
                // place offered is 0.
                const std::int64_t x = std::int64_t(pin.x()) - p.x() - offset.x();
                const std::int64_t y = std::int64_t(pin.y()) - p.y() - offset.y();
                if (std::abs(x) < bestX && std::abs(y) < distance) {
                    bestX = std::abs(x);
                    place.setX(int(p.x() + x));
                }
                if (std::abs(y) < bestY && std::abs(x) < distance) {
                    bestY = std::abs(y);
                    place.setY(int(p.y() + y));
                }
            }
    return place;
}

QPoint sheet::snapWire(QPoint p, int distance) const {
    return nearestConnection(elements(), p, distance, &sElement::snapWire).value_or(p);
}
QPoint sheet::snapBus(QPoint p, int distance) const {
    return nearestConnection(elements(), p, distance, &sElement::snapBus).value_or(p);
}

bool sheet::wirePoint(QPoint p) {
    for (sElement* e : elements())
        if (e->wirePoint(p)) return true;
    return false;
}

bool sheet::busPoint(QPoint p) {
    for (sElement* e : elements())
        if (e->busPoint(p)) return true;
    return false;
}

// Lines tell how far their vertices are. One under the pointer comes before all others.
static double distanceOf(const sElement& e, QPoint p, int reach) {
    constexpr double inDevice = 2.5;  // a click into a symbol means the device
    const double d = e.pointDistance(p);
    if (!e.isConnection()) return d;
    const double fromLine = static_cast<const connection&>(e).distanceFrom(p);
    return fromLine <= reach ? std::min(d, fromLine + inDevice) : std::max(d, reach + inDevice);
}

sElement* sheet::nearestElement(QPoint p, int reach) const {
    double best = 9e99;
    sElement* nearest = nullptr;
    for (sElement* e : elements())
        if (const double d = distanceOf(*e, p, reach); d < best) {
            best = d;
            nearest = e;
        }
    return nearest;
}

std::vector<sElement*> sheet::elementsIn(QRect r) const {
    std::vector<sElement*> found;
    for (sElement* e : elements())
        if (e->inRect(r)) found.push_back(e);
    return found;
}
