/*
 * Builds a lattice of placements, brings it into normal form, maps, compares and splits it. The
 * constructors that take points finish with clean(), and map does so after a turn or a mirror,
 * while setPoints and resize leave the form as it comes out. Comparison and hash both reduce the
 * array to the steps it really uses, so that different descriptions of the same places agree.
 * Splitting works in 64 bits, because instances may lie beyond the range of an int.
 */
#include "database/cellrefArray.h"

#include "database/cell.h"
#include "database/comparedDesigns.h"
#include "database/elementCount.h"
#include "database/placementHash.h"
#include "geometry/pointSum.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

// The corner gives one step along each axis. With p at (0, 0), the corner at (10, -20) and 3 rows,
// the row step is (0, -20); clean() then moves pos to (0, -40) and turns the step into (0, 20).
cellrefArray::cellrefArray(cell* c, QPoint p, QPoint corner, int nx, int ny)
    : reference(c, p),
      nx(nx),
      ny(ny),
      columnStep({difference(corner, p).x(), 0}),
      rowStep({0, difference(corner, p).y()}) {
    clean();
}

cellrefArray::cellrefArray(cell* c, QPoint p, QPoint corner, int nx, int ny, strans t)
    : cellrefArray(c, p, corner, nx, ny) {
    trans *= t;
}

// The n-th part of the way to a point. What a file gives may lack the point, or count nothing.
static QPoint step(QPoint from, const pointArray& points, int point, int n) {
    if (points.size() <= point) return QPoint(0, 0);
    const double parts = std::max(1, n);
    // The coordinates become doubles before the subtraction, so far points don't overflow. From 0
    // to 100 in 4 parts gives 25.
    return QPoint(roundUp((double(points[point].x()) - from.x()) / parts),
                  roundUp((double(points[point].y()) - from.y()) / parts));
}

cellrefArray::cellrefArray(cell* c, pointArray points, int nx, int ny)
    : reference(c, points.isEmpty() ? QPoint(0, 0) : points[0]),
      nx(nx),
      ny(ny),
      columnStep(step(pos, points, 1, nx)),
      rowStep(step(pos, points, 2, ny)) {
    clean();
}

QString cellrefArray::elementName() {
    return QStringLiteral("array to \"") + (refCell ? refCell->cellName : QString()) +
           QStringLiteral("\" %1x%2").arg(nx).arg(ny);
}

void cellrefArray::countSelect(elementCount* count) {
    if (select) count->cellrefArrays++;
}

pointArray cellrefArray::getPoints() { return {pos, sum(pos, columnStep), sum(pos, rowStep)}; }

void cellrefArray::setPoints(pointArray points) {
    // The position comes first, because the steps are measured from the new one. A single point
    // moves the array and keeps its steps.
    if (points.size() > 0) pos = points[0];
    if (points.size() > 1) columnStep = difference(points[1], pos);
    if (points.size() > 2) rowStep = difference(points[2], pos);
}

void cellrefArray::clean() {
    nx = std::max(1, *nx);
    ny = std::max(1, *ny);
    // Columns that run straight up and rows that run level change roles, together with their
    // counts. The places stay, but their numbering changes.
    if (columnStep->x() == 0 && rowStep->y() == 0 && columnStep->y() != 0) {
        std::swap(columnStep, rowStep);
        std::swap(nx, ny);
    }
    if (columnStep->x() < 0 && columnStep->y() <= 0) {
        // Starts from the other end: pos 100 with 3 columns and step -10 becomes pos 80 with step
        // 10, again 80, 90 and 100. The new position has to be computed while the old step still
        // holds.
        pos = places().at(nx - 1, 0);
        columnStep = difference(QPoint(0, 0), columnStep);
    }
    if (rowStep->y() < 0 && rowStep->x() <= 0) {
        pos = places().at(0, ny - 1);
        rowStep = difference(QPoint(0, 0), rowStep);
    }
}

void cellrefArray::map(strans t) {
    trans *= t;
    pos = t.matrix.map(pos);
    affine turn = t.matrix;  // a step is a direction: it turns and grows, but doesn't move
    turn.dx = turn.dy = 0;
    columnStep = turn.map(columnStep);
    rowStep = turn.map(rowStep);
    // Only a turn or a mirror calls for a new normal form here.
    if (t.mirror_x || t.angle != 0) clean();
}

static QPoint scaled(QPoint p, double factor) { return QPoint(roundUp(p.x() * factor), roundUp(p.y() * factor)); }

void cellrefArray::resize(double factor) {
    pos = scaled(pos, factor);
    // The rounding error of a step grows with the column: 5 scaled by 0.5 is 2.5, so a whole step
    // is half a unit off, and column 100 is 50 units off. That is why cell::resize dissolves
    // drifting arrays beforehand.
    columnStep = scaled(columnStep, factor);
    rowStep = scaled(rowStep, factor);
}

namespace {

constexpr std::int64_t lowest = std::numeric_limits<int>::min(), highest = std::numeric_limits<int>::max();

// Some columns and rows of a lattice.
struct block {
    int column, row, nx, ny;
};

// Where a block lies along one axis.
struct span {
    span(const block& b, int pos, int columnStep, int rowStep)
        : start(pos + std::int64_t(b.column) * columnStep + std::int64_t(b.row) * rowStep) {
        const std::int64_t columns = std::int64_t(b.nx - 1) * columnStep, rows = std::int64_t(b.ny - 1) * rowStep;
        // Negative steps extend the span downward: 4 columns with step -10 from 0 reach from -30
        // to 0.
        low = start + std::min<std::int64_t>(columns, 0) + std::min<std::int64_t>(rows, 0);
        high = start + std::max<std::int64_t>(columns, 0) + std::max<std::int64_t>(rows, 0);
    }
    bool inside() const { return low >= lowest && high <= highest; }
    bool outside() const { return high < lowest || low > highest; }

    std::int64_t start, low, high;
};

// Whether the point behind the last step is one.
bool ends(const span& x, const span& y, QPoint step, int n) {
    // The last instance may fit while the point behind it doesn't: from 2147483600, 5 steps of 10
    // end at 2147483650, above the largest int. A value that doesn't fit changes in the
    // conversion, and the comparison fails.
    const std::int64_t endX = x.start + std::int64_t(n) * step.x(), endY = y.start + std::int64_t(n) * step.y();
    return endX == int(endX) && endY == int(endY);
}

}  // namespace

bool cellrefArray::split(int limit, const std::function<void(const cellrefArray&)>& use) const {
    constexpr int most = 1'000'000;
    bool complete = true;
    int parts = 0;
    // A stack of blocks still to be examined. The cuts push the remainder first, so the front part
    // is handled next: 10 columns with a limit of 4 come out as 4, 4 and 2.
    std::vector<block> waiting{{0, 0, nx, ny}};
    const auto cutColumns = [&](const block& b, int n) {
        waiting.push_back({b.column + n, b.row, b.nx - n, b.ny});
        waiting.push_back({b.column, b.row, n, b.ny});
    };
    const auto cutRows = [&](const block& b, int n) {
        waiting.push_back({b.column, b.row + n, b.nx, b.ny - n});
        waiting.push_back({b.column, b.row, b.nx, n});
    };
    while (!waiting.empty()) {
        const block b = waiting.back();
        waiting.pop_back();
        const span x(b, pos->x(), columnStep->x(), rowStep->x()), y(b, pos->y(), columnStep->y(), rowStep->y());
        // The whole block lies beyond the range, so it is dropped, and the rest goes on.
        if (x.outside() || y.outside()) {
            complete = false;
        } else if (b.nx > limit) {
            cutColumns(b, limit);
        } else if (b.ny > limit) {
            cutRows(b, limit);
        } else if (!x.inside() || !y.inside()) {
            // Halves the longer side until the pieces lie inside or outside. A single instance is
            // one or the other, so no block with a side of 0 arises.
            b.nx > b.ny ? cutColumns(b, b.nx / 2) : cutRows(b, b.ny / 2);
        } else if (b.nx > 1 && !ends(x, y, columnStep, b.nx)) {
            // Without its last column the block ends where that column stands, and this place is
            // known to fit.
            cutColumns(b, b.nx - 1);
        } else if (b.ny > 1 && !ends(x, y, rowStep, b.ny)) {
            cutRows(b, b.ny - 1);
        } else if (++parts > most) {
            // The arrays handed out so far remain with the caller.
            return false;
        } else {
            cellrefArray part;
            part.refCell = refCell;
            part.trans = trans;
            part.pos = QPoint(int(x.start), int(y.start));
            part.nx = b.nx;
            part.ny = b.ny;
            // After the tests above this can fail only for a single column, whose step isn't used
            // and may be zero.
            part.columnStep = ends(x, y, columnStep, b.nx) ? columnStep : QPoint();
            part.rowStep = ends(x, y, rowStep, b.ny) ? rowStep : QPoint();
            use(part);
        }
    }
    return complete;
}

// --- identity

// A single column is a row that runs elsewhere, and a step counts only where it leads to another place.
struct usedSteps {
    explicit usedSteps(const cellrefArray& a) : nx(a.nx), ny(a.ny), column(a.columnStep), row(a.rowStep) {
        // A column of 5 with row step (0, 10) becomes a row of 5 with that step. If nx is still 1
        // afterwards, there is one instance, and neither step counts.
        if (nx < 2) {
            std::swap(nx, ny);
            std::swap(column, row);
        }
        if (nx < 2) column = QPoint();
        if (ny < 2) row = QPoint();
    }
    bool operator==(const usedSteps&) const = default;

    int nx, ny;
    QPoint column, row;
};

bool operator%(const cellrefArray& a, const cellrefArray& b) {
    return comparedDesigns::areEqual(a.refCell, b.refCell) && a.trans == b.trans && usedSteps(a) == usedSteps(b);
}

bool operator==(const cellrefArray& a, const cellrefArray& b) { return a.pos == b.pos && a % b; }

bool cellrefArray::identical(element* e) {
    // A single reference decides itself, since it also accepts an array with one instance.
    return e->isCellref() ? e->identical(this) : e->isCellrefArray() && *e->getCellrefArray() == *this;
}
bool cellrefArray::identicalStructure(element* e) {
    return e->isCellref() ? e->identicalStructure(this) : e->isCellrefArray() && *e->getCellrefArray() % *this;
}

unsigned int cellrefArray::hashStructure() {
    const auto part = [](unsigned int factor, int value) { return factor * (unsigned int)(value); };
    const unsigned int mirrored = trans->mirror_x ? 87 : 0;
    // Has to agree with cellref::hashStructure, hence the same start of 0; larger arrays start
    // from 1.
    if (places().count() == 1) return placementHash(*this, 0) + mirrored;  // as a single reference
    const usedSteps s(*this);
    return placementHash(*this, 1) + mirrored + part(43, s.nx) + part(7, s.ny) + part(2, s.column.x()) +
           part(21, s.column.y()) + part(47, s.row.x()) + part(13, s.row.y());
}

unsigned int cellrefArray::hash() { return hashStructure() + (unsigned int)(pos->x()) + 7 * (unsigned int)(pos->y()); }
