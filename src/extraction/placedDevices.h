#pragma once

#include "geometry/boxIndex.h"
#include "geometry/pointArray.h"

#include <functional>
#include <optional>
#include <vector>

class cell;
class component;
class element;

// What already stands for the shapes at the places of a cell: the devices of any component, there or in a cell that it
// places, and placed cells.
class placedDevices {
 public:
    struct gate {
        QRect extent;
        pointArray sides = {};  // a point on each of them
    };
    using gates = std::vector<gate>;  // that the cell of a device with shapes makes by itself
    // One that is whole stands for all that lies inside. So does a device with shapes, unless its gates are known.
    placedDevices(cell* top, const std::function<bool(element* placed)>& isWhole,
                  const std::function<const gates&(element* device)>& gatesOf = {});

    struct spot {
        QRect box;
        element* device = nullptr;  // null for a placed cell
        cell* in = nullptr;         // that has the device
        component* own = nullptr;   // of the device
        enum {
            whole,   // it stands for all in the box
            found,   // by a search: the box is no more than a point in its gate
            made,    // the box is one of its gates
            extent,  // of a device with gates
        } is = whole;
        int level = 0;          // how far below the top the device is
        pointArray ports = {};  // that lie on no conductor; of a gate its sides
    };
    std::vector<spot> spots;

    // Whether a spot is at a place, of those that count.
    bool areAt(const QRect& place, const std::function<bool(const spot&)>& counts) const;

 private:
    std::optional<boxIndex> index;
};
