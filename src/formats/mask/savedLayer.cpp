#include "formats/mask/savedLayer.h"

#include "database/element.h"
#include "layers/layers.h"

savedLayer::savedLayer(const element* e, const std::map<int, int>& fileLayerOf, bool mapped)
    : layer(quint16(e->layerNum)), datatype(e->datatype) {
    if (!fileLayerOf.empty()) {
        const auto found = fileLayerOf.find(e->layerNum);
        if (found != fileLayerOf.end()) {
            layer = found->second;
            return;
        }
    }
    if (!mapped || !layers::contains(e->layerNum)) return;
    const auto& record = layers::num[e->layerNum];
    layer = record.mapToLayer;
    if (record.mapToDatatype >= 0) datatype = record.mapToDatatype;
}

bool onDisabledLayer(const element* e) {
    return !layers::contains(e->layerNum) || !layers::num[e->layerNum].isEnabled();
}
