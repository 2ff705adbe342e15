/*
 * Checks that a hull is a closed ring without inner or repeated points, starting at the leftmost
 * and then lowest point, even for flat input.
 */
#include "geometry/convexHull.h"

#include <gtest/gtest.h>

namespace {

constexpr QPoint origin(0, 0);

TEST(convexHull, runsClockwiseFromTheLeft) {
    const pointArray hull = convexHull({origin, {10, 10}, {5, 5}, {20, 0}, {10, -10}, {10, 10}});
    EXPECT_EQ(hull, pointArray({origin, {10, 10}, {20, 0}, {10, -10}, origin}));
    EXPECT_EQ(convexHull({{3, 3}, {3, 3}, {3, 3}}), pointArray({{3, 3}, {3, 3}}));
    EXPECT_EQ(convexHull({{0, 4}, {0, 0}, {0, 2}}), pointArray({{0, 0}, {0, 4}, {0, 0}}));
}

}  // namespace
