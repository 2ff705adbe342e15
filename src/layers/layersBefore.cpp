/*
 * Copies all records of the table at hand; putBack() passes current and copied states to
 * changeLayer().
 */
#include "layers/layersBefore.h"

#include "layers/layerChange.h"
#include "layers/layers.h"

layersBefore::layersBefore() {
    for (const layer& l : layers::num) all.push_back(l.copy());
}

void layersBefore::putBack() const {
    for (int n = 0; n < layers::count; ++n) changeLayer(&layers::num[n], layers::num[n].copy(), all[n]);
}
