/*
 * Ends long operations in the middle and checks that they leave either their whole result or none.
 * Most tests run the work in a thread whose abort question turns to yes after a few calls, while
 * others put the calling thread itself into the ended state for the length of a block. The same
 * work is often run a second time without an end, to show that it does change the design when it
 * is let through. Low level calls throw workAborted, and operations on a whole design have to deal
 * with it themselves.
 */
#include "boolmw/boolEngine.h"
#include "boolmw/booleanHandler.h"
#include "boolmw/booleanThreadManager.h"
#include "database/abortCheck.h"
#include "database/box.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/elementList.h"
#include "database/workerThread.h"
#include "design/layoutDesign.h"
#include "drc/designRules.h"
#include "endedWork.h"
#include "shapes.h"

#include <gtest/gtest.h>

#include <atomic>

namespace {

// A worker that the user ends some time after its work has begun.
class endedWorker : public workerThread {
 public:
    explicit endedWorker(std::function<void()> work) : work(std::move(work)) {}
    // The first five questions are answered with no, the sixth and all later ones with yes. Tests
    // that want the work to finish set the counter to minus a million first.
    bool aborted() override { return ++asked > 5; }
    void needChangeLock() override {}
    void run() override { work(); }

    const std::function<void()> work;
    // Atomic, as the work may ask from one thread while the test sets or reads it from another.
    std::atomic<int> asked = 0;
};

const world manyShapes{"", 3000000, 1, false, {0, 0}, 3000};

TEST(aborts, oneLargeOperationEndsWithoutAResult) {
    boolEngine engine;
    endedWorker worker([&] {
        shapeSource source(manyShapes, 1);
        // There must be enough shapes for the engine to ask six times before it is done.
        for (int i = 0; i < 20000; i++) {
            pointArray shape = source.shape();
            engine.addPointArray(GROUP_A, &shape);
        }
        EXPECT_THROW(engine.Do_Operation(OP_OR), workAborted);
    });
    worker.start();
    worker.wait();
    EXPECT_TRUE(engine.failed());
    EXPECT_TRUE(engine.results().isEmpty());
    EXPECT_EQ(worker.asked, 6) << "nobody goes on after an abort";
}

TEST(aborts, operationsOnLayersLeaveTheDesignAlone) {
    cell c, result;
    shapeSource source(manyShapes, 1);
    for (int i = 0; i < 20000; i++) c.addPolygon(source.shape(), 1);
    booleanThreadManager manager;
    manager.setSource(&c, 1, -1);
    manager.setDest(&result, 5);
    // Nothing in run() catches an exception, so doMerge must not let the abort out of the thread.
    endedWorker worker([&] { manager.doMerge(); });
    worker.start();
    worker.wait();
    EXPECT_TRUE(manager.failed());
    EXPECT_EQ(result.countElements(), 0);
}

// Boxes in two cells, and what the user is told.
struct tellingDesign : layoutDesign {
    // Both cells get 2000 boxes with their upper side at y = 5. That is how sized() tells later
    // which of the 4000 were changed.
    tellingDesign() {
        for (cell* c : {currentCell, addCell("part")})
            for (int i = 0; i < 2000; i++) c->addBox(10 * i, 0, 5, 5, 1);
    }
    void tell(const QString& text) override { told << text; }
    int sized() {
        int count = 0;
        for (cell* c : cellWalk(firstCell))
            for (element* e : c->elements()) count += e->getBox()->rect->top() != 5;
        return count;
    }
    QStringList told;
};

TEST(aborts, sizesOfALayerChangeInAllCellsOrInNone) {
    for (bool isEnded : {true, false}) {
        tellingDesign design;
        // Adding the boxes has marked the design as changed, which would hide whether sizeLayer
        // does.
        design.setModifySaved();
        // The selection is lost when the sizing succeeds and has to survive when it is ended.
        design.currentCell->select(design.currentCell->firstElement);
        endedWorker worker([&] { design.sizeLayer(1, 2); });
        if (!isEnded) worker.asked = -1'000'000;
        worker.start();
        worker.wait();
        EXPECT_EQ(design.sized(), isEnded ? 0 : 4000);
        EXPECT_EQ(design.modified(), !isEnded);
        EXPECT_EQ(design.currentCell->firstElement->thisElement->select, isEnded);
        EXPECT_EQ(design.told.contains("Size Layer: 100/100"), !isEnded) << "the last thing said is that it has ended";
        EXPECT_EQ(design.told.size() > 10, !isEnded);
    }
}

TEST(aborts, aCellIsCopiedWithAllElementsOrNotAtAll) {
    for (bool isEnded : {true, false}) {
        tellingDesign design;
        cell* const original = design.currentCell;
        // Makes the copy long enough to be ended on the way. With the 2000 from the constructor
        // there are 202000, whether the current cell is the original or the finished copy.
        for (int i = 0; i < 200000; i++) original->addBox(0, 0, 5, 5, 1);
        const int cells = design.cellNames().size();
        endedWorker worker([&] { design.copyCurrentCell(); });
        if (!isEnded) worker.asked = -1'000'000;
        worker.start();
        worker.wait();
        EXPECT_EQ(design.cellNames().size(), cells + !isEnded);
        EXPECT_EQ(design.currentCell == original, isEnded);
        EXPECT_EQ(design.currentCell->countElements(), 202000);
        EXPECT_EQ(design.told.contains("Copy Current Cell: 100/100"), !isEnded);
    }
}

// All of them are looked at in one piece of work, however far the layers lie apart.
TEST(aborts, areSeenBetweenThePlacesOfArrays) {
    layoutDesign design;
    for (int layer : {1, 2}) {
        cell* const part = design.addCell(QString::number(layer));
        part->addBox(0, 40 * layer, 10, 10, layer);
        // A million places for each layer. The boxes reach from 40 to 50 and from 80 to 90 in y,
        // so they are 30 apart and keep the distance of 5.
        design.currentCell->addCellrefArray(part, {0, 0}, {100, 100}, 1000, 1000);
    }
    designRules rules(&design);
    endedWorker worker([&] { rules.minimumDistance(5, 1, 2); });
    worker.asked = -1'000'000;
    worker.start();
    worker.wait();
    EXPECT_EQ(rules.error, 0);
    // The answer was no each time, so the count shows only that the check went on asking.
    EXPECT_GT(worker.asked, -1'000'000 + 100);
}

// The user may have ended it before it begins.
TEST(aborts, leaveNothingForTheNextOperation) {
    layoutDesign design;
    booleanHandler tool(&design);
    tool.addA({{0, 0}, {9, 0}, {9, 9}, {0, 0}});
    {
        // The thread counts as ended for as long as this object lives, so the block decides which
        // calls are affected.
        const endedWork user;
        EXPECT_THROW(tool.performAPlusB(), workAborted);
    }
    EXPECT_TRUE(tool.getResultingPolygon().isEmpty());
}

TEST(aborts, leaveTheSelection) {
    layoutDesign design;
    element* const box = design.currentCell->addBox(0, 0, 9, 9, 1);
    box->select = true;
    {
        const endedWork user;
        EXPECT_THROW(booleanHandler(&design).mergeSelect(2), workAborted);
    }
    EXPECT_TRUE(box->select);
    // The same call now goes through: the merged shape joins the box, which is no longer selected.
    booleanHandler(&design).mergeSelect(2);
    EXPECT_FALSE(box->select);
    EXPECT_EQ(design.currentCell->countElements(), 2);
}

// Nothing would take back what is done by then.
TEST(aborts, comeTooLateForWhatConcernsAllCells) {
    layoutDesign design;
    cell* const part = design.addCell("part");
    part->addBox(0, 0, 9, 9, 1);
    // A turn by 30 degrees makes the reference one that the call has to replace.
    design.currentCell->addCellref(part, {0, 0})->rotate(30);
    const endedWork user;
    design.removeNotOrthogonalCellref();
    // The current cell must still use a cell, and no other cell may.
    for (cell* c : cellWalk(design.firstCell))
        EXPECT_EQ(c->usedCells().isEmpty(), c != design.currentCell) << c->cellName.toStdString();
}

TEST(aborts, leaveTheUndo) {
    layoutDesign design;
    for (int i = 0; i < 100000; i++) design.currentCell->addBox(i, 0, 1, 1, 1);
    // Asking until the answer is yes makes sure that prepareUndo begins on a thread that is
    // already ended.
    endedWorker worker([&] {
        while (!worker.aborted()) continue;
        design.prepareUndo();
    });
    worker.start();
    worker.wait();
    EXPECT_TRUE(design.canUndo());
}

}  // namespace
