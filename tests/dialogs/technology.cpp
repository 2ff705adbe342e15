#include "dialogs/editTechnologyLayer.h"
#include "dialogs/technologyLayers.h"
#include "layers/layers.h"

#include <QLineEdit>
#include <QListWidget>
#include <QRadioButton>
#include <QSpinBox>
#include <gtest/gtest.h>

// The dialogs of the technology, by what they leave in the layer table.

namespace {

constexpr double micrometres = 0.001;

QStringList names(const technologyLayers& dialog) {
    const auto* list = dialog.findChild<QListWidget*>();
    QStringList shown;
    for (int i = 0; i < list->count(); ++i) shown << list->item(i)->toolTip();
    return shown;
}

struct technology : testing::Test {
    void SetUp() override { layers::technologyLayerRemoveAll(); }
    void TearDown() override { layers::technologyLayerRemoveAll(); }

    static void add(int layer, int type, int level) {
        layers::technologyLayerAdd(layer, type);
        layers::technologyLayerSetParameter(layer, 0, level);
    }
};

constexpr int conductor = int(layerTypesType::conductor), via = int(layerTypesType::via);

TEST_F(technology, conductorIsStoredInDatabaseUnits) {
    editTechnologyLayer dialog(-1, micrometres, 0);
    dialog.findChild<QSpinBox*>("layerNr")->setValue(5);
    dialog.findChild<QLineEdit*>("conductorWidth")->setText("0.25");
    dialog.findChild<QLineEdit*>("conductorDistance")->setText("0.5");
    dialog.accept();
    EXPECT_EQ(layers::at(5).getType(), conductor);
    EXPECT_EQ(layers::findLevel(0), 5);
    EXPECT_EQ(layers::technologyLayerConductorSize(5), 250);
    EXPECT_EQ(layers::technologyLayerConductorSpaceing(5), 500);
}

TEST_F(technology, definitionMovesToAnotherLayer) {
    add(5, via, 3);
    for (int i = 1; i <= 4; ++i) layers::technologyLayerSetParameter(5, i, i * 100);
    layers::technologyLayerSetParameter(5, 5, 2);
    editTechnologyLayer dialog(5, micrometres, 3);
    EXPECT_TRUE(dialog.findChild<QRadioButton*>("viaRound")->isChecked());
    dialog.findChild<QSpinBox*>("layerNr")->setValue(6);
    dialog.accept();
    EXPECT_EQ(layers::at(5).getType(), 0);
    EXPECT_EQ(layers::at(6).getType(), via);
    const int expected[] = {3, 100, 200, 300, 400, 2};
    for (int i = 0; i < 6; ++i) EXPECT_EQ(layers::at(6).getTypeParameter(i), expected[i]) << i;
}

TEST_F(technology, neighboursChangePlaces) {
    add(1, conductor, 0);
    add(2, via, 1);
    add(3, conductor, 2);
    technologyLayers dialog(nullptr);
    EXPECT_EQ(names(dialog), QStringList({"3", "2", "1"}));
    auto* list = dialog.findChild<QListWidget*>();
    list->setCurrentRow(2);
    dialog.technologyLayerDown();  // already the lowest
    EXPECT_EQ(names(dialog), QStringList({"3", "2", "1"}));
    dialog.technologyLayerUp();
    EXPECT_EQ(names(dialog), QStringList({"3", "1", "2"}));
    EXPECT_EQ(list->currentRow(), 1);
    dialog.technologyLayerRemove();
    EXPECT_EQ(names(dialog), QStringList({"3", "2"}));
    EXPECT_EQ(layers::at(1).getType(), 0);
}

}  // namespace
