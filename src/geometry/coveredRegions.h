#pragma once

#include "geometry/pointArray.h"

// What a shape covers, and the rings round it: outlines run counter-clockwise, holes clockwise. They lack the points
// that hardly bend them. Where a shape touches or crosses itself, its own edges say neither.
struct coveredRegions {
    explicit coveredRegions(const pointArray& shape);

    QList<pointArray> regions, rings;
};
