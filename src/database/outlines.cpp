/*
 * Turns shapes into closed rings of points and measures them: their length, whether two of them
 * touch, and the gap between them. A gap is sought in stages: both rings are turned the same way
 * round, a common point gives 0, a ring inside the other gives none, and only then are vertices
 * compared with edges. That comparison runs twice with the roles exchanged, because the nearest
 * place may be at a vertex of either ring. Both passes share the distance found so far.
 */
#include "database/outlines.h"

#include "database/edgeFrame.h"
#include "database/edgeTree.h"
#include "database/polygon.h"
#include "geometry/lineKey.h"
#include "geometry/rounding.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>
#include <vector>

pointArray outlineOf(const element& e) {
    if (e.isPolygon()) return static_cast<const polygon&>(e).points;
    // The conversion makes a new element that belongs to this function, so it is deleted once its
    // points are copied.
    const std::unique_ptr<element> shape(e.convertToPolygon());
    return shape ? shape->getPoints() : pointArray();
}

double perimeterOf(element& e) {
    return e.isPolygon() ? perimeterOf(pointArray(e.getPoints())) : e.circumferenceSelected();
}

// An outline runs along its cut lines in both directions.
double perimeterOf(const pointArray& outline) {
    // Edges are gathered by the line they lie on, so that parts that run there and back can cancel
    // out.
    std::unordered_map<lineKey, std::vector<std::pair<int, int>>, lineHash> lines;  // begins and ends of edges
    for (qsizetype i = 1; i < outline.size(); i++) {
        const QPoint a = outline.at(i - 1), b = outline.at(i);
        if (a == b) continue;
        const lineKey line = lineOf(a, b);
        auto& ends = lines[line];
        ends.emplace_back(line.dx ? a.x() : a.y(), 1);
        ends.emplace_back(line.dx ? b.x() : b.y(), -1);
    }
    double sum = 0;
    for (auto& [line, ends] : lines) {
        std::sort(ends.begin(), ends.end());
        // Between neighbouring ends, edges is the number running one way less those running the
        // other way. An edge from 0 to 10 and one from 10 to 0 sum up to 0 there and add nothing.
        std::int64_t along = 0, edges = 0;
        for (std::size_t i = 1; i < ends.size(); i++) {
            edges += ends[i - 1].second;
            along += std::abs(edges) * (std::int64_t(ends[i].first) - ends[i - 1].first);
        }
        // Only x was summed, or y on an upright line. With dx 3 and dy 4, 6 units along x are 2
        // steps of length 5, thus 10.
        sum += double(along / (line.dx ? line.dx : line.dy)) * std::hypot(double(line.dx), double(line.dy));
    }
    return sum;
}

pointArray counterClockwise(pointArray outline) {
    // Twice the signed area, taken from the first point in double, so that differences of far
    // coordinates can't overflow. An outline with area 0 keeps its direction.
    double twice = 0;
    for (qsizetype i = 1; i < outline.size(); i++) {
        const QPoint o = outline.first(), a = outline.at(i - 1), b = outline.at(i);
        twice += (double(a.x()) - o.x()) * (double(b.y()) - o.y()) - (double(a.y()) - o.y()) * (double(b.x()) - o.x());
    }
    if (twice < 0) outline.flip();
    return outline;
}

// Of two edges that meet. On one line it is the middle of what they share.
static QPoint meeting(QPoint a, QPoint b, QPoint c, QPoint d) {
    QPoint crossing;
    if (element::cutPoint3(a, b, c, d, &crossing)) return crossing;
    // The shared range goes from the larger lower end to the smaller upper end: 0 to 10 and 4 to
    // 20 share 4 to 10, which gives 7.
    const auto middle = [](int a, int b, int c, int d) {
        return int((std::int64_t(std::max(std::min(a, b), std::min(c, d))) + std::min(std::max(a, b), std::max(c, d))) /
                   2);
    };
    return QPoint(middle(a.x(), b.x(), c.x(), d.x()), middle(a.y(), b.y(), c.y(), d.y()));
}

bool outlinesTouch(const edgeTree& a, const edgeTree& b, QPoint* where) {
    const pointArray& points = a.points();
    bool touch = false;
    for (qsizetype i = 1; i < points.size() && !touch; i++) {
        const QPoint from = points.at(i - 1), to = points.at(i);
        b.search(rectangle::between(from, to), [&](int j) {
            const QPoint c = b.points().at(j), d = b.points().at(j + 1);
            touch = element::cutting(from, to, c, d);
            if (touch && where) *where = meeting(from, to, c, d);
            // Ends the search at the first hit; a further edge would overwrite touch.
            return !touch;
        });
    }
    return touch;
}

outlineGap::outlineGap(const pointArray& own, const pointArray& other) {
    if (own.size() < 2 || other.size() < 2) return;
    const edgeTree a(counterClockwise(own)), b(counterClockwise(other));
    if (outlinesTouch(a, b, &from)) {
        to = from;
        distance = 0;
        return;
    }
    // No edges meet here, so one vertex of each ring tells whether the whole ring lies inside the
    // other.
    if (element::pointInPolygon(a.points(), b.points().first()) ||
        element::pointInPolygon(b.points(), a.points().first()))
        return;
    measure(b, a);
    measure(a, b);
}

void outlineGap::measure(const edgeTree& edges, const edgeTree& vertices) {
    // Starts just above the known distance. When no vertex comes as near as that, the slower pass
    // over the edges is spared.
    double nearest = distance + 1;
    for (QPoint p : vertices.points()) edges.nearest(p, &nearest);
    if (nearest > distance) return;

    // Of equally near places the first one counts, edge by edge, so that a report doesn't depend on the search.
    const int reach = saturate(nearest + 2);
    const pointArray &r = edges.points(), &m = vertices.points();
    for (qsizetype i = 1; i < r.size(); i++) {
        const QPoint a = r.at(i - 1), b = r.at(i);
        const edgeFrame frame(a, b);
        vertices.search(rectangle::grown(rectangle::between(a, b), reach), [&](int j) {
            const edgeFrame::place start = frame.map(m.at(j)), end = frame.map(m.at(j + 1));
            // With both rings counter-clockwise, the space outside is at negative y of the frame,
            // and a facing edge runs against this one.
            if (start.x <= end.x || start.y > 0 || end.y > 0) return true;  // they don't face each other
            for (const auto& [place, vertex] : {std::pair(end, m.at(j + 1)), std::pair(start, m.at(j))}) {
                const bool beside = place.x >= 0 && place.x <= frame.length();
                // For an edge from (0, 0) to (10, 0), the vertex (4, -3) has its foot at (4, 0)
                // and distance 3, while (-4, -3) is measured to the corner a, with distance 5.
                const QPoint foot = beside ? frame.unmap({place.x, 0}) : place.x < 0 ? a : b;
                const double d = beside ? -place.y : element::distance(foot, vertex);
                if (d >= distance) continue;
                distance = d;
                from = foot;
                to = vertex;
            }
            return true;
        });
    }
}
