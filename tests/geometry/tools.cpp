/*
 * Runs the tools of a drawing on its current cell and compares the shapes they leave there with
 * counts, places or areas. Each test starts from the fixture's own drawing, with c as the cell to
 * work on and inner as a cell to place in it. Pattern search and density fill report through the
 * selection, so tests clear it before filling and read the selected elements afterwards.
 */
#include "cpuClock.h"
#include "database/designs.h"
#include "drawing/drawingField.h"
#include "geometry/cellTools.h"
#include "geometry/rectangle.h"
#include "geometry/regions.h"
#include "layers/layers.h"

#include <gtest/gtest.h>

namespace {

// Tools that work on the current cell of a design.
class tools : public testing::Test {
 protected:
    void SetUp() override {
        drawing.paintEnabled = false;
        c = drawing.currentCell;
        inner = drawing.addCell("inner");
    }
    QStringList sorted() {
        QStringList list = described(*c);
        list.sort();
        return list;
    }
    rings shapesOn(int layer) {
        rings list;
        for (element* e : c->elements())
            if (e->layerNum == layer) {
                const QPoint a = e->minimum(), b = e->maximum();
                // Elements other than polygons are stood for by their bounding box.
                list.append(e->isPolygon() ? e->getPoints() : boxRing(a.x(), a.y(), b.x(), b.y()));
            }
        return list;
    }

    drawingField drawing;
    cell *c, *inner;
};

TEST_F(tools, copyShapesOfOneSize) {
    c->addBox(0, 0, 100, 20, 1);
    c->addBox(200, 0, 20, 100, 1);
    c->addBox(400, 0, 100, 40, 1);
    c->addBox(600, 0, 100, 20, 2);
    inner->addBox(0, 0, 100, 20, 1);
    c->addCellref(inner, {0, 500});
    c->addText(1, {0, 0}, "text");
    // One side must measure 10 to 30 and the other 50 to 150, either way round. On layer 1 that
    // takes 100 by 20, 20 by 100 and the box inside the placed cell, but not 100 by 40.
    drawing.copyDimension(10, 30, 50, 150, 5, 1);
    EXPECT_EQ(shapesOn(5).size(), 3);
    // The three copies just made on layer 5 match as well, which gives the last 3 of the sum.
    drawing.copyDimension(10, 30, 50, 150, 6, -1);
    EXPECT_EQ(shapesOn(6).size(), 3 + 1 + 3) << "from every layer";
}

TEST_F(tools, copyShapesThatTouchOrOverlap) {
    c->addBox(0, 0, 10, 10, 1);
    c->addBox(100, 0, 10, 10, 1);
    c->addBox(10, 0, 20, 10, 2);   // touches the first
    c->addBox(105, 0, 20, 10, 2);  // overlaps the second
    c->addBox(300, 0, 10, 10, 2);
    inner->addBox(0, 0, 10, 10, 2);
    c->addCellref(inner, {0, 10});  // touches the first
    // Shapes of layer 1 are copied to 11 and those of layer 2 to 12. The first box touches two
    // shapes but is copied once.
    drawing.copyTouching(1, 2, 11, 12);
    EXPECT_EQ(shapesOn(11).size(), 1);
    EXPECT_EQ(shapesOn(12).size(), 2);
    drawing.copyOverlapping(1, 2, 21, -1);
    EXPECT_EQ(shapesOn(21).size(), 1);
    drawing.copyTouchingOrOverlapping(1, 2, 31, 32);
    EXPECT_EQ(shapesOn(31).size(), 2);
    EXPECT_EQ(shapesOn(32).size(), 3);
    const int before = c->countElements();
    drawing.copyTouchingOrOverlapping(1, 2, 100000, 100000);
    drawing.copyDimension(0, 1000, 0, 1000, 100000);
    EXPECT_EQ(c->countElements(), before) << "no layer that a file could hold";
}

TEST_F(tools, cutARegionOutOfAHierarchy) {
    c->addBox(-5, 0, 10, 10, 1);
    c->addBox(20, 20, 10, 10, 2);
    c->addText(3, {50, 50}, "inside");
    c->addText(3, {-1, 50}, "outside");
    c->addPath({{-10, 50}, {10, 50}}, 4);  // a line has no area
    inner->addBox(0, 0, 10, 10, 5);
    c->addCellref(inner, {95, 95});
    cellTools tool;
    // The placed box reaches from 95 to 105 and is cut at 100. A text counts by its point, so the
    // one at x = -1 drops out.
    cell* cropped = tool.flattCroped(c, rectangle::make(0, 0, 100, 100));
    QStringList list = described(*cropped);
    list.sort();
    EXPECT_EQ(list, (QStringList{"polygon 1 0,0..5,10", "polygon 2 20,20..30,30", "polygon 5 95,95..100,100",
                                 "text 3 50,50..50,50"}));
}

TEST_F(tools, rebuildLargeCellsInQuadrants) {
    for (int i = 0; i < 3000; i++) c->addBox(i % 60 * 100, i / 60 * 100, 50, 50, 1 + i % 3);
    c->addBox(0, 0, 6000, 5000, 9);
    cell* copy = c->copy();
    cellTools tool;
    tool.makeHierarchie(copy);
    EXPECT_LT(copy->countElements(), 100);
    EXPECT_EQ(copy->areaLayer(1), c->areaLayer(1));
    EXPECT_EQ(copy->areaLayer(9), c->areaLayer(9));
    delete copy;
    cell small;
    for (int i = 0; i < 99; i++) small.addBox(i * 100, 0, 50, 500, 1);
    tool.makeHierarchie(&small);
    EXPECT_EQ(small.countElements(), 99);
}

// A pattern of three shapes at the marker and in other places, some of them not quite the same.
class patterns : public tools {
 protected:
    void SetUp() override {
        tools::SetUp();
        pattern(c, {0, 0});
        selected(c->addBox(-10, -10, 120, 120, 50));
    }
    void pattern(cell* to, QPoint at, int width = 20) {
        to->addBox(at.x(), at.y(), 20, 20, 1);
        to->addBox(at.x() + 40, at.y() + 40, width, 20, 1);
        to->addPolygon({at + QPoint(50, 0), at + QPoint(90, 0), at + QPoint(50, 30), at + QPoint(50, 0)}, 2);
    }
    QStringList found() {
        drawing.searchPattern();
        // A star marks a selected frame, followed by its lower left corner. The order is that of
        // text, so 990 comes after 5190.
        QStringList places;
        for (element* e : c->elements())
            if (e->layerNum == 50)
                places << QString("%1%2,%3").arg(e->select ? "*" : "").arg(e->minimum().x()).arg(e->minimum().y());
        places.sort();
        return places;
    }
};

TEST_F(patterns, areFoundWhereverTheyAre) {
    pattern(c, {1000, 0});
    pattern(c, {2000, 0}, 21);  // another width
    pattern(c, {3000, 0});
    c->addBox(3060, 0, 10, 10, 3);  // something more
    pattern(inner, {0, 0});
    c->addCellref(inner, {4000, 5});
    c->addCellrefArray(inner, {5000, 0}, {5200, 0}, 2, 1);
    c->addCellref(inner, {6000, 0})->trans.edit().rotate(-90);
    // The width of 21, the extra box on layer 3 and the turned cell each rule a place out. The
    // array gives two places, 200 apart.
    EXPECT_EQ(found(), (QStringList{"*-10,-10", "*3990,-5", "*4990,-10", "*5190,-10", "*990,-10"}));
}

// Slanted edges that cross the frame are cut alike on both sides of an axis.
TEST_F(patterns, areFoundOnBothSidesOfAnAxis) {
    cell* sides = drawing.addCell()->thisCell;
    // c has to move along with the drawing, because found() reads the frames from c.
    drawing.setCell(c = sides);
    for (int y : {1000, -3000, 5000}) {
        // At x = 0 the lower edge lies at y + 304.79. Cutting off the decimals would give 1304
        // above the axis, but -2695 below it, which is 305 from -3000, so equal shapes would seem
        // to differ.
        c->addPolygon({{-100, y + 300}, {401, y + 324}, {300, y + 700}, {-100, y + 300}}, 1);
        c->addBox(500, y + 100, 200, 200, 2);
    }
    selected(c->addBox(0, 1000, 1000, 1000, 50));
    EXPECT_EQ(found(), (QStringList{"*0,-3000", "*0,1000", "*0,5000"}));
}

TEST_F(patterns, hiddenLayersTakeNoPart) {
    pattern(c, {1000, 0});
    c->addBox(1060, 0, 10, 10, 3);
    layers::num[3].visible = false;
    EXPECT_EQ(found().size(), 2);
    // The layer table is shared by all tests of the program, so the layer must be shown again for
    // those that follow.
    layers::num[3].visible = true;
}

TEST_F(patterns, needASelection) {
    c->deselectAll();
    EXPECT_EQ(found(), QStringList{"-10,-10"});
}

TEST_F(tools, manyEqualContactsAreSearchedQuickly) {
    for (int i = 0; i < 10000; i++) c->addBox(i % 100 * 100, i / 100 * 100, 40, 40, 1);
    selected(c->addBox(-30, -30, 1000, 1000, 50));  // 100 of them
    cpuClock clock;
    drawing.searchPattern();
    // The frame holds 10 of the 100 contacts in each direction, which gives 100 - 10 + 1 = 91
    // places, its own included.
    EXPECT_EQ(shapesOn(50).size(), 91 * 91);
    EXPECT_LT(clock.elapsed(), 30000);
}

TEST_F(tools, fillUpToADensity) {
    struct {
        double density;
        int distance, fillSize, spacing, window;
    } cases[] = {{30, 10, 20, 10, 500}, {5, 10, 20, 10, 500}, {15, 50, 20, 10, 1000}, {60, 5, 25, 10, 250}};
    for (const auto& f : cases) {
        c->selectAll();
        c->deleteSelect();
        c->addBox(0, 0, 300, 300, 1);
        c->addBox(900, 0, 100, 1000, 1);
        c->addBox(400, 500, 3, 200, 1);  // narrower than a step
        c->addBox(0, 990, 10, 10, 1);
        c->addBox(0, 0, 1000, 1000, 2);
        const rings before = shapesOn(1);
        drawing.densityFill(1, f.density, f.distance, f.fillSize, f.spacing, f.window);
        rings fills;
        // The fills come out selected, which tells them from the shapes drawn before.
        for (element* e : c->elements())
            if (e->layerNum == 1 && e->select) fills.append(e->getPoints());
        rings kept;
        for (pointArray p : before) {
            kept += p.sizeAdjust(f.distance);
            kept.append(p);
        }
        EXPECT_EQ(areaOf(combined(OP_AND, fills, kept)), 0) << f.density;
        EXPECT_EQ(areaOf(combined(OP_OR, fills)), areaOf(fills));
        const double covered = areaOf(combined(OP_OR, shapesOn(1))) / 1e6;
        // Shapes and distances take room, so 60 percent of the wanted density is enough: for 60
        // that is 0.36 of the 1000 by 1000 design. Where the shapes alone cover more, their share
        // is the least.
        EXPECT_GE(covered, std::max(areaOf(before) / 1e6, f.density * 0.006)) << f.density;
    }
}

TEST_F(tools, fillsLieOnTheGridOfTheProcess) {
    c->addBox(5, 0, 1000, 340, 1);
    c->addPolygon({{3000, 0}, {3405, 0}, {3000, 785}, {3000, 0}}, 1);
    c->addBox(0, -15, 7995, 8000, 2);
    c->deselectAll();
    drawing.densityFill(1, 37, 45, 155, 85, 2005);
    double covered = 0;
    for (element* e : c->elements()) {
        if (e->layerNum == 1) covered += e->getPoints().area();
        for (QPoint p : e->select ? e->getPoints() : pointArray())
            EXPECT_TRUE(p.x() % 5 == 0 && p.y() % 5 == 0) << p.y();
    }
    // 8020 is four windows of 2005, which together cover the design of 7995 by 8000.
    EXPECT_GT(covered, 0.36 * 8020 * 8020);
    EXPECT_LT(covered, 0.38 * 8020 * 8020);
}

// Windows that stand out of the design count for their part of it.
TEST_F(tools, fillsStayInTheDesign) {
    c->addBox(0, 0, 10300, 20100, 2);
    c->deselectAll();
    drawing.densityFill(1, 30, 15, 10, 10, 1000);
    EXPECT_EQ(c->minimum(), QPoint(0, 0));
    EXPECT_EQ(c->maximum(), QPoint(10300, 20100));
    const auto densityIn = [this](QPoint origin, int width, int height) {
        return c->getDensityLayer(1, origin, width, height, 0, 0, 1, 1).first();
    };
    EXPECT_NEAR(densityIn({0, 0}, 10300, 20100), 0.3, 0.01);
    EXPECT_NEAR(densityIn({0, 0}, 650, 20100), 0.3, 0.03) << "at the border";
    // These windows move on by 100, so most do not line up with the windows of 1000 used for
    // filling. The last one ends at the border, 9300 + 1000 = 10300.
    for (int x = 0; x <= 9300; x += 100)
        EXPECT_NEAR(densityIn({x, 0}, 1000, 20100), 0.3, 0.01) << "a check has other windows: " << x;
}

TEST_F(tools, fillsFindRoomBesideRoundShapes) {
    constexpr int pitch = 40000;
    for (int i = 0; i < 100; i++) c->addCircle(1, QPoint(i % 10, i / 10) * pitch, 5000, 48);
    c->deselectAll();
    drawing.densityFill(1, 50, 10000, 10000, 10000, 100000);
    EXPECT_GT(c->countSelect().polygons, 50);
}

double distance(QPoint point, QPoint a, QPoint b) {
    // Beyond an end of the line that end counts: for (13, 4) and a line from (0, 0) to (10, 0) the
    // share 1.3 is held at 1, which leaves (3, 4), a distance of 5. length is the square of the
    // length, and a line without any is measured from its first point.
    const QPointF p = QPointF(point) - a, line = QPointF(b) - a;
    const double length = QPointF::dotProduct(line, line);
    const QPointF rest = p - line * (length > 0 ? std::clamp(QPointF::dotProduct(p, line) / length, 0.0, 1.0) : 0);
    return std::hypot(rest.x(), rest.y());
}

TEST_F(tools, fillsKeepTheirWholeDistanceToSlantedShapes) {
    for (int i = 0; i < 40; i++) {
        const QPoint at(i * 7919 % 40000, i * 104729 % 40000);
        c->addPolygon({at, at + QPoint(1500 + i * 37, 777), at + QPoint(311, 2999 - i * 53), at}, 1);
    }
    c->deselectAll();
    drawing.densityFill(1, 70, 50, 300, 100, 5000);
    rings fills, shapes;
    for (element* e : c->elements()) (e->select ? fills : shapes).append(e->getPoints());
    // Without fills the least distance would stay at 1e9 and the test would pass for nothing.
    ASSERT_GT(fills.size(), 100);
    double least = 1e9;
    // Polygons that do not meet are closest at a corner of one of them, so corners against edges,
    // taken both ways round, are enough.
    for (const pointArray& fill : fills)
        for (const pointArray& shape : shapes)
            for (const auto& [points, edges] : {std::pair(fill, shape), std::pair(shape, fill)})
                for (QPoint p : points)
                    for (qsizetype i = 1; i < edges.size(); i++)
                        least = std::min(least, distance(p, edges.at(i - 1), edges.at(i)));
    EXPECT_GE(least, 50);
}

// It reaches many windows, and is outlined once for all of them.
TEST_F(tools, fillBesideALongShapeAsBesideItsParts) {
    rings fills[2];
    for (const bool inOne : {true, false}) {
        c->selectAll();
        c->deleteSelect();
        pointArray comb{{0, 0}, {30000, 0}};
        for (int x = 30000; x > 0; x -= 100) {
            // Each step adds a tooth 40 wide that reaches up to 2000, and a gap of 60. The other
            // round builds the same region from single boxes.
            comb += pointArray{{x, 2000}, {x - 40, 2000}, {x - 40, 100}, {x - 100, 100}};
            if (!inOne) c->addBox(x - 40, 0, 40, 2000, 1);
        }
        comb.append(QPoint(0, 0));
        if (inOne)
            c->addPolygon(comb, 1);
        else
            c->addBox(0, 0, 30000, 100, 1);
        c->addBox(0, 5000, 100, 100, 1);
        c->deselectAll();
        drawing.densityFill(1, 60, 50, 100, 50, 1000);
        for (element* e : c->elements())
            if (e->select) fills[inOne].append(e->getPoints());
    }
    EXPECT_GT(fills[0].size(), 100);
    EXPECT_EQ(difference(fills[0], fills[1]), 0);
}

TEST_F(tools, fillNothingWhereItMakesNoSense) {
    c->addBox(0, 0, 100, 100, 1);
    // The first three lack a density, a size or a spacing; in the last the box already covers its
    // window of 100 by 100.
    for (const auto& [density, size, spacing] :
         {std::tuple(0.0, 10, 10), std::tuple(50.0, 0, 10), std::tuple(50.0, 10, 0), std::tuple(50.0, 10, 10)})
        drawing.densityFill(1, density, 1, size, spacing, 100);
    EXPECT_EQ(c->countElements(), 1);
}

}  // namespace
