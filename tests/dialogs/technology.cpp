/*
 * Drives the two technology dialogs through their child widgets and slots, then reads what they
 * left in the layer table. That table is static, so the fixture clears its technology before and
 * after each test. editTechnologyLayer changes the definition of one layer, while technologyLayers
 * lists the layers by level and lets neighbours trade places. The last test adds a layer that
 * shares its level with another, and the two have to stay together in both dialogs.
 */
#include "dialogs/editTechnologyLayer.h"
#include "dialogs/technologyLayers.h"
#include "layers/layers.h"
#include "layers/sharedLevels.h"

#include <QComboBox>
#include <QLineEdit>
#include <QListWidget>
#include <QRadioButton>
#include <QSpinBox>
#include <gtest/gtest.h>

// The dialogs of the technology, by what they leave in the layer table.

namespace {

// The factor from stored numbers to those in the input fields: 0.25 typed there is stored as 250.
constexpr double micrometres = 0.001;

QStringList names(const technologyLayers& dialog) {
    const auto* list = dialog.findChild<QListWidget*>();
    QStringList shown;
    // The tooltip holds the bare layer number, which is what the tests compare.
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
    // Only the layer number changes, so all six parameters have to go along to 6, and 5 has to be
    // left without a type.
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
    // The highest level stands first.
    EXPECT_EQ(names(dialog), QStringList({"3", "2", "1"}));
    auto* list = dialog.findChild<QListWidget*>();
    // Row 2 is layer 1 at level 0. Moving it up trades places with layer 2, and the selection
    // follows to row 1, so the removal below hits layer 1 again.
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

// As a foundry has them: sharing a level is chosen once, and stays.
TEST_F(technology, labelsShareTheLevelOfTheirConductor) {
    enum { poly = 4, contact, metal, via1, metal2, labels = 15 };
    const auto levels = [] {
        std::vector<int> found;
        for (int n : {poly, contact, metal, via1, metal2, labels}) found.push_back(layers::at(n).getTypeParameter(0));
        return found;
    };
    int height = 0;
    for (int n = poly; n <= metal2; ++n) {
        add(n, n == contact || n == via1 ? via : conductor, n - poly);
        layers::num[n].set3dView(height += 100, 100);
    }
    layers::num[labels].set3dView(0, 0);
    add(labels, conductor, 20);  // apart from the others
    const std::vector<int> before = levels();
    technologyLayers dialog(nullptr);
    dialog.accept();
    EXPECT_EQ(levels(), before);

    editTechnologyLayer editor(labels, micrometres, 20);
    auto* others = editor.findChild<QComboBox*>("sameLevel");
    EXPECT_EQ(others->currentData(), -1);
    // Level 2 belongs to metal, as the levels count from poly at 0.
    others->setCurrentIndex(others->findData(2));
    editor.accept();
    EXPECT_EQ(levels(), std::vector({0, 1, 2, 3, 4, 2}));
    dialog.rebuildTechnologyList();
    EXPECT_EQ(names(dialog), QStringList({"8", "7", "6", "15", "5", "4"}));
    editTechnologyLayer(labels, micrometres, 2).accept();  // nothing was changed
    EXPECT_EQ(levels(), std::vector({0, 1, 2, 3, 4, 2}));

    // Poly at 600 now lies above metal2 at 500 and takes level 4, and each of the others sinks by
    // one. The labels have a height of 0 but stay with metal at level 1.
    layers::num[poly].set3dView(600, 100);  // above all others
    sharedLevels::followHeights();
    EXPECT_EQ(levels(), std::vector({4, 0, 1, 2, 3, 1}));
    dialog.rebuildTechnologyList();
    // Rows 3 and 4 are the two layers at level 1. Moving one of them up trades levels 1 and 2, so
    // both get 2 and via1 gets 1.
    dialog.findChild<QListWidget*>()->setCurrentRow(4);
    dialog.technologyLayerUp();  // both go
    EXPECT_EQ(levels(), std::vector({4, 0, 2, 1, 3, 2}));
}

}  // namespace
