/*
 * Checks how close the shapes of one layer lie to each other and how far two layers overlap. The
 * spacing rules collect drawn or merged shapes in a tree and let judgePairs hand its pairs to a
 * test. For two layers the common area "A*B" is formed first, and its pieces are then checked like
 * shapes of a layer, either for their spacing or for their own size.
 */
#include "design/layoutDesign.h"
#include "drc/neighbours.h"

// Keeps both shapes of the pair. Call it after the test has made its reports, because the number
// of errors is taken from them.
static void fail(findings& found) {
    found.keepFirst();
    found.keepSecond();
    found.errors = found.reports();
}

static void minimumSpacing(checkRun& run, layerTree tree, int distance, bool isMerged) {
    run.judgePairs(tree, distance, pairSearch::oneLayer,
                   [=](const pairSearch::place& earlier, const pairSearch::place& later, findings& found) {
                       found.isMerged = isMerged;
                       if (isCloser(earlier, later, distance, found)) fail(found);
                   });
}

static layerTree spaced(checkRun& run, int layer, bool mergeBefore, int distance) {
    return mergeBefore ? run.merged(layer, distance) : run.drawn({layer}, distance);
}

void designRules::minimumElementDistance(int distance, int layer, bool mergeBefore) {
    check(181, call("minimumElementDistance", distance, on(layer), mergeBefore), [=](checkRun& run) {
        minimumSpacing(run, spaced(run, layer, mergeBefore, distance), distance, mergeBefore);
    });
}

void designRules::minimumElementDistanceOnActiveLayer(int distance) {
    minimumElementDistance(distance, design->activeLayer);
}

void designRules::widthDependentDistance(int distance, int width, int layer, bool mergeBefore) {
    const auto test = [=](const pairSearch::place& earlier, const pairSearch::place& later, findings& found) {
        // Shapes lie within their boxes, so boxes that are far enough apart settle the pair before
        // any outline is prepared.
        if (gapBetween(earlier.box(), later.box()) >= distance) return;
        // How wide a shape is shows farther away than the other one, mostly when it is slanted.
        const std::int64_t reach = std::int64_t(distance) + width + width / 2;
        const std::unique_ptr<element> own = measured(later, earlier, reach), other = measured(earlier, later, reach);
        found.isMerged = mergeBefore;
        if (!own->drcWidthDependentDistance(distance, width, &found, other.get())) fail(found);
    };
    check(181, call("widthDependentDistance", distance, width, on(layer), mergeBefore), [&](checkRun& run) {
        run.distinguish(width);
        layerTree tree = spaced(run, layer, mergeBefore, distance);
        run.judgePairs(tree, distance, pairSearch::oneLayer, test);
    });
}

// --- where two layers overlap

void designRules::minimumOverlapDistance(int distance, int layer1, int layer2) {
    check(206, call("minimumOverlapDistance", distance, on(layer1, layer2)), [=](checkRun& run) {
        minimumSpacing(run, run.combined({{"A*B", {layer1, layer2}}}, distance), distance, true);
    });
}

void designRules::minimumOverlap(int overlap, int layer1, int layer2) {
    check(133, call("minimumOverlap", overlap, on(layer1, layer2)), [=](checkRun& run) {
        run.judge(run.combined({{"A*B", {layer1, layer2}}}), [=](element& e, findings& found) {
            // The overlap is measured as a shape of its own, and one that is too small counts as
            // one error, however many places are reported.
            if (e.drcMinSize(overlap, &found, false)) return;
            found.keepFirst();
            found.errors = 1;
        });
    });
}
