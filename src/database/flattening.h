#pragma once

class cell;
class element;

// The selected references of a cell give way to their contents, by one level or down to shapes, but for those that
// stay.
void flattenSelected(cell* c, bool toShapes, bool (*stays)(element* reference));
