/*
 * Finds the places of a lattice that matter for a window or a point by solving for their numbers
 * instead of visiting them all. A window is first turned into a span of columns, then each column
 * into a span of rows. The search for the nearest place builds such a window around a first guess
 * and uses the same column search. Quotients are computed in double and widened by a small slack,
 * so that rounding does not drop a place on the border.
 */
#include "geometry/lattice.h"

#include "geometry/pointSum.h"

#include <cmath>

namespace {

// Narrows a span to the n with lower <= base + n * step <= upper, a little too wide where numbers are large.
void narrow(lattice::span* s, double base, double step, double lower, double upper) {
    // Without a step all n share one coordinate, so the span stays whole or becomes empty.
    if (step == 0) {
        if (base < lower || base > upper) s->last = s->first - 1;
        return;
    }
    double from = (lower - base) / step;
    double to = (upper - base) / step;
    // A negative step turns the limits round: base 10, step -2 and the range 4 to 8 give 3 and 1,
    // hence n from 1 to 3.
    if (from > to) std::swap(from, to);
    const double slack = 1e-9 * (std::abs(from) + std::abs(to));
    s->first = std::max(s->first, saturate(std::ceil(from - slack)));
    s->last = std::min(s->last, saturate(std::floor(to + slack)));
}

double cross(QPoint a, QPoint b) { return double(a.x()) * b.y() - double(a.y()) * b.x(); }

double squaredDistance(QPoint a, QPoint b) {
    const double dx = double(a.x()) - b.x();
    const double dy = double(a.y()) - b.y();
    return dx * dx + dy * dy;
}

// Limits first, then rounds halves up: with a count of 10, 2.5 becomes 3 and 12 becomes 9.
int clamp(double n, int count) { return saturate(std::floor(std::clamp(n, 0.0, count - 1.0) + 0.5)); }

}  // namespace

QPoint lattice::at(int column, int row) const {
    // neither product nor their sum can leave 64 bits
    const auto coordinate = [&](int start, int columnPart, int rowPart) {
        return saturate(std::int64_t(column) * columnPart + std::int64_t(row) * rowPart + start);
    };
    return QPoint(coordinate(pos.x(), columnStep.x(), rowStep.x()), coordinate(pos.y(), columnStep.y(), rowStep.y()));
}

// The shapes at the corners reach as far as all.
extent lattice::around(const extent& shape) const {
    if (shape.isEmpty()) return {};
    if (nx == 1 && ny == 1) return {sum(pos, shape.lower), sum(pos, shape.upper)};
    extent all;
    for (int i : {0, nx - 1})
        for (int j : {0, ny - 1}) all.add({sum(at(i, j), shape.lower), sum(at(i, j), shape.upper)});
    return all;
}

lattice::span lattice::columnsIn(const extent& window) const {
    if (count() == 0 || window.isEmpty()) return {};
    if (columnStep.isNull()) return {0, 0};
    span columns{0, nx - 1};
    // Parallel steps give 0 here. All columns then stay in the span, and rowsIn sorts out the
    // places.
    const double det = cross(columnStep, rowStep);
    if (rowStep.isNull()) {
        narrow(&columns, pos.x(), columnStep.x(), window.lower.x(), window.upper.x());
        narrow(&columns, pos.y(), columnStep.y(), window.lower.y(), window.upper.y());
    } else if (det != 0) {
        // column number of a point p, were the lattice endless: cross(p - pos, rowStep) / det
        double from = std::numeric_limits<double>::max();
        double to = -from;
        for (double x : {double(window.lower.x()), double(window.upper.x())})
            for (double y : {double(window.lower.y()), double(window.upper.y())}) {
                // The column number is linear in x and y, so its extremes lie at the window's
                // corners. With steps (10, 0) and (0, 10) from the origin, x from 15 to 35 gives
                // 1.5 to 3.5, hence columns 2 and 3.
                const double i = ((x - pos.x()) * rowStep.y() - (y - pos.y()) * rowStep.x()) / det;
                from = std::min(from, i);
                to = std::max(to, i);
            }
        const double slack = 1e-9 * (std::abs(from) + std::abs(to));
        columns.first = std::max(0, saturate(std::ceil(from - slack)));
        columns.last = std::min(nx - 1, saturate(std::floor(to + slack)));
    }
    return columns;
}

// Takes the column as given and relies on columnsIn to have turned away an empty lattice. The two
// calls of narrow leave only rows that fit in both x and y.
lattice::span lattice::rowsIn(int column, const extent& window) const {
    span rows{0, rowStep.isNull() ? 0 : ny - 1};
    const double x = pos.x() + double(column) * columnStep.x();
    const double y = pos.y() + double(column) * columnStep.y();
    narrow(&rows, x, rowStep.x(), window.lower.x(), window.upper.x());
    narrow(&rows, y, rowStep.y(), window.lower.y(), window.upper.y());
    return rows;
}

// A place touches when its shape's upper end reaches the window's lower one and the other way
// round. A window from 0 to 100 and a shape from -5 to 20 allow places from -20 to 105.
extent lattice::whereItTouches(const extent& window, const extent& shape) {
    const auto minus = [](int a, int b) { return saturate(std::int64_t(a) - b); };
    extent origins;
    origins.lower = {minus(window.lower.x(), shape.upper.x()), minus(window.lower.y(), shape.upper.y())};
    origins.upper = {minus(window.upper.x(), shape.lower.x()), minus(window.upper.y(), shape.lower.y())};
    return origins;
}

bool lattice::nearest(QPoint p, int* column, int* row) const {
    *column = *row = 0;
    if (count() <= 1) return count() == 1;
    // A place that is surely near bounds the columns worth a look; in each of them one row is nearest.
    const double det = cross(columnStep, rowStep);
    const QPoint toP = difference(p, pos);
    *column = det == 0 ? 0 : clamp(cross(toP, rowStep) / det, nx);
    *row = det == 0 ? 0 : clamp(cross(columnStep, toP) / det, ny);
    // With slanted steps the guess need not be the nearest place, but nothing farther away than it
    // can win. The extra 1 makes up for rounding.
    const double reach = std::sqrt(squaredDistance(p, at(*column, *row))) + 1;
    extent window;
    window.add(QPoint(saturate(std::floor(p.x() - reach)), saturate(std::floor(p.y() - reach))));
    window.add(QPoint(saturate(std::ceil(p.x() + reach)), saturate(std::ceil(p.y() + reach))));
    const span columns = columnsIn(window);
    const double step2 = squaredDistance(QPoint(), rowStep);
    double best = std::numeric_limits<double>::max();
    for (int i = columns.first; i <= columns.last; i++) {
        const QPoint start = at(i, 0);
        const double along = (double(p.x()) - start.x()) * rowStep.x() + (double(p.y()) - start.y()) * rowStep.y();
        // Along a column the distance falls and then rises, so the best row is where p projects
        // onto it: 27 units along a step of 10 give 2.7, hence row 3. The neighbours are tried
        // too, in case of rounding.
        const int middle = step2 == 0 ? 0 : clamp(along / step2, ny);
        for (int j = std::max(0, middle - 1); j <= std::min(ny - 1, middle + 1); j++) {
            const double d = squaredDistance(p, at(i, j));
            // Columns and rows are visited in rising order, so refusing equal distances keeps the
            // first place.
            if (d >= best) continue;
            best = d;
            *column = i;
            *row = j;
        }
    }
    return true;
}
