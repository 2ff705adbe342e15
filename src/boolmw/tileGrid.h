#pragma once

#include "boolmw/placedShapes.h"
#include "geometry/rectangle.h"

// Equal tiles side by side over a region, column by column. They share their borders.
struct tileGrid {
    QPoint origin;  // lower left
    int nx = 0;
    int ny = 0;
    std::int64_t width = 0;
    std::int64_t height = 0;

    // Chooses tiles that hold some hundred shapes each, or the wanted numbers of them where those are above 0.
    tileGrid(const QRect& region, const std::vector<placedShapes>& sources, int wantedNx, int wantedNy);

    tileGrid(QPoint o, int columns, int rows, std::int64_t w, std::int64_t h)
        : origin(o), nx(columns), ny(rows), width(w), height(h) {}

    int count() const { return nx * ny; }
    QRect tile(int i, int j) const {
        const auto at = [](int from, std::int64_t by) { return saturate(from + by); };
        return rectangle::make(at(origin.x(), i * width), at(origin.y(), j * height), at(origin.x(), (i + 1) * width),
                               at(origin.y(), (j + 1) * height));
    }
    QRect tile(int number) const { return tile(number / ny, number % ny); }

    // Calls visit(number) for every tile that a box touches.
    template <class visitor>
    void touching(const extent& box, visitor visit) const {
        const auto first = [](std::int64_t from, std::int64_t size) {
            return std::max<std::int64_t>(0, (from - 1) / size);
        };
        const auto last = [](std::int64_t to, std::int64_t size, int n) {
            return std::min<std::int64_t>(n - 1, to / size);
        };
        const std::int64_t left = std::int64_t(box.lower.x()) - origin.x(),
                           right = std::int64_t(box.upper.x()) - origin.x();
        const std::int64_t bottom = std::int64_t(box.lower.y()) - origin.y(),
                           top = std::int64_t(box.upper.y()) - origin.y();
        if (right < 0 || top < 0) return;
        for (std::int64_t i = first(left, width); i <= last(right, width, nx); i++)
            for (std::int64_t j = first(bottom, height); j <= last(top, height, ny); j++) visit(int(i * ny + j));
    }
};
