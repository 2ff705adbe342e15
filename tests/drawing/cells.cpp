/*
 * Tests how a design keeps its cells: naming, copying, deleting, placing and scaling them. Most
 * tests start from the small hierarchy below, run a command and compare the names in the cell
 * list, which begins with the newest cell, or ask which cell still uses which. The rules behind
 * them are that references go with the cell they point at, that no cell comes to contain itself,
 * and that a design whose last cell is deleted gets a new one.
 */
#include "design.h"

#include <gtest/gtest.h>

#include <thread>

namespace {

// top places a and b, both place leaf; other stands alone.
struct hierarchy : design {
    cell* leaf = make("leaf");
    cell* a = make("a");
    cell* b = make("b");
    cell* top = make("top");
    cell* other = make("other");
    hierarchy() {
        leaf->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 1);
        a->addCellref(leaf, QPoint(1, 1));
        b->addCellref(leaf, QPoint(2, 2));
        top->addCellref(a, QPoint(0, 0));
        top->addCellref(b, QPoint(0, 0));
        other->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 1);
        deleteCell(findCell("noname"));
        setCell(top);
    }
    QStringList names() {
        QStringList list;
        for (cellList* l = firstCell; l; l = l->nextCell) list << l->thisCell->cellName;
        return list;
    }
};

TEST(cells, getFreeNames) {
    design d;
    d.make("noname_1");
    d.make("noname_3");
    // Besides noname itself, 1 and 3 are taken, so the gap at 2 has to be filled.
    d.newCellPure();
    EXPECT_TRUE(d.existCellname("noname_2"));
    d.setCell("noname");
    d.copyCurrentCell();
    EXPECT_EQ(d.currentCell->cellName, "noname_copy");
    d.setCell("noname");
    d.copyCurrentCell();
    EXPECT_EQ(d.currentCell->cellName, "noname_copy1");
}

TEST(cells, copyTheContentsOneLevelDeep) {
    hierarchy d;
    d.copyCurrentCell();
    EXPECT_EQ(d.currentCell->usedCells().size(), 2);
    EXPECT_FALSE(d.currentCell->useCell(d.top));
}

TEST(cells, areFoundByTheirPlaceInTheHierarchy) {
    hierarchy d;
    EXPECT_EQ(d.findTopCells(), QList<cell*>({d.other, d.top}));
    EXPECT_EQ(d.findTopCell(), d.top) << "the larger one";
    EXPECT_TRUE(d.top->marker && d.other->marker && !d.leaf->marker);
    EXPECT_EQ(d.undependendCells(), QStringList({"other", "b", "a", "leaf"}));
    d.setCell("a");
    // Now a is current, so it is left out, and so is top, which places it. What remains could be
    // placed in a without a loop.
    EXPECT_EQ(d.undependendCells(), QStringList({"other", "b", "leaf"}));
}

TEST(cells, leaveWithEverythingThatPointsAtThem) {
    hierarchy d;
    d.deleteCell(d.leaf);
    EXPECT_EQ(d.names(), QStringList({"other", "top", "b", "a"}));
    EXPECT_EQ(d.a->firstElement, nullptr);
    // The references to leaf went with it, so a and b are empty. Stripping them empties top, which
    // has to go in the same call, and the current cell changes to the one that is left.
    d.stripEmptyCells();
    EXPECT_EQ(d.names(), QStringList({"other"}));
    EXPECT_EQ(d.currentCell, d.other);
    d.deleteCurrentCell();
    EXPECT_EQ(d.names(), QStringList({"noname"}));
    EXPECT_EQ(d.currentCell, d.firstCell->thisCell);
}

TEST(cells, thatNothingNeedsAreStripped) {
    hierarchy d;
    // Both leaf and b are still placed, so only other may go.
    d.deleteUnusedCells({d.other, d.leaf, d.b});
    EXPECT_EQ(d.names(), QStringList({"top", "b", "a", "leaf"}));
    d.setCell("a");
    d.stripUnneeded();
    EXPECT_EQ(d.names(), QStringList({"a", "leaf"}));
    d.extractCurrentCell();
    EXPECT_EQ(d.names(), QStringList({"a"}));
    EXPECT_TRUE(d.currentCell->firstElement->thisElement->isShape());
}

TEST(cells, noticeChangesOfPlacedOnes) {
    hierarchy d;
    const auto upper = [&d] {
        QPoint lower, corner;
        unsigned long long shapes;
        d.top->paintInfoGet(&lower, &corner, &shapes);
        return corner;
    };
    // The box reaches 10 and b places leaf at 2, hence 12. The second value shows that moving a
    // shape two levels down also renews the measured size of top.
    EXPECT_EQ(upper(), QPoint(12, 12));
    d.leaf->firstElement->thisElement->move({5, 0});
    EXPECT_EQ(upper(), QPoint(17, 12));
}

TEST(cells, stayWhenTheCurrentOneIsTooLargeToBeExtracted) {
    hierarchy d;
    const QStringList names = d.names();
    // With 900 million placements the command has to give up and leave the cells as they were.
    d.top->addCellrefArray(d.leaf, QPoint(0, 0), QPoint(9, 9), 30000, 30000);
    d.setCell("top");
    d.extractCurrentCell();
    EXPECT_EQ(d.names(), names);
    EXPECT_TRUE(d.top->useCell(d.leaf));
}

TEST(cells, neverContainThemselves) {
    hierarchy d;
    d.setCell("leaf");
    // Since top contains leaf through a and b, either placement would close a loop, and the box
    // stays alone.
    d.at({{0, 0}}).cellRef("top");
    d.at({{0, 0}}).cellRef("leaf");
    EXPECT_EQ(d.leaf->countElements(), 1);
    d.setCell("a");
    d.selectAll();
    d.relink("top");
    EXPECT_TRUE(d.a->useCell(d.leaf));
    d.relink("other");
    EXPECT_TRUE(d.a->useCell(d.other));
    d.setCellrefMode(d.top);
    EXPECT_EQ(d.mode, 1);
}

TEST(cells, areScaledOnceWithTheExactFactors) {
    design d;
    cell* inch = d.make("A");
    inch->addBox(QRect(QPoint(0, 100000), QPoint(100000, 0)), 1);
    cell* scaled = d.scaledCell(inch, 0.0254, 2);
    EXPECT_EQ(scaled->cellName, "A_scaled_0.0254_2");
    EXPECT_EQ(scaled->firstElement->thisElement->maximum(), QPoint(2540, 200000));
    EXPECT_EQ(d.scaledCell(inch, 0.0254, 2), scaled);
}

// A box of 100 by 10, placed lying and at a slant, is stretched where it is.
TEST(cells, areScaledWithWhatTheyPlace) {
    design d;
    cell *bar = d.make("BAR"), *lying = d.make("LYING"), *slanted = d.make("SLANTED");
    bar->addBox(0, 0, 100, 10, 1);
    lying->addCellref(bar, {20, 0})->rotate(90);
    slanted->addCellref(bar, {0, 0})->rotate(45);
    // Turned by 90 degrees, the bar covers 10 to 20 by 0 to 100; times 2 and 3 that is 20 to 40 by
    // 0 to 300.
    cell* scaled = d.scaledCell(lying, 2, 3);
    EXPECT_EQ(scaled->minimum(), QPoint(20, 0));
    EXPECT_EQ(scaled->maximum(), QPoint(40, 300));
    scaled = d.scaledCell(slanted, 2, 3);
    // Stretched unevenly, a slanted box is no longer a rectangle that a reference could place, so
    // the cell gets the shape itself. Its corners near 71, 71 and 64, 78 give 2 * 71 = 142 and 3 *
    // 78 = 234.
    EXPECT_FALSE(scaled->firstElement->thisElement->depend());
    EXPECT_EQ(scaled->maximum(), QPoint(142, 234));
}

}  // namespace
