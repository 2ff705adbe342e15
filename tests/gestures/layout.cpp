#include "app/project.h"
#include "hand.h"

// What everybody does daily in the layout window: one row each.

namespace {

struct gesture {
    const char* name;
    const char* steps;   // see hand.h; 10 nm are a pixel, and 0,0 is in the middle
    const char* shapes;  // afterwards; a star stands behind what is selected
    const char* status = "";
    bool movesView = false;
    void (*before)(drawingField&) = nullptr;  // fills the cell
};

void PrintTo(const gesture& g, std::ostream* out) { *out << g.name; }

// Both ends of the one lie far apart, and the other one between them.
void placeCells(drawingField& d) {
    cell *const ends = d.addCell("ends"), *const guide = d.addCell("guide");
    for (const int corner : {-4000, 3000}) ends->addBox(corner, corner, 1000, 1000, 1);
    guide->addBox(200, -100, 3000, 200, 2);
    for (cell* c : {ends, guide}) d.currentCell->addCellref(c, {0, 0});
}

const gesture daily[] = {
    {"drawsABox", "B 0,0 3000,2000 Esc", "box 1 0,2000 3000,0"},
    {"movesWhatIsClicked", "B 0,0 3000,2000 Esc 1000,500 M 0,0 5000,0 Esc", "box 1 5000,2000 8000,0 *"},
    {"selectsByDragging", "B 0,0 3000,2000 Esc -1000,-1000>4000,3000", "box 1 0,2000 3000,0 *"},
    {"deletesWhatIsClicked", "B 0,0 3000,2000 Esc 1000,500 Del", "", "Deleted. \"Undo\" brings it back."},
    {"bringsBackWhatWasDeleted", "B 0,0 3000,2000 Esc 1000,500 Del F6", "box 1 0,2000 3000,0 *"},
    {"pastesWhereTheCopyIsSeen", "B 0,0 3000,2000 Esc 1000,500 Ctrl+C Ctrl+V",
     "box 1 0,2000 3000,0 *; box 1 0,2000 3000,0", "Shapes pasted: 1. They lie exactly on the copied ones."},
    {"findsWhatIsPastedElsewhere", "B 0,0 3000,2000 Esc 1000,500 Ctrl+C Right Right Right Ctrl+V",
     "box 1 0,2000 3000,0 *; box 1 0,2000 3000,0", "Shapes pasted: 1. They lie exactly on the copied ones.", true},
    {"pastesNothing", "Ctrl+C Ctrl+V", "", "Nothing selected!"},
    {"flattensOnlyPlacedCells", "B 0,0 3000,2000 Esc 1000,500 F9", "box 1 0,2000 3000,0 *",
     "No placed cell is selected."},
    {"writesAText", "T 1000,1000 'gate 1' Return Esc", "text gate 1 1 1000,1000"},
    {"renamesAText", "T 1000,1000 'gate 1' Return Esc 1000,1000x2 'vdd' Return", "text vdd 1 1000,1000 *"},
    {"renamesATextOnAShape", "B 0,0 3000,2000 T 1000,1000 'gate 1' Return Esc 1200,950x2 'vdd' Return",
     "text vdd 1 1000,1000 *; box 1 0,2000 3000,0"},
    {"deletesTheTextUnderTheMenu",
     "B 0,0 3000,2000 -4000,0 -3000,1000 T 1000,1000 'gate 1' Return Esc -3500,500 r1200,950 "
     "Down Down Down Down Down Down Down Return",
     "box 1 -4000,1000 -3000,0; box 1 0,2000 3000,0"},
    {"takesTheShapeBesideAText", "B 0,0 3000,2000 T 1000,1000 'gate 1' Return Esc 1200,1100",
     "text gate 1 1 1000,1000; box 1 0,2000 3000,0 *"},
    {"widensAPath", "L 0,0 5000,0 m5000,0 Esc 2500,0x2 '0.5' Return", "path 1 0,0 5000,0 w500 *"},
    {"resizesABox", "B 0,0 3000,2000 Esc 1000,500x2 '5' Return", "box 1 -1000,2000 4000,0 *"},
    {"movesACorner", "P 0,0 4000,0 0,3000 m0,3000 Esc 1000,500x2 '-1' Return Return",
     "polygon 1 -1000,0 4000,0 0,3000 -1000,0 *"},
    {"selectsByDraggingWhereANodeIsShown", "-1000,-1000>4000,3000", "box 1 0,2000 3000,0 *", "", false,
     [](drawingField& d) {
         d.currentCell->addBox(0, 0, 3000, 2000, 1);
         d.showNode(1);
     }},
    {"deletesAWaveguide", "300,0 Del", "ends 1 0,0", "Deleted. \"Undo\" brings it back.", false, placeCells},
};

struct layout : testing::TestWithParam<gesture> {};

TEST_P(layout, does) {
    const gesture& g = GetParam();
    SCOPED_TRACE(g.steps);
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user(window);
    window->drawing->setView(0.1, 0, 0);
    if (g.before) g.before(*window->drawing);
    const std::string view = user.view();
    user(g.steps);
    EXPECT_EQ(user.shapes(), g.shapes);
    EXPECT_EQ(user.status(), g.status);
    EXPECT_EQ(user.view() != view, g.movesView) << view << " became " << user.view();
    project::closeRazive(window);
    delete window;
}

INSTANTIATE_TEST_SUITE_P(daily, layout, testing::ValuesIn(daily), [](const auto& row) { return row.param.name; });

}  // namespace
