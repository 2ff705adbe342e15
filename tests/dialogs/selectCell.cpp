/*
 * Tests the dialog that shows the cells of a drawing as a tree: how it copes with deep
 * hierarchies, finds typed names and renames cells. Each test fills the drawing first and calls
 * open() afterwards, then works on the view and checks the chosen name or the drawing.
 */
#include "cpuClock.h"
#include "dialogs/selectCell.h"

#include "layoutwindow/editor.h"

#include <QKeyEvent>
#include <QLineEdit>
#include <QTest>
#include <QTreeView>

namespace {

struct tree : editor {
    // As a member it is destroyed before the editor base, and so before the window it was given.
    std::unique_ptr<selectCell> dialog;
    QTreeView* view = nullptr;

    void open() {
        dialog = std::make_unique<selectCell>(window);
        view = dialog->findChild<QTreeView*>("cellTree");
    }
    QModelIndex top(int row) { return view->model()->index(row, 0); }
};

// Eight levels of eight cells that each place all cells below: the whole tree would have millions of entries.
TEST(selectCell, showsAHierarchyLevelByLevel) {
    tree t;
    // Empty on the first level, so the c0 cells place nothing and are the leaves. Paths from the
    // eighth level down to them number 8^8, or 16777216.
    QList<cell*> below;
    for (int level = 0; level < 8; ++level) {
        QList<cell*> cells;
        for (int i = 0; i < 8; ++i) {
            cells << t.drawing->addCell(QString("c%1_%2").arg(level).arg(i));
            for (cell* c : below) cells.last()->addCellref(c, QPoint(0, 0));
        }
        below = cells;
    }
    cpuClock clock;
    t.open();
    QModelIndex entry = t.top(0);
    // Follows the first child from c7_0 downwards until an entry has no rows.
    for (; t.view->model()->rowCount(entry); entry = t.view->model()->index(0, 0, entry)) t.view->expand(entry);
    EXPECT_EQ(entry.data().toString(), "c0_0");
    t.dialog->expandAll();
    EXPECT_LT(clock.elapsed(), 20000);
}

TEST(selectCell, findsATypedNameAmongAllCells) {
    tree t;
    cell* const top = t.drawing->addCell("zebra");
    for (int i = 0; i < 40; ++i) top->addCellref(t.drawing->addCell(QString("gate%1").arg(i)), {i, 0});
    t.open();
    EXPECT_EQ(t.top(1).data(), "zebra  (*)") << "top cells come first";
    QTest::keyClicks(t.view, "gate17");
    // Called by name through the meta-object, which works whatever the access of the slot.
    QMetaObject::invokeMethod(t.dialog.get(), "accept");
    EXPECT_EQ(t.dialog->chosenName, "gate17");
}

TEST(selectCell, renamesOnlyByItsMenu) {
    tree t;
    for (const char* name : {"AAA", "BBB"}) t.drawing->addCell(name);
    t.open();
    EXPECT_EQ(t.view->editTriggers(), QAbstractItemView::NoEditTriggers);
    t.view->setCurrentIndex(t.top(1));
    t.dialog->contextSetCellname();
    t.view->model()->setData(t.top(1), "AAA");  // a name that is taken
    // Lets pending events run, so that a rename carried out late would show up too.
    QCoreApplication::processEvents();
    EXPECT_TRUE(t.drawing->findCell("BBB"));
    EXPECT_TRUE(t.top(1).data().toString().startsWith("BBB"));
}

TEST(selectCell, renamesAfterAnEditWasGivenUp) {
    tree t;
    for (const char* name : {"AAA", "BBB"}) t.drawing->addCell(name);
    t.open();
    const auto edit = [&t](int row, const QString& text, int key) {
        t.view->setCurrentIndex(t.top(row));
        t.dialog->contextSetCellname();
        QCoreApplication::processEvents();
        auto* name = t.view->viewport()->findChild<QLineEdit*>();
        ASSERT_TRUE(name);
        name->setText(text);
        // Sent straight to the line edit, where the view's delegate watches for Escape and Return.
        QKeyEvent press(QEvent::KeyPress, key, Qt::NoModifier);
        QCoreApplication::sendEvent(name, &press);
        QCoreApplication::processEvents();
        // processEvents() leaves deferred deletions waiting. Without this the next call could find
        // the old editor instead of the new one.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    };
    edit(0, "CCC", Qt::Key_Escape);
    edit(1, "DDD", Qt::Key_Return);
    // The rename may arrive later, so this waits for it.
    serveUntil([&] { return t.drawing->findCell("DDD"); });
    EXPECT_TRUE(t.drawing->findCell("AAA") && t.drawing->findCell("DDD"));
}

}  // namespace
