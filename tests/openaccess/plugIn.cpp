/*
 * Covers what a user meets when the OpenAccess plug-in can't be loaded. A guard object first
 * replaces the static state of oaAPI and puts the old state back when the test ends. One test
 * counts the reports that a schematic with two affected sheets opens, the other runs the commands
 * for layouts and libraries and compares what they tell. Both find the reports in the window that
 * project::getOpenNotewerk() returns.
 */
#include "app/project.h"
#include "components/component.h"
#include "components/components.h"
#include "database/cell.h"
#include "design/layoutDesign.h"
#include "layoutwindow/editor.h"
#include "netlist/netListDevice.h"
#include "netlist/netListModule.h"
#include "netlist/placing/deviceCells.h"
#include "openaccess/oaAPI.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/sheetList.h"
#include "setup/errorreport.h"
#include "setup/setup.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <gtest/gtest.h>

#include <QScopedValueRollback>

#include <functional>

namespace {

// As where nobody has installed one; other tests have theirs.
struct missingPlugIn {
    // Each member sets its static on construction and restores it on destruction, so the object
    // has to be a named local that lives to the end of the test.
    const QScopedValueRollback<QString> file{oaAPI::plugInFile, "/missing.so"}, error{oaAPI::loadError, ""};
    const QScopedValueRollback<bool> tried{oaAPI::loadTry, false}, loaded{oaAPI::loaded, false};
    const QScopedValueRollback<oaPlugInCore*> plugIn{oaAPI::plugIn, nullptr};
    const QScopedValueRollback<QPluginLoader*> loader{oaAPI::plugInLoader, nullptr};
};

}  // namespace

// Not once for each of its sheets, nor with each change of a device.
TEST(oaPlugIn, ASchematicTellsOnceThatItIsMissing) {
    const missingPlugIn none;
    schematic* const window = project::newSchematic();
    schematicDisplay* const d = window->drawing;
    razive* const layout = project::getRazive(window);
    const QScopedValueRollback shown(setup::showReport, int(severity::strongWarning));
    component* const gate = components::addComponent("gate", components::internalLibrary);
    gate->razive = "[oa]\n* lib1 inv razive";
    for (const char* device : {"X1", "X2"}) {
        // Each sheet gets a device of its own name. X2 comes last and stays the current sheet,
        // which is why the search on currentSheet further down finds that device.
        d->currentSheet = d->addSheet()->thisSheet.get();
        d->currentSheet->sheetName = device;
        d->currentSheet->addPlacement(gate, {0, 0}, {})->setParameter("devicename", device);
    }
    textEdit* const reports = project::getOpenNotewerk();
    const auto told = [reports](const std::function<void()>& work) {
        reports->drawing->title = "before";  // the next one has a document of its own
        const int before = reports->countFiles();
        work();
        return reports->countFiles() - before;
    };
    // Two sheets with one gate each still give a single report per update, and the second update
    // tells it again.
    for (int opened = 0; opened < 2; opened++) EXPECT_EQ(told([d] { d->updateNetlist(); }), 1);
    auto* const device = static_cast<componentPlacement*>(d->currentSheet->findDevicename("X2"));
    EXPECT_EQ(told([&] { emit d->deviceChanged("X2", "X2", device); }), 0);
    delete window;
    delete layout;
}

// A program tries one plug-in. Without it nothing is lost, and who chooses another one reads why that doesn't help yet.
TEST(oaPlugIn, WithoutOneTheUserIsToldWhatHelps) {
    const missingPlugIn none;
    layoutDesign design;
    design.currentCell->cellName = "mine";
    // Both the mark and the cell have to outlast the three failing calls: a failed open may not
    // replace the design, nor a failed save count as one.
    design.setModifyChanged();
    EXPECT_FALSE(design.openView("lib1", "top", "razive"));
    EXPECT_FALSE(design.openFile("/lib1/top/razive/view.oa"));
    EXPECT_FALSE(design.saveFile("lib1.oa"));
    EXPECT_TRUE(design.findCell("mine") && design.modified());

    const QString view = "/lib1/top/symbol/view.oa";
    const std::function<void()> commands[] = {[] { oaAPI::getLib(); },
                                              [] { oaAPI::getView(nullptr, nullptr, nullptr); },
                                              [&] { components::addLib(view); }, [&] { components::checkLib(view); }};
    for (const auto& command : commands) {
        // An earlier command leaves the same title behind, so it is overwritten to show that this
        // command has set it anew.
        project::getOpenNotewerk()->drawing->title = "before";
        command();
        EXPECT_EQ(project::getOpenNotewerk()->drawing->title, "OpenAccess is not available!") << &command - commands;
    }
    // Each device lacks its layout for the same reason.
    component gate;
    gate.razive = "[oa]\n* lib1 inv razive";
    editor e;
    errorreport report;
    deviceCells cells(*e.window->netlistTool, report);
    // Equal messages are gathered with a count: two failing devices give one text with a 2 before
    // it.
    for (int i = 0; i < 2; i++) {
        netListDevice device;
        EXPECT_EQ(cells.apply(&gate, &device), deviceCells::failed);
    }
    EXPECT_TRUE(report.getReport().contains("2 OpenAccess is not available!")) << report.getReport().toStdString();

    EXPECT_FALSE(oaAPI::loadError.contains("restart"));
    // The one try is used up by now. Another file name leaves available() false and changes only
    // the reason, which then speaks of a restart.
    oaAPI::setPluginFilename("/other.so");
    EXPECT_FALSE(oaAPI::available());
    EXPECT_TRUE(oaAPI::loadError.contains("restart"));
}
