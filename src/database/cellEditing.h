#pragma once

#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/deletedParts.h"
#include "database/element.h"
#include "database/knownRows.h"

#include <functional>
#include <memory>
#include <vector>

// The few ways in which a cell's operations change its list.

inline bool isReference(const element* e) { return e->isCellref() || e->isCellrefArray(); }

bool interchangeable(element* a, element* b);  // a user sees no difference
unsigned int hashInPlace(element* e);          // the same for those; element::hash() is equal for many in a grid

// Of the elements that may have a part near a place those that are wanted, in the order of the chain. Several threads
// ask.
std::vector<element*> elementsNear(const cell* c, const std::function<bool(const extent&)>& isNear,
                                   const std::function<bool(element*)>& isWanted);

// The element takes the node over from the old one, which is deleted. A null element leaves the node as it was.
inline bool replaceElement(elementList* node, element* e) {
    if (!e) return false;
    delete node->thisElement;
    node->thisElement = e;
    return true;
}

// With what element::copy() leaves out: the selection of texts, and the names of references.
inline std::unique_ptr<element> exactCopy(element* e) {
    std::unique_ptr<element> copy(e->copy());
    copy->select = e->select;
    if (isReference(e)) copy->setName(e->getName());
    return copy;
}

inline void emptyNode(elementList* node) {
    delete node->thisElement;
    node->thisElement = nullptr;
}

// Deletes the elements of some parts for which doomed is true, which several threads ask, and tidies up.
template <class Doomed>
void deleteIf(cell* c, const std::vector<chainPart>& parts, Doomed doomed) {
    inRuns(parts, [&](int, elementList* node, int count) {
        for (; count > 0; count--, node = node->nextElement)
            if (node->thisElement && doomed(node->thisElement)) emptyNode(node);
    });
    c->clean();
}

template <class Doomed>
void deleteIf(cell* c, Doomed doomed) {
    deleteIf(c, std::vector<chainPart>{{c->firstElement, nullptr}}, doomed);
}

// Calls work(node) for each element of which something is selected, on all processors. For quick changes, which aren't
// ended.
template <class Work>
void eachSelectedNode(const cell* c, Work work) {
    const toTheEnd all;
    inRuns(knownRows(c).awake(), [&](int, elementList* node, int count) {
        for (; count > 0; count--, node = node->nextElement)
            if (node->thisElement && node->thisElement->hasSelection()) work(node);
    });
}

// Where a cell's list ends, for what comes behind it.
inline elementLink* endOf(cell* c) {
    elementLink* end = &c->firstElement;
    if (const knownRows known(c); !known.empty()) end = &std::prev(known.end())->was->last->nextElement;
    while (*end) end = &(*end)->nextElement;
    return end;
}

// A chain of new elements that is being gathered.
class elementChain {
 public:
    elementList* first = nullptr;

    void addFirst(element* e) { first = new elementList(e, first); }
    void addFirst(elementList* chain) {
        if (!chain) return;
        lastOf(chain)->nextElement = first;
        first = chain;
    }
    // Hands the chain over to the end of a cell's list.
    void appendTo(cell* c) {
        if (!first) return;
        *endOf(c) = first;
        first = nullptr;
    }
    static void destroy(elementList* chain) {
        while (chain) {
            delete chain->thisElement;
            delete std::exchange(chain, chain->nextElement);
        }
    }
    struct destroyer {
        void operator()(elementList* chain) const { destroy(chain); }
    };
    // A chain that is deleted when the work ends before it has its place.
    using owned = std::unique_ptr<elementList, destroyer>;
    static void addFirst(owned& chain, element* e) { chain.reset(new elementList(e, chain.release())); }
    static void addFirst(owned& chain, elementList* more) {
        elementChain all{chain.release()};
        all.addFirst(more);
        chain.reset(all.first);
    }
    static elementList* lastOf(elementList* node) {
        while (node->nextElement) node = node->nextElement;
        return node;
    }
};

// What add(chain, element) puts in front of a chain for each of them, on all processors.
template <class Nodes, class Add>
elementChain chainInRuns(const Nodes& nodes, Add add) {
    elementChain all;
    for (const elementChain& run : gatherInRuns<elementChain>(nodes, add)) all.addFirst(run.first);
    return all;
}

// Changes each element with a selection, on all processors; change(node) returns further ones that it falls into. They
// come back as one chain, those of the last element first. When the user ends the work, nothing has changed.
// inTurn: where each change builds on those before.
elementChain changeWhole(cell* c, const std::function<elementList*(elementList*)>& change, bool inTurn = false);

// The same for those that are selected as a whole. What they fall into comes in front of the list.
template <class Change>
void breakSelected(cell* c, Change change) {
    c->addElements(changeWhole(c, [=](elementList* n) { return n->thisElement->select ? change(n) : nullptr; }).first);
    c->clean();
}

// The same for quick changes of the selected elements by themselves.
template <class Change>
void changeSelected(cell* c, Change change) {
    eachSelectedNode(c, [&](elementList* node) {
        if (node->thisElement->select) change(node);
    });
}

// The element as a polygon, where it can be one; letters of a text are further elements, which come back.
elementList* toPolygon(elementList* node);
