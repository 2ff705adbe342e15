/*
 * Turns a set of used layers, one bit for each number, into the enabled or the visible state of
 * the layer table.
 */
#include "layers/usedLayers.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"

#include <QBitArray>

// Bits are read up to layers::count, so the array needs at least that size.
void useOnly(const QBitArray& used) {
    const layersOfDesign::forEye own(true);
    for (int n = 0; n < layers::count; ++n) used[n] ? layers::num[n].enable() : layers::num[n].disable();
}

static void showOnly(const QBitArray& used) {
    const layersOfDesign::forEye own(true);
    for (int n = 0; n < layers::count; ++n) layers::num[n].visible = used[n];
}

void layers::disableUnusedLayers(layoutDesign* field) { useOnly(layersIn(field->firstCell)); }
void layers::hideUnusedLayers(layoutDesign* field) { showOnly(layersIn(field->firstCell)); }

void layers::hideCurrentUnusedLayers(layoutDesign* field) {
    QBitArray used(count);
    // What cellsOutside() returns doesn't count: a layer used in those cells alone gets hidden.
    const QSet<cell*> others = field->cellsOutside(field->currentCell);
    for (cell* c : cellWalk(field->firstCell))
        if (!others.contains(c)) c->useLayer(&used);
    showOnly(used);
}
