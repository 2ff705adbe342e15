#include "netlist/lettersOfLayout.h"

#include "netlist/netList.h"

void lettersOfLayout::names::add(const QString& name) {
    if (known.value(name) == name) return;
    known.insert(name, name);
    if (const QString small = name.toLower(); !known.contains(small)) known.insert(small, name);
}

QString lettersOfLayout::names::of(const QString& name) const {
    const auto same = known.constFind(name);
    return same != known.constEnd() ? *same : known.value(name.toLower(), name);
}

lettersOfLayout::lettersOfLayout(const netList& drawn) {
    for (const netListDevice& device : drawn.devices) {
        devices.add(device.devicename);
        cells.add(device.cellname);
        for (const netListDeviceConnection& pin : device.connections) nodes.add(pin.name);
    }
    for (const netListNode& node : drawn.nodes)
        if (node.kind != netListNode::unmarked) nodes.add(node.name);
}

// A file that has both "a" and "A" means two nodes.
void lettersOfLayout::give(netList* wanted) const {
    for (qsizetype i = 0; i < wanted->nodes.size(); i++)
        if (const QString name = node(wanted->nodes[i].name); wanted->getNode(name) < 0) wanted->nodes.rename(i, name);
    for (qsizetype i = 0; i < wanted->devices.size(); i++) {
        const netListDevice& device = wanted->devices[i];
        const QString name = device.isOrdered ? devices.of(device.devicename) : device.devicename;
        if (name != device.devicename) wanted->devices.rename(i, name);
    }
}
