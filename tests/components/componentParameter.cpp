/*
 * Checks how the type of a parameter decides what its text is worth as a string, a whole number
 * and a double, and how its options are merged when they are read more than once.
 */
#include "database/componentParameter.h"

TEST(ComponentParameter, ValuesByType) {
    // An integer must be a number as a whole, so 12abc gives 0 and not 12. A double prints six
    // digits but keeps its full value, and its whole number is cut towards zero, -2.9 to -2, and
    // limited to the largest int.
    struct {
        int type;
        const char* text;
        const char* value;
        int whole;
        double number;
    } cases[] = {
        {componentParameter::isString, "3.5", "3.5", 0, 3.5},
        {componentParameter::isInt, "12abc", "0", 0, 0},
        {componentParameter::isInt, "-7", "-7", -7, -7},
        {componentParameter::isDouble, "0.1234567", "0.123457", 0, 0.1234567},
        {componentParameter::isDouble, "1e-6", "1e-06", 0, 1e-6},
        {componentParameter::isDouble, "-2.9", "-2.9", -2, -2.9},
        {componentParameter::isDouble, "1234567e9", "1.23457e+15", std::numeric_limits<int>::max(), 1234567e9},
        {componentParameter::isList, "c", "c", 0, 0},
        {5, "x", "type error", 0, 0},
    };
    for (const auto& c : cases) {
        componentParameter parameter;
        parameter.type = c.type;
        parameter.setString(c.text);
        EXPECT_EQ(parameter.getValue(), c.value) << c.text;
        EXPECT_EQ(parameter.getIntValue(), c.whole) << c.text;
        EXPECT_EQ(parameter.getDoubleValue(), c.number) << c.text;
    }
}

TEST(ComponentParameter, OptionsReadBack) {
    componentParameter parameter;
    EXPECT_EQ(parameter.getOptions(), "");
    parameter.readOptions(
        "info=a=b\r\n parse = True\nunit=m\nunit=um\n=x\nx\nparseAsNum=f\nParse=false\ndisplay=nil\n");
    EXPECT_EQ(parameter.getOptions(), "unit=um\ninfo=a=b\ndisplay=nil\nparse=true\nparseAsNum=false\n");
    // An empty unit removes the former one. The two parse options keep the value they got first,
    // whereas a later unit replaces an earlier one.
    parameter.readOptions("parse=false\nparseAsNum=true\nunit=");
    EXPECT_EQ(parameter.getOptions(), "info=a=b\ndisplay=nil\nparse=true\nparseAsNum=false\n");
    parameter.resetOptions();
    EXPECT_EQ(parameter.getOptions(), "");
}
