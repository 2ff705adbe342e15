/*
 * Translates names between texts without case and a layout whose letters count. The constructor
 * gathers the names of a drawn netlist in four separate sets, and give then renames the nodes and
 * devices of a wanted netlist after them. Names that the layout doesn't have stay as they are.
 */
#include "netlist/lettersOfLayout.h"

#include "netlist/netList.h"

// After "VDD" and "Vdd", both are found in their own letters, while "vdd" leads to "VDD", the
// first one. Adding "vdd" itself later replaces that entry.
void namesInLetters::add(const QString& name) {
    if (contain(name)) return;
    known.insert(name, name);
    if (const QString small = name.toLower(); !known.contains(small)) known.insert(small, name);
}

// A key alone proves nothing: "vdd" may be there only as the small form of "VDD".
bool namesInLetters::contain(const QString& name) const {
    const auto same = known.constFind(name);
    return same != known.constEnd() && *same == name;
}

QString namesInLetters::of(const QString& name) const {
    const auto same = known.constFind(name);
    return same != known.constEnd() ? *same : known.value(name.toLower(), name);
}

lettersOfLayout::lettersOfLayout(const netList& drawn) {
    for (const netListDevice& device : drawn.devices) {
        devices.add(device.devicename);
        cells.add(device.cellname);
        for (const netListDeviceConnection& pin : device.connections) pins.add(pin.name);
    }
    for (const netListNode& node : drawn.nodes)
        if (node.kind != netListNode::unmarked) nodes.add(node.name);
}

// The design may have another cell of the same name in other letters, and one that isn't placed here.
QString lettersOfLayout::cell(const QString& name, const namesInLetters& ofDesign) const {
    // A name that exists in just these letters wins, before other letters are tried.
    if (cells.contain(name) || ofDesign.contain(name)) return name;
    const QString placed = cells.of(name);
    return placed == name ? ofDesign.of(name) : placed;
}

QString lettersOfLayout::node(const QString& name) const {
    const QString labelled = nodes.of(name);
    // Labels go before pins. oneOf gives "Y" and "y" the same answer, so a pin's name doesn't
    // split into two nodes.
    return labelled == name && !nodes.contain(name) ? pins.oneOf(name) : labelled;
}

// A file that has both "a" and "A" means two nodes.
void lettersOfLayout::give(netList* wanted) const {
    // The node is renamed only while the netlist has none of the new name, so two nodes never end
    // up under one.
    for (qsizetype i = 0; i < wanted->nodes.size(); i++)
        if (const QString name = node(wanted->nodes[i].name); wanted->getNode(name) < 0) wanted->nodes.rename(i, name);
    for (qsizetype i = 0; i < wanted->devices.size(); i++) {
        const netListDevice& device = wanted->devices[i];
        const QString name = device.isOrdered ? devices.of(device.devicename) : device.devicename;
        if (name != device.devicename) wanted->devices.rename(i, name);
    }
}
