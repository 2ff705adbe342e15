/*
 * Moves the shapes of one layer into another design and rebuilds the cell hierarchy around them. A
 * first pass creates a counterpart for each cell, and a second one moves shapes and copies
 * references. The passes can't be merged, because a copied reference may need the counterpart of a
 * cell that comes later.
 */
#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellList.h"
#include "database/elementList.h"
#include "drawing/copiedLayers.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"

#include <QHash>
#include <QSet>

#include <utility>

// Where the shapes of a layer come to lie in another design, as if they were pasted there.
static int layerIn(layoutDesign* target, const layoutDesign& from, int layer) {
    QBitArray used(layers::count);
    used.setBit(layer);
    QStringList moved;
    const auto found = copiedLayers::targets(copiedLayers(from).written(used), *target, &moved);
    if (!moved.isEmpty()) target->tell(drawingField::tr("Layers have other numbers here: %1.").arg(moved.join(", ")));
    // A layer without an entry for datatype 0 keeps its number.
    return found.contains({layer, 0}) ? found.at({layer, 0}) : layer;
}

// The shapes themselves move. The other design gets every cell, so that its references can be followed there too.
void layoutDesign::separateLayer(layoutDesign* target, int layer) {
    if (target == this) return;
    const bool isUsed = useLayer(layer);
    if (isUsed) otherCellsChange();
    // The target counts as new when its only cell is empty. It then takes over the units, and
    // names are not checked against that cell, which is deleted below.
    const bool isNew = !target->firstCell->nextCell && !target->currentCell->firstElement;
    if (isNew) {
        target->databaseunits = databaseunits;
        target->userunits = userunits;
    }
    const int there = isUsed && layers::contains(layer) ? layerIn(target, *this, layer) : layer;
    QSet<QString> taken = isNew ? QSet<QString>() : target->cellNames();
    QHash<cell*, cell*> counterparts;
    for (cellList* l = firstCell; l; l = l->nextCell) {
        const QString& name = l->thisCell->cellName;
        cell* c = target->addCell(taken.contains(name) ? target->freeName(name + '_') : name);
        // The name actually given is noted, so that later cells avoid it too.
        taken.insert(c->cellName);
        counterparts.insert(l->thisCell, c);
    }
    for (cell* c : cellWalk(firstCell)) {
        cell* into = counterparts.value(c);
        const auto take = [&](elementChain& taken, elementList* node) {
            element* const e = node->thisElement;
            if (e->isCellref() || e->isCellrefArray()) {
                taken.addFirst(e->copy());
                // The copy still refers to the cell in this design until it is redirected here.
                taken.first->thisElement->setCellRef(counterparts.value(e->depend()));
            } else if (e->layerNum == layer) {
                e->layerNum = short(there);
                // The element changes owner without being copied. Its node stays behind with a
                // null pointer until clean() is called on the cell.
                taken.addFirst(std::exchange(node->thisElement, nullptr));
            }
        };
        chainInRuns(c->firstElement, take).appendTo(into);
        c->clean();
    }
    if (isUsed) setModifyChanged();
    if (isNew) target->deleteCurrentCell();  // which is empty
    target->cellsChanged();
    target->setCell(counterparts.value(currentCell));
}
