#include "database/cellEditing.h"
#include "database/nearestSearch.h"
#include "database/onceWithin.h"
#include "geometry/extent.h"
#include "geometry/outlineExtent.h"
#include "layers/layers.h"

#include <array>
#include <atomic>
#include <tuple>

static constexpr int everywhere = std::numeric_limits<int>::max();
static constexpr QPoint nowhere(everywhere, everywhere);

// Whether the cell lies farther than r from p.
static bool outOfRange(cell* c, QPoint p, double r) {
    const extent box = c->paintedExtent();
    return p.x() + r < box.lower.x() || p.x() - r > box.upper.x() || p.y() + r < box.lower.y() ||
           p.y() - r > box.upper.y();
}

// What the caller knows already rejects cells that are farther away, when it is near enough to be of use.
static bool beaten(cell* c, QPoint p, QPoint known) {
    const double d = element::distance(p, known);
    return d < 1048576.0 && outOfRange(c, p, truncate(d));
}

namespace {

struct vertexSearch : nearestSearch {
    QPoint place = nowhere;

    bool take(elementList* n, double d, QPoint p) {
        nearestSearch::take(n, d);
        place = p;
        return true;
    }
};

}  // namespace

elementList* cell::nearestPoint(QPoint p, QPoint* found, bool limited) {
    if (beaten(this, p, *found)) return nullptr;
    vertexSearch search;
    if (limited) search.limit(1000);
    const auto look = [p](vertexSearch& s, elementList* n) {
        element* e = n->thisElement;
        if (isReference(e) || !s.worthMeasuring(e, p)) return false;
        QPoint vertex;
        const double d = e->nearestDistance(p, &vertex);
        if (d > s.distance || (d == s.distance && !e->pointInsideElement(p))) return false;
        return s.take(n, d, vertex);
    };
    if (!searchAround(this, p, &search, look)) return nullptr;
    if (search.node) *found = search.place;
    return search.node;
}

namespace {

// A point in the hierarchy: the cell that is asked, the point, and the reach of the question.
using question = std::array<std::intptr_t, 4>;

question about(cell* c, QPoint p, int range) { return {std::intptr_t(c), p.x(), p.y(), range}; }

struct vertex {
    elementList* node;
    QPoint place;
};

// A large cell without an answer within the range would be searched to its end.
vertexSearch searchFor(const cell* c, int range) {
    vertexSearch search;
    if (knownRows::areMany(c->nodeCount)) search.lookWithin(range);
    return search;
}

// The answer of the reference that comes closest, or what was known. In a row of them, each would else be nearer than
// the one before.
QPoint answerCloseBy(const cell* c, QPoint p, QPoint known) {
    const element* closest = nullptr;
    double least = std::numeric_limits<double>::max();
    for (elementList* n = c->firstElement; n && least > 0; n = n->nextElement) {
        if (!isReference(n->thisElement)) continue;
        const double d = paintedExtent(*n->thisElement).distance(p);
        if (d < least) closest = n->thisElement;
        least = std::min(least, d);
    }
    if (closest) closest->nearestDistance(p, &known);
    return known;
}

vertex nearestVertex(cell* c, QPoint p, int reach) {
    thread_local onceWithin<question, vertex> known;
    return known.ask(about(c, p, reach), [&] {
        const QPoint end = placeAt(reach, p);
        const QPoint closeBy = knownRows::areMany(c->nodeCount) ? end : answerCloseBy(c, p, end);
        vertexSearch search;
        if (closeBy != nowhere) search.lookWithin(element::distance(p, closeBy));
        searchAround(c, p, &search, [p, closeBy](vertexSearch& s, elementList* n) {
            if (!s.worthMeasuring(n->thisElement, p)) return false;
            QPoint place = s.node ? s.place : closeBy;  // references look no farther than that
            const double d = n->thisElement->nearestDistance(p, &place);
            return d < s.distance && s.take(n, d, place);
        });
        return vertex{search.node, search.place};
    });
}

}  // namespace

// Nothing that lies farther away than what was found before.
elementList* cell::nearestPointVirtual(QPoint p, QPoint* found) {
    const int reach = *found == nowhere ? everywhere : truncate(element::distance(p, *found));
    if (outOfRange(this, p, reach)) return nullptr;
    const vertex best = nearestVertex(this, p, reach);
    if (best.node) *found = best.place;
    return best.node;
}

// Where many shapes are placed, those beyond the range would take long.
QPoint cell::nearestPoint(QPoint p, int range) {
    if (outOfRange(this, p, range)) return nowhere;
    const bool isLarge = knownRows::areMany(std::max(shapeCount, nodeCount));
    return nearestVertex(this, p, isLarge ? range : everywhere).place;
}

// The nearest point with which an element answers. Later elements look only as far as the best answer.
template <class Ask>
static QPoint nearestAnswer(cell* c, QPoint p, int range, onceWithin<question, QPoint>* known, Ask ask) {
    if (outOfRange(c, p, range)) return nowhere;
    return known->ask(about(c, p, range), [&] {
        vertexSearch search = searchFor(c, range);
        searchAround(c, p, &search, [&](vertexSearch& s, elementList* n) {
            QPoint place;
            const double d = ask(n->thisElement, &place, truncate(std::min(double(range), s.distance + 1)));
            return d < std::min(s.distance, 1e99) && s.take(n, d, place);  // most have none of some kind
        });
        return search.place;
    });
}

QPoint cell::nearestLine(QPoint p, int range) {
    thread_local onceWithin<question, QPoint> known;
    return nearestAnswer(this, p, range, &known,
                         [p](element* e, QPoint* found, int reach) { return e->nearestLine(p, found, reach); });
}

QPoint cell::nearestMiddleLine(QPoint p, int range) {
    thread_local onceWithin<question, QPoint> known;
    return nearestAnswer(this, p, range, &known,
                         [p](element* e, QPoint* found, int reach) { return e->nearestMiddle(p, found, reach); });
}

QPoint cell::nearestCenter(QPoint p, int range) {
    thread_local onceWithin<question, QPoint> known;
    return nearestAnswer(this, p, range, &known,
                         [p](element* e, QPoint* found, int reach) { return e->nearestCenter(p, found, reach); });
}

// --- crossings

namespace {

bool touches(QPoint p, int r, const extent& box) {
    const auto reaches = [r](int at, int from, int to) {
        return std::int64_t(at) + r >= from && std::int64_t(at) - r <= to;
    };
    return reaches(p.x(), box.lower.x(), box.upper.x()) && reaches(p.y(), box.lower.y(), box.upper.y());
}

// The first 512 shapes that come within reach of a point.
std::vector<element*> shapesNear(cell* c, QPoint p, int r) {
    std::vector<element*> shapes;
    constexpr std::size_t most = 512;
    const auto full = [&] { return shapes.size() == most; };
    const auto near = [p, r](element* e) {
        return e && e->isShape() && layers::at(e->layerNum).visible && touches(p, r, paintedExtent(*e));
    };
    const auto walk = [&](const chainPart& part) {
        for (elementList* n = part.first; n != part.end && !full(); n = n->nextElement)
            if (near(n->thisElement)) shapes.push_back(n->thisElement);
    };
    const knownRows known = knownRows::found(c);
    using numbered = std::map<int, element*>;
    std::atomic<std::size_t> count = 0;  // of the first rows
    const auto look = [&](const knownRows::row& row) {
        numbered found;
        for (const auto& [away, group] : row->map.near(p, 1.5 * r))  // in the corners of the square
            row->map.each(group, [&](int number, elementList* n) {
                if (near(n->thisElement)) found[number] = n->thisElement;
            });
        count += found.size();
        return found;
    };
    const std::vector<numbered> found = known.ofEach<numbered>(look, [&count] { return count >= most; });
    auto next = found.begin();
    known.inOrder(walk, [&](const knownRows::row&) {
        for (const auto& [number, e] : *next++)
            if (!full()) shapes.push_back(e);
    });
    return shapes;
}

struct edge {
    QPoint a, b;
    int shape, number;
    extent box;

    edge(QPoint from, QPoint to, int s, int n) : a(from), b(to), shape(s), number(n) {
        box.add(a);
        box.add(b);
    }
};

pointArray outline(element* e) {
    if (!e->isBox()) return e->getPoints();
    const extent box = paintedExtent(*e);
    return {box.lower, {box.upper.x(), box.lower.y()}, box.upper, {box.lower.x(), box.upper.y()}, box.lower};
}

// From left to right. The last shape has the first number.
std::vector<edge> edgesNear(cell* c, QPoint p, int r) {
    std::vector<element*> shapes = shapesNear(c, p, r);
    std::vector<edge> edges;
    for (int shape = 0; !shapes.empty(); shapes.pop_back(), shape++) {
        const pointArray points = outline(shapes.back());
        for (int i = 1; i < points.size(); i++) edges.emplace_back(points[i - 1], points[i], shape, i);
    }
    // Of very many only those that can cross close by.
    if (edges.size() > 1000) std::erase_if(edges, [&](const edge& e) { return !touches(p, r, e.box); });
    std::ranges::sort(edges, {}, [](const edge& e) { return e.box.lower.x(); });
    return edges;
}

}  // namespace

QPoint cell::nearestIntersection(QPoint p, int range) {
    QPoint best = nowhere;
    if (outOfRange(this, p, range)) return best;
    std::tuple rank(1.1e99, 0, 0, 0, 0);  // of equally near ones the first of the first shapes
    int reach = std::numeric_limits<int>::max();
    const std::vector<edge> edges = edgesNear(this, p, range);
    for (auto e = edges.begin(); e != edges.end(); ++e) {
        if (!touches(p, reach, e->box)) continue;
        for (auto f = e + 1; f != edges.end() && f->box.lower.x() <= e->box.upper.x(); ++f) {
            extent common = e->box;
            extent::raiseTo(&common.lower, f->box.lower);
            extent::lowerTo(&common.upper, f->box.upper);
            if (e->shape == f->shape || common.isEmpty() || !touches(p, reach, common)) continue;
            const auto& [one, other] = e->shape < f->shape ? std::tie(*e, *f) : std::tie(*f, *e);
            QPoint crossing;
            if (!element::cutPoint2(one.a, one.b, other.a, other.b, &crossing)) continue;
            const double d = element::distance(crossing, p);
            const std::tuple next(d, one.shape, other.shape, one.number, other.number);
            if (next >= rank) continue;
            rank = next;
            best = crossing;
            reach = truncate(d + 2);  // crossings are rounded
        }
    }
    return best;
}
