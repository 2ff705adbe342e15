/*
 * Finds shapes of two layers that meet and adds copies of them to the current cell on the target
 * layers. The second layer's shapes are gathered in a work cell, and each shape of the first is
 * tested against those near it. The copies wait in a list until the search is over, so the cell
 * doesn't grow while it is walked.
 */
#include "design/copyConnectedShapes.h"

#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementIterator.h"
#include "design/layoutDesign.h"
#include "geometry/rounding.h"
#include "layers/layers.h"

#include <memory>
#include <vector>

namespace {

// Texts take no part; paths count with their outline.
bool takesPart(elementIterator& shapes) {
    if (shapes.currentElement->isText()) return false;
    if (shapes.currentElement->isPath()) shapes.toPolygon();
    return true;
}

// Touching is what remains when two shapes meet but their intersection has no area: squares that
// share just an edge pass mode 1 and fail mode 2. Other modes connect nothing.
bool connected(element* a, element* b, int mode) {
    if (!(*a && *b)) return false;
    if (mode == 0) return true;
    booleanHandler service;
    service.setA(a);
    service.setB(b);
    const bool share = !service.getAMultiB().isEmpty();
    return mode == 1 ? !share : mode == 2 && share;
}

std::unique_ptr<element> selectedCopy(element* e, int layer) {
    const changeMarks::copying isNew;
    std::unique_ptr<element> copy(e->copy());
    copy->layerNum = layer;
    copy->selectAll();
    return copy;
}

}  // namespace

void copyConnectedShapes::doCopy(int layerA, int layerB, int targetA, int targetB, int mode) {
    // The partners in quadrants of their own: each shape then looks only at what is near.
    cell* partners = getWorkCell();
    moveLayer(layerB, drawing->currentCell, partners);
    moveCellRefs(drawing->currentCell, partners);
    makeHierarchie(partners);

    std::vector<std::unique_ptr<element>> found;
    elementIterator shapes(drawing->currentCell, elementIterator::iterateLayer, layerA);
    while (shapes.next()) {
        // Comes before the bounds are taken, since it turns a path into its outline: they then
        // include its width, and the copy becomes a polygon as well.
        if (!takesPart(shapes)) continue;
        const QPoint low = shapes.currentElement->minimum(), high = shapes.currentElement->maximum();
        elementIterator nearby(partners, elementIterator::iterateLayer, layerB);
        // One unit wider on each side, so that a partner at the very border is found: a shape from
        // 0 to 10 searches from -1 to 11. The sum is made in 64 bits and then saturated, as it
        // could leave the range of int.
        nearby.setRegion(QPoint(saturate(std::int64_t(low.x()) - 1), saturate(std::int64_t(low.y()) - 1)),
                         QPoint(saturate(std::int64_t(high.x()) + 1), saturate(std::int64_t(high.y()) + 1)), false);
        bool copied = false;
        while (nearby.next()) {
            if (!takesPart(nearby) || !connected(shapes.currentElement, nearby.currentElement, mode)) continue;
            // A partner is copied for each shape it meets, the shape itself once, however many
            // partners it has.
            if (layers::contains(targetB)) found.push_back(selectedCopy(nearby.currentElement, targetB));
            if (layers::contains(targetA) && !copied) found.push_back(selectedCopy(shapes.currentElement, targetA));
            copied = true;
        }
    }
    for (std::unique_ptr<element>& copy : found) drawing->currentCell->addElement(copy.release());
}
