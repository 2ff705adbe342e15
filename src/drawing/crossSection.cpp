/*
 * Cuts the current cell along a line and draws the cut as boxes in a new cell. The elements near
 * the line go in groups to abortable jobs, which reduce them to slices. Each job fills its own
 * entry, so the jobs need no lock and the boxes keep the order of the groups. The design changes
 * only after all jobs are done.
 */
#include "database/abortCheck.h"
#include "database/abortableJobs.h"
#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/element.h"
#include "database/elementIterator.h"
#include "database/outlines.h"
#include "drawing/drawingField.h"
#include "drawing/handles.h"
#include "geometry/outlineExtent.h"
#include "geometry/segment.h"
#include "layers/layers.h"

#include <algorithm>
#include <map>
#include <span>
#include <vector>

// A side view of the layer stack along a line: to the right the distance from its start, upward the height.

// The pieces of the line that lie inside an outline, as distances from its start.
static QList<std::pair<int, int>> inside(const pointArray& outline, QPoint start, QPoint end) {
    pointArray crossings = outline.cutPoints(start, end);
    // Where the line starts or ends within the outline, no crossing marks that, so the end itself
    // has to.
    for (QPoint p : {start, end})
        if (element::pointInPolygon(outline, p)) crossings.append(p);
    std::map<int, QPoint> byDistance;
    for (QPoint p : crossings) byDistance[element::runden(element::distance(start, p))] = p;
    QList<std::pair<int, int>> pieces;
    for (auto from = byDistance.begin(); from != byDistance.end(); ++from) {
        const auto to = std::next(from);
        if (to == byDistance.end()) break;
        // Between two neighbouring crossings the line is wholly in or out, so the middle decides.
        // In a U cut at 10, 20, 30 and 40, the middles 15 and 35 are inside and 25 isn't: {10, 20}
        // and {30, 40} remain.
        if (element::pointInPolygon(outline, middle(from->second, to->second))) pieces.append({from->first, to->first});
    }
    return pieces;
}

namespace {

struct slice {
    int from, to;
    short layerNum;
};

}  // namespace

static std::vector<element*> elementsAlong(const cell* c, const segment& line) {
    const auto isNear = [&line](const extent& place) { return line.touches(place); };
    const auto place = [](element* e) { return e->isPath() ? outlineExtent(*e) : paintedExtent(*e); };
    // References pass this filter as they are; slicesOf() looks at the shapes in them.
    return elementsNear(c, isNear, [&](element* e) { return !e->isShape() || isNear(place(e)); });
}

// Of some shapes, and of all in references.
static std::vector<slice> slicesOf(std::span<element* const> some, const segment& line) {
    cell copies;
    for (auto e = some.rbegin(); e != some.rend(); ++e) copies.addElement((*e)->copy());
    elementIterator shapes(&copies, elementIterator::iterateAll);
    shapes.setLine(line);
    std::vector<slice> slices;
    abortCheck check;  // a few nested arrays can have more shapes than anybody waits for
    while (shapes.next()) {
        check();
        element& shape = *shapes.currentElement;
        const short layerNum = shape.layerNum;
        if (shape.isText() || !layers::contains(layerNum) || layers::at(layerNum).thickness3d <= 0) continue;
        const pointArray outline = outlineOf(shape);
        if (outline.isEmpty()) continue;
        for (const auto& [from, to] : inside(outline, line.from, line.to)) slices.push_back({from, to, layerNum});
    }
    return slices;
}

void drawingField::crossSection(QPoint p1, QPoint p2) {
    const segment line{p1, p2};
    const std::vector<element*> cut = elementsAlong(currentCell, line);
    constexpr std::size_t atOnce = 64;
    // 130 elements make 3 jobs, of 64, 64 and 2. With 128 the third is empty, which subspan()
    // allows, as its offset equals the size.
    std::vector<std::vector<slice>> slices(cut.size() / atOnce + 1);
    const auto find = [&](std::size_t i) {
        slices[i] = slicesOf(std::span(cut).subspan(i * atOnce).first(std::min(atOnce, cut.size() - i * atOnce)), line);
    };
    try {
        abortableJobs(slices.size(), 1, find);
    } catch (const workAborted&) {
        // No cell has been added yet, so an abort leaves the design as it was.
        return;
    }
    cell* section = addCell(freeName("crossSection_"));
    for (const std::vector<slice>& some : slices)
        for (const slice& s : some) {
            const layer& stack = layers::at(s.layerNum);
            // A piece from 10 to 30 on a layer at height 500 with thickness 200 becomes a box at
            // (10, 500), 20 wide and 200 high.
            section->addBox(s.from, stack.level3d, s.to - s.from, stack.thickness3d, s.layerNum);
        }
    setCell(section);
    setModifyAdded();
    if (!section->firstElement) emit message(tr("No layer with a thickness lies along this line."));
}

void drawingField::crossSection() {
    if (givenCount() < 2) return;
    crossSection(given(0), given(1));
    spendPoints();
}
