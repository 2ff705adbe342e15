#include "database/cell.h"
#include "database/element.h"
#include "database/hastyMeasures.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "drawing/gridStep.h"
#include "geometry/extent.h"
#include "geometry/rounding.h"
#include "setup/setup.h"

#include <QElapsedTimer>

#include <atomic>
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

// 1, 2 or 5 times a power of ten of the user's units, at least so many database units (with 5, a quarter more) and a
// whole number of them: 0.001 mil is no step in nanometres. Where no such step is near, it is round in database units.
static double roundStep(double least, double userunits) {
    for (double unit : {userunits, 1.0}) {
        double power = std::pow(10, std::floor(std::log10(least * unit)));
        for (int tries = 0; tries < 6; tries++, power *= 10)
            for (int factor : {1, 2, 5}) {
                const double step = factor * power / unit, whole = std::round(step);
                if (step * (1 + 1e-9) >= least * (factor == 5 ? 1.25 : 1) && whole >= 1 &&
                    std::abs(step - whole) < 1e-6 * std::min(step, 1000.0))
                    return whole;
            }
    }
    return 0;
}

int finestGridStep(double userunits) { return std::max(roundAway(roundStep(0.8, userunits)), 1); }

// Some 8 to 20 pixels wide.
void drawingField::setAutoGrid() {
    if (!gridauto) return;
    double scale = 0;
    int x = 0, y = 0;
    getView(&scale, &x, &y);
    const double least = 25 / (3 * scale);
    if (!std::isfinite(least) || least <= 0 || !std::isfinite(least * userunits) || userunits <= 0) return;
    gridX = gridY = std::max(roundAway(roundStep(least, userunits)), gridMinimum);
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
    currentCell->paintedExtent();  // measures all cells, however many they are
    QElapsedTimer clock;
    clock.start();
    // Few cells can be made so that everything in them lies close by.
    constexpr int most = 250'000;
    std::atomic<std::int64_t> questions = 0;
    const hastyMeasures bounded([&questions] { return ++questions > most; });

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
