/*
 * Builds temporary cells for tools that work on a layout. They are kept in `workCells`, which owns
 * them until they are removed or the tool goes. flattCroped() copies a region of a hierarchy into
 * one flat cell, while makeHierarchie() changes the given cell itself, moving its elements into
 * nested quadrant cells so that searches by region can pass over whole parts.
 */
#include "geometry/cellTools.h"

#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/elementIterator.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

namespace {

bool isLarge(cell* c, quint64 elements, quint64 shapes) {
    QPoint lower, upper;
    unsigned long long count = 0;
    c->paintInfoGet(&lower, &upper, &count);
    return c->nodeCount > elements || count > shapes;
}

}  // namespace

cellTools::~cellTools() { clearCells(); }

void cellTools::moveCellRefs(cell* source, cell* target) {
    for (element* e : source->elements())
        if (e->depend()) target->addElement(e->copy());
}

void cellTools::moveLayer(int layer, cell* source, cell* target) {
    for (element* e : source->elements())
        if (!e->depend() && e->layerNum == layer) target->addElement(e->copy());
}

cell* cellTools::getWorkCell() {
    workCells.append(new cell());
    return workCells.last();
}

void cellTools::removeWorkCell(cell* c) {
    workCells.removeAll(c);
    delete c;
}

void cellTools::clearCells() {
    qDeleteAll(workCells);
    workCells.clear();
    // The copies are also in `workCells` and are deleted there; this map just refers to them.
    copies.clear();
}

cell* cellTools::flattCroped(cell* source, QRect region) {
    cell* result = getWorkCell();
    const QPoint corner = rectangle::lower(region), back = difference({}, corner);
    const QRect frame(difference(region.topLeft(), corner), difference(region.bottomRight(), corner));
    elementIterator shapes(source, elementIterator::iterateAll);
    shapes.setRegion(region, false);
    const auto copy = [&] {
        shapes.copyElement(result);
        // Relies on copyElement() putting the new element at the head of the list.
        result->firstElement->thisElement->move(back);
    };
    while (shapes.next()) {
        element* e = shapes.currentElement;
        // Text can't be cut: it is taken whole when its anchor lies in the region, and otherwise
        // left out.
        if (e->isText()) {
            const QPoint anchor = e->getPoints().first();
            if (rectangle::contains(region, anchor)) copy();
            continue;
        }
        // Read before toPolygon(), which may replace the current element; for the same reason `e`
        // is fetched again behind it.
        const int layer = e->layerNum;
        shapes.toPolygon();
        e = shapes.currentElement;
        if (e->fullInRect(region)) {
            copy();
        } else if (e->isPolygon()) {
            booleanHandler service;
            // A copy, so that moving it to the new origin leaves the source as it is.
            pointArray outline = e->getPoints();
            outline.move(back);
            service.setA(&outline);
            service.setB(frame);
            const QList<pointArray> parts = service.getAMultiB();
            for (auto part = parts.rbegin(); part != parts.rend(); ++part) result->addPolygon(*part, layer);
        }
    }
    return result;
}

void cellTools::makeHierarchie(cell* c) {
    const QPoint low = c->minimum(), high = c->maximum();
    const std::int64_t width = std::int64_t(high.x()) - low.x(), height = std::int64_t(high.y()) - low.y();
    if (!isLarge(c, 99, 9999)) return;
    // Also ends the recursion: a quadrant spans at most about 60 percent of its parent each way,
    // so even shapes piled up in one place soon get below this size.
    if (width < 50 || height < 50) return;

    // Quadrants that overlap in the middle, so that a shape on the centre lines still finds a place in one of them.
    const int cx = roundUp((double(low.x()) + high.x()) / 2), cy = roundUp((double(low.y()) + high.y()) / 2);
    // With x from 0 to 1000 the windows are 0 to 600 and 400 to 1000. A shape up to 200 wide fits
    // into one of them wherever it lies.
    const int dx = int(width / 10), dy = int(height / 10);
    const QRect windows[] = {
        rectangle::make(low.x(), cy - dy, cx + dx, high.y()),
        rectangle::make(low.x(), low.y(), cx + dx, cy + dy),
        rectangle::make(cx - dx, cy - dy, high.x(), high.y()),
        rectangle::make(cx - dx, low.y(), high.x(), cy + dy),
    };
    cell* quadrants[] = {new cell(), new cell(), new cell(), new cell()};

    for (elementList* node = c->firstElement; node; node = node->nextElement) {
        element* e = node->thisElement;
        if (!e) continue;
        // The first window that holds the element wins, so one in the overlap isn't placed twice.
        int q = 0;
        while (q < 4 && !e->fullInRect(windows[q])) q++;
        if (q < 4) {
            // The quadrant takes the element over. The emptied node stays in the list, so that the
            // loop can go on from it, and clean() is called after the loop.
            node->thisElement = nullptr;
            quadrants[q]->addElement(e);
            continue;
        }
        cell* placed = e->depend();
        if (!placed || !isLarge(placed, 500, 10000)) continue;
        // A cell placed many times is copied and split once, and its references then share the
        // copy. The placed original stays unchanged, as others may refer to it.
        if (!copies.contains(placed)) {
            cell* copy = placed->copy();
            copies[placed] = copy;
            workCells.append(copy);
            makeHierarchie(copy);
        }
        e->setCellRef(copies[placed]);
    }

    for (cell* quadrant : quadrants) {
        if (!quadrant->firstElement) {
            delete quadrant;
            continue;
        }
        workCells.append(quadrant);
        makeHierarchie(quadrant);
        // Elements keep their coordinates in a quadrant, so it is placed at the origin.
        c->addCellref(quadrant, QPoint(0, 0));
    }
    c->clean();
}
