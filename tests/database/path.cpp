/*
 * Checks how a path cleans its points, measures itself, recognises an arc, and is cut, joined and
 * changed, and how slots are laid along a wide line. Several tests run a table of cases through
 * one method. Cutting and rounding act only on a selected path, so these tests try them before and
 * after setting select.
 */
#include "database/pathSlots.h"
#include "database/shapes.h"

#include <numbers>
#include <set>

TEST(path, dropsPointsThatDontMatter) {
    // The constructor does the cleaning. A middle point on a straight line stays if the path has
    // just three points, and goes once a fourth follows. An end that lies back on its neighbouring
    // segment goes too, as (9, 5) does on the line from (9, 9) to (9, 0).
    const struct {
        pointArray drawn, kept;
    } cases[] = {
        {{{0, 0}, {0, 0}, {10, 0}}, {{0, 0}, {10, 0}}},
        {{{0, 0}, {5, 0}, {10, 0}}, {{0, 0}, {5, 0}, {10, 0}}},
        {{{0, 0}, {5, 0}, {10, 0}, {10, 10}}, {{0, 0}, {10, 0}, {10, 10}}},
        {{{5, 0}, {0, 0}, {10, 0}, {10, 10}}, {{0, 0}, {10, 0}, {10, 10}}},
        {{{0, 0}, {0, 9}, {9, 9}, {9, 0}, {9, 5}}, {{0, 0}, {0, 9}, {9, 9}, {9, 0}}},
    };
    for (const auto& c : cases) EXPECT_EQ(path(c.drawn, 5).points, c.kept);
}

TEST(path, reachesAsFarAsItsWidthAndCap) {
    const struct {
        int width, cap;
        QPoint minimum;
    } cases[] = {{10, 0, {0, -5}}, {10, 1, {-5, -5}}, {10, 2, {-5, -5}}, {-10, 0, {0, 0}}};
    // Half the width is added at the sides, and with caps 1 and 2 also at the ends. The path is
    // symmetrical, so the maximum follows from the minimum.
    for (const auto& c : cases) {
        path p({{0, 0}, {100, 0}}, 1);
        p.width = c.width;
        p.cap = c.cap;
        EXPECT_EQ(p.minimum(), c.minimum);
        EXPECT_EQ(p.maximum(), QPoint(100, 0) - c.minimum);
    }
    path oblique({{0, 0}, {100, 100}}, 1);
    oblique.setWidth(-20);
    EXPECT_EQ(oblique.minimum(), QPoint(-10, -10));
    // Without points the minimum is the largest int, which leaves a minimum taken over several
    // shapes unchanged.
    EXPECT_EQ(path().minimum(), QPoint(2147483647, 2147483647));
}

TEST(path, measuresItsEnds) {
    const double pi = std::numbers::pi;
    const struct {
        int cap;
        double area, circumference;
    } cases[] = {{0, 1000, 220}, {1, 1000 + 25 * pi, 200 + 10 * pi}, {2, 1100, 240}, {4, 1000, 200}};
    // The line is 100 long and 10 wide. Cap 1 adds two half circles of radius 5, cap 2 adds 5 at
    // both ends, which gives 110 by 10. Cap 4 has the area of cap 0, but its circumference leaves
    // out the two ends of 10.
    for (const auto& c : cases) {
        path p({{0, 0}, {100, 0}}, 1);
        p.width = 10;
        p.cap = c.cap;
        EXPECT_DOUBLE_EQ(p.areaSelected(), c.area);
        EXPECT_DOUBLE_EQ(p.circumferenceSelected(), c.circumference);
        EXPECT_EQ(p.isRectangle(), c.cap != 1);
    }
}

TEST(path, isAnArcInBothDirections) {
    pointArray quarter;
    for (int i = 0; i <= 18; i++)
        quarter.attachPoint(QPoint(element::runden(1000 * std::cos(i * 5 * std::numbers::pi / 180)),
                                   element::runden(1000 * std::sin(i * 5 * std::numbers::pi / 180))));
    // The second round runs the same points backwards and must still give 0 to 90 degrees. The
    // tolerances leave room for points rounded to whole units.
    for (int i = 0; i < 2; i++) {
        QPoint center;
        int radius = 0;
        double start = 0, end = 0;
        ASSERT_TRUE(path(quarter, 1).isArc(&center, &radius, &start, &end));
        EXPECT_LE(element::manhattanDistance(center, {0, 0}), 2);
        EXPECT_NEAR(radius, 1000, 2);
        EXPECT_NEAR(start, 0, 0.2);
        EXPECT_NEAR(end, 90, 0.2);
        quarter.flip();
    }
    // This one turns left once and then right twice.
    EXPECT_FALSE(path({{0, 0}, {100, 0}, {100, 100}, {300, 100}, {300, 0}}, 1).isArc());
}

TEST(path, isCutWhereALineCrosses) {
    path p({{0, 0}, {100, 0}, {100, 100}}, 7);
    p.width = -4;
    p.cap = 2;
    p.datatype = 3;
    p.addProperty(propertyItem(5, 6));
    EXPECT_EQ(p.cutSelect({50, -10}, {50, 10}), nullptr);
    p.select = true;
    EXPECT_EQ(p.cutSelect({90, 10}, {110, -10}), nullptr);  // through the corner
    // The path keeps the part up to the cut, and the rest comes back as a new element with the
    // same attributes, still selected.
    const auto pieces = takeChain(p.cutSelect({50, -10}, {50, 10}));
    EXPECT_EQ(p.points, pointArray({{0, 0}, {50, 0}}));
    ASSERT_EQ(pieces.size(), 1u);
    path* piece = pieces[0]->getPath();
    EXPECT_EQ(piece->points, pointArray({{50, 0}, {100, 0}, {100, 100}}));
    EXPECT_TRUE(piece->select && piece->layerNum == 7 && piece->datatype == 3 && piece->width == -4 && piece->cap == 2);
    EXPECT_EQ(piece->properties.list(), p.properties.list());
}

TEST(path, joinsAtCommonEnds) {
    const pointArray line{{0, 0}, {10, 0}}, whole{{0, 0}, {10, 0}, {20, 5}}, reversed{{20, 5}, {10, 0}, {0, 0}};
    const struct {
        pointArray first, second, joined;
    } cases[] = {
        {line, {{10, 0}, {20, 5}}, whole},
        {line, {{20, 5}, {10, 0}}, whole},
        {{{10, 0}, {0, 0}}, {{10, 0}, {20, 5}}, reversed},
        {{{10, 0}, {0, 0}}, {{20, 5}, {10, 0}}, reversed},
        {line, {{11, 0}, {20, 5}}, line},
    };
    // The first path keeps its direction: the second is added at its end or put in front, and
    // turned round if need be. Ends that are 1 apart don't join.
    for (const auto& c : cases) {
        path a(c.first, 1), b(c.second, 1);
        a.select = b.select = true;
        EXPECT_EQ(a.mergeSelect(&b), c.joined != line);
        a.clean();
        EXPECT_EQ(a.points, c.joined);
    }
}

TEST(path, changesItsPointsAndWidth) {
    path p({{0, 0}, {1000, 0}, {0, 500}}, 1);
    p.select = true;
    // The sharp corner is cut off 218 before its tip on both sides, so that the new edge is about
    // 100 long.
    p.cropSharpAnglesSelect(100);
    EXPECT_EQ(p.points, pointArray({{0, 0}, {782, 0}, {805, 97}, {0, 500}}));

    path q({{-3, 3}, {0, 0}}, 1);
    q.width = 3;
    // Halves are rounded up, also below zero: -7.5 becomes -7, and 7.5 becomes 8.
    q.resize(2.5);
    EXPECT_EQ(q.points.first(), QPoint(-7, 8));
    EXPECT_EQ(q.width, 8);

    path r({{0, 0}, {100, 0}}, 1);
    r.cap = 2;
    r.expandCaps(5, -5);
    EXPECT_EQ(r.points, pointArray({{-5, 0}, {95, 0}}));
    EXPECT_EQ(r.cap, 0);
    r.width = 25;
    r.roundSelect(10);
    EXPECT_EQ(r.width, 25);
    r.select = true;
    r.roundSelect(10);
    EXPECT_EQ(r.width, 30);
    // 15 is half of the width of 30.
    r.sizeadjustSelect(-15);
    EXPECT_FALSE(r.correct());
}

TEST(path, getsSlotsInRows) {
    const pointArray line{{0, 0}, {10000, 0}};
    // Between margins of 100 the line has 9800 left. 19 slots of 421 and 18 gaps of 100 fill 9799
    // of it. With slots limited to 410 the number stays and the gaps grow to 111.
    const struct { int maxLength, length, gap; } cases[] = {{800, 421, 100}, {410, 410, 111}};
    for (const auto& c : cases) {
        const QList<pointArray> all = slotOpenings(line, 1000, {100, 400, c.maxLength, 100, 100});
        ASSERT_EQ(all.size(), 4 * 19);
        std::set<std::pair<int, int>> rows;
        for (const pointArray& s : all) {
            const QRect r = s.dimension();
            // The rectangle has its lower y in bottom, so each pair begins with the smaller value.
            rows.emplace(r.bottom(), r.top());
            EXPECT_EQ(r.right() - r.left(), c.length);
        }
        EXPECT_EQ(rows, (std::set<std::pair<int, int>>{{-399, -299}, {-166, -66}, {67, 167}, {300, 400}}));
        EXPECT_EQ(all.at(0).dimension().left(), 100);
        EXPECT_EQ(all.at(1).dimension().left(), 100 + c.length + c.gap);
    }
    EXPECT_TRUE(slotOpenings(line, 1000, {0, 400, 800, 100, 0}).isEmpty());
    // Margins of 100 on both sides leave 50 of this width, too little for a slot of 100.
    EXPECT_TRUE(slotOpenings(line, 250, {100, 400, 800, 100, 100}).isEmpty());
}

TEST(path, keepsSlotsInsideAtCorners) {
    // A right angle, a first segment shorter than the width, and an oblique one.
    for (QPoint corner : {QPoint(10000, 0), QPoint(700, 0), QPoint(5000, 3000)}) {
        path p({{0, 0}, corner, {10000, 9000}, {0, 9000}}, 1);
        const QList<pointArray> all = slotOpenings(p.points, 1000, {100, 400, 800, 100, 100});
        EXPECT_GT(all.size(), 40);
        for (const pointArray& s : all) {
            EXPECT_EQ(s.first(), s.last());
            for (QPoint v : s) {
                double nearest = 1e9;
                for (int i = 1; i < p.points.size(); i++) {
                    const QPoint a = p.points.at(i - 1), b = p.points.at(i);
                    nearest = std::min(nearest, std::abs(element::distance(a, b, v)));
                }
                // Half the width less the margin is 400, and 1 is left for rounding.
                EXPECT_LE(nearest, 401);
            }
        }
    }
}
