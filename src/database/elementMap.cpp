/*
 * Sorts the elements of a chain into groups that lie close together, so that a search near a point
 * looks only at a few of them. The constructor orders the elements by x, cuts them into columns,
 * orders each column by y and stores an extent and a mask of layers for each group. near then
 * compares these with a point and with a mask from visible. Elements are numbered in 16 bits by
 * their place in the chain, and there must be at least one.
 */
#include "database/elementMap.h"

#include "database/cellEditing.h"
#include "layers/layers.h"

#include <array>
#include <bit>
#include <span>

using numbers = std::vector<std::uint16_t>;

// Where the middles of the places lie along one axis, in the first 16 bits that differ.
static numbers positions(const std::vector<extent>& places, int (QPoint::*axis)() const) {
    std::vector<std::uint32_t> middles(places.size());
    std::uint32_t least = ~0u, most = 0;
    for (std::size_t i = 0; i < places.size(); i++) {
        const std::int64_t twice = std::int64_t((places[i].lower.*axis)()) + (places[i].upper.*axis)();
        // Moves the signed middle into the unsigned range without changing the order.
        middles[i] = std::uint32_t((twice >> 1) + (1ll << 31));
        least = std::min(least, middles[i]);
        most = std::max(most, middles[i]);
    }
    // A range of 1000000 takes 20 bits, so the shift is 4 and the largest key 62500.
    const int shift = std::max(int(std::bit_width(most - least)) - 16, 0);
    numbers found(places.size());
    for (std::size_t i = 0; i < found.size(); i++) found[i] = std::uint16_t((middles[i] - least) >> shift);
    return found;
}

// Digit by digit: there are millions to be sorted before the first click.
static void sortBy(const numbers& keys, std::span<std::uint16_t> order, std::span<std::uint16_t> spare) {
    // Each pass keeps the order of equal digits, so the low byte must come first. Two passes swap
    // the spans twice, which leaves the result in the caller's order.
    for (const int shift : {0, 8}) {
        std::array<std::uint32_t, 257> start{};
        for (const std::uint16_t number : order) start[(keys[number] >> shift & 255) + 1]++;
        for (std::size_t i = 1; i < start.size(); i++) start[i] += start[i - 1];
        for (const std::uint16_t number : order) spare[start[keys[number] >> shift & 255]++] = number;
        std::swap(order, spare);
    }
}

static constexpr std::uint64_t references = 1;

static std::uint64_t bitOf(int layer, bool isLine) {
    constexpr int odd = 30;
    // Bit 0 is for references, 1 to 31 for other shapes, 32 to 62 for lines. Layers 3 and 33 share
    // bit 4, so a mask can let too much through but never too little.
    return 2ull << (layers::contains(layer) ? layer % odd : odd) << (isLine ? odd + 1 : 0);
}

std::uint64_t elementMap::visible(pickKinds kinds) {
    std::uint64_t mask = kinds & referencesOnly ? references : 0;
    for (int layer = -1; layer < layers::count; layer++) {
        if (!layers::at(layer).visible) continue;
        if (kinds & (shapesOnly | linesOnly)) mask |= bitOf(layer, true);
        if (kinds & shapesOnly) mask |= bitOf(layer, false);
    }
    return mask;
}

bool elementMap::isVisible() const {
    return std::ranges::any_of(used, [](short layer) { return layers::at(layer).visible; });
}

// Columns of equally many elements are cut into groups: that suits places that are close together here and far apart
// there.
elementMap::elementMap(elementList* first, const std::vector<extent>& places)
    : size((places.size() + mostGroups - 1) / mostGroups),
      order(places.size()),
      extents((places.size() + size - 1) / size),
      masks(extents.size()),
      way(first->nextElement > first ? 1 : -1),
      strewn(places.size() / std::size_t(apart) + 1) {
    std::vector<std::uint64_t> bits(order.size());
    marks.reserve(places.size() / std::size_t(apart) + 1);
    for (std::size_t i = 0; i < order.size(); i++, first = first->nextElement) {
        order[i] = std::uint16_t(i);
        const std::size_t behind = i % std::size_t(apart);
        if (behind == 0) marks.push_back(first);
        // Within a section the nodes are expected side by side in memory, in the direction of way;
        // strewn marks the sections where they aren't.
        if (first != marks.back() + std::ptrdiff_t(behind) * way) strewn[marks.size() - 1] = true;
        const element* e = first->thisElement;
        bits[i] = isReference(e) ? references : bitOf(e->layerNum, e->isPath() || e->isPolygon());
        if (!isReference(e) && (used.empty() || used.back() != e->layerNum)) {
            // Each layer is kept once, in the order of its last appearance.
            std::erase(used, e->layerNum);
            used.push_back(e->layerNum);
        }
    }
    numbers spare(order.size());
    sortBy(positions(places, &QPoint::x), order, spare);
    const numbers y = positions(places, &QPoint::y);
    // A whole number of groups, so that no group spans two columns.
    const std::size_t column = size * 16;
    for (std::size_t i = 0; i < order.size(); i += column) {
        const std::size_t count = std::min(column, order.size() - i);
        sortBy(y, std::span(order).subspan(i, count), std::span(spare).first(count));
    }
    for (std::size_t i = 0; i < order.size(); i++) {
        extents[i / size].add(places[order[i]]);
        masks[i / size] |= bits[order[i]];
    }
}

std::vector<std::pair<double, std::size_t>> elementMap::near(QPoint p, double reach, std::uint64_t mask) const {
    std::vector<std::pair<double, std::size_t>> found;
    // The mask joins the bits of all members, so a group found here may still hold nothing
    // suitable.
    for (std::size_t i = 0; i < extents.size(); i++)
        if (const double away = extents[i].distance(p); away <= reach && masks[i] & mask) found.emplace_back(away, i);
    std::ranges::sort(found);
    return found;
}
