#include "layers/usedLayers.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"

#include <QBitArray>

void useOnly(const QBitArray& own, const QBitArray& others) {
    const layersOfDesign::forEye onlyShown;
    for (int n = 0; n < layers::count; ++n)
        if (own[n])
            layers::num[n].enable();
        else if (!others[n])
            layers::num[n].disable();
}

void layers::disableUnusedLayers(layoutDesign* field) {
    const QBitArray used = layersIn(field->firstCell);
    useOnly(used, used);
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
