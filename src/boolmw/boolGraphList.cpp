#include "boolmw/boolGraphList.h"

#include <optional>
#include <tuple>

namespace {

std::int64_t toUnit(std::int64_t v, int marge) {
    const std::int64_t beside = v & (point64::unit - 1);
    if (beside <= marge) return v >> 16;
    if (point64::unit - beside <= marge) return (v >> 16) + 1;
    return v / point64::unit;  // toward zero
}

// Whether b adds nothing between a and c: all three on one line, or two of them the same.
bool isNeedless(QPoint a, QPoint b, QPoint c) {
    const auto dx = [](QPoint p, QPoint q) { return std::int64_t(q.x()) - p.x(); };
    const auto dy = [](QPoint p, QPoint q) { return std::int64_t(q.y()) - p.y(); };
    return int128(dx(a, b)) * dy(b, c) == int128(dy(a, b)) * dx(b, c);
}

// Whether a straight line from a to c passes b, which is another point.
bool isBetween(QPoint a, QPoint b, QPoint c) {
    const auto within = [](int p, int q, int r) { return (p <= q && q <= r) || (r <= q && q <= p); };
    return a != b && b != c && within(a.x(), b.x(), c.x()) && within(a.y(), b.y(), c.y());
}

int128 twiceArea(const pointArray& ring) {
    int128 sum = 0;
    for (qsizetype i = 0, j = ring.size() - 1; i < ring.size(); j = i++)
        sum += int128(ring.at(j).x()) * ring.at(i).y() - int128(ring.at(j).y()) * ring.at(i).x();
    return sum;
}

// Where a ring starts: at its highest corner, the rightmost of several. Where a cut line goes off there, the way on
// decides.
QList<QPoint>::iterator highest(pointArray& ring) {
    const auto next = [&ring](const QPoint& p) { return &p == &ring.last() ? ring.first() : *(&p + 1); };
    const auto isLower = [&next](const QPoint& a, const QPoint& b) {
        return std::tuple(a.y(), a.x(), next(a).y(), next(a).x()) < std::tuple(b.y(), b.x(), next(b).y(), next(b).x());
    };
    return std::max_element(ring.begin(), ring.end(), isLower);
}

}  // namespace

void boolGraphList::clear() {
    nodes.clear();
    rings.clear();
    lines.clear();
    parts.clear();
    next = 0;
}

void boolGraphList::setGroup(GroupType group) {
    for (std::size_t i = next; i < rings.size(); i++) rings[i].group = group;
}

void boolGraphList::keepFirst(std::ptrdiff_t count) {
    if (count == end() - begin()) return;
    nodes.erase(nodes.begin() + std::ptrdiff_t(begin()[count].first), nodes.end());
    nodes.shrink_to_fit();
    rings.erase(rings.end() - (end() - begin() - count), rings.end());
}

void boolGraphList::add(GroupType group, const pointArray& points) {
    if (points.size() <= 2) return;
    const std::size_t first = nodes.size();
    for (qsizetype i = 0, before = points.size() - 1; i < points.size(); before = i++)
        if (points.at(i) != points.at(before)) nodes.push_back({point64(points.at(i))});
    rings.push_back({first, nodes.size() - first, group, false});
}

void boolGraphList::add(GroupType group, const QRect& box) {
    beginResult(group);
    for (QPoint p : {box.bottomLeft(), box.bottomRight(), box.topRight(), box.topLeft()}) add({point64(p)});
}

void boolGraphList::add(GroupType group, const boolGraphList& from, const ring& r) {
    beginResult(group);
    rings.back().simple = r.simple;
    for (const boolNode* n = from.corners(r); n != from.corners(r) + r.count; n++) {
        add(*n);
        if (n->line < 0) continue;
        nodes.back().line = int(lines.size());
        lines.push_back(from.lines[n->line]);
    }
}

void boolGraphList::beginResult(GroupType group, bool simple) { rings.push_back({nodes.size(), 0, group, simple}); }

// A node between two pieces of one line is a trace of something that is not in the result.
bool boolGraphList::isStraight(const ring& r, std::size_t i) const {
    const boolNode* ring = corners(r);
    const boolNode &before = ring[i == 0 ? r.count - 1 : i - 1], &node = ring[i],
                   &after = ring[i + 1 == r.count ? 0 : i + 1];
    const auto direction = [this](const boolNode& from, point64 to) {
        return from.line < 0 ? to - from.at : lines[from.line].b - lines[from.line].a;
    };
    if (cross(direction(before, node.at), direction(node, after.at)) != 0) return false;
    const point64 in = node.at - before.at, out = after.at - node.at;
    return int128(in.x) * out.x + int128(in.y) * out.y > 0;
}

// The corners that a ring visits more than once: cut lines lead there. A cut line may run straight on into the side of
// its hole. Without the corner on one of the two ways, they would part as soon as the polygon is turned and rounded.
std::vector<point64> boolGraphList::sharedCorners(const ring& r) const {
    std::vector<point64> sorted, shared;
    for (const boolNode* n = corners(r); n != corners(r) + r.count; n++) sorted.push_back(n->at);
    std::sort(sorted.begin(), sorted.end(), isBefore);
    for (std::size_t i = 1; i < sorted.size(); i++)
        if (sorted[i] == sorted[i - 1] && (shared.empty() || shared.back() != sorted[i])) shared.push_back(sorted[i]);
    return shared;
}

pointArray boolGraphList::take(int marge) {
    const ring& r = rings[next++];
    const boolNode* ring = corners(r);
    std::optional<std::vector<point64>> shared;
    const auto isShared = [&](std::size_t i) {
        if (!shared) shared = sharedCorners(r);  // most rings need no look at it
        return std::binary_search(shared->begin(), shared->end(), ring[i].at, isBefore);
    };
    bool whole = true;
    pointArray points;
    std::vector<std::size_t> nodeOf;
    points.reserve(r.count + 1);
    nodeOf.reserve(r.count);
    const auto goes = [&](QPoint a, qsizetype b, QPoint c) {
        return isNeedless(a, points.at(b), c) && !(isBetween(a, points.at(b), c) && isShared(nodeOf[b]));
    };
    const auto removeLast = [&] {
        points.removeLast();
        nodeOf.pop_back();
    };
    const auto add = [&](QPoint p, std::size_t node) {
        while (points.size() > 1 && goes(points.at(points.size() - 2), points.size() - 1, p)) removeLast();
        if (!points.isEmpty() && points.last() == p) return;
        points.append(p);
        nodeOf.push_back(node);
    };
    for (std::size_t i = 0; i < r.count; i++) {
        whole &= ring[i].at.isWhole();
        if (!isStraight(r, i) || isShared(i)) add(QPoint(toUnit(ring[i].at.x, marge), toUnit(ring[i].at.y, marge)), i);
    }
    // The same around the start.
    qsizetype first = 0;
    for (bool changed = true; changed && points.size() - first > 2;) {
        changed = goes(points.at(points.size() - 2), points.size() - 1, points.at(first));
        if (changed) removeLast();
        if (points.size() - first > 2 && goes(points.last(), first, points.at(first + 1))) {
            first++;
            changed = true;
        }
    }
    points.remove(0, first);
    if (points.size() < 3 || (r.simple && !whole && twiceArea(points) <= 0)) return {};
    std::rotate(points.begin(), highest(points), points.end());
    points.append(QPoint(points.first()));
    return points;
}
