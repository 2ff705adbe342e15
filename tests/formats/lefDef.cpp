/*
 * Writes small LEF and DEF texts to temporary files, loads them into a design without a window and
 * compares the result with expected text. A LEF library fills the global layer table and adds
 * cells; a DEF block then joins it as a cell whose components, wires, vias and pins rely on those
 * layers, widths and outlines. Because the layer table outlives a design, the fixture saves its
 * names before a test and puts them back afterwards. Expected strings follow the format that
 * design::listing prints, with layer numbers turned back into names.
 */
#include "formats/listing.h"

#include "layers/layers.h"
#include "netlist/netList.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

namespace {

// With 1000 database units to a micron, WIDTH 0.2 becomes 200. The rule wide covers m1 but not m2,
// which lets a test see a layer fall back to its own width. This must stay above library, whose
// initialiser reads it.
const QByteArray technology = R"(
PROPERTYDEFINITIONS
  MACRO size STRING ;
END PROPERTYDEFINITIONS
UNITS
  DATABASE MICRONS 1000 ;
END UNITS
LAYER m1
  TYPE ROUTING ;
  WIDTH 0.2 ;
  SPACING 0.3 ;
  SPACINGTABLE
    PARALLELRUNLENGTH 0
    WIDTH 0 0.14
    WIDTH 3 0.28 ;
END m1
LAYER v1
  TYPE CUT ;
END v1
LAYER m2
  TYPE ROUTING ;
  WIDTH 0.4 ;
END m2
NONDEFAULTRULE wide
  LAYER m1
    WIDTH 5 ;
  END m1
END wide
)";
// VIARULE v and VIA v share a name on purpose: the 9 micron RECT of the rule must not end up in
// the cell v. The outline of inv is its SIZE shifted back by its ORIGIN, so x runs from 0 - 10 =
// -10 to 50 - 10 = 40 and y from 0 to 80.
const QByteArray library = technology + R"(
VIARULE v GENERATE
  LAYER v1 ;
    RECT -9 -9 9 9 ;
END v
VIA v DEFAULT
  LAYER m1 ;
    RECT -0.01 -0.02 0.01 0.02 ;
  LAYER m2 ;
    RECT -0.03 -0.03 0.03 0.03 ;
END v
SITE core
  SIZE 7 BY 7 ;
END core
MACRO inv
  ORIGIN 0.01 0 ;
  SIZE 0.05 BY 0.08 ;
  PIN a
    PORT
      LAYER m1 ;
        RECT 0 0.01 0.02 0.03 ; # an input
        RECT 0.03 0.01 0.04 0.03 ;
    END
  END a
END inv
END LIBRARY
)";

// Layers have names and types of their own for a while.
class lefDef : public testing::Test {
 protected:
    // The member loadsTheTable is constructed before this body runs, so the layer table is already
    // loaded when its names are copied. Saving them earlier would keep names that the loading then
    // replaces.
    lefDef() {
        for (int n = 0; n < layers::count; ++n) names << layers::num[n].name;
        layers::technologyLayerRemoveAll();
    }
    ~lefDef() override {
        for (int n = 0; n < layers::count; ++n) layers::num[n].name = names[n];
        layers::technologyLayerRemoveAll();
    }

    // The number is looked up at the time of the call, because loading a library decides which
    // number a name gets.
    static int numberOf(const char* name) { return layers::findLayer(name); }
    // One cell of a design, with the names of its layers.
    static QString contents(design& d, const QString& name) {
        // The lines are sorted while they still hold layer numbers, so their order follows the
        // numbers as text, not the names put in below. The leading space in the pattern keeps 1/0
        // from matching the end of 11/0.
        QString text = design::listing(d.findCell(name)).join(" | ");
        for (const char* known : {"m1", "v1", "m2"})
            text.replace(QString(" %1/0").arg(numberOf(known)), QString(" ") + known);
        return text;
    }
    // ASSERT_TRUE needs a function that returns nothing, and a failure leaves this helper but not
    // the test that called it. The temporary file exists until the end of the full statement, so
    // it is still there while openFile reads it.
    void open(design& d, const QByteArray& lef = library) { ASSERT_TRUE(d.openFile(madeFile("a.lef", lef).path)); }

    // What a block has that joins the library.
    QString holds(const QByteArray& sections, bool loads = true) {
        // The block uses the same 1000 units to a micron as the library, so its coordinates come
        // out as written. An empty result means either that there is no cell top or that it has no
        // elements; the parameter loads tells whether the import itself has to succeed.
        design d;
        open(d);
        const madeFile file("a.def", "DESIGN top ;\nUNITS DISTANCE MICRONS 1000 ;\n" + sections + "\nEND DESIGN\n");
        EXPECT_EQ(d.importFile(file.path), loads) << errorreport::getLastReport().toStdString();
        return d.findCell("top") ? contents(d, "top") : "";
    }
    QString wires(const QByteArray& routing, const QByteArray& section = "NETS") {
        return holds(section + " 1 ;\n- n " + routing + " ;\nEND " + section);
    }

 private:
    design loadsTheTable;
    QStringList names;
};

TEST_F(lefDef, aLibraryGivesCellsAndLayers) {
    design d;
    open(d);
    EXPECT_EQ(contents(d, "inv"), "box 0/0 -10,80 40,0 | box m1 0,30 20,10 | box m1 30,30 40,10 | text a m1 0,30");
    EXPECT_EQ(contents(d, "v"), "box m1 -10,20 10,-20 | box m2 -30,30 30,-30");
    // A colon follows each cell name in the listing, so two colons mean that v and inv are the
    // whole design: neither the SITE nor the VIARULE has made a cell.
    EXPECT_EQ(d.listing().count(':'), 2);
    const layer &metal = layers::at(numberOf("m1")), &cut = layers::at(numberOf("v1")),
                &upper = layers::at(numberOf("m2"));
    EXPECT_EQ(metal.typeParameters, (QList<int>{0, 200, 300}));
    EXPECT_EQ(cut.getType(), 1);
    EXPECT_EQ(upper.typeParameters, (QList<int>{2, 400, 1000}));
}

TEST_F(lefDef, everyShapeOfAMacro) {
    const std::pair<const char*, const char*> cases[] = {
        {"POLYGON 0 0 0.1 0\n 0.1 0.1 ;", "polygon m1 0,0 100,0 100,100"},
        {"WIDTH 0.02 ; PATH MASK 1 0 0 0.1 0 ;", "path m1 w20 c2 0,0 100,0"},
        {"RECT ITERATE 0 0 0.01 0.02 DO 2 BY 1 STEP 0.1 0 ;", "box m1 0,20 10,0 | box m1 100,20 110,0"},
        {"VIA 0.1 0.2 v ;", "v 100,200"},
        {"VIA ITERATE 0.1 0.2 v DO 2 BY 3 STEP 1 2 ;", "v 100,200 2x 1000,0 3y 0,2000"},
        {"RECT 0 0 0.1 ;", ""},
        {"RECT 0 0 0.01 0.02 80 ;", ""},
    };
    for (const auto& [statement, shapes] : cases) {
        design d;
        // The macro x comes after END LIBRARY, so reading has to go on past that line. It has no
        // SIZE, hence no outline box beside the tested shape.
        open(d, library + "MACRO x\n OBS\n LAYER m1 ;\n" + statement + "\n END\nEND x\n");
        EXPECT_EQ(contents(d, "x"), shapes) << statement;
    }
    // A RECT with three or five numbers gives no shape, yet the file still opens. The report is
    // read after the loop, so the RECT with five numbers has to stay the last case.
    EXPECT_TRUE(errorreport::getLastReport().contains("can not process RECT information (RECT 0 0 0.01 0.02 80)"));
}

TEST_F(lefDef, aByteOrderMarkBelongsToNoWord) {
    design d;
    // MACRO follows the mark without a space. If the mark stuck to that word, the keyword would
    // not be recognised and x would not exist.
    open(d, "\xef\xbb\xbf" + QByteArray("MACRO x\n SIZE 1 BY 1 ;\nEND x\nEND LIBRARY\n"));
    EXPECT_TRUE(d.findCell("x"));
}

TEST_F(lefDef, aLibraryThatIsCutOffInACellLacksShapes) {
    for (const char* end : {"END LIBRARY", "END inv", "END a", "RECT 0.03"}) {
        design d;
        open(d, library.first(library.indexOf(end)));
        // Cutting just before END LIBRARY leaves complete cells, so no shapes are lacking although
        // the error is still reported. The other cuts end inside inv. QByteArray makes this a
        // comparison of text instead of pointers.
        EXPECT_EQ(d.lacksShapes, end != QByteArray("END LIBRARY")) << end;
        EXPECT_EQ(errorreport::getLastRang(), severity::error) << end;
    }
}

TEST_F(lefDef, aLibraryIsFittedToTheDesignThatItJoins) {
    design d;
    // A database unit of 1e-8 m is ten times that of the library, so coordinates and layer widths
    // are divided by ten: -10,20 becomes -1,2 and the width 200 becomes 20.
    d.databaseunits = 1e-8;
    ASSERT_TRUE(d.importFile(madeFile("a.lef", library).path));
    EXPECT_EQ(d.userunits, 0.001);
    EXPECT_EQ(contents(d, "v"), "box m1 -1,2 1,-2 | box m2 -3,3 3,-3");
    EXPECT_EQ(layers::at(numberOf("m1")).typeParameters, (QList<int>{0, 20, 30}));
    // layers alone leave the cells of the design alone
    const QString before = d.listing();
    EXPECT_TRUE(d.importFile(madeFile("a.lef", technology).path));
    EXPECT_EQ(d.listing(), before);
    // Without content madeFile writes nothing, so this path leads to no file.
    EXPECT_FALSE(d.importFile(madeFile("a.lef").path));
    const QList<int> wires = layers::at(numberOf("m1")).typeParameters;
    // The text ends before END m1, so the import is refused and the WIDTH 7 must not reach the
    // layer table.
    EXPECT_FALSE(d.importFile(madeFile("a.lef", "LAYER m1\nTYPE ROUTING ;\nWIDTH 7 ;\n").path));
    EXPECT_EQ(layers::at(numberOf("m1")).typeParameters, wires);
}

// The outline of inv spans -10 to 40 by 0 to 80, so for N its origin goes to 100 + 10 = 110. The
// mirror flips y after the turn: for FE, 90 degrees gives x from -80 to 0 and y from -10 to 40,
// the mirror makes y run from -40 to 10, and the origin lands on 180,240. The name of the
// component is kept as property 10.
TEST_F(lefDef, theLowerLeftCornerOfAComponentComesToItsPlace) {
    const std::pair<const char*, const char*> cases[] = {
        {"N", "110,200"},
        {"S", "140,280 a180"},
        {"E", "100,240 a270"},
        {"W", "180,210 a90"},
        {"FN", "140,200 mirrored a180"},
        {"FS", "110,280 mirrored"},
        {"FW", "100,210 mirrored a270"},
        {"FE", "180,240 mirrored a90"},
    };
    for (const auto& [orientation, placed] : cases)
        EXPECT_EQ(
            holds(QByteArray("COMPONENTS 1 ;\n- u inv\n + FIXED ( 100 200 ) ") + orientation + " ;\nEND COMPONENTS"),
            QString("inv ") + placed + " 10=u");
    // A cell that is not known has no outline to correct by, so the reference stays at the point
    // given in the block.
    EXPECT_EQ(holds("COMPONENTS 1 ;\n- u none + PLACED ( 1 2 ) N ;\nEND COMPONENTS"), "none 1,2 10=u");
    EXPECT_TRUE(errorreport::getLastReport().contains("Empty cell added. (none)"));
}

TEST_F(lefDef, turnedComponentsComeToTheirPlacesWithTheRealCells) {
    const madeFile lef("a.lef", library), cells("a.gds"),
        block("a.def",
              "DESIGN top ;\nUNITS DISTANCE MICRONS 1000 ;\nCOMPONENTS 1 ;\n- u inv + PLACED ( 100 200 ) FS ;\n"
              "END COMPONENTS\nEND DESIGN\n");
    design real;
    real.addCell("inv")->addBox(-30, -40, 200, 300, 20);
    ASSERT_TRUE(real.saveFile(cells.path));
    const auto placed = [&block](design& d) {
        EXPECT_TRUE(d.updateFile(block.path));
        return contents(d, "top");
    };
    design replaced, found;
    // The real cell has another extent than the macro. The outline from the LEF file must survive
    // the update, or FS would no longer give 200 + 80 = 280.
    ASSERT_TRUE(replaced.openFile(lef.path) && replaced.updateFile(cells.path));
    EXPECT_EQ(placed(replaced), "inv 110,280 mirrored 10=u");
    ASSERT_TRUE(found.openFile(cells.path));
    // Without a LEF outline the given point is used as it is, and the report warns about it.
    // Importing the library afterwards and updating the block corrects the place.
    EXPECT_EQ(placed(found), "inv 100,200 mirrored 10=u");
    EXPECT_TRUE(errorreport::getLastReport().contains("may lie in wrong places"));
    EXPECT_TRUE(errorreport::getLastReport().contains("(inv)"));
    ASSERT_TRUE(found.importFile(lef.path));
    EXPECT_EQ(placed(found), "inv 110,280 mirrored 10=u");
}

// An asterisk repeats the last coordinate, and a via ends the path and goes on in the other layer.
// An extension of 30 replaces the usual half width at that end: the wire starts at -30 but ends at
// 900 + 100 = 1000. A diagonal wire becomes a polygon with corners at 42, since 100 * (sqrt 2 - 1)
// = 41.4 is taken upwards. Words that are not known are skipped.
TEST_F(lefDef, wiresOfNets) {
    const std::pair<const char*, const char*> cases[] = {
        {"( u a ) + ROUTED m1 ( 0 0 ) ( 900 * ) ( * 800 )", "path m1 w200 c2 0,0 900,0 900,800"},
        {"+ ROUTED m1 ( 0 0 ) ( 900 * ) v ( * 800 )",
         "path m1 w200 c2 0,0 900,0 | path m2 w400 c2 900,0 900,800 | v 900,0"},
        {"+ ROUTED m1 ( 0 0 ) v FW NEW m2 TAPER ( 5 5 ) ( 900 * )", "path m2 w400 c2 5,5 900,5 | v 0,0 mirrored a270"},
        {"+ ROUTED m1 ( 0 0 30 ) MASK 1 ( 900 * )", "path m1 w200 c0 -30,0 1000,0"},
        {"+ ROUTED m1 ( 0 0 ) RECT ( -1 -2 3 4 ) VIRTUAL ( 50 0 ) ( 900 * )",
         "box m1 -1,4 3,-2 | path m1 w200 c2 50,0 900,0"},
        {"+ ROUTED m1 ( 0 0 ) ( 900 900 )",
         "polygon m1 -100,-42 -42,-100 42,-100 1000,858 1000,942 942,1000 858,1000 -100,42"},
        {"+ ROUTED m1 ( 0 0 ) what ( 900 * )", "path m1 w200 c2 0,0 900,0"},
        {"+ SOURCE DIST ( 0 0 ) ( 9 9 )", ""},
    };
    for (const auto& [routing, shapes] : cases) EXPECT_EQ(wires(routing), shapes) << routing;
    // The rule widens m1 to 5000, while m2, which it does not mention, keeps 400. TAPER below
    // returns from the 70 of the rule r to the 200 of the layer.
    EXPECT_EQ(wires("+ NONDEFAULTRULE wide + ROUTED m1 ( 0 0 ) ( 9000 * ) v ( * 9000 )"),
              "path m1 w5000 c2 0,0 9000,0 | path m2 w400 c2 9000,0 9000,9000 | v 9000,0");
    EXPECT_EQ(holds("NONDEFAULTRULES 1 ;\n- r + LAYER m1 WIDTH 70 ;\nEND NONDEFAULTRULES\n"
                    "NETS 1 ;\n- n + NONDEFAULTRULE r + ROUTED m1 ( 0 0 ) ( 900 * ) NEW m1 TAPER ( 0 0 ) ( 900 * ) "
                    ";\nEND NETS"),
              "path m1 w200 c2 0,0 900,0 | path m1 w70 c2 0,0 900,0");
}

// Here the width stands in the routing itself and the path ends flush, with cap 0. A width of 0
// draws no wire and leaves just the via, which DO and STEP turn into one array reference.
TEST_F(lefDef, wiresOfSpecialNets) {
    const std::pair<const char*, const char*> cases[] = {
        {"+ ROUTED m1 500 + SHAPE STRIPE ( 0 0 ) ( 900 * )", "path m1 w500 c0 0,0 900,0"},
        {"+ ROUTED m1 0 + SHAPE STRIPE ( 0 0 ) v DO 2 BY 1 STEP 50 0", "v 0,0 2x 50,0"},
        {"+ ROUTED + MASK 1 + RECT m2 ( 0 0 ) ( 30 20 ) + POLYGON m1 ( 0 0 ) ( 9 0 ) ( 9 9 )",
         "box m2 0,20 30,0 | polygon m1 0,0 9,0 9,9"},
        {"+ ROUTED + SHAPE RING + VIA v S ( 5 6 ) ( 7 * )", "v 5,6 a180 | v 7,6 a180"},
    };
    for (const auto& [routing, shapes] : cases) EXPECT_EQ(wires(routing, "SPECIALNETS"), shapes) << routing;
}

// The v of the block takes precedence over the v of the library, and its shapes go straight into
// top instead of through a reference. For g, two columns of cuts 10 wide and 30 apart sit 40 from
// centre to centre, at 80 and 120. The cuts span 75 to 125, and the m1 enclosure of 1 widens that
// to 74 to 126.
TEST_F(lefDef, aBlockDefinesViasOfItsOwn) {
    const QByteArray vias =
        "VIAS 2 ;\n- v + RECT m1 ( -5 -6 ) ( 5 6 ) + POLYGON m2 ( 0 0 ) ( 9 0 ) ( 9 9 ) ;\n"
        "- g + VIARULE r + CUTSIZE 10 20 + LAYERS m1 v1 m2 + CUTSPACING 30 0 + ENCLOSURE 1 2 3 4 + ROWCOL 1 2 ;\nEND "
        "VIAS\n";
    EXPECT_EQ(holds(vias + "NETS 1 ;\n- n + ROUTED m1 ( 100 100 ) v W ( * 900 ) ;\nEND NETS"),
              "box m1 94,105 106,95 | path m2 w400 c2 100,100 100,900 | polygon m2 91,109 100,100 100,109");
    EXPECT_EQ(holds(vias + "NETS 1 ;\n- n + ROUTED m1 ( 100 100 ) g ;\nEND NETS"),
              "box m1 74,112 126,88 | box v1 115,110 125,90 | box v1 75,110 85,90 | box m2 72,114 128,86");
}

// The name goes to the middle of a rectangle, as in 1000,200 for 930 to 1070 by 0 to 400. It is
// left out when the net has another name than the pin. A pin without a place, or without metal,
// adds nothing.
TEST_F(lefDef, pinsOfABlockHaveTheirMetalAndTheirNames) {
    const std::pair<const char*, const char*> cases[] = {
        {"+ NET p + DIRECTION INPUT\n + LAYER m2 ( -70 0 ) ( 70 400 ) + PLACED ( 1000 0 ) N",
         "box m2 930,400 1070,0 | text p m2 1000,200"},
        {"+ PORT + LAYER m1 MASK 1 ( 0 0 ) ( 10 20 ) + FIXED ( 5 5 ) W\n + PORT + POLYGON m2 ( 0 0 ) ( 8 * ) ( * 8 )"
         " + COVER ( 100 0 ) N",
         "box m1 -15,15 5,5 | polygon m2 100,0 108,0 108,8 | text p m1 -5,10 | text p m2 104,0"},
        {"+ NET n + LAYER m1 ( 0 0 ) ( 10 20 ) + FIXED ( 0 0 ) N", "box m1 0,20 10,0"},
        {"+ NET p + LAYER m1 ( 0 0 ) ( 10 20 )", ""},
        {"+ NET p + PLACED ( 5 5 ) N", ""},
    };
    for (const auto& [pin, shapes] : cases)
        EXPECT_EQ(holds(QByteArray("PINS 1 ;\n- p ") + pin + " ;\nEND PINS"), shapes) << pin;
}

// Foundries list layers with what they are for.
TEST_F(lefDef, pinsOfABlockFindTheirMetalInAListOfLayers) {
    // Both entries begin with met4. The shapes have to land on the drawing entry 72, though the
    // pin entry 71 comes first, and the listed name must stay as it was. The destructor of the
    // fixture restores both names.
    layers::num[71].name = "met4.pin - 71/16";
    layers::num[72].name = "met4.drawing - 71/20";
    design d;
    ASSERT_TRUE(d.openFile(madeFile("a.def",
                                    "DESIGN top ;\nUNITS DISTANCE MICRONS 1000 ;\nPINS 1 ;\n- p + NET p + LAYER met4 "
                                    "( 0 0 ) ( 10 20 ) + FIXED ( 0 0 ) N ;\nEND PINS\nEND DESIGN\n")
                               .path));
    EXPECT_EQ(design::listing(d.findCell("top")).join(" | "), "box 72/0 0,20 10,0 | text p 72/0 5,10");
    EXPECT_EQ(layers::num[72].name, "met4.drawing - 71/20");
}

TEST_F(lefDef, aBlockTakesTheNameAndThePlaceOfTheOneBefore) {
    design d;
    open(d);
    cell* chip = d.addCell("chip");
    const auto block = [](const char* place) {
        return QByteArray("DESIGN top ;\nCOMPONENTS 1 ;\n- u inv + PLACED ( ") + place + " 0 ) N ;\nEND COMPONENTS\n";
    };
    ASSERT_TRUE(d.updateFile(madeFile("a.def", block("0") + "END DESIGN").path));
    chip->addCellref(d.findCell("top"), {0, 0});
    // Importing keeps the existing top and gives the newcomer the name top1, while updating
    // further down replaces top and leaves the reference in chip bound to the new contents.
    ASSERT_TRUE(d.importFile(madeFile("a.def", block("100") + "END DESIGN").path));
    EXPECT_EQ(contents(d, "top1"), "inv 110,0 10=u");
    EXPECT_EQ(d.currentCell->cellName, "top1");
    const QString before = d.listing();
    // Without END DESIGN the block is refused before the old top is touched.
    EXPECT_FALSE(d.updateFile(madeFile("a.def", block("200")).path)) << "cut off";
    EXPECT_EQ(d.listing(), before);
    ASSERT_TRUE(d.updateFile(madeFile("a.def", block("200") + "END DESIGN").path));
    EXPECT_EQ(contents(d, "chip"), "top 0,0");
    EXPECT_EQ(contents(d, "top"), "inv 210,0 10=u");
    EXPECT_EQ(d.currentCell->cellName, "top");
}

TEST_F(lefDef, theNetlistOfABlock) {
    struct listening : design {
        // The netlist arrives through this call during the import; the copy lets the test look at
        // it afterwards.
        void netlistLoaded(const netList& n) override { received = n; }
        netList received;
    } d;
    open(d);
    const madeFile file("a.def",
                        "DESIGN top ;\nPROPERTYDEFINITIONS\n DESIGN other STRING ;\nEND PROPERTYDEFINITIONS\n"
                        "COMPONENTS 2 ;\n- u inv + PLACED ( 0 0 ) N ;\n- w none ;\nEND COMPONENTS\n"
                        "PINS 1 ;\n- p + NET x\n + DIRECTION INPUT ;\nEND PINS\nNETS 2 ;\n"
                        "- p ( PIN p ) ( u y + SYNTHESIZED )\n ( w b ) ;\n- q ( u z ) + ROUTED m1 ( 0 0 ) ;\nEND NETS\n"
                        "SPECIALNETS 1 ;\n- s ( * a ) ( * none ) ;\nEND SPECIALNETS\nEND DESIGN");
    ASSERT_TRUE(d.importFile(file.path));
    const netList& n = d.received;
    EXPECT_EQ(n.cellname, "top");
    ASSERT_EQ(n.devices.size(), 2);
    EXPECT_EQ(n.devices[0].status, netListDevice::placed);
    EXPECT_EQ(n.devices[1].status, netListDevice::notFound);
    // The nets p and q give y and z, and ( * a ) reaches u because inv has a pin a. The cell of w
    // has no such pin, so w keeps just b. Nodes count from 1 in the order of the nets, which makes
    // q number 2.
    EXPECT_EQ(n.devices[0].getConnectionNames(), QStringList({"y", "z", "a"}));
    EXPECT_EQ(n.devices[0].getNode("z"), 2);
    EXPECT_EQ(n.devices[1].getNode("b"), 1);
    EXPECT_EQ(n.devices[1].connectionsCount(), 1);
    EXPECT_EQ(n.getExternalNodes(), QStringList("p"));
}

TEST_F(lefDef, damagedBlocksAreRefused) {
    for (const char* net :
         {"( u", "( u a ) + ROUTED m1 ( 0 0", "+ ROUTED m1 ( 0 0 ) NEW", "+ ROUTED m1 ( 0 0 ) RECT 1"}) {
        EXPECT_EQ(holds(QByteArray("NETS 1 ;\n- n ") + net + " ;\nEND NETS", false), "") << net;
        EXPECT_TRUE(errorreport::getLastReport().contains("File corrupt!")) << net;
    }
    // The product of these counts is far beyond 32 bits. The block still has to load with the via
    // at its first place; the resulting counts are left open.
    EXPECT_EQ(wires("+ ROUTED m1 0 ( 0 0 ) v DO 2000000000 BY 2000000000 STEP 1 1").left(5), "v 0,0");
    // A block that places itself would contain itself, so no reference may appear.
    EXPECT_EQ(holds("COMPONENTS 1 ;\n- u top + PLACED ( 0 0 ) N ;\nEND COMPONENTS"), "");
    design d;
    EXPECT_FALSE(d.importFile(madeFile("a.def", "nothing of this kind").path));
}

}  // namespace
