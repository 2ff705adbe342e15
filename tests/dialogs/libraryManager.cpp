#include "dialogs/libraryManager.h"

#include "layoutwindow/editor.h"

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
            e.drawing->currentCell->cellName = name;
            e.box();
            e.drawing->saveFile(path(name));
        }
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
    QStringList cells() {
        QStringList names;
        auto* list = project::libManager->findChild<QListWidget*>();
        for (int i = 0; i < list->count(); ++i) names << list->item(i)->text();
        return names;
    }

    QTemporaryDir folder;
    editor e;
};

TEST_F(LibraryManager, showsTheCellsOfTheLastFilePicked) {
    pick(path("a"));
    pick(path("b"));
    serveUntil([&] { return cells() == QStringList{"b"}; });
    EXPECT_EQ(cells(), QStringList{"b"});
    EXPECT_EQ(e.window->currentFilename(), path("b"));
}

TEST_F(LibraryManager, leavesChangedDesignsAlone) {
    e.box();
    e.drawing->setModifyChanged();
    pick(path("a"));
    serveUntil([&] { return !cells().isEmpty(); });
    EXPECT_NE(e.window->currentFilename(), path("a"));
    razive* preview = nullptr;
    for (razive* w : project::layoutWindows())
        if (w != e.window) preview = w;
    ASSERT_TRUE(preview);
    pick(folder.path());
    EXPECT_FALSE(preview->isVisible());
    e.drawing->setModifySaved();
    pick(path("b"));  // into the window that the first one left, not the user's
    serveUntil([&] { return cells() == QStringList{"b"}; });
    EXPECT_EQ(preview->currentFilename(), path("b"));
    delete project::libManager;
    project::closeRazive(preview);
    delete preview;
}

TEST_F(LibraryManager, renamesFilesOnlyByKey) {
    EXPECT_EQ(project::libManager->findChild<QTreeView*>()->editTriggers(), QAbstractItemView::EditKeyPressed);
}
