#pragma once

#include "geometry/pointArray.h"

#include <functional>

// What a polygon has become by a change of its rings.
struct ringChange {
    QList<pointArray> pieces;  // clean polygons; none when nothing has changed
    bool refused = false;      // a ring would have enclosed nothing, and stays as it was
    bool hasCrossed = false;   // or has holes: there may be new corners
};

// Changes the outline and each hole of a polygon for itself, as the cut lines that join them are no edges of the shape.
// Where rings meet themselves or each other afterwards, the polygon becomes what they enclose, which may be several.
ringChange changeRings(const pointArray& polygon, const std::function<void(pointArray&)>& change);

// Leads a ring round another part from where they are nearest, which mostly is a corner that they share.
void takePart(pointArray& ring, const pointArray& part);
