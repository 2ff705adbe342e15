/*
 * Runs the boolean engine on random and on chosen shapes and compares the result with what each
 * point or area should be. Operands go into group A or B, one operation is carried out, and the
 * resulting rings are fetched one by one until none is left. The random tests compute the truth
 * for single points straight from the operands, without the engine, and the others compare rings,
 * areas or counts. Each seed gives the same shapes again, so a failure can be repeated.
 */
#include "boolmw/boolEngine.h"

#include "boolmw/boolGraph.h"
#include "boolmw/shapes.h"
#include "database/element.h"
#include "geometry/rectangle.h"
#include "layoutwindow/razive.h"

#include <QFile>
#include <QTemporaryDir>

#include <gtest/gtest.h>

namespace {

// Works on copies of the rings, since addPointArray takes a pointer to an array that it may
// change.
rings run(BOOL_OP operation, const rings& a, const rings& b) {
    boolEngine engine;
    for (pointArray p : a) engine.addPointArray(GROUP_A, &p);
    for (pointArray p : b) engine.addPointArray(GROUP_B, &p);
    engine.Do_Operation(operation);
    EXPECT_FALSE(engine.failed());
    rings results;
    bool more = true;
    // The flag tells whether the ring just fetched is a real one, so it is looked at after each
    // call and before the ring is kept.
    for (pointArray ring = engine.getPointArray(&more); more; ring = engine.getPointArray(&more)) results.append(ring);
    return results;
}

bool expected(BOOL_OP operation, bool a, bool b) {
    switch (operation) {
        case OP_OR:
            return a || b;
        case OP_AND:
            return a && b;
        case OP_EXOR:
            return a != b;
        case OP_A_SUB_B:
            return a && !b;
        case OP_B_SUB_A:
            return b && !a;
    }
    return false;
}

class boolEngineTruth : public testing::TestWithParam<world> {};

// BOOLEAN_ROUNDS=100000 is for a night.
TEST_P(boolEngineTruth, everyPointIsWhereItBelongs) {
    // An unset variable reads as 0, so 300 rounds are the least.
    const int rounds = std::max(300, qEnvironmentVariableIntValue("BOOLEAN_ROUNDS"));
    for (int seed = 0; seed < rounds; seed++) {
        shapeSource some(GetParam(), seed);
        const rings a = some.shapes(6), b = some.shapes(6);
        for (BOOL_OP operation : {OP_OR, OP_AND, OP_EXOR, OP_A_SUB_B, OP_B_SUB_A}) {
            const rings result = run(operation, a, b);
            for (int i = 0; i < 60; i++) {
                // Moves the point by up to one unit each way, so that places right beside corners
                // and edges are tried too.
                const QPoint p = some.point() + QPoint(some.number(3) - 1, some.number(3) - 1);
                int count = 0;
                for (const pointArray& r : result) count += windingsAt(r, p);
                // A covered point must be counted exactly once. Rings that overlap would give 2
                // and a ring in the wrong direction -1, so this checks more than inside or
                // outside.
                if (count == expected(operation, covers(a, p), covers(b, p))) continue;
                // Crossings of slanted edges are rounded to whole units, and a point close to an
                // edge may change sides. Upright edges cross at whole units, so nothing is excused
                // there.
                if (!GetParam().upright && (nearEdge(a, p) || nearEdge(b, p) || nearEdge(result, p))) continue;
                FAIL() << "seed " << seed << " operation " << operation << " at " << p.x() << "," << p.y()
                       << " covered " << count << " times";
            }
        }
    }
}

// The last two lie 3647 units from the largest int, so sums and differences of coordinates are
// tried near the limits.
const world worlds[] = {
    {"crowded", 12, 1, false},
    {"crowdedUpright", 12, 1, true},
    {"small", 1000, 1, false, {-300, 200}},
    {"gridded", 1000, 100, false},
    {"griddedUpright", 1000, 100, true},
    {"large", 2000000000, 1, false},
    {"largeGridded", 2000000000, 400000000, false},
    {"farAway", 3000, 1, false, {2147480000, -2147480000}},
    {"farAwayUpright", 3000, 300, true, {2147480000, -2147480000}},
};
// GoogleTest allows only letters, digits and underscores in these names, and each must be unique.
INSTANTIATE_TEST_SUITE_P(worlds, boolEngineTruth, testing::ValuesIn(worlds),
                         [](const auto& info) { return std::string(info.param.name); });

TEST(boolEngine, ringsAreCounterClockwiseTopmostFirstWithTheirHolesJoined) {
    EXPECT_EQ(run(OP_OR, {boxRing(0, 0, 10, 10)}, {boxRing(5, 5, 15, 15)}),
              (rings{{{15, 15}, {5, 15}, {5, 10}, {0, 10}, {0, 0}, {10, 0}, {10, 5}, {15, 5}, {15, 15}}}));
    // The ring that reaches up to 40 comes before the one that ends at 30. In the second, the path
    // goes down from 30 to the hole, round it, and back up the same line.
    EXPECT_EQ(run(OP_A_SUB_B, {boxRing(0, 0, 30, 30), boxRing(50, 0, 60, 40)}, {boxRing(10, 10, 20, 20)}),
              (rings{{{60, 40}, {50, 40}, {50, 0}, {60, 0}, {60, 40}},
                     {{30, 30},
                      {10, 30},
                      {10, 20},
                      {20, 20},
                      {20, 10},
                      {10, 10},
                      {10, 20},  // on both ways, or they part when the polygon is turned
                      {10, 30},
                      {0, 30},
                      {0, 0},
                      {30, 0},
                      {30, 30}}}));
    // areas that share a corner only stay apart
    EXPECT_EQ(run(OP_OR, {boxRing(0, 0, 10, 10)}, {boxRing(10, 10, 20, 20)}).size(), 2);
}

// Each point of a cut line is rounded for itself.
TEST(boolEngine, holesOfBoxesSurviveASlantedMap) {
    for (int seed = 1; seed < 50; seed++) {
        rings results =
            run(OP_A_SUB_B, {boxRing(0, 0, 5000 + 37 * seed, 4000)}, {boxRing(700 + seed, 900, 2500, 3000)});
        ASSERT_EQ(results.size(), 1);
        pointArray turned = results.first();
        strans t;
        // Turned by 1 to 49 degrees, and mirrored too for odd seeds, so that the corners fall
        // between whole units and are rounded.
        t.rotate(seed);
        if (seed % 2) t.toggleMirror_x();
        turned.map(t);
        turned.clean();
        // For seed 1 the area is 5037 * 4000 - 1799 * 2100 = 16370100, so the tolerance is less
        // than 0.2 percent.
        EXPECT_NEAR(turned.area(), results.first().area(), 30000) << seed;
        // The outline and the hole must come apart again, which needs both ways of the cut line to
        // stay on each other.
        EXPECT_EQ(turned.seperate().size(), 2) << seed;
    }
}

// Compares all pairs of edges, so the time grows with the square of the size. Neighbours share a
// corner and cut lines run on themselves, so this relies on cutPoint2 not taking mere contact for
// a crossing.
bool crossesItself(const pointArray& ring) {
    QPoint x;
    for (qsizetype i = 1; i < ring.size(); i++)
        for (qsizetype k = 1; k < i; k++)
            if (element::cutPoint2(ring[i - 1], ring[i], ring[k - 1], ring[k], &x)) return true;
    return false;
}

// A cut line to a hole must not bend a slanted edge by ending between whole units.
TEST(boolEngine, holesLeaveSlantedEdgesStraight) {
    const pointArray outline{{0, 0}, {1000003, 200}, {900001, 777777}, {-3333, 500000}, {0, 0}};
    for (int seed = 0; seed < 200; seed++) {
        shapeSource some({"holes", 600000, 1, false, {450000, 330000}, 30000}, seed);
        rings holes;
        double area = outline.area();
        for (int i = 0; i < 1 + seed; i++) {
            const QPoint p = some.point();
            const pointArray hole{p, p + QPoint(700, 10), p + QPoint(300, 900), p};
            // A hole is used only if it touches no earlier one and lies wholly inside, which is
            // when the common area is the hole itself. It is sent through OP_OR alone to get its
            // points in the engine's order.
            if (!run(OP_AND, holes, {hole}).isEmpty() ||
                run(OP_AND, {outline}, {hole}) != rings{run(OP_OR, {hole}, {})})
                continue;
            holes.append(hole);
            area -= hole.area();
        }
        const rings result = run(OP_A_SUB_B, {outline}, holes);
        ASSERT_EQ(result.size(), 1);
        // The areas must agree exactly: a corner put on a slanted edge and rounded would change
        // the sum.
        EXPECT_EQ(result.first().area(), area) << seed;
        // Comparing all pairs of edges is slow for many holes, so every tenth seed has to do.
        if (seed % 10 == 0) {
            EXPECT_FALSE(crossesItself(result.first())) << seed;
        }
    }
}

TEST(boolEngine, cutLinesToHolesDontCross) {
    const pointArray outline{{-4000, 18000},  {-28000, 14000}, {-24000, -10000}, {-4000, -20000},
                             {10000, -12000}, {12000, 16000},  {-4000, 18000}};
    const rings holes{{{-10000, 0}, {-2000, -4000}, {-10000, -10000}, {-10000, 0}},
                      {{-14000, -6000}, {-14000, -10000}, {-16000, -10000}, {-16000, -8000}, {-14000, -6000}}};
    const rings result = run(OP_A_SUB_B, {outline}, holes);
    ASSERT_EQ(result.size(), 1);
    EXPECT_FALSE(crossesItself(result.first()));
}

TEST(boolEngine, aCrossingBetweenTwoPiecesOfAnEdgeLeavesNoCorner) {
    // The slanted edge is cut by the border of the two boxes, which the result doesn't have.
    const pointArray slope{{0, 0}, {100, 0}, {100, 37}, {0, 0}};
    // The boxes meet at x = 51, where the slope is at y = 51 * 0.37 = 18.87. A corner left there
    // would be rounded to 19 and bend the edge.
    EXPECT_EQ(run(OP_AND, {slope}, {boxRing(-10, -10, 51, 50), boxRing(51, -10, 200, 50)}),
              (rings{{{100, 37}, {0, 0}, {100, 0}, {100, 37}}}));
}

TEST(boolEngine, degenerateInputEndsWithAResult) {
    const int end = std::numeric_limits<int>::max(), start = std::numeric_limits<int>::min();
    const rings nothing[] = {
        {},
        {{}},
        {{{1, 1}}},
        {{{0, 0}, {10, 10}}},
        {{{0, 0}, {10, 10}, {0, 0}}},  // no area
        {{{0, 0}, {0, 0}, {0, 0}, {0, 0}}},
        {{{0, 0}, {10, 0}, {20, 0}, {10, 0}, {0, 0}}},  // out and back
    };
    // Each list is used for both groups, so there is nothing on either side to make a ring from.
    for (const rings& list : nothing) EXPECT_TRUE(run(OP_OR, list, list).isEmpty());
    // The spikes to (15, 0) and (10, 25) enclose nothing and disappear, and so does the double
    // point.
    EXPECT_EQ(
        run(OP_OR, {{{0, 0}, {10, 0}, {10, 0}, {15, 0}, {10, 0}, {10, 10}, {10, 25}, {10, 10}, {0, 10}, {0, 0}}}, {}),
        (rings{{{10, 10}, {0, 10}, {0, 0}, {10, 0}, {10, 10}}}));  // spikes and double points
    // The sides are 4294967295 long, more than an int can hold, so differences have to be taken in
    // a wider type.
    const pointArray all = boxRing(start, start, end, end);
    EXPECT_EQ(run(OP_OR, {all}, {all}), (rings{{{end, end}, {start, end}, {start, start}, {end, start}, {end, end}}}));
    EXPECT_EQ(run(OP_AND, {{{start, start}, {end, start}, {end, end}, {start, start}}}, {all}).size(), 1);
}

TEST(boolEngine, manyShapesOnTopOfEachOtherAreNoTrouble) {
    rings nested, same;
    // Comparing each shape with each other one would take about 200 million steps.
    for (int i = 1; i <= 20000; i++) {
        nested.append({{0, 0}, {i, 0}, {i, i}, {0, 0}});  // they share two lines
        same.append(boxRing(0, 0, 10, 10));
    }
    EXPECT_EQ(run(OP_OR, nested, {}).size(), 1);
    EXPECT_EQ(run(OP_OR, same, {}).size(), 1);
}

TEST(boolEngine, resultsGoOnAsOperands) {
    boolEngine engine;
    pointArray a = boxRing(0, 0, 30, 30), b = boxRing(10, 10, 20, 20), c = boxRing(0, 0, 15, 30);
    engine.addPointArray(GROUP_A, &a);
    engine.addPointArray(GROUP_B, &b);
    engine.Do_Operation(OP_A_SUB_B);
    // Makes the result the second operand of the next operation.
    engine.allToGroup(GROUP_B);
    engine.addPointArray(GROUP_A, &c);
    engine.Do_Operation(OP_AND);
    bool more = false;
    // The left half has 15 * 30 = 450, and the hole takes the part from x = 10 to 15 and y = 10 to
    // 20 from it, which is 50.
    EXPECT_EQ(engine.getPointArray(&more).area(), 15 * 30 - 5 * 10);
    EXPECT_TRUE(more);
    EXPECT_TRUE(engine.getPointArray(&more).isEmpty());
    EXPECT_FALSE(more);
}

// They are cut into tiles, but not in a window.
TEST(boolEngine, veryManyPolygonsGiveTheSameAsAtOnce) {
    const struct {
        world w;
        BOOL_OP operation;
    } cases[] = {{{"upright", 150000, 10, true, {0, 0}, 1500}, OP_OR},
                 {{"slanted", 150000, 1, false, {500, -77}, 1500}, OP_EXOR}};
    // The limit is shared by all engines. It is lowered so that 15000 shapes exceed it, and put
    // back at the end for the tests that follow.
    const std::ptrdiff_t usual = std::exchange(boolEngine::manyPolygons, 10000);
    for (const auto& c : cases) {
        rings results[2];
        for (bool atOnce : {false, true}) {
            shapeSource some(c.w, 5);
            boolEngine engine;
            // With a window the work is done in one piece, and this one is far larger than the
            // shapes need.
            if (atOnce) engine.setWindow(rectangle::make(-400000, -400000, 400000, 400000));
            for (int i = 0; i < 15000; i++) {
                pointArray shape = some.shape();
                engine.addPointArray(i % 2 ? GROUP_A : GROUP_B, &shape);
            }
            engine.Do_Operation(c.operation);
            EXPECT_FALSE(engine.failed());
            results[atOnce] = engine.results();
        }
        EXPECT_GT(results[0].size(), 1000);
        // Equal rings in equal order are asked for, so the seams between tiles may leave no trace.
        EXPECT_TRUE(results[0] == results[1]) << c.w.name;
    }
    boolEngine::manyPolygons = usual;
}

TEST(boolEngine, aKeptOrientationLetsClockwiseRingsTakeAway) {
    for (bool keep : {false, true}) {
        boolEngine engine;
        engine.setKeepOrientation(keep);
        pointArray a = boxRing(0, 0, 30, 30), hole = boxRing(10, 10, 20, 20);
        // Turned clockwise, the inner box counts -1 within the outer one when orientation is kept,
        // which makes a hole: 900 - 100 = 800. Otherwise both count alike and it vanishes in the
        // larger box.
        hole.flip();
        engine.addPointArray(GROUP_A, &a);
        engine.addPointArray(GROUP_A, &hole);
        engine.Do_Operation(OP_OR);
        EXPECT_EQ(engine.getPointArray(nullptr).area(), keep ? 800 : 900);
    }
}

TEST(boolGraph, showsItselfWhileFaultsAreSought) {
    QTemporaryDir folder;
    const QString path = folder.filePath("graph.cif");
    boolGraph graph;
    graph.links.emplace_back(point64(QPoint(0, 0)), point64(QPoint(1, -2)), windings{1, 0});
    // Nothing may be written as long as the switch is off.
    graph.debug(path);
    EXPECT_FALSE(QFile::exists(path));
    razive::debug = true;
    graph.debugAdd("start");
    graph.debug(path);
    // Switched off before the first ASSERT, which would leave the test and keep it on for the
    // others.
    razive::debug = false;
    QFile file(path);
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    const QByteArray text = file.readAll();
    EXPECT_TRUE(text.startsWith("DS 1 1 10;\r\n9 bool_debug_start;\r\nL active;\r\n"));
    // One unit is written as 65536, so (1, -2) becomes 65536,-131072. The link appears twice, once
    // from debugAdd and once from debug itself.
    EXPECT_EQ(text.count("W 0 0,0 65536,-131072 ;"), 2);
    EXPECT_TRUE(text.endsWith("DF;\r\nE\r\n"));
}

// The top of a hole lies within a rounding of the slanted edge above it, which two other edges cross there.
TEST(boolEngine, aHoleMayReachAlmostToTheOutline) {
    pointArray outline{{1, 49}, {1, -3000}, {64, -3000}, {64, -165}, {1, 49}};
    // Together these three cover the outline but for a small gap near its slanted edge.
    rings cover{{{-63, -57}, {53, 53}, {-4000, 4000}, {-4000, -200}, {-63, -57}},
                {{34, -78}, {4000, -200}, {4000, 4000}, {-1, 64}, {34, -78}},
                {{-4000, -4000}, {4000, -4000}, {4000, 9}, {-4000, 9}, {-4000, -4000}}};
    boolEngine engine;
    engine.addPointArray(GROUP_A, &outline);
    for (pointArray& ring : cover) engine.addPointArray(GROUP_B, &ring);
    engine.Do_Operation(OP_AND);
    EXPECT_FALSE(engine.failed());
    bool found = false;
    // The outline measures 63 * (3049 + 2835) / 2 = 185346, so a lost piece of more than about
    // 0.05 percent is noticed.
    EXPECT_NEAR(engine.getPointArray(&found).area(), outline.area(), 100);
}

}  // namespace
