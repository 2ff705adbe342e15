#include "database/cell.h"
#include "database/element.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "geometry/rounding.h"
#include "setup/setup.h"

#include <QElapsedTimer>

#include <cmath>
#include <limits>

// Where a pointer position snaps to: the grid and the outlines nearby.

static int nearestLine(int value, int step, int offset) {
    const std::int64_t d = std::int64_t(value) - offset;
    const std::int64_t half = step / 2;
    return saturate((d > 0 ? d + half : d - half) / step * step + offset);
}

QPoint drawingField::raster(QPoint p) const {
    if (gridX <= 1 || gridY <= 1) return p;
    return QPoint(nearestLine(p.x(), gridX, gridOffsetX), nearestLine(p.y(), gridY, gridOffsetY));
}

void drawingField::showGridToggle() { setup::showGrid = !setup::showGrid; }

// A step of 1, 2 or 5 times a power of ten, some 12 to 30 pixels wide.
void drawingField::setAutoGrid() {
    if (!gridauto) return;
    double scale = 0;
    int x = 0, y = 0;
    getView(&scale, &x, &y);
    double width = 250 / (scale * userunits);
    if (!std::isfinite(width) || width <= 0) return;
    double power = 1;
    for (; width >= 120; width /= 10) power *= 10;
    width /= 10;
    const int factor = width <= 3 ? 1 : width <= 6 ? 2 : 5;
    gridX = gridY = std::max(roundAway(userunits * factor * power), gridMinimum);
    gridOffsetX = gridOffsetY = 0;
    emit gridChange();
}

static constexpr QPoint none(std::numeric_limits<int>::max(), std::numeric_limits<int>::max());

QPoint drawingField::snap(QPoint p, bool moves) {
    const QPoint onGrid = snapGrid ? raster(p) : p;
    if (!(snapPoint || snapLine || snapMiddle || snapCenter || snapIntersection)) return onGrid;
    const commandLock lock(*this, commandLock::looking);
    if (!lock) return onGrid;

    double scale = 0;
    int x = 0, y = 0;
    getView(&scale, &x, &y);
    const int range = roundAway(30 / scale);
    QElapsedTimer clock;
    clock.start();

    // Corners come first in time and in rank. For a pointer that moves, a search only starts while it still follows the
    // mouse.
    using search = QPoint (cell::*)(QPoint, int);
    const struct {
        bool wanted;
        search find;
        int latest;  // milliseconds
        int pixels;
        int rank;
    } features[] = {
        {snapPoint, &cell::nearestPoint, 99, 25, 5},    {snapMiddle, &cell::nearestMiddleLine, 299, 20, 2},
        {snapCenter, &cell::nearestCenter, 299, 25, 3}, {snapIntersection, &cell::nearestIntersection, 99, 25, 4},
        {snapLine, &cell::nearestLine, 99, 15, 1},
    };
    QPoint result = onGrid;
    int best = 0;
    for (const auto& feature : features) {
        if (!feature.wanted || feature.rank < best) continue;
        if (moves && clock.elapsed() > feature.latest) continue;
        const QPoint found = (currentCell->*feature.find)(p, range);
        if (found == none || element::distance(p, found) * scale >= feature.pixels) continue;
        best = feature.rank;
        result = found;
        if (feature.rank != 1 || !snapGrid) continue;
        const QPoint onLine = raster(found);  // a grid point on the edge is better still
        if (currentCell->nearestLine(onLine, 1) == onLine) result = onLine;
    }
    return result;
}
