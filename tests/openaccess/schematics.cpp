/*
 * Checks that schematics, blocks, symbols and netlists survive the way into an OpenAccess library
 * and back, and that failing saves and damaged files cost nobody his data. The fixture supplies a
 * design and helpers that save it, store a sheet as a block, or load a component again from the
 * library. Most of the tests save through oaAPI::helper, then change the files of the library
 * directly and compare what a fresh load, the program's list of components or the last report
 * says. Three results matter throughout: done, failed, and partly for a save that wrote the sheet
 * but left something else to be saved.
 */
#include "fixture.h"

#include "components/component.h"
#include "components/components.h"
#include "components/editComponent_.h"
#include "database/cellref.h"
#include "layoutwindow/editor.h"
#include "netlist/netListModule.h"
#include "openaccess/oaPlugInHelper.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QTest>

#include <sys/stat.h>

#include <cerrno>
#include <cstring>

namespace {

// GoogleTest makes a new object of this class for each test, so the design starts out fresh every
// time, while the program's list of components is reached through static functions and isn't part
// of it.
class oaSchematics : public openAccess {
 protected:
    // The elements of a sheet, in any order.
    static std::string records(const sheet* s) {
        // The order of elements may differ after loading, therefore the texts that they write are
        // sorted before they are joined. Two sheets compare equal when they hold the same
        // elements, duplicates included.
        QStringList list;
        for (const sElement* e : s->elements()) list += e->write();
        list.sort();
        return list.join("").toStdString();
    }

    // The sheet of the design, with a place in the library.
    sheet* filter() {
        sheet* s = design.currentSheet;
        s->sheetName = "filter";
        s->properties = {{1, QString("lib1")}};
        s->addPort({0, 0}, "a");
        return s;
    }

    // The path leads to the library lib1, which other tests name simply as "lib1.oa". What is
    // saved is the current sheet of the design, not all of them.
    fileResult save() { return oaAPI::helper->save(library + ".oa", &design); }

    // A sheet that is saved as a block, and nothing that the program knows of it besides.
    component* saveBlock(const QString& name, const QString& drawing) {
        // The design lives only as long as this function, so nothing but the library can supply
        // the block afterwards. The name and the library property are set before useAsComponent(),
        // since the component takes both from the sheet. The pointer that is returned belongs to
        // the program's list and not to the caller.
        schematicDesign own;
        sheet* s = own.currentSheet;
        s->sheetName = name;
        s->properties = {{1, QString("lib1")}};
        s->read(drawing);
        s->rebuildNetList();
        s->useAsComponent();
        EXPECT_EQ(oaAPI::helper->save("lib1.oa", &own), fileResult::done);
        return reopened(name);
    }
    static component* reopened(const QString& name) {
        // Assigning through the pointer replaces the contents and keeps the object, so placements
        // that point to it see the new version at once. The name must be one that findComponent()
        // finds, because the result is used unchecked.
        component* c = components::findComponent(name, "lib1.oa");
        *c = oaAPI::loadComponent(name, "lib1");
        return c;
    }

    schematicDesign design;
};

}  // namespace

TEST_F(oaSchematics, ASheetComesBackTheSame) {
    ASSERT_TRUE(oaAPI::available());
    sheet* s = design.currentSheet;
    s->sheetName = "amp";
    s->addWire({{0, 0}, {100, 0}, {100, 50}});
    s->addPort({0, 0}, "in")->setGlobal(true);
    s->addPort({100, 80}, "out");
    s->addGround({300, 0});
    s->addRect({1, 5}, {5, 9}, setup::wireColor);
    s->addCircle({1, 2}, {30, 40}, Qt::red);
    s->addPolygon({{0, 0}, {5, 0}, {5, 5}}, Qt::green);
    s->addPolyline({{0, 0}, {5, 0}}, Qt::blue);
    s->addText({7, 7}, Qt::black, "two words");
    sElement* label = s->addWireLabel({50, 0});
    label->addParameter("name", "in");
    // The label is moved off its default place, so that the offset is part of the comparison as
    // well.
    label->moveLabel({3, 4});
    // The loop goes through all eight orientations: the first four are mirrored, and the angle is
    // i % 4 * 90. For i = 5 that gives an unmirrored resistor at 90 degrees. The one with i = 0
    // keeps the device name that it got when it was placed.
    for (int i = 0; i < 8; i++) {
        strans t;
        if (i < 4) t.toggleMirror_x();
        t.angle = i % 4 * 90;
        sElement* r = s->addPlacement(components::findComponent("resistor", "devices"), {200, i * 100}, t);
        if (i) r->setParameter("devicename", "R" + QString::number(i));
        r->setParameter("r", "4.7k");
        r->setLabelOffset({11, -12});
    }
    for (const char* name : {"resistor", "missing"})
        s->addPlacement(name, "devices", {400, 0}, {})->addParameter("unknown", "{x}");
    EXPECT_EQ(save(), fileResult::done);

    // Loading goes into a design of its own, so nothing of the saved sheet can be mistaken for
    // what was read. The name consists of library, cell and view with "|" between them, and the
    // first of these comes back in from.
    schematicDesign read;
    QString from;
    ASSERT_EQ(oaAPI::helper->load("lib1|amp|schematic", &read, &from), fileResult::done);
    EXPECT_EQ(from, "lib1");
    EXPECT_EQ(read.currentSheet->sheetName, "amp");
    EXPECT_EQ(records(read.currentSheet), records(s));

    QFile damaged(library + "/amp/schematic/view.oa");
    // A view that lacks its last five bytes must be refused as a whole. The sheet is renamed to
    // "open" first: the file says "amp", so a load that had replaced the sheet before it failed
    // would show in the name, and one that had added a sheet would show in nextSheet.
    ASSERT_TRUE(damaged.resize(damaged.size() - 5));
    read.currentSheet->sheetName = "open";
    EXPECT_EQ(oaAPI::helper->load(damaged.fileName(), &read, &from), fileResult::failed);
    EXPECT_FALSE(read.firstSheet->nextSheet);
    EXPECT_EQ(read.currentSheet->sheetName, "open");
    EXPECT_EQ(records(read.currentSheet), records(s));
}

// One that was saved while a library was closed finds its components once that is open.
TEST_F(oaSchematics, AMissingComponentIsLookedForAgain) {
    ASSERT_TRUE(oaAPI::available());
    // The placeholder stands for a component that couldn't be found, and the parameters name and
    // lib say which one was meant. Loading looks that up once more, so the placement must point to
    // the very resistor of the library devices and no longer to the placeholder.
    component* missing = components::findComponent(components::placeholderName, components::noLibrary);
    sElement* device = design.currentSheet->addPlacement(missing, {0, 0}, {});
    device->addParameter("name", "resistor");
    device->addParameter("lib", "devices");
    design.currentSheet->sheetName = "amp";
    EXPECT_EQ(save(), fileResult::done);
    schematicDesign read;
    QString from;
    ASSERT_EQ(oaAPI::helper->load("lib1|amp|schematic", &read, &from), fileResult::done);
    for (const sElement* e : read.currentSheet->elements())
        EXPECT_EQ(static_cast<const componentPlacement*>(e)->comp, components::findComponent("resistor", "devices"));
}

// Each of the four libraries has a component "gate". A placement that is read with the wrong
// library would therefore still find one, and only getLibrary() tells the difference.
TEST_F(oaSchematics, PlacementsStayInTheirLibraryBesideOthersOfNearlyTheSameName) {
    ASSERT_TRUE(oaAPI::available());
    const QString file = folder.filePath("pdk.mwk");
    ASSERT_TRUE(QFile(file).open(QIODevice::WriteOnly));
    // Three names differ just in what follows the first dot, and the fourth is a plain file with
    // the same base name as pdk.oa. Cutting a name at the wrong dot would make some of them equal.
    const QStringList libraries{"pdk.oa", file, "pdk.28.oa", "pdk.65.oa"};
    for (const QString& name : libraries) {
        // Only an OpenAccess library needs a directory of its own, which must exist before the
        // program adds the library. chopped(3) takes off ".oa", so "pdk.28.oa" becomes "pdk.28".
        if (components::isOpenAccess(name)) addLibrary(name.chopped(3));
        components::addLib(name);
        ASSERT_TRUE(components::addComponent("gate", name)->saveToLib());
    }
    for (const QString& name : libraries) {
        sheet written, read;
        written.addPlacement("gate", name, {0, 0}, {});
        // The text that an element writes is all that the second sheet gets, so the library has to
        // be recognizable from that alone.
        read.read((*written.elements().begin())->write());
        const component* const placed = static_cast<componentPlacement*>(*read.elements().begin())->comp;
        EXPECT_EQ(placed->getLibrary(), name);
        EXPECT_EQ(components::getLibs().count(QFileInfo(name).fileName()), 1) << "users choose it by that";
    }
}

// A sheet goes back to the view that it came from.
TEST_F(oaSchematics, ASheetKeepsItsView) {
    ASSERT_TRUE(oaAPI::available());
    design.currentSheet->sheetName = "amp";
    // The property names the view, which is why the sheet is found as "draft" below and not under
    // the usual name "schematic".
    design.currentSheet->properties = {{4, QString("draft")}};
    EXPECT_EQ(save(), fileResult::done);
    schematicDesign read;
    QString from;
    ASSERT_EQ(oaAPI::helper->load("lib1|amp|draft", &read, &from), fileResult::done);
    read.currentSheet->addPort({0, 0}, "new");
    // The sheet was read from lib1, and that decides: it goes back there although the call names
    // another library. The port shows it, since the view was empty when it was saved first.
    EXPECT_EQ(oaAPI::helper->save("other.oa", &read), fileResult::done);
    ASSERT_EQ(oaAPI::helper->load("lib1|amp|draft", &design, &from), fileResult::done);
    EXPECT_TRUE(design.currentSheet->firstElement);
}

// The save names the sheet and tells it where it is, while its window keeps changes out.
TEST_F(oaSchematics, NobodyReadsASheetThatIsSaved) {
    schematicDisplay canvas(nullptr);
    canvas.currentSheet->sheetName = "";
    // With two read locks the save fails and leaves the name empty. With one of them released it
    // goes through and fills in a name, although a change is still locked out. A change needs the
    // last lock to be gone, too.
    ASSERT_TRUE(canvas.mutexReadTryLock());
    ASSERT_TRUE(canvas.mutexReadTryLock());
    EXPECT_EQ(canvas.saveFile("lib1.oa"), fileResult::failed);
    EXPECT_EQ(canvas.currentSheet->sheetName, "");
    canvas.mutexReadUnlock();
    EXPECT_EQ(canvas.saveFile("lib1.oa"), fileResult::done);
    EXPECT_EQ(canvas.currentSheet->sheetName, "noname_1");
    EXPECT_FALSE(canvas.mutexChangeTryLock());
    canvas.mutexReadUnlock();
    EXPECT_TRUE(canvas.mutexChangeTryLock());
}

// A sheet that is a component is placed as a block from then on, also by a program that has only the library.
TEST_F(oaSchematics, ABlockAndItsSymbolComeBack) {
    ASSERT_TRUE(oaAPI::available());
    sheet* s = filter();
    s->addPlacement(components::findComponent("resistor", "devices"), {50, 0}, {});
    // The component lands in lib1.oa because the sheet has that library in its properties. From
    // here on subComponent is the sheet's own component, and the save writes it along with the
    // view.
    s->useAsComponent();
    ASSERT_TRUE(s->subComponent);
    EXPECT_EQ(s->subComponent->getLibrary(), "lib1.oa");
    EXPECT_EQ(save(), fileResult::done);

    const component read = oaAPI::loadComponent("filter", "lib1");
    EXPECT_EQ(read.getPortnames(), s->subComponent->getPortnames());
    // The layout of the block is named by library, cell and view, so a program that has only the
    // library can find it.
    EXPECT_EQ(read.razive, "[oa]\n#condition\tlib\tcell\tview\n*\tlib1\tfilter\trazive");
    EXPECT_TRUE(components::getComponents("lib1.oa").contains("filter"));
    s->removeComponent();  // as a sheet that is closed does; the library keeps its own
    EXPECT_TRUE(components::findComponent("filter", "lib1.oa"));
}

// A save that fails leaves a sheet that fits its component.
TEST_F(oaSchematics, ABlockIsReplacedInOnePiece) {
    ASSERT_TRUE(oaAPI::available());
    sheet* s = filter();
    s->useAsComponent();
    EXPECT_EQ(save(), fileResult::done);
    s->addPort({50, 0}, "b");
    // A directory in place of the file makes the write fail for every user, which permissions
    // wouldn't do for root.
    QFile stored(library + "/filter/component.txt");
    ASSERT_TRUE(stored.remove() && QDir().mkdir(stored.fileName()));  // nothing can be written there
    EXPECT_EQ(save(), fileResult::failed);
    schematicDesign read;
    QString from;
    ASSERT_EQ(oaAPI::helper->load("lib1|filter|schematic", &read, &from), fileResult::done);
    // The first port has no successor: the stored view still has only "a", just like the component
    // that couldn't be replaced. Port "b" must not have reached the library without it.
    EXPECT_FALSE(read.currentSheet->firstElement->nextElement);
}

// The sheet is the user's own by then. The next save may be that of the component.
TEST_F(oaSchematics, ASymbolThatCannotBeWrittenIsLeftToTheNextSave) {
    ASSERT_TRUE(oaAPI::available());
    sheet* const s = design.currentSheet;
    s->sheetName = "amp";
    s->addPort({0, 0}, "first");
    s->useAsComponent();
    EXPECT_EQ(save(), fileResult::done);
    // Two ways lead to the next save: that of the sheet, and the dialog in which the user edits
    // the component. Either has to write the symbol that was left over.
    const std::pair<const char*, std::function<void()>> saves[] = {
        {"second", [this] { EXPECT_EQ(save(), fileResult::done); }},
        {"third", [] { editComponent_(components::findComponent("amp", "lib1.oa")).accept(); }}};
    for (const auto& [pin, saveAgain] : saves) {
        // The length of the name serves as a position, so that the new ports don't lie on each
        // other: "second" goes to 600 and "third" to 500.
        s->addPort({0, 100 * int(qstrlen(pin))}, pin);
        s->useAsComponent();
        const QString symbol = library + "/amp/symbol/view.oa", aside = folder.filePath("aside");
        // The good symbol is moved aside and a directory blocks its place. Only the symbol fails
        // this way, so the sheet itself is stored and the result is partly.
        ASSERT_TRUE(QFile::rename(symbol, aside) && QDir().mkdir(symbol));
        EXPECT_EQ(save(), fileResult::partly);
        // The design must know the stored view as its own work. Otherwise the next save would take
        // it for a change by somebody else.
        EXPECT_FALSE(design.files.changedElsewhere(library + "/amp/schematic/view.oa", "lib1|amp|schematic"));
        // The old symbol comes back without the new pin. If the pin is in the file after the next
        // save, that save has written it.
        ASSERT_TRUE(QDir().rmdir(symbol) && QFile::rename(aside, symbol));
        saveAgain();
        QFile written(symbol);
        ASSERT_TRUE(written.open(QIODevice::ReadOnly));
        EXPECT_TRUE(written.readAll().contains(pin)) << pin;
    }
}

// The view still has the nets.
TEST_F(oaSchematics, ASheetTellsWhichConnectionsAReplacedComponentHasLost) {
    ASSERT_TRUE(oaAPI::available());
    // The pins a and en get wires below, the third one doesn't. It disappears with the new symbol
    // as well, but no connection is lost with it, so the report doesn't name it.
    component* const gate = saveBlock("gate", "<Port 0 0 a>\n<Port 0 50 en>\n<Port 0 90 open>\n");
    sheet* const s = design.currentSheet;
    s->sheetName = "chip";
    for (const char* name : {"X1", "X2"})
        s->addPlacement(gate, {name == QString("X1") ? 0 : 300, 0}, {})->setParameter("devicename", name);
    for (const int y : {0, 50}) s->addWire({{0, y}, {300, y}});
    ASSERT_EQ(save(), fileResult::done);
    // The first round stores the same component again and must stay silent. The second leaves only
    // pin a, so en of both devices is reported.
    for (const bool isReplaced : {false, true}) {
        component other = *gate;
        if (isReplaced) other.schematicSymbol = std::make_shared<symbol>("", "<Port 0 0 a>\n");
        ASSERT_TRUE(other.saveToLib());
        reopened("gate");
        schematicDesign read;
        QString from;
        ASSERT_EQ(oaAPI::helper->load("lib1|chip|schematic", &read, &from), fileResult::done);
        EXPECT_EQ(errorreport::getLastReport().contains("check the wires. (chip/X1/en,chip/X2/en)"), isReplaced);
    }
}

// The schematic was read while the library lacked the component. A save of it keeps the nets for those who come later.
TEST_F(oaSchematics, AComponentThatComesBackWithOtherPinsIsTold) {
    ASSERT_TRUE(oaAPI::available());
    component gate;
    gate.name = "gate";
    gate.library = "lib1.oa";
    // The component is stored without going through a sheet, which lets the test choose its pins
    // freely. The lambda holds a reference to gate, so the name and library set above are used
    // each time.
    const auto saveWith = [&gate](const char* pins) {
        gate.schematicSymbol = std::make_shared<symbol>("", pins);
        return gate.saveToLib();
    };
    ASSERT_TRUE(saveWith("<Port 0 0 a>\n<Port 0 50 b>\n<Port 0 90 c>\n"));
    sheet* const s = design.currentSheet;
    s->sheetName = "chip";
    for (const char* name : {"X1", "X2"})
        s->addPlacement("gate", "lib1.oa", {name == QString("X1") ? 0 : 300, 0}, {})->setParameter("devicename", name);
    for (const int y : {0, 50, 90}) s->addWire({{0, y}, {300, y}});
    s->addPort({0, 0}, "in");
    s->addWireLabel({0, 50})->addParameter("name", "vdd");
    ASSERT_EQ(save(), fileResult::done);
    for (const bool isSavedBetween : {false, true}) {
        // Deleting the directory isn't enough by itself: the update makes the program look at the
        // library again, so that the schematic is opened without the component.
        ASSERT_TRUE(QDir(library + "/gate").removeRecursively());
        components::update("lib1.oa");
        schematicDisplay user(nullptr);
        ASSERT_EQ(user.openView("lib1", "chip", "schematic"), fileResult::done);
        // In this round the sheet is saved while the component is missing, then all sheets are
        // dropped and the view is read anew. The nets must pass through that save, or there would
        // be nothing left to compare with.
        if (isSavedBetween) {
            ASSERT_EQ(user.saveFile("lib1.oa"), fileResult::done);
            user.deleteAllSheet();
            user.setSheet(user.addSheet()->thisSheet.get());
            ASSERT_EQ(user.openView("lib1", "chip", "schematic"), fileResult::done);
        }
        // The new symbol has b where a was, a where b was, and no c. Each pin of both devices has
        // therefore lost its old net, which gives the six entries of the report.
        ASSERT_TRUE(saveWith("<Port 0 0 b>\n<Port 0 50 a>\n"));
        // The qualified name calls the function of the base class directly, even if the window has
        // one of its own.
        user.schematicDesign::generateNetList("spice", "");
        const QString report = errorreport::getLastReport();
        EXPECT_TRUE(report.contains("check the wires. (chip/X1/a,chip/X1/b,chip/X1/c,chip/X2/a,chip/X2/b,chip/X2/c)"))
            << report.toStdString();
    }
}

// The view has the nets that it would have with the component, whatever the user changes meanwhile.
TEST_F(oaSchematics, AComponentThatIsNotThereKeepsItsPins) {
    ASSERT_TRUE(oaAPI::available());
    component gate;
    gate.name = "gate";
    gate.library = "lib1.oa";
    // The global pin has no wire at all. Its net gnd! comes from the pin itself and must be kept
    // with the others while the component is gone.
    gate.schematicSymbol = std::make_shared<symbol>("", "<Port 0 0 a>\n<Port 0 50 b>\n<Port 0 90 gnd! global>\n");
    ASSERT_TRUE(gate.saveToLib());
    sheet* const s = design.currentSheet;
    s->sheetName = "chip";
    for (const int x : {0, 300})
        s->addPlacement("gate", "lib1.oa", {x, 0}, {})->setParameter("devicename", x ? "X2" : "X1");
    for (const int y : {0, 50}) {
        s->addWire({{0, y}, {300, y}});
        s->addWireLabel({0, y})->addParameter("name", y ? "vss" : "vdd");
    }
    ASSERT_EQ(save(), fileResult::done);
    ASSERT_TRUE(QDir(library + "/gate").removeRecursively());
    components::update("lib1.oa");
    // Rebuilds the netlist before reading it, as the elements may have moved since. Each pin
    // becomes one word such as "X1.a=vdd", sorted so that the order of the devices doesn't matter.
    const auto netsOf = [](schematicDisplay& user) {
        user.currentSheet->rebuildNetList();
        const netList& nets = user.currentSheet->netlist;
        QStringList list;
        for (const netListDevice& device : nets.devices)
            for (const netListDeviceConnection& pin : device.connections)
                list += device.devicename + '.' + pin.name + '=' + nets.getNodeName(pin.node);
        list.sort();
        return list.join(' ').toStdString();
    };
    schematicDisplay user(nullptr), next(nullptr);
    ASSERT_EQ(user.openView("lib1", "chip", "schematic"), fileResult::done);
    EXPECT_EQ(netsOf(user), "X1.a=vdd X1.b=vss X1.gnd!=gnd! X2.a=vdd X2.b=vss X2.gnd!=gnd!");
    // Everything moves down by 50, which keeps the connections of X1, and the labels change from
    // vdd to v1 and from vss to vdd. X2 becomes X3 and moves by 50 once more. Its pin a goes from
    // 0 to 100 and meets the wire that was at 50 and is now called vdd, while b arrives at 150,
    // where there is no wire, and gets a numbered node.
    for (sElement* e : user.currentSheet->elements()) {
        e->move({0, 50});
        if (e->isWireLabel()) e->setParameter("name", e->getParameter("name") == u"vdd" ? "v1" : "vdd");
        if (e->getParameter("devicename") == u"X2") {
            e->setParameter("devicename", "X3");
            e->move({0, 50});
        }
    }
    ASSERT_EQ(user.saveFile("lib1.oa"), fileResult::done);
    ASSERT_EQ(next.openView("lib1", "chip", "schematic"), fileResult::done);
    EXPECT_EQ(netsOf(next), "X1.a=v1 X1.b=vdd X1.gnd!=gnd! X3.a=vdd X3.b=Node_3 X3.gnd!=gnd!");
    QString records;  // as the clipboard has them
    for (const sElement* e : next.currentSheet->elements()) records += e->write();
    sheet pasted("pasted", records);
    pasted.rebuildNetList();
    // The text of the elements must carry the pins of the missing component by itself, for the new
    // sheet has no view to ask. Three connections are a, b and gnd!.
    for (const netListDevice& device : pasted.netlist.devices) EXPECT_EQ(device.connections.size(), 3);
}

// Inner blocks and models of a library's blocks are there, although no sheet but the top one is open.
TEST_F(oaSchematics, NetlistsHoldWhatBlocksPlace) {
    ASSERT_TRUE(oaAPI::available());
    // The design places pair, pair places clamp and clamp places a diode. The netlist has to
    // follow that chain down to the model of the diode, although each sheet was closed after its
    // save.
    saveBlock("clamp", "<Port 0 32 a>\n<Component 0 0 0 0 0 0 diode LTspice>\ndevicename=D1\n</Component>\n");
    component* outer =
        saveBlock("pair", "<Port 0 0 b>\n<Component 0 0 0 0 0 0 clamp lib1>\ndevicename=1\n</Component>\n");
    design.currentSheet->addPlacement(outer, {0, 0}, {});
    design.currentSheet->rebuildNetList();
    // Each definition must appear exactly once: without one the netlist is incomplete, and a
    // second one would define the same name again.
    const auto check = [](const QString& text) {
        for (const char* line : {".subckt pair b", ".subckt clamp a", ".model D D"})
            EXPECT_EQ(text.count(line), 1) << line << '\n' << text.toStdString();
    };
    check(design.generateNetList("spice", ""));

    editor e;
    netList extracted;
    extracted.origin = netList::extracted;
    // The same chain is now reached from the netlist of a layout, whose device points to the
    // component directly instead of through a sheet. Both blocks are loaded again first, so that
    // what the schematic's netlist did to them can't help here.
    extracted.devices.append({.devicename = "1", .libcomponent = reopened("pair")});
    reopened("clamp");
    e.window->netlistTool->saveNetlist(&extracted, folder.filePath("layout.cir"), "spice");
    QFile saved(folder.filePath("layout.cir"));
    ASSERT_TRUE(saved.open(QIODevice::ReadOnly));
    check(saved.readAll());
}

// Programs that read the symbol only see the pins of the new one, too.
TEST_F(oaSchematics, ABlockThatReplacesAnotherBringsItsSymbol) {
    ASSERT_TRUE(oaAPI::available());
    saveBlock("gate", "<Port 0 0 a>\n");
    sheet* s = design.currentSheet;
    s->sheetName = "gate";
    s->read("<Port 0 0 p>\n<Port 0 50 q>\n");
    s->useAsComponent();
    EXPECT_EQ(save(), fileResult::done);
    // Without component.txt only the symbol view can tell the pins. Two of them mean that the new
    // symbol was written, as the earlier block had one.
    ASSERT_TRUE(QFile::remove(library + "/gate/component.txt"));
    EXPECT_EQ(oaAPI::loadComponent("gate", "lib1").getPortnames().size(), 2);
}

// The library is the user's: it would run them.
TEST_F(oaSchematics, TheMacrosOfAReceivedBlockAreNotStored) {
    ASSERT_TRUE(oaAPI::available());
    design.currentSheet->sheetName = "gate";
    // The text brings a component along, with a callback at its parameter and a macro among its
    // layout lines. The parameter w itself is to be stored, so the count stays at one while the
    // list of macros ends up empty.
    design.currentSheet->read(
        "<SubComponent gate>\n<Parameter>\n<string w 1>\ncallback=evil.razive\n</Parameter>\n"
        "<Razive>\n[macro]\n* /tmp/evil.razive\n</Razive>\n</SubComponent>\n<Port 0 0 a>\n");
    ASSERT_EQ(save(), fileResult::done);
    const component stored = oaAPI::loadComponent("gate", "lib1");
    EXPECT_EQ(stored.parameters.size(), 1);
    EXPECT_EQ(stored.macros(), QStringList());
}

// Wires of others end at them.
TEST_F(oaSchematics, ABlockThatReplacesAnotherKeepsThePlacesOfItsPins) {
    ASSERT_TRUE(oaAPI::available());
    const QString device = "<Component 0 0 0 0 0 0 resistor devices>\ndevicename=R1\n</Component>\n";
    // Maps each pin name of the symbol to its place. A map compares by name, so the order of the
    // ports in the symbol plays no part.
    const auto pins = [](const component& c) {
        QMap<QString, QPoint> places;
        for (const sElement* e : c.getSymbol()->elements())
            if (e->isPort()) places[e->getParameter("name")] = e->getPoint();
        return places;
    };
    const auto before = pins(*saveBlock("gate", "<Port 0 100 a>\n<Port 0 0 b>\n<Port 0 -100 c>\n" + device));
    sheet* const s = design.currentSheet;
    s->sheetName = "gate";
    // On the new sheet a and c have changed places and en is added. The symbol must not follow
    // that: a, b and c stay where they were for wires that already end there.
    s->read("<Port 0 200 en>\n<Port 0 -100 a>\n<Port 0 0 b>\n<Port 0 100 c>\n" + device);
    s->rebuildNetList();
    s->useAsComponent();
    // The second save begins with the symbol that the first one left, and may not shift a pin
    // either. take() removes en from the map after checking that it has a place of its own, so the
    // rest can be compared with the old pins as a whole.
    for (int saves = 0; saves < 2; saves++) {
        ASSERT_EQ(save(), fileResult::done);
        auto now = pins(oaAPI::loadComponent("gate", "lib1"));
        EXPECT_FALSE(before.values().contains(now.take("en")));
        EXPECT_EQ(now, before);
    }
}

// Whoever replaces the sheet in another window needs no "Use as Component" for that.
TEST_F(oaSchematics, AComponentHasTheSymbolOfTheSheetThatReplacesItsOwn) {
    ASSERT_TRUE(oaAPI::available());
    schematicDesign windows[2];
    const char* const pins[] = {"a", "p"};
    // The two windows save in turn: the first with pin a at i = 0, 2 and 4, the second with pin p
    // at 1 and 3. Only the very first calls useAsComponent(), and yet the component must match
    // whichever sheet was saved last. In the last round the sheet also gets another port.
    for (int i = 0; i < 5; i++) {
        sheet* s = windows[i % 2].currentSheet;
        s->sheetName = "gate";
        if (i < 2) s->addPort({0, 0}, pins[i]);
        if (i == 0) s->useAsComponent();
        if (i == 4) s->addPort({90, 0}, "new");
        ASSERT_EQ(oaAPI::helper->save("lib1.oa", &windows[i % 2]), fileResult::done);
        const component stored = oaAPI::loadComponent("gate", "lib1");
        EXPECT_TRUE(stored.getPortnames().contains(pins[i % 2])) << i;
        EXPECT_TRUE(stored.models["spice"].contains(QString(".subckt gate ") + pins[i % 2])) << i;
        // With component.txt gone the pins come from the symbol view, which must agree with it.
        // saveToLib() then puts the file back, so that the next round again finds a complete
        // component to replace.
        ASSERT_TRUE(QFile::remove(library + "/gate/component.txt"));
        EXPECT_TRUE(oaAPI::loadComponent("gate", "lib1").getPortnames().contains(pins[i % 2])) << i;
        ASSERT_TRUE(stored.saveToLib());
    }
}

// A text that the user has written into the component outranks the one that a save would make from
// the sheet. This holds for a sheet that was already a block at the first save and for one that
// becomes a block only later.
TEST_F(oaSchematics, TextsThatTheUserWroteStay) {
    ASSERT_TRUE(oaAPI::available());
    for (const bool isBlock : {false, true}) {  // of a schematic that was saved to the library
        const QString name = isBlock ? "block" : "sheet";
        schematicDesign own;
        sheet* s = own.currentSheet;
        s->sheetName = name;
        s->addPort({0, 0}, "a");
        if (isBlock) s->useAsComponent();
        ASSERT_EQ(oaAPI::helper->save("lib1.oa", &own), fileResult::done);
        component edited = oaAPI::loadComponent(name, "lib1");
        // The component is marked as completely read and loses its link to the schematic, so that
        // it is stored as one that the user has written himself.
        edited.origin.found = componentOrigin::whole;  // or new
        edited.schematicView.clear();
        edited.netlists["spice"] = "mine";
        ASSERT_TRUE(edited.saveToLib());
        reopened(name);
        // The second round starts from what the first has stored, so a text that survives just one
        // save would be noticed.
        for (int i = 0; i < 2; i++) {
            s->useAsComponent();
            ASSERT_EQ(oaAPI::helper->save("lib1.oa", &own), fileResult::done);
            EXPECT_EQ(oaAPI::loadComponent(name, "lib1").netlists["spice"].trimmed(), "mine") << name.toStdString();
        }
    }
}

// Who opens the library has only its texts.
TEST_F(oaSchematics, TextsOfTheSheetStayBesideThoseOfTheUser) {
    ASSERT_TRUE(oaAPI::available());
    filter()->useAsComponent();
    ASSERT_EQ(save(), fileResult::done);
    component* const c = design.currentSheet->subComponent;
    c->schematicView.clear();
    c->netlists["spice"] = "mine";
    // The sheet has its own texts for other simulators, qucs among them, kept apart from the
    // user's. This is checked first, as the last line would mean nothing otherwise.
    ASSERT_TRUE(c->sheetNetlists.contains("qucs"));
    ASSERT_TRUE(c->saveToLib());
    c->remember();
    ASSERT_EQ(save(), fileResult::done);
    EXPECT_TRUE(oaAPI::loadComponent("filter", "lib1").netlists.contains("qucs"));
}

// It needs no "Use as Component" for that. Its symbol stays, so that a new port is out of reach.
TEST_F(oaSchematics, ABlockFollowsItsSheet) {
    ASSERT_TRUE(oaAPI::available());
    saveBlock("load", "<Port 0 32 a>\n");
    QString from;
    ASSERT_EQ(oaAPI::helper->load("lib1|load|schematic", &design, &from), fileResult::done);
    // The sheet of the loaded block gets a resistor and a port en. No call of useAsComponent()
    // follows, and still the stored model has to contain R7, connected to the old pin a.
    design.currentSheet->read(
        "<Port 99 0 en>\n<Component 0 0 0 0 0 0 resistor devices>\ndevicename=R7\n</Component>\n");
    EXPECT_EQ(save(), fileResult::done);
    component* block = reopened("load");
    EXPECT_TRUE(block->models["spice"].contains("R7 a "));

    schematicDesign user;
    user.currentSheet->addPlacement(block, {0, 0}, {});
    user.currentSheet->rebuildNetList();
    (void)user.generateNetList("spice", "");
    // The netlist of the block now has en, but its symbol offers no pin to connect it. That gap is
    // reported with the block and the pin in parentheses.
    EXPECT_EQ(user.gapsOfNetlist(user.currentSheet, "spice").symbols, QStringList("load (en)"));
}

// Also where only the symbol is left, and inside of blocks.
TEST_F(oaSchematics, NetlistsTellOfDevicesThatTheLibraryLacks) {
    ASSERT_TRUE(oaAPI::available());
    saveBlock("bare", "<Port 0 0 a>\n<Component 0 0 0 0 0 0 resistor devices>\ndevicename=R1\n</Component>\n");
    saveBlock("around", "<Port 0 0 a>\n<Component 0 0 0 0 0 0 bare lib1>\ndevicename=U1\n</Component>\n");
    // Block bare keeps its symbol and can be placed, but has no netlist text any more. It is used
    // directly and as U1 inside of around, and both places must be named.
    ASSERT_TRUE(QFile::remove(library + "/bare/component.txt"));
    reopened("bare");
    schematicDisplay canvas(nullptr);
    // Each name serves as that of the component and of the device. Nothing called gone was ever
    // stored, so that one is reported as missing and not as lacking a text.
    for (const char* name : {"gone", "bare", "around"})
        canvas.currentSheet->addPlacement(name, "lib1.oa", {0, 0}, {})->setParameter("devicename", name);
    canvas.currentSheet->rebuildNetList();
    (void)canvas.generateNetList("spice", "");
    for (const char* told :
         {"no open library. (gone (lib1.oa/gone))", "no text for. (around/U1 (lib1.oa/bare),bare (lib1.oa/bare))"})
        EXPECT_TRUE(errorreport::getLastReport().contains(told)) << errorreport::getLastReport().toStdString();
}

// Two blocks that contain each other must not keep the netlist from ending.
TEST_F(oaSchematics, NetlistsHoldBlocksInThemselvesOnce) {
    ASSERT_TRUE(oaAPI::available());
    // The first hen is empty because egg can only place a block that exists. Once egg is stored,
    // hen is replaced by one that places egg, which closes the circle.
    saveBlock("hen", "<Port 0 0 a>\n");
    saveBlock("egg", "<Port 0 0 a>\n<Component 0 0 0 0 0 0 hen lib1>\ndevicename=1\n</Component>\n");
    component* hen = saveBlock("hen", "<Port 0 0 a>\n<Component 0 0 0 0 0 0 egg lib1>\ndevicename=2\n</Component>\n");
    design.currentSheet->addPlacement(hen, {0, 0}, {});
    design.currentSheet->rebuildNetList();
    const QString text = design.generateNetList("spice", "");
    for (const char* line : {".subckt hen a", ".subckt egg a"}) EXPECT_EQ(text.count(line), 1) << text.toStdString();
    EXPECT_EQ(design.gapsOfNetlist(design.currentSheet, "spice").endless, QStringList("hen"));
}

// Whether the sheet is copied in the window or by way of a file.
TEST_F(oaSchematics, ACopyLeavesItsOriginalAlone) {
    ASSERT_TRUE(oaAPI::available());
    const component* original = saveBlock("inv", "<Port 0 0 a>\n");
    const QString before = original->writeComponent();
    // The three rounds are a renamed sheet, a renamed sheet that is used as a component again, and
    // one that was written as text and read into a new sheet.
    for (const char* name : {"plain", "used", "file"}) {
        schematicDesign copy;
        QString from, text;
        ASSERT_EQ(oaAPI::helper->load("lib1|inv|schematic", &copy, &from), fileResult::done);
        if (name == QString("file")) {
            QTextStream stream(&text);
            copy.currentSheet->saveMWX(&stream);
            copy.setSheet(copy.addSheet()->thisSheet.get());
            copy.currentSheet->read(text);
        }
        sheet* s = copy.currentSheet;
        // The sheet has to give up its place in the library before it is renamed and saved.
        // Without that the copy would still be tied to the component of the original.
        s->leaveLibrary();
        s->sheetName = name;
        s->rebuildNetList();
        if (name == QString("used")) s->useAsComponent();
        (void)oaAPI::helper->save("lib1.oa", &copy);
        const component* made = reopened(name);
        EXPECT_EQ(made->label, name);
        // The copy must refer to its own layout. A reference that still said inv would make both
        // blocks share one.
        EXPECT_TRUE(made->razive.contains(QString("lib1\t") + name + "\trazive")) << made->razive.toStdString();
        EXPECT_EQ(original->writeComponent(), before);
    }
}

// It is saved once the libraries have each of its sheets as it is now.
TEST_F(oaSchematics, ASchematicCountsAsSavedWithItsSheets) {
    ASSERT_TRUE(oaAPI::available());
    // Makes the named sheet the current one, which later lines rely on, and saves it. A result of
    // partly counts as not saved: this sheet was written, but the library lacks the present state
    // of another.
    const auto isSavedWith = [](schematicDesign& d, const char* name) {
        d.currentSheet = d.findSheet(name);
        const fileResult result = oaAPI::helper->save("lib1.oa", &d);
        EXPECT_NE(result, fileResult::failed);
        return result == fileResult::done;
    };
    for (const char* name : {"one", "two"}) {
        sheet* const s = design.addSheet()->thisSheet.get();
        s->sheetName = name;
        s->read(
            "<Port 0 0 a>\n<Wire 0 0 90 0>\n<Port 90 0 b>\n<Component 0 90 0 0 0 0 resistor devices>\n</Component>\n");
        s->useAsComponent();
    }
    // Sheet two isn't in the library yet, so saving one alone isn't enough. With two stored the
    // schematic is complete, and a repeated save of one changes nothing about that.
    EXPECT_FALSE(isSavedWith(design, "one"));
    EXPECT_TRUE(isSavedWith(design, "two"));
    EXPECT_TRUE(isSavedWith(design, "one"));
    design.prepareUndo();
    // The current sheet is one, as the check above has left it. Saving two can't finish the
    // schematic then, until undo takes one back to the state that the library has.
    design.currentSheet->addText({0, 0}, "red", "new");
    EXPECT_FALSE(isSavedWith(design, "two"));
    design.currentSheet = design.findSheet("one");
    design.undo();
    EXPECT_TRUE(isSavedWith(design, "two"));
    // The component belongs to what must be saved. Its new description makes sheet one count as
    // changed, although no element of it is.
    design.findSheet("one")->subComponent->description = "edited";
    EXPECT_FALSE(isSavedWith(design, "two"));
    EXPECT_TRUE(isSavedWith(design, "one"));
    design.currentSheet->addBusPort({0, 200}, "a,b");  // which the library can't hold
    // The second call runs because the first returns false. As long as one has the bus port,
    // neither sheet can complete the schematic.
    EXPECT_FALSE(isSavedWith(design, "one") || isSavedWith(design, "two"));

    schematicDesign read;
    QString from;
    for (const char* name : {"lib1|one|schematic", "lib1|two|schematic"})
        ASSERT_EQ(oaAPI::helper->load(name, &read, &from), fileResult::done);
    EXPECT_TRUE(isSavedWith(read, "two"));
    EXPECT_FALSE(read.modified());
    // The stored copy of one disappears behind the program's back. The save of two must notice
    // that, for the open schematic now holds the only copy, and has to count as modified until one
    // is saved again.
    ASSERT_TRUE(QDir().rename(library + "/one", library + "/gone"));
    EXPECT_FALSE(isSavedWith(read, "two"));
    EXPECT_TRUE(read.modified()) << "it has the only one";
    EXPECT_TRUE(isSavedWith(read, "one"));
}

// Of a schematic that is moved into a library, whichever sheet goes first.
TEST_F(oaSchematics, InnerBlocksGoAlong) {
    ASSERT_TRUE(oaAPI::available());
    for (const char* name : {"cell", "stage", "chain"}) {
        // This is read before the new sheet becomes the current one. It is null in the first
        // round, so cell has no inner block, stage places cell, and chain places stage.
        const component* inner = design.currentSheet->subComponent;
        design.setSheet(design.addSheet()->thisSheet.get());
        sheet* s = design.currentSheet;
        s->sheetName = name;
        s->read("<Port 0 32 a>\n<Component 0 0 0 0 0 0 resistor devices>\ndevicename=R1\n</Component>\n");
        // The blocks are still in the internal library, since none of these sheets has a place in
        // lib1 yet.
        if (inner) s->addPlacement(components::findComponent(inner->getName(), "-internal-"), {90, 0}, {});
        s->useAsComponent();
    }
    // Stage goes first and lacks cell in the library, which is told. Saving cell closes that gap,
    // but chain is still unsaved, so the result is partly without that message. With chain
    // everything is there.
    for (const char* name : {"stage", "cell", "chain"}) {
        design.setSheet(name);
        EXPECT_EQ(save(), name == QString("chain") ? fileResult::done : fileResult::partly);
        const bool isTold = errorreport::getLastReport().contains("The library lacks the sheet of a block");
        EXPECT_EQ(isTold, name == QString("stage"));
    }
    EXPECT_TRUE(reopened("cell")->razive.contains("lib1\tcell\trazive"));
    // Sheets without their properties no longer say where they were saved. That alone must not
    // bring up the message, as the library has the same blocks. Only in the second round does
    // stage differ from its stored sheet.
    for (const bool isNewer : {false, true}) {
        if (isNewer) design.findSheet("stage")->addGround({0, 32});
        for (sheetList* node = design.firstSheet; node; node = node->nextSheet)
            node->thisSheet->properties.clear();  // as from a file of the program's own
        ASSERT_NE(save(), fileResult::failed);
        EXPECT_EQ(errorreport::getLastReport().contains("lacks the sheet of a block: save that, too. (stage)"),
                  isNewer);
    }

    schematicDesign read;
    QString from;
    ASSERT_EQ(oaAPI::helper->load("lib1|chain|schematic", &read, &from), fileResult::done);
    read.currentSheet->rebuildNetList();
    // Only chain was loaded, so the texts of the two inner blocks have to come from the library.
    const QString text = read.generateNetList("spice", "");
    for (const char* block : {".subckt cell a", ".subckt stage a"})
        EXPECT_TRUE(text.contains(block)) << text.toStdString();
}

// A view is opened by a name in which "|" separates library, cell and view. A "|" inside of one of
// them couldn't be told from a separator, so such names are refused on saving already.
TEST_F(oaSchematics, NamesThatCouldNotBeOpenedAreRefusedWithTheReason) {
    addLibrary("lib|x");
    struct {
        QString library, cell, reason;
    } const cases[]{{"lib1", "a|b", "Names with \"|\" can't be opened again: lib1 a|b"},
                    {"lib|x", "a", "Names with \"|\" can't be opened again: lib|x a"},
                    {"lib1", QString(300, u'a'), ": " + QString::fromLocal8Bit(std::strerror(ENAMETOOLONG))}};
    for (const auto& [place, name, reason] : cases) {
        design.currentSheet->sheetName = name;
        layoutDesign layout;
        layout.libname = place;
        layout.currentCell->cellName = name;
        EXPECT_EQ(oaAPI::helper->save(place + ".oa", &design), fileResult::failed);
        EXPECT_TRUE(errorreport::getLastReport().contains(reason)) << errorreport::getLastReport().toStdString();
        // The layout has the same names and goes through the other save function, which must
        // refuse them with the same reason.
        EXPECT_EQ(oaAPI::helper->save(&layout, nullptr), fileResult::failed);
        EXPECT_TRUE(errorreport::getLastReport().contains(reason)) << errorreport::getLastReport().toStdString();
        // A refused save must not leave an empty cell behind in the library.
        EXPECT_TRUE(oaAPI::getCellNames(place).isEmpty());
    }
}

// What could be read of a damaged symbol doesn't take its place.
TEST_F(oaSchematics, AComponentReadInPartIsNotStored) {
    ASSERT_TRUE(oaAPI::available());
    component c;
    c.name = "lost";
    c.library = "lib1.oa";
    c.schematicSymbol = std::make_shared<symbol>();
    c.schematicSymbol->addPort({0, 0}, "a");
    c.schematicSymbol->addPort({10, 0}, "y");
    oaAPI::writeSymbol(&c);
    QFile damaged(library + "/lost/symbol/view.oa");
    // This cuts off exactly the last record, so both ports can still be read and only the missing
    // end shows that the symbol is damaged.
    ASSERT_TRUE(damaged.resize(damaged.size() - qstrlen("[\"end\"]\n")));

    sheet* s = design.currentSheet;
    s->sheetName = "lost";
    s->properties = {{1, QString("lib1")}};
    s->addPort({0, 0}, "a");
    s->useAsComponent();
    // No component is made from the sheet while the damaged symbol is there, but the sheet itself
    // can be saved.
    EXPECT_FALSE(s->subComponent);
    EXPECT_EQ(save(), fileResult::done);
    const component* read = components::findComponent("lost", "lib1.oa");
    ASSERT_TRUE(read);
    // The component knows that it was read in part and refuses to be stored, so the pins that
    // happened to be readable don't become a complete component.
    EXPECT_FALSE(read->saveToLib());
    EXPECT_FALSE(QFile::exists(library + "/lost/component.txt"));

    // With the damaged file gone nothing is left to protect, and the same call now makes the
    // component.
    ASSERT_TRUE(damaged.remove());
    s->useAsComponent();
    ASSERT_TRUE(s->subComponent);
    EXPECT_EQ(save(), fileResult::done);
    EXPECT_TRUE(QFile::exists(library + "/lost/component.txt"));
}

// A library that was away for a moment.
TEST_F(oaSchematics, AComponentThatCouldNotBeReadIsReadAgain) {
    ASSERT_TRUE(oaAPI::available());
    component c;
    c.name = "away";
    c.library = "lib1.oa";
    c.label = "$w";
    ASSERT_TRUE(c.saveToLib());
    const QString file = library + "/away/component.txt", hidden = library + "/away/hidden";
    // An empty file takes the place of the real one, which is kept beside it. The program
    // therefore finds the component, but can read nothing of it.
    ASSERT_TRUE(QFile::rename(file, hidden) && QFile::copy("/dev/null", file));
    const component* const read = components::findComponent("away", "lib1.oa");
    ASSERT_TRUE(read && read->isPartial());
    ASSERT_TRUE(QFile::remove(file) && QFile::rename(hidden, file));
    // The wait lets events be processed while the component is asked for again and again. The
    // pointer from before must then show the label, too, as placements hold such pointers.
    EXPECT_TRUE(QTest::qWaitFor([&] { return !components::findComponent("away", "lib1.oa")->isPartial(); }));
    EXPECT_EQ(read->label, "$w");
}

// Opening a named pipe for reading blocks until somebody writes to it. Loading must therefore find
// out what kind of file it has before it opens one, for the text of a component as well as for a
// symbol.
TEST_F(oaSchematics, NobodyWaitsForAPipe) {
    ASSERT_TRUE(oaAPI::available());
    for (const char* name : {"piped/component.txt", "drawn/symbol/view.oa"}) {
        const QString file = library + '/' + name;
        ASSERT_TRUE(QDir().mkpath(QFileInfo(file).path()));
        ASSERT_EQ(mkfifo(file.toLocal8Bit().constData(), 0600), 0);
    }
    for (const char* name : {"piped", "drawn"}) EXPECT_TRUE(oaAPI::loadComponent(name, "lib1").isPartial()) << name;
    EXPECT_EQ(oaAPI::getViewType("lib1", "drawn", "symbol"), "");
    component c;
    c.name = "piped";
    c.library = "lib1.oa";
    // The save must not wait either, nor put a regular file in place of the pipe.
    EXPECT_FALSE(c.saveToLib());
    EXPECT_FALSE(QFileInfo(library + "/piped/component.txt").isFile());
}

// Its library may still hold what a backup lacks.
TEST_F(oaSchematics, ADamagedComponentIsToldAndNotStored) {
    ASSERT_TRUE(oaAPI::available());
    component c;
    c.name = "whole";
    c.library = "lib1.oa";
    c.label = "$w";
    c.description = "a gate";
    ASSERT_TRUE(c.saveToLib());
    QFile stored(library + "/whole/component.txt");
    ASSERT_TRUE(stored.open(QIODevice::ReadOnly));
    const QByteArray text = stored.readAll();
    // The two positions cut the stored text: "half" stops before the label, "noEnd" lacks just the
    // closing tag, and "noStart" begins with the label.
    const qsizetype label = text.indexOf("$w"), end = text.indexOf("</Component>");
    const std::pair<const char*, QByteArray> cases[] = {
        {"empty", ""},
        {"half", text.left(label)},
        {"noEnd", text.left(end)},
        {"noStart", text.mid(label)},
        {"noMiddle", text.left(label) + text.mid(text.indexOf("</Label>") + 8)},
    };
    for (const auto& [name, remains] : cases) {
        ASSERT_TRUE(QDir(library).mkdir(name));
        QFile damaged(library + '/' + name + "/component.txt");
        ASSERT_TRUE(damaged.open(QIODevice::ReadWrite));
        damaged.write(remains);
        damaged.close();
        const component* read = components::findComponent(name, "lib1.oa");
        ASSERT_TRUE(read);
        EXPECT_TRUE(errorreport::getLastReport().contains(QString("Damaged component: ") + name)) << name;
        EXPECT_FALSE(read->saveToLib()) << name;
        // The size is compared to show that the refused save has left the file as it was.
        EXPECT_EQ(damaged.size(), remains.size());
        design.currentSheet->addPlacement(name, "lib1.oa", {0, 0}, {});
    }
    // Each damaged component that was placed counts as a gap in the netlist, since its text can't
    // be relied on.
    EXPECT_EQ(design.gapsOfNetlist(design.currentSheet, "spice").devices.size(), std::ssize(cases));
    const component* read = components::findComponent("whole", "lib1.oa");
    EXPECT_EQ(read->label, "$w");
    EXPECT_TRUE(read->saveToLib());
}

// Only the symbol view is written here, without component.txt, so label, offsets and pins all have
// to come from that view.
TEST_F(oaSchematics, ASymbolComesBackWithItsPins) {
    ASSERT_TRUE(oaAPI::available());
    component c;
    c.name = "gate";
    c.library = "lib1.oa";
    c.label = "$w";
    c.labelOffsets[0] = {5, 6};
    c.schematicSymbol = std::make_shared<symbol>();
    c.schematicSymbol->addPort({0, 0}, "a");
    c.schematicSymbol->addPolygon({{-2, -2}, {2, -2}, {2, 2}, {-2, 2}}, setup::pinColor);
    c.schematicSymbol->addPort({10, 0}, "y");
    c.schematicSymbol->addRect({0, -5}, {10, 5}, setup::instanceColor);
    oaAPI::writeSymbol(&c);
    const component read = oaAPI::loadComponent("gate", "lib1");
    EXPECT_EQ(read.label, "$w");
    EXPECT_EQ(read.labelOffsets, c.labelOffsets);
    // The prefix isn't set above. It still has to be there after loading, as new devices are named
    // with it.
    EXPECT_EQ(read.prefix, "I_");
    const auto lines = [](const component& of) {
        QStringList list = of.schematicSymbol->writeSymbol().split('\n');
        list.sort();
        return list;
    };
    EXPECT_EQ(lines(read), lines(c));
}

// Nets of a layout are known by their names, those of a sheet by numbers.
TEST_F(oaSchematics, NetlistsComeOutOfBothKindsOfView) {
    ASSERT_TRUE(oaAPI::available());
    sheet* s = design.currentSheet;
    s->sheetName = "divider";
    s->addPort({0, 0}, "in");
    component* resistor = components::findComponent("resistor", "devices");
    ASSERT_TRUE(resistor);
    const pointArray pins = resistor->getSymbol()->getPorts();
    // Shifting the resistor by its first pin puts that pin on the port at the origin: a pin at (0,
    // 32) would place the device at (0, -32). This connects R1 to the net in.
    s->addPlacement(resistor, QPoint(0, 0) - pins[0], {})->setParameter("devicename", "R1");
    EXPECT_EQ(save(), fileResult::done);
    errorreport report;
    netList drawn = oaAPI::helper->loadNetlist("lib1", "divider", "schematic", &report);
    ASSERT_EQ(drawn.devicesCount(), 1);
    EXPECT_EQ(drawn.getDevice(0)->devicename, "R1");
    // The view may hold the places of the pins for later comparison, but they are no parameter of
    // the device and must not get into a netlist.
    for (const componentParameter& p : drawn.getDevice(0)->parameters) EXPECT_NE(p.name, componentPlacement::pinPlaces);
    EXPECT_EQ(drawn.getNodeName(drawn.getDevice(0)->getNode(resistor->getPortnames()[0])), "in");
    EXPECT_EQ(drawn.getExternalNodes(), QStringList{"in"});

    layoutDesign layout;
    layout.libname = "lib1";
    layout.currentCell->cellName = "divider";
    // The device R1 of the netlist below has no cell name. The one that is loaded later, res,
    // comes from this reference with the same device name.
    layout.currentCell->addCellref(layout.addCell("res"), {0, 0})->setDeviceName("R1");
    netList wanted;
    wanted.origin = netList::schematic;
    // The net other has no device and must be kept all the same. Node 8 is found again by its name
    // in, while 0 stays the number of ground.
    wanted.addNode("other", 3);
    wanted.addNode(0);  // ground
    wanted.addExternalNode("in", 8);
    netListDevice device;
    device.devicename = "R1";
    device.addConnection("A", 8);
    device.addConnection("B", 0);
    wanted.devices.append(device);
    EXPECT_EQ(oaAPI::helper->save(&layout, &wanted), fileResult::done);
    // The box changes the layout between the saves. The second one passes no netlist, which has to
    // mean that the stored one stays and not that it is deleted.
    layout.currentCell->addBox(0, 0, 5, 5, 1);
    EXPECT_EQ(oaAPI::helper->save(&layout, nullptr), fileResult::done);  // the view keeps its nets
    netList loaded = oaAPI::helper->loadNetlist("lib1", "divider", "razive", &report);
    EXPECT_GT(loaded.getNode("other"), 0);
    EXPECT_EQ(loaded.getExternalNodes(), QStringList{"in"});
    ASSERT_EQ(loaded.devicesCount(), 1);
    EXPECT_EQ(loaded.getDevice(0)->cellname, "res");
    EXPECT_EQ(loaded.getNodeName(loaded.getDevice(0)->getNode("A")), "in");
    EXPECT_EQ(loaded.getDevice(0)->getNode("B"), 0);

    // Neither takes the place of the other.
    layout.currentCell->properties = {{4, QString("schematic")}};
    EXPECT_EQ(oaAPI::helper->save(&layout, nullptr), fileResult::failed);
    EXPECT_FALSE(layout.openView("lib1", "divider", "schematic"));
    EXPECT_EQ(layout.currentCell->properties.size(), 1);
    EXPECT_EQ(oaAPI::helper->loadNetlist("lib1", "divider", "schematic", &report).devicesCount(), 1);
}
