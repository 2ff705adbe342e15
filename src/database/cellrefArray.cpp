#include "database/cellrefArray.h"

#include "database/cell.h"
#include "database/elementCount.h"
#include "database/placementHash.h"
#include "geometry/pointSum.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

cellrefArray::cellrefArray(cell* c, QPoint p, QPoint corner, int nx, int ny)
    : reference(c, p), nx(nx), ny(ny), columnStep(difference(corner, p).x(), 0), rowStep(0, difference(corner, p).y()) {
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
    if (points.size() > 0) pos = points[0];
    if (points.size() > 1) columnStep = difference(points[1], pos);
    if (points.size() > 2) rowStep = difference(points[2], pos);
}

void cellrefArray::clean() {
    nx = std::max(1, nx);
    ny = std::max(1, ny);
    if (columnStep.x() == 0 && rowStep.y() == 0 && columnStep.y() != 0) {
        std::swap(columnStep, rowStep);
        std::swap(nx, ny);
    }
    if (columnStep.x() < 0 && columnStep.y() <= 0) {
        pos = places().at(nx - 1, 0);
        columnStep = difference(QPoint(0, 0), columnStep);
    }
    if (rowStep.y() < 0 && rowStep.x() <= 0) {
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
    if (t.mirror_x || t.angle != 0) clean();
}

static QPoint scaled(QPoint p, double factor) { return QPoint(roundUp(p.x() * factor), roundUp(p.y() * factor)); }

void cellrefArray::resize(double factor) {
    pos = scaled(pos, factor);
    columnStep = scaled(columnStep, factor);
    rowStep = scaled(rowStep, factor);
}

// How many steps from a place a file record can count, whose point behind the last one has to fit into 32 bits. 0 when
// not even one fits.
static int countable(QPoint place, QPoint step, int limit) {
    const auto along = [limit](int from, int by) {
        if (by == 0) return limit;
        const std::int64_t room = by > 0 ? std::int64_t(std::numeric_limits<int>::max()) - from
                                         : std::int64_t(from) - std::numeric_limits<int>::min();
        return int(std::min<std::int64_t>(limit, room / std::abs(std::int64_t(by))));
    };
    return std::min(along(place.x(), step.x()), along(place.y(), step.y()));
}

QList<cellrefArray> cellrefArray::split(int limit) const {
    QList<cellrefArray> parts;
    const lattice all = places();
    for (int i = 0; i < nx;) {
        const int columnLimit =
            std::min(countable(all.at(i, 0), columnStep, limit), countable(all.at(i, ny - 1), columnStep, limit));
        for (int j = 0; j < ny;) {
            const int rowLimit = countable(all.at(i, j), rowStep, limit);
            cellrefArray part(*this);
            part.properties.clear();
            part.select = false;
            part.pos = all.at(i, j);
            part.nx = std::clamp(columnLimit, 1, nx - i);
            part.ny = std::clamp(rowLimit, 1, ny - j);
            if (columnLimit == 0) part.columnStep = {};
            if (rowLimit == 0) part.rowStep = {};
            parts.append(part);
            j += part.ny;
        }
        i += std::clamp(columnLimit, 1, nx - i);
    }
    return parts;
}

// --- identity

bool operator%(const cellrefArray& a, const cellrefArray& b) {
    return a.refCell == b.refCell && a.trans == b.trans && a.nx == b.nx && a.ny == b.ny &&
           a.columnStep == b.columnStep && a.rowStep == b.rowStep;
}

bool operator==(const cellrefArray& a, const cellrefArray& b) { return a.pos == b.pos && a % b; }

bool cellrefArray::identical(element* e) { return e->isCellrefArray() && *e->getCellrefArray() == *this; }
bool cellrefArray::identicalStructure(element* e) { return e->isCellrefArray() && *e->getCellrefArray() % *this; }

unsigned int cellrefArray::hashStructure() {
    const auto part = [](unsigned int factor, int value) { return factor * (unsigned int)(value); };
    return placementHash(*this, 1) + (trans.mirror_x ? 87 : 0) + part(43, nx) + part(7, ny) + part(2, columnStep.x()) +
           part(21, columnStep.y()) + part(47, rowStep.x()) + part(13, rowStep.y());
}

unsigned int cellrefArray::hash() { return hashStructure() + (unsigned int)(pos.x()) + 7 * (unsigned int)(pos.y()); }
