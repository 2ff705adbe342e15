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
        const bool isOther =
            node < 0 ? simulatorNames::isGround(name) && groundOf(*reference) >= 0 : reference->isExternalNode(node);
        if (isOther || !isCommonNode(name, *reference, netlists)) continue;
        if (node < 0) node = reference->addNode(name);
        reference->nodes.setKind(reference->nodes.numbered(node), netListNode::global);
    }
}

comparedCircuit::comparedCircuit(cell* c, const netList& layout, const netList& reference, comparisonRun& run)
    : drawn(layout), wanted(reference), rest(makeComparable(&drawn, &wanted, run)) {
    joinGroundPins(&drawn, &wanted, run);
    wanted.definitions = definedWith(wanted, run.netlists);
    for (element* e : c->elements())
        if (e->isText() && e->getNode() >= 0) labels.insert(e->getName(), e->getNode());
    addRails(labels.keys(), &wanted, run.netlists);
}

// Cells whose devices nobody has named or extracted are no more than their pins.
static bool hasDevices(const netList& layout) {
    return std::any_of(layout.devices.begin(), layout.devices.end(),
                       [](const netListDevice& d) { return d.libcomponent || !d.devicename.isEmpty(); });
}

static bool isWrong(cell* c, const netList& layout, const netList& circuit, comparisonRun& run) {
    comparedCircuit both(c, layout, circuit, run);
    int findings = 0;
    netListComparison comparison(
        both.drawn, both.wanted, run.isDrawn, [&](auto&&...) { findings++; }, both.labels);
    comparison.run();
    return findings > comparison.otherNames();
}

cellsBelow::cellsBelow(cell* top, const netList& reference, comparisonRun& run) {
    const QSet<QString> ofFile(reference.cellsOfFile.begin(), reference.cellsOfFile.end());
    bottomUp(top, [&](cell* c) {
        abortCheck::now();
        const QString& name = c->cellName;
        const netList* const layout = c == top ? nullptr : run.netlists.find(netList::extracted, name);
        if (!layout || !hasDevices(*layout)) return;
        const bool isKnown = reference.origin == netList::schematic || ofFile.contains(name);
        const netList* const circuit = isKnown ? run.netlists.find(reference.origin, name) : nullptr;
        if (!circuit)
            unknown += name;
        else if (!circuit->devices.isEmpty() && isWrong(c, *layout, *circuit, run))  // it may be no more than its ports
            wrong += name;
    });
}
