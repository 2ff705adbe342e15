#include "database/box.h"
#include "database/edgeTree.h"
#include "database/outlines.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "geometry/extent.h"
#include "geometry/outlineExtent.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

// Whether elements touch or overlap. Extents reject most pairs before any point is looked at.
namespace {

// A rectangle that holds the element, and may be larger for a polygon.
QRect quickExtent(const element& e) {
    if (e.isBox()) return static_cast<const box&>(e).rect;
    if (e.isPolygon()) {
        const polygon& p = static_cast<const polygon&>(e);
        if (const int size = p.points.extent()) {
            const std::int64_t x = p.points.first().x(), y = p.points.first().y();
            return rectangle::make(saturate(x - size), saturate(y - size), saturate(x + size), saturate(y + size));
        }
    }
    const extent all = paintedExtent(e);
    return rectangle::make(all.lower.x(), all.lower.y(), all.upper.x(), all.upper.y());
}

bool outlinesMeet(const pointArray& a, const pointArray& b) {
    if (a.isEmpty() || b.isEmpty() || !rectangle::touches(a.dimension(), b.dimension())) return false;
    // Without a common point of their edges one lies inside the other, or they are apart.
    return outlinesTouch(edgeTree(a), edgeTree(b)) || element::pointInPolygon(a, b.first()) ||
           element::pointInPolygon(b, a.first());
}

bool holds(const element& shape, QPoint p) {
    if (!element::pointInRect(p, quickExtent(shape))) return false;
    return shape.isBox() || element::pointInPolygon(outlineOf(shape), p);
}

}  // namespace

bool operator&&(const element& a, const element& b) {
    if (a.isText() && b.isText()) return static_cast<const txt&>(a).pos == static_cast<const txt&>(b).pos;
    if (a.isText()) return b.isShape() && holds(b, static_cast<const txt&>(a).pos);
    if (b.isText()) return a.isShape() && holds(a, static_cast<const txt&>(b).pos);
    if (!a.isShape() || !b.isShape() || !rectangle::touches(quickExtent(a), quickExtent(b))) return false;
    return (a.isBox() && b.isBox()) || outlinesMeet(outlineOf(a), outlineOf(b));
}
