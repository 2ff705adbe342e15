#include "boolmw/booleanHandler.h"
#include "database/outlines.h"
#include "drc/neighbours.h"

#include <QCoreApplication>

#include <algorithm>
#include <atomic>

// How the shapes of one layer sit in the area that up to three others cover together.

using place = layerTree::place;

// Whether two shapes have more in common than a border. Also when the operation fails: then nobody knows.
static bool overlap(const place& a, const place& b) {
    const std::unique_ptr<element> first = outlined(a.copy()), second = outlined(b.copy());
    booleanHandler engine;
    engine.quiet = true;
    engine.setA(first.get());
    engine.setB(second.get());
    return !engine.getAMultiB().isEmpty() || engine.failed();
}

// A distance of 0 lets a shape touch the border.
static bool isTooNear(const pairSearch::place& border, const pairSearch::place& s, int distance) {
    return isTouching(border, s) && (distance > 0 || overlap(border, s));
}

// Whatever of the shapes, grown by the distance, is not covered marks a place near the border or beyond it.
static checkRun::made uncovered(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    return {"A'-(B+C+D+E)", checkRun::used({insideLayer, layer1}, {layer2, layer3}), distance};
}

void designRules::inside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    const auto test = [=](const pairSearch::place& region, const pairSearch::place& s, findings& found) {
        const bool isNear = isCloser(region, s, distance, found);
        if (isNear)
            found.keepSecond();
        else if (isTooNear(region, s, distance))
            found.reportSecond(s.box());
        found.errors = found.reports();
    };
    check(120, call("minimumInside", distance, on(insideLayer, layer1, layer2, layer3)), [&](checkRun& run) {
        layerTree tree =
            run.combined({uncovered(distance, insideLayer, layer1, layer2, layer3), checkRun::made(insideLayer)},
                         2 * std::int64_t(distance));
        run.judgePairs(tree, distance, pairSearch::twoLayers, test);
    });
}

void designRules::minimumInside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    inside(distance, insideLayer, layer1, layer2, layer3);
}

// A shape may lie on either side of the border: what is too near on one side is right when nothing is on the other.
void designRules::minimumInsideOrOutside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    enum { uncoveredParts, own, coveredParts };
    // Whether the shape reaches into those parts.
    const auto look = [=](const place& s, const std::vector<place>& near, int parts, findings& found) {
        bool reaches = false;
        for (const place& part : near) {
            if (part.s->layer != parts) continue;
            if (isCloser(part, s, distance, found)) {
                found.keepFirst();
            } else if (isTooNear(part, s, distance)) {
                found.reportFirst(*outlined(s.copy()));
                reaches = true;
            }
        }
        return reaches;
    };
    const auto test = [=](const place& s, const std::vector<place>& near, findings& found) {
        findings inside = found, outside = found;
        const bool reachesOut = look(s, near, uncoveredParts, inside);
        if (inside.isEmpty()) return;
        const bool reachesIn = look(s, near, coveredParts, outside);
        if (outside.isEmpty()) return;
        found = reachesOut && !reachesIn ? std::move(outside) : std::move(inside);
        found.errors = found.reports();
    };
    check(120, call("minimumInsideOrOutside", distance, on(insideLayer, layer1, layer2, layer3)), [&](checkRun& run) {
        checkRun::made outside = uncovered(distance, insideLayer, layer1, layer2, layer3);
        checkRun::made covered("A+B+C+D+E", checkRun::used({layer1}, {layer2, layer3}));
        outside.inParts = covered.inParts = true;
        run.judgeAmong(run.combined({outside, checkRun::made(insideLayer), covered}, 2 * std::int64_t(distance)), own,
                       distance, test);
    });
}

static bool hasEdgeOver(double length, const element& e) {
    const auto isLonger = [length](QPoint a, QPoint b) { return element::distance(a, b) > length; };
    const pointArray outline = outlineOf(e);
    return std::ranges::adjacent_find(outline, isLonger) != outline.end();
}

// Along each edge of a shape the border of the outer area has to run at some distance. It may be missing beside the
// ends, and so beside the whole of a short edge.
void designRules::besideOuterBorder(const ruleCall& call, int distance, int insideLayer, const std::vector<int>& outer,
                                    bool exact) {
    std::atomic<bool> isSmallLeftOut = false;
    const auto test = [&](const place& p, const std::vector<place>& near, findings& found) {
        const std::unique_ptr<element> e = p.copy();
        bool isMet = false;
        for (const place& area : near) {
            const std::unique_ptr<element> around = area.copy();
            if (!(*around && *e)) continue;
            isMet = true;
            e->drcInside(distance, exact, &found, around.get());
        }
        if (!isMet)
            found.reportFirst(*e);
        else if (!hasEdgeOver(2 * double(distance) + 2, *e))
            isSmallLeftOut = true;
        found.errors = found.reports();
    };
    check(120, call, [&](checkRun& run) {
        run.judgeAmong(run.combined({{"A merge", {insideLayer}}, {"A+B+C+D+E", outer}}, distance), 0, 0, test);
        if (isSmallLeftOut)
            run.remark(QCoreApplication::translate(
                "checkRun", "without shapes up to twice the distance in size: they always pass"));
    });
}

void designRules::maximumInside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    besideOuterBorder(call("maximumInside", distance, on(insideLayer, layer1, layer2, layer3)), distance, insideLayer,
                      checkRun::used({layer1}, {layer2, layer3}), false);
}

void designRules::exactInside(int distance, int insideLayer, int layer1, int layer2, int layer3) {
    besideOuterBorder(call("exactInside", distance, on(insideLayer, layer1, layer2, layer3)), distance, insideLayer,
                      checkRun::used({layer1}, {layer2, layer3}), true);
}
