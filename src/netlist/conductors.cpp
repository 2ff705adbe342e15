/*
 * Collects, from the lowest cells up, the node numbers on which shapes lie, directly or through
 * placed cells, and keeps each cell's set for later calls.
 */
#include "netlist/conductors.h"

#include "database/arrayNodes.h"
#include "database/bottomUp.h"

const QSet<int>& drawnNodes::of(cell* c) {
    const auto isNew = [this](const cell* below) { return !known.contains(below); };
    bottomUp(c, isNew, [this](cell* below) {
        QSet<int> own;
        for (element* e : below->elements()) {
            if (!e->depend()) {
                if (!e->isText() && e->getNode() >= 0) own.insert(e->getNode());
                continue;
            }
            // The walk must bring placed cells first: for one not yet known, this would insert an
            // empty set.
            const QSet<int>& placed = known[e->depend()];
            const auto join = [&](int node, int inner) {
                if (placed.contains(inner)) own.insert(node);
            };
            for (const auto& [node, inner] : e->getConnections()) join(node, inner);
            arrays.each(e, [&](std::int64_t, arrayNodes::joint j) { join(j.node, j.inner); });
        }
        known[below] = std::move(own);
    });
    return known[c];
}
