#include "netlist/netListModule.h"

// Layout cells for the devices of netlists, out of libraries.

void netListModule::loadLibrary(errorreport*) {
    if (!netlists.current) return;
    for (netListDevice& device : netlists.current->devices)
        if (device.status == netListDevice::notChecked) device.status = netListDevice::notFound;
}
