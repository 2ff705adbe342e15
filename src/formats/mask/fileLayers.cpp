#include "formats/mask/fileLayers.h"

#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "setup/errorreport.h"

#include <QBitArray>

#include <algorithm>

fileLayers::fileLayers(bool& m, bool automatic, drawingField* d, const designAside& a)
    : mapping(m), design(d), aside(a), shown(std::min(layers::displayedLayers, layers::count)) {
    if (automatic) {
        mapping = true;
        startMapping();
    } else if (mapping) {
        layers::generateLayerMap();
    }
}

// Layers of the open design are taken. So are those of the file's shapes, which keep feeding the same layer.
void fileLayers::startMapping() {
    layers::generateLayerAutoMap(nullptr);
    QBitArray taken(layers::count), own(layers::count);
    if (aside.cells) aside.cells->useLayer(&taken);
    if (design->firstCell) design->firstCell->useLayer(&own);
    for (int n = 0; n < layers::count; ++n) {
        if (taken[n] || own[n]) layers::layerMap[n][256] = 0;
        if (own[n]) std::fill_n(layers::layerMap[n], 256, std::int16_t(n));
    }
}

// Pairs beyond the map are searched in the whole table, so that is done once for each.
int fileLayers::mapped(int layer, int datatype) {
    if (layer < layers::count && datatype < 256) return layers::mapLayer(layer, datatype);
    const auto [known, isNew] = beyondMap.try_emplace({layer, datatype}, 0);
    if (isNew) known->second = layers::mapLayer(layer, datatype);
    return known->second;
}

int fileLayers::find(int layer, int datatype) {
    if (!mapping && layer >= layers::count) {
        beyond = layer;
        mapping = true;
        startMapping();
    }
    const int found = mapping ? mapped(layer, datatype) : layer;
    if (found >= shown) ++disabled[found];
    return found;
}

void fileLayers::reportTo(errorreport* report, const QString& tooLarge) const {
    if (beyond >= 0) report->addItem(tooLarge, 2, QString::number(beyond));
    for (const auto& [layer, shapes] : disabled)
        report->addItem("Disabled layer is used", 4, QString::number(layer), shapes);
}
