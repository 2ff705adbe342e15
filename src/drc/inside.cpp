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
    const auto breaks = [=](const pairSearch::place& region, const pairSearch::place& s) {
        if (isCloser(region, s, distance)) return true;
        return isTouching(region, s) && !(outsidePasses && isWithin(*region.copy(), *outlined(s.copy())));
    };
    check(120, statement, [&](checkRun& run) {
        std::vector<int> layers{insideLayer};
        layers.insert(layers.end(), outer.begin(), outer.end());
        const std::int64_t reach = 2 * std::int64_t(distance);
        layerTree tree = run.combined("A'-(B+C+D+E)", layers, reach, distance);
        tree.join(run.drawn({insideLayer}, reach));
        run.judgePairs(tree, distance, pairSearch::twoLayers, breaks, [&](const pairSearch::pair& p) {
            const std::unique_ptr<element> region = p.first.copy(), s = outlined(p.second.copy());
            if (s->drcMinDistance(distance, &run, region.get()))
                run.reportError(s.get());
            else
                run.keep(*s);
        });
        run.error = run.reports;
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
    check(120, statement, [&](checkRun& run) {
        layerTree inner = run.merged(insideLayer);
        inner.flatten();  // each place has another surrounding
        const layerTree around = run.combined("A+B+C+D+E", outer, distance);
        around.top().index();
        // Reports what is wrong with a shape.
        const auto test = [&](element& e, drcReporter* report) {
            extent box;
            e.minimum(&box.lower);
            e.maximum(&box.upper);
            bool met = false, passed = true;
            around.top().index().search(rectangle::between(box.lower, box.upper), [&](int i) {
                const std::unique_ptr<element> other = around.top().shapes[i].copyAt({});
                if (!(*other && e)) return;
                met = true;
                passed &= e.drcInside(distance, exact, report, other.get());
            });
            return std::pair(met, passed);
        };
        run.judge(
            inner, [&](element& e, drcReporter* report) { return test(e, report) == std::pair(true, true); },
            [&](element& e) {
                silentReporter nobody;
                if (!test(e, &nobody).first) run.reportError(&e);
            });
        run.error = run.reports;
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
