#include "drc/neighbours.h"

#include <QCoreApplication>

#include <atomic>

// As the ring around a contact is.
static bool surrounds(const QRect& outer, const QRect& inner) {
    return outer.left() < inner.left() && outer.right() > inner.right() && outer.bottom() < inner.bottom() &&
           outer.top() > inner.top();
}

// How far the shapes of one layer reach beyond those of another one that they cross.
void designRules::minimumEnclosure(int distance, int layer1, int layer2) {
    check(205, call("minimumEnclosure", distance, on(layer1, layer2)), [=](checkRun& run) {
        // What the first layer has beside the second one.
        enum { pieces, second, first };
        layerTree tree =
            run.combined({{"A-B", {layer1, layer2}}, checkRun::made(layer2), checkRun::made(layer1)}, distance);
        // A shape with nothing beside it is wrong as a whole.
        run.judgeAmong(tree, first, 0,
                       [](const layerTree::place& p, const std::vector<layerTree::place>& near, findings& found) {
                           if (p.s->source->isText()) return;
                           const std::unique_ptr<element> e = p.copy();
                           for (const layerTree::place& piece : near)
                               if (piece.s->layer == pieces && (*e && *piece.copy())) return;
                           found.reportFirst(*e);
                           found.errors = 1;
                       });
        std::atomic<bool> isRingLeftOut = false;
        run.judgePairs(tree, 2, pairSearch::twoLayers,
                       [&](const pairSearch::place& piece, const pairSearch::place& enclosed, findings& found) {
                           if (gapBetween(piece.box(), enclosed.box()) > 2) return;  // it has to run along an edge
                           piece.copy()->drcEnclosure(distance, &found, outlined(enclosed.copy()).get());
                           if (found.reports() == 0 && surrounds(piece.box(), enclosed.box())) isRingLeftOut = true;
                           if (found.reports() == 0) return;
                           found.keepFirst();
                           found.errors = 1;
                           found.countsShapes = true;
                       });
        if (isRingLeftOut)
            run.remark(QCoreApplication::translate(
                "checkRun", "without shapes that are surrounded all round: \"Inside\" measures those"));
    });
}
