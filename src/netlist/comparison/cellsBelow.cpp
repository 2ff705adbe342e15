#include "netlist/comparison/cellsBelow.h"

#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "netlist/calledCircuits.h"
#include "netlist/comparison/comparedCircuit.h"
#include "netlist/netListStore.h"

#include <algorithm>

// Cells are no more than their pins when nobody has named or extracted what they consist of. Without a name, it has to
// be a cell with labels that the netlists call.
static bool hasDevices(const netList& layout, comparisonRun& run) {
    const auto isCalled = [&run](const QString& cellname) {
        const netList* const placed =
            run.called.know(cellname) ? run.netlists.find(netList::extracted, cellname) : nullptr;
        return placed && placed->hasExternalNodes();
    };
    return std::ranges::any_of(layout.devices, [&](const netListDevice& d) {
        return d.libcomponent || !d.devicename.isEmpty() || isCalled(d.cellname);
    });
}

// Blocks consist of cells, which are drawn or have several devices, and gates of transistors: these may be definitions
// as well. Both are there when somebody has placed or extracted them.
static bool hasContents(const netList& circuit, comparisonRun& run) {
    return std::ranges::any_of(circuit.devices, [&](const netListDevice& device) {
        const netList* const called = device.libcomponent ? nullptr : circuitOf(device, circuit, run.netlists);
        return bulkPorts::isTransistor(device, called && !called->devices.isEmpty()) ||
               (called && (called->devices.size() > 1 || run.cells.know(called->cellname)));
    });
}

cellsBelow::cellsBelow(cell* top, const netList& reference, comparisonRun& run) {
    bottomUp(top, [&](cell* c) {
        abortCheck::now();
        const netList* const layout = c == top ? nullptr : run.netlists.find(netList::extracted, c->cellName);
        const netList* const circuit = layout ? circuitNamed(c->cellName, reference, run.netlists) : nullptr;
        const bool isOwn = circuit && circuit == run.netlists.find(reference.origin, c->cellName);
        if (!layout || !hasDevices(*layout, run)) {
            if (isOwn && hasContents(*circuit, run)) unfilled += c->cellName;
            return;
        }
        if (!isOwn) unknown += c->cellName;
        if (!circuit || circuit->devices.isEmpty()) return;  // it may be no more than its ports
        netList wanted = *circuit;
        if (!wanted.included) wanted.included = reference.included;
        comparedCircuit both(c, *layout, wanted, run);
        const int errors = both.compare([](const QString&, const QString&) {});
        run.groundPins.insert(c->cellName, both.groundPin(*layout));
        if (!isOwn) return;
        if (errors) wrong += c->cellName;
        rest.add(both.rest, c->cellName);
    });
}
