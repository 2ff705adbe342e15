/*
 * Works a schematic editor as a user does, by mouse and key events on a shown widget, and checks
 * the records, device names and nodes of the sheet. The fixture fixes the view so that tests can
 * speak in sheet units. Usually a mode is set, clicks build up points while the step counts them,
 * and the finished element goes into the sheet and the history. What a test adds straight to the
 * sheet is no step of that history. Dialogs are answered by objects made before the call that
 * opens them.
 */
#include "components/component.h"
#include "components/components.h"
#include "drawing/drawingField.h"
#include "geometry/pointSum.h"
#include "layers/layers.h"
#include "layoutwindow/editor.h"
#include "macro/inGui.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "schematic/canvas/blocks.h"
#include "schematic/componentPlacement.h"
#include "schematic/modes/sheetModes.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QInputDialog>
#include <QPainter>
#include <QSemaphore>
#include <QSignalSpy>
#include <QTest>

#include <gtest/gtest.h>

#include <thread>

// Draws with real clicks on a canvas that shows one sheet unit as one pixel, (0, 0) in the middle.
struct canvas : testing::Test {
    // The size matters to pixel(): (0, 0) is at pixel (400, 300) only while the widget is 800 by
    // 600.
    canvas() {
        for (QWidget* w : QApplication::topLevelWidgets()) w->hide();  // an earlier test's report would be in front
        d.resize(800, 600);
        d.show();
        d.setView(1, 0, 0);
        d.mouseInside = true;
        move(-399, 299);  // it may rest where the test goes first, which would be no move
    }

    // Sheet y grows upward and pixel y downward: (100, 30) is pixel (500, 270).
    static QPoint pixel(int x, int y) { return {400 + x, 300 - y}; }
    void move(int x, int y) { QTest::mouseMove(&d, pixel(x, y)); }
    // The pointer is moved first, as a user's would be, so selection and preview can follow before
    // the press.
    void click(int x, int y, Qt::KeyboardModifiers keys = {}, Qt::MouseButton button = Qt::LeftButton) {
        move(x, y);
        QTest::mouseClick(&d, button, keys, pixel(x, y));
    }
    void place(const char* name, int x, int y) {
        d.setPlaceComponentMode(components::findComponent(name, "devices"));
        click(x, y);
        d.setEditMode();
    }
    // The sheet lists its newest element first; prepending brings the oldest to the front, in the
    // order in which a test made them.
    QStringList records() const {
        QStringList lines;
        for (const sElement* e : d.currentSheet->elements()) lines.prepend(e->write().section('\n', 0, 0));
        return lines;
    }
    QStringList devices() const {
        QStringList names;
        for (const sElement* e : d.currentSheet->elements())
            if (e->isDevice()) names.prepend(e->getParameter("devicename"));
        return names;
    }
    // Sets directly what two clicks on the corners would leave, whatever lies there. Step 2 means
    // that both are given.
    void region(QPoint a, QPoint b) {
        d.setEditMode();
        d.points = {a, b};
        d.cursorPos = b;
        d.step = 2;
    }

    schematicDisplay d{nullptr};
};

TEST_F(canvas, wireRunsLevelAndUprightAndEndsAtAConnection) {
    d.setWireMode();
    // The first click at (100, 30) fixes only the corner (100, 0), the second the end, which makes
    // step 3 with three points. An end in the open needs the middle button.
    click(0, 0);
    click(100, 30);  // the longer leg first
    click(100, 30);  // then the other one
    EXPECT_EQ(d.step, 3);
    click(100, 30, {}, Qt::MiddleButton);
    EXPECT_EQ(records(), QStringList{"<Wire 0 0 100 0 100 30>"});

    click(50, -80);
    click(50, 2);  // within reach of the wire's inside: it gets a vertex there
    EXPECT_EQ(d.step, 0);
    EXPECT_EQ(records(), (QStringList{"<Wire 0 0 50 0 100 0 100 30>", "<Wire 50 -80 50 0>"}));
}

// A wire that is given up leaves no vertex in those that it met.
TEST_F(canvas, nothingChangesBeforeAWireIsThere) {
    d.currentSheet->addWire({{0, 0}, {100, 0}});
    d.setWireMode();
    // A start on the wire needs a vertex at (50, 0), but that is made together with the finished
    // wire. One undo takes both back, and nothing is left to undo, since the first wire was added
    // directly.
    click(50, 1);
    QTest::keyClick(&d, Qt::Key_Escape);
    EXPECT_EQ(records(), QStringList("<Wire 0 0 100 0>"));
    click(50, 1);
    click(50, 80);
    click(50, 80, {}, Qt::MiddleButton);
    EXPECT_EQ(records(), (QStringList{"<Wire 0 0 50 0 100 0>", "<Wire 50 0 50 80>"}));
    d.undo();
    EXPECT_EQ(records(), QStringList("<Wire 0 0 100 0>"));
    EXPECT_FALSE(d.canUndo());
}

TEST_F(canvas, aGlobalPortIsAStepOfTheHistory) {
    d.currentSheet->addPort({0, 0}, "VDD");
    // Moving onto the port selects it, and the command acts on that selection. The port is looked
    // up again after the undo, which may have put another object in its place.
    move(0, 0);
    ASSERT_TRUE(d.selectedElement);
    d.globalElementUsed();
    EXPECT_TRUE(d.currentSheet->firstElement->thisElement->isGlobal());
    d.undo();
    EXPECT_FALSE(d.currentSheet->firstElement->thisElement->isGlobal());
}

// A corner was clicked freely, the pin after it lies a few units aside.
TEST_F(canvas, wiresEndAtThePinThatWasClicked) {
    place("resistor", 0, 0);  // pins at 0, 32 and 0, -32
    d.setWireMode();
    click(100, 200);
    click(3, 200);
    // The pin is at (0, 32). To keep the last leg upright, the clicked corner goes from (3, 200)
    // to (0, 200).
    click(1, 33);
    EXPECT_EQ(d.step, 0);
    click(4, -200);
    // The start at (4, -200) has to stay, so the wire gets a corner at (4, -32) instead.
    click(0, -32);  // no vertex before it that could move
    EXPECT_EQ(d.step, 0);
    EXPECT_EQ(records().mid(1), (QStringList{"<Wire 100 200 0 200 0 32>", "<Wire 4 -200 4 -32 0 -32>"}));
}

TEST_F(canvas, ctrlTurnsTheCornerRound) {
    d.setWireMode();
    click(0, 0);
    // The longer leg, 100 across, comes first. Ctrl moves the corner to (0, 30) while it is held,
    // without a move of the mouse.
    move(100, 30);
    EXPECT_EQ(d.points, (pointArray{{0, 0}, {100, 0}, {100, 30}}));
    QTest::keyPress(&d, Qt::Key_Control);
    EXPECT_EQ(d.points, (pointArray{{0, 0}, {0, 30}, {100, 30}}));
    QTest::keyRelease(&d, Qt::Key_Control, Qt::ControlModifier);
    EXPECT_EQ(d.points[1], QPoint(100, 0));
    // The first Escape gives up the wire and keeps the mode, the second leaves the mode.
    QTest::keyClick(&d, Qt::Key_Escape);
    EXPECT_EQ(d.step, 0);
    EXPECT_EQ(d.mode, schematicDisplay::wireMode);
    QTest::keyClick(&d, Qt::Key_Escape);
    EXPECT_EQ(d.mode, schematicDisplay::editMode);
    EXPECT_TRUE(records().isEmpty());
}

TEST_F(canvas, dividerIsDrawnWiredAndNamed) {
    place("resistor", 0, 104);
    place("resistor", 0, 0);
    EXPECT_EQ(devices(), (QStringList{"R1", "R2"}));
    d.setWireMode();
    // The upper resistor has its pins at 136 and 72, the lower one at 32 and -32. The wire joins
    // the inner pair, and the ground clicked at (1, -33) goes to the lowest pin.
    click(0, 72);  // a pin
    click(0, 32);  // the next one: complete
    EXPECT_EQ(d.step, 0);
    d.setGroundMode();
    click(1, -33);
    EXPECT_TRUE(records().contains("<Wire 0 72 0 32>"));
    EXPECT_TRUE(records().contains("<Ground 0 -32>"));
    // Ground is node 0, which is also what value() gives by default for a missing point. With -1
    // as the default, an unconnected pin can't pass for a grounded one.
    EXPECT_EQ(d.currentSheet->nodeAtPoint.value({0, -32}, -1), 0);
    EXPECT_EQ(d.currentSheet->nodeAtPoint.value({0, 72}), d.currentSheet->nodeAtPoint.value({0, 32}));

    ASSERT_TRUE(d.canUndo());
    for (int i = 0; i < 4; i++) d.undo();
    EXPECT_FALSE(d.canUndo());
    EXPECT_TRUE(records().isEmpty());
    EXPECT_TRUE(d.modified());
    for (int i = 0; i < 4; i++) d.redo();
    EXPECT_EQ(records().size(), 4);
}

TEST_F(canvas, elementsMoveCopyAndTurnByTheirMenu) {
    place("resistor", 0, 0);
    QStringList told;
    QObject::connect(&d, &schematicDisplay::deviceChanged, [&](QString, QString name) { told += name; });
    move(0, 5);
    ASSERT_TRUE(d.selectedElement);
    // The copy keeps its distance to the pointer: grabbed at (0, 5) and put down at (104, 5), it
    // stands at (104, 0).
    d.copyElementUsed();
    move(104, 5);
    click(104, 5);
    EXPECT_EQ(devices(), (QStringList{"R1", "R2"}));
    EXPECT_EQ(told, QStringList{"R2"});

    move(104, 0);
    d.rotateElementUsed();
    const auto* turned = static_cast<componentPlacement*>(d.currentSheet->findDevicename("R2"));
    EXPECT_EQ(turned->point, QPoint(104, 0));
    EXPECT_EQ(turned->getSnapPoints().first().y(), 0);  // its pins lie beside each other now

    move(104, 0);
    d.deleteElementUsed();
    EXPECT_EQ(devices(), QStringList{"R1"});
    EXPECT_FALSE(d.selectedElement);
}

// A dialog takes the release of the press that opened it.
TEST_F(canvas, selectsAgainWhenThePointerComesFromADialog) {
    place("resistor", 0, 0);
    d.setWireMode();
    // No release follows, as when a dialog opens on the press. No move comes afterwards either:
    // the enter event alone has to find the resistor.
    QTest::mousePress(&d, Qt::LeftButton, {}, pixel(100, 100));
    d.setEditMode();
    QEnterEvent back(pixel(0, 5), pixel(0, 5), pixel(0, 5));
    QApplication::sendEvent(&d, &back);
    EXPECT_TRUE(d.selectedElement);
    QTest::mouseRelease(&d, Qt::LeftButton);  // later tests would go on with it
}

TEST_F(canvas, keysAreAboutWhatLiesUnderThePointer) {
    d.setGroundMode();
    click(0, 0);
    d.setEditMode();
    ASSERT_TRUE(d.selectedElement);
    QKeyEvent switchesLayout(QEvent::KeyPress, 0, {});
    QApplication::sendEvent(&d, &switchesLayout);
    EXPECT_EQ(d.step, 0);
    // Once the pointer has left the canvas, Delete has nothing under it to act on, and the ground
    // stays.
    QEvent leave(QEvent::Leave);
    QApplication::sendEvent(&d, &leave);
    QTest::keyClick(&d, Qt::Key_Delete);
    EXPECT_EQ(records().size(), 1);
}

TEST_F(canvas, regionIsCopiedPastedAndDeleted) {
    place("resistor", 0, 0);
    place("resistor", 50, 0);
    place("capacitor", 300, 0);
    // It holds the resistors at 0 and 50 but not the capacitor at 300. Its middle is (30, 0), and
    // by that it hangs at the pointer: a click at (30, 160) puts the copies 160 higher.
    region({-20, 60}, {80, -60});
    d.copyClipboardRegion();
    ASSERT_TRUE(d.clipboardHasData());
    d.copyRect();
    move(30, 160);
    click(30, 160);
    EXPECT_EQ(devices(), (QStringList{"R1", "R2", "C1", "R3", "R4"}));
    EXPECT_EQ(d.currentSheet->findDevicename("R3")->getPoint().y(), 160);

    d.setModifySaved();
    d.pastClipboard();
    EXPECT_FALSE(d.modified());  // they hang at the pointer
    click(30, 300);
    EXPECT_TRUE(d.modified());
    QStringList names = devices();
    EXPECT_EQ(names.size(), 7);
    EXPECT_EQ(names.removeDuplicates(), 0);

    d.setView(1, 0, 0);
    region({-20, 60}, {80, -60});
    d.deleteRect();
    EXPECT_EQ(devices().size(), 5);
    d.undo();
    EXPECT_EQ(devices().size(), 7);
}

TEST_F(canvas, shapesStandWhereTheyAreClicked) {
    *d.defaultColor = Qt::red;
    d.setRectMode();
    click(1, 2);
    click(30, 41);
    d.setCircleMode();
    click(0, 0);
    click(20, 20);
    d.setArcMode();
    click(0, 0);
    click(10, 0);
    click(0, 10);
    d.setPolygonMode();
    for (QPoint p : {QPoint(0, 0), QPoint(50, 0), QPoint(50, 50)}) click(p.x(), p.y());
    // The middle button closes the polygon with its first point; the place of this click, (10,
    // 90), adds none.
    click(10, 90, {}, Qt::MiddleButton);
    d.setLineMode();
    click(0, 0);
    click(7, 9);
    click(7, 9, Qt::ShiftModifier);
    QStringList found;
    for (const QString& line : records()) found += line.section(" #", 0, 0);
    EXPECT_EQ(found, (QStringList{"<Rect 1 2 30 41", "<Circle 0 0 20 20", "<Arc 0 0 10 0 0 10",
                                  "<Polygon 0 0 50 0 50 50 0 0", "<Line 0 0 7 9"}));
}

TEST_F(canvas, aWireGoesWithItsLastSegment) {
    d.currentSheet->read("<Wire 0 0 100 0 100 100>");
    // Both rounds cut at the same place. After the first the wire still has a record, after the
    // second that is gone too, so no wire without a segment stays behind.
    for (int left : {1, 0}) {
        move(100, 90);
        d.cutElementUsed();
        EXPECT_EQ(records().size(), left);
    }
}

TEST_F(canvas, wiresBranchOffFromBuses) {
    d.currentSheet->read("<Bus 0 -100 0 100>");
    d.setWireMode();
    // The bus gets a vertex at (0, 0) for this wire and another at (0, 50) for the second one,
    // which needs no middle click because it ends on the bus.
    click(1, 0);  // it connects at either end
    click(80, 0);
    click(80, 0, {}, Qt::MiddleButton);
    click(-80, 50);
    click(0, 50);
    EXPECT_EQ(records(), (QStringList{"<Bus 0 -100 0 0 0 50 0 100>", "<Wire 0 0 80 0>", "<Wire -80 50 0 50>"}));

    d.currentSheet->addWireLabel({80, 0})->addParameter("name", "D0");
    d.setLabelNodeMode();
    // The label at its end already calls the wire D0, so the new one takes that name; no answer to
    // a dialog is prepared here.
    click(40, 0);
    EXPECT_EQ(records().last(), "<LabelWire 40 0 D0>");
}

// A pin labelled by mistake gets its own name; what rightly had the old one keeps it, and no second label hides below.
// Whatever meets at (0, 0) shows a dot there: then all lines have a vertex there, by which they connect.
TEST_F(canvas, linesConnectAtEachDotThatIsShown) {
    const auto drawUpright = [this] {
        d.setWireMode();
        click(0, 200);
        click(0, -200);
        click(0, -200, {}, Qt::MiddleButton);
    };
    // Each case has a dot or a crossing at (0, 0) and an action that brings something more there:
    // a wire drawn through it, a wire begun on it, a port set on it, a wire moved from x = 100 to
    // x = 0. Afterwards each wire and bus must have a vertex at that point, not merely pass it.
    const struct {
        const char* records;
        std::function<void()> action;
    } cases[] = {
        {"<Wire -200 0 0 0 200 0>\n<Port 0 0 a>", drawUpright},
        {"<Bus -200 0 0 0 200 0>\n<Wire 0 0 90 90>", drawUpright},
        {"<Wire -200 0 200 0>\n<Wire 0 -200 0 200>",
         [this] {
             d.setWireMode();
             click(0, 0);
             click(0, 60);
         }},
        {"<Wire -200 0 200 0>\n<Wire 0 -200 0 200>",
         [this] {
             // Must exist before the click, since the question is answered while the click is
             // still being handled.
             const whenAsked name([](QDialog* question) { question->accept(); });
             d.setPortMode();
             click(0, 0);
         }},
        {"<Wire -200 0 0 0 200 0>\n<Port 0 0 a>\n<Wire 100 -100 100 100>",
         [this] {
             move(100, 60);
             d.moveElementUsed();
             click(0, 60);
         }},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.records);
        // read() adds to what is there, so each case gets a sheet of its own.
        d.setSheet(d.addSheet()->thisSheet.get());
        d.setView(1, 0, 0);
        d.currentSheet->read(c.records);
        d.updateNetlistConnections();
        c.action();
        d.setEditMode();
        int lines = 0;
        for (const sElement* e : d.currentSheet->elements()) {
            if (!e->isWire() && !e->isBus()) continue;
            lines++;
            EXPECT_TRUE(e->getPoints().contains(QPoint(0, 0))) << e->write().toStdString();
        }
        EXPECT_GE(lines, 2);
    }
}

// What only crosses, such as the end of the stub on the long wire here, does so afterwards as well. Others connect.
TEST_F(canvas, aRegionConnectsOnlyWithWhatItComesTo) {
    // The stub ends at (50, 0) inside the long wire, which has no vertex there, so the two are
    // different nets to begin with.
    const QString crossing = "<Wire 0 0 100 0>\n<Wire 50 0 50 60>\n";
    const char* const leaving = "<Wire 0 -100 60 -100 100 -100>\n<Wire 80 -100 80 -160 20 -160>";
    constexpr auto shift = &schematicDisplay::moveRect, copy = &schematicDisplay::copyRect,
                   turn = &schematicDisplay::rotateRect;
    constexpr std::pair<QPoint, QPoint> all{{-10, -10}, {110, 70}}, left{{-10, -10}, {70, 70}},
        stub{{40, -10}, {50, 100}}, ends{{-10, -170}, {50, -90}};
    // Equal letters mean one net. In the third case the wires move by 50, so the long one ends at
    // (150, 0) inside the upright wire and joins it: a. The stub, now at (100, 0), still only
    // crosses: b. A copy leaves the original too, whose end at (100, 0) meets the copy, and all
    // four points become one net.
    const struct {
        const char* there;
        std::pair<QPoint, QPoint> region;
        void (schematicDisplay::*command)();
        QPoint way;
        pointArray points;
        const char* nets;  // of these points
    } cases[] = {
        {"", all, shift, {0, 200}, {{0, 200}, {50, 200}}, "ab"},
        {"", all, copy, {0, 200}, {{0, 200}, {50, 200}, {0, 0}, {50, 0}}, "abcd"},
        {"<Wire 150 -50 150 50>", all, shift, {50, 0}, {{150, 0}, {150, 50}, {100, 0}}, "aab"},
        {"<Wire 150 -50 150 50>", all, copy, {50, 0}, {{150, 0}, {150, 50}, {50, 0}, {100, 0}}, "aaaa"},
        {"<Wire 100 -50 100 50>", left, shift, {-24, 0}, {{-24, 0}, {26, 0}, {100, 50}}, "abc"},
        {leaving, ends, copy, {0, 200}, {{60, -100}, {80, -160}}, "ab"},
        {"<Wire 200 0 300 0>", stub, shift, {200, 0}, {{250, 60}, {300, 0}, {0, 0}}, "aab"},
        {"<Wire 80 0 80 150>", stub, turn, {}, {{20, 34}, {80, 0}}, "aa"},
    };
    for (const auto& c : cases) {
        d.setSheet(d.addSheet()->thisSheet.get());
        d.setView(1, 0, 0);
        d.currentSheet->read(crossing + c.there);
        d.updateNetlistConnections();
        region(c.region.first, c.region.second);
        (d.*c.command)();
        // What moves hangs at the pointer by the middle of its region. In the first case that is
        // (50, 30), so the click goes to (50, 230). A command that is complete at once, with step
        // 0, needs no click.
        const QPoint centre = middle(c.region.first, c.region.second) + c.way;
        if (d.step > 0) click(centre.x(), centre.y());
        std::string nets;
        QList<int> seen;
        for (QPoint p : c.points) {
            // Nodes are named by their first appearance: 7, 7 and 3 give aab. A point without a
            // node gives a dash; without the -1 it would be taken for node 0.
            const int node = d.currentSheet->nodeAtPoint.value(p, -1);
            if (!seen.contains(node)) seen += node;
            nets += node < 0 ? '-' : char('a' + seen.indexOf(node));
        }
        EXPECT_EQ(nets, c.nets) << &c - cases << records().join(' ').toStdString();
    }
}

// Two pins with a wire each, and a third wire over both: it looks like one line.
TEST_F(canvas, aWireAlongOthersConnectsThem) {
    d.currentSheet->addWire({{-160, 0}, {160, 0}});
    region({-170, -10}, {170, 10});
    d.copyClipboardRegion();
    for (const char* how : {"drawn", "moved", "pasted"}) {
        d.setSheet(d.addSheet()->thisSheet.get());
        d.setView(1, 0, 0);
        d.currentSheet->read("<Wire -96 0 -16 0>\n<Wire 16 0 96 0>\n<Wire 0 -50 0 50>");
        if (*how == 'p') {
            d.pastClipboard();
        } else if (*how == 'd') {
            d.setWireMode();
            click(-160, 0);
            click(160, 0);
            click(160, 0, {}, Qt::MiddleButton);
        } else {
            d.currentSheet->addWire({{-160, 96}, {160, 96}});
            region({-170, 86}, {170, 106});
            d.moveRect();
            click(0, 0);
        }
        const auto netAt = [this](int x, int y) { return d.currentSheet->nodeAtPoint.value({x, y}, -1); };
        // The wire covers the ends of both short ones and so joins them, while the upright one at
        // x = 0 has no end on it and stays a net of its own.
        EXPECT_EQ(netAt(-96, 0), netAt(-160, 0)) << how;
        EXPECT_EQ(netAt(96, 0), netAt(-160, 0)) << how;
        EXPECT_NE(netAt(0, 50), netAt(-160, 0)) << "it only crosses";
    }
}

// A wire has nothing to do with a bus that it only crosses, in one piece or two.
TEST_F(canvas, aWireCrossesTheJointOfABus) {
    const auto line = [this](void (schematicDisplay::*mode)(), QPoint from, QPoint to) {
        (d.*mode)();
        click(from.x(), from.y());
        click(to.x(), to.y());
        if (d.step > 0) click(to.x(), to.y(), {}, Qt::MiddleButton);
    };
    const auto across = [&] { line(&schematicDisplay::setWireMode, {0, 100}, {0, -100}); };
    const auto secondPiece = [&] { line(&schematicDisplay::setBusMode, {200, 0}, {0, 0}); };
    // Two pieces of bus meet at (0, 0), and the wire runs through that point, drawn before the
    // second piece or after it. In neither order may it get a vertex there, so its record keeps
    // two points.
    for (const bool wireFirst : {false, true}) {
        d.setSheet(d.addSheet()->thisSheet.get());
        d.setView(1, 0, 0);
        d.currentSheet->read("<Bus -200 0 0 0>");
        wireFirst ? across() : secondPiece();
        wireFirst ? secondPiece() : across();
        EXPECT_EQ(records().filter("Wire"), QStringList{"<Wire 0 100 0 -100>"}) << wireFirst;
        EXPECT_EQ(records().filter("Bus").size(), 2);
        EXPECT_EQ(d.currentSheet->getBusDots(), pointArray{QPoint(0, 0)});
        EXPECT_EQ(d.currentSheet->getBranchDots(), pointArray());  // it would look as if the wire branched off
    }
}

// A label elsewhere joins its wire to it by that name, perhaps by mistake.
TEST_F(canvas, aNetIsCalledByItsPort) {
    d.currentSheet->read(
        "<Wire 0 0 80 0>\n<Wire 0 100 80 100>\n<Port 0 0 a>\n<LabelWire 80 0 a>\n<LabelWire 80 100 a>");
    d.updateNetlistConnections();
    QString typed = "b";
    const auto type = [&](QDialog* question) {
        static_cast<QInputDialog*>(question)->setTextValue(typed);
        question->accept();
    };
    const auto rename = [&](QPoint at) {
        move(at.x(), at.y());
        // ASSERT_TRUE leaves just this lambda, not the test.
        ASSERT_TRUE(d.selectedElement && d.selectedElement->getPoint() == at);
        const whenAsked answer(type);
        d.setNameElementUsed();
    };
    const auto netOf = [&](QPoint p) { return d.currentSheet->getNodeName(p); };
    const QScopedValueRollback noWindow(setup::showReport, -1);
    const QStringList before = records();
    // Label and port name the same wire, and the port prevails: neither a new name for the label
    // nor a click with the label mode changes the records or adds a step.
    rename({80, 0});
    {
        const whenAsked answer(type);
        d.setLabelNodeMode();
        click(80, 0);
        d.setEditMode();
    }
    EXPECT_EQ(records(), before);
    EXPECT_FALSE(d.canUndo());
    EXPECT_TRUE(errorreport::getLastReport().contains("keeps the name of its port"));
    rename({80, 100});
    EXPECT_EQ(netOf({0, 0}) + netOf({0, 100}), "ab");
    d.undo();

    rename({0, 0});  // the port itself: its net follows
    EXPECT_EQ(records().filter(" b>").size(), 3);
    EXPECT_EQ(netOf({0, 0}) + netOf({0, 100}), "bb");

    d.currentSheet->read("<Wire 0 200 80 200>\n<Port 0 200 b>");  // a copied one: the first keeps its name and net
    d.updateNetlistConnections();
    typed = "c";
    // The new port had joined the net b by its name alone. Renamed, it leaves with its own wire,
    // and the three older names stay.
    rename({0, 200});
    EXPECT_EQ(records().filter(" b>").size(), 3);
    EXPECT_EQ(netOf({0, 0}) + netOf({0, 100}) + netOf({0, 200}), "bbc");
}

TEST_F(canvas, aNetFollowsTheNewNameOfOneLabelOrPort) {
    for (const char* named : {"LabelWire", "Port"})  // of two ports on a wire, the newest tells the name
        for (int x : {0, 80}) {
            d.setSheet(d.addSheet()->thisSheet.get());
            d.setView(1, 0, 0);
            // Three equal names hold two wires together as one net. Renaming at either end of the
            // lower wire must carry the other two names along, or the net would fall apart.
            d.currentSheet->read(QString("<Wire 0 0 80 0>\n<Wire 0 100 80 100>\n<LabelWire 80 100 clk>\n"
                                         "<%1 0 0 clk>\n<%1 80 0 clk>")
                                     .arg(named));
            d.updateNetlistConnections();
            move(x, 0);
            const whenAsked answer([](QDialog* question) {
                static_cast<QInputDialog*>(question)->setTextValue("clock");
                question->accept();
            });
            d.setNameElementUsed();
            EXPECT_EQ(records().filter(" clock>").size(), 3) << named << x;
        }
}

TEST_F(canvas, aPortOfABusKeepsItsNets) {
    const QScopedValueRollback noWindow(setup::showReport, -1);
    // Does one renaming on a new sheet and returns the name of the port and then those of the
    // labels from y = 0 to y = 100. The second bus, at x = 300, is left out.
    const auto names = [&](QPoint at, const char* typed) {
        d.setSheet(d.addSheet()->thisSheet.get());
        d.setView(1, 0, 0);
        d.currentSheet->read(
            "<Bus 0 0 0 50 0 100 0 150>\n<Busport 0 150 D0,D1>\n<Wire 0 0 80 0>\n<LabelWire 80 0 D0>\n"
            "<Wire 0 50 80 50>\n<LabelWire 80 50 D1>\n<Wire 0 100 80 100>\n<LabelWire 80 100 D1>\n"
            "<Bus 300 0 300 50>\n<Busport 300 50 D0>");  // which leads nowhere
        d.updateNetlistConnections();
        for (sElement* e : d.currentSheet->elements())
            if (e->getPoint() == at) d.selectedElement = e;
        const whenAsked answer([&](QDialog* question) {
            static_cast<QInputDialog*>(question)->setTextValue(typed);
            question->accept();
        });
        d.setNameElementUsed();
        QStringList found;
        for (const sElement* e : d.currentSheet->elements())
            if ((e->isWireLabel() || e->isBusport()) && e->getPoint().x() < 300) found.prepend(e->getParameter("name"));
        return found.join(' ');
    };
    // A name that the bus does not have is refused for its only D0 wire, while one of the two D1
    // wires may take it, as D1 still leads somewhere. New names of a port pass to the labels by
    // position, D0 to x; where the port only reorders or drops names, the labels stay.
    EXPECT_EQ(names({80, 0}, "x"), "D0,D1 D0 D1 D1");   // D0 would lead nowhere
    EXPECT_EQ(names({80, 0}, "D1"), "D0,D1 D1 D1 D1");  // another wire of the bus
    EXPECT_EQ(names({80, 100}, "x"), "D0,D1 D0 D1 x");
    EXPECT_EQ(names({0, 150}, "x,D1"), "x,D1 x D1 D1");
    EXPECT_EQ(names({0, 150}, "D1,D0"), "D1,D0 D0 D1 D1");
    EXPECT_EQ(names({0, 150}, "D1"), "D1 D0 D1 D1");
}

// Netlists of a script come to the layout by the thread of the windows.
TEST_F(canvas, aDoubleClickWaitsForAScript) {
    place("resistor", 0, 0);
    place("capacitor", 200, 0);
    move(0, 0);
    QSemaphore isTaken, isPressed;
    // The semaphores fix the order: the script holds the lock before the first click and calls for
    // the thread of the windows only after it. The second click then meets a lock whose owner
    // waits for this very thread. It must serve that call while waiting, or neither goes on.
    std::thread script([&] {
        d.mutexChangeLock();
        isTaken.release();
        isPressed.acquire();
        inGui([] {});
        d.mutexChangeUnlock();
    });
    isTaken.acquire();
    click(200, 0);
    isPressed.release();
    QString edited;
    QTimer user;
    // Runs inside the dialog's own event loop too, where it notes the device and closes the
    // dialog. Without it the second click would not return.
    QObject::connect(&user, &QTimer::timeout, [&] {
        if (QWidget* const menu = QApplication::activePopupWidget()) menu->close();
        auto* const dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget());
        if (!dialog) return;
        edited = d.selected()->getParameter("devicename");
        dialog->reject();
    });
    user.start(0);
    click(200, 0);
    script.join();
    EXPECT_EQ(edited, "C1");
}

// The dialog has the sheet: a paint that has only begun would wait until that has gone.
TEST_F(canvas, aDoubleClickPaintsNothingBehindItsDialog) {
    place("resistor", 0, 0);
    click(0, 0);
    // Made after the first click, so it counts only what the second one causes.
    const QSignalSpy paints(d.paintThread, &paintPixmapThread::timerStart);
    const whenAsked answer([&](QDialog* dialog) {
        EXPECT_EQ(paints.count(), 0);
        dialog->reject();
    });
    click(0, 0);
}

TEST_F(canvas, aClickOnALabelCorrectsIt) {
    for (const char* wire : {"<Wire 0 0 80 0>", "<Wire 0 100 80 100>", "<Wire 0 200 80 200>"})
        d.currentSheet->read(wire);
    for (int y : {0, 100}) d.currentSheet->addWireLabel({80, y})->addParameter("name", "a");
    d.updateNetlistConnections();
    d.setLabelNodeMode();
    // Clicks at x = 80, answers the dialog and returns each label's name with its height, so a0
    // c100 means a at y = 0 and c at y = 100. Sorting makes the order in the sheet irrelevant.
    const auto labels = [&](int y, const char* typed, int button) {
        const whenAsked answer([&](QDialog* question) {
            static_cast<QInputDialog*>(question)->setTextValue(typed);
            question->done(button);
        });
        click(80, y);
        QStringList names;
        for (const sElement* e : d.currentSheet->elements())
            if (e->isWireLabel()) names << e->getParameter("name") + QString::number(e->getPoint().y());
        names.sort();
        return names.join(' ');
    };
    EXPECT_EQ(labels(100, "b", QDialog::Rejected), "a0 a100");
    EXPECT_EQ(labels(109, "c", QDialog::Accepted), "a0 c100");  // on its text
    d.undo();
    EXPECT_EQ(labels(200, "d", QDialog::Rejected), "a0 a100");
    // The cancelled label must not have cut off what can be redone: c comes back at 100, as the
    // next check expects.
    d.redo();  // a label that was cancelled is no step
    EXPECT_EQ(labels(200, "d", QDialog::Accepted), "a0 c100 d200");
    d.undo();
    EXPECT_EQ(records().filter("LabelWire").size(), 2);
}

// What lies on a wire is connected with it, wherever it came down.
TEST_F(canvas, pinsConnectInsideWires) {
    d.currentSheet->read("<Wire -200 -32 200 -32>");
    // The lower pin falls on (0, -32), inside the wire. The ground clicked at x = 100 goes to the
    // grid, 100 / 8 = 12.5 and so 13 * 8 = 104. Both places become vertices, by which the pin is
    // node 0.
    place("resistor", 0, 0);
    d.setGroundMode();
    click(100, -33);
    EXPECT_EQ(d.currentSheet->nodeAtPoint.value({0, -32}, -1), 0);
    EXPECT_TRUE(records().contains("<Wire -200 -32 0 -32 104 -32 200 -32>"));

    d.currentSheet->read("<Bus -200 100 200 100>\n<Busport 50 150 a,b>");
    d.setEditMode();
    move(50, 150);
    d.moveElementUsed();
    click(50, 102);
    EXPECT_EQ(records().filter("Bus"), (QStringList{"<Bus -200 100 50 100 200 100>", "<Busport 50 100 a,b>"}));
}

TEST_F(canvas, aWireKeepsItsNameWhereADeviceComes) {
    for (const char* name : {"LabelWire", "Port"}) {
        d.setSheet(d.addSheet()->thisSheet.get());
        d.setView(1, 0, 0);
        d.currentSheet->read(QString("<Wire 0 100 0 10 0 -100>\n<%1 0 10 out>").arg(name));
        // The pins at 32 and -32 part the wire, or it would short the resistor. The name at y =
        // 10, between them, goes with the upper part, and the lower one has none.
        place("resistor", 0, 0);
        EXPECT_EQ(d.currentSheet->getNodeName({0, 100}), "out");
        EXPECT_EQ(d.currentSheet->getNodeName({0, -100}), "");
    }
}

// But a wire and the end of a bus stay apart.
TEST_F(canvas, aBusConnectsWhatItPasses) {
    d.currentSheet->read("<Busport -100 0 a,b>\n<Bus 0 0 0 80>\n<Wire 100 0 100 80>\n<Wire 150 -80 150 80>");
    d.setBusMode();
    // Vertices appear at the port at -100, the end of the bus at 0 and the end of the wire at 100.
    // At 150 a wire only crosses, so there is none.
    click(-200, 0);
    click(200, 0);
    click(200, 0, {}, Qt::MiddleButton);
    EXPECT_EQ(records().last(), "<Bus -200 0 -100 0 0 0 100 0 200 0>");
    d.setWireMode();
    click(-50, 80);
    click(50, 80);
    click(50, 80, {}, Qt::MiddleButton);
    EXPECT_EQ(records().last(), "<Wire -50 80 50 80>");
}

TEST_F(canvas, devicesCatchTheEndsOfWires) {
    d.currentSheet->addWire({{0, 0}, {0, 100}, {90, 100}});
    // The upper pin is 32 above the middle: at (3, 3) it is near the wire's end (0, 0), which
    // pulls the resistor to (0, -32). For the next one it is at (44, 105), so it goes to 48 on the
    // grid and to the wire at y = 100.
    place("resistor", 3, -29);
    EXPECT_EQ(d.currentSheet->findDevicename("R1")->getPoint(), QPoint(0, -32));
    place("resistor", 44, 73);  // inside the wire, where it gets a vertex
    EXPECT_EQ(d.currentSheet->findDevicename("R2")->getPoint(), QPoint(48, 68));
    move(0, -32);
    d.moveElementUsed();
    move(24, -80);
    click(24, -80, Qt::ControlModifier);  // without the wire
    EXPECT_EQ(d.currentSheet->findDevicename("R1")->getPoint(), QPoint(24, -80));
    d.moveElementUsed();
    move(26, -86);
    EXPECT_EQ(d.points[2], QPoint(24, -88));  // away from where it was, though near
    move(5, -30);
    click(5, -30);
    EXPECT_EQ(d.currentSheet->findDevicename("R1")->getPoint(), QPoint(0, -32));
    move(0, -32);
    d.copyElementUsed();
    // The copy's upper pin at (3, -60) is caught by the lower pin of R1 at (0, -64), which puts
    // the middle at -64 - 32 = -96.
    click(3, -92);  // in series
    EXPECT_EQ(d.currentSheet->findDevicename("R3")->getPoint(), QPoint(0, -96));
    d.setGroundMode();
    click(93, 96);
    const auto& nodes = d.currentSheet->nodeAtPoint;
    for (QPoint p : {QPoint(0, 0), QPoint(48, 100), QPoint(90, 100)}) EXPECT_EQ(nodes.value(p, -1), 0);
}

TEST_F(canvas, aDeviceBecomesAGround) {
    place("resistor", 0, 0);
    // The wire ends at the middle of the resistor, where no pin is. The ground comes to that same
    // place and connects there.
    d.currentSheet->addWire({{0, 0}, {90, 0}});
    d.placeComponent = components::findComponent("ground", "devices");
    move(0, 3);
    d.replaceComponentElementUsed();
    EXPECT_EQ(devices(), QStringList());
    EXPECT_EQ(d.currentSheet->nodeAtPoint.value({90, 0}, -1), 0);
    d.undo();
    EXPECT_EQ(devices(), QStringList("R1"));
}

TEST_F(canvas, aChangedComponentKeepsExactValues) {
    component* twins[2];
    for (component*& c : twins) {
        c = components::addComponent("counter", components::internalLibrary);
        c->readComponent("<Parameter>\n<double f 1>\n</Parameter>\n");
    }
    d.selectedElement = d.currentSheet->addPlacement(twins[0], {0, 0}, {});
    // Seven digits tell whether the value is passed on in full: Qt writes a double with six by
    // default, which would make it 1.23457e+06.
    d.selectedElement->setParameter("f", "1234567");
    d.placeComponent = twins[1];
    d.replaceComponentElementUsed();
    EXPECT_EQ(d.currentSheet->firstElement->thisElement->getDoubleParameter("f"), 1234567);
}

// Others are those of the new component, but for numbers that stand beside the device.
TEST_F(canvas, aChangedComponentHasTheValuesThatTheUserHasSet) {
    place("nmos", 0, 0);
    const auto change = [&](const char* to) {
        d.selectedElement = d.currentSheet->findDevicename("M1");
        d.placeComponent = components::findComponent(to, "devices");
        d.replaceComponentElementUsed();
        return d.currentSheet->findDevicename("M1")->write().section('\n', 1, -3).replace('\n', ' ').toStdString();
    };
    d.currentSheet->findDevicename("M1")->setParameter("LAMBDA", "0.05");
    // LAMBDA stays as it was set, while VTO and KP change to those of the pmos, and back again
    // below.
    EXPECT_EQ(change("pmos"), "devicename=M1 W=10u L=1u VTO=-0.7 KP=50u LAMBDA=0.05");
    d.currentSheet->findDevicename("M1")->setParameter("W", "20u");
    EXPECT_EQ(change("nmos"), "devicename=M1 W=20u L=1u VTO=0.7 KP=100u LAMBDA=0.05");
}

TEST_F(canvas, noBlockHoldsItself) {
    place("resistor", 0, 0);
    sheet* inner = d.currentSheet;
    inner->useAsComponent();
    sheet* outer = d.addSheet()->thisSheet.get();
    outer->sheetName = "outer";
    d.setSheet(outer);
    d.setPlaceComponentMode(inner->subComponent);
    click(0, 0);
    outer->useAsComponent();
    move(0, 3);
    d.setEditMode();
    d.selectedElement = outer->findDevicename("sub1");
    ASSERT_TRUE(d.selectedElement);
    d.copyClipboardElement();

    d.setSheet(inner);
    // Inside the inner sheet both components would close a circle, its own directly and the outer
    // one by way of sub1. Each is tried by placing and by replacing R1, and the paste below is a
    // third way. R1 must stay the only device.
    for (component* c : {inner->subComponent, outer->subComponent}) {
        d.setPlaceComponentMode(c);
        click(200, 0);
        d.setEditMode();
        move(0, 3);
        d.replaceComponentElementUsed();
    }
    d.pastClipboard();
    EXPECT_EQ(devices(), QStringList("R1"));
    EXPECT_EQ(inner->findDevicename("R1")->getParameter("R"), "1k");
}

// They lie in any order: nets go by their names. Where these are others, they follow in their order. Where there are
// fewer, none takes the net of one that is gone.
TEST_F(canvas, aBlockKeepsTheNetsOfItsPins) {
    sheet* const top = d.currentSheet;
    const auto block = [&](const QStringList& ports) {
        sheet* const s = d.addSheet()->thisSheet.get();
        s->sheetName = ports.join(u'_');
        s->addPlacement("resistor", "devices", {0, 0}, {});
        for (qsizetype i = 0; i < ports.size(); i++) s->addPort({int(100 * i), 100}, ports[i]);
        s->useAsComponent();
        return s->subComponent;
    };
    const auto nets = [&] {
        std::string found;
        for (const auto& pin : d.currentSheet->netlist.devices[0].connections)
            found += (pin.name + '=' + d.currentSheet->netlist.getNodeName(pin.node) + ' ').toStdString();
        return found;
    };
    // Counts the different nodes at the labels: five for the pins and two for the crossing wires.
    // Fewer than 7 would mean that a change had joined two nets.
    const auto namedNets = [&] {
        QSet<int> nodes;
        for (const sElement* e : d.currentSheet->elements())
            if (e->isWireLabel()) nodes += d.currentSheet->nodeAtPoint.value(e->getPoint());
        return nodes.size();
    };
    component* const nand = block({"a", "b", "y", "vdd", "gnd"});
    // The first block has the same names in capitals and another order, so its pins find their
    // nets by name. In the second, gnd and vdd are found that way, and in1, in2 and q take what is
    // left in order: a, b and y. The third has no pins for b, vdd and gnd, and its two must not
    // take those nets.
    const std::pair<component*, const char*> others[] = {
        {block({"GND", "A", "VDD", "B", "Y"}), "Y=y B=b VDD=vdd A=a GND=gnd "},
        {block({"in1", "in2", "q", "gnd", "vdd"}), "vdd=vdd gnd=gnd q=y in2=b in1=a "},
        {block({"y", "a"}), "a=a y=y "}};
    d.setSheet(top);
    top->addPlacement(nand, {0, 0}, {});
    for (const sElement* pin : nand->getSymbol()->elements()) {
        if (!pin->isPort()) continue;
        const QPoint p = pin->getPoint(), end(3 * p.x(), p.y());
        top->addWire({p, end});
        top->addWireLabel(end)->addParameter("", pin->getParameter("name"));
    }
    for (const int x : {-66, 66}) {  // across the wires of the pins
        top->addWire({{x, -100}, {x, 100}});
        top->addWireLabel({x, 100})->addParameter("", QString::number(x));
    }
    top->rebuildNetList();
    for (const auto& [c, wanted] : others) {
        for (const bool isMirrored : {false, true}) {
            // The first round replaces the block, the second mirrors what took its place, so the
            // placement is fetched anew each time. The two undos below bring the first block back
            // for the next case.
            d.selectedElement = d.currentSheet->netlist.devices[0].placement;
            d.placeComponent = c;
            isMirrored ? d.mirrorElementUsed() : d.replaceComponentElementUsed();
            EXPECT_EQ(nets(), wanted);
            EXPECT_EQ(namedNets(), 7);
        }
        d.undo();
        d.undo();
    }

    // A pin has come to where the wire of one leads that is gone.
    component *const few = block({"in", "a"}), *const many = block({"a", "b", "c", "d"});
    sheet* const other = d.addSheet()->thisSheet.get();
    d.setSheet(other);
    other->addPlacement(few, {0, 0}, {});
    place("resistor", -200, -200);
    place("resistor", 200, 200);
    d.setWireMode();
    // The wires lead from the pins of the small block to the upper pin of one resistor, -200 + 32
    // = -168, and the lower pin of the other, 200 - 32 = 168. The larger block must not join these
    // two nets.
    for (const QPoint p : {QPoint(-50, 0), {-200, -168}, {50, 0}, {200, 168}}) click(p.x(), p.y());
    d.selectedElement = other->netlist.devices.last().placement;
    d.placeComponent = many;
    d.replaceComponentElementUsed();
    EXPECT_NE(other->nodeAtPoint.value({-200, -168}), other->nodeAtPoint.value({200, 168}));
}

TEST_F(canvas, aCopiedBlockMayGetAnotherName) {
    sheet *const block = d.currentSheet, *const top = d.addSheet()->thisSheet.get();
    const auto name = [this](sheet* s, const char* to) {
        s->sheetName = to;
        d.updateNetlist();
    };
    name(block, "inv");
    block->useAsComponent();
    d.setSheet(top);
    // The clipboard takes the block while it is called inv. Then it is renamed and another sheet
    // gets that name; the paste must follow the block and not the name, which makes two placements
    // of it.
    d.selectedElement = top->addPlacement(block->subComponent, {0, 0}, {});
    d.copyClipboardElement();
    name(block, "buf");
    sheet* const other = d.addSheet()->thisSheet.get();
    name(other, "inv");
    other->useAsComponent();
    d.pastClipboard();
    click(200, 0);
    EXPECT_EQ(placementsOf(block->subComponent, d).size(), 2);
}

// A script may delete what the user has under the pointer, or at it.
TEST_F(canvas, forgetsAnElementThatOthersRemoved) {
    place("resistor", 0, 0);
    move(0, 3);
    sElement* const gone = d.selectedElement;
    ASSERT_TRUE(gone);
    d.moveElementUsed();
    // The element goes in the middle of its move, under the lock that a script would hold. The
    // editor must drop its pointer to it, as the calls below would otherwise use an element that
    // is gone.
    d.mutexChangeLock();
    d.currentSheet->deleteElement(gone);
    d.mutexChangeUnlock();
    EXPECT_FALSE(d.selected());
    d.rotateElementUsed();
    d.copyClipboardElement();
    click(0, 50);
    d.grab();
}

TEST_F(canvas, gridAndDirections) {
    // Multiples of 8, with halves away from zero: 4 goes to 8 and -4 to -8, 12 to 16, but 3 to 0.
    for (auto [from, to] : {std::pair(4, 8), {-4, -8}, {3, 0}, {-3, 0}, {12, 16}, {-13, -16}})
        EXPECT_EQ(schematicDisplay::raster({from, 0}).x(), to);
    EXPECT_EQ(drawingField::perpendicular({10, 3}, {0, 0}), QPoint(10, 0));
    EXPECT_EQ(drawingField::perpendicular({3, 10}, {0, 0}), QPoint(0, 10));
    EXPECT_EQ(drawingField::perpendicular({5, 5}, {0, 0}), QPoint(5, 0));
}

TEST_F(canvas, zoomKeepsThePointUnderThePointer) {
    // A turn of 120 is one notch of a common wheel. Afterwards the 120 pixels from 600 to 720 are
    // 100 units, a factor of 1.2, while the point at 600 stays.
    const QPoint before = d.getDUnits({600, 100});
    QWheelEvent turn(QPointF(600, 100), d.mapToGlobal(QPointF(600, 100)), {}, {0, 120}, {}, {}, Qt::NoScrollPhase,
                     false);
    QCoreApplication::sendEvent(&d, &turn);
    EXPECT_EQ(d.getDUnits({600, 100}), before);
    EXPECT_EQ(d.getDUnits({720, 100}).x(), before.x() + 100);
    d.scaleFull();  // an empty sheet
    EXPECT_EQ(d.getDUnits({400, 300}), QPoint(-1, -1));
}

TEST_F(canvas, blocksAndTextsFitIntoTheView) {
    d.currentSheet->read("<Port 0 0 " + QString(60, 'w') + ">");
    d.scaleFull();
    // The right border must lie beyond the name: 360 is 6 units for each of 60 letters, 800 a
    // little more than 13 for the wider characters.
    EXPECT_GT(d.getDUnits({800, 300}).x(), 360);
    d.currentSheet->read("<Port 0 0 " + QString(60, u'電') + ">");
    d.scaleFull();
    EXPECT_GT(d.getDUnits({800, 300}).x(), 800);

    component* block = components::addComponent("largeblock", components::internalLibrary);
    block->readComponent("<Symbol>\n<Port -400 0 a>\n<Text 0 900 wire " + QString(60, 'w') + ">\n</Symbol>");
    d.currentSheet->addPlacement(block, {0, 0}, {});
    d.scaleFull();
    EXPECT_LT(d.getDUnits({0, 0}).x(), -400);
    EXPECT_GT(d.getDUnits({0, 0}).y(), 900);
    EXPECT_GT(d.getDUnits({800, 600}).x(), 400);
    EXPECT_LT(d.getDUnits({800, 600}).y(), 0);
}

// At any scale, and turned as the symbol around it is.
TEST_F(canvas, whatIsHighlightedCoversTheNameThatIsDrawn) {
    layers::calLayerColor();
    sheet& s = *d.currentSheet;
    s.addPort({0, 0}, "OUTPUT");
    s.addWireLabel({0, 0})->addParameter({}, "NET12");
    s.addText({0, 0}, Qt::red, "A TEXT");
    // The element is drawn into one picture and highlighted over plain paper in another, and both
    // must agree pixel by pixel: lacking counts what was drawn but not marked, stray what was
    // marked but not drawn.
    for (const sElement* e : s.elements())
        for (double scale : {1.0, 1.37, 5.0, 12.0})
            for (double angle : {0, 90, 180}) {
                if (angle != 0 && !e->isText()) continue;  // only its symbol is turned
                strans view;
                view.translate(300, 200);
                view.setMirror_x();
                view.rotate(angle);
                view.scale(scale);
                raziveImage picture(598, 398);
                picture.setDrawTrans(view);
                e->paint(picture.painter.get());
                QImage over(600, 400, QImage::Format_RGB32);
                over.fill(setup::backgroundColor);
                QPainter painter(&over);
                e->paintHighlighted(&painter, view);
                int letters = 0, lacking = 0, stray = 0;
                for (int y = 20; y < 380; y++)
                    for (int x = 20; x < 580; x++) {
                        if (QRect(294, 194, 13, 13).contains(x, y)) continue;  // the dot of a port
                        const QRgb paper = setup::backgroundColor.rgb();
                        const bool isDrawn = (picture.buffer.pixel(x, y) | 0xFF000000) != paper;
                        const bool isMarked = over.pixel(x, y) != paper;
                        letters += isDrawn;
                        lacking += isDrawn && !isMarked;
                        stray += isMarked && !isDrawn;
                    }
                // Two empty pictures would agree as well, so there must be letters at all.
                EXPECT_GT(letters, 50);
                EXPECT_EQ(lacking + stray, 0) << e->write().toStdString() << scale << ' ' << angle;
            }
}
