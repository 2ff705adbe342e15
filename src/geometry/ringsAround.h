#pragma once

#include "geometry/pointArray.h"

// The rings round what a shape covers: outlines run counter-clockwise, holes clockwise. They lack the points that
// hardly bend them. Where the shape touches or crosses itself, its own edges don't say what it covers.
QList<pointArray> ringsAround(const pointArray& shape);

// The same for several shapes together, as far as it lies in a window. Empty when that failed.
QList<pointArray> ringsAround(const QList<pointArray>& shapes, const QRect& window);
