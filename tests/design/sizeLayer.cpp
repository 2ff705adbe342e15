/*
 * Checks how shapes of a layer shrink when they touch, overlap or were cut apart, and what the
 * user is told about it. The tests draw into a fresh cell, call sizeLayer with a negative
 * distance, and compare the covered area with a sum done by hand or with a layer that was merged
 * before it shrank. Areas are measured on a merged copy, so overlaps don't count twice; where it
 * matters, the number of shapes is checked as well.
 */
#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/cellrefArray.h"
#include "design/layoutDesign.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <QScopedValueRollback>

#include <random>

namespace {

struct sized {
    struct design : layoutDesign {
        // Keeps the last message only, so each check has to follow the command it is about.
        void tell(const QString& text) override { told = text; }
        QString told;
    };
    sized() { d.currentCell = d.addCell("top"); }
    int count(int layer) {
        int n = 0;
        for (element* e : d.currentCell->elements()) n += e->layerNum == layer;
        return n;
    }
    // Whatever overlaps counts once.
    double covered(int layer) {
        // Layer 99 holds the merged copy and is emptied again, so that the next call starts from
        // nothing. No test may draw on it.
        booleanHandler(&d).boolOnLayer(layer, -1, 99, "A merge");
        const double area = d.currentCell->areaLayer(99);
        d.deleteLayer(99);
        return area;
    }
    design d;
};

// A plate with holes and a mesh of wires, which lies in many tiles.
TEST(sizeLayer, whatTilesHaveCutShrinksAsAWhole) {
    constexpr int n = 30;
    for (const int mostPoints : {8191, 200}) {
        // The limit is global; it gets its old value back at the end of each pass, also when a
        // check leaves early.
        const QScopedValueRollback limit(setup::gdsMaxPoints, mostPoints);
        sized s;
        cell* const c = s.d.currentCell;
        c->addBox(0, 0, n * 1000, n * 1000, 1);
        for (int i = 0; i < n; i++)
            for (int j = 0; j < n; j++) c->addBox(i * 1000 + 400, j * 1000 + 400, 200, 200, 2);
        booleanHandler(&s.d).boolOnLayer(1, 2, 3, "A-B", 7, 9);
        // The 900 holes alone have 3600 corners, so a limit of 200 points forces several polygons,
        // while 8191 leaves room for one.
        EXPECT_EQ(s.count(3) > 1, mostPoints == 200);
        // Each field of 1000 x 1000 loses a hole of 200 x 200, which leaves 960000.
        EXPECT_EQ(s.covered(3), n * n * 960000);
        s.d.sizeLayer(3, -50);
        // The plate loses 50 at each side, 30000 becoming 29900, while each hole grows from 200 to
        // 300. Shrinking at the cuts between pieces would give less.
        EXPECT_EQ(s.covered(3), (n * 1000 - 100) * (n * 1000 - 100) - n * n * 300 * 300) << mostPoints;
    }
}

// Where four meet, where a narrow one ends at a wide one, and crossings. Files may have each of them as a polygon.
TEST(sizeLayer, rectanglesThatTouchStayTogetherAndRectangles) {
    for (const bool asPolygons : {false, true}) {
        sized s;
        cell* const c = s.d.currentCell;
        const auto add = [&](int x, int y, int w, int h) {
            if (asPolygons)
                c->addPolygon({{x, y}, {x + w, y}, {x + w, y + h}, {x, y + h}, {x, y}}, 1);
            else
                c->addBox(x, y, w, h, 1);
        };
        for (int i : {0, 1000})
            for (int j : {0, 1000}) add(i, j, 1000, 1000);
        add(2000, 500, 3000, 200);
        add(2500, 0, 200, 3000);  // crosses that
        for (int i = 0; i < 4; i++) add(100 * i, 5000, 100, 200);
        c->addPolygon({{3000, 0}, {4000, 0}, {4000, 900}, {3800, 900}, {3800, 200}, {3000, 200}, {3000, 0}}, 1);
        s.d.sizeLayer(1, -50);
        EXPECT_EQ(s.count(1), 11);
        // In order: the four squares as one of 2000, the long strip, the upright one less their
        // crossing, the four narrow ones as one of 400 x 200, then both arms of the bend less
        // where it crosses the strip. The strip is still 3000 long, as its left end follows the
        // edge of the square from 2000 to 1950.
        EXPECT_EQ(s.covered(1),
                  1900 * 1900 + 3000 * 100 + 100 * 2900 - 100 * 100 + 300 * 100 + 900 * 100 + 100 * 700 - 100 * 100);
        int rectangles = 0, bends = 0;
        for (element* e : c->elements()) {
            // A closed rectangle has five points, the first one being repeated; the bend has six
            // corners and so seven points.
            rectangles += e->isBox() || e->getPoints().size() == 5;
            bends += e->getPoints().size() == 7;
        }
        EXPECT_EQ(rectangles, 9);  // the one that the narrow one ends at has got a corner more
        EXPECT_EQ(bends, 1);
    }
}

// Rails that wires only just reach, crossings, frames, shapes in others.
TEST(sizeLayer, whatTouchesShrinksAsIfItWereMergedFirst) {
    // The fixed seed gives the same shapes in each run, so a round that fails can be repeated.
    std::mt19937 random(5);
    // Multiples of 10 from 0 to below - 10, which makes shared edges and corners frequent.
    const auto number = [&](int below) { return 10 * int(random() % (below / 10)); };
    for (int round = 0; round < 150; round++) {
        sized s;
        cell* const c = s.d.currentCell;
        for (int i = 0; i < 12; i++) {
            const int x = number(1500), y = number(1500), r = 50 + number(300);
            // Each third round has boxes only; in the others boxes and frames take turns.
            switch (round % 3 == 0 ? 0 : i % 2) {
                case 0:
                    c->addBox(x, y, 50 + number(800), 50 + number(300), 1);
                    break;
                case 1:
                    // A square of 3r with a hole of r in its middle. The outline goes in along the
                    // diagonal from the corner and returns the same way.
                    c->addPolygon({{x, y},
                                   {x + 3 * r, y},
                                   {x + 3 * r, y + 3 * r},
                                   {x, y + 3 * r},
                                   {x, y},
                                   {x + r, y + r},
                                   {x + r, y + 2 * r},
                                   {x + 2 * r, y + 2 * r},
                                   {x + 2 * r, y + r},
                                   {x + r, y + r},
                                   {x, y}},
                                  1);
                    break;
            }
            // Exact duplicates have to shrink like a single shape.
            if (i % 4 == 0) c->addElement(c->firstElement->thisElement->copy());
        }
        const int by = 10 + number(100);
        booleanHandler(&s.d).boolOnLayer(1, -1, 2, "A merge");
        s.d.sizeLayer(1, -by);
        s.d.sizeLayer(2, -by);
        // Layer 3 unites both results. Only if it covers no more than either of them do they lie
        // in the same place; equal areas alone wouldn't show that.
        booleanHandler(&s.d).boolOnLayer(1, 2, 3, "A+B");
        ASSERT_EQ(s.covered(1), s.covered(3)) << "round " << round << ", by " << by;
        ASSERT_EQ(s.covered(2), s.covered(3)) << "round " << round << ", by " << by;
    }
}

// As masks have them: a pin on the wire and a path along the rail leave both joined.
TEST(sizeLayer, eachDatatypeShrinksByItselfAndSoDoPaths) {
    sized s;
    cell* const c = s.d.currentCell;
    c->addBox(0, 0, 10000, 1000, 1)->datatype = 20;
    for (const short datatype : {20, 16}) c->addBox(1000, 1000, 200, 4000, 1)->datatype = datatype;
    c->addBox(0, 0, 10000, 200, 2);
    c->addBox(1000, 200, 200, 4000, 2);
    c->addPath({{0, 100}, {10000, 100}}, 2, 200);
    for (const int layer : {1, 2}) s.d.sizeLayer(layer, -20);
    // Takes away the pin of the other datatype, so that the area below is that of datatype 20
    // alone.
    s.d.deleteLayer(1, 16);
    // The rail shrinks at all four sides. The wire reaches from its new edge at 980 up to 4980,
    // still 4000 long.
    EXPECT_EQ(s.covered(1), 9960 * 960 + 160 * 4000);
    EXPECT_EQ(s.covered(2), 10000 * 160 + 160 * 4000);  // the flat ends of the path stay
}

// Slices of a bend, as programs for photonics write them.
TEST(sizeLayer, whatSharesASlantedEdgeStaysTogether) {
    sized s;
    const QPoint outer[] = {{0, 0}, {4000, 300}, {7000, 1900}, {9000, 5000}},
                 inner[] = {{-50, 700}, {3800, 950}, {6500, 2400}, {8400, 5300}};
    for (int i = 0; i < 3; i++)
        s.d.currentCell->addPolygon({outer[i], outer[i + 1], inner[i + 1], inner[i], outer[i]}, 1);
    booleanHandler(&s.d).boolOnLayer(1, -1, 2, "A merge");
    for (const int layer : {1, 2}) s.d.sizeLayer(layer, -20);
    booleanHandler(&s.d).boolOnLayer(1, -1, 3, "A merge");
    // Had the slices drawn back from the edges they share, gaps would leave three pieces.
    EXPECT_EQ(s.count(3), 1);
    EXPECT_NEAR(s.covered(1), s.covered(2), 20000);  // rounded corners
}

// The second one has a step of 2 beside the first one's corner.
TEST(sizeLayer, aSlantedEdgeThatIsNotSharedLeavesTheCornersOfOthers) {
    sized s;
    s.d.currentCell->addPolygon({{60, 100}, {102, 100}, {102, 200}, {60, 200}, {60, 100}}, 1);
    s.d.currentCell->addPolygon({{0, 0}, {100, 0}, {100, 100}, {50, 100}, {0, 50}, {0, 0}}, 1);
    booleanHandler(&s.d).boolOnLayer(1, -1, 2, "A merge");
    for (const int layer : {1, 2}) s.d.sizeLayer(layer, -1);
    EXPECT_EQ(s.covered(1), s.covered(2));
}

// Slanted ones shrink by themselves, and paths stay paths.
TEST(sizeLayer, whatCrossesAtASlantStaysAsItIs) {
    sized s;
    cell* const c = s.d.currentCell;
    c->addPath({{0, 0}, {5000, 0}}, 1, 200);
    c->addPath({{1000, -1000}, {3000, 1000}}, 1, 200);
    c->addPolygon({{3000, 1000}, {4000, 0}, {4100, 100}, {3100, 1100}, {3000, 1000}}, 1);
    s.d.sizeLayer(1, -20);
    int paths = 0;
    qsizetype points = 0;
    for (element* e : c->elements()) paths += e->isPath(), points += e->getPoints().size();
    EXPECT_EQ(paths, 2);
    // The counts of points are those drawn, so nothing was cut where the shapes cross.
    EXPECT_EQ(points, 2 + 2 + 5);
}

TEST(sizeLayer, tellsWhereAScaleMakesItAnotherDistance) {
    sized s;
    cell* const chip = s.d.addCell("chip");
    chip->addBox(0, 0, 100, 100, 1);
    // Placed at five times its size, the cell turns a distance of 10 into 50.
    s.d.currentCell->addCellrefArray(chip, {0, 0}, {1000, 1000}, 2, 2)->scale(5);
    // Nothing lies on layer 2, so there is no scale to tell about.
    s.d.sizeLayer(2, 10);
    EXPECT_EQ(s.d.told, "");
    s.d.sizeLayer(1, 10);
    EXPECT_TRUE(s.d.told.endsWith("chip (5x)")) << s.d.told.toStdString();
    s.d.sizeLayer(1, -10);
    for (const char* remark : {"can't be undone", "merge the layer first", "chip (5x)"})
        EXPECT_TRUE(s.d.told.contains(remark)) << s.d.told.toStdString();
    s.d.removeScaledCellref();
    EXPECT_TRUE(s.d.told.startsWith("Arrays stay as they are: 1")) << s.d.told.toStdString();
}

TEST(boolOnLayer, tellsThatTheOldShapesAreStillThere) {
    sized s;
    s.d.currentCell->addBox(0, 0, 100, 100, 1);
    s.d.currentCell->addBox(50, 0, 100, 100, 2);
    booleanHandler(&s.d).boolOnLayer(1, 2, 3, "A-B");
    EXPECT_EQ(s.d.told, "Boolean: complete");
    // The target is also an input here, and its old shapes stay beside the result.
    booleanHandler(&s.d).boolOnLayer(1, 2, 1, "A-B");
    EXPECT_TRUE(s.d.told.contains("above the shapes that layer 1 had before")) << s.d.told.toStdString();
}

}  // namespace
