/*
 * Joins the cells of a file to a design by import or update and checks which are renamed, merged,
 * filled, replaced or left out. Most tests build both sides in memory: cells added before
 * beginFile belong to the design, later ones to the file, and finish joins them and lists the
 * result. References made by refer have just a name, as their cells may come later or not at all.
 * Other tests go through real files and compare cells or what they draw.
 */
#include "cpuClock.h"
#include "drawing/design.h"
#include "fileio/cellOrder.h"
#include "fileio/designAside.h"
#include "fileio/filegeneral.h"
#include "fileio/updateConsent.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "temporaryFile.h"

#include <QTemporaryDir>

#include <map>
#include <random>
#include <set>

// A design, and a file that is being read beside it.
namespace {

struct merging : testing::Test {
    design d;
    errorreport report;
    // Set by beginFile and used by finish, so the calls have to come in that order.
    std::unique_ptr<designAside> aside;

    merging() { d.deleteAllCell(); }
    // Adds cells to the design until a file is begun, then to the file.
    cell* add(const QString& name, int boxWidth) {
        cell* c = d.addCell(name);
        if (boxWidth) c->addBox(0, 0, boxWidth, 10, 1);
        return c;
    }
    void beginFile(fileOpenType type, double unit = 1e-9) {
        aside = std::make_unique<designAside>(&d, type);
        // Set after the design went aside, so it is the unit of the file; finish brings back that
        // of the design.
        d.databaseunits = unit;
        kind = type;
    }
    QStringList finish() {
        filegeneral::finishLoad(&report, &d, *aside, kind);
        return d.dump();
    }
    fileOpenType kind = fileOpenType::open;
};

void refer(cell* from, const QString& name) { from->addCellref()->setName(name); }

// What a cell draws, its references included.
std::multiset<std::pair<int, int>> drawn(const cell* c, int x = 0) {
    std::multiset<std::pair<int, int>> boxes;
    for (element* e : c->elements()) {
        // Offsets add up on the way down: a box of width 2 in a cell placed at 300 by one at 1000
        // counts as (1300, 2). Only x is followed, and turned references or arrays are not, so
        // this suits designs such as writeSubmission makes.
        const int left = x + e->getPoints().front().x();
        if (const cell* placed = e->depend())
            boxes.merge(drawn(placed, left));
        else
            boxes.emplace(left, e->getPoints()[1].x() - e->getPoints()[0].x());
    }
    return boxes;
}

// A file as somebody sends it in: cells with the names that everybody takes, some of them empty or as in other files,
// below one of its own. Another program has described them.
void writeSubmission(const QString& file, const QString& name, std::mt19937& random) {
    const auto below = [&](int n) { return int(random() % unsigned(n)); };
    layoutDesign d;
    QList<cell*> cells;
    for (const QString known : {"VIA", "LOGO", "PAD", "Waveguide$12", "TOP"}) {
        cell* const c = d.addCell(known);
        // About one cell in three stays empty, the others get a box 1 to 3 wide. With so few
        // widths, cells of two files can come out the same.
        if (below(3)) c->addBox(0, 0, below(3) + 1, 10, 1);
        // Places only cells made earlier, so no circle can arise.
        for (cell* part : cells)
            if (!below(3)) c->addCellref(part, {100 * below(4), 0});
        cells += c;
    }
    cell *const own = d.addCell(name), *const described = d.addCell("$$$CONTEXT_INFO$$$");
    for (cell* c : cells)
        for (cell* user : {own, described}) user->addCellref(c, {1000 * below(9), 0});
    ASSERT_TRUE(d.saveFile(file));
}

}  // namespace

TEST(submissions, haveTheirOwnCellsOnOneMask) {
    const QTemporaryDir folder;
    const QString mask = folder.filePath("mask.gds");
    // The generator gives the same numbers on every platform, so a failing seed can be repeated.
    for (unsigned seed = 1; seed <= 10; seed++) {
        SCOPED_TRACE(seed);
        std::mt19937 random(seed);
        layoutDesign d;
        std::map<QString, std::multiset<std::pair<int, int>>> sent;
        for (const QString name : {"ANNA", "BEN", "CLARA", "DAVID", "EMMA", "FINN"}) {
            const QString file = folder.filePath(name + ".gds");
            writeSubmission(file, name, random);
            layoutDesign alone;
            ASSERT_TRUE(alone.openFile(file));
            sent[name] = drawn(alone.findCell(name));
            // The name is already in sent here, so a size of 1 means the first file: it is opened,
            // the others join it.
            ASSERT_TRUE(sent.size() == 1 ? d.openFile(file) : d.importFile(file));
        }
        ASSERT_TRUE(d.saveFile(mask) && d.openFile(mask));
        for (const auto& [name, boxes] : sent) {
            EXPECT_EQ(drawn(d.findCell(name)), boxes) << name.toStdString();
        }
        for (const cell* c : cellWalk(d.firstCell)) {
            EXPECT_FALSE(c->cellName.startsWith("$$$CONTEXT_INFO$$$1"));
        }
    }
}

TEST_F(merging, importRenamesWhatDiffersAndMeetsWhatIsTheSame) {
    add("TOP", 5);
    cell* user = add("USER", 0);
    user->addCellref(add("SAME", 7), {0, 0});
    add("TOP1", 1);
    beginFile(fileOpenType::import);
    refer(add("USER", 0), "SAME");  // listed behind SAME: compared after it
    refer(add("PARENT", 0), "TOP");
    // TOP1 is taken in the design and TOP2 in the file, so this one becomes TOP3, and PARENT has
    // to follow.
    add("TOP", 6);
    add("TOP2", 2);
    add("SAME", 7);
    EXPECT_EQ(finish(),
              QStringList({"TOP1: box 1 0,10 1,0", "TOP: box 1 0,10 5,0", "SAME: box 1 0,10 7,0",
                           "TOP2: box 1 0,10 2,0", "TOP3: box 1 0,10 6,0", "PARENT: TOP3 1 0,0", "USER: SAME 1 0,0"}));
    EXPECT_TRUE(report.getReport().contains("2 Identical cell exists, cell not added (SAME,USER)"));
    // A cell that met its equal does not stay in the design; no reference may still point to it.
    for (cell* c : cellWalk(d.firstCell))
        for (element* e : c->elements()) EXPECT_TRUE(!e->depend() || d.validCell(e->depend()));
}

// A netlist makes such cells, and places them.
TEST_F(merging, importFillsEmptyCells) {
    add("TOP", 0)->addCellref(add("INV", 0), {0, 0});
    add("NAND", 2);
    beginFile(fileOpenType::import);
    refer(add("INV", 5), "TOP");  // which would place itself
    add("NAND", 3);
    // INV is filled in place and loses its reference to TOP, which places INV. NAND has differing
    // shapes on both sides, so the one from the file is renamed.
    EXPECT_EQ(finish(),
              QStringList({"NAND: box 1 0,10 2,0", "TOP: INV 1 0,0", "NAND1: box 1 0,10 3,0", "INV: box 1 0,10 5,0"}));
    EXPECT_TRUE(report.getReport().contains("NAND -> NAND1"));
    EXPECT_TRUE(lastNotice().contains("NAND -> NAND1"));
}

// A file may have them on purpose, and those of two files are two.
TEST_F(merging, importLeavesTheEmptyCellsOfAFileAlone) {
    beginFile(fileOpenType::open);
    add("A", 0)->addCellref(add("LOGO", 0), {0, 0});
    refer(d.findCell("A"), "MISSING");  // which waits for its shapes
    add("UNUSED", 0);
    finish();
    beginFile(fileOpenType::import);
    refer(add("B", 0), "LOGO");
    for (const QString name : {"LOGO", "MISSING", "UNUSED"}) add(name, 5);
    finish();
    // LOGO came empty from the first file and stays so, and the second one becomes LOGO1. MISSING
    // was only referred to, so it takes the shapes of its namesake; A has none of its own, so its
    // extent of 5 proves it.
    EXPECT_FALSE(d.findCell("LOGO")->firstElement);
    EXPECT_EQ(d.findCell("B")->placedCells(), std::vector{d.findCell("LOGO1")});
    EXPECT_EQ(d.findCell("A")->maximum().x(), 5);
    EXPECT_FALSE(d.existCellname("MISSING1") || d.existCellname("UNUSED1"));
}

// Nor do those of a file take the place of drawn ones, unless it is about them.
TEST_F(merging, emptyCellsThatNothingPlacesSayNothing) {
    for (fileOpenType type : {fileOpenType::import, fileOpenType::update}) {
        d.deleteAllCell();
        add("INV", 5);
        add("TOP", 1);
        beginFile(type);
        add("TOP", 1)->addBox(0, 0, 2, 2, 2);
        add("INV", 0);
        finish();
        EXPECT_FALSE(d.findCell("INV1"));
        EXPECT_EQ(d.findCell("INV")->maximum().x(), 5);
    }
    // Here INV is all the file has, so the update is about it and empties the drawn one.
    beginFile(fileOpenType::update);
    add("INV", 0);
    finish();
    EXPECT_FALSE(d.findCell("INV")->firstElement);
}

TEST_F(merging, importTakesNoPropertiesFromTheDesign) {
    add("A", 5)->properties = {propertyItem("device", "R1")};
    add("B", 5)->firstElement->thisElement->addProperty(propertyItem(1, "net"));
    beginFile(fileOpenType::import);
    add("A", 5);
    add("B", 5);
    // The shapes agree but the properties don't, so both cells of the file come in beside those of
    // the design: four in all.
    EXPECT_EQ(finish().size(), 4);
    EXPECT_EQ(d.findCell("A")->properties.size(), 1);
    EXPECT_EQ(d.findCell("B")->firstElement->thisElement->properties.size(), 1);
}

TEST_F(merging, updateReplacesNamesakesAndAddsWhatTheyNeed) {
    cell* a = add("A", 1);
    add("TOP", 0)->addCellref(a, {0, 0});
    add("OTHER", 3);
    beginFile(fileOpenType::update);
    refer(add("A", 2), "NEW");
    refer(d.findCell("A"), "OTHER");  // only the design has it
    add("NEW", 4);
    add("UNUSED", 5);
    // TOP now places the new A. NEW comes in because A needs it; UNUSED is needed by nothing and
    // stays out.
    EXPECT_EQ(finish(), QStringList({"NEW: box 1 0,10 4,0", "OTHER: box 1 0,10 3,0", "TOP: A 1 0,0",
                                     "A: OTHER 1 0,0; NEW 1 0,0; box 1 0,10 2,0"}));
    EXPECT_EQ(d.currentCell->cellName, "TOP");
    EXPECT_TRUE(d.modified());
    EXPECT_TRUE(report.getReport().contains("The cell of that name in the design is placed. (OTHER)"));
}

// Nobody is asked about cells that the file has as they are.
TEST_F(merging, updateByTheSavedFileReplacesNothing) {
    testFolder folder;
    cell* part = add("PART", 5);
    cell* top = add("TOP", 1);
    top->addCellref(part, {3, 4})->rotate(90);
    top->addCellrefArray(part, {0, 0}, {40, 60}, 4, 6);
    top->addPath(pointArray({{0, 0}, {100, 0}, {100, 50}}), 2, 10)->setCap(2);
    top->addPolygon(pointArray({{0, 0}, {70, 0}, {0, 50}}), 3);
    top->addText(4, {7, 7}, "label");
    d.currentCell = top;
    QStringList replaced;
    // Gets the names of the cells to be replaced; returning false refuses, and updateFile then
    // fails.
    const updateConsent consent([&](const QStringList& cells) {
        replaced = cells;
        return false;
    });
    for (const QString name : {"a.gds", "a.oas"}) {
        ASSERT_TRUE(d.saveFile(folder.path(name)) && d.updateFile(folder.path(name))) << name.toStdString();
        EXPECT_EQ(replaced, QStringList()) << name.toStdString();
    }
    d.findCell("TOP")->deleteLayer(4);
    EXPECT_FALSE(d.updateFile(folder.path("a.gds")));
    EXPECT_EQ(replaced, QStringList("TOP"));
}

// Both are sound designs, but together they would place A in itself.
TEST_F(merging, updateCanNotCloseACircle) {
    cell* a = add("A", 1);
    add("B", 0)->addCellref(a, {0, 0});
    beginFile(fileOpenType::update);
    refer(add("A", 0), "B");
    finish();
    EXPECT_EQ(cellOrder(d.firstCell).size(), 2u);
}

TEST_F(merging, otherUnitsAreFitted) {
    // The fitted width is width * unit / 1e-9: 7 at 1e-8 gives 70, 15 at 1e-10 gives 1.5 and is
    // rounded to 2 with a warning, while 20 gives 2 exactly. 10000000 at 1e-6 would be 1e10 and
    // stops at the largest int. The last unit is off by half a millionth and changes nothing.
    const struct {
        double unit;
        int width, fitted;
        const char* message;
    } cases[] = {{1e-8, 7, 70, "Database units are different. Import is fitted. (1e-08)"},
                 {1e-10, 15, 2, "Database units are different. Precision is reduced! (1e-10)"},
                 {1e-10, 15, 2, "Shapes were rounded to 1 nm, the unit of this design."},
                 {1e-10, 20, 2, "Database units are different. Import is fitted. (1e-10)"},
                 {1e-6, 10000000, 2147483647, "Database units are different. Import is fitted. (1e-06)"},
                 {2e-3, 7, 14000000, "Database units are different. Import is fitted. (0.002)"},
                 {1.0000005e-9, 7, 7, ""}};
    for (const auto& c : cases) {
        d.deleteAllCell();
        report.clear();
        beginFile(fileOpenType::import, c.unit);
        cell* a = add("A", c.width);
        finish();
        EXPECT_EQ(a->maximum().x(), c.fitted) << c.unit;
        EXPECT_NEAR(d.databaseunits, 1e-9, 1e-15);
        EXPECT_TRUE(report.getReport().contains(c.message)) << report.getReport().toStdString();
        d.databaseunits = 1e-9;
    }
}

// Ten thousand cells that differ, in a chain listed the wrong way round: nothing here may be quadratic.
TEST_F(merging, manyCells) {
    const int n = 10000;
    for (int turn = 0; turn < 2; ++turn) {
        if (turn) beginFile(fileOpenType::import);
        for (int i = 0; i < n; ++i) {
            // The width depends on the turn, so no cell equals its namesake and all those of the
            // file are renamed, which gives 2 * n in the end.
            cell* c = add(QString("c%1").arg(i), i + 1 + turn);
            // Each cell places the one added after it; a gap after every 500 keeps the nesting
            // from growing with n.
            if (turn && i % 500 != 499) refer(c, QString("c%1").arg(i + 1));
        }
    }
    cpuClock clock;
    finish();
    EXPECT_LT(clock.elapsed(), 3000);
    EXPECT_EQ(cellOrder(d.firstCell).size(), 2u * n);
}
