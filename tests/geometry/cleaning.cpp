/*
 * Rings of points are cleaned and compared with what they were: point by point where the result is
 * known, elsewhere by area or by the difference between the regions covered. A second cleaning
 * often follows the first, because a ring that is saved and opened again must not change any more.
 * The settings for cleaning are global, so a test that switches one off has to switch it on again
 * at its end.
 */
#include "database/element.h"
#include "geometry/cleanRing.h"
#include "geometry/cleanupCounts.h"
#include "geometry/pointArray.h"
#include "geometry/rectangle.h"
#include "geometry/regions.h"
#include "geometry/signedArea.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <numbers>

namespace {

TEST(cleanup, straightensRings) {
    // An empty result means that only closing and the agreement of both methods are checked. The
    // point 500,501 is 0.7 units off its slope and goes, but 500,0 stays although it is just half
    // a unit off the line from 0,0 to 1000,1.
    const struct {
        const char* what;
        pointArray given, cleaned;
    } cases[] = {
        {"a point within a side", {{0, 0}, {5, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}}, boxRing(0, 0, 10, 10)},
        {"the start within a side",
         {{5, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}, {5, 0}},
         {{0, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}}},
        {"an open ring", {{0, 0}, {10, 0}, {10, 10}, {0, 10}}, boxRing(0, 0, 10, 10)},
        {"double points", {{0, 0}, {0, 0}, {10, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}, {0, 0}}, boxRing(0, 0, 10, 10)},
        {"a spike",
         {{0, 0}, {50, 0}, {50, -30}, {50, 0}, {100, 0}, {100, 100}, {0, 0}},
         {{0, 0}, {100, 0}, {100, 100}, {0, 0}}},
        {"one unit off a slope",
         {{0, 0}, {1000, 0}, {1000, 1000}, {500, 501}, {0, 0}},
         {{0, 0}, {1000, 0}, {1000, 1000}, {0, 0}}},
        {"a hardly rising edge",
         {{0, 0}, {500, 0}, {1000, 1}, {1000, 1000}, {0, 0}},
         {{0, 0}, {500, 0}, {1000, 1}, {1000, 1000}, {0, 0}}},
        {"a clockwise ring", {{0, 0}, {0, 10}, {10, 10}, {10, 0}, {0, 0}}, boxRing(0, 0, 10, 10)},
        {"a spike on an edge that ends at the corner of a hole",
         {{0, 0},
          {4000, 0},
          {3600, 500},
          {3700, 900},
          {3913, 999},
          {4000, 1000},
          {2000, 1000},
          {2200, 800},
          {2000, 600},
          {1800, 800},
          {2000, 1000},
          {0, 1000},
          {0, 0}},
         {{0, 0},
          {4000, 0},
          {3600, 500},
          {3700, 900},
          {3913, 1000},
          {2000, 1000},
          {2200, 800},
          {2000, 600},
          {1800, 800},
          {2000, 1000},
          {0, 1000},
          {0, 0}}},
        {"a needle on an edge, with the start at its tip",
         {{583, 540}, {559, 300}, {0, 300}, {0, 0}, {800, 0}, {800, 300}, {561, 300}, {583, 540}},
         {{800, 300}, {0, 300}, {0, 0}, {800, 0}, {800, 300}}},
        {"a spike beside the start", {{0, 0}, {1, 1000}, {1, 10}, {-500, 10}, {-500, 0}, {0, 0}}, {}},
    };
    for (const auto& [what, given, cleaned] : cases) {
        pointArray simple = given;
        simple.cleanSimple();
        if (!cleaned.isEmpty()) {
            EXPECT_EQ(simple, cleaned) << what;
        }
        EXPECT_EQ(simple.first(), simple.last()) << what;
        pointArray whole = given;
        whole.clean();
        // None of these rings needs its crossings repaired, so the full cleaning must not do more
        // than the simple one.
        EXPECT_EQ(whole, simple) << what;
    }
}

// Each of their points lies close to the line through its neighbours.
TEST(cleanup, keepsLongCurves) {
    for (double width : {400.0, 5000.0, 200000.0}) {
        pointArray ellipse;
        for (int i = 0; i <= 3000; i++) {
            const double angle = 2 * std::numbers::pi * (i % 3000) / 3000;
            // The remainder makes the last point equal to the first, which closes the ring.
            ellipse << QPoint(qRound(width / 2 * std::cos(angle)), qRound(100000 * std::sin(angle)));
        }
        pointArray cleaned = ellipse;
        cleaned.clean();
        // Points have to go, but the small errors must not add up: the check below wants each
        // given point within 2 units of an edge that is left.
        EXPECT_LT(cleaned.size(), 2000) << width;
        const auto isNear = [&](QPoint p) {
            const QRect around = rectangle::between(p - QPoint(2, 2), p + QPoint(2, 2));
            for (int i = 1; i < cleaned.size(); i++) {
                const QPoint a = cleaned.at(i - 1), b = cleaned.at(i);
                // The rectangles must touch as well, so that a far edge in line with the point
                // does not count.
                if (rectangle::touches(rectangle::between(a, b), around) && std::abs(element::distance(a, b, p)) < 2)
                    return true;
            }
            return false;
        };
        EXPECT_TRUE(std::ranges::all_of(ellipse, isNear)) << width;
        pointArray again = cleaned;
        again.clean();
        EXPECT_EQ(again, cleaned) << "saved and opened, it is the same";
    }
}

// Two units wide, its corners all lie near one line.
TEST(cleanup, keepsThinShapes) {
    pointArray ellipse = element::ellipse({0, 0}, 50, 1, 5);
    // The second round shows that cleaning does not eat further into the shape each time.
    for (int i = 0; i < 2; i++) {
        ellipse.clean();
        EXPECT_NEAR(signedArea(ellipse), 170, 10);
    }
    // The corner 50,1 is half a unit from the long side. Fewer than four points, the closing one
    // included, means that no triangle is left.
    pointArray sliver{{0, 0}, {100, 1}, {50, 1}, {0, 0}};
    sliver.clean();
    EXPECT_LT(sliver.size(), 4);
}

TEST(cleanup, countsWhatItDid) {
    cleanupCounts counts;
    pointArray square{{0, 0}, {5, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}};
    square.clean();
    pointArray eight{{0, 0}, {100, 0}, {0, 100}, {100, 100}, {0, 0}};
    eight.clean();
    // The point 5,0 within a side of the square.
    EXPECT_EQ(counts.notNeededPoints, 1);
    EXPECT_EQ(counts.selfIntersections, 1);
    // The crossing becomes a corner that the ring passes twice, which splits it into two triangles
    // of 100 * 50 / 2 = 2500 each.
    EXPECT_EQ(eight.count(QPoint(50, 50)), 2);
    EXPECT_EQ(eight.area(), 5000);
    pointArray between{{0, 0}, {200, 200}, {200, 0}, {0, 203}, {0, 0}};
    between.clean();
    // The edges cross where x = 203 * (1 - x / 200), at 100.74, which rounds to 101.
    EXPECT_EQ(between.count(QPoint(101, 101)), 2) << "the nearest point to where its edges cross";

    setup::defaultPolygonFixSelfintersectingPolygons = false;
    pointArray kept{{0, 0}, {100, 0}, {0, 100}, {100, 100}, {0, 0}};
    kept.clean();
    // With the repair switched off the crossing gets no corner.
    EXPECT_EQ(kept.size(), 5);
    setup::defaultPolygonFixSelfintersectingPolygons = true;
}

// Else the next clean-up, such as that of a reader, turns it round.
TEST(cleanup, repairedRingsAreCounterClockwise) {
    for (pointArray ring : {pointArray{{100, 500}, {600, 700}, {200, 800}, {400, 100}, {400, 200}, {100, 500}},
                            pointArray{{300, 400}, {500, 900}, {1100, 500}, {600, 600}, {200, 1100}, {500, 1000}}}) {
        ring.clean();
        pointArray again = ring;
        again.clean();
        EXPECT_EQ(again, ring);
        EXPECT_GT(ring.angle(), 0);
    }
}

// Whatever the setting and the ring, the walk ends and the ring is closed.
TEST(cleanup, endsOnEveryRing) {
    // Points crowded into a small space often coincide or lie in line, which brings out the
    // special cases.
    const world crowded{"crowded", 30, 1, false};
    for (bool straighten : {true, false}) {
        setup::defaultPolygonRemoveNotNeededPoints = straighten;
        for (int seed = 0; seed < 3000; seed++) {
            pointArray ring;
            shapeSource some(crowded, seed);
            for (int n = some.number(20); n >= 0; n--) ring.append(some.point());
            pointArray back = ring;
            back.flip();
            // Every edge is then run in both directions, so the ring encloses nothing and may
            // shrink to two points or fewer.
            if (seed % 3 == 0) ring.append(back);  // out and back
            ring.clean();
            EXPECT_TRUE(ring.size() <= 2 || ring.first() == ring.last()) << seed;
        }
    }
    setup::defaultPolygonRemoveNotNeededPoints = true;
}

TEST(cleanup, scribblesStaySmall) {
    std::mt19937 random(1);
    pointArray scribble;
    for (int i = 0; i < 400; i++) scribble << QPoint(int(random() % 1000000), int(random() % 1000000));
    scribble.clean();
    // 400 edges make 400 * 399 / 2 = 79800 pairs, many of which cross. The limit keeps the
    // crossings from all becoming corners.
    EXPECT_LT(scribble.size(), 1000);
}

TEST(cleanup, leavesValidPolygonsAlone) {
    const world w{"upright", 2000, 50, true};
    for (int seed = 0; seed < 500; seed++)
        for (const pointArray& polygon : randomPolygons(w, seed)) {
            pointArray cleaned = polygon;
            cleaned.clean();
            EXPECT_EQ(difference({cleaned}, {polygon}), 0) << seed;
        }
}

TEST(cleanup, keepsWhatARingCovers) {
    // Rings that overlap themselves are compared with the region they cover by the fill rule. In
    // the frame the inner square of 8000 by 8000 runs the same way as the outer one, so its 64e6
    // are gone round twice: filled by the winding rule, open by the odd-even rule.
    const struct {
        const char* what;
        int crossings;
        double twice;  // what the ring goes round twice
        pointArray ring;
    } cases[] = {
        {"a frame in one line",
         1,
         64e6,
         {{0, 0},
          {10000, 0},
          {10000, 10000},
          {0, 10000},
          {0, 0},
          {1000, 1000},
          {9000, 1000},
          {9000, 9000},
          {1000, 9000},
          {1000, 1000},
          {0, 0}}},
        {"two windows in one line",
         1,
         36e6,
         {{0, 20000},
          {10000, 20000},
          {10000, 0},
          {0, 0},
          {0, 20000},
          {2000, 15000},
          {8000, 15000},
          {8000, 12000},
          {2000, 12000},
          {2000, 15000},
          {0, 20000},
          {2000, 5000},
          {8000, 5000},
          {8000, 2000},
          {2000, 2000},
          {2000, 5000},
          {0, 20000}}},
        {"holes that touch each other", 0, 0, {{1000, 0},    {1000, 4000}, {0, 4000},    {0, 5000},    {1000, 5000},
                                               {1000, 6000}, {3000, 6000}, {3000, 5000}, {6000, 5000}, {6000, 4000},
                                               {7000, 4000}, {7000, 5000}, {4000, 5000}, {4000, 6000}, {1000, 6000},
                                               {1000, 8000}, {4000, 8000}, {4000, 9000}, {6000, 9000}, {6000, 8000},
                                               {7000, 8000}, {7000, 9000}, {8000, 9000}, {8000, 8000}, {9000, 8000},
                                               {9000, 2000}, {5000, 2000}, {5000, 3000}, {6000, 3000}, {6000, 4000},
                                               {5000, 4000}, {5000, 5000}, {4000, 5000}, {4000, 2000}, {2000, 2000},
                                               {2000, 0},    {1000, 0}}},
        {"holes at the corners of holes",
         0,
         0,
         {{0, 0},        {0, 3000},    {3000, 3000}, {3000, 7000},  {2000, 7000},  {2000, 5000}, {1000, 5000},
          {1000, 4000},  {0, 4000},    {0, 7000},    {6000, 7000},  {6000, 6000},  {7000, 6000}, {7000, 7000},
          {2000, 7000},  {2000, 8000}, {4000, 8000}, {4000, 10000}, {7000, 10000}, {7000, 9000}, {10000, 9000},
          {10000, 7000}, {8000, 7000}, {8000, 6000}, {7000, 6000},  {7000, 5000},  {8000, 5000}, {8000, 3000},
          {6000, 3000},  {6000, 2000}, {5000, 2000}, {5000, 0},     {0, 0}}},
        {"a wire that crosses itself",
         2,
         1e6,
         {{4500, -5000},
          {4500, 8500},
          {10500, 8500},
          {10500, -500},
          {0, -500},
          {0, 500},
          {9500, 500},
          {9500, 7500},
          {5500, 7500},
          {5500, -5000},
          {4500, -5000}}},
        {"a crossing beside a line without width",
         2,
         2e6,
         {{-3000, 0},
          {-3000, 3000},
          {0, 3000},
          {0, 2000},
          {-2000, 2000},
          {-2000, 4000},
          {0, 4000},
          {0, 7000},
          {2000, 7000},
          {2000, 6000},
          {0, 6000},
          {0, 0},
          {-3000, 0}}},
        {"sides of holes that hardly bend away from their cut lines",
         0,
         0,
         {{4100, 800}, {1300, 800}, {1319, 799}, {1400, 700}, {1200, 400},  {1000, 700}, {1081, 799},
          {1100, 800}, {0, 800},    {0, 0},      {6000, 0},   {6000, 1600}, {0, 1600},   {0, 800},
          {4300, 800}, {4319, 799}, {4400, 700}, {4200, 400}, {4000, 700},  {4081, 799}, {4100, 800}}},
        {"a star", 5, 12889785, {{0, 0}, {10000, 7000}, {0, 7000}, {10000, 0}, {5000, 12000}, {0, 0}}},
    };
    for (const auto& [what, crossings, twice, ring] : cases)
        for (Qt::FillRule rule : {Qt::WindingFill, Qt::OddEvenFill}) {
            // The counter is shared by all rings, so it starts anew to tell about this one alone.
            pointArray::selfIntersections() = 0;
            pointArray cleaned = ring;
            cleanRing(cleaned, rule);
            const double open = rule == Qt::OddEvenFill ? twice : 0;
            // Moving an edge of 10000 units by half a unit changes the area by about 5000. Without
            // crossings nothing is rounded, and the result has to be exact.
            const double rounding = crossings * 5000;  // corners between whole units
            EXPECT_NEAR(difference({cleaned}, {ring}), open, rounding) << what;
            EXPECT_NEAR(cleaned.area(), areaOf(combined(OP_OR, {ring})) - open, rounding) << what;
            // Corners and cut lines that merely touch must not be counted as crossings.
            EXPECT_EQ(pointArray::selfIntersections() > 0, crossings > 0) << what;
            // What was opened by the odd-even rule must stay open in a later cleaning, which is
            // not told the rule.
            pointArray again = cleaned;
            again.clean();
            EXPECT_EQ(again.area(), cleaned.area()) << what;
        }
}

// Cut lines run along the ring twice and may meet corners, edges and each other: none of that is a crossing.
TEST(cleanup, keepsHolesOfSlantedPolygons) {
    std::mt19937 random(1);
    const auto number = [&](int below) { return int(random() % unsigned(below)); };
    const auto round = [&](QPoint centre, int radius) {
        QList<int> turns;
        // Sorted angles give a ring that goes counter-clockwise around its centre without crossing
        // itself. Angles may repeat, which makes double points.
        for (int n = 3 + number(10); n > 0; n--) turns << number(360);
        std::sort(turns.begin(), turns.end());
        pointArray ring;
        for (int t : turns) {
            const double a = t * std::numbers::pi / 180;
            ring << centre + QPoint(int(radius * std::cos(a)), int(radius * std::sin(a)));
        }
        ring << QPoint(ring.first());
        return ring;
    };
    struct plane {
        pointArray outline;
        rings holes;
    };
    // Three fixed shapes come before the random ones, so the index in a message is 3 or more for a
    // random plane.
    QList<plane> planes{
        {{{800, 500}, {500, 1000}, {100, 900}, {500, 100}, {800, 500}}, {boxRing(600, 400, 700, 500)}},
        {{{47, 827},
          {-287, 570},
          {-356, 234},
          {-508, 29},
          {-509, -256},
          {-329, -502},
          {-33, -577},
          {267, -531},
          {422, -277},
          {453, -26},
          {581, 292},
          {286, 436},
          {47, 827}},
         {{{333, 209}, {349, 131}, {293, 102}, {244, 103}, {210, 155}, {262, 187}, {333, 209}}}},
        {{{-4000, 18000},
          {-28000, 14000},
          {-24000, -10000},
          {-4000, -20000},
          {10000, -12000},
          {12000, 16000},
          {-4000, 18000}},
         {{{-10000, 0}, {-2000, -4000}, {-10000, -10000}, {-10000, 0}},
          {{-14000, -6000}, {-14000, -10000}, {-16000, -10000}, {-16000, -8000}, {-14000, -6000}}}},
    };
    for (int i = 0; i < 3000; i++) {
        // In the small planes rounding to whole units bends the edges noticeably; in the large
        // ones it hardly matters.
        const int size = i % 2 ? 600 : 60000;
        plane p{round({0, 0}, size), {}};
        for (int n = 1 + number(4); n > 0; n--) {
            // Holes may overlap each other or reach over the outline. The subtraction below sorts
            // that out and yields polygons whose holes hang on cut lines.
            const QPoint centre{number(size) - size / 2, number(size) - size / 2};
            p.holes << round(centre, size / (3 + number(8)));
        }
        planes << p;
    }
    for (qsizetype i = 0; i < planes.size(); i++)
        for (const pointArray& polygon : combined(OP_A_SUB_B, {planes[i].outline}, planes[i].holes)) {
            pointArray cleaned = polygon;
            cleaned.clean();
            // The tolerance is a strip of one unit along the whole outline.
            EXPECT_LE(difference({cleaned}, {polygon}), polygon.length())
                << i;  // corners may go that are one unit high
        }
}

TEST(cleanup, largeRingsStayAsTheyAre) {
    pointArray ring;
    for (int i = 0; i < 60000; i++) ring.append(QPoint(i, 0));
    ring.clean();
    // All points lie on one line, yet the full cleaning only adds the closing point to a ring of
    // this size. The separate call below is what removes them.
    EXPECT_EQ(ring.size(), 60001);
    ring.cleanUnneeded();
    EXPECT_LT(ring.size(), 5) << "in one pass";
}

TEST(cleanup, removesShortEdges) {
    pointArray ring{{0, 0}, {3, 0}, {100, 0}, {100, 100}, {98, 100}, {0, 0}};
    ring.smallEdgeRemove(3);
    // An edge of exactly the given length goes too. Each short edge loses its first point, 0,0 and
    // 100,100; the ring then starts at 3,0 and has to be closed there again.
    EXPECT_EQ(ring, pointArray({{3, 0}, {100, 0}, {98, 100}, {3, 0}}));
}

TEST(cleanup, measuresTheRoomBesideALine) {
    // a is the segment from (0, 0) to (100, 0); shapes above and below it
    const struct {
        pointArray shape;
        int left, right;
    } cases[] = {
        {boxRing(20, 30, 40, 60), 30, 500},
        {boxRing(20, -60, 40, -30), 500, 30},
        {boxRing(-50, 10, -1, 20), 500, 500},  // beside the ends there is room
        {boxRing(100, 10, 150, 20), 500, 500},
        {{{-100, 0}, {100, 40}, {0, 100}, {-100, 0}}, 20, 500},  // 20 above the start, 40 above the end
        {{{-100, 0}, {0, -100}, {100, -40}, {-100, 0}}, 500, 20},
        {{{0, -100}, {300, -100}, {300, 0}, {0, -60}, {0, -100}}, 500, 40},  // slopes up past the end
        {{{-10, -5}, {150, -5}, {150, 5}, {50, 5}, {50, 80}, {40, 80}, {40, 5}, {-10, 5}, {-10, -5}},
         500,
         500},  // around it
    };
    for (const auto& [shape, left, right] : cases)
        for (double angle : {0.0, 90.0, 180.0}) {  // the same, turned with the segment
            // Both values are input and output, so they have to be set anew for each turn.
            int l = 500, r = 500;
            const auto turn = [angle](QPoint p) {
                // Quarter turns by swapping and negating keep whole numbers, so the distances must
                // come out exactly equal.
                return angle == 0 ? p : angle == 90 ? QPoint(-p.y(), p.x()) : QPoint(-p.x(), -p.y());
            };
            pointArray turned;
            for (QPoint p : shape) turned.append(turn(p));
            turned.lineDistance(turn({0, 0}), turn({100, 0}), &l, &r);
            EXPECT_EQ(l, left) << shape.first().x();
            EXPECT_EQ(r, right) << shape.first().x();
        }
}

}  // namespace
