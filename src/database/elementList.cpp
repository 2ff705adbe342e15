/*
 * Searches a chain of elements by layer, from the node it is called on, and passes over nodes
 * whose element is null.
 */
#include "database/elementList.h"

#include "database/cell.h"
#include "database/element.h"
#include "layers/layers.h"

elementList* elementList::firstOnLayer(short layer) {
    for (elementList* node = this; node; node = node->nextElement) {
        // References are left out whatever their layerNum says.
        const element* e = node->thisElement;
        if (e && !e->isCellref() && !e->isCellrefArray() && e->layerNum == layer) return node;
    }
    return nullptr;
}

elementList* elementList::nextOnLayer(short layer) { return nextElement ? nextElement->firstOnLayer(layer) : nullptr; }

short elementList::getDefaultLayer() {
    elementList* last = this;
    for (elementList* node = this; node; node = node->nextElement) {
        const element* e = node->thisElement;
        if (e && e->isShape() && layers::contains(e->layerNum) && layers::at(e->layerNum).visible) return e->layerNum;
        last = node;
    }
    // Only references, as far as can be seen: the oldest element's cell speaks for them.
    cell* placed = last->thisElement ? last->thisElement->depend() : nullptr;
    // The loop ran to the end, so last is the final node, the oldest because new ones go in front.
    return placed ? placed->knownDefaultLayer() : -1;
}
