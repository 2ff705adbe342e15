/*
 * Checks how a box keeps its rectangle in order while it is made, reshaped, moved by an edge,
 * resized and measured.
 */
#include "database/shapes.h"

TEST(box, keepsItsCornersInOrder) {
    const box b(10, 10, -5, -5, 1);
    EXPECT_EQ(b.rect, rectangle::make(5, 5, 10, 10));
    box c(0, 0, 10, 20, 5);
    EXPECT_EQ(c.getPoints(), pointArray({{0, 20}, {10, 0}}));
    c.setPoints({{20, 20}});
    EXPECT_EQ(c.rect, rectangle::make(10, 0, 20, 20));
    EXPECT_EQ(sizeof(box), 40u);  // millions of them
}

TEST(box, movesSelectedEdgesPastEachOther) {
    box b(0, 0, 10, 10, 1);
    b.markEdge(1);
    b.moveSelect({5, 3});
    EXPECT_EQ(b.rect, rectangle::make(0, 0, 15, 10));
    b.moveSelect({-20, 0});
    EXPECT_EQ(b.rect, rectangle::make(-5, 0, 0, 10));
    // 15 - 20 = -5 carried the marked right edge past the left one at 0. It is the left edge now
    // and stays marked.
    b.moveSelect({-5, 0});
    EXPECT_EQ(b.rect, rectangle::make(-10, 0, 0, 10));
}

TEST(box, changesItsSize) {
    box b(0, 0, 30, 30, 1);
    b.roundSelect(50);
    b.sizeadjustSelect(5);
    EXPECT_EQ(b.rect, rectangle::make(0, 0, 30, 30));  // not selected
    b.select = true;
    b.sizeadjustSelect(5, -2);
    EXPECT_EQ(b.rect, rectangle::make(-5, 2, 35, 28));
    b.sizeadjustSelect(-30);
    EXPECT_FALSE(b.correct());

    box c(4, 0, 2, 2, 1);
    bool offGrid = false;
    c.resize(2.0, 2, &offGrid);
    EXPECT_FALSE(offGrid);
    // 8..12 by 0..4 shrinks to 2..3 by 0..1, and 2 is no multiple of 3.
    c.resize(0.25, 3, &offGrid);
    EXPECT_TRUE(offGrid);
    EXPECT_EQ(c.rect, rectangle::make(2, 0, 3, 1));
}

TEST(box, measuresItselfBeyond32Bits) {
    box b(-2000000000, -2000000000, 0, 0, 1);
    b.rect.edit().setCoords(-2000000000, 2000000000, 2000000000, -2000000000);
    // Each side is 4e9 long, so even a signed 64-bit number could not hold the area.
    EXPECT_EQ(b.areaSelected(), 1.6e19);
    EXPECT_EQ(b.length(), 1.6e10);
    EXPECT_EQ(b.areaSelect(), 0);
}
