/*
 * Pairs the devices of a layout with those of its reference. fill() turns both netlists into
 * circuits of small numbers, where equal names have equal numbers on both sides, and groups
 * devices that look the same into kinds. Callers may then tie nodes together with pairNodes().
 * pairDevices() sorts the kinds of both sides into common groups, lets circuitPairs search, and
 * translates its result back into places in the netlists. Kinds are compared by an example of
 * each, and the answers are kept, so that large circuits don't compare device by device.
 */
#include "netlist/comparison/deviceMatcher.h"

#include "design/extractedDevices.h"
#include "netlist/comparison/componentPins.h"

#include <algorithm>
#include <map>
#include <numeric>
#include <set>

// --- Both netlists, with nodes, names and kinds as numbers

static int indexOf(QHash<QString, int>* known, const QString& text) {
    const auto found = known->constFind(text);
    // The size is taken before the insertion, so new texts get 0, 1, 2 and so on without gaps.
    return found != known->constEnd() ? *found : *known->insert(text, int(known->size()));
}

deviceMatcher::likeness deviceMatcher::compare(const netListDevice& wanted, const netListDevice& drawn) {
    // A pair that isWrongCell() objects to is never equal; the next line then decides whether it
    // may still be sameKind.
    if (wanted == drawn && !isWrongCell(wanted, drawn)) return equal;
    return wanted && drawn ? sameKind : different;
}

QStringList deviceMatcher::endsOf(const netListDevice& device) {
    const component* const c = device.libcomponent ? device.libcomponent : device.compared.like;
    // Without a component, the pins that the layout's cell of this name had are taken. fill()
    // notes them, so the layout has to come first.
    if (!c && !device.compared.mayTurn) return endsOfCells.value(device.cellname);
    QStringList own = device.connections.size() == 2 ? device.getConnectionNames() : QStringList();
    own.sort();
    if (!c) return own;
    auto known = ends.constFind(c);
    if (known == ends.constEnd()) known = ends.insert(c, componentPins(*c).ends);
    if (known->size() != 2 || own.isEmpty()) return *known;
    // A cell that was linked by hand has others.
    return own.contains(known->first()) || own.contains(known->last()) ? *known : own;
}

bool deviceMatcher::isNumbered(const netListDevice& device) {
    const QString& name = device.devicename;
    // With an action, only the part of the name before the first '@' is compared with the cell's
    // name.
    return isCalledAfter(device.action.isEmpty() ? name : name.section('@', 0, 0), device.cellname);
}

void deviceMatcher::fill(side* s, const netList& list, QHash<QString, int>* names, const exchangedPins& exchanged) {
    const auto nodeOf = [s](int number) {
        const auto [entry, added] = s->nodes.try_emplace(number, int(s->numbers.size()));
        if (added) s->numbers.push_back(number);
        return entry->second;
    };
    // The nodes of the list come first, so that the labels can be looked up below; pins may add
    // further ones.
    for (const netListNode& node : list.nodes) nodeOf(node.number);
    QHash<QString, int> kinds;
    for (qsizetype i = 0; i < list.devices.size(); i++) {
        const netListDevice& d = list.devices[i];
        // Devices that are left out count as matched from the start. This list has an entry for
        // them too, unlike places and kindOf, which skip them.
        s->isMatched.push_back(d.compared.leftOut != netListDevice::forComparison::none);
        const QStringList ends = endsOf(d);
        if (s == &layout && !ends.isEmpty()) endsOfCells[d.cellname] = ends;
        if (d.compared.leftOut) continue;
        const bool hasNumber = isNumbered(d);
        circuitPairs::device own{.name = hasNumber || d.devicename.isEmpty() ? -1 : indexOf(names, d.devicename),
                                 .size = d.compared.size.kind == joinedValue::none ? 0 : d.compared.size.value};
        for (const netListDeviceConnection& c : d.connections) {
            const QString& pin = exchanged.pinOf(d, c.name);
            // Both ends get the number of the first one, so a transistor with ends D and S matches
            // either way round. A pin without a node keeps -1 and isn't counted.
            own.pins.push_back({indexOf(names, ends.contains(pin) ? ends[0] : pin), c.node < 0 ? -1 : nodeOf(c.node)});
        }
        // A numbered cell that the reference doesn't call is left out of the text. Otherwise its
        // name alone would make a kind of its own for each device.
        QString about = hasNumber && !wantedCells.contains(d.cellname) ? QString() : d.cellname;
        about += '\n' + QString::number(quintptr(d.libcomponent));
        for (const componentParameter& p : d.allParameters()) about += '\n' + p.name + '=' + p.getValue();
        about += '\n' + d.compared.size.partsText() + (d.compared.size.isMeasured ? "measured" : "");
        const int number = indexOf(&kinds, about);
        // A number equal to the size is a new one: this device becomes the example. The kind keeps
        // a pointer to it, so the netlist must outlive this object with its devices in place.
        if (number == int(s->kinds.size())) {
            s->kinds.push_back({&d, indexOf(names, d.cellname)});
            for (const componentParameter& p : d.allParameters())
                s->kinds.back().values.emplace_back(indexOf(names, p.name), comparedValue(p.getValue()));
        }
        s->places.push_back(int(i));
        s->kindOf.push_back(number);
        s->circuit.devices.push_back(std::move(own));
    }
    // Only now is the number of nodes final, since pins could add some.
    s->circuit.partners.assign(s->numbers.size(), -1);
    s->pins.resize(s->numbers.size());
    s->labelled.resize(s->numbers.size());
    for (const netListNode& node : list.nodes)
        if (node.isNamedOutside()) s->labelled[s->nodes[node.number]] = true;
    for (const circuitPairs::device& d : s->circuit.devices)
        for (const circuitPairs::pin& p : d.pins)
            if (p.node >= 0) s->pins[p.node]++;
}

deviceMatcher::deviceMatcher(const netList& drawn, const netList& wanted, const exchangedPins& exchanged) {
    for (const netListDevice& device : wanted.devices) wantedCells.insert(device.cellname);
    QHash<QString, int> names;
    // The layout goes first, since endsOf() needs its cells for the reference. Exchanged pins
    // apply to one side only; the other gets an empty origin, which changes nothing.
    fill(&layout, drawn, &names, exchanged.isDrawn ? exchanged : exchangedPins());
    fill(&reference, wanted, &names, exchanged.isDrawn ? exchangedPins() : exchanged);
}

// --- Nodes

int deviceMatcher::partnerOf(const side& own, const side& other, int number) {
    const auto node = own.nodes.find(number);
    // A number that the netlist doesn't know is treated like a node without a partner.
    const int partner = node == own.nodes.end() ? -1 : own.circuit.partners[node->second];
    return partner < 0 ? -1 : other.numbers[partner];
}

void deviceMatcher::pairNodes(int drawn, int wanted) {
    // Both numbers must be known, else at() throws. The link is kept in both directions, and each
    // side is read on its own.
    const int own = layout.nodes.at(drawn), other = reference.nodes.at(wanted);
    layout.circuit.partners[own] = other;
    reference.circuit.partners[other] = own;
}

bool deviceMatcher::isOpen(int drawn) const {
    const auto node = layout.nodes.find(drawn);
    if (node == layout.nodes.end()) return true;
    const int n = node->second;
    // The count is lowered by pairDevices() for devices without a partner, so the answer may
    // differ before and after it.
    return !layout.labelled[n] && layout.circuit.partners[n] < 0 && layout.pins[n] <= 1;
}

// --- Kinds

deviceMatcher::likeness deviceMatcher::likenessOf(int wantedKind, int drawnKind) {
    // The wanted kind fills the upper 32 bits and the drawn one the lower: 2 and 5 give
    // 8589934597. The value put in here is replaced at once when the entry is new.
    const auto [known, isNew] = likenesses.try_emplace(std::uint64_t(wantedKind) << 32 | drawnKind, different);
    if (isNew) known->second = compare(*reference.kinds[wantedKind].example, *layout.kinds[drawnKind].example);
    return known->second;
}

// Each resistor of a large circuit may have a value of its own: that tells most kinds apart at once.
bool deviceMatcher::areEqual(int wantedKind, int drawnKind) {
    const kind &w = reference.kinds[wantedKind], &d = layout.kinds[drawnKind];
    const double mostError = d.example->compared.size.mostError();
    const auto isFar = [&](const auto& own) {
        return std::ranges::any_of(d.values, [&](const auto& p) {
            return p.first == own.first && !own.second.agreesWith(p.second, mostError);
        });
    };
    // The quick test of the values is left out for the same cell; there likenessOf() alone
    // decides.
    return (w.cell == d.cell || std::ranges::none_of(w.values, isFar)) && likenessOf(wantedKind, drawnKind) == equal;
}

namespace {

// Sets that become one when something belongs to both.
class joinedSets {
 public:
    explicit joinedSets(std::size_t count) : all(count) { std::iota(all.begin(), all.end(), 0); }
    int of(int i) {
        while (all[i] != i) i = all[i] = all[all[i]];
        return i;
    }
    // The set of a lives on under its own number. Results of of() are comparable only as long as
    // no join comes between.
    void join(int a, int b) { all[of(b)] = of(a); }

 private:
    std::vector<int> all;
};

}  // namespace

// Devices are of one kind when they have one component or one cell. What a netlist calls may be of several kinds, and
// counts as one of them only when the nodes around it do.
void deviceMatcher::sortKinds() {
    // Both sides share one row of numbers: with 3 wanted kinds, drawn kind 1 is number 4.
    const int wantedKinds = int(reference.kinds.size()), all = wantedKinds + int(layout.kinds.size());
    const auto exampleOf = [&](int i) -> const netListDevice& {
        return i < wantedKinds ? *reference.kinds[i].example : *layout.kinds[i - wantedKinds].example;
    };
    joinedSets exact(all), values(all);
    std::map<const component*, int> components;
    std::map<QString, int> cells;
    for (int i = 0; i < all; i++) {
        const netListDevice& device = exampleOf(i);
        if (device.libcomponent) exact.join(components.try_emplace(device.libcomponent, i).first->second, i);
        if (!device.cellname.isEmpty()) exact.join(cells.try_emplace(device.cellname, i).first->second, i);
    }
    joinedSets rough = exact;
    std::set<int> there[2];
    // Index 1 holds the groups of the reference, index 0 those of the layout.
    for (int i = 0; i < all; i++) there[i < wantedKinds].insert(exact.of(i));
    const auto pinsOf = [](const netListDevice& device) {
        QStringList names = device.getConnectionNames();
        names.sort();
        return names;
    };
    for (int w = 0; w < wantedKinds; w++) {
        const netListDevice& line = exampleOf(w);
        // Kinds that the layout has under the same component or cell need no guess, unless they
        // name what they are like.
        if (line.libcomponent || (!line.compared.like && there[0].contains(exact.of(w)))) continue;
        for (int d = 0; d < int(layout.kinds.size()); d++) {
            check();
            const int drawn = wantedKinds + d;
            // Likewise a drawn kind that the reference calls exactly stays with it.
            if (rough.of(w) == rough.of(drawn) || (!line.compared.like && there[1].contains(exact.of(drawn)))) continue;
            if (likenessOf(w, d) != different && pinsOf(line) == pinsOf(exampleOf(drawn))) rough.join(w, drawn);
        }
    }
    for (int w = 0; w < wantedKinds; w++)
        for (int d = 0; d < int(layout.kinds.size()); d++) {
            check();
            // Values are looked at only within a rough group, which spares most comparisons.
            if (rough.of(w) == rough.of(wantedKinds + d) && areEqual(w, d)) values.join(w, wantedKinds + d);
        }
    for (side* s : {&reference, &layout})
        for (std::size_t i = 0; i < s->kindOf.size(); i++) {
            const int kind = s->kindOf[i] + (s == &layout ? wantedKinds : 0);
            // From the widest group to the narrowest; the numbers mean the same on both sides.
            s->circuit.devices[i].kinds = {rough.of(kind), exact.of(kind), values.of(kind)};
        }
}

std::vector<std::pair<int, int>> deviceMatcher::pairDevices() {
    sortKinds();
    const auto mayBeOne = [this](int drawn, int wanted) {
        return likenessOf(reference.kindOf[wanted], layout.kindOf[drawn]) != different;
    };
    std::vector<std::pair<int, int>> found = circuitPairs(layout.circuit, reference.circuit, mayBeOne).find();
    for (auto& [drawn, wanted] : found) {
        // The search counts only devices that take part, so its numbers become places in the
        // netlists here.
        drawn = layout.places[drawn];
        wanted = reference.places[wanted];
        layout.isMatched[drawn] = reference.isMatched[wanted] = true;
    }
    for (std::size_t i = 0; i < layout.places.size(); i++) {  // what is one too much leaves its neighbours open
        if (layout.isMatched[layout.places[i]]) continue;
        // A node with one matched and one surplus pin drops from 2 to 1 and can be open then.
        // Running this twice would lower the counts again.
        for (const circuitPairs::pin& p : layout.circuit.devices[i].pins)
            if (p.node >= 0) layout.pins[p.node]--;
    }
    std::ranges::sort(found, {}, &std::pair<int, int>::second);
    return found;
}
