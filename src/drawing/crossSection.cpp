#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/element.h"
#include "database/elementIterator.h"
#include "database/outlines.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "geometry/outlineExtent.h"
#include "layers/layers.h"

#include <map>
#include <memory>
#include <vector>

// A side view of the layer stack along a line: to the right the distance from its start, upward the height.

// The pieces of the line that lie inside an outline, as distances from its start.
static QList<std::pair<int, int>> inside(const pointArray& outline, QPoint start, QPoint end) {
    pointArray crossings = outline.cutPoints(start, end);
    for (QPoint p : {start, end})
        if (element::pointInPolygon(outline, p)) crossings.append(p);
    std::map<int, QPoint> byDistance;
    for (QPoint p : crossings) byDistance[element::runden(element::distance(start, p))] = p;
    QList<std::pair<int, int>> pieces;
    for (auto from = byDistance.begin(); from != byDistance.end(); ++from) {
        const auto to = std::next(from);
        if (to == byDistance.end()) break;
        if (element::pointInPolygon(outline, middle(from->second, to->second))) pieces.append({from->first, to->first});
    }
    return pieces;
}

// Copies of what may lie along the line, in the same order.
static std::unique_ptr<cell> copyAlong(const cell* c, QPoint start, QPoint end) {
    extent region;
    region.add(start);
    region.add(end);
    const auto isNear = [&region](const extent& place) { return region.touches(place); };
    const auto isWanted = [&isNear](element* e) {
        const extent place = e->isShape() ? outlineExtent(*e) : extent();
        return place.isEmpty() || isNear(place);
    };
    const std::vector<element*> all = elementsNear(c, isNear, isWanted);
    auto copy = std::make_unique<cell>();
    for (auto e = all.rbegin(); e != all.rend(); ++e) copy->addElement((*e)->copy());
    return copy;
}

void drawingField::crossSection(QPoint p1, QPoint p2) {
    cell* section = addCell(freeName("crossSection_"));
    const std::unique_ptr<cell> nearby = copyAlong(currentCell, p1, p2);
    elementIterator shapes(nearby.get(), elementIterator::iterateAll);
    shapes.setRegion(p1, p2, false);
    while (shapes.next()) {
        element& e = *shapes.currentElement;
        const layer& stack = layers::at(e.layerNum);
        if (e.isText() || !layers::contains(e.layerNum) || stack.thickness3d <= 0) continue;
        const pointArray outline = outlineOf(e);
        if (outline.isEmpty()) continue;
        for (const auto& [from, to] : inside(outline, p1, p2))
            section->addBox(from, stack.level3d, to - from, stack.thickness3d, e.layerNum);
    }
    setCell(section);
    setModifyAdded();
    if (!section->firstElement) emit message(tr("No layer with a thickness lies along this line."));
}

void drawingField::crossSection() {
    if (step < 2) return;
    crossSection(enteredPoint(0), enteredPoint(1));
    step = 0;
}
