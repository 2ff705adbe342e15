/*
 * Finds the drawing layer for a layer and datatype read from a file. The table layerMap is filled
 * beforehand, either from the mappings of the layers or with -1 for pairs that mapLayer() assigns
 * when they first turn up. Its extra column is negative as long as a layer may be handed out.
 */
#include "layers/layers.h"

#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "setup/layerTable.h"

#include <QBitArray>

#include <algorithm>

static constexpr int datatypes = 256;
static constexpr int freeFlag = 256;  // the column that tells whether a layer may be handed out

void layers::generateLayerMap() {
    for (int file = 0; file < count; ++file) std::fill_n(layerMap[file], datatypes, std::int16_t(file));
    // Where several layers claim the same file layer, the highest one stays, since it writes last.
    for (int n = 0; n < count; ++n)
        if (num[n].mapToDatatype < 0 && contains(num[n].mapToLayer))
            std::fill_n(layerMap[num[n].mapToLayer], datatypes, std::int16_t(n));
    // Who claims one pair beats who claims the whole file layer.
    for (int n = 0; n < count; ++n)
        if (num[n].mapToDatatype >= 0 && num[n].mapToDatatype < datatypes && contains(num[n].mapToLayer))
            layerMap[num[n].mapToLayer][num[n].mapToDatatype] = std::int16_t(n);
}

void layers::generateLayerAutoMap(layoutDesign* field) {
    // This also sets the extra column, so that all layers count as free until the design's own are
    // marked below.
    for (auto& row : layerMap) std::fill(std::begin(row), std::end(row), std::int16_t(-1));
    if (!field) return;
    const QBitArray used = layersIn(field->firstCell);
    for (int n = 0; n < count; ++n)
        if (used[n]) layerMap[n][freeFlag] = 0;
}

int layers::mapLayer(int fileLayer, int datatype) {
    if (fileLayer < 0 || datatype < 0) return 0;
    if (fileLayer >= count || datatype >= datatypes) return mapLayer2(fileLayer, datatype);
    std::int16_t& entry = layerMap[fileLayer][datatype];
    if (entry >= 0) return entry;
    // Layer 0 stays out, being also the answer when nothing is left.
    for (int n = 1; n < count - 1; ++n)
        if (layerMap[n][freeFlag] < 0) {
            layerMap[n][freeFlag] = 0;
            num[n].mapTo(fileLayer, datatype);
            num[n].setName(mappedLayerName(num[n]));
            // Kept in the table, so the next shape with this pair gets the same layer without a
            // search.
            return entry = std::int16_t(n);
        }
    return 0;
}

int layers::mapLayer2(int fileLayer, int datatype) {
    // A claim on the whole file layer is only remembered, as an exact pair further on beats it and
    // ends the search. 0 in `unused` means none.
    int match = -1, unused = 0;
    for (int n = 0; n < count; ++n) {
        if (num[n].mapToLayer == fileLayer) {
            if (num[n].mapToDatatype < 0) match = n;
            if (num[n].mapToDatatype == datatype) {
                match = n;
                break;
            }
        }
        if (layerMap[n][freeFlag] < 0) unused = n;
    }
    if (match < 0) {
        if (!unused) return 0;
        match = unused;
        // Takes every datatype: after 300/5 has got a layer, 300/7 finds the same one.
        num[match].mapTo(fileLayer, -1);
    }
    // Also a layer that an earlier file left mapped is taken now, or the next new pair would get it too.
    layerMap[match][freeFlag] = 0;
    return match;
}
