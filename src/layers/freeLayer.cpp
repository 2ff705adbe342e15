#include "layers/freeLayer.h"

#include "layers/layers.h"
#include "setup/layerTable.h"

#include <QBitArray>

#include <algorithm>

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
