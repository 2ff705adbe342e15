#pragma once

#include "boolmw/boolGraphList.h"
#include "boolmw/tileGrid.h"

#include <vector>

// Results that go on beyond the border of their tile, with exact corners, and the tile of each.
struct cutResults {
    boolGraphList rings;
    std::vector<int> tiles;
    void add(int tile, const boolGraphList& from, const boolGraphList::ring& ring) {
        rings.add(GROUP_A, from, ring);
        tiles.push_back(tile);
    }
};

// Sorts the pieces of results that were cut at tile borders into groups that belong together.
class tilePieces {
 public:
    explicit tilePieces(const tileGrid& g) : grid(g) {}

    void add(const cutResults& results);  // they have to stay
    struct piece {
        const cutResults* in;
        int number;
        int tile() const { return in->tiles[number]; }
        const boolGraphList::ring& ring() const { return in->rings.begin()[number]; }
    };
    using group = std::vector<piece>;
    // In the order in which their first pieces were added. No piece joins others with which it has more corners.
    static constexpr std::size_t anyNumber = -1;
    std::vector<group> groups(std::size_t mostCorners = anyNumber);

    // Whether a piece reaches the border of some tiles, with others of the grid beyond.
    static bool leaves(const tileGrid& grid, const tileGrid::range& tiles, const boolGraphList& rings,
                       const boolGraphList::ring& r);

 private:
    // Where a piece lies along a tile border.
    struct contact {
        std::int64_t at, from, to;
        int piece;
        bool upright;
        bool beyond;  // on the right or upper side
    };
    void add(const piece& p);
    int rootOf(int piece);

    const tileGrid& grid;
    std::vector<piece> pieces;
    std::vector<int> joinedTo;
    std::vector<contact> contacts;
};
