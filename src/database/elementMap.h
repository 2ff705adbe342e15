#pragma once

#include "database/elementList.h"
#include "database/pointerPicking.h"
#include "geometry/extent.h"

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <utility>
#include <vector>

// Where a row of nodes has its elements. Those that lie close together form a group with an extent, however they are
// strewn along the row, so that what lies around a place is found without a look at the others. It takes a little more
// than three bytes for an element, of which there are 65536 at the most.
class elementMap {
 public:
    // The places of the elements that follow each other from the first node on.
    elementMap(elementList* first, const std::vector<extent>& places);

    std::size_t elements() const { return order.size(); }
    const std::vector<extent>& groups() const { return extents; }
    bool has(std::size_t group, std::uint64_t mask) const { return masks[group] & mask; }

    // Those with a place within reach and something of a mask, and how far away they are, the nearest first.
    std::vector<std::pair<double, std::size_t>> near(QPoint p, double reach, std::uint64_t mask = ~0ull) const;
    static std::uint64_t visible(pickKinds kinds);  // the mask of what can be picked
    bool isVisible() const;                         // of shapes and texts, at least one

    // Calls take(number) for the elements of a group.
    template <class Take>
    void eachNumber(std::size_t group, Take take) const {
        const std::size_t behind = std::min(order.size(), (group + 1) * size);
        for (std::size_t i = group * size; i < behind; i++) take(int(order[i]));
    }
    // The same with take(number, node).
    template <class Take>
    void each(std::size_t group, Take take) const {
        int numbers[mostInGroup];
        elementList* nodes[mostInGroup];
        int count = 0;
        eachNumber(group, [this](int number) { fetch(number); });
        eachNumber(group, [&](int number) {
            numbers[count] = number;
            nodes[count] = node(number);
            fetch(nodes[count++]->thisElement);
        });
        for (int i = 0; i < count; i++) take(numbers[i], nodes[i]);
    }

    // These ask the memory ahead.
    void fetch(int number) const { ask(marks[std::size_t(number / apart)] + number % apart * way); }
    void fetchBehind(const elementList* n) const { ask(n + 64 * way); }  // for a walk
    static void fetch(const element* e) {
        ask(e);
        ask(reinterpret_cast<const char*>(e) + 39);  // where a polygon ends
    }
    elementList* node(int number) const {
        const auto mark = std::size_t(number / apart);
        elementList* n = marks[mark];
        if (!strewn[mark]) return n + number % apart * way;
        for (int i = number % apart; i > 0; i--) n = n->nextElement;
        return n;
    }

 private:
    static void ask(const void* place) {
        __builtin_prefetch(place);
        asm volatile("");  // or GCC takes the callers for functions without effect, and leaves them out
    }

    static constexpr std::size_t mostGroups = 256, mostInGroup = 65536 / mostGroups;
    static constexpr int apart = 16;
    std::size_t size;                  // of a group
    std::vector<std::uint16_t> order;  // numbers of the elements, group by group
    std::vector<extent> extents;
    std::vector<std::uint64_t> masks;  // a bit for references; for lines and others, one for odd and each 30th layer
    std::vector<short> used;           // layers
    std::vector<elementList*> marks;   // nodes so far apart
    int way;                           // most nodes lie in the memory one after the other, upward or down
    std::vector<bool> strewn;          // but not all behind these marks
};
