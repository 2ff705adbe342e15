/*
 * Types into the two linked fields of a layerEntry, number and name, and checks where keys go and
 * which layer comes out. One test follows the focus through two entries in a dialog; the other
 * runs a table of inputs, each in a new dialog, and reads both fields once the focus has left.
 */
#include "dialogs/layerEntry.h"
#include "dialogs/selectLayer.h"

#include "layers/layers.h"

#include <QApplication>
#include <QDialog>
#include <QTest>
#include <QVBoxLayout>

#include <gtest/gtest.h>

// What is typed goes where the user has put it: a click or the Tab key leaves the first chooser for good.
TEST(LayerEntry, KeysReachTheFieldThatTheUserChose) {
    QDialog dialog;
    QVBoxLayout column(&dialog);
    layerEntry first(&dialog), second(&dialog);
    for (layerEntry* entry : {&first, &second}) column.addWidget(entry);
    dialog.show();
    QApplication::setActiveWindow(&dialog);
    // Keys go to whatever has the focus, not to a fixed field, so a focus that jumps back shows up
    // as a wrong value.
    const auto type = [&](const char* text) { QTest::keyClicks(dialog.focusWidget(), text); };
    const auto press = [&](Qt::Key key) { QTest::keyClick(dialog.focusWidget(), key); };

    first.editNum->setFocus();
    type("5");
    // The first Tab leads to the name of the same entry, the second to the number of the next.
    press(Qt::Key_Tab);
    press(Qt::Key_Tab);
    type("2");
    EXPECT_EQ(first.value(), 5);
    EXPECT_EQ(second.value(), 2);

    first.editName->setFocus();
    first.editName->selectAll();
    press(Qt::Key_Backspace);
    second.editName->setFocus();
    EXPECT_EQ(first.editNum->text(), "");
    EXPECT_EQ(first.unclear(), first.editName) << "an emptied name isn't layer 5 any more";
    press(Qt::Key_Return);
    EXPECT_EQ(dialog.focusWidget(), second.editNum);
}

// With 64 disabled.
TEST(LayerEntry, KeepsWhatNamesNoLayer) {
    // The table of layers is global, so both entries are put back at the end.
    const layer before = layers::num[64], named = layers::num[3];
    layers::num[64].disable();
    layers::num[3].setName("metal");
    const struct {
        bool isName;
        const char *typed, *number, *name;
        int layer;  // -2 for none
    } cases[] = {
        {false, "3", "3", "metal", 3},
        {false, "met", "3", "metal", 3},
        {false, "64", "64", "", -2},
        {false, "2000", "2000", "", -2},
        {false, "-", "-", "not used", -1},
        {false, "not", "-", "not used", -1},
        {false, "", "", "", -2},
        {true, "met", "3", "metal", 3},
        {true, "not", "-", "not used", -1},
        {true, "1.5", "", "1.5", -2},
        {true, "", "", "", -2},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.typed);
        selectLayer dialog(4);
        layerEntry* const entry = dialog.layerNr;
        // Gives the value -1 a name; in the number field it appears as "-".
        entry->setSpezial("not used");
        dialog.show();
        QApplication::setActiveWindow(&dialog);
        QLineEdit* const field = c.isName ? entry->editName : entry->editNum;
        field->setFocus();
        field->selectAll();
        QTest::keyClick(field, Qt::Key_Backspace);
        QTest::keyClicks(field, c.typed);
        // Leaving the field completes the input: "met" typed as a number becomes 3 and "metal".
        dialog.OK->setFocus();
        EXPECT_EQ(entry->editNum->text(), c.number);
        EXPECT_EQ(entry->editName->text(), c.name);
        // Input without a layer is reported by the field it was typed into, not by its partner.
        EXPECT_EQ(entry->unclear(), c.layer == -2 ? field : nullptr);
        if (c.layer != -2) {
            EXPECT_EQ(entry->value(), c.layer);
        }
    }
    layers::num[64] = before;
    layers::num[3] = named;
}
