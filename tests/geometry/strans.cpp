/*
 * Checks transformations that keep an angle, a scale and a mirror beside a matrix. Turning the
 * matrix by a positive angle lowers the stored angle, which is why placements are turned by a
 * negative one here. Results are compared along two paths, such as the matrix against mapIn, or a
 * composed map against its two steps.
 */
#include "geometry/strans.h"

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

TEST(strans, turnsTheMatrixAndLowersTheAngle) {
    strans t;
    t.rotate(90);
    EXPECT_EQ(t.getAngle(), 270);
    EXPECT_EQ(t.matrix.map(QPoint(1, 0)), QPoint(0, 1));

    strans mirrored;
    mirrored.toggleMirror_x();
    mirrored.rotate(90);
    EXPECT_EQ(mirrored.getAngle(), 90);
}

TEST(strans, negativeScaleIsAHalfTurn) {
    strans t;
    t.scale(-2);
    EXPECT_EQ(t.getScale(), 2);
    EXPECT_EQ(t.getAngle(), 180);
    // A second negative factor adds another half turn, which leads back to 0.
    t.scale(-1);
    EXPECT_EQ(t.getAngle(), 0);
}

TEST(strans, mirrorsAtEitherAxisAndKeepsTheMagnification) {
    for (auto [sx, sy, expected] : {std::tuple(1.0, -1.0, QPoint(3, -5)), std::tuple(-1.0, 1.0, QPoint(-3, 5))}) {
        strans t;
        // A mirror at the y axis is kept as one at the x axis with a half turn, so both cases
        // report getMirror_x.
        t.scale(sx, sy);
        EXPECT_TRUE(t.getMirror_x());
        EXPECT_EQ(t.getScale(), 1);
        EXPECT_EQ(t.matrix.map(QPoint(3, 5)), expected);
        EXPECT_EQ(t.mapIn(QPoint(3, 5)), expected);
    }
}

// A placement composed with a map draws the placed cell where the map puts its points.
TEST(strans, composesAsThePointsMove) {
    for (double first : {0.0, 90.0, 180.0, 270.0, 30.0})
        for (double second : {0.0, 90.0, 270.0, 211.0})
            for (int mirrors = 0; mirrors < 4; mirrors++) {
                strans placed, map;
                placed.scale(3);
                placed.rotate(-first);
                if (mirrors & 1) placed.toggleMirror_x();
                map.scale(2);
                map.rotate(second);
                if (mirrors & 2) map.toggleMirror_x();
                const QPoint p(1000, 400);
                // The cell is placed first and then mapped. The second scale doubles the rounding
                // of the first step, so the results may differ by a few units.
                const QPoint expected = map.matrix.map(placed.mapIn(p));
                placed *= map;
                const QPoint composed = placed.mapIn(p);
                EXPECT_LE(std::abs(composed.x() - expected.x()), 3) << first << ' ' << second << ' ' << mirrors;
                EXPECT_LE(std::abs(composed.y() - expected.y()), 3) << first << ' ' << second << ' ' << mirrors;
            }
}

TEST(strans, mapOutTakesMapInBack) {
    for (double angle : {0.0, 90.0, 180.0, 270.0})
        for (bool mirror : {false, true}) {
            strans t;
            t.rotate(-angle);
            if (mirror) t.setMirror_x();
            EXPECT_EQ(t.mapOut(t.mapIn(QPoint(17, -5))), QPoint(17, -5));
        }
}

TEST(strans, invertsAMirroredPlacement) {
    strans t;
    t.scale(4);
    t.rotate(-30);
    t.toggleMirror_x();
    strans inverse = t;
    inverse.invert();
    const QPoint p(4000, 7000);
    const QPoint back = inverse.mapIn(t.mapIn(p));
    EXPECT_LE(std::abs(back.x() - p.x()) + std::abs(back.y() - p.y()), 2);
}

TEST(strans, zoomedOutViewStillHasAnInverse) {
    strans view;
    view.scale(1e-7);
    view.rotate(30);
    // The determinant is 1e-14 here, so a check against a fixed small limit could take the matrix
    // for one without an inverse.
    const affine back = view.matrix.inverted();
    const QPointF p = back.map(view.matrix.map(QPointF(1e9, -2e9)));
    EXPECT_NEAR(p.x(), 1e9, 1);
    EXPECT_NEAR(p.y(), -2e9, 1);
}

TEST(strans, roundsEachMapItsOwnWay) {
    strans half;
    half.scale(0.5);
    // The exact point is (-3.5, 2.5): mapIn takes both halves up, mapDraw takes both towards zero.
    EXPECT_EQ(half.mapIn(QPoint(-7, 5)), QPoint(-3, 3));
    EXPECT_EQ(half.mapDraw(QPoint(-7, 5)), QPoint(-3, 2));
    strans far;
    far.scale(1e6);
    // 1e12 does not fit an int and stops at its ends.
    EXPECT_EQ(far.mapDraw(QPoint(1000000, -1000000)), QPoint(2147483647, -2147483647 - 1));
}
