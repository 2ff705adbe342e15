/*
 * Checks the schematic's elements one by one: their text records, how near a click is, how wires
 * connect, split and move, and which shapes they become in a layout cell. Most tests run a table
 * of small cases through read(), which finds the reader for a tag, and ask the resulting element
 * to write itself or to measure a distance. The others build elements straight from points. The
 * wire colour and the number of layers are globals that two of the tests set for themselves.
 */
#include "database/cell.h"
#include "database/element.h"
#include "layers/layers.h"
#include "schematic/bus.h"
#include "schematic/busPort.h"
#include "schematic/elementRecords.h"
#include "schematic/ground.h"
#include "schematic/polyline.h"
#include "schematic/port.h"
#include "schematic/sCircle.h"
#include "schematic/sPolygon.h"
#include "schematic/sRect.h"
#include "schematic/wire.h"
#include "schematic/wireLabel.h"
#include "setup/setup.h"

#include <QRegularExpression>

// Kinds without a reader are passed over, and an unknown tag gives null, so a caller has to check
// the result before using it.
static std::unique_ptr<sElement> read(const QString& tag, const QString& attributes) {
    for (const elementRecord& record : elementRecords())
        if (record.read && sElement::tag(record.kind) == tag) return record.read(attributes);
    return nullptr;
}

TEST(SchematicElements, Records) {
    setup::wireColor = QColor("#123456");
    // Rows with a text of their own show how odd input is repaired. An unpaired last coordinate is
    // dropped, so 0 0 100 leaves the one point 0 0; x counts as 0 where a number belongs; an empty
    // name is written as &nbsp; so that its field isn't lost.
    const struct {
        const char* tag;
        const char* attributes;
        const char* written;  // null: as it was
    } cases[] = {
        {"Wire", "0 0 100 0 100 50", nullptr},
        {"Wire", "0 0 100", "0 0"},
        {"Bus", "0 0 x -7", "0 0 0 -7"},
        {"Port", "120 -40 VDD global", nullptr},
        {"Port", "1 2 N GLOBAL", "1 2 N"},
        {"Port", "5", "5 0 &nbsp;"},
        {"Busport", "3 4 D0,D1&sp;x", nullptr},
        {"LabelWire", "10 20 0 -30 CLK", nullptr},
        {"LabelWire", "10 20 5 CLK", "10 20 CLK"},
        {"LabelWire", "20 CLK", "0 0 CLK"},
        {"LabelWire", "CLK", "0 0 &nbsp;"},
        {"Ground", "1 2 3 4", "1 2"},
        {"Ground", "-5 40", nullptr},
        {"Text", "0 0 #ff0000 Vdd&sp;in", nullptr},
        {"Text", "1 2 3 4 #000000 x", "3 4 #000000 x"},
        {"Text", "3 #00ff00 Hello", "0 0 #00ff00 Hello"},
        {"Rect", "10 20 30 40 50 60 #00ff00", "10 20 50 60 #00ff00"},
        {"Circle", "5 #ff0000", "0 0 0 0 #ff0000"},
        {"Line", "1 2 3 wire", "1 2 wire"},
        {"Line", "", "#000000"},
        {"Polygon", "0 0 10 0 10 10 #000000", nullptr},
        {"Arc", "0 0 10 0 #000000", nullptr},
    };
    for (const auto& c : cases) {
        const auto element = read(c.tag, c.attributes);
        ASSERT_TRUE(element) << c.tag;
        const QString written = c.written ? c.written : c.attributes;
        EXPECT_EQ(element->write(), QString("<%1 %2>\n").arg(c.tag, written)) << c.attributes;
        if (!element->isPolygon()) {
            EXPECT_EQ(element->copy()->write(), element->write());
        }
    }
}

TEST(SchematicElements, TextsSurviveTheirRecords) {
    for (const char* text :
         {"", "a b<c>", "\"both\" 'quotes'\nlines", "&lt;", "&nbsp;", "&amp;", "&amp;lt;", "R&D; &", "µ"}) {
        // Blanks separate the fields of a record and angle brackets enclose it, so none may be
        // left in a text. Text that looks like an escape has to come back as typed: &lt; returns
        // as these four characters, not as a bracket.
        const QString field = sElement::putString(text);
        EXPECT_FALSE(field.isEmpty() || field.contains(QRegularExpression("[ <>\"'\n]"))) << text;
        EXPECT_EQ(sElement::getString(field), text);
    }
    EXPECT_EQ(sElement::putString("a b<c>"), "a&sp;b&lt;c&gt;");
    EXPECT_EQ(sElement::putString("R&D"), "R&D");
}

TEST(SchematicElements, ClicksHitTheElementThatIsMeant) {
    const struct {
        const char* tag;
        const char* attributes;
        QPoint click;
        // Lower is nearer, and 9e99 is what an element without points gives. Close to a port or a
        // ground 15 is taken off: 3 beside the port gives 3 - 15 = -12 while 4 gives 4, and at the
        // ground this ends one unit earlier.
        double distance;
    } cases[] = {
        {"Wire", "0 0 100 0", {50, 0}, 45.01},  // between its ends
        {"Bus", "0 0 100 0", {50, 0}, 51.01},
        {"Wire", "", {0, 0}, 9e99},
        {"Port", "0 0 A", {3, 0}, -12},
        {"Port", "0 0 A", {4, 0}, 4},
        {"Port", "0 0 supply", {30, 8}, -15},  // on its name
        {"Port", "0 0 電源", {31, 8}, -15},    // its letters are wider
        {"Ground", "0 0", {2, 0}, -13},
        {"Ground", "0 0", {3, 0}, 3},
        {"Ground", "0 0", {9, -3}, -15},  // on its bars
        {"Busport", "0 0 D0,D1", {28, 8}, -15},
        {"Text", "0 0 #ffffff Low&sp;pass", {45, 1}, -15},
        {"LabelWire", "10 20 A", {30, 25}, std::hypot(20, 5) - 15},
        {"LabelWire", "10 20 A", {30, 40}, std::hypot(20, 20) - 1},
        {"LabelWire", "10 20 A", {5, 25}, std::hypot(5, 5) + 1},
        {"LabelWire", "10 20 -200 40 A", {-187, 65}, -15},  // on its text
        {"LabelWire", "10 20 -200 40 A", {30, 25}, std::hypot(20, 5) - 1},
        {"Text", "0 0 wire A", {8, 6}, 10},
        {"Rect", "0 0 10 10 wire", {5, 5}, std::sqrt(50) - 10},
        {"Rect", "0 0 10 10 wire", {20, 5}, std::sqrt(125) + 1},
        {"Circle", "-5 0 0 0 wire", {-2, 7}, 7},  // halves go up
        {"Arc", "wire", {0, 0}, 9e99},
    };
    for (const auto& c : cases) {
        EXPECT_DOUBLE_EQ(read(c.tag, c.attributes)->pointDistance(c.click), c.distance) << c.tag << c.attributes;
    }
}

TEST(SchematicElements, WiresConnectAtVertices) {
    wire w(pointArray{{0, 0}, {100, 0}, {150, 50}});
    EXPECT_TRUE(w.wirePoint({50, 0}));
    // The vertex is there by now. The record below has 50 0 once, so the second call adds nothing.
    EXPECT_TRUE(w.wirePoint({50, 0}));
    EXPECT_FALSE(w.wirePoint({125, 25}));  // a slanted segment takes no vertex
    EXPECT_EQ(w.write(), "<Wire 0 0 50 0 100 0 150 50>\n");

    // From x = 8 the two ends are 2 and 8 away, both less than 10. The later one wins, and best
    // becomes its distance, 8.
    QPoint p(8, 0);
    double best = 10;
    EXPECT_TRUE(wire(pointArray{{10, 0}, {0, 0}}).snapWire(&p, &best));  // the last in reach, not the nearest
    EXPECT_EQ(p, QPoint(0, 0));
    EXPECT_EQ(best, 8);
    EXPECT_FALSE(port({0, 8}, "A").snapWire(&p, &best));
    EXPECT_TRUE(bus(pointArray{{3, 0}}).snapWire(&p, &best));
    port global({0, 0}, "VDD");
    global.setGlobal(true);
    EXPECT_FALSE(global.snapWire(&p, &best));
    EXPECT_TRUE(global.wirePoint({0, 0}));
}

TEST(SchematicElements, CutTakesTheNearestSegment) {
    const struct {
        QPoint p;
        const char* left;
        const char* rest;
    } cases[] = {
        {{1, 0}, "<Wire 10 0 20 0 30 0>\n", ""},
        {{9, 0}, "<Wire 10 0 20 0 30 0>\n", ""},
        {{11, 0}, "<Wire 0 0 10 0>\n", "<Wire 20 0 30 0>\n"},
        {{21, 0}, "<Wire 0 0 10 0 20 0>\n", ""},
        {{40, 0}, "<Wire 0 0 10 0 20 0>\n", ""},
    };
    for (const auto& c : cases) {
        wire w(pointArray{{0, 0}, {10, 0}, {20, 0}, {30, 0}});
        // The segment nearest to the point goes. The wire keeps what lies before it, or what lies
        // behind if nothing is before, and a second remainder is returned. At 11,0 the segment
        // from 10 to 20 goes: w keeps 0 to 10 and rest gets 20 to 30.
        const auto rest = w.cut(c.p);
        EXPECT_EQ(w.write(), c.left) << c.p.x();
        EXPECT_EQ(rest ? rest->write() : "", c.rest) << c.p.x();
    }
}

TEST(SchematicElements, RegionsMoveAndDeletePoints) {
    const QRect region(QPoint(40, 10), QPoint(60, -10));  // larger y first
    wire w(pointArray{{0, 0}, {50, 0}, {100, 0}});
    w.moveRect(region, {0, 5});
    EXPECT_EQ(w.write(), "<Wire 0 0 50 5 100 0>\n");
    EXPECT_TRUE(w.deleteRect(region));
    // The remaining points are joined, beginning with the one behind the gap.
    EXPECT_EQ(w.write(), "<Wire 100 0 0 0>\n");
    // Two of the three points lie in the region, one of them on its corner. A single point is
    // left, too few for a wire.
    EXPECT_FALSE(wire(pointArray{{50, 0}, {60, 10}, {100, 0}}).deleteRect(region));

    strans turn;
    turn.rotate(90);
    polyline line(pointArray{{10, 0}, {20, 5}}, Qt::red);
    line.map(turn);
    EXPECT_EQ(line.write(), "<Line 0 10 -5 20 #ff0000>\n");
}

TEST(SchematicElements, PolygonsAreClosed) {
    EXPECT_EQ(sPolygon(pointArray{{0, 0}, {10, 0}, {10, 10}}, Qt::red).points.size(), 4);
    EXPECT_EQ(sPolygon(pointArray{{0, 0}, {10, 0}, {0, 0}}, Qt::red).points.size(), 3);
    EXPECT_EQ(sPolygon(pointArray{{5, 5}}, Qt::red).points.size(), 1);
}

TEST(SchematicElements, BusPortsShowTheEndsOfTheirList) {
    for (const auto& [nets, label] :
         {std::pair("D0,D1,D2,D3", "D0...D3"), {"A,B", "A,B"}, {"CLK", "CLK"}, {",,", "..."}}) {
        EXPECT_EQ(busPort({}, nets).getLabel(), label);
    }
}

// Ten layout units for a sheet unit, on the layers at the end of the table.
TEST(SchematicElements, BecomeLayoutShapes) {
    const int before = layers::displayedLayers;
    layers::displayedLayers = 64;
    cell target;
    // Both sets are handed to each call of add, so an element knows the points where earlier ones
    // ended. The dots depend on that.
    QSet<QPoint> wires, buses;
    const auto add = [&](const sElement& e) { e.toRazive(&target, &wires, &buses); };
    const auto count = [&](int layer) {
        int shapes = 0;
        for (elementList* e = target.firstElement; e; e = e->nextElement) shapes += e->thisElement->layerNum == layer;
        return shapes;
    };
    for (int i = 1; i < 4; i++) add(wire(pointArray{{0, 0}, {10 * i, 10}}));
    EXPECT_EQ(count(63), 3 + 2);  // lines, and a dot for each further line that ends in the point
    add(bus(pointArray{{0, 0}, {0, 50}}));
    EXPECT_EQ(count(62), 2);
    // The counts run on: 5 shapes from the wires, 3 more for the ground make 8, and 2 for the port
    // make 10.
    add(ground(QPoint(1, 1)));
    EXPECT_EQ(count(63), 8);
    add(port({3, 4}, "IN"));
    EXPECT_EQ(count(63), 10);
    layers::displayedLayers = 2;
    add(wireLabel({0, 0}, ""));
    add(busPort({3, 4}, "A,B"));
    EXPECT_EQ(count(1), 1);
    EXPECT_EQ(count(2), 1);
    // The checks above are all EXPECTs, which don't leave the function. An ASSERT among them could
    // skip this line and hand the changed number to later tests.
    layers::displayedLayers = before;
}
