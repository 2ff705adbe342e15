/*
 * Turns raw links into an ordered graph and gives each link the winding counts on its sides.
 * Prepare() merges, cuts and sorts, which the scan in doScanGraph() relies on: it walks the links
 * by their begins and the nodes from endNodes() in one common order. Both orders come from packing
 * points into integers, so comparing nodes is a plain number comparison. setSides() then works
 * down through the links that begin at each node as the beam reaches it.
 */
#include "boolmw/boolGraph.h"

#include "boolmw/boolCrossings.h"

#include <limits>

namespace {

// Numbers that are in order exactly when points are: 48 bits for each coordinate, and 32 for an index.
class sortKeys {
 public:
    explicit sortKeys(const std::vector<boolLink>& links) {
        for (const boolLink& l : links) {
            // No link ends left of its begin, but a rising one has its highest point at the end.
            left = std::min(left, l.begin.x);
            top = std::max({top, l.begin.y, l.end.y});
        }
    }
    uint128 of(point64 p, std::uint32_t index = 0) const {
        // With left 0 and top 10, the point (2, 7) packs 2 and 3: smaller x first, then higher y.
        return uint128(std::uint64_t(p.x - left)) << 80 | uint128(std::uint64_t(top - p.y)) << 32 | index;
    }
    point64 pointOf(uint128 key) const {
        return {left + std::int64_t(key >> 80), top - std::int64_t(key >> 32 & 0xffffffffffff)};
    }

 private:
    std::int64_t left = std::numeric_limits<std::int64_t>::max();
    std::int64_t top = std::numeric_limits<std::int64_t>::min();
};

// Of two links that begin at one node.
bool leavesAbove(const boolLink& a, const boolLink& b) { return side(a.begin, a.end, b.end) < 0; }

}  // namespace

void boolGraph::Prepare() {
    mergeOverlapping(links);
    splitAtCrossings(links, lines);
    sort();
}

void boolGraph::sort() {
    const sortKeys keys(links);
    std::vector<uint128> order(links.size());
    for (std::size_t i = 0; i < links.size(); i++) order[i] = keys.of(links[i].begin, std::uint32_t(i));
    std::sort(order.begin(), order.end());
    std::vector<boolLink> sorted;
    sorted.reserve(links.size());
    for (std::size_t from = 0, to; from < order.size(); from = to) {
        const std::size_t first = sorted.size();
        for (to = from; to < order.size() && order[to] >> 32 == order[from] >> 32; to++)
            sorted.push_back(links[std::uint32_t(order[to])]);
        std::sort(sorted.begin() + first, sorted.end(), leavesAbove);
        // Links that came to lie on one another are one.
        std::size_t last = first;
        for (std::size_t i = first; i < sorted.size(); i++) {
            if (last > first && sorted[last - 1].end == sorted[i].end) {
                sorted[last - 1].step = sorted[last - 1].step + sorted[i].step;
                sorted[last - 1].slits += sorted[i].slits;
                continue;
            }
            // A link is judged only when another end follows, since opposite steps may cancel only
            // after all are summed; the last one is judged after the loop.
            if (last > first && sorted[last - 1].isNeedless()) last--;
            sorted[last++] = sorted[i];
        }
        if (last > first && sorted[last - 1].isNeedless()) last--;
        sorted.resize(last);
    }
    links.swap(sorted);
}

std::vector<point64> boolGraph::endNodes(const std::vector<boolLink>& links) {
    const sortKeys keys(links);
    std::vector<uint128> order(links.size());
    std::transform(links.begin(), links.end(), order.begin(), [&](const boolLink& l) { return keys.of(l.end); });
    std::sort(order.begin(), order.end());
    order.erase(std::unique(order.begin(), order.end()), order.end());
    std::vector<point64> ends(order.size());
    std::transform(order.begin(), order.end(), ends.begin(), [&](uint128 key) { return keys.pointOf(key); });
    return ends;
}

void boolGraph::setSides(point64 node, const boolScanBeam& beam, const std::vector<int>& begun) {
    // Starts with what lies below the nearest link above the node, and has to arrive at what the
    // link beneath has above it. Where the beam is empty, both are the default windings.
    windings count = beam.above() < 0 ? windings() : links[beam.above()].below();
    for (int i : begun) {
        links[i].above = count;
        count = links[i].below();
    }
    if (count != (beam.below() < 0 ? windings() : links[beam.below()].above))
        throw boolFailure{"sides do not match", node};
}
