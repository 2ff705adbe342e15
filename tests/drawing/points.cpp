/*
 * Checks how positions get into a design: points entered by commands, rounding to the grid, and
 * snapping to shapes. The commands fill enteredPoints and move step along. The grid follows the
 * scale given to setView, unless a test sets gridX and gridY afterwards. Where snapping is on, a
 * near shape can win over the grid.
 */
#include "design.h"

#include <gtest/gtest.h>

namespace {

TEST(points, areEnteredByCommands) {
    design d;
    d.setBoxMode();
    int modes = 0;
    // Connected after setBoxMode, so the one signal counted comes from point.
    QObject::connect(&d, &drawingField::newMode, [&] { ++modes; });
    d.point(10, 20);
    EXPECT_EQ(d.mode, 1);
    EXPECT_EQ(modes, 1);
    EXPECT_EQ(d.step, 1);
    EXPECT_EQ(d.enteredPoints.size(), 2);
    d.pointRel(5, -5);
    // Relative to the point before: (10 + 5, 20 - 5). The move below shifts this point without
    // another step, so delPoint leads back to step 1.
    EXPECT_EQ(d.enteredPoint(1), QPoint(15, 15));
    d.pointMove(1, 1);
    EXPECT_EQ(d.enteredPoint(1), QPoint(16, 16));
    d.delPoint();
    EXPECT_EQ(d.step, 1);
    d.clearPoints();
    d.delPoint();
    EXPECT_EQ(d.step, 0);
    d.p(1.5, -2.5);
    // User units, 1000 database units each. The next point lies one unit away at 90 degrees, so y
    // goes from -2500 to -1500.
    EXPECT_EQ(d.enteredPoint(0), QPoint(1500, -2500));
    d.pDir(1, 90);
    EXPECT_EQ(d.enteredPoint(1), QPoint(1500, -1500));
    EXPECT_EQ(d.enteredPoint(99), QPoint(0, 0));
}

TEST(grid, takesTheNearestLine) {
    design d;
    d.gridX = d.gridY = 10;
    const std::pair<int, int> cases[] = {{14, 10}, {15, 20}, {-15, -20}, {-14, -10}, {2147483640, 2147483640}};
    for (const auto& [value, line] : cases) EXPECT_EQ(d.raster(QPoint(value, 0)).x(), line) << value;
    d.gridOffsetX = 3;
    // The lines now lie at -7, 3 and 13, and both values are halfway between two of them.
    EXPECT_EQ(d.raster(QPoint(8, 0)).x(), 13);
    EXPECT_EQ(d.raster(QPoint(-2, 0)).x(), -7);
    d.gridX = 1;
    // A gridX of 1 stops the rounding in y as well, although gridY is still 10.
    EXPECT_EQ(d.raster(QPoint(8, 3)), QPoint(8, 3));
}

TEST(grid, followsTheScale) {
    design d;
    const std::pair<double, int> cases[] = {{1, 10}, {0.5, 20}, {0.2, 100}, {0.01, 1000}};
    for (const auto& [scale, step] : cases) {
        d.setView(scale, 0, 0);
        EXPECT_EQ(d.gridX, step) << scale;
    }
    d.userunits = 0;
    d.setAutoGrid();
    EXPECT_EQ(d.gridX, 1000);
    d.userunits = 1 / 25400.0;  // mil, in nanometres
    // 0.005 mil is 127 nanometres, while 0.001 mil would be 25.4 and fit no whole unit. So even a
    // large scale gets no finer step.
    for (const auto& [scale, mil] : {std::pair(12.0, 0.005), {0.1, 0.005}, {0.05, 0.01}, {0.001, 0.5}}) {
        d.setView(scale, 0, 0);
        EXPECT_DOUBLE_EQ(d.gridX * d.userunits, mil) << scale;
    }
    d.userunits = 0.0254;  // µm, in millionths of an inch: no round step of one is whole in the other
    for (const auto& [scale, step] : cases) {
        d.setView(scale, 0, 0);
        EXPECT_EQ(d.gridX, step) << scale;
    }
}

// Few cells can be made so that everything in them lies close by.
TEST(grid, aLookAtNearShapesEnds) {
    design d;
    cell* const top = d.currentCell;
    cell* below = d.make("part");
    below->addBox(0, 0, 1000, 1000, 1);
    for (const char* name : {"a", "b", "c"}) {
        cell* const next = d.make(name);
        // A million copies per level make 10^18 boxes over three levels, far too many to visit one
        // by one.
        next->addCellrefArray(below, {{0, 0}, {7000, 0}, {0, 7000}}, 1000, 1000);
        below = next;
    }
    top->addCellref(below, QPoint(0, 0));
    d.setCell(top);
    d.setView(0.01, 0, 0);
    d.snapPoint = d.snapLine = d.snapMiddle = d.snapCenter = true;
    for (QPoint p : {QPoint(5000, 5003), QPoint(-100, -100)}) EXPECT_LT(element::distance(d.snap(p), p), 2500);
}

// The view shows 10 units as one pixel.
TEST(grid, givesWayToNearShapes) {
    design d;
    d.currentCell->addBox(QRect(QPoint(0, 10000), QPoint(10000, 0)), 1);
    d.setView(0.1, 0, 0);
    d.gridX = d.gridY = 300;
    // 5000 / 300 is 16.7, so the nearest line is 17 * 300 = 5100.
    EXPECT_EQ(d.snap(QPoint(130, 5000)), QPoint(0, 5100));
    d.snapLine = true;
    EXPECT_EQ(d.snap(QPoint(40, 5130)), QPoint(0, 5100)) << "a grid point on the edge";
    d.snapGrid = false;
    EXPECT_EQ(d.snap(QPoint(40, 5130)), QPoint(0, 5130));
    d.snapMiddle = true;
    // The middle of the edge wins over the nearer point on it, though it is 130 units or 13 pixels
    // away.
    EXPECT_EQ(d.snap(QPoint(40, 5130)), QPoint(0, 5000));
    d.snapPoint = true;
    EXPECT_EQ(d.snap(QPoint(40, 200)), QPoint(0, 0));
    // The corner is about 1270 units or 127 pixels away, too far to catch the point, and the grid
    // is off.
    EXPECT_EQ(d.snap(QPoint(-900, -900)), QPoint(-900, -900));
}

}  // namespace
