#include "boolmw/booleanHandler.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/elementIterator.h"
#include "database/elementList.h"
#include "design/undoSteps.h"
#include "drawing/drawingField.h"
#include "geometry/boxIndex.h"
#include "geometry/outlineExtent.h"
#include "geometry/placing.h"

#include <QHash>
#include <QSet>

#include <algorithm>
#include <memory>
#include <new>
#include <unordered_set>
#include <utility>
#include <vector>

// Makes the shapes of a layer disjoint, from the lowest cells up. The area that two shapes share stays with one of
// them, so the layer covers what it covered before, also when the user ends it half way: work that may be ended comes
// before the changes of a step. Texts take no part.

void drawingField::removeOverlap() { removeOverlap(activeLayer); }

void drawingField::removeOverlap(int layer) {
    steps->expectAnything();
    firstCell->clearMarker();
    const auto end = [this, before = changeCount()] {  // what is done by then is right
        for (cell* c : cellWalk(firstCell)) c->deselectAll();
        if (changeCount() != before) otherCellsChange();
    };
    try {
        removeOverlap(layer, currentCell);
    } catch (const workAborted&) {
    } catch (const std::bad_alloc&) {
        end();
        throw;
    }
    end();
}

void drawingField::removeOverlap(int layer, cell* c) {
    abortCheck::now();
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

static QRect extentOf(element& e) { return rectOf(e.depend() ? paintedExtent(e) : outlineExtent(e)); }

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

namespace {

// The shapes below a cell that come near a place. Each reference is a cell of its own here, so that only those near by
// are walked.
class drawnBelow {
 public:
    drawnBelow(cell* c, int l) : layer(l) {
        std::vector<QRect> extents;
        abortCheck check;
        for (elementList* node = c->firstElement; node; node = node->nextElement) {
            check();
            if (!node->thisElement || !node->thisElement->depend()) continue;
            nodes.push_back(node);
            extents.push_back(extentOf(*node->thisElement));
            placed.push_back(std::make_unique<cell>());
            placed.back()->addElement(node->thisElement->copy());
        }
        index = boxIndex(extents);
    }

    // Calls visit(shape) for those on the layer that touch the window, in the references from `first` on.
    template <typename function>
    void search(const QRect& window, int first, function visit) const {
        index.search(window, [&](int i) {
            if (i < first) return;
            elementIterator shapes(placed[i].get(), elementIterator::iterateLayer, layer);
            shapes.setRegion(window, true);
            for (abortCheck check; shapes.next(); check())
                if (!shapes.currentElement->isText()) visit(shapes.currentElement);
        });
    }

    int layer;
    std::vector<elementList*> nodes;
    std::vector<std::unique_ptr<cell>> placed;
    boxIndex index{{}};
};

}  // namespace

// A shape gives up what it shares with a later one of its cell and with anything below the cell. Nothing changes before
// all shapes have been looked at.
void drawingField::removeOverlapFlat(int layer, cell* c) {
    std::vector<elementList*> own;
    std::vector<QRect> extents;
    for (elementList* l = c->firstElement; l; l = l->nextElement)
        if (l->thisElement && l->thisElement->isShape() && l->thisElement->layerNum == layer) {
            own.push_back(l);
            extents.push_back(extentOf(*l->thisElement));
        }
    if (own.empty()) return;
    const boxIndex index(extents);
    const drawnBelow below(c, layer);
    std::vector<std::pair<elementList*, QList<pointArray>>> changes;
    for (int i = 0; i < int(own.size()); ++i) {
        abortCheck::now();
        const auto others = [&](booleanHandler& boolean) {
            bool any = false;
            const auto take = [&](element* e) {
                boolean.setA(e);
                any = true;
            };
            index.search(extents[i], [&](int k) {
                if (k > i) take(own[k]->thisElement);
            });
            below.search(extents[i], 0, take);
            return any;
        };
        QList<pointArray> rest;
        if (cutOut(this, own[i]->thisElement, others, &rest)) changes.push_back({own[i], rest});
    }
    if (!changes.empty()) setModifyChanged();
    for (const auto& [node, pieces] : changes) replaceShape(c, node, pieces);
    c->clean();
}

// --- shapes in different references

using nodeSet = std::unordered_set<const elementList*>;

// Calls visit(walk) for each shape of the layer that a reference of the cell places.
template <typename function>
static void walkPlaced(const drawnBelow& below, int reference, function visit) {
    elementIterator shapes(below.placed[reference].get(), elementIterator::iterateLayer, below.layer);
    for (abortCheck check; shapes.next(); check())
        if (!shapes.currentElement->isText()) visit(shapes);
}

// The shapes that overlap one in a later reference of the cell, and the references that lead to them. The members of an
// array count as references of their own.
static nodeSet findOverlapping(drawingField* drawing, const drawnBelow& below) {
    nodeSet found;
    for (int i = 0; i < int(below.nodes.size()); ++i) {
        element* reference = below.nodes[i]->thisElement;
        bool touched = reference->isCellrefArray();
        below.index.search(extentOf(*reference), [&](int k) { touched = touched || k > i; });
        if (!touched) continue;
        walkPlaced(below, i, [&](elementIterator& shapes) {
            abortCheck::now();
            const QRect extent = extentOf(*shapes.currentElement);
            const auto others = [&](booleanHandler& boolean) {
                bool any = false;
                const auto take = [&](element* other) {
                    boolean.setA(other);
                    any = true;
                };
                below.search(extent, i + 1, take);
                if (!reference->isCellrefArray()) return any;
                elementIterator later(shapes);
                later.setRegion(extent, true);
                for (abortCheck check; later.next(); check())
                    if (!later.currentElement->isText()) take(later.currentElement);
                return any;
            };
            QList<pointArray> rest;
            if (!cutOut(drawing, shapes.currentElement, others, &rest)) return;
            found.insert(shapes.getOriginal());
            for (const elementList* upper : shapes.getPath().mid(1)) found.insert(upper);
            found.insert(below.nodes[i]);
        });
    }
    return found;
}

namespace {

// New cells without the given shapes, at any depth behind given references. Each is made once.
class cellsWithout {
 public:
    cellsWithout(const nodeSet& given, drawingField* d) : shapes(given), drawing(d) {
        for (cell* c : cellWalk(drawing->firstCell)) names.insert(c->cellName);
    }

    cell* of(cell* c) {
        if (cell* known = made.value(c)) return known;
        cell* rest = drawing->addCell(freeName(c->cellName + "_"));
        rest->marker = true;
        made.insert(c, rest);
        QList<element*> kept;
        for (elementList* l = c->firstElement; l; l = l->nextElement) {
            element* e = l->thisElement;
            const bool isGiven = shapes.contains(l);
            if (!e || (isGiven && !e->depend())) continue;
            kept.prepend(e->copy());
            if (isGiven) kept.first()->setCellRef(of(e->depend()));
        }
        for (element* e : kept) rest->addElement(e);
        return rest;
    }

 private:
    // There may be a hundred thousand of them in the end.
    QString freeName(const QString& stem) {
        int n = 1;
        while (names.contains(stem + QString::number(n))) ++n;
        return *names.insert(stem + QString::number(n));
    }

    const nodeSet& shapes;
    drawingField* const drawing;
    QSet<QString> names;
    QHash<cell*, cell*> made;
};

}  // namespace

// Overlapping shapes are lifted into the cell, where they can be cut. Their references go on with cells that lack them.
void drawingField::removeOverlapHier(int layer, cell* c) {
    const drawnBelow below(c, layer);
    const nodeSet overlapping = findOverlapping(this, below);
    if (overlapping.empty()) return;

    const auto isOverlapping = [&](const elementList* node) { return overlapping.contains(node); };
    std::vector<std::unique_ptr<element>> lifted;
    for (int i = 0; i < int(below.nodes.size()); ++i) {
        if (!isOverlapping(below.nodes[i])) continue;
        walkPlaced(below, i, [&](elementIterator& shapes) {
            if (isOverlapping(shapes.getOriginal()) && std::ranges::all_of(shapes.getPath().mid(1), isOverlapping))
                lifted.emplace_back(shapes.currentElement->copy());
        });
    }
    cellsWithout rest(overlapping, this);
    for (elementList* node : below.nodes)
        if (isOverlapping(node)) node->thisElement->setCellRef(rest.of(node->thisElement->depend()));
    for (std::unique_ptr<element>& e : lifted) c->addElement(e.release());
    removeOverlapFlat(layer, c);
}
