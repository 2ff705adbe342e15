#include "database/cellEditing.h"
#include "database/snapTargets.h"

// Conversions come for the selected elements, whose results are selected, and for all elements of a kind.
namespace {

enum extentOfWork { selectedOnly, all };

// Calls convert(node) for every element that takes part.
template <class Convert>
void eachNode(cell* c, extentOfWork work, Convert convert) {
    if (work == all) restingRuns::forgetAll(c);
    for (elementList* n : awakeNodes(c))
        if (work == all || n->thisElement->select) convert(n);
}

// The new element takes the node over; it is selected when the old one was, or always.
bool replaceKeepingSelection(elementList* node, element* e, bool always = false) {
    if (!e) return false;
    const bool on = always || node->thisElement->select;
    if (on) e->select = true;
    return replaceElement(node, e);
}

// The letters of a text go in front of the list. A text without letters stays.
void convertTextAt(cell* c, elementList* node) {
    elementList* letters = node->thisElement->convertText();
    if (!letters) return;
    for (elementList* n = letters; n; n = n->nextElement)
        if (n->thisElement && node->thisElement->select) n->thisElement->select = true;
    emptyNode(node);
    c->addElements(letters);
}

void toPolygons(cell* c, extentOfWork work) {
    eachNode(c, work, [c](elementList* n) {
        if (n->thisElement->isText())
            convertTextAt(c, n);
        else if (n->thisElement->isBox() || n->thisElement->isPath())
            replaceKeepingSelection(n, n->thisElement->convertToPolygon());
    });
    c->clean();
    c->paintInfoState = 0;
}

// Conversions that may give several elements: the first one takes the node, the others go in front.
template <class Convert>
void toSeveral(cell* c, extentOfWork work, Convert convert) {
    elementList others;
    eachNode(c, work, [&](elementList* n) { replaceKeepingSelection(n, convert(n->thisElement, &others), true); });
    c->addElements(others.nextElement);
    c->clean();
    c->paintInfoState = 0;
}

void toPaths(cell* c, extentOfWork work) {
    toSeveral(c, work, [](element* e, elementList* others) { return e->convertToPath(others); });
}

void toSingleLines(cell* c, extentOfWork work) {
    toSeveral(c, work,
              [](element* e, elementList* others) { return e->isPath() ? e->convertToLines(others) : nullptr; });
}

void toBoxes(cell* c, extentOfWork work) {
    eachNode(c, work, [c](elementList* n) {
        if (n->thisElement->isPolygon() && replaceKeepingSelection(n, n->thisElement->convertToBox()))
            c->paintInfoState = 0;
    });
}

void closePaths(cell* c, extentOfWork work, element* (element::*close)()) {
    eachNode(c, work, [=](elementList* n) {
        if (n->thisElement->isPath() && replaceKeepingSelection(n, (n->thisElement->*close)())) c->paintInfoState = 0;
    });
    c->clean();
}

}  // namespace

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
        convertTextAt(this, n);
        if (n->thisElement && n->thisElement->isText()) n->thisElement->setWidth(own);  // it has no outlines
    });
    clean();
}

void cell::toCircleSelect() {
    paintInfoState = 0;
    eachNode(this, selectedOnly, [](elementList* n) {
        if (n->thisElement->isBox()) {
            element* outline = n->thisElement->convertToPolygon();
            if (outline) outline->select = true;
            if (outline) replaceKeepingSelection(n, outline->convertToCircle());
            delete outline;
        }
        if (n->thisElement->isPolygon()) replaceKeepingSelection(n, n->thisElement->convertToCircle());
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
    elementChain meshes;
    for (elementList* n : awakeNodes(this)) {
        if (tooManyWires(*n->thisElement, std::int64_t(width) + space)) continue;
        elementList* mesh = n->thisElement->convertToMesh(width, space);
        if (!mesh) continue;
        meshes.addFirst(mesh);
        emptyNode(n);
    }
    meshes.appendTo(this);
    clean();
}

void cell::snapShapeSelect(int range) {
    paintInfoState = 0;
    snapTargets targets;
    for (element* e : elements()) e->snapSelectGet(&targets);
    for (element* e : elements()) e->snapSelectSnap(&targets, range);
}
