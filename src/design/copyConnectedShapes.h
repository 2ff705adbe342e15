#pragma once

#include "geometry/cellTools.h"

class layoutDesign;

// Copies the shapes of two layers that touch or overlap each other.
class copyConnectedShapes : public cellTools {
 public:
    explicit copyConnectedShapes(layoutDesign* d) : drawing(d) {}

    // A negative target layer drops the shapes of its side. Mode 0: touching or overlapping, 1: touching, 2:
    // overlapping.
    void doCopy(int layerA, int layerB, int targetA, int targetB, int mode);

 private:
    layoutDesign* drawing;
};
