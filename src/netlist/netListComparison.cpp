#include "netlist/netListComparison.h"

#include "components/component.h"
#include "netlist/deviceMatcher.h"
#include "netlist/netListModule.h"
#include "netlist/simulatorNames.h"
#include "netlist/spiceElements.h"
#include "netlist/spiceWord.h"
#include "setup/setup.h"

#include <cstdio>

static QString tr(const char* text) { return QCoreApplication::translate("netListComparison", text); }

// What was found out about a connection or a device, for who looks for faults of the comparison.
static void tell(const char* step) {
    if (setup::debug) std::puts(step);
}

static bool isPort(const netListNode& node) {
    return node.kind == netListNode::external || node.kind == netListNode::global;
}

// What shows a device, and one of its nodes. Without a name, all places of its cell are shown.
static QString show(const netListDevice& d) {
    return d.devicename.isEmpty() ? "showCell " + d.cellname : "showDevice " + d.devicename;
}
static QString show(const netListDevice& d, const QString& node) {
    return d.devicename.isEmpty() ? "showNode " + node : "showDeviceNode " + d.devicename + '/' + node;
}

int nodeNamed(const netList& list, const QString& name) {
    for (const QString& word : {name, netListWord(name), spiceWord(name, true), spiceWord(name)})
        if (const int node = list.getNode(word); node >= 0) return node;
    return -1;
}
// Ground has several names. In a schematic it is node 0, whatever a port there calls it. Sources have lost their pins.
int groundOf(const netList& list) {
    const auto isUsed = [&](const netListNode& node) {
        return node.kind != netListNode::unmarked ||
               std::any_of(list.devices.begin(), list.devices.end(), [&](const netListDevice& device) {
                   return device.connected(node.number) || (device.connections.isEmpty() && isSpiceSource(device));
               });
    };
    for (const netListNode& node : list.nodes)
        if (simulatorNames::isGround(node.name) || (list.origin == netList::schematic && node.number == 0))
            if (isUsed(node)) return node.number;
    return -1;
}
static bool isNamed(const netListDevice& d, const QString& word) {
    const QString& name = d.devicename;
    if (word == name || word == netListWord(name) || word == spiceWord(name, true)) return true;
    if (!d.libcomponent) return false;
    const QString letters = d.libcomponent->spiceLetters();
    return word == withLetter(letters, spiceWord(name)) || word == withLetter(letters, spiceOperand(name));
}

netListComparison::netListComparison(netList& l, netList& r, const cellTest& drawnCells, finding f,
                                     QHash<QString, int> texts)
    : layout(l), reference(r), isDrawn(drawnCells), labels(std::move(texts)), found(std::move(f)) {
    for (const QString& name : reference.definitions) circuits.insert(name.toLower());
    for (const netListDevice& device : reference.devices) {
        circuits.insert(device.cellname.toLower());
        if (!device.libcomponent && !device.libraryCell.isEmpty()) circuits.insert(device.libraryCell.toLower());
    }
}

// Where the design has the cell that a device names, no other cell will do, whatever parameters it was given. Nor will
// one that stands for something else in the netlist, whose file may have other letters: NAND2 for nand2. Others may
// have been linked by hand.
bool netListComparison::isOtherCell(const netListDevice& wanted, const netListDevice& drawn) const {
    const bool isElement = !wanted.libraryCell.isEmpty() && wanted.libraryCell != wanted.cellname;
    const QString& cell = isElement ? wanted.libraryCell : wanted.cellname;
    if (cell == drawn.cellname) return false;
    // What an element names needn't be a cell when the drawn device has a component that makes its own.
    const auto isOwn = [&] {
        return isElement && drawn.libcomponent && (!wanted.libcomponent || deviceMatcher::isNumbered(drawn));
    };
    if (isDrawn(cell) && !isOwn()) return true;
    if (wanted.libcomponent && drawn.libcomponent) return false;
    const QString own = drawn.cellname.toLower();
    return own != cell.toLower() && circuits.contains(own);
}

// What a call names that no component writes, where the layout has a device of one; else empty. Elements have a letter
// there.
static QString unknownKind(const netListDevice& wanted, const netListDevice& drawn) {
    const QString circuit = wanted.cellname.section(u' ', 0, 0);
    const bool isCall = wanted.isOrdered && !wanted.libcomponent && circuit.size() > 1;
    const bool isOpen = isCall && drawn.libcomponent && !deviceMatcher::isNumbered(wanted) && circuit != drawn.cellname;
    return isOpen ? circuit : QString();
}

void netListComparison::run() {
    const auto compare = [this](const netListDevice& wanted, const netListDevice& drawn) {
        if (wanted == drawn && !isOtherCell(wanted, drawn)) return deviceMatcher::equal;
        return wanted && drawn ? deviceMatcher::sameKind : deviceMatcher::different;
    };
    deviceMatcher matcher(layout, reference, compare);
    pairNamedNodes(matcher);
    matcher.start();
    std::vector<std::pair<int, int>> pairs;
    for (int drawn, wanted; matcher.next(&drawn, &wanted); pairs.push_back({drawn, wanted})) {
        turn(matcher, &layout.devices[drawn], reference.devices[wanted]);
        followPins(matcher, layout.devices[drawn], reference.devices[wanted]);
    }
    settleNodes(matcher, pairs);
    abortCheck check;
    for (const auto& [drawn, wanted] : pairs) {
        check();
        const netListDevice &d = layout.devices[drawn], &w = reference.devices[wanted];
        if (setup::debug) std::printf("lvs.map %s ->%s\n", qPrintable(d.devicename), qPrintable(w.devicename));
        checkNames(d, w);
        if (compare(w, d) != deviceMatcher::equal) found(tr("different parameter %1").arg(d.devicename), show(d));
        checkPins(matcher, d, w);
        if (const QString kind = unknownKind(w, d); !kind.isEmpty()) unknown.insert(kind);
        tell("next device");
    }
    drawnGround = matcher.drawnNode(groundOf(reference));
    reportRest(matcher);
    markNodes(layout);
    markNodes(reference);
    tell("lvs completed");
}

// Ports and global nodes are the same when their names are.
void netListComparison::pairNamedNodes(deviceMatcher& matcher) {
    std::vector<const netListNode*> others;
    for (const netListNode& node : layout.nodes) {
        if (!isPort(node)) continue;
        const int wanted = nodeNamed(reference, node.name);
        if (wanted < 0) {
            others.push_back(&node);
            continue;
        }
        matcher.pairNodes(node.number, wanted);
        if (setup::debug)
            std::printf("map external/global node %s %d -> %d\n", qPrintable(node.name), node.number, wanted);
    }
    const int ground = groundOf(reference);
    for (const netListNode* node : others)
        if (ground >= 0 && simulatorNames::isGround(node->name) && matcher.drawnNode(ground) < 0)
            matcher.pairNodes(node->number, ground);
        else
            found(tr("additional external node %1").arg(node->name),
                  "routeNode " + node->name + " ; showNode " + QString::number(node->number));
    const auto findUnlabelled = [&](int kind) {
        for (qsizetype i = 0; i < reference.nodes.size(); i++)
            if (reference.nodes[i].kind == kind && matcher.drawnNode(reference.nodes[i].number) < 0)
                unlabelled.push_back(i);
    };
    findUnlabelled(netListNode::external);
    pairImpliedNodes(matcher);
    findUnlabelled(netListNode::global);
}

// Pins that no device lists lie on one node. Without a label it is the one that has the most of them.
void netListComparison::pairImpliedNodes(deviceMatcher& matcher) {
    QMap<int, QMap<int, int>> pins;  // how many, by the nodes of reference and layout
    for (const netListDevice& device : layout.devices)
        for (const netListDeviceConnection& pin : device.connections)
            if (pin.isImplied() && pin.node >= 0 && matcher.wantedNode(pin.node) < 0) pins[pin.impliedNode][pin.node]++;
    for (const auto& [wanted, nodes] : pins.asKeyValueRange()) {
        if (matcher.drawnNode(wanted) >= 0) continue;
        const int node = std::max_element(nodes.begin(), nodes.end()).key();
        if (matcher.wantedNode(node) >= 0) continue;  // by another name
        matcher.pairNodes(node, wanted);
        layout.setUnknownToInternal(node, reference.getNodeName(wanted));
    }
}

void netListComparison::checkNames(const netListDevice& drawn, const netListDevice& wanted) {
    const QString& name = drawn.devicename;
    if (drawn.inArray || (name.isEmpty() && simulatorNames::isUnnamed(wanted.devicename))) return;
    const auto tellName = [&](const QString& message) {
        found(message, show(drawn));
        renamed++;
    };
    if (devicenames.contains(name)) tellName(tr("double devicename %1").arg(name));
    devicenames.insert(name);
    if (!isNamed(drawn, wanted.devicename)) tellName(tr("different device names %1/%2").arg(wanted.devicename, name));
}

// The layout doesn't tell which end of a transistor is the source, nor does it matter how a resistor lies. Their ports
// go by their places, until here.
void netListComparison::turn(deviceMatcher& matcher, netListDevice* drawn, const netListDevice& wanted) const {
    const QStringList ends = matcher.endsOf(*drawn);
    if (ends.size() != 2) return;
    int gain = 0;  // by turning it
    for (const netListDeviceConnection& pin : drawn->connections) {
        const qsizetype end = ends.indexOf(pin.name);
        if (end < 0 || matcher.wantedNode(pin.node) < 0) continue;
        gain += matcher.areOne(pin.node, wanted.getNode(ends[1 - end]));
        gain -= matcher.areOne(pin.node, wanted.getNode(ends[end]));
    }
    const auto nodes = [&ends](const netListDevice& d) { return std::pair(d.getNode(ends[0]), d.getNode(ends[1])); };
    if (gain < 0 || (gain == 0 && !matcher.lookTurned(nodes(*drawn), nodes(wanted)))) return;
    for (netListDeviceConnection& pin : drawn->connections)
        if (const qsizetype end = ends.indexOf(pin.name); end >= 0) pin.name = ends[1 - end];
}

static int wantedNode(const netListDeviceConnection& pin, const netListDevice& wanted) {
    const int node = wanted.getNode(pin.name);
    return node < 0 ? pin.impliedNode : node;
}

// What a device is on tells where to look for others. Nothing else is on an open pin.
void netListComparison::followPins(deviceMatcher& matcher, const netListDevice& drawn,
                                   const netListDevice& wanted) const {
    for (const netListDeviceConnection& pin : drawn.connections) {
        const int node = wantedNode(pin, wanted);
        if (node < 0 || pin.node < 0 || matcher.drawnNode(node) >= 0) continue;
        if (matcher.wantedNode(pin.node) >= 0)
            matcher.joinNode(pin.node, node);
        else if (!matcher.isOpen(pin.node))
            matcher.pairNodes(pin.node, node);
    }
}

// The first pin that was looked at may be the wrong one: in the end, a node without a label is what most of its pins
// say. Behind a fault, nobody knew how transistors and resistors lie, so both of their ends speak for each node.
void netListComparison::settleNodes(deviceMatcher& matcher, const std::vector<std::pair<int, int>>& devices) {
    matcher.forgetNodes();
    QHash<std::pair<int, int>, std::size_t> places;
    std::vector<std::pair<std::pair<int, int>, int>> pins;  // how many, by the nodes of layout and reference
    const auto count = [&](int drawn, int wanted) {
        if (drawn < 0 || wanted < 0 || matcher.wantedNode(drawn) >= 0 || matcher.drawnNode(wanted) >= 0) return;
        const std::pair nodes(drawn, wanted);
        const auto place = places.constFind(nodes);
        if (place == places.constEnd()) {
            places.insert(nodes, pins.size());
            pins.push_back({nodes, 1});
        } else {
            pins[*place].second++;
        }
    };
    for (const auto& [drawn, wanted] : devices) {
        const QStringList ends = matcher.endsOf(layout.devices[drawn]);
        for (const netListDeviceConnection& pin : layout.devices[drawn].connections) {
            count(pin.node, wantedNode(pin, reference.devices[wanted]));
            if (const qsizetype end = ends.indexOf(pin.name); end >= 0 && ends.size() == 2)
                count(pin.node, reference.devices[wanted].getNode(ends[1 - end]));
        }
    }
    std::stable_sort(pins.begin(), pins.end(), [](const auto& a, const auto& b) { return a.second > b.second; });
    for (const auto& [nodes, votes] : pins) {
        if (matcher.wantedNode(nodes.first) >= 0 || matcher.drawnNode(nodes.second) >= 0) continue;
        matcher.pairNodes(nodes.first, nodes.second);
        tell("add to node map");
        layout.setUnknownToInternal(nodes.first, reference.getNodeName(nodes.second));
    }
    for (const auto& [drawn, wanted] : devices) turn(matcher, &layout.devices[drawn], reference.devices[wanted]);
}

void netListComparison::checkPins(const deviceMatcher& matcher, const netListDevice& drawn,
                                  const netListDevice& wanted) {
    QSet<QString> checked;
    for (const netListDeviceConnection& pin : drawn.connections) {
        checked.insert(pin.name);
        checkPin(matcher, drawn, pin, wanted);
    }
    for (const netListDeviceConnection& pin : wanted.connections) {
        if (pin.node < 0 || checked.contains(pin.name)) continue;
        checked.insert(pin.name);
        tell("connection missing");
        found(tr("missing connection %1/%2").arg(drawn.devicename, pin.name), show(drawn));
    }
}

void netListComparison::checkPin(const deviceMatcher& matcher, const netListDevice& drawn,
                                 const netListDeviceConnection& pin, const netListDevice& wanted) {
    const QString &name = drawn.devicename, number = QString::number(pin.node);
    const QString action = show(drawn, number);
    const int node = wantedNode(pin, wanted);
    if (setup::debug) std::printf("%s: %d -> %d  ", qPrintable(pin.name), pin.node, node);
    if (node < 0) {
        tell("additional connection");
        const bool isKnown = wanted.getConnectionNames().contains(pin.name);
        if (!isKnown || !matcher.isOpen(pin.node)) found(tr("additional connection %1/%2").arg(name, pin.name), action);
        return;
    }
    const int expected = matcher.wantedNode(pin.node), other = matcher.drawnNode(node);
    if (expected >= 0) {  // a short, when no pin has shown the wanted node elsewhere
        tell(expected == node ? "correct existing connection" : "wrong connection");
        if (expected == node) return;
        faulty << reference.getNodeName(expected) << reference.getNodeName(node);
        found(tr("misconnection %1/%2").arg(name, pin.name),
              name.isEmpty() ? action : action + " ; showNode " + number);
    } else {
        tell("connection missing");
        const QString missing = other < 0 ? reference.getNodeName(node) : layout.getNodeName(other);
        open << missing;
        found(tr("connection missing %1/%2").arg(name, pin.name), "routeNode " + missing + " ; " + action);
    }
}

void netListComparison::reportRest(const deviceMatcher& matcher) {
    for (int i = 0; i < reference.devicesCount(); i++) {
        netListDevice& device = reference.devices[i];
        device.status = matcher.isWantedMatched(i) ? netListDevice::placed : netListDevice::found;
        if (!matcher.isWantedMatched(i) && !isSpiceSource(device))
            found(tr("missing device %1").arg(device.devicename), "placeDevice " + device.devicename);
    }
    QMap<QString, int> unnamed;  // by their cells
    for (int i = 0; i < layout.devicesCount(); i++) {
        netListDevice& device = layout.devices[i];
        device.status = matcher.isDrawnMatched(i) ? netListDevice::placed : netListDevice::notFound;
        if (matcher.isDrawnMatched(i)) continue;
        if (device.devicename.isEmpty())
            unnamed[device.cellname]++;
        else
            found(tr("additional device %1").arg(device.devicename), show(device));
    }
    for (const auto& [cellname, count] : unnamed.asKeyValueRange())
        found(count < 2 ? tr("additional cell %1").arg(cellname)
                        : tr("%2 additional cells %1").arg(cellname, QString::number(count)),
              "showCell " + cellname);
    for (qsizetype i : unlabelled) {
        const netListNode& node = reference.nodes[i];
        const int labelled = labels.value(node.name, -1);
        const QString action =
            "routeNode " + node.name + " ; showNode " + QString::number(matcher.drawnNode(node.number));
        if (labelled < 0)
            found(tr("external node %1 not labeled").arg(node.name), action);
        else
            reportJoined(node.name, layout.getNodeName(labelled), action);
    }
}

void netListComparison::reportJoined(const QString& a, const QString& b, const QString& action) {
    if (joined.contains({a, b}) || joined.contains({b, a})) return;
    joined.insert({a, b});
    found(tr("nodes %1 and %2 are joined").arg(a, b), action);
}

void netListComparison::markNodes(netList& list) const {
    for (qsizetype i = 0; i < list.nodes.size(); i++) {
        const QString& name = list.nodes[i].name;
        list.nodes.setStatus(i, faulty.contains(name) ? netListNode::faulty
                                : open.contains(name) ? netListNode::open
                                                      : netListNode::done);
    }
}
