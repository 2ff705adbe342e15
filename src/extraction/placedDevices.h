#pragma once

#include "geometry/boxIndex.h"

#include <QSet>
#include <QString>

#include <optional>
#include <vector>

class cell;

// What already stands for the shapes at a place of a cell: a device of any component, there or in a cell that it
// places, or a placed cell that the netlist calls.
class placedDevices {
 public:
    placedDevices(cell* top, const QSet<QString>& called);

    enum which { all, notSearched };  // the latter without those that a search has placed in this very cell
    bool areAt(const QRect& place, which w) const;

 private:
    struct spot {
        QRect box;
        bool isSearched = false;
    };
    std::vector<spot> spots;
    std::optional<boxIndex> index;
};
