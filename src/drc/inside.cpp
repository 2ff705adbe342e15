#include "boolmw/booleanHandler.h"
#include "drc/neighbours.h"

// How the shapes of one layer sit in the area that up to three others cover together.

using place = layerTree::place;

// Null: the operation has failed, so nobody knows.
static std::optional<QList<pointArray>> combined(element& a, element& b,
                                                 QList<pointArray> (booleanHandler::*operation)()) {
    booleanHandler engine;
    engine.quiet = true;
    engine.setA(&a);
    engine.setB(&b);
    const QList<pointArray> result = (engine.*operation)();
    if (engine.failed()) return {};
    return result;
}

// Whether a shape adds nothing to a region that lies outside of that area.
static bool isWithin(element& region, element& s) {
    const auto both = combined(region, s, &booleanHandler::getAPlusB);
    return both && both->size() == 1 && std::abs(both->first().area() - region.areaSelected()) < 1;
}

// A distance of 0 lets a shape touch the border.
static bool isTooNear(const place& border, const place& s, int distance) {
    if (!isTouching(border, s)) return false;
    if (distance > 0) return true;
    const auto common = combined(*outlined(border.copy()), *outlined(s.copy()), &booleanHandler::getAMultiB);
    return !common || !common->isEmpty();
}

// Whatever of the shapes, grown by the distance, is not covered marks a place near the border or beyond it.
static checkRun::made uncovered(int distance, int insideLayer, const std::vector<int>& outer) {
    std::vector<int> layers{insideLayer};
    layers.insert(layers.end(), outer.begin(), outer.end());
    return {"A'-(B+C+D+E)", layers, distance};
}

void designRules::inside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    const auto test = [=](const place& region, const place& s, findings& found) {
        const bool isNear = isCloser(region, s, distance, found);
        if (isNear)
            found.keepSecond();
        else if (isTooNear(region, s, distance))
            found.reportSecond(*outlined(s.copy()));
        found.errors = found.reports();
    };
    check(120, ruleCall("minimumInside", distance, insideLayer, layer1, layer2, layer3), [&](checkRun& run) {
        layerTree tree =
            run.combined({uncovered(distance, insideLayer, {layer1, layer2, layer3}), checkRun::made(insideLayer)},
                         2 * std::int64_t(distance));
        run.judgePairs(tree, distance, pairSearch::twoLayers, test);
    });
}

void designRules::minimumInside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    inside(distance, insideLayer, layer1, layer2, layer3);
}

// A shape that is all in an uncovered region lies outside. It has to keep its distance from the area itself.
void designRules::minimumInsideOrOutside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    enum { regions, own, outer };
    const auto test = [=](const place& s, const std::vector<place>& near, findings& found) {
        const std::unique_ptr<element> shape = outlined(s.copy());
        const bool isOutside = std::any_of(near.begin(), near.end(), [&](const place& p) {
            return p.s->layer == regions && isTouching(p, s) && isWithin(*p.copy(), *shape);
        });
        for (const place& border : near) {
            if ((border.s->layer == regions) == isOutside) continue;
            if (isCloser(border, s, distance, found))
                found.keepFirst();
            else if (isTooNear(border, s, distance))
                found.reportFirst(*shape);
        }
        found.errors = found.reports();
    };
    check(120, ruleCall("minimumInsideOrOutside", distance, insideLayer, layer1, layer2, layer3), [&](checkRun& run) {
        std::vector<checkRun::made> wanted{uncovered(distance, insideLayer, {layer1, layer2, layer3}),
                                           checkRun::made(insideLayer)};
        for (int layer : {layer1, layer2, layer3})
            if (layer >= 0) wanted.emplace_back(layer);
        run.judgeAmong(run.combined(wanted, 2 * std::int64_t(distance)), own, distance, test);
    });
}

// Along each edge of a shape the border of the outer area has to run at some distance.
void designRules::besideOuterBorder(const QString& statement, int distance, int insideLayer,
                                    const std::vector<int>& outer, bool exact) {
    const auto test = [=](const place& p, const std::vector<place>& near, findings& found) {
        const std::unique_ptr<element> e = p.copy();
        bool isMet = false;
        for (const place& area : near) {
            const std::unique_ptr<element> around = area.copy();
            if (!(*around && *e)) continue;
            isMet = true;
            e->drcInside(distance, exact, &found, around.get());
        }
        if (!isMet) found.reportFirst(*e);
        found.errors = found.reports();
    };
    check(120, statement, [&](checkRun& run) {
        run.judgeAmong(run.combined({{"A merge", {insideLayer}}, {"A+B+C+D+E", outer}}, distance), 0, 0, test);
    });
}

void designRules::maximumInside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    besideOuterBorder(ruleCall("maximumInside", distance, insideLayer, layer1, layer2, layer3), distance, insideLayer,
                      {layer1, layer2, layer3}, false);
}

void designRules::exactInside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    besideOuterBorder(ruleCall("exactInside", distance, insideLayer, layer1, layer2, layer3), distance, insideLayer,
                      {layer1, layer2, layer3}, true);
}
