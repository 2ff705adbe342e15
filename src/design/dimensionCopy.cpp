/*
 * Picks shapes of the current cell by the shorter and the longer side of their bounding boxes and
 * adds selected copies of them to the same cell. The walk only gathers the copies, and they join
 * the cell once it is over.
 */
#include "design/dimensionCopy.h"

#include "database/cell.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "database/elementIterator.h"
#include "layers/layers.h"

void dimensionCopy::doCopy(int shortMinimum, int shortMaximum, int longMinimum, int longMaximum, int targetLayer,
                           int sourceLayer) {
    if (targetLayer >= layers::layerMax()) return;
    QList<element*> found;  // added at the end: the walk must not meet its own copies
    elementIterator shapes(drawing->currentCell, elementIterator::iterateAll);
    if (sourceLayer >= 0) shapes.setLayer(sourceLayer);
    while (shapes.next()) {
        if (shapes.currentElement->isText()) continue;
        if (shapes.currentElement->isPath()) shapes.toPolygon();
        const QPoint low = shapes.currentElement->minimum(), high = shapes.currentElement->maximum();
        // Widened before the subtraction, since the distance of two int coordinates may not fit
        // into an int.
        const std::int64_t width = std::int64_t(high.x()) - low.x(), height = std::int64_t(high.y()) - low.y();
        // Which way a shape lies doesn't matter: 10 by 40 and 40 by 10 both give 10 and 40.
        const std::int64_t shortSide = std::min(width, height), longSide = std::max(width, height);
        if (shortSide < shortMinimum || shortSide > shortMaximum || longSide < longMinimum || longSide > longMaximum)
            continue;
        element* copy = shapes.currentElement->copy();
        // With a negative target each copy stays on the layer of its shape.
        if (targetLayer >= 0) copy->layerNum = targetLayer;
        copy->selectAll();
        found.append(copy);
    }
    for (element* copy : found) drawing->currentCell->addElement(copy);
}
