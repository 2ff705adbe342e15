/*
 * Fills a scene from the triangles of a model: those on visible layers are copied, largest first,
 * and measured for the space they take, and then their layers get turns and a gap together.
 */
#include "view3d/scene3d.h"

#include "layers/layers.h"

#include <algorithm>

static double sizeOf(const triangle3d& t) {
    const auto along = [&](int point3d::*axis) {
        const auto [low, high] = std::minmax({t.points[0].*axis, t.points[1].*axis, t.points[2].*axis});
        return double(high) - low;
    };
    return std::max({along(&point3d::x), along(&point3d::y), along(&point3d::z)});
}

void scene3d::setModel(const QList<triangle3d>& model) {
    std::vector<std::pair<double, const triangle3d*>> shown;
    for (const triangle3d& t : model)
        if (layers::at(t.layerNum).visible) shown.emplace_back(-sizeOf(t), &t);
    // Sizes were negated, so ascending order puts the largest first; equal ones keep the model's
    // order.
    std::stable_sort(shown.begin(), shown.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
    std::set<double> planes;  // of level faces
    for (const auto& [size, t] : shown) {
        triangles.append(*t);
        stack.use(t->layerNum);
        for (const point3d& p : t->points) {
            space.box.add(QPoint(p.x, p.y));
            // Both limits start at 0, so the range includes z = 0 wherever the triangles lie.
            space.lowest = std::min(space.lowest, double(p.z));
            space.highest = std::max(space.highest, double(p.z));
        }
        const auto& [a, b, c] = t->points;
        if (a.z == b.z && b.z == c.z) planes.insert(a.z);
    }
    stack.giveTurns();
    stack.gap = layerStack::smallestGap(planes);
}
