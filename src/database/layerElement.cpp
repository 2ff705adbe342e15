/*
 * Selects elements by rectangle, by layer or as a whole, while the kind answers whether its points
 * lie in a rectangle. Selecting passes over locked layers, and by rectangle over hidden ones too.
 * deselectAll() and deselectLayer() work even there.
 */
#include "database/layerElement.h"

#include "layers/layers.h"

#include <QBitArray>

bool layerElement::selectable() const {
    const layer& l = layers::at(layerNum);
    return l.visible && !l.locked;
}

void layerElement::useLayer(QBitArray* used) {
    if (layerNum >= 0 && layerNum < used->size()) used->setBit(layerNum);
}

void layerElement::fSelect(QRect r) {
    if (selectable() && somePointIn(r)) setSelected(true);
}

void layerElement::fAllSelect(QRect r) {
    if (selectable() && everyPointIn(r)) setSelected(true);
}

void layerElement::fDeselect(QRect r) {
    if (selectable() && somePointIn(r)) setSelected(false);
}

void layerElement::fAllDeselect(QRect r) {
    if (selectable() && everyPointIn(r)) setSelected(false);
}

void layerElement::selectAll() {
    if (!layers::at(layerNum).locked) setSelected(true);
}

void layerElement::selectVisible() {
    if (selectable()) setSelected(true);
}

void layerElement::deselectAll() { setSelected(false); }

void layerElement::selectLayer(int layer) {
    if (layerNum == layer) selectAll();
}

void layerElement::deselectLayer(int layer) {
    if (layerNum == layer) deselectAll();
}

void layerElement::saveSelect(QDataStream* stream) {
    if (select) save(stream);
}

// Directions 0 and 1 seek the greatest place below a, 2 and 3 the least above b; even ones compare
// x. With direction 0, a.x() 100 and best 40, place 70 becomes the best, but 100 doesn't.
void layerElement::offerEdge(QPoint a, QPoint b, char direction, int place, int* best) {
    const bool sideways = direction % 2 == 0;
    const bool better = direction < 2 ? *best < place && place < (sideways ? a.x() : a.y())
                                      : (sideways ? b.x() : b.y()) < place && place < *best;
    if (better) *best = place;
}
