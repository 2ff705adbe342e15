/*
 * Checks measuring, comparing and editing of point lists. A ring repeats its first point at the
 * end, and that point counts in sizes and indexes. The sign of the angle tells the direction of a
 * ring, while its area is positive either way.
 */
#include "geometry/pointArray.h"

#include "boolmw/shapes.h"

#include <gtest/gtest.h>

namespace {

const pointArray square = boxRing(0, 0, 10, 10);

TEST(pointArray, measuresRings) {
    pointArray clockwise = square;
    clockwise.flip();
    EXPECT_EQ(square.area(), 100);
    EXPECT_EQ(clockwise.area(), 100);
    EXPECT_DOUBLE_EQ(square.angle(), 360);
    EXPECT_DOUBLE_EQ(clockwise.angle(), -360);
    EXPECT_EQ(square.length(), 40);
    EXPECT_EQ(pointArray({{0, 0}, {10, 0}, {10, 10}}).area(), 0) << "no closing edge is added";
    EXPECT_EQ(pointArray({{0, 0}, {10, 0}, {10, 10}, {0, 0}}).area(), 50);
    EXPECT_EQ(pointArray({{0, 0}, {30, 40}}).length(), 50);
    // The first corner takes the larger y, so top() is the upper border with y pointing up.
    EXPECT_EQ(boxRing(-5, 2, 1, 20).dimension(), QRect(QPoint(-5, 20), QPoint(1, 2)));
    EXPECT_EQ(boxRing(-5, 2, 1, 20).minSize(), 6);
    const int end = std::numeric_limits<int>::max(), start = std::numeric_limits<int>::min();
    // The sides measure 4294967295, more than an int holds, so the result stops at the largest
    // int.
    EXPECT_EQ(boxRing(start, start, end, end).minSize(), end);
    EXPECT_EQ(pointArray().minSize(), 0);
}

TEST(pointArray, knowsARingWhereverItStarts) {
    EXPECT_TRUE(square.identical({{10, 10}, {0, 10}, {0, 0}, {10, 0}, {10, 10}}));
    pointArray clockwise = square;
    clockwise.flip();
    EXPECT_FALSE(square.identical(clockwise));
    EXPECT_FALSE(square.identical(boxRing(0, 0, 10, 11)));
    EXPECT_FALSE(pointArray({{1, 1}}).identical({{2, 1}}));
    // Edges are numbered from the start point: edge 1 is the right side, from (10, 0) to (10, 10).
    EXPECT_EQ(square.identicalEdges(boxRing(10, 0, 20, 10)), QList<int>{1});
}

TEST(pointArray, findsCrossings) {
    EXPECT_TRUE(pointArray({{0, 0}, {100, 100}, {100, 0}, {0, 100}, {0, 0}}).selfIntersecting());
    EXPECT_FALSE(pointArray({{0, 0}, {1000, 10}, {1000, 0}, {0, 10}, {0, 0}}).selfIntersecting()) << "nearly parallel";
    EXPECT_FALSE(square.selfIntersecting());
    EXPECT_EQ(square.cutPoints({-5, 5}, {15, 5}), pointArray({{10, 5}, {0, 5}}));
}

TEST(pointArray, editsPoints) {
    pointArray p = square;
    p.addPoint(1);
    EXPECT_EQ(p, pointArray({{0, 0}, {10, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}}));
    p.deletePoint(1);
    EXPECT_EQ(p, square);
    p.addPoint(4);
    p.addPoint(99);
    // An index beyond the end acts on the last point, so 4 and 99 both double the closing one.
    EXPECT_EQ(p.mid(4), pointArray({{0, 0}, {0, 0}, {0, 0}}));
    p.deletePoint(99);
    EXPECT_EQ(p.size(), 6);
    EXPECT_EQ(pointArray({{3, -3}}) * 0.5, pointArray({{2, -1}})) << "halves go up";
    pointArray line{{0, 0}, {1, 0}, {2, 0}, {3, 0}, {4, 0}};
    // Both parts keep the point at the cut.
    EXPECT_EQ(line.cut(2), pointArray({{2, 0}, {3, 0}, {4, 0}}));
    EXPECT_EQ(line, pointArray({{0, 0}, {1, 0}, {2, 0}}));
    EXPECT_TRUE(line.cut(3).isEmpty());
}

TEST(pointArray, masksLeaveClassesOfCornersOut) {
    // A set bit leaves its class out. The borders 90 and -90 belong to the classes of the smaller
    // turns.
    const std::pair<double, int> classes[] = {{91, 1}, {90, 2}, {45, 2}, {0, 4}, {-90, 4}, {-91, 8}};
    for (const auto& [turn, bit] : classes) {
        EXPECT_FALSE(pointArray::doAngle(turn, bit)) << turn;
        EXPECT_TRUE(pointArray::doAngle(turn, 15 - bit)) << turn;
    }
}

}  // namespace
