#include "components/components.h"
#include "macro/macro.h"

#include <gtest/gtest.h>

#include <QApplication>
#include <QFileInfo>
#include <QKeyEvent>
#include <QTemporaryDir>
#include <QWidget>

#include <limits>

// What the program and Qt remember of a test that is over: libraries in its folder, which has gone, and held keys.
struct forgetting : testing::EmptyTestEventListener {
    void OnTestEnd(const testing::TestInfo&) override {
        if (components::selfpointer)
            for (const QString& library : components::getLibs()) {
                const QString place = components::getPath(library);
                const bool isGone = QFileInfo(place).isAbsolute() && !QFileInfo::exists(place);
                if (components::isOpenAccess(place) || isGone) components::removeLib(library);
            }
        if (!QGuiApplication::keyboardModifiers()) return;
        QWidget any;
        QKeyEvent press(QEvent::KeyPress, Qt::Key_unknown, Qt::NoModifier);
        QCoreApplication::sendEvent(&any, &press);
    }
};

// Tests run without a display and with settings of their own, so that they neither see nor change the user's.
int main(int argc, char** argv) {
    QTemporaryDir home;
    for (const char* name : {"XDG_CONFIG_HOME", "XDG_DATA_HOME", "XDG_CACHE_HOME", "XDG_RUNTIME_DIR"})
        qputenv(name, home.path().toUtf8());
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
    macro::patience = std::numeric_limits<qint64>::max();  // nobody answers whether a long macro goes on
    testing::InitGoogleTest(&argc, argv);
    QApplication application(argc, argv);
    application.setProperty("showsReports", true);
    application.setProperty("waitsForSheets", true);  // tests go on without the lock
    testing::UnitTest::GetInstance()->listeners().Append(new forgetting);
    return RUN_ALL_TESTS();
}
