#include "layers/freeLayer.h"

#include "layers/layers.h"
#include "setup/layerTable.h"

#include <QBitArray>

#include <algorithm>
#include <set>

bool isNamedLayer(int n) {
    const layer& l = layers::num[n];
    const QString name = l.getName();
    const bool isStandard = name.isEmpty() || name == QString::number(n) || name == standardLayerName(n);
    return l.namedBy == namer::file || !isStandard;
}

int freeLayer(const QBitArray& taken, bool fromTop) {
    const int offered = layers::displayedCount();
    for (bool named : {false, true})
        for (int i = 1; i < layers::count; ++i) {
            const int n = fromTop && i < offered ? offered - i : i;
            if (!taken[n] && isNamedLayer(n) == named) return n;
        }
    return 0;
}

QStringList numberNamedLayers() {
    if (!mapsPairs()) return {};
    std::set<int> ofOthers, inUse;
    for (int n = 0; n < layers::count; ++n) {
        const layer& l = layers::num[n];
        if (l.mapToLayer != n && l.mapToDatatype <= 0) ofOthers.insert(l.mapToLayer);
        if (l.mapToLayer != n || isNamedLayer(n)) inUse.insert(l.mapToLayer);
    }
    QStringList given;
    for (int n = 0, number = 255; n < layers::count; ++n) {
        layer& l = layers::num[n];
        const bool isItself = l.mapToLayer == n && l.mapToDatatype < 0;
        if (l.namedBy != namer::user || !isNamedLayer(n) || !isItself || !ofOthers.contains(n)) continue;
        while (inUse.contains(number)) --number;
        if (number <= 0) break;
        given << QString("%1 → %2").arg(n).arg(number);
        l.mapTo(number--, -1);
    }
    return given;
}
