#pragma once

#include "netlist/files/qucsWords.h"
#include "netlist/netList.h"

class simulatorNames;

bool meansSpice(const QString& format);
bool meansQucs(const QString& format);
QString netlistFormatOf(const QString& fileName);  // that its ending tells; empty for others, and where it is missing

// Whether a component writes the device. One without any text only knows a layout, unless it was drawn: such symbols
// are no devices.
bool isOfComponent(const netListDevice& device, const netList& netlist);

// The netlist that a device calls. What a file defines goes before what a library knows of the device.
const netList::definition* calledBy(const netListDevice& device, const netList& netlist);

// As a simulator's netlist had it, whatever a library knows of it.
netListDevice asRead(netListDevice device);

// The parameters that a file declares for a sub-circuit, in the words of a format.
QString declared(const QString& parameters, bool isOfQucs, bool forQucs);

// The lines of devices that no component has a text for.
class deviceLines {
 public:
    deviceLines(const netList& netlist, simulatorNames& names) : netlist(netlist), names(names), inSpice(netlist) {}
    QString text(const QString& format, const netListDevice& device, const QString& name);

 private:
    QString spice(const netListDevice& device, const QString& name);
    QString qucs(const netListDevice& device, const QString& name);
    QString spiceElement(const netListDevice& device, const QString& name);
    QString nodeName(int number);
    QStringList nodesAtPorts(netListDevice device, const netList::definition& called);

    const netList& netlist;
    simulatorNames& names;
    qucsInSpice inSpice;
};
