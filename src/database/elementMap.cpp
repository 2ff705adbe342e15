#include "database/elementMap.h"

#include <array>
#include <cmath>
#include <span>

using numbers = std::vector<std::uint16_t>;

// By a key of each number, digit by digit: there are millions to be sorted before the first click.
static void sortBy(const std::vector<std::uint32_t>& keys, std::span<std::uint16_t> order, numbers* spare) {
    spare->resize(order.size());
    for (int shift = 0; shift < 32; shift += 8) {
        const auto digit = [&](std::uint16_t number) { return keys[number] >> shift & 255; };
        std::array<std::uint32_t, 257> start{};
        for (std::uint16_t number : order) start[digit(number) + 1]++;
        if (start[digit(order[0]) + 1] == order.size()) continue;
        for (std::size_t i = 1; i < start.size(); i++) start[i] += start[i - 1];
        for (std::uint16_t number : order) (*spare)[start[digit(number)]++] = number;
        std::copy(spare->begin(), spare->end(), order.begin());
    }
}

// Columns of equally many elements are cut into groups: that suits places that are close together here and far apart
// there.
elementMap::elementMap(elementList* first, const std::vector<extent>& places)
    : size((places.size() + 255) / 256), order(places.size()) {
    std::vector<std::uint32_t> x, y;
    for (const extent& e : places) {
        const auto middle = [](int a, int b) { return std::uint32_t((std::int64_t(a) + b) / 2) ^ 1u << 31; };
        x.push_back(middle(e.lower.x(), e.upper.x()));
        y.push_back(middle(e.lower.y(), e.upper.y()));
    }
    for (std::size_t i = 0; i < order.size(); i++, first = first->nextElement) {
        order[i] = std::uint16_t(i);
        if (i % apart == 0) marks.push_back(first);
    }
    numbers spare;
    sortBy(x, order, &spare);
    const std::size_t column = size * 16;
    for (std::size_t i = 0; i < order.size(); i += column)
        sortBy(y, std::span(order).subspan(i, std::min(column, order.size() - i)), &spare);
    for (std::size_t i = 0; i < order.size(); i++) {
        if (i % size == 0) extents.emplace_back();
        extents.back().add(places[order[i]]);
    }
}

std::vector<std::pair<double, std::size_t>> elementMap::near(QPoint p, double reach) const {
    std::vector<std::pair<double, std::size_t>> found;
    for (std::size_t i = 0; i < extents.size(); i++)
        if (const double away = extents[i].distance(p); away <= reach) found.emplace_back(away, i);
    std::ranges::sort(found);
    return found;
}
