#include "database/cellEditing.h"
#include "database/untreatedShapes.h"

#include <algorithm>
#include <vector>

// Conversions come for the selected elements, whose results are selected, and for all elements of a kind.
namespace {

enum extentOfWork { selectedOnly, all };

// Calls convert(node) for every element that takes part, for selected ones on all processors.
template <class Convert>
void eachNode(cell* c, extentOfWork work, Convert convert) {
    if (work == selectedOnly) return changeSelected(c, convert);
    const toTheEnd whole;
    for (elementList* n = c->firstElement; n; n = n->nextElement)
        if (n->thisElement) convert(n);
}

// The new element takes the node over; it is selected when the old one was.
bool replaceKeepingSelection(elementList* node, element* e) {
    if (!e) return false;
    if (node->thisElement->select) e->select = true;
    return replaceElement(node, e);
}

// For all elements of a kind; change(node) returns further ones, which go in front of the list.
template <class Change>
void toPieces(cell* c, extentOfWork work, Change change) {
    if (work == selectedOnly) return breakSelected(c, change);
    eachNode(c, all, [=](elementList* n) { c->addElements(change(n)); });
    c->clean();
}

void toPolygons(cell* c, extentOfWork work) { toPieces(c, work, toPolygon); }

// Conversions that may give several elements: the first one takes the node.
template <class Convert>
void toSeveral(cell* c, extentOfWork work, Convert convert) {
    toPieces(c, work, [=](elementList* n) {
        elementList others;
        replaceKeepingSelection(n, convert(n->thisElement, &others));
        return others.nextElement;
    });
}

void toPaths(cell* c, extentOfWork work) {
    toSeveral(c, work, [](element* e, elementList* others) { return e->convertToPath(others); });
}

void toSingleLines(cell* c, extentOfWork work) {
    toSeveral(c, work,
              [](element* e, elementList* others) { return e->isPath() ? e->convertToLines(others) : nullptr; });
}

void toBoxes(cell* c, extentOfWork work) {
    eachNode(c, work, [](elementList* n) {
        if (n->thisElement->isPolygon()) replaceKeepingSelection(n, n->thisElement->convertToBox());
    });
}

void closePaths(cell* c, extentOfWork work, element* (element::*close)()) {
    eachNode(c, work, [=](elementList* n) {
        if (n->thisElement->isPath() && !replaceKeepingSelection(n, (n->thisElement->*close)())) untreatedShapes::add();
    });
    c->clean();
}

}  // namespace

// The letters of a text are further elements. A text without letters stays.
elementList* toPolygon(elementList* node) {
    element* const e = node->thisElement;
    if ((e->isText() || e->isPath()) && e->getWidth() <= 0) {
        untreatedShapes::addWithoutWidth();
        return nullptr;
    }
    if (!e->isText()) {
        if (e->isBox() || e->isPath()) replaceKeepingSelection(node, e->convertToPolygon());
        return nullptr;
    }
    elementList* const letters = e->convertText();
    for (elementList* n = letters; n; n = n->nextElement)
        if (n->thisElement && e->select) n->thisElement->select = true;
    if (letters) emptyNode(node);
    return letters;
}

void cell::toPolygonSelect() { toPolygons(this, selectedOnly); }
void cell::toPolygon() { toPolygons(this, all); }
void cell::toPathSelect() { toPaths(this, selectedOnly); }
void cell::toPath() { toPaths(this, all); }
void cell::toLinesSelect() { toSingleLines(this, selectedOnly); }
void cell::toLines() { toSingleLines(this, all); }
void cell::toBoxSelect() { toBoxes(this, selectedOnly); }
void cell::toBox() { toBoxes(this, all); }
void cell::closeToPolygonSelect() { closePaths(this, selectedOnly, &element::closeToPolygon); }
void cell::closeToPolygon() { closePaths(this, all, &element::closeToPolygon); }
void cell::convertToPolygonIfClosedSelect() { closePaths(this, selectedOnly, &element::convertToPolygonIfClosed); }
void cell::convertToPolygonIfClosed() { closePaths(this, all, &element::convertToPolygonIfClosed); }

void cell::textToPolygon(int width) {
    eachNode(this, all, [=, this](elementList* n) {
        if (!n->thisElement->isText()) return;
        const int own = n->thisElement->getWidth();
        if (own < 1 && width < 1) return;
        if (own < 1) n->thisElement->setWidth(width);
        addElements(::toPolygon(n));
        if (n->thisElement && n->thisElement->isText()) n->thisElement->setWidth(own);  // it has no outlines
    });
    clean();
}

void cell::toCircleSelect() {
    changeWhole(this, [](elementList* n) -> elementList* {
        if (!n->thisElement->select) return nullptr;
        if (n->thisElement->isBox()) {
            const std::unique_ptr<element> outline(n->thisElement->convertToPolygon());
            if (outline) outline->select = true;
            if (outline) replaceKeepingSelection(n, outline->convertToCircle());
        }
        if (n->thisElement->isPolygon()) replaceKeepingSelection(n, n->thisElement->convertToCircle());
        return nullptr;
    });
}

// More wires than memory holds: the shape stays as it is.
static bool tooManyWires(element& e, std::int64_t pitch) {
    constexpr std::int64_t most = 50'000'000;
    const QPoint lower = e.minimum(), upper = e.maximum();
    const std::int64_t extent = std::int64_t(upper.x()) - lower.x() + upper.y() - lower.y();
    return pitch > 0 && extent / pitch > most;
}

void cell::toMeshSelect(int width, int space) {
    const auto change = [=](elementList* n) -> elementList* {
        element* const e = n->thisElement;
        if (!e->select || !(e->isBox() || e->isPolygon())) return nullptr;
        elementList* const mesh =
            tooManyWires(*e, std::int64_t(width) + space) ? nullptr : e->convertToMesh(width, space);
        if (!mesh) untreatedShapes::add();
        if (mesh) emptyNode(n);
        return mesh;
    };
    changeWhole(this, change).appendTo(this);
    clean();
}
