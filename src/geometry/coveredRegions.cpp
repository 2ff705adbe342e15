#include "geometry/coveredRegions.h"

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

coveredRegions::coveredRegions(const pointArray& shape) : regions{shape} {
    prepare(regions.first());
    if (constexpr qsizetype many = 1000; shape.size() > many) {  // holes would be taken out of it one by one
        untangleRing(regions.first());
        boolEngine engine;
        engine.addPointArray(GROUP_A, &regions.first());
        rings = ringsOf(engine);
        if (!rings.isEmpty()) return;
    }
    rings = regions.first().seperate();
    if (isOutlineWithHoles(rings)) return;
    untangleRing(regions.first());
    boolEngine engine;
    engine.addPointArray(GROUP_A, &regions.first());
    engine.Do_Operation(OP_OR);
    if (engine.failed()) return;
    regions = engine.results();
    rings.clear();
    for (pointArray& region : regions) {
        prepare(region);
        rings += region.seperate();
    }
}
