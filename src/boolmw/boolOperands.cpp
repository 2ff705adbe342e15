/*
 * Turns polygons into links that carry the change of windings across them. A ring whose direction
 * is known or can be found cheaply goes in edge by edge; any other is first resolved in a graph of
 * its own, which hands over just the outline. A window clips each ring's links right after they
 * are added. Links name their lines by index, so lines brought in from another graph are appended
 * and the numbers shifted.
 */
#include "boolmw/boolOperands.h"

#include "boolmw/boolCrossings.h"
#include "database/abortCheck.h"

namespace {

windings one(GroupType group, int count) { return group == GROUP_A ? windings{count, 0} : windings{0, count}; }

// `inside` is what the side to the left of the ring has more than the right. A clockwise ring
// therefore needs -1 to make its inside count 1.
void addLinks(boolGraph& graph, const boolNode* ring, std::size_t n, windings inside) {
    for (std::size_t i = 0; i < n; i++) {
        const boolNode &from = ring[i], &to = ring[i + 1 == n ? 0 : i + 1];
        if (from.at != to.at) graph.links.emplace_back(from.at, to.at, inside, from.line);
    }
}

// The direction in which a ring turns round a convex area; 0 when it doesn't.
int convexTurn(const boolNode* ring, std::size_t n) {
    int turn = 0, reversals = 0, last = 0;
    for (std::size_t i = 0; i < n; i++) {
        const point64 a = ring[i == 0 ? n - 1 : i - 1].at, b = ring[i].at, c = ring[i + 1 == n ? 0 : i + 1].at;
        const int t = side(a, b, c);
        // Going straight on is allowed; turning back or a repeated corner, which gives a product
        // of 0, is not.
        if (t == 0 ? int128(b.x - a.x) * (c.x - b.x) + int128(b.y - a.y) * (c.y - b.y) <= 0 : t == -turn) return 0;
        if (t != 0) turn = t;
        // Turning one way is not enough: a five-pointed star does that too, but winds twice. Its x
        // direction reverses at least three times here, that of a convex ring at most twice.
        const int across = signOf(c.x - b.x);
        reversals += across != 0 && across == -last;
        if (across != 0) last = across;
    }
    return reversals <= 2 ? turn : 0;
}

bool meet(point64 a, point64 b, point64 c, point64 d) {
    // Edges on one line give only zeros in the test by sides, however far apart they are, so the
    // boxes must be compared first.
    if (std::max(a.x, b.x) < std::min(c.x, d.x) || std::max(c.x, d.x) < std::min(a.x, b.x) ||
        std::max(a.y, b.y) < std::min(c.y, d.y) || std::max(c.y, d.y) < std::min(a.y, b.y))
        return false;
    return side(a, b, c) * side(a, b, d) <= 0 && side(c, d, a) * side(c, d, b) <= 0;
}

// The direction of a short ring that touches itself nowhere; 0 for any other.
int simpleTurn(const boolNode* ring, std::size_t n) {
    if (n > 40) return 0;
    const auto at = [&](std::size_t i) { return ring[i < n ? i : i - n].at; };
    int128 area = 0;
    for (std::size_t i = 0; i < n; i++) {
        area += cross(at(i) - at(0), at(i + 1) - at(0));
        const point64 a = at(i), b = at(i + 1), c = at(i + 2);
        if (side(a, b, c) == 0 && int128(b.x - a.x) * (c.x - b.x) + int128(b.y - a.y) * (c.y - b.y) <= 0) return 0;
        // Neighbours share a corner and were dealt with above. The second bound skips the last
        // edge when i is 0, as it leads back to the first.
        for (std::size_t j = i + 2; j < n && j + 1 < n + i; j++)
            if (meet(a, b, at(j), at(j + 1))) return 0;
    }
    return signOf(area);
}

// Adds the outline of everything that a ring winds round.
void untangle(boolGraph& graph, const boolNode* ring, std::size_t n, GroupType group) {
    boolGraph own;
    addLinks(own, ring, n, {1, 0});
    own.Prepare();
    own.setSides([](point64, const boolScanBeam&, const std::vector<int>&) {});
    const int firstLine = int(graph.lines.size());
    graph.lines.insert(graph.lines.end(), own.lines.begin(), own.lines.end());
    for (boolLink l : own.links) {
        const bool above = l.above.a != 0, below = l.below().a != 0;
        // An edge between windings 2 and 1 is no outline. What stays has cover on just one side,
        // and counts once.
        if (above == below) continue;
        l.step = one(group, below ? 1 : -1);
        if (l.line >= 0) l.line += firstLine;
        graph.links.push_back(l);
    }
}

// Pulls everything outside of a window onto its border. Closed curves stay closed, and inside nothing changes.
class clipper {
 public:
    clipper(boolGraph& g, const boolWindow& w) : graph(g), window(w) {}

    void clip(std::size_t from) {
        // cut() appends its pieces from here on, while the loop packs the links it keeps towards
        // the front. The erase then closes the gap between the two.
        const std::size_t end = graph.links.size();
        std::size_t kept = from;
        for (std::size_t i = from; i < end; i++) {
            const boolLink l = graph.links[i];
            if (l.isLevel() || l.isUpright() || (pulled(l.begin) == l.begin && pulled(l.end) == l.end)) {
                const boolLink clipped(pulled(l.begin), pulled(l.end), -l.step, l.line);
                if (clipped.begin != clipped.end) graph.links[kept++] = clipped;
            } else {
                cut(l);
            }
        }
        graph.links.erase(graph.links.begin() + kept, graph.links.begin() + end);
    }

 private:
    point64 pulled(point64 p) const {
        return {std::clamp(p.x, window.lower.x, window.upper.x), std::clamp(p.y, window.lower.y, window.upper.y)};
    }

    // The borders count as endless lines, so that no piece bends when pulled. With a window from 0
    // to 10, the edge (-4,8) to (4,16) is split at (-2,10) and (0,12). Its pieces become (0,8) to
    // (0,10), nothing, and (0,10) to (4,10). Pulling only its ends would give (0,8) to (4,10),
    // which cuts off a corner of the window.
    void cut(const boolLink& l) {
        const boolLine line = l.line < 0 ? boolLine{l.begin, l.end} : graph.lines[l.line];
        at.clear();
        const auto add = [&](point64 a, point64 b) {
            if (side(a, b, l.begin) * side(a, b, l.end) < 0) at.push_back(crossingOf(line, {a, b}));
        };
        const point64 &low = window.lower, &high = window.upper;
        add(low, {high.x, low.y});
        add({low.x, high.y}, high);
        add(low, {low.x, high.y});
        add({high.x, low.y}, high);
        const bool rises = l.begin.y < l.end.y;
        std::sort(at.begin(), at.end(), [rises](point64 a, point64 b) {
            return a.x != b.x ? a.x < b.x : (a.y < b.y) == rises && a.y != b.y;
        });
        at.push_back(l.end);
        point64 from = l.begin;
        int number = l.line;
        for (point64 to : at) {
            const point64 a = pulled(from), b = pulled(to);
            if (a != b) {
                if (number < 0) {
                    number = int(graph.lines.size());
                    graph.lines.push_back(line);
                }
                // Pulling can reverse the order of the ends, as with a falling edge left of the
                // window; the constructor then swaps them and negates the step. Only a piece that
                // was not moved still belongs to the old line.
                graph.links.emplace_back(a, b, -l.step, a == from && b == to ? number : -1);
            }
            from = to;
        }
    }

    boolGraph& graph;
    const boolWindow window;
    std::vector<point64> at;
};

}  // namespace

void clip(boolGraph& graph, std::size_t from, const boolWindow& window) { clipper(graph, window).clip(from); }

static void addPart(boolGraph& graph, const boolGraphList::part& part) {
    const int firstLine = int(graph.lines.size());
    graph.lines.insert(graph.lines.end(), part.links->lines.begin(), part.links->lines.end());
    for (boolLink l : part.links->links) {
        // The links of a part carry their count in a, whichever group the part stands for here.
        l.step = one(part.group, l.step.a);
        if (l.line >= 0) l.line += firstLine;
        graph.links.push_back(l);
    }
}

void addOperands(boolGraph& graph, const boolGraphList& polygons, bool keepOrientation, const boolWindow* window) {
    // This replaces the table, so it must come before anything is appended; the numbers in the
    // rings' nodes then hold unshifted.
    graph.lines = polygons.lines;
    abortCheck check;
    for (const boolGraphList::ring& r : polygons) {
        check();
        const boolNode* ring = polygons.corners(r);
        const std::size_t first = graph.links.size();
        int turn = r.simple || keepOrientation ? 1 : convexTurn(ring, r.count);
        if (turn == 0) turn = simpleTurn(ring, r.count);
        if (turn != 0)
            addLinks(graph, ring, r.count, one(r.group, turn));
        else
            untangle(graph, ring, r.count, r.group);
        if (window) clip(graph, first, *window);
    }
    for (const boolGraphList::part& part : polygons.parts) addPart(graph, part);
}
