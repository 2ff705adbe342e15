#pragma once

#include "geometry/affine.h"

#include <QPoint>
#include <QPointF>

// How a cell, an array or a text is placed, and how a view maps the layout to its pixels.
//
// It keeps two descriptions side by side. The matrix accumulates every operation and maps points of views and of whole
// shapes. Magnification, angle and mirror flag describe a placement in the form that files and dialogs use: a point p
// of a placed cell lies at mirror(turned by angle(magnification * p)) from the place of its reference. Angles are
// degrees, 0 up to 360.
class strans {
 public:
    strans() = default;

    void reset() { *this = strans(); }
    void scale(double factor);
    void scale(double sx, double sy);  // uneven factors record their mean as the magnification
    void toggleMirror_x();             // mirrors at the x axis: y is negated
    void setMirror_x();
    void clearMirror_x();
    // Turns the matrix by a and lowers the angle by it (raises it when mirrored): rotate(-a) turns a placement by a.
    void rotate(double a);
    void translate(int dx, int dy);
    void invert();
    strans& operator*=(const strans& next);  // this one first, then the next

    double getScale() const { return magnification; }
    double getAngle() const { return angle; }
    bool getMirror_x() const { return mirror_x; }

    // Vectors from the place of a reference, into the parent's directions and back; no translation.
    QPoint mapIn(QPoint p) const;
    QPoint mapOut(QPoint p) const;
    // Layout to screen by the matrix, truncated and saturated.
    QPoint mapDraw(QPoint p) const;
    QPointF mapDrawF(QPoint p) const { return matrix.map(QPointF(p)); }

    // Places are not compared: two transformations that differ only by a translation are equal.
    friend bool operator==(const strans& a, const strans& b) {
        return a.mirror_x == b.mirror_x && a.angle == b.angle && a.magnification == b.magnification;
    }

    affine matrix;
    double magnification = 1;
    double angle = 0;
    bool mirror_x = false;

 private:
    void takeHalfTurnFromSign();
    void normaliseAngle();
};
