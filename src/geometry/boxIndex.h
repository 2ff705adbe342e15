#pragma once

#include "geometry/rectangle.h"

#include <algorithm>
#include <functional>
#include <numeric>
#include <utility>
#include <vector>

// Finds those of many boxes that touch a window, without looking at all of them.
class boxIndex {
 public:
    using work = std::function<void()>;
    // Millions of boxes take a while: `goesOn` may end that with an exception, and `doBoth` may do its two parts at the
    // same time.
    explicit boxIndex(
        std::vector<QRect> items, void (*goesOn)() = [] {},
        void (*doBoth)(const work&, const work&) = [](const work& a, const work& b) { a(), b(); })
        : boxes(std::move(items)), order(boxes.size()) {
        std::iota(order.begin(), order.end(), 0);
        std::size_t nodes = 2;
        for (std::size_t size = boxes.size(); size > leaf; size = (size + 1) / 2) nodes *= 2;
        extents.resize(nodes);
        if (!boxes.empty()) build(1, 0, int(order.size()), true, goesOn, doBoth);
    }

    // Calls visit(i) for each box i that touches the window, in no particular order.
    template <typename function>
    void search(const QRect& window, function visit) const {
        if (!boxes.empty()) search(1, 0, int(order.size()), window, visit);
    }

    bool touches(const QRect& window) const { return !boxes.empty() && touches(1, 0, int(order.size()), window); }

 private:
    static constexpr int leaf = 8;  // boxes that are looked at one by one
    static constexpr int many = 10000;
    static constexpr std::size_t veryMany = 500000;

    // Halves a range of the order by the boxes' places, across and upward in turn. Node n has the children 2n, 2n + 1.
    void build(std::size_t node, int from, int to, bool across, void (*goesOn)(),
               void (*doBoth)(const work&, const work&)) {
        if (to - from > many) goesOn();
        QRect all = boxes[order[from]];
        for (int i = from + 1; i < to; ++i) all = rectangle::united(all, boxes[order[i]]);
        extents[node] = all;
        if (to - from <= leaf) return;
        const int middle = (from + to) / 2;
        std::nth_element(order.begin() + from, order.begin() + middle, order.begin() + to, [&](int a, int b) {
            return across ? boxes[a].left() < boxes[b].left() : boxes[a].bottom() < boxes[b].bottom();
        });
        const auto first = [=, this] { build(2 * node, from, middle, !across, goesOn, doBoth); };
        const auto second = [=, this] { build(2 * node + 1, middle, to, !across, goesOn, doBoth); };
        if (std::size_t(to - from) > std::max(veryMany, boxes.size() / 8)) return doBoth(first, second);
        first();
        second();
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

    bool touches(std::size_t node, int from, int to, const QRect& window) const {
        if (!rectangle::touches(extents[node], window)) return false;
        if (to - from <= leaf)
            return std::any_of(order.begin() + from, order.begin() + to,
                               [&](int i) { return rectangle::touches(boxes[i], window); });
        const int middle = (from + to) / 2;
        return touches(2 * node, from, middle, window) || touches(2 * node + 1, middle, to, window);
    }

    std::vector<QRect> boxes;
    std::vector<int> order;
    std::vector<QRect> extents;
};
