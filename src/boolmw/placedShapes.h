#pragma once

#include "boolmw/boolGraphList.h"
#include "boolmw/layerCells.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <cstddef>
#include <limits>
#include <vector>

// Shapes on one layer of a hierarchy, where they lie in the top cell.
class placedShapes {
 public:
    struct item {
        element* shape;
        int placement;
        extent box;
        bool isBox;  // then the box is its outline
    };

    // Adds those that touch a window. False: there are more than wanted, and some are missing. An abort leaves out the
    // rest.
    bool collect(const layerCells& cells, const strans& place, const extent& window,
                 std::size_t most = std::numeric_limits<int>::max());
    static extent everywhere();

    // Counter-clockwise for a shape that is, also where a mirrored reference places it.
    pointArray outline(const item& i) const;
    void addTo(boolGraphList& polygons, GroupType group, const item& i) const;

    std::vector<item> items;
    bool isUsed = true;  // whether there is a layer at all

 private:
    void walk(const layerCells::content& c, const strans& place, const extent& window, std::size_t most);

    std::vector<affine> placements;
    int depth = 0;
    abortCheck check;
};
