/*
 * Decides from the bare points whether a path is an arc and whether a polygon is a circle, sector
 * or rectangle. For the round shapes a centre is found first, then the distances of the points go
 * through radii, which turns away coarse outliers at once and judges the finer spread at the end.
 * Arcs and circles also have to pass a test of their length. The short overloads run the full test
 * and throw the measures away.
 */
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/rounding.h"

// Arcs, circles, sectors and rectangles that paths and polygons happen to be.
namespace {

// Collects distances from a centre that belong to one radius.
class radii {
 public:
    // The window is set around the first distance and stays there, however the mean moves.
    radii(double first, double tolerance)
        : low(first - tolerance), high(first + tolerance), smallest(first), largest(first), sum(first) {}

    bool add(double d) {
        // A refused distance leaves the sums untouched.
        if (d < low || d > high) return false;
        smallest = std::min(smallest, d);
        largest = std::max(largest, d);
        sum += d;
        count++;
        return true;
    }

    int mean() const { return element::runden(sum / count); }

    // Whether all distances lie within a thousandth and a little of the mean.
    bool agree() const {
        // For a mean of 5500 this is 8: 5.5 plus 3, cut off.
        const int tolerance = truncate(mean() * 0.001 + 3);
        return mean() >= element::runden(largest - tolerance) && mean() <= element::runden(smallest + tolerance);
    }

 private:
    double low, high, smallest, largest, sum;
    // Starts at 1 because the first distance is already in the sum.
    int count = 1;
};

// A radius of 5520 gives 120, that is 110 and 10. The fixed part keeps small shapes from failing
// by rounding alone.
double tolerance(double radius) { return truncate(radius * 0.02) + 10; }

QPoint meanWithoutFirst(const pointArray& points) {  // of a ring: the last point repeats the first
    // Sums of many int coordinates can exceed 32 bits. The ring needs at least two points, or the
    // division below is by zero; both callers check for more.
    std::int64_t x = 0, y = 0;
    for (qsizetype i = 1; i < points.size(); i++) {
        x += points.at(i).x();
        y += points.at(i).y();
    }
    const double n = points.size() - 1;
    return QPoint(element::runden(x / n), element::runden(y / n));
}

double positive(double angle) { return angle < 0 ? angle + 360 : angle; }

double endAngleAt(QPoint center, QPoint p) {
    const double a = positive(element::angle(center, p));
    // An end a hair below the full turn is taken as 0, so 359.97 and 0 give the same angle.
    return a > 359.95 ? 0 : a;
}

// Orders the ends of an arc so that it runs counter-clockwise from the first one. `via` is a point between them.
void orient(QPoint center, QPoint via, double* from, double* to) {
    const double between = positive(element::angle(center, via));
    // From 350 to 80 with a point at 10 the arc runs through 0, and the ends stay. With the point
    // at 200 it lies between 80 and 350, so they are swapped.
    const bool backward = *to > *from ? !(*from < between && between < *to) : *to < between && between < *from;
    if (backward) std::swap(*from, *to);
}

}  // namespace

bool path::isArc() {
    QPoint center;
    int radius;
    double start, end;
    return isArc(&center, &radius, &start, &end);
}

bool path::isArc(QPoint* center, int* radius, double* startAngle, double* endAngle) {
    const qsizetype n = points.size();
    if (n < 4) return false;
    const pointArray fitted = fitToCircle(points, true);
    if (fitted.size() < 3) return false;
    // The mean of the arc's own points would lie off the centre, towards the arc; that of the full
    // fitted circle doesn't.
    const QPoint c = meanWithoutFirst(fitted);

    radii found(distance(c, points.first()), tolerance(distance(c, fitted.first())));
    for (qsizetype i = 1; i < n; i++)
        if (!found.add(distance(c, points.at(i)))) return false;
    *center = c;
    *radius = found.mean();
    if (!found.agree()) return false;

    *startAngle = endAngleAt(c, points.first());
    *endAngle = endAngleAt(c, points.last());
    const double way = *endAngle > *startAngle ? *endAngle - *startAngle : *endAngle - *startAngle + 360;
    // Five points over 180 degrees give 36 and pass; over 270 degrees they give 54 and fail.
    if (way / n > 47) return false;  // few points on a long way are corners, not an arc
    orient(c, points.at(1), startAngle, endAngle);
    if (n == 4 && std::trunc(std::abs(*startAngle - *endAngle)) > 89) return false;
    // A full circle is about 6.28 radii long, so a path that goes round further or zigzags is
    // refused.
    return length() <= 6.4 * *radius;
}

bool polygon::isCircle() {
    QPoint center;
    int radius;
    return isCircle(&center, &radius);
}

bool polygon::isCircle(QPoint* center, int* radius) {
    const qsizetype n = points.size();
    // Ten stored points are nine corners, the fewest that pass as a circle.
    if (n <= 9) return false;
    const QPoint c = meanWithoutFirst(points);
    radii found(distance(c, points.at(1)), tolerance(distance(c, points.at(0))));
    for (qsizetype i = 2; i < n; i++)
        if (!found.add(distance(c, points.at(i)))) return false;
    *center = c;
    *radius = found.mean();
    if (!found.agree()) return false;
    const double r = *radius, around = length();
    // On small circles the rounding to whole units distorts the length, so only a wide upper limit
    // holds. Larger ones must be near 6.28 radii; a regular ring of nine corners has about 6.16.
    return r <= 200 ? around <= 10 * r : around <= 6.4 * r && around >= 5.9 * r;
}

bool polygon::isSector() {
    QPoint center;
    int radius;
    double start, end;
    return isSector(&center, &radius, &start, &end);
}

// A sector is stored as the points of its arc, its centre, and the first point again.
bool polygon::isSector(QPoint* center, int* radius, double* startAngle, double* endAngle) {
    const qsizetype n = points.size();
    if (n < 4) return false;
    const QPoint c = points.at(n - 2);
    const double first = distance(c, points.first());
    radii found(first, tolerance(first));
    // Of six points, 0 to 3 are the arc, 4 is the centre and 5 the first again, so the loop ends
    // at 3.
    for (qsizetype i = 1; i < n - 2; i++)
        if (!found.add(distance(c, points.at(i)))) return false;
    *center = c;
    *radius = found.mean();
    if (!found.agree()) return false;
    *startAngle = endAngleAt(c, points.first());
    *endAngle = endAngleAt(c, points.at(n - 3));
    orient(c, points.at(1), startAngle, endAngle);
    return true;
}

bool polygon::isRectangle() {
    QPoint center;
    int w, h;
    double angle;
    return isRectangle(&center, &w, &h, &angle);
}

bool polygon::isRectangle(QPoint* center, int* w, int* h, double* rotation) {
    if (points.size() != 5) return false;
    const auto edge = [this](int i) {
        // Converted before subtracting, since the difference of two distant int coordinates can
        // overflow.
        return QPointF(double(points.at(i + 1).x()) - points.at(i).x(),
                       double(points.at(i + 1).y()) - points.at(i).y());
    };
    const QPointF e01 = edge(0), e12 = edge(1);
    const auto opposite = [](QPointF a, QPointF b) {
        return std::abs(a.x() + b.x()) <= 1 && std::abs(a.y() + b.y()) <= 1;
    };
    if (!opposite(e01, edge(2)) || !opposite(e12, edge(3))) return false;
    // Corners that were rounded by a unit may lean the edges by that much.
    const double l01 = distance(points.at(0), points.at(1)), l12 = distance(points.at(1), points.at(2));
    // The product is zero at a right angle. Sides of 1000 and 500 allow 2250 out of 500000, about
    // a quarter of a degree.
    if (std::abs(QPointF::dotProduct(e01, e12)) > 1.5 * (l01 + l12)) return false;

    // Halved before adding, as the sum of two large coordinates can overflow.
    const auto half = [](int v) { return roundUp(v * 0.5); };
    const auto middle = [&](QPoint a, QPoint b) {
        return QPoint(half(a.x()) + half(b.x()), half(a.y()) + half(b.y()));
    };
    const QPoint c = middle(points.at(0), points.at(2)), other = middle(points.at(1), points.at(3));
    if (std::abs(c.x() - other.x()) > 5 || std::abs(c.y() - other.y()) > 5) return false;

    double a = angle(points.at(0), points.at(1));
    if (a < 0) a += 180;
    *w = runden(l01);
    *h = runden(l12);
    // Keeps the angle between 0 and 90 by measuring from the other side. A first edge of 40 at 120
    // degrees beside one of 10 becomes width 10, height 40 at 30 degrees.
    if (a > 90) {
        a -= 90;
        std::swap(*w, *h);
    }
    *rotation = a;
    *center = c;
    return true;
}
