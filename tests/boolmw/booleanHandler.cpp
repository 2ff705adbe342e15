/*
 * Drives booleanHandler on a small drawing: shapes enter the groups A and B by selection or by
 * whole layer, a command combines them, and the checks read the cell and the recorded script text.
 * The struct booleans supplies the drawing, take() and takeBoth() fill the groups, and shapes()
 * turns the cell into a list to compare. Commands called directly are done when they return. Those
 * ending in Gui are carried out by the window's workThread, so a test has to wait with
 * serveUntil() or on the thread before it looks at the result.
 */
#include "boolmw/booleanHandler.h"

#include "app/guiWorkThread.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/polygon.h"
#include "layoutwindow/editor.h"

#include <QSemaphore>
#include <gtest/gtest.h>

namespace {

// Two boxes that overlap by 5 x 10, and one far away; the first two can be taken into the groups.
struct booleans : editor {
    // Layer 7 holds no shape at first, so whatever appears there is a result. A and B cover 100
    // each and share x from 5 to 10: the union is 150, the intersection 50 and each difference 50.
    booleans() {
        c = drawing->currentCell;
        drawing->activeLayer = 7;
        boxA = c->addBox(0, 0, 10, 10, 1);
        boxB = c->addBox(5, 0, 10, 10, 2);
        c->addBox(100, 100, 10, 10, 3);
    }
    // Puts one element into a group through the selection. Deselecting first keeps leftovers, such
    // as a selected result, out of the group; the group command itself must deselect what it took.
    void take(element* e, void (booleanHandler::*group)()) {
        c->deselectAll();
        e->select = true;
        (window->booleanTool->*group)();
        EXPECT_FALSE(e->select);
    }
    void takeBoth() {
        take(boxA, &booleanHandler::setA);
        take(boxB, &booleanHandler::setB);
    }
    // Area by layer; the selection is marked.
    QStringList shapes() {
        // An entry reads like *7:150, one for each element. Sorting as text puts the marked
        // entries first, because * sorts before the digits, so expected lists have to be written
        // in that order.
        QStringList list;
        for (element* e : drawing->currentCell->elements())
            list << QString("%1%2:%3").arg(e->select ? "*" : "").arg(e->layerNum).arg(e->areaLayer(e->layerNum));
        list.sort();
        return list;
    }

    cell* c;
    element *boxA, *boxB;
};

// Each command gets a fresh drawing. The Del forms remove the sources they name: aMinusBDelA drops
// box A and keeps B. Exclusive or gives two entries of 50, the strips from x = 0 to 5 and from 10
// to 15.
TEST(booleanHandler, commandsPutTheSelectedResultOnTheActiveLayer) {
    const struct {
        const char* name;
        void (booleanHandler::*command)();
        QStringList shapes;
    } cases[] = {
        {"aPlusB", &booleanHandler::aPlusB, {"*7:150", "1:100", "2:100", "3:100"}},
        {"aMinusB", &booleanHandler::aMinusB, {"*7:50", "1:100", "2:100", "3:100"}},
        {"bMinusA", &booleanHandler::bMinusA, {"*7:50", "1:100", "2:100", "3:100"}},
        {"aMultiB", &booleanHandler::aMultiB, {"*7:50", "1:100", "2:100", "3:100"}},
        {"aExorB", &booleanHandler::aExorB, {"*7:50", "*7:50", "1:100", "2:100", "3:100"}},
        {"aPlusBDel", &booleanHandler::aPlusBDel, {"*7:150", "3:100"}},
        {"aMinusBDelA", &booleanHandler::aMinusBDelA, {"*7:50", "2:100", "3:100"}},
        {"bMinusADelB", &booleanHandler::bMinusADelB, {"*7:50", "1:100", "3:100"}},
        {"aMultiBDel", &booleanHandler::aMultiBDel, {"*7:50", "3:100"}},
    };
    for (const auto& [name, command, shapes] : cases) {
        SCOPED_TRACE(name);
        booleans e;
        e.takeBoth();
        (e.window->booleanTool->*command)();
        EXPECT_EQ(e.shapes(), shapes);
        EXPECT_EQ(e.recorded(), QStringList({"razive->booleanTool->setA();", "razive->booleanTool->setB();",
                                             QString("razive->booleanTool->%1();").arg(name)}));
        e.drawing->undo();
        EXPECT_EQ(e.shapes(), QStringList({"1:100", "2:100", "3:100"}));
    }
}

TEST(booleanHandler, aMissingGroupChangesNothing) {
    booleans e;
    e.take(e.boxA, &booleanHandler::setA);
    e.recorded();
    e.window->booleanTool->aMinusBDel();
    EXPECT_EQ(e.shapes().size(), 3);
    EXPECT_TRUE(e.recorded().isEmpty());
    e.take(e.boxB, &booleanHandler::setB);  // the first group is still there
    e.window->booleanTool->aMinusBDel();
    EXPECT_EQ(e.shapes(), QStringList({"*7:50", "3:100"}));
}

// The text adds no area, but it is a member of group A, which box A then joins because setA adds
// to a group. Left behind, it would be one more entry for layer 1.
TEST(booleanHandler, aTextTakenIntoAGroupGoesWithIt) {
    booleans e;
    element* text = e.c->addText(1, {3, 3}, "label");
    e.take(text, &booleanHandler::setA);
    e.takeBoth();
    e.window->booleanTool->aMinusBDelA();
    EXPECT_EQ(e.shapes(), QStringList({"*7:50", "2:100", "3:100"}));
}

// The reference is in group A before its cell is deleted, so the command must cope with a member
// that is gone. The cell was empty and adds nothing to the 50.
TEST(booleanHandler, takenReferencesMayOutliveTheirCells) {
    booleans e;
    e.take(e.c->addCellref(e.drawing->addCell("gone"), {0, 0}), &booleanHandler::setA);
    e.takeBoth();
    e.drawing->deleteCell(e.drawing->findCell("gone"));
    e.window->booleanTool->aMinusBDel();
    EXPECT_EQ(e.shapes(), QStringList({"*7:50", "3:100"}));
}

TEST(booleanHandler, menusLetTheWorkerDoIt) {
    booleans e;
    e.boxA->select = true;
    e.window->booleanTool->setAGui();
    e.boxB->select = true;
    e.window->booleanTool->setBGui();
    e.window->booleanTool->aPlusBDelGui();
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    EXPECT_EQ(e.shapes(), QStringList({"*7:150", "3:100"}));
    e.drawing->undo();
    EXPECT_EQ(e.shapes(), QStringList({"1:100", "2:100", "3:100"})) << "one step back";

    e.drawing->currentCell->selectAll();
    e.window->booleanTool->mergeSelectToActiveLayer();
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    EXPECT_EQ(e.shapes(), QStringList({"*7:100", "*7:150", "1:100", "2:100", "3:100"}));
    EXPECT_EQ(e.recorded().last(), "razive->booleanTool->mergeSelect(7);");
}

TEST(booleanHandler, layersTakePartWithEverythingPlacedOnThem) {
    booleans e;
    cell* inner = e.drawing->addCell("inner");
    // A triangle of 20 x 10 / 2 = 100, placed once plain, once mirrored and twice by the array.
    inner->addPolygon({{0, 0}, {20, 0}, {20, 10}, {0, 0}}, 1);
    e.c->addCellref(inner, {1000, 0});
    e.c->addCellref(inner, {1000, 0})->trans.edit().toggleMirror_x();  // the mirror image must not take away from the
                                                                       // others
    e.c->addCellrefArray(inner, {2000, 0}, {3000, 0}, 2, 1);
    booleanHandler& tool = *e.window->booleanTool;
    tool.addLayerA(1);
    tool.performAPlusB();
    double area = 0;
    // Each call hands out another ring; an empty one marks the end.
    for (pointArray ring = tool.getResultingPolygon(); !ring.isEmpty(); ring = tool.getResultingPolygon())
        area += ring.area();
    EXPECT_EQ(area, 100 + 4 * 100);

    tool.boolOnLayer(1, 2, 9, "A*B");
    EXPECT_EQ(e.c->areaLayer(9), 50);
}

TEST(booleanHandler, menusLetTheWorkerTakeALayer) {
    booleans e;
    const auto take = [&](int layer, void (booleanHandler::*group)()) {
        e.drawing->activeLayer = layer;
        (e.window->booleanTool->*group)();
        e.drawing->activeLayer = 7;  // too late for what the user asked for
        serveUntil([&] { return !e.window->workThread->isRunning(); });
    };
    take(1, &booleanHandler::setLayerAGui);
    EXPECT_EQ(e.recorded(), QStringList("razive->booleanTool->addLayerA(1);"));

    constexpr int many = 250'000;
    for (int i = 0; i < many; i++) e.c->addBox(0, 1000 + 20 * i, 10, 10, 4);
    guiWorkThread* const worker = e.window->workThread;
    // A direct connection runs in the thread that emits, so the abort comes during the operation
    // and not when the event loop gets round to it.
    const auto abort = QObject::connect(
        worker, &guiWorkThread::operationIcon, worker, [=] { worker->abortOperation(); }, Qt::DirectConnection);
    take(4, &booleanHandler::setLayerAGui);
    QObject::disconnect(abort);
    EXPECT_TRUE(e.recorded().isEmpty());

    take(2, &booleanHandler::setLayerBGui);
    // Group A must still hold layer 1 alone. Boxes of layer 4 that had slipped in would come out
    // as further rings.
    e.window->booleanTool->performAPlusB();
    EXPECT_EQ(e.window->booleanTool->getResultingPolygon().area(), 150);
    EXPECT_TRUE(e.window->booleanTool->getResultingPolygon().isEmpty()) << "half a layer is none";
}

TEST(booleanHandler, whatTheUserAsksForNextWaitsForItsTurn) {
    // Asks for three steps without waiting in between. Each must keep the active layer of its own
    // moment: 1 for A, 2 for B and 7 for the result, whatever is active when it runs.
    const auto combineLayers = [](booleans& e) {
        booleanHandler& tool = *e.window->booleanTool;
        e.drawing->activeLayer = 1;
        tool.setLayerAGui();
        e.drawing->activeLayer = 2;
        tool.setLayerBGui();
        e.drawing->activeLayer = 7;
        tool.aMultiBGui();
        e.drawing->activeLayer = 3;  // too late for the result
    };
    booleans e;
    combineLayers(e);
    serveUntil([&] { return e.drawing->recordedText().contains("aMultiB"); });
    EXPECT_EQ(e.shapes(), QStringList({"*7:50", "1:100", "2:100", "3:100"}));
    // The command is recorded between layer 7 and layer 3, so a replay puts the result on 7 and
    // still ends on the layer chosen last.
    EXPECT_EQ(e.recorded(), QStringList({"razive->booleanTool->addLayerA(1);", "razive->booleanTool->addLayerB(2);",
                                         "razive->drawing->activeLayer=7;razive->booleanTool->aMultiB();"
                                         "razive->drawing->activeLayer=3;"}));

    booleans aborted;
    guiWorkThread* const worker = aborted.window->workThread;
    bool isOver = false;
    QObject::connect(
        worker, &QThread::finished, aborted.window, [&] { isOver = true; }, Qt::QueuedConnection);
    combineLayers(aborted);
    worker->abortOperation();
    serveUntil([&] { return isOver && !worker->isRunning(); });
    EXPECT_EQ(aborted.shapes().size(), 3) << "Escape drops what waits";
}

// The test holds the change lock, so the first step is refused. The semaphore keeps the message
// from returning until all three steps have been asked for. The later steps must then be dropped
// as well, although the lock is released after the first run.
TEST(booleanHandler, nothingIsCombinedWithoutALayerThatWasRefused) {
    QSemaphore askedForAll;  // before the first step is refused
    booleans e;
    bool isOver = false;
    QObject::connect(
        e.window->workThread, &QThread::finished, e.window,
        [&] {
            // The signal may come again for a later run, but the lock was taken once and may be
            // released only once.
            if (!std::exchange(isOver, true)) e.drawing->mutexChangeUnlock();
        },
        Qt::QueuedConnection);
    QObject::connect(
        e.drawing, &drawingField::message, e.window, [&] { askedForAll.acquire(); }, Qt::DirectConnection);
    e.drawing->mutexChangeLock();
    e.window->booleanTool->setLayerAGui();
    e.drawing->activeLayer = 2;
    e.window->booleanTool->setLayerBGui();
    e.window->booleanTool->aPlusBGui();
    askedForAll.release(1000);
    serveUntil([&] { return isOver && !e.window->workThread->isRunning(); });
    EXPECT_EQ(e.shapes().size(), 3);
}

TEST(booleanHandler, stepsThatWaitAreDroppedWhenAnotherCellIsOpened) {
    booleans e;
    booleanHandler& tool = *e.window->booleanTool;
    guiWorkThread* const worker = e.window->workThread;
    cell* const other = e.drawing->addCell("other");
    other->addBox(0, 0, 30, 30, 2);
    bool isTold = false;
    QObject::connect(worker, qOverload<QString>(&guiWorkThread::showMessage), e.window, [&] {
        isTold = true;
        worker->wait();
        e.drawing->setCellGui("noname");
    });
    tool.setLayerAGui();
    tool.setLayerBGui();
    tool.aPlusBGui();
    // wait() blocks without serving events, so the cell changes before anything queued for this
    // thread is handled.
    worker->wait();
    e.drawing->setCellGui("other");
    serveUntil([&] { return isTold; });
    e.recorded();
    tool.aPlusB();  // of nothing: the groups have gone, too
    tool.setLayerAGui();
    serveUntil([&] { return e.drawing->recordedText().contains("addLayerA"); });
    EXPECT_EQ(e.recorded().size(), 1);
    EXPECT_EQ(e.shapes().size(), 3);
    EXPECT_EQ(other->countElements(), 1);
}

// Some thousand shapes in a cell that is placed in several ways, on the layers 1 and 2.
void placeMany(booleans& e) {
    cell* inner = e.drawing->addCell("inner");
    for (int i = 0; i < 3000; i++) {
        // The remainders scatter the shapes the same way in each run. For i = 1, x = 7919, y =
        // 14729 and size = 1500: a box of 1500 x 2500 on layer 2. At size 4000 a box has no
        // height.
        const int x = i * 7919 % 100'000, y = i * 104'729 % 90'000, size = 1000 + i % 7 * 500;
        if (i % 3 == 0)
            inner->addPolygon({{x, y}, {x + size, y + 300}, {x + 200, y + size}, {x, y}}, 1 + i % 2);
        else
            inner->addBox(x, y, size, 4000 - size, 1 + i % 2);
    }
    e.c->addCellref(inner, {1000, 0})->trans.edit().toggleMirror_x();
    e.c->addCellrefArray(inner, {0, 0}, {110'000, 50'000}, 2, 2)->trans.edit().rotate(90);
}

TEST(booleanHandler, manyPlacedShapesAreCombinedByTheTileWithTheSameResult) {
    for (auto command : {&booleanHandler::aPlusB, &booleanHandler::aMinusB, &booleanHandler::bMinusA,
                         &booleanHandler::aMultiB, &booleanHandler::aExorB}) {
        double area[2];
        for (bool inTiles : {false, true}) {
            booleans e;
            placeMany(e);
            booleanHandler& tool = *e.window->booleanTool;
            if (inTiles) tool.shapesAtOnce = 0;
            tool.addLayerA(1);
            tool.addLayerB(2);
            e.take(e.c->addBox(0, 0, 50'000, 50'000, 3), &booleanHandler::setB);
            e.drawing->findCell("inner")->deleteLayer(1);  // too late
            (tool.*command)();
            area[inTiles] = e.c->areaLayer(7);
        }
        constexpr double corner = 100;  // of a hole's cut line
        // Without this bound, two empty results would pass as equal.
        EXPECT_GT(area[0], 1e9);
        EXPECT_NEAR(area[0], area[1], corner);
    }
}

TEST(booleanHandler, escapeInAnOperationLeavesTheGroupsAsTheyWere) {
    for (std::size_t atOnce : {100'000, 0}) {
        booleans e;
        booleanHandler& tool = *e.window->booleanTool;
        guiWorkThread* const worker = e.window->workThread;
        tool.shapesAtOnce = atOnce;
        tool.addLayerA(1);
        e.take(e.boxB, &booleanHandler::setB);
        const auto abort = QObject::connect(
            e.drawing, &drawingField::message, worker, [=] { worker->abortOperation(); }, Qt::DirectConnection);
        tool.aMinusBDelGui();
        serveUntil([&] { return !worker->isRunning(); });
        QObject::disconnect(abort);
        EXPECT_EQ(e.shapes(), QStringList({"1:100", "2:100", "3:100"}));
        // Box A came with its layer and box B as an element, so only B is removed. The abort has
        // to be disconnected by now or it would stop this run, too.
        tool.aMinusBDel();
        EXPECT_EQ(e.shapes(), QStringList({"*7:50", "1:100", "3:100"}));
    }
}

// The corner of a sharp bend reaches far beyond the centre line.
TEST(booleanHandler, layersKeepTheTipsOfWiresInEveryTile) {
    // The wire turns back at about 10 degrees, so the outer edges of its 1000 width meet near x =
    // 10600, some 5600 beyond the corner at x = 5000. Tiles that chose shapes by the centre line
    // would lose this tip.
    for (int tiles : {0, 1, 3, 7}) {
        booleans e;
        e.c->addPath({{0, 0}, {5000, 0}, {0, 900}}, 4, 1000);
        e.window->booleanTool->boolOnLayer(4, -1, 9, "A merge", tiles, tiles);
        EXPECT_NEAR(e.c->areaLayer(9), 10112550, 5000) << tiles;
    }
}

TEST(booleanHandler, oddOverlapLeavesTheGroupsOfTheUserAlone) {
    booleans e;
    e.takeBoth();
    for (int i = 0; i < 3; i++) e.c->addBox(1000 + 10 * i, 0, 30, 10, 4);  // covered 1, 2, 3, 2, 1 times
    e.c->addText(4, {1000, 0}, "odd");
    // The strips covered 1, 3 and 1 times remain, each 10 x 10, which makes 300; the text must not
    // disturb this.
    e.window->booleanTool->boolOnLayer(4, 0, 9, "A xor", 3, 1);
    EXPECT_EQ(e.c->areaLayer(9), 300);
    EXPECT_EQ(e.drawing->activeLayer, 7);
    e.c->deselectAll();
    e.window->booleanTool->aMultiBDel();
    EXPECT_EQ(e.c->areaLayer(7), 50);
    EXPECT_EQ(e.c->areaLayer(1) + e.c->areaLayer(2), 0);
}

TEST(booleanHandler, chainsOperationsWithoutADesign) {
    booleanHandler tool;
    // The corner points count as coordinates, so this is 30 wide although QRect::width() says 31.
    // Without x from 10 to 20, two pieces of 10 x 20 remain, and half of each makes 2 x 100 = 200.
    tool.setA(QRect(QPoint(0, 0), QPoint(30, 20)));
    tool.setB(QRect(QPoint(10, 0), QPoint(20, 20)));
    tool.performAMinusB();
    tool.setResultToA();
    tool.setB(QRect(QPoint(0, 0), QPoint(30, 10)));
    double area = 0;
    for (const pointArray& ring : tool.getAMultiB()) area += ring.area();
    EXPECT_EQ(area, 200);
    EXPECT_FALSE(tool.failed());
    EXPECT_TRUE(tool.getResultingPolygon().isEmpty());
}

}  // namespace
