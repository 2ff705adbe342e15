/*
 * Feeds one-line definitions to componentParameter and checks the type, name, value and choices
 * read from them, then the text write() makes of them. Reading and writing are tested together, so
 * a row shows both what a definition means and what survives a round trip. The last checks take an
 * unknown type and a second text with further attributes.
 */
#include "database/componentParameter.h"

TEST(ComponentParameter, Definitions) {
    const struct {
        const char* definition;
        int type;
        const char* name;
        const char* value;
        QStringList choices;
        const char* written;  // null: as it was
    } cases[] = {
        {"string label", 0, "label", "", {}, nullptr},
        {"string label hello&sp;world", 0, "label", "hello world", {}, nullptr},
        {"string label a b", 0, "label", "a", {}, "string label a"},
        {"string  label", 0, "", "label", {}, "string &nbsp; label"},
        {"int count 3", 1, "count", "3", {}, nullptr},
        {"int count -12", 1, "count", "-12", {}, nullptr},
        {"int count 2.5", 1, "count", "0", {}, "int count"},
        {"double width 1e-06", 2, "width", "1e-06", {}, nullptr},
        {"double rate 1234567", 2, "rate", "1.23457e+06", {}, nullptr},  // shown short, kept exact
        {"double width 1u", 2, "width", "0", {}, "double width"},
        {"list model nmos pmos", 3, "model", "nmos", {"nmos", "pmos"}, "list model nmos pmos "},
        {"list model a  b", 3, "model", "a", {"a", "", "b"}, "list model a &nbsp; b "},
        {"list model", 3, "model", "", {}, "list model "},
        {"String label x", 0, "", "", {}, "string &nbsp;"},
        {"label", 0, "", "label", {}, "string &nbsp; label"},
    };
    for (const auto& c : cases) {
        const componentParameter parameter(c.definition, "");
        EXPECT_EQ(parameter.type, c.type) << c.definition;
        EXPECT_EQ(parameter.name, c.name) << c.definition;
        EXPECT_EQ(parameter.getValue(), c.value) << c.definition;
        EXPECT_EQ(parameter.listValues, c.choices) << c.definition;
        // Where no number could be read, getValue() says 0 but write() leaves the value out: int
        // count 2.5 comes back as int count.
        EXPECT_EQ(parameter.write(), QString("<%1>").arg(c.written ? c.written : c.definition));
    }
    componentParameter unknown;
    unknown.type = 5;
    EXPECT_EQ(unknown.write(), "<>");
    // The attributes follow behind the bracket, without their final line break.
    EXPECT_EQ(componentParameter("double width 1e-6", "unit=m\n").write(), "<double width 1e-06>\nunit=m");
}
