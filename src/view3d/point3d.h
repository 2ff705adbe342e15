#pragma once

#include "geometry/rounding.h"

#include <cmath>
#include <cstdint>

// A point or a vector in space, in database units. x and y are those of the layout; z is the height counted downward: a
// point at height h has z = -h.
struct point3d {
    int x, y, z;

    double length() const {
        const auto square = [](int v) { return double(std::int64_t(v) * v); };
        return std::sqrt(square(x) + square(y) + square(z));
    }

    friend bool operator==(const point3d&, const point3d&) = default;
    // These wrap around at the ends of 32 bits.
    friend point3d operator+(const point3d& a, const point3d& b) {
        return {wrapped(std::int64_t(a.x) + b.x), wrapped(std::int64_t(a.y) + b.y), wrapped(std::int64_t(a.z) + b.z)};
    }
    friend point3d operator-(const point3d& a, const point3d& b) {
        return {wrapped(std::int64_t(a.x) - b.x), wrapped(std::int64_t(a.y) - b.y), wrapped(std::int64_t(a.z) - b.z)};
    }
    friend point3d operator*(const double& factor, const point3d& v) {
        return {truncate(factor * v.x), truncate(factor * v.y), truncate(factor * v.z)};
    }
    // The vector that stands upright on both.
    friend point3d operator*(const point3d& a, const point3d& b) {
        return {crossed(a.y, b.z, a.z, b.y), crossed(a.z, b.x, a.x, b.z), crossed(a.x, b.y, a.y, b.x)};
    }

 private:
    static int wrapped(std::int64_t v) { return int(std::uint32_t(v)); }
    static int crossed(int a, int b, int c, int d) {
        return int(std::uint32_t(a) * std::uint32_t(b) - std::uint32_t(c) * std::uint32_t(d));
    }
};
