/*
 * Computes an operation on layers tile by tile on several threads, then merges the pieces that
 * tile borders have cut. distribute() lists the shapes near each tile, and combine() sends rings
 * that need no joining to the finished results and the others to a cutResults. With all shapes at
 * hand the whole grid is one block. With a gatherer, blocks of tiles fetch their own shapes, join
 * what ends inside them and leave the rest to joinAll(). Tiles, blocks and groups write their
 * results to slots of their own, which are put together by index, whichever thread was first.
 */
#include "boolmw/tiledRun.h"

#include "boolmw/boolCrossings.h"
#include "boolmw/boolEngine.h"
#include "boolmw/boolOperands.h"
#include "database/memoryLimit.h"
#include "setup/setup.h"
#include "setup/system.h"

#include <exception>
#include <mutex>
#include <new>

namespace {

// Works by recursion over halves of the tiles, so that each clip sees only what the one before has
// left. Over 64 tiles a link goes through about 6 clips instead of 64.
class tileCutter {
 public:
    using taker = std::function<void(int tile, boolGraph& part)>;
    tileCutter(const tileGrid& g, taker t) : grid(g), take(std::move(t)) {}

    // Hands out what a graph has in each of the tiles.
    void cut(boolGraph&& graph, const tileGrid::range& tiles) {
        // Tiles that the graph doesn't reach get no part, so combine() can still skip them as
        // empty.
        if (graph.links.empty()) return;
        if (tiles.count() == 1) return take(tiles.i1 * grid.ny + tiles.j1, graph);
        for (const tileGrid::range& half : tiles.halves()) {
            const extent box = grid.boxOf(half);
            boolGraph part = graph;
            clip(part, 0, {point64(box.lower), point64(box.upper)});
            mergeOverlapping(part.links);
            cut(std::move(part), half);
        }
    }

 private:
    const tileGrid& grid;
    const taker take;
};

}  // namespace

struct tiledRun::block {
    const tileGrid& grid;
    const tileGrid::range tiles;
    const shapeLists& sources;
    const int threads;
    std::vector<std::vector<tileOperation::nearShapes>> near = {};  // for each tile

    int count() const { return int(tiles.count()); }
    int rows() const { return tiles.j2 - tiles.j1 + 1; }
    // Numbers within the block run along j first. With i from 2 to 3, j from 5 to 7 and ny 10,
    // number 4 is i 3 and j 6, tile 36; nearTile() goes back from 36 to 4.
    int tile(int number) const { return (tiles.i1 + number / rows()) * grid.ny + tiles.j1 + number % rows(); }
    std::vector<tileOperation::nearShapes>& nearTile(int tile) {
        return near[(tile / grid.ny - tiles.i1) * rows() + tile % grid.ny - tiles.j1];
    }
};

bool tiledRun::memoryIsShort() { return memoryLimit::isShort(); }

// --- the ways through the tiles

shapeChain tiledRun::results(const shapeLists& sources) {
    cutLists cut;
    steps = grid.count();
    const auto started = [this](int k) { tellUpTo("", k, steps); };
    shapeChain all = run(grid.all(), sources, system::getProcessors(), started, &cut);
    all.add(joinAll(cut));
    // When memory ran out nothing is returned; after other failures the remaining results are, and
    // failed() tells of the gap.
    return memoryRanOut() ? shapeChain() : std::move(all);
}

shapeChain tiledRun::results(const gatherer& gather, double shapes, std::size_t atOnce) {
    cutLists cut;
    shapeChain all;
    do {
        // Where nearly all shapes lie in few tiles, these are too large.
        if (isCoarse.exchange(false)) grid = grid.finer();
        broken = false;
        constexpr double widest = 200;  // every tile of a block costs memory
        // Aims at blocks with a hundredth of atOnce on average. For 1e8 shapes in 40000 tiles and
        // atOnce 1e6 the side is 2: four tiles with some 2500 shapes each.
        const int side = int(std::clamp(std::sqrt(double(atOnce) / 100 * grid.count() / shapes), 1.0, widest));
        all = runBlocks(gather, side, atOnce / 10, &cut);
    } while (isCoarse && !memoryRanOut() && !abortCheck::isAbortedNow());
    steps = std::min(grid.count(), 1000);
    all.add(joinAll(cut));
    return memoryRanOut() ? shapeChain() : std::move(all);
}

// Blocks that hold too much are tried again by halves.
shapeChain tiledRun::runBlocks(const gatherer& gather, int side, std::size_t most, cutLists* cut) {
    // The tile numbers in it belong to the grid of one pass and mean other places once the grid is
    // finer.
    cut->clear();
    shapeChain all;
    std::vector<tileGrid::range> open;
    for (int i = 0; i < grid.nx; i += side)
        for (int j = 0; j < grid.ny; j += side)
            open.push_back({i, std::min(i + side, grid.nx) - 1, j, std::min(j + side, grid.ny) - 1});
    // Each round runs all open blocks and collects the halves of crowded ones for the next. Only
    // blocks of several tiles are ever crowded, so the rounds come to an end.
    std::size_t done = 0;
    while (!open.empty()) {
        std::vector<outcome> found(open.size());
        const auto job = [&](int i) { found[i] = runBlock(open[i], gather, most); };
        const auto started = [&](int k) {
            tell(QString("Boolean: %1/%2").arg(done + std::size_t(k)).arg(done + open.size()));
        };
        work(int(open.size()), system::getProcessors(), job, started);
        done += open.size();
        std::vector<tileGrid::range> halves;
        for (std::size_t i = 0; i < open.size(); i++) {
            all.add(std::move(found[i].complete));
            cut->push_back(std::move(found[i].cut));
            if (found[i].crowded)
                for (const tileGrid::range& half : open[i].halves()) halves.push_back(half);
        }
        open.swap(halves);
    }
    return all;
}

tiledRun::outcome tiledRun::runBlock(const tileGrid::range& tiles, const gatherer& gather, std::size_t most) {
    if (memoryIsShort()) throw std::bad_alloc();
    // Another block has found the grid too coarse. The whole pass is done again, so the work of
    // this one would be lost.
    if (isCoarse) throw std::exception();
    outcome result;
    shapeLists sources = gather(grid.boxOf(tiles), most);
    // No lists means too many shapes. A block of several tiles is then halved by runBlocks(). A
    // single tile asks for a finer grid, and where the grid can't be finer it takes its shapes
    // practically without a limit.
    if (sources.empty()) {
        result.crowded = tiles.count() > 1;
        if (result.crowded) return result;
        isCoarse = grid.canBeFiner();
        if (isCoarse) throw std::exception();
        sources = gather(grid.boxOf(tiles), std::numeric_limits<int>::max());
    }
    const auto isEmpty = [](const placedShapes& source) { return source.items.empty(); };
    // Where the region serves as B, empty sources are no reason to stop, since the region itself
    // is still an operand.
    if (!operation.regionIsB && std::all_of(sources.begin(), sources.end(), isEmpty)) return result;
    cutLists inTiles;
    // One thread, as the blocks themselves run side by side. The progress does nothing here,
    // because told and tell belong to the calling thread.
    result.complete = run(
        tiles, sources, 1, [](int) {}, &inTiles);
    result.complete.add(join(inTiles, tiles, 1, &result.cut));
    return result;
}

void tiledRun::work(int count, int threads, const std::function<void(int)>& job, const progress& started) {
    if (!jobs.run(count, threads, job, started)) broken = true;
}

void tiledRun::tellUpTo(const char* pass, std::size_t begun, std::size_t of) {
    // Brings the display up to the share that has begun: with 1000 steps, job 3 of 200 tells
    // everything up to 15.
    while (told < int(steps * begun / of))
        tell(QString("Boolean: %1%2/%3").arg(QLatin1String(pass)).arg(++told).arg(steps));
}

// --- the tiles

shapeChain tiledRun::run(const tileGrid::range& tiles, const shapeLists& sources, int threads, const progress& started,
                         cutLists* cut) {
    block b{grid, tiles, sources, threads};
    distribute(b);
    std::vector<shapeChain> complete(b.count());
    cut->resize(b.count());
    work(
        b.count(), threads, [&](int i) { combine(b, i, &complete[i], &(*cut)[i]); }, started);
    shapeChain all;
    for (shapeChain& part : complete) all.add(std::move(part));
    return all;
}

void tiledRun::distribute(block& b) {
    constexpr int manyPoints = 100, manyTiles = 4;
    b.near.assign(b.count(), std::vector<tileOperation::nearShapes>(b.sources.size()));
    std::vector<std::pair<int, int>> large;  // source and number
    for (int source = 0; source < int(b.sources.size()); source++)
        for (int i = 0; i < int(b.sources[source].items.size()); i++) {
            const placedShapes::item& item = b.sources[source].items[i];
            const tileGrid::range tiles = grid.tilesOf(item.box).common(b.tiles);
            // A polygon of 150 points is cut up when it reaches 6 tiles, but with 4 tiles it is
            // only listed by number in each. The outline is asked for last, after the cheaper
            // tests.
            if (!item.isBox && tiles.count() > manyTiles && b.sources[source].outline(item).size() > manyPoints)
                large.emplace_back(source, i);
            else
                grid.each(tiles, [&](int tile) { b.nearTile(tile)[source].numbers.push_back(i); });
        }
    cutUp(b, large);
}

// A large polygon would be looked at as a whole in each of its tiles: it is cut up once, by halves.
void tiledRun::cutUp(block& b, const std::vector<std::pair<int, int>>& large) {
    // Several large polygons may have parts in the same tile, so their jobs share its list.
    std::mutex mutex;
    const auto job = [&](int number) {
        const auto [source, i] = large[number];
        const placedShapes::item& item = b.sources[source].items[i];
        boolGraphList list;
        list.add(GROUP_A, b.sources[source].outline(item));
        boolGraph whole;
        addOperands(whole, list, false);
        const auto take = [&, source = source](int tile, boolGraph& part) {
            const std::lock_guard guard(mutex);
            b.nearTile(tile)[source].parts.push_back(std::move(part));
        };
        tileCutter(grid, take).cut(std::move(whole), grid.tilesOf(item.box).common(b.tiles));
    };
    work(int(large.size()), b.threads, job);
}

void tiledRun::combine(block& b, int number, shapeChain* complete, cutResults* cut) {
    const auto isEmpty = [](const tileOperation::nearShapes& near) {
        return near.numbers.empty() && near.parts.empty();
    };
    if (!operation.regionIsB && std::all_of(b.near[number].begin(), b.near[number].end(), isEmpty)) return;
    const int tile = b.tile(number);
    boolEngine engine;
    engine.setInternalMarge(marge);
    operation.run(engine, grid.tile(tile), region, b.sources, b.near[number]);
    // Frees the shape numbers and graph parts of this tile while other tiles are still waiting for
    // their turn.
    b.near[number] = {};
    // Lack of memory goes on as bad_alloc, so that it can be told from an operation that failed
    // for other reasons.
    if (engine.memoryRanOut()) throw std::bad_alloc();
    if (engine.failed()) throw std::exception();
    constexpr int small = 50;
    const int i = tile / grid.ny, j = tile % grid.ny;
    boolGraphList& rings = engine.polygons();
    while (!rings.isEmpty()) {
        const boolGraphList::ring& ring = *rings.begin();
        const pointArray polygon = rings.take(engine.GetInternalMarge());
        // With frameMergeSmall a polygon of 50 points may be joined and one of 51 stays cut.
        // Pieces for joining are kept as rings and not as converted polygons, so that their
        // corners still meet those of the neighbour tile.
        const bool joins = border != frameNoMerge && (border != frameMergeSmall || polygon.size() <= small);
        if (joins && tilePieces::leaves(grid, {i, i, j, j}, rings, ring))
            cut->add(tile, rings, ring);
        else
            complete->add(polygon, resultLayer);
    }
}

// --- what their borders have cut

shapeChain tiledRun::joinAll(const cutLists& cut) {
    // combine() has put nothing aside in this case.
    if (border == frameNoMerge) return {};
    told = 0;
    shapeChain all = join(cut, grid.all(), system::getProcessors(), nullptr);
    // Brings the display to its end even when there were no groups to join.
    tellUpTo("(pass2) ", 1, 1);
    return all;
}

shapeChain tiledRun::join(const cutLists& cut, const tileGrid::range& tiles, int threads, cutResults* later) {
    tilePieces pieces(grid);
    // The pieces keep pointers to these results, so this must be a reference: a copy would be gone
    // after each turn.
    for (const cutResults& c : cut) pieces.add(c);
    // A setting of 100 counts as 200 and one of 10000 as 8191. The limit applies only to
    // frameMergeFitting.
    const int mostInFiles = std::clamp(setup::gdsMaxPoints, 200, 8191);
    std::vector<tilePieces::group> groups =
        pieces.groups(border == frameMergeFitting ? std::size_t(mostInFiles) : tilePieces::anyNumber);
    if (later)
        std::erase_if(groups, [&](const tilePieces::group& g) {
            const auto leaves = [&](const tilePieces::piece& p) {
                return tilePieces::leaves(grid, tiles, p.in->rings, p.ring());
            };
            // One piece that leaves the block holds back its whole group, as the later join needs
            // all of it. Each piece keeps its own tile number, from which its contacts are found
            // again.
            if (std::none_of(g.begin(), g.end(), leaves)) return false;
            for (const tilePieces::piece& p : g) later->add(p.tile(), p.in->rings, p.ring());
            return true;
        });
    std::vector<shapeChain> lists(groups.size());
    const auto started = [&](int k) {
        // With a later turn this runs inside a block on a worker thread, where told must not be
        // touched.
        if (!later) tellUpTo("(pass2) ", k, groups.size());
    };
    work(
        int(groups.size()), threads, [&](int g) { lists[g] = joined(groups[g]); }, started);
    shapeChain all;
    for (shapeChain& list : lists) all.add(std::move(list));
    return all;
}

shapeChain tiledRun::joined(const tilePieces::group& group) const {
    boolEngine engine;
    engine.setInternalMarge(marge);
    const auto take = [&] {
        for (const tilePieces::piece& p : group) engine.polygons().add(GROUP_A, p.in->rings, p.ring());
    };
    // A polygon may go over the whole design, and an operation needs a lot more than its result.
    constexpr double many = 1e6, bytesOfOne = 300;
    double corners = 0;
    for (const tilePieces::piece& p : group) corners += double(p.ring().count);
    // Stops before the operation starts: 2 million corners call for 600 million bytes of free
    // memory.
    if (corners > many && corners * bytesOfOne > double(system::freeMem())) throw std::bad_alloc();
    take();
    // A single piece needs no operation and goes out as it is.
    if (group.size() > 1 && engine.Do_Operation(OP_OR) && engine.failed()) {
        if (engine.memoryRanOut()) throw std::bad_alloc();
        take();  // they stay as they are
    }
    shapeChain results;
    for (const pointArray& ring : engine.results()) results.add(ring, resultLayer);
    return results;
}
