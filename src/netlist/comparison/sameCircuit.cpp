/*
 * Checks a given pairing of devices by building a one-to-one relation between the nodes of both
 * circuits. Labelled nodes are paired first, by name, and the pins of each device pair then have
 * to agree with all pairs of nodes found so far. At last it looks for devices that are in no pair.
 * The first contradiction ends the check and gives the name to return.
 */
#include "netlist/comparison/sameCircuit.h"

#include "netlist/netList.h"

#include <algorithm>
#include <unordered_map>

namespace {

// Nodes that have to be one, each with one partner.
class partners {
 public:
    // The first call for a node fixes its partner, later ones have to repeat it. After 3 with 7,
    // both 3 with 8 and 4 with 7 fail.
    bool areOne(int drawn, int wanted) {
        return there.try_emplace(drawn, wanted).first->second == wanted &&
               back.try_emplace(wanted, drawn).first->second == drawn;
    }

 private:
    std::unordered_map<int, int> there, back;
};

struct side {
    explicit side(const netList& list) : list(list) {
        for (const netListDevice& device : list.devices)
            for (const netListDeviceConnection& pin : device.connections)
                if (!device.compared.isLeftOut) pins[pin.node]++;
    }
    // Conductors with the same label count as one.
    int nodeOf(const netListDevice& device, const QString& pin) const {
        const qsizetype place = list.nodes.numbered(device.getNode(pin));
        if (place < 0) return -1;
        const netListNode& node = list.nodes[place];
        return node.isNamedOutside() ? list.getNode(node.name) : node.number;
    }
    // A node is open when it is missing, or when a single counted pin is on it and no label leads
    // outside.
    bool isOpen(int node) const {
        return node < 0 || (pins.value(node) == 1 && !list.nodes[list.nodes.numbered(node)].isNamedOutside());
    }
    const netList& list;
    QHash<int, int> pins;  // how many, by their nodes
};

}  // namespace

std::optional<QString> differenceIn(const netList& drawn, const netList& wanted,
                                    const std::vector<std::pair<int, int>>& devices) {
    partners nodes;
    for (const auto& [own, other] : {std::pair(&drawn, &wanted), {&wanted, &drawn}})
        for (const netListNode& port : own->nodes)
            if (port.isNamedOutside()) {
                // The pair is always passed with the drawn node first, whichever list is being
                // read, since areOne keeps a table for each direction.
                const int here = own->getNode(port.name), there = other->getNode(port.name);
                if (there < 0 || !(own == &drawn ? nodes.areOne(here, there) : nodes.areOne(there, here)))
                    return port.name;
            }
    const side layout(drawn), reference(wanted);
    std::vector<int> drawnPairs(drawn.devices.size()), wantedPairs(wanted.devices.size());
    for (const auto& [d, w] : devices) {
        const netListDevice &own = drawn.devices[d], &other = wanted.devices[w];
        // The counters catch a device that is listed twice. The indices are used unchecked, so
        // they have to fit the two lists.
        if (drawnPairs[d]++ || wantedPairs[w]++ || !(other == own) || isWrongCell(other, own))
            return own.shownName(drawn.userunits);
        // Names from both devices are asked for, so a pin that one of them lacks is looked at,
        // too. It passes if it is open on both sides.
        for (const QString& pin : own.getConnectionNames() + other.getConnectionNames()) {
            const int here = layout.nodeOf(own, pin), there = reference.nodeOf(other, pin);
            const bool isOpen = here < 0 || there < 0;
            if (isOpen ? !(layout.isOpen(here) && reference.isOpen(there)) : !nodes.areOne(here, there))
                return own.shownName(drawn.userunits);
        }
    }
    for (const auto& [list, pairs] : {std::pair(&drawn, &drawnPairs), {&wanted, &wantedPairs}})
        for (qsizetype i = 0; i < list->devices.size(); i++)
            if (!(*pairs)[i] && !list->devices[i].compared.isLeftOut) return list->devices[i].devicename;
    return {};
}
