#pragma once

#include "geometry/extent.h"

#include <QPoint>

#include <cstdint>

// The places of an array: nx columns and ny rows, (i, j) standing at pos + i * columnStep + j * rowStep. Everything
// goes column by column, from 0. The steps may have any direction; they may be 0 or parallel too.
//
// Millions of places are asked in the time of a few: the calls below look only at places that can matter.
struct lattice {
    QPoint pos;
    QPoint columnStep;
    QPoint rowStep;
    int nx = 1;
    int ny = 1;

    struct span {  // first to last, both included; empty when last is below first
        int first = 0;
        int last = -1;
    };

    QPoint at(int column, int row) const;
    std::int64_t count() const { return nx < 1 || ny < 1 ? 0 : std::int64_t(nx) * ny; }
    extent around(const extent& shape) const;  // of a shape at all places, given by its extent around the place

    // Where a shape, given by its extent around the place, touches the window: the window for its place.
    static extent whereItTouches(const extent& window, const extent& shape);

    // The columns that may have a place in a window, and the rows of one column that do. Of places that coincide only
    // the first is named.
    span columnsIn(const extent& window) const;
    span rowsIn(int column, const extent& window) const;

    // The place nearest to a point, the first one of equally near ones; false when there is none.
    bool nearest(QPoint p, int* column, int* row) const;

    // Calls visit(column, row) for every place at which a shape touches the window. The shape is given by its extent
    // around the place.
    template <class Visit>
    void touching(const extent& window, const extent& shape, Visit visit) const {
        if (window.isEmpty() || shape.isEmpty()) return;
        const extent origins = whereItTouches(window, shape);
        if (nx == 1 && ny == 1) {
            if (origins.contains(pos)) visit(0, 0);
            return;
        }
        const span columns = columnsIn(origins);
        for (std::int64_t i = columns.first; i <= columns.last; i++) {
            const span rows = rowsIn(int(i), origins);
            for (std::int64_t j = rows.first; j <= rows.last; j++) visit(int(i), int(j));
        }
    }
};
