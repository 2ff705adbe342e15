#pragma once

class cellList;

// Gives cells whose name an older cell of the list has a name of their own, by a number behind it: formats that tell
// cells by their names would lose them.
void numberEqualNames(cellList* design);
