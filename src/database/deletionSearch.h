#pragma once

#include "database/knownNode.h"

#include <QHash>

#include <optional>

class element;

// Finds the elements of a cell that a script deletes one by one, mostly in the order of the list: a search goes on
// where the last one ended, and from the beginning at the same time. Where that takes long again and again, because the
// script goes by size or backwards, all nodes are listed.
class deletionSearch {
 public:
    // The node in front of the element's, null for the first one; nothing when the cell doesn't have it.
    std::optional<elementList*> nodeBefore(const cell* c, const element* e);
    // It has been deleted with its node. Any other deletion makes the search begin anew.
    void end(const cell* c, const element* e, const elementList* node, elementList* before);

 private:
    void listAll(const cell* c);

    knownNode last;                                   // in front of the one that was deleted
    int longOnes = 0;                                 // searches from the beginning, since the nodes were listed
    QHash<const element*, elementList*> nodesBefore;  // once listed; each node is there once
};
