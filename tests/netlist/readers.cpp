/*
 * Feeds short netlists to netListReader and compares what it reads, and what it reports, with
 * texts that stand beside them. A table covers the formats: detect has to recognise each sample,
 * read takes it in, and shown flattens the result to one string. The tests behind it go into
 * single rules of SPICE and VHDL, such as included files, conditions, nested definitions and
 * titles, and into encodings and the splitting of a line. A reader gets its report by pointer, and
 * a folder or part list is set between its construction and the call of read.
 */
#include "netlist/files/includedFiles.h"
#include "netlist/files/lineReader.h"
#include "netlist/files/netListReader.h"

#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFile>
#include <QTemporaryDir>

namespace {

// What a reader found, a line for each netlist, port and device: "R1 in out : R 10k".
QString shown(const std::vector<netList>& netlists) {
    // Netlists come out in the order of the vector, the top one first, and devices in the order
    // they were read, so a change of order fails a test as well.
    QString text;
    for (const netList& list : netlists) {
        text += "[" + list.cellname;
        for (const QString& port : list.getExternalNodes()) text += ' ' + port;
        text += "]\n";
        for (const netListDevice& device : list.devices) {
            text += device.devicename;
            for (const netListDeviceConnection& pin : device.connections) {
                // A pin name is written only where the reader knows one: Alliance gives "i=in",
                // SPICE just "in".
                text += ' ' + (pin.name.isEmpty() ? QString() : pin.name + '=');
                // A negative node number stands for an open pin. It has no name that could be
                // looked up, so it is shown as "-".
                text += pin.node < 0 ? "-" : list.getNodeName(pin.node);
            }
            text += " : " + device.cellname + '\n';
        }
    }
    return text;
}

// The fields are filled by position. Only a format that needs a second file gives the last one,
// and the others leave it empty.
struct sample {
    netlistformat format;
    const char* text;
    const char* result;
    const char* report;  // all messages, by severity
    const char* partlist = "";
};

// In the SPICE sample the "+" row continues R1 across a comment, INV finds "inv", and the "$"
// within c$1 doesn't begin a comment. "R2 mid out" is one word short: "out" is taken as the value
// and the second node stays open, hence "R2 mid - : R out" and a message. In the PADS sample U1
// shows "- VCC OUT", as its pin 1 is on no net but pins 2 and 3 are. One faulty entry doesn't end
// the reading: what stands behind it is still expected in the result.
const sample samples[] = {
    {netlistSpice,
     "* an inverter chain\n"
     ".global vdd\n"
     ".include models.lib\n"
     "X1 in mid INV\n"
     "x2 mid out inv_x4 W=2u l=1u\n"
     "+ m=3\n"
     "R1 in\n"
     "* of the input\n"
     "+ out 10k\n"
     "Q1 c b e npn\n"
     "k1 L1 L2 0.9\n"
     ".subckt inv a y params: w=1u\n"
     "  m1 y a 0 0 nch W=1u ; pulls down\n"
     "\t.subckt inner p q // a part\n"
     "c$1 p q 1p\n"
     ".ENDS $ of the part\n"
     "M2 y a vdd vdd pch\n"
     ".ends Inv\r\n"
     "V1 in 0 dc 5\n"
     "Vm mid out\n"
     "R2 mid out\n"
     ".end\n",
     "[top]\n1 in mid : inv\n2 mid out : inv_x4 W=2u l=1u m=3\nR1 in out : R 10k\nQ1 c b e - : Q npn\nV1 in 0 : V dc "
     "5\nVm mid out : V \nR2 mid - : R out\n"
     "[inv a y]\nm1 y a 0 0 : M nch W=1u\nM2 y a vdd vdd : M pch\n[inner p q]\nc$1 p q : C 1p\n",
     "Element has too few fields (R2 mid out)|Included file is not read (.include models.lib)|Unsupported Entry (k1 L1 "
     "L2 0.9)"},
    {netlistQucs,
     "# Qucs 0.0.13\n"
     "R:R1 in _net0 R=\"50 Ohm\" Temp=\"26.85\"\n"
     ".Def:amp in out\n"
     "R:R1 in mid R=1\n"
     ".Def:End\n"
     "Sub:X1 in gnd Type=\"amp\"\n"
     "nmos:M1 d g s b\n"
     ".TR:TR1 Stop=1\n"
     "foo bar baz\n",
     "[top]\nR1 in _net0 : R R=\"50 Ohm\" Temp=\"26.85\"\nX1 in gnd : amp\nM1 d g s b : nmos\n"
     "[amp in out]\nR1 in mid : R R=1\n",
     "Unsupported Entry (bar baz)"},
    {netlistAlliance,
     "V ALLIANCE : 6\n"
     "H top,L,01/01/2008\n"
     "C in,UNKNOWN,EXTERNAL,1\n"
     "I inv_x1,u1\n"
     "C i,UNKNOWN,INTERNAL,1\n"
     "C nq,UNKNOWN,INTERNAL,2\n"
     "C nc,UNKNOWN,INTERNAL,-1\n"
     "C bad,1\n"
     "I u2\n"
     "S ignored\n"
     "EOF\n",
     "[top in]\nu1 i=in nq=Node_2 nc=- : inv_x1\n",
     "Connector has not the correct format. (bad,1)|Instance has not the correct format. (u2)"},
    {netlistPads,
     "*PADS2000*\n"
     "*PART*\n"
     "U1 74HC00\n"
     "R1 RES0805\n"
     "*NET*\n"
     "*SIGNAL* VCC\n"
     "U1.2 R1.1\n"
     "*SIGNAL* OUT\n"
     "R1.2 U1.3 U1 U1.0 U1.2000000000 X.1\n"
     "*END*\n",
     "[top]\nU1 - VCC OUT : 74HC00\nR1 VCC OUT : RES0805\n",
     "Bad signal format (U1)|Bad signal-pin (U1.0,U1.2000000000)|Unknown device (X.1)"},
    {netlistEagle,
     "Netlist\n\n"
     "Exported from board.sch at 24.12.2008\n\n"
     "EAGLE Version 5 Copyright (c) CadSoft\n\n"
     "Net      Part     Pad      Pin        Sheet\n\n"
     "GND      R1       2        2          1\n"
     "         C1       1        1          1\n"
     "         U1       A3       VSS        1\n"
     "OUT      R1       1        1          1\n",
     "[top]\nR1 1=OUT 2=GND : RES-4k7-R25\nC1 1=GND : CAP-C16\nU1 VSS=GND : LM-741-DIL\n", "",
     "Partlist\n\n"
     "Exported from board.sch at 24.12.2008\n\n"
     "Part     Value    Device   Package  Library  Sheet\n\n"
     "R1       4k7      RES      R25      lib      1\n"
     "C1       CAP      CAP      C16      lib      1\n"
     "U1       741      LM       DIL      lib      1\n"},
    {netlistAllegro,
     "$PACKAGES\n"
     "0805!10K;R1 R2\n"
     "'DIP14'!'74LS00';U1\n"
     "$A_PROPERTIES\nROOM 'A'; R1\n"
     "$NETS\n"
     "VCC;R1.1,\n"
     "R2.1 U1.2\n"
     "OUT;R1.2 U1.x U9.1\n"
     "$END\n",
     "[top]\nR1 VCC OUT : R 10K-0805\nR2 VCC : R 10K-0805\nU1 - VCC : 74LS00-DIP14\n",
     "Bad signal-pin (U1.x)|Unknown device (U9.1)|Unsupported Entry ($A_PROPERTIES,ROOM 'A'; R1)"},
    {netlistProtel,
     "[\nR1\nAXIAL0.4\n10k\n\n]\n"
     "[\nC1\nRAD0.1\n100n\n]\n"
     "(\nVCC\nR1-1\n)\n"
     "(\nOUT\nR1-2\nC1-1\nU1-1\n-2\n)\n",
     "[top]\nR1 VCC OUT : 10k-AXIAL0.4\nC1 OUT : 100n-RAD0.1\n", "Bad signal format (-2)|Unknown device (U1)"},
    {netlistOrcad,
     "%PART\n"
     "RES0805 R1\n"
     "DIP14 U1\n"
     "%NET\n"
     "VCC R1-1\n"
     "* U1-2\n"
     "OUT R1-2 U1-A1 U2-1\n"
     "$\n",
     "[top]\nR1 VCC OUT : RES0805\nU1 - VCC : DIP14\n", "Bad signal-pin (U1-A1)|Unknown device (U2)"},
    {netlistVHDL,
     "-- a chip of two cells\n"
     "entity inv is\n  port (i : in bit; nq : out bit);\nend inv;\n"
     "ARCHITECTURE cell OF inv IS\nBEGIN\nEND cell;\n"
     "entity chip is\n  port (a : in bit_vector(1 downto 0); q : out bit);\nend chip;\n"
     "architecture structural of Chip is\n"
     "  component inv\n    port (i : in bit; nq : out bit);\n  end component;\n"
     "  signal s : bit;\n"
     "begin\n"
     "  u1 : inv port map (i => a(1), nq => S);\n"
     "  u2 : INV port map (nq => q, i => s);  -- in another order\n"
     "  u3 : buf port map (i => open, nq => a ( 0 ));\n"
     "  u4 : inv port map (s, q);\n"
     "end structural;\n",
     "[inv I NQ]\n[chip A(1) A(0) Q]\nu1 I=A(1) NQ=S : inv\nu2 NQ=Q I=S : inv\nu3 I=- NQ=A(0) : BUF\n",
     "=> expected (row 20)"},
    {netlistVHDL,
     "entity Inv is\n port (a : in std_logic; b : in STD_ULOGIC; v : out std_logic_vector(0 to 1); r : in real);\n"
     "end INV;\nentity top is\nend entity;\n"
     "architecture s of top is\nbegin\n u1 : inv port map (a => x, b => y);\nend architecture s;\n",
     "[Inv A B V(0) V(1)]\n[top]\nu1 A=x B=y : Inv\n", "A port of this type has no net. (Inv/r)"},
};

}  // namespace

TEST(NetlistReaders, RealLookingFiles) {
    // The Alliance sample has a net with a number but no name, and expects "Node_2" for number 2.
    // The prefix is a setting that users can change, so it is fixed here and put back at the end
    // of the test.
    const QScopedValueRollback prefix(setup::netlistUnnamedNodes, QString("Node_"));
    for (const sample& s : samples) {
        // The format is found from the text alone, before a reader exists, and has to be the one
        // that the sample is then read with.
        EXPECT_EQ(netListReader::detect(s.text), s.format) << s.text;
        errorreport report;
        netListReader reader(s.text, "top", &report);
        // This has to come before read: in the Eagle sample the netlist has only pins and nets,
        // while models like "RES-4k7-R25" are put together from the part list.
        reader.partlist = s.partlist;
        ASSERT_TRUE(reader.read(s.format));
        EXPECT_EQ(shown(reader.netlists).toStdString(), s.result);
        QStringList messages;
        // Only lines with a parenthesis are messages about an entry. What stands before the first
        // blank of such a line is cut off.
        for (const QString& line : report.getReport().split('\n'))
            if (line.contains('(')) messages += line.mid(line.indexOf(' ') + 1);
        // Sorted by their text, the messages can be compared without regard to the order in which
        // the report lists them.
        messages.sort();
        EXPECT_EQ(messages.join('|').toStdString(), s.report);
    }
}

// Names in lists aren't read. The instances behind one don't get lost without a word.
TEST(NetlistReaders, VhdlListsOfNamesAreRefusedWithTheirRow) {
    // The first text has the list among the ports, the second among the signals. Both have it in
    // the second row, so one expected message fits both.
    for (const char* text :
         {"entity e is\n port (a, b : in bit);\nend e;\n",
          "architecture s of e is\n signal a, b : bit;\nbegin\n u : inv port map (i => a);\nend s;\n"}) {
        errorreport report;
        netListReader reader(text, "top", &report);
        // A syntax error doesn't make read fail. It returns true, and the error is found only in
        // the report.
        ASSERT_TRUE(reader.read(netlistVHDL));
        EXPECT_TRUE(report.getReport().contains("':' expected (row 2)")) << text;
        EXPECT_EQ(errorreport::getLastRang(), severity::error);
    }
}

TEST(NetlistReaders, VhdlVectorsHaveAnEnd) {
    // The first range is a valid one of 100001 bits, but too long to make a net of each. The
    // second ends one above the largest signed 32 bit number, and the third begins beyond 64 bits,
    // so a conversion that overflows must not pass for a small range.
    for (const char* range : {"0 to 100000", "0 to 2147483648", "99999999999999999999 downto 0"}) {
        errorreport report;
        const QString text = QString("entity e is\n port (a : in bit_vector(%1));\nend e;\n").arg(range);
        netListReader reader(text, "top", &report);
        ASSERT_TRUE(reader.read(netlistVHDL));
        EXPECT_TRUE(report.getReport().contains("not supported VHDL syntax (row 2)")) << range;
    }
}

// Models are for the simulator. A circuit that is called isn't.
TEST(NetlistReaders, SpiceFilesThatAreMissedAreTold) {
    QTemporaryDir folder;
    for (const auto& [name, text] :
         {std::pair("models.lib", ".model d d\n"), {"cells.sp", ".subckt cell a\n.ends\n"}}) {
        // The file object ends with each turn of the loop, which closes it. So the text is on the
        // disk before a reader looks for it.
        QFile file(folder.filePath(name));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text);
    }
    // Only the last case is an error: the file is absent and a circuit is called that nothing
    // defines. A device with an unknown model, or a file that is there but wasn't read into the
    // deck by the reader's own doing, stays a warning.
    const struct {
        const char *file, *call;
        severity::level rang;
    } cases[] = {{"models.lib", "D1 a 0 d", severity::strongWarning},
                 {"none.lib", "D1 a 0 d", severity::strongWarning},
                 {"cells.sp", "X1 a cell", severity::strongWarning},
                 {"none.sp", "X1 a cell", severity::error}};
    for (const auto& c : cases) {
        errorreport report;
        netListReader reader(QString("* deck\n.include %1\n%2\n.end\n").arg(c.file, c.call), "top", &report);
        // The include statement has a bare file name, which is looked up in this folder.
        reader.folder = folder.path();
        reader.read(netlistSpice);
        // The text isn't needed. The call is there so that the static rang, read next, is the one
        // of this report.
        report.getReport();
        EXPECT_EQ(errorreport::getLastRang(), c.rang) << c.file << ' ' << c.call;
    }
}

// A statement means the same in the deck and in a file that this includes.
TEST(NetlistReaders, SpiceStatementsCountInIncludedFiles) {
    const QTemporaryDir folder;
    // Tells whether all bytes were written. The file is closed on return, so it can be read at
    // once, and a second call with the same name replaces the text.
    const auto write = [&folder](const char* name, const QByteArray& text) {
        QFile file(folder.filePath(name));
        return file.open(QIODevice::WriteOnly) && file.write(text) == text.size();
    };
    ASSERT_TRUE(write("cell.sp", ".subckt c a b\n.ends\n"));
    // The second text lists what the statement has to bring about: the ports of circuit c, then a
    // part for a global node, for R1, for an option and for a model. R1 stands behind ".if (s ==
    // 1)" in the deck, so it shows up only where the statement has set s.
    const std::pair<const char*, const char*> cases[] = {
        {".subckt c a b\n.ends", "a b"},
        {".macro c a b\n.eom", "a b"},
        {".subckt c \u00fc b\n.ends", "\u00fc b"},
        {".include cell.sp", "a b"},
        {".lib cell.sp none", "a b"},
        {".if (1 == 2)\n.subckt c b a\n.ends\n.elseif (1 == 1)\n.subckt c a b\n.ends\n.else\n.subckt c "
         "z\n.ends\n.endif",
         "a b"},
        {".param s=1\n.if (s == 1)\n.subckt c a b\n.ends\n.else\n.subckt c b a\n.ends\n.endif", "a b; R1"},
        {".control\n.subckt c b a\n.ends\n.endc\n.subckt c a b\n.ends", "a b"},
        {".data d x\n1 2\n.enddata\n.subckt c a b\n.ends", "a b"},
        {".global g", "; global g"},
        {".param s=1", "; R1"},
        {".option scale=1u", "; scale"},
        {".model m nmos", "; m"},
    };
    for (const auto& [text, result] : cases)
        for (const bool isIncluded : {false, true}) {
            // In Latin-1 the "ü" of one case is a single byte, which isn't valid UTF-8. So the
            // included variant also tests the decoding, while the other one gets the text as a
            // QString.
            ASSERT_TRUE(write("all.sp", QString(text).toLatin1()));
            errorreport report;
            netListReader reader("* deck\n" + QString(isIncluded ? ".include all.sp" : text) +
                                     "\nX1 1 2 c\n.if (s == 1)\nR1 1 2 1\n.endif\n.end\n",
                                 "top", &report);
            reader.folder = folder.path();
            reader.read(netlistSpice);
            const netList& deck = reader.netlists[0];
            // A circuit defined in the deck is the second netlist of the reader. One from an
            // included file is kept apart, in included, and has to be searched there.
            const netList* const circuit = reader.netlists.size() > 1 ? &reader.netlists[1] : deck.included->find("c");
            QString found = circuit ? circuit->getPorts().join(' ') : QString();
            if (!reader.globalNodes.isEmpty()) found += "; global " + reader.globalNodes.join(' ');
            // X1 is a device in every case, so a second one can only be R1.
            if (deck.devicesCount() > 1) found += "; R1";
            // Models and options of an included file are stored apart from those of the deck.
            // Joined, they give the same answer for both variants.
            const QStringList models = deck.included->models + deck.models;
            if (!models.filter("scale").isEmpty()) found += "; scale";
            if (modelsIn(models).contains("m")) found += "; m";
            EXPECT_EQ(found, result) << text << (isIncluded ? " included" : "");
        }
}

TEST(NetlistReaders, SpiceNodesHaveNoCase) {
    errorreport report;
    // The spelling that comes first is kept for a node: "VDD" from the global statement, "A" and
    // "y" from the ports, "IN" from R1. There is no title here, and the first row counts as a
    // statement.
    netListReader reader(".global VDD\n.subckt inv A y\nM1 Y a vdd vdd pch\n.ends\nR1 IN vdd 1\nR2 in VDD 1\n", "top",
                         &report);
    reader.read(netlistSpice);
    EXPECT_EQ(shown(reader.netlists), "[top]\nR1 IN VDD : R 1\nR2 IN VDD : R 1\n[inv A y]\nM1 y A VDD VDD : M pch\n")
        << shown(reader.netlists).toStdString();
}

// Two cells have a helper of the same name inside, and a third one calls what stands outside.
TEST(NetlistReaders, SpiceDefinitionsAreKnownWhereTheyStand) {
    errorreport report;
    // The result is a flat list, in which two circuits can't both be "h". The first keeps its name
    // and the second is called "b_h" after the circuit around it, and so is the call within b. X1
    // in c isn't inside b, so it gets "h".
    netListReader reader(
        "Title of the deck\n.subckt a p\n.subckt h p\nR1 p 0 1\n.ends\nX1 p h\n.ends\n"
        ".subckt b p\n.subckt h p\nR2 p 0 2\n.ends\nX1 p H\n.ends\n"
        ".subckt c p\nX1 p h\n.ends\nX1 1 a\n.end\n",
        "top", &report);
    reader.read(netlistSpice);
    EXPECT_EQ(shown(reader.netlists),
              "[top]\n1 1 : a\n[a p]\n1 p : h\n[h p]\nR1 p 0 : R 1\n[b p]\n1 p : b_h\n[b_h p]\nR2 p 0 : R 2\n"
              "[c p]\n1 p : h\n")
        << shown(reader.netlists).toStdString();
}

TEST(NetlistReaders, SpiceModelsAndFormulasAreNoNodes) {
    // Both models are defined behind the device, so they count although the reader meets them
    // later. In "Q1 c b e dio qn" the word "dio" is a node all the same, since a diode model
    // doesn't fit a transistor. "value" begins a formula only with a "=" behind it; without one it
    // is a node like others.
    const std::pair<const char*, const char*> cases[] = {
        {"Q1 c b e qn", "c b e"},
        {"Q1 c b e QN 2", "c b e"},
        {"Q1 c b e sub qn area=2", "c b e sub"},
        {"Q1 c b e 2N2222 2", "c b e"},
        {"Q1 c b e 0 2N2222", "c b e 0"},
        {"M1 d g s irf540 m = 2", "d g s"},
        {"M1 d g s b nch W=1u", "d g s b"},
        {"Q1 c b e dio qn", "c b e dio"},
        {"W1 a b V1 sw", "a b"},
        {"E1 a 0 VALUE = {v(b)}", "a 0"},
        {"E1 a 0 poly(1) b 0 0 1", "a 0"},
        {"G1 a 0 TABLE {v(b)} = (0,0) (1,1)", "a 0"},
        {"E1 a 0 value b 10", "a 0 value b"},
    };
    for (const auto& [line, nodes] : cases) {
        errorreport report;
        netListReader reader("*\n" + QString(line) + "\n.model qn npn\n.model dio d\n", "top", &report);
        reader.read(netlistSpice);
        EXPECT_EQ(reader.netlists[0].getNodes().join(' '), nodes) << line;
        // The message about too few fields must not appear, as it would mean that a node was taken
        // for a model or the other way round.
        EXPECT_FALSE(report.getReport().contains("fields")) << line;
    }
}

// A title reads like an element, but has no nodes. A netlist that goes into others may begin with one.
TEST(NetlistReaders, SpiceTitles) {
    for (const char* title : {"RC low pass filter", "Pulse response", "Inverter\n* chain of 5", "Rload out gnd 1k"}) {
        errorreport report;
        netListReader reader(QString(title) + "\nR1 in out 1k\n", "top", &report);
        reader.read(netlistSpice);
        EXPECT_EQ(reader.netlists[0].devicesCount(), QString(title).contains("gnd") ? 2 : 1) << title;
        // A title that isn't an element must not end up among the statements that are kept as text
        // either.
        EXPECT_TRUE(reader.netlists[0].models.isEmpty()) << title;
    }
}

// A condition chooses devices. Where only a simulator knows how, they stay text.
TEST(NetlistReaders, SpiceConditions) {
    const QString models = ".if (a == 1)\n.model d d\n.else\n.model d d is=1p\n.endif";
    // The columns are the devices that are left, how often the whole block is kept as text, and
    // the rang of the report. Parameters take their last value: a is 3 because of the row behind
    // the block, so the first case skips "a == 1" and takes R2 for "a > 2". In the third case x is
    // unknown, so no branch is chosen. Models aren't chosen either, even where the condition could
    // be worked out.
    const struct {
        QString text, devices;
        qsizetype kept;
        int rang;
    } cases[] = {
        {".if (a == 1)\nR1 1 0 1\n.elseif (a > 2)\nR2 1 0 1\n.else\nR3 1 0 1\n.endif", "R2", 0, severity::warning},
        {".if (a != 3)\n.if (x == 1)\nR1 1 0 1\n.endif\n.else\nR2 1 0 1\n.if (b <= 2)\nR3 1 0 1\n.endif\n.endif",
         "R2 R3", 0, severity::warning},
        {".if (x == 1)\nR1 1 0 1\n.else\nR1 1 0 2\n.endif", "", 1, severity::error},
        {".if (b == 2)\nR1 1 0 1", "R1", 0, severity::warning},  // without an end
        {models, "", 1, 5},
    };
    for (const auto& c : cases) {
        errorreport report;
        netListReader reader(".param a=1 b=2\n" + c.text + "\n.param a=3\n", "top", &report);
        reader.read(netlistSpice);
        QStringList devices;
        for (const netListDevice& device : reader.netlists[0].devices) devices += device.devicename;
        EXPECT_EQ(devices.join(' '), c.devices) << c.text.toStdString();
        // A kept block has line ends of "\r\n". The text is copied first, as replace changes the
        // string it is called on.
        EXPECT_EQ(reader.netlists[0].models.count(QString(c.text).replace("\n", "\r\n")), c.kept)
            << c.text.toStdString();
        report.generateReport();
        EXPECT_EQ(errorreport::getLastRang(), c.rang) << c.text.toStdString();
    }
}

TEST(NetlistReaders, DetectsWhatAFileCanBe) {
    // SPICE is the answer where nothing speaks for another format.
    EXPECT_EQ(netListReader::detect(""), netlistSpice);
    EXPECT_EQ(netListReader::detect("*PADS-PCB*\n*PART*\nR1 0805\n*NET*\n*SIGNAL* A\nR1.1\n*END*\n"), netlistPads);
    EXPECT_EQ(netListReader::detect(QString("deck\n") + QString("R1 port1 0 50\n").repeated(20)), netlistSpice);
    EXPECT_EQ(netListReader::detect(QString("deck\n") + QString("I1 a b pwl(0,1)\n").repeated(20)), netlistSpice);
    // These titles begin like Alliance, VHDL or Qucs, but the rows below are SPICE, and they
    // decide. Compare the Qucs header further down, which is followed by a row of Qucs and is
    // recognised.
    for (const char* title :
         {"Voltage divider", "Vdd vdd 0 1.8", "V to I converter", "entity of two resistors", "# Qucs 0.0.19 rc.sch"})
        EXPECT_EQ(netListReader::detect(QString(title) + "\nR1 in out 1k\nI1 out 0 pwl(0,1)\n"), netlistSpice) << title;
    EXPECT_EQ(netListReader::detect("* Qucs 0.0.24 /home/me/Qucs/rc.sch\nR1 in out 1k\n"), netlistSpice);
    EXPECT_EQ(netListReader::detect("# Qucs 0.0.19 rc.sch\nMOSFET:T1 g d s b\n"), netlistQucs);
    EXPECT_EQ(netListReader::detect("library x;\n  Entity inv is\n port (a : in bit);\n"), netlistVHDL);
}

TEST(NetlistReaders, Encodings) {
    // The literal is cut into pieces because a hexadecimal escape takes all the digits that
    // follow, so "\xc41" would be one character. The bytes aren't valid UTF-8 and are read as
    // Latin-1, while the next check has the same word in UTF-8.
    EXPECT_EQ(netListReader::decode("\xc4"
                                    "1 \xd6"
                                    "1"),
              QString::fromUtf8("Ä1 Ö1"));
    EXPECT_EQ(netListReader::decode("Ä1"), QString::fromUtf8("Ä1"));
    setup::setCodec("windows-1251");
    EXPECT_EQ(netListReader::decode("\xd1\xe5\xf2\xfc 1"), QString::fromUtf8("Сеть 1"));
    // The codec is a global setting and would otherwise be used in the tests that follow.
    setup::setCodec("");
}

TEST(NetlistReaders, IncludedFilesMayBeInLatin1) {
    const QTemporaryDir folder;
    QFile file(folder.filePath("cells.sp"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(QString(".subckt größe ä b\n.ends\n").toLatin1());
    // The object lives to the end of the test, so it is closed by hand. Otherwise the text might
    // still be in its buffer when the reader opens the file.
    file.close();
    errorreport report;
    netListReader reader("* deck\n.include cells.sp\nX1 1 2 größe\n.end\n", "top", &report);
    reader.folder = folder.path();
    reader.read(netlistSpice);
    const netList* const cell = reader.netlists[0].included->find("größe");
    ASSERT_TRUE(cell);
    EXPECT_EQ(cell->getPorts(), QStringList({"ä", "b"}));
}

TEST(NetlistReaders, WordsOfALine) {
    // The word is taken off the line and the rest is left with single blanks. A line of one word
    // is special: the result is empty and the word stays in the line, as with "out". Quotes count
    // only at the start of a word, keep the blanks within, and reach to the end of the line where
    // the second one is missing.
    struct {
        const char* line;
        const char* word;
        const char* rest;
    } cases[] = {{"  R1   in \t out ", "R1", "in out"},
                 {"out", "", "out"},
                 {"'a  b' c d", "a b", "c d"},
                 {"\"x\"y z", "x", "y z"},
                 {"ab\"c d", "ab\"c", "d"},
                 {"'' x", "", "x"},
                 {" \t", "", ""},
                 {"'open end", "open end", ""}};
    for (const auto& c : cases) {
        // The call changes the string it gets, so each case works on a copy.
        QString line = c.line;
        EXPECT_EQ(netListReader::getParameter(&line), c.word) << c.line;
        EXPECT_EQ(line, c.rest) << c.line;
    }
}
