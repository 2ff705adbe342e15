#include "netlist/calledCircuits.h"

#include "netlist/includedFiles.h"
#include "netlist/netListStore.h"

#include <QSet>

#include <vector>

const netList* circuitOf(const netListDevice& device, const netList& caller, netListStore& netlists) {
    const QString& name = device.netlistName();
    const netList* const own = device.isIncluded ? nullptr : netlists.find(caller.origin, name);
    return own || !caller.included ? own : caller.included->find(name);
}

QStringList globalNodesIn(const netList& top, netListStore& netlists) {
    QStringList names;
    QSet<QString> called;
    std::vector<const netList*> circuits{&top};
    for (std::size_t i = 0; i < circuits.size(); i++) {
        const netList& circuit = *circuits[i];
        for (const netListNode& node : circuit.nodes)
            if (node.kind == netListNode::global && !circuit.isPort(node) && !names.contains(node.name))
                names += node.name;
        for (const netListDevice& device : circuit.devices) {
            if (called.contains(device.cellname)) continue;
            called.insert(device.cellname);
            // What is included knows nothing of other files.
            const netList* const next = circuitOf(device, circuit.included ? circuit : top, netlists);
            if (next) circuits.push_back(next);
        }
    }
    return names;
}
