#pragma once

#include <QPoint>
#include <QPointF>
#include <QTransform>

// An affine map of the plane: (x, y) -> (m11 x + m21 y + dx, m12 x + m22 y + dy).
// Turning, scaling and moving act on a point before what the map already does. QTransform calls a map singular below a
// determinant of 1e-12, which a zoomed-out view of a wafer reaches; this one inverts whatever has an inverse.
struct affine {
    double m11 = 1, m12 = 0, m21 = 0, m22 = 1, dx = 0, dy = 0;

    void scale(double sx, double sy);
    void rotate(double degrees);  // counter-clockwise with y upward; exact at quarter turns
    void translate(double x, double y);

    affine inverted() const;                     // the identity when there is no inverse
    affine operator*(const affine& next) const;  // this map first, then the next one

    QPointF map(QPointF p) const { return QPointF(m11 * p.x() + m21 * p.y() + dx, m12 * p.x() + m22 * p.y() + dy); }
    QPoint map(QPoint p) const;  // rounded, halves toward plus infinity

    bool mirrors() const { return m11 * m22 - m12 * m21 < 0; }
    QTransform toTransform() const { return QTransform(m11, m12, m21, m22, dx, dy); }  // for a QPainter
};
