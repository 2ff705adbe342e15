/*
 * Exercises the shape operations of a cell: cropping and punching by a selection, flattening,
 * merging, fracturing and density. A test fills a cell, marks the shapes an operation shall work
 * on with selected(), calls the operation without passing the shapes, and compares the text from
 * described(), element counts or areas. So the selection carries the input, and whatever is
 * selected by mistake takes part. Layer and setup values are global, and the merge test that
 * changes them has to set them back.
 */
#include "cpuClock.h"
#include "database/designs.h"
#include "database/untreatedShapes.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <numbers>

// What cells do with the boolean engine.
namespace {

// One element for each way to lie relative to the selected box 0,0..1000,1000 on layer 8. Crop and
// punch use that box up, so layer 8 is in neither list of results.
class clipping : public testing::Test {
 protected:
    void SetUp() override {
        inner.addBox(0, 0, 10, 10, 6);
        c.addBox(-50, 10, 100, 10, 1);        // across the border
        c.addBox(20, 20, 10, 10, 2);          // inside
        c.addBox(-200, 0, 10, 10, 3);         // outside
        // Without a width it covers no area, so nothing of layer 4 is left by either operation.
        c.addPath({{-10, 50}, {10, 50}}, 4);  // a line across
        c.addPath({{-10, 70}, {30, 70}}, 5, 10);
        c.addCellref(&inner, {40, 40});                         // inside
        // The step is 12 in x, so the instances cover -16..-6, -4..6 and 8..18. Only the middle
        // one crosses x = 0.
        c.addCellrefArray(&inner, {-16, 90}, {-4, 100}, 3, 1);  // across: outside, across, inside
        c.addText(7, {50, 50}, "in");
        selected(c.addBox(0, 0, 1000, 1000, 8));
    }
    // Sorting keeps the tests independent of the order in which pieces are put into the cell.
    QStringList sorted() {
        QStringList list = described(c);
        list.sort();
        return list;
    }
    cell inner, c;
};

// Cut elements come back as polygons, even the path on layer 5 and the box inside the middle array
// instance. Elements that lie wholly inside keep their kind.
TEST_F(clipping, croppingKeepsTheInside) {
    c.cropWithSelection();
    EXPECT_EQ(sorted(), (QStringList{"box 2 20,20..30,30", "polygon 1 0,10..50,20", "polygon 5 0,65..30,75",
                                     "polygon 6 0,90..6,100", "reference 1 40,40..50,50", "reference 1 8,90..18,100",
                                     "text 7 50,50..50,50"}));
}

// The counterpart of cropping: the box on layer 1 leaves -50..0 here and 0..50 there. Text and
// references wholly inside vanish.
TEST_F(clipping, punchingKeepsTheOutside) {
    c.punchWithSelection();
    EXPECT_EQ(sorted(), (QStringList{"box 3 -200,0..-190,10", "polygon 1 -50,10..0,20", "polygon 5 -10,65..0,75",
                                     "polygon 6 -4,90..0,100", "reference 1 -16,90..-6,100"}));
}

// Only the instances at the border are taken out of it.
TEST(cell, clipsHugeArrays) {
    cell inner, c;
    inner.addBox(0, 0, 10, 10, 6);
    c.addCellrefArray(&inner, {0, 0}, {20, 20}, 8000, 8000);
    // The outline ends at x = 80005. Columns 0 to 3999 lie inside, column 4000 covers 80000..80010
    // and is cut. In y all rows fit, the last one ends at 7999 * 20 + 10 = 159990.
    selected(c.addBox(-5, -5, 80010, 200000, 8));
    c.cropWithSelection();
    EXPECT_EQ(c.maximum(), QPoint(80005, 159990));
    double instances = 0;
    // A reference counts with all its places, a shape cut out of the array as one instance.
    for (element* e : c.elements())
        instances += e->depend() ? double(dynamic_cast<reference*>(e)->places().count()) : 1;
    EXPECT_EQ(instances, 4001. * 8000);
    // 32 million instances remain, so this holds only if the uncut ones stay together in arrays.
    EXPECT_LT(c.countElements(), 100000);
}

TEST(cell, refusesToFlattenBillionsOfShapes) {
    cell inner, c;
    inner.addBox(0, 0, 10, 10, 6);
    c.addCellrefArray(&inner, {0, 0}, {20, 20}, 10000, 10000);
    c.flatAllLayer(6);
    // Flattening would give 10000 * 10000 shapes. The array has to survive untouched, with a
    // report instead of a partial result.
    EXPECT_EQ(c.countElements(), 1);
    EXPECT_TRUE(errorreport::getLastReport().contains("too many shapes"));
}

TEST(cell, clipsWiresWhereTheirOutlineIs) {
    // Each call builds its own cell, because clipping uses up the selection. The operation comes
    // in as a member pointer, so crop and punch run on equal input.
    const auto clipped = [](pointArray line, void (cell::*clip)()) {
        cell c;
        c.addPath(line, 1, 100);
        selected(c.addBox(-100, -500, 200, 1000, 2));
        (c.*clip)();
        QStringList list = described(c);
        list.sort();
        return list;
    };
    // Half the width is 50. The centre line of the second wire is inside at x = 60, but its
    // outline covers 10..110 and crosses the border at 100.
    const pointArray through{{-1000, 0}, {1000, 0}}, inside{{60, -300}, {60, 300}}, apart{{200, 0}, {300, 0}};
    EXPECT_EQ(clipped(through, &cell::punchWithSelection),
              (QStringList{"polygon 1 -1000,-50..-100,50", "polygon 1 100,-50..1000,50"}));
    EXPECT_EQ(clipped(through, &cell::cropWithSelection), QStringList{"polygon 1 -100,-50..100,50"});
    EXPECT_EQ(clipped(inside, &cell::cropWithSelection), QStringList{"polygon 1 10,-300..100,300"});
    EXPECT_EQ(clipped(inside, &cell::punchWithSelection), QStringList{"polygon 1 100,-300..110,300"});
    EXPECT_EQ(clipped(apart, &cell::punchWithSelection), QStringList{"path 1 200,-50..300,50"});
    EXPECT_EQ(clipped(apart, &cell::cropWithSelection), QStringList{});
}

// Cost what lies at the border, not the corners of the outline for each shape.
TEST(cell, clipsManyShapesByAFineOutline) {
    pointArray gear;
    constexpr int corners = 20000;
    for (int i = 0; i < corners; i++) {
        // The radius changes every 50 corners, which makes 200 teeth. The largest, 450000 around
        // 500000, stays within the field of boxes, so the whole gear is covered by layer 1.
        const double angle = 2 * std::numbers::pi * i / corners, radius = i % 100 < 50 ? 300000 : 450000;
        gear << QPoint(500000 + int(radius * std::cos(angle)), 500000 + int(radius * std::sin(angle)));
    }
    gear << QPoint(gear.first());
    for (const bool crops : {true, false}) {
        cell c;
        for (int x = 0; x < 1000000; x += 10000)
            for (int y = 0; y < 1000000; y += 10000) c.addBox(x, y, 10000, 10000, 1);
        selected(c.addPolygon(gear, 2));
        crops ? c.cropWithSelection() : c.punchWithSelection();
        EXPECT_NEAR(c.areaLayer(1), crops ? gear.area() : 1e12 - gear.area(), 1e7);  // a tenth of a box
    }
}

TEST_F(clipping, aSelectionWithoutShapesIsOnlyDeleted) {
    c.deselectAll();
    // Selects the single reference and the array. Neither gives an outline to clip by, so of nine
    // elements these two go and the rest stays uncut.
    c.selectCellref("noname");
    c.cropWithSelection();
    EXPECT_EQ(c.countElements(), 7);
}

TEST(cell, mergingUnitesWhatOverlaps) {
    cell c;
    selected(c.addBox(50, 0, 100, 10, 1));
    selected(c.addBox(100, 0, 200, 10, 2));  // another layer
    selected(c.addBox(140, 0, 60, 10, 1));   // meets the first box only through the second
    c.addBox(0, 0, 60, 10, 1);               // not selected
    selected(c.addBox(0, 0, 60, 10, 1));
    c.mergeSelect();
    // The selected boxes on layer 1 cover 50..150, 140..200 and 0..60 and become 0..200. The
    // unselected twin at 0..60 and the box on layer 2 stay as they are.
    EXPECT_EQ(described(c), (QStringList{"*box 1 0,0..200,10", "box 1 0,0..60,10", "*box 2 100,0..300,10"}));
    selected(c.addBox(0, 5, 200, 10, 1))->datatype = 20;  // a contact on poly
    selected(c.addBox(100, 5, 100, 20, 1))->datatype = 20;
    untreatedShapes left;
    c.mergeSelect();
    EXPECT_TRUE(left.ofOtherDatatype);
    // Only shapes of one datatype unite: the two of datatype 20 become a polygon, though they
    // overlap the box 0,0..200,10.
    EXPECT_EQ(described(c), (QStringList{"*polygon 1 0,5..200,25", "*box 1 0,0..200,10", "box 1 0,0..60,10",
                                         "*box 2 100,0..300,10"}));
    layers::num[1].mapTo(66, 20);  // both are on it in masks
    setup::gdsMapLayer = true;
    c.mergeSelect();
    // Both settings are global and would change the results of later tests if left on.
    setup::gdsMapLayer = false;
    layers::num[1].mapTo(1, -1);
    EXPECT_EQ(described(c), (QStringList{"*polygon 1 0,0..200,25", "box 1 0,0..60,10", "*box 2 100,0..300,10"}));
    cell lines;
    selected(lines.addPath({{10, 0}, {10, 10}}, 1, 2));
    selected(lines.addPath({{0, 0}, {10, 0}}, 1, 2));
    lines.addPath({{10, 10}, {0, 10}}, 1, 2);
    lines.mergeSelect();
    // The unselected third path also meets the first one, at 10,10, and must stay on its own.
    EXPECT_EQ(lines.countElements(), 2);
    cell pinched;  // two squares that meet at a corner
    selected(pinched.addPolygon(
        {{0, 0}, {100, 0}, {100, 100}, {200, 100}, {200, 200}, {100, 200}, {100, 100}, {0, 100}, {0, 0}}, 1));
    selected(pinched.addBox(150, 150, 100, 100, 1));
    selected(pinched.addBox(-50, -50, 50, 50, 1));  // only touches it
    pinched.mergeSelect();
    EXPECT_EQ(described(pinched), (QStringList{"*box 1 -50,-50..0,0", "*polygon 1 0,0..250,250"}));
    // The small box adds 50 * 50, the three squares 10000 each, less the 50 * 50 where the added
    // box overlaps the upper square.
    EXPECT_EQ(pinched.areaSelect(), 2500 + 3 * 10000 - 2500);
}

// A corner in common isn't enough. Many shapes that hang together cost what they are, not each the outline so far.
TEST(cell, mergingUnitesWhatHangsTogetherInOneGo) {
    cell c;
    // Neighbours on a staircase overlap by 5 x 5. The last box ends at 10 * 2999 + 15 = 30005,
    // which is reach, so the second staircase starts exactly at that corner.
    constexpr int steps = 3000, reach = 10 * steps + 5;
    for (int i = 0; i < steps; i++)
        for (int stairs : {0, 1})
            selected(c.addBox(stairs * reach + 10 * i, stairs * reach + 10 * i, 15, 15, 1))->datatype = stairs + 1;
    cpuClock clock;
    c.mergeSelect();
    EXPECT_LT(clock.elapsed(), 3000);
    EXPECT_EQ(described(c), (QStringList{QString("*polygon 1 %1,%1..%2,%2").arg(reach).arg(2 * reach),
                                         QString("*polygon 1 0,0..%1,%1").arg(reach)}));
    EXPECT_EQ(c.firstElement->thisElement->datatype, 2);
    // The first box counts 15 * 15 = 225, each further one 225 - 25 = 200.
    EXPECT_EQ(c.areaSelect(), 2 * (225 + (steps - 1) * 200));

    cell fence;
    pointArray posts{{0, 0}};
    // Each period of 100 is a post 90 high and 50 wide, followed by a gap where the outline is
    // only 50 high.
    for (int x = 0; x < 10000; x += 100)
        posts << QPoint(x, 90) << QPoint(x + 50, 90) << QPoint(x + 50, 50) << QPoint(x + 100, 50);
    posts << QPoint(10000, 0) << QPoint(0, 0);
    selected(fence.addPolygon(posts, 1));
    for (int x = 0; x < 10000; x += 100) {
        selected(fence.addBox(x + 10, 10, 20, 20, 1));  // within
        selected(fence.addBox(x + 40, 60, 20, 20, 1));  // across its edge
        selected(fence.addBox(x + 70, 60, 10, 10, 1));  // between two posts
    }
    selected(fence.addPolygon(  // two squares that meet at a corner; one lies across an edge
        {{20, 85}, {30, 85}, {30, 95}, {40, 95}, {40, 105}, {30, 105}, {30, 95}, {20, 95}, {20, 85}}, 1));
    fence.mergeSelect();
    // The fence with all that overlaps it is one element. The 100 boxes in the gaps start at y =
    // 60, above the edge at 50, and stay separate.
    EXPECT_EQ(fence.countElements(), 101);
    // Per period: post, gap, the half of the box that sticks out at x + 50, and the separate box.
    // The pinched polygon adds 10 * 5 above the post and its whole upper square.
    EXPECT_EQ(fence.areaSelect(), 100 * (50 * 90 + 50 * 50 + 10 * 20 + 10 * 10) + 10 * 5 + 10 * 10);
}

TEST(cell, piecesOfAShapeKeepWhatItCarried) {
    for (auto fracture : {&cell::fractureTriangleSelect, &cell::fractureBoxSelect, &cell::fractureTrapezoidSelect}) {
        cell c;
        element* e = selected(c.addPolygon({{0, 0}, {40, 0}, {40, 10}, {10, 10}, {10, 30}, {0, 30}, {0, 0}}, 5));
        e->datatype = 2;
        e->addProperty(propertyItem(7, 8));
        (c.*fracture)(100);
        EXPECT_GT(c.countElements(), 1);
        // The L covers 40 * 10 + 10 * 20. Equal area shows that the pieces neither overlap nor
        // leave gaps that change the sum.
        EXPECT_EQ(c.areaSelect(), 600);
        for (element* piece : c.elements()) {
            EXPECT_EQ(piece->layerNum, 5);
            EXPECT_EQ(piece->datatype, 2);
            EXPECT_EQ(piece->properties.size(), 1);
        }
    }
    cell c;
    selected(c.addPolygon({{0, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}}, 5));
    c.triangulateSelect(7);
    // The square itself stays, and two triangles are added on layer 7.
    EXPECT_EQ(c.countElements(), 3);
    EXPECT_EQ(c.areaLayer(7), 100);
}

TEST(cell, densityIsTheCoveredShare) {
    cell c;
    c.addBox(0, 0, 20, 20, 2);
    c.addBox(0, 0, 10, 10, 1);
    c.addBox(0, 0, 10, 10, 1);
    // The box on layer 2 sets the extent to 400. Without merging both boxes count, 200 / 400; with
    // merging the doubled area counts once, 100 / 400.
    EXPECT_DOUBLE_EQ(c.getDensityLayer(1, false), 0.5);
    EXPECT_DOUBLE_EQ(c.getDensityLayer(1, true), 0.25);
    cell wide;
    wide.addBox(50, 0, 100, 100, 1);
    cell chip;  // too large to look at each shape
    chip.addCellrefArray(&wide, QPoint(0, 0), QPoint(100, 100), 30000, 30000);
    EXPECT_DOUBLE_EQ(chip.getDensityLayer(1, false), 1);
    EXPECT_EQ(wide.getDensityLayer(1, {0, 0}, 100, 100, 0, 0, 2, 1), (QList<double>{0.5, 0.5}));
    // overlapping windows, and a shape that reaches beyond all of them
    EXPECT_EQ(wide.getDensityLayer(1, {100, 0}, 100, 100, 50, 0, 2, 1), (QList<double>{0.5, 0}));
}

}  // namespace
