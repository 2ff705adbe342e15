#pragma once

#include "geometry/rectangle.h"

#include <algorithm>
#include <numeric>
#include <utility>
#include <vector>

// Finds those of many boxes that touch a window, without looking at all of them.
class boxIndex {
 public:
    // Millions of boxes take a while: `goesOn` may end that with an exception.
    explicit boxIndex(std::vector<QRect> items, void (*goesOn)() = [] {})
        : boxes(std::move(items)), order(boxes.size()) {
        std::iota(order.begin(), order.end(), 0);
        extents.resize(4 * boxes.size() / leaf + 4);
        if (!boxes.empty()) build(1, 0, int(order.size()), true, goesOn);
    }

    // Calls visit(i) for each box i that touches the window, in no particular order.
    template <typename function>
    void search(const QRect& window, function visit) const {
        if (!boxes.empty()) search(1, 0, int(order.size()), window, visit);
    }

 private:
    static constexpr int leaf = 8;  // boxes that are looked at one by one
    static constexpr int many = 10000;

    // Halves a range of the order by the boxes' places, across and upward in turn. Node n has the children 2n, 2n + 1.
    void build(std::size_t node, int from, int to, bool across, void (*goesOn)()) {
        if (to - from > many) goesOn();
        QRect all = boxes[order[from]];
        for (int i = from + 1; i < to; ++i) all = rectangle::united(all, boxes[order[i]]);
        if (node >= extents.size()) extents.resize(2 * node + 2);
        extents[node] = all;
        if (to - from <= leaf) return;
        const int middle = (from + to) / 2;
        std::nth_element(order.begin() + from, order.begin() + middle, order.begin() + to, [&](int a, int b) {
            return across ? boxes[a].left() < boxes[b].left() : boxes[a].bottom() < boxes[b].bottom();
        });
        build(2 * node, from, middle, !across, goesOn);
        build(2 * node + 1, middle, to, !across, goesOn);
    }

    template <typename function>
    void search(std::size_t node, int from, int to, const QRect& window, function& visit) const {
        if (!rectangle::touches(extents[node], window)) return;
        if (to - from <= leaf) {
            for (int i = from; i < to; ++i)
                if (rectangle::touches(boxes[order[i]], window)) visit(order[i]);
            return;
        }
        const int middle = (from + to) / 2;
        search(2 * node, from, middle, window, visit);
        search(2 * node + 1, middle, to, window, visit);
    }

    std::vector<QRect> boxes;
    std::vector<int> order;
    std::vector<QRect> extents;
};
