/*
 * Opens the layer dialog on entry 5 of the global layer table, drives its controls directly and
 * reads the table entry back after accepting. The second argument, 0.001, scales typed heights.
 */
#include "dialogs/layerproperties.h"

#include "layers/layers.h"

class LayerProperties : public testing::Test {
 protected:
    void SetUp() override {
        // The entry outlives a test, so it is reset to a default layer before the test values go
        // in.
        l = layer();
        l.set3dView(1234567, 3);
        l.mapToLayer = 40000;
        l.style = 9;
    }
    layer& l = layers::num[5];
};

TEST_F(LayerProperties, AcceptingUnchangedKeepsTheLayer) {
    layerproperties dialog(5, 0.001);
    dialog.displayAll();
    EXPECT_EQ(dialog.mapDatatype->text(), "all");
    dialog.accept();
    EXPECT_EQ(l.level3d, 1234567);
    EXPECT_EQ(l.thickness3d, 3);
    EXPECT_EQ(l.mapToLayer, 40000);
    EXPECT_EQ(l.mapToDatatype, -1);
    EXPECT_TRUE(l.enabled);
}

TEST_F(LayerProperties, ExtendedViewWritesWhatWasEdited) {
    // The plain view has to come first: the extended pass overwrites the height and the mapping
    // that the plain pass expects untouched.
    for (bool extended : {false, true}) {
        layerproperties dialog(5, 0.001);
        if (extended) dialog.displayAll();
        dialog.level3d->setText("1.5");
        dialog.level3d->setModified(true);
        dialog.mapLayer->setValue(7);
        dialog.disableClicked();
        dialog.locked->setChecked(true);
        dialog.accept();
        // 1.5 divided by the scale 0.001 gives 1500.
        EXPECT_EQ(l.level3d, extended ? 1500 : 1234567);
        EXPECT_EQ(l.mapToLayer, extended ? 7 : 40000);
        EXPECT_EQ(l.enabled, !extended);
        EXPECT_TRUE(l.locked);
    }
}

TEST_F(LayerProperties, PreviewShowsTheChosenFill) {
    layerproperties dialog(5, 0.001);
    const auto middle = [&] { return dialog.pixmap.toImage().pixelColor(50, 50); };
    EXPECT_EQ(middle(), QColor(255, 0, 0));
    dialog.changeStyle(0);
    EXPECT_EQ(middle(), QColor(0, 0, 0));
    EXPECT_EQ(dialog.height(), 420);
}
