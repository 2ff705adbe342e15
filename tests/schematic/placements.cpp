/*
 * Exercises a placed component from several sides: its parameters, its pins when turned, its
 * drawing in a layout cell or an image, its text record and its label. Most tests build a
 * component from a short text, place it, and compare the outcome with exact strings or points.
 * Records are checked as a round trip: write() makes the text, the test splits it at the angle
 * brackets, and the constructor with two strings reads it again, looking the component up by name
 * and library. The part() helper registers components in a list that the tests share, so each test
 * uses names of its own.
 */
#include "components/component.h"
#include "components/components.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/txt.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "schematic/componentPlacement.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"

#include <QRegularExpression>

// Callers pass a new name each time and leave the returned component registered; none of them
// deletes it.
static component* part(const QString& name, const QString& text) {
    component* c = components::addComponent(name, "-internal-");
    c->readComponent(text);
    return c;
}

// Has one parameter of each type. The label offset for -270 is the one for 90 degrees when
// mirrored, as a mirrored angle is written less 360: 90 - 360 = -270.
static const char* const resistor =
    "<Symbol>\n<Port 0 20 a>\n<Port 0 -20 b>\n<Rect -5 -20 5 20 wire>\n</Symbol>\n"
    "<Parameter>\n<string R 1k>\n<int m 1>\n<double t 1.5>\n</Parameter>\n<Offsetlabel 90 7 8>\n<Offsetlabel -270 9 9>";

TEST(Placement, Parameters) {
    componentPlacement p(part("res1", resistor), {}, {});
    // Adding a name that exists replaces its value, while setting an unknown name adds nothing, so
    // the three parameters of the component stay three.
    p.addParameter("m", "4");
    p.setParameter("none", "x");
    EXPECT_EQ(p.parameters.size(), 3);
    p.addParameter("own", "a b");
    p.addParameter("own", "c d");
    p.addParameter("devicename", "R1");
    EXPECT_EQ(p.getParameter(), "R=1k m=4 t=1.5 own=\"c d\" ");
    EXPECT_EQ(p.getParameter("devicename"), "R1");
    // The device name has its own field outside the list. Its index is therefore -1, which must
    // stay distinct from -2 for a name that is not found.
    EXPECT_FALSE(p.existParameter("devicename"));
    EXPECT_EQ(p.findParameter("devicename"), -1);
    EXPECT_EQ(p.findParameter("none"), -2);
    EXPECT_EQ(p.getIntParameter("m"), 4);
    // The getters don't convert between types: t is a double and gives -1 as an integer, m is an
    // integer and gives 0 as a double.
    EXPECT_EQ(p.getIntParameter("t"), -1);
    EXPECT_EQ(p.getDoubleParameter("m"), 0);
    // The valid indexes are 0 to 3 (R, m, t, own), so -2 and 4 lie just outside and must be
    // survived, while -1 reaches the device name.
    p.addParameter(-2, "x");
    p.addParameter(4, "x");
    p.addParameter(-1, "R2");
    EXPECT_EQ(p.devicename, "R2");
    // The parsed list holds m as a string, but the placement itself must keep it as an integer.
    EXPECT_EQ(p.getParsedParameter()[1].type, componentParameter::isString);
    EXPECT_EQ(p.parameters[1].type, componentParameter::isInt);
}

// Pins are found where the symbol shows them, however it is turned.
TEST(Placement, PinsFollowTheSymbol) {
    component* c = part("res2", resistor);
    strans turned, mirrored;
    turned.rotate(-90);  // a placement at 90 degrees
    mirrored = turned;
    mirrored.setMirror_x();
    EXPECT_EQ(componentPlacement(c, {}, turned).labelOffset, QPoint(7, 8));
    EXPECT_EQ(componentPlacement(c, {}, mirrored).labelOffset, QPoint(9, 9));
    for (const strans& t : {strans(), turned, mirrored}) {
        componentPlacement p(c, {100, 50}, t);
        strans here;
        here.translate(100, 50);
        for (QPoint pin : {QPoint(0, 20), QPoint(0, -20)}) {
            // The expected place comes from turned() and not from written numbers, so the pin
            // search has to agree with the transformation for all three orientations.
            const QPoint shown = p.turned(here).matrix.map(pin);
            EXPECT_TRUE(p.getSnapPoints().contains(shown));
            EXPECT_TRUE(p.wirePoint(shown));
            QPoint near = shown + QPoint(1, 0);
            // This is the search radius on the way in and the distance found on the way out: the
            // point lies 1 beside the pin, so 5 becomes 1.
            double best = 5;
            EXPECT_TRUE(p.snapWire(&near, &best));
            EXPECT_EQ(near, shown);
            EXPECT_EQ(best, 1);
        }
        // The point (4, 19) is inside the box of 10 by 40 but close to a corner, so a body that
        // missed a quarter turn would no longer cover it.
        const QPoint body = p.turned(here).matrix.map(QPoint(4, 19));
        EXPECT_LT(p.pointDistance(body), 1);
        EXPECT_GT(p.pointDistance(body + QPoint(30, 30)), 10);
    }
    // Without a component there are no pins, and the distance is measured to the placement's own
    // point: (3, 4) is 5 away from the origin.
    componentPlacement empty;
    EXPECT_FALSE(empty.wirePoint({}));
    EXPECT_EQ(empty.pointDistance({3, 4}), 5);
}

// Rotate and Mirror change the matrix too; the layout shows what the canvas shows.
TEST(Placement, LayoutsShowItAsTheCanvasDoes) {
    componentPlacement p(part("res3", "<Symbol>\n<Line 0 0 10 0 wire>\n<Port 0 0 a>\n</Symbol>"), {3, -4}, {});
    p.devicename = "R1";
    strans quarter;
    quarter.rotate(90);
    p.map(quarter);
    // The quarter turn takes (3, -4) to (4, 3). The transformation expected below is built from
    // this point, so the test stops here if it is wrong.
    ASSERT_EQ(p.point, QPoint(4, 3));
    cell target;
    element* old = target.addBox(0, 0, 10, 10, 1);
    old->selectAll();
    p.toRazive(&target, nullptr, nullptr);
    QList<pointArray> lines;
    QStringList texts;
    for (element* e : target.elements())
        if (e->isPath())
            lines += e->getPoints();
        else if (e->isText())
            texts += e->getName() + QString(" %1 %2").arg(e->getPoints()[0].x()).arg(e->getPoints()[0].y());
    strans here;
    here.translate(4, 3);
    const strans shown = p.turned(here);
    ASSERT_EQ(lines.size(), 1);
    // One unit of the sheet becomes ten in the layout. The label's x is thus 4 * 10 = 40, and its
    // y of 150 is (3 + 12) * 10. The port adds neither a path nor a text.
    EXPECT_EQ(lines[0], pointArray({shown.matrix.map(QPoint(0, 0)) * 10, shown.matrix.map(QPoint(10, 0)) * 10}));
    EXPECT_EQ(texts, QStringList("devicename=R1 40 150"));
}

TEST(Placement, RecordsReadBack) {
    component* c = part("res 4", resistor);
    componentPlacement p(c, {100, -200}, {});
    p.trans.rotate(-90);
    p.trans.setMirror_x();
    p.setLabelOffset({10, 20});
    // These values are hard to store: blanks and angle brackets would break the record apart
    // unless escaped, seven digits are more than Qt's default of six, and a value with equal signs
    // must be split from its name at the first one only.
    p.addParameter("R", "4.7k <1%>");
    p.addParameter("t", "0.1234567");
    p.addParameter("own", "=x=");
    const QString record = p.write();
    // The header holds the point, the label offset, the angle, the mirroring, the name and the
    // library. Turning by -90 is written as 90.
    EXPECT_EQ(record,
              "<Component 100 -200 10 20 90 1 res&sp;4 -internal->\ndevicename=&nbsp;\nR=4.7k&sp;&lt;1%&gt;\n"
              "m=1\nt=0.1234567\nown==x=\n</Component>\n");
    // The first part is the header, where mid(9) cuts off the word "Component"; the second holds
    // the parameter lines.
    const QStringList parts = record.split(QRegularExpression("[<>]"), Qt::SkipEmptyParts);
    const componentPlacement back(parts[0].mid(9), parts[1]);
    EXPECT_EQ(back.comp, c);
    EXPECT_EQ(back.trans, p.trans);
    EXPECT_EQ(back.write(), record);
    EXPECT_FALSE(back != p);
    EXPECT_EQ(componentPlacement("", "devicename=R1").comp, nullptr);
}

// A schematic that was saved while a library was closed gets its components back.
TEST(Placement, MissingComponentsAreRemembered) {
    // No such component is known yet, so the placement has to keep the name and the library from
    // the header itself.
    componentPlacement lost("1 2 0 0 0 0 later lib", "devicename=X1\nR=5\nValue=3");
    EXPECT_EQ(lost.getParameter("name"), "later");
    EXPECT_EQ(lost.getParameter("lib"), "lib");
    const QStringList parts = lost.write().split(QRegularExpression("[<>]"), Qt::SkipEmptyParts);
    EXPECT_EQ(componentPlacement(parts[0].mid(9), parts[1]).write(), lost.write());

    QTemporaryDir folder;
    QFile file(folder.filePath("lib.mwk"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write("<Component later>\n<Parameter>\n<int R 1>\n<string value 0>\n</Parameter>\n</Component>\n");
    file.close();
    // The header only says "lib", which has to match the base name of this file.
    components::addLib(file.fileName());
    const componentPlacement found(parts[0].mid(9), parts[1]);
    EXPECT_EQ(found.comp->getName(), "later");
    EXPECT_EQ(found.devicename, "X1");
    EXPECT_EQ(found.getIntParameter("R"), 5);
    EXPECT_EQ(found.getParameter("value"), "3") << "LTspice writes it in other letters than its symbols";
    // "Value" went into the existing "value", otherwise there would be three parameters.
    EXPECT_EQ(found.parameters.size(), 2);
    EXPECT_TRUE(lost.findMissing());
    EXPECT_EQ(lost.write(), found.write());

    component* const old = components::findComponent("later", "lib");
    componentPlacement placed(old, {}, {});
    // The placement still points to the old component here. Both its record and findMissing() must
    // lead to the new one of the same name and library.
    old->setLibrary(components::deletedLibrary);
    component* const replacement = components::addComponent("later", file.fileName());
    const QStringList stored = placed.write().split(QRegularExpression("[<>]"), Qt::SkipEmptyParts);
    EXPECT_EQ(componentPlacement(stored[0].mid(9), stored[1]).comp, replacement);
    EXPECT_TRUE(placed.findMissing());
    EXPECT_EQ(placed.comp, replacement);
}

TEST(Placement, Labels) {
    // An empty template lists the device name and at most five parameters, so f is left out. Names
    // are case sensitive, and unknown ones stay as they are. Where one name begins another, the
    // later parameter is replaced first: with width last, $widthmax becomes 2u followed by "max".
    // Values and the device name may contain further references.
    const struct {
        const char* device;
        QList<std::pair<const char*, const char*>> values;
        const char* templateText;
        const char* label;
    } cases[] = {
        {"R1", {{"r", "10k"}, {"w", "2u"}}, "", "devicename=R1\nr = 10k\nw = 2u"},
        {"R1",
         {{"a", "1"}, {"b", "1"}, {"c", "1"}, {"d", "1"}, {"e", "1"}, {"f", "1"}},
         "",
         "devicename=R1\na = 1\nb = 1\nc = 1\nd = 1\ne = 1"},
        {"R1", {{"w", "1u"}, {"wl", "5u"}}, "$w/$wl", "1u/5u"},
        {"R1", {{"widthmax", "9u"}, {"width", "2u"}}, "$widthmax", "2umax"},
        {"R1", {{"width", "2u"}, {"widthmax", "9u"}}, "$widthmax", "9u"},
        {"R1", {{"w", "1u"}}, "$W $x $ $$w", "$W $x $ $1u"},
        {"R1", {{"width", "$l"}, {"l", "3u"}}, "$width", "3u"},
        {"Q$w", {{"w", "1u"}}, "$devicename", "Q1u"},
    };
    for (const auto& c : cases) {
        component shown;
        shown.label = c.templateText;
        componentPlacement p;
        p.devicename = c.device;
        for (const auto& [name, value] : c.values) p.addParameter(name, value);
        EXPECT_EQ(shown.processLabel(&p), c.label);
    }
    // Each parameter names the next one twice, so $para1_ would grow to 2^60 copies if nothing
    // limited the expansion. The closing underscore keeps $para1_ from matching the start of
    // $para10_.
    componentPlacement doubling;
    for (int i = 60; i > 0; i--)
        doubling.addParameter(QString("para%1_").arg(i), QString("$para%1_$para%1_").arg(i + 1));
    std::reverse(doubling.parameters.begin(), doubling.parameters.end());
    EXPECT_LE(component::parseParameter("$para60_$para1_", &doubling).size(), 1 << 16);
}

// In a symbol that stands on its head, letters hang below their place, whether or not it is mirrored.
TEST(Placement, LettersOfTurnedSymbolsStayAtTheirPlace) {
    component* c = part("headed", "<Symbol>\n<Text 0 0 #ffffff HH>\n</Symbol>");
    for (const bool mirrored : {false, true}) {
        raziveImage image(200, 200);
        strans view, onItsHead;
        view.toggleMirror_x();
        view.translate(100, -100);
        image.setDrawTrans(view);
        image.setBackground();
        if (mirrored) onItsHead.toggleMirror_x();
        onItsHead.rotate(180);
        componentPlacement p(c, {0, 0}, onItsHead);
        // Moves the label far out of the image, so that only the letters of the symbol are
        // counted.
        p.setLabelOffset({0, 5000});
        p.paint(image.painter.get());
        // These become the highest and the lowest row with a white pixel. The symbol's origin is
        // at row 100, and letters hanging below it fill rows from there down to 115 at most.
        int first = 200, last = 0;
        for (int y = 0; y < 200; y++)
            for (int x = 0; x < 200; x++)
                if ((image.buffer.pixel(x, y) & 0xffffff) == 0xffffff) {
                    first = std::min(first, y);
                    last = std::max(last, y);
                }
        EXPECT_GE(first, 100) << mirrored;
        EXPECT_LE(last, 115) << mirrored;
    }
}

// Those of the pins stand upright above a block that was turned by a quarter.
TEST(Placement, NamesOfBlocksKeepClearOfTheirPins) {
    sheet block("block",
                "<Port 0 0 a>\n<Port 100 0 clock>\n"
                "<Component 0 0 0 0 0 0 resistor devices>\ndevicename=R1\n</Component>");
    block.useAsComponent();
    // Covers the angles 90, -270, 270 and -90. Sorting leaves open which of them needs the larger
    // distance; two must get 70 and two 100.
    QList<int> heights;
    for (const int angle : {90, 270})
        for (const int mirrored : {0, 360}) heights += block.subComponent->getDefaultOffset(angle - mirrored).y();
    std::sort(heights.begin(), heights.end());
    EXPECT_EQ(heights, QList<int>({70, 70, 100, 100}));
}
