#include "netlist/comparison/deviceMatcher.h"

#include "design/extractedDevices.h"
#include "netlist/comparison/componentPins.h"

#include <algorithm>
#include <map>
#include <numeric>
#include <unordered_set>

// --- Both netlists, with nodes and pin names as indices

static int indexOf(QHash<QString, int>* known, const QString& text) {
    const auto found = known->constFind(text);
    return found != known->constEnd() ? *found : *known->insert(text, int(known->size()));
}

deviceMatcher::likeness deviceMatcher::compare(const netListDevice& wanted, const netListDevice& drawn) {
    if (wanted == drawn && !isWrongCell(wanted, drawn)) return equal;
    return wanted && drawn ? sameKind : different;
}

QStringList deviceMatcher::endsOf(const netListDevice& device) {
    const component* const c = device.libcomponent ? device.libcomponent : device.compared.like;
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
    return isCalledAfter(device.action.isEmpty() ? name : name.section('@', 0, 0), device.cellname);
}

void deviceMatcher::fill(side* s, const netList& list, QHash<QString, int>* names) {
    const auto nodeOf = [s](int number) {
        const auto [entry, added] = s->nodes.try_emplace(number, int(s->numbers.size()));
        if (added) s->numbers.push_back(number);
        return entry->second;
    };
    for (const netListNode& node : list.nodes) nodeOf(node.number);
    QHash<QString, int> kinds;
    for (const netListDevice& d : list.devices) {
        device own{.name = d.devicename, .isNumbered = isNumbered(d), .isMatched = d.compared.isLeftOut};
        const QStringList ends = endsOf(d);
        if (s == &layout && !ends.isEmpty()) endsOfCells[d.cellname] = ends;
        for (const netListDeviceConnection& c : d.connections) {
            const bool isEnd = ends.contains(c.name);
            if (own.isMatched) continue;
            own.pins.push_back({indexOf(names, isEnd ? ends[0] : c.name), c.node < 0 ? -1 : nodeOf(c.node)});
        }
        std::stable_sort(own.pins.begin(), own.pins.end(), [](const pin& a, const pin& b) { return a.name < b.name; });
        QString about = own.isNumbered && !wantedCells.contains(d.cellname) ? QString() : d.cellname;
        about += '\n' + QString::number(quintptr(d.libcomponent));
        for (const componentParameter& p : d.allParameters()) about += '\n' + p.name + '=' + p.getValue();
        about += '\n' + d.compared.size.partsText() + (d.compared.size.isMeasured ? "measured" : "");
        own.kind = indexOf(&kinds, about);
        if (own.kind == int(s->kinds.size())) {
            s->kinds.push_back({&d, indexOf(names, d.cellname)});
            for (const componentParameter& p : d.allParameters())
                s->kinds.back().values.emplace_back(indexOf(names, p.name), comparedValue(p.getValue()));
        }
        s->devices.push_back(std::move(own));
    }
    s->partners.assign(s->numbers.size(), -1);
    s->atNode.resize(s->numbers.size());
    s->labelled.resize(s->numbers.size());
    for (const netListNode& node : list.nodes)
        if (node.isNamedOutside()) s->labelled[s->nodes[node.number]] = true;
    for (int i = 0; i < int(s->devices.size()); i++)
        for (const pin& p : s->devices[i].pins)
            if (p.node >= 0) s->atNode[p.node].push_back(i);
}

deviceMatcher::deviceMatcher(const netList& drawn, const netList& wanted) {
    for (const netListDevice& device : wanted.devices) wantedCells.insert(device.cellname);
    QHash<QString, int> names;
    fill(&layout, drawn, &names);
    fill(&reference, wanted, &names);
}

// --- Nodes

int deviceMatcher::partnerOf(const side& own, const side& other, int number) {
    const auto node = own.nodes.find(number);
    const int partner = node == own.nodes.end() ? -1 : own.partners[node->second];
    return partner < 0 ? -1 : other.numbers[partner];
}

void deviceMatcher::pairNodes(int drawn, int wanted) {
    const int own = layout.nodes.at(drawn), other = reference.nodes.at(wanted);
    layout.partners[own] = other;
    reference.partners[other] = own;
}

bool deviceMatcher::isOpen(int drawn) const {
    const auto node = layout.nodes.find(drawn);
    if (node == layout.nodes.end()) return true;
    const int n = node->second;
    return !layout.labelled[n] && layout.partners[n] < 0 && layout.atNode[n].size() <= 1;
}

// --- Surroundings: what stands around a device, one device farther with each step

static std::uint32_t mixed(std::uint32_t h, std::uint32_t v) {
    std::uint64_t m = std::uint64_t(h) << 32 | v;
    for (const std::uint64_t factor : {0xFF51AFD7ED558CCDu, 0xC4CEB9FE1A85EC53u}) m = (m ^ m >> 33) * factor;
    return std::uint32_t(m >> 32);
}

void deviceMatcher::lookFarther(const side& s, bool isDrawn, std::vector<std::uint32_t>* devices) {
    std::vector<std::uint32_t> nodes(s.numbers.size());
    for (std::size_t i = 0; i < devices->size(); i++)
        for (const pin& p : s.devices[i].pins)
            if (p.node >= 0) nodes[p.node] += mixed((*devices)[i], p.name);  // a sum: the order is no matter
    for (std::size_t n = 0; n < nodes.size(); n++)
        if (s.partners[n] >= 0) nodes[n] = isDrawn ? s.partners[n] : int(n);
    for (std::size_t i = 0; i < devices->size(); i++) {
        std::uint32_t around = 0;               // again a sum: a resistor may lie either way round
        for (const pin& p : s.devices[i].pins)  // an open pin may have a node or none
            if (p.node >= 0 && (s.partners[p.node] >= 0 || s.atNode[p.node].size() > 1))
                around += mixed(nodes[p.node], p.name);
        (*devices)[i] = mixed((*devices)[i], around);
    }
}

std::uint32_t deviceMatcher::around(const side& s, int node, int depth) {
    std::uint32_t sum = 0;
    for (int device : s.atNode[node])
        for (const pin& p : s.devices[device].pins)
            if (p.node == node) sum += mixed(s.devices[device].surroundings[depth], p.name);
    return sum;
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
    return (w.cell == d.cell || std::ranges::none_of(w.values, isFar)) && likenessOf(wantedKind, drawnKind) == equal;
}

void deviceMatcher::lookAround() {
    // Kinds that are equal look the same, and so do all that are equal to one of them.
    const std::size_t wantedKinds = reference.kinds.size();
    std::vector<std::uint32_t> looks(wantedKinds + layout.kinds.size());
    std::iota(looks.begin(), looks.end(), 0);
    const auto lookOf = [&looks](std::size_t kind) {
        while (looks[kind] != kind) kind = looks[kind] = looks[looks[kind]];
        return std::uint32_t(kind);
    };
    for (std::size_t a = 0; a < wantedKinds; a++)
        for (std::size_t b = 0; b < layout.kinds.size(); b++) {
            check();
            if (areEqual(int(a), int(b))) looks[lookOf(wantedKinds + b)] = lookOf(a);
        }
    std::vector<std::uint32_t> drawn, wanted;
    for (const device& d : layout.devices) drawn.push_back(1 + lookOf(wantedKinds + d.kind));
    for (const device& d : reference.devices) wanted.push_back(1 + lookOf(d.kind));
    std::size_t toldApart = 0, steps = 0, pins = 1;
    for (const side* s : {&layout, &reference})
        for (const device& d : s->devices) pins += d.pins.size();
    constexpr std::size_t mostWork = 100'000'000;
    for (int i = 0; i < depths; i++) {
        for (; steps < std::size_t(1) << i >> 1 && steps * pins < mostWork; steps++) {
            abortCheck::now();
            lookFarther(layout, true, &drawn);
            lookFarther(reference, false, &wanted);
        }
        for (const auto& [s, looks] : {std::pair(&layout, &drawn), {&reference, &wanted}})
            for (std::size_t d = 0; d < looks->size(); d++)
                std::fill(s->devices[d].surroundings.begin() + i, s->devices[d].surroundings.end(), (*looks)[d]);
        const std::size_t before = std::exchange(toldApart, std::unordered_set(wanted.begin(), wanted.end()).size());
        if (toldApart == before) return;  // looking farther tells no more
    }
}

// --- Pairs

deviceMatcher::likeness deviceMatcher::likenessOf(int wantedKind, int drawnKind) {
    const auto [known, isNew] = likenesses.try_emplace(std::uint64_t(wantedKind) << 32 | drawnKind, different);
    if (isNew) known->second = compare(*reference.kinds[wantedKind].example, *layout.kinds[drawnKind].example);
    return known->second;
}

static double scoreOf(double base, int agreeing, int undecided, int conflicting) {
    const double m = agreeing, u = undecided, x = conflicting;
    if (conflicting == 0) return base + (undecided == 0 ? m + 100 : 4 * m / u);
    return base - x + (undecided == 0 ? m : m / u);
}

// Each pin with the one of the same name, and null where there is none. Ends come as they lie.
template <class Pins, class Turn, class Pair>
static void eachPin(const Pins& own, const Pins& other, Turn lieTurned, Pair pair) {
    const auto isEnd = [](const Pins& pins, std::size_t i) {
        return i + 1 < pins.size() && pins[i + 1].name == pins[i].name;
    };
    for (std::size_t a = 0, b = 0; a < own.size() || b < other.size();) {
        if (b == other.size() || (a < own.size() && own[a].name < other[b].name)) {
            pair(&own[a++], nullptr);
        } else if (a == own.size() || other[b].name < own[a].name) {
            pair(nullptr, &other[b++]);
        } else {
            const bool areEnds = isEnd(own, a) && isEnd(other, b);
            const bool isTurned = areEnds && lieTurned(&own[a], &other[b]);
            pair(&own[a], &other[b + isTurned]);
            if (areEnds) pair(&own[a + 1], &other[b + !isTurned]);
            a += 1 + areEnds;
            b += 1 + areEnds;
        }
    }
}

// Which end is which, by the nodes that are known, or else by what stands around them.
bool deviceMatcher::lieTurned(const pin* w, const pin* d, int farthest) const {
    const auto gain = [&](auto areOne) {
        const auto fit = [&](int a, int b) { return w[a].node >= 0 && d[b].node >= 0 && areOne(w[a].node, d[b].node); };
        return fit(0, 1) + fit(1, 0) - fit(0, 0) - fit(1, 1);
    };
    int turned = gain([&](int a, int b) { return reference.partners[a] == b || layout.partners[b] == a; });
    for (int i = farthest; i-- > 0 && turned == 0;)
        turned = gain([&](int a, int b) { return around(reference, a, i) == around(layout, b, i); });
    return turned > 0;
}

// Of several resistors that a measured one may be, the nearest. In steps of a thousandth: equal ones differ by less,
// and their surroundings tell more.
double deviceMatcher::nearness(int wantedKind, int drawnKind) const {
    const joinedValue &w = reference.kinds[wantedKind].example->compared.size,
                      &d = layout.kinds[drawnKind].example->compared.size;
    return d.isMeasured && w.kind == d.kind ? std::max(0.0, 0.5 - std::round(1000 * std::abs(w.differenceTo(d))) / 1000)
                                            : 0;
}

double deviceMatcher::score(int wanted, int drawn) {
    const device &r = reference.devices[wanted], &e = layout.devices[drawn];
    int agreeing = 0, undecided = 0, conflicting = 0;
    const auto judge = [&](const pin* own, const pin* other) {
        if (!own || !other)
            conflicting += !own || own->node >= 0;
        else if (own->node < 0)
            conflicting += other->node >= 0 && !isOpen(layout.numbers[other->node]);
        else if (other->node >= 0 &&
                 (layout.partners[other->node] == own->node || reference.partners[own->node] == other->node))
            agreeing++;
        else
            (reference.partners[own->node] >= 0 ? conflicting : undecided)++;
    };
    eachPin(
        r.pins, e.pins, [this](const pin* w, const pin* d) { return lieTurned(w, d, 0); }, judge);
    double base = r.name == e.name && !e.isNumbered ? 10 : 0;
    if (likenessOf(r.kind, e.kind) == equal) base += 200 + nearness(r.kind, e.kind);
    return scoreOf(base, agreeing, undecided, conflicting);
}

void deviceMatcher::offerPair(int wanted, int drawn) {
    const device &w = reference.devices[wanted], &d = layout.devices[drawn];
    if (w.isMatched || d.isMatched || likenessOf(w.kind, d.kind) == different) return;
    int same = 0;
    while (same < depths && w.surroundings[same] == d.surroundings[same]) same++;
    offers.push({score(wanted, drawn), same, wanted, drawn});
}

// Supplies tell too little.
void deviceMatcher::offerAt(int drawn, int wanted) {
    constexpr std::size_t most = 10'000;
    if (layout.atNode[drawn].size() * reference.atNode[wanted].size() > most) return;
    for (int w : reference.atNode[wanted])
        for (int d : layout.atNode[drawn]) offerPair(w, d);
}

bool deviceMatcher::nextOffer(double least, int* wanted, int* drawn) {
    while (!offers.empty() && offers.top().score >= least) {
        offer top = offers.top();
        offers.pop();
        if (reference.devices[top.wanted].isMatched || layout.devices[top.drawn].isMatched) continue;
        const double before = std::exchange(top.score, score(top.wanted, top.drawn));
        *wanted = top.wanted;
        *drawn = top.drawn;
        if (top.score >= before) return true;
        offers.push(top);
    }
    return false;
}

// Equal devices that look the same from as far as possible.
bool deviceMatcher::nextAlike(int* wanted, int* drawn) {
    for (; depth >= 0; depth--, nextWanted = 0, alike.clear()) {
        if (nextWanted == 0)
            for (int d = int(layout.devices.size()); d-- > 0;)
                if (!layout.devices[d].isMatched) alike[layout.devices[d].surroundings[depth]].push_back(d);
        for (; nextWanted < reference.devices.size(); nextWanted++) {
            const device& w = reference.devices[nextWanted];
            const auto like = w.isMatched ? alike.end() : alike.find(w.surroundings[depth]);
            if (like == alike.end()) continue;
            std::vector<int>& others = like->second;
            while (!others.empty() && layout.devices[others.back()].isMatched) others.pop_back();
            if (others.empty() || likenessOf(w.kind, layout.devices[others.back()].kind) != equal) continue;
            *wanted = int(nextWanted);
            *drawn = others.back();
            return true;
        }
    }
    return false;
}

// What a device is on tells where to look for others. Nothing else is on an open pin.
void deviceMatcher::joinNodes(int drawn, int wanted) {
    if (drawn < 0 || wanted < 0 || reference.partners[wanted] >= 0) return;
    if (layout.partners[drawn] < 0) {
        if (isOpen(layout.numbers[drawn])) return;
        layout.partners[drawn] = wanted;
    }
    reference.partners[wanted] = drawn;  // a short leads on all the same
    offerAt(drawn, wanted);
}

void deviceMatcher::follow(int wanted, int drawn) {
    eachPin(
        reference.devices[wanted].pins, layout.devices[drawn].pins,
        [this](const pin* w, const pin* d) { return lieTurned(w, d, depths); },
        [this](const pin* w, const pin* d) {
            if (w && d) joinNodes(d->node, w->node);
        });
}

// The first pin that was looked at may be the wrong one: in the end, a node without a label is what most of its pins
// say. Behind a fault, nobody knew how transistors and resistors lie, so both of their ends speak for each node.
void deviceMatcher::settleNodes(const std::vector<std::pair<int, int>>& devices) {
    std::map<std::pair<int, int>, std::pair<int, int>> votes;  // by nodes; of equally many, the first ones count
    for (const auto& [drawn, wanted] : devices)
        for (const pin& p : layout.devices[drawn].pins)
            for (const pin& q : reference.devices[wanted].pins)
                if (p.name == q.name && p.node >= 0 && q.node >= 0)
                    votes.try_emplace({p.node, q.node}, 0, -int(votes.size())).first->second.first++;
    std::vector<std::pair<std::pair<int, int>, std::pair<int, int>>> nodes(votes.begin(), votes.end());
    std::ranges::sort(nodes, [](const auto& a, const auto& b) { return a.second > b.second; });
    for (const auto& [both, count] : nodes) {
        int &own = layout.partners[both.first], &other = reference.partners[both.second];
        if (own < 0 && other < 0) {
            own = both.second;
            other = both.first;
        }
    }
}

std::vector<std::pair<int, int>> deviceMatcher::pairDevices() {
    const std::vector<int> namedNodes[] = {layout.partners, reference.partners};
    lookAround();
    QHash<QString, int> named;
    for (int d = int(layout.devices.size()); d-- > 0;)
        if (!layout.devices[d].isNumbered) named.insert(layout.devices[d].name, d);
    for (int w = 0; w < int(reference.devices.size()); w++)
        if (const auto namesake = named.constFind(reference.devices[w].name); namesake != named.constEnd())
            offerPair(w, *namesake);
    for (int n = 0; n < int(reference.partners.size()); n++)
        if (reference.partners[n] >= 0) offerAt(reference.partners[n], n);
    std::vector<std::pair<int, int>> found;
    constexpr double good = 200, any = -9999;  // scores: of equal devices on the same nodes, and of any
    for (;;) {
        check();
        int wanted, drawn;
        if (nextOffer(good, &wanted, &drawn) || nextAlike(&wanted, &drawn) || nextOffer(any, &wanted, &drawn)) {
            reference.devices[wanted].isMatched = layout.devices[drawn].isMatched = true;
            found.push_back({drawn, wanted});
            follow(wanted, drawn);
        } else {
            layout.partners = namedNodes[0];
            reference.partners = namedNodes[1];
            settleNodes(found);
            return found;
        }
    }
}
