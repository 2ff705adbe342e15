#include "drc/neighbours.h"

// How far the shapes of one layer reach beyond those of another one that they cross.
void designRules::minimumEnclosure(int distance, int layer1, int layer2) {
    const auto breaks = [=](const pairSearch::place& piece, const pairSearch::place& enclosed) {
        if (gapBetween(piece.box(), enclosed.box()) > 2) return false;  // it has to run along an edge
        silentReporter nobody;
        return !piece.copy()->drcEnclosure(distance, &nobody, outlined(enclosed.copy()).get());
    };
    check(205, ruleCall("minimumEnclosure", distance, layer1, layer2), [&](checkRun& run) {
        // What the first layer has beside the second one.
        layerTree pieces = run.combined("A-B", {layer1, layer2}, distance);
        pieces.buildIndexes();
        const auto hasPiece = [&](element& e) {
            extent box;
            e.minimum(&box.lower);
            e.maximum(&box.upper);
            bool met = false;
            pieces.top().index().search(rectangle::between(box.lower, box.upper),
                                        [&](int i) { met = met || (e && *pieces.top().shapes[i].source); });
            return met;
        };
        // A shape with nothing beside it is wrong as a whole.
        layerTree shapes = run.drawn({layer1});
        shapes.flatten();
        run.judge(
            shapes, [&](element& e, drcReporter*) { return e.isText() || hasPiece(e); },
            [&](element& e) {
                run.reportError(&e);
                run.error++;
            });

        pieces.join(run.drawn({layer2}, distance));
        const layerTree::shape* failed = nullptr;
        run.judgePairs(pieces, 2, pairSearch::twoLayers, breaks, [&](const pairSearch::pair& p) {
            const int before = run.reports;
            p.first.copy()->drcEnclosure(distance, &run, outlined(p.second.copy()).get());
            if (run.reports == before || p.first.shape == failed) return;
            failed = p.first.shape;
            run.keep(*p.first.copy());
            run.error++;
        });
    });
}
