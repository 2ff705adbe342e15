/*
 * Turns Bezier curves, spirals, arcs and ellipses into point lists, and fits a circle to given
 * points. The public Bezier forms settle the depth and start a recursion that halves the curve and
 * appends points in order. Circles, fitted ones included, are spirals whose start and end
 * coincide. Depth and angle step are limited first, so that an extreme argument can't make the
 * lists grow without bound.
 */
#include "database/element.h"
#include "geometry/pointSum.h"
#include "setup/setup.h"

#include <numbers>

namespace {

constexpr int deepest = 16;                       // of Bezier curves: each level doubles the points
constexpr double finestStep = 360.0 / (1 << 20);  // of arcs

// Zero, negative and NaN steps fail the comparison and become 5 degrees. The lower bound keeps a
// full turn to about a million points.
double usableStep(double step) { return step > 0 ? std::max(step, finestStep) : 5.0; }
double stepOfCircle(double step) { return std::min(usableStep(step), 120.0); }  // which has three corners

double radians(double degrees) { return degrees / 180 * std::numbers::pi; }

QPoint onCircle(QPoint center, double rx, double ry, double degrees) {
    // The sum is formed in 64 bits, since a centre near the end of the int range would overflow
    // before saturate could limit it.
    return QPoint(saturate(std::int64_t(center.x()) + element::runden(rx * std::cos(radians(degrees)))),
                  saturate(std::int64_t(center.y()) + element::runden(ry * std::sin(radians(degrees)))));
}

int depthOf(int depth) {
    // The limit applies to the setting as well as to an explicit depth.
    return std::min(depth == element::defaultDepth ? setup::defaultBezierIteration : depth, deepest);
}

}  // namespace

pointArray element::bezier2(QPoint start, QPoint end, QPoint control, int depth) {
    pointArray points;
    bezier2(start.x(), start.y(), control.x(), control.y(), end.x(), end.y(), 0, &points, depthOf(depth));
    // The recursion appends only the start of each piece, so the end of the curve is still
    // missing.
    points.attachPoint(end);
    return points;
}

pointArray element::bezier3(QPoint start, QPoint end, QPoint control1, QPoint control2, int depth) {
    pointArray points;
    bezier3(start.x(), start.y(), control1.x(), control1.y(), control2.x(), control2.y(), end.x(), end.y(), 0, &points,
            depthOf(depth));
    points.attachPoint(end);
    return points;
}

void element::bezier2(double x0, double y0, double x1, double y1, double x2, double y2, int level, pointArray* out,
                      int depth) {
    // Level 0 counts too: depth 2 leads to 8 pieces, and a depth of -1 leaves the curve as one
    // straight piece.
    if (level > depth) {
        out->attachPoint(QPoint(truncate(x0), truncate(y0)));
        return;
    }
    // Halves the curve by midpoints. For x = 0, 100, 100 they are 50 and 100, and the curve is
    // split at 75.
    const double x01 = (x0 + x1) / 2, y01 = (y0 + y1) / 2, x12 = (x1 + x2) / 2, y12 = (y1 + y2) / 2;
    const double x = (x01 + x12) / 2, y = (y01 + y12) / 2;
    // The first half has to come first, as the points are appended in the order of the calls.
    bezier2(x0, y0, x01, y01, x, y, level + 1, out, depth);
    bezier2(x, y, x12, y12, x2, y2, level + 1, out, depth);
}

void element::bezier3(double x0, double y0, double x1, double y1, double x2, double y2, double x3, double y3, int level,
                      pointArray* out, int depth) {
    if (level > depth) {
        out->attachPoint(QPoint(truncate(x0), truncate(y0)));
        return;
    }
    const double x01 = (x0 + x1) / 2, y01 = (y0 + y1) / 2, x12 = (x1 + x2) / 2, y12 = (y1 + y2) / 2;
    const double x23 = (x2 + x3) / 2, y23 = (y2 + y3) / 2;
    const double x012 = (x01 + x12) / 2, y012 = (y01 + y12) / 2, x123 = (x12 + x23) / 2, y123 = (y12 + y23) / 2;
    // This point lies on the curve and ends one half and begins the other. For x = 0, 0, 100, 100
    // it is 50, from 25 and 75.
    const double x = (x012 + x123) / 2, y = (y012 + y123) / 2;
    bezier3(x0, y0, x01, y01, x012, y012, x, y, level + 1, out, depth);
    bezier3(x, y, x123, y123, x23, y23, x3, y3, level + 1, out, depth);
}

pointArray element::spirale(QPoint center, QPoint start, QPoint end, double step) {
    step = usableStep(step);
    const double from = angle(center, start), r1 = distance(center, start), r2 = distance(center, end);
    double to = angle(center, end);
    // Makes the sweep positive: from 90 to 0 degrees becomes 90 to 360. Equal angles give a full
    // turn, which is how a circle is asked for.
    if (from >= to) to += 360;
    if (to - from >= 360) step = stepOfCircle(step);
    pointArray points{start};
    for (double a = from + step; a < to; a += step) {
        // The radius grows evenly with the angle: from 100 at 0 degrees to 200 at 90, it is 150 at
        // 45.
        const double r = r1 + (r2 - r1) * (a - from) / (to - from);
        points.attachPoint(onCircle(center, r, r, a));
    }
    points.attachPoint(end);
    return points;
}

pointArray element::ellipse(QPoint center, int rx, int ry, double step) {
    step = stepOfCircle(step);
    pointArray points;
    for (double a = 0; a < 360; a += step) points.attachPoint(onCircle(center, rx, ry, a));
    // Closes the outline. The copy keeps the argument from referring into the list while that
    // grows.
    points.attachPoint(QPoint(points.first()));
    return points;
}

// Least squares of a x + b y + c = x² + y². The sums are taken from the first point: far from the origin the squares
// would leave nothing of the radius.
pointArray element::fitToCircle(const pointArray& points, bool open) {
    const qsizetype n = points.size();
    if (n <= 1) return {};
    // Two points are taken as the ends of a diameter.
    if (n == 2) return spirale(middle(points[0], points[1]), points[0], points[0], setup::circularDefault);
    const QPoint origin = points[0];
    QList<double> x, y, z, w;
    // A closed list repeats its first point at the end, which would weigh double in the fit.
    for (qsizetype i = 0; i < (open ? n : n - 1); i++) {
        x.append(double(points[i].x()) - origin.x());
        y.append(double(points[i].y()) - origin.y());
        z.append(x.last() * x.last() + y.last() * y.last());
        w.append(1);
    }
    // Solves the three normal equations by elimination, with p1, p2 and p3 as pivots. A zero pivot
    // means that the points don't settle a circle; p1 is zero when they all share one x.
    const double xy = dotProduct(x, y), xw = dotProduct(x, w), yw = dotProduct(y, w);
    const double p1 = dotProduct(x, x);
    if (p1 == 0) return {};
    const double l1 = xy / p1, l2 = xw / p1;
    const double p2 = dotProduct(y, y) - xy * l1;
    if (p2 == 0) return {};
    const double u = (yw - xy * l2) / p2, q = yw - xw * l1;
    const double p3 = dotProduct(w, w) - xw * l2 - q * u;
    if (p3 == 0) return {};
    const double y0 = dotProduct(x, z) / p1;
    const double y1 = (dotProduct(y, z) - xy * y0) / p2;
    const double c = (dotProduct(w, z) - xw * y0 - q * y1) / p3;
    const double b = y1 - u * c;
    const double a = y0 - l2 * c - l1 * b;

    // Completing the square gives the centre a/2, b/2 and the squared radius (a² + b²)/4 + c. The
    // corners of a square from 0 to 10 yield a = b = 10 and c = 0, so centre 5, 5 and radius 7.07.
    const double cx = origin.x() + a / 2, cy = origin.y() + b / 2, r = std::sqrt((a * a + b * b) * 0.25 + c);
    const double limit = std::numeric_limits<int>::max();
    // Written as a negation so that NaN, as from the root of a negative number, is turned away
    // too. It must precede the rounding to int.
    if (!(std::abs(cx) + r < limit && std::abs(cy) + r < limit)) return {};  // a line, or nearly one
    const QPoint center(runden(cx), runden(cy));
    const QPoint right(center.x() + runden(r), center.y());
    return spirale(center, right, right, setup::circularDefault);
}
