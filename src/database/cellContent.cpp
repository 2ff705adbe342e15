/*
 * Adds up a hash of each element of a cell, so that the order of the list plays no part but a
 * duplicate counts again, and takes placed cells in by their own numbers, found from the bottom of
 * the hierarchy upwards.
 */
#include "database/cellContent.h"

#include "database/bottomUp.h"
#include "database/cell.h"
#include "database/elementRuns.h"
#include "database/txt.h"

#include <numeric>
#include <unordered_map>

static std::size_t contentOf(element* e, const std::function<std::size_t(cell*)>& placed) {
    constexpr int lastInFiles = 32767;  // higher numbers are those of nodes
    const pointArray points = e->getPoints();
    std::size_t sum = qHashMulti(e->isPolygon(), e->isPath(), e->layerNum, e->datatype, e->getWidth(), e->getCap());
    const auto add = [&sum](const auto&... values) { sum = qHashMulti(sum, values...); };
    sum = qHashBits(points.constData(), std::size_t(points.size()) * sizeof(QPoint), sum);
    for (const propertyItem& p : e->properties)
        if (!p.isNum() || p.getNum() <= lastInFiles)
            add(p.isNum(), p.getString(), int(p.valueKind()), p.getValueString());
    if (e->isShape()) return sum;
    const strans t = e->getTrans();
    add(t.angle, t.magnification, t.mirror_x, e->getNx(), e->getNy());
    if (const txt* text = e->getText()) add(text->presentation);
    // A placed cell counts by its content, so renaming it changes nothing; the name counts only
    // where depend gives no cell.
    if (cell* const c = e->depend())
        add(placed(c));
    else
        add(e->getName());
    return sum;
}

std::size_t cellContent(cell* c, const std::function<std::size_t(cell*)>& placed) {
    const auto add = [&placed](std::size_t& sum, element* e) { sum += contentOf(e, placed); };
    // Unsigned sums wrap around, so where the runs are split doesn't alter the total.
    const auto sums = gatherInRuns<std::size_t>(c->firstElement, add);
    return std::accumulate(sums.begin(), sums.end(), std::size_t(0));
}

std::size_t cellContent(cell* top) {
    std::unordered_map<cell*, std::size_t> known;
    // The inner call ends before known[c] inserts, so its threads only read the map.
    bottomUp(top,
             [&known](cell* c) { known[c] = cellContent(c, [&known](cell* placed) { return known.at(placed); }); });
    return known.at(top);
}
