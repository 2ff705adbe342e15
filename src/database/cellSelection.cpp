/*
 * Selects, deselects and relabels the elements of one cell. The elements come in two portions, the
 * rows that knownRows keeps and the others outside them, and the templates at the top run one
 * piece of work over both. That work may run on several processors at once, so whatever it shares
 * has to be atomic, gathered in separate parts, or only read. Selections by rectangle go through
 * byArea::select, which first collects which placed cells can be seen and then visits the
 * elements. The last part matches text labels to the shapes they touch.
 */
#include "database/box.h"
#include "database/cellEditing.h"
#include "database/elementCrowd.h"
#include "database/knownNode.h"
#include "database/knownRows.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "database/visibility.h"

#include <atomic>
#include <map>
#include <unordered_map>

namespace {

// On all processors: each element looks only at itself.
template <class Work>
void eachAny(cell* c, Work work) {
    knownRows known(c);
    eachInRuns(known.others(), work);
    known.selectAny([&work](std::span<element* const> some) { std::ranges::for_each(some, work); });
}

// The operation and its arguments are copied once into the closure, and the calls for all elements
// use that one set. An argument that is a pointer, such as the translator in mapLayer, is
// therefore shared by calls that may run at the same time.
template <class Operation, class... Arguments>
void each(cell* c, Operation operation, Arguments... arguments) {
    eachAny(c, [=](element* e) { (e->*operation)(arguments...); });
}

// The same for what leaves alone all that isn't selected.
template <class Operation, class... Arguments>
void eachSelected(cell* c, Operation operation, Arguments... arguments) {
    eachSelectedNode(c, [=](elementList* n) { (n->thisElement->*operation)(arguments...); });
}

using crowd = std::span<element* const>;
using area = knownRows::area;

// The same for what goes by places: work(elements) gets many at a time.
template <class Work>
void eachCrowd(const area& where, cell* c, Work work) {
    knownRows known = knownRows::found(c);
    // selectIn receives the whole area and so knows how to begin for the rows. The others have no
    // such step, so their old selection is cleared or completed here, and this has to happen
    // before the work adds its own result.
    crowdsInRuns(known.others(), [&](crowd some) {
        if (where.begins == byArea::withNothing) elementCrowd::deselectAll(some);
        if (where.begins == byArea::withEverything) elementCrowd::selectAll(some);
        work(some);
    });
    known.selectIn(where, work);
}

template <class Each>
void eachThere(const area& where, cell* c, Each each) {
    eachCrowd(where, c, [&](crowd some) { std::ranges::for_each(some, each); });
}

// The same for the elements for which a kind test holds.
template <class Operation>
void eachOf(cell* c, bool (element::*kind)() const, Operation operation) {
    eachAny(c, [=](element* e) {
        if ((e->*kind)()) (e->*operation)();
    });
}

template <class Operation, class... Arguments>
void eachOfNode(cell* c, int node, Operation operation, Arguments... arguments) {
    eachAny(c, [=](element* e) {
        if (e->getNode() == node) (e->*operation)(arguments...);
    });
}

template <class Operation>
void eachText(cell* c, const QString& text, int layer, Operation operation) {
    // A negative layer matches texts on every layer. The name has to be equal as a whole, not just
    // contain the text.
    eachAny(c, [=](element* e) {
        if (e->isText() && e->getName() == text && (layer < 0 || e->layerNum == layer)) (e->*operation)();
    });
}

// Which of the cells that are placed in this one can be seen. Each is asked once, wherever it is placed.
std::unordered_map<cell*, bool> seenCells(cell* c) {
    std::unordered_map<cell*, bool> seen;
    const auto ask = [&seen](cell* placed) {
        // try_emplace enters a placed cell with false and reports whether it was new, so isSeen
        // runs for the first placement only and later ones find the answer.
        if (const auto [known, isNew] = seen.try_emplace(placed); isNew) known->second = isSeen(placed);
    };
    knownRows(c).inOrder(
        [ask](const chainPart& part) {
            for (const elementList* n = part.first; n != part.end; n = n->nextElement)
                if (n->thisElement && n->thisElement->depend()) ask(n->thisElement->depend());
        },
        [ask](const knownRows::row& r) {
            // A row lists the cells placed in it, so its elements need not be visited one by one.
            for (const auto& [placed, version] : r->placed) ask(placed);
        });
    return seen;
}

}  // namespace

void byArea::select(cell* c, QRect r, const areaSelection& s, beginning b) {
    const area where{r, s.selects, s.kinds, b};
    // Visibility matters only when references are being selected. For a deselection the map stays
    // empty and is not consulted, so references to hidden cells can still be deselected.
    const bool takesCells = s.selects && (s.ofReferences || s.kinds == referencesOnly);
    const auto seen = takesCells ? seenCells(c) : std::unordered_map<cell*, bool>();
    const auto each = [&](element* e) {
        // The at() relies on seenCells having met every cell that an element here depends on; a
        // missing one would throw.
        if (takesCells && e->depend() && !seen.at(e->depend())) return;
        (e->*(s.ofReferences && e->depend() ? s.ofReferences : s.operation))(r);
    };
    if (s.kinds == referencesOnly) return eachThere(where, c, each);
    eachCrowd(where, c, [&](crowd some) { elementCrowd::selectWithin(some, r, s.selects, each); });
}

// These eight differ only in the areaSelection they hand over. How the selection begins is left to
// the default of byArea::select.
void cell::fSelect(QRect r) { byArea::select(this, r, byArea::fSelect); }
void cell::fAllSelect(QRect r) { byArea::select(this, r, byArea::fAllSelect); }
void cell::pSelect(QRect r) { byArea::select(this, r, byArea::pSelect); }
void cell::cSelect(QRect r) { byArea::select(this, r, byArea::cSelect); }
void cell::fDeselect(QRect r) { byArea::select(this, r, byArea::fDeselect); }
void cell::fAllDeselect(QRect r) { byArea::select(this, r, byArea::fAllDeselect); }
void cell::pDeselect(QRect r) { byArea::select(this, r, byArea::pDeselect); }
void cell::cDeselect(QRect r) { byArea::select(this, r, byArea::cDeselect); }
void cell::fSelectLayer(QRect r, int layer) {
    // The layer is narrowed to short, so it has to lie between -32768 and 32767 to keep its value.
    // With asItIs, what was selected before stays selected.
    eachThere({r, true, everything, byArea::asItIs}, this, [=](element* e) { e->fSelectLayer(r, short(layer)); });
}
void cell::fDeselectLayer(QRect r, int layer) {
    eachThere({r, false, everything, byArea::asItIs}, this, [=](element* e) { e->fDeselectLayer(r, short(layer)); });
}

void cell::selectAll() {
    knownRows known(this);
    crowdsInRuns(known.others(), elementCrowd::selectAll);
    known.selectAny(elementCrowd::selectAll);
}
void cell::deselectAll() {
    knownRows known(this);
    // Visiting what is awake is enough here, as it is in selection(). The rows are told that
    // nothing is selected only after the elements themselves have been cleared.
    crowdsInRuns(known.awake(), elementCrowd::deselectAll);
    known.noteNoneSelected();
}
void cell::invertSelect() { each(this, &element::invertSelect); }
void cell::selectVisible() {
    // The map is complete before the elements are visited and is only read from then on, so the
    // parallel calls need no lock. A reference is selected as a whole if its cell can be seen;
    // other elements decide for themselves.
    const auto seen = seenCells(this);
    eachAny(this, [&seen](element* e) {
        if (!e->depend())
            e->selectVisible();
        else if (seen.at(e->depend()))
            e->selectAll();
    });
}
void cell::selectLayer(int layer) { each(this, &element::selectLayer, layer); }
// Deselecting can change only what is selected, so the walk over selected nodes suffices, while
// selectLayer has to visit every element.
void cell::deselectLayer(int layer) { eachSelected(this, &element::deselectLayer, layer); }
void cell::selectDatatype(int type) { each(this, &element::selectDatatype, type); }
void cell::nextPoint() { eachSelected(this, &element::nextPoint); }

void cell::pathSelectVisible() { eachOf(this, &element::isPath, &element::selectVisible); }
void cell::pathDeselect() { eachOf(this, &element::isPath, &element::deselectAll); }
void cell::boxSelectVisible() { eachOf(this, &element::isBox, &element::selectVisible); }
void cell::boxDeselect() { eachOf(this, &element::isBox, &element::deselectAll); }
void cell::polygonSelectVisible() { eachOf(this, &element::isPolygon, &element::selectVisible); }
void cell::polygonDeselect() { eachOf(this, &element::isPolygon, &element::deselectAll); }
void cell::textSelectVisible() { eachOf(this, &element::isText, &element::selectVisible); }
void cell::textDeselect() { eachOf(this, &element::isText, &element::deselectAll); }

void cell::selectCellref(QString name) {
    eachAny(this, [&name](element* e) {
        if (e->depend() && e->depend()->cellName == name) e->selectAll();
    });
}

void cell::selectNode(int node) { eachOfNode(this, node, &element::selectAll); }
void cell::deselectNode(int node) { eachOfNode(this, node, &element::deselectAll); }
void cell::selectNodeOnLayer(int node, int layer) { eachOfNode(this, node, &element::selectLayer, layer); }
void cell::deselectNodeOnLayer(int node, int layer) { eachOfNode(this, node, &element::deselectLayer, layer); }

void cell::selectText(QString text, int layer) { eachText(this, text, layer, &element::selectVisible); }
void cell::deselectText(QString text, int layer) { eachText(this, text, layer, &element::deselectAll); }

void cell::setDatatypeSelect(int type) { eachSelected(this, &element::setDatatypeSelect, type); }
void cell::moveToLayerSelect(int layer) { eachSelected(this, &element::moveToLayerSelect, layer); }
void cell::mapLayer(layerTranslator* t) { each(this, &element::mapLayer, t); }

// The else matters: with a = 3 and b = 7 an element on layer 3 moves to 7, and a second
// independent test would move it straight back to 3.
static void swapLayerOf(element* e, int a, int b) {
    if (e->layerNum == a)
        e->layerNum = short(b);
    else if (e->layerNum == b)
        e->layerNum = short(a);
}

void cell::swapLayer(int a, int b) {
    for (element* e : elements()) swapLayerOf(e, a, b);
}

void cell::swapLayerSelect(int a, int b) {
    changeSelected(this, [=](elementList* n) { swapLayerOf(n->thisElement, a, b); });
}

void cell::select(elementList* node) { node->thisElement->selectAll(); }
void cell::deselect(elementList* node) { node->thisElement->deselectAll(); }

elementCount cell::countSelect() {
    knownRows known(this);
    // The rows supply their own total. The others are counted into a separate part for each run,
    // and the parts are added up afterwards, so no counter is shared.
    elementCount count = known.countSelect();
    const auto add = [](elementCount& part, element* e) { e->countSelect(&part); };
    for (const elementCount& part : gatherInRuns<elementCount>(known.others(), add)) count += part;
    return count;
}

std::vector<element*> cell::selection() {
    using list = std::vector<element*>;
    const auto add = [](list& found, element* e) {
        if (e->hasSelection()) found.push_back(e);
    };
    return listInRuns<list>(knownRows(this).awake(), add);
}

// Scripts walk a selection of millions by one call for each element.
element* cell::selectedElement(element* after) {
    // Remembers the node of the element returned last on this thread, so that the next call can go
    // on from there. Searching from firstElement each time would make a walk over n elements cost
    // about n * n / 2 steps.
    static thread_local knownNode last;  // of the element that was given
    elementList* node = firstElement;
    if (after) {
        // The remembered node counts only if it still holds the given element; otherwise the chain
        // is searched from its start. If the element isn't in the chain at all, the result is
        // null, just as at the end of the selection.
        if (elementList* known = last.in(this); known && known->thisElement == after) node = known;
        while (node && node->thisElement != after) node = node->nextElement;
        if (node) node = node->nextElement;
    }
    while (node && !(node->thisElement && node->thisElement->select)) node = node->nextElement;
    if (!node) return nullptr;
    last = {this, node};
    return node->thisElement;
}

int cell::selectTouchingOrOverlapping(element* e) {
    // Atomic because take may run on several processors at once.
    std::atomic<int> count = 0;
    const auto take = [&](element* other) {
        // The && joins two elements and is the real test of the pair; the rectangle given below
        // only narrows down the candidates. The element itself is left out, but others count even
        // if they were selected before.
        if (other == e || !(*other && *e)) return;
        other->selectAll();
        count++;
    };
    eachThere({QRect(e->minimum(), e->maximum()), true, everything, byArea::asItIs}, this, take);
    return count;
}

int cell::selectTouchingOrOverlapping(QRect r) {
    // The shape never joins the cell, so no element is skipped as being the shape itself.
    box shape(r, 0);
    return selectTouchingOrOverlapping(&shape);
}

int cell::selectTouchingOrOverlapping(pointArray points) {
    polygon shape(points, 0);
    return selectTouchingOrOverlapping(&shape);
}

// --- labels

namespace {

// The texts that may label a shape, by the x of their anchors, so that each shape looks only at those in its reach.
class labels {
 public:
    labels(cell* c, const QString& label, int layer) {
        using list = std::vector<element*>;
        const auto add = [&](list& found, element* e) {
            if (e->isText() && e->layerNum == layer && (label.isEmpty() || e->getName() == label)) found.push_back(e);
        };
        // The texts are gathered in runs, but entered one after another, since a multimap can't be
        // filled by several threads at once. It keeps texts that share the same x.
        for (element* e : listInRuns<list>(c->firstElement, add)) byColumn.emplace(e->getText()->pos->x(), e);
    }

    bool touch(element* shape) const {
        const int right = shape->maximum().x();
        // For a shape from x = 10 to 30 and texts at 5, 10, 25 and 40, the loop starts at 10,
        // tests 10 and 25, and stops at 40. Both edges are included.
        for (auto i = byColumn.lower_bound(shape->minimum().x()); i != byColumn.end() && i->first <= right; ++i)
            if (*i->second && *shape) return true;
        return false;
    }

 private:
    std::multimap<int, element*> byColumn;
};

template <class Operation>
void eachLabeledShape(cell* c, int textLayer, const QString& label, int shapeLayer, Operation operation) {
    // A negative shape layer means that the shapes lie on the layer of the texts.
    if (shapeLayer < 0) shapeLayer = textLayer;
    const labels found(c, label, textLayer);
    eachAny(c, [&](element* e) {
        if (e->isShape() && e->layerNum == shapeLayer && found.touch(e)) (e->*operation)();
    });
}

}  // namespace

void cell::selectLabeledShapesOnLayer(int textLayer, QString label, int shapeLayer) {
    eachLabeledShape(this, textLayer, label, shapeLayer, &element::selectAll);
}

void cell::deselectLabeledShapesOnLayer(int textLayer, QString label, int shapeLayer) {
    eachLabeledShape(this, textLayer, label, shapeLayer, &element::deselectAll);
}
