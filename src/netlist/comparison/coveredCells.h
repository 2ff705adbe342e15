#pragma once

#include "netlist/netListDevice.h"

#include <QHash>

#include <utility>

class cell;

// A search looks through all levels: devices that it has placed in a cell may be gates of other cells, which that one
// places.
class coveredCells {
 public:
    explicit coveredCells(cell* top);

    bool areNone() const { return covered.isEmpty(); }
    struct gates {
        QSet<const component*> kinds;
        QSet<std::pair<QString, QPoint>> places;  // of their devices, with the cells that these have
    };
    // Those in a placed cell; none for other devices.
    const gates* in(const netListDevice& placed) const;
    static std::pair<QString, QPoint> placeOf(const netListDevice& device) { return {device.cellname, device.place}; }

 private:
    QHash<std::pair<QString, QPoint>, gates> covered;
};
