/*
 * Runs the window's commands and checks the design, the recorded macro statements, the undo and
 * redo steps and the modified flag. Many commands are called through member pointers, so that one
 * loop covers several. Small work is done when the call returns; large selections go to
 * workThread, and a test then has to serve events until it ends. whenAsked answers the dialogs
 * that would otherwise block. The clipboard tests mostly use several editors at once and copy,
 * paste or drop between them.
 */
#include "editor.h"

#include "app/widgets/selectwidget.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"

#include <QClipboard>
#include <QDropEvent>
#include <QMimeData>
#include <QScopedValueRollback>
#include <QShortcutEvent>
#include <QSpinBox>
#include <QStatusBar>

#include <thread>

namespace {

TEST(command, recordsWhatRepeatsIt) {
    const std::pair<void (razive::*)(), const char*> cases[] = {
        {&razive::selectAll, "razive->drawing->selectAll();"},
        {&razive::invertSelect, "razive->drawing->invertSelect();"},
        {&razive::toPolygon, "razive->drawing->toPolygon();"},
        {&razive::deleteSelect, "razive->drawing->deleteSelect();"},
        {&razive::flat, "razive->drawing->flat();"},
        {&razive::groupGui, "razive->drawing->group();"},
    };
    for (const auto& [command, statement] : cases) {
        editor e;
        e.box()->selectAll();
        (e.window->*command)();
        // Reading the records also empties them, so the refused call below has to yield an empty
        // list.
        EXPECT_EQ(e.recorded(), QStringList(statement));
        // The test takes the lock itself to play the busy operation. The command must give up at
        // once, since nobody would release the lock while it waited.
        ASSERT_TRUE(e.drawing->mutexChangeTryLock());
        (e.window->*command)();
        e.drawing->mutexChangeUnlock();
        EXPECT_EQ(e.recorded(), QStringList()) << "refused while the design is busy";
    }
}

TEST(command, editsAreMarkedAndComeBack) {
    editor e;
    e.box()->selectAll();
    e.drawing->setModifySaved();
    e.window->deleteSelect();
    EXPECT_TRUE(e.drawing->modified());
    EXPECT_EQ(e.drawing->currentCell->countElements(), 0);
    // The flag is cleared again so that undo has to set it by itself.
    e.drawing->setModifySaved();
    e.window->undo();
    EXPECT_TRUE(e.drawing->modified());
    EXPECT_EQ(e.drawing->currentCell->countElements(), 1);
    e.window->redo();
    EXPECT_EQ(e.drawing->currentCell->countElements(), 0);
}

TEST(command, onNothingIsNoStepAndLeavesRedoAlone) {
    editor e;
    e.box()->selectAll();
    e.window->deleteSelect();
    e.window->undo();
    e.window->deselectAll();
    for (auto command : {&razive::deleteSelect, &razive::toPolygon, &razive::mergeSelect}) {
        // Both states are tried, as a command that set the flag would go unnoticed while it was
        // set already.
        for (const bool modified : {true, false}) {
            modified ? e.drawing->setModifyChanged() : e.drawing->setModifySaved();
            (e.window->*command)();
            EXPECT_EQ(e.drawing->modified(), modified);
        }
        EXPECT_FALSE(e.drawing->canUndo());
        ASSERT_TRUE(e.drawing->canRedo());
    }
    e.window->redo();
    EXPECT_EQ(e.drawing->currentCell->countElements(), 0);
    // Nothing is left to delete, so no step is added and undo still takes back the redone
    // deletion.
    e.window->deleteSelect();
    e.window->undo();
    EXPECT_EQ(e.drawing->currentCell->countElements(), 1);
    e.window->selectAll();
    e.window->toPolygon();
    EXPECT_TRUE(e.drawing->canUndo());
    EXPECT_FALSE(e.drawing->canRedo());
}

// The worker does it, beside the window.
TEST(command, changesManyShapesOrLeavesThemAsTheyWere) {
    editor e;
    constexpr int pairs = 30000, all = 2 * pairs;
    // Box 0 spans 0 to 150 and box 1 spans 100 to 150, while box 2 starts at 200. Merging
    // therefore turns each pair into one shape: 60000 become 30000.
    for (int i = 0; i < all; i++) e.drawing->currentCell->addBox(i * 100, 0, i % 2 ? 50 : 150, 100, 1);
    // Drops old records, starts the command and expects the worker to be still running when the
    // call returns. It then serves events until the worker ends and hands back what was recorded.
    const auto run = [&](void (razive::*command)(), bool aborted = false) {
        e.recorded();
        (e.window->*command)();
        EXPECT_TRUE(e.window->workThread->isRunning());
        if (aborted) e.window->workThread->abortOperation();
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        return e.recorded();
    };
    const auto boxes = [&] { return e.drawing->currentCell->countSelect().boxes; };
    e.window->selectAll();
    EXPECT_EQ(run(&razive::deleteSelect), QStringList("razive->drawing->deleteSelect();"));
    EXPECT_EQ(e.drawing->currentCell->countElements(), 0);
    e.window->undo();
    EXPECT_EQ(boxes(), all);

    QApplication::clipboard()->setText("before");
    run(&razive::clipboardCopy, true);
    EXPECT_EQ(QApplication::clipboard()->text(), "before");
    e.window->clipboardCopy();
    e.window->deselectAll();  // comes too late to matter
    // The worker may have ended before the clipboard changes, so both are awaited.
    serveUntil([&] { return !e.window->workThread->isRunning() && QApplication::clipboard()->text() != "before"; });
    e.window->selectAll();
    run(&razive::clipboardPaste);
    EXPECT_EQ(e.drawing->currentCell->countElements(), 2 * all);
    EXPECT_EQ(boxes(), all);
    e.window->undo();
    EXPECT_EQ(boxes(), all);
    run(&razive::clipboardPaste, true);
    EXPECT_EQ(e.drawing->currentCell->countElements(), all);
    // The aborted paste leaves no step, so the one undone before can still be redone.
    EXPECT_TRUE(e.drawing->canRedo());

    e.drawing->setModifySaved();
    for (const bool aborted : {true, false}) {
        whenAsked yes("Yes");
        // Two bools that must differ: the statement is recorded exactly when the merge wasn't
        // aborted. The aborted run comes first, as it must leave the design ready for the real
        // one.
        EXPECT_NE(run(&razive::mergeSelect, aborted).contains("razive->drawing->mergeSelect();"), aborted);
        EXPECT_EQ(boxes(), aborted ? all : pairs);
        EXPECT_EQ(e.drawing->modified(), !aborted);
        EXPECT_EQ(e.drawing->canUndo(), !aborted);
        EXPECT_EQ(e.drawing->canRedo(), aborted);
    }
    e.window->undo();
    EXPECT_EQ(boxes(), all);
}

TEST(command, asksBeforeItEmptiesTheDesign) {
    editor e;
    e.drawing->currentCell->addText(1, QPoint(), "a");
    {
        whenAsked no("No");
        e.window->deleteText();
    }
    EXPECT_EQ(e.drawing->currentCell->countElements(), 1);
    whenAsked yes("Yes");
    e.window->deleteText();
    EXPECT_EQ(e.drawing->currentCell->countElements(), 0);
    EXPECT_EQ(e.recorded(), QStringList("razive->drawing->deleteText();"));
}

// Undo knows one cell: half a way back would pass for a whole one.
TEST(command, hasNoWayBackFromWorkOnEveryCell) {
    const std::pair<void (razive::*)(), bool> commands[] = {
        {&razive::deleteText, true}, {&razive::deleteZeroWidthPath, true}, {&razive::removeCellArrays, false}};
    for (const auto& [command, asks] : commands) {
        editor e;
        std::optional<whenAsked> yes;
        if (asks) yes.emplace("Yes");
        cell* part = e.drawing->addCell("part");
        for (cell* c : {part, e.drawing->currentCell}) {
            c->addText(1, QPoint(), "a");
            c->addPath({{0, 0}, {9, 0}}, 1);
        }
        e.drawing->currentCell->addCellrefArray(part, {{0, 0}, {10, 0}, {0, 10}}, 2, 2);
        // This gives undo a step to go back to. The command must drop it, else undo would restore
        // the current cell while "part" stayed changed.
        e.drawing->prepareUndo();
        (e.window->*command)();
        const int left = e.drawing->currentCell->countElements();
        e.window->undo();
        EXPECT_EQ(e.drawing->currentCell->countElements(), left);
    }
}

TEST(command, flattensSoManyLevels) {
    editor e;
    whenAsked three([](QDialog* dialog) {
        dialog->findChild<QSpinBox*>("level")->setValue(3);
        dialog->accept();
    });
    e.window->flatDialogGui();
    // QStringList(3, text) holds the text three times, one flat() for each level. Joined with
    // blanks, the lists match however the entries are divided.
    EXPECT_EQ(e.recorded().join(' '), QStringList(3, "razive->drawing->flat();").join(' '));
}

TEST(command, saysWhenNothingIsSelected) {
    editor e;
    e.window->warn("noCellSelected");
    EXPECT_EQ(e.window->statusBar()->currentMessage(), "Nothing selected!");
    e.window->warn("anything else");
    EXPECT_EQ(e.window->statusBar()->currentMessage(), "anything else");
    e.box()->selectAll();
    e.drawing->recountSelect();
    EXPECT_TRUE(e.window->warnNoSingleShapeSelected());
    bool elsewhere = true;
    // The variable starts as true, so the thread must have changed it; join makes sure that it has
    // before the check.
    std::thread([&] { elsewhere = e.window->warnNoSingleShapeSelected(); }).join();
    EXPECT_FALSE(elsewhere);
}

TEST(command, theKeyDeleteTakesWholeShapesOrPoints) {
    enum { nothing, corners, whole };
    enum { inSight, outOfSight, aroundTheView, onHiddenLayer };
    constexpr int selecting = 0, selectingPoints = 20, deselectingPoints = 25, drawingPath = 150;
    // Each row gives the state before the key, then mode, step and number of shapes after it.
    // Whole shapes in sight are deleted. Selected corners, or a selected shape in a point mode,
    // lead to mode 25 and the shape stays. While a path is drawn the key takes back one step, from
    // 2 to 1, and at 0 it does nothing.
    const struct {
        int selected, mode, step;
        bool hasKeyboard;
        int modeAfter, stepAfter, shapesAfter;
        int place = inSight;
    } cases[] = {
        {whole, selecting, 0, true, selecting, 0, 0},
        {whole, selecting, 1, true, selecting, 1, 0},  // after a click
        {whole, selecting, 0, true, selecting, 0, 1, outOfSight},
        {whole, selecting, 0, true, selecting, 0, 2, aroundTheView},
        {whole, selecting, 0, true, selecting, 0, 1, onHiddenLayer},
        {whole, selecting, 0, false, selecting, 0, 1},
        {corners, selecting, 0, true, deselectingPoints, 0, 1},
        {whole, selectingPoints, 0, true, deselectingPoints, 0, 1},
        {whole, deselectingPoints, 0, true, deselectingPoints, 0, 1},
        {nothing, selecting, 0, true, selecting, 0, 1},
        {nothing, selectingPoints, 0, true, selectingPoints, 0, 1},
        {whole, drawingPath, 2, true, drawingPath, 1, 1},
        {whole, drawingPath, 0, true, drawingPath, 0, 1},  // the path that was drawn is meant
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(&c - cases);
        editor e;
        e.window->show();
        QApplication::setActiveWindow(e.window);
        (c.hasKeyboard ? e.drawing : e.window->findChild<QWidget*>("searchline"))->setFocus();
        element* const box = e.box();
        if (c.selected) box->selectAll();
        if (c.selected == corners) box->pDeselect(rectangle::between({0, 0}, {0, 0}));
        // The selection now reaches across the view, though neither shape is in it: one lies near
        // 0, the other at 2000000, and the view is moved to 1000000.
        if (c.place == aroundTheView) e.drawing->currentCell->addBox(2000000, 0, 1000, 1000, 1)->selectAll();
        // The layer table is shared by the tests, so the visibility is put back when the case
        // ends.
        const QScopedValueRollback<bool> shown(layers::num[box->layerNum].visible, c.place != onHiddenLayer);
        e.drawing->recountSelect();
        const bool isBeside = c.place == outOfSight || c.place == aroundTheView;
        e.drawing->setView(1, isBeside ? 1000000 : 0, 0);
        e.drawing->mode = c.mode;
        e.drawing->step = c.step;
        const QKeySequence key(Qt::Key_Delete);
        for (const auto& entry : e.window->actions) {
            QShortcutEvent pressed(key, 0);
            // The event goes straight to the action, past Qt's own key dispatch, so the focus has
            // to be respected behind the action.
            if (entry && entry->shortcut() == key) QApplication::sendEvent(entry, &pressed);
        }
        EXPECT_EQ(e.drawing->currentCell->countElements(), c.shapesAfter);
        EXPECT_EQ(e.drawing->mode, c.modeAfter);
        EXPECT_EQ(e.drawing->step, c.stepAfter);
    }
}

TEST(clipboard, carriesTheSelectionToAnotherWindow) {
    editor from, to;
    from.box()->selectAll();
    from.window->clipboardCopy();
    EXPECT_TRUE(QApplication::clipboard()->mimeData()->hasFormat("image/png"));
    to.window->clipboardPaste();
    EXPECT_EQ(to.drawing->currentCell->countElements(), 1);
    to.window->undo();
    EXPECT_EQ(to.drawing->currentCell->countElements(), 0);

    to.drawing->databaseunits = 1e-10;
    to.window->clipboardPaste();
    // The undo emptied the cell, so its maximum is that of the pasted shape alone.
    EXPECT_EQ(to.drawing->currentCell->maximum(), QPoint(1000, 1000)) << "as large as it was";
}

TEST(clipboard, aCopyIsRefusedAloudWhileTheDesignChanges) {
    editor e;
    e.box()->selectAll();
    e.drawing->mutexChangeLock();
    e.window->clipboardCopy();
    e.drawing->mutexChangeUnlock();
    QApplication::processEvents();
    EXPECT_EQ(e.window->statusBar()->currentMessage(), "Error: Operation in progress. Please wait!");
}

TEST(clipboard, holdsWhatWasCopiedLastHoweverLongThatTakes) {
    editor small, large, to;
    small.box()->select = true;
    constexpr int many = 20'000;
    // Each call of box() adds a shape. 20000 are enough to send the copy to the worker, while the
    // paste is done when its call returns.
    for (int i = 0; i < many; i++) large.box()->select = true;
    const auto pasted = [&] {
        const int before = to.drawing->currentCell->countElements();
        to.window->clipboardPaste();
        return to.drawing->currentCell->countElements() - before;
    };
    const auto wait = [&] {
        serveUntil([&] { return !large.window->workThread->isRunning(); });
        QApplication::processEvents();
    };
    small.window->clipboardCopy();
    large.window->clipboardCopy();
    // The earlier small copy must not be pasted in place of the one still under way.
    EXPECT_EQ(pasted(), 0) << "it isn't there yet";
    wait();
    EXPECT_EQ(pasted(), many);

    large.window->clipboardCopy();
    small.window->clipboardCopy();
    wait();
    // The large copy was asked for first, so its late end mustn't replace the small one.
    EXPECT_EQ(pasted(), 1);
}

TEST(clipboard, aDropShowsTheWholeCellHoweverLargeItIs) {
    for (const int shapes : {1, 100'000}) {
        editor from, to;
        for (int i = 0; i < shapes; i++) from.box()->select = true;
        // This far box makes the whole cell reach 500100, so a view of just the dropped shapes
        // wouldn't pass.
        to.drawing->currentCell->addBox(500'000, 500'000, 100, 100, 1);
        QMimeData data;
        from.drawing->writeMimeData(&data);
        QDragEnterEvent enter(QPoint(5, 5), Qt::CopyAction, &data, Qt::LeftButton, Qt::NoModifier);
        QApplication::sendEvent(to.drawing, &enter);
        QDropEvent drop(QPointF(5, 5), Qt::CopyAction, &data, Qt::LeftButton, Qt::NoModifier);
        QApplication::sendEvent(to.drawing, &drop);
        EXPECT_TRUE(drop.isAccepted());
        serveUntil([&] { return !to.window->workThread->isRunning(); });
        EXPECT_EQ(to.drawing->currentCell->countElements(), shapes + 1);
        EXPECT_TRUE(rectangle::contains(to.drawing->getVisibleRect(), rectangle::make(0, 0, 500'100, 500'100)));
    }
}

}  // namespace
