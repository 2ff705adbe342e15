#pragma once

class QBitArray;

// A layer that isn't taken, for one of a file that has no place of its own. Layers that somebody has named come last.
// The lowest one, or from the highest that the layer tools offer downward; 0 when none is left.
int freeLayer(const QBitArray& taken, bool fromTop = false);

bool isNamedLayer(int n);  // by anybody
