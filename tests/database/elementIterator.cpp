/*
 * Walks through a cell and everything placed in it, and checks which elements come out, where and
 * in which order. A walk starts before its first element: next() moves on and fills
 * currentElement, until it returns false and leaves null there. Elements of the top cell come out
 * as they are, while those behind references come out as copies at their final place, with the
 * number of references passed as their level. A region, which has to be set before the first step,
 * limits the walk to what touches it.
 */
#include "database/elementIterator.h"

#include "cpuClock.h"
#include "database/arrayNodes.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/element.h"

#include <gtest/gtest.h>

namespace {

// What a walk hands out: kind, lower left corner, depth.
QStringList walked(elementIterator& walk) {
    QStringList list;
    while (walk.next()) {
        const QPoint at = walk.currentElement->minimum();
        list << QString("%1 %2,%3 %4")
                    .arg(walk.currentElement->isBox() ? "box" : "polygon")
                    .arg(at.x())
                    .arg(at.y())
                    .arg(walk.getLevel());
    }
    // The end is lasting: another call must neither start again nor leave the last element behind.
    EXPECT_FALSE(walk.next());
    EXPECT_EQ(walk.currentElement, nullptr);
    return list;
}

// The layer matters for iterateLayer alone; iterateAll hands out elements of layers 1 and 2
// although 0 is passed.
QStringList walked(cell& top, elementIterator::iteratorType kind = elementIterator::iterateAll, int layer = 0) {
    elementIterator walk(&top, kind, layer);
    return walked(walk);
}

TEST(elementIterator, entersReferencesAndArraysWhereTheyStand) {
    cell top, leaf, empty;
    leaf.addBox(0, 0, 2, 3, 1);
    top.addBox(7, 7, 1, 1, 2);  // new elements come first
    top.addCellref(&empty, {1, 1});
    top.addCellref(&leaf, {5, 0});
    // The second point is the neighbour of the first in both directions, so the spacing is 10 by
    // 20. Members come row by row, x running fastest.
    top.addCellrefArray(&leaf, {100, 100}, {110, 120}, 3, 2);
    // A billion members without content: the walk has to leave the array out as a whole, as
    // stepping through it would take far too long.
    top.addCellrefArray(&empty, {0, 0}, {1, 1}, 1000000, 1000);
    EXPECT_EQ(walked(top),
              (QStringList{"polygon 100,100 1", "polygon 110,100 1", "polygon 120,100 1", "polygon 100,120 1",
                           "polygon 110,120 1", "polygon 120,120 1", "polygon 5,0 1", "box 7,7 0"}));
    EXPECT_EQ(walked(top, elementIterator::iterateLayer, 2), QStringList{"box 7,7 0"});
    EXPECT_TRUE(walked(empty).isEmpty());
}

TEST(elementIterator, placesWhatIsTurnedAndMirrored) {
    cell top, middle, leaf;
    leaf.addBox(0, 0, 2, 5, 1);
    middle.addCellref(&leaf, {10, 0})->trans.edit().rotate(-90);
    cellref* outer = top.addCellref(&middle, {100, 0});
    outer->trans.edit().toggleMirror_x();
    outer->trans.edit().scale(2);
    // rotate(-90) turns the box anticlockwise to x -5..0, y 0..2, and its place shifts x to 5..10.
    // Mirroring and doubling make that x 10..20, y -4..0, and the outer place adds 100 to x.
    EXPECT_EQ(walked(top), QStringList{"polygon 110,-4 2"});
}

TEST(elementIterator, regionsTakeWhatTouchesThem) {
    cell top, leaf;
    leaf.addBox(0, 0, 10, 10, 1);
    for (int x : {10, 11}) top.addBox(x, 0, 10, 10, 1);
    elementIterator walk(&top, elementIterator::iterateAll);
    // The corners may come in any order. The region ends at x = 10, where the first box begins,
    // and touching is enough; the box at 11 stays out.
    walk.setRegion({10, 10}, {0, 0}, false);
    EXPECT_EQ(walked(walk), QStringList{"box 10,0 0"});

    elementIterator wider(&top, elementIterator::iterateLayer, 1);
    wider.setRegion({0, 0}, {1, 1}, false);
    // With false the region grows to the rectangle around both parts, 0..31, which takes in the
    // boxes between them. With true, as below, it starts anew and 30..31 meets nothing.
    wider.setRegion({30, 30}, {31, 31}, false);
    EXPECT_EQ(walked(wider).size(), 2);
    elementIterator other(&top, elementIterator::iterateLayer, 1);
    other.setRegion({0, 0}, {30, 30}, false);
    other.setRegion({30, 30}, {31, 31}, true);
    EXPECT_TRUE(walked(other).isEmpty());
}

TEST(elementIterator, regionsTakeTheTipsOfWires) {
    cell top;
    top.addPath({{0, 0}, {5000, 0}, {0, 900}}, 1, 1000);
    elementIterator walk(&top, elementIterator::iterateLayer, 1);
    // The two segments meet at about 10 degrees, so the mitred tip reaches some 5600 past the
    // corner at x = 5000, far beyond half the width.
    walk.setRegion({9000, -1000}, {9100, 1000}, false);
    EXPECT_TRUE(walk.next());
}

// A region of a large array costs what is in it.
TEST(elementIterator, onlyMembersInTheRegionAreVisited) {
    for (double angle : {0.0, 90.0, 30.0}) {
        cell top, block, leaf;
        leaf.addBox(0, 0, 10, 10, 1);
        block.addCellrefArray(&leaf, {0, 0}, {20, 30}, 30000, 30000);
        cellref* placed = top.addCellref(&block, {1000, 2000});
        placed->trans.edit().rotate(-angle);
        // The centre of member 10000, 10000 of the array, carried through the reference into the
        // top cell.
        const QPoint centre = QPoint(1000, 2000) + placed->trans->mapIn({200005, 300005});
        elementIterator walk(&top, elementIterator::iterateLayer, 1);
        walk.setRegion(centre - QPoint(50, 50), centre + QPoint(50, 50), false);
        cpuClock clock;
        int count = 0;
        while (walk.next()) count++;
        // The square of 100 meets 5 columns of pitch 20 and 3 rows of pitch 30, which makes 15.
        // Turned by 30 degrees it meets fewer for certain, and the upper limit leaves room for
        // members just outside.
        EXPECT_GE(count, angle == 30 ? 12 : 15) << angle;
        EXPECT_LE(count, 30) << angle;
        EXPECT_LT(clock.elapsed(), 1000) << angle;
    }
}

TEST(elementIterator, aCopyGoesOnFromThere) {
    cell top;
    for (int i = 0; i < 4; i++) top.addBox(i, 0, 1, 1, 1);
    elementIterator walk(&top, elementIterator::iterateAll);
    EXPECT_TRUE(walk.next() && walk.next());
    elementIterator rest(walk);
    // The copy takes over the position but no element, so it needs a next() of its own. The
    // original keeps the element it stands on.
    EXPECT_EQ(rest.currentElement, nullptr);
    EXPECT_EQ(walked(rest), (QStringList{"box 1,0 0", "box 0,0 0"}));
    EXPECT_EQ(walk.currentElement->minimum(), QPoint(2, 0));
}

TEST(elementIterator, leadsToTheOriginals) {
    cell top, leaf;
    element* box = leaf.addBox(0, 0, 1, 1, 1);
    element* placing = top.addCellref(&leaf, {5, 5});
    elementIterator walk(&top, elementIterator::iterateAll);
    EXPECT_EQ(walk.getOriginal(), nullptr);
    ASSERT_TRUE(walk.next());
    // currentElement is a placed copy here; getOriginal() leads to the box inside the leaf, which
    // an editor would have to change.
    EXPECT_EQ(walk.getOriginal()->thisElement, box);
    EXPECT_EQ(walk.getTopRef(), placing);
    EXPECT_EQ(walk.getUpper()->thisElement, placing);
    EXPECT_EQ(walk.getNode({}), "");
}

// They lie beside the shapes of the cells. What is known of these would be found anew at each step.
TEST(elementIterator, itsCopiesAreNoChanges) {
    cell top, leaf;
    for (int i = 0; i < 200; i++) {
        leaf.addBox(i, 0, 1, 1, 1);
        leaf.addPath({{i, 0}, {i, 9}}, 1, 2);
    }
    top.addCellref(&leaf, {5, 5});
    // Measured beforehand, so that the marks of filling and measuring lie before the time taken
    // next.
    top.paintedExtent();
    const changeMarks::time measured = changeMarks::begin();
    elementIterator walk(&top, elementIterator::iterateLayer, 1);
    walk.setRegion({50, 0}, {90, 9}, false);
    while (walk.next()) walk.toPolygon();
    EXPECT_FALSE(changeMarks::anySeenSince(measured));
}

TEST(elementIterator, aCellInsideItselfEnds) {
    cell top, other;
    top.addBox(0, 0, 1, 1, 1);
    other.addCellref(&top, {1, 1});
    top.addCellref(&other, {1, 1});
    // The way back into top through other is not taken, so its box appears once and the walk ends.
    EXPECT_EQ(walked(top).size(), 1);
}

}  // namespace
