#pragma once

#include "geometry/cellTools.h"

class layoutDesign;

// Copies the shapes whose bounding box has certain sides to a layer.
class dimensionCopy : public cellTools {
 public:
    explicit dimensionCopy(layoutDesign* d) : drawing(d) {}

    // A negative source layer means all layers.
    void doCopy(int shortMinimum, int shortMaximum, int longMinimum, int longMaximum, int targetLayer, int sourceLayer);

 private:
    layoutDesign* drawing;
};
