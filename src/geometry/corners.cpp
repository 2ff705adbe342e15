// Chamfered, rounded and widened corners.

#include "geometry/pointArray.h"

#include "database/element.h"
#include "geometry/ringChange.h"
#include "geometry/rounding.h"
#include "setup/setup.h"

#include <numbers>
#include <optional>

namespace {

using points = QList<QPoint>;

// The neighbours may be what a treated corner left there instead of the ring's own points, while
// turn is measured on the ring as it was.
struct cornerPlace {
    QPoint previous, point, next;
    double turn;  // degrees, positive to the left
};

double radians(double degrees) { return degrees * std::numbers::pi / 180; }

bool inRange(double x, double y) {
    // Asked before coordinates are rounded to whole units, as a double beyond the range of int has
    // no defined conversion.
    const double limit = std::numeric_limits<int>::max();
    return std::abs(x) <= limit && std::abs(y) <= limit;  // false for NaN
}

// The point at a distance from p towards q.
QPoint towards(QPoint p, QPoint q, double distance) {
    // Must not be 0. Callers ask fits first, which wants a positive distance that the side can
    // hold and so refuses sides without length.
    const double length = element::distance(p, q);
    return QPoint(roundUp(p.x() - (double(p.x()) - q.x()) * distance / length),
                  roundUp(p.y() - (double(p.y()) - q.y()) * distance / length));
}

bool fits(const cornerPlace& c, double distance) {
    // The tolerance lets a side of 100 take a distance of up to 100.1. An infinite or NaN
    // distance, as a full reversal can give, fails here too.
    return distance > 0 && distance <= 1.001 * element::distance(c.point, c.next) &&
           distance <= 1.001 * element::distance(c.point, c.previous);
}

// Replaces each corner that `change` gives points for, from the last corner back to the first. A corner sees what
// became of the one after it, unless it asks for the points as they were.
template <class changer>
void changeCorners(pointArray& ring, int mask, const points& excluded, bool seeOriginal, changer change) {
    const int n = int(ring.size());
    if (n < 3) return;
    points backward;  // the new ring, from its end
    QPoint next = ring.at(1), last;
    // The ring's last point repeats its first, so corner n - 1 stands for both and index 0 is left
    // out.
    for (int k = n - 1; k >= 1; k--) {
        const QPoint point = ring.at(k);
        const QPoint before = k > 1 ? ring.at(k - 1) : ring.at(0);
        const QPoint after = k == n - 1 ? ring.at(1) : ring.at(k + 1);
        // Corner 1 comes last, when the start corner before it is already treated, so it gets the
        // end of that replacement; the others still see the original point before them.
        cornerPlace c{k == 1 && !seeOriginal ? last : before, point, seeOriginal ? after : next, 0};
        c.turn =
            k == n - 1 ? element::angle(ring.at(n - 2), ring.at(0), ring.at(1)) : element::angle(before, point, after);
        std::optional<points> changed;
        if (pointArray::doAngle(c.turn, mask) && !excluded.contains(point)) changed = change(c);
        // No value and an empty list both keep the corner.
        const points result = changed && !changed->isEmpty() ? *changed : points{point};
        for (auto p = result.rbegin(); p != result.rend(); ++p) backward.append(*p);
        // The earlier corner now meets this first point, so a changer has to list its points from
        // the previous side to the next.
        next = result.first();
        if (k == n - 1) last = result.last();
    }
    // Closes the ring with the point that backward began with: a square with four chamfers gets 8
    // points and this one.
    backward.append(last);
    // Where two treated corners meet they share a point; twice in the ring, it would have two turns.
    backward.erase(std::unique(backward.begin(), backward.end()), backward.end());
    if (backward.size() < 4) return;  // cuts as long as the sides would leave nothing
    std::reverse(backward.begin(), backward.end());
    static_cast<points&>(ring) = backward;
}

// How far from a corner its chamfer begins.
double chamferLeg(double size, int mode, double turn) {
    // In mode 1 the size is the length of the cut itself: 100 at a right angle gives 50 / sin 45°
    // = 70.7 along each side. Otherwise it is the leg.
    return mode == 1 ? size / 2 / std::sin(radians(180 - std::abs(turn)) / 2) : size;
}

std::optional<points> roundCorner(const cornerPlace& c, double size, int mode) {
    const double half = radians(180 - std::abs(c.turn)) / 2;
    // Mode 1 takes the size as radius, other modes as the distance from the corner to where the
    // arc begins. At a turn of 60 degrees, half is 60 degrees, and a radius of 100 begins 57.7
    // from the corner.
    const double radius = mode == 1 ? size : size * std::tan(half);
    const double tangent = mode == 1 ? size / std::tan(half) : size;
    if (!fits(c, tangent)) return {};
    const QPoint toNext = towards(c.point, c.next, tangent), toPrevious = towards(c.point, c.previous, tangent);
    // Rounding has merged both ends, so there is no arc to draw.
    if (toNext == toPrevious) return {};
    // The centre lies inside the turn, square to the edge.
    const double side = (c.turn >= 0 ? radius : -radius) / element::distance(c.point, c.next);
    // With the corner at (0, 0), next at (100, 0), a left turn of 90 degrees and radius 20, side
    // is 0.2, toNext (20, 0) and the centre (20, 20).
    const double x = toNext.x() + side * (double(c.point.y()) - c.next.y());
    const double y = toNext.y() - side * (double(c.point.x()) - c.next.x());
    if (!inRange(x, y)) return {};
    const QPoint centre(roundUp(x), roundUp(y));
    points arc = c.turn >= 0 ? element::spirale(centre, toPrevious, toNext, setup::circularDefault)
                             : element::spirale(centre, toNext, toPrevious, setup::circularDefault);
    // A right turn had its ends passed in swapped order; reversed, the arc runs from the previous
    // side to the next, as changeCorners needs it.
    if (c.turn < 0) std::reverse(arc.begin(), arc.end());
    return arc;
}

std::optional<points> widenCorner(const cornerPlace& c, double area, double ratio) {
    const double turn = radians(c.turn);
    const double lengthNext = element::distance(c.point, c.next),
                 lengthPrevious = element::distance(c.point, c.previous);
    // Chosen so that the patch covers area² * |turn| / 90: its corner part is width² * tan(turn /
    // 2), its two flanks 2 * ratio * width². A right angle with ratio 0.5 and area 100 gives a
    // width of 70.7. A root of 0 makes the width infinite or NaN, which inRange refuses below.
    double width =
        std::sqrt(std::abs(c.turn) / 90) * area / std::sqrt(std::max(0.0, std::tan(std::abs(turn) / 2) + 2 * ratio));
    // The width takes the sign of turn times area, so a positive area puts the patch on the outer
    // side of either turn, a negative one on the inner side.
    if (c.turn * width * area < 0) width = -width;
    const double flank = std::abs(width * ratio), slant = std::tan(turn / 2) * width;
    if (lengthNext == 0 || lengthPrevious == 0 || !inRange(width, flank) || !inRange(slant, slant)) return {};

    const QPointF toNext = QPointF(c.next - c.point) / lengthNext,
                  toPrevious = QPointF(c.previous - c.point) / lengthPrevious;
    const auto step = [](QPointF direction, double distance) {
        return QPoint(element::runden(direction.x() * distance), element::runden(direction.y() * distance));
    };
    const QPointF outNext(toNext.y(), -toNext.x()), outPrevious(-toPrevious.y(), toPrevious.x());
    // Each corner sees whole sides here, so half a side is the most it may take without running
    // into its neighbour's flank.
    const QPoint a1 = c.point + step(toNext, std::min(flank, lengthNext / 2));
    const QPoint a2 = c.point + step(toPrevious, std::min(flank, lengthPrevious / 2));
    // With the corner at (0, 0), next (100, 0), previous (0, 100), width 10 and flank 5, this is
    // (-10, -10), and the list runs (0, 5), (-10, 5), (-10, -10), (5, -10), (5, 0).
    const QPoint corner = c.point + step(outNext, width) - step(toNext, slant);
    return points{a2, a2 + step(outPrevious, width), corner, a1 + step(outNext, width), a1};
}

// The list holds one polygon: what it falls into hangs together.
template <class operation>
void onEachRing(pointArray& polygon, operation apply) {
    QList<pointArray> pieces = changeRings(polygon, apply).pieces;
    // takeFirst below needs at least one piece.
    if (pieces.isEmpty()) return polygon.clean();
    polygon = pieces.takeFirst();
    for (const pointArray& piece : std::as_const(pieces)) takePart(polygon, piece);
}

}  // namespace

void pointArray::chamferBasic(double size, int mode, int mask, QList<QPoint> excluded) {
    // Corners see treated neighbours, so cuts share a side: on one of 100 with legs of 60, the
    // corner treated first leaves 40, and the other stays sharp.
    changeCorners(*this, mask, excluded, false, [=](const cornerPlace& c) -> std::optional<points> {
        const double leg = chamferLeg(size, mode, c.turn);
        if (!fits(c, leg)) return {};
        return points{towards(c.point, c.previous, leg), towards(c.point, c.next, leg)};
    });
}

void pointArray::filletBezierBasic(double size, int mode, int mask, QList<QPoint> excluded) {
    changeCorners(*this, mask, excluded, false, [=](const cornerPlace& c) -> std::optional<points> {
        // The curve ends where a chamfer of the same size and mode would.
        const double leg = chamferLeg(size, mode, c.turn);
        if (!fits(c, leg)) return {};
        return element::bezier2(towards(c.point, c.previous, leg), towards(c.point, c.next, leg), c.point, -2);
    });
}

void pointArray::filletRoundBasic(double size, int mode, int mask, QList<QPoint> excluded) {
    changeCorners(*this, mask, excluded, false, [=](const cornerPlace& c) { return roundCorner(c, size, mode); });
}

void pointArray::addCornerAreaBasic(double area, double ratio, int mask, QList<QPoint> excluded) {
    changeCorners(*this, mask, excluded, true, [=](const cornerPlace& c) { return widenCorner(c, area, ratio); });
}

void pointArray::modifyCorners(double area, double ratio) { addCornerAreaBasic(area, ratio, 0, {}); }

// Unlike chamferBasic, which takes the points as one ring, this treats the rings of the polygon
// one by one and joins the pieces again.
void pointArray::chamfer(double size, int mode, int mask, QList<QPoint> excluded) {
    onEachRing(*this, [&](pointArray& ring) { ring.chamferBasic(size, mode, mask, excluded); });
}

void pointArray::filletRound(double size, int mode, int mask, QList<QPoint> excluded) {
    onEachRing(*this, [&](pointArray& ring) { ring.filletRoundBasic(size, mode, mask, excluded); });
}

void pointArray::filletBezier(double size, int mode, int mask, QList<QPoint> excluded) {
    onEachRing(*this, [&](pointArray& ring) { ring.filletBezierBasic(size, mode, mask, excluded); });
}

void pointArray::addCornerArea(double area, double ratio, int mask, QList<QPoint> excluded) {
    onEachRing(*this, [&](pointArray& ring) { ring.addCornerAreaBasic(area, ratio, mask, excluded); });
}
