#include "boolmw/tilePieces.h"

#include <tuple>

void tilePieces::add(int tile, int number, const tileResult& result) {
    const int piece = int(pieces.size());
    pieces.push_back({tile, number});
    joinedTo.push_back(piece);
    const QRect border = grid.tile(tile);
    const point64 low(rectangle::lower(border)), high(rectangle::upper(border));
    const boolGraphList::ring& ring = result.rings.begin()[number];
    const boolNode* corners = result.rings.corners(ring);
    for (std::size_t i = 0; i < ring.count; i++) {
        const point64 a = corners[i].at, b = corners[i + 1 == ring.count ? 0 : i + 1].at;
        if (a.x == b.x && (a.x == low.x || a.x == high.x))
            contacts.push_back({true, a.x, std::min(a.y, b.y), std::max(a.y, b.y), a.x == low.x, piece});
        else if (a.y == b.y && (a.y == low.y || a.y == high.y))
            contacts.push_back({false, a.y, std::min(a.x, b.x), std::max(a.x, b.x), a.y == low.y, piece});
    }
}

int tilePieces::rootOf(int piece) {
    while (joinedTo[piece] != piece) piece = joinedTo[piece] = joinedTo[joinedTo[piece]];
    return piece;
}

std::vector<std::vector<tilePieces::piece>> tilePieces::groups() {
    std::sort(contacts.begin(), contacts.end(), [](const contact& a, const contact& b) {
        return std::tie(a.upright, a.at, a.from) < std::tie(b.upright, b.at, b.from);
    });
    // The stretches on one side of a border don't overlap, so only the last one on the other side can reach here.
    const contact* last[2] = {};
    for (const contact& c : contacts) {
        const contact* other = last[!c.beyond];
        if (other && other->upright == c.upright && other->at == c.at && other->to > c.from) {
            const int a = rootOf(other->piece), b = rootOf(c.piece);
            joinedTo[std::max(a, b)] = std::min(a, b);
        }
        last[c.beyond] = &c;
    }
    std::vector<std::vector<piece>> result;
    std::vector<int> groupOf(pieces.size(), -1);
    for (int i = 0; i < int(pieces.size()); i++) {
        int& group = groupOf[rootOf(i)];
        if (group < 0) {
            group = int(result.size());
            result.emplace_back();
        }
        result[group].push_back(pieces[i]);
    }
    return result;
}
