#pragma once

#include "macro/classes.h"

// References may only point at cells of an open design, and never close a cycle. Both stop the macro with a message
// otherwise.
cell* placeable(macro& run, cell* parent, cell* placed);
void setReference(macro& run, element* reference, cell* placed);
