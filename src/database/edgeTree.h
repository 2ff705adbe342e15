#pragma once

#include "geometry/pointArray.h"
#include "geometry/rectangle.h"

#include <vector>

// Finds the edges of an outline that come near a place, without looking at all of them. Edge i runs from point i to the
// next one. Neighbours on an outline lie near each other, so a tree of the boxes around its runs is all it takes.
class edgeTree {
 public:
    explicit edgeTree(const pointArray& outline);

    const pointArray& points() const { return outline; }

    // Calls visit(i) for each edge from `first` on whose box touches the window, in their order, until it returns
    // false.
    template <typename function>
    void search(const QRect& window, function visit, int first = 0) const {
        if (!boxes.empty()) search(1, 0, leaves, window, first, visit);
    }

    // The same for each edge whose box has a place farther than `beyond` from a. The caller may raise it on the way.
    template <typename function>
    void searchFar(QPoint a, const double& beyond, function visit) const {
        if (!boxes.empty()) searchFar(1, 0, leaves, a, beyond, visit);
    }

    // An outline that winds round each place of the window as this one does, with the same edges there. What runs
    // beyond it is cut short, so the work on it costs what lies in the window.
    pointArray around(const QRect& window) const;

    // The edge nearest to p and its distance, when that is below limit; otherwise -1.
    int nearest(QPoint p, double* limit) const;

 private:
    static constexpr int run = 8;  // edges in a leaf

    template <typename function>
    bool search(int node, int from, int to, const QRect& window, int first, function& visit) const {
        if (to * run <= first || !rectangle::touches(boxes[node], window)) return true;
        if (to - from > 1) {
            const int middle = (from + to) / 2;
            return search(2 * node, from, middle, window, first, visit) &&
                   search(2 * node + 1, middle, to, window, first, visit);
        }
        for (int i = std::max(from * run, first); i < std::min((from + 1) * run, edges); i++)
            if (rectangle::touches(rectangle::between(outline.at(i), outline.at(i + 1)), window) && !visit(i))
                return false;
        return true;
    }
    template <typename function>
    void searchFar(int node, int from, int to, QPoint a, const double& beyond, function& visit) const {
        if (farthest(boxes[node], a) <= beyond) return;
        if (to - from > 1) {
            const int middle = (from + to) / 2;
            searchFar(2 * node, from, middle, a, beyond, visit);
            searchFar(2 * node + 1, middle, to, a, beyond, visit);
            return;
        }
        for (int i = from * run; i < std::min((from + 1) * run, edges); i++) visit(i);
    }
    static double farthest(const QRect& r, QPoint p) {
        return std::hypot(std::max(double(p.x()) - r.left(), double(r.right()) - p.x()),
                          std::max(double(p.y()) - r.bottom(), double(r.top()) - p.y()));
    }
    void build(int node, int from, int to);
    void around(int node, int from, int to, const QRect& window, pointArray* points) const;
    void nearest(int node, int from, int to, QPoint p, double* limit, int* found) const;

    pointArray outline;
    int edges;
    int leaves;
    std::vector<QRect> boxes;  // node n has the children 2n and 2n + 1; a leaf holds a run of edges
};

// Whether edges of an outline meet that are no neighbours.
bool meetsItself(const pointArray& outline);

// The place on a segment that is nearest to p, and how far it is.
double nearestOnSegment(QPoint a, QPoint b, QPoint p, QPointF* place = nullptr);
