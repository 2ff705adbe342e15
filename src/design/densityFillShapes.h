#pragma once

#include "geometry/cellTools.h"

#include <vector>

class layoutDesign;
class pointArray;

// Fills the free space of a layer with shapes until every measuring window reaches a density.
class densityFillShapes : public cellTools {
 public:
    explicit densityFillShapes(layoutDesign* d) : drawing(d) {}

    // Density in percent, lengths in database units. Adds selected polygons to the current cell. Their corners lie on
    // the grid that the lengths share with the upright shapes of the layer, and beside others on a part of it.
    void doFill(int fillLayer, double density, int distance, int fillSize, int spacing, int windowSize);
    double windows(int size) const;  // how many measure the current cell

 private:
    struct surroundings;  // what a shape covers, and the same with the distance around it
    struct wishes;

    static void fillWindow(cell* all, const std::vector<surroundings>& longShapes, QRect window, const wishes& wanted,
                           QList<pointArray>& fills);

    layoutDesign* drawing;
};
