/*
 * Covers the commands that change a drawing: making, moving, aligning, copying, grouping and those
 * that work on whole layers. A test usually enters points with at(), calls the command and looks
 * at the elements, the selection or the messages. Refusals matter as much as results, so several
 * tests check that nothing changed and that the user was told once. Layer locks and the default
 * path width are shared by all designs and are set back after use.
 */
#include "design.h"

#include "layers/layers.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

namespace {

// Gives the lower left corner, then the upper right one. bottom() is the smaller y, because
// rectangles here have their largest y on top.
QString extent(design& d) {
    const QRect r = d.selectionExtent();
    return QString("%1,%2 %3,%4").arg(r.left()).arg(r.bottom()).arg(r.right()).arg(r.top());
}

TEST(commands, needEnoughPoints) {
    design d;
    d.at({{1, 1}}).box();
    // A single point is kept, so that the box can still be finished with a second one.
    EXPECT_EQ(d.step, 1);
    d.at({{0, 0}, {5, 5}}).polygon();
    // Three points on one line enclose no area, so no element comes of them.
    d.at({{0, 0}, {50, 50}, {90, 90}}).polygon();  // on one line
    d.at({}).text("A");
    d.at({{0, 0}}).cellRef("missing");
    EXPECT_EQ(d.placeCell, nullptr);
    EXPECT_EQ(d.currentCell->firstElement, nullptr);
    EXPECT_FALSE(d.modified());
    // Unlike box() above, moveX() drops its single point, and the drawing still counts as
    // unmodified.
    d.at({{1, 1}}).moveX();
    EXPECT_EQ(d.step, 0);
    EXPECT_FALSE(d.modified());
}

TEST(commands, keepTheSelectionInsideTheDrawingArea) {
    const std::function<void(design&)> commands[] = {
        [](design& d) {
            d.at({{0, 0}, {2100000000, 0}}).move();
        },
        [](design& d) {
            d.at({{0, 0}, {2100000000, 0}}).moveX();
        },
        [](design& d) {
            d.at({{0, 0}, {2100000000, 0}}).copy();
        },
        [](design& d) {
            d.at({{2100000000, 0}}).rotate(180);
        },
        [](design& d) {
            d.at({{2100000000, 0}, {2100000000, 9}}).copyMirror();
        },
        [](design& d) {
            // The distance from the fixed point grows from 1 to 5, so the right edge would go to
            // 8,000,000,000.
            d.at({{0, 0}, {1, 1}, {5, 5}}).scale();
        },
        [](design& d) {
            d.at({{2100000000, 0}}).alignLeft();
        },
        [](design& d) {
            d.at({{2100000000, 0}}).centerXY();
        },
        [](design& d) {
            d.at({{2100000000, 0}, {2100000000, 9}}).alignCenterX();
        },
        [](design& d) {
            // The distance of 100 is to become 2147483000, a shift by 2147482900 that takes the
            // right edge far past the range of int.
            d.at({{0, 0}, {100, 0}}).alignValue(2147483000);
        },
        [](design& d) {
            d.at({{0, 1000000000}}).arrayCopy(1, 4);
        },
        [](design& d) {
            d.at({{2100000000, 0}}).moveOrigin();
        },
    };
    for (const auto& command : commands) {
        design d;
        QStringList told;
        QObject::connect(&d, &drawingField::message, [&told](const QString& text) { told << text; });
        // Every coordinate fits into an int, but the width of 3,100,000,000 does not. Moved by
        // 2,100,000,000 the right edge would come to 3,700,000,000, where the largest int is
        // 2,147,483,647.
        element* box = d.currentCell->addBox(-1500000000, 0, 1600000000, 10, 2);
        box->select = true;
        const pointArray before = box->getPoints();
        command(d);
        EXPECT_EQ(box->getPoints(), before);
        // The copying commands must not leave a copy behind either, so the box remains the only
        // element.
        EXPECT_EQ(d.currentCell->firstElement->nextElement, nullptr);
        EXPECT_EQ(told.size(), 1);
    }
}

TEST(commands, tellWhenPlacedCellsDoNotFollowAScale) {
    // From 100,100 to 200,200 both directions grow by 2. With 200,100 only x does, which a placed
    // cell can't follow, while a box can.
    for (const auto& [to, tells] : {std::pair{QPoint(200, 200), false}, {QPoint(200, 100), true}})
        for (bool isPlaced : {true, false}) {
            design d;
            int told = 0;
            QObject::connect(&d, &drawingField::message, [&told] { told++; });
            d.currentCell->addBox(0, 0, 10, 10, 1)->select = true;
            if (isPlaced) d.currentCell->addCellref(d.make("part"), {5, 5})->select = true;
            d.at({{0, 0}, {100, 100}, to}).scale();
            // The truth value counts as 0 or 1, so this also demands that the message comes no
            // more than once.
            EXPECT_EQ(told, tells && isPlaced);
        }
}

TEST(commands, tellOfShapesThatTheyCannotTreat) {
    design d;
    d.currentCell->addPath({{0, 0}, {2147483000, 0}}, 1, 4000);  // its outline has no room
    d.selectAll();
    for (auto command : {&drawingField::toPolygon, &drawingField::toPath}) {
        QStringList told;
        const auto listening = QObject::connect(&d, &drawingField::message, [&](const QString& text) { told << text; });
        (d.*command)();
        // The connection holds a reference to told, which ends with this round of the loop, so it
        // has to go first. The second command finds the path still there, since the first one left
        // it as it was.
        QObject::disconnect(listening);
        EXPECT_EQ(told, QStringList("Shapes that can't be treated stay as they were: 1"));
    }
}

TEST(commands, makeElementsOnTheActiveLayer) {
    design d;
    d.activeLayer = 4;
    // Only the path takes this width; the arc drawn under the same setting has width 0.
    setup::defaultPathWidth = 200;
    d.at({{10, 10}, {0, 0}}).dot();
    d.at({{5, 9}, {1, 2}, {7, 4}}).addBoundingBox();
    d.at({{0, 0}, {100, 0}}).path();
    d.at({{0, 0}, {100, 0}, {0, 50}}).arc();
    setup::defaultPathWidth = 0;
    // The newest element comes first, so the list is read against the order of the commands: arc,
    // path, bounding box, dot.
    elementList* l = d.currentCell->firstElement;
    EXPECT_EQ(l->thisElement->getWidth(), 0);
    l = l->nextElement;
    EXPECT_EQ(l->thisElement->getWidth(), 200);
    l = l->nextElement;
    // The three points reach from x 1 to 7 and from y 2 to 9; the order in which they were entered
    // plays no part.
    EXPECT_EQ(l->thisElement->getPoints(), pointArray({{1, 9}, {7, 2}}));
    l = l->nextElement;
    EXPECT_EQ(l->thisElement->getPoints(), pointArray({{-10, 10}, {10, -10}}));
    EXPECT_EQ(l->thisElement->layerNum, 4);
}

TEST(selection, picksWithOnePointAndSpansWithTwo) {
    design d;
    d.at({{5, 5}, {100, 100}}).box();
    element* box = d.currentCell->firstElement->thisElement;
    // The rectangle covers just a corner of the box. fAllSelect() wants the whole element inside,
    // while fSelect() is content with a part of it.
    d.at({{0, 0}, {10, 10}}).fAllSelect();
    EXPECT_FALSE(box->select);
    d.at({{0, 0}, {10, 10}}).fSelect();
    EXPECT_TRUE(box->select);
    // The point lies far outside the box, and yet fDeselect() reaches it; fAllSelect() with the
    // same point does not.
    d.at({{900, 900}}).fDeselect();
    EXPECT_FALSE(box->select);
    d.at({{900, 900}}).fAllSelect();
    EXPECT_FALSE(box->select);
    EXPECT_EQ(d.step, 0);
    layers::num[1].locked = true;
    d.selectAll();
    EXPECT_FALSE(box->select);
    layers::num[1].locked = false;
}

// The box is 11 wide and high, so its centre lies on a half and can't meet a whole number:
// centring on 0 gives -6 to 5. For alignCenterY the target is the middle of the two points, y 4,
// which gives -2 to 9. Commands for one direction leave the other as it was.
TEST(editing, alignsTheSelection) {
    const struct {
        void (drawingField::*align)();
        std::initializer_list<QPoint> points;
        const char* expected;
    } cases[] = {
        {&drawingField::alignLeft, {{0, 0}}, "0,10 11,21"},
        {&drawingField::alignRight, {{0, 0}}, "-11,10 0,21"},
        {&drawingField::alignTop, {{0, 0}}, "40,-11 51,0"},
        {&drawingField::alignBottom, {{0, 0}}, "40,0 51,11"},
        {&drawingField::centerXY, {{0, 0}}, "-6,-6 5,5"},
        {&drawingField::centerX, {{0, 0}}, "-6,10 5,21"},
        {&drawingField::alignCenterY, {{0, 0}, {0, 8}}, "40,-2 51,9"},
    };
    for (const auto& c : cases) {
        design d;
        d.at({{40, 10}, {51, 21}}).box();
        d.selectAll();
        (d.at(c.points).*c.align)();
        EXPECT_EQ(extent(d), c.expected);
    }
    design d;
    d.at({{90, -5}, {100, 5}}).box();
    d.selectAll();
    // The distance between the two points, 100, is to become 10, so the selection moves by -90 in
    // x and keeps its y.
    d.at({{0, 0}, {100, 0}}).alignValue(10);
    EXPECT_EQ(extent(d), "0,-5 10,5");
}

TEST(editing, copiesIntoAnArray) {
    design d;
    d.at({{0, 0}, {10, 10}}).box();
    d.selectAll();
    // The two points give the steps, 100 in x and 50 in y, for three columns and two rows. The
    // original counts as one of the six.
    d.at({{0, 0}, {100, 50}}).arrayCopy(3, 2);
    QStringList corners;
    for (elementList* l = d.currentCell->firstElement; l; l = l->nextElement)
        corners << design::str(l->thisElement->minimum());
    EXPECT_EQ(corners, QStringList({"0,0", "100,0", "200,0", "0,50", "100,50", "200,50"}));
    EXPECT_EQ(extent(d), "200,50 210,60") << "the last copy stays selected";
}

// Also what lies on locked layers moves, or the layers would come apart.
TEST(editing, movesTheOriginAndKeepsEveryPlacement) {
    design d;
    cell* part = d.make("part");
    cell* top = d.make("top");
    part->addBox(QRect(QPoint(100, 110), QPoint(110, 100)), 1);
    part->addBox(QRect(QPoint(100, 110), QPoint(110, 100)), 2);
    top->addCellref(part, QPoint(500, 500));
    d.setCell("part");
    layers::num[2].locked = true;
    // The content of part moves by -100,-100 and its placement in top by 100,100, from 500 to 600,
    // so the shapes stay where they were in top. A shape left behind on the locked layer would
    // fail the loop below.
    d.at({{100, 100}}).moveOrigin();
    layers::num[2].locked = false;
    for (elementList* l = part->firstElement; l; l = l->nextElement) EXPECT_EQ(l->thisElement->minimum(), QPoint(0, 0));
    EXPECT_EQ(top->firstElement->thisElement->getPoints().first(), QPoint(600, 600));
}

TEST(grouping, cellsThatAreStillEmptyHaveAPlace) {
    design d;
    cell* top = d.currentCell;
    for (int x : {100, 300}) top->addCellref(d.make("later"), {x, 50})->select = true;
    d.groupSimple();
    // An empty cell has no extent, so the points of placement have to stand in for it; the lower
    // left of 100,50 and 300,50 becomes the place of the group.
    EXPECT_EQ(design::dump(top), "grouped_1 1 100,50");
}

TEST(grouping, reusesAnEqualCell) {
    design d;
    cell* pad = d.make("pad");
    pad->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 1);
    for (int x : {0, 100, 300}) d.at({{x, 50}, {x + 10, 60}}).box();
    d.deselectAll();
    d.at({{100, 50}}).fSelect();
    // One box is selected, but all three match the content of pad, a square of 10 on the same
    // layer. Each is replaced by a placement of pad, and no new cell is made.
    EXPECT_EQ(d.groupStructure(), 3);
    EXPECT_EQ(design::dump(d.currentCell).count("pad"), 3);
    EXPECT_FALSE(d.existCellname("grouped_1"));

    d.selectAll();
    d.groupSimple();
    // groupSimple() does make a new cell, placed at the lower left corner of what it takes in.
    EXPECT_EQ(design::dump(d.currentCell), "grouped_1 1 0,50");
    EXPECT_EQ(d.findCell("grouped_1")->countElements(), 3);
}

TEST(layerCommands, reachEveryCell) {
    // Each cell gets a box and a text on both layers, and only the texts have datatype 5. That
    // makes 4 elements in part and 5 in the current cell, which also places part.
    const auto filled = [](design& d) {
        cell* c = d.make("part");
        for (cell* into : {c, d.currentCell})
            for (int layer : {1, 2}) {
                into->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), layer);
                into->addText(layer, QPoint(0, 0), "t")->setDatatype(5);
            }
        d.currentCell->addCellref(c, QPoint(0, 0));
    };
    // The placement survives each command, so own is one more than parts. deleteLayer(1, 5) takes
    // just the text from each cell, leaving 3 and 4, while deleteLayer(1) takes the box as well,
    // leaving 2 and 3.
    const struct {
        const char* name;
        std::function<void(design&)> apply;
        int parts, own;  // elements left in both cells
    } cases[] = {
        {"extractLayer", [](design& d) { d.extractLayer(2); }, 2, 3},
        {"extractActiveLayer", [](design& d) { d.extractActiveLayer(); }, 1, 2},
        {"deleteLayer", [](design& d) { d.deleteLayer(1); }, 2, 3},
        {"deleteLayer datatype", [](design& d) { d.deleteLayer(1, 5); }, 3, 4},
        {"deleteExceptOneLayer", [](design& d) { d.deleteExceptOneLayer(1); }, 1, 2},
        {"copyLayer", [](design& d) { d.copyLayer(1, 0, 7); }, 5, 6},
        {"moveLayer", [](design& d) { d.moveLayer(1, -1, 2); }, 4, 5},
    };
    for (const auto& c : cases) {
        design d;
        filled(d);
        // Building the cells has already marked the design as modified; without this the last
        // check of the loop would prove nothing.
        d.setModifySaved();
        c.apply(d);
        EXPECT_EQ(d.findCell("part")->countElements(), c.parts) << c.name;
        EXPECT_EQ(d.currentCell->countElements(), c.own) << c.name;
        EXPECT_TRUE(d.modified()) << c.name;
    }
    design d, target;
    filled(d);
    d.separateLayer(&target, 2);
    EXPECT_EQ(target.findCell("part")->countElements(), 2);
    EXPECT_EQ(target.currentCell->cellName, d.currentCell->cellName);
    // The copied placement must point to the part of target, not to the one in d.
    EXPECT_TRUE(target.currentCell->useCell(target.findCell("part")));
    EXPECT_EQ(d.findCell("part")->countElements(), 2);
    cell* const before = target.currentCell;
    const int shapes = before->countElements();
    // A second run into the same target must not add to or replace the cells that are there. It
    // brings in new ones, whose names get a suffix.
    d.separateLayer(&target, 1);
    // before is used right after this, so the test has to stop if the cell is gone.
    ASSERT_TRUE(target.validCell(before));
    EXPECT_EQ(before->countElements(), shapes);
    EXPECT_EQ(target.cellNames().size(), 4);  // each design has two cells
    EXPECT_EQ(target.currentCell->cellName, before->cellName + "_1");
}

}  // namespace
