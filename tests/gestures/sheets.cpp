#include "app/project.h"
#include "hand.h"

// What everybody does daily in the schematic window: one row each.

namespace {

struct gesture {
    const char* name;
    const char* steps;   // see hand.h; a pixel is a unit, and 0,0 is in the middle
    const char* shapes;  // afterwards; a star stands behind the element under the pointer
    const char* status = "";
    bool movesView = false;
};

void PrintTo(const gesture& g, std::ostream* out) { *out << g.name; }

const gesture daily[] = {
    {"drawsAWire", "W 0,0 96,0 m96,0 Esc", "<Wire 0 0 96 0>"},
};

struct sheets : testing::TestWithParam<gesture> {};

TEST_P(sheets, does) {
    const gesture& g = GetParam();
    SCOPED_TRACE(g.steps);
    const QPointer<schematic> window = project::newSchematic();
    hand user(window);
    window->drawing->setView(1, 0, 0);
    const std::string view = user.view();
    user(g.steps);
    EXPECT_EQ(user.shapes(), g.shapes);
    EXPECT_EQ(user.status(), g.status);
    EXPECT_EQ(user.view() != view, g.movesView) << view << " became " << user.view();
    delete window;
}

INSTANTIATE_TEST_SUITE_P(daily, sheets, testing::ValuesIn(daily), [](const auto& row) { return row.param.name; });

}  // namespace
