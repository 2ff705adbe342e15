#pragma once

#include "view3d/scene3d.h"

#include <map>

// Shapes as blocks on a grid of at most 64 by 64 fields. A shape takes the fields that it covers for the larger part,
// and at least one in each direction, so that thin lines remain.
//
// The lines of all grids of a cell are those of one ruler: shapes that touch leave no crack between them, whichever
// grids they come to.
class coarseGrid {
 public:
    static constexpr int fields = 64;

    explicit coarseGrid(const extent& whole, int most = fields);   // on one side
    static double stepOf(const extent& whole, int most = fields);  // the size of a field
    double fieldSize() const { return across.step; }

    void add(int layer, const extent& box);
    void add(int layer, const pointArray& outline);
    bool isPoint(const extent& box) const;  // no larger than a field

    // The taken fields, in as few blocks as a simple look finds. Starts over.
    std::vector<scene3d::part> takeBlocks();

 private:
    using rowBits = std::uint64_t;  // a bit for each field
    struct run {
        int from, to;  // fields, the last one not included
        rowBits bits() const;
    };
    struct ruler {
        ruler(int lower, int upper, double step);
        double field(double place) const { return (place - origin) / step; }
        run covered(double from, double to) const;  // between two places
        int place(int field) const;                 // where it begins

        double step, origin;
        int count;
    };
    void addCrossings(int layer, const pointArray& outline, bool inRows);

    const ruler across, along;                         // x and y
    std::map<int, std::array<rowBits, fields>> taken;  // rows by layer
};
