/*
 * Draws small circuits as text, turns them into nets and netlist files, and compares the result
 * with expected names, counts or voltages. A drawing goes into a sheet, rebuildNetList fills the
 * sheet's nodes and devices, and generateNetList writes the design's current sheet with the blocks
 * it uses as SPICE or Qucs text. A sheet becomes a block through useAsComponent, and its
 * subComponent is then placed on the next sheet, so designs are built from the innermost block
 * outwards. The component library and the netlist formats are shared by all tests, so parts get
 * names of their own and changed formats are put back at the end. Electrical checks run only where
 * canSimulate finds a simulator; the text is checked without one.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/libraryFile.h"
#include "netlist/files/netListTemplate.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"
#include "setup/setup.h"
#include "simulation.h"

#include <QRegularExpression>
#include <QTemporaryDir>

// gtest makes a new fixture for each test, so the settings are loaded before each test body. The
// alias below gives the same fixture a second suite name, which sorts the tests of nets from those
// of whole files.
struct Nets : testing::Test {
    Nets() { setup::loadSettings(); }  // names of nets and templates
};
using Netlists = Nets;

// The nodes with their kinds, then the devices with the nodes at their pins.
static std::string nets(const QString& drawing) {
    // The nodes and devices exist only after rebuildNetList; reading alone draws the elements. The
    // lists are then written in the order in which the netlist has them, so expected strings
    // depend on that order as well as on the names.
    sheet s("top", drawing);
    s.rebuildNetList();
    QStringList nodes;
    // The kind of a node is the index of its mark, so the list must have as many entries as there
    // are kinds. A port gives "1:in!" and a global port "1:VDD*", while a net with just a label or
    // a made-up name has no mark.
    for (const netListNode& node : s.netlist.nodes)
        nodes += QString::number(node.number) + ':' + node.name + QStringList({"", "!", "-", "*"})[node.kind];
    // A device follows as its name and its pins with their nets, such as "U(a=q b=Node_2)". The
    // name of the net is asked from the netlist by its number, as a connection stores only that.
    for (const netListDevice& device : s.netlist.devices) {
        QStringList pins;
        for (const netListDeviceConnection& pin : device.connections)
            pins += pin.name + '=' + s.netlist.getNodeName(pin.node);
        nodes += device.devicename + '(' + pins.join(' ') + ')';
    }
    return nodes.join(' ').toStdString();
}

// The place is "x y" and the kind is "name library", both put in as they are. With "resistor
// devices", "0 32" and "R1" the first line is "<Component 0 32 0 0 0 0 resistor devices>", and the
// name follows as a parameter on a line of its own.
static QString device(const QString& kind, const QString& place, const QString& name) {
    return "<Component " + place + " 0 0 0 0 " + kind + ">\ndevicename=" + name + "\n</Component>\n";
}

// The newest element is the last line.
TEST_F(Nets, FromLinesAndNames) {
    EXPECT_EQ(nets(""), "");
    EXPECT_EQ(nets("<Wire 0 0 9 0>"), "1:Node_1");
    EXPECT_EQ(nets("<Wire 0 0 9 0><Wire 5 0 5 9>"), "1:Node_1 2:Node_2");                    // no common vertex
    // Wires that share end points form a chain and so one net; the fourth wire touches none of
    // them. Two entries of 8 characters and the blank between them make 17.
    EXPECT_EQ(nets("<Wire 1 0 2 0><Wire 2 0 3 0><Wire 3 0 4 0><Wire 9 9 8 8>").size(), 17);  // two nets
    // Ground joins without a wire: the pieces at 9 0 and at 50 50 never touch, yet both are node
    // 0.
    EXPECT_EQ(nets("<Wire 0 0 9 0><Ground 9 0><Ground 50 50><Wire 50 50 60 60>"), "0:Node_0");
    EXPECT_EQ(nets("<Port 5 5 in>"), "1:in!");
    // The label at 9 9 and the port at 5 5 are joined by their name alone, and the kind of the
    // port wins over that of the label.
    EXPECT_EQ(nets("<Port 5 5 VDD global><LabelWire 9 9 0 0 VDD>"), "1:VDD*");
    EXPECT_EQ(nets("<Wire 0 0 9 0><Wire 0 5 9 5><LabelWire 0 0 0 0 a><LabelWire 9 5 0 0 a>"), "1:a");
    // A port and a label on one wire disagree, and the net takes the name of the port.
    EXPECT_EQ(nets("<Wire 0 0 9 0><LabelWire 0 0 0 0 a><Port 9 0 out>"), "1:out!");
}

// Commas separate the names of a bus port, and "a[3:0]" is one name.
TEST_F(Nets, TellOfWiresThatNoPortOfTheirBusKnows) {
    const auto strange = [](const QString& drawing) {
        schematicDesign design;
        // The fixed part is a bus with a wire at its far end, 0 50, that is labelled a[2]. The
        // drawing appended to it decides whether something on that bus knows the name; if nothing
        // does, a[2] comes back as strange.
        design.currentSheet->read("<Bus 0 0 0 50><Wire 0 50 20 50><LabelWire 20 50 0 0 a[2]>" + drawing);
        design.currentSheet->rebuildNetList();
        return design.gapsOfNetlist(design.currentSheet, "spice").strange.join(' ').toStdString();
    };
    component* block = components::addComponent("memory", "-internal-");
    block->readComponent("<Symbol>\n<Busport 0 -32 a[3:0]>\n</Symbol>");
    // The range is not expanded: "a[3:0]" is compared as a whole, so it doesn't cover a[2]. In the
    // next line the commas make two names, one of which fits.
    EXPECT_EQ(strange("<Busport 0 0 a[3:0]>"), "a[2]");
    EXPECT_EQ(strange("<Busport 0 0 a[1],a[2]>"), "");
    EXPECT_EQ(strange("<Busport 0 0 a[1]><Busport 0 50 a[2]>"), "");
    // The bus port of the symbol is at 0 -32, so a device at 0 32 brings it to 0 0, the free end
    // of the bus. A pin of a device is judged like a port of the sheet.
    EXPECT_EQ(strange(device("memory -internal-", "0 32", "M1")), "a[2]");
    // A second wire with the same label at the other end gives the name a use: the bus joins both
    // wires, whatever a port on it lists.
    const QString other = "<Wire 0 0 20 0><LabelWire 20 0 0 0 a[2]>";
    EXPECT_EQ(strange(other + "<Busport 99 0 b>"), "") << "they are joined";
    EXPECT_EQ(strange(other + "<Busport 0 0 x,y>"), "") << "by the bus";
    // This label has the name too but lies off the bus. It doesn't help a lone member until a bus
    // port lists a[2] and makes both one net.
    const QString beside = "<LabelWire 90 90 0 0 a[2]>";
    EXPECT_EQ(strange(other + beside), "a[2]") << "another net";
    EXPECT_EQ(strange(beside + "<Busport 0 0 a[2]>"), "") << "the same one";
}

TEST_F(Nets, PortsAndLabelsOfOneNetGetOneName) {
    // Two wires with two names each: the first has the labels old and new, the second the label x
    // and a port y. Rebuilding the netlist writes the winning name back into the labels.
    sheet s(
        "",
        "<Wire 0 0 9 0><LabelWire 0 0 0 0 old><LabelWire 9 0 0 0 new><Wire 0 9 9 9><LabelWire 0 9 0 0 x><Port 9 9 y>");
    s.rebuildNetList();
    QStringList names;
    for (const sElement* e : s.elements())
        if (e->isWireLabel()) names += e->getParameter("name");
    // elements() begins with the newest, so the first entry is the former x, which now has the
    // name of the port. Then come the two labels of the other wire, both with the name of the
    // newer one.
    EXPECT_EQ(names, QStringList({"y", "new", "new"}));
    EXPECT_EQ(s.getNodeName({0, 9}), "y");
}

TEST_F(Nets, MembersOfBuses) {
    component* pins = components::addComponent("buspins", "-internal-");
    pins->readComponent("<Symbol>\n<Busport 0 0 D0,D1>\n</Symbol>");
    // The bus ends at 0 0, where the device or the port sits, and at 0 50, where the wire labelled
    // D0 starts. Only D0 has a wire; D1 and D9 are names that only the port lists.
    const QString bus = "<Bus 0 0 0 50>", wire = "<Wire 0 50 20 50><LabelWire 20 50 0 0 D0>";
    const QString user = device("buspins -internal-", "0 0", "U");
    // A label on a wire at a bus gets the bus as a prefix, bus1::D0, so that equal names at
    // different buses stay different. D1 has no wire but is a pin of U, so it still needs a net of
    // its own.
    EXPECT_EQ(nets(bus + wire + user), "1:bus1::D0 2:Node_2 U(D0=bus1::D0 D1=Node_2)");
    // A bus port of the sheet takes the prefix away, as the name must be known outside. The blank
    // after the comma doesn't belong to the name, and D9 gives no node, as nothing is connected to
    // it.
    EXPECT_EQ(nets(bus + wire + "<Busport 0 0 D0, D9>"), "1:D0!");
    // A port elsewhere has the name too: one net, which the bus still leads to.
    EXPECT_EQ(nets("<Port 90 90 D0>" + bus + wire + user), "1:D0! 3:Node_3 U(D0=D0 D1=Node_3)");
    // Ground stays ground where it is a member.
    EXPECT_EQ(nets(bus + wire + "<Wire 0 0 -9 0><LabelWire -9 0 0 0 D0><Ground 20 50>"), "0:bus1::D0");
}

// A comparison with the layout goes by nets, as the text of a netlist does by names.
TEST_F(Nets, WhatABusPortListsIsOneNetWithItsNameElsewhere) {
    // The name b1 stands at three places: alone at 90 90, on a wire at the bus at x = 70, and on
    // one at the bus at x = 0. The bus drawn last is bus1.
    const QString wires =
        "<LabelWire 90 90 0 0 b1><Bus 70 0 70 50><Wire 70 0 99 0><LabelWire 99 0 0 0 b1>"
        "<Bus 0 0 0 50><Wire 0 50 20 50><LabelWire 20 50 0 0 b1>";
    EXPECT_EQ(nets(wires), "1:bus1::b1 2:bus2::b1 3:b1");
    // The port lists b1 on bus1, so this member and the single b1 become one net. The member of
    // bus2 stays apart until a port on that bus lists it too, as in the next line.
    EXPECT_EQ(nets(wires + "<Busport 0 0 b1,b0>"), "1:b1! 2:bus2::b1");
    EXPECT_EQ(nets(wires + "<Busport 0 0 b1,b0><Busport 70 0 b1>"), "1:b1!");
    // Ground on either side stops the joining. Here the member is node 0 and the single b1 stays
    // node 2; in the next line it is the other way round. Two nets of the same name are then
    // right.
    EXPECT_EQ(nets(wires + "<Busport 0 0 b1,b0><Ground 20 50>"), "0:b1! 1:bus2::b1 2:b1");
    EXPECT_EQ(nets(wires + "<Busport 0 0 b1,b0><Ground 90 90>"), "0:b1 1:b1! 2:bus2::b1");
}

TEST_F(Nets, PinsOfDevices) {
    component* part = components::addComponent("fourpins", "-internal-");
    part->readComponent("<Symbol>\n<Port 0 0 a>\n<Port 10 0 b>\n<Port 0 9 VDD global>\n</Symbol>");
    // Pins touch without a wire: U2 stands 10 to the right, so that its pin a lies on pin b of U1,
    // and its own b is at 20 0.
    const QString first = device("fourpins -internal-", "0 0", "U1"),
                  second = device("fourpins -internal-", "10 0", "U2");
    // The pins are listed from the last one in the symbol to the first. A global pin names its net
    // by itself, so VDD needs no label on the sheet.
    EXPECT_EQ(nets(first), "1:VDD 2:Node_2 3:Node_3 U1(VDD=VDD b=Node_2 a=Node_3)");
    EXPECT_EQ(nets(second + first + "<LabelWire 20 0 0 0 q>").find("a=Node_4 "), std::string::npos);
    const QString touching = QString::fromStdString(nets(first + second + "<Port 20 0 q>"));
    // The number of the shared net is left open. The pattern takes the net at pin a of U2 and asks
    // by \1 for the same one at pin b of U1.
    static const QRegularExpression shared("U2\\(VDD=VDD b=q a=(\\w+)\\) U1\\(VDD=VDD b=\\1 a=");
    EXPECT_TRUE(touching.contains(shared)) << touching.toStdString();

    component* twins = components::addComponent("twinpins", "-internal-");  // a block may have two ports "a"
    twins->readComponent("<Symbol>\n<Port 0 0 a>\n<Port 10 0 a>\n</Symbol>");
    // Pins of one name are one net through the block, so q reaches both from either side. A wire
    // at the other pin must join this net and not start a second one.
    for (const char* wires :
         {"<Port 0 0 q>", "<Port 10 0 q>", "<Port 0 0 q><Wire 10 0 10 50>", "<Port 10 0 q><Wire 0 0 0 50>"})
        EXPECT_EQ(nets(device("twinpins -internal-", "0 0", "U") + wires), "1:q! U(a=q a=q)");
    // Somebody may have called these wires by two names. They stay on the sheet.
    const QString named =
        device("twinpins -internal-", "0 0", "U") + "<Port 0 0 p><Port 10 0 q><LabelWire 90 90 0 0 q>";
    // Three places become one net: p and q are joined by the twin pins, and the label at 90 90 by
    // its name q. The first port gives the name to all.
    EXPECT_EQ(nets(named), "1:p! U(a=p a=p)");
    sheet s("top", named);
    s.rebuildNetList();
    QStringList names;
    for (const sElement* e : s.elements())
        if (!e->isDevice()) names += e->getParameter("name");
    // Here the names are not written back, unlike those of labels on one wire: the wires are
    // joined only inside the device, and the drawing would lose a name if it is taken away again.
    EXPECT_EQ(names, QStringList({"q", "q", "p"}));
}

// Names that nets have for want of one keep away from those that somebody gave.
TEST_F(Nets, NumberedNamesAreNobodyElses) {
    component* part = components::addComponent("twopins", "-internal-");
    // The global pin is called Node_2 on purpose, the name that the second net without a name
    // would otherwise get.
    part->readComponent("<Symbol>\n<Port 0 0 a>\n<Port 0 9 Node_2 global>\n</Symbol>");
    // A made-up name gives way by an underscore and the given one stays: the wire would be Node_1,
    // but a port has that name.
    EXPECT_EQ(nets("<Wire 0 0 9 0><Port 5 5 Node_1>"), "1:Node_1_ 2:Node_1!");
    EXPECT_EQ(nets("<Wire 0 0 9 0><Wire 0 5 9 5><LabelWire 0 0 0 0 Node_1>"), "1:Node_1_ 2:Node_1");
    // Names of global pins count as given, too. Pin a is on the first wire, whose net becomes
    // Node_2_, as Node_2 belongs to the pin.
    EXPECT_EQ(nets("<Wire 0 0 9 0><Wire 0 5 9 5>" + device("twopins -internal-", "0 0", "U")),
              "1:Node_1 2:Node_2_ 4:Node_2 U(Node_2=Node_2 a=Node_2_)");
    // Members of a bus follow the same rule behind their prefix: the wire without a label avoids
    // the Node_1 of its neighbour.
    EXPECT_EQ(nets("<Bus 0 0 0 50><Wire 0 0 9 0><Wire 0 50 9 50><LabelWire 9 0 0 0 Node_1>"),
              "1:bus1::Node_1_ 2:bus1::Node_1");
}

// Gives the output of the simulator, which has text such as "v(out) = 1.00000e+00". The tests look
// for the first digits only, so small rounding doesn't matter, but the exponent is mostly not
// compared either.
static QString operatingPoint(const QString& netlist, const QString& node) {
    return simulated(netlist, "op\nprint v(" + node + ')');
}

// A divider in a block, in a block, with blanks in names: ground is the same inside, a late change of the inner one
// counts, and the net "half_way" is another one than "half way".
TEST_F(Netlists, BlocksInBlocksSimulate) {
    schematicDesign design;
    sheet* divider = design.currentSheet;
    divider->sheetName = "voltage divider";
    // R1 lies between in and "half way", R2 between that and ground, and R3 between in and the
    // label "half_way", where nothing else hangs. "&sp;" writes a blank inside a name, because
    // blanks separate the fields of an element.
    divider->read("<Port 0 32 in>\n<Port 0 -32 half&sp;way>\n<Ground 0 -96>\n" +
                  device("resistor devices", "0 0", "R1") + device("resistor devices", "0 -64", "R2") +
                  device("resistor devices", "0 64", "R3") + "<LabelWire 0 96 0 0 half_way>\n");
    divider->rebuildNetList();
    divider->useAsComponent();
    // Each pin of the placed block gets a label with the name of its port. So nets of equal names
    // meet from sheet to sheet without any wires.
    const auto place = [](sheet* s, sheet* block) {
        auto* placed = static_cast<componentPlacement*>(s->addPlacement(block->subComponent, {0, 0}, {}));
        placed->devicename = "sub1";
        for (const sElement* pin : placed->getSymbol()->elements())
            if (pin->isPort()) s->addWireLabel(pin->getPoint())->addParameter("name", pin->getParameter("name"));
    };
    sheet* middle = design.addSheet()->thisSheet.get();
    middle->sheetName = "middle";
    middle->read("<Port 500 0 in>\n<Port 500 50 half&sp;way>\n");
    place(middle, divider);
    middle->rebuildNetList();
    middle->useAsComponent();
    sheet* top = design.addSheet()->thisSheet.get();
    top->sheetName = "top";
    top->read("<Ground 500 -32>\n<LabelWire 500 32 0 0 in>\n" + device("voltage_dc devices", "500 0", "V1"));
    place(top, middle);
    top->rebuildNetList();
    // 3000000000µ are 3 kOhm. The value changes after all three sheets have rebuilt their
    // netlists, so the file must take it from the device when it is written and not from what the
    // blocks stored before.
    divider->findDevicename("R2")->setParameter("R", "3000000000µ");
    // generateNetList starts at the current sheet, so the top one must be selected before.
    design.setSheet(top);

    const QString text = design.generateNetList("spice", "top.cir");
    EXPECT_TRUE(text.startsWith("*spice top.cir generated by the Maskwerk")) << text.toStdString();
    EXPECT_EQ(text.count(".subckt voltage_divider "), 1) << text.toStdString();
    EXPECT_TRUE(top->netlist.getNetlist("spice", "", "").contains(".subckt voltage_divider "))
        << "as the layout has it";
    // After a rebuild alone, ground without a name is Node_0, as in nets(). Once the file is
    // written, the top sheet calls it 0, while the block still has Node_0.
    EXPECT_EQ(top->netlist.getNodeName(0), "0");
    EXPECT_EQ(divider->netlist.getNodeName(0), "Node_0");
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    // 1 kOhm above 3 kOhm leaves three quarters of the source. If "half way" and "half_way" fell
    // together, R3 would lie beside R1, and 500 Ohm above 3 kOhm would give 0.857 of it.
    EXPECT_TRUE(operatingPoint(text, "half_way").contains("v(half_way) = 7.5000")) << text.toStdString();
}

// SPICE knows elements by their first letter, and some signs end its words.
TEST_F(Netlists, AnyNamesSimulate) {
    schematicDesign design;
    component* resistor = components::findComponent("resistor", "devices");
    // Places a part on the sheet that is current at the time of the call and connects its pins in
    // the order of getPorts(). "0" becomes a ground symbol, other names become labels. There may
    // be fewer nets than pins, but not more.
    const auto place = [&](component* c, const char* name, int x, const QStringList& nets) {
        sheet* s = design.currentSheet;
        s->addPlacement(c, {x, 0}, {})->addParameter("devicename", name);
        const pointArray pins = c->getSymbol()->getPorts();
        for (int i = 0; i < nets.size(); i++)
            if (nets[i] == u"0")
                s->addGround(pins[i] + QPoint(x, 0));
            else
                s->addWireLabel(pins[i] + QPoint(x, 0))->addParameter("name", nets[i]);
    };
    sheet* block = design.currentSheet;
    block->sheetName = "half (1,2)=";
    // The block is two resistors of 1 kOhm in series, from D(0) over D{0} to ground. The name
    // "load" doesn't begin with R; taken as it is, SPICE would read an inductor.
    place(resistor, "load", 0, {"D(0)", "D{0}"});
    place(resistor, "Rload", 500, {"D{0}", "0"});
    block->addPort(resistor->getSymbol()->getPorts()[0], "D(0)");
    block->addPort(resistor->getSymbol()->getPorts()[1], "D{0}");
    block->rebuildNetList();
    block->useAsComponent();
    design.setSheet(design.addSheet()->thisSheet.get());
    place(components::findComponent("supply", "devices"), "Supply", 0, {"a,b='c'"});
    place(resistor, "", 500, {"out", "D(0)"});
    place(resistor, "", 1000, {"out", "入力"});
    place(components::findComponent("ccvs", "devices"), "I-sense", 3000, {"入力", "0", "出力", "0"});
    place(components::findComponent("LED", "LTspice"), "LED1", 3500, {"out", "0"});
    place(components::findComponent("diode", "devices"), "D(1)", 1500, {"in(2)", "0"});
    place(resistor, "2", 2000, {"in(2)", "0"});
    QStringList nets;
    // The names are crossed: the inner D{0} goes to the outer D(0), and the inner D(0) to the
    // supply. If inner and outer nets were mixed up, the voltage below would be wrong.
    for (const sElement* pin : block->subComponent->getSymbol()->elements())
        if (pin->isPort()) nets += pin->getParameter("name") == u"D(0)" ? "a,b='c'" : "D(0)";
    place(block->subComponent, "U(1)", 2500, nets);
    design.currentSheet->rebuildNetList();
    // The block's lower 1 kOhm lies beside the 2 kOhm outside, which is 667 Ohm. Behind 1 kOhm at
    // 5 V this leaves 2 V at the outer D(0), and out is in the middle of the two outer resistors.
    const QString text = design.generateNetList("spice", "");
    EXPECT_TRUE(text.contains(" D(0) ") && text.contains(" in[2] ")) << text.toStdString();
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    // 5 V through 1 kOhm, to 1 kOhm beside twice as much, of which a half is left.
    EXPECT_TRUE(operatingPoint(text, "out").contains("v(out) = 1.00000")) << text.toStdString();
}

TEST_F(Netlists, NamesThatMeanSomethingElseInAFileChangeThere) {
    // What must change depends on the format: a sheet "gnd" becomes gnd_ in SPICE and keeps its
    // name in Qucs. "params:" begins the parameters in a SPICE definition, in any case, so neither
    // a block nor a net can have it.
    const struct {
        const char *format, *sheetName, *net, *definition, *device;
    } cases[] = {
        {"spice", "gnd", "a(b", ".subckt gnd_ a[b ", "R1 a[b "},
        {"spice", "params:", "PARAMS:", ".subckt params_ PARAMS_ ", "R1 PARAMS_ "},
        {"qucs", "a=b", "{'c'}", ".Def:a_b __c__ ", "R:R1 __c__ "},
        {"qucs", "gnd", "D(0)", ".Def:gnd D(0) ", "R:R1 D(0) "},
    };
    for (const auto& c : cases) {
        schematicDesign design;
        sheet* block = design.currentSheet;
        block->sheetName = c.sheetName;
        // The port and the ground are at the two pins of the resistor, which lie 32 above and
        // below its centre. So its line begins with the net whose changed name is expected.
        block->addPort({0, 32}, c.net);
        block->addGround({0, -32});
        block->addPlacement("resistor", "devices", {0, 0}, {})->addParameter("devicename", "R1");
        block->rebuildNetList();
        block->useAsComponent();
        sheet* top = design.addSheet()->thisSheet.get();
        top->addPlacement(block->subComponent, {0, 0}, {});
        top->rebuildNetList();
        design.setSheet(top);
        const QString text = design.generateNetList(c.format, "");
        EXPECT_TRUE(text.contains(c.definition) && text.contains(c.device)) << text.toStdString();
    }
}

TEST_F(Netlists, ValuesThatAreNoNumbersAreTold) {
    schematicDesign design;
    sheet* block = design.currentSheet;
    block->sheetName = "block";
    sElement* resistor = block->addPlacement("resistor", "devices", {0, 0}, {});
    block->useAsComponent();
    // True stands for a value of which a simulator reads only the beginning, such as 4k7, taken as
    // 4k. 1k0 and 10k0 are harmless, as the part that gets lost is zero; 1k05 is not. Expressions
    // in braces and parameters with $ are no numbers to be cut.
    const std::pair<const char*, bool> values[] = {
        {"4k7", true},  {"1,5k", true},  {"4.7k", false}, {"1e3", false},    {"2E-3k", false}, {"10 MOhm", false},
        {"1k0", false}, {"10k0", false}, {"1k05", true},  {"{2*R1}", false}, {"$Rc", false}};
    for (const auto& [value, isPartial] : values) {
        resistor->setParameter("R", value);
        EXPECT_EQ(design.gapsOfNetlist(block, "spice").partial.size(), isPartial) << value;
    }
    sElement* source = block->addPlacement("vcvs", "devices", {200, 0}, {});
    // A comma is a fault in a plain number but separates arguments inside braces. The first entry
    // is written as a pair because the type of the list is taken from it.
    for (const auto& [value, isPartial] : {std::pair("2,125", true), {"2.125", false}, {"{a,b}", false}}) {
        source->setParameter("gain", value);
        EXPECT_EQ(design.gapsOfNetlist(block, "spice").partial.size(), isPartial) << value;
    }
    // A parameter of the block has a value where that is placed.
    EXPECT_EQ(design.gapsOfNetlist(block, "spice").nameless.size(), 1);
    // The resistor still has "$Rc" from the last turn of the first loop. A parameter that nobody
    // defines is nameless and not empty; only "" is empty, as set below.
    EXPECT_EQ(design.gapsOfNetlist(block, "spice").empty.size(), 0);
    resistor->setParameter("R", "");
    EXPECT_EQ(design.gapsOfNetlist(block, "spice").empty.size(), 1);
    resistor->setParameter("R", "$Rc");
    // Now the block defines Rc with 1M as its default. The placement on the top sheet sets no
    // value, so this one is used and nothing is nameless any more.
    block->subComponent->parameters += componentParameter("string Rc 1M", "unit=Ohm");
    block->rebuildNetList();
    sheet* top = design.addSheet()->thisSheet.get();
    top->addPlacement(block->subComponent, {0, 0}, {});
    top->rebuildNetList();
    design.setSheet(top);
    EXPECT_EQ(design.gapsOfNetlist(top, "spice").nameless, QStringList());
    // SPICE reads M as milli, so the same value has to be 1Meg there, while Qucs keeps 1M for
    // mega.
    EXPECT_TRUE(design.generateNetList("spice", "").contains(" 1Meg\r"))
        << design.generateNetList("spice", "").toStdString();
    EXPECT_TRUE(design.generateNetList("qucs", "").contains("R=\"1M\""));
}

// Stored wires connect at their vertices only, as they do in other programs.
TEST_F(Netlists, StoredWiresThatOnlyPassAPinAreTold) {
    // The pins are at 0 32, number 1, and at 0 -32, number 2. A wire that runs over a pin without
    // a vertex there doesn't connect and is told, with the pin's number. In the third case the pin
    // is on net a by another wire, so passing it does no harm.
    const std::pair<const char*, const char*> cases[] = {
        {"<Wire -96 32 96 32>", "R1 (1)"},
        {"<Wire -96 32 0 32 96 32>", ""},
        {"<Wire -96 32 96 32><LabelWire 96 32 a><Wire 0 32 0 90><LabelWire 0 90 a>", ""},  // connected all the same
        {"<Wire 0 90 0 -90>", "R1 (2) R1 (1)"},
        {"<Wire 0 90 0 32 0 -32 0 -90>", ""},
    };
    for (const auto& [wires, passed] : cases) {
        schematicDesign design;
        design.currentSheet->read(device("resistor devices", "0 0", "R1") + wires);
        design.currentSheet->rebuildNetList();
        EXPECT_EQ(design.gapsOfNetlist(design.currentSheet, "spice").passed.join(' '), passed) << wires;
    }
}

TEST_F(Netlists, DevicesOfOneNameStayApart) {
    schematicDesign design;
    design.currentSheet->read(device("resistor devices", "0 0", "R1") + device("resistor devices", "500 0", "R1") +
                              device("netlisttext LTspice", "900 0", "N-"));
    // This part has only SPICE text to offer. So it goes into that file as a line of its own, and
    // for Qucs it is listed among the others below.
    design.currentSheet->findDevicename("N-")->setParameter("value", ".ac dec 10 1 1k");
    design.currentSheet->rebuildNetList();
    const QString text = design.generateNetList("spice", "");
    // A second R1 gets a number at its end, since SPICE wouldn't accept two elements of one name.
    // The first keeps its name.
    EXPECT_TRUE(text.contains("\nR1 ") && text.contains("\nR1_2 ")) << text.toStdString();
    EXPECT_EQ(design.gapsOfNetlist(design.currentSheet, "qucs").others, QStringList(".ac dec 10 1 1k"));
}

// 2 kOhm in a block, below 3 V. For simulators, "gnd" is the ground.
TEST_F(Netlists, OnlyTheGroundIsCalledGndInAFile) {
    // The rows have the name of the block's lower port, the net outside at it, the current of V1,
    // the name of the port in the file, whether the lost ground is told, and more drawing for the
    // block. An empty net leaves the pin open.
    const struct {
        const char *port, *net, *current, *inFile;
        bool isTold = false;
        const char* inside = "";
    } cases[] = {{"gnd", "other", "-1.00000e-03", "gnd_"},
                 {"GND", "other", "-1.00000e-03", "GND_"},
                 {"gnd", "gnd", "-1.00000e-03", "gnd_"},
                 {"gnd", "0", "-1.50000e-03", "gnd"},
                 {"gnd", "", "-1.50000e-03", "gnd"},
                 {"gnd", "", "-1.50000e-03", "gnd", false, "<Ground 0 -96>\n"},
                 {"com", "0", "-1.50000e-03", "com", false, "<Ground 0 -96>\n"},
                 {"com", "", "0.000000e+00", "com", true, "<Ground 0 -96>\n"}};
    for (const auto& c : cases) {
        SCOPED_TRACE(QString("%1 on \"%2\"").arg(c.port, c.net).toStdString());
        schematicDesign design;
        sheet* block = design.currentSheet;
        block->sheetName = "block";
        // Two resistors of 1 kOhm stand in series from port a to the port at 0 -96. A ground drawn
        // inside is at this same point.
        block->read(QString("<Port 0 32 a>\n<Port 0 -96 %1>\n").arg(c.port) + c.inside +
                    device("resistor devices", "0 0", "R1") + device("resistor devices", "0 -64", "R2"));
        block->rebuildNetList();
        block->useAsComponent();
        sheet* top = design.addSheet()->thisSheet.get();
        // V1 puts 3 V on a, and V2 puts 1 V on the net of the lower port. Where that net is ground
        // or missing, V2 gets the net "unused", so that it doesn't short anything.
        top->read(device("voltage_dc devices", "500 0", "V1") + device("voltage_dc devices", "900 0", "V2") +
                  QString("<Ground 500 -32>\n<LabelWire 500 32 0 0 a>\n<Ground 900 -32>\n<LabelWire 900 32 0 0 %1>\n")
                      .arg(QString(c.net).size() > 1 ? c.net : "unused"));
        top->findDevicename("V1")->setParameter("DC", "3");
        top->findDevicename("V2")->setParameter("DC", "1");
        const auto* placed = static_cast<componentPlacement*>(top->addPlacement(block->subComponent, {0, 0}, {}));
        for (const sElement* pin : placed->getSymbol()->elements()) {
            const QString net = !pin->isPort() ? "" : pin->getParameter("name") == u"a" ? "a" : c.net;
            if (net == u"0")
                top->addGround(pin->getPoint());
            else if (!net.isEmpty())
                top->addWireLabel(pin->getPoint())->addParameter("name", net);
        }
        top->rebuildNetList();
        design.setSheet(top);
        const QString text = design.generateNetList("spice", "");
        EXPECT_TRUE(text.contains(QString(" %1 1k").arg(c.inFile))) << text.toStdString();
        EXPECT_EQ(design.gapsOfNetlist(top, "spice").grounds.size(), c.isTold);
        if (!canSimulate()) continue;
        // SPICE counts the current into the plus pin, so a source that delivers has a negative
        // one. Between 3 V and 1 V, 2 kOhm take 1 mA; down to ground they take 1.5 mA. An open
        // "com" hides the ground behind its own name, so nothing flows, and this case is told.
        const QString result = simulated(text, "op\nprint v1#branch");
        EXPECT_TRUE(result.contains(QString("v1#branch = ") + c.current)) << (text + result).toStdString();
    }
}

// LTspice labels have it in all letters, beside symbols of the ground.
TEST_F(Netlists, ALabelGndIsTheGroundUnlessADeviceJoinsBoth) {
    const QString source = "<Ground 0 -32>\n<LabelWire 0 32 0 0 in>\n" + device("voltage_dc devices", "0 0", "V1");
    const QString load =
        "<LabelWire 500 32 0 0 in>\n<LabelWire 500 -32 0 0 gnd>\n" + device("resistor devices", "500 0", "R1");
    const QString between =
        "<LabelWire 900 32 0 0 gnd>\n<Ground 900 -32>\n" + device("resistor devices", "900 0", "R2");
    // In the first drawing gnd may be written as it is and is ground for the simulator. In the
    // second, R2 lies between gnd and the ground symbol; the same spelling would short it, so the
    // net becomes gnd_.
    for (const auto& [drawing, line] :
         {std::pair(source + load, "R1 in gnd "), {source + load + between, "R1 in gnd_ "}}) {
        schematicDesign design;
        design.currentSheet->read(drawing);
        design.currentSheet->rebuildNetList();
        const QString text = design.generateNetList("spice", "");
        EXPECT_TRUE(text.contains(line)) << text.toStdString();
    }
}

TEST_F(Netlists, ValuesMayHavePi) {
    schematicDesign design;
    design.currentSheet->read("<Ground 0 -32>\n<LabelWire 0 32 0 0 in>\n<LabelWire 500 32 0 0 in>\n<Ground 500 -32>\n" +
                              device("current_dc devices", "0 0", "I1") + device("resistor devices", "500 0", "R1"));
    // A SPICE current source drives from its first pin through itself to the second, so -1 sends 1
    // A into "in". Through 2π Ohm this gives 6.28318 V.
    design.currentSheet->findDevicename("I1")->setParameter("DC", "-1");
    design.currentSheet->findDevicename("R1")->setParameter("R", "{2*PI}");
    design.currentSheet->rebuildNetList();
    const QString text = design.generateNetList("spice", "");
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    EXPECT_TRUE(operatingPoint(text, "in").contains("v(in) = 6.28318")) << text.toStdString();
}

// Two loads behind 1 kOhm each.
TEST_F(Netlists, NamesThatDifferInTheirCaseStayApart) {
    schematicDesign design;
    QString drawing = "<Ground 0 -32>\n<LabelWire 0 32 0 0 in>\n" + device("voltage_dc devices", "0 0", "V1");
    int x = 0;
    // The first turn uses the sheet that the design begins with, as x is still 0, and the second
    // one adds a sheet. Amp has 1 kOhm and amp 3 kOhm, so the two can't be exchanged unnoticed.
    for (const auto& [block, net, value] : {std::tuple("Amp", "A", "1k"), {"amp", "a", "3k"}}) {
        sheet* s = x ? design.addSheet()->thisSheet.get() : design.currentSheet;
        s->sheetName = block;
        s->read("<Port 0 32 p>\n<Ground 0 -32>\n" + device("resistor devices", "0 0", "R1"));
        s->findDevicename("R1")->setParameter("R", value);
        s->rebuildNetList();
        s->useAsComponent();
        // x moves on here, inside the expression, so everything below in this turn has the new
        // position: 500 for Amp, 1000 for amp.
        const QString place = QString::number(x += 500) + " 0";
        // Where useAsComponent puts the pin isn't assumed but asked from the symbol, and the label
        // is drawn at that point.
        const QPoint pin = s->subComponent->getSymbol()->getPorts()[0] + QPoint(x, 0);
        drawing += device("resistor devices", place, QString("R") + net) +
                   device(QString(block) + " -internal-", place, QString("s") + net) +
                   QString("<LabelWire %1 32 0 0 in>\n<LabelWire %1 -32 0 0 %2>\n").arg(x).arg(net) +
                   QString("<LabelWire %1 %2 0 0 %3>\n").arg(pin.x()).arg(pin.y()).arg(net);
    }
    design.setSheet(design.addSheet()->thisSheet.get());
    design.currentSheet->read(drawing);
    design.currentSheet->rebuildNetList();
    // Qucs tells cases apart, so A stays A. SPICE does not, which is why one of the two nets has
    // to be a_ in the other file.
    EXPECT_TRUE(design.generateNetList("qucs", "").contains("R:RA in A "));
    const QString text = design.generateNetList("spice", "");
    EXPECT_EQ(design.currentSheet->netlist.getNetlist("spice", "", ""), text) << "as the layout has it";
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    // Net a has 3 kOhm below 1 kOhm, three quarters of the source, and A has 1 kOhm below 1 kOhm,
    // one half. Equal voltages would mean that the nets or the blocks fell together.
    EXPECT_TRUE(operatingPoint(text, "a").contains("v(a) = 7.5000")) << text.toStdString();
    EXPECT_TRUE(operatingPoint(text, "a_").contains("v(a_) = 5.0000")) << text.toStdString();
}

TEST_F(Netlists, GlobalPortsOfBlocksReachTheirNets) {
    schematicDesign design;
    sheet* block = design.currentSheet;
    block->sheetName = "load";
    block->read("<Port 0 32 VDD global>\n<Port 0 -32 out>\n" + device("resistor devices", "0 0", "R1"));
    block->rebuildNetList();
    block->useAsComponent();
    sheet* top = design.addSheet()->thisSheet.get();
    top->read("<Ground 500 -32>\n<LabelWire 500 32 0 0 VDD>\n" + device("voltage_dc devices", "500 0", "V1"));
    top->addPlacement(block->subComponent, {0, 0}, {})->addParameter("devicename", "sub1");
    // Only out gets a label. The global pin is left without one, since VDD has to find the net of
    // that name by itself. With nothing connected to out, R1 carries no current and out has the
    // full voltage of V1.
    for (const sElement* pin : block->subComponent->getSymbol()->elements())
        if (pin->isPort() && !pin->isGlobal()) top->addWireLabel(pin->getPoint())->addParameter("name", "out");
    top->rebuildNetList();
    design.setSheet(top);
    const QString text = design.generateNetList("spice", "");
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    EXPECT_TRUE(operatingPoint(text, "out").contains("v(out) = 1.0000")) << text.toStdString();
}

// There, a global node is a pin of all blocks around it.
TEST_F(Netlists, BlocksAreDefinitionsOfQucs) {
    schematicDesign design;
    // Each drawing is turned into a component at once, because the next one names it as
    // "-internal-" when it is read. The last sheet drawn stays the current one, which is the one
    // written.
    const auto draw = [&](const char* name, const QString& drawing) {
        sheet* s = design.addSheet()->thisSheet.get();
        s->sheetName = name;
        s->read(drawing);
        s->rebuildNetList();
        s->useAsComponent();
        design.setSheet(s);
    };
    draw("load", "<Port 0 32 VDD global>\n<Port 0 -32 out>\n" + device("resistor devices", "0 0", "R1"));
    draw("pair", device("load -internal-", "0 0", "sub1") + device("load -internal-", "500 0", "sub2"));
    draw("top",
         "<LabelWire 0 0 0 0 VDD>\n" + device("pair -internal-", "0 0", "sub1") + device("res LTspice", "500 0", "R1"));
    const QString text = design.generateNetList("qucs", "").remove("\r");
    // The block pair has no port of its own but still gets VDD as a pin, because load inside it
    // needs that net. The (?!\1) asks that the outputs of the two loads are different nets.
    EXPECT_TRUE(text.contains("\nSub:sub1 VDD Type=\"pair\"\n") &&
                text.contains("\n.Def:load VDD out \nR:R1 VDD out R=\"1k\"\n.Def:End") &&
                text.contains(QRegularExpression("\n.Def:pair VDD \nSub:sub2 VDD (\\w+) Type=\"load\"\n"
                                                 "Sub:sub1 VDD (?!\\1)\\w+ Type=\"load\"\n.Def:End")))
        << text.toStdString();
    // The part "res" has text for SPICE only, so its device R1 is missing in Qucs and is listed
    // there, but not for SPICE.
    EXPECT_EQ(design.gapsOfNetlist(design.currentSheet, "qucs").others, QStringList("R1"));
    EXPECT_EQ(design.gapsOfNetlist(design.currentSheet, "spice").others, QStringList());
}

// Single ones and members of a bus. A port without a name is none.
TEST_F(Netlists, PortsOnGroundKeepTheirNamesInBlocks) {
    for (const char* port : {"<Port 0 -32 low>\n", "<Bus 0 -32 0 -99>\n<Busport 0 -99 low>\n<LabelWire 0 -32 low>\n"}) {
        schematicDesign design;
        sheet* block = design.currentSheet;
        block->sheetName = "load";
        // The port at 99 99 has no name and must not appear in the definition, which lists just
        // "in low" below. The ground lies on the point that the port low names, directly or
        // through the bus.
        block->read("<Port 0 32 in>\n<Port 99 99 >\n<Ground 0 -32>\n<Wire 0 -32 0 -32>\n" + QString(port) +
                    device("resistor devices", "0 0", "R1"));
        block->rebuildNetList();
        block->useAsComponent();
        sheet* top = design.addSheet()->thisSheet.get();
        top->addPlacement(block->subComponent, {0, 0}, {})->addParameter("devicename", "sub1");
        top->rebuildNetList();
        design.setSheet(top);
        const QString text = design.generateNetList("spice", "");
        // In a block the grounded net must go by the port's name, or the call couldn't connect it.
        // Where the sheet is written by itself there is no call, and the same net is 0.
        static const QRegularExpression both(
            "Xsub1 \\S+ \\S+  load\\s[^$]*\\.subckt load in low\\s+R1 (in low|low in) "),
            alone("R1 (in 0|0 in) ");
        EXPECT_TRUE(text.contains(both)) << text.toStdString();
        EXPECT_TRUE(block->netlist.getNetlist("spice", "", "").contains(alone)) << "as the layout has it";
        EXPECT_EQ(block->netlist.getNodeName(0), "low");
        // The block is written as the top sheet and then as a block again. The last text must
        // equal the first one, so no file may leave names behind for the next.
        design.setSheet(block);
        EXPECT_TRUE(design.generateNetList("spice", "").contains(alone));
        design.setSheet(top);
        EXPECT_EQ(design.generateNetList("spice", "").toStdString(), text.toStdString());
    }
}

// They are one net, which calls reach once. So do members of a bus that have a port of their own, too.
TEST_F(Netlists, PortsOfOneNameAreListedOnce) {
    schematicDesign design;
    sheet* block = design.currentSheet;
    block->sheetName = "load";
    block->read("<Port 0 32 in>\n<Port 0 -32 out>\n<Port 99 32 in>\n<Port 99 -32 D0>\n<Busport 0 -99 D0,D1>\n" +
                device("resistor devices", "0 0", "R1") + device("resistor devices", "99 0", "R2"));
    block->rebuildNetList();
    block->useAsComponent();
    // The text in brackets is repeated for each port name, with its blank, in alphabetical order.
    // The names in and D0 each have two ports here and still appear once.
    EXPECT_EQ(block->processParameter("$allports($portname )", netListChars::usual()), "D0 D1 in out ");
    sheet* top = design.addSheet()->thisSheet.get();
    top->addPlacement(block->subComponent, {0, 0}, {})->addParameter("devicename", "sub1");
    top->rebuildNetList();
    design.setSheet(top);
    // Four nodes must follow the name of the call, as many as the definition lists. A port written
    // twice on one side would shift all nodes behind it.
    const std::pair<const char*, const char*> texts[] = {
        {"spice", "Xsub1( \\S+){4} load\\s[^$]*\\.subckt load D0 D1 in out\\s"},
        {"qucs", "Sub:sub1( \\S+){4} Type=\"load\"\\s[^$]*\\.Def:load D0 D1 in out\\s"}};
    for (const auto& [format, lines] : texts) {
        const QString text = design.generateNetList(format, "").replace("  ", " ");
        EXPECT_TRUE(text.contains(QRegularExpression(lines))) << text.toStdString();
    }
}

// Two diodes D1, one in a block, with 1 mA through each. Their models have one name.
TEST_F(Netlists, BlocksHaveModelsOfTheirOwn) {
    // This part has no circuit, only comment lines, so that its model text can be counted in the
    // file.
    component* filed = components::addComponent("filed", "-internal-");
    filed->readComponent("<Netlist spice>\n* $devicename\n</Netlist>\n<Model spice>\n* a file\n</Model>");
    const QString definition = setup::getNetlistSubModelFormat("spice");
    // The second format puts the models into the definition of the block as well. Both must give
    // the same voltages; only the number of model texts differs.
    for (const QString& format :
         {definition, QString(definition).replace("$netlist(spice)", "$netlist(spice)$model(spice)")}) {
        setup::setNetlistSubModelFormat("spice", format);
        schematicDesign design;
        const auto draw = [&](const char* name, const char* saturation) {
            sheet* s = design.currentSheet;
            s->sheetName = name;
            s->read("<Port 0 32 a>\n<Ground 0 -32>\n" + device("filed -internal-", "0 0", "F1") +
                    device("diode devices", "0 0", "D1"));
            s->findDevicename("D1")->setParameter("IS", saturation);
            s->rebuildNetList();
            return s;
        };
        sheet* block = draw("clamp", "1f");
        block->useAsComponent();
        design.setSheet(design.addSheet()->thisSheet.get());
        sheet* top = draw("top", "1u");
        top->addPlacement(block->subComponent, {500, 0}, {})->addParameter("devicename", "sub1");
        top->addWireLabel(block->subComponent->getSymbol()->getPorts()[0] + QPoint(500, 0))->addParameter("name", "b");
        // draw has rebuilt the netlist before the block and its label were added, so it has to be
        // done again.
        top->rebuildNetList();
        for (const QString& text : {design.generateNetList("spice", ""), top->netlist.getNetlist("spice", "", "")}) {
            EXPECT_EQ(text.count("* a file"), format == definition ? 1 : 2) << text.toStdString();
            if (!canSimulate()) continue;
            const QString driven = text + "\nI1 0 a 1m\nI2 0 b 1m\n";
            // The voltage is about 25.9 mV times ln(1 mA / IS). The clamp's 1f gives 0.71 V on b
            // and the 1u of the top sheet gives 0.18 V on a. With a shared model both would be
            // equal.
            EXPECT_TRUE(operatingPoint(driven, "b").contains("v(b) = 7.1")) << driven.toStdString();
            EXPECT_TRUE(operatingPoint(driven, "a").contains("v(a) = 1.7")) << driven.toStdString();
        }
    }
    setup::setNetlistSubModelFormat("spice", definition);
}

TEST_F(Netlists, AnalysesOfLTspiceRunElsewhere) {
    schematicDesign design;
    component* part = components::addComponent("text", "-internal-");
    part->readComponent("<Parameter>\n<string value>\n</Parameter>\n<Netlist spice>\n$value\n</Netlist>");
    const auto written = [&](const QString& text) {
        sheet* s = design.addSheet()->thisSheet.get();
        s->addPlacement(part, {0, 0}, {})->addParameter("value", text);
        s->rebuildNetList();
        design.setSheet(s);
        return design.generateNetList("spice", "");
    };
    // A single time after .tran is the end time in LTspice, so a step of a thousandth is put
    // before it, also where the step is 0. The word startup becomes uic, but not inside braces. A
    // .lib without a section is an include. A measurement that uses an earlier result becomes a
    // comment, except in param; V(G) is a node, not the result G.
    const std::pair<const char*, const char*> texts[] = {
        {".tran 5m", ".tran {(5m)/1000} 5m\r"},
        {".TRAN 5m uic", ".TRAN {(5m)/1000} 5m uic\r"},
        {".tran 0 5m 0 1u", ".tran {(5m)/1000} 5m 0 1u\r"},
        {".tran {2*T}", ".tran {(2*T)/1000} {2*T}\r"},
        {".tran 0.1u 5m", ".tran 0.1u 5m\r"},
        {".tran {T/9} {T}", ".tran {T/9} {T}\r"},
        {"* .tran 5m", "* .tran 5m\r"},
        {".tran 5m startup", ".tran {(5m)/1000} 5m uic\r"},
        {".tran 0 {T}STARTUP uic", ".tran {(T)/1000} {T}uic uic\r"},
        {".tran 1u {startup} 0 1u startup", ".tran 1u {startup} 0 1u uic\r"},
        {".tran 1u {startup}", ".tran 1u {startup}\r"},
        {".param startup=1", ".param startup=1\r"},
        {".lib models.lib", "\n.include models.lib\r"},
        {".LIB \"my models.lib\" ; of 2019", "\n.include \"my models.lib\" ; of 2019\r"},
        {".lib models.lib tt", "\n.lib models.lib tt\r"},
        {".lib \"my models.lib\" tt", "\n.lib \"my models.lib\" tt\r"},
        {".lib tt\n.endl", "\n.lib tt\n.endl"},
        {".meas TRAN t5 FIND V(at) AT 5m", ".meas TRAN t5 FIND V(at) AT=5m\r"},
        {".meas AC G MAX V(a)\n.meas AC F WHEN V(a)=2*G/3", "V(a)\n* .meas AC F WHEN V(a)=2*G/3"},
        {".meas G MAX V(G)\n.meas F WHEN V(a)=V(G)\n.meas H param='G/2'", "V(G)\n.meas F WHEN V(a)=V(G)\n.meas H p"},
    };
    for (const auto& [text, expected] : texts)
        EXPECT_TRUE(written(text).contains(expected)) << written(text).toStdString();
}

TEST_F(Netlists, EquationsOfQucsSetParameters) {
    schematicDesign design;
    sElement* e = design.currentSheet->addPlacement("Eqn", "qucs", {0, 0}, {});
    // Rx and k can be computed before a simulation and become parameters. G needs the result
    // out.v, and w needs G, so both can only be comments, as does the setting Export.
    const std::pair<const char*, const char*> equations[] = {
        {"Rx", "2*(k+1.5k)"}, {"k", "sqrt(500)"}, {"G", "dB(out.v)"}, {"w", "pi*G"}, {"Export", "yes"}};
    for (const auto& [name, value] : equations) e->addParameter(name, value);
    design.currentSheet->rebuildNetList();
    const QString text = design.generateNetList("spice", "");
    EXPECT_TRUE(
        text.contains("\n.param Rx={2*(k+1.5k)}\n.param k={sqrt(500)}\n* G={dB(out.v)}\n* w={pi*G}\n* Export={yes}"))
        << text.toStdString();
}

TEST_F(Netlists, TextsThatAskForThemselvesEnd) {
    component* part = components::addComponent("endless", "-internal-");
    part->readComponent("<Netlist x>\na$netlist(x)b\n</Netlist>\n<Model x>\nm$model(x)\n</Model>");
    sheet s("top", device("endless -internal-", "0 0", "U1"));
    s.rebuildNetList();
    // A text that asks for itself gets nothing at that place: "a", nothing and "b" for the
    // netlist, and "m" for the model. What follows is still filled in.
    EXPECT_EQ(s.processParameter("$netlist(x)|$model(x)|$sheetname", netListChars::usual()), "ab\r\n|m|top");
}

// Blocks in blocks, where each asks four times for what lies below: by the name of a port, in the text of a device, or
// in the user's own formats.
TEST_F(Netlists, TextsThatMultiplyEnd) {
    component* part = components::addComponent("asks", "-internal-");
    const QString call = setup::getNetlistSubFormat("spice"), definition = setup::getNetlistSubModelFormat("spice");
    const QString devices = QString("$netlist(spice) ").repeated(4), models = QString("$model(spice) ").repeated(4);
    // The limit is a static value, lowered here so that it is reached soon, and put back at the
    // end like the two formats. Ten levels that each ask four times would make 4^10, over a
    // million copies.
    const qsizetype usual = std::exchange(netListGeneration::spareRoom, 1 << 19);
    const struct {
        QString port, device, call, definition;
    } cases[] = {
        {"a" + QString(models).remove(' '), "R1", call, definition},
        {"a$nodes($nodename$nodename)", "R1", call, definition},
        {"a", models, call, definition},
        {"a", "R1", call + devices, definition},
        {"a", "R1", call, definition + models},
    };
    for (const auto& c : cases) {
        part->readComponent("<Netlist spice>\n" + c.device + "\n</Netlist>\n<Model spice>\n.model x D\n</Model>");
        setup::setNetlistSubFormat("spice", c.call);
        setup::setNetlistSubModelFormat("spice", c.definition);
        schematicDesign design;
        const netListGeneration all;
        // Each turn names the current sheet, makes it a block and places that on a new sheet,
        // which the next turn uses. So s9 contains s8 and so on down to s0.
        for (int i = 0; i < 10; i++) {
            sheet* block = design.currentSheet;
            block->sheetName = 's' + QString::number(i);
            block->read("<Port 0 99 " + c.port + ">\n");
            block->addPlacement(part, {0, 0}, {});
            block->rebuildNetList();
            block->useAsComponent();
            design.setSheet(design.addSheet()->thisSheet.get());
            design.currentSheet->addPlacement(block->subComponent, {0, 0}, {})->addParameter("devicename", "sub1");
        }
        design.currentSheet->rebuildNetList();
        const QString text = design.generateNetList("spice", "");
        // The text may be cut, but the innermost block must still be defined. 1 << 22 is eight
        // times the lowered limit, which leaves room for what is always written.
        EXPECT_TRUE(text.contains("\r\n.subckt s0 a")) << text.left(9999).toStdString();
        EXPECT_LT(text.size(), 1 << 22);
    }
    netListGeneration::spareRoom = usual;
    setup::setNetlistSubFormat("spice", call);
    setup::setNetlistSubModelFormat("spice", definition);
}

// Each places the one below it with four values, and has these circuits inside its own.
TEST_F(Netlists, BlocksWithValuesThatMultiplyEnd) {
    const qsizetype usual = std::exchange(netListGeneration::spareRoom, 1 << 19);
    schematicDesign design;
    for (int i = 0; i < 9; i++) {
        sheet* const block = design.currentSheet;
        block->sheetName = 's' + QString::number(i);
        if (!i) block->addPlacement("resistor", "devices", {0, 0}, {})->setParameter("R", "$r");
        block->useAsComponent();
        // r is added to the component that useAsComponent made, and it must be there before the
        // block is placed, as the placements set it.
        block->subComponent->parameters += componentParameter("string r 1k", "");
        block->rebuildNetList();
        design.setSheet(design.addSheet()->thisSheet.get());
        // A digit before $r makes new values on every level: 1k becomes 11k, 21k and 31k, and
        // these are prefixed again one level below. Each value needs a circuit of its own.
        for (const char* value : {"$r", "1$r", "2$r", "3$r"})
            design.currentSheet->addPlacement(block->subComponent, {0, 0}, {})->setParameter("r", value);
    }
    design.currentSheet->rebuildNetList();
    // It has to exist while the file is written, as it is asked afterwards whether anything was
    // left out. A file that was cut must be reported and not just end early.
    const netListGeneration all;
    EXPECT_LT(design.generateNetList("spice", "").size(), 1 << 22);
    errorreport report;
    all.addLoss(&report);
    EXPECT_TRUE(report.hasLoss());
    netListGeneration::spareRoom = usual;
}

// Who saves a netlist only reads.
TEST_F(Netlists, HaveWhatAScriptHasDrawn) {
    schematicDisplay d(nullptr);
    d.currentSheet->sheetName = "block";
    d.currentSheet->addPort({0, 32}, "a");
    d.currentSheet->useAsComponent();
    component* const block = d.currentSheet->subComponent;
    d.currentSheet->addPlacement("resistor", "devices", {0, 0}, {});
    d.setSheet(d.addSheet()->thisSheet.get());
    d.currentSheet->addPlacement(block, {0, 0}, {});
    // No netlist was rebuilt after drawing. With the lock for reading held, generateNetList must
    // still include both placements: the resistor in the block, connected to port a, and the block
    // on the top sheet. Devices without names are called unnamed1.
    ASSERT_TRUE(d.mutexReadTryLock());
    const QString text = d.generateNetList("spice", "");
    d.mutexReadUnlock();
    EXPECT_TRUE(text.contains("\nXunnamed1 ") && text.contains("\nRunnamed1 a ")) << text.toStdString();
}

// Libraries don't know each other, and values may stand in a definition. Blocks keep their names.
TEST_F(Netlists, DifferentSubcircuitsWithOneNameAreNumbered) {
    schematicDisplay d(nullptr);
    // The definition holds a second one, inner, which has the value r, and the call goes over a
    // "+" line. So renaming must find the name behind a line break and leave inner and the node
    // "gate" alone.
    const auto define = [](const QString& name, const QString& circuit, const QString& value) {
        component* c = components::addComponent(name, components::internalLibrary);
        c->readComponent("<Parameter>\n<string r " + value +
                         ">\n</Parameter>\n<Netlist spice>\nX$devicename gate 0\n+ " + circuit +
                         " w=1\n</Netlist>\n<Netlist qucs>\nSub:$devicename gate gnd Type=\"" + circuit +
                         "\"\n</Netlist>\n<Model spice>\n.subckt " + circuit +
                         " gate b w=2\nX1 gate b inner\n.subckt inner a b\nR1 a b $r\n.ends\n.ends " + circuit +
                         "\n</Model>\n<Model qucs>\n.Def:" + circuit + " a b\nR:R1 a b R=\"$r\"\n.Def:End\n</Model>");
        return c;
    };
    const auto place = [&d](component* c, const char* device) {
        sElement* const placed = d.currentSheet->addPlacement(c, {0, 0}, {});
        placed->setParameter("devicename", device);
        return placed;
    };
    // "gate" and "Gate" are one name for SPICE, and the block below is a third "gate". The block
    // keeps it. The part first with 1k, first with 3k and second with 6k get the numbers; devices
    // 1 and 4 have equal text and share one definition.
    component *const first = define("first", "gate", "1k"), *const second = define("second", "Gate", "6k");
    d.currentSheet->sheetName = "gate";
    place(second, "1");
    d.currentSheet->useAsComponent();
    component* const block = d.currentSheet->subComponent;
    d.currentSheet = d.addSheet()->thisSheet.get();
    d.currentSheet->sheetName = "top";
    place(first, "1");
    place(first, "2")->setParameter("r", "3k");
    place(second, "3");
    place(first, "4");
    place(block, "5");
    d.updateNetlist();
    const QString spice = d.generateNetList("spice", ""), qucs = d.generateNetList("qucs", "");
    EXPECT_FALSE(errorreport::getLastReport().contains("same name"));
    // With the lock for changes held the text must be the same as before, numbers included.
    ASSERT_TRUE(d.mutexChangeTryLock());
    EXPECT_EQ(d.generateNetList("spice", ""), spice);  // as scripts do
    d.mutexChangeUnlock();
    for (const char* type : {"gate", "Gate_1", "gate_2", "gate_3"})
        EXPECT_TRUE(qucs.contains(QString("Type=\"%1\"").arg(type))) << type << qucs.toStdString();
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    // The conductances 1, 1/3, 1/6 and 1 mS add up to 2.5 mS, so 1 mA gives 0.4 V. The second part
    // inside the block has a net "gate" of its own and doesn't count.
    const QString result = operatingPoint("*\nI1 0 gate 1m\n" + spice, "gate");  // 1k, 3k, 6k and 1k side by side
    EXPECT_TRUE(result.contains("v(gate) = 4.000000e-01")) << result.toStdString() << spice.toStdString();
}

// Each block has its own values, also those that it hands on under the same name.
TEST_F(Netlists, BlocksWithDifferentValuesAreNumbered) {
    schematicDisplay d(nullptr);
    const auto draw = [&d](const char* name, const QString& parts) {
        sheet* const s = d.addSheet()->thisSheet.get();
        s->sheetName = name;
        s->read(parts);
        d.setSheet(s);
        return s;
    };
    // Gives a placed block and a label at its pin. With "load", "0", "\nr=1k" and "a" the device
    // is called a0, its parameter r is set in the next line, and its pin is on net a.
    const auto block = [](const char* name, const char* at, const char* values, const char* net) {
        return QString(
                   "<Component %2 0 0 0 0 0 %1 -internal->\ndevicename=%4%2%3\n</Component>\n"
                   "<LabelWire %2 0 0 0 %4>\n")
            .arg(name, at, values, net);
    };
    // The drawing brings the symbol and the parameter r of its block with it, so useAsComponent
    // isn't called here.
    const QString symbol =
        "<Port 900 0 p>\n<SubComponent %1>\n<Parameter>\n<string r 1k>\nunit=Ohm\n</Parameter>\n"
        "<Symbol>\n<Port 0 0 p>\n</Symbol>\n</SubComponent>\n";
    draw("load", device("resistor devices", "0 0", "R1").replace("</Component>", "R=$r\n</Component>") +
                     "<LabelWire 0 32 0 0 p>\n<Ground 0 -32>\n" + symbol.arg("load"));
    // Of the two loads in a pair, one takes the r of the pair and the other always has 6k. Both
    // are on p, so they lie side by side.
    draw("pair", block("load", "0", "\nr=$r", "p") + block("load", "100", "\nr=6k", "p") + symbol.arg("pair"));
    draw("top", block("load", "0", "\nr=1k", "a") + block("load", "100", "\nr=3k", "b") +
                    block("pair", "200", "\nr=3k", "c") + block("pair", "300", "\nr=6k", "d") +
                    block("load", "400", "\nr=3k", "e"));
    d.updateNetlist();
    const QString spice = d.generateNetList("spice", ""), qucs = d.generateNetList("qucs", "");
    EXPECT_FALSE(errorreport::getLastReport().contains("same name"));
    EXPECT_EQ(spice.count("\n.subckt "), 8) << spice.toStdString();  // two in each, and in each pair
    // In Qucs a definition also ends with a line that begins with ".Def:", so the same 8
    // definitions are found as 16.
    EXPECT_EQ(qucs.count("\n.Def:"), 16) << qucs.toStdString();
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    const QString sources = "*\nI1 0 a 1m\nI2 0 b 1m\nI3 0 c 1m\nI4 0 d 1m\nI5 0 e 1m\n";
    // At 1 mA the volts are the kOhms: 1 on a, 3 on b and e, 2 on c, where 3k lies beside 6k, and
    // 3 on d with 6k twice.
    const QString result = simulated(sources + spice, "op\nprint v(a) v(b) v(c) v(d) v(e)");
    for (const char* voltage : {"v(a) = 1.0", "v(b) = 3.0", "v(c) = 2.0", "v(d) = 3.0", "v(e) = 3.0"})
        EXPECT_TRUE(result.contains(voltage)) << voltage << result.toStdString() << spice.toStdString();
}

// What stands in one text can't be told apart.
TEST_F(Netlists, SubcircuitsThatAreDefinedTwiceAreTold) {
    schematicDisplay d(nullptr);
    component* c = components::addComponent("twice", components::internalLibrary);
    // Both definitions stand in the model of one part. The name inner appears twice as well, but
    // each lies within another circuit, so only gate is told, whatever its case.
    c->readComponent(
        "<Netlist spice>\nX1 0 gate\n</Netlist>\n<Model spice>\n.subckt gate a\n.subckt inner a\n.ends\n"
        ".ends\n.subckt Gate b\n.subckt inner a\n.ends\n.ends\n</Model>");
    d.currentSheet->addPlacement(c, {0, 0}, {});
    d.updateNetlist();
    (void)d.generateNetList("spice", "");
    EXPECT_TRUE(errorreport::getLastReport().contains("same name: simulators take one of them. (gate)"))
        << errorreport::getLastReport().toStdString();
}

TEST_F(Netlists, ModelsThatAreDefinedTwiceAreTold) {
    // A model is told if the name is the same without regard to case and the rest differs, even
    // across a "+" line. Equal text does no harm, and a model inside a subcircuit counts only
    // there.
    const std::pair<const char*, bool> others[] = {
        {".model DX D(IS=1u)", true},
        {".Model dx D\n+ (IS=1u)", true},
        {".model DX D(IS=1f)", false},
        {".model DY D(IS=1u)", false},
        {".subckt a b\n.model DX D(IS=1u)\n.ends", false},
        {".model D D\n.model D D(IS=1u)", false},
    };
    for (const auto& [model, isTold] : others) {
        schematicDisplay d(nullptr);
        for (const QString& text : {QString(".model DX D(IS=1f)"), QString(model)}) {
            // The text is part of the component's name, so that models that differ belong to
            // different components.
            component* c = components::addComponent("part" + text, components::internalLibrary);
            c->readComponent("<Netlist spice>\nD$devicename 0 a DX\n</Netlist>\n<Model spice>\n" + text + "\n</Model>");
            d.currentSheet->addPlacement(c, {0, 0}, {});
        }
        d.updateNetlist();
        (void)d.generateNetList("spice", "");
        EXPECT_EQ(errorreport::getLastReport().contains("simulators take one of them. (dx)"), isTold)
            << model << errorreport::getLastReport().toStdString();
    }
}

// Who opens only the library has none of the sheets.
TEST_F(Netlists, BlocksInLibraryFilesBringWhatTheyNeed) {
    component* diode = components::addComponent("rectifier", components::internalLibrary);
    diode->readComponent("<Netlist spice>\nD$devicename 0 gate DX\n</Netlist>\n<Model spice>\n.model DX D\n</Model>");
    schematicDesign design;
    component* placed = diode;
    // The first turn puts the diode into inner, the second puts inner into outer. After the loop,
    // placed is the component of outer, which is saved below.
    for (const char* name : {"inner", "outer"}) {
        sheet* s = design.currentSheet;
        s->sheetName = name;
        s->addPlacement(placed, {0, 0}, {})->setParameter("devicename", "1");
        s->rebuildNetList();
        s->useAsComponent();
        placed = s->subComponent;
        design.setSheet(design.addSheet()->thisSheet.get());
    }
    const QTemporaryDir folder;
    const QString library = folder.filePath("parts.mwk");
    ASSERT_TRUE(components::checkLib(library));
    placed->setLibrary(library);
    ASSERT_TRUE(placed->saveToLib());
    // The component is made from the text in the file alone, under another library name. The
    // design user is declared after it and so destroyed first, while the component still exists.
    component alone("outer", "elsewhere", libraryFile::open(library)->body("outer"));
    schematicDesign user;
    user.currentSheet->addPlacement(&alone, {0, 0}, {});
    user.currentSheet->rebuildNetList();
    // Both files are counted together: each line belongs to one format and must be there once.
    // None would mean that the library lacks it, two that it was written again for the same
    // circuit.
    const QString text = user.generateNetList("spice", "") + user.generateNetList("qucs", "");
    for (const char* line : {".subckt outer", ".subckt inner", ".model DX D", "Type=\"outer\"", ".Def:inner"})
        EXPECT_EQ(text.count(line), 1) << line << '\n' << text.toStdString();
}
