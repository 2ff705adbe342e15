#pragma once

#include "boolmw/booleanThreadManager.h"
#include "boolmw/tileOperation.h"
#include "boolmw/tilePieces.h"

#include <functional>

// Does an operation tile by tile on all processors, and then joins across the borders what was cut there. The results
// are the same for any number of threads.
class tiledRun {
 public:
    tiledRun(const tileOperation& o, const std::vector<placedShapes>& s, const tileGrid& g, frameBorder edges)
        : operation(o), sources(s), grid(g), border(edges) {}

    QList<pointArray> results();
    bool failed() const { return broken; }  // a part of the results is missing

    std::function<void(const QString&)> tell = [](const QString&) {};  // the progress, on the calling thread

 private:
    void distribute();
    void cutUp(const std::vector<std::pair<int, int>>& large);
    void combine(int tile);
    bool touchesNeighbour(const boolGraphList& rings, const boolGraphList::ring& r, int tile) const;
    QList<pointArray> join();
    QList<pointArray> joined(const std::vector<tilePieces::piece>& group) const;

    const tileOperation& operation;
    const std::vector<placedShapes>& sources;
    const tileGrid& grid;
    const frameBorder border;
    std::vector<std::vector<tileOperation::nearShapes>> near;  // for each tile
    std::vector<tileResult> tiles;
    bool broken = false;
};
