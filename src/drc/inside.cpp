#include "boolmw/booleanHandler.h"
#include "drc/neighbours.h"

// How the shapes of one layer sit in the area that up to three others cover together.

// Whether a shape adds nothing to a region that lies outside of that area.
static bool isWithin(element& region, element& s) {
    booleanHandler engine;
    engine.quiet = true;
    engine.setA(&s);
    engine.setB(&region);
    const QList<pointArray> both = engine.getAPlusB();
    return !engine.failed() && both.size() == 1 && std::abs(both.first().area() - region.areaSelected()) < 1;
}

// Whatever of the shapes, grown by the distance, is not covered marks a place near the border or beyond it.
void designRules::insideOuterArea(const QString& statement, int distance, int insideLayer,
                                  const std::vector<int>& outer, bool outsidePasses) {
    const auto test = [=](const pairSearch::place& region, const pairSearch::place& s, findings& found) {
        const bool isNear = isCloser(region, s, distance, found);
        if (!isNear && !isTouching(region, s)) return;
        const std::unique_ptr<element> shape = outlined(s.copy());
        if (!isNear && outsidePasses && isWithin(*region.copy(), *shape)) return;
        isNear ? found.keepSecond() : found.reportSecond(*shape);
        found.errors = found.reports();
    };
    check(120, statement, [&](checkRun& run) {
        std::vector<int> layers{insideLayer};
        layers.insert(layers.end(), outer.begin(), outer.end());
        layerTree tree =
            run.combined({{"A'-(B+C+D+E)", layers, distance}, checkRun::made(insideLayer)}, 2 * std::int64_t(distance));
        run.judgePairs(tree, distance, pairSearch::twoLayers, test);
    });
}

void designRules::inside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    insideOuterArea(ruleCall("minimumInside", distance, insideLayer, layer1, layer2, layer3), distance, insideLayer,
                    {layer1, layer2, layer3}, false);
}

void designRules::minimumInside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    inside(distance, insideLayer, layer1, layer2, layer3);
}

void designRules::minimumInsideOrOutside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    insideOuterArea(ruleCall("minimumInsideOrOutside", distance, insideLayer, layer1, layer2, layer3), distance,
                    insideLayer, {layer1, layer2, layer3}, true);
}

// Along each edge of a shape the border of the outer area has to run at some distance.
void designRules::besideOuterBorder(const QString& statement, int distance, int insideLayer,
                                    const std::vector<int>& outer, bool exact) {
    const auto test = [=](const layerTree::place& p, const std::vector<layerTree::place>& near, findings& found) {
        const std::unique_ptr<element> e = p.copy();
        bool isMet = false;
        for (const layerTree::place& area : near) {
            const std::unique_ptr<element> around = area.copy();
            if (!(*around && *e)) continue;
            isMet = true;
            e->drcInside(distance, exact, &found, around.get());
        }
        if (!isMet) found.reportFirst(*e);
        found.errors = found.reports();
    };
    check(120, statement, [&](checkRun& run) {
        run.judgeAmong(run.combined({{"A merge", {insideLayer}}, {"A+B+C+D+E", outer}}, distance), 0, 1, 0, test);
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
