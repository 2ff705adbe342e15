/*
 * Finds out which cut pieces belong together from the edges that they have along tile borders.
 * add() notes every such edge as a contact. groups() sorts the contacts so that those on one
 * border line follow each other, and joins pieces whose edges overlap from opposite sides. The
 * groups form a forest in joinedTo, where a piece that points to itself is a root.
 */
#include "boolmw/tilePieces.h"

#include <tuple>

void tilePieces::add(const cutResults& results) {
    for (int i = 0; i < int(results.tiles.size()); i++) add({&results, i});
}

void tilePieces::add(const piece& p) {
    const int piece = int(pieces.size());
    pieces.push_back(p);
    joinedTo.push_back(piece);
    const QRect border = grid.tile(p.tile());
    const point64 low(rectangle::lower(border)), high(rectangle::upper(border));
    const boolGraphList::ring& ring = p.ring();
    const boolNode* corners = p.in->rings.corners(ring);
    for (std::size_t i = 0; i < ring.count; i++) {
        const point64 a = corners[i].at, b = corners[i + 1 == ring.count ? 0 : i + 1].at;
        // Only an edge along the border makes a contact, not a corner that touches it. The low
        // side of a tile is the high side of its neighbour, so a piece on its own low side lies
        // beyond the line.
        if (a.x == b.x && (a.x == low.x || a.x == high.x))
            contacts.push_back({a.x, std::min(a.y, b.y), std::max(a.y, b.y), piece, true, a.x == low.x});
        else if (a.y == b.y && (a.y == low.y || a.y == high.y))
            contacts.push_back({a.y, std::min(a.x, b.x), std::max(a.x, b.x), piece, false, a.y == low.y});
    }
}

// Hangs each piece that it passes on its grandparent, which shortens later searches.
int tilePieces::rootOf(int piece) {
    while (joinedTo[piece] != piece) piece = joinedTo[piece] = joinedTo[joinedTo[piece]];
    return piece;
}

std::vector<tilePieces::group> tilePieces::groups(std::size_t mostCorners) {
    std::vector<std::size_t> corners;
    for (const piece& p : pieces) corners.push_back(p.ring().count);
    std::sort(contacts.begin(), contacts.end(), [](const contact& a, const contact& b) {
        return std::tie(a.upright, a.at, a.from) < std::tie(b.upright, b.at, b.from);
    });
    // The stretches on one side of a border don't overlap, so only the last one on the other side can reach here.
    const contact* last[2] = {};
    for (const contact& c : contacts) {
        const contact* other = last[!c.beyond];
        // The edges must share some length: 0 to 10 on one side and 10 to 20 on the other stay
        // apart.
        if (other && other->upright == c.upright && other->at == c.at && other->to > c.from) {
            // The smaller root stays, so a root is the first piece of its group, and its entry in
            // corners holds the sum for the group.
            const auto [a, b] = std::minmax({rootOf(other->piece), rootOf(c.piece)});
            if (a != b && corners[a] + corners[b] <= mostCorners) {
                corners[a] += corners[b];
                joinedTo[b] = a;
            }
        }
        last[c.beyond] = &c;
    }
    std::vector<group> result;
    std::vector<int> groupOf(pieces.size(), -1);
    for (int i = 0; i < int(pieces.size()); i++) {
        int& number = groupOf[rootOf(i)];
        if (number < 0) {
            number = int(result.size());
            result.emplace_back();
        }
        result[number].push_back(pieces[i]);
    }
    return result;
}

bool tilePieces::leaves(const tileGrid& grid, const tileGrid::range& tiles, const boolGraphList& rings,
                        const boolGraphList::ring& r) {
    const extent border = grid.boxOf(tiles);
    const point64 low(border.lower), high(border.upper);
    return std::any_of(rings.corners(r), rings.corners(r) + r.count, [&](const boolNode& n) {
        // At the outer edge of the grid there is no neighbour to join with, so reaching it doesn't
        // count.
        return (n.at.x == low.x && tiles.i1 > 0) || (n.at.x == high.x && tiles.i2 + 1 < grid.nx) ||
               (n.at.y == low.y && tiles.j1 > 0) || (n.at.y == high.y && tiles.j2 + 1 < grid.ny);
    });
}
