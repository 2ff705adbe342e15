#pragma once

#include "geometry/pointArray.h"

// The closed ring around all points, clockwise from the lowest of the leftmost ones: over the top, and back below.
pointArray convexHull(const pointArray& points);
