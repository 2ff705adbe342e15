/*
 * Brings a cell's extracted netlist and its reference into a comparable form, and compares the
 * cells below a top one with their own netlists. The constructor of comparedCircuit works on
 * copies: after makeComparable it joins ground pins, gathers labels, turns labelled rails into
 * global nodes and lets dropNotes take away what has no metal. The constructor of cellsBelow goes
 * through the hierarchy, picks the cells worth comparing and hands them to compare, which fills
 * wrong, rest and the ground pins of the run.
 */
#include "netlist/comparedCircuit.h"

#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "netlist/calledCircuits.h"
#include "netlist/groundPins.h"
#include "netlist/includedFiles.h"
#include "netlist/netListStore.h"
#include "netlist/simulatorNames.h"

#include <algorithm>

// What the file of a netlist defines, or its schematic. A drawn cell of such a name stands for nothing else.
static QStringList definedWith(const netList& netlist, netListStore& netlists) {
    QStringList names = netlist.cellsOfFile;
    for (const auto& n : netlists.all())
        if (n->origin == netList::schematic && netlist.origin == netList::schematic) names += n->cellname;
    if (netlist.included)
        for (const auto& [key, circuit] : netlist.included->circuits) names += circuit.cellname;
    return names;
}

// A supply may have a label where no device is on it.
static void addRails(const QStringList& labels, netList* reference, netListStore& netlists) {
    for (const QString& name : labels) {
        int node = nodeNamed(*reference, name);
        // A label without a node here is passed over if it is one more name for a ground that the
        // reference has. One with a node is passed over if that is external, as setKind would turn
        // the port into a global node.
        const bool isOther =
            node < 0 ? simulatorNames::isGround(name) && groundOf(*reference) >= 0 : reference->isExternalNode(node);
        if (isOther || !isCommonNode(name, *reference, netlists)) continue;
        if (node < 0) node = reference->addNode(name);
        reference->nodes.setKind(reference->nodes.numbered(node), netListNode::global);
    }
}

// A text beside the metal is no port that the netlist lacks.
void comparedCircuit::dropNotes() {
    const auto isPort = [this](const netListNode& node) {
        const qsizetype place = wanted.nodes.numbered(nodeNamed(wanted, node.name));
        return place >= 0 && wanted.nodes[place].kind != netListNode::unmarked;
    };
    for (qsizetype i = 0; i < drawn.nodes.size(); i++)
        if (const netListNode& node = drawn.nodes[i]; node.kind == netListNode::external)
            if (!isPort(node) && !metal.contain(node.number)) drawn.nodes.setKind(i, netListNode::unmarked);
    QSet<QString> listed;
    for (const netListDevice& device : std::as_const(wanted.devices))
        for (const netListDeviceConnection& pin : device.connections) listed.insert(pin.name);
    // A drawn pin goes if it has a node, isn't implied, has no shape on that node and no device of
    // the reference lists its name. One device that lists it, of whatever cell, is enough to keep
    // it.
    for (netListDevice& device : drawn.devices)
        device.connections.removeIf([&](const netListDeviceConnection& pin) {
            return pin.node >= 0 && !pin.isImplied() && !listed.contains(pin.name) && !metal.haveShape(pin.node);
        });
}

// The order of the members counts: makeComparable changes drawn and wanted while rest is built, so
// both have to exist by then, while metal takes the layout as it came.
comparedCircuit::comparedCircuit(cell* c, const netList& layout, const netList& reference, comparisonRun& run)
    : drawn(layout), wanted(reference), metal(c, layout, run.shapes), rest(makeComparable(&drawn, &wanted, run)) {
    joinGroundPins(&drawn, &wanted, run);
    hasInnerGround = ::hasInnerGround(wanted);
    wanted.definitions = definedWith(wanted, run.netlists);
    for (element* e : c->elements())
        if (e->isText() && e->getNode() >= 0) labels.insert(e->getName(), e->getNode());
    // Before dropNotes: a rail made global here is marked, so isPort finds it and the drawn node
    // of that name stays a port.
    addRails(labels.keys(), &wanted, run.netlists);
    dropNotes();
}

void comparedCircuit::takeOpen(const netListComparison& comparison) {
    rest.models += comparison.unknownKinds().values();
    rest.files = wanted.unreadFiles;
    for (const netListDevice& device : std::as_const(wanted.devices))
        if (device.hasGuessedPins && device.status == netListDevice::placed) rest.guessed += device.devicename;
}

// Cells are no more than their pins when nobody has named or extracted what they consist of. Without a name, it has to
// be a cell with labels that the netlists call.
static bool hasDevices(const netList& layout, comparisonRun& run) {
    const auto isCalled = [&run](const QString& cellname) {
        const netList* const placed =
            run.isCalled(cellname) ? run.netlists.find(netList::extracted, cellname) : nullptr;
        return placed && placed->hasExternalNodes();
    };
    return std::ranges::any_of(layout.devices, [&](const netListDevice& d) {
        return d.libcomponent || !d.devicename.isEmpty() || isCalled(d.cellname);
    });
}

void cellsBelow::compare(cell* c, const netList& layout, const netList& circuit, comparisonRun& run) {
    comparedCircuit both(c, layout, circuit, run);
    int findings = 0;
    netListComparison comparison(
        both.drawn, both.wanted, run.isDrawn, [&](auto&&...) { findings++; }, both.labels);
    comparison.run();
    // The callback counts whatever is reported, other names included. With 3 findings of which 3
    // are other names the cell is right; a fourth of another sort makes it wrong.
    if (findings > comparison.otherNames()) wrong += c->cellName;
    run.groundPins.insert(c->cellName, both.hasInnerGround ? layout.getNodeName(comparison.ground()) : QString());
    both.takeOpen(comparison);
    rest.add(both.rest, c->cellName);
}

cellsBelow::cellsBelow(cell* top, const netList& reference, comparisonRun& run) {
    bottomUp(top, [&](cell* c) {
        abortCheck::now();
        const netList* const layout = c == top ? nullptr : run.netlists.find(netList::extracted, c->cellName);
        if (!layout || !hasDevices(*layout, run)) return;
        const netList* const circuit = circuitNamed(c->cellName, reference, run.netlists);
        // The same pointer means that the store has the circuit itself. One that circuitNamed
        // finds elsewhere counts as unknown, like none at all.
        if (!circuit || circuit != run.netlists.find(reference.origin, c->cellName))
            unknown += c->cellName;
        else if (!circuit->devices.isEmpty())  // it may be no more than its ports
            compare(c, *layout, *circuit, run);
    });
}
