/*
 * Checks one shape at a time and returns true when it passes. Violations go to the drcReporter,
 * while the grid and self-crossing checks give just a result. The corner rules for polygons first
 * split the points into closed rings that run one way, so that the sign of a turn tells outward
 * from inward corners. The slot check cleans the points first, so it can change the shape.
 */
#include "database/box.h"
#include "database/drcReporter.h"
#include "database/edgeTree.h"
#include "database/narrowPlaces.h"
#include "database/outlines.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"

// Rules for a single shape: grid, directions and corners, notches and slots, crossings with itself.
namespace {

bool isOnGrid(const pointArray& points, int grid) {
    // The remainder is 0 for negative multiples too, so the sign of a coordinate doesn't matter.
    // The grid must not be 0, and an empty list passes.
    return std::all_of(points.cbegin(), points.cend(),
                       [grid](QPoint p) { return p.x() % grid == 0 && p.y() % grid == 0; });
}

// Edges that share no end, cross and don't run nearly the same way.
bool crossesItself(const pointArray& points, bool closed) {
    const edgeTree edges(points);
    const int n = points.size() - 1;
    bool crosses = false;
    for (int i = 0; i < n && !crosses; i++) {
        const QPoint a = points.at(i), b = points.at(i + 1);
        edges.search(rectangle::between(a, b), [&](int j) {
            // Each pair is tested once, from its lower index. Edge i + 1 shares a point with edge
            // i, and in a closed outline so do the first and the last edge: with 5 points, edges 0
            // and 3 meet in the start point.
            if (j < i + 2 || (closed && i == 0 && j == n - 1)) return true;
            const QPoint c = points.at(j), d = points.at(j + 1);
            QPoint r;
            crosses = rectangle::overlaps(rectangle::between(a, b), rectangle::between(c, d)) &&
                      element::cutPoint2(a, b, c, d, &r) && !element::nearlyParallel(a, b, c, d);
            // The search has to stop at the first hit, as the next edge found would overwrite the
            // result.
            return !crosses;
        });
    }
    return crosses;
}

}  // namespace

bool box::drcOnGrid(int grid, int layer) { return layerNum != layer || isOnGrid(getPoints(), grid); }

// Of a wire its centre line, and the edges beside upright and level parts. Others fall where they fall.
bool pointShape::drcOnGrid(int grid, int layer) {
    if (layerNum != layer) return true;
    const pointArray& line = points;
    if (!isOnGrid(line, grid)) return false;
    const int width = getWidth(), half = width / 2;  // of a polygon 0
    // An odd width splits unevenly. On a grid of 5, a width of 15 gives 7 and 8, so a wire with an
    // upright or level part fails, while 10 gives 5 and 5.
    if (half % grid == 0 && (width - half) % grid == 0) return true;
    const auto isUpright = [](QPoint a, QPoint b) { return a.x() == b.x() || a.y() == b.y(); };
    return std::adjacent_find(line.cbegin(), line.cend(), isUpright) == line.cend();
}

bool pointShape::reportDirections(drcReporter* check, bool diagonals) {
    bool passed = true;
    for (qsizetype i = 1; i < points.size(); i++) {
        const QPoint a = points.at(i - 1), b = points.at(i);
        // In 64 bits, since the difference of two int coordinates can overflow.
        const std::int64_t dx = std::abs(std::int64_t(b.x()) - a.x()), dy = std::abs(std::int64_t(b.y()) - a.y());
        if (dx == 0 || dy == 0 || (diagonals && dx == dy) || !check->looksAt(a, b)) continue;
        check->reportErrorDeg(middle(a, b), markerSize(i), angle(a, b));
        passed = false;
    }
    return passed;
}

// An edge goes by the index of its end point, so it must lie between 1 and the last index.
int path::markerSize(int edge) const { return int(distance(points.at(edge - 1), points.at(edge))); }

bool box::drcAngle(double limit, drcReporter* check) {
    // Each corner of a box turns 90 degrees, so one report stands for all four.
    if (limit >= 90) return true;
    const std::int64_t w = rectangle::width(rect), h = rectangle::height(rect);
    check->reportErrorDeg(QPoint(rect->left(), rect->top()), int((w + 1) / 2 + (h + 1) / 2), 90);
    return false;
}

bool path::drcAngle(double limit, drcReporter* check) {
    bool passed = true;
    for (qsizetype i = points.size() - 2; i > 0; i--) {
        const double turn = angle(points.at(i + 1), points.at(i), points.at(i - 1));
        // The 0.001 keeps a turn of just the limit from failing by rounding. A line that doubles
        // back, near 180 degrees, isn't reported here.
        if (std::abs(turn) <= limit + 0.001 || std::abs(turn) >= 179.999) continue;
        if (!check->looksAt(points.at(i), points.at(i))) continue;
        check->reportErrorDeg(points.at(i), markerSize(i + 1), turn);
        passed = false;
    }
    return passed;
}

bool polygon::drcAngle(double limit, drcReporter* check) {
    bool passed = true;
    for (const pointArray& ring : counterClockwise(points).seperate())
        for (qsizetype i = ring.size() - 2; i >= 0; i--) {
            // The ring is walked backwards, hence the minus: outward corners come out positive.
            // The last point repeats the first, so the one before point 0 is at size - 2.
            const double turn = -angle(ring.at(i + 1), ring.at(i), ring.at(i ? i - 1 : ring.size() - 2));
            if (turn <= limit + 0.001 || turn >= 179.999 || !check->looksAt(ring.at(i), ring.at(i))) continue;
            check->reportErrorDeg(ring.at(i), points.extent(), turn);
            passed = false;
        }
    return passed;
}

// A notch is the edge between two corners that both turn into the shape.
bool polygon::drcNotch(int width, drcReporter* check) {
    bool passed = true;
    const QList<pointArray> rings = counterClockwise(points).seperate();
    for (auto ring = rings.rbegin(); ring != rings.rend(); ++ring) {
        const qsizetype n = ring->size();
        if (n < 4) continue;
        const auto turnAt = [&](qsizetype i) {
            return angle(ring->at(i + 1), ring->at(i), ring->at(i ? i - 1 : n - 2));
        };
        const auto isInward = [](double turn) { return turn > 0.001 && turn < 179.999; };
        // The loop starts with the edge from n - 2 to n - 1, whose far corner is point 0 again.
        double before = turnAt(0);
        for (qsizetype i = n - 2; i >= 0; i--) {
            const double turn = turnAt(i), d = distance(ring->at(i + 1), ring->at(i));
            // Two bends of 45 degrees add up to 90 and pass, while a rectangular notch has 180.
            if (isInward(turn) && isInward(before) && turn + before > 90.001 && d < width &&
                check->looksAt(ring->at(i), ring->at(i + 1))) {
                check->reportError(ring->at(i), ring->at(i + 1), d);
                passed = false;
            }
            before = turn;
        }
    }
    return passed;
}

// A slot is a narrow space between two sides that face each other outside the shape.
bool polygon::drcSlot(int width, drcReporter* check) {
    clean();
    // The border as it stands gives the space outside. The width check turns it to measure inside.
    const std::vector<narrowPlace> narrow = narrowPlaces(shapeBorder(points), width, check->area);
    for (const narrowPlace& p : narrow) check->reportError(p.from, p.to, p.width);
    return narrow.empty();
}

bool polygon::drcSelfintersection(drcReporter*) { return !crossesItself(points, true); }

bool path::drcSelfintersection(drcReporter*) {
    // A wide wire can overlap itself where its centre line doesn't, so its outline is tested
    // instead.
    return width == 0 ? !crossesItself(points, false) : !crossesItself(toPolygon(true), true);
}
