/*
 * Checks that references at odd angles or scales are moved onto generated cells which hold the
 * turned or enlarged shapes themselves. The fixture builds a fresh drawing with the cells A and
 * top for each test. A test places A in top, directly or through other cells, runs the replacement
 * on top, and then looks at the names, the transformation left over or the extent.
 */
#include "database/designs.h"
#include "drawing/drawingField.h"

#include <gtest/gtest.h>

#include <array>

namespace {

class plainReferences : public testing::Test {
 protected:
    cell* add(const QString& name) {
        cell* c = drawing.addCell()->thisCell;
        c->cellName = name;
        return c;
    }
    cellref* refer(double angle, double magnification, bool mirrored = false) {
        return place(top, a, {1000, 2000}, angle, magnification, mirrored);
    }
    // Allows a distance of 2 because shapes in a generated cell are rounded to whole coordinates
    // before they are placed.
    void expectSamePlace(cellref* r, QPoint lower, QPoint upper) {
        EXPECT_LE(element::distance(r->minimum(), lower), 2);
        EXPECT_LE(element::distance(r->maximum(), upper), 2);
    }

    // Must stay ahead of a and top: members are initialised in the order of declaration, and both
    // call add(), which uses the drawing.
    drawingField drawing{nullptr};
    cell* a = add("A");
    cell* top = add("top");
    void SetUp() override {
        // The two triangles differ in size, so a wrong turn or a lost mirroring shows in the
        // extent.
        a->addPolygon({{0, 0}, {400, 0}, {0, 100}, {0, 0}}, 1);
        a->addPolygon({{0, 0}, {0, 100}, {-50, 0}, {0, 0}}, 1);
    }
};

TEST_F(plainReferences, oddAnglesMoveIntoGeneratedCells) {
    // Takes the name that 12.5 degrees would get, which forces the suffix "-1" below.
    add("A_rotated_12.5");
    // Only the part beyond a quarter turn goes into the cell: 120 leaves 90 at the reference and
    // puts 30 into the cell.
    for (const auto& [angle, mirrored, name, rest] : {std::tuple{30.0, false, "A_rotated_30", 0.0},
                                                      {120.0, false, "A_rotated_30", 90.0},
                                                      {210.0, true, "A_rotated_30", 180.0},
                                                      {12.5, false, "A_rotated_12.5-1", 0.0},
                                                      {90.00005, false, "A", 90.00005}}) {
        cellref* r = refer(angle, 1, mirrored);
        cell exact;
        exact.addElement(r->copy())->select = true;
        exact.flatSelect();
        top->removeNotOrthogonalCellref({}, &drawing);
        EXPECT_EQ(r->refCell->cellName, name);
        EXPECT_DOUBLE_EQ(r->trans->angle, rest);
        expectSamePlace(r, exact.minimum(), exact.maximum());
        top->deleteElement(r);
        // Frees the name, so the next case can't pass by finding the cell of this one.
        if (QString(name) == "A_rotated_30") drawing.findCell(name)->cellName = "used";
    }
}

TEST_F(plainReferences, equalPlacementsShareACellAndInnerOnesFollow) {
    cell* b = add("B");
    place(b, a, {10, 10}, 0, 1, false);
    cellref* one = place(top, b, {0, 0}, 30, 1, false);
    cellref* other = place(top, b, {500, 0}, 210, 1, false);
    top->removeNotOrthogonalCellref({}, &drawing);
    EXPECT_EQ(one->refCell, other->refCell);
    cellref* inner = one->refCell->firstElement->thisElement->getCellref();
    ASSERT_TRUE(inner);
    EXPECT_EQ(inner->trans->angle, 0);
    EXPECT_EQ(inner->refCell->cellName, "A_rotated_30");
}

TEST_F(plainReferences, scalesMoveIntoGeneratedCells) {
    cellref* r = refer(90, 2);
    cellref* plain = refer(45, 1);
    const QPoint lower = r->minimum(), upper = r->maximum();
    top->removeScaledCellref({}, &drawing);
    EXPECT_EQ(r->refCell->cellName, "A_scaled_2");
    EXPECT_EQ(r->trans->magnification, 1);
    EXPECT_EQ(r->trans->angle, 90);
    expectSamePlace(r, lower, upper);
    EXPECT_EQ(plain->refCell, a);
}

// Each cell places both of the level below.
TEST_F(plainReferences, aGeneratedCellServesAllThatPlaceIt) {
    // Left9 needs one scaled cell, the nine levels below two each and A one, so 1 + 18 + 1 = 20. A
    // copy for each path would make 1024 of A alone.
    constexpr int levels = 10;
    std::array<cell*, 2> below{};
    for (int level = 0; level < levels; ++level) {
        const std::array both{add(QString("left%1").arg(level)), add(QString("right%1").arg(level))};
        for (cell* c : both)
            for (cell* placed : below) place(c, placed ? placed : a, {0, 0}, 0, 1, false);
        below = both;
    }
    place(top, below[0], {0, 0}, 0, 5, false);
    const auto before = drawing.cellNames().size();
    top->removeScaledCellref({}, &drawing);
    EXPECT_EQ(drawing.cellNames().size() - before, 2 * levels) << "with that of A";
}

}  // namespace
