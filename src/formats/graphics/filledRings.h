#pragma once

#include "geometry/pointArray.h"

#include <vector>

// What these closed rings fill together, holes joined to their outlines. Otherwise than by even-odd, it is all that
// they go round.
std::vector<pointArray> filledRings(std::vector<pointArray> rings, bool evenOdd);
