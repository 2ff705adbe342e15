/*
 * Checks that a schematic window and the layout beside it stay in step: names, values, deletions
 * and undo on a sheet have to reach the references, cells and netlist of the layout, and the shown
 * sheet and cell follow each other. The fixture linkedWindows supplies both windows, a part that
 * belongs to partCell, and helpers such as place, edit and netlist. A typical test changes one
 * side, lets the change cross by a signal, updateNetlist or the event loop, and looks at the other
 * side. Some hold a lock to keep the layout busy, others save and reopen files.
 */
#include "app/mouseWidget.h"
#include "app/widgets/cellCombo.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "design/command.h"
#include "database/cellList.h"
#include "formats/schematic/mwx.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "schematic/changeSheet.h"
#include "schematic/linkedWindows.h"
#include "schematic/window/guiWorkThread2.h"
#include "schematic/window/sheetCombo.h"
#include "setup/errorreport.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

#include <QImage>
#include <QListWidget>
#include <QPainter>
#include <QSignalSpy>
#include <QTemporaryDir>

TEST_F(linkedWindows, theLayoutFollowsTheDevices) {
    place(0);
    place(200);
    ASSERT_TRUE(netlist());
    ASSERT_EQ(netlist()->devicesCount(), 2);
    EXPECT_EQ(netlist()->devices[0].devicename, "X1");
    // A device is found when a cell exists for it. It becomes placed once a reference with its
    // name stands in the layout, as further down.
    EXPECT_EQ(netlist()->devices[0].status, netListDevice::found);
    EXPECT_EQ(netlist()->devices[0].cellname, "partCell");
    EXPECT_EQ(netlist()->devices[0].connectionsCount(), 2);
    EXPECT_EQ(d->currentSheet->findDevicename("X1")->getParameter("cellname"), "partCell");

    // Placed in the layout, its reference takes the new name, and goes with the device.
    ASSERT_EQ(layout->drawing->currentCell->cellName, "noname");
    element* reference = layout->drawing->currentCell->addCellref(layout->drawing->findCell("partCell"), QPoint(0, 0));
    reference->setDeviceName("X1");
    auto* device = static_cast<componentPlacement*>(d->currentSheet->findDevicename("X1"));
    device->devicename = "amp";
    // The name was written straight into the device, so the test has to send the signal itself. It
    // carries the old name, since the reference still goes by X1.
    emit d->deviceChanged("noname", "X1", device);
    EXPECT_EQ(reference->getDeviceName(), "amp");
    EXPECT_EQ(netlist()->devices[0].devicename, "amp");
    EXPECT_EQ(netlist()->devices[0].status, netListDevice::placed);
    d->selectedElement = device;
    d->deleteElementUsed();
    // Deleting the device takes its reference along; the other device has none, so the cell is
    // empty.
    EXPECT_FALSE(layout->drawing->currentCell->firstElement);
    EXPECT_EQ(netlist()->devicesCount(), 1);
    sheets->undo();
    EXPECT_EQ(netlist()->devicesCount(), 2);
}

// A device of another name is the same one, and one of another value has changed.
TEST_F(linkedWindows, undoOfANameOrAValueReachesTheLayout) {
    // The part needs its parameter before it is placed, since edit() below changes W as the entry
    // after the name.
    part->readComponent("<Parameter>\n<string W 1>\n</Parameter>\n");
    place(0);
    layout->drawing->findCell("partCell")->addBox(0, 0, 9, 9, 1);
    layout->netlistTool->autoPlace(false, true, 2, 0);
    element* const reference = layout->drawing->currentCell->firstElement->thisElement;
    cell* const linked = layout->drawing->addCell("linkedByHand");
    reference->setCellRef(linked);
    // A new name leaves the values alone, so the cell linked by hand stays. The new value after it
    // makes the layout choose again, which leads back to partCell.
    edit(device("X1"), 0, "amp");
    EXPECT_EQ(reference->depend(), linked) << "a cell for the same values";
    edit(device("amp"), 1, "7");
    EXPECT_EQ(reference->depend(), layout->drawing->findCell("partCell"));
    // Two edits are in the history, the name first and then the value. Undo therefore returns 7 to
    // 1 before amp to X1, and redo goes the other way round.
    const struct {
        void (schematic::*step)();
        const char *name, *value;
    } steps[] = {{&schematic::undo, "amp", "1"},
                 {&schematic::undo, "X1", "1"},
                 {&schematic::redo, "amp", "1"},
                 {&schematic::redo, "amp", "7"}};
    for (const auto& s : steps) {
        (sheets->*s.step)();
        const elementList* const placed = layout->drawing->currentCell->firstElement;
        // One reference has to be left after each step. A second one, or none, would mean that the
        // layout took the renamed device for another.
        ASSERT_TRUE(placed && !placed->nextElement) << s.name;
        EXPECT_EQ(placed->thisElement->getDeviceName(), s.name);
        ASSERT_EQ(netlist()->devicesCount(), 1);
        EXPECT_EQ(netlist()->devices[0].devicename, s.name);
        EXPECT_EQ(netlist()->devices[0].parameters[0].getValue(), s.value);
    }
}

// The keys: n gives the device another name, m moves and d deletes it, x exchanges its name with that of the
// other one, X does so while another sheet is shown, s renames the sheet, o opens all again, u and r undo and redo.
TEST_F(linkedWindows, aLinkedCellStaysUntilItsDeviceHasOtherValues) {
    const QTemporaryDir folder;
    part->readComponent("<Parameter>\n<string W 1>\n</Parameter>\n");
    part->setNameLibrary("part", folder.filePath("parts.mwk"));
    // The part goes into a real library file, so that the design finds it again when the key o
    // opens the saved files.
    ASSERT_TRUE(components::checkLib(part->getLibrary()) && part->saveToLib());
    components::addLib(part->getLibrary());
    part->remember();
    d->addSheet()->thisSheet->sheetName = "other";
    for (const int x : {0, 200}) place(x);
    // From here on the devices are told apart by W, 1 and 2, because the keys change and exchange
    // their names.
    edit(device("X2"), 1, "2");
    for (const char* name : {"partCell", "mine"}) {
        cell* const c = layout->drawing->findCell(name);
        (c ? c : layout->drawing->addCell(name))->addBox(0, 0, 9, 9, 1);
    }
    layout->netlistTool->autoPlace(false, true, 2, 0);
    const auto linked = [this] {  // the value of W on the sheet and the cell, for each reference
        QStringList found;
        for (element* e : layout->drawing->findCell(d->currentSheet->sheetName)->elements()) {
            const sElement* const drawn = d->currentSheet->findDevicename(e->getDeviceName());
            // A reference whose name has no device on the sheet shows that name in place of a
            // value, so a lost link fails the comparison.
            found += (drawn ? drawn->getParameter("W") : e->getDeviceName()) + ' ' + e->depend()->cellName;
        }
        found.sort();
        return found.join(", ").toStdString();
    };
    // Gives null while the device with this value is deleted.
    const auto ofValue = [this](const char* value) {
        for (sElement* e : d->currentSheet->elements())
            if (e->isDevice() && e->getParameter("W") == value) return static_cast<componentPlacement*>(e);
        return static_cast<componentPlacement*>(nullptr);
    };
    // The link made by hand that has to last through all the keys, though the rules would choose
    // partCell.
    for (element* e : layout->drawing->currentCell->elements())
        if (e->getDeviceName() == u"X1") e->setCellRef(layout->drawing->findCell("mine"));
    const auto show = [this](const QString& sheet) {
        QApplication::processEvents();
        d->setSheetGui(sheet);
        QApplication::processEvents();
    };
    std::string done;
    // The keys build on each other, and the check follows each of them. The string ends with d and
    // u, so the device is back for the last edit below.
    for (const char key : std::string("nurmuruduruxurXnuosnuxuonudu")) {
        done += key;
        componentPlacement *const one = ofValue("1"), *const two = ofValue("2");
        const QString shown = d->currentSheet->sheetName;
        // The length of the keys so far makes each name a new one, for example amp1 at the first
        // key.
        if (key == 'n') edit(one, 0, "amp" + QString::number(done.size()));
        if (key == 'm') changeSheet(*d, [&] { one->move({8, 0}); });
        if (key == 'd') {
            d->selectedElement = one;
            d->deleteElementUsed();
        }
        if (key == 'X') show("other");
        if (key == 'x' || key == 'X') {
            // Both names change within one undo step. Taken singly, two devices would share a name
            // in between, and the layout couldn't tell their references apart.
            d->beginUndoRun();
            std::swap(one->devicename, two->devicename);
            d->endUndoRun(unsigned(done.size()));
        }
        if (key == 'X') show(shown);
        if (key == 's') sheets->setCurrentSheetname("stage");
        if (key == 'o') {
            const QString sheetFile = folder.filePath("a.mwx"), layoutFile = folder.filePath("a.gds");
            ASSERT_NE(d->saveFile(sheetFile), fileResult::failed);
            ASSERT_TRUE(layout->drawing->saveFile(layoutFile));
            ASSERT_TRUE(layout->drawing->openFile(layoutFile));
            ASSERT_TRUE(sheets->openAlone({sheetFile}));
            // Returns to the sheet that was shown before, as the check reads the current sheet.
            show(shown);
        }
        if (key == 'u') sheets->undo();
        if (key == 'r') sheets->redo();
        QApplication::processEvents();
        // While the device of value 1 is deleted, its reference has to be gone too, and the list
        // holds the other one alone.
        EXPECT_EQ(linked(), ofValue("1") ? "1 mine, 2 partCell" : "2 partCell") << done;
    }
    // Another value ends the link by hand, and the device goes back to the cell of its rules.
    edit(ofValue("1"), 1, "3");
    EXPECT_EQ(linked(), "2 partCell, 3 partCell");
    components::removeLib(part->getLibrary());
}

// Each history takes back what was done in its window. The keys: d deletes the device in the schematic, s and S undo
// and redo there, l and L in the layout, where it was placed last.
TEST_F(linkedWindows, aPlacementComesBackWithItsDevice) {
    place(0);
    layout->drawing->findCell("partCell")->addBox(0, 0, 9, 9, 1);
    place(200);
    const auto placed = [this] {
        QStringList names;
        for (element* e : layout->drawing->currentCell->elements()) names += e->getDeviceName();
        names.sort();
        return names.join(' ').toStdString();
    };
    // Both references arrive as one step of the layout's history, so a single l takes both away
    // and a single L returns them.
    changeCurrentCell(*layout->drawing, [this] { layout->netlistTool->autoPlace(false, true, 2, 0); }, {});
    // Each row goes on from the one before. In "dl" the device is deleted and then the placement
    // undone, so nothing is left; the following "s" returns the device but not its reference,
    // which waits for "L". In "dlL" the redone placement brings X2 alone, as X1 is still deleted.
    // "ssS" undoes the deviceplacements of X2 and X1 and redoes the first, which leaves X1.
    const struct {
        const char *keys, *placed;
    } cases[] = {{"d", "X2"},    {"s", "X1 X2"}, {"S", "X2"},    {"s", "X1 X2"},    {"dl", ""},  {"s", ""},
                 {"L", "X1 X2"}, {"dlL", "X2"},  {"s", "X1 X2"}, {"dlsL", "X1 X2"}, {"dsl", ""}, {"L", "X1 X2"},
                 {"ssS", "X1"},  {"S", "X1 X2"}, {"sl", ""},     {"SL", "X1 X2"}};
    for (const auto& c : cases) {
        for (const char* key = c.keys; *key; key++) {
            if (*key == 'd') {
                d->selectedElement = device("X1");
                d->deleteElementUsed();
            }
            if (*key == 's') sheets->undo();
            if (*key == 'S') sheets->redo();
            if (*key == 'l') layout->undo();
            if (*key == 'L') layout->redo();
        }
        EXPECT_EQ(placed(), c.placed) << c.keys;
    }
    // The device loses its component, so the reference can't be made from the library again. It
    // has to come back from what was kept at the deletion.
    device("X1")->loseComponent();
    d->updateNetlist();
    d->selectedElement = device("X1");
    d->deleteElementUsed();
    EXPECT_EQ(placed(), "X2");
    sheets->undo();
    EXPECT_EQ(placed(), "X1 X2") << "its library is missing";
}

// Also when the last step of the layout was one in another cell.
TEST_F(linkedWindows, aPlacementComesBackToItsOwnCell) {
    const auto show = [this](const QString& sheet) {
        d->setSheetGui(sheet);
        QApplication::processEvents();
        // The layout follows the sheet through events, so the test waits until its cell has
        // changed before it goes on.
        serveUntil([&] { return layout->drawing->currentCell->cellName == sheet; });
        QApplication::processEvents();
        EXPECT_EQ(d->currentSheet->sheetName, sheet);
    };
    const auto edit = [this](const std::function<void()>& work) { changeCurrentCell(*layout->drawing, work, {}); };
    const QString other = d->currentSheet->sheetName;
    place(0);
    sheets->newSheetGui();
    const QString sheet = d->currentSheet->sheetName;
    // Both sheets now have a device called X1, so the name alone doesn't tell where a reference
    // belongs.
    place(0);
    layout->drawing->findCell("partCell")->addBox(0, 0, 9, 9, 1);
    edit([this] { layout->netlistTool->autoPlace(false, true, 2, 0); });
    show(other);
    edit([this] { layout->drawing->currentCell->addBox(0, 0, 9, 9, 1); });
    show(sheet);
    d->selectedElement = device("X1");
    d->deleteElementUsed();
    EXPECT_FALSE(layout->drawing->currentCell->firstElement);
    show(other);
    // Takes back the box in the other cell. The undo in the schematic that follows still has to
    // put the reference into the cell of its own sheet.
    layout->undo();
    show(sheet);
    sheets->undo();
    EXPECT_TRUE(layout->drawing->currentCell->firstElement);
}

// Meanwhile its cell may have come to place the cell of the sheet.
TEST_F(linkedWindows, aPlacementThatWouldCloseACycleStaysAway) {
    place(0);
    cell* const placed = layout->drawing->findCell("partCell");
    placed->addBox(0, 0, 9, 9, 1);
    changeCurrentCell(*layout->drawing, [this] { layout->netlistTool->autoPlace(false, true, 2, 0); }, {});
    ASSERT_TRUE(layout->drawing->currentCell->useCell(placed));
    d->selectedElement = device("X1");
    d->deleteElementUsed();
    // Now partCell contains the cell of the sheet. If undo put the reference back, each cell would
    // contain the other without end.
    placed->addCellref(layout->drawing->currentCell, QPoint(0, 0));
    sheets->undo();
    EXPECT_FALSE(layout->drawing->currentCell->useCell(placed));
}

// The usual way to a sheet leaves no empty cells, and a finished layout goes on with it.
TEST_F(linkedWindows, theCellOfASheetFollowsItsName) {
    place(0);
    layout->drawing->currentCell->addBox(0, 0, 9, 9, 1);
    cell* const drawn = layout->drawing->currentCell;
    sheets->useAsComponent();
    // The component that stands for this sheet. Its label, its entry in the internal library,
    // references in the layout and netlists of other sheets have to follow the sheet's name.
    const component* const block = d->currentSheet->subComponent;
    sheets->newSheetGui();
    sheets->setCurrentSheetname("top");
    d->currentSheet->addPlacement(const_cast<component*>(block), {0, 0}, {})->addParameter("devicename", "sub1");
    EXPECT_EQ(cells(), "noname partCell top");
    // A reference in a cell without a sheet shows that the block is followed through the whole
    // layout.
    element* const reference = layout->drawing->findCell("partCell")->addCellref(drawn, QPoint(0, 0));
    reference->setComponent(const_cast<component*>(block));
    d->setSheetGui("noname");
    sheets->setCurrentSheetname("inverter");
    EXPECT_EQ(drawn->cellName, "inverter");
    EXPECT_EQ(block->label, "inverter");
    EXPECT_EQ(components::findComponent("inverter", components::internalLibrary), block);
    EXPECT_EQ(reference->getComponent(), block);
    // The device sub1 on the sheet top stands for the renamed one, so the netlist there has to
    // name the new cell.
    EXPECT_EQ(layout->netlistTool->getSchematicNetList("top")->devices[0].cellname, "inverter");
    sheets->undo();
    EXPECT_EQ(drawn->cellName, "noname");
    EXPECT_EQ(layout->netlistTool->getSchematicNetList("top")->devices[0].cellname, "noname");
    EXPECT_EQ(cells(), "noname partCell top");
    d->setSheetGui("top");
    // Answers the question about deleting the sheet. Its cell is empty and goes with it.
    const whenAsked yes("Yes");
    sheets->deleteCurrentSheetGui();
    EXPECT_EQ(cells(), "noname partCell");
}

// Whoever opens the library next finds the cell by the rule there.
TEST_F(linkedWindows, aBlockInALibraryFollowsTheNameOfItsSheet) {
    QTemporaryDir folder;
    const QString library = folder.filePath("mine.mwk"), file = folder.filePath("chip.mwx");
    ASSERT_TRUE(components::checkLib(library));
    components::addLib(library);
    sheets->useAsComponent();
    component* const block = d->currentSheet->subComponent;
    // Moves the block from the design into a library file, so its rule for the cell is now stored
    // in two places: in memory and in the file.
    block->setLibrary(library);
    ASSERT_TRUE(block->saveToLib());
    sheets->setCurrentSheetname("inverter");
    // Saving the design also writes the new name into the library's copy.
    ASSERT_EQ(d->saveFile(file), fileResult::done);
    EXPECT_TRUE(block->stored()->razive.contains("\tinverter")) << block->stored()->razive.toStdString();
    sheets->setCurrentSheetname("given up");
    // The second name isn't saved. Closing with this answer has to return the rule and the label
    // to the name in the library.
    const whenAsked no("No");
    sheets->closeDesignGui();
    EXPECT_TRUE(block->razive.contains("\tinverter")) << block->razive.toStdString();
    EXPECT_EQ(block->label, "inverter");
    components::removeLib(library);
}

TEST_F(linkedWindows, aWrongNameOfASheetTakesNoneFromItsParts) {
    place(0);
    cell *const drawn = layout->drawing->currentCell, *const other = layout->drawing->findCell("partCell");
    drawn->addBox(0, 0, 9, 9, 1);
    // The first name belongs to the cell of a part. The sheet mustn't take over that cell, nor
    // rename it when it goes on to the second name.
    for (const char* name : {"partCell", "amp"}) sheets->setCurrentSheetname(name);
    EXPECT_EQ(other->cellName, "partCell");
    EXPECT_EQ(drawn->cellName, "amp");
    EXPECT_EQ(layout->drawing->currentCell, drawn);
}

TEST_F(linkedWindows, theMouseHelpIsThatOfTheWindowInUse) {
    sheets->addMouseHelp();
    layout->drawing->mouseInside = true;  // the schematic came up over the pointer
    sheets->show();
    sheets->activateWindow();
    ASSERT_TRUE(QTest::qWaitForWindowActive(sheets));
    d->prepareOutput();
    ASSERT_EQ(mouseWidget::currentMode, d->mode);
    for (int i = 0; i < 2; i++) sheets->newSheetGui();  // the first one gets no cell of its own
    EXPECT_EQ(mouseWidget::currentMode, d->mode);

    layout->show();
    layout->activateWindow();
    ASSERT_TRUE(QTest::qWaitForWindowActive(layout));
    d->mouseInside = false;
    layout->drawing->setMouseHelp();
    // The layout is the active window here, so the schematic's call must leave the shown help
    // alone.
    d->setMouseHelp();  // it shows a node that was clicked over there
    EXPECT_EQ(mouseWidget::currentMode, layout->drawing->mode);
}

// One device gets another name, a new one takes the old name.
TEST_F(linkedWindows, aBusyLayoutFollowsLater) {
    QTemporaryDir folder;
    place(0);
    element* reference = layout->drawing->currentCell->addCellref(layout->drawing->findCell("partCell"), QPoint(0, 0));
    reference->setDeviceName("X1");
    auto* device = static_cast<componentPlacement*>(d->currentSheet->findDevicename("X1"));
    // While the test holds this lock the layout can't be changed, and whatever the schematic tells
    // it has to wait.
    ASSERT_TRUE(layout->drawing->mutexReadTryLock());
    for (const char* name : {"amp", "gain"}) {
        // Hands on the name before as the signal wants it: first from X1 to amp, then from amp to
        // gain. Both have to be kept in this order.
        const QString before = std::exchange(device->devicename, name);
        emit d->deviceChanged("noname", before, device);
    }
    // X1 is free again, so the new device takes it. The layout still has a reference of that name,
    // which belongs to the device now called gain.
    place(200);
    // Nothing has reached the layout yet, and saving its netlist reports this instead of writing
    // an old one unnoticed.
    EXPECT_EQ(netlist()->devicesCount(), 1);
    layout->netlistTool->saveNetlist(netlist(), folder.filePath("a.cir"), "spice");
    EXPECT_TRUE(errorreport::getLastReport().contains("busy"));
    layout->drawing->mutexReadUnlock();
    serveUntil([this] { return netlist()->devicesCount() == 2; });
    EXPECT_EQ(reference->getDeviceName(), "gain");
    // If the renames were lost, the old reference would pass for the new X1, and that would count
    // as placed.
    for (const auto& [name, status] : {std::pair("gain", netListDevice::placed), {"X1", netListDevice::found}}) {
        ASSERT_GE(netlist()->getDeviceNum(name), 0) << name;
        EXPECT_EQ(netlist()->devices[netlist()->getDeviceNum(name)].status, status) << name;
    }
}

TEST_F(linkedWindows, aDeviceKeepsItsPlaceInALayoutThatMissedItsUndo) {
    place(0);
    layout->drawing->currentCell->addCellref(layout->drawing->findCell("partCell"), {50, 60})->setDeviceName("X1");
    ASSERT_TRUE(layout->drawing->mutexReadTryLock());
    d->selectedElement = d->currentSheet->findDevicename("X1");
    d->deleteElementUsed();
    // The layout hears of neither the deletion nor the undo while it is locked. Afterwards it must
    // see that X1 is still there, and not remove the reference or place it anew at another
    // position.
    sheets->undo();
    place(200);
    layout->drawing->mutexReadUnlock();
    serveUntil([this] { return netlist()->devicesCount() == 2; });
    ASSERT_EQ(layout->drawing->currentCell->countElements(), 1);
    element* const placed = layout->drawing->currentCell->firstElement->thisElement;
    EXPECT_EQ(placed->getDeviceName(), "X1");
    EXPECT_EQ(placed->getPoints().first(), QPoint(50, 60));
}

TEST_F(linkedWindows, aBusyLayoutTakesTheNameOfItsSheetLater) {
    place(0);
    cell* const drawn = layout->drawing->currentCell;
    ASSERT_TRUE(layout->drawing->mutexReadTryLock());
    for (const char* name : {"amp", "gain"}) sheets->setCurrentSheetname(name);
    EXPECT_EQ(drawn->cellName, "noname");
    layout->drawing->mutexReadUnlock();
    serveUntil([&] { return drawn->cellName == "gain" && netlist(); });
    // The name in between was given up before the layout could follow, so it may not leave a cell
    // behind.
    EXPECT_EQ(layout->drawing->cellNames(), QSet<QString>({"gain", "partCell"}));
}

// Closing would ask about them.
TEST_F(linkedWindows, cellsThatWaitForTheirSheetAreNothingToSave) {
    d->addSheet()->thisSheet->sheetName = "block";
    d->currentSheet->sheetName = "top";
    sheets->openRazive();
    EXPECT_EQ(layout->drawing->currentCell->cellName, "top");
    EXPECT_TRUE(layout->drawing->existCellname("block"));
    // The empty cells were made by the program for the sheets and can be made again, so they don't
    // count as a change.
    EXPECT_FALSE(layout->drawing->modified());
    // The other direction: once the user has changed something, adding such a cell mustn't clear
    // the mark.
    layout->drawing->setModifyChanged();
    d->addSheet()->thisSheet->sheetName = "another";
    d->updateNetlist();
    EXPECT_TRUE(layout->drawing->modified());
}

TEST_F(linkedWindows, sourcesAreNotMissedInTheLayout) {
    for (const char* name : {"voltage_dc", "current_sine", "supply", "resistor"}) {
        part = components::findComponent(name, "devices");
        ASSERT_TRUE(part) << name;
        place(0);
    }
    ASSERT_TRUE(netlist());
    // Of the four devices the resistor alone needs a cell. Sources and supplies would otherwise be
    // reported as not placed in each layout.
    ASSERT_EQ(netlist()->devicesCount(), 1);
    EXPECT_EQ(netlist()->devices[0].devicename, "R1");
}

// The lines of both have another order.
TEST_F(linkedWindows, bothWindowsSaveTheSameNetlist) {
    QTemporaryDir folder;
    sheet* block = d->addSheet()->thisSheet.get();
    block->sheetName = "block";
    block->read("<Port 0 32 in>\n");
    sElement* inside = block->addPlacement("resistor", "devices", {0, 0}, {});
    block->rebuildNetList();
    block->useAsComponent();
    int x = 0;
    for (component* placed :
         {components::findComponent("voltage_dc", "devices"), block->subComponent,
          components::findComponent("resistor", "devices"), components::findComponent(".TR", "qucs")}) {
        part = placed;
        place(x += 100);
    }
    // Changed behind the back of the block, after it was made a component. Both ways of writing
    // have to use the present value.
    inside->setParameter("R", "7k");
    // Sorting takes out the order, so lines are compared by their text alone.
    const auto lines = [](const QString& text) {
        QStringList list = text.split("\r\n");
        list.sort();
        return list.join('\n').toStdString();
    };
    const auto compare = [&](const char* voltage) {
        for (const char* format : {"spice", "qucs"}) {
            QFile file(folder.filePath("a.cir"));
            layout->netlistTool->saveNetlist(netlist(), file.fileName(), format);
            ASSERT_TRUE(file.open(QIODevice::ReadOnly));
            const QString drawn = d->generateNetList(format, file.fileName());
            EXPECT_TRUE(drawn.contains(QRegularExpression(QString("V1 .*[ \"]%1\\b").arg(voltage))))
                << drawn.toStdString();
            EXPECT_EQ(lines(file.readAll()), lines(drawn));
        }
    };
    compare("1");
    d->selectedElement = d->currentSheet->findDevicename("V1");
    // textEdited comes from Qt only when a user types, so the test sends it. The field is found by
    // its old value, 1.
    const whenAsked typed([](QDialog* dialog) {
        for (auto* value : dialog->findChildren<QLineEdit*>())
            if (value->text() == "1") emit value->textEdited("5");
        dialog->accept();
    });
    d->editParameterElementUsed();
    compare("5");
    // -1 means that the layout doesn't list the device among those to place, although the netlists
    // saved above contain it.
    EXPECT_EQ(netlist()->getDeviceNum("V1"), -1);
}

TEST_F(linkedWindows, theLayoutTellsOfDevicesWithoutComponent) {
    QTemporaryDir folder;
    // No such component exists, so the device has a name but neither pins nor a cell. Both the
    // saved netlist and the comparison have to name it together with its library.
    d->currentSheet->addPlacement("nothing", "LTspice", {0, 0}, {})->addParameter("devicename", "G1");
    d->updateNetlist();
    layout->netlistTool->saveNetlist(netlist(), folder.filePath("a.cir"), "spice");
    EXPECT_TRUE(errorreport::getLastReport().contains("G1 (LTspice/nothing)"));
    layout->netlistTool->buildConnect();
    layout->netlistTool->raziveVersusSchematic();
    EXPECT_EQ(layout->netlistTool->getLVSResults(), QStringList("device without component G1 (LTspice/nothing)"));
}

// As in a folder that somebody has sent: nobody has opened the library there.
TEST_F(linkedWindows, comparesWithTheLibraryThatLiesBesideTheDesign) {
    QTemporaryDir folder;
    const auto write = [&folder](const char* name, const QByteArray& text) {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text) == text.size());
    };
    // The rule holds for all values and leads to filmCell, which the test draws in the layout
    // itself.
    write("beside.mwk",
          "<Component film>\n<Razive>\n[cell]\n#condition\tfilename\tcellname\n*\t.\tfilmCell\n</Razive>\n<Prefix R>\n"
          "<Symbol>\n<Port 0 0 a>\n</Symbol>\n<Netlist spice>\n$devicename $node(a) 0 1k\n</Netlist>\n</Component>\n");
    write("chip.mwx",
          "<MaskwerkSchematic>\n<Sheet chip>\n<Component 0 0 0 0 0 0 film beside>\ndevicename=R1\n</Component>\n"
          "</Sheet>\n</MaskwerkSchematic>\n");
    layout->drawing->addCell("filmCell")->addBox(0, 0, 1000, 1000, 1);
    // The layout needs a file name in the folder although nothing was saved there, so that both
    // designs lie beside the library.
    layout->drawing->files.setOwn(folder.filePath("chip.gds"));
    ASSERT_TRUE(sheets->open(folder.filePath("chip.mwx")));
    layout->netlistTool->autoPlace(false, true, 2, 0);
    ASSERT_TRUE(layout->drawing->currentCell->firstElement);
    layout->netlistTool->buildConnect();
    layout->netlistTool->extractNetlist();
    layout->netlistTool->raziveVersusSchematic();
    // Other findings are possible here. What counts is that the component was found without
    // anybody opening its library.
    for (const QString& finding : layout->netlistTool->getLVSResults())
        EXPECT_FALSE(finding.contains("without component")) << finding.toStdString();
}

// A cell that was made for other values is no match, nor is another cell with the right ones.
TEST_F(linkedWindows, aPlacedCellHasToFitItsDevice) {
    // The rules choose a cell by value: W=1 leads to narrow and W=2 to wide. No rule exists for
    // another width, which the end of the test uses.
    part->razive = "[cell]\nW=1 . narrow\nW=2 . wide\n";
    place(0);
    auto* device = static_cast<componentPlacement*>(d->currentSheet->findDevicename("X1"));
    // Runs the whole way for each question, since the result depends on the present netlist,
    // connections and references.
    const auto isWrong = [&] {
        d->updateNetlist();
        layout->netlistTool->buildConnect();
        layout->netlistTool->raziveVersusSchematic();
        return layout->netlistTool->getLVSResults().contains("different parameter X1");
    };
    const auto change = [&](const char* width) {
        device->addParameter("W", width);
        emit d->deviceChanged("noname", "X1", device);
    };
    // Goes through both values once, so that both cells exist, and ends at 1, which fits narrow.
    for (const char* width : {"2", "1"}) change(width);
    for (const char* name : {"narrow", "wide"}) layout->drawing->findCell(name)->addBox(0, 0, 9, 9, 1);
    layout->netlistTool->autoPlace(false, true, 2, 0);
    element* reference = layout->drawing->currentCell->firstElement->thisElement;
    EXPECT_FALSE(isWrong());
    // A wrong link by hand for W=1. Setting W to 2 afterwards makes the same cell the right one.
    reference->setCellRef(layout->drawing->findCell("wide"));
    EXPECT_TRUE(isWrong());
    change("2");
    EXPECT_FALSE(isWrong());

    // OK in the dialog of its values puts those of another file right, also when they stay. The sheet hasn't changed.
    // A cell that the user has linked by hand stays.
    const QList<componentParameter> values = reference->getParameter();
    // These stand for values from another file: the reference says W=1 while the device on the
    // sheet has 2.
    QList<componentParameter> others = values;
    others.last().stringValue = "1";
    d->setModifySaved();
    d->selectedElement = device;
    const struct {
        QList<componentParameter> values;
        const char* end;
        const char* cell;
    } cases[] = {{values, "ok", "narrow"}, {others, "closed", "narrow"}, {others, "ok", "wide"}};
    // In the first case the reference already has the values of the sheet, so narrow counts as
    // chosen by hand and stays. In the second the dialog is given up. In the third the reference
    // is put right, and with W=2 it goes to wide.
    for (const auto& c : cases) {
        reference->setCellRef(layout->drawing->findCell("narrow"));
        reference->setParameter(c.values);
        const whenAsked ended([&c](QDialog* dialog) {
            // No button is called "closed", so this case falls through to reject().
            auto* const button = dialog->findChild<QPushButton*>(c.end);
            button ? button->click() : dialog->reject();
        });
        d->editParameterElementUsed();
        EXPECT_EQ(reference->depend()->cellName, c.cell);
    }
    EXPECT_FALSE(d->modified());
    // Without a rule for 3 the reference keeps the cell it has, and the comparison has to tell
    // that it doesn't fit.
    change("3");
    EXPECT_EQ(reference->depend()->cellName, "wide");
    EXPECT_TRUE(isWrong());
}

TEST_F(linkedWindows, bothShowTheSameSheet) {
    layout->drawing->currentCell->addBox(0, 0, 9, 9, 1);  // an empty cell would take the next name
    sheets->newSheetGui();
    EXPECT_EQ(layout->drawing->currentCell->cellName, "noname_1");
    // Lets the answers to the new sheet run out first, or a late one could undo the choice of the
    // cell below.
    QApplication::processEvents();
    layout->drawing->setCellGui("noname");
    serveUntil([this] { return d->currentSheet->sheetName == "noname"; });
}

// Each window answers what it has heard from the other one. A script may have gone on by then.
TEST_F(linkedWindows, bothShowWhatAScriptHasSetLast) {
    const QStringList names{"one", "two", "three"};
    for (const QString& name : names) {
        layout->drawing->addCell(name)->addBox(0, 0, 9, 9, 1);
        d->addSheet()->thisSheet->sheetName = name;
    }
    for (const bool isCell : {true, false})
        for (int rounds = 1; rounds <= 5; rounds++) {
            for (int i = 0; i < 8; i++) {
                const QString& name = names[i % 3];
                isCell ? void(layout->drawing->setCell(name)) : d->setSheet(name);
                for (int round = 0; round < rounds; round++) QApplication::processEvents();
                // A late answer to an earlier name mustn't pull the window back from the one just
                // set.
                ASSERT_EQ(isCell ? layout->drawing->currentCell->cellName : d->currentSheet->sheetName, name) << rounds;
            }
            serveUntil([&] {
                // The last value of i is 7, and 7 % 3 is 1, so both windows have to settle on the
                // second name.
                return layout->drawing->currentCell->cellName == names[1] && d->currentSheet->sheetName == names[1];
            });
        }
}

// As a wheel does over the list, while the program is busy.
TEST_F(linkedWindows, bothShowTheSheetThatWasChosenLast) {
    const QStringList names{"one", "two"};
    for (const QString& name : names) {
        layout->drawing->addCell(name)->addBox(0, 0, 9, 9, 1);
        d->addSheet()->thisSheet->sheetName = name;
    }
    sheets->sheetsUpdate();
    auto* const selector = sheets->findChild<sheetCombo*>();
    const auto choose = [&](const QString& name) {
        selector->setCurrentText(name);
        // Setting the text from code doesn't count as a choice of the user in Qt, so the signal is
        // sent by hand.
        emit selector->textActivated(name);
    };
    const auto isShown = [&](const QString& name) {
        return layout->drawing->currentCell->cellName == name && d->currentSheet->sheetName == name &&
               selector->currentText() == name;
    };
    choose("one");
    serveUntil([&] { return isShown("one"); });
    for (int i = 0; i < 9; i++) QApplication::processEvents();
    // No events run between the two choices. The answer to "two" arrives when "one" is already
    // wanted again and has to be ignored.
    choose("two");
    choose("one");
    for (int i = 0; i < 9; i++) QApplication::processEvents();
    EXPECT_TRUE(isShown("one"));
}

TEST_F(linkedWindows, namesAndOtherCellsKeepTheHistory) {
    place(0);
    sheets->setCurrentSheetname("amp");
    QApplication::processEvents();
    ASSERT_EQ(layout->drawing->currentCell->cellName, "amp");
    layout->drawing->addCell("partCell");
    // Shows a cell that isn't the one of the sheet. This may neither add a step to the schematic's
    // history nor clear it.
    layout->drawing->setCellGui("partCell");
    QApplication::processEvents();
    ASSERT_EQ(layout->drawing->currentCell->cellName, "partCell");
    // The first undo takes back the name and the second the device, so both steps are still there
    // in their order.
    sheets->undo();
    EXPECT_EQ(d->currentSheet->sheetName, "noname");
    EXPECT_TRUE(d->currentSheet->firstElement);
    sheets->undo();
    EXPECT_FALSE(d->currentSheet->firstElement);
}

// Another sheet takes the place of an empty one only where nothing is lost with that.
TEST_F(linkedWindows, anEmptiedSheetStaysWithItsHistory) {
    const auto open = [this](const char* name) {
        layout->drawing->addCell(name)->addBox(0, 0, 9, 9, 1);
        layout->drawing->setCell(name);
        // Opens the sheet of the current cell. An empty sheet that is shown may be taken over for
        // it.
        layout->openSchematic();
    };
    open("amp");
    place(0);
    d->selectedElement = device("X1");
    d->deleteElementUsed();
    ASSERT_FALSE(d->currentSheet->firstElement);
    // The sheet amp is empty again, but its history still holds the device. Taking it over would
    // lose that, so a sheet of its own is needed.
    open("other");
    d->setSheet("amp");
    sheets->undo();
    EXPECT_TRUE(device("X1"));

    d->setSheet("other");
    // Nothing is drawn on this sheet, but it stands for a component. That also keeps it from being
    // taken over.
    d->currentSheet->subComponent = part;
    open("third");
    EXPECT_FALSE(d->currentSheet->subComponent);
    EXPECT_EQ(d->findSheet("other")->subComponent, part);
}

// The cells of a device come into the layout, which may go back to whoever has sent its rules.
TEST_F(linkedWindows, receivedRulesReadFilesElsewhereOnlyWhenTheUserAgrees) {
    const QTemporaryDir folder, elsewhere;
    const auto write = [&](const QTemporaryDir& place, const char* name) {
        // A design without a window, used to write a file with a single cell.
        layoutDesign design;
        design.currentCell = design.addCell()->thisCell;
        design.currentCell->cellName = name;
        design.currentCell->addBox(0, 0, 9, 9, 1);
        const QString file = place.filePath(QString(name) + ".gds");
        EXPECT_TRUE(design.saveFile(file));
        return file;
    };
    write(folder, "beside");
    place(0);
    const auto open = [&](const QString& file, const QString& name) {
        part->razive = "[cell]\n* " + file + ' ' + name;
        // The schematic is saved and gets its file name before the update, because a relative name
        // in the rule is looked up beside that file.
        ASSERT_EQ(d->saveFile(folder.filePath("chip.mwx")), fileResult::done);
        sheets->setFileName(folder.filePath("chip.mwx"));
        d->updateNetlist();
    };
    const auto has = [this](const char* name) { return layout->drawing->existCellname(name); };
    open("beside.gds", "beside");
    EXPECT_TRUE(has("beside"));
    // The rule has a full path into another folder, and no window is shown that could ask. The
    // file is then not read, and the report names it.
    open(write(elsewhere, "unasked"), "unasked");
    EXPECT_FALSE(has("unasked")) << "nobody can answer";
    EXPECT_TRUE(errorreport::getLastReport().contains("unasked.gds"));
    sheets->show();
    for (const char* answer : {"No", "Yes"}) {
        // The cell is named after the answer, so each round asks about a file that hasn't been
        // decided on yet.
        const whenAsked asked{QString(answer)};
        open(write(elsewhere, answer), answer);
        EXPECT_EQ(has(answer), answer == QString("Yes"));
    }
}

TEST_F(linkedWindows, aCopiedBlockStaysAReceivedOne) {
    const QTemporaryDir folder, elsewhere;
    for (const QString& file : {elsewhere.filePath("secret.gds"), folder.filePath("beside.gds")}) {
        layoutDesign design;
        design.currentCell = design.addCell(QFileInfo(file).baseName());
        design.currentCell->addBox(0, 0, 9, 9, 1);
        ASSERT_TRUE(design.saveFile(file));
    }
    // Writes a sheet that is a component too, with a rule that takes its cell from the given file.
    // The names of sheet and component are the cell's with s_ in front.
    const auto block = [](const QString& name, const QString& file) {
        return "<Sheet s_" + name + ">\n<SubComponent s_" + name + ">\n<Razive>\n[cell]\n* " + file + ' ' + name +
               "\n</Razive>\n<Prefix X>\n<Symbol>\n<Port 0 0 a>\n</Symbol>\n</SubComponent>\n</Sheet>\n";
    };
    QFile file(folder.filePath("chip.mwx"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(("<MaskwerkSchematic>\n" + block("secret", elsewhere.filePath("secret.gds")) +
                block("beside", "beside.gds") +
                "<Sheet chip>\n<Component 0 0 0 0 0 0 s_secret -internal->\ndevicename=X1\n</Component>\n"
                "<Component 90 0 0 0 0 0 s_beside -internal->\ndevicename=X2\n</Component>\n</Sheet>\n"
                "</MaskwerkSchematic>\n")
                   .toUtf8());
    file.close();
    const auto cells = [](razive* window) {
        return std::pair(window->drawing->existCellname("secret"), window->drawing->existCellname("beside"));
    };
    sheets->show();
    {
        // Declines the file in the other folder. The answer ends with this scope, before anything
        // is copied.
        const whenAsked asked("No");
        ASSERT_TRUE(sheets->open(file.fileName()));
    }
    EXPECT_EQ(cells(layout), std::pair(false, true));

    // A second pair of windows, which the test owns and deletes at the end.
    schematic* const other = project::newSchematic();
    razive* const beside = project::getRazive(other);
    other->show();
    for (const char* name : {"X1", "X2"}) {
        d->selectedElement = device(name);
        d->copyClipboardElement();
        other->drawing->pastClipboard();
    }
    // The copy keeps its origin: the declined file is still not read in the new design, while the
    // one beside the first schematic is found there as well.
    EXPECT_EQ(cells(beside), std::pair(false, true));
    delete other;
    delete beside;
}

TEST_F(linkedWindows, openingALibraryLeavesTheLayoutInItsCell) {
    const QTemporaryDir folder;
    const QString library = folder.filePath("own.mwk");
    place(0);
    ASSERT_EQ(d->saveFile(folder.filePath("chip.mwx")), fileResult::done);
    sheets->setFileName(folder.filePath("chip.mwx"));
    ASSERT_TRUE(components::checkLib(library));
    layout->drawing->addCell("power");
    layout->drawing->setCellGui("power");
    QSignalSpy opened(components::selfpointer, &components::libOpened);
    components::addLib(library);
    // Opening a library ends later, with a signal. By then the user may be at work in a cell that
    // belongs to no sheet.
    serveUntil([&] { return !opened.isEmpty(); });
    EXPECT_EQ(layout->drawing->currentCell->cellName, "power");
    // An update for the sheet, by contrast, does bring the layout to the sheet's cell.
    d->updateNetlist();
    EXPECT_EQ(layout->drawing->currentCell->cellName, d->currentSheet->sheetName);
}

TEST_F(linkedWindows, aNetlistThatIsShownTellsWhatItLacks) {
    sheet* block = d->addSheet()->thisSheet.get();
    block->sheetName = "block";
    block->read("<Port 0 32 in>\n");
    block->addPlacement("resistor", "devices", {0, 0}, {});
    block->rebuildNetList();
    block->useAsComponent();
    part = block->subComponent;
    place(0);
    for (sElement* e : block->elements())
        if (e->isPort()) e->addParameter("name", "en");
    d->updateNetlist();
    // Showing the netlist has to report this as well, not just saving it.
    layout->netlistTool->netListEdit();
    EXPECT_TRUE(errorreport::getLastReport().contains("The ports of a block have changed"))
        << errorreport::getLastReport().toStdString();
}

// By the names in the netlist, which has some for nets without a label as well. A port may stand on a pin, without a
// wire.
TEST_F(linkedWindows, theSheetMarksNetsByTheirNames) {
    d->currentSheet->read("<Wire 0 0 32 0><Wire 0 32 32 32><Port 0 32 in><Port 0 56 on>");
    d->currentSheet->rebuildNetList();
    // Paints the highlighted parts of a net into a black picture and gives the heights at which
    // something shows: 0 for the first wire, 32 for the second with its port, 56 for the port that
    // stands alone.
    const auto rows = [this](const QString& name) {
        QImage picture(64, 64, QImage::Format_Grayscale8);
        picture.fill(0);
        QPainter painter(&picture);
        for (const sElement* e : d->currentSheet->partsOfNode(name)) e->paintHighlighted(&painter, strans());
        painter.end();
        QList<int> marked;
        for (int y : {0, 32, 56})
            if (qGray(picture.pixel(0, y)) || qGray(picture.pixel(2, y))) marked += y;
        return marked;
    };
    EXPECT_EQ(rows("in"), QList<int>{32});
    EXPECT_EQ(rows("on"), QList<int>{56});
    // This net has no label. Its name is taken from the netlist by the point where it begins.
    EXPECT_EQ(rows(d->currentSheet->netlist.getNodeName(d->currentSheet->nodeAtPoint.value({0, 0}))), QList<int>{0});
    EXPECT_EQ(rows("out"), QList<int>());

    // They come into view, but for those that are.
    const QPoint pixel(d->width() / 2, d->height() / 2);
    for (const auto& [x, isMoved] : {std::pair(5000, true), {20, false}}) {
        d->setView(1, x, 0);
        d->showNode("in");
        // The middle of the window showed x before. If it still does, the view hasn't moved: from
        // 5000 the net is out of sight, from 20 it is in view already.
        EXPECT_EQ(d->getDUnits(pixel) != QPoint(x, 0), isMoved);
    }
}

TEST_F(linkedWindows, aComparisonKeepsTheHistory) {
    place(0);
    d->addSheet()->thisSheet->sheetName = "another";
    sheets->openRazive();
    layout->drawing->prepareUndo();
    layout->drawing->currentCell->addBox(0, 0, 10, 10, 1);
    layout->drawing->setModifyChanged();
    layout->netlistTool->LVSGui();
    // The comparison runs on after LVSGui returns, so the test waits for its first result.
    serveUntil([this] { return !layout->netlistTool->getLVSResults().isEmpty(); });
    // With two sheets the comparison may pass through several cells, and the step of the box has
    // to outlive that.
    EXPECT_TRUE(layout->drawing->canUndo());
}

TEST_F(linkedWindows, whatAMacroHasChangedReachesTheLayout) {
    part->readComponent("<Parameter>\n<string W 1>\n</Parameter>\n");
    place(0);
    layout->drawing->findCell("partCell")->addBox(0, 0, 9, 9, 1);
    layout->netlistTool->autoPlace(false, true, 2, 0);
    const QTemporaryDir folder;
    QFile file(folder.filePath("test.razive"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    // The macro changes the sheet's name, a value and a device's name in one run. The device's
    // name comes last, because the lines before still look for it as X1.
    file.write(
        "#!/usr/bin/razive\n#name=Test\n#help=\n\nint main(){\n"
        "sheet s=schematic->drawing->currentSheet; s->sheetName=\"stage\";\n"
        "s->getDevice(\"X1\")->setParameter(\"W\",\"7\"); "
        "s->getDevice(\"X1\")->setParameter(\"devicename\",\"amp\");\n}\n");
    file.close();
    sheets->worker->startMacro(file.fileName());
    // The worker runs beside the window. Its changes are checked once it has ended, when the
    // layout has to show all three of them together.
    serveUntil([this] { return !sheets->worker->isRunning(); });
    EXPECT_EQ(layout->drawing->currentCell->cellName, "stage");
    EXPECT_EQ(layout->drawing->currentCell->firstElement->thisElement->getDeviceName(), "amp");
    ASSERT_TRUE(netlist());
    ASSERT_EQ(netlist()->devicesCount(), 1);
    EXPECT_EQ(netlist()->devices[0].devicename, "amp");
    EXPECT_EQ(netlist()->devices[0].parameters[0].getValue(), "7");
}

// A schematic window that opens tells its sheets again.
TEST_F(linkedWindows, findingsGetOldWithASheetThatHasChanged) {
    place(0);
    layout->show();
    layout->netlistTool->showDock();
    layout->netlistTool->lvs();
    layout->netlistTool->rebuildGui();
    const auto* findings = layout->findChild<QListWidget*>("LVSList");
    ASSERT_EQ(findings->count(), 1);
    // With 0 a mere drawing changes the sheet, which leaves the findings as they are. With 1 a new
    // device does, and one more row appears that tells of it.
    for (const int marks : {0, 1}) {
        marks ? place(200) : drawRectangle();
        d->updateNetlist();
        // Spoils the status on purpose: when it is back at found, the layout has worked through
        // the update, also in the case where no row is added.
        netlist()->devices[0].status = netListDevice::notChecked;
        serveUntil([this] { return netlist()->devices[0].status == netListDevice::found; });
        EXPECT_EQ(findings->count(), 1 + marks);
    }
}

TEST_F(linkedWindows, aCopyInALayoutIsAmongItsCells) {
    // Puts the number of layers back at the end of the test, whichever way that is left.
    const QScopedValueRollback displayed(layers::displayedLayers, 2000);  // more than there are
    sheets->toRazive(layout);
    {
        // The copy brings its colours into the layers of this design alone, so these have to be
        // made the current ones for the look at them.
        const layersOfDesign::atWork own(*layout->drawing);
        EXPECT_EQ(layers::at(layers::count - 1).pen.color(), setup::wireColor);
    }
    QApplication::processEvents();
    EXPECT_GE(layout->findChild<cellCombo*>()->findText("Schematic_noname"), 0);
    layout->drawing->setCell(layout->drawing->addCell("another"));
    for (int i = 0; i < 2; i++) sheets->toRazive(layout);
    EXPECT_EQ(layout->drawing->currentCell->cellName, "Schematic_noname_1");
}

TEST_F(linkedWindows, theCellOfANewDeviceIsAmongThoseToChoose) {
    place(0);
    // The list of cells is filled a little later than the cell is made, so the test waits for the
    // entry.
    serveUntil([this] { return layout->findChild<cellCombo*>()->findText("partCell") >= 0; });
}

TEST_F(linkedWindows, aClosedSchematicStaysWithItsLayout) {
    const QTemporaryDir folder;
    // The window beside the layout goes and comes back during the test, so it is looked up at each
    // call. The fixture's pointers to the first one can't be used once it is closed.
    const auto hasDevice = [this] {
        schematic* const now = project::schematicBeside(layout);
        const sheet* const s = now ? now->drawing->findSheet("noname") : nullptr;
        return s && s->findDevicename("X1");
    };
    const auto close = [this] { delete project::schematicBeside(layout); };
    place(0);
    sheets->filename = folder.filePath("ring.mwx");
    ASSERT_EQ(d->saveFile(sheets->filename), fileResult::done);
    project::closeSchematic(sheets);
    // Saving as a bundle needs the sheets. It opens the closed schematic again, which is why a
    // window is there afterwards.
    ASSERT_TRUE(layout->drawing->saveFile(folder.filePath("my.bundle.razive")));
    EXPECT_TRUE(hasDevice()) << "the bundle has the sheets, too";
    close();
    layout->openSchematic();
    EXPECT_TRUE(hasDevice());
    close();
    layout->closeDesign();
    layout->openSchematic();
    // Closing the layout's design also ends its tie to the schematic, so an empty one is opened.
    EXPECT_FALSE(hasDevice()) << "another design has others";

    // Nor has it those that came back only for a bundle.
    ASSERT_TRUE(project::schematicBeside(layout)->openAlone({folder.filePath("ring.mwx")}));
    close();
    ASSERT_TRUE(layout->drawing->saveFile(folder.filePath("my.bundle.razive")));
    EXPECT_TRUE(hasDevice());
    layout->closeDesign();
    // The window came back for the bundle alone, so it goes together with the design.
    EXPECT_FALSE(project::schematicBeside(layout));
    layout->openSchematic();
    EXPECT_FALSE(hasDevice());
    close();
}

// A sheet that is opened is a new one, whatever the empty one in its place was called.
TEST_F(linkedWindows, anOpenedSchematicRenamesNoCell) {
    const QTemporaryDir folder;
    // Builds the file without a window, with two sheets that aren't empty.
    schematicDesign stored;
    const QString file = folder.filePath("chip.mwx");
    for (const char* name : {"buffer", "chip"}) {
        sheet* const s = stored.blankSheet();
        s->sheetName = name;
        s->addPort({0, 0}, "a");
    }
    ASSERT_EQ(mwx::save(&stored, file), fileResult::done);
    cell* const drawn = layout->drawing->currentCell;
    drawn->addBox(0, 0, 1000, 1000, 1);
    // The drawn cell has the name of the empty sheet in the first round and that of a stored sheet
    // in the second. In both, renaming another sheet must leave it alone.
    for (const char* name : {"noname", "chip"}) {
        drawn->cellName = name;
        layout->openSchematic();
        ASSERT_TRUE(sheets->open(file));
        EXPECT_EQ(drawn->cellName, name);
        d->setSheet("buffer");
        sheets->setCurrentSheetname(QString("buffer_") + name);
        EXPECT_EQ(drawn->cellName, name);
        // The cell made for the sheet has moved to the new name and hasn't left an empty one
        // behind.
        EXPECT_FALSE(layout->drawing->existCellname("buffer"));
        EXPECT_TRUE(layout->drawing->existCellname(QString("buffer_") + name));
        sheets->closeDesign();
        d->updateNetlist();
    }
}

TEST_F(linkedWindows, aSheetHasACellOnceSomebodyDrawsOnIt) {
    cell* const drawn = layout->drawing->currentCell;
    drawn->addBox(0, 0, 1000, 1000, 1);
    drawn->cellName = "top";
    // The sheet is untouched, so the layout gets no cell for it. A name of its own is enough to
    // change that, as the next update shows.
    d->updateNetlist();
    EXPECT_EQ(cells(), "top");
    d->currentSheet->sheetName = "filter";
    d->updateNetlist();
    EXPECT_EQ(cells(), "filter top");
    // The cell for the sheet was still empty and goes with it, and the layout returns to the drawn
    // one.
    sheets->closeDesign();
    d->updateNetlist();
    EXPECT_EQ(cells(), "top");
    EXPECT_EQ(layout->drawing->currentCell, drawn);
    place(0);
    EXPECT_EQ(cells(), "noname partCell top");
}

TEST_F(linkedWindows, aChosenSheetGetsItsCellInAMaskThatWasOpenedLater) {
    const QTemporaryDir folder;
    const QString mask = folder.filePath("mask.gds");
    layout->drawing->currentCell->cellName = "mask";
    layout->drawing->currentCell->addBox(0, 0, 1000, 1000, 1);
    ASSERT_TRUE(layout->drawing->saveFile(mask));
    d->currentSheet->sheetName = "first";
    place(0);
    for (const char* name : {"second", "third"}) {
        sheets->newSheetGui();
        d->currentSheet->sheetName = name;
        place(0);
    }
    // Opening replaces all cells, also those of the three sheets, while the schematic stays as it
    // is.
    ASSERT_TRUE(layout->drawing->openFile(mask));
    EXPECT_EQ(cells(), "mask");
    const auto choose = [this](const QString& name) {
        auto* const list = sheets->findChild<sheetCombo*>();
        list->setCurrentText(name);
        emit list->textActivated(name);
        EXPECT_EQ(layout->drawing->currentCell->cellName, name);
    };
    choose("first");
    // Choosing a sheet makes the cell for that sheet and those of its devices. The other two
    // sheets get none until they are chosen.
    EXPECT_EQ(cells(), "first mask partCell");
    // A reference to the pointer itself, so the checks below see whichever netlist is current at
    // that time.
    const auto& current = layout->netlistTool->netlists.current;
    ASSERT_TRUE(current);
    EXPECT_EQ(current->devicesCount(), 1);
    EXPECT_FALSE(layout->drawing->modified());
    const QString deck = folder.filePath("mask.cir");
    ASSERT_EQ(saveWhole(deck, "R1 a b 1k\n"), QString());
    layout->drawing->setCellGui("mask");
    layout->netlistTool->netlistLoad(deck);
    // Looks at a sheet and returns to the mask, which has to find its loaded netlist again and not
    // the one of the sheet.
    choose("second");
    layout->drawing->setCellGui("mask");
    layout->netlistTool->setCurrentNetlist();
    EXPECT_TRUE(current && current->origin == netList::loaded) << "who looks at a sheet keeps what he has loaded";
}

TEST_F(linkedWindows, anEmptySheetLeavesOtherCellsAlone) {
    cell* const drawn = layout->drawing->currentCell;
    drawn->addBox(0, 0, 1000, 1000, 1);
    drawn->cellName = "top";
    place(0);
    // The current cell gets a reference called X1, just like the device on the sheet, but it
    // belongs to something else.
    drawn->addCellref(layout->drawing->findCell("partCell"), {50, 60})->setDeviceName("X1");  // of another sheet
    layout->drawing->setCell("top");
    // With the cell of the sheet gone, the layout shows one that isn't the sheet's. Undoing the
    // device may not remove the X1 there.
    layout->drawing->deleteCells({layout->drawing->findCell("noname")});
    sheets->undo();
    // The box and the reference.
    EXPECT_EQ(drawn->countElements(), 2);
}

TEST_F(linkedWindows, namesOfSheetsThatAreGivenUpLeaveTheLayout) {
    const QTemporaryDir folder;
    cell *const one = layout->drawing->currentCell, *const two = layout->drawing->addCell("two");
    one->cellName = "one";
    const auto open = [this](cell* c) {
        layout->drawing->setCell(c);
        layout->openSchematic();
        d->currentSheet->addPort({0, 0}, "a");
    };
    const auto rename = [this](const char* before, const char* now) {
        d->setSheet(before);
        sheets->setCurrentSheetname(now);
    };
    // Closes and answers that nothing is to be saved, which gives up the new names.
    const auto closeDesign = [this] {
        const whenAsked answer("No");
        sheets->closeDesignGui();
    };
    for (cell* c : {one, two}) c->addBox(0, 0, 1000, 1000, 1);
    for (const char* last : {"four", "one"}) {  // both may have exchanged their names
        for (cell* c : {one, two}) open(c);
        // The name three serves as a stopover, so that two is free before the other sheet takes
        // it. With "one" as the last name both cells have exchanged theirs, and closing has to put
        // them back without one blocking the other.
        rename("two", "three");
        rename("one", "two");
        rename("three", last);
        ASSERT_EQ((QStringList{one->cellName, two->cellName}), (QStringList{"two", last}));
        closeDesign();
        EXPECT_EQ((QStringList{one->cellName, two->cellName}), (QStringList{"one", "two"}));
    }

    // A sheet that had the name of another cell leaves that to the next one.
    open(one);
    // The name belongs to the other cell, so the sheet gets it but its cell doesn't. Nothing of
    // this may be left when that other cell gets a sheet of its own.
    rename("one", "two");
    closeDesign();
    open(two);
    rename("two", "other");
    EXPECT_EQ((QStringList{one->cellName, two->cellName}), (QStringList{"one", "other"}));
    closeDesign();

    // What has been saved stays.
    layout->drawing->setCell(two);
    layout->openSchematic();
    rename("two", "three");
    sheets->filename = folder.filePath("three.mwx");
    ASSERT_TRUE(sheets->save());
    rename("three", "four");
    closeDesign();
    // The names go back to the last saving: four is given up, while three was saved and stays.
    EXPECT_EQ(two->cellName, "three");

    // Nor does a layout that was busy meanwhile hear of the others.
    ASSERT_TRUE(sheets->open(folder.filePath("three.mwx")));
    // The layout is locked during both the renaming and the closing, so it misses both. After the
    // unlock it may not carry out the name that was given up in the meantime.
    ASSERT_TRUE(layout->drawing->mutexChangeTryLock());
    rename("three", "four");
    closeDesign();
    layout->drawing->mutexChangeUnlock();
    ASSERT_TRUE(sheets->open(folder.filePath("three.mwx")));
    EXPECT_EQ(two->cellName, "three");
}
