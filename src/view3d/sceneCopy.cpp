/*
 * Copies the shapes of a cell into a scene, together with the cells it places. There are three
 * ways in, for everything, for the selection and for what reaches into a region, and each ends by
 * setting scene.top. Parts gather in a local list that becomes a cell only when its loop is over,
 * which is why placed cells come first. The indexes of copies are remembered, so a cell placed
 * often is copied once, or once per border that cuts it. After a stop the loops end early, and
 * what they gathered is still kept.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/outlines.h"
#include "database/reference.h"
#include "geometry/cleanRectangle.h"
#include "geometry/placing.h"
#include "view3d/scene3d.h"

// The shapes of a design, as a 3D view takes them.

bool sceneCopy::stopped() {
    // stop is asked on every 64th call only, and a yes is remembered, so the recursion unwinds
    // without asking again.
    if (++steps % 64 == 0 && !isStopped) isStopped = stop();
    return isStopped;
}

int sceneCopy::keep(parts own) {
    scene.cells.emplace_back().parts = std::move(own);
    return int(scene.cells.size()) - 1;
}

int sceneCopy::copied(cell* c) {
    if (const auto found = known.find(c); found != known.end()) return found->second;
    parts own;
    for (element* e : c->elements()) {
        if (stopped()) break;
        add(own, e);
    }
    return known[c] = keep(std::move(own));
}

void sceneCopy::all(cell* c) { scene.top = copied(c); }

void sceneCopy::selection(cell* c) {
    parts selected;
    for (element* e : c->elements()) {
        if (stopped()) break;
        // A selected reference brings its whole cell, whatever is selected inside that.
        if (e->select) add(selected, e);
    }
    scene.top = keep(std::move(selected));
}

void sceneCopy::visible(cell* c, const extent& region) { scene.top = cutCopy(c, region); }

static const reference* asReference(element* e) {
    return e->isCellref() || e->isCellrefArray() ? static_cast<const reference*>(e) : nullptr;
}

// Places the whole lattice, in a cell that is itself placed.
static scene3d::placedCell placedBy(const reference* r, const lattice& places, int cell, const affine& outer = {}) {
    // A step is a vector, so the shift that map adds is taken off again: with outer shifting by
    // (100, 0) and not turning, (10, 0) maps to (110, 0) and comes out as (10, 0).
    const auto step = [&](QPoint by) { return outer.map(QPointF(by)) - QPointF(outer.dx, outer.dy); };
    return {placedAt(strans(), places.pos, r->trans).matrix * outer,
            cell,
            places.nx,
            places.ny,
            step(places.columnStep),
            step(places.rowStep)};
}

void sceneCopy::addPlaced(parts& to, const scene3d::placedCell& placed) {
    // The size is read before the entry is appended, so it is the index of that entry.
    to.push_back({.index = int(scene.placed.size()), .isCell = true});
    scene.placed.push_back(placed);
}

void sceneCopy::add(parts& to, element* e) {
    const reference* r = asReference(e);
    if (!r) return addShape(to, e);
    const lattice places = r->places();
    if (r->refCell && places.count() > 0) addPlaced(to, placedBy(r, places, copied(r->refCell)));
}

void sceneCopy::addShape(parts& to, element* e, const affine* place) {
    if (!e->isShape() || !scene.stack.isShown(e->layerNum)) return;
    scene3d::part shape{.layer = e->layerNum};
    // Only then do two opposite corners still span the placed box. Turned by 45 degrees, for
    // example, it is taken as an outline instead.
    const bool staysUpright = !place || place->m12 == 0 || place->m11 == 0;
    if (const box* b = e->getBox(); b && staysUpright) {
        for (QPoint p : {b->rect->bottomLeft(), b->rect->topRight()}) shape.box.add(place ? place->map(p) : p);
    } else {
        pointArray outline = outlineOf(*e);
        if (outline.size() < 3) return;
        if (place)
            for (QPoint& p : outline) p = place->map(p);
        for (QPoint p : std::as_const(outline)) shape.box.add(p);
        if (!cleanRectangle(outline)) {
            shape.index = int(scene.outlines.size());
            scene.outlines.push_back(outline);
        }
    }
    // Marked only after all early returns, so a layer that adds no shape here doesn't count as in
    // use.
    scene.stack.use(shape.layer);
    to.push_back(shape);
}

// --- What reaches into a region ---

static bool touches(const extent& a, const extent& b) {
    // Boxes that merely share an edge touch as well: an upper x of 10 meets a lower x of 10.
    return a.lower.x() <= b.upper.x() && b.lower.x() <= a.upper.x() && a.lower.y() <= b.upper.y() &&
           b.lower.y() <= a.upper.y();
}

int sceneCopy::cutCopy(cell* c, const extent& border) {
    const auto& [lower, upper] = border;
    const std::pair key(c, std::array{lower.x(), lower.y(), upper.x(), upper.y()});
    if (const auto found = knownCut.find(key); found != knownCut.end()) return found->second;
    parts inside;
    addVisible(inside, c, affine(), border);
    const int copy = keep(std::move(inside));
    // The shapes in the copy are whole; this border, in the units of c, tells where they are to be
    // cut.
    scene.cells[copy].border = border;
    return knownCut[key] = copy;
}

void sceneCopy::addVisible(parts& to, cell* c, const affine& place, const extent& region) {
    for (element* e : c->elements()) {
        if (stopped()) return;
        const reference* r = asReference(e);
        // A reference without a cell fits neither branch and adds nothing. Shapes are tested by
        // their boxes, so one may be taken that only comes near the region.
        if (r && r->refCell)
            addVisible(to, r, r->places(), place, region);
        else if (!r && touches(placedBox({e->minimum(), e->maximum()}, place), region))
            addShape(to, e, &place);
    }
}

// The region as a placed cell sees it, as far as the cell reaches: the same for all that are cut alike.
static extent regionWithin(const reference* r, const affine& place, const extent& region) {
    const extent contents = r->refCell->paintedExtent();
    extent own = placedBox(region, place.inverted());
    // Clamping makes different instances comparable. With contents from 0 to 100, regions from -50
    // to 60 and from -80 to 60 both become 0 to 60 and share one copy.
    for (QPoint* corner : {&own.lower, &own.upper}) {
        extent::raiseTo(corner, contents.lower);
        extent::lowerTo(corner, contents.upper);
    }
    return own;
}

// Whether an upright region is upright in the placed cell, too, and the cell's units are fine enough for its border.
static bool keepsBorder(const affine& place) {
    const bool isUpright = (place.m12 == 0 && place.m21 == 0) || (place.m11 == 0 && place.m22 == 0);
    return isUpright && std::max(std::abs(place.m11), std::abs(place.m12)) <= 10;
}

// The side to be halved must have at least two places, or the second half would equal the whole
// and the recursion wouldn't end. Of 5 columns, the first half gets 2 and the second 3, starting
// at column 2.
static std::pair<lattice, lattice> halved(const lattice& places, bool acrossColumns) {
    lattice first = places, second = places;
    if (acrossColumns) {
        first.nx /= 2;
        second.nx -= first.nx;
        second.pos = places.at(first.nx, 0);
    } else {
        first.ny /= 2;
        second.ny -= first.ny;
        second.pos = places.at(0, first.ny);
    }
    return {first, second};
}

// What stands inside the region as a whole is placed together, and so is what its border cuts alike. Other arrays are
// halved until that is so. What is turned so that its cut would be slanting is looked into one by one, unless nobody
// sees whether it is cut.
void sceneCopy::addVisible(parts& to, const reference* r, const lattice& places, const affine& place,
                           const extent& region) {
    const extent instance = r->instanceExtent();
    if (places.count() == 0 || instance.isEmpty() || stopped()) return;
    const extent all = placedBox(places.around(instance), place);
    if (!touches(all, region)) return;
    const auto addWhole = [&] { addPlaced(to, placedBy(r, places, copied(r->refCell), place)); };
    if (region.contains(all.lower) && region.contains(all.upper)) return addWhole();
    bool acrossColumns = places.nx >= places.ny;
    if (keepsBorder(placedBy(r, places, -1, place).place)) {
        const auto within = [&](int column, int row) {
            const affine instance = placedBy(r, {places.at(column, row)}, -1, place).place;
            return regionWithin(r, instance, region);
        };
        const extent cut = within(0, 0);
        const auto isAlike = [&](int column, int row) {
            const extent other = within(column, row);
            return other.lower == cut.lower && other.upper == cut.upper;
        };
        // The corners of the array speak for all of it: the region moves evenly from place to
        // place, so where the clamped borders agree at the corners, they agree in between. A
        // single column is alike by itself, so halving then goes to the rows.
        acrossColumns = !isAlike(places.nx - 1, 0);
        if (!acrossColumns && isAlike(0, places.ny - 1) && isAlike(places.nx - 1, places.ny - 1)) {
            // A cut without width or height would show nothing, so such an array is left out.
            if (cut.lower.x() < cut.upper.x() && cut.lower.y() < cut.upper.y())
                addPlaced(to, placedBy(r, places, cutCopy(r->refCell, cut), place));
            return;
        }
    } else if (all.longerSide() * 4096 < region.longerSide()) {
        // Less than 1/4096 of the region's longer side, such as 20 units in 100000 (20 * 4096 =
        // 81920), goes in uncut or not at all, depending on its middle.
        const QPointF middle = (QPointF(all.lower) + QPointF(all.upper)) / 2;
        if (region.contains(middle.toPoint())) addWhole();
        return;
    } else if (places.count() == 1) {
        // The shapes go straight into the list of the placing cell, already turned, so the upright
        // border there cuts them.
        return addVisible(to, r->refCell, placedBy(r, places, -1, place).place, region);
    }
    const auto [first, second] = halved(places, acrossColumns);
    addVisible(to, r, first, place, region);
    addVisible(to, r, second, place, region);
}
