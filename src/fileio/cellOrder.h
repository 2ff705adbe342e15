#pragma once

#include <vector>

class QString;
class cell;
class cellList;

// The cells of a list so that each comes behind those that it places, as writers need them: in repeated passes over the
// list, every pass takes the cells that wait for none. Cells on a circle of references, and all above it, are missing.
std::vector<cell*> cellOrder(cellList* first);
// The same for a file that needs them all: throws a fileFailure with the message when some are missing. None counts as
// saved any more.
std::vector<cell*> cellOrder(cellList* first, const QString& circular);
