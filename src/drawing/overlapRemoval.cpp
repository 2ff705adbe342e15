#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/elementList.h"
#include "drawing/drawingField.h"
#include "geometry/elementIterator.h"
#include "geometry/rectangle.h"

#include <QHash>

#include <utility>

// Makes the shapes of a layer disjoint, from the lowest cells up. The area that two shapes share stays with one of
// them, so the layer covers what it covered before. Texts take no part.

void drawingField::removeOverlap() { removeOverlap(activeLayer); }

void drawingField::removeOverlap(int layer) {
    resetUndo();
    firstCell->clearMarker();
    removeOverlap(layer, currentCell);
    for (cell* c : cellWalk(firstCell)) c->deselectAll();
    setModifyChanged();
}

void drawingField::removeOverlap(int layer, cell* c) {
    removeOverlapFlat(layer, c);
    for (element* e : c->elements()) {
        cell* used = e->depend();
        if (!used || used->marker) continue;
        removeOverlap(layer, used);
        used->marker = true;
    }
    removeOverlapHier(layer, c);
}

// --- shapes of one cell

static QRect extentOf(element& e) {
    return QRect(QPoint(e.minimum().x(), e.maximum().y()), QPoint(e.maximum().x(), e.minimum().y()));
}

// What is left of a shape when `others` have been cut out. False: they don't share an area, or it can't be told.
template <typename function>
static bool cutOut(drawingField* drawing, element* e, function others, QList<pointArray>* rest) {
    booleanHandler boolean(drawing);
    boolean.quiet = true;
    if (!others(boolean)) return false;
    boolean.setB(e);
    QList<pointArray> shared = boolean.getAMultiB();
    if (shared.isEmpty() || boolean.failed()) return false;
    boolean.setA(e);
    for (pointArray& piece : shared) boolean.setB(&piece);
    *rest = boolean.getAMinusB();
    return !boolean.failed();
}

static void replaceShape(cell* c, elementList* node, const QList<pointArray>& pieces) {
    if (!node->thisElement->isPolygon())
        if (element* polygon = node->thisElement->convertToPolygon()) delete std::exchange(node->thisElement, polygon);
    for (qsizetype i = 1; i < pieces.size(); ++i) c->addElement(node->thisElement->copy())->setPoints(pieces.at(i));
    if (pieces.isEmpty())
        delete std::exchange(node->thisElement, nullptr);
    else
        node->thisElement->setPoints(pieces.first());
}

// A shape gives up what it shares with a later one of its cell and with anything below the cell. Nothing changes before
// all shapes have been looked at.
void drawingField::removeOverlapFlat(int layer, cell* c) {
    QHash<elementList*, int> order;
    for (elementList* l = c->firstElement; l; l = l->nextElement)
        if (l->thisElement && l->thisElement->isShape() && l->thisElement->layerNum == layer)
            order.insert(l, int(order.size()));
    QList<std::pair<elementList*, QList<pointArray>>> changes;
    for (elementList* l = c->firstElement; l; l = l->nextElement) {
        const int own = order.value(l, -1);
        if (own < 0) continue;
        const auto others = [&](booleanHandler& boolean) {
            bool any = false;
            elementIterator near(c, elementIterator::iterateLayer, layer);
            near.setRegion(extentOf(*l->thisElement), true);
            while (near.next()) {
                if (near.currentElement->isText()) continue;
                if (near.getLevel() == 0 && order.value(near.getOriginal(), -1) <= own) continue;
                boolean.setA(near.currentElement);
                any = true;
            }
            return any;
        };
        QList<pointArray> rest;
        if (cutOut(this, l->thisElement, others, &rest)) changes.append({l, rest});
    }
    for (const auto& [node, pieces] : changes) replaceShape(c, node, pieces);
    c->clean();
    c->paintInfoState = 0;
}

// --- shapes in different references

// Selects the shapes that overlap one in a later reference of the cell, and the references that lead to them.
static bool selectOverlapping(drawingField* drawing, int layer, cell* c) {
    bool any = false;
    elementIterator shapes(c, elementIterator::iterateLayer, layer);
    while (shapes.next()) {
        element* e = shapes.currentElement;
        if (shapes.getLevel() == 0 || e->isText()) continue;
        const auto others = [&](booleanHandler& boolean) {
            bool found = false;
            elementIterator later(shapes);
            later.setRegion(extentOf(*e), true);
            while (later.next()) {
                if (later.getLevel() == 0 || later.currentElement->isText()) continue;
                const bool sameReference = later.getTopRef() == shapes.getTopRef();
                if (sameReference && !shapes.getTopRef()->isCellrefArray()) continue;
                boolean.setA(later.currentElement);
                found = true;
            }
            return found;
        };
        QList<pointArray> rest;
        if (!cutOut(drawing, e, others, &rest)) continue;
        shapes.getOriginal()->thisElement->select = true;
        for (elementList* reference : shapes.getPath()) reference->thisElement->select = true;
        any = true;
    }
    return any;
}

// The cell without its selected shapes, at any depth behind selected references. Made once for each cell.
static cell* withoutSelected(drawingField* drawing, cell* c, QHash<cell*, cell*>* made) {
    if (cell* known = made->value(c)) return known;
    cell* rest = drawing->addCell(drawing->freeName(c->cellName + "_"));
    rest->marker = true;
    made->insert(c, rest);
    QList<element*> kept;
    for (elementList* l = c->firstElement; l; l = l->nextElement) {
        element* e = l->thisElement;
        if (!e || (e->select && !e->depend())) continue;
        element* copy = e->copy();
        if (e->select) copy->setCellRef(withoutSelected(drawing, e->depend(), made));
        copy->deselectAll();
        kept.prepend(copy);
    }
    for (element* e : kept) rest->addElement(e);
    return rest;
}

// Overlapping shapes are lifted into the cell, where they can be cut. Their references go on with cells that lack them.
void drawingField::removeOverlapHier(int layer, cell* c) {
    for (cell* c : cellWalk(firstCell)) c->deselectAll();
    if (!selectOverlapping(this, layer, c)) return;

    QList<element*> lifted;
    elementIterator shapes(c, elementIterator::iterateLayer, layer);
    while (shapes.next()) {
        bool chosen = shapes.getLevel() > 0 && shapes.getOriginal()->thisElement->select;
        for (elementList* reference : shapes.getPath()) chosen = chosen && reference->thisElement->select;
        if (chosen) lifted.append(shapes.currentElement->copy());
    }
    QHash<cell*, cell*> made;
    for (element* e : c->elements())
        if (e->select && e->depend()) e->setCellRef(withoutSelected(this, e->depend(), &made));
    for (element* e : lifted) c->addElement(e)->deselectAll();
    removeOverlapFlat(layer, c);
}
