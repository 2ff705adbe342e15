/*
 * Checks how the drawing area chooses its zoom and centre, and how editing a placed cell keeps the
 * picture where it was. The tests set a view, call a fit, scroll, zoom or edit-in-place command
 * and read the view back. The canvas has a fixed size, from which the expected numbers follow. The
 * second half works on a cell that is placed turned, scaled and mirrored, so an error in the
 * transformation shows up as a shift in pixels.
 */
#include "design.h"

#include "database/cellrefArray.h"
#include "database/txt.h"
#include "render/dots.h"
#include "render/paintPixmapThread.h"
#include "setup/setup.h"

#include <QApplication>
#include <QSignalSpy>
#include <QTemporaryDir>
#include <QTest>
#include <QWheelEvent>
#include <gtest/gtest.h>

namespace {

// The numbers in the tests depend on this size: a third of it is 270 by 170 pixels, and 1000 units
// at zoom 0.8 take 800 of the 810. The widget need not be visible, as checkDrawingSize is called
// directly.
struct shown : design {
    shown() {
        resize(810, 510);
        checkDrawingSize();
    }
    double zoom() { return paintThread->viewTrans.getScale(); }
    QPoint centre() {
        double scale;
        int x, y;
        getView(&scale, &x, &y);
        return QPoint(x, y);
    }
    void wheel(int delta, Qt::KeyboardModifiers keys) {
        // A delta of 120 is one notch of a usual wheel. The pointer is at (100, 100), away from
        // the middle, so that zooming about the wrong point would be noticed.
        QWheelEvent event(QPointF(100, 100), mapToGlobal(QPointF(100, 100)), QPoint(), QPoint(0, delta), Qt::NoButton,
                          keys, Qt::NoScrollPhase, false);
        // Delivers the event at once, so the view has changed when this returns.
        QApplication::sendEvent(this, &event);
    }
};

TEST(view, fitsWhatIsAskedFor) {
    shown d;
    d.scaleFull();
    EXPECT_EQ(d.zoom(), 1) << "an empty cell";
    d.scaleFullGui();
    EXPECT_EQ(d.zoom(), 0.001) << "for the user";
    for (void (drawingField::*show)() : {&drawingField::scaleFullGui, &drawingField::newCell}) {
        d.setView(1, 700, -300);
        (d.*show)();
        EXPECT_EQ(d.centre(), QPoint(0, 0));
    }
    d.at({{0, 0}, {1000, 500}}).box();
    d.scaleFull();
    // The width decides: 800 pixels for 1000 units give 0.8, while the height would allow more.
    EXPECT_DOUBLE_EQ(d.zoom(), 0.8);
    EXPECT_LE((d.centre() - QPoint(500, 250)).manhattanLength(), 2);  // read back in whole units
    d.setCell(d.addCell()->thisCell);
    d.currentCell->addText(1, {7000, 0}, "ABC")->setWidth(1000);
    d.scaleFull();
    EXPECT_GT(d.zoom(), 0.0625) << "letters";
    EXPECT_TRUE(d.getVisibleRect().left() < 7000 && d.getVisibleRect().right() > 9000);
    // An area of 10 by 10 units would fit at a far higher zoom, but 12 is the limit.
    d.scale(QPoint(10, 0), QPoint(0, 10));
    EXPECT_EQ(d.zoom(), 12);
    // Zero, NaN and a huge number in turn must leave the zoom at 12.
    d.setView(0, 5, 5);
    d.setView(NAN, 5, 5);
    d.setView(1e300, 5, 5);
    EXPECT_EQ(d.zoom(), 12);
}

// They may reach out of the shapes, also where their cell is placed and turned.
TEST(view, showsEachTextWhole) {
    shown d;
    d.at({{0, 0}, {50000, 30000}}).box();
    cell* const labels = d.addCell("labels");
    // The ten letters begin at 45000 and reach beyond 55000, past the right edge of the box at
    // 50000.
    labels->addText(1, {45000, 100}, "WWWWWWWWWW")->setWidth(1000);
    for (const double angle : {0, 90}) {
        d.currentCell->addCellref(labels, {})->rotate(angle);
        d.scaleFull();
        const QRect seen = d.getVisibleRect();
        // Turned by 90 degrees the text runs along y, so the height counts. The larger absolute
        // value serves whichever edge it reaches.
        EXPECT_GT(angle ? std::max(std::abs(seen.top()), std::abs(seen.bottom())) : seen.right(), 55000);
        EXPECT_LT(seen.right(), 100000);
    }
}

// They have their size in pixels, whatever the zoom and however large their cell is placed.
TEST(view, showsEachLabelWhole) {
    // A magnification of 0 stands for a label directly in the current cell, without a placement.
    for (const QPoint corner : {QPoint(0, 0), {50000, 0}, {50000, 30000}})
        for (const double magnification : {0.0, 1.0, 50.0}) {
            shown d;
            d.at({{0, 0}, {50000, 30000}}).box();
            cell* const ports = magnification == 0 ? d.currentCell : d.addCell("ports");
            const double size = std::max(magnification, 1.0);
            // The position is divided by the magnification so that the placed label ends at the
            // same corner: 50000 / 50 is 1000, and placed 50 times larger it is at 50000 again.
            txt* const label = ports->addText(1, corner / int(size), "output")->getText();
            if (magnification != 0) d.currentCell->addCellref(ports, {})->scale(magnification);
            for (const bool isSelection : {false, true}) {
                if (isSelection) {
                    d.selectAll();
                    // This text is added after selecting, so it isn't selected. Including it would
                    // need a zoom below 0.001, which the check for 0.01 rules out.
                    d.currentCell->addText(1, {900000, -900000}, "elsewhere");
                }
                isSelection ? d.scaleSelect() : d.scaleFull();
                EXPECT_GT(d.zoom(), 0.01);
                extent letters;
                // The size in units depends on the zoom. Within the placed cell that is the zoom
                // of the view times the magnification, and the result is scaled back before it is
                // compared.
                addLetters(label, &letters, d.zoom() * size);
                const QRect seen = d.getVisibleRect();
                const auto isSeen = [&](QPoint p) { return element::pointInRect(QPoint(p * size), seen); };
                EXPECT_TRUE(isSeen(letters.lower) && isSeen(letters.upper)) << corner.x() << " at " << magnification;
            }
        }
}

TEST(view, fitsABusyDesignAsSoonAsItIsFree) {
    for (auto command : {&drawingField::scaleFullGui, &drawingField::scalePlusMinus})
        for (bool isMoved : {false, true}) {
            shown d;
            d.setView(2, 0, 0);
            // While the lock is held the command can't measure the design. It returns without
            // changing the view and is made up for after the unlock.
            d.mutexChangeLock();
            (d.*command)();
            EXPECT_EQ(d.zoom(), 2);
            // A view set in the meantime takes precedence: the waiting fit must not replace it.
            if (isMoved) d.setView(3, 0, 0);
            d.at({{0, 0}, {1000, 500}}).box();
            d.mutexChangeUnlock();
            // The zoom is 3 already, so the check below would pass at once. The pause gives a fit
            // that wrongly still waits the time to happen.
            if (isMoved) QTest::qWait(200);
            const double zoom = isMoved ? 3 : 0.8;
            EXPECT_TRUE(QTest::qWaitFor([&] { return qFuzzyCompare(d.zoom(), zoom); }, 100000)) << d.zoom();
        }
}

// The coordinates are close to the limit of int, 2147483647, and the visible area with its margin
// has to reach beyond the box without an overflow.
TEST(view, showsADesignThatIsNearlyTooLarge) {
    shown d;
    d.at({{0, 0}, {1800000000, 1800000000}}).box();
    d.scaleFull();
    const QRect seen = d.getVisibleRect();
    EXPECT_TRUE(seen.left() < 0 && seen.bottom() < 0);
    EXPECT_TRUE(seen.right() > 1800000000 && seen.top() > 1800000000);
    // This box is 4294967294 units wide, more than an int can hold.
    d.at({{-2147483647, -2147483647}, {2147483647, 2147483647}}).box();
    d.scaleFull();
    EXPECT_LT(d.zoom(), 1e-6);
    // At such a zoom one pixel covers more than a million units, so the centre can't be expected
    // exactly at zero.
    EXPECT_LE(d.centre().manhattanLength(), 2000000);
}

// A script that opens a file doesn't paint it itself.
TEST(view, paintsWhatHasBeenOpened) {
    QTemporaryDir folder;
    const QString file = folder.filePath("chip.gds");
    shown d;
    d.at({{0, 0}, {1000, 500}}).box();
    ASSERT_TRUE(d.saveFile(file));
    d.show();
    // Lets the events of showing the widget pass before the spy starts, so that it reports what
    // the opened file causes.
    QApplication::processEvents();
    d.paintEnabled = true;
    QSignalSpy paints(&d, &drawingField::painted);
    ASSERT_TRUE(d.openFile(file));
    EXPECT_TRUE(paints.wait());
}

TEST(view, keepsTheSelectionInSightWithLittleChange) {
    shown d;
    d.at({{0, 0}, {100, 100}}).box();
    d.selectAll();
    // From here x is visible from about -305 to 505. The selection is in sight, and nothing has to
    // change.
    d.setView(1, 100, 100);
    d.scaleSelectVisible();
    EXPECT_EQ(d.zoom(), 1);
    EXPECT_EQ(d.centre(), QPoint(100, 100));
    // Now the visible part begins near x = 45 and cuts the box off. The view moves to its middle
    // in x and keeps y.
    d.setView(1, 450, 100);
    d.scaleSelectVisible();
    EXPECT_EQ(d.centre(), QPoint(50, 100)) << "only across";
    // The box would be a single pixel wide. At 2.5 it takes 250 pixels, half of the 510 less a
    // margin.
    d.setView(0.01, 0, 0);
    d.scaleSelectVisible();
    EXPECT_EQ(d.zoom(), 2.5) << "half the canvas";
}

TEST(view, followsADragByTheLastPixel) {
    shown d;
    for (double scale : {0.5, 12.0}) {
        d.setView(scale, 0, 0);
        const QPoint before = d.getDUnits({400, 250});
        // Fifty steps of 3 pixels make 150, so what was at 400 has to be at 550. At zoom 12 a step
        // is a quarter of a unit: rounded to whole units each time, the drag would get nowhere.
        for (int i = 0; i < 50; i++) d.scroll(3, 0);
        EXPECT_NEAR(d.getDUnits({550, 250}).x(), before.x(), 1) << scale;
    }
}

TEST(view, zoomsByTheDirectionOfADrag) {
    shown d;
    d.setView(0.1, 0, 0);
    // Both points have the same x, so there is no area to fit and the zoom rises by half.
    d.zoomPos(5, 5, 5, 900);
    EXPECT_DOUBLE_EQ(d.zoom(), 0.15);
    d.zoomPos(1000, 500, 0, 0);
    EXPECT_DOUBLE_EQ(d.zoom(), 0.8);
    EXPECT_LE((d.centre() - QPoint(500, 250)).manhattanLength(), 2);  // read back in whole units
    const double quarter = d.zoom() / 4;
    // At zoom 0.8 about 1012 by 637 units are visible, and a quarter of that is 253 by 159. With
    // the corners in this order the view shrinks by that ratio instead of fitting the area.
    d.zoomPos(0, 0, 253, 159);  // a quarter of what is visible, dragged to the left
    EXPECT_NEAR(d.zoom(), quarter, quarter / 100);
}

TEST(view, followsTheWheel) {
    shown d;
    d.setView(1, 0, 0);
    const QPoint under = d.getDUnits(QPoint(100, 100));
    d.wheel(120, Qt::NoModifier);
    EXPECT_DOUBLE_EQ(d.zoom(), 1.5);
    // The point under the pointer must stay there while the zoom changes.
    EXPECT_EQ(d.getDUnits(QPoint(100, 100)), under);
    d.wheel(120, Qt::ShiftModifier);
    d.wheel(120, Qt::ControlModifier);
    EXPECT_DOUBLE_EQ(d.zoom(), 1.5 * 1.1 * 1.01);
    for (int i = 0; i < 20; ++i) d.scalePlus();
    EXPECT_EQ(d.zoom(), 12);
}

TEST(view, scrollsByThirds) {
    shown d;
    d.setView(1, 0, 0);
    const QPoint middle = d.centre();
    d.scrollDown();
    EXPECT_EQ(d.centre() - middle, QPoint(0, 170));
    d.scrollUp();
    // The setting is shared by the whole program, so it is put back right after the call and other
    // tests find it unchanged.
    setup::scrollDirection = false;
    d.scrollRight();
    setup::scrollDirection = true;
    EXPECT_EQ(d.centre() - middle, QPoint(270, 0));
}

// --- edit in place

struct nested : shown {
    // The order of these members matters: the reference is created from both cells, which have to
    // exist by then.
    cell* leaf = make("leaf");
    cell* top = make("top");
    cellref* turned = top->addCellref(leaf, QPoint(500, 300));
    nested() {
        leaf->addBox(QRect(QPoint(10, 40), QPoint(20, 30)), 1);
        turned->rotate(90);
        turned->scale(2);
        turned->setMirrorx();
        setCell(top);
        setView(0.5, 500, 300);
    }
    // The position is not rounded to whole pixels, so that small shifts can be found.
    QPointF pixel(QPoint p) { return paintThread->viewTrans.mapDrawF(p); }
};

void expectNear(QPointF a, QPointF b) { EXPECT_LT(QLineF(a, b).length(), 1e-6) << a.x() << "," << a.y(); }

TEST(editInPlace, leavesTheCellWhereItIsPlaced) {
    nested d;
    // Turned and mirrored, the box may have any of its corners at the minimum of the placement,
    // hence the search below.
    const QPointF before = d.pixel(d.turned->minimum());
    const affine view = d.paintThread->viewTrans.matrix;
    d.EIP_Down(d.turned);
    EXPECT_EQ(d.currentCell, d.leaf);
    bool found = false;  // a corner of the box is the placed extent's corner
    for (QPoint corner : {QPoint(10, 30), QPoint(10, 40), QPoint(20, 30), QPoint(20, 40)})
        found = found || QLineF(d.pixel(corner), before).length() < 1e-6;
    EXPECT_TRUE(found);
    d.EIP_Up();
    EXPECT_EQ(d.currentCell, d.top);
    // After the return a point has to be where the first view puts it, so the whole transformation
    // is restored.
    expectNear(d.pixel(QPoint(7, 9)), view.map(QPointF(7, 9)));
    EXPECT_EQ(d.paintThread->viewTrans.getAngle(), 0);
}

TEST(editInPlace, stepsThroughArraysAndPlacements) {
    nested d;
    d.top->addCellrefArray(d.leaf, QPoint(0, 0), QPoint(100, 50), 3, 2);
    // The array was added last and therefore stands first in the list.
    element* array = d.top->firstElement->thisElement;
    const QPointF edited = d.pixel(QPoint(0, 0));
    d.EIP_Down(array);
    d.EIP_RightGui();
    d.EIP_RightGui();
    EXPECT_EQ(d.editInPlaceStack.last().column, 2);
    d.EIP_Up();
    // Two steps to the right brought the member at x = 200 to where the first one was, and leaving
    // keeps that view.
    expectNear(d.pixel(QPoint(200, 0)), edited);
    d.EIP_Down(array);
    // There is no column left of the first, so this goes on to the other placement of the same
    // cell. The next step returns to the array at column 0.
    d.EIP_LeftGui();
    EXPECT_EQ(d.editInPlaceStack.last().reference, d.turned);
    d.EIP_next();
    EXPECT_EQ(d.editInPlaceStack.last().reference, array);
    EXPECT_EQ(d.editInPlaceStack.last().column, 0);
}

TEST(editInPlace, beginsAtTheMemberThatIsClicked) {
    for (const bool turns : {false, true}) {
        nested d;
        auto* array = d.top->addCellrefArray(d.leaf, QPoint(0, 0), QPoint(40, 15), 3, 2)->getCellrefArray();
        if (turns) {
            array->rotate(30);
            array->setMirrorx();
        }
        for (int column = 0; column < 3; column++)
            for (int row = 0; row < 2; row++) {
                // The point (12, 32) lies inside the box of the cell. Mapped by the placement and
                // added to the origin of a member, it is a click on exactly that member, also when
                // the array is turned and mirrored.
                d.EIP_Down(array, array->origin(column, row) + array->trans->mapIn(QPoint(12, 32)));
                const editInPlace& level = d.editInPlaceStack.last();
                EXPECT_EQ(QPoint(level.column, level.row), QPoint(column, row));
                EXPECT_EQ(level.points.first(), array->origin(column, row));
                d.EIP_Up();
            }
    }
}

TEST(editInPlace, findsItsWayBackByName) {
    nested d;
    cell* outer = d.make("outer");
    outer->addCellref(d.top, QPoint(0, 0));
    d.setCell(outer);
    d.EIP_Down(outer->firstElement->thisElement);
    d.EIP_Down(d.turned);
    EXPECT_EQ(d.editInPlaceStack.size(), 2);
    // The outermost cell disappears while two levels are open. Stopping can't return to it, so the
    // cell being edited stays current and the levels are cleared.
    d.deleteCell(outer);
    d.EIP_Stop();
    EXPECT_EQ(d.currentCell, d.leaf);
    EXPECT_TRUE(d.editInPlaceStack.isEmpty());
}

}  // namespace
