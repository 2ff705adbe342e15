/*
 * Compares two layers by distance. The two minimum rules go through pairs of shapes, one from each
 * layer, and count every marker as an error. The maximum rule has to see all neighbours of a shape
 * at once, since a single one near enough is sufficient, and counts one error for a shape that has
 * none.
 */
#include "drc/neighbours.h"

// How far the shapes of one layer lie from those of another one.

// In turned cells rounding can part shapes that touch by less than a unit.
static bool meet(const pairSearch::place& a, const pairSearch::place& b) {
    if (isTouching(a, b)) return true;
    return a.s->solid && b.s->solid && rectangle::touches(a.box(), b.box()) &&
           outlineNear(a, b)->nearestDistance(outlineNear(b, a).get()) == 0;
}

void designRules::minimumDistance(int distance, int layer1, int layer2) {
    const auto test = [=](const pairSearch::place& own, const pairSearch::place& other, findings& found) {
        // isCloser finds only real gaps, so touching is tested apart, and only when no gap was
        // reported. Both break this rule.
        const bool isNear = isCloser(own, other, distance, found), touches = !isNear && meet(own, other);
        if (!isNear && !touches) return;
        if (isNear) found.keepSecond();
        if (touches) found.reportSecond(other.box());
        found.keepFirst();
        found.errors = found.reports();
    };
    check(119, call("minimumDistance", distance, on(layer1, layer2)), [&](checkRun& run) {
        layerTree tree = run.drawn({layer1, layer2}, distance);
        run.judgePairs(tree, distance, pairSearch::twoLayers, test);
    });
}

// A shape that touches is no neighbour.
static bool isNeighbour(const layerTree::place& a, const layerTree::place& b, int distance) {
    if (!a.s->solid || !b.s->solid) return false;
    // The gap of the boxes can't exceed that of the shapes, so a wide one settles it cheaply. With
    // a distance of 50, a gap of 50 still counts and 51 doesn't.
    const double least = gapBetween(a.box(), b.box());
    if (least > distance) return false;
    // For two upright boxes the gap is exact, and 0 means that they touch.
    if (a.s->upright && b.s->upright) return least > 0;
    const double d = outlined(a.copy())->nearestDistance(outlined(b.copy()).get());
    return d > 0 && d <= distance;
}

void designRules::maximumDistance(int distance, int layer1, int layer2) {
    const auto test = [=](const layerTree::place& p, const std::vector<layerTree::place>& near, findings& found) {
        const auto isNear = [&](const layerTree::place& other) { return isNeighbour(p, other, distance); };
        // A text needs no neighbour.
        if (p.s->source->isText() || std::any_of(near.begin(), near.end(), isNear)) return;
        found.keepFirst();
        found.reportFirstInList(*outlined(p.copy()));
        found.errors = 1;
    };
    check(119, call("maximumDistance", distance, on(layer1, layer2)),
          [&](checkRun& run) { run.judgeAmong(run.surrounded(layer1, layer2, distance), 0, distance, test); });
}

void designRules::minimumDistanceOrOverlap(int distance, int layer1, int layer2, bool cutOverlaps) {
    check(204, call("minimumDistanceOrOverlap", distance, on(layer1, layer2), cutOverlaps), [=](checkRun& run) {
        if (layer1 == layer2 && layer1 >= 0) return;
        // Near a place where they overlap, neither of them counts.
        const auto regions = [=](int layer, int other) {
            return cutOverlaps ? checkRun::made("A-(A*B)'", {layer, other}, distance)
                               : checkRun::made("A merge", {layer});
        };
        // Doubled in 64 bits, as a distance of 1500000000 gives 3000000000, which an int can't
        // hold.
        layerTree tree = run.combined({regions(layer1, layer2), regions(layer2, layer1)}, 2 * std::int64_t(distance));
        run.judgePairs(tree, distance, pairSearch::twoLayers,
                       [=](const pairSearch::place& a, const pairSearch::place& b, findings& found) {
                           // The result isn't needed: the markers that were added to the findings
                           // are counted instead.
                           isCloser(b, a, distance, found);
                           found.errors = found.reports();
                       });
    });
}
