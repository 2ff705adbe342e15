#pragma once

#include "netlist/firstIndex.h"
#include "netlist/netListDevice.h"

#include <functional>
#include <vector>

// The devices of a netlist, in the order in which they came; a place in the list is a device's number. Everything of a
// device may be changed in place but its name, by which the list finds it.
class netListDevices {
 public:
    qsizetype size() const { return qsizetype(devices.size()); }
    bool isEmpty() const { return devices.empty(); }
    const netListDevice& operator[](qsizetype place) const { return devices[place]; }
    netListDevice& operator[](qsizetype place) { return devices[place]; }
    auto begin() const { return devices.begin(); }
    auto end() const { return devices.end(); }
    auto begin() { return devices.begin(); }
    auto end() { return devices.end(); }
    netListDevice& last() { return devices.back(); }

    qsizetype named(const QString& name) const { return byName.first(name); }  // the first; -1 for none

    // Whether a device stands in this list, and not in a copy of it.
    bool holds(const netListDevice* device) const {
        return !devices.empty() && std::less_equal()(&devices.front(), device) &&
               std::less_equal()(device, &devices.back());
    }

    void append(netListDevice device);
    void rename(qsizetype place, const QString& name);
    void removeAt(qsizetype place) { remove({place}); }
    void remove(const std::vector<qsizetype>& places);  // in their order; the ones behind them move up
    void clear() { *this = {}; }

 private:
    std::vector<netListDevice> devices;  // copies share nothing: pointers into one stay good when another changes
    firstIndex<QString> byName;
};
