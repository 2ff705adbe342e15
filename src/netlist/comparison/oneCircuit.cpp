#include "netlist/comparison/oneCircuit.h"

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

struct gate {
    qsizetype device;
    QString kind;  // with all values but the width, and the nodes of all pins but the ends
    int bulk;      // that the layout doesn't show
    std::array<int, 2> ends;
    double width;
    gate* whole = nullptr;  // that it is a part of
};

// Gates in a line, each with the node behind it. The inner ones lead nowhere else.
using row = std::vector<std::pair<gate*, int>>;

class transistors {
 public:
    transistors(netList* circuit, const netList& other);
    int join();

 private:
    bool add(qsizetype place, const componentPins& pins);  // false: its width is unknown
    void joinNeighbours();
    bool joinRows();
    bool isInner(int node) const {
        const auto here = atNode.constFind(node);
        return here != atNode.constEnd() && here->size() == 2 && !others.contains(node);
    }
    row rowFrom(gate* first, int node) const;
    int nodeFor(int node) const {
        while (joined.contains(node)) node = joined[node];
        return node;
    }

    netList& circuit;
    std::vector<gate> gates;
    QSet<int> others{-1};                   // nodes with a label, or something else than an end on them
    QHash<int, std::vector<gate*>> atNode;  // by their ends
    QHash<int, int> joined;                 // nodes that are gone, with those in their place: -1 for free ends
};

transistors::transistors(netList* list, const netList& other) : circuit(*list) {
    std::map<const component*, componentPins> kinds;
    for (const netListNode& node : circuit.nodes)
        if (node.isNamedOutside()) others.insert(node.number);
    for (qsizetype i = 0; i < circuit.devices.size(); i++) {
        const netListDevice& device = circuit.devices[i];
        const component* const c = device.libcomponent;
        const componentPins* const pins = c ? &kinds.try_emplace(c, *c).first->second : nullptr;
        const bool isGate =
            pins && pins->isTransistor && !device.compared.isLeftOut && !device.compared.isApart && add(i, *pins);
        for (const netListDeviceConnection& pin : device.connections)
            if (!isGate || !pins->ends.contains(pin.name)) others.insert(pin.node);
    }
    std::ranges::stable_sort(gates, {}, [&](const gate& g) {  // the first of several gives its name to all
        const QString& name = circuit.devices[g.device].devicename;
        return std::pair(other.devices.named(name) < 0, name);
    });
}

bool transistors::add(qsizetype place, const componentPins& pins) {
    const netListDevice& device = circuit.devices[place];
    gate found{place, QString::number(quintptr(device.libcomponent)), device.compared.bulk.node, {-1, -1}, 0};
    for (const componentParameter& p : device.allParameters()) {
        const std::optional<double> value = numberIn(p.getValue(), false);
        if (p.name.compare(u"w", Qt::CaseInsensitive) == 0)
            found.width = value.value_or(0);
        else
            found.kind += '\n' + p.name + '=' + (value ? QString::number(*value, 'g', 6) : p.getValue());
    }
    QStringList nodes;
    for (const netListDeviceConnection& pin : device.connections)
        if (const qsizetype end = pins.ends.indexOf(pin.name); end >= 0)
            found.ends[end] = pin.node;
        else
            nodes += pin.name + '\t' + QString::number(pin.node);
    nodes.sort();
    found.kind += '\n' + nodes.join('\n');
    if (found.width > 0) gates.push_back(found);
    return found.width > 0;
}

void transistors::joinNeighbours() {
    std::map<std::tuple<QString, int, int, int>, gate*> known;
    for (gate& g : gates) {
        if (g.whole) continue;
        const auto [low, high] = std::minmax(g.ends[0], g.ends[1]);
        gate* const first = known.try_emplace({g.kind, g.bulk, low, high}, &g).first->second;
        if (first == &g) continue;
        first->width += g.width;
        g.whole = first;
    }
}

row transistors::rowFrom(gate* g, int node) const {
    row found;
    for (;;) {
        node = g->ends[g->ends[0] == node];
        found.emplace_back(g, node);
        if (!isInner(node)) return found;
        const std::vector<gate*>& here = atNode.constFind(node).value();
        g = here[here[0] == g];
    }
}

bool transistors::joinRows() {
    atNode.clear();
    for (gate& g : gates)
        if (!g.whole)
            for (const int end : g.ends) atNode[end].push_back(&g);
    QHash<QString, std::vector<row>> rows;
    const qsizetype before = joined.size();
    for (const auto& [node, here] : atNode.asKeyValueRange())
        if (here.size() == 1 && !others.contains(node)) joined.insert(node, -1);
    for (gate& first : gates)
        for (const int from : first.ends) {
            if (first.whole || first.ends[0] == first.ends[1] || isInner(from)) continue;
            const row r = rowFrom(&first, from);
            const int to = r.back().second;
            if (r.size() < 2 || to <= from) continue;  // found from its other end
            QString key = QString::number(from) + ' ' + QString::number(to);
            for (const auto& [g, node] : r)
                key += '\n' + g->kind + '\n' + QString::number(isInner(g->bulk) ? -2 : g->bulk);
            const auto hasRatio = [&r](const row& other) {
                const double factor = r[0].first->width / other[0].first->width;
                return std::ranges::equal(r, other, [factor](const auto& a, const auto& b) {
                    return std::abs(a.first->width / b.first->width / factor - 1) < 0.001;
                });
            };
            std::vector<row>& like = rows[key];
            const auto same = std::ranges::find_if(like, hasRatio);
            for (std::size_t i = 0; same != like.end() && i + 1 < r.size(); i++)
                joined.insert(r[i].second, (*same)[i].second);
            if (same == like.end()) like.push_back(r);
        }
    for (gate& g : gates)
        for (int* const node : {&g.ends[0], &g.ends[1], &g.bulk}) *node = nodeFor(*node);
    return joined.size() > before;
}

int transistors::join() {
    do joinNeighbours();
    while (joinRows());
    int gone = 0;
    const bool mayLackDevices = circuit.origin == netList::extracted;  // on its free ends
    for (const gate& g : gates) {
        netListDevice& device = circuit.devices[g.device];
        const gate* whole = &g;
        while (whole->whole) whole = whole->whole;
        if (whole != &g) {
            netListDevice::forComparison& one = circuit.devices[whole->device].compared;
            device.compared.isLeftOut = one.byValues = one.isJoined = true;
            device.compared.standIn = whole->device;
            gone++;
        }
        for (netListDeviceConnection& pin : device.connections)
            if (const int node = nodeFor(pin.node); node >= 0 || !mayLackDevices) pin.node = node;
        for (componentParameter& p : device.parameters)
            if (p.name.compare(u"w", Qt::CaseInsensitive) == 0) p.setString(QString::number(g.width, 'g', 15));
    }
    return gone;
}

}  // namespace

int joinTransistors(netList* circuit, const netList& other) { return transistors(circuit, other).join(); }
