/*
 * Drives the netlist panel as a user would: lists are clicked, dialogs answered and buttons
 * pressed, and the result is read from the widgets, the tool or the files written. The fixture
 * shows the main window and names its cell TOP, the name under which a deck without a circuit of
 * its own is found again after loading. Loading changes the tool at once but the lists later, so a
 * test either calls rebuildGui or waits with serveUntil until the row it expects is there.
 */
#include "netlist/netDock.h"
#include "netlist/netlistTool.h"
#include "netlist/placing/importLibrary.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <QFileDialog>
#include <QLineEdit>
#include <QStatusBar>

namespace {

struct netlistPanel : netlistTool {
    netlistPanel() {
        e.drawing->currentCell->cellName = "TOP";
        e.window->show();
    }
    QStringList shown(QListWidget* list) {
        QStringList texts;
        for (int i = 0; i < list->count(); i++) texts << list->item(i)->text();
        return texts;
    }

    // Found before the constructor's body runs, as members are set up first; the panel must
    // therefore exist as soon as the base class has made the window.
    netWidget* form = e.window->findChild<netWidget*>();
};

}  // namespace

TEST_F(netlistPanel, showsTheNetlistThatWasLoaded) {
    ASSERT_TRUE(form);
    tool.showDock();
    EXPECT_TRUE(form->schematicNetlist->isChecked());
    // R2 stands first in the file, yet the panel shows R1 first: its devices are sorted. The nodes
    // come as a, b, c both in the file and in the list, so row 1 and nodes[1] below are the same
    // node b.
    tool.netlistLoad(write("a.cir", "R2 a b 1k\nR1 b c 1k\n"));
    tool.rebuildGui();
    EXPECT_TRUE(form->loadedNetlist->isChecked());
    EXPECT_EQ(shown(form->placedCells), QStringList({"R1", "R2"}));
    EXPECT_EQ(shown(form->routeList), QStringList({"a", "b", "c"}));
    for (int status : {netListNode::done, netListNode::faulty, netListNode::open}) {
        tool.nodeListDblClicked(form->routeList->item(1));
        EXPECT_EQ(tool.netlists.current->nodes[1].status, status);
    }
    form->extractedNetlist->click();
    EXPECT_EQ(form->placedCells->count(), 0);
}

TEST_F(netlistPanel, aRowOfAnEarlierNetlistMeansNothing) {
    tool.showDock();
    tool.netlistLoad(write("a.cir", "R1 in1 b 1k\n"));
    tool.rebuildGui();
    tool.netlistLoad(write("b.cir", "R1 GND VDD 1k\n"));
    QStringList shownNodes;
    QObject::connect(&tool, &netListModule::showNode, [&](const QString& node) { shownNodes += node; });
    // Row 0 still reads b, a node of a.cir that the new netlist lacks, so no signal may come.
    // Taken by its row number alone, it would be mistaken for GND.
    tool.nodeListClicked(form->routeList->item(0));
    EXPECT_EQ(shownNodes, QStringList());
    serveUntil([this] { return form->routeList->item(0)->text() == "GND"; });
    tool.nodeListClicked(form->routeList->item(0));
    EXPECT_EQ(shownNodes, QStringList("GND"));
}

TEST_F(netlistPanel, theUserLoadsAndSavesByDialogs) {
    const QString file = write("board.net", "%PART\nRES R1\nCAP C1\n%NET\nA R1-1 C1-1\n$\n");
    const auto choose = [](const QString& name, const QString& filter) {
        // Captured by value, because the dialog opens after choose has returned, when temporaries
        // among its arguments are gone.
        return [=](QDialog* dialog) {
            auto* files = qobject_cast<QFileDialog*>(dialog);
            ASSERT_TRUE(files);
            if (files->acceptMode() == QFileDialog::AcceptOpen) {  // as foundries call theirs
                for (const char* ending : {"*.spice", "*.cdl", "*.spi"})
                    EXPECT_TRUE(files->nameFilters().first().contains(ending)) << ending;
            }
            for (const QString& f : files->nameFilters())
                if (!filter.isEmpty() && f.startsWith(filter)) {
                    files->selectNameFilter(f);
                    // Selecting by code is no pick of the user, so the signal that tells of one is
                    // sent by hand.
                    emit files->filterSelected(f);
                }
            acceptFile(files, name);
        };
    };
    {
        whenAsked answer(choose(file, "Orcad"));
        tool.chooseNetlistGui();
    }
    EXPECT_EQ(e.recorded(), QStringList("razive->netlistTool->netlistLoad(\"" + file + "\");"));
    ASSERT_TRUE(tool.netlists.current);
    EXPECT_EQ(tool.netlists.current->devicesCount(), 2);
    {
        whenAsked answer(choose(folder.filePath("saved"), "Maskwerk Dump"));
        tool.saveAsNetlistGui();
    }
    EXPECT_EQ(QString::fromUtf8(read("saved.net")), tool.netlists.current->getDump());
    // With no filter chosen the ending decides, in small or capital letters. A chosen filter
    // outweighs it: d.cir becomes a dump and e.net becomes spice.
    struct {
        const char *typed, *chosen;
        bool isSpice;
    } const cases[] = {{"a.cir", "", true},
                       {"b.SP", "", true},
                       {"b.spice", "", true},
                       {"c.net", "", false},
                       {"d.cir", "Maskwerk Dump", false},
                       {"e.net", "spice", true}};
    for (const auto& c : cases) {
        whenAsked answer(choose(folder.filePath(c.typed), c.chosen));
        tool.saveAsNetlistGui();
        EXPECT_EQ(read(c.typed) != tool.netlists.current->getDump().toUtf8(), c.isSpice) << c.typed;
        QCoreApplication::sendPostedEvents();
        const QString told = e.window->statusBar()->currentMessage();
        EXPECT_TRUE(told.contains(c.isSpice ? "as spice" : "as Maskwerk Dump")) << told.toStdString();
    }
    {
        // Declining leaves the loaded netlist as it was.
        whenAsked no("No");
        tool.chooseNetlistGui();
    }
    EXPECT_TRUE(tool.getLoadedNetList("TOP"));
}

TEST_F(netlistPanel, aComparisonShowsWhatItFinds) {
    tool.netlistLoad(write("a.cir", "R1 a b 1k\n"));
    ASSERT_FALSE(form->isVisible());
    // The layout is empty, so the one device of the deck must be reported missing; the command
    // also has to open the hidden panel.
    tool.LVSloadedGui();
    serveUntil([&] { return form->LVSList->count() > 0; });
    EXPECT_TRUE(form->LVSList->isVisible());
    EXPECT_EQ(shown(form->LVSList), QStringList("missing device R1"));
}

TEST_F(netlistPanel, theNetlistOpensInAnEditor) {
    tool.netlistLoad(write("a.cir", "R1 in out 1k\n"));
    tool.netlists.current = tool.getLoadedNetList("TOP");
    tool.netListEdit();
    QString shownText;
    for (QWidget* window : QApplication::topLevelWidgets()) {
        auto* editor = qobject_cast<textEdit*>(window);
        for (int i = 0; editor && i < editor->countFiles(); i++) {
            editor->setFile(i);
            if (editor->getFileTitle() == "spice") shownText = editor->drawing->text();
        }
    }
    EXPECT_TRUE(shownText.contains("R1 in out 1k")) << shownText.toStdString();
}

// Libraries are chosen in a dialog, whose last button applies them.
TEST_F(netlistPanel, librariesAreAddedAndApplied) {
    const QString library = write("parts.mwk", "[cell]\nres . resistor\n");
    tool.netlistLoad(write("a.cir", "X1 a b res\n"));
    tool.netlists.current = tool.getLoadedNetList("TOP");
    importLibrary dialog(&tool);
    const auto press = [&](const char* button) { dialog.findChild<QToolButton*>(button)->click(); };
    auto* list = dialog.findChild<QListWidget*>("netlibList");
    {
        whenAsked answer([&](QDialog* d) { acceptFile(d, library); });
        press("netlibLoad");
    }
    EXPECT_EQ(shown(list), QStringList("parts"));
    // The rule maps the called name res to the cell resistor. Applying it makes that cell in the
    // design, and X1 counts as found.
    press("netlibRebuild");
    EXPECT_TRUE(e.drawing->existCellname("resistor"));
    EXPECT_EQ(tool.getLoadedNetList("TOP")->getDevice(0)->status, netListDevice::found);
    list->setCurrentRow(0);
    press("netlibRemove");
    EXPECT_EQ(list->count(), 0);
}
