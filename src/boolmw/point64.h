#pragma once

#include <QPoint>

#include <algorithm>
#include <cstdint>

__extension__ typedef __int128 int128;
__extension__ typedef unsigned __int128 uint128;

// A point between the whole units of a layout: crossings of edges rarely lie on them. Both coordinates are 65536ths of
// a database unit and fill at most 48 bits, so that products of differences fit into 128.
struct point64 {
    static constexpr std::int64_t unit = 65536;

    std::int64_t x = 0;
    std::int64_t y = 0;

    point64() = default;
    point64(std::int64_t px, std::int64_t py) : x(px), y(py) {}
    explicit point64(QPoint p) : x(p.x() * unit), y(p.y() * unit) {}

    QPoint getQPoint() const { return QPoint(int(x / unit), int(y / unit)); }  // toward zero
    bool isWhole() const { return ((x | y) & (unit - 1)) == 0; }
    bool operator==(const point64&) const = default;
};

inline int signOf(int128 value) { return value > 0 ? 1 : value < 0 ? -1 : 0; }

inline int128 cross(point64 a, point64 b) { return int128(a.x) * b.y - int128(a.y) * b.x; }
inline point64 operator-(point64 a, point64 b) { return {a.x - b.x, a.y - b.y}; }

// 1 when p lies left of the way from a to b, -1 right of it, 0 on its line.
inline int side(point64 a, point64 b, point64 p) { return signOf(cross(b - a, p - a)); }

// The order in which the scan beam meets points: from left to right, and downward where they share an x. An upright
// edge is thereby met from its top like any other from its left end.
inline bool isBefore(point64 a, point64 b) { return a.x != b.x ? a.x < b.x : a.y > b.y; }
