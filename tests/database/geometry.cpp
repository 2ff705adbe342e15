/*
 * Checks the geometric helpers of element. Point on segment, crossing and point in polygon are
 * compared with independent calculations on random points, and the rest with fixed cases. The
 * comparisons use whole numbers throughout, so the yes or no answers must agree exactly; just the
 * place of a crossing has a tolerance for rounding. The random tests run through all limits, from
 * tiny grids to coordinates of a billion.
 */
#include "database/element.h"

#include <gtest/gtest.h>

#include <numeric>
#include <random>

// The exact tests are compared with a second way to the same answer, on small and on far coordinates.
namespace {

using wide = __int128;

// Two ints can lie almost 2^32 apart, so the difference is taken in 64 bits.
struct vector {
    std::int64_t x, y;
    vector(QPoint from, QPoint to) : x(std::int64_t(to.x()) - from.x()), y(std::int64_t(to.y()) - from.y()) {}
};

// Positive if b points to the left of a, zero if they are parallel. Products of two differences
// can reach 2^64, hence the 128 bits.
wide cross(vector a, vector b) { return wide(a.x) * b.y - wide(a.y) * b.x; }

// The fixed seed gives the same points on each run, so a failure can be repeated.
class numbers {
 public:
    QPoint point(int limit) { return QPoint(number(limit), number(limit)); }
    int number(int limit) { return std::uniform_int_distribution<int>(-limit, limit)(engine); }

 private:
    std::mt19937 engine{4711};
};

// Small limits make equal points, parallel lines and touching ends frequent; large ones strain the
// width of the arithmetic.
const int limits[] = {3, 12, 1000, 1000000000};

// Tries every whole step along the segment at once.
bool onLattice(QPoint a, QPoint b, QPoint p) {
    const vector line(a, b), offset(a, p);
    // The points with whole coordinates on a segment are spaced by its vector over the gcd. From
    // (0, 0) to (6, 4) there are 2 steps of (3, 2): for (3, 2) k is 1 and both products fit, for
    // (4, 2) k is 1 too but 3 is not 4.
    const std::int64_t steps = std::gcd(line.x, line.y);
    // A gcd of 0 means that a and b are the same point.
    if (steps == 0) return p == a;
    const std::int64_t k = line.x ? offset.x / (line.x / steps) : offset.y / (line.y / steps);
    return k >= 0 && k <= steps && offset.x == k * (line.x / steps) && offset.y == k * (line.y / steps);
}

// Adds up the quadrants that the outline runs through around p, which must not lie on it.
bool insideByQuadrants(const pointArray& ring, QPoint p) {
    // Quadrants count anticlockwise from the upper right, 0 to 3. Equality goes to the left and
    // lower side, so a corner level with p has exactly one quadrant.
    const auto quadrant = [p](QPoint v) { return v.x() > p.x() ? (v.y() > p.y() ? 0 : 3) : (v.y() > p.y() ? 1 : 2); };
    int quarters = 0;
    for (int i = 1; i < ring.size(); i++) {
        // The remainder is 0 to 3, where 3 stands for one quadrant back.
        const int step = (quadrant(ring.at(i)) - quadrant(ring.at(i - 1)) + 4) % 4;
        const bool left = cross({p, ring.at(i - 1)}, {p, ring.at(i)}) > 0;
        // A step of 2 may pass p on either side; the turn seen from p decides between +2 and -2.
        quarters += step == 3 ? -1 : step == 2 && !left ? -2 : step;
    }
    // One round is 4 quarters, and an odd number of rounds is inside. Two rounds, 8 / 4 = 2, count
    // as outside. The remainder can be -1, so it is compared with 0.
    return quarters / 4 % 2 != 0;
}

const pointArray square{{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}};

}  // namespace

TEST(geometry, findsPointsOnSegmentsExactly) {
    numbers random;
    for (int limit : limits)
        for (int i = 0; i < 20000; i++) {
            const QPoint a = random.point(limit), b = random.point(limit), p = random.point(limit);
            ASSERT_EQ(element::onLine(a, b, p), onLattice(a, b, p));
            // Random points hardly ever hit a long segment, but its middle does or misses by a
            // fraction, because the division drops halves.
            const QPoint middle(int((std::int64_t(a.x()) + b.x()) / 2), int((std::int64_t(a.y()) + b.y()) / 2));
            ASSERT_EQ(element::onLine(a, b, middle), onLattice(a, b, middle));
        }
}

TEST(geometry, findsCrossingsExactly) {
    numbers random;
    for (int limit : limits)
        for (int i = 0; i < 20000; i++) {
            const QPoint a = random.point(limit), b = random.point(limit), c = random.point(limit),
                         d = random.point(limit);
            // a + t (b - a) = c + u (d - c), with t and u from 0 to 1
            const wide n = cross({a, b}, {c, d}), t = cross({a, c}, {c, d}), u = cross({a, c}, {a, b});
            // Compares t and u with n instead of dividing, so nothing is rounded. With a negative
            // n the range is mirrored, and n = 0, parallel lines, is never a part.
            const auto isPart = [n](wide v) { return n > 0 ? v >= 0 && v <= n : n < 0 && v <= 0 && v >= n; };
            QPoint r;
            ASSERT_EQ(element::cutPoint(a, b, c, d, &r), isPart(t) && isPart(u));
            if (!isPart(t) || !isPart(u)) continue;
            // n is not 0 here, since isPart() has refused that above.
            const double part = double(t) / double(n);
            EXPECT_NEAR(r.x(), a.x() + part * (double(b.x()) - a.x()), 0.5001);
            // The tolerance in y is a whole unit, twice that in x.
            EXPECT_NEAR(r.y(), a.y() + part * (double(b.y()) - a.y()), 1.0001);
        }
}

TEST(geometry, findsPointsInPolygonsExactly) {
    numbers random;
    for (int limit : limits)
        for (int i = 0; i < 3000; i++) {
            pointArray ring;
            // Rings have 3 to 11 corners and mostly cross themselves. The first corner is added
            // again below, as the quadrants are counted along the listed edges.
            for (int n = 3 + i % 9; n > 0; n--) ring.attachPoint(random.point(limit));
            ring.attachPoint(QPoint(ring.first()));
            for (int k = 0; k < 20; k++) {
                const QPoint p = random.point(limit);
                if (element::pointOnPolygon(ring, p)) continue;
                ASSERT_EQ(element::pointInPolygon(ring, p), insideByQuadrants(ring, p));
            }
        }
}

TEST(geometry, pointsOnAnOutlineBelongToItsLowerLeft) {
    const struct {
        QPoint p;
        bool inside;
    } cases[] = {{{50, 0}, true},    {{0, 50}, true}, {{50, 100}, false}, {{100, 50}, false}, {{0, 0}, true},
                 {{100, 100}, true}, {{1, 0}, false}, {{99, 99}, true},   {{150, 50}, false}};
    for (const auto& c : cases) EXPECT_EQ(element::pointInPolygon(square, c.p), c.inside) << c.p.x() << " " << c.p.y();
    EXPECT_FALSE(element::pointInPolygon({}, QPoint(0, 0)));
}

TEST(geometry, placesCrossings) {
    // The functions also have to set the result to this point when there is no crossing, which the
    // loop compares.
    const QPoint none(2147483647, 2147483647);
    // For the steep pair 1000 x = 9000 - 900 x gives x = 4.737 and y = 4736.8. y has to come from
    // the exact x: the rounded 5 would give 5000 on one line and 4500 on the other.
    const struct {
        QPoint a1, a2, b1, b2, crossing;
    } cases[] = {
        {{0, 0}, {10, 0}, {10, 0}, {10, 10}, {10, 0}},
        {{0, 0}, {10, 10}, {0, 10}, {10, 0}, {5, 5}},
        {{0, 0}, {10, 10000}, {10, 0}, {0, 9000}, {5, 4737}},  // both steep
        {{0, 0}, {10, 0}, {0, 5}, {10, 5}, none},
        {{0, 0}, {0, 10}, {5, 0}, {5, 10}, none},
        {{3, 3}, {3, 3}, {0, 0}, {10, 10}, none},
    };
    for (const auto& c : cases) {
        QPoint r;
        EXPECT_EQ(element::cutPoint3(c.a1, c.a2, c.b1, c.b2, &r), c.crossing != none);
        EXPECT_EQ(r, c.crossing);
    }
    QPoint r;
    // The same touching ends count as a crossing for cutPoint3() above, but not for cutPoint2().
    EXPECT_FALSE(element::cutPoint2({0, 0}, {10, 0}, {10, 0}, {10, 10}, &r));
    EXPECT_FALSE(element::cutPoint({0, 0}, {10, 0}, {11, -5}, {11, 5}, &r));
    EXPECT_TRUE(element::cutPoint4({0, 0}, {10, 0}, {11, -5}, {11, 5}, &r));
    // Segments on one line have no single crossing, yet cutting() reports them if they share a
    // stretch.
    EXPECT_TRUE(element::cutting({0, 0}, {10, 0}, {5, 0}, {15, 0}));
    EXPECT_FALSE(element::cutting({0, 0}, {10, 0}, {11, 0}, {15, 0}));
}

TEST(geometry, measuresDistancesAndAngles) {
    EXPECT_EQ(element::distance({0, 0}, {10, 0}, {5, 3}), 3);
    // The sign tells the side: positive to the left of the direction from the first point to the
    // second.
    EXPECT_EQ(element::distance({10, 0}, {0, 0}, {5, 3}), -3);
    EXPECT_EQ(element::distance({0, 0}, {0, 10}, {-3, 5}), 3);
    EXPECT_EQ(element::distance({2, 7}, {2, 7}, {9, 1}), 6);
    EXPECT_NEAR(element::distance({0, 0}, {10, 10}, {0, 10}), std::sqrt(50), 1e-9);
    EXPECT_EQ(element::angle({0, 0}, {-5, 0}), 180);
    EXPECT_EQ(element::angle({0, 0}, {0, 0}), -90);
    EXPECT_EQ(element::angle({0, 0}, {-1, -1}), -135);
    EXPECT_EQ(element::angle({0, 0}, {10, 0}, {10, 10}), 90);
    EXPECT_EQ(element::angle({0, 0}, {10, 0}, {10, -10}), -90);
    // Turning straight back gives -180, not 180.
    EXPECT_EQ(element::angle({0, 0}, {10, 0}, {0, 0}), -180);
    EXPECT_EQ(element::round({14, -15}, 10), QPoint(10, -20));
    EXPECT_EQ(element::round({14, -15}, 1), QPoint(14, -15));
    // The reach is no fixed distance: a point 3.5 off the oblique line is near, one 3 off the
    // horizontal line is not.
    EXPECT_TRUE(element::nearLine({0, 0}, {100, 100}, {50, 55}));
    EXPECT_FALSE(element::nearLine({0, 0}, {100, 100}, {50, 56}));
    EXPECT_FALSE(element::nearLine({0, 0}, {100, 0}, {50, 3}));
}

TEST(geometry, drawsCurves) {
    // The middle is (0 + 2 * 50 + 100) / 4 = 50 in x and 2 * 100 / 4 = 50 in y.
    EXPECT_EQ(element::bezier2({0, 0}, {100, 0}, {50, 100}, 0), pointArray({{0, 0}, {50, 50}, {100, 0}}));
    EXPECT_EQ(element::bezier2({0, 0}, {100, 0}, {50, 100}).size(), 33);
    EXPECT_EQ(element::spirale({0, 0}, {100, 0}, {0, 100}, 30), pointArray({{100, 0}, {87, 50}, {50, 87}, {0, 100}}));
    EXPECT_EQ(element::ellipse({0, 0}, 100, 50, 90), pointArray({{100, 0}, {0, 50}, {-100, 0}, {0, -50}, {100, 0}}));
    EXPECT_EQ(element::ellipse({0, 0}, 100, 50, 360).size(), 4);  // the fewest corners
    EXPECT_EQ(element::spirale({0, 0}, {100, 0}, {100, 0}, 180).size(), 4);
    // 73 points are 72 steps of 5 degrees and the closing point; a step of zero or less falls back
    // to this.
    EXPECT_EQ(element::ellipse({0, 0}, 100, 50, 0).size(), 73);  // a step of nothing would never end
    EXPECT_EQ(element::spirale({0, 0}, {100, 0}, {100, 0}, -1).size(), 73);
}

TEST(geometry, fitsCirclesWhereverTheyLie) {
    // Squares of coordinates near 100000000 are about 1e16, where a double no longer holds every
    // whole number, so a fit has to work relative to the points.
    for (int far : {0, 100000000}) {
        const QPoint center(far, far);
        const pointArray fitted = element::fitToCircle(element::ellipse(center, 1000, 1000, 15), false);
        ASSERT_EQ(fitted.size(), 73);
        EXPECT_EQ(fitted.first(), center + QPoint(1000, 0));
    }
    EXPECT_EQ(element::fitToCircle({{0, 0}, {101, 0}}, true).first(), QPoint(0, 0));
    // Points on one line, like a single point, determine no circle.
    EXPECT_TRUE(element::fitToCircle({{0, 0}, {0, 5}, {0, 9}}, true).isEmpty());
    EXPECT_TRUE(element::fitToCircle({{1, 2}}, true).isEmpty());
}
