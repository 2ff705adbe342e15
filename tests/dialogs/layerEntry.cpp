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
    const auto type = [&](const char* text) { QTest::keyClicks(dialog.focusWidget(), text); };
    const auto press = [&](Qt::Key key) { QTest::keyClick(dialog.focusWidget(), key); };

    first.editNum->setFocus();
    type("5");
    press(Qt::Key_Tab);
    press(Qt::Key_Tab);
    type("2");
    EXPECT_EQ(first.value(), 5);
    EXPECT_EQ(second.value(), 2);

    first.editName->setFocus();
    first.editName->selectAll();
    press(Qt::Key_Backspace);
    second.editName->setFocus();
    EXPECT_EQ(first.editNum->text(), "5");
    EXPECT_EQ(first.editName->text(), layers::at(5).getName());  // an emptied name comes back
    press(Qt::Key_Return);
    EXPECT_EQ(dialog.focusWidget(), second.editNum);
}

// Where that layer is disabled, the one whose number is the first digit comes back, and nobody has accepted it yet.
TEST(selectLayer, takesTheNumberThatIsTypedAtOnce) {
    const auto accept = [](selectLayer& dialog, bool clicks) {
        if (clicks)
            QTest::mouseClick(dialog.OK, Qt::LeftButton);
        else
            QTest::keyClick(dialog.focusWidget(), Qt::Key_Return);
    };
    const layer before = layers::num[64];
    layers::num[64].disable();
    for (const bool clicks : {false, true})
        for (const auto& [typed, shown] : {std::pair("7", "7"), {"64", "6"}, {"", "0"}}) {
            selectLayer dialog(4);
            dialog.show();
            QApplication::setActiveWindow(&dialog);
            QTest::keyClick(dialog.focusWidget(), Qt::Key_Backspace);
            QTest::keyClicks(dialog.focusWidget(), typed);
            accept(dialog, clicks);
            EXPECT_EQ(dialog.layerNr->editNum->text(), shown);
            EXPECT_EQ(dialog.isVisible(), typed != QString(shown)) << typed;
            if (dialog.isVisible()) accept(dialog, clicks);
            EXPECT_EQ(dialog.result(), QDialog::Accepted) << typed;
            EXPECT_EQ(dialog.layerNr->value(), QString(shown).toInt());
        }
    layers::num[64] = before;
}
