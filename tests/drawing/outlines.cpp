/*
 * Checks the point lists that outlines makes for circles, ellipses and arcs: their lengths, their
 * ends and their corners. The lengths follow from setup::circularDefault, the angle in degrees
 * between neighbouring points. That value is global, so a test that changes it has to set it back
 * to 5.
 */
#include "drawing/outlines.h"

#include "database/element.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

namespace {

const QPoint origin(0, 0);

TEST(outlines, circlesStayInTheirBox) {
    // At 5 degrees a turn has 360 / 5 = 72 steps, and the start is repeated at the end: 73 points.
    EXPECT_EQ(outlines::circle(origin, {1000, 0}).size(), 73);
    const pointArray inBox = outlines::circleBox({0, 0}, {100, 40});
    EXPECT_EQ(inBox.first(), QPoint(70, 20));
    EXPECT_EQ(inBox.last(), QPoint(70, 20));
    EXPECT_EQ(outlines::circleBox({0, 0}, {10, 7}).first(), QPoint(8, 4));  // the middle rounds up, the radius down
    EXPECT_EQ(outlines::ellipse({0, 0}, {-3, -3}).first(), QPoint(0, -1));
}

TEST(outlines, arcsEndInTheDirectionOfTheLastPoint) {
    const pointArray arc = outlines::arc(origin, {100, 0}, {0, 50});
    EXPECT_EQ(arc.size(), 19);
    EXPECT_EQ(arc.first(), QPoint(100, 0));
    EXPECT_EQ(arc.last(), QPoint(0, 100));

    const pointArray sector = outlines::sector(origin, {100, 0}, {0, 50});
    // The quarter arc fills the indices 0 to 18, so the centre follows at 19 and the start closes
    // the shape.
    EXPECT_EQ(sector.at(19), origin);
    EXPECT_EQ(sector.last(), QPoint(100, 0));

    const pointArray ring = outlines::polygonArc(origin, {100, 0}, {0, 200});
    EXPECT_EQ(ring.at(18), QPoint(0, 100));
    EXPECT_EQ(ring.at(19), QPoint(0, 200));
    EXPECT_EQ(ring.at(37), QPoint(200, 0));
    EXPECT_EQ(ring.last(), QPoint(100, 0));
}

// The end lies a hair beyond the start. Rounded to whole units it falls on the start, which would mean a full turn.
TEST(outlines, aSliverStaysASliver) {
    // At radius 1000 the end lies 1000 * 10 / 30000, about 0.33 units, above the start.
    EXPECT_EQ(outlines::arc(origin, {1000, 0}, {30000, 10}).size(), 2);
    for (QPoint p : outlines::polygonArc(origin, {1000, 0}, {30000, 10})) EXPECT_GT(p.x(), 0);
    EXPECT_EQ(outlines::arc(origin, {100, 0}, {30, 0}).size(), 73);  // the same direction is one
}

TEST(outlines, whatPointsDontDefineIsEmpty) {
    EXPECT_TRUE(outlines::circleFit({origin, {0, 5}, {0, 9}}).isEmpty());
    EXPECT_TRUE(outlines::circleFit({{7, 7}}).isEmpty());
    for (double step : {0.0, -5.0, 1e-15, double(NAN)}) {
        setup::circularDefault = step;
        EXPECT_GE(outlines::circle(origin, {100, 0}).size(), 73) << step;
        EXPECT_GE(outlines::ellipse(origin, {100, 50}).size(), 73) << step;
    }
    setup::circularDefault = 5;
}

}  // namespace
