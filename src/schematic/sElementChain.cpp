/*
 * Keeps the elements of a sheet or symbol in a singly linked list and owns both nodes and
 * elements. The add methods wrap a new element in a node at the head and return a plain pointer,
 * which stays the chain's. An element leaves the chain through deleteElement(), which hands
 * ownership to the caller. Nodes in beside are out of the list but still owned, so the destructor
 * and swap() have to treat them as well.
 */
#include "schematic/sElementChain.h"

#include "schematic/busPort.h"
#include "schematic/polyline.h"
#include "schematic/port.h"
#include "schematic/sArc.h"
#include "schematic/sCircle.h"
#include "schematic/sPolygon.h"
#include "schematic/sRect.h"
#include "schematic/sText.h"

#include <climits>
#include <utility>

static void destroy(sElementList* node) {
    delete node->thisElement;
    delete node;
}

// A node is unlinked before it is destroyed, so firstElement doesn't point to freed memory while
// the destructors run. The set is emptied first for the same reason.
sElementChain::~sElementChain() {
    while (sElementList* node = firstElement) {
        firstElement = node->nextElement;
        destroy(node);
    }
    for (sElementList* node : std::exchange(beside, {})) destroy(node);
}

// The new node points to the former head and names this chain as its home. Its element is null
// until the caller sets it; clean() would drop it before that.
sElementList* sElementChain::addElement() { return firstElement = new sElementList{nullptr, firstElement, this}; }

sElement* sElementChain::addElement(std::unique_ptr<sElement> element) {
    return addElement()->thisElement = element.release();
}

sElement* sElementChain::addRect(QPoint p1, QPoint p2, QColor c) {
    return addElement(std::make_unique<sRect>(p1, p2, c));
}
sElement* sElementChain::addCircle(QPoint p1, QPoint p2, QColor c) {
    return addElement(std::make_unique<sCircle>(p1, p2, c));
}
sElement* sElementChain::addPolyline(pointArray points, QColor c) {
    return addElement(std::make_unique<polyline>(points, c));
}
sElement* sElementChain::addPolygon(pointArray points, QColor c) {
    return addElement(std::make_unique<sPolygon>(points, c));
}
sElement* sElementChain::addArc(pointArray points, QColor c) { return addElement(std::make_unique<sArc>(points, c)); }
sElement* sElementChain::addText(QPoint p, QColor c, QString text) {
    return addElement(std::make_unique<sText>(p, c, text));
}
sElement* sElementChain::addPort(QPoint p, QString name) { return addElement(std::make_unique<port>(p, name)); }
sElement* sElementChain::addBusPort(QPoint p, QString nets) { return addElement(std::make_unique<busPort>(p, nets)); }

// The nodes change owner with the pointers, so home has to be set anew in both chains, for nodes
// in beside too. as_const keeps the loop from detaching the set.
void sElementChain::swap(sElementChain* other) {
    std::swap(firstElement, other->firstElement);
    beside.swap(other->beside);
    for (sElementChain* chain : {this, other}) {
        for (sElementList* node = chain->firstElement; node; node = node->nextElement) node->home = chain;
        for (sElementList* node : std::as_const(chain->beside)) node->home = chain;
    }
}

// The test for null comes first because an empty node would otherwise match a null element.
// Walking by the address of the link spares a special case for the head. Nodes in beside aren't
// searched.
std::unique_ptr<sElement> sElementChain::deleteElement(sElement* element) {
    for (sElementList** link = &firstElement; element && *link; link = &(*link)->nextElement)
        if (sElementList* node = *link; node->thisElement == element) {
            *link = node->nextElement;
            // Frees the node alone; its destructor leaves the element, which the returned pointer
            // now owns.
            delete node;
            return std::unique_ptr<sElement>(element);
        }
    return nullptr;
}

// After a removal link stays where it is, since it already leads to the following node; so empty
// nodes in a row all go.
void sElementChain::clean() {
    for (sElementList** link = &firstElement; *link;) {
        sElementList* node = *link;
        if (node->thisElement) {
            link = &node->nextElement;
        } else {
            *link = node->nextElement;
            delete node;
        }
    }
}

void sElementChain::infoMinMax(QPoint* min, QPoint* max) const {
    *min = QPoint(INT_MAX, INT_MAX);
    *max = QPoint(INT_MIN, INT_MIN);
    for (const sElement* e : elements()) e->infoMinMax(min, max);
}
