/*
 * Checks that removeOverlap cuts the shapes of a layer until they no longer overlap, while the
 * area they cover together stays the same. Two numbers tell this, the covered area and the sum of
 * the single areas, which measure takes before and after the call. Other tests end the work part
 * way with endedWork and expect the design as it was. A small hierarchy with overlaps inside cells
 * and across references serves as the sample.
 */
#include "design.h"

#include "boolmw/booleanHandler.h"
#include "endedWork.h"

#include <gtest/gtest.h>

namespace {

// The area that layer 1 covers, and the sum of the areas of its shapes: equal when nothing overlaps.
struct areas {
    double covered = 0, sum = 0;
};

// Works on copies in a design of its own, since flattening replaces the references by their shapes
// and d must keep its own. Only the current cell of d changes: it is c afterwards.
areas measure(design& d, cell* c) {
    d.setCell(c);
    areas a;
    design flat;
    cell* copy = flat.currentCell;
    QList<element*> open;
    for (element* e : c->elements()) copy->addElement(e->copy());
    copy->selectAll();
    copy->flatAllSelect();
    booleanHandler merged(&flat);
    merged.quiet = true;
    for (element* e : copy->elements()) {
        // A text covers no area and would only disturb the union.
        if (e->isText()) continue;
        a.sum += e->areaLayer(1);
        merged.setA(e);
    }
    for (const pointArray& p : merged.getAPlusB()) a.covered += std::abs(p.area());
    return a;
}

// The y axis points up, so the top left corner of the rectangle has the larger y.
QRect squareAt(int x, int y, int size) { return QRect(QPoint(x, y + size), QPoint(x + size, y)); }

// Overlaps in a cell, with what it places, and two levels down.
struct overlapping : design {
    cell* leaf = make("leaf");
    cell* middle = make("middle");
    cell* top = make("top");

    overlapping() {
        leaf->addBox(squareAt(0, 0, 100), 1);
        leaf->addBox(squareAt(300, 0, 100), 1);
        leaf->addText(1, QPoint(5, 5), "label");
        middle->addCellref(leaf, QPoint(0, 0));
        middle->addBox(squareAt(50, 50, 100), 1);
        top->addCellref(middle, QPoint(0, 0));
        top->addCellref(middle, QPoint(80, 0));
        top->addCellref(leaf, QPoint(0, 1000));
        // The copies are offset by at most 60, less than the 100 of a box, so the array overlaps
        // itself.
        top->addCellrefArray(leaf, QPoint(0, 2000), QPoint(60, 2500), 3, 1);
        top->addBox(squareAt(0, 1050, 100), 1);
        setCell(top);
    }
};

TEST(removeOverlap, keepsTheCoveredArea) {
    overlapping d;
    const areas before = measure(d, d.top);
    ASSERT_GT(before.sum, before.covered);
    const QString old = design::dump(d.leaf);
    d.removeOverlap(1);
    const areas after = measure(d, d.top);
    EXPECT_DOUBLE_EQ(after.covered, before.covered);
    EXPECT_DOUBLE_EQ(after.sum, after.covered);
    EXPECT_EQ(design::dump(d.leaf), old) << "other references still need it";
}

// It reaches beyond the centre line of the wire.
TEST(removeOverlap, findsTheTipOfABend) {
    design d;
    // Half the width of 1000 reaches to x = 10500 only, but the outer corner of the sharp bend
    // goes further and meets the box, which starts at 10700.
    d.currentCell->addPath({{0, 0}, {10000, 0}, {1000, 3000}}, 1, 1000);
    d.currentCell->addBox(squareAt(10700, -400, 500), 1);
    const areas before = measure(d, d.currentCell);
    d.removeOverlap(1);
    const areas after = measure(d, d.currentCell);
    ASSERT_GT(before.sum, before.covered + 100000);
    EXPECT_NEAR(after.covered, before.covered, 1000);
    EXPECT_NEAR(after.sum, after.covered, 10000);  // that of a wire is an estimate
}

TEST(removeOverlap, isTakenBackInAllCells) {
    bool isEnded = true;
    // Each round lets the work get one question further before it is ended, until a round runs to
    // its end. That last round is the one that tests undo.
    for (int questions = 0; isEnded; questions++) {
        overlapping d;
        d.top->selectAll();
        const QStringList old = d.dump();
        {
            // The block limits the life of run, so that undo and dump below work without it.
            const endedWork run(questions);
            d.prepareUndo();
            d.removeOverlap(1);
            const bool isNoStep = d.dropIdleEdit();
            isEnded = run.isEnded();
            EXPECT_EQ(isNoStep, isEnded) << questions;
        }
        EXPECT_EQ(d.canUndo(), !isEnded) << "no step is left of what the user has ended";
        if (!isEnded) {
            EXPECT_NE(d.dump(), old);
            d.undo();
        }
        EXPECT_EQ(d.dump(), old) << questions;
    }
}

TEST(removeOverlap, theLaterShapeKeepsTheSharedArea) {
    design d;
    d.currentCell->addBox(squareAt(50, 50, 100), 1);
    d.currentCell->addBox(squareAt(0, 0, 100), 1);
    d.removeOverlap(1);
    double boxes = 0, others = 0;
    // The squares share 50 * 50 = 2500. The later one stays a box of 10000, the earlier one
    // becomes another kind of shape with 10000 - 2500 = 7500.
    for (element* e : d.currentCell->elements()) (e->isBox() ? boxes : others) += e->areaLayer(1);
    EXPECT_DOUBLE_EQ(boxes, 10000);
    EXPECT_DOUBLE_EQ(others, 7500);
}

TEST(removeOverlap, anAbortLeavesWholeShapes) {
    design d;
    for (int i = 0; i < 3; i++) d.currentCell->addBox(squareAt(50 * i, 50 * i, 100), 1);
    const QString old = design::dump(d.currentCell);
    const endedWork run;
    d.removeOverlap(1);
    EXPECT_EQ(design::dump(d.currentCell), old);
}

}  // namespace
