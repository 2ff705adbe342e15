/*
 * Measures widths, gaps and sharp corners against limits and reports the places that fall short to
 * the drcReporter. Two boxes are compared by arithmetic on their sides. Widths and plain distances
 * of polygons come from a search for narrow places along their borders instead. A box that meets a
 * polygon hands the work to the polygon's method, either by swapping the two shapes or by becoming
 * a polygon itself.
 */
#include "database/box.h"
#include "database/drcReporter.h"
#include "database/narrowPlaces.h"
#include "database/outlines.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/rectangle.h"

// Widths of shapes, their distance, and sharp corners.
namespace {

// A right angle turns 90 degrees and must pass in spite of rounding. A corner of 45 degrees
// between its edges turns 135 and is reported.
constexpr double sharp = 90.1;  // degrees that a corner turns

// The sum needs 64 bits: two coordinates of 2000000000 would overflow an int, though their middle
// fits.
int halfWay(int a, int b) { return int((std::int64_t(a) + b) / 2); }

// What lies between two boxes, or what they have in common.
QRect between(const QRect& a, const QRect& b) {
    // Here top is the larger y. Boxes from 0 to 10 and from 25 to 30 give 25 and 10, the two sides
    // that face each other. If the boxes overlap, the same formula gives the common part.
    return rectangle::between({std::max(a.left(), b.left()), std::max(a.bottom(), b.bottom())},
                              {std::min(a.right(), b.right()), std::min(a.top(), b.top())});
}

// The nearest points of two boxes in an area that touches what lies between them.
std::pair<QPoint, QPoint> nearestPoints(const QRect& a, const QRect& b, const QRect& area) {
    // On each axis either the facing sides, or the lowest place that both have.
    const auto axis = [](int lowA, int highA, int lowB, int highB, int least) {
        if (lowA > highB) return std::pair(lowA, highB);
        if (highA < lowB) return std::pair(highA, lowB);
        // Starting from the area's low side keeps the marker in view: ranges 0 to 100 and 20 to
        // 200 with an area from 50 give 50. This stays within both boxes as long as the area
        // touches what lies between them, which reportGap checks first.
        const int both = std::max({lowA, lowB, least});
        return std::pair(both, both);
    };
    const auto [ax, bx] = axis(a.left(), a.right(), b.left(), b.right(), area.left());
    const auto [ay, by] = axis(a.bottom(), a.top(), b.bottom(), b.top(), area.bottom());
    return {QPoint(ax, ay), QPoint(bx, by)};
}

bool reportGap(const QRect& a, const QRect& b, double limit, drcReporter* check) {
    // Boxes that touch have no gap and pass, unless the shapes are merged. Then nearestPoints
    // gives the same point twice, and the distance of 0 fails any limit above 0.
    const bool isCorner = check->isMerged && rectangle::touches(a, b);
    if ((rectangle::touches(a, b) && !isCorner) || !rectangle::touches(between(a, b), check->area)) return true;
    const auto [p1, p2] = nearestPoints(a, b, check->area);
    const double d = element::distance(p1, p2);
    if (d >= limit) return true;
    check->reportError(p1, p2, d);
    return false;
}

}  // namespace

bool box::drcMinSize(int size, drcReporter* check, bool) {
    const std::int64_t w = rectangle::width(rect), h = rectangle::height(rect);
    // In the middle of what lies in the area.
    const QRect& area = check->area;
    // A box from 0 to 1000 in an area from 400 to 2000 gets its marker at 700, not at 500.
    const QPoint center(halfWay(std::max(rect->left(), area.left()), std::min(rect->right(), area.right())),
                        halfWay(std::max(rect->bottom(), area.bottom()), std::min(rect->top(), area.top())));
    if (w < size) check->reportError(QPoint(rect->left(), center.y()), QPoint(rect->right(), center.y()), double(w));
    if (h < size) check->reportError(QPoint(center.x(), rect->top()), QPoint(center.x(), rect->bottom()), double(h));
    return w >= size && h >= size;
}

bool path::drcMinSize(int size, drcReporter* check, bool sharpAngles) {
    // The reports below need a first point.
    if (points.isEmpty()) return true;
    // A line that is too thin gets one report, and its length and corners are not looked at.
    if (width < size) {
        check->reportError(points.first(), width, double(width));
        return false;
    }
    bool passed = true;
    if (cap == 0 && length() < size) {
        check->reportError(points.first(), points.last(), length());
        passed = false;
    }
    for (qsizetype i = 1; sharpAngles && i + 1 < points.size(); i++) {
        // A line may turn either way, so the sign is dropped. Other than in path::drcAngle, turns
        // near 180 degrees count too.
        const double turn = std::abs(angle(points.at(i - 1), points.at(i), points.at(i + 1)));
        if (turn <= sharp || !check->looksAt(points.at(i), points.at(i))) continue;
        check->reportErrorDeg(points.at(i), width, turn);
        passed = false;
    }
    return passed;
}

// The outline without its holes.
static pointArray withoutHoles(const pointArray& points) {
    QList<pointArray> rings = points.seperate();
    if (rings.size() < 2) return points;
    for (pointArray& ring : rings) ring.clean();
    // A hole lies within the outline, so the ring with the largest area is the outline. There are
    // at least two rings here, so the result can be dereferenced.
    return *std::max_element(rings.begin(), rings.end(),
                             [](const pointArray& a, const pointArray& b) { return a.area() < b.area(); });
}

bool polygon::drcMinSize(int limit, drcReporter* check, bool sharpAngles) {
    clean();
    // Even a closed triangle has 4 points, as the first is repeated. What has fewer after cleaning
    // fails without a report.
    if (points.size() < 4) return false;
    bool passed = true;
    // Turning the border swaps inside and outside, so the search that finds slots now finds thin
    // parts of the shape.
    for (const narrowPlace& p : narrowPlaces(shapeBorder(points).turned(), limit, check->area)) {
        check->reportError(p.from, p.to, p.width);
        passed = false;
    }
    // Without sharpAngles the outline is empty and the loop doesn't run. Corners of holes are not
    // tested.
    const pointArray outline = sharpAngles ? withoutHoles(points) : pointArray();
    for (qsizetype i = 0; i + 1 < outline.size(); i++) {
        const QPoint before = outline.at(i ? i - 1 : outline.size() - 2), corner = outline.at(i);
        const double turn = angle(before, corner, outline.at(i + 1));
        if (turn <= sharp || !check->looksAt(corner, corner)) continue;
        check->reportErrorDeg(corner, points.extent(), turn);
        passed = false;
    }
    return passed;
}

bool box::drcMinDistance(int limit, drcReporter* check, element* other) {
    if (other->isBox()) return reportGap(rect, other->getBox()->rect, limit, check);
    // The polygon's method takes this box as the other shape and doesn't call back. Other kinds of
    // elements pass.
    return !other->isPolygon() || other->drcMinDistance(limit, check, this);
}

bool polygon::drcMinDistance(int limit, drcReporter* check, element* other) {
    if (!other->isBox() && !other->isPolygon()) return true;
    const pointArray there = outlineOf(*other);
    // Edges farther from the other shape than the limit can't break the rule, so each border is
    // cut down to what lies near the other. The 64-bit 1 keeps the largest limit from overflowing.
    const QRect near = rectangle::grown(there.dimension(), limit + std::int64_t(1));
    const QRect nearThere = rectangle::grown(points.dimension(), limit + std::int64_t(1));
    const std::vector<narrowPlace> places =
        narrowPlaces(shapeBorder(points, near), shapeBorder(there, nearThere), limit, check->area,
                     check->isMerged ? contact::counts : contact::joins);
    // What lies in the other one has no space to it.
    const auto isInside = [&] {
        // Either shape may be the one inside, so a point of each is tested against the other.
        return pointInPolygon(points, there.first()) || pointInPolygon(there, points.first());
    };
    if (places.empty() || (!check->isMerged && isInside())) return true;
    for (const narrowPlace& p : places) check->reportError(p.from, p.to, p.width);
    return false;
}

bool box::drcWidthDependentDistance(int limit, int width, drcReporter* check, element* other) {
    if (other->isBox()) {
        const auto isWide = [width](const QRect& r) {
            // Both sides must exceed the width: for 100, a box of 100 by 500 isn't wide, but one
            // of 101 by 500 is. One wide box of the two is enough for the rule to apply.
            return rectangle::width(r) > width && rectangle::height(r) > width;
        };
        const QRect& there = other->getBox()->rect;
        return (!isWide(rect) && !isWide(there)) || reportGap(rect, there, limit, check);
    }
    return !other->isPolygon() || polygon(outline(), layerNum).drcWidthDependentDistance(limit, width, check, other);
}

bool box::drcEnclosure(int enclosure, drcReporter* check, element* enclosed) {
    return polygon(outline(), layerNum).drcEnclosure(enclosure, check, enclosed);
}
