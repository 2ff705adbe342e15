#include "database/cellEditing.h"
#include "database/nearestSearch.h"
#include "database/onceWithin.h"
#include "geometry/extent.h"
#include "geometry/pointSum.h"

#include <array>

static constexpr QPoint nowhere(std::numeric_limits<int>::max(), std::numeric_limits<int>::max());

// Whether the cell lies farther than r from p.
static bool outOfRange(cell* c, QPoint p, double r) {
    extent box;
    unsigned long long count = 0;
    c->paintInfoGet(&box.lower, &box.upper, &count);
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
    if (!searchAround(this, p, 0, &search, look)) return nullptr;
    if (search.node) *found = search.place;
    return search.node;
}

namespace {

// A point in the hierarchy: the cell that is asked, the point, and the reach of the question.
using question = std::array<std::intptr_t, 4>;

question about(cell* c, QPoint p, int range = 0) { return {std::intptr_t(c), p.x(), p.y(), range}; }

struct vertex {
    elementList* node = nullptr;
    QPoint place;
};

vertex nearestVertex(cell* c, QPoint p) {
    vertexSearch search;
    searchAround(c, p, 0, &search, [p](vertexSearch& s, elementList* n) {
        if (!s.worthMeasuring(n->thisElement, p)) return false;
        QPoint place = s.place;  // references look no farther than that
        const double d = n->thisElement->nearestDistance(p, &place);
        return d < s.distance && s.take(n, d, place);
    });
    return {search.node, search.place};
}

}  // namespace

elementList* cell::nearestPointVirtual(QPoint p, QPoint* found) {
    if (beaten(this, p, *found)) return nullptr;
    thread_local onceWithin<question, vertex> known;
    const vertex best = known.ask(about(this, p), [&] { return nearestVertex(this, p); });
    if (best.node) *found = best.place;
    return best.node;
}

QPoint cell::nearestPoint(QPoint p, int range) {
    QPoint found = nowhere;
    if (!outOfRange(this, p, range)) nearestPointVirtual(p, &found);
    return found;
}

// The nearest point with which an element answers. Later elements look only as far as the best answer.
template <class Ask>
static QPoint nearestAnswer(cell* c, QPoint p, int range, onceWithin<question, QPoint>* known, Ask ask) {
    if (outOfRange(c, p, range)) return nowhere;
    return known->ask(about(c, p, range), [&] {
        vertexSearch search;
        searchAround(c, p, range, &search, [&](vertexSearch& s, elementList* n) {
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

struct edge {
    QPoint a, b;
};

bool near(QPoint p, int r, QPoint a, QPoint b) {
    const auto reaches = [r](int at, int one, int other) {
        return std::int64_t(at) + r >= std::min(one, other) && std::int64_t(at) - r <= std::max(one, other);
    };
    return reaches(p.x(), a.x(), b.x()) && reaches(p.y(), a.y(), b.y());
}

pointArray outline(element* e, const extent& box) {
    if (!e->isBox()) return e->getPoints();
    return {box.lower, {box.upper.x(), box.lower.y()}, box.upper, {box.lower.x(), box.upper.y()}, box.lower};
}

// The edges of up to 512 shapes that come within r of p, one list for each shape, the last shape first.
std::vector<std::vector<edge>> outlinesNear(cell* c, QPoint p, int r) {
    std::vector<std::vector<edge>> outlines;
    std::size_t edges = 0;
    for (element* e : c->elements()) {
        if (!e->isShape()) continue;
        extent box;
        unsigned long long count = 0;
        e->paintInfo(&box.lower, &box.upper, &count);
        if (!near(p, r, box.lower, box.upper)) continue;
        const pointArray points = outline(e, box);
        std::vector<edge>& list = outlines.emplace_back();
        for (int i = 1; i < points.size(); i++) list.push_back({points[i - 1], points[i]});
        edges += list.size();
        if (outlines.size() == 512) break;
    }
    // Every edge is tried with every other one: of very many only those that can cross close by.
    if (edges > 1000)
        for (auto& list : outlines) std::erase_if(list, [&](const edge& e) { return !near(p, r, e.a, e.b); });
    std::reverse(outlines.begin(), outlines.end());
    return outlines;
}

}  // namespace

QPoint cell::nearestIntersection(QPoint p, int range) {
    QPoint best = nowhere;
    if (outOfRange(this, p, range)) return best;
    double distance = 1.1e99;
    const auto outlines = outlinesNear(this, p, range);
    for (auto one = outlines.begin(); one != outlines.end(); ++one)
        for (auto other = one + 1; other != outlines.end(); ++other)
            for (const edge& e : *one)
                for (const edge& f : *other) {
                    QPoint crossing;
                    if (!element::cutPoint2(e.a, e.b, f.a, f.b, &crossing)) continue;
                    const double d = element::distance(crossing, p);
                    if (d >= distance) continue;
                    distance = d;
                    best = crossing;
                }
    return best;
}
