#pragma once

#include "database/chainWalk.h"

class QBitArray;
class cell;

// A node in the chain of a design's cells. It owns its cell, not the next node. The calls below work on the cells from
// this node to the end.
class cellList {
 public:
    cellList();  // with a new empty cell
    cellList(const cellList&) = delete;
    cellList& operator=(const cellList&) = delete;
    ~cellList();

    cellList* nextCell = nullptr;
    cell* thisCell = nullptr;

    bool useLayer(int layer);
    void useLayer(QBitArray* used);  // marks the layers in use
    void useLayerMarked(QBitArray* used);
    // With a flag it is raised when a text of width 0 is found.
    bool hasText(bool* zeroWidth);

    void setMarker();
    void clearMarker();
    void clearDefaultLayer();
    void clearBuildMarker();
    void clearNode();
};

QBitArray layersIn(cellList* cells);  // a bit for each layer of the table; there may be no cells

// for (cell* c : cellWalk(drawing->firstCell))
using cellWalk = chainWalk<cellList, cell, &cellList::nextCell, &cellList::thisCell>;
