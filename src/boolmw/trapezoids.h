#pragma once

#include "geometry/pointArray.h"

// Cuts everything that a ring winds round into trapezoids and triangles with level tops and bottoms, none of them
// higher than a limit, the lowest first. Neighbours share their corners.
QList<pointArray> trapezoidsOf(const pointArray& polygon, int highest);
