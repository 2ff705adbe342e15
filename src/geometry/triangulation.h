#pragma once

#include "geometry/pointArray.h"

#include <vector>

// Splits a closed counter-clockwise ring into clockwise triangles by cutting off its ears. All tests are exact.
class triangulation {
 public:
    // Appends the triangles. False when the ring has too few points or runs clockwise.
    static bool process(const pointArray& ring, QList<pointArray>* out);

    static bool snip(const pointArray& ring, int u, int v, int w, int n, const std::vector<int>& positions);
    // For a clockwise triangle.
    static bool insideTriangle(QPoint a, QPoint b, QPoint c, QPoint p);
    static bool insideOrOnTriangle(QPoint a, QPoint b, QPoint c, QPoint p);

 private:
    static bool slice(const pointArray& ring, QList<pointArray>* out);
};
