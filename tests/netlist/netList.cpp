/*
 * Checks a netlist's node table, its device list and its text dump by direct calls, with no window
 * or file involved. A test builds its own list, changes it step by step and checks the lookups
 * after a step, so the later expectations depend on the order of the calls. Most of them check
 * that lookups by name and by number still agree after entries were renamed, copied, removed or
 * given the same name.
 */
#include "netlist/netList.h"

#include "setup/setup.h"

TEST(NetList, EmptyAnswers) {
    netList list;
    EXPECT_EQ(list.getNode("a"), -1);
    EXPECT_EQ(list.getNodeName(1), "");
    EXPECT_FALSE(list.containsNode(0) || list.isExternalNode(0) || list.hasExternalNodes());
    EXPECT_EQ(list.getDevice(0), nullptr);
    EXPECT_EQ(list.getDeviceNum(""), -1);
}

TEST(NetList, NodeNumbers) {
    netList list;
    EXPECT_EQ(list.addNode("a"), 1);
    EXPECT_EQ(list.addNode("b"), 2);
    EXPECT_EQ(list.addNode("a"), 1);
    list.addExternalNode("in", 5);
    // Automatic numbers go on above the explicit 5, here with 7. The explicit 0 for ground does
    // not set the count back, so d gets 8.
    EXPECT_EQ(list.addNode("c"), 7);
    list.addNode("ground", 0);
    EXPECT_EQ(list.addNode("d"), 8);
    list.addExternalNode("port", 7);  // c gets another name
    EXPECT_EQ(list.getNode("c"), -1);
    EXPECT_EQ(list.getNode("port"), 7);
    EXPECT_EQ(list.getExternalNodes(), QStringList({"in", "port"}));
    // The prefix is a global setting. The rollback restores it when the test ends, so other tests
    // do not see N.
    const QScopedValueRollback prefix(setup::netlistUnnamedNodes, QString("N"));
    EXPECT_EQ(list.addNode(12), "N12");
    // Number 7 already has a name, so that name comes back instead of N7.
    EXPECT_EQ(list.addNode(7), "port");
    EXPECT_NE(list.addNode("N12"), 12);  // somebody's own name
    // The unnamed node 12 gives way: its made-up name gets an underscore, and N12 belongs to the
    // node that was added by that name.
    EXPECT_EQ(list.getNodeName(12), "N12_");

    // Numbers stay apart at the end of their range.
    list.addNode("last", std::numeric_limits<int>::max());
    // With the largest int taken, highest number plus one would overflow. Looking both names up by
    // their numbers shows that the two nodes did not get the same one.
    const int next = list.addNode("next"), after = list.addNode("after");
    EXPECT_EQ(list.getNodeName(next), "next");
    EXPECT_EQ(list.getNodeName(after), "after");
}

TEST(NetList, NodeKinds) {
    netList list;
    // Appending directly goes past addNode, which would have reused x. The nodes are x=1, y=2 and
    // x=3.
    for (const char* name : {"x", "y", "x"}) list.nodes.append({name, int(list.nodes.size()) + 1});
    // Marks the first x, not the one at index 2. A global node counts for hasExternalNodes, but
    // isExternalNode stays false for it.
    list.setNodeGlobal("x");
    EXPECT_TRUE(list.hasExternalNodes());
    EXPECT_FALSE(list.isExternalNode(1));
    EXPECT_EQ(list.nodes[2].kind, netListNode::unmarked);
    // Node 1 is already marked as global and keeps its name. Node 2 is still unmarked and takes
    // the new one.
    list.setUnknownToInternal(1, "no");
    list.setUnknownToInternal(2, "yes");
    EXPECT_EQ(list.getNodes(), QStringList({"x", "yes", "x"}));
    list.addNode("z", 1);  // the other x is found now
    EXPECT_EQ(list.getNode("x"), 3);
}

TEST(NetList, CopiesAreIndependent) {
    netList list;
    list.devices.append({.devicename = "M1"});
    netList copy = list;
    // Writing through the pointer and renaming must both act on the copy alone, including its
    // lookup by name.
    copy.getDevice(0)->status = netListDevice::placed;
    copy.devices.rename(0, "M2");
    EXPECT_EQ(list.devices[0].status, netListDevice::notChecked);
    EXPECT_EQ(list.getDeviceNum("M1"), 0);
    EXPECT_EQ(copy.getDeviceNum("M1"), -1);
    EXPECT_EQ(copy.getDeviceNum("M2"), 0);
}

TEST(NetList, DevicesOfOneNameKeepTheirOrder) {
    netList list;
    // The name a stands at 0, 2 and 3, and the lookup gives the lowest index. Renaming moves that
    // to 2 and then to 1, and removing entry 0 shifts it to 0.
    for (const char* name : {"a", "b", "a", "a"}) list.devices.append({.devicename = name});
    EXPECT_EQ(list.getDeviceNum("a"), 0);
    list.devices.rename(0, "c");
    EXPECT_EQ(list.getDeviceNum("a"), 2);
    list.devices.rename(1, "a");
    EXPECT_EQ(list.getDeviceNum("a"), 1);
    list.devices.removeAt(0);
    EXPECT_EQ(list.getDeviceNum("a"), 0);
    EXPECT_EQ(list.getDeviceNum("c"), -1);
}

TEST(NetList, CellsThatCameLater) {
    netList list;
    // Every device is named inv, so the cell name has to decide. The device without a cell name is
    // matched by its device name, while the one calling nand is left out.
    for (const char* cell : {"inv", "", "inv", "nand"}) list.devices.append({.devicename = "inv", .cellname = cell});
    list.devices[2].status = netListDevice::placed;
    EXPECT_TRUE(list.needCell("inv"));
    // Nothing is left to change after the first call, so the second reports no need.
    EXPECT_FALSE(list.needCell("inv"));
    EXPECT_EQ(list.devices[1].status, netListDevice::found);
    EXPECT_EQ(list.devices[2].status, netListDevice::placed);
    EXPECT_EQ(list.devices[3].status, netListDevice::notChecked);
}

TEST(NetList, Dump) {
    netList list;
    list.filename = "inv.sp";
    list.cellname = "inv";
    netListDevice m1{.devicename = "M1", .cellname = "nmos", .status = netListDevice::found};
    m1.addConnection("d", 2);
    m1.addConnection("g");
    componentParameter width;
    width.name = "w";
    width.type = componentParameter::isDouble;
    width.doubleValue = 1e-6;
    m1.parameters += width;
    list.devices.append(m1);
    // Status 9 has no text, so the dump shows nothing after the comma. Likewise, pin g above was
    // given no node and shows -1.
    list.devices.append({.devicename = "M2", .cellname = "pmos", .status = 9});
    list.addExternalNode("in", 1);
    list.addNode("mid", 5);
    EXPECT_TRUE(
        list.getDump().endsWith("\n\nFILENAME\ninv.sp\nCELLNAME\ninv\nORIGIN\nloaded\nDEVICES\n"
                                "M1 (nmos, found)\nconnections{d->2 g->-1 }\nparameter[ w=1e-06 ]\n"
                                "M2 (pmos, )\nconnections{}\nparameter[ ]\nNODES\nin(external) 1\nmid() 5\n"))
        << list.getDump().toStdString();
}
