#include "boolmw/boolRings.h"

#include <limits>

boolRings::boolRings(boolGraph& graph, const membership& isResult, bool exact) : isExact(exact) {
    std::vector<int> kept(graph.links.size(), -1);  // the number of each link among those that bound the result
    std::vector<int> in, out;
    int newest = -1;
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
            kept[newest = i] = int(links.size());
            // A slit has two banks, the upper one first.
            for (bool upper : {true, false}) {
                if (upper ? !above : !below) continue;
                out.push_back(int(links.size()));
                links.push_back(l);
                ways.push_back({upper ? l.begin : l.end, l.line, -1});
            }
        }
        if (continues(in, out, graph.lines))
            kept[newest] = in[0];
        else
            connect(in, out);
    });
    lines.swap(graph.lines);
    collect();
}

// Where one edge only goes straight on, there is no corner: what crossed it is not in the result.
bool boolRings::continues(const std::vector<int>& ended, const std::vector<int>& begun,
                          const std::vector<boolLine>& all) {
    if (ended.size() != 1 || begun.size() != 1) return false;
    boolLink &l = links[ended[0]], &m = links[begun[0]];
    way &to = ways[ended[0]], &from = ways[begun[0]];
    const auto direction = [&all](const boolLink& k) {
        return k.line < 0 ? k.end - k.begin : all[k.line].b - all[k.line].a;
    };
    if (cross(direction(l), direction(m)) != 0 || (to.from == l.begin) != (from.from == m.begin)) return false;
    if (isExact && side(l.begin, m.end, l.end) != 0) return false;
    if (to.from != l.begin) to.from = m.end;
    l.end = m.end;
    to.line = l.line = std::max(l.line, m.line);
    links.pop_back();
    ways.pop_back();
    return true;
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
        if (i < 0 || ringOf[i] >= 0) throw boolFailure{"no next", links[first].begin};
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

void boolRings::moveTo(boolGraphList* list, GroupType group, bool withHoles) {
    std::vector<int> order;
    for (int i = 0; i < int(rings.size()); i++)
        if (withHoles || !rings[i].hole) order.push_back(i);
    const auto isHigher = [this](int a, int b) {
        const boolLink &l = links[rings[a].highest], &m = links[rings[b].highest];
        const std::int64_t height = std::max(l.begin.y, l.end.y), other = std::max(m.begin.y, m.end.y);
        return height != other ? height > other : l.begin.x > m.begin.x;
    };
    std::stable_sort(order.begin(), order.end(), isHigher);
    for (int i : order) {
        const int first = ways[rings[i].highest].next;
        list->beginResult(group, !rings[i].hole);
        int way = first;
        do list->add({ways[way].from, ways[way].line});
        while ((way = ways[way].next) != first);
        list->end();
    }
    list->lines.swap(lines);
}
