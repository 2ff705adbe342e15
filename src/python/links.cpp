#include "python/links.h"

#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/scriptHandles.h"
#include "database/standsBelow.h"
#include "design/layoutDesign.h"
#include "python/home.h"
#include "python/listLinks.h"
#include "python/sheetLinks.h"

#include <QHash>
#include <QSet>

#include <algorithm>

bool belongs(layoutDesign* design, cell* c) { return design->validCell(c) || refuse(notListed); }

// --- Where parts are ---

static layoutDesign* designOf(void* part, const sipTypeDef* type) {
    PyObject* const object = sipGetPyObject(part, type);
    return object ? designOf(homeOf(object)) : nullptr;
}

bool isWithin(layoutDesign* design, cell* c) {
    return design && (design->looseCells.contains(c) || design->validCell(c));
}

// The cell in or beside a design whose list has a node that `matches`.
template <class function>
static cell* cellWith(layoutDesign* design, function matches) {
    const auto has = [&](cell* c) {
        for (elementList* n = c->firstElement; n; n = n->nextElement)
            if (matches(n)) return true;
        return false;
    };
    if (!design) return nullptr;
    for (cell* c : cellWalk(design->firstCell))
        if (has(c)) return c;
    for (cell* c : design->looseCells)
        if (has(c)) return c;
    return nullptr;
}

static cell* cellOf(layoutDesign* design, const elementList* node) {
    return cellWith(design, [node](elementList* n) { return n == node; });
}

// --- What a script has cut off ---

static cutOffNodes<elementList, &elementList::nextElement> cutOffElements;
static cutOffNodes<cellList, &cellList::nextCell> cutOffCells;

// Elements that a script has cut off: they are in no cell. References go with the cell that they place all the same.
class looseElements {
 public:
    void add(element* e, elementList* node) {  // that leads to it, or null
        if (!e) return;
        const std::lock_guard guard(cutOffMutex);
        anyCutOff = true;
        nodes.insert(e, node);
        if (e->depend()) place(e, e->depend());
    }

    bool has(element* e) const {
        const std::lock_guard guard(cutOffMutex);
        return nodes.contains(e);
    }

    elementList* remove(element* e) {
        const std::lock_guard guard(cutOffMutex);
        if (!nodes.contains(e)) return nullptr;
        if (e->depend()) forget(e, e->depend());
        return nodes.take(e);
    }

    // Before it places another cell.
    void relink(element* e, cell* placed) {
        const std::lock_guard guard(cutOffMutex);
        if (!nodes.contains(e) || !isReference(e)) return;
        if (e->depend()) forget(e, e->depend());
        place(e, placed);
    }

    // What it places may have left the design meanwhile, or place the new home.
    bool mayEnter(layoutDesign* design, cell* home, element* e) const {
        const char* why = has(e) && e->depend() ? whyNotPlaced(design, home, e->depend()) : nullptr;
        return !why || refuse(why);
    }

    void end(void* part) {
        for (element* e : users.value(static_cast<cell*>(part))) {
            if (elementList* node = remove(e)) node->thisElement = nullptr;
            delete e;
        }
    }

 private:
    void place(element* e, cell* placed) {
        QSet<element*>& all = users[placed];
        if (all.isEmpty()) scriptHandles::hold(placed);
        all += e;
    }

    void forget(element* e, cell* placed) {
        QSet<element*>& all = users[placed];
        all -= e;
        if (!all.isEmpty()) return;
        users.remove(placed);
        scriptHandles::drop(placed);
    }

    QHash<element*, elementList*> nodes;
    QHash<cell*, QSet<element*>> users;
};

static looseElements loose;

// Copies of cells, which live as long as a script holds them or something in them. Who holds what is looked up when the
// next copy is made.
class copiedCells {
 public:
    void add(cell* copy) {
        const std::lock_guard guard(cutOffMutex);
        anyCutOff = true;
        for (cell* c : all.values())
            if (!isHeld(c)) end(c);
        all += copy;
        scriptHandles::hold(copy);
    }

    bool has(cell* c) const {
        const std::lock_guard guard(cutOffMutex);
        return all.contains(c);
    }

    // It has its place in a design, or ends.
    void forget(cell* copy) {
        const std::lock_guard guard(cutOffMutex);
        if (all.remove(copy)) scriptHandles::drop(copy);
    }

    // Another thread may be changing the design, with the cells beside it: false, and the copy stays.
    static bool leaveDesign(cell* copy) {
        for (layoutDesign* design : layoutDesign::open()) {
            if (!design->looseCells.contains(copy)) continue;
            const bool isMine = design->takenByThread();
            if (!isMine && !design->mutexReadTryLock()) return false;
            design->looseCells.removeOne(copy);
            if (!isMine) design->mutexReadUnlock();
        }
        return true;
    }

 private:
    static bool isHeld(cell* c) {
        const auto has = [](void* part, const sipTypeDef* type) {
            return part && scriptHandles::mayHold(part) && sipGetPyObject(part, type);
        };
        if (has(c, sipType_cell)) return true;
        for (elementList* n = c->firstElement; n; n = n->nextElement)
            if (has(n, sipType_elementList) || has(n->thisElement, sipType_element)) return true;
        return false;
    }

    void end(cell* c) {
        if (!leaveDesign(c)) return;  // until the next time
        forget(c);
        delete c;
    }

    QSet<cell*> all;
};

static copiedCells copies;

void endLinks(void* part) {
    if (!anyCutOff) return;
    const std::lock_guard guard(cutOffMutex);
    copies.forget(static_cast<cell*>(part));
    loose.end(part);
    cutOffElements.end(part);
    cutOffCells.end(part);
    endSheetLinks(part);
}

// --- Links ---

static constexpr char withoutCurrent[] = "the current cell would be missing";

// What a script has cut off may still lead into its list: two lists would own the same end.
template <class node, class link>
static node* lastOf(node* n, link node::*next) {
    while (n && n->*next) n = n->*next;
    return n;
}

// The first node that two lists have in common. Null: none.
static elementList* joint(elementList* a, elementList* b) {
    const auto length = [](elementList* n) {
        std::ptrdiff_t count = 0;
        for (; n; n = n->nextElement) count++;
        return count;
    };
    std::ptrdiff_t further = length(a) - length(b);
    for (; further > 0; further--) a = a->nextElement;
    for (; further < 0; further++) b = b->nextElement;
    for (; a != b; b = b->nextElement) a = a->nextElement;
    return a;
}

// In the cell, `next` takes the place of `before`, which leaves with those behind it that `next` doesn't lead to. What
// comes was in no cell.
static bool exchange(layoutDesign* design, cell* home, elementList* before, elementList* next) {
    elementList* const stays = joint(next, home->firstElement);
    for (elementList* n = next; n != stays; n = n->nextElement)
        if (!loose.mayEnter(design, home, n->thisElement)) return false;
    for (elementList* n = before; n != stays && n; n = n->nextElement) loose.add(n->thisElement, n);
    for (elementList* n = next; n != stays; n = n->nextElement) loose.remove(n->thisElement);
    cutOffElements.add(before, stays);
    return true;
}

// Into the list of a cell. What is cut off may lead into each.
static bool mayFollow(layoutDesign* design, cell* home, elementList* next) {
    if (!next) return true;
    if (designOf(next, sipType_elementList) != design) return refuse(elsewhere);
    cell* const owner = home ? cellOf(design, lastOf(next, &elementList::nextElement)) : nullptr;
    return !owner || owner == home || refuse(elsewhere);
}

bool setNextElement(PyObject* value, elementList* node) {
    elementList* next = nullptr;
    if (!given(value, sipType_elementList, &next)) return false;
    if (reaches(next, node, &elementList::nextElement)) return refuse(endless);
    layoutDesign* const design = designOf(node, sipType_elementList);
    cell* home = cellOf(design, node);
    if (!mayFollow(design, home, next)) return false;
    if (home && !exchange(design, home, node->nextElement, next)) return false;
    node->nextElement = next;
    if (!home) cutOffElements.add(node);
    deletedParts++;  // a node that was found may have left
    return true;
}

bool setFirstElement(PyObject* value, cell* c) {
    elementList* first = nullptr;
    if (!given(value, sipType_elementList, &first)) return false;
    layoutDesign* const design = designOf(c, sipType_cell);
    if (!mayFollow(design, c, first) || !exchange(design, c, c->firstElement, first)) return false;
    c->firstElement = first;
    deletedParts++;
    return true;
}

bool setElement(PyObject* value, elementList* node) {
    element* e = nullptr;
    if (!given(value, sipType_element, &e)) return false;
    if (e == node->thisElement) return true;
    elementList* place = nullptr;
    const auto holds = [&](elementList* n) {
        if (n->thisElement == e) place = n;
        return place;
    };
    layoutDesign* const design = designOf(node, sipType_elementList);
    cell* owner = e ? cellWith(design, holds) : nullptr;
    cell* home = cellOf(design, node);
    const bool isUndone = e && !owner && !loose.has(e);  // an earlier state has it
    const bool isForeign = e && designOf(e, sipType_element) != design;
    if (isUndone || isForeign || (owner && owner != home)) return refuse(elsewhere);
    if (!owner) {
        if (home && !loose.mayEnter(design, home, e)) return false;
        place = loose.remove(e);
        if (!home) loose.add(e, node);
        loose.add(node->thisElement, place);
    }
    if (place) place->thisElement = node->thisElement;
    node->thisElement = e;
    deletedParts++;
    return true;
}

// The nodes of the cells that scripts have taken out of the list of a design. Guarded by the interpreter's lock.
static QHash<cell*, cellList*> nodesBeside;

// Two nodes or two cells of a design change places. Scripts still hold what leaves the list and may bring it back: it
// stays beside the design, and can come into no other one.
template <class part>
static bool change(layoutDesign* design, part** a, part** b) {
    QSet<cellList*> beside;
    for (cellList* n = design->firstCell; n; n = n->nextCell) beside += n;
    design->looseCells.removeIf([&beside](cell* c) {
        cellList* const n = nodesBeside.take(c);
        if (n) beside += n;
        return n != nullptr;
    });
    std::swap(*a, *b);
    const bool hasCurrent = design->validCell(design->currentCell);
    if (!hasCurrent) std::swap(*a, *b);
    for (cellList* n = design->firstCell; n; n = n->nextCell) beside -= n;
    for (cellList* n : std::as_const(beside)) {
        design->looseCells += n->thisCell;
        nodesBeside.insert(n->thisCell, n);
        cutOffCells.add(n);
    }
    return hasCurrent || refuse(withoutCurrent);
}

static bool relink(layoutDesign* design, cellList** link, cellList* next) {
    if (!design || (next && !isWithin(design, next->thisCell))) return refuse(elsewhere);
    return change(design, link, &next);
}

bool setNextCell(PyObject* value, cellList* node) {
    cellList* next = nullptr;
    if (!given(value, sipType_cellList, &next)) return false;
    if (reaches(next, node, &cellList::nextCell)) return refuse(endless);
    return relink(designOf(node, sipType_cellList), &node->nextCell, next);
}

bool setFirstCell(PyObject* value, layoutDesign* design) {
    cellList* first = nullptr;
    return setGiven(value, sipType_cellList, &first) && relink(design, &design->firstCell, first);
}

static cellList* nodeOf(const layoutDesign* design, cell* c) {
    for (cellList* n = design->firstCell; n; n = n->nextCell)
        if (n->thisCell == c) return n;
    return design->looseCells.contains(c) ? nodesBeside.value(c) : nullptr;
}

// A copy gets a node before it comes in. It may be one of another design, unless it places cells of that.
static void takeCopy(layoutDesign* design, cell* c) {
    const bool canCome = isWithin(design, c) || c->placedCells().empty();
    if (!canCome || !copies.leaveDesign(c)) return;
    copies.forget(c);
    moveHome(c, design);
    auto* const node = new cellList;
    delete std::exchange(node->thisCell, c);
    nodesBeside.insert(c, node);
    design->looseCells += c;
}

bool setCell(PyObject* value, cellList* node) {
    cell* c = nullptr;
    if (!setGiven(value, sipType_cell, &c)) return false;
    if (c == node->thisCell) return true;
    layoutDesign* const design = designOf(node, sipType_cellList);
    if (design && copies.has(c)) takeCopy(design, c);
    cellList* const place = design ? nodeOf(design, c) : nullptr;
    return place ? change(design, &place->thisCell, &node->thisCell) : refuse(elsewhere);
}

cell* keepBeside(cell* original, cell* copy) {
    copies.add(copy);
    if (layoutDesign* const design = designOf(original, sipType_cell)) design->looseCells += copy;
    return copy;
}

// --- Placing ---

static constexpr char inItself[] = "the cell would be placed in itself";

static bool isListed(layoutDesign* design, cell* c) { return design && design->validCell(c); }

const char* whyNotPlaced(layoutDesign* design, cell* parent, cell* placed) {
    if (!isListed(design, placed)) return notListed;
    // Scripts place one cell thousands of times: what the newest element does is no news.
    element* newest = parent->firstElement ? parent->firstElement->thisElement : nullptr;
    const bool isKnown = newest && newest->depend() == placed;
    return !isKnown && parent->wouldCycle(placed) ? inItself : nullptr;
}

const char* whyNotPlaced(layoutDesign* design, element* reference, cell* placed) {
    if (!isListed(design, placed)) return notListed;
    return reference->depend() != placed && standsBelow(reference, placed) ? inItself : nullptr;
}

const char* whyNotGrouped(layoutDesign* design, cell* parent, cell* target) {
    if (const char* why = whyNotPlaced(design, parent, target)) return why;
    QSet<cell*> placed;
    for (element* e : parent->elements())
        if (e->select && e->depend()) placed += e->depend();
    const auto closesCycle = [target](cell* c) { return target->wouldCycle(c); };
    return std::any_of(placed.begin(), placed.end(), closesCycle) ? inItself : nullptr;
}

void relinkLoose(element* reference, cell* placed) {
    if (isListed(designOf(reference, sipType_element), placed)) loose.relink(reference, placed);
}
