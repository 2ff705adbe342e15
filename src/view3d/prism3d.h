#pragma once

#include "geometry/pointArray.h"

#include <utility>
#include <vector>

// What a closed outline becomes when it is given a height: a solid without gaps. Both caps consist of the same
// triangles, which run clockwise. Each wall stands on an edge of the caps, from `first` to `second`, counter-clockwise
// around the solid; where a cut line leads to a hole, there is none.
struct prism3d {
    explicit prism3d(const pointArray& outline);

    QList<pointArray> triangles;  // of three points
    std::vector<std::pair<QPoint, QPoint>> walls;
};
