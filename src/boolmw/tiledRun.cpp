#include "boolmw/tiledRun.h"

#include "boolmw/boolEngine.h"
#include "boolmw/parallelJobs.h"
#include "setup/system.h"

#include <exception>

QList<pointArray> tiledRun::results() {
    distribute();
    tiles.resize(grid.count());
    const auto started = [this](int k) { tell(QString("Boolean: %1/%2").arg(k).arg(grid.count())); };
    broken = !parallelJobs(
        grid.count(), system::getProcessors(), [this](int tile) { combine(tile); }, started);
    QList<pointArray> results;
    for (tileResult& tile : tiles) results += std::move(tile.complete);
    if (border != frameNoMerge) results += join();
    return results;
}

void tiledRun::distribute() {
    near.assign(grid.count(), tileOperation::shapeNumbers(sources.size()));
    for (std::size_t source = 0; source < sources.size(); source++)
        for (std::size_t i = 0; i < sources[source].items.size(); i++)
            grid.touching(sources[source].items[i].box, [&](int tile) { near[tile][source].push_back(int(i)); });
}

void tiledRun::combine(int tile) {
    boolEngine engine;
    operation.run(engine, grid.tile(tile), sources, near[tile]);
    if (engine.failed()) throw std::exception();
    constexpr int small = 50;
    boolGraphList& rings = engine.polygons();
    tileResult& result = tiles[tile];
    while (!rings.isEmpty()) {
        const boolGraphList::ring& ring = *rings.begin();
        const pointArray polygon = rings.take(engine.GetInternalMarge());
        const bool joins = border == frameMergeAll || (border == frameMergeSmall && polygon.size() <= small);
        if (joins && touchesNeighbour(rings, ring, tile)) {
            result.cut.append(polygon);
            result.rings.add(GROUP_A, rings, ring);
        } else if (!polygon.isEmpty()) {
            result.complete.append(polygon);
        }
    }
}

bool tiledRun::touchesNeighbour(const boolGraphList& rings, const boolGraphList::ring& r, int tile) const {
    const int i = tile / grid.ny, j = tile % grid.ny;
    const QRect border = grid.tile(tile);
    const point64 low(rectangle::lower(border)), high(rectangle::upper(border));
    return std::any_of(rings.corners(r), rings.corners(r) + r.count, [&](const boolNode& n) {
        return (n.at.x == low.x && i > 0) || (n.at.x == high.x && i + 1 < grid.nx) || (n.at.y == low.y && j > 0) ||
               (n.at.y == high.y && j + 1 < grid.ny);
    });
}

QList<pointArray> tiledRun::join() {
    tilePieces pieces(grid);
    for (int tile = 0; tile < int(tiles.size()); tile++)
        for (int i = 0; i < int(tiles[tile].cut.size()); i++) pieces.add(tile, i, tiles[tile]);
    const auto groups = pieces.groups();
    std::vector<QList<pointArray>> lists(groups.size());
    // The progress goes on counting tiles.
    int told = 0;
    const auto tellUpTo = [&](std::size_t share) {
        while (told < int(grid.count() * share / std::max<std::size_t>(1, groups.size())))
            tell(QString("Boolean: (pass2) %1/%2").arg(++told).arg(grid.count()));
    };
    const auto job = [&](int g) { lists[g] = joined(groups[g]); };
    parallelJobs(int(groups.size()), system::getProcessors(), job, tellUpTo);
    while (told < grid.count()) tell(QString("Boolean: (pass2) %1/%2").arg(++told).arg(grid.count()));
    QList<pointArray> results;
    for (const QList<pointArray>& list : lists)
        for (const pointArray& polygon : list)
            if (!polygon.isEmpty()) results.append(polygon);
    return results;
}

QList<pointArray> tiledRun::joined(const std::vector<tilePieces::piece>& group) const {
    QList<pointArray> results;
    boolEngine engine;
    if (group.size() > 1) {
        for (const tilePieces::piece& p : group)
            engine.polygons().add(GROUP_A, tiles[p.tile].rings, tiles[p.tile].rings.begin()[p.number]);
        engine.Do_Operation(OP_OR);
    }
    if (group.size() == 1 || engine.failed()) {  // they stay as they are
        for (const tilePieces::piece& p : group) results.append(tiles[p.tile].cut.at(p.number));
        return results;
    }
    bool more = true;
    for (pointArray ring = engine.getPointArray(&more); more; ring = engine.getPointArray(&more)) results.append(ring);
    return results;
}
