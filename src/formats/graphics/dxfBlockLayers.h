#pragma once

#include <QByteArrayView>
#include <QHash>
#include <QSet>
#include <QString>

#include <map>
#include <unordered_map>
#include <vector>

class cell;
class copyBudget;
class designAside;
class element;
class errorreport;
class layoutDesign;
class namedLayers;
class stretchedReferences;

// What a DXF block has on layer "0" lies on the layer that the block is inserted on, and what it inserts on "0" hands
// that layer on. The design has a cell of the block for each of these layers.
class dxfBlockLayers {
 public:
    // The layer that a reference is inserted on. Until resolve(), it keeps that in its own layer, which means nothing.
    void add(element* e, QByteArrayView layer);
    // When all references have their cells. Those that are copied keep their factors in `stretched`.
    void resolve(layoutDesign* design, designAside* aside, const cell* drawing, errorreport* report,
                 namedLayers* fileLayers, copyBudget* budget, stretchedReferences* stretched);

 private:
    using cellsByLayer = std::map<int, cell*>;  // by the place in `names`

    void findLayers(cell* c, bool isDrawing);
    void makeCells(cell* block, cell* before, layoutDesign* design, designAside* aside, errorreport* report,
                   namedLayers* fileLayers, copyBudget* budget);
    void fill(cell* block, namedLayers* fileLayers, stretchedReferences* stretched);

    std::vector<QByteArrayView> names{"0"};
    QHash<QByteArrayView, int> known;
    int zero = -1;                                   // the number of "0" in the design
    std::unordered_map<cell*, qsizetype> following;  // blocks that take over a layer, with the memory of a copy
    std::unordered_map<cell*, cellsByLayer> cells;
    QSet<QString> taken;  // names of cells
};
