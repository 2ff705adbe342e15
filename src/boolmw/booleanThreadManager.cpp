#include "boolmw/booleanThreadManager.h"

#include "boolmw/parallelJobs.h"
#include "boolmw/tiledRun.h"
#include "database/cell.h"
#include "database/polygon.h"
#include "setup/system.h"

booleanThreadManager::booleanThreadManager() = default;
booleanThreadManager::~booleanThreadManager() = default;

void booleanThreadManager::setSource(cell* c, int layerA, int layerB) {
    sourceCell = c;
    source1 = layerA;
    source2 = layerB;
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

void booleanThreadManager::doOperation(QString name) {
    broken = false;
    if (name == QLatin1String("A merge")) source2 = -1;
    if (!sourceCell || !destCell) return;
    const tileOperation& operation = tileOperation::named(name);
    std::vector<placedShapes> sources = gather(operation.grows != tileOperation::nothing);
    if (operation.grows == tileOperation::shapesOfA) sources[0] = grown(sources[0]);
    if (operation.grows == tileOperation::overlapOfAB) {
        placedShapes overlap(source2);
        for (const pointArray& p : combine(tileOperation::named("A*B"), sources, frameMergeAll, false)) overlap.add(p);
        sources[1] = grown(overlap);
    }
    const QList<pointArray> results = combine(operation, sources, border, true);
    if (abortCheck::isAbortedNow())
        broken = true;
    else
        add(results);
}

// The shapes on the layers A to E; with a region, those that reach into it, also when they grow.
std::vector<placedShapes> booleanThreadManager::gather(bool grow) const {
    extent window = placedShapes::everywhere();
    if (!wholeCell) {
        const std::int64_t reach = grow ? 4 * std::abs(std::int64_t(parameter1)) : 0;  // acute corners reach further
        const QRect near = rectangle::grown(region, reach);
        // The last tiles go on beyond the region: what lies there decides on their results too.
        window = {rectangle::lower(near), QPoint(saturatedSum(near.right(), tileGrid::mostBeyond),
                                                 saturatedSum(near.top(), tileGrid::mostBeyond))};
    }
    std::vector<placedShapes> sources;
    for (int layer : {source1, source2, source3, source4, source5}) {
        sources.emplace_back(layer);
        if (layer >= 0) sources.back().collect(sourceCell, strans(), window);
    }
    return sources;
}

placedShapes booleanThreadManager::grown(const placedShapes& shapes) {
    if (parameter1 == 0) return shapes;
    const int count = int(shapes.items.size());
    std::vector<QList<pointArray>> outlines(count);
    const auto grow = [&](int i) {
        pointArray outline = shapes.outline(shapes.items[i]);
        outlines[i] = outline.sizeAdjust(parameter1);
        outlines[i].append(outline);
    };
    broken |= !parallelJobs(count, system::getProcessors(), grow);
    placedShapes result(shapes.layer);
    for (const QList<pointArray>& list : outlines)
        for (const pointArray& p : list) result.add(p);
    return result;
}

QList<pointArray> booleanThreadManager::combine(const tileOperation& operation,
                                                const std::vector<placedShapes>& sources, frameBorder edges,
                                                bool tell) {
    extent all;
    for (const placedShapes& source : sources)
        for (const placedShapes::item& i : source.items) all.add(i.box);
    if (all.isEmpty()) return {};
    const tileGrid grid(wholeCell ? rectangle::between(all.lower, all.upper) : region, sources, frameNx, frameNy);
    tiledRun run(operation, sources, grid, edges);
    if (tell) run.tell = [this](const QString& text) { emit showMessage(text); };
    const QList<pointArray> results = run.results();
    broken |= run.failed();
    if (tell)
        emit showMessage(broken ? tr("Boolean: failed, a part of the result is missing")
                                : QStringLiteral("Boolean: complete"));
    return results;
}

// The destination lists the new polygons in their order, before its older elements.
void booleanThreadManager::add(const QList<pointArray>& results) {
    for (qsizetype i = results.size(); i-- > 0;) {
        auto* shape = new polygon(results.at(i), short(destLayer), short(0));
        shape->select = true;
        destCell->addElement(shape);
    }
}
