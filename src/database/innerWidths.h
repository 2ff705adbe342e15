#pragma once

#include "geometry/pointArray.h"

#include <functional>

// Finds where the facing edges of a counter-clockwise outline are nearer than limit to each other across the shape,
// edge by edge. Each place is told with the foot on one edge, the end of the other and their distance.
void innerWidths(const pointArray& outline, double limit, const std::function<void(QPoint, QPoint, double)>& found);
