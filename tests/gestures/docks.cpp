/*
 * Works the lists and panels beside the layout by mouse and keys. The tests open a dock by its
 * object name, fill its list through the netlist module or directly, click the first row and go on
 * with keys, then look at the visible area, the mode, the status or the texts. They check that
 * keys follow findings without starting a route, when findings count as old, and that the panels
 * are high enough for their contents. Findings added to the module reach the list through
 * rebuildLVSList() or rebuild(), so one of these has to come before the list is used.
 */
#include "app/project.h"
#include "database/cell.h"
#include "drc/drc.h"
#include "hand.h"
#include "layers/layers.h"
#include "netlist/netDock.h"
#include "netlist/netListModule.h"

#include <QDockWidget>
#include <QTemporaryDir>

// Lists and panels beside the layout.

namespace {

struct docks : testing::Test {
    ~docks() override {
        project::closeRazive(window);
        delete window;
    }
    QDockWidget* open(const QString& name) {
        auto* const dock = window->findChild<QDockWidget*>(name);
        window->openPanel(dock);
        return dock;
    }
    void clickFirst(QListWidget* list) {
        // Item rectangles are given in coordinates of the viewport, so the click has to go there
        // and not to the list itself. The list must have a row, since item(0) is null in an empty
        // one.
        QTest::mouseClick(list->viewport(), Qt::LeftButton, {}, list->visualItemRect(list->item(0)).center());
        user("");
    }

    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user{window};
    drawingField* const drawing = window->drawing;
    // Refers to an object reached through the window, so it can be used until the destructor
    // closes the window, and it has to be declared after it.
    netListModule& tool = *window->netlistTool;
};

}  // namespace

// A click may start the route of a node, which changes the mode and the layer. Each place is shown all the same.
TEST_F(docks, findingsShowTheirPlacesWithTheKeysToo) {
    netWidget* const panel = open("Netlist")->findChild<netWidget*>();
    panel->netToolBox->setCurrentWidget(panel->Seite_2);
    // The places lie so far apart that the visible area tells which finding has been followed.
    const int places[] = {0, 1000000, 2000000, 3000000};
    for (int x : places) {
        drawing->currentCell->addBox(x, 0, 1000, 1000, 1);
        tool.addLVSList("finding at " + QString::number(x),
                        QString("routeNode out ; showPlace %1 0 %2 1000 showNode -1").arg(x).arg(x + 1000));
    }
    tool.rebuildLVSList();
    // Tests the middle of the 1000 by 1000 box that begins at x.
    const auto sees = [this](int x) { return drawing->getVisibleRect().contains(x + 500, 500, true); };
    clickFirst(panel->LVSList);
    EXPECT_TRUE(sees(0));
    // The click may have started a route. Going back to the default mode first gives a mode and a
    // layer that the keys below must leave unchanged.
    drawing->setDefaultMode();
    const int layer = drawing->activeLayer, mode = drawing->mode;
    // From row 0 the keys lead to rows 1, 3, 2 and 0, and the place of a row is its number times
    // 1000000.
    for (const auto& [key, x] : {std::pair("Down", 1000000), {"End", 3000000}, {"Up", 2000000}, {"Home", 0}}) {
        user(key);
        EXPECT_TRUE(sees(x)) << key;
        EXPECT_EQ(drawing->mode, mode);
        EXPECT_EQ(drawing->activeLayer, layer);
    }
}

// Lines of a node that isn't the marked one would mislead.
TEST_F(docks, routeThatHasNotBegunFollowsTheKeys) {
    netWidget* const panel = open("Netlist")->findChild<netWidget*>();
    panel->netToolBox->setCurrentWidget(panel->Seite_2);
    layers::technologyLayerAdd(1, 2);
    // The findings name nodes a and b, so a netlist that has both is added before the rebuild. The
    // status then tells which of them is marked.
    netList wanted;
    wanted.cellname = drawing->currentCell->cellName;
    wanted.origin = netList::schematic;
    for (const char* node : {"a", "b"}) {
        wanted.addNode(QString(node));
        tool.addLVSList(QString("connection missing ") + node, QString("routeNode %1 ; showNode %1").arg(node));
    }
    tool.netlists.add(wanted);
    tool.rebuild();
    clickFirst(panel->LVSList);
    EXPECT_EQ(user.status(), "a");
    user("Down");
    EXPECT_EQ(user.status(), "b");
    drawing->setDefaultMode();
    user("Up");
    EXPECT_NE(drawing->mode, 703) << "only a click starts one";
    // The technology is not part of the window, so what was added above is taken away here before
    // another test runs.
    layers::technologyLayerRemoveAll();
}

TEST_F(docks, keysOnlyMarkNodesAndDevicesUntilReturn) {
    netWidget* const panel = open("Netlist")->findChild<netWidget*>();
    panel->netToolBox->setCurrentWidget(panel->Seite);
    user("");  // until the lists are filled
    panel->routeList->addItems({"a", "b", "c"});
    int clicked = 0;
    // Counts what the list reports as clicks. The arrows must leave the count at 1, while Return
    // raises it to 2, as a click on the marked row would. The view stays the same through all of
    // it.
    QObject::connect(panel->routeList, &QListWidget::itemClicked, [&] { clicked++; });
    clickFirst(panel->routeList);
    const std::string view = user.view();
    user("Down Down");
    EXPECT_EQ(panel->routeList->currentRow(), 2);
    EXPECT_EQ(clicked, 1);
    user("Return");
    EXPECT_EQ(clicked, 2);
    EXPECT_EQ(user.view(), view);
}

TEST_F(docks, findingsAreOldOnceSomethingHasChanged) {
    QDockWidget* const dock = open("Netlist");
    const auto shown = [&] {
        dock->hide();
        dock->show();  // looks at once, which else comes a little later
        user("");
        return dock->findChild<netWidget*>()->LVSList->item(0)->text();
    };
    user("");
    tool.addLVSList("No errors.", "");
    tool.rebuildLVSList();
    // With nothing selected this key changes nothing, so the finding must stay. The box drawn next
    // is a real change, and the finding must go.
    user("D");
    EXPECT_EQ(shown(), "No errors.");
    user("B 0,0 3000,2000 Esc");
    EXPECT_NE(shown(), "No errors.");

    const QTemporaryDir folder;
    ASSERT_TRUE(window->saveNow(folder.filePath("mask.gds")));
    drawing->currentCell->addBox(0, 5000, 1000, 1000, 1)->datatype = 1;  // which no drawing has
    user("B 4000,0 7000,2000 Esc");
    // Lets the panel notice the last change before the list is filled again. The new finding is
    // then younger than that change and must outlast the copies saved below.
    shown();
    tool.clearLVSList();
    tool.addLVSList("No errors.", "");
    tool.rebuildLVSList();
    for (const char* copy : {"beside.bundle.razive", "drawing.dxf"}) {  // the design stays unsaved
        // These two count as copies: the design stays modified, and the findings must not be taken
        // for old because of the saving.
        window->saveNow(folder.filePath(copy));
        EXPECT_TRUE(drawing->modified()) << copy;
        EXPECT_EQ(shown(), "No errors.") << copy;
    }
}

TEST_F(docks, eachPanelHasRoomForItsPages) {
    for (int height : {780, 840, 900}) {
        window->resize(1500, height);
        QList<QDockWidget*> column;
        for (const char* name : {"Netlist", "Design Rule Checker", "Extraction"}) column << open(name);
        user("");
        for (QDockWidget* dock : column)
            EXPECT_GE(dock->widget()->height(), dock->widget()->minimumSizeHint().height())
                << dock->objectName().toStdString() << " at " << height;
        // Hidden again so that the next height starts with the panels being opened anew.
        for (QDockWidget* dock : column) dock->hide();
    }
}
