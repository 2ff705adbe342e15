#include "database/narrowPlaces.h"

#include "database/abortCheck.h"
#include "database/edgeFrame.h"
#include "database/element.h"

#include <array>
#include <numeric>
#include <optional>
#include <span>

namespace {

using edge = shapeBorder::edge;

struct arrow {
    double x, y;
    arrow(double x, double y) : x(x), y(y) {}
    arrow(QPoint a, QPoint b) : x(double(b.x()) - a.x()), y(double(b.y()) - a.y()) {}
    explicit arrow(const edge& e) : arrow(e.from, e.to) {}
    arrow operator+(arrow v) const { return {x + v.x, y + v.y}; }
    arrow operator*(double factor) const { return {x * factor, y * factor}; }
    double length() const { return std::hypot(x, y); }
    double along(arrow v) const { return x * v.x + y * v.y; }
    double across(arrow v) const { return x * v.y - y * v.x; }  // positive to the left
};

// Corners lie on whole units: an edge may lean by so much more or less than it should.
constexpr double rounding = 1.5;

bool isWithin(const narrowPlace& p, const QRect& area) {
    return rectangle::touches(rectangle::between(p.from, p.to), area);
}

// Edges that run against each other.
bool faceEachOther(const edge& a, const edge& b) {
    const arrow v(a), w(b);
    const double longer = std::max(v.length(), w.length()), shorter = std::min(v.length(), w.length());
    return -v.along(w) / longer > std::min(rounding, shorter / 2);
}

bool bendsLittle(const edge& a, const edge& b) {
    const arrow v(a), w(b);
    const double longer = std::max(v.length(), w.length()), shorter = std::min(v.length(), w.length());
    return v.along(w) > 0 && std::abs(v.across(w)) / longer < shorter / 2 + rounding;
}

// Whether some of an edge lies straight across from another one, to its right, nearer than a limit.
bool isAcross(const edge& f, const edge& e, double limit) {
    const arrow way(e.from, f.from), w(f), v = arrow(e) * (1 / arrow(e).length());
    double first = 0, last = 1;  // where the part begins and ends, in lengths of f
    const auto keep = [&](double least, double start, double step, double most) {
        if (step == 0) {
            if (start <= least || start >= most) last = 0;
            return;
        }
        const double a = (least - start) / step, b = (most - start) / step;
        first = std::max(first, std::min(a, b));
        last = std::min(last, std::max(a, b));
    };
    keep(0, v.along(way), v.along(w), arrow(e).length());
    keep(0, -v.across(way), -v.across(w), limit - 0.5);  // distances are whole numbers
    return (last - first) * w.length() > std::min(rounding, w.length() / 2);
}

// A corner of the border, which a way to another place begins at.
struct corner {
    const edge &in, &out;
    corner(const shapeBorder& border, int i, QPoint end)
        : in(end == border.at(i).to ? border.at(i) : border.before(i)),
          out(end == border.at(i).to ? border.after(i) : border.at(i)) {}

    // Whether the space to the right of the border reaches around it.
    bool standsOut() const { return arrow(in).across(arrow(out)) > 0; }
    // Whether the way begins in that space.
    bool isFree(QPoint place) const {
        const auto isRight = [&](const edge& side) {
            return arrow(side).across(arrow(in.to, place)) <= rounding * arrow(side).length();
        };
        return standsOut() ? isRight(in) || isRight(out) : isRight(in) && isRight(out);
    }
};

// The way between two corners that point at each other: along each of their edges it gets longer.
std::optional<narrowPlace> betweenCorners(const corner& a, const corner& b, double limit) {
    const QPoint p = a.in.to, q = b.in.to;
    const narrowPlace way{p, q, element::distance(p, q)};
    if (way.width >= limit || !a.standsOut() || !b.standsOut() || !a.isFree(q) || !b.isFree(p)) return {};
    const arrow there(p, q), back(q, p);
    const bool isShortest = there.along(arrow(a.out)) < 0 && there.along(arrow(a.in)) > 0 &&
                            back.along(arrow(b.out)) < 0 && back.along(arrow(b.in)) > 0;
    return isShortest ? std::optional(way) : std::nullopt;
}

// A pair of edges, and the shortest way between them that counts.
class crossing {
 public:
    crossing(const shapeBorder& a, int i, const shapeBorder& b, int j, double limit)
        : a(a), b(b), i(i), j(j), isNarrow(isAcross(a.at(i), b.at(j), limit) && isAcross(b.at(j), a.at(i), limit)) {
        nearest.width = limit;
    }

    std::optional<narrowPlace> find(const QRect& area) {
        const double limit = nearest.width;
        const edge &e = a.at(i), &f = b.at(j);
        measure(a, i, b, j, std::array{f.to, f.from}, nullptr);
        measure(b, j, a, i, std::array{e.to, e.from}, nullptr);
        if (nearest.width >= limit) return {};
        if (isWithin(nearest, area)) return nearest;
        // Elsewhere they are as near or a bit less: it is the same place all along.
        nearest.width = limit;
        measure(a, i, b, j, placesIn(f, area), &area);
        measure(b, j, a, i, placesIn(e, area), &area);
        if (nearest.width >= limit) return {};
        return nearest;
    }

 private:
    // The ends of an edge, and where it meets the lines along the sides of an area.
    static std::vector<QPoint> placesIn(const edge& e, const QRect& area) {
        std::vector<QPoint> places{e.to, e.from};
        const arrow v(e);
        const auto add = [&](double way, double length) {
            if (length == 0 || way / length <= 0 || way / length >= 1) return;
            places.push_back(
                QPoint(roundUp(e.from.x() + v.x * way / length), roundUp(e.from.y() + v.y * way / length)));
        };
        for (int x : {area.left(), area.right()}) add(double(x) - e.from.x(), v.x);
        for (int y : {area.bottom(), area.top()}) add(double(y) - e.from.y(), v.y);
        return places;
    }

    // From places of the other edge to this one.
    void measure(const shapeBorder& own, int k, const shapeBorder& other, int l, std::span<const QPoint> places,
                 const QRect* area) {
        const edge &e = own.at(k), &f = other.at(l);
        const edgeFrame frame(e.from, e.to);
        for (QPoint p : places) {
            const edgeFrame::place seen = frame.map(p);
            if (seen.y >= 0) continue;
            const bool isBeside = seen.x >= 0 && seen.x <= frame.length();
            const QPoint foot = isBeside ? frame.unmap({seen.x, 0}) : seen.x < 0 ? e.from : e.to;
            const narrowPlace way{foot, p, isBeside ? -seen.y : element::distance(foot, p)};
            if (way.width >= nearest.width || (area && !isWithin(way, *area))) continue;
            const bool isCorner = p == f.from || p == f.to, isFootCorner = foot == e.from || foot == e.to;
            if (isCorner && !corner(other, l, p).isFree(foot)) continue;
            if (isFootCorner && !corner(own, k, foot).isFree(p)) continue;
            // Ways to where a side ends or bends away get short, too, at cut corners and across a round space.
            if (!area && !isNarrow && !(isBeside && corner(other, l, p).standsOut())) continue;
            nearest = way;
        }
    }

    const shapeBorder &a, &b;
    const int i, j;
    const bool isNarrow;  // where both run side by side
    narrowPlace nearest{};
};

// A point that edges share. Where two parts of one shape cross, it is none of its border.
std::optional<QPoint> meeting(const edge& e, const edge& f, bool isOneShape) {
    if (!element::cutting(e.from, e.to, f.from, f.to)) return {};
    for (QPoint p : {f.from, f.to})
        if (element::onLine(e.from, e.to, p)) return p;
    for (QPoint p : {e.from, e.to})
        if (element::onLine(f.from, f.to, p)) return p;
    QPoint crossing = f.from;
    element::cutPoint3(e.from, e.to, f.from, f.to, &crossing);
    return isOneShape ? std::nullopt : std::optional(crossing);
}

// Looks at pairs of edges.
class search {
 public:
    search(const shapeBorder& a, const shapeBorder& b, double limit, const QRect& area)
        : a(a), b(b), limit(limit), area(area), found(a, b) {}

    void look(int i, int j) {
        const edge &e = a.at(i), &f = b.at(j);
        const bool isOneShape = &a == &b;
        if (isOneShape && (e.after == j || e.before == j)) return;
        if (const auto point = meeting(e, f, isOneShape)) {
            touches = true;
            if (rectangle::contains(area, *point)) found.add(i, j, {*point, *point, 0});
            return;
        }
        if (const auto way = betweenCorners({a, i, e.to}, {b, j, f.to}, limit); way && isWithin(*way, area))
            found.add(i, j, *way);
        if (!faceEachOther(e, f)) return;
        if (const auto way = crossing(a, i, b, j, limit).find(area)) found.add(i, j, *way);
    }

    // All edges of a triangle are neighbours. It is as wide as it is high.
    void lookAtTriangle(int first) {
        const int second = a.at(first).after, third = a.at(first).before;
        if (second < first || third < first || a.at(second).after != third) return;
        std::optional<narrowPlace> least;
        for (const auto& [i, j] : {std::pair(first, second), std::pair(second, third), std::pair(third, first)})
            if (const auto way = crossing(a, i, b, j, least ? least->width : limit).find(area)) least = way;
        if (least) found.add(first, second, *least);
    }

    bool touches = false;

    std::vector<narrowPlace> places() { return found.places(); }

 private:
    const shapeBorder &a, &b;
    const double limit;
    const QRect& area;
    nearEdges found;
};

}  // namespace

// The number of a pair that was found; otherwise another number.
int nearEdges::at(int i, int j, int otherwise) const {
    if (&a == &b && i > j) std::swap(i, j);
    const auto p = std::lower_bound(found.begin(), found.end(), std::pair(i, j),
                                    [](const pair& p, std::pair<int, int> key) { return p.key() < key; });
    return p != found.end() && p->key() == std::pair(i, j) ? int(p - found.begin()) : otherwise;
}

std::vector<narrowPlace> nearEdges::places() {
    if (found.size() < 2) return found.empty() ? std::vector<narrowPlace>() : std::vector{found[0].way};
    std::sort(found.begin(), found.end(), [](const pair& p, const pair& q) { return p.key() < q.key(); });
    std::vector<int> place(found.size());
    std::iota(place.begin(), place.end(), 0);
    const auto placeOf = [&](int i) {
        while (place[i] != i) i = place[i] = place[place[i]];
        return i;
    };
    const auto join = [&](int p, int q) {
        p = placeOf(p);
        q = placeOf(q);
        place[std::max(p, q)] = std::min(p, q);
    };
    for (int k = 0; k < int(found.size()); k++) {
        const int i = found[k].i, j = found[k].j;
        std::vector<int> beside{j};
        if (bendsLittle(b.at(j), b.after(j))) beside.push_back(b.at(j).after);
        if (bendsLittle(b.before(j), b.at(j))) beside.push_back(b.at(j).before);
        for (int other : beside) {
            join(k, at(i, other, k));
            if (bendsLittle(a.at(i), a.after(i))) join(k, at(a.at(i).after, other, k));
        }
    }
    // Corners that are nearest to each other are so for both of their edges.
    std::vector<int> byEnds(found.size());
    std::iota(byEnds.begin(), byEnds.end(), 0);
    const auto ends = [&](int k) {
        const narrowPlace& w = found[k].way;
        const std::pair p(w.from.x(), w.from.y()), q(w.to.x(), w.to.y());
        return std::pair(std::min(p, q), std::max(p, q));
    };
    std::sort(byEnds.begin(), byEnds.end(), [&](int p, int q) { return ends(p) < ends(q); });
    for (std::size_t k = 1; k < byEnds.size(); k++)
        if (ends(byEnds[k - 1]) == ends(byEnds[k])) join(byEnds[k - 1], byEnds[k]);

    std::vector<const narrowPlace*> nearest(found.size());
    for (int k = 0; k < int(found.size()); k++) {
        const narrowPlace*& best = nearest[placeOf(k)];
        if (!best || found[k].way.width < best->width) best = &found[k].way;
    }
    std::vector<narrowPlace> all;
    for (const narrowPlace* p : nearest)
        if (p) all.push_back(*p);
    return all;
}

std::vector<narrowPlace> narrowPlaces(const shapeBorder& border, double limit, const QRect& area) {
    search pairs(border, border, limit, area);
    abortCheck check;
    for (int i = 0; i < border.count(); i++) {
        pairs.lookAtTriangle(i);
        border.search(rectangle::grown(border.boxAt(i), saturate(limit + 1)), [&](int j) {
            check();
            if (j > i) pairs.look(i, j);
        });
    }
    return pairs.places();
}

std::vector<narrowPlace> narrowPlaces(const shapeBorder& a, const shapeBorder& b, double limit, const QRect& area,
                                      contact c) {
    if (a.count() > b.count()) return narrowPlaces(b, a, limit, area, c);
    search pairs(a, b, limit, area);
    for (int i = 0; i < a.count(); i++) {
        b.search(rectangle::grown(a.boxAt(i), saturate(limit + 1)), [&](int j) { pairs.look(i, j); });
        if (pairs.touches && c == contact::joins) return {};
    }
    return pairs.places();
}
