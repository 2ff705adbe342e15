#pragma once

#include "boolmw/booleanThreadManager.h"
#include "boolmw/parallelJobs.h"
#include "boolmw/shapeChain.h"
#include "boolmw/tileOperation.h"
#include "boolmw/tilePieces.h"

#include <atomic>
#include <functional>

// Does an operation tile by tile on all processors, and then joins across the borders what was cut there. The results
// are the same for any number of threads.
class tiledRun {
 public:
    // The tiles may reach beyond the region.
    tiledRun(const tileOperation& o, const tileGrid& g, const QRect& region, frameBorder edges, int layer)
        : operation(o), grid(g), region(region), border(edges), resultLayer(layer) {}

    using shapeLists = std::vector<placedShapes>;  // one for each source
    shapeChain results(const shapeLists& sources);

    // For more shapes than those that memory should hold at once: each thread has those of a few tiles at a time.
    // `gather` finds what touches a window, on any thread; no lists when a source has more than so many shapes there.
    using gatherer = std::function<shapeLists(const extent& window, std::size_t most)>;
    shapeChain results(const gatherer& gather, double shapes, std::size_t atOnce);

    bool failed() const { return broken; }                     // a part of the results is missing
    bool memoryRanOut() const { return jobs.memoryRanOut(); }  // all of them are
    static bool memoryIsShort();  // for more results, beside what the threads have in hand and other programs need

    int marge = 200;                                                   // of the engines
    std::function<void(const QString&)> tell = [](const QString&) {};  // the progress, on the calling thread

 private:
    struct block;  // some tiles, and the shapes there
    using progress = std::function<void(int)>;
    using cutLists = std::vector<cutResults>;

    shapeChain run(const tileGrid::range& tiles, const shapeLists& sources, int threads, const progress& started,
                   cutLists* cut);
    void distribute(block& b);
    void cutUp(block& b, const std::vector<std::pair<int, int>>& large);
    void combine(block& b, int number, shapeChain* complete, cutResults* cut);
    struct outcome {
        shapeChain complete;
        cutResults cut;
        bool crowded = false;  // there are more shapes than wanted: nothing was done
    };
    outcome runBlock(const tileGrid::range& tiles, const gatherer& gather, std::size_t most);
    shapeChain runBlocks(const gatherer& gather, int side, std::size_t most, cutLists* cut);
    // What leaves the tiles may wait for a later turn.
    shapeChain join(const cutLists& cut, const tileGrid::range& tiles, int threads, cutResults* later);
    shapeChain joinAll(const cutLists& cut);
    shapeChain joined(const tilePieces::group& group) const;

    void work(
        int count, int threads, const std::function<void(int)>& job, const progress& started = [](int) {});
    void tellUpTo(const char* pass, std::size_t begun, std::size_t of);

    const tileOperation& operation;
    tileGrid grid;
    const QRect region;
    const frameBorder border;
    const int resultLayer;
    memoryJobs jobs;
    std::atomic<bool> broken = false, isCoarse = false;
    int told = 0, steps = 0;  // of the progress
};
