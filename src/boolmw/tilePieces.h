#pragma once

#include "boolmw/boolGraphList.h"
#include "boolmw/tileGrid.h"

#include <vector>

// What one tile has as its result.
struct tileResult {
    QList<pointArray> complete;
    QList<pointArray> cut;  // those that go on beyond the tile's border, as they are here
    boolGraphList rings;    // the same with exact corners
};

// Sorts the pieces of results that were cut at tile borders into groups that belong together.
class tilePieces {
 public:
    explicit tilePieces(const tileGrid& g) : grid(g) {}

    void add(int tile, int number, const tileResult& result);
    struct piece {
        int tile;
        int number;
    };
    std::vector<std::vector<piece>> groups();  // in the order in which their first pieces were added

 private:
    // Where a piece lies along a tile border.
    struct contact {
        bool upright;
        std::int64_t at, from, to;
        bool beyond;  // on the right or upper side
        int piece;
    };
    int rootOf(int piece);

    const tileGrid& grid;
    std::vector<piece> pieces;
    std::vector<int> joinedTo;
    std::vector<contact> contacts;
};
