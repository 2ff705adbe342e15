#pragma once

#include "geometry/pointArray.h"

// What one shape has beyond another may come from nothing but rounded corners: it is at most two units wide then.
inline bool isOnlyRounded(const pointArray& part) { return part.area() <= part.length(); }
