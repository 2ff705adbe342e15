/*
 * Pins down how the macro string class reads and writes numbers with unit prefixes, picks a named
 * parameter out of a list and finds a closing parenthesis.
 */
#include "macro/string.h"

#include <gtest/gtest.h>

using pseudoClasses::string;

TEST(string, readsEngineeringNotation) {
    // A small e is an exponent, a capital E the prefix for 1e18: "1E3k" is 13 * 1e18 * 1e3. A
    // prefix between digits scales all of them, so "4k7" is 47 * 1000. An unknown letter makes the
    // result 0.
    const std::pair<QString, double> cases[] = {
        {"4.7k", 4700},
        {"2.2u", 2.2e-6},
        {"5da", 50},
        {"3Meg", 3e6},
        {"3M", 3e6},
        {"3m", 3e-3},
        {"1.5e-3", 1.5e-3},
        {"4k7", 47000},
        {"1e3k", 1e6},
        {"1E3k", 1.3e22},
        {"10pF", 0},
        {"abc", 0},
        {"", 0},
        {QString("1") + QChar(0x3bc), 1e-6},
    };
    // The tolerance is relative, so an expected 0 has to be met exactly.
    for (const auto& [text, number] : cases)
        EXPECT_NEAR(string(text).toDoubleFromEng(), number, std::abs(number) * 1e-12) << text.toStdString();
}

TEST(string, writesEngineeringNotation) {
    const std::pair<double, QString> cases[] = {
        {4700, "4.7k"}, {1234.5678, "1.234568k"}, {0.5, "500m"},    {1e-6, "1u"}, {4.7e-11, "47p"}, {1e6, "1M"},
        {0, "0"},       {1e27, "1000Y"},          {-4700, "-4700"},
    };
    for (const auto& [number, text] : cases) {
        string s;
        EXPECT_EQ(s.setEng(number), text);
        EXPECT_EQ(s, text);
    }
}

TEST(string, picksParameters) {
    EXPECT_EQ(string("l=1u w=2u m=1").parameter("w"), "2u");
    EXPECT_EQ(string("l=1u w=\"2 u \" m=1").parameter("w"), "2 u");
    // A quote that isn't closed runs to the end of the text.
    EXPECT_EQ(string("w=\"2 u").parameter("w"), "2 u");
    EXPECT_EQ(string("l=1u w=").parameter("w"), "");
    EXPECT_EQ(string("l=1u").parameter("w"), "");
}

TEST(string, matchesParenthesesAlsoSideBySide) {
    EXPECT_EQ(string("(a(b)c)").matchParenthesis(0), 6);
    EXPECT_EQ(string("(a(b)(c))").matchParenthesis(0), 8);
    EXPECT_EQ(string("(a").matchParenthesis(0), -1);
}
