/*
 * Checks the corner treatments of pointArray: chamfers, round and Bezier fillets, and areas added
 * at corners. Each test changes a copy of a known ring in place and compares its points, or its
 * area with a value worked out by hand. The frame joins a hole to its outline in one ring, so it
 * shows how inner corners are treated beside outer ones. The last test feeds rings with awkward
 * corners to four of the treatments.
 */
#include "geometry/regions.h"

#include <gtest/gtest.h>

namespace {

const pointArray square = boxRing(0, 0, 100, 100);

// A square with a square hole joined to it.
pointArray frame(int side, int hole) {
    return combined(OP_A_SUB_B, {boxRing(0, 0, side, side)}, {boxRing(hole, hole, side - hole, side - hole)}).first();
}

TEST(corners, chamfersCutLegsOrEdgesOfTheGivenSize) {
    pointArray p = square;
    p.chamferBasic(10, 0, 0, {});
    EXPECT_TRUE(p.identical({{10, 0}, {90, 0}, {100, 10}, {100, 90}, {90, 100}, {10, 100}, {0, 90}, {0, 10}, {10, 0}}));
    p = boxRing(0, 0, 1000, 1000);
    p.chamferBasic(100, 1, 0, {});
    // Mode 1 makes the cut itself 100 long, so each leg is 100 / sqrt(2) = 70.7, rounded to 71.
    // Mode 0 above takes the size as the leg.
    EXPECT_TRUE(p.contains(QPoint(71, 0)));
}

TEST(corners, onlyTheChosenCornersChange) {
    const pointArray l{{0, 0}, {100, 0}, {100, 50}, {50, 50}, {50, 100}, {0, 100}, {0, 0}};
    const struct {
        int mask;
        QList<QPoint> excluded;
        int corners;
    } cases[] = {{0, {}, 12}, {3, {}, 7}, {12, {}, 11}, {0, {{0, 0}, {50, 50}}, 10}, {15, {}, 6}};
    for (const auto& [mask, excluded, corners] : cases) {
        pointArray p = l;
        p.chamferBasic(10, 0, mask, excluded);
        EXPECT_EQ(p.size() - 1, corners) << mask;
        EXPECT_EQ(p.first(), p.last());
    }
}

TEST(corners, cutsNeverOverlap) {
    for (const pointArray& ring : {square, pointArray{{0, 0}, {100, 0}, {50, 87}, {0, 0}}}) {
        for (int size : {40, 60, 100, 101}) {
            pointArray p = ring;
            p.chamferBasic(size, 0, 0, {});
            EXPECT_FALSE(p.selfIntersecting()) << size;
            EXPECT_GT(p.area(), 0) << size;
            // Two legs of 60 do not fit on a side of 100, yet the corners are still cut without
            // crossing. From 100 on the ring keeps its number of points.
            EXPECT_EQ(p.size() == ring.size(), size >= 100);
        }
    }
}

TEST(corners, filletsTouchTheEdgesAndKeepTheCurveInside) {
    const double quarter = (1 - std::atan(1.0)) * 100 * 100;  // what a radius of 100 takes from a right angle
    pointArray p = boxRing(0, 0, 1000, 1000);
    p.filletRoundBasic(100, 1, 0, {});
    EXPECT_NEAR(p.area(), 1000000 - 4 * quarter, 300);
    p = boxRing(0, 0, 1000, 1000);
    p.filletBezierBasic(100, 0, 0, {});
    // A quadratic curve with its control point in the corner cuts off a sixth of the squared leg,
    // here about 1667.
    EXPECT_NEAR(p.area(), 1000000 - 4 * 100 * 100 / 6.0, 300);
    p = frame(1000, 300);
    p.filletRound(100, 1, 0, {});
    // Rounding takes four quarters from the outline but also shrinks the 400 by 400 hole by four,
    // so the two cancel out.
    EXPECT_NEAR(p.area(), 1000000 - 160000, 300) << "the hole loses as much as the outline";
}

TEST(corners, addedAreasHaveTheirSize) {
    for (double ratio : {0.0, 0.5}) {
        pointArray p = boxRing(0, 0, 1000, 1000);
        p.addCornerArea(100, ratio, 0, {});
        EXPECT_NEAR(p.area(), 1000000 + 4 * 100 * 100, 1000) << ratio;
    }
}

TEST(corners, smallHolesGrowAtTheirCorners) {
    pointArray p = frame(1000, 490);  // a hole of 20 by 20
    p.addCornerArea(100, 0.5, 0, {});
    EXPECT_EQ(p.seperate().size(), 2);
    // The bound is the grown outline less the old hole, so the hole must have become larger than
    // 400.
    EXPECT_LT(p.area(), 1000000 + 4 * 100 * 100 - 20 * 20);
}

// Nearly straight corners, reversals and double points have no sensible treatment and stay.
TEST(corners, degenerateCornersStay) {
    pointArray circle;
    for (int i = 0; i <= 72; i++)
        circle.append(QPoint(qRound(1000 * std::cos(i * M_PI / 36)), qRound(1000 * std::sin(i * M_PI / 36))));
    circle.last() = circle.first();
    const pointArray straight{{0, 0}, {50, 0}, {100, 0}, {100, 0}, {150, 0}, {100, 0}, {100, 100}, {0, 0}};
    const pointArray hardlyBent{{0, 0}, {1000000000, 1}, {2000000000, 0}, {1000000000, 2000000000}, {0, 0}};
    for (const pointArray& ring : {circle, straight, hardlyBent})
        for (double size : {0.0, 5.0, 1000.0})
            for (int mode : {0, 1}) {
                pointArray treated[4] = {ring, ring, ring, ring};
                treated[0].chamferBasic(size, mode, 0, {});
                treated[1].filletRoundBasic(size, mode, 0, {});
                treated[2].filletBezierBasic(size, mode, 0, {});
                treated[3].addCornerAreaBasic(size, mode, 0, {});
                for (int i = 0; i < 4; i++) {
                    EXPECT_EQ(treated[i].first(), treated[i].last());
                    // Added corner areas are meant to change the size, so the fourth treatment is
                    // checked for closure alone.
                    if (i < 3) {
                        EXPECT_NEAR(treated[i].area(), ring.area(), ring.area() * 0.03 + 2000)
                            << i << ' ' << size << ' ' << mode;
                    }
                }
            }
}

}  // namespace
