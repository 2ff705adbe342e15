/*
 * Drives the schematic window from outside: slots are called, dialogs filled in and macros run,
 * and then the sheets, the selector, the status line and the files are compared with what should
 * have come of it. Apart from two tests that build their own windows, a fixture supplies a new
 * window and a temporary folder. Answers to modal dialogs are prepared as whenAsked objects before
 * the call that opens the dialog, as that call returns only after the answer. What a macro or a
 * queued event brings is awaited with serveUntil. Libraries are registered for the whole process,
 * so tests that add one remove it at their end.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/editComponent_.h"
#include "components/libWidget.h"
#include "dialogs/files/sfiledialog.h"
#include "layoutwindow/editor.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "schematic/window/guiWorkThread2.h"
#include "schematic/window/sheetCombo.h"
#include "setup/errorreport.h"

#include <QAbstractItemView>
#include <QAction>
#include <QClipboard>
#include <QLineEdit>
#include <QMenuBar>
#include <QMessageBox>
#include <QMimeData>
#include <QStatusBar>
#include <QTemporaryDir>
#include <QTest>
#include <QToolButton>

#include <gtest/gtest.h>

struct schematicWindow : testing::Test {
    // Some tests close the window, and the destructor deletes it in any case. With the attribute
    // left on, an accepted close would delete it first and the destructor would do so a second
    // time.
    schematicWindow() : w(project::newSchematic()) { w->setAttribute(Qt::WA_DeleteOnClose, false); }
    ~schematicWindow() override { delete w; }

    // Places a resistor as an edit of the user: the state for undo is taken before the change and
    // the mark is set after it. A bare addPlacement does neither, so tests use that for what
    // should already be there. The resistor has no name, hence the searches for the device name
    // "".
    void draw() {
        w->drawing->prepareUndo();
        w->drawing->currentSheet->addPlacement(components::findComponent("resistor", "devices"), {0, 0}, {});
        w->drawing->setModifyAdded();
    }
    // Members go after the body of the destructor, so the files are still there while the window
    // is being deleted.
    QTemporaryDir folder;
    schematic* w;
};

// Outside the test because Qt takes a plain function pointer as handler, and a lambda converts to
// one only if it captures nothing.
static QStringList warnings;

// Menus name their slots by text; Qt warns of those that it doesn't find.
TEST(schematicMenus, callSlotsThatExist) {
    warnings.clear();
    const auto before = qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString& text) {
        if (text.contains("No such slot")) warnings += text;
    });
    schematic w;
    // The handler holds for the whole process and drops other messages, so the former one is put
    // back before anything else can fail.
    qInstallMessageHandler(before);
    EXPECT_EQ(warnings, QStringList());
    QStringList titles;
    for (const QAction* menu : w.menuBar()->actions()) titles += menu->text();
    // Compares the first five titles and leaves open which menus follow them.
    EXPECT_EQ(titles.mid(0, 5), (QStringList{"&File", "&Zoom", "&Sheet", "&Draw", "&Help"}));
}

TEST_F(schematicWindow, sheetsHaveNamesOfTheirOwn) {
    draw();
    // The sheets are now noname, noname_1 and noname_2, with the last one current. That makes
    // noname_1 a name in use, which the next call must refuse.
    w->newSheetGui();
    w->newSheetGui();
    w->setCurrentSheetname("noname_1");  // taken
    EXPECT_EQ(w->drawing->currentSheet->sheetName, "noname_2");
    // Kept from before the second toolbar, so that the rename below is checked on this selector
    // and on the one that the window then points to.
    const sheetCombo* first = w->sheetSelector;
    w->toolBarAdd("More", "13000");  // a second selector
    w->setCurrentSheetname("Top");
    EXPECT_EQ(first->currentText(), "Top");
    QStringList names;
    for (int i = 0; i < w->sheetSelector->count(); i++) names += w->sheetSelector->itemText(i);
    EXPECT_EQ(names, (QStringList{"Top", "noname", "noname_1"}));
    EXPECT_EQ(w->sheetSelector->currentText(), "Top");
    w->drawing->setSheet("noname_1");  // as scripts do
    // setSheet goes to the drawing and past the window, so the selector may follow later. Going to
    // noname_1 first and then back to Top makes both waits start from another text; neither can
    // pass before the selector has moved.
    serveUntil([this] { return w->sheetSelector->currentText() == "noname_1"; });
    w->drawing->setSheet("Top");
    serveUntil([this] { return w->sheetSelector->currentText() == "Top"; });
    const whenAsked yes("Yes");
    w->deleteCurrentSheetGui();
    // Of the three sheets Top is gone, which leaves noname and noname_1, and the selector has to
    // show one of these.
    EXPECT_EQ(w->sheetSelector->currentText(), "noname");
    EXPECT_EQ(w->sheetSelector->count(), 2);
}

TEST_F(schematicWindow, undoLeavesTheRestingPointerOnItsElement) {
    schematicDisplay* d = w->drawing;
    draw();
    // No mouse event arrives in a test, so the pointer is declared to be inside, and prepareOutput
    // is called by hand before an element is rotated.
    d->mouseInside = true;
    d->prepareOutput();
    // Follows the list from the sheet at each call instead of keeping the element, as undo may put
    // another object in its place.
    const auto drawn = [d] { return d->currentSheet->firstElement->thisElement->write().toStdString(); };
    const std::string before = drawn();
    d->rotateElementUsed();
    const std::string turned = drawn();
    EXPECT_NE(turned, before);
    w->undo();
    EXPECT_EQ(drawn(), before);
    // Nothing has moved the pointer since the undo. If undo had lost the element under it, this
    // call would rotate nothing and the text would stay as before.
    d->rotateElementUsed();
    EXPECT_EQ(drawn(), turned);
}

TEST_F(schematicWindow, theQuestionNamesWhereABlockIsPlaced) {
    sheet* block = w->drawing->currentSheet;
    block->sheetName = "block";
    block->useAsComponent();
    // Adding a sheet doesn't make it the current one, so the block itself is still what gets
    // deleted below.
    w->drawing->addSheet()->thisSheet->addPlacement(block->subComponent, {0, 0}, {})->addParameter("devicename", "X1");
    // Return presses the default button of the box. As the block has to survive this, the default
    // must be the answer that keeps the sheet.
    const whenAsked no([](QDialog* dialog) {
        const QString text = static_cast<QMessageBox*>(dialog)->text();
        EXPECT_TRUE(text.contains("the sheet block?") && text.contains("/X1")) << text.toStdString();
        QTest::keyClick(dialog, Qt::Key_Return);
    });
    w->deleteCurrentSheetGui();
    EXPECT_EQ(w->drawing->currentSheet, block);
}

TEST_F(schematicWindow, scriptsAddCommandsByName) {
    // The list is untidy on purpose: blanks around a name, an empty piece, a name in lower case
    // and a number among the names. Its six pieces give six actions, three of which are
    // separators.
    w->toolBarAdd("Mine", " Wire ;Bus;;wire;Quit;1149");
    w->menuAdd("Own", "Quit;Redo;Set Working Library");
    // Writes a bar or menu as one string, with - for a separator and without the & of shortcuts,
    // so that order and content can be compared together.
    const auto texts = [](const QWidget* in) {
        QStringList list;
        for (const QAction* entry : in->actions()) list += entry->isSeparator() ? "-" : entry->text().remove('&');
        return list.join(' ');
    };
    const QString bar = texts(w->toolbars.last());
    EXPECT_EQ(bar.count("-"), 3) << bar.toStdString();
    EXPECT_EQ(w->toolbars.last()->actions().size(), 6);
    // Three names make four entries here: a separator stands before Quit, and the last name yields
    // a separator instead of a text of its own.
    EXPECT_EQ(texts(w->menuBar()->actions().last()->menu()), "- Quit Redo -");
}

TEST_F(schematicWindow, onlyAnotherValueIsAChange) {
    schematicDisplay* d = w->drawing;
    // Placed without prepareUndo and without the mark, so a later change of either can come only
    // from the dialog.
    d->selectedElement = d->currentSheet->addPlacement(components::findComponent("resistor", "devices"), {0, 0}, {});
    {
        // The braces end this answer before the next one is set up; otherwise two of them would
        // wait for the second dialog.
        const whenAsked ok("Ok");
        d->editParameterElementUsed();
    }
    EXPECT_FALSE(d->modified());
    EXPECT_FALSE(d->canUndo());
    // QLineEdit emits textEdited for typing but not for setText, so the signal is sent by hand.
    // The field itself still shows 1k; the new value travels in the signal alone.
    const whenAsked typed([](QDialog* dialog) {
        for (auto* value : dialog->findChildren<QLineEdit*>())
            if (value->text() == "1k") emit value->textEdited("5k");
        dialog->accept();
    });
    d->editParameterElementUsed();
    EXPECT_TRUE(d->modified());
    EXPECT_EQ(d->selectedElement->getParameter("R"), "5k");
    d->undo();
    // Searched for again by its empty name, since the element selected before the undo need not be
    // the one that is on the sheet now.
    EXPECT_EQ(d->currentSheet->findDevicename("")->getParameter("R"), "1k");
}

// Wraps the statements in a main function with the header lines of a macro, writes the file and
// hands it to the worker. It returns while the macro may still be at work. A failed ASSERT leaves
// just this function, and the test goes on.
static void startMacro(schematic* w, const QString& file, const QString& statements) {
    QFile text(file);
    ASSERT_TRUE(text.open(QIODevice::WriteOnly));
    text.write(("#!/usr/bin/razive\n#name=Test\n#help=\n\nint main(){\n" + statements + "\n}\n").toUtf8());
    // Flushes the text to disk before the worker reads the file.
    text.close();
    w->worker->startMacro(file);
}

// As startMacro, but comes back when the worker is idle, so that the caller can look at the result
// at once.
static void runMacro(schematic* w, const QString& file, const QString& statements) {
    startMacro(w, file, statements);
    serveUntil([w] { return !w->worker->isRunning(); });
}

// The mark tells whether the file lacks anything that a macro has done.
TEST_F(schematicWindow, macrosThatSaveItLeaveItSaved) {
    const QString target = folder.filePath("saved.mwx");
    const QString change = "schematic->drawing->addSheet();", back = "schematic->drawing->deleteCurrentSheet();",
                  look = "schematic->drawing->scaleFull(); string s=schematic->drawing->generateNetList(\"spice\");",
                  save = "schematic->drawing->saveFile(\"" + target + "\");",
                  open = "schematic->drawing->openFile(\"" + folder.filePath("block.mwx") + "\");";
    for (const char* name : {"R1", "R2"})
        w->drawing->currentSheet->addPlacement(components::findComponent("resistor", "devices"), {0, 0}, {})
            ->addParameter("devicename", name);
    w->useAsComponent();
    ASSERT_EQ(w->drawing->saveFile(folder.filePath("block.mwx")), fileResult::done);
    // Order matters in these cases. With change + save + back the sheets end as they began, yet
    // the file has the added sheet, so the mark must be set. Comparing the state before and after
    // the macro would miss that. With save + change the file lacks the sheet; with change + save
    // it doesn't.
    const struct {
        QString statements;
        bool isModified;
    } cases[] = {{open, false},
                 {look, false},
                 {change, true},
                 {change + save, false},
                 {change + save + look, false},
                 {save + change, true},
                 {save + look, false},
                 {change + save + back, true}};
    for (const auto& c : cases) {
        // Clears the mark so that it tells of this macro alone. The sheets are not reset, and
        // those that earlier cases have added stay.
        w->drawing->setModifySaved();
        runMacro(w, folder.filePath("test.razive"), c.statements);
        EXPECT_EQ(w->drawing->modified(), c.isModified) << c.statements.toStdString();
    }
    EXPECT_TRUE(QFile::exists(target));
    // The reverse: a change from before the macro isn't in a file either, so a macro that only
    // looks must not clear the mark.
    w->drawing->setModifyChanged();
    runMacro(w, folder.filePath("test.razive"), look);
    EXPECT_TRUE(w->drawing->modified());
}

TEST_F(schematicWindow, aMacroIsOneStepOfUndo) {
    schematicDisplay* const d = w->drawing;
    for (const char* name : {"R1", "R2"})
        d->currentSheet->addPlacement(components::findComponent("resistor", "devices"), {0, 0}, {})
            ->addParameter("devicename", name);
    const auto names = [d] {
        QStringList all;
        for (const sElement* e : d->currentSheet->elements()) all += e->getParameter("devicename");
        return all.join(' ');
    };
    // Declares s as the current sheet ahead of the given call, which the macros below rely on.
    const auto run = [this](const char* call) {
        runMacro(w, folder.filePath("test.razive"), QString("sheet s=schematic->drawing->currentSheet; ") + call);
    };
    // A step of the user that comes before the macro, to show that undoing the macro stops short
    // of it.
    d->selectedElement = d->currentSheet->getDevice("R2");
    d->deleteElementUsed();
    // Two changes in one macro, R1 to R7 and R7 to R8. One undo has to lead back to R1; R7 would
    // mean that the calls were recorded one by one.
    run("s->getDevice(\"R1\")->setParameter(\"devicename\",\"R7\");"
        "s->getDevice(\"R7\")->setParameter(\"devicename\",\"R8\");");
    EXPECT_EQ(names(), "R8");
    // The netlist must know the new name right after the macro, without an update by the test.
    EXPECT_GE(d->currentSheet->netlist.getDeviceNum("R8"), 0);
    d->undo();
    EXPECT_EQ(names(), "R1");
    run("s->getDevice(\"R1\");");  // which leaves the history as it is
    // A new step in the history would normally discard what can be redone. This macro changes
    // nothing, so R8 must still be within reach.
    d->redo();
    EXPECT_EQ(names(), "R8");
    // The first undo takes back the macro, the second the deletion of R2. After these two the
    // history is empty.
    d->undo();
    d->undo();
    EXPECT_EQ(names(), "R2 R1");
    EXPECT_FALSE(d->canUndo());
}

TEST_F(schematicWindow, devicesKeepApartByTheirNames) {
    schematicDisplay* d = w->drawing;
    // The loop leaves the second resistor, R2, as the selected element, and that is the one which
    // the dialogs below edit.
    for (const char* name : {"R1", "R2"})
        (d->selectedElement =
             d->currentSheet->addPlacement(components::findComponent("resistor", "devices"), {0, 0}, {}))
            ->addParameter("devicename", name);
    // R1 is taken, so the device stays R2, and the second round finds R2 in the dialog again. R3
    // is free and is accepted.
    for (const char* name : {"R1", "R3"}) {
        const whenAsked typed([name](QDialog* dialog) {
            for (auto* value : dialog->findChildren<QLineEdit*>())
                if (value->text() == "R2") emit value->textEdited(name);
            dialog->accept();
        });
        d->editParameterElementUsed();
        EXPECT_EQ(d->selectedElement->getParameter("devicename"), QString(name) == "R1" ? "R2" : name);
    }
    // While the dialog shows another name, a script places devices.
    const whenAsked typed([d](QDialog* dialog) {
        for (auto* value : dialog->findChildren<QLineEdit*>())
            if (value->text() == "R3") emit value->textEdited("R1");
        // R1 and R3 exist at this point, and the dialog holds R1 as the wish for R3. The name has
        // to be checked against the devices present on accept: the four must end as R1 to R4, none
        // of them twice.
        for (int i = 0; i < 2; i++) {
            d->currentSheet->addPlacement(components::findComponent("resistor", "devices"), {0, 0}, {});
            d->currentSheet->nameNewest();
        }
        dialog->accept();
    });
    d->editParameterElementUsed();
    QStringList names;
    for (const sElement* e : d->currentSheet->elements()) names << e->getParameter("devicename");
    names.sort();
    EXPECT_EQ(names, QStringList({"R1", "R2", "R3", "R4"}));
}

// A block is a sheet of its schematic. One that places it elsewhere gets that sheet, and what lies inside.
TEST_F(schematicWindow, blocksComeAlongToAnotherSchematic) {
    schematic other;
    // This window lives on the stack, so Qt must not delete it on close.
    other.setAttribute(Qt::WA_DeleteOnClose, false);
    // Makes a block with a resistor between its ports a and b, and returns the component under
    // which it can be placed. The value tells the blocks of equal name apart in the netlist at the
    // end.
    const auto addBlock = [](schematic* in, const char* name, const char* value) {
        sheet* s = in->drawing->addSheet()->thisSheet.get();
        s->sheetName = name;
        s->read(QString("<Port 0 32 a>\n<Port 0 -32 b>\n<Component 0 0 0 0 0 0 resistor devices>\n"
                        "devicename=R1\nR=%1\n</Component>\n")
                    .arg(value));
        s->rebuildNetList();
        s->useAsComponent();
        return s->subComponent;
    };
    addBlock(w, "inner", "1k");
    sheet* outer = w->drawing->addSheet()->thisSheet.get();
    outer->sheetName = "outer";
    outer->read("<Port 0 0 a>\n<Component 0 0 0 0 0 0 inner -internal->\ndevicename=X1\n</Component>\n");
    outer->rebuildNetList();
    outer->useAsComponent();
    // A search by name alone could find this block with 2k. The netlists below have to contain 1k,
    // the one that the copied block was built with.
    addBlock(&other, "inner", "2k");  // of the same name, and newer

    w->drawing->selectedElement = w->drawing->currentSheet->addPlacement(outer->subComponent, {0, 0}, {});
    w->drawing->copyClipboardElement();
    schematic* target = project::newSchematic();
    // The test holds the lock in place of a macro. Pasting needs the sheets of the source, so it
    // must give up and place nothing; waiting here would hang, as the unlock comes later in this
    // same thread.
    ASSERT_TRUE(w->drawing->mutexChangeTryLock());  // a macro has it
    target->drawing->pastClipboard();
    EXPECT_FALSE(target->drawing->currentSheet->firstElement);
    w->drawing->mutexChangeUnlock();
    target->drawing->pastClipboard();
    // Three open schematics now have a block called inner. Whichever the search returns, the
    // target must place its own.
    target->drawing->setPlaceComponentMode(components::findComponent("inner", components::internalLibrary));
    EXPECT_EQ(target->drawing->placeComponent, target->drawing->findBlock("inner")->subComponent);
    target->filename = folder.filePath("a.mwx");
    ASSERT_TRUE(target->save());
    // Once the target is deleted and the designs are closed, the blocks can come from the file
    // alone.
    delete target;
    w->closeDesign();
    other.closeDesign();
    // Opening joins the sheets that are there. The second copy meets blocks of the same names and
    // must get others, while its placements still lead to the right ones.
    for (int i = 0; i < 2; i++) ASSERT_TRUE(w->open(folder.filePath("a.mwx")));  // names are taken the second time
    w->filename = folder.filePath("b.mwx");
    ASSERT_TRUE(w->save());
    w->closeDesign();
    ASSERT_TRUE(w->open(folder.filePath("b.mwx")));
    int tops = 0;
    // The sheets that place outer are recognised by sub1, the name of the pasted device. There is
    // one for either opening. Its netlist needs two subcircuits, inner and outer; more would mean
    // that blocks of the other copy came along.
    for (const sheetList* node = w->drawing->firstSheet; node; node = node->nextSheet) {
        if (!node->thisSheet->findDevicename("sub1")) continue;
        w->drawing->setSheet(node->thisSheet.get());
        const QString netlist = w->generateNetList("spice");
        EXPECT_EQ(netlist.count(".subckt"), 2) << netlist.toStdString();
        EXPECT_TRUE(netlist.contains("R1 a b 1k")) << netlist.toStdString();
        tops++;
    }
    EXPECT_EQ(tops, 2);
}

TEST_F(schematicWindow, newPinsOfABlockReachTheNetlistsThatCallIt) {
    schematicDisplay* d = w->drawing;
    sheet* block = d->currentSheet;
    block->addPort({0, 0}, "a");
    w->useAsComponent();
    sheet* top = d->addSheet()->thisSheet.get();
    top->addPlacement(block->subComponent, {0, 0}, {});
    d->updateNetlist();
    block->addPort({50, 0}, "b");
    w->useAsComponent();
    // The block had one pin when top's netlist was made. No updateNetlist follows the second port,
    // so useAsComponent must itself have brought the two connections there.
    EXPECT_EQ(top->netlist.devices.begin()->connectionsCount(), 2);
}

// The symbol of a block stays as it was drawn, so its pins may be others than its sheet has by now.
TEST_F(schematicWindow, blocksTellWhenTheirSymbolNoLongerFits) {
    schematicDisplay* d = w->drawing;
    // Puts a device X1 of the given component on a new sheet and makes that sheet current, so that
    // the next useAsComponent is about it.
    const auto place = [&](const char* name, component* c) {
        sheet* s = d->addSheet()->thisSheet.get();
        s->sheetName = name;
        s->addPlacement(c, {0, 0}, {})->addParameter("devicename", "X1");
        d->setSheet(s);
        return s;
    };
    const auto told = [&](const char* text) { return errorreport::getLastReport().contains(text); };
    // Writes the netlist first, because the text is then searched for in the report of that very
    // run.
    const auto netlistTells = [&](const char* text) {
        return d->saveNetList(folder.filePath("a.cir"), "spice") && told(text);
    };
    sheet* inner = place("inner", components::findComponent("resistor", "devices"));
    inner->read("<Port 0 32 a>\n<Port 0 -32 VDD global>");
    w->useAsComponent();
    place("middle", inner->subComponent);
    w->useAsComponent();
    // The current sheet is middle here, so top places middle, which in turn places inner. What
    // doesn't fit is thus two levels below the sheet whose netlist is written.
    sheet* top = place("top", d->currentSheet->subComponent);
    EXPECT_FALSE(netlistTells("inner"));

    // The sheet gets new ports, but its symbol isn't made again. The report names what the symbol
    // lacks, with the bus port counted by its wires: b, then c and d.
    inner->read("<Port 99 0 b>\n<Busport 99 99 c,d>");
    EXPECT_TRUE(netlistTells("inner (b, c, d)")) << errorreport::getLastReport().toStdString();
    d->setSheet(inner);
    w->useAsComponent();  // the other pins stay where they are
    EXPECT_FALSE(told("middle/X1"));
    inner->getDevice("a")->addParameter("name", "e");  // in the place of a
    w->useAsComponent();
    EXPECT_FALSE(told("middle/X1"));
    // A global port is no pin of the symbol. With b gone from it, the device X1 on middle loses a
    // pin that it had, and that is reported.
    inner->getDevice("b")->setGlobal(true);
    w->useAsComponent();
    EXPECT_TRUE(told("middle/X1"));
    w->useAsComponent();  // the same pins again
    EXPECT_FALSE(told("middle/X1"));
    d->setSheet(top);
    EXPECT_FALSE(netlistTells("inner"));
    // Here the symbol is the older of the two: it still has the pin e, which the sheet no longer
    // offers as a port of its own.
    inner->getDevice("e")->setGlobal(true);
    EXPECT_TRUE(netlistTells("inner (e)"));
}

TEST_F(schematicWindow, labelsMakeRoomForNewPins) {
    sheet* block = w->drawing->currentSheet;
    block->read("<Port 0 0 a>");
    block->addPlacement(components::findComponent("resistor", "devices"), {0, 0}, {});
    w->useAsComponent();
    sheet* top = w->drawing->addSheet()->thisSheet.get();
    auto* usual = static_cast<componentPlacement*>(top->addPlacement(block->subComponent, {0, 0}, {}));
    auto* moved = static_cast<componentPlacement*>(top->addPlacement(block->subComponent, {0, 0}, {}));
    // A copy, taken before the block gets more ports. The other label is given a place of its own
    // first, so that both kinds are there when the symbol changes.
    const QPoint before = usual->labelOffset;
    moved->labelOffset = {7, 7};
    block->read("<Port 0 0 b>\n<Port 0 0 c>");
    w->useAsComponent();
    EXPECT_GT(usual->labelOffset.y(), before.y());
    EXPECT_EQ(moved->labelOffset, QPoint(7, 7)) << "where the user has put it";
}

TEST_F(schematicWindow, savedSheetsComeBackAndJoinOthers) {
    draw();
    const QString file = folder.filePath("a.mwx");
    w->filename = file;
    ASSERT_TRUE(w->save());
    EXPECT_FALSE(w->drawing->modified());
    // The name was assigned directly, and saving leaves the title as it was. Opening does set it,
    // as seen below in the second window.
    EXPECT_EQ(w->windowTitle(), "Schematic");

    schematic other;
    other.setAttribute(Qt::WA_DeleteOnClose, false);
    ASSERT_TRUE(other.open(file));
    EXPECT_FALSE(other.drawing->modified());
    EXPECT_EQ(other.windowTitle(), file);
    EXPECT_TRUE(other.drawing->currentSheet->findDevicename(""));
    EXPECT_FALSE(other.drawing->canUndo());
    EXPECT_EQ(sfiledialog::getLastPath(), folder.path()) << "where the next dialog begins";
    other.drawing->setModifyChanged();
    ASSERT_TRUE(other.open(file));
    // Opening a file over unsaved sheets adds to them, so the mark must not be cleared as it is
    // for an empty window.
    EXPECT_TRUE(other.drawing->modified());  // what was there is still unsaved
    EXPECT_TRUE(other.drawing->firstSheet->nextSheet);
}

TEST_F(schematicWindow, tellsThatASecondFileHasJoined) {
    // Takes the path of the temporary folder out of the text, as it differs from run to run.
    const auto says = [this] { return w->statusBar()->toolTip().remove(folder.path() + '/'); };
    const auto saveAs = [this](const char* name) {
        const whenAsked forAName([&](QDialog* dialog) { acceptFile(dialog, folder.filePath(name)); });
        w->saveAsGui();
    };
    draw();
    // The name comes back in a message: the file saved below under another name also holds this
    // sheet, which wasn't in second.asc.
    w->drawing->currentSheet->sheetName = "AC";
    saveAs("first.mwx");
    EXPECT_EQ(says(), "File first.mwx saved");
    const QString second = folder.filePath("second.asc");
    QFile sheet(second);
    ASSERT_TRUE(sheet.open(QIODevice::WriteOnly) && sheet.write("Version 4\nSHEET 1 880 680\nWIRE 0 0 64 0\n"));
    sheet.close();
    w->openGui(second);
    EXPECT_EQ(says(), "second.asc has joined the sheets that were open. Save writes all of them.");
    saveAs("both.mwx");
    EXPECT_EQ(says(), "File both.mwx saved. It also has the other open sheets: AC");
    w->saveGui();
    // The same sheets go to the same file again, so the other sheets need no second mention.
    EXPECT_EQ(says(), "File both.mwx saved");

    std::unique_ptr<schematic> alone(project::newSchematic());
    alone->setAttribute(Qt::WA_DeleteOnClose, false);
    alone->openGui(second);
    // This window was empty before, so nothing has been joined and nothing is said.
    EXPECT_EQ(alone->statusBar()->toolTip(), "");
}

// Others place what the library has of a block: it gets another one when the user says so.
TEST_F(schematicWindow, saveTellsThatALibraryKeepsItsBlock) {
    const QString library = folder.filePath("gates.mwk"), file = folder.filePath("chip.mwx");
    const QString kept =
        "File chip.mwx saved. Changed in this schematic only. The library gates keeps its component nand.";
    const auto saves = [&] {
        w->saveGui();
        return w->statusBar()->toolTip().remove(folder.path() + '/');
    };
    ASSERT_TRUE(components::checkLib(library));
    components::addLib(library);
    w->setFileName(file);
    w->drawing->currentSheet->sheetName = "nand";
    draw();
    w->useAsComponent();
    EXPECT_EQ(saves(), "File chip.mwx saved") << "no library has it";
    editComponent_ editor(w->drawing->currentSheet->subComponent);
    // Moves the component of the block into the library. From here on the sheet and the library
    // can differ.
    editor.findChild<QLineEdit*>("library")->setText(library);
    editor.accept();
    draw();
    // The sheet has changed since the library got its component, and useAsComponent wasn't called,
    // so the library still has the older one.
    EXPECT_EQ(saves(), kept);
    EXPECT_EQ(saves(), "File chip.mwx saved") << "nothing has changed";
    draw();
    w->useAsComponent();
    EXPECT_EQ(saves(), "File chip.mwx saved") << "and the library has it";
    draw();
    w->newSheetGui();
    // The block nand has changed once more, but the new sheet is the current one now, and the text
    // about the library isn't given.
    EXPECT_EQ(saves(), "File chip.mwx saved") << "another sheet";

    // The connection between sheet and library must survive the file: after loading, another
    // change of nand has to be told as before.
    ASSERT_TRUE(w->openAlone({file}));
    w->drawing->setSheet("nand");
    draw();
    EXPECT_EQ(saves(), kept) << "opened again";
    components::removeLib(library);
}

TEST_F(schematicWindow, failedSavesKeepTheMark) {
    draw();
    // One name has a folder that doesn't exist, the other an ending that isn't known. Both saves
    // must fail and leave the changes marked.
    for (const char* name : {"/nowhere/a.mwx", "a.xyz"}) {
        w->filename = name;
        EXPECT_FALSE(w->save()) << name;
        EXPECT_TRUE(w->drawing->modified());
    }
    w->filename = "a.asc";  // of another program
    {
        const whenAsked cancel("Cancel");
        EXPECT_FALSE(w->save());
    }
    w->drawing->currentSheet->addBusPort({0, 0}, "a,b");  // EDIF leaves it out
    w->filename = folder.filePath("a.edif");
    // A file that leaves something out doesn't count as saved, and the status line has to say so.
    EXPECT_FALSE(w->save());
    EXPECT_FALSE(w->statusBar()->currentMessage().isEmpty());
    w->filename = "a.xyz";
    EXPECT_FALSE(w->open("/nowhere/a.mwx"));
    EXPECT_FALSE(w->open("a.xyz"));
    // A failed open must change neither the file name nor, as the next check shows, the history of
    // undo.
    EXPECT_EQ(w->filename, "a.xyz");
    EXPECT_TRUE(w->drawing->canUndo());
}

TEST_F(schematicWindow, saveTellsThatAScriptIsAtWork) {
    draw();
    w->filename = folder.filePath("a.mwx");
    w->drawing->mutexChangeLock();
    // The test itself holds the lock, so saving has to report this and return. If it waited, this
    // thread would never reach the unlock.
    w->saveGui();
    EXPECT_TRUE(w->statusBar()->currentMessage().contains("Operation in progress"));
    w->drawing->mutexChangeUnlock();
    w->saveGui();
    EXPECT_FALSE(w->drawing->modified());
}

TEST_F(schematicWindow, closesOnlyWhenNothingIsLost) {
    w->show();
    draw();
    // Saving to this folder fails, so both answers must keep the window open: Cancel by intent,
    // and Yes because the changes couldn't be written.
    w->filename = "/nowhere/a.mwx";
    for (const char* button : {"Cancel", "Yes"}) {
        // Braces are needed here: with round ones the line would declare a function that takes a
        // QString named button.
        const whenAsked answer{QString(button)};
        EXPECT_FALSE(w->close()) << button;
    }
    {
        const whenAsked no("No");
        w->closeDesignGui();
    }
    EXPECT_TRUE(w->filename.isEmpty());
    EXPECT_FALSE(w->drawing->currentSheet->firstElement);
    // The design was dropped with No above. An empty sheet has nothing to save, so no answer is
    // prepared for this close.
    EXPECT_TRUE(w->close());
}

TEST_F(schematicWindow, whatChangesWhileItClosesIsAskedAbout) {
    w->show();
    ASSERT_TRUE(w->drawing->mutexChangeTryLock());  // as the macro of a layout
    // Refused for now because the lock is held. The test doesn't call close again, so the question
    // awaited below must come from this attempt, taken up after the unlock.
    EXPECT_FALSE(w->close());
    draw();
    w->drawing->mutexChangeUnlock();
    // Must exist before events are served, as the question comes up within serveUntil.
    const whenAsked cancel("Cancel");
    serveUntil([&] { return cancel.asked; });
    EXPECT_TRUE(w->isVisible());
    EXPECT_TRUE(w->drawing->modified());
}

// Who has the schematic may be waiting for the layout.
TEST_F(schematicWindow, aMacroKeepsNothingFromWhomItWaitsFor) {
    const std::unique_ptr<razive> layout(project::getRazive(w));
    drawingField* const cells = layout->drawing;
    ASSERT_TRUE(w->drawing->mutexChangeTryLock());
    // The macro draws a box in the layout, then needs the schematic, which the test holds, and has
    // a second box to draw after that.
    startMacro(w, folder.filePath("test.razive"),
               "razive->drawing->currentCell->addBox(0,0,5,5,1); schematic->drawing->scaleFull();"
               "razive->drawing->currentCell->addBox(0,0,9,9,1);");
    bool isOurs = false;
    serveUntil([&] {
        // The condition is asked repeatedly, so it must not lock again once it has succeeded. The
        // lock may also be had before the macro has drawn; then it is given back for another try.
        if (isOurs || !cells->mutexChangeTryLock()) return isOurs;
        isOurs = cells->currentCell->firstElement;
        if (!isOurs) cells->mutexChangeUnlock();
        return isOurs;
    });
    // Just one box: the macro is waiting in scaleFull and has let go of the layout meanwhile.
    EXPECT_FALSE(cells->currentCell->firstElement->nextElement);
    cells->mutexChangeUnlock();
    w->drawing->mutexChangeUnlock();
    serveUntil([this] { return !w->worker->isRunning(); });
    EXPECT_TRUE(cells->currentCell->firstElement->nextElement);
    // The macro gave up the layout between its boxes, yet one undo has to remove both.
    layout->undo();
    EXPECT_FALSE(cells->currentCell->firstElement) << "one step, as nobody has made another";
}

// Their files name the component where it was.
TEST_F(schematicWindow, devicesFollowTheirComponentAndMovesLeaveTheirSchematicUnsaved) {
    const QString library = folder.filePath("own.mwk");
    // Placed by name while no such library is open. The device has to find its component once the
    // library has come.
    const sElement* early = w->drawing->currentSheet->addPlacement("amp", "own", {0, 0}, {});
    ASSERT_TRUE(components::checkLib(library));
    components::addLib(library);
    component* c = components::addComponent("amp", library);
    ASSERT_TRUE(c->saveToLib());
    schematic user, other;
    for (schematic* s : {&user, &other}) s->setAttribute(Qt::WA_DeleteOnClose, false);
    user.drawing->currentSheet->addPlacement(c, {0, 0}, {});
    // Keeps a state with the component as it is before it is edited, for the undo further down.
    user.drawing->prepareUndo();
    const editor layout;
    element* device = layout.window->drawing->currentCell->addBox(0, 0, 10, 10, 1);
    device->setComponent(c);
    QApplication::processEvents();  // the dock hears of the library
    EXPECT_EQ(static_cast<const componentPlacement*>(early)->comp, c);
    auto* dock = w->findChild<libWidget*>();
    auto* selector = dock->findChild<QComboBox*>("comboBox");
    selector->setCurrentText("own");
    ASSERT_EQ(selector->currentText(), "own");
    dock->findChild<QListWidget*>("componentList")->setCurrentRow(0);
    // The first round keeps the name and adds a parameter, the second one renames.
    for (const char* name : {"amp", "amplifier"}) {
        const whenAsked rename([&](QDialog* editor) {
            editor->findChild<QLineEdit*>("componentName")->setText(name);
            editor->findChild<QToolButton*>("addParameter")->click();
            editor->findChild<QLineEdit*>("parameterName")->setText("gain");
            editor->findChild<QLineEdit*>("parameterDefault")->setText("7");
            editor->accept();
        });
        dock->editComp();
        // Only the rename marks the schematic: its file names the component, and that name is now
        // out of date. A new parameter alone leaves the file valid.
        EXPECT_EQ(user.drawing->modified(), c->getName() == u"amplifier");
        EXPECT_EQ(user.drawing->currentSheet->firstElement->thisElement->getParameter("gain"), "7");
    }
    user.drawing->undo();
    // The state restored here is older than the parameter, and the device must still have it.
    // Stored states therefore have to follow the component as well.
    EXPECT_EQ(user.drawing->currentSheet->firstElement->thisElement->getParameter("gain"), "7");
    EXPECT_FALSE(other.drawing->modified());
    EXPECT_EQ(device->getComponent(), c);
    QApplication::processEvents();  // the dock has its new name
    dock->findChild<QListWidget*>("componentList")->setCurrentRow(0);
    QString warning;
    const whenAsked remove([&](QDialog* editor) {
        // The button opens a box on top of the editor, so its answer is set up within the handler
        // of the editor, before the click.
        const whenAsked keep([&](QDialog* box) {
            warning = static_cast<QMessageBox*>(box)->text();
            box->reject();
        });
        editor->findChild<QToolButton*>("removeButton")->click();
        editor->reject();
    });
    dock->editComp();
    EXPECT_TRUE(warning.contains("An open schematic uses it"));
    components::removeLib(library);
}

// Blocks may hold them too.
TEST_F(schematicWindow, netlistsTellOfDevicesWhoseComponentIsMissing) {
    draw();
    const QString file = folder.filePath("a.cir");
    sheet* block = w->drawing->addSheet()->thisSheet.get();
    block->sheetName = "block";
    block->addPlacement("nothing", "LTspice", {0, 0}, {})->addParameter("devicename", "G1");
    block->useAsComponent();
    ASSERT_TRUE(w->drawing->saveNetList(file, "spice"));
    // The block isn't placed yet, so its missing component doesn't concern this netlist. Placing
    // it below brings G1 into the report, while the netlist is still written.
    EXPECT_FALSE(errorreport::getLastReport().contains("G1"));
    w->drawing->currentSheet->addPlacement(block->subComponent, {99, 0}, {});
    ASSERT_TRUE(w->drawing->saveNetList(file, "spice"));
    EXPECT_TRUE(errorreport::getLastReport().contains("G1 (LTspice/nothing)"));
}

// Of a placed schematic, only the symbol may be here.
TEST_F(schematicWindow, theStatusLineNamesCircuitsThatTheNetlistLacks) {
    for (const char* name : {"filter", "ampl"}) {
        component* const c = components::addComponent(name, components::internalLibrary);
        // The symbol has a netlist line that calls a circuit, but nothing defines that circuit.
        // For filter the line reads Xfilter, the node of a, then filter.
        c->readComponent(
            QString("<Prefix sub>\n<Symbol>\n<Port 0 0 a>\n</Symbol>\n<Netlist spice>\nX$devicename $node(a) "
                    "%1\n</Netlist>\n")
                .arg(name));
        w->drawing->currentSheet->addPlacement(c, {0, 0}, {})->addParameter("devicename", name);
    }
    const auto isTold = [&](const char* names) {
        w->drawing->updateNetlist();
        w->saveNetList(folder.filePath("a.cir"), "spice");
        return w->statusBar()->currentMessage().startsWith("Not in the netlist: " + QString(names) + ". Netlist saved");
    };
    // Sorted by name, as filter was placed first.
    EXPECT_TRUE(isTold("ampl, filter")) << w->statusBar()->currentMessage().toStdString();
    // This text defines Ampl, which has to count for ampl: case makes no difference, and filter
    // alone remains.
    w->drawing->currentSheet->addPlacement("netlisttext", "LTspice", {0, 99}, {})
        ->addParameter("value", ".subckt Ampl a\n.ends");
    EXPECT_TRUE(isTold("filter")) << w->statusBar()->currentMessage().toStdString();
}

TEST_F(schematicWindow, macrosWorkOnTheWindow) {
    draw();
    const QString file = folder.filePath("a.mwx"), netlist = folder.filePath("a.cir"),
                  name = folder.filePath("m.razive");
    ASSERT_EQ(w->drawing->saveFile(file), fileResult::done);
    QFile text(name);
    ASSERT_TRUE(text.open(QIODevice::WriteOnly));
    // The macro keeps the drawing in a variable and goes on using it after openFile, so that call
    // must not replace the drawing.
    text.write(QString("#!/usr/bin/razive\nint main(){\nschematicDisplay *d;\nd=schematic->drawing;\n"
                       "schematic->drawing->openFile(\"%1\");\nd->currentSheet->sheetName=\"second\";\n"
                       "d->saveNetList(\"%2\",\"spice\");\nschematic->filename=\"b.mwx\";\nreturn 0;\n}\n")
                   .arg(file, netlist)
                   .toUtf8());
    text.close();
    w->macroStart(name, "");
    w->drawing->mutexChangeLock();  // while the macro has it
    w->drawing->mutexChangeUnlock();
    // The macro gave a name without a folder, and the title must show the full path. The window
    // learns of the name and the joined sheet later, so both are awaited.
    serveUntil([this] { return w->windowTitle() == folder.filePath("b.mwx") && w->sheetSelector->count() == 2; });
    EXPECT_TRUE(w->drawing->existSheetname("second"));
    EXPECT_TRUE(QFile::exists(netlist));
    EXPECT_TRUE(w->drawing->modified());
}

// It has the sheets: nothing else could save them.
TEST_F(schematicWindow, aMacroWithoutEndCanBeAborted) {
    QFile text(folder.filePath("m.razive"));
    ASSERT_TRUE(text.open(QIODevice::WriteOnly));
    text.write("#!/usr/bin/razive\nint main(){\nschematic->drawing->scalePlus();\nwhile(true){}\nreturn 0;\n}\n");
    text.close();
    w->macroStart(text.fileName(), "");
    QToolButton* const abort = w->statusBar()->findChild<QToolButton*>();
    ASSERT_TRUE(abort);
    // The button is there from the start of the macro but hidden, so the test waits until it can
    // be seen before it clicks.
    serveUntil([&] { return !abort->isHidden(); });
    abort->click();
    serveUntil([&] { return !w->worker->isRunning() && abort->isHidden(); });
    // An aborted macro must also have given back the lock, or the sheets could be neither edited
    // nor saved.
    EXPECT_TRUE(w->drawing->mutexChangeTryLock());
    w->drawing->mutexChangeUnlock();
}

// Another process has copied it. This one has a block of that name in another window.
TEST_F(schematicWindow, pastedBlocksOfOtherProcessesAreNoneOfThisOne) {
    schematic other;
    other.drawing->currentSheet->sheetName = "strangeblock";
    other.drawing->currentSheet->useAsComponent();
    auto* data = new QMimeData;
    data->setData("application/maskwerkschematic",
                  "<Component 0 0 0 0 0 0 strangeblock -internal->\ndevicename=X1\n</Component>\n");
    // The clipboard takes ownership of the data, so it isn't deleted here.
    QGuiApplication::clipboard()->setMimeData(data);
    w->drawing->pastClipboard();
    const sElement* const pasted = w->drawing->currentSheet->firstElement->thisElement;
    // The block of the other window has the same name but need not be the same circuit. The device
    // stays without a component and keeps the name it came with.
    EXPECT_TRUE(static_cast<const componentPlacement*>(pasted)->isMissing());
    EXPECT_EQ(pasted->getParameter("name"), "strangeblock");
}

TEST_F(schematicWindow, theSelectorTakesANewNameWithReturn) {
    draw();
    w->show();
    for (Qt::Key key : {Qt::Key_Escape, Qt::Key_Return}) {
        w->sheetSelector->editSheetname();
        w->sheetSelector->setFocus();
        // Typing then replaces the old name instead of adding to it.
        w->sheetSelector->lineEdit()->selectAll();
        QTest::keyClicks(w->sheetSelector->lineEdit(), "top");
        QTest::keyClick(w->sheetSelector->lineEdit(), key);
        // Holds in both rounds: Escape must leave the name alone, and Return must set it.
        EXPECT_EQ(w->drawing->currentSheet->sheetName == "top", key == Qt::Key_Return);
    }
    EXPECT_TRUE(w->drawing->canUndo());
}

// Delete and Ctrl+V go to the canvas.
TEST_F(schematicWindow, listsThatWereClickedLeaveTheKeysToTheSheet) {
    w->doShow();
    w->drawing->setFocus();
    for (auto* list : w->findChildren<newComboBox*>()) {
        // Sent to the window at the place of the list, so that Qt has to find the widget under the
        // pointer, as with a real click.
        QTest::mouseClick(w->windowHandle(), Qt::LeftButton, {}, list->mapTo(w, QPoint(5, 5)));
        EXPECT_TRUE(list->view()->isVisible());
        list->hidePopup();
        // Neither the click nor the closing of the list may have taken the focus from the drawing.
        EXPECT_EQ(w->focusWidget(), w->drawing) << list->toolTip().toStdString();
    }
}

// The window goes when its macro has ended, without waiting on the spot.
TEST(schematicClosing, endsItsMacro) {
    QTemporaryDir folder;
    QFile text(folder.filePath("m.razive"));
    ASSERT_TRUE(text.open(QIODevice::WriteOnly));
    text.write("#!/usr/bin/razive\nint main(){\nschematic->drawing->scalePlus();\nwhile(true){}\nreturn 0;\n}\n");
    text.close();
    // Becomes null when the window is deleted, which the last wait relies on. The window isn't
    // kept from deleting itself as in the fixture.
    QPointer<schematic> w = project::newSchematic();
    w->show();
    w->macroStart(text.fileName(), "");
    serveUntil([&] {
        // A failed try shows that the macro has taken the lock. Closing before that wouldn't meet
        // a macro at work. A lock that was obtained is given back at once.
        const bool free = w->drawing->mutexReadTryLock();
        if (free) w->drawing->mutexReadUnlock();
        return !free;
    });
    // The close is refused because the macro is still running, but the window hides at once. It is
    // deleted after the macro has ended.
    EXPECT_FALSE(w->close());
    EXPECT_FALSE(w->isVisible());
    serveUntil([&] { return !w; });
}
