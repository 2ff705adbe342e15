#pragma once

#include <cstdint>

// What a record leaves out it takes over from the records before it. These are the values that reader and writer both
// keep; every cell begins with none. A size, layer or type of -1 hasn't been set.
struct oasisModal {
    std::int64_t layer = -1, datatype = -1;
    std::int64_t geometryX = 0, geometryY = 0, geometryW = -1, geometryH = -1;
    std::int64_t pathHalfwidth = -1, ctrapezoidType = -1, circleRadius = -1;
    std::int64_t textlayer = -1, texttype = -1, textX = 0, textY = 0;
    std::int64_t placementX = 0, placementY = 0;
};

// The info bits that the records of shapes and texts share.
namespace oasisInfo {
enum bit { hasLayer = 1, hasDatatype = 2, hasRepetition = 4, hasY = 8, hasX = 16 };
}
