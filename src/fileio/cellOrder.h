#pragma once

#include <vector>

class cell;
class cellList;

// The cells of a list so that each comes behind those that it places, as writers need them: in repeated passes over the
// list, every pass takes the cells that wait for none. Cells on a circle of references, and all above it, are missing.
std::vector<cell*> cellOrder(cellList* first);
