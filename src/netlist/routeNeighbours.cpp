#include "netlist/routeNeighbours.h"

#include "database/cell.h"
#include "database/element.h"
#include "database/elementIterator.h"
#include "database/outlines.h"
#include "geometry/extent.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"

#include <algorithm>
#include <numeric>
#include <utility>

using shapes = std::vector<std::unique_ptr<element>>;

static constexpr std::size_t most = 5000;  // that a click may look at

static extent boxOf(element& e) { return {e.minimum(), e.maximum()}; }

// Empty when there are more than wanted.
static shapes shapesIn(cell* layout, int layer, const extent& window, std::size_t most) {
    shapes found;
    elementIterator walk(layout, elementIterator::iterateLayer, layer);
    walk.setRegion(window.lower, window.upper, true);
    while (walk.next()) {
        if (walk.currentElement->isText()) continue;
        if (found.size() == most) return {};
        found.emplace_back(std::exchange(walk.currentElement, nullptr));
    }
    return found;
}

// Puts those that hang together with one of the points before the others, and returns how many they are.
static std::size_t sortOwn(shapes* all, const pointArray& points) {
    const auto isOnPoint = [&](const std::unique_ptr<element>& e) {
        return std::ranges::any_of(points, [&](QPoint p) { return e->pointOnLayer(p, e->layerNum); });
    };
    auto own = std::partition(all->begin(), all->end(), isOnPoint);
    for (auto next = all->begin(); next != own; ++next) {
        const extent box = boxOf(**next);
        own = std::partition(own, all->end(), [&](const std::unique_ptr<element>& e) {
            return box.touches(boxOf(*e)) && (**next && *e);
        });
    }
    return std::size_t(own - all->begin());
}

std::unique_ptr<cell> neighboursOf(element& added, cell* layout, int reach, const pointArray& ownPoints) {
    const extent box = boxOf(added);
    extent window{difference(box.lower, QPoint(reach, reach)), sum(box.upper, QPoint(reach, reach))};
    const auto isTouched = [&](const std::unique_ptr<element>& e) { return box.touches(boxOf(*e)) && (added && *e); };
    shapes found = shapesIn(layout, added.layerNum, window, std::size_t(-1));
    if (std::ranges::any_of(found, isTouched)) {
        // A wire may lead to its pin from afar.
        const extent near = window;
        for (const QPoint p : ownPoints) window.add(p);
        shapes more = window == near ? shapes() : shapesIn(layout, added.layerNum, window, most);
        if (!more.empty()) found = std::move(more);
        const auto others = found.begin() + std::ptrdiff_t(sortOwn(&found, ownPoints));
        found.erase(std::remove_if(found.begin(), others, isTouched), others);
    }
    auto neighbours = std::make_unique<cell>();
    for (std::unique_ptr<element>& e : found) neighbours->addElement(e.release());
    return neighbours;
}

// The outline of the shape under the pointer, where the place that it snaps to lies neither on that nor on what hangs
// together with it there; else empty.
static pointArray missedOutline(cell* layout, int layer, QPoint pointer, QPoint snapped) {
    if (pointer == snapped || !layout->pointOnLayer(pointer, layer)) return {};
    extent window;
    for (const QPoint p : {pointer, snapped}) window.add(p);
    shapes found = shapesIn(layout, layer, window, most);
    const QPoint inside = difference(pointer, QPoint(1, 1));  // a polygon's upper and right edges count as beside it
    const auto own = found.begin() + std::ptrdiff_t(sortOwn(&found, {pointer, inside}));
    const auto isReached = [&](const std::unique_ptr<element>& e) { return e->pointOnLayer(snapped, layer); };
    const bool isMissed = own != found.begin() && std::none_of(found.begin(), own, isReached);
    return isMissed ? outlineOf(*found.front()) : pointArray();
}

// From one edge of a shape to the next, on a level or an upright line through a point of it.
static std::pair<int, int> edgesAround(const pointArray& outline, QPoint p, bool isLevel) {
    const auto place = [=](QPoint q) { return isLevel ? q.x() : q.y(); };
    const auto at = [=](int v) { return isLevel ? QPoint(v, p.y()) : QPoint(p.x(), v); };
    const QRect box = outline.dimension();
    const int own = place(p);
    int low = place(rectangle::lower(box)), high = place(rectangle::upper(box));
    for (const QPoint q : outline.cutPoints(at(low), at(high))) {
        if (place(q) < own) low = std::max(low, place(q));
        if (place(q) > own) high = std::min(high, place(q));
    }
    const auto isInside = [&](int v) {
        const QPoint between = at(std::midpoint(v, own));
        return element::pointInPolygon(outline, between) || element::pointOnPolygon(outline, between);
    };
    return {isInside(low) ? low : own, isInside(high) ? high : own};  // the point may lie on an edge
}

// The grid line next to the pointer that lies between two edges, else their middle.
static int lineBetween(std::pair<int, int> edges, std::int64_t line, int step) {
    const auto [low, high] = edges;
    if (line > high)
        line -= step;
    else if (line < low)
        line += step;
    return low <= line && line <= high ? int(line) : std::midpoint(low, high);
}

QPoint onMissedShape(cell* layout, const std::vector<int>& metals, QPoint pointer, QPoint snapped, QPoint step) {
    QPoint p = snapped;
    for (const int layer : metals) {
        const pointArray outline = missedOutline(layout, layer, pointer, p);
        if (outline.isEmpty()) continue;
        p = QPoint(lineBetween(edgesAround(outline, pointer, true), snapped.x(), step.x()), pointer.y());
        p.setY(lineBetween(edgesAround(outline, p, false), snapped.y(), step.y()));
    }
    return p;
}
