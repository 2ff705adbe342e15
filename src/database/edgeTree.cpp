#include "database/edgeTree.h"

edgeTree::edgeTree(const pointArray& points)
    : outline(points), edges(std::max(int(points.size()) - 1, 0)), leaves((edges + run - 1) / run) {
    if (edges == 0) return;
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
    if (distanceTo(boxes[node], p) >= *limit) return;
    if (to - from > 1) {
        const int middle = (from + to) / 2;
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

double nearestOnSegment(QPoint a, QPoint b, QPoint p, QPointF* place) {
    const QPointF line(double(b.x()) - a.x(), double(b.y()) - a.y()),
        offset(double(p.x()) - a.x(), double(p.y()) - a.y());
    const double square = QPointF::dotProduct(line, line);
    const double along = square > 0 ? std::clamp(QPointF::dotProduct(offset, line) / square, 0.0, 1.0) : 0;
    const QPointF away = offset - line * along;
    if (place) *place = QPointF(a) + line * along;
    return std::sqrt(QPointF::dotProduct(away, away));
}
