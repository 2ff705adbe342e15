/*
 * Finds the ports and global nodes of a circuit that lead to bulks of transistors and to nothing
 * else. usesIn gathers bit flags by name from the devices of a circuit and from the circuits they
 * call, and keeps them in known. of() asks for those flags, falls back on useOf where a port leads
 * nowhere, and leaves out the pins that the cell shows.
 */
#include "netlist/comparison/bulkPorts.h"

#include "netlist/calledCircuits.h"
#include "netlist/comparison/drawnNames.h"
#include "netlist/files/spiceElements.h"
#include "netlist/netListStore.h"

#include <algorithm>

// The fourth pin is the bulk.
bool bulkPorts::isTransistor(const netListDevice& device, bool isDefined) {
    if (isDefined && spiceLetterOf(device).isNull()) return false;
    const QString letters = elementsLike(device);
    return letters.startsWith(u'M') || letters.startsWith(u'Q');
}

const bulkPorts::uses& bulkPorts::usesIn(const netList& circuit, int levels) {
    // The empty entry goes in before the descent, so a circuit that calls itself meets it and the
    // recursion ends. References into a std::map stay valid while inner calls add more.
    const auto [entry, isNew] = known.try_emplace(&circuit);  // it may call itself
    if (!isNew || levels == 0) return entry->second;
    QHash<int, int> nodes;
    uses found;
    for (const netListDevice& device : circuit.devices) {
        const netList* const called = circuitOf(device, circuit.included ? circuit : deck, netlists);
        const bool isDefined = called && !called->devices.isEmpty(), isGate = isTransistor(device, isDefined);
        // A copy, because take() removes the flags of ports one by one.
        uses inside = isDefined ? usesIn(*called, levels - 1) : uses();
        const QStringList ports = isDefined ? called->getPorts() : QStringList();
        for (qsizetype i = 0; i < device.connections.size(); i++)
            nodes[device.connections[i].node] |= isGate      ? (i < 3 ? transistor : bulk)
                                                 : isDefined ? inside.take(ports.value(i).toLower())
                                                 : called    ? 0
                                                             : other;
        for (const auto& [name, use] : inside.asKeyValueRange()) found[name] |= use;  // global nodes
    }
    for (const netListNode& node : circuit.nodes)
        if (node.kind != netListNode::unmarked) found[node.name.toLower()] |= nodes.value(node.number);
    return entry->second = found;
}

int bulkPorts::useOf(const QString& name) {
    const auto add = [this](const netList& circuit, int which) {
        for (const auto& [port, use] : usesIn(circuit).asKeyValueRange()) all[port] |= use & which;
    };
    // Filled at the first question. Circuits below the deck can set both flags, the other netlists
    // of its origin just the one that speaks against a bulk.
    if (all.isEmpty()) {
        for (const netList* circuit : circuitsBelow(deck, deck, netlists)) add(*circuit, bulk | transistor);
        for (const auto& n : netlists.all())
            if (n->origin == deck.origin) add(*n, transistor);
    }
    return all.value(name);
}

QSet<QString> bulkPorts::of(const QString& cellname, const drawnNames& pins, const QSet<QString>& shown) {
    QSet<QString> found;
    const netList* const circuit = circuitNamed(cellname, deck, netlists);
    if (!circuit) return found;
    QStringList names = globalNodesIn(*circuit, deck, netlists);
    for (const netListNode& node : circuit->nodes)
        if (node.kind != netListNode::unmarked) names += node.name;
    for (const QString& name : std::as_const(names)) {
        const int own = usesIn(*circuit).value(name.toLower());
        const QString pin = pins.of(name);
        // Flags add up: a port on a bulk and a drain has 1 | 2 = 3, which isn't bulk. At 0 the
        // port leads nowhere, and the use of its name elsewhere decides.
        const bool isBulk = own == bulk || (own == 0 && useOf(name.toLower()) == bulk);
        if (isBulk && !shown.contains(pin)) found.insert(pin);
    }
    return found;
}
