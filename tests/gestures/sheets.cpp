/*
 * Plays mouse and key scripts on a schematic window and compares the records of the sheet, the
 * status line and the view with what is expected. Rows of a table feed one parameterized test: it
 * reads the records that a row starts from, fixes the view, plays the steps and compares. Separate
 * tests follow for what a row can't express, such as pictures taken in the middle of a move, drags
 * out of the component list, signals to the layout and files on disk. The view is set before
 * clicks on the sheet, because the scripts give positions in sheet units.
 */
#include "app/project.h"
#include "components/components.h"
#include "hand.h"
#include "setup/setup.h"

#include <QListWidget>
#include <QTemporaryDir>
#include <gmock/gmock.h>

// What everybody does daily in the schematic window: one row each.

namespace {

// Rows are filled by position. The defaults let short rows stop early, but a row that needs
// records in before has to spell out status and movesView as well.
struct gesture {
    const char* name;
    const char* steps;   // see hand.h; a pixel is a unit, and 0,0 is in the middle
    const char* shapes;  // afterwards; a star stands behind the element under the pointer
    const char* status = "";
    bool movesView = false;
    const char* before = "";  // records of what is on the sheet
};

// GoogleTest finds this function by its name and signature and prints a row by its name in
// reports, instead of its bytes.
void PrintTo(const gesture& g, std::ostream* out) { *out << g.name; }

// The opening tags are macros because the compiler joins neighbouring string literals. The same
// text thus serves as input, with properties and a closing tag behind it, and in the expected
// lists, where just the opening tag is shown.
#define R1 "<Component 0 0 0 0 0 0 resistor devices>"
#define R2 "<Component 100 -100 0 0 0 0 resistor devices>"
#define RESISTORS R1 "\ndevicename=R1\nR=1k\n</Component>" R2 "\ndevicename=R2\nR=1k\n</Component>"
// For rows that start with nothing but the two resistors. Rows that add wires, lines or labels use
// the macro, since a pointer can't be joined with a literal.
const char* const resistors = RESISTORS;

// What is around R1, by the menu that a drag opens.
#define COPY "-50,60>50,-60 Down Down Down Down Down Down Return "
// One entry further down the menu than COPY, so a new entry above them shifts both. The blank at
// the end separates the steps when the macros are joined with others.
#define PASTE "-50,60>50,-60 Down Down Down Down Down Down Down Return "

// Expected records are listed with the newest or last changed first. In movesACornerAlone the
// frame takes the corner at 100,0 and moves it to 124,24. The ends at 0,0 and 200,100 stay, so the
// upright leg comes to x = 124, the level one to y = 24, and a new piece from 0,0 to 0,24 joins it
// to its old end. The next row has extra points at 50,0 and 100,50 in the same legs and has to
// give the same result.
const gesture daily[] = {
    {"drawsAWire", "W 0,0 96,0 m96,0 Esc", "<Wire 0 0 96 0> *"},
    {"connectsAPinAroundACorner", "W 0,-32 100,-68 Esc", "<Wire 0 -32 100 -32 100 -68>; " R2 " *; " R1, "", false,
     resistors},
    {"seesCopiesBesideTheirOriginals", COPY PASTE "304,0", "<Component 304 0 0 0 0 0 resistor devices> *; " R2 "; " R1,
     "", false, resistors},
    {"dropsCopiesThatHangAtThePointer", COPY PASTE "o300,0 Esc o100,-100", R2 " *; " R1, "", false, resistors},
    {"deletesWhatLiesUnderThePointer", "o0,5 Del", R2, "", false, resistors},
    {"keepsWhatIsBeingMoved", "-50,60>50,-60 Down Return o0,50 Del Esc o100,-100", R2 " *; " R1, "", false, resistors},
    {"keepsWhatWasCopiedWhileTheCopyHangs", "o0,5 Ctrl+C Ctrl+V r300,0 Del Esc 304,0",
     "<Component 304 0 0 0 0 0 resistor devices> *; " R2 "; " R1, "", false, resistors},
    {"deletesWhatADragGoesAround", "-50,60>50,-60 Del", R2 " *", "", false, resistors},
    {"copiesAndPastesByKeys", "o0,5 Ctrl+C Ctrl+V 304,0", "<Component 304 0 0 0 0 0 resistor devices> *; " R2 "; " R1,
     "", false, resistors},
    {"pastesBetweenWires", "o0,5 Ctrl+C W o100,-100 Del Ctrl+V 304,0",
     "<Component 304 0 0 0 0 0 resistor devices> *; " R2 "; " R1, "", false, resistors},
    {"keepsWhatIsOutOfView", "Right Right Right Right Del", R2 "; " R1, "", true, resistors},
    {"saysWhereANameBelongs", "A 300,300", R2 "; " R1, "Click a wire or a pin.", false, resistors},
    {"deletesTheLongWireUnderThePointer", "50,120 Del", R2 "; " R1, "", false, RESISTORS "<Wire -400 120 400 120>"},
    {"deletesTheDeviceWhoseValueIsUnderThePointer", "o36,-6 Del", R2 "; <Wire 60 32 60 -32>", "", false,
     "<Component 0 0 20 16 0 0 resistor devices>\ndevicename=R1\nR=10k\n</Component>" R2
     "\ndevicename=R2\nR=1k\n</Component><Wire 60 32 60 -32>"},
    {"deletesTheWireAlongATransistor", "o-30,16 Del o0,5 o-32,2 Del", "", "", false,
     "<Component 0 0 20 16 0 0 nmos devices>\ndevicename=M1\n</Component><Wire -32 0 -32 32 16 32>"},
    {"movesACornerOfADrawing", "-50,60>50,-60 #Move 48,-36",
     "<Line -200 0 48 -36 0 200 #ff0000>; " R2 "; <Component 48 -36 0 0 0 0 resistor devices> *", "", false,
     RESISTORS "<Line -200 0 0 0 0 200 #ff0000>"},
    {"movesADeviceByLittleMoreThanItsHeight", "r0,0 #Move 3,72", R2 "; <Component 0 72 0 0 0 0 resistor devices> *", "",
     false, resistors},
    {"leavesALabelOnAPinThatStays", "-50,60>110,-80 #Move 30,26",
     "<LabelWire 100 -68 a>; " R2 "; <Component 0 40 0 0 0 0 resistor devices> *", "", false,
     RESISTORS "<LabelWire 100 -68 a>"},
    {"movesACornerAlone", "80,20>120,-20 #Move 124,24", "<Wire 0 0 0 24 124 24 124 100 200 100> *", "", false,
     "<Wire 0 0 100 0 100 100 200 100>"},
    {"movesALegInTwoPiecesAsOne", "80,20>120,-20 #Move 124,24", "<Wire 0 0 0 24 124 24 124 100 200 100> *", "", false,
     "<Wire 0 0 50 0 100 0 100 50 100 100 200 100>"},
    {"movesALabelThatIsOnNothing", "-20,20>20,-20 #Move 48,24", "<LabelWire 48 24 a> *", "", false,
     "<LabelWire 0 0 a>"},
    {"editsWhatLiesUnderThePointerAfterEscape", "o0,5 W Esc", R2 "; " R1 " *", "", false, resistors},
};

struct sheets : testing::TestWithParam<gesture> {};

TEST_P(sheets, does) {
    const gesture& g = GetParam();
    SCOPED_TRACE(g.steps);
    const QPointer<schematic> window = project::newSchematic();
    hand user(window);
    // The records are read before the view is set and noted, so whatever reading does to the view
    // can't count as a movement by the steps.
    window->drawing->currentSheet->read(g.before);
    window->drawing->setView(1, 0, 0);
    const std::string view = user.view();
    user(g.steps);
    EXPECT_EQ(user.shapes(), g.shapes);
    EXPECT_EQ(user.status(), g.status);
    // Works both ways: a view that moves unasked fails, and so does one that stays although the
    // row expects a movement.
    EXPECT_EQ(user.view() != view, g.movesView) << view << " became " << user.view();
    delete window;
}

// Placing goes on after a click, so the second half of a double click could put another device on
// top of the first. The click at 104,0 shows that the mode is still on afterwards.
TEST(sheetDevices, areOneForADoubleClick) {
    const QPointer<schematic> window = project::newSchematic();
    hand user(window);
    window->drawing->setView(1, 0, 0);
    window->drawing->setPlaceComponentMode(components::findComponent("resistor", "devices"));
    user("0,0x2 104,0 Esc");
    EXPECT_EQ(user.shapes(),
              "<Component 104 0 20 16 0 0 resistor devices> *; <Component 0 0 20 16 0 0 resistor devices>");
    delete window;
}

// Wires between them have no small steps then, however large the sheet is shown. Corners stay where they were clicked.
TEST(sheetDevices, lineUpWithOthersOrComeToTheGrid) {
    const QPointer<schematic> window = project::newSchematic();
    hand user(window);
    // This device lies off the grid on purpose, at y = 3. The click at 61,4 gives 64,3: x goes to
    // the next multiple of 8, while y takes the 3 of the neighbour. The ground, clicked at 101,-51
    // with nothing near to line up with, comes to 104,-48. The wire keeps 133,-51 and 133,-3 as
    // clicked.
    window->drawing->currentSheet->read("<Component 0 3 20 16 0 0 resistor devices>");
    window->drawing->setView(4, 0, 0);
    window->drawing->setPlaceComponentMode(components::findComponent("resistor", "devices"));
    user("61,4 G 101,-51 W 133,-51 m133,-3 Esc");
    EXPECT_EQ(user.shapes(),
              "<Wire 133 -51 133 -3> *; <Ground 104 -48>; <Component 64 3 20 16 0 0 resistor devices>; "
              "<Component 0 3 20 16 0 0 resistor devices>");
    delete window;
}

// The next click makes them.
TEST(sheetDevices, showTheWiresThatFollow) {
    // Both ways to begin a move, at the device itself and by a frame around it, have to show the
    // same preview.
    for (const char* steps : {"r0,0 #Move o96,0", "-50,60>50,-60 #Move o96,0"}) {
        const QPointer<schematic> window = project::newSchematic();
        hand user(window);
        schematicDisplay& d = *window->drawing;
        d.currentSheet->read(R1 "\n</Component><Wire 0 100 0 32>");
        d.setView(1, 0, 0);
        user(steps);
        // Taken while the device still hangs at the pointer. After the click below, the wire would
        // be there anyway and prove nothing about the preview.
        const QImage picture = d.grab().toImage();
        // Turns a place on the sheet into a pixel of the picture. At scale 1 with 0,0 in the
        // middle, 48,65 is 48 to the right and 65 above the centre; y is negated as it grows
        // downwards in a widget, and the ratio accounts for screens with more pixels per unit.
        const auto isLit = [&](QPoint p) {
            const QPoint pixel = (d.rect().center() + QPoint(p.x(), -p.y())) * d.devicePixelRatio();
            return QColor(picture.pixel(pixel)) == setup::highlightColor;
        };
        user("96,0");
        EXPECT_THAT(user.shapes(), testing::HasSubstr("<Wire 0 100 0 66 96 66 96 32>"));
        // The level piece of the wire lies at y = 66, halfway between the pin at 32 and the far
        // end at 100, and 48 is its middle. The rows beside it are accepted too, as rounding may
        // shift the line by a pixel.
        EXPECT_TRUE(isLit({48, 65}) || isLit({48, 66}) || isLit({48, 67})) << steps;
        delete window;
    }
}

// What they pass on their way isn't chosen, and where they are dropped they are placed once.
TEST(sheetDevices, areDraggedOutOfTheirList) {
    const QPointer<schematic> window = project::newSchematic();
    hand user(window);
    window->drawing->setView(1, 0, 0);
    auto* const list = window->findChild<QListWidget*>("componentList");
    const auto placeOf = [list](const char* name) {
        return list->visualItemRect(list->findItems(name, Qt::MatchExactly)[0]).center();
    };
    // Presses on a name, moves over "ground" and on to end, then releases. All events go to the
    // list's viewport, even for places outside it, as they do for a widget that holds the mouse
    // during a drag. The check at the end fails if the entry passed on the way became the current
    // one.
    const auto drag = [&](const char* name, QPoint end) {
        QTest::mousePress(list->viewport(), Qt::LeftButton, {}, placeOf(name));
        for (QPoint place : {placeOf("ground"), end}) {
            // Built by hand because the move has to report the left button as held, and
            // QTest::mouseMove has no parameter for that.
            QMouseEvent move(QEvent::MouseMove, place, list->viewport()->mapToGlobal(place), Qt::NoButton,
                             Qt::LeftButton, {});
            QApplication::sendEvent(list->viewport(), &move);
        }
        QTest::mouseRelease(list->viewport(), Qt::LeftButton, {}, end);
        EXPECT_EQ(list->currentItem()->text(), name);
    };
    // Gives a place on the sheet in the coordinates of the list's viewport, by way of the screen,
    // since drag sends its events there.
    const auto onSheet = [&](int x, int y) {
        const QPoint middle = window->drawing->rect().center();
        return list->viewport()->mapFromGlobal(window->drawing->mapToGlobal(middle + QPoint(x, -y)));
    };
    drag("diode", placeOf("ground"));  // never there: the next click places it
    user("0,0 Esc");
    drag("resistor", onSheet(160, 0));
    drag("capacitor", onSheet(240, 0));
    // If a drop left its device hanging at the pointer, these clicks would show it as a further
    // component in the records.
    user("W 0,-100 m200,-100 Esc");
    EXPECT_EQ(user.shapes(),
              "<Wire 0 -100 200 -100> *; <Component 240 0 20 16 0 0 capacitor devices>; "
              "<Component 160 0 20 16 0 0 resistor devices>; <Component 0 0 20 16 0 0 diode devices>");
    delete window;
}

// The layout would begin to route, and draw with the next click there.
TEST(sheetDevices, areShownInTheLayoutByAClickOnly) {
    const QPointer<schematic> window = project::newSchematic();
    hand user(window);
    window->drawing->currentSheet->read(resistors);
    window->drawing->setView(1, 0, 0);
    QStringList shown;
    // The lambda keeps a reference to shown, which is declared before it and outlives the window's
    // signals, as the window is deleted inside the test.
    QObject::connect(window->drawing, &schematicDisplay::processDevice,
                     [&](const QString&, const QString& device) { shown += device; });
    // A frame around R1 selects it and the click afterwards hits empty sheet. Neither may tell the
    // layout anything.
    user("-50,60>50,-60 Esc -150,120");
    EXPECT_EQ(shown, QStringList());
    user("0,5 100,-95");
    EXPECT_EQ(shown, QStringList({"R1", "R2"}));
    // R2 was clicked last, so it is the selected one. Its label moves away from the symbol, and a
    // click 75 to the right of its centre then has to count for the device.
    window->drawing->selected()->moveLabel({60, 16});
    user("175,-105");  // on its value
    EXPECT_EQ(shown, QStringList({"R1", "R2", "R2"}));
    shown.removeLast();
    // Another device comes under the pointer, which rests: a click is about that one.
    user("0,5");
    // With 100,-100 in the middle, sheet position 100,-95 is the same pixel that 0,5 was before.
    // The pointer doesn't move between the clicks, so a device remembered from the last movement
    // would wrongly give R1.
    window->drawing->setView(1, 100, -100);
    user("100,-95");
    EXPECT_EQ(shown, QStringList({"R1", "R2", "R1", "R2"}));
    delete window;
}

TEST(sheetFiles, keepWhatTheyHaveUnlessAsked) {
    const QTemporaryDir folder;
    const QString a = folder.filePath("a.mwx");
    const QPointer<schematic> window = project::newSchematic();
    hand user(window);
    // Saves the design under two names in turn, so that a.mwx exists on disk when the window, by
    // then working under b.mwx, opens it.
    for (const char* name : {"a.mwx", "b.mwx"}) {
        window->setFileName(folder.filePath(name));
        user("W 0,0 96,0 m96,0 Esc S");
    }
    window->open(a);
    // Reads the file anew at each call, so the comparison is about what is on disk and not what
    // the window holds.
    const auto content = [&a] {
        QFile file(a);
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    };
    const QByteArray before = content();
    // Return accepts the preselected answer to the question that S brings up. That has to be the
    // one which leaves the file alone.
    user("W 0,50 96,50 m96,50 Esc S Return");
    EXPECT_EQ(user.status(), "Saving aborted. To change a.mwx alone, choose Close Design and open it again.");
    EXPECT_EQ(content(), before);
    window->saveNetList(folder.filePath("a.cir"), "spice");
    EXPECT_EQ(user.status(), "Netlist saved as spice: a.cir");
    user("Shift+S Esc");
    EXPECT_EQ(user.status(), "Saving aborted.");
    delete window;
}

TEST(sheetFiles, tellThatTheyWereSaved) {
    const QTemporaryDir folder;
    const QPointer<schematic> window = project::newSchematic();
    hand user(window);
    window->setFileName(folder.filePath("amp.mwx"));
    // The second round changes the sheet and saves again under the same name: the message has to
    // appear again, and the modified mark has to be gone again.
    for (const char* steps : {"W 0,0 96,0 m96,0 Esc S", "W 0,50 96,50 m96,50 Esc S"}) {
        user(steps);
        EXPECT_EQ(user.status(), "File amp.mwx saved");
        EXPECT_FALSE(window->drawing->modified());
    }
    delete window;
}

// The names become part of the test names, so GoogleTest needs them to be unique and made of
// letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(daily, sheets, testing::ValuesIn(daily), [](const auto& row) { return row.param.name; });

}  // namespace
