/*
 * Drives the small input widgets, the key names and the mouse help as a user would, with keys and
 * clicks, and compares what they show or store. Many cases stand in tables of input and expected
 * result, and a failing one prints its input. Some tests send events straight to a widget that was
 * never shown; those about focus and docks build a whole razive window. The mouse help keeps its
 * rows in static members, so there a test sees what the last call has set.
 */
#include "app/mouseHelp.h"
#include "app/mouseWidget.h"
#include "app/shortKey.h"
#include "app/typeOver.h"
#include "app/widgets/doubleSpinBox.h"
#include "app/widgets/gridwidget.h"
#include "app/widgets/lineEdit.h"
#include "app/widgets/multiToolButton.h"
#include "app/widgets/poswidget.h"
#include "app/widgets/selectwidget.h"
#include "app/widgets/shortKeyButton.h"
#include "app/widgets/singleToolButton.h"
#include "app/widgets/timewidget.h"
#include "app/widgets/typedNumber.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <QAction>
#include <QDialog>
#include <QKeyEvent>
#include <QLineEdit>
#include <QTest>
#include <QToolBar>

// Delivers the key at once to this widget, so neither focus nor a visible window is needed. Only
// the press is sent, no release, and the window's shortcuts are not consulted.
static void press(QWidget* widget, int key, Qt::KeyboardModifiers modifiers = {}, const QString& text = {}) {
    QKeyEvent e(QEvent::KeyPress, key, modifiers, text);
    QCoreApplication::sendEvent(widget, &e);
}

TEST(shortKey, namesKeysAndReadsThemBack) {
    EXPECT_EQ(shortKey::getKey(Qt::Key_A), "a");
    EXPECT_EQ(shortKey::getKey(Qt::Key_PageDown), "PageDown");
    // The capital of µ is the Greek letter U+039C, far from 0xb5, so a name made from this key
    // could not be read back to the same number. Such keys get "none".
    constexpr int dead = Qt::Key_Dead_Acute, withAnotherCapital = 0xb5;  // µ
    for (int key : {int(Qt::Key_Exclam), int(Qt::Key_Escape), int(Qt::Key_F13), int(Qt::Key_Period), dead,
                    withAnotherCapital, int(Qt::Key_ydiaeresis)})
        EXPECT_EQ(shortKey::getKey(key), "none");
    // Letters must survive both directions. Key codes stand for capitals while names are small:
    // 0x424 is Ф and is written "ф".
    for (auto [key, name] : {std::pair(int(Qt::Key_Eacute), "é"), {Qt::Key_ssharp, "ß"}, {0x424, "ф"}}) {
        EXPECT_EQ(shortKey::getKey(key), name);
        EXPECT_EQ(shortKey::getShortkeyKey(name), key);
    }
    EXPECT_EQ(shortKey::getModifiers(Qt::ShiftModifier), "Shift+");
    // A keypad key gets no modifier text at all, even with Shift held.
    EXPECT_EQ(shortKey::getModifiers(Qt::ShiftModifier | Qt::KeypadModifier), "");

    // Each text is read twice, once for its key and once for its modifiers. A capital "A" is no
    // key, "Command" counts as Ctrl, and an unknown "meta" is dropped while its x remains. In
    // "Ctrl++" the last plus is the key. With two modifiers, as in "Ctrl+Shift+a", the key is 0
    // although Ctrl is still reported.
    const struct {
        const char* text;
        int key;
        Qt::KeyboardModifiers modifiers;
    } cases[] = {
        {" a ", Qt::Key_A, {}},
        {"A", 0, {}},
        {"Shift + F5", Qt::Key_F5, Qt::ShiftModifier},
        {"Command+x", Qt::Key_X, Qt::ControlModifier},
        {"meta+x", Qt::Key_X, {}},
        {"+", Qt::Key_Plus, {}},
        {"Ctrl++", Qt::Key_Plus, Qt::ControlModifier},
        {"Ctrl+Shift+a", 0, Qt::ControlModifier},
        {"", 0, {}},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(shortKey::getShortkeyKey(c.text), c.key) << c.text;
        EXPECT_EQ(shortKey::getShortkeyModifiers(c.text), c.modifiers) << c.text;
    }
}

// The first click selects what a field holds, the next one places the cursor. A docked field is left alone.
TEST(typeOver, aValueTypedAfterAClickReplacesTheOneBefore) {
    typeOver filter;
    // Installed on the application, the filter sees the events of all widgets; Qt takes it off the
    // list when it is destroyed at the end of the test.
    qApp->installEventFilter(&filter);
    QDialog dialog;
    QWidget dock;
    QLineEdit name("layer 1", &dialog), docked("layer 1", &dock);
    doubleSpinBox number(&dialog);
    // Returns what is selected after the first click and after the second, with a bar between.
    // "layer 1|" therefore means selected, then deselected.
    const auto selected = [](QWidget* field, QLineEdit* line, Qt::MouseButton button = Qt::LeftButton) {
        // The dialog is never shown, so it gets no focus by itself; the event is sent by hand
        // before the click, in the order a real click causes.
        QFocusEvent focus(QEvent::FocusIn, Qt::MouseFocusReason);
        QCoreApplication::sendEvent(field, &focus);
        QTest::mouseClick(line, button, {}, {2, 2});
        QCoreApplication::processEvents();
        const QString first = line->selectedText();
        // The delay of 1000 ms keeps this click from joining the first as a double click, which
        // would select a word.
        QTest::mouseClick(line, Qt::LeftButton, {}, {2, 2}, 1000);
        QCoreApplication::processEvents();
        return first + '|' + line->selectedText();
    };
    // A right click selects nothing, and it also uses up the first click, so the left one after it
    // only places the cursor.
    EXPECT_EQ(selected(&name, &name, Qt::RightButton), "|");
    EXPECT_EQ(selected(&name, &name), "layer 1|");
    // In a spin box the focus goes to the box, but the click lands on the line edit inside it.
    auto* const digits = number.findChild<QLineEdit*>();
    EXPECT_EQ(selected(&number, digits), digits->text() + '|');
    EXPECT_EQ(selected(&docked, &docked), "|");
}

TEST(shortKeyButton, takesTheNextKeyAfterAClick) {
    QDialog dialog;
    shortKeyButton button(&dialog);
    button.setShortKey("");
    EXPECT_EQ(button.text(), "none");
    button.click();
    // Pressing Ctrl itself must not end the recording, or "Ctrl+d" could never be entered.
    press(&button, Qt::Key_Control, Qt::ControlModifier);
    press(&button, Qt::Key_D, Qt::ControlModifier);
    EXPECT_EQ(button.getShortKey(), "Ctrl+d");
    press(&button, Qt::Key_E);
    EXPECT_EQ(button.getShortKey(), "Ctrl+d") << "only one key counts";
    button.click();
    // AltGr only helps to reach the character, so the result is "@" without a modifier.
    press(&button, Qt::Key_AltGr, Qt::GroupSwitchModifier);
    press(&button, Qt::Key_At, Qt::GroupSwitchModifier);
    EXPECT_EQ(button.getShortKey(), "@");
    button.click();
    // Escape clears the key instead of becoming it. An empty key is shown as "none" but returned
    // as "".
    press(&button, Qt::Key_Escape);
    EXPECT_EQ(button.getShortKey(), "");
}

TEST(singleToolButton, showsAndFlipsAFlag) {
    QToolBar bar;
    bool flag = true;
    // The button keeps the address of the flag and writes through it on a click, so the flag has
    // to outlive the button.
    singleToolButton button("Snap", &flag, &bar, helpText(90));
    EXPECT_TRUE(button.isChecked());
    button.click();
    EXPECT_FALSE(flag);
    EXPECT_FALSE(button.isChecked());
}

TEST(multiToolButton, laysItsCommandsOutInRows) {
    // Number of commands, then columns and rows of 26 pixels each. 15 commands make 5 by 3, a
    // popup of 130 by 78; 30 make 8 by 4 and leave two places free.
    const std::pair<int, QSize> cases[] = {{4, {4, 1}}, {8, {4, 2}}, {15, {5, 3}}, {30, {8, 4}}};
    for (auto [count, size] : cases) {
        QToolBar bar;
        multiToolButton group(&bar, QIcon());
        for (int i = 0; i < count; i++) group.addToolButton(i, "", nullptr, nullptr, helpText(5), -1);
        group.makeWidget();
        EXPECT_EQ(group.popup->size(), size * 26) << count;
    }
}

TEST(lineEdit, remembersWhatWasEntered) {
    lineEdit edit;
    auto enter = [&](const QString& line) {
        edit.setText(line);
        press(&edit, Qt::Key_Return);
    };
    // With no history yet, Up must simply do no harm.
    press(&edit, Qt::Key_Up);
    // This enters 101 lines, one more than is kept, so "0" falls out. The empty line after them is
    // not remembered.
    for (int i = 0; i <= 100; i++) enter(QString::number(i));
    enter("");
    for (const char* expected : {"100", "99"}) {
        press(&edit, Qt::Key_Up);
        EXPECT_EQ(edit.text(), expected);
    }
    // Going up past the oldest line ends at an empty text and stays there, so a single Down comes
    // back to the oldest.
    for (int i = 0; i < 200; i++) press(&edit, Qt::Key_Up);
    EXPECT_EQ(edit.text(), "");
    press(&edit, Qt::Key_Down);
    EXPECT_EQ(edit.text(), "1") << "the oldest of a hundred";
    // Escape also resets the place in the history, so the next Up starts at the newest line again.
    press(&edit, Qt::Key_Escape);
    press(&edit, Qt::Key_Up);
    EXPECT_EQ(edit.text(), "100");
}

TEST(lineEdit, inADialogLeavesEscapeToIt) {
    QDialog dialog;
    lineEdit edit(&dialog);
    edit.setText("12");
    dialog.show();
    // Down without a history must leave the typed text alone, and Escape then closes the dialog
    // instead of clearing the field.
    press(&edit, Qt::Key_Down);
    press(&edit, Qt::Key_Escape);
    EXPECT_EQ(edit.text(), "12");
    EXPECT_FALSE(dialog.isVisible());
}

TEST(lineEdit, keepsEditingKeysFromTheWindow) {
    lineEdit edit;
    auto takes = [&](int key, Qt::KeyboardModifiers modifiers) {
        // Qt sends this event before it looks for a shortcut. If the widget accepts it, the key
        // arrives as ordinary input and the window's shortcut stays silent.
        QKeyEvent e(QEvent::ShortcutOverride, key, modifiers);
        // Starts as ignored, so that an acceptance can only come from the edit.
        e.ignore();
        QCoreApplication::sendEvent(&edit, &e);
        return e.isAccepted();
    };
    EXPECT_TRUE(takes(Qt::Key_B, {}));
    EXPECT_TRUE(takes(Qt::Key_Delete, {}));
    // Arrow keys may carry the keypad modifier, which must not make them look like a shortcut.
    EXPECT_TRUE(takes(Qt::Key_Up, Qt::KeypadModifier));
    EXPECT_FALSE(takes(Qt::Key_B, Qt::ControlModifier));
    EXPECT_FALSE(takes(Qt::Key_F5, {}));
}

TEST(doubleSpinBox, acceptsDecimalsAsTheyAreTyped) {
    doubleSpinBox box(nullptr);
    box.setDecimals(3);
    // The text is corrected in place, and "shown" is the result, or null where it doesn't matter.
    // With 3 decimals, "12.50000" loses surplus zeros and becomes "12.500", but "12.5001" would
    // lose a digit and is refused. Below a minimum of 0.5, "0" is only intermediate, since "0.6"
    // may still follow.
    const struct {
        double minimum;
        const char* typed;
        QValidator::State state;
        const char* shown;
    } cases[] = {
        {0, "12.5", QValidator::Acceptable, "12.5"},  {0, "12.50000", QValidator::Acceptable, "12.500"},
        {0, "12..5", QValidator::Acceptable, "12.5"}, {0, "12,5", QValidator::Acceptable, "12.5"},
        {0, "12,", QValidator::Acceptable, "12."},    {0, "", QValidator::Acceptable, ""},
        {0, "12.5001", QValidator::Invalid, nullptr}, {0, "-5", QValidator::Invalid, nullptr},
        {0, "1001", QValidator::Invalid, nullptr},    {0, "1e3", QValidator::Invalid, nullptr},
        {0.5, "0", QValidator::Intermediate, "0"},    {0.5, "0.", QValidator::Intermediate, "0."},
        {0.5, "0.6", QValidator::Acceptable, "0.6"},
    };
    for (const auto& c : cases) {
        box.setRange(c.minimum, 1000);
        QString text = c.typed;
        int pos = 0;
        EXPECT_EQ(box.validate(text, pos), c.state) << c.typed;
        EXPECT_TRUE(!c.shown || text == c.shown) << qPrintable(text);
    }
}

// Key by key: what a field makes of the first ones decides where the next one comes.
TEST(typedNumbers, areTakenAsTheyAreMeant) {
    // In "1,.5" the comma becomes the decimal point, and the point after it must be swallowed
    // rather than refused or taken as a new one, which leaves 1.5.
    const std::pair<const char*, double> typed[] = {{",57", 0.57}, {".57", 0.57}, {"0,57", 0.57}, {"-0,25", -0.25},
                                                    {"-,5", -0.5}, {"70", 70},    {"1,.5", 1.5},  {"12..5", 12.5}};
    for (const char* unit : {"", "%"})
        for (auto [keys, value] : typed) {
            doubleSpinBox box(nullptr);
            box.setSuffix(unit);
            box.setDecimals(3);
            // A minimum below zero is needed for the minus sign to be accepted.
            box.setMinimum(-100);
            // The first key replaces the value shown at the start instead of being inserted into
            // it.
            box.selectAll();
            QTest::keyClicks(&box, keys);
            EXPECT_EQ(box.value(), value) << keys << unit;
        }
    // Plain line edits with a validator must take very small and very large numbers without
    // rounding. In "x7" the x is refused and the 7 still gets in.
    const std::pair<const char*, double> exact[] = {
        {"0.0000000168", 1.68e-8}, {"2.5e9", 2.5e9}, {"1,5", 1.5}, {"x7", 7}};
    for (auto [keys, value] : exact) {
        QLineEdit field;
        field.setValidator(new numberValidator(1e-99, 1e99, &field));
        QTest::keyClicks(&field, keys);
        EXPECT_EQ(field.text().toDouble(), value) << keys;
        EXPECT_TRUE(field.hasAcceptableInput()) << keys;
    }
}

TEST(timewidget, writesTimesShort) {
    razive owner(viewModeType::full);
    timewidget time(&owner, nullptr);
    // The limits lie at 9999, still in milliseconds, and at 90000, the first in minutes: 90000 /
    // 60000 = 1.5. Seconds are rounded to one decimal, so 12345 gives 12.3 and 89999 gives 90.
    // Negative times stay in milliseconds.
    const std::pair<int, const char*> cases[] = {{0, "0 ms"},     {9999, "9999 ms"},  {12345, "12.3 s"},
                                                 {89999, "90 s"}, {90000, "1.5 min"}, {-3, "-3 ms"}};
    for (auto [t, text] : cases) EXPECT_EQ(time.calcTime(t), text);
}

TEST(selectwidget, answersFromItsCounts) {
    selectwidget s(nullptr, nullptr, nullptr);
    // The list holds, in this order, whether points, shapes, single shapes, elements and cell
    // references are selected.
    auto answers = [&](elementCount c) {
        s.setSelect(c);
        return QList<bool>({s.pointSelected(), s.shapesSelected(), s.singleShapesSelected(), s.elementSelected(),
                            s.cellrefSelected()});
    };
    // A text counts as a shape but not as a single shape, and a cell reference as an element only.
    elementCount none, corner{.points = 1}, cell{.cellrefs = 1}, boxes{.boxes = 1, .polygons = 5}, text{.texts = 1};
    EXPECT_EQ(answers(none), QList<bool>({false, false, false, false, false}));
    EXPECT_EQ(answers(corner), QList<bool>({true, false, false, true, false}));
    EXPECT_EQ(answers(cell), QList<bool>({false, false, false, true, true}));
    EXPECT_EQ(answers(text), QList<bool>({true, true, false, true, false}));
    EXPECT_EQ(answers(boxes), QList<bool>({true, true, true, true, false}));
    // Still about the counts set by the line before the text case's successor, the boxes: 1 box
    // and 5 polygons make 6.
    EXPECT_EQ(s.getSelectedAreaShapes(), 6);
    EXPECT_EQ(s.size(), QSize(294, 18));
    s.setSelect({.boxes = 1113985});
    EXPECT_LT(s.width(), 294 + 50) << "only a long number takes more room";
}

TEST(poswidget, keepsThePositionBesideALongName) {
    poswidget p(nullptr, nullptr, nullptr);
    // The position is read from the last label that the widget created.
    const auto shown = [&p] { return p.findChildren<QLabel*>().last()->text(); };
    p.setPos(" ( 1,2 )", "Cellref NAND");
    EXPECT_EQ(shown(), "Cellref NAND ( 1,2 )");
    // The name is shortened, not the position: its start and the whole " ( 1,2 )" must remain in
    // fewer than 60 characters.
    p.setPos(" ( 1,2 )", "Cellref " + QString(200, 'M'));
    EXPECT_TRUE(shown().startsWith("Cellref") && shown().endsWith(" ( 1,2 )") && shown().size() < 60);
}

class helpedWindow : public mainWindow {
 public:
    QObject* getReceiver(QString) override { return this; }
};

TEST(mouseWidget, saysWhatTheMouseDoes) {
    mouseWidget::set(helpText(3));  // before there is a dock
    helpedWindow w;
    mouseHelp dock(&w);
    // Collects the static rows in use as icon number followed by text; a negative icon number
    // marks an unused row. "3show menu" is thus icon 3 with "show menu".
    auto rows = [] {
        QStringList result;
        for (int i = 0; i < 8; i++)
            if (mouseWidget::iconNum[i] >= 0)
                result << QString::number(mouseWidget::iconNum[i]) + mouseWidget::functionText[i];
        return result.join('|');
    };
    mouseWidget::set(helpText(1));
    EXPECT_EQ(rows(), "3show menu");
    mouseWidget::set(helpText(79));
    EXPECT_EQ(rows(), "1A + B\nwith delete");
    mouseWidget::set(helpText(355));
    EXPECT_EQ(rows(), "1c extraction\nclear all");
    mouseWidget::setMultifunction(helpText(0));
    // The leading "0" is icon 0 with an empty text, a row that is in use although it says nothing.
    EXPECT_EQ(rows(), "0|2set subfunction|4set subfunction|8show menu");
    mouseWidget::set(9999, 0);
    EXPECT_EQ(rows(), "9zoom|12scroll|3main-menu");
}

TEST(mouseWidget, findsCommandsByName) {
    helpedWindow w;
    mouseHelp dock(&w);
    // Asks for isHidden() and not isVisible(), because the window is never shown and so none of
    // its buttons is visible.
    auto found = [&](const QString& text) {
        dock.helpWidget->doSearch(text);
        QStringList result;
        for (QPushButton* b : dock.helpWidget->findChildren<QPushButton*>())
            if (!b->isHidden()) result << b->text();
        return result.join('|');
    };
    EXPECT_EQ(found(" BOX"), "Box|Box Select|Box Deselect|Convert to Box|no Box");
    // The button says only "Box", so the search must look at more than the labels. Case and outer
    // blanks don't matter, as " BOX" shows.
    EXPECT_EQ(found("set box"), "Box");
    EXPECT_EQ(found("").count('|'), 6);
    // A search without a match offers this one button instead of an empty list.
    for (const char* unknown : {"xyzzy", "automatic routing"}) EXPECT_EQ(found(unknown), "Feature Request");
    // The kind is changed after the dock was built, so the search has to read it each time.
    w.windowKind = "schematic";
    EXPECT_EQ(found("component"), "Component Info|Use as Component|Add Component Library...");
}

// Whoever closes a search finds the help where it was.
TEST(mouseWidget, theCrossEndsTheSearchFirst) {
    razive window(viewModeType::full);
    window.show();
    mouseHelp* const dock = window.findChild<mouseHelp*>();
    // First the cross: one close ends the search and leaves the dock open, a second one hides it.
    // Then the menu, which hides the dock at once. The second pass begins with a hidden dock, so
    // search() also has to bring it back.
    for (bool byMenu : {false, true}) {
        dock->search();
        EXPECT_EQ(dock->windowTitle(), "Feature Search");
        byMenu ? dock->toggleViewAction()->trigger() : void(dock->close());
        EXPECT_EQ(dock->isVisible(), !byMenu);
        if (byMenu) continue;
        EXPECT_EQ(dock->windowTitle(), "Mouse Help");
        dock->close();
        EXPECT_FALSE(dock->isVisible());
    }
}

TEST(mouseWidget, theFirstCommandFoundNeedsNoMouse) {
    razive window(viewModeType::full);
    auto* const line = window.findChild<QLineEdit*>("searchline");
    // Counts clicks on all buttons beside the search line, so Return must not press the feature
    // request either.
    int pressed = 0;
    for (auto* button : line->parentWidget()->findChildren<QPushButton*>())
        QObject::connect(button, &QPushButton::clicked, [&] { pressed++; });
    for (const char* text : {"", "xyzzy"}) {  // finds nothing
        line->setText(text);
        QTest::keyClick(line, Qt::Key_Return);
        EXPECT_EQ(pressed, 0);
    }
    line->clear();
    QTest::keyClicks(line, "set box");
    QTest::keyClick(line, Qt::Key_Return);
    // "set box" finds just the Box command, and Return presses it. 100 is the mode that
    // setBoxMode() leaves in the next test.
    EXPECT_EQ(window.drawing->mode, 100);
}

TEST(mainWindow, escapeInADockIsForTheDrawing) {
    razive window(viewModeType::full);
    for (const auto& [control, mode] : {std::pair("drcCell", 0), std::pair("xAnchor", 100)}) {  // a text only ends
        auto* const user = window.findChild<QWidget*>(control);
        // Set anew in each pass, since Escape in the first control resets the mode to 0. In the
        // text field Escape ends only the typing and the mode stays 100; both times the drawing
        // gets the focus back.
        window.drawing->setBoxMode();
        user->setFocus();
        QTest::keyClick(user, Qt::Key_Escape);
        EXPECT_EQ(window.drawing->mode, mode);
        EXPECT_EQ(window.focusWidget(), window.drawing);
    }
}

TEST(dialogs, aValueTypedAtOnceReplacesTheFirstField) {
    setup::init();
    QDialog dialog;
    auto* value = new QLineEdit("1", &dialog);
    dialog.show();
    ASSERT_TRUE(QTest::qWaitForWindowActive(&dialog));
    // The selection may come after the window is active, so it is awaited, too. Keys typed earlier
    // would be added to the "1" and give "12.5".
    ASSERT_TRUE(QTest::qWaitFor([&] { return value->hasSelectedText(); }));
    QTest::keyClicks(value, "2.5");
    EXPECT_EQ(value->text(), "2.5");
}
