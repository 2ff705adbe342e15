/*
 * Finds where shapes of one layer overlap, across the whole hierarchy. The tree is flattened to
 * one list, which jobs work through in slices; each shape is intersected with the later ones whose
 * boxes overlap its own. The common areas are gathered for each job and reported once all jobs are
 * done.
 */
#include "boolmw/booleanHandler.h"
#include "database/polygon.h"
#include "design/layoutDesign.h"
#include "drc/neighbours.h"

namespace {

using shape = layerTree::shape;

// The first corner is repeated at the end to close the ring.
pointArray ringOf(const QRect& r) { return {r.topRight(), r.topLeft(), r.bottomLeft(), r.bottomRight(), r.topRight()}; }

// The common parts of upright boxes, when they are apart from each other; false when it takes more than that.
bool boxesInCommon(const shape& s, const std::vector<const shape*>& later, QList<pointArray>* common) {
    std::vector<QRect> parts;
    for (const shape* other : later) {
        if (!s.upright || !other->upright) return false;
        const QRect a = s.boxAt({}), b = other->boxAt({});
        // Sides of 0 to 10 and 6 to 20 share 6 to 10. The caller passes only shapes whose boxes
        // overlap, so the limits can't be reversed.
        const QRect part = rectangle::make(std::max(a.left(), b.left()), std::max(a.bottom(), b.bottom()),
                                           std::min(a.right(), b.right()), std::min(a.top(), b.top()));
        // Parts that meet would have to be merged, which is left to the engine. Nothing has been
        // appended to the result by then.
        for (const QRect& known : parts)
            if (rectangle::touches(known, part)) return false;
        parts.push_back(part);
    }
    for (const QRect& part : parts) common->append(ringOf(part));
    return true;
}

QList<pointArray> inCommon(const shape& s, const std::vector<const shape*>& later, booleanHandler& engine) {
    QList<pointArray> common;
    if (boxesInCommon(s, later, &common)) return common;
    // All later shapes go into A together, so that a place covered by several of them comes out
    // once.
    for (const shape* other : later) engine.setA(other->copyAt({}).get());
    engine.setB(s.copyAt({}).get());
    return engine.getAMultiB();
}

}  // namespace

// Each shape is compared with all that follow it at once: where they overlap each other too, that is one place.
void designRules::overlapingElements(int layer) {
    check(144, call("overlapingElements", on(layer)), [=](checkRun& run) {
        layerTree tree = run.drawn({layer});
        tree.flatten();
        // Has to follow flatten(), which replaces the groups, and precede the jobs, which share
        // the index.
        tree.buildIndexes();
        const auto& shapes = tree.top().shapes;
        constexpr std::size_t inJob = 1000;
        // Rounded up: 2500 shapes make 3 jobs, the last with 500. Each job writes only to its own
        // list, so no lock is needed.
        std::vector<QList<pointArray>> found((shapes.size() + inJob - 1) / inJob);
        std::atomic<bool> failed = false;
        run.inParallel(shapes.size(), int(found.size()), [&](int job) {
            booleanHandler engine;
            engine.quiet = true;
            std::vector<const shape*> later;
            for (std::size_t i = job * inJob; i < std::min(shapes.size(), (job + 1) * inJob); i++) {
                if (!shapes[i].solid) continue;
                const QRect place = shapes[i].boxAt({});
                later.clear();
                tree.top().index().search(place, [&](int j) {
                    // Looking only at later shapes meets each pair once, from its earlier shape.
                    if (std::size_t(j) > i && shapes[j].solid && rectangle::overlaps(place, shapes[j].boxAt({})))
                        later.push_back(&shapes[j]);
                });
                if (later.empty()) continue;
                found[job] += inCommon(shapes[i], later, engine);
                if (engine.failed()) failed = true;
            }
        });
        run.isBroken |= failed;
        // Going by job keeps the order of the reports independent of which thread finished first.
        for (const QList<pointArray>& list : found)
            for (const pointArray& points : list) {
                abortCheck::now();
                polygon part(points, 0);
                run.reportError(&part);
                run.error++;
            }
    });
}

void designRules::overlapingElementsOnActiveLayer() { overlapingElements(design->activeLayer); }
