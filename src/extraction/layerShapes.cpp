/*
 * Collects the shapes of one layer from a cell and its placed cells, and finds those that touch a
 * given element. An index of their extents gives a few candidates, then the shapes themselves are
 * compared. One number stands for the same shape in the lists of shapes, nodes and ends and in the
 * index, so they must be filled together.
 */
#include "extraction/layerShapes.h"

#include "database/abortCheck.h"
#include "database/elementIterator.h"
#include "database/element.h"
#include "database/elementList.h"

static QRect boxOf(element* e) {
    const QPoint lower = e->minimum(), upper = e->maximum();
    return rectangle::make(lower.x(), lower.y(), upper.x(), upper.y());
}

layerShapes::layerShapes(cell* top, int layer, const arrayNodes& arrays) {
    abortCheck check;
    std::vector<QRect> boxes;
    for (elementIterator i(top, elementIterator::iterateLayer, layer); i.next();) {
        check();
        if (i.currentElement->isText()) continue;  // such as those of devices
        nodes.append(i.getNode(arrays));
        const qsizetype levels = nodes.last().count('-');
        // Each dash in a node's name leads one level down. For 3-5-7 there are two, so the second
        // reference on the path leads to the cell where node 7 ends; a name without a dash belongs
        // to the top.
        ends.push_back(levels > 0 ? i.getPath()[levels - 1]->thisElement->depend() : top);
        i.toPolygon();
        shapes.emplace_back(i.currentElement->copy());
        boxes.push_back(boxOf(shapes.back().get()));
    }
    places.emplace(std::move(boxes), abortCheck::now);
}

// Defined here, where element is a complete type, as the header only declares it and unique_ptr
// has to delete it.
layerShapes::~layerShapes() = default;

std::vector<int> layerShapes::near(element* e) const {
    std::vector<int> found;
    places->search(boxOf(e), [&](int i) { found.push_back(i); });
    // Sorting restores the order of the iterator, so that touching() returns the lowest number.
    std::sort(found.begin(), found.end());
    return found;
}

std::vector<int> layerShapes::allTouching(element* e) const {
    std::vector<int> found = near(e);
    // The && is the elements' own operator, which compares the two shapes. Extents may touch where
    // slanted shapes don't.
    std::erase_if(found, [&](int i) { return !(*e && *shapes[i]); });
    return found;
}

int layerShapes::touching(element* e) const {
    for (const int i : near(e))
        if (*e && *shapes[i]) return i;
    return -1;
}
