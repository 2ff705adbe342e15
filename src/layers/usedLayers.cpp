#include "layers/layers.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"

#include <QBitArray>

void layers::disableUnusedLayers(layoutDesign* field) {
    const QBitArray used = layersIn(field->firstCell);
    for (int n = 0; n < count; ++n) used[n] ? num[n].enable() : num[n].disable();
}

void layers::hideUnusedLayers(layoutDesign* field) {
    const QBitArray used = layersIn(field->firstCell);
    for (int n = 0; n < count; ++n) num[n].visible = used[n];
}

void layers::hideCurrentUnusedLayers(layoutDesign* field) {
    QBitArray used(count);
    const QSet<cell*> others = field->cellsOutside(field->currentCell);
    for (cell* c : cellWalk(field->firstCell))
        if (!others.contains(c)) c->useLayer(&used);
    for (int n = 0; n < count; ++n) num[n].visible = used[n];
}
