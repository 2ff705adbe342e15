/*
 * Applies a change to the rings of a polygon one by one and gathers what comes of it.
 * ringsAround() takes the polygon apart, and each ring is changed on a copy that replaces it only
 * if it passes the area test. Several rings, or one that meets itself, then go through the boolean
 * engine; a single plain ring is just cleaned.
 */
#include "geometry/ringChange.h"

#include "boolmw/boolEngine.h"
#include "database/edgeTree.h"
#include "geometry/ringsAround.h"
#include "geometry/signedArea.h"
#include "setup/system.h"

#include <new>

// Of everything inside exactly one ring winds round counter-clockwise; a hole takes one away from its outline.
static QList<pointArray> enclosedBy(const QList<pointArray>& rings) {
    boolEngine engine;
    engine.setInternalMarge(3);
    engine.setKeepOrientation(true);
    for (pointArray ring : rings) engine.addPointArray(GROUP_A, &ring);
    engine.keepPositive();
    return engine.failed() ? QList<pointArray>() : engine.results();
}

ringChange changeRings(const pointArray& polygon, const std::function<void(pointArray&)>& change) {
    if (polygon.size() < 4) return {};
    // Its copies may not notice when there is no memory.
    constexpr double many = 1e6, bytesOfPoint = 300;
    const double points = double(polygon.size());
    // 2,000,000 points ask for 600,000,000 bytes; up to 1,000,000 the free memory is not looked
    // at.
    if (points > many && points * bytesOfPoint > double(system::freeMem())) throw std::bad_alloc();
    QList<pointArray> rings = ringsAround(polygon);
    ringChange result;
    bool changed = false;
    for (pointArray& ring : rings) {
        pointArray treated = ring;
        change(treated);
        if (treated == ring) continue;
        // A ring shrunk too far turns inside out: an outline going from 100 to -4 gives -400 and
        // is refused, while a hole going from -50 to -30 gives 1500 and stays.
        if (treated.size() < 4 || signedArea(treated) * signedArea(ring) <= 0) {
            result.refused = true;
            continue;
        }
        ring = treated;
        changed = true;
    }
    if (!changed) return result;
    result.hasCrossed = rings.size() > 1 || meetsItself(rings.first());
    if (result.hasCrossed) {
        result.pieces = enclosedBy(rings);
    } else {
        rings.first().clean();
        if (rings.first().size() > 3) result.pieces = rings;
    }
    // Nothing left after a change, be it from a failed engine or a ring cleaned down to three
    // points, counts as refused, too.
    result.refused |= result.pieces.isEmpty();
    return result;
}
