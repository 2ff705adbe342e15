#include "netlist/comparable.h"

#include "netlist/netListStore.h"
#include "netlist/pinNames.h"
#include "netlist/simulatorNames.h"
#include "netlist/spiceElements.h"

#include <QSet>

#include <utility>

// What the layout takes for parts of its devices are devices where they have a name, or the netlists to compare with
// call such cells.
static void takeParts(netList* drawn, const netList& wanted, netListStore& netlists) {
    if (drawn->parts.empty()) return;
    QSet<QString> called;
    for (const auto& n : netlists.all())
        if (n->origin == wanted.origin)
            for (const netListDevice& device : n->devices) called.insert(device.cellname);
    for (const netListDevice& part : std::exchange(drawn->parts, {})) {
        if (part.devicename.isEmpty() && !called.contains(part.cellname)) continue;
        for (const netListDeviceConnection& pin : part.connections) drawn->addNode(pin.node);
        drawn->devices.append(part);
    }
}

// Global nodes join devices without pins, and so does a port that no device has a pin on: the supplies of a DEF file.
static QSet<QString> nodesWithoutPins(const netList& drawn, const netList& wanted, netListStore& netlists) {
    QSet<int> joined;
    for (const netListDevice& device : wanted.devices)
        for (const netListDeviceConnection& pin : device.connections) joined.insert(pin.node);
    QSet<QString> names;
    for (const netListNode& node : wanted.nodes)
        if (node.kind == netListNode::external && !joined.contains(node.number)) names.insert(node.name);
    const auto takeGlobal = [&names](const netList& list) {
        for (const netListNode& node : list.nodes)
            if (node.kind == netListNode::global) names.insert(node.name);
    };
    takeGlobal(drawn);
    for (const auto& n : netlists.all())
        if (n->origin == wanted.origin) takeGlobal(*n);
    return names;
}

// The global nodes that stand in what a device calls, by their names.
static QStringList globalNodesIn(const netList* called) {
    QStringList names;
    if (called)
        for (const netListNode& node : called->nodes)
            if (node.kind == netListNode::global && !called->isPort(node)) names += node.name;
    return names;
}

// The layout shows each place where they do. Some cells may have such a pin in the netlist, too, and others not.
static void findImpliedPins(netList* drawn, netList* wanted, netListStore& netlists) {
    const QSet<QString> names = nodesWithoutPins(*drawn, *wanted, netlists);
    if (names.isEmpty()) return;
    QSet<QString> called, listed;
    QSet<std::pair<QString, QString>> listedOfCell;
    for (const netListDevice& device : wanted->devices) {
        called.insert(device.cellname);
        for (const netListDeviceConnection& pin : device.connections) {
            if (!names.contains(pin.name)) continue;
            listed.insert(pin.name);
            listedOfCell.insert({device.cellname, pin.name});
        }
    }
    QHash<QString, QStringList> needed;  // by the cells
    for (const QString& name : std::as_const(called)) needed[name] = globalNodesIn(netlists.find(wanted->origin, name));
    for (netListDevice& device : drawn->devices) {
        for (const QString& name : needed.value(device.cellname))
            if (!device.getConnectionNames().contains(name)) device.addConnection(name, -1);
        for (netListDeviceConnection& pin : device.connections) {
            if (!names.contains(pin.name)) continue;
            pin.isImplied = called.contains(device.cellname) ? !listedOfCell.contains({device.cellname, pin.name})
                                                             : !listed.contains(pin.name);
            if (pin.isImplied) wanted->addNode(pin.name);
        }
    }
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

// A file that knows pins by their places has them where the cells of the layout have their labels.
static void takeLabels(netList* wanted, const netList& drawn, netListStore& netlists) {
    QHash<std::pair<QString, qsizetype>, const netListDevice*> placed;  // with so many pins
    QHash<QString, QStringList> labels;                                 // of cells
    for (const netListDevice& device : drawn.devices) {
        placed.insert({device.cellname, device.connections.size()}, &device);
        labels.insert(device.cellname, {});
    }
    for (const auto& [cellname, names] : labels.asKeyValueRange())
        if (const netList* cell = netlists.find(netList::extracted, cellname)) names = cell->getExternalNodes();
    for (netListDevice& device : wanted->devices) {
        const qsizetype namesake = drawn.devices.named(device.devicename);
        // An element has its names from components. Without one it is drawn as a cell.
        if (isSpiceElement(device) && (namesake < 0 || drawn.devices[namesake].libcomponent)) continue;
        const bool isLinked = !labels.contains(device.cellname) && namesake >= 0;
        const QString cellname = isLinked ? drawn.devices[namesake].cellname : device.cellname;
        const netListDevice* like = placed.value({cellname, device.connections.size()});
        namePins(&device, *wanted, like ? like->getConnectionNames() : labels.value(cellname));
    }
}

// Its own come last: they count before others of the same name.
static QStringList modelsFor(const netList& wanted, netListStore& netlists) {
    QStringList models = wanted.modelsOfFile;
    for (const auto& n : netlists.all())
        if (n->origin == wanted.origin) models += n->models;
    return models + wanted.models;
}

QStringList makeComparable(netList* drawn, netList* wanted, netListStore& netlists) {
    takeParts(drawn, *wanted, netlists);
    const QStringList unknownModels = nameElements(wanted, *drawn, modelsFor(*wanted, netlists));
    for (netListDevice& device : wanted->devices)
        if (isSpiceSource(device)) device.connections.clear();  // its nodes are as in the layout
    takeLabels(wanted, *drawn, netlists);
    findImpliedPins(drawn, wanted, netlists);
    openPins(wanted);
    return unknownModels;
}
