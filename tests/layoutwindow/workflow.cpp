/*
 * Plays a user who draws, saves, undoes and aborts while the window's worker thread does the slow
 * part. Input goes in as mouse and key events or as window commands; the outcome is read from the
 * design, the file name and the status bar. Since results of the worker reach the window through
 * the event loop, a test must call waitForWorker() or serveUntil() before it looks at them. Some
 * tests lock the design, hold up the worker or abort it on purpose, to fix the order in which two
 * threads meet.
 */
#include "design/cellSearch.h"
#include "editor.h"

#include "app/guiWorkThread.h"
#include "app/statusMessages.h"
#include "app/widgets/selectwidget.h"
#include "boolmw/booleanHandler.h"
#include "database/abortCheck.h"
#include "database/elementList.h"
#include "database/knownRows.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "drc/drc.h"
#include "layers/layers.h"
#include "netlist/netListModule.h"
#include "render/paintPixmapThread.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <QDir>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QSemaphore>
#include <QStatusBar>
#include <QTemporaryDir>
#include <QTemporaryFile>

#include <thread>

namespace {

// A user at the canvas; positions are pixels.
struct user : editor {
    // sendEvent() delivers at once, so the canvas has handled the event when this returns, and the
    // event can live on the stack.
    void mouse(QEvent::Type type, QPoint p, Qt::MouseButton button, Qt::MouseButtons held) {
        QMouseEvent e(type, p, drawing->mapToGlobal(p), button, held, {});
        QApplication::sendEvent(drawing, &e);
    }
    // The move comes first, so that the canvas knows the position before the press. At the release
    // no button is held any more, as Qt reports it.
    void click(QPoint p, Qt::MouseButton button = Qt::LeftButton) {
        mouse(QEvent::MouseMove, p, Qt::NoButton, {});
        mouse(QEvent::MouseButtonPress, p, button, button);
        mouse(QEvent::MouseButtonRelease, p, button, {});
    }
    // Depends on the current view, so it must be asked again after zooming or resizing.
    QPoint pixel(QPoint p) { return drawing->paintThread->viewTrans.mapDraw(p); }
    // Serves events while the thread runs, and once more after it has ended, for what it queued
    // last.
    void waitForWorker() {
        serveUntil([this] { return !window->workThread->isRunning(); });
        QApplication::processEvents();
    }
    // Sorted, because the order of elements in a cell may change without a change to the design.
    QStringList shapes() {
        QStringList list;
        for (element* e : drawing->currentCell->elements()) {
            QString line = e->isPolygon() ? "polygon" : "other";
            for (QPoint p : e->getPoints()) line += ' ' + drawingField::str(p);
            list << line;
        }
        list.sort();
        return list;
    }
};

TEST(workflow, opensDrawsMovesSavesAndCloses) {
    QTemporaryDir folder;
    const QString file = folder.filePath("chip.gds");
    {
        user u;
        u.drawing->currentCell->cellName = "chip";
        u.drawing->currentCell->addPolygon(pointArray({{0, 0}, {9000, 0}, {0, 9000}, {0, 0}}), 3);
        // Set directly, so that save() knows its target without asking.
        u.window->filename = file;
        ASSERT_TRUE(u.window->save());
    }
    QStringList drawn;
    {
        user u;
        u.window->resize(1000, 700);
        u.window->doShow();
        u.window->open(file);
        u.waitForWorker();
        EXPECT_EQ(u.window->windowTitle(), file);
        EXPECT_EQ(u.drawing->currentCell->cellName, "chip");
        // Snapping to a coarse grid makes the clicks land on exact thousands in spite of pixel
        // rounding; the automatic grid is off, or zooming could change the step.
        u.drawing->gridX = u.drawing->gridY = 1000;
        u.drawing->gridauto = false;
        u.drawing->snapGrid = true;
        u.drawing->scalePlus();

        u.drawing->setPolygonMode();
        for (QPoint p : {QPoint(3000, 3000), QPoint(6000, 3000), QPoint(6000, 6000)}) u.click(u.pixel(p));
        // Ends the polygon after its three corners.
        u.click(u.pixel({5000, 4000}), Qt::MiddleButton);
        u.drawing->setDefaultMode();
        // This point is inside the new triangle but outside the loaded one, whose long side runs
        // where x + y is 9000. So only the new shape can be meant.
        u.click(u.pixel({5800, 4000}));
        u.drawing->setMoveMode();
        // The two clicks give a shift of 1000,2000, which takes 3000,3000 to 4000,5000 and
        // 6000,6000 to 7000,8000.
        u.click(u.pixel({3000, 3000}));
        u.click(u.pixel({4000, 5000}));
        const QStringList moved = u.shapes();
        EXPECT_TRUE(moved.contains("polygon 4000,5000 7000,5000 7000,8000 4000,5000"))
            << moved.join("; ").toStdString();
        u.window->undo();
        EXPECT_NE(u.shapes(), moved);
        u.window->redo();
        EXPECT_EQ(u.shapes(), moved);
        drawn = moved;

        u.window->saveGui();
        u.waitForWorker();
        EXPECT_FALSE(u.drawing->modified());
        u.window->close();
        // The closed window goes away through the event loop; wait for it before the user object
        // ends.
        serveUntil([&] { return !u.window; });
    }
    user again;
    again.window->open(file);
    again.waitForWorker();
    EXPECT_EQ(again.shapes(), drawn);
}

// The worker writes the file while the design may already change again. Each round notes the
// count, starts saving and asks for another box at once; the file must hold the noted count.
// Twenty rounds with a growing cell vary the moment at which the two meet.
TEST(workflow, aFileHoldsWhatWasThereWhenTheUserSaved) {
    QTemporaryDir folder;
    const QString file = folder.filePath("saved.gds");
    user u;
    u.drawing->currentCell->addBox(0, 0, 100, 100, 1);
    ASSERT_TRUE(u.drawing->saveFile(file));
    u.window->changeFilename(file);
    for (int i = 1; i <= 20; i++) {
        u.drawing->currentCell->addBox(0, 0, 100 * i, 100, 1);
        u.drawing->setModifyChanged();
        const int before = u.drawing->currentCell->countElements();
        u.window->saveGui();
        changeCurrentCell(*u.drawing, [&] { u.drawing->currentCell->addBox(0, 0, 50, 50, 2); }, {});  // at once
        u.waitForWorker();
        // Read back by a separate design, so that nothing from the window can hide a wrong file.
        layoutDesign saved;
        saved.openFile(file);
        ASSERT_EQ(saved.currentCell->countElements(), before);
    }
}

TEST(workflow, escapeEndsAnOperationAndLeavesTheDesignAsItWas) {
    // One operation may only add to the design, the other changes it; both have to leave no trace,
    // neither in the shapes nor in undo and redo.
    for (const workOperation& operation : {operations::boolOnLayer, operations::fracture}) {
        const bool adds = operation.lock == designLock::add;
        user u;
        cell* const c = u.drawing->currentCell;
        c->addBox(0, 0, 100, 100, 1)->select = !adds;
        u.drawing->setModifySaved();
        const QStringList before = u.shapes();
        // Written by the worker and read by this thread, hence atomic.
        std::atomic<bool> works = false;
        u.window->workThread->startOperation(operation, [&] {
            works = true;
            // Waits up to about three seconds for the abort, so a lost key makes the test fail and
            // not hang.
            for (int i = 0; i < 3000 && !abortCheck::isAbortedNow(); i++) QThread::msleep(1);
            // The design has already changed when the operation stops; the shapes match again only
            // if the abort takes this box back.
            if (!adds) c->addBox(0, 0, 50, 50, 2);
            abortCheck::now();
        });
        // Escape must not come before the work has begun, or there would be nothing to end.
        serveUntil([&] { return works.load(); });
        QKeyEvent escape(QEvent::KeyPress, Qt::Key_Escape, {});
        QApplication::sendEvent(u.drawing, &escape);
        u.waitForWorker();
        EXPECT_EQ(u.shapes(), before);
        EXPECT_FALSE(u.drawing->modified());
        EXPECT_FALSE(u.drawing->canUndo() || u.drawing->canRedo());
        EXPECT_EQ(u.window->statusBar()->currentMessage(), "Aborted.");
    }
}

// The worker does what takes a while, and whatever undo and redo the user asks for meanwhile.
TEST(workflow, undoAndRedoOfManyShapesFollowTheKeys) {
    user u;
    cell* const c = u.drawing->currentCell;
    constexpr int many = 300'000;
    for (int i = 0; i < many; i++) c->addBox(i * 100, 0, 50, 50, 1);
    const auto add = [&] { return changeCurrentCell(*u.drawing, [c] { c->addBox(0, 100, 50, 50, 2); }, {}); };
    // Element counts after each step, so that an index is a place in the history: all boxes, one
    // more, none after deleting, then one.
    std::vector<int> states{c->countElements()};
    const auto remember = [&] {
        u.waitForWorker();
        states.push_back(c->countElements());
    };
    add(), remember();
    u.window->selectAll(), u.window->deleteSelect(), remember();
    add(), remember();
    ASSERT_EQ(states, (std::vector{many, many + 1, 0, 1}));
    // The place in that history which the keys should have reached: 3 is the newest, 0 the oldest.
    int now = 3;
    const auto press = [&](char key) {
        if (key == 'u' ? now > 0 : now < 3) {  // or the key would do nothing
            EXPECT_TRUE(key == 'u' ? u.window->canUndo : u.window->canRedo);
        }
        key == 'u' ? u.window->undo() : u.window->redo();
        // A key beyond either end does nothing. "uuu" from 2 therefore stops at 0, and "rrrr" from
        // there at 3.
        now = std::clamp(now + (key == 'u' ? -1 : 1), 0, 3);
    };
    for (const char* keys : {"u", "uuu", "rrrr", "uurruu", "ruruuurr", "rru"}) {
        for (const char* key = keys; *key; key++) {
            press(*key);
            // Serving events only at some places lets certain keys pile up while others meet a
            // window that has caught up.
            if (now % 2) QApplication::processEvents();
        }
        u.waitForWorker();
        EXPECT_EQ(c->countElements(), states[std::size_t(now)]) << keys;
    }

    while (now > 1) press('u');
    u.waitForWorker();
    auto* const counts = u.window->selectStatus;
    // Undoing the deletion has to bring back the selection together with the shapes.
    EXPECT_EQ(counts->getSelectedAreaShapes(), many + 1);
    guiWorkThread* const worker = u.window->workThread;
    // Aborts the worker as soon as the redo announces itself, so that the deletion is stopped on
    // its way.
    const auto ends = QObject::connect(u.drawing, &drawingField::undoEnable, [worker] { worker->abortOperation(); });
    press('r');
    // A new change must be refused while the redo is under way, since it would otherwise build on
    // a state that is about to vanish.
    EXPECT_FALSE(add()) << "came later";
    u.waitForWorker();
    QObject::disconnect(ends);
    EXPECT_EQ(c->countElements(), many + 1) << "half a step is none";
    EXPECT_EQ(counts->getSelectedAreaShapes(), many + 1);
    EXPECT_TRUE(u.drawing->canRedo());
}

// What looks at every shape happens beside the window, and ends as it does in small designs.
TEST(workflow, commandsForAllShapesDoNotHoldUpTheWindow) {
    QStringList said;
    user u;
    cell* const c = u.drawing->currentCell;
    constexpr int many = 300'000;
    // The boxes alternate between layers 1 and 2, so each layer holds half of them.
    for (int i = 0; i < many; i++) c->addBox(i * 100, 0, 50, 50, 1 + i % 2);
    cell* const other = u.drawing->addCell("other");
    // Equal to the very first box, which leaves 299999 that exist only in the large cell.
    other->addBox(0, 0, 50, 50, 1);
    // Runs a command and checks at once that the worker is busy: a command that did its work in
    // the window's own thread would have finished by then.
    const auto follows = [&u](const char* when, void (razive::*command)()) {
        (u.window->*command)();
        EXPECT_TRUE(u.window->workThread->isRunning()) << when;
        u.waitForWorker();
        QApplication::processEvents();
    };
    QObject::connect(u.drawing, &drawingField::message, u.window, [&said](const QString& text) { said << text; });
    {
        const whenAsked ok("OK");
        follows("comparing", &razive::compareCell);
    }
    EXPECT_EQ(c->countSelect().boxes, many - 1);
    EXPECT_TRUE(said.contains("299999 elements only here, 0 only in other"));
    follows("hiding", &razive::hideUnusedLayers);
    EXPECT_FALSE(layers::num[3].visible);
    // The command has hidden the unused layers in the shared table; show them again for the steps
    // that follow.
    for (layer& l : layers::num) l.visible = true;
    follows("counting", &razive::showStatistic);
    // The boxes of both cells together, 300000 and 1.
    EXPECT_TRUE(project::getOpenNotewerk()->drawing->wholeText().contains("box: 300001\n"));

    // Needed to recognise the window that separating opens.
    const QList<razive*> before = project::layoutWindows();
    u.drawing->activeLayer = 2;
    {
        const whenAsked ok("OK");
        follows("separating", &razive::separateLayer);
    }
    EXPECT_EQ(c->countElements(), many / 2);
    for (razive* window : project::layoutWindows()) {
        if (before.contains(window)) continue;
        EXPECT_EQ(window->drawing->currentCell->countElements(), many / 2);
        // Marked as saved, so that closing doesn't ask about changes.
        window->drawing->setModifySaved();
        EXPECT_TRUE(window->close());
    }
}

TEST(workflow, theCellThatWasAskedAboutIsDeleted) {
    user u;
    u.drawing->currentCell->cellName = "shown";
    u.drawing->addCell("other");
    // Switches the current cell while the question is still open. The answer must count for the
    // cell that was named in it, not for the one shown by then.
    const whenAsked yes([&](QDialog* question) {
        u.drawing->setCell("other");  // as a macro can
        for (auto* b : question->findChildren<QPushButton*>())
            if (b->text().remove('&') == "Yes") b->click();
    });
    u.window->deleteActuellCellGui();
    EXPECT_FALSE(u.drawing->findCell("shown"));
    EXPECT_TRUE(u.drawing->findCell("other"));
}

// There is no current cell while a file is being read.
TEST(workflow, commandsLeaveADesignAloneThatSomebodyChanges) {
    user u;
    u.drawing->mutexChangeLock();
    // Imitates the state during reading: locked, and the pointer null. The commands must return
    // without using it; a crash or an endless wait is how this test would fail.
    cell* const current = std::exchange(u.drawing->currentCell, nullptr);
    u.window->oaShowCellInfo();
    u.window->drcTool->updateGui();
    for (const auto command : {&netListModule::netListEdit, &netListModule::netListExtractedEdit,
                               &netListModule::saveExtractNetlistGui, &netListModule::LVSGui})
        (u.window->netlistTool->*command)();
    // Put back before unlocking, so that whoever gets the lock next finds a cell.
    u.drawing->currentCell = current;
    u.drawing->mutexChangeUnlock();
}

TEST(workflow, aMacroBeginsAfterTheAnswer) {
    user u;
    u.drawing->currentCell->cellName = "shown";
    cell* const other = u.drawing->addCell("other");
    QTemporaryFile macro;
    ASSERT_TRUE(macro.open());
    // The macro draws into whatever cell is current when it runs, which tells afterwards when that
    // was.
    macro.write("#!/usr/bin/razive\n#name=\n#help=\n\nint main(){razive->drawing->currentCell->addBox(0,0,5,5,1);}");
    macro.close();
    const whenAsked yes([&](QDialog* question) {
        // Started while the question is open. Had it run before the answer, its box would have
        // gone down with "shown"; run afterwards, it draws into "other", the cell that is left.
        u.window->executeMacro(macro.fileName(), "");
        QThread::msleep(100);  // it waits for the design by then
        for (auto* b : question->findChildren<QPushButton*>())
            if (b->text().remove('&') == "Yes") b->click();
    });
    u.window->deleteActuellCellGui();
    EXPECT_FALSE(u.drawing->findCell("shown"));
    u.waitForWorker();
    EXPECT_EQ(other->countElements(), 1);
}

// The next click doesn't have to search the cell first.
TEST(workflow, aWorkerLeavesALargeCellReadyForTheMouse) {
    user u;
    // A static value for the whole process, lowered here and restored at the end.
    const int usual = std::exchange(knownRows::length, 16);
    for (int i = 0; i < 5000; i++) u.drawing->currentCell->addBox(i * 100, 0, 50, 50, 1);
    // The operation does nothing, so a finished search can only come from what the worker does
    // around it.
    u.window->workThread->startOperation(operations::fracture, [] {});
    u.waitForWorker();
    EXPECT_TRUE(u.drawing->search->isDone());
    knownRows::length = usual;
}

// Nor after an operation on a few of its shapes, which leaves alone what is known of the others.
TEST(workflow, combiningAFewShapesDoesNotSearchALargeCell) {
    if (testing::UnitTest::GetInstance()->test_to_run_count() > 1)
        GTEST_SKIP() << "Needs memory that no other test has used: there, shapes lie beside each other.";
    user u;
    cell* const c = u.drawing->currentCell;
    const int usual = std::exchange(knownRows::length, 16);
    for (int i = 0; i < 5000; i++) c->addBox(i * 100, 0, 50, 50, 1);
    // Reaches from x = 200000 to 200270 and so takes the boxes at 200000, 200100 and 200200; the
    // next one begins at 200300.
    selectInDesign(*u.drawing, [c] { c->fSelect(QRect(QPoint(200000, 60), QPoint(200270, -10))); }, {});
    // The lock for looking keeps the design still while the rows are counted.
    const auto searches = [&] {
        const commandLock lock(*u.drawing, commandLock::looking);
        return knownRows(c).size();
    };
    const unsigned before = searches();
    // The selection becomes operand A; then the union replaces its sources.
    u.window->booleanTool->setAGui();
    u.window->booleanTool->aPlusBDelGui();
    u.waitForWorker();
    EXPECT_EQ(searches(), before);
    EXPECT_EQ(c->countSelect().polygons, 3);
    // Three boxes have gone and three polygons have come, so the number is the same.
    EXPECT_EQ(c->countElements(), 5000);
    knownRows::length = usual;
}

TEST(workflow, aNewerCountOfTheSelectionStays) {
    user u;
    element* const box = u.box();
    box->selectAll();
    // Counts the selected box in another thread, whose result waits in the event queue. join()
    // makes sure that this count is the older one.
    std::thread([&] { u.drawing->recountSelect(); }).join();
    box->deselectAll();
    u.drawing->recountSelect();
    // Only now does the old result arrive, and it must not replace the newer count of nothing.
    QApplication::processEvents();
    EXPECT_FALSE(u.window->selectStatus->elementSelected());
}

TEST(workflow, anAnswerStaysReadableWhileAWorkerTells) {
    user u;
    emit u.drawing->message("answer");
    // Messages from another thread are progress. They wait behind the unread answer, and once it
    // has been read the latest of them is shown, "2" and not "1".
    std::thread([&u] {
        for (const char* progress : {"1", "2"}) emit u.drawing->message(progress);
    }).join();
    QApplication::processEvents();
    EXPECT_EQ(u.window->statusBar()->currentMessage(), "answer");
    u.window->messages->wasRead();
    EXPECT_EQ(u.window->statusBar()->currentMessage(), "2");
}

TEST(workflow, anAnswerMakesWayForTheNextOperation) {
    user u;
    emit u.drawing->message("answer");
    // Starts at zero, so the worker stays in its operation until the test releases it.
    QSemaphore end;
    u.window->workThread->startOperation(operations::look, [&] {
        emit u.drawing->message("progress");
        end.acquire();
    });
    QStatusBar* const bar = u.window->statusBar();
    serveUntil([&] { return bar->currentMessage() == "progress"; });
    // Sends a new answer and declares it read at once. While the operation runs the progress must
    // come back; after its end the answer stays.
    const auto readAnother = [&] {
        emit u.drawing->message("another answer");
        u.window->messages->wasRead();
        return bar->currentMessage();
    };
    EXPECT_EQ(readAnother(), "progress") << "it still works";
    end.release();
    serveUntil([&] { return readAnother() == "another answer"; });  // the news that it has ended may be on its way
}

TEST(workflow, neverSavesOverAFileThatItCouldNotReadWhole) {
    QTemporaryDir folder;
    // The common start ends with the group code 0, so the name of the first entity can follow
    // directly.
    const QByteArray begin = "0\nSECTION\n2\nENTITIES\n0\n", end = "\n0\nENDSEC\n0\nEOF\n";
    const struct {
        QString name;
        QByteArray content;
        // opened tells whether the window shows the file, whole whether saving may go to it.
        bool opened, whole;
    } files[] = {{"broken.gds", QByteArray::fromHex("000600020258"), false, false},
                 {"hatched.dxf", begin + "LINE\n10\n0\n20\n0\n11\n9\n21\n9\n0\nHATCH\n8\n1" + end, true, false},
                 {"plain.dxf", begin + "LINE\n10\n0\n20\n0\n11\n9\n21\n9" + end, true, true}};
    for (const auto& f : files) {
        const QString path = folder.filePath(f.name);
        QFile file(path);
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(f.content);
        file.close();
        user u;
        u.window->open(path);
        u.waitForWorker();
        // A drawing read in part shows its path in the title but has no file name, so saving can't
        // replace the file with less than it held.
        EXPECT_EQ(u.window->filename, f.whole ? path : "");
        EXPECT_EQ(u.window->windowTitle(), f.opened ? path : "Maskwerk");
    }
}

TEST(workflow, savesOnlyOverTheFileThatHoldsTheDesign) {
    QTemporaryDir folder;
    const QString chip = folder.filePath("chip.gds"), dump = folder.filePath("part.dump.razive");
    user u;
    u.box();
    u.drawing->selectAll();
    ASSERT_TRUE(u.drawing->saveFile(dump));
    const QString home = QDir::currentPath();
    // The relative name holds only while this directory is current. It changes back right after
    // open(), perhaps before the worker gets to the file, so the name must have been made absolute
    // by then.
    QDir::setCurrent(folder.path());
    u.window->filename = chip;
    ASSERT_TRUE(u.window->save());
    u.window->open("chip.gds");
    QDir::setCurrent(home);  // as a macro does
    u.waitForWorker();
    EXPECT_EQ(u.window->filename, chip);

    QFile netlist(folder.filePath("amp.cir"));
    ASSERT_TRUE(netlist.open(QIODevice::WriteOnly) && netlist.write("* amplifier\nR1 in out 1k\n") > 0);
    netlist.close();
    // A file that doesn't exist and one that is a netlist: neither replaces the layout, so its
    // name and its single box have to remain.
    for (const char* name : {"gone.gds", "amp.cir"}) {
        u.window->open(folder.filePath(name));
        u.waitForWorker();
        EXPECT_EQ(u.window->filename, chip) << "the design stays";
        EXPECT_EQ(u.shapes().size(), 1);
    }

    // Opening a dump does replace the design, so the former name must go; otherwise the next save
    // would write a part over the whole chip.
    u.window->open(dump);
    u.waitForWorker();
    EXPECT_EQ(u.window->filename, "") << "a dump holds a part of a design";
}

}  // namespace
