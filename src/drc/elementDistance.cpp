#include "design/layoutDesign.h"
#include "drc/neighbours.h"

// Tells the pairs of shapes that fail a test, and keeps the shapes: the first one once for all that follow it.
static void spacing(checkRun& run, layerTree tree, int reach, const pairSearch::test& breaks,
                    const std::function<void(element& later, element& earlier)>& report) {
    const layerTree::shape* kept = nullptr;
    QPoint keptAt;
    run.judgePairs(tree, reach, pairSearch::oneLayer, breaks, [&](const pairSearch::pair& p) {
        const std::unique_ptr<element> earlier = outlined(p.first.copy()), later = outlined(p.second.copy());
        report(*later, *earlier);
        run.keep(*later);
        if (kept != p.first.shape || keptAt != p.first.at) run.keep(*earlier);
        kept = p.first.shape;
        keptAt = p.first.at;
        run.error++;
    });
}

static void minimumSpacing(checkRun& run, layerTree tree, int distance) {
    spacing(
        run, std::move(tree), distance,
        [=](const pairSearch::place& a, const pairSearch::place& b) { return isCloser(a, b, distance); },
        [&](element& later, element& earlier) { later.drcMinDistance(distance, &run, &earlier); });
}

static layerTree spaced(checkRun& run, int layer, bool mergeBefore, int distance) {
    return mergeBefore ? run.merged(layer, distance) : run.drawn({layer}, distance);
}

void designRules::minimumElementDistance(int distance, int layer, bool mergeBefore) {
    check(181, ruleCall("minimumElementDistance", distance, layer, mergeBefore),
          [=](checkRun& run) { minimumSpacing(run, spaced(run, layer, mergeBefore, distance), distance); });
}

void designRules::minimumElementDistanceOnActiveLayer(int distance) {
    minimumElementDistance(distance, design->activeLayer);
}

void designRules::widthDependentDistance(int distance, int width, int layer, bool mergeBefore) {
    const auto breaks = [=](const pairSearch::place& a, const pairSearch::place& b) {
        if (gapBetween(a.box(), b.box()) >= distance) return false;
        silentReporter nobody;
        return !outlined(b.copy())->drcWidthDependentDistance(distance, width, &nobody, outlined(a.copy()).get());
    };
    check(181, ruleCall("widthDependentDistance", distance, width, layer, mergeBefore), [&](checkRun& run) {
        spacing(run, spaced(run, layer, mergeBefore, distance), distance, breaks,
                [&](element& later, element& earlier) {
                    later.drcWidthDependentDistance(distance, width, &run, &earlier);
                });
    });
}

// --- where two layers overlap

void designRules::minimumOverlapDistance(int distance, int layer1, int layer2) {
    check(206, ruleCall("minimumOverlapDistance", distance, layer1, layer2), [=](checkRun& run) {
        minimumSpacing(run, run.combined("A*B", {layer1, layer2}, distance), distance);
    });
}

void designRules::minimumOverlap(int overlap, int layer1, int layer2) {
    check(133, ruleCall("minimumOverlap", overlap, layer1, layer2), [=](checkRun& run) {
        run.judge(
            run.combined("A*B", {layer1, layer2}),
            [=](element& e, drcReporter* report) { return e.drcMinSize(overlap, report, false); },
            [&](element& e) {
                run.keep(e);
                run.error++;
            });
    });
}
