#pragma once

#include <cstdint>

class layoutDesign;

// Gives a design another database unit, in metres. It keeps its user unit, and with keepsSize its size too: then every
// coordinate is scaled. False, and nothing changed, when one would leave the range of coordinates. The history goes:
// its snapshots have the old unit. The caller holds the change lock.
bool setDatabaseUnit(layoutDesign& design, double metres, bool keepsSize);

// What that would do to shapes whose coordinates have to be rounded.
struct roundedShapes {
    std::uint64_t vanishing = 0, changing = 0;
};
roundedShapes roundedShapesOf(const layoutDesign& design, double metres);

// Whether all cells stay within the range of coordinates when they are scaled.
bool cellsFit(const layoutDesign& design, double factor);
