/*
 * Draws circuits as layouts, loads the netlists that belong to them and checks what the comparison
 * of the two reports. A circuit is written as one line of text, from which both sides are made:
 * load writes a SPICE deck, draw places cells and wires. Then check expects silence for the right
 * circuit, applies each fault to a copy that only the layout gets, and expects a finding that
 * names the place. The tests vary the way in between: hierarchy, names, netlist formats, boards
 * and split devices. The netlist has to be loaded before the layout is compared.
 */
#include "netlist/netlistTool.h"

#include "components/component.h"
#include "components/components.h"
#include "connectedLayers.h"
#include "database/cellref.h"
#include "layers/layers.h"

#include <QScopedValueRollback>

#include <algorithm>
#include <map>
#include <random>

// Small circuits, each drawn right once and wrong in ten ways. The right one has no errors, each wrong one is reported
// where it is wrong.

namespace {

// The numbers are layers of the drawing. Wires of parts run in metal1, nets in metal2, and they
// touch only where a via lies on their crossing.
enum { metal1 = 1, via, metal2 };
// The order matters: these are appended to the pins of a gate in its cell and to the nets of a
// gate in a circuit, and the two lists are matched by position.
const QStringList rails{"vdd", "vss"};

// What circuits consist of. Without a component it is a cell that the netlist calls, which has its supplies besides.
struct kind {
    // Their order is that of the nets in a part, and of the boxes that addPins draws.
    QStringList pins;
    QString other;              // with the same pins
    QString component, values;  // a device, and what SPICE has behind its nodes
    QString parameter;          // that the value is for
};
// "%1" stands for the value of the part, so "M1 N out in vss 2u" gets "nch W=2u L=1u". The model
// names have to agree with the .model rows in load. Where a kind names another one, both have the
// same number of pins, so a fault can exchange the types and leave the nets as they are.
const std::map<QString, kind> kinds{
    {"R", {{"1", "2"}, "L", "resistor", "%1", "R"}},
    {"C", {{"1", "2"}, "R", "capacitor", "%1", "C"}},
    {"L", {{"1", "2"}, "C", "inductor", "%1", "L"}},
    {"D", {{"a", "c"}, "", "diode", "dio", ""}},
    {"N", {{"d", "g", "s"}, "P", "nmos", "nch W=%1 L=1u", "W"}},
    {"P", {{"d", "g", "s"}, "N", "pmos", "pch W=%1 L=1u", "W"}},
    {"Q", {{"c", "b", "e"}, "K", "npn", "bin", ""}},
    {"K", {{"c", "b", "e"}, "Q", "pnp", "bip", ""}},
    {"inv", {{"a", "y"}, "buf", "", "", ""}},
    {"buf", {{"a", "y"}, "inv", "", "", ""}},
    {"nand2", {{"a", "b", "y"}, "nor2", "", "", ""}},
    {"nor2", {{"a", "b", "y"}, "nand2", "", "", ""}},
};
struct part {
    QString name, type, value;
    QStringList nets;  // of its pins; "" for an open one, "~n" for one that lies on n without a contact
    // The type is looked up first because boards and divided circuits have types that aren't in
    // the table, and at would throw for them.
    bool isDevice() const { return kinds.contains(type) && !kinds.at(type).component.isEmpty(); }
};
struct circuit {
    QString name;
    QStringList ports;
    std::vector<part> parts;
    // The parts keep their nets when two are shorted. Only draw looks at this and joins the
    // tracks.
    QStringList shorted = {};  // two nets

    // "in out: R1 R in out 1k, U1 inv in out": name, kind, nets and value of each part.
    circuit(const QString& name, const QString& text) : name(name), ports(text.section(": ", 0, 0).split(' ')) {
        // The ports end at the first colon, and each piece between commas is a part. From "M1 N
        // out in vss 2u" come the name M1, the kind N with three pins, the nets out, in and vss,
        // and the value 2u.
        for (const QString& line : text.section(": ", 1).split(", ")) {
            const QStringList words = line.split(' ');
            const qsizetype pins = kinds.at(words[1]).pins.size();
            // For a part without a value, such as "Q1 Q out b e", value gives an empty string
            // where an index would be out of range.
            part p{words[0], words[1], words.value(2 + pins), words.mid(2, pins)};
            // A gate is written without its supplies: "U1 inv in n1" gets the nets in, n1, vdd and
            // vss.
            if (!p.isDevice()) p.nets += rails;
            parts.push_back(p);
        }
    }
};

// The faults rely on some things that a new circuit has to have as well: a part whose first two
// nets differ, one with a value, a device that has a counterpart in the table, and a pin on vss.
// Several faults use the part they find without asking whether there was one. The kinds and the
// number of nets must fit the table above, since the text isn't checked.
const std::pair<const char*, const char*> circuits[] = {
    {"inverter", "in out vdd vss: M1 N out in vss 2u, M2 P out in vdd 4u"},
    {"nand", "a b y vdd vss: M1 N y a n1 2u, M2 N n1 b vss 2u, M3 P y a vdd 3u, M4 P y b vdd 3u"},
    {"nor", "a b y vdd vss: M1 N y a vss 2u, M2 N y b vss 2u, M3 P n1 a vdd 8u, M4 P y b n1 8u"},
    {"and-or-invert",
     "a b c y vdd vss: M1 N y a n1 2u, M2 N n1 b vss 2u, M3 N y c vss 1u, M4 P n2 a vdd 4u, M5 P n2 b vdd 4u, "
     "M6 P y c n2 4u"},
    {"gate of a switch",
     "in out on vdd vss: M1 N off on vss 2u, M2 P off on vdd 4u, M3 N in on out 5u, M4 P in off out 9u"},
    {"memory",
     "bl bn word vdd vss: M1 N q n vss 2u, M2 P q n vdd 1u, M3 N n q vss 2u, M4 P n q vdd 1u, M5 N bl word q 3u, "
     "M6 N bn word n 3u"},
    {"schmitt trigger",
     "in out vdd vss: M1 N n1 in vss 2u, M2 N out in n1 2u, M3 N vdd out n1 3u, M4 P n2 in vdd 4u, M5 P out in n2 4u, "
     "M6 P vss out n2 6u"},
    {"followers", "in vss: M1 N in c vss 2u, M2 N in c b 2u, M3 N in b a 2u, M4 N in a vss 2u"},
    {"mirror", "in out vdd vss: M1 N in in vss 2u, M2 N out in vss 4u, R1 R vdd in 10k"},
    {"differential amplifier",
     "inp inn out bias vdd vss: M1 N n1 inp tail 5u, M2 N out inn tail 5u, M3 P n1 n1 vdd 8u, M4 P out n1 vdd 8u, "
     "M5 N tail bias vss 9u"},
    {"operational amplifier",
     "inp inn out bias vdd vss: M1 P n1 inp tail 5u, M2 P n2 inn tail 5u, M3 N n1 n1 vss 8u, M4 N n2 n1 vss 8u, "
     "M5 P tail bias vdd 9u, M6 N out n2 vss 20u, M7 P out bias vdd 22u, C1 C n3 out 2p, R1 R n2 n3 1k"},
    {"bipolar amplifier",
     "in out vdd vss: R1 R vdd b 100k, R2 R b vss 22k, R3 R vdd out 4k, R4 R e vss 1k, C1 C in b 1u, C2 C e vss 10u, "
     "Q1 Q out b e"},
    {"multivibrator",
     "a b vdd vss: R1 R vdd a 1k, R2 R vdd b 1k, R3 R vdd n1 47k, R4 R vdd n2 33k, C1 C a n2 10n, C2 C b n1 22n, "
     "Q1 Q a n1 vss, Q2 Q b n2 vss"},
    {"push-pull",
     "in out vdd vss: Q1 Q vdd n1 out, Q2 K vss n2 out, D1 D n1 in, D2 D in n2, R1 R vdd n1 1k, R2 R n2 vss 2k"},
    {"rectifier", "a b vdd vss: D1 D a vdd, D2 D b vdd, D3 D vss a, D4 D vss b, C1 C vdd vss 100u, R1 R vdd vss 10k"},
    {"low pass", "in out vss: R1 R in n1 1k, C1 C n1 vss 1n, R2 R n1 out 3k, C2 C out vss 2n"},
    {"ladder",
     "in out vss: R1 R in n1 1k, R2 R n1 n2 1k, R3 R n2 n3 1k, R4 R n3 out 1k, R5 R n1 vss 2k, R6 R n2 vss 2k, "
     "R7 R n3 vss 2k, R8 R out vss 2k"},
    {"bridge", "a b vdd vss: R1 R vdd a 1k, R2 R vdd b 1k, R3 R a vss 1k, R4 R b vss 1k, C1 C a b 1n"},
    {"two capacitors", "vss: C1 C a vss 1n, C2 C b vss 1n, R1 R a b 1k"},
    {"twin t",
     "in out vss: R1 R in n1 10k, R2 R n1 out 10k, C1 C n1 vss 2n, C2 C in n2 1n, C3 C n2 out 1n, R3 R n2 vss 5k"},
    {"pi filter", "in out vss: C1 C in vss 10n, L1 L in n1 1m, L2 L n1 out 1m, C2 C out vss 10n, C3 C n1 vss 20n"},
    {"resonator", "a vss: L1 L a n1 1m, C1 C n1 n2 1p, R1 R n2 vss 10, C2 C a vss 5p"},
    {"ring", "out: U1 inv out n1, U2 inv n1 n2, U3 inv n2 out, C1 C out vss 1p"},
    {"ring with a switch",
     "on out: U1 nand2 on out n1, U2 inv n1 n2, U3 inv n2 n3, U4 inv n3 n4, U5 inv n4 out, C1 C n4 vss 1p"},
    {"flip-flop", "s r q n: U1 nand2 s n q, U2 nand2 r q n, R1 R vdd s 10k, R2 R vdd r 10k, C1 C q vss 1p"},
    {"exclusive or", "a b y: U1 nand2 a b n1, U2 nand2 a n1 n2, U3 nand2 n1 b n3, U4 nand2 n2 n3 y, C1 C y vss 2p"},
    {"half adder", "a b s c: U1 nor2 a b n1, U2 nand2 a b n2, U3 inv n2 c, U4 nor2 n1 c s, C1 C s vss 2p"},
    {"multiplexer", "a b s y: U1 inv s n1, U2 nand2 a n1 n2, U3 nand2 b s n3, U4 nand2 n2 n3 y, C1 C y vss 2p"},
    {"buffer", "in out: U1 inv in n1, U2 inv n1 n2, U3 buf n2 n3, U4 buf n3 out, R1 R in vss 1k"},
    {"latch",
     "d e q: U1 inv d n1, U2 nand2 d e n2, U3 nand2 n1 e n3, U4 nand2 n2 n4 q, U5 nand2 n3 q n4, C1 C q vss 1p"},
    {"delay",
     "in out: U1 inv in n1, R1 R n1 n2 5k, C1 C n2 vss 1p, U2 inv n2 n3, R2 R n3 n4 7k, C2 C n4 vss 3p, U3 nor2 n4 in "
     "out"},
    {"pulse", "in out: U1 inv in n1, U2 inv n1 n2, C1 C n1 vss 1p, U3 nand2 in n2 n3, U4 buf n3 out"},
};

// --- Ten ways to draw it wrong. Each tells which names a finding may be about; none where there is no such fault.

QStringList partsAt(const circuit& c, const QStringList& nets) {
    // Gives the parts with a pin on one of the nets, and the nets themselves, since a finding may
    // name either. It sees the circuit as it is at the time of the call, so a fault that removes a
    // pin or part has to ask before it does so.
    QStringList names;
    for (const part& p : c.parts)
        for (QString net : p.nets)
            if (nets.contains(net.remove('~'))) names += p.name;
    return names + nets;
}
// The pointer leads into the vector of parts and is valid only until a part is added or removed.
// It is null if nothing fits.
part* firstOf(circuit& c, const std::function<bool(const part&)>& fits) {
    const auto found = std::find_if(c.parts.begin(), c.parts.end(), fits);
    return found == c.parts.end() ? nullptr : &*found;
}

// The two ends of these are alike, so exchanging them is no fault.
bool isPassive(const part& p) { return QStringList{"R", "C", "L"}.contains(p.type); }

QStringList openPin(circuit& c) {
    // The part in the middle is taken, not the first one, which other faults use. With two parts
    // this is the second.
    part& p = c.parts[c.parts.size() / 2];
    const QStringList place = partsAt(c, {p.nets[0]});
    p.nets[0].clear();
    return place;
}
QStringList missingContact(circuit& c) {
    part& p = c.parts.back();
    const QStringList place = partsAt(c, {p.nets[1]});
    // The wire is still drawn over the net, but without a via. So the pin is open although it
    // looks connected.
    p.nets[1].prepend('~');
    return place;
}
QStringList shorted(circuit& c) {
    part* const p = firstOf(c, [](const part& p) { return p.nets[0] != p.nets[1]; });
    c.shorted = p->nets.mid(0, 2);
    return partsAt(c, c.shorted);
}
QStringList swappedPins(circuit& c) {
    // Resistors, capacitors and inductors are left out, as the comparison rightly accepts them
    // either way round.
    part* p = firstOf(c, [](const part& p) { return !isPassive(p) && p.nets[0] != p.nets[1]; });
    if (p) {
        std::swap(p->nets[0], p->nets[1]);
        return partsAt(c, p->nets);
    }
    // Only passive parts are left here. One end of the first part changes its net with one end of
    // the last: with "R1 R in n1" and "C2 C out vss", R1 goes to vss and C2 to in.
    part &a = c.parts.front(), &b = c.parts.back();  // which are different ones
    std::swap(a.nets[0], b.nets[1]);
    return partsAt(c, {a.nets[0], b.nets[1]});
}
QStringList missingDevice(circuit& c) {
    // A copy, because the part itself is gone after the erase. The names are collected before
    // that, so its own is among them.
    const part gone = c.parts.front();
    const QStringList place = partsAt(c, gone.nets);
    c.parts.erase(c.parts.begin());
    return place;
}
QStringList otherValue(circuit& c) {
    part* const p = firstOf(c, [](const part& p) { return !p.value.isEmpty(); });
    // "2u" becomes "72u", which is far from any tolerance.
    p->value.prepend('7');
    return {p->name};
}
QStringList otherModel(circuit& c) {
    part* const p = firstOf(c, [](const part& p) { return p.isDevice() && !kinds.at(p.type).other.isEmpty(); });
    // Taken before the type changes, since a finding may name the model that is missing, such as
    // "nch", in place of the part.
    const QString model = kinds.at(p->type).values.section(' ', 0, 0);
    p->type = kinds.at(p->type).other;
    return {p->name, model};
}
QStringList openSupply(circuit& c) {
    part* const p = firstOf(c, [](const part& p) { return p.nets.contains("vss"); });
    // Only the first pin on vss is opened. For a gate that is the supply pin at the end of its
    // nets, unless one of its other pins lies on vss too.
    p->nets[p->nets.indexOf("vss")].clear();
    return {p->name, "vss"};
}
// Or a gate in place of a device.
QStringList wrongCell(circuit& c) {
    part* p = firstOf(c, [](const part& p) { return !p.isDevice(); });
    if (!p) p = &c.parts.back();
    // A gate turns into its counterpart with the same pins. In a circuit without gates the last
    // device becomes an inverter if it has two pins and a nand2 if it has three. Its nets stay as
    // they are, so the supply pins of that gate remain open.
    p->type = p->isDevice() ? p->nets.size() == 2 ? "inv" : "nand2" : kinds.at(p->type).other;
    return {p->name};
}
QStringList extraDevice(circuit& c) {
    c.parts.push_back(c.parts.front());
    c.parts.back().name += "extra";
    // The copy lies parallel to the first part on the same nets, so either of the two may be
    // reported as the additional one.
    return {c.parts.front().name, c.parts.back().name};
}

// The function changes the circuit and returns the names of which at least one has to be in a
// finding. The message is a regular expression that has to stand before the name. Where it is
// empty, any finding with the name will do.
const struct fault {
    const char* name;
    QStringList (*make)(circuit&);
    const char* message = "";
} faults[] = {
    {"open pin", openPin},
    {"missing contact", missingContact},
    {"short", shorted},
    {"swapped pins", swappedPins},
    {"missing device", missingDevice},
    {"other value", otherValue, "different parameter "},
    {"other model", otherModel},
    {"open supply", openSupply, "(connection missing|missing connection) "},
    {"wrong cell", wrongCell},
    {"extra device", extraDevice, "additional device "},
};

// --- What layout and netlist are made of

// How a layout comes to its devices: they are drawn with their names, linked to those of the netlist by hand, or placed
// by the program.
enum class way { drawn, linked, placed };

// On a board each part is a cell, named by what it is, with numbers for pins.
circuit onBoard(circuit c) {
    // A resistor of 1k becomes "R_1k_2" and an inverter, which has no value, "inv__4" with its
    // supplies counted. So another value or model is another cell here. These types aren't in the
    // table, and isDevice is false for all of them.
    for (part& p : c.parts) p.type += '_' + p.value + '_' + QString::number(p.nets.size());
    return c;
}

// The name also stands in a regular expression in withBulks, which has to be changed along with
// it.
constexpr char blockName[] = "half";

// The first parts in a cell of its own, as a right circuit has them, and the others around it.
std::pair<circuit, circuit> divided(const circuit& c, const circuit& right) {
    // Both start as copies, so they have the ports, the parts and the short, of which each then
    // keeps its share.
    circuit block = c, top = c;
    block.name = blockName;
    block.parts.clear();
    top.parts.clear();
    QSet<QString> inside, outside(c.ports.begin(), c.ports.end());
    for (const part& p : c.parts) {
        // The place of a part is looked up in the right circuit, not in the one with a fault. So a
        // missing part doesn't move the others across the border: of four parts, M2 stays inside
        // even if M1 is gone. An additional part isn't found, counts as behind the end and goes to
        // the top.
        const auto place =
            std::find_if(right.parts.begin(), right.parts.end(), [&](const part& r) { return r.name == p.name; });
        const bool isInside = place - right.parts.begin() < std::ssize(right.parts) / 2;
        (isInside ? block : top).parts.push_back(p);
        for (const QString& net : p.nets) (isInside ? inside : outside).insert(QString(net).remove('~'));
    }
    // The rails count as used outside, so each one that is used inside becomes a port of the
    // block, whether or not a part of the top needs it.
    for (const QString& rail : rails) outside.insert(rail);
    // Open pins have an empty net. Two of them, one on each side, don't make a port.
    const QSet<QString> shared = QSet(inside).intersect(outside) - QSet<QString>{""};
    block.ports = QStringList(shared.begin(), shared.end());
    // A QSet has no order to rely on. Sorted, the ports come in the same order for the layout and
    // for the netlist, which are divided in separate calls.
    block.ports.sort();
    // The nets of this part are the ports of the block, one by one. Both draw and definition
    // depend on that.
    top.parts.push_back({"U50", blockName, "", block.ports});
    // The short is drawn once. A fault takes both nets from one part, so at least one of the
    // halves has both. The block gets it if it does, otherwise the top.
    const bool isShortInside = !c.shorted.isEmpty() && inside.contains(c.shorted[0]) && inside.contains(c.shorted[1]);
    (isShortInside ? top : block).shorted.clear();
    return {top, block};
}

struct verdicts : netlistTool {
    verdicts() {
        e.drawing->mutexChangeLock();  // or the canvas paints what is being changed
        connectLayers(metal1, via, metal2);
        // The layout cells of the gates are made once and stay for the whole test. They hold
        // nothing but pins, with the supplies as the last two.
        for (const auto& [name, k] : kinds)
            if (k.component.isEmpty()) addPins(e.drawing->addCell(name), k.pins + rails);
        // The name has to be that of the circuits, as load and findings look for it.
        e.drawing->currentCell->cellName = "TOP";
    }
    ~verdicts() override {
        // The layers aren't part of this object, so what the constructor set up is taken back
        // here, and the lock after that.
        layers::technologyLayerRemoveAll();
        e.drawing->mutexChangeUnlock();
    }

    // Pin number i lies at x = 100 * i. The wires in draw have the same step and width, so each
    // one begins right on its pin.
    static void addPins(cell* c, const QStringList& pins) {
        for (int i = 0; i < pins.size(); i++) {
            c->addBox(100 * i, 0, 50, 50, metal1);
            c->addText(metal1, QPoint(100 * i + 25, 25), pins[i]);
        }
    }
    static void giveValues(cellref* r, const part& p) {
        const kind& k = kinds.at(p.type);
        component* const c = components::findComponent(k.component, "devices");
        QList<componentParameter> parameters = c->getParameters();
        // Works on a copy of the parameters, which goes to the reference after its component is
        // set. Kinds without a parameter name, such as diodes, keep the values they have.
        for (componentParameter& own : parameters)
            if (own.name == k.parameter) own.setString(p.value);
        r->setComponent(c);
        r->setParameter(parameters);
    }

    static QStringList numbers(qsizetype count) {
        QStringList found;
        for (int i = 1; i <= count; i++) found += QString::number(i);
        return found;
    }
    static QString modelOf(const part& p) { return kinds.at(p.type).values.section(' ', 0, 0); }
    cell* cellOf(const circuit& c, const part& p) {
        // Set only by the test with transistors of other programs. Then all transistors of one
        // model share a cell that is called "nch" or "pch".
        const bool isForeign = p.isDevice() && !foreignPins.isEmpty();
        cell* used = e.drawing->findCell(isForeign ? modelOf(p) : p.type);
        if (isForeign && !used) addPins(used = e.drawing->addCell(modelOf(p)), foreignPins);
        // Each drawn device has a cell of its own, such as "TOP#M1". By the "#" clear knows which
        // ones to delete. Other types share a cell, made when the first part needs it.
        if (!used) used = e.drawing->addCell(p.isDevice() ? c.name + '#' + p.name : p.type);
        // Pins are added only to an empty cell. So gates keep theirs, and a block has to be drawn
        // before it is used, or it would get numbered pins here.
        if (!used->firstElement) addPins(used, p.isDevice() ? kinds.at(p.type).pins : numbers(p.nets.size()));
        return used;
    }
    void addPart(const part& p, cell* used, cell* target, QPoint at) {
        // A part that the program has placed is moved to its spot in the row, so that the wires
        // meet its pins. A second reference with the same name would be an additional device.
        for (element* e : target->elements())
            if (e->depend() == used && e->getDeviceName() == p.name && how == way::placed)
                return void(static_cast<cellref*>(e)->pos = at);
        cellref* const r = target->addCellref(used, at);
        // Looked up in the loaded netlist. A part that exists only in the drawing, as the one from
        // extraDevice, isn't linked but gets its name like a drawn one.
        netListDevice* const device = tool.netlists.current->getDevice(tool.netlists.current->getDeviceNum(p.name));
        if (how == way::linked && device) {
            netListModule::giveDevice(tool.design(), r, *device);
            tool.linked(r);
        } else {
            r->setDeviceName(p.name);
            // Cells of other programs carry no values, so nothing is set for them.
            if (p.isDevice() && foreignPins.isEmpty()) giveValues(r, p);
        }
    }

    // Parts in a row, each pin with a wire of its own up to the nets, which cross all of them. Where the wires of the
    // ports end, a block joins the row of the circuit around it: its first port lies at this point.
    QPoint draw(const circuit& c, cell* target, QPoint blockEnd = {}) {
        // The position in this list is the track of a net: the first one lies at y = 100, the
        // second at 200. A net gets its track when something is first connected to it.
        QStringList tracks;
        int x = 0;
        // Uses x as it is at the time of the call. The mark for a missing contact is removed from
        // the copy of the name, so the wire still runs to the right track.
        const auto connect = [&](QString net, int from, int to) {
            const bool isContacted = !net.startsWith('~');
            net.remove('~');
            if (net.isEmpty()) return;
            if (!tracks.contains(net)) tracks += net;
            const int y = 100 + 100 * int(tracks.indexOf(net));
            // The box reaches from the given range to the far side of the track, upwards from a
            // pin and downwards from a port. For a pin at 0 to 50 and the track at 200 it spans 0
            // to 250.
            target->addBox(x, std::min(from, y), 50, std::max(to, y + 50) - std::min(from, y), metal1);
            if (isContacted) target->addBox(x + 10, y + 10, 30, 30, via);
        };
        for (const part& p : c.parts) {
            // A block is moved by its own end point, so its first port comes to lie at (x, 0),
            // where another part has its first pin. The further ports follow in steps of 100, just
            // as the wires do. The rest of the block lies below the row, away from the tracks.
            addPart(p, cellOf(c, p), target, QPoint(x, 0) - (p.type == blockName ? blockEnd : QPoint()));
            for (const QString& net : p.nets) {
                connect(net, 0, 50);
                x += 100;
            }
        }
        // The ports are far above the nets. There is room for 49 tracks below them, the last one
        // from 4900 to 4950.
        const QPoint end(x, 5000);
        for (const QString& port : c.ports) {
            connect(port, end.y(), end.y() + 50);
            target->addText(metal1, QPoint(x + 25, end.y() + 25), withGround(port));
            x += 100;
        }
        // The tracks are drawn last, since only now the width of the row is known. Shorted ones
        // begin at -200, outside of the others, so that a bar there touches no other net. They
        // still reach x, which is beyond the last wire.
        for (int i = 0; i < tracks.size(); i++)
            target->addBox(c.shorted.contains(tracks[i]) ? -200 : 0, 100 + 100 * i, x + 200, 50, metal2);
        if (!c.shorted.isEmpty()) {
            const auto [low, high] = std::minmax(tracks.indexOf(c.shorted[0]), tracks.indexOf(c.shorted[1]));
            target->addBox(-200, 100 + 100 * int(low), 50, 50 + 100 * int(high - low), metal2);
        }
        return end;
    }

    // Nobody lists the supplies of gates: they are global.
    static QString definition(const circuit& c, const QStringList& global) {
        // Takes the nets by value and leaves the list of the part alone. Ports of a definition and
        // nets of a call pass through the same filter, so their numbers still agree.
        const auto listed = [&](QStringList nets) {
            nets.removeIf([&](const QString& net) { return global.contains(net); });
            return nets;
        };
        QStringList lines{".subckt " + (QStringList{c.name} + listed(c.ports)).join(' ')};
        for (const part& p : c.parts) {
            // The "X" makes a call of it. The reader takes it off again, so "XU1" in the deck is
            // U1 in the netlist and in the layout.
            QStringList words{p.isDevice() ? p.name : 'X' + p.name};
            words += p.isDevice() ? p.nets : listed(p.nets);
            // The bulk is joined to the source, which is the last net: "M1 N out in vss 2u"
            // becomes "M1 out in vss vss nch W=2u L=1u".
            if (p.type == "N" || p.type == "P") words += p.nets.last();  // the bulk
            words += p.isDevice() ? QString(kinds.at(p.type).values).replace("%1", p.value) : p.type;
            lines += words.join(' ');
        }
        return lines.join('\n') + "\n.ends\n";
    }
    // The bulks of transistors on nodes of their own, which are ports on all levels, or global.
    enum class bulks { onRails, onPorts, onGlobalNodes };
    // Changes the finished text of one definition. The list of ports is kept by the caller: a call
    // of the block is given the names that were found while the block was written, so the block
    // has to be handled before the circuit around it.
    static QString withBulks(QString definition, bulks where, QStringList* ports) {
        if (where == bulks::onRails) return definition;
        if (where == bulks::onPorts) {
            definition.replace(QRegularExpression("(?m) half$"), ' ' + (*ports + QStringList(blockName)).join(' '));
            // Calls of gates get both nodes, in the order in which the loop below adds them to the
            // header of a gate.
            definition.replace(QRegularExpression("(?m)( inv| buf| nand2| nor2)$"), " vnb vpb\\1");
        }
        for (const QString kind : {"n", "p"}) {
            const QString port = 'v' + kind + 'b';
            // Replaces the word before the model, which is the bulk: "M1 y a vss vss nch" becomes
            // "M1 y a vss vnb nch".
            definition.replace(QRegularExpression(" \\S+( " + kind + "ch\\b)"), ' ' + port + "\\1");
            // A call that was extended above contains the name too. So a circuit that only passes
            // the node on gets the port as well.
            if (definition.contains(' ' + port) && !ports->contains(port)) *ports += port;
        }
        if (where == bulks::onPorts) definition.insert(definition.indexOf('\n'), ' ' + ports->join(' '));
        return definition;
    }
    void load(const circuit& right, bool isDivided, bool isIncluded = false, bulks where = bulks::onRails) {
        QString cells,
            deck = ".model nch nmos\n.model pch pmos\n.model dio d\n.model bin npn\n.model bip pnp\n.global vdd vss\n";
        for (const auto& [name, k] : kinds) {
            if (!k.component.isEmpty()) continue;
            // The gates need a definition, but what is in it isn't drawn. So nand2 and nor2 have
            // the same two transistors as the inverter. Only buf is built from other cells and
            // adds a level.
            const QString cell = ".subckt " + name + ' ' + k.pins.join(' ') +
                                 (name == "buf" ? "\nX1 a n inv\nX2 n y inv\n.ends\n"
                                                : "\nM1 y a vss vss nch\nM2 y a vdd vdd pch\n.ends\n");
            // A new list for each gate, as their headers don't depend on each other. The circuits
            // below share one.
            QStringList ports;
            cells += withBulks(cell, where, &ports);
        }
        write("cells.sp", withGround(cells).toUtf8());
        deck += isIncluded ? ".include cells.sp\n" : cells;
        // A rail that is a port of the circuit has to be listed in headers and calls. The others
        // are reached by the global statement.
        QStringList global = rails;
        global.removeIf([&](const QString& rail) { return right.ports.contains(rail); });
        const auto [top, block] = divided(right, right);
        if (where == bulks::onGlobalNodes) deck += ".global vnb vpb\n";
        QStringList ports;
        // The block comes first, because withBulks collects its bulk nodes for the call in the
        // top.
        for (const circuit& c : isDivided ? std::vector{block, top} : std::vector{right})
            deck += withBulks(definition(c, global), where, &ports);
        e.drawing->currentCell = e.drawing->findCell("TOP");  // whose netlist is the current one then
        tool.loadNetlist(write("top.cir", withGround(deck).toUtf8()));
    }

    // Another name for "vss", in the layout and in its netlist.
    void callGround(const QString& name) {
        // The cells of the gates were drawn by the constructor with the old name, so their texts
        // are changed here. The new name is stored after the loop, which still compares with the
        // old one.
        for (cell* c : cellWalk(e.drawing->firstCell))
            for (element* e : c->elements())
                if (e->getName() == ground) e->setName(name);
        ground = name;
    }
    // Whole words only, so a longer name that contains "vss" stays. The circuits keep writing
    // "vss", and the name is changed on the way into the deck or the drawing.
    QString withGround(QString text) const { return text.replace(QRegularExpression("\\bvss\\b"), ground); }

    // A block of a DEF file comes with its netlist.
    void importBlock(const circuit& right) {
        QString components, pins, nets;
        // Collects the pins of each net over all parts, since DEF lists a net once with all its
        // pins, as in "- in ( R1 1 ) ( C1 2 ) ;".
        QMap<QString, QString> ends;
        for (const part& p : right.parts) {
            // The cell has to be in the drawing before the import, which only refers to it by
            // name. The parts all lie at (0, 0) and get their places later.
            cellOf(right, p);
            components += "- " + p.name + ' ' + p.type + " + PLACED ( 0 0 ) N ;\n";
            for (int i = 0; i < p.nets.size(); i++)
                ends[p.nets[i]] += " ( " + p.name + ' ' + QString::number(i + 1) + " )";
        }
        for (const QString& port : right.ports) pins += "- " + port + " + NET " + port + " ;\n";
        for (const auto& [net, pinsOfNet] : ends.asKeyValueRange()) nets += "- " + net + pinsOfNet + " ;\n";
        const QString text = "DESIGN TOP ;\nCOMPONENTS 1 ;\n" + components + "END COMPONENTS\nPINS 1 ;\n" + pins +
                             "END PINS\nNETS 1 ;\n" + nets + "END NETS\nEND DESIGN\n";
        // The design in the file is called TOP as well, so the empty cell makes room for it.
        e.drawing->deleteCell(e.drawing->findCell("TOP"));
        ASSERT_TRUE(e.drawing->importFile(write("top.def", text.toUtf8())));
    }

    void loadBoard(const circuit& right, const QString& file) {
        if (file == u"top.def") return importBlock(right);
        QString parts, nets, cells, calls;
        for (const part& p : right.parts) {
            // Several parts may have the same type, but a circuit is defined once. The blanks
            // around the name keep "R_1k_2" from being found within a longer one. The resistor
            // inside is only there to give the circuit some content.
            if (!cells.contains(' ' + p.type + ' '))
                cells += ".subckt " + p.type + ' ' + numbers(p.nets.size()).join(' ') + "\nR1 1 2 1\n.ends\n";
            cellOf(right, p);
            parts += p.name + ' ' + p.type + '\n';
            calls += 'X' + p.name + ' ' + p.nets.join(' ') + ' ' + p.type + '\n';
            // Each pin gets a signal entry of its own. A net with three pins thus comes three
            // times, and the reader has to join them by name.
            for (int i = 0; i < p.nets.size(); i++)
                nets += "*SIGNAL* " + p.nets[i] + '\n' + p.name + '.' + QString::number(i + 1) + '\n';
        }
        const QString pads = "*PADS-PCB*\n*PART*\n" + parts + "*NET*\n" + nets + "*END*\n",
                      deck = cells + ".subckt TOP\n" + calls + ".ends\n";
        // The file name decides which of the two texts is written, and its ending tells the
        // program what to expect.
        tool.loadNetlist(write(file, (file == u"top.asc" ? pads : deck).toUtf8()));
    }

    QStringList findings(const QString& cellname) {
        e.drawing->currentCell = e.drawing->findCell(cellname);
        // The connections have to be built from the layout as it is now, before the comparison
        // uses them.
        tool.buildConnect();
        tool.lvs();
        const QRegularExpression own("\\b" + ground + "\\b");
        // Drops the line that tells of success and remarks in parentheses, so an empty list means
        // that the circuit passed. The ground gets its usual name back, and the faults can look
        // for "vss" whatever it is called.
        return tool.getLVSResults().filter(QRegularExpression("^(?!No errors.|\\()")).replaceInStrings(own, "vss");
    }
    // Brings the drawing back to the state before a circuit was drawn. All cells are emptied
    // before any is deleted, so no reference to a deleted one is left. TOP and the block remain,
    // empty, and so do the gates.
    void clear() {
        e.drawing->currentCell = e.drawing->findCell("TOP");
        QList<cell*> old;
        for (cell* c : cellWalk(e.drawing->firstCell))
            if (c->cellName.contains('#') || c->cellName == "TOP" || c->cellName == blockName) old += c;
        for (cell* c : old)
            while (c->firstElement) c->deleteElement(*c->elements().begin());
        old.removeIf([](const cell* c) { return !c->cellName.contains('#'); });
        e.drawing->deleteCells(old);
    }
    // The program places what the netlist has, which is the right circuit. What the drawn one
    // doesn't have is then removed, by name and cell. With another value a resistor is another
    // cell: the placed one goes, and draw adds the wrong one.
    void placeParts(const circuit& c) {
        tool.autoPlace(false, true, metal1, 50);
        // Collected first, since deleting within the loop would take away the element it stands
        // on.
        std::vector<element*> gone;
        for (element* r : e.drawing->currentCell->elements())
            if (std::none_of(c.parts.begin(), c.parts.end(), [&](const part& p) {
                    return p.name == r->getDeviceName() && p.type == r->depend()->cellName;
                }))
                gone.push_back(r);
        for (element* r : gone) e.drawing->currentCell->deleteElement(r);
    }
    QStringList findings(const circuit& drawn, const circuit& right, bool isDivided) {
        clear();
        if (how == way::placed) placeParts(drawn);
        if (!isDivided) {
            draw(drawn, e.drawing->currentCell);
            return findings("TOP");
        }
        const auto [top, block] = divided(drawn, right);
        // The block is an argument and so is drawn before the circuit around it. This call also
        // returns the point by which the block is moved, and it fills the cell before cellOf could
        // add pins to it.
        draw(top, e.drawing->currentCell, draw(block, e.drawing->findCell(blockName)));
        const QStringList around = findings("TOP"), inside = findings(blockName);
        const QRegularExpression fault("^(?!different device names)");
        // A fault inside must also be noticed at the top. The two sides differ only if the block
        // has findings and the top has none. Different names of devices aren't counted as a fault
        // here.
        EXPECT_EQ(around.filter(fault).isEmpty(), (around + inside).filter(fault).isEmpty())
            << "the block is wrong, and nobody hears of it around: " << inside.join('|').toStdString();
        return around + inside;
    }

    // What the layout has in other pieces than the netlist, and what is found then.
    struct pieces {
        // The first is a circuit as in the table above without its name, the second holds the rows
        // of the netlist. The third is a regular expression for all findings together, or empty if
        // there should be none.
        const char *drawn, *deck, *finding;
    };
    void checkPieces(const pieces& c) {
        const circuit right("TOP", c.drawn);
        const QString deck = ".model nch nmos\n.subckt TOP " + right.ports.join(' ') + '\n' + c.deck + "\n.ends\n";
        e.drawing->currentCell = e.drawing->findCell("TOP");
        tool.loadNetlist(write("top.cir", deck.toUtf8()));
        const auto errors = [&](const circuit& drawn) {
            return findings(drawn, right, false).filter(QRegularExpression("^[^(]"));
        };
        // Sorted and joined by ", ", so an expression can cover several findings, and with "^" and
        // "$" also say that there is no other.
        QStringList found = errors(right);
        found.sort();
        const QRegularExpression lines(*c.finding ? c.finding : "^$");
        EXPECT_TRUE(lines.match(found.join(", ")).hasMatch()) << c.deck << found.join(", ").toStdString();
        for (const fault& f : faults) {
            circuit wrong = right;
            // Where the right circuit already has a finding, a fault would prove nothing. The
            // others have to show some finding for each fault. Its place isn't checked, because
            // devices that were joined may be reported under another name than the one that was
            // changed.
            if (*c.finding || f.make(wrong).isEmpty()) continue;
            EXPECT_FALSE(errors(wrong).isEmpty()) << c.deck << ", " << f.name;
        }
    }

    way how = way::drawn;
    QStringList foreignPins;  // of transistors that are cells of other programs, called by their models
    // What "vss" of the circuits is called in layout and deck. It is changed through callGround,
    // which also renames what is already drawn.
    QString ground = "vss";
};

// "M1" becomes "M91". The first letter has to stay, as it tells the kind of a device.
QString otherName(const QString& name) { return name.left(1) + '9' + name.mid(1); }

// The netlist is loaded before, and the given function draws a circuit and compares it. One fault
// may be left out by its name, where the layout can't show it.
void check(const circuit& right, const QString& about, const std::function<QStringList(const circuit&)>& findings,
           const char* unseen = "") {
    // The right circuit is passed on as the same object, not as a copy. One of the callers
    // recognises it by its address.
    EXPECT_EQ(findings(right), QStringList()) << about.toStdString();
    for (const fault& f : faults) {
        if (f.name == QString(unseen)) continue;
        circuit wrong = right;
        // The fault has to be made first, as findings gets the changed circuit. The declarators
        // are evaluated from left to right, so this order is guaranteed.
        const QStringList place = f.make(wrong), found = findings(wrong);
        const bool isThere = std::any_of(place.begin(), place.end(), [&](const QString& p) {
            // For another value at M1 the expression is "different parameter .*\b(M1|M91)\b". The
            // second name is the one in a renamed layout. The word borders keep M1 from being
            // found in M10.
            return !found.filter(QRegularExpression(f.message + (".*\\b(" + p + '|' + otherName(p) + ")\\b")))
                        .isEmpty();
        });
        EXPECT_TRUE(isThere) << about.toStdString() << ", " << f.name << ": " << found.join('|').toStdString();
    }
}

}  // namespace

TEST_F(verdicts, rightCircuitsPassAndWrongOnesAreReported) {
    for (const auto& [name, text] : circuits)
        for (const bool isDivided : {false, true}) {
            const circuit right("TOP", text);
            // The netlist stays the same for both names and for all faults. Only the layout is
            // drawn anew.
            load(right, isDivided);
            for (const bool isRenamed : {false, true})
                check(right, QString(name) + (isDivided ? ", divided" : "") + (isRenamed ? ", renamed" : ""),
                      [&](const circuit& drawn) {
                          // Copies, since both are changed. The right circuit is renamed too,
                          // because divided looks up the parts of the drawn one in it by name.
                          circuit c = drawn, order = right;
                          for (circuit* renamed : {&c, &order})
                              for (part& p : renamed->parts)
                                  if (isRenamed) p.name = otherName(p.name);
                          // It is no matter how these lie.
                          for (std::size_t i = 0; i < c.parts.size(); i += 2)
                              if (part& p = c.parts[i]; isPassive(p))
                                  std::swap(p.nets[0], p.nets[1]);
                              else if (p.type == "N" || p.type == "P")
                                  std::swap(p.nets[0], p.nets[2]);
                          const QStringList found = findings(c, order, isDivided);
                          // Other names are reported, but they are no error. Only that message is
                          // dropped, and only where the names were changed on purpose.
                          return isRenamed ? found.filter(QRegularExpression("^(?!different device names)")) : found;
                      });
        }
}

// Nothing else is told around it, whatever its nodes lead to.
TEST_F(verdicts, aGateWithoutADefinitionIsOneFinding) {
    for (const auto& [name, text] : circuits)
        for (const QString gate : {"inv", "nand2"}) {
            const circuit right("TOP", text);
            if (std::ranges::none_of(right.parts, [&gate](const part& p) { return p.type == gate; })) continue;
            load(right, false);
            QString deck = read("top.cir");
            // Cuts the whole definition out of the deck, from the header over its M and X rows to
            // ".ends". The calls remain, and now lead to nothing.
            deck.remove(QRegularExpression(".subckt " + gate + " .*\\n(?:[MX].*\\n)*.ends\\n"));
            tool.loadNetlist(write("top.cir", deck.toUtf8()));
            // The list has to be equal, so a second finding about a pin or node of such a gate
            // fails the test.
            EXPECT_EQ(findings(right, right, false),
                      QStringList("the netlist doesn't define " + gate + ", so its connections are not compared"))
                << name;
        }
}

// And not at the mirror behind them.
TEST_F(verdicts, exchangedInputsAreToldThere) {
    for (const auto& [name, text] : circuits) {
        // Leaves the differential and the operational amplifier. The bipolar one has a single
        // input, and its ports begin with "in out".
        if (!QString(name).endsWith("amplifier") || !QString(text).startsWith("inp")) continue;
        const circuit right("TOP", text);
        circuit drawn = right;
        // The gates of the first two parts are exchanged, which are the input pair in both
        // circuits. Everything else is drawn as in the netlist.
        std::swap(drawn.parts[0].nets[1], drawn.parts[1].nets[1]);
        load(right, false);
        QStringList found = findings(drawn, right, false);
        found.sort();
        // Two inputs are wrong, so there are two findings, either about the gates or about the
        // names of the nodes. The expression looks at the first one after sorting.
        EXPECT_TRUE(QRegularExpression("^(misconnection M[12]/g|external node in[np] not labeled)$")
                        .match(found[0])
                        .hasMatch() &&
                    found.size() == 2)
            << name << found.join('|').toStdString();
    }
}

// However a deck is written, and whatever the program makes of it.
TEST_F(verdicts, areTheSameForAllFormsOfADeck) {
    // Done once, before anything is loaded. From here on the layout and all decks say "gnd".
    callGround("gnd");
    const struct {
        const char* name;
        bool isIncluded;
        const char* format;
        bulks where = bulks::onRails;
    } forms[] = {{"global ground", false, ""},
                 {"included cells", true, ""},
                 {"for SPICE", false, "spice"},
                 {"included, for SPICE", true, "spice"},
                 {"for Qucs", false, "qucs"},
                 {"included, for Qucs", true, "qucs"},
                 {"bulks on ports", false, "", bulks::onPorts},
                 {"bulks on global nodes", false, "", bulks::onGlobalNodes}};
    for (const auto& [name, text] : circuits)
        for (const auto& form : forms)
            for (const bool isDivided : {false, true}) {
                const circuit right("TOP", text);
                load(right, isDivided, form.isIncluded, form.where);
                // Where a format is given, the loaded netlist is saved in it and read back. The
                // layout is then compared with what the program has written, not with the deck
                // from load.
                if (*form.format) {
                    const QString file = folder.filePath("saved.net");
                    tool.saveNetlist(tool.getLoadedNetList("TOP"), file, form.format);
                    tool.loadNetlist(file);
                }
                check(right, QString(name) + ", " + form.name + (isDivided ? ", divided" : ""),
                      [&](const circuit& drawn) {
                          const QStringList found = findings(drawn, right, isDivided);
                          // Files for Qucs have no models of SPICE, and the comparison says so.
                          const bool isOpen = &drawn == &right && form.format == QString("qucs");
                          return isOpen ? found.filter(QRegularExpression("^(?!model .* is not known)")) : found;
                      });
            }
}

// Cells that other programs have drawn don't tell their values. Few of them show the bulk; then it has to be connected.
TEST_F(verdicts, transistorsMayBeCellsThatAreCalledAsTheirModels) {
    const auto hasOthers = [](const circuit& c) {
        return std::ranges::any_of(c.parts, [](const part& p) { return p.type != "N" && p.type != "P"; });
    };
    for (const QStringList& pins : {QStringList{"d", "g", "s"}, {"d", "g", "s", "b"}}) {
        foreignPins = pins;
        const bool showsBulks = pins.size() > 3;
        for (const auto& [name, text] : circuits)
            for (const bulks where : {bulks::onRails, bulks::onPorts, bulks::onGlobalNodes}) {
                circuit right("TOP", text);
                // All transistors of a model are drawn with one cell, so they can't differ in
                // width. The netlist gets the same width everywhere.
                for (part& p : right.parts) p.value = "2u";  // as long as they have one cell
                if (hasOthers(right) || (showsBulks && where != bulks::onRails)) continue;
                load(right, false, false, where);
                circuit drawn = right;
                for (part& p : drawn.parts)
                    if (showsBulks) p.nets += p.nets.last();
                const auto found = [&](const circuit& c) { return findings(c, right, false); };
                // The cells carry no value, so that fault can't be seen and is left out.
                check(drawn, QString(name) + (showsBulks ? ", with bulks" : ""), found, "other value");
                if (!showsBulks) continue;
                // With the pin shown but open, there has to be exactly one finding about it. In
                // the round without such a pin nothing is said about the bulk.
                drawn.parts[0].nets.last().clear();
                EXPECT_EQ(found(drawn).filter("M1/b").size(), 1) << name << found(drawn).join('|').toStdString();
            }
        clear();
        // Otherwise the next round would find these cells by their names and use them with the old
        // pins. They can go because clear has emptied the cells that refer to them.
        for (const char* model : {"nch", "pch"}) e.drawing->deleteCell(e.drawing->findCell(model));
    }
}

TEST_F(verdicts, rightBoardsPassAndWrongOnesAreReported) {
    const struct {
        const char* name;
        way how;
        const char* file;
    } ways[] = {{"linked", way::linked, "top.asc"},
                {"placed", way::placed, "top.asc"},
                {"linked calls", way::linked, "top.cir"},
                {"placed calls", way::placed, "top.cir"},
                {"block", way::placed, "top.def"}};
    for (const auto& [name, text] : circuits)
        for (const auto& w : ways) {
            const circuit right("TOP", text);
            // Read by addPart and findings, so it has to be set before the first circuit is drawn.
            how = w.how;
            check(right, QString(name) + ", " + w.name, [&](const circuit& drawn) {
                clear();
                // Loaded again for each fault, since the drawing is cleared and the parts are
                // linked or placed from the netlist each time. It is the right circuit that is
                // loaded, whatever is drawn.
                loadBoard(onBoard(right), w.file);
                return findings(onBoard(drawn), right, false);
            });
        }
}

// And several gates as one. Rows of them beside each other have inner nodes of their own, or share them.
TEST_F(verdicts, aWideTransistorMayBeSeveralGates) {
    for (const char* kind : {"nmos", "pmos"}) {
        component* const c = components::findComponent(kind, "devices");
        c->extractionMethod = "MOS-default";
        c->extractionParameter = "ports=d,s,g";
    }
    // Parallel gates add their widths: 2u and 2u go with W=4u or with m=2, but not with m=3, which
    // makes 6u. Rows with inner nodes of their own can be joined only if their widths have the
    // same ratio. Rows of 1u and 2u, and of 2u and 4u, make 3u and 6u. With 2u and 3u in the
    // second row the sums are 3u and 5u, but the ratios differ and M3 is reported. Where the inner
    // node is shared, the sums alone count.
    const pieces cases[] = {
        {"in out vss: M1 N out in vss 2u, M2 N vss in out 2u", "M9 out in vss vss nch W=4u L=1u ng=2", ""},
        {"in out vss: M1 N out in vss 2u, M2 N vss in out 2u", "M9 out in vss vss nch W=2u L=1u m=2", ""},
        {"in out vss: M1 N out in vss 2u, M2 N vss in out 2u", "M9 out in vss vss nch W=2u L=1u m=3",
         "different parameter M1"},
        {"in out vss: M1 N out in vss 2u, M2 N vss in out 2u", "M9 out in vss vss nch W=2u L=1u",
         "additional device M1"},
        {"in out vss: M1 N out in vss 4u", "M8 out in vss vss nch W=1u L=1u\nM9 out in vss vss nch W=3u L=1u", ""},
        {"a b y vss: M1 N y a n1 1u, M2 N n1 b vss 2u, M3 N vss b n2 4u, M4 N n2 a y 2u",
         "M8 y a n vss nch W=3u L=1u\nM9 n b vss vss nch W=6u L=1u", ""},
        {"a b y vss: M1 N y a n1 1u, M2 N n1 b vss 2u, M3 N vss b n1 4u, M4 N n1 a y 2u",
         "M8 y a n vss nch W=3u L=1u\nM9 n b vss vss nch W=6u L=1u", ""},
        {"a b y vss: M1 N y a n1 1u, M2 N n1 b vss 2u, M3 N vss b n2 3u, M4 N n2 a y 2u",
         "M8 y a n vss nch W=3u L=1u\nM9 n b vss vss nch W=5u L=1u", "different parameter M3"},
        {"a b y vss: M1 N y a n1 1u, M2 N n1 b vss 2u, M3 N vss a n2 2u, M4 N n2 b y 1u",
         "M8 y a n vss nch W=2u L=1u\nM9 n b vss vss nch W=4u L=1u", "different parameter M2"},
        {"a b y vss: M1 N y a n1 1u, M2 N n1 b vss 1u, M3 N y a n2 1u, M4 N n2 b vss 1u, M5 N n1 a n1 1u",
         "M7 n a n vss nch W=1u L=1u\nM8 y a n vss nch W=2u L=1u\nM9 n b vss vss nch W=2u L=1u",
         "additional device M4"},
        {"in out vss: M1 N out in vss 4u", "M8 out in vss vss nch W=2u L=1u\nM9 out in vss in nch W=2u L=1u",
         "missing device M9"},
        {"in out vss: M1 N out in vss 2u",
         "M7 out in vss vss nch W=2u L=1u\nM8 out in vss vss nch W=2u L=1u\nM9 out in vss vss nch W=2u L=1u",
         "^different parameter M1$"},
        {"a in out vss: M1 N out in vss 2u, M2 N out a vss 1u, M3 N out a vss 1u",
         "M6 out in vss vss nch W=2u L=1u\nM7 out in vss vss nch W=2u L=1u\nM8 out in vss vss nch W=2u L=1u\n"
         "M9 out a vss vss nch W=2u L=1u",
         "^different parameter M1$"},
        {"in out vss: M1 N out in vss 2u, M2 N out in vss 5u, M3 N out in vss 5u",
         "M1 out in vss vss nch W=2u L=1u\nM2 out in vss vss nch W=2u L=1u\nM3 out in vss vss nch W=2u L=1u",
         "^different parameter M\\d$"},
        {"in out vss vdd: M1 N out in vss 2u",
         "M1 out in vss vss nch W=2u L=1u\nM2 out in vss vss nch W=2u L=1u\n"
         "M3 out in vdd vdd pch W=2u L=1u\nM4 out in vdd vdd pch W=2u L=1u",
         "^missing device M2, missing device M3,"},
        {"in out vss: M1 N out in vss 2u, M2 N a b c 2u",
         "M1 out in vss vss nch W=2u L=1u\nM2 out in vss vss nch W=2u L=1u", "connection missing M2/"},
    };
    for (const pieces& c : cases) checkPieces(c);
    // Writes a circuit of equal transistors side by side, each 1u wide, so the count is also the
    // total width in microns.
    const auto fingers = [](int count) {
        QStringList all;
        for (int i = 1; i <= count; i++) all += QString("M%1 N out in vss 1u").arg(i);
        return ("in out vss: " + all.join(", ")).toLatin1();
    };
    // However many gates there are, one wrong width is one line. Six gates of 1u against 3u and 2u
    // differ by 1u and give a single finding, not six.
    const struct {
        int count;
        const char *deck, *found;
    } wide[] = {
        {6, "M8 out in vss vss nch W=3u L=1u\nM9 out in vss vss nch W=2u L=1u", "different parameter M\\d+"},
        {6,
         "M1 out in vss vss nch W=1u L=1u\nM2 out in vss vss nch W=1u L=1u\nM3 out in vss vss nch W=1u L=1u\n"
         "M4 out in vss vss nch W=1u L=1u\nM5 out in vss vss nch W=1u L=1u",
         "additional device M\\d+"},
        {20,
         "M6 out in vss vss nch W=5u L=1u\nM7 out in vss vss nch W=5u L=1u\nM8 out in vss vss nch W=5u L=1u\n"
         "M9 out out vss vss nch W=5u L=1u",
         "different parameter M\\d+, missing device M\\d+"},
        {20, "R1 out in 1k", "additional device M\\d+, missing device R1"},
    };
    for (const auto& c : wide) {
        // The arrays have names because pieces only holds pointers, and these have to stay valid
        // during the call. The anchors make sure that nothing else is found.
        const QByteArray drawn = fingers(c.count), lines = '^' + QByteArray(c.found) + '$';
        checkPieces({drawn.data(), c.deck, lines.data()});
    }
    // The components don't belong to this test and are there after it, so the method is emptied
    // again.
    for (const char* kind : {"nmos", "pmos"}) components::findComponent(kind, "devices")->extractionMethod.clear();
}

TEST_F(verdicts, aResistorMayBeStripsAndACapacitorPlates) {
    component* const film = components::findComponent("resistor", "devices");
    // The three settings are put back when the test ends, even if it ends early.
    const QScopedValueRollback method(film->extractionMethod, QString("R-thinFilm"));
    const QScopedValueRollback ports(film->extractionParameter, QString("ports=1,2"));
    const QScopedValueRollback value(film->extractionDeviceParameter, QString("R=$resEng"));
    // Strips in a row add up: three of 1k go with 3k, not with 4k. Two of 1k beside one of 2k make
    // 1k. A row is joined only over nodes that nothing else uses, so a port or a capacitor in the
    // middle keeps the strips apart. Capacitors are joined side by side, where three of 1p make
    // 3p, but not in a row. A resistor with both ends on one node needn't be drawn. Node 0 is
    // never an inner node that could be joined away.
    const pieces cases[] = {
        {"a b vss: R1 R a n1 1k, R2 R n1 n2 1k, R3 R n2 b 1k", "R9 b a 3k", ""},
        {"a b vss: R1 R a n1 1k, R2 R n1 n2 1k, R3 R n2 b 1k", "R9 a b 4k", "different parameter R1"},
        {"a b vss: R1 R a n1 1k, R2 R n1 n2 1k, R3 R n2 b 1k", "R8 a n 1k\nR9 n b 2k", ""},
        {"a b vss: R1 R a b 3k", "R7 a m 1k\nR8 m n 1k\nR9 n b 1k", ""},
        {"a b vss: R1 R a n1 1k, R2 R n1 b 1k, R3 R a b 2k", "R9 a b 1k", ""},
        {"a b vss: R1 R a b 2k, R2 R a b 2k, R3 R a b 2k", "R9 a b 2k m=3", ""},
        {"a b vss: R1 R a b 2k, R2 R a b 2k, R3 R a b 2k", "R9 a b 2k m=2", "different parameter R1"},
        {"a m b vss: R1 R a m 1k, R2 R m b 1k", "R9 a b 2k", "additional device"},
        {"a b vss: R1 R a n1 1k, R2 R n1 b 1k, C1 C n1 vss 1p", "R9 a b 2k\nC1 n vss 1p", "additional device"},
        {"a b vss: C1 C a b 1p, C2 C b a 1p, C3 C a b 1p", "C9 a b 1p m=3", ""},
        {"a b vss: C1 C a b 1p, C2 C b a 1p, C3 C a b 1p", "C9 a b 3p", ""},
        {"a b vss: C1 C a b 1p, C2 C b a 1p, C3 C a b 1p", "C9 a b 1p m=4", "different parameter C1"},
        {"a b vss: C1 C a n1 2p, C2 C n1 b 2p", "C9 a b 1p", "additional device"},
        {"a b vss: R1 R a b 1k", "R1 a b 1k\nR2 b b 1k", ""},
        {"a b vss: R1 R a b 2k", "R8 a 0 1k\nR9 0 b 1k", "missing device|connection"},
        {"a b vss: R1 R a n1 1k, R2 R n1 b 1k", "R8 a 0 1k\nR9 0 b 1k", ""},
        {"a b vss: R1 R a n1 1k, R2 R n1 n2 1k, R3 R n2 n3 1k, R4 R n3 b 1k, R5 R a n4 1k, R6 R n4 n5 1k, R7 R n5 b "
         "1k, "
         "M2 N a b vss 3u",
         "R1 a n 2k\nR2 n b 2k\nR3 a m 1k\nR4 m b 2k\nM2 a b vss vss nch W=2u L=1u", "^different parameter M2$"},
    };
    for (const pieces& c : cases) {  // beside a transistor, which tells the ends apart
        // The transistor is added to both sides. The results are kept in variables, as pieces
        // stores only pointers to their text.
        const QByteArray drawn = c.drawn + QByteArray(", M1 N vss a b 2u"),
                         deck = c.deck + QByteArray("\nM1 vss a b b nch W=2u L=1u");
        checkPieces({drawn.data(), deck.data(), c.finding});
    }
}

// A row of inverters, each with a switch that the clock closes: whatever is wrong has as many lines as causes, with the
// texts in any order, and also where a W differs.
TEST_F(verdicts, aCauseIsOneFinding) {
    QString text = "vss vdd clk in out: ";
    for (int i = 0; i < 12; i++) {
        // The output of each inverter is the input of the next. The chain runs from "in" over n1
        // to n11 and ends at "out".
        const QString number = QString::number(i), in = i ? 'n' + number : "in",
                      out = i < 11 ? 'n' + QString::number(i + 1) : "out";
        // With number 0 this gives "M0n N n1 in vss 2u" and its partners. The switch M0s joins
        // output and input when clk is high.
        text += QString("M%1n N %3 %2 vss 2u, M%1p P %3 %2 vdd 4u, M%1s N %3 clk %2 5u, ").arg(number, in, out);
    }
    // The last two characters are the comma and blank behind the last part.
    const circuit right("TOP", text.chopped(2));
    load(right, false);
    const auto partOf = [](circuit& c, const QString& name) {
        return firstOf(c, [&name](const part& p) { return p.name == name; });
    };
    // A case changes the parts, or moves a text, and has the one expected finding as a regular
    // expression. A finding for two texts is written with "|" between, as the found ones are
    // joined later.
    const struct {
        const char* name;
        std::function<void(circuit&)> change;
        const char *text, *place;  // a text that lies on the conductor of another port
        QString found;
    } cases[] = {
        {"nothing", [](circuit&) {}, "", "", ""},
        {"two ports joined",
         [](circuit& c) {
             c.shorted = {"vss", "clk"};
         },
         "", "", "nodes vss and clk are joined"},
        {"ground and an inner net",
         [](circuit& c) {
             c.shorted = {"vss", "n5"};
         },
         "", "", "nodes vss and n5 are joined"},
        {"two inner nets",
         [](circuit& c) {
             c.shorted = {"n4", "n8"};
         },
         "", "", "nodes n[48] and n[48] are joined"},
        {"a text on another conductor", [](circuit&) {}, "clk", "out", "external node clk not labeled"},
        {"two exchanged texts",
         [](circuit& c) {
             for (part& p : c.parts)
                 for (QString& net : p.nets) net = net == "clk" ? "in" : net == "in" ? "clk" : net;
         },
         "", "", "external node clk not labeled|external node in not labeled"},
        {"a pin on another net", [&](circuit& c) { partOf(c, "M6n")->nets[1] = "n3"; }, "", "", "misconnection M6n/g"},
        {"a cut wire",
         [&](circuit& c) {
             // The switches from the third stage on hang on a net of their own, which has no port.
             // Ten gates are cut off, but the cause is one wire and has to be one finding, at
             // whichever of them.
             for (int i = 2; i < 12; i++) partOf(c, QString("M%1s").arg(i))->nets[1] = "cut";
         },
         "", "", "connection missing M\\d+s/g"},
    };
    for (const auto& c : cases)
        for (unsigned seed = 0; seed < 6; seed++) {
            circuit drawn = right;
            c.change(drawn);
            // Every second seed also widens a transistor. This has to add its own line, without
            // hiding the other cause or multiplying it.
            const bool isWider = seed % 2;
            if (isWider) partOf(drawn, "M9p")->value = "7u";
            clear();
            draw(drawn, e.drawing->currentCell);
            std::vector<std::pair<QString, QPoint>> texts;
            // The texts are taken out and put back in another order, since the comparison may meet
            // them in the order they are stored. They are collected first, as the loop can't go on
            // over a deleted element.
            std::vector<element*> old;
            for (element* label : e.drawing->currentCell->elements())
                if (label->isText()) old.push_back(label);
            for (element* label : old) {
                texts.emplace_back(label->getName(), label->minimum());
                e.drawing->currentCell->deleteElement(label);
            }
            // Puts the text "clk" at the place of "out". That conductor then has two names and the
            // one of the clock has none.
            for (auto& [name, at] : texts)
                if (name == c.text)
                    at = std::ranges::find(texts, QString(c.place), &std::pair<QString, QPoint>::first)->second;
            // A fixed seed gives the same order in each run, so a failure can be repeated.
            std::mt19937 random(seed);
            std::ranges::shuffle(texts, random);
            for (const auto& [name, at] : texts) e.drawing->currentCell->addText(metal1, at, name);
            // Compares the cell as it is. The variant that takes a circuit would clear it and draw
            // the texts in their usual order again.
            QStringList found = findings("TOP");
            found.sort();
            QStringList expected;
            if (isWider) expected += "different parameter M9p";
            if (!c.found.isEmpty()) expected += c.found;
            std::ranges::sort(expected);
            // Both lists are sorted and joined by "|", which is escaped in the expression and so
            // stands for itself. With the anchors the number of findings has to be right, too.
            EXPECT_TRUE(QRegularExpression('^' + expected.join('|').replace('|', "\\|") + '$')
                            .match(found.join('|'))
                            .hasMatch())
                << c.name << ", seed " << seed << ": " << found.size() << ' '
                << found.mid(0, 6).join('|').toStdString();
        }
}
