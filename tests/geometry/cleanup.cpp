/*
 * Times clean() on outlines of 8000 points: twenty copies of a plain circle, then one ring that
 * crosses itself many times.
 */
#include "cpuClock.h"
#include "geometry/pointArray.h"

#include <gtest/gtest.h>

#include <cmath>
#include <random>

static QPoint onCircle(int i, int n) {
    const double angle = M_PI * i / n;
    return QPoint(int(1e8 * std::cos(angle)), int(1e8 * std::sin(angle)));
}

// A file may hold thousands of these; together they took minutes.
TEST(cleanup, largeOutlinesTakeNoTime) {
    pointArray circle, tangled;
    std::mt19937 random(3);
    for (int i = 0; i < 8000; ++i) circle.attachPoint(onCircle(2 * i, 8000));
    for (int i = 0; i < 7600; ++i) tangled.attachPoint(onCircle(i, 8000));
    // The arc above stops after 7600 of 8000 steps; these random points near its left end make the
    // tangle.
    for (int i = 0; i < 400; ++i) {
        const int y = -int(random() % 1000000);  // first, whatever the compiler
        tangled.attachPoint(QPoint(-100000000 + int(random() % 1000000), y));
    }
    cpuClock clock;
    for (int i = 0; i < 20; ++i) {
        pointArray copy = circle;
        copy.clean();
        // The 8000 points were attached without closing the ring; clean() adds the closing one.
        EXPECT_EQ(copy.size(), 8001);
    }
    tangled.clean();
    EXPECT_LT(clock.elapsed(), 3000);
    EXPECT_GT(tangled.size(), 8001);  // crossings became points
}
