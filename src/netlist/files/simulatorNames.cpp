/*
 * Gives devices and open pins names that don't clash within a netlist, and recognizes such names
 * again. The counters live in the object, so one object has to serve a whole file.
 */
#include "netlist/files/simulatorNames.h"

#include <algorithm>

static const QString unnamed = "unnamed", openPin = "nc";

QString simulatorNames::next(const netListDevice& device) {
    const QString own = netlist.getDeviceWord(device.devicename);
    // In a layout, M1 and then m1 come out as M1 and m1_2, or m1_3 if a device m1_2 exists.
    // Devices without a name start at unnamed1.
    if (!own.isEmpty() && netlist.origin == netList::loaded) return own;
    // Simulators don't look at the case. Names of a schematic are set apart there already.
    int& count = used[netlist.origin == netList::extracted ? own.toLower() : own];
    if (++count == 1 && !own.isEmpty()) return own;
    const QString base = own.isEmpty() ? unnamed : own + '_';
    while (netlist.devices.named(base + QString::number(count)) >= 0) count++;
    return base + QString::number(count);
}

QString simulatorNames::node(int number) {
    const qsizetype place = netlist.nodes.lastNumbered(number);
    return place < 0 ? openNode() : QString(netlist.nodes[place].name).remove(u' ');
}

QString simulatorNames::openNode() {
    QString name;
    // Gives nc, nc2, nc3 and so on, passing over names that nodes of the netlist have.
    do name = ++open > 1 ? openPin + QString::number(open) : openPin;
    while (netlist.getNode(name) >= 0);
    return name;
}

static bool isNumbered(const QString& name, const QString& word) {
    return name.startsWith(word) &&
           std::all_of(name.begin() + word.size(), name.end(), [](QChar c) { return c.isDigit(); });
}

// The bare word counts as a real name, since next() always puts a number behind it.
bool simulatorNames::isUnnamed(const QString& name) {
    return name.isEmpty() || (name != unnamed && isNumbered(name, unnamed));
}

bool simulatorNames::isOpenNode(const QString& name) { return isNumbered(name, openPin); }

bool simulatorNames::isGround(const QString& name) {
    return name == u"0" || name.compare(u"gnd", Qt::CaseInsensitive) == 0;
}
