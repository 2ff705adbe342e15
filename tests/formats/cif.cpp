/*
 * Reads CIF text into designs and writes designs as CIF, comparing listings of cells and shapes.
 * For the reader, holds wraps commands into symbol 1, opens the file and returns one line per
 * cell; the report of the same load can be checked after it. The writer tests save, then open the
 * file again to compare shapes, names or areas, or look at the text itself. Layers go by name in
 * the files, so tests that rename layers first make a layerNames.
 */
#include "formats/layerNames.h"
#include "formats/listing.h"

#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "formats/mask/cif.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QRegularExpression>

namespace {

// What a file holds whose symbol 1 has these commands; its units are database units.
QString holds(const QByteArray& commands, const QByteArray& begin = "DS 1 1 10; L 5;",
              const QByteArray& end = "DF; E") {
    const madeFile file("a.cif", begin + commands + end);
    design d;
    EXPECT_TRUE(d.openFile(file.path));
    return d.listing().replace("\n  ", " | ");
}

TEST(cifReader, everyCommand) {
    // A box has length, width and centre: 10 20 30 40 runs from 25,30 to 35,50. Halves are rounded
    // up, so 5 gives -2 to 3. The direction 3 4 has length 5, so half the length, 50, becomes
    // 30,40 and half the width, 25, becomes -20,15; about 1,2 this gives the corner -49,-23. A
    // direction of 0 0 or with one number turns nothing, and a box without width is dropped.
    const std::pair<const char*, const char*> cases[] = {
        {"B 10 20 30 40;", "box 5/0 25,50 35,30"},
        {"B 10 20\r\n  30,40;", "box 5/0 25,50 35,30"},
        {"BOX 5 5 0 0 5;", "box 5/0 -2,3 3,-2"},
        {"B 100 20 0 0 0 1;", "polygon 5/0 -10,-50 10,-50 10,50 -10,50"},
        {"B 100 0 0 0 3 4; B 100 20 0 0 0 0;", "box 5/0 -50,10 50,-10"},
        {"B 100 50 1 2 3 4;", "polygon 5/0 -49,-23 -9,-53 51,27 11,57"},
        {"P 0 0 100 0\t100,100;", "polygon 5/0 0,0 100,0 100,100"},
        {"W 10 0 0 100 0;", "path 5/0 w10 c1 0,0 100,0"},
        {"4N a,b 10 20; 4X c 0 10 20 7;", "text a,b 5/0 10,20 | text c 5/0 10,20"},
        {"(a comment); 9 x;", ""},
        {"(no; (end)) B 10 20 30 40;", "box 5/0 25,50 35,30"},
        {"P 0 9 5 9 5 0 0 0;", "box 5/0 0,9 5,0"},
        {"P 0 0 5 0 5 9 0 9;", "polygon 5/0 0,0 5,0 5,9 0,9"},
        {"B 4294967294 2 0 0;", "box 5/0 -2147483647,1 2147483647,-1"},
    };
    for (const auto& [commands, shapes] : cases) {
        EXPECT_EQ(holds(commands).section(" | ", 1), shapes) << commands;
        EXPECT_FALSE(errorreport::getLastReport().contains("Numbers")) << commands;
    }
    EXPECT_TRUE(holds("R 2000 5 5;").contains("1005,5"));
    // The unit of the format is 10 nm, and DS scales it: by 2 / 1 a box of 10 becomes 200 wide,
    // and 100 without a scale.
    EXPECT_EQ(holds("B 10 10 0 0;", "DS 1 2 1; L 5;"), "1: | box 5/0 -100,100 100,-100");
    EXPECT_EQ(holds("B 10 10 0 0;", "DS 1; L 5;"), "1: | box 5/0 -50,50 50,-50");
}

TEST(cifReader, callsArePlacedInTheOrderOfTheirWords) {
    // Each word acts on the result of those before it. T 100 0 M X moves first and mirrors the
    // move to -100; R 0 1 T 5 0 R 0 1 turns the shift to 0,5 and adds up to 180 degrees.
    const std::pair<const char*, const char*> cases[] = {
        {"C 7 T 100 0;", "7 100,0"},
        {"C 7 T100,5;", "7 100,5"},
        {"C 7 MX T 100 0;", "7 100,0 mirrored a180"},
        {"C 7 T 100 0 M X;", "7 -100,0 mirrored a180"},
        {"C 7 R 0 1 T 5 0 R 0 1;", "7 0,5 a180"},
        {"C 7 MY R 0 1;", "7 0,0 mirrored a270"},
    };
    for (const auto& [commands, placed] : cases)
        EXPECT_EQ(holds(commands, "DS 1 1 10;", "DF; DS 7 1 10; DF; E"), QString("1: | ") + placed + "\n7:")
            << commands;
    // Symbol 7 is called before it is defined and named, so the call has to go by number until the
    // name is known.
    EXPECT_EQ(holds("C 7;", "DS 1 1 10;", "DF; DS 7; 9 inv; DF; E"), "1: | inv 0,0\ninv:");
    EXPECT_EQ(holds("C 8 Q;"), "1: | 8 0,0\n8:");
    EXPECT_TRUE(errorreport::getLastReport().contains("Unknown transformation (Q)"));
    EXPECT_TRUE(errorreport::getLastReport().contains("Empty cell added"));
    // cells that share a name stay apart
    EXPECT_EQ(holds("9 a; DF; DS 2; 9 a; C 1; DF; DS 3; C 2;"), "3: | a1 0,0\na1: | a 0,0\na:");
}

TEST(cifReader, whatCannotBeUsedIsReported) {
    EXPECT_EQ(holds("b 1 1 0 0; ; 94 x 1 2; 4A 1; 4Z; DF; B 1 1 0 0; C 1; P 0 0; R 1; W 1"), "1:");
    for (const char* message :
         {"3 Unknown entry", "\"4A\" Declare cell boundary", "\"4\" not known", "Box outside cell.",
          "Cell reference outside cell.", "Polygon outside", "Circle outside", "Path outside"})
        EXPECT_TRUE(errorreport::getLastReport().contains(message)) << message;
}

TEST(cifReader, shapesThatMayBeWrongOrMissingAreReported) {
    // Numbers with a letter O in them, odd or missing coordinates, fractions, a value beyond 32
    // bits or an unknown command leave shapes in doubt: the file opens, but lacksShapes is set.
    for (const char* commands :
         {"P 0,0 5O,0 25,40;", "P 0,0 50 25,40;", "B 50 25,525;", "B 5.5 5 0 0;", "W 10 0 0 5000000000 0;", "W;",
          "DF; DS 2 1O 1; B 1 1 0 0;", "C 1 T 1O 0;", "C 1 T1O,0;", "C 1 Q;", "b 1 1 0 0;", "DF; B 1 1 0 0;"}) {
        design d;
        EXPECT_TRUE(d.openFile(madeFile("a.cif", "DS 1; " + QByteArray(commands) + " DF; E").path));
        EXPECT_TRUE(d.lacksShapes) << commands;
    }
    design d;
    // The counterpart: a label, a user command, an empty command and a call of a symbol that
    // exists take no shape away.
    EXPECT_TRUE(d.openFile(madeFile("a.cif", "DS 1; 94 label 0 0 L; 0 x; ; DF; C 1; E").path));
    EXPECT_FALSE(d.lacksShapes);
}

TEST(cifReader, anImportTellsWhenTheDesignIsTooCoarse) {
    for (const char* box : {"B 10 10 5 5;", "B 12 12 6 6;"}) {
        design d;
        d.databaseunits = 5e-9;
        EXPECT_TRUE(d.importFile(madeFile("a.cif", QByteArray("DS 1 1 10; ") + box + " DF; E").path));
        // A unit of 5 nm holds corners at 0 and 10 exactly, but not at 12. The fourth character
        // tells the two boxes apart.
        EXPECT_EQ(errorreport::getLastReport().contains("Precision is reduced!"), box[3] == '2') << box;
    }
}

TEST(cifReader, aFileThatIsCutOffOpensAsFarAsItGoesAndFails) {
    const madeFile file("a.cif", "DS 1 1 10; L 5; B 10 20 30 40; B 10 20 30 5");
    design d;
    EXPECT_FALSE(d.openFile(file.path));
    EXPECT_EQ(d.listing().count("25,50 35,30"), 1);
    // The last box has no semicolon, so its 5 may be the start of a longer number; only the
    // finished box is kept.
    EXPECT_EQ(d.currentCell->countElements(), 1);
    EXPECT_TRUE(errorreport::getLastReport().contains("File is incomplete."));
}

struct layerNames {
    design first;  // loads the layer table
    // Has to follow the design, so that the table is loaded before this member is made.
    keptLayers table;
};

TEST(cifReader, anUnknownLayerTakesNoneThatHasAName) {
    const layerNames before;
    for (int n = 0; n < layers::count; ++n) layers::num[n].name = QString::number(n);
    layers::num[1].name = "METAL1";
    layers::num[2].name = "POLY";
    // A layer named by its own number counts as unnamed, so XX goes to 3, behind the two with
    // names.
    EXPECT_EQ(holds("L XX; B 2 2 0 0; L METAL1; B 4 4 0 0; L POLY; B 6 6 0 0;", "DS 1 1 10;"),
              "1: | box 1/0 -2,2 2,-2 | box 2/0 -3,3 3,-3 | box 3/0 -1,1 1,-1");
    // when all have names, a free one is better than a shared one
    for (int n = 3; n < layers::count; ++n) layers::num[n].name = "used";
    // The file doesn't use METAL1, so YY takes layer 1 rather than joining POLY on 2.
    EXPECT_EQ(holds("L POLY; B 6 6 0 0; L YY; B 2 2 0 0;", "DS 1 1 10;"), "1: | box 1/0 -1,1 1,-1 | box 2/0 -3,3 3,-3");
}

TEST(cifWriter, aDesignComesBack) {
    const layerNames before;
    layers::num[5].name = "poly; top";
    layers::num[6].name = "poly gate";
    design d;
    cell* inner = d.addCell("in ner");
    cell* top = d.currentCell = d.addCell("top");
    inner->addBox(-5, 0, 5, 3, 5);
    inner->addPolygon({{0, 0}, {50, 0}, {70, 70}, {0, 0}}, 6);
    pointArray stairs{QPoint(0, 0)};
    for (int i = 1; i < 20; ++i) stairs += pointArray{{1000 * i, 1000 * i - 1000}, {1000 * i, 1000 * i}};
    stairs += pointArray{{0, 19000}, {0, 0}};
    inner->addPolygon(stairs, 6);
    inner->addPath({{0, 0}, {100, 0}, {100, 50}}, 6, 0)->setCap(1);
    inner->addText(1, {3, 4}, "A");
    for (int angle : {0, 45, 90, 135, 180, 225, 270, 315})
        for (bool mirrored : {false, true}) {
            cellref* e = top->addCellref(inner, {angle, -20});
            if (angle) e->rotate(angle);
            if (mirrored) e->setMirrorx();
        }
    // DS scales by a ratio of whole numbers: 2.54e-8 is 2.54 units of 10 nm and needs a fraction
    // such as 127 / 50.
    for (double unit : {1e-9, 2.54e-8, 3e-9, 1e-6}) {
        d.databaseunits = unit;
        const madeFile file("a.cif");
        ASSERT_TRUE(d.saveFile(file.path));
        design again;
        again.deleteAllCell();
        again.databaseunits = unit;
        ASSERT_EQ(cif::load(file.path, &again, fileOpenType::open), fileResult::done);
        EXPECT_EQ(again.listing(), d.listing().replace("in ner", "in_ner")) << unit;
    }
}

TEST(cifWriter, theTextOfACell) {
    design d;
    cell* c = d.currentCell;
    // Nothing of this text is left without the space, semicolon and comma, so no label is written
    // for it; the next one becomes abc.
    c->addText(1, {3, 4}, " ;,");
    c->addText(1, {3, 4}, "a b,c");
    c->addPath({{0, 0}, {100, 0}}, 1, 0)->setCap(0);
    c->addCellrefArray(d.addCell("x"), {0, 0}, {10, 20}, 2, 2);
    const madeFile file("a.cif");
    ASSERT_TRUE(d.saveFile(file.path));
    const QString name = cif::nameInFile(layers::num[1].name), layer = "L " + name;
    EXPECT_EQ(QString::fromLatin1(file.content()).split("\r\n"),
              QStringList({"DS 1 1 10;", "(unnamed layer 1 " + name + ");", "9 x;", "DF;", "DS 2 1 10;", "9 noname;",
                           "C 1 T 0 0;", "C 1 T 0 20;", "C 1 T 10 0;", "C 1 T 10 20;", layer + ";", "W 0 0,0 100,0;",
                           layer + ";", "4N abc 3 4;", "DF;", "E", ""}));
}

TEST(cifWriter, everyLayerHasANameOfItsOwnThatOtherProgramsRead) {
    const layerNames before;
    const QStringList names{"metal",   "metal", "met1-pin", "met1.pin", QString::fromUtf8("\u03b1"),
                            "metal_1", "",      "_METAL",   "L5",       QString::fromUtf8("\u041c\u0435\u0442")};
    design d;
    cell* c = d.currentCell = d.addCell(QString::fromUtf8("\u03b2"));
    for (int n = 0; n < names.size(); ++n) {
        layers::num[n + 1].name = names[n];
        // Each layer has a box of another height, so swapped or joined layers show in the listing.
        c->addBox(0, 0, 2, 2 * n + 2, n + 1);
    }
    const madeFile file("a.cif");
    ASSERT_TRUE(d.saveFile(file.path));
    for (const QByteArray& line : file.content().split('\n'))
        if (line.startsWith("L ")) {
            EXPECT_TRUE(QRegularExpression("^L [A-Z0-9][A-Z0-9_]*;\\s$").match(line).hasMatch()) << line.data();
        }
    design again;
    ASSERT_TRUE(again.openFile(file.path));
    EXPECT_EQ(again.listing(), d.listing());
    // files of other programs
    EXPECT_EQ(holds("L met1_PIN; B 2 2 0 0;", "DS 1 1 10;"), "1: | box 3/0 -1,1 1,-1");
    EXPECT_EQ(holds("L _METAL; B 4 4 0 0;", "DS 1 1 10;"), "1: | box 8/0 -2,2 2,-2");
}

// What a record of the format can't hold exactly is written as an outline.
TEST(cifWriter, shapesKeepTheirArea) {
    design d;
    cell* c = d.currentCell;
    c->addPath({{0, 0}, {1000, 0}}, 1, 100)->setCap(0);
    c->addPath({{0, 0}, {1000, 0}}, 2, 101)->setCap(2);
    c->addPath({{0, 0}, {1000, 0}}, 3, 101)->setCap(1);
    c->addCircle(4, {0, 0}, 50000, 12);
    c->addCircle(5, {10, 20}, 50000, 0);
    c->addPath({{0, 0}, {1000, 0}, {1000, 900}}, 6, 100)->setCap(1);
    const std::unique_ptr<cell> outlines(c->copy());
    outlines->toPolygon();
    // Layer 2 has ends of half the width, so it is 1000 + 101 long. Layer 3 has 101000 and two
    // round ends with corners, a little less than the full circle of 8012.
    std::map<int, double> areas{{2, 1101 * 101}, {3, 108948}};  // in the design, an outline rounds odd widths up
    for (int layer : {1, 4, 5, 6}) areas[layer] = outlines->areaLayer(layer);
    for (const char* name : {"a.cif", "a.oas"}) {
        const madeFile file(name);
        // The first save clears the mark, so without this the check for the second file would
        // prove nothing.
        d.setModifyChanged();
        ASSERT_TRUE(d.saveFile(file.path));
        EXPECT_FALSE(d.modified()) << name;
        design again;
        ASSERT_TRUE(again.openFile(file.path));
        EXPECT_FALSE(file.content().contains("\r\nW ")) << name;
        again.currentCell->toPolygon();
        for (const auto& [layer, area] : areas)
            EXPECT_NEAR(again.currentCell->areaLayer(layer), area, 1) << name << layer;
    }
}

// The format has no scaled calls.
TEST(cifWriter, scaledReferencesPlaceScaledSymbols) {
    design d;
    cell *inner = d.addCell("in"), *middle = d.addCell("mid"), *top = d.currentCell = d.addCell("top");
    inner->addBox(0, 0, 5, 20, 1);
    // Scales multiply on the way down: 0.5 in mid and 3 in top need in at 1.5, where 5 becomes 7.5
    // and is rounded to 8. As mid is also placed unscaled, both versions have to be written.
    middle->addCellref(inner, {100, 0})->scale(0.5);
    top->addCellref(middle, {7, 0})->scale(3);
    top->addCellref(middle, {0, 0});
    top->addCellref(inner, {0, 5})->scale(2);
    const madeFile file("a.cif");
    ASSERT_TRUE(d.saveFile(file.path));
    EXPECT_FALSE(d.modified());
    const QString on = QString::number(layers::findLayer(layers::num[1].name)) + "/0 ";
    ASSERT_TRUE(d.openFile(file.path));
    QStringList cells = d.listing().replace("\n  ", " | ").replace(on, "").split('\n').filter("in");
    EXPECT_EQ(cells, QStringList({"in: | box 0,20 5,0", "in_x0_5: | box 0,10 3,0", "in_x1_5: | box 0,30 8,0",
                                  "in_x2: | box 0,40 10,0", "mid: | in_x0_5 100,0", "mid_x3: | in_x1_5 300,0",
                                  "top: | in_x2 0,5 | mid 0,0 | mid_x3 7,0"}));
}

// The format has a call for each place.
TEST(cifWriter, refusesBillionsOfCalls) {
    design d;
    // 65536 * 65536 is 2^32, which a 32-bit count would take for 0. The file has to stay short, so
    // the array must be refused before its calls are written.
    d.currentCell->addCellrefArray(d.addCell("x"), {0, 0}, {10, 20}, 65536, 65536);
    const madeFile file("a.cif");
    d.saveFile(file.path);
    EXPECT_LT(file.content().size(), 1000);
    EXPECT_TRUE(errorreport::getLastReport().contains("Array is too large for the file, data lost! (x)"));
}

}  // namespace
