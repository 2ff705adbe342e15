/*
 * Walks down a hierarchy of cells and notes the shapes that touch a window, each with its box in
 * the top cell and the index of the matrix that places it. Outlines are worked out from these only
 * when outline() or addTo() asks for them. The indices hold as long as items and placements stay
 * together.
 */
#include "boolmw/placedShapes.h"

#include "boolmw/nesting.h"
#include "database/polygon.h"
#include "database/reference.h"

#include <memory>

extent placedShapes::everywhere() {
    extent all;
    std::swap(all.lower, all.upper);
    return all;
}

bool placedShapes::collect(const layerCells& cells, const strans& place, const extent& window, std::size_t most) {
    walk(cells.top(), place, window, most);
    // walk() stops once there is one item more than wanted, which is how an overflow shows here.
    return items.size() <= most;
}

void placedShapes::walk(const layerCells::content& c, const strans& place, const extent& window, std::size_t most) {
    const nesting level(&depth);
    const int placement = int(placements.size());
    placements.push_back(place.matrix);
    // Refers to the caller's matrix, not to the copy in placements, which can move when deeper
    // cells add theirs.
    const affine& m = place.matrix;
    const bool square = (m.m12 == 0 && m.m21 == 0) || (m.m11 == 0 && m.m22 == 0);  // quarter turns at most
    const QRect w = rectOf(window);
    const bool whole = rectangle::contains(w, rectOf(placedAround(c.box, m)));
    // The window as this cell sees it, made a little larger. The search may thus find too much, so
    // each box is tested again in the top cell, unless the whole cell lies in the window.
    const extent inside = whole ? c.box : widened(placedBox(window, m.inverted()));
    c.search(inside, [&](const layerCells::entry& e) {
        if (items.size() > most || check.isAborted()) return;
        if (!e.used) {
            const extent box = placedBox(e.box, m);
            if (whole || rectangle::touches(rectOf(box), w))
                items.push_back({e.source, placement, box, square && e.source->isBox()});
            return;
        }
        const auto* r = static_cast<reference*>(e.source);
        // The box of the used cell for a place at the origin. The places of an array only shift
        // it, so those that miss the window are never entered.
        const extent around = placedAround(e.used->box, placedAt(strans(), QPoint(), r->trans).matrix);
        const lattice places = r->places();
        places.touching(inside, around, [&](int i, int j) {
            if (items.size() > most || check.isAborted()) return;
            walk(*e.used, placedAt(place, places.at(i, j), r->trans), window, most);
        });
    });
}

pointArray placedShapes::outline(const item& i) const {
    pointArray points;
    // A shape that converts to nothing gives an empty outline.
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

void placedShapes::addTo(boolGraphList& polygons, GroupType group, const item& i) const {
    if (i.isBox)
        polygons.add(group, rectOf(i.box));
    else
        polygons.add(group, outline(i));
}
