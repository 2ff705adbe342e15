#include "geometry/ringsAround.h"

#include "boolmw/boolEngine.h"
#include "database/edgeTree.h"
#include "database/element.h"
#include "geometry/cleanRing.h"
#include "geometry/signedArea.h"

#include <algorithm>

namespace {

// The material lies to the left of every edge: clean-up sees to it, except in very long rings.
void turnCounterClockwise(pointArray& ring) {
    if (signedArea(ring) < 0) ring.flip();
}

// Rings that are taken apart lack the points that hardly bend them, so the whole shape has to lack them, too.
void prepare(pointArray& shape) {
    turnCounterClockwise(shape);
    for (qsizetype before = 0; before != shape.size();) {
        before = shape.size();
        shape.cleanUnneeded();
    }
}

// Whether the first of the rings that a shape consists of is its outline, and the others lie in it as holes.
bool isOutlineWithHoles(const QList<pointArray>& rings) {
    if (meetsItself(rings.first())) return false;
    const edgeTree outline(rings.first());
    const auto isHole = [&](const pointArray& ring) {
        const pointArray near = outline.around(ring.dimension());
        return signedArea(ring) < 0 &&
               std::ranges::all_of(ring, [&](QPoint p) { return element::pointInPolygon(near, p); });
    };
    return std::all_of(rings.begin() + 1, rings.end(), isHole);
}

QList<pointArray> ringsOf(boolEngine& engine) {
    engine.setHolesApart(true);
    engine.Do_Operation(OP_OR);
    if (engine.failed()) return {};
    QList<pointArray> rings = engine.results();
    for (pointArray& ring : rings) ring.cleanUnneeded();
    return rings;
}

}  // namespace

QList<pointArray> ringsAround(const QList<pointArray>& shapes, const QRect& window) {
    boolEngine engine;
    engine.setWindow(window);
    for (pointArray shape : shapes) {
        untangleRing(shape);
        engine.addPointArray(GROUP_A, &shape);
    }
    return ringsOf(engine);
}

QList<pointArray> ringsAround(const pointArray& shape) {
    pointArray whole = shape;
    prepare(whole);
    if (constexpr qsizetype many = 1000; shape.size() > many) {  // holes would be taken out of it one by one
        untangleRing(whole);
        boolEngine engine;
        engine.addPointArray(GROUP_A, &whole);
        const QList<pointArray> rings = ringsOf(engine);
        if (!rings.isEmpty()) return rings;
    }
    QList<pointArray> rings = whole.seperate();
    if (isOutlineWithHoles(rings)) return rings;
    untangleRing(whole);
    boolEngine engine;
    engine.addPointArray(GROUP_A, &whole);
    engine.Do_Operation(OP_OR);
    if (engine.failed()) return rings;
    rings.clear();
    for (pointArray region : engine.results()) {
        prepare(region);
        rings += region.seperate();
    }
    return rings;
}
