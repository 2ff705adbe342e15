/*
 * Keeps the crossed links from top to bottom in a row of blocks, so that finding a node takes two
 * binary searches and a change moves the entries of few blocks. For each node moveTo() comes
 * first, then the questions about neighbours, then enter(), which relies on the place that
 * moveTo() found.
 */
#include "boolmw/boolScanBeam.h"

bool boolScanBeam::liesAbove(int link, point64 node) const {
    const boolLink& l = links[link];
    if (node.y < std::min(l.begin.y, l.end.y)) return true;
    if (node.y > std::max(l.begin.y, l.end.y)) return false;
    // A node on the link gives 0, so links that end there count as not above and start at the
    // place found.
    return side(l.begin, l.end, node) < 0;
}

void boolScanBeam::moveTo(point64 node) {
    const auto liesAboveNode = [&](int link) { return liesAbove(link, node); };
    const auto next = std::partition_point(blocks.begin(), blocks.end(),
                                           [&](const std::vector<int>& b) { return liesAboveNode(b.front()); });
    // The last block whose first link is above the node; the place may be at its very end.
    block = next == blocks.begin() ? 0 : next - blocks.begin() - 1;
    place = 0;
    gone.clear();
    if (blocks.empty()) return;
    const std::vector<int>& first = blocks[block];
    place = std::partition_point(first.begin(), first.end(), liesAboveNode) - first.begin();

    // The ended links stand together, maybe over the end of a block.
    for (std::size_t b = block, from = place; b < blocks.size();) {
        std::vector<int>& list = blocks[b];
        std::size_t to = from;
        while (to < list.size() && links[list[to]].end == node) gone.push_back(list[to++]);
        const bool more = to == list.size();
        list.erase(list.begin() + from, list.begin() + to);
        // With a block erased, the next one has moved to index b. No block may stay empty, as
        // front() and back() are called unchecked.
        if (list.empty())
            blocks.erase(blocks.begin() + b);
        else
            b++;
        from = 0;
        if (!more) break;
    }
    if (block > 0 && block == blocks.size()) place = blocks[--block].size();
}

int boolScanBeam::above() const {
    if (block < blocks.size() && place > 0) return blocks[block][place - 1];
    return block > 0 ? blocks[block - 1].back() : -1;
}

// Ask before enter(): afterwards the place is in front of the links just put in.
int boolScanBeam::below() const {
    if (block < blocks.size() && place < blocks[block].size()) return blocks[block][place];
    return block + 1 < blocks.size() ? blocks[block + 1].front() : -1;
}

void boolScanBeam::enter(const std::vector<int>& begun) {
    if (begun.empty()) return;
    if (blocks.empty()) blocks.emplace_back();
    std::vector<int>& list = blocks[block];
    list.insert(list.begin() + place, begun.begin(), begun.end());
    if (list.size() <= blockSize) return;
    // Of 513 links 256 stay and 257 move on. The new block goes in last, since that can invalidate
    // `list`.
    std::vector<int> half(list.begin() + list.size() / 2, list.end());
    list.resize(list.size() / 2);
    blocks.insert(blocks.begin() + block + 1, std::move(half));
}
