/*
 * Replaces selected references by the contents of their cells, for one level or down to the
 * shapes, and copies shapes out of the hierarchy by layer or selection. Results are gathered in a
 * chain of their own and joined to the cell afterwards, so that a walk doesn't meet what it adds.
 * Work that would give too many shapes is refused with a message before it begins.
 */
#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "database/cellEditing.h"
#include "database/cellrefArray.h"
#include "database/elementIterator.h"
#include "database/flattening.h"
#include "setup/errorreport.h"

#include <QCoreApplication>
#include <QScopeGuard>

#include <limits>
#include <unordered_map>

static bool tooManyToFlatten(element* e) { return e->isCellrefArray() && e->getCellrefArray()->tooManyToFlatten(); }

static void refuse(const char* message) {
    errorreport report;
    report.setTitle(QCoreApplication::translate("cell", "Flatten"));
    report.addItem(QCoreApplication::translate("cell", message), severity::error);
    report.showReport();
}

using nodes = std::vector<elementList*>;

using test = bool (*)(element*);
static bool never(element*) { return false; }

template <class Chain>
static nodes selectedIn(const Chain& chain, test stays) {
    const auto add = [stays](nodes& found, elementList* n) {
        element* const e = n->thisElement;
        if (e->select && isReference(e) && !stays(e)) found.push_back(n);
    };
    return listInRuns<nodes>(chain, add);
}

static nodes selectedReferences(const cell* c, test stays) { return selectedIn(knownRows(c).placingSelected(), stays); }

// Replaces the selected references by their contents, so many levels deep. The cell changes when all of them are there.
static void flatten(cell* c, int levels, test stays) {
    // Owned, as is found below, so that the new elements are deleted if abortCheck::now() throws.
    // The cell's own nodes are still untouched then.
    elementChain::owned contents;
    elementList* last = nullptr;
    bool refused = false;
    nodes open = selectedReferences(c, stays), replaced;
    for (int level = 1; !open.empty(); level++) {
        elementChain::owned found;
        for (elementList* n : open) {
            abortCheck::now();
            if (tooManyToFlatten(n->thisElement)) {
                // Such an array stays where it is, while the other references are still replaced.
                // The message comes once, after the loop.
                refused = true;
                continue;
            }
            elementChain::addFirst(found, n->thisElement->flatSelect());
            // Nodes of the first level belong to the cell and are just noted until everything is
            // there. Deeper ones lie in the new chain and can be emptied at once.
            level == 1 ? replaced.push_back(n) : emptyNode(n);
        }
        elementList* const newest = found.get();
        // The first level becomes the chain, and later ones are hung on its end. Emptied nodes
        // stay linked meanwhile, so last remains valid.
        last ? void(last->nextElement = found.release()) : contents.swap(found);
        if (!newest || level == levels) break;
        // Looks through the newest level alone, as the earlier ones have been dealt with.
        open = selectedIn(newest, stays);
        last = elementChain::lastOf(newest);
    }
    if (refused) refuse("An array has too many instances to be flattened.");
    for (elementList* n : replaced) emptyNode(n);
    elementChain{contents.release()}.appendTo(c);
    c->clean();
}

void flattenSelected(cell* c, bool toShapes, test stays) {
    if (!toShapes) return flatten(c, 1, stays);
    QPoint lower, upper;
    unsigned long long shapes = 0;
    // Only the count matters here; the corners are there because the call wants them.
    for (elementList* n : selectedReferences(c, stays)) n->thisElement->paintInfo(&lower, &upper, &shapes);
    if (shapes > 500'000'000) return refuse("The selection holds too many shapes to be flattened.");
    // With this many levels the loop ends when no reference is left to open.
    flatten(c, std::numeric_limits<int>::max(), stays);
}

void cell::flatSelect() { flattenSelected(this, false, never); }
void cell::flatAllSelect() { flattenSelected(this, true, never); }

void cell::flatCellrefArray() {
    // flatSelect() goes by the selection, so the arrays take the place of what was selected
    // before, which isn't restored.
    deselectAll();
    for (element* e : elements())
        if (e->isCellrefArray()) e->select = true;
    const auto leave = qScopeGuard([this] { deselectAll(); });  // also when the user ends it
    flatSelect();
}

void cell::flatLayer(int layer) {
    elementChain contents;
    for (element* e : elements()) contents.addFirst(e->flatLayer(layer));
    // Must wait for the end of the loop, since elements() would otherwise run on into the appended
    // ones.
    contents.appendTo(this);
    clean();
}

// The shapes on a layer, with everything below.
static double countOnLayer(cell* top, int layer) {
    std::unordered_map<cell*, double> counts;
    // Cells below come first, so their counts are complete when a reference asks for them. An
    // array of 2000 by 2000 over a cell with 3 shapes adds 12,000,000. The sums are doubles, as
    // nested arrays could exceed an integer.
    bottomUp(top, [&](cell* c) {
        double& n = counts[c];
        for (element* e : c->elements()) {
            cell* placed = e->depend();
            if (!placed)
                n += e->layerNum == layer;
            else
                n += counts[placed] * (e->isCellrefArray() ? double(e->getCellrefArray()->places().count()) : 1);
        }
    });
    return counts[top];
}

void cell::flatAllLayer(int layer) {
    if (countOnLayer(this, layer) > 50'000'000) return refuse("The layer holds too many shapes to be flattened.");
    // The walk must not meet what it adds.
    elementChain found;
    // Shapes at level 0 are in this cell already, so only those from below are copied.
    for (elementIterator walk(this, elementIterator::iterateLayer, layer); walk.next();)
        if (walk.getLevel() > 0) found.addFirst(walk.currentElement->copy());
    addElements(found.first);
    clean();
}

elementList* cell::flatSelectedElements() {
    elementChain found;
    for (element* e : elements()) {
        if (!e->select) continue;
        if (isReference(e))
            found.addFirst(e->flatSelectedElements());
        else
            found.addFirst(e->copy());
    }
    // The chain passes to the caller, who has to delete its nodes; the cell itself isn't changed.
    return found.first;
}

void cell::addFlatSelectedElements() {
    for (elementList* n = flatSelectedElements(); n;) {
        addElement(n->thisElement);
        // Deletes the node alone, as its element has gone to the cell. The exchange steps on
        // before the node is gone.
        delete std::exchange(n, n->nextElement);
    }
}

void cell::group(cell* target) {
    for (elementList* n : selectedNodes(this)) {
        if (!n->thisElement->select) continue;
        // The element moves without being copied. The null left behind keeps this cell from
        // deleting it as well.
        target->addElement(std::exchange(n->thisElement, nullptr));
    }
    clean();
}
