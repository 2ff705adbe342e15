/*
 * Checks which layers count as used, both for the current cell with the cell placed in it and for
 * the whole design, by hiding or disabling the others and by handing out free layers to a file.
 */
#include "layers/layers.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"

// A design of three cells: the current one has layer 3 and places one with layer 5, the third has layer 7.
class UsedLayers : public testing::Test {
 protected:
    void SetUp() override {
        for (layer& l : layers::num) l = layer();
        cell* cells[3];
        for (int i = 0; i < 3; ++i) {
            auto* node = new cellList;
            node->nextCell = field.firstCell;
            field.firstCell = node;
            cells[i] = node->thisCell;
            cells[i]->cellName = QString::number(i);
            cells[i]->addBox(0, 0, 10, 10, 3 + 2 * i);
        }
        cells[0]->addCellref(cells[1], QPoint());
        field.currentCell = cells[0];
    }
    static QList<int> shown() {
        QList<int> list;
        for (int n = 0; n < layers::count; ++n)
            if (layers::num[n].visible) list << n;
        return list;
    }
    drawingField field{nullptr};
};

TEST_F(UsedLayers, AreKept) {
    layers::num[4].locked = layers::num[5].locked = true;
    layers::hideCurrentUnusedLayers(&field);
    EXPECT_EQ(shown(), QList<int>({3, 5}));
    // Layer 7 belongs to a cell that isn't placed in the current one, so it shows again just when
    // the whole design is asked.
    layers::hideUnusedLayers(&field);
    EXPECT_EQ(shown(), QList<int>({3, 5, 7}));
    EXPECT_TRUE(layers::num[4].enabled);
    // This takes the lock off the used layer 5, while the disabled layer 4 keeps its own.
    layers::disableUnusedLayers(&field);
    EXPECT_FALSE(layers::num[4].enabled);
    EXPECT_TRUE(layers::num[4].locked);
    EXPECT_FALSE(layers::num[5].locked);
}

TEST_F(UsedLayers, AreNotHandedOutToFileLayers) {
    layers::generateLayerAutoMap(&field);
    EXPECT_EQ(layers::mapLayer(100, 0), 1);
    EXPECT_EQ(layers::mapLayer(100, 1), 2);
    // Layer 3 is taken by the design, so the third pair goes on to 4.
    EXPECT_EQ(layers::mapLayer(100, 2), 4);
}
