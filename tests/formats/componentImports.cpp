/*
 * Reads small made-up libraries of three formats and compares the devices that come out with
 * expected texts. The helper read() finds a format by its name, checks which devices it sees in
 * the content and has it read the first of them, so a wrong list of names fails before the device
 * is looked at. The cases then compare netlists, SPICE models, parameters and symbols of the
 * component. Two of them also hand netlist lines straight to netListToSpice. The case that closes
 * the program's own Qucs library has to open it again at its end, as that library is shared state.
 */
#include "components/component.h"
#include "components/components.h"
#include "formats/components/componentFormat.h"
#include "formats/components/qucsDevices.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

// The caller owns the component. The file name counts where the content holds no name for the
// device: the default path gives "opamp", which the LTspice cases expect.
static std::unique_ptr<component> read(const char* kind, const QByteArray& content, const QStringList& names,
                                       const QString& file = "/libs/opamp.asy") {
    const componentFormat* format = componentFormat::find(kind);
    EXPECT_EQ(format->names(content, file), names);
    // value(0) gives an empty name for an empty list, where first() would reach past its end.
    return format->read(content, names.value(0), file);
}

TEST(ComponentImports, LTspice) {
    const auto c =
        read("LT-Spice",
             "Version 4\nSymbolType CELL\nLINE Normal 0 0 10 20\nRECTANGLE Normal 0 0 5 5\nTEXT 1 2 Left 2 two  words\n"
             "ARC Normal 0 0 3 5 3 2 0 2\nWINDOW 0 16 -8 Left 2\nSYMATTR Prefix X\nSYMATTR SpiceModel opamp.sub\n"
             "SYMATTR Value2 gain=5\nSYMATTR Value 7\nSYMATTR Description An amplifier\nPIN -32 16 NONE 0\n"
             "PINATTR PinName in\nPINATTR SpiceOrder 1\nPIN 32 0 NONE 0\nPINATTR PinName D[1:0]\nPINATTR SpiceOrder 3\n"
             "PINATTR SpiceOrder 2000000000\n",
             {"opamp"});
    // The nodes stand in the order of SpiceOrder. The pins have 1 and 3, so place 2 is filled with
    // node 0, and the bus D[1:0] is written out as two nodes, highest bit first. The second order
    // of the last pin, 2000000000, changes nothing; taken as a place it would ask for that many
    // nodes.
    EXPECT_EQ(c->netlists["spice"], "X$devicename $node(in) 0 $node(D[1],D[0]) $value2 $spiceline $spiceline2");
    EXPECT_EQ(c->models["spice"], ".include \"opamp.sub\"\n");
    EXPECT_EQ(c->writeParameter(),
              "<string spicemodel opamp.sub>\n<string value 7>\n<string value2 gain=5>\n<string spiceline>\n"
              "<string spiceline2>\n");
    EXPECT_EQ(c->label, "$devicename\n$value\n");
    EXPECT_EQ(c->description, "An amplifier");
    // The y axis of the file points down and that of the label up, so -8 turns into 8.
    EXPECT_EQ(c->labelOffsets[0], QPoint(16, 8));
    // The shapes come out in reverse order of the file and with y negated: the LINE to 10 20,
    // first in the file, is the last one here and ends at 10 -20. A pin whose name is a bus
    // becomes a Busport, and the two blanks in the TEXT become one.
    EXPECT_EQ(c->getSymbol()->writeSymbol(),
              "<Symbol>\n<Busport 32 0 D[1],D[0]>\n<Port -32 -16 in>\n<Arc 2 -2 3 -2 0 -2 wire>\n"
              "<Text 1 -2 wire two&sp;words>\n<Polygon 0 0 0 -5 5 -5 5 0 0 0 #3c3c2b>\n<Rect 0 0 5 -5 wire>\n"
              "<Line 0 0 10 -20 wire>\n</Symbol>\n");
}

// What stands behind the nodes are the values that a schematic may give to the device.
TEST(ComponentImports, LTspiceValues) {
    // Both parts are complete pins with the orders 1 and 2. What is in "more" follows an attribute
    // without a line end, so it begins with one; it adds a second pin "a" and a pin that has no
    // name.
    const QByteArray pins =
                         "PIN 0 0 NONE 0\nPINATTR PinName a\nPINATTR SpiceOrder 1\nPIN 8 0 NONE 0\nPINATTR PinName b\n"
                         "PINATTR SpiceOrder 2\n",
                     begin = "Version 4\nSymbolType CELL\n" + pins,
                     more =
                         "\nPIN 0 8 NONE 0\nPINATTR PinName a\nPINATTR SpiceOrder 3\nPIN 8 8 NONE 0\n"
                         "PINATTR SpiceOrder 4";
    const QString all = " $spicemodel $value $value2 $spiceline $spiceline2", nodes = " $node(a) $node(b)";
    // The attributes are put behind "SYMATTR ", so the first has no keyword of its own. Of a
    // prefix just the first letter counts: QN gives Q, x gives X. A MOSFET with three pins gets
    // its source twice, as SPICE wants a fourth node for the bulk. If SpiceModel names a library,
    // as ADI.lib does, it becomes an include and Value2 is left to name the model. Without a
    // prefix the symbol stands for a schematic, so its own name "opamp" goes into the netlist and
    // the prefix is "sub".
    const struct {
        QByteArray attributes;
        QString netlist;
        const char *model = "", *prefix;
    } cases[] = {
        {"Prefix X\nSYMATTR Value amp\nSYMATTR Value2 \"\"", "X$devicename" + nodes + all, "", "X"},
        {"Prefix x\nSYMATTR ModelFile a.lib\nSYMATTR SpiceModel m\nSYMATTR Value2 v", "X$devicename" + nodes + all,
         ".include \"a.lib\"\n", "X"},
        {"Prefix X\nSYMATTR SpiceModel ADI.lib\nSYMATTR Value2 AD822\nSYMATTR Value amp",
         "X$devicename" + nodes + " $value2 $spiceline $spiceline2", ".include \"ADI.lib\"\n", "X"},
        {"Prefix QN\nSYMATTR Value npn", "$spicename(Q)" + nodes + all, "", "Q"},
        {"Prefix M\nPIN 0 8 NONE 0\nPINATTR PinName s\nPINATTR SpiceOrder 3",
         "$spicename(M)" + nodes + " $node(s) $node(s)" + all, "", "M"},
        {"Value frame\nSYMATTR SpiceLine K=1",
         "X$devicename" + nodes + " opamp $spicemodel $value2 $spiceline $spiceline2", "", "sub"},
        // Pins of one name are one net inside of a schematic only.
        {"Prefix X" + more, "X$devicename" + nodes + " $node(a_2) $node(unnamed_4)" + all, "", "X"},
        {"Value frame" + more,
         "X$devicename" + nodes + " $node(a) $node(unnamed) opamp $spicemodel $value2 $spiceline $spiceline2", "",
         "sub"},
    };
    for (const auto& c : cases) {
        // The variable already hides the helper inside its own initializer, hence the two colons.
        const auto read = ::read("LT-Spice", begin + "SYMATTR " + c.attributes + '\n', {"opamp"});
        EXPECT_EQ(read->netlists["spice"], c.netlist) << c.attributes.toStdString();
        EXPECT_EQ(read->models["spice"], c.model) << c.attributes.toStdString();
        EXPECT_EQ(read->prefix, c.prefix) << c.attributes.toStdString();
        // Names that were made unique, such as a_2 for the third pin, have to be the same in the
        // list of ports and in the netlist, or a node would stay without its port.
        for (const QString& pin : read->getPortnames())
            EXPECT_TRUE(read->netlists["spice"].contains("$node(" + pin + ')')) << pin.toStdString();
    }
    const QString text = QString::fromLatin1(begin + "SYMATTR Prefix X\n");
    // size() counts UTF-16 units of two bytes, so the array takes twice as many bytes. Nothing at
    // its start says that it is UTF-16; the reader has to find that out from the content.
    const QByteArray wide(reinterpret_cast<const char*>(text.utf16()), text.size() * 2);  // without a mark
    EXPECT_EQ(read("LT-Spice", wide, {"opamp"})->prefix, "X");
    EXPECT_TRUE(componentFormat::find("LT-Spice")->names("no symbol", "a.asy").isEmpty());
    // The name ends at the last dot of the file name, not at the first, which would cut it to
    // LT1763-3.
    EXPECT_EQ(componentFormat::find("LT-Spice")->names(text.toUtf8(), "/libs/LT1763-3.3.asy").join(' '), "LT1763-3.3");
}

TEST(ComponentImports, Qucs) {
    // D1 has no symbol and takes its ports 1 and 2 from the default one. Block brings a symbol
    // with nothing but port 3, yet its netlist below has the ports 1 to 3.
    const QByteArray library =
        "<Qucs Library 0.0.18 \"Diodes\">\n<DefaultSymbol>\n<.PortSym -30 0 1 0>\n<.PortSym 30 0 2 "
        "0>\n</DefaultSymbol>\n"
        "<Component D1>\n<Description>\nA diode\n</Description>\n"
        "<Model>\n<Diode D1 1 0 0 8 -26 0 0 \"2.52e-9 A\" 1 \"1.752\" 1 \"\" 0 \"0.4\" 0>\n</Model>\n</Component>\n"
        "<Component Block>\n<Model>\n.Def:block a b\n.Def:End\n</Model>\n<Symbol>\n<.PortSym 0 0 3 0>\n"
        "<Text 0 0 12 #000080 0 \"two words\">\n</Symbol>\n</Component>\n";
    const auto diode = read("Qucs", library, {"D1", "Block"});
    // Values in the library have no names; their place decides. The third one is empty and is left
    // out but still counted, so that 0.4 becomes M and not the parameter before it.
    EXPECT_EQ(diode->netlists["qucs"],
              "Diode:$devicename $node(port1) $node(port2) Is=\"2.52e-9 A\" N=\"1.752\" M=\"0.4\"");
    // A Qucs diode names its cathode first and a SPICE diode its anode, so the two nodes change
    // places. The list of ports follows the SPICE order. The model drops units: "2.52e-9 A"
    // becomes 2.52e-9.
    EXPECT_EQ(diode->netlists["spice"], "$devicename $node(port2) $node(port1) D1");
    EXPECT_EQ(diode->models["spice"], ".model D1 D( IS=2.52e-9 N=1.752 M=0.4 )");
    EXPECT_EQ(diode->prefix, "D");
    EXPECT_EQ(diode->description, "A diode");
    EXPECT_EQ(diode->getPortnames(), QStringList({"port2", "port1"}));
    const auto block = componentFormat::find("Qucs")->read(library, "Block", {});
    EXPECT_EQ(block->netlists["qucs"], "Sub:$devicename $node(port1) $node(port2) $node(port3) Type=\"Block\"");
    EXPECT_EQ(block->models["qucs"], ".Def:block a b\n.Def:End");
}

// The program knows the devices of Qucs, also when the library is closed. Where it is open, both agree.
TEST(ComponentImports, QucsDevicesNeedNoLibrary) {
    for (const QString& name : components::getComponents("qucs")) {
        const component* const shipped = components::findComponent(name, "qucs");
        const qucsDevice known = qucsDeviceOf(name);
        // Devices that the built-in table doesn't know have no pins there and can't be compared.
        if (!known.pins) continue;
        EXPECT_EQ(known.pins, shipped->getPortnames().size()) << name.toStdString();
        // value(i) gives an empty parameter past the end, so a property too many in the table
        // fails here instead of crashing.
        for (qsizetype i = 0; i < known.properties.size(); i++)
            EXPECT_EQ(known.properties[i], shipped->getParameters().value(i).name) << name.toStdString();
    }
    // The path has to be fetched while the library is still open, since addLib() needs it at the
    // end.
    const QString library = components::getFilename("qucs");
    components::removeLib(library);
    // With the library closed and no default symbol in the content, ports and parameter names can
    // come from the built-in table alone.
    const auto diode = read("Qucs",
                            "<Qucs Library 0.0.18 \"Diodes\">\n<Component D1N>\n<Model>\n"
                            "<Diode D1 1 0 0 8 -26 0 0 \"1e-9\" 1 \"2\" 1>\n</Model>\n</Component>\n",
                            {"D1N"});
    EXPECT_EQ(diode->netlists["qucs"], "Diode:$devicename $node(port1) $node(port2) Is=\"1e-9\" N=\"2\"");
    EXPECT_EQ(diode->models["spice"], ".model D1N D( IS=1e-9 N=2 )");
    // Plain values are put into the model without their quotes, while $parameters becomes a
    // placeholder that is filled in later, as $spicevalue(C). Area belongs on the line of the
    // diode and not into its model, and a Bv of 0 is left out.
    const struct {
        const char *line, *netlist, *model;
    } cases[] = {{"R:$devicename $node(a) $node(b) R=\"50\"", "R$devicename $node(a) $node(b) model_$devicename",
                  ".model model_$devicename R( R=50 )"},
                 {"C:$devicename $node(a) $node(b) $parameters", "C$devicename $node(a) $node(b) model_$devicename",
                  ".model model_$devicename C( CAP=$spicevalue(C) )"},
                 {"Diode:$devicename $node(k) $node(a) N=\"2\" Bv=\"0\" Area=\"3\"",
                  "D$devicename $node(a) $node(k) model_$devicename AREA=3", ".model model_$devicename D( N=2 )"}};
    for (const auto& c : cases) {
        const spiceTexts texts = netListToSpice(c.line);
        EXPECT_EQ(texts.netlist, c.netlist);
        EXPECT_EQ(texts.model, c.model);
    }
    // Later cases find the devices of Qucs through this library.
    components::addLib(library);
}

TEST(ComponentImports, QucsTextsForSpice) {
    // A line is translated on its own, so the inductor, whose value is a placeholder, stays as it
    // is between two translated ones. The type pfet selects MP and PMOS, gate and drain change
    // places, and a tab separates nodes as well as a blank does.
    const spiceTexts texts = netListToSpice(
        "MOSFET:$devicename $node(g) $node(d) $node(s) $node(b) Type=\"pfet\" Vt0=\"-1 V\"\n"
        "L:$devicename $node(a) $node(b) L=\"$L\"\nDiode:$devicename $node(k)\t$node(a) $parameters");
    EXPECT_TRUE(
        texts.netlist.startsWith("MP$devicename $node(d) $node(g) $node(s) $node(b) model_$devicename\n"
                                 "L:$devicename $node(a) $node(b) L=\"$L\"\nD$devicename $node(a) $node(k) "));
    EXPECT_TRUE(texts.model.startsWith(
        ".model model_$devicename PMOS( VTO=-1 )\n.model model_$devicename D( IS=$spicevalue(Is) N="))
        << texts.model.toStdString();
}

TEST(ComponentImports, Eagle) {
    const QByteArray library =
        "<?xml version=\"1.0\"?><eagle><drawing><library><packages><package name=\"SO8\"/></packages><symbols>"
        "<symbol name=\"OTHER\"/><symbol name=\"AMP\"><wire x1=\"-2.54\" y1=\"0\" x2=\"2.54\" "
        "y2=\"0\"/><frame><pin/></frame>"
        "<text x=\"0\" y=\"0\">&gt;NAME</text><polygon><vertex x=\"0\" y=\"0\"/><vertex x=\"2.54\" y=\"0\"/></polygon>"
        "<pin name=\"A\" x=\"-7.62\" y=\"0\" length=\"short\"/></symbol></symbols><devicesets>"
        "<deviceset name=\"741\" prefix=\"IC\"><description>amp <b>x</b></description><gates><gate name=\"G\" "
        "symbol=\"AMP\"/></gates>"
        "<devices><device package=\"SO 8\"><connects><connect pin=\"A\" pad=\"2 5\"/><connect "
        "pin=\"B\"/></connects></device>"
        "<device package=\"DIL8\"><connects/></device></devices></deviceset></devicesets></library></drawing></eagle>";
    // The colour is set so that #ff0000 in the symbol below doesn't depend on the user's setting.
    setup::deviceColor = Qt::red;
    const auto c = read("Eagle", library, {"741"}, "/my libs/ic.lbr");
    EXPECT_EQ(c->prefix, "IC");
    // Text with a blank in it is quoted. Pin A lies on two pads and is written once for each, as A
    // 2 A 5; pin B has no pad and is missing. A package without connections still gets its line.
    EXPECT_TRUE(
        c->razive.endsWith("\n\"package=SO 8\"\t\"/my libs/ic.lbr\"\t\"SO 8\"\tA 2 A 5\n"
                           "package=DIL8\t\"/my libs/ic.lbr\"\tDIL8\t\n"))
        << c->razive.toStdString();
    EXPECT_EQ(c->parameters.first().listValues, QStringList({"SO 8", "DIL8"}));
    // Lengths are scaled by five and cut: 2.54 becomes 12 and -7.62 becomes -38. The short pin is
    // a line of 12 units, from -38 to -26. The pin inside of the frame and the name text give no
    // shape.
    EXPECT_EQ(c->getSymbol()->writeSymbol(),
              "<Symbol>\n<Line -38 0 -26 0 wire>\n<Port -38 0 A>\n"
              "<Polygon 0 0 12 0 0 0 #ff0000>\n<Line -12 0 12 0 #ff0000>\n</Symbol>\n");
    EXPECT_TRUE(componentFormat::find("Eagle")->names("no xml", {}).isEmpty());
}
