#include "drc/neighbours.h"

// How far the shapes of one layer lie from those of another one.

void designRules::minimumDistance(int distance, int layer1, int layer2) {
    const auto breaks = [=](const pairSearch::place& a, const pairSearch::place& b) {
        return isCloser(a, b, distance) || isTouching(a, b);
    };
    check(119, ruleCall("minimumDistance", distance, layer1, layer2), [&](checkRun& run) {
        layerTree tree = run.drawn({layer1, layer2}, distance);
        const layerTree::shape* kept = nullptr;
        QPoint keptAt;
        run.judgePairs(tree, distance, pairSearch::twoLayers, breaks, [&](const pairSearch::pair& p) {
            const std::unique_ptr<element> own = outlined(p.first.copy()), other = outlined(p.second.copy());
            if (!other->drcMinDistance(distance, &run, own.get())) run.keep(*other);
            if (*other && *own) run.reportError(other.get());
            if (kept != p.first.shape || keptAt != p.first.at) run.keep(*own);
            kept = p.first.shape;
            keptAt = p.first.at;
        });
        run.error = run.reports;
    });
}

// A shape that touches is no neighbour.
void designRules::maximumDistance(int distance, int layer1, int layer2) {
    check(119, ruleCall("maximumDistance", distance, layer1, layer2), [=](checkRun& run) {
        layerTree tree = run.drawn({layer1, layer2}, distance);
        tree.flatten();
        tree.buildIndexes();
        const auto& shapes = tree.top().shapes;
        const auto isNear = [&](const layerTree::shape& s, const layerTree::shape& other) {
            if (!s.solid || !other.solid) return false;
            const double least = gapBetween(s.boxAt({}), other.boxAt({}));
            if (least > distance) return false;
            if (s.upright && other.upright) return least > 0;
            const double d = outlined(s.copyAt({}))->nearestDistance(outlined(other.copyAt({})).get());
            return d > 0 && d <= distance;
        };
        std::vector<char> alone(shapes.size());
        constexpr int inJob = 1000;
        run.inParallel(shapes.size(), int((shapes.size() + inJob - 1) / inJob), [&](int job) {
            const std::size_t from = std::size_t(job) * inJob, to = std::min(shapes.size(), from + inJob);
            for (std::size_t i = from; i < to; i++) {
                const layerTree::shape& s = shapes[i];
                if (s.layer != 0 || s.source->isText() || !run.isChecked(s.boxAt({}))) continue;
                bool found = false;
                tree.top().index().search(rectangle::grown(s.boxAt({}), distance), [&](int j) {
                    found = found || (shapes[j].layer == 1 && isNear(s, shapes[j]));
                });
                alone[i] = !found;
            }
        });
        for (std::size_t i = 0; i < shapes.size(); i++) {
            if (!alone[i]) continue;
            run.keepAndReport(*outlined(shapes[i].copyAt({})));
            run.error++;
        }
    });
}

void designRules::minimumDistanceOrOverlap(int distance, int layer1, int layer2, bool cutOverlaps) {
    check(204, ruleCall("minimumDistanceOrOverlap", distance, layer1, layer2, cutOverlaps), [=](checkRun& run) {
        if (layer1 == layer2) return;
        // Near a place where they overlap, neither of them counts.
        const auto regions = [&](int layer, int other) {
            return cutOverlaps ? run.combined("A-(A*B)'", {layer, other}, 2 * std::int64_t(distance), distance)
                               : run.merged(layer, distance);
        };
        layerTree tree = regions(layer1, layer2);
        tree.join(regions(layer2, layer1));
        run.judgePairs(
            tree, distance, pairSearch::twoLayers,
            [=](const pairSearch::place& a, const pairSearch::place& b) { return isCloser(a, b, distance); },
            [&](const pairSearch::pair& p) { p.first.copy()->drcMinDistance(distance, &run, p.second.copy().get()); });
        run.error = run.reports;
    });
}
