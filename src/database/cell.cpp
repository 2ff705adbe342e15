#include "database/cell.h"

#include "database/cellEditing.h"

#include <QDateTime>

cell::cell() {
    const QDateTime now = QDateTime::currentDateTime();
    createdDate = modifiedDate = now.date();
    createdTime = modifiedTime = now.time();
}

cell::~cell() {
    scriptHandles::end(this);
    while (elementList* node = firstElement) {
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
    c->buildMarker = bool(buildMarker);
    for (element* e : elements()) c->addElement(e->copy());
    return c;
}

int cell::countElements() {
    int count = 0;
    for (elementList* node = firstElement; node; node = node->nextElement) count++;
    return count;
}

elementList* cell::addElement() {
    elementList* node = new elementList(nullptr, firstElement);
    firstElement = node;
    paintInfoState = 0;
    return node;
}

element* cell::addElement(element* e) {
    firstElement = new elementList(e, firstElement);
    paintInfoState = 0;  // behind the change: a reader that is just measuring has to notice
    return e;
}

void cell::addElements(elementList* chain) {
    if (!chain) return;
    paintInfoState = 0;
    elementList* last = chain;
    while (last->nextElement) last = last->nextElement;
    last->nextElement = firstElement;
    firstElement = chain;
}

static void clean(cell* c, elementList** link, const elementList* end) {
    for (elementList* node; (node = *link) != end;) {
        if (node->thisElement && !node->thisElement->correct()) {
            emptyNode(node);
            c->paintInfoState = 0;
        }
        if (node->thisElement) {
            link = &node->nextElement;
        } else {
            *link = node->nextElement;
            delete node;
        }
    }
}

void cell::clean() {
    elementList** link = &firstElement;
    for (const restingRuns::run& r : restingRuns::in(this)) {
        ::clean(this, link, r.first);
        link = &r.last->nextElement;
    }
    ::clean(this, link, nullptr);
}

void cell::cleanElements() {
    for (element* e : elements()) e->clean();
}

void cell::deleteElement(element* e) {
    for (elementList** link = &firstElement; elementList* node = *link; link = &node->nextElement) {
        if (node->thisElement != e) continue;
        *link = node->nextElement;
        emptyNode(node);
        delete node;
        break;
    }
    paintInfoState = 0;
}

void cell::deleteSelect() {
    for (elementList* node : awakeNodes(this)) {
        if (node->thisElement->select)
            emptyNode(node);
        else
            node->thisElement->deleteSelect();
    }
    clean();
    paintInfoState = 0;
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
    for (element* e : elements()) e->useLayer(used);
}

bool cell::hasText(bool* zeroWidth) {
    bool found = false;
    for (element* e : elements()) {
        if (!e->isText()) continue;
        if (!zeroWidth) return true;
        if (e->getWidth() < 1) return *zeroWidth = true;
        found = true;
    }
    return found;
}
