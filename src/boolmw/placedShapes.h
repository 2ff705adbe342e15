#pragma once

#include "design/abortCheck.h"
#include "geometry/extent.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <unordered_map>
#include <vector>

class cell;
class element;

// The boxes, paths and polygons on one layer of a hierarchy, where they lie in the top cell. Texts and lines without a
// width have no outline and are left out.
class placedShapes {
 public:
    struct item {
        element* shape;  // null for a polygon of the list's own
        int placement;   // or the number of that polygon
        extent box;
        bool isBox;  // then the box is its outline
    };

    explicit placedShapes(int l) : layer(l) {}

    // Adds the shapes of a cell, or those of them that touch a window. An abort leaves out the rest.
    void collect(cell* top, const strans& place, const extent& window);
    void collect(cell* top) { collect(top, strans(), everywhere()); }
    static extent everywhere();
    void add(const pointArray& polygon);

    bool isUsed() const { return layer >= 0; }
    // Counter-clockwise for a shape that is, also where a mirrored reference places it.
    pointArray outline(const item& i) const;

    std::vector<item> items;
    int layer;

 private:
    void walk(cell* c, const strans& place, const extent& window);
    const extent& extentOf(cell* c);  // of what the cell's hierarchy has on the layer

    std::vector<affine> placements;
    std::vector<pointArray> own;
    std::unordered_map<cell*, extent> extents;
    abortCheck check;
    std::vector<cell*> path;  // from the top cell down; a cell that holds itself is not entered again
};
