/*
 * Compares storedPoints with the pointArray it is made from: both must hold the same points and
 * measure alike. The first test collects empty and single-point lists, rectangles begun at each
 * corner in both directions, and zigzags open and closed, then puts each through conversion,
 * access, two moves and a flip. The second compares box, extent, length and area.
 */
#include "database/elementList.h"
#include "database/polygon.h"

#include <gtest/gtest.h>

#include <limits>

namespace {

pointArray zigzag(int n) {
    pointArray line;
    // The height alternates between 0 and 7, so n = 3 gives (0,0), (10,7), (20,0).
    for (int i = 0; i < n; i++) line.attachPoint({10 * i, i % 2 * 7});
    return line;
}

pointArray closed(pointArray line) {
    // The point is copied first, since attaching may move the storage that first() refers to.
    line.attachPoint(QPoint(line.first()));
    return line;
}

// Every form that points are kept in, up to and beyond where it changes.
TEST(storedPoints, keepAnyList) {
    const pointArray rectangle{{0, 0}, {30, 0}, {30, 20}, {0, 20}};
    QList<pointArray> lists{{}, {{1, 2}}, {{1, 2}, {1, 2}}, {{0, 0}, {5, 5}, {0, 0}, {0, 0}, {0, 0}}};
    for (int first = 0; first < 4; first++) {
        pointArray ring = rectangle;
        std::rotate(ring.begin(), ring.begin() + first, ring.end());
        lists << closed(ring);
        ring.flip();
        lists << closed(ring) << ring;
    }
    for (int n : {2, 3, 5, 7, 8, 9, 10, 1000}) lists << zigzag(n) << closed(zigzag(n));

    constexpr int end = std::numeric_limits<int>::max();
    for (const pointArray& list : lists) {
        SCOPED_TRACE(list.size());
        storedPoints points = list;
        // Taken before the moves and the flip; it must still equal the list after them.
        const storedPoints copy = points;
        EXPECT_EQ(pointArray(points), list);
        EXPECT_EQ(*pointView(points), list);
        EXPECT_EQ(points.size(), list.size());
        for (int i = 0; i < list.size(); i++) EXPECT_EQ(points.at(i), list.at(i)) << i;
        for (QPoint by : {QPoint(-3, 4), QPoint(end, 0)}) {  // the second one flattens all but the first column
            pointArray moved = points;
            moved.move(by);
            points.move(by);
            EXPECT_EQ(pointArray(points), moved);
        }
        points.change(&pointArray::flip);
        EXPECT_EQ(pointArray(copy), list);
    }
}

TEST(storedPoints, measureLikeTheirList) {
    for (const pointArray& list : {pointArray{{5, 9}, {5, -3}, {40, -3}, {40, 9}, {5, 9}}, zigzag(3), zigzag(50)}) {
        const storedPoints points = list;
        EXPECT_EQ(points.dimension(), list.dimension());
        // The widths are 35, 20 and 490, each above 12, the rectangle's height.
        EXPECT_EQ(points.extent(), std::max(list.dimension().right() - list.dimension().left(), 12));
        EXPECT_EQ(points.length(), list.length());
        EXPECT_EQ(points.area(), list.area());
    }
}

// A design has them by the million.
static_assert(sizeof(polygon) + sizeof(elementList) <= 56);

}  // namespace
