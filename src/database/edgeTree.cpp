/*
 * Keeps a binary tree of bounding boxes over runs of eight consecutive edges, with node 1 as its
 * root. The constructor fills it from the leaves up, and the queries halve the range of leaves in
 * the same way, so that node numbers and runs agree. Box tests spare them whole runs: around()
 * replaces such a run by its end point, nearest() skips what is no closer than the best edge so
 * far. Of the free functions, nearestOnSegment() measures for nearest(), while meetsItself() works
 * with a boxIndex instead.
 */
#include "database/edgeTree.h"

#include "boolmw/point64.h"
#include "database/element.h"
#include "geometry/boxIndex.h"

// Relies on edges being declared before leaves. 17 edges give (17 + 7) / 8 = 3 leaves, the last
// with a single edge.
edgeTree::edgeTree(const pointArray& points)
    : outline(points), edges(std::max(int(points.size()) - 1, 0)), leaves((edges + run - 1) / run) {
    if (edges == 0) return;
    // Uneven halving leaves gaps in the numbering, but each node number stays below 4 * leaves.
    // Entry 0 is unused.
    boxes.resize(4 * leaves);
    build(1, 0, leaves);
}

void edgeTree::build(int node, int from, int to) {
    if (to - from > 1) {
        const int middle = (from + to) / 2;
        build(2 * node, from, middle);
        build(2 * node + 1, middle, to);
        boxes[node] = rectangle::united(boxes[2 * node], boxes[2 * node + 1]);
        return;
    }
    const int first = from * run;
    boxes[node] = rectangle::between(outline.at(first), outline.at(first + 1));
    for (int i = first + 1; i < std::min(first + run, edges); i++)
        boxes[node] = rectangle::united(boxes[node], rectangle::between(outline.at(i), outline.at(i + 1)));
}

pointArray edgeTree::around(const QRect& window) const {
    if (boxes.empty()) return {};
    pointArray points{outline.first()};
    around(1, 0, leaves, window, &points);
    return points;
}

// Whether a triangle has no place in common with a window: one of its sides, or of the window's, parts them.
static bool misses(const QRect& window, QPoint a, QPoint b, QPoint c) {
    // The box test covers the sides of the window; the lambda below tries those of the triangle.
    if (!rectangle::touches(rectangle::united(rectangle::between(a, b), QRect(c, c)), window)) return true;
    const point64 corners[] = {point64(window.topLeft()), point64(window.topRight()), point64(window.bottomLeft()),
                               point64(window.bottomRight())};
    const auto parts = [&corners](QPoint from, QPoint to, QPoint third) {
        const point64 p(from), q(to);
        const int own = side(p, q, point64(third)), other = side(p, q, corners[0]);
        // A corner on the line gives 0 and so doesn't part them: touching counts as meeting. A
        // flat triangle has own == 0 and can still be parted from the window.
        return other != 0 && other != own &&
               std::all_of(corners + 1, corners + 4, [&](point64 corner) { return side(p, q, corner) == other; });
    };
    return parts(a, b, c) || parts(b, c, a) || parts(c, a, b);
}

// A corner is needless when the straight way past it leaves the same side of the window to the left. So are all between
// the ends of a run whose box doesn't touch the window.
void edgeTree::around(int node, int from, int to, const QRect& window, pointArray* points) const {
    const auto add = [&](QPoint p) {
        // The first point always stays. Dropping one corner can make the one before it needless
        // too, hence the loop. With a window from (0, 0) to (10, 10), the corner (5, 30) between
        // (-5, 20) and (15, 20) goes.
        const auto isNeedless = [&](qsizetype last) {
            return last > 0 && misses(window, points->at(last - 1), points->at(last), p);
        };
        while (isNeedless(points->size() - 1)) points->removeLast();
        points->append(p);
    };
    // The last leaf may be short: with 17 edges, to * run is 24, but the last point has the index
    // 17.
    if (!rectangle::touches(boxes[node], window)) return add(outline.at(std::min(to * run, edges)));
    if (to - from > 1) {
        const int middle = (from + to) / 2;
        around(2 * node, from, middle, window, points);
        around(2 * node + 1, middle, to, window, points);
        return;
    }
    for (int i = from * run; i < std::min(to * run, edges); i++) add(outline.at(i + 1));
}

namespace {

double distanceTo(const QRect& r, QPoint p) {
    const double x = std::max({0.0, double(r.left()) - p.x(), double(p.x()) - r.right()});
    const double y = std::max({0.0, double(r.bottom()) - p.y(), double(p.y()) - r.top()});
    return std::sqrt(x * x + y * y);
}

}  // namespace

int edgeTree::nearest(QPoint p, double* limit) const {
    int found = -1;
    if (!boxes.empty()) nearest(1, 0, leaves, p, limit, &found);
    return found;
}

void edgeTree::nearest(int node, int from, int to, QPoint p, double* limit, int* found) const {
    // An edge is no nearer than the box around it. As *limit shrinks with each find, later boxes
    // drop out sooner.
    if (distanceTo(boxes[node], p) >= *limit) return;
    if (to - from > 1) {
        const int middle = (from + to) / 2;
        // The nearer half goes first to lower the limit early. Among equally near edges the first
        // one visited wins, which needn't have the lowest index.
        const bool leftFirst = distanceTo(boxes[2 * node], p) <= distanceTo(boxes[2 * node + 1], p);
        if (leftFirst) nearest(2 * node, from, middle, p, limit, found);
        nearest(2 * node + 1, middle, to, p, limit, found);
        if (!leftFirst) nearest(2 * node, from, middle, p, limit, found);
        return;
    }
    for (int i = from * run; i < std::min((from + 1) * run, edges); i++) {
        const double d = nearestOnSegment(outline.at(i), outline.at(i + 1), p);
        if (d >= *limit) continue;
        *limit = d;
        *found = i;
    }
}

// Neighbours of a spiral lie far from each other along it: its edges are found by their places.
bool meetsItself(const pointArray& outline) {
    // Without repeated points, neighbours differ by one in their index. In A, B, B, C the edges 0
    // and 2 would share B and yet not pass as neighbours.
    pointArray ring = outline;
    ring.erase(std::unique(ring.begin(), ring.end()), ring.end());
    const int n = int(ring.size()) - 1;
    std::vector<QRect> boxes;
    for (int i = 0; i < n; i++) boxes.push_back(rectangle::between(ring.at(i), ring.at(i + 1)));
    const boxIndex edges(boxes);
    bool meets = false;
    for (int i = 0; i < n && !meets; i++)
        edges.search(boxes[i], [&](int j) {
            // Each pair is tested once, from its lower index. The first and the last edge are
            // neighbours as well, where the outline closes.
            if (meets || j < i + 2 || (i == 0 && j == n - 1)) return;
            meets = element::cutting(ring.at(i), ring.at(i + 1), ring.at(j), ring.at(j + 1));
        });
    return meets;
}

double nearestOnSegment(QPoint a, QPoint b, QPoint p, QPointF* place) {
    const QPointF line(double(b.x()) - a.x(), double(b.y()) - a.y()),
        offset(double(p.x()) - a.x(), double(p.y()) - a.y());
    const double square = QPointF::dotProduct(line, line);
    // For (0, 0) to (10, 0) and p = (13, 4), 130 / 100 is cut to 1, so the end point is nearest,
    // at distance 5. A segment without length counts as the point a.
    const double along = square > 0 ? std::clamp(QPointF::dotProduct(offset, line) / square, 0.0, 1.0) : 0;
    const QPointF away = offset - line * along;
    if (place) *place = QPointF(a) + line * along;
    return std::sqrt(QPointF::dotProduct(away, away));
}
