#pragma once

#include "boolmw/boolLink.h"

#include <vector>

// The links that an upright line crosses while it moves over a graph from left to right, ordered from the top. The
// links must meet in common ends only; then every question about their order has an exact answer.
class boolScanBeam {
 public:
    explicit boolScanBeam(const std::vector<boolLink>& l) : links(l) {}

    // Moves the beam to its next node: takes out the links that end there.
    void moveTo(point64 node);
    // The links that ended at the node, from the top, and their neighbours above and below it; -1 is none.
    const std::vector<int>& ended() const { return gone; }
    int above() const;
    int below() const;
    // Puts links that begin at the node in their place, from the top.
    void enter(const std::vector<int>& begun);

 private:
    static constexpr std::size_t blockSize = 512;

    bool liesAbove(int link, point64 node) const;

    const std::vector<boolLink>& links;
    std::vector<std::vector<int>> blocks;  // none of them empty
    std::vector<int> gone;
    std::size_t block = 0;  // the place below which new links come: before entry `place` of it
    std::size_t place = 0;
};
