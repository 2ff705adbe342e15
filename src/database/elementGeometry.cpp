#include "database/element.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

#include <numbers>
#include <numeric>

// Whether segments meet and points lie on lines is decided exactly: differences of coordinates take 33 bits, their
// products 66. Only the place of a crossing is rounded, once.
namespace {

using wide = __int128;

struct step {
    std::int64_t x, y;
    step(QPoint from, QPoint to) : x(std::int64_t(to.x()) - from.x()), y(std::int64_t(to.y()) - from.y()) {}
};

wide cross(step a, step b) { return wide(a.x) * b.y - wide(a.y) * b.x; }
int sign(wide v) { return (v > 0) - (v < 0); }
int side(QPoint a, QPoint b, QPoint p) { return sign(cross({a, b}, {a, p})); }  // 1: p lies left of a to b

int divideAway(wide numerator, wide divisor) {  // halves away from zero
    if (divisor < 0) {
        numerator = -numerator;
        divisor = -divisor;
    }
    const wide whole = (2 * (numerator < 0 ? -numerator : numerator) + divisor) / (2 * divisor);
    const auto result = std::int64_t(std::min<wide>(whole, std::numeric_limits<std::int64_t>::max()));
    return saturate(numerator < 0 ? -result : result);
}

// The height of a line that isn't vertical at x.
int heightAt(QPoint a, step line, int x) {
    return divideAway(wide(a.y()) * line.x + (wide(x) - a.x()) * line.y, line.x);
}

bool inBox(QPoint a, QPoint b, QPoint p, int margin = 0) {
    const auto spans = [margin](std::int64_t from, std::int64_t to, int v) {
        return std::min(from, to) - margin <= v && v <= std::max(from, to) + margin;
    };
    return spans(a.x(), b.x(), p.x()) && spans(a.y(), b.y(), p.y());
}

bool isPoint(QPoint a, QPoint b) { return a == b; }

// Slope and intercept of two segments, both as y per x or both as x per y.
struct slopes {
    double a, b, interceptA, interceptB;
    bool valid = true;

    slopes(QPoint a1, QPoint a2, QPoint b1, QPoint b2) {
        const step lineA(a1, a2), lineB(b1, b2);
        if (lineA.y != 0 && lineB.y != 0) {
            a = double(lineA.x) / lineA.y;
            b = double(lineB.x) / lineB.y;
            interceptA = a1.x() - a1.y() * a;
            interceptB = b1.x() - b1.y() * b;
        } else if (lineA.x != 0 && lineB.x != 0) {
            a = double(lineA.y) / lineA.x;
            b = double(lineB.y) / lineB.x;
            interceptA = a1.y() - a1.x() * a;
            interceptB = b1.y() - b1.x() * b;
        } else {
            valid = false;
        }
    }
};

double direction(step v) {
    if (v.x == 0) return v.y > 0 ? 90 : -90;
    double a = std::atan(double(v.y) / v.x) * 0.5 / std::numbers::pi * 360;
    if (v.x < 0) a -= 180;
    return a < -180 ? a + 360 : a;
}

}  // namespace

int element::runden(double v) { return roundAway(v); }

double element::distance(QPoint a, QPoint b) {
    const step d(a, b);
    return std::sqrt(double(d.x) * d.x + double(d.y) * d.y);
}

double element::distance(QPoint a, QPoint b, QPoint p) {
    const step line(a, b), offset(a, p);
    if (line.y == 0) return line.x > 0 ? offset.y : -offset.y;
    if (line.x == 0) return line.y > 0 ? -offset.x : offset.x;
    return double(cross(line, offset)) / distance(a, b);
}

int element::manhattanDistance(QPoint a, QPoint b) {
    const step d(a, b);
    return saturate(std::abs(d.x) + std::abs(d.y));
}

double element::length(QPoint v) { return std::sqrt(double(v.x()) * v.x() + double(v.y()) * v.y()); }

double element::dotProduct(const QList<double>& a, const QList<double>& b) {
    return std::inner_product(a.begin(), a.end(), b.begin(), 0.0);
}

QPoint element::round(QPoint p, int grid) {
    if (grid < 2) return p;
    const auto nearest = [grid](std::int64_t v) {
        const std::int64_t half = grid / 2;
        return saturate((v > 0 ? v + half : v - half) / grid * grid);
    };
    return QPoint(nearest(p.x()), nearest(p.y()));
}

bool element::pointInRect(QPoint p, QRect r) { return rectangle::contains(r, p); }

double element::angle(QPoint a, QPoint b) {
    const double d = direction({a, b});
    return d <= -180 ? d + 360 : d;
}

double element::angle(QPoint a, QPoint b, QPoint c) {
    const step in(a, b), out(b, c);
    double turn = direction(out) - direction(in);
    if (turn <= -180) turn += 360;
    if (turn >= 180) turn -= 360;
    // Near a half turn the roundings of the two directions would decide to which side it goes.
    if (std::abs(turn) < 179.999) return turn;
    const int left = sign(cross(in, out));
    return left == 0 ? -180 : std::copysign(turn, left);
}

bool element::cutPoint3(QPoint a1, QPoint a2, QPoint b1, QPoint b2, QPoint* r) {
    *r = QPoint(std::numeric_limits<int>::max(), std::numeric_limits<int>::max());
    const step a(a1, a2), b(b1, b2);
    const wide divisor = cross(a, b);
    if (divisor == 0) return false;  // parallel, or one of them is a point

    if (a.x == 0 || b.x == 0) {
        const int x = a.x == 0 ? a1.x() : b1.x();
        *r = QPoint(x, a.x == 0 ? heightAt(b1, b, x) : heightAt(a1, a, x));
        return true;
    }
    const wide along = cross({a1, b1}, b);
    const int x = divideAway(a1.x() * divisor + a.x * along, divisor);
    // The flatter line gives the height at the rounded x, so that the crossing stays on a line that is nearly level. On
    // a steep one that would be far off.
    const bool takeB = a.y != 0 && (b.y == 0 || std::abs(a.y / a.x) >= std::abs(b.y / b.x));
    const step& flat = takeB ? b : a;
    if (std::abs(flat.y) <= std::abs(flat.x)) {
        *r = QPoint(x, heightAt(takeB ? b1 : a1, flat, x));
    } else {
        *r = QPoint(x, divideAway(a1.y() * divisor + a.y * along, divisor));
    }
    return true;
}

bool element::cutPoint(QPoint a1, QPoint a2, QPoint b1, QPoint b2, QPoint* r) {
    return cutPoint3(a1, a2, b1, b2, r) && side(a1, a2, b1) * side(a1, a2, b2) <= 0 &&
           side(b1, b2, a1) * side(b1, b2, a2) <= 0;
}

bool element::cutPoint2(QPoint a1, QPoint a2, QPoint b1, QPoint b2, QPoint* r) {
    return cutPoint(a1, a2, b1, b2, r) && *r != a1 && *r != a2 && *r != b1 && *r != b2;
}

bool element::cutPoint4(QPoint a1, QPoint a2, QPoint b1, QPoint b2, QPoint* r) {
    return cutPoint3(a1, a2, b1, b2, r) && inBox(a1, a2, *r, 1) && inBox(b1, b2, *r, 1);
}

bool element::cutting(QPoint a1, QPoint a2, QPoint b1, QPoint b2) {
    if (!rectangle::touches(rectangle::between(a1, a2), rectangle::between(b1, b2))) return false;
    if (isPoint(a1, a2) || isPoint(b1, b2)) return false;
    // Two segments on one line have touching boxes only when they overlap.
    return side(a1, a2, b1) * side(a1, a2, b2) <= 0 && side(b1, b2, a1) * side(b1, b2, a2) <= 0;
}

bool element::identical(QPoint a1, QPoint a2, QPoint b1, QPoint b2) {
    return parallel(a1, a2, b1, b2) && side(a1, a2, b1) == 0;
}

bool element::nearlyIdentical(QPoint a1, QPoint a2, QPoint b1, QPoint b2) {
    const slopes s(a1, a2, b1, b2);
    return s.valid && std::abs(s.b - s.a) <= 0.005 && std::abs(s.interceptB - s.interceptA) <= 0.005;
}

bool element::parallel(QPoint a1, QPoint a2, QPoint b1, QPoint b2) {
    return !isPoint(a1, a2) && !isPoint(b1, b2) && cross({a1, a2}, {b1, b2}) == 0;
}

bool element::nearlyParallel(QPoint a1, QPoint a2, QPoint b1, QPoint b2) {
    slopes s(a1, a2, b1, b2);
    if (!s.valid) return false;
    if (std::abs(s.b) >= 2) {
        s.a = 1 / s.a;
        s.b = 1 / s.b;
    }
    return std::abs(s.b - s.a) <= 0.02;
}

bool element::onLine(QPoint a, QPoint b, QPoint p) { return inBox(a, b, p) && side(a, b, p) == 0; }

bool element::onLine2(QPoint a, QPoint b, QPoint p) { return p != a && p != b && onLine(a, b, p); }

bool element::nearLine(QPoint a, QPoint b, QPoint p) {
    const step line(a, b), offset(a, p);
    const double off = line.x == 0 ? -offset.x : std::trunc(double(line.y) / line.x * offset.x - offset.y);
    return std::abs(off) <= 5 && inBox(a, b, p, 2);
}

bool element::pointOnPolygon(const pointArray& points, QPoint p) {
    for (qsizetype i = 1; i < points.size(); i++)
        if (onLine(points[i - 1], points[i], p)) return true;
    return false;
}

// Counts the edges that a ray from p crosses. The ray leaves to the lower left: a point on the outline is inside when
// it lies on the lower or left side of the shape, and not inside beside a vertex, but a vertex itself is.
bool element::pointInPolygon(const pointArray& points, QPoint p) {
    const qsizetype n = points.size();
    if (n < 2) return false;
    QPoint min = points[0], max = points[0];
    for (qsizetype i = 1; i < n - 1; i++) {
        min = QPoint(std::min(min.x(), points[i].x()), std::min(min.y(), points[i].y()));
        max = QPoint(std::max(max.x(), points[i].x()), std::max(max.y(), points[i].y()));
    }
    if (!inBox(min, max, p)) return false;

    step ray(p, min);
    ray.x -= 107;
    ray.y -= 97;
    bool inside = false, besideVertex = false;
    int last = sign(cross(ray, {p, points[0]}));
    for (qsizetype i = 1; i < n; i++) {
        const QPoint a = points[i - 1], b = points[i];
        if (p == a || p == b) return true;
        const int next = sign(cross(ray, {p, b}));
        if (onLine(a, b, p)) {
            besideVertex |= manhattanDistance(p, a) <= 2 || manhattanDistance(p, b) <= 2;
            inside = !inside;
        } else if ((last >= 0) != (next >= 0) && (cross({p, a}, {p, b}) > 0) == (next > last)) {
            inside = !inside;
        }
        last = next;
    }
    return inside && !besideVertex;
}
