/*
 * Gives each DXF block one cell for each layer that it is inserted on. While the file is read,
 * add() notes the layer of a reference as a negative place in `names`. resolve() then finds the
 * blocks that follow a layer, passes layers from the placing cells down to the placed ones, makes
 * the missing cells and finally fills them. Each of these passes relies on the one before, and all
 * share `cells` and `following`.
 */
#include "formats/graphics/dxfBlockLayers.h"

#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellList.h"
#include "database/referenceCycles.h"
#include "design/layoutDesign.h"
#include "fileio/cellOrder.h"
#include "fileio/copyBudget.h"
#include "fileio/designAside.h"
#include "fileio/textValues.h"
#include "formats/graphics/dxf.h"
#include "formats/mask/namedLayers.h"
#include "formats/mask/stretchedReferences.h"
#include "setup/errorreport.h"

#include <algorithm>
#include <limits>
#include <set>
#include <utility>

void dxfBlockLayers::add(element* e, QByteArrayView layer) {
    if (layer.isNull() || layer == names.front()) return;
    // Place 0 belongs to "0" and so also marks a name without a place yet. The first other name
    // gets 1, and its reference -1. When no place is left, a reference counts as one on "0".
    int& place = known[layer];
    if (!place && names.size() <= std::numeric_limits<short>::max()) {
        place = int(names.size());
        names.push_back(layer);
    }
    e->layerNum = -place;
}

static int placeOfLayer(const element* e) { return std::max(0, -int(e->layerNum)); }

void dxfBlockLayers::resolve(layoutDesign* design, designAside* aside, const cell* drawing, errorreport* report,
                             namedLayers* fileLayers, copyBudget* budget, stretchedReferences* stretched) {
    if (known.isEmpty()) return;  // whatever is on "0" stays there
    taken = design->cellNames();
    zero = fileLayers->known("0");
    // The passes need an order of cells, which a cycle would not allow.
    removeReferenceCycles(design->firstCell, report);
    const std::vector<cell*> order = cellOrder(design->firstCell);
    for (cell* c : order) {
        bool follows = false;
        qsizetype bytes = 0;
        for (element* e : c->elements()) {
            bytes += 150;
            // Placed cells come earlier in `order`, so it is already known whether a block follows
            // when a reference to it on "0" is met.
            follows |= isReference(e) ? !placeOfLayer(e) && following.contains(e->depend()) : e->layerNum == zero;
        }
        if (follows) following[c] = bytes;
    }
    for (auto c = order.rbegin(); c != order.rend(); ++c) findLayers(*c, *c == drawing);
    QHash<QString, cell*> before;
    for (cell* c : cellWalk(aside->cells)) before.insert(c->cellName, c);
    for (cell* c : order) makeCells(c, before.value(c->cellName), design, aside, report, fileLayers, budget);
    for (cell* c : order) fill(c, fileLayers, stretched);
}

// Those who place a cell come before it. A block that the drawing doesn't need has no layer to hand on: any will do.
void dxfBlockLayers::findLayers(cell* c, bool isDrawing) {
    // This reference stays valid while cells[block] adds entries below: an unordered_map doesn't
    // move its elements when it grows.
    cellsByLayer& own = cells[c];
    const bool handsOn = isDrawing || !own.empty();
    if (own.empty()) own[0] = c;
    std::set<std::pair<cell*, int>> placed;
    for (element* e : c->elements())
        if (following.contains(e->depend())) placed.emplace(e->depend(), placeOfLayer(e));
    // If this cell has places 1 and 2, a block on "0" in it gets both, and one on place 3 gets
    // just 3. The entries have no cell until makeCells().
    for (const auto& [block, layer] : placed) {
        if (layer)
            cells[block][layer];
        else if (handsOn)
            for (const auto& [handedOn, any] : own) cells[block][handedOn];
    }
}

// One is the block itself: the one that it was in the open design, where the user may have placed it, else the first.
void dxfBlockLayers::makeCells(cell* block, cell* before, layoutDesign* design, designAside* aside, errorreport* report,
                               namedLayers* fileLayers, copyBudget* budget) {
    cellsByLayer& own = cells[block];
    if (own.size() > 1 && !budget->grant(double(own.size() - 1), following[block])) {
        report->addLoss(dxf::tr("A block is inserted on too many layers: it has the first one everywhere."),
                        block->cellName);
        own.erase(std::next(own.begin()), own.end());
    }
    // Picks the layer that the former cell used. A layer that the block itself draws on proves
    // nothing, because every copy would have it.
    const auto itself = std::find_if(own.begin(), own.end(), [&](const auto& copy) {
        const int n = before && own.size() > 1 && copy.first ? fileLayers->layerOf(decodedText(names[copy.first])) : -1;
        return n >= 0 && before->useLayer(n) && !block->useLayer(n);
    });
    (itself == own.end() ? own.begin() : itself)->second = block;
    for (auto copy = own.begin(); copy != own.end(); ++copy) {
        if (copy->second == block) continue;
        // Block A on layer M becomes "A_M", or "A_M_1" when that name is taken.
        const QString wanted = block->cellName + '_' + decodedText(names[copy->first]);
        QString name = wanted;
        for (int n = 1; taken.contains(name); ++n) name = wanted + '_' + QString::number(n);
        taken.insert(name);
        copy->second = design->addCell(name);
        aside->made << copy->second;
    }
}

void dxfBlockLayers::fill(cell* block, namedLayers* fileLayers, stretchedReferences* stretched) {
    const cellsByLayer& own = cells[block];
    // Copies come before any renumbering: the loop below overwrites both the marks of "0" and the
    // noted places, which each copy needs unchanged.
    for (const auto& [layer, c] : own) {
        if (c == block) continue;
        for (element* e : block->elements()) stretched->copy(e, c->addElement(exactCopy(e).release()));
    }
    for (const auto& [layer, c] : own) {
        const int number = layer ? fileLayers->layerOf(decodedText(names[layer])) : zero;
        for (element* e : c->elements()) {
            if (!isReference(e)) {
                if (e->layerNum == zero) e->layerNum = number;
                continue;
            }
            if (following.contains(e->depend())) {
                const cellsByLayer& placed = cells[e->depend()];
                // In the cell for place 1, a reference on "0" looks for 1 and one on place 2 for
                // 2. The first cell stands in where makeCells() dropped the others.
                const auto found = placed.find(placeOfLayer(e) ? placeOfLayer(e) : layer);
                e->setCellRef((found == placed.end() ? placed.begin() : found)->second);
            }
            e->layerNum = 1;
        }
    }
}
