// How holes are joined to the outline around them.

#include "boolmw/boolCrossings.h"
#include "boolmw/boolRings.h"
#include "database/abortCheck.h"

#include <numeric>

namespace {

// Turning clockwise from a direction: whether a comes before b.
bool comesFirst(point64 from, point64 a, point64 b) {
    const auto half = [from](point64 p) {
        const int turn = signOf(cross(from, p));
        if (turn != 0) return turn < 0 ? 0 : 2;
        return int128(from.x) * p.x + int128(from.y) * p.y < 0 ? 1 : 3;  // the direction itself comes last
    };
    const int halfA = half(a), halfB = half(b);
    return halfA != halfB ? halfA < halfB : cross(a, b) < 0;
}

// Which rings hang together.
class ringGroups {
 public:
    explicit ringGroups(std::size_t rings) : parent(rings) { std::iota(parent.begin(), parent.end(), 0); }
    bool unite(int a, int b) {
        a = root(a);
        b = root(b);
        parent[a] = b;
        return a != b;
    }

 private:
    int root(int a) {
        while (parent[a] != a) a = parent[a] = parent[parent[a]];
        return a;
    }
    std::vector<int> parent;
};

}  // namespace

bool boolRings::hasHoles() const {
    return std::any_of(rings.begin(), rings.end(), [](const ring& r) { return r.hole; });
}

void boolRings::linkHoles(boolGraph& graph, const membership& isResult) {
    std::vector<cut> cuts;
    if (!findCuts(&cuts)) {
        graph.lines.swap(lines);
        *this = boolRings(graph, isResult, true);
        if (!findCuts(&cuts)) throw boolFailure{"no outline above a hole", links.front().begin};
    }
    std::vector<int> follows(links.size());  // the way after each way, before any cut line
    for (std::size_t i = 0; i < links.size(); i++) follows[i] = ways[i].next;
    std::int64_t widest = 0;
    for (cut& c : cuts) {
        abortCheck::now();
        boolLine above{links[c.outline].begin, links[c.outline].end};
        if (!findCutAbove(cuts, c, widest, &above) && (!c.inside || c.at.isWhole())) continue;
        useCorner(&c, above, follows);
        widest = std::max(widest, std::abs(c.at.x - c.top.x));
    }

    // Cut lines that part an edge come last and from left to right, as the edges' names are those of their right ends.
    lastPart.assign(links.size(), -1);
    std::stable_partition(cuts.begin(), cuts.end(), [](const cut& c) { return !c.inside; });
    ringGroups groups(rings.size());
    const auto outer = std::find_if(rings.begin(), rings.end(), [](const ring& r) { return !r.hole; });
    for (cut c : cuts) {
        // Only rounding can have led two holes to each other. The region stays right whichever way a cut line takes.
        if (!groups.unite(ringOf[c.hole], ringOf[c.outline])) {
            const int start = outer->highest;
            c = {c.hole, c.top, start, otherEnd(start, ways[start].from), false};
            groups.unite(ringOf[c.hole], ringOf[start]);
        }
        join(c);
    }
}

bool boolRings::findCuts(std::vector<cut>* cuts) const {
    cuts->clear();
    bool ordered = true;
    int below = -1;  // the way that comes in beside the gap below the last node
    point64 last;
    boolGraph::doScanGraph(links, [&](point64 node, const boolScanBeam& beam, const std::vector<int>& begun) {
        const std::vector<int>& ended = beam.ended();
        if (ended.empty() && begun.empty()) return;
        const int arrival = ended.empty() ? begun.back() : ended.front();  // beside the gap above the node
        const ring& r = rings[ringOf[arrival]];
        if (r.hole && r.top == node) {
            const int link = beam.above();
            const bool column = below >= 0 && last.x == node.x;
            if (column && (link < 0 || side(links[link].begin, links[link].end, last) <= 0)) {
                cuts->push_back({arrival, node, below, last, false});
            } else {
                // The edge above must have the result below it.
                if (link < 0 || ways[link].from == links[link].begin) {
                    ordered = false;
                    return;
                }
                const boolLink& l = links[link];
                const boolLine line = l.line < 0 ? boolLine{l.begin, l.end} : lines[l.line];
                const point64 at = crossingOf(line, {node, {node.x, node.y + point64::unit}});
                cuts->push_back({arrival, node, link, at, true});
            }
        }
        below = begun.empty() ? arrival : begun.back();
        last = node;
    });
    const auto holes = std::count_if(rings.begin(), rings.end(), [](const ring& r) { return r.hole; });
    return ordered && std::ptrdiff_t(cuts->size()) == holes;
}

// The lowest of the cut lines that c runs across, from left to right. The tops of the holes lie from left to right too,
// and no cut line leads further aside than `widest`.
bool boolRings::findCutAbove(const std::vector<cut>& cuts, const cut& c, std::int64_t widest, boolLine* above) {
    const std::int64_t x = c.top.x;
    auto lowest = static_cast<long double>(c.at.y);
    bool found = false;
    const auto first =
        std::partition_point(cuts.begin(), cuts.end(), [&](const cut& k) { return k.top.x < x - widest; });
    for (auto k = first; k != cuts.end() && k->top.x <= x + widest; ++k) {
        const auto [left, right] = k->top.x < k->at.x ? boolLine{k->top, k->at} : boolLine{k->at, k->top};
        if (x <= left.x || x >= right.x) continue;
        const long double height =
            left.y + static_cast<long double>(x - left.x) * (right.y - left.y) / (right.x - left.x);
        if (height <= c.top.y || height >= lowest) continue;
        lowest = height;
        *above = {left, right};
        found = true;
    }
    return found;
}

// Of all corners between the line straight up and the way to the higher end of the line above, the one that is nearest
// to straight up can be seen from the hole.
void boolRings::useCorner(cut* c, const boolLine& above, const std::vector<int>& follows) {
    if (corners.empty()) {
        for (int i = 0; i < int(links.size()); i++) corners.push_back({otherEnd(i, ways[i].from), i});
        std::sort(corners.begin(), corners.end(),
                  [](const corner& a, const corner& b) { return isBefore(a.at, b.at); });
    }
    // Truncation moves other corners, and a cut line close to an edge might come to lie beyond it.
    if (!above.a.isWhole() || !above.b.isWhole() || !c->top.isWhole()) return;
    const bool right = above.b.y > above.a.y;
    const point64 top = c->top;
    point64 best = right ? above.b : above.a;
    const auto isBetter = [&](point64 p) {
        if (p.y <= top.y || side(above.a, above.b, p) > 0) return false;
        const int turn = side(top, best, p) * (right ? 1 : -1);
        return turn > 0 || (turn == 0 && p.y < best.y);
    };
    const auto start = std::partition_point(corners.begin(), corners.end(),
                                            [&](const corner& k) { return right ? k.at.x <= top.x : k.at.x < top.x; });
    if (right)
        for (auto k = start; k != corners.end() && k->at.x <= above.b.x; ++k) best = isBetter(k->at) ? k->at : best;
    else
        for (auto k = start; k != corners.begin() && (--k)->at.x >= above.a.x;) best = isBetter(k->at) ? k->at : best;

    if (!best.isWhole()) return;
    const auto isBeforeBest = [&](const corner& k) { return isBefore(k.at, best); };
    for (auto k = std::partition_point(corners.begin(), corners.end(), isBeforeBest);
         k != corners.end() && k->at == best; ++k) {
        const point64 back = otherEnd(k->arrival, best) - best, on = otherEnd(follows[k->arrival], best) - best;
        if (!comesFirst(back, top - best, on)) continue;
        *c = {c->hole, top, k->arrival, best, false};
        return;
    }
}

// The way that comes to a node, or comes back there from a cut line, after which one in a new direction goes off.
int boolRings::placeAt(point64 node, int arrival, point64 direction) const {
    const point64 back = otherEnd(arrival, node) - node;
    int way = lastPart[arrival] >= 0 ? lastPart[arrival] : arrival;
    while (true) {
        const int next = ways[way].next, returning = ways[next].back;
        if (returning < 0 || comesFirst(back, direction, ways[returning].from - node)) return way;
        way = returning;
    }
}

// Leads a ring to a hole, round it and back.
void boolRings::join(const cut& c) {
    int from = c.outline;
    if (c.inside) {
        const int rest = int(ways.size());
        ways.push_back({c.at, ways[from].line, ways[from].next});
        ways[from].next = rest;
        if (lastPart[from] < 0) lastPart[from] = rest;
    } else {
        from = placeAt(c.at, from, c.top - c.at);
    }
    const int to = placeAt(c.top, c.hole, c.at - c.top);
    const int down = int(ways.size()), up = down + 1;
    ways.push_back({c.at, -1, ways[to].next, up});
    ways.push_back({c.top, -1, ways[from].next, down});
    ways[from].next = down;
    ways[to].next = up;
}
