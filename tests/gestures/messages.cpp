/*
 * Plays scripted keys and clicks on a layout window and compares the text that the status line
 * then shows. Commands, the drawing field's message signal, changes of the cell and the worker
 * thread bring up the messages; what is checked is how long they stay, how they are shortened and
 * when they go. A script goes through a hand that is bound to one window, and user.status() reads
 * the result. Tests delete the window that they made, after any thread or blocked operation that
 * still needs it has been let go.
 */
#include "app/project.h"
#include "app/statusMessages.h"
#include "app/widgets/shortKeyToolButton.h"
#include "app/workOperation.h"
#include "hand.h"

#include <QSemaphore>
#include <QTemporaryDir>

#include <thread>

// What the status line says can be read.

namespace {

// Takes ownership of w and deletes it at the end, so callers pass a new window and keep no
// pointer. The command has to bring up the answer; pointer moves and a menu that is opened and
// closed must leave it there. After wasRead() the text still stands, and the next pointer move
// clears it.
template <class window>
void answersStay(window* w, const char* command, const std::string& answer) {
    hand user(w);
    user(command);
    EXPECT_EQ(user.status(), answer);
    user("o10,10 Alt+F Esc o0,0");
    EXPECT_EQ(user.status(), answer) << "neither the pointer nor a menu takes it away";
    w->messages->wasRead();
    EXPECT_EQ(user.status(), answer);
    user("o10,10");
    EXPECT_EQ(user.status(), "") << "now the coordinates have their place again";
    delete w;
}

TEST(messages, stayUntilTheyWereRead) {
    answersStay(project::newRazive(viewModeType::full), "F9", "Nothing selected!");
    // The box spans 0,0 to 3000,2000, so the click at 1000,500 after Esc lands inside it and gives
    // Ctrl+N a selected shape to turn into a circle.
    answersStay(project::newRazive(viewModeType::full), "B 0,0 3000,2000 Esc 1000,500 Ctrl+N",
                "The selected shapes are circles now. Undo takes that back.");
}

TEST(messages, nameFilesWithoutTheirFolders) {
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user(window);
    const QString folder = "/home/ann/my projects/sensor-2026/layouts/";
    // Sends a text the way the drawing field does and returns what the status line makes of it.
    // The tool tip has to keep the whole text, because the folders that the line leaves out can be
    // read there.
    const auto say = [&](const QString& text) {
        emit window->drawing->message(text);
        EXPECT_EQ(window->statusBar()->toolTip(), text);
        return user.status();
    };
    EXPECT_EQ(say("File " + folder + "chip.gds saved."), "File chip.gds saved.");
    // A slash alone doesn't make a path: "1/2" has to survive while the folder in front of
    // chip.gds goes. The next texts add a quoted name with a blank in it, two paths in one
    // message, and a path behind "#!" that stays whole.
    EXPECT_EQ(say("File " + folder + "chip.gds saved with 1/2 of it"), "File chip.gds saved with 1/2 of it");
    EXPECT_EQ(say("\"" + folder + "a b.gds\" and " + folder + "c.gds, 1/2 of it"), "\"a b.gds\" and c.gds, 1/2 of it");
    EXPECT_EQ(say("no macro: it has no #!/usr/bin/razive"), "no macro: it has no #!/usr/bin/razive");
    // A name of 500 letters is too long for the line. The cut has to fall inside the name, so that
    // both "File" in front and "saved." at the end remain.
    const std::string cut = say("File " + QString(500, 'x') + ".gds saved.");
    EXPECT_TRUE(cut.starts_with("File xx") && cut.ends_with("xx.gds saved.")) << cut;
    delete window;
}

TEST(messages, keepTheirResultInANarrowWindow) {
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user(window);
    // Each result is the piece of its text that has to be readable at every width below. It may
    // stand at the front, in the middle or at the end, so cutting at one fixed side wouldn't pass.
    const struct {
        const char *text, *result;
    } cases[] = {
        {"Minimum Element Distance metal, 12 errors, the first ones have markers, 1.5 μm, merge before check",
         ", 12 errors"},
        {"Minimum Enclosure metal and contact, no errors (violations in the list: 7) (without shapes that are "
         "surrounded all round: \"Inside\" measures those), 1 μm",
         ", no errors ("},
        {"Not placed: 3. Devices without a layout cell: 1. Cells with shapes on the step and repeat layer (poly) are "
         "digital.",
         "Not placed: 3"},
        {"Layers have other numbers here: 3 -> 5, 4 -> 6, 5 -> 7, 6 -> 8, 7 -> 9, 8 -> 10, 9 -> 11, 10 -> 12.",
         "Layers h"},
        {"M1.W: width of metal over the field oxide, no errors (violations in the list: 7), 1 μm", ", no errors ("},
        {"Some stay, as they were. Their datatypes differ, and masks have them on different layers.", "Some stay, as"},
        {"Shapes that can't be treated stay as they were: 12", ": 12"},
        {"File /home/ann/a, b, c and many other things with a long name.gds saved.", " saved."},
        {"File /home/ann/a_much_longer_name_of_an_amplifier.svg saved. This format can't hold all of the schematic: "
         "save it as \"mwx\", too.",
         "too."},
    };
    const QStatusBar* const bar = window->statusBar();
    // Gives the x at which the text has to end: the left edge of the leftmost visible widget in
    // the bar, or the bar's full width if there is none. It is worked out anew at each call, since
    // these widgets move when the window is resized.
    const auto room = [&] {  // beside what always stands there
        int end = bar->width();
        // Direct children alone count, because x() is relative to the parent: a widget nested
        // deeper would give a position that isn't one in the bar.
        for (const QWidget* fixed : bar->findChildren<QWidget*>(Qt::FindDirectChildrenOnly))
            if (fixed->isVisible()) end = std::min(end, fixed->x());
        return end;
    };
    for (const int width : {1600, 1200, 1000, 800, 700, 600}) {
        window->resize(width, 700);
        for (const auto& [text, result] : cases) {
            emit window->drawing->message(text);
            EXPECT_NE(user.status().find(result), std::string::npos) << width << ": " << user.status();
            // Finding the result isn't enough, as a text that runs on beneath the fixed widgets
            // would contain it too. So the width of the shown text is measured in the bar's own
            // font.
            EXPECT_LE(bar->fontMetrics().horizontalAdvance(QString::fromStdString(user.status())), room());
        }
    }
    // The window is still 600 wide from the last round of the loop, so this text and the next have
    // to be shortened. Here the end is given up, though "saved" or "Loaded" stands near it.
    emit window->drawing->message(
        "12 shapes left out that cover next to nothing. Layers of the file lie on others, whose names DXF and CIF "
        "have. "
        "Loaded /a/chip.gds with warnings");
    EXPECT_TRUE(user.status().ends_with("…")) << user.status() << ": the notice in front counts most";
    emit window->drawing->message(
        "The layer mapping makes one layer of several in the file: 6 + 7. File /a/chip.gds saved. Its sheets stay as "
        "they are.");
    EXPECT_TRUE(user.status().ends_with("…")) << user.status();
    delete window;
}

TEST(messages, tellThatAnotherCellDropsAShape) {
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user(window);
    drawingField* const d = window->drawing;
    // The cell at the start is called top and has part placed in it, which gives the rows below
    // two named cells to change between.
    d->currentCell->cellName = "top";
    d->currentCell->addCellref(d->addCell("part"), {0, 0});
    const std::string dropped = "Dropped. A double click or Return ends a shape.";
    // The rows share one window, so their order matters: each starts in the cell where the one
    // before ended. The third goes to part, and the seventh expects no message because the sixth
    // has already led to top. The ninth has a single point, too little for a shape to be lost, and
    // the last uses setCell, which doesn't report.
    const struct {
        const char* drawn;
        std::function<void()> leave;
        std::string told;
    } cases[] = {
        {"L 0,0 3000,0", [=] { d->setPreviousCellGui(); }, ""},  // there is none yet, nor at the second try
        {"L 0,0 3000,0", [=] { d->setPreviousCellGui(); }, ""},
        {"L 0,0 3000,0", [=] { d->setCellGui("part"); }, dropped},
        {"P 0,0 3000,0 3000,2000", [=] { d->cellUpGui(); }, dropped},
        {"L 0,0 3000,0", [=] { d->setPreviousCellGui(); }, dropped},
        {"L 0,0 3000,0", [=] { d->followSheet("top"); }, dropped},
        {"L 0,0 3000,0", [=] { d->setCellGui("top"); }, ""},
        {"L 0,0 3000,0", [=] { QMetaObject::invokeMethod(window, "newCellGui"); }, dropped},
        {"Esc L 0,0", [=] { d->setCellGui("part"); }, ""},
        {"L 0,0 3000,0", [=] { d->setCell("top"); }, ""},
    };
    for (const auto& [drawn, leave, told] : cases) {
        d->setView(0.1, 0, 0);
        user(drawn);
        // Several rows in succession expect the same text. A message left over from the row before
        // would let them pass without a new one, and would fail the rows that expect none.
        window->messages->outdate();
        leave();
        EXPECT_EQ(user.status(), told) << drawn;
    }
    delete window;
}

// What is refused at first, and then what works.
TEST(messages, refuseOnlyWhatIsStillImpossible) {
    // The refused steps need a selection, or a placed cell in the fourth row, where a plain box is
    // selected. The steps in works then succeed, and the refusal must be gone after them.
    const struct {
        const char *refused, *refusal, *works;
    } cases[] = {
        {"D", "Nothing selected!", "Space"},
        {"D", "Nothing selected!", "Space D"},
        {"D", "Nothing selected!", "B -3000,-2000 -2000,-1000"},
        {"1000,500 F9", "No placed cell is selected.", "D"},
        {"Ctrl+C", "Nothing selected!", "1000,500"},
    };
    // Every row gets a window of its own, so that no selection or message of an earlier row
    // changes what is refused.
    for (const auto& c : cases) {
        const QPointer<razive> window = project::newRazive(viewModeType::full);
        hand user(window);
        window->drawing->setView(0.1, 0, 0);
        window->drawing->currentCell->addBox(0, 0, 3000, 2000, 1);
        user(c.refused);
        EXPECT_EQ(user.status(), c.refusal);
        user("+");
        EXPECT_EQ(user.status(), c.refusal) << "there is time to read it";
        user(c.works);
        EXPECT_EQ(user.status(), "") << c.refused << ", " << c.works;
        delete window;
    }
}

TEST(messages, askToWaitOnlyWhileSomethingGoesOn) {
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user(window);
    QSemaphore gate;
    // The semaphore starts at zero, so this operation blocks in acquire() and is surely still
    // running when the second one is asked for and refused.
    window->workThread->startOperation(operations::look, [&gate] { gate.acquire(); });
    window->workThread->startOperation(operations::look, [] {});
    EXPECT_EQ(user.status(), "Error: Operation in progress. Please wait!");
    // Lets the first operation end. The script after it has no steps, so the message has to go
    // without any key or click.
    gate.release();
    user("");
    EXPECT_EQ(user.status(), "");
    delete window;
}

TEST(messages, sayWhyNothingWasDone) {
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user(window);
    QSemaphore isTaken, end;
    // Another thread holds the change lock here, while no operation of the worker runs, and the
    // refusal has to read the same. Two semaphores fix the order: isTaken says that the lock is
    // held before the operation is started, and end keeps it held until the status was read.
    std::thread script([&] {
        EXPECT_TRUE(window->drawing->mutexChangeTryLock());
        isTaken.release();
        end.acquire();
        window->drawing->mutexChangeUnlock();
    });
    isTaken.acquire();
    window->workThread->startOperation(operations::removeOverlap, [] {});
    user("");
    EXPECT_EQ(user.status(), "Error: Operation in progress. Please wait!");
    end.release();
    // The thread works on window->drawing, so it has to be finished before the window is deleted.
    script.join();
    delete window;
}

// A macro that sets keys may run at each start.
TEST(messages, tellWhichKeysTheUserHasChanged) {
    const QTemporaryDir folder;
    QFile macro(folder.filePath("keys.razive"));
    ASSERT_TRUE(macro.open(QIODevice::WriteOnly));
    macro.write("#!/usr/bin/razive\nint main(){ razive->setShortcut(1022,\"Ctrl+S\"); }\n");
    // Closing writes the buffered text to disk; the macro is then read from there by its name.
    macro.close();
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user(window);
    // Run from a file, the macro changes the key without a message, but the change is still noted
    // in newShortcuts. The same call typed in by hand is answered with the old and the new meaning
    // of the key.
    window->executeMacro(macro.fileName(), "");
    user("");
    EXPECT_EQ(user.status(), "");
    EXPECT_FALSE(shortKeyToolButton::newShortcuts.isEmpty());
    user("Tab 'razive->setShortcut(1022,\"D\");' Return");
    EXPECT_EQ(user.status(), "The key D runs \"Save\" now, no longer \"Delete\".");
    // The list belongs to the class and outlives the window, so without this the changed keys
    // would reach tests that run later in the same process.
    shortKeyToolButton::newShortcuts.clear();
    delete window;
}

}  // namespace
