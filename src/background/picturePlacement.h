#pragma once

#include "geometry/affine.h"

// Where a picture lies in the design. A pixel is turned, sheared, scaled with y upward, and moved.
struct picturePlacement {
    double offsetX = 0, offsetY = 0;      // of the upper left corner, in database units
    double scaleX = 1000, scaleY = 1000;  // database units per pixel
    double shearX = 0, shearY = 0;        // factors
    double rotation = 0;                  // degrees, clockwise in the design

    bool operator==(const picturePlacement&) const = default;
    affine getMatrix() const;  // pixels to database units
};
