#include "boolmw/placedShapes.h"

#include "geometry/rounding.h"

#include "database/cell.h"
#include "database/polygon.h"
#include "database/reference.h"
#include "geometry/outlineExtent.h"
#include "geometry/placing.h"
#include "geometry/rectangle.h"

#include <limits>
#include <memory>

namespace {

bool hasOutline(element& e) { return e.isBox() || e.isPolygon() || (e.isPath() && e.getWidth() > 0); }

// A unit larger, for what rounding moves.
extent widened(extent e) {
    if (e.isEmpty()) return e;
    e.lower = QPoint(saturatedSum(e.lower.x(), -1), saturatedSum(e.lower.y(), -1));
    e.upper = QPoint(saturatedSum(e.upper.x(), 1), saturatedSum(e.upper.y(), 1));
    return e;
}

bool touch(const extent& a, const extent& b) {
    return a.lower.x() <= b.upper.x() && b.lower.x() <= a.upper.x() && a.lower.y() <= b.upper.y() &&
           b.lower.y() <= a.upper.y();
}

}  // namespace

extent placedShapes::everywhere() {
    extent all;
    std::swap(all.lower, all.upper);
    return all;
}

void placedShapes::collect(cell* top, const strans& place, const extent& window) {
    if (!top) return;
    extentOf(top);
    walk(top, place, window);
}

const extent& placedShapes::extentOf(cell* c) {
    const auto [entry, isNew] = extents.try_emplace(c);
    extent& known = entry->second;  // stays where it is while the map grows; empty for a cell that holds itself
    if (!isNew) return known;
    extent box;
    for (element* e : c->elements()) {
        if (cell* used = e->depend()) {
            const auto* r = static_cast<reference*>(e);
            const extent own = placedBox(extentOf(used), placedAt(strans(), QPoint(), r->trans).matrix);
            const lattice places = r->places();
            if (own.isEmpty() || places.count() == 0) continue;
            for (int corner = 0; corner < 4; corner++) {
                const QPoint at = places.at(corner & 1 ? places.nx - 1 : 0, corner & 2 ? places.ny - 1 : 0);
                box.add(widened({QPoint(saturatedSum(own.lower.x(), at.x()), saturatedSum(own.lower.y(), at.y())),
                                 QPoint(saturatedSum(own.upper.x(), at.x()), saturatedSum(own.upper.y(), at.y()))}));
            }
        } else if (e->layerNum == layer && hasOutline(*e)) {
            box.add(outlineExtent(*e));
        }
    }
    return known = box;
}

void placedShapes::walk(cell* c, const strans& place, const extent& window) {
    if (std::find(path.begin(), path.end(), c) != path.end()) return;
    path.push_back(c);
    const int placement = int(placements.size());
    placements.push_back(place.matrix);
    const affine& m = place.matrix;
    const bool square = (m.m12 == 0 && m.m21 == 0) || (m.m11 == 0 && m.m22 == 0);  // quarter turns at most
    const extent all = everywhere();
    const bool everything = window.lower == all.lower && window.upper == all.upper;
    const extent inside = everything ? all : widened(placedBox(window, place.matrix.inverted()));
    for (element* e : c->elements()) {
        if (check.isAborted()) break;
        if (cell* used = e->depend()) {
            const auto* r = static_cast<reference*>(e);
            const extent& own = extentOf(used);
            if (own.isEmpty()) continue;
            const extent around = widened(placedBox(own, placedAt(strans(), QPoint(), r->trans).matrix));
            const lattice places = r->places();
            places.touching(inside, around,
                            [&](int i, int j) { walk(used, placedAt(place, places.at(i, j), r->trans), window); });
        } else if (e->layerNum == layer && hasOutline(*e)) {
            const extent box = placedBox(outlineExtent(*e), place.matrix);
            if (touch(box, window)) items.push_back({e, placement, box, square && e->isBox()});
        }
    }
    path.pop_back();
}

void placedShapes::add(const pointArray& polygon) {
    if (polygon.isEmpty()) return;
    const QRect box = polygon.dimension();
    items.push_back({nullptr, int(own.size()), {rectangle::lower(box), rectangle::upper(box)}, false});
    own.push_back(polygon);
}

pointArray placedShapes::outline(const item& i) const {
    if (!i.shape) return own[i.placement];
    pointArray points;
    if (i.shape->isPolygon()) {
        points = i.shape->getPolygon()->points;
    } else if (const std::unique_ptr<element> converted(i.shape->convertToPolygon()); converted) {
        points = converted->getPolygon()->points;
    }
    const affine& place = placements[i.placement];
    for (QPoint& p : points) p = place.map(p);
    if (place.mirrors()) points.flip();
    return points;
}
