/*
 * Checks that triangulating a polygon yields triangles that together cover it. Small fixed rings
 * pin down the number of pieces and the inputs that give none, random polygons are compared by
 * area and by difference, and a ring that crosses itself is held to its area alone. Pieces may
 * come back open or closed, so they are closed before they are measured.
 */
#include "geometry/triangulation.h"

#include "geometry/regions.h"

#include <gtest/gtest.h>

namespace {

TEST(triangulation, cutsEars) {
    // A simple ring with n corners gives n - 2 triangles: the box has 4 and gives 2, the L below
    // has 6 and gives 4.
    EXPECT_EQ(boxRing(0, 0, 10, 10).triangulate().size(), 2);
    EXPECT_EQ(pointArray({{0, 0}, {20, 0}, {20, 10}, {10, 10}, {10, 20}, {0, 20}, {0, 0}}).triangulate().size(), 4);
    const pointArray closed{{0, 0}, {10, 0}, {0, 10}, {0, 0}}, open{{0, 0}, {10, 0}, {0, 10}};
    EXPECT_EQ(closed.triangulate(), rings{closed});
    EXPECT_EQ(open.triangulate(), rings{open});
    EXPECT_TRUE(pointArray({{0, 0}, {10, 0}}).triangulate().isEmpty());
    EXPECT_TRUE(pointArray({{0, 0}, {0, 10}, {10, 10}, {10, 0}, {0, 0}}).triangulate().isEmpty()) << "clockwise";
}

TEST(triangulation, coversEveryPolygon) {
    for (const world& w :
         {world{"upright", 2000, 20, true}, world{"slanted", 2000000, 1, false}, world{"gridded", 2000, 100, false}})
        for (int seed = 0; seed < 4000; seed++)
            for (const pointArray& polygon : randomPolygons(w, seed, 8)) {
                rings triangles;
                for (pointArray t : polygon.triangulate()) {
                    // A polygon that is a triangle already comes back as it was, perhaps closed.
                    // Closing it once more would make five points and fail the check for 4.
                    if (t.first() != t.last()) t.append(QPoint(t.first()));
                    EXPECT_EQ(t.size(), 4);
                    triangles.append(t);
                }
                // Upright outlines must match exactly; the others may be off by as much as their
                // length().
                const double slack = w.upright ? 0 : polygon.length();
                EXPECT_NEAR(areaOf(triangles), polygon.area(), slack) << w.name << ' ' << seed;
                EXPECT_LE(difference(triangles, {polygon}), slack) << w.name << ' ' << seed;
            }
}

// Rounded corners can make an outline cross itself.
TEST(triangulation, ringsThatCrossThemselvesKeepTheirArea) {
    const pointArray ring{{472, 384}, {262, -197}, {385, 153},  {63, 35},
                          {64, 36},   {-36, -348}, {476, -222}, {472, 384}};
    double area = 0;
    for (pointArray t : ring.triangulate()) {
        t.append(QPoint(t.first()));
        area += t.area();
    }
    EXPECT_NEAR(area, ring.area(), 2000);
}

}  // namespace
