/*
 * Tests the design rule checks on boxes, paths and polygons: width, distance, enclosure, grid,
 * angles, notches, slots and crossings. A check returns whether the shape passes and reports
 * violations to a findings object, whose take() hands them over and empties it. Reported places
 * and values are compared with numbers worked out by hand. Where shapes are random, a simple
 * exhaustive search or a full list of widths serves as the reference. Setting area in findings
 * confines a check to that region.
 */
#include "database/drcReporter.h"
#include "database/innerWidths.h"
#include "database/outlines.h"
#include "database/shapes.h"

#include <random>

namespace {

struct finding {
    QPoint a, b;
    double value;
    // Compares values exactly, so expected numbers must be given as precisely as they are
    // reported.
    friend bool operator==(const finding&, const finding&) = default;
    friend void PrintTo(const finding& f, std::ostream* out) {
        *out << f.value << " from " << f.a.x() << "," << f.a.y() << " to " << f.b.x() << "," << f.b.y();
    }
};

class findings : public drcReporter {
 public:
    void reportError(QPoint p1, QPoint p2, double value) override { all.push_back({p1, p2, value}); }
    // Errors at a single point are stored with both ends equal, so one type serves all kinds of
    // report.
    void reportError(QPoint p, int, double value) override { all.push_back({p, p, value}); }
    void reportErrorDeg(QPoint p, int, double angle) override { all.push_back({p, p, angle}); }
    // Leaves the list empty. Without a call between two checks, the findings of the first would be
    // counted with the second.
    std::vector<finding> take() { return std::exchange(all, {}); }

 private:
    std::vector<finding> all;
};

using list = std::vector<finding>;

polygon shape(pointArray points) { return polygon(points, 1); }

polygon rectangleShape(int x, int y, int w, int h) {
    return shape({{x, y}, {x + w, y}, {x + w, y + h}, {x, y + h}, {x, y}});
}

int number(int limit) {
    // The fixed seed repeats the numbers on each run. The engine is shared, though, so the shapes
    // in a test also depend on which tests drew numbers before it. The limit itself can occur.
    static std::mt19937 engine(11);
    return std::uniform_int_distribution<int>(0, limit)(engine);
}

// Goes round the centre by rising angles with a random distance of 30 to 330 for each point.
// Neighbours are between step and 5 * step degrees apart, so 15 gives gaps of 15 to 75 degrees.
// Coordinates are cut to whole numbers.
pointArray star(QPoint center, int step) {
    pointArray points;
    for (int a = number(20); a < 360; a += step + number(4 * step)) {
        const double r = 30 + number(300), radians = a * 3.14159265 / 180;
        points.attachPoint(center + QPoint(int(r * std::cos(radians)), int(r * std::sin(radians))));
    }
    points.attachPoint(QPoint(points.first()));
    return points;
}

}  // namespace

TEST(rules, minimumSize) {
    findings found;
    EXPECT_TRUE(box(0, 0, 10, 30, 1).drcMinSize(10, &found, false));
    EXPECT_FALSE(box(0, 0, 9, 30, 1).drcMinSize(10, &found, false));
    // The width is reported across the middle of the box. A width equal to the limit passes, as
    // the line with 10 shows.
    EXPECT_EQ(found.take(), (list{{{0, 15}, {9, 15}, 9}}));
    EXPECT_FALSE(box(0, 0, 9, 9, 1).drcMinSize(10, &found, false));
    // Width and height are both too small, and each is reported.
    EXPECT_EQ(found.take().size(), 2u);

    path p({{0, 0}, {20, 0}}, 1);
    p.width = 30;
    EXPECT_FALSE(p.drcMinSize(30, &found, true));
    // The path is wide enough but just 20 long, so its length is what fails. With cap 2 the ends
    // reach further and it passes.
    EXPECT_EQ(found.take(), (list{{{0, 0}, {20, 0}, 20}}));
    p.cap = 2;
    EXPECT_TRUE(p.drcMinSize(30, &found, true));

    polygon thin = rectangleShape(0, 0, 100, 5);
    EXPECT_FALSE(thin.drcMinSize(10, &found, false));
    EXPECT_EQ(found.take(), (list{{{100, 0}, {100, 5}, 5}}));
    EXPECT_TRUE(thin.drcMinSize(5, &found, true));

    EXPECT_FALSE(shape({{0, 0}, {30, 0}, {0, 30}, {0, 0}}).drcMinSize(22, &found, false));
    // The narrowest place runs from the right angle to the middle of the long side: 30 / sqrt(2)
    // is 21.2, reported as 21. So 21 passes and 22 fails.
    EXPECT_EQ(found.take(), (list{{{15, 15}, {0, 0}, 21}}));
    EXPECT_TRUE(shape({{0, 0}, {30, 0}, {0, 30}, {0, 0}}).drcMinSize(21, &found, false));

    // Where only its end is looked at, it is narrow there.
    found.area = rectangle::make(300, 0, 400, 100);
    EXPECT_FALSE(shape({{0, 0}, {400, 0}, {200, 40}, {0, 0}}).drcMinSize(50, &found, false));
    for (const finding& f : found.take()) EXPECT_TRUE(rectangle::touches(rectangle::between(f.a, f.b), found.area));
    // Puts back the default region. Otherwise the checks below would look only at the right end.
    found.area = findings().area;

    // A frame whose sides are 10 wide, but only 4 on the left.
    polygon frame = shape({{0, 0},
                           {100, 0},
                           {100, 100},
                           {0, 100},
                           {0, 50},
                           {4, 50},
                           {4, 90},
                           {90, 90},
                           {90, 10},
                           {4, 10},
                           {4, 50},
                           {0, 50},
                           {0, 0}});
    EXPECT_TRUE(frame.drcMinSize(4, &found, false));
    EXPECT_FALSE(frame.drcMinSize(10, &found, false));
    const list gap = found.take();
    // The cut line to the hole divides the narrow side at y = 50, yet that side counts as one
    // violation, not two.
    ASSERT_EQ(gap.size(), 1u);
    EXPECT_EQ(gap[0].value, 4);
}

// A shape is as wide as its sides are apart, however its corners are cut.
TEST(rules, widthOfShapesWithCutCorners) {
    findings found;
    // Each shape is at least 100 wide but less than 105. In the octagon, the slanted sides lie on
    // x - y = 71 and x - y = -71, which is 142 / sqrt(2) = 100.4 apart. The short edges at the cut
    // corners must not be taken for widths.
    const pointArray shapes[] = {
        {{29, 0}, {71, 0}, {100, 29}, {100, 71}, {71, 100}, {29, 100}, {0, 71}, {0, 29}, {29, 0}},
        {{0, 0}, {480, 0}, {500, 20}, {500, 80}, {480, 100}, {0, 100}, {0, 0}},
        {{0, 0}, {500, 0}, {500, 90}, {490, 100}, {0, 100}, {0, 0}},
        {{0, 0}, {500, 50}, {500, 150}, {0, 200}, {0, 0}}};  // narrow at one end only
    for (const pointArray& points : shapes) {
        EXPECT_TRUE(polygon(points, 1).drcMinSize(100, &found, false)) << points.size();
        EXPECT_FALSE(polygon(points, 1).drcMinSize(105, &found, false)) << points.size();
    }
}

TEST(rules, minimumDistance) {
    findings found;
    // The second shape is 50 by 50 with its lower left corner at x, y. At (103, 104) it is 3 and 4
    // away from the first, so the distance is 5. At (-53, -54) its upper right corner is (-3, -4),
    // again 5. Touching and overlapping shapes pass, and so does a gap equal to the limit of 10.
    const struct {
        int x, y;
        double distance;  // 0: passes
    } cases[] = {{100, 0, 0},  {100, 100, 0}, {103, 104, 5}, {-53, -54, 5},
                 {107, 20, 7}, {20, -57, 7},  {110, 0, 0},   {20, 20, 0}};
    for (const auto& c : cases) {
        box a(0, 0, 100, 100, 1), b(c.x, c.y, 50, 50, 1);
        polygon p = rectangleShape(0, 0, 100, 100), q = rectangleShape(c.x, c.y, 50, 50);
        // Boxes and polygons are paired in each combination, since the outcome must not depend on
        // which type holds the outline.
        for (const auto& [first, second] :
             std::initializer_list<std::pair<element*, element*>>{{&a, &b}, {&a, &q}, {&p, &b}, {&p, &q}}) {
            EXPECT_EQ(first->drcMinDistance(10, &found, second), c.distance == 0);
            const list gaps = found.take();
            ASSERT_EQ(gaps.size(), c.distance ? 1u : 0u);
            EXPECT_TRUE(gaps.empty() || gaps[0].value == c.distance);
        }
    }
}

TEST(rules, outlinesWithoutAGapTellWhereTheyMeet) {
    const pointArray fixed = rectangleShape(0, 0, 100, 100).points;
    // In the first case the shapes share the edge from (100, 30) to (100, 80), and its lower end
    // is the place named.
    const std::pair<polygon, QPoint> cases[] = {
        {rectangleShape(100, 30, 50, 50), QPoint(100, 30)},   // side by side
        {rectangleShape(100, 100, 50, 50), QPoint(100, 100)}  // corner to corner
    };
    for (const auto& [other, place] : cases) {
        const outlineGap gap(fixed, other.points);
        EXPECT_EQ(gap.distance, 0);
        EXPECT_EQ(gap.from, place);
        EXPECT_EQ(gap.to, place);
    }
}

TEST(rules, distanceIsTheSmallestBetweenEdges) {
    // Projects p onto the line through a and b. Limiting t to 0..1 picks an end of the segment
    // when the foot of the perpendicular lies outside it. The segment must have a length, since t
    // divides by its square.
    const auto toSegment = [](QPointF a, QPointF b, QPointF p) {
        const QPointF d = b - a;
        const double t = std::clamp(QPointF::dotProduct(p - a, d) / QPointF::dotProduct(d, d), 0.0, 1.0);
        return std::hypot(p.x() - a.x() - t * d.x(), p.y() - a.y() - t * d.y());
    };
    for (int i = 0; i < 2000; i++) {
        // Points are at most 330 from their centre and the centres at least 700 apart, so a gap of
        // about 40 or more remains.
        polygon a = shape(star({0, 0}, 15)), b = shape(star({700 + number(200), number(500)}, 15));
        if (a && b) continue;
        double nearest = 1e10;
        // The shortest line between two separate outlines can be chosen to end at a corner of one
        // of them. Trying the corners of each against the edges of the other therefore finds it.
        for (const auto& [p, q] : {std::pair(&a, &b), std::pair(&b, &a)})
            for (QPoint v : pointView(p->points))
                for (int k = 1; k < q->points.size(); k++)
                    nearest = std::min(nearest, toSegment(q->points.at(k - 1), q->points.at(k), v));
        // Leaves room for a result rounded to a whole number.
        ASSERT_NEAR(a.nearestDistance(&b), nearest, 0.51);
    }
}

TEST(rules, distanceThatDependsOnWidth) {
    findings found;
    // Both neighbours are 10 away, less than the 20 asked for. That distance only applies from a
    // width of 100 on, so the neighbour of 80 passes and the one of 200 fails.
    box narrow(0, 0, 50, 500, 1), small(60, 0, 80, 80, 1), wide(60, 0, 200, 200, 1);
    EXPECT_TRUE(narrow.drcWidthDependentDistance(20, 100, &found, &small));
    EXPECT_FALSE(narrow.drcWidthDependentDistance(20, 100, &found, &wide));
    EXPECT_EQ(found.take()[0].value, 10);

    polygon strip = rectangleShape(0, 0, 50, 1000), other = rectangleShape(60, 0, 50, 1000);
    EXPECT_TRUE(strip.drcWidthDependentDistance(20, 100, &found, &other));
    polygon widened =
        shape({{60, 0}, {110, 0}, {110, 400}, {260, 400}, {260, 600}, {110, 600}, {110, 1000}, {60, 1000}, {60, 0}});
    EXPECT_FALSE(strip.drcWidthDependentDistance(20, 100, &found, &widened));
    // The neighbour is wide from y = 400 to 600 only, and the violation is reported in the middle
    // of that stretch.
    EXPECT_EQ(found.take(), (list{{{60, 500}, {50, 500}, 10}}));

    // The cut line to the hole runs through the part that is wide.
    polygon plate = shape({{870, 1750},
                           {90, 1750},
                           {90, 610},
                           {330, 610},
                           {330, 370},
                           {90, 370},
                           {90, 610},
                           {90, 1750},
                           {0, 1750},
                           {0, 0},
                           {870, 0},
                           {870, 1750}}),
            line = rectangleShape(-430, 900, 410, 50);
    // The line is 20 from the plate at a height where the plate is 870 wide. If the cut line at x
    // = 90 counted as a border, the plate would seem 90 wide there, below the 150, and the
    // violation would be missed.
    EXPECT_FALSE(plate.drcWidthDependentDistance(60, 150, &found, &line));
    EXPECT_EQ(found.take().size(), 1);
}

// A wide place has room for a circle that touches an edge, however the shape is turned. A bend is as wide as its line.
TEST(rules, roundAndSlantedShapesAreWideToo) {
    const auto ring = [](int x, int radius, int corners) {
        pointArray points;
        for (int i = 0; i <= corners; i++) {
            // Half a step of offset makes flat sides face each other across the gap. The remainder
            // gives the last point the same angle as the first, so the outline closes exactly.
            const double angle = 2 * M_PI * (i % corners + 0.5) / corners;
            points << QPoint(x + qRound(radius * std::cos(angle)), qRound(radius * std::sin(angle)));
        }
        return polygon(points, 1);
    };
    findings found;
    for (const int corners : {8, 12, 16, 64, 200})
        for (const int radius : {1400, 5000}) {
            polygon left = ring(0, radius, corners), right = ring(2 * radius + 500, radius, corners);
            // The gap of about 500 is too small for 2000, so width decides: a radius of 1400 gives
            // 2800, below 3000, while 5000 gives far more.
            EXPECT_EQ(left.drcWidthDependentDistance(2000, 3000, &found, &right), radius < 1500) << corners;
            const std::size_t places = corners > 8 ? 1 : 3;  // a side goes on where it bends a little
            EXPECT_EQ(found.take().size(), radius < 1500 ? 0 : places) << corners;
        }
    // Beside a frame, only the near side of its bar counts.
    polygon disc = ring(0, 800, 36);
    polygon frame = shape({{-800, 1200},
                           {1200, 1200},
                           {1200, 2900},
                           {-600, 2900},
                           {-600, 2700},
                           {1000, 2700},
                           {1000, 1400},
                           {-600, 1400},
                           {-600, 2900},
                           {-800, 2900},
                           {-800, 1200}});
    // The disc, about 1600 across, is wide enough to require 1000. The bar's near side is some 400
    // away and its far side some 600, so both are too close, but a single finding is expected.
    EXPECT_FALSE(disc.drcWidthDependentDistance(1000, 1500, &found, &frame));
    EXPECT_EQ(found.take().size(), 1u);
    polygon line = rectangleShape(-20000, -1000, 40000, 500);
    for (const int width : {2900, 3000, 3100}) {
        polygon bend = shape({{0, 0}, {9000, 0}, {9000, width}, {width, width}, {width, 9000}, {0, 9000}, {0, 0}});
        // In the corner of the bend a circle of about 1.17 times the width would fit, 3515 for
        // 3000. That must not make the bend wide, so 3000 still passes at 3001.
        EXPECT_EQ(bend.drcWidthDependentDistance(2000, 3001, &found, &line), width < 3001) << width;
        found.take();
    }
}

TEST(rules, enclosureAndInside) {
    findings found;
    box enclosed(0, 0, 10, 10, 1);
    polygon below = rectangleShape(3, -3, 4, 3), asWide = rectangleShape(0, -3, 10, 3);
    EXPECT_FALSE(below.drcEnclosure(5, &found, &enclosed));
    EXPECT_EQ(found.take()[0].value, 3);
    EXPECT_TRUE(below.drcEnclosure(3, &found, &enclosed));
    // As deep as the first polygon but as long as the whole side of the box, and it passes at 5.
    EXPECT_TRUE(asWide.drcEnclosure(5, &found, &enclosed));

    polygon inner = rectangleShape(0, 0, 20, 20);
    // The distance is the margin left on all four sides, with 5 as the limit. Without exact a
    // smaller margin passes and 6 fails; with exact, 4 fails as well.
    const struct {
        int distance;
        bool exact, passes;
    } cases[] = {{6, false, false}, {5, false, true}, {4, false, true}, {4, true, false}, {5, true, true}};
    for (const auto& c : cases) {
        polygon outer = rectangleShape(-c.distance, -c.distance, 20 + 2 * c.distance, 20 + 2 * c.distance);
        EXPECT_EQ(inner.drcInside(5, c.exact, &found, &outer), c.passes);
        const list gaps = found.take();
        ASSERT_EQ(gaps.empty(), c.passes);
        EXPECT_TRUE(gaps.empty() || gaps[0].value == c.distance);
    }
    EXPECT_TRUE(inner.drcInside(5, false, &found, &enclosed));
}

TEST(rules, gridAndDirections) {
    findings found;
    EXPECT_TRUE(box(0, 0, 100, 50, 1).drcOnGrid(10, 1));
    EXPECT_FALSE(box(5, 5, 100, 50, 1).drcOnGrid(10, 1));
    // The second argument divides the grid: 10 / 2 = 5, which the corner (5, 5) meets.
    EXPECT_TRUE(box(5, 5, 100, 50, 1).drcOnGrid(10, 2));
    path wire({{0, 0}, {100, 0}, {200, 100}}, 1), slanted({{0, 0}, {100, 100}}, 1);
    for (int width : {0, 30, 40, 41})
        for (int cap : {0, 1}) {
            for (path* p : {&wire, &slanted}) {
                p->width = width;
                p->cap = cap;
            }
            // The border of the straight part runs half the width from the centre line, so 40
            // gives 20 and fits the grid, while 30 gives 15 and doesn't.
            EXPECT_EQ(wire.drcOnGrid(10, 1), width % 20 == 0) << width;
            EXPECT_TRUE(slanted.drcOnGrid(10, 1)) << width;
        }
    path p({{0, 0}, {10, 0}, {20, 10}}, 1), steep({{0, 0}, {10, 20}}, 1);
    EXPECT_FALSE(p.drcAngle90(&found));
    // A wrong direction is reported at the middle of its segment, with its angle.
    EXPECT_EQ(found.take(), (list{{{15, 5}, {15, 5}, 45}}));
    EXPECT_TRUE(p.drcAngle45(&found));
    EXPECT_FALSE(steep.drcAngle45(&found));
    EXPECT_EQ(found.take(), (list{{{5, 10}, {5, 10}, 63.43494882292201}}));
}

TEST(rules, corners) {
    findings found;
    polygon square = rectangleShape(0, 0, 10, 10), clockwise = square;
    clockwise.points.change(&pointArray::flip);
    box b(0, 0, 10, 10, 1);
    path back({{0, 0}, {100, 0}, {50, 0}}, 1);
    for (element* e : std::initializer_list<element*>{&square, &clockwise, &b, &back}) {
        EXPECT_TRUE(e->drcAngle(90, &found));
        // Corners of 90 degrees pass a limit of 90 and fail one of 80. The path that turns
        // straight back on itself has no such corner and passes both.
        EXPECT_EQ(e->drcAngle(80, &found), e == &back);
        for (const finding& f : found.take()) EXPECT_EQ(f.value, 90);
    }
}

TEST(rules, notchesAndSlots) {
    findings found;
    // A notch 2 wide and 4 deep.
    polygon notched = shape({{0, 0}, {10, 0}, {10, 10}, {6, 10}, {6, 6}, {4, 6}, {4, 10}, {0, 10}, {0, 0}});
    EXPECT_FALSE(notched.drcNotch(3, &found));
    EXPECT_EQ(found.take(), (list{{{6, 6}, {4, 6}, 2}}));
    EXPECT_TRUE(notched.drcNotch(2, &found));
    EXPECT_FALSE(notched.drcSlot(3, &found));
    // The same gap as for the notch, reported from the other side.
    EXPECT_EQ(found.take(), (list{{{4, 6}, {6, 6}, 2}}));
    EXPECT_TRUE(notched.drcSlot(2, &found));

    // A triangular hole is as wide as it is high, and one that lies elsewhere doesn't matter.
    polygon holed =
        shape({{0, 0}, {900, 0}, {900, 900}, {0, 900}, {0, 200}, {200, 200}, {200, 460}, {460, 200}, {0, 200}, {0, 0}});
    EXPECT_FALSE(holed.drcSlot(200, &found));
    // The hole has two sides of 260 at a right angle, so its height is 260 / sqrt(2) = 183.8,
    // reported as 184. It runs from the middle of the slanted side to the corner.
    EXPECT_EQ(found.take(), (list{{{330, 330}, {200, 200}, 184}}));
    EXPECT_TRUE(holed.drcSlot(184, &found));
    found.area = rectangle::make(600, 0, 900, 900);
    EXPECT_TRUE(holed.drcSlot(200, &found));
}

TEST(rules, crossingsWithItself) {
    polygon bowTie;
    bowTie.points = {{0, 0}, {10, 10}, {10, 0}, {0, 10}, {0, 0}};
    EXPECT_FALSE(bowTie.drcSelfintersection(nullptr));
    EXPECT_TRUE(rectangleShape(0, 0, 10, 10).drcSelfintersection(nullptr));
    // The last segment goes down along x = 5 and crosses the first at (5, 0).
    path loop({{0, 0}, {10, 0}, {10, 10}, {5, 10}, {5, -5}}, 1);
    EXPECT_FALSE(loop.drcSelfintersection(nullptr));
}

TEST(rules, smallestAndLargestWidth) {
    for (int i = 0; i < 300; i++) {
        // The step runs from 1 to 20 degrees, so outlines with many short edges and with few long
        // ones both occur.
        const pointArray outline = counterClockwise(star({0, 0}, 1 + i % 20));
        double least = 1e99, most = 0;
        innerWidths(outline, 1e9, [&](const innerWidth& w) {
            least = std::min(least, w.value);
            most = std::max(most, w.value);
        });
        const widthRange range(outline);
        // If no width was reported, least still has its starting value, and both ends of the range
        // are expected to be 0.
        EXPECT_EQ(range.smallest.value, most > 0 ? least : 0);
        EXPECT_EQ(range.largest.value, most);
    }
}
