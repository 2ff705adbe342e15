/*
 * Collects the netlist of one cell. While loadCellNetlist() runs, the plug-in's signals call
 * netlistAddNode() and netlistAddDevice(), which fill the shared member that loadNetlist() then
 * hands out.
 */
#include "openaccess/oaPlugInCore.h"
#include "openaccess/transfer.h"
#include "schematic/componentPlacement.h"

// Netlists from OpenAccess.

netList oaPlugInHelper::loadNetlist(const QString& library, const QString& cell, const QString& view,
                                    errorreport* caller) {
    const transfer working(this, caller);
    // A load that ended with an exception never reached the exchange below, so its remains are
    // dropped here.
    netlist = {};
    netlist.cellname = cell;
    plugIn->loadCellNetlist(library, cell, view);
    return std::exchange(netlist, {});
}

void oaPlugInHelper::netlistAddNode(QString name, int number, bool external) {
    if (external)
        netlist.addExternalNode(name, number);
    else
        netlist.addNode(name, number);
}

void oaPlugInHelper::netlistAddDevice(QString device, QString cell, QStringList pins, QList<int> nodes,
                                      QStringList names, QStringList values) {
    netListDevice made{.devicename = device, .cellname = cell, .status = netListDevice::placed};
    // A pin without a node gets -1: pins D, G, S with nodes 4, 7 connect S to -1. Likewise, a
    // missing value below becomes an empty text.
    for (qsizetype i = 0; i < pins.size(); i++) made.addConnection(pins[i], nodes.value(i, -1));
    for (qsizetype i = 0; i < names.size(); i++) {
        if (names[i] == componentPlacement::pinPlaces) continue;
        componentParameter parameter;
        parameter.name = names[i];
        parameter.setString(values.value(i));
        made.parameters.append(parameter);
    }
    netlist.devices.append(std::move(made));
}
