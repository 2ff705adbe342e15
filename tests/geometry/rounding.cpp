/*
 * Compares three ways from double to int: halves up, halves away from zero, and cut towards zero.
 * Values beyond the range stop at its ends, and NaN gives 0.
 */
#include "geometry/rounding.h"

#include <gtest/gtest.h>

TEST(rounding, threeWays) {
    struct {
        double value;
        int up, away, zero;
    } cases[] = {
        {2.5, 3, 3, 2},
        {-2.5, -2, -3, -2},
        {-3.7, -4, -4, -3},
        {1e12, INT_MAX, INT_MAX, INT_MAX},
        {-1e12, INT_MIN, INT_MIN, INT_MIN},
        {NAN, 0, 0, 0},
        {2147483646.4, INT_MAX - 1, INT_MAX - 1, INT_MAX - 1},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(roundUp(c.value), c.up) << c.value;
        EXPECT_EQ(roundAway(c.value), c.away) << c.value;
        EXPECT_EQ(truncate(c.value), c.zero) << c.value;
    }
}
