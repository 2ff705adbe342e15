#pragma once

#include "database/restingRuns.h"

class layoutDesign;

// For as long as it lives, the calling thread, which has the design's lock for painting, passes over what lies outside
// its picture of the current cell: if it is known at the moment where everything lies. Nobody waits for the picture.
class onPicture {
 public:
    explicit onPicture(layoutDesign& design);

 private:
    const restingRuns::copy runs;
};
