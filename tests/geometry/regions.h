#pragma once

#include "boolmw/boolEngine.h"
#include "boolmw/shapes.h"

// Regions as lists of polygons, and what can be said of them by the boolean engine.

inline rings combined(BOOL_OP operation, const rings& a, const rings& b = {}) {
    boolEngine engine;
    for (pointArray p : a) engine.addPointArray(GROUP_A, &p);
    for (pointArray p : b) engine.addPointArray(GROUP_B, &p);
    engine.Do_Operation(operation);
    rings results;
    bool more = true;
    for (pointArray ring = engine.getPointArray(&more); more; ring = engine.getPointArray(&more)) results.append(ring);
    return results;
}

inline double areaOf(const rings& list) {
    double sum = 0;
    for (const pointArray& p : list) sum += p.area();
    return sum;
}

// How much two regions differ.
inline double difference(const rings& a, const rings& b) { return areaOf(combined(OP_EXOR, a, b)); }

// Valid polygons of every kind, with holes joined by cut lines: unions of random shapes.
inline rings randomPolygons(const world& w, unsigned seed, int most = 12) {
    return combined(OP_OR, shapeSource(w, seed).shapes(most));
}
