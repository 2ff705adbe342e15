#include "view3d/coarseGrid.h"

#include <algorithm>
#include <bit>
#include <cmath>

static double widthOf(const extent& e) { return double(e.upper.x()) - e.lower.x(); }
static double heightOf(const extent& e) { return double(e.upper.y()) - e.lower.y(); }

coarseGrid::coarseGrid(const extent& whole)
    : whole(whole), step(std::max({widthOf(whole), heightOf(whole), 1.0}) / fields) {}

bool coarseGrid::isPoint(const extent& box) const { return std::max(widthOf(box), heightOf(box)) <= step; }

coarseGrid::run coarseGrid::covered(double from, double to) const {
    const int first = std::clamp(int(std::floor(from + 0.5)), 0, fields - 1);
    return {first, std::clamp(int(std::floor(to + 0.5)), first + 1, fields)};
}

static std::uint32_t bits(int from, int to) {
    return std::uint32_t((std::uint64_t(1) << to) - (std::uint64_t(1) << from));
}

void coarseGrid::add(int layer, const extent& box) {
    if (box.isEmpty()) return;
    const auto along = [&](int from, int to, int origin) {
        return covered((double(from) - origin) / step, (double(to) - origin) / step);
    };
    const run x = along(box.lower.x(), box.upper.x(), whole.lower.x());
    const run y = along(box.lower.y(), box.upper.y(), whole.lower.y());
    auto& rows = taken[layer];
    for (int r = y.from; r < y.to; r++) rows[r] |= bits(x.from, x.to);
}

void coarseGrid::add(int layer, const pointArray& outline) {
    addCrossings(layer, outline, true);
    addCrossings(layer, outline, false);
}

// Fills between the edges along the middle of each row, or of each column.
void coarseGrid::addCrossings(int layer, const pointArray& outline, bool rows) {
    std::array<std::vector<double>, fields> crossings;
    const auto inFields = [&](QPoint p) {
        const double x = (double(p.x()) - whole.lower.x()) / step, y = (double(p.y()) - whole.lower.y()) / step;
        return rows ? QPointF(x, y) : QPointF(y, x);
    };
    for (qsizetype i = 1; i < outline.size(); i++) {
        QPointF a = inFields(outline.at(i - 1)), b = inFields(outline.at(i));
        if (a.y() > b.y()) std::swap(a, b);
        const int last = std::min(int(std::ceil(b.y() - 0.5)), int(fields));
        for (int r = std::max(int(std::ceil(a.y() - 0.5)), 0); r < last; r++)
            crossings[r].push_back(a.x() + (b.x() - a.x()) * (r + 0.5 - a.y()) / (b.y() - a.y()));
    }
    auto& bitsOf = taken[layer];
    for (int r = 0; r < fields; r++) {
        std::vector<double>& at = crossings[r];
        std::sort(at.begin(), at.end());
        for (std::size_t i = 1; i < at.size(); i += 2) {
            const run filled = covered(at[i - 1], at[i]);
            if (rows)
                bitsOf[r] |= bits(filled.from, filled.to);
            else
                for (int k = filled.from; k < filled.to; k++) bitsOf[k] |= std::uint32_t(1) << r;
        }
    }
}

std::vector<scene3d::part> coarseGrid::takeBlocks() {
    std::vector<scene3d::part> blocks;
    const auto place = [&](int field, int origin, int end) {
        return std::min(saturate(std::round(origin + field * step)), end);
    };
    for (auto& [layer, rows] : taken)
        for (int r = 0; r < fields; r++)
            while (rows[r]) {
                const int from = std::countr_zero(rows[r]), to = from + std::countr_one(rows[r] >> from);
                const std::uint32_t mask = bits(from, to);
                int above = r;
                for (; above < fields && (rows[above] & mask) == mask; above++) rows[above] &= ~mask;
                blocks.push_back({.box = {QPoint(place(from, whole.lower.x(), whole.upper.x()),
                                                 place(r, whole.lower.y(), whole.upper.y())),
                                          QPoint(place(to, whole.lower.x(), whole.upper.x()),
                                                 place(above, whole.lower.y(), whole.upper.y()))},
                                  .layer = short(layer)});
            }
    taken.clear();
    return blocks;
}
