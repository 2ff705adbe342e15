#pragma once

#include "geometry/pointArray.h"

// What a shape covers, and the rings round it: outlines run counter-clockwise, holes clockwise. They lack the points
// that hardly bend them. Where a shape touches or crosses itself, its own edges say neither.
struct coveredRegions {
    explicit coveredRegions(const pointArray& shape);

    QList<pointArray> regions, rings;
};

// The rings round what several shapes cover together, as far as it lies in a window. Empty when that failed.
QList<pointArray> ringsAround(const QList<pointArray>& shapes, const QRect& window);
