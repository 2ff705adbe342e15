/*
 * Pairs the devices of a drawn netlist, the layout, with those of a wanted one, the reference. The
 * constructor turns both into indices and finds which kinds are alike; start() hashes what stands
 * around each device and queues an offer for each reference device. next() then gives one pair at
 * a time, first those with a single equal device, else from the best offer. pairNodes() and
 * joinNode() record which nodes belong together and put the reference devices there on offer
 * again. Nodes paired before start() outlast forgetNodes(), later ones don't.
 */
#include "netlist/deviceMatcher.h"

#include "components/component.h"
#include "design/extractedDevices.h"
#include "extraction/extractionMethodCore.h"

#include <QRegularExpression>

#include <algorithm>
#include <tuple>
#include <unordered_set>

// --- Both netlists, with nodes and pin names as indices ---

static int indexOf(QHash<QString, int>* known, const QString& text) {
    const auto found = known->constFind(text);
    return found != known->constEnd() ? *found : *known->insert(text, int(known->size()));
}

// Those that an extraction can't tell apart, and those of what is a resistor, capacitor or inductor in SPICE.
static QStringList equalPins(const component& c) {
    // Matches a line with exactly two nodes: R1 $node(plus) $node(minus) gives plus and minus,
    // while a third $node behind them gives no match and so an empty list.
    static const QRegularExpression passive(R"(^[RCL]\S*\s+\$node\(([^()]*)\)\s+\$node\(([^()]*)\)(?![\s\S]*\$node))");
    static const QStringList marked{"polcap", "C_polar", "ind2"};  // at one end
    static const QStringList symmetric{"MOS-default", "R-thinFilm"};
    const QString text = c.getNetlist("spice", netListChars::usual(), {}, {});
    const QReadLocker guard(&component::lock);
    const QStringList ports = extractionMethodCore::readLines(c.extractionParameter)["ports"].split(',').mid(0, 2);
    if (symmetric.contains(c.extractionMethod) && ports.size() == 2) return ports;
    return marked.contains(c.name) ? QStringList() : passive.match(text).capturedTexts().mid(1);
}

QStringList deviceMatcher::endsOf(const netListDevice& device) {
    const component* const c = device.libcomponent;
    if (!c) return endsOfCells.value(device.cellname);
    auto known = ends.constFind(c);
    if (known == ends.constEnd()) known = ends.insert(c, equalPins(*c));
    // The component's names hold if the device has at least one of them: where they are plus and
    // minus, a device with a and b gets a and b, one with plus and x keeps plus and minus. Sorting
    // makes ends[0], under which fill() files both ends, independent of the order of connections.
    if (known->size() != 2 || device.connections.size() != 2) return *known;
    QStringList own = device.getConnectionNames();  // a cell that was linked by hand has others
    own.sort();
    return own.contains(known->first()) || own.contains(known->last()) ? *known : own;
}

bool deviceMatcher::isNumbered(const netListDevice& device) {
    return isCalledAfter(device.devicename, device.cellname);
}

void deviceMatcher::fill(side* s, const netList& list, QHash<QString, int>* pinNames) {
    const auto nodeOf = [s](int number) {
        const auto [entry, added] = s->nodes.try_emplace(number, int(s->numbers.size()));
        if (added) s->numbers.push_back(number);
        return entry->second;
    };
    for (const netListNode& node : list.nodes) nodeOf(node.number);
    QHash<QString, int> kinds;
    for (const netListDevice& d : list.devices) {
        device own{.name = d.devicename, .kind = 0, .pins = {}};
        const QStringList ends = endsOf(d);
        if (s == &layout && !ends.isEmpty()) endsOfCells[d.cellname] = ends;
        QStringList open = ends;  // a bulk may go by the name of the source
        for (const netListDeviceConnection& c : d.connections) {
            if (c.isImplied()) continue;  // it tells nothing about the device
            const bool isEnd = ends.contains(c.name);
            if (isEnd && !open.removeOne(c.name)) continue;
            // Both ends go under one name, so turning a resistor round changes nothing. They are
            // kept even when they share a node, whereas any other pin with the same name and node
            // is taken once.
            const pin p{indexOf(pinNames, isEnd ? ends[0] : c.name), c.node < 0 ? -1 : nodeOf(c.node)};
            if (isEnd || std::find(own.pins.begin(), own.pins.end(), p) == own.pins.end()) own.pins.push_back(p);
        }
        std::stable_sort(own.pins.begin(), own.pins.end(), [](const pin& a, const pin& b) { return a.name < b.name; });
        const bool isOwnNumber = isNumbered(d);
        // The kind is a text of cell name, component and parameters. A numbered device whose cell
        // name the reference doesn't use goes without that name, so such devices share a kind if
        // the rest agrees.
        QString about = isOwnNumber && !wantedCells.contains(d.cellname) ? QString() : d.cellname;
        about += '\n' + QString::number(quintptr(d.libcomponent));
        for (const componentParameter& p : d.allParameters()) about += '\n' + p.name + '=' + p.getValue();
        const int index = int(s->devices.size());
        own.kind = indexOf(&kinds, about);
        s->kinds.resize(kinds.size());
        s->kinds[own.kind].devices.push_back(index);
        s->kinds[own.kind].open++;
        (isOwnNumber ? s->numbered : s->named)[own.name].push_back(index);
        s->devices.push_back(std::move(own));
    }
    s->partners.assign(s->numbers.size(), -1);
    s->atNode.resize(s->numbers.size());
    s->labelled.resize(s->numbers.size());
    for (const netListNode& node : list.nodes)
        if (node.kind == netListNode::external || node.kind == netListNode::global)
            s->labelled[s->nodes[node.number]] = true;
    // A device is listed once for each pin. One with both ends on a node stands there twice, so
    // isOpen() doesn't take that node for a loose end.
    for (int i = 0; i < int(s->devices.size()); i++)
        for (const pin& p : s->devices[i].pins)
            if (p.node >= 0) s->atNode[p.node].push_back(i);
}

void deviceMatcher::relate(const netList& drawn, const netList& wanted, const comparison& compare) {
    // One device stands for its whole kind, which saves comparing all devices. The loops leave
    // equals and others in ascending order, as the binary searches in isEqual() and best() need.
    // single counts the open equal devices on the other side: equal kinds of 2 and 3 devices make
    // 5.
    for (int a = 0; a < int(reference.kinds.size()); a++)
        for (int b = 0; b < int(layout.kinds.size()); b++) {
            check();
            kind &own = reference.kinds[a], &other = layout.kinds[b];
            const likeness l = compare(wanted.devices[own.devices.front()], drawn.devices[other.devices.front()]);
            if (l == different) continue;
            (l == equal ? own.equals : own.others).push_back(b);
            (l == equal ? other.equals : other.others).push_back(a);
            if (l != equal) continue;
            own.single += other.open;
            other.single += own.open;
        }
}

// The order matters: fill() reads wantedCells, and the layout leaves in endsOfCells what endsOf()
// gives for reference devices without a component. Both share pinNames, so that equal names have
// equal indices.
deviceMatcher::deviceMatcher(const netList& drawn, const netList& wanted, const comparison& compare) {
    for (const netListDevice& device : wanted.devices) wantedCells.insert(device.cellname);
    QHash<QString, int> pinNames;
    fill(&layout, drawn, &pinNames);
    fill(&reference, wanted, &pinNames);
    relate(drawn, wanted, compare);
}

// --- Nodes ---

int deviceMatcher::partnerOf(const side& own, const side& other, int number) {
    const auto node = own.nodes.find(number);
    const int partner = node == own.nodes.end() ? -1 : own.partners[node->second];
    return partner < 0 ? -1 : other.numbers[partner];
}

void deviceMatcher::pairNodes(int drawn, int wanted) {
    layout.partners[layout.nodes.at(drawn)] = reference.nodes.at(wanted);
    joinNode(drawn, wanted);
}

// Sets the way from the reference only, so several wanted nodes can lead to one drawn node. The
// devices at the node get new offers because their bounds have changed. Both numbers must be
// known, as at() throws otherwise.
void deviceMatcher::joinNode(int drawn, int wanted) {
    const int node = reference.nodes.at(wanted);
    reference.partners[node] = layout.nodes.at(drawn);
    for (int device : reference.atNode[node]) offerAgain(device);
}

// Either direction is enough, because joinNode() records just one. Negative numbers are ruled out
// first, since -1 also stands for no partner.
bool deviceMatcher::areOne(int drawn, int wanted) const {
    return wanted >= 0 && drawn >= 0 && (wantedNode(drawn) == wanted || drawnNode(wanted) == drawn);
}

void deviceMatcher::forgetNodes() {
    for (side* s : {&layout, &reference}) s->partners = s->namedPartners;
}

bool deviceMatcher::isOpen(int drawn) const {
    const auto node = layout.nodes.find(drawn);
    if (node == layout.nodes.end()) return true;
    // A loose end has no label, no partner and one pin at most. score() doesn't hold it against a
    // device that the reference leaves unconnected there.
    const int n = node->second;
    return !layout.labelled[n] && layout.partners[n] < 0 && layout.atNode[n].size() <= 1;
}

// --- Surroundings: what stands around a device, one device farther with each step ---

static std::uint32_t mixed(std::uint32_t h, std::uint32_t v) {
    const std::uint64_t m = (std::uint64_t(h) << 32 | v) * 0x9E3779B97F4A7C15u;
    return std::uint32_t(m >> 32) ^ std::uint32_t(m >> 11);
}

void deviceMatcher::view::lookFarther() {
    // Goes from devices to nodes and back to devices. No device changes before all nodes are
    // summed, so one call never reaches farther than one step.
    std::vector<std::uint32_t> nodes(of->numbers.size());
    for (std::size_t i = 0; i < devices.size(); i++)
        for (const pin& p : of->devices[i].pins)
            if (p.node >= 0) nodes[p.node] += mixed(devices[i], p.name);  // a sum: the order is no matter
    // A paired node is known by its reference index on both sides: layout node 3 with partner 7
    // counts as 7, as does reference node 7.
    for (std::size_t n = 0; n < nodes.size(); n++)
        if (of->partners[n] >= 0) nodes[n] = isDrawn ? of->partners[n] : int(n);
    for (std::size_t i = 0; i < devices.size(); i++) {
        std::uint32_t around = 0;  // again a sum: a resistor may lie either way round
        for (const pin& p : of->devices[i].pins)
            if (p.node >= 0) around += mixed(nodes[p.node], p.name);
        devices[i] = mixed(devices[i], around);
    }
}

void deviceMatcher::view::keep(int depth) const {
    for (std::size_t i = 0; i < devices.size(); i++) {
        auto& surroundings = of->devices[i].surroundings;
        // Depths that are not reached get the last value too, so lookAround() may stop early and
        // back() still holds the farthest look.
        std::fill(surroundings.begin() + depth, surroundings.end(), devices[i]);
    }
}

std::uint32_t deviceMatcher::around(const side& s, int node, int depth) {
    std::uint32_t sum = 0;
    for (int device : s.atNode[node])
        for (const pin& p : s.devices[device].pins)
            if (p.node == node) sum += mixed(s.devices[device].surroundings[depth], p.name);
    return sum;
}

bool deviceMatcher::lookTurned(std::pair<int, int> drawn, std::pair<int, int> wanted) const {
    const auto isNew = [](const side& s, int number) {
        const auto node = s.nodes.find(number);
        return node != s.nodes.end() && s.partners[node->second] < 0;
    };
    if (!isNew(layout, drawn.first) || !isNew(layout, drawn.second)) return false;
    if (!isNew(reference, wanted.first) || !isNew(reference, wanted.second)) return false;
    const int a = layout.nodes.at(drawn.first), b = layout.nodes.at(drawn.second);
    const int c = reference.nodes.at(wanted.first), d = reference.nodes.at(wanted.second);
    // The farthest surroundings decide first, nearer ones only on a tie. gain sets the crossed
    // pairs a-d and b-c against the straight ones a-c and b-d: 2 means that both crossed pairs are
    // equal and no straight one is. If no depth decides, names do, and a tie there means not
    // turned.
    for (int depth = depths; depth-- > 0;) {
        const std::uint32_t first = around(layout, a, depth), second = around(layout, b, depth);
        const std::uint32_t own = around(reference, c, depth), other = around(reference, d, depth);
        const int gain = (first == other) + (second == own) - (first == own) - (second == other);
        if (gain != 0) return gain > 0;
    }
    const auto namesakes = [this](int drawnNode, int wantedNode) {
        QSet<QString> names;
        for (int device : reference.atNode[wantedNode]) names.insert(reference.devices[device].name);
        const std::vector<int>& here = layout.atNode[drawnNode];
        return std::count_if(here.begin(), here.end(), [&](int i) { return names.contains(layout.devices[i].name); });
    };
    return namesakes(a, d) + namesakes(b, c) > namesakes(a, c) + namesakes(b, d);
}

void deviceMatcher::lookAround() {
    // Classes that are equal look the same.
    std::vector<std::uint32_t> wantedLook(reference.kinds.size()), drawnLook(layout.kinds.size());
    // Hands one value on between equal kinds; 0 means none yet, hence a + 1. If reference kind 0
    // equals layout kinds 1 and 2, all three get 1, and a reference kind 1 that equals layout kind
    // 2 takes 1 as well.
    for (std::uint32_t a = 0; a < wantedLook.size(); a++)
        for (int b : reference.kinds[a].equals) {
            if (!drawnLook[b]) drawnLook[b] = wantedLook[a] ? wantedLook[a] : a + 1;
            wantedLook[a] = drawnLook[b];
        }
    view drawn{&layout, true, {}}, wanted{&reference, false, {}};
    for (const device& d : layout.devices) drawn.devices.push_back(drawnLook[d.kind]);
    for (const device& d : reference.devices) wanted.devices.push_back(wantedLook[d.kind]);

    std::size_t toldApart = 0, steps = 0, pins = 1;
    for (const side* s : {&layout, &reference})
        for (const device& d : s->devices) pins += d.pins.size();
    constexpr std::size_t mostWork = 100'000'000;
    for (int depth = 0; depth < depths; depth++) {
        // The total of steps is 0, 1, 2, 4, 8 and so on from depth to depth. The work is limited
        // too: with a million pins it ends after about 100 steps.
        for (; steps < std::size_t(1) << depth >> 1 && steps * pins < mostWork; steps++) {
            abortCheck::now();
            drawn.lookFarther();
            wanted.lookFarther();
        }
        drawn.keep(depth);
        wanted.keep(depth);
        const std::size_t before = toldApart;
        toldApart = std::unordered_set(wanted.devices.begin(), wanted.devices.end()).size();
        if (toldApart == before) return;  // looking farther tells no more
    }
}

// --- Pairs ---

void deviceMatcher::start() {
    for (side* s : {&layout, &reference}) s->namedPartners = s->partners;
    lookAround();
    for (int i = 0; i < int(layout.devices.size()); i++)
        inSurroundings[layout.devices[i].surroundings.back()].devices.push_back(i);
    for (int i = 0; i < int(reference.devices.size()); i++) offerAgain(i);
}

void deviceMatcher::take(side& own, side& other, int device) {
    own.devices[device].matched = true;
    kind& k = own.kinds[own.devices[device].kind];
    // Keeps single right on the other side, where each equal kind now has one open counterpart
    // less. onlyOne() relies on it.
    k.open--;
    for (int equal : k.equals) other.kinds[equal].single--;
}

bool deviceMatcher::next(int* drawn, int* wanted) {
    check();
    if (!onlyOne(drawn, wanted)) {
        for (;;) {
            if (offers.empty()) return false;
            // Outdated offers stay in the queue and are skipped here: another version means that a
            // newer one was made for the same device.
            const offer top = offers.top();
            offers.pop();
            if (reference.devices[top.wanted].matched || reference.devices[top.wanted].version != top.version) continue;
            if (top.drawn < 0 || layout.devices[top.drawn].matched) {
                // Without a drawn device, or with one that is taken by now, the offer holds only a
                // limit, and the real score is sought here. If it falls short, say 104 for a limit
                // of 210, the offer goes back, as another may now be ahead. With no partner it is
                // dropped until joinNode() renews it.
                offer found = best(top.wanted, top.score);
                found.since = top.since;
                if (found.drawn < 0) continue;
                if (found.score < top.score) {
                    offers.push(found);
                    continue;
                }
                *drawn = found.drawn;
            } else {
                *drawn = top.drawn;
            }
            *wanted = top.wanted;
            break;
        }
    }
    take(layout, reference, *drawn);
    take(reference, layout, *wanted);
    pairs++;
    return true;
}

// Devices for which there is one equal device only: those whose names agree, then any that no other one competes for.
bool deviceMatcher::onlyOne(int* drawn, int* wanted) {
    const auto firstOpen = [](const side& s, const std::vector<int>& devices) {
        for (int d : devices)
            if (!s.devices[d].matched) return d;
        return -1;
    };
    const auto search = [&](const side& own, const side& other, bool named, int* first, int* second) {
        *first = -1;
        for (const kind& k : own.kinds) {
            // With single at 1, just one of the equal kinds has an open device, so the loop below
            // is sure to set partner.
            if (k.single != 1 || k.open == 0) continue;
            int partner = -1;
            bool hasRivals = false;
            for (int equal : k.equals)
                if (other.kinds[equal].open > 0) {
                    partner = firstOpen(other, other.kinds[equal].devices);
                    // Rivals are further open devices on this side that equal the same partner. If
                    // R1 and R2 both equal the one drawn R2, the pass by names pairs the two R2;
                    // had no name agreed, neither would be taken here.
                    hasRivals = other.kinds[equal].single != 1;
                }
            if (!named && hasRivals) continue;
            for (int d : k.devices) {
                if (own.devices[d].matched || (named && own.devices[d].name != other.devices[partner].name)) continue;
                if (*first < 0 || d < *first) {
                    *first = d;
                    *second = partner;
                }
                break;
            }
        }
        return *first >= 0;
    };
    for (bool named : {true, false})
        if (search(reference, layout, named, wanted, drawn) || search(layout, reference, named, drawn, wanted))
            return true;
    return false;
}

void deviceMatcher::offerAgain(int wanted) {
    device& d = reference.devices[wanted];
    // The higher version voids offers still waiting for this device; -1 stands for a partner that
    // is yet to be sought.
    if (!d.matched) offers.push({bound(wanted), pairs, wanted, -1, ++d.version});
}

// --- Scores ---

static double scoreOf(double base, int agreeing, int undecided, int conflicting) {
    // With no conflict, 3 agreeing pins and none undecided give base + 103, while 2 agreeing and 2
    // undecided give base + 4. A conflict costs more than its 1, since the 100 is lost: 2 agreeing
    // and 1 conflicting give base + 1.
    const double m = agreeing, u = undecided, x = conflicting;
    if (conflicting == 0) return base + (undecided == 0 ? m + 100 : 4 * m / u);
    return base - x + (undecided == 0 ? m : m / u);
}

bool deviceMatcher::isEqual(int wanted, int drawn) const {
    const std::vector<int>& equals = reference.kinds[reference.devices[wanted].kind].equals;
    return std::binary_search(equals.begin(), equals.end(), layout.devices[drawn].kind);
}

// The most that a device may come to with any partner.
double deviceMatcher::bound(int wanted) const {
    // Takes each node that has a partner as agreeing and none as conflicting. With an equal device
    // open, a namesake, 2 known and 2 undecided nodes this is 200 + 10 + 4 = 214.
    const device& d = reference.devices[wanted];
    int agreeing = 0, undecided = 0;
    for (const pin& p : d.pins)
        if (p.node >= 0) (reference.partners[p.node] >= 0 ? agreeing : undecided)++;
    const bool hasNamesake = layout.named.contains(d.name);
    return scoreOf((reference.kinds[d.kind].single > 0 ? 200 : 0) + (hasNamesake ? 10 : 0), agreeing, undecided, 0);
}

double deviceMatcher::score(int wanted, int drawn) const {
    const device &r = reference.devices[wanted], &e = layout.devices[drawn];
    int agreeing = 0, undecided = 0, conflicting = 0;
    auto own = r.pins.begin();
    for (auto p = e.pins.begin(); p != e.pins.end(); ++p) {
        // Both lists are walked side by side, which needs the order by name from fill(). Reference
        // pins passed over here have no counterpart in the drawn device and conflict if they are
        // connected.
        for (; own != r.pins.end() && own->name < p->name; ++own) conflicting += own->node >= 0;
        auto same = own != r.pins.end() && own->name == p->name ? own : r.pins.end();
        const int partner = p->node < 0 ? -1 : layout.partners[p->node];
        // Pins of one name may be paired in any order, so a fitting one is sought: on the partner
        // of the drawn node or, if that has none, on a node that is free as well. If none fits,
        // same stays at the first, which is judged below.
        for (auto o = same; o != r.pins.end() && o->name == p->name; ++o) {  // the ends of a transistor
            if (o->node < 0 || (partner < 0 ? reference.partners[o->node] >= 0
                                            : partner != o->node && reference.partners[o->node] != p->node))
                continue;
            same = o;
            break;
        }
        if (same == r.pins.end()) {
            conflicting++;
        } else if (same->node < 0) {
            conflicting += p->node >= 0 && !isOpen(layout.numbers[p->node]);
        } else if (p->node >= 0 && (partner == same->node || reference.partners[same->node] == p->node)) {
            agreeing++;
        } else {
            (reference.partners[same->node] >= 0 ? conflicting : undecided)++;
        }
        // own moves on only after the last drawn pin of this name, so that each can choose among
        // all reference pins of that name.
        const bool lastOfName = std::next(p) == e.pins.end() || std::next(p)->name != p->name;
        while (lastOfName && own != r.pins.end() && own->name == p->name) ++own;
    }
    for (; own != r.pins.end(); ++own) conflicting += own->node >= 0;
    const bool isNamesake = r.name == e.name && layout.named.contains(e.name);
    return scoreOf((isEqual(wanted, drawn) ? 200 : 0) + (isNamesake ? 10 : 0), agreeing, undecided, conflicting);
}

// The devices of the layout at one of a device's nodes: the one that has the fewest. Null while none is known.
const std::vector<int>* deviceMatcher::fewestAround(const device& wanted) const {
    const std::vector<int>* fewest = nullptr;
    for (const pin& p : wanted.pins) {
        const int node = p.node < 0 ? -1 : reference.partners[p.node];
        if (node >= 0 && (!fewest || layout.atNode[node].size() < fewest->size())) fewest = &layout.atNode[node];
    }
    return fewest;
}

// Looks where the nodes lead that are known already, and at all devices of its kind only when nothing there is enough.
deviceMatcher::offer deviceMatcher::best(int wanted, double enough) {
    const device& d = reference.devices[wanted];
    const kind& k = reference.kinds[d.kind];
    offer found{-9999, pairs, wanted, -1, d.version};
    std::tuple<int, bool, int> rank;  // among equal scores
    const auto look = [&](int drawn) {
        check();
        const device& e = layout.devices[drawn];
        if (e.matched) return;
        const bool isCandidate = isEqual(wanted, drawn) || std::binary_search(k.others.begin(), k.others.end(), e.kind);
        if (!isCandidate) return;
        const double s = score(wanted, drawn);
        if (s < found.score) return;
        // Among equal scores the surroundings that agree to the greatest depth win, then the same
        // name, then the lower index, since -drawn grows as the index falls.
        int depth = 0;
        while (depth < depths && d.surroundings[depth] == e.surroundings[depth]) depth++;
        const std::tuple own(depth, d.name == e.name, -drawn);
        if (found.drawn >= 0 && s == found.score && own < rank) return;
        rank = own;
        found.score = s;
        found.drawn = drawn;
    };
    if (const auto same = layout.named.constFind(d.name); !d.name.isEmpty() && same != layout.named.constEnd())
        for (int drawn : *same) look(drawn);
    if (found.score >= enough) return found;

    // The limit may include 10 for a namesake. Those have been looked at by now, so the others
    // need only reach the rest: 200 instead of 210.
    const double withoutName = enough - (layout.named.contains(d.name) ? 10 : 0);
    for (int drawn : layout.numbered.value(d.name))
        if (layout.devices[drawn].surroundings.back() == d.surroundings.back()) look(drawn);
    const auto isEnough = [&] { return found.drawn >= 0 && found.score >= withoutName; };
    if (isEnough()) return found;

    const std::vector<int>* const fewest = fewestAround(d);
    const auto lookNear = [&] {
        for (int drawn : *fewest) look(drawn);
        return isEnough();
    };
    constexpr std::size_t few = 100;  // devices; else there may be fewer that look the same
    // A short list at a known node comes first, then devices with the same surroundings, then a
    // long list. Each of them ends the search if it yields enough.
    if (fewest && fewest->size() <= few && lookNear()) return found;
    if (const auto same = inSurroundings.find(d.surroundings.back()); same != inSurroundings.end()) {
        // firstOpen only moves forward: a matched device stays matched, so later calls needn't
        // pass over it again.
        alike& a = same->second;
        while (a.firstOpen < a.devices.size() && layout.devices[a.devices[a.firstOpen]].matched) a.firstOpen++;
        for (std::size_t i = a.firstOpen; i < a.devices.size(); i++) {
            look(a.devices[i]);
            if (isEnough()) return found;
        }
    }

    if (fewest && fewest->size() > few && lookNear()) return found;
    // Nothing was enough, so all devices of equal and similar kinds are scored without an early
    // end. drawn stays -1 if no candidate is open.
    for (const std::vector<int>* kinds : {&k.equals, &k.others})
        for (int other : *kinds)
            for (int drawn : layout.kinds[other].devices) look(drawn);
    return found;
}
