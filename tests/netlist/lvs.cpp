#include "netlist/netlistTool.h"

#include "app/guiWorkThread.h"
#include "app/project.h"
#include "components/component.h"
#include "components/components.h"
#include "database/abortCheck.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "drc/drc.h"
#include "drc/ruleTable.h"
#include "extraction/extractionModule.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "netlist/comparison/netListComparison.h"
#include "netlist/comparison/oneCircuit.h"
#include "netlist/netDock.h"
#include "setup/setup.h"

#include <QMimeData>
#include <QScopedValueRollback>

#include <algorithm>
#include <cstdlib>
#include <functional>
#include <map>
#include <new>
#include <numeric>
#include <random>

static thread_local std::size_t missing = 0;  // so much, or more, is nowhere; 0: there is enough

void* operator new(std::size_t size) {
    if (!missing || size < missing)
        if (void* const memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace {

// A row of gates in one metal, wired by another one above it, and the netlist that it is drawn from.
struct layoutVersusSchematic : netlistTool {
    enum { metal1 = 1, via, metal2 };
    layoutVersusSchematic() {
        layers::technologyLayerRemoveAll();
        const std::pair<int, int> levels[] = {{metal1, 0}, {via, 1}, {metal2, 2}};
        for (const auto& [layer, level] : levels) {
            layers::technologyLayerAdd(layer, layer == via ? 1 : 2);
            layers::technologyLayerSetParameter(layer, 0, level);
        }
        for (const char* name : {"nand2", "nor2"}) {
            cell* gate = e.drawing->addCell(name);
            const char* const pins[] = {"a", "b", "y"};
            for (int i = 0; i < 3; i++) {
                gate->addBox(100 * i, 0, 50, 50, metal1);
                gate->addText(metal1, QPoint(100 * i + 25, 25), pins[i]);
            }
        }
        top = e.drawing->currentCell;
        top->cellName = "TOP";
        place("U1", "nand2", 0);
        place("U2", "nand2", 1000);
        place("U3", "nor2", 2000);
        wire(200, 1000);   // U1.y to U2.a
        wire(1200, 2000);  // U2.y to U3.a
        label(0, "in1");
        label(100, "in2");
        label(1100, "in3");
        label(2100, "in4");
        label(2200, "out");
    }
    ~layoutVersusSchematic() override { layers::technologyLayerRemoveAll(); }

    cellref* place(const char* name, const char* gate, int x) {
        cellref* r = top->addCellref(e.drawing->findCell(gate), QPoint(x, 0));
        r->setDeviceName(name);
        return r;
    }
    cellref* placeResistor(const char* gate, int x) {
        cellref* resistor = place("R1", gate, x);
        resistor->setComponent(components::findComponent("resistor", ""));
        componentParameter value;
        value.name = "R";
        value.setString("10k");
        resistor->setParameter({value});
        return resistor;
    }
    // As the extraction does: with a cell of its own that holds the names of the pins.
    cellref* placeDevice(const QString& name, component* c, QPoint at, const QStringList& pins) {
        cell* ports = e.drawing->addCell(top->cellName + '#' + name);
        for (int i = 0; i < pins.size(); i++) ports->addText(metal1, QPoint(100 * i + 25, 25), pins[i]);
        cellref* r = top->addCellref(ports, at);
        r->setDeviceName(name);
        r->setComponent(c);
        return r;
    }
    void placeTransistor(const QString& name, const char* kind, QPoint at, const char* width, const QStringList& pins) {
        component* const c = components::findComponent(kind, "devices");
        c->extractionMethod = "MOS-default";
        c->extractionParameter = "ports=s,d,g";
        QList<componentParameter> parameters = c->getParameters();
        for (componentParameter& p : parameters)
            if (p.name == "W") p.setString(width);
        placeDevice(name, c, at, pins)->setParameter(parameters);
    }
    void wire(int from, int to) {
        for (int x : {from, to}) top->addBox(x + 10, 10, 30, 30, via);
        top->addBox(from, 0, to + 50 - from, 50, metal2);
    }
    void label(int x, const char* name) {
        top->addBox(x, 0, 50, 50, metal1);
        top->addText(metal1, QPoint(x + 25, 25), name);
    }
    // What a comparison says after a change of the layout, or of one word in the netlist.
    QStringList findings(const char* word = "", const char* instead = "") {
        QByteArray deck =
            ".subckt nand2 a b y\nR1 a y 1\nR2 b y 1\n.ends\n.subckt nor2 a b y\nR1 a y 1\nR2 b y 1\n.ends\n"
            ".subckt TOP in1 in2 in3 in4 out\nXU1 in1 in2 n1 nand2\nXU2 n1 in3 n2 nand2\nXU3 n2 in4 out nor2\n.ends\n";
        return findings(deck, word, instead);
    }
    QStringList findings(QByteArray deck, const char* word, const char* instead) {
        if (*word) deck.replace(word, instead);
        tool.loadNetlist(write("changed.cir", deck));
        tool.buildConnect();
        tool.lvs();
        QStringList found = tool.getLVSResults();
        found.sort();
        return found;
    }

    cell* top;
};

}  // namespace

TEST_F(layoutVersusSchematic, theSavedNetlistIsOfWhatIsDrawnNow) {
    e.window->show();
    tool.showDock();
    const auto saved = [&] {
        e.window->findChild<netWidget*>()->extractedNetlist->click();
        const whenAsked answer([&](QDialog* dialog) { acceptFile(dialog, folder.filePath("saved.net")); });
        tool.saveAsNetlistGui();
        return QString::fromUtf8(read("saved.net"));
    };
    EXPECT_TRUE(saved().contains("U3")) << "before any comparison";
    EXPECT_EQ(findings(), QStringList("No errors."));
    EXPECT_TRUE(saved().contains("n1")) << "nets keep the names that this has given them";
    top->deselectAll();
    for (element* e : top->elements())
        if (e->isCellref() && static_cast<cellref*>(e)->getDeviceName() == "U3") e->selectAll();
    e.drawing->deleteSelect();
    const QString text = saved();
    EXPECT_TRUE(text.contains("U2") && !text.contains("U3")) << text.toStdString();
}

TEST_F(layoutVersusSchematic, theSoundOneHasNoErrors) {
    EXPECT_EQ(findings(), QStringList("No errors."));
    EXPECT_EQ(findings(".subckt nand2", ".global IN1 A\n.subckt nand2"), QStringList("No errors."))
        << "SPICE has no case";
    EXPECT_EQ(findings("XU1 in1", "V1 in1 0 5\nXU1 in1"), QStringList("No errors.")) << "a layout has no sources";
    EXPECT_EQ(findings("n1 nand2", "n1 / nand2"), QStringList("No errors.")) << "as some tools write calls";
    EXPECT_EQ(findings("n1 nand2", "n1 nand2 m=1"), QStringList("No errors."));
    EXPECT_EQ(findings("n1 nand2", "n1 nand2 M=2"), QStringList("value m=2 of U1 is not compared"));
    const auto rename = [this](const char* before, const char* now) {
        for (element* e : e.drawing->findCell("nand2")->elements())
            if (e->getName() == before) e->setName(now);
    };
    rename("a", "D(0)");
    EXPECT_EQ(findings("nand2 a b y\nR1 a", "nand2 D[0] b y\nR1 D[0]"), QStringList("No errors."))
        << "the same in SPICE";
    rename("D(0)", "gnd");
    EXPECT_EQ(findings("nand2 a b y\nR1 a", "nand2 gnd_ b y\nR1 gnd_"), QStringList("No errors."))
        << "a net that isn't the ground";
}

// Whatever others call so. One that something else is on would be a connection that the netlist lacks.
TEST_F(layoutVersusSchematic, aLabelOnAnInnerNetOfABlockIsNoPort) {
    const auto rename = [this](const char* gate, const char* before, const char* now) {
        for (element* e : e.drawing->findCell(gate)->elements())
            if (e->getName() == before) e->setName(now);
    };
    const auto compare = [this] { return findings("nor2 a b y\nR1 a y 1\nR2 b y", "nor2 a b n\nR1 a n 1\nR2 b n"); };
    rename("nor2", "y", "n");
    e.drawing->findCell("nand2")->addBox(350, 0, 50, 50, metal1);
    e.drawing->findCell("nand2")->addText(metal1, QPoint(375, 25), "n");
    EXPECT_EQ(compare(), QStringList("No errors."));
    rename("nand2", "b", "B2");
    EXPECT_EQ(compare(), QStringList({"additional connection U1/B2", "additional connection U2/B2",
                                      "missing connection U1/b", "missing connection U2/b"}));
    rename("nand2", "B2", "b");
    top->addBox(350, 0, 50, 150, metal1);
    top->addBox(350, 100, 800, 50, metal1);
    top->addBox(1100, 0, 50, 150, metal1);
    EXPECT_EQ(compare(), QStringList("additional connection U1/n"));
}

// In each of the ways that the user has.
TEST_F(layoutVersusSchematic, aCopyIsAsSoundAsItsOriginal) {
    const QStringList sound("No errors.");
    const auto become = [this](cell* next) {  // the one that the netlist is for
        top->cellName = "before";
        top = next;
        top->cellName = "TOP";
        e.drawing->setCell(top);
    };
    ASSERT_EQ(findings(), sound);
    e.drawing->selectAll();
    QMimeData all;
    e.drawing->writeMimeData(&all);
    e.drawing->deleteSelect();
    e.drawing->readMimeData(&all);
    EXPECT_EQ(findings(), sound) << "cut and pasted";

    e.drawing->point(0, 0);
    e.drawing->point(10000, 0);
    e.drawing->copy();
    e.drawing->invertSelect();
    e.drawing->deleteSelect();
    EXPECT_EQ(findings(), sound) << "copied, and the first one deleted";

    become(e.drawing->addCell("other"));
    e.drawing->readMimeData(&all);
    EXPECT_EQ(findings(), sound) << "pasted into another cell";

    e.drawing->copyCurrentCell();
    become(e.drawing->currentCell);
    EXPECT_EQ(findings(), sound) << "copied as a cell";

    editor other;
    other.drawing->currentCell->cellName = "TOP";
    other.drawing->readMimeData(&all);
    netListModule& there = *other.window->netlistTool;
    there.loadNetlist(folder.filePath("changed.cir"));
    there.buildConnect();
    there.lvs();
    EXPECT_EQ(there.getLVSResults(), sound) << "pasted into another window";
}

TEST_F(layoutVersusSchematic, connectionsOfAnotherTechnologyAreNotCurrent) {
    tool.buildConnect();
    EXPECT_TRUE(tool.checkConnect());
    layers::technologyLayerSetParameter(metal2, 0, 5);
    EXPECT_FALSE(tool.checkConnect());
}

TEST_F(layoutVersusSchematic, conductorsThatNoViaJoinsAreTold) {
    constexpr int pins = 40;
    const struct {
        int level;
        bool isDrawn, isTold;
    } cases[] = {{3, true, true}, {3, false, true}, {2, true, false}, {0, true, true}, {0, false, false}};
    QString told;
    const QObject listener;
    QObject::connect(e.drawing, &drawingField::message, &listener, [&told](const QString& text) { told = text; });
    for (const auto& c : cases) {
        layers::technologyLayerAdd(pins, 2);
        layers::technologyLayerSetParameter(pins, 0, c.level);
        top->addText(pins, QPoint(5000, 25), "note");
        element* const pin = c.isDrawn ? top->addBox(5000, 0, 50, 50, pins) : nullptr;
        tool.buildConnect();
        EXPECT_EQ(told.contains("join wherever they cross"), c.isTold) << c.level;
        if (pin) top->deleteElement(pin);
    }
}

TEST_F(layoutVersusSchematic, connectionsOutliveTheMarkersOfRuleChecks) {
    tool.buildConnect();
    e.window->drcTool->minimumSize(1000, metal1);
    EXPECT_TRUE(e.window->drcTool->hasMarkers());
    EXPECT_TRUE(tool.checkConnect());
    e.window->drcTool->clearDRC();
    EXPECT_FALSE(e.window->drcTool->hasMarkers());
    EXPECT_TRUE(tool.checkConnect());
    for (auto travel : {&drawingField::undo, &drawingField::undo, &drawingField::redo}) {
        (e.window->drawing->*travel)();
        EXPECT_TRUE(tool.checkConnect());
    }
}

// Nor does a macro that leaves the layout as it was end them. What one draws counts also when it has saved that.
TEST_F(layoutVersusSchematic, connectionsOutliveTheRulesOfMacros) {
    e.window->changeFilename(folder.filePath("chip.gds"));
    project::getSchematic(e.window);
    const QString draw = "razive->drawing->currentCell->addBox(0,0,9,9,1);",
                  marks = "razive->drcTool->minimumSize(1000,1);";
    const QString look = "string name=schematic->drawing->currentSheet->sheetName;",
                  find = "razive->netlistTool->buildConnect();";
    const struct {
        QString statements;
        bool isLayout, isChange;
    } cases[] = {
        {look, false, false},
        {marks, false, true},
        {marks, false, false},
        {"razive->drcTool->minimumSize(1,1);", false, true},
        {marks, false, true},
        {"razive->drcTool->clearDRC();", false, true},
        {"razive->drawing->selectAll();", false, false},
        {draw, true, true},
        {draw + "razive->save();", true, false},
        {"cell *c=razive->drawing->currentCell; element *e=c->addBox(0,0,9,9,1);"
         "razive->netlistTool->buildConnect(); c->deleteElement(e);",
         true, false},
        {draw + find, true, true},
        {find, false, false},
        {look, false, false},
    };
    e.drawing->setModifySaved();
    const auto execute = [this](const QString& statements) {
        const QString file = write("deck.razive", ("#!/usr/bin/razive\nint main(){\n" + statements + "\n}\n").toUtf8());
        e.window->executeMacro(file, "");
        serveUntil([this] { return !e.window->workThread->isRunning(); });
    };
    for (const auto& [statements, isLayout, isChange] : cases) {
        tool.buildConnect();
        execute(statements);
        EXPECT_EQ(tool.checkConnect(), !isLayout) << statements.toStdString();
        EXPECT_EQ(e.drawing->modified(), isChange) << statements.toStdString();
        if (isChange) e.drawing->setModifySaved();
    }
    e.drawing->setModifySaved();
    EXPECT_TRUE(tool.checkConnect());

    const element* const newest = *top->elements().begin();
    e.drawing->prepareUndo();
    top->addBox(0, 0, 9, 9, metal1);
    execute(find);
    e.drawing->undo();
    EXPECT_EQ(*top->elements().begin(), newest) << "numbers of nodes are no step of their own";
}

// A step goes back with all that was written since, such as the nodes of another build.
TEST_F(layoutVersusSchematic, connectionsEndWhereUndoTakesMoreThanMarkers) {
    const auto draw = [&](bool isStep) {
        if (isStep) e.drawing->prepareUndo();
        top->addBox(0, 0, 150, 50, metal1);
        e.drawing->setModifyChanged();
    };
    for (const bool isStep : {true, false}) {
        tool.buildConnect();
        if (isStep) draw(true);
        e.window->drcTool->minimumSize(1000, metal1);
        if (!isStep) draw(false);
        tool.buildConnect();
        EXPECT_TRUE(tool.checkConnect());
        e.drawing->undo();
        EXPECT_FALSE(tool.checkConnect()) << isStep;
        if (isStep) e.drawing->undo();
    }
}

// Of every rule, on each layer of a design with an open wire, which they would close.
TEST_F(layoutVersusSchematic, markersOfRuleChecksAreNoLayout) {
    e.drawing->mutexChangeLock();  // or the canvas paints what is being changed
    for (element* contact : top->elements())
        if (contact->layerNum == via && contact->minimum() == QPoint(210, 10)) contact->move({0, 500});
    component* const plates = components::newComponent("plates", components::internalLibrary);
    plates->prefix = "C";
    plates->extractionMethod = "C-parallelPlate";
    plates->extractionParameter = "layerA=1\nlayerB=3\nports=plus,minus";
    drc& rules = *e.window->drcTool;
    const auto check = [&](bool marks) {
        rules.setGraphical(marks);
        QStringList errors;
        for (const ruleCommand& rule : ruleTable()) {
            if (!rule.check) continue;
            const ruleInput in{{metal1, metal2, -1, -1, -1}, {1000, 1000}, {100, 100}, {false, false}, 0};
            rules.nameRule(marks ? rule.nameOf(in) : "judged");  // or it would take the markers away
            rule.check(rules, in);
            errors += QString::number(rules.error);
        }
        return errors.join(' ');
    };
    QStringList sound;
    const auto judge = [&](const QString& state) {
        QStringList all{check(false)};
        all += findings();
        all.removeIf([](const QString& line) { return line.contains("which looks like the markers of"); });
        const netList* const extracted = tool.getExtractedNetList("TOP");
        QStringList pins;
        for (const netListDevice& device : extracted->devices)
            for (const auto& pin : device.connections)
                pins += device.devicename + '/' + pin.name + ' ' + extracted->getNodeName(pin.node);
        pins.sort();
        all += pins.replaceInStrings(QRegularExpression("Node_\\d+"), "a node");  // numbered by their order
        e.drawing->prepareUndo();
        e.window->extractionTool->extractComponent("plates", components::internalLibrary);
        int devices = 0;
        for (element* r : e.drawing->currentCell->elements()) devices += r->getDeviceName().startsWith('C');
        all += QString::number(devices);
        e.drawing->undo();
        if (sound.isEmpty()) sound = all;
        EXPECT_EQ(all, sound) << state.toStdString();
    };
    judge("sound");
    EXPECT_EQ(sound.filter("connection missing").size(), 1) << sound.join('\n').toStdString();
    const QString file = folder.filePath("marked.gds");
    for (int layer : {metal1, via, metal2}) {
        rules.errorLayer = layer;
        check(true);
        judge("marked");
        e.drawing->saveFile(file);
        while (e.drawing->canUndo()) e.drawing->undo();
        judge("undone");
        e.drawing->openFile(file);
        e.drawing->setCell("TOP");
        judge("opened");
        e.drawing->findCell("TOP")->cellName = "main";  // as in a DXF file: the netlist names it
        for (cell* c : cellWalk(e.drawing->firstCell)) c->cellName.replace("TOP:", "main:");
        judge("named");
        rules.clearDRC();
        judge("cleared");
    }
    e.drawing->mutexChangeUnlock();
}

TEST_F(layoutVersusSchematic, eachFaultIsNamed) {
    const struct {
        const char *word, *instead;
        QStringList expected;
    } faults[] = {
        {"in1 in2 n1 nand2", "in2 in1 n1 nand2", {"misconnection U1/a", "misconnection U1/b"}},
        {"XU3 n2 in4 out nor2", "XU3 n2 in4 out nand2", {"different parameter U3"}},
        {"XU3 n2 in4 out nor2\n", "", {"additional device U3"}},
        {"XU3 n2 in4 out nor2\n", "XU3 n2 in4 out nor2\nXU4 in1 in2 out nor2\n", {"missing device U4"}},
        {"XU2 n1 in3", "XU2 in1 in3", {"misconnection U2/a"}},
    };
    for (const auto& f : faults) EXPECT_EQ(findings(f.word, f.instead), f.expected) << f.instead;
    for (element* placed : top->elements())
        if (placed->getDeviceName() == "U1") placed->setDeviceName("XU1");
    EXPECT_EQ(findings("", ""), QStringList("No errors.")) << "named as the whole word in the file";

    const QByteArray inOtherLetters =
        ".subckt NAND2 A Y B\nR1 A Y 1\n.ends\n.subckt NOR2 A Y B\nR1 A Y 1\n.ends\n"
        ".subckt TOP IN1 IN2 IN3 IN4 OUT\nXU1 in1 n1 in2 NAND2\nXU2 n1 n2 in3 NAND2\nXU3 n2 out in4 NOR2\n.ends\n";
    EXPECT_EQ(findings(inOtherLetters, "", ""), QStringList("No errors."));
    EXPECT_EQ(findings(inOtherLetters, "in4 NOR2", "in4 NAND2"), QStringList("different parameter U3"));
}

// Scripts compare the messages. The list goes on behind them.
TEST_F(layoutVersusSchematic, theListTellsWhatDiffers) {
    const auto list = [this](const QByteArray& deck, const char* word, const char* instead) {
        findings(deck, word, instead);
        tool.rebuildLVSList();
        QStringList shown;
        const auto* lines = e.window->findChild<QListWidget*>("LVSList");
        for (int i = 0; i < lines->count(); i++) shown += lines->item(i)->text();
        return shown;
    };
    const QByteArray gates = ".subckt nand2 a b y\n.ends\n.subckt nor2 a b y\n.ends\n.subckt TOP in1 in2 in3 in4 out\n";
    EXPECT_EQ(list(gates + "XU1 in1 in2 n1 nand2\nXU2 n1 in3 n2 nand2\nX7 n2 in4 out nand2\n.ends\n", "", ""),
              QStringList({"different device names 7/U3",
                           "different parameter U3 (X7 in the netlist): its cell is nor2, not nand2"}));

    top = e.drawing->addCell("pair");
    e.drawing->setCell(top);
    placeTransistor("M1", "nmos", {0, 0}, "3u", {"d", "g", "s"});
    placeTransistor("M2", "nmos", {1000, 0}, "6u", {"d", "g", "s"});
    for (const auto& [x, net] : {std::pair(0, "a"), {100, "b"}, {200, "c"}, {1000, "d"}, {1100, "e"}, {1200, "f"}})
        label(x, net);
    const QByteArray pair =
        ".model n nmos\n.subckt pair a b c d e f\nM1 a b c 0 n W=3u L=1u\nM2 d e f 0 n W=6u L=1u\n.ends\n";
    EXPECT_EQ(list(pair, "M2 d e f 0 n W=6u L=1u", "M1 d e f 0 n W=0.15 L=1.002u"),
              QStringList("different parameter M2 (M1 in the netlist): L is 1u, not 1.002u; W is 6u, not 0.15"));
    EXPECT_EQ(list(pair, "M2 d e f 0", "M8 d c f 0"),
              QStringList("misconnection M2/g (M8 in the netlist): on e, not on c"));
    EXPECT_EQ(list(pair, "W=3u L=1u\nM2 d e f 0 n W=6u L=1u", "W=3 L=1\nM2 d e f 0 n W=6 L=1"),
              QStringList({"(All W and L of the netlist are 1000000 times those of the layout.)",
                           "different parameter M1: L is 1u, not 1; W is 3u, not 3",
                           "different parameter M2: L is 1u, not 1; W is 6u, not 6"}));
}

// Decks of two programs, one of which writes capitals.
TEST_F(layoutVersusSchematic, aNetlistReplacesThoseOfItsNameInOtherLetters) {
    const QByteArray gates = ".subckt nand2 a b y\nR1 a y 1\n.ends\n.subckt nor2 a b y\nR1 a y 1\n.ends\n";
    const QByteArray deck = gates +
                            ".subckt TOP in1 in2 in3 in4 out\nXU1 in1 in2 n1 nand2\nXU2 n1 in3 n2 nand2\n"
                            "XU3 n2 in4 out nor2\n.ends\n";
    top->cellName = "top";
    EXPECT_EQ(findings(deck.toLower(), "", ""), QStringList("No errors."));
    EXPECT_EQ(findings(QByteArray(deck).replace("in1 in2", "in2 in1").toUpper(), "", "").size(), 2);
    EXPECT_EQ(findings(deck.toLower(), "", ""), QStringList("No errors."));
}

// Another design may have cells of the same names.
TEST_F(layoutVersusSchematic, netlistsCountForTheDesignThatTheyWereLoadedFor) {
    const QByteArray deck =
        ".subckt nand2 a b y\nR1 a y 1\n.ends\n.subckt nor2 a b y\nR1 a y 1\n.ends\n"
        ".subckt TOP in1 in2 in3 in4 out\nXU1 in1 in2 n1 nand2\nXU2 n1 in3 n2 nand2\nXU3 n2 in4 out nor2\n.ends\n";
    write("right.cir", deck);
    write("wrong.cir", QByteArray(deck).replace("in1 in2 n1", "in2 in1 n1"));
    const QString drawn = folder.filePath("drawn.gds"), none = "No netlist.", right = "No errors.",
                  wrong = "misconnection U1/a misconnection U1/b";
    const struct {
        const char* steps;  // in capitals at the window, others by a script
        QString found;
    } cases[] = {
        {"open a,load right", right},
        {"new,load right,open a", right},
        {"new,load right,open a,open b", right},
        {"open a,load right,open a", right},
        {"open a,load right,open b", none},
        {"open a,load right,open b,open a", right},
        {"open a,load right,save c,open c", right},
        {"OPEN a,load right,SAVE c", right},
        {"OPEN a,load right,SAVE c,OPEN c", right},
        {"OPEN a,load right,OPEN b", none},
        {"open a,load right,open b,load wrong", wrong},
        {"open a,load right,open b,load wrong,open a", right},
        {"open a,load wrong,new,load right,open a", right},
    };
    const auto byScript = [this](const std::function<void()>& work) {
        e.drawing->mutexChangeLock();  // or the canvas paints what is being changed
        work();
        e.drawing->mutexChangeUnlock();
    };
    const std::map<QString, std::function<void(const QString&)>> does{
        {"new", [&](const QString&) { byScript([&] { e.window->closeDesign(); }); }},
        {"load", [&](const QString& name) { byScript([&] { tool.loadNetlist(folder.filePath(name + ".cir")); }); }},
        {"open", [&](const QString& name) { byScript([&] { e.drawing->openFile(folder.filePath(name + ".gds")); }); }},
        {"save", [&](const QString& name) { byScript([&] { e.drawing->saveFile(folder.filePath(name + ".gds")); }); }},
        {"OPEN",
         [&](const QString& name) {
             e.window->open(folder.filePath(name + ".gds"));
             serveUntil([&] { return !e.window->workThread->isRunning(); });
         }},
        {"SAVE",
         [&](const QString& name) {
             const whenAsked forAName([&](QDialog* d) { acceptFile(d, folder.filePath(name + ".gds")); });
             e.window->saveAs();
         }},
    };
    does.at("save")("drawn");
    for (int i = 0; const auto& [steps, found] : cases) {
        const QString number = QString::number(i++);
        for (const char* name : {"a", "b"}) ASSERT_TRUE(QFile::copy(drawn, folder.filePath(name + number + ".gds")));
        tool.netlists.remove([](const netList& n) { return n.origin == netList::loaded; });
        for (const QString& step : QString(steps).split(',')) {
            const QString what = step.section(' ', 0, 0), name = step.section(' ', 1);
            does.at(what)(what == u"load" ? name : name + number);
        }
        byScript([&] {
            e.drawing->setCell("TOP");
            tool.buildConnect();
            tool.lvs();
        });
        QStringList findings = tool.getLVSResults();
        findings.sort();
        EXPECT_EQ(findings.join(' '), found) << steps;
    }
}

// It was placed with its pins, and never filled.
TEST_F(layoutVersusSchematic, anEmptyBlockIsTold) {
    EXPECT_EQ(
        findings(".subckt nand2 a b y\nR1 a y 1\nR2 b y 1\n.ends\n",
                 ".subckt inv a y\nR1 a y 1\nR2 a y 1\n.ends\n.subckt nand2 a b y\nX1 a y inv\nX2 b y inv\n.ends\n"),
        QStringList({"(Not compared inside, since no devices were placed or extracted there: nand2)", "No errors."}));
    const char* gate = ".subckt nand2 a b y\nM1 y a b b nmos\nM2 y b a a nmos\n.ends\n";  // not extracted yet
    EXPECT_EQ(
        findings(".subckt nand2 a b y\nR1 a y 1\nR2 b y 1\n.ends\n", gate),
        QStringList({"(Not compared inside, since no devices were placed or extracted there: nand2)", "No errors."}));
}

TEST_F(layoutVersusSchematic, aShortAndAnOpenAreFound) {
    element* shortcut = top->addBox(0, 0, 150, 50, metal1);
    EXPECT_EQ(findings(), QStringList("nodes in1 and in2 are joined"));
    top->deleteElement(shortcut);
    EXPECT_EQ(findings(), QStringList("No errors."));
    for (element* e : top->elements())
        if (e->layerNum == metal2) e->move({0, 1000});
    e.drawing->setModifyChanged();
    EXPECT_EQ(findings().size(), 2) << findings().join('|').toStdString();
    for (element* e : top->elements())
        if (e->isCellref()) static_cast<cellref*>(e)->setDeviceName("");
    EXPECT_EQ(findings().filter("connection"),
              QStringList({"connection missing nand2 (1, 0)/a", "connection missing nand2 (1, 0)/y"}));
}

// The second one also names a conductor of its own.
TEST_F(layoutVersusSchematic, twoPortsOnOneConductorAreFoundInAnyOrder) {
    element* own = nullptr;
    for (element* e : top->elements())
        if (e->getName() == "in1") own = e;
    top->addText(metal1, QPoint(25, 25), "in3");
    const QStringList found = findings();
    EXPECT_EQ(found, QStringList({"(The label in3 is on 2 conductors, which count as connected.)",
                                  "nodes in1 and in3 are joined"}));
    top->deleteElement(own);
    top->addText(metal1, QPoint(25, 25), "in1");
    EXPECT_EQ(findings(), found);
}

// Only what lies around the cell could join them.
TEST_F(layoutVersusSchematic, aLabelOnTwoConductorsIsTold) {
    label(5000, "in4");
    const QStringList told{"(The label in4 is on 2 conductors, which count as connected.)", "No errors."};
    EXPECT_EQ(findings(), told);
    tool.extractedNetlistSave(folder.filePath("own.al"), 1);
    const QByteArray file = read("own.al");
    EXPECT_EQ(findings(file, "", ""), told) << file.toStdString();
    EXPECT_EQ(findings(file, "/2008\n", "/2008\nC in4,UNKNOWN,EXTERNAL,99\n"), told) << "from another program";
    wire(2100, 5000);
    EXPECT_EQ(findings(), QStringList("No errors."));
}

// Not even two of them on one place. The metal may be that of a placed cell.
TEST_F(layoutVersusSchematic, aLabelOnNoMetalJoinsNothing) {
    enum { comments = 9 };
    for (const int layer : {int(metal1), int(via), int(comments)})
        for (const char* name : {"in3", "in4", "in4"}) top->addText(layer, QPoint(5000, 5000 + 100 * layer), name);
    cell* const gate = e.drawing->findCell("nor2");
    for (cell* c : {top, gate})
        for (const auto& [name, y] : {std::pair("a note", 9000), {"n1", 9100}})
            c->addText(metal1, QPoint(9000, y), name);
    EXPECT_EQ(findings(), QStringList("No errors."));
    element* const spare = gate->addBox(8990, 8990, 50, 50, metal1);
    element* const outside = top->addText(metal1, QPoint(11000, 9000), "in4");
    EXPECT_EQ(findings(), QStringList({"(The label in4 is on 2 conductors, which count as connected.)",
                                       "additional connection U3/a note"}));
    top->deleteElement(outside);
    gate->deleteElement(spare);
    cell* const pad = e.drawing->addCell("pad");
    pad->addText(metal1, QPoint(0, 0), "pad");
    top->addCellref(pad, QPoint(5000, 5100));
    EXPECT_EQ(findings(), QStringList("No errors."));
    pad->addBox(0, 0, 50, 50, metal1);
    EXPECT_EQ(findings(), QStringList({"(The label in3 is on 2 conductors, which count as connected.)",
                                       "(The label in4 is on 2 conductors, which count as connected.)",
                                       "nodes in3 and in4 are joined"}));
}

// Its pad is what others connect to.
TEST_F(layoutVersusSchematic, aLabelAboveAContactIsNoPort) {
    for (element* e : top->elements())
        if (e->getName() == "out") e->layerNum = metal2;
    top->addBox(2210, 10, 30, 30, via);
    EXPECT_EQ(findings(), QStringList("connection missing U3/y"));
    top->addBox(2200, 0, 50, 50, metal2);
    EXPECT_EQ(findings(), QStringList("No errors."));
}

// Also in a placed cell, which nobody compares.
TEST_F(layoutVersusSchematic, aTextThatStandsForAContactIsTold) {
    for (element* contact : top->elements())
        if (contact->layerNum == via && contact->minimum() == QPoint(210, 10)) contact->move({0, 500});
    const QStringList told{"(The label n1 is on 2 conductors, which count as connected.)", "No errors."};
    element* const text = top->addText(via, QPoint(225, 25), "n1");
    EXPECT_EQ(findings(), told);
    element* const contact = top->addBox(210, 10, 5, 5, via);
    EXPECT_EQ(findings(), QStringList("No errors."));

    for (element* e : {text, contact}) top->deleteElement(e);
    cell* const wires = e.drawing->addCell("wires");
    top->addCellref(wires, QPoint(0, 0));
    for (int layer : {metal1, metal2}) wires->addBox(200, 0, 50, 50, layer);
    EXPECT_EQ(findings().filter("connection missing").size(), 1);
    wires->addText(via, QPoint(225, 25), "n1");
    EXPECT_EQ(findings(), told);
}

// It is one node inside, so its nodes outside are one as well.
TEST_F(layoutVersusSchematic, aPortThatAFileListsTwiceIsOne) {
    const QByteArray cells =
        ".subckt nand2 a A b y\nR1 a y 1\nR2 b y 1\n.ends\n.subckt nor2 a b y y\nR1 a y 1\nR2 b y 1\n.ends\n";
    const QByteArray calls =
        ".subckt TOP in1 in2 in3 in4 out in1\nXU1 in1 in1 in2 n1 nand2\nXU2 m n1 in3 n2 nand2\n"
        "XU3 n2 in4 n4 out nor2\n.ends\n";
    write("cells.sp", cells);
    for (const QByteArray& deck : {cells + calls, ".include cells.sp\n" + calls}) {
        EXPECT_EQ(findings(deck, "", ""), QStringList("No errors.")) << deck.toStdString();
        EXPECT_EQ(findings(deck, "XU2 m n1", "XU2 m in1"), QStringList("misconnection U2/a"));
        for (const char* format : {"spice", "qucs"}) {
            findings(deck, "", "");
            tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("saved.cir"), format);
            EXPECT_EQ(findings(read("saved.cir"), "", ""), QStringList("No errors."))
                << read("saved.cir").toStdString();
        }
    }
}

TEST_F(layoutVersusSchematic, aPartOfAFileIsNoWholeOne) {
    e.drawing->lacksShapes = true;
    EXPECT_EQ(findings(), QStringList({"(without what could not be read of the file)", "No errors."}));
}

// Beside devices with names, cells without one are no devices, and beside components no other cell is. That must hide
// nothing that the netlist has.
TEST_F(layoutVersusSchematic, cellsOfTheNetlistCountWhateverTheyAreTakenFor) {
    cell* filler = e.drawing->addCell("filler");
    for (int i = 0; i < 2; i++) {
        filler->addBox(100 * i, 0, 50, 50, metal1);
        filler->addText(metal1, QPoint(100 * i + 25, 25), QString::number(i + 1));
    }
    place("", "filler", 2200);
    EXPECT_EQ(findings(), QStringList("No errors."));
    place("", "nand2", 3000);
    wire(2200, 3000);
    EXPECT_EQ(findings(), QStringList("additional cell nand2"));
    write("gates.sp", ".subckt nand2 a b y\nR1 a y 1\n.ends\n.subckt nor2 a b y\nR1 a y 1\n.ends\n");
    EXPECT_EQ(findings(".include gates.sp\n.subckt TOP in1 in2 in3 in4 out\nXU1 in1 in2 n1 nand2 m=1\n"
                       "XU2 n1 in3 n2 nand2 m=1\nXU3 n2 in4 out nor2\n.ends\n",
                       "", ""),
              QStringList("additional cell nand2"));
    placeResistor("filler", 2200);
    EXPECT_EQ(findings(), QStringList({"(The cell filler was taken for a part of devices.)", "additional cell nand2",
                                       "additional device R1"}));

    const netList* extracted = tool.getExtractedNetList("TOP");
    const int devices = extracted->devicesCount(), nodes = int(extracted->nodes.size());
    const QString file = folder.filePath("all.cir");
    tool.saveNetlist(tool.getExtractedNetList("TOP"), file, "spice");
    EXPECT_EQ(extracted->devicesCount(), devices);
    EXPECT_EQ(extracted->nodes.size(), nodes);
    tool.loadNetlist(file);
    tool.lvs();
    EXPECT_EQ(tool.getLVSResults(), QStringList("No errors.")) << read("all.cir").toStdString();
}

// Around them, they are devices.
TEST_F(layoutVersusSchematic, placedCellsAreComparedInside) {
    cell* const load = e.drawing->addCell("load");
    for (const auto& [x, pin] : {std::pair(0, "p"), {100, "q"}}) {
        load->addBox(x, 0, 50, 50, metal1);
        load->addText(metal1, QPoint(x + 25, 25), pin);
    }
    cellref* const inner = e.drawing->findCell("nand2")->addCellref(load, QPoint(0, 0));
    const QByteArray gates =
        ".subckt load p q\nR1 p q 1\n.ends\n.subckt nand2 a b y\nXR7 a b load\n.ends\n.subckt nor2 a b y\n.ends\n";
    const QByteArray chip =
        ".subckt TOP in1 in2 in3 in4 out\nXU1 in1 in2 n1 nand2\nXU2 n1 in3 n2 nand2\nXU3 n2 in4 out nor2\n.ends\n";
    for (const char* name : {"", "R7"}) {
        inner->setDeviceName(name);
        EXPECT_EQ(findings(gates + chip, "", ""), QStringList("No errors.")) << name;
        EXPECT_EQ(findings(gates + chip, "a b load", "a y load"), QStringList("errors inside of the cell nand2"))
            << name;
    }
    inner->setDeviceName("");
    EXPECT_TRUE(
        findings(gates + chip, "XR7 a b load", "D7 a b load\nD8 a b load").contains("errors inside of the cell nand2"))
        << "a cell with the name of a model";
    const QString file = write("gates.sp", gates);
    const QStringList notInside{"(Not compared inside, for want of a netlist: nand2)", "No errors."};
    EXPECT_EQ(findings(".include gates.sp\n" + chip, "", ""), notInside);
    tool.loadNetlist(file);
    EXPECT_EQ(findings(chip, "", ""), QStringList("No errors.")) << "a file for each cell";
    EXPECT_EQ(findings(".include gates.sp\n" + chip, "", ""), notInside);
}

// Global nodes are no pins, but a wire that touches them counts.
TEST_F(layoutVersusSchematic, railsOfGlobalNodesJoinTheGates) {
    for (const char* name : {"nand2", "nor2"}) {
        e.drawing->findCell(name)->addBox(0, 200, 250, 50, metal1);
        e.drawing->findCell(name)->addText(metal1, QPoint(25, 225), "vdd!");
    }
    top->addBox(0, 200, 2250, 50, metal1);
    EXPECT_EQ(findings(), QStringList("No errors."));

    for (const char* name : {"nand2", "nor2"}) {
        e.drawing->findCell(name)->addBox(0, -200, 250, 50, metal1);
        e.drawing->findCell(name)->addText(metal1, QPoint(25, -175), "VSS");
    }
    top->addBox(0, -200, 2250, 50, metal1);
    top->addText(metal1, QPoint(25, -175), "VSS");
    EXPECT_EQ(findings("in4 out\nXU1", "in4 out VSS\nXU1"), QStringList("No errors."));
    top->addBox(500, -200, 30, 450, metal1);
    EXPECT_EQ(findings("in4 out\nXU1", "in4 out VSS\nXU1").filter("additional connection").size(), 3);
    top->deleteElement(*top->elements().begin());

    top->addBox(210, 0, 30, 250, metal1);
    EXPECT_EQ(findings("in4 out\nXU1", "in4 out VSS\nXU1"), QStringList("nodes vdd! and n1 are joined"));
}

// Cells of a library write their pins in their own way, and a deck has one way for all.
TEST_F(layoutVersusSchematic, pinsMayHaveOtherLettersThanTheNodesOnThem) {
    tool.loadNetlist(write("gate.cir", ".subckt NOR2 a b y\nR1 a y 1\n.ends\n"));
    EXPECT_EQ(top->cellName, "TOP") << "which isn't meant";

    for (element* e : top->elements())
        if (e->getName() == "out") e->setName("Y");
    const QByteArray deck =
        ".global vdd\n.subckt nand2 a b y\nR1 a vdd 1\n.ends\n.subckt nor2 a b y\nR1 a vdd 1\n.ends\n"
        ".subckt TOP in1 in2 in3 in4 y\nXU1 in1 in2 n1 nand2\nXU2 n1 in3 n2 nand2\nXU3 n2 in4 y nor2\n.ends\n";
    for (const auto& [c, name] :
         {std::pair(e.drawing->findCell("nand2"), "Vdd"), {e.drawing->findCell("nor2"), "VDD"}}) {
        c->addBox(0, 200, 250, 50, metal1);
        c->addText(metal1, QPoint(25, 225), name);
    }
    top->addBox(0, 200, 1250, 50, metal1);
    for (const QByteArray& written : {deck, deck.toUpper()})
        EXPECT_EQ(findings(written, "", ""), QStringList("connection missing U3/VDD"));
    top->addBox(1000, 200, 1250, 50, metal1);
    for (const QByteArray& written : {deck, deck.toUpper()})
        EXPECT_EQ(findings(written, "", ""), QStringList("No errors."));
}

// What a gate needs has to be in its layout, too, and joined.
TEST_F(layoutVersusSchematic, gatesWithoutSuppliesAreFound) {
    const auto compare = [this] {
        return findings(".subckt nand2 a b y\nR1 a y 1", ".global vdd\n.subckt nand2 a b y\nR1 a vdd 1");
    };
    EXPECT_EQ(compare(), QStringList({"missing connection U1/vdd", "missing connection U2/vdd"}));
    e.drawing->findCell("nand2")->addBox(0, 200, 50, 50, metal1);
    e.drawing->findCell("nand2")->addText(metal1, QPoint(25, 225), "vdd");
    EXPECT_EQ(compare().size(), 1);
    EXPECT_EQ(compare().filter("connection missing U").size(), 1);
    top->addBox(0, 200, 1050, 50, metal1);
    EXPECT_EQ(compare(), QStringList("No errors."));
}

// Nobody knows what is in a block without a netlist. It may be a filler.
TEST_F(layoutVersusSchematic, blocksMayLackPinsThatMeanBulks) {
    const QByteArray deck =
        ".subckt nand2 a b y vdd\nM1 a b y vdd p w=1u\n.ends\n.subckt nor2 a b y vdd\n.ends\n"
        ".subckt TOP in1 in2 in3 in4 out vdd\nXU1 in1 in2 n1 vdd nand2\nXU2 n1 in3 n2 vdd nand2\n"
        "XU3 n2 in4 out vdd nor2\n.ends\n";
    EXPECT_TRUE(findings(deck, "", "").contains("No errors."));
    const QStringList found = findings(deck + ".subckt inv a y vdd\nM1 y a vdd vdd p w=1u\n.ends\n", "", "");
    EXPECT_TRUE(found.contains("missing connection U3/vdd")) << found.join('|').toStdString();
}

// In a row of gates, the rails go on where nothing is on them.
TEST_F(layoutVersusSchematic, suppliesMayPassThroughCells) {
    const QByteArray deck =
        ".global vdd\n.subckt other a\nR1 a vdd 1\nR2 a 0 1\n.ends\n.subckt nand2 a b y\nR1 a y 1\n.ends\n"
        ".subckt nor2 a b y\nR1 a y 1\n.ends\n.subckt TOP in1 in2 in3 in4 out\n"
        "XU1 in1 in2 n1 nand2\nXU2 n1 in3 n2 nand2\nXU3 n2 in4 out nor2\n.ends\n";
    int y = 200;
    for (const char* name : {"vdd", "gnd"}) {
        for (cell* c : {e.drawing->findCell("nand2"), e.drawing->findCell("nor2"), top}) {
            c->addBox(0, y, c == top ? 2250 : 250, 50, metal1);
            c->addText(metal1, QPoint(25, y + 25), name);
        }
        EXPECT_EQ(findings(deck, "", ""), QStringList("No errors.")) << name;
        EXPECT_FALSE(findings(deck, name == QString("vdd") ? ".global vdd\n" : "R2 a 0 1", "").contains("No errors."));
        y += 200;
    }
    for (const int rail : {200, 400}) {
        element* const shortcut = top->addBox(10, 0, 30, rail, metal1);
        EXPECT_EQ(findings(deck, "", "").filter(QRegularExpression("^nodes .* joined")).size(), rail / 200) << rail;
        top->deleteElement(shortcut);
    }
}

// A text has a name for ground, also where the netlist has none.
TEST_F(layoutVersusSchematic, aTextOfTheNetlistChangesNothing) {
    top->addBox(5000, 0, 50, 50, metal1);
    top->addText(metal1, QPoint(5025, 25), "GND");
    const QStringList additional("additional external node GND");
    EXPECT_EQ(findings(), additional);
    for (const char* format : {"spice", "qucs"}) {
        tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("out.cir"), format);
        tool.lvs();
        EXPECT_EQ(tool.getLVSResults(), additional) << format;
    }
}

// No call tells of the ground inside of a cell.
TEST_F(layoutVersusSchematic, groundInsideOfCellsIsJoinedOutside) {
    cell* const load = e.drawing->addCell("load");
    for (const auto& [x, pin] : {std::pair(0, "p"), {100, "q"}, {200, "r"}}) {
        load->addBox(x, 0, 50, 50, metal1);
        load->addText(metal1, QPoint(x + 25, 25), pin);
    }
    cell* const inverter = top = e.drawing->addCell("inverter");
    place("R1", "load", 0);
    label(0, "a");
    label(100, "y");
    top->addBox(200, 0, 50, 200, metal1);
    top = e.drawing->addCell("ring");
    for (const auto& [x, name] : {std::pair(0, "U1"), {1000, "U2"}, {2000, "U3"}}) place(name, "inverter", x);
    wire(100, 1000);
    wire(1100, 2000);
    label(0, "in");
    label(2100, "out");
    element* const rail = top->addBox(200, 150, 2050, 50, metal1);
    const QByteArray deck =
        ".subckt load p q r\nR1 p q 1\n.ends\n.subckt inverter a y\nXR1 a y 0 load\n.ends\n"
        ".subckt ring in out\nXU1 in n1 inverter\nXU2 n1 n2 inverter\nXU3 n2 out inverter\n.ends\n";
    e.drawing->setCell(top);
    EXPECT_EQ(findings(deck, "", ""), QStringList("No errors."));
    for (cell* c : {inverter, top}) {  // the inner nodes get names from their netlist
        e.drawing->setCell(c);
        tool.lvs();
        EXPECT_EQ(tool.getLVSResults(), QStringList("No errors."));
    }

    netList sheet{.cellname = "ring", .origin = netList::schematic};  // where ground is node 0
    netList block{.cellname = "inverter", .origin = netList::schematic};
    block.addNode(0);
    for (const auto& [list, names] : {std::pair(&sheet, QStringList{"in", "out"}), {&block, QStringList{"a", "y"}}})
        for (int i : {0, 1}) list->addExternalNode(names[i], i + 1);
    block.devices.append({.devicename = "R1", .cellname = "load", .connections = {{"p", 1}, {"q", 2}, {"r", 0}}});
    for (const auto& [name, from, to] : {std::tuple("U1", 1, 3), {"U2", 3, 4}, {"U3", 4, 2}})
        sheet.devices.append({.devicename = name, .cellname = "inverter", .connections = {{"a", from}, {"y", to}}});
    for (const netListDevice& device : std::as_const(sheet.devices)) sheet.addNode(device.connections[1].node);
    tool.netlists.set(block);
    tool.netlists.set(sheet);
    tool.raziveVersusSchematic();
    EXPECT_EQ(tool.getLVSResults(), QStringList("No errors."));

    top->deleteElement(rail);
    top->addBox(200, 150, 1050, 50, metal1);
    const QStringList apart = findings(deck, "", "");
    EXPECT_TRUE(apart.size() == 1 && apart[0].contains("U3/")) << apart.join('|').toStdString();
    tool.raziveVersusSchematic();
    EXPECT_EQ(tool.getLVSResults(), apart);
}

TEST_F(layoutVersusSchematic, groundHasSeveralNames) {
    const struct {
        const char *label, *wanted;
        int origin;
        bool isUsed, isSame;
    } cases[] = {{"GND", "0", netList::loaded, true, true},     {"0", "gnd", netList::loaded, true, true},
                 {"0", "vss", netList::schematic, true, true},  {"vss", "0", netList::loaded, true, false},
                 {"gnd", "vss", netList::loaded, true, false},  {"gnd", "0", netList::loaded, false, false},
                 {"gnd", "0", netList::schematic, false, false}};
    top = e.drawing->addCell("pad");
    label(0, "p");
    for (const auto& c : cases) {
        top = e.drawing->addCell("grounded" + QString::number(&c - cases));
        e.drawing->setCell(top);
        label(0, c.label);
        netList wanted{.cellname = top->cellName, .origin = c.origin};
        wanted.addNode(c.wanted, 0);
        if (c.isUsed) {
            place("U1", "pad", 0);
            wanted.devices.append({.devicename = "U1", .cellname = "pad", .connections = {{"p", 0}}});
        }
        tool.netlists.remove([](const netList&) { return true; });
        tool.netlists.set(wanted);
        tool.buildConnect();
        tool.lvs();
        EXPECT_EQ(tool.getLVSResults() == QStringList("No errors."), c.isSame)
            << c.label << ' ' << c.wanted << tool.getLVSResults().join('|').toStdString();
    }
}

TEST_F(layoutVersusSchematic, aConnectionToANamelessNodeIsInTheFile) {
    e.drawing->findCell("nand2")->addBox(300, 0, 50, 50, metal1);
    for (int x : {300, 1100}) top->addBox(x, 0, 50, 150, metal1);
    top->addBox(300, 100, 850, 50, metal1);
    const QString file = folder.filePath("all.cir");
    tool.extractedNetlistSave(file, 2);
    EXPECT_EQ(read("all.cir").count("in3"), 3) << read("all.cir").toStdString();
    tool.loadNetlist(file);
    tool.lvs();
    EXPECT_EQ(tool.getLVSResults(), QStringList("No errors."));
}

// One that lies beside the metal of its cell, or on metal for itself, whatever runs over it.
TEST_F(layoutVersusSchematic, aSecondLabelChangesNoCallInASavedNetlist) {
    cell *const gate = e.drawing->findCell("nand2"), *const load = e.drawing->addCell("load"),
                *const contact = e.drawing->addCell("contact"), *const chip = e.drawing->addCell("chip");
    for (const auto& [x, pin] : {std::pair(0, "p"), {100, "q"}, {200, "r"}}) {
        load->addBox(x, 0, 50, 50, metal1);
        load->addText(metal1, QPoint(x + 25, 25), pin);
    }
    contact->addBox(0, 0, 50, 50, metal1);
    gate->addCellref(load, QPoint(0, 0));
    label(200, "n1");
    label(1200, "n2");
    chip->addCellref(top, QPoint(0, 0))->setDeviceName("U4");
    for (element* e : top->elements())
        if (e->isText()) chip->addText(metal1, e->getPoints()[0], e->getName());
    e.drawing->setCell(chip);
    const auto calls = [&] {
        tool.buildConnect();
        tool.saveNetlist(tool.getExtractedNetList("chip"), folder.filePath("saved.cir"), "spice");
        tool.extractedNetlistSave(folder.filePath("coded.cir"), 2);
        return QString(read("saved.cir") + read("coded.cir")).split('\n').filter(QRegularExpression("^XU[124] "));
    };
    const QStringList sound = calls();
    EXPECT_EQ(sound.filter("XU1 in1 in2 n1 nand2").size(), 2) << sound.join('|').toStdString();
    const QPoint beside(525, 525);
    const std::pair<const char*, std::function<void()>> steps[] = {
        {"drawn later", [&] { gate->addText(metal1, beside, "a"); }},
        {"drawn earlier", [&] { gate->addText(metal1, QPoint(25, 25), "a"); }},
        {"on metal", [&] { gate->addCellref(contact, QPoint(500, 500)); }},
        {"with a label of the cell around", [&] { top->addText(metal1, beside, "in1"); }},
        {"below a wire",
         [&] {
             chip->addBox(100, 500, 450, 50, metal1);
             chip->addBox(100, 0, 50, 550, metal1);
         }},
    };
    for (const auto& [name, change] : steps) {
        change();
        EXPECT_EQ(calls(), sound) << name;
    }
}

// Nobody has extracted the transistors of these gates.
TEST_F(layoutVersusSchematic, aNoteBesideAGateIsNoPinInASavedNetlist) {
    const auto call = [&] {
        EXPECT_EQ(findings(), QStringList("No errors."));
        tool.saveNetlist(tool.getExtractedNetList("TOP"), folder.filePath("saved.cir"), "spice");
        return QString(read("saved.cir")).split('\n').filter(QRegularExpression("^XU2 ")).join("").trimmed();
    };
    cell* const gate = e.drawing->findCell("nand2");
    for (const QPoint at : {QPoint(525, 525), QPoint(25, 25)}) {  // the metal's own label comes first, then last
        gate->addText(metal1, at, "a");
        EXPECT_EQ(call(), "XU2 n1 in3 n2 nand2");
    }
}

// One of two with the same label, from which only the chip around the cell goes on.
TEST_F(layoutVersusSchematic, aSavedNetlistHasThePinThatLeadsOn) {
    cell *const gate = e.drawing->findCell("nand2"), *const load = e.drawing->addCell("load"),
                *const chip = e.drawing->addCell("chip");
    load->addBox(0, 0, 50, 50, metal1);
    load->addText(metal1, QPoint(25, 25), "p");
    place("U5", "nand2", 3000);
    chip->addCellref(top, QPoint(0, 0))->setDeviceName("U4");
    chip->addBox(3000, 0, 50, 50, metal1);
    e.drawing->setCell(chip);
    const auto look = [&](const char* where) {
        tool.buildConnect();
        tool.saveNetlist(tool.getExtractedNetList("chip"), folder.filePath("saved.cir"), "spice");
        tool.extractedNetlistSave(folder.filePath("coded.cir"), 2);
        for (const char* file : {"saved.cir", "coded.cir"}) {
            const QStringList lines = QString(read(file)).split('\n');
            const QString call = lines.filter(QRegularExpression("^XU5 ")).value(0),
                          ports = lines.filter(QRegularExpression("^\\.(subckt|SUBCKT) TOP ")).value(0);
            EXPECT_TRUE(ports.split(' ').contains(call.section(' ', 1, 1))) << where << ": " << call.toStdString();
        }
    };
    gate->addText(metal1, QPoint(525, 525), "a");
    look("a note");
    gate->addBox(500, 500, 50, 50, metal1);
    for (const QPoint at : {QPoint(0, 0), QPoint(500, 500)}) gate->addCellref(load, at);
    look("two rails");
}

TEST_F(layoutVersusSchematic, aNetlistOutlivesASaveThatFindsNoMemory) {
    constexpr int count = 100;
    for (int i = 3; i < count; i++) place("U", "nor2", 1000 * i);
    tool.buildConnect();
    const netListDevices& devices = tool.getExtractedNetList("TOP")->devices;
    const netListDevice* const first = &devices[0];
    missing = count * sizeof(netListDevice);
    EXPECT_THROW(tool.extractedNetlistSave(folder.filePath("saved.cir"), 2), std::bad_alloc);
    missing = 0;
    ASSERT_EQ(devices.size(), count);
    EXPECT_EQ(&devices[0], first) << "scripts may hold it";
}

// As a macro may ask for after Undo.
TEST_F(layoutVersusSchematic, connectionsOfAnotherLayoutCanBeCompared) {
    findings();
    e.drawing->prepareUndo();
    top->addBox(0, 0, 2250, 50, metal1);
    tool.buildConnect();
    e.drawing->undo();
    EXPECT_NO_THROW(tool.lvs());
}

TEST_F(layoutVersusSchematic, findingsDontOutliveWhatTheySay) {
    e.window->show();
    tool.showDock();
    const auto* list = e.window->findChild<QListWidget*>("LVSList");
    const auto shows = [list](const QStringList& texts) {
        QStringList shown;
        for (int i = 0; i < list->count(); i++) shown += list->item(i)->text();
        return shown == texts;
    };
    const QString mark = "(The layout or its netlist has changed since.)";
    for (const char* finding : {"", "additional device U3"}) {
        findings(*finding ? "XU3 n2 in4 out nor2\n" : "", "");
        const auto isMarked = [&] { return shows(*finding ? QStringList{mark, finding} : QStringList{mark}); };
        for (const bool areInList : {true, false}) {
            tool.rebuildGui();
            EXPECT_TRUE(shows({*finding ? finding : "No errors."}));
            if (!areInList) tool.lvs();
            e.drawing->setModifyAdded();
            serveUntil(isMarked);
            tool.rebuildGui();
            EXPECT_TRUE(isMarked()) << areInList;
            tool.lvs();
        }
    }
    findings("", "");
    tool.rebuildGui();
    EXPECT_TRUE(shows({"No errors."}));
    tool.loadNetlist(write("other.cir", ".subckt TOP a\nR1 a 0 1k\n.ends\n"));
    serveUntil([&] { return shows({mark}); });
    e.drawing->setCellGui("nand2");
    serveUntil([&] { return shows({}); });

    tool.lvs();
    tool.rebuildGui();
    EXPECT_FALSE(shows({}));
    e.drawing->mutexChangeLock();  // a picture may be on its way
    e.window->closeDesign();       // the new cell has the address of an old one
    e.drawing->mutexChangeUnlock();
    serveUntil([&] { return shows({}); });
}

TEST_F(layoutVersusSchematic, anAbortLeavesWhatWasKnown) {
    ASSERT_EQ(findings(), QStringList("No errors."));
    const netList* const extracted = tool.netlists.find(netList::extracted, "TOP");
    e.recorded();
    {
        workerThread ended;
        ended.abortFlag = true;
        const QScopedValueRollback<workerThread*> aborted(workContext::own.worker, &ended);
        for (auto work : {&netListModule::buildConnect, &netListModule::extractNetlist, &netListModule::lvs})
            EXPECT_THROW((tool.*work)(), workAborted);
        EXPECT_TRUE(run("razive->netlistTool->buildConnect(); return 7;").contains("Macro abort."));
    }
    EXPECT_EQ(e.recorded(), QStringList());
    EXPECT_TRUE(tool.checkConnect());
    EXPECT_EQ(tool.netlists.find(netList::extracted, "TOP"), extracted);

    top->deleteElement(top->firstElement->thisElement);  // a label
    QStringList told;
    QObject::connect(e.drawing, &drawingField::message, e.drawing, [&](const QString& text) { told << text; });
    tool.drawingChanged(2);
    guiWorkThread* const worker = e.window->workThread;  // it may be through before this thread goes on
    QObject::connect(
        worker, &QThread::started, worker, [worker] { worker->abortFlag = true; },
        Qt::ConnectionType(Qt::DirectConnection | Qt::SingleShotConnection));
    tool.LVSloadedGui();
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    EXPECT_EQ(told, QStringList());
    EXPECT_EQ(tool.getLVSResults(), QStringList("No errors."));
    tool.LVSloadedGui();
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    EXPECT_EQ(tool.getLVSResults(), QStringList("external node out not labeled"));
}

// A layout may come without the library of its devices.
TEST_F(layoutVersusSchematic, devicesHaveTheirValuesOnceTheirLibraryIsOpen) {
    component* const film = components::addComponent("film", components::internalLibrary);
    film->setLibrary("away");
    componentParameter value;
    value.name = "R";
    value.setString("1k");
    placeDevice("R9", film, {}, {"1", "2"})->setParameter({value});
    film->setNameLibrary("gone", components::internalLibrary);
    const QByteArray gates = ".subckt nand2 a b y\nR1 a y 1\nR2 b y 1\n.ends\n.subckt nor2 a b y\nR1 a y 1\n.ends\n",
                     calls = "XU1 in1 in2 n1 nand2\nXU2 n1 in3 n2 nand2\nXU3 n2 in4 out nor2\n";
    tool.loadNetlist(write("film.cir", gates + ".subckt TOP in1 in2 in3 in4 out\n" + calls + "R9 in1 in2 2k\n.ends\n"));
    const auto found = [this] {
        tool.LVSloadedGui();
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        return tool.getLVSResults();
    };
    EXPECT_TRUE(found().contains("device without component R9 (away/film)"));
    const QString library = write("away.mwk",
                                  "<Component film>\n<Parameter>\n<string R 1k>\n</Parameter>\n<Symbol>\n<Port 0 0 1>\n"
                                  "<Port 0 8 2>\n</Symbol>\n<Netlist spice>\n$spicename(R) $node(1) $node(2) $R\n"
                                  "</Netlist>\n</Component>\n");
    components::addLib(library);
    EXPECT_EQ(found(), QStringList("different parameter R9"));
    components::removeLib(library);
}

TEST_F(layoutVersusSchematic, clicksOnAFindingRunItsActionsInTurn) {
    tool.clearLVSList();
    tool.addLVSList("first", "showNode 7 ; showDevice <b>U1");
    tool.addLVSList("another", "");
    tool.rebuildLVSList();
    EXPECT_EQ(tool.getLVSResults(), QStringList({"first", "another"}));
    auto* list = e.window->findChild<QListWidget*>("LVSList");
    ASSERT_TRUE(list);
    ASSERT_EQ(list->count(), 2);
    QListWidgetItem* item = list->item(1);
    tool.lvsListClicked(item);
    EXPECT_EQ(e.drawing->shownNode, 7);
    EXPECT_EQ(e.drawing->step, 1);
    tool.lvsListClicked(item);
    EXPECT_EQ(e.drawing->shownDevice, "<b>U1");
    tool.lvsListClicked(item);
    EXPECT_EQ(e.drawing->step, 1);
}

TEST_F(layoutVersusSchematic, clicksRunNothingThatALabelSays) {
    label(3000, "odd ; openNetlist");
    EXPECT_EQ(findings(), QStringList("additional external node odd ; openNetlist"));
    tool.rebuildLVSList();
    const QStringList actions =
        e.window->findChild<QListWidget*>("LVSList")->item(0)->data(Qt::UserRole).toStringList();
    ASSERT_EQ(actions.size(), 2);
    EXPECT_EQ(actions[0], "routeNode odd ; openNetlist");
}

// Each of them is a change of the layout.
TEST_F(layoutVersusSchematic, clicksPlaceOneMissingDeviceAfterTheOther) {
    QString placed;
    QObject::connect(&tool, &netListModule::showDevice, [&placed](const QString& device) { placed = device; });
    tool.clearLVSList();
    tool.addLVSList("missing device M1", "placeDevice M1 ; placeDevice M2");
    tool.rebuildLVSList();
    for (const char* device : {"M1", "M2", "M1"}) {
        tool.lvsListClicked(
            e.window->findChild<QListWidget*>("LVSList")->findItems("missing device M1", Qt::MatchExactly).value(0));
        EXPECT_EQ(placed, device);
        e.drawing->setModifyAdded();
        tool.rebuildGui();
    }
}

// The layout has other numbers and names for the same things.
TEST_F(layoutVersusSchematic, clicksOnFindingsMarkTheSameOnTheSheet) {
    QStringList marked;
    QObject::connect(&tool, &netListModule::showNode, [&](const QString& node) { marked += "node " + node; });
    QObject::connect(&tool, &netListModule::showDevice, [&](const QString& device) { marked += "device " + device; });
    auto* list = e.window->findChild<QListWidget*>("LVSList");
    ASSERT_TRUE(list);
    const auto marks = [&](const QString& finding, int clicks) {
        tool.rebuildLVSList();
        marked.clear();
        const auto items = list->findItems(finding, Qt::MatchStartsWith);
        for (int i = 0; i < clicks && !items.isEmpty(); i++) tool.lvsListClicked(items.first());
        marked.removeDuplicates();
        return marked;
    };
    place("U4", "nor2", 3000);
    findings("XU2", "XU7");
    EXPECT_EQ(marks("different device names", 1), QStringList("device U7"));
    EXPECT_EQ(marks("additional device U4", 1), QStringList("device ")) << "the mark before goes";
    findings("n2 in4 out nor2", "n2 n2 out nor2");
    EXPECT_EQ(marks("misconnection U3", 2), QStringList({"device U3", "node in4"}));
    for (element* e : top->elements())
        if (e->getName() == "out") e->setName("");
    findings();
    EXPECT_EQ(marks("external node out not labeled", 2), QStringList("node out"));
}

TEST_F(layoutVersusSchematic, aClickMarksANodeThatOnlyTheLayoutHas) {
    findings("in4", "x4");
    tool.rebuildLVSList();
    const auto items =
        e.window->findChild<QListWidget*>("LVSList")->findItems("additional external node in4", Qt::MatchExactly);
    ASSERT_EQ(items.size(), 1);
    e.drawing->setDefaultMode();
    for (int click = 0; click < 2; click++) {
        e.drawing->shownNode = -1;
        tool.lvsListClicked(items.first());
        EXPECT_GE(e.drawing->shownNode, 0) << click;
    }
}

// Cells without a name are known by their places.
TEST_F(layoutVersusSchematic, aClickShowsThePlace) {
    e.window->show();
    top->addCellrefArray(e.drawing->findCell("nor2"), pointArray{{0, 90000}, {40000, 90000}, {0, 110000}}, 2, 1);
    const auto clicks = [this](const char* word, const char* instead, const QString& finding, QPoint place) {
        const QByteArray more = "XU4 p q r nor2\nXU5 s t u nor2\n";
        EXPECT_TRUE(findings(".subckt nand2 a b y\n.ends\n.subckt nor2 a b y\n.ends\n.subckt TOP in1 in2 in3 in4 out\n"
                             "XU1 in1 in2 n1 nand2\nXU2 n1 in3 n2 nand2\nXU3 n2 in4 out nor2\n" +
                                 more + ".ends\n",
                             word, instead)
                        .contains(finding))
            << tool.getLVSResults().join("; ").toStdString();
        tool.rebuildLVSList();
        e.drawing->setView(0.01, -9999999, 0);
        QListWidgetItem* const item =
            e.window->findChild<QListWidget*>("LVSList")->findItems(finding, Qt::MatchStartsWith).value(0);
        for (int i = 0; item && i < 2; i++) tool.lvsListClicked(item);
        EXPECT_TRUE(rectangle::contains(e.drawing->getVisibleRect(), place)) << finding.toStdString();
    };
    clicks("n2 in4", "in4 n2", "misconnection U3/b", {2100, 0});
    clicks("XU3 n2 in4 out nor2\n", "", "additional device U3", {2100, 0});
    clicks("in4 out", "x4 out", "external node x4 not labeled", {2125, 25});
    clicks("s t u", "p t u", "connection missing nor2 (20, 90)/a", {20000, 90000});
}

// A simulator needs different names and a definition for each cell; read again, the file is the netlist of the layout.
TEST_F(layoutVersusSchematic, anExtractedNetlistComesBackAsTheLayout) {
    setup::netlistExtractAllAsDevice = true;
    for (const char* name : {"film", "link"}) {
        cell* twoPins = e.drawing->addCell(name);
        for (int i = 0; i < 2; i++) {
            twoPins->addBox(100 * i, 0, 50, 50, metal1);
            twoPins->addText(metal1, QPoint(100 * i + 25, 25), QString::number(i + 1));
        }
    }
    cellref* const resistor = placeResistor("film", 3000);
    wire(2200, 3000);
    place("", "link", 4000);
    place("", "link", 5000);
    wire(3100, 4000);
    wire(4100, 5000);
    top->addCellrefArray(e.drawing->findCell("nand2"), QPoint(6000, 0), QPoint(6200, 1000), 3, 1)->setDeviceName("ROW");
    wire(5100, 6000);
    label(6600, "last öne, (2)");
    tool.buildConnect();

    const auto compare = [&](const QByteArray& word, const QByteArray& instead) {
        tool.loadNetlist(write("changed.cir", read("top.cir").replace(word, instead)));
        tool.lvs();
        return tool.getLVSResults();
    };
    tool.saveNetlist(tool.getExtractedNetList("TOP"), folder.filePath("top.cir"), "spice");
    const QByteArray text = read("top.cir");
    EXPECT_EQ(text.count(".subckt nand2 a b y\r\n"), 1) << text.toStdString();
    QStringList names;
    for (const QByteArray& line : text.split('\n'))
        if (line.startsWith('X') || line.startsWith('R')) names += line.split(' ').first();
    names.sort();
    EXPECT_EQ(names.join(' '), "R1 XROW XROW_2 XROW_3 XU1 XU2 XU3 Xunnamed1 Xunnamed2");
    EXPECT_EQ(compare("", ""), QStringList("No errors."));
    EXPECT_EQ(compare(" 10k", " 10000"), QStringList("No errors."));
    EXPECT_EQ(compare("XROW_", "XQ"), QStringList("No errors."));  // places have no names of their own
    EXPECT_EQ(compare(" 10k", " 20k"), QStringList("different parameter R1"));
    EXPECT_EQ(compare("XU1 in1 in2", "XU1 in2 in1"), QStringList({"misconnection U1/b", "misconnection U1/a"}));

    for (const char* name : {"load", "my load", "ö(1)", ""}) {
        resistor->setDeviceName(name);
        tool.buildConnect();
        tool.saveNetlist(tool.getExtractedNetList("TOP"), folder.filePath("top.cir"), "spice");
        EXPECT_EQ(compare("", ""), QStringList("No errors.")) << name;
    }
    resistor->setDeviceName("R1");
    tool.buildConnect();

    tool.saveNetlist(tool.getExtractedNetList("TOP"), folder.filePath("top.cir"), "qucs");
    EXPECT_EQ(compare("", ""), QStringList("No errors."));
    EXPECT_EQ(compare("\"10k\"", "\"20k\""), QStringList("different parameter R1"));
    setup::netlistExtractAllAsDevice = false;
}

// What a format calls them, and where it has ground beside the pins, is no matter.
TEST_F(layoutVersusSchematic, devicesOfAllKindsComeBack) {
    top = e.drawing->addCell("parts");
    e.drawing->setCell(top);
    const struct {
        const char *name, *kind, *library;
        QStringList pins;
    } devices[] = {{"load", "resistor", "devices", {"1", "2"}},
                   {"D1", "diode", "devices", {"a", "c"}},
                   {"M1", "nmos", "devices", {"d", "g", "s"}},
                   {"M2", "pmos", "devices", {"d", "g", "s"}},
                   {"Q1", "npn", "devices", {"c", "b", "e"}},
                   {"C1", "node_capacitor", "devices", {"cnode"}},
                   {"T1", "_BJT_npn", "qucs", {"port1", "port2", "port3"}}};
    const int count = std::size(devices);
    componentParameter width;  // the same, so that only their models tell transistors apart
    width.name = "W";
    width.setString("5u");
    for (int i = 0; i < count; i++)
        placeDevice(devices[i].name, components::findComponent(devices[i].kind, devices[i].library), {0, 1000 * i},
                    devices[i].pins)
            ->setParameter({width});
    for (int i = 0; i < 3; i++) {
        top->addBox(100 * i, 0, 50, 1000 * count, metal1);
        top->addText(metal1, QPoint(100 * i + 25, 25), QString("net%1").arg(i));
    }
    tool.buildConnect();
    const auto compare = [&](const QByteArray& word = "", const QByteArray& instead = "") {
        tool.loadNetlist(write("changed.cir", read("parts.cir").replace(word, instead)));
        tool.lvs();
        return tool.getLVSResults();
    };
    const QString file = folder.filePath("parts.cir");
    for (const char* format : {"qucs", "spice"}) {
        tool.saveNetlist(tool.getExtractedNetList("parts"), file, format);
        EXPECT_EQ(compare(), QStringList("No errors.")) << read("parts.cir").toStdString();
        EXPECT_NE(compare(*format == 'q' ? "gnd C=" : " 0 1f", *format == 'q' ? "net2 C=" : " net2 1f"),
                  QStringList("No errors."))
            << read("changed.cir").toStdString();
    }
    tool.extractedNetlistSave(file, 3);
    EXPECT_EQ(compare(), QStringList("No errors.")) << read("parts.cir").toStdString();
    EXPECT_EQ(compare("M1 net0 net1", "M1 net1 net0").size(), 2);

    top = e.drawing->addCell("pair");
    e.drawing->setCell(top);
    placeDevice("R1", components::findComponent("res", "LTspice"), {0, 0}, {"1", "2"});
    label(0, "a");
    label(100, "b");
    for (const char* nodes : {"a b", "b a"}) {
        const QByteArray deck = ".subckt pair a b\nR1 " + QByteArray(nodes) + " 1k\n.ends\n";
        EXPECT_EQ(findings(deck, "", ""), QStringList("No errors.")) << "a resistor may lie either way";
    }
}

// Without a component, the cell is all that tells what was placed. One that the netlist doesn't know may have been
// linked by hand.
TEST_F(layoutVersusSchematic, anotherCellIsAnotherDevice) {
    for (const char* name : {"nmos", "pmos", "NMOS"}) {
        top = e.drawing->addCell(name);
        for (const auto& [x, pin] : {std::pair(0, "d"), {100, "g"}, {200, "s"}, {300, "b"}}) label(x, pin);
    }
    const QByteArray definition = " d g s b\nR1 d g 1\nR2 s b 1\n.ends\n";
    const struct {
        const char *drawn, *device;
        QByteArray definitions;
        const char* expected;
    } cases[] = {
        {"pmos", "M1 a b c d pmos W=2u", "", "No errors."},
        {"nmos", "M1 a b c d pmos W=2u", "", "different parameter M1"},
        {"pmos", "M1 a b c d PMOS W=2u", "", "No errors."},
        {"nmos", "M1 a b c d PMOS W=2u", "", "different parameter M1"},
        {"NMOS", "M1 a b c d nmos W=2u", "", "different parameter M1"},
        {"nmos", "M1 a b c d pfet W=2u", "", "No errors."},
        {"pmos", "XM1 a b c d switch", ".subckt switch" + definition, "No errors."},
        {"pmos", "XM1 a b c d switch", ".subckt pmos" + definition + ".subckt switch" + definition,
         "different parameter M1"},
    };
    for (const auto& c : cases) {
        top = e.drawing->addCell("pair" + QString::number(&c - cases));
        place("M1", c.drawn, 0);
        for (const auto& [x, net] : {std::pair(0, "a"), {100, "b"}, {200, "c"}, {300, "d"}}) label(x, net);
        e.drawing->setCell(top);
        const QByteArray deck = "*\n" + c.definitions + ".subckt " + top->cellName.toUtf8() + " a b c d\n" + c.device;
        const QStringList found = findings(deck + "\n.ends\n", "", "").filter(QRegularExpression("^[^(]"));
        EXPECT_EQ(found, QStringList(c.expected)) << c.drawn << ' ' << c.device;
    }
    const auto compare = [&] {
        const QByteArray deck = "*\n.subckt switch" + definition + ".subckt " + top->cellName.toUtf8();
        return findings(deck + " a b c d\nXM1 a b c d switch\n.ends\n", "", "");
    };
    EXPECT_EQ(compare(), QStringList("No errors."));
    tool.loadNetlist(write("pmos.cir", ".subckt pmos" + definition));
    EXPECT_EQ(compare(), QStringList("different parameter M1")) << "a file for each cell";
}

// Nobody knows which, unless a component has made it.
TEST_F(layoutVersusSchematic, oneCellHasOneSize) {
    top = e.drawing->addCell("nmos");
    for (const auto& [x, pin] : {std::pair(0, "d"), {100, "g"}, {200, "s"}}) label(x, pin);
    top = e.drawing->addCell("pair");
    place("M1", "nmos", 0);
    place("M2", "nmos", 1000);
    for (const auto& [x, net] : {std::pair(0, "a"), {100, "b"}, {200, "c"}, {1000, "d"}, {1100, "e"}, {1200, "f"}})
        label(x, net);
    e.drawing->setCell(top);
    const std::pair<const char*, const char*> cases[] = {
        {"W=2u L=1u", "No errors."},
        {"w={2*h} l=1e-6", "No errors."},
        {"W=2u", "No errors."},
        {"W={unknown}", "No errors."},
        {"W=4u L=1u", "different W in one cell M1/M2"},
        {"W=2u L=2u", "different L in one cell M1/M2"},
        {"W=1u L=1u m=2", "value m=2 of M2 is not compared"},
    };
    const QString note = "(W and L not compared, for want of a component: nmos)";
    for (const QByteArray circuit : {"", ".subckt nmos d g s b\n.ends\n"})
        for (const auto& [values, expected] : cases) {
            const QByteArray mark = circuit.isEmpty() ? "M" : "XM";
            const QByteArray deck = ".param h=1u\n" + circuit + ".subckt pair a b c d e f\n" + mark +
                                    "1 a b c c nmos W=2u L=1u\n" + mark + "2 d e f f nmos " + values + "\n.ends\n";
            EXPECT_EQ(findings(deck, "", ""), QStringList({note, expected})) << deck.toStdString();
        }
}

// Its component has other names for the pins than the cell, and it is no matter how it lies.
TEST_F(layoutVersusSchematic, aResistorMayBeLinkedByHand) {
    cell* const film = e.drawing->addCell("film");
    top = e.drawing->addCell("link");
    cellref* const resistor = top->addCellref(film, QPoint(0, 0));
    for (const auto& [x, net, pin] : {std::tuple(0, "a", "1"), {100, "b", "2"}}) {
        label(x, net);
        film->addText(metal1, QPoint(x + 25, 25), pin);
    }
    e.drawing->setCell(top);
    for (const char* line : {"R1 a b 1k", "R1 b a 1k"}) {
        tool.loadNetlist(write("link.cir", QByteArray(".subckt link a b\n") + line + "\n.ends\n"));
        netListModule::giveDevice(tool.design(), resistor, tool.getLoadedNetList("link")->devices[0]);
        tool.netlists.current = tool.getLoadedNetList("link");
        tool.linked(resistor);
        tool.buildConnect();
        tool.lvs();
        EXPECT_EQ(tool.getLVSResults(), QStringList("No errors.")) << line;
        tool.loadNetlist(folder.filePath("link.cir"));  // the layout still knows
        tool.lvs();
        EXPECT_EQ(tool.getLVSResults(), QStringList("No errors.")) << line;
    }
}

// As other programs leave them: only the cell tells what they are.
TEST_F(layoutVersusSchematic, transistorsMayHaveNoNames) {
    cell* const transistor = e.drawing->addCell("nmos4");
    top = e.drawing->addCell("switch");
    place("", "nmos4", 0);
    const char* const pins[] = {"d", "g", "s", "b"};
    for (int i = 0; i < 4; i++) {
        transistor->addBox(100 * i, 0, 50, 50, metal1);
        transistor->addText(metal1, QPoint(100 * i + 25, 25), pins[i]);
        label(100 * i, pins[i]);
    }
    e.drawing->setCell(top);
    const QByteArray deck = ".model nmos4 nmos\n.subckt switch d g s b\nM1 d g s b nmos4\n.ends\n";
    EXPECT_EQ(findings(deck, "", ""), QStringList({"(Devices with another name in the netlist: 1)", "No errors."}));
    EXPECT_EQ(findings(deck, "M1 d g s b", "M1 d b s g").filter("misconnection").size(), 2);
}

// What stands behind the value of an element, and what the value stands for.
TEST_F(layoutVersusSchematic, valuesAreReadAsASimulatorDoes) {
    top = e.drawing->addCell("part");
    cell* const film = e.drawing->addCell("film");
    for (const auto& [x, net, pin] : {std::tuple(0, "a", "1"), {100, "b", "2"}}) {
        label(x, net);
        film->addText(metal1, QPoint(x + 25, 25), pin);
    }
    placeResistor("film", 0);  // of 10k
    e.drawing->setCell(top);
    const std::pair<const char*, const char*> cases[] = {
        {"10k tc1=1m", "No errors."},
        {"10k m=1", "No errors."},
        {"10k film\n\n+ l=10u\n.model film r", "No errors."},
        {"10k $[film] $SUB=b", "No errors."},
        {"{r}", "No errors."},
        {"20k tc1=1m", "different parameter R1"},
        {"'q' tc1=1m", "different parameter R1"},
        {"{2*q}", "No errors."},
        {"'-(q - 3*r)/2 - 2.5k'", "No errors."},
        {"{2*r}", "different parameter R1"},
        {"{sqrt(q)}", "value {sqrt(q)} of R1 is not compared"},
        {"10k m=2", "different parameter R1"},
        {"20k m=2", "No errors."},
        {"film l=10u w=1u\n.model film r rsh=1k", "value film l=10u w=1u of R1 is not compared"},
        {"{own}", "No errors."},
        {"{both}", "No errors."},
        {"{called}", "value {called} of R1 is not compared"},
        {"{passed}", "No errors."},
    };
    for (const auto& [value, expected] : cases) {
        const QByteArray deck =
            ".param r=10k q=5k\n.subckt part a b own=10k both=5k called=10k passed=1k\nR1 a b VALUE\n.ends\n"
            ".subckt around a b given=1k\nX1 a b part both=10k called=20k passed='2*given'\n.ends\n"
            "X1 1 2 around given=q\nX2 1 2 part both=10k passed=10k\n";
        EXPECT_EQ(findings(deck, "VALUE", value), QStringList(expected)) << value;
    }
    top = e.drawing->addCell("whole");
    place("1", "part", 0);
    for (const auto& [x, net] : {std::pair(0, "a"), {100, "b"}}) label(x, net);
    e.drawing->setCell(top);
    const QByteArray deck =
        ".subckt part a b r=5k\nR1 a b {r}\n.ends\n.subckt whole a b\nX1 a b part r=10k\n.ends\n"
        ".subckt bench a b\nX1 a b part r=20k\n.ends\n";
    EXPECT_EQ(findings(deck, "", ""), QStringList("No errors.")) << "what others call with 20k";
}

// A file that is included may hold more than models.
TEST_F(layoutVersusSchematic, devicesOfIncludedFilesAreMissed) {
    const auto withRest = [this] { return findings("XU1 in1", ".include rest.sp\nXU1 in1"); };
    EXPECT_EQ(withRest(), QStringList({"(The included file rest.sp could not be opened.)", "No errors."}));
    write("rest.sp", ".model n nmos\n+ level=1\nV1 in1 0 5\n");
    EXPECT_EQ(withRest(), QStringList("No errors."));
    write("rest.sp", "XU4 in1 in2 n1 nand2\n");
    EXPECT_EQ(withRest(), QStringList("devices in the included file rest.sp are not compared"));
}

// A deck calls its models as it likes, and says of a device only what it needs.
TEST_F(layoutVersusSchematic, transistorsOfAnyDeckAreKnownByTheirModels) {
    top = e.drawing->addCell("inverter");
    e.drawing->setCell(top);
    placeTransistor("M1", "nmos", {0, 0}, "2u", {"d", "g", "s"});
    placeTransistor("M2", "pmos", {0, 1000}, "4u", {"s", "g", "d"});  // whose source is on the right
    for (const int x : {0, 100}) top->addBox(x, 0, 50, 1050, metal1);
    label(0, "out");
    label(100, "in");
    label(200, "vss");
    top->addBox(200, 1000, 50, 50, metal1);
    top->addText(metal1, QPoint(225, 1025), "vdd");

    const auto compare = [&](const char* word = "", const char* instead = "") {
        const QByteArray deck =
            ".model n nmos(level=1)\n.model p pmos\n.subckt inverter in out vdd vss\n"
            "M1 out in vss vss n w=2u l=1u\nM2 out in vdd vdd p W=4u\n.ends\n";
        return findings(deck, word, instead);
    };
    EXPECT_EQ(compare(), QStringList("No errors."));
    EXPECT_EQ(compare("M2 ", "MP "), QStringList("No errors."));
    const char lines[] = "M1 out in vss vss n w=2u l=1u\nM2 out in vdd vdd p W=4u",
               inOtherOrder[] = "M1 out in vdd vdd pmos W=4u\nM2 out in vss vss nmos w=2u l=1u";
    EXPECT_EQ(compare(lines, inOtherOrder), QStringList("No errors."));
    EXPECT_EQ(compare("M2 ", "m2 "), QStringList("No errors.")) << "SPICE has no case";
    EXPECT_EQ(compare(".model n nmos", ".model n.1 nmos"), QStringList("No errors.")) << "for one range of sizes";
    const char inMicrometres[] = ".options post scale = 1u probe\nM1 out in vss vss n w=2 l=1\nM2 out in vdd vdd p W=4";
    EXPECT_EQ(compare(lines, inMicrometres), QStringList("No errors."));
    EXPECT_EQ(compare(), QStringList("No errors.")) << "which counts for that file";
    EXPECT_EQ(compare("w=2u", "w=3u"), QStringList("different parameter M1"));
    EXPECT_EQ(compare("w=2u", "w=2M"), QStringList("different parameter M1"));
    for (const char* same : {"w=2U", "w=2um", "w=.002M", "w=2000nm", "w=2e-6"})
        EXPECT_EQ(compare("w=2u", same), QStringList("No errors.")) << same;
    EXPECT_EQ(compare(".model n nmos(level=1)\n", ".include models.lib\n"),
              QStringList("model n is not known: its devices may be of another kind"));
    const QString unknown = "model %1 is not known: its devices may be of another kind";
    const QStringList ofFoundry{unknown.arg("lv_nmos"), unknown.arg("lv_pmos")};
    const char called[] = "X5 out in vss vss lv_nmos w=2u l=1u\nX6 out in vdd vdd lv_pmos w=4u l=1u";
    EXPECT_EQ(compare(lines, called), ofFoundry);
    EXPECT_EQ(compare(lines, QByteArray(called).replace("X5 out in vss", "X5 out in in").constData()),
              QStringList("misconnection M1/s") + ofFoundry);
    EXPECT_EQ(compare("vss vss n", "vss vss p"), QStringList({"additional device M1", "missing device M1"}));
    e.drawing->addCell("n")->addBox(0, 0, 50, 50, metal1);
    EXPECT_EQ(compare("vss vss n", "vss vss N"), QStringList("No errors.")) << "next to another cell of that name";
    for (element* port : e.drawing->findCell("inverter#M2")->elements())
        if (port->getName() == "d") port->layerNum = 99;  // diffusion without a contact
    EXPECT_EQ(compare(), QStringList("missing connection M2/s"));
}

// Components of a process write them as calls, which may be defined anywhere.
TEST_F(layoutVersusSchematic, transistorsMayBeCalls) {
    top = e.drawing->addCell("inverter");
    e.drawing->setCell(top);
    for (const auto& [name, circuit, y] : {std::tuple("M1", "nch", 0), {"M2", "pch", 1000}}) {
        component* const c = components::addComponent(circuit, components::internalLibrary);
        c->readComponent(QString("<Parameter>\n<string W 1u>\n</Parameter>\n<Symbol>\n<Port 0 0 d>\n<Port 0 8 g>\n"
                                 "<Port 0 16 s>\n</Symbol>\n<Netlist spice>\n"
                                 "X$devicename $node(d) $node(g) $node(s) 0 %1 W=$W\n</Netlist>\n")
                             .arg(circuit));
        placeDevice(name, c, {0, y}, {"d", "g", "s"})->setParameter(c->getParameters());
    }
    for (const int x : {0, 100}) top->addBox(x, 0, 50, 1050, metal1);
    label(0, "out");
    label(100, "in");
    label(200, "vss");
    top->addBox(200, 1000, 50, 50, metal1);
    top->addText(metal1, QPoint(225, 1025), "vdd");
    for (const QByteArray defined :
         {"", ".subckt nch a b c d\nM1 a b c d n\n.ends\n.subckt pch a b c d\nM1 a b c d p\n.ends\n"}) {
        const QByteArray deck = defined +
                                ".subckt inverter in out vdd vss\nXM1 out in vss 0 nch w=1u\n"
                                "XM2 out in vdd 0 pch w=1u\n.ends\n";
        EXPECT_EQ(findings(deck, "", ""), QStringList("No errors."));
        const QByteArray turned =
            ".subckt nch b s g d\nM1 d g s b n\n.ends\n" + defined.mid(defined.indexOf(".subckt pch"));
        EXPECT_EQ(findings(turned + deck.mid(defined.size()), "out in vss 0 nch", "0 vss in out nch"),
                  QStringList("No errors."));
        tool.loadNetlist(write("nch.cir", ".subckt nch b s g d\n.ends\n"));
        EXPECT_EQ(findings(deck.mid(defined.size()), "out in vss 0 nch", "0 vss in out nch"), QStringList("No errors."))
            << "defined in another deck";
        tool.deleteLoadedNetlist("nch");
        EXPECT_EQ(findings(deck, "nch w=1u", "nch w=2u"), QStringList("different parameter M1"));
        EXPECT_EQ(findings(deck, "0 nch", "0 pch"), QStringList({"additional device M1", "missing device M1"}));
        const QString unknown = "model lvt is not known: its devices may be of another kind";
        cell* const extracted = e.drawing->findCell("inverter#M1");
        for (const QString name : {"wide", "inverter#M1"})
            for (const QByteArray lvt : {"", ".subckt lvt d g s b\nM1 d g s b n\n.ends\n"}) {
                extracted->cellName = name;
                EXPECT_EQ(findings(lvt + deck, "0 nch", "0 lvt"), QStringList(unknown)) << lvt.toStdString();
                EXPECT_EQ(findings(lvt + deck, "out in vss 0 nch", "in out vss 0 lvt"),
                          QStringList({"misconnection M1/d", "misconnection M1/g", unknown}));
            }
    }
}

// By its definition, by formulas or in a line of its own, and whatever its cell is called.
TEST_F(layoutVersusSchematic, transistorsHaveTheValuesThatTheirCallsComeTo) {
    top = e.drawing->addCell("switch");
    e.drawing->setCell(top);
    component* const c = components::addComponent("nfet", components::internalLibrary);
    const auto read = [c](const char* rule) {
        c->readComponent(
            QString("<Parameter>\n<string W 1u>\n</Parameter>\n<Symbol>\n<Port 0 0 d>\n<Port 0 8 g>\n<Port 0 16 s>\n"
                    "</Symbol>\n<Razive>\n%1\n</Razive>\n<Netlist spice>\n"
                    "X$devicename $node(d) $node(g) $node(s) vdd nfet W=$W\n</Netlist>\n<Extraction MOS-default>\n"
                    "<ExtractionParameter>\nports=d,s,g\n</ExtractionParameter>\n</Extraction>\n")
                .arg(rule));
    };
    read("");
    placeDevice("M1", c, {0, 0}, {"d", "g", "s"})->setParameter(c->getParameters());
    for (const auto& [x, name] : {std::pair(0, "a"), {100, "on"}, {200, "b"}}) label(x, name);
    const struct {
        const char *declared, *line;
        bool isRight;
    } cases[] = {
        {"", "XM1 a on b well nfet w=1u", true},         {"", "XM1 a on b well nfet w=2u", false},
        {"w=1u", "XM1 a on b well nfet", true},          {"w=2u", "XM1 a on b well nfet", false},
        {"", "XM1 a on b well nfet w='0.25u*4'", true},  {"", "XM1 a on b well nfet w=0.5u mult=2", true},
        {"", "XM1 a on b well nfet w=1u mult=2", false}, {"", "M1 a on b well nfet w=1u", true},
        {"", "M1 a on b well nfet w=2u", false},
    };
    cell* const own = e.drawing->findCell("switch#M1");
    for (const auto& [name, rule] : {std::pair("switch#M1", ""), {"nfet", ""}, {"wide", "[cell]\n* . wide"}}) {
        own->cellName = name;
        read(rule);
        for (const auto& [declared, line, isRight] : cases) {
            const QByteArray deck = QByteArray(".subckt nfet d g s b ") + declared +
                                    "\n.ends\n.subckt switch a b on well\n" + line + "\n.ends\n";
            EXPECT_EQ(findings(deck, "", ""), QStringList(isRight ? "No errors." : "different parameter M1"))
                << name << ": " << declared << ' ' << line;
        }
    }
    read("");  // others have devices of that name
}

// An extraction finds no bulks, whatever they are on, and no end of a transistor that has no contact.
TEST_F(layoutVersusSchematic, pinsCountThatTheLayoutCanShow) {
    top = e.drawing->addCell("switch");
    e.drawing->setCell(top);
    component* const c = components::addComponent("nfet", components::internalLibrary);
    c->readComponent(
        "<Parameter>\n<string W 1u>\n</Parameter>\n<Symbol>\n<Port 0 0 d>\n<Port 0 8 g>\n<Port 0 16 s>\n</Symbol>\n"
        "<Netlist spice>\nX$devicename $node(d) $node(g) $node(s) 0 nfet W=$W\n</Netlist>\n"
        "<Extraction MOS-default>\n<ExtractionParameter>\nports=d,s,g\n</ExtractionParameter>\n</Extraction>\n");
    ASSERT_EQ(c->extractionMethod, "MOS-default");
    placeDevice("M1", c, {0, 0}, {"d", "g", "s"})->setParameter(c->getParameters());
    for (const auto& [x, name] : {std::pair(0, "a"), {100, "on"}, {200, "b"}}) label(x, name);
    for (const char* pins : {"d g s b", "D G S B"}) {
        const QByteArray deck = QByteArray(".subckt nfet ") + pins +
                                "\n.ends\n.subckt switch a b on well\n"
                                "XM1 a on b well nfet w=1u\n.ends\n";
        EXPECT_EQ(findings(deck, "", ""), QStringList("No errors.")) << pins;
        EXPECT_EQ(findings(deck, "a on b well nfet", "on a b well nfet").size(), 2) << pins;
        for (element* port : e.drawing->findCell("switch#M1")->elements())
            if (port->getName() == "d") port->layerNum = 99;  // diffusion without a contact
        EXPECT_EQ(findings(deck, "", ""), QStringList("missing connection M1/d")) << pins;
        for (element* port : e.drawing->findCell("switch#M1")->elements()) port->layerNum = metal1;
    }
    component* const other = components::addComponent("nfet", "another library");
    other->readComponent(c->writeComponent());
    EXPECT_EQ(findings(".subckt switch a b on\nXM1 a on b 0 nfet w=1u\n.ends\n", "", ""), QStringList("No errors."));
}

// The layout doesn't tell which end of a transistor is the source.
TEST_F(layoutVersusSchematic, transistorsMayBeTurned) {
    constexpr int count = 30;
    top = e.drawing->addCell("chain");
    e.drawing->setCell(top);
    QByteArray deck = ".model n nmos\n.subckt chain first last gate\n";
    std::mt19937 random(1);
    for (int i = 0; i < count; i++) {
        const bool turned = random() % 2;
        placeTransistor("M" + QString::number(i), "nmos", {200 * i, 0}, "2u",
                        turned ? QStringList{"s", "g", "d"} : QStringList{"d", "g", "s"});
        top->addBox(200 * i, 0, 50, 50, metal1);
        top->addBox(200 * i + 100, 0, 50, 200, metal1);
        const auto node = [](int n) { return n == 0 ? "first" : n == count ? "last" : "n" + QByteArray::number(n); };
        deck += "MN" + QByteArray::number(count - i) + ' ' + node(i) + " gate " + node(i + 1) + " 0 n W=2u\n";
    }
    top->addBox(0, 150, 200 * count, 50, metal1);
    top->addText(metal1, QPoint(25, 175), "gate");
    label(0, "first");
    label(200 * count, "last");
    const auto misconnections = [&] {
        return findings(deck + ".ends\n", "", "").filter(QRegularExpression("^(?!No errors|\\()"));
    };
    EXPECT_EQ(misconnections(), QStringList());
    for (element* e : top->elements())
        if (e->getName() == "first") e->setName("gnd");
    deck.replace("first", "gnd_");
    EXPECT_EQ(misconnections(), QStringList()) << "which isn't the ground of the bulks";
    deck.replace(" n7 gate n8 ", " n7 n8 gate ");
    EXPECT_NE(misconnections(), QStringList());
}

// Each place of an array is a device like a single reference.
TEST_F(layoutVersusSchematic, arraysCountByTheirPlaces) {
    cell* row = e.drawing->addCell("ROW");
    row->addCellrefArray(e.drawing->findCell("nand2"), QPoint(0, 0), QPoint(200, 1000), 3, 1);  // y on the next a
    e.drawing->setCell("ROW");
    tool.buildConnect();
    netList* list = tool.getExtractedNetList("ROW");
    ASSERT_TRUE(list);
    ASSERT_EQ(list->devicesCount(), 3);
    EXPECT_EQ(list->getDevice(0)->getNode("y"), list->getDevice(1)->getNode("a"));
    EXPECT_EQ(list->getDevice(1)->getNode("y"), list->getDevice(2)->getNode("a"));
    EXPECT_NE(list->getDevice(0)->getNode("a"), list->getDevice(2)->getNode("y"));
    EXPECT_TRUE(row->elements().begin() != row->elements().end() && (*row->elements().begin())->isCellrefArray());
}

// Gates that only their surroundings tell apart, in another order and under other names.
TEST(netListComparison, findsDevicesByTheirSurroundings) {
    for (unsigned seed = 0; seed < 40; seed++) {
        std::mt19937 random(seed);
        const int inputs = 4, gates = 150;
        netList wanted, drawn;
        for (int i = 0; i < inputs; i++)
            for (netList* list : {&wanted, &drawn}) list->addExternalNode("in" + QString::number(i), i);
        std::vector<netListDevice> all;
        for (int i = 0; i < gates; i++) {
            netListDevice gate{.devicename = "U" + QString::number(i), .cellname = random() % 2 ? "nand2" : "nor2"};
            gate.compared.isKnown = true;
            for (const char* pin : {"a", "b"}) gate.addConnection(pin, int(random() % unsigned(inputs + i)));
            gate.addConnection("y", inputs + i);
            all.push_back(gate);
        }
        for (netList* list : {&wanted, &drawn}) {
            for (netListDevice gate : all) {
                if (list == &drawn) {
                    gate.devicename.prepend("other");
                    for (netListDeviceConnection& pin : gate.connections)
                        if (pin.node >= inputs) pin.node = 1000 - pin.node;
                }
                list->devices.append(gate);
            }
            std::shuffle(all.begin(), all.end(), random);
        }
        QStringList wrong;
        const auto note = [&](const lvsEntry& entry) {
            if (!entry.message.startsWith("different device names")) wrong += entry.message;
        };
        netListComparison(drawn, wanted, note).run();
        EXPECT_EQ(wrong, QStringList()) << "seed " << seed;
    }
}

// Resistors of different values, whose inner nodes have no names: each may lie either way round, but no diode may.
TEST(netListComparison, onlySymmetricDevicesMayBeTurned) {
    component* const resistor = components::findComponent("resistor", "devices");
    component* const diode = components::findComponent("diode", "devices");
    diode->extractionMethod = "C-parallelPlate";  // which knows the plates
    diode->extractionParameter = "ports=a,c";
    for (unsigned seed = 0; seed < 40; seed++) {
        std::mt19937 random(seed);
        netList wanted, drawn;
        for (netList* list : {&wanted, &drawn}) list->addExternalNode("in", 0);
        for (int i = 0; i < 60; i++) {
            netListDevice device{.devicename = 'R' + QString::number(i), .libcomponent = i ? resistor : diode};
            componentParameter value;
            value.name = "R";
            value.setString(QString::number(1000 * (i + 1)));
            if (i) device.parameters += value;
            const int from = i ? int(random() % unsigned(i + 1)) : 0;
            device.addConnection(i ? "1" : "a", from);
            device.addConnection(i ? "2" : "c", i + 1);
            wanted.devices.append(device);
            if (seed == 0 || (i && random() % 2)) std::swap(device.connections[0].node, device.connections[1].node);
            drawn.devices.append(device);
        }
        QStringList wrong;
        netListComparison(drawn, wanted, [&wrong](const lvsEntry& entry) { wrong += entry.message; }).run();
        wrong.sort();
        EXPECT_EQ(wrong, seed ? QStringList() : QStringList({"misconnection R0/a", "misconnection R0/c"}))
            << "seed " << seed;
    }
}

// Neither end may have a name, and a mirrored chain looks the same.
TEST(netListComparison, aShortInAChainOfEqualDevicesIsFoundOnce) {
    component* const resistor = components::findComponent("resistor", "devices");
    constexpr int count = 1000, joined = 400;
    for (component* kind : {resistor, static_cast<component*>(nullptr)})
        for (const char* end : {"", "first"})
            for (unsigned seed = 0; seed < 10; seed++) {
                std::mt19937 random(seed);
                netList wanted, drawn;
                wanted.cellname = drawn.cellname = "TOP";
                if (*end) wanted.addExternalNode(end, 0);
                if (*end) drawn.addExternalNode(end, 0);
                std::vector<int> places(count);
                std::iota(places.begin(), places.end(), 0);
                for (netList* list : {&wanted, &drawn}) {
                    for (int i = 0; i < count; i++) {
                        const QString name = 'R' + QString::number(i);
                        netListDevice device{.devicename = name, .cellname = "part", .libcomponent = kind};
                        if (list == &drawn) device.cellname = "TOP#" + name;
                        const auto node = [&](int n) { return list == &drawn && n == joined + 1 ? joined : n; };
                        device.addConnection("1", node(places[i]));
                        device.addConnection("2", node(places[i] + 1));
                        list->devices.append(device);
                    }
                    if (seed)
                        std::shuffle(places.begin(), places.end(), random);
                    else
                        std::ranges::reverse(places);
                }
                QStringList wrong;
                const auto note = [&](const lvsEntry& entry) {
                    if (!entry.message.startsWith("different device names")) wrong += entry.message;
                };
                netListComparison(drawn, wanted, note).run();
                EXPECT_EQ(wrong.size(), 1) << "seed " << seed << end << wrong.mid(0, 5).join(' ').toStdString();
            }
}

TEST(netListComparison, aDeviceTooMuchIsOneFinding) {
    component* const resistor = components::findComponent("resistor", "devices");
    for (const bool isOpen : {false, true}) {  // or the ends have nodes of their own
        netList wanted, drawn;
        for (netList* list : {&wanted, &drawn}) {
            list->cellname = "TOP";
            list->addExternalNode("in", 0);
            list->addExternalNode("out", 3);
            for (int i = 0; i < 3; i++) {
                if (list == &wanted && i == 1) continue;
                netListDevice device{.devicename = 'R' + QString::number(i + 1), .libcomponent = resistor};
                const auto node = [&](int n) { return list == &wanted && isOpen && n % 3 ? -1 : n; };
                device.addConnection("1", node(i));
                device.addConnection("2", node(i + 1));
                list->devices.append(device);
            }
        }
        QStringList found;
        netListComparison(drawn, wanted, [&found](const lvsEntry& entry) { found += entry.message; }).run();
        EXPECT_EQ(found.join(", ").toStdString(), "additional device R2") << isOpen;
    }
}

// A rule gives all of them the same cell. Their names are in another order.
TEST(netListComparison, transistorsBesideEachOtherAreCounted) {
    component* const nmos = components::findComponent("nmos", "devices");
    const QScopedValueRollback method(nmos->extractionMethod, QString("MOS-default"));
    const QScopedValueRollback pins(nmos->extractionParameter, QString("ports=d,s,g"));
    for (const int count : {1, 2, 3}) {
        netList wanted, drawn;
        for (netList* list : {&wanted, &drawn}) {
            for (const char* port : {"d", "s", "g"}) list->addExternalNode(port, list->nodes.size());
            for (int i = 0; i < (list == &drawn ? 2 : count); i++) {
                netListDevice device{.devicename = 'M' + QString::number(list == &drawn ? 1 - i : i),
                                     .cellname = "wide",
                                     .libcomponent = nmos};
                componentParameter width;
                width.name = "W";
                width.setString("2u");
                device.parameters += width;
                device.compared.size = {joinedValue::width, "W", 2e-6};
                for (const char* port : {"d", "s", "g"}) device.addConnection(port, list->getNode(port));
                list->devices.append(device);
            }
        }
        joinDevices(&drawn, wanted);
        joinDevices(&wanted, drawn);
        QStringList found;
        netListComparison(drawn, wanted, [&found](const lvsEntry& entry) { found += entry.message; }).run();
        EXPECT_EQ(found, count == 2 ? QStringList() : QStringList("different parameter M0"));
    }
}

// However many there are, and though each strip is measured a little wrong.
TEST(joinedValue, oneStripOrPlateTooFewShows) {
    const auto several = [](int count, joinedValue one, bool inRow) {
        joinedValue all = one;
        for (int i = 1; i < count; i++) inRow ? all.addBehind(one) : all.addBeside(one);
        return all;
    };
    for (const int count : {2, 20, 200, 2000})
        for (const double error : {-0.01, -0.0035, 0.0, 0.0035, 0.01})
            for (const joinedValue::kinds kind : {joinedValue::resistance, joinedValue::capacitance})
                for (const bool inRow : {true, false}) {
                    if (kind == joinedValue::capacitance && (inRow || error != 0)) continue;
                    const joinedValue wanted(kind, "value", 40);
                    joinedValue drawn(kind, "value", 40 * (1 + error));
                    drawn.isMeasured = kind == joinedValue::resistance;
                    const joinedValue all = several(count, wanted, inRow), whole(kind, "value", all.value);
                    EXPECT_TRUE(all.agreesWith(several(count, drawn, inRow))) << count << ' ' << error;
                    if (error == 0 || count < 21) {
                        EXPECT_TRUE(whole.agreesWith(several(count, drawn, inRow))) << count << ' ' << error;
                    }
                    for (const joinedValue& other : {all, whole})
                        for (const int wrong : {count - 1, count + 1})
                            EXPECT_FALSE(other.agreesWith(several(wrong, drawn, inRow))) << wrong << ' ' << error;
                }
}

// The numbers of extracted devices tell nothing, nor does it matter which of several equal ways is taken first.
TEST(netListComparison, numbersOfExtractedDevicesDontCountAgainstConnections) {
    struct resistor {
        int from, to, value;
    };
    enum { in, out };
    const std::vector<resistor> ladder{{in, 2, 1},  {2, 3, 1},   {3, 4, 1},   {4, 5, 1},
                                       {2, out, 2}, {3, out, 2}, {4, out, 2}, {5, out, 2}};
    const std::vector<resistor> parallel{{in, 2, 1}, {2, 3, 1}, {3, out, 1}, {in, 4, 1}, {4, 5, 1}, {5, out, 1}};
    const std::vector<resistor> loop{{in, in, 1}, {2, in, 1}};
    for (const auto& circuit : {ladder, parallel, loop})
        for (unsigned seed = 0; seed < 40; seed++) {
            std::mt19937 random(seed);
            std::vector<int> numbers(circuit.size());
            std::iota(numbers.begin(), numbers.end(), 1);
            netList wanted, drawn;
            drawn.cellname = seed % 2 ? "TOP" : "another";  // it was renamed since
            for (netList* list : {&wanted, &drawn}) {
                list->addExternalNode("in", in);
                list->addExternalNode("out", out);
                for (size_t i = 0; i < circuit.size(); i++) {
                    netListDevice device{.devicename = 'R' + QString::number(numbers[i]),
                                         .libcomponent = components::findComponent("resistor", "devices")};
                    if (list == &drawn) device.cellname = "TOP#" + device.devicename;
                    componentParameter value;
                    value.name = "R";
                    value.setString(QString::number(circuit[i].value));
                    device.parameters += value;
                    const bool isTurned = random() % 2;
                    device.addConnection(isTurned ? "2" : "1", circuit[i].from);
                    device.addConnection(isTurned ? "1" : "2", circuit[i].to);
                    list->devices.append(device);
                }
                std::shuffle(numbers.begin(), numbers.end(), random);
            }
            QStringList wrong;
            const auto note = [&wrong](const lvsEntry& entry) {
                if (!entry.message.startsWith("different device names")) wrong += entry.message;
            };
            netListComparison(drawn, wanted, note).run();
            EXPECT_EQ(wrong, QStringList()) << circuit.size() << " resistors, seed " << seed;
        }
}
