#include "database/cellList.h"

#include "database/cell.h"

cellList::cellList() : thisCell(new cell) {}

cellList::~cellList() { delete thisCell; }
