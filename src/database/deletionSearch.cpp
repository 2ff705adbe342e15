/*
 * Looks for the node in front of an element by walking the cell's list, or through a hash that is
 * filled only after many long walks. Once the node is gone, end() must be told, as it moves the
 * remembered place and mends the hash. A null node stands for the place before the first one.
 */
#include "database/deletionSearch.h"

#include "database/cell.h"
#include "database/elementList.h"

static elementList* behind(const cell* c, const elementList* before) {
    return before ? before->nextElement : static_cast<elementList*>(c->firstElement);
}

std::optional<elementList*> deletionSearch::nodeBefore(const cell* c, const element* e) {
    constexpr int aMoment = 1000, enough = 100;  // a list costs as much
    if (!last.isTrue(c)) *this = {};
    // Nodes may have been put in since the listing, so an entry counts only while the node behind
    // it still holds e.
    if (const auto listed = nodesBefore.constFind(e); listed != nodesBefore.cend())
        if (const elementList* node = behind(c, *listed); node && node->thisElement == e) return *listed;
    elementList* ends[] = {nullptr, last.in(c)};
    bool goesOn = true;
    for (int steps = 0; goesOn; steps++) {
        if (steps == aMoment && longOnes >= enough) {
            listAll(c);
            return nodesBefore.contains(e) ? std::optional(nodesBefore[e]) : std::nullopt;
        }
        goesOn = false;
        for (elementList*& before : ends) {
            elementList* const node = behind(c, before);
            if (!node) continue;
            if (node->thisElement == e) {
                // Only finds by the walk from the beginning count, and only beyond 1000 steps.
                longOnes += steps > aMoment && &before == ends;
                return before;
            }
            before = node;
            goesOn = true;
        }
    }
    return {};
}

void deletionSearch::listAll(const cell* c) {
    longOnes = 0;
    nodesBefore.clear();
    elementList* before = nullptr;
    for (elementList* node = c->firstElement; node; before = std::exchange(node, node->nextElement))
        nodesBefore.insert(node->thisElement, before);
}

void deletionSearch::end(const cell* c, const element* e, const elementList* node, elementList* before) {
    last = {c, before};
    if (nodesBefore.isEmpty()) return;
    const bool wasListed = nodesBefore.remove(e);  // not what has come since
    const elementList* const next = behind(c, before);
    if (!next) return;
    // From A, B, C with B deleted, the entry of C still names B's node and now gets A's. The
    // deleted node is only compared, not read.
    if (const auto listed = nodesBefore.find(next->thisElement); listed != nodesBefore.end() && *listed == node)
        *listed = before;
    else if (wasListed)
        nodesBefore.clear();  // something has come between them
}
