/*
 * Merges parts that are electrically one and writes the outcome back into the netlist. The
 * constructor makes parts from the devices that may be merged and collects the nodes that have to
 * stay. The join then repeats its steps until no further node is replaced: equal parts between the
 * same nodes, resistors in series, and inner nodes of rows that correspond. These steps change the
 * parts and the tables of nodes that they share, while the devices are rewritten at the end. A
 * part that was merged points to the one that took it in, and such pointers may form a chain.
 */
#include "netlist/comparison/oneCircuit.h"

#include "netlist/calledCircuits.h"
#include "netlist/comparison/componentPins.h"
#include "netlist/files/spiceValue.h"
#include "netlist/netList.h"

#include <QHash>
#include <QSet>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <optional>
#include <tuple>
#include <utility>
#include <vector>

namespace {

struct part {
    qsizetype device;
    std::size_t rank;          // of several, the lowest one gives its name to all
    int kind;                  // by all values but the size, and the nodes of all pins but the ends
    int bulk;                  // that the layout doesn't show
    std::array<int, 2> ends;   // -1 for free ones,
    std::array<int, 2> nodes;  // which have a number in the layout
    joinedValue size;
    part* whole = nullptr;  // that it belongs to
};

// Devices in a line, each with the node behind it. The inner ones lead nowhere else.
using row = std::vector<std::pair<part*, int>>;

class electricCircuit {
 public:
    electricCircuit(netList* circuit, const netList& other);
    int join();

 private:
    void add(qsizetype place, const QStringList& ends);
    void joinBeside();
    void joinResistors();
    bool joinRows();
    void findEnds();
    // Tells whether two ends of remaining parts meet here and nothing else does. One part with
    // both ends on the node counts twice, so the two needn't be different parts. The answer is as
    // current as atNode.
    bool isInner(int node) const {
        const auto here = atNode.constFind(node);
        return here != atNode.constEnd() && here->size() == 2 && !others.contains(node);
    }
    row rowFrom(part* first, int node) const;
    // Follows replacements to the last one: when 5 became 7, and 7 a free end, 5 gives -1. The
    // walk stops there, because -1 is in others and so can't become a key of joined.
    int nodeFor(int node) const {
        while (joined.contains(node)) node = joined[node];
        return node;
    }
    using place = std::tuple<int, int, int, int>;
    // The ends are sorted, so a part from 3 to 8 and one from 8 to 3 have the same place.
    static place placeOf(const part& p) {
        const auto [low, high] = std::minmax(p.ends[0], p.ends[1]);
        return {p.kind, p.bulk, low, high};
    }
    // The devices are exchanged, not the parts, so that pointers in the tables remain right while
    // the lower rank still decides which device stays. The sizes are left to the caller.
    static void take(part* whole, part* p) {
        if (p->rank < whole->rank) {
            std::swap(p->rank, whole->rank);
            std::swap(p->device, whole->device);
        }
        p->whole = whole;
    }

    netList& circuit;
    // Free ends of an extracted layout keep their node when the pins are written; elsewhere they
    // get -1.
    const bool mayLackDevices;  // on its free ends
    std::map<const component*, componentPins> components;
    QHash<QString, int> kinds;
    // The tables below and whole point into this vector, so it must not grow or be sorted after
    // the constructor.
    std::vector<part> parts;
    QSet<int> others{-1};                   // the ground, nodes with a label or something else than an end on them,
    QSet<int> labelled;                     // and those with a label in the other circuit
    QHash<int, std::vector<part*>> atNode;  // by their ends
    std::map<place, part*> known;           // the first one at each place
    QHash<int, int> joined;                 // nodes that are gone, with those in their place: -1 for free ends
};

// Of what has an unknown model, one of those that it may be.
static const component* kindOf(const netListDevice& device) {
    return device.libcomponent ? device.libcomponent : device.compared.like;
}

electricCircuit::electricCircuit(netList* list, const netList& other)
    : circuit(*list), mayLackDevices(list->origin == netList::extracted) {
    for (const netListNode& node : circuit.nodes) {
        if (node.isNamedOutside() || circuit.isGround(node)) others.insert(node.number);
        const qsizetype there = other.nodes.named(node.name);
        if (there >= 0 && other.nodes[there].isNamedOutside()) labelled.insert(node.number);
    }
    for (qsizetype i = 0; i < circuit.devices.size(); i++) {
        const netListDevice& device = circuit.devices[i];
        const component* const c = kindOf(device);
        const joinedValue::kinds kind = device.compared.size.kind;
        // What fails this test gets an empty list of ends, so all of its pins go into others
        // below. That keeps its nodes from being replaced, and its own pins need no update later.
        const bool isPart = c && kind != joinedValue::none && !device.compared.leftOut && !device.compared.isApart;
        const QStringList ends = isPart ? components.try_emplace(c, *c).first->second.ends : QStringList();
        if (isPart) add(i, ends);
        // For a capacitance the ends go into others as well: capacitors are merged side by side,
        // but not in series.
        for (const netListDeviceConnection& pin : device.connections)
            if (!ends.contains(pin.name) || kind == joinedValue::capacitance) others.insert(pin.node);
    }
    // False sorts before true, so devices whose name the other circuit has come first, and then
    // the names decide. The position becomes the rank.
    std::ranges::stable_sort(parts, {}, [&](const part& p) {
        const QString& name = circuit.devices[p.device].devicename;
        return std::pair(other.devices.named(name) < 0, name);
    });
    for (std::size_t i = 0; i < parts.size(); i++) parts[i].rank = i;
}

void electricCircuit::add(qsizetype place, const QStringList& ends) {
    const netListDevice& device = circuit.devices[place];
    part found{place, 0, 0, device.compared.bulk.node, {-1, -1}, {-1, -1}, device.compared.size};
    // Two parts get the same number when this text is equal. Numbers are written with six digits,
    // so that different spellings of one value agree, and the other pins are sorted, so that their
    // order doesn't matter.
    QString kind = QString::number(quintptr(kindOf(device))) + '\n' + found.size.name;
    if (!device.libcomponent) kind += '\n' + circuitName(device);
    for (const componentParameter& p : device.allParameters()) {
        if (p.name == found.size.name) continue;
        const std::optional<double> value = numberIn(p.getValue(), false);
        kind += '\n' + p.name + '=' + (value ? QString::number(*value, 'g', 6) : p.getValue());
    }
    QStringList nodes;
    for (const netListDeviceConnection& pin : device.connections)
        if (const qsizetype end = ends.indexOf(pin.name); end >= 0)
            found.ends[end] = found.nodes[end] = pin.node;
        else
            nodes += pin.name + '\t' + QString::number(pin.node);
    nodes.sort();
    kind += '\n' + nodes.join('\n');
    if (!kinds.contains(kind)) kinds.insert(kind, int(kinds.size()));
    found.kind = kinds[kind];
    parts.push_back(found);
}

void electricCircuit::joinBeside() {
    known.clear();
    for (part& p : parts) {
        if (p.whole) continue;
        part* const first = known.try_emplace(placeOf(p), &p).first->second;
        if (first == &p) continue;
        first->size.addBeside(p.size);
        take(first, &p);
    }
}

void electricCircuit::findEnds() {
    atNode.clear();
    for (part& p : parts)
        if (!p.whole)
            for (const int end : p.ends) atNode[end].push_back(&p);
}

// Each pair in a row is one resistor, which may lie beside another one then.
void electricCircuit::joinResistors() {
    // Nodes still to be tried. One may be listed twice or be gone already, which isInner finds
    // out.
    std::vector<int> open;
    findEnds();
    for (const part& p : parts)
        if (p.size.kind == joinedValue::resistance && !p.whole) open.insert(open.end(), p.ends.begin(), p.ends.end());
    while (!open.empty()) {
        const int node = open.back();
        open.pop_back();
        if (!isInner(node) || labelled.contains(node)) continue;
        part *const a = atNode[node][0], *const b = atNode[node][1];
        if (a == b || a->size.kind != joinedValue::resistance || a->kind != b->kind || a->bulk != b->bulk) continue;
        // The place depends on the ends, which change below, so entries under the old places have
        // to go first. An entry that belongs to another part stays.
        for (const part* p : {a, b})
            if (const auto own = known.find(placeOf(*p)); own != known.end() && own->second == p) known.erase(own);
        // Indices of a's end on this node and of b's end away from it. With a from 3 to 5, b from
        // 5 to 8 and node 5, both are 1, and a then runs from 3 to 8.
        const std::size_t near = a->ends[1] == node, far = b->ends[0] == node;
        a->size.addBehind(b->size);
        a->ends[near] = b->ends[far];
        a->nodes[near] = b->nodes[far];
        take(a, b);
        atNode.remove(node);
        std::ranges::replace(atNode[a->ends[near]], b, a);
        part* const first = known.try_emplace(placeOf(*a), a).first->second;
        if (first == a) continue;
        first->size.addBeside(a->size);
        take(first, a);
        // Both ends have lost a part here. Where three met, two are left, and the node may be an
        // inner one now.
        for (const int end : a->ends) {
            std::erase(atNode[end], a);
            open.push_back(end);
        }
    }
}

// The walk has to start at a node that is not an inner one. From there each inner node has a
// single way on, so it can't run in a circle.
row electricCircuit::rowFrom(part* p, int node) const {
    row found;
    for (;;) {
        node = p->ends[p->ends[0] == node];
        found.emplace_back(p, node);
        if (!isInner(node)) return found;
        const std::vector<part*>& here = atNode.constFind(node).value();
        p = here[here[0] == p];
    }
}

bool electricCircuit::joinRows() {
    findEnds();
    std::map<QString, std::vector<row>> rows;
    const qsizetype before = joined.size();
    for (const auto& [node, here] : atNode.asKeyValueRange())
        if (here.size() == 1 && !others.contains(node) && !labelled.contains(node)) joined.insert(node, -1);
    for (part& first : parts)
        for (const int from : first.ends) {
            if (first.whole || first.ends[0] == first.ends[1] || isInner(from)) continue;
            const row r = rowFrom(&first, from);
            const int to = r.back().second;
            if (r.size() < 2 || to <= from) continue;  // found from its other end
            QString key = QString::number(from) + ' ' + QString::number(to);
            // Inner nodes of two rows have different numbers, so a bulk on one of them is written
            // as -2 to let the rows match.
            for (const auto& [p, node] : r)
                key += '\n' + QString::number(p->kind) + ' ' + QString::number(isInner(p->bulk) ? -2 : p->bulk);
            // Strengths 2 and 4 against 1 and 2 give the factor 2 and no deviation; against 1 and
            // 3 the second pair is off by a third.
            const auto hasRatio = [&r](const row& other) {
                const double factor = r[0].first->size.strength() / other[0].first->size.strength();
                return std::ranges::equal(r, other, [factor](const auto& a, const auto& b) {
                    return std::abs(a.first->size.strength() / b.first->size.strength() / factor - 1) <
                           joinedValue::typedError;
                });
            };
            std::vector<row>& like = rows[key];
            const auto same = std::ranges::find_if(like, hasRatio);
            // The last node is the end that both rows share, so it is left out. Here the nodes are
            // merely noted as one; the next joinBeside merges the parts between them.
            for (std::size_t i = 0; same != like.end() && i + 1 < r.size(); i++)
                joined.insert(r[i].second, (*same)[i].second);
            if (same == like.end()) like.push_back(r);
        }
    for (part& p : parts) {
        p.bulk = nodeFor(p.bulk);
        for (std::size_t i = 0; i < p.ends.size(); i++) {
            p.ends[i] = nodeFor(p.ends[i]);
            if (p.ends[i] >= 0 || !mayLackDevices) p.nodes[i] = p.ends[i];
        }
    }
    return joined.size() > before;
}

int electricCircuit::join() {
    // joinBeside has to come first in each round: it rebuilds known, which joinResistors uses and
    // which is outdated once joinRows has changed the ends.
    do {
        joinBeside();
        joinResistors();
    } while (joinRows());
    int gone = 0;
    for (const part& p : parts) {
        netListDevice& device = circuit.devices[p.device];
        if (p.whole) {
            // The part that took this one in may have been merged later itself, so the chain is
            // followed to the one that remains.
            const part* whole = p.whole;
            while (whole->whole) whole = whole->whole;
            netListDevice::forComparison& one = circuit.devices[whole->device].compared;
            device.compared.leftOut = netListDevice::forComparison::joined;
            one.byValues = one.isJoined = true;
            device.compared.standIn = whole->device;
            gone++;
            continue;
        }
        const QStringList& ends = components.at(kindOf(device)).ends;
        for (netListDeviceConnection& pin : device.connections)
            if (const qsizetype end = ends.indexOf(pin.name); end >= 0)
                pin.node = p.nodes[end];
            else if (const int node = nodeFor(pin.node); node >= 0 || !mayLackDevices)
                pin.node = node;
        device.compared.size = p.size;
        for (componentParameter& value : device.parameters)
            if (value.name == p.size.name) value.setString(QString::number(p.size.value, 'g', 15));
    }
    return gone;
}

}  // namespace

int joinDevices(netList* circuit, const netList& other) { return electricCircuit(circuit, other).join(); }
