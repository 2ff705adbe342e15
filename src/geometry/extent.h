/*
 * Grows an upright box round points and other boxes by taking minima into one corner and maxima
 * into the other, and answers from these two corners whether it contains or touches something and
 * how far a point lies from it.
 */
#pragma once

#include <QPoint>

#include <algorithm>
#include <cmath>
#include <limits>

// A running extent: inverted, from the largest to the smallest integers, while nothing was added.
struct extent {
    // Any coordinate replaces these start values, so the first add needs no special case.
    QPoint lower{std::numeric_limits<int>::max(), std::numeric_limits<int>::max()};
    QPoint upper{std::numeric_limits<int>::min(), std::numeric_limits<int>::min()};

    bool operator==(const extent&) const = default;
    bool isEmpty() const { return upper.x() < lower.x() || upper.y() < lower.y(); }
    bool contains(QPoint p) const {  // borders included
        return lower.x() <= p.x() && p.x() <= upper.x() && lower.y() <= p.y() && p.y() <= upper.y();
    }
    bool touches(const extent& other) const {  // a common border is enough
        return lower.x() <= other.upper.x() && other.lower.x() <= upper.x() && lower.y() <= other.upper.y() &&
               other.lower.y() <= upper.y();
    }
    double longerSide() const { return std::max(double(upper.x()) - lower.x(), double(upper.y()) - lower.y()); }
    double distance(QPoint p) const {  // to the nearest point of it
        // Between 10 and 20, v = 7 gives 3, 25 gives 5 and 15 gives 0. Doubles keep the
        // differences from overflowing.
        const auto away = [](int least, int v, int most) {
            return std::max({double(least) - v, double(v) - most, 0.0});
        };
        const double dx = away(lower.x(), p.x(), upper.x()), dy = away(lower.y(), p.y(), upper.y());
        return std::sqrt(dx * dx + dy * dy);
    }
    void add(QPoint p) {
        lowerTo(&lower, p);
        raiseTo(&upper, p);
    }
    void add(const extent& other) {
        // An empty other changes nothing, as its inverted corners lose each comparison.
        lowerTo(&lower, other.lower);
        raiseTo(&upper, other.upper);
    }

    static void lowerTo(QPoint* p, QPoint q) { *p = QPoint(std::min(p->x(), q.x()), std::min(p->y(), q.y())); }
    static void raiseTo(QPoint* p, QPoint q) { *p = QPoint(std::max(p->x(), q.x()), std::max(p->y(), q.y())); }
};
