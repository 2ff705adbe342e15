#pragma once

#include "database/changingThreads.h"
#include "database/deletedParts.h"

class cell;
class elementList;

// A node of a cell that one call has found for the next one on its thread. Scripts work on elements by the million, one
// call for each: without it, every call would search the cell from its beginning.
class knownNode {
 public:
    knownNode() = default;
    knownNode(const cell* owner, elementList* node) : owner(owner), node(node) {}

    // Whether everything that was found in the cell surely is where it was.
    bool isTrue(const cell* c) const { return owner == c && deletions == deletedParts && changes == changingThreads; }
    elementList* in(const cell* c) const { return isTrue(c) ? node : nullptr; }

 private:
    const cell* owner = nullptr;
    elementList* node = nullptr;
    unsigned deletions = deletedParts, changes = changingThreads;
};
