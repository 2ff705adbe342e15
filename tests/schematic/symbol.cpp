/*
 * Checks a symbol's reading, writing, pin lookup, centring, removal and painting. Text goes in
 * through the constructor and is compared as writeSymbol gives it, or elements are added singly
 * and then queried. Elements are kept with the newest in front, which sets both the written order
 * and the order of ports and names.
 */
#include "schematic/symbol.h"

#include "schematic/sElement.h"
#include "setup/setup.h"

#include <QImage>
#include <QPainter>

TEST(Symbol, TextIsReadLineByLine) {
    // A record counts only at the start of a line, so the port behind a blank is lost, and wires
    // and grounds are not read into a symbol. What follows the closing bracket is skipped, while a
    // last record that merely lacks the bracket still counts.
    const struct {
        const char* text;
        const char* written;
    } cases[] = {
        {"", ""},
        {"<Symbol>\r\n<Rect 0 0 1 1 #ff0000>\r\n\r\n</Symbol>\r\n", "<Rect 0 0 1 1 #ff0000>\n"},
        {"<Port 1 0 A>\n<Port 2 0 B>\n<Busport 3 0 C,D>", "<Busport 3 0 C,D>\n<Port 2 0 B>\n<Port 1 0 A>\n"},
        {" <Port 1 0 A>\n<Wire 0 0 1 1>\n<Ground 0 0>\n<>\n<", ""},
        {"<Port 1 0 A> more\n<Text 0 0 #000000 x", "<Text 0 0 #000000 x>\n<Port 1 0 A>\n"},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(symbol("", c.text).writeSymbol(), QString("<Symbol>\n%1</Symbol>\n").arg(c.written)) << c.text;
    }
}

TEST(Symbol, Pins) {
    const symbol s("",
                   "<Port 0 0 A>\n<Port 9 0 B>\n<Port 0 5 VDD global>\n<Busport 20 0 D0,D1,,D2>\n<Rect 0 0 1 1 wire>");
    EXPECT_EQ(s.getPortnames(), QStringList({"D0", "D1", "D2", "VDD", "B", "A"}));
    EXPECT_EQ(s.getPorts(), pointArray({{0, 5}, {9, 0}, {0, 0}}));
    EXPECT_TRUE(s.portPoint({0, 5}));
    EXPECT_FALSE(s.portPoint({20, 0}));

    QPoint p(2, 0);
    // The reach itself is excluded: A is exactly 2 away. At 10, B is taken at distance 7 although
    // A is nearer, so the result need not be the nearest pin.
    EXPECT_FALSE(s.snapPort(&p, 2));
    EXPECT_TRUE(s.snapPort(&p, 10));
    EXPECT_EQ(p, QPoint(9, 0));  // the first in reach
    EXPECT_TRUE(s.snapBusPort(&p, 12));
    EXPECT_EQ(p, QPoint(20, 0));
    EXPECT_FALSE(symbol().snapPort(&p, 1e9));
}

TEST(Symbol, BoxAndCentre) {
    symbol s("", "<Rect -10 -5 10 15 wire>");
    // The larger y is the top, so by QRect's reckoning the height is negative: -5 - 15 + 1 = -19.
    EXPECT_EQ(s.getSize(), QRect(QPoint(-10, 15), QPoint(10, -5)));
    EXPECT_EQ(symbol().getSize(), QRect());
    // The middle is rounded up: -2.5 gives -2 and a move by 2, 0.5 gives 1 and a move by -1. In
    // the last row the sum of the ends exceeds an int.
    for (const auto& [left, right, moved] :
         {std::array{-5, 0, 2}, {-3, 4, -1}, {2147483600, 2147483647, -2147483624}}) {
        symbol line;
        sElement* e = line.addPolyline({{left, 0}, {right, 0}}, Qt::red);
        line.center();
        EXPECT_EQ(e->write(), QString("<Line %1 0 %2 0 #ff0000>\n").arg(left + moved).arg(right + moved));
    }
}

TEST(Symbol, ElementsAreTakenOut) {
    symbol s, other;
    sElement* a = s.addPort({1, 1}, "A");
    sElement* b = s.addPort({2, 2}, "B");
    EXPECT_FALSE(other.deleteElement(a));
    EXPECT_FALSE(s.deleteElement(nullptr));
    EXPECT_EQ(s.deleteElement(b)->getParameter("name"), "B");
    EXPECT_EQ(s.getPortnames(), QStringList("A"));
}

// Each kind of element shows itself, plain and highlighted.
TEST(Symbol, Paints) {
    setup::selectColor = setup::highlightColor = Qt::red;
    strans view;
    view.translate(50, 50);
    const auto marked = [&](const symbol& s, bool highlighted) {
        QImage picture(100, 100, QImage::Format_RGB32);
        picture.fill(Qt::black);
        QPainter painter(&picture);
        if (highlighted)
            s.paintHighlighted(&painter, view);
        else
            s.paint(&painter, view);
        painter.end();
        int pixels = 0;
        for (int y = 0; y < 100; y++)
            for (int x = 0; x < 100; x++) pixels += picture.pixel(x, y) != qRgb(0, 0, 0);
        return pixels;
    };
    EXPECT_EQ(marked(symbol(), false), 0);
    EXPECT_GT(marked(symbol(), true), 10);
    // A pin whose name the symbol has as a text doesn't write it once more.
    EXPECT_EQ(marked(symbol("", "<Port -30 0 vdd>\n<Text 0 0 wire vdd>"), true),
              marked(symbol("", "<Port -30 0 &nbsp;>\n<Text 0 0 wire vdd>"), true));
    // The blank pin names leave just the pin's own mark to be counted.
    for (const char* record : {"<Rect -20 -20 20 20 #ff0000>", "<Circle -20 -20 20 20 #ff0000>", "<Port 0 0 &nbsp;>",
                               "<Line -20 0 20 0 #ff0000>", "<Polygon 0 0 20 0 20 20 #ff0000>", "<Busport 0 0 &nbsp;>",
                               "<Arc 0 0 20 0 0 20 #ff0000>", "<Text 0 0 #ff0000 x>"}) {
        EXPECT_GT(marked(symbol("", record), false), 5) << record;
        EXPECT_GT(marked(symbol("", record), true), 5) << record;
    }
}
