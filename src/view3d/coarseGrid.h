#pragma once

#include "view3d/scene3d.h"

#include <map>

// Shapes as blocks on a grid of at most 32 by 32 fields. A shape takes the fields that it covers for the larger part,
// and at least one in each direction, so that thin lines remain.
class coarseGrid {
 public:
    static constexpr int fields = 32;

    explicit coarseGrid(const extent& whole);

    void add(int layer, const extent& box);
    void add(int layer, const pointArray& outline);
    bool isPoint(const extent& box) const;  // no larger than a field

    // The taken fields, in as few blocks as a simple look finds. Starts over.
    std::vector<scene3d::part> takeBlocks();

 private:
    struct run {
        int from, to;  // fields, the last one not included
    };
    run covered(double from, double to) const;  // in fields
    void addCrossings(int layer, const pointArray& outline, bool rows);

    const extent whole;
    double step;
    std::map<int, std::array<std::uint32_t, fields>> taken;  // a bit for each field of a row, by layer
};
