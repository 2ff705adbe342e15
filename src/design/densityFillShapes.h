#pragma once

#include "geometry/cellTools.h"

#include <vector>

class layoutDesign;
class pointArray;

// Fills the free space of a layer with shapes until every measuring window reaches a density.
class densityFillShapes : public cellTools {
 public:
    explicit densityFillShapes(layoutDesign* d) : drawing(d) {}

    // Density in percent, lengths in database units. Adds selected polygons to the current cell.
    void doFill(int fillLayer, double density, int distance, int fillSize, int spacing, int windowSize);
    double windows(int size) const;  // how many measure the current cell

 private:
    struct surroundings;  // what a shape covers, and the same with the distance around it

    static void fillWindow(cell* all, const std::vector<surroundings>& longShapes, QRect window, int layer,
                           double target, int distance, int fillSize, int spacing, int inset, QList<pointArray>& fills);

    layoutDesign* drawing;
};
