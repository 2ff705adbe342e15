#pragma once

#include "boolmw/shapeSizes.h"
#include "geometry/rectangle.h"

#include <array>

// Equal tiles side by side over a region, column by column. They share their borders.
struct tileGrid {
    QPoint origin;  // lower left
    int nx = 0;
    int ny = 0;
    std::int64_t width = 0;
    std::int64_t height = 0;

    static constexpr int most = 500;               // columns, and rows: every tile costs memory
    static constexpr int mostBeyond = 100 * most;  // how far the tiles can reach beyond the region, to the right and up

    // Chooses tiles that hold some hundred shapes each, or the wanted numbers of them where those are above 0.
    tileGrid(const QRect& region, const shapeSizes& shapes, int wantedNx, int wantedNy);

    tileGrid(QPoint o, int columns, int rows, std::int64_t w, std::int64_t h)
        : origin(o), nx(columns), ny(rows), width(w), height(h) {}

    int count() const { return nx * ny; }

    // The same region in tiles of a quarter of the size, while they stay larger than shapes usually are.
    bool canBeFiner() const { return std::min(width, height) >= 4000 && std::max(nx, ny) <= 10000; }
    tileGrid finer() const { return {origin, 4 * nx, 4 * ny, (width + 3) / 4, (height + 3) / 4}; }

    QRect tile(int i, int j) const {
        const auto at = [](int from, std::int64_t by) { return saturate(from + by); };
        return rectangle::make(at(origin.x(), i * width), at(origin.y(), j * height), at(origin.x(), (i + 1) * width),
                               at(origin.y(), (j + 1) * height));
    }
    QRect tile(int number) const { return tile(number / ny, number % ny); }

    int tileAt(QPoint p) const {  // of a point in the region
        return int((std::int64_t(p.x()) - origin.x()) / width * ny + (std::int64_t(p.y()) - origin.y()) / height);
    }

    // Columns i1 to i2 and rows j1 to j2 of tiles, all included.
    struct range {
        int i1, i2, j1, j2;
        range common(const range& r) const {
            return {std::max(i1, r.i1), std::min(i2, r.i2), std::max(j1, r.j1), std::min(j2, r.j2)};
        }
        std::int64_t count() const { return i2 < i1 || j2 < j1 ? 0 : std::int64_t(i2 - i1 + 1) * (j2 - j1 + 1); }
        std::array<range, 2> halves() const {
            const int i = (i1 + i2) / 2, j = (j1 + j2) / 2;
            if (i2 - i1 > j2 - j1) return {range{i1, i, j1, j2}, range{i + 1, i2, j1, j2}};
            return {range{i1, i2, j1, j}, range{i1, i2, j + 1, j2}};
        }
    };
    range all() const { return {0, nx - 1, 0, ny - 1}; }
    extent boxOf(int number) const { return {rectangle::lower(tile(number)), rectangle::upper(tile(number))}; }
    extent boxOf(const range& r) const {
        return {rectangle::lower(tile(r.i1, r.j1)), rectangle::upper(tile(r.i2, r.j2))};
    }
    // The tiles that a box touches.
    range tilesOf(const extent& box) const {
        const auto first = [](int from, int start, std::int64_t size, int n) {
            return int(std::clamp<std::int64_t>((std::int64_t(from) - start - 1) / size, 0, n));
        };
        const auto last = [](int to, int start, std::int64_t size, int n) {
            return to < start ? -1 : int(std::min<std::int64_t>(n - 1, (std::int64_t(to) - start) / size));
        };
        return {first(box.lower.x(), origin.x(), width, nx), last(box.upper.x(), origin.x(), width, nx),
                first(box.lower.y(), origin.y(), height, ny), last(box.upper.y(), origin.y(), height, ny)};
    }
    template <class visitor>
    void each(const range& tiles, visitor visit) const {  // with the number of each tile
        for (int i = tiles.i1; i <= tiles.i2; i++)
            for (int j = tiles.j1; j <= tiles.j2; j++) visit(i * ny + j);
    }
};
