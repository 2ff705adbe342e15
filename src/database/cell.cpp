/*
 * Keeps the elements of a cell in a singly linked chain: makes, copies and frees it, adds to it at
 * the head and takes elements out. Deleting the selection takes two steps: nodes are emptied
 * first, while the chain stays linked, then clean() unlinks and frees them. Deleting a single
 * element unlinks its node at once. Some walks are divided into runs of the chain, whose findings
 * are kept apart and joined at the end.
 */
#include "database/cell.h"

#include "database/cellEditing.h"
#include "database/deletionSearch.h"
#include "geometry/cleanupCounts.h"

#include <QBitArray>
#include <QDateTime>

#include <atomic>
#include <map>
#include <mutex>

cell::cell() {
    // The clock is read once, so date and time belong together even around midnight, and both
    // pairs start out equal.
    const QDateTime now = QDateTime::currentDateTime();
    createdDate = modifiedDate = now.date();
    createdTime = modifiedTime = now.time();
}

cell::~cell() {
    scriptHandles::end(this);
    while (elementList* node = firstElement) {
        // The head moves on before the node is freed, as its link can't be read afterwards. An
        // empty node holds null, which delete accepts.
        firstElement = node->nextElement;
        delete node->thisElement;
        delete node;
    }
}

void cell::describeLike(const cell& other) {
    cellName = other.cellName;
    createdDate = other.createdDate;
    createdTime = other.createdTime;
    modifiedDate = other.modifiedDate;
    modifiedTime = other.modifiedTime;
    properties = other.properties;
}

cell* cell::copy() {
    auto* c = new cell;
    c->describeLike(*this);
    // Of the three marks only this one goes along; saved and marker start as false in the copy.
    c->buildMarker = bool(buildMarker);
    const auto add = [](elementChain& copies, element* e) { copies.addFirst(e->copy()); };
    chainInRuns(firstElement, add).appendTo(c);
    return c;
}

int cell::countElements() {
    int count = 0;
    // Empty nodes count too, so the number may drop with clean().
    for (elementList* node = firstElement; node; node = node->nextElement) count++;
    return count;
}

elementList* cell::addElement() {
    // Until the caller fills it, the node looks like a deleted one, and clean() would free it.
    elementList* node = new elementList(nullptr, firstElement);
    firstElement = node;
    return node;
}

element* cell::addElement(element* e) {
    firstElement = new elementList(e, firstElement);
    return e;
}

void cell::addElements(elementList* chain) {
    if (!chain) return;
    // The walk goes over the added chain, not over the cell's, so the cost depends on what is
    // added.
    elementList* last = chain;
    while (last->nextElement) last = last->nextElement;
    last->nextElement = firstElement;
    firstElement = chain;
}

void cell::clean() {
    struct row {  // what is left of it
        elementLink first;
        elementList* last = nullptr;
        const elementList* end = nullptr;
    };
    std::map<int, row> rows;
    std::mutex mutex;
    std::atomic<bool> anyDeleted = false;
    const knownRows known(this);  // where all is as it should be
    // Each run relinks its survivors by itself: of A, an empty node and C, A comes to point to C,
    // and the row notes A as first and C as last.
    inRuns(known.others(), [&](int number, elementList* node, int count) {
        row r;
        elementLink* link = &r.first;
        for (; count > 0; count--) {
            elementList* const next = node->nextElement;
            if (node->thisElement && !node->thisElement->correct()) {
                if (workContext::own.cleaned && node->thisElement->isShape()) workContext::own.cleaned->vanished++;
                emptyNode(node);
            }
            if (node->thisElement) {
                *link = r.last = node;
                link = &node->nextElement;
            } else {
                delete node;
                anyDeleted = true;
            }
            node = next;
        }
        r.end = node;
        const std::lock_guard guard(mutex);
        rows.emplace(number, r);
    });
    // Without a deletion each link was given the value it already had, and the last link of a run
    // wasn't touched, so the chain is still whole.
    if (!anyDeleted) return;
    // The place where the next survivor is linked in. This overwrites the last link of every
    // piece, which may still point to a freed node; the closing null does it for the end of the
    // chain.
    elementLink* link = &firstElement;
    const auto append = [&link](elementList* first, elementList* last) {
        *link = first;
        link = &last->nextElement;
    };
    auto next = rows.begin();
    const auto part = [&](const chainPart& p) {
        // A part can span several runs. The map yields them by number, and the one that ends where
        // the part ends is its last. A run without survivors has no first node and is passed over.
        for (bool isLast = false; !isLast; ++next) {
            const row& r = next->second;
            if (r.first) append(r.first, r.last);
            isLast = r.end == p.end;
        }
    };
    known.inOrder(part, [&](const knownRows::row& r) { append(r->first, r->last); });
    *link = nullptr;
}

void cell::cleanElements() {
    for (element* e : elements()) e->clean();
}

void cell::deleteElement(element* e) {
    static thread_local deletionSearch search;
    // Nothing happens when the element isn't found. A null node before it means that it stands at
    // the head.
    if (const std::optional<elementList*> before = search.nodeBefore(this, e)) {
        elementLink* const link = *before ? &(*before)->nextElement : &firstElement;
        elementList* const node = *link;
        *link = node->nextElement;
        emptyNode(node);
        delete node;
        search.end(this, e, node, *before);
    }
}

void cell::deleteSelect() {
    // Elements selected as a whole go; others lose their selected points only, and clean() then
    // drops those that are no longer correct().
    eachSelectedNode(this, [](elementList* node) {
        node->thisElement->select ? emptyNode(node) : node->thisElement->deleteSelect();
    });
    clean();
}

void cell::deleteLayer(int layer) {
    deleteIf(this, [layer](element* e) { return e->layerNum == layer && !isReference(e); });
}

void cell::clearNode() {
    for (element* e : elements()) e->clearNode();
}

void cell::clearNodes() { clearNode(); }

void cell::clearProperties() {
    for (element* e : elements()) e->properties.clear();
}

bool cell::useLayer(int layer) {
    for (element* e : elements())
        if (e->useLayer(layer)) return true;
    return false;
}

void cell::useLayer(QBitArray* used) {
    const auto add = [used](QBitArray& own, element* e) {
        // Each run fills bits of its own, sized at its first element, so no two runs write to the
        // same array.
        if (own.isEmpty()) own.resize(used->size());
        e->useLayer(&own);
    };
    for (const QBitArray& own : gatherInRuns<QBitArray>(firstElement, add)) *used |= own;
}

bool cell::hasText(bool* zeroWidth) {
    bool found = false;
    for (element* e : elements()) {
        if (!e->isText()) continue;
        if (!zeroWidth) return true;
        // With a flag, one text of width 0 settles both answers. The flag is never lowered here,
        // so the caller has to set it to false before.
        if (e->getWidth() < 1) return *zeroWidth = true;
        found = true;
    }
    return found;
}
