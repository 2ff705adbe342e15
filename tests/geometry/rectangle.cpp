/*
 * Checks rectangles whose borders belong to them and whose top is the larger y, so sharing a
 * border is touching but not overlapping.
 */
#include "geometry/rectangle.h"

#include <gtest/gtest.h>

TEST(rectangle, bordersBelongToIt) {
    const QRect r = rectangle::between(QPoint(10, -5), QPoint(0, 20));
    EXPECT_EQ(r.top(), 20);
    EXPECT_EQ(r.bottom(), -5);
    EXPECT_TRUE(rectangle::contains(r, QPoint(10, 20)));
    EXPECT_FALSE(rectangle::contains(r, QPoint(11, 20)));

    const QRect right = rectangle::make(10, 0, 30, 5);
    EXPECT_TRUE(rectangle::touches(r, right));
    EXPECT_FALSE(rectangle::overlaps(r, right));
    EXPECT_EQ(rectangle::united(r, right), rectangle::make(0, -5, 30, 20));
}

TEST(rectangle, measuresTheWholeRange) {
    const QRect world = rectangle::make(INT_MIN, INT_MIN, INT_MAX, INT_MAX);
    // The width is right less left, 2^32 - 1 here, which an int could not hold.
    EXPECT_EQ(rectangle::width(world), 4294967295);
    EXPECT_EQ(rectangle::height(world), 4294967295);
}
