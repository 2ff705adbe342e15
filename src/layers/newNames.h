#pragma once

#include <QStringList>

#include <vector>

class layer;
class layoutDesign;

// With automatic mapping, a design may have the layer 5 of its file elsewhere in the table. A layer 5 that the user
// names beside it is another one, also when that file is opened again: it gets a number of its own, unless another
// design has it as its layer 5. `before`: the table, when there was no name. "5 → 255" for each.
QStringList numberNewNames(const std::vector<layer>& before, const layoutDesign* design);
