/*
 * Cuts the contents of a cell with the outlines of its selected shapes, which are used up. The
 * outlines are copied out first, then each remaining element leaves the list and passes through a
 * queue: it is kept whole, dropped, replaced by polygons, or broken up into parts that go back
 * into the queue. What is kept gathers in a chain that becomes the new list. Boxes are compared
 * first, so only what comes near a cutter has its outline cut.
 */
#include "boolmw/booleanHandler.h"
#include "database/cellEditing.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/outlineExtent.h"
#include "geometry/rectangle.h"

#include <deque>
#include <memory>
#include <optional>

// Cropping keeps what lies inside the selected shapes, punching what lies outside.
namespace {

enum side { inside, outside };

struct cutter {
    pointArray outline;
    QRect box;
};

QRect boxOf(element* e) {
    const extent box = outlineExtent(*e);
    return rectangle::between(box.lower, box.upper);
}

pointArray ring(const QRect& r) {
    return {
        rectangle::upper(r), {r.left(), r.top()}, rectangle::lower(r), {r.right(), r.bottom()}, rectangle::upper(r)};
}

// Owns each element from take until keep hands it to the result; one that isn't kept is deleted
// with its pointer.
class clipping {
    using owned = std::unique_ptr<element>;

 public:
    clipping(side s, std::vector<cutter> c) : kept(s), cutters(std::move(c)) {}

    elementChain result;

    // Takes an element over: it, its pieces, or nothing of it come into the result.
    void take(element* e) {
        queue.emplace_back(e);
        // Parts that clip puts in the queue are treated here too, so nested references don't
        // deepen the call stack, and the queue is empty when take returns.
        while (!queue.empty()) {
            owned next = std::move(queue.front());
            queue.pop_front();
            clip(next);
        }
    }

 private:
    void keep(owned& e) {
        e->deselectAll();
        result.addFirst(e.release());
    }

    void clip(owned& e) {
        if (e->isBox() || e->isPolygon() || (e->isPath() && e->getWidth() > 0))
            clipShape(e);
        else if (e->isPath() || e->isText())
            clipByPoints(e);
        else if (isReference(e.get()))
            clipReference(e);
    }

    // What remains of an outline; nothing when the engine broke off.
    std::optional<QList<pointArray>> remains(pointArray outline, const QRect& box) {
        engine.setA(&outline);
        for (cutter& c : cutters)
            if (rectangle::touches(c.box, box)) engine.setB(&c.outline);
        QList<pointArray> pieces = kept == inside ? engine.getAMultiB() : engine.getAMinusB();
        // An empty list means that nothing is left and the element goes, so a failure needs a
        // value of its own, on which the callers keep the element whole.
        if (engine.failed()) return std::nullopt;
        return pieces;
    }

    bool reached(const QRect& box) const {
        return std::any_of(cutters.begin(), cutters.end(),
                           [&](const cutter& c) { return rectangle::touches(c.box, box); });
    }

    // The pieces lie within the outline, so a single one of equal area is the outline itself: a 10
    // by 10 box wholly inside a cutter gives 100 again when cropped, one cut in half gives 50.
    static bool unchanged(const QList<pointArray>& pieces, const pointArray& outline) {
        if (pieces.size() != 1) return false;
        return pieces[0].area() == outline.area();
    }

    void clipShape(owned& e) {
        const QRect box = boxOf(e.get());
        if (!reached(box)) {
            if (kept == outside) keep(e);
            return;
        }
        pointArray outline = e->isBox() ? ring(box) : e->isPath() ? e->getPath()->toPolygon(false) : e->getPoints();
        outline.clean();
        const auto pieces = remains(outline, box);
        // Keeping the original lets an uncut box or path stay what it is instead of becoming a
        // polygon.
        if (!pieces || unchanged(*pieces, outline)) return keep(e);
        for (const pointArray& piece : *pieces) {
            auto* part = new polygon(piece, e->layerNum);
            part->datatype = e->datatype;
            part->properties = e->properties;
            result.addFirst(part);
        }
    }

    bool covered(QPoint p) const {
        return std::any_of(cutters.begin(), cutters.end(), [p](const cutter& c) {
            return rectangle::contains(c.box, p) && element::pointInPolygon(c.outline, p);
        });
    }

    // Lines without a width and labels stay or go as their points do. A text across the border is clipped as a shape.
    void clipByPoints(owned& e) {
        const pointArray points = e->getPoints();
        // Cropping needs every point covered, punching none: a line with two of three points
        // covered is dropped by both.
        const bool stays =
            std::all_of(points.begin(), points.end(), [&](QPoint p) { return covered(p) == (kept == inside); });
        if (stays) return keep(e);
        if (e->isText() && e->getWidth() > 0) enqueueChain(e->convertText());
    }

    // A reference across the border gives way to its contents, one level at a time.
    void clipReference(owned& e) {
        const QPoint lower = e->minimum();
        const QPoint upper = e->maximum();
        const bool empty = upper.x() < lower.x();
        const QRect box = rectangle::make(lower.x(), lower.y(), upper.x(), upper.y());
        if (empty || !reached(box)) {
            if (kept == outside) keep(e);
            return;
        }
        // The box is cut in place of the contents: unchanged it keeps the reference whole, and
        // with nothing left it drops it, both without opening the cell.
        pointArray outline = ring(box);
        outline.clean();
        const auto pieces = remains(outline, box);
        if (!pieces || unchanged(*pieces, outline)) return keep(e);
        if (pieces->isEmpty()) return;
        if (cellrefArray* array = e->getCellrefArray(); array && array->places().count() > 1000) return halve(array);
        e->select = true;
        enqueueChain(e->flatSelect());
    }

    // Only the instances at the border have to be looked at one by one.
    void halve(cellrefArray* array) {
        // The longer direction is split: 3001 by 2 gives 1500 and 1501 columns, the second half
        // starting at column 1500. Halves away from the border are then settled as a whole, others
        // are split again until they have at most 1000 places.
        const bool columns = array->nx > array->ny;
        const int first = (columns ? array->nx : array->ny) / 2;
        for (bool second : {false, true}) {
            auto* half = new cellrefArray(*array);
            int& n = columns ? half->nx : half->ny;
            n = second ? n - first : first;
            if (second) half->pos = columns ? array->origin(first, 0) : array->origin(0, first);
            enqueue(half);
        }
    }

    void enqueue(element* e) {
        if (e) queue.emplace_back(e);
    }

    void enqueueChain(elementList* chain) {
        while (chain) {
            enqueue(chain->thisElement);
            delete std::exchange(chain, chain->nextElement);
        }
    }

    side kept;
    std::vector<cutter> cutters;
    booleanHandler engine;
    std::deque<owned> queue;
};

void clipWithSelection(cell* c, side kept) {
    c->toPolygonSelect();
    std::vector<cutter> cutters;
    for (element* e : c->elements())
        if (e->select && e->isPolygon()) cutters.push_back({e->getPoints(), boxOf(e)});
    deleteIf(c, [](element* e) { return e->select; });
    // Without a cutter no box would be reached, and cropping would drop all that is left.
    if (cutters.empty()) return;

    clipping work(kept, std::move(cutters));
    while (elementList* node = c->firstElement) {
        // The node is unhooked before take, which may delete the element it points to.
        c->firstElement = node->nextElement;
        if (node->thisElement) work.take(node->thisElement);
        delete node;
    }
    c->addElements(work.result.first);
    c->paintInfoState = 0;
}

}  // namespace

void cell::cropWithSelection() { clipWithSelection(this, inside); }
void cell::punchWithSelection() { clipWithSelection(this, outside); }
