#pragma once

#include "fileio/fileRead.h"

class cell;
class fileLayers;
class loadWorkers;

// Boundaries and boxes of a GDSII file that stand one after another and have nothing but a layer, a datatype and
// points, as most shapes of a large design. The reader only follows their lengths, and others build them.
class plainShapes {
 public:
    // Looks at the data that is at hand.
    plainShapes(const fileRead& file, fileLayers& layerOf);

    int count = 0;
    int lastLayer = 0;

    // Passes them in the file. They come into the cell in their order, until the workers have finished.
    void build(fileRead& file, cell* target, loadWorkers& workers) const;

 private:
    int size = 0;
};
