/*
 * Checks the conversion between dxf colour numbers and QColor in both directions, with getColor
 * over a table and bestColor with single colours.
 */
#include "formats/graphics/dxf.h"

#include <gtest/gtest.h>

TEST(dxf, colorNumbers) {
    const struct {
        int number;
        QColor color;
    } cases[] = {{0, {128, 128, 128}}, {1, {255, 0, 0}},     {10, {255, 0, 0}},     {11, {255, 127, 127}},
                 {12, {165, 0, 0}},    {19, {38, 19, 19}},   {21, {255, 159, 127}}, {33, {165, 124, 82}},
                 {43, {165, 145, 82}}, {130, {0, 255, 255}}, {170, {0, 0, 255}},    {249, {38, 19, 23}},
                 {250, {84, 84, 84}},  {255, {0, 0, 0}},     {256, {128, 128, 128}}};
    for (const auto& c : cases) EXPECT_EQ(dxf::getColor(c.number), c.color) << c.number;
    EXPECT_EQ(dxf::bestColor(QColor(255, 0, 0)), 1);
    // The way back need not give the number one came from: 255 is black too, yet black gives 18.
    EXPECT_EQ(dxf::bestColor(QColor(0, 0, 0)), 18);
    EXPECT_EQ(dxf::bestColor(QColor(40, 40, 40)), 59);
}
