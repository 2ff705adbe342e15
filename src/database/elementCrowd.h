#pragma once

#include "database/element.h"

#include <span>

// What is done with elements by the million. Boxes and polygons need no virtual calls for it, which would take longer
// than the memory does.
namespace elementCrowd {

void selectAll(std::span<element* const> crowd);
void deselectAll(std::span<element* const> crowd);
void selectEnclosed(std::span<element* const> crowd, bool on);
void countSelect(std::span<element* const> crowd, elementCount* count);

}  // namespace elementCrowd
