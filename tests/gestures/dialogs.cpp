/*
 * Opens the dialogs of commands, types into them and compares what the commands record as macro
 * text, or the state they leave in the drawing. The fixture makes a window with one selected box
 * and a prepared layer table, and starts recording at the end of its setup. From then on after()
 * is the way through: it queues a command, sends the keys to the dialog that appears, and takes
 * the recorded text out again, so that several commands can follow one another in the same window.
 */
#include "app/commands.h"
#include "app/project.h"
#include "drc/drc.h"
#include "formats/layerNames.h"
#include "hand.h"

#include <QTemporaryDir>

// What one types into the dialogs of commands, without a look at which field has the keyboard.

namespace {

// The box "1" and a cell that nothing places. Layer 3 is called metal, and 64 and 500 are disabled.
struct dialogs : testing::Test {
    dialogs() {
        layers::num[2].setName("poly");
        layers::num[3].setName("metal");
        for (int n : {64, 500}) layers::num[n].disable();
        drawing->addCell("unplaced")->addText(2, {0, 0}, "a");
        drawing->currentCell->addBox(0, 0, 3000, 2000, 1);
        user("Space");  // selects it
        // Recording begins after the setup, and the text is emptied as well, so that the first
        // call of after() returns nothing but the record of its own command.
        drawing->startMacroRecording();
        drawing->macroText.clear();
    }
    ~dialogs() override {
        // The window is held by a QPointer, which turns null if closing has destroyed the window
        // already; the delete then does nothing.
        project::closeRazive(window);
        delete window;
    }

    // What the command has recorded: nothing where the dialog stays, which "Esc" closes.
    std::string after(void (razive::*command)(), const char* keys) {
        return after([=, this] { (window->*command)(); }, keys);
    }
    std::string after(const std::function<void()>& command, const char* keys) {
        // Queued and not called directly, because a dialog that waits for its answer would keep
        // the call from returning before a key could be sent. The command starts once events are
        // processed while the keys are played.
        QTimer::singleShot(0, window, command);
        user(keys);
        // Taking the text also empties it for the next call. The prefix and the line breaks are
        // cut off, so "razive->drawing->flat();" with its line break is compared as "flat();".
        return std::exchange(drawing->macroText, {})
            .remove(QRegularExpression("razive->drawing->(currentCell->)?|\n"))
            .toStdString();
    }

    // Members are built in this order and destroyed in reverse. The table is therefore there
    // before the window and outlives it, and the window exists before the two members below take
    // it.
    const keptLayers table;
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user{window};
    drawingField* const drawing = window->drawing;
};

}  // namespace

// A layer may be typed as its number, its name or the beginning of its name: 'met' finds layer 3,
// 'metro' finds nothing until two Backspaces leave 'met'. An emptied field, 2000 and the disabled
// layers 64 and 500 are turned down as the layer to work on, while mapLayer takes 500 as its
// target.
TEST_F(dialogs, takeTheLayerThatIsTyped) {
    const struct {
        void (razive::*command)();
        const char *keys, *recorded;
    } cases[] = {
        {&razive::moveLayer, "'2' Return", "moveToLayerSelect(2);"},
        {&razive::moveLayer, "'metal' Return", "moveToLayerSelect(3);"},
        {&razive::moveLayer, "'met' Return", "moveToLayerSelect(3);"},
        {&razive::moveLayer, "'metro' Return Esc", ""},
        {&razive::moveLayer, "'metro' Backspace Backspace Return", "moveToLayerSelect(3);"},
        {&razive::moveLayer, "Tab 'metal' Return", "moveToLayerSelect(3);"},
        {&razive::moveLayer, "Tab 'metro' Return Esc", ""},
        {&razive::moveLayer, "Tab 'metro' Tab Return Esc", ""},
        {&razive::moveLayer, "Backspace Return Esc", ""},
        {&razive::moveLayer, "'64' @OK '5' @OK", "moveToLayerSelect(5);"},
        {&razive::copyLayer, "'metal' Return", "copySelect();moveToLayerSelect(3);"},
        {&razive::deleteLayer, "'500' Return Esc", ""},
        {&razive::deleteLayer, "'2000' Return Esc", ""},
        {&razive::deleteLayer, "'metal' Return", "deleteLayer(3);"},
        {&razive::separateSelect, "'2000' Return Esc", ""},
        {&razive::separateSelect, "'metal' Return", "detachHolesSelect(3,1);"},
        {&razive::separateSelect, "'metal' Tab '-' Return", "detachHolesSelect(3,-1);"},
        {&razive::booleanOnLayer, "'2000' Tab Tab '2' Return Esc", ""},
        {&razive::mapLayer, "'2000' Return Esc", ""},
        {&razive::mapLayer, "'metal' Tab '500' Return", "{ layerTranslator t; t.mapLayer(3,500); mapLayer(&t);}"},
        {&razive::mapLayer, "'met' Tab 'pol' Return", "{ layerTranslator t; t.mapLayer(3,2); mapLayer(&t);}"},
        {&razive::mapLayer, "'3' Tab Tab '2' Return", "{ layerTranslator t; t.mapLayer(3,2); mapLayer(&t);}"},
        {&razive::layerDensity, "'2000' Return Esc", ""},
        {&razive::selectLabeledShapes, "'metal' Return", "selectLabeledShapesOnLayer(3,\"\",1);"},
    };
    // The rows share one window and cell, so a command works on what the rows before it have left.
    // Adding a row in the middle can change what the later ones find.
    for (const auto& [command, keys, recorded] : cases) EXPECT_EQ(after(command, keys), recorded) << keys;

    const auto check = [this] { window->drcTool->askAndCheck(commands::minimumElementDistance); };
    EXPECT_EQ(after(check, "'1' Tab '1.5' Return Esc"), "");
    EXPECT_EQ(after(check, "'500' Tab Tab '1.5' Return Esc"), "");
    // The beginning of the call is enough here: 1.5 as typed is recorded as 1500, and metal as 3.
    // The arguments after these are left open.
    EXPECT_NE(after(check, "'metal' Tab '1.5' Return").find("minimumElementDistance(1500,3,"), std::string::npos);

    drawing->setView(0.1, 0, 0);
    // The rows above have changed the first box, so a new one on layer 1 is put in front of it.
    // The listing begins with the newest shape, and its first five characters give kind and layer.
    drawing->currentCell->addBox(0, 0, 3000, 2000, 1);
    for (const char* typed : {"'2000' Return Esc", "'5' Backspace Return Esc", "'metal' Return"}) {
        // Looks at the box before typing, and so judges the round before. Neither 2000 nor an
        // emptied field may move it off layer 1; the last round types 'metal', and its result is
        // checked after the loop.
        EXPECT_EQ(user.shapes().substr(0, 5), "box 1") << typed;
        user(QString("Esc 1000,500x2 @editNum Ctrl+A ") + typed);
    }
    EXPECT_EQ(user.shapes().substr(0, 5), "box 3");
}

// No Tab comes before the number, so a row passes if the field for the main value has the keyboard
// when the dialog opens. Where an option is chosen first, as with @chamfer or @box, the keyboard
// has to move on to the field of that option. Lengths are typed in units a thousand times as large
// as the recorded ones: 3 becomes 3000.
TEST_F(dialogs, giveTheKeyboardToWhatTheCommandIsAbout) {
    const struct {
        void (razive::*command)();
        const char *keys, *recorded;
    } cases[] = {
        {&razive::sizeLayer, "'3' Return", "sizeLayer(1,3000);"},
        {&razive::flatDialogGui, "'3' Return", "flat();flat();flat();"},
        {&razive::modifyCorners, "'3' Return", "addCornerAreaSelect(3000,1.000000,0);"},
        {&razive::fracture, "'3' Return", "fractureTriangleSelect(3000);"},
        {&razive::groupDialogGui, "Up Return", "groupSimple();"},
        {&razive::modifyCorners, "@chamfer '3' Return", "chamferSelect(3000,0,0);"},
        {&razive::fracture, "@box '3' Return", "fractureBoxSelect(3000);"},
        {&razive::sizeadjustSelect, "@asym '3' Return", "sizeadjustSelect(3000,1000);"},
        {&razive::chooseUserunits, "@unitOther '1e-5' Return", "userunits=1e-04;"},
        {&razive::chooseUserunits, "@unitUm Return", "userunits=0.001;"},
    };
    for (const auto& [command, keys, recorded] : cases) EXPECT_EQ(after(command, keys), recorded) << keys;

    // The same field sets gridMinimum while the grid is automatic and gridX while it is not.
    // Typing 0.5 gives 500 in either case and must leave gridauto as it was.
    for (const bool automatic : {true, false}) {
        drawing->gridauto = automatic;
        after(&razive::setGrid, "'0.5' Return");
        EXPECT_EQ(automatic ? drawing->gridMinimum : drawing->gridX, 500);
        EXPECT_EQ(drawing->gridauto, automatic);
    }
    drawing->gridauto = true;
    // Space on the next field turns the automatic grid off, and the 2 that follows must land in
    // the grid itself, as 2000.
    after(&razive::setGrid, "Tab Space '2' Return");
    EXPECT_FALSE(drawing->gridauto);
    EXPECT_EQ(drawing->gridX, 2000);
}

TEST_F(dialogs, openNoCellButTheMarkedOne) {
    cell* const shown = drawing->currentCell;
    cell* const top = drawing->addCell("top");
    top->addCellref(shown, {0, 0});
    // With this many entries the current cell has to be marked in the list for a plain Return to
    // keep it open.
    for (int i = 0; i < 25; i++) top->addCellref(drawing->addCell(QString("part%1").arg(i)), {0, 0});
    after(&razive::setCellGui, "Return");
    EXPECT_EQ(drawing->currentCell, shown);
    for (const auto& [typed, cell] : {std::pair("unp", "unplaced"), std::pair("part7", "part7")}) {
        // The beginning of a name is enough: 'unp' opens "unplaced". The pointer from qPrintable()
        // refers to a temporary string that lasts until this statement ends, which covers the
        // whole call.
        after(&razive::setCellGui, qPrintable(QString("'%1' Return").arg(typed)));
        EXPECT_EQ(drawing->currentCell->cellName, cell);
    }
}

TEST_F(dialogs, selectTheCellThatIsTyped) {
    for (const char* name : {"inv", "nand", "nor"}) drawing->currentCell->addCellref(drawing->addCell(name), {0, 0});
    for (const char* name : {"inv", "nand", "nor"})
        EXPECT_EQ(after(&razive::selectCellref, qPrintable(QString("'%1' Return").arg(name))),
                  QString("selectCellref(\"%1\");").arg(name).toStdString());
    // With no name typed, Return must select nothing, and so nothing is recorded.
    EXPECT_EQ(after(&razive::selectCellref, "Return"), "");
}

TEST_F(dialogs, keepByHabitWhatNothingBringsBack) {
    // Return takes whatever answer the dialog offers first. For these commands that must be the
    // one that changes nothing, which shows as an empty record.
    for (auto command : {&razive::deleteText, &razive::deleteZeroWidthPath, &razive::stripUnneeded,
                         &razive::extractCell, &razive::deleteActuellCellGui})
        EXPECT_EQ(after(command, "Return"), "");

    const QTemporaryDir folder;
    QFile macro(folder.filePath("a.razive"));
    // Going back to the start lets readAll() below read the whole text; from the end of the file
    // it would return nothing.
    ASSERT_TRUE(macro.open(QIODevice::ReadWrite) && macro.write("mine") && macro.seek(0));
    // The name is typed without its ending, yet has to meet the existing a.razive. The first
    // Return accepts the name, and the second answers the question that follows with its default,
    // which must leave the file alone.
    after(&razive::generate3dSetupMacro, qPrintable('\'' + folder.filePath("a") + "' Return Return"));
    EXPECT_EQ(user.status(), "Aborted.");
    EXPECT_EQ(macro.readAll(), "mine");
}
