#pragma once

#include "geometry/pointArray.h"

#include <memory>
#include <vector>

class cell;
class element;

// What a new shape of a route has to keep away from: a cell with all that lies on its layer within reach, but for what
// it touches of its own node. That is what hangs together there with one of the given points.
std::unique_ptr<cell> neighboursOf(element& added, cell* layout, int reach, const pointArray& ownPoints);

// Where a click leads: the shape under the pointer is meant also where the place that this snaps to lies neither on it
// nor on what hangs together with it there. `step` is that of the grid, in both axes.
QPoint onMissedShape(cell* layout, const std::vector<int>& metals, QPoint pointer, QPoint snapped, QPoint step);
