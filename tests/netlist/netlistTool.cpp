/*
 * Sends whole netlist files through the tool of a layout window. A typical test names the current
 * cell, writes a deck to a temporary folder, loads it, and then checks the loaded lists, the
 * layout's cells, the last report or the text saved from those lists. The cell name has to be set
 * before loading, because the elements outside of subcircuits go to the list of that name. Loading
 * again replaces lists, so pointers to them must be fetched anew. Expected SPICE texts use \r\n
 * where the tool writes the line ends.
 */
#include "netlist/netlistTool.h"

#include "components/component.h"
#include "components/components.h"
#include "layers/layers.h"

#include <QStatusBar>

namespace {

// Several tests load this deck, so a change here shifts their expected texts. It mixes calls in
// another case, a lone continuation sign, lines that are no layout devices, and a control block
// whose $ words must come back as they are.
const char deck[] =
    "A chain of two inverters\n"
    ".global vdd\n"
    ".subckt inv y a w=1u\n"
    ".model own d is=1p\n"
    "mn y a 0 0 nch W={w}\n"
    "mp y a vdd vdd pch\n"
    ".ends\n"
    "x1 mid in INV w=2u\n"
    "x2 out mid inv\n"
    "+\n"
    "c1 out 0 1p\n"
    "k1 l1 l2 0.9\n"
    "y1 out 0 far 0 line\n"
    ".include 'own models.lib'\n"
    ".model nch nmos (level=1\n"
    "+ vto=0.5)\n"
    ".param supply=5\n"
    ".option scale=1u\n"
    ".control\nset filename=out.txt\nforeach v 1 2\n  tran 1n $v\nend\n"
    "wrdata $filename v(in) $sheetname$ports($portname)\n.endc\n"
    ".end\n";

}  // namespace

TEST_F(netlistTool, loadsADeckWithItsSubCircuits) {
    e.drawing->currentCell->cellName = "TOP";
    tool.netlistLoad(write("chain.cir", deck));
    EXPECT_EQ(cells(), QStringList({"TOP", "inv"}));
    EXPECT_EQ(e.recorded(), QStringList("razive->netlistTool->netlistLoad(\"" + folder.filePath("chain.cir") + "\");"));

    netList* top = tool.getLoadedNetList("TOP");
    ASSERT_TRUE(top);
    // The devices are x1, x2 and c1. The lone + continues x2 and adds none, and the elements
    // inside of inv do not count here.
    const netListDevice* x1 = top->getDevice(0);
    EXPECT_EQ(x1->cellname, "inv");
    // The pins take the port names of the definition, whose order is y, a. So the call "x1 mid in
    // INV" has mid at y and in at a.
    EXPECT_EQ(x1->getConnectionNames(), QStringList({"y", "a"}));
    EXPECT_EQ(top->getNodeName(x1->getNode("a")), "in");
    EXPECT_EQ(x1->status, netListDevice::found);
    EXPECT_EQ(top->getDevice(2)->status, netListDevice::notFound);
    EXPECT_EQ(tool.getLoadedNetList("inv")->getExternalNodes(), QStringList({"y", "a"}));

    // The same file again replaces both lists, so the count stays at two.
    tool.netlistLoad(folder.filePath("chain.cir"));
    EXPECT_EQ(tool.netlists.all().size(), 2u);
    EXPECT_TRUE(errorreport::getLastReport().contains("Existing netlist was replaced."))
        << errorreport::getLastReport().toStdString();

    // The path is the same but the contents are new: inv is no longer defined there and its list
    // goes, while the list of TOP stays.
    tool.netlistLoad(write("chain.cir", ".subckt buf y a\nR1 y a 1\n.ends\n"));
    EXPECT_FALSE(tool.getLoadedNetList("inv")) << "it has gone from the file";
    EXPECT_TRUE(tool.getLoadedNetList("TOP")) << "a whole deck may be loaded for several cells";
}

TEST_F(netlistTool, namesTheCellAsTheFileDoesWhenThatNameIsFree) {
    e.drawing->currentCell->cellName = "TOP";
    std::vector<netList> chip(1);
    chip[0].cellname = "CHIP";
    chip[0].addNode("a");
    errorreport report;
    // The netlist's name is free, so the current cell takes it. The renaming is one step that undo
    // takes back.
    tool.postLoadNetlist(chip, &report, {});
    EXPECT_EQ(cells(), QStringList("CHIP"));
    e.drawing->undo();
    EXPECT_EQ(cells(), QStringList("TOP"));
    // The name is taken from here on, so loading the same netlist leaves the current cell as TOP.
    e.drawing->addCell("CHIP");
    tool.postLoadNetlist(chip, &report, {});
    EXPECT_EQ(cells(), QStringList({"CHIP", "TOP"}));

    QStringList told;
    QObject::connect(e.drawing, &drawingField::message, e.drawing, [&](const QString& text) { told << text; });
    // Neither subcircuit calls the other, so there is no single top that could give the cell its
    // name.
    const char library[] = ".subckt inv a y\nR1 a y 1\n.ends\n.subckt buf a y\nR1 a y 1\n.ends\n";
    tool.loadNetlist(write("library.cir", library));
    EXPECT_EQ(e.drawing->currentCell->cellName, "TOP");
    // Now block calls both of the others and is the one top, so its name is used.
    const QByteArray block = QByteArray(library) + ".subckt block a y\nX1 a b inv\nX2 b y buf\n.ends\n";
    tool.loadNetlist(write("block.cir", block));
    EXPECT_EQ(e.drawing->currentCell->cellName, "block");
    // The cell has contents from here on. The earlier renaming of the empty cell to block is not
    // expected among the messages, the next one is.
    e.drawing->currentCell->addBox(0, 0, 100, 100, 1);
    tool.loadNetlist(write("vco.cir", ".subckt vco a y\nR1 a y 1\n.ends\n"));
    // Lets messages that wait in the event queue arrive before they are compared.
    QCoreApplication::processEvents();
    EXPECT_EQ(told, QStringList("The cell block is now called vco, as in the netlist."));
}

// A global port that a call ties to another net is still a port.
TEST_F(netlistTool, keepsPortsThatAreTiedElsewhere) {
    // The call ties vdd to vdda, so vdd has to stay a port or that connection would be lost. vss
    // is tied to the global net of the same name and needs no port.
    tool.loadNetlist(write("a.cir",
                           ".global vdd vss\n.subckt inv a vdd vss\nR1 a vdd 1\nR2 a vss 1\n.ends\nX1 in vdda "
                           "vss inv\n"));
    EXPECT_EQ(tool.getLoadedNetList("inv")->getExternalNodes(), QStringList({"a", "vdd"}));
}

// Calls have a node for each port of the definition that is saved with them, and for nothing else.
TEST_F(netlistTool, callsFitTheirDefinitions) {
    e.drawing->currentCell->cellName = "TOP";
    tool.loadNetlist(write("a.cir",
                           ".global vdd\n.subckt inv y vdd a\nR1 a vdd 1\n.ends\nX1 out vdd in inv\nX2 out2\n"
                           "+vdd out inv\n"));
    // Opens pin y of X2. The saved call must still fill that place, here with nc, or the nodes
    // after it would move to the wrong ports.
    tool.getLoadedNetList("TOP")->getDevice(1)->connections[0].node = -1;
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
    const QByteArray text = read("out.cir");
    EXPECT_TRUE(text.contains("X1 out vdd in inv\r\nX2 nc vdd out inv\r\n") && text.contains(".subckt inv y vdd a\r\n"))
        << text.toStdString();
}

TEST_F(netlistTool, callsKeepTheirValues) {
    // Pairs of what a call gives and what the saved file holds. Spaces inside of quotes, braces,
    // parentheses and expressions stay. Those around the equals sign go, and so does the word
    // params:.
    const std::pair<QByteArray, QByteArray> cases[] = {
        {"r='2 * 1k'", "r='2 * 1k'"},
        {"r={ 2*k + {k} } m = 2", "r={ 2*k + {k} } m=2"},
        {"params: r = 2 * 1k c=(a == b) d=\"x y=1\"", "r=2 * 1k c=(a == b) d=\"x y=1\""},
    };
    e.drawing->currentCell->cellName = "TOP";
    for (const auto& [given, kept] : cases) {
        // SPICE takes the first line of a deck as its title, so the star keeps the definition from
        // being swallowed.
        tool.loadNetlist(write("a.cir", "*\n.subckt cell a b r=1k\nR1 a b {r}\n.ends\nX1 in 0 cell " + given + '\n'));
        tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
        EXPECT_TRUE(read("out.cir").contains("\r\nX1 in 0 cell " + kept + "\r\n")) << read("out.cir").toStdString();
    }
}

// Only a simulator knows which device there is, and what stands in other files.
TEST_F(netlistTool, textsInADeckFindTheirDefinitions) {
    // low and high are called from inside the .if block, and solo from high alone. Both calls are
    // named X1, so neither may replace the other, and the three definitions must still be found
    // and written.
    const QByteArray
        kept =
            ".include other.cir\r\n.if (x*2 == 4)\r\nX1 in 0 low\r\n.else\r\nX1 in 0 high\r\n.endif\r\n.global vdd\r\n",
        definitions =
            ".subckt low z b\r\nR1 z b 1k\r\nR2 z a 1k\r\n.ends low\r\n"
            ".subckt high p\r\nX1 solo\r\n.ends high\r\n.subckt solo\r\nR1 1 0 1k\r\n.ends solo\r\n";
    e.drawing->currentCell->cellName = "TOP";
    tool.loadNetlist(write("a.cir", "*\nV1 in 0 1\n" + kept + definitions));
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
    // Looks for both parts as one piece: the order of the lines has to stay, and nothing may come
    // between them.
    EXPECT_TRUE(read("out.cir").contains(kept + definitions)) << read("out.cir").toStdString();
}

// The same names mean something else inside of a definition, also when that part is saved for itself.
TEST_F(netlistTool, innerDefinitionsKeepWhatStandsAroundThem) {
    e.drawing->currentCell->cellName = "TOP";
    // dm and stage are each defined twice, once at the top and once inside of amp. The X1 in amp
    // means the inner stage with the diode, X2 at the top means the outer one with the resistor.
    tool.loadNetlist(write("a.cir",
                           "*\n.model dm d is=1p\n"
                           ".subckt amp in out\n.model dm d is=2p\n"
                           ".subckt stage a b\nd1 a b dm\n.ends\nX1 in out stage\n.ends\n"
                           ".subckt stage a b\nr1 a b 1k\n.ends\nX1 1 2 amp\nX2 1 2 stage\n"));
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(
        read("out.cir").contains("X1 1 2 amp\r\nX2 1 2 stage\r\n\r\n*end of netlist\r\n\r\n\r\n*required models\r\n"
                                 ".model dm d is=1p\r\n"
                                 ".subckt amp in out\r\n.model dm d is=2p\r\nX1 in out stage\r\n"
                                 ".subckt stage a b\r\nd1 a b dm\r\n.ends stage\r\n.ends amp\r\n"
                                 ".subckt stage a b\r\nr1 a b 1k\r\n.ends stage\r\n"))
        << read("out.cir").toStdString();
    // The inner definition is loaded as amp_stage. Saved alone, it must bring the dm with is=2p
    // from amp, not the outer one with is=1p.
    tool.saveNetlist(tool.getLoadedNetList("amp_stage"), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(read("out.cir").contains(
        "*required models\r\n.model dm d is=2p\r\n.subckt amp_stage a b\r\nd1 a b dm\r\n.ends amp_stage\r\n"))
        << read("out.cir").toStdString();
}

TEST_F(netlistTool, openPinsKeepTheirPlaces) {
    e.drawing->currentCell->cellName = "TOP";
    // Pin 1 of R1 and pin 2 of R2 are in no net. They are written as nc and nc2, since one shared
    // name would connect them.
    tool.loadNetlist(write("a.tel", "$PACKAGES\n'0805' ! 10K ; R1 R2\n$NETS\nGND ; R1.2\nIN ; R2.1\n$END\n"));
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(read("out.cir").contains("R1 nc 0 10K-0805\r\nR2 IN nc2 10K-0805\r\n"))
        << read("out.cir").toStdString();
    // The same ground net is 0 in SPICE and gnd in Qucs.
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.txt"), "qucs");
    EXPECT_TRUE(read("out.txt").contains("R:R1 nc gnd ")) << read("out.txt").toStdString();
}

TEST_F(netlistTool, saysWhyAFileCantBeRead) {
    // The format is forced to SPICE although the text is Verilog, so the reader has to turn it
    // down.
    EXPECT_FALSE(tool.loadNetlist(write("top.v", "module top (a);\n  input a;\nendmodule\n"), netlistSpice));
    EXPECT_TRUE(errorreport::getLastReport().contains("Fileformat not supported."));
    tool.loadNetlist(folder.filePath("none.cir"));
    EXPECT_TRUE(errorreport::getLastReport().contains("Can not open File."));
    // This format needs a second file beside the first: board.net asks for board.par, which was
    // not written.
    tool.loadNetlist(write("board.net", "Netlist\n"), netlistEagle);
    EXPECT_TRUE(errorreport::getLastReport().contains("Can not open partlist " + folder.filePath("board.par")));
    // A model alone has no devices or subcircuits, so there is nothing to make a list from.
    EXPECT_FALSE(tool.loadNetlist(write("models.cir", ".model d d\n")));
    EXPECT_TRUE(errorreport::getLastReport().contains("The file holds no netlist."));
    // None of the failed attempts may leave an empty or partial list behind.
    EXPECT_TRUE(tool.netlists.all().empty());
}

TEST_F(netlistTool, aTestBenchIsNotTheCellThatItTests) {
    e.drawing->currentCell->cellName = "inv";
    // The elements outside of the subcircuit would normally go to the list of the current cell,
    // but inv is defined in the file itself. They go to inv_top, which holds V1 and X1, and inv
    // stays the current list.
    tool.loadNetlist(write("inv.cir", ".subckt inv a y\nR1 a y 1k\n.ends\nV1 in 0 1\nX1 in 0 inv\n"));
    EXPECT_EQ(cells(), QStringList({"inv", "inv_top"}));
    EXPECT_EQ(tool.netlists.current->getExternalNodes(), QStringList({"a", "y"}));
    EXPECT_EQ(tool.getLoadedNetList("inv_top")->devicesCount(), 2);
}

TEST_F(netlistTool, callsOfSubCircuitsThatAreNamedLikeComponentsStayCalls) {
    // The test needs this component: without it there would be nothing that resistor_x4 could be
    // mistaken for.
    ASSERT_TRUE(components::findComponent("resistor", ""));
    e.drawing->currentCell->cellName = "TOP";
    tool.loadNetlist(write("a.cir", "*\n.subckt resistor_x4 a b\nR1 a b 1k\n.ends\nX1 in out resistor_x4\n"));
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(read("out.cir").contains("X1 in out resistor_x4\r\n")) << read("out.cir").toStdString();
}

// Each definition asks for those below it, which ask in turn.
TEST_F(netlistTool, saysWhenCommandsStayInANetlist) {
    QByteArray circuits = "*\nX1 in out s0\n";
    // Makes a chain from s0 to s40 in which each subcircuit calls the next. If a level asked twice
    // for the one below, 40 levels would lead to about 2^40 requests, so this also shows that the
    // work does not double.
    for (int i = 0; i < 40; i++)
        circuits += QString(".subckt s%1 a b\nR%1 a $model(spice) 1\nX1 a b s%2\n.ends\n").arg(i).arg(i + 1).toUtf8();
    tool.loadNetlist(write("a.cir", circuits + ".subckt s40 a b\nR40 a b 1\n.ends\n"));
    tool.saveNetlist(tool.netlists.current, folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(errorreport::getLastReport().contains("Commands in texts of components were not carried out"));
    const QByteArray text = read("out.cir");
    // The command stays in the text as it was given, and both ends of the chain are written.
    EXPECT_TRUE(text.contains("R0 a $model(spice) 1\r\nX1 a b s1\r\n") && text.contains("R40 a b 1\r\n"))
        << text.left(9999).toStdString();
}

TEST_F(netlistTool, theSameFormatTwiceGivesTheSameBytes) {
    e.drawing->currentCell->cellName = "TOP";
    tool.loadNetlist(write("chain.cir", deck));
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
    // Read before the file is written over, as this text is the measure for the second round.
    const QByteArray once = read("out.cir");
    // The call of INV now has the name as it is defined, and the lone + has gone.
    EXPECT_TRUE(once.contains("X1 mid in inv w=2u\r\nX2 out mid inv\r\nc1 out 0 1p\r\n")) << once.toStdString();
    EXPECT_TRUE(once.contains(".global vdd\r\n.subckt inv y a w=1u\r\n.model own d is=1p\r\nmn y a 0 0 nch W={w}\r\n"))
        << once.toStdString();
    EXPECT_TRUE(once.contains(
        "\r\nk1 l1 l2 0.9\r\ny1 out 0 far 0 line\r\n.include 'own models.lib'\r\n.model nch nmos (level=1\r\n+ "
        "vto=0.5)\r\n.param supply=5\r\n.option scale=1u\r\n"
        ".control\r\nset filename=out.txt\r\nforeach v 1 2\r\ntran 1n $v\r\nend\r\n"
        "wrdata $filename v(in) $sheetname$ports($portname)\r\n.endc\r\n"))
        << once.toStdString();
    // Loads the tool's own output and saves it to the same file. A blank line or a renamed device
    // added at each round would show up here.
    tool.loadNetlist(folder.filePath("out.cir"));
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
    EXPECT_EQ(read("out.cir").toStdString(), once.toStdString());
}

TEST_F(netlistTool, whatADeckIncludesIsFoundFromAnotherFolder) {
    e.drawing->currentCell->cellName = "TOP";
    QDir(folder.path()).mkpath("out/deep");
    write("own models.inc", "");
    write("fast.lib", "");
    // The first two lines name files that exist in the deck's folder, the last two name files that
    // do not. Paths are adapted when the target is found and stay as written otherwise.
    const QByteArray cell = ".include 'own models.inc'\n.lib fast.lib tt\n.include none.inc\n.include /none.inc\n";
    tool.loadNetlist(write("a.cir", "*\n.subckt cell a\nR1 a 0 1\n" + cell + ".ends\nX1 in cell\n" + cell));
    // From out/deep the files are two folders up, so both paths get ../../ in front. Saved beside
    // the deck, the lines keep their first form, quotes included.
    for (const auto& [name, lines] :
         {std::pair("out/deep/b.cir", ".include \"../../own models.inc\"\r\n.lib ../../fast.lib tt\r\n"),
          {"b.cir", ".include 'own models.inc'\r\n.lib fast.lib tt\r\n"}}) {
        tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath(name), "spice");
        const QByteArray text = read(name);
        // One block comes from the top of the deck and one from inside of cell.
        EXPECT_EQ(text.count(lines + QByteArray(".include none.inc\r\n.include /none.inc\r\n")), 2)
            << text.toStdString();
        tool.saveNetlist(tool.getLoadedNetList("cell"), folder.filePath(name), "spice");
        EXPECT_EQ(read(name).count(lines), 2) << "one stands around the definition";
    }
}

// Sources and equations are nothing for the layout, but the file keeps them.
TEST_F(netlistTool, netlistsOfQucsComeBackAndSimulateInSpice) {
    const QByteArray devices =
        "Sub:X1 in out Type=\"load\" Rx=\"2 kOhm\"\r\nR:R1 in out R=\"Ry\" Temp=\"26.85\"\r\n"
        "TLIN:Line1 in out Z=\"50 Ohm\"\r\nEqn:Eqn1 Ry=\"2*Rk\" gain=\"dB(out.v)\"\r\nVdc:V1 in gnd U=\"5 V\"\r\n";
    const QByteArray others =
        ".TR:TR1 Start=\"0\" Stop=\"1 ms\" Points=\"10\"\r\n.SW:SW1 Param=\"Rk\" Start=\"5 Ohm\"\r\n.Def:load a b "
        "Rx=\"1 kOhm\"\r\nR:R1 a gnd R=\"Rz\"\r\nDiode:D1 b a Is=\"1 fA\"\r\nEqn:Eqn1 Rz=\"Rx/2\"\r\n.Def:End\r\n";
    e.drawing->currentCell->cellName = "TOP";
    tool.loadNetlist(write("a.net", "# Qucs 0.0.19\n" + devices + others));
    const auto saved = [&](const QString& format) {
        tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.net"), format);
        return read("out.net");
    };
    // The variables are set from left to right, so the SPICE file is saved last and the report
    // checked below is about that format.
    const QByteArray qucs = saved("qucs"), spice = saved("spice");
    EXPECT_TRUE(qucs.contains(devices) && qucs.contains(others)) << qucs.toStdString();
    EXPECT_TRUE(errorreport::getLastReport().contains("has no text for. (Line1,SW1,gain)"));
    // Some values are worked out: 2 kOhm becomes 2k, and 10 points from 0 to 1 ms give the step
    // (1m-0)/10. What SPICE can't carry out, such as the sweep and gain, is written as a comment.
    for (const char* lines :
         {"XX1 in out load Rx=2k\r\nR1 in out {Ry}\r\n", "\n.param Ry={2*Rk}\n* gain={dB(out.v)}", "\nV1 in 0 DC 5\r\n",
          "\n.tran {(1m-0)/10} 1m 0\r\n*sweep SW1\n.param Rk=5\r\n.subckt load a b Rx=1k\r\n.model d1 D(IS=1f ",
          "\nR1 a 0 {Rz}\r\nD1 a b d1 AREA=1.0 TEMP=26.85\r\n\n.param Rz={Rx/2}\r\n.ends load\r\n"})
        EXPECT_TRUE(spice.contains(lines)) << lines << "\nis not in\n" << spice.toStdString();
}

TEST_F(netlistTool, namesThatDifferInTheirCaseStayApartInSpice) {
    e.drawing->currentCell->cellName = "TOP";
    // Qucs tells A from a, SPICE does not. One name of such a pair therefore gets an underscore
    // wherever it is used, in calls as well as definitions.
    tool.loadNetlist(write(
        "a.net",
        "Sub:X1 A Type=\"Amp\"\nSub:x1 a Type=\"amp\"\nR:R1 A a R=\"1k\"\nR:r1 A gnd R=\"2k\"\nR:1 a gnd R=\"3k\"\n"
        ".Def:Amp p\nR:R1 p gnd R=\"1k\"\n.Def:End\n.Def:amp p P\nR:R1 p P R=\"3k\"\n.Def:End\n"));
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
    const QByteArray text = read("out.cir");
    // r1 can't be R1 because the device named 1 becomes that, so it is R1_. Device x1 gives one
    // node for the two ports of amp, and nc fills the other.
    for (const char* lines :
         {"XX1 A Amp_\r\nXx1_ a_ nc amp\r\nRR1 A a_ 1k\r\nR1_ A 0 2k\r\nR1 a_ 0 3k\r\n",
          ".subckt Amp_ p\r\nR1 p 0 1k\r\n.ends Amp_", ".subckt amp p P_\r\nR1 p P_ 3k\r\n.ends amp"})
        EXPECT_TRUE(text.contains(lines)) << lines << "\nis not in\n" << text.toStdString();
}

// A cell of the layout keeps its name beside what components call so.
TEST_F(netlistTool, differentSubCircuitsOfALayoutHaveDifferentNames) {
    netList top{.cellname = "top", .origin = netList::extracted},
        cell{.cellname = "gate", .origin = netList::extracted};
    cell.addExternalNode("a", 1);
    // The list is moved into the tool, so the local variable must not be used for it afterwards.
    tool.netlists.set(std::move(cell));
    top.addNode("in", 1);
    top.devices.append({.devicename = "1", .cellname = "gate", .connections = {{"a", 1}}});
    for (const char* name : {"2", "3"}) {
        component* c = components::addComponent(name, components::internalLibrary);
        // Both components define a subcircuit called gate, but %1 makes the resistor 2 in one and
        // 3 in the other. Merging them by name would give one device the wrong value.
        c->readComponent(QString("<Netlist spice>\nX$devicename $node(b) gate\n</Netlist>\n<Model spice>\n"
                                 ".subckt gate b\nR1 b 0 %1\n.ends\n</Model>")
                             .arg(name));
        top.devices.append({.devicename = name, .connections = {{"b", 1}}, .libcomponent = c});
    }
    tool.saveNetlist(tool.netlists.set(std::move(top)), folder.filePath("out.cir"), "spice");
    const QByteArray text = read("out.cir");
    // The layout's gate keeps its name, and the other two get numbers in the calls as well as in
    // the definitions.
    for (const char* lines : {"X1 in gate\r\nX2 in gate_1\r\nX3 in gate_2\r\n", ".subckt gate a\r\n",
                              ".subckt gate_1 b\nR1 b 0 2\n", ".subckt gate_2 b\nR1 b 0 3\n"})
        EXPECT_TRUE(text.contains(lines)) << lines << "\nis not in\n" << text.toStdString();
}

// Qucs has its own order of pins, and no models beside the devices.
TEST_F(netlistTool, elementsOfSpiceAreDevicesOfQucs) {
    e.drawing->currentCell->cellName = "TOP";
    // Covers values with and without a name and unit. 2MEG has to become 2M, as a plain M means
    // milli in SPICE.
    tool.loadNetlist(
        write("a.cir",
              "*\nR1 in out 1k\nR2 in out r=2MEG\nC1 out 0 10uF\nV1 in 0 DC 5\nI1 0 in dc=1\nE1 e 0 in out 10\n"
              "M1 out in 0 0 nch W=1u\nX1 in cell r=3k\n.model nch nmos\n.subckt cell a r=1k\nR1 a 0 {r}\n.ends\n"));
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.net"), "qucs");
    const QByteArray text = read("out.net");
    // The pins change places: E1 has e 0 in out in SPICE and in e gnd out in Qucs, and the current
    // source is turned round. The X of X1 goes, since Sub already tells the kind.
    EXPECT_TRUE(text.contains("\r\nR:R1 in out R=\"1k\"\r\nR:R2 in out R=\"2M\"\r\nC:C1 out gnd C=\"10u\"\r\n"
                              "Vdc:V1 in gnd U=\"5\"\r\nIdc:I1 in gnd I=\"1\"\r\nVCVS:E1 in e gnd out G=\"10\"\r\n"
                              "M:M1 out in gnd gnd Value=\"nch W=1u\"\r\nSub:1 in Type=\"cell\" r=\"3k\"\r\n") &&
                text.contains("\r\n.Def:cell a r=\"1k\"\r\nR:R1 a gnd R=\"r\"\r\n.Def:End\r\n"))
        << text.toStdString();
    EXPECT_TRUE(errorreport::getLastReport().contains("has no text for. (.model,M1)"));
    // Reading the result back must restore the X before the name and the plain resistor value.
    tool.loadNetlist(folder.filePath("out.net"));
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(read("out.cir").contains("\r\nR1 in out 1k\r\n") && read("out.cir").contains("\r\nX1 in cell "));
}

TEST_F(netlistTool, macrosReadAndNameNetlists) {
    e.drawing->currentCell->cellName = "TOP";
    const QString load = "razive->netlistTool->netlistLoad(\"" + write("chain.cir", deck) + "\");\n";
    // Device 1 is x2. The list has three devices and x2 has two pins, so 3*10+2 gives 32, while 50
    // would mean that pin y is not at net out.
    EXPECT_EQ(run(load + "netList *n; n=razive->netlistTool->getLoadedNetList(\"TOP\");\n"
                         "netListDevice *d; d=n->getDevice(1);\n"
                         "d->devicename=\"u2\";\n"
                         "if (d->getNode(\"y\")!=n->getNode(\"out\")) return 50;\n"
                         "return n->devicesCount()*10+d->connectionsCount();"),
              "32");
    // The macro wrote the name through its pointer, and the lookup by name has to know of it.
    EXPECT_EQ(tool.getLoadedNetList("TOP")->getDeviceNum("u2"), 1);
    // The macro must have released the netlist mutex when it ended. The lock taken for this check
    // is given back at once.
    EXPECT_TRUE(tool.netMutexTryLock());
    tool.netMutexUnlock();
    // The load replaces the list that d points into. The macro has to stop with a report instead
    // of reading a device that is gone.
    const QString gone = run("netListDevice *d; d=razive->netlistTool->getLoadedNetList(\"TOP\")->getDevice(0);\n" +
                             load + "return d->connectionsCount();");
    EXPECT_TRUE(gone.contains("NULL pointer")) << gone.toStdString();
}

TEST_F(netlistTool, anUnknownFormatLeavesTheFileAlone) {
    tool.loadNetlist(write("chain.cir", deck));
    // The return value 7 shows that the macro goes on after the unknown format, and the file must
    // not have been opened for writing by then.
    EXPECT_TRUE(run("netListModule *t; t=razive->netlistTool;\nt->saveNetlist(t->getLoadedNetList(\"noname\"),\"" +
                    write("good.cir", "good") + "\",\"spise\");\nreturn 7;") == "7");
    EXPECT_EQ(read("good.cir"), "good");
    EXPECT_TRUE(errorreport::getLastReport().contains("unknown netlist format spise"));
}

TEST_F(netlistTool, saysThatConnectionsFillTheMemory) {
    layers::technologyLayerRemoveAll();
    layers::technologyLayerAdd(1, 2);
    cell* const pad = e.drawing->addCell("pad");
    pad->addBox(0, 0, 10, 10, 1);
    // The array stands for 20000*20000, so 400 million, copies of a box 10 wide at a pitch of 10,
    // so neighbours touch. It is small in the layout, but huge once its connections are built.
    e.drawing->currentCell->addCellrefArray(pad, pointArray{{0, 0}, {10, 0}, {0, 10}}, 20000, 20000);
    tool.buildConnect();
    // The result comes later, through the window's status bar, so the test handles events until
    // the message is there.
    serveUntil([&] {
        return e.window->statusBar()->currentMessage() ==
               "Error: The connections could not be built. The memory is full.";
    });
    EXPECT_TRUE(tool.netlists.all().empty());
    // The technology layers are shared by the whole program and would otherwise reach later tests.
    layers::technologyLayerRemoveAll();
}
