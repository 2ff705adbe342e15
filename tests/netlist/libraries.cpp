/*
 * Tests how the devices of a loaded netlist get their cells from library rules, packages,
 * components, macros and catalogues, and how such netlists are written again. A typical test
 * writes small files into a folder, loads a netlist with one library in use and compares a short
 * text about the devices, then often saves the netlist or places its cells. The libraries, the
 * components and the open design are shared by the steps of a test, so what one step leaves behind
 * is what the next one finds. An import runs with the change lock of the drawing held.
 */
#include "netlist/netlistTool.h"

#include "components/component.h"
#include "components/components.h"
#include "database/element.h"
#include "netlist/placing/deviceCells.h"
#include "setup/netLibrary.h"

namespace {

struct importLibraries : netlistTool {
    // The list of libraries does not belong to the fixture object, so a library left in it would
    // also serve the next test.
    ~importLibraries() override { netLibrary::removeAll(); }

    void import(const QString& file) {
        e.drawing->mutexChangeLock();  // or the canvas paints what is being imported
        tool.loadNetlist(file);
        e.drawing->mutexChangeUnlock();
    }
    // Loads a netlist with one library in use; each device with its state and type, and each cell with its texts.
    QString load(const QByteArray& rules, const QByteArray& netlist) {
        // Empties the list first, so that a second load in the same test works with the new rules
        // alone.
        netLibrary::removeAll();
        netLibrary::add(write("lib.mwk", rules));
        // top() asks for the netlist by this name, so the current cell has to bear it before the
        // import.
        e.drawing->currentCell->cellName = "TOP";
        import(write("board.cir", netlist));
        // "1 3 resistor" stands for device 1 (X1 without its X) with status 3 and the cell
        // resistor. In the expected texts below, 3 goes with devices that got a cell and 1 with
        // those that did not.
        QStringList shown;
        for (const netListDevice& device : top()->devices)
            shown += device.devicename + ' ' + QString::number(device.status) + ' ' + device.cellname;
        return shown.join('|');
    }
    // Looked up at each call instead of being kept, since a further load or a macro can replace
    // the netlist.
    netList* top() { return tool.getLoadedNetList("TOP"); }
    // The names are sorted, so the order of the elements does not matter, and duplicates stay
    // visible. "no cell" keeps a missing cell apart from one without texts.
    QStringList texts(const QString& name) {
        QStringList found;
        cell* c = e.drawing->findCell(name);
        if (!c) return {"no cell"};
        for (element* t : c->elements()) found += t->getName();
        found.sort();
        return found;
    }
    // A layout file with one package: its name, its type and two pins.
    void writePackage() {
        // The cell is deleted once it is saved, so that afterwards the package can come only from
        // the file. The function returns nothing because ASSERT_TRUE can only be used in a void
        // function.
        cell* package = e.drawing->addCell("so2");
        for (const char* text : {"devicename", "type", "1", "2"}) package->addText(1, {0, 0}, text);
        ASSERT_TRUE(e.drawing->saveFile(folder.filePath("packages.gds")));
        e.drawing->deleteCell(package);
    }
};

}  // namespace

TEST_F(importLibraries, rulesFindMakeAndIgnoreCells) {
    e.drawing->addCell("pad");
    // The line inside the component block is no rule, so res becomes resistor and not never. The
    // dot names no file, and the cell is made. The cell pad is in the design already, so none.gds
    // need not exist for it, while missing is not found.
    EXPECT_EQ(load("[cell]\n<Component x>\nres . never\n</Component>\n"
                   "res . resistor a b\npin none.gds pad\nnone none.gds missing\n[ignore]\nprobe x\n[oa]\nfar lib cell "
                   "view a\n",
                   "X1 n1 n2 RES\nX2 n1 pin\nX3 n1 probe\nX4 n1 none\nX5 n1 other\nX6 n1 far\n"),
              "1 3 resistor|2 3 pad|4 1 none|5 1 other|6 1 far");
    EXPECT_EQ(cells(), QStringList({"TOP", "pad", "resistor"}));
    EXPECT_EQ(top()->getDevice(0)->getConnectionNames(), QStringList({"a", "b"}));
    // X3 is ignored and leaves no device, so index 4 is X6. It got no cell, and its one connection
    // keeps an empty name although the rule names a pin.
    EXPECT_EQ(top()->getDevice(4)->getConnectionNames(), QStringList(""));
    EXPECT_TRUE(errorreport::getLastReport().contains("Library file does not contain cell"));
}

// Pins called by each other's number: every text changes once. The package file is read once, and what the design had
// under its name before stays.
TEST_F(importLibraries, packagesTakeTheNamesOfTheDevice) {
    writePackage();
    cell* own = e.drawing->addCell("so2");
    own->addText(1, {0, 0}, "type");
    // The pins come in pairs, device pin before package text: pin 2 is at text 1 and pin 1 at text
    // 2. Replacing one after the other would turn both texts into the same number.
    EXPECT_EQ(load("[parts]\nCHIP packages.gds so2 2 1 1 2\n", "X1 n1 n2 CHIP\nX2 n1 n2 CHIP\n"),
              "1 3 CHIP-1|2 3 CHIP-2");
    // For device 1, devicename becomes 1 and type becomes CHIP, and the swapped pins are again 1
    // and 2, hence 1 twice. For device 2 it is the 2 that comes twice.
    EXPECT_EQ(texts("CHIP-1"), QStringList({"1", "1", "2", "CHIP"}));
    EXPECT_EQ(texts("CHIP-2"), QStringList({"1", "2", "2", "CHIP"}));
    EXPECT_EQ(e.drawing->currentCell->cellName, "TOP");
}

// What a library could not bring comes with the next netlist, also where it is placed by now.
TEST_F(importLibraries, missingCellsAreAskedForAgain) {
    writePackage();
    const QString file = folder.filePath("packages.gds");
    // Hides the package, so that the first read cannot get it.
    ASSERT_TRUE(QFile::rename(file, file + "away"));
    const auto read = [this] {
        return load("[cell]\nso2 packages.gds so2\n",
                    ".subckt so2 y a\n.ends\n.subckt own y a\n.ends\nX1 n1 n2 so2\nX2 n1 n2 own\n");
    };
    // Both reads give the same text, because so2 and own have a cell with or without the file.
    // Only the four texts of the package show below that the second read brought it.
    EXPECT_EQ(read(), "1 3 so2|2 3 own");
    cell* const own = e.drawing->findCell("own");
    // With so2 placed, the second read also has to lead this reference to the cell that then bears
    // the name.
    e.drawing->currentCell->addCellref(e.drawing->findCell("so2"), {0, 0});
    ASSERT_TRUE(QFile::rename(file + "away", file));
    EXPECT_EQ(read(), "1 3 so2|2 3 own");
    EXPECT_EQ(texts("so2").size(), 4);
    EXPECT_EQ(e.drawing->currentCell->firstElement->thisElement->depend(), e.drawing->findCell("so2"));
    // No rule names own, so it has to remain the very same cell and not just one of the same name.
    EXPECT_EQ(e.drawing->findCell("own"), own);
    EXPECT_EQ(cells().count("so2"), 1);
}

// A cell of its own changes nothing in what a device calls.
TEST_F(importLibraries, savedNetlistsDefineWhatDevicesWithCellsCall) {
    writePackage();
    // A [parts] rule gives each device a cell of its own, here CHIP-1, while a [cell] rule uses
    // so2 itself. The saved call and definition have to be the same for both.
    for (const auto& [rules, found] : {std::pair("[parts]\nCHIP packages.gds so2 y 1 a 2\n", "1 3 CHIP-1"),
                                       std::pair("[cell]\nCHIP packages.gds so2 p q\n", "1 3 so2")}) {
        EXPECT_EQ(load(rules, ".subckt CHIP y a\nR1 a y 1k\n.ends\nX1 n1 n2 CHIP\n"), found);
        tool.saveNetlist(top(), folder.filePath("out.cir"), "spice");
        const QByteArray text = read("out.cir");
        EXPECT_TRUE(text.contains("X1 n1 n2 CHIP\r\n") && text.contains(".subckt CHIP y a\r\nR1 a y 1k\r\n"))
            << text.toStdString();
        // The second round must not find the cell CHIP of the first one.
        e.drawing->deleteCell(e.drawing->findCell("CHIP"));
    }
    EXPECT_EQ(tool.getLoadedNetList("CHIP-1")->devicesCount(), 1);  // the netlist of the new cell
}

// What an included file defines has its ports in its own order. A script may choose another cell.
TEST_F(importLibraries, callsOfWhatIsDefinedElsewhereStayAsTheyWere) {
    const QString library =
        write("gates.mwk", "<Component nor2>\n</Component>\n<Component buf>\n<Razive>\n[cell]\n* . b i o\n</Razive>\n");
    components::addLib(library);
    // The lines end as saveNetlist writes them, so the whole block can be compared in one go.
    const QByteArray lines = "X1 out in inv w=2u\r\nX2 a b buf\r\nX3 a b c nor2_x2\r\nR1 in 0 1k\r\n";
    // The rule gives the connections of inv the names y and a, but the included file may order its
    // ports differently. The nets therefore have to be written in the order in which they were
    // read.
    load("[cell]\ninv . invcell y a\nR . resistor p n\n", ".include gates.lib\n" + lines);
    tool.saveNetlist(top(), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(read("out.cir").contains(lines)) << read("out.cir").toStdString();
    // Only the name in the call may change; the nets and w=2u stay.
    top()->getDevice(0)->cellname = "other";
    tool.saveNetlist(top(), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(read("out.cir").contains("X1 out in other w=2u\r\n")) << read("out.cir").toStdString();
    // Components outlast the test just as libraries do, so they are taken out again.
    components::removeLib(library);
}

// A component has its pins in another order than the file that the netlist may include for it.
TEST_F(importLibraries, componentsWriteCallsWithTheValuesOfTheFile) {
    const QString library = write("gates.mwk",
                                  "<Component inv>\n<Parameter>\n<string w 1u>\n</Parameter>\n"
                                  "<Razive>\n[cell]\n* . invcell y a\n</Razive>\n"
                                  "<Netlist spice>\nX$devicename $node(a) $node(y) inv w=$w\n</Netlist>\n"
                                  "<Model spice>\n.subckt inv a y w=1u\n.ends\n</Model>\n</Component>\n");
    components::addLib(library);
    e.drawing->addCell("invcell")->addBox(0, 0, 10, 10, 1);
    const QByteArray calls = "X1 out in inv W=3u\r\nX2 in out inv\r\n";
    load("", calls);
    tool.saveNetlist(top(), folder.filePath("out.cir"), "spice");
    // The rule reads the nets as y a, so X1 has y=out and a=in, and the component writes a before
    // y: "in out". W=3u sets w regardless of case, and X2 without a value gets the default 1u.
    EXPECT_TRUE(read("out.cir").contains("X1 in out inv w=3u\r\nX2 out in inv w=1u\r\n"))
        << read("out.cir").toStdString();
    // Two calls share one definition of the model.
    EXPECT_EQ(read("out.cir").count(".subckt"), 1);
    // autoPlace works on the current netlist, so that has to be set first. The value 3u must then
    // survive the way through the placed cells and back.
    tool.netlists.current = top();
    tool.autoPlace(false, true, 1, 0);
    tool.saveNetlist(tool.getExtractedNetList("TOP"), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(read("out.cir").contains(" inv w=3u\r\n")) << read("out.cir").toStdString();

    // The file includes itself under two spellings, so reading has to notice the loop and end. It
    // also leads to inv.lib, whose ports are y a, unlike those of the component's model.
    write("all.inc", ".include all.inc\n.include ./all.inc\n.lib 'inv.lib' typical\n");
    write("inv.lib", "* gates\n.SUBCKT INV y a w=1u\n.ends\n");
    load("", ".include all.inc\n" + calls);
    tool.saveNetlist(top(), folder.filePath("out.cir"), "spice");
    // As the included file defines inv, the calls stay as they were, even the capital W, and no
    // model is added.
    EXPECT_TRUE(read("out.cir").contains(calls)) << read("out.cir").toStdString();
    EXPECT_FALSE(read("out.cir").contains(".subckt"));
    components::removeLib(library);
}

// Placed cells know how strong they are, but neither a netlist nor a layout defines sub-circuits with such a parameter.
TEST_F(importLibraries, strengthsAreNoParametersOfCalls) {
    const QString library =
        write("buffers.mwk", "<Component buf>\n<Razive>\n[cell]\n* . bufcell i o\n</Razive>\n</Component>\n");
    components::addLib(library);
    e.drawing->addCell("bufcell")->addBox(0, 0, 10, 10, 1);
    // No component is called buf_x2: the name is taken as buf with strength 2, which leads to
    // bufcell.
    EXPECT_EQ(load("", ".subckt buf_x2 i o\nR1 i o 1k\n.ends\nX1 n1 n2 buf_x2\n"), "1 3 bufcell");
    tool.saveNetlist(top(), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(read("out.cir").contains("X1 n1 n2 buf_x2\r\n")) << read("out.cir").toStdString();

    tool.netlists.current = top();
    tool.autoPlace(false, true, 1, 0);
    const QList<componentParameter> known = e.drawing->currentCell->firstElement->thisElement->getParameter();
    // Ends the test unless there is exactly one parameter, since known[0] is read next.
    ASSERT_EQ(known.size(), 1);
    EXPECT_EQ(known[0].name + '=' + known[0].getValue(), "output=X2");
    // Taken out after placing, so that the extracted netlist has to call the bare cell. The
    // strength must not show up there as a parameter.
    components::removeLib(library);
    tool.saveNetlist(tool.getExtractedNetList("TOP"), folder.filePath("out.cir"), "spice");
    EXPECT_TRUE(read("out.cir").contains("X1 bufcell\r\n")) << read("out.cir").toStdString();
}

TEST_F(importLibraries, macrosBuildCellsButNotForReceivedFiles) {
    // The name of the new cell shows what the macro was given: NETLIST_PIN1_NAME is replaced by
    // the first pin of the rule and iPar reads a parameter of the device. Pin p with W=7 gives
    // made_p7, pin d with W=7um gives made_d7um.
    write("make.razive",
          "#!/usr/bin/razive\nint main(){\nrazive->drawing->newCell();\n"
          "razive->drawing->currentCell->cellName=\"made_NETLIST_PIN1_NAME\"+iPar(\"W\");\n}\n");
    const char rules[] = "[macro]\nspiral make.razive p\n", netlist[] = "X1 n1 spiral W=7\n";
    e.drawing->setView(0.002, 5000, 7000);
    EXPECT_EQ(load(rules, netlist), "1 3 made_p7");
    EXPECT_EQ(load("[macro]\nnch make.razive d g s b\n", "M1 d g s b nch L=1u W=7um\n"), "M1 3 made_d7um");
    const QPoint centre = e.drawing->getVisibleRect().center();
    EXPECT_TRUE(QRect(4500, 6500, 1000, 1000).contains(centre)) << "the user's view of his cell stays";
    // A macro that fails has to be named in the report.
    write("make.razive", "#!/usr/bin/razive\nint main(){\nnothing();\n}\n");
    load(rules, netlist);
    EXPECT_TRUE(errorreport::getLastReport().contains("make.razive")) << errorreport::getLastReport().toStdString();
    netLibrary::removeAll();
    // load() would add the library without the mark for received files, so this adds and imports
    // by hand what the last load() wrote. The macro does not run, and the device keeps its call,
    // "spiral W=7".
    netLibrary::add(folder.filePath("lib.mwk"), true);
    import(folder.filePath("board.cir"));
    EXPECT_EQ(top()->getDevice(0)->cellname, "spiral W=7");
    // Nor when a macro of the user brings them back.
    errorreport report;
    // The library is still in use when the macro adds it again, so a single name also shows that
    // it is not listed twice.
    EXPECT_TRUE(macro(e.window, nullptr).executeSingle("{" + netLibrary::saveMacro() + "}", &report));
    EXPECT_EQ(netLibrary::names(), QStringList(folder.filePath("lib.mwk")));
    EXPECT_TRUE(netLibrary::inUse()[0].received);
}

// The design that is to take the cell stays open.
TEST_F(importLibraries, aBundleIsNoLibrary) {
    e.drawing->addCell("chip")->addBox(0, 0, 10, 10, 1);
    ASSERT_TRUE(e.drawing->saveFile(folder.filePath("x.bundle.razive")));
    // Closing takes chip away, so that only the bundle has it. The design with mine must then
    // survive the load, and spiral stays without a cell.
    e.window->closeDesign();
    e.drawing->addCell("mine");
    EXPECT_EQ(load("[cell]\nspiral x.bundle.razive chip\n", "X1 n1 spiral\n"), "1 1 spiral");
    EXPECT_TRUE(e.drawing->findCell("mine"));
}

// The rules of a block that came with a schematic place cells of layouts. Layouts that are macros stay closed, also
// when the block has been deleted.
TEST_F(importLibraries, componentsWithoutALibraryRunNoMacros) {
    write("x.dump.razive",
          "#!/usr/bin/razive\nint main(){\nrazive->drawing->addCell()->thisCell->cellName=\"made\";\n}\n");
    e.drawing->addCell("drawn")->addBox(0, 0, 10, 10, 1);
    ASSERT_TRUE(e.drawing->saveFile(folder.filePath("x.gds")));
    component* const block = components::addComponent("block", components::internalLibrary);
    e.drawing->mutexChangeLock();  // as in import()
    // Two libraries with three rules make six cases, and only the two with x.gds may be resolved.
    for (const QString& library : {components::internalLibrary, components::deletedLibrary})
        for (const char* rule :
             {"[macro]\n* %1/x.dump.razive", "[cell]\n* %1/x.dump.razive made", "[cell]\n* %1/x.gds drawn"}) {
            // A cell left from the round before could satisfy the rule or be mistaken for a new
            // one.
            e.window->closeDesign();
            block->setLibrary(library);
            block->razive = QString(rule).arg(folder.path());
            netListDevice device{.devicename = "X1"};
            errorreport report;
            const int result = deviceCells(tool, report).apply(block, &device);
            // Compares two truth values: resolved for the rule with drawn, and not resolved for
            // the other two.
            EXPECT_EQ(result == deviceCells::resolved, QString(rule).contains("drawn")) << rule;
            EXPECT_FALSE(e.drawing->findCell("made")) << rule;
        }
    e.drawing->mutexChangeUnlock();
}

// The catalogue lists three cells. inv_x1 has a file next to it and is called, buf_x1 is called
// but has no file, and na2_x1 is not called and must not turn up among the cells.
TEST_F(importLibraries, aCatalogueBringsTheCellsThatAreNeeded) {
    e.drawing->currentCell->cellName = "inv_x1";
    ASSERT_TRUE(e.drawing->saveFile(folder.filePath("inv_x1.gds")));
    // Renamed back after saving, so that inv_x1 exists only in the file and top() finds the
    // netlist.
    e.drawing->currentCell->cellName = "TOP";
    netLibrary::add(write("CATAL", "inv_x1 C\nbuf_x1 C\nna2_x1 C\n"));
    import(write("a.cir", "X1 a b inv_x1\nX2 a b buf_x1\n"));
    EXPECT_EQ(cells(), QStringList({"TOP", "inv_x1"}));
    EXPECT_EQ(top()->getDevice(0)->status, netListDevice::found);
    EXPECT_EQ(top()->getDevice(1)->status, netListDevice::notFound);
}

// A macro of a library may load the netlist anew, or another one in its place.
TEST_F(importLibraries, macrosMayReplaceTheNetlistThatTheyAreRunFor) {
    write("again.cir", "R1 a b 1\n");
    write("make.razive", "#!/usr/bin/razive\nint main(){\nrazive->netlistTool->netlistLoad(\"" +
                             folder.filePath("again.cir").toUtf8() + "\");\n}\n");
    // The macro runs during the import for X1 and loads again.cir, so X1 and X2 are gone when
    // load() lists the devices. R1 remains, without a cell, and no second netlist is kept.
    EXPECT_EQ(load("[macro]\nspiral make.razive p\n", "X1 n1 spiral\nX2 n1 spiral\n"), "R1 1 R 1");
    EXPECT_EQ(tool.netlists.all().size(), 1u);
}

// The offered nmos fits X1 and X3, as case does not count, but not the pmos X2.
TEST_F(importLibraries, oneDeviceIsOfferedToAllThatCanUseIt) {
    load("", "X1 a b NMOS w=1u\nX2 a b pmos\nX3 a b NMOS\n");
    netListDevice offered{.devicename = "nmos", .cellname = "transistor"};
    for (const char* pin : {"D", "G", "S"}) offered.addConnection(QString(pin));
    errorreport report;
    tool.netlists.current = top();
    EXPECT_TRUE(tool.needDevice(offered, &report));
    EXPECT_EQ(top()->getDevice(0)->cellname, "transistor");
    // The device has two nets and the offer three pins, so the names are given in order, S is left
    // over and the report mentions the difference.
    EXPECT_EQ(top()->getDevice(0)->getConnectionNames(), QStringList({"D", "G"}));
    EXPECT_EQ(top()->getDevice(1)->status, netListDevice::notFound);
    EXPECT_TRUE(report.getReport().contains("Number of connections does not match"));
    // X1 and X3 have their cell by now, so no device needs the same offer again.
    EXPECT_FALSE(tool.needDevice(offered, &report));
}
