/*
 * Starts with each layer mapped to itself and inverts through a fresh table, so layers that were
 * no target keep their own number.
 */
#include "geometry/layerTranslator.h"

#include <numeric>

layerTranslator::layerTranslator() { std::iota(targets.begin(), targets.end(), 0); }

void layerTranslator::mapLayer(int from, int to) {
    if (inTable(from)) targets[from] = to;
}

void layerTranslator::invert() {
    layerTranslator inverse;
    for (int layer = 0; layer < size; layer++) inverse.mapLayer(targets[layer], layer);
    *this = inverse;
}
