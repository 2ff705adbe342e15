#include "boolmw/tiledRun.h"

#include "boolmw/boolCrossings.h"
#include "boolmw/boolEngine.h"
#include "boolmw/boolOperands.h"
#include "boolmw/parallelJobs.h"
#include "setup/system.h"

#include <exception>
#include <mutex>

namespace {

class tileCutter {
 public:
    using taker = std::function<void(int tile, boolGraph& part)>;
    tileCutter(const tileGrid& g, taker t) : grid(g), take(std::move(t)) {}

    // Hands out what a graph has in each of the tiles.
    void cut(boolGraph&& graph, const tileGrid::range& tiles) {
        if (graph.links.empty()) return;
        if (tiles.count() == 1) return take(tiles.i1 * grid.ny + tiles.j1, graph);
        for (const tileGrid::range& half : tiles.halves()) {
            const QRect lower = grid.tile(half.i1, half.j1), upper = grid.tile(half.i2, half.j2);
            boolGraph part = graph;
            clip(part, 0, {point64(rectangle::lower(lower)), point64(rectangle::upper(upper))});
            mergeOverlapping(part.links);
            cut(std::move(part), half);
        }
    }

 private:
    const tileGrid& grid;
    const taker take;
};

}  // namespace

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
    constexpr int manyPoints = 100, manyTiles = 4;
    near.assign(grid.count(), std::vector<tileOperation::nearShapes>(sources.size()));
    std::vector<std::pair<int, int>> large;  // source and number
    for (int source = 0; source < int(sources.size()); source++)
        for (int i = 0; i < int(sources[source].items.size()); i++) {
            const placedShapes::item& item = sources[source].items[i];
            if (!item.isBox && grid.tilesOf(item.box).count() > manyTiles &&
                sources[source].outline(item).size() > manyPoints)
                large.emplace_back(source, i);
            else
                grid.touching(item.box, [&](int tile) { near[tile][source].numbers.push_back(i); });
        }
    cutUp(large);
}

// A large polygon would be looked at as a whole in each of its tiles: it is cut up once, by halves.
void tiledRun::cutUp(const std::vector<std::pair<int, int>>& large) {
    std::mutex mutex;
    const auto job = [&](int number) {
        const auto [source, i] = large[number];
        const placedShapes::item& item = sources[source].items[i];
        boolGraphList list;
        list.add(GROUP_A, sources[source].outline(item));
        boolGraph whole;
        addOperands(whole, list, false);
        const auto take = [&, source = source](int tile, boolGraph& part) {
            const std::lock_guard guard(mutex);
            near[tile][source].parts.push_back(std::move(part));
        };
        tileCutter(grid, take).cut(std::move(whole), grid.tilesOf(item.box));
    };
    if (!parallelJobs(int(large.size()), system::getProcessors(), job)) broken = true;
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
    broken |= !parallelJobs(int(groups.size()), system::getProcessors(), job, tellUpTo);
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
    return engine.results();
}
