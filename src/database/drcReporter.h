#pragma once

#include "geometry/rectangle.h"

#include <limits>

// Takes what the rule checks of shapes find: the design-rule tool. Lengths are database units.
class drcReporter {
 public:
    // Where it looks. Of a large shape, only the places that touch this count.
    QRect area = rectangle::make(std::numeric_limits<int>::min(), std::numeric_limits<int>::min(),
                                 std::numeric_limits<int>::max(), std::numeric_limits<int>::max());
    bool looksAt(QPoint a, QPoint b) const { return rectangle::touches(rectangle::between(a, b), area); }
    // Shapes that touch have been joined. Those that still do have no more than a corner in common: that is too near,
    // and says nothing about the space beside it.
    bool isMerged = false;

    virtual void reportError(QPoint p1, QPoint p2, double value) = 0;
    virtual void reportError(QPoint p, int size, double value) = 0;  // a square of that size shows the place
    virtual void reportErrorDeg(QPoint p, int size, double angle) = 0;

 protected:
    ~drcReporter() = default;
};
