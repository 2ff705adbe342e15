/*
 * Runs one boolean operation on up to five source layers of a cell and adds the result to a
 * destination cell. The setters store values that doOperation() reads; it may first replace a
 * source by the overlap of A and B, by grown shapes, or by both in turn. combine() then gathers
 * all shapes at once or, when they are too many, lets a tiledRun fetch them window by window. An
 * abort or full memory ends in the flags `broken` and `outOfMemory`, which the next operation
 * resets.
 */
#include "boolmw/booleanThreadManager.h"

#include "boolmw/parallelJobs.h"
#include "boolmw/tiledRun.h"
#include "database/cell.h"
#include "setup/system.h"

#include <new>

booleanThreadManager::booleanThreadManager() = default;
booleanThreadManager::~booleanThreadManager() = default;

void booleanThreadManager::setSource(cell* c, int layerA, int layerB) {
    sourceCell = c;
    source1 = layerA;
    source2 = layerB;
    // A negative layer marks an unused source. The setters of the further sources must therefore
    // follow this call.
    source3 = source4 = source5 = -1;
}

void booleanThreadManager::setDest(cell* c, int layer) {
    destCell = c;
    destLayer = layer;
}

void booleanThreadManager::setFrame(int nx, int ny, frameBorder edges) {
    frameNx = nx;
    frameNy = ny;
    border = edges;
}

void booleanThreadManager::setRegion(QRect r) {
    region = r;
    wholeCell = false;
}

// All shapes of a hierarchy, each grown by a distance, as polygons of one cell.
static void grow(const layerCells& shapes, int by, cell* to) {
    placedShapes all;
    all.collect(shapes, strans(), placedShapes::everywhere());
    constexpr std::size_t inJob = 100;
    // Rounded up: 250 shapes make 3 jobs. Each job writes to its own chain, so no lock is needed,
    // and joining the chains by number keeps the order independent of the threads.
    std::vector<shapeChain> results((all.items.size() + inJob - 1) / inJob);
    const auto growSome = [&](int job) {
        for (std::size_t i = job * inJob; i < std::min(all.items.size(), (job + 1) * inJob); i++) {
            pointArray outline = all.outline(all.items[i]);
            for (const pointArray& further : outline.sizeAdjust(by)) results[job].add(further, shapes.layer);
            results[job].add(outline, shapes.layer);
        }
    };
    completeJobs(int(results.size()), system::getProcessors(), growSome);
    shapeChain chain;
    for (shapeChain& part : results) chain.add(std::move(part));
    to->addElements(chain.take());
}

void booleanThreadManager::doOperation(QString name) {
    broken = outOfMemory = false;
    const tileOperation& operation = tileOperation::named(name);
    // These operations take no second layer. The member itself changes, so a later operation with
    // a B needs its layer set again.
    if (name == QLatin1String("A merge") || operation.isOdd || operation.regionIsB) source2 = -1;
    if (!sourceCell || !destCell) return;
    try {
        std::vector<layerCells> sources;
        for (int layer : {source1, source2, source3, source4, source5}) sources.emplace_back(sourceCell, layer);
        // They own the elements that replaced sources point to, so they must live until the
        // results are made.
        cell overlap, larger;
        int changed = 0;
        if (operation.grows == tileOperation::overlapOfAB) {
            // The overlap takes the place of B, index 1, and is read from destLayer because
            // combine() puts its results there. Without an overlap, A at index 0 is the one that
            // grows.
            overlap.addElements(combine(tileOperation::named("A*B"), sources, frameMergeAll, false).take());
            sources[changed = 1] = layerCells(&overlap, destLayer);
        }
        if (operation.grows != tileOperation::nothing && parameter1 != 0) {
            grow(sources[changed], parameter1, &larger);
            sources[changed] = layerCells(&larger, sources[changed].layer);
        }
        shapeChain results = combine(operation, sources, border, true);
        abortCheck::now();
        // The first change to destCell: an abort or full memory during the steps before leaves it
        // as it was.
        destCell->addElements(results.take());  // in their order, before the older elements
    } catch (const workAborted&) {
        broken = true;
    } catch (const std::bad_alloc&) {
        broken = outOfMemory = true;
        emit showMessage(tr("Boolean: failed, the memory is full"));
    }
}

// Of each source what touches a window; nothing when one of them has more than wanted.
static std::vector<placedShapes> gather(const std::vector<layerCells>& sources, const extent& window,
                                        std::size_t most) {
    std::vector<placedShapes> found(sources.size());
    for (std::size_t i = 0; i < sources.size(); i++) {
        found[i].isUsed = sources[i].layer >= 0;
        // The limit holds for each source by itself. An empty vector means too many shapes; a
        // window that holds none still gives one entry for each source, which combine() tells
        // apart by found.empty().
        if (!found[i].collect(sources[i], strans(), window, most)) return {};
    }
    return found;
}

shapeChain booleanThreadManager::combine(const tileOperation& operation, std::vector<layerCells>& sources,
                                         frameBorder edges, bool tell) {
    shapeSizes sizes;
    extent all;
    for (const layerCells& source : sources) {
        sizes.add(source.top().sizes, affine(), 1);
        all.add(source.top().box);
    }
    if (all.isEmpty()) return {};
    std::vector<placedShapes> found;
    if (!wholeCell) {
        // The last tiles go on beyond the region: what lies there decides on their results too.
        constexpr QPoint beyond(tileGrid::mostBeyond, tileGrid::mostBeyond);
        found = gather(sources, {rectangle::lower(region), sum(rectangle::upper(region), beyond)}, shapesAtOnce);
    } else if (sizes.count <= double(shapesAtOnce)) {
        found = gather(sources, placedShapes::everywhere(), shapesAtOnce);
    }
    // The grid is laid out for what was really gathered, which for a region can be far less than
    // the whole cell.
    if (!found.empty()) {
        sizes = {};
        all = {};
        for (const placedShapes& source : found)
            for (const placedShapes::item& i : source.items) {
                sizes.add(i.box);
                all.add(i.box);
            }
        if (sizes.count == 0) return {};
    }
    const QRect around = wholeCell ? rectOf(all) : region;
    const tileGrid grid(around, sizes, frameNx, frameNy);
    tiledRun run(operation, grid, around, edges, destLayer);
    run.marge = marge;
    if (tell) run.tell = [this](const QString& text) { emit showMessage(text); };
    shapeChain results;
    if (found.empty()) {
        // Must precede the run, whose windows are searched through these indexes.
        for (layerCells& source : sources) source.buildIndexes();
        const auto near = [&](const extent& window, std::size_t most) { return gather(sources, window, most); };
        results = run.results(near, sizes.count, shapesAtOnce);
    } else {
        results = run.results(found);
    }
    // The run reports full memory by a flag. Thrown again, it keeps doOperation() from adding a
    // partial result.
    if (run.memoryRanOut()) throw std::bad_alloc();
    abortCheck::now();
    // Not a plain assignment: an overlap made earlier without messages may have failed, and the
    // final message must still say so.
    broken |= run.failed();
    if (tell)
        emit showMessage(broken ? tr("Boolean: failed, a part of the result is missing")
                                : QStringLiteral("Boolean: complete"));
    return results;
}
