/*
 * Grabs a dialog with a picture label and checks a pixel near its corner: dark dialogs get light
 * paper, light ones keep their own color.
 */
#include "dialogs/pictureLabel.h"

#include <gtest/gtest.h>

#include <QPalette>

TEST(pictureLabel, hasLightPaperInDarkDialogsOnly) {
    for (const auto& [window, paper] : {std::pair("#31363b", "#efefef"), {"#eff0f1", "#eff0f1"}}) {
        QWidget dialog;
        dialog.setPalette(QPalette(QColor(window), QColor(window)));
        pictureLabel sketch(&dialog);
        sketch.setFile(":/images/slot.png");
        EXPECT_EQ(dialog.grab().toImage().pixelColor(3, 3), QColor(paper));
    }
}
