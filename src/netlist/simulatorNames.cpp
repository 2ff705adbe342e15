/*
 * Numbers empty device names and, in an extracted netlist, repeated ones, and recognises the names
 * made so for empty ones.
 */
#include "netlist/simulatorNames.h"

#include <algorithm>

static const QString unnamed = "unnamed";

QString simulatorNames::next(const netListDevice& device) {
    const QString& own = device.devicename;
    if (!own.isEmpty() && netlist.origin != netList::extracted) return own;
    int& count = used[own.toLower()];  // simulators don't look at the case
    if (++count == 1 && !own.isEmpty()) return own;
    // Extracted "M1" and then "m1" give "M1" and "m1_2", or "m1_3" if a device already has that
    // name; the first empty name gives "unnamed1".
    const QString base = own.isEmpty() ? unnamed : own + '_';
    while (netlist.devices.named(base + QString::number(count)) >= 0) count++;
    return base + QString::number(count);
}

bool simulatorNames::isUnnamed(const QString& name) {
    return name.isEmpty() ||
           (name.size() > unnamed.size() && name.startsWith(unnamed) &&
            std::all_of(name.begin() + unnamed.size(), name.end(), [](QChar c) { return c.isDigit(); }));
}
