#pragma once

#include "geometry/pointArray.h"

#include <functional>

// Widths of a counter-clockwise outline: the distances between edges that face each other across the shape. Each is
// told with its foot on one edge and a corner of the other.
struct innerWidth {
    QPoint foot, corner;
    double value;
};

// Tells all widths below limit, edge by edge.
void innerWidths(const pointArray& outline, double limit, const std::function<void(const innerWidth&)>& found);

// Null values when there is no width at all.
struct widthRange {
    innerWidth smallest{{}, {}, 0}, largest{{}, {}, 0};
    explicit widthRange(const pointArray& outline);
};
