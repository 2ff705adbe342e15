/*
 * Adds rectangles to the free space of a layer, window by window, to bring the covered part of
 * each window up to a wanted density. doFill() gathers the layer's shapes in a work cell, derives
 * a grid and lays out the windows. fillWindow() then measures what one window lacks, cuts the
 * widened shapes out of it and sweeps the remaining regions in columns from left to right. The
 * fills pile up in one list that all windows share, and reach the design in a single step at the
 * end.
 */
#include "design/densityFillShapes.h"

#include "boolmw/boolEngine.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/edgeTree.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "database/elementIterator.h"
#include "database/outlines.h"
#include "database/polygon.h"
#include "geometry/pointArray.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

#include <new>
#include <numeric>
#include <optional>

namespace {

pointArray ringOf(const QRect& r) {
    const QPoint low = rectangle::lower(r), high = rectangle::upper(r);
    return {low, QPoint(high.x(), low.y()), high, QPoint(low.x(), high.y()), low};
}

// Throws when the memory ran out, so that no caller works with a partial result. For other
// failures fillWindow() asks the engine afterwards.
QList<pointArray> results(boolEngine& engine, BOOL_OP operation) {
    engine.Do_Operation(operation);
    if (engine.memoryRanOut()) throw std::bad_alloc();
    return engine.results();
}

bool isUpright(const pointArray& outline) {
    for (qsizetype i = 1; i < outline.size(); i++)
        if (outline.at(i).x() != outline.at(i - 1).x() && outline.at(i).y() != outline.at(i - 1).y()) return false;
    return true;
}

double heightAt(QPoint a, QPoint b, double x) {
    return a.y() + (double(b.y()) - a.y()) * (x - a.x()) / (double(b.x()) - a.x());
}

// The part of a region's area to the right of x. Edges towards larger x bound it from below, the others from above.
double areaRightOf(const pointArray& region, double x) {
    // Each edge adds the signed trapezoid between itself and y = 0. For a square from (0, 0) to
    // (10, 10) and x = 4, the lower edge gives 0 and the upper one, which runs back from 10 to 4,
    // gives 6 * 20 / 2 = 60.
    double area = 0;
    for (qsizetype i = 0; i + 1 < region.size(); i++) {
        const QPoint a = region.at(i), b = region.at(i + 1);
        if (a.x() == b.x()) continue;
        // Cuts the edge off at x. One that lies wholly to the left gets from == to and drops out.
        const double from = std::max<double>(x, a.x()), to = std::max<double>(x, b.x());
        if (from != to) area -= (to - from) * (heightAt(a, b, from) + heightAt(a, b, to)) / 2;
    }
    return area;
}

double gridBelow(double value, int grid) { return std::floor(value / grid) * grid; }
double gridAbove(double value, int grid) { return std::ceil(value / grid) * grid; }

struct gap {
    double bottom, top;
};

// The lowest free interval that a region has everywhere between two positions.
std::optional<gap> lowestGap(const pointArray& region, int x1, int x2) {
    const auto at = [&](int x) -> std::optional<gap> {
        std::optional<double> bottom, top;
        for (qsizetype i = 0; i + 1 < region.size(); i++) {
            const QPoint a = region.at(i), b = region.at(i + 1);
            if (a.x() == b.x() || x < std::min(a.x(), b.x()) || x > std::max(a.x(), b.x())) continue;
            std::optional<double>& bound = a.x() < b.x() ? bottom : top;
            const double y = element::runden(heightAt(a, b, x));
            if (!bound || y < *bound) bound = y;
        }
        if (!bottom || !top) return {};
        return gap{*bottom, *top};
    };
    const auto left = at(x1), right = at(x2);
    if (!left || !right) return {};
    gap free{std::max(left->bottom, right->bottom), std::min(left->top, right->top)};

    // What stands between the two positions narrows it further: first from above, then from below.
    for (bool upper : {true, false})
        for (qsizetype i = 0; i + 1 < region.size(); i++) {
            // The order matters: a lower edge counts only when part of it is below the final top.
            // Others belong to free space further up, and would close this gap for nothing.
            const QPoint a = region.at(i), b = region.at(i + 1);
            if (a.x() == b.x() || (a.x() > b.x()) != upper) continue;
            const double from = std::max(x1, std::min(a.x(), b.x())), to = std::min(x2, std::max(a.x(), b.x()));
            if (from >= to) continue;
            const double y1 = heightAt(a, b, from), y2 = heightAt(a, b, to);
            if (upper)
                free.top = std::min(free.top, std::floor(std::min(y1, y2)));
            else if (std::min(y1, y2) < free.top)
                free.bottom = std::max(free.bottom, std::ceil(std::max(y1, y2)));
        }
    if (free.top <= free.bottom) return {};
    return free;
}

// Beside round and slanted shapes, a grid as coarse as the fills leaves hardly any room. Halves and fifths of it keep
// them on the one of the process.
int smallAgainst(int fillSize, int grid) {
    // A fill of 1000 allows a grid of 33 at most, so 1000 goes by 500, 250 and 125 to 25. Each
    // step divides the grid without remainder, and 1 is never above the limit, so the loop ends.
    constexpr int steps = 30;
    while (grid > std::max(fillSize / steps, 1)) grid = grid % 2 == 0 ? grid / 2 : grid % 5 == 0 ? grid / 5 : 1;
    return grid;
}

}  // namespace

struct densityFillShapes::wishes {
    int layer, distance, fillSize, spacing, grid;
    double density;  // the wanted part of each window
};

struct densityFillShapes::surroundings {
    surroundings(const pointArray& outline, int distance) : covered(outline) {
        // Rounding moves slanted edges by up to a unit each time, here and where they are cut.
        pointArray first = outline;
        for (const pointArray& piece : first.sizeAdjust(isUpright(outline) ? distance : distance + 2))
            kept.emplace_back(piece);
        kept.emplace_back(first);
    }

    edgeTree covered;
    std::vector<edgeTree> kept;
};

// It may reach many windows: its surroundings are found once for all of them.
static bool isLong(element* e) {
    constexpr int many = 1000;
    return !e->isText() && e->getPoints().size() > many;
}

double densityFillShapes::windows(int size) const {
    const QPoint low = drawing->currentCell->minimum(), high = drawing->currentCell->maximum();
    // An empty cell has its minimum beyond its maximum, and no windows. Otherwise a part of a
    // window counts whole: 2500 by 900 with size 1000 gives 3 * 1.
    if (size < 1 || low.x() > high.x()) return 0;
    return std::ceil((double(high.x()) - low.x()) / size) * std::ceil((double(high.y()) - low.y()) / size);
}

void densityFillShapes::doFill(int fillLayer, double density, int distance, int fillSize, int spacing, int windowSize) {
    if (fillSize < 1 || spacing < 1 || windowSize < 1) return;
    cell* design = drawing->currentCell;
    const QPoint low = design->minimum(), high = design->maximum();
    if (low.x() > high.x()) return;

    // The shapes in quadrants of their own: each window then looks only at what is near.
    cell* const shapes = getWorkCell();
    moveLayer(fillLayer, design, shapes);
    moveCellRefs(design, shapes);
    makeHierarchie(shapes);
    std::vector<surroundings> longShapes;
    // Lengths of 400, 1000, 600 and 50000 have 200 in common; an upright shape with a corner at
    // 350 brings that down to 50. In 64 bits, because std::gcd takes absolute values, and that of
    // the smallest int doesn't fit an int. As fillSize is at least 1, the result is never 0.
    std::int64_t common = std::gcd(std::gcd(std::int64_t(distance), fillSize), std::gcd(spacing, windowSize));
    bool areAnyUpright = false;
    for (elementIterator all(shapes, elementIterator::iterateLayer, fillLayer); all.next();) {
        const bool isWanted = isLong(all.currentElement);
        if (all.currentElement->isText() || !(isWanted || common > 1)) continue;
        const pointArray outline = outlineOf(*all.currentElement);
        if (isWanted && outline.size() > 3) longShapes.emplace_back(outline, distance);
        if (!isUpright(outline)) continue;
        areAnyUpright = true;
        for (const QPoint& p : outline) common = std::gcd(std::gcd(common, p.x()), p.y());
    }
    // Short shapes are skipped once the divisor is 1, upright or not. That changes nothing here,
    // since smallAgainst() turns 1 into 1 as well.
    const int grid = areAnyUpright ? int(common) : smallAgainst(fillSize, int(common));

    // Windows of one size, centred on the design.
    struct axis {
        std::int64_t origin, count;
    };
    const auto windows = [=](int lowest, int highest) {
        const auto from = std::int64_t(gridBelow(lowest, grid)), to = std::int64_t(gridAbove(highest, grid));
        // With an extent of 0 to 2500, windows of 1000 and a grid of 100, this gives 3 windows and
        // an excess of 500. Half of it, 250, is cut to 200, so the first window starts at -200, on
        // the grid.
        const std::int64_t count = (to - from + windowSize - 1) / windowSize, excess = count * windowSize - (to - from);
        return axis{from - excess / 2 / grid * grid, count};
    };
    const axis x = windows(low.x(), high.x()), y = windows(low.y(), high.y());
    const wishes wanted{fillLayer, distance, fillSize, spacing, grid, density / 100};

    // Collected first: an exception in one of the windows leaves the design without new shapes.
    QList<pointArray> fills;
    for (std::int64_t i = 0; i < x.count; i++)
        for (std::int64_t j = 0; j < y.count; j++) {
            abortCheck::now();
            const std::int64_t x1 = x.origin + i * windowSize, y1 = y.origin + j * windowSize;
            // Outside of the design, nobody measures, and nothing may lie there.
            const QRect window = rectangle::make(saturate(std::max<std::int64_t>(x1, low.x())),
                                                 saturate(std::max<std::int64_t>(y1, low.y())),
                                                 saturate(std::min<std::int64_t>(x1 + windowSize, high.x())),
                                                 saturate(std::min<std::int64_t>(y1 + windowSize, high.y())));
            fillWindow(shapes, longShapes, window, wanted, fills);
        }
    elementChain::owned added;  // all of them or, where the memory ends, none
    for (const pointArray& fill : std::as_const(fills)) {
        elementChain::addFirst(added, new polygon(fill, fillLayer));
        added->thisElement->selectAll();
    }
    design->addElements(added.release());
}

void densityFillShapes::fillWindow(cell* all, const std::vector<surroundings>& longShapes, QRect window,
                                   const wishes& wanted, QList<pointArray>& fills) {
    const int distance = wanted.distance, fillSize = wanted.fillSize;
    boolEngine measure, space;
    elementIterator shapes(all, elementIterator::iterateLayer, wanted.layer);
    // Shapes beside the window keep their distance too.
    shapes.setRegion(
        QPoint(saturate(std::int64_t(window.left()) - distance), saturate(std::int64_t(window.bottom()) - distance)),
        QPoint(saturate(std::int64_t(window.right()) + distance), saturate(std::int64_t(window.top()) + distance)),
        false);
    const auto add = [window](boolEngine& engine, const edgeTree& area) {
        pointArray near = area.around(window);
        engine.addPointArray(GROUP_A, &near);
    };
    const auto addShape = [&](const surroundings& shape) {
        add(measure, shape.covered);
        for (const edgeTree& area : shape.kept) add(space, area);
    };
    while (shapes.next()) {
        if (shapes.currentElement->isText() || isLong(shapes.currentElement)) continue;
        const pointArray outline = outlineOf(*shapes.currentElement);
        if (outline.size() > 3) addShape({outline, distance});
    }
    for (const surroundings& shape : longShapes) addShape(shape);
    pointArray whole = ringOf(window);
    measure.addPointArray(GROUP_B, &whole);
    double missing = double(rectangle::width(window)) * double(rectangle::height(window)) * wanted.density;
    for (const pointArray& covered : results(measure, OP_AND)) missing -= covered.area();
    if (measure.failed() || missing <= 0) return;

    // Half the spacing on each side of a window border keeps the fills of neighbours apart. A
    // spacing of 600 on a grid of 200 gives 300, rounded up to 400.
    const int inset = saturate(gridAbove(wanted.spacing / 2.0, wanted.grid));
    if (std::min(rectangle::width(window), rectangle::height(window)) < 2 * std::int64_t(inset) + fillSize) return;
    // top() is the larger y here, so the inset is subtracted from it and added to bottom().
    pointArray inner = ringOf(window.adjusted(inset, -inset, -inset, inset));
    space.addPointArray(GROUP_B, &inner);
    QList<pointArray> regions = results(space, OP_B_SUB_A);
    if (space.failed()) return;
    regions.removeIf([fillSize](const pointArray& region) { return region.minSize() < fillSize; });
    double later = 0;
    for (const pointArray& region : regions) later += region.area();
    const double share = missing / later;

    for (const pointArray& region : regions) {
        if (missing <= 0) return;
        later -= region.area();
        const int grid = isUpright(region) ? wanted.grid : smallAgainst(fillSize, wanted.grid);
        const QRect box = region.dimension();
        for (auto x = std::int64_t(gridAbove(box.left(), grid)); x + fillSize <= box.right();) {
            abortCheck::now();
            // Each part of the window gets the same share, since who checks the density may lay other windows over it.
            // A gap is left where enough is filled up to its end.
            if (missing < share * (later + areaRightOf(region, double(x) + wanted.spacing))) {
                x += wanted.spacing;
                continue;
            }
            const int x1 = int(x), x2 = int(x + fillSize);
            // Moved before the checks below, whose `continue` would otherwise try the same column
            // for ever. Where no spacing is left, the next column touches this one.
            x += fillSize;
            const auto gap = lowestGap(region, x1, x2);
            if (!gap) continue;
            const double top = gridBelow(gap->top, grid);
            // The fill hangs from the top of the gap and reaches down as far as needed. With a top
            // of 1000, 25000 missing, a fillSize of 100 and a grid of 20, 750 becomes 740:
            // rounding down covers a bit more rather than too little.
            const double bottom = std::max(gridAbove(gap->bottom, grid), gridBelow(top - missing / fillSize, grid));
            // Neither a low gap nor a small remainder gives a fill that is lower than it is wide.
            if (top - bottom < fillSize) continue;
            fills.append(ringOf(rectangle::make(x1, int(bottom), x2, int(top))));
            missing -= (top - bottom) * fillSize;
            if (missing <= 0) return;
        }
    }
}
