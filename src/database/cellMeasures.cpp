/*
 * Measures the elements of a cell, edits its texts and works out how densely a layer covers it.
 * The plain sums ask one element after the other, while the density of the whole cell can first
 * merge the layer into a temporary cell. For a grid of windows the elements are taken one at a
 * time: the grid tells which windows an element may reach, and the part inside each of these is
 * added to that window's sum.
 */
#include "boolmw/booleanHandler.h"
#include "boolmw/booleanThreadManager.h"
#include "database/abortCheck.h"
#include "database/elementIterator.h"
#include "database/knownRows.h"
#include "database/perCell.h"
#include "geometry/extent.h"
#include "geometry/rounding.h"

#include <new>

// --- sums; overlaps count twice

template <class Measure>
static double sum(cell* c, Measure measure) {
    double total = 0;
    for (element* e : c->elements()) total += measure(e);
    return total;
}

template <class Measure>
static double sumOfSelection(const cell* c, Measure measure) {
    double total = 0;
    for (elementList* n : selectedNodes(c)) total += measure(n->thisElement);
    return total;
}

double cell::areaSelect() {
    return sumOfSelection(this, [](element* e) { return e->areaSelect(); });
}

double cell::areaSelected() {
    thread_local perCell<double> areas;
    // Each thread has a store of its own, so threads that measure at the same time don't share
    // one.
    return areas.ask(this, 0, [](cell* c) { return sum(c, [](element* e) { return e->areaSelected(); }); });
}

double cell::areaLayer(int layer) {
    thread_local perCell<double> areas;
    return areas.ask(this, layer,
                     [layer](cell* c) { return sum(c, [layer](element* e) { return e->areaLayer(layer); }); });
}

double cell::circumferenceSelect() {
    return sumOfSelection(this, [](element* e) { return e->circumferenceSelect(); });
}

double cell::circumferenceSelected() {
    return sum(this, [](element* e) { return e->circumferenceSelected(); });
}

// --- texts

int cell::removeText(QString text) {
    int count = 0;
    for (elementList* n = firstElement; n; n = n->nextElement) {
        if (!n->thisElement || !n->thisElement->isText() || n->thisElement->getName() != text) continue;
        // The node stays in the chain with a null element, so the walk can go on from it. clean()
        // runs once after the loop, and only if a text was deleted.
        delete std::exchange(n->thisElement, nullptr);
        count++;
    }
    if (count == 0) return 0;
    clean();
    return count;
}

int cell::replaceText(QString from, QString to) {
    int count = 0;
    for (element* e : elements()) count += e->replaceText(from, to);
    return count;
}

// --- density

double cell::getDensityLayer(int layer, bool merge) {
    cell merged;
    if (merge) {
        booleanThreadManager manager;
        manager.setSource(this, layer, -1);
        manager.setDest(&merged, layer);
        manager.doOperation(QStringLiteral("A merge"));
        // Thrown before the area is read, so that an incomplete merge isn't measured as if it were
        // the result.
        if (manager.memoryRanOut()) throw std::bad_alloc();
        abortCheck::now();
    }
    const double area = merge ? merged.areaLayer(layer) : areaLayer(layer);
    const QPoint lower = minimum();
    const QPoint upper = maximum();
    // Converted before subtracting, since the difference of two ints may not fit an int. Without
    // merging, two equal shapes that both fill the cell give a density of 2.
    const double extent = (double(upper.x()) - lower.x()) * (double(upper.y()) - lower.y());
    return extent > 0 ? area / extent : 0;
}

namespace {

// Windows of one size, stepped over an area in columns and rows. They may overlap or leave gaps.
struct windowGrid {
    QPoint origin;
    int width, height, stepX, stepY, nx, ny;

    struct span {
        int first, last;
    };
    // The windows along one axis that reach into a range.
    static span reaching(int from, int to, int start, int size, int step, int count) {
        // The first window may be one too early, which costs a test but adds no area. With start
        // 0, size and step 10, a range from 25 to 47 gives 1 to 4, though window 1 ends at 20. The
        // limits of the clamps differ on purpose: beyond the last window first becomes count and
        // last count - 1, and well before the first one last becomes -1, so that the loops over
        // the span don't run.
        const std::int64_t first = (std::int64_t(from) - start - size) / step;
        const std::int64_t last = (std::int64_t(to) - start) / step;
        return {int(std::clamp<std::int64_t>(first, 0, count)), int(std::clamp<std::int64_t>(last, -1, count - 1))};
    }
    span columns(const extent& e) const { return reaching(e.lower.x(), e.upper.x(), origin.x(), width, stepX, nx); }
    span rows(const extent& e) const { return reaching(e.lower.y(), e.upper.y(), origin.y(), height, stepY, ny); }

    extent window(int column, int row) const {
        extent w;
        // Worked out in 64 bits, since the column times the step may not fit an int.
        w.lower = {saturate(origin.x() + std::int64_t(column) * stepX),
                   saturate(origin.y() + std::int64_t(row) * stepY)};
        w.upper = {saturate(std::int64_t(w.lower.x()) + width), saturate(std::int64_t(w.lower.y()) + height)};
        return w;
    }
};

double coveredArea(element* e, const extent& shape, const extent& window, booleanHandler* engine) {
    const bool within = window.lower.x() <= shape.lower.x() && shape.upper.x() <= window.upper.x() &&
                        window.lower.y() <= shape.lower.y() && shape.upper.y() <= window.upper.y();
    // The engine is needed only where the shape sticks out of the window.
    if (within) return e->areaSelected();
    const QPoint a = window.lower;
    const QPoint b = window.upper;
    pointArray outline{b, {a.x(), b.y()}, a, {b.x(), a.y()}, b};
    engine->setA(e);
    engine->setB(&outline);
    double area = 0;
    for (const pointArray& piece : engine->getAMultiB()) area += piece.area();
    return area;
}

}  // namespace

QList<double> cell::getDensityLayer(int layer, QPoint origin, int width, int height, int stepX, int stepY, int nx,
                                    int ny) {
    // Without a step the windows lie edge to edge. It is at least 1, because reaching() divides by
    // it.
    if (stepX < 1) stepX = std::max(1, width);
    if (stepY < 1) stepY = std::max(1, height);
    if (nx < 1 || ny < 1) return {};
    const windowGrid grid{origin, width, height, stepX, stepY, nx, ny};
    // Stored column by column: with ny = 3, the window in column 2 and row 1 is at 2 * 3 + 1 = 7.
    QList<double> densities(qsizetype(nx) * ny, 0.0);
    booleanHandler engine;
    for (elementIterator walk(this, elementIterator::iterateLayer, layer); walk.next();) {
        element* e = walk.currentElement;
        if (e->isText()) continue;
        extent shape;
        e->minimum(&shape.lower);
        e->maximum(&shape.upper);
        const auto columns = grid.columns(shape);
        const auto rows = grid.rows(shape);
        for (int i = columns.first; i <= columns.last; i++)
            for (int j = rows.first; j <= rows.last; j++)
                densities[qsizetype(i) * ny + j] += coveredArea(e, shape, grid.window(i, j), &engine);
    }
    // The sums count overlapping elements separately, so a density may be more than 1.
    const double area = double(width) * height;
    for (double& d : densities) d /= area;
    return densities;
}
