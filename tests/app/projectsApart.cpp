/*
 * Builds two projects with equal file names in separate folders, opens parts of one beside the
 * other, closes the windows in several orders and then reads the files back to see that nothing
 * crossed over. make() writes the bundles, look() opens files through the library manager, and
 * ownersIn() reports whose content a project's files hold. The windows meet in the shared table
 * project::projects, and loading and saving go on in work threads, so the test serves events until
 * each step is finished.
 */
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "dialogs/libraryManager.h"
#include "formats/schematic/sheetFormat.h"
#include "layoutwindow/editor.h"
#include "schematic/sElement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"

#include <QDir>
#include <QFileSystemModel>
#include <QTemporaryDir>
#include <QTreeView>

#include <algorithm>

namespace {

// Presses that button of each question.
struct answers {
    // A modal dialog blocks its caller but runs an event loop of its own, in which this timer
    // still fires. So the question is answered from inside while the test waits in the call that
    // asked it.
    explicit answers(const QString& button) {
        QObject::connect(&timer, &QTimer::timeout, [button] {
            const QWidget* const dialog = QApplication::activeModalWidget();
            // Button texts may carry a mnemonic, so "&Yes" has to match "Yes". The return leaves
            // after the first hit, as the click may destroy the dialog and its buttons.
            for (auto* b : dialog ? dialog->findChildren<QPushButton*>() : QList<QPushButton*>())
                if (b->text().remove('&') == button) return b->click();
        });
        timer.start(10);
    }
    QTimer timer;
};

// Two projects of one name, a and b, each with a bundle in its folder. Their sheets, cells and ports tell whose they
// are, and so do the layers of their shapes.
struct projectsApart : testing::Test {
    QTemporaryDir folder;
    QString file(const QString& project, const QString& ending) { return folder.filePath(project + "/chip." + ending); }
    static int layerOf(const QString& project) { return project == "a" ? 1 : 2; }

    // The box alone tells the owner by its layer, 1 for a and 2 for b. Marking the drawing as
    // modified gives the later close something to save.
    static void draw(razive* layout, const QString& project) {
        layout->drawing->currentCell->addBox(0, 0, 100, 100, layerOf(project));
        layout->drawing->setModifyAdded();
    }
    // Saves one bundle from a layout with the cell "chip" and two sheets, "chip" and the project's
    // name. The shared name "chip" is what makes the projects easy to confuse; the other sheet,
    // the ports and the layer keep them distinguishable.
    void make(const QString& project) {
        QDir(folder.path()).mkdir(project);
        editor e;
        schematic* const sheets = project::getSchematic(e.window);
        for (const QString& name : {QString("chip"), project}) {
            sheet* const s = sheets->drawing->blankSheet();
            s->sheetName = name;
            s->addPort({0, 0}, project);
        }
        e.drawing->currentCell->cellName = "chip";
        draw(e.window, project);
        sheets->drawing->updateNetlist();
        ASSERT_TRUE(e.drawing->saveFile(file(project, "bundle.razive")));
        delete sheets;
    }
    // Whose things are in the files of a project.
    std::string ownersIn(const QString& project) {
        // A set merges repeats. For an untouched project a, the cell and one sheet give "chip",
        // while the other sheet, the ports and the box on layer 1 give "a", so the sorted result
        // is "a chip". A single shape from b would turn it into "a b chip".
        QSet<QString> names;
        layoutDesign layout;
        // make() saved only the bundle by name; the layout and the sheets are read from the files
        // expected next to it.
        EXPECT_TRUE(layout.openFile(file(project, "gds.gz")));
        for (cellList* node = layout.firstCell; node; node = node->nextCell) {
            names += node->thisCell->cellName;
            for (const element* e : node->thisCell->elements()) names += e->layerNum == layerOf("a") ? "a" : "b";
        }
        schematicDesign sheets;
        EXPECT_EQ(sheetFormat::find("x.mwx")->load(&sheets, file(project, "mwx")), fileResult::done);
        for (const sheetList* node = sheets.firstSheet; node; node = node->nextSheet) {
            names += node->thisSheet->sheetName;
            for (sElement* e : node->thisSheet->elements()) names += e->getParameter("name");
        }
        QStringList sorted(names.begin(), names.end());
        sorted.sort();
        return sorted.join(' ').toStdString();
    }

    // Both flags count: a thread that is not running may still have work waiting.
    static void wait(razive* layout) {
        serveUntil([=] { return !layout->workThread->isRunning() && !layout->workThread->waiting; });
    }
    // In the library manager, until the file is open.
    void look(const QString& file) {
        project::showLibraryManager();
        auto* const tree = project::libManager->findChild<QTreeView*>();
        // Emitting the signal stands in for a user's click on that file, without the tree having
        // to show or scroll to it.
        emit tree->clicked(qobject_cast<QFileSystemModel*>(tree->model())->index(file));
        const auto isOpen = [&] {
            // The file may land in a window of any entry, so the whole table is searched, for
            // layouts and sheets alike.
            return std::ranges::any_of(project::projects, [&](const project& windows) {
                return (windows.raziveWindow && windows.raziveWindow->currentFilename() == file) ||
                       (windows.schematicWindow && windows.schematicWindow->filename == file);
            });
        };
        serveUntil(isOpen);
    }
    // Windows opened by look() belong to no variable of the test, so whatever the table still
    // holds is deleted here.
    ~projectsApart() override {
        for (const project& windows : project::projects) {
            delete windows.schematicWindow;
            delete windows.raziveWindow;
        }
    }
};

}  // namespace

TEST_F(projectsApart, whateverIsOpenedBesideThemAndHoweverTheyAreClosed) {
    for (const char* project : {"a", "b"}) make(project);
    ASSERT_EQ(ownersIn("a"), "a chip");
    ASSERT_EQ(ownersIn("b"), "b chip");
    // Both answers with all three orders give six rounds. They run on the same files, so damage
    // done in one round also shows in the next.
    for (const QString button : {"Yes", "No"})
        for (const QString order : {"layout", "sheets layout", "layout sheets"}) {
            SCOPED_TRACE((button + ": " + order).toStdString());
            const answers answer(button);
            editor e;
            e.window->doShow();
            e.window->open(file("a", "bundle.razive"));
            wait(e.window);
            // The QPointer turns null when the schematic is deleted, which is how the loop below
            // notices that closing is complete.
            const QPointer sheets = project::schematicBeside(e.window);
            ASSERT_TRUE(sheets);
            // In the order "layout" the sheets are loaded beside the layout but not opened by the
            // user, and only the design is closed.
            const bool isSeen = order != "layout";
            if (isSeen) e.window->openSchematic();
            look(file("b", "mwx"));
            if (isSeen) look(file("b", "gds.gz"));  // which may take the place of a layout that stands alone
            delete project::libManager;
            // Opening files of b must neither replace the partner of a nor change its file name.
            ASSERT_EQ(project::schematicBeside(e.window), sheets);
            EXPECT_EQ(sheets->filename, file("a", "mwx"));
            EXPECT_EQ(e.window->currentFilename(), file("a", "bundle.razive"));
            draw(e.window, "a");
            for (const QString& window : order.split(' ')) {
                if (window == "sheets") {
                    sheets->drawing->currentSheet->addPort({80, 0}, "a");
                    sheets->drawing->setModifyChanged();
                    sheets->close();
                    serveUntil([&] { return !sheets; });
                } else if (!isSeen) {
                    // Closes the design but keeps the window, so only this order reaches the block
                    // for the next design.
                    e.window->closeDesignGui();
                    wait(e.window);
                } else {
                    e.window->close();
                    serveUntil([&] { return !e.window; });
                }
            }
            if (e.window) {  // the next design, in the same window
                EXPECT_FALSE(project::schematicBeside(e.window));
                e.window->open(file("b", "gds.gz"));
                wait(e.window);
                draw(e.window, "b");
                // If the window were still tied to the sheets of a, this save could carry them
                // into the bundle of b.
                ASSERT_TRUE(e.drawing->saveFile(file("b", "bundle.razive")));
            }
            // The added shapes and ports bear their own project's marks, so the expected names are
            // the same whether the changes were saved or dropped.
            EXPECT_EQ(ownersIn("a"), "a chip");
            EXPECT_EQ(ownersIn("b"), "b chip");
        }
}
