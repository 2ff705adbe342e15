#pragma once

#include "geometry/extent.h"
#include "geometry/rounding.h"

#include <algorithm>
#include <cmath>

// A straight line from one point to another one.
struct segment {
    QPoint from, to;

    // Around its part in a box, or up to a unit beside; empty when there is none.
    extent within(const extent& box) const {
        if (box.isEmpty()) return {};
        const double dx = double(to.x()) - from.x(), dy = double(to.y()) - from.y();
        double begin = 0, end = 1;  // of the part, as shares of the line
        const auto cut = [&](double start, double way, double lower, double upper) {
            if (way == 0) {
                if (start < lower || start > upper) end = -1;
                return;
            }
            const double a = (lower - start) / way, b = (upper - start) / way;
            begin = std::max(begin, std::min(a, b));
            end = std::min(end, std::max(a, b));
        };
        cut(from.x(), dx, box.lower.x() - 1.0, box.upper.x() + 1.0);
        cut(from.y(), dy, box.lower.y() - 1.0, box.upper.y() + 1.0);
        extent part;
        if (begin > end) return part;
        for (const double share : {begin, end}) {
            const double x = from.x() + share * dx, y = from.y() + share * dy;
            part.add(QPoint(saturate(std::floor(x)), saturate(std::floor(y))));
            part.add(QPoint(saturate(std::ceil(x)), saturate(std::ceil(y))));
        }
        return part;
    }
    bool touches(const extent& box) const { return !within(box).isEmpty(); }
};
