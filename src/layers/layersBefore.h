#pragma once

#include "layers/layer.h"

#include <vector>

// The layer table as it was when the object was made: readers change it while they read.
class layersBefore {
 public:
    layersBefore();
    void putBack() const;

 private:
    std::vector<layer> all;
};
