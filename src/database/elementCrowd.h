#pragma once

#include "database/element.h"

#include <functional>
#include <span>

// What is done with elements by the million. Boxes and polygons need no virtual calls for it, which would take longer
// than the memory does.
namespace elementCrowd {

void selectAll(std::span<element* const> crowd);
void deselectAll(std::span<element* const> crowd);
// What a rectangle encloses. The work gets what it may hold in part, and what isn't common.
void selectWithin(std::span<element* const> crowd, QRect r, bool on, const std::function<void(element*)>& work);
void countSelect(std::span<element* const> crowd, elementCount* count);

}  // namespace elementCrowd
