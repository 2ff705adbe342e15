/*
 * Checks a cell as the container of a layout's elements: the order of its list, selection,
 * conversion, transformation, comparison, extent and picking by position. Many tests build a small
 * cell, run one command and compare described(), which gives a line per element with its kind,
 * layer and extent and a star if it is selected. Shapes that a command can't treat are counted by
 * an untreatedShapes object made beforehand. Work that is ended early must leave a cell as it was,
 * and an extent must not be remembered half measured. The layer table is shared by the tests, so
 * changed settings such as locks are put back.
 */
#include "database/cell.h"

#include "database/abortCheck.h"
#include "database/designs.h"
#include "database/hastyMeasures.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "database/untreatedShapes.h"
#include "endedWork.h"
#include "layers/layers.h"

#include <gtest/gtest.h>

#include <functional>
#include <thread>

namespace {

// The pointers tell whether the very same element survives, which equal descriptions can't.
std::vector<element*> listOf(cell& c) {
    std::vector<element*> list;
    for (element* e : c.elements()) list.push_back(e);
    return list;
}

TEST(cell, holdsItsElementsNewestFirst) {
    cell c;
    EXPECT_EQ(c.cellName, "noname");
    element* a = c.addBox(0, 0, 10, 10, 1);
    element* b = c.addBox(0, 0, 20, 20, 1);
    auto* tail = new elementList(a->copy());
    // The chain goes in front as a whole and its links are used as they are: tail is the second
    // entry of c afterwards.
    c.addElements(new elementList(b->copy(), tail));
    EXPECT_EQ(described(c),
              (QStringList{"box 1 0,0..20,20", "box 1 0,0..10,10", "box 1 0,0..20,20", "box 1 0,0..10,10"}));
    EXPECT_EQ(c.firstElement->nextElement, tail);
    std::unique_ptr<cell> copy(c.copy());
    EXPECT_EQ(copy->createdTime, c.createdTime);
    // The copy begins with a box of the other size, so its order must not be taken for that of its
    // source.
    EXPECT_EQ(described(*copy).first(), "box 1 0,0..10,10");
}

TEST(cell, keepsAndCountsWhatIsTooSmallForACommand) {
    for (void (cell::*command)(int) : {&cell::roundSelect, &cell::edgeRemoveSelect}) {
        cell c;
        c.addPolygon({{0, 0}, {3000, 0}, {0, 3000}, {0, 0}}, 1);
        c.addPolygon({{10, 10}, {30, 10}, {10, 30}, {10, 10}}, 1);
        c.addBox(10, 10, 30, 30, 1);
        c.addPath({{10, 10}, {40, 10}}, 1, 20);
        c.selectAll();
        const QStringList before = described(c);
        const bool onlyPolygons = command == &cell::edgeRemoveSelect;
        // The counter has to exist before the command runs, because the command returns nothing
        // and reports shapes it leaves alone only here.
        untreatedShapes untreated;
        (c.*command)(100);
        // Rounding by 100 has no room in the small triangle, the box and the path.
        // edgeRemoveSelect() counts the small triangle alone.
        EXPECT_EQ(untreated.count, onlyPolygons ? 1 : 3);
        EXPECT_EQ(described(c), before);
    }
}

TEST(cell, slimShapesKeepTheirAreaInPieces) {
    const struct {
        int length, width, size;
        bool treated;
    } cases[] = {{3000, 2, 0, false}, {1000000, 500, 1000, true}, {200000, 50, 10000, true}, {200000, 500, 200, true}};
    for (const auto& [length, width, size, treated] : cases) {
        cell c;
        c.addBox(0, 0, length, width, 1);
        c.selectAll();
        untreatedShapes untreated;
        c.fractureTriangleSelect(size);
        double area = 0;
        // areaSelected() measures a shape whether or not it is selected, so pieces that lost their
        // selection would still be counted.
        for (element* e : c.elements()) area += e->areaSelected();
        EXPECT_EQ(area, double(length) * width);
        EXPECT_EQ(untreated.count, !treated);
        EXPECT_EQ(c.countElements() > 1, treated);
        if (treated && size > 0) {
            // The number of pieces has to stay in proportion to the size asked for. 200000 by 500
            // in pieces of 200 may take 40 * 1000 * 2 = 80000; in the other rows width / size is 0
            // in whole numbers and max() makes it 1.
            EXPECT_LT(c.countElements(), 40.0 * length / size * std::max(1, width / size));
        }
    }
}

TEST(cell, whatBoxesDoNotFillStays) {
    cell c;
    c.addPolygon({{0, 0}, {200, 2700}, {100, 3500}, {0, 0}}, 1);
    c.selectAll();
    const QStringList before = described(c);
    untreatedShapes untreated;
    std::thread(&untreatedShapes::add).join();  // what another window does isn't counted
    c.fractureBoxSelect(0);
    // Boxes can't fill slanted edges, so the triangle stays whole instead of losing area, and it
    // is counted.
    EXPECT_EQ(described(c), before);
    EXPECT_EQ(untreated.count, 1);
}

TEST(cell, cleaningDropsWhatIsNoShape) {
    cell c;
    c.addBox(0, 0, 0, 10, 1);
    c.addBox(0, 0, 5, 5, 1);
    c.addPath({{0, 0}}, 1);
    c.addElement();
    EXPECT_EQ(c.countElements(), 4);
    // The box without width, the path of one point and the bare element go.
    c.clean();
    EXPECT_EQ(described(c), QStringList{"box 1 0,0..5,5"});
    c.deleteElement(c.firstElement->thisElement);
    EXPECT_EQ(c.firstElement, nullptr);
}

TEST(cell, deletingALayerKeepsReferences) {
    cell inner, c;
    inner.addBox(0, 0, 1, 1, 1);
    c.addBox(0, 0, 5, 5, 5);
    c.addText(5, {1, 1}, "t");
    // A reference has a layer number too, but it stands for a whole cell and must outlive the
    // deletion of that layer.
    c.addCellref(&inner, {0, 0})->layerNum = 5;
    c.deleteLayer(5);
    EXPECT_EQ(described(c), QStringList{"reference 5 0,0..1,1"});
}

TEST(cell, layersAndSelectionWalkAllElements) {
    cell inner, c;
    inner.cellName = "A";
    element* box3 = c.addBox(0, 0, 10, 10, 3);
    element* box4 = c.addBox(20, 0, 10, 10, 4);
    element* text = c.addText(4, {5, 5}, "VDD");
    element* reference = c.addCellref(&inner, {0, 0});
    // The exchange goes both ways. The text moves along from 4 to 3, which the label checks below
    // rely on.
    c.swapLayer(3, 4);
    EXPECT_EQ(box3->layerNum, 4);
    EXPECT_EQ(box4->layerNum, 3);
    c.selectCellref("a");
    EXPECT_EQ(c.selectedElement(nullptr), nullptr);
    c.selectCellref("A");
    EXPECT_EQ(c.selectedElement(nullptr), reference);
    // The argument is the element after which the search goes on, and null starts it. Null as the
    // result therefore ends a walk over the selection.
    EXPECT_EQ(c.selectedElement(reference), nullptr);
    c.deselectAll();
    c.selectText("VDD", -1);
    EXPECT_EQ(c.countSelect().texts, 1);
    c.deselectAll();
    c.selectLabeledShapesOnLayer(3, "vdd", 4);
    EXPECT_EQ(c.selectedElement(nullptr), nullptr);
    // The first layer is that of the label and the last that of the shape: since the swap the text
    // is on 3 and box3 on 4. Upper and lower case differ, as vdd above found nothing.
    c.selectLabeledShapesOnLayer(3, "VDD", 4);
    EXPECT_EQ(c.selectedElement(nullptr), box3);
    text->setPoints({{10, 10}});  // on the corner
    c.deselectLabeledShapesOnLayer(3, "", 4);
    EXPECT_EQ(c.selectedElement(nullptr), nullptr);
    // The rectangle names its larger y first and covers 8..25 by 3..12. It meets both boxes and
    // the text; the reference shows an empty cell and offers nothing to meet.
    EXPECT_EQ(c.selectTouchingOrOverlapping(QRect(QPoint(8, 12), QPoint(25, 3))), 3);
    EXPECT_FALSE(reference->select);
    EXPECT_EQ(c.removeText("VDD"), 1);
    EXPECT_EQ(c.removeText("VDD"), 0);
}

TEST(cell, roundShapesFollowTheirSegments) {
    cell c;
    EXPECT_TRUE(c.addCircle(1, {0, 0}, 1000, 4)
                    ->getPoints()
                    .identical({{1000, 0}, {0, 1000}, {-1000, 0}, {0, -1000}, {1000, 0}}));
    // With 0 the number of segments is chosen by the cell: 72 of 5 degrees each, and the first
    // point is repeated at the end.
    EXPECT_EQ(c.addCircle(1, {0, 0}, 1000, 0)->getPoints().size(), 73);
    const auto area = [](element* e) { return e->areaSelected() / (3.14159265 * 1e6); };
    EXPECT_NEAR(area(c.addSector({0, 0}, 1000, 0, 90, 1)), 0.25, 0.01);
    // A sector runs counterclockwise from the first angle to the second, so 90 to 0 is the long
    // way round, 270 of 360 degrees.
    EXPECT_NEAR(area(c.addSector({0, 0}, 1000, 90, 0, 1)), 0.75, 0.01);
    // The hole has half the radius and thus a quarter of the area, which leaves 0.75.
    EXPECT_NEAR(area(c.addDonut(1, {0, 0}, 500, 1000)), 0.75, 0.01);
    EXPECT_NEAR(area(c.addPolygonArc({0, 0}, 500, 1000, 0, 180, 1)), 0.375, 0.01);
    EXPECT_NEAR(area(c.addEllipse(1, {0, 0}, 1000, 500)), 0.5, 0.01);
    // The shorter side, 40, becomes the diameter, and the circle sits in the middle: 50 - 20 = 30
    // to 50 + 20 = 70.
    element* circle = c.addCircleBox({0, 0}, {100, 40}, 1);
    EXPECT_EQ(circle->minimum(), QPoint(30, 0));
    EXPECT_EQ(circle->maximum(), QPoint(70, 40));
    EXPECT_TRUE(c.addRoundedBox(0, 0, 100, 100, 0, 1)->isBox());
    // Two radii of 51 don't fit into a side of 100. The result is null then, so a caller has to
    // check it.
    EXPECT_EQ(c.addRoundedBox(0, 0, 100, 100, 51, 1), nullptr);
    EXPECT_EQ(c.addRoundedBox(0, 0, -100, 100, 20, 1)->minimum(), QPoint(-100, 0));
    // Each corner loses a triangle of 10 * 10 / 2 = 50, the four together 200 of 10000.
    EXPECT_EQ(c.addChamferedBox(0, 0, 100, 100, 10, 1)->areaSelected(), 9800);
}

TEST(cell, boxesWithOtherCornersEndWhereTheCoordinatesDo) {
    cell c;
    constexpr int most = std::numeric_limits<int>::max();
    for (const auto add : {&cell::addRoundedBox, &cell::addChamferedBox}) {
        // 2e9 + 1e9 is beyond 2147483647. The far corner is held at that limit; a sum that wrapped
        // round would land on the negative side.
        element* e = (c.*add)(2000000000, 0, 1000000000, 1000, 100, 1);
        EXPECT_EQ(e->minimum(), QPoint(2000000000, 0));
        EXPECT_EQ(e->maximum(), QPoint(most, 1000));
        e = (c.*add)(0, 2000000000, 1000, 1000000000, 100, 1);
        EXPECT_EQ(e->minimum(), QPoint(0, 2000000000));
        EXPECT_EQ(e->maximum(), QPoint(1000, most));
    }
    EXPECT_EQ(c.addRoundedBox(-2000000000, 0, -1000000000, 1000, 100, 1)->minimum(), QPoint(-most - 1, 0));
}

TEST(cell, fivePointsBecomeABoxOnlyWhenTheyAreOne) {
    cell c;
    EXPECT_TRUE(c.addBox({{0, 0}, {10, 0}, {10, 20}, {0, 20}, {0, 0}}, 1)->isBox());
    // The repeated first point is needed: four corners without it stay a polygon.
    EXPECT_TRUE(c.addBox({{0, 0}, {10, 0}, {10, 20}, {0, 20}}, 1)->isPolygon());
    EXPECT_TRUE(c.addBox({{0, 0}, {11, 0}, {10, 20}, {0, 20}, {0, 0}}, 1)->isPolygon());
    EXPECT_TRUE(c.addBox({{0, 0}, {10, 20}, {10, 0}, {0, 20}, {0, 0}}, 1)->isPolygon());  // crosses itself
}

TEST(cell, conversionsKeepOrSetTheSelection) {
    cell c;
    selected(c.addPath({{0, 0}, {100, 0}}, 1, 10));
    c.addBox(0, 0, 10, 20, 2);
    c.toPolygon();
    EXPECT_EQ(described(c), (QStringList{"polygon 2 0,0..10,20", "*polygon 1 0,-5..100,5"}));
    c.toBoxSelect();
    EXPECT_EQ(described(c), (QStringList{"polygon 2 0,0..10,20", "*box 1 0,-5..100,5"}));
    c.toPath();
    EXPECT_EQ(described(c), (QStringList{"path 2 0,0..10,20", "*path 1 0,-5..100,5"}));
    c.closeToPolygonSelect();
    EXPECT_EQ(described(c), (QStringList{"path 2 0,0..10,20", "*polygon 1 0,-5..100,5"}));
    c.toLines();
    // The four sides of the polygon become paths beside the one that was there already, which
    // makes 5.
    EXPECT_EQ(c.countElements(), 5);
    EXPECT_EQ(c.countSelect().paths, 0);
    // a text stays a text while no letters can be drawn
    cell labels;
    labels.addText(1, {0, 0}, "");
    labels.addText(1, {0, 0}, "x")->setWidth(0);
    labels.textToPolygon(0);
    EXPECT_TRUE(labels.firstElement->thisElement->isText());
}

TEST(cell, transformationsMoveBoxesAsAWhole) {
    // A step works on a selected box of 10 by 20 at the origin. A plain function pointer is
    // enough, as the lambdas capture nothing.
    struct step {
        const char* name;
        void (*run)(cell&);
        QString result;
    };
    for (const step& s : {
             step{"turn",
                  [](cell& c) {
                      // The turn is counterclockwise: the corner 10,20 lands on -20,10.
                      c.rotateSelect(90, {0, 0});
                  },
                  "*box 1 -20,0..0,10"},
             step{"mirror at a line",
                  [](cell& c) {
                      c.mirrorSelect({0, 0}, {0, 10});
                  },
                  "*box 1 -10,0..0,20"},
             step{"mirror at a diagonal",
                  [](cell& c) {
                      c.mirrorSelect({0, 0}, {5, 5});
                  },
                  "*box 1 0,0..20,10"},
             step{"mirror at a point",
                  [](cell& c) {
                      // Two equal points give no line, so the mirror is the point itself.
                      c.mirrorSelect({0, 0}, {0, 0});
                  },
                  "*box 1 -10,-20..0,0"},
             step{"scale",
                  [](cell& c) {
                      // The factors are the distances of the third point from the first over those
                      // of the second: 20 / 10 = 2 across and 20 / 20 = 1 upwards.
                      c.scaleSelect({0, 0}, {10, 20}, {20, 20});
                  },
                  "*box 1 0,0..20,20"},
             step{"scale one axis",
                  [](cell& c) {
                      // The second point is level with the first, so no factor can be had for the
                      // height. It stays at 20, whatever the 7 says.
                      c.scaleSelect({0, 0}, {10, 0}, {30, 7});
                  },
                  "*box 1 0,0..30,20"},
             step{"mirroring scale",
                  [](cell& c) {
                      c.scaleSelect({0, 0}, {10, 20}, {-10, 20});
                  },
                  "*box 1 -10,0..0,20"},
             step{"map",
                  [](cell& c) {
                      strans t;
                      t.translate(5, 6);
                      c.mapSelect(t);
                  },
                  "*box 1 5,6..15,26"},
         }) {
        cell c;
        selected(c.addBox(0, 0, 10, 20, 1));
        s.run(c);
        EXPECT_EQ(described(c), QStringList{s.result}) << s.name;
    }
    cell oblique;
    selected(oblique.addBox(0, 0, 10, 20, 1));
    // At 45 degrees the sides are no longer parallel to the axes, which a box can't express.
    oblique.rotateSelect(45, {0, 0});
    EXPECT_TRUE(oblique.firstElement->thisElement->isPolygon());
}

// All processors work on a large cell. It comes out as small ones with the same elements do.
TEST(cell, transformationsOfALargeCellAreTheSame) {
    cell inner;
    inner.addBox(0, 0, 10, 10, 1);
    const auto add = [&inner](cell& c, int i) {
        const int x = i % 300 * 40, y = i / 300 * 40;
        element* const kinds[] = {c.addBox(x, y, 20, 10, 1), c.addPath({{x, y}, {x + 10, y + 5}}, 2, 4),
                                  c.addPolygon({{x, y}, {x + 30, y}, {x, y + 20}, {x, y}}, 3),
                                  c.addText(4, {x, y}, "text"), c.addCellref(&inner, {x, y})};
        // Which kinds stay unselected shifts with i, so neighbours in the list need different
        // treatment.
        for (int k = 0; k < 5; ++k)
            if ((i + k) % 3) kinds[k]->selectAll();
        // The rectangle catches the corner at x,y alone. With i = 3 the box is unselected up to
        // here and ends with only that corner marked.
        if (i % 3 == 0) kinds[i % 2 ? 0 : 2]->pSelect(QRect(QPoint(x - 1, y + 1), QPoint(x + 1, y - 1)));
    };
    constexpr int many = 8000, few = 100;
    const auto turn = [](cell& c) {
        c.rotateSelect(30, {7, 9});
        c.mirrorSelect({0, 0}, {0, 10});
        strans t;
        t.translate(5, 6);
        c.mapSelect(t);
    };
    cell large;
    QStringList expected;
    for (int i = 0; i < many; i += few) {
        cell small;
        for (int k = i; k < i + few; ++k) add(large, k), add(small, k);
        turn(small);
        // A cell lists its newest element first, so the lines of a later small cell go before
        // those of the earlier ones.
        expected = described(small) + expected;
    }
    turn(large);
    EXPECT_EQ(described(large), expected);
}

TEST(cell, aMirroringScaleKeepsReferencesTheirSize) {
    cell inner, c;
    inner.addBox(0, 0, 10, 10, 1);
    cellref* r = c.addCellref(&inner, {100, 0});
    r->select = true;
    // The factor across is -1. The reference has to take it as a mirroring with magnification 1,
    // and its extent goes from 100..110 to -110..-100.
    c.scaleSelect({0, 0}, {1, 1}, {-1, 1});
    EXPECT_DOUBLE_EQ(r->trans->magnification, 1);
    EXPECT_EQ(c.minimum(), QPoint(-110, 0));
    EXPECT_EQ(c.maximum(), QPoint(-100, 10));
}

TEST(cell, copiesGoToTheEndAndAreSelected) {
    cell c;
    selected(c.addBox(0, 0, 1, 1, 1));
    selected(c.addBox(0, 0, 2, 2, 2));
    // The originals lose their selection to the copies, so a command that follows acts on the
    // copies alone.
    c.copySelect({10, 0});
    EXPECT_EQ(described(c),
              (QStringList{"box 2 0,0..2,2", "box 1 0,0..1,1", "*box 1 10,0..11,1", "*box 2 10,0..12,2"}));
}

TEST(cell, comparisonPairsEveryElement) {
    // The layer table outlives this test, so the lock has to be undone at the end.
    layers::getNum(9)->locked = true;
    cell a, b, more;
    for (int layer : {1, 9, 1}) a.addBox(0, 0, 10 * layer, 10, layer);
    for (int layer : {1, 1, 9}) b.addBox(0, 0, 10 * layer, 10, layer);
    for (int layer : {1, 1, 9, 9}) more.addBox(0, 0, 10 * layer, 10, layer);
    // The order of the elements doesn't matter, but each one can be a partner only once: the
    // second box on layer 9 in more is left over. A locked layer is compared too.
    EXPECT_TRUE(a.identical(&b));
    EXPECT_FALSE(a.identical(&more));
    EXPECT_FALSE(more.identical(&a));
    EXPECT_EQ(more.selectedElement(nullptr), nullptr);
    // Unlike identical(), compare() selects what found no partner, here one of the two equal boxes
    // on layer 9.
    a.compare(&more);
    EXPECT_EQ(a.selectedElement(nullptr), nullptr);
    EXPECT_EQ(described(more).filter("*"), QStringList{"*box 9 0,0..90,10"});
    layers::getNum(9)->locked = false;

    cell flat, round;
    flat.addPath({{0, 0}, {100, 0}}, 1, 10);
    round.addPath({{0, 0}, {100, 0}}, 1, 10)->setCap(1);
    // Both paths have the same points and width. The cap alone makes them differ.
    EXPECT_FALSE(flat.identical(&round));
}

TEST(cell, strippingKeepsTheOldestOfEqualElements) {
    cell c;
    element* oldest = c.addBox(0, 0, 1, 1, 1);
    c.addBox(0, 0, 1, 1, 1);
    element* other = c.addBox(0, 0, 2, 2, 1);
    c.addBox(0, 0, 1, 1, 1);
    c.stripIdenticalElements();
    // Three boxes are equal. The one added first, at the end of the list, is kept, and other stays
    // in its place.
    EXPECT_EQ(listOf(c), (std::vector<element*>{other, oldest}));
}

TEST(cell, structuresAreReplacedWhereTheyOccurAsAWhole) {
    cell t, c;
    t.addBox(0, 0, 10, 10, 1);
    t.addText(1, {5, 5}, "x");
    for (QPoint at : {QPoint(100, 0), QPoint(0, 200)}) {
        c.addBox(at.x(), at.y(), 10, 10, 1);
        c.addText(1, at + QPoint(5, 5), "x");
    }
    c.addBox(500, 500, 10, 10, 1);
    // Two places hold the box together with its text, so four elements become two references. The
    // box at 500,500 has no text and stays.
    EXPECT_EQ(c.groupStructure(&t), 2);
    EXPECT_EQ(c.countElements(), 3);
    EXPECT_EQ(described(c).last(), "box 1 500,500..510,510");
    EXPECT_EQ(described(c).filter("reference").size(), 2);
    EXPECT_EQ(c.maximum(), QPoint(510, 510));
    // A cell can't be replaced by a reference to itself, and c already refers to t. A reference
    // the other way would make a cell contain itself.
    EXPECT_EQ(t.groupStructure(&t), 0);
    EXPECT_EQ(t.groupStructure(&c), 0);
}

TEST(cell, holesComeOutOnTheirLayer) {
    cell c;
    element* donut = selected(c.addDonut(1, {0, 0}, 500, 1000));
    // The filled outline goes to layer 2 and the hole to layer 3, as new selected polygons. The
    // donut stays, unselected, and its area is the difference of the two.
    c.detachHolesSelect(2, 3);
    EXPECT_FALSE(donut->select);
    EXPECT_EQ(c.countSelect().polygons, 2);
    EXPECT_NEAR(c.areaLayer(2) - c.areaLayer(3), donut->areaSelected(), 1);
}

// Where all cut lines begin at one corner, the turns there don't tell which way the outline runs.
TEST(cell, holesAreNoOutlines) {
    cell c;
    pointArray plate{{0, 0}, {10000, 0}, {10000, 10000}, {0, 10000}, {0, 0}};
    // Each hole is reached by a cut from 0,0 to its corner p, is walked round clockwise while the
    // plate runs counterclockwise, and is left by the same cut.
    for (QPoint p : {QPoint(7900, 3000), QPoint(3600, 4000), QPoint(1600, 5800), QPoint(5500, 6900)})
        plate << p << p + QPoint(0, 1000) << p + QPoint(1000, 1000) << p + QPoint(1000, 0) << p << QPoint(0, 0);
    selected(c.addPolygon(plate, 1));
    c.detachHolesSelect(2, 3);
    // The outline without holes is 10000 * 10000 = 1e8, and the four holes are 1000 * 1000 each.
    EXPECT_EQ(c.areaLayer(2), 1e8);
    EXPECT_EQ(c.areaLayer(3), 4e6);
}

// The outline would go on at the other end of the coordinates.
TEST(cell, aWireWithoutRoomForItsOutlineChangesNothing) {
    void (*const works[])(cell&) = {[](cell& c) { c.detachHolesSelect(3, 4); }, [](cell& c) { c.punchWithSelection(); },
                                    [](cell& c) { c.cropWithSelection(); }};
    for (const auto work : works) {
        cell c;
        // Half the width, 1000, beside the corner at 2147483000 gives 2147484000, which is more
        // than 2147483647.
        selected(c.addPath({{0, 0}, {2147483000, 0}, {2147483000, 5000}}, 1, 2000));
        c.addBox(0, -10, 100, 20, 2);
        c.addBox(0, 9000, 100, 20, 2);
        untreatedShapes untreated;
        work(c);
        EXPECT_EQ(c.countElements(), 3);
        EXPECT_EQ(untreated.count, 1);
    }
}

TEST(cell, theLayerCellCarriesTheTable) {
    // The old number of displayed layers is kept here and put back at the end, since other tests
    // see the same table.
    const int displayed = std::exchange(layers::displayedLayers, 40);
    layer* record = layers::getNum(33);
    record->setName("metal");
    record->setColor(10, 20, 30);
    record->setStyle(4);
    record->set3dView(100, 7);
    cell c;
    c.addBox(0, 0, 1, 1, 1);
    c.makeLayerCell();
    EXPECT_EQ(c.countElements(), 40);
    EXPECT_EQ(c.minimumLayer(33), QPoint(100, -10));
    *record = layer();
    // The record was set back to a fresh layer just before, so the values checked below can only
    // come from the cell.
    c.readLayerCell();
    EXPECT_EQ(record->getName(), "metal");
    EXPECT_EQ(record->pen.color(), QColor(10, 20, 30));
    EXPECT_EQ(record->style, 4);
    EXPECT_EQ(record->level3d, 100);
    EXPECT_EQ(record->thickness3d, 7);
    layers::displayedLayers = displayed;
}

TEST(cell, cutsMeshesAndSnapping) {
    cell c;
    selected(c.addBox(0, 0, 100, 20, 1));
    // The line reaches past the box on both sides and splits it at x = 30 into 30 and 70 by 20,
    // 2000 together.
    c.cutSelect({30, -10}, {30, 30});
    EXPECT_EQ(c.countElements(), 2);
    EXPECT_EQ(c.areaSelected(), 2000);
    EXPECT_TRUE(c.firstElement->thisElement->isBox());

    cell mesh;
    mesh.addBox(500, 0, 1, 1, 2);
    selected(mesh.addBox(0, 0, 100, 100, 1));
    mesh.toMeshSelect(10, 20);
    EXPECT_EQ(mesh.firstElement->thisElement->layerNum, 2);  // the wires come behind it
    EXPECT_GT(mesh.countElements(), 2);

    cell snapped;
    snapped.addBox(0, 0, 100, 100, 1);
    element* near = selected(snapped.addPolygon({{103, 2}, {150, 50}, {103, 99}, {103, 2}}, 1));
    // The left side at 103 is 3 away from the right side of the box at 100. That is within the 5
    // allowed, so it moves there.
    snapped.snapShapeSelect(5);
    EXPECT_EQ(near->minimum(), QPoint(100, 0));
}

// Whoever ends the work, at any moment, gets back what there was, single points included.
TEST(cell, changesOfTheSelectionAreWholeOrNone) {
    const pointArray corner{{0, 0}, {9, 0}, {0, 9}, {0, 0}};
    const std::function<void(cell&)> changes[] = {
        [](cell& c) {
            c.cutSelect({20, -50}, {20, 200});
        },
        [](cell& c) { c.toPolygonSelect(); },
        [](cell& c) { c.toPathSelect(); },
        [](cell& c) { c.toCircleSelect(); },
        [](cell& c) { c.toMeshSelect(2, 5); },
        [](cell& c) { c.detachHolesSelect(3, 4); },
        [](cell& c) { c.chamferSelect(4, 0, 0); },
        [](cell& c) { c.sizeadjustSelect(7); },
        [](cell& c) { c.sizeadjustSelect(7, 3); },
        [](cell& c) { c.mergeSelect(); },
        [&](cell& c) { c.minkowskiSumSelect(corner); },
        [](cell& c) { c.triangulateSelect(2); },
        [](cell& c) { c.fractureTriangleSelect(20); },
        [](cell& c) { c.fractureBoxSelect(20); },
        [](cell& c) { c.fractureTrapezoidSelect(20); },
        [](cell& c) { c.roundSelect(7); },
        [](cell& c) { c.edgeRemoveSelect(45); },
        [](cell& c) { c.snapShapeSelect(25); },
        [](cell& c) {
            c.rotateSelect(30, {0, 0});
        },
        [](cell& c) { c.flatSelect(); },
        [](cell& c) { c.flatAllSelect(); },
        [](cell& c) { c.cropWithSelection(); },
        [](cell& c) { c.punchWithSelection(); },
    };
    cell part, parts;
    part.addPolygon({{0, 0}, {60, 0}, {90, 90}, {0, 0}}, 1);
    parts.addCellrefArray(&part, {0, 0}, {100, 100}, 2, 2);
    // Each change is repeated and ended one question later every time, until it gets through
    // without being ended. So every moment at which it asks is tried.
    for (std::size_t i = 0; i < std::size(changes); i++)
        for (int questions = 0, ended = true; ended; questions++) {
            cell c;
            selected(c.addCellref(&parts, {0, 0}));
            c.addPath({{-20, 0}, {10, 70}, {-20, 0}}, 1, 10);
            selected(c.addText(1, {0, 0}, "ab"))->setWidth(20);
            c.addPolygon({{0, 0}, {90, 0}, {60, 80}, {0, 0}}, 1)->pSelect(QRect(QPoint(-5, 5), QPoint(5, -5)));
            selected(c.addPath({{0, 0}, {40, 0}, {40, 40}}, 1, 10));
            selected(c.addPolygon({{0, 0}, {80, 0}, {80, 80}, {60, 80}, {0, 0}}, 1));
            selected(c.addBox(0, 0, 50, 50, 1));
            // The description has only extents and the selection of whole elements. The number of
            // points and hasSelection() are added so that a lost single point shows as well.
            const auto state = [&c] {
                QString text = described(c).join('\n');
                for (element* e : c.elements())
                    text += QString(" %1:%2").arg(e->getPoints().size()).arg(e->hasSelection());
                return text;
            };
            const QString before = state();
            try {
                // The object lives only inside the try block, so the state is read afterwards
                // without any ending in force.
                const endedWork run(questions);
                changes[i](c);
                // This is reached only if the change returns. When workAborted is thrown instead,
                // ended keeps the true with which the round began.
                ended = run.isEnded();
            } catch (const workAborted&) {
            }
            // The comparison works both ways: ended work must change nothing, and finished work
            // must change something, so the shapes above have to give each command something to
            // do.
            EXPECT_EQ(state() == before, ended) << i << " after " << questions;
        }
}

TEST(cell, severalReadersMayAskForTheExtentFirst) {
    cell leaf;
    leaf.addBox(0, 0, 10, 10, 1);
    // The cells are new in every round, so their extents aren't known yet when the threads start
    // and all of them may try to measure first.
    for (int round = 0; round < 50; round++) {
        cell levels[20];
        cell* below = &leaf;
        for (cell& c : levels) {
            // Ten references in each of 20 levels place the leaf 10^20 times. The extent can only
            // be had if a level is measured once and not once per placement.
            for (int i = 0; i < 10; i++) c.addCellref(below, {i, i});
            below = &c;
        }
        std::vector<std::thread> readers;
        std::atomic<int> right = 0;
        for (int i = 0; i < 4; i++)
            readers.emplace_back([&, i] {
                extent box;
                unsigned long long count = 0;
                levels[19 - i].paintInfoGet(&box.lower, &box.upper, &count);
                // A level adds 9 to the 10 of the leaf, so level 19 reaches 10 + 20 * 9 = 190 and
                // each one below it 9 less.
                right += box.upper == QPoint(190 - 9 * i, 190 - 9 * i) && levels[19 - i].maximum() == box.upper;
            });
        for (std::thread& t : readers) t.join();
        // All threads are joined by now, so leaving the test here destroys no cell that is still
        // being read.
        ASSERT_EQ(right, 4);
    }
}

TEST(cell, itsExtentFollowsTheCellsBelow) {
    cell leaf, middle, top;
    element* const e = leaf.addBox(0, 0, 10, 10, 1);
    middle.addCellref(&leaf, {5, 0});
    top.addCellref(&middle, {0, 5});
    EXPECT_EQ(top.maximum(), QPoint(15, 15));
    leaf.addBox(0, 0, 40, 20, 1);
    // The box of 40 by 20 is two levels below and arrives as 40 + 5 by 20 + 5. Both cells above
    // must notice a change that was made only in the leaf.
    EXPECT_EQ(top.maximum(), QPoint(45, 25));
    leaf.selectAll();
    e->select = false;
    // Only e is left, so the extent has to shrink again and not merely grow.
    leaf.deleteSelect();
    EXPECT_EQ(top.maximum(), QPoint(15, 15));
    EXPECT_EQ(middle.maximum(), QPoint(15, 10));
}

// Whoever is told to stop leaves the measuring to the next one, at every level.
TEST(cell, isMeasuredOnlyAsLongAsSomebodyNeedsIt) {
    for (const int steps : {0, 2, 5, 40}) {
        cell part, top;
        for (int i = 0; i < 300'000; i++) part.addBox(i, 0, 10, 10, 1);
        for (int i = 0; i < 300'000; i++) top.addBox(0, i, 10, 10, 1);
        top.addCellref(&part, {0, 0});
        extent box;
        unsigned long long count = 0;
        std::atomic<int> asked = 0;
        {
            // The function is asked during the measuring and says stop from question steps + 1 on.
            // Its scope ends before the second call, which may then take its time.
            const hastyMeasures hasty([&] { return ++asked > steps; });
            top.paintInfoGet(&box.lower, &box.upper, &count);
        }
        EXPECT_GT(asked, steps) << "it goes on";
        // The stop has to reach the upper cell too. If only the inner one gave up, the other would
        // go on asking through its 300000 boxes.
        EXPECT_LT(asked, steps + 100);
        // What the interrupted call found must not be taken for the extent, so the same cell is
        // measured again.
        top.paintInfoGet(&box.lower, &box.upper, &count);
        EXPECT_EQ(count, 600'000);
        // The last box starts at 299999 and is 10 wide. The row in part gives the x and the column
        // in top the y.
        EXPECT_EQ(box.upper, QPoint(300'009, 300'009));
    }
}

// --- picking

TEST(picking, amongEquallyNearOnesTheOneAroundThePointWins) {
    cell inner, c;
    inner.addBox(0, 0, 20, 20, 1);
    c.addBox(0, 0, 10, 10, 1);
    element* around = c.addBox(10, 10, 10, 10, 1);
    c.addBox(0, 10, 10, 10, 1);
    // The three boxes share the corner 10,10 and are equally near by it, but only this one
    // contains 12,12.
    EXPECT_EQ(c.nearestElement({12, 12})->thisElement, around);
    EXPECT_EQ(c.nearestForm({12, 12}, true)->thisElement, around);
    QPoint vertex;
    EXPECT_EQ(c.nearestElement({12, 12}, &vertex, true)->thisElement, around);
    EXPECT_EQ(vertex, QPoint(10, 10));
    c.addCellref(&inner, {0, 0});  // its centre is (10, 10)
    EXPECT_EQ(c.nearestElement({12, 12})->thisElement, around);
    EXPECT_TRUE(c.nearestCell({12, 12}, false)->thisElement->isCellref());
    // the elements that share a point come one after the other
    elementList* first = c.identicalPoint(c.firstElement, {10, 10});
    elementList* second = c.identicalPoint(first, {10, 10});
    EXPECT_NE(first, second);
    // With no element at that point the search returns the entry it started from, so a caller can
    // go on with the result without a check for null.
    EXPECT_EQ(c.identicalPoint(first, {1234, 5}), first);
}

TEST(picking, theNextReferencePrefersAnotherCell) {
    cell a, b, c;
    a.cellName = "a";
    b.cellName = "b";
    a.addBox(0, 0, 2, 2, 1);
    b.addBox(0, 0, 2, 2, 1);
    element* far = c.addCellref(&b, {100, 0});
    element* near = c.addCellref(&a, {10, 0});
    element* nearest = c.addCellref(&a, {0, 0});
    EXPECT_EQ(c.nearestCell({0, 0}, {nearest}, false)->thisElement, near);
    // With true, a reference to a cell other than those in the list comes first, although it is
    // farther away: b at 100 before a at 10.
    EXPECT_EQ(c.nearestCell({0, 0}, {nearest}, true)->thisElement, far);
    // Here both cells are in the list, so no other one is left and the nearest reference not yet
    // listed is taken.
    EXPECT_EQ(c.nearestCell({0, 0}, {nearest, far}, true)->thisElement, near);
}

TEST(picking, crossingsAreThoseOfTwoShapes) {
    cell c;
    c.addBox(0, 40, 100, 20, 1);
    c.addBox(40, 0, 20, 100, 1);
    EXPECT_EQ(c.nearestIntersection({41, 42}, 50), QPoint(40, 40));
    // No crossing lies within 50 of this point. The largest int in both coordinates says so, and
    // callers have to compare with it.
    EXPECT_EQ(c.nearestIntersection({1000, 42}, 50), QPoint(2147483647, 2147483647));
    cell corners;
    corners.addBox(0, 0, 10, 10, 1);
    corners.addBox(10, 10, 10, 10, 1);
    // The boxes only touch at 10,10. A corner they share is no crossing of their sides.
    EXPECT_EQ(corners.nearestIntersection({10, 10}, 50), QPoint(2147483647, 2147483647));
}

}  // namespace
