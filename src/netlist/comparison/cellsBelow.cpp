/*
 * Compares the cells below a top one with their own netlists and reports those that matter for it.
 * The constructor goes through the hierarchy once and keeps in all what it finds out about an
 * extracted cell, with the cells that this one places. tell() comes later, with the cells that are
 * still devices of the top: below() follows the placements from there, and the lists are filled
 * from the cells it reaches.
 */
#include "netlist/comparison/cellsBelow.h"

#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "netlist/calledCircuits.h"
#include "netlist/comparison/comparedCircuit.h"
#include "netlist/netListStore.h"
#include "setup/setup.h"

#include <algorithm>

// Blocks consist of cells, which are drawn or have several devices, and gates of transistors: these may be definitions
// as well. Both are there when somebody has placed or extracted them.
static bool hasContents(const netList& circuit, comparisonRun& run) {
    return std::ranges::any_of(circuit.devices, [&](const netListDevice& device) {
        const netList* const called = device.libcomponent ? nullptr : circuitOf(device, circuit, run.netlists);
        return bulkPorts::isTransistor(device, called && !called->devices.isEmpty()) ||
               (called && (called->devices.size() > 1 || run.cells.know(called->cellname)));
    });
}

// A saved netlist calls ports without a label by their numbers, and so does whatever places the cell.
static netList withSavedPorts(netList layout, const netList& circuit) {
    for (const QString& port : circuit.getPorts()) {
        const qsizetype place = layout.nodes.named(port);
        // Just a name made of the prefix and this node's own number counts. layout is a copy, so
        // the stored netlist keeps its kinds.
        if (place >= 0 && port == setup::netlistUnnamedNodes + QString::number(layout.nodes[place].number))
            layout.nodes.setKind(place, netListNode::external);
    }
    return layout;
}

cellsBelow::cellsBelow(cell* top, const netList& reference, comparisonRun& run) {
    bottomUp(top, [&](cell* c) {
        abortCheck::now();
        const netList* const layout = c == top ? nullptr : run.netlists.find(netList::extracted, c->cellName);
        if (!layout) return;
        const netList* const circuit = circuitNamed(c->cellName, reference, run.netlists);
        found& own = all[c->cellName];
        own.hasNetlist = circuit && circuit == run.netlists.find(reference.origin, c->cellName);
        own.isDefined = circuit && !circuit->devices.isEmpty();  // it may be no more than its ports
        own.isFilled = run.hasContents(c->cellName);
        own.mayBeFilled = own.hasNetlist && hasContents(*circuit, run);
        own.lacksDevices = own.mayBeFilled && run.lacksDevices(c);
        for (const netListDevice& device : layout->devices) own.placed.insert(device.cellname);
        // Without contents or devices there is nothing to compare: isWrong stays false, rest
        // empty, and placed is what the layout lists.
        if (!own.isFilled || !own.isDefined) return;
        const netList wanted = inDeck(*circuit, reference);
        const comparedResult both = comparedCircuit::compare(c, withSavedPorts(*layout, wanted), wanted, run);
        own.isWrong = both.errors > 0;
        run.groundPins.insert(c->cellName, both.groundPin(*layout));
        own.rest = both.rest;
        own.placed = both.cells;
    });
}

QSet<QString> cellsBelow::below(const QSet<QString>& placed, bool isCompared) const {
    QSet<QString> known = placed;
    QStringList open(placed.begin(), placed.end());
    while (!open.isEmpty()) {
        const auto own = all.find(open.takeLast());
        // known holds what was met, so a cell placed twice is followed once and rings end. With
        // isCompared, a cell without a defined netlist counts, but isn't followed: if A is such a
        // cell and alone places B, tell() has B in its first set and not in the second.
        if (own == all.end() || (isCompared && !own->second.isDefined)) continue;
        for (const QString& inner : own->second.placed) {
            if (known.contains(inner)) continue;
            known.insert(inner);
            open += inner;
        }
    }
    return known;
}

void cellsBelow::tell(const QSet<QString>& placed) {
    const QSet<QString> known = below(placed, false), asked = below(placed, true);
    for (const auto& [name, own] : all) {
        if (!known.contains(name)) continue;
        // Goes into one of two lists. A cell reached just through undefined ones is in known but
        // not in asked, and isn't reported as empty.
        if (!own.isFilled && own.mayBeFilled && asked.contains(name)) (own.lacksDevices ? bereft : unfilled) += name;
        if (own.isWrong) wrong += name;
        // Without a netlist of its own in the store, a wrong cell is told as wrong alone;
        // otherwise it is unknown. In both cases its rest is left out.
        if (own.isFilled && !own.hasNetlist && !own.isWrong) unknown += name;
        if (own.isFilled && own.hasNetlist) rest.add(own.rest, name);
    }
}
