#pragma once

#include "geometry/cellTools.h"

class drawingField;

// Copies the shapes whose bounding box has certain sides to a layer.
class dimensionCopy : public cellTools {
 public:
    explicit dimensionCopy(drawingField* d) : drawing(d) {}

    // A negative source layer means all layers.
    void doCopy(int shortMinimum, int shortMaximum, int longMinimum, int longMaximum, int targetLayer, int sourceLayer);

 private:
    drawingField* drawing;
};
