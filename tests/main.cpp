#include "macro/macro.h"

#include <gtest/gtest.h>

#include <QApplication>
#include <QTemporaryDir>

#include <limits>

// Tests run without a display and with settings of their own, so that they neither see nor change the user's.
int main(int argc, char** argv) {
    QTemporaryDir home;
    for (const char* name : {"XDG_CONFIG_HOME", "XDG_DATA_HOME", "XDG_CACHE_HOME", "XDG_RUNTIME_DIR"}) qputenv(name, home.path().toUtf8());
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
    macro::patience = std::numeric_limits<qint64>::max();  // nobody answers whether a long macro goes on
    testing::InitGoogleTest(&argc, argv);
    QApplication application(argc, argv);
    application.setProperty("showsReports", true);
    return RUN_ALL_TESTS();
}
