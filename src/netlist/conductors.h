#pragma once

#include "netlist/netList.h"

#include <QSet>

#include <unordered_map>

class arrayNodes;
class cell;

// The nodes of cells on which a shape lies, maybe of a placed cell. Each cell is looked at once, when somebody asks.
class drawnNodes {
 public:
    explicit drawnNodes(const arrayNodes& arrays) : arrays(arrays) {}
    const QSet<int>& of(cell* c);

 private:
    const arrayNodes& arrays;
    std::unordered_map<const cell*, QSet<int>> known;
};

// The nodes of a cell that are more than a text: a shape lies there, or a device has a pin.
class conductors {
 public:
    conductors(cell* c, const netList& extracted, drawnNodes& shapes) : c(c), shapes(shapes) {
        for (const netListDevice& device : extracted.devices)
            for (const netListDeviceConnection& pin : device.connections) pins.insert(pin.node);
    }
    bool haveShape(int node) const { return shapes.of(c).contains(node); }
    bool contain(int node) const { return pins.contains(node) || haveShape(node); }

 private:
    cell* c;
    drawnNodes& shapes;
    QSet<int> pins;
};
