/*
 * Draws small layouts, extracts their devices, loads a netlist and compares what the
 * layout-versus-schematic run reports before and after a change of shapes, netlist or component
 * definitions. The usual order is draw, extract, load, change, findings, where the first three
 * make a state without errors. The helpers work on the current cell of one shared drawing, so
 * setCell decides where the next box goes and what is extracted. Drawing helpers take micrometres
 * and multiply by 1000, while direct calls of the drawing take the small units themselves.
 */
#include "components/component.h"
#include "components/components.h"
#include "connectedLayers.h"
#include "database/cellref.h"
#include "extraction/extractionModule.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "netlist/netlistTool.h"

// What LVS says where the shapes of extracted devices have changed since.

namespace {

// The values run from 10 to 14. The extraction settings below repeat them as text, such as
// layerActive=11 or layerRequiredWell=14, so a new entry in the middle would have to be followed
// there.
enum { poly = 10, active, contact, metal, well };

// Sets up the layers, the two transistor components and the helpers that the tests share. The
// constructor holds the change lock for the whole test, and the destructor gives it back, so a
// test that releases it in between must take it again.
struct outdated : netlistTool {
    outdated() {
        // The diffusion layer is not among the connected layers. Two nets that meet only in
        // diffusion therefore stay two nets, which several tests below depend on.
        connectLayers(poly, contact, metal);
        // The two kinds exclude each other: a gate outside of layer 14 can be nch only, and one
        // inside can be pch only.
        define("nch", "layerOutsideWell=14");
        define("pch", "layerRequiredWell=14");
        e.drawing->mutexChangeLock();  // or the canvas paints what is being changed
    }
    ~outdated() override {
        e.drawing->mutexChangeUnlock();
        layers::technologyLayerRemoveAll();
    }

    // Makes a transistor component from text. The name becomes %1, the subcircuit that the netlist
    // line calls, the settings become %2 and the width formula becomes %3. Settings stand after
    // the fixed entries, so "layerPoly=polly" is a second, later entry for the same key. Both
    // texts may hold line breaks and so bring in further entries, as "$widthSci\nas=$widthEng"
    // does. Tests call this again with a name in use to change that component.
    static component* define(const QString& name, const QString& settings, const char* width = "$widthEng") {
        component* const c = components::addComponent(name, components::internalLibrary);
        c->readComponent(QString("<Parameter>\n<string w 1u>\n<string l 1u>\n</Parameter>\n<Prefix M>\n<Symbol>\n"
                                 "<Port 0 0 d>\n<Port 0 8 g>\n<Port 0 16 s>\n</Symbol>\n<Netlist spice>\n"
                                 "X$devicename $node(d) $node(g) $node(s) 0 %1 w=$w l=$l\n</Netlist>\n"
                                 "<Extraction MOS-default>\n<ExtractionParameter>\nlayerPoly=10\nlayerActive=11\n"
                                 "layerContact=12\nports=d,s,g\n%2\n</ExtractionParameter>\n"
                                 "<ExtractionDeviceParameter>\nl=$lengthEng\nw=%3\n</ExtractionDeviceParameter>\n"
                                 "</Extraction>\n")
                             .arg(name, settings, width));
        return c;
    }

    // Takes two corners in micrometres, the lower left one first, and turns them into a corner
    // with width and height: box(poly, 4, -1, 5, 19) adds a box at (4000, -1000) that is 1000 wide
    // and 20000 high.
    void box(int layer, int x1, int y1, int x2, int y2) {
        e.drawing->currentCell->addBox(x1 * 1000, y1 * 1000, (x2 - x1) * 1000, (y2 - y1) * 1000, layer);
    }
    // Finds a drawn shape by a point in micrometres. Texts and placed cells are passed over, so an
    // extracted device is never returned. The test uses the bounding box with its border, so (2,
    // 1) finds the contact whose corner is there. Where several shapes of the layer fit, the first
    // in the list wins, and where none does the result is null.
    element* at(int layer, int x, int y) {
        const QPoint p = QPoint(x, y) * 1000;
        for (element* s : e.drawing->currentCell->elements())
            if (!s->depend() && !s->isText() && s->layerNum == layer &&
                rectangle::contains(rectangle::between(s->minimum(), s->maximum()), p))
                return s;
        return nullptr;
    }
    // A nand gate: output and ground at the ends of two transistors in series.
    void draw(const QString& name) {
        cell* const gate = e.drawing->addCell(name);
        e.drawing->setCell(gate);
        // The lower diffusion is 4 high and the upper one, inside the well, is 8 high, which gives
        // the widths 4u and 8u. Both poly lines are 1 wide and cross both strips, so there are
        // four gates with l=1u. Below, only the outer ends have contacts, gnd at x 2 and y at x
        // 12, so the two transistors are in series. Above, the contacts at x 2, 7 and 12 are vdd,
        // y and vdd, so the two are in parallel.
        const int shapes[][5] = {{active, 0, 0, 15, 4},     {active, 0, 10, 15, 18}, {well, -1, 9, 16, 19},
                                 {poly, 4, -1, 5, 19},      {poly, 9, -1, 10, 19},   {contact, 2, 1, 3, 2},
                                 {contact, 12, 1, 13, 2},   {contact, 2, 13, 3, 14}, {contact, 7, 13, 8, 14},
                                 {contact, 12, 13, 13, 14}, {metal, 1, -3, 3, 3},    {metal, 1, 13, 3, 22},
                                 {metal, 1, 20, 13, 22},    {metal, 11, 13, 13, 22}, {metal, 7, 6, 8, 15},
                                 {metal, 7, 6, 13, 8},      {metal, 11, 1, 13, 8}};
        for (const auto& [layer, x1, y1, x2, y2] : shapes) box(layer, x1, y1, x2, y2);
        // A label names the net of the shape at its position on the same layer. The diffusion
        // between the lower gates gets none, so the net n of the netlist has no name in the
        // layout.
        for (const auto& [layer, x, y, label] : {std::tuple(metal, 2, -2, "gnd"),
                                                 {metal, 2, 21, "vdd"},
                                                 {metal, 7, 7, "y"},
                                                 {poly, 4, 5, "a"},
                                                 {poly, 9, 5, "b"}})
            gate->addText(layer, QPoint(x, y) * 1000, label);
    }
    // Searches the current cell for nch first and then for pch. The findings below fit the numbers
    // that follow from this: M1 and M2 for the lower transistors, M3 and M4 for the upper ones. A
    // second call replaces what an earlier one found, so tests may extract again after a change.
    void extract() {
        for (const char* name : {"nch", "pch"})
            e.window->extractionTool->extractComponent(name, components::internalLibrary);
    }
    // Loads a deck with the nand gate as a subcircuit of the given name, which has to be the name
    // of the layout cell. The text in more comes after it, for a cell on top that calls the gate.
    // The pins stand in the order drain, gate, source and a fixed 0, as in the netlist line of the
    // component.
    void load(const QString& name, const QByteArray& more = {}) {
        tool.loadNetlist(
            write("deck.cir", ".subckt nch d g s b\n.ends\n.subckt pch d g s b\n.ends\n.subckt " + name.toUtf8() +
                                  " a b y vdd gnd\nXM1 gnd a n 0 nch w=4u l=1u\nXM2 n b y 0 nch w=4u l=1u\n"
                                  "XM3 y a vdd 0 pch w=8u l=1u\nXM4 y b vdd 0 pch w=8u l=1u\n.ends\n" +
                                  more));
    }
    // Runs the comparison on the shapes as they are now. The connections are built first, because
    // a test may have drawn or deleted something since the last run.
    QStringList findings() {
        tool.buildConnect();
        tool.lvs();
        QStringList found = tool.getLVSResults();
        // The extraction numbers its devices by itself: the left lower transistor is XM1 in the
        // deck but M2 in the layout. Such a line would appear beside correct results, so it is
        // dropped.
        found.removeIf([](const QString& line) { return line.startsWith("(Devices with another name"); });
        // The order becomes fixed for comparisons of whole lists. An opening bracket sorts before
        // letters, so remarks in brackets come before "No errors.".
        found.sort();
        return found;
    }
    // Looks for an extracted or placed device by its name in the layout, not by the one in the
    // netlist. The result is null if the current cell has none.
    element* device(const QString& name) {
        for (element* r : e.drawing->currentCell->elements())
            if (r->getDeviceName() == name) return r;
        return nullptr;
    }
    static QString again(const char* devices) {
        return QString("extract again, the layout has other devices now: ") + devices;
    }
};

}  // namespace

TEST_F(outdated, eachChangeOfATransistorIsTold) {
    // The point must hit a shape of that layer, because the result of the search goes to the
    // deletion unchecked.
    const auto remove = [this](int layer, int x, int y) { e.drawing->currentCell->deleteElement(at(layer, x, y)); };
    const QString unclear = "Devices may be missing: a gate has a bend or a branch.", none = "No errors.";
    // Names in the expected texts are those of the layout, where the left gate belongs to M2 and
    // M4 and the right one to M1 and M3. So a well from x 3 to 6 covers the gate of M2 alone, and
    // moving the left poly from x 4 to 5 concerns M2 and M4. Wider diffusion at the bottom
    // concerns both lower transistors. The bar at y -9 joins the outer ends without crossing a
    // gate, since the poly begins at y -1.
    const struct {
        const char* change;
        std::function<void()> make;
        QString found;
    } cases[] = {
        {"wider diffusion", [&] { box(active, 0, 4, 15, 5); }, again("M1, M2")},
        {"no diffusion", [&] { remove(active, 1, 1); }, again("M1, M2")},
        {"a well over one gate", [&] { box(well, 3, -1, 6, 5); }, again("M2")},
        {"a shorter gate", [&] { remove(poly, 4, 0), box(poly, 4, 2, 5, 19); }, again("M1, M2")},
        {"a gate in another place", [&] { remove(poly, 4, 0), box(poly, 5, -1, 6, 19); }, again("M2, M4")},
        {"diffusion cut between two gates",
         [&] { remove(active, 1, 1), box(active, 0, 0, 7, 4), box(active, 8, 0, 15, 4); }, again("M1, M2")},
        {"diffusion joined between two gates",
         [&] { box(active, 2, -9, 13, -8), box(active, 2, -9, 3, 1), box(active, 12, -9, 13, 1); }, again("M2")},
        {"no contact", [&] { remove(contact, 2, 1); }, again("M2")},
        {"one more transistor",
         [&] {
             // A strip apart from the gate, with its poly from x 24 to 25 and diffusion from y 0
             // to 4. No device exists there that could be named, so the finding gives the middle
             // of the crossing, (24.5, 2).
             box(active, 20, 0, 30, 4);
             box(poly, 24, -1, 25, 5);
             for (const int x : {21, 28}) box(contact, x, 1, x + 1, 2), box(metal, x, 0, x + 1, 3);
         },
         again("nch (24.5, 2)")},
        {"a branch", [&] { box(poly, 4, 1, 7, 2); }, unclear},
        {"wires beside the gates",
         [&] {
             // This poly lies between the strips, which end at y 4 and begin again at y 10, so it
             // forms no gate. The metal and the contact after it only enlarge the ground that is
             // already there.
             box(poly, 4, 6, 7, 8);
             box(metal, -5, 1, 3, 2);
             box(contact, 2, 2, 3, 3);
         },
         none},
    };
    int number = 0;
    for (const auto& [change, make, found] : cases) {
        // Each case gets a cell of its own, because its change stays in the drawing and would add
        // to that of the next case.
        const QString name = "gate" + QString::number(number++);
        draw(name);
        extract();
        load(name);
        // Without this state free of errors, the findings after the change would prove nothing
        // about the change.
        ASSERT_EQ(findings(), QStringList(none)) << change;
        make();
        const QStringList said = findings();
        EXPECT_TRUE(said.contains(found)) << change << ": " << said.join("; ").toStdString();
        EXPECT_EQ(said.contains(none), found == none) << change;
        // A bend or branch is no reason to extract again: a new search could not judge that gate
        // either. Such a case must not give that advice.
        const bool isOutdated = found != none && found != unclear;
        EXPECT_TRUE(isOutdated || said.filter("extract again").isEmpty()) << change;
        extract();
        // The netlist is still the one for the unchanged gate, so other errors may remain after
        // the new extraction, for example for the added transistor. Only the advice to extract
        // again has to be gone, while the remark on the branch stays, since its cause is still in
        // the layout.
        const QStringList then = findings();
        EXPECT_TRUE(then.filter("extract again").isEmpty()) << change << ": " << then.join("; ").toStdString();
        EXPECT_EQ(then.contains(unclear), found == unclear) << change;
    }
}

// Nets may meet in the diffusion of a source or drain, where no wire joins them.
TEST_F(outdated, allContactsOfOneEndAreOnItsNode) {
    // A contact of 0.5 by 0.5 micrometres. Tenths are needed because it has to fit beside the
    // existing metal: cut(2, 33) covers x 0.2 to 0.7 and y 3.3 to 3.8, inside the diffusion but
    // clear of the ground metal, which begins at x 1.
    const auto cut = [this](int x, int y) {  // in tenths
        e.drawing->currentCell->addBox(x * 100, y * 100, 500, 500, contact);
    };
    const auto wire = [this](int x, int y, int width, int height) {
        e.drawing->currentCell->addBox(x * 100, y * 100, width * 100, height * 100, metal);
    };
    // Leads from the given place to the input a. A contact sits on the left poly between the two
    // strips, metal runs left from it to x, and then down to y. For (2, 33) the level piece is 4.5
    // long and the upright one is 3.7 long.
    const auto wireToA = [&](int x, int y) {
        cut(42, 65);
        wire(x, 65, 47 - x, 5);
        wire(x, y, 5, 70 - y);
    };
    const QString none = "No errors.";
    // With y 33 the new contact is inside the diffusion, which ends at y 4.0, and brings a second
    // net to the end of M2. With y 40 it only touches the border from outside, so it joins
    // nothing. The contact at (22, 22) is under the ground metal, and a piece of metal without any
    // other connection is no second net.
    const struct {
        QString change;
        std::function<void()> make;
        QString found;
    } cases[] = {
        {"an input on the ground's end", [&] { cut(2, 33), wireToA(2, 33); },
         "nodes gnd and a are joined by the diffusion of M2"},
        {"the same net", [&] { cut(22, 22); }, none},
        {"a piece of metal that leads nowhere", [&] { cut(2, 33), wire(2, 33, 5, 20); }, none},
        {"a contact beside the diffusion", [&] { cut(2, 40), wireToA(2, 40); }, none},
        {"contacts of an array",
         [&] {
             for (const int x : {2, 12}) e.drawing->currentCell->deleteElement(at(contact, x, 1));
             cell* const one = e.drawing->addCell("cut");
             one->addBox(0, 0, 1000, 1000, contact);
             // The second point is the origin plus the number of columns times their distance, as
             // in GDS: (22000 - 2000) / 2 = 10000. The two contacts are therefore at x 2 and 12,
             // where the deleted ones were.
             e.drawing->currentCell->addCellrefArray(one, {{2000, 1000}, {22000, 1000}, {2000, 2000}}, 2, 1);
             // The first extraction saw the deleted contacts, so the gate is searched again with
             // those of the array.
             extract();
         },
         none},
    };
    int number = 0;
    for (const auto& [change, make, found] : cases) {
        const QString name = "end" + QString::number(number++);
        draw(name);
        extract();
        load(name);
        make();
        // The text of the case decides here, so another wording for the array case would change
        // what is drawn.
        if (!change.startsWith("contacts")) box(contact, 2, 1, 3, 2);  // the port is on the one that was drawn last
        EXPECT_EQ(findings().join("; ").toStdString(), found.toStdString()) << change.toStdString();
    }
    // The cell end0 is the one of the first case and still has its two joined nets. Seen from a
    // cell that places it, the fault is told as one inside of end0.
    e.drawing->setCell(e.drawing->addCell("top"));
    e.drawing->currentCell->addCellref(e.drawing->findCell("end0"), {0, 0});
    load("end0", ".subckt top a b y vdd gnd\nXU1 a b y vdd gnd end0\n.ends\n");
    EXPECT_TRUE(findings().contains("errors inside of the cell end0"));
}

TEST_F(outdated, aNetMayGoOnThroughADiffusion) {
    draw("gate");
    element* label = nullptr;
    for (element* text : e.drawing->currentCell->elements())
        if (text->getName() == "a") label = text;
    // The label is deleted after the loop, so the loop never steps on from an element that is
    // gone. With the label left in place, the net would have a name that the netlist below does
    // not know.
    e.drawing->currentCell->deleteElement(label);
    // In tenths, this is the same path as from the input a to the ground's end: a contact on the
    // poly, metal to the left and down, and a contact in the diffusion. The left gates are thus on
    // ground, through diffusion only.
    const int tied[][5] = {
        {contact, 42, 65, 47, 70}, {metal, 2, 65, 47, 70}, {metal, 2, 33, 7, 70}, {contact, 2, 33, 7, 38}};
    for (const auto& [layer, x1, y1, x2, y2] : tied)
        e.drawing->currentCell->addBox(x1 * 100, y1 * 100, (x2 - x1) * 100, (y2 - y1) * 100, layer);
    extract();
    // The deck is right only if both left gates are on gnd. The other nodes prove that the joined
    // net is really compared and not just ignored.
    for (const QByteArray node : {"gnd", "b", "vdd", "n"}) {
        const QByteArray first = "XM1 gnd " + node + " n 0 nch w=4u l=1u\n",
                         third = "XM3 y " + node + " vdd 0 pch w=8u l=1u\n";
        tool.loadNetlist(write("deck.cir",
                               ".subckt nch d g s b\n.ends\n.subckt pch d g s b\n.ends\n"
                               ".subckt gate b y vdd gnd\n" +
                                   first + third + "XM2 n b y 0 nch w=4u l=1u\nXM4 y b vdd 0 pch w=8u l=1u\n.ends\n"));
        EXPECT_EQ(findings() == QStringList("No errors."), node == "gnd") << node.toStdString();
    }
}

// The net between two transistors begins at contacts with metal, whether the connections were built before or not.
TEST_F(outdated, aContactWithoutMetalIsNoEndOfATransistor) {
    for (const bool isBuilt : {false, true}) {
        cell* const row = e.drawing->addCell(isBuilt ? "built" : "drawn");
        e.drawing->setCell(row);
        // Two separate transistors, 20 apart, with contacts at x 1 and 7 of each, so the inner
        // ends are at 7 and 21.
        for (const int x : {0, 20}) {
            box(active, x, 0, x + 9, 4);
            box(poly, x + 4, -1, x + 5, 6);
            for (const int end : {x + 1, x + 7}) box(contact, end, 1, end + 1, 2);
        }
        // The middle piece runs from x 7 to 22 and covers the right contact of the first
        // transistor and the left one of the second. This is the net n.
        for (const auto& [x, end] : {std::pair(1, 2), {7, 22}, {27, 28}}) box(metal, x, 1, end, 2);
        // These contacts lie in the same two inner ends at y 3, above the metal, which covers only
        // y 1 to 2.
        for (const int x : {7, 21}) row->addBox(x * 1000, 3000, 500, 500, contact);
        for (const auto& [layer, x, label] :
             {std::tuple(metal, 1, "p"), {metal, 27, "q"}, {poly, 4, "a"}, {poly, 24, "b"}})
            row->addText(layer, QPoint(x * 1000 + 500, 1500), label);
        // The extraction has to give the same result when connections are already there, so both
        // orders are tried.
        if (isBuilt) tool.buildConnect();
        extract();
        tool.loadNetlist(
            write("row.cir", ".subckt " + row->cellName.toUtf8() +
                                 " p q a b\nXM1 p a n 0 nch w=4u l=1u\nXM2 n b q 0 nch w=4u l=1u\n.ends\n"));
        EXPECT_EQ(findings(), QStringList("No errors.")) << isBuilt;
        const netList* const found = tool.getExtractedNetList(row->cellName);
        // Collects the nodes that are no ports. Only n may be among them: a bare contact taken for
        // the end of a transistor would bring in a node of its own.
        QSet<int> inner;
        for (const netListDevice& device : found->devices)
            for (const netListDeviceConnection& pin : device.connections)
                if (!found->isExternalNode(pin.node)) inner.insert(pin.node);
        EXPECT_EQ(inner.size(), 1) << isBuilt;
    }
}

TEST_F(outdated, dummiesWithBothEndsOnOneNetMayBeMissingInTheNetlist) {
    draw("gate");
    // The dummy gates are at x -6 and -2, and the new contacts at x -8 and -4. One dummy lies
    // between the two new contacts, the other between -4 and the ground contact at 2.
    for (const int x : {-8, -4}) {
        box(poly, x + 2, -1, x + 3, 5);
        box(contact, x, 1, x + 1, 2);
    }
    box(active, -9, 0, 0, 4);
    // One piece of metal covers all three contacts and overlaps the ground metal, so both ends of
    // each dummy are on gnd.
    box(metal, -9, 1, 3, 2);
    load("gate");
    // The second extraction meets the devices of the first and must neither double nor lose them.
    for (int i = 0; i < 2; i++) {
        extract();
        const QStringList found = findings();
        EXPECT_EQ(found.size(), 2);
        EXPECT_TRUE(found[0].startsWith("(Devices that the netlist lacks, and which conduct nothing: "))
            << found[0].toStdString();
        EXPECT_EQ(found[1], "No errors.");
    }
    // Without the middle contact, the diffusion between the dummies is a node of its own. Each of
    // them then has two different ends, so neither counts as a device with both ends on one net.
    e.drawing->currentCell->deleteElement(at(contact, -4, 1));
    extract();
    EXPECT_FALSE(findings().contains("No errors.")) << "they are in a row";
}

TEST_F(outdated, devicesOfFlattenedCellsStayDevices) {
    draw("gate");
    extract();
    cell* const top = e.drawing->addCell("top");
    e.drawing->setCell(top);
    for (const int x : {0, 40000}) top->addCellref(e.drawing->findCell("gate"), {x, 0});
    // Flattening works on the selection, which therefore has to hold both placed gates.
    top->selectAll();
    e.drawing->flatAll();
    QByteArray lines;
    // Both copies carry the labels a, b, y, vdd and gnd, so the deck uses these nodes for all
    // eight transistors. Only the inner nets n1 and n2 differ.
    for (const QByteArray i : {"1", "2"})  // with the same labels
        lines += "XA" + i + " gnd a n" + i + " 0 nch w=4u l=1u\nXB" + i + " n" + i + " b y 0 nch w=4u l=1u\nXC" + i +
                 " y a vdd 0 pch w=8u l=1u\nXD" + i + " y b vdd 0 pch w=8u l=1u\n";
    load("gate", ".subckt top a b y vdd gnd\n" + lines + ".ends\n");
    // The first pass checks the devices that came through the flattening, the second those of a
    // new extraction.
    for (int i = 0; i < 2; i++) {
        EXPECT_TRUE(findings().contains("No errors.")) << findings().join("; ").toStdString();
        extract();
    }
}

// Another name for a layer is no change of the layout.
TEST_F(outdated, aSearchThatLackedALayerIsRepeated) {
    draw("gate");
    extract();
    load("gate");
    // The later entry asks for a layer called polly, which does not exist yet, so the search for
    // nch cannot be made and the finding names the layer.
    define("nch", "layerOutsideWell=14\nlayerPoly=polly");
    EXPECT_FALSE(findings().filter("polly").isEmpty());
    // Now a layer of that name exists. The old name is kept, because the layers are shared with
    // the code that cleans up.
    const QString name = std::exchange(layers::num[poly].name, "polly");
    // Called directly, since findings would build the connections anew. The repeated search must
    // come from the comparison itself, although no shape has changed.
    tool.lvs();
    layers::num[poly].name = name;
    EXPECT_TRUE(tool.getLVSResults().filter("polly").isEmpty());
}

// The user deletes dummies that the schematic lacks.
TEST_F(outdated, whatConductsNothingNeedsNoDevice) {
    draw("gate");
    // The strip grows by 5 on both sides, with a gate in each new part and no contact beyond it.
    // The outer end of each dummy leads nowhere, so no current can flow.
    for (const int x : {-3, 17}) box(poly, x, -1, x + 1, 5);
    box(active, -5, 0, 0, 4);
    box(active, 15, 0, 20, 4);
    extract();
    load("gate");
    EXPECT_NE(findings(), QStringList("No errors."));
    std::vector<element*> dummies;
    // Extracted devices are placed cells. The lower row is chosen by y, and the dummies by lying
    // left of x 1 or right of x 12, which leaves out the two real transistors. They are collected
    // first, as deleting would disturb the loop.
    for (element* r : e.drawing->currentCell->elements())
        if (const QPoint p = r->minimum(); r->isCellref() && p.y() < 5000 && (p.x() < 1000 || p.x() > 12000))
            dummies.push_back(r);
    ASSERT_EQ(dummies.size(), 2);
    for (element* r : dummies) e.drawing->currentCell->deleteElement(r);
    EXPECT_EQ(findings(), QStringList({"(Transistors without a device, which conduct nothing: 2)", "No errors."}));
}

TEST_F(outdated, theWholeCellMayBeMovedTurnedMirroredOrCopiedAndSaved) {
    draw("gate");
    extract();
    load("gate");
    // Selects everything, devices included, enters the two points that the command works with,
    // runs it and compares. The points are a start and an end for moving and copying, and a line
    // for mirroring.
    const auto change = [&](QPoint a, QPoint b, const std::function<void()>& command) {
        e.drawing->currentCell->selectAll();
        for (const QPoint p : {a, b}) e.drawing->point(p);
        command();
        return findings();
    };
    const QStringList none("No errors.");
    // The distance is no multiple of 1000, so nothing may depend on shapes being on whole
    // micrometres.
    EXPECT_EQ(change({0, 0}, {77, -3333}, [&] { e.drawing->move(); }), none);
    EXPECT_EQ(change({0, 0}, {0, 10}, [&] { e.drawing->mirror(); }), none);
    EXPECT_EQ(change({0, 0}, {0, 10}, [&] { e.drawing->rotate(90); }), none);
    const QString file = folder.filePath("gate.gds");
    // Opening the file replaces the drawing's content, so the cell is chosen again by name. The
    // devices must be recognised from what the file holds.
    ASSERT_TRUE(e.drawing->saveFile(file) && e.drawing->openFile(file) && e.drawing->setCell("gate"));
    load("gate");
    EXPECT_EQ(findings(), none);
    // The copy has no counterpart in the netlist, so errors are to be expected. Its devices still
    // fit its shapes, though, and no new extraction may be asked for.
    EXPECT_TRUE(change({0, 0}, {90000, 0}, [&] { e.drawing->copy(); }).filter("extract again").isEmpty());
}

// Also where the component or the technology has changed since, or nobody has placed it by a search.
TEST_F(outdated, onlyTheLayoutCounts) {
    draw("gate");
    extract();
    load("gate");
    // The component gets another width formula and a further parameter, while the placed devices
    // keep what they had. The layout is as before, so this is no reason to complain.
    define("nch", "layerOutsideWell=14", "$widthSci\nas=$widthEng")->parameters += [] {
        componentParameter more;
        more.name = "as";
        return more;
    }();
    EXPECT_EQ(findings(), QStringList("No errors."));
    // A component that can no longer be searched for gives a remark in brackets beside "No
    // errors.", not an error. The same holds below, where its extraction method is gone; only M1
    // and M2 are named, since pch is untouched.
    define("nch", "layerOutsideWell=14\nlayerPoly=polly");
    EXPECT_EQ(findings(), QStringList({"(Devices not searched for again: there is no layer \"polly\")", "No errors."}));
    components::findComponent("nch", components::internalLibrary)->extractionMethod.clear();
    const QStringList unknown{"(Devices not searched for again: there is no extraction method for M1, M2)",
                              "No errors."};
    EXPECT_EQ(findings(), unknown);
}

// Placed cells have devices of their own, or stand for those that the netlist calls.
TEST_F(outdated, transistorsOfPlacedCellsAreTheirs) {
    draw("gate");
    cell* const gate = e.drawing->currentCell;
    const QByteArray calls = "XU1 a b y vdd gnd gate\n", flat = "XM2 a b y 0 nch w=4u l=1u\n";
    // Loads a deck whose top has one transistor of its own and the given further lines, and
    // returns only the findings that ask for an extraction. Other errors, which these decks may
    // well cause, are left out.
    const auto changed = [&](const QByteArray& lines) {
        e.drawing->setCell("top");
        load("gate", ".subckt top a b y vdd gnd\nXM1 a b y 0 nch w=4u l=1u\n" + lines + ".ends\n");
        return findings().filter("extract again").join("; ");
    };
    e.drawing->setCell(e.drawing->addCell("top"));
    box(active, 0, 0, 10, 4);
    box(poly, 4, -1, 5, 5);
    for (const int x : {1, 8}) box(contact, x, 1, x + 1, 2), box(metal, x, 0, x + 1, 3);
    extract();
    strans turned;
    turned.rotate(90);
    cellref* const placed = e.drawing->currentCell->addCellref(gate, {100000, 50000});
    // The placed gate is turned, so its devices must be matched in turned coordinates too.
    placed->setTrans(turned);
    // The gate has no devices yet. As long as the netlist calls it as a cell, its transistors are
    // its own affair; with the flat deck they count as transistors that were not extracted. After
    // an extraction inside the gate, the flat deck gives no such finding either.
    EXPECT_EQ(changed(calls), "");
    EXPECT_NE(changed(flat), "");
    e.drawing->setCell(gate);
    extract();
    EXPECT_EQ(changed(flat), "");
    e.drawing->setCell(gate);
    box(active, 0, 4, 15, 5);
    // Devices inside of a placed cell are named with the cell in front.
    EXPECT_EQ(changed(calls), again("gate/M1, gate/M2"));

    // A click goes there.
    const QPoint first = placed->pos + placed->trans->mapIn({9500, 2000});
    e.window->show();
    // Moves the view far away, so the place can be visible afterwards only because of the click.
    e.drawing->setView(0.01, -9999999, 0);
    tool.rebuildLVSList();
    // The fixture holds the change lock, which is released just for the click. It is taken again
    // afterwards, as the destructor gives it back once more.
    e.drawing->mutexChangeUnlock();
    tool.lvsListClicked(
        e.window->findChild<QListWidget*>("LVSList")->findItems("extract again", Qt::MatchStartsWith).value(0));
    e.drawing->mutexChangeLock();
    EXPECT_TRUE(rectangle::contains(e.drawing->getVisibleRect(), first));
    // Containing the point would not be enough, since a view of everything contains it as well. It
    // must also be narrower than 100 micrometres.
    EXPECT_LT(rectangle::width(e.drawing->getVisibleRect()), 100000);
}

// Each cell by itself has the devices that it should have.
TEST_F(outdated, shapesOfDifferentCellsMakeOtherDevices) {
    draw("gate");
    extract();
    draw("empty");
    const auto others = [](const char* devices, const QString& top) {
        return QString("shapes of different cells make other devices: %1 (extract in %2)").arg(devices, top);
    };
    const QString none = "No errors.", joined = "nodes y and gnd are joined by the diffusion of gate/M1";
    // The contact is in the diffusion between the lower gates, which reaches from x 5 to 9, and
    // the metal leads from it to the output at x 11. The inner net n thus becomes y.
    const auto tap = [this] {
        box(contact, 6, 2, 7, 3);
        box(metal, 6, 2, 12, 3);
    };
    const struct {
        const char* change;
        std::function<void()> make;
        QString found;
    } cases[] = {
        {"nothing", [] {}, none},
        {"a poly wire over the diffusion", [&] { box(poly, 6, -1, 7, 5); }, "nch (6.5, 2)"},
        {"a wider diffusion", [&] { box(active, 0, 4, 15, 5); }, "gate/M1, gate/M2"},
        {"a well over its nmos", [&] { box(well, -1, -1, 16, 5); }, "gate/M1, gate/M2"},
        {"a branch of its gate", [&] { box(poly, 4, 1, 7, 2); }, "gate/M2"},
        {"a wire to the diffusion between the gates", tap, "gate/M1, gate/M2"},
        {"diffusion that joins two nets",
         [&] { box(active, 2, -9, 13, -8), box(active, 2, -9, 3, 1), box(active, 12, -9, 13, 1); }, joined},
        {"wires that change nothing",
         [&] {
             // None of these shapes makes or changes a transistor. The first poly passes above the
             // strip at y 5, and the second ends at y 3 inside the diffusion, which goes up to 4
             // and is not divided. The contact has no metal, and the metal only widens ground.
             box(poly, -9, 5, 5, 6);
             box(poly, 1, -1, 2, 3);
             box(contact, 6, 2, 7, 3);
             box(metal, -5, 1, 3, 2);
         },
         none},
    };
    int number = 0;
    for (const auto& [change, make, found] : cases) {
        const QString top = "top" + QString::number(number++);
        cell* const c = e.drawing->addCell(top);
        e.drawing->setCell(c);
        // Placed at the origin, the gate has the same coordinates in the top cell, so a shape
        // drawn there at x 4 meets its left poly.
        c->addCellref(e.drawing->findCell("gate"), {0, 0});
        // The same labels again, now in the top cell, where they name the ports that its
        // subcircuit has in the deck.
        for (const auto& [layer, x, y, label] : {std::tuple(metal, 2, -2, "gnd"),
                                                 {metal, 2, 21, "vdd"},
                                                 {metal, 7, 7, "y"},
                                                 {poly, 4, 5, "a"},
                                                 {poly, 9, 5, "b"}})
            c->addText(layer, QPoint(x, y) * 1000, label);
        make();
        load("gate", ".subckt " + top.toUtf8() + " a b y vdd gnd\nXU1 a b y vdd gnd gate\n.ends\n");
        // Joined nets are told in a sentence of their own; all other cases name the devices and
        // the cell in which to extract.
        const QString wanted = found == none || found == joined ? found : others(found.toUtf8(), top);
        EXPECT_EQ(findings().join("; ").toStdString(), wanted.toStdString()) << change;
    }
}

// Its transistors were found in the cell around it. Where nobody has looked for any, the same cell has none to change.
TEST_F(outdated, aPlacedCellMayHaveItsDevicesAroundIt) {
    draw("gate");
    cell *const gate = e.drawing->currentCell, *const block = e.drawing->addCell("block"),
                *const top = e.drawing->addCell("top");
    e.drawing->setCell(block);
    // The block holds no shapes, just the gate, and the extraction leaves the devices in the
    // block. The gate itself has none, so the two placements in the top cell differ in whether
    // anyone has searched them.
    block->addCellref(gate, {0, 0});
    extract();
    e.drawing->setCell(top);
    top->addCellref(block, {0, 0});
    top->addCellref(gate, {100000, 0});
    load("gate", ".subckt top\nXU1 a b y vdd gnd block\nXU2 c d z vdd gnd gate\n.ends\n");
    const auto told = [this] { return findings().filter("shapes of different cells").join("; ").toStdString(); };
    // This wire crosses the diffusion of the gate that is placed directly, at x 100. No devices
    // were ever extracted for it, so nothing can have changed.
    box(poly, 106, -1, 107, 5);
    EXPECT_EQ(told(), "");
    // The same wire over the gate inside of the block does count. The first wire is still there,
    // and yet only (6.5, 2) is told.
    box(poly, 6, -1, 7, 5);
    EXPECT_EQ(told(), "shapes of different cells make other devices: nch (6.5, 2) (extract in top)");
}

// Two libraries may have the same transistors.
TEST_F(outdated, eachCellMayHaveTransistorsOfOtherComponents) {
    define("nch2", "layerOutsideWell=14");
    define("pch2", "layerRequiredWell=14");
    draw("gate");
    extract();
    draw("other");
    // This gate is searched for the second pair of components only, so its devices differ in kind
    // from those of the first gate, though the shapes are the same.
    for (const char* name : {"nch2", "pch2"})
        e.window->extractionTool->extractComponent(name, components::internalLibrary);
    cell* const top = e.drawing->addCell("top");
    e.drawing->setCell(top);
    top->addCellref(e.drawing->findCell("gate"), {0, 0});
    top->addCellref(e.drawing->findCell("other"), {100000, 0});
    load("gate", ".subckt top\nXU1 a b y vdd gnd gate\nXU2 c d z vdd gnd other\n.ends\n");
    const auto told = [this] { return findings().filter("shapes of different cells").join("; ").toStdString(); };
    const std::string others = "shapes of different cells make other devices: ";
    EXPECT_EQ(told(), "");
    // Widens the lower diffusion of the second gate, which begins at x 100. The finding must name
    // its devices and leave out the first gate.
    box(active, 100, 4, 115, 5);
    EXPECT_EQ(told(), others + "other/M1, other/M2 (extract in top)");
    extract();  // what stands above counts
    EXPECT_EQ(told(), "");
}

// It stands for a gate that no search can judge, and is compared as it is.
TEST_F(outdated, whatWasPlacedByHandStays) {
    draw("gate");
    extract();
    load("gate");
    // A branch on the left poly within the upper diffusion, which makes the gate of M4 impossible
    // to judge.
    box(poly, 4, 11, 7, 12);
    const QString unclear = "Devices may be missing: a gate has a bend or a branch.";
    EXPECT_EQ(findings(), QStringList(unclear));
    element* const found = device("M4");
    QStringList names;
    QList<int> layers;
    pointArray ports;
    // The cell of a device holds one text for each port. Its name, its layer and its position,
    // shifted by that of the device, are what a placement by hand needs.
    for (element* text : found->depend()->elements()) {
        names += text->getName();
        layers += text->layerNum;
        ports += found->getPoints().value(0) + text->getPoints().value(0);
    }
    // Component and parameters are read before the deletion, after which the device must not be
    // used any more.
    component* const c = found->getComponent();
    const QList<componentParameter> values = found->getParameter();
    e.drawing->currentCell->deleteElement(found);
    e.window->extractionTool->placeExtractedDevice(c, names, layers, ports, values, "M4");
    EXPECT_EQ(findings(), QStringList("No errors."));
    // A new extraction cannot find this transistor, so it must leave the placed one alone instead
    // of removing it.
    extract();
    EXPECT_EQ(findings(), QStringList("No errors."));
}

// A sheet names the cell that its component makes, which the design may have elsewhere.
TEST_F(outdated, aDrawnTransistorNeedsNoCellOfItsComponent) {
    draw("gate");
    extract();
    netList sheet{.cellname = "gate", .origin = netList::schematic};
    const std::tuple<const char*, const char*, QStringList> devices[] = {{"nch", "4u", {"gnd", "a", "n"}},
                                                                         {"nch", "4u", {"n", "b", "y"}},
                                                                         {"pch", "8u", {"y", "a", "vdd"}},
                                                                         {"pch", "8u", {"y", "b", "vdd"}}};
    // Builds the netlist of the nand gate in memory, as a schematic would give it. Names are
    // counted from the devices already present, so they run from M1 to M4. Nodes with the same
    // text, such as n, connect the devices.
    for (const auto& [kind, width, nodes] : devices) {
        netListDevice device;
        device.devicename = 'M' + QString::number(sheet.devicesCount() + 1);
        device.cellname = QString(kind) + "_1u";
        device.libcomponent = components::findComponent(kind, components::internalLibrary);
        device.parameters.resize(2);
        for (const auto& [i, name, value] : {std::tuple(0, "w", width), {1, "l", "1u"}}) {
            device.parameters[i].name = name;
            device.parameters[i].setString(value);
        }
        for (int pin = 0; pin < 3; pin++)
            device.addConnection(QStringList{"d", "g", "s"}[pin], sheet.addNode(nodes[pin]));
        sheet.devices.append(device);
        // Cells named nch_1u and pch_1u are put into the drawing with a mere box inside. The
        // extracted transistors do not use them, and their presence must not lead to a comparison
        // by cell.
        if (!e.drawing->findCell(device.cellname))
            e.drawing->addCell(device.cellname)->addBox(0, 0, 1000, 1000, active);
    }
    // The node n is not among the ports, so it remains an inner net.
    for (const char* port : {"a", "b", "y", "vdd", "gnd"}) sheet.setNodeExternal(port);
    tool.setNetlist(sheet);
    e.drawing->setCell("gate");
    EXPECT_EQ(findings().join("; ").toStdString(), "No errors.");
}

// Two fingers are one transistor, a row of them shares its diffusion, and a well may lie around its transistors.
TEST_F(outdated, whatWasPlacedWithItsShapesMayShareThem) {
    // Makes a transistor cell with labelled pins and one or two fingers. The width is 9 for one
    // gate and 15 for two, with contacts at x 1, 7 and also 13. The poly bar at y 5 joins the
    // gates. With two fingers, metal below joins the outer contacts to one source, so the cell
    // counts as 4 + 4 = 8 wide.
    const auto draw = [this](const char* name, const std::vector<int>& gates) {
        e.drawing->setCell(e.drawing->addCell(name));
        const int width = 6 * int(gates.size()) + 3;
        box(active, 0, 0, width, 4);
        for (const int x : gates) box(poly, x, -1, x + 1, 6);
        box(poly, gates.front(), 5, gates.back() + 1, 6);
        for (int x = 1; x < width; x += 6) box(contact, x, 1, x + 1, 2);
        for (const int x : {1, width - 2}) box(metal, x, -3, x + 1, 2);
        if (gates.size() > 1) box(metal, 1, -3, width - 1, -2);
        for (const auto& [layer, x, pin] : {std::tuple(contact, 1, "s"), {contact, 7, "d"}, {poly, 4, "g"}})
            e.drawing->currentCell->addText(layer, QPoint(x * 1000 + 500, 1500), pin);
        return e.drawing->currentCell;
    };
    cell *const one = draw("one", {4}), *const two = draw("two", {4, 10}), *const other = draw("other", {4});
    cell* const top = e.drawing->addCell("top");
    e.drawing->setCell(top);
    QByteArray lines;
    // Places such a cell and fills in name, component and parameters by hand, then adds the
    // matching line to the deck. The name comes from the number of lines so far, so both sides
    // number alike. The pins are given as drain, gate and source.
    const auto place = [&](cell* device, int x, const QString& kind, const QByteArray& pins, const char* width) {
        cellref* const r = top->addCellref(device, {x * 1000, 0});
        const QByteArray name = 'M' + QByteArray::number(lines.count('\n') + 1);
        r->setDeviceName(name);
        r->setComponent(components::findComponent(kind, components::internalLibrary));
        QList<componentParameter> values(2);
        values[0].name = "w";
        values[0].setString(width);
        values[1].name = "l";
        values[1].setString("1u");
        r->setParameter(values);
        lines += 'X' + name + ' ' + pins + " 0 " + kind.toUtf8() + " w=" + width + " l=1u\n";
    };
    place(one, 0, "nch", "n a p", "4u");
    // Shifted by 6, its source contact at x 1 falls on the drain contact of the first cell at x 7,
    // and the diffusions overlap. This shared place is the net n.
    place(one, 6, "nch", "q b n", "4u");
    place(two, 100, "nch", "r c t", "8u");
    place(other, 200, "pch", "u d v", "4u");
    // The cell itself has no well. It is drawn around the transistor in the top cell, and only
    // this makes it a pch.
    box(well, 199, -1, 210, 5);
    for (const auto& [layer, x, name] : {std::tuple(contact, 1, "p"),
                                         {contact, 13, "q"},
                                         {contact, 107, "r"},
                                         {contact, 101, "t"},
                                         {contact, 207, "u"},
                                         {contact, 201, "v"},
                                         {poly, 4, "a"},
                                         {poly, 10, "b"},
                                         {poly, 104, "c"},
                                         {poly, 204, "d"}})
        top->addText(layer, QPoint(x * 1000 + 500, 1500), name);
    load("one", ".subckt top p q r t u v a b c d\n" + lines + ".ends\n");
    for (int i = 0; i < 2; i++) {
        EXPECT_EQ(findings().join("; "), "No errors.");
        extract();
    }
    // All four are still there after two extractions, and none was added for the shapes in the
    // placed cells.
    EXPECT_EQ(tool.getExtractedNetList("top")->devicesCount(), 4);
}

// Wires make capacitors wherever they cross: only those that were extracted count.
TEST_F(outdated, resistorsAndCapacitorsAreSearchedForAgain) {
    enum { film = 20, plateA, plateB };
    const auto define = [](const char* name, const char* method, const char* settings, const char* value) {
        component* const c = components::addComponent(name, components::internalLibrary);
        c->readComponent(
            QString("<Parameter>\n<string value 1>\n</Parameter>\n<Symbol>\n<Port 0 0 A>\n<Port 0 8 B>\n"
                    "</Symbol>\n"));
        c->extractionMethod = method;
        c->extractionParameter = QString("ports=A,B\n") + settings;
        c->extractionDeviceParameter = value;
        // The names decide the kind: one that begins with f becomes a resistor, the other a
        // capacitor.
        c->prefix = *name == 'f' ? "R" : "C";
    };
    define("film", "R-thinFilm", "layerResistance=20\nlayerContact=12\nrsquare=40\nresolution=50", "value=$resSci");
    define("plates", "C-parallelPlate", "layerA=21\nlayerB=22\nareaCap=1m\nedgeCap=1p", "value=$capEng");
    e.drawing->setCell(e.drawing->addCell("gate"));
    box(film, 0, 0, 40, 4);
    for (const int x : {0, 38}) box(contact, x, 0, x + 2, 4), box(metal, x, -9, x + 2, 4);
    box(plateA, 100, 0, 110, 10);
    box(plateB, 100, 0, 110, 10);
    for (const char* name : {"film", "plates"})
        e.window->extractionTool->extractComponent(name, components::internalLibrary);
    load("gate");
    const auto changed = [&] { return findings().filter("extract again").join("; "); };
    EXPECT_EQ(changed(), "");
    // The metal only lengthens the wire at the left end of the film. The pair of plates after it
    // would make a second capacitor, but one that was never extracted, so nothing is reported.
    box(metal, 0, -12, 20, -8);
    box(plateA, 200, 0, 210, 10);
    box(plateB, 200, 0, 210, 10);
    EXPECT_EQ(changed(), "");
    // Enlarges the extracted plates from 10 by 10 to 10 by 15, so the value of C1 no longer fits.
    box(plateA, 100, 10, 110, 15);
    box(plateB, 100, 10, 110, 15);
    EXPECT_EQ(changed(), again("C1"));
    box(film, 0, 4, 40, 5);
    // C1 is still listed, since nothing was extracted in between, and R1 joins it because its film
    // became 5 wide instead of 4.
    EXPECT_EQ(changed(), again("C1, R1"));
}

// Its plates may be polygons, whose borders no point lies on for sure.
TEST_F(outdated, aPlacedCapacitorIsNotExtracted) {
    enum { plateA = 21, plateB };
    component* const c = components::addComponent("plates", components::internalLibrary);
    c->readComponent(
        "<Parameter>\n<string value 1>\n</Parameter>\n<Prefix C>\n<Symbol>\n<Port 0 0 A>\n<Port 0 8 B>\n</Symbol>\n"
        "<Extraction C-parallelPlate>\n<ExtractionParameter>\nlayerA=21\nlayerB=22\nareaCap=1m\nports=A,B\n"
        "</ExtractionParameter>\n<ExtractionDeviceParameter>\nvalue=$capEng\n</ExtractionDeviceParameter>\n"
        "</Extraction>\n");
    // An L with arms 4 wide. The last point repeats the first and closes the polygon.
    const pointArray corner{{0, 0}, {9000, 0}, {9000, 4000}, {4000, 4000}, {4000, 9000}, {0, 9000}, {0, 0}};
    for (const QPoint away : {QPoint(0, 0), {1000, 0}, {0, 1000}, {1000, 1000}, {-1000, 2000}, {3000, -500}})
        for (const double degrees : {0.0, 30.0, 90.0}) {
            cell* const plates = e.drawing->addCell(e.drawing->freeName("plates"));
            plates->addPolygon(corner, plateA);
            pointArray other = corner;
            for (QPoint& p : other) p += away;
            plates->addPolygon(other, plateB);
            e.drawing->setCell(e.drawing->addCell(e.drawing->freeName("gate")));
            cellref* const placed = e.drawing->currentCell->addCellref(plates, {0, 0});
            placed->setComponent(c);
            strans turn;
            // At 30 degrees corners leave the grid: (9000, 0) turns to about (7794.2, 4500). A
            // border computed from rounded points may then miss the original line slightly.
            turn.rotate(degrees);
            placed->setTrans(turn);
            e.window->extractionTool->extractComponent("plates", components::internalLibrary);
            // The placed capacitor is the only element of the cell, so any device that the search
            // adds would make the count larger.
            EXPECT_EQ(e.drawing->currentCell->countElements(), 1) << away.x() << ' ' << away.y() << ' ' << degrees;
        }
}

// Both lie between the same contacts.
TEST_F(outdated, twoFilmsAreTwoResistors) {
    enum { film = 20 };
    component* const c = components::addComponent("strip", components::internalLibrary);
    c->readComponent(
        "<Parameter>\n<string value 1>\n</Parameter>\n<Prefix R>\n<Symbol>\n<Port 0 0 A>\n<Port 0 8 B>\n</Symbol>\n"
        "<Netlist spice>\n$devicename $node(A) $node(B) $value\n</Netlist>\n<Extraction R-thinFilm>\n"
        "<ExtractionParameter>\nlayerResistance=20\nlayerContact=12\nrsquare=40\nresolution=30\nports=A,B\n"
        "</ExtractionParameter>\n<ExtractionDeviceParameter>\nvalue=$resEng\n</ExtractionDeviceParameter>\n"
        "</Extraction>\n");
    e.drawing->setCell(e.drawing->addCell("gate"));
    // Each contact is 0.5 wide and 3 high, so it reaches across both places where a film is drawn
    // later.
    for (const auto& [x, label] : {std::pair(0, "a"), {10, "b"}}) {
        e.drawing->currentCell->addBox(x * 1000, 0, 500, 3000, contact);
        e.drawing->currentCell->addBox(x * 1000, 0, 500, 3000, metal);
        e.drawing->currentCell->addText(metal, {x * 1000, 0}, label);
    }
    const auto draw = [this](int y) { e.drawing->currentCell->addBox(0, y, 10500, 1000, film); };
    const auto found = [this](int count) {
        QByteArray lines;
        // Between the contacts a film is 10 - 0.5 = 9.5 long and 1 wide, which gives 9.5 * 40 =
        // 380 ohms. All resistors lie between a and b, side by side.
        for (int i = 1; i <= count; i++) lines += 'R' + QByteArray::number(i) + " a b 380\n";
        tool.loadNetlist(write("gate.cir", ".subckt gate a b\n" + lines + ".ends\n"));
        return findings().join("; ").toStdString();
    };
    const auto extract = [this] {
        e.window->extractionTool->extractComponent("strip", components::internalLibrary);
        QStringList names;
        for (element* r : e.drawing->currentCell->elements()) names += r->getDeviceName();
        // Contacts, metal, films and texts have no device name and leave empty entries, which are
        // dropped.
        names.removeAll(QString());
        names.sort();
        return names.join(' ').toStdString();
    };
    draw(0);
    EXPECT_EQ(extract(), "R1");
    EXPECT_NE(found(1).find("No errors."), std::string::npos) << found(1);
    draw(2000);
    // The new film is parallel to the old one and ends at the same contacts, so its nodes alone
    // cannot tell that it is not R1.
    EXPECT_NE(found(1).find("extract again"), std::string::npos) << found(1);
    for (int i = 0; i < 2; i++) {
        // A repeated extraction must find the same two again and not number on to R3.
        EXPECT_EQ(extract(), "R1 R2");
        EXPECT_NE(found(2).find("No errors."), std::string::npos) << found(2);
    }
}

// A measured strip may differ from the netlist, but one too few may not pass, whether the netlist has all of them or
// one resistor.
TEST_F(outdated, aLongRowOfStripsIsCounted) {
    enum { film = 20 };
    constexpr int count = 200;
    component* const c = components::addComponent("strip", components::internalLibrary);
    c->readComponent(
        "<Parameter>\n<string value 1>\n</Parameter>\n<Prefix R>\n<Symbol>\n<Port 0 0 A>\n<Port 0 8 B>\n</Symbol>\n"
        "<Netlist spice>\n$devicename $node(A) $node(B) $value\n</Netlist>\n<Extraction R-thinFilm>\n"
        "<ExtractionParameter>\nlayerResistance=20\nlayerContact=12\nrsquare=40\nresolution=30\nports=A,B\n"
        "</ExtractionParameter>\n<ExtractionDeviceParameter>\nvalue=$resEng\n</ExtractionDeviceParameter>\n"
        "</Extraction>\n");
    e.drawing->setCell(e.drawing->addCell("row"));
    constexpr int ends[] = {0, 38};  // of 36 by 4 micrometres between them, which are 9 squares
    for (int i = 0; i < count; i++) {
        box(film, 0, 6 * i, 40, 6 * i + 4);
        for (const int x : ends) box(contact, x, 6 * i, x + 2, 6 * i + 4), box(metal, x, 6 * i, x + 2, 6 * i + 4);
        // Joins each strip to the one before, in turn at the right and at the left end, so the row
        // winds like a snake. Strip 1 is joined at x 38, strip 2 at x 0.
        if (i > 0) box(metal, ends[i % 2], 6 * i - 6, ends[i % 2] + 2, 6 * i);
    }
    // The last strip, 199, is joined at its right end, so its free end is on the left, as that of
    // strip 0 is. This holds because the count is even.
    for (const auto& [label, i] : {std::pair("a", 0), {"b", count - 1}})
        e.drawing->currentCell->addText(metal, QPoint(1, 6 * i + 1) * 1000, label);
    // Compares with a deck that has either one resistor for the whole row or all 200 in a chain:
    // R0 from a to n1, R1 from n1 to n2, and R199 from n199 to b. The single one has 200 times the
    // value, 72000 for 360 ohms.
    const auto passes = [&](bool isOne, double ohms) {
        QString deck = ".subckt row a b\n";
        for (int i = 0; i < (isOne ? 1 : count); i++)
            deck += QString("R%1 %2 %3 %4\n")
                        .arg(i)
                        .arg(i == 0 ? "a" : 'n' + QString::number(i))
                        .arg(isOne || i == count - 1 ? "b" : 'n' + QString::number(i + 1))
                        .arg(isOne ? count * ohms : ohms);
        tool.loadNetlist(write("row.cir", deck.toUtf8() + ".ends\n"));
        return findings().contains("No errors.");
    };
    for (const bool isBridged : {false, true}) {
        // Metal across strip 100, whose y begins at 6 * 100 = 600, bridges it and leaves 199
        // strips. The metal stays, so the bridged pass has to be the second one.
        if (isBridged) box(metal, 0, 600, 40, 604);
        e.window->extractionTool->extractComponent("strip", components::internalLibrary);
        EXPECT_EQ(passes(true, 360), !isBridged);
        for (const double ohms : {360.0, 358.7}) EXPECT_EQ(passes(false, ohms), !isBridged) << ohms;
        // The hard case: 199 strips measure 199 * 360 = 71640, and the netlist has 200 * 358.7 =
        // 71740. The totals differ by just 0.14 percent, yet a strip is lacking. Without the
        // bridge nothing is demanded here, and the comparison is not even run.
        EXPECT_FALSE(isBridged && passes(true, 358.7));
    }
}
