/*
 * Turns elliptic arcs and B-splines into chains of points. Arcs are stepped by angle. A spline is
 * either filled in by the caller or built by through() from places on the curve. isSound() has to
 * hold before line() runs, since line() and at() index the knots and divide by their differences
 * unchecked. line() walks the knot intervals, and addPieces() halves each until its chords lie
 * near enough to the points that at() computes.
 */
#include "formats/graphics/curves.h"

#include "setup/setup.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <numbers>
#include <utility>

static double angularStep() {
    // Degrees from point to point. The floor of 0.01 limits a whole turn to 36000 points, and a
    // setting of zero or less means 5.
    return setup::circularDefault > 0 ? std::max(double(setup::circularDefault), 0.01) : 5.0;
}

static QPointF onEllipse(QPointF center, double rx, double ry, double degrees) {
    const double a = degrees / 180 * std::numbers::pi;
    return center + QPointF(rx * std::cos(a), ry * std::sin(a));
}

void addEllipticArc(std::vector<QPointF>* points, QPointF center, double rx, double ry, double from, double to) {
    const double step = std::copysign(angularStep(), to - from);
    // Multiplying by i keeps rounding errors from adding up. The margin stops the loop short of
    // the end, which is then added exactly: 0 to 90 by 5 gives 5 to 85 here, then 90.
    for (int i = 1; std::abs(i * step) < std::abs(to - from) - 1e-6; ++i)
        points->push_back(onEllipse(center, rx, ry, from + i * step));
    points->push_back(onEllipse(center, rx, ry, to));
}

// --- splines

static double length(QPointF p) { return std::hypot(p.x(), p.y()); }

// Cubic from place to place, with the same curvature on both sides of each. The knots lie as far apart as the places.
bSpline bSpline::through(std::vector<QPointF> places, bool isClosed, QPointF firstTangent, QPointF lastTangent) {
    constexpr int beyond = 12;  // a place so far away doesn't count any more: a closed curve goes on until there
    const int given = int(places.size());
    if (isClosed && given > 2) {
        std::vector<QPointF> round;
        // Wraps the places round: 4 of them become 29, with the first at index 12. Adding beyond *
        // given keeps the index from going negative.
        for (int i = -beyond; i <= given + beyond; ++i) round.push_back(places[(i + beyond * given) % given]);
        places = std::move(round);
        firstTangent = lastTangent = QPointF();
    }
    // Needs at least two places and no equal neighbours, because slope() divides by their
    // distance.
    const std::size_t last = places.size() - 1;
    std::vector<QPointF> tangents(last + 1);
    std::vector<double> way(last), share(last + 1);
    for (std::size_t i = 0; i < last; ++i) way[i] = length(places[i + 1] - places[i]);
    const auto slope = [&](std::size_t i) { return (places[i + 1] - places[i]) / way[i]; };

    // Each tangent depends on its neighbours: before * t[i - 1] + own * t[i] + after * t[i + 1] = sum.
    const auto solve = [&](std::size_t i, double before, double own, double after, QPointF sum) {
        // One elimination step of a tridiagonal system. It uses the row above, so the rows must be
        // solved in rising order; the loop behind the last row then substitutes backwards.
        const double rest = own - (i ? before * share[i - 1] : 0);
        share[i] = after / rest;
        tangents[i] = (sum - (i ? before * tangents[i - 1] : QPointF())) / rest;
    };
    if (firstTangent.isNull())
        solve(0, 0, 2, 1, 3 * slope(0));
    else
        solve(0, 0, 1, 0, firstTangent / length(firstTangent));
    for (std::size_t i = 1; i < last; ++i)
        solve(i, way[i], 2 * (way[i - 1] + way[i]), way[i - 1], 3 * (way[i] * slope(i - 1) + way[i - 1] * slope(i)));
    if (lastTangent.isNull())
        solve(last, 1, 2, 0, 3 * slope(last - 1));
    else
        solve(last, 0, 1, 0, lastTangent / length(lastTangent));
    for (std::size_t i = last; i-- > 0;) tangents[i] -= share[i] * tangents[i + 1];

    const bool isRound = places.size() > std::size_t(given);
    const std::size_t begin = isRound ? beyond : 0, end = isRound ? begin + given : last;
    // Each stretch becomes a Bezier piece with its inner controls a third of the way along the
    // tangents. Inner knots stand three times, the outer ones four: 2 stretches make 7 controls
    // and 11 knots, as isSound() demands.
    bSpline curve{3, {0}, {places[begin]}, {}};
    double knot = 0;
    for (std::size_t i = begin; i < end; ++i) {
        curve.knots.insert(curve.knots.end(), 3, knot);
        knot += way[i];
        curve.controls.push_back(places[i] + tangents[i] * way[i] / 3);
        curve.controls.push_back(places[i + 1] - tangents[i + 1] * way[i] / 3);
        curve.controls.push_back(places[i + 1]);
    }
    curve.knots.insert(curve.knots.end(), 4, knot);
    return curve;
}

bool bSpline::isSound() const {
    // The sizes come first because later terms index the knots. A cubic with 4 controls needs 8
    // knots.
    return degree >= 1 && degree <= highestDegree && controls.size() > std::size_t(degree) &&
           knots.size() == controls.size() + degree + 1 && std::ranges::is_sorted(knots) &&
           knots[degree] < knots[controls.size()] && std::isfinite(knots.back() - knots.front()) &&
           (weights.empty() || weights.size() == controls.size()) &&
           std::ranges::all_of(weights, [](double w) { return w > 1e-9 && w < 1e9; });
}

// De Boor's way: each round takes the points between neighbours, until one is left.
QPointF bSpline::at(std::size_t interval, double knot) const {
    struct weighted {
        QPointF point;
        double weight;
    };
    std::array<weighted, highestDegree + 1> p;
    // The interval must not be empty: each span divided by below contains it, so none is zero.
    const std::size_t first = interval - degree;
    for (int i = 0; i <= degree; ++i) {
        const double weight = weights.empty() ? 1 : weights[first + i];
        p[i] = {controls[first + i] * weight, weight};
    }
    for (int round = 1; round <= degree; ++round)
        for (int i = degree; i >= round; --i) {
            const double from = knots[first + i], to = knots[first + i + degree + 1 - round];
            const double share = (knot - from) / (to - from);
            p[i] = {(1 - share) * p[i - 1].point + share * p[i].point,
                    (1 - share) * p[i - 1].weight + share * p[i].weight};
        }
    return p[degree].point / p[degree].weight;
}

static double distance(QPointF p, QPointF from, QPointF to) {
    const QPointF way = to - from;
    const double square = QPointF::dotProduct(way, way);
    const double share = square > 0 ? std::clamp(QPointF::dotProduct(p - from, way) / square, 0.0, 1.0) : 0;
    return length(p - from - share * way);
}

// The middle alone would lie on the chord of an S.
void bSpline::addPieces(std::vector<QPointF>* points, std::size_t interval, double from, double to, QPointF end,
                        double flatness, int halvings) const {
    const auto isNear = [&](double share) {
        return distance(at(interval, from + share * (to - from)), points->back(), end) <= flatness;
    };
    // A piece starts at points->back(), so the first half has to be added before the second.
    if (halvings == 0 || (isNear(0.5) && isNear(0.25) && isNear(0.75))) return points->push_back(end);
    const double middle = from + (to - from) / 2;
    addPieces(points, interval, from, middle, at(interval, middle), flatness, halvings - 1);
    addPieces(points, interval, middle, to, end, flatness, halvings - 1);
}

std::vector<QPointF> bSpline::line(double flatness) const {
    std::vector<QPointF> points;
    // More controls get fewer halvings: 4 controls allow 8, which is 256 pieces for an interval,
    // and 1000 allow 6, which is 64.
    const int halvings = std::clamp(16 - int(std::bit_width(controls.size())), 0, 8);
    for (std::size_t i = degree; i < controls.size(); ++i) {
        if (knots[i] == knots[i + 1]) continue;
        // Each interval adds its own start, so a joint stands twice in the result.
        points.push_back(at(i, knots[i]));
        addPieces(&points, i, knots[i], knots[i + 1], at(i, knots[i + 1]), flatness, halvings);
    }
    return points;
}
