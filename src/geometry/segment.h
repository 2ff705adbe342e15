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
    // Whether there is one, for millions of boxes.
    bool touches(const extent& box) const {
        const double width = double(box.upper.x()) - box.lower.x() + 2,
                     height = double(box.upper.y()) - box.lower.y() + 2;
        const double dx = double(to.x()) - from.x(), dy = double(to.y()) - from.y();
        const double x = double(box.lower.x()) + box.upper.x() - 2.0 * from.x();  // twice from the start to the centre
        const double y = double(box.lower.y()) + box.upper.y() - 2.0 * from.y();
        return std::abs(x - dx) <= std::abs(dx) + width && std::abs(y - dy) <= std::abs(dy) + height &&
               std::abs(dx * y - dy * x) <= std::abs(dx) * height + std::abs(dy) * width;
    }
};
