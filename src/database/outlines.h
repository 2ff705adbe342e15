#pragma once

#include "geometry/pointArray.h"

class edgeTree;
class element;

// Shapes as closed outlines, and how two of them lie to each other.

// Empty for a path without a width, a text or a reference.
pointArray outlineOf(const element& e);

// The length of all its edges. The cut lines to the holes of a polygon are none.
double perimeterOf(element& e);
double perimeterOf(const pointArray& outline);

// Neither upright nor level.
inline bool isSlanted(QPoint a, QPoint b) { return a.x() != b.x() && a.y() != b.y(); }

// With y upward; a hole runs the other way round than its outline.
pointArray counterClockwise(pointArray outline);

// Whether their edges have a point in common, and one of those.
bool outlinesTouch(const edgeTree& a, const edgeTree& b, QPoint* where = nullptr);

// The nearest two places across the space between outlines.
class outlineGap {
 public:
    static constexpr double none = 1e10;

    // A shape inside another one has no gap to it.
    outlineGap(const pointArray& own, const pointArray& other);

    // 0 when they touch. Beside an edge it is a whole number, so that slanted outlines on a grid keep their nominal
    // distance.
    double distance = none;
    QPoint from, to;  // on an edge, at a vertex

 private:
    void measure(const edgeTree& edges, const edgeTree& vertices);
};
