/*
 * Checks how a sheet turns text into elements and back, makes a component and a symbol of itself,
 * snaps points and hands out names, and how a design keeps its sheets and undo steps. Many tests
 * read short records and compare the written text, in which the newest element of a kind comes
 * first. A sheet used as a block holds its component by pointer, and placements refer to such
 * objects, so identity matters as well as the name.
 */
#include "schematic/sheet.h"

#include "components/component.h"
#include "components/components.h"
#include "cpuClock.h"
#include "schematic/componentPlacement.h"
#include "schematic/port.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"

#include <QTextStream>

static QString written(sheet& s) {
    QString text;
    QTextStream stream(&text);
    s.saveMWX(&stream);
    return text;
}

// Cuts the opening tag at its first '>' and the last 9 characters, the 8 of the closing tag and a
// line break. A '>' in the sheet's name is written escaped.
static QString body(const QString& block) { return block.mid(block.indexOf('>') + 1).chopped(9); }

TEST(Sheet, ReadsEachKindInItsTurn) {
    sheet s;
    s.addGround({9, 9});
    // Stray text, the unknown kind and the cut-off last wire are dropped. The rest comes out
    // grouped by kind: the bus port read between two wires stands before both.
    s.read("<Text 0 0 #000000 t>\n<Wire 0 0 1 1>stray\n<Nothing 1 2>\n<Busport 5 5 a,b>\n<Wire 2 2 3 3>\n<Wire");
    EXPECT_EQ(written(s),
              "<Sheet >\n<Text 0 0 #000000 t>\n<Busport 5 5 a,b>\n<Wire 2 2 3 3>\n<Wire 0 0 1 1>\n"
              "<Ground 9 9>\n</Sheet>\n");
    s.sheetName = "reg<3:0>";
    EXPECT_TRUE(written(s).startsWith("<Sheet reg&lt;3:0&gt;>\n"));
    // A placed ground from the devices library turns into a plain ground element: its position 8,
    // -16 stays, the rest goes.
    sheet old("", "<Component 8 -16 20 16 0 0 ground devices>\ndevicename=V1\n</Component>\n");
    EXPECT_EQ(written(old), "<Sheet >\n<Ground 8 -16>\n</Sheet>\n");
    EXPECT_TRUE(old.addPlacement("ground", "devices", {0, 0}, {})->isGround());
    EXPECT_TRUE(old.addPlacement(components::findComponent("ground", "devices"), {0, 0}, {})->isGround());
}

TEST(Sheet, BringsItsComponentAlong) {
    sheet block("amp", "<Port 0 0 in>\n<Port 9 0 out>");
    block.useAsComponent();
    component* const amp = block.subComponent;
    ASSERT_TRUE(amp);
    EXPECT_EQ(amp->getPortnames().size(), 2);
    EXPECT_EQ(amp->description, "created from sheet 'amp'");
    const QString text = written(block);
    EXPECT_TRUE(text.endsWith("\n</SubComponent>\n\n</Sheet>\n"));

    // Another schematic with a component of this name gets its own.
    sheet user("main", body(text) + "<Component 5 5 0 0 0 0 amp -internal->\ndevicename=X1\n</Component>\n");
    ASSERT_TRUE(user.subComponent);
    EXPECT_NE(user.subComponent, amp);
    EXPECT_EQ(amp->getLibrary(), "-internal-");
    EXPECT_EQ(user.subComponent->getPortnames().size(), 2);
    // X1 has to bind to the component read from its own sheet's text, not to the first sheet's
    // amp, which is alive under the same name.
    EXPECT_EQ(static_cast<componentPlacement*>(user.findDevicename("X1"))->comp, user.subComponent);
    EXPECT_EQ(user.dependInternals(), QStringList("amp"));

    amp->setLibrary(components::deletedLibrary);  // by the user
    EXPECT_FALSE(written(block).contains("SubComponent"));
    block.useAsComponent();
    EXPECT_EQ(written(block), text);
}

TEST(Sheet, DamagedComponentsEndWithTheText) {
    sheet s("", "<Wire 0 0 1 1>\n<SubComponent x>\n<Symbol>\n<Rect 0 0 1 1 wire>");
    EXPECT_EQ(s.elements().begin().operator*()->write(), "<Wire 0 0 1 1>\n");
    EXPECT_EQ(s.subComponent->getName(), "x");
}

TEST(Sheet, SymbolOfACircuit) {
    component* supply = components::addComponent("supplied", "-internal-");
    supply->readComponent("<Symbol>\n<Port 0 0 VDD global>\n</Symbol>");
    sheet amp;
    amp.sheetName = "amp";
    amp.addPort({0, 0}, "GND")->setGlobal(true);
    amp.addPort({0, 0}, "clk");
    amp.addPort({0, 0}, "out put");
    amp.addPort({0, 0}, "in");
    EXPECT_EQ(amp.getSymbol(nullptr)->getPorts(),
              pointArray({{0, 0}, {0, 0}, {0, 0}, {0, 0}}));  // a drawing stays as it is
    // With a component on it the sheet counts as a circuit and gets a box. The supply's global VDD
    // becomes a pin although the sheet has no such port. Globals stand above the box at -45 and
    // -30, the other three at its sides.
    amp.addPlacement(supply, {0, 0}, {});
    const auto made = amp.getSymbol(nullptr);
    EXPECT_EQ(made->symbolName, "amp_symbol");
    // The reader turns the lines round.
    EXPECT_EQ(
        made->writeSymbol(),
        "<Symbol>\n<Port 0 -45 GND global>\n<Port 0 -30 VDD global>\n<Text 40 8 wire clk>\n<Line 50 8 40 8 wire>\n"
        "<Port 50 8 clk>\n<Text -50 8 wire out&sp;put>\n<Line -50 8 -40 8 wire>\n<Port -50 8 out&sp;put>\n"
        "<Text -50 -8 wire in>\n<Line -50 -8 -40 -8 wire>\n<Port -50 -8 in>\n<Rect -40 -15 40 15 wire>\n</Symbol>\n");
}

// Saving and opening turns the order of the ports round. A block that is made anew fits the wires all the same.
TEST(Sheet, PinsStandAsThePortsAreDrawn) {
    for (const char* ports : {"<Port 0 0 a>\n<Port 0 9 b>\n<Port 90 0 x>\n<Port 80 9 y>\n",
                              "<Port 80 9 y>\n<Port 90 0 x>\n<Port 0 9 b>\n<Port 0 0 a>\n"}) {
        // The resistor makes it a circuit, so pins are placed anew. Ports at x 0 go left, those at
        // 80 and 90 right, and the smaller y stands higher: a at -8, b at 8.
        const sheet s("", ports + QString("<Component 0 0 0 0 0 0 resistor devices>\n</Component>\n"));
        const QString symbol = s.getSymbol(nullptr)->writeSymbol();
        for (const char* pin : {"<Port -50 -8 a>", "<Port -50 8 b>", "<Port 50 8 y>", "<Port 50 -8 x>"})
            EXPECT_TRUE(symbol.contains(pin)) << symbol.toStdString();
    }
}

TEST(Sheet, PinsOfABlockStayWhereWiresEnd) {
    // Gives the block a symbol made from a fresh sheet while it still has its previous one, whose
    // pin places are to be kept.
    const auto draw = [](component* block, const char* ports) {
        sheet s("", "<Component 0 0 0 0 0 0 resistor devices>\n</Component>\n");
        for (const QString& name : QString(ports).split(' ')) s.addPort({0, 0}, name);
        block->setSymbol(&s);
        QStringList pins;
        for (const sElement* e : block->getSymbol()->elements())
            if (e->isPort())
                pins += QStringLiteral("%1 %2,%3")
                            .arg(e->getParameter("name"))
                            .arg(e->getPoint().x())
                            .arg(e->getPoint().y());
        pins.sort();
        return pins.join("; ").toStdString();
    };
    // Each row redraws a block that had in at -50,0 and out at 50,0. Names that remain keep their
    // places, and a single new name takes the place of a lost one, as q does for out. With a and b
    // for out alone, neither gets the old place.
    constexpr struct {
        const char *ports, *pins;
    } changes[] = {{"out in", "in -50,0; out 50,0"},
                   {"in out", "in -50,0; out 50,0"},
                   {"in out in", "in -50,0; out 50,0"},  // one net
                   {"q in", "in -50,0; q 50,0"},         // a new name
                   {"clk in out", "clk -50,16; in -50,0; out 50,0"},
                   {"a b in", "a 50,16; b -50,16; in -50,0"}};
    for (const auto& change : changes) {
        component block;
        EXPECT_EQ(draw(&block, "out in"), "in -50,0; out 50,0");
        EXPECT_EQ(draw(&block, change.ports), change.pins);
    }
    component older;
    older.readComponent("<Symbol>\n<Port 0 0 in>\n<Port 9 0 in>\n</Symbol>");
    EXPECT_EQ(draw(&older, "in out in"), "in 0,0; in 9,0; out -50,16");
}

TEST(Sheet, SnapsAndNames) {
    component* pin = components::addComponent("pin", "-internal-");
    pin->readComponent("<Symbol>\n<Port 0 0 a>\n</Symbol>");
    sheet s;
    s.addPlacement(pin, {100, 0}, {})->addParameter("devicename", "R1");
    // The pin at 100,0 is 50 away in height, within the reach of 100, so x becomes 100 while y
    // takes the 48 of the last argument. A reach of 39 misses it.
    EXPECT_EQ(s.snap({103, 50}, {{0, 0}}, 100, {104, 48}), QPoint(100, 48));
    EXPECT_EQ(s.snap({103, 50}, {{0, 0}}, 39, {104, 48}), QPoint(104, 48));
    s.addWire({{0, 0}, {50, 0}});
    s.addWire({{0, 0}, {0, 50}});
    s.addWire({{0, 0}, {0, -50}});
    s.addBus({{50, 0}, {50, 50}});
    EXPECT_EQ(s.getWireDots(), pointArray({{0, 0}}));
    EXPECT_TRUE(s.getBusDots().isEmpty());
    EXPECT_TRUE(s.getPinDots().isEmpty());
    EXPECT_EQ(s.snapWire({2, 2}, 10), QPoint(0, 0));
    EXPECT_EQ(s.snapBus({2, 2}, 10), QPoint(2, 2));
    EXPECT_TRUE(s.wirePoint({25, 0}));
    EXPECT_FALSE(s.wirePoint({25, 1}));
    EXPECT_EQ(s.nearestElement({20, 1})->getPoints().size(), 3);

    // The line under the pointer, whatever others are around it.
    sheet crossed;
    const sElement* const corner = crossed.addWire({{0, 0}, {100, 0}, {100, 100}});
    const sElement* const straight = crossed.addWire({{-900, 90}, {900, 90}});
    // The first click is on the long line and 8 from the upright one. The second is 12 from the
    // long line, just inside 13, and 20 from the upright; the third is 1 from the upright.
    for (const auto& [click, reach, nearest] :
         {std::tuple(QPoint(92, 90), 5, straight), {{80, 78}, 13, straight}, {{101, 40}, 5, corner}})
        EXPECT_EQ(crossed.nearestElement(click, reach), nearest) << click.x() << ' ' << click.y();

    sElement* on = s.addWireLabel({0, 0});
    sElement* off = s.addWireLabel({500, 0});
    // Set by hand, as no netlist is built here. Node 0 answers with the ground name even after its
    // label became net.
    s.nodeAtPoint[{0, 0}] = 0;
    s.setWireName(0, "net");
    s.setGoundname("gnd");
    EXPECT_EQ(on->getParameter("name"), "net");
    EXPECT_EQ(off->getParameter("name"), "");  // stands on no net
    EXPECT_EQ(s.getNodeName({0, 0}), "gnd");
    EXPECT_EQ(s.getNodeName({500, 0}), "");
    off->addParameter("", "R2");
    // R1 is the component's and R2 stands on a label, which takes the name although findDevicename
    // does not return the label.
    EXPECT_EQ(s.getDevicename("R"), "R3");
    EXPECT_FALSE(s.findDevicename("R2"));
    EXPECT_TRUE(s.existsDevicename("R2"));

    for (const int x : {25, 50}) {  // within a wire and at its end
        s.addPlacement(pin, {x, 0}, {});
        s.addGround({x, 0});
    }
    // Inside the wire the component's pin and the ground each give a dot, hence the point twice;
    // at the wire's end neither does.
    EXPECT_EQ(s.getPinDots(), pointArray({{25, 0}, {25, 0}}));
}

TEST(Sheet, LabelsStandBesideTheNamesOfPins) {
    component* const block = components::addComponent("named", "-internal-");
    block->readComponent(
        "<Symbol>\n<Port -50 0 in>\n<Text -50 0 wire in>\n<Port 50 0 out>\n<Text 40 0 wire out>\n</Symbol>");
    sheet s;
    s.addPlacement(block, {100, 0}, {});
    constexpr struct {
        QPoint place;
        const char *name, *written;
    } cases[] = {{{50, 0}, "clk", "<LabelWire 50 0 -27 0 clk>\n"},
                 {{50, 0}, "c", "<LabelWire 50 0 -13 0 c>\n"},
                 {{150, 0}, "clk", "<LabelWire 150 0 17 0 clk>\n"},
                 {{50, 20}, "clk", "<LabelWire 50 20 clk>\n"}};
    for (const auto& c : cases) {
        const sElement* const label = s.addWireLabel(c.place);
        s.nodeAtPoint = {{c.place, 1}};
        // The long name goes first to prove that the offset is reckoned anew. In front of the pin
        // it grows with the text: -13 for c, -27 for clk.
        for (const char* name : {"a_long_one_before", c.name}) s.setWireName(1, name);
        EXPECT_EQ(label->write(), c.written);
    }
    const auto* const pin = static_cast<port*>(s.addPort({50, 0}, "clk"));
    const auto* const apart = static_cast<port*>(s.addPort({50, 20}, "q"));
    s.rebuildNetList();
    EXPECT_EQ(pin->nameOffset, QPoint(-27, 2));
    EXPECT_EQ(apart->nameOffset, QPoint(2, 2));

    component* const transistor = components::addComponent("drawn", "-internal-");
    transistor->readComponent(
        "<Symbol>\n<Port -32 0 g>\n<Line -32 0 -12 0 wire>\n<Line -12 16 -12 -16 wire>\n</Symbol>");
    for (const int y : {500, 600}) s.addPlacement(transistor, {32, y}, {});
    const auto* const gate = static_cast<port*>(s.addPort({0, 500}, "bias"));
    const auto* const brief = static_cast<port*>(s.addPort({0, 600}, "in"));
    s.rebuildNetList();
    // The upright line of the symbol stands 20 right of the pin. Starting at 2, bias would cross
    // it and moves left, while in is short enough to stay.
    EXPECT_EQ(gate->nameOffset, QPoint(-30, 2));
    EXPECT_EQ(brief->nameOffset, QPoint(2, 2));
}

TEST(SchematicDesign, ScriptsNameThousandsOfDevicesAtOnce) {
    schematicDesign design;
    sheet* const s = design.currentSheet;
    component* const parts[] = {components::addComponent("part", "-internal-"),
                                components::addComponent("other", "-internal-")};
    parts[0]->prefix = "R";
    parts[1]->prefix = "C";
    const auto place = [&](int part) {
        sElement* const device = s->addPlacement(parts[part], {0, 0}, {});
        s->nameNewest();
        return device->getParameter("devicename");
    };
    const cpuClock clock;
    for (int i = 2; i < 20002; i++) {
        ASSERT_TRUE(design.mutexChangeTryLock());
        // Starting at 2 makes i / 2 the number expected: 2 gives R1, 3 gives C1, 20001 gives
        // C10000.
        ASSERT_EQ(place(i % 2), QString(i % 2 ? "C%1" : "R%1").arg(i / 2));
        design.mutexChangeUnlock();
    }
    // Looking through all devices for each new name would take time that grows with the square of
    // their number.
    EXPECT_LT(clock.elapsed(), 4000);

    // What changes in between counts at once, also inside a lock.
    ASSERT_TRUE(design.mutexChangeTryLock());
    s->findDevicename("R10000")->setParameter("devicename", "R10001");
    // The lowest free number is handed out: the rename freed 10000 and took 10001, so 10002
    // follows.
    EXPECT_EQ(place(0), "R10000");
    EXPECT_EQ(place(0), "R10002");
    s->deleteElement(s->findDevicename("R10002"));
    s->deleteElement(s->findDevicename("R7"));
    EXPECT_EQ(place(0), "R7");
    EXPECT_EQ(place(0), "R10002");
    sElement* const label = s->addWireLabel({0, 0});
    EXPECT_EQ(place(1), "C10001");
    label->addParameter("", "C10002");
    EXPECT_EQ(place(1), "C10003");
    // Writes the field directly, past setParameter, and the next names must still reflect it: C5
    // is free, C10004 taken.
    static_cast<componentPlacement*>(s->findDevicename("C5"))->devicename = QString("C10004");
    EXPECT_EQ(place(1), "C5");
    EXPECT_EQ(place(1), "C10005");
    s->nameNewest();
    EXPECT_TRUE(s->findDevicename("C10005")) << "it has a name";
    design.mutexChangeUnlock();
}

TEST(SchematicDesign, UndoKeepsTheComponentOfASheet) {
    schematicDesign design;
    EXPECT_FALSE(design.modified());
    design.currentSheet->useAsComponent();
    component* const block = design.currentSheet->subComponent;
    for (int i = 0; i < 25; i++) {
        design.prepareUndo();
        design.currentSheet->addGround({i, 0});
    }
    design.setModifySaved();
    int steps = 0;
    for (; design.canUndo(); steps++) design.undo();
    // The history holds 20 steps, so the first five of 25 cannot be undone and their grounds
    // remain; one redo makes six.
    EXPECT_EQ(steps, 20);
    EXPECT_TRUE(design.modified());
    EXPECT_EQ(written(*design.currentSheet).count("<Ground"), 5);
    EXPECT_EQ(design.currentSheet->subComponent, block);
    design.redo();
    EXPECT_EQ(written(*design.currentSheet).count("<Ground"), 6);
    design.prepareUndo();
    EXPECT_FALSE(design.canRedo());
    // Dropping undo and redo states must leave the component in use; deleting the sheet itself
    // marks it as deleted.
    EXPECT_EQ(block->getLibrary(), "-internal-");
    design.deleteCurrentSheet();
    EXPECT_EQ(block->getLibrary(), "-deleted-");
}

TEST(SchematicDesign, UndoWaitsWhileAnotherSheetIsShown) {
    schematicDesign design;
    sheet *first = design.currentSheet, *const second = design.addSheet()->thisSheet.get();
    design.prepareUndo();
    first->addGround({0, 0});
    design.setSheet(second);
    EXPECT_FALSE(design.canUndo());
    design.undo();
    design.setSheet(first);
    design.undo();
    // Undo can put another sheet object in place, so the pointer is fetched again before use.
    first = design.currentSheet;
    EXPECT_FALSE(first->firstElement);
    design.prepareUndo();
    const QString before = std::exchange(first->sheetName, "renamed");
    second->sheetName = before;  // which is free now
    // The old name now belongs to the second sheet, so undo keeps the new one instead of making a
    // duplicate.
    design.undo();
    first = design.currentSheet;
    EXPECT_EQ(first->sheetName, "renamed");
    design.setSheet(second);
    design.prepareUndo();
    design.setSheet(first);
    // The step begun on the second sheet replaced the history of the first, and going back does
    // not revive it.
    EXPECT_FALSE(design.canUndo() || design.canRedo());
}

TEST(SchematicDesign, Sheets) {
    schematicDesign design;
    sheet* first = design.currentSheet;
    sheet* second = design.addSheet()->thisSheet.get();
    second->sheetName = "b";
    design.addSheet()->thisSheet->sheetName = "b";
    design.setSheet(QString("b"));
    EXPECT_EQ(design.currentSheet, second);
    EXPECT_FALSE(design.existSheetname("B"));
    design.deleteSheet(second);
    EXPECT_EQ(design.currentSheet, first);
    design.deleteSheet(nullptr);
    design.deleteCurrentSheet();
    EXPECT_TRUE(design.existSheetname("b"));
    design.deleteCurrentSheet();
    // Deleting the last sheet leaves a blank one in its place, so a current sheet remains;
    // deleteAllSheet leaves both pointers null.
    EXPECT_TRUE(design.currentSheet && !design.currentSheet->firstElement);
    design.deleteAllSheet();
    EXPECT_FALSE(design.firstSheet || design.currentSheet);
}
