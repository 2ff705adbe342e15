#pragma once

#include <vector>

class cell;
class element;

// The elements of a cell, the largest first and texts last: opaque colours then hide nothing that lies within another
// one.
std::vector<element*> paintOrder(cell* c);
