/*
 * Orders a cell's elements for painting by sorting them by area, largest first.
 */
#include "formats/graphics/paintOrder.h"

#include "database/cell.h"
#include "database/element.h"

#include <algorithm>
#include <functional>

// Elements that are neither shapes nor texts count by their bounding box, computed in double so
// that wide extents don't overflow.
static double areaOf(element* e) {
    if (e->isShape() || e->isText()) return e->areaSelected();  // texts have none
    const QPoint lower = e->minimum(), upper = e->maximum();
    return (double(upper.x()) - lower.x()) * (double(upper.y()) - lower.y());
}

std::vector<element*> paintOrder(cell* c) {
    std::vector<std::pair<double, element*>> areas;
    for (element* e : c->elements()) areas.emplace_back(areaOf(e), e);
    // The sort is stable, so elements of equal area keep the cell's order.
    std::ranges::stable_sort(areas, std::greater(), &std::pair<double, element*>::first);
    std::vector<element*> order;
    order.reserve(areas.size());
    for (const auto& [area, e] : areas) order.push_back(e);
    return order;
}
