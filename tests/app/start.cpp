/*
 * Checks that setup::init() replaces a hard-to-read palette and sets the process-wide defaults,
 * but only on its first run.
 */
#include "setup/setup.h"

#include "layers/layers.h"

#include <QApplication>
#include <QPalette>

TEST(Start, PreparesTheProcessOnce) {
    QPalette harsh = QApplication::palette();
    harsh.setColor(QPalette::Highlight, QColor(48, 96, 255));
    harsh.setColor(QPalette::HighlightedText, Qt::white);
    harsh.setColor(QPalette::Button, QColor(200, 20, 200));
    harsh.setColor(QPalette::Dark, QColor(10, 10, 10));
    QApplication::setPalette(harsh);

    // Other tests may have run init() already; resetting the flag makes it do its work again.
    setup::initDone = false;
    setup::init();
    EXPECT_EQ(QApplication::palette().color(QPalette::Highlight), QColor(167, 184, 206));
    EXPECT_EQ(QApplication::palette().color(QPalette::HighlightedText), Qt::black);
    // The disabled group gets a shade of its own instead of the 10, 10, 10 set above.
    EXPECT_EQ(QApplication::palette().color(QPalette::Disabled, QPalette::Dark), QColor(170, 0, 170));
    EXPECT_EQ(QCoreApplication::organizationName(), "Halvorn");
    EXPECT_EQ(layers::displayedLayers, 256);

    // Values changed after the first run must survive a second call, which has to leave 7 and the
    // harsh palette alone.
    layers::displayedLayers = 7;
    QApplication::setPalette(harsh);
    setup::init();
    EXPECT_EQ(layers::displayedLayers, 7);
    EXPECT_EQ(QApplication::palette().color(QPalette::Highlight), QColor(48, 96, 255));
    // The count is static and would otherwise stay at 7 for later tests.
    layers::displayedLayers = 256;
}
