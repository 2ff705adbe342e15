/*
 * Checks what shapes keep in their property list: device name, node, connections and parameters,
 * and how a shape describes itself in words. The tests write through the setters and read back
 * through the getters. They also count the raw properties to show which calls replace an entry and
 * which add one.
 */
#include "database/shapes.h"

#include "database/componentParameter.h"

TEST(properties, holdDeviceNodeAndConnections) {
    box e(0, 0, 1, 1, 1);
    EXPECT_EQ(e.getNode(), -1);
    EXPECT_TRUE(e.getDeviceName().isEmpty());
    e.setDeviceName("M1");
    e.setDeviceName("M2");
    e.setNode(5);
    e.setNode(7);
    e.connectNodes(2, 9);
    e.connectNodes(2, 9);
    e.addProperty(propertyItem("100000", "8"));  // a text is no node
    // Name and node were replaced, but the repeated connection was added again: 1 + 1 + 2 and the
    // text make 5.
    EXPECT_EQ(e.properties.size(), 5);
    EXPECT_EQ(e.getDeviceName(), "M2");
    EXPECT_EQ(e.getNode(), 7);
    EXPECT_EQ(e.getNodes(2), QList<int>({9, 9}));
    EXPECT_EQ(e.connectTo(2), 9);
    EXPECT_EQ(e.connectFrom(9), 2);
    EXPECT_EQ(e.connectFrom(7), 0);

    // Taken before clearNode() to show that the copy has a list of its own.
    const box copy(e);
    e.clearNode();
    EXPECT_EQ(e.properties.size(), 2);
    EXPECT_EQ(copy.properties.size(), 5);
    EXPECT_EQ(e.getNode(), -1);
}

TEST(properties, holdParameters) {
    box e(0, 0, 1, 1, 1);
    e.addProperty(propertyItem(103, "old"));
    e.addProperty(propertyItem(1000, "no parameter"));
    QList<componentParameter> list = e.getParameter();
    // 103 holds the value of the second parameter, so an empty first one is listed before it. 1000
    // is out of range.
    ASSERT_EQ(list.size(), 2);
    EXPECT_EQ(list[1].name + "=" + list[1].getValue(), "=old");
    list[0].name = "w";
    list[0].setString("1.5u");
    e.setParameter(list);
    EXPECT_EQ(e.properties.size(), 5);
    EXPECT_EQ(e.getParameter()[0].name + "=" + e.getParameter()[0].getValue(), "w=1.5u");
    EXPECT_EQ(e.getParameter()[1].getValue(), "old");
}

TEST(properties, nameTheLayer) {
    const layerState state(5, true, false);
    layers::num[5].setName("metal1");
    EXPECT_EQ(box(0, 0, 1, 1, 5).elementName(), "box on layer \"metal1\" (5)");
    EXPECT_EQ(path({{0, 0}, {5, 5}}, 2000).elementName(), "path on layer 2000, 2 vertexes");
    EXPECT_EQ(polygon({{0, 0}, {900, 0}, {900, 500}, {0, 900}, {0, 0}}, 2000).elementName(),
              "polygon on layer 2000, 4 vertexes");
    // A "%1" in the text itself must survive the filling in of Qt's placeholders.
    EXPECT_EQ(txt(2000, {0, 0}, "%1").elementName(), "text \"%1\" on layer 2000");
}
