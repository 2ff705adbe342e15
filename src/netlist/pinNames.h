#pragma once

#include "netlist/netList.h"

class cell;

// Which pin of a device has which name. Layouts know pins by their labels, simulators and board tools by their places.
// Who places, routes, compares or saves asks here.

// The order of pins: numbers by their value, all other names by their letter codes.
bool isPinBefore(const QString& a, const QString& b);
void sortPins(QStringList* names);

// Gives names to the pins of a device that have none: of the labels of the cell that is placed for it, those that the
// netlist knows them by. Where it doesn't, the labels are taken in their order, and the device keeps in mind whether
// that is only a guess.
void namePins(netListDevice* device, const netList& netlist, QStringList labels);

// The pins that other names stand for, in their order: "D", "drain" and " d" for d. None where one of these names may
// mean several pins, or none.
QStringList pinsLike(const QStringList& names, const QStringList& pins);

// The labels of a cell that may be pins: those on conductors, or all if there are none.
QStringList pinLabels(cell* c);

// The same for many devices; each cell is looked at once.
class pinNames {
 public:
    explicit pinNames(const netList& netlist) : netlist(netlist) {}
    netListDevice in(cell* placed, netListDevice device);

 private:
    const netList& netlist;
    QHash<cell*, QStringList> labels;
};

// The text of a netlist says in its head how its calls list the pins of cells that it doesn't define. Where it doesn't,
// numbers stand in the order of their letter codes, too.
netList::pinOrders pinOrderIn(const QString& text);
QString withPinOrder(const QString& text, netList::pinOrders order);

// The order that all devices of a text have in common.
class commonPinOrder {
 public:
    void add(const netListDevice& device, const netList& netlist);  // as it is written: by name, or by place
    void addUnknown() { orders = 0; }
    netList::pinOrders get() const;

 private:
    unsigned orders = ~0u;  // one bit for each that is possible
};
