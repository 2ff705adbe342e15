#pragma once

#include "geometry/pointArray.h"

#include <memory>

class cell;
class element;

// What a new shape of a route has to keep away from: a cell with all that lies on its layer within reach, but for what
// it touches of its own node. That is what hangs together there with one of the given points.
std::unique_ptr<cell> neighboursOf(element& added, cell* layout, int reach, const pointArray& ownPoints);

// The outline of the shape under the pointer, where the place that it snaps to lies neither on that nor on what hangs
// together with it there; else empty.
pointArray missedOutline(cell* layout, int layer, QPoint pointer, QPoint snapped);
