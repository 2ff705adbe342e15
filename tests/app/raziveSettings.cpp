/*
 * Checks how window settings and the layer table travel through QSettings. The tests save from a
 * window, reset the static flags and layers to imitate a new process, and load again. The flags
 * initDone and loaded decide whether setup reads the store once more.
 */
#include "setup/setup.h"

#include "layers/layers.h"
#include "layoutwindow/razive.h"

#include <QSettings>

class RaziveSettings : public testing::Test {
 protected:
    // Init comes before the first QSettings(), which finds its store by the application's names.
    // Clearing loaded lets the next load happen.
    void SetUp() override {
        setup::init();
        QSettings().clear();
        setup::loaded = false;
    }
    void TearDown() override { QSettings().clear(); }
};

// Without a window, a script has the user's table, too. What it changes is still there in the first one.
TEST_F(RaziveSettings, TheLayerTableIsLoadedOnce) {
    {
        razive window(viewModeType::full);
        window.resize(700, 600);
        layers::num[3].setName("metal");
        layers::num[4].disable();
        layers::num[6].setName("6");
        layers::num[7].mapToLayer = 31;
        setup::saveSettings(&window);
    }
    // Layers are static, so without this reset the checks would pass on values that were never
    // read back.
    for (int n : {3, 4, 6, 7}) layers::num[n] = layer();
    setup::initDone = setup::loaded = false;
    setup::init();
    EXPECT_EQ(layers::num[3].name, "metal");
    EXPECT_FALSE(layers::num[4].enabled);
    EXPECT_EQ(layers::num[7].mapToLayer, 31);

    // The table is already loaded, so building the window must not read it again and overwrite
    // this name.
    layers::num[5].setName("given by a script");
    razive window(viewModeType::full);
    EXPECT_EQ(layers::num[5].name, "given by a script");
    EXPECT_EQ(layers::num[6].name, "6") << "the user's, too";
    EXPECT_FALSE(layers::num[4].enabled);
    EXPECT_EQ(window.size(), QSize(700, 600));
}

TEST_F(RaziveSettings, NewViewModeLeavesOneWindowUnstored) {
    razive window(viewModeType::full);
    setup::saveSettings(&window);
    setup::setViewMode(3);
    QSettings store;
    // The first save after the change stores a fixed position and no size; the second stores the
    // size again.
    setup::saveSettings(&window);
    EXPECT_EQ(store.value("pos").toPoint(), QPoint(10, 45));
    EXPECT_FALSE(store.contains("size"));
    EXPECT_FALSE(store.contains("setup/newviewmode"));
    EXPECT_TRUE(store.contains("layer/list"));
    setup::saveSettings(&window);
    EXPECT_TRUE(store.contains("size"));
}
