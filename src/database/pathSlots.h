#pragma once

#include "geometry/pointArray.h"

// Slots are openings in a wide wire, in rows along it. At a corner they bend with the wire.
struct slotSizes {
    int width;                 // across the wire
    int minLength, maxLength;  // along it
    int edgeDistance;          // from the wire's outline
    int distance;              // between neighbours
    int pitch() const { return minLength + distance; }
};

// The openings along a centre line without repeated points; none when the sizes leave no room.
QList<pointArray> slotOpenings(const pointArray& line, int width, const slotSizes& sizes);
