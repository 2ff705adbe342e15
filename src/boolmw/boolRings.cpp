#include "boolmw/boolRings.h"

#include "boolmw/boolCrossings.h"

#include <limits>

boolRings::boolRings(boolGraph& graph, const membership& isResult) {
    std::vector<int> kept(graph.links.size(), -1);  // the number of each link among those that bound the result
    std::vector<int> in, out;
    graph.setSides([&](point64, const boolScanBeam& beam, const std::vector<int>& begun) {
        in.clear();
        out.clear();
        for (int i : beam.ended()) {
            if (kept[i] < 0) continue;
            in.push_back(kept[i]);
            if (links[kept[i]].slits > 0) in.push_back(kept[i] + 1);
        }
        for (int i : begun) {
            boolLink l = graph.links[i];
            const bool above = isResult(l.above), below = isResult(l.below());
            if (above == below && !(above && l.slits > 0)) continue;
            if (above != below) l.slits = 0;
            kept[i] = int(links.size());
            // A slit has two banks, the upper one first.
            for (bool upper : {true, false}) {
                if (upper ? !above : !below) continue;
                out.push_back(int(links.size()));
                links.push_back(l);
                ways.push_back({upper ? l.begin : l.end, l.line, -1});
            }
        }
        connect(in, out);
    });
    lines.swap(graph.lines);
    collect();
}

// Around the node, counter-clockwise from the top, every second gap between the links belongs to the result. The way
// that comes in at the far side of such a gap goes on at its near side.
void boolRings::connect(const std::vector<int>& ended, const std::vector<int>& begun) {
    around.assign(ended.begin(), ended.end());
    around.insert(around.end(), begun.rbegin(), begun.rend());
    const int n = int(around.size());
    for (int i = 0; i < n; i++) {
        const int link = around[i];
        const bool leadsIn = (ways[link].from == links[link].begin) == (i < int(ended.size()));
        if (leadsIn) ways[link].next = around[i == 0 ? n - 1 : i - 1];
    }
}

void boolRings::collect() {
    ringOf.assign(links.size(), -1);
    for (int first = 0; first < int(links.size()); first++)
        if (ringOf[first] < 0) rings.push_back(walk(first));
}

boolRings::ring boolRings::walk(int first) {
    // The uppermost link at a ring's first node has the result above it only round a hole.
    ring r{ways[first].from == links[first].begin, first, {}};
    const auto height = [this](int i) { return std::max(links[i].begin.y, links[i].end.y); };
    int level = -1, levelTop = -1;  // where the level stretch before a link starts
    int i = first;
    do {
        if (i < 0 || ringOf[i] >= 0) throw boolFailure{"no next"};
        ringOf[i] = int(rings.size());
        const boolLink& l = links[i];
        const bool runsLevel = l.isLevel() && ways[i].from == l.begin;
        if (runsLevel && level < 0) level = i;
        const std::int64_t rise = height(i) - height(r.highest);
        if (i == first || rise > 0 || (rise == 0 && l.begin.x > links[r.highest].begin.x)) {
            r.highest = i;
            levelTop = level;
        }
        if (!runsLevel) level = -1;
        i = ways[i].next;
    } while (i != first);
    const boolLink& l = links[r.highest];
    r.top = l.begin.y >= l.end.y ? l.begin : l.end;
    // A level top is joined at its left end.
    if (levelTop >= 0 && links[levelTop].begin.y == r.top.y) r.top = links[levelTop].begin;
    return r;
}

bool boolRings::hasHoles() const {
    return std::any_of(rings.begin(), rings.end(), [](const ring& r) { return r.hole; });
}

void boolRings::linkHoles() {
    outlet previous;  // of the last node
    boolGraph::doScanGraph(links, [&](point64 node, const boolScanBeam& beam, const std::vector<int>& begun) {
        const std::vector<int>& ended = beam.ended();
        // The way that comes in beside the gap above the node.
        int arrival = ended.empty() ? begun.back() : ended.front();
        const ring& r = rings[ringOf[arrival]];
        const bool joined = r.hole && r.top == node;
        if (joined) arrival = join(arrival, node, above(node, beam, previous));
        // The gap below the node is the one above it when nothing begins there; then it comes second.
        previous = {!begun.empty() ? begun.back() : arrival, node, false};
    });
}

boolRings::outlet boolRings::above(point64 node, const boolScanBeam& beam, const outlet& previous) const {
    const int link = beam.above();
    const bool column = previous.way >= 0 && previous.at.x == node.x;
    if (column && (link < 0 || side(links[link].begin, links[link].end, previous.at) <= 0)) return previous;
    if (link < 0) throw boolFailure{"no outline above a hole"};
    const boolLink& l = links[link];
    const boolLine line = l.line < 0 ? boolLine{l.begin, l.end} : lines[l.line];
    return {link, crossingOf(line, {node, {node.x, node.y + point64::unit}}), true};
}

// Leads a ring down to a hole, round it and back. Returns the way that comes down.
int boolRings::join(int arrival, point64 top, const outlet& from) {
    int back = ways[from.way].next;
    if (from.inside) {
        back = int(ways.size());
        ways.push_back({from.at, ways[from.way].line, ways[from.way].next});
    }
    const int down = int(ways.size()), up = down + 1;
    ways.push_back({from.at, -1, ways[arrival].next});
    ways.push_back({top, -1, back});
    ways[from.way].next = down;
    ways[arrival].next = up;
    return down;
}

void boolRings::moveTo(boolGraphList* list, GroupType group) {
    std::vector<int> order;
    for (int i = 0; i < int(rings.size()); i++)
        if (!rings[i].hole) order.push_back(i);
    const auto isHigher = [this](int a, int b) {
        const boolLink &l = links[rings[a].highest], &m = links[rings[b].highest];
        const std::int64_t height = std::max(l.begin.y, l.end.y), other = std::max(m.begin.y, m.end.y);
        return height != other ? height > other : l.begin.x > m.begin.x;
    };
    std::stable_sort(order.begin(), order.end(), isHigher);
    for (int i : order) {
        const int first = ways[rings[i].highest].next;
        list->beginResult(group);
        int way = first;
        do list->add({ways[way].from, ways[way].line});
        while ((way = ways[way].next) != first);
        list->end();
    }
    list->lines.swap(lines);
}
