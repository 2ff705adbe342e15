/*
 * Checks the outlines of lines with a width, sums of shapes, and the moving of polygon edges
 * outwards or inwards. Many expected regions are built a second way, from boxes or strips joined
 * by the boolean engine, and the area where both differ is measured. sizeAdjust changes its
 * polygon in place and returns the further pieces, so a sized region is complete only when the
 * polygon itself is appended after the call.
 */
#include "database/element.h"
#include "geometry/affine.h"
#include "geometry/regions.h"

#include <gtest/gtest.h>

namespace {

// Half of the width lies on each side of the line, so 20 puts the edges at y 10 and -10. Cap 0
// ends flush, cap 2 goes on by half the width, which makes -10 to 110 out of 0 to 100, and cap 1
// adds half a circle at each end.
TEST(pathOutline, followsWidthAndCaps) {
    const pointArray line{{0, 0}, {100, 0}}, corner{{0, 0}, {100, 0}, {100, 100}};
    EXPECT_EQ(line.pathToPolygon(20, 0, false), pointArray({{0, 10}, {100, 10}, {100, -10}, {0, -10}, {0, 10}}));
    EXPECT_EQ(line.pathToPolygon(20, 2, false), pointArray({{-10, 10}, {110, 10}, {110, -10}, {-10, -10}, {-10, 10}}));
    EXPECT_EQ(line.pathToPolygon(-20, 0, false).area(), 2000);
    // The 10 by 10 square added outside the bend equals the one where the legs overlap inside it,
    // so the area is that of two legs.
    EXPECT_EQ(corner.pathToPolygon(20, 0, false).area(), 2000 + 2000);
    const double circle = 4 * std::atan(1.0) * 100 * 100;
    EXPECT_NEAR(pointArray({{0, 0}, {1000, 0}}).pathToPolygon(200, 1, false).area(), 200000 + circle, 300);
    // With a square outer corner the legs cover 400000. Here a quarter circle takes the place of
    // that 100 by 100 square, which costs 10000 - 7854 = 2146.
    EXPECT_NEAR(pointArray({{0, 0}, {1000, 0}, {1000, 1000}}).pathToPolygon(200, 1, false).area(),
                400000 + circle - (100 * 100 - circle / 4), 300)
        << "the outer side of the corner is round";
}

TEST(pathOutline, dotsAndLinesWithDoublePointsHaveOne) {
    // Without a direction to follow, the dot gets its shape from the cap alone; the flush cap adds
    // nothing and leaves the two points.
    const pointArray dot{{5, 5}, {5, 5}};
    EXPECT_EQ(dot.pathToPolygon(20, 2, false).area(), 400);
    EXPECT_NEAR(dot.pathToPolygon(200, 1, false).area(), 4 * std::atan(1.0) * 100 * 100, 200);
    EXPECT_EQ(dot.pathToPolygon(20, 0, false), dot);
    EXPECT_TRUE(pointArray().pathToPolygon(20, 0, false).isEmpty());
    EXPECT_EQ(pointArray({{0, 0}, {0, 0}, {50, 0}, {50, 0}, {100, 0}, {100, 0}}).pathToPolygon(20, 0, false).area(),
              2000);
}

TEST(pathOutline, aLineThatRunsBackIsOneShape) {
    const pointArray there{{0, 0}, {100, 0}, {40, 0}, {40, 50}};
    const pointArray outline = there.pathToPolygon(20, 0, false);
    EXPECT_EQ(difference({outline}, {boxRing(0, -10, 100, 10), boxRing(30, 10, 50, 50)}), 0);
    // Even points lie at x = i and odd ones at 1000 + i, so the line turns back at each inner
    // point while it covers 0 to 5999. At width 20 that is an area of 119980.
    pointArray zigzag;
    for (int i = 0; i < 5000; i++) zigzag.append(QPoint(i % 2 * 1000 + i, 0));
    EXPECT_GT(zigzag.pathToPolygon(20, 0, false).area(), 100000);
}

TEST(pathOutline, aLineOverItselfLeavesNoHoleThere) {
    // Places covered twice count once. In the first case the legs add up to 3000 * 100 = 300000,
    // and the last leg crosses the first in a 100 by 100 square, which leaves 290000. The guard
    // ring is 6000 * 6000 less 4000 * 4000.
    const struct {
        pointArray line;
        int width, cap;
        double area;
    } cases[] = {
        {{{0, 0}, {1000, 0}, {1000, 500}, {500, 500}, {500, -500}}, 100, 0, 290000},
        {{{0, 0}, {5000, 0}, {5000, 5000}, {0, 5000}, {0, 0}}, 1000, 2, 20000000},     // a guard ring
        {{{0, 0}, {900, 0}, {900, 900}, {0, 900}, {0, 0}, {900, 0}}, 100, 0, 360000},  // twice along one side
        {{{0, 0}, {5000, 0}, {0, 900}}, 1000, 0, 10112550.5},  // the inner corner lies beyond the ends
    };
    for (const auto& [line, width, cap, area] : cases) {
        pointArray outline = line.pathToPolygon(width, cap, false);
        EXPECT_EQ(outline.area(), area);
        outline.clean();
        EXPECT_EQ(outline.area(), area) << "as a polygon";
    }
}

TEST(pathOutline, aLineThatNearlyRunsBackStaysAtItsPlace) {
    const QPoint a(6872, 1764), b(2178, 2922), c(14256, 56);
    const auto outline = [](const pointArray& line) { return line.pathToPolygon(385, 0, false); };
    // Moving the long leg of about 12400 sideways by one unit would already differ by some 24800,
    // so the limit holds the outline to its place.
    EXPECT_LT(difference({outline({a, b, c})}, {outline({a, b}), outline({b, c})}), 5000);
}

TEST(minkowskiSum, sweepsOneShapeAlongTheOther) {
    pointArray a = boxRing(0, 0, 100, 100);
    a.minkowskiSum(boxRing(-10, -10, 10, 10));
    EXPECT_EQ(difference({a}, {boxRing(-10, -10, 110, 110)}), 0);
    a = boxRing(0, 0, 10, 10);
    a.minkowskiSum({{0, 0}, {50, 0}});
    EXPECT_EQ(difference({a}, {boxRing(0, 0, 60, 10)}), 0);
}

// What a square of twice the distance covers while its centre moves over the region.
rings grown(const rings& upright, int dx, int dy) {
    // Polygons with only level and upright edges fracture into rectangles, so each piece equals
    // its bounding box and can be widened at its four sides. The union closes the seams again.
    rings boxes;
    for (const pointArray& polygon : upright)
        for (const pointArray& piece : polygon.fractureTrapezoid(1 << 30)) {
            const QRect r = piece.dimension();
            boxes.append(boxRing(r.left() - dx, r.bottom() - dy, r.right() + dx, r.top() + dy));
        }
    return combined(OP_OR, boxes);
}

rings shrunk(const rings& upright, int dx, int dy) {
    // Shrinking grows the surroundings and takes them from this box, so a region reaching beyond
    // the box would lose that part.
    const pointArray world = boxRing(-100000, -100000, 100000, 100000);
    return combined(OP_A_SUB_B, {world}, grown(combined(OP_A_SUB_B, {world}, upright), dx, dy));
}

TEST(sizing, movesEveryEdgeOfUprightPolygons) {
    const world w{"upright", 2000, 10, true};
    for (int seed = 0; seed < 150; seed++)
        for (const pointArray& polygon : randomPolygons(w, seed, 6)) {
            for (int d : {-35, -5, 5, 35}) {
                pointArray sized = polygon;
                rings all = sized.sizeAdjust(d);
                all.append(sized);
                const rings truth = d > 0 ? grown({polygon}, d, d) : shrunk({polygon}, -d, -d);
                EXPECT_EQ(difference(all, truth), 0) << seed << " by " << d;
            }
            pointArray sized = polygon;
            rings all = sized.sizeAdjust(20, 0);
            all.append(sized);
            EXPECT_EQ(difference(all, grown({polygon}, 20, 0)), 0) << seed << " in x";
        }
}

TEST(sizing, growsOneWayAndShrinksTheOther) {
    // In x the shape shrinks to 50..950 with its inner corner at 350, in y it grows to -100..1100
    // with that corner at 500: 900 * 600 + 300 * 600 = 720000. Seven points are six corners and
    // the closing one.
    const pointArray corner{{0, 0}, {1000, 0}, {1000, 400}, {400, 400}, {400, 1000}, {0, 1000}, {0, 0}};
    pointArray sized = corner;
    EXPECT_TRUE(sized.sizeAdjust(-50, 100).isEmpty());
    EXPECT_EQ(sized.area(), 720000);
    EXPECT_EQ(sized.size(), 7);
}

TEST(sizing, leavesNothingOutsideAFineCircle) {
    constexpr int corners = 4000, radius = 1000000;
    pointArray ring;
    for (int i = 0; i < corners; i++) {
        const double angle = 8 * std::atan(1.0) * i / corners;
        ring << QPoint(int(std::lround(radius * std::cos(angle))), int(std::lround(radius * std::sin(angle))));
    }
    ring << QPoint(ring.first());
    for (int way : {-5000, -5, 5000}) {
        pointArray round = ring, upright = ring;
        EXPECT_TRUE(round.sizeAdjust(way).isEmpty()) << way;
        EXPECT_TRUE(upright.sizeAdjust(way, way).isEmpty()) << way;
        const double r = radius + way;
        EXPECT_NEAR(round.area() / (4 * std::atan(1.0) * r * r), 1, 1e-5) << way;
    }
}

// What lies beside an edge within d, with the corners between: there, each edge goes on by up to d.
rings besideEdges(const pointArray& ring, double d) {
    rings all;
    for (int i = 0, n = int(ring.size()) - 1; i < n; i++) {
        const QPointF a = ring.at(i == 0 ? n - 1 : i - 1), b = ring.at(i), c = ring.at(i + 1);
        // Steps to the right of the way, which is outside on a counter-clockwise ring: from (0, 0)
        // to (100, 0) with d = 30 it gives (0, -30). A negative d leads inside.
        const auto out = [d](QPointF from, QPointF to) {
            const QPointF way = (to - from) / std::hypot(to.x() - from.x(), to.y() - from.y());
            return QPointF(way.y(), -way.x()) * d;
        };
        const QPointF before = out(a, b), here = out(b, c);
        all << pointArray{b.toPoint(), c.toPoint(), (c + here).toPoint(), (b + here).toPoint(), b.toPoint()};
        // This is d * d times the sine of the turn. A gap between the two strips stays only where
        // the bend opens towards the side of d; other corners need no filling.
        const double bend = before.x() * here.y() - before.y() * here.x();
        if (bend * d <= 0) continue;
        // The quotient is the tangent of half the turn: how far, in units of d, both edges must go
        // on to meet. At a right angle it is 1 and both ends coincide; at 120 degrees 1.73 is held
        // at 1, which leaves a blunt end. The sign of d cancels the one already in before and
        // here.
        const double on = std::copysign(std::min(1.0, std::abs(bend / (d * d + QPointF::dotProduct(before, here)))), d);
        const QPointF end = b + before + QPointF(-before.y(), before.x()) * on,
                      start = b + here + QPointF(here.y(), -here.x()) * on;
        all << pointArray{b.toPoint(),     (b + before).toPoint(), end.toPoint(),
                          start.toPoint(), (b + here).toPoint(),   b.toPoint()};
    }
    return all;
}

TEST(sizing, leavesNothingBesideACutLine) {
    const pointArray frame{{15000, 0},     {32321, 10000}, {22321, 27321}, {9221, 19758},
                           {23222, 19758}, {23722, 18892}, {22856, 18392}, {22356, 19258},
                           {23222, 19758}, {9221, 19758},  {5000, 17321},  {15000, 0}};
    pointArray sized = frame, upright = frame;
    EXPECT_TRUE(sized.sizeAdjust(-150).isEmpty());
    EXPECT_TRUE(upright.sizeAdjust(-150, -150).isEmpty());
    EXPECT_GT(std::min(sized.area(), upright.area()), 0.9 * frame.area());

    // Its cut line ends inside of the slanted edge.
    const pointArray dented{{15000, 0},     {32321, 10000}, {22321, 27321}, {9225, 19760},
                            {23222, 19760}, {23722, 18894}, {22856, 18394}, {22356, 19260},
                            {23222, 19760}, {9225, 19760},  {5000, 17321},  {15000, 0}};
    sized = upright = dented;
    EXPECT_TRUE(sized.sizeAdjust(150).isEmpty());
    EXPECT_TRUE(upright.sizeAdjust(150, 150).isEmpty());
    EXPECT_EQ(sized.seperate().size(), 2);
    EXPECT_EQ(upright.seperate().size(), 2);
}

TEST(sizing, reachesIntoSlimParts) {
    shapeSource some({"slim", 4000, 1, false}, 1);
    for (int seed = 0; seed < 1000;) {
        pointArray ring;
        for (int n = 4 + some.number(4); n > 0; n--) ring << some.point();
        ring << QPoint(ring.first());
        bool sliver = false;  // less than a unit wide
        for (int i = 0, n = int(ring.size()) - 1; i < n; i++)
            sliver |= std::abs(element::angle(ring[i == 0 ? n - 1 : i - 1], ring[i], ring[i + 1])) > 179.9;
        if (sliver || std::abs(std::abs(ring.angle()) - 360) > 1 || ring.selfIntersecting()) continue;
        // besideEdges tells outside from inside by the direction of the ring, so it needs it
        // counter-clockwise.
        if (ring.angle() < 0) ring.flip();
        seed++;
        for (int d : {-300, -30, 30, 300}) {
            pointArray sized = ring;
            rings all = sized.sizeAdjust(d);
            all << sized;
            const rings truth = combined(d > 0 ? OP_OR : OP_A_SUB_B, {ring}, besideEdges(ring, d));
            // Rounding corners to whole units can shift the edges a little, so the tolerance
            // follows the lengths of the outlines and not their areas.
            EXPECT_LE(difference(all, truth), 2 * sized.length() + 4 * ring.length()) << seed << " by " << d;
        }
    }
}

TEST(sizing, endsANeedleWhereABoxWouldEnd) {
    // The sides of the taper rise by 1 in 200, so after moving out by 250 they would meet about
    // 50000 past the tip. Going on by no more than the distance ends them at 100250. The second
    // ring has the same needle as a notch, which gets longer when the ring shrinks.
    const pointArray taper{{0, 0}, {100000, 500}, {0, 1000}, {0, 0}},
        notched{{0, 0}, {120000, 0}, {120000, 9000}, {0, 9000}, {0, 5000}, {100000, 4500}, {0, 4000}, {0, 0}};
    for (int dy : {250, 100}) {
        const auto size = [dy](pointArray ring, int sign) {
            const rings more = dy == 250 ? ring.sizeAdjust(sign * 250) : ring.sizeAdjust(sign * 250, sign * dy);
            EXPECT_TRUE(more.isEmpty());
            return ring;
        };
        EXPECT_NEAR(size(taper, 1).dimension().right(), 100250, 2);
        const rings beyondNotch = combined(OP_AND, {size(notched, -1)}, {boxRing(100250, 0, 120000, 9000)});
        EXPECT_NEAR(areaOf(beyondNotch), (119750. - 100250) * (9000 - 2 * dy), 1000);
    }
}

// Right angles as they are in a layout, where every corner is rounded.
TEST(sizing, keepsTheCornersOfTurnedBoxes) {
    // Rounding makes some corners a little sharper than a right angle. The limit in besideEdges,
    // taken to the letter, would cut such a corner into two points; five points mean that four
    // corners stayed whole.
    for (int degrees = 0; degrees < 90; degrees++)
        for (int length : {100, 1000, 50000}) {
            affine turn;
            turn.rotate(degrees);
            pointArray box = boxRing(0, 0, length, length / 2);
            for (QPoint& p : box) p = turn.map(p);
            for (int d : {length / 10, 2 * length}) {
                pointArray sized = box;
                EXPECT_TRUE(sized.sizeAdjust(d).isEmpty());
                EXPECT_EQ(sized.size(), 5) << degrees << " by " << d;
            }
        }
}

// Two parts that a line without width joins, which runs through one of them; and two with a slit between them.
TEST(sizing, movesTheOutlineOfEachPart) {
    const pointArray shapes[] = {
        {{-10286, 59},
         {-18153, 5645},
         {-28424, 8757},
         {-20471, 4943},
         {-9413, 4943},
         {-9835, 2581},
         {-16689, 4943},
         {-20471, 4943},
         {-10286, 59}},
        {{2000, 0},
         {6000, 0},
         {6000, 3000},
         {2000, 3000},
         {6000, 3000},
         {6000, 5000},
         {1000, 5000},
         {1000, 3000},
         {2000, 3000},
         {2000, 0}},
    };
    for (const pointArray& shape : shapes)
        for (int d : {-300, 300}) {
            rings expected;
            for (pointArray part : combined(OP_OR, {shape})) {
                expected << part.sizeAdjust(d);
                expected << part;
            }
            pointArray sized = shape, both = shape;
            rings all = sized.sizeAdjust(d), inBoth = both.sizeAdjust(d, d);
            all << sized;
            inBoth << both;
            EXPECT_LE(difference(all, expected), shape.length()) << d;
            // Separate distances are compared just for the second shape, which starts at x = 2000
            // and has only level and upright edges.
            if (shape.first().x() > 0) {
                EXPECT_LE(difference(inBoth, expected), shape.length()) << d;
            }
        }
}

TEST(sizing, leavesATraceOfWhatVanishes) {
    const struct {
        pointArray ring;
        int dx, dy;
        double area;
    } cases[] = {
        {boxRing(0, 0, 1000, 1000), 100, 100, 1200 * 1200},
        {boxRing(0, 0, 1000, 1000), -100, -100, 800 * 800},
        {boxRing(0, 0, 1000, 200), -150, -150, 0},
        {boxRing(0, 0, 200, 1000), 0, -150, 200 * 700},
        {boxRing(0, 0, 1000, 200), 100, -50, 1200 * 100},
        {{{0, 0}, {0, 1000}, {1000, 1000}, {1000, 0}, {0, 0}}, 100, 100, 1200 * 1200},  // clockwise
    };
    for (const auto& [ring, dx, dy, area] : cases) {
        pointArray sized = ring;
        EXPECT_TRUE(sized.sizeAdjust(dx, dy).isEmpty());
        EXPECT_EQ(sized.area(), area);
        // What vanishes stays as two points without area: at -150 a height of 200 would become
        // -100.
        EXPECT_EQ(area == 0, sized.size() == 2);
        if (dx != dy) continue;
        sized = ring;
        EXPECT_TRUE(sized.sizeAdjust(dx).isEmpty());
        EXPECT_EQ(sized.area(), area);
    }
}

}  // namespace
