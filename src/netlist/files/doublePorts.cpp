/*
 * Reduces a port that a netlist lists more than once to a single one, in the definitions and in
 * the calls to them. The repeating port lists are gathered from all netlists before any of them
 * changes. Then each netlist gets a joiner of its own, which first collects pairs of nodes from
 * calls and ports and rewrites the node numbers only at the end.
 */
#include "netlist/files/doublePorts.h"

#include "netlist/files/simulatorNames.h"
#include "netlist/netList.h"

#include <QHash>
#include <QSet>

#include <algorithm>
#include <utility>

namespace {

// Makes one node of several. Both names stay known where they are of one kind.
class nodeJoiner {
 public:
    explicit nodeJoiner(netList& list) : list(list) {}
    void join(int a, int b) {
        a = now(a);
        b = now(b);
        if (a < 0 || b < 0 || a == b) return;
        const kinds ofA = kindOf(a), ofB = kindOf(b);
        if (std::max(ofA, ofB) == shared && std::min(ofA, ofB) != inner) return;  // the file has them apart
        const bool isFirst = ofA == ofB ? a < b : ofA > ofB;
        // Both numbers are the ends of their chains here, so no circle can arise. Joining inner
        // nodes 5 and 3 maps 5 to 3; joining 5 and 2 then maps 3 to 2, and 5 leads to 2 as well.
        into.insert(isFirst ? b : a, isFirst ? a : b);
    }
    void finish() {
        if (into.isEmpty()) return;
        for (netListDevice& device : list.devices)
            for (netListDeviceConnection& pin : device.connections) pin.node = now(pin.node);
        netListNodes nodes;
        for (netListNode node : list.nodes) {
            const int number = now(node.number);
            // A name goes when its node now counts as another kind, such as an inner node joined
            // to a port, or when the name is already taken over.
            if (kindOf(number) != kindOf(node.number) || nodes.named(node.name) >= 0) continue;
            node.number = number;
            nodes.append(node);
        }
        list.nodes = std::move(nodes);
    }

 private:
    // The order counts: join compares kinds by size, and the node of the higher kind keeps its
    // number.
    enum kinds { inner, port, shared };  // with the whole deck
    kinds kindOf(int number) const {
        const netListNode& node = list.nodes[list.nodes.numbered(number)];
        if (list.isPort(node)) return port;
        return node.kind == netListNode::global || simulatorNames::isGround(node.name) ? shared : inner;
    }
    int now(int node) const {
        while (into.contains(node)) node = into[node];
        return node;
    }

    netList& list;
    QHash<int, int> into;
};

// For each port the place at which its name stands first.
std::vector<qsizetype> firstPlaces(const QStringList& ports) {
    // Ports A, B, A give 0, 1, 0; a place that differs from its own index is a repetition.
    QHash<QString, qsizetype> known;
    std::vector<qsizetype> places;
    for (qsizetype i = 0; i < ports.size(); i++) {
        if (!known.contains(ports[i])) known.insert(ports[i], i);
        places.push_back(known[ports[i]]);
    }
    return places;
}

void joinPins(netListDevice* call, const QStringList& ports, nodeJoiner* nodes) {
    const std::vector<qsizetype> first = firstPlaces(ports);
    // Runs backwards so that removing a pin doesn't shift those still to come. Pins beyond the
    // listed ports stay.
    for (qsizetype i = std::min(ports.size(), call->connections.size()); i-- > 0;) {
        if (first[i] == i) continue;
        nodes->join(call->connections[first[i]].node, call->connections[i].node);
        if (!call->isIncluded) call->connections.removeAt(i);
    }
}

}  // namespace

QStringList listedPorts(const netList& definition) {
    QStringList names;
    for (const netListNode& node : definition.nodes)
        if (definition.isPort(node)) names += node.name;
    return names;
}

void joinDoublePorts(std::vector<netList>& read) {
    QHash<QString, QStringList> defined;  // of equal names the first counts
    for (const netList& n : read)
        if (n.portCount && !defined.contains(n.cellname)) defined.insert(n.cellname, listedPorts(n));
    // Only lists with a repetition remain. Calls of other cells get an empty list, which leaves
    // them as they are.
    defined.removeIf([](const auto& d) { return QSet(d.value().begin(), d.value().end()).size() == d.value().size(); });
    for (netList& n : read) {
        nodeJoiner nodes(n);
        for (netListDevice& call : n.devices)
            joinPins(&call, call.isIncluded ? call.ports : defined.value(call.cellname), &nodes);
        for (const netListNode& node : n.nodes)
            if (n.isPort(node)) nodes.join(n.getNode(node.name), node.number);
        nodes.finish();
    }
}
