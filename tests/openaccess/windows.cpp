/*
 * Drives the layout and schematic windows through the dialogs a user would meet, then checks what
 * an OpenAccess library holds afterwards, which names were used and what the windows reported. The
 * fixture stores one large layout, inv in lib1, before each test, so counting its elements shows
 * whether a save has replaced it. Dialogs are modal and block the call under test, so an answer is
 * prepared before that call, as a scoped object. Layouts load in a work thread, so tests serve
 * events until it has come far enough. Many later tests take a sheet that is used as a component
 * and mix renaming, deleting, saving and reopening.
 */
#include "fixture.h"

#include "app/guiWorkThread.h"
#include "components/component.h"
#include "components/componentImport.h"
#include "components/components.h"
#include "components/editComponent_.h"
#include "components/libWidget.h"
#include "formats/schematic/mwx.h"
#include "layoutwindow/editor.h"
#include "netlist/netListDevice.h"
#include "netlist/netListModule.h"
#include "netlist/placing/deviceCells.h"
#include "openaccess/oaPlugInHelper.h"
#include "openaccess/selectView.h"
#include "schematic/componentPlacement.h"
#include "schematic/sElement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"

#include <QFileDialog>
#include <QLineEdit>
#include <QStatusBar>
#include <QTest>

#include <optional>

// What users do with libraries in the program's windows.

namespace {

class oaWindows : public openAccess {
 protected:
    // Runs anew for each test. The cell lands in lib1 because of libname, although the file name
    // says "any"; boxes() reads it back from there. It has 6000 boxes so that a replaced view,
    // with one box, can't be mistaken for it.
    oaWindows() {
        layoutDesign other;
        other.libname = "lib1";
        other.currentCell->cellName = "inv";
        for (int i = 0; i < 6000; i++) other.currentCell->addBox(i, 0, 10, 10, 1);
        // Not a fatal assertion, as those return from the function and can't be used in a
        // constructor.
        EXPECT_TRUE(other.saveFile("any.oa"));
    }

    // An answer for the dialog that oaChooseViewGui() opens. The dialog must be a selectView, as
    // the result of the cast is used without a check. The picks go from library to cell to view,
    // from the outer choice to the inner one.
    static void chooseView(QDialog* dialog) {
        auto* chooser = dynamic_cast<selectView*>(dialog);
        const auto pick = [](QListWidget* list, const char* name) {
            // value(0) of an empty result is a null pointer, so a name that isn't listed leaves
            // nothing selected.
            list->setCurrentItem(list->findItems(name, Qt::MatchExactly).value(0));
        };
        pick(chooser->libraryList, "lib1");
        pick(chooser->cellList, "inv");
        pick(chooser->viewList, "razive");
        chooser->accept();
    }

    // Reads into a design of its own, so it counts what is stored and not what a window shows. 0
    // means that the view can't be opened or that it is empty.
    static int boxes(const char* cell) {
        layoutDesign read;
        return read.openView("lib1", cell, "razive") ? read.currentCell->countElements() : 0;
    }
};

// Agrees to all messages, and keeps their texts.
struct agreeing {
    // A message box blocks its caller in an event loop of its own, but timers still fire there. So
    // the timer looks every 10 ms for a message box on top and answers it. Other modal dialogs are
    // left alone, which lets this work next to a whenAsked that handles a file dialog.
    agreeing() {
        QObject::connect(&timer, &QTimer::timeout, [this] {
            auto* box = qobject_cast<QMessageBox*>(QApplication::activeModalWidget());
            if (!box) return;
            // Kept before the click, since the box may be gone after it.
            texts += box->text();
            // Button texts can hold a '&' that marks the shortcut key, so "&Yes" has to count as
            // "Yes". The loop ends with the click, as the list of buttons belongs to a box that is
            // closing.
            for (QAbstractButton* b : box->buttons())
                if (b->text().remove('&') == "Yes") return b->click();
            // A box without "Yes" only tells something; Return presses its default button.
            QTest::keyClick(box, Qt::Key_Return);
        });
        timer.start(10);
    }
    // In the order of appearance, so last() is the newest message. Declared before the timer, so
    // that it is destroyed after it and the timer's handler never meets a destroyed list.
    QStringList texts;
    QTimer timer;
};

}  // namespace

// Library and cell name equal those of a stored view, yet this design wasn't loaded from it, so
// saving must ask. "No" makes the save fail and keeps the 6000 boxes, "Yes" replaces them with the
// one box drawn here. The third save has no answer prepared, because the view now belongs to this
// design.
TEST_F(oaWindows, ANewDesignAsksBeforeItReplacesAView) {
    editor e;
    e.drawing->libname = "lib1";
    e.drawing->currentCell->cellName = "inv";
    e.box();
    e.window->setFileName("", "lib1.oa");
    {
        const whenAsked no("No");
        EXPECT_FALSE(saves(e));
    }
    EXPECT_EQ(boxes("inv"), 6000);
    {
        const whenAsked yes("Yes");
        EXPECT_TRUE(saves(e));
    }
    EXPECT_TRUE(saves(e)) << "it is this design's now";
    EXPECT_EQ(boxes("inv"), 1);

    // The same for schematics. The first window meets no question, since inv has a layout but no
    // schematic yet; the second finds the view that the first has just made.
    schematic sheets[2];
    for (schematic& s : sheets) {
        // The windows are elements of an array. If closing deleted them, memory would be freed
        // that was never allocated on its own. The other tests with a schematic on the stack need
        // this too.
        s.setAttribute(Qt::WA_DeleteOnClose, false);
        s.filename = "lib1.oa";
        s.drawing->currentSheet->sheetName = "inv";
    }
    EXPECT_TRUE(sheets[0].save());
    const whenAsked no("No");
    EXPECT_FALSE(sheets[1].save());
}

// Two windows may show the same view.
TEST_F(oaWindows, SaveAsksBeforeItReplacesWhatAnotherWindowHasSavedMeanwhile) {
    editor layouts[2];
    for (editor& e : layouts) {
        const whenAsked view(chooseView);
        e.window->oaChooseViewGui();
        // The box has to come after the load, or it would be drawn into the design that the load
        // replaces.
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        e.box();
    }
    // The first window now has 6000 + 2 boxes and the second 6000 + 1, so the stored count tells
    // whose design was written.
    layouts[0].box();
    EXPECT_TRUE(saves(layouts[0]));
    {
        const whenAsked no("No");
        EXPECT_FALSE(saves(layouts[1]));
    }
    {
        // Two dialogs follow each other: the file dialog and the question about replacing. The
        // "No" is made inside the first one's handler, when that dialog has been dealt with, so it
        // can't be applied to the file dialog. It is declared outside the handler so that it lives
        // until saveAs() returns.
        std::optional<whenAsked> no;
        const whenAsked file([&](QDialog* dialog) {
            static_cast<QFileDialog*>(dialog)->selectNameFilter("All Files (*)");
            // Choosing the file of the view itself must not get round the question.
            acceptFile(dialog, library + "/inv/razive/view.oa");
            no.emplace("No");
        });
        EXPECT_FALSE(layouts[1].window->saveAs());
    }
    // Neither the refused save nor the refused saveAs() has touched what the first window stored.
    EXPECT_EQ(boxes("inv"), 6002);
    {
        const whenAsked yes("Yes");
        EXPECT_TRUE(saves(layouts[1]));
    }
    EXPECT_TRUE(saves(layouts[1])) << "it is its own now";

    // Now the first window is the one that is behind, as the second has replaced the view. Moving
    // the library changes the path of the view, but the window must still notice that somebody
    // else saved there.
    const QString moved = folder.filePath("moved");
    ASSERT_TRUE(QDir().mkdir(moved) && QFile::rename(library, moved + "/lib1"));
    // The name lib1 has to lead to the new folder before anything is saved under it.
    oaAPI::registerLibrary(moved + "/lib1");
    {
        const whenAsked no("No");
        EXPECT_FALSE(saves(layouts[0]));
    }
    // Called directly, with no answer prepared: here the view is replaced without a question.
    EXPECT_TRUE(layouts[0].window->save()) << "scripts aren't asked";
    // Back to the old place, as the paths below are built from it.
    ASSERT_TRUE(QFile::rename(moved + "/lib1", library));
    oaAPI::registerLibrary(library);

    // The rule holds for a library view and for a plain file alike. The second window opens what
    // the first has saved, the first then adds a ground and saves again without being asked, and
    // the second must ask.
    for (const QString& file : {library + "/amp/schematic/view.oa", folder.filePath("amp.mwx")}) {
        schematic sheets[2];
        for (schematic& s : sheets) s.setAttribute(Qt::WA_DeleteOnClose, false);
        sheets[0].drawing->currentSheet->sheetName = "amp";
        // The first window knows the view by the name of its library, the second opens it by the
        // path of its file. Both have to be recognised as the same view.
        sheets[0].filename = file.endsWith(".oa") ? "lib1.oa" : file;
        ASSERT_TRUE(sheets[0].save());
        ASSERT_TRUE(sheets[1].open(file));
        sheets[0].drawing->currentSheet->addGround({0, 0});
        EXPECT_TRUE(sheets[0].save());
        const whenAsked no("No");
        EXPECT_FALSE(sheets[1].save());
    }
}

// The file dialog puts a folder before its name.
TEST_F(oaWindows, ASchematicIsSavedToALibraryByItsName) {
    schematic w;
    w.setAttribute(Qt::WA_DeleteOnClose, false);
    // The answer lives until saveAs() returns and is gone before the next call, so every call gets
    // its own file name.
    const auto saveTo = [&w](const QString& name) {
        const whenAsked file([&name](QDialog* dialog) {
            static_cast<QFileDialog*>(dialog)->selectNameFilter("All Files (*)");
            acceptFile(dialog, name);
        });
        return w.saveAs();
    };
    QString recent;
    // The window announces a file for the list of recent files by this signal; the last one
    // announced is kept for the check below.
    QObject::connect(&w, &schematic::lastFilesAdd, [&recent](const QString& file) { recent = file; });
    w.drawing->currentSheet->sheetName = "amp";
    EXPECT_TRUE(saveTo("lib1.oa"));
    EXPECT_EQ(w.filename, "lib1.oa");
    // The save has noted the library in the sheet's first property. From now on this decides where
    // the sheet goes, before any name given in the dialog.
    EXPECT_EQ(w.drawing->currentSheet->properties.value(0).getValueString(), "lib1");
    EXPECT_TRUE(saveTo(folder.filePath("second.oa")));  // it goes back to where it was
    EXPECT_EQ(w.statusBar()->currentMessage(), "Current cell saved: lib1|amp|schematic");
    EXPECT_EQ(w.windowTitle(), "lib1");
    // The path is that of another cell's layout, but the cell follows the sheet name: amp is saved
    // to its own schematic view, as the recent file shows.
    EXPECT_TRUE(saveTo(library + "/inv/razive/view.oa"));
    EXPECT_EQ(recent, library + "/amp/schematic/view.oa");
    // Without the property the sheet has no library, so it is taken from the chosen path, which
    // lies within lib1. The new sheet name avoids the view of amp, which is stored already.
    w.drawing->currentSheet->properties.clear();
    w.drawing->currentSheet->sheetName = "fresh";
    EXPECT_TRUE(saveTo(library + "/inv/razive/view.oa"));
    EXPECT_EQ(w.drawing->currentSheet->properties.value(0).getValueString(), "lib1");

    w.drawing->currentSheet->properties.clear();
    // The suffix counts in capitals, too. An unknown library makes the save fail with a hint; it
    // isn't created on the way.
    EXPECT_FALSE(saveTo(folder.filePath("lib3.OA")));
    EXPECT_TRUE(errorreport::getLastReport().contains("library lib3. Create or register it first."));

    // A folder with the same name and its own .oalib, but not the one registered as lib1. Saving
    // there must fail rather than write to the registered library, which is what the last check
    // looks at.
    const QString copy = folder.filePath("backup/lib1");
    ASSERT_TRUE(QDir().mkpath(copy) && QFile::copy(library + "/.oalib", copy + "/.oalib"));
    w.drawing->currentSheet->properties.clear();
    w.drawing->currentSheet->sheetName = "other";
    EXPECT_FALSE(saveTo(copy + ".oa"));
    EXPECT_FALSE(oaAPI::getCellNames("lib1").contains("other"));
}

// A cell without a library follows the name, too; a recorded macro does the same.
TEST_F(oaWindows, ANewLayoutIsSavedToTheLibraryThatTheUserNames) {
    addLibrary("lib2");
    editor e;
    const auto saveTo = [&e](const QString& name) {
        const whenAsked file([&name](QDialog* dialog) {
            static_cast<QFileDialog*>(dialog)->selectNameFilter("All Files (*)");
            acceptFile(dialog, name);
        });
        return e.window->saveAs();
    };
    // Tells whether the library has a cell chip, whatever views that cell has.
    const auto isIn = [](const QString& library) { return oaAPI::getCellNames(library).contains("chip"); };
    e.drawing->currentCell->cellName = "chip";
    e.box();
    // A save that fails must leave the design's library as it was, or the next save would go to a
    // library that doesn't exist.
    const QString before = e.drawing->libname;
    QString told;
    QObject::connect(e.drawing, &drawingField::message, [&told](const QString& text) { told = text; });
    // Only the last part of the name counts: both mean lib3, although the second path leads
    // through a folder of lib1. Nothing may be saved to lib1 instead.
    for (const QString& name : {QString("lib3.oa"), library + "/inv/razive/lib3.oa"}) {
        EXPECT_FALSE(saveTo(name));
        EXPECT_TRUE(errorreport::getLastReport().contains("library lib3. Create or register it first."));
        EXPECT_EQ(told, "File lib3|chip|razive could not be saved.");
        EXPECT_EQ(e.drawing->libname, before);
    }
    EXPECT_TRUE(saveTo("lib1.OA")) << errorreport::getLastReport().toStdString();
    // The macro has the call once, with the name as it was given, capitals included.
    EXPECT_EQ(e.recorded().filter("razive->saveAs(").filter("lib1.OA").size(), 1);
    // lib2 exists and is named in the dialog, but the cell already belongs to lib1 since the save
    // before.
    EXPECT_TRUE(saveTo("lib2.oa"));
    EXPECT_TRUE(isIn("lib1") && !isIn("lib2")) << "it goes back to where it was";
}

// Who leaves a design after all isn't asked about the half of a view, and an aborted load leaves the design before.
TEST_F(oaWindows, AnImportMakesNoLibrary) {
    const QString file = folder.filePath("none.mwk");
    // Has to live together with the handler of the file dialog, as the message appears within the
    // same call, after the file was chosen.
    const agreeing messages;
    const whenAsked choose([&file](QDialog* dialog) {
        // The OpenAccess filter is chosen for a file that doesn't exist. The import must report
        // that it can't be opened, with this one message, and must not create anything under the
        // name.
        static_cast<QFileDialog*>(dialog)->selectNameFilter("OpenAccess (*.oa )");
        acceptFile(dialog, file);
    });
    EXPECT_FALSE(importComponent(nullptr));
    EXPECT_EQ(messages.texts, QStringList("Can not open File.\n" + file));
    EXPECT_FALSE(QFile::exists(file));
}

// While a view loads there is no current cell, and leaving at that moment must not ask whether to
// save. The two rounds leave by aborting and by closing. Aborting brings back the cell "mine" with
// its unsaved changes; closing ends with an unchanged "noname". Closing comes second because it
// discards the design that the first round needs.
TEST_F(oaWindows, AViewThatLoadsHasNoChangesOfTheUser) {
    editor e;
    e.drawing->currentCell->cellName = "mine";
    for (const bool closing : {false, true}) {
        // Makes the load ask about the changes of the design before, which the "No" below answers.
        e.drawing->setModifyChanged();
        // The load can't finish while this function runs, so the state in between lasts long
        // enough to be tested.
        oaAPI::helper->run("", [&] {  // the load waits for its turn
            {
                const whenAsked view(chooseView);
                e.window->oaChooseViewGui();
            }
            {
                const whenAsked drop("No");
                // The cell before is gone once the load has really begun; to abort earlier would
                // test nothing.
                serveUntil([&] { return !e.drawing->currentCell; });
            }
            // Made only now, so that the question about the old design isn't among its texts.
            const agreeing user;
            closing ? e.window->closeDesignGui() : e.window->workThread->abortOperation();
            EXPECT_TRUE(user.texts.isEmpty());
        });
        // Both conditions are needed: a thread that isn't running may still be waiting to start.
        serveUntil([&] { return !e.window->workThread->isRunning() && !e.window->workThread->waiting; });
        ASSERT_TRUE(e.drawing->currentCell);
        EXPECT_EQ(e.drawing->currentCell->cellName, closing ? "noname" : "mine");
        EXPECT_EQ(e.drawing->modified(), !closing);
    }
}

// Saving to a library stores the current cell, so "other" is left over when "top" is saved. The
// window must then stay open and tell why, instead of losing that cell.
TEST_F(oaWindows, ADesignThatIsOnlyPartlySavedStaysOpen) {
    editor e;
    e.window->doShow();
    e.drawing->libname = "lib1";
    e.drawing->addCell("other")->addBox(0, 0, 10, 10, 1);
    e.drawing->currentCell->cellName = "top";
    e.drawing->setModifyChanged();
    e.window->setFileName("", "lib1.oa");
    agreeing user;
    e.window->close();
    // Two messages are expected, of which the last tells that the design stays open. The thread
    // must have stopped waiting, too, before the result is looked at.
    serveUntil([&] { return user.texts.size() == 2 && !e.window->workThread->waiting; });
    EXPECT_TRUE(user.texts.last().startsWith("The design stays open")) << user.texts.last().toStdString();
    EXPECT_EQ(e.window->statusBar()->currentMessage(), "Current cell saved: lib1|top|razive");
    // With the leftover cell deleted, nothing is unsaved and the next close goes through. The wait
    // ends when e.window has become null.
    e.drawing->deleteCell(e.drawing->findCell("other"));
    e.window->close();
    serveUntil([&] { return !e.window; });
}

// The netlist of the cell goes out with it, and a script may have just worked with the netlists.
TEST_F(oaWindows, WhoHoldsTheNetlistsCanSave) {
    editor e;
    e.drawing->libname = "lib1";
    // The thread that saves holds the lock already. If saving waited for it regardless of that,
    // the test would hang here instead of failing.
    e.window->netlistTool->netMutexLock();
    EXPECT_TRUE(e.drawing->saveFile("lib1.oa"));
    e.window->netlistTool->netMutexUnlock();
}

TEST_F(oaWindows, ASavedCellIsAmongTheRecentFilesWhereItIs) {
    editor e;
    e.drawing->libname = "lib1";
    e.drawing->currentCell->cellName = "chip";
    e.box();
    QStringList recent;
    QObject::connect(e.window, &razive::lastFilesAdd, [&recent](const QString& file) { recent += file; });
    // The first save is an export to a file outside the library and must not be listed. The second
    // names the view file of inv, but the cell is called chip, so it is stored and listed under
    // lib1/chip and inv keeps its 6000 boxes.
    for (const QString& name : {folder.filePath("chip.ps"), library + "/inv/razive/view.oa"}) {
        const whenAsked file([&name](QDialog* dialog) {
            static_cast<QFileDialog*>(dialog)->selectNameFilter("All Files (*)");
            acceptFile(dialog, name);
        });
        EXPECT_TRUE(e.window->saveAs()) << errorreport::getLastReport().toStdString();
    }
    EXPECT_EQ(recent, QStringList(library + "/chip/razive/view.oa"));
    EXPECT_EQ(boxes("inv"), 6000);
}

// Library and cell have blanks in their names and one has letters beyond ASCII, so a reference
// can't simply be cut at its blanks.
TEST_F(oaWindows, BlocksWithBlanksInTheirNamesFindTheirLayouts) {
    addLibrary("größe lib");
    layoutDesign other;
    other.libname = "größe lib";
    other.currentCell->cellName = "in v2";
    other.currentCell->addBox(0, 0, 10, 10, 1);
    ASSERT_TRUE(other.saveFile("any.oa"));
    EXPECT_TRUE(QFileInfo(oaAPI::savedFile(&other)).isFile());
    schematicDesign design;
    design.currentSheet->sheetName = "in v2";
    design.currentSheet->properties = {{1, QString("größe lib")}};
    design.currentSheet->useAsComponent();

    component* const block = design.currentSheet->subComponent;
    // The empty entry keeps the reference that useAsComponent() wrote; the others replace it with
    // forms separated by tabs or blanks. The last could be cut as "größe" and "lib in v2" or as
    // "größe lib" and "in v2", and has to be resolved to the second, which is what exists.
    for (const QString older : {"", "*\tgröße lib\tin v2\trazive", "* größe lib in v2"}) {
        if (!older.isEmpty()) block->razive = "[oa]\n" + older;
        // A new window for each form, or the cell loaded in the round before would already be
        // there.
        editor e;
        errorreport report;
        netListDevice device;
        // apply() brings the cell into the drawing, so the lock for changes is held around it.
        e.drawing->mutexChangeLock();
        deviceCells(*e.window->netlistTool, report).apply(block, &device);
        e.drawing->mutexChangeUnlock();
        EXPECT_EQ(device.cellname, "in v2") << report.getReport().toStdString();
        EXPECT_TRUE(e.drawing->findCell("in v2"));
        // The dialog has to read the same cell name out of the reference as the netlist does.
        editComponent_ shown(block);
        EXPECT_EQ(shown.findChild<QLineEdit*>("raziveCellname")->text(), "in v2");
    }
}

// Others may ask for the same cell with values that it can be made with.
TEST_F(oaWindows, ADamagedLayoutIsToldOnceForEqualDevices) {
    // Cut to 75 bytes, the file is still there but can't be read as a view.
    ASSERT_TRUE(QFile::resize(library + "/inv/razive/view.oa", 75));
    component block;
    block.razive = "[oa]\n* lib1 inv razive";
    editor e;
    errorreport report;
    // One object serves the three devices, as it has to remember across calls which ones have
    // failed. The second "1u" equals the first and isn't reported again; "2u" is tried anew. So
    // three failures count as 2 in the report.
    deviceCells cells(*e.window->netlistTool, report);
    e.drawing->mutexChangeLock();
    for (const char* width : {"1u", "1u", "2u"}) {
        componentParameter w;
        w.name = "w";
        w.setString(width);
        netListDevice device;
        device.parameters = {w};
        EXPECT_EQ(cells.apply(&block, &device), deviceCells::failed);
    }
    e.drawing->mutexChangeUnlock();
    EXPECT_TRUE(report.getReport().contains("2 Aborted. Damaged view")) << report.getReport().toStdString();
}

// A SPICE netlist has no words for a device that is only a symbol; a dump holds it like any other.
TEST_F(oaWindows, NetlistsOfTheLayoutTellOfBareSymbols) {
    component c;
    c.name = "bare";
    c.library = "lib1.oa";
    c.schematicSymbol = std::make_shared<symbol>();
    c.schematicSymbol->addPort({0, 0}, "a");
    // Stores a symbol and nothing else, which makes the device "bare".
    oaAPI::writeSymbol(&c);
    const QString symbolFile = library + "/bare/symbol/view.oa", alone = folder.filePath("view.oa");
    ASSERT_TRUE(QFile::copy(symbolFile, alone));
    // The same content counts as part of a library only where a library surrounds it; the copy
    // lies alone in a folder.
    EXPECT_FALSE(components::checkLib(alone)) << "of no library";
    components::addLib(symbolFile);
    EXPECT_TRUE(components::getComponents("lib1.oa").contains("bare"));

    const std::unique_ptr<schematic> sheets(project::newSchematic());
    // Made from the schematic and declared after it, so it is destroyed first.
    const std::unique_ptr<razive> layout(project::getRazive(sheets.get()));
    sheets->drawing->currentSheet->addPlacement("bare", "lib1.oa", {0, 0}, {})->setParameter("devicename", "U1");
    sheets->drawing->updateNetlist();
    netListModule& tool = *layout->netlistTool;
    // The argument is the result of a save, so that save has run before the report is read here.
    // U1 in the report means that the user is told about the device.
    const auto isMissed = [&](bool isSaved) {
        EXPECT_TRUE(isSaved);
        return errorreport::getLastReport().contains("U1");
    };
    const QString file = folder.filePath("out.net");
    EXPECT_TRUE(isMissed(tool.netlistSave(file, 2)));
    // The device that the first netlist had to leave out is no cause for a report in the dump.
    EXPECT_FALSE(isMissed(tool.saveNetlist(tool.getSchematicNetList("noname"), file, "Maskwerk Dump")));
}

// The sheet of a block stays where it is when its component gets another name.
TEST_F(oaWindows, ABlockWithAnotherNameKeepsItsSheet) {
    schematicDesign design;
    sheet* s = design.currentSheet;
    s->sheetName = "gate";
    s->properties = {{1, QString("lib1")}};
    // R1 is the mark by which the sheet is recognised after loading.
    s->read("<Port 0 0 a>\n<Component 0 0 0 0 0 0 resistor devices>\ndevicename=R1\n</Component>\n");
    s->rebuildNetList();
    s->useAsComponent();
    ASSERT_EQ(oaAPI::helper->save("lib1.oa", &design), fileResult::done);
    component* const block = components::findComponent("gate", "lib1.oa");
    {
        // The scope ends the dialog before the block is used again.
        editComponent_ editor(block);
        editor.findChild<QLineEdit*>("componentName")->setText("not");
        editor.accept();
    }
    ASSERT_EQ(block->getName(), "not");
    // The sheet is still called gate, but it must update its renamed block instead of making a new
    // component gate.
    s->useAsComponent();
    EXPECT_EQ(s->subComponent, block);
    EXPECT_EQ(oaAPI::helper->save("lib1.oa", &design), fileResult::done);
    EXPECT_FALSE(oaAPI::existComponent("lib1", "gate"));
    *block = oaAPI::loadComponent("not", "lib1");
    // The component is called "not" while its sheet is still stored in the cell gate; the block
    // has to lead there.
    const std::unique_ptr<sheet> read = oaAPI::loadBlock(block);
    ASSERT_TRUE(read);
    EXPECT_TRUE(read->findDevicename("R1"));

    schematicDesign reopened;
    QString from;
    // A sheet that is loaded anew, knowing just its old name, must find the same block.
    ASSERT_EQ(oaAPI::helper->load("lib1|gate|schematic", &reopened, &from), fileResult::done);
    reopened.currentSheet->useAsComponent();
    EXPECT_EQ(reopened.currentSheet->subComponent, block);
    EXPECT_FALSE(oaAPI::existComponent("lib1", "gate"));

    editComponent_ editor(block);
    // Prepared before the click, which opens the question and returns after it was answered.
    const whenAsked yes("Yes");
    editor.findChild<QAbstractButton*>("removeButton")->click();
    // Without the pointer the block has to be looked up. It is the same object, as deleting it in
    // the library doesn't destroy it.
    reopened.currentSheet->subComponent = nullptr;
    reopened.currentSheet->useAsComponent();
    EXPECT_EQ(reopened.currentSheet->subComponent, block) << "it has its own name again";
}

// Those that were closed meanwhile name it as it was.
TEST_F(oaWindows, SchematicsFindABlockThatHasAnotherNameNow) {
    schematicDesign design, user;
    sheet* s = design.currentSheet;
    s->sheetName = "gate";
    s->properties = {{1, QString("lib1")}};
    s->addPort({0, 0}, "a");
    s->useAsComponent();
    ASSERT_EQ(oaAPI::helper->save("lib1.oa", &design), fileResult::done);
    component* const block = s->subComponent;
    user.currentSheet->sheetName = "chip";
    user.currentSheet->addPlacement(block, {0, 0}, {});
    ASSERT_EQ(oaAPI::helper->save("lib1.oa", &user), fileResult::done);
    // Relies on the sheet having the placed device as its first element.
    const auto placedOn = [](const schematicDesign& read) {
        return static_cast<componentPlacement*>(*read.currentSheet->elements().begin())->comp;
    };
    QStringList files;
    // The block is renamed from gate to not and then to inverter. Before each step a file is saved
    // that has the name of that moment, so after the second step the files with gate and with not
    // must both lead to the block: a chain of names has to be followed to its end.
    for (const char* name : {"not", "inverter"}) {
        files += folder.filePath(block->getName());
        ASSERT_EQ(mwx::save(&user, files.last()), fileResult::done);
        editComponent_ editor(block);
        editor.findChild<QLineEdit*>("componentName")->setText(name);
        editor.accept();
        schematicDesign read;
        QString from;
        // The library view of chip was saved before the first renaming and isn't written again.
        ASSERT_EQ(oaAPI::helper->load("lib1|chip|schematic", &read, &from), fileResult::done);
        EXPECT_EQ(placedOn(read), block) << name;
        for (const QString& file : std::as_const(files)) {
            schematicDesign reopened;
            ASSERT_EQ(mwx::open(&reopened, file), fileResult::done);
            EXPECT_EQ(placedOn(reopened), block) << file.toStdString() << ", now " << name;
        }
    }
    EXPECT_FALSE(components::findComponent("gate", "lib1.oa")) << "the name is free";
}

// A component that has another name now keeps its sheet, whose cell still has the old one.
TEST_F(oaWindows, ANewSheetReplacesNoComponentOfAnotherName) {
    const auto draw = [](schematicDesign& design, const QList<propertyItem>& properties, const char* pin) {
        sheet* const s = design.currentSheet;
        s->sheetName = "gate";
        s->properties = properties;
        s->addPort({0, 0}, pin);
        s->useAsComponent();
    };
    schematicDesign first;
    draw(first, {{1, QString("lib1")}}, "a");
    ASSERT_EQ(oaAPI::helper->save("lib1.oa", &first), fileResult::done);
    // From here on the component is called inverter, while its sheet occupies the cell gate.
    editComponent_ editor(components::findComponent("gate", "lib1.oa"));
    editor.findChild<QLineEdit*>("componentName")->setText("inverter");
    editor.accept();
    // In the first round the new sheet has no library. It can't take gate, which holds the sheet
    // of inverter, and becomes gate_1. In the second round it claims lib1 from the start; gate and
    // gate_1 are both taken, so it becomes gate_2.
    for (const bool isInLibrary : {false, true}) {  // before it becomes a block
        const char* const cell = isInLibrary ? "gate_2" : "gate_1";
        schematicDisplay next(nullptr);
        // first(1) copies just the first property, the library, so that nothing else ties the new
        // sheet to the old one.
        draw(next, isInLibrary ? first.currentSheet->properties.first(1) : QList<propertyItem>(), "p");
        EXPECT_EQ(oaAPI::foreignViews("lib1.oa", &next).isEmpty(), !isInLibrary) << "its component is there already";
        // The second save must go to the same cell again instead of counting on to another number.
        for (int saves = 0; saves < 2; saves++) {
            ASSERT_EQ(oaAPI::helper->save("lib1.oa", &next), fileResult::done);
            EXPECT_EQ(oaAPI::savedView(&next), QString("lib1|%1|schematic").arg(cell));
            EXPECT_EQ(oaAPI::loadComponent(cell, "lib1").getPortnames(), QStringList("p"));
        }
    }
    EXPECT_EQ(oaAPI::loadComponent("inverter", "lib1").getPortnames(), QStringList("a"));
    // A layout goes to the cell that has the sheet of its component: the newer gate is in gate_1,
    // inverter is still in gate. A name without such a component is used as it is.
    for (const auto& [name, cell] : {std::pair("gate", "gate_1"), {"inverter", "gate"}, {"other", "other"}}) {
        layoutDesign layout;
        layout.libname = "lib1";
        layout.currentCell->cellName = name;
        EXPECT_EQ(oaAPI::savedView(&layout), QString("lib1|%1|razive").arg(cell)) << "beside the sheet";
    }
    schematicDesign reopened;
    QString from;
    // The first sheet has survived in its cell: its port is still a, not the p of the new sheets.
    ASSERT_EQ(oaAPI::helper->load("lib1|gate|schematic", &reopened, &from), fileResult::done);
    EXPECT_EQ((*reopened.currentSheet->elements().begin())->getParameter("name"), "a");
}

// The user deletes one block and gives its name to another. The window of the first one may be open.
TEST_F(oaWindows, ABlockLeavesTheOneThatHasItsNameNowAlone) {
    // The first round stands for a closed window: the block is seen again only when its sheet is
    // reopened. In the second, "open", the sheet uses its component and is saved before that. Both
    // must end alike, with pin p under the name and pin a under name_1.
    for (const char* name : {"gate", "open"}) {
        schematicDesign gate, other;
        for (auto [design, cell, pin] : {std::tuple(&gate, name, "a"), {&other, "other", "p"}}) {
            design->currentSheet->sheetName = cell;
            design->currentSheet->properties = {{1, QString("lib1")}};
            design->currentSheet->addPort({0, 0}, pin);
            design->currentSheet->useAsComponent();
            ASSERT_EQ(oaAPI::helper->save("lib1.oa", design), fileResult::done);
        }
        // Taken before the dialogs run, since the names are swapped below and no longer tell the
        // objects apart.
        component *const own = gate.currentSheet->subComponent, *const renamed = other.currentSheet->subComponent;
        {
            editComponent_ deleting(own);
            const whenAsked yes("Yes");
            deleting.findChild<QAbstractButton*>("removeButton")->click();
        }
        editComponent_ editor(renamed);
        editor.findChild<QLineEdit*>("componentName")->setText(name);
        editor.accept();
        ASSERT_EQ(renamed->getName(), name);

        const bool isOpen = name == QString("open");
        // The sheet keeps its component object, since placed devices point to it. Its name is
        // taken by now, so the save has to give it another.
        if (isOpen) {
            gate.currentSheet->useAsComponent();
            EXPECT_EQ(gate.currentSheet->subComponent, own) << "what places it follows";
            ASSERT_EQ(oaAPI::helper->save("lib1.oa", &gate), fileResult::done);
        }
        const QString view = QString("lib1|%1|schematic").arg(name), now = QString(name) + "_1";
        schematicDesign reopened;
        QString from;
        ASSERT_EQ(oaAPI::helper->load(view, &reopened, &from), fileResult::done);
        // In the open case the sheet was saved with its block. In the other the block is gone, and
        // the reopened sheet must not take the one that now has its name.
        EXPECT_EQ(reopened.currentSheet->subComponent, isOpen ? own : nullptr);
        reopened.currentSheet->useAsComponent();
        ASSERT_EQ(oaAPI::helper->save("lib1.oa", &reopened), fileResult::done);
        EXPECT_EQ(oaAPI::loadComponent(name, "lib1").getPortnames().value(0), "p");
        EXPECT_EQ(oaAPI::loadComponent(now, "lib1").getPortnames().value(0), "a");
    }
}

// Another program knows nothing of the components in this one.
TEST_F(oaWindows, ASavedSheetLeavesWhatAnotherProgramHasChangedInItsComponent) {
    // A fatal assertion in a lambda leaves just the lambda, not the test.
    const auto make = [](schematicDesign* design, const QString& name) {
        design->currentSheet->sheetName = name;
        design->currentSheet->properties = {{1, QString("lib1")}};
        design->currentSheet->addPort({0, 0}, "pin of " + name);
        design->currentSheet->useAsComponent();
        ASSERT_EQ(oaAPI::helper->save("lib1.oa", design), fileResult::done);
    };
    // Writes component data straight to the library, so the objects in this program keep their old
    // state, as when another program had done it. With different names, the component of one cell
    // is stored in place of another.
    const auto storeElsewhere = [](const char* from, const char* name, const auto& change) {
        component c = oaAPI::loadComponent(from, "lib1");
        change(&c);
        c.name = name;
        ASSERT_TRUE(oaAPI::writeRaziveData("lib1", name, c.writeComponent()));
    };
    schematicDesign described, replaced, other;
    make(&described, "described");
    make(&replaced, "replaced");
    make(&other, "other");
    storeElsewhere("described", "described", [](component* c) { c->description = "by hand"; });
    // Now the component "replaced" refers to the sheet of other, so it is no longer the one of the
    // sheet replaced.
    storeElsewhere("other", "replaced", [](component* c) {
        c->description = "by hand";
        c->schematicView = "lib1|other|schematic";
    });
    // Saving must merge with the stored components: a changed description stays. "replaced" has
    // another sheet now and is left alone, so its old sheet gets a new component, replaced_1.
    for (schematicDesign* design : {&described, &replaced})
        ASSERT_EQ(oaAPI::helper->save("lib1.oa", design), fileResult::done);
    for (const char* name : {"described", "replaced"})
        EXPECT_EQ(oaAPI::loadComponent(name, "lib1").description.trimmed(), "by hand") << name;
    EXPECT_EQ(oaAPI::loadComponent("replaced", "lib1").schematicView, "lib1|other|schematic");
    EXPECT_EQ(oaAPI::loadComponent("replaced_1", "lib1").schematicView, "lib1|replaced|schematic");
}

// Whether the sheet was a block before it came to the library or became one there.
TEST_F(oaWindows, ASavedSheetFollowsItsComponentThatAnotherProgramHasRenamedOrDeleted) {
    // Stores the component under its new name before the old one is removed, then tells
    // keepBlock() of it. With an empty name nothing new is stored, and keepBlock() gets the
    // component as it was before it was removed.
    const auto renameElsewhere = [](const QString& name, const QString& newName) {
        component c = oaAPI::loadComponent(name, "lib1");
        // Copied before the name changes, as the old name is needed for the removal.
        const component before = c;
        c.name = newName;
        c.description = "by hand";
        c.schematicView = oaPlugInHelper::sheetOf(before).name();
        if (newName.isEmpty()) {
            c = before;
        } else {
            ASSERT_TRUE(c.saveToLib());
        }
        ASSERT_TRUE(before.removeFromLib());
        oaAPI::keepBlock(c);
    };
    // "first" is a block before it has a library; "later" belongs to lib1 from the start. The rest
    // is the same for both.
    for (const QString name : {"first", "later"}) {
        const QString now = name + "2";
        schematicDesign design;
        sheet* const s = design.currentSheet;
        s->sheetName = name;
        if (name == "later") s->properties = {{1, QString("lib1")}};
        s->addPort({0, 0}, "a");
        s->useAsComponent();
        const auto save = [&design] { ASSERT_EQ(oaAPI::helper->save("lib1.oa", &design), fileResult::done); };
        save();
        const component* const placed = components::findComponent(name, "lib1.oa");
        // The renaming happens behind the back of this program; the next save has to notice it and
        // rename the object that schematics point to.
        renameElsewhere(name, now);
        save();
        EXPECT_EQ(placed->getName(), now) << "schematics that place it have it still";
        EXPECT_FALSE(components::getComponents("lib1.oa").contains(name));
        EXPECT_EQ(oaAPI::loadComponent(now, "lib1").description.trimmed(), "by hand");

        renameElsewhere(now, {});
        // Saving doesn't bring back a component that was deleted elsewhere; it tells how to get it
        // again.
        save();
        EXPECT_TRUE(errorreport::getLastReport().contains("\"Use as Component\" makes it again. (" + name + ')'));
        // A further save without "Use as Component" still makes nothing. After it the component
        // exists under its latest name, such as first2, and not as first.
        for (const bool isUsed : {false, true}) {
            if (isUsed) s->useAsComponent();
            save();
            for (const QString& any : {name, now})
                EXPECT_EQ(oaAPI::existComponent("lib1", any), isUsed && any == now) << any.toStdString();
        }
    }
}

TEST_F(oaWindows, OpenSchematicsTellWhichConnectionsAChangedComponentHasLost) {
    component c;
    c.name = "gate";
    c.library = "lib1.oa";
    c.schematicSymbol = std::make_shared<symbol>("", "<Port 0 0 a>\n<Port 0 50 en>\n");
    ASSERT_TRUE(c.saveToLib());
    // The object that placed devices point to. c is a separate copy that plays the part of the
    // changed library.
    component* const gate = components::findComponent("gate", "lib1.oa");
    const std::unique_ptr<schematic> w(project::newSchematic());
    sheet* const s = w->drawing->currentSheet;
    s->sheetName = "chip";
    s->addPlacement(gate, {0, 0}, {})->setParameter("devicename", "X1");
    // The ports lie exactly on the pins of X1 at (0, 0) and (0, 50), so they are connected without
    // any wires.
    s->addPort({0, 0}, "in");
    s->addPort({0, 50}, "enable");
    w->drawing->updateNetlist();
    // Each row follows on the one before. At first en becomes on at the same place, which loses
    // nothing. Then a and on swap places, so both are lost. Then on is gone. At last a moves to
    // (0, 99) and a new pin takes its old place; as a still exists, that isn't a new name but a
    // lost connection.
    struct {
        const char *pins, *lost;
    } const changes[]{{"<Port 0 0 a>\n<Port 0 50 on>\n", ""},  // another name
                      {"<Port 0 0 on>\n<Port 0 50 a>\n", "(chip/X1/a,chip/X1/on)"},
                      {"<Port 0 50 a>\n", "(chip/X1/on)"},
                      {"<Port 0 50 in>\n<Port 0 99 a>\n", "(chip/X1/a)"}};
    for (const auto& [pins, lost] : changes) {
        c.schematicSymbol = std::make_shared<symbol>("", pins);
        ASSERT_TRUE(c.saveToLib());
        ASSERT_TRUE(gate->refresh());
        // Lets the open window follow the refreshed component before its report is read.
        QCoreApplication::processEvents();
        const QString report = errorreport::getLastReport();
        EXPECT_EQ(report.contains("check the wires"), *lost != 0) << pins;
        // Every text contains the empty one, so for the first row it is the check before that
        // counts.
        EXPECT_TRUE(report.contains(lost)) << report.toStdString();
    }
}

// Another program brings back a component, or the user tells where a library has gone.
TEST_F(oaWindows, OpenSchematicsFindComponentsThatWereMissing) {
    const std::unique_ptr<schematic> w(project::newSchematic());
    sheet* const s = w->drawing->currentSheet;
    // For "one", just the folder of the component goes away and comes back; for "two", the whole
    // library goes and is registered at its new place.
    for (const QString name : {"one", "two"}) {
        component c;
        c.name = name;
        c.library = "lib1.oa";
        ASSERT_TRUE(c.saveToLib());
        QCoreApplication::processEvents();
        const bool hasMoved = name == u"two";
        const QString place = hasMoved ? library : library + "/one", away = folder.filePath("away") + name;
        ASSERT_TRUE(QDir().rename(place, away));
        // Nothing is found under this name now, so the device is placed as a missing one.
        auto* const device = static_cast<componentPlacement*>(s->addPlacement(name, "lib1.oa", {0, 0}, {}));
        QCoreApplication::processEvents();
        ASSERT_TRUE(device->isMissing());
        if (hasMoved) {
            ASSERT_TRUE(QDir().mkdir(place + "2") && QDir().rename(away, place + "2/lib1"));
            oaAPI::registerLibrary(place + "2/lib1");
        } else {
            ASSERT_TRUE(QDir().rename(away, place));
            // Nothing tells the program that the folder is back. The pointer entering the list of
            // libraries makes it look again, so that event is sent by hand.
            QEnterEvent enter({}, {}, {});
            QCoreApplication::sendEvent(w->findChild<libWidget*>(), &enter);
        }
        QCoreApplication::processEvents();
        EXPECT_FALSE(device->isMissing()) << name.toStdString();
    }
}

// The sheet keeps its own component where it was a block before it came to the library.
TEST_F(oaWindows, ABlockOfANewSheetKeepsItsNameInTheLibrary) {
    schematicDesign design;
    sheet* s = design.currentSheet;
    s->sheetName = "gate";
    s->addPort({0, 0}, "a");
    s->useAsComponent();
    ASSERT_EQ(oaAPI::helper->save("lib1.oa", &design), fileResult::done);
    component* const block = components::findComponent("gate", "lib1.oa");
    // The sheet was a block without a library, so the save has made a second component in lib1 and
    // left the sheet's own alone.
    ASSERT_NE(block, s->subComponent);
    editComponent_ editor(block);
    editor.findChild<QLineEdit*>("componentName")->setText("not");
    editor.accept();
    // In the first round the sheet gets a port b and the component "not" follows with 2 pins. In
    // the second it was deleted, and saving brings it back with a, b and c. It is "not" both
    // times, never gate.
    for (const bool isDeleted : {false, true}) {
        if (isDeleted) {
            editComponent_ deleting(block);
            const whenAsked yes("Yes");
            deleting.findChild<QAbstractButton*>("removeButton")->click();
            ASSERT_FALSE(oaAPI::existComponent("lib1", "not"));
        }
        s->addPort({0, 90}, isDeleted ? "c" : "b");
        s->useAsComponent();
        ASSERT_EQ(oaAPI::helper->save("lib1.oa", &design), fileResult::done);
        EXPECT_FALSE(oaAPI::existComponent("lib1", "gate"));
        EXPECT_EQ(oaAPI::loadComponent("not", "lib1").getPortnames().size(), isDeleted ? 3 : 2);
    }
    // The design owns both sheets, so s stays valid.
    design.currentSheet = design.addSheet()->thisSheet.get();
    design.currentSheet->sheetName = "chip";
    // Places the sheet's own component, not the one in the library. What is stored must
    // nevertheless refer to "not" in lib1, whether the own one counts as internal or as deleted.
    design.currentSheet->addPlacement(s->subComponent, {0, 0}, {});
    for (const QString& state : {components::internalLibrary, components::deletedLibrary}) {
        s->subComponent->setLibrary(state);
        // The design has two sheets and a library save may cover just one, so anything but a
        // failure will do.
        ASSERT_NE(oaAPI::helper->save("lib1.oa", &design), fileResult::failed);
        schematicDesign read;
        QString from;
        ASSERT_EQ(oaAPI::helper->load("lib1|chip|schematic", &read, &from), fileResult::done);
        const auto* device = static_cast<componentPlacement*>(*read.currentSheet->elements().begin());
        EXPECT_EQ(device->comp, components::findComponent("not", "lib1.oa")) << state.toStdString();
    }
}

// Its sheet stays, and can become a block again, which is deleted as well while only its symbol is stored.
TEST_F(oaWindows, ADeletedBlockIsGone) {
    schematicDesign design;
    sheet* s = design.currentSheet;
    s->sheetName = "gate";
    s->properties = {{1, QString("lib1")}};
    // In the second round the block is made again without saving the design. It exists in the
    // library at once all the same, and has to be deleted from there, too.
    for (const bool isSaved : {true, false}) {
        s->useAsComponent();
        if (isSaved) {
            ASSERT_EQ(oaAPI::helper->save("lib1.oa", &design), fileResult::done);
        }
        ASSERT_TRUE(oaAPI::existComponent("lib1", "gate"));
        editComponent_ editor(s->subComponent);
        const whenAsked yes("Yes");
        editor.findChild<QAbstractButton*>("removeButton")->click();
        EXPECT_EQ(s->subComponent->getLibrary(), components::deletedLibrary);
        EXPECT_FALSE(oaAPI::existComponent("lib1", "gate"));
    }
    // The cell stays for its sheet, and no symbol or component data is left in it.
    EXPECT_EQ(oaAPI::getViewNames("lib1", "gate"), QStringList("schematic"));
}

// What places it, open or not, keeps the device, and wires still end at its pins.
TEST_F(oaWindows, ADeletedBlockIsTheSameWhenItIsMadeAgain) {
    // The pins as text with their places, sorted so that their order in the symbol doesn't matter.
    const auto pins = [](const component* c) {
        QStringList list;
        for (const sElement* e : c->getSymbol()->elements())
            if (e->isPort()) list += e->write();
        list.sort();
        return list;
    };
    schematicDesign design, user;
    sheet* s = design.currentSheet;
    s->sheetName = "gate";
    s->properties = {{1, QString("lib1")}};
    s->read("<Port 0 0 a>\n<Port 90 0 y>\n<Component 0 0 0 0 0 0 resistor devices>\ndevicename=R1\n</Component>\n");
    s->useAsComponent();
    component* const block = s->subComponent;
    // A third pin is added to a symbol that exists already. The expected pins are taken after
    // that, and making the block again must give them just so.
    s->addPort({-90, 0}, "clk");
    block->setSymbol(s);
    const QStringList before = pins(block);
    user.currentSheet->sheetName = "chip";
    user.currentSheet->addPlacement(block, {0, 0}, {});
    // In the first round the sheet still points to its block. In the second the pointer is
    // cleared, as after reopening, and the block has to be found by the sheet alone.
    for (const bool isReopened : {false, true}) {
        {
            editComponent_ editor(block);
            const whenAsked yes("Yes");
            editor.findChild<QAbstractButton*>("removeButton")->click();
        }
        ASSERT_EQ(block->getLibrary(), components::deletedLibrary);
        ASSERT_EQ(oaAPI::helper->save("lib1.oa", &user), fileResult::done);
        schematicDesign read;
        QString from;
        ASSERT_EQ(oaAPI::helper->load("lib1|chip|schematic", &read, &from), fileResult::done);
        auto* device = static_cast<componentPlacement*>(*read.currentSheet->elements().begin());
        EXPECT_TRUE(device->isMissing());
        EXPECT_FALSE(components::getComponents("lib1.oa").contains("gate"));

        if (isReopened) s->subComponent = nullptr;
        s->useAsComponent();
        EXPECT_EQ(s->subComponent, block);
        EXPECT_EQ(pins(block), before);
        // The device that was loaded as missing finds the block again, which is the same object.
        EXPECT_TRUE(read.bind(device));
        EXPECT_EQ(device->comp, block);
    }

    ASSERT_EQ(oaAPI::helper->save("lib1.oa", &design), fileResult::done);
    editComponent_ editor(block);
    const whenAsked yes("Yes");
    editor.findChild<QAbstractButton*>("removeButton")->click();
    block->setName("forgotten");  // as after a restart
    // Neither pointer nor name leads to the old block now, so a new object is made, whose pins
    // must still be the same.
    s->subComponent = nullptr;
    s->useAsComponent();
    EXPECT_NE(s->subComponent, block);
    EXPECT_EQ(pins(s->subComponent), before);
}

// Its symbol is still there for the schematics that place it.
TEST_F(oaWindows, AComponentIsRestoredWhereItIs) {
    component c;
    c.name = "gate";
    c.library = "lib1.oa";
    c.schematicSymbol = std::make_shared<symbol>();
    c.schematicSymbol->addPort({0, 0}, "a");
    oaAPI::writeSymbol(&c);
    ASSERT_TRUE(QFile::setPermissions(library + "/gate/symbol/view.oa", QFile::ReadOwner));  // that of somebody else
    c.description = "mine";
    ASSERT_TRUE(c.saveToLib());
    component* known = components::findComponent("gate", "lib1.oa");
    ASSERT_EQ(known->description, "mine");
    editComponent_ editor(known);
    const whenAsked yes("Yes");
    // The symbol can't be removed, so the component isn't deleted but goes back to what the symbol
    // alone gives: the pin a stays, the description goes.
    editor.findChild<QAbstractButton*>("removeButton")->click();
    EXPECT_EQ(known->getLibrary(), "lib1.oa");
    EXPECT_NE(known->description, "mine");
    EXPECT_EQ(known->getPortnames(), QStringList("a"));

    sheet block;
    block.sheetName = "gate";
    block.properties = {{1, QString("lib1")}};
    block.useAsComponent();
    EXPECT_TRUE(known->razive.contains("lib1\tgate\trazive")) << "it has its layout again";

    editComponent_ renaming(known);
    renaming.findChild<QLineEdit*>("componentName")->setText("mine");
    renaming.accept();
    // The renamed component is listed under its new name, and gate as well, since its symbol stays
    // there.
    for (const char* name : {"gate", "mine"}) EXPECT_TRUE(components::getComponents("lib1.oa").contains(name)) << name;
}

// Its sheet stays in the schematic. Symbol and netlist both follow that, and the library has them when it is saved.
TEST_F(oaWindows, ABlockThatMovesToALibraryFollowsItsSheet) {
    schematicDesign design;
    sheet& s = *design.currentSheet;
    s.sheetName = "load";
    s.read("<Port 0 0 a>\n<Component 0 0 0 0 0 0 resistor devices>\ndevicename=R1\n</Component>\n");
    s.useAsComponent();
    editComponent_ editor(s.subComponent);
    editor.findChild<QLineEdit*>("library")->setText("lib1.oa");
    editor.accept();
    ASSERT_EQ(s.subComponent->getLibrary(), "lib1.oa");
    // read() adds to what is there, so the sheet has two ports and two resistors now.
    s.read("<Port 90 0 b>\n<Component 0 90 0 0 0 0 resistor devices>\ndevicename=R2\n</Component>\n");
    // The model is written from the netlist, so R2 has to be in that before the block is updated.
    s.rebuildNetList();
    s.useAsComponent();
    EXPECT_EQ(s.subComponent->getPortnames().size(), 2);
    EXPECT_TRUE(s.subComponent->models["spice"].contains("R2 ")) << s.subComponent->models["spice"].toStdString();
    // Saved to a file and not to the library, yet this also brings the component in lib1 up to
    // date.
    ASSERT_EQ(mwx::save(&design, folder.filePath("load.mwx")), fileResult::done);
    const component stored = oaAPI::loadComponent("load", "lib1");
    EXPECT_EQ(stored.getPortnames().size(), 2);
    EXPECT_TRUE(stored.models["spice"].contains("R2 "));
}

// An old copy of the schematic mustn't change what others place.
TEST_F(oaWindows, UseAsComponentTellsOfALibraryThatItLeavesAlone) {
    schematic w;
    w.setAttribute(Qt::WA_DeleteOnClose, false);
    w.drawing->currentSheet->sheetName = "load";
    w.drawing->currentSheet->addPort({0, 0}, "a");
    w.useAsComponent();
    EXPECT_TRUE(w.statusBar()->currentMessage().contains("can be placed"));
    {
        editComponent_ editor(w.drawing->currentSheet->subComponent);
        editor.findChild<QLineEdit*>("library")->setText("lib1.oa");
        editor.accept();
    }
    // The block was moved to lib1 in this window, so the sheet may still change it there.
    w.useAsComponent();
    EXPECT_TRUE(w.statusBar()->currentMessage().contains("lib1.oa can be placed")) << "it follows";
    w.filename = folder.filePath("load.mwx");
    ASSERT_TRUE(w.save());
    // Closed and opened again, the schematic is a mere copy that may be old. Its new port b must
    // not reach the component in lib1, which keeps its one pin, and the status line says so.
    w.closeDesign();
    ASSERT_TRUE(w.open(folder.filePath("load.mwx")));
    w.drawing->currentSheet->addPort({90, 0}, "b");
    w.useAsComponent();
    EXPECT_TRUE(w.statusBar()->currentMessage().contains("The library lib1 keeps its component load."));
    EXPECT_EQ(components::findComponent("load", "lib1.oa")->getPortnames().size(), 1);
}

TEST_F(oaWindows, ABlockThatWasDeletedInALibraryIsFoundWhenItIsMadeAgain) {
    schematicDesign design, read;
    sheet* const s = design.addSheet()->thisSheet.get();
    s->sheetName = "load";
    s->addPort({0, 0}, "a");
    s->useAsComponent();
    design.currentSheet->addPlacement(s->subComponent, {5, 5}, {})->addParameter("devicename", "X1");
    // Passing through lib1.oa first gives the state of a block that was in that library when it
    // was deleted.
    for (const QString& library : {QString("lib1.oa"), components::deletedLibrary})
        s->subComponent->setLibrary(library);
    ASSERT_EQ(mwx::save(&design, folder.filePath("a.mwx")), fileResult::done);
    ASSERT_EQ(mwx::open(&read, folder.filePath("a.mwx")), fileResult::done);
    auto* const x1 = static_cast<componentPlacement*>(read.findSheet("noname")->findDevicename("X1"));
    // The file was saved while the block counted as deleted, so the device has nothing to show
    // until the sheet is made a component again.
    ASSERT_TRUE(x1->isMissing());
    read.findSheet("load")->useAsComponent();
    EXPECT_TRUE(read.bind(x1));
    EXPECT_EQ(x1->comp, read.findSheet("load")->subComponent);
}

TEST_F(oaWindows, TheStatusLineTellsWhatWasNotLoaded) {
    editor e;
    const QString file = library + "/inv/razive/view.oa";
    // Too short to be a view, so both ways of loading it must fail.
    ASSERT_TRUE(QFile::resize(file, 20));
    const agreeing user;
    e.window->doShow();
    e.window->open(file);
    serveUntil([&] { return !e.window->statusBar()->currentMessage().isEmpty(); });
    EXPECT_EQ(e.window->statusBar()->currentMessage(), "File view.oa could not be loaded.");
    // Opened by library, cell and view, the message names these three; opened as a file, it named
    // just the file.
    EXPECT_FALSE(e.drawing->openView("lib1", "inv", "razive"));
    const QString told = "File lib1|inv|razive could not be loaded.";
    serveUntil([&] { return e.window->statusBar()->currentMessage() == told; });
    EXPECT_EQ(e.window->statusBar()->currentMessage(), told);
}

// Enter only closes the dialog.
TEST_F(oaWindows, ClearingTheOriginOfACellCanBeUndone) {
    editor e;
    cell* const c = e.drawing->currentCell;
    // The cell and the copy for comparison get the same two properties.
    const QList<propertyItem> origin = c->properties = {{1, QString("lib1")}, {3, QString("inv")}};
    {
        // Return must close the dialog without pressing "Clear".
        const whenAsked enter([](QDialog* dialog) { QTest::keyClick(dialog, Qt::Key_Return); });
        e.window->oaShowCellInfo();
    }
    EXPECT_EQ(c->properties, origin);
    {
        const whenAsked clear("Clear");
        e.window->oaShowCellInfo();
    }
    EXPECT_TRUE(c->properties.isEmpty());
    e.drawing->undo();
    EXPECT_EQ(c->properties, origin);
    e.drawing->redo();
    EXPECT_TRUE(c->properties.isEmpty());
    // Stands for a save to another library after the origin was cleared. Undo must leave the newer
    // origin, with its one property, instead of bringing back the old two.
    c->properties = {{1, QString("lib2")}};
    e.drawing->undo();
    EXPECT_EQ(c->properties.size(), 1) << "it was saved somewhere else since";
}

TEST_F(oaWindows, ASheetMayGoWhileItsOriginIsShown) {
    schematic w;
    w.setAttribute(Qt::WA_DeleteOnClose, false);
    w.drawing->currentSheet->properties = {{1, QString("lib1")}};
    w.newSheet();
    w.drawing->currentSheet->properties = {{1, QString("lib2")}};
    // The dialog shows the origin of the second sheet, which is deleted before the dialog is
    // accepted. Accepting must then change nothing: the first sheet is current now and has to keep
    // its one property.
    const whenAsked clear([&w](QDialog* dialog) {
        w.drawing->deleteSheet(w.drawing->currentSheet);
        dialog->accept();
    });
    w.oaShowCellInfo();
    EXPECT_EQ(w.drawing->currentSheet->properties.size(), 1);
}

TEST_F(oaWindows, ASchematicThatIsSavedInPartTellsWhichSheetsAreLeft) {
    schematic w;
    w.setAttribute(Qt::WA_DeleteOnClose, false);
    w.show();
    for (const char* name : {"one", "two"}) {
        // The window starts with one sheet, so just the second has to be made. It stays current,
        // and is the one that a library save stores.
        if (name == QString("two")) w.newSheet();
        w.drawing->currentSheet->sheetName = name;
        w.drawing->currentSheet->addPort({0, 0}, "a");
    }
    w.drawing->setModifyChanged();
    {
        const whenAsked file([](QDialog* dialog) {
            static_cast<QFileDialog*>(dialog)->selectNameFilter("All Files (*)");
            acceptFile(dialog, "lib1.oa");
        });
        // False because sheet one is left, although two was stored and the window has taken the
        // library's name.
        EXPECT_FALSE(w.saveAs());
    }
    EXPECT_EQ(w.filename, "lib1.oa");
    agreeing user;
    // Agreeing to save again stores the current sheet once more, but not one, so the window has to
    // stay open.
    EXPECT_FALSE(w.close());
    // From here on no box is answered, as the following calls are expected to ask nothing.
    user.timer.stop();
    EXPECT_TRUE(user.texts.last().endsWith("Still to be saved: one")) << user.texts.join('\n').toStdString();
    EXPECT_TRUE(w.statusBar()->currentMessage().endsWith("Still to be saved: one"));
    // Once it is the current sheet, one is saved as well. Nothing is left then, and the window
    // closes.
    w.drawing->setSheet("one");
    EXPECT_TRUE(w.save());
    EXPECT_TRUE(w.close());
}
