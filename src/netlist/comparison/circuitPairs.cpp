/*
 * Finds which devices and nodes of two circuits belong together, by dividing groups of members
 * that look alike until they are pairs. Devices and nodes of both circuits are members in one
 * numbering, joined by edges for pins. A group that changes waits until follow() has told its
 * neighbours; when nothing waits, find() turns to costlier means: finer kinds, wider looks,
 * islands, at last a choice. Success with one of them leads back to follow(). In the end pairs()
 * collects, pairRest() matches leftovers, and settleNodes() writes partners into both circuits,
 * which have to outlive the object.
 */
#include "netlist/comparison/circuitPairs.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <limits>
#include <map>
#include <tuple>

// The finalizer of SplitMix64, which spreads small differences over all bits. Sums of such values
// stand for sets of pins: they don't depend on the order of the pins, and different sets hardly
// ever meet in one sum.
static std::uint64_t mixed64(std::uint64_t v) {
    v += 0x9E3779B97F4A7C15u;
    v = (v ^ v >> 30) * 0xBF58476D1CE4E5B9u;
    v = (v ^ v >> 27) * 0x94D049BB133111EBu;
    return v ^ v >> 31;
}
static std::uint64_t mixed64(std::uint64_t a, std::uint64_t b) { return mixed64(mixed64(a) + b); }

// --- Groups

circuitPairs::circuitPairs(circuit& drawn, circuit& wanted, question mayBeOne)
    : sides{&drawn, &wanted},
      mayBeOne(std::move(mayBeOne)),
      firstNode{int(drawn.devices.size() + wanted.devices.size()), firstNode[0] + int(drawn.partners.size())} {
    // Members are numbered as drawn devices, wanted devices, drawn nodes, wanted nodes. With 3 and
    // 4 devices and 5 drawn nodes, wanted devices start at 3, drawn nodes at 7 and wanted nodes at
    // 12. A member with -1 in groupOf is in no group.
    const std::size_t all = firstNode[1] + wanted.partners.size();
    edges.resize(all);
    groupOf.resize(all, -1);
    placeOf.resize(all);
    sideOf.resize(all);
    looks.resize(all);
    surroundings.resize(firstNode[0]);
    std::array<std::vector<int>, 2> others;
    for (const int side : {0, 1}) others[side] = connect(side);
    // Known partners start as pairs, if they name each other. Where several drawn nodes name one
    // wanted node, the one that it names back stands for them.
    for (int i = 0; i < int(drawn.partners.size()); i++)
        if (const int partner = drawn.partners[i]; partner >= 0 && wanted.partners[partner] == i)
            addGroup(false, {std::vector{firstNode[0] + i}, {firstNode[1] + partner}});
    addGroup(false, others);
    // Devices whose first kinds differ never share a group, since groups are just divided from
    // here on. pairRest() can still bring such two together, if mayBeOne agrees.
    std::map<int, std::array<std::vector<int>, 2>> kinds;
    for (int i = 0; i < firstNode[0]; i++) kinds[deviceOf(i).kinds[0]][i >= int(drawn.devices.size())].push_back(i);
    for (const auto& [kind, members] : kinds) addGroup(true, members);
}

// Returns the nodes whose partners aren't known. One that a single pin is on is none.
std::vector<int> circuitPairs::connect(int side) {
    const circuit &own = *sides[side], &other = *sides[1 - side];
    const auto nodeFor = [&](int node) {  // several may have one partner: they are one
        const int partner = node < 0 ? -1 : own.partners[node];
        return partner < 0 ? node : other.partners[partner];
    };
    // Pins are counted for all devices first, because an edge depends on the whole count. If drawn
    // nodes 4 and 6 have partner 2, and 2 has partner 4, a pin on 6 counts for 4.
    std::vector<int> pins(own.partners.size()), open;
    for (const device& d : own.devices)
        for (const pin& p : d.pins)
            if (p.node >= 0) pins[nodeFor(p.node)]++;
    for (int i = 0; i < int(own.devices.size()); i++)
        for (const pin& p : own.devices[i].pins) {
            const int member = i + side * int(sides[0]->devices.size()), node = nodeFor(p.node);
            // A pin alone on a node without a partner gets no edge, so it can't tell two devices
            // apart: it looks the same as a pin without a node.
            if (node < 0 || (pins[node] < 2 && own.partners[node] < 0)) continue;
            edges[member].push_back({firstNode[side] + node, p.name});
            edges[firstNode[side] + node].push_back({member, p.name});
        }
    for (int i = 0; i < int(own.partners.size()); i++)
        if (own.partners[i] < 0 && pins[i] > 1) open.push_back(firstNode[side] + i);
    return open;
}

const circuitPairs::device& circuitPairs::deviceOf(int member) const {
    const int drawn = int(sides[0]->devices.size());
    return member < drawn ? sides[0]->devices[member] : sides[1]->devices[member - drawn];
}

void circuitPairs::addGroup(bool isOfDevices, const std::array<std::vector<int>, 2>& members) {
    group own{.begin = {}, .end = {}, .isOfDevices = isOfDevices, .isMixed = isOfDevices};
    for (const int side : {0, 1}) {
        own.begin[side] = int(order[side].size());
        for (const int member : members[side]) {
            placeOf[member] = int(order[side].size());
            groupOf[member] = int(groups.size());
            sideOf[member] = side;
            order[side].push_back(member);
        }
        own.end[side] = int(order[side].size());
    }
    groups.push_back(own);
    const int number = int(groups.size()) - 1;
    if (isOfDevices) {
        mixed.push_back(number);
        choices.push({own.size(), number});
    }
    sendOff(number);
}

void circuitPairs::sendOff(int number) {
    group& g = groups[number];
    // isWaiting keeps a group from being queued twice. Those of unequal sizes go into the second
    // queue, which follow() takes from while the first one is empty.
    if (g.isWaiting || !g.isCommon()) return;
    waiting[g.size(0) != g.size(1)].push(number);
    g.isWaiting = true;
}

// Takes the members that look the same out of their groups, where the rule lets them go.
bool circuitPairs::tell(marks* all, rule which, bool* isRefused) {
    std::sort(all->begin(), all->end());
    bool isNew = false;
    const mark *first = all->data(), *const end = first + all->size();
    while (first != end) {
        const mark* const last = std::find_if(first, end, [first](const mark& m) { return m.group != first->group; });
        isNew |= divide(first, last, which, isRefused);
        first = last;
    }
    return isNew;
}

bool circuitPairs::divide(const mark* first, const mark* last, rule which, bool* isRefused) {
    const int number = first->group;
    // A copy, as takeOut() adds to groups and may move them in memory.
    const group before = groups[number];
    if (before.isPair() || !before.isCommon()) return false;
    std::vector<part> parts;
    std::array<int, 2> left{before.size(0), before.size(1)};  // in the group, since nobody told anything about them
    for (const mark* m = first; m != last; ++m) {
        if (m == first || m->look != m[-1].look) parts.push_back({m, m, {}});
        parts.back().count[sideOf[m->member]]++;
        left[sideOf[m->member]]--;
        parts.back().last = m + 1;
    }
    // Parts of one and one leave. The members of other parts count as left, as if nobody had told
    // anything about them.
    if (which == onlyPairs) {
        for (const part& p : parts)
            for (const int side : {0, 1}) left[side] += p.isPair() ? 0 : p.count[side];
        std::erase_if(parts, [](const part& p) { return !p.isPair(); });
    } else {
        // A division mustn't add to the differences. A group of 3 and 3 that would fall into parts
        // of 2 and 1 and of 1 and 2 goes from 0 to 2 and is refused. One of 3 and 2 may fall into
        // 2 and 1 and into 1 and 1, since the difference stays 1.
        int differences = std::abs(left[0] - left[1]);
        for (const part& p : parts) differences += std::abs(p.count[0] - p.count[1]);
        if (differences > std::abs(before.size(0) - before.size(1))) {
            if (isRefused) *isRefused = true;
            return false;
        }
    }
    // When all members have a mark, the largest part keeps the old number, which saves moving it.
    // If all look the same, that is the only part and nothing is divided.
    if (left[0] + left[1] == 0) parts.erase(std::ranges::max_element(parts, {}, &part::size));  // it stays
    if (parts.empty()) return false;
    const int firstNew = int(groups.size());
    for (const part& p : parts) takeOut(number, p);
    divisions++;
    // What a group told, its parts tell but for one of them: the largest needn't, unless one circuit has more.
    std::vector<int> all{number};
    for (int i = firstNew; i < int(groups.size()); i++) all.push_back(i);
    // Hopcroft's refinement of partitions does the same. Leaving out the largest is right if the
    // neighbours have heard the whole group already; if it was still waiting, they haven't, and
    // all parts go.
    const int largest = *std::ranges::max_element(all, {}, [this](int i) { return groups[i].size(); });
    for (const int i : all) {
        if (i != largest || before.isWaiting || before.size(0) != before.size(1)) sendOff(i);
        if (groups[i].isOfDevices) choices.push({groups[i].size(), i});
    }
    return true;
}

// Members stand beside each other in the order of their circuit: these go to the end of their group.
void circuitPairs::takeOut(int number, const part& p) {
    // The part starts as an empty range at the end of the group and grows downwards by swaps. From
    // A B C D at places 10 to 13, taking B out swaps it with D: A D C B. The part is then place
    // 13, and the group ends before it.
    group own = groups[number];
    own.isWaiting = false;
    own.begin = own.end;
    for (const mark* m = p.first; m != p.last; ++m) {
        const int side = sideOf[m->member], place = --own.begin[side], other = order[side][place];
        std::swap(order[side][placeOf[m->member]], order[side][place]);
        placeOf[other] = placeOf[m->member];
        placeOf[m->member] = place;
        groupOf[m->member] = int(groups.size());
    }
    groups[number].end = own.begin;
    if (own.isRefused) refused.push_back(int(groups.size()));
    if (own.isMixed) mixed.push_back(int(groups.size()));
    groups.push_back(own);
}

// --- What tells members apart

// All that the waiting groups tell, and those that come of it. Those of which one circuit has more come last: behind a
// gap, a row would go on shifted by one.
void circuitPairs::follow() {
    marks told;
    std::vector<int> touched;
    while (!waiting[0].empty() || !waiting[1].empty()) {
        std::queue<int>& next = waiting[waiting[0].empty()];
        const int number = next.front();
        next.pop();
        groups[number].isWaiting = false;
        touched.clear();
        told.clear();
        for (const int side : {0, 1})
            for (int i = groups[number].begin[side]; i < groups[number].end[side]; i++)
                for (const edge& e : edges[order[side][i]]) {
                    check();
                    work++;
                    if (isSettled(e.to)) continue;
                    if (looks[e.to] == 0) touched.push_back(e.to);
                    // Adds up the pins that lead to this group: a device with two pins of one name
                    // on it gets twice the value, and so differs from one with a single pin.
                    // Members that no edge reaches get no mark.
                    looks[e.to] += mixed64(e.name);
                }
        for (const int member : touched) told.push_back({groupOf[member], std::exchange(looks[member], 0), member});
        bool isRefused = false;
        tell(&told, agreeing, &isRefused);
        if (isRefused && !groups[number].isRefused) {
            groups[number].isRefused = true;
            refused.push_back(number);
        }
    }
}

// A group that is all of one kind needn't be asked again.
bool circuitPairs::tellKinds(int exactness) {
    marks told;
    for (const int number : std::exchange(mixed, {})) {
        group& g = groups[number];
        g.isMixed = false;
        if (g.isPair() || !g.isCommon()) continue;
        const device& first = deviceOf(order[0][g.begin[0]]);
        for (const int side : {0, 1})
            for (int i = g.begin[side]; i < g.end[side]; i++) {
                const device& d = deviceOf(order[side][i]);
                g.isMixed |= d.kinds != first.kinds;
                told.push_back({number, std::uint64_t(d.kinds[exactness]), order[side][i]});
            }
        if (g.isMixed) mixed.push_back(number);
    }
    return tell(&told, agreeing);
}

// What was refused may be right once something else has moved.
bool circuitPairs::tryAgain() {
    // False as long as nothing was divided since the last time, so find() can't go round in
    // circles. Otherwise it says true even if nothing comes of it, because the next call settles
    // that.
    if (isTired() || std::exchange(tried, divisions) == divisions) return false;
    for (const int number : std::exchange(refused, {})) {
        groups[number].isRefused = false;
        sendOff(number);
    }
    for (int i = 1; i <= level; i++)
        if (tellKinds(i)) break;
    return true;
}

// Where both circuits disagree, devices that alone look the same from far away are pairs. Two steps would be too few: a
// row goes on behind a fault, shifted by one.
bool circuitPairs::lookAround() {
    if (isTired()) return false;
    // A miss makes the next looks rarer: with a pause of 1, one call is skipped, then 2, then 4. A
    // hit sets the pause back to 1.
    if (untilNext > 0) return untilNext--, false;
    std::vector<int> devices, nodes;
    std::vector<std::uint64_t> now(edges.size());
    // Nodes that are settled look the same, unless something is wrong there.
    const auto lookOf = [&](int node) {
        const group& g = groupFor(node);
        const int own = order[0][g.begin[0]], other = order[1][g.begin[1]];
        constexpr std::size_t few = 10;
        if (edges[own].size() <= few && edges[other].size() <= few) {
            std::uint64_t sums[2] = {};
            for (const int side : {0, 1})
                for (const edge& e : edges[side ? other : own]) sums[side] += mixed64(e.name, groupOf[e.to]);
            // The two nodes of the pair have different numbers, so here they look different, while
            // below they share the number of their group. The 1 and the 2 keep both sorts apart.
            if (sums[0] != sums[1]) return mixed64(node, 1);
        }
        return mixed64(groupOf[node], 2);
    };
    for (int i = 0; i < int(edges.size()); i++) {
        if (groupOf[i] < 0) continue;
        const bool isOpen = !isSettled(i);
        now[i] = isOpen || i < firstNode[0] ? mixed64(groupOf[i], 2) : lookOf(i);
        if (isOpen && i < firstNode[0]) now[i] += mixed64(deviceOf(i).kinds[2]);
        if (isOpen) (i < firstNode[0] ? devices : nodes).push_back(i);
    }
    // A step takes the looks from devices to nodes and on to the next devices, so 16 steps reach
    // 16 devices away. Settled members aren't in the lists: their look stands still, and nothing
    // passes through them.
    for (int step = 1; step <= 16; step++) {
        for (const auto* all : {&nodes, &devices}) {
            for (const int member : *all) {
                std::uint64_t sum = 0;
                for (const edge& e : edges[member]) {
                    check();
                    work++;
                    sum += mixed64(now[e.to], e.name);
                }
                looks[member] = mixed64(now[member], sum);
            }
            for (const int member : *all) now[member] = std::exchange(looks[member], 0);
        }
        // surroundings keeps the looks at the steps in depths, by their place there. alikeness()
        // and candidatesIn() use them later, even when groups have been divided since.
        if (const auto depth = std::ranges::find(depths, step); depth != depths.end())
            for (const int member : devices) surroundings[member][depth - depths.begin()] = now[member];
    }
    for (std::size_t depth = 0; depth < depths.size(); depth++) {
        marks told;
        for (const int member : devices) told.push_back({groupOf[member], surroundings[member][depth], member});
        if (tell(&told, onlyPairs)) {
            pause = 1;
            return true;
        }
    }
    untilNext = pause;
    pause *= 2;
    return false;
}

// What hangs together without any pair between. Closed loops look the same from inside, however long they are.
bool circuitPairs::tellIslands() {
    if (isTired()) return false;
    if (untilIslands > 0) return untilIslands--, false;
    marks told;
    std::vector<bool> isSeen(edges.size());
    std::vector<int> island;
    const auto reach = [&](int member) {
        if (isSeen[member] || groupOf[member] < 0 || isSettled(member)) return;
        isSeen[member] = true;
        island.push_back(member);
    };
    for (int first = 0; first < int(edges.size()); first++) {
        island.clear();
        reach(first);
        for (std::size_t done = 0; done < island.size(); done++)
            for (const edge& e : edges[island[done]]) {
                check();
                work++;
                reach(e.to);
            }
        // The look is the size: a ring of 4 devices and 4 nodes gets 8, one of 6 and 6 gets 12.
        // Islands of one size stay together.
        for (const int member : island) told.push_back({groupOf[member], island.size(), member});
    }
    untilIslands = rest;
    rest = 2 * rest + 1;
    return tell(&told, agreeing);
}

// --- Choices

// The same for devices that are on nodes of the same groups.
std::uint64_t circuitPairs::viewOf(int device) const {
    std::uint64_t sum = 0;
    for (const edge& e : edges[device]) sum += mixed64(e.name, groupOf[e.to]);
    return sum;
}

// Pins on the same settled nodes, without those that disagree.
int circuitPairs::agreement(const both& b) const {
    const std::vector<edge>&own = edges[b.drawn], &other = edges[b.wanted];
    int same = 0, settled = 0;
    for (const edge& a : own) {
        const auto isIt = [&](const edge& b) { return a.name == b.name && groupOf[a.to] == groupOf[b.to]; };
        const bool isSame = std::ranges::any_of(other, isIt);
        same += isSame;
        settled += isSame && isSettled(a.to);
    }
    // With 4 pins each, of which 3 agree and 2 of these are on settled nodes, this is 2 + 3 - 4 =
    // 1. Pins agree if their names and the groups of their nodes do, settled or not.
    return settled + same - int(std::max(own.size(), other.size()));
}

// The two that have most in common. Of several such pairs, one that leaves the others their partners, then one of equal
// values, of namesakes and of the nearest sizes.
circuitPairs::both circuitPairs::bestIn(const group& g) {
    std::pair<int, int> most{std::numeric_limits<int>::min(), 0};
    std::vector<both> offers;
    std::map<int, int> chances;
    for (int i = g.begin[0]; i < g.end[0]; i++)
        for (int j = g.begin[1]; j < g.end[1]; j++) {
            check();
            work++;
            const both own{order[0][i], order[1][j]};
            const std::pair same{agreement(own), alikeness(own)};
            if (same < most) continue;
            if (same > most) offers.clear();
            most = same;
            offers.push_back(own);
        }
    // Counts in how many of the best offers a member is. If A fits X and Y, and B fits X, then A
    // with X has 2 + 2 = 4, while A with Y and B with X have 3: so B keeps the one partner that
    // fits.
    for (const both& b : offers) {
        chances[b.drawn]++;
        chances[b.wanted]++;
    }
    return *std::ranges::min_element(offers, {}, [&](const both& b) {
        const device &d = deviceOf(b.drawn), &w = deviceOf(b.wanted);
        return std::tuple(chances[b.drawn] + chances[b.wanted], d.kinds[2] != w.kinds[2],
                          d.name < 0 || d.name != w.name, std::abs(d.size - w.size), b.wanted, b.drawn);
    });
}

// How far one can look without a difference.
int circuitPairs::alikeness(const both& b) const {
    const auto &drawn = surroundings[b.drawn], &wanted = surroundings[b.wanted];
    for (std::size_t i = 0; i < depths.size(); i++)
        if (drawn[i] == wanted[i]) return depths[i];
    return 0;
}

// The same for large groups, as far as that can be found out quickly: pairs, the best ones last.
std::vector<circuitPairs::both> circuitPairs::candidatesIn(const group& g) {
    using looks = std::array<std::uint64_t, 4>;
    struct entry {
        looks key;
        int member;
    };
    std::vector<std::pair<std::size_t, both>> found;
    std::vector<int> open[2];
    for (const int side : {0, 1})
        open[side].assign(&order[side][g.begin[side]], &order[side][g.begin[side]] + g.size(side));
    // What has to be the same: less each time.
    const std::function<looks(int, const device&)> rules[] = {
        [&](int m, const device& d) {
            return looks{viewOf(m), surroundings[m][0], std::uint64_t(d.kinds[2]), d.name < 0 ? mixed64(m) : d.name};
        },
        [&](int m, const device& d) {
            return looks{viewOf(m), surroundings[m][0], std::uint64_t(d.kinds[2])};
        },
        [&](int m, const device& d) {
            return looks{viewOf(m), surroundings[m][1], std::uint64_t(d.kinds[2])};
        },
        [&](int m, const device& d) {
            return looks{viewOf(m), surroundings[m][2], std::uint64_t(d.kinds[2])};
        },
        [&](int m, const device& d) {
            return looks{viewOf(m), 0, std::uint64_t(d.kinds[2])};
        },
        [&](int m, const device&) { return looks{viewOf(m)}; },
        [&](int, const device&) { return looks{}; }};
    // What finds no partner under a rule goes on to the next. The last one asks for nothing, so
    // afterwards at most one side has members left.
    for (const auto& lookOf : rules) {
        std::vector<entry> all[2];
        for (const int side : {0, 1}) {
            for (const int member : std::exchange(open[side], {}))
                all[side].push_back({lookOf(member, deviceOf(member)), member});
            std::ranges::sort(all[side], {},
                              [&](const entry& e) { return std::tuple(e.key, deviceOf(e.member).size, e.member); });
        }
        const std::size_t before = found.size();
        auto a = all[0].begin(), b = all[1].begin();
        while (a != all[0].end() || b != all[1].end()) {
            // Both sides are sorted by key, so this goes through them together: the smaller key is
            // next, and a side without it has an empty range.
            const looks& key = b == all[1].end() || (a != all[0].end() && a->key < b->key) ? a->key : b->key;
            const auto isOther = [&key](const entry& e) { return e.key != key; };
            const auto lastA = std::find_if(a, all[0].end(), isOther), lastB = std::find_if(b, all[1].end(), isOther);
            const std::size_t chances = (lastA - a) + (lastB - b);
            while (a != lastA && b != lastB) found.push_back({chances, {(a++)->member, (b++)->member}});
            while (a != lastA) open[0].push_back((a++)->member);
            while (b != lastB) open[1].push_back((b++)->member);
        }
        std::stable_sort(found.begin() + before, found.end(),
                         [](const auto& x, const auto& y) { return x.first < y.first; });
    }
    std::vector<both> candidates;
    // choose() takes from the back, so the strictest rule with the fewest chances has to end up
    // there.
    for (auto next = found.rbegin(); next != found.rend(); ++next) candidates.push_back(next->second);
    return candidates;
}

// One pair of the smallest group, since nothing tells its members apart; more only where that leads nowhere.
bool circuitPairs::choose() {
    while (!choices.empty()) {
        const auto [size, number] = choices.top();
        const group& g = groups[number];
        // Such an entry is old: the group has changed its size since, or has nothing to choose.
        if (g.size() != size || g.isPair() || !g.isCommon()) {
            choices.pop();
            continue;
        }
        const auto [entry, isNew] = candidates.try_emplace(number);
        std::vector<both>& open = entry->second;
        if (isNew) {
            constexpr int few = 100 * 100;
            open = isTired() || g.size(0) * std::int64_t(g.size(1)) > few ? candidatesIn(g) : std::vector{bestIn(g)};
        }
        const auto isOpen = [&](int member) {
            return std::ranges::any_of(edges[member], [&](const edge& e) { return !isSettled(e.to); });
        };
        marks told;
        while (!open.empty()) {
            const both next = open.back();
            open.pop_back();
            if (groupOf[next.drawn] != number || groupOf[next.wanted] != number) continue;
            // 0, 2, 4 and so on: both of a pair get the same look, and other pairs another, so
            // onlyPairs takes them out two by two.
            const std::uint64_t look = told.size();
            told.push_back({number, look, next.drawn});
            told.push_back({number, look, next.wanted});
            // A pair with open nodes around it may tell something, and that should be heard before
            // the next guess. Pairs whose nodes are all settled tell nothing new and go together.
            if (!isTired() && (isOpen(next.drawn) || isOpen(next.wanted))) break;
        }
        if (open.empty()) candidates.erase(entry);
        if (tell(&told, onlyPairs)) return true;
    }
    return false;
}

// --- The whole

std::vector<std::pair<int, int>> circuitPairs::pairs() const {
    std::vector<std::pair<int, int>> found;
    for (const group& g : groups)
        if (g.isOfDevices && g.isPair()) {
            const int drawn = order[0][g.begin[0]], wanted = order[1][g.begin[1]] - int(sides[0]->devices.size());
            // Groups come about by looks, so mayBeOne has the last word. Those it turns down are
            // left to pairRest().
            if (mayBeOne(drawn, wanted)) found.push_back({drawn, wanted});
        }
    std::ranges::sort(found, {}, &std::pair<int, int>::second);
    return found;
}

// Across the groups: first those that have most nodes in common, then any of the right kind.
void circuitPairs::pairRest(std::vector<std::pair<int, int>>* found) const {
    const int drawn = int(sides[0]->devices.size());
    std::vector<bool> isPaired(firstNode[0]);
    for (const auto& [d, w] : *found) isPaired[d] = isPaired[drawn + w] = true;
    std::map<std::pair<int, int>, int> common;
    for (int w = drawn; w < firstNode[0]; w++)
        for (const edge& e : edges[w]) {
            constexpr std::size_t most = 1000;  // supplies tell too little
            if (isPaired[w] || !isSettled(e.to)) continue;
            const std::vector<edge>& there = edges[order[0][groupFor(e.to).begin[0]]];
            for (const edge& back : there)
                if (there.size() <= most && !isPaired[back.to] && back.name == e.name) common[{back.to, w}]++;
        }
    // Sorted upwards, so the count is negative: 3 common pins come as -3, before -2. Then equal
    // values and equal names go first, as false is less than true.
    std::vector<std::tuple<int, bool, bool, int, int>> offers;
    for (const auto& [both, count] : common) {
        const device &d = deviceOf(both.first), &w = deviceOf(both.second);
        if (mayBeOne(both.first, both.second - drawn))
            offers.push_back({-count, d.kinds[2] != w.kinds[2], d.name != w.name, both.first, both.second});
    }
    std::sort(offers.begin(), offers.end());
    const auto pair = [&](int d, int w) {
        if (isPaired[d] || isPaired[w]) return;
        isPaired[d] = isPaired[w] = true;
        found->push_back({d, w - drawn});
    };
    for (const auto& [count, value, name, d, w] : offers) pair(d, w);
    std::map<int, std::vector<int>> kinds[2];
    for (int i = firstNode[0]; i-- > 0;)
        if (!isPaired[i]) kinds[i >= drawn][deviceOf(i).kinds[1]].push_back(i);
    for (auto& [kind, some] : kinds[1])
        for (auto& [other, others] : kinds[0])
            while (!some.empty() && !others.empty() && mayBeOne(others.back(), some.back() - drawn)) {
                pair(others.back(), some.back());
                some.pop_back();
                others.pop_back();
            }
}

// A node is what most of its pins say. Behind a fault, nobody knows how transistors and resistors lie, so both of their
// ends speak for each node.
void circuitPairs::settleNodes(const std::vector<std::pair<int, int>>& found) {
    // First is the number of votes, second the negative place at which the two nodes were first
    // named together: 0, -1, -2.
    std::map<std::pair<int, int>, std::pair<int, int>> votes;  // by nodes; of equally many, the first ones count
    std::vector<std::pair<int, both>> speakers;                // those that are most sure come first
    for (const auto& [d, w] : found) {
        const auto isKnown = [&](const pin& p) { return p.node >= 0 && sides[0]->partners[p.node] >= 0; };
        speakers.push_back({-int(std::ranges::count_if(sides[0]->devices[d].pins, isKnown)), {d, w}});
    }
    std::ranges::stable_sort(speakers, {}, &std::pair<int, both>::first);
    // Pins of one name all speak for each other: a resistor on nodes 1 and 2 whose ends are called
    // the same, paired with one on 5 and 6, gives one vote each to 1-5, 1-6, 2-5 and 2-6. Its
    // neighbours then decide.
    for (const auto& [sure, pair] : speakers)
        for (const pin& p : sides[0]->devices[pair.drawn].pins)
            for (const pin& q : sides[1]->devices[pair.wanted].pins)
                if (p.name == q.name && p.node >= 0 && q.node >= 0)
                    votes.try_emplace({p.node, q.node}, 0, -int(votes.size())).first->second.first++;
    std::vector<std::tuple<int, bool, int, int, int>> nodes;
    for (const auto& [both, vote] : votes)
        nodes.push_back({-vote.first, groupOf[firstNode[0] + both.first] != groupOf[firstNode[1] + both.second],
                         -vote.second, both.first, both.second});
    std::sort(nodes.begin(), nodes.end());
    for (const auto& [count, isOther, place, d, w] : nodes) {
        int &own = sides[0]->partners[d], &other = sides[1]->partners[w];
        // Both have to be free, so partners known beforehand stay, and no node gets a second one.
        if (own < 0 && other < 0) {
            own = w;
            other = d;
        }
    }
}

std::vector<std::pair<int, int>> circuitPairs::find() {
    for (;;) {
        follow();
        if (tryAgain()) continue;
        if (level < 2) {
            level++;
            tellKinds(level);
            continue;
        }
        // Looking around is for places where the circuits disagree: a group was refused or still
        // has devices of several kinds. choose() returns false when no group is left to divide,
        // which ends the loop.
        if ((!refused.empty() || !mixed.empty()) && lookAround()) continue;
        if (tellIslands()) continue;
        if (!choose()) break;
    }
    std::vector<std::pair<int, int>> found = pairs();
    pairRest(&found);
    settleNodes(found);
    return found;
}
