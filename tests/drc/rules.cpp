/*
 * Draws small layouts in memory, runs design rules on them and compares the violations and the
 * text of the report with what must come out. The fixture gives a test its own design, current
 * cell and checker, so the results of a check, its markers, its check area and its reviews last
 * from one call to the next within a test, and the order of the calls matters there. Simple rules
 * are held against numbers worked out by hand. Spacing, placed cells and the inside-or-outside
 * rule are also held against a slower count over flat shapes, pairs or single units. The rest
 * covers what surrounds a check: undo, markers in the design and in files, refused input, review
 * states, translated names and recorded macros.
 */
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/workerThread.h"
#include "design/layoutDesign.h"
#include "drc/designRules.h"
#include "drc/ruleTable.h"
#include "geometry/rectangle.h"
#include "setup/layerTable.h"

#include <QCoreApplication>
#include <QTemporaryDir>
#include <QScopedValueRollback>
#include <QSettings>
#include <QTranslator>
#include <gtest/gtest.h>

#include <random>
#include <set>

namespace {

// googletest builds a new fixture for each test, so no shape, marker or review passes from one
// test to another. What a test body changes, such as the check area or the graphical setting,
// stays until that test ends.
class rules : public testing::Test {
 protected:
    rules() {
        top = design.addCell("TOP");
        design.setCell(top);
    }
    layoutDesign design;
    cell* top;
    // It gets the address of design, so it must be declared after it: members are built in the
    // order of their declaration and destroyed in reverse.
    designRules checks{&design};

    // Violations and the report agree.
    int errors() {
        // The text must end in one of these two ways, chosen by the count. A report that ends with
        // a remark or with "not completed" fails here, so tests that expect one read checks.error
        // themselves.
        EXPECT_TRUE(checks.getResult().endsWith(checks.error ? " error(s)\n" : ": no errors\n"));
        return checks.error;
    }
    // The new cell is not placed anywhere. A test that wants its shapes seen from top has to add a
    // reference to it.
    cell* cellOf(const QString& name, const std::vector<QRect>& boxes, int layer = 1) {
        cell* c = design.addCell(name);
        for (const QRect& r : boxes) c->addBox(r, layer);
        return c;
    }
};

// Takes a size instead of a second corner. The far edges are x + w and y + h themselves, so
// rect(0, 0, 100, 100) and rect(100, 0, 9, 9) share the edge at x = 100.
QRect rect(int x, int y, int w, int h) { return rectangle::make(x, y, x + w, y + h); }

double gap(const QRect& a, const QRect& b) {
    const double dx = std::max({0, a.left() - b.right(), b.left() - a.right()});
    const double dy = std::max({0, a.bottom() - b.top(), b.bottom() - a.top()});
    return std::hypot(dx, dy);
}

}  // namespace

TEST_F(rules, aCheckLeavesMarkersThatUndoTakesAway) {
    top->addBox(rect(0, 0, 9, 100), 1);
    // It is exactly as wide as the limit and passes, which leaves the 9 wide box as the one error.
    top->addBox(rect(100, 0, 10, 100), 1);
    checks.nameRule("Min");
    checks.errorLayer = 7;
    checks.minimumSize(10, 1);
    EXPECT_EQ(checks.getResult(), "Design Rule Checker on cell TOP\nMin: 1 error(s)\n");
    ASSERT_EQ(checks.violations.size(), 1);
    // Values are given in thousandths of the drawing's units, so a width of 9 becomes 0.009.
    EXPECT_DOUBLE_EQ(checks.getViolationValue(0), 0.009);
    EXPECT_EQ(checks.getViolationType(0), 1);
    cell* markers = design.findCell("TOP:Min");
    ASSERT_TRUE(markers);
    EXPECT_EQ(markers->countElements(), 3);  // line, value, copy
    EXPECT_TRUE(top->useCell(markers));
    EXPECT_TRUE(checks.hasMarkers());

    // The markers are no shapes of the design, also on a layer that is checked.
    checks.errorLayer = 1;
    // This run moves the markers from layer 7 to layer 1, which is a change of the design. Only
    // after it is the state marked as saved, so that modified() tells about the repeated run
    // alone.
    checks.minimumSize(10, 1);
    design.setModifySaved();
    checks.minimumSize(10, 1);
    EXPECT_EQ(checks.error, 1);
    EXPECT_FALSE(design.modified()) << "it has found the same";
    design.undo();  // to those of the check before
    checks.minimumSize(10, 1);
    EXPECT_EQ(checks.error, 1);
    // Both boxes are wider than 5, so under this new name nothing is found. Such a check must
    // neither create a marker cell nor touch the design.
    checks.nameRule("None");
    design.setModifySaved();
    checks.minimumSize(5, 1);
    EXPECT_EQ(errors(), 0);
    EXPECT_FALSE(design.modified());
    EXPECT_FALSE(design.findCell("TOP:None"));

    design.undo();
    design.undo();
    design.undo();
    EXPECT_FALSE(design.canUndo());
    EXPECT_FALSE(design.findCell("TOP:Min"));
    EXPECT_FALSE(checks.hasMarkers());
    // The two boxes were drawn directly and outlast the undo steps; the reference to the markers
    // is gone.
    EXPECT_EQ(design.currentCell->countElements(), 2);
    design.redo();
    EXPECT_TRUE(design.findCell("TOP:Min"));
}

TEST_F(rules, markersPlacedElsewhereLeaveWithoutAWayBack) {
    top->addBox(rect(0, 0, 9, 100), 1);
    checks.nameRule("Min");
    checks.minimumSize(10, 1);
    cell* markers = design.findCell("TOP:Min");
    ASSERT_TRUE(markers);
    cell* other = design.addCell("OTHER");
    other->addCellref(markers, QPoint(0, 0));
    // From here on the marker cell is placed in OTHER and no longer in the checked cell. The next
    // run has to take it out of there too, and afterwards there is no undo step left that could
    // bring back a reference to the replaced cell.
    top->deleteRefs(markers);
    checks.minimumSize(10, 1);
    EXPECT_EQ(other->countElements(), 0);
    EXPECT_FALSE(design.canUndo());
}

TEST_F(rules, clearTakesAllMarkers) {
    top->addBox(rect(0, 0, 9, 100), 1);
    // Two names give two marker cells from the same rule, so clearDRC has to find more than the
    // one that belongs to the latest name.
    for (const char* name : {"a", "b"}) {
        checks.nameRule(name);
        checks.minimumSize(10, 1);
    }
    checks.clearDRC();
    EXPECT_FALSE(design.findCell("TOP:a"));
    EXPECT_FALSE(design.findCell("TOP:b"));
    EXPECT_EQ(checks.getResult(), "");
    EXPECT_EQ(top->countElements(), 1);
}

// Each rule on a case that just passes and one that just fails.
TEST_F(rules, limits) {
    // Draws the shapes in top, runs the check, reads the result and empties layers 0 to 3 again,
    // so that the next row starts with nothing. A row that draws on another layer would leave its
    // shapes to the rows after it.
    const auto count = [&](const std::vector<std::pair<int, QRect>>& shapes, auto check) {
        for (const auto& [layer, r] : shapes) top->addBox(r, layer);
        check();
        const int found = errors();
        for (int layer : {0, 1, 2, 3}) top->deleteLayer(layer);
        return found;
    };
    using d = designRules;
    d& c = checks;
    c.setGraphical(false);
    const QRect a = rect(0, 0, 100, 100);
    // A measure equal to the limit passes. The gap from a to the box at (130, 140) is 50: a least
    // distance of 50 holds and 51 fails. For the greatest distance of 50, a box at x = 150 passes
    // and one at 151 fails. An inner box with its left edge at 10 keeps a margin of 10, at 9 it
    // does not. Areas count in millions of square units, so 390 by 390 is 152100 or 0.1521.
    struct {
        const char* what;
        // Pairs of layer and box. Several boxes on one layer build the steps, notches and holes
        // that the merging rules have to see as one shape, while the same rule without merging
        // judges them box by box.
        std::vector<std::pair<int, QRect>> shapes;
        // It captures the checker by reference and runs inside count, after the shapes are drawn.
        // A row that sets a region has to reset it here, since the rows share one checker.
        std::function<void()> check;
        // The number of violations, which need not be that of the shapes: three equal boxes give 2
        // overlaps, and a box of 100 by 200 gives 2 errors when the dimensions are asked for as
        // 100, 200 instead of 200, 100. In the first density row 50000 of 90000 square units are
        // covered, about 55.6 percent, and this passes a least value of 56 as well as a greatest
        // value of 55.
        int expected;
    } cases[] = {
        {"size", {{1, a}}, [&] { c.minimumSize(100, 1); }, 0},
        {"size", {{1, a}}, [&] { c.minimumSize(101, 1); }, 1},
        {"merged size", {{1, a}, {1, rect(100, 0, 100, 200)}}, [&] { c.minimumSize(101, 1, true, false); }, 1},
        {"merged size", {{1, a}, {1, rect(100, 0, 100, 100)}}, [&] { c.minimumSize(100, 1, true, false); }, 0},
        {"distance", {{1, a}, {1, rect(130, 140, 10, 10)}}, [&] { c.minimumElementDistance(50, 1); }, 0},
        {"distance", {{1, a}, {1, rect(130, 140, 10, 10)}}, [&] { c.minimumElementDistance(51, 1); }, 1},
        {"touch at a corner", {{1, a}, {1, rect(100, 100, 100, 100)}}, [&] { c.minimumElementDistance(50, 1); }, 0},
        {"merged, touch at a corner",
         {{1, a}, {1, rect(100, 100, 100, 100)}},
         [&] { c.minimumElementDistance(50, 1, true); },
         1},
        {"touch at a corner, and run beside each other",
         {{1, rect(0, 0, 1000, 100)}, {1, rect(1000, 100, 100, 100)}, {1, rect(0, 130, 1100, 100)}},
         [&] { c.minimumElementDistance(50, 1, true); },
         2},
        {"two places",
         {{1, rect(0, 0, 1000, 100)},
          {1, rect(0, 200, 1000, 100)},
          {1, rect(100, 120, 50, 80)},
          {1, rect(700, 140, 50, 60)}},
         [&] { c.minimumElementDistance(61, 1, true); },
         2},
        {"two places, one in the region",
         {{1, rect(0, 0, 1000, 100)},
          {1, rect(0, 200, 1000, 100)},
          {1, rect(100, 120, 50, 80)},
          {1, rect(700, 140, 50, 60)}},
         [&] {
             // Both boxes hang from the upper bar, with gaps of 20 and 40 to the lower one, and
             // both are below 61. The region takes in x from 500 to 900, which holds the box at
             // 700 and leaves out the one at 100.
             c.setCheckRegion({500, 0}, {900, 300});
             c.minimumElementDistance(61, 1, true);
             c.setCheckCell();
         },
         1},
        {"beside each other, far beyond the region",
         {{1, rect(0, 0, 9000, 100)}, {1, rect(9000, 0, 100, 100)}, {1, rect(0, 130, 9000, 100)}},
         [&] {
             // The region lies in the gap between the bars, which goes from y = 100 to 130, and
             // touches neither of them. The violation still belongs to it, as it is the place
             // between the shapes that counts.
             c.setCheckRegion({500, 110}, {600, 120});
             c.minimumElementDistance(50, 1, true);
             c.setCheckCell();
         },
         1},
        {"corners of one shape",
         {{1, a}, {1, rect(120, 120, 200, 200)}, {1, rect(0, -100, 320, 100)}, {1, rect(300, -100, 20, 300)}},
         [&] { c.minimumNotchOnLayer(50, 1, true, true); },
         1},
        {"holes in a plate",
         {{1, rect(0, 0, 100, 900)},
          {1, rect(200, 0, 100, 900)},
          {1, rect(100, 0, 100, 200)},
          {1, rect(100, 300, 100, 200)},
          {1, rect(100, 500, 20, 300)},
          {1, rect(100, 600, 100, 300)}},
         [&] { c.minimumNotchOnLayer(50, 1, true, true); },
         0},
        {"merged distance",
         {{1, a}, {1, rect(100, 0, 9, 9)}, {1, rect(150, 0, 9, 9)}},
         [&] { c.minimumElementDistance(45, 1, true); },
         1},
        {"wide",
         {{1, rect(0, 0, 1000, 1000)}, {1, rect(1200, 0, 100, 2000)}},
         [&] { c.widthDependentDistance(300, 500, 1); },
         1},
        {"wide",
         {{1, rect(0, 0, 100, 2000)}, {1, rect(1200, 0, 100, 2000)}},
         [&] { c.widthDependentDistance(3000, 500, 1); },
         0},
        {"wide at the corner",
         {{1, rect(0, 0, 600, 600)}, {1, rect(600, 0, 99, 99)}, {1, rect(700, 700, 99, 99)}, {1, rect(799, 700, 9, 9)}},
         [&] { c.widthDependentDistance(150, 500, 1, true); },
         1},
        {"wide where a line ends",
         {{1, rect(0, 0, 3000, 1000)}, {1, rect(0, 0, 1000, 3000)}, {1, rect(3200, 400, 2000, 200)}},
         [&] { c.widthDependentDistance(400, 500, 1, true); },
         1},
        {"wide beyond a step",
         {{1, rect(0, 0, 600, 600)}, {1, rect(600, 250, 99, 350)}, {1, rect(650, -300, 30, 500)}},
         [&] { c.widthDependentDistance(150, 500, 1, true); },
         1},
        {"wide at two places",
         {{1, rect(0, 0, 900, 600)},
          {1, rect(900, 0, 900, 90)},
          {1, rect(1800, 0, 900, 600)},
          {1, rect(0, 700, 2700, 90)}},
         [&] { c.widthDependentDistance(150, 500, 1, true); },
         2},
        {"layers apart", {{1, a}, {2, rect(150, 0, 10, 10)}}, [&] { c.minimumDistance(50, 1, 2); }, 0},
        {"layers apart", {{1, a}, {2, rect(149, 0, 10, 10)}}, [&] { c.minimumDistance(50, 1, 2); }, 1},
        {"layers touch", {{1, a}, {2, rect(100, 0, 10, 10)}}, [&] { c.minimumDistance(50, 1, 2); }, 1},
        {"inside each other", {{1, a}, {2, rect(20, 20, 10, 10)}}, [&] { c.minimumDistance(5, 1, 2); }, 1},
        {"near enough", {{1, a}, {2, rect(150, 0, 10, 10)}}, [&] { c.maximumDistance(50, 1, 2); }, 0},
        {"too far", {{1, a}, {2, rect(151, 0, 10, 10)}}, [&] { c.maximumDistance(50, 1, 2); }, 1},
        {"overlap passes",
         {{1, a}, {2, rect(50, 50, 100, 100)}},
         [&] { c.minimumDistanceOrOverlap(50, 1, 2, false); },
         0},
        {"neither", {{1, a}, {2, rect(110, 0, 10, 10)}}, [&] { c.minimumDistanceOrOverlap(50, 1, 2, false); }, 1},
        {"neither", {{1, a}, {2, rect(110, 0, 10, 10)}}, [&] { c.minimumDistanceOrOverlap(50, 1, 2); }, 1},
        {"margin", {{1, rect(10, 10, 50, 50)}, {2, a}}, [&] { c.inside(10, 1, 2); }, 0},
        {"margin", {{1, rect(9, 10, 50, 50)}, {2, a}}, [&] { c.inside(10, 1, 2); }, 1},
        {"outside", {{1, rect(300, 0, 50, 50)}, {2, a}}, [&] { c.inside(10, 1, 2); }, 1},
        {"outside", {{1, rect(300, 0, 50, 50)}, {2, a}}, [&] { c.minimumInsideOrOutside(10, 1, 2); }, 0},
        {"outside", {{1, rect(110, 0, 50, 50)}, {2, a}}, [&] { c.minimumInsideOrOutside(10, 1, 2); }, 0},
        {"too near outside", {{1, rect(109, 0, 50, 50)}, {2, a}}, [&] { c.minimumInsideOrOutside(10, 1, 2); }, 1},
        {"touching outside", {{1, rect(100, 0, 50, 50)}, {2, a}}, [&] { c.minimumInsideOrOutside(10, 1, 2); }, 1},
        {"touching outside", {{1, rect(100, 0, 50, 50)}, {2, a}}, [&] { c.minimumInsideOrOutside(0, 1, 2); }, 0},
        {"exact margin", {{1, rect(10, 10, 80, 80)}, {2, a}}, [&] { c.exactInside(10, 1, 2); }, 0},
        {"exact margin", {{1, rect(10, 10, 70, 80)}, {2, a}}, [&] { c.exactInside(10, 1, 2); }, 1},
        {"greatest margin", {{1, rect(10, 10, 80, 80)}, {2, a}}, [&] { c.maximumInside(9, 1, 2); }, 1},
        {"no outer area", {{1, a}}, [&] { c.maximumInside(9, 1, 2); }, 1},
        {"line end", {{1, rect(50, 40, 70, 10)}, {2, a}}, [&] { c.minimumEnclosure(20, 1, 2); }, 0},
        {"line end", {{1, rect(50, 40, 69, 10)}, {2, a}}, [&] { c.minimumEnclosure(20, 1, 2); }, 1},
        {"covered", {{1, rect(10, 10, 10, 10)}, {2, a}}, [&] { c.minimumEnclosure(20, 1, 2); }, 1},
        {"overlap", {{1, rect(90, 0, 100, 50)}, {2, a}}, [&] { c.minimumOverlap(10, 1, 2); }, 0},
        {"overlap", {{1, rect(90, 0, 100, 50)}, {2, a}}, [&] { c.minimumOverlap(11, 1, 2); }, 1},
        {"overlaps apart",
         {{1, rect(0, 0, 9, 9)}, {1, rect(20, 0, 9, 9)}, {2, a}},
         [&] { c.minimumOverlapDistance(12, 1, 2); },
         1},
        {"combination", {{1, rect(90, 0, 100, 50)}, {2, a}}, [&] { c.layerCombination(1, 2); }, 1},
        {"combination", {{1, rect(90, 0, 100, 50)}, {2, a}}, [&] { c.layerCombination(1, 2, 3); }, 0},
        {"overlapping", {{1, a}, {1, rect(100, 0, 9, 9)}}, [&] { c.overlapingElements(1); }, 0},
        {"overlapping", {{1, a}, {1, a}, {1, a}}, [&] { c.overlapingElements(1); }, 2},
        {"length", {{1, rect(0, 0, 100, 200)}}, [&] { c.exactDimensionOnLayer(200, 100, 1); }, 0},
        {"length", {{1, rect(0, 0, 100, 200)}}, [&] { c.exactDimensionOnLayer(100, 200, 1); }, 2},
        {"least area", {{1, rect(0, 0, 390, 390)}}, [&] { c.minimumAreaOnLayer(1, 0.1521); }, 0},
        {"greatest area", {{1, rect(0, 0, 30, 30)}}, [&] { c.maximumAreaOnLayer(1, 0.0009); }, 0},
        {"greatest area", {{1, rect(0, 0, 30, 31)}}, [&] { c.maximumAreaOnLayer(1, 0.0009); }, 1},
        {"perimeter", {{1, a}}, [&] { c.minimumPerimeterOnLayer(1, 400); }, 0},
        {"perimeter", {{1, a}}, [&] { c.maximumPerimeterOnLayer(1, 399); }, 1},
        {"grid", {{1, rect(-10, 0, 20, 30)}}, [&] { c.onGrid(10, 1); }, 0},
        {"grid", {{1, rect(5, 0, 20, 30)}}, [&] { c.onGrid(10, 1); }, 1},
        {"grid", {{1, rect(5, 0, 20, 30)}}, [&] { c.onGrid(1, 1); }, 0},
        {"boxes", {{1, a}}, [&] { c.noBoxOnLayer(1); }, 1},
        {"boxes", {{1, a}}, [&] { c.noPolygonOnLayer(1); }, 0},
        {"rectangles", {{1, a}}, [&] { c.onlyRectangleOnLayer(1); }, 0},
        {"density",
         {{1, rect(0, 0, 300, 100)}, {1, rect(0, 100, 100, 200)}},
         [&] { c.densityOnLayer(1, 300, 56, 55); },
         0},
        {"windows end with the layer", {{1, rect(0, 0, 1000, 250)}}, [&] { c.densityOnLayer(1, 300, 100, 100); }, 0},
        {"drawn twice", {{1, a}, {1, a}}, [&] { c.densityOnLayer(1, 100, 100, 100); }, 0},
        {"no shapes in half of the cell",
         {{1, a}, {2, rect(100, 0, 100, 100)}},
         [&] { c.densityOnLayer(1, 100, 1, 100); },
         1},
    };
    for (const auto& each : cases) {
        // The rows all fail on the same source line, so the label in the trace is what tells them
        // apart.
        SCOPED_TRACE(each.what);
        EXPECT_EQ(count(each.shapes, each.check), each.expected);
    }
}

// The same places as the comparison of all pairs finds, wherever cells lie.
TEST_F(rules, spacingInPlacedCells) {
    // A fixed seed repeats the same layouts on the next run, so a failing round can be looked at
    // again. The modulo gives numbers from 0 to limit - 1, and limit must be above 0.
    std::mt19937 random(5);
    const auto number = [&](int limit) { return int(random() % limit); };
    for (int round = 0; round < 30; round++) {
        std::vector<QRect> boxes;
        for (int i = 0; i < 6; i++) boxes.push_back(rect(number(300), number(300), 5 + number(40), 5 + number(40)));
        const QString n = QString::number(round);
        cell* leaf = cellOf("leaf" + n, boxes);
        cell* block = cellOf("block" + n, {rect(-40, -40, 20, 20)});
        // The steps of 310 to 349 and 290 to 329 are close to the size of a leaf, whose boxes
        // reach up to 343. Neighbours in the array therefore overlap, touch or leave small gaps,
        // which is where a search through placed cells could miss a pair.
        block->addCellrefArray(leaf, QPoint(0, 0), QPoint(310 + number(40), 290 + number(40)), 3, 2);
        cell* parent = design.addCell("parent" + n);
        for (int i = 0; i < 4; i++) {
            cellref* r = parent->addCellref(block, QPoint(number(2500), number(2500)));
            r->rotate(90 * number(4));
            if (number(2)) r->toggleMirrorx();
        }
        parent->addBox(rect(500, 500, 300, 300), 1);

        std::vector<QRect> flat;
        // A cell outside the design, used to get the same shapes flat without changing parent,
        // which still has to be checked with its references in place.
        cell all;
        all.addCellref(parent, QPoint(0, 0));
        all.flatAllLayer(1);
        for (element* e : all.elements()) {
            if (e->depend()) continue;
            // The cells are turned by multiples of 90 degrees only, so the bounding box of a
            // flattened box is the box itself.
            flat.push_back(rectangle::between(e->minimum(), e->maximum()));
        }
        // Four blocks hold 6 leaves of 6 boxes and one box more, and parent adds its own: 4 * 37 +
        // 1 = 149. If flattening lost a shape, the count of pairs below would be no measure for
        // the rule.
        ASSERT_EQ(flat.size(), 4u * (6 * 6 + 1) + 1);
        const int limit = 1 + number(60);
        const QRect region = rect(700, 700, 900, 800);
        for (bool limited : {false, true}) {
            int expected = 0;
            for (std::size_t i = 0; i < flat.size(); i++)
                for (std::size_t j = i + 1; j < flat.size(); j++) {
                    const double d = gap(flat[i], flat[j]);
                    const QRect &a = flat[i], &b = flat[j];
                    // The place between two boxes. Where they are apart, the larger of the lower
                    // edges and the smaller of the upper ones are the two sides of the gap: 0..100
                    // and 130..140 give 130 and 100, so the gap from 100 to 130. Where they run
                    // beside each other it is the stretch they share.
                    const QRect between =
                        rectangle::between({std::max(a.left(), b.left()), std::max(a.bottom(), b.bottom())},
                                           {std::min(a.right(), b.right()), std::min(a.top(), b.top())});
                    // Boxes that touch or overlap have d = 0 and count as connected, not as too
                    // near. In the limited pass the place between them must also touch the region,
                    // while the boxes themselves may lie outside it.
                    expected += d > 0 && d < limit && (!limited || rectangle::touches(between, region));
                }
            design.setCell(parent);
            // The limited pass of the round before has left a region behind, which would narrow
            // the count for the whole cell.
            checks.chooseCheckArea(designRules::wholeCell);
            if (limited) checks.setCheckRegion(rectangle::lower(region), rectangle::upper(region));
            checks.setGraphical(false);
            checks.minimumElementDistance(limit, 1);
            EXPECT_EQ(checks.error, expected) << "round " << round << " limit " << limit << " limited " << limited;
        }
    }
}

// Wherever a wire leaves the check area, it is judged as what it is.
TEST_F(rules, shapesAtTheBorderOfARegionAreWhole) {
    for (int i = 0; i < 20; i++) top->addBox(rect(1000 * i, 0, 1000, 1000), 1);
    // The region cuts a strip 50 wide out of a wire that 20 joined boxes form. Judged by the
    // strip, the width would be 50 and fail the 200; judged by a single box, the area would be 1
    // instead of 20. The limits for area and dimensions are exactly those of the whole wire, 20000
    // by 1000.
    checks.setCheckRegion(QPoint(950, 100), QPoint(1000, 900));
    checks.minimumSize(200, 1, true);
    EXPECT_EQ(errors(), 0);
    checks.minimumAreaOnLayer(1, 20, true);
    EXPECT_EQ(errors(), 0);
    checks.exactDimensionOnLayer(20000, 1000, 1, true);
    EXPECT_EQ(errors(), 0);

    // What a rule asks for may lie at their other end.
    top->addBox(rect(0, 2000, 20000, 100), 2);
    // It ends at x = 18990, so the wire on layer 2 reaches 1010 beyond it, which is more than the
    // 500 asked for. That end is far to the right of the region, as is the shape on layer 4, which
    // lies 50 above the wire.
    top->addBox(rect(-10, 1990, 19000, 120), 3);
    top->addBox(rect(19900, 2150, 100, 100), 4);
    checks.setCheckRegion(QPoint(950, 2000), QPoint(1000, 2100));
    checks.minimumEnclosure(500, 2, 3);
    EXPECT_EQ(errors(), 0);
    checks.maximumDistance(60, 2, 4);
    EXPECT_EQ(errors(), 0);
}

TEST_F(rules, placedShapesAreFoundWhereTheyLie) {
    cell* leaf = cellOf("leaf", {rect(0, 0, 9, 50)});
    cellref* r = top->addCellref(leaf, QPoint(1000, 2000));
    r->rotate(90);
    top->addCellrefArray(leaf, QPoint(0, 0), QPoint(100, 100), 3, 2);
    checks.minimumSize(10, 1);
    // One error for the turned reference and 3 * 2 for the array, as the one narrow box of the
    // leaf is reported at every placement.
    EXPECT_EQ(errors(), 7);
    // Turned by 90 degrees about its origin, the box of 9 by 50 extends 50 to the left and 9
    // upwards from (1000, 2000). Both ends of a violation have to lie in there, so one that is
    // reported in the coordinates of the leaf would not count.
    const QRect turned = rectangle::make(950, 2000, 1000, 2009);
    int within = 0;
    for (const drcErrorItem& v : checks.violations.all())
        within += rectangle::contains(turned, v.point1) && rectangle::contains(turned, v.point2);
    EXPECT_GT(within, 0);
}

TEST_F(rules, shapesThatTouchDoSoAtEveryAngle) {
    cell* leaf = cellOf("leaf", {rect(0, 0, 350, 60)});
    leaf->addBox(rect(150, 60, 290, 20), 2);
    // The two boxes share part of the edge at y = 60 of the leaf. At slanted angles their corners
    // no longer fall on whole units, yet each of the 24 placements must give exactly one error for
    // layers that touch. The references are 15000 apart, so they don't meet one another.
    for (int angle = 0; angle < 360; angle += 15) top->addCellref(leaf, QPoint(1000 * angle, 0))->rotate(angle);
    checks.minimumDistance(60, 1, 2);
    EXPECT_EQ(errors(), 24);
}

// Cells that are placed turned, in arrays and in each other, apart, side by side and over each other.
TEST_F(rules, placedShapesAreJudgedLikeDrawnOnes) {
    std::mt19937 random(5);
    const auto upTo = [&random](int n) { return int(random() % unsigned(n)); };
    std::vector<cell*> parts;
    for (int i = 0; i < 6; i++) {
        cell* c = cellOf("part" + QString::number(i), {});
        for (int k = 0; k < 8; k++) c->addBox(rect(upTo(300), upTo(300), 10 + upTo(80), 10 + upTo(80)), 1);
        for (int k = 0; k < 5; k++) c->addBox(rect(upTo(300), upTo(300), 10 + upTo(150), 10 + upTo(150)), 2);
        // A part takes only parts made before it, as upTo(i) is below i. No cell can contain
        // itself this way, and the nesting gets deeper with i.
        if (i > 1)
            for (int k = 0; k < 2; k++)
                c->addCellref(parts[upTo(i)], QPoint(upTo(400), upTo(400)))->rotate(90 * upTo(4));
        parts.push_back(c);
    }
    for (int k = 0; k < 60; k++) top->addCellref(parts[upTo(6)], QPoint(upTo(9000), upTo(9000)))->rotate(90 * upTo(4));
    // With steps of 350 and 380 the copies may run into each other, since boxes of a part reach up
    // to 458. The next array has steps of 500, so its copies stay apart.
    top->addCellrefArray(parts[0], QPoint(12000, 0), QPoint(12350, 380), 5, 6);
    top->addCellrefArray(parts[1], QPoint(15000, 0), QPoint(15500, 500), 4, 4);
    top->addCellrefArray(parts[2], QPoint(18000, 0), QPoint(18000, 900), 2, 3);  // its columns coincide
    // The bar runs from 11900 to 15500, through the first array and into the second, so one drawn
    // shape meets many placed ones.
    top->addBox(rect(11900, 100, 3600, 20), 1);
    // As drawn, in front of the others and behind them.
    for (cellref* r : {top->addCellref(parts[3], QPoint(0, 0)), top->addCellref(parts[4], QPoint(0, 0))})
        top->addCellref(r->refCell, QPoint(420, 10));

    using violation = std::tuple<int, int, int, int, double>;
    // The limits are chosen such that a rule finds plenty in these random parts. The lambdas
    // capture nothing and get the checker as an argument, because each of them runs twice, on the
    // placed shapes and on the flat ones.
    const struct {
        const char* name;
        void (*check)(designRules&);
    } table[] = {
        {"merge", [](designRules& r) { r.maximumAreaOnLayer(1, 0, true); }},
        {"layerCombination", [](designRules& r) { r.layerCombination(1, 2); }},
        {"minimumOverlap", [](designRules& r) { r.minimumOverlap(20, 1, 2); }},
        {"minimumEnclosure", [](designRules& r) { r.minimumEnclosure(20, 1, 2); }},
        {"minimumInside", [](designRules& r) { r.minimumInside(15, 1, 2); }},
        {"minimumInsideOrOutside", [](designRules& r) { r.minimumInsideOrOutside(15, 1, 2); }},
        {"maximumInside", [](designRules& r) { r.maximumInside(15, 1, 2); }},
        {"exactInside", [](designRules& r) { r.exactInside(15, 1, 2); }},
        {"minimumDistance", [](designRules& r) { r.minimumDistance(20, 1, 2); }},
        {"minimumElementDistance", [](designRules& r) { r.minimumElementDistance(20, 1); }},
        {"widthDependentDistance", [](designRules& r) { r.widthDependentDistance(40, 30, 1); }},
        {"maximumDistance", [](designRules& r) { r.maximumDistance(20, 1, 2); }},
        {"minimumDistanceOrOverlap", [](designRules& r) { r.minimumDistanceOrOverlap(20, 1, 2); }},
        {"onGrid", [](designRules& r) { r.onGrid(3, 1); }},
        {"densityOnLayer", [](designRules& r) { r.densityOnLayer(1, 200, 5, 100); }},
    };
    // Runs one rule and returns its violations in a form that can be compared. The list is emptied
    // first, since it would otherwise still hold what other rules have found. The set takes away
    // the order and repeated entries, and the rectangle takes away which of the two points came
    // first, so places and values are compared but not how often they occur.
    const auto violations = [&](const auto& rule) {
        checks.violations.clear();
        rule.check(checks);
        std::set<violation> found;
        for (const drcErrorItem& v : checks.violations.all()) {
            const QRect place = rectangle::between(v.point1, v.point2);
            found.insert({place.left(), place.bottom(), place.right(), place.top(), v.value});
        }
        return found;
    };
    checks.setGraphical(false);
    std::vector<std::set<violation>> placed;
    // The rules have to run on the placed cells before the loop below, which changes the layout
    // for good.
    for (const auto& rule : table) placed.push_back(violations(rule));
    for (int layer : {1, 2}) {
        top->flatAllLayer(layer);
        // The shapes are now drawn in top, while references to the parts can remain. If the parts
        // kept theirs, they would be there twice.
        for (cell* c : parts) c->deleteLayer(layer);
    }
    for (std::size_t i = 0; i < std::size(table); i++) {
        // Two empty sets would be equal as well, so a rule must have found a fair number of places
        // for the comparison to mean something.
        EXPECT_GT(placed[i].size(), 20u) << table[i].name;
        EXPECT_TRUE(placed[i] == violations(table[i])) << table[i].name;
    }
}

// Of the units of the plane, covered ones and others, only one kind may lie near a shape.
TEST_F(rules, insideOrOutsideAgreesWithEachUnit) {
    std::mt19937 random(5);
    const auto upTo = [&random](int n) { return int(random() % unsigned(n)); };
    const auto some = [&] { return rect(upTo(40), upTo(40), 2 + upTo(20), 2 + upTo(20)); };
    int wrong = 0;
    for (int clip = 0; clip < 200; clip++) {
        // A new cell for each clip, so that the shapes of earlier ones don't count.
        design.setCell(design.addCell(QString::number(clip)));
        std::vector<QRect> covered;
        // One to four boxes, spread over layers 2 to 4, which the rule takes together as one area.
        // The same box goes into the list for the count and into the cell.
        for (int i = upTo(4); i >= 0; i--) design.currentCell->addBox(covered.emplace_back(some()), 2 + upTo(3));
        const QRect own = some();
        design.currentCell->addBox(own, 1);
        const int distance = 1 + upTo(6);
        bool isNear[2] = {};
        // The distance is at most 6, so a border of 7 units around the shape holds all units that
        // can be nearer than that.
        for (int x = own.left() - 7; x < own.right() + 7; x++)
            for (int y = own.bottom() - 7; y < own.top() + 7; y++) {
                const QRect unit = rect(x, y, 1, 1);
                const auto covers = [&](const QRect& r) { return rectangle::contains(r, unit); };
                // Index 0 stands for units that no box covers and 1 for covered ones. As all edges
                // lie on whole units, a unit is either within a box or outside it and never cut,
                // so testing the boxes one by one is exact.
                isNear[std::any_of(covered.begin(), covered.end(), covers)] |= gap(own, unit) < distance;
            }
        checks.minimumInsideOrOutside(distance, 1, 2, 3, 4);
        // Only covered units nearby means far enough inside, only uncovered ones means far enough
        // outside. Both kinds mean that the border of the area comes too near.
        EXPECT_EQ(errors() > 0, isNear[0] && isNear[1]) << clip;
        wrong += isNear[0] && isNear[1];
    }
    // Out of 200 clips, between 51 and 149 have to fail, which shows that the random shapes try
    // both answers.
    EXPECT_TRUE(wrong > 50 && wrong < 150) << wrong;
}

// The grown shapes are one region, with a hole for each of the others.
TEST_F(rules, manyShapesLieOutside) {
    constexpr int n = 40;
    for (int i = 0; i < n; i++)
        for (int j = 0; j < n; j++) {
            top->addBox(rect(i * 1600, j * 1600, 400, 400), 1);
            top->addBox(rect(i * 1600 + 1000, j * 1600 + 1000, 200, 200), 2);
        }
    // The small square at 1000..1200 is nearest to the large one up and to the right, which starts
    // at 1600 in both directions. The gap is 400 each way, about 565.7 diagonally, so 565 passes
    // and 566 fails. The other large squares around it are more than 700 away. Squares in the last
    // row and column have no such neighbour, which leaves 39 * 39 errors.
    checks.minimumInsideOrOutside(565, 1, 2);
    EXPECT_EQ(errors(), 0);
    checks.minimumInsideOrOutside(566, 1, 2);
    EXPECT_EQ(errors(), (n - 1) * (n - 1));
}

// Each of them between two teeth of a comb, nearer to one or the other.
TEST_F(rules, manyShapesLieInOneWithManyCorners) {
    constexpr int n = 294;
    pointArray comb{{n * 100, 0}, {n * 100, -50}, {0, -50}};
    int tooNear = 0;
    for (int i = 0; i < n; i++) {
        // The teeth are 40 wide with 60 between them, and the box takes 20 of that. With gap to
        // the left tooth it has 40 - gap to the right one, so gap runs from 1 to 39 and the box is
        // nearer than 15 below 15 and above 25. Both sides can't be too near at once, hence at
        // most one error for a box.
        const int x = 100 * i, gap = 1 + i % 39;
        // The last point falls on (n * 100, 0), where the outline began, so the polygon is closed
        // by this loop. The last tooth has none to its right, but the gap there is 21, which is no
        // error either way.
        comb << QPoint(x, 500) << QPoint(x + 40, 500) << QPoint(x + 40, 0) << QPoint(x + 100, 0);
        top->addBox(rect(7000 + x + 40 + gap, 200, 20, 20), 2);
        tooNear += gap < 15 || gap > 25;
    }
    cell* placed = design.addCell("comb");
    placed->addPolygon(comb, 1);
    top->addCellref(placed, QPoint(7000, 0));
    checks.minimumDistance(15, 1, 2);
    EXPECT_EQ(errors(), tooNear);
    checks.minimumDistance(15, 2, 1);
    EXPECT_EQ(errors(), tooNear);
    // Comb and boxes now share a layer, so the rules for one layer must find the same places. The
    // boxes are at least 42 from each other and add nothing. In the rule for wide shapes below,
    // the width of 19 is just under the 20 of the boxes, so they count as wide.
    design.moveLayer(2, -1, 1);
    checks.minimumElementDistance(15, 1);
    EXPECT_EQ(errors(), tooNear);
    checks.widthDependentDistance(15, 19, 1);
    EXPECT_EQ(errors(), tooNear);
}

TEST_F(rules, anImpossibleCheckIsNotClean) {
    top->addBox(rect(0, 0, 100000000, 100000000), 1);
    top->addPath({{0, 0}, {100000000, 0}}, 2, 0);
    cell* part = design.addCell("part");  // some of it lies beyond the plane
    // The x of 2147483646 is one below the greatest int, so moving the cell to x = 1000 takes that
    // corner out of the range of a coordinate.
    part->addPolygon(
        {{2147483646, 1}, {1747, -1}, {670, -878}, {-1956, -878}, {0, -1423}, {670, -878}, {2147483646, 1}}, 3);
    top->addPolygon({{2147483646, 1340}, {-1335, -464}, {-1309, -1025}, {2147483646, 1340}}, 3);
    top->addCellrefArray(part, QPoint(1000, -1206), QPoint(1171, -1), 2, 3);
    const std::function<void()> cases[] = {
        [&] { checks.onGrid(0, 1); },
        [&] { checks.densityOnLayer(1, 0, 0, 100); },
        [&] { checks.densityOnLayer(1, 1, 0, 100); },
        [&] { checks.densityOnLayer(2, 1, 0, 100); },
        [&] { checks.minimumAreaOnLayer(3, 0.5, true); },
        [&] {
            checks.chooseCheckArea(designRules::region);  // which nobody has defined
            checks.minimumSize(1, 1);
        },
    };
    for (const auto& check : cases) {
        // Set back by hand, so that a count left by the check before can't pass for that of a
        // check that gave up without reporting anything.
        checks.error = 0;
        check();
        EXPECT_GT(checks.error, 0);
    }
    EXPECT_FALSE(checks.getResult().contains("no errors"));

    // The last case has left an undefined region as the check area, and with it the next check
    // could not run.
    checks.setCheckCell();
    design.lacksShapes = true;
    checks.minimumSize(1, 1);
    EXPECT_TRUE(checks.getResult().endsWith("no errors, without what could not be read of the file\n"));
}

// A macro looks for layers by their names, and goes on with -1.
TEST_F(rules, aLayerBelowZeroIsNotClean) {
    top->addBox(rect(0, 0, 100, 100), 1);
    top->addBox(rect(-20, -20, 140, 140), 2);
    designRules& c = checks;
    // In these calls the missing layer is one that the rule needs. The list below has -1 only in
    // places for further layers, where it stands for "none" and is passed over.
    const std::function<void()> refused[] = {
        [&] { c.minimumSize(10, -1); },
        [&] { c.minimumSize(10, -1, true); },
        [&] { c.noBoxOnLayer(-1); },
        [&] { c.densityOnLayer(-1, 100, 0, 100); },
        [&] { c.minimumDistance(10, 1, -1); },
        [&] { c.maximumDistance(10, -1, 1); },
        [&] { c.minimumDistanceOrOverlap(10, -1, -1); },
        [&] { c.minimumDistanceOrOverlap(10, 1, -1, false); },
        [&] { c.minimumEnclosure(10, 1, -1); },
        [&] { c.inside(10, -1, 2); },
        [&] { c.minimumInsideOrOutside(10, 1, -1); },
        [&] { c.exactInside(10, 1, -1); },
        [&] { c.layerCombination(1, -1, 2); },
    };
    const std::function<void()> clean[] = {
        [&] { c.inside(10, 1, 2, -1, -1); },
        [&] { c.maximumInside(20, 1, 2, -1, -1); },
        [&] { c.layerCombination(1, 5, -1, 2, -1); },
    };
    for (const auto& check : refused) {
        check();
        // A refused check counts as one error, so a macro that looks only at the number doesn't
        // take it for passed. As the report ends in its own way, errors() can't be used here.
        EXPECT_EQ(c.error, 1);
        EXPECT_TRUE(c.getResult().endsWith(": not completed\n")) << c.getResult().toStdString();
    }
    // The error of a refused check is only a count and has no place in the drawing, so nothing is
    // added to the list.
    EXPECT_EQ(c.violations.size(), 0);
    for (const auto& check : clean) {
        check();
        EXPECT_EQ(errors(), 0);
    }
}

// At every depth, also after their cell was renamed and when they come from a file, which doesn't say what they are.
TEST_F(rules, markersAreNoShapes) {
    cell* part = cellOf("part", {rect(0, 0, 9, 100)}, 0);
    for (int x : {0, 1000}) top->addCellref(part, QPoint(x, 0));
    checks.nameRule("Min");
    design.setCell(part);
    checks.minimumSize(10, 0);
    // Writing the field goes past design.renameCell, so the marker cell in part no longer has a
    // name that matches its cell. The check from top must still leave its shapes out: 2 placements
    // with one narrow box each give 2 errors, merged or not.
    part->cellName = "renamed";  // by a script
    design.setCell(top);
    for (bool merged : {false, true}) {
        checks.minimumSize(10, 0, merged);
        EXPECT_EQ(errors(), 2);
    }
    design.setCell(part);
    // The markers must also be found for removal, although they were made under the old name.
    checks.clearDRC();
    EXPECT_EQ(part->countElements(), 1);

    // An ordinary cell that a user could have read from a file, with the name and the content of
    // markers. It is left out of the check and named in the report.
    part->addCellref(cellOf("renamed:Min", {rect(0, 0, 9, 100)}, 0), QPoint(0, 0));
    // This one has the same prefix but also a shape on layer 1, and it counts as part of the
    // design. So each of the two placements of part gives two errors, 4 in all, where 6 would mean
    // that the cell above was checked as well.
    part->addCellref(cellOf("renamed:block", {rect(0, 0, 9, 100)}, 0), QPoint(0, 0))
        ->refCell->addBox(rect(0, 0, 9, 9), 1);
    design.setCell(top);
    checks.minimumSize(10, 0);
    EXPECT_EQ(checks.error, 4);
    EXPECT_TRUE(checks.getResult().endsWith(
        "4 error(s), without renamed:Min, which looks like the markers of an earlier check\n"));
}

// A new run of the rule replaces them, as before.
TEST_F(rules, markersFollowTheNameOfTheirCell) {
    top->addBox(rect(0, 0, 9, 100), 1);
    checks.nameRule("Min");
    checks.minimumSize(10, 1);
    design.renameCell(top, "CHIP");
    EXPECT_TRUE(checks.hasMarkers());
    checks.minimumSize(10, 1);
    // One used cell means that the markers were replaced. Had the second run not recognised the
    // first ones, both would hang in the cell.
    EXPECT_EQ(top->usedCells(), QStringList("CHIP:Min"));
    EXPECT_FALSE(design.findCell("TOP:Min"));
}

TEST_F(rules, markersOfFilesAreNoShapes) {
    const QTemporaryDir folder;
    top->addBox(rect(0, 0, 9, 100), 1);
    // The markers go to the layer that is checked, so if they were taken for shapes after reading,
    // the error count below would change. The name has spaces, a slash, brackets and a dot, which
    // a file format may not keep as they are.
    checks.errorLayer = 1;
    checks.nameRule("Minimum Size 1 / 2 (a.b)");
    checks.minimumSize(10, 1);
    struct {
        const char* format;
        // True where the file itself tells that a cell holds markers. For the others they are
        // recognised by their look, and the report says so.
        bool keepsMarks, isMoved = false;
    } const files[] = {{"dxf", false}, {"cif", false},      {"gds", true},
                       {"oas", true},  {"gds", true, true}, {"oas", true, true}};
    for (const auto& [format, keepsMarks, isMoved] : files) {
        // Name and offset stay changed for the rows after this one, so the rows with isMoved stand
        // at the end of the list.
        if (isMoved) top->cellName = "named by a script";
        for (element* e : top->elements()) e->move({isMoved ? 50 : 0, 0});
        const QString file = folder.filePath(QString("a.") + format);
        ASSERT_TRUE(design.saveFile(file));
        layoutDesign opened;
        ASSERT_TRUE(opened.openFile(file));
        opened.setCell(opened.findTopCell());
        // A new design and a new checker have no memory of the check, so all they know about the
        // markers comes from the file.
        designRules again(&opened);
        EXPECT_TRUE(again.hasMarkers()) << format;
        again.minimumSize(10, 1);
        EXPECT_EQ(again.error, 1) << format;
        EXPECT_EQ(again.getResult().contains("which looks like the markers"), !keepsMarks) << format;
    }
}

TEST_F(rules, enclosureSaysWhatItDoesNotMeasure) {
    top->addBox(rect(-10, -10, 220, 220), 1);
    top->addBox(rect(0, 0, 200, 200), 2);
    // Layer 1 surrounds the other shape with a margin of 10 on all sides. That is less than 50,
    // yet it is no error, as the rule measures how far a shape reaches beyond the other where it
    // crosses it. The report has to tell this.
    checks.minimumEnclosure(50, 1, 2);
    EXPECT_EQ(checks.error, 0);
    EXPECT_TRUE(checks.getResult().contains("no errors, without shapes that are surrounded all round"));
}

TEST_F(rules, insideSaysWhichShapesAlwaysPass) {
    top->addBox(rect(0, 0, 100, 100), 1);
    top->addBox(rect(0, 0, 42, 42), 2);
    // The box sits in a corner, so two of its margins are 0. At 19 this is found as an error. At
    // 20 the box is too small for the rule to judge, so it passes, and the report has to name that
    // limit.
    checks.exactInside(19, 2, 1);
    EXPECT_EQ(checks.error, 1);
    EXPECT_FALSE(checks.getResult().contains("twice the distance"));
    checks.exactInside(20, 2, 1);
    EXPECT_TRUE(checks.getResult().contains("no errors, without shapes up to twice the distance"));
}

// Whatever its limit was. Reviews outlast that, and the check of another cell.
TEST_F(rules, theSameRuleReplacesWhatItHasFound) {
    // Runs the rule with a limit and returns the review states of all violations now in the list.
    // A multiset, because their order doesn't matter but their number does.
    const auto check = [&](int size) {
        checks.minimumSize(size, 1);
        std::multiset<int> reviews;
        for (const drcErrorItem& v : checks.violations.all()) reviews.insert(v.status);
        return reviews;
    };
    using reviews = std::multiset<int>;
    cell* other = cellOf("OTHER", {rect(0, 0, 5, 5)});
    element* narrow = top->addBox(rect(0, 0, 9, 100), 1);
    top->addBox(rect(100, 0, 8, 100), 1);
    EXPECT_EQ(check(10), (reviews{0, 0}));
    // The 8 wide box gets state 1 and the 9 wide one state 2, so the states below tell which box a
    // violation belongs to.
    for (int i : {0, 1}) checks.violations.setStatus(i, checks.getViolationValue(i) == 0.008 ? 1 : 2);
    EXPECT_EQ(check(9), (reviews{1}));
    // With a limit of 9 the wider box had dropped out of the list. It comes back with its state 2,
    // so reviews are kept apart from the current violations.
    EXPECT_EQ(check(10), (reviews{1, 2}));
    // The sum over the three runs, 2 + 1 + 2, and not the length of the list.
    EXPECT_EQ(checks.errorCount, 5);
    checks.minimumSize(9, 2);  // another rule
    checks.setCheckRegion({50, 0}, {200, 200});
    // The region holds the 8 wide box, which passes a limit of 7 and goes. The 9 wide one lies
    // left of x = 50 and was not looked at again, so its violation stays, though it would pass
    // too.
    EXPECT_EQ(check(7), (reviews{2})) << "what lies elsewhere stays";
    checks.setCheckCell();
    EXPECT_EQ(check(10), (reviews{1, 2}));
    design.setCell(other);
    // The box of 5 by 5 is too small in both directions, which gives two new violations without a
    // review. Those of the other cell are not in the list.
    EXPECT_EQ(check(10), (reviews{0, 0}));
    design.setCell(top);
    top->deleteElement(narrow);
    {
        workerThread ended;
        ended.abortFlag = true;
        // Makes the check believe that it runs in a worker that was told to stop. The rollback is
        // declared after the worker and so puts the old pointer back before the worker is
        // destroyed.
        const QScopedValueRollback<workerThread*> aborted(workContext::own.worker, &ended);
        // The deleted box is still in the list, because a check that was stopped can't tell what
        // has gone. The complete run after this block removes it.
        EXPECT_EQ(check(10), (reviews{1, 2})) << "an aborted one replaces nothing";
    }
    EXPECT_EQ(check(10), (reviews{1}));
}

// As its options say, it judges something else.
TEST_F(rules, aSecondRuleOfOneKindLeavesWhatTheFirstHasFound) {
    const std::pair<std::function<void()>, std::function<void()>> pairs[] = {
        {[&] { checks.minimumSize(10, 1); }, [&] { checks.minimumSize(5, 1, true); }},
        {[&] { checks.densityOnLayer(1, 100, 60, 100); }, [&] { checks.densityOnLayer(1, 100, 0, 80); }},
        {[&] { checks.maximumAngleOnLayer(80, 1); }, [&] { checks.angle90OnLayer(1); }}};
    top->addBox(rect(0, 0, 9, 50), 1);
    // Two boxes of 9 by 50 in opposite corners of a square of 100. They are too narrow for 10 but
    // not for 5, cover 9 percent, which is below 60 but not above 80, and have corners of 90
    // degrees, which is above 80 but right for the last rule. So the first rule of a pair finds
    // something and the second doesn't.
    top->addBox(rect(91, 50, 9, 50), 1);
    for (const auto& [first, second] : pairs) {
        checks.clearViolationView();
        first();
        const int found = checks.violations.size();
        EXPECT_GT(found, 0);
        second();
        EXPECT_EQ(checks.error, 0);
        // If the second rule counted as a repetition of the first, its empty result would have
        // removed these.
        EXPECT_EQ(checks.violations.size(), found);
    }
}

// A recorded one calls the layer by the number that it had there.
TEST_F(rules, aRecordedRuleReplacesWhatTheSameOneHasFound) {
    top->addBox(rect(0, 0, 9, 100), 1);
    const auto found = [&](const char* name) {
        checks.nameRule(name);
        checks.minimumSize(10, 1);
        return std::pair(checks.violations.size(), top->usedCells().size());
    };
    EXPECT_EQ(found("Minimum Size 1"), std::pair(1, qsizetype(1)));
    // The check is still on layer 1 and only the number in the name differs. The name has the form
    // of the built-in one, so it is the same rule: its violation and its marker cell are replaced,
    // while a name of the user's own starts a second set.
    EXPECT_EQ(found("Minimum Size 6"), std::pair(1, qsizetype(1)));
    EXPECT_EQ(found("Metal width"), std::pair(2, qsizetype(2))) << "another rule";
}

TEST_F(rules, reviewsOfAFileHold) {
    top->addBox(rect(0, 0, 8, 100), 1);
    // Stands for an entry read from a file, with type 1 and review state 2 as the last two
    // numbers. The check finds the same width of 8, takes over the entry with its state and
    // doesn't add a second one.
    checks.addViolation("DRC-Rule", 0.008, {8, 50}, {0, 50}, 1, 2);
    checks.minimumSize(10, 1);
    ASSERT_EQ(checks.violations.size(), 1);
    EXPECT_EQ(checks.getViolationStatus(0), 2);
}

// Each in another translation of its own.
TEST(ruleNames, areShownInTheLanguageOfTheUser) {
    struct : QTranslator {
        // Puts the length in front of the text, so "Minimum Size" becomes "12Minimum Size". The
        // result shows exactly which piece of a name was passed on for translation.
        QString translate(const char*, const char* text, const char*, int) const override {
            return QString::number(QString(text).size()) + text;
        }
        // A QTranslator without a loaded file counts as empty, but this one makes its texts by
        // itself.
        bool isEmpty() const override { return false; }
    } other;
    const layoutDesign drawing;
    loadLayerTable(QSettings());
    // The layers get their names before the translator is installed, so these stay as they are and
    // only the words of the rule change.
    nameLayers();  // "layer 1"
    QCoreApplication::installTranslator(&other);
    for (const ruleCommand& rule : ruleTable()) {
        // The names of a rule are alternatives separated by a bar, and choice picks one of them.
        // Rows without a check function are passed over in the loop.
        const QStringList forms = QString(rule.names).split('|');
        for (int i = 0; rule.check && i < forms.size(); i++) {
            const ruleInput in{.layers = {1, 2, 3, -1, -1}, .choice = i};
            for (const QString& name : {rule.nameOf(in), rule.recordedNameOf(in, drawing)})
                EXPECT_EQ(shownRuleName(name).toStdString(),
                          QString::number(forms[i].size()).toStdString() + name.toStdString());
        }
    }
    // The second name begins with the words of a built-in rule but goes on differently, so it
    // belongs to the user and must stay untranslated.
    for (const char* own : {"Metal width", "Minimum Size of gates"}) EXPECT_EQ(shownRuleName(own), own);
}

TEST_F(rules, statementsRepeatTheCheck) {
    design.startMacroRecording();
    // Backslash and quote have to be escaped in the recorded statement, or it would not give back
    // the same name when it is run.
    checks.setRuleName("a\\\"b");
    checks.minimumSize(500, 3);
    // With six decimals this would be written as 0.000000, and the repeated check would have
    // another limit. It is recorded as 4e-07, while 0.25 keeps the plain form.
    checks.minimumAreaOnLayer(5, 0.0000004);
    checks.minimumAreaOnLayer(5, 0.25);
    // The -1 is left out of the statement, and layer 4 moves up to the third place.
    checks.layerCombination(1, 2, -1, 4);
    const QString text = design.stopMacroRecording();
    for (const char* line :
         {"razive->drcTool->ruleName= \"a\\\\\\\"b\";\n", "razive->drcTool->minimumSize(500,3,false,true);\n",
          "minimumAreaOnLayer(5,4e-07,false);\n", "minimumAreaOnLayer(5,0.250000,false);\n",
          "layerCombination(1,2,4);\n"})
        EXPECT_TRUE(text.contains(line)) << text.toStdString() << line;
}

TEST_F(rules, violationsInsideANoCheckShapeGo) {
    top->addBox(rect(0, 0, 100, 100), 9);
    // The first point lies on the corner of the shape and the second far outside. Touching it with
    // one end is enough to be removed, while the violation below starts one unit further right and
    // stays.
    checks.addViolation("in", 1, QPoint(100, 100), QPoint(500, 500));
    checks.addViolation("out", 1, QPoint(101, 100), QPoint(500, 500), 26, 2);
    checks.removeNoDrcViolations(9);
    ASSERT_EQ(checks.violations.size(), 1);
    EXPECT_EQ(checks.getViolationName(0), "out");
    EXPECT_EQ(checks.getViolationType(0), 26);
    EXPECT_EQ(checks.getViolationStatus(0), 2);
    // Only index 0 is left after the removal, and an index beyond the list gives -1 as its state.
    EXPECT_EQ(checks.getViolationStatus(1), -1);
}
