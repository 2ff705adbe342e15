// Holes of a polygon: joined to its outline by cut lines, and taken out again.

#include "geometry/pointArray.h"

#include "boolmw/booleanHandler.h"
#include "database/abortCheck.h"
#include "database/element.h"
#include "geometry/lineKey.h"
#include "geometry/ringChange.h"

#include <unordered_map>
#include <vector>

namespace {

// Only the signs of the two runs are compared, which is enough because the caller passes edges of
// one infinite line. Runs of (4, -2) and (-2, 1) are opposite, (4, -2) and (2, -1) are not.
bool opposite(QPoint a, QPoint b, QPoint c, QPoint d) {
    const auto sign = [](int from, int to) { return (to > from) - (to < from); };
    return sign(a.x(), b.x()) == -sign(c.x(), d.x()) && sign(a.y(), b.y()) == -sign(c.y(), d.y());
}

// Takes the first hole off the polygon: `p` keeps the outline. False when there is no cut line.
bool takeHole(pointArray& p, pointArray& hole) {
    const int n = int(p.size());
    std::unordered_map<lineKey, std::vector<int>, lineHash> lines;
    // Edge i runs from point i to point i + 1. The numbers enter each list in rising order, so the
    // first partner that fits below is the next one along the ring.
    for (int i = 0; i + 1 < n; i++) lines[lineOf(p.at(i), p.at(i + 1))].push_back(i);
    for (int i = 0; i + 2 < n; i++) {
        const QPoint a = p.at(i), b = p.at(i + 1);
        // An edge without length has no direction, and all such edges share one key.
        if (a == b) continue;
        for (int k : lines[lineOf(a, b)]) {
            const QPoint c = p.at(k), d = p.at(k + 1);
            // The limits on k make both pieces shorter than the ring: the hole gets k - i + 1
            // points, at most n - 1, and the rest n - (k - i), at most n - 2. That is what brings
            // the loop in seperate() to an end.
            if (k < i + 2 || k > n - 2 || !opposite(a, b, c, d)) continue;
            // Where a and d are the same point, d is left out, or it would stand twice in a row.
            // Otherwise d stays as a corner of its own.
            const bool whole = a == d;
            if (!whole && !element::onLine2(a, b, d) && !element::onLine2(c, d, a)) continue;
            hole = p.mid(i + 1, k - i);
            hole.append(QPoint(hole.first()));
            pointArray outline = p.mid(0, i + 1);
            outline.append(p.mid(whole ? k + 2 : k + 1));
            if (whole) outline.cleanUnneeded();
            p = outline;
            return true;
        }
    }
    return false;
}

// Joining by a straight cut line is the same upward and to the right, with the coordinates exchanged.
struct direction {
    bool up;
    int along(QPoint p) const { return up ? p.y() : p.x(); }
    int across(QPoint p) const { return up ? p.x() : p.y(); }
    QPoint end(QPoint p) const {
        // The ray is handed over as a segment, so it ends at the largest coordinate there is: no
        // edge can lie beyond it.
        const int far = std::numeric_limits<int>::max();
        return up ? QPoint(p.x(), far) : QPoint(far, p.y());
    }
};

struct joint {
    int edge = -1;    // of the outline
    int vertex = -1;  // of the hole
    QPoint point;     // on the outline's edge
};

// Looks for a hole corner that already lies on the outline, where the cut line needs no length.
// Upright outline edges and level hole edges never pass the test of directions. Of several matches
// the last one is returned, and edge stays -1 when there is none.
joint touchingPoint(const pointArray& outline, const pointArray& hole) {
    joint found;
    for (int a = 0; a + 1 < outline.size(); a++) {
        const QPoint from = outline.at(a), to = outline.at(a + 1);
        for (int b = 0; b + 1 < hole.size(); b++) {
            if (!element::onLine(from, to, hole.at(b))) continue;
            const int rise = hole.at(b + 1).y() - hole.at(b).y();
            if ((to.x() > from.x() && rise > 0) || (to.x() < from.x() && rise < 0)) found = {a, b, hole.at(b)};
        }
    }
    return found;
}

// Sends a ray from the hole's farthest corner and returns the nearest outline edge that it meets.
// Starting from the farthest corner, the ray cannot run through the hole itself.
joint cutLine(const pointArray& outline, const pointArray& hole, direction d) {
    int top = 0;
    for (int b = 1; b + 1 < hole.size(); b++) {
        const QPoint p = hole.at(b), best = hole.at(top);
        if (d.along(p) > d.along(best) || (d.up && d.along(p) == d.along(best) && p.x() < best.x())) top = b;
    }
    const QPoint start = hole.at(top);
    joint nearest;
    double distance = std::numeric_limits<double>::infinity();
    for (int a = 0; a + 1 < outline.size(); a++) {
        const QPoint from = outline.at(a), to = outline.at(a + 1);
        QPoint x;
        if (!element::cutPoint(from, to, start, d.end(start), &x)) continue;
        const double way = element::distance(start, x);
        // Two edges meet in the point: take the one that leaves it on the side from which the hole is seen.
        const bool better =
            way < distance || (way == distance && ((nearest.point == from && d.across(x) < d.across(to)) ||
                                                   (nearest.point == to && d.across(x) > d.across(from))));
        // With a ray going up at x = 5 to the corner (5, 10), an edge from there to (9, 20)
        // replaces the earlier find because 5 < 9, and an edge to (1, 20) does not.
        if (!better) continue;
        nearest = {a, top, x};
        distance = way;
    }
    return nearest;
}

// Either ring may be the outer one; the roles are exchanged where needed. Only one corner is
// tested for lying inside, so the caller has to rule out crossing rings first. On failure both
// rings are as before, but after a success with exchanged roles *hole holds the former outline.
bool linkStraight(pointArray& outline, pointArray* hole, direction d) {
    if (hole->isEmpty() || outline.isEmpty()) return false;
    const bool swapped = element::pointInPolygon(*hole, outline.first());
    if (swapped)
        std::swap(static_cast<QList<QPoint>&>(outline), static_cast<QList<QPoint>&>(*hole));
    else if (!element::pointInPolygon(outline, hole->first()))
        return false;

    joint at = touchingPoint(outline, *hole);
    if (at.edge < 0) at = cutLine(outline, *hole, d);
    if (at.edge < 0) {
        if (swapped) std::swap(static_cast<QList<QPoint>&>(outline), static_cast<QList<QPoint>&>(*hole));
        return false;
    }
    // With 5 points in each ring, edge 1 and vertex 2, this gives 2 + 1 + 3 + 2 + 1 + 3 = 12
    // points: the walk enters the hole at vertex 2, goes round and leaves from the same vertex.
    pointArray joined = outline.mid(0, at.edge + 1);
    joined.append(at.point);
    joined.append(hole->mid(at.vertex));
    joined.append(hole->mid(1, at.vertex));  // the closing point stood for the first one
    joined.append(at.point);
    joined.append(outline.mid(at.edge + 1));
    outline = joined;
    return true;
}

bool crosses(const pointArray& a, const pointArray& b) {
    for (qsizetype i = 0; i + 1 < a.size(); i++)
        for (qsizetype j = 0; j + 1 < b.size(); j++) {
            QPoint x;
            if (element::cutPoint2(a.at(i), a.at(i + 1), b.at(j), b.at(j + 1), &x)) return true;
        }
    return false;
}

}  // namespace

// Works with a stack, so the outline is finished first and leads the result. Holes are searched
// for further holes in turn. If H1 and then H2 are taken off, the result is outline, H2, H1.
QList<pointArray> pointArray::seperate() const {
    QList<pointArray> rings;
    std::vector<pointArray> open{*this};
    while (!open.empty()) {
        abortCheck::now();
        pointArray ring = open.back(), hole;
        open.pop_back();
        if (takeHole(ring, hole)) {
            open.push_back(hole);
            open.push_back(ring);  // comes first
        } else {
            ring.cleanUnneeded();
            rings.append(ring);
        }
    }
    return rings;
}

bool pointArray::linkY(pointArray* hole) { return linkStraight(*this, hole, {true}); }
bool pointArray::linkX(pointArray* hole) { return linkStraight(*this, hole, {false}); }

void pointArray::link(QList<pointArray> holes) {
    if (size() < 3) return;
    holes.removeIf([](const pointArray& hole) { return hole.isEmpty(); });
    // Highest first: a cut line going up from a hole's top can then only meet holes that are
    // already joined, as those still waiting do not reach higher.
    std::stable_sort(holes.begin(), holes.end(), [](const pointArray& a, const pointArray& b) {
        return a.dimension().top() > b.dimension().top();
    });
    for (pointArray& hole : holes)
        if (hole.angle() > 0) hole.flip();  // what runs like the outline would add to it
    // One by one, each would be compared with all the others.
    if (constexpr qsizetype many = 50; holes.size() > many) {
        booleanHandler service;
        service.setA(this);
        for (const pointArray& hole : holes) service.addB(hole);
        const QList<pointArray> rest = service.getAMinusB();
        // With several rings, none or a failed run, nothing is taken over and the loop below
        // subtracts the holes one at a time.
        if (rest.size() == 1 && !service.failed()) {
            *this = rest.first();
            return;
        }
    }
    for (pointArray& hole : holes) {
        // Joining needs a hole that lies inside without crossing. All others go through a real
        // subtraction, which may cut the polygon into pieces.
        if (element::pointInPolygon(*this, hole.first()) && !crosses(*this, hole) && linkY(&hole)) continue;
        booleanHandler service;
        service.setA(this);
        service.setB(&hole);
        QList<pointArray> rest = service.getAMinusB();
        if (rest.isEmpty()) continue;
        *this = rest.takeFirst();
        // The polygon is a single ring, so further pieces are tied to it instead of being lost.
        for (const pointArray& piece : std::as_const(rest)) takePart(*this, piece);
    }
}

// Ties the hole to the polygon at their closest pair of corners, comparing each with each. Of
// equally close pairs the first one stays.
void pointArray::link(pointArray* hole) {
    if (isEmpty() || hole->isEmpty()) return;
    qsizetype i = 0, j = 0;
    double nearest = std::numeric_limits<double>::infinity();
    // The closing point is skipped as a repeat of the first, but a ring of a single point still
    // gets its turn.
    for (qsizetype a = 0; a < std::max(size() - 1, qsizetype(1)); a++)
        for (qsizetype b = 0; b < std::max(hole->size() - 1, qsizetype(1)); b++) {
            const double way = element::distance(at(a), hole->at(b));
            if (way >= nearest) continue;
            nearest = way;
            i = a;
            j = b;
        }
    const bool clockwise = hole->angle() < -10;
    const bool inside = element::pointInPolygon(*this, hole->at(j));
    pointArray ring = hole->mid(j);
    ring.append(hole->mid(1, j));
    // Afterwards a ring inside runs clockwise and one outside the other way. Flipping keeps the
    // ends in place, since the ring starts and ends at corner j.
    if (clockwise != inside) ring.flip();
    ring.append(QPoint(at(i)));
    pointArray joined = mid(0, i + 1);
    joined.append(ring);
    joined.append(mid(i + 1));
    *this = joined;
}
