/*
 * Each call walks the chain from this node to its end and hands the question or the change on to
 * the cells. The queries that return a bool stop at the first cell that settles the answer.
 */
#include "database/cellList.h"

#include "database/cell.h"
#include "database/scriptHandles.h"
#include "layers/layers.h"

#include <QBitArray>

cellList::cellList() : thisCell(new cell) {}

cellList::~cellList() {
    scriptHandles::end(this);
    delete thisCell;
}

bool cellList::useLayer(int layer) {
    for (cell* c : cellWalk(this))
        if (c->useLayer(layer)) return true;
    return false;
}

void cellList::useLayer(QBitArray* used) {
    for (cell* c : cellWalk(this)) c->useLayer(used);
}

void cellList::useLayerMarked(QBitArray* used) {
    for (cell* c : cellWalk(this))
        if (c->marker) c->useLayer(used);
}

bool cellList::hasText(bool* zeroWidth) {
    bool found = false;
    for (cell* c : cellWalk(this)) {
        if (!c->hasText(zeroWidth)) continue;
        // Without a flag one text is enough. With a flag the walk goes on after a text until the
        // flag is raised, so that a text of width 0 in a later cell isn't missed.
        if (!zeroWidth || *zeroWidth) return true;
        found = true;
    }
    return found;
}

void cellList::setMarker() {
    for (cell* c : cellWalk(this)) c->marker = true;
}

void cellList::clearMarker() {
    for (cell* c : cellWalk(this)) c->marker = false;
}

void cellList::clearDefaultLayer() {
    for (cell* c : cellWalk(this)) c->defaultLayer = -2;
}

void cellList::clearBuildMarker() {
    for (cell* c : cellWalk(this)) c->buildMarker = false;
}

void cellList::clearNode() {
    for (cell* c : cellWalk(this)) c->clearNode();
}

QBitArray layersIn(cellList* cells) {
    QBitArray used(layers::count);
    if (cells) cells->useLayer(&used);
    return used;
}
