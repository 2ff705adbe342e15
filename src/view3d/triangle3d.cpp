#include "view3d/triangle3d.h"

#include <cstdlib>

// A vector of length 1000 in the direction from one point to another; nothing when they are the same.
static point3d direction(const point3d& from, const point3d& to) {
    const double x = double(to.x) - from.x, y = double(to.y) - from.y, z = double(to.z) - from.z;
    const double length = std::sqrt(x * x + y * y + z * z);
    if (length == 0) return {0, 0, 0};
    const double factor = 1000 / length;
    return {truncate(factor * x), truncate(factor * y), truncate(factor * z)};
}

float triangle3d::dir() const {
    const point3d upright = direction(points[0], points[1]) * direction(points[2], points[1]);
    if (upright.length() == 0) return 1;  // without an area it faces nowhere
    const point3d n = 1000 / upright.length() * upright;
    const int shade = std::abs(n.y) + int(std::abs(n.z) * 0.1) + int(std::abs(n.x) * 0.5);
    return float(shade / -1000.0 + 1.1);
}
