#pragma once

#include "geometry/affine.h"

#include <optional>

class cell;

// How a cell stands in another one that places it, at whatever depth: at the first of its places. Nothing: there is
// none.
std::optional<affine> firstPlace(cell* searched, cell* top);
