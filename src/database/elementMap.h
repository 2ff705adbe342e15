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

    const std::vector<extent>& groups() const { return extents; }

    // Those with a place within reach and something of a mask, and how far away they are, the nearest first.
    std::vector<std::pair<double, std::size_t>> near(QPoint p, double reach, std::uint64_t mask = ~0ull) const;
    static std::uint64_t visible(pickKinds kinds);  // the mask of what can be picked

    // Calls take(number, node) for the elements of a group, with their numbers in the row.
    template <class Take>
    void each(std::size_t group, Take take) const {
        const std::size_t end = std::min(order.size(), (group + 1) * size);
        for (std::size_t i = group * size; i < end; i++) take(order[i], node(order[i]));
    }

 private:
    static constexpr int apart = 16;

    elementList* node(int number) const {
        elementList* n = marks[std::size_t(number / apart)];
        for (int i = number % apart; i > 0; i--) n = n->nextElement;
        return n;
    }

    std::size_t size;                  // of a group
    std::vector<std::uint16_t> order;  // numbers of the elements, group by group
    std::vector<extent> extents;
    std::vector<std::uint64_t> masks;  // a bit for references, one for odd layers, and one for each 62nd layer
    std::vector<elementList*> marks;   // nodes so far apart in the row
};
