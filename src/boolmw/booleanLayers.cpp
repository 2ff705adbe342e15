// Boolean operations whose input are whole layers of the design.

#include "boolmw/boolEngine2.h"
#include "boolmw/booleanHandler.h"
#include "boolmw/booleanThreadManager.h"
#include "boolmw/placedShapes.h"
#include "drawing/drawingField.h"
#include "geometry/rectangle.h"

void booleanHandler::addLayerA(int layer) {
    groupA.given = true;
    if (drawing) add(GROUP_A, strans(), drawing->currentCell, layer);
}

void booleanHandler::addLayerB(int layer) {
    groupB.given = true;
    if (drawing) add(GROUP_B, strans(), drawing->currentCell, layer);
}

void booleanHandler::add(GroupType g, strans trans, cell* c, int layer) {
    const lock guard(mutex);
    placedShapes shapes(layer);
    shapes.collect(c, trans, placedShapes::everywhere());
    for (const placedShapes::item& i : shapes.items) {
        pointArray outline = shapes.outline(i);
        engine->addPointArray(g, &outline);
    }
}

void booleanHandler::addRegion(int layer, QPoint p1, QPoint p2, bool toA, cell* c) {
    placedShapes shapes(layer);
    extent window;
    window.add(p1);
    window.add(p2);
    shapes.collect(c, strans(), window);
    for (const placedShapes::item& i : shapes.items) {
        pointArray outline = shapes.outline(i);
        toA ? setA(&outline) : setB(&outline);
    }
}
