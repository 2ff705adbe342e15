/*
 * Rasters boxes and outlines into 64-bit rows, one bit per field and one set of rows per layer,
 * then turns the set bits back into blocks. The two rulers translate between places and field
 * numbers. Both ways of adding only set bits in the shared rows, so their order doesn't matter and
 * overlaps within a layer merge; taking the blocks empties the rows again.
 */
#include "view3d/coarseGrid.h"

#include <algorithm>
#include <bit>
#include <cmath>

// A power of two. The whole may begin and end within a field.
double coarseGrid::stepOf(const extent& whole, int most) {
    // One field is kept spare, as the origin is rounded down to a multiple of the step. A longer
    // side of 1000 with 64 fields gives 1000 / 63 = 15.9, so 16: that is 62.5 fields, and at most
    // 64 with the offset.
    return std::exp2(std::ceil(std::log2(std::max(whole.longerSide() / (most - 1), 1.0))));
}

coarseGrid::coarseGrid(const extent& whole, int most)
    : across(whole.lower.x(), whole.upper.x(), stepOf(whole, most)),
      along(whole.lower.y(), whole.upper.y(), stepOf(whole, most)) {}

bool coarseGrid::isPoint(const extent& box) const { return box.longerSide() <= across.step; }

// --- Fields ---

coarseGrid::rowBits coarseGrid::run::bits() const { return ~rowBits(0) >> (fields - (to - from)) << from; }

// The count is worked out through field(), which needs step and origin, so these must stay
// declared before it.
coarseGrid::ruler::ruler(int lower, int upper, double step)
    : step(step),
      origin(std::floor(lower / step) * step),
      count(std::clamp(int(std::ceil(field(upper))), 1, int(fields))) {}

// Never returns an empty run, for which bits() would shift by all 64 places. From 2.4 to 4.6 gives
// fields 2 to 4; from 2.6 to 3.2 both ends round to 3, so the field of the middle, 2, is taken.
coarseGrid::run coarseGrid::ruler::covered(double from, double to) const {
    const int first = int(std::floor(field(from) + 0.5)), end = int(std::floor(field(to) + 0.5));
    if (first < end) return {std::clamp(first, 0, count - 1), std::clamp(end, 1, count)};
    const int only = std::clamp(int(std::floor(field((from + to) / 2))), 0, count - 1);
    return {only, only + 1};
}

int coarseGrid::ruler::place(int field) const { return saturate(origin + field * step); }

// --- Shapes ---

void coarseGrid::add(int layer, const extent& box) {
    if (box.isEmpty()) return;
    const rowBits bits = across.covered(box.lower.x(), box.upper.x()).bits();
    const run rows = along.covered(box.lower.y(), box.upper.y());
    auto& row = taken[layer];
    for (int r = rows.from; r < rows.to; r++) row[r] |= bits;
}

void coarseGrid::add(int layer, const pointArray& outline) {
    // A flat strip between two row middles crosses none of them, but it does cross column middles;
    // the second pass catches it.
    addCrossings(layer, outline, true);
    addCrossings(layer, outline, false);
}

// Fills between the edges along the middle of each row, or of each column.
void coarseGrid::addCrossings(int layer, const pointArray& outline, bool inRows) {
    const ruler &over = inRows ? along : across, &within = inRows ? across : along;
    std::array<std::vector<double>, fields> crossings;
    const auto turned = [&](QPoint p) {
        return inRows ? QPointF(p.x(), over.field(p.y())) : QPointF(p.y(), over.field(p.x()));
    };
    for (qsizetype i = 1; i < outline.size(); i++) {
        QPointF a = turned(outline.at(i - 1)), b = turned(outline.at(i));
        if (a.y() > b.y()) std::swap(a, b);
        const int last = std::min(int(std::ceil(b.y() - 0.5)), over.count);
        // Takes the middles from a.y up to, but without, b.y, so a corner on a middle isn't
        // counted by both edges that pass through it. From 1.2 to 3.5 these are rows 1 and 2. A
        // level edge gets no row, hence no division by zero.
        for (int r = std::max(int(std::ceil(a.y() - 0.5)), 0); r < last; r++)
            crossings[r].push_back(a.x() + (b.x() - a.x()) * (r + 0.5 - a.y()) / (b.y() - a.y()));
    }
    auto& row = taken[layer];
    for (int r = 0; r < over.count; r++) {
        std::vector<double>& at = crossings[r];
        std::sort(at.begin(), at.end());
        // Crossings pair up as the outline ends at its first point. What an outline encloses twice
        // stays empty.
        for (std::size_t i = 1; i < at.size(); i += 2) {
            const run filled = within.covered(at[i - 1], at[i]);
            if (inRows)
                row[r] |= filled.bits();
            else
                for (int k = filled.from; k < filled.to; k++) row[k] |= rowBits(1) << r;
        }
    }
}

// --- Blocks ---

std::vector<scene3d::part> coarseGrid::takeBlocks() {
    std::vector<scene3d::part> blocks;
    for (auto& [layer, rows] : taken)
        for (int r = 0; r < fields; r++)
            while (rows[r]) {
                const int from = std::countr_zero(rows[r]);
                const run columns{from, from + std::countr_one(rows[r] >> from)};
                const rowBits mask = columns.bits();
                int above = r;
                // Clears the run row by row as long as the next row holds all of it. It starts at
                // r itself, so each round removes bits and the loop ends.
                for (; above < fields && (rows[above] & mask) == mask; above++) rows[above] &= ~mask;
                blocks.push_back({.box = {QPoint(across.place(columns.from), along.place(r)),
                                          QPoint(across.place(columns.to), along.place(above))},
                                  .layer = short(layer)});
            }
    taken.clear();
    return blocks;
}
