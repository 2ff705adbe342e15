#pragma once

#include <QStringList>

#include <vector>

class layer;

// With automatic mapping, an open file may have its layer 5 elsewhere in the table. A layer 5 that the user names
// beside it is another one, also when that file is opened again: it gets a number of its own, unless a design has it
// as its layer 5. `before`: the table, when there was no name. "5 → 255" for each.
QStringList numberNewNames(const std::vector<layer>& before);
