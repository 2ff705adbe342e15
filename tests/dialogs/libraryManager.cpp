/*
 * Drives the library manager by emitting the click signals of its tree and lists, then checks
 * which cells, sheets or views are listed and which window has opened them. The fixture saves two
 * small layout files and marks the editor's design as saved, because a design with changes is not
 * replaced. Files load after the click has returned, so those tests wait until the expected names
 * appear. Library folders are listed at once and need no waiting.
 */
#include "dialogs/libraryManager.h"

#include "layoutwindow/editor.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInHelper.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "schematic/window/sheetCombo.h"

#include <QDir>
#include <QFileSystemModel>
#include <QLabel>
#include <QListWidget>
#include <QStackedWidget>
#include <QTemporaryDir>
#include <QTreeView>

class LibraryManager : public testing::Test {
 protected:
    void SetUp() override {
        for (const char* name : {"a", "b"}) {
            // The same cell is renamed and saved again, so each file lists one cell that bears the
            // name of the file. That makes the listed name tell which file was loaded.
            e.drawing->currentCell->cellName = name;
            e.box();
            e.drawing->saveFile(path(name));
        }
        // Without this the boxes just drawn would count as changes, and picked files would open in
        // another window than the editor's.
        e.drawing->setModifySaved();
        project::showLibraryManager();
    }
    void TearDown() override { delete project::libManager; }

    QString path(const QString& name) { return folder.filePath(name + ".gds"); }
    void pick(const QString& file) {
        auto* tree = project::libManager->findChild<QTreeView*>();
        auto* model = qobject_cast<QFileSystemModel*>(tree->model());
        emit tree->clicked(model->index(file));
    }
    // Of the pane that is shown.
    QList<QListWidget*> lists() {
        QList<QListWidget*> shown = project::libManager->findChildren<QListWidget*>();
        // The manager keeps a pane of lists for each kind of content, and the hidden ones may
        // still hold names. Dropping them makes an empty result mean that nothing is listed on
        // screen.
        shown.removeIf([](QListWidget* list) { return !list->isVisible(); });
        return shown;
    }
    QStringList names() {
        QStringList all;
        for (QListWidget* list : lists())
            for (int i = 0; i < list->count(); ++i) all << list->item(i)->text();
        return all;
    }

    QTemporaryDir folder;
    editor e;
};

TEST_F(LibraryManager, showsTheCellsOfTheLastFilePicked) {
    pick(path("a"));
    pick(path("b"));
    serveUntil([&] { return names() == QStringList{"b"}; });
    EXPECT_EQ(names(), QStringList{"b"});
    EXPECT_EQ(e.window->currentFilename(), path("b"));
}

// A load that was given up still waits to be closed.
TEST_F(LibraryManager, opensAFileBehindAnotherPane) {
    // The lock is held across both picks, so the folder is chosen while the load of the first file
    // is still held up. It has to be released before the wait for the work thread.
    e.drawing->mutexReadLock();
    pick(path("a"));
    pick(folder.path());
    e.drawing->mutexReadUnlock();
    e.window->workThread->wait();
    pick(path("b"));
    serveUntil([&] { return names() == QStringList{"b"}; });
    EXPECT_EQ(names(), QStringList{"b"});
}

TEST_F(LibraryManager, leavesChangedDesignsAlone) {
    e.box();
    e.drawing->setModifyChanged();
    pick(path("a"));
    serveUntil([&] { return !names().isEmpty(); });
    EXPECT_NE(e.window->currentFilename(), path("a"));
    razive* preview = nullptr;
    // Any layout window besides the editor's must be the one that the manager opened for the file.
    for (razive* w : project::layoutWindows())
        if (w != e.window) preview = w;
    ASSERT_TRUE(preview);
    pick(folder.path());
    EXPECT_FALSE(preview->isVisible());
    e.drawing->setModifySaved();
    pick(path("b"));  // into the window that the first one left, not the user's
    serveUntil([&] { return names() == QStringList{"b"}; });
    EXPECT_EQ(preview->currentFilename(), path("b"));
    delete project::libManager;
    project::closeRazive(preview);
    delete preview;
}

// What goes on in a saved design ends first. Its changes stay, and the file opens elsewhere.
TEST_F(LibraryManager, letsOperationsOfTheUserEnd) {
    // Atomic, because the work thread polls it while the test sets it.
    std::atomic<bool> ends = false;
    // The operation spins until it is told to end or is aborted. It draws its box only in the
    // first case, so the check for a modified drawing below also proves that picking files did not
    // abort it.
    e.window->workThread->startOperation(operations::merge, [&] {
        while (!ends && !e.window->workThread->aborted()) QThread::msleep(1);
        if (ends) e.box();
    });
    bool isClosed = false;
    e.window->workThread->whenIdle([&] {
        e.drawing->mutexChangeUnlock();
        isClosed = true;
    });
    // Both files are picked while the operation still runs. Only the last one may be listed in the
    // end.
    for (const char* name : {"a", "b"}) pick(path(name));
    ends = true;
    serveUntil([&] { return names() == QStringList{"b"}; });
    EXPECT_TRUE(isClosed);
    EXPECT_TRUE(e.drawing->modified());
    for (razive* w : project::layoutWindows())
        if (w != e.window) delete w;
}

TEST_F(LibraryManager, showsTheSheetsOfSchematics) {
    schematic* window = project::getFreeSchematic();
    // The sheets are made as top, then bottom, but are expected in alphabetical order below.
    window->setCurrentSheetname("top");
    window->newSheetGui();
    window->setCurrentSheetname("bottom");
    const QString file = folder.filePath("s.mwx");
    ASSERT_EQ(window->drawing->saveFile(file), fileResult::done);
    // Closing the design leaves this window free, and the checks below rely on the picked file
    // being opened in it.
    window->closeDesign();

    pick(file);
    serveUntil([&] { return names().contains("top"); });
    EXPECT_EQ(names(), (QStringList{"bottom", "top"}));
    EXPECT_TRUE(window->isVisible());
    for (const char* name : {"bottom", "top"}) {
        // An index into the joined names is a valid row here because the first list contributes
        // its names first.
        lists().first()->setCurrentRow(int(names().indexOf(name)));
        serveUntil([&] { return window->sheetSelector->currentText() == name; });
        EXPECT_EQ(window->drawing->currentSheet->sheetName, name);
    }
    QFile damaged(folder.filePath("damaged.mwx"));
    // The text is no schematic, so loading fails. The sheets opened before must survive that.
    ASSERT_TRUE(damaged.open(QIODevice::WriteOnly) && damaged.write("no schematic") > 0);
    damaged.close();
    pick(damaged.fileName());
    EXPECT_TRUE(window->drawing->existSheetname("top"));  // nothing takes its place
    pick(folder.path());
    EXPECT_FALSE(window->isVisible());
    project::closeSchematic(window);
    delete window;
}

TEST_F(LibraryManager, opensViewsOfOpenAccessLibraries) {
    oaAPI::setPluginFilename(QCoreApplication::applicationDirPath() + "/plugins/libmaskwerkstore.so");
    QDir(folder.path()).mkdir("lib");
    oaAPI::registerLibrary(folder.filePath("lib"));
    {
        layoutDesign design;
        // The library name decides where the cell is stored, not the file name passed to saveFile:
        // it turns up in the folder of lib.
        design.libname = "lib";
        design.addCell("inverter")->addBox(0, 0, 70, 20, 3);
        design.setCell("inverter");
        ASSERT_TRUE(design.saveFile("any.oa"));
    }
    pick(folder.filePath("lib"));
    ASSERT_EQ(names(), QStringList{"inverter"});
    // The visible lists come with the cells first and the views second. Selecting a cell fills the
    // list of views.
    QListWidget *cells = lists()[0], *views = lists()[1];
    cells->setCurrentRow(0);
    ASSERT_EQ(views->count(), 1);
    // Selecting a row in code does not emit itemClicked, so the signal is emitted by hand to open
    // the view.
    emit views->itemClicked(views->item(0));
    EXPECT_EQ(e.drawing->currentCell->cellName, "inverter");
    EXPECT_EQ(e.window->currentFilename(), "lib.oa");
}

// Views stand beside each other, until the user goes on with something else there.
TEST_F(LibraryManager, opensNoViewInPlaceOfTheUsersSheets) {
    oaAPI::setPluginFilename(QCoreApplication::applicationDirPath() + "/plugins/libmaskwerkstore.so");
    QDir(folder.path()).mkdir("lib");
    oaAPI::registerLibrary(folder.filePath("lib"));
    for (const char* name : {"one", "two"}) {
        schematicDesign design;
        // The name of the sheet becomes the name of the cell in the library, so two saves to the
        // same library add two cells.
        design.currentSheet->sheetName = name;
        design.currentSheet->addPort({0, 0}, "a");
        ASSERT_EQ(oaAPI::helper->save("lib.oa", &design), fileResult::done);
    }
    {
        layoutDesign design;
        design.libname = "lib";
        // Cell one now has a layout as well as a schematic, which lets the test open two views of
        // the same cell.
        design.addCell("one")->addBox(0, 0, 70, 20, 3);
        design.setCell("one");
        ASSERT_TRUE(design.saveFile("any.oa"));
    }
    pick(folder.filePath("lib"));
    const auto click = [this](const char* cell, const char* view) {
        QListWidget *cells = lists()[0], *views = lists()[1];
        cells->setCurrentItem(cells->findItems(cell, Qt::MatchExactly).value(0));
        emit views->itemClicked(views->findItems(view, Qt::MatchExactly).value(0));
    };
    click("one", "razive");
    ASSERT_EQ(e.window->currentFilename(), "lib.oa");
    click("one", "schematic");
    // The schematic must stand beside the layout window that shows the other view. The next
    // schematic view is then expected to replace the sheet in it.
    schematic* const beside = project::schematicBeside(e.window);
    ASSERT_TRUE(beside);
    click("two", "schematic");
    EXPECT_EQ(beside->drawing->currentSheet->sheetName, "two");

    const QString own = folder.filePath("own.mwx");
    // Saving under a file of its own and opening that turns the window into the user's. The next
    // view has to go to another window, and this one keeps its file and sheet two.
    ASSERT_EQ(beside->drawing->saveFile(own), fileResult::done);
    ASSERT_TRUE(beside->openAlone({own}));
    click("one", "schematic");
    EXPECT_EQ(beside->filename, own);
    EXPECT_EQ(beside->drawing->currentSheet->sheetName, "two");
    schematic* const other = project::getFreeSchematic();
    EXPECT_EQ(other->drawing->currentSheet->sheetName, "one");
    for (schematic* window : {beside, other}) delete window;
}

TEST_F(LibraryManager, keepsTheOpenSheetWhenAnotherOneIsDamaged) {
    oaAPI::setPluginFilename(QCoreApplication::applicationDirPath() + "/plugins/libmaskwerkstore.so");
    QDir(folder.path()).mkdir("lib");
    oaAPI::registerLibrary(folder.filePath("lib"));
    for (const char* name : {"one", "two", "three"}) {
        schematicDesign design;
        design.currentSheet->sheetName = name;
        design.currentSheet->addPort({0, 0}, "a");
        ASSERT_EQ(oaAPI::helper->save("lib.oa", &design), fileResult::done);
    }
    // Cutting the stored view to 60 bytes makes it unreadable, while the cell stays listed.
    ASSERT_TRUE(QFile::resize(folder.filePath("lib/two/schematic/view.oa"), 60));
    pick(folder.filePath("lib"));
    QListWidget *cells = lists()[0], *views = lists()[1];
    schematic* const window = project::getFreeSchematic();
    // Opens the first view of a cell and returns the names of the sheets in the window, joined by
    // spaces. Sheets without elements are skipped, which is why each saved sheet got a port.
    const auto sheetsAfter = [&](const char* cell) {
        cells->setCurrentItem(cells->findItems(cell, Qt::MatchExactly).value(0));
        emit views->itemClicked(views->item(0));
        QStringList open;
        for (const sheetList* node = window->drawing->firstSheet; node; node = node->nextSheet)
            if (node->thisSheet->firstElement) open += node->thisSheet->sheetName;
        return open.join(' ').toStdString();
    };
    EXPECT_EQ(sheetsAfter("one"), "one");
    // The damaged view fails to load, so sheet one stays open along with its file name.
    EXPECT_EQ(sheetsAfter("two"), "one");
    EXPECT_EQ(window->filename, "lib.oa");
    EXPECT_EQ(window->drawing->currentSheet->sheetName, "one");
    EXPECT_EQ(sheetsAfter("three"), "three");
    // Opening the same view again must not add a second copy of the sheet.
    EXPECT_EQ(sheetsAfter("three"), "three");
    project::closeSchematic(window);
    delete window;
}

TEST_F(LibraryManager, renamesFilesOnlyByKey) {
    // The comparison is exact, so a double click or a click on the selected file can't start
    // renaming.
    EXPECT_EQ(project::libManager->findChild<QTreeView*>()->editTriggers(), QAbstractItemView::EditKeyPressed);
}
