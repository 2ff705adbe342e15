#pragma once

class cell;
class element;

// Whether an element stands in a cell or in one that it places, at any depth: it doesn't know its cell itself. A
// reference that stands below a cell would place it in itself.
bool standsBelow(const element* searched, cell* top);
