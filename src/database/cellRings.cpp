// Commands that move, cut or remove single corners and edges of shapes. A polygon is changed ring by ring: the cut
// lines that join its holes are no edges of the shape. Where it crosses itself then, it becomes what it encloses.

#include "boolmw/parallelJobs.h"
#include "database/abortCheck.h"
#include "database/cellEditing.h"
#include "database/polygon.h"
#include "database/snapTargets.h"
#include "database/untreatedShapes.h"
#include "geometry/boxIndex.h"
#include "geometry/pointSum.h"
#include "geometry/ringChange.h"

namespace {

// Gets a ring, and the points that aren't selected and stay.
using ringEdit = std::function<void(pointArray& ring, const QList<QPoint>& spared)>;

// What the polygon falls into besides comes back, with the same selection. Where edges have crossed, there are new
// corners: an edit that they need, too, is done more than once.
elementList* editRings(polygon* p, const ringEdit& edit, int mostTimes = 1) {
    if (!p->select && !p->partialSelected()) return nullptr;
    const QList<QPoint> spared = p->notSelectedPoints();
    QList<pointArray> pieces{p->points};
    bool changed = false, refused = false;
    for (bool again = true; again && mostTimes > 0; mostTimes--) {
        again = false;
        for (const pointArray& piece : std::exchange(pieces, {})) {
            const ringChange result = changeRings(piece, [&](pointArray& ring) { edit(ring, spared); });
            pieces += result.pieces.isEmpty() ? QList<pointArray>{piece} : result.pieces;
            again |= !result.pieces.isEmpty() && result.hasCrossed;
            changed |= !result.pieces.isEmpty();
            refused |= result.refused;
        }
    }
    if (refused) untreatedShapes::add();
    elementList* more = nullptr;
    // Runs backwards for two reasons: the list in more gets the order of the pieces, and p takes
    // piece 0 last, so that each new polygon is copied from p before p changes.
    for (qsizetype i = pieces.size() - 1; i >= 0 && changed; i--) {
        polygon* const part = i == 0 ? p : new polygon(*p);
        if (part != p) more = new elementList(part, more);
        part->points = pieces.at(i);
        part->clearAllPSelect();
        // Points are compared by place, so corners that the edit has made count as selected.
        for (int k = 0; k < part->points.size() && !part->select; k++)
            part->pointSelect.setBit(k, !spared.contains(part->points.at(k)));
    }
    return more;
}

void editShapes(cell* c, const std::function<elementList*(elementList*)>& change) {
    c->addElements(changeWhole(c, change).first);
    c->clean();
}

enum treated { wholeShapes, pointsAsWell };

// Shapes of other kinds become polygons. Of single selected points nothing would be left to select.
void editCorners(cell* c, const ringEdit& edit, treated which = pointsAsWell) {
    const auto change = [&edit, which](elementList* n) -> elementList* {
        if (which == wholeShapes && !n->thisElement->select) return nullptr;
        // Only a wholly selected shape is converted. One with single selected points keeps its
        // kind, and treat passes over it unless it is a polygon already.
        elementChain::owned letters(n->thisElement->select ? toPolygon(n) : nullptr), more;
        const auto treat = [&](element* e) {
            polygon* const p = e->getPolygon();
            if (!p) return;
            const bool whole = p->select;
            elementList* const parts = editRings(p, edit);
            if (!whole) p->deselectAll();
            for (elementList* part = parts; part && !whole; part = part->nextElement) part->thisElement->deselectAll();
            elementChain::addFirst(more, parts);
        };
        if (n->thisElement) treat(n->thisElement);
        for (elementList* l = letters.get(); l; l = l->nextElement) treat(l->thisElement);
        elementChain::addFirst(more, letters.release());
        return more.release();
    };
    editShapes(c, change);
}

bool isOnGrid(const pointArray& points, int grid) {
    return std::ranges::all_of(points, [grid](QPoint p) { return p.x() % grid == 0 && p.y() % grid == 0; });
}

// A cut line that ends within a slanted edge ends beside the grid: the edge gets a corner there.
void endCutsOnGrid(polygon* p, int grid) {
    if (!p->select) return;
    // Works on a copy. The points are rounded only if all rings lie on the grid already, so that
    // nothing but the ends of cut lines can move. With grid 10, a cut end at (50, 15) keeps its x
    // and gets a multiple of 10 as y.
    const QList<pointArray> rings = pointArray(p->points).seperate();
    if (rings.size() < 2 || !std::ranges::all_of(rings, [grid](const pointArray& r) { return isOnGrid(r, grid); }))
        return;
    p->points.change([grid](pointArray& points) {
        for (QPoint& end : points) end = element::round(end, grid);
    });
}

// The fraction is cut off, so with length 10 an edge of 10.9 is still small and one of 11 isn't.
bool isSmall(QPoint a, QPoint b, int length) { return std::trunc(element::distance(a, b)) <= length; }

bool hasSmallEdge(const pointArray& ring, int length) {
    const auto isEdgeSmall = [length](QPoint a, QPoint b) { return isSmall(a, b, length); };
    return std::ranges::adjacent_find(ring, isEdgeSmall) != ring.end();
}

// Removes the start of each edge whose end is to be treated.
void removeSmallEdges(pointArray& ring, int length, const QList<QPoint>& spared) {
    // Goes backwards, so a removal leaves the lower indices valid. After it, the old point i
    // stands at i - 1 and is the end of the next edge looked at, so a run of small edges shrinks
    // step by step.
    for (int i = int(ring.size()) - 1; i > 0; i--) {
        const QPoint removed = ring.at(i - 1);
        if (spared.contains(ring.at(i)) || !isSmall(removed, ring.at(i), length)) continue;
        const int n = int(ring.size());
        // The ring is closed, its last point repeating the first. For i = 1 the point before the
        // removed one is therefore at n - 2, not at n - 1.
        const QPoint before = ring.at(i > 1 ? i - 2 : std::max(n - 2, 0));
        // The edge that now runs on to point i keeps its direction.
        if (before.x() == removed.x()) ring[i].setX(removed.x());
        // With (0, 0) before, (50, 0) removed, point i at (52, 3) and length 5, point i becomes
        // (52, 0), and the edge from (0, 0) stays level.
        if (before.y() == removed.y()) ring[i].setY(removed.y());
        // The first and the last point must stay equal. If the start is removed, point 1 is the
        // new start and the end takes its place; if the end has moved, the start follows.
        if (i == 1) ring[n - 1] = ring.at(1);
        if (i == n - 1) ring[0] = ring.at(i);
        ring.removeAt(i - 1);
    }
}

}  // namespace

void cell::roundSelect(int grid) {
    // With 1 each point is on the grid already, and 0 would be a division by zero in isOnGrid.
    if (grid < 2) return;
    const auto round = [grid](pointArray& ring, const QList<QPoint>& spared) {
        for (QPoint& p : ring)
            if (!spared.contains(p)) p = element::round(p, grid);
    };
    editShapes(this, [&](elementList* n) -> elementList* {
        polygon* const p = n->thisElement->getPolygon();
        if (!p) n->thisElement->roundSelect(grid);
        if (!p || isOnGrid(pointView(p->points), grid)) return nullptr;
        // Rounding can make edges cross, and the corners that arise there may lie off the grid
        // again; up to 9 rounds take them in. The further polygons are owned here until they are
        // handed on.
        elementChain::owned more(editRings(p, round, 9));
        endCutsOnGrid(p, grid);
        for (elementList* part = more.get(); part; part = part->nextElement)
            endCutsOnGrid(part->thisElement->getPolygon(), grid);
        return more.release();
    });
}

void cell::edgeRemoveSelect(int length) {
    const auto remove = [length](pointArray& ring, const QList<QPoint>& spared) {
        removeSmallEdges(ring, length, spared);
    };
    editShapes(this, [&](elementList* n) -> elementList* {
        polygon* const p = n->thisElement->getPolygon();
        // A quick test over the whole point list, cut lines included, so it may be true though no
        // ring has a small edge. What is selected is left to editRings.
        return p && hasSmallEdge(pointView(p->points), length) ? editRings(p, remove) : nullptr;
    });
}

void cell::cropSharpAnglesSelect(int size) {
    constexpr int allButSharp = 14;
    const auto crop = [size](pointArray& ring, const QList<QPoint>& spared) {
        ring.chamferBasic(size, 1, allButSharp, spared);
    };
    editShapes(this, [&](elementList* n) -> elementList* {
        // Other shapes crop themselves. Polygons go ring by ring, so the ends of cut lines aren't
        // taken for sharp corners.
        if (polygon* const p = n->thisElement->getPolygon()) return editRings(p, crop);
        n->thisElement->cropSharpAnglesSelect(size);
        return nullptr;
    });
}

void cell::snapShapeSelect(int range) {
    std::vector<QRect> places;
    for (element* e : selection()) {
        // With range 5, a shape from (0, 0) to (100, 50) looks for neighbours from (-10, -10) to
        // (110, 60).
        const QPoint away =
            QPoint(1, 1) * saturatedSum(range, range);  // a side may look on from where another one has moved
        places.push_back(rectangle::between(difference(e->minimum(), away), sum(e->maximum(), away)));
    }
    const boxIndex selected(std::move(places), abortCheck::now, parallelParts);
    const auto isNear = [&](const extent& place) {
        return !place.isEmpty() && selected.touches(rectangle::between(place.lower, place.upper));
    };
    const auto isOffered = [&isNear](element* e) { return e->isShape() && isNear({e->minimum(), e->maximum()}); };
    snapTargets targets;
    abortCheck check;
    // The targets are gathered before the first shape moves, so they start from the places that
    // all shapes had before the command.
    for (element* e : elementsNear(this, isNear, isOffered)) {
        check();
        e->snapSelectGet(&targets);
    }
    const auto snap = [&](elementList* n) -> elementList* {
        polygon* const p = n->thisElement->getPolygon();
        if (!p) {
            n->thisElement->snapSelectSnap(&targets, range);
            return nullptr;
        }
        elementList* const more = editRings(p, [&](pointArray& ring, const QList<QPoint>& spared) {
            for (QPoint& corner : ring)
                if (!spared.contains(corner)) targets.snapPoint(&corner, range, p);
        });
        // A polygon that has been treated offers its new corners too, so the shapes after it can
        // snap to them.
        for (QPoint corner : pointView(p->points)) targets.add(corner, p);
        return more;
    };
    addElements(changeWhole(this, snap, true).first);
}

// --- corners

void cell::modifyCornersSelect(double area, double ratio) {
    // This edit ignores the spared points and would change each corner, hence only wholly selected
    // shapes are taken.
    editCorners(
        this, [=](pointArray& ring, const QList<QPoint>&) { ring.modifyCorners(area, ratio); }, wholeShapes);
}

void cell::addCornerAreaSelect(double area, double ratio, int mask) {
    editCorners(this, [=](pointArray& ring, const QList<QPoint>& spared) {
        ring.addCornerAreaBasic(area, ratio, mask, spared);
    });
}

void cell::chamferSelect(double size, int mode, int mask) {
    editCorners(this,
                [=](pointArray& ring, const QList<QPoint>& spared) { ring.chamferBasic(size, mode, mask, spared); });
}

void cell::filletRoundSelect(double size, int mode, int mask) {
    editCorners(
        this, [=](pointArray& ring, const QList<QPoint>& spared) { ring.filletRoundBasic(size, mode, mask, spared); });
}

// As with the other corner commands that spare points, a polygon of which only some points were
// selected ends up deselected, so another fillet there needs a new selection.
void cell::filletBezierSelect(double size, int mode, int mask) {
    editCorners(
        this, [=](pointArray& ring, const QList<QPoint>& spared) { ring.filletBezierBasic(size, mode, mask, spared); });
}
