/*
 * Answers what lies near a point or a line inside references and arrays: nearest points and edges,
 * what is visible, which cell holds a node. A question first picks the instances whose contents
 * can come within reach, through instancesNear or through anyNear, which can stop early. It then
 * enters the cell by instance::out, and the answer returns by instance::in or is scaled by the
 * magnification. Nearest searches narrow their reach as answers come in, and some descents into
 * nested cells share a countdown that limits their work.
 */
#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellref.h"
#include "database/hastyMeasures.h"
#include "database/nearestSearch.h"
#include "database/nodePicking.h"
#include "database/onceWithin.h"
#include "database/outlineDistance.h"
#include "database/visibility.h"
#include "geometry/outlineExtent.h"
#include "geometry/pointSum.h"
#include "layers/layers.h"
#include "setup/setup.h"

#include <cmath>
#include <tuple>
#include <utility>

// Questions about points reach the contents of a reference in their own coordinates, and the answers come back. An
// array asks only the instances that a question can concern.

static constexpr double nothing = 2e99;
// Marks a missing answer. It is compared exactly, so it must not go through a map before the test.
static constexpr QPoint nowhere(std::numeric_limits<int>::max(), std::numeric_limits<int>::max());

namespace {

// One instance: the way into the cell and back.
struct instance {
    const reference& r;
    QPoint place;

    // From the cell to the parent. The place is added after turning and scaling, and out undoes
    // both in the opposite order.
    QPoint in(QPoint q) const { return sum(place, r.trans->mapIn(q)); }
    QPoint out(QPoint p) const { return r.trans->mapOut(difference(p, place)); }
    // Long enough for points that were rounded on their way in.
    int lengthOut(double length) const {
        // A length of 10 at magnification 2 becomes 7 in the cell: 5, and 2 more for the rounding.
        // Magnification 0 is caught before it divides.
        return r.trans->magnification == 0 ? 0 : truncate(length / r.trans->magnification + 2);
    }
};

// How far rounding inside the cell can move an answer.
double margin(const reference& r) { return 1 + r.trans->magnification; }

extent around(QPoint a, QPoint b, double reach) {
    extent window;
    for (QPoint p : {a, b}) {
        // Floor and ceil widen outwards: a point at 5 with reach 2.5 gives a window from 2 to 8.
        window.add(QPoint(saturate(std::floor(p.x() - reach)), saturate(std::floor(p.y() - reach))));
        window.add(QPoint(saturate(std::ceil(p.x() + reach)), saturate(std::ceil(p.y() + reach))));
    }
    return window;
}

// Visits the instances whose contents come near the segment from a to b, in their order. Points are rounded on their
// way into the cell, so the window is a little wider.
template <class Visit>
void instancesNear(const reference& r, QPoint a, QPoint b, double reach, Visit visit) {
    const lattice places = r.places();
    // At magnification 1 the margin is 2, so the window reaches 4 farther than asked.
    places.touching(around(a, b, reach + 2 * margin(r)), r.instanceExtent(), [&](int i, int j) {
        visit(instance{r, places.at(i, j)});
    });
}

// Whether an instance whose contents come near a point passes a test. It looks no further than the first one.
template <class Test>
bool anyNear(const reference& r, QPoint p, double reach, Test passes) {
    const extent contents = r.instanceExtent();
    if (contents.isEmpty()) return false;
    const lattice places = r.places();
    // The window for the contents becomes a window for the places of instances, which the lattice
    // can turn into columns and rows without visiting the others.
    const extent origins = lattice::whereItTouches(around(p, p, reach + 2 * margin(r)), contents);
    const lattice::span columns = places.columnsIn(origins);
    // Counted in 64 bits, so that the step past a last index at the end of the int range doesn't
    // overflow. A span whose last lies before its first gives no round at all.
    for (std::int64_t i = columns.first; i <= columns.last; i++) {
        const lattice::span rows = places.rowsIn(int(i), origins);
        for (std::int64_t j = rows.first; j <= rows.last; j++)
            if (passes(instance{r, places.at(int(i), int(j))})) return true;
    }
    return false;
}

// The centre of the painted contents, seen from the place of the instance.
QPoint contentsCenter(const reference& r) {
    const extent contents = r.refCell->paintedExtent();
    // Added as doubles, because the sum of two large coordinates may not fit an int.
    const auto middle = [](int a, int b) { return roundUp((double(a) + b) / 2); };
    return r.trans->mapIn(
        QPoint(middle(contents.lower.x(), contents.upper.x()), middle(contents.lower.y(), contents.upper.y())));
}

}  // namespace

// --- the whole element

double reference::nearestDistance(QPoint p) {
    QPoint found;
    return nearestDistancePoint(p, &found);
}

// A large upright array answers only within five steps of its instances.
static bool outOfReach(const reference& r, const lattice& places, QPoint fromFirst) {
    // Division by the steps gives column and row directly when the axes are upright, and neither
    // step may be 0 for it. Smaller or slanted arrays are left to the full search.
    if (places.nx <= 100 || places.ny <= 100 || places.columnStep.y() != 0 || places.rowStep.x() != 0 ||
        places.columnStep.x() == 0 || places.rowStep.y() == 0 || r.trans->magnification != 1)
        return false;
    // With 200 columns 10 apart, -50 gives column -5 and is out of reach, while -49 gives -4 and
    // is not. On the other side 2050 gives 205, which is out again.
    const std::int64_t column = std::int64_t(fromFirst.x()) / places.columnStep.x();
    const std::int64_t row = std::int64_t(fromFirst.y()) / places.rowStep.y();
    return column <= -5 || column >= std::int64_t(places.nx) + 5 || row <= -5 || row >= std::int64_t(places.ny) + 5;
}

double reference::nearestDistancePoint(QPoint p, QPoint* found) const {
    const lattice places = this->places();
    const QPoint center = contentsCenter(*this);
    // Taking the centre off the point lets the lattice look for the nearest place, which then is
    // the one with the nearest centre. The centre is added again for the answer.
    const QPoint target = difference(p, center);
    int column = 0;
    int row = 0;
    if (outOfReach(*this, places, difference(target, places.pos)) || !places.nearest(target, &column, &row))
        return nothing;
    *found = sum(places.at(column, row), center);
    return distance(p, *found);
}

// Picks the instance whose centre is nearest and measures to its contents in the coordinates of
// the cell, so the result has to be scaled back by the magnification.
double outlineDistance(const reference& r, QPoint p) {
    const lattice places = r.places();
    const extent contents = r.refCell->paintedExtent();
    int column = 0, row = 0;
    if (!places.nearest(difference(p, contentsCenter(r)), &column, &row)) return nothing;
    const instance nearest{r, places.at(column, row)};
    if (contents.isEmpty()) return element::distance(p, nearest.place);  // it has its name there
    return outlineDistance(contents, nearest.out(p)) * r.trans->magnification;
}

bool cellref::pointInsideElement(QPoint p) {
    const extent contents = refCell->paintedExtent();
    if (contents.isEmpty()) return false;
    const instance here{*this, pos};
    const QPoint lower = contents.lower;
    const QPoint upper = contents.upper;
    // The corners are mapped one by one, since a turned reference has a slanted outline that no
    // upright rectangle describes. The first corner ends the polygon again.
    return pointInPolygon({here.in(lower), here.in(QPoint(upper.x(), lower.y())), here.in(upper),
                           here.in(QPoint(lower.x(), upper.y())), here.in(lower)},
                          p);
}

// --- points in the contents

namespace {

// The nearest of the points with which the instances answer. ask(instance, reach) gives the point in the cell, or
// nowhere; it may leave out what is farther away than reach.
template <class Ask>
double nearestAnswer(const reference& r, QPoint p, QPoint* found, double reach, Ask ask) {
    const lattice places = r.places();
    if (r.instanceExtent().isEmpty()) return nothing;
    double best = nothing;
    const auto take = [&](const instance& one) {
        // Once there is a best answer, the others need to look no farther than that, plus what
        // rounding may have moved.
        const QPoint answer = ask(one, std::min(reach, best + margin(r)));
        if (answer == nowhere) return;
        const double d = element::distance(p, one.in(answer));
        // Of equally near answers the first in the order of the instances stays.
        if (d >= best) return;
        best = d;
        *found = one.in(answer);
    };
    // An instance close by says how far the others may be. Then all within that reach are asked in their order.
    double closeBy = nothing;
    int column = 0, row = 0;
    // Up to 9 instances are simply asked in turn, without a first guess.
    if (places.count() > 9 && places.nearest(difference(p, contentsCenter(r)), &column, &row)) {
        take(instance{r, places.at(column, row)});
        // The guess limits the reach but gives up its rank, so that ties are decided by the order
        // of instances and not by which one was asked first. Its point stays in found for the case
        // that time runs out.
        closeBy = std::exchange(best, nothing);
        reach = std::min(reach, closeBy + margin(r));
    }
    // True serves here to stop the walk, not as an answer: it says that the time for measuring is
    // over.
    const bool isOver = anyNear(r, p, reach, [&](const instance& one) {
        if (hastyMeasures::areOver()) return true;
        take(one);
        return false;
    });
    // When time ran out before an instance answered, the guess from above counts, and found still
    // holds its point.
    return isOver && best == nothing ? closeBy : best;
}

}  // namespace

double reference::nearestDistance(QPoint p, QPoint* found) const {
    // What the caller found already bounds the search, but is no answer.
    const double reach = *found == nowhere ? nothing : distance(p, *found);
    return nearestAnswer(*this, p, found, reach, [&](const instance& one, double reach) {
        const QPoint there = one.out(p);
        // The cell gets its limit as this method does, by a point that is already there. That
        // point is no answer, so it is passed on only when the cell reports that it found one.
        QPoint answer = placeAt(one.lengthOut(reach), there);
        return refCell->nearestPointVirtual(there, &answer) ? answer : nowhere;
    });
}

// The range is a length in the parent; lengthOut turns it into one of the cell for each instance,
// already shortened by better answers.
double reference::nearestLine(QPoint p, QPoint* found, int range) {
    return nearestAnswer(*this, p, found, range, [&](const instance& one, double reach) {
        return refCell->nearestLine(one.out(p), one.lengthOut(reach));
    });
}

double reference::nearestMiddle(QPoint p, QPoint* found, int range) {
    return nearestAnswer(*this, p, found, range, [&](const instance& one, double reach) {
        return refCell->nearestMiddleLine(one.out(p), one.lengthOut(reach));
    });
}

double reference::nearestCenter(QPoint p, QPoint* found, int range) {
    return nearestAnswer(*this, p, found, range, [&](const instance& one, double reach) {
        return refCell->nearestCenter(one.out(p), one.lengthOut(reach));
    });
}

// --- what can be seen

bool showsContents(int level) {
    // Depth 0 means no limit. With depth 2, levels up to 2 show their contents and level 3 shows
    // none.
    return setup::displayCells && (setup::depthOfCellrefs == 0 || level <= setup::depthOfCellrefs);
}

// The two overloads call each other: an element goes down into its cell, and a cell asks its
// elements.
static bool isSeenNear(element* e, QPoint p, int reach, int level, std::atomic<int>& left);

static bool isSeenNear(cell* c, QPoint p, int reach, int level, std::atomic<int>& left) {
    const extent contents = c->paintedExtent();
    // Cheap tests come first: a cell whose painted extent is farther away than the reach needs no
    // look at its elements.
    if (contents.isEmpty() || contents.distance(p) > reach || hastyMeasures::areOver()) return false;
    // Below the shown depth the whole extent stands for the contents, whatever their layers.
    if (!showsContents(level)) return contents.contains(p);
    const auto isNear = [&](element* e) { return isSeenNear(e, p, reach, level, left); };
    const auto hasNear = [&](const knownRows::row& r) {
        if (r->places.distance(p) > reach) return false;
        for (const auto& [away, group] : r->map.near(p, reach, elementMap::visible(everything))) {
            bool found = false;
            // The walk over a group can't be stopped, so after a hit the remaining elements are
            // passed without a test.
            r->map.each(group, [&](int, elementList* node) { found = found || isNear(node->thisElement); });
            if (found) return true;
        }
        return false;
    };
    thread_local onceWithin<std::tuple<cell*, int, int, int, int>, bool> known;
    // The point is in the cell's own coordinates, so instances that map it alike share one answer.
    // The level belongs to the key because it decides whether contents show.
    return known.ask({c, p.x(), p.y(), reach, level}, [&] {
        const knownRows rows = knownRows::found(c, hastyMeasures::areOver);
        // The time is asked again, as the rows may have been left unfinished when it ran out.
        return !hastyMeasures::areOver() && rows.any(hasNear, isNear);
    });
}

// Of an element that lies so many levels below the cell that is shown.
static bool isSeenNear(element* e, QPoint p, int reach, int level, std::atomic<int>& left) {
    if (!isReference(e))
        return layers::at(e->layerNum).visible && paintedExtent(*e).distance(p) <= reach &&
               outlineDistance(*e, p) <= reach;
    const auto& r = static_cast<const reference&>(*e);
    return anyNear(r, p, reach, [&](const instance& one) {
        // All levels count down the same number. When it is used up, the instance is taken as
        // near, which ends the search quickly.
        return --left < 0 || isSeenNear(r.refCell, one.out(p), one.lengthOut(reach), level + 1, left);
    });
}

bool isSeenNear(element* e, QPoint p, int reach, std::atomic<int>& left) { return isSeenNear(e, p, reach, 0, left); }

cell* cellWithNode(element* placed, QPoint p, int reach) {
    const auto& r = static_cast<const reference&>(*placed);
    cell* holder = r.refCell;
    std::atomic<int> left = 30'000;
    anyNear(r, p, reach, [&](const instance& one) {
        const QPoint there = one.out(p);
        const int within = one.lengthOut(reach);
        // The first instance with something to see near the point decides, and so does the next
        // one once the count is used up. Those passed over have nothing visible there.
        if (--left >= 0 && !isSeenNear(r.refCell, there, within, 1, left)) return false;
        const picked wire = nodeUnderPointer(r.refCell, there, within, false);
        // If the node found belongs to a further reference, the search goes on in it with the
        // point and reach of this level. Otherwise the cell reached so far is the holder.
        if (wire.isHere && isReference(wire.node->thisElement))
            holder = cellWithNode(wire.node->thisElement, there, within);
        return true;
    });
    return holder;
}

// --- letters

static bool showsOnlyTexts(cell* c, int level) {
    if (!showsContents(level)) return false;
    // An element that is neither a text nor a reference decides against the cell. An empty cell
    // passes, which is why the public overload asks isTextless first.
    for (element* e : c->elements())
        if (!e->isText() && !(e->depend() && showsOnlyTexts(e->depend(), level + 1))) return false;
    return true;
}

bool showsOnlyTexts(cell* placed) { return !placed->isTextless() && showsOnlyTexts(placed, 1); }

double letterDistance(element* placed, QPoint p, double scale, std::atomic<int>& left) {
    constexpr int longest = 500;  // pixels
    const auto& r = static_cast<const reference&>(*placed);
    const double larger = r.trans->magnification;
    double nearest = nothing;
    if (larger == 0) return nearest;
    // The limit is in pixels, so it is divided by the scale: at half a pixel per unit, 500 pixels
    // are 1000 units.
    anyNear(r, p, longest / scale, [&](const instance& one) {
        const QPoint there = one.out(p);
        const double inside = scale * larger;
        for (element* e : r.refCell->elements()) {
            if (--left < 0) return true;
            const txt* const t = e->getText();
            // What isn't a text is treated as a reference here, so the placed cell must be one for
            // which showsOnlyTexts holds.
            const double d = t ? letterDistance(*t, there, inside, nothing) : letterDistance(e, there, inside, left);
            nearest = std::min(nearest, d * larger);
        }
        // No letter can be nearer than that, so the other instances needn't be asked.
        return nearest <= 0;
    });
    return nearest;
}

static bool showsAnything(cell* c, int level) {
    // Hidden contents are shown as an outline, so an extent is enough to be seen.
    if (!showsContents(level)) return !c->paintedExtent().isEmpty();
    const auto isSeen = [level](element* e) {
        return e->depend() ? showsAnything(e->depend(), level + 1) : layers::at(e->layerNum).visible;
    };
    const auto hasSeen = [level](const knownRows::row& r) {
        const auto shows = [level](const auto& placed) { return showsAnything(placed.first, level + 1); };
        // A row is seen by the layers of its own shapes or by what the cells placed in it show one
        // level further down.
        return r->map.isVisible() || std::ranges::any_of(r->placed, shows);
    };
    thread_local onceWithin<std::pair<cell*, int>, bool> known;
    return known.ask({c, level}, [&] { return knownRows::found(c).any(hasSeen, isSeen); });
}

bool isSeen(cell* placed) { return placed->paintedExtent().isEmpty() || showsAnything(placed, 1); }

// --- layers

bool reference::pointOnLayer(QPoint p, int layer) {
    bool on = false;
    // instancesNear goes through all its instances, so after a hit the test is skipped for those
    // that remain.
    instancesNear(*this, p, p, 0, [&](const instance& one) { on = on || refCell->pointOnLayer(one.out(p), layer); });
    return on;
}

void reference::lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer, QPoint, QPoint) {
    const double scale = trans->magnification;
    if (scale == 0) return;
    instancesNear(*this, a, b, std::max(*left, *right), [&](const instance& one) {
        // The starting values are kept because only a side that the cell changed is written back.
        // At scale 3 a distance of 10 would go in as 3 and return as 9 though nothing was found.
        const int before[2] = {runden(*left / scale), runden(*right / scale)};
        int sides[2] = {before[0], before[1]};
        // A mirror exchanges the sides of the line.
        refCell->lineDistanceLayer(one.out(a), one.out(b), &sides[trans->mirror_x], &sides[!trans->mirror_x], layer);
        if (sides[0] != before[0]) *left = runden(sides[0] * scale);
        if (sides[1] != before[1]) *right = runden(sides[1] * scale);
    });
}

void reference::findEdge(QPoint upper, QPoint lower, int layer, char direction, int* edge) {
    const int angle = truncate(trans->angle);
    // Edges can be followed along the axes alone, so the turn has to be a multiple of 90 degrees.
    // Even directions run along x, odd ones along y.
    if (angle % 90 != 0 || direction < 0 || direction > 3) return;
    const bool vertical = direction % 2;
    const int turned = trans->mirror_x && vertical ? 4 - direction : direction;
    // Direction 0 in a cell turned by 90 gives -1, which the second modulo makes 3. A mirror has
    // already exchanged 1 and 3 before that.
    const char inside = char(((turned - angle / 90) % 4 + 4) % 4);
    instancesNear(*this, lower, upper, 0, [&](const instance& one) {
        const QPoint a = one.out(upper);
        const QPoint b = one.out(lower);
        const int r = refCell->findEdge(a, b, layer, inside);
        const int aSide = inside % 2 ? a.y() : a.x();
        const int bSide = inside % 2 ? b.y() : b.x();
        if (r == (inside < 2 ? std::min(aSide, bSide) : std::max(aSide, bSide))) return;  // no edge in there
        // One coordinate of the edge is known. The other may be 0, since at quarter turns it
        // doesn't reach the coordinate that is read from the result.
        const QPoint back = one.in(inside % 2 ? QPoint(0, r) : QPoint(r, 0));
        const int found = vertical ? back.y() : back.x();
        const int first = vertical ? lower.y() : lower.x();
        const int last = vertical ? upper.y() : upper.x();
        // Directions 0 and 1 raise edge towards upper, 2 and 3 lower it towards lower. The caller
        // must therefore start edge at the opposite limit.
        const bool nearer = direction < 2 ? *edge < found && found < last : first < found && found < *edge;
        if (nearer) *edge = found;
    });
}
