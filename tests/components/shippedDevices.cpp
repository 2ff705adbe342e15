#include "components/component.h"
#include "components/components.h"
#include "netlist/netListChars.h"
#include "schematic/symbol.h"

#include <QProcess>
#include <QRegularExpression>
#include <QStandardPaths>

namespace {

struct circuit {
    const char* device;
    const char* pins;   // pin=node
    const char* rest;   // of the circuit
    const char* run;    // analysis
    const char* value;  // that it shows
    double least, most;
};

const char* const load = "V0 s 0 2\nR0 s a 1k";
const char* const op = "op";
const char* const ramp = "tran 1u 1m";

const circuit circuits[] = {
    {"resistor", "1=a 2=0", load, op, "v(a)", 0.99, 1.01},
    {"capacitor", "1=a 2=0", "I0 0 a PULSE(0 1u 0 1p 1p 1 2)", "tran 1u 1m uic", "v(a)[length(v(a))-1]", 0.99, 1.01},
    {"inductor", "1=a 2=0", load, op, "v(a)", -1e-6, 1e-6},
    {"diode", "a=a c=0", load, op, "v(a)", 0.6, 0.7},
    {"npn", "c=c b=b e=0", "V0 s 0 5\nR0 s c 1k\nI0 0 b 10u", op, "v(c)", 3.9, 4.01},
    {"pnp", "c=c b=b e=s", "V0 s 0 5\nR0 c 0 1k\nI0 b 0 10u", op, "v(c)", 0.99, 1.1},
    {"nmos", "d=d g=g s=0", "V0 s 0 5\nR0 s d 1k\nV1 g 0 1.7", op, "v(d)", 4.4, 4.51},  // KP/2 W/L (1 V)^2
    {"pmos", "d=d g=g s=s", "V0 s 0 5\nR0 d 0 1k\nV1 g 0 3.3", op, "v(d)", 0.49, 0.6},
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
    {"ground", "1=a", load, op, "v(a)", -1e-6, 1e-6},
    {"supply", "1=a", "R0 a 0 1k", op, "v(a)", 4.99, 5.01},
};

}  // namespace

TEST(ShippedDevices, AreAllHere) {
    QStringList wanted;
    for (const circuit& c : circuits) wanted += c.device;
    wanted.sort();
    EXPECT_EQ(components::getComponents("devices"), wanted);
    for (const QString& name : wanted) {
        const component* device = components::findComponent(name, "devices");
        ASSERT_TRUE(device);
        EXPECT_GE(device->getSymbol()->getPorts().size(), 1) << name.toStdString();
        for (QPoint pin : device->getSymbol()->getPorts())
            EXPECT_EQ(pin.x() % 8 + pin.y() % 8, 0) << name.toStdString();
        EXPECT_FALSE(device->netlists.value("qucs").isEmpty()) << name.toStdString();
    }
}

// Each device in a circuit whose voltages a textbook tells.
TEST(ShippedDevices, Simulate) {
    const QString ngspice = QStandardPaths::findExecutable("ngspice");
    if (ngspice.isEmpty()) GTEST_SKIP() << "no ngspice";
    for (const circuit& c : circuits) {
        const component* device = components::findComponent(c.device, "devices");
        ASSERT_TRUE(device) << c.device;
        const QString name = device->prefix + "9";
        QString text = device->getNetlist("spice", netListChars::usual(), device->parameters, name);
        for (const QString& pin : QString(c.pins).split(' '))
            text.replace("$node(" + pin.section('=', 0, 0) + ")", pin.section('=', 1));
        EXPECT_FALSE(text.contains('$')) << text.toStdString();
        const QString deck =
            QString("test\n%1\n%2\n%3\n.control\n%4\nprint %5\nquit\n.endc\n.end\n")
                .arg(c.rest, text, device->getModel("spice", netListChars::usual(), device->parameters, name), c.run,
                     c.value);
        QProcess simulator;
        simulator.start(ngspice, {"-b"});
        simulator.write(deck.toUtf8());
        simulator.closeWriteChannel();
        ASSERT_TRUE(simulator.waitForFinished());
        const QString output = simulator.readAllStandardOutput() + simulator.readAllStandardError();
        const QString shown = QRegularExpression::escape(c.value) + " = ([-+.0-9e]+)";
        const auto result = QRegularExpression(shown).match(output);
        ASSERT_TRUE(result.hasMatch()) << (deck + output).toStdString();
        const double value = result.captured(1).toDouble();
        EXPECT_TRUE(value >= c.least && value <= c.most) << c.device << ": " << value << '\n'
                                                         << (deck + output).toStdString();
    }
}
