/*
 * Crops or punches a cell with its selected elements. The constructor turns these into cutters,
 * and placeOf() tells whether a box lies within one, beside them or across a border. run() sorts
 * the elements by that answer, so only those across a border go through the boolean engine, in
 * parallel jobs with an engine each. The jobs leave the originals alone and gather the pieces in
 * chains; the cell is changed only after all of them are done.
 */
#include "database/cellClipping.h"

#include "boolmw/boolEngine.h"
#include "boolmw/parallelJobs.h"
#include "boolmw/point64.h"
#include "database/abortableJobs.h"
#include "database/cellEditing.h"
#include "database/cellrefArray.h"
#include "database/outlines.h"
#include "database/polygon.h"
#include "geometry/outlineExtent.h"
#include "setup/system.h"

#include <atomic>
#include <deque>
#include <memory>
#include <numeric>

namespace {

using owned = std::unique_ptr<element>;

// A path without a width covers nothing, so it is treated by its points, as texts are.
bool isArea(element* e) { return e->isBox() || e->isPolygon() || (e->isPath() && e->getWidth() > 0); }

extent extentOf(element* e) {
    // Outlines and references are measured by what they cover, everything else by its bare points.
    if (isArea(e) || isReference(e)) return outlineExtent(*e);
    extent box;
    for (QPoint p : e->getPoints()) box.add(p);
    return box;
}

QRect boxOf(element* e) {
    const extent box = extentOf(e);
    return rectangle::between(box.lower, box.upper);
}

pointArray ring(const QRect& r) {
    // The first corner comes again at the end, which closes the outline.
    return {
        rectangle::upper(r), {r.left(), r.top()}, rectangle::lower(r), {r.right(), r.bottom()}, rectangle::upper(r)};
}

// Whether an outline that doesn't come near a point winds round it, in either direction.
bool windsRound(const pointArray& outline, QPoint p) {
    int turns = 0;
    for (qsizetype i = 1; i < outline.size(); i++) {
        const QPoint a = outline.at(i - 1), b = outline.at(i);
        // A vertex at the height of p counts as below it. So an edge counts only when it really
        // passes that height, a vertex there isn't counted twice, and a horizontal edge never
        // counts.
        if ((a.y() <= p.y()) == (b.y() <= p.y())) continue;
        const int left = side(point64(a), point64(b), point64(p));
        // For the square (0,0), (10,0), (10,10), (0,10) and p = (5,5), the rising edge at x = 10
        // has p on its left and adds 1. The falling edge at x = 0 has it on its left too and adds
        // nothing, so the sum is 1.
        turns += b.y() > a.y() ? left > 0 : -(left < 0);
    }
    return turns != 0;
}

}  // namespace

// Cuts one element after another, and leaves them alone: what remains of them comes into the result.
class cellClipping::cutting {
 public:
    explicit cutting(const cellClipping& by) : cutters(by) { engine.setInternalMarge(3); }

    elementChain::owned result;

    // False: it remains as it is.
    bool cuts(element* whole) {
        // An element that stays puts nothing into the queue. Otherwise the queue is worked off
        // until each piece has been kept, cut up or dropped; pieces can bring in further ones.
        const bool isCut = !stays(whole);
        while (!queue.empty()) {
            owned next = std::move(queue.front());
            queue.pop_front();
            if (stays(next.get())) elementChain::addFirst(result, next.release());
        }
        return isCut;
    }

 private:
    // Otherwise its pieces are in the result, or in the queue.
    bool stays(element* e) {
        const place where = cutters.placeOf(e);
        // Away from the borders no cutting is needed: within stays when cropping, beside stays
        // when punching.
        if (where != across) return (where == within) == (cutters.kept == inside);
        return isReference(e) ? referenceStays(e) : isArea(e) ? shapeStays(e) : pointsStay(e);
    }

    // What remains of an outline; nothing when the engine broke off.
    std::optional<QList<pointArray>> remains(pointArray& outline, const QRect& box) {
        engine.addPointArray(GROUP_A, &outline);
        // Only the part of each cutter around the box is handed over, which keeps the operation
        // small for large cutters.
        cutters.eachNear(box, [&](const edgeTree& cutter) {
            pointArray near = cutter.around(box);
            engine.addPointArray(GROUP_B, &near);
        });
        engine.Do_Operation(cutters.kept == inside ? OP_AND : OP_A_SUB_B);
        QList<pointArray> pieces = engine.results();
        // Callers take the missing value as "stays", so an element that couldn't be computed is
        // kept uncut.
        if (engine.failed()) return std::nullopt;
        return pieces;
    }

    static bool unchanged(const QList<pointArray>& pieces, const pointArray& outline) {
        // Both operations only take away, so a single piece of the same area means that nothing
        // was cut off. The element then keeps its kind instead of becoming a polygon.
        return pieces.size() == 1 && pieces[0].area() == outline.area();
    }

    bool shapeStays(element* e) {
        const QRect box = boxOf(e);
        pointArray outline = e->isBox() ? ring(box) : outlineOf(*e);
        if (outline.isEmpty()) return true;
        outline.clean();
        const auto pieces = remains(outline, box);
        if (!pieces || unchanged(*pieces, outline)) return true;
        // Boxes and paths come back as polygons, with the layer, datatype and properties of the
        // original. Without pieces the element just disappears.
        for (const pointArray& piece : *pieces) {
            auto* part = new polygon(piece, e->layerNum);
            part->datatype = e->datatype;
            part->properties = e->properties;
            elementChain::addFirst(result, part);
        }
        return false;
    }

    // Lines without a width and labels stay or go as their points do. A text across the border is clipped as a shape.
    bool pointsStay(element* e) {
        const pointArray points = e->getPoints();
        const auto stays = [&](QPoint p) { return cutters.covers(p) == (cutters.kept == inside); };
        if (std::all_of(points.begin(), points.end(), stays)) return true;
        // The letters go through the queue as shapes of their own. A text without a width and a
        // line have no such pieces, so a single point on the wrong side removes them.
        if (e->isText() && e->getWidth() > 0) enqueueChain(e->convertText());
        return false;
    }

    // A reference across the border gives way to its contents, one level at a time.
    bool referenceStays(element* e) {
        const QRect box = boxOf(e);
        // The extent stands for the contents. If it survives whole, so do they; if nothing of it
        // is left, they go without being unfolded. That happens when two adjoining cutters cover
        // it together, although their common border runs across it.
        pointArray outline = ring(box);
        outline.clean();
        const auto pieces = remains(outline, box);
        if (!pieces || unchanged(*pieces, outline)) return true;
        if (pieces->isEmpty()) return false;
        // Unfolding a large array would make an element for every place. Halves that lie clear of
        // the border are settled in one step instead.
        if (cellrefArray* array = e->getCellrefArray(); array && array->places().count() > 1000) {
            halve(array);
            return false;
        }
        // flatSelect() works on selected elements, so a copy is selected and unfolded, and the
        // original stays untouched.
        const owned placed(e->copy());
        placed->select = true;
        enqueueChain(placed->flatSelect());
        return false;
    }

    // Only the instances at the border have to be looked at one by one.
    void halve(cellrefArray* array) {
        const bool columns = array->nx > array->ny;
        const int first = (columns ? array->nx : array->ny) / 2;
        for (bool second : {false, true}) {
            auto* half = new cellrefArray(*array);
            noted<int>& n = columns ? half->nx : half->ny;
            // The longer direction is split: 7 columns become 3 and 4, and the second half starts
            // at the origin of column 3. With more than 1000 places that direction has at least
            // 32, so no half is empty.
            n = second ? n - first : first;
            if (second) half->pos = columns ? array->origin(first, 0) : array->origin(0, first);
            enqueue(half);
        }
    }

    void enqueue(element* e) {
        if (!e) return;
        // Takes the element over. Unfolded contents arrive selected, and the mark shouldn't go
        // into the result.
        e->deselectAll();
        queue.emplace_back(e);
    }

    void enqueueChain(elementList* chain) {
        while (chain) {
            enqueue(chain->thisElement);
            // Only the node is freed; its element already belongs to the queue.
            delete std::exchange(chain, chain->nextElement);
        }
    }

    const cellClipping& cutters;
    boolEngine engine;
    std::deque<owned> queue;
};

cellClipping::cellClipping(cell* c, side s) : owner(c), kept(s) {
    abortCheck check;
    for (elementList* n : selectedNodes(c)) {
        check();
        // Elements of which only single points are selected don't cut.
        if (n->thisElement->select) addCutters(n->thisElement);
    }
    // The index stays unset here, by which run() knows that there is nothing to cut with.
    if (cutters.empty()) return;
    std::vector<QRect> boxes;
    for (const edgeTree& c : cutters) boxes.push_back(c.points().dimension());
    around = std::accumulate(boxes.begin(), boxes.end(), boxes.front(), rectangle::united);
    // The added 1 keeps the last column in the table and the divisor above zero: a span of 1000 in
    // 10 squares gives a width of 101, and 1000 / 101 is column 9.
    width = rectangle::width(around) / squares + 1;
    height = rectangle::height(around) / squares + 1;
    known.resize(squares * squares);
    index.emplace(std::move(boxes), abortCheck::now, parallelParts);
}

void cellClipping::addCutters(element* e) {
    if (!e->isText()) {
        const pointArray outline = outlineOf(*e);
        // Two points or fewer enclose no area. An area without any outline clears isWhole, and
        // run() then leaves the cell as it is.
        if (outline.size() > 2) cutters.emplace_back(outline);
        isWhole = isWhole && (!outline.isEmpty() || !isArea(e));
        return;
    }
    elementList* letters = e->convertText();
    for (elementList* n = letters; n; n = n->nextElement)
        if (n->thisElement) addCutters(n->thisElement);
    elementChain::destroy(letters);
}

cellClipping::place cellClipping::placeOf(const QRect& box) const {
    if (!index || !rectangle::contains(around, box)) return find(box);
    // Computed in 64 bits, as the distance of two int coordinates can exceed an int.
    const auto column = [this](int x) { return int((std::int64_t(x) - around.left()) / width); };
    const auto row = [this](int y) { return int((std::int64_t(y) - around.bottom()) / height); };
    const int left = column(box.left()), right = column(box.right()), lower = row(box.bottom()), upper = row(box.top());
    // When all squares that the box touches give the same answer, other than across, it holds for
    // the box too. Otherwise the box itself is looked up.
    const place first = placeOfSquare(left, lower);
    for (int i = left; i <= right; i++)
        for (int j = lower; j <= upper; j++)
            if (first == across || placeOfSquare(i, j) != first) return find(box);
    return first;
}

cellClipping::place cellClipping::placeOfSquare(int column, int row) const {
    // 0 stands for not yet known, other values are the place plus 1. Threads may work out the same
    // square at once, but they store the same answer, so no lock is needed.
    const std::atomic_ref state(known[column * squares + row]);
    if (state == 0) {
        const std::int64_t x = around.left() + column * width, y = around.bottom() + row * height;
        state = char(1 + find(rectangle::make(int(x), int(y), saturate(x + width), saturate(y + height))));
    }
    return place(state - 1);
}

cellClipping::place cellClipping::find(const QRect& box) const {
    place found = beside;
    eachNear(box, [&](const edgeTree& cutter) {
        // Lying within one cutter is final, even if the border of another crosses the box.
        // Therefore within may replace across, but not the other way round.
        if (found == within) return;
        bool meets = false;
        // One edge in the box is enough. Without any, the whole box lies on one side of this
        // cutter, and testing one corner decides for all of it.
        cutter.search(box, [&](int) { return !(meets = true); });
        if (meets)
            found = across;
        else if (windsRound(cutter.around(box), rectangle::lower(box)))
            found = within;
    });
    return found;
}

cellClipping::place cellClipping::placeOf(element* e) const {
    const extent box = extentOf(e);
    // An element without an extent counts as beside: cropping removes it, punching keeps it.
    return box.isEmpty() ? beside : placeOf(rectangle::between(box.lower, box.upper));
}

bool cellClipping::covers(QPoint p) const {
    const QRect box(p, p);
    const place where = placeOf(box);
    bool covered = where == within;
    // The point is on or right at a border, so the outlines themselves are asked.
    if (where == across)
        eachNear(box,
                 [&](const edgeTree& cutter) { covered = covered || element::pointInPolygon(cutter.points(), p); });
    return covered;
}

void cellClipping::run() {
    if (!isWhole) return;
    if (!index) return deleteIf(owner, [](element* e) { return e->select; });
    using nodes = std::vector<elementList*>;
    struct run {
        nodes going, across;
    };
    const auto look = [this](run& r, elementList* n) {
        element* const e = n->thisElement;
        // Selected elements go in either case, as the cutters are used up.
        const place where = e->select ? beside : placeOf(e);
        if (where == across)
            r.across.push_back(n);
        else if (e->select || (where == within) != (kept == inside))
            r.going.push_back(n);
    };
    std::vector<run> runs = gatherInRuns<run>(owner->firstElement, look);
    nodes all;
    for (run& r : runs) all.insert(all.end(), r.across.begin(), r.across.end());

    constexpr std::size_t atOnce = 256;
    // Rounded up: 600 nodes make 3 jobs, the last one with 88.
    std::vector<elementChain::owned> results((all.size() + atOnce - 1) / atOnce);
    const auto clip = [&](std::size_t job) {
        cutting work(*this);
        // Each job writes only its own entries and its own result. A null entry marks an element
        // that stays, so its node isn't emptied below.
        for (std::size_t i = job * atOnce; i < std::min((job + 1) * atOnce, all.size()); i++)
            if (!work.cuts(all[i]->thisElement)) all[i] = nullptr;
        results[job] = std::move(work.result);
    };
    abortableJobs(results.size(), 1, clip);

    const toTheEnd change;
    // The originals that were cut are emptied together with those that go uncut. The nodes remain
    // linked meanwhile, so threads can work on them side by side.
    runs.push_back({std::move(all), {}});
    parallelJobs(int(runs.size()), system::getProcessors(), [&](int i) {
        for (elementList* n : runs[i].going)
            if (n) emptyNode(n);
    });
    for (elementChain::owned& chain : results) owner->addElements(chain.release());
    // Frees the emptied nodes, which the parallel step left in the chain.
    owner->clean();
    owner->deselectAll();
}

void cell::cropWithSelection() { cellClipping(this, cellClipping::inside).run(); }
void cell::punchWithSelection() { cellClipping(this, cellClipping::outside).run(); }
