/*
 * Runs tools on the current cell and tells the design what they have added. Most methods build a
 * short-lived helper on this design, let it do the work in one call, and report an addition
 * whether or not anything came of it. copyArea works by itself: it walks one layer within a
 * region, collects relabelled copies and adds them in a second loop.
 */
#include "database/cell.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "design/copyConnectedShapes.h"
#include "design/densityFillShapes.h"
#include "design/dimensionCopy.h"
#include "database/elementIterator.h"
#include "design/patternSearch.h"

// Shapes gathered from the hierarchy below the current cell. Tools that only need the design stand beside the geometry.

void layoutDesign::searchPattern() { patternSearch(this).doSearch(); }

void layoutDesign::copyArea(QRect area, int sourceLayer, int targetLayer) {
    currentCell->deselectAll();
    QList<element*> copies;  // added after the walk, which must not meet them
    elementIterator shapes(currentCell, elementIterator::iterateLayer, sourceLayer);
    shapes.setRegion(area, false);
    while (shapes.next()) {
        element* e = shapes.currentElement->copy();
        e->layerNum = short(targetLayer);
        e->selectAll();
        copies.append(e);
    }
    for (element* e : copies) currentCell->addElement(e);
    if (!copies.isEmpty()) setModifyAdded();
}

void layoutDesign::copyDimension(int a, int b, int c, int d, int e, int f) {
    dimensionCopy(this).doCopy(a, b, c, d, e, f);
    setModifyAdded();
}

void layoutDesign::copyTouching(int layerA, int layerB, int targetA, int targetB) {
    // The last number picks the kind of contact: 1 here, 2 for overlapping, 0 for either.
    copyConnectedShapes(this).doCopy(layerA, layerB, targetA, targetB, 1);
    setModifyAdded();
}

void layoutDesign::copyOverlapping(int layerA, int layerB, int targetA, int targetB) {
    copyConnectedShapes(this).doCopy(layerA, layerB, targetA, targetB, 2);
    setModifyAdded();
}

void layoutDesign::copyTouchingOrOverlapping(int layerA, int layerB, int targetA, int targetB) {
    copyConnectedShapes(this).doCopy(layerA, layerB, targetA, targetB, 0);
    setModifyAdded();
}

void layoutDesign::densityFill(int layer, double density, int value1, int value2, int value3, int value4) {
    // The range test is negated so that a NaN density, for which both comparisons are false, is
    // turned away too.
    if (value4 <= 0 || layer < 0 || !(density >= 0 && density <= 100)) return;
    densityFillShapes(this).doFill(layer, density, value1, value2, value3, value4);
    setModifyAdded();
}
