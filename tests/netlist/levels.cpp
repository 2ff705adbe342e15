/*
 * Draws chains of inverters into a layout, searches chosen cells for devices, and compares the
 * result with SPICE decks or schematic netlists that may describe the same circuit on other
 * levels. The fixture holds switches such as isFromSheet, areMixed and haveLabels, which the
 * drawing methods read, so a test sets them before it draws. The usual path is drawTop(),
 * extractIn(), then findings() with a text from deck(), or drawSheet() followed by versusSheet().
 * The comparison starts at the current cell, which is why extractIn() goes back to the top at its
 * end. Many tests then spoil one size or connection, to see that a pass was not an empty one.
 */
#include "netlist/netlistTool.h"

#include "components/component.h"
#include "components/components.h"
#include "connectedLayers.h"
#include "database/cellref.h"
#include "extraction/extractionModule.h"
#include "layers/layers.h"

#include <QRegularExpression>

#include <array>

// LVS where a layout has other levels than its netlist: three inverters behind each other, drawn flat or as cells.

namespace {

// The numbers count on from 10: active is 11, contact 12, metal 13, well 14, upper 15 and film 16.
// The component texts name layers by number (layerPoly=10, layerB=15, layerResistance=16), so a
// layer put in the middle would send the searches to other shapes.
enum { poly = 10, active, contact, metal, well, upper, film };

// Sets up the two transistor kinds and the drawing methods that the tests share. Coordinates of
// its methods are in units of 1000 layout units, and one unit stands for 1u: a gate that is 1 wide
// has l=1u, and diffusion that is 4 high gives w=4u.
struct levels : netlistTool {
    levels() {
        connectLayers(poly, contact, metal);
        for (const QString name : {"nch", "pch"}) define(name);
        e.drawing->mutexChangeLock();  // or the canvas paints what is being changed
    }
    ~levels() override {
        // Gives back the lock that the constructor took. It is held through the whole test, so a
        // helper must not wait for it again.
        e.drawing->mutexChangeUnlock();
        // The layers that a test adds, such as upper, are not part of the fixture, so they are
        // removed here and don't reach the next test.
        layers::technologyLayerRemoveAll();
    }

    // Defines a MOS with the pins d, g and s; its bulk is no pin, but the fixed node 0 in the
    // netlist line. The first three letters of the name are the model and the first one picks the
    // well rule: "pch2" gives the model pch and layerRequiredWell=14, "nch2" gives nch and
    // layerOutsideWell=14. So two components can find the same transistor.
    static void define(const QString& name) {
        components::addComponent(name, components::internalLibrary)
            ->readComponent(QString("<Parameter>\n<string w 1u>\n<string l 1u>\n</Parameter>\n<Prefix M>\n<Symbol>\n"
                                    "<Port 0 0 d>\n<Port 0 8 g>\n<Port 0 16 s>\n</Symbol>\n<Netlist spice>\n"
                                    "$devicename $node(d) $node(g) $node(s) 0 %1 w=$w l=$l\n</Netlist>\n"
                                    "<Extraction MOS-default>\n<ExtractionParameter>\nlayerPoly=10\nlayerActive=11\n"
                                    "layerContact=12\nports=d,s,g\n%2=14\n</ExtractionParameter>\n"
                                    "<ExtractionDeviceParameter>\nl=$lengthEng\nw=$widthEng\n"
                                    "</ExtractionDeviceParameter>\n</Extraction>\n")
                                .arg(name.left(3), name[0] == u'n' ? "layerOutsideWell" : "layerRequiredWell"));
    }

    // With two pins, and maybe a search for it.
    static component* placedKind(const QString& name, const QString& prefix, const QString& method = {},
                                 const QString& settings = {}) {
        component* const c = components::addComponent(name, components::internalLibrary);
        c->readComponent("<Prefix " + prefix + ">\n<Symbol>\n<Port 0 0 1>\n<Port 0 8 2>\n</Symbol>\n<Netlist spice>\n" +
                         "$devicename $node(1) $node(2) " + name + "\n</Netlist>\n");
        // Without a method the component can be placed, but has no search of its own.
        c->extractionMethod = method;
        // The pins of the search are added behind the settings, so these must not end in a line of
        // their own for ports. One test replaces just this "ports=1,2" to get a search that knows
        // a single pin.
        c->extractionParameter = settings + "\nports=1,2";
        return c;
    }

    // Takes two corners, while addBox() wants a corner and a size: 1, -3, 2, 2 becomes the point
    // (1000, -3000) with width 1000 and height 5000. The second corner has to be the upper right
    // one, or the size gets negative. Half units need addBox() itself.
    static void box(cell* c, int layer, int x1, int y1, int x2, int y2) {
        c->addBox(x1 * 1000, y1 * 1000, (x2 - x1) * 1000, (y2 - y1) * 1000, layer);
    }
    // The text is put in the middle of the unit square that starts at x, y. For (3, 6) that is
    // (3500, 6500), well inside of the metal from (3, 6) to (5, 7) and not on an edge, where it
    // might touch a neighbour.
    static void label(cell* c, int layer, int x, int y, const char* name) {
        c->addText(layer, QPoint(x * 1000 + 500, y * 1000 + 500), name);
    }
    // One poly strip from y = -1 to 19 crosses both diffusions, which gives an nmos with w=4u (y 0
    // to 4) and, in the well, a pmos with w=8u (y 10 to 18). The input is the metal at x = 3, the
    // output the metal at x = 7 that joins both drains. Ground leaves at y = -3 and vdd at y = 22,
    // where the rails of drawWires() meet them.
    static void drawInverter(cell* c, int x) {
        const int shapes[][5] = {{active, 0, 0, 10, 4},   {active, 0, 10, 10, 18}, {well, -1, 9, 11, 19},
                                 {poly, 4, -1, 5, 19},    {contact, 1, 1, 2, 2},   {contact, 7, 1, 8, 2},
                                 {contact, 1, 13, 2, 14}, {contact, 7, 13, 8, 14}, {contact, 4, 6, 5, 7},
                                 {metal, 3, 6, 5, 7},     {metal, 1, -3, 2, 2},    {metal, 1, 13, 2, 22},
                                 {metal, 7, 1, 8, 14}};
        for (const auto& [layer, x1, y1, x2, y2] : shapes) box(c, layer, x + x1, y1, x + x2, y2);
    }
    // The same, with a cell for each transistor, as a sheet brings them.
    void placeInverter(cell* c) {
        // The device cells bring diffusion, gates and contacts; these shapes are what remains to
        // join them. The gates end at y = 5 and begin at y = 9, so the poly from 4 to 10 overlaps
        // each of them by one unit.
        const int wires[][5] = {{poly, 4, 4, 5, 10},  {contact, 4, 6, 5, 7}, {metal, 3, 6, 5, 7},
                                {metal, 1, -3, 2, 2}, {metal, 1, 13, 2, 22}, {metal, 7, 1, 8, 14}};
        for (const auto& [layer, x1, y1, x2, y2] : wires) box(c, layer, x1, y1, x2, y2);
        for (const auto& [name, kind, y, height] : {std::tuple("M1", "nch", 0, 4), {"M2", "pch", 10, 8}}) {
            // The name is "nch_1u" or "pch_1u" for cells from a sheet, and plain "nch" or "pch"
            // for received ones. Tests look the cells up by these names, and write them into the
            // razive text of a component.
            cell* const device = e.drawing->addCell(QString(kind) + (isReceived ? "" : "_1u"));
            box(device, active, 0, 0, 10, height);
            box(device, poly, 4, -1, 5, height + 1);
            // The pmos cell has its contacts at 3, since it is placed at y = 10: together that is
            // 13, the same place as in drawInverter(). Here y also tells the two apart, as it is 0
            // for the nmos.
            for (const int x : {1, 7}) box(device, contact, x, y ? 3 : 1, x + 1, y ? 4 : 2);
            // Placed at y = 10 this covers y from 9 to 19, like the well of drawInverter().
            // Without hasWell a test has to draw a well elsewhere, or see what happens without
            // one.
            if (y && hasWell) box(device, well, -1, -1, 11, height + 1);
            for (const auto& [layer, x, pin] : {std::tuple(contact, 7, "d"), {contact, 1, "s"}, {poly, 4, "g"}})
                label(device, layer, x, y ? 3 : 1, pin);
            cellref* const r = c->addCellref(device, {0, y * 1000});
            // A received cell stays a plain reference, without device name, component or values.
            // Its transistor is known only after a search.
            if (isReceived) continue;
            r->setDeviceName(name);
            r->setComponent(components::findComponent(kind, components::internalLibrary));
            // The order counts: w is at index 0 and l at index 1. Tests that ask for another width
            // set values[0].
            QList<componentParameter> values(2);
            for (int i = 0; i < 2; i++) {
                values[i].name = i ? "l" : "w";
                values[i].setString(i ? "1u" : QString::number(height) + 'u');
            }
            r->setParameter(values);
        }
    }
    // isFromSheet decides whether inverter() places transistor cells or draws plain shapes. Like
    // the switches below it is read while drawing, so a later change has no effect on cells that
    // are there already.
    bool isFromSheet = false, hasWell = true;  // in the cell of its pmos
    bool isReceived = false;                   // with cells that are called like the models of its transistors
    bool haveLabels = true;                    // the cells below the top
    bool areMixed = false;                     // one of a pair is from the sheet
    // Null leaves the inverters plain cells. Otherwise drawTop() and pairOf() give this component
    // to the references they place, so that the cell stands for a gate with a netlist line of its
    // own.
    component* gate = nullptr;                 // of each inverter
    // One by itself, or two behind each other.
    cell* inverter(const char* name = "inv") {
        cell* const c = e.drawing->addCell(name);
        isFromSheet ? placeInverter(c) : drawInverter(c, 0);
        labelPorts(c, 7);
        return c;
    }
    cell* pairOf(cell* inv) {
        cell* other = inv;
        // The first inverter was drawn by the caller, the second is made here with the switch
        // turned on for one call. The switch ends up false, so areMixed goes with flat inverters
        // and not with isFromSheet.
        if (areMixed) {
            isFromSheet = true;
            other = inverter("fromSheet");
            isFromSheet = false;
        }
        cell* const c = e.drawing->addCell("pair");
        c->addCellref(inv, {0, 0})->setComponent(gate);
        c->addCellref(other, {20000, 0})->setComponent(gate);
        drawWires(c, 2);
        // The second inverter stands at 20, and its output is at 7, which makes 27.
        labelPorts(c, 27);
        return c;
    }
    // The same, each on a rail of its own. Both have one label.
    cell* drawDuo() {
        e.window->closeDesign();
        cell *const inv = inverter(), *const duo = e.drawing->addCell("duo");
        for (const int x : {0, 20}) duo->addCellref(inv, {x * 1000, 0});
        // From the output of the first inverter at 7 to the input of the second one, whose metal
        // is at 23 to 25. The rail below joins both grounds, but nothing joins the two vdd wires:
        // they share just their label.
        box(duo, metal, 7, 6, 25, 7);
        box(duo, metal, 0, -3, 40, -2);
        labelPorts(duo, 27);
        label(duo, metal, 21, 20, "vdd");
        return duo;
    }
    // The output is the one port whose place differs between the cells; the others are at the
    // first inverter. With haveLabels off nothing is written, while drawTop() labels the top by
    // itself and so keeps its names.
    void labelPorts(cell* c, int output) const {
        for (const auto& [x, y, name] : {std::tuple(3, 6, "a"), {output, 6, "y"}, {1, 20, "vdd"}, {1, -2, "gnd"}})
            if (haveLabels) label(c, metal, x, y, name);
    }
    static void drawWires(cell* c, int count) {
        // Joins the output of each inverter with the input of the next. For i = 1 the wire runs
        // from 7 to 25, for i = 2 from 27 to 45; a single inverter gets none. The pitch of 20 is
        // the same that drawTop() and pairOf() use.
        for (int i = 1; i < count; i++) box(c, metal, 20 * i - 13, 6, 20 * i + 5, 7);
        box(c, metal, 0, -3, 20 * count, -2);
        box(c, metal, 0, 20, 20 * count, 21);
    }
    // A letter for each part of the row: f for a flat inverter, i for a placed one, p for two in a cell, A for an
    // array, c for one in a cell that no netlist defines.
    cell* drawTop(const QString& parts) {
        // Ends the design of the case before, so that cells with the same names can be added
        // again. Pointers to elements or cells must not be kept across a call.
        e.window->closeDesign();
        cell* const inv = inverter();
        // The pair is drawn whether or not the row has a p. Tests rely on that: they look it up by
        // name, or delete it because it holds the inverter as well.
        cell* const pair = pairOf(inv);
        cell* const top = e.drawing->addCell("top");
        // Counts inverters and not letters, since the place in the row, the device names and the
        // wires follow from it. In "pp" the second pair starts at 40.
        int count = 0;
        for (const QChar part : parts) {
            const QPoint at(count * 20000, 0);
            if (part == 'f') drawInverter(top, count * 20);
            if (part == 'i') {
                cellref* const placed = top->addCellref(inv, at);
                placed->setDeviceName("U" + QString::number(count + 1));
                placed->setComponent(gate);
            }
            // The letter u places an inverter with neither device name nor component, unlike i,
            // which names it U1, U2 and so on by its place.
            if (part == 'u') top->addCellref(inv, at);
            if (part == 'p') top->addCellref(pair, at);
            // The cell ctr is one more level around the inverter. deck() calls it for the same
            // letter, but has no definition of it.
            if (part == 'c') {
                cell* const called = e.drawing->addCell("ctr");
                called->addCellref(inv, {0, 0});
                labelPorts(called, 7);
                top->addCellref(called, at)->setDeviceName("U" + QString::number(count + 1));
            }
            // Three columns and one row: the second point lies at the end of all columns, 60000
            // away, so the pitch is 20000 as for single ones.
            if (part == 'A') top->addCellrefArray(inv, {at, at + QPoint(60000, 0), at + QPoint(0, 1000)}, 3, 1);
            count += part == 'A' ? 3 : part == 'p' ? 2 : 1;
        }
        drawWires(top, count);
        label(top, metal, 3, 6, "a");
        // The output of the last inverter: for three it is 60 - 13 = 47, which is 7 behind its
        // origin at 40.
        label(top, metal, 20 * count - 13, 6, "y");
        label(top, metal, 1, 20, "vdd");
        label(top, metal, 1, -2, "gnd");
        e.drawing->setCell("top");
        return top;
    }
    // Runs each kind in each cell, in the order given: "inv top" and "top inv" are different
    // cases, as a later search meets the devices of an earlier one. The names are separated by one
    // space.
    void extractIn(const QString& cells, const QStringList& kinds = {"nch", "pch"}) {
        for (const QString& name : cells.split(' ')) {
            e.drawing->setCell(name);
            for (const QString& kind : kinds)
                e.window->extractionTool->extractComponent(kind, components::internalLibrary);
        }
        e.drawing->setCell("top");
    }
    // Right of the row, from y to the ground. Its gate is the port e.
    static void drawPull(cell* top, int count) {
        // One more nmos with w=4u. The last metal reaches 13 units back, so for a count of 2 it
        // starts at 27 and meets the output of the second inverter.
        const int shapes[][5] = {{active, 0, 0, 10, 4}, {poly, 4, -1, 5, 5},  {contact, 1, 1, 2, 2},
                                 {contact, 7, 1, 8, 2}, {metal, 1, -5, 2, 2}, {metal, 7, 1, 8, 9},
                                 {metal, -13, 8, 8, 9}};
        const int x = 20 * count;
        for (const auto& [layer, x1, y1, x2, y2] : shapes) box(top, layer, x + x1, y1, x + x2, y2);
        // This ground wire runs below the rail, at y = -5, and joins it at the far left. So the
        // transistor keeps its ground when breakGround() cuts the rail between the inverters.
        box(top, metal, 0, -5, x + 2, -4);
        box(top, metal, 0, -5, 1, -2);
        label(top, poly, x + 4, 4, "e");
    }
    // Finds a shape by the lower left corner of its bounds, not by a point inside. The result is
    // null where no shape starts exactly there, and callers hand it on without a look, so they
    // must know the corner.
    static element* shapeAt(cell* c, int layer, int x, int y) {
        for (element* shape : c->elements())
            if (!shape->isText() && shape->layerNum == layer && shape->minimum() == QPoint(x, y) * 1000) return shape;
        return nullptr;
    }
    static void dropLabel(cell* c, const char* name) {
        // Returns at once after the deletion, since the loop must not go on over a list that has
        // just changed. With two labels of one name, one of them stays.
        for (element* text : c->elements())
            if (text->isText() && text->getName() == name) return c->deleteElement(text);
    }
    // Between two inverters. The second one may be on its input.
    static void breakGround(cell* c, bool isOnInput) {
        // The rail starts at (0, -3) in the pair and in the top, which is how it is found. Its
        // substitute ends at 18, before the source of the second inverter at 21.
        c->deleteElement(shapeAt(c, metal, 0, -3));
        box(c, metal, 0, -3, 18, -2);
        if (!isOnInput) return;
        // Leads the source of the second inverter at 21 up to its own input, whose metal lies at y
        // = 6 from 23 to 25. Now the ground of that inverter is a wrong net and not a missing one.
        box(c, metal, 21, -3, 24, -2);
        box(c, metal, 23, -3, 24, 7);
    }
    QString saved() {
        // The extracted netlist is read after the connections were built anew, so that shapes and
        // devices changed since the last call are in it. It is that of the top, whatever cell is
        // current.
        tool.buildConnect();
        EXPECT_TRUE(tool.saveNetlist(tool.getExtractedNetList("top"), folder.filePath("saved.cir"), "spice"));
        return read("saved.cir");
    }
    // Its transistors and its calls: "2M 3X".
    QString linesOfSaved() {
        // Counts line starts in the whole file, definitions included. Three placed inverters give
        // "2M 3X": two transistors in one definition and three calls of it. Found in the top, the
        // same row gives "6M 0X".
        const QString text = saved();
        const auto count = [&text](const char* letter) { return QString::number(text.count(QString("\n") + letter)); };
        return count("M") + "M " + count("X") + 'X';
    }

    // The same letters, and s for a block that gets its W.
    static QByteArray deck(const QString& parts) {
        // The three definitions are there for any row, used or not. With w=4u the block sized has
        // the same transistors as inv, as {2*w} is then 8u; its default of 1u would be wrong.
        QString text =
            ".model nch nmos\n.model pch pmos\n.subckt inv a y vdd gnd\nM1 y a gnd 0 nch w=4u l=1u\n"
            "M2 y a vdd vdd pch w=8u l=1u\n.ends\n.subckt duo a y vdd gnd\nX1 a n vdd gnd inv\n"
            "X2 n y vdd gnd inv\n.ends\n.subckt sized a y vdd gnd w=1u\nM1 y a gnd 0 nch w=w l=1u\n"
            "M2 y a vdd vdd pch w={2*w} l=1u\n.ends\n.subckt top a y vdd gnd\n";
        // The number of inverters, as a p stands for two. It tells which node is the output: for
        // "pp" it is 4, and the nodes are a, n2 and y.
        const int last = int(parts.size() + parts.count('p'));
        const auto node = [last](int i) { return i == 0 ? "a" : i == last ? "y" : 'n' + QString::number(i); };
        int count = 0;
        for (const QChar part : parts) {
            // The number in the device name is the place of the first inverter, as in drawTop(),
            // so "ii" gives XU1 and XU2 here and U1 and U2 in the layout. A pair moves on by two:
            // "pp" calls XU1 and XU3.
            const QString in = node(count), out = node(count + (part == 'p' ? 2 : 1)), n = QString::number(count + 1);
            if (part == 'f')
                text += QString("M%1 %3 %2 gnd 0 nch w=4u l=1u\nM%1p %3 %2 vdd vdd pch w=8u l=1u\n").arg(n, in, out);
            else
                text += QString("XU%1 %2 %3 vdd gnd %4\n")
                            .arg(n, in, out,
                                 part == 'p'   ? "duo"
                                 : part == 'c' ? "ctr"
                                 : part == 's' ? "sized w=4u"
                                               : "inv");
            count += part == 'p' ? 2 : 1;
        }
        return (text + ".ends\n").toUtf8();
    }
    // Loads the text, builds the connections and compares, each time from the start, so that one
    // layout can be held against many decks. The text goes through a file, as a user's netlist
    // would.
    QStringList findings(const QByteArray& netlist) {
        tool.loadNetlist(write("deck.cir", netlist));
        tool.buildConnect();
        tool.lvs();
        QStringList found = tool.getLVSResults();
        // These notes come where names differ on both sides, which is usual here, so no test has
        // to list them. Other notes in brackets stay in the result.
        found.removeIf([](const QString& line) { return line.startsWith("(Devices with another name"); });
        // Gives lists a fixed order to compare with. Notes begin with a bracket and so come before
        // the errors, which is why some tests look at the first entry or skip it.
        found.sort();
        return found;
    }
    // A sheet with its ports, and with devices such as "M1 nch d=y g=a s=0 w=4u" or "U1 inv a=a y=n". Its ground is 0.
    void drawSheet(const QString& name, const QString& ports, const QStringList& devices) {
        netList sheet{.cellname = name, .origin = netList::schematic};
        // Nodes are numbered from 1 in the order of the ports, as 0 is the ground.
        for (const QString& port : ports.split(' ')) sheet.addExternalNode(port, int(sheet.nodes.size()) + 1);
        for (const QString& text : devices) {
            const QStringList words = text.split(' ');
            netListDevice device{.devicename = words[0], .cellname = words[1]};
            // A word such as inv may name no component but another sheet. Then there are no
            // parameters, and what follows is taken as connections.
            device.libcomponent = components::findComponent(words[1], components::internalLibrary);
            if (device.libcomponent) device.parameters = device.libcomponent->getParameters();
            for (const QString& word : words.mid(2)) {
                const QString own = word.section('=', 0, 0), value = word.section('=', 1);
                // A word whose left side is a parameter of the component sets its value, any other
                // is a pin with its net. Thus "w=4u" changes the size of nch and "d=y" connects
                // it; a parameter that isn't mentioned keeps the value of the component.
                const auto p = std::ranges::find(device.parameters, own, &componentParameter::name);
                if (p != device.parameters.end()) {
                    p->setString(value);
                    continue;
                }
                if (value == u"0") sheet.addNode(0);
                // The net "0" is node 0 itself and gets no number of its own, which makes it the
                // ground symbol and not a net that is called so. "gnd" on the other hand is a net
                // like any other.
                device.addConnection(own, value == u"0" ? 0 : sheet.addNode(value));
            }
            sheet.devices.append(device);
        }
        tool.netlists.all();  // those of a design before go here
        tool.netlists.set(sheet);
    }
    // Compares with the sheets that drawSheet() has set, after all of them are there. Unlike
    // findings() it neither sorts the lines nor drops any, so its text has them as the tool gives
    // them.
    QString versusSheet() {
        tool.buildConnect();
        tool.raziveVersusSchematic();
        return tool.getLVSResults().join("; ");
    }
    QString compare(const QString& parts, const QString& extracted, const QString& wanted) {
        drawTop(parts);
        extractIn(extracted);
        return findings(deck(wanted)).join("; ");
    }
};

// Tests that compare the whole text with it want no note either. Where notes may stand beside it
// they look whether it is contained.
const QString right = "No errors.";

}  // namespace

// Each row draws, searches and compares, and has to pass although the levels differ: {"pp", "inv",
// "iiii"} is two cells with two inverters each, against four calls in one row. Then the same
// layout meets decks with one change each, and none of these may pass.
TEST_F(levels, mayBeOthersThanThoseOfTheNetlist) {
    const struct {
        QString drawn, extracted, wanted;
    } cases[] = {
        {"fff", "top", "fff"},     {"fff", "top", "iii"},     {"iii", "inv", "fff"}, {"uuu", "inv", "fff"},
        {"A", "inv", "fff"},       {"A", "inv", "iii"},       {"iii", "top", "fff"}, {"iii", "top", "iii"},
        {"iii", "inv top", "fff"}, {"iii", "inv top", "iii"}, {"uuu", "top", "fff"}, {"iif", "inv top", "iii"},
        {"pp", "inv", "iiii"},     {"iiii", "inv", "pp"},     {"pp", "inv", "ffff"}, {"pp", "pair", "iiii"},
        {"pp", "top", "pp"},       {"pp", "inv", "pp"},       {"fff", "top", "sss"}, {"iii", "inv", "sis"},
    };
    for (const auto& c : cases) {
        const QString about = c.drawn + " extracted in " + c.extracted + " for " + c.wanted;
        EXPECT_EQ(compare(c.drawn, c.extracted, c.wanted), right) << about.toStdString();
        const QString netlist = deck(c.wanted);
        // A wrong width in plain and in computed form, and an inverter whose input is on a instead
        // of n1. The last one needs the text " n1 n2 ", which calls have but transistor lines
        // don't, as these begin with the output.
        const std::tuple<const char*, const char*, const char*> faults[] = {{" w=8u", " w=9u", "different parameter"},
                                                                            {"{2*w}", "{3*w}", "different parameter"},
                                                                            {" n1 n2 ", " a n2 ", "connection"}};
        for (const auto& [old, now, found] : faults) {
            const QString wrong = QString(netlist).replace(old, now);
            // Leaves out what would not be wrong: a text without the word, and a change in a
            // definition that the row never calls. For "sss" the 8u stands just in inv, which
            // nobody calls there, and {2*w} matters only where an s is.
            const bool isSame = wrong == netlist || (QString(old) == " w=8u" && c.wanted == u"sss") ||
                                (QString(old) == "{2*w}" && !c.wanted.contains('s'));
            if (isSame) continue;
            const QString said = findings(wrong.toUtf8()).join("; ");
            EXPECT_FALSE(said.contains(right)) << about.toStdString() << ", " << now << ": " << said.toStdString();
        }
    }
}

// The deck asks for a third inverter that the layout lacks. It has to be told as one gate, not as
// its two transistors.
TEST_F(levels, aMissingGateIsOneDevice) {
    drawTop("ii");
    extractIn("inv");
    // The last 6 characters are ".ends" with its line break. Without them the extra call still
    // falls into the block top, and the new text closes it again.
    const QByteArray more = "XU3 a n3 vdd gnd inv\n.ends\n", own = deck("ii");
    EXPECT_EQ(findings(own.chopped(6) + more), QStringList("missing device U3"));
}

// Whatever blocks it is in, and however often.
TEST_F(levels, aCellWithoutADefinitionIsToldOnce) {
    drawTop("ippi");
    extractIn("inv");
    // Cuts out what lies between the start of inv and the start of duo. The calls of inv stay, in
    // the top as well as inside of duo.
    QByteArray netlist = deck("ippi");
    const qsizetype definition = netlist.indexOf(".subckt inv");
    netlist.remove(definition, netlist.indexOf(".subckt duo") - definition);
    // Once the block of the netlist has the name of the layout's cell, once another one. The
    // inverter is called six times in this row, but both lines come once.
    for (const char* block : {"duo", "pair"})
        EXPECT_EQ(findings(QByteArray(netlist).replace("duo", block)),
                  QStringList({"(Not compared inside, for want of a netlist: inv)",
                               "the netlist doesn't define inv, so its connections are not compared"}))
            << block;
}

// What lies in it says nothing about the same cells elsewhere.
TEST_F(levels, aBlockThatIsOnlyCalledStaysClosed) {
    // The letter c at the end of the row calls ctr, which deck() never defines. The search runs
    // once in the inverter and once in the top.
    for (const char* where : {"inv", "top"}) {
        drawTop("ippic");
        extractIn(where);
        const QByteArray text = deck("ippic");
        EXPECT_EQ(findings(text), QStringList({"(Not compared inside, for want of a netlist: ctr)",
                                               "the netlist doesn't define ctr, so its connections are not compared"}))
            << where;
        // An empty definition is enough to settle it: there are ports then, and nothing inside to
        // hold against the layout.
        EXPECT_EQ(findings(text + ".subckt ctr a y vdd gnd\n.ends\n"), QStringList(right)) << where;
        // The open question about ctr must not hide an error in the inverters beside it.
        EXPECT_FALSE(findings(QByteArray(text).replace(" w=8u", " w=9u")).contains(right)) << where;
    }
}

// Two inverters behind each other, each on a rail of its own. The chip wires the second one, or not.
TEST_F(levels, conductorsWithOneLabelAreApart) {
    enum rail { wired, open, onGround };
    for (const char* where : {"inv", "duo", "top"})
        for (const auto& [second, found] :
             {std::pair(wired, "No errors."), {open, "connection missing "}, {onGround, "misconnection "}}) {
            // The two inverters have their vdd wires apart here, and both wires are labelled vdd
            // inside of duo. That label alone must not count as a connection.
            cell *const duo = drawDuo(), *const top = e.drawing->addCell("top");
            top->addCellref(duo, {0, 0})->setDeviceName("U1");
            // The wire reaches both vdd wires, at 1 and at 21, if it ends at 23. If it ends at 2,
            // the second one stays open.
            box(top, metal, 0, 20, second == wired ? 23 : 2, 21);
            // Leads the second vdd wire around the right side down to the ground rail, which ends
            // at 40.
            if (second == onGround)
                for (const auto& [x1, y1, x2, y2] : {std::tuple(20, 20, 42, 21), {41, -3, 42, 21}, {38, -3, 42, -2}})
                    box(top, metal, x1, y1, x2, y2);
            labelPorts(top, 27);
            extractIn(where);
            for (const char* wanted : {"p", "ii", "ff"}) {
                const QStringList all = findings(deck(wanted));
                // One finding is wanted and no more, whichever way the deck is divided. The prefix
                // "No errors." works in the same way for the wired case.
                EXPECT_TRUE(all.size() == 1 && all[0].startsWith(found))
                    << where << ' ' << wanted << ": " << all.join("; ").toStdString();
            }
        }
}

// LVS of the cell between knows nothing of it, unless that has both labels as well.
TEST_F(levels, aCellFurtherOutMayJoinConductors) {
    for (const bool areLabelled : {false, true})
        for (const char* where : {"inv", "duo", "mid", "top"}) {
            cell *const duo = drawDuo(), *const mid = e.drawing->addCell("mid"), *const top = e.drawing->addCell("top");
            mid->addCellref(duo, {0, 0})->setDeviceName("U1");
            labelPorts(mid, 27);
            // With this the cell mid has both wires under one name, although it doesn't join them.
            if (areLabelled) label(mid, metal, 21, 20, "vdd");
            top->addCellref(mid, {0, 0})->setDeviceName("U1");
            // From 0 to 23, so it touches the wires at 1 and 21. The join is in the top, two
            // levels above the inverters.
            box(top, metal, 0, 20, 23, 21);
            labelPorts(top, 27);
            extractIn(where);
            // The deck with the same levels as the layout: top calls mid, and mid calls duo. "gnd
            // duo" stands in the call alone, since the definition has the name before its ports.
            const QByteArray chip =
                deck("p").replace("gnd duo", "gnd mid") + ".subckt mid a y vdd gnd\nXU1 a y vdd gnd duo\n.ends\n";
            for (const QByteArray& wanted : {chip, deck("p"), deck("ff")})
                EXPECT_EQ(findings(wanted).join("; "), right) << where << wanted.toStdString();
            // Now mid is the outermost cell, and the wire in the top doesn't count. It passes only
            // with the second label, as both wires are then one net by name.
            e.drawing->setCell("mid");
            EXPECT_EQ(findings(chip).contains(right), areLabelled) << where;
        }
}

// Of two fingers, whose sources the layout around may join, or call by one name.
TEST_F(levels, aTransistorNeedsAllOfItsSources) {
    enum sources { wired, labelled, open };
    for (const QString name : {"nch", "fingers"})
        for (const sources are : {wired, labelled, open}) {
            e.window->closeDesign();
            cell *const device = e.drawing->addCell(name), *const top = e.drawing->addCell("top");
            // Two gates at 4 and 10 cross the diffusion and are joined above it by the poly at y =
            // 5. With sources at 1 and 13 and the drain at 7 between them, the two fingers count
            // as one transistor with w = 2 * 4u = 8u.
            box(device, active, 0, 0, 16, 4);
            box(device, poly, 4, 5, 11, 6);
            for (const int x : {4, 10}) box(device, poly, x, -1, x + 1, 6);
            for (const auto& [x, pin] : {std::pair(1, "s"), {7, "d"}, {13, "s"}}) {
                box(device, contact, x, 1, x + 1, 2);
                label(device, contact, x, 1, pin);
            }
            label(device, poly, 4, 5, "g");
            top->addCellref(device, {0, 0});
            for (const int x : {1, 13}) box(top, metal, x, -3, x + 1, 2);
            // Wired, the metal goes on to 14 and takes in the second source. Otherwise it ends at
            // 2, and the second source has a name of its own in the next line, or nothing.
            box(top, metal, 1, -3, are == wired ? 14 : 2, -2);
            if (are == labelled) label(top, metal, 13, -3, "gnd");
            box(top, metal, 7, 1, 8, 9);
            label(top, metal, 1, -3, "gnd");
            label(top, metal, 7, 8, "y");
            label(top, poly, 4, 5, "a");
            extractIn(name);
            // As a transistor and as a call, with the cell called like the model or not. A source
            // that is left open must be noticed in each form.
            for (const char* line : {"M1 y a gnd 0 nch w=8u l=1u", "XM1 y a gnd 0 nch w=8u l=1u"})
                EXPECT_EQ(
                    findings(QByteArray(".model nch nmos\n.subckt top a y gnd\n") + line + "\n.ends\n").contains(right),
                    are != open)
                    << name.toStdString() << ' ' << line;
        }
}

// As in memories: both have no name.
TEST_F(levels, mirroredCellsMayLieAtOnePoint) {
    e.window->closeDesign();
    cell *const inv = inverter(), *const duo = e.drawing->addCell("duo"), *const top = e.drawing->addCell("top");
    // The mirror and the turn by 180 degrees together exchange left and right: the output at 7 to
    // 8 comes to lie at -8 to -7. Thus the second inverter stands beside the first, though both
    // have the origin (0, 0).
    strans mirrored;
    mirrored.toggleMirror_x();
    mirrored.rotate(180);
    duo->addCellref(inv, {0, 0});
    duo->addCellref(inv, {0, 0})->setTrans(mirrored);
    // The first two boxes lead the output of the right inverter, at 7, over to the input of the
    // left one, at -5 to -3. The others join the vdd wires and the grounds across the middle.
    for (const auto& [x1, y1, x2, y2] : {std::tuple(-4, 9, 8, 10), {-4, 6, -3, 10}, {-2, 20, 2, 21}, {-2, -3, 2, -2}})
        box(duo, metal, x1, y1, x2, y2);
    labelPorts(duo, -8);
    top->addCellref(duo, {0, 0});
    labelPorts(top, -8);
    extractIn("inv");
    for (const char* wanted : {"p", "ii", "ff"}) EXPECT_EQ(findings(deck(wanted)).join("; "), right) << wanted;
}

// Eight inverters, flat in the layout: what their definition has otherwise is wrong in each of them. Gate and drain,
// exchanged there, fit other transistors better.
TEST_F(levels, theSameFaultInEachPlaceIsOneLine) {
    drawTop("ffffffff");
    extractIn("top");
    // The word is replaced in the definition of inv, which the deck calls eight times, so one
    // change makes eight equal findings. In the third case \1 is the pin of the first line, and
    // the second line must name another one.
    const struct {
        const char *word, *instead;
        QStringList found;
    } cases[] = {
        {"w=4u", "w=5u", {"different parameter M\\d+ \\(in 8 places\\).*: W is 4u, not 5u"}},
        {"M1 y a gnd", "M1 y a vdd", {"misconnection M\\d+/[ds] \\(in 8 places\\).*"}},
        {"M1 y a gnd",
         "M1 a y gnd",
         {"misconnection M\\S+/([dgs]) \\(in 8 places\\).*", "misconnection M\\S+/(?!\\1)[dgs] \\(in 8 places\\).*"}},
        {"M1 y a gnd 0 nch w=4u l=1u\n",
         "M1 y a gnd 0 nch w=4u l=1u\nM3 a gnd a 0 nch w=4u l=1u\n",
         {"missing device M3@U\\d \\(in 8 places\\)"}},
    };
    // Reads the list that the user sees, since the places are summed up there; findings() is
    // called to do the comparison, and its result is not used. Notes are left out. The patterns
    // are joined by a literal bar like the lines, and the anchors make sure that no further line
    // is there.
    const auto check = [&](const QByteArray& netlist, const QStringList& found) {
        findings(netlist);
        tool.rebuildLVSList();
        QStringList shown;
        const auto* lines = e.window->findChild<QListWidget*>("LVSList");
        for (int i = 0; i < lines->count(); i++)
            if (!lines->item(i)->text().startsWith(u'(')) shown += lines->item(i)->text();
        EXPECT_TRUE(QRegularExpression('^' + found.join("\\|") + '$').match(shown.join('|')).hasMatch())
            << shown.size() << ' ' << shown.mid(0, 9).join('|').toStdString();
    };
    for (const auto& c : cases) check(deck("iiiiiiii").replace(c.word, c.instead), c.found);

    // The other way round: cells in the layout, and a flat netlist.
    drawTop("iiiiiiii");
    extractIn("inv");
    // Exchanges drain and gate of each nmos. The pmos lines don't match, as their names end in p
    // and their source is vdd.
    const QRegularExpression drainAndGate("(\nM\\d) (\\w+) (\\w+) gnd");
    check(QString(deck("ffffffff")).replace(drainAndGate, "\\1 \\3 \\2 gnd").toUtf8(), cases[2].found);
}

// "m=2" of a block stands for two of all that is inside.
TEST_F(levels, theValuesOfABlockCountInside) {
    e.window->closeDesign();
    cell* const top = e.drawing->addCell("top");
    // Two inverters beside each other instead of behind each other: the wires join their gates,
    // outputs and rails. So each transistor has twice its width, 8u and 16u.
    for (const int x : {0, 20}) drawInverter(top, x);
    const int wires[][5] = {{poly, 4, 8, 25, 9}, {metal, 7, 8, 28, 9}, {metal, 0, -3, 40, -2}, {metal, 0, 20, 40, 21}};
    for (const auto& [layer, x1, y1, x2, y2] : wires) box(top, layer, x1, y1, x2, y2);
    for (const auto& [x, y, name] : {std::tuple(3, 6, "a"), {7, 8, "y"}, {1, 20, "vdd"}, {1, -2, "gnd"}})
        label(top, metal, x, y, name);
    extractIn("top");
    const QByteArray one = deck("i");
    // The call at the end of top gets m=2. The call at the end of duo matches as well, but nobody
    // calls duo in this deck. Without the factor the widths are half of the drawn ones and the
    // comparison has to fail.
    EXPECT_EQ(findings(QByteArray(one).replace("gnd inv\n.ends\n", "gnd inv m=2\n.ends\n")).join("; "), right);
    EXPECT_NE(findings(one).join("; "), right);
}

// What nobody has extracted is compared by its pins.
TEST_F(levels, cellsWithoutDevicesStayDevices) {
    // There is no search here, so the inverters have no transistors yet. Names and pins of the
    // calls still have to fit, and a note says that the inside was not looked at.
    drawTop("iii");
    EXPECT_EQ(findings(deck("iii")),
              QStringList({"(Not compared inside, since no devices were placed or extracted there: inv)", right}));
}

// Its poly lies on another layer. Cells of a LEF file have nothing but metal.
TEST_F(levels, aCellThatHasLostItsTransistorsIsTold) {
    const QString untold = "Not compared inside, since no devices were placed or extracted there: inv";
    drawTop("fii");
    // On layer 99 the poly is nothing a search knows, so the two placed inverters have diffusion
    // but no gates. The flat one has its own shapes in the top and is still found.
    for (element* shape : e.drawing->findCell("inv")->elements())
        if (!shape->isText() && shape->layerNum == poly) shape->layerNum = 99;
    extractIn("inv top");
    // Without brackets, so it is an error and keeps "No errors." away: diffusion shows that there
    // should have been transistors.
    EXPECT_EQ(findings(deck("fii")).join("; "), untold);
    // Now the diffusion is gone, too, and the same sentence becomes a note in brackets beside a
    // pass.
    for (element* shape : e.drawing->findCell("inv")->elements())
        if (shape->layerNum == active) shape->layerNum = 99;
    EXPECT_EQ(findings(deck("fii")).join("; "), '(' + untold + "); " + right);
}

// Another program has drawn it, and nobody has extracted there.
TEST_F(levels, aCellMayBeATransistor) {
    drawTop("ff");
    cell* const top = e.drawing->findCell("top");
    cell* const foreign = e.drawing->addCell("nfet");
    box(foreign, active, 0, 0, 10, 4);
    box(foreign, poly, 4, -1, 5, 5);
    for (const auto& [x, name] : {std::pair(1, "s"), {7, "d"}}) {
        box(foreign, contact, x, 1, x + 1, 2);
        label(foreign, contact, x, 1, name);
    }
    label(foreign, poly, 4, 1, "g");
    // Searched before the foreign cell is placed, so that its transistor is not found and the cell
    // stays closed.
    extractIn("top");
    top->addCellref(foreign, {0, 40000})->setDeviceName("M9");
    const std::tuple<const char*, int, int> nets[] = {{"p", 1, 1}, {"r", 7, 1}};
    for (const auto& [name, x, y] : nets) {
        // The contacts of the cell carry no metal of their own. The small squares in the top, 40
        // units up, lie over them and give the nets p and r; the gate gets q by a label on its
        // poly.
        box(top, metal, x, y + 40, x + 1, y + 41);
        label(top, metal, x, y + 40, name);
    }
    label(top, poly, 4, 41, "q");
    // Adds a definition of nfet, three more ports of top and the call of M9. Source p and drain r
    // are where the labels s and d lie in the cell.
    const QByteArray text =
        deck("ff")
            .replace(".subckt top a y", ".subckt nfet d g s b\nM1 d g s b nch w=4u l=1u\n.ends\n.subckt top p q r a y")
            .replace("gnd\nM1 n1", "gnd\nXM9 r q p 0 nfet w=4u l=1u\nM1 n1");
    EXPECT_EQ(findings(text).join("; "), "(W and L not compared, for want of a component: nfet); " + right);
}

// And the sheet asks for another one.
TEST_F(levels, aCellForAnyWidthHasThatOfItsGate) {
    isFromSheet = true;
    drawTop("i");
    // The razive text names one cell for the component, whatever w is asked. That cell is drawn
    // with a gate of 4u for nch and 8u for pch.
    for (const QString name : {"nch", "pch"})
        components::findComponent(name, components::internalLibrary)->razive = "[cell]\n* . " + name + "_1u";
    for (element* r : e.drawing->findCell("inv")->elements())
        if (r->getDeviceName() == "M1") {
            // The reference now claims 5u while the shapes still give 4u. The comparison has to go
            // by the shapes: w=4u passes below and w=5u doesn't.
            QList<componentParameter> values = r->getParameter();
            values[0].setString("5u");
            r->setParameter(values);
        }
    // The first round uses what was placed, as nothing was searched yet. The search at its end
    // prepares the second one, which has to say the same.
    for (const char* how : {"placed", "extracted"}) {
        EXPECT_EQ(findings(deck("i")).join("; "), right) << how;
        EXPECT_EQ(findings(deck("i").replace("w=4u", "w=5u")).join("; "), "errors inside of the cell inv") << how;
        extractIn("inv top");
    }
    // Takes the units away from the placed values. The deck gets plain numbers as well, and has to
    // pass with and without a line that tells the scale.
    for (element* r : e.drawing->findCell("inv")->elements()) {  // in micrometres, which only the models know
        QList<componentParameter> values = r->getParameter();
        const QString width = r->getDeviceName() == "M1" ? "4" : "8";
        for (componentParameter& p : values) p.setString(p.name == "w" ? width : "1");
        // Elements without values or without a device name, such as shapes and labels, are left
        // alone.
        if (!values.isEmpty() && !r->getDeviceName().isEmpty()) r->setParameter(values);
    }
    const QByteArray text = deck("i").replace("4u", "4").replace("8u", "8").replace("1u", "1");
    EXPECT_EQ(findings(text).join("; "), right);
    EXPECT_EQ(findings(text + ".option scale=1u\n").join("; "), right);
}

// The cell has a gate of 4u, so the sheet must say 4u, whatever stands at the reference. That is
// why 5u on both sides is an error, and 5u placed against 4u on the sheet is none. A name in
// braces has no number to measure, and it passes when both sides have the same.
TEST_F(levels, aCellForAnyWidthIsComparedWithItsSheet) {
    isFromSheet = true;
    drawTop("i");
    components::findComponent("nch", components::internalLibrary)->razive = "[cell]\n* . nch_1u";
    e.drawing->setCell("inv");
    const std::tuple<const char*, const char*, QString> cases[] = {{"4u", "4u", right},
                                                                   {"4u", "5u", "different parameter M1"},
                                                                   {"5u", "5u", "different parameter M1"},
                                                                   {"5u", "4u", right},
                                                                   {"{width}", "{width}", right}};
    for (const auto& [placed, drawn, found] : cases) {  // the sheet may have changed since
        // Works on a copy and returns it. The width is the first value of the list, as
        // placeInverter() has put it there.
        const auto withWidth = [](QList<componentParameter> values, const char* width) {
            values[0].setString(width);
            return values;
        };
        for (element* r : e.drawing->currentCell->elements())
            if (r->getDeviceName() == "M1") r->setParameter(withWidth(r->getParameter(), placed));
        tool.buildConnect();
        // The sheet is a copy of what was extracted, marked as a schematic, with the width changed
        // in M1 alone. So nothing else can differ.
        netList sheet = *tool.getExtractedNetList("inv");
        sheet.origin = netList::schematic;
        netListDevice& device = sheet.devices[sheet.devices.named("M1")];
        device.parameters = withWidth(device.parameters, drawn);
        tool.netlists.set(sheet);
        tool.raziveVersusSchematic();
        EXPECT_EQ(tool.getLVSResults().join("; "), found) << placed << ' ' << drawn;
    }
}

// Its cell tells no more than W and L. The model is no value: another one needs another cell.
TEST_F(levels, aCellForAnyWidthHasTheNotesOfTheSheet) {
    isFromSheet = true;
    drawTop("i");
    component* const nmos = components::findComponent("nch", components::internalLibrary);
    nmos->razive = "[cell]\n* . nch_1u";
    // The line has the kind in the model name, and w, l and ad as values; the parameter note
    // doesn't appear in it.
    nmos->netlists["spice"] = "$devicename $node(d) $node(g) $node(s) 0 nch_$kind w=$w l=$l ad=$ad";
    // Removes a parameter of that name before it adds the new one at the end, so that no name is
    // there twice. Works on a copy, too.
    const auto withValue = [](QList<componentParameter> values, const QString& name, const char* value) {
        values.removeIf([&name](const componentParameter& p) { return p.name == name; });
        values.emplaceBack().name = name;
        values.last().setString(value);
        return values;
    };
    nmos->parameters = withValue(withValue(withValue(nmos->parameters, "ad", "1p"), "note", "x"), "kind", "lvt");
    e.drawing->setCell("inv");
    for (element* r : e.drawing->currentCell->elements())
        if (r->getDeviceName() == "M1")
            for (const auto& [name, value] : {std::pair("ad", "1p"), {"note", "x"}, {"kind", "lvt"}})
                r->setParameter(withValue(r->getParameter(), name, value));
    tool.buildConnect();
    // Kept as it was extracted. Each case changes a copy of it, so the changes don't add up.
    const netList drawn = *tool.getExtractedNetList("inv");
    // A note that isn't in the netlist line makes no difference, and neither does ad, which the
    // cell can't tell. Another kind gives the model nch_hvt instead of nch_lvt, and w=5u doesn't
    // fit the gate of 4u.
    for (const auto& [name, value, found] : {std::tuple("note", "y", right),
                                             {"ad", "2p", right},
                                             {"kind", "hvt", "different parameter M1"},
                                             {"w", "5u", "different parameter M1"}}) {
        netList sheet = drawn;
        sheet.origin = netList::schematic;
        netListDevice& device = sheet.devices[sheet.devices.named("M1")];
        device.parameters = withValue(device.parameters, name, value);
        tool.netlists.set(sheet);
        tool.raziveVersusSchematic();
        EXPECT_EQ(tool.getLVSResults().join("; "), found) << name;
    }
}

// All else is what was placed.
TEST_F(levels, aCellForAnySizeTellsWhatASearchMeasures) {
    component* const nmos = components::findComponent("nch", components::internalLibrary);
    nmos->razive = "[cell]\n* . nch_1u";
    nmos->readComponent(
        "<Parameter>\n<string w 4u>\n<string l 1u>\n<string kind lvt>\n<string ox thin>\n</Parameter>\n");
    isFromSheet = true;
    drawTop("i");
    e.drawing->setCell("inv");
    for (element* r : e.drawing->currentCell->elements())
        if (r->getDeviceName() == "M1") r->setParameter(nmos->getParameters());
    // Each row has one value that its search doesn't measure, and changes just that. In the third,
    // "w=$widthEng" says nothing about l, so the placed 1u is what the sheet's 2u is held against.
    // In the first two the kind is part of the model name.
    const std::tuple<const char*, const char*, const char*> cases[] = {
        {"nch_$kind$ox w=$w l=$l", "w=$widthEng\nl=$lengthEng", "kind=hvt"},
        {"nch1$kind w=$w l=$l", "w=$widthEng\nl=$lengthEng", "kind=hvt"},
        {"nch w=$w l=$l", "w=$widthEng", "l=2u"},
        {"nch w=$w l=$l", "l=$lengthEng", "w=5u"}};
    for (const auto& [line, measured, changed] : cases) {
        nmos->netlists["spice"] = QString("$devicename $node(d) $node(g) $node(s) 0 ") + line;
        nmos->extractionDeviceParameter = measured;
        // First without a change, which must pass, so that the difference in the second round can
        // come from the changed value alone.
        for (const QString values : {"", changed}) {
            drawSheet("inv", "a y vdd gnd", {"M1 nch d=y g=a s=gnd " + values, "M2 pch d=y g=a s=vdd w=8u l=1u"});
            EXPECT_EQ(versusSheet(), values.isEmpty() ? right : "different parameter M1") << line << ' ' << changed;
        }
    }
}

// Whatever number it was placed with.
TEST_F(levels, aCellForAnySizeIsOneTransistor) {
    component* const nmos = components::findComponent("nch", components::internalLibrary);
    // Places the cell unit as often as count says, side by side and with all pins joined. The
    // width parameter may have another name, and it is put into the netlist line and the search
    // settings as well.
    const auto draw = [&](int count, int height, const QString& width) {
        e.window->closeDesign();
        nmos->razive = "[cell]\n* . unit";
        nmos->readComponent("<Parameter>\n<string " + width + " 4u>\n<string l 1u>\n<string m 1>\n</Parameter>\n");
        nmos->netlists["spice"] = "$devicename $node(d) $node(g) $node(s) 0 nch w=$" + width + " l=$l m=$m";
        nmos->extractionDeviceParameter = width + "=$widthEng\nl=$lengthEng";
        cell *const unit = e.drawing->addCell("unit"), *const top = e.drawing->addCell("top");
        box(unit, active, 0, 0, 10, height);
        box(unit, poly, 4, -1, 5, height + 1);
        for (const auto& [layer, x, pin] : {std::tuple(contact, 7, "d"), {contact, 1, "s"}, {poly, 4, "g"}}) {
            if (layer == contact) box(unit, contact, x, 1, x + 1, 2);
            label(unit, layer, x, 1, pin);
        }
        for (int i = 0; i < count; i++) {
            cellref* const r = top->addCellref(unit, {20000 * i, 0});
            r->setDeviceName("M" + QString::number(i + 1));
            r->setComponent(nmos);
            QList<componentParameter> values = nmos->getParameters();
            // The last parameter is m, so each one claims to be two. The cases below show that
            // this is not counted.
            values.last().setString("2");
            r->setParameter(values);
            for (const auto& [layer, x1, y1, x2, y2] :
                 {std::tuple(metal, 1, -3, 2, 2), {metal, 7, 1, 8, 12}, {poly, 4, 4, 5, 16}})
                box(top, layer, 20 * i + x1, y1, 20 * i + x2, y2);
        }
        // Three wires across all instances: ground at -3, the output at 11 and the gates at 15,
        // the last one in poly. They end at 30, behind the drain of a second instance at 27 to 28.
        for (const auto& [layer, y, name] : {std::tuple(metal, -3, "gnd"), {metal, 11, "y"}, {poly, 15, "a"}}) {
            box(top, layer, 1, y, 30, y + 1);
            label(top, layer, 5, y, name);
        }
        e.drawing->setCell("top");
    };
    // What counts is the drawn width, 4u for each instance. Two of them fit w=8u or w=4u with m=2,
    // while one with m=2 has too little.
    const std::tuple<int, const char*, bool> cases[] = {{1, "w=4u m=1", true},  {1, "w=8u m=1", false},
                                                        {1, "w=4u m=2", false}, {2, "w=4u m=1", false},
                                                        {2, "w=8u m=1", true},  {2, "w=4u m=2", true}};
    for (const auto& [count, values, isRight] : cases) {
        draw(count, 4, "w");
        const QByteArray text =
            QByteArray(".model nch nmos\n.subckt top a y gnd\nM1 y a gnd 0 nch l=1u ") + values + "\n.ends\n";
        EXPECT_EQ(findings(text).contains(right), isRight) << count << " for " << values;
        drawSheet("top", "a y gnd", {QString("M1 nch d=y g=a s=gnd ") + values});
        EXPECT_EQ(versusSheet() == right, isRight) << count << " for " << values << " on the sheet";
    }
    // The same with a parameter called width and a gate of 8u, against a sheet that uses that
    // name.
    draw(1, 8, "width");
    drawSheet("top", "a y gnd", {"M1 nch d=y g=a s=gnd width=8u m=1"});
    EXPECT_EQ(versusSheet(), right);
}

// Searches find no bulk, but each other pin.
TEST_F(levels, aSheetMayHaveBulksThatNoSearchFinds) {
    drawTop("f");
    for (const QString name : {"nch", "pch"}) {
        component* const c = components::findComponent(name, components::internalLibrary);
        // The component gets a fourth pin for the bulk, and the netlist line uses it instead of
        // the fixed 0. The search settings still have ports=d,s,g.
        c->readComponent("<Symbol>\n<Port 0 0 d>\n<Port 0 8 g>\n<Port 0 16 s>\n<Port 0 24 b>\n</Symbol>\n");
        c->netlists["spice"].replace(") 0 ", ") $node(b) ");
    }
    extractIn("top");
    tool.buildConnect();
    netList sheet = *tool.getExtractedNetList("top");
    sheet.origin = netList::schematic;
    // The sheet connects the bulks, nmos to gnd and pmos to vdd. The layout side has no such
    // connection, and that must not be an error.
    for (netListDevice& device : sheet.devices)
        device.addConnection("b", sheet.getNode(device.libcomponent->getName() == "nch" ? "gnd" : "vdd"));
    tool.netlists.set(sheet);
    tool.raziveVersusSchematic();
    EXPECT_EQ(tool.getLVSResults().join("; "), right);
    for (element* shape : e.drawing->currentCell->elements())
        if (!shape->isText() && shape->layerNum == contact && shape->minimum() == QPoint(1000, 1000)) {
            e.drawing->currentCell->deleteElement(shape);
            break;
        }
    extractIn("top");
    tool.buildConnect();
    tool.raziveVersusSchematic();
    // The pin is called d, though the contact was that of the grounded end: drain and source are
    // the same to a search, and the missing one is still told.
    EXPECT_EQ(tool.getLVSResults().join("; "), "missing connection M1/d");
}

// One of the same component was placed beside it, and has a contact there.
TEST_F(levels, aBulkCountsWhereItIsShown) {
    isFromSheet = true;
    component* const nmos = components::findComponent("nch", components::internalLibrary);
    nmos->readComponent("<Symbol>\n<Port 0 0 d>\n<Port 0 8 g>\n<Port 0 16 s>\n<Port 0 24 b>\n</Symbol>\n");
    nmos->netlists["spice"].replace(") 0 ", ") $node(b) ");
    // The bulk contact is at (12, 1) in the cell of the nmos. The wires take it down to the
    // ground, leave it alone, or lead it to the output at 7.
    const std::tuple<const char*, std::vector<std::array<int, 4>>, QString> cases[] = {
        {"ground", {{12, -3, 13, 2}, {1, -3, 13, -2}}, right},
        {"nothing", {}, "connection missing M1@U1/b"},
        {"the output", {{12, 1, 13, 7}, {7, 6, 13, 7}}, "misconnection M1@U1/b"},
    };
    for (const auto& [about, wires, found] : cases) {
        // One inverter is placed and one is flat. The bulk of the flat one can't be seen, so the
        // findings speak just of the placed one, M1@U1.
        drawTop("if");
        cell *const placed = e.drawing->findCell("nch_1u"), *const inv = e.drawing->findCell("inv");
        box(placed, contact, 12, 1, 13, 2);
        label(placed, contact, 12, 1, "b");
        for (const auto& [x1, y1, x2, y2] : wires) box(inv, metal, x1, y1, x2, y2);
        extractIn("top");
        EXPECT_EQ(findings(deck("ff").replace(" gnd 0 nch", " gnd gnd nch")).join("; "), found) << about;
    }
}

// The component has d, g and s, and maybe a bulk that no search finds.
TEST_F(levels, aSearchMayHaveOtherNamesForThePins) {
    // The pins of the search are changed, not those of the component. They may be in capitals,
    // written out, or have one that the component lacks; the bulk may be missing, or be called b
    // or sub.
    for (const QString ports : {"d, s, g", "D,S,G", "source,drain,gate", "d,s,g,b"})
        for (const QString bulk : {"", "b", "sub"}) {
            for (const QString name : {"nch", "pch"}) {
                // Defined anew for each case, since the replacements below look for the original
                // texts "ports=d,s,g" and ") 0 ".
                define(name);
                component* const c = components::findComponent(name, components::internalLibrary);
                c->extractionParameter.replace("ports=d,s,g", "ports=" + ports);
                if (bulk.isEmpty()) continue;
                c->readComponent("<Symbol>\n<Port 0 0 d>\n<Port 0 8 g>\n<Port 0 16 s>\n<Port 0 24 " + bulk +
                                 ">\n</Symbol>\n");
                c->netlists["spice"].replace(") 0 ", ") $node(" + bulk + ") ");
            }
            for (const char* parts : {"f", "ii"}) {
                const std::string about = (ports + ' ' + bulk + ' ' + parts).toStdString();
                drawTop(parts);
                extractIn("top");
                const QString text = saved();
                EXPECT_EQ(findings(".model nch nmos\n.model pch pmos\n" + text.toUtf8()).join("; "), right) << about;
                // A bulk that the search doesn't find becomes a node of its own in the saved file,
                // such as nc1, one for each transistor line. Without a bulk pin there is none.
                EXPECT_EQ(text.count(QRegularExpression("\\bnc\\d*\\b")), bulk.isEmpty() ? 0 : text.count("\nM"))
                    << about << text.toStdString();
                // The right connection first, then a wrong gate, a wrong source and a wrong width.
                // Each is tried with a deck and with sheets, and the pattern says what kind of
                // finding is wanted.
                for (const auto& [gate, net, width, found] :
                     {std::tuple("a", "gnd", "4u", "^No errors"),
                      {"vdd", "gnd", "4u", "connection|joined"},
                      {"a", "vdd", "4u", "connection|joined"},
                      {"a", "gnd", "5u", "different parameter|errors inside"}}) {
                    const QRegularExpression expected(found);
                    const QString line = QString("M1 y %1 %2 0 nch w=%3").arg(gate, net, width),
                                  wanted = QString(deck(parts)).replace("M1 y a gnd 0 nch w=4u", line);
                    EXPECT_TRUE(findings(wanted.toUtf8()).join("; ").contains(expected)) << about << ' ' << found;
                    // An empty text where the component has no bulk, so that the sheet's devices
                    // name no pin that isn't there.
                    const QString pins = bulk.isEmpty() ? QString() : ' ' + bulk + '=';
                    const auto withBulk = [&pins](const char* node) { return pins.isEmpty() ? pins : pins + node; };
                    const QStringList inside{
                        QString("M1 nch d=y g=%1 s=%2 w=%3 l=1u").arg(gate, net, width) + withBulk("gnd"),
                        "M2 pch d=y g=a s=vdd w=8u l=1u" + withBulk("vdd")};
                    drawSheet("inv", "a y vdd gnd", inside);
                    // For the flat row the transistors are on the top sheet itself. Otherwise the
                    // top has two calls, and the sheet inv drawn before is what they lead to.
                    if (*parts == 'f')
                        drawSheet("top", "a y vdd gnd", inside);
                    else
                        drawSheet("top", "a y vdd gnd",
                                  {"U1 inv a=a y=n vdd=vdd gnd=gnd", "U2 inv a=n y=y vdd=vdd gnd=gnd"});
                    EXPECT_TRUE(versusSheet().contains(expected))
                        << about << ' ' << found << versusSheet().toStdString();
                }
            }
        }
}

// Where s may be two of them, all pins stay to be compared.
TEST_F(levels, theNamesOfASearchMayFitSeveralPins) {
    // The s of the search may be source or sub here. If it were simply taken for one of them, a
    // wrong source might pass unseen.
    for (const QString name : {"nch", "pch"}) {
        component* const c = components::findComponent(name, components::internalLibrary);
        c->readComponent(
            "<Symbol>\n<Port 0 0 drain>\n<Port 0 8 gate>\n<Port 0 16 source>\n<Port 0 24 sub>\n</Symbol>\n");
        c->netlists["spice"].replace("(d) $node(g) $node(s) 0", "(drain) $node(gate) $node(source) $node(sub)");
    }
    drawTop("f");
    extractIn("top");
    // The first one is right, the others have a wrong gate, source or width, and each of these has
    // to be found.
    for (const char* nmos : {"gate=a source=gnd sub=gnd w=4u", "gate=vdd source=gnd sub=gnd w=4u",
                             "gate=a source=vdd sub=gnd w=4u", "gate=a source=gnd sub=gnd w=5u"}) {
        drawSheet("top", "a y vdd gnd",
                  {QString("M1 nch l=1u drain=y ") + nmos, "M2 pch drain=y gate=a source=vdd sub=vdd w=8u l=1u"});
        EXPECT_EQ(versusSheet() == right, QString(nmos) == "gate=a source=gnd sub=gnd w=4u")
            << nmos << versusSheet().toStdString();
    }
}

// Inverters whose sheet has a ground symbol, or a net of that name. The sheet around them has one, too, or a port, or
// neither; in the layout, their rail may be broken, or lie on the input.
TEST_F(levels, theGroundIsOneNetOnAllSheets) {
    // The row calls the inverter without a ground pin, since the ground is on its sheet. The pull
    // transistor shows whether the ground of the top is the same net as that inside.
    const QString row = "U1 inv a=a y=n vdd=vdd|U2 inv a=n y=y vdd=vdd", pull = "|M9 nch d=y g=e w=4u l=1u s=";
    const struct {
        QString ports, devices;
        bool isLabelled;
    } tops[] = {{"a y vdd", row, false},
                {"a y vdd gnd", row, true},
                {"a y vdd e", row + pull + '0', false},
                {"a y vdd e", row + pull + '0', true},
                {"a y vdd gnd e", row + pull + "gnd", true},
                {"a y vdd e", row + pull + "gnd", true}};
    enum rails { whole, broken, onInput };
    const auto check = [&](const QString& source, const auto& wanted, const char* parts, const char* where,
                           rails rail) {
        cell *const top = drawTop(parts), *const pair = e.drawing->findCell("pair");
        if (wanted.devices.contains("M9")) drawPull(top, 2);
        for (cell* c : {top, pair, e.drawing->findCell("inv")}) {
            // Top and pair have a rail that starts at (0, -3). The inverter has none, only its
            // short source wire, so it is left out.
            if (rail != whole && c->cellName != "inv") breakGround(c, rail == onInput);
            if (!wanted.isLabelled) dropLabel(c, "gnd");
        }
        extractIn(where);
        // The drawn nmos has 4u, the sheet has two of 2u with the same nets, M1 and M3. They have
        // to count as one.
        const QString half = "nch d=y g=a w=2u l=1u s=" + source;  // of a transistor
        drawSheet("inv", "a y vdd", {"M1 " + half, "M2 pch d=y g=a s=vdd w=8u l=1u", "M3 " + half});
        drawSheet("pair", "a y vdd", row.split('|'));
        // A cell with a pair needs one call of pair instead of the two inverters. What stands
        // behind the row, such as M9, is kept.
        const QString devices =
            *parts == 'p' ? QString(wanted.devices).replace(row, "U1 pair a=a y=y vdd=vdd") : wanted.devices;
        drawSheet("top", wanted.ports, devices.split('|'));
        const QString found = versusSheet();
        // A broken rail must be found even if neither sheet nor layout has a ground port or label
        // to compare with.
        EXPECT_EQ(found.contains(right), rail == whole)
            << source.toStdString() << " in " << parts << ", " << devices.toStdString() << ", extracted in " << where
            << ", rail " << rail << ": " << found.toStdString();
    };
    // Two kinds of ground, six top sheets, three ways to draw and three rails make 108 checks.
    for (const QString source : {"0", "gnd"})
        for (const auto& wanted : tops)
            for (const auto& [parts, where] : {std::pair("ii", "top"), {"ff", "top"}, {"p", "inv top"}})
                for (const rails rail : {whole, broken, onInput}) check(source, wanted, parts, where, rail);
}

// The inverter's own transistor is all that leads to it there. Those beside each other count as one.
TEST_F(levels, theGroundIsNoFreeEnd) {
    for (const bool isWired : {true, false}) {
        e.window->closeDesign();
        cell *const inv = e.drawing->addCell("inv"), *const other = inverter("other"),
                    *const top = e.drawing->addCell("top");
        drawInverter(inv, 0);
        // A second pmos beside the first, with its gate, output and vdd joined to it. Both have
        // 8u, which is the 16u that the sheet gives for M2.
        const int finger[][5] = {{active, 20, 10, 30, 18}, {well, 19, 9, 31, 19},     {poly, 24, 8, 25, 19},
                                 {poly, 4, 8, 25, 9},      {contact, 21, 13, 22, 14}, {contact, 27, 13, 28, 14},
                                 {metal, 21, 13, 22, 22},  {metal, 27, 11, 28, 14},   {metal, 7, 11, 28, 12},
                                 {metal, 1, 20, 22, 21}};
        for (const auto& [layer, x1, y1, x2, y2] : finger) box(inv, layer, x1, y1, x2, y2);
        // Takes away the metal of the nmos source, so the contact there leads to no wire.
        if (!isWired) inv->deleteElement(shapeAt(inv, metal, 1, -3));
        labelPorts(inv, 7);
        top->addCellref(inv, {0, 0});
        top->addCellref(other, {40000, 0});
        for (const auto& [x1, y1, x2, y2] : {std::tuple(7, 6, 45, 7), {0, -3, 60, -2}, {0, 20, 60, 21}})
            box(top, metal, x1, y1, x2, y2);
        labelPorts(top, 47);
        // Without the labels the layout gives no hint at the ground, and the sheet has it as node
        // 0 at M1 alone. The open source must be found nevertheless.
        for (cell* c : {inv, other, top}) dropLabel(c, "gnd");
        extractIn("inv other");
        for (const QString name : {"inv", "other"})
            drawSheet(name, "a y vdd",
                      {"M1 nch d=y g=a s=0 w=4u l=1u",
                       "M2 pch d=y g=a s=vdd l=1u w=" + QString(name == u"inv" ? "16u" : "8u")});
        drawSheet("top", "a y vdd", {"U1 inv a=a y=n vdd=vdd", "U2 other a=n y=y vdd=vdd"});
        EXPECT_EQ(versusSheet().contains(right), isWired) << versusSheet().toStdString();
    }
}

// It joins them, unless there are fewer findings without it.
TEST_F(levels, aLabelMayHaveBeenCopied) {
    // The label of one port is renamed to that of another, so one name stands at two wires and the
    // other name is gone.
    for (const auto& [own, copied] : {std::pair("vdd", "a"), {"gnd", "y"}, {"y", "a"}}) {
        cell* const top = drawTop("f");
        for (element* text : top->elements())
            if (text->isText() && text->getName() == own) text->setName(copied);
        extractIn("top");
        // The first line is skipped, and the rest must be this one finding: the port whose label
        // is missing.
        EXPECT_EQ(findings(deck("f")).mid(1).join("; "), QString("external node %1 not labeled").arg(own));
    }
    // The net between the two inverters is called a like the input. Comparing them as joined would
    // be worse here, so the finding names both nets.
    label(drawTop("ff"), metal, 7, 8, "a");
    extractIn("top");
    EXPECT_EQ(findings(deck("ff")).mid(1).join("; "), "nodes a and n1 are joined");
}

// Such a search finds one end of each capacitor.
TEST_F(levels, aCapacitorToGroundIsNoneBetweenTwoNets) {
    drawTop("f");
    // The search knows pin 1 only, the other end being the ground. So "ports=1,2" from
    // placedKind() is cut down.
    placedKind("load", "C", "C-nodeToGround", "areaCap[13]=1m")->extractionParameter.replace("ports=1,2", "ports=1");
    extractIn("top", {"load"});
    tool.buildConnect();
    netList sheet = *tool.getExtractedNetList("top");
    sheet.origin = netList::schematic;
    // Without any capacitor the loop below would change nothing, and the test would prove nothing.
    ASSERT_FALSE(sheet.devices.isEmpty());
    // On this sheet the second pins are on the net a. That must not pass for a capacitor to
    // ground.
    for (netListDevice& device : sheet.devices) device.addConnection("2", sheet.getNode("a"));
    tool.netlists.set(sheet);
    tool.raziveVersusSchematic();
    EXPECT_FALSE(tool.getLVSResults().contains(right));
}

// What was found in them counts, on whatever level.
TEST_F(levels, cellsMayBeCalledLikeTheModelsOfWhatTheyHold) {
    isFromSheet = isReceived = true;
    for (const QString where : {"nch pch", "inv", "top", "nch pch top", "nch pch inv"})
        for (const bool areCapitals : {false, true}) {
            drawTop("pi");
            extractIn(where);
            // Renamed after the search, so the devices that were found stay in the cells while the
            // names now differ from the models in case.
            for (const QString name : {"nch", "pch"})
                if (areCapitals) e.drawing->findCell(name)->cellName = name.toUpper();
            for (const char* wanted : {"pi", "iii", "fff"}) {
                const QByteArray text = deck(wanted);
                EXPECT_EQ(findings(text).join("; "), right) << where.toStdString() << " for " << wanted;
                // Writes each transistor as a call, "XM1" instead of "M1", as netlists with
                // subcircuits for transistors do.
                const QString called = QString(text).replace("\nM", "\nXM");
                EXPECT_EQ(findings(called.toUtf8()).join("; "), right) << where.toStdString() << " for " << wanted;
                // A wrong width and a wrong bulk, in both forms. The texts are copied by the loop,
                // as replace() changes them.
                for (const auto& [old, now] : {std::pair(" w=8u", " w=9u"), {" gnd 0 nch", " vdd 0 nch"}})
                    for (QString wrong : {QString(text), called})
                        EXPECT_FALSE(findings(wrong.replace(old, now).toUtf8()).contains(right))
                            << where.toStdString() << " for " << wanted << now;
            }
        }
}

// One of the two cells is called fet_4u, the other still like its model. The deck has calls
// instead of transistors and no .model lines, and is tried with and without definitions of nch and
// pch.
TEST_F(levels, onlyOneKindMayLieInCellsThatAreCalledLikeItsModel) {
    isFromSheet = isReceived = true;
    const QByteArray definitions =
        ".subckt nch d g s b w=1u l=1u\nM1 d g s b nch w=w l=l\n.ends\n"
        ".subckt pch d g s b w=1u l=1u\nM1 d g s b pch w=w l=l\n.ends\n";
    for (const QString other : {"nch", "pch"}) {
        drawTop("pi");
        e.drawing->findCell(other)->cellName = "fet_4u";
        extractIn(other == u"nch" ? "fet_4u pch" : "fet_4u nch");
        for (const char* wanted : {"pi", "iii", "fff"})
            for (const QByteArray& defined : {QByteArray(), definitions}) {
                const QByteArray text =
                    deck(wanted).replace("\nM", "\nXM").replace(".model nch nmos\n.model pch pmos\n", "*\n") + defined;
                EXPECT_EQ(findings(text).join("; "), right) << other.toStdString() << ' ' << text.toStdString();
                EXPECT_FALSE(findings(QByteArray(text).replace(" w=8u", " w=9u")).contains(right))
                    << text.toStdString();
            }
    }
}

// The transistor is a block that holds the real one and a resistor in its drain. The extracted
// device has to be compared with the transistor inside, by the sizes that reach it from the call.
TEST_F(levels, aTransistorMayBeDefinedWithItsParasitics) {
    isFromSheet = isReceived = true;
    const QString wrong = "different parameter|errors inside",
                  open = "\\(value l, w of nch is not compared\\); No errors";
    // With declared sizes the call decides: 4u is right, 5u is wrong, and none leaves the default
    // of 1u, which is wrong as well. Without them the size is fixed inside; if the call gives none
    // either, a note says that it wasn't compared.
    const struct {
        const char *declared, *inside, *given;
        QString found;
    } cases[] = {{"w=1u l=1u", "w=w l=l", "w=4u l=1u", "^No errors"},
                 {"w=1u l=1u", "w=w l=l", "w=5u l=1u", wrong},
                 {"w=1u l=1u", "w=w l=l", "", wrong},
                 {"", "w=4u l=1u", "w=4u l=1u", "^No errors"},
                 {"", "w=4u l=1u", "", open}};
    for (const QString where : {"nch pch", "inv", "top"}) {
        drawTop("ii");
        extractIn(where);
        for (const auto& [declared, inside, given, found] : cases) {
            const QString definition = QString(".subckt nch d g s b %1\nM0 i g s b nch %2\nR1 i d 10\n.ends\n");
            QString text = QString(deck("ii")).replace("M1 y a gnd 0 nch w=4u l=1u", "XM1 y a gnd 0 nch ");
            // Puts the sizes behind the model name of the call and the definition of the block at
            // the end.
            text = text.replace("0 nch ", QString("0 nch ") + given) + definition.arg(declared, inside);
            EXPECT_TRUE(findings(text.toUtf8()).join("; ").contains(QRegularExpression(found)))
                << where.toStdString() << ' ' << given << ": " << findings(text.toUtf8()).join("; ").toStdString();
        }
    }
}

// Two transistors behind each other, each with a gate of its own.
TEST_F(levels, aBlockMayBeCalledLikeTheModelOfItsDevices) {
    e.window->closeDesign();
    cell *const device = e.drawing->addCell("nch"), *const top = e.drawing->addCell("top");
    // Two gates at 4 and 8 on one piece of diffusion. Between them is no contact, so the net
    // between the transistors, i in the deck, never leaves the cell.
    box(device, active, 0, 0, 14, 4);
    for (const auto& [x, y, layer, pin] :
         {std::tuple(1, 1, contact, "s"), {4, 5, poly, "g"}, {8, 5, poly, "c"}, {11, 1, contact, "d"}}) {
        layer == poly ? box(device, poly, x, -1, x + 1, 6) : box(device, contact, x, 1, x + 1, 2);
        label(device, layer, x, y, pin);
        label(top, layer, x, y, pin);
    }
    for (const int x : {1, 11}) box(top, metal, x, 1, x + 1, 2);
    top->addCellref(device, {0, 0});
    extractIn("nch");
    // The name nch means two things here: the block with five pins that the top calls, and the
    // model of the transistors in it.
    const QByteArray text =
        ".model nch nmos\n.subckt top d g c s\nX1 d g c s 0 nch\n.ends\n"
        ".subckt nch d g c s b\nM1 i g s b nch w=4u l=1u\nM2 d c i b nch w=4u l=1u\n.ends\n";
    EXPECT_EQ(findings(text).join("; "), right);
    EXPECT_FALSE(findings(QByteArray(text).replace("d c i b nch w=4u", "d c i b nch w=5u")).contains(right));
}

// Nine squares of a film, with a wire to either side. One of these may end before its contact.
TEST_F(levels, aResistorMayLieInACellThatIsCalledLikeItsModel) {
    // Within this test film is layer 14, the one that stands for a well elsewhere. It fits
    // layerResistance=14 in the component below.
    enum { film = well };
    components::addComponent("rhigh", components::internalLibrary)
        ->readComponent(
            "<Parameter>\n<string r 1k>\n</Parameter>\n<Prefix R>\n<Symbol>\n<Port 0 0 A>\n<Port 0 8 B>\n</Symbol>\n"
            "<Netlist spice>\n$devicename $node(A) $node(B) rhigh r=$r\n</Netlist>\n<Extraction R-thinFilm>\n"
            "<ExtractionParameter>\nlayerResistance=14\nlayerContact=12\nrsquare=1000\nresolution=50\nports=A,B\n"
            "</ExtractionParameter>\n<ExtractionDeviceParameter>\nr=$resEng\n</ExtractionDeviceParameter>\n"
            "</Extraction>\n");
    // Between the contacts at 0 to 1 and 10 to 11 lie 9 units of a film that is 1 wide. Nine
    // squares of 1000 ohms make the 9k that is right. The field found is a pattern, and the last
    // case has a gap in the wire.
    const struct {
        const char* lines;
        QString found;
        int gap = 0;
    } cases[] = {
        {"R1 a b rhigh r=9k", right},
        {"X1 a b rhigh r=9k", right},
        {"R1 a b rhigh r=99k", "different parameter R1"},
        {"X1 a b rhigh r=99k", "different parameter R1"},
        {"X1 a b rhigh r=9k\n.ends\n.subckt rhigh 1 2 r=1k\nR1 1 2 {r}", right},
        {"X1 a b rhigh r=99k\n.ends\n.subckt rhigh 1 2 r=1k\nR1 1 2 {r}", "different parameter R1"},
        {"R1 a n rhigh r=9k\nR2 n b rhigh r=9k", "missing device R\\d"},
        {"R1 a b rhigh r=9k", "connection missing R1", 1},
    };
    for (const QString where : {"rhigh", "top", "rhigh top"})
        for (const auto& [lines, found, gap] : cases) {
            e.window->closeDesign();
            cell *const strip = e.drawing->addCell("rhigh"), *const top = e.drawing->addCell("top");
            box(strip, film, 0, 0, 11, 1);
            for (const int x : {0, 10}) box(strip, contact, x, 0, x + 1, 1);
            top->addCellref(strip, {0, 0});
            // The wire of a ends at 1 and covers its contact; with a gap it ends at -1, before the
            // contact begins at 0.
            for (const auto& [x, end, name] : {std::tuple(-5, 1 - 2 * gap, "a"), {10, 16, "b"}}) {
                box(top, metal, x, 0, end, 1);
                label(top, metal, x, 0, name);
            }
            extractIn(where, {"rhigh"});
            // The lines may close top themselves and open a definition of rhigh, which the last
            // .ends then closes. So one frame serves for all cases.
            const QString text = QString("*\n.subckt top a b\n%1\n.ends\n").arg(lines);
            EXPECT_TRUE(findings(text.toUtf8()).join("; ").contains(QRegularExpression(found)))
                << where.toStdString() << ' ' << lines << ": " << findings(text.toUtf8()).join("; ").toStdString();
        }
}

// A file may have the extracted devices, too: doubles.
TEST_F(levels, whatWasPlacedWithItsShapesIsNotExtracted) {
    isFromSheet = true;
    for (const bool hasDoubles : {false, true})
        for (const QString where : {"inv", "top", "inv top", "top inv"}) {
            cell* const top = drawTop("iii");
            const QString before = saved();
            EXPECT_EQ(linesOfSaved(), "2M 3X");
            // Takes the components off the placed transistors, so the search sees no devices in
            // them and makes its own. Afterwards they are put back, and both exist side by side.
            std::vector<std::pair<element*, component*>> kinds;
            for (element* r : e.drawing->findCell("inv")->elements())
                if (hasDoubles && r->depend()) kinds.emplace_back(r, r->getComponent());
            for (const auto& [r, kind] : kinds) r->setComponent(nullptr);
            extractIn(where);
            for (const auto& [r, kind] : kinds) r->setComponent(kind);
            const auto count = [top] {
                int devices = 0;
                for (element* r : top->elements()) devices += r->depend() != nullptr;
                return devices;
            };
            // The top has three inverters. A search in it that didn't know the placed devices adds
            // their six transistors, which makes 9.
            EXPECT_EQ(count(), hasDoubles && where.contains("top") ? 9 : 3);
            const std::string about = where.toStdString() + (hasDoubles ? " with doubles" : "");
            // Doubles or not, the saved text is the one from before the search: what was placed
            // counts, and once.
            EXPECT_EQ(saved(), before) << about;
            for (const char* wanted : {"iii", "fff"})
                EXPECT_EQ(findings(deck(wanted)).join("; "), right) << about << " for " << wanted;
            // Now the components are in place, and the same search clears away the doubles that it
            // had made.
            extractIn(where);
            EXPECT_EQ(count(), 3) << about;
            EXPECT_EQ(saved(), before) << about;
        }
}

// Whatever a search finds in the cell of a device, on whatever level: the saved netlist has what was placed.
TEST_F(levels, whatWasPlacedStandsForAllThatLiesInIt) {
    // The search for plates needs this layer, which the fixture doesn't set up. The destructor
    // removes it again.
    layers::technologyLayerAdd(upper, 2);
    layers::technologyLayerSetParameter(upper, 0, 4);
    placedKind("plates", "C", "C-parallelPlate", "layerA=13\nlayerB=15\nareaCap=1m");
    placedKind("strip", "R", "R-thinFilm", "layerResistance=16\nlayerContact=12\nrsquare=100\nresolution=10");
    for (const QString prefix : {"C", "D", "J", "L", "M", "Q", "R"})
        for (const QString search : {"nch", "plates", "strip"})
            for (const bool isInBlock : {false, true}) {
                e.window->closeDesign();
                cell *const device = e.drawing->addCell("device"), *const block = e.drawing->addCell("block"),
                            *const top = e.drawing->addCell("top");
                // One cell that has something for each of the three searches: a gate over
                // diffusion, metal under the upper layer, and a film between two contacts.
                const int shapes[][5] = {{active, 0, 0, 10, 4}, {poly, 4, -1, 5, 5}, {contact, 1, 1, 2, 2},
                                         {contact, 7, 1, 8, 2}, {metal, 1, 1, 2, 9}, {metal, 7, 1, 8, 2},
                                         {upper, 0, 6, 9, 8},   {film, 0, 1, 9, 2}};
                for (const auto& [layer, x1, y1, x2, y2] : shapes) box(device, layer, x1, y1, x2, y2);
                label(device, metal, 1, 1, "1");
                label(device, metal, 7, 1, "2");
                cellref* const placed = (isInBlock ? block : top)->addCellref(device, {0, 0});
                placed->setDeviceName(prefix + '1');
                placed->setComponent(placedKind("placed" + prefix, prefix));
                if (isInBlock) top->addCellref(block, {0, 0})->setDeviceName("U1");
                extractIn("top", {search});
                const std::string about =
                    (prefix + ", search for " + search).toStdString() + (isInBlock ? ", in a block" : "");
                EXPECT_EQ(saved().count("placed" + prefix), 1) << about;
                // The reference alone, to the device or to the block. Any device that the search
                // had left in the top would make it two.
                EXPECT_EQ(top->countElements(), 1) << about;
            }
}

// Capacitors are between the wires of any gate. One that is made of them has one at each pin.
TEST_F(levels, aGateStaysAmongTheCapacitorsOfItsWires) {
    layers::technologyLayerAdd(upper, 2);
    layers::technologyLayerSetParameter(upper, 0, 4);
    placedKind("plates", "C", "C-parallelPlate", "layerA=13\nlayerB=15\nareaCap=1m");
    // Pin 1 ends at 5 and pin 2 begins at 4, so they overlap and form a capacitor. With the third
    // pin at 20 nothing covers it, and the gate stays. At 6 it lies under pin 2 as well; then the
    // cell is nothing but capacitors and they stand for it.
    for (const auto& [third, saved, about] : {std::tuple(20, 1, "a pin without one"), {6, 0, "each pin has one"}}) {
        e.window->closeDesign();
        cell *const device = e.drawing->addCell("device"), *const top = e.drawing->addCell("top");
        for (const auto& [layer, x, y, name] :
             {std::tuple(metal, 0, 0, "1"), {upper, 4, 0, "2"}, {metal, third, 0, "3"}}) {
            box(device, layer, x, y, x + 5, 2);
            label(device, layer, x, y, name);
            label(top, layer, x, y, name);
            box(top, layer, x, y, x + 1, 1);
        }
        cellref* const placed = top->addCellref(device, {0, 0});
        placed->setDeviceName("DFF1");
        placed->setComponent(placedKind("flipflop", "DFF"));
        extractIn("top", {"plates"});
        EXPECT_EQ(this->saved().count("flipflop"), saved) << about;
    }
}

// Drawn by somebody, or a gate of a library.
TEST_F(levels, aCellMayConsistOfCapacitors) {
    layers::technologyLayerAdd(upper, 2);
    layers::technologyLayerSetParameter(upper, 0, 4);
    placedKind("plates", "C", "C-parallelPlate", "layerA=13\nlayerB=15\nareaCap=1m");
    // The three bits of the number are the switches: 1 for a second capacitor, 2 for a gate
    // component at the reference, 4 for labels in the cell.
    for (int variant = 0; variant < 8; variant++)
        for (const char* where : {"caps", "top", "caps top"}) {
            const int count = 1 + (variant & 1);
            const bool isGate = variant & 2;
            haveLabels = variant & 4;
            e.window->closeDesign();
            cell *const caps = e.drawing->addCell("caps"), *const top = e.drawing->addCell("top");
            cellref* const placed = top->addCellref(caps, {0, 0});
            placed->setDeviceName("U1");
            if (isGate) placed->setComponent(placedKind("unit", "U"));
            // The plates are 5 wide and 4 apart, so each overlaps the next by one unit. The middle
            // one is on the upper layer, which gives capacitors from 1 to 2 and from 2 to 3.
            for (int i = 0; i <= count; i++) {
                const int layer = i == 1 ? upper : metal, x = 4 * i;
                const QByteArray name = QByteArray::number(i + 1);
                box(caps, layer, x, 0, x + 5, 2);
                if (haveLabels) label(caps, layer, x + 1, 0, name);
                box(top, layer, x + 1, 0, x + 3, 1);
                label(top, layer, x + 1, 0, name);
            }
            extractIn(where, {"plates"});
            // The same circuit is written flat and with a block for the cell. Both have to pass
            // for each variant.
            const QByteArray pins = count > 1 ? "1 2 3" : "1 2",
                             inside = count > 1 ? "C1 1 2 plates\nC2 2 3 plates\n" : "C1 1 2 plates\n";
            const std::string about = where + std::string(", variant ") + std::to_string(variant);
            EXPECT_EQ(findings(".subckt top " + pins + '\n' + inside + ".ends\n").join("; "), right)
                << about << ", flat";
            EXPECT_EQ(findings(".subckt caps " + pins + '\n' + inside + ".ends\n.subckt top " + pins + "\nXU1 " + pins +
                               " caps\n.ends\n")
                          .join("; "),
                      right)
                << about;
        }
}

// A diode and a transistor are placed by hand on the ground and the output of the inverter. The
// search for nch finds a transistor there: it takes the place of M9, while D9 is of another kind
// and stays.
TEST_F(levels, whatWasPlacedByHandIsReplacedByItsOwnKind) {
    for (const QString prefix : {"D", "M"}) {
        drawTop("i");
        e.drawing->setCell("inv");
        e.window->extractionTool->placeExtractedDevice(placedKind("byHand", prefix), {"1", "2"}, {metal, metal},
                                                       {{1500, -2000}, {7500, 6000}}, {}, prefix + '9');
        extractIn("top", {"nch"});
        EXPECT_EQ(saved().count("byHand"), prefix == u"D") << prefix.toStdString();
    }
}

// Looks at repeated searches, on one level or on two. Whatever the order, no gate may be counted
// twice or lost.
TEST_F(levels, eachGateHasOneDevice) {
    define("nch2");
    define("pch2");
    const QStringList both{"nch", "pch"}, nmos{"nch"}, pmos{"pch"}, others{"nch2", "pch2"};
    const struct {
        std::vector<std::pair<const char*, QStringList>> extracted;
        const char* lines;
    } cases[] = {
        {{{"inv", both}}, "2M 3X"},
        {{{"top", both}}, "6M 0X"},
        {{{"inv", both}, {"top", both}}, "6M 0X"},
        {{{"top", both}, {"inv", both}}, "6M 0X"},
        {{{"inv", nmos}, {"top", pmos}}, "6M 0X"},
        {{{"inv", both}, {"top", nmos}}, "6M 0X"},
        {{{"inv", both}, {"top", others}}, "6M 0X"},
        {{{"top", both}, {"top", others}}, "6M 0X"},
    };
    for (const auto& [extracted, lines] : cases) {
        drawTop("iii");
        std::string about;
        for (const auto& [where, kinds] : extracted) {
            extractIn(where, kinds);
            about += where + (' ' + kinds.join(' ').toStdString()) + ' ';
        }
        EXPECT_EQ(linesOfSaved(), lines) << about;
        for (const char* wanted : {"iii", "fff"})
            EXPECT_EQ(findings(deck(wanted)).join("; "), right) << about << " for " << wanted;
    }

    // One more, where a wire of the top runs over the diffusion of a cell.
    cell* const top = drawTop("iii");
    extractIn("inv");
    // In layout units, as box() can't take halves. The strip from 25.5 to 26.5 lies between the
    // gate of the second inverter, which ends at 25, and its drain contact at 27, and so makes a
    // second gate on that diffusion.
    top->addBox(25500, -1000, 1000, 6000, poly);
    extractIn("top");
    EXPECT_EQ(linesOfSaved(), "7M 0X");
}

// Whatever it calls them.
TEST_F(levels, aSecondLibraryFindsTheSameDevices) {
    for (const QString prefix : {"MN", "T"})
        for (const auto& [first, second] : {std::pair("inv", "inv"), {"inv", "top"}, {"top", "inv"}, {"top", "top"}}) {
            drawTop("iii");
            // define() takes the model from the first three letters, so nch2 and pch2 find the
            // transistors of nch and pch. Just their prefix is different.
            for (const QString name : {"nch2", "pch2"}) {
                define(name);
                component* const c = components::findComponent(name, components::internalLibrary);
                c->prefix = prefix;
                // The prefix may be T, which is no transistor in SPICE. With this the line still
                // begins with M, and the count below relies on that.
                c->netlists["spice"].replace("$devicename", "$spicename(M)");
            }
            extractIn(first);
            extractIn(second, {"nch2", "pch2"});
            const std::string about = (prefix + ", " + first + ' ' + second).toStdString();
            const bool areInBlock = first == second && *first == 'i';
            EXPECT_EQ(saved().count(QRegularExpression("\nM.* [np]ch w=")), areInBlock ? 2 : 6) << about;
            for (const char* wanted : {"iii", "fff"})
                EXPECT_EQ(findings(deck(wanted)).join("; "), right) << about << " for " << wanted;
        }
}

// Whatever their cells are like, and where each kind was extracted.
TEST_F(levels, rightBlocksPass) {
    const QStringList both{"nch", "pch"}, nmos{"nch"}, pmos{"pch"};
    // A gate of a library, whose netlist line calls inv. The definition of inv is then not written
    // from the layout.
    component* const unit = components::addComponent("gate", components::internalLibrary);
    unit->readComponent(
        "<Prefix U>\n<Symbol>\n<Port 0 0 a>\n<Port 0 8 y>\n<Port 0 16 vdd>\n<Port 0 24 gnd>\n</Symbol>\n"
        "<Netlist spice>\nX$devicename $node(a) $node(y) $node(vdd) $node(gnd) inv\n</Netlist>\n");
    enum { plain, unlabelled, mixed, ofLibrary };
    // The expected lines follow from where the transistors were found. With "pp" and the search in
    // inv there are two transistors, two calls in pair and two in the top. For mixed, the flat
    // halves give four in the top, and the halves from the sheet stay two calls with one
    // definition.
    const struct {
        int cells;
        const char* drawn;
        std::vector<std::pair<const char*, QStringList>> extracted;
        const char* lines;
    } cases[] = {
        {unlabelled, "pp", {{"inv", both}}, "2M 4X"},
        {unlabelled, "pp", {{"inv", nmos}, {"top", pmos}}, "8M 0X"},
        {plain, "pp", {{"inv", both}, {"top", nmos}}, "8M 0X"},
        {plain, "pp", {{"inv", nmos}, {"pair", pmos}}, "4M 2X"},
        {mixed, "pp", {{"top", both}}, "6M 2X"},
        {ofLibrary, "iii", {{"inv", both}}, "0M 3X"},  // whose netlist has the inverter
        {ofLibrary, "iii", {{"top", both}}, "6M 0X"},
        {ofLibrary, "iii", {{"inv", both}, {"top", both}}, "6M 0X"},
        {ofLibrary, "pp", {{"inv", both}}, "0M 4X"},
        {ofLibrary, "pp", {{"top", both}}, "8M 0X"},
    };
    for (const auto& [cells, drawn, extracted, lines] : cases) {
        // All three switches are set in each round, so that nothing is left from the case before.
        haveLabels = cells != unlabelled;
        areMixed = cells == mixed;
        gate = cells == ofLibrary ? unit : nullptr;
        drawTop(drawn);
        std::string about = drawn + (' ' + std::to_string(cells)) + ':';
        for (const auto& [where, kinds] : extracted) {
            extractIn(where, kinds);
            about += where + (' ' + kinds.join(' ').toStdString()) + ' ';
        }
        EXPECT_EQ(linesOfSaved(), lines) << about << saved().toStdString();
        // Each call of inv has to have four nodes between its name and inv. A port that was lost
        // without its label would show here.
        static const QRegularExpression call(R"(\nX\S+ .* inv\b)"), whole(R"(\nX\S+( \S+){4} inv\b)");
        EXPECT_EQ(saved().count(whole), saved().count(call)) << about << saved().toStdString();
        const bool isRow = QString(drawn) == "iii";
        QList<QByteArray> decks{deck(isRow ? "iii" : "iiii"), deck(isRow ? "fff" : "ffff")};
        // The block has another name than the cell in one deck and the same name in the other.
        if (!isRow) decks += {deck("pp"), deck("pp").replace("duo", "pair")};
        for (const QByteArray& text : decks) EXPECT_EQ(findings(text).join("; "), right) << about << text.toStdString();
        for (QByteArray text : {decks[0], decks.last()}) {
            const qsizetype begin = text.indexOf(".subckt inv"), end = text.indexOf(".subckt", begin + 1);
            text.remove(begin, end - begin);
            // Two calls of inv are always in the block of a pair, so more than two means that the
            // top calls it, too. A gate of a library is then compared by its pins, and a deck
            // without the definition has to pass.
            if (cells == ofLibrary && text.count(" inv\n") > 2) {
                EXPECT_TRUE(findings(text).contains(right)) << about << text.toStdString();
            }
        }
    }
}

// A sheet has no more than its component.
TEST_F(levels, aGateMayLieInACellOfAnotherName) {
    gate = placedKind("gate", "U");
    drawTop("iii");
    extractIn("inv");
    // Renamed after drawing, so the references keep the component gate while their cell is no
    // longer called inv. The sheet below uses the old name.
    e.drawing->findCell("inv")->cellName = "inv_v2";
    tool.buildConnect();
    netList sheet = *tool.getExtractedNetList("top");
    sheet.origin = netList::schematic;
    for (netListDevice& device : sheet.devices) device.cellname = "inv";
    tool.netlists.set(sheet);
    tool.raziveVersusSchematic();
    EXPECT_TRUE(tool.getLVSResults().contains(right)) << tool.getLVSResults().join("; ").toStdString();
}

// Ports without a label are called by their numbers there.
TEST_F(levels, aSavedNetlistIsThatOfItsLayout) {
    // Only the top has labels now, so the blocks in the file have ports with made up names. It has
    // to fit the layout it came from.
    haveLabels = false;
    for (const char* extracted : {"inv", "pair", "top"}) {
        drawTop("pp");
        extractIn(extracted);
        const QByteArray text = ".model nch nmos\n.model pch pmos\n" + saved().toUtf8();
        EXPECT_EQ(findings(text), QStringList(right)) << extracted << text.toStdString();
        // Shows that the pass above was a real comparison: the same file with one other width must
        // fail.
        EXPECT_NE(findings(QByteArray(text).replace("w=8u", "w=9u")), QStringList(right)) << extracted;
    }
}

// Such as the one of a block that the layout has no more.
TEST_F(levels, otherNetlistsAreNoMatter) {
    drawTop("iii");
    extractIn("top");
    QByteArray flat = deck("fff");
    // Leaves the flat top alone. The block other, which is added then, calls an inv that nobody
    // defines, but as the layout has no such cell this must not be told.
    flat.remove(flat.indexOf(".subckt inv"), flat.indexOf(".subckt top") - flat.indexOf(".subckt inv"));
    EXPECT_EQ(findings(flat + ".subckt other a y vdd gnd\nX1 a y vdd gnd inv\n.ends\n"), QStringList(right));
}

// A fault is told once where blocks are alike, however often they stand.
TEST_F(levels, aFaultInsideIsToldThere) {
    drawTop("iii");
    extractIn("inv");
    // Three inverters have the same wrong pmos, and one line names the cell. What is wrong in
    // detail is seen when that cell is compared itself.
    EXPECT_EQ(findings(deck("iii").replace("w=8u", "w=9u")), QStringList("errors inside of the cell inv"));
}

// The deck says how large its numbers are. What is wrong inside is told there.
TEST_F(levels, anIncludedFileMayDefineTheCells) {
    for (const bool areLabelled : {true, false}) {
        haveLabels = areLabelled;
        drawTop("iii");
        extractIn("inv");
        // Removes the units, so that w=8 means 8u only together with the scale. That line stays in
        // the deck, while the sizes go to the included file.
        QByteArray text = deck("iii").replace("4u l=1u", "4 l=1").replace("8u l=1u", "8 l=1");
        const qsizetype first = text.indexOf(".subckt inv"), next = text.indexOf(".subckt", first + 1);
        // The line with the star comes first, as SPICE takes the first line of a deck for its
        // title.
        const QByteArray inverter = "*\n" + text.mid(first, next - first);
        text.replace(first, next - first, ".include cells.sp\n.option scale=1u\n");
        write("cells.sp", inverter);
        EXPECT_TRUE(findings(text).contains(right)) << areLabelled << findings(text).join("; ").toStdString();
        for (const auto& [old, now, found] : {std::tuple("w=8", "w=9", "different parameter M2"),
                                              {"M1 y a", "M1 a y", "misconnection M1/d; misconnection M1/g"}}) {
            write("cells.sp", QByteArray(inverter).replace(old, now));
            const QString around = findings(text).join("; ");
            EXPECT_FALSE(around.contains(right)) << now;
            // Without labels the cell has no names for its ports, so just the failure is checked
            // and not its wording.
            if (!areLabelled) continue;
            EXPECT_EQ(around, "errors inside of the cell inv") << now;
            // From the inverter as the current cell the same deck tells the detail. The top is
            // made current again for the next change.
            e.drawing->setCell("inv");
            EXPECT_EQ(findings(text).join("; "), found);
            e.drawing->setCell("top");
        }
    }
}

// Two inverters, and behind them a transistor from the sheet, whose bulk has a contact. Where others are found in the
// top, the blocks are open there.
TEST_F(levels, aBulkCountsOnAnyLevel) {
    component* const withBulk = components::addComponent("nch4", components::internalLibrary);
    withBulk->readComponent(
        "<Parameter>\n<string w 4u>\n</Parameter>\n<Prefix M>\n<Symbol>\n<Port 0 0 d>\n<Port 0 8 g>\n<Port 0 16 s>\n"
        "<Port 0 24 b>\n</Symbol>\n<Netlist spice>\n$devicename $node(d) $node(g) $node(s) $node(b) nch4 "
        "w=$w\n</Netlist>\n");
    enum bulks { withoutMetal, onGround, onInnerNet, open };
    const auto draw = [&](bulks bulk, int count, int levels) {
        e.window->closeDesign();
        // The transistor stands at 40 in the block, behind two inverters. Its bulk contact at 12
        // comes to 52 there, where the wires below reach it or don't.
        cell *const device = e.drawing->addCell("nch4_4u"), *inner = e.drawing->addCell("blk");
        box(device, active, 0, 0, 10, 4);
        box(device, poly, 4, -1, 5, 8);
        for (const auto& [x, y, pin] : {std::tuple(4, 6, "g"), {1, 1, "s"}, {7, 1, "d"}, {12, 1, "b"}}) {
            // Leaves out the contact and the label of the bulk, so the cell shows nothing of it.
            // The case open has both, but no wire.
            if (bulk == withoutMetal && *pin == 'b') continue;
            box(device, contact, x, y, x + 1, y + 1);
            label(device, contact, x, y, pin);
        }
        for (const int x : {0, 20}) drawInverter(inner, x);
        cellref* const placed = inner->addCellref(device, {40000, 0});
        placed->setDeviceName("M4");
        placed->setComponent(withBulk);
        placed->setParameter(withBulk->getParameters());
        drawWires(inner, 3);
        box(inner, metal, 41, -3, 42, 2);
        box(inner, metal, 47, 1, 48, 2);
        // To the ground rail at y = -3, or up to y = 6 and back to 44, where the gate is. The
        // second is a connection to a wrong net.
        if (bulk == onGround) box(inner, metal, 52, -3, 53, 2);
        if (bulk == onInnerNet) box(inner, metal, 52, 1, 53, 7);
        if (bulk == onInnerNet) box(inner, metal, 44, 6, 53, 7);
        for (const auto& [x, y, name] : {std::tuple(3, 6, "a"), {47, 1, "y"}, {1, 20, "vdd"}, {1, -2, "gnd"}})
            label(inner, metal, x, y, name);
        // One more level, so that the name of the device gets one more part.
        if (levels > 1) {
            cell* const around = e.drawing->addCell("around");
            around->addCellref(inner, {0, 0})->setDeviceName("U1");
            inner = around;
        }
        cell* const top = e.drawing->addCell("top");
        for (int i = 0; i < count; i++) {
            top->addCellref(inner, {60000 * i, 0})->setDeviceName("U" + QString::number(i));
            // Each copy has an input and an output of its own, a0 and y0 for the first; just the
            // rails are common. The pitch of 60 is three places of 20.
            for (const auto& [x, y, name] : {std::tuple(3, 6, 'a'), {47, 1, 'y'}}) {
                box(top, metal, 60 * i + x, y, 60 * i + x + 1, y + 1);
                label(top, metal, 60 * i + x, y, qPrintable(name + QString::number(i)));
            }
        }
        drawWires(top, 3 * count);
        for (const auto& [y, name] : {std::pair(20, "vdd"), {-2, "gnd"}}) label(top, metal, 1, y, name);
        extractIn("top");
    };
    for (const int count : {1, 50})
        for (const int levels : {1, 2})
            for (const char* name : {"M4", "M7"}) {
                // Ports and calls are written in a loop to match the layout, for 1 or 50 copies.
                // The transistor is M4 in the layout and may be M7 in the deck; the finding uses
                // the name of the layout.
                QString ports, calls;
                for (int i = 0; i < count; i++) {
                    ports += QString("a%1 y%1 ").arg(i);
                    calls += QString("XU%1 a%1 y%1 vdd gnd %2\n").arg(i).arg(levels > 1 ? "around" : "blk");
                }
                // The path begins with the innermost block, so the device is M4@U1@U0 with two
                // levels. Of many copies the first one is named.
                const QString block = levels > 1 ? "U1@U0" : "U0";
                const QString text = QString(deck("i")).section(".subckt top", 0, 0) +
                                     ".subckt blk a y vdd gnd\nX1 a n vdd gnd inv\nX2 n m vdd gnd inv\n" + name +
                                     " y m gnd gnd nch4 w=4u\n.ends\n.subckt around a y vdd gnd\nXU1 a y vdd gnd blk\n"
                                     ".ends\n.subckt top vdd gnd " +
                                     ports + '\n' + calls + ".ends\n";
                for (const auto& [bulk, found] : {std::pair(withoutMetal, right),
                                                  {onGround, right},
                                                  {onInnerNet, "misconnection M4@" + block + "/b"},
                                                  {open, "connection missing M4@" + block + "/b"}}) {
                    draw(bulk, count, levels);
                    EXPECT_EQ(findings(text.toUtf8()).value(0), found) << count << ' ' << levels << ' ' << name;
                }
            }
}

TEST_F(levels, whatWasPlacedMayStandAtAnyAngle) {
    isFromSheet = true;
    cell* const row = drawTop("iii");
    cell* const turned = e.drawing->addCell("turned");
    // The new cell is the current one from here on, and the row called top is just a block in it.
    e.drawing->setCell(turned);
    strans angle;
    // Turned by 45 degrees, so no edge of the cells is parallel to an axis. There is no search in
    // this test, and the placed transistors have to do.
    angle.rotate(45);
    turned->addCellref(row, {0, 0})->setTrans(angle);
    EXPECT_EQ(findings(deck("iii") + ".subckt turned\nXU1 a y vdd gnd top\n.ends\n").join("; "), right);
}

// Whether they were drawn in the cell or around it.
TEST_F(levels, otherShapesMayNotChangeWhatWasPlaced) {
    isFromSheet = true;
    // In layout units. The diffusion goes around the end of the gate, which stops at y = -1, and
    // so joins both its sides. The well covers the nmos, and the strip lies between the gate's
    // edge at 5 and the contact at 7.
    const struct {
        const char* change;
        int layer, x, y, width, height;
    } cases[] = {
        {"diffusion joins output and ground", active, 0, -3000, 10000, 3000},
        {"a well over the nmos", well, -1000, -1000, 12000, 6000},
        {"a poly strip between the gate and a contact", poly, 5500, -2000, 1000, 7000},
    };
    for (const auto& [change, layer, x, y, width, height] : cases)
        for (const char* where : {"inv", "top"}) {
            drawTop("iii");
            e.drawing->findCell(where)->addBox(x, y, width, height, layer);
            EXPECT_EQ(findings(deck("iii")).join("; "), "other shapes change placed devices: inv/M1")
                << change << " in " << where;
        }
}

// In its cell or in one around it.
TEST_F(levels, whatWasPlacedNeedsItsWell) {
    isFromSheet = true;
    const QString lacks = "placed devices make no transistor, check wells and diffusion: inv/",
                  changed = "other shapes change placed devices: inv/";
    // The same box is tried at each transistor: a pmos needs it, an nmos must not have it. The
    // gate is at 4 to 5, so a box 4 wide, from -1 to 3, ends beside it and helps no pmos, but
    // harms no nmos either. A width of 32 ends at 31 and leaves the third inverter out.
    const struct {
        const char* drawn;
        const char* where;  // empty: in the cell of the transistor
        int width, height;
        QString ofPmos, ofNmos;
    } cases[] = {
        {"own", "", 12, 10, right, lacks},
        {"half of its own", "", 12, 4, lacks, lacks},
        {"around", "inv", 12, 10, right, changed},
        {"half of it", "inv", 12, 4, lacks, changed},
        {"above", "top", 60, 10, right, changed},
        {"over two of three", "top", 32, 10, lacks, changed},
        {"beside the gate", "inv", 4, 10, lacks, right},
        {"none", "", 0, 0, lacks, right},
    };
    for (const auto& [drawn, where, width, height, ofPmos, ofNmos] : cases)
        for (const bool isPmos : {true, false}) {
            // For the pmos its own cell is left without a well, so that the box is the only one.
            // For the nmos the pmos keeps its well and gives no finding of its own.
            hasWell = !isPmos;
            drawTop("iii");
            cell* const c = e.drawing->findCell(*where ? where : isPmos ? "pch_1u" : "nch_1u");
            // Within its own cell the pmos starts at 0, in the cells around at 10. So its box
            // begins at 9 there, and at -1 in the other cases.
            const int bottom = *where && isPmos ? 9 : -1;
            if (width > 0) box(c, well, -1, bottom, width - 1, bottom + height);
            const QString& wanted = isPmos ? ofPmos : ofNmos;
            for (const char* how : {"placed", "extracted"}) {
                EXPECT_EQ(findings(deck("iii")).join("; "), wanted == right ? right : wanted + (isPmos ? "M2" : "M1"))
                    << drawn << (isPmos ? " pmos " : " nmos ") << how;
                extractIn("inv top");
            }
        }

    // Other shapes may spoil it there as well.
    hasWell = false;
    drawTop("iii");
    box(e.drawing->findCell("inv"), well, -1, 9, 11, 22);
    EXPECT_EQ(findings(deck("iii")).join("; "), right);
    // This diffusion goes past the end of the gate at y = 19 and joins source and drain. The well
    // in the line before has shown that the rest is in order.
    box(e.drawing->findCell("inv"), active, 0, 18, 10, 21);
    EXPECT_EQ(findings(deck("iii")).join("; "), lacks + "M2");
}

// Without its well, a pmos is an nmos.
TEST_F(levels, aForgottenWellIsAWrongModel) {
    drawTop("i");
    cell* const inv = e.drawing->findCell("inv");
    // The flat inverter has one shape on this layer. The loop ends with the deletion, as the list
    // is no longer the same.
    for (element* shape : inv->elements())
        if (shape->layerNum == well) {
            inv->deleteElement(shape);
            break;
        }
    extractIn("inv");
    e.drawing->setCell("inv");
    findings(deck("i"));
    tool.rebuildLVSList();
    const auto* const list = e.window->findChild<QListWidget*>("LVSList");
    // Both transistors are found as nch. The finding gives the names of both sides, M1 in the
    // layout and M2 in the deck, and it is the one line in the list.
    EXPECT_EQ(list->item(0)->text(), "different parameter M1 (M2 in the netlist): model is nch, not pch");
    EXPECT_EQ(list->count(), 1);
}

// LVS doesn't look at the cells around the current one.
TEST_F(levels, aCellAroundMayHaveTheWell) {
    isFromSheet = true;
    hasWell = false;
    drawTop("i");
    const QString lacks = "placed devices make no transistor, check wells and diffusion: M2";
    e.drawing->setCell("inv");
    // Seen from the inverter, a cell around it might bring the well, so it is a note in brackets
    // and the comparison passes.
    EXPECT_EQ(findings(deck("i")), QStringList({'(' + lacks + ')', right}));
    // The pair holds the inverter, too, so both have to go. After that nothing is left around it
    // that might have the well, and the note becomes an error.
    e.drawing->deleteCells({e.drawing->findCell("top"), e.drawing->findCell("pair")});
    EXPECT_EQ(findings(deck("i")), QStringList(lacks));
}

// A wire of the top that runs over a transistor in a block makes another one, or cuts a contact off. A strap joins both
// ends.
TEST_F(levels, wiresAboveABlockMayChangeItsTransistors) {
    // The inverter is drawn flat, or made of received cells, which may then be renamed to n4 and
    // p4, or get device names such as nch1.
    enum { drawn, received, others, named };
    // Takes two corners like box(), but in layout units, as some edges lie between whole ones.
    const auto wire = [](cell* c, int layer, int x1, int y1, int x2, int y2) {
        c->addBox(x1, y1, x2 - x1, y2 - y1, layer);
    };
    const struct {
        const char* about;
        std::function<void(cell*)> draw;
    } cases[] = {
        {"poly between gate and drain", [&](cell* c) { wire(c, poly, 5500, -1000, 6500, 5000); }},
        {"the same on ground",
         [&](cell* c) {
             wire(c, poly, 5500, -3000, 6500, 5000);
             wire(c, contact, 5500, -3000, 6500, -2000);
         }},
        {"poly over the contact of the source", [&](cell* c) { wire(c, poly, 900, -1000, 2100, 5000); }},
        {"poly over the contact of the drain", [&](cell* c) { wire(c, poly, 6900, -1000, 8100, 5000); }},
        {"a strap from source to drain",
         [&](cell* c) {
             for (const int x : {2500, 8500}) {
                 wire(c, contact, x, 2500, x + 1000, 3500);
                 wire(c, metal, x, -1500, x + 1000, 3500);
             }
             wire(c, metal, 2500, -1500, 9500, -500);
         }},
    };
    for (const int variant : {drawn, received, others, named})
        for (const QString where : {"inv", "pair"})
            for (const auto& [about, draw] : cases) {
                isFromSheet = isReceived = variant != drawn;
                cell* const top = drawTop("pp");
                for (element* r : e.drawing->findCell("inv")->elements())
                    if (variant == named && r->depend()) r->setDeviceName(r->depend()->cellName + '1');
                for (const auto& [name, other] : {std::pair("nch", "n4"), {"pch", "p4"}})
                    if (variant == others) e.drawing->findCell(name)->cellName = other;
                const std::string all =
                    about + (", " + std::to_string(variant)) + ", extracted in " + where.toStdString();
                // The search comes first and the wire afterwards, so the devices that were found
                // are older than the shapes. The pass in between shows that the wire is what makes
                // the difference.
                extractIn(where);
                EXPECT_EQ(findings(deck("pp")).join("; "), right) << all;
                draw(top);
                for (const char* wanted : {"pp", "ffff"})
                    EXPECT_FALSE(findings(deck(wanted)).contains(right)) << all << " for " << wanted;
                // Searching again, now in the top as well, finds what the wire has made of the
                // transistors, and this must not pass either.
                extractIn(where + " top");
                EXPECT_FALSE(findings(deck("pp")).contains(right)) << all << ", and in the top";
            }
}

// It leads nowhere.
TEST_F(levels, aLooseContactChangesNothing) {
    for (const bool isInBlock : {true, false}) {
        cell* const top = drawTop("iii");
        // The contact lies on the diffusion of the nmos, between its source contact and its gate,
        // without any metal over it.
        box(isInBlock ? e.drawing->findCell("inv") : top, contact, 2, 2, 3, 3);
        extractIn("inv");
        EXPECT_EQ(findings(deck("iii")).join("; "), right) << isInBlock;
    }
}

// Here the connections are built before the netlist is loaded, and not again after it. Loading
// gives the cell the name of the one block in the deck, and what was built has to be found under
// the new name.
TEST_F(levels, connectionsOutliveTheNameThatANetlistGives) {
    drawTop("f");
    extractIn("top");
    QByteArray flat = deck("f");
    // With several blocks it would not be clear which one the cell is, so top is the only one
    // left.
    flat.remove(flat.indexOf(".subckt inv"), flat.indexOf(".subckt top") - flat.indexOf(".subckt inv"));
    e.drawing->currentCell->cellName = "chip";
    tool.buildConnect();
    tool.loadNetlist(write("deck.cir", flat));
    // If the name had stayed, the rest would not test anything.
    ASSERT_EQ(e.drawing->currentCell->cellName, "top");
    tool.lvs();
    EXPECT_TRUE(tool.getLVSResults().contains(right)) << tool.getLVSResults().join("; ").toStdString();
}

// SPICE has other words for them.
TEST_F(levels, cellsMayHaveNamesThatSpiceLacks) {
    // A space becomes an underline. The other letters are written as their codes, ö as _f6 and ß
    // as _df, which makes Gr_f6_dfe.
    for (const auto& [name, word] : {std::pair("Schmitt Trigger", "Schmitt_Trigger"), {"Größe", "Gr_f6_dfe"}}) {
        drawTop("ii");
        extractIn("inv");
        cell* const block = e.drawing->findCell("inv");
        block->cellName = name;
        // The word stands in the definition and in its calls. The second text is the definition
        // alone, the third a deck that calls it among sources, with nets of its own.
        const QByteArray chip = deck("ii").replace(" inv", QByteArray(" ") + word),
                         alone = chip.left(chip.indexOf(".subckt duo")),
                         bench = alone + "V1 vdd 0 5\nV2 in 0 1\nXU1 in out vdd 0 " + word + "\n";
        e.drawing->setCell(name);
        EXPECT_FALSE(findings("* deck\nM1 y a gnd 0 nch w=4u l=1u\n").contains(right));  // an earlier one for the cell
        // The block is compared by itself with both of these, and as part of the top with the
        // whole chip. With the gate on vdd instead of a each of them has to fail, so the block was
        // really found.
        for (const auto& [where, text] : {std::pair(name, alone), {name, bench}, {"top", chip}})
            for (const char* gate : {"a", "vdd"}) {
                e.drawing->setCell(where);
                const QString found =
                    findings(QByteArray(text).replace("M1 y a ", QByteArray("M1 y ") + gate + ' ')).join("; ");
                EXPECT_EQ(found == right, *gate == 'a') << where << ": " << found.toStdString() << text.toStdString();
                // The layout keeps its own name, although the deck has another word for it.
                EXPECT_EQ(block->cellName, name);
            }
        e.drawing->setCell(name);
        findings("* deck\nM1 y a gnd 0 nch w=4u l=1u\n");
        e.drawing->setCell("top");
        // Names in SPICE don't depend on case, so schmitt_trigger has to lead to the same cell.
        EXPECT_EQ(findings(chip.toLower()).join("; "), right) << "in small letters";
        for (const char* gate : {"a", "vdd"}) {
            // The definition now comes from a second file, once right and once with the wrong
            // gate. The deck has just the top and the line that includes it.
            write("cells.cir", QByteArray(alone).replace("M1 y a ", QByteArray("M1 y ") + gate + ' '));
            for (const char* where : {"top", name}) {
                e.drawing->setCell(where);
                const QString found =
                    findings("* deck\n.include cells.cir\n" + chip.mid(chip.indexOf(".subckt top"))).join("; ");
                EXPECT_EQ(found.contains(right), *gate == 'a') << where << ", included: " << found.toStdString();
            }
        }
    }
}
