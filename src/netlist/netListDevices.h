#pragma once

#include "netlist/firstIndex.h"
#include "netlist/netListDevice.h"

// The devices of a netlist, in the order in which they came; a place in the list is a device's number. Everything of a
// device may be changed in place but its name, by which the list finds it.
class netListDevices {
 public:
    qsizetype size() const { return devices.size(); }
    bool isEmpty() const { return devices.isEmpty(); }
    const netListDevice& operator[](qsizetype place) const { return devices[place]; }
    netListDevice& operator[](qsizetype place) { return devices[place]; }
    auto begin() const { return devices.cbegin(); }
    auto end() const { return devices.cend(); }
    auto begin() { return devices.begin(); }
    auto end() { return devices.end(); }
    netListDevice& last() { return devices.last(); }

    qsizetype named(const QString& name) const { return byName.first(name); }  // the first; -1 for none

    void append(const netListDevice& device);
    void rename(qsizetype place, const QString& name);
    void removeAt(qsizetype place);  // the ones behind it move up
    void clear() { *this = {}; }

 private:
    QList<netListDevice> devices;
    firstIndex<QString> byName;
};
