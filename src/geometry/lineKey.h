#pragma once

#include <QPoint>

#include <compare>
#include <cstddef>
#include <cstdint>
#include <numeric>

// The infinite line of an edge, the same for every edge on it in either direction.
struct lineKey {
    std::int64_t dx, dy;  // to the next point with whole coordinates
    __int128 offset;
    auto operator<=>(const lineKey&) const = default;
};

struct lineHash {
    std::size_t operator()(const lineKey& k) const {
        return std::size_t(std::uint64_t(k.dx) * 0x9E3779B97F4A7C15 ^ std::uint64_t(k.dy) * 0xC2B2AE3D27D4EB4F ^
                           std::uint64_t(k.offset) * 0x165667B19E3779F9);
    }
};

inline lineKey lineOf(QPoint a, QPoint b) {
    std::int64_t dx = std::int64_t(b.x()) - a.x(), dy = std::int64_t(b.y()) - a.y();
    const std::int64_t divisor = std::gcd(dx, dy) * (dx < 0 || (dx == 0 && dy < 0) ? -1 : 1);
    if (divisor != 0) {
        dx /= divisor;
        dy /= divisor;
    }
    return {dx, dy, __int128(dx) * a.y() - __int128(dy) * a.x()};
}
