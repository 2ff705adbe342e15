#pragma once

#include <QPoint>

// Takes what the rule checks of shapes find: the design-rule tool. Lengths are database units.
class drcReporter {
 public:
    virtual void reportError(QPoint p1, QPoint p2, double value) = 0;
    virtual void reportError(QPoint p, int size, double value) = 0;  // a square of that size shows the place
    virtual void reportErrorDeg(QPoint p, int size, double angle) = 0;

 protected:
    ~drcReporter() = default;
};
