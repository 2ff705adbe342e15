/*
 * Checks that macroLiteral quotes a name and escapes quotes, backslashes and newlines.
 */
#include "setup/macroLiteral.h"

#include <gtest/gtest.h>

TEST(macroLiteral, aNameStaysAName) {
    EXPECT_EQ(macroLiteral("chip"), "\"chip\"");
    EXPECT_EQ(macroLiteral("x\");exit(\""), "\"x\\\");exit(\\\"\"");
    EXPECT_EQ(macroLiteral("a\\b\nc"), "\"a\\\\b\\nc\"");
}
