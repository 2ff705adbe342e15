/*
 * Checks how polygons are broken into trapezoids, boxes and rows of slots. Random polygons from
 * several worlds, and some fixed shapes, are fractured, and the pieces are compared with the
 * polygon through boolean operations and areas. Upright worlds must match exactly, while slanted
 * edges get a slack that grows with the outline's length, since cut points are rounded to whole
 * coordinates. Fixed examples pin down the order of the pieces and what happens at the limits.
 */
#include "geometry/regions.h"

#include <gtest/gtest.h>

namespace {

TEST(fracture, trapezoidsFillThePolygon) {
    for (const world& w :
         {world{"upright", 2000, 10, true}, world{"gridded", 2000, 100, false}, world{"slanted", 2000000, 1, false}})
        for (int seed = 0; seed < 300; seed++)
            for (const pointArray& polygon : randomPolygons(w, seed, 8))
                for (int limit : {w.range, w.range / 7}) {
                    const rings pieces = polygon.fractureTrapezoid(limit);
                    const double slack = w.upright ? 0 : 3 * polygon.length();
                    // The sum of the areas shows pieces that overlap, which the difference below
                    // could miss because it compares covered regions.
                    EXPECT_NEAR(areaOf(pieces), polygon.area(), slack) << w.name << ' ' << seed;
                    EXPECT_LE(difference(pieces, {polygon}), slack) << w.name << ' ' << seed;
                    for (const pointArray& p : pieces) {
                        // The y axis points up here, so top() is the larger value. Subtracting the
                        // edges gives the plain height, whereas QRect::height() would count
                        // downwards and add one.
                        const QRect box = p.dimension();
                        EXPECT_LE(box.top() - box.bottom(), limit);
                        // Pieces are closed rings: five points make a trapezoid, four a triangle.
                        EXPECT_TRUE(p.size() == 5 || p.size() == 4);
                        for (QPoint q : p) EXPECT_TRUE(q.y() == box.top() || q.y() == box.bottom());
                    }
                }
}

TEST(fracture, trapezoidsStartAtTheBottom) {
    // Strips are counted from the bottom, so a height of 400 gives 150, 150 and a remaining 100 at
    // the top.
    EXPECT_EQ(boxRing(0, 0, 1000, 400).fractureTrapezoid(150),
              (rings{boxRing(0, 0, 1000, 150), boxRing(0, 150, 1000, 300), boxRing(0, 300, 1000, 400)}));
    // The first piece ends at the corner at y = 100. The left edge runs from (0, 0) to (-50, 200)
    // and is at x = -25 there.
    EXPECT_EQ(pointArray({{0, 0}, {100, 100}, {-50, 200}, {0, 0}}).fractureTrapezoid(1000).first(),
              pointArray({{0, 0}, {100, 100}, {-25, 100}, {0, 0}}));
    const pointArray notched{{0, 0}, {100, 0}, {100, 100}, {50, 40}, {0, 100}, {0, 0}};
    // The tip of the notch at y = 40 ends the first piece; above it the polygon has two arms.
    EXPECT_EQ(notched.fractureTrapezoid(1000).first(), boxRing(0, 0, 100, 40));
    // A limit of 0 yields nothing here, while fractureBox takes 0 as no limit.
    EXPECT_TRUE(boxRing(0, 0, 10, 10).fractureTrapezoid(0).isEmpty());
    EXPECT_TRUE(pointArray({{0, 0}, {10, 0}}).fractureTrapezoid(10).isEmpty());
    pointArray high = boxRing(0, 0, 10, 2000000000);
    // The height is close to the largest 32-bit int, so adding a strip's height to a coordinate
    // has little room before it overflows.
    EXPECT_EQ(high.fractureTrapezoid(1000000).size(), 2000);
}

TEST(fracture, boxesFillUprightPolygons) {
    const world w{"upright", 4000, 100, true};
    for (int seed = 0; seed < 60; seed++)
        for (const pointArray& polygon : randomPolygons(w, seed, 5))
            for (int limit : {0, 700}) {
                const rings boxes = polygon.fractureBox(limit);
                EXPECT_EQ(difference(boxes, {polygon}), 0) << seed << ' ' << limit;
                for (const pointArray& b : boxes) {
                    EXPECT_EQ(b.size(), 5);
                    const QRect box = b.dimension();
                    // The limit holds for both sides of a box, unlike the trapezoids, where it
                    // bounds the height alone.
                    EXPECT_TRUE(limit == 0 || std::max(box.right() - box.left(), box.top() - box.bottom()) <= limit)
                        << seed;
                }
            }
}

TEST(fracture, oneBoxIsEnoughForARectangle) {
    EXPECT_EQ(boxRing(0, 0, 1000, 400).fractureBox(0).size(), 1);
    EXPECT_TRUE(boxRing(0, 0, 1000, 400).fractureBox(0).first().identical(boxRing(0, 0, 1000, 400)));
    // A turned rectangle stays turned.
    const pointArray turned{{0, 0}, {3000, 4000}, {2200, 4600}, {-800, 600}, {0, 0}};
    // The sides (3000, 4000) and (-800, 600) are at right angles, 5000 and 1000 long, so one
    // slanted box covers the shape.
    EXPECT_EQ(turned.fractureBox(0).size(), 1);
}

TEST(fracture, boxesOfSlantedPolygonsStayInside) {
    const world w{"slanted", 20000, 1, false};
    for (int seed = 0; seed < 20; seed++)
        for (const pointArray& polygon : randomPolygons(w, seed, 3)) {
            const rings boxes = polygon.fractureBox(0);
            EXPECT_LE(areaOf(combined(OP_A_SUB_B, boxes, {polygon})), 3 * polygon.length()) << seed;
            // Slivers may stay open.
            EXPECT_GE(areaOf(combined(OP_OR, boxes)), 0.9 * polygon.area() - 100 * polygon.length()) << seed;
        }
}

// No edge says how far a box may reach where the outline only touches itself.
TEST(fracture, boxesStayInsideShapesThatTouchThemselves) {
    const pointArray shapes[] = {
        {{-400, 500}, {2000, -1400}, {2300, -1000}, {-1200, 900}, {-400, 500}},
        {{0, 0},
         {5000, 0},
         {5000, 5000},
         {2000, 5000},
         {2000, 8000},
         {5000, 8000},
         {5000, 12000},
         {0, 12000},
         {0, 8000},
         {2000, 8000},
         {2000, 5000},
         {0, 5000},
         {0, 0}},
        // A hole in line with an edge: its cut line runs back along that.
        {{20537, 9857},
         {17885, 15412},
         {16177, 15185},
         {20999, 23685},
         {8421, 19890},
         {12819, 13934},
         {15467, 13934},
         {16151, 13384},
         {14920, 12970},
         {15467, 13934},
         {12819, 13934},
         {13808, 12595},
         {12623, 12196},
         {14182, 12088},
         {14317, 11906},
         {14412, 12073},
         {18098, 11818},
         {20537, 9857}},
    };
    for (const pointArray& shape : shapes)
        for (int limit : {0, 700}) {
            const rings boxes = shape.fractureBox(limit);
            EXPECT_LE(areaOf(combined(OP_A_SUB_B, boxes, {shape})), shape.length()) << limit;
            // The shape passes through the same OR as the boxes, so parts it covers more than once
            // count alike on both sides.
            EXPECT_GE(areaOf(combined(OP_OR, boxes)), 0.9 * areaOf(combined(OP_OR, {shape}))) << limit;
        }
}

TEST(slotRows, liePartedInsideThePolygon) {
    const struct {
        int width, minimum, maximum, margin, spacing;
    } cases[] = {{50, 200, 400, 100, 80}, {50, 200, 200, 0, 80}, {500, 200, 400, 300, 10}};
    for (const auto& [width, minimum, maximum, margin, spacing] : cases) {
        const rings rows = boxRing(0, 0, 3000, 2000).slot(width, minimum, maximum, margin, spacing);
        EXPECT_FALSE(rows.isEmpty());
        // Nothing may remain outside the polygon once it is shrunk by the margin on each side.
        EXPECT_EQ(areaOf(combined(OP_A_SUB_B, rows, {boxRing(margin, margin, 3000 - margin, 2000 - margin)})), 0);
        rings grown;
        for (const pointArray& s : rows) {
            const QRect box = s.dimension();
            EXPECT_GE(s.area(), width * minimum);
            EXPECT_LE(s.area(), width * maximum);
            // Each slot is stretched right and up by the spacing. Two slots closer than that would
            // then overlap, and the merged area below would be smaller than the sum.
            grown.append(boxRing(box.left(), box.bottom(), box.right() + spacing, box.top() + spacing));
        }
        EXPECT_EQ(areaOf(combined(OP_OR, grown)), areaOf(grown)) << "they keep their distance";
    }
    const rings one = boxRing(0, 0, 1000, 100).slot(50, 100, 200, 0, 50);
    // Seven slots of the minimum 100 and six gaps of 50 fill the 1000 exactly; slots of 200 would
    // fit four times. A second row would need a height of 150.
    ASSERT_EQ(one.size(), 7);
    EXPECT_EQ(one.at(6).dimension(), QRect(QPoint(900, 50), QPoint(1000, 0)));
    EXPECT_TRUE(boxRing(0, 0, 3000, 2000).slot(50, 0, 100, 0, 0).isEmpty());
    EXPECT_TRUE(boxRing(0, 0, 100, 100).slot(50, 200, 400, 0, 10).isEmpty());
}

}  // namespace
