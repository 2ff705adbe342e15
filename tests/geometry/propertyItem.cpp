/*
 * Checks that names and values of any kind tried here read as text, and that an item without a
 * number answers -1 when asked for an integer value.
 */
#include "geometry/propertyItem.h"

#include <gtest/gtest.h>

TEST(propertyItem, readsEveryKindAsText) {
    propertyItem item(7);
    EXPECT_EQ(item.getString(), "7");
    EXPECT_EQ(item.getValueInt(), -1);
    EXPECT_EQ(item.getValueString(), " ");
    item.setValue(1234567.0f);
    EXPECT_EQ(item.getValueString(), "1.23457e+06");
    item.setValue(QString("wire"));
    EXPECT_EQ(item.getValueString(), "wire");
    EXPECT_EQ(item.getValueInt(), -1);
}

TEST(propertyItem, numberOfATextNameIsItsDigits) {
    EXPECT_EQ(propertyItem(QString("param12b3")).getNum(), 123);
    EXPECT_EQ(propertyItem(QString("abc")).getNum(), 0);
}
