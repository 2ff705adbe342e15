/*
 * Checks, against a real QSettings store, how windowSettings puts windows and toolbars back and
 * what a new view mode does to the stored values. The restoring tests bring up fresh windows and
 * compare their place, size or toolbar area. Tests that write clear the store at the end, because
 * its values outlast them and others, like the last one, count on finding none.
 */
#include "app/windowSettings.h"

#include "setup/setup.h"

#include <QGuiApplication>
#include <QMainWindow>
#include <QScreen>
#include <QSettings>
#include <QToolBar>

static const windowSettings keys{"pos", "size", "toolbars", "language", {10, 45}, {600, 400}, {{5, 25}, {3, 24}}};

TEST(WindowSettings, WindowsStayOnTheScreen) {
    setup::setOrganization();
    QSettings store;
    const QRect screen = QGuiApplication::primaryScreen()->availableGeometry();  // from 0, 0
    const int right = screen.width() - 1, bottom = screen.height() - 1;
    // A negative coordinate becomes 5 or 25, one within 100 pixels of the far edge 3 or 24. On a
    // screen 1920 wide, x = 1819 gives 3, while 1818 is pulled back to 1310, so that 600 and 10
    // for the frame fit.
    struct {
        QPoint stored, used;
    } const cases[] = {
        {{-20, 30}, {5, 30}},         {{30, -1}, {30, 25}},
        {{right - 100, 30}, {3, 30}}, {{right - 101, bottom - 101}, {right + 1 - 610, bottom + 1 - 440}},
        {{30, bottom}, {30, 24}},
    };
    for (const auto& c : cases) {
        store.setValue("pos", c.stored);
        QMainWindow window;
        keys.restorePlace(store, &window);
        EXPECT_EQ(window.pos(), c.used) << c.stored.x() << "," << c.stored.y();
        EXPECT_EQ(window.size(), QSize(600, 400));
    }
    store.setValue("size", QSize(30000, 300));
    QMainWindow window;
    keys.restorePlace(store, &window);
    EXPECT_EQ(window.size(), QSize(screen.width() - 10, 300)) << "with its frame";
    store.clear();
}

TEST(WindowSettings, AMaximisedWindowComesBackSo) {
    QSettings store;
    QMainWindow window;
    window.setGeometry(30, 40, 300, 200);
    window.show();
    window.showMaximized();
    keys.savePlace(store, &window);
    QMainWindow next;
    keys.restorePlace(store, &next);
    EXPECT_TRUE(next.isMaximized());
    EXPECT_EQ(store.value("size").toSize(), QSize(300, 200));
    store.clear();
}

TEST(WindowSettings, ToolbarsComeBackInTheirLanguage) {
    QSettings store;
    const auto makeWindow = [](QMainWindow& window) {
        auto* bar = window.addToolBar("Edit");
        bar->setObjectName("edit");
        return bar;
    };
    setup::language = "";
    QMainWindow first;
    // The bar starts at the top, so only a restored arrangement can bring it to the left; one
    // saved under "" must not apply under "de".
    first.addToolBar(Qt::LeftToolBarArea, makeWindow(first));
    keys.saveToolbars(store, &first);
    for (const char* language : {"", "de"}) {
        setup::language = language;
        QMainWindow next;
        QToolBar* bar = makeWindow(next);
        keys.restoreToolbars(store, &next);
        EXPECT_EQ(next.toolBarArea(bar), *language ? Qt::TopToolBarArea : Qt::LeftToolBarArea);
    }
    setup::language = "";
    store.clear();
}

TEST(WindowSettings, NewViewModeForgetsTheArrangement) {
    QSettings store;
    EXPECT_EQ(setup::getViewMode(), 1);
    store.setValue("size", QSize(1, 1));
    setup::setViewMode(3);
    EXPECT_EQ(setup::getViewMode(), 3);
    EXPECT_EQ(store.value("pos").toPoint(), QPoint(10, 45));
    EXPECT_FALSE(store.contains("size"));
    store.clear();
}

TEST(WindowSettings, ANewWindowHidesNoOther) {
    const QSettings store;
    QMainWindow first, second;
    keys.restorePlace(store, &first);
    // Both windows read the same store; the second moves aside only because the first is visible.
    first.show();
    keys.restorePlace(store, &second);
    EXPECT_GT((second.pos() - first.pos()).manhattanLength(), 20);
}
