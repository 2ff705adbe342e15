/*
 * Checks the static helpers that bend a point onto an allowed direction from a second point, and
 * those that make a rectangle out of two points. They need no design, so tables of plain points
 * are enough.
 */
#include "drawing/drawingField.h"

#include <gtest/gtest.h>

namespace {

TEST(constraints, forceAPointOntoADirection) {
    using constraint = QPoint (*)(QPoint, QPoint);
    const constraint perpendicular = drawingField::perpendicular, angle45 = drawingField::angle45,
                     angleFine = drawingField::angleFine, square = drawingField::square;
    // angle45 takes 10,4 to the horizontal but 10,6 to the diagonal, and square keeps the shorter
    // of both distances, so 0,7 falls onto the origin. For angleFine 176 is 1000 times the tangent
    // of 10 degrees.
    struct {
        constraint apply;
        QPoint p, expected;
    } cases[] = {
        {perpendicular, {10, 3}, {10, 0}},   {perpendicular, {3, 10}, {0, 10}}, {perpendicular, {5, 5}, {5, 0}},
        {angle45, {10, 6}, {6, 6}},          {angle45, {10, 4}, {10, 0}},       {angle45, {-10, 7}, {-7, 7}},
        {angle45, {3, 10}, {0, 10}},         {square, {10, 4}, {4, 4}},         {square, {0, 7}, {0, 0}},
        {square, {-3, -8}, {-3, -3}},        {square, {0, 0}, {0, 0}},          {angleFine, {1000, 180}, {1000, 176}},
        {angleFine, {-20, 1000}, {0, 1000}}, {angleFine, {0, 0}, {0, 0}},       {angleFine, {-1000, -5}, {-1000, 0}},
    };
    for (const auto& c : cases) EXPECT_EQ(c.apply(c.p, QPoint(0, 0)), c.expected) << c.p.x() << "," << c.p.y();
    // The distances are about 3.76e9 and don't fit into an int, though the points and the result
    // do.
    EXPECT_EQ(square(QPoint(1879048191, 1879048000), QPoint(-1879048191, -1879048191)), QPoint(1879048000, 1879048000));
}

TEST(constraints, spanRectanglesWithTheLargestYOnTop) {
    const QRect rect = drawingField::makeRect({5, 1}, {2, 8});
    EXPECT_EQ(rect.topLeft(), QPoint(2, 8));
    EXPECT_EQ(rect.bottomRight(), QPoint(5, 1));
    // The second point is the centre, the first one sets how far the square reaches to each side.
    const QRect dot = drawingField::makeDot({3, 3}, {0, 0});
    EXPECT_EQ(dot.topLeft(), QPoint(-3, 3));
    EXPECT_EQ(dot.bottomRight(), QPoint(3, -3));
}

}  // namespace
