/*
 * Keeps the circuits of included files under names in lower case, so that calls find them in any
 * spelling, and passes global nodes of the deck on to them.
 */
#include "netlist/files/includedFiles.h"

const netList* includedFiles::find(const QString& call) const {
    const auto found = circuits.find(call.section(u' ', 0, 0).toLower());
    return found == circuits.end() ? nullptr : &found->second;
}

// Two of one name stand in different parts of a file, and nobody knows which one counts.
void includedFiles::add(netList circuit) {
    const QStringList ports = circuit.getPorts();
    const auto [known, isNew] = circuits.try_emplace(circuit.cellname.toLower(), std::move(circuit));
    // With equal ports the first circuit stays. Otherwise an emptied netlist keeps the name, so
    // find returns that and not null.
    if (!isNew && known->second.getPorts() != ports) known->second = {};
}

void includedFiles::nameGlobalNodes(const QStringList& names) {
    QHash<QString, QString> known;
    for (const QString& name : names) known.insert(name.toLower(), name);
    for (auto& [key, circuit] : circuits)
        for (qsizetype i = 0; i < circuit.nodes.size(); i++) {
            const auto name = known.constFind(circuit.nodes[i].name.toLower());
            // Ports keep their name and kind even if a global node is called the same.
            if (name == known.constEnd() || circuit.isPort(circuit.nodes[i])) continue;
            circuit.nodes.rename(i, *name);
            circuit.nodes.setKind(i, netListNode::global);
        }
}
