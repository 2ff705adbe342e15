/*
 * Gives a number of its own to a layer that the user has just named for the first time, where
 * other entries of the table already stand for its number in masks.
 */
#include "layers/newNames.h"

#include "design/layersElsewhere.h"
#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "setup/layerTable.h"

#include <algorithm>

// Which layers stand for the number of layer n in masks besides it.
static QBitArray othersWithNumber(int n) {
    // Datatype 0 and negative ones count alike: entry 12, mapped to layer 5 with datatype 0 or -1,
    // is set for n = 5.
    QBitArray others(layers::count);
    for (int i = 0; i < layers::count; ++i)
        others.setBit(i, i != n && layers::num[i].mapToLayer == n && layers::num[i].mapToDatatype <= 0);
    return others;
}

QStringList numberNewNames(const std::vector<layer>& before, const layoutDesign* design) {
    QStringList given;
    std::map<const layoutDesign*, QBitArray> used;  // looked up once, and only where two layers have one number
    for (int n = 0; mapsPairs() && n < int(before.size()); ++n) {
        layer& l = layers::num[n];
        const bool isItself = l.mapToLayer == n && l.mapToDatatype < 0 && l.type == layerTypesType::none;
        if (l.namedBy != namer::user || !isItself || isNamedLayer(n, before[n]) || !isNamedLayer(n)) continue;
        const QBitArray others = othersWithNumber(n);
        if (!others.count(true)) continue;
        if (used.empty()) used = layersInUse();
        const auto isOwn = [&](const auto& other) { return other.second[n] && !(other.second & others).count(true); };
        // The design must use one of the others. If 12 stands for 5, one design that uses 5 but
        // not 12 is enough to leave the number alone.
        if (!(used[design] & others).count(true) || std::ranges::any_of(used, isOwn)) continue;
        l.mapTo(freeNumber({}), -1);
        given << QString("%1 → %2").arg(n).arg(l.mapToLayer);
    }
    return given;
}
