/*
 * Finds nets of the reference that labels of the layout bring together, and treats them as one on
 * both sides. byLabels() lists the nets on each conductor, find() builds groups from them, and
 * add() merges groups with a common net. join() then moves the pins of both netlists to the first
 * node of their group, so the order within a group matters.
 */
#include "netlist/comparison/joinedNets.h"

#include <algorithm>

// An inner net that nothing is on is only a name.
std::map<int, QList<int>> joinedNets::byLabels(const netList& layout, const netList& reference, const texts& labels) {
    std::map<int, QList<int>> nets;
    const auto note = [&](const QString& label, int node) {
        const int net = reference.getNode(label);
        // An entry is made only for a known net, so no list is empty and some[0] may be read
        // without a test.
        if (net >= 0 && !nets[node].contains(net)) nets[node] += net;
    };
    for (const netListNode& node : layout.nodes)
        if (node.isNamedOutside()) note(node.name, node.number);
    for (const auto& [label, node] : labels) note(label, node);
    const auto isOnlyName = [&reference](int net) {
        const auto isOnIt = [net](const netListDevice& device) { return device.connected(net); };
        return !reference.nodes[reference.nodes.numbered(net)].isNamedOutside() &&
               std::ranges::none_of(reference.devices, isOnIt);
    };
    for (auto& [node, some] : nets)
        for (qsizetype i = some.size(); i-- > 0 && some.size() > 1;)
            if (isOnlyName(some[i])) some.removeAt(i);
    return nets;
}

void joinedNets::add(joinedNets found, std::vector<joinedNets>* all) {
    const auto take = [](QList<int>* own, const QList<int>& others) {
        for (const int node : others)
            if (!own->contains(node)) *own += node;
    };
    // Groups with a common net are taken out and united: {1, 2} and {3, 4} become {3, 4, 1, 2}
    // when {2, 3} arrives.
    std::erase_if(*all, [&](joinedNets& other) {
        if (std::ranges::none_of(other.wanted, [&found](int net) { return found.wanted.contains(net); })) return false;
        take(&other.drawn, found.drawn);
        take(&other.wanted, found.wanted);
        other.told.insert(found.told);
        found = std::move(other);
        return true;
    });
    all->push_back(std::move(found));
}

std::vector<joinedNets> joinedNets::find(const netList& layout, const netList& reference, const texts& labels) {
    std::vector<joinedNets> found;
    const std::map<int, QList<int>> nets = byLabels(layout, reference, labels);
    QHash<int, int> conductors;
    for (const auto& [node, some] : nets) conductors[some[0]]++;
    // A copy is sorted, because the loop below still needs the first net of each list as it was.
    for (auto [node, some] : nets) {
        if (some.size() < 2 && conductors[some[0]] < 2) continue;
        std::ranges::sort(some, {}, [&reference](int net) { return reference.nodes.numbered(net); });
        joinedNets own{{node}, some, {}};
        for (const int net : std::as_const(some)) own.told[net].actions = {"showNode " + QString::number(node)};
        add(std::move(own), &found);
    }
    // If node 5 has A and B and node 7 only B, node 7 was skipped above and joins the group here.
    for (joinedNets& own : found)
        for (const auto& [node, some] : nets)
            if (own.wanted.contains(some[0]) && !own.drawn.contains(node)) own.drawn += node;
    return found;
}

int joinedNets::findingsIn(const std::vector<joinedNets>& all) {
    qsizetype count = 0;
    // Three nets in one group are two findings; a single net on several conductors is none.
    for (const joinedNets& own : all) count += own.wanted.size() - 1;
    return int(count);
}

void joinedNets::join(const std::vector<joinedNets>& all, netList* layout, netList* reference) {
    QHash<int, int> drawn, wanted;  // nodes, with those that stand for them
    for (const joinedNets& own : all) {
        for (const int node : own.drawn) drawn[node] = own.drawn[0];
        for (const int net : own.wanted) wanted[net] = own.wanted[0];
    }
    if (all.empty()) return;
    for (const auto& [list, nodes] : {std::pair(layout, &drawn), {reference, &wanted}})
        for (netListDevice& device : list->devices) {
            // Nodes that belong to no group keep their number.
            for (netListDeviceConnection& pin : device.connections) pin.node = nodes->value(pin.node, pin.node);
            netListDeviceConnection& bulk = device.compared.bulk;
            bulk.node = nodes->value(bulk.node, bulk.node);
        }
}
