#pragma once

#include "geometry/rounding.h"

#include <QPoint>

#include <cmath>

// Places as seen from an edge: x along it from its start, y to its left, as whole numbers. For a counter-clockwise
// outline the shape lies on the left.
class edgeFrame {
 public:
    struct place {
        int x, y;
    };

    edgeFrame(QPoint a, QPoint b) : start(a), dx(double(b.x()) - a.x()), dy(double(b.y()) - a.y()) {
        const double l = std::sqrt(dx * dx + dy * dy);
        if (l > 0) {
            dx /= l;
            dy /= l;
        } else {
            dy = -1;  // the direction of a point
        }
        end = roundUp(l);
    }

    int length() const { return end; }
    place map(QPoint p) const {
        const double x = double(p.x()) - start.x(), y = double(p.y()) - start.y();
        return {roundUp(x * dx + y * dy), roundUp(y * dx - x * dy)};
    }
    QPoint unmap(place p) const {
        return QPoint(roundUp(start.x() + p.x * dx - p.y * dy), roundUp(start.y() + p.x * dy + p.y * dx));
    }

 private:
    QPoint start;
    double dx, dy;
    int end;
};
