/*
 * Sends mouse, wheel and key events straight to the dock of layers and its buttons, and checks the
 * layers, the places of the buttons and the macro statements they report. The events are delivered
 * within the call, so their effect can be compared on the next line. All this rests on the table
 * layers::num, which belongs to the whole program: the fixture fills it before each of its tests
 * and resets it afterwards. When a test changes the table itself, an open dock follows only after
 * updateAllButtons().
 */
#include "app/layerdock/layerNameEdit.h"
#include "app/layerdock/layerTool.h"
#include "app/layerdock/layerbutton.h"
#include "app/layerdock/layersetupbutton.h"
#include "app/mouseHelp.h"
#include "dialogs/layerproperties.h"
#include "layers/layers.h"
#include "layoutwindow/editor.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <QKeyEvent>
#include <QMainWindow>
#include <QScrollBar>

// The layer table with a few layers in use, and what buttons say about their changes.
class layerDock : public testing::Test {
 protected:
    // Resets the whole table before it enables the first count layers, so nothing of an earlier
    // test is left in the others.
    void use(int count) {
        for (layer& l : layers::num) l = layer();
        for (int n = 0; n < 1024; n++) layers::num[n].enabled = n < count;
    }
    void SetUp() override { use(4); }
    void TearDown() override {
        // The tests below that don't use this fixture find all layers enabled and with their
        // defaults.
        use(1024);
        setup::layerDockStyle = 2;
    }
    void listen(layerbutton* button) {
        // There is no context object, so the lambda uses the fixture as long as the button exists.
        // The buttons are local to a test and go first.
        QObject::connect(button, &layerbutton::macroAdd, [this](QString s) { said << s; });
        QObject::connect(button, &layerbutton::doAction, [this](int, char action) { said << QString(action); });
    }
    // Empties the list as well, so each check sees only what has been said since the one before.
    QString taken() { return std::exchange(said, {}).join(' '); }

    QStringList said;
};

static void mouse(QWidget* widget, QEvent::Type type, Qt::MouseButton button, Qt::KeyboardModifiers modifiers = {}) {
    QMouseEvent e(type, QPointF(3, 3), widget->mapToGlobal(QPointF(3, 3)), button, button, modifiers);
    QCoreApplication::sendEvent(widget, &e);
}

static void click(QWidget* widget, Qt::MouseButton button, Qt::KeyboardModifiers modifiers = {}) {
    mouse(widget, QEvent::MouseButtonPress, button, modifiers);
    mouse(widget, QEvent::MouseButtonRelease, button, modifiers);
}

TEST_F(layerDock, aButtonDoesWhatItsClickMeans) {
    layerTool list(nullptr, "Layertools");
    layerbutton button(2, &list);
    button.changeSetup();
    listen(&button);
    layer& l = layers::num[2];

    // The layer starts visible, so the first middle click hides it.
    click(&button, Qt::MiddleButton);
    EXPECT_EQ(taken(), "layers::num[2].visible=false; p");
    click(&button, Qt::LeftButton);
    EXPECT_EQ(taken(), "a p") << "activating shows the layer, without a statement of its own";
    EXPECT_TRUE(l.visible && button.aktive && !button.isChecked());
    // The layer is already active and visible: nothing changes and nothing is recorded.
    click(&button, Qt::LeftButton);
    EXPECT_EQ(taken(), "");
    click(&button, Qt::MiddleButton);
    EXPECT_EQ(taken(), "layers::num[2].visible=false; p");
    EXPECT_EQ(button.getIcon().cacheKey(), button.activeHiddenIcon.cacheKey()) << "active and hidden can both be seen";
    click(&button, Qt::LeftButton);
    EXPECT_EQ(taken(), "a p");

    click(&button, Qt::LeftButton, Qt::ControlModifier);
    EXPECT_EQ(taken(), "layers::hideAllLayer(); layers::num[2].visible=true; a u p");
    EXPECT_FALSE(layers::num[1].visible);
    click(&button, Qt::RightButton, Qt::ShiftModifier);
    EXPECT_EQ(taken(), "layers::showAllLayer(); u p");
    EXPECT_TRUE(layers::num[1].visible);
    EXPECT_FALSE(layers::num[9].visible) << "not in use";
    click(&button, Qt::RightButton, Qt::ControlModifier);
    EXPECT_EQ(taken(), "l");

    // The layer is now neither active nor unlocked, but still visible. As the left click can't
    // activate it, it changes the visibility, like a middle click.
    button.aktiveOff();
    button.lockLayer();
    EXPECT_EQ(taken(), "p s");
    click(&button, Qt::LeftButton);
    EXPECT_EQ(taken(), "layers::num[2].visible=false; p") << "a locked layer can't become active";
    EXPECT_FALSE(button.aktive);
}

TEST_F(layerDock, thePropertiesOfALayerWriteWhatTheUserHasChanged) {
    layerTool list(nullptr, "Layertools");
    layerbutton button(2, &list);
    listen(&button);
    layer& l = layers::num[2];
    for (namer who : {namer::user, namer::file}) {
        // The round before has left style 5 and a new colour, with which this one would have
        // nothing to change.
        l = layer();
        l.setName("METAL");
        l.namedBy = who;
        // The dialog is answered during the click below, so the answer has to be ready before it.
        const whenAsked fill([&](QDialog* dialog) {
            // Changes the layer while the dialog is open. Accepting must not write back the colour
            // that the dialog started with.
            l.setColor(1, 2, 3);  // by a macro
            // The cast isn't checked; it relies on this click opening the properties and no other
            // dialog.
            static_cast<layerproperties*>(dialog)->changeStyle(5);
            dialog->accept();
        });
        click(&button, Qt::LeftButton, Qt::ShiftModifier | Qt::ControlModifier);
        EXPECT_EQ(l.style, 5);
        EXPECT_EQ(l.pen.color(), QColor(1, 2, 3));
        const QString style = "layers::num[2].setStyle(5);";
        EXPECT_EQ(taken(), who == namer::file
                               ? style + " p s"
                               : "layers::num[2].name=\"METAL\"; " + style + " layers::num[2].setColor(1,2,3); p s")
            << "a customer's names aren't for other designs";
    }
}

// Shows the dock in a window of a given height, which decides how many rows fit. The buttons are
// updated after show(), when the dock has its real size.
struct dockWindow : QMainWindow {
    explicit dockWindow(int height) {
        addDockWidget(Qt::LeftDockWidgetArea, &dock);
        resize(400, height);
        show();
        dock.updateAllButtons();
    }
    // The layers in the order in which their buttons stand.
    QString order() {
        // The map sorts by y and then by x, so from top to bottom and within a row from left to
        // right. A negative x marks a button that isn't displayed.
        std::map<std::pair<int, int>, int> places;
        for (int n = 0; n < dock.buttonCount; n++)
            if (dock.buttons[n]->x() >= 0) places[{dock.buttons[n]->y(), dock.buttons[n]->x()}] = n;
        QStringList result;
        for (auto [place, n] : places) result << QString::number(n);
        return result.join(' ');
    }
    // Both a member and a child of the window: the member is destroyed first and leaves its parent
    // then, so it isn't deleted twice.
    layerTool dock{this, "Layertools"};
};

TEST_F(layerDock, listsLayersInTheChosenOrder) {
    const std::tuple<const char*, int, int> setups[] = {{"b", 100, 50}, {"B", 140, 5}, {"a", 0, 0}, {"a", 7, 0}};
    for (int n = 0; n < 4; n++) {
        auto [name, level, thickness] = setups[n];
        layers::num[n].setName(name);
        layers::num[n].set3dView(level, thickness);
    }
    dockWindow w(400);
    EXPECT_EQ(w.order(), "0 1 2 3");
    w.dock.layerSortName();
    // Capitals come before small letters, so B stands before a and b. The layers 2 and 3 have the
    // same name and keep the order of their numbers.
    EXPECT_EQ(w.order(), "1 2 3 0");
    w.dock.layerSortLevel();
    // The order is that of level plus thickness, highest first: 150, 145, 7, 0. By level alone
    // layer 1, with 140, would stand before layer 0.
    EXPECT_EQ(w.order(), "0 1 3 2");
}

TEST_F(layerDock, scrollsWhatDoesNotFit) {
    use(40);
    dockWindow w(400);
    const int rows = w.order().split(' ').size();
    ASSERT_LT(rows, 40);
    // The bar counts rows: if 15 of the 40 fit, its last position is 25, where layer 39 stands in
    // the last row.
    EXPECT_EQ(w.dock.scrollBar->maximum(), 40 - rows);
    w.dock.scrollBar->setValue(3);
    EXPECT_TRUE(w.order().startsWith("3 4 "));

    // The list now fits although the bar stood at 3. If that position were kept, both layers would
    // be above the visible part.
    use(2);
    w.dock.updateAllButtons();
    EXPECT_EQ(w.order(), "0 1") << "nothing is left of the scrolling";
    setup::layerDockStyle = 0;
    use(40);
    w.dock.updateAllButtons();
    EXPECT_EQ(w.dock.buttons[0]->y(), w.dock.buttons[1]->y()) << "side by side when the list is too long";
}

TEST_F(layerDock, scrollsByARowForEachNotch) {
    use(40);
    dockWindow w(400);
    const struct {
        // A notch is 120, and smaller turns add up: 15 times -8 makes one row. Another 14 give
        // only -112; the event with 0 must not lose them, so the next -8 completes row 2. Turning
        // back drops what has been collected: after a further -112, a turn of 120 goes up a whole
        // row, where the plain sum of 8 would do nothing.
        int events, angle, row;
    } turns[] = {{15, -8, 1}, {14, -8, 1}, {1, 0, 1}, {1, -8, 2}, {14, -8, 2}, {1, 120, 1}, {1, -120, 2}};
    for (const auto& t : turns) {
        for (int i = 0; i < t.events; i++) {
            QWheelEvent turn({9, 99}, {9, 99}, {}, {0, t.angle}, {}, {}, Qt::NoScrollPhase, false);
            QCoreApplication::sendEvent(&w.dock, &turn);
        }
        EXPECT_EQ(w.dock.scrollBar->value(), t.row) << t.events << " of " << t.angle;
    }
}

TEST_F(layerDock, survivesAnySetting) {
    // The setting belongs to the whole program, so the old value is kept and put back at the end.
    const int displayed = std::exchange(layers::displayedLayers, -5);
    dockWindow w(400);
    w.dock.layerShowAll();
    layers::displayedLayers = 100000;
    w.dock.updateAllButtons();
    // However large the setting, there are no more buttons than the table has layers.
    EXPECT_EQ(w.dock.buttonCount, 1024);
    w.dock.widget()->resize(0, 0);
    w.dock.placeButtons();
    EXPECT_EQ(w.order(), "");
    layers::displayedLayers = displayed;
}

TEST_F(layerDock, aLayerKeyActsOnItsLayer) {
    layers::num[1].shortkey = "Shift+a";
    layers::num[2].shortkey = "Shift+a";
    dockWindow w(400);
    listen(w.dock.buttons[1]);
    QObject::connect(&w.dock, &layerTool::shortkeyFinished, [this] { said << "end"; });
    auto key = [&](int k, Qt::KeyboardModifiers modifiers = {}) {
        QKeyEvent e(QEvent::KeyPress, k, modifiers);
        QCoreApplication::sendEvent(&w.dock, &e);
    };
    w.dock.layerVisibleToggle();
    key(Qt::Key_A, Qt::ShiftModifier);
    // Without Shift this isn't the key of the layer and is ignored, so only two of the three
    // presses switch it.
    key(Qt::Key_A);
    key(Qt::Key_A, Qt::ShiftModifier);
    EXPECT_EQ(taken(), "layers::num[1].visible=false; p layers::num[1].visible=true; p");
    // Switching the visibility goes on for any number of keys until Return, whereas layerActive()
    // below ends by itself after one.
    key(Qt::Key_Return);
    EXPECT_EQ(taken(), "end");
    w.dock.layerActive();
    key(Qt::Key_A, Qt::ShiftModifier);
    EXPECT_EQ(taken(), "a end");
}

// A colleague has set a digit, which this keyboard writes with Shift only.
TEST_F(layerDock, aLayerKeyIsWhatAKeyWritesElseItsDigit) {
    dockWindow w(400);
    w.dock.layerVisibleToggle();
    // The event is a press of the key for 1 that writes &, without Shift. In the first case nobody
    // has &, so the digit counts; in the second layer 2 has just that character and wins over the
    // digit. "Shift+1" fits neither way, and the 0 means that no layer gets hidden.
    for (const auto& [first, second, hidden] : {std::tuple("1", "é", 1), {"1", "&", 2}, {"Shift+1", "@", 0}}) {
        layers::num[1].shortkey = first;
        layers::num[2].shortkey = second;
        QKeyEvent e(QEvent::KeyPress, Qt::Key_Ampersand, {}, 10, 0, 0);
        QCoreApplication::sendEvent(&w.dock, &e);
        // Reads whether the layer was hidden and shows it again for the next case.
        for (int n : {1, 2}) EXPECT_EQ(std::exchange(layers::num[n].visible, true), n != hidden) << first << n;
    }
}

TEST(layersetupbutton, tellsItsStyle) {
    layersetupbutton button(3, nullptr);
    int style = -1;
    QObject::connect(&button, &layersetupbutton::pressed2, [&](int s) { style = s; });
    button.setStyle(25);
    button.click();
    // What is told is the style set last, not the 3 given to the constructor.
    EXPECT_EQ(style, 25);
}

TEST(layerWindows, keepTheKeyboardWhereNoLayerKeyCanCome) {
    editor e;
    e.window->show();
    for (const char* key : {"", "Shift+a"}) {
        layers::num[1].shortkey = key;
        e.drawing->setFocus();
        e.window->layerTools->layerActive();
        // The dock takes the keyboard only if a layer has a key that could be pressed; otherwise
        // the drawing keeps it.
        EXPECT_EQ(e.window->focusWidget() == e.window->layerTools, *key != 0);
    }
    layers::num[1].shortkey = "";
}

// The list of layers can be closed, and the other dock below it as well.
TEST(layerWindows, showTheNamesInAListThatComesBack) {
    editor e;
    e.window->show();
    QDockWidget *const list = e.window->layerTools, *const help = e.window->mouseHelp;
    for (QDockWidget* dock : {list, help}) dock->close();
    // Lets the window lay itself out without the docks, so the list has to get its width anew when
    // it returns.
    QApplication::processEvents();
    e.window->getMenu("Layer")->actions().first()->trigger();
    QApplication::processEvents();
    EXPECT_GT(list->width(), 100);
}

// The layer table belongs to all windows.
TEST(layerWindows, showTheSameLayers) {
    editor one, two;
    one.window->layerTools->buttons[2]->hideLayer();
    // A checked button means a hidden layer. The other window has to follow within the call, since
    // no events are handled in between.
    EXPECT_TRUE(two.window->layerTools->buttons[2]->isChecked());
    one.window->layerTools->buttons[2]->showLayer();
    EXPECT_FALSE(two.window->layerTools->buttons[2]->isChecked());
}
