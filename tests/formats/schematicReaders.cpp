/*
 * Checks how schematic files of LTspice, Qucs and EDIF are read into a schematicDesign. A test
 * writes a small file into its own temporary folder, loads it with the format that sheetFormat
 * finds by the file name, and then compares the records on the current sheet, the values of
 * devices, or the netlist. Nets have to be rebuilt after loading and labelling, and before a
 * netlist is asked for. Where ngspice can run, some netlists are also simulated, because only the
 * currents and voltages show that values and nets got to the right place.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "formats/components/componentFormat.h"
#include "formats/schematic/busName.h"
#include "formats/schematic/edif.h"
#include "formats/schematic/sheetFormat.h"
#include "netlist/files/netListChars.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/setup.h"
#include "simulation.h"

#include <QFile>
#include <QTemporaryDir>

#include <gtest/gtest.h>

namespace {

// Each test gets its own folder and an empty design. Several reads within one test go into the
// same design, so loops over cases that must not see each other create their own schematicDesign
// instead.
struct schematicFile : testing::Test {
    // The bytes are written unchanged, without text mode, so line ends and codings reach the
    // reader as given. An existing file of that name is replaced. The file is closed when the
    // function returns, so the whole text is on the disk before a reader opens the path.
    QString write(const QString& name, const QByteArray& text) {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text);
        return file.fileName();
    }
    // Opens a file with this text, and gives the records of the current sheet in the order of the file.
    QStringList read(const QString& name, const QByteArray& text) {
        // The ending of the name selects the reader. The result is kept in a field because read()
        // returns the records, and tests of failing files need both.
        result = sheetFormat::find(name)->load(&design, write(name, text));
        return records();
    }
    QStringList records() const {
        QStringList lines;
        // The elements come with the newest first, so prepending restores the order of the file.
        for (const sElement* e : design.currentSheet->elements()) lines.prepend(e->write().trimmed());
        return lines;
    }

    // A library of the user, open until the test ends. All its symbols were imported from the same file.
    void openLibrary(const QString& name, const QStringList& symbols, const QByteArray& content) {
        // The path is remembered before anything can fail, so TearDown closes the library even if
        // an assertion below ends this function early. Such an assertion leaves only this helper,
        // not the test that called it.
        const QString library = libraries.emplace_back(folder.filePath(name));
        ASSERT_TRUE(components::checkLib(library));
        for (const QString& symbol : symbols) {
            const auto c = componentFormat::find("LT-Spice")->read(content, symbol, {});
            // saveToLib() gets no path, so the component has to know its library before it is
            // saved.
            c->library = library;
            ASSERT_TRUE(c->saveToLib());
        }
        components::addLib(library);
    }
    // The list of open libraries belongs to no design and would outlive the test. This runs after
    // a failed assertion too, so a library called LTspice or My Parts can't change what later
    // tests find.
    void TearDown() override {
        for (const QString& library : std::as_const(libraries)) components::removeLib(library);
    }

    QTemporaryDir folder;
    QStringList libraries;
    schematicDesign design;
    fileResult result = fileResult::failed;
};

}  // namespace

// Heights change their sign, as y points down in the file and up on the sheet. A flag called 0 is
// a ground even with an IOPIN on it, while gnd is an ordinary label. The IOPIN at 7 9 turns the
// flag OUT into a port, and the one at 1 1 without a flag gives a port called by its direction.
// The text splits at \n into two, 15 apart, and its double space becomes one. The arc's box 0 0 3
// 5 has its centre at 1.5 2.5, which is rounded to 2 -2. The wire with two numbers is left out.
TEST_F(schematicFile, ltspiceLines) {
    EXPECT_EQ(read("my.first.asc",
                   "Version 4\r\nSHEET 1 880 680\r\nWIRE 16 32 16 96\r\nFLAG 0 8 0\r\nIOPIN 0 8 In\r\nFLAG 5 8 gnd\r\n"
                   "FLAG 7 9 OUT\r\nIOPIN 7 9 Out\r\nIOPIN 1 1 In\r\nTEXT 0 0 Left 2 ;one\\ntwo  words\r\n"
                   "LINE Normal 0 0 8 8 2\r\nARC Normal 0 0 3 5 4 4 8 8\r\nWIRE 1 2\r\n"),
              (QStringList{"<Wire 16 -32 16 -96>", "<Ground 0 -8>", "<LabelWire 5 -8 gnd>", "<Port 7 -9 OUT>",
                           "<Port 1 -1 In>", "<Text 0 0 wire one>", "<Text 0 -15 wire two&sp;words>",
                           "<Line 0 0 8 -8 wire>", "<Arc 2 -2 4 -4 8 -8 wire>"}));
    // The name of a sheet ends at the first dot of the file name, not at the last one.
    EXPECT_EQ(design.currentSheet->sheetName, "my");
}

TEST_F(schematicFile, ltspiceDevices) {
    read("a.asc",
         "SYMATTR InstName lost\nSYMBOL RES 112 0 R90\nSYMATTR InstName R1\nSYMATTR Value 10k\n"
         "SYMBOL voltage 0 0 R0\nSYMATTR InstName V1\nSYMATTR SpiceLine Rser=0.1 x Cpar=1p\n"
         "SYMBOL Nowhere\\\\thing 5 5 M180\nSYMATTR InstName U1\nTEXT -8 120 Left 2 !.tran 1m\\n.end\n");
    // The cast keeps a null pointer null, so a name that isn't found can be tested like a bool.
    const auto device = [&](const char* name) {
        return static_cast<componentPlacement*>(design.currentSheet->findDevicename(name));
    };
    ASSERT_TRUE(device("R1") && device("V1") && device("U1") && device("N-"));
    EXPECT_EQ(device("R1")->getParameter("value"), "10k");
    // The turn changes its direction together with the y axis: R90 in the file is 270 here.
    EXPECT_EQ(device("R1")->trans.getAngle(), 270);
    EXPECT_EQ(device("R1")->point, QPoint(112, 0));
    EXPECT_EQ(device("V1")->getParameter("Rser"), "0.1 x");
    EXPECT_EQ(device("V1")->getParameter("Cpar"), "1p");
    EXPECT_EQ(device("U1")->getParameter("lib"), "Nowhere");
    EXPECT_EQ(device("U1")->getParameter("name"), "thing");
    EXPECT_EQ(device("N-")->getParameter("value"), ".tran 1m\n.end");
    EXPECT_FALSE(device("lost"));
}

// In the order in which LTspice writes them; its own way to simulate a part beside the device is told.
TEST_F(schematicFile, whatLTspiceSaysOfADeviceIsInItsNetlist) {
    // The attributes go out as Value, Value2, SpiceLine, whatever their order in the file: the npn
    // has its SpiceLine first, yet gives "NPN 8 temp=50". Ratings such as V=16 stay as a comment
    // behind a semicolon. What has no place in the line is expected in left, which is empty by
    // default. The Rser of a voltage source is not lost but becomes a resistor of its own, with
    // the node ser_V1 between the two.
    const struct {
        const char *symbol, *attributes, *line, *left = "";
    } cases[] = {
        {"bv", "Value V=V(e1)-V(e2)", "B1 n n V=V(e1)-V(e2)"},
        {"bv", "Value V=if(V(e1) >= 1, 2, 3)", "B1 n n V=if(V(e1) >= 1, 2, 3)"},
        {"res", "Value R=1k*(1+V(a))", "R1 n n R=1k*(1+V(a))"},
        {"res", "Value 1k tol=1", "R1 n n 1k", "R1: tol=1"},
        {"e", "Value Laplace=1/(1+s)", "E1 n n n n Laplace=1/(1+s)"},
        {"e", "Value value={2*V(a)}", "E1 n n n n value={2*V(a)}"},
        {"nmos4", "Value2 l=1u w=10u m=4", "M1 n n n n NMOS l=1u w=10u m=4"},
        {"npn", "SpiceLine temp=50\nSYMATTR Value2 8", "Q1 n n n NPN 8 temp=50"},
        {"pnp", "Value 2N3906 area=8", "Q1 n n n 2N3906 area=8"},
        {"diode", "SpiceLine m=3\nSYMATTR Description Diode\nSYMATTR Type diode", "D1 n n D m=3"},
        {"nmos", "Prefix X\nSYMATTR Value IRF540", "XM1 n n n IRF540"},
        {"cap", "SpiceLine V=16 Rser=5m Lser=0 pn=\"A 1\"", "C1 n n 1n ; V=16 pn=\"A 1\"", "C1: Rser=5m"},
        {"cap", "Value 1u\nSYMATTR SpiceLine MTBF=0 ppPkg=1", "C1 n n 1u ; MTBF=0 ppPkg=1"},
        {"cap", "SpiceLine V=16 ppPkg=1 x2", "C1 n n 1n ; V=16", "C1: ppPkg=1 x2"},
        {"voltage", "Value PWL file=in.txt\nSYMATTR SpiceLine Rser=2",
         "V1 ser_V1 n PWL file=in.txt Rser_V1 n ser_V1 2"},
        {"current", "Value 2m\nSYMATTR SpiceLine load", "I1 n n 2m", "I1: load=yes"},
        {"voltage", "Value \"\"\nSYMATTR Value2 AC 1", "V1 n n AC 1"},
        {"diode", "SpiceModel fast\nSYMATTR Value \"\"", "D1 n n fast"},
    };
    for (const auto& c : cases) {
        schematicDesign sheets;
        // The name of the device is the first word of the expected line without the X that the
        // netlist puts before it, so XM1 is placed as M1.
        const QString name = QString(c.line).section(u' ', 0, 0).remove(u'X');
        // The last argument may bring further SYMATTR lines of its own, as it stands at the end of
        // the text.
        const QString text = QString("SYMBOL %1 0 0 R0\nSYMATTR InstName %2\nSYMATTR %3\n");
        const QString file = write("a.asc", text.arg(c.symbol, name, c.attributes).toUtf8());
        ASSERT_EQ(sheetFormat::find(file)->load(&sheets, file), fileResult::done);
        sheet* const s = sheets.currentSheet;
        // With the same label on each pin the nodes are all n, and the comparison is about the
        // values alone. The order of the pins is tested in ltspicePins.
        for (QPoint pin : s->findDevicename(name)->getSnapPoints()) s->addWireLabel(pin)->addParameter({}, "n");
        s->rebuildNetList();
        // Line breaks become spaces here, so a device that needs two lines, such as the source
        // with Rser, is compared as one string.
        EXPECT_EQ(s->getNetlist("spice", netListChars::usual()).simplified(), c.line);
        EXPECT_EQ(sheets.gapsOfNetlist(s, "spice").left.join(' '), c.left) << c.line;
    }
}

// Where its wires end, in the order of a netlist.
TEST_F(schematicFile, ltspicePins) {
    // The pins are pairs of x and y in the order in which the netlist has to name them. Symbols
    // that look alike differ here: e has its control pins at 32 and 80, e2 at 80 and 32, and bi2
    // is bi with its ends exchanged.
    const struct {
        const char *symbol, *pins, *line;
    } cases[] = {
        {"res2", "16 0 16 64", "R1 n0 n1 1k"},
        {"sw", "0 16 0 96 -48 80 -48 32", "S1 n0 n1 n2 n3 SW"},
        {"bi", "0 0 0 80", "B1 n0 n1 I=0"},
        {"bi2", "0 80 0 0", "B1 n0 n1 I=0"},
        {"e", "0 16 0 96 -48 32 -48 80", "E1 n0 n1 n2 n3 1"},
        {"e2", "0 16 0 96 -48 80 -48 32", "E1 n0 n1 n2 n3 1"},
        {"g", "0 96 0 16 -48 32 -48 80", "G1 n0 n1 n2 n3 1"},
        {"g2", "0 96 0 16 -48 80 -48 32", "G1 n0 n1 n2 n3 1"},
        {"f", "0 0 0 80", "F1 n0 n1 V1 1"},
        {"h", "0 16 0 96", "H1 n0 n1 V1 1"},
        {"tline", "-48 -16 -48 16 48 -16 48 16", "T1 n0 n1 n2 n3 Td=50n Z0=50"},
        {"jumper", "-32 64 32 64", "V1 n0 n1 0"},
        {"opamp2", "-32 80 -32 48 0 32 0 96 32 64", "XU1 n0 n1 n2 n3 n4 opamp2"},
        {"battery", "0 16 0 96", "V1 n0 n1 0"},
        {"signal", "0 16 0 96", "V1 n0 n1 SINE(0 1 1K)"},
        {"load2", "0 0 0 80", "I1 n0 n1 0"},
        {"npn3", "64 0 0 48 64 96", "Q1 n0 n1 n2 NPN"},
        {"pnp2", "64 0 0 48 64 96", "Q1 n0 n1 n2 PNP"},
    };
    for (const auto& c : cases) {
        const QStringList places = QString(c.pins).split(u' ');
        // The last two characters of the first word are the name in the file, so XU1 is placed as
        // U1.
        QString text = QString("SYMBOL %1 0 0 R0\nSYMATTR InstName %2\n")
                           .arg(c.symbol, QString(c.line).section(u' ', 0, 0).right(2));
        // Each pair of numbers gives a flag called by its index. For the battery, "0 16 0 96"
        // becomes FLAG 0 16 n0 and FLAG 0 96 n1. A pin that lies elsewhere misses its flag, and
        // its node then has another name.
        for (qsizetype i = 0; i < places.size(); i += 2)
            text += QString("FLAG %1 %2 n%3\n").arg(places[i], places[i + 1]).arg(i / 2);
        schematicDesign sheets;
        const QString file = write("a.asc", text.toUtf8());
        ASSERT_EQ(sheetFormat::find(file)->load(&sheets, file), fileResult::done);
        sheets.currentSheet->rebuildNetList();
        EXPECT_EQ(sheets.currentSheet->getNetlist("spice", netListChars::usual()).simplified(), c.line);
    }
}

// A symbol with two pins that serves for each component of the libraries below. The components
// have the same content, so only library and name tell which one was found.
static const QByteArray imported =
    "Version 4\nSymbolType CELL\nSYMATTR Prefix C\nSYMATTR Value C\nPIN 16 0 NONE 0\nPINATTR PinName A\n"
    "PINATTR SpiceOrder 1\nPIN 16 64 NONE 0\nPINATTR PinName B\nPINATTR SpiceOrder 2\n";

// The library is called like the folder that the symbol lies in. Of those that LTspice has there, the shipped ones fit.
TEST_F(schematicFile, ltspiceFindsSymbolsByTheirFolders) {
    // The names jumper and nmos are in the shipped library as well, so the folder has to decide.
    // The dot in LT1763-3.3 is part of the name and must not be taken for the start of a file
    // ending.
    openLibrary("My Parts.mwk", {"jumper", "nmos", "an amp", "LT1763-3.3"}, imported);
    // One or two backslashes separate folders, but one before a space belongs to that space. Case
    // doesn't matter, and neither does a missing space, as in MyParts. Only the last folder before
    // the name counts, and without a folder the shipped nmos wins over the one in My Parts.
    const std::pair<const char*, const char*> cases[] = {
        {R"(Misc\\jumper)", "LTspice/jumper"},
        {R"(misc\jumper)", "LTspice/jumper"},
        {R"(MyParts\\nmos)", "My Parts/nmos"},
        {R"(My\ Parts\\jumper)", "My Parts/jumper"},
        {R"(lib\\sym\\My\ Parts\\an\ amp)", "My Parts/an amp"},
        {R"(lib\my\ parts\LT1763-3.3)", "My Parts/LT1763-3.3"},
        {R"(My\ Parts\Lt1763-3.3)", "My Parts/LT1763-3.3"},
        {"nmos", "LTspice/nmos"},
    };
    for (const auto& [path, found] : cases) {
        schematicDesign sheets;
        const QString file = write("a.asc", QByteArray("SYMBOL ") + path + " 16 32 R0\nSYMATTR InstName U1\n");
        ASSERT_EQ(sheetFormat::find(file)->load(&sheets, file), fileResult::done);
        const auto* const device = static_cast<componentPlacement*>(sheets.currentSheet->findDevicename("U1"));
        ASSERT_TRUE(device) << path;
        EXPECT_EQ(device->comp->getLibraryBase() + '/' + device->comp->getName(), found) << path;
        // The coordinates follow the path on the same line, so a path that is split at its escaped
        // space would shift them.
        EXPECT_EQ(device->point, QPoint(16, -32)) << path;
    }
    // A path of separators alone has no name to look for and must not stop the reader. Of the
    // longer path, the last folder and the name are told. value(0) gives an empty string for an
    // empty list, so a missing entry fails the comparison without a crash.
    read("b.asc", "SYMBOL \\\\ 0 0 R0\nSYMBOL a\\\\b\\\\c 0 0 R0\nSYMATTR InstName U1\n");
    EXPECT_EQ(design.gapsOfNetlist(design.currentSheet, "spice").devices.value(0), "U1 (b/c)");
}

// Whose library has the same name, or another one.
TEST_F(schematicFile, whatANetlistLosesIsToldBesideLibrariesOfTheUser) {
    openLibrary("LTspice.mwk", {"owncap"}, imported);
    openLibrary("Parts.mwk", {"cap2"}, imported);
    QByteArray text;
    // The first letter of the symbol's path names the device: i1, o1 and P1. One is from the
    // shipped library, one from the user's library of the same name, and one from a library with
    // another name.
    for (const char* symbol : {"ind", "owncap", "Parts\\cap2"})
        text += QByteArray("SYMBOL ") + symbol + " 0 0 R0\nSYMATTR InstName " + symbol[0] +
                "1\nSYMATTR Value 4k7\nSYMATTR SpiceLine Rser=0.1\n";
    read("a.asc", text);
    netlistGaps gaps = design.gapsOfNetlist(design.currentSheet, "spice");
    // The order of the devices isn't tested. Capitals sort before small letters, so P1 comes
    // first.
    gaps.left.sort();
    gaps.partial.sort();
    EXPECT_EQ(gaps.left.join(' '), "P1: Rser=0.1 i1: Rser=0.1 o1: Rser=0.1");
    EXPECT_EQ(gaps.partial.join(' '), "P1: value=4k7 i1: value=4k7 o1: value=4k7");
}

// Names join whatever their letters, and values are the same in each coding.
TEST_F(schematicFile, ltspiceNamesAndCodings) {
    // The micro sign tells the codings apart: it is one byte in Latin-1 and two in UTF-8. The two
    // flags differ only in their case.
    const QString text =
        "Version 4\nFLAG 16 16 vssa\nFLAG 16 96 VSSA\nSYMBOL res 0 0 R0\nSYMATTR InstName R1\nSYMATTR Value 10\u00b5\n";
    // These are the bytes of the string as they lie in memory, two for each character. The mark ff
    // fe in front of them says little-endian, so the test expects a machine of that kind.
    const QByteArray wide(reinterpret_cast<const char*>(text.utf16()), text.size() * 2);
    // UTF-8, Latin-1, and UTF-16 with and without its mark. In the last one, only the bytes
    // themselves can tell the coding.
    for (const QByteArray& coded : {text.toUtf8(), text.toLatin1(), "\xff\xfe" + wide, wide}) {
        schematicDesign sheets;
        const QString file = write("a.asc", coded);
        ASSERT_EQ(sheetFormat::find(file)->load(&sheets, file), fileResult::done);
        sheets.currentSheet->rebuildNetList();
        // Both ends of the resistor are on one net, which is spelled like the first of the two
        // flags.
        EXPECT_EQ(sheets.currentSheet->getNetlist("spice", netListChars::usual()).simplified(),
                  QString("R1 vssa vssa 10\u00b5"));
    }
}

// Their symbols were imported, into the library for those beside the sheet.
TEST_F(schematicFile, ltspiceTransistorsWithOwnSymbolsKeepTheirSizes) {
    // The library lies in the folder of the sheet and is called like the shipped one. It is built
    // here and not with openLibrary(), because the two symbols have different content.
    const QString library = folder.filePath("LTspice.mwk");
    ASSERT_TRUE(components::checkLib(library));
    for (const char* name : {"nch", "pch"}) {
        QByteArray symbol = "Version 4\nSymbolType CELL\nSYMATTR Prefix MN\nSYMATTR Value " + QByteArray(name) +
                            "\nSYMATTR SpiceLine l=1u w=2u\n";
        // Each text starts with the place of the pin and goes on with its attributes, so one
        // prefix makes a full PIN record. SpiceOrder gives drain, gate, source, bulk.
        for (const char* pin :
             {"0 0\nPINATTR PinName D\nPINATTR SpiceOrder 1", "0 8\nPINATTR PinName G\nPINATTR SpiceOrder 2",
              "0 16\nPINATTR PinName S\nPINATTR SpiceOrder 3", "0 24\nPINATTR PinName B\nPINATTR SpiceOrder 4"})
            symbol += "PIN " + QByteArray(pin) + '\n';
        auto c = componentFormat::find("LT-Spice")->read(symbol, name, {});
        c->library = library;
        ASSERT_TRUE(c->saveToLib());
    }
    // M6 has its own l and w, with the micro sign as a single Latin-1 byte, and these replace l=1u
    // w=2u of the symbol. M5 says nothing and gets the values of the symbol.
    const QString file =
        write("a.asc",
              "FLAG 0 0 out\nFLAG 0 8 in\nFLAG 0 16 vssa\nFLAG 0 24 VSSA\nSYMBOL nch 0 0 R0\nSYMATTR InstName M6\n"
              "SYMATTR SpiceLine l=1\xb5 w=5\xb5\nSYMATTR Value2 m=2\n"
              "FLAG 99 0 out\nFLAG 99 8 in\nFLAG 99 16 vdd\nFLAG 99 24 vdd\nSYMBOL pch 99 0 R0\nSYMATTR InstName M5\n");
    components::addLib(library);
    // The object has a name so that it lives through loading and netlisting, up to the end of the
    // test.
    const designFolder beside(file);
    ASSERT_EQ(sheetFormat::find(file)->load(&design, file), fileResult::done);
    design.currentSheet->rebuildNetList();
    EXPECT_EQ(design.currentSheet->getNetlist("spice", netListChars::usual()).simplified(),
              QString("M5 out in vdd vdd pch l=1u w=2u M6 out in vssa vssa nch m=2 l=1\u00b5 w=5\u00b5"));
    // TearDown closes only what openLibrary() has noted, and this library isn't among them.
    components::removeLib(library);
}

// A block with the pin In at 0 0 and the pin out at 32 0. Further attributes have to be whole
// lines with their line ends, as they are appended behind the last pin.
static QByteArray blockSymbol(const QByteArray& attributes = {}) {
    return "Version 4\nSymbolType BLOCK\nPIN 0 0 LEFT 8\nPINATTR PinName In\nPINATTR SpiceOrder 1\nPIN 32 0 RIGHT 8\n"
           "PINATTR PinName out\nPINATTR SpiceOrder 2\n" +
           attributes;
}

// Each with its own values. Labels are pins, whatever their letters.
TEST_F(schematicFile, ltspiceSheetsComeWithThoseThatTheyPlace) {
    // The divider has upper with 2*K between IN and OUT, and R2 with K from OUT to ground, so its
    // output is a third of its input whatever K is. Its .tran and .end serve it only as a sheet of
    // its own and must not get into the netlist of top.
    write("Divider.asy", blockSymbol());
    write("Divider.asc",
          "Version 4\nFLAG 0 0 IN\nIOPIN 0 0 In\nFLAG 32 0 OUT\nSYMBOL upper 0 0 R0\nSYMATTR InstName X1\n"
          "SYMATTR SpiceLine R={2*K}\nSYMBOL res 16 -16 R0\nSYMATTR InstName R2\nSYMATTR Value {K}\nFLAG 32 80 0\n"
          "TEXT 0 200 Left 2 !.param K=1k\\n.tran 1m\\n.end\n");
    // The 9 applies only where a device gives no SpiceLine; X1 in the divider gives R={2*K}.
    write("upper.asy", blockSymbol("SYMATTR SpiceLine R=9\n"));
    write("upper.asc",
          "Version 4\nFLAG 16 16 in\nFLAG 16 96 out\nSYMBOL res 0 0 R0\nSYMATTR InstName R1\nSYMATTR Value {R}\n");
    // No sheet places this one, so it must not be loaded although it lies beside the others.
    write("other.asy", blockSymbol("SYMATTR Prefix X\n"));
    write("other.asc", "Version 4\n");
    // X1 keeps the divider's own K=1k and loads s with 3k. X2 gets K/2 from the 4k of this sheet,
    // which is 2k, and loads it with 6k. At 3 V that is 1 mA and 0.5 mA. The symbol names differ
    // from the file names in their case.
    read("top.asc",
         "Version 4\nSYMBOL divider 0 0 R0\nSYMATTR InstName X1\nFLAG 0 0 s\nFLAG 32 0 a\n"
         "SYMBOL DIVIDER 0 100 R0\nSYMATTR InstName X2\nSYMATTR SpiceLine k={K/2}\nFLAG 0 100 s\nFLAG 32 100 b\n"
         "TEXT 0 200 Left 2 !.param K=4k\n"
         "SYMBOL voltage 200 0 R0\nSYMATTR InstName V1\nSYMATTR Value 3\nFLAG 200 16 s\nFLAG 200 96 0\n");
    EXPECT_EQ(design.currentSheet->sheetName, "top");
    EXPECT_TRUE(design.existSheetname("Divider") && design.existSheetname("upper") && !design.existSheetname("other"));
    // A placed sheet has nets of its own, so each one is rebuilt before the netlist of the whole
    // design.
    for (const sheetList* node = design.firstSheet; node; node = node->nextSheet) node->thisSheet->rebuildNetList();
    const QString netlist = design.generateNetList("spice", {});
    EXPECT_EQ(netlist.count(".subckt Divider"), 2) << netlist.toStdString();
    EXPECT_EQ(netlist.count("\n.tran"), 0) << netlist.toStdString();
    // The skip comes after the checks of the text, so these count even where ngspice is missing.
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    const QString output = simulated(netlist, "op\nprint v(a) v(b) i(v1)");
    // Both outputs are 1 V for any K, so only the current shows whether each block got its own
    // value. It is negative because the source delivers it.
    EXPECT_TRUE(output.contains("v(a) = 1.00") && output.contains("v(b) = 1.00") && output.contains("i(v1) = -1.50"))
        << (netlist + output).toStdString();
}

// What a value names is that outside, and the symbol's own values count only where the device has no such attribute.
TEST_F(schematicFile, ltspiceValuesMeanWhatTheyNameOutside) {
    // The device below has a SpiceLine, so that of the symbol is not used at all: L comes from the
    // 4k in the sheet, not from this 9k.
    write("cell.asy", blockSymbol("SYMATTR SpiceLine L=9k unused=1\n"));
    QByteArray resistors = "Version 4\nFLAG 16 16 in\nFLAG 16 96 out\nTEXT 0 200 Left 2 !.param wn=7k L=4k\n";
    // Three resistors in parallel between in and out. Their names are R and the two characters
    // after the brace.
    for (const char* value : {"{wn}", "{wp}", "{L}"})
        resistors += QByteArray("SYMBOL res 0 0 R0\nSYMATTR InstName R") + value[1] + value[2] + "\nSYMATTR Value " +
                     value + '\n';
    write("cell.asc", resistors);
    // The wn in both values is the 1k of this sheet, so the cell gets wn=2k and wp=4k.
    read("top.asc",
         "Version 4\nSYMBOL cell 0 0 R0\nSYMATTR InstName X1\nSYMATTR SpiceLine wn={2*wn} wp={4*wn}\nFLAG 0 0 a\n"
         "FLAG 32 0 0\nSYMBOL voltage 200 0 R0\nSYMATTR InstName V1\nSYMATTR Value 1\nFLAG 200 16 a\nFLAG 200 96 0\n"
         "TEXT 0 200 Left 2 !.param wn=1k\n");
    for (const sheetList* node = design.firstSheet; node; node = node->nextSheet) node->thisSheet->rebuildNetList();
    const QString netlist = design.generateNetList("spice", {});
    // The value of wp goes in under a name of its own. Inside the cell wn is already 2k, and 4*wn
    // would be 8k there.
    EXPECT_TRUE(netlist.contains("_outside1={4*wn}")) << netlist.toStdString();
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    const QString output = simulated(netlist, "op\nprint i(v1)");
    // 1 V across 2k, 4k and 4k gives 0.5 + 0.25 + 0.25 = 1 mA. With wp at 8k it would be 0.875 mA,
    // and with L at 9k about 0.861 mA.
    EXPECT_TRUE(output.contains("i(v1) = -1.00000e-03")) << (netlist + output).toStdString();
}

TEST_F(schematicFile, ltspiceSheetsShareGlobalNets) {
    // The cell has a resistor from $G_VDD to its pin in, and nothing on its pin out. The sheet
    // above has one from the same net a to ground, also called R1, as names need to differ only
    // within a sheet.
    write("cell.asy", blockSymbol());
    write("cell.asc", "Version 4\nFLAG 16 16 $G_VDD\nFLAG 16 96 in\nSYMBOL res 0 0 R0\nSYMATTR InstName R1\n");
    read("top.asc",
         "Version 4\nSYMBOL cell 0 0 R0\nSYMATTR InstName X1\nFLAG 0 0 a\nSYMBOL res -16 -16 R0\nSYMATTR InstName R1\n"
         "FLAG 0 80 0\nSYMBOL voltage 200 0 R0\nSYMATTR InstName V1\nSYMATTR Value 4\nFLAG 200 16 $G_VDD\nFLAG 200 96 "
         "0\n");
    for (const sheetList* node = design.firstSheet; node; node = node->nextSheet) node->thisSheet->rebuildNetList();
    const QString netlist = design.generateNetList("spice", {});
    EXPECT_TRUE(design.gapsOfNetlist(design.currentSheet, "spice").blocks.isEmpty()) << "an open pin is no mistake";
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    const QString output = simulated(netlist, "op\nprint v(a)");
    // The resistors have their default of 1k each, so a is half of 4 V. If $G_VDD were a net of
    // the cell alone, no current would flow and a would be 0 V.
    EXPECT_TRUE(output.contains("v(a) = 2.0")) << (netlist + output).toStdString();
}

// Sheet a places b, which places a again, and a also places itself. Loading and netlisting both
// have to come to an end, and the circle is then told among the gaps.
TEST_F(schematicFile, ltspiceSheetsThatPlaceEachOtherAreTold) {
    write("a.asy", blockSymbol());
    write("b.asy", blockSymbol());
    write("b.asc", "Version 4\nSYMBOL a 0 0 R0\nSYMATTR InstName X1\n");
    read("a.asc", "Version 4\nSYMBOL b 0 0 R0\nSYMATTR InstName X1\nSYMBOL a 99 0 R0\nSYMATTR InstName X2\n");
    design.generateNetList("spice", {});
    EXPECT_FALSE(design.gapsOfNetlist(design.currentSheet, "spice").endless.isEmpty());
}

// What hangs on a bus is one, up to the wires that leave it.
TEST_F(schematicFile, ltspiceBuses) {
    // The flag with the range comes after the wires, so what is a bus can be decided only when the
    // whole file is known. The range spreads from 0 0 over wires that meet at their ends. It stops
    // at the BUSTAP, which becomes an ordinary wire, and doesn't reach the wire at 90 90.
    EXPECT_EQ(
        read("a.asc",
             "WIRE 0 0 50 0\nWIRE 50 0 50 50\nWIRE 90 90 99 99\nBUSTAP 50 50 66 50\nFLAG 0 0 D[0:2]\nIOPIN 0 0 In\n"),
        (QStringList{"<Bus 0 0 50 0>", "<Bus 50 0 50 -50>", "<Wire 90 -90 99 -99>", "<Wire 50 -50 66 -50>",
                     "<Busport 0 0 D[0],D[1],D[2]>"}));
    // A falling range keeps its direction. The last two names below have ranges too long to be
    // listed, and the length of the last doesn't even fit into 32 bits.
    EXPECT_EQ(busMembers("D[2:1]"), "D[2],D[1]");
    for (const char* plain : {"D", "D[1]", "[0:3]", "D[a:3]", "D[0:2147483647]", "D[-2147483648:2147483647]"})
        EXPECT_EQ(busMembers(plain), "") << plain;
}

TEST_F(schematicFile, qucsRecords) {
    // The wires and their label come before the devices, although the file has them the other way
    // round, so the first four records end with the ground.
    EXPECT_EQ(read("amp.old.sch",
                   "<Qucs Schematic 0.0.5>\n<Components>\n<GND * 1 100 200 0 0 0 0>\n"
                   "<R R1 1 130 140 -26 15 0 1 \"a>b\" 1 \"\" 0 \"7\" 0 \"european\" 0>\n<IProbe Pr1 1 1 2 0 0 1 3>\n"
                   "</Components>\n<Wires>\n<10 20 30 20 \"in\" 5 6 0>\n<0 0 0 50 \"\" 0 0 0>\n</Wires>\n")
                  .mid(0, 4),
              (QStringList{"<Wire 10 -20 30 -20>", "<LabelWire 10 -20 in>", "<Wire 0 0 0 -50>", "<Ground 100 -200>"}));
    EXPECT_EQ(design.currentSheet->sheetName, "amp");
    const auto* r = static_cast<componentPlacement*>(design.currentSheet->findDevicename("R1"));
    const auto* probe = static_cast<componentPlacement*>(design.currentSheet->findDevicename("Pr1"));
    // The file gives four values, but the fourth is not taken for Tc2: it belongs to Symbol, the
    // last parameter, and those between keep their defaults. The > inside the quotes of the first
    // value doesn't end the record, and an empty value stays empty.
    ASSERT_TRUE(r && probe);
    EXPECT_EQ(r->comp->getName(), "R");
    EXPECT_EQ(r->parameters[0].getValue(), "a>b");
    EXPECT_EQ(r->parameters[1].getValue(), "");
    EXPECT_EQ(r->parameters[2].getValue(), "7");
    EXPECT_EQ(r->getParameter("Tc2"), "0.0");  // which the file doesn't have
    EXPECT_EQ(r->getParameter("Symbol"), "european");
    EXPECT_EQ(r->labelOffset, QPoint(-26, -15));
    // The last two fields of a record are the mirror flag and the number of quarter turns. The
    // flag is inverted here: R1 has 0 and is mirrored, while Pr1 has 1 and is not. The 3 of Pr1
    // gives 270.
    EXPECT_TRUE(r->trans.getMirror_x());
    EXPECT_FALSE(probe->trans.getMirror_x());
    EXPECT_EQ(probe->trans.getAngle(), 270);
}

// The record of a device, with its values; a label stands below it.
static QByteArray qucsRecord(const char* type, const char* state, const char* values = "", const char* turned = "0 0") {
    // The type includes the name, as in "R R1". The device stands at 100 100 in the file, which is
    // 100 -100 on the sheet, and turned has the mirror flag and the quarter turns.
    return QByteArray("<") + type + ' ' + state + " 100 100 -26 15 " + turned + ' ' + values + ">\n";
}

// With a net at each pin, called by its number.
TEST_F(schematicFile, qucsNetlistsAreThoseOfQucs) {
    // A " * " in a line stands for parameters that aren't compared. The start and the end around
    // it have to fit.
    const struct {
        const char *type, *values, *line;
    } cases[] = {
        {"Eqn Eqn1", "\"gain=2*x\" 1 \"yes\" 0", "Eqn:Eqn1 gain=\"2*x\" Export=\"yes\""},
        {"SpicePar Par1", "\"x=1\" 1 \"y=(x+2)\" 1", "Eqn:Par1 x=\"1\" y=\"(x+2)\""},
        {"_BJT T1", "\"npn\" 1", "BJT:T1 1 2 3 2 Type=\"npn\" * Area=\"1.0\""},
        {".DC DC1", "\"27\" 0", ".DC:DC1 Temp=\"27\" * saveAll=\"no\" convHelper=\"none\" Solver=\"CroutLU\""},
        {".TR TR1", "\"lin\" 1",
         ".TR:TR1 Type=\"lin\" * Temp=\"26.85\" LTEreltol=\"1e-3\" LTEabstol=\"1e-6\" LTEfactor=\"1\" "
         "Solver=\"CroutLU\" relaxTSR=\"no\" initialDC=\"yes\" MaxStep=\"0\""},
        {".SP SP1", "\"log\" 1", ".SP:SP1 Type=\"log\" * saveCVs=\"no\" saveAll=\"no\""},
        {"Pac P1", "\"2\" 1", "Pac:P1 1 2 Num=\"2\" Z=\"50 Ohm\" P=\"0 dBm\" f=\"1 GHz\" Temp=\"26.85\""},
        {"Vac V1", "\"1 V\" 1 \"1 kHz\" 0 \"90\" 0 \"0\" 0 \"2 V\" 0 \"3 ms\" 0",
         "Vac:V1 1 2 U=\"1 V\" f=\"1 kHz\" Phase=\"90\" Theta=\"0\""},
    };
    for (const auto& c : cases) {
        schematicDesign sheets;
        const QString file = write("a.sch", "<Components>\n" + qucsRecord(c.type, "1", c.values) + "</Components>\n");
        ASSERT_EQ(sheetFormat::find(file)->load(&sheets, file), fileResult::done);
        sheet* const s = sheets.currentSheet;
        const auto* const device = static_cast<componentPlacement*>(s->findDevicename(QString(c.type).section(' ', 1)));
        ASSERT_TRUE(device);
        // onSheet() turns the place of a port in the symbol into one on the sheet, where the label
        // has to lie. The name of a port has four characters before its number, which are cut off.
        for (const sElement* e : device->getSymbol()->elements())
            if (e->isPort())
                s->addWireLabel(device->onSheet(e->getPoint()))->addParameter({}, e->getParameter("name").mid(4));
        s->rebuildNetList();
        const QString line = s->getNetlist("qucs", netListChars::usual()).simplified();
        // Without a " * " there is one part, which is both first and last, so the whole line is
        // compared.
        const QStringList ends = QString(c.line).split(" * ");
        EXPECT_TRUE(line.startsWith(ends.first()) && line.endsWith(ends.last())) << line.toStdString() << '\n'
                                                                                 << c.line;
        const QString spice = s->getNetlist("spice", netListChars::usual()).simplified();
        // Only a netlist that starts with V is compared here, which is meant for Vac. Its values
        // lose their units: 2 V is the offset, 1 V the amplitude, 3 ms the delay and 90 the phase.
        // Theta is multiplied by the frequency, hence {0*1k}.
        if (spice.startsWith('V')) {
            EXPECT_EQ(spice, "VV1 1 2 DC 2 AC 1 90 SIN(2 1 1k 3m {0*1k} 90)");
        }
    }
}

// The lower input inverts, unless the file has the amplifier upside down.
TEST_F(schematicFile, qucsAmplifiersKeepTheirInputs) {
    // Seen from the device at 100 -100, the inverting input is at -30 -20. A quarter turn makes
    // that 20 -30, which is the point 120 -130, and a half turn 30 20. The mirror flag first
    // changes it to -30 20, and a quarter turn then gives -20 -30.
    const std::pair<const char*, QPoint> cases[] = {
        {"0 0", {70, -120}}, {"1 0", {70, -80}}, {"0 1", {120, -130}}, {"1 1", {80, -130}}, {"0 2", {130, -80}}};
    for (const auto& [turned, inverting] : cases) {
        schematicDesign sheets;
        const QString file =
            write("a.sch", "<Components>\n" + qucsRecord("OpAmp OP1", "1", "", turned) + "</Components>\n");
        ASSERT_EQ(sheetFormat::find(file)->load(&sheets, file), fileResult::done);
        sheets.currentSheet->addWireLabel(inverting)->addParameter({}, "minus");
        sheets.currentSheet->rebuildNetList();
        const QString line = sheets.currentSheet->getNetlist("spice", netListChars::usual());
        // The third word of the line is its second node, where the inverting input has to be.
        EXPECT_EQ(line.section(' ', 2, 2), "minus") << turned << line.toStdString();
    }
}

TEST_F(schematicFile, qucsDevicesThatAreSwitchedOff) {
    // The wires end at the two pins of the resistor, at 70 and 130, so in and out are one net only
    // if something joins them there. The text also closes the components that the loop opens.
    const QByteArray ends =
        "</Components>\n<Wires>\n<0 100 70 100 \"in\" 0 0 0>\n<130 100 200 100 \"out\" 0 0 0>\n</Wires>\n";
    // State 0 leaves a gap and 2 a short circuit, and both leave the name in brackets as a text.
    // States 4, 5 and 6 act like 0, 1 and 2. An unknown device in state 2 remains a device, as
    // nobody knows which of its pins to join. A ground has no name, so its type is shown.
    const struct {
        const char *device, *state, *text;
        int devices;
        bool isJoined;
    } cases[] = {
        {"R R1", "1", "", 1, false},         {"R R1", "0", "(R1)", 0, false},       {"R R1", "2", "(R1)", 0, true},
        {".TR TR1", "0", "(TR1)", 0, false}, {"Unknown X1", "0", "(X1)", 0, false}, {"Unknown X1", "2", "", 1, false},
        {"GND *", "0", "(GND)", 0, false},   {"GND *", "4", "(GND)", 0, false},     {"R R1", "4", "(R1)", 0, false},
        {"R R1", "5", "", 1, false},         {"R R1", "6", "(R1)", 0, true}};
    for (const auto& c : cases) {
        schematicDesign sheets;
        const QString file = write("a.sch", "<Components>\n" + qucsRecord(c.device, c.state) + ends);
        ASSERT_EQ(sheetFormat::find(file)->load(&sheets, file), fileResult::done);
        sheet* const s = sheets.currentSheet;
        s->rebuildNetList();
        QString text;
        int devices = 0;
        for (const sElement* e : s->elements()) {
            if (e->isText()) text += e->getParameter("text");
            devices += e->isDevice() || e->isGround();
        }
        EXPECT_EQ(text, c.text) << c.device << c.state;
        EXPECT_EQ(devices, c.devices) << c.device << c.state;
        EXPECT_EQ(s->getNodeName({0, -100}) == s->getNodeName({200, -100}), c.isJoined) << c.device << c.state;
        // The right side is a bool that counts as 1 or 0: one gap for the unknown device while it
        // is on the sheet, and none otherwise.
        EXPECT_EQ(sheets.gapsOfNetlist(s, "spice").devices.size(), c.devices && c.device[0] == 'U') << c.device;
    }
}

// Names with a space, escaped characters and mirrored devices at 90 and 270 are the hard part of a
// round trip. Mirroring before a quarter turn gives another result than mirroring after it, so a
// swapped order shows there.
static const QString drawing =
    "<LabelWire 0 0 3 4 my&sp;net>\n<Port 1 2 G global>\n<Port 5 5 P>\n<Ground 3 4>\n<Text 5 6 #010203 "
    "say&sp;(&quote;>\n"
    "<Rect 0 0 40 -20 #ff0000>\n<Circle 0 21 21 0 #ff0000>\n<Line 0 0 1 1 #ff0000>\n<Polygon 0 0 9 0 9 9 0 0 #ff0000>\n"
    "<Bus 0 0 0 9>\n<Wire 0 0 100 -20>\n"
    "<Component 7 8 1 2 90 0 resistor devices>\ndevicename=R 1\nR=2&sp;k\n</Component>\n"
    "<Component 70 8 1 2 90 1 resistor devices>\ndevicename=R2\n</Component>\n"
    "<Component 71 8 1 2 270 1 resistor devices>\ndevicename=R3\n</Component>\n";

// A file of that kind knows circles only.
TEST_F(schematicFile, edifKeepsEllipses) {
    design.currentSheet->read("<Circle 0 0 30 100 #0000ff>\n");
    ASSERT_EQ(edif::save(&design, folder.filePath("a.edf")), fileResult::done);
    schematicDesign other;
    ASSERT_EQ(edif::open(&other, folder.filePath("a.edf")), fileResult::done);
    // The corners start where the ellipse has to move them: min above its box and max at its lower
    // corner. An element that reports nothing would fail the test.
    QPoint min(99, 99), max;
    other.currentSheet->firstElement->thisElement->infoMinMax(&min, &max);
    EXPECT_EQ(min, QPoint(0, 0));
    EXPECT_EQ(max, QPoint(30, 100));
}

TEST_F(schematicFile, edifComesBack) {
    design.currentSheet->sheetName = "my sheet";
    design.currentSheet->read(drawing);
    design.addSheet()->thisSheet->sheetName = "second";
    QStringList before = records();
    const QString file = folder.filePath("a.edf");
    ASSERT_EQ(edif::save(&design, file), fileResult::done);
    schematicDesign other;
    ASSERT_EQ(edif::open(&other, file), fileResult::done);
    EXPECT_EQ(other.currentSheet->sheetName, "my sheet");
    EXPECT_TRUE(other.existSheetname("second"));
    QStringList after;
    for (const sElement* e : other.currentSheet->elements()) after.append(e->write().trimmed());
    // The corners 0 21 and 21 0 span the same box as 21 21 and 0 0, so both records mean one
    // circle. Only the spelling is adapted.
    before.replaceInStrings("<Circle 0 21 21 0 ", "<Circle 21 21 0 0 ");  // the same one
    // Only the content has to come back. The order of the records is not compared.
    before.sort();
    after.sort();
    EXPECT_EQ(after, before);
}

// The text of the file counts, not what makes it a deck of its own.
TEST_F(schematicFile, qucsPlacesSpiceFiles) {
    setup::loadSettings();  // the form of netlists
    // The first line of a deck is its title. Left in the netlist, it would be read as a device
    // with the letter H, and .END would cut off what follows.
    write("half.cir", "Half the voltage\nR1 top mid 1k\nR2 mid 0 1k\n.END\n");
    // Places the file as a device with the pins top and mid, wired to in and out, and gives the
    // netlist of the design. Each call loads the sheet anew.
    const auto netlistWith = [&](const char* file) {
        read("a.sch", QByteArray("<Components>\n<SPICE X1 1 100 100 0 0 0 0 \"") + file +
                          "\" 1 \"_nettop,_netmid\" 0 \"yes\" 0 \"none\" 0>\n</Components>\n<Wires>\n"
                          "<0 100 70 100 \"in\" 0 0 0>\n<130 100 200 100 \"out\" 0 0 0>\n</Wires>\n");
        design.currentSheet->rebuildNetList();
        return design.generateNetList("spice", "");
    };
    // A file that doesn't exist is still named in the netlist, so the gap shows up in the
    // simulator.
    EXPECT_TRUE(netlistWith("gone.cir").contains(".include \"gone.cir\""));
    // These names mean a folder or nothing at all. The path that is looked for is that of the
    // parent folder, so the netlist must show neither the folder of the sheet nor the one above
    // it.
    for (const char* noFile : {"", ".", ".."})
        EXPECT_FALSE(netlistWith(noFile).contains(QFileInfo(folder.path()).absolutePath())) << noFile;
    EXPECT_FALSE(netlistWith("").contains(".include"));
    // What lies elsewhere would go to whom the schematic goes.
    QTemporaryDir elsewhere;
    const QString secret = elsewhere.filePath("secret.cir");
    // The copy gets the same text as own.cir, which stays in the folder of the sheet and is read
    // further down. So the place alone makes the difference.
    QFile::copy(write("own.cir", "R1 top mid 4711\n"), secret);
    QFile::link(secret, folder.filePath("link.cir"));
    // Both temporary folders have the same parent, so one step up and down again leads to the
    // other one.
    const QString climbing = "../" + QDir(elsewhere.path()).dirName() + "/secret.cir";
    // The file is given by its full path, by a path that climbs out of the folder, and by a link
    // that lies inside but points outside. The last name is a file of the Linux kernel. Each is
    // named with its full path instead of being copied into the netlist.
    for (const QString& name : {secret, climbing, QString("link.cir"), QString("/proc/self/pagemap")}) {
        const QString netlist = netlistWith(qPrintable(name));
        EXPECT_FALSE(netlist.contains("4711")) << name.toStdString();
        EXPECT_TRUE(netlist.contains(".include \"/")) << netlist.toStdString();
    }
    EXPECT_TRUE(netlistWith("own.cir").contains("4711"));
    const QString netlist = netlistWith("half.cir");
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    // Nothing on the sheet feeds in, so a source is added. With 1k and 1k, half of the 5 V is left
    // at out.
    const QString output = simulated(netlist + "\nV0 in 0 5", "op\nprint v(out)");
    EXPECT_TRUE(output.contains("v(out) = 2.5000")) << (netlist + output).toStdString();
}

// Names of other programs have an identifier and a text.
TEST_F(schematicFile, edifOfOthers) {
    // The empty brackets, the external library and the path with a single point have to be passed
    // over without an error. The version 2 1 0 is accepted as well as 2 0 0.
    EXPECT_EQ(
        read(
            "a.edif",
            "(edif (rename a \"A\") (edifVersion 2 1 0) (edifLevel 0) ()(external x (cell gone (view v (contents))))"
            "(library l (cell (rename top \"The top\") (view V1 (interface (port A) (symbol (portImplementation A"
            " (connectLocation (figure portshape (dot (pt 0 10))))) (figure device (path (pointList (pt 0 0) (pt 9 "
            "0))))))"
            "(contents (figure wire (path (pointList (pt 0 0) (pt 10 0)))) (path (pointList (pt 0 0)))"
            "(instance (rename i1 \"I 1\") (viewRef alt (cellRef amp (libraryRef none))) (transform (origin (pt 3 4))))"
            ")))))")
            .mid(0, 1),
        QStringList{"<Wire 0 0 10 0>"});
    // A sheet is called view@cell, with the identifier of the cell and not its text "The top". The
    // missing device below is called by the same rule.
    EXPECT_EQ(design.currentSheet->sheetName, "V1@top");
    // The interface of the view has a port, so the sheet can be placed as a block with that pin.
    ASSERT_TRUE(design.currentSheet->subComponent);
    EXPECT_EQ(design.currentSheet->subComponent->getPortnames(), QStringList{"A"});
    const sElement* missing = design.currentSheet->findDevicename("i1");
    ASSERT_TRUE(missing);
    EXPECT_EQ(missing->getParameter("name"), "alt@amp");
    // The cell of the external library only describes something that lies elsewhere, so it gives
    // no sheet.
    EXPECT_FALSE(design.firstSheet->nextSheet);
}

// Its blocks are its own, whatever has the same names.
TEST_F(schematicFile, blocksOfOtherSchematicsAreNotTaken) {
    // This design stays open during the whole test and offers its sheet as a component, so its
    // name could be found from outside.
    schematicDesign other;
    other.currentSheet->sheetName = "foreignblock";
    other.currentSheet->read("<Port 0 0 a>\n");
    other.currentSheet->useAsComponent();
    // A device that wasn't read at all counts as taken. Otherwise a reader that drops X1 would
    // pass the checks below.
    const auto taken = [this] {
        const auto* device = static_cast<componentPlacement*>(design.currentSheet->findDevicename("X1"));
        return !device || !device->isMissing();
    };
    read("a.asc", "SYMBOL foreignblock 0 0 R0\nSYMATTR InstName X1\n");
    EXPECT_FALSE(taken());
    read("a.edf",
         "(edif a (edifVersion 2 0 0) (edifLevel 0) (library l (cell top (view Main (contents"
         "(instance X1 (viewRef Main (cellRef foreignblock)) (transform (origin (pt 0 0)))))))))");
    EXPECT_FALSE(taken());
    read("a.sch", "<Components>\n<Lib X1 1 0 0 0 0 0 0 \"-internal-\" 0 \"foreignblock\" 0>\n</Components>\n");
    EXPECT_FALSE(taken());
}

TEST_F(schematicFile, failedReadsChangeNothing) {
    // The wire is there to be lost: a reader that clears the design before it knows that the file
    // is good would be noticed in the last check.
    design.currentSheet->read("<Wire 0 0 1 1>");
    // A wrong keyword, an unknown version, a file without any library, an empty one, and brackets
    // that don't match on either side.
    for (const char* text : {"(EDIF a)", "(edif a (edifVersion 3 0 0))", "(edif a)", "", "(((((", ")))"}) {
        read("a.edf", text);
        EXPECT_EQ(result, fileResult::failed) << text;
    }
    for (const char* name : {"gone.asc", "gone.sch", "gone.edf", "gone.mwx"})
        EXPECT_EQ(sheetFormat::find(name)->load(&design, folder.filePath(name)), fileResult::failed);
    // The name is still that of a new design, so not even the file name was taken over.
    EXPECT_EQ(design.currentSheet->sheetName, "noname");
    EXPECT_FALSE(design.firstSheet->nextSheet);
    EXPECT_EQ(records().size(), 1);
}

TEST_F(schematicFile, turnsAreQuarterTurnsWhateverTheNumber) {
    // None of these numbers can be used as they are: two aren't finite, one is far beyond an int,
    // and -810 is two full turns and -90. The comparison with both limits also fails for an angle
    // that isn't a number.
    read("a.asc", "SYMBOL res 0 0 Rnan\nSYMBOL res 0 0 R1e300\nSYMBOL res 0 0 R-810\nSYMBOL res 0 0 Minf\n");
    for (const sElement* e : design.currentSheet->elements()) {
        const double angle = e->getTrans().getAngle();
        EXPECT_TRUE(angle >= 0 && angle < 360) << angle;
    }
    // Saving needs a name for each orientation, and EDIF has names only for quarter turns, so this
    // tests the angles once more.
    EXPECT_EQ(edif::save(&design, folder.filePath("a.edf")), fileResult::done);
}
