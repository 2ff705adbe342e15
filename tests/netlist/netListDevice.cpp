/*
 * Checks a single device: how its pins are reached by number or by name, which library keys fit
 * its cell text, and how it compares with another device. The operator && asks for the same kind
 * of device, while == here compares parameter values. The tables of cases print the failing input,
 * so a new case needs just one more row.
 */
#include "netlist/netListDevice.h"

#include "components/component.h"

TEST(NetListDevice, Pins) {
    netListDevice device;
    // Pin numbers start at 1 here: pin 3 makes three pins, and pin 0 adds none.
    device.addConnection(7, 3);
    device.addConnection(1, 0);
    EXPECT_EQ(device.getConnectionNames(), QStringList({"", "", ""}));
    EXPECT_TRUE(device.connected(7));
    // This index starts at 0, so A is the first pin. Its node is 4 at first, then 5 through pin
    // number 1.
    device.setNode(0, "A");
    device.setNode(3, "B");
    device.addConnection("A", 4);
    device.addConnection(5, 1);
    EXPECT_EQ(device.getNode("A"), 5);
    EXPECT_EQ(device.getNode("B"), -1);
}

TEST(NetListDevice, LibraryKeys) {
    // The quoted value holds a space but counts as one word. Keys fit by whole words, whatever
    // their order or case, so the cut-off model="n does not.
    const netListDevice device{.cellname = "nmos model=\"n 1\" W=2u"};
    struct {
        const char* key;
        bool fits;
    } cases[] = {{"*", true},          {"", true},      {"W=2u NMOS", true},      {"nmos model=\"n 1\"", true},
                 {"nmos W=3u", false}, {"pmos", false}, {"nmos model=\"n", false}};
    for (const auto& c : cases) EXPECT_EQ(device.canUse(c.key), c.fits) << c.key;
}

TEST(NetListDevice, Kinds) {
    component c1, c2;
    // Either the same cell name or the same library component is enough. An empty device on the
    // left agrees as well.
    const netListDevice a{.cellname = "X", .libcomponent = &c1};
    EXPECT_TRUE(a && netListDevice({.cellname = "X", .libcomponent = &c2}));
    EXPECT_TRUE(a && netListDevice({.cellname = "Y", .libcomponent = &c1}));
    EXPECT_FALSE(a && netListDevice({.cellname = "Y", .libcomponent = &c2}));
    EXPECT_FALSE(a && netListDevice({.cellname = "Y"}));
    EXPECT_TRUE(netListDevice() && a);
}

TEST(NetListDevice, ParametersAgree) {
    const auto device = [](const char* value) {
        componentParameter parameter;
        parameter.name = "W";
        parameter.stringValue = value;
        return netListDevice{.parameters = {parameter}};
    };
    // Numbers are compared by value with a small tolerance: 1000 and 1001 agree, 1000 and 1002 do
    // not. Texts that are no numbers have to be the same.
    struct {
        const char* a;
        const char* b;
        bool equal;
    } cases[] = {{"1k", "1000", true}, {"1000", "1001", true}, {"1000", "1002", false}, {"0", "0.0", true},
                 {"-1", "-1.0", true}, {"-1", "1", false},     {"nch", "pch", false},   {"nch", "nch", true}};
    for (const auto& c : cases) EXPECT_EQ(device(c.a) == device(c.b), c.equal) << c.a << ' ' << c.b;
}
