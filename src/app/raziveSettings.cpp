/*
 * Carries a layout window's place, tool bars, dock heights and view mode between the window and
 * the settings store. loadSettings() restores the place and, if the stored view mode is the
 * window's own, the bars and docks as well. saveSettings() writes the same keys for whichever
 * window calls it, so the last one to save decides.
 */
#include "setup/setup.h"

#include "app/layerdock/layerTool.h"
#include "app/windowSettings.h"
#include "layoutwindow/razive.h"
#include "setup/changeSettings.h"
#include "setup/layerTable.h"
#include "view3d/view3dModule.h"

#include <QDockWidget>
#include <QScreen>
#include <QSettings>

static const windowSettings layoutEditor{"pos",   "size",      "toolbars",        "language",
                                         {4, 45}, {1018, 700}, {{5, 25}, {3, 25}}};

// Qt forgets how high a dock was that is closed.
static void saveDockHeights(QSettings& store, const razive* window) {
    // Heights are filed by object name, so two docks with the same name would share one entry.
    QVariantMap heights;
    for (const auto* dock : window->findChildren<QDockWidget*>()) heights[dock->objectName()] = dock->height();
    store.setValue("dockHeights", heights);
}

// A dock without a stored height keeps the one it has. Visible docks are left to the window's
// layout.
static void loadDockHeights(const QSettings& store, const razive* window) {
    const QVariantMap heights = store.value("dockHeights").toMap();
    for (auto* dock : window->findChildren<QDockWidget*>())
        if (dock->isHidden()) dock->resize(dock->width(), heights.value(dock->objectName(), dock->height()).toInt());
}

// A first window shows its tool bars whole, where the screen is wide enough.
static void fitToolbars(razive* window) {
    int wanted = 0;
    for (const auto& toolbar : window->toolbars)
        if (toolbar && !toolbar->isHidden()) wanted += toolbar->sizeHint().width();
    // With the window at x = 4 and the screen's right edge at 1919, room is 1915. Bars that want
    // 2500 then give a width of 1915, and the window never gets narrower than it was.
    const int room = window->screen()->availableGeometry().right() - window->x();
    window->resize(std::max(window->width(), std::min(wanted, room)), window->height());
}

void setup::loadSettings(razive* window) {
    // This comes before the store is opened: a default QSettings finds its place by the
    // organization and application names, which init() sets.
    init();
    const QSettings store;
    layoutEditor.restorePlace(store, window);
    if (!store.contains("size")) fitToolbars(window);
    if (store.value("viewMode", 4).toInt() == int(window->viewMode)) {
        layoutEditor.restoreToolbars(store, window);
        for (auto* dock : window->findChildren<QDockWidget*>())
            if (dock != window->layerTools) dock->setFloating(false);
        if (window->view3dTool) window->view3dTool->renderOff();  // there is nothing to see yet
        loadDockHeights(store, window);
    }

    // Later windows skip this part while loaded holds.
    if (!loaded) {
        if (store.value("setup/menu", true).toBool())
            window->showMenuBar();
        else
            window->hideMenuBar();
        nameLayers();
        if (window->viewMode != viewModeType::full) showDisabledLayers();
        loaded = true;
    }
}

void setup::saveSettings(razive* window) {
    changeSettings([window](QSettings& store) {
        if (store.value("setup/newviewmode", false).toBool())
            store.remove("setup/newviewmode");  // and leave what setViewMode() has prepared
        else {
            layoutEditor.savePlace(store, window);
            layoutEditor.saveToolbars(store, window);
            saveDockHeights(store, window);
            store.setValue("viewMode", int(window->viewMode));
        }
        store.setValue("language", language);
        store.setValue("setup/menu", window->isMenuBarVisible());
        saveLayers();
        saveSettings();
    });
}
