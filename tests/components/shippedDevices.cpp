/*
 * Places single library devices on an empty sheet, lets the sheet write their SPICE netlist and
 * has ngspice simulate it inside a small circuit. The tables give for each device the nodes of its
 * pins, the circuit around it, an analysis and the limits of one printed number. netlistOf() turns
 * a row into netlist text; simulate() joins that with the row's circuit, runs it and reads the
 * number back. Two further tests need no simulator: they compare the table with the devices
 * library and check which devices are marked as not on a chip.
 */
#include "components/component.h"
#include "components/components.h"
#include "netlist/files/netListChars.h"
#include "schematic/componentPlacement.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"
#include "simulation.h"

#include <QRegularExpression>

#include <span>

namespace {

// One row of the tables. Nothing but the name of a node joins the device to its circuit, so a node
// in pins has to be spelled as it is in rest.
struct circuit {
    const char* device;  // behind its library, unless that is "devices"; then values, with _ for a blank
    const char* pins;    // pin=node
    const char* rest;    // of the circuit
    const char* run;     // analysis
    const char* value;   // that it shows
    // Both limits are allowed values themselves. They leave room for what is only roughly known,
    // such as the 0.6 to 0.7 V across a diode.
    double least, most;
};

// 2 V behind 1k: a device of 1k from a to 0 halves it to 1 V, one that conducts nothing leaves 2
// V, and a short leaves 0 V.
const char* const load = "V0 s 0 2\nR0 s a 1k";
const char* const op = "op";
// One millisecond holds a full period of a 1 kHz sine, so the maximum found in it is the
// amplitude.
const char* const ramp = "tran 1u 1m";

// SPICE counts the current of a source from its first node through the source to the second, so
// current_dc pulls a down to -1 V across 1 Ohm, while I0 0 a feeds a. The capacitor gets 1 uA for
// 1 ms from an empty start (uic); at 1 nF that makes 1e-9 C / 1e-9 F = 1 V. An npn with 10 uA into
// its base and a gain of 100 draws 1 mA, which drops 1 V across 1k and leaves 4 V.
const circuit circuits[] = {
    {"resistor", "1=a 2=0", load, op, "v(a)", 0.99, 1.01},
    {"capacitor", "1=a 2=0", "I0 0 a PULSE(0 1u 0 1p 1p 1 2)", "tran 1u 1m uic", "v(a)[length(v(a))-1]", 0.99, 1.01},
    {"node_capacitor", "cnode=a", "I0 0 a PULSE(0 1p 0 1p 1p 1 2)", "tran 1u 1m uic", "v(a)[length(v(a))-1]", 0.99,
     1.01},
    {"inductor", "1=a 2=0", load, op, "v(a)", -1e-6, 1e-6},
    {"diode", "a=a c=0", load, op, "v(a)", 0.6, 0.7},
    {"npn", "c=c b=b e=0", "V0 s 0 5\nR0 s c 1k\nI0 0 b 10u", op, "v(c)", 3.9, 4.01},
    {"pnp", "c=c b=b e=s", "V0 s 0 5\nR0 c 0 1k\nI0 b 0 10u", op, "v(c)", 0.99, 1.1},
    {"nmos", "d=d g=g s=0", "V0 s 0 5\nR0 s d 1k\nV1 g 0 1.7", op, "v(d)", 4.4, 4.51},  // KP/2 W/L (1 V)^2
    {"pmos", "d=d g=g s=s", "V0 s 0 5\nR0 d 0 1k\nV1 g 0 3.3", op, "v(d)", 0.49, 0.6},
    {"nmos", "s=d g=g d=0", "V0 s 0 5\nR0 s d 1k\nV1 g 0 1.7", op, "v(d)", 4.4, 4.51},  // as a layout may have it
    {"pmos", "s=d g=g d=s", "V0 s 0 5\nR0 d 0 1k\nV1 g 0 3.3", op, "v(d)", 0.49, 0.6},
    {"voltage_dc", "p=a n=0", "R0 a 0 1k", op, "v(a)", 0.99, 1.01},
    {"voltage_ac", "p=a n=0", "R0 a 0 1k", "ac lin 1 1k 1k", "mag(v(a))", 0.99, 1.01},
    {"voltage_pulse", "p=a n=0", "R0 a 0 1k", ramp, "mean(v(a))", 0.4, 0.6},
    {"voltage_sine", "p=a n=0", "R0 a 0 1k", ramp, "vecmax(v(a))", 0.99, 1.01},
    {"current_dc", "p=a n=0", "R0 a 0 1", op, "v(a)", -1.01, -0.99},
    {"current_ac", "p=a n=0", "R0 a 0 1", "ac lin 1 1k 1k", "mag(v(a))", 0.99, 1.01},
    {"current_pulse", "p=a n=0", "R0 a 0 1", ramp, "mean(v(a))", -0.6, -0.4},
    {"current_sine", "p=a n=0", "R0 a 0 1", ramp, "vecmax(v(a))", 0.99, 1.01},
    {"vcvs", "p=a n=0 cp=s cn=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"vccs", "p=0 n=a cp=s cn=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"ccvs", "p=a n=0 cp=s cn=0", "I0 0 s 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"cccs", "p=0 n=a cp=s cn=0", "I0 0 s 2\nR0 a 0 1", op, "v(a)", 1.99, 2.01},
    {"switch", "1=a 2=0 cp=s cn=0", load, op, "v(a)", 0, 0.01},
    {"supply", "1=a", "R0 a 0 1k", op, "v(a)", 4.99, 5.01},
};

// Under the names, pins and values of other programs.
const circuit foreignCircuits[] = {
    {"LTspice/res value=2k", "1=a 2=0", "V0 s 0 3\nR0 s a 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/cap value=1n", "1=a 2=0", "I0 0 a PULSE(0 1u 0 1p 1p 1 2)", "tran 1u 1m uic", "v(a)[length(v(a))-1]",
     0.99, 1.01},
    {"LTspice/ind", "1=a 2=0", load, op, "v(a)", -1e-6, 1e-6},
    {"LTspice/voltage value=3 value2=AC_1", "1=a 2=0", "R0 a 0 1k", op, "v(a)", 2.99, 3.01},
    {"LTspice/current value=1", "1=a 2=0", "R0 a 0 1", op, "v(a)", -1.01, -0.99},
    {"LTspice/bv value=V=v(s)*3", "1=a 2=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 5.99, 6.01},
    {"LTspice/diode", "1=a 2=0", load, op, "v(a)", 0.6, 0.7},
    {"LTspice/npn", "C=c B=b E=0", "V0 s 0 5\nR0 s c 1k\nI0 0 b 10u", op, "v(c)", 3.9, 4.01},
    {"LTspice/pnp", "C=c B=b E=s", "V0 s 0 5\nR0 c 0 1k\nI0 b 0 10u", op, "v(c)", 0.99, 1.1},
    {"LTspice/nmos l=1u w=10u", "D=d G=g S=0", "V0 s 0 5\nR0 s d 1k\nV1 g 0 1", op, "v(d)", 4.8, 4.91},
    {"LTspice/pmos4 l=1u w=10u", "D=d G=g S=s B=s", "V0 s 0 5\nR0 d 0 1k\nV1 g 0 4", op, "v(d)", 0.09, 0.2},
    {"LTspice/njf", "D=d G=0 S=0", "V0 s 0 5\nR0 s d 1k", op, "v(d)", 4.59, 4.61},
    {"LTspice/e value=3", "1=a 2=0 cp=s cn=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 5.99, 6.01},
    {"LTspice/UniversalOpAmp", "In+=s In-=a V+=v V-=0 Out=a", "V0 s 0 2\nV1 v 0 15\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/Res2 value=2k", "1=a 2=0", "V0 s 0 3\nR0 s a 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/battery value=3 Rser=1k", "1=a 2=0", "R0 a 0 2k", op, "v(a)", 1.99, 2.01},
    {"LTspice/signal value=SIN(0_1_1k)", "1=a 2=0", "R0 a 0 1k", ramp, "vecmax(v(a))", 0.99, 1.01},
    {"LTspice/load2 value=1m", "1=s 2=a", "V0 s 0 5\nR0 a 0 1k", op, "v(a)", 0.99, 1.01},
    {"LTspice/bi value=I=v(s)*1m", "1=0 2=a", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/bi2 value=I=v(s)*1m", "1=0 2=a", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/e2 value=3", "1=a 2=0 cp=s cn=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 5.99, 6.01},
    {"LTspice/g value=1m", "1=0 2=a cp=s cn=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/g2 value=1m", "1=0 2=a cp=s cn=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/f value=V0_3", "1=a 2=0", "V0 s 0 2\nR0 a 0 1k\nR1 s 0 1k", op, "v(a)", 5.99, 6.01},
    {"LTspice/h value=V0_3k", "1=0 2=a", "V0 s 0 2\nR0 a 0 1k\nR1 s 0 1k", op, "v(a)", 5.99, 6.01},
    {"LTspice/sw", "1=s 2=a cp=s cn=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/sw", "1=s 2=a cp=0 cn=s", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 0, 0.01},
    {"LTspice/tline", "1=s 2=0 3=a 4=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/jumper", "1=s 2=a", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"LTspice/opamp2 value=amp", "In+=s In-=a V+=0 V-=0 Out=a",
     "V0 s 0 2\nR0 a 0 1k\n.subckt amp p n vp vn out\nE1 out 0 p n 1e5\n.ends", op, "v(a)", 1.99, 2.01},
    {"LTspice/npn2", "C=c B=b E=0", "V0 s 0 5\nR0 s c 1k\nI0 0 b 10u", op, "v(c)", 3.9, 4.01},
    {"LTspice/npn3", "C=c B=b E=0", "V0 s 0 5\nR0 s c 1k\nI0 0 b 10u", op, "v(c)", 3.9, 4.01},
    {"LTspice/pnp2", "C=c B=b E=s", "V0 s 0 5\nR0 c 0 1k\nI0 b 0 10u", op, "v(c)", 0.99, 1.1},
    {"LTspice/netlisttext value=R1_a_0_1k", "", load, op, "v(a)", 0.99, 1.01},
    {"qucs/R R=0.001_MOhm", "port1=a port2=0", load, op, "v(a)", 0.99, 1.01},
    {"qucs/C C=1_nF", "port1=a port2=0", "I0 0 a PULSE(0 1u 0 1p 1p 1 2)", "tran 1u 1m uic", "v(a)[length(v(a))-1]",
     0.99, 1.01},
    {"qucs/L L=1_uH", "port1=a port2=0", load, op, "v(a)", -1e-6, 1e-6},
    {"qucs/Diode", "port2=a port1=0", load, op, "v(a)", 0.6, 0.75},
    {"qucs/Zener Bv=3_V", "port1=a port2=0", "V0 s 0 5\nR0 s a 1k", op, "v(a)", 2.9, 3.1},
    {"qucs/Vdc U=5_V", "port1=a port2=0", "R0 a 0 1k", op, "v(a)", 4.99, 5.01},
    {"qucs/Idc I=1_mA", "port1=a port2=0", "R0 a 0 1k", op, "v(a)", 0.99, 1.01},
    {"qucs/Vac U=1_V f=1_kHz", "port1=a port2=0", "R0 a 0 1k", ramp, "vecmax(v(a))", 0.99, 1.01},
    {"qucs/Vac U=1_V f=1_kHz Offset=3_V Delay=0.9_ms", "port1=a port2=0", "R0 a 0 1k", ramp, "mean(v(a))", 3, 3.1},
    {"qucs/Vrect U=2_V TH=0.1_ms TL=0.1_ms", "port1=a port2=0", "R0 a 0 1k", ramp, "mean(v(a))", 0.9, 1.1},
    {"qucs/Vpulse U2=2_V T1=0.1_ms T2=0.2_ms", "port1=a port2=0", "R0 a 0 1k", ramp, "vecmax(v(a))", 1.99, 2.01},
    {"qucs/VCVS G=3.7", "port1=s port2=a port3=0 port4=0", "V0 s 0 1\nR0 a 0 1k", op, "v(a)", 3.69, 3.71},
    {"qucs/VCCS G=1_mS", "port1=s port2=0 port3=a port4=0", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"qucs/CCVS G=2_Ohm", "port1=s port2=a port3=0 port4=0", "I0 0 s 2\nR0 a 0 1k", op, "v(a)", 3.99, 4.01},
    {"qucs/CCCS G=2", "port1=s port2=0 port3=a port4=0", "I0 0 s 2\nR0 a 0 1", op, "v(a)", 3.99, 4.01},
    {"qucs/Transformer T=2", "port1=a port2=s port3=0 port4=0", "V0 s 0 3\nR0 a 0 1k", op, "v(a)", 5.99, 6.01},
    {"qucs/Transformer T=2", "port1=a port2=b port3=0 port4=0", "V0 s 0 5\nR0 s a 4k\nR1 b 0 1k", op, "v(b)", 1.24,
     1.26},
    {"qucs/Relais", "port1=s port2=a port3=0 port4=0", load, op, "v(a)", 0, 0.01},
    {"qucs/OpAmp", "port1=a port2=s port3=a", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 1.99, 2.01},
    {"qucs/OpAmp Umax=5_V", "port1=0 port2=s port3=a", "V0 s 0 2\nR0 a 0 1k", op, "v(a)", 4.99, 5.01},
    {"qucs/_BJT_npn", "port1=b port2=c port3=0", "V0 s 0 5\nR0 s c 1k\nI0 0 b 10u", op, "v(c)", 3.9, 4.01},
    {"qucs/_BJT_npn Area=8 Ikf=1_mA", "port1=b port2=c port3=0", "V0 s 0 5\nR0 s c 1k\nV1 b 0 0.75", op, "v(c)", 2.5,
     2.62},
    {"qucs/BJT_pnp", "port1=b port2=c port3=s port4=0", "V0 s 0 5\nR0 c 0 1k\nI0 b 0 10u", op, "v(c)", 0.99, 1.1},
    {"qucs/n_MOSFET Kp=1e-4 W=10_um Vt0=1_V", "port1=g port2=d port3=0", "V0 s 0 5\nR0 s d 1k\nV1 g 0 2", op, "v(d)",
     4.4, 4.51},
    {"qucs/n_MOSFET Is=0", "port1=0 port2=0 port3=a", load, op, "v(a)", 1.99, 2.01},  // no diode to the bulk
    {"qucs/nJFET", "port1=0 port2=d port3=0", "V0 s 0 5\nR0 s d 1k", op, "v(d)", 4.59, 4.61},
    {"qucs/.SW Param=x Start=2_kOhm", "", "V0 s 0 3\nR0 s a 1k\nR1 a 0 {x}", op, "v(a)", 1.99, 2.01},
    {"qucs/IProbe", "port1=a port2=0", load, op, "v(a)", -1e-6, 1e-6},
    {"qucs/VProbe", "port1=a port2=0", load, op, "v(a)", 1.99, 2.01},
    {"qucs/DC_Feed L=1_uH", "port1=a port2=0", load, op, "v(a)", -1e-6, 1e-6},
    {"qucs/DC_Block C=1_uF", "port1=a port2=0", load, op, "v(a)", 1.99, 2.01},
    {"qucs/.TR Stop=1_ms Points=101", "", "V0 a 0 SIN(0 1 1k)", "run", "vecmax(v(a))", 0.99, 1.01},
    {"qucs/.AC Start=1_kHz Stop=1_MHz", "", "V0 a 0 AC 1", "run", "vecmax(frequency)", 9.9e5, 1.1e6},
    {"qucs/.AC Start=from Stop=1.1_GHz Points=150", "", ".param from=0.9G\nV0 a 0 AC 1", "run", "length(frequency)",
     149.9, 150.1},
};

// The device alone on a sheet, with a net at each pin.
QString netlistOf(const circuit& c) {
    QStringList words = QString(c.device).split(' ');
    // takeFirst() also removes the name, so that words holds just the settings afterwards.
    const QString name = words.takeFirst();
    // LTspice/res is looked up as res in LTspice; a name without a slash, such as npn, belongs to
    // devices.
    component* device =
        components::findComponent(name.section('/', -1), name.contains('/') ? name.section('/', 0, 0) : "devices");
    // An unknown device yields an empty text, which simulate() reports with the name from the row.
    if (!device) return {};
    sheet s;
    auto* placed = static_cast<componentPlacement*>(s.addPlacement(device, {0, 0}, {}));
    // SPICE needs different names for its elements. The circuits number theirs 0 and 1, so the 9
    // keeps the device from clashing with them.
    placed->devicename = device->prefix + "9";
    // Only the first equals sign separates: value=V=v(s)*3 sets value to V=v(s)*3. Underscores
    // become blanks after the row was split at its blanks, so SIN(0_1_1k) arrives in one piece as
    // SIN(0 1 1k).
    for (QString& word : words) placed->setParameter(word.section('=', 0, 0), word.section('=', 1).replace('_', ' '));
    // With the blank in front a pin name is matched from its start: p is found in p=a and not in
    // cp=s.
    const QString pins = ' ' + QString(c.pins) + ' ';
    for (const sElement* pin : placed->getSymbol()->elements()) {
        if (!pin->isPort()) continue;
        // For the pin cp in p=a n=0 cp=s cn=0 the first section() leaves s cn=0, and the second
        // cuts that to s.
        const QString node = pins.section(' ' + pin->getParameter("name") + '=', 1, 1).section(' ', 0, 0);
        // A pin that the row forgets gives an empty node. The test fails, but the loop goes on and
        // names other forgotten pins too.
        EXPECT_FALSE(node.isEmpty()) << c.device << ' ' << pin->getParameter("name").toStdString();
        // Node 0 is the ground of SPICE and gets a ground here. Another node gets a label, whose
        // text must come out as the name of the net to meet the same node in rest.
        if (node == u"0")
            s.addGround(pin->getPoint());
        else
            s.addWireLabel(pin->getPoint())->addParameter({}, node);
    }
    // The nets depend on the grounds and labels, so they are built after the last pin and before
    // the template asks for them.
    s.rebuildNetList();
    return s.processParameter("$groundnode(0)$netlist(spice)\n$model(spice)", netListChars::usual());
}

}  // namespace

// The table serves as the list of what the devices library must hold, so a device that is added to
// or removed from only one of them fails here.
TEST(ShippedDevices, AreAllHere) {
    QStringList wanted;
    for (const circuit& c : circuits) wanted += c.device;
    // nmos and pmos stand in the table twice, the second time with drain and source exchanged.
    wanted.removeDuplicates();
    // The ground has no row of its own. The names are sorted because the comparison below is one
    // of sequences.
    QStringList all = wanted + QStringList("ground");
    all.sort();
    EXPECT_EQ(components::getComponents("devices"), all);
    for (const QString& name : wanted) {
        const component* device = components::findComponent(name, "devices");
        // ASSERT leaves the test before a null device would be used below.
        ASSERT_TRUE(device);
        // One pin is enough: node_capacitor and supply are connected by a single one.
        EXPECT_GE(device->getSymbol()->getPorts().size(), 1) << name.toStdString();
        for (QPoint pin : device->getSymbol()->getPorts())
            EXPECT_EQ(pin.x() % 8 + pin.y() % 8, 0) << name.toStdString();
        EXPECT_FALSE(device->netlists.value("qucs").isEmpty()) << name.toStdString();
    }
}

// The mark is [ignore] in razive. Resistors, transistors and a varactor must not carry it;
// sources, supplies, grounds, analyses and plain netlist text must.
TEST(ShippedDevices, OnlyThoseOfAChipAreMissedThere) {
    const std::pair<const char*, bool> cases[] = {{"devices/resistor", true},
                                                  {"devices/supply", false},
                                                  {"devices/ground", false},
                                                  {"LTspice/res", true},
                                                  {"LTspice/netlisttext", false},
                                                  {"qucs/Varactor", true},
                                                  {"qucs/Vdc", false},
                                                  {"qucs/PowerSource", false},
                                                  {"qucs/n_MOSFET", true},
                                                  {"qucs/.TR", false},
                                                  {"qucs/Eqn", false},
                                                  {"qucs/Port", false}};
    for (const auto& [name, isOnChip] : cases) {
        const QStringList words = QString(name).split('/');
        // The table names the library first, while findComponent() takes the device first.
        const component* device = components::findComponent(words[1], words[0]);
        ASSERT_TRUE(device) << name;
        EXPECT_EQ(!device->razive.contains("[ignore]"), isOnChip) << name;
    }
}

// Each device in a circuit whose voltages a textbook tells.
static void simulate(std::span<const circuit> circuits) {
    // GTEST_SKIP leaves only this function. That is enough as long as the tests do nothing after
    // calling it.
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    for (const circuit& c : circuits) {
        const QString text = netlistOf(c);
        // A $ that is left over belongs to a placeholder that nothing replaced, and the simulator
        // could not read it as part of a circuit.
        EXPECT_FALSE(text.isEmpty() || text.contains('$')) << c.device << text.toStdString();
        // SPICE takes the first line of a deck as its title, so without the word test the first
        // element of rest would be lost. Both texts go in with one arg() call, which leaves a %
        // inside them alone.
        const QString deck = QString("test\n%1\n%2").arg(c.rest, text);
        // Where the analysis is just run, it is the one that the device itself wrote into the
        // deck, as .TR and .AC do.
        const QString output = simulated(deck, QString("%1\nprint %2").arg(c.run, c.value));
        // The value is an expression with brackets, hence escape(). The pattern expects name =
        // number on one line, which is how ngspice prints a single value, so rows with many points
        // reduce them by mean, vecmax, length or an index.
        const QString shown = QRegularExpression::escape(c.value) + " = ([-+.0-9e]+)";
        const auto result = QRegularExpression(shown).match(output);
        // Without a number there is nothing to compare. The deck and the output are reported, and
        // the next row still runs.
        if (!result.hasMatch()) {
            ADD_FAILURE() << c.device << '\n' << (deck + output).toStdString();
            continue;
        }
        const double value = result.captured(1).toDouble();
        EXPECT_TRUE(value >= c.least && value <= c.most) << c.device << ": " << value << '\n'
                                                         << (deck + output).toStdString();
    }
}

TEST(ShippedDevices, Simulate) { simulate(circuits); }
TEST(ShippedDevices, SimulateAsInOtherPrograms) { simulate(foreignCircuits); }
