/*
 * Chooses layers, and numbers in masks, that collide with nothing in use. Both searches take their
 * set of taken ones by value and add to their own copy what the layer table occupies.
 */
#include "layers/freeLayer.h"

#include "layers/layers.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <QBitArray>

#include <algorithm>

bool isNamedLayer(int n) { return isNamedLayer(n, layers::num[n]); }

bool isNamedLayer(int n, const layer& l) {
    const QString name = l.getName();
    // A name from a file counts even when it is empty or a standard one.
    return l.namedBy == namer::file || !(name.isEmpty() || isStandardLayerName(n, name));
}

bool isOfDrawing(const layer& l) { return l.namedBy == namer::file && !l.inDrawings.isEmpty(); }

std::pair<int, int> pairInMasks(const layer& l) { return {l.mapToLayer, std::max(l.mapToDatatype, 0)}; }

int freeLayer(QBitArray taken, bool fromTop) {
    // If layer 3 has the number 7 in masks, layer 7 is not to be given away.
    for (int n = 0; setup::mapsLayers() && n < layers::count; ++n)
        if (const int number = layers::num[n].mapToLayer; number != n && layers::contains(number)) taken.setBit(number);
    const int offered = layers::displayedCount();
    const auto isOfOthers = [](int n) {
        const layer& l = layers::num[n];
        return isNamedLayer(n, l) || (setup::mapsLayers() && (l.mapToLayer != n || l.mapToDatatype >= 0));
    };
    for (bool last : {false, true})
        for (int i = 1; i < layers::count; ++i) {
            // With 10 offered, i from 1 to 9 gives 9 down to 1, and from 10 on i itself.
            const int n = fromTop && i < offered ? offered - i : i;
            if (!taken[n] && isOfOthers(n) == last) return n;
        }
    return 0;
}

int freeNumber(std::set<int> taken) {
    for (int n = 0; n < layers::count; ++n) {
        const layer& l = layers::num[n];
        if (l.mapToLayer != n || isNamedLayer(n)) taken.insert(l.mapToLayer);
    }
    // Ends at 0 when 1 to 255 are all taken; then the search goes upward from 256.
    int number = 255;
    while (number && taken.contains(number)) --number;
    if (!number)
        for (number = 256; taken.contains(number);) ++number;
    return number;
}
