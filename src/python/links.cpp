#include "python/links.h"

#include "database/cell.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "python/released.h"

#include <QSet>

bool belongs(layoutDesign* design, cell* c) {
    if (design->validCell(c)) return true;
    PyErr_SetString(PyExc_ValueError, "the cell belongs to another design");
    return false;
}

static bool refuse() {
    PyErr_SetString(PyExc_ValueError, "the cell would be placed in itself");
    return false;
}

static bool closesCycle(cell* parent, cell* placed) {
    // Scripts place one cell thousands of times: what the newest element does is no news.
    element* newest = parent->firstElement ? parent->firstElement->thisElement : nullptr;
    if (newest && newest->depend() == placed) return false;
    const released lock;
    return parent->wouldCycle(placed);
}

bool placeable(cell* parent, cell* placed) { return !closesCycle(parent, placed) || refuse(); }

static bool contains(cell* c, const element* searched, QSet<cell*>* seen) {
    if (!c || seen->contains(c)) return false;
    seen->insert(c);
    for (element* e : c->elements())
        if (e == searched || contains(e->depend(), searched, seen)) return true;
    return false;
}

// A reference doesn't know its cell, but it can be looked for below the cell that it is to place.
static bool closesCycle(element* reference, cell* placed) {
    const released lock;
    QSet<cell*> seen;
    return reference->depend() != placed && contains(placed, reference, &seen);
}

bool placeable(element* reference, cell* placed) { return !closesCycle(reference, placed) || refuse(); }
