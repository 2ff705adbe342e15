#pragma once

#include <QStringList>

class QBitArray;

// A layer that isn't taken, for one of a file that has no place of its own. Layers that somebody has named come last.
// The lowest one, or from the highest that the layer tools offer downward; 0 when none is left.
int freeLayer(const QBitArray& taken, bool fromTop = false);

bool isNamedLayer(int n);  // by anybody

// With automatic mapping, an open file may have its layer 5 elsewhere in the table. A layer 5 that the user names
// beside it is another one, also when that file is opened again: it gets a number that files rarely have. "5 → 255" for
// each.
QStringList numberNamedLayers();
