#pragma once

#include "geometry/pointArray.h"

// Splits a closed counter-clockwise ring into clockwise triangles by cutting off its ears. All tests are exact.
class triangulation {
 public:
    // Appends the triangles. False when the ring has too few points or runs clockwise.
    static bool process(const pointArray& ring, QList<pointArray>* out);

    // For a clockwise triangle.
    static bool insideTriangle(QPoint a, QPoint b, QPoint c, QPoint p);
    static bool insideOrOnTriangle(QPoint a, QPoint b, QPoint c, QPoint p);

 private:
    static bool slice(const pointArray& ring, QList<pointArray>* out);
};
