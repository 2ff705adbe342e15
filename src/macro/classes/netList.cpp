/*
 * Lets macros walk through a netlist and its devices. Both classes mostly bind the members of the
 * C++ objects directly. The name of a device is the exception: it is read from the device but
 * changed through the netlists of the windows bound to the run.
 */
#include "netlist/netList.h"

#include "layoutwindow/razive.h"
#include "macro/classes.h"
#include "macro/macro.h"
#include "netlist/netListModule.h"

template <>
const macroClass& classOf<netList>() {
    using n = netList;
    static const macroClass c({.name = "netList", .title = "netlist", .mayEnd = true},
                              members<netList>{
                                  {own, "cellname", &n::cellname},
                                  {own, "getExternalNodes", &n::getExternalNodes},
                                  {own, "getNodes", &n::getNodes},
                                  {own, "devicesCount", &n::devicesCount},
                                  {own, "getDevice", &n::getDevice},
                                  {own, "getNode", &n::getNode},
                              });
    return c;
}

static QString deviceName(netListDevice* device) { return device->devicename; }

static void renameDevice(macro& run, netListDevice* device, QString name) {
    // The device is passed without its window, so the rename is offered to the netlists of each
    // bound window. With no window bound, nothing is renamed.
    for (razive* window : run.boundWindows()) window->netlistTool->netlists.rename(device, name);
}

template <>
const macroClass& classOf<netListDevice>() {
    using d = netListDevice;
    // devicename is a property with separate ways for reading and writing. Assigning to the field
    // directly would leave the netlists out of the change.
    static const macroClass c({.name = "netListDevice", .title = "netlistdevice", .mayEnd = true},
                              members<netListDevice>{
                                  {own, "cellname", &d::cellname},
                                  {own, "devicename", property{deviceName, renameDevice}},
                                  {own, "getConnectionNames", &d::getConnectionNames},
                                  {own, "connectionsCount", &d::connectionsCount},
                                  {own, "getNode", &d::getNode},
                              });
    return c;
}
