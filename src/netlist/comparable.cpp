#include "netlist/comparable.h"

#include "netlist/netListStore.h"
#include "netlist/simulatorNames.h"
#include "netlist/spiceElements.h"

#include <QSet>

#include <utility>

// What the layout takes for parts of its devices are devices where the netlists to compare with have such ones.
static void takeParts(netList* drawn, const netList& wanted, netListStore& netlists) {
    if (drawn->parts.empty()) return;
    QSet<QString> called;
    for (const auto& n : netlists.all())
        if (n->origin == wanted.origin)
            for (const netListDevice& device : n->devices) called.insert(device.cellname);
    for (const netListDevice& part : std::exchange(drawn->parts, {})) {
        const bool isNamed = !part.devicename.isEmpty() && wanted.devices.named(part.devicename) >= 0;
        if (!isNamed && !called.contains(part.cellname)) continue;
        for (const netListDeviceConnection& pin : part.connections) drawn->addNode(pin.node);
        drawn->devices.append(part);
    }
}

// Global nodes join devices without pins, and so does a port that no device has a pin on: the supplies of a DEF file.
// By name, with their kinds.
static QHash<QString, int> nodesWithoutPins(const netList& drawn, const netList& wanted, netListStore& netlists) {
    QHash<QString, int> kinds;
    QSet<QString> pins;
    QSet<int> joined;
    for (const netListDevice& device : wanted.devices)
        for (const netListDeviceConnection& pin : device.connections) {
            pins.insert(pin.name);
            joined.insert(pin.node);
        }
    for (const netListNode& node : wanted.nodes)
        if (node.kind == netListNode::external && !joined.contains(node.number)) kinds[node.name] = node.kind;
    const auto takeGlobal = [&kinds](const netList& list) {
        for (const netListNode& node : list.nodes)
            if (node.kind == netListNode::global) kinds[node.name] = node.kind;
    };
    takeGlobal(drawn);
    for (const auto& n : netlists.all())
        if (n->origin == wanted.origin) takeGlobal(*n);
    kinds.removeIf([&](const auto& node) { return pins.contains(node.key()); });
    return kinds;
}

// The layout shows each place where they do. Without a label there, the first pin tells which one it is.
static void takeImpliedPins(netList* drawn, netList* wanted, netListStore& netlists) {
    const QHash<QString, int> kinds = nodesWithoutPins(*drawn, *wanted, netlists);
    if (kinds.isEmpty()) return;
    QSet<int> named;
    const auto isImplied = [&](const netListDeviceConnection& pin) {
        const auto kind = kinds.constFind(pin.name);
        const qsizetype node = drawn->nodes.numbered(pin.node);
        if (kind == kinds.constEnd() || node < 0) return false;
        if (drawn->nodes[node].kind == netListNode::unmarked && !named.contains(pin.node)) {
            named.insert(pin.node);
            drawn->nodes.rename(node, pin.name);
            if (*kind == netListNode::global) drawn->nodes.setKind(node, *kind);
        }
        if (drawn->nodes[node].name != pin.name) return false;
        wanted->addNode(pin.name);
        return true;
    };
    for (netListDevice& device : drawn->devices) device.connections.removeIf(isImplied);
}

// A file has nodes for open pins too.
static void openPins(netList* wanted) {
    QHash<int, std::vector<netListDeviceConnection*>> pins;
    for (const netListNode& node : wanted->nodes)
        if (node.kind == netListNode::unmarked && simulatorNames::isOpenNode(node.name)) pins[node.number] = {};
    if (pins.isEmpty()) return;
    for (netListDevice& device : wanted->devices)
        for (netListDeviceConnection& pin : device.connections)
            if (const auto open = pins.find(pin.node); open != pins.end()) open->push_back(&pin);
    for (const auto& atNode : std::as_const(pins))
        if (atNode.size() == 1) atNode.front()->node = -1;
}

// Its own come last: they count before others of the same name.
static QStringList modelsFor(const netList& wanted, netListStore& netlists) {
    QStringList models = wanted.modelsOfFile;
    for (const auto& n : netlists.all())
        if (n->origin == wanted.origin) models += n->models;
    return models + wanted.models;
}

void makeComparable(netList* drawn, netList* wanted, netListStore& netlists) {
    takeParts(drawn, *wanted, netlists);
    nameElements(wanted, *drawn, modelsFor(*wanted, netlists));
    for (netListDevice& device : wanted->devices)
        if (isSpiceSource(device)) device.connections.clear();  // its nodes are as in the layout
    takeImpliedPins(drawn, wanted, netlists);
    openPins(wanted);
}
