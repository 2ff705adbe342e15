#include "database/cellClipping.h"

#include "boolmw/boolEngine.h"
#include "boolmw/parallelJobs.h"
#include "boolmw/point64.h"
#include "database/cellEditing.h"
#include "database/cellrefArray.h"
#include "database/outlines.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/outlineExtent.h"
#include "setup/system.h"

#include <atomic>
#include <deque>
#include <memory>
#include <new>
#include <numeric>

namespace {

using owned = std::unique_ptr<element>;

bool isArea(element* e) { return e->isBox() || e->isPolygon() || (e->isPath() && e->getWidth() > 0); }

extent extentOf(element* e) {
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
    return {
        rectangle::upper(r), {r.left(), r.top()}, rectangle::lower(r), {r.right(), r.bottom()}, rectangle::upper(r)};
}

// Whether an outline that doesn't come near a point winds round it, in either direction.
bool windsRound(const pointArray& outline, QPoint p) {
    int turns = 0;
    for (qsizetype i = 1; i < outline.size(); i++) {
        const QPoint a = outline.at(i - 1), b = outline.at(i);
        if ((a.y() <= p.y()) == (b.y() <= p.y())) continue;
        const int left = side(point64(a), point64(b), point64(p));
        turns += b.y() > a.y() ? left > 0 : -(left < 0);
    }
    return turns != 0;
}

}  // namespace

// Cuts one element after another. What remains of them comes into the result; one that remains as it is keeps its node.
class cellClipping::cutting {
 public:
    explicit cutting(const cellClipping& by) : cutters(by) { engine.setInternalMarge(3); }

    elementChain result;

    void take(elementList* n) {
        node = n;
        whole = n->thisElement;
        queue.emplace_back(std::exchange(n->thisElement, nullptr));
        while (!queue.empty()) {
            owned next = std::move(queue.front());
            queue.pop_front();
            clip(next);
        }
    }

 private:
    void keep(owned& e) {
        if (e.get() == whole)
            node->thisElement = e.release();
        else
            result.addFirst(e.release());
        whole = nullptr;
    }

    void clip(owned& e) {
        const place where = cutters.placeOf(e.get());
        if (where != across) {
            if ((where == within) == (cutters.kept == inside)) keep(e);
        } else if (isReference(e.get())) {
            clipReference(e);
        } else if (isArea(e.get())) {
            clipShape(e);
        } else {
            clipByPoints(e);
        }
    }

    // What remains of an outline; nothing when the engine broke off.
    std::optional<QList<pointArray>> remains(pointArray& outline, const QRect& box) {
        engine.addPointArray(GROUP_A, &outline);
        cutters.eachNear(box, [&](const edgeTree& cutter) {
            pointArray near = cutter.around(box);
            engine.addPointArray(GROUP_B, &near);
        });
        engine.Do_Operation(cutters.kept == inside ? OP_AND : OP_A_SUB_B);
        QList<pointArray> pieces = engine.results();
        if (engine.failed()) return std::nullopt;
        return pieces;
    }

    static bool unchanged(const QList<pointArray>& pieces, const pointArray& outline) {
        return pieces.size() == 1 && pieces[0].area() == outline.area();
    }

    void clipShape(owned& e) {
        const QRect box = boxOf(e.get());
        pointArray outline = e->isBox() ? ring(box) : e->isPath() ? e->getPath()->toPolygon(false) : e->getPoints();
        outline.clean();
        const auto pieces = remains(outline, box);
        if (!pieces || unchanged(*pieces, outline)) return keep(e);
        for (const pointArray& piece : *pieces) {
            auto* part = new polygon(piece, e->layerNum);
            part->datatype = e->datatype;
            part->properties = e->properties;
            result.addFirst(part);
        }
    }

    // Lines without a width and labels stay or go as their points do. A text across the border is clipped as a shape.
    void clipByPoints(owned& e) {
        const pointArray points = e->getPoints();
        const bool stays = std::all_of(points.begin(), points.end(),
                                       [&](QPoint p) { return cutters.covers(p) == (cutters.kept == inside); });
        if (stays) return keep(e);
        if (e->isText() && e->getWidth() > 0) enqueueChain(e->convertText());
    }

    // A reference across the border gives way to its contents, one level at a time.
    void clipReference(owned& e) {
        const QRect box = boxOf(e.get());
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
        const bool columns = array->nx > array->ny;
        const int first = (columns ? array->nx : array->ny) / 2;
        for (bool second : {false, true}) {
            auto* half = new cellrefArray(*array);
            noted<int>& n = columns ? half->nx : half->ny;
            n = second ? n - first : first;
            if (second) half->pos = columns ? array->origin(first, 0) : array->origin(0, first);
            enqueue(half);
        }
    }

    void enqueue(element* e) {
        if (!e) return;
        e->deselectAll();
        queue.emplace_back(e);
    }

    void enqueueChain(elementList* chain) {
        while (chain) {
            enqueue(chain->thisElement);
            delete std::exchange(chain, chain->nextElement);
        }
    }

    const cellClipping& cutters;
    boolEngine engine;
    elementList* node = nullptr;
    const element* whole = nullptr;
    std::deque<owned> queue;
};

cellClipping::cellClipping(cell* c, side s) : owner(c), kept(s) {
    for (elementList* n : selectedNodes(c))
        if (n->thisElement->select) addCutters(n->thisElement);
    if (cutters.empty()) return;
    std::vector<QRect> boxes;
    for (const edgeTree& c : cutters) boxes.push_back(c.points().dimension());
    around = std::accumulate(boxes.begin(), boxes.end(), boxes.front(), rectangle::united);
    width = rectangle::width(around) / squares + 1;
    height = rectangle::height(around) / squares + 1;
    known.resize(squares * squares);
    index.emplace(std::move(boxes));
}

void cellClipping::addCutters(element* e) {
    if (!e->isText()) {
        const pointArray outline = outlineOf(*e);
        if (outline.size() > 2) cutters.emplace_back(outline);
        return;
    }
    elementList* letters = e->convertText();
    for (elementList* n = letters; n; n = n->nextElement)
        if (n->thisElement) addCutters(n->thisElement);
    elementChain::destroy(letters);
}

cellClipping::place cellClipping::placeOf(const QRect& box) const {
    if (!index || !rectangle::contains(around, box)) return find(box);
    const auto column = [this](int x) { return int((std::int64_t(x) - around.left()) / width); };
    const auto row = [this](int y) { return int((std::int64_t(y) - around.bottom()) / height); };
    const int left = column(box.left()), right = column(box.right()), lower = row(box.bottom()), upper = row(box.top());
    const place first = placeOfSquare(left, lower);
    for (int i = left; i <= right; i++)
        for (int j = lower; j <= upper; j++)
            if (first == across || placeOfSquare(i, j) != first) return find(box);
    return first;
}

cellClipping::place cellClipping::placeOfSquare(int column, int row) const {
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
        if (found == within) return;
        bool meets = false;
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
    return box.isEmpty() ? beside : placeOf(rectangle::between(box.lower, box.upper));
}

bool cellClipping::covers(QPoint p) const {
    const QRect box(p, p);
    const place where = placeOf(box);
    bool covered = where == within;
    if (where == across)
        eachNear(box,
                 [&](const edgeTree& cutter) { covered = covered || element::pointInPolygon(cutter.points(), p); });
    return covered;
}

void cellClipping::run() {
    deleteIf(owner, [](element* e) { return e->select; });
    if (!index) return;
    owner->deselectAll();
    using nodes = std::vector<elementList*>;
    const auto look = [this](nodes& cut, elementList* n) {
        const place where = placeOf(n->thisElement);
        if (where == across)
            cut.push_back(n);
        else if ((where == within) != (kept == inside))
            emptyNode(n);
    };
    nodes cut;
    for (const nodes& found : gatherInRuns<nodes>(owner->firstElement, look))
        cut.insert(cut.end(), found.begin(), found.end());

    constexpr std::size_t atOnce = 256;
    std::vector<elementList*> results((cut.size() + atOnce - 1) / atOnce);
    const auto clip = [&](int job) {
        cutting work(*this);
        const std::size_t first = job * atOnce;
        for (std::size_t i = first; i < std::min(first + atOnce, cut.size()); i++) work.take(cut[i]);
        results[job] = work.result.first;
    };
    memoryJobs jobs;
    jobs.run(int(results.size()), system::getProcessors(), clip, [](int) {});
    for (elementList* chain : results) owner->addElements(chain);
    owner->clean();
    if (jobs.memoryRanOut()) throw std::bad_alloc();
}

void cell::cropWithSelection() { cellClipping(this, cellClipping::inside).run(); }
void cell::punchWithSelection() { cellClipping(this, cellClipping::outside).run(); }
