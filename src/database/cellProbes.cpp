/*
 * Answers questions about one layer within a cell: whether a point lies on it, how far a line is
 * free on its two sides, and where an edge is. Each question is first tested against the painted
 * extent and then put to the elements in turn. Answers are kept per thread in onceWithin, under a
 * key of the cell's address and the arguments they depend on.
 */
#include "database/cell.h"
#include "database/element.h"
#include "database/onceWithin.h"
#include "geometry/extent.h"
#include "geometry/pointSum.h"

#include <array>

using question = std::array<std::intptr_t, 8>;

bool cell::pointOnLayer(QPoint p, int layer) {
    if (layer < 0 || !paintedExtent().contains(p)) return false;
    thread_local onceWithin<question, bool> known;
    return known.ask({std::intptr_t(this), p.x(), p.y(), layer}, [&] {
        for (element* e : elements())
            if (e->pointOnLayer(p, layer)) return true;
        return false;
    });
}

void cell::lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer) {
    // The values in left and right are both input and result, so they belong to the key. With 20
    // and 50 the window grows by 50 on each side.
    const int reach = std::max(*left, *right);
    extent window;
    window.add(a);
    window.add(b);
    window.lower = difference(window.lower, QPoint(reach, reach));
    window.upper = sum(window.upper, QPoint(reach, reach));
    if (!window.touches(paintedExtent())) return;
    thread_local onceWithin<question, std::pair<int, int>> known;
    std::tie(*left, *right) = known.ask({std::intptr_t(this), a.x(), a.y(), b.x(), b.y(), *left, *right, layer}, [&] {
        std::pair<int, int> free{*left, *right};
        for (element* e : elements())
            e->lineDistanceLayer(a, b, &free.first, &free.second, layer, window.lower, window.upper);
        return free;
    });
}

int cell::findEdge(QPoint a, QPoint b, int layer, char direction) {
    extent window;
    window.add(a);
    window.add(b);
    // Indexed by direction. This is the answer when no element changes it.
    const int farSide[4] = {window.lower.x(), window.lower.y(), window.upper.x(), window.upper.y()};
    if (direction < 0 || direction > 3) return 0;
    if (!window.touches(paintedExtent())) return farSide[int(direction)];
    thread_local onceWithin<question, int> known;
    return known.ask({std::intptr_t(this), a.x(), a.y(), b.x(), b.y(), layer, direction}, [&] {
        int edge = farSide[int(direction)];
        for (element* e : elements()) e->findEdge(window.upper, window.lower, layer, direction, &edge);
        return edge;
    });
}
