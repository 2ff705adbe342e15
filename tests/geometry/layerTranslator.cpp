/*
 * Checks a table of layer numbers: inverting keeps the highest source where two share a target,
 * and numbers outside the table map to themselves.
 */
#include "geometry/layerTranslator.h"

#include <gtest/gtest.h>

TEST(layerTranslator, inversePrefersTheHighestSource) {
    layerTranslator t;
    t.mapLayer(3, 10);
    t.mapLayer(8, 10);
    t.mapLayer(10, 0);
    t.invert();
    EXPECT_EQ(t.map(10), 8);
    EXPECT_EQ(t.map(0), 10);
    EXPECT_EQ(t.map(3), 3);
}

TEST(layerTranslator, layersOutsideTheTableStay) {
    layerTranslator t;
    t.mapAll(5);
    t.mapLayer(40000, 1);
    t.mapLayer(-1, 1);
    EXPECT_EQ(t.map(40000), 40000);
    EXPECT_EQ(t.map(-1), -1);
    EXPECT_EQ(t.map(1023), 5);
}
