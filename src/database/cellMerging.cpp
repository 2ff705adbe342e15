/*
 * Merges the selected shapes of a cell in two steps. The constructor collects them by layer, kind
 * and datatype, finds groups that may belong together and unites these in parallel jobs, but only
 * notes the results as outcomes. run() then puts the outcomes into the cell, or does nothing when
 * the work was aborted. Small groups are united pair by pair, larger ones of areas in a single
 * boolean operation, with the pairs as the way out when that gives no single outline. An outcome
 * without a shape stands for a node whose shape was absorbed by another.
 */
#include "database/cellMerging.h"

#include "boolmw/boolEngine.h"
#include "boolmw/parallelJobs.h"
#include "database/abortCheck.h"
#include "database/abortableJobs.h"
#include "database/cellEditing.h"
#include "database/edgeTree.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/untreatedShapes.h"
#include "geometry/boxIndex.h"
#include "layers/layers.h"
#include "setup/setup.h"

#include <algorithm>
#include <map>
#include <new>
#include <numeric>

namespace {

using shape = cellMerging::shape;
using outcome = cellMerging::outcome;
using owned = std::unique_ptr<element>;

// In masks, where a layer mapping may give all shapes of a layer the same one.
int datatypeOf(const element* e) {
    // A negative number, which also stands for having no mapping, keeps the element's own
    // datatype.
    const int mapped = setup::mapsLayers() ? layers::at(e->layerNum).mapToDatatype : -1;
    return mapped >= 0 ? mapped : e->datatype;
}

QRect boxOf(element* e) { return rectangle::between(e->minimum(), e->maximum()); }

// The element as a selected polygon of its own; null when it isn't an area.
owned asPolygon(element* e) {
    owned p(e->isBox() ? e->convertToPolygon() : e->isPolygon() ? e->copy() : nullptr);
    if (p) p->select = true;
    return p;
}

// What a box has become is a box again where it can be.
owned like(const element* original, owned whole) {
    if (original->isBox())
        if (element* upright = whole->convertToBox()) whole.reset(upright);
    whole->select = true;
    return whole;
}

// Both as one shape; null when they aren't.
owned united(element* one, element* other) {
    // Lines are joined on a copy of the first. A path and an area give null, since asPolygon() has
    // nothing for a path.
    if (one->isPath() && other->isPath()) {
        owned line(one->copy());
        if (!line->mergeSelect(other->getPath())) return nullptr;
        line->clean();
        return line;
    }
    owned whole = asPolygon(one);
    const owned part = asPolygon(other);
    if (!whole || !part || !whole->mergeSelect(part->getPolygon())) return nullptr;
    return like(one, std::move(whole));
}

// --- Which shapes may belong together

bool continues(const path& a, const path& b) {
    // Either path may run in either direction, so both ends of one are compared with both ends of
    // the other.
    if (a.width != b.width || a.points.isEmpty() || b.points.isEmpty()) return false;
    const QPoint first = b.points.first(), last = b.points.last();
    return a.points.first() == first || a.points.first() == last || a.points.last() == first || a.points.last() == last;
}

bool isUprightRectangle(element* e, const QRect& box) {
    // A box without width or height is no area, so the short test for rectangles in isOnePiece()
    // doesn't hold for it.
    if (e->isBox()) return rectangle::width(box) > 0 && rectangle::height(box) > 0;
    return e->isPolygon() && e->getPolygon()->points.isRectangle();
}

// The union of some areas.
class areaUnion : boolEngine {
 public:
    areaUnion() { setInternalMarge(3); }
    void add(pointArray outline) { addPointArray(GROUP_A, &outline); }
    QList<pointArray> rings() {
        Do_Operation(OP_OR);
        if (memoryRanOut()) throw std::bad_alloc();
        abortCheck::now();
        // After a failure there are no rings. uniteAtOnce() takes that as no single area, and the
        // shapes are tried pair by pair.
        return failed() ? QList<pointArray>() : results();
    }
};

// Which areas belong to one shape, for which a common corner isn't enough. Of a large outline it looks at what lies
// near the other one.
class contacts {
 public:
    explicit contacts(const std::vector<shape>& s) : shapes(s), large(s.size()) {}

    // Writes slot i only, so threads may prepare different shapes at once. All of this has to be
    // done before asks() and isOnePiece() are called, as they read the slots.
    void prepare(std::size_t i) {
        constexpr int many = 32;
        element* const e = shapes[i].node->thisElement;
        if (e->isPolygon() && e->getPolygon()->points.size() > many)
            large[i] = std::make_unique<edgeTree>(e->getPoints());
    }

    // Each of two asks for itself; this is true for one of them, the smaller one.
    bool asks(std::size_t i, std::size_t other) const {
        // Shapes without a tree count as size 0, so one of them asks about an outline of 500
        // points and not the reverse. isOnePiece() relies on this: the second shape is the one
        // whose tree is worth using. Equal sizes go by number, and a shape doesn't ask about
        // itself.
        return sizeOf(i) == sizeOf(other) ? i < other : sizeOf(i) < sizeOf(other);
    }

    bool isOnePiece(std::size_t i, std::size_t j) const {
        const shape &a = shapes[i], &b = shapes[j];
        element *one = a.node->thisElement, *other = b.node->thisElement;
        if (large[j]) return isOnePiece(large[j]->around(rectangle::grown(a.box, 1)), asPolygon(one)->getPoints());
        if (!isUprightRectangle(one, a.box) || !isUprightRectangle(other, b.box)) return united(one, other) != nullptr;
        // Enough only for boxes that are known to touch, as the index finds them. Sharing an edge,
        // they overlap along one axis: 0 to 10 and 10 to 20 don't in x, but do in y when both
        // reach from 0 to 10. With just a common corner they overlap along neither, because the
        // comparisons are strict.
        const auto meet = [](int from, int to, int otherFrom, int otherTo) { return from < otherTo && otherFrom < to; };
        return meet(a.box.left(), a.box.right(), b.box.left(), b.box.right()) ||
               meet(a.box.bottom(), a.box.top(), b.box.bottom(), b.box.top());
    }

 private:
    qsizetype sizeOf(std::size_t i) const { return large[i] ? large[i]->points().size() : 0; }

    // Each may consist of several, where its outline touches itself.
    static qsizetype piecesOf(const QList<pointArray>& outlines) {
        areaUnion area;
        for (const pointArray& outline : outlines) area.add(outline);
        return area.rings().size();
    }
    static bool isOnePiece(const pointArray& outline, const pointArray& other) {
        // Two separate outlines of one piece each stay 2, which isn't less than 1 + 1. If they
        // join, 1 is left. Counting the pieces of each also works for a cut-out of a large outline
        // that has fallen into several.
        return piecesOf({outline, other}) < piecesOf({outline}) + piecesOf({other});
    }

    const std::vector<shape>& shapes;
    std::vector<std::unique_ptr<edgeTree>> large;
};

// Which of many things belong together. Several threads may join them.
class togetherness {
 public:
    explicit togetherness(std::size_t count) : towards(count) { std::iota(towards.begin(), towards.end(), 0); }

    int first(int i) {
        // This ends because a link leads to a smaller number or to itself.
        for (int next; (next = std::atomic_ref(towards[i])) != i; i = next) continue;
        return i;
    }
    void join(int a, int b) {
        while ((a = first(a)) != (b = first(b))) {
            // The larger number is hung under the smaller one, so the first of a group is its
            // smallest: joining 5 and 2 makes 5 lead to 2. The exchange succeeds only while a
            // still leads to itself. If another thread was quicker, both firsts are looked up
            // again.
            if (a < b) std::swap(a, b);
            int alone = a;
            if (std::atomic_ref(towards[a]).compare_exchange_strong(alone, b)) return;
        }
    }
    // Only for when no thread joins any more. A first one stores its own number here, which would
    // undo a join made in between.
    void shorten(int i) { std::atomic_ref(towards[i]).store(first(i)); }

 private:
    std::vector<int> towards;  // a smaller number, or itself
};

// --- Uniting shapes that lie near each other

// One by one: the one nearer the head absorbs. When it grew, those that it missed before get another chance.
class pairwise {
 public:
    explicit pairwise(const std::vector<shape>& shapes) : boxes(extents(shapes)), holders(shapes.size()), index(boxes) {
        for (const shape& s : shapes) parts.push_back({s.node, nullptr});
        std::iota(holders.begin(), holders.end(), 0);
    }

    void run(std::vector<outcome>* results) {
        for (int one = 0; one < int(parts.size()); ++one)
            while (holders[one] == one && absorbNeighbours(one)) abortCheck::now();
        // A shape that neither grew nor was absorbed gives no outcome, so its node is left alone.
        // An absorbed one is listed with a null shape.
        for (int i = 0; i < int(parts.size()); ++i)
            if (parts[i].whole || holders[i] != i) results->push_back(std::move(parts[i]));
    }

 private:
    static std::vector<QRect> extents(const std::vector<shape>& shapes) {
        std::vector<QRect> all;
        for (const shape& s : shapes) all.push_back(s.box);
        return all;
    }

    element* now(int i) const { return parts[i].whole ? parts[i].whole.get() : parts[i].node->thisElement; }

    // A shape that has grown is found at the places of all that it has absorbed.
    int holder(int i) {
        while (holders[i] != i) i = holders[i] = holders[holders[i]];
        return i;
    }

    // Those around a shape, further out the larger it is: it may grow a while before it needs others.
    std::vector<int> neighbours(int one, QRect* reach) {
        // A box of 100 by 20 looks 100 further out on each side.
        const QRect& box = boxes[one];
        *reach = rectangle::grown(box, std::max(rectangle::width(box), rectangle::height(box)));
        std::vector<int> found;
        index.search(*reach, [&](int i) { found.push_back(holder(i)); });
        // A grown shape is found several times, once for each of its places, but should be tried
        // once. absorbNeighbours() needs the order too, to find where to go on.
        std::sort(found.begin(), found.end());
        found.erase(std::unique(found.begin(), found.end()), found.end());
        return found;
    }

    bool absorbNeighbours(int one) {
        bool grew = false;
        QRect reach;
        std::vector<int> near = neighbours(one, &reach);
        for (std::size_t next = 0; next < near.size();) {
            const int i = near[next++];
            if (i == one || !rectangle::touches(boxes[one], boxes[i]) || !absorb(one, i)) continue;
            grew = true;
            // As long as the grown box lies within the searched area, the list still holds all
            // that it can touch. Beyond that it has to be searched anew.
            if (rectangle::contains(reach, boxes[one])) continue;
            near = neighbours(one, &reach);
            // Goes on behind the number just absorbed: after 4, a new list of 1, 7, 9 continues
            // with 7. The smaller numbers get their turn in the next pass, which run() starts
            // because the shape grew.
            next = std::upper_bound(near.begin(), near.end(), i) - near.begin();
        }
        return grew;
    }

    bool absorb(int one, int other) {
        if (holders[other] != other) return false;
        owned whole = united(now(one), now(other));
        if (!whole) return false;
        parts[one].whole = std::move(whole);
        parts[other].whole.reset();
        holders[other] = one;
        // The touch test needs the box of the grown shape. The index keeps the boxes from the
        // start and leads to this shape through the holders.
        boxes[one] = boxOf(now(one));
        return true;
    }

    std::vector<outcome> parts;
    // Has to stay declared before index, which the constructor builds from it.
    std::vector<QRect> boxes;
    std::vector<int> holders;
    boxIndex index;
};

// In one go, which costs no more for each shape when there are many. False: they aren't a single area.
bool uniteAtOnce(const std::vector<shape>& shapes, std::vector<outcome>* results) {
    element* const first = shapes.front().node->thisElement;
    // Paths have no polygon here, so a large group of them goes to pairwise.
    owned whole = asPolygon(first);
    if (!whole) return false;
    areaUnion area;
    for (const shape& s : shapes) {
        const owned part = asPolygon(s.node->thisElement);
        part->clean();
        area.add(part->getPoints());
    }
    const QList<pointArray> rings = area.rings();
    // Nothing has been added to the results yet, so unite() can start over with pairwise.
    if (rings.size() != 1) return false;
    whole->setPoints(rings.first());
    whole->clean();
    // The first node gets the union, as a copy of its own element with new points. The nodes of
    // the others are listed as absorbed.
    results->push_back({shapes.front().node, like(first, std::move(whole))});
    for (std::size_t i = 1; i < shapes.size(); i++) results->push_back({shapes[i].node, nullptr});
    return true;
}

// So few go faster one by one, unless they are large: each goes through all points of those before it.
bool areFew(const std::vector<shape>& shapes) {
    // Both limits have to hold: 10 polygons of 600 points are few shapes, but their 6000 points
    // are too many. Boxes and paths add no points.
    constexpr std::size_t few = 64, fewPoints = 5000;
    std::size_t points = 0;
    for (const shape& s : shapes) {
        element* const e = s.node->thisElement;
        points += e->isPolygon() ? e->getPolygon()->points.size() : 0;
    }
    return shapes.size() <= few && points <= fewPoints;
}

void unite(const std::vector<shape>& shapes, std::vector<outcome>* results) {
    if (areFew(shapes) || !uniteAtOnce(shapes, results)) pairwise(shapes).run(results);
}

}  // namespace

// What has neighbours that it may belong to, or does belong to.
std::vector<cellMerging::group> cellMerging::groups(const group& shapes, closeness wanted) {
    std::vector<QRect> boxes;
    for (const shape& s : shapes) boxes.push_back(s.box);
    const boxIndex index(std::move(boxes), abortCheck::now, parallelParts);
    togetherness all(shapes.size());
    constexpr std::size_t atOnce = 4096;
    contacts areas(shapes);
    // Without the exact test no trees are needed. All sizes are then 0 and asks() goes by number
    // alone.
    if (wanted == joined) abortableJobs(shapes.size(), atOnce, [&](std::size_t i) { areas.prepare(i); });
    const auto belong = [&](int i, int j) {
        element *one = shapes[i].node->thisElement, *other = shapes[j].node->thisElement;
        // For paths the closeness makes no difference. Shapes of one call are either all paths or
        // all not, as they were collected that way, so the other one has a path too.
        if (one->isPath()) return continues(*one->getPath(), *other->getPath());
        return wanted == near || areas.isOnePiece(i, j);
    };
    abortableJobs(shapes.size(), atOnce, [&](std::size_t i) {
        index.search(shapes[i].box, [&](int other) {
            // The costly test comes last and is skipped for two that are together already, be it
            // through others. If a join by another thread is missed here, that costs a test but
            // doesn't change the groups.
            if (areas.asks(i, other) && all.first(other) != all.first(int(i)) && belong(int(i), other))
                all.join(int(i), other);
        });
    });
    abortableJobs(shapes.size(), atOnce, [&](std::size_t i) { all.shorten(int(i)); });

    std::vector<group> found;
    std::vector<int> places(shapes.size(), -1);
    for (int i = 0; i < int(shapes.size()); i++) {
        const int first = all.first(i);
        // The first of a group is its smallest number, so it is enough to open the group when a
        // second member turns up. If only 1 and 3 of five shapes belong together, the result is
        // one group with these two; shapes that stand alone are left out.
        if (first == i) continue;
        if (places[first] < 0) {
            places[first] = int(found.size());
            found.push_back({shapes[first]});
        }
        found[places[first]].push_back(shapes[i]);
    }
    return found;
}

// Masks have another layer for each datatype.
void cellMerging::tellApart(const std::map<int, group>& ofLayer) {
    group all;
    for (const auto& [datatype, shapes] : ofLayer) all.insert(all.end(), shapes.begin(), shapes.end());
    const auto isOther = [](const shape& a, const shape& b) {
        return datatypeOf(a.node->thisElement) != datatypeOf(b.node->thisElement);
    };
    // If the datatypes in a group differ at all, some two in a row differ. The first such group
    // ends the search, so one call counts at most once.
    for (const group& g : groups(all, joined))
        if (std::ranges::adjacent_find(g, isOther) != g.end()) return untreatedShapes::addOfOtherDatatype();
}

void cellMerging::merge(const group& shapes, const std::function<void(double)>& tell) {
    std::vector<group> together;
    for (group& g : groups(shapes, near)) {
        // A small group may hold shapes that don't belong together, as pairwise leaves those
        // apart, and paths have already been matched by their ends. Only large groups of areas are
        // divided again by the exact test, so that each part has a chance to become one area in
        // one go.
        if (areFew(g) || g.front().node->thisElement->isPath()) {
            together.push_back(std::move(g));
            continue;
        }
        for (group& part : groups(g, joined)) together.push_back(std::move(part));
    }
    // Each job fills a list of its own, so the threads need no lock and the outcomes follow the
    // order of the groups.
    std::vector<std::vector<outcome>> results(together.size());
    abortableJobs(
        together.size(), 64, [&](std::size_t i) { unite(together[i], &results[i]); }, tell);
    for (std::vector<outcome>& r : results) std::move(r.begin(), r.end(), std::back_inserter(outcomes));
}

cellMerging::cellMerging(cell* c, const std::function<void(int)>& tell) : owner(c) {
    using byLayer = std::map<std::pair<int, bool>, std::map<int, group>>;
    const auto add = [](byLayer& found, elementList* n) {
        element* const e = n->thisElement;
        // Paths are kept apart from areas even on the same layer, since the two can't be united.
        if (e->select && e->isShape()) found[{e->layerNum, e->isPath()}][datatypeOf(e)].push_back({n, boxOf(e)});
    };
    byLayer all;
    std::size_t count = 0, done = 0;
    int told = 0;
    for (byLayer& run : gatherInRuns<byLayer>(knownRows(c).awake(), add))
        for (auto& [layer, ofLayer] : run)
            for (auto& [datatype, shapes] : ofLayer) {
                count += shapes.size();
                group& whole = all[layer][datatype];
                whole.insert(whole.end(), shapes.begin(), shapes.end());
                // Given up as soon as it is copied, so that the lists of the runs don't pile up
                // beside the collected ones.
                shapes = {};
            }
    try {
        for (auto& [layer, ofLayer] : all) {
            // Has to come before the loop below, which empties the lists.
            if (ofLayer.size() > 1) tellApart(ofLayer);
            for (auto& [datatype, shapes] : ofLayer) {
                const std::size_t size = shapes.size();
                merge(shapes, [&](double share) {
                    // With 200 shapes in all, 50 done and half of the next 100, this is (50 + 50)
                    // * 100 / 200 = 50. The caller hears of it only when the whole number changes.
                    const int percent = int((double(done) + double(size) * share) * 100 / double(count));
                    if (percent != std::exchange(told, percent)) tell(percent);
                });
                done += size;
                shapes = {};
            }
        }
    } catch (const workAborted&) {
        // The cell hasn't been changed so far, and without outcomes it stays that way. Other
        // exceptions, such as a lack of memory, go on to the caller.
        ended = true;
        outcomes.clear();
    }
}

void cellMerging::run() {
    if (ended) return;
    // Where no shape takes the place of the old one, the node is emptied. clean() waits until all
    // are done, as the outcomes point to nodes of the cell.
    for (outcome& o : outcomes)
        if (!replaceElement(o.node, o.whole.release())) emptyNode(o.node);
    outcomes.clear();
    owner->clean();
}

void cell::mergeSelect() { cellMerging(this).run(); }
