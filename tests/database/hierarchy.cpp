/*
 * Checks what cells answer about the references between them: who places whom, which new reference
 * would close a circle, and which references are cut from a finished design. The fixture builds
 * one small tree of four cells for the first tests. The others build hierarchies of their own, so
 * deep or so often repeated that following every way down would exhaust the stack or the time.
 */
#include "cpuClock.h"
#include "database/designs.h"
#include "database/referenceCycles.h"
#include "setup/errorreport.h"

#include <gtest/gtest.h>

namespace {

class hierarchy : public testing::Test {
 protected:
    // a places b twice and c once; b places d
    testDesign design;
    // Members are initialised in the order of their declaration, so design has to stay above the
    // cells that it makes.
    cell* d = design.add("d");
    cell* c = design.add("c");
    cell* b = design.add("b");
    cell* a = design.add("a");
    void SetUp() override {
        d->addBox(0, 0, 10, 10, 1);
        b->addCellref(d, {0, 0});
        a->addCellref(c, {0, 0});
        a->addCellref(b, {0, 0});
        a->addCellrefArray(b, {50, 0}, {60, 10}, 2, 2);
    }
};

TEST_F(hierarchy, knowsWhoNeedsWhom) {
    EXPECT_FALSE(a->useCell(d));
    EXPECT_TRUE(a->depend(d));
    EXPECT_FALSE(a->depend(a));
    EXPECT_FALSE(a->depend(nullptr));
    EXPECT_EQ(a->usedCells(), (QStringList{"b", "c"}));
    // Each of the two placements of b brings b and its d, which makes 4, and c adds 1. The 2 by 2
    // array counts as one placement.
    EXPECT_EQ(a->countDepend(), 5);
    a->listDepend();
    EXPECT_EQ(a->dependNames, (QStringList{"b", "c"}));
    EXPECT_EQ(a->dependCounts, (QList<int>{2, 1}));
    // d is in use further down, through b, but is listed since a has no reference of its own to
    // it.
    EXPECT_EQ(a->unusedRefs({b, d, b, c}), QList<cell*>{d});
    // Only what lies below b is switched off, and it stays in the table as false. b itself keeps
    // its true.
    QHash<cell*, bool> table{{a, true}, {b, true}, {c, true}, {d, true}};
    b->removeDependMultilevel(&table);
    EXPECT_EQ(table, (QHash<cell*, bool>{{a, true}, {b, true}, {c, true}, {d, false}}));
    d->saved = c->saved = true;
    EXPECT_TRUE(a->dependNotSaved());
    EXPECT_FALSE(b->dependNotSaved());
}

TEST_F(hierarchy, neverClosesACircle) {
    EXPECT_TRUE(d->wouldCycle(a));
    EXPECT_TRUE(d->wouldCycle(d));
    EXPECT_FALSE(c->wouldCycle(b));
    // a places b, so a reference to a within b would close a circle. The call has to leave the
    // reference to d in place.
    b->relink(d, a);
    EXPECT_TRUE(b->useCell(d));
    b->selectAll();
    b->relinkSelect(b);
    EXPECT_TRUE(b->useCell(d));
    b->relinkSelect(c);
    EXPECT_TRUE(b->useCell(c));
}

TEST_F(hierarchy, readersLoseOnlyReferencesThatCloseACircle) {
    // Two of these close a circle: from a over b and d back to a, and c within itself. The third,
    // from c to d, is just another way down and has to stay.
    d->addCellref(a, {1, 1});
    c->addCellref(c, {1, 1});
    c->addCellref(d, {1, 1});
    errorreport report;
    EXPECT_EQ(removeReferenceCycles(design.first, &report), 2);
    EXPECT_FALSE(d->depend(a));
    EXPECT_FALSE(c->useCell(c));
    EXPECT_TRUE(c->useCell(d));
    EXPECT_EQ(a->countElements(), 3);
    EXPECT_TRUE(report.getReport().contains("c"));
    EXPECT_EQ(removeReferenceCycles(design.first, nullptr), 0);
}

TEST(hierarchyDepth, aChainThatNoStackHoldsIsCut) {
    testDesign design;
    cell* below = design.add("0");
    for (int i = 1; i < 100000; i++) {
        cell* c = design.add(QString::number(i));
        c->addCellref(below, {1, 0});
        below = c;
    }
    // This chain has no circle, but references are cut all the same because of its depth.
    // Afterwards the topmost cell can be searched and measured. The last call has no check of its
    // own: it only has to return.
    EXPECT_GT(removeReferenceCycles(design.first, nullptr), 0);
    EXPECT_TRUE(below->nearestPoint({0, 0}, 10).x() > 0);
    below->minimum();
}

// The cost of every question follows the cells, not the ways through the hierarchy.
TEST(hierarchyDepth, thirtyLevelsOfTwoAnswerInMilliseconds) {
    testDesign design;
    cell* top = design.add("leaf");
    top->addBox(0, 0, 100, 100, 1);
    top->addText(2, {50, 50}, "label");
    for (int level = 1; level <= 30; level++) {
        cell* c = design.add(QString::number(level));
        c->addCellref(top, {0, 0});
        c->addCellref(top, {level * 10, level % 4 * 7});
        top = c;
    }
    cpuClock clock;
    // A level counts twice what the one below counts, plus 2: 2, 6, 14 and so on up to 2^31 - 2,
    // which just fits an int.
    EXPECT_EQ(top->countDepend(), 2147483646);
    EXPECT_FALSE(top->depend(top));
    EXPECT_LT(top->minimum().x(), top->maximum().x());
    EXPECT_LT(top->minimumLayer(1).x(), top->maximumLayer(1).x());
    EXPECT_DOUBLE_EQ(top->areaLayer(1), 1e4 * (1 << 30));
    EXPECT_DOUBLE_EQ(top->areaSelected(), 1e4 * (1 << 30));
    const QPoint p(1040, 130);
    EXPECT_NE(top->nearestPoint(p, 100), QPoint(2147483647, 2147483647));
    EXPECT_NE(top->nearestLine(p, 100), QPoint(2147483647, 2147483647));
    EXPECT_NE(top->nearestMiddleLine(p, 100), QPoint(2147483647, 2147483647));
    // Layer 9 is empty, so no hit can end these searches early.
    EXPECT_FALSE(top->pointOnLayer(p, 9));
    top->findEdge(p, p + QPoint(500, 500), 9, 0);
    int left = 50, right = 50;
    top->lineDistanceLayer(p, p + QPoint(10, 0), &left, &right, 9);
    top->markDepend();
    EXPECT_TRUE(design.first->nextCell->thisCell->marker);
    EXPECT_LT(clock.elapsed(), 2000);
}

// However it is placed, and wherever the question begins.
TEST(hierarchyDepth, theNearestCornerOfAChipIsFoundInMilliseconds) {
    testDesign design;
    cell* const bit = design.add("bit");
    bit->addBox(0, 0, 700, 700, 1);
    const auto rows = [&design](const char* name, cell* of, QPoint step, int count) {
        cell* const c = design.add(name);
        for (int i = 0; i < count; i++) c->addCellref(of, step * i);
        return c;
    };
    // 1000 bits in a row, 400 rows in a block and 50 by 50 blocks make 10^9 boxes.
    cell* const block = rows("block", rows("row", bit, {1000, 0}, 1000), {0, 1000}, 400);
    cell* const memory = design.add("memory");
    memory->addCellrefArray(block, {0, 0}, {1000000, 400000}, 50, 50);
    cpuClock clock;
    for (const double angle : {0.0, 30.0}) {
        cell* const top = design.add("top");
        element* const placed = top->addCellref(memory, {0, 0});
        placed->rotate(angle);
        // The first point lies between bits: its corner is 224 away, the one above at y = 200000
        // already 283. The last point lies outside the chip.
        for (const auto& [p, corner] : {std::pair(QPoint(500500, 199800), QPoint(500700, 199700)),
                                        std::pair(QPoint(25000650, 10000720), QPoint(25000700, 10000700)),
                                        std::pair(QPoint(-90000, -90000), QPoint(0, 0))}) {
            const QPoint found = top->nearestPoint(placed->getTrans().mapIn(p), 1000000);
            EXPECT_LT(element::distance(found, placed->getTrans().mapIn(corner)), 2) << p.x() << ' ' << angle;
        }
    }
    EXPECT_LT(clock.elapsed(), 2000);
}

}  // namespace
