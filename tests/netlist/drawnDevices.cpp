/*
 * Devices are drawn as small cells with labelled pads in a top cell, a deck says what they should
 * be, and the comparison of both must give an expected text. define() makes a component from its
 * netlist text, place() draws a device and labels its nodes, and findings() wraps lines in a
 * subcircuit with those nodes as ports, loads it and runs the LVS. They share `top` and `nodes`,
 * so clear() has to come before a new layout, and place() before findings(). Several tests also
 * compare the layout with a schematic netlist that they build in code.
 */
#include "netlist/netlistTool.h"

#include "components/component.h"
#include "components/components.h"
#include "database/cellref.h"
#include "layers/layers.h"

#include <QRegularExpression>

// What LVS takes for the device that a line of a netlist means: what its component writes there, or a cell that another
// program has drawn.

namespace {

// Holds the lock of the drawing from construction to destruction, so the tests may change cells
// without taking it themselves. `top` is the cell that place() draws into, and `nodes` lists the
// labels in the order in which they become ports of the deck.
struct drawnDevices : netlistTool {
    enum { metal = 1 };
    drawnDevices() {
        e.drawing->mutexChangeLock();  // or the canvas paints what is being changed
        layers::technologyLayerRemoveAll();
        layers::technologyLayerAdd(metal, 2);
        clear();
    }
    ~drawnDevices() override {
        // The layers go while the lock is still held; unlocking first would let the canvas paint
        // in between.
        layers::technologyLayerRemoveAll();
        e.drawing->mutexChangeUnlock();
    }

    void clear() {
        // Closing the design ends the life of the old cells, so `top` has to be fetched anew.
        // Emptying `nodes` makes the labels begin with a again. Components stay: some tests place
        // one again after this call.
        e.window->closeDesign();
        top = e.drawing->currentCell;
        top->cellName = "TOP";
        nodes.clear();
    }

    // One that writes this text, with a pin for each that the text asks for. Values: "W=1u L=1u".
    static component* define(const QString& name, const QString& text, const QString& values,
                             const QString& rules = {}) {
        component* const c = components::addComponent(name, components::internalLibrary);
        QString parameters, ports;
        for (const QString& value : values.split(' ', Qt::SkipEmptyParts))
            parameters += "<string " + QString(value).replace('=', ' ') + ">\n";
        for (const QString& pin : pinsOf(text)) ports += "<Port 0 0 " + pin + ">\n";
        // The text is divided at the first '|': what stands before it is the netlist line, the
        // rest is the model statement. "... nch|.model nch nmos" thus fills both sections, and a
        // text without '|' leaves the model empty. A value such as "W=1u" has become the entry
        // <string W 1u>.
        c->readComponent("<Parameter>\n" + parameters + "</Parameter>\n<Symbol>\n" + ports + "</Symbol>\n<Razive>\n" +
                         rules + "\n</Razive>\n<Netlist spice>\n" + text.section('|', 0, 0) +
                         "\n</Netlist>\n<Model spice>\n" + text.section('|', 1) + "\n</Model>\n");
        return c;
    }
    // Names the pins in the order of their first use, each once. "$node(d) $node(g) $node(s)
    // $node(s)" gives d, g and s, so a bulk that is tied to the source gets no pad of its own.
    static QStringList pinsOf(const QString& text) {
        static const QRegularExpression pin(R"(\$node\(([^)]+)\))");
        QStringList pins;
        for (const auto& m : pin.globalMatch(text)) pins += m.captured(1);
        pins.removeDuplicates();
        return pins;
    }

    // Beside those before. Its pins are on nodes of their own: a, b, c and so on.
    cellref* place(const QString& name, const QString& cellname, const QStringList& pins, component* c = nullptr,
                   const QString& values = {}) {
        // A cell that exists already is used as it is: nothing is drawn into it, and `pins` then
        // only tells how many labels the top cell gets.
        cell* used = e.drawing->findCell(cellname);
        const bool isNew = !used;
        if (isNew) used = e.drawing->addCell(cellname);
        // One node takes 100 units, so a device after one with three pins starts at x = 300 and
        // has the labels d, e and f. Tests that shorten `nodes` do so after their last call of
        // place(), since the position depends on its size.
        const int left = 100 * int(nodes.size());
        cellref* const r = top->addCellref(used, QPoint(left, 0));
        r->setDeviceName(name);
        r->setComponent(c);
        QList<componentParameter> parameters;
        // Splits "W=2u" into the name W and the value 2u. These are the values of this one device,
        // which may differ from the defaults given to define().
        for (const QString& value : values.split(' ', Qt::SkipEmptyParts)) {
            parameters.emplaceBack().name = value.section('=', 0, 0);
            parameters.last().setString(value.section('=', 1));
        }
        r->setParameter(parameters);
        // Pads are 50 wide at a pitch of 100, so neighbours stay apart. The pin's label in the
        // cell and the node's label in the top cell both lie at the centre of the pad, which ties
        // the pin to the node.
        for (int x = 0; x < 100 * pins.size(); x += 100) {
            if (isNew) used->addBox(x, 0, 50, 50, metal);
            if (isNew) used->addText(metal, QPoint(x + 25, 25), pins[x / 100]);
            nodes += QChar(char16_t(u'a' + nodes.size()));
            top->addText(metal, QPoint(left + x + 25, 25), nodes.last());
        }
        return r;
    }

    QString findings(const QString& lines, const QString& before = {}) {
        // The first line of a SPICE deck is its title, hence the "*". Text in `before` stands
        // outside the subcircuit, where models, options and included files belong. With the nodes
        // a and b the header reads ".subckt TOP a b".
        const QString deck = "*\n" + before + "\n.subckt TOP " + nodes.join(' ') + '\n' + lines + "\n.ends\n";
        return findingsOf(write("deck.cir", deck.toUtf8()));
    }
    QString findingsOf(const QString& file) {
        // The netlist is loaded and the layout's connections are built before lvs() compares the
        // two.
        tool.loadNetlist(file);
        tool.buildConnect();
        tool.lvs();
        QStringList found = tool.getLVSResults();
        // Sorting makes the text independent of the order of the findings. Notes in parentheses
        // come first, then "No errors.", then the messages that start with a small letter;
        // expected texts have to be written in that order.
        found.sort();
        return found.join('|');
    }

    cell* top;
    QStringList nodes;
};

const QString right = "No errors.", other = "different parameter M1";

}  // namespace

// The table holds right lines beside wrong ones. The ends of a resistor may be exchanged, those of
// a bipolar may not, and a MOS may be turned unless its model is a VDMOS. With "2N7002 VDMOS" the
// line "M1 c b a" is therefore a misconnection of d and s, while "M1 c b a a nch" with an nmos is
// right.
TEST_F(drawnDevices, areWhatTheirComponentsWrite) {
    const QString mos = "$spicename(M) $node(d) $node(g) $node(s) ",
                  called = "X$devicename $node(d) $node(g) $node(s) ",
                  own = mos + "$node(s) m$devicename W=$W|.model m$devicename NMOS(VTO=$V)",
                  npn = "$spicename(Q) $node(c) $node(b) $node(e) ",
                  calledNpn = "X$devicename $node(c) $node(b) $node(e) ",
                  turned = "misconnection Q1/b|misconnection Q1/c", film = "$spicename(R) $node(1) $node(2) $R tc1=$tc",
                  plain = "$devicename $node(1) $node(2) $R", well = "X$devicename $node(1) $node(2) 0 rpoly w=$W",
                  isUnknown = " is not known: its devices may be of another kind";
    // `values` belong to the placed device and `before` goes in front of the subcircuit. The cases
    // with $late rely on a value that only the component has: its default is 7u, so a line with
    // L=7u is right and one with L=8u is not.
    const struct {
        QString text, values, line, expected, before = {};
    } cases[] = {
        {mos + "0 nch W=$width", "width=10u", "M1 a b c 0 nch W=10u", right},
        {mos + "0 nch W=$width", "width=10u", "M1 a b c 0 nch W=31u", other},
        {mos + "0 nch W=$width L=$late", "width=10u", "M1 a b c 0 nch W=10u L=7u", right},
        {mos + "0 nch W=$width L=$late", "width=10u", "M1 a b c 0 nch W=10u L=8u", other},
        {called + "nch w=$Wn", "Wn=10u", "XM1 a b c 0 nch w=10u", right},
        {called + "nch w=$Wn", "Wn=10u", "XM1 a b c 0 nch w=31u", other},
        {called + "nch w=$Wn", "Wn=10u", "XM1 a b c 0 N w=10u", "model N" + isUnknown},
        {film, "R=1k tc=2m", "R1 b a 1k tc1=2m", right},
        {film, "R=1k tc=2m", "R1 a b 1k tc1=3m", "different parameter R1"},
        {plain, "R=1k", "R1 b a 1k", right},
        {plain, "R=1k", "R1 a b 2k", "different parameter R1"},
        {"$devicename $node(1) mid$devicename $R", "R=1k", "R1 a midR1 1k", right},
        {well, "W=2u", "XR1 a b a rpoly w=2u", right},
        {well, "W=2u", "XR1 a b b rpoly w=3u", "different parameter R1"},
        {well, "W=2u", "XR1 b a 0 rpoly w=2u", right},
        {well, "W=2u", "XR1 a a b rpoly w=2u", "misconnection R1/2"},
        {well, "W=2u", "XR1 a b a rhigh w=2u l=40u", "model rhigh" + isUnknown},
        {plain, "R=1k", "XR1 a b b rhigh w=2u l=40u", "model rhigh" + isUnknown},
        {plain, "R=1k", "XR1 a a b rhigh w=2u l=40u", "misconnection R1/2|model rhigh" + isUnknown},
        {"$devicename $node(d) $node(g) $node(s) 0 m$devicename W=$W", "W=2u", "M1 a b c 0 mM1 W=2u", right},
        {"$spicename(C) $node(1) $node(2) cmim", "", "C1 a b cmom", "model cmom" + isUnknown},
        {mos + "0 nch$notEmpty($l; l=$l)", "l=2u", "M1 a b c 0 nch l=2u", right},
        {mos + "0 nch$notEmpty($l; l=$l)", "l=2u", "M1 a b c 0 nch l=3u", other},
        {mos + "0 nch$notEmpty($l; l=$l)", "l=", "M1 a b c 0 nch", right},
        {npn + "npn", "", "Q1 a b c sub npn", right},
        {npn + "npn", "", "Q1 b a c sub npn", turned},
        {npn + "0 npn", "", "Q1 a b c npn", right},
        {calledNpn + "npn_5x5", "", "XQ1 a b c sub npn_5x5", right},
        {calledNpn + "npn_5x5", "", "XQ1 b a c sub npn_5x5", turned},
        {calledNpn + "0 npn_5x5", "", "XQ1 a b c sub npn_5x5", right},
        {mos + "$node(b) nch", "", "M1 a b c nch", right},
        {own, "W=2u V=1", "XM1 a b c c unit", right},
        {own, "W=2u V=1", "XM1 a b c c unit w=2u", right, ".subckt unit d g s b\n.ends"},
        {own, "W=2u V=1", "XM1 a b c c unit", right, ".subckt unit d g s b\nM1 d g s b n\n.ends"},
        {own, "W=2u V=1", "XM1 a b c c unit w=3u", other, ".subckt unit d g s b\nM1 d g s b n\n.ends"},
        {own, "W=2u V=1", "M1 a b c c 2N7002 w=2u", right, ".model 2N7002 nmos"},
        {own, "W=2u V=1", "M1 c b a a nch w=2u", right, ".model nch nmos"},
        {own, "W=2u V=1", "M1 a b c 2N7002", right, ".model 2N7002 VDMOS(Vto=1.6 Kp=.17)"},
        {own, "W=2u V=1", "M1 c b a 2N7002", "misconnection M1/d|misconnection M1/s",
         ".model 2N7002 VDMOS(Vto=1.6 Kp=.17)"},
        {own, "W=2u V=1", "M1 a b c c nch w=2u", "model nch" + isUnknown},
        {mos + "0 lv W=$W", "W=2u", "M1 a b c 0 hv W=2u", other, ".model lv nmos(vto=1)\n.model hv nmos(vto=2)"},
    };
    for (const auto& c : cases) {
        // The X only marks a call in the deck; the device in the layout is named without it, so
        // the line XM1 belongs to the device M1.
        const QString line = c.line.section(' ', 0, 0), name = line.startsWith('X') ? line.mid(1) : line;
        // The cell's name must not change the outcome: it may be the device's own, that of the
        // component, or another one while a cell with the component's name is also there.
        for (const QString& cellname : {"TOP#" + name, QString("unit"), QString("wide")}) {
            clear();
            if (cellname == u"wide") e.drawing->addCell("unit")->addBox(0, 0, 50, 50, metal);  // left over
            // The default `late` is added here but not to the device, so a text that uses $late
            // has to fall back on the component.
            component* const unit = define("unit", c.text, c.values + " late=7u");
            unit->prefix = name[0];
            place(name, cellname, pinsOf(c.text), unit, c.values);
            EXPECT_EQ(findings(c.line, c.before), c.expected) << c.text.toStdString() << '\n'
                                                              << c.line.toStdString() << ", " << cellname.toStdString();
        }
    }
}

// Also where the layout has no device of its kind.
TEST_F(drawnDevices, tellWhichModelIsWrong) {
    const QString mos = "$spicename(M) $node(d) $node(g) $node(s) 0 ",
                  npn = "$spicename(Q) $node(c) $node(b) $node(e) ";
    // The expected text names the model that the component refers to. Where the component brings
    // its own .model statement, the name of the component appears instead: "n W=$W|.model n nmos"
    // is reported as unit, not as n.
    const struct {
        QString text, line, kinds, found;
    } cases[] = {
        {mos + "lv", "M1 a b c 0 hv", ".model lv nmos(vto=1)\n.model hv nmos(vto=2)", "M1: model is lv, not hv"},
        {mos + "lv W=$W", "M1 a b c 0 hv W=2u", ".model lv nmos(vto=1)\n.model hv nmos(vto=2)",
         "M1: model is lv, not hv"},
        {mos + "lv", "M1 a b c 0 p", ".model lv nmos\n.model p pmos", "M1: model is lv, not p"},
        {mos + "lv W=$W", "M1 a b c 0 p W=2u", ".model lv nmos\n.model p pmos", "M1: model is lv, not p"},
        {"X$devicename $node(d) $node(g) $node(s) 0 lv W=$W", "M1 a b c 0 p W=2u", ".model lv nmos\n.model p pmos",
         "M1: model is lv, not p"},
        {mos + "n W=$W|.model n nmos", "M1 a b c 0 p W=2u", ".model p pmos", "M1: model is unit, not p"},
        {mos + "m$devicename W=$W|.model m$devicename NMOS", "M1 a b c 0 p W=2u", ".model p pmos",
         "M1: model is unit, not p"},
        {npn + "bin", "Q1 a b c bip", ".model bin npn\n.model bip pnp", "Q1: model is bin, not bip"},
        {npn + "bin|.model bin npn", "Q1 a b c bip", ".model bip pnp", "Q1: model is unit, not bip"},
    };
    for (const auto& [text, line, kinds, found] : cases) {
        clear();
        // The first two characters of the expected text are the device, as M1 in "M1: model is lv,
        // not hv".
        const QString name = found.left(2);
        place(name, "TOP#" + name, pinsOf(text), define("unit", text, "W=2u"), "W=2u");
        // Only the comparison itself is needed here; its texts are read below from the list in the
        // window, which has to be rebuilt first.
        findings(line, kinds);
        tool.rebuildLVSList();
        const auto* const list = e.window->findChild<QListWidget*>("LVSList");
        EXPECT_EQ(list->item(0)->text(), "different parameter " + found) << text.toStdString();
        EXPECT_EQ(list->count(), 1) << text.toStdString() << list->item(1)->text().toStdString();
    }
}

// The bulk of one that is bought lies on its source.
TEST_F(drawnDevices, areTurnedOnlyOnAChip) {
    const QString text = "$spicename(M) $node(d) $node(g) $node(s) $node(s) nch|.model nch nmos";
    // Drain, gate and source are on a, b and c, while the line below has them on c, b and a, with
    // the bulk on a. A rule under [cell] lets the transistor be turned together with its bulk; one
    // under [package] fixes the pins, so d and s are reported.
    for (const auto& [rules, expected] :
         {std::pair("[cell]\n* . SOT23", right), {"[package]\n* . SOT23", "misconnection M1/d|misconnection M1/s"}}) {
        clear();
        place("M1", "SOT23", {"d", "g", "s"}, define("unit", text, "", rules));
        EXPECT_EQ(findings("M1 c b a a nch", ".model nch nmos"), expected) << rules;
    }
}

// Its cell joins the bulk with one end, whichever of the labels was drawn first, and however often.
TEST_F(drawnDevices, mayHaveTwoPinsOnOneConductor) {
    // The bulk is either a pin of its own or the source written twice, and the pad's first label
    // is s or b. The four combinations must give the same findings.
    for (const QString bulk : {"b", "s"})
        for (const QString first : {"s", "b"}) {
            clear();
            const QString text = "$spicename(M) $node(d) $node(g) $node(s) $node(" + bulk + ") nch|.model nch nmos";
            place("M1", "tied", {"d", "g", first}, define("unit", text, ""));
            // The third pad spans x = 200 to 250, so both added labels fall on it, beside the
            // first one at 225. Source and bulk are then one conductor, on node c.
            for (const int x : {230, 240})
                e.drawing->findCell("tied")->addText(metal, QPoint(x, 25), first == u"s" ? "b" : "s");
            // Drain and source may change places as long as the bulk stays on c. The last line
            // puts the bulk on a, where the layout has the other end, and only that is an error.
            for (const auto& [line, expected] : {std::pair("M1 a b c c nch", right),
                                                 {"M1 c b a c nch", right},
                                                 {"M1 c b a a nch", QString("misconnection M1/b")}})
                EXPECT_EQ(findings(line, ".model nch nmos"), expected)
                    << text.toStdString() << line << first.toStdString();
        }
}

// Though its cell has one.
TEST_F(drawnDevices, mayHaveNoPinForTheBulk) {
    component* const c = define("unit", "$spicename(M) $node(d) $node(g) $node(s) $node(s) nch|.model nch nmos", "");
    // The cell gets four pads although the component's text names three pins, so the bulk lies on
    // the fourth node, d.
    place("M1", "mos", {"d", "g", "s", "b"}, c);
    // The deck may give the bulk's node or leave it out. Giving it wrongly is still found: with
    // source and bulk exchanged, both pins are reported.
    for (const auto& [line, expected] : {std::pair("M1 a b c d nch", right),
                                         {"M1 a b c nch", right},
                                         {"M1 a b d c nch", QString("misconnection M1/b|misconnection M1/s")}})
        EXPECT_EQ(findings(line, ".model nch nmos"), expected) << line;
    // The same layout against a schematic made by hand. Its external nodes a to d are numbered
    // from 1, and the device connects only to 1, 2 and 3, so nothing in the sheet tells where the
    // bulk goes.
    netList sheet{.cellname = "TOP", .origin = netList::schematic};
    for (int i = 0; i < nodes.size(); i++) sheet.addExternalNode(nodes[i], i + 1);
    sheet.devices.append({.devicename = "M1", .connections = {{"d", 1}, {"g", 2}, {"s", 3}}, .libcomponent = c});
    // The sheet has to be in the tool's netlists before the comparison with the schematic can find
    // it by the name TOP.
    tool.netlists.set(sheet);
    tool.raziveVersusSchematic();
    EXPECT_EQ(tool.getLVSResults(), QStringList(right));
}

// An extraction numbers the devices as it finds them.
TEST_F(drawnDevices, areKnownWithoutTheirNames) {
    const QString mos = "$spicename(M) $node(d) $node(g) $node(s) 0 ", film = "$spicename(R) $node(1) $node(2) ";
    const struct {
        // The deck's names never fit the devices: they are 8 and 9, or even each other's, as R2
        // for the first device. Only nodes, models and values can pair them. `other` keeps the
        // nodes but exchanges or alters a model or value, which must not pass.
        QString one, two, lines, other, before = {};  // right ones, and the same for another circuit
    } cases[] = {
        {film + "rpoly w=$W", film + "rdiff w=$W", "R8 a b rpoly w=2u\nR9 c d rdiff w=2u",
         "R8 a b rdiff w=2u\nR9 c d rpoly w=2u"},
        {film + "$W", film + "rpoly w=$W", "R8 a b 2u\nR1 c d rpoly w=2u", "R8 a b rpoly w=2u\nR1 c d 2u"},
        {film + "cmim", film + "cmom", "R8 a b cmim\nR9 c d cmom", "R8 a b cmom\nR9 c d cmim"},
        {film + "$W", film + "$W tc1=$V", "R8 a b 2u\nR9 c d 2u tc1=1", "R8 a b 2u\nR9 c d 2u tc1=2"},
        {film + "$W", "$spicename(R) $node(p) $node(n) $W", "R2 a b 2u\nR1 c d 2u", "R2 a b 2u\nR1 c d 3u"},
        {mos + "m$devicename w=$W|.model m$devicename NMOS", mos + "mos$devicename w=$W|.model mos$devicename NMOS",
         "M8 a b c 0 lv w=2u\nM9 d e f 0 hv w=2u", "M8 a b c 0 lv w=2u\nM9 d e f 0 hv w=3u",
         ".model lv nmos(vto=1)\n.model hv nmos(vto=2)"},
    };
    for (const auto& c : cases) {
        clear();
        const QString letter = c.lines.left(1), values = "W=2u V=1";
        // The first device takes the nodes from a on and the second one those that follow, so the
        // lines need as many letters as both texts have pins.
        place(letter + '1', "TOP#" + letter + '1', pinsOf(c.one), define("one", c.one, values), values);
        place(letter + '2', "TOP#" + letter + '2', pinsOf(c.two), define("two", c.two, values), values);
        // The text is searched rather than compared as a whole, because notes, for instance about
        // names, may stand beside the verdict.
        EXPECT_TRUE(findings(c.lines, c.before).contains(right)) << findings(c.lines, c.before).toStdString();
        EXPECT_FALSE(findings(c.other, c.before).contains(right)) << c.other.toStdString();
    }
}

// Each kind of drawn device against what all kinds would write: right where the line is its own, and never right for
// another kind or another value.
TEST_F(drawnDevices, passNoLineOfAnotherKindOrValue) {
    const QString mos = "$spicename(M) $node(d) $node(g) $node(s) 0 ",
                  called = "X$devicename $node(d) $node(g) $node(s) 0 ", two = "X$devicename $node(1) $node(2) ";
    // N and P are kinds of their own here, though the devices of both are called M. `values`
    // belong to the drawn device; `others` serve only to write a line that must not pass for it.
    const struct {
        QString kind, text, values, others;  // both values of the device
    } units[] = {
        {"R", "$devicename $node(1) $node(2) $R", "R=1k", "R=3k"},
        {"R", "$spicename(R) $node(1) $node(2) rpoly r=$R", "R=1k", "R=3k"},
        {"R", "$spicename(R) $node(1) $node(2) rdiff w=$W l=$L", "W=2u L=5u", "W=2u L=7u"},
        {"R", two + "polyres r=$R", "R=1k", "R=3k"},
        {"R", two + "0 rhigh w=$W l=$L", "W=2u L=5u", "W=2u L=7u"},
        {"C", "$devicename $node(1) $node(2) $C", "C=1p", "C=3p"},
        {"C", "$spicename(C) $node(1) $node(2) cmim w=$W l=$L", "W=2u L=5u", "W=2u L=7u"},
        {"C", two + "cap_mim w=$W l=$L", "W=2u L=5u", "W=2u L=7u"},
        {"C", two + "mimcap c=$C", "C=1p", "C=3p"},
        {"L", "$devicename $node(1) $node(2) $L", "L=1n", "L=3n"},
        {"L", two + "coil l=$L", "L=1n", "L=3n"},
        {"D", "$spicename(D) $node(1) $node(2) dio area=$A", "A=2", "A=3"},
        {"D", two + "diode area=$A", "A=2", "A=3"},
        {"N", mos + "nch w=$W l=$L|.model nch nmos", "W=2u L=5u", "W=2u L=7u"},
        {"N", called + "nfet w=$W l=$L", "W=2u L=5u", "W=2u L=7u"},
        {"N", mos + "m$devicename w=$W l=$L|.model m$devicename NMOS", "W=2u L=5u", "W=2u L=7u"},
        {"P", mos + "pch w=$W l=$L|.model pch pmos", "W=2u L=5u", "W=2u L=7u"},
        {"P", called + "pfet w=$W l=$L", "W=2u L=5u", "W=2u L=7u"},
        {"Q", "$spicename(Q) $node(c) $node(b) $node(e) 0 npn area=$A|.model npn npn", "A=2", "A=3"},
        {"Q", "X$devicename $node(c) $node(b) $node(e) 0 bip area=$A", "A=2", "A=3"},
    };
    const auto letterOf = [](const auto& unit) { return QString("NP").contains(unit.kind) ? QString("M") : unit.kind; };
    // What a unit writes for its device.
    const auto linesOf = [&](const auto& unit, const QString& number, const QString& values) {
        // Turns a unit's text into a line of a deck: "X$devicename $node(1) $node(2) coil l=$L"
        // becomes "XL1 a b coil l=1n" for the number 1 and L=1n.
        static const QRegularExpression node(R"(\$node\(\w+\))"), name(R"(\$spicename\((\w)\))");
        QString text = unit.text;
        // Replaces the first remaining pin in each round, so the pins take the nodes in the order
        // in which they are written, whatever they are called.
        for (int i = 0; text.contains(node); i++)
            text.replace(text.indexOf(node), node.match(text).capturedLength(), nodes.value(i));
        // The replacement reads "\11" for the number 1. As the pattern has a single capture, Qt
        // takes this as \1 followed by the digit 1, which gives M1.
        text.replace(name, "\\1" + number).replace("$devicename", letterOf(unit) + number);
        for (const QString& value : values.split(' '))
            text.replace('$' + value.section('=', 0, 0), value.section('=', 1));
        return text;
    };
    int wrong = 0;
    for (const auto& unit : units) {
        clear();
        component* const c = define("unit", unit.text, unit.values);
        c->prefix = letterOf(unit);
        place(c->prefix + '1', "TOP#" + c->prefix + '1', pinsOf(unit.text), c, unit.values);
        // A line may need more nodes than the device has. A resistor offers a and b, so for a
        // transistor's line "z2" is added: a port of the deck without a label in the layout. Added
        // names stay until the next unit clears them.
        for (const auto& line : units)
            for (const QString& values : {line.values, line.others})
                for (const char* number : {"1", "7"}) {
                    while (nodes.size() < pinsOf(line.text).size()) nodes += "z" + QString::number(nodes.size());
                    const QString text = linesOf(line, number, values);
                    // The addresses tell whether the line comes from the unit itself, as both
                    // loops refer to the same array. Two units of one kind would otherwise look
                    // alike.
                    const bool isOwn = &unit == &line && values == unit.values;
                    const bool mayPass = unit.kind == line.kind && values == unit.values;
                    const QString found = findings(text.section('|', 0, 0), text.section('|', 1));
                    const bool isRight = found.contains(right);
                    // A line that passes must be of the same kind and values; one that fails must
                    // not be the unit's own. Another spelling of the same kind and values may do
                    // either. The own line must pass with the number 7 too, so the name can't
                    // decide.
                    if (isRight ? mayPass : !isOwn) continue;
                    wrong++;
                    ADD_FAILURE() << unit.text.toStdString() << ' ' << unit.values.toStdString() << '\n'
                                  << text.toStdString() << '\n'
                                  << found.toStdString();
                }
    }
    // The failures above don't stop the loops, so one run shows the wrong pairs together, and this
    // tells their number.
    EXPECT_EQ(wrong, 0);
}

// What nobody could compare is told once for each name, and a definition helps.
TEST_F(drawnDevices, tellWhatTheirLinesLeaveOpen) {
    // The placeholders %1 and %2 make variants of a definition that handle the count of parallel
    // devices in different ways: as a parameter m or mult that the definition uses itself, or as
    // an m handed on to the element inside.
    const QString plain = "$devicename $node(1) $node(2) $R", poly = "X$devicename $node(1) $node(2) 0 polyres r=$R",
                  mos = "$spicename(M) $node(d) $node(g) $node(s) 0 nch W=$W",
                  called = "X$devicename $node(d) $node(g) $node(s) 0 nmos W=$W L=$L",
                  defined = ".subckt polyres a b s l=1\nR1 a b {1000*l}\n.ends",
                  divided = ".subckt res a b l=1 %1=1\nR1 a b {100*l/%1}\n.ends",
                  multiplied = ".subckt nmos d g s b W=1u L=1u m=1\nM1 d g s b n w={W%1} l={L}%2\n.ends",
                  fixed = "X$devicename $node(1) $node(2) mys",
                  isUnknown = " is not known: its devices may be of another kind";
    // With `defined`, l=18 gives 1000*18 = 18k and agrees, while l=5 gives 5k and doesn't. Without
    // a definition there is no resistance to compare, so the finding says that l was left open. A
    // definition whose parameter has no influence on its element, as w in one of those of mys,
    // leaves nothing open.
    const struct {
        QString text, values, line, expected, before = {};
    } cases[] = {
        {plain, "R=1k", "XR1 a b rppd w=0.5u l=5u", "model rppd" + isUnknown},
        {plain, "R=1k", "XR1 a b cap_mim w=3u l=4u", "model cap_mim" + isUnknown},
        {plain, "R=1k", "XR7 a b rppd w=0.5u l=5u m=2", "model rppd" + isUnknown},
        {poly, "R=18k", "XR1 a b 0 polyres l=10", "value l of polyres is not compared"},
        {poly, "R=18k", "XR1 a b 0 polyres l=10 mult=1 m=1", "value l of polyres is not compared"},
        {poly, "R=18k", "R1 a b polyres l=10", "value polyres l=10 of R1 is not compared"},
        {poly, "R=18k", "XR1 a b 0 polyres l=18", right, defined},
        {poly, "R=18k", "XR1 a b 0 polyres l=5", "different parameter R1", defined},
        {plain, "R=18k", "XR1 a b 0 polyres l=18", right, defined},
        {plain, "R=18k", "XR1 a b 0 polyres l=5", "different parameter R1", defined},
        {plain, "R=18k", "XR1 a b 0 polyres l=18 nf=1", "value l of polyres is not compared",
         ".subckt polyres a b s l=1 nf=1\nR1 a b film l={l}\n.ends\n.model film r rsh=1k"},
        {mos, "W=1u", "M1 a b c 0 nch W=1u L=9u", "(value l of nch is not compared)|" + right},
        {called, "W=4u L=1u", "XM1 a b c 0 nmos W=2u L=1u mult=2 m=2", right},
        {called, "W=8u L=1u", "XM1 a b c 0 nmos W=2u L=1u mult=2 m=2", other},
        {called, "W=4u L=1u", "XM1 a b c 0 nmos W=2u L=1u m=2", right, multiplied.arg("*m", "")},
        {called, "W=4u L=1u", "XM1 a b c 0 nmos W=2u L=1u m=2", right, multiplied.arg("", " m={m}")},
        {called, "W=2u L=1u", "XM1 a b c 0 nmos W=2u L=1u m=2", other, multiplied.arg("", " m={m}")},
        {plain, "R=500", "XR1 a b res l=10 m=2", right, divided.arg("m")},
        {plain, "R=500", "XR1 a b res l=20 m=2", "different parameter R1", divided.arg("m")},
        {plain, "R=500", "XR1 a b res l=10 mult=2", right, divided.arg("mult")},
        {plain, "R=500", "XR1 a b res l=20 mult=2", "different parameter R1", divided.arg("mult")},
        {plain, "R=500", "XR1 a b res l=10 m=2", right, ".subckt res a b l=1\nR1 a b {100*l}\n.ends"},
        {fixed, "", "XR1 a b mys", right, ".subckt mys a b\nR1 a b 5k\n.ends"},
        {fixed, "", "XR1 a b mys", right, ".subckt mys a b w=1\nR1 a b 5k\n.ends"},
        {fixed, "", "XR1 a b mys", "value r of mys is not compared", ".subckt mys a b w=1\nR1 a b {w}\n.ends"},
    };
    // Counts are applied once. `divided` gives 100*10/2 = 500 for l=10 m=2, and without a
    // parameter m two resistors of 1k in parallel give 500 too. For the transistor, W=2u with m=2
    // makes 4u; mult=2 beside m=2 still means two, so a device of 8u is wrong.
    for (const auto& c : cases) {
        clear();
        component* const unit = define("unit", c.text, c.values);
        // A text with a drain belongs to a transistor, the others here are resistors; the prefix
        // follows from that name.
        const QString name = c.text.contains("$node(d)") ? "M1" : "R1";
        unit->prefix = name[0];
        place(name, "TOP#" + name, pinsOf(c.text), unit, c.values);
        EXPECT_EQ(findings(c.line, c.before), c.expected) << c.text.toStdString() << '\n' << c.line.toStdString();
    }
}

// As a foundry has them: the numbers of each corner in one file, and the devices in another one.
TEST_F(drawnDevices, mayBeDefinedInOtherFiles) {
    write("corners.lib", "*\n.lib fast\n.param rsh=900\n.endl\n.lib typical\n.param rsh=1k\n.endl\n");
    // The resistance passes through two definitions and a parameter: squares = l/2, then
    // 2*rsh*squares, which comes to rsh*l. The value of rsh isn't in this file but in the chosen
    // section of the other one.
    write("devices.cir",
          "*\n.subckt polyres a b s l=1\nX1 a b film l='l'\n.ends\n"
          ".subckt film a b l=1\n.param squares={l/2}\nR1 a b {2*rsh*squares}\n.ends\n");
    place("R1", "TOP#R1", {"1", "2"}, define("film", "$spicename(R) $node(1) $node(2) $R", "R=1k"), "R=18k");
    // The name after the file in .lib selects the corner, and only its rsh may count.
    const auto found = [this](const QString& corner, const char* line) {
        return findings(line, ".lib corners.lib " + corner + "\n.include devices.cir");
    };
    // The typical corner gives 1k*18 = 18k, as drawn, and 17k for l=17. In the fast one l=18 gives
    // only 900*18 = 16.2k, and it takes l=20 to reach 18k.
    EXPECT_EQ(found("typical", "XR1 a b 0 polyres l=18"), right);
    EXPECT_EQ(found("typical", "XR1 a b 0 polyres l=17"), "different parameter R1");
    EXPECT_EQ(found("fast", "XR1 a b 0 polyres l=18"), "different parameter R1");
    EXPECT_EQ(found("fast", "XR1 a b 0 polyres l=20"), right);
}

// A bandgap has eight equal bipolars beside each other.
TEST_F(drawnDevices, areSeveralWhereOneLineSaysSo) {
    const struct {
        QString text, prefix, line;
    } cases[] = {
        {"X$devicename $node(c) $node(b) $node(e) pnp5", "Q", "XQ1 a b c pnp5 ne=1 m=%1"},
        {"$spicename(Q) $node(c) $node(b) $node(e) pnp5", "Q", "Q1 a b c pnp5 m=%1"},
        {"X$devicename $node(1) $node(2) high w=$w", "R", "XR1 a b high w=1 mult=%1 m=%1"},
    };
    const QString defined = ".subckt pnp5 c b e ne=1\nQ1 c b e mod\n.ends\n.model mod pnp";
    for (const auto& c : cases) {
        clear();
        component* const unit = define("unit", c.text, "w=1");
        unit->prefix = c.prefix;
        const QStringList pins = pinsOf(c.text);
        for (int i = 0; i < 3; i++) {
            cellref* const r = place(c.prefix + QString::number(i + 1), "unit", pins, unit, "w=1");
            // place() has put the devices side by side; this moves them into one column, 100
            // apart. With three pins, the third device goes from x = 600 back to 0 and up by 200.
            r->move(QPoint(-100 * int(pins.size()) * i, 100 * i));
        }
        // A strip over each column of pads, 250 high, covers the pads at 0, 100 and 200 and so
        // puts the three devices in parallel.
        for (int x = 0; x < 100 * pins.size(); x += 100) top->addBox(x, 0, 50, 250, metal);
        // The labels of the second and third device are still where place() put them, so their
        // names are emptied. Only the first device's nodes remain as ports of the deck.
        for (element* text : top->elements())
            if (text->isText() && nodes.mid(pins.size()).contains(text->getName())) text->setName("");
        nodes = nodes.mid(0, pins.size());
        // One line with m=3 stands for the three devices. Where it says mult=3 m=3 the count is
        // still three and not nine.
        EXPECT_TRUE(findings(c.line.arg(3), defined).contains(right)) << findings(c.line.arg(3), defined).toStdString();
        // The line is now called 7, a name that no device of the layout has; the three must be
        // found all the same.
        const QString renamed = c.line.arg(3).replace(c.prefix + "1 ", c.prefix + "7 ");  // a sum has no name
        EXPECT_TRUE(findings(renamed, defined).contains(right)) << findings(renamed, defined).toStdString();
        // A count of two against three drawn devices has to be told.
        EXPECT_TRUE(findings(c.line.arg(2), defined).contains("different parameter"))
            << findings(c.line.arg(2), defined).toStdString();
        // No definition is given and the model has another name. The count and the nodes fit, so
        // the unknown model is the only finding.
        const QString unknown = findings(c.line.arg(3).replace("pnp5", "other").replace("high", "other"));
        EXPECT_EQ(unknown, "model other is not known: its devices may be of another kind");
    }
}

// Each finger is a device of the layout. Of a diode, m may be another value.
TEST_F(drawnDevices, mayWriteHowManyTheyAre) {
    // Three devices with `values` are drawn in parallel; `line` describes their sum rightly and
    // `wrong` doesn't. Three of 20u are one of 20u with m=3 or a single one of 60u, but not 60u
    // with m=3. For the diode m isn't the number of devices: three of area 1 and m=0.5 make area 3
    // with the same m.
    const struct {
        QString text, prefix, values, line, wrong;
    } cases[] = {
        {"$devicename $node(d) $node(g) $node(s) 0 high w=$w m=$m", "M", "w=20u m=1", "w=20u m=3", "w=20u m=2"},
        {"$devicename $node(d) $node(g) $node(s) 0 high w=$w m=$m", "M", "w=20u m=1", "w=60u", "w=20u"},
        {"$devicename $node(d) $node(g) $node(s) 0 high w=$w m=$n", "M", "w=20u n=1", "w=20u m=3", "w=60u m=3"},
        {"$devicename $node(1) $node(2) high area=$area", "D", "area=1 m=0.5", "area=3 m=0.5", "area=3 m=0.3"},
        {"$devicename $node(d) $node(g) $node(s) 0 high w=$w mult=$m m=$m", "M", "w=20u m=1", "w=20u mult=3 m=3",
         "w=20u mult=2 m=2"},
        {"$devicename $node(d) $node(g) $node(s) 0 high w=$w mult=$mult m=$m", "M", "w=20u mult=1 m=1",
         "w=20u mult=3 m=3", "w=60u mult=3 m=3"},
        {"$devicename $node(d) $node(g) $node(s) 0 high w=$w mult=$mult", "M", "w=20u mult=1", "w=20u mult=3",
         "w=20u mult=2"},
        {"$devicename $node(d) $node(g) $node(s) 0 high w=$w m = $m", "M", "w=20u m=1", "w=20u m=3", "w=20u m=2"},
    };
    for (const auto& [text, prefix, values, line, wrong] : cases) {
        clear();
        component* const unit = define("unit", text, values);
        unit->prefix = prefix;
        const QStringList pins = pinsOf(text);
        for (int i = 0; i < 3; i++)
            place(prefix + QString::number(i + 1), "unit", pins, unit, values)
                ->move(QPoint(-100 * int(pins.size()) * i, 100 * i));
        for (int x = 0; x < 100 * pins.size(); x += 100) top->addBox(x, 0, 50, 250, metal);
        std::vector<element*> others;
        // The labels are collected first and deleted afterwards, because deleting one within the
        // loop would change the list that is being read. A label that isn't in `nodes` has the
        // index -1 and stays.
        for (element* label : top->elements())
            if (label->isText() && nodes.indexOf(label->getName()) >= pins.size()) others.push_back(label);
        for (element* label : others) top->deleteElement(label);
        nodes = nodes.mid(0, pins.size());
        const QString fixed = text.contains(" 0 ") ? " 0 high " : " high ";
        for (const auto& [own, isRight] : {std::pair(line, true), {wrong, false}}) {
            const QString about = prefix + " with " + values + " for " + own;
            // Only the transistors go through a deck; the diode is compared just with the sheet
            // below.
            if (prefix == u"M") {
                const QString found = findings("M1 " + nodes.join(' ') + fixed + own, ".model high nmos");
                EXPECT_EQ(found.contains(right), isRight) << about.toStdString() << ": " << found.toStdString();
            }
            tool.buildConnect();
            // The sheet is a copy of what was extracted, with one device in place of the three.
            // Nodes and pins therefore agree by themselves, and only the values can decide.
            netList sheet = *tool.getExtractedNetList("TOP");
            sheet.origin = netList::schematic;
            // This has to be a copy, since the list of devices is emptied before the device is put
            // back.
            netListDevice one = sheet.devices[0];
            // Values that the line names replace the extracted ones, and the others keep what they
            // had. A parameter called n takes the value that the line gives for m, as the
            // component writes m=$n.
            for (componentParameter& p : one.parameters)
                for (const QString& value : own.split(' '))
                    if (value.section('=', 0, 0) == (p.name == u"n" ? QString("m") : p.name))
                        p.setString(value.section('=', 1));
            // The extracted devices have to go, or the sheet would keep them beside the one that
            // stands for their sum.
            sheet.devices = {};
            sheet.devices.append(one);
            tool.netlists.set(sheet);
            tool.raziveVersusSchematic();
            const QStringList found = tool.getLVSResults();
            EXPECT_EQ(found.contains(right), isRight) << about.toStdString() << ": " << found.join("; ").toStdString();
        }
    }
}

// A definition of one element tells the kind of what is called; without one, all but the kind is compared.
TEST_F(drawnDevices, mayBeCalledByNamesOfAFoundry) {
    // Both components write a model named after the device, mM1 or mM2, so no name in the deck
    // equals theirs. That nfet is of the kind NMOS follows only from the single element in its
    // definition, whose model nch is an nmos.
    const QString mos = "$spicename(M) $node(d) $node(g) $node(s) 0 m$devicename W=$W L=1u|.model m$devicename ",
                  values = "W=2u", calls = "XM1 a b c 0 nfet w=2u\nXM2 d e f 0 pfet w=2u",
                  kinds =
                      ".subckt nfet d g s b w=1u\nM1 d g s b nch w=w l=1u\n.ends\n"
                      ".subckt pfet d g s b w=1u\nM1 d g s b pch w=w l=1u\n.ends\n.model nch nmos\n.model pch pmos",
                  areUnknown =
                      "model nfet is not known: its devices may be of another kind|"
                      "model pfet is not known: its devices may be of another kind";
    place("M1", "TOP#M1", {"d", "g", "s"}, define("nmos", mos + "NMOS", values), values);
    place("M2", "TOP#M2", {"d", "g", "s"}, define("pmos", mos + "PMOS", values), values);
    // Works on a copy, so that each check starts from the right lines.
    const auto changed = [&calls](const QString& old, const QString& now) { return QString(calls).replace(old, now); };
    EXPECT_EQ(findings(calls, kinds), right);
    // Both lines now call pfet, while the first device is an NMOS.
    EXPECT_FALSE(findings(changed("nfet", "pfet"), kinds).contains(right));
    EXPECT_EQ(findings(changed("0 nfet w=2u", "0 nfet w=3u"), kinds), other);
    EXPECT_EQ(findings(calls), areUnknown);
    // An unknown kind doesn't hide other differences: a wrong width and exchanged pins are still
    // found and stand beside the notes on the models.
    EXPECT_EQ(findings(changed("0 nfet w=2u", "0 nfet w=3u")), other + "|" + areUnknown);
    EXPECT_EQ(findings(changed("a b c", "b a c")), "misconnection M1/d|misconnection M1/g|" + areUnknown);
}

TEST_F(drawnDevices, areComparedByTheirPinsWhereTheNetlistTellsThese) {
    // A cell without a component, so its labels are all that is known of its pins. Without a
    // .subckt the order of the nodes in a call can't be tied to them. The second call even has six
    // nodes for four pins, and the finding stays the same.
    place("1", "inv", {"in", "out", "vdd", "vss"});
    for (const char* line : {"X1 a b c d inv", "X1 a b c d a b inv"})
        EXPECT_EQ(findings(line), "the netlist doesn't define inv, so its connections are not compared") << line;
}

// Whichever file that is in, and in whatever order it has them.
TEST_F(drawnDevices, haveThePinsOfTheirDefinition) {
    // `labels` are the pins as drawn, on a, b and c, and `ports` their order in the definition.
    // With the ports e c b, the call "c a b" means e on c, c on a and b on b, as in the layout; "c
    // b a" exchanges c and b.
    const struct {
        QString name, cell, labels, ports, line, turned, expected;
    } cases[] = {
        {"Q1", "part", "c b e", "c b e", "XQ1 a b c part", "XQ1 b a c part", "misconnection Q1/b|misconnection Q1/c"},
        {"Q1", "part", "c b e", "e c b", "XQ1 c a b part", "XQ1 c b a part", "misconnection Q1/b|misconnection Q1/c"},
        {"M1", "fet", "d g s", "g s d", "XM1 b c a fet", "XM1 a c b fet", "misconnection M1/d|misconnection M1/g"},
    };
    for (const auto& c : cases) {
        clear();
        place(c.name, c.cell, c.labels.split(' '));
        const QString definition = "*\n.subckt " + c.cell + ' ' + c.ports + "\n.ends\n";
        write("parts.sp", definition.toUtf8());
        // The definition stands in the deck itself the first time and in an included file the
        // second time, with equal findings.
        for (const QString& before : {definition, QString(".include parts.sp")}) {
            EXPECT_EQ(findings(c.line, before), right) << c.line.toStdString() << before.toStdString();
            EXPECT_EQ(findings(c.turned, before), c.expected) << c.turned.toStdString() << before.toStdString();
        }
    }
}

// A library may leave its devices out of each layout, also where they are in blocks of their own.
TEST_F(drawnDevices, mayLackWhatALibraryIgnores) {
    // The [ignore] rule covers the devices of this component. The subcircuit guard holds nothing
    // else, so the block as a whole may be missing from a layout.
    define("bulkdiode", "X$devicename $node(a) $node(c) bulkdiode", "", "[ignore]\n*");
    component* const film = define("film", "$spicename(R) $node(1) $node(2) $R", "R=1k");
    const QString defined = ".subckt guard a c\nX0 a c bulkdiode\n.ends", lines = "R1 a b 1k\nX1 a b guard";
    place("R1", "TOP#R1", {"1", "2"}, film, "R=1k");
    EXPECT_EQ(findings(lines, defined), right);
    // What is left out doesn't cover up the rest: the resistor in the same lines is still
    // compared.
    EXPECT_EQ(findings(QString(lines).replace("1k", "2k"), defined), "different parameter R1");
    place("1", "guard", {"a", "c"});
    // Now the block is drawn as well, on c and d. A resistor that the deck has there is no ignored
    // device and must be reported as missing.
    EXPECT_EQ(findings(lines + "\nR2 c d 1k", defined), "missing device R2");
    clear();
    // The reverse: the layout has the block on a and b, and the deck says nothing of it.
    place("1", "guard", {"a", "c"});
    place("R1", "TOP#R1", {"1", "2"}, film, "R=1k");
    EXPECT_EQ(findings("R1 c d 1k", defined), right) << "nor does the layout need a line for such a block";
}

// Gates side by side are one transistor, also where nobody knows its model.
TEST_F(drawnDevices, mayBeSeveralForOneOfAnUnknownModel) {
    const QString mos = "$spicename(M) $node(d) $node(g) $node(s) 0 m$devicename W=$W L=1u|.model m$devicename ",
                  values = "W=2u";
    component *const nmos = define("nmos", mos + "NMOS", values), *const pmos = define("pmos", mos + "PMOS", values);
    for (component* c : {nmos, pmos}) {
        c->extractionMethod = "MOS-default";
        c->extractionParameter = "ports=d,s,g";
    }
    // Four transistors of one kind and then one of the other. The second and third are moved above
    // the first, onto its nodes a, b and c; the fourth stays on j, k and l, and the fifth on m, n
    // and o.
    for (int i = 0; i < 5; i++) {
        const QString name = 'M' + QString::number(i + 1);
        cellref* const r = place(name, "TOP#" + name, {"d", "g", "s"}, i < 4 ? pmos : nmos, values);
        if (i == 1 || i == 2) r->move(QPoint(-300 * i, 100 * i));  // above the first one, on the same nodes
    }
    // These strips join the pads of the first three transistors, which makes them parallel.
    for (const int x : {0, 100, 200}) top->addBox(x, 0, 50, 250, metal);
    for (element* text : top->elements())
        if (text->isText() && nodes.mid(3, 6).contains(text->getName())) text->setName("");
    // Drops d to i, the six nodes of the two transistors that were moved, and keeps the rest in
    // the order of the ports.
    nodes = nodes.mid(0, 3) + nodes.mid(9);
    // The first line stands for three transistors by m=3. The second is called M3, a name that in
    // the layout belongs to one of those three, so the nodes have to decide.
    QStringList found = findings(
                            "XM1 a b c vdd pfet w=2u l=1u m=3\nXM3 j k l vdd pfet w=2u l=1u m=1\n"
                            "XM2 m n o vss nfet w=2u l=1u")
                            .split('|');
    // Notes in parentheses are no errors. After them just the two unknown models may be left: any
    // complaint about a count, a node or a name would make a third entry.
    found.removeIf([](const QString& text) { return text.startsWith('('); });
    ASSERT_EQ(found.size(), 2) << found.join('|').toStdString();
    EXPECT_TRUE(found[0].startsWith("model nfet is not known") && found[1].startsWith("model pfet is not known"));
}

// The components write the models fetM1 and fetM2 while the deck has nch and pch. With nothing to
// tell the kinds, just these two models may be reported, whether the names agree, are crossed or
// fit neither device.
TEST_F(drawnDevices, mayHaveOtherModelsThanTheNetlist) {
    const QString mos = "$spicename(M) $node(d) $node(g) $node(s) 0 ", values = "W=2u";
    for (const QString name : {"M1", "M2"}) {
        component* const c = define("fet" + name, mos + "fet" + name + " W=$W", values);
        place(name, "TOP#" + name, {"d", "g", "s"}, c, values);
    }
    for (const char* lines : {"M1 a b c 0 nch W=2u\nM2 d e f 0 pch W=2u", "M2 a b c 0 nch W=2u\nM1 d e f 0 pch W=2u",
                              "M8 a b c 0 nch W=2u\nM9 d e f 0 pch W=2u"}) {
        QStringList found = findings(lines).split('|');
        found.removeIf([](const QString& text) { return text.startsWith('('); });
        ASSERT_EQ(found.size(), 2) << found.join('|').toStdString();
        EXPECT_TRUE(found[0].startsWith("model nch is not known") && found[1].startsWith("model pch is not known"));
    }
    // fetM1 is the same on both sides. The deck defines pch, but nothing defines fetM2, so the
    // second pair can't be decided and is reported alone.
    const QString unknown = "model pch is not known: its devices may be of another kind",
                  kinds = ".model fetM1 nmos\n.model pch nmos";
    EXPECT_EQ(findings("M1 a b c 0 fetM1 W=2u\nM2 d e f 0 pch W=2u", kinds), unknown) << "the other one has its own";
}

// Its component names a model, and leaves the statement to a library.
TEST_F(drawnDevices, areOfTheKindThatTheirComponentIsCalledAfter) {
    // Nothing defines n18, so only the component's name, nmos, tells the kind. An nmos in the deck
    // passes and a pmos doesn't.
    const QString text = "$spicename(M) $node(d) $node(g) $node(s) 0 n18 W=$W", values = "W=2u";
    place("M1", "TOP#M1", {"d", "g", "s"}, define("nmos", text, values), values);
    EXPECT_EQ(findings("M1 a b c 0 nch W=2u", ".model nch nmos"), right);
    EXPECT_NE(findings("M1 a b c 0 pch W=2u", ".model pch pmos"), right);
}

// The component is renamed after its devices have been placed, so they refer to one that can't be
// found. If it was in the library "away", the devices are named together in one finding; if it was
// an internal one, as for a block, nothing is reported.
TEST_F(drawnDevices, mayLackTheirComponents) {
    component* const film = define("film", "$spicename(R) $node(1) $node(2) $R", "R=1k");
    for (const QString& library : {QString("away"), components::internalLibrary}) {  // as a block's
        clear();
        // Has to be set in each round, since the renaming below also moves the component to the
        // internal library.
        film->setLibrary(library);
        for (const QString name : {"R1", "R2"}) place(name, "film", {"1", "2"}, film, "R=1k");
        film->setNameLibrary("gone", components::internalLibrary);
        const QString found = findings("R1 a b 1k\nR2 c d 1k");
        // Gives the name back before the next round places devices under it.
        film->setName("film");
        EXPECT_EQ(found, library == u"away" ? "device without component R1, R2 (away/film)" : right);
    }
}

// The file tells the unit of its sizes, whoever writes them.
TEST_F(drawnDevices, mayLackTheComponentThatKnowsTheirSizes) {
    component* const nch = define("nch", "X$devicename $node(d) $node(g) $node(s) nch w=$W", "W=2u");
    // The library is set before placing and the component renamed after it, so the device keeps
    // "away/nch" although no such component exists when the comparison runs.
    nch->setLibrary("away");
    place("M1", "TOP#M1", {"d", "g", "s"}, nch, "W=2u");
    nch->setNameLibrary("gone", components::internalLibrary);
    const QString rest =
        "(W and L not compared, for want of a component: TOP#M1)|device without component M1 (away/nch)";
    // With scale=1u the bare W=2 means 2u, which is what was drawn, and W=3 means 3u. The missing
    // component is reported in both cases, and the differing value must still be found.
    EXPECT_EQ(findings("XM1 a b c nch W=2", ".option scale=1u"), rest);
    EXPECT_EQ(findings("XM1 a b c nch W=3", ".option scale=1u"), rest + "|different parameter M1");
}

// What only one of them has, such as a marked end, a bulk or a cell, counts for its own devices, whatever their names.
TEST_F(drawnDevices, mayWriteTheLinesOfOthers) {
    // The rules choose a cell by value: for "four", 1u belongs into the cell four and 2u into
    // fourwide.
    const QString mos = "$spicename(M) $node(d) $node(g) $node(s) ", film = "$spicename(C) $node(1) ",
                  own = " m$devicename W=$value|.model m$devicename NMOS", value = "value=1u",
                  rules = "[cell]\n\"%1 value=1u\" . %1\n\"%1 value=2u\" . %1wide",
                  gates = "M%1 a b c c nch W=1u\nM%2 d e f g nch W=2u\nM%3 h i j k nch W=2u";
    component *const plain = components::findComponent("cap", "LTspice"),
                     *const polar = components::findComponent("polcap", "LTspice"),
                     *const free = define("free", film + "$node(2) $value", value),
                     *const grounded = define("grounded", film + "0 $value", value),
                     *const three = define("three", mos + "$node(s)" + own, value, rules.arg("three")),
                     *const lateral = define("lateral", "$spicename(Q) $node(c) $node(b) $node(e) pl", ""),
                     *const vertical = define("vertical", "$spicename(Q) $node(c) $node(b) $node(e) $node(s) nv", ""),
                     *const fixed =
                         define("fixed", "$spicename(M) $node(D) $node(G) $node(S) 0 N W=$value|.model N NMOS", value),
                     *const four = define("four", mos + "$node(b)" + own, value, rules.arg("four"));
    // The first device is made from `one`, the second and third from `two`. A fault is a
    // replacement in the lines that must lead to an error. Where isRight is false the lines
    // themselves must fail: there a device of 2u lies in the cell four, which its rule has for 1u.
    const struct {
        component *one, *two;
        QString lines;
        std::vector<std::pair<QString, QString>> faults;
        QString cells = "TOP#1 TOP#2 TOP#3";
        bool isRight = true;
    } cases[] = {
        {plain, polar, "C%1 a b 1u\nC%2 c d 2u\nC%3 e f 2u", {{"c d", "d c"}, {"a b", "a c"}}},
        {polar, plain, "C%1 a b 1u\nC%2 d c 2u\nC%3 e f 2u", {{"a b", "b a"}, {"1u", "3u"}}},
        {free, grounded, "C%1 b a 1u\nC%2 c 0 2u\nC%3 d 0 2u", {{"c 0", "a 0"}, {"c 0", "c b"}}},
        {three, four, gates, {{"f g", "f a"}, {"d e", "a e"}, {"=1u", "=3u"}}, "three fourwide fourwide"},
        {three, four, gates, {}, "three four fourwide", false},
        {lateral, vertical, "Q%1 a b c pl\nQ%2 d e f g nv\nQ%3 h i j k nv", {{"f g", "f a"}, {"a b", "b a"}}},
        {three,
         fixed,
         "M%1 a b c c nch W=1u\nM%2 d e f f nch W=2u\nM%3 g h i i nch W=2u",
         {{"e f", "a f"}, {"=1u", "=3u"}}},
    };
    // Notes in parentheses, differing names and "No errors." are no faults. If fewer findings
    // match these than there are, one of them is a fault.
    const auto hasFault = [](const QString& found) {
        static const QRegularExpression noFault("^(\\(.*|different device names .*|No errors\\.)$");
        return found.split('|').filter(noFault).size() < found.split('|').size();
    };
    for (const auto& c : cases) {
        clear();
        for (int i = 0; i < 3; i++) {
            component* const unit = i ? c.two : c.one;
            // Components from a library have no text here to take the pins from, so the component
            // is asked to write its line, still with the $node() marks that pinsOf() looks for.
            const QString text = unit->getNetlist("spice", netListChars::usual(), unit->getParameters(), "1");
            place(c.lines[0] + QString::number(i + 1), c.cells.section(' ', i, i), pinsOf(text), unit,
                  i ? "value=2u" : value);
        }
        // The names as drawn, then in a circle so that the first line is called 2, then names that
        // no device has. The same lines must pass or fail with each of the three sets.
        for (const QString names : {"123", "231", "789"}) {
            const QString lines = c.lines.arg(names[0]).arg(names[1]).arg(names[2]), before = ".model nch nmos";
            EXPECT_NE(hasFault(findings(lines, before)), c.isRight) << lines.toStdString();
            for (const auto& [old, now] : c.faults) {
                const QString wrong = QString(lines).replace(old, now);
                EXPECT_TRUE(hasFault(findings(wrong, before))) << wrong.toStdString();
            }
        }
    }
}

// Boards are full of them. Other devices of the component, or of one that writes the same, have plain numbers.
TEST_F(drawnDevices, mayHaveWordsForValues) {
    component* const film = define("film", "$spicename(R) $node(1) $node(2) $R", "R=1k");
    component* const wirewound = define("wirewound", "$spicename(R) $node(1) $node(2) $R", "R=1k");
    // Each pair runs twice: for an even i both resistors have one component, for an odd i the
    // second has another that writes the same line.
    const QStringList cases[] = {{"4k7", "1k"}, {"1k", "4k7"}, {"{R}", "1k"}, {"1k", "{R}"}, {"DNP", "1k"}};
    for (int i = 0; i < 10; i++) {
        const QStringList& values = cases[i / 2];
        clear();
        QString lines;
        for (const QString& value : values) {
            const QString name = 'R' + QString::number(values.indexOf(value) + 1);
            place(name, "TOP#" + name, {"1", "2"}, i % 2 && name == u"R2" ? wirewound : film, "R=" + value);
            // The two nodes added last belong to the resistor just placed, which gives "R1 a b
            // 4k7" and "R2 c d 1k" for the first pair.
            lines += name + ' ' + nodes.mid(nodes.size() - 2).join(' ') + ' ' + value + '\n';
        }
        EXPECT_EQ(findings(lines), right) << lines.toStdString();
        // Changing either value to 9k must be noticed, also where the value is a word like DNP
        // that can't be read as a number.
        for (const QString& value : values) {
            const QString found = findings(QString(lines).replace(value, "9k"));
            EXPECT_FALSE(found.contains(right)) << value.toStdString() << ": " << found.toStdString();
        }
    }
}

// Another program has drawn them.
TEST_F(drawnDevices, mayBeCellsWithoutAComponent) {
    const QString noSizes = "(W and L not compared, for want of a component: nfet)|",
                  defined = ".subckt nfet d g s b\n.ends";
    // The labels of the cell and the letter of the line have to do without a component. A resistor
    // may be turned, a diode may not, and the substrate of a bipolar may be missing from the cell.
    // Pins with other names, as drain for d, are still compared. The note on sizes appears only
    // where the line gives one.
    const struct {
        QString cell, pins, line, before, expected;
    } cases[] = {
        {"film", "1 2", "R1 b a 1k", "", right},
        {"diode", "a c", "D1 b a dio", "", "misconnection D1/a|misconnection D1/c"},
        {"npn", "c b e", "Q1 a b c sub npn", "", right},
        {"npn", "c b e", "Q1 b a c sub npn", "", "misconnection Q1/b|misconnection Q1/c"},
        {"nfet", "drain gate source", "XM1 a b c 0 nfet w=1u", defined, noSizes + right},
        {"nfet", "drain gate source", "XM1 b a c 0 nfet w=1u", defined,
         noSizes + "misconnection M1/drain|misconnection M1/gate"},
        {"nfet", "drain gate source", "XM1 a b c 0 nfet", defined, right},
        {"nfet", "d g s", "XM1 a b c 0 nfet", "", right},
    };
    for (const auto& c : cases) {
        clear();
        const QString name = c.line.section(' ', 0, 0);
        place(name.startsWith('X') ? name.mid(1) : name, c.cell, c.pins.split(' '));
        EXPECT_EQ(findings(c.line, c.before), c.expected) << c.pins.toStdString() << ": " << c.line.toStdString();
    }
}

// Only the deck tells what a model is, or nobody does.
TEST_F(drawnDevices, oneCellStandsForOneModel) {
    const QString mos = "$spicename(M) $node(d) $node(g) $node(s) 0 ",
                  own = mos + "m$devicename W=$W|.model m$devicename NMOS", named = mos + "$model W=$W",
                  noSizes = "(W and L not compared, for want of a component: %1)|",
                  kinds = ".model nch nmos\n.model pch pmos",
                  both = ".model nch nmos(vto=0.4)\n.model hvt nmos(vto=0.7)",
                  pair = "M1 a b c 0 nch W=1u\nM2 d e f 0 pch W=1u", high = "M1 a b c 0 nch W=1u\nM2 d e f 0 hvt W=1u",
                  saved = "M1 a b c 0 mM1 W=1u\nM2 d e f 0 mM2 W=1u";
    // `cells` has one entry for each line and `values` one for each device, divided by commas. An
    // empty `text` means devices without a component.
    const struct {
        QString cells, text, values, lines, before, expected;  // empty for any finding
    } cases[] = {
        {"nmos pmos", "", "", pair, "",
         "(Taken for the same: nch = nmos, pch = pmos)|" + noSizes.arg("nmos, pmos") + right},
        {"pmos nmos", "", "", pair, "",
         "(Taken for the same: nch = pmos, pch = nmos)|" + noSizes.arg("nmos, pmos") + right},
        {"nmos pmos nmos", "", "", pair + "\nM3 g h i 0 pch W=1u", "",
         "(Taken for the same: nch = nmos, pch = nmos, pch = pmos)|" + noSizes.arg("nmos, pmos") +
             "different model in one cell M1/M3"},
        {"nmos pmos", "", "", pair, kinds, noSizes.arg("nmos, pmos") + right},
        {"pmos nmos", "", "", pair, kinds, ""},
        {"pmos", "", "", "M1 a b c 0 nch W=1u", kinds, noSizes.arg("pmos") + other},
        {"nmos nmos", "", "", high, both, noSizes.arg("nmos") + "different model in one cell M1/M2"},
        {"nmos nmos", "", "", "XM1 a b c 0 nch W=1u\nXM2 d e f 0 hvt W=1u", "",
         "(Taken for the same: hvt = nmos, nch = nmos)|" + noSizes.arg("nmos") + "different model in one cell XM1/XM2"},
        {"nmos nmos", own, "W=1u", high, both,
         "(Taken for the same: hvt = unit, nch = unit)|different model in one cell M1/M2"},
        {"one two", own, "W=1u", high, both, "(Taken for the same: hvt = unit, nch = unit)|" + right},
        {"one two", named, "W=1u model=nch,W=1u model=hvt", high, "", right},
        {"one two", named, "W=1u model=hvt,W=1u model=nch", high, "", ""},
        {"one one", own, "W=1u", saved, ".model mM1 nmos\n.model mM2 nmos", right},
        {"SOT23 SOT23", "", "", "Q1 a b c BC847\nQ2 d e f BC850", "", right},
        {"nmos nmos", "", "", saved, ".model mM1 nmos(vto=1)\n.model mM2 nmos(vto=1)", noSizes.arg("nmos") + right},
        {"one two", "", "", "M1 a b c 0 nch W=1u\nM2 d e f 0 nch W=2u", "",
         "(Taken for the same: nch = one, nch = two)|" + noSizes.arg("one, two") + right},
    };
    // Without definitions the names are paired, as nch with nmos, and a cell that would stand for
    // two models is an error. With definitions the kinds count, so exchanged cells fail. Exempt
    // are the package SOT23, which may hold BC847 and BC850, and models numbered by device, mM1
    // and mM2, with equal statements.
    for (const auto& c : cases) {
        clear();
        component* const unit = c.text.isEmpty() ? nullptr : define("unit", c.text, "W=1u model=nch");
        // Splitting an empty text gives one empty entry, so values[0] exists in any case; it also
        // serves the devices for which no value is listed.
        const QStringList cells = c.cells.split(' '), values = c.values.split(',');
        // Devices are named by the first word of their line, here with the X of a call, which is
        // why one expected text speaks of XM1/XM2.
        for (int i = 0; i < cells.size(); i++)
            place(c.lines.section('\n', i, i).section(' ', 0, 0), cells[i],
                  c.lines.startsWith('Q') ? QStringList{"c", "b", "e"} : QStringList{"d", "g", "s"}, unit,
                  values.value(i, values[0]));
        const QString found = findings(c.lines, c.before);
        EXPECT_TRUE(c.expected.isEmpty() ? !found.contains(right) : found == c.expected)
            << found.toStdString() << '\n'
            << c.cells.toStdString() << '\n'
            << c.lines.toStdString();
    }
}

// The rule of its component names one for all values.
TEST_F(drawnDevices, aCellForAnyWidthTellsNone) {
    const QString text = "$spicename(M) $node(d) $node(g) $node(s) 0 m$devicename W=$W|.model m$devicename NMOS";
    const QString note = "(W and L not compared, since one cell stands for any: nmos)|";
    // The component's default is 10u. A rule without a value uses the cell nmos for each width, so
    // a device of 25u in it can't vouch for its size and a note is due. With the default, or with
    // a rule that names W=25u, there is none.
    const std::tuple<QString, QString, QString> cases[] = {{"[cell]\nunit . nmos", "W=10u", ""},
                                                           {"[cell]\nunit . nmos", "W=25u", note},
                                                           {"[cell]\n\"unit W=25u\" . nmos", "W=25u", ""}};
    for (const auto& [rules, values, expected] : cases) {
        clear();
        place("M1", "nmos", {"d", "g", "s"}, define("unit", text, "W=10u", rules), values);
        EXPECT_EQ(findings("M1 a b c 0 nch " + values, ".model nch nmos"), expected + right) << rules.toStdString();
        netList sheet{.cellname = "TOP", .origin = netList::schematic};
        for (int i = 0; i < 3; i++) sheet.addExternalNode(nodes[i], i + 1);
        // The extracted device brings its component and values along; only its connections are set
        // anew, to the numbers of the sheet's external nodes.
        netListDevice device = tool.getExtractedNetList("TOP")->devices[0];
        device.connections = {{"d", 1}, {"g", 2}, {"s", 3}};
        sheet.devices.append(device);
        // In the second round the sheet asks for 31u while the layout still has the old value.
        // That adds the note where the rule names no value, and the verdict stays "No errors."
        for (const bool isNewer : {false, true}) {  // than the layout
            if (isNewer) sheet.devices[0].parameters[0].setString("31u");
            tool.netlists.set(sheet);
            tool.raziveVersusSchematic();
            const bool isTold = !expected.isEmpty() || (isNewer && !rules.contains('='));
            // The results are a list here and not a joined text, so the '|' at the end of the note
            // has to go.
            EXPECT_EQ(tool.getLVSResults().contains(note.chopped(1)), isTold) << rules.toStdString();
            EXPECT_TRUE(tool.getLVSResults().contains(right));
        }
    }
}

// Sources are no part of a layout, and some texts write several elements.
TEST_F(drawnDevices, ofAllLibrariesComeBackFromEachFormat) {
    // Lists what is skipped by name. Others are skipped below for lack of pins or for a prefix
    // such as V, I, E, G or B, except where the name contains BJT.
    const QStringList several{"ccvs", "cccs", "CCVS", "CCCS"}, sources{"IProbe", "PowerSource"};
    int compared = 0;
    for (const char* library : {"devices", "LTspice", "qucs"})
        for (const QString& name : components::getComponents(library))
            for (const QString format : {"spice", "qucs"}) {
                component* const c = components::findComponent(name, library);
                const QString text = c->getNetlist(format, netListChars::usual(), c->getParameters(), "1");
                const QStringList pins = pinsOf(text);
                static const QRegularExpression source("^[VIEGB]", QRegularExpression::CaseInsensitiveOption);
                if (pins.isEmpty() || text.isEmpty() || several.contains(name) || sources.contains(name) ||
                    (c->prefix.contains(source) && !name.contains("BJT")))
                    continue;
                clear();
                // The device gets the component's full set of parameters, in place of the empty
                // one that place() has set.
                place(c->prefix + '1', "TOP#1", pins, c)->setParameter(c->getParameters());
                tool.buildConnect();
                const QString file = folder.filePath("own.cir");
                // What was extracted is written to a file and read back as the netlist to compare
                // with, so writer and reader have to agree on the format.
                tool.saveNetlist(tool.getExtractedNetList("TOP"), file, format);
                EXPECT_EQ(findingsOf(file), right)
                    << library << ' ' << name.toStdString() << read("own.cir").toStdString();
                // Finds a node called a, standing alone between spaces, in lines that don't begin
                // with a dot, star, hash or plus. Putting z in its place takes a pin off its node,
                // which the comparison must notice; otherwise the check before it would prove
                // little.
                static const QRegularExpression node("^([^.*#+\\n][^\\n]*? )a(?= )",
                                                     QRegularExpression::MultilineOption);
                const QString changed = QString(read("own.cir")).replace(node, "\\1z");
                EXPECT_NE(findingsOf(write("own.cir", changed.toUtf8())), right) << changed.toStdString();
                compared++;
            }
    // Without this the test would also pass if the conditions above skipped too much.
    EXPECT_GT(compared, 50);
}

// A sheet tells the same. Here the device lies in a placed cell.
TEST_F(drawnDevices, tellValuesThatSimulatorsReadInPart) {
    component* const film = define("film", "$spicename(R) $node(1) $node(2) $R", "R=1k");
    // A reader that stops after the scale letter takes 4k7 for 4000, and one that stops at the
    // comma takes 10,000 for 10. Such values are to be reported, while 4.7k is read as a whole.
    for (const auto& [value, isTold] : {std::pair("10,000", true), {"4k7", true}, {"4.7k", false}}) {
        clear();
        place("R1", "FILM", {"1", "2"}, film, QString("R=") + value);
        // The cell with the resistor is placed in another one, which becomes the current cell
        // before the connections are built. The report therefore has to name the device with its
        // cell, as TOP/R1.
        cell* const chip = e.drawing->addCell("chip");
        chip->addCellref(top, {0, 0});
        e.drawing->setCell(chip);
        tool.buildConnect();
        EXPECT_TRUE(tool.saveNetlist(tool.getExtractedNetList("chip"), folder.filePath("chip.cir"), "spice"));
        // The value is written as it stands; the report only tells of it and saving still
        // succeeds.
        EXPECT_TRUE(read("chip.cir").contains(value));
        EXPECT_EQ(errorreport::getLastReport().contains(QString("TOP/R1: R=") + value), isTold) << value;
    }
}
