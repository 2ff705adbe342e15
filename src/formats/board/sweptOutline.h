#pragma once

#include "geometry/pointArray.h"

// What a convex outline covers on its way from one point to another: the hull around both places, not closed.
pointArray sweptOutline(const pointArray& outline, QPoint from, QPoint to);
