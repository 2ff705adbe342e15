#include "netlist/netList.h"

#include "layoutwindow/razive.h"
#include "macro/classes.h"
#include "macro/macro.h"
#include "netlist/netListModule.h"

// Netlists and their devices belong to the netlist tool, which may have removed what a macro still has a variable for.
template <class T>
static void* kept(macro& run, const variant& v) {
    T* object = v.object<T>();
    if (!object || v.seen == deletedParts) return object;
    for (razive* window : run.boundWindows())
        if (window->netlistTool->netlists.holds(object)) {
            v.seen = deletedParts;
            return object;
        }
    return nullptr;
}

template <>
const macroClass& classOf<netList>() {
    using n = netList;
    static const macroClass c({.name = "netList", .title = "netlist", .object = kept<netList>},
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
    for (razive* window : run.boundWindows()) window->netlistTool->netlists.rename(device, name);
}

template <>
const macroClass& classOf<netListDevice>() {
    using d = netListDevice;
    static const macroClass c({.name = "netListDevice", .title = "netlistdevice", .object = kept<netListDevice>},
                              members<netListDevice>{
                                  {own, "cellname", &d::cellname},
                                  {own, "devicename", property{deviceName, renameDevice}},
                                  {own, "getConnectionNames", &d::getConnectionNames},
                                  {own, "connectionsCount", &d::connectionsCount},
                                  {own, "getNode", &d::getNode},
                              });
    return c;
}
