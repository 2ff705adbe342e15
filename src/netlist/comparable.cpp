#include "netlist/comparable.h"

#include "netlist/calledCircuits.h"
#include "netlist/comparisonRun.h"
#include "netlist/includedFiles.h"
#include "netlist/lettersOfLayout.h"
#include "netlist/netListStore.h"
#include "netlist/pinNames.h"
#include "netlist/simulatorNames.h"
#include "netlist/spiceValue.h"
#include "netlist/spiceWord.h"

#include <QSet>

#include <algorithm>
#include <utility>

static QString cellOf(const netListDevice& device) {
    return device.libraryCell.isEmpty() ? circuitName(device) : device.cellname;
}

void comparisonRun::findCalls() {
    const auto add = [this](const netList& netlist) {
        for (const netListDevice& device : netlist.devices) {
            const QString cell = cellOf(device).toLower();
            called.insert(isSpiceElement(device) ? cell.section(' ', 1, 1) : cell);  // the model of an element
        }
    };
    QSet<const includedFiles*> files;  // the netlists of a deck have them in common
    for (const auto& n : netlists.all()) {
        if (n->origin != origin) continue;
        add(*n);
        if (n->included) files.insert(n->included.get());
    }
    for (const includedFiles* file : std::as_const(files))
        for (const auto& [key, circuit] : file->circuits) add(circuit);
}

bool comparisonRun::isCalled(const QString& cellname) {
    if (called.isEmpty()) findCalls();
    return called.contains(cellname.toLower());
}

// What the layout takes for parts of its devices are devices where they have a name, or the netlists to compare with
// call such cells. Returns the cells of others that join two nets: they may be devices, too.
static QStringList takeParts(netList* drawn, comparisonRun& run) {
    QStringList left;
    for (const netListDevice& part : std::exchange(drawn->parts, {})) {
        if (part.devicename.isEmpty() && !run.isCalled(part.cellname)) {
            QSet<int> nets;
            for (const netListDeviceConnection& pin : part.connections)
                if (drawn->containsNode(pin.node)) nets.insert(pin.node);
            if (nets.size() > 1 && !left.contains(part.cellname)) left += part.cellname;
            continue;
        }
        for (const netListDeviceConnection& pin : part.connections) drawn->addNode(pin.node);
        drawn->devices.append(part);
    }
    return left;
}

// Supplies that go through placed cells without a device on them.
static void findRails(const netList& drawn, const netList& wanted, const lettersOfLayout& letters,
                      netListStore& netlists, QSet<QString>* names) {
    QHash<QString, const netListDevice*> calls;
    for (const netListDevice& device : wanted.devices) calls.insert(device.cellname, &device);
    QSet<QString> known;
    for (const netListDevice& device : drawn.devices) {
        if (known.contains(device.cellname)) continue;
        known.insert(device.cellname);
        const netList* const cell = netlists.find(netList::extracted, device.cellname);
        const netListDevice* const call = calls.value(device.cellname);
        if (!cell || !call) continue;
        const QStringList listed = call->getConnectionNames();
        for (const QString& label : cell->getExternalNodes())
            if (!names->contains(label) && !listed.contains(label) && isCommonNode(label, wanted, netlists))
                names->insert(letters.node(label));
    }
}

// Global nodes join devices without pins, and so does a port that no device has a pin on: the supplies of a DEF file.
static QSet<QString> nodesWithoutPins(const netList& drawn, const netList& wanted, const lettersOfLayout& letters,
                                      netListStore& netlists) {
    QSet<int> joined;
    for (const netListDevice& device : wanted.devices)
        for (const netListDeviceConnection& pin : device.connections) joined.insert(pin.node);
    const QStringList global = globalNodesIn(wanted, wanted, netlists) + wanted.globalNodes;
    QSet<QString> names;
    for (const QString& name : global) names.insert(letters.node(name));
    for (const netListNode& node : wanted.nodes)
        if (node.kind == netListNode::external && !joined.contains(node.number)) names.insert(node.name);
    for (const netListNode& node : drawn.nodes)
        if (node.kind == netListNode::global) names.insert(node.name);
    findRails(drawn, wanted, letters, netlists, &names);
    return names;
}

// A deck may say "0" in one line and "gnd" in the next. One of them may be a port.
static void joinGround(netList* wanted) {
    if (wanted->origin != netList::loaded) return;
    qsizetype ground = -1;
    for (qsizetype i = 0; i < wanted->nodes.size(); i++) {
        if (!simulatorNames::isGround(wanted->nodes[i].name)) continue;
        const qsizetype before = std::exchange(ground, i);
        if (before < 0) continue;
        const netListNode first = wanted->nodes[before], second = wanted->nodes[i];
        if (wanted->isPort(first) && wanted->isPort(second)) return;
        const bool isKept = second.kind == netListNode::unmarked || wanted->isPort(first);
        if (isKept) ground = before;
        const int gone = isKept ? second.number : first.number, kept = isKept ? first.number : second.number;
        for (netListDevice& device : wanted->devices)
            for (netListDeviceConnection& pin : device.connections)
                if (pin.node == gone) pin.node = kept;
        wanted->nodes.rename(isKept ? i : before, {});
        wanted->nodes.setKind(isKept ? i : before, netListNode::unmarked);
    }
}

int nodeWithoutPins(netList* wanted, const QString& name) {
    const bool isGround = simulatorNames::isGround(name);
    if (const int ground = isGround ? groundOf(*wanted) : -1; ground >= 0) return ground;
    const int node = wanted->addNode(name);
    if (isGround) wanted->setNodeInternal(name);  // which makes it the one
    return node;
}

// The layout shows each place where they do. Some cells may have such a pin in the netlist, too, and others not.
static void findImpliedPins(netList* drawn, netList* wanted, const lettersOfLayout& letters, netListStore& netlists) {
    const QSet<QString> names = nodesWithoutPins(*drawn, *wanted, letters, netlists);
    if (names.isEmpty()) return;
    QHash<QString, QString> known;
    const auto nodeOf = [&](const QString& pin) {  // empty for those that a netlist has to list
        if (const auto node = known.constFind(pin); node != known.constEnd()) return *node;
        const QString node = letters.node(pin);
        return *known.insert(pin, names.contains(node) ? node : QString());
    };
    QSet<QString> listed;
    QSet<std::pair<QString, QString>> listedOfCell;
    for (const netListDevice& device : wanted->devices)
        for (const netListDeviceConnection& pin : device.connections) {
            const QString node = nodeOf(pin.name);
            if (node.isEmpty()) continue;
            listed.insert(node);
            listedOfCell.insert({device.cellname, node});
        }
    const QHash<QString, QStringList> needed = globalNodesInCalls(*wanted, netlists);
    QHash<QString, int> nodes;
    for (netListDevice& device : drawn->devices) {
        for (const QString& global : needed.value(device.cellname)) {
            const QString name = letters.node(global);
            const auto isIt = [&](const netListDeviceConnection& pin) { return nodeOf(pin.name) == name; };
            // Ground has more names than one.
            if (!simulatorNames::isGround(name) && std::ranges::none_of(device.connections, isIt))
                device.addConnection(name, -1);
        }
        for (netListDeviceConnection& pin : device.connections) {
            const QString node = nodeOf(pin.name);
            if (node.isEmpty()) continue;
            const bool isListed = needed.contains(device.cellname) ? listedOfCell.contains({device.cellname, node})
                                                                   : listed.contains(node);
            if (isListed) continue;
            if (!nodes.contains(node)) nodes[node] = nodeWithoutPins(wanted, node);
            pin.impliedNode = nodes[node];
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

// Files can have other words for names: "D(0)" is D[0] in SPICE, and d[0] as well.
static void takeWords(netListDevice* device, const QStringList& labels) {
    const auto letters = device->isOrdered ? Qt::CaseInsensitive : Qt::CaseSensitive;
    const auto take = [&](QString* name) {
        if (name->isEmpty() || labels.contains(*name)) return;
        const auto isIt = [&](const QString& label) { return name->compare(label, letters) == 0; };
        const auto isWord = [&](const QString& label) {
            return isIt(netListWord(label)) || isIt(spiceWord(label, true)) || isIt(spiceWord(label));
        };
        auto label = std::ranges::find_if(labels, isIt);
        if (label == labels.end()) label = std::ranges::find_if(labels, isWord);
        if (label != labels.end() && !device->getConnectionNames().contains(*label)) *name = *label;
    };
    for (QString& port : device->ports) take(&port);
    for (netListDeviceConnection& pin : device->connections) take(&pin.name);
}

// What a file calls may be defined in another one, which was loaded for that cell.
static void takePorts(netList* wanted, netListStore& netlists) {
    QHash<QString, QStringList> ports;
    for (netListDevice& device : wanted->devices) {
        const auto isOpen = [](const netListDeviceConnection& pin) { return pin.name.isEmpty(); };
        if (!device.isOrdered || !device.ports.isEmpty() || isSpiceElement(device)) continue;
        if (std::ranges::none_of(device.connections, isOpen)) continue;
        if (!ports.contains(device.cellname)) {
            const netList* const circuit = circuitOf(device, *wanted, netlists);
            ports.insert(device.cellname, circuit ? circuit->getPorts() : QStringList());
        }
        if (ports[device.cellname].size() == device.connections.size()) device.ports = ports[device.cellname];
    }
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
        const bool isCell = namesake < 0 ? labels.contains(device.libraryCell) : !drawn.devices[namesake].libcomponent;
        if (isSpiceElement(device) && !isCell) continue;
        const bool isLinked = !labels.contains(device.cellname) && namesake >= 0;
        const QString called = isSpiceElement(device) ? device.libraryCell : device.cellname;
        const QString cellname = isLinked ? drawn.devices[namesake].cellname : called;
        const netListDevice* like = placed.value({cellname, device.connections.size()});
        if (wanted->origin == netList::loaded) takeWords(&device, labels.value(cellname));
        namePins(&device, *wanted, like ? like->getConnectionNames() : labels.value(cellname));
    }
}

// Its own come last: they count before others of the same name.
static QStringList modelsFor(const netList& wanted, netListStore& netlists) {
    QStringList models = (wanted.included ? wanted.included->models : QStringList()) + wanted.modelsOfFile;
    for (const auto& n : netlists.all())
        if (n->origin == wanted.origin) models += n->models;
    return models + wanted.models;
}

// "X1 a b inv m=2" stands for two of them, unless the definition has an m of its own. The layout may have one.
static QList<std::pair<QString, QString>> findMultiples(const netList& wanted, netListStore& netlists) {
    const auto isTimes = [](const componentParameter& p) { return p.name.compare(u"m", Qt::CaseInsensitive) == 0; };
    QList<std::pair<QString, QString>> found;
    for (const netListDevice& device : wanted.devices) {
        if (!device.isOrdered || isSpiceElement(device)) continue;
        const auto times = std::ranges::find_if(device.parameters, isTimes);
        if (times == device.parameters.end() || computed(times->getValue(), {}) == 1) continue;
        const netList* const circuit = circuitOf(device, wanted, netlists);
        if (!circuit || std::ranges::none_of(spiceParameters(circuit->parameters), isTimes))
            found.push_back({device.devicename, "m=" + times->getValue()});
    }
    return found;
}

// What a definition declares has one value when all of its calls agree about it. Others stay open.
static void takeParameters(netList* wanted, netListStore& netlists) {
    if (wanted->parameters.isEmpty()) return;
    std::vector<const netListDevice*> calls;
    for (const auto& n : netlists.all())
        for (const netListDevice& device : n->devices)
            if (n->origin == wanted->origin && device.netlistName() == wanted->cellname) calls.push_back(&device);
    QStringList open;
    for (const componentParameter& p : spiceParameters(std::exchange(wanted->parameters, {}))) {
        QSet<QString> values;
        for (const netListDevice* call : calls) {
            const auto isSame = [&p](const auto& own) { return own.name.compare(p.name, Qt::CaseInsensitive) == 0; };
            const auto own = std::ranges::find_if(call->parameters, isSame);
            values.insert(own == call->parameters.end() ? p.getValue() : own->getValue());
        }
        const QString value = values.isEmpty() ? p.getValue() : *values.begin();
        if (values.size() < 2 && numberIn(value, true))
            wanted->models += ".param " + p.name + '=' + value;
        else
            open += p.name + "=0";
    }
    wanted->parameters = open.join(' ');
}

uncompared makeComparable(netList* drawn, netList* wanted, comparisonRun& run) {
    netListStore& netlists = run.netlists;
    takeParameters(wanted, netlists);
    const QStringList parts = takeParts(drawn, run);
    joinGround(wanted);
    const lettersOfLayout letters(wanted->origin == netList::loaded ? *drawn : netList());
    letters.give(wanted);
    const auto multiples = findMultiples(*wanted, netlists);
    uncompared rest = nameElements(wanted, *drawn, modelsFor(*wanted, netlists));
    rest.parts = parts;
    rest.values += multiples;
    for (netListDevice& device : wanted->devices) {
        if (isSpiceSource(device)) device.connections.clear();  // its nodes are as in the layout
        device.cellname = cellOf(device);
        if (wanted->origin != netList::loaded || !device.isOrdered) continue;
        for (QString* cell : {&device.cellname, &device.libraryCell}) *cell = letters.cell(*cell, run.drawnCells);
    }
    takePorts(wanted, netlists);
    takeLabels(wanted, *drawn, netlists);
    findImpliedPins(drawn, wanted, letters, netlists);
    openPins(wanted);
    return rest;
}
