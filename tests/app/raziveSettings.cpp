#include "setup/setup.h"

#include "layers/layers.h"
#include "layoutwindow/razive.h"

#include <QSettings>

class RaziveSettings : public testing::Test {
 protected:
    void SetUp() override {
        setup::init();
        QSettings().clear();
        setup::loaded = false;
    }
    void TearDown() override { QSettings().clear(); }
};

TEST_F(RaziveSettings, FirstWindowLoadsTheLayerTable) {
    razive window(viewModeType::full);
    window.resize(700, 600);
    layers::num[3].setName("metal");
    layers::num[4].disable();
    setup::saveSettings(&window);

    layers::num[3].setName("3");
    layers::num[5].setName("given by a script");
    layers::num[4].enable();
    setup::loaded = false;
    setup::loadSettings(&window);
    EXPECT_EQ(layers::num[3].name, "metal");
    EXPECT_EQ(layers::num[5].name, "given by a script");
    EXPECT_FALSE(layers::num[4].enabled);
    EXPECT_EQ(window.size(), QSize(700, 600));

    layers::num[3].setName("changed since");
    setup::loadSettings(&window);
    EXPECT_EQ(layers::num[3].name, "changed since");
}

TEST_F(RaziveSettings, NewViewModeLeavesOneWindowUnstored) {
    razive window(viewModeType::full);
    setup::saveSettings(&window);
    setup::setViewMode(3);
    QSettings store;
    setup::saveSettings(&window);
    EXPECT_EQ(store.value("pos").toPoint(), QPoint(10, 45));
    EXPECT_FALSE(store.contains("size"));
    EXPECT_FALSE(store.contains("setup/newviewmode"));
    EXPECT_TRUE(store.contains("layer/list"));
    setup::saveSettings(&window);
    EXPECT_TRUE(store.contains("size"));
}
