/*
 * Checks what a design keeps as its state: the cell that is shown, the edit in place, the extents
 * of cells, the signals and the locks. Showing another cell goes through several ways, by name,
 * up, back or from the schematic, and they differ in whether an edit in place ends. Readers and
 * those who add can work side by side, while a change needs the design for itself. The last test
 * lets these kinds of work compete in several threads and counts that no box is lost.
 */
#include "design.h"

#include "render/paintPixmapThread.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <gtest/gtest.h>

#include <thread>

namespace {

TEST(design, startsWithOneEmptyCell) {
    design d;
    EXPECT_EQ(d.dump(), QStringList{"noname: "});
    EXPECT_EQ(d.currentCell, d.firstCell->thisCell);
    EXPECT_EQ(d.enteredPoints.size(), 10);
    EXPECT_FALSE(d.modified());
    EXPECT_EQ(d.getGrid(), 5000);
}

TEST(design, showsCellsByName) {
    design d;
    cell* top = d.make("top");
    cell* other = d.make("other");
    cell* leaf = d.make("leaf");
    top->addCellref(leaf, QPoint(0, 0));
    other->addCellref(leaf, QPoint(0, 0));

    int shown = 0;
    QObject::connect(&d, &drawingField::currentCellChanged, [&] { ++shown; });
    EXPECT_TRUE(d.setCell("leaf"));
    EXPECT_EQ(shown, 1);
    // Names are case sensitive, and a name that isn't found leaves the current cell as it is.
    EXPECT_FALSE(d.setCell("Leaf"));
    EXPECT_EQ(d.currentCell, leaf);
    d.cellUp();
    EXPECT_EQ(d.currentCell, other) << "the first in the list that places it";
    d.cellUp();
    // No cell places this one, so going up stays here.
    EXPECT_EQ(d.currentCell, other);
}

// What is shown is cut at the extents of the cells, whose values are kept.
TEST(design, knowsTheExtentAfterAnEditFarBelow) {
    for (bool inPlace : {false, true}) {
        design d;
        cell *top = d.currentCell, *a = d.make("a"), *b = d.make("b");
        b->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 1);
        // Three levels: top places a, and a places b. The edit happens in b, but the extent of top
        // has to follow.
        element* inner = a->addCellref(b, QPoint(0, 0));
        element* outer = top->addCellref(a, QPoint(0, 0));
        if (inPlace) {
            d.EIP_Down(outer);
            d.EIP_Down(inner);
        } else {
            d.setCell(b);
        }
        // Has to be asked before the edit, so that an extent is already kept which the box then
        // makes out of date.
        EXPECT_EQ(top->maximum(), QPoint(10, 10));  // as painting the surroundings asks for it
        d.at({{1000, 1000}, {2000, 2000}}).box();
        inPlace ? d.EIP_Stop() : d.setCell(top);
        EXPECT_EQ(top->maximum(), QPoint(2000, 2000)) << inPlace;
    }
}

TEST(design, goesBackFromAnEditInPlaceToItsBeginning) {
    design d;
    cell *const top = d.currentCell, *const part = d.addCell("part");
    // Enters part through its reference in top. Going back leads to top, and going back again to
    // part.
    d.EIP_Down(top->addCellref(part, {0, 0}));
    d.setPreviousCellGui();
    EXPECT_EQ(d.currentCell, top);
    d.setPreviousCellGui();
    EXPECT_EQ(d.currentCell, part);
}

TEST(design, aTypedNameShowsNamesOrMakesACell) {
    design d;
    d.startMacroRecording();
    d.forceCellGui("chip");
    EXPECT_EQ(d.dump(), QStringList{"chip: "}) << "an empty cell takes the name";
    d.forceCellGui("chip");
    // Without a shape the cell would be renamed again. With one in it, the next unknown name makes
    // a second cell.
    d.at({{0, 0}, {10, 10}}).box();
    d.forceCellGui("a \"quoted\" one");
    EXPECT_EQ(d.currentCell->cellName, "a \"quoted\" one");
    EXPECT_EQ(d.findTopCells().size(), 2);
    d.setPreviousCellGui();
    EXPECT_EQ(d.macroText.count("setCell"), 3);
    // The quotes in the name are escaped, so that the recorded line is still one string when the
    // macro runs.
    EXPECT_TRUE(d.macroText.contains("setCell(\"a \\\"quoted\\\" one\");"));
}

TEST(design, findsTheNextUsedLayer) {
    design d;
    for (int layer : {2, 7}) {
        d.activeLayer = layer;
        d.at({{0, 0}, {10, 10}}).box();
    }
    // The search starts at the given layer and includes higher ones: from 5 it passes over 6 and
    // finds 7. With nothing left it gives -1.
    EXPECT_EQ(d.unusedLayer(0), 2);
    EXPECT_EQ(d.unusedLayer(5), 7);
    EXPECT_EQ(d.unusedLayer(8), -1);
    EXPECT_EQ(d.unusedLayer(1024), -1);
}

TEST(design, endsWithItsSignals) {
    // Made with new, so that the test can end it while seen is still there to take the signals of
    // the destructor.
    auto* d = new design;
    // Comes before the connections, so its own signals don't get into the list.
    d->prepareUndo();
    QStringList seen;
    QObject::connect(d, &drawingField::undoEnable, [&](bool on) { seen << QString("undo %1").arg(on); });
    QObject::connect(d, &drawingField::removeAllCells, [&] { seen << "remove"; });
    QObject::connect(d, &drawingField::changed, [&](char c) { seen << QString("changed %1").arg(int(c)); });
    delete d;
    EXPECT_EQ(seen.first(), "undo 0");
    EXPECT_EQ(seen.mid(seen.size() - 2), QStringList({"remove", "changed 2"}));
}

TEST(design, tellsWhyAGuiLockIsRefused) {
    design d;
    int told = 0;
    QObject::connect(&d, &drawingField::message, [&] { ++told; });
    // A reader keeps a change out. The plain try is refused silently and told stays 0, while the
    // Gui variant sends a message.
    ASSERT_TRUE(d.mutexReadTryLock());
    EXPECT_FALSE(d.mutexChangeTryLock());
    EXPECT_EQ(told, 0);
    EXPECT_FALSE(d.mutexChangeGuiTryLock());
    EXPECT_EQ(told, 1);
    // Adding goes along with a reader but not with another adding, so the second try is refused
    // and told becomes 2.
    EXPECT_TRUE(d.mutexAddGuiTryLock());
    EXPECT_FALSE(d.mutexAddGuiTryLock());
    EXPECT_EQ(told, 2);
    d.mutexAddUnlock();
    d.mutexReadUnlock();

    ASSERT_TRUE(d.mutexChangeGuiTryLock());
    EXPECT_FALSE(d.mutexReadGuiTryLock());
    EXPECT_EQ(told, 3);
    d.mutexChangeUnlock();
}

// The schematic shows the sheet of each cell that is shown here, and tells so.
TEST(design, anAnswerOfTheSchematicEndsNoEditInPlace) {
    design d;
    cell* leaf = d.make("leaf");
    leaf->addBox(0, 0, 10, 10, 1);
    d.EIP_Down(d.currentCell->addCellref(leaf, QPoint(0, 0)));
    // The cell is already shown, so the edit in place goes on. The same name chosen through
    // setCellGui ends it.
    d.followSheet("leaf");
    EXPECT_EQ(d.editInPlaceStack.size(), 1);
    d.setCellGui("leaf");
    EXPECT_TRUE(d.editInPlaceStack.isEmpty()) << "the user's choice";
    d.followSheet("noname");
    EXPECT_EQ(d.currentCell->cellName, "noname");
    d.EIP_Down(d.currentCell->firstElement->thisElement);
    d.cellUp();
    EXPECT_TRUE(d.editInPlaceStack.isEmpty()) << "a script's, too";
}

TEST(design, staysOpenWhenAViewCantBe) {
    design d;
    d.at({{0, 0}, {10, 10}}).box();
    d.openView("library", "cell", "view");  // without the plug-in
    EXPECT_EQ(d.currentCell->countElements(), 1);
}

// Several threads at once edit, look and repaint, each through the locks that its kind of work takes.
TEST(design, losesNoEditUnderLoad) {
    design d;
    d.paintEnabled = true;
    std::atomic<bool> end = false;
    std::atomic<int> boxes = 0, changes = 0;
    std::vector<std::thread> threads;
    const auto run = [&](auto work) {
        // The work is copied into the thread, because the parameter is gone once run returns. The
        // flag is taken by reference, so that all threads see it change.
        threads.emplace_back([&end, work] {
            while (!end) work();
        });
    };
    for (int i = 0; i < 2; ++i)
        run([&] {
            // A refused lock only skips this round. Boxes are counted while the lock is held and
            // only after one was added.
            if (!d.mutexAddGuiTryLock()) return;
            d.currentCell->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 1);
            ++boxes;
            d.mutexAddUnlock();
        });
    run([&] {  // a macro
        d.mutexChangeLock();
        d.prepareUndo();
        d.currentCell->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 2);
        // Undo takes the box away and redo brings it back, so a round adds exactly one. This needs
        // the change lock from prepareUndo to redo, or the step could take the boxes of others
        // with it.
        d.undo();
        d.redo();
        ++boxes;
        ++changes;
        d.mutexChangeUnlock();
        d.paint();
    });
    run([&] {
        if (!d.mutexReadTryLock()) return;
        d.currentCell->countSelect();
        d.mutexReadUnlock();
    });
    QElapsedTimer clock;
    clock.start();
    // An unset variable reads as 0, which becomes one second.
    const int seconds = std::max(qEnvironmentVariableIntValue("LOCK_SECONDS"), 1);
    // Goes on beyond the time until the macro has had its turn at least once, as the last check
    // needs a change.
    while (clock.elapsed() < seconds * 1000 || !changes) {  // the user
        if (d.mutexChangeGuiTryLock()) {
            d.at({{0, 0}, {5, 5}}).box();
            ++boxes;
            d.mutexChangeUnlock();
        }
        d.snap(QPoint(3, 3));
        d.paint();
        QCoreApplication::processEvents();
    }
    // The order matters: first the threads end, then the painting, and only then can the lock be
    // expected free and the boxes be counted.
    end = true;
    for (std::thread& t : threads) t.join();
    d.paintThread->endPaint();
    ASSERT_TRUE(d.mutexChangeTryLock());  // nobody is left inside
    d.mutexChangeUnlock();
    EXPECT_EQ(d.currentCell->countElements(), boxes);
    EXPECT_GT(changes, 0);
}

}  // namespace
