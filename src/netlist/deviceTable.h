#pragma once

#include "geometry/affine.h"
#include "geometry/boxIndex.h"
#include "netlist/netListDevice.h"

#include <map>
#include <optional>
#include <unordered_set>
#include <vector>

class cell;
class element;
class reference;

// Who counts for the gates of a layout, where several devices were placed for them; films and plates are gates as well:
//
//   1. A device that was placed with its shapes stands for all that lies in them, on whatever level it is and whatever
//      kind a search finds there. A gate of a library is a block: it stands for its own kind only.
//   2. Elsewhere the uppermost one that a search has placed counts, since that search has seen all shapes. One that was
//      placed by hand gives way to its own kind.
class deviceTable {
 public:
    void add(cell* c);  // behind those that it places
    // Without any by a search, each gate has one device anyway.
    bool hasFound() const { return isFound; }

    struct port {
        QPoint at;
        int layer;
    };
    using gate = std::vector<port>;  // a point in it, or both of its ends
    // What the ports of a device tell of its gate, which has one of them at that spot. That of a capacitor to ground
    // lies anywhere on its node.
    static gate gateOf(gate ports, QPoint spot);
    // That of a device which the first rule has there, in the cell or in one that it places; null for none.
    const component* placedOn(cell* c, const gate& g, const component& kind);
    static bool isGate(const component& placed);  // of a library, by its prefix: "U" or "DFF", where a device has an M
    bool isDouble(cell* c, element* device);      // that a search has placed

    // What stands in a cell, or somewhere below it: as the netlist's devices do, and its parts behind them.
    struct row {
        row(element* placed, QPoint place);

        cell* of;
        affine at;
        enum { shapes, search, hand } from;  // who has placed it; the last two have no shapes of their own
        const component* kind;
        gate ports = {};  // of one without shapes, in the coordinates of that cell
        QPoint spot = {};
        bool mayStandForOthers() const { return from == search && !ports.empty(); }
        std::vector<int> layers() const;     // of its gate
        row in(const affine& around) const;  // as it lies in the cell around
    };

    // Devices that searches have placed in a cell, which may stand for what lies deeper.
    class upper {
     public:
        upper(deviceTable& table, std::vector<row> devices);
        std::vector<int> within(const row& placed) const;  // those whose gates lie in a placed cell
        bool replace(const row& device) const;

     private:
        deviceTable& table;
        const std::vector<row> devices;
        std::unordered_set<const component*> kinds;
        std::optional<boxIndex> spots;
    };

 private:
    struct shapesAt {
        std::vector<element*> shapes;
        boxIndex index;
    };
    const shapesAt& in(cell* c, int layer);  // -1: placed cells
    bool isOn(cell* c, QPoint p, int layer);
    bool areOn(cell* c, const gate& g);

    std::map<std::pair<cell*, int>, shapesAt> known;
    bool isFound = false;
    std::unordered_set<cell*> withDevices;  // that were placed with their shapes, on whatever level
};
