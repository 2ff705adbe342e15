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
    // One that is whole stands for all that lies inside.
    placedDevices(cell* top, const std::function<bool(element* placed)>& isWhole);

    struct spot {
        QRect box;                  // no more than a point in its gate, where a search has placed the device
        element* device = nullptr;  // null for a placed cell
        cell* in = nullptr;         // that has the device
        component* own = nullptr;   // of the device,
        bool isSearched = false;    // which a search has placed
        int level = 0;              // how far below the top that is
        pointArray openPorts = {};  // that lie on no conductor
    };
    std::vector<spot> spots;

    // Whether a spot is at a place, of those that count.
    bool areAt(const QRect& place, const std::function<bool(const spot&)>& counts) const;

 private:
    std::optional<boxIndex> index;
};
