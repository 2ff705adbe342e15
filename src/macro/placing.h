#pragma once

#include "macro/classes.h"

#include <memory>

// References may only point at cells of an open design, and never close a cycle. Both stop the macro with a message
// otherwise.
cell* placeable(macro& run, cell* parent, cell* placed);
void setReference(macro& run, element* reference, cell* placed);

// A shape without an area is none: the cell would drop it later. The report tells that, and the macro, which may go on
// with what it gets, has it outside all cells.
element* placeShape(macro& run, cell* parent, std::unique_ptr<element> shape);
void tellNoArea(macro& run);
