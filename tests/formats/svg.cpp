/*
 * Short SVG texts are opened and the listing of the resulting cells is compared, then designs are
 * saved and the written text is searched, and at the end random designs go both ways. A user unit
 * becomes 1000 database units and y changes its sign, since SVG counts downwards. Colours decide
 * the layer, so the fixture gives the global layer table known colours first, and tests that hide
 * a layer show it again.
 */
#include "formats/layerNames.h"
#include "formats/listing.h"

#include "database/cellref.h"
#include "formats/graphics/svg.h"
#include "formats/graphics/svgGeometry.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <random>

namespace {

struct svgFiles : testing::Test {
    design d;
    const keptLayers table;
    svgFiles() {
        // With every layer black but 5 and 6, red leads to layer 5 and blue to layer 6. Black, or
        // no colour at all, ends on layer 0.
        for (layer& l : layers::num) l.setColor(0, 0, 0);
        layers::num[5].setColor(255, 0, 0);
        layers::num[6].setColor(0, 0, 255);
    }

    // What a picture with these elements holds; a user unit is a thousand database units.
    QString holds(const QByteArray& elements) {
        const madeFile file("a.svg", "<svg xmlns:xlink='x' width='9mm' id='s'>" + elements + "</svg>");
        EXPECT_TRUE(d.openFile(file.path)) << errorreport::getLastReport().toStdString();
        // The listing is put on one line: "noname:", a line break and "  box" turn into "noname: |
        // box", and the head of the unnamed cell is then dropped. A cell without elements keeps
        // its "noname:".
        return d.listing().replace("\n  ", " | ").replace("noname: | ", "");
    }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

TEST_F(svgFiles, everyShape) {
    // Numbers may follow each other without a separator: 0-1e-2.5 is 0, -0.01 and 0.5, and with
    // the first of them used up as a y the last point is -10,-500. The odd 7 of the polygon has no
    // partner and is ignored. Transformations apply from the right: translate(1) takes 0,0 to 1,0
    // and the matrix then to 1,1, listed as 1000,-1000. A clockwise rotate(90) is 270 degrees once
    // y points up. A dy of 1.5em at font size 2 adds 3 to the y of 2. After z a path goes on from
    // its start, and faulty path data keeps what came before.
    const std::pair<const char*, const char*> cases[] = {
        {"<rect x='1' y='2' width='3' height='4' fill='red'/>", "box 5/0 1000,-2000 4000,-6000"},
        {"<rect x='1' y='2' width='3' height='4' style='stroke:none; fill: #0000fe'/>",
         "box 6/0 1000,-2000 4000,-6000"},
        {"<rect width='3' height='4px' fill='none' stroke='rgb(100%,0,0)' transform='rotate(90)'/>",
         "box 5/0 -4000,0 0,-3000"},
        {"<line x1='1' y2='2' style='stroke-width: 3;stroke-linecap:round'/>", "path 0/0 w3000 c1 1000,0 0,-2000"},
        {"<line x1='1' y2='2' stroke-width='3px' transform='scale(2)'/>", "path 0/0 w6 c0 2000,0 0,-4000"},
        {"<polyline points='0,0 1,0-1e-2.5' stroke='red' stroke-linecap='square'/>",
         "path 5/0 w0 c2 0,0 1000,0 -10,-500"},
        {"<polygon points='0,0 1,0 1,1 7' transform='matrix(0 1 -1 0 1 0), translate(1)'/>",
         "polygon 0/0 0,-2000 1000,-2000 1000,-1000"},
        {"<text x='1' y='2' font-size='.5'>A&amp;B </text>", "text A&B  0/0 1000,-2000"},
        {"<text transform='translate(1) rotate(90)'>\n <tspan>two</tspan> <tspan>words</tspan></text>",
         "text two words 0/0 1000,0 a270"},
        {"<text x='9' font-size='2'><tspan x='1' y='2'>A <b>b</b></tspan>\n<tspan x='1 4 5' "
         "dy='1.5em'>B</tspan></text>",
         "text A b 0/0 1000,-2000 | text B 0/0 1000,-5000"},
        {"<path d='M0 0H1V1z'/>", "polygon 0/0 0,0 1000,-1000 1000,0"},
        {"<path d='M0 0 1 0 1 1'/>", "path 0/0 w0 c0 0,0 1000,0 1000,-1000"},
        {"<path d='m1 1h1v1l-1 0zl-1 0'/>",
         "path 0/0 w0 c0 1000,-1000 0,-1000 | polygon 0/0 1000,-2000 2000,-2000 2000,-1000 1000,-1000"},
        {"<path d='M0 0h9 L 5 x'/><path/>", "path 0/0 w0 c0 0,0 9000,0"},
        {"<g transform='translate(5)'><g transform='scale(2)'><rect x='1' width='1' height='1'/></g></g>",
         "box 0/0 7000,0 9000,-2000"},
        {"<title>A <b>cell</b></title><metadata><x/></metadata><g id='g'><title>no</title></g>", "A cell:"},
    };
    for (const auto& [elements, shapes] : cases) EXPECT_EQ(holds(elements), shapes) << elements;
    // The radius 9 exceeds half the side, 0.5, and has to be limited to it. The ellipse alone then
    // sets the lower left corner.
    holds("<rect width='1' height='1' rx='9'/><ellipse rx='2' ry='1'/>");
    EXPECT_EQ(d.currentCell->minimum(), QPoint(-2000, -1000));  // the pill lies within
    EXPECT_EQ(d.currentCell->countElements(), 2);
    holds("<text style='font-size: .5px'>A</text>");
    EXPECT_EQ(d.currentCell->firstElement->thisElement->getWidth(), 500);
    // What the reader cannot take over is left out with a message, and the file still opens, as
    // holds() checks.
    holds("<rect width='1mm'/><x><y/></x><line transform='skewX(3)'/>");
    for (const char* message :
         {"other units than px", "unsupported element (x)", "unsupported subelement (y)", "transformation (skewX(3)"})
        EXPECT_TRUE(reported(message)) << message;
}

TEST_F(svgFiles, groupsGiveTheirLooksToWhatHasNone) {
    // The nearest element that names a property wins, through several levels of groups, and a
    // group has no effect behind its end: the last line of the second case is back on layer 0
    // without width. A filled shape takes the layer of its fill, one with fill none and a line
    // that of the stroke.
    const std::pair<const char*, const char*> cases[] = {
        {"<g style='fill:none; stroke:#f00; stroke-width:.25; stroke-linecap:round'><g><line x1='1'/></g></g>",
         "path 5/0 w250 c1 1000,0 0,0"},
        {"<g stroke='red' stroke-width='2px'><line x1='1' stroke='blue' stroke-width='1'/></g><line x1='1'/>",
         "path 0/0 w0 c0 1000,0 0,0 | path 6/0 w1000 c0 1000,0 0,0"},
        {"<g fill='red' stroke='blue' stroke-width='1'><rect width='1' height='1'/><line x1='1'/>"
         "<rect width='2' height='2' fill='none'/></g>",
         "box 5/0 0,0 1000,-1000 | box 6/0 0,0 2000,-2000 | path 6/0 w1000 c0 1000,0 0,0"},
    };
    for (const auto& [elements, shapes] : cases) EXPECT_EQ(holds(elements), shapes) << elements;
    ASSERT_TRUE(d.openFile(madeFile("a.svg", "<svg stroke='red' stroke-width='1'><line x1='1'/></svg>").path));
    EXPECT_EQ(d.listing(), "noname:\n  path 5/0 w1000 c0 1000,0 0,0");
    // Style sheets are not applied. Only rules that would have set a colour or a width are
    // counted, so the font size of text is missing from the message.
    holds("<style>text{font-size:2px} .cu{fill:red}\n.a, .b {stroke-width:1}</style><rect width='1' height='1'/>");
    EXPECT_TRUE(reported("2 Colours and widths of style sheets are missing (.a, .b,.cu)"));
    EXPECT_EQ(d.currentCell->countElements(), 1);
}

// Areas in thousandths of a square unit.
TEST_F(svgFiles, holesFollowTheFillRule) {
    // By the default rule an inner square that runs the same way as the outer one stays filled,
    // 100; by evenodd it is a hole, 100 - 36 = 64. Run the other way round it is a hole by either
    // rule, and the unit square inside it is filled again, which makes 65. Overlapping squares
    // cover 100 + 100 - 25 = 175, or 150 when the common part is open.
    const std::pair<const char*, double> cases[] = {
        {"d='M0 0h10v10h-10z M20 0h10v10h-10z'", 200},
        {"d='M0 0h10v10h-10z M2 2h6v6h-6z'", 100},
        {"d='M0 0h10v10h-10z M2 2h6v6h-6z' fill-rule='evenodd'", 64},
        {"d='M2 2v6h6v-6z M0 0h10v10h-10z M3 3h1v1h-1z'", 65},
        {"d='M0 0h10v10h-10z M0 0v6h6v-6z'", 64},
        {"d='M0 0h10v10h-10z M5 5h10v10h-10z'", 175},
        {"d='M0 0h10v10h-10z M5 5h10v10h-10z' fill-rule='evenodd'", 150},
        {"d='M0 0H10V10H0V2H8V8H2V0Z'", 96},
        {"d='M0 0H10V10H0V2H8V8H2V0Z' fill-rule='evenodd'", 60},
        {"/><polygon points='0,0 10,0 10,10 0,10 0,2 8,2 8,8 2,8 2,0'", 96},
        {"/><g fill-rule='evenodd'><g><path d='M0 0h10v10h-10z M2 2h6v6h-6z'/></g></g><path", 64},
        {"/><g fill-rule='evenodd'/><path d='M0 0h10v10h-10z M2 2h6v6h-6z'", 100},
    };
    for (const auto& [path, area] : cases) {
        // A row that starts with /> closes this path at once, without data, and brings elements of
        // its own; its last element is closed here.
        holds(QByteArray("<path ") + path + "/>");
        double sum = 0;
        for (element* e : d.currentCell->elements()) sum += e->getPoints().area();
        // A square unit is 1000 * 1000 database units, hence the division by 1e6.
        EXPECT_NEAR(sum / 1e6, area, 1e-6) << path;
    }
}

// The point of a curve that lies highest in the picture.
TEST_F(svgFiles, curves) {
    // Flags of an arc need no separator, so 0120 is 0, 1 and 20. Radii that are too small grow
    // until the arc reaches its end: 1 becomes 10. An S without a curve before it takes the
    // current point as its first control point; at t = 2/3 the height is then 3 * 1/3 * 4/9 * 10 =
    // 4.44.
    const std::pair<const char*, QPointF> cases[] = {
        {"M0 0 A10 10 0 0 1 20 0", {10, -10}},   {"M0 0 A10 10 0 0120 0", {10, -10}},
        {"M0 0 A1 1 0 0 1 20 0", {10, -10}},     {"M0 0 a 20 10 0 1 1 40 0", {20, -10}},
        {"M-20 0 A20 10 0 0 1 0 -10", {0, -10}}, {"M0 0 A10 20 90 0 1 40 0", {20, -10}},
        {"M0 0 C0 -10 10 -10 10 0", {5, -7.5}},  {"M0 0 Q5 -10 10 0 T 20 0", {5, -5}},
        {"M0 0 S 10 -10 10 0", {7.4, -4.44}},    {"M0 0 h5 s5 -10 5 0", {8.7, -4.44}},
    };
    for (const auto& [data, wanted] : cases) {
        const std::vector<svgSubpath> parts = svgPath(QString(data));
        ASSERT_EQ(parts.size(), 1) << data;
        QPointF top;
        for (QPointF p : parts[0].points)
            if (p.y() < top.y()) top = p;
        // Curves come as chords, which miss the true top a little. Around the top the curve is
        // nearly level, so x may be off by far more than y.
        EXPECT_NEAR(top.y(), wanted.y(), 0.06) << data;
        EXPECT_NEAR(top.x(), wanted.x(), 1) << data;
    }
    // Each step is 1.4 database units. Rounded one by one they would end at 1000; only positions
    // summed up before rounding reach 1400.
    QByteArray steps = "M0 0";
    for (int i = 0; i < 1000; ++i) steps += "l.0014 0";
    EXPECT_TRUE(holds("<path d='" + steps + "'/>").endsWith(" 1400,0"));
}

TEST_F(svgFiles, usedElementsAreCells) {
    EXPECT_EQ(holds("<rect id='r' width='1' height='1'/>"), "box 0/0 0,0 1000,-1000");
    // Only the first # belongs to the reference, the other to the name. The shift by x lies inside
    // the rotation: 1,0 turned by -90 is 0,-1, listed as 0,1000. Shapes in defs that nobody uses
    // do not appear.
    EXPECT_EQ(holds("<use xlink:href='#g#1' x='1' transform='rotate(-90)'/>"
                    "<defs><g id='g#1' transform='scale(2)'><rect width='1' height='1'/></g><rect width='7' "
                    "height='7'/></defs>"),
              "g#1: | box 0/0 0,0 2000,-2000\ng#1 0,1000 a90");
    // A reference has one scale for both directions, so unequal factors go into a scaled copy of
    // the cell, while the turn stays with the reference.
    EXPECT_TRUE(
        holds("<defs><rect id='r' width='1' height='1'/></defs><use href='#r' transform='rotate(-90)scale(2 3)'/>")
            .endsWith("r_scaled_2_3 0,0 a90\nr_scaled_2_3: | box 0/0 0,0 2000,-3000"));
    holds("<defs><rect id='r' width='1' height='1'/></defs><use href='#r' transform='matrix(1 0 1 1 0 0)'/>");
    EXPECT_TRUE(reported("Skewed cells keep their shape."));
    EXPECT_EQ(holds("<g id='g'><use href='#g'/></g><use href='#x'/>"), "noname:");
    EXPECT_TRUE(reported("referenced cell not found"));
    // Of the two places that refer to a, in the picture and in b, only one may remain, else the
    // cells would contain each other.
    EXPECT_EQ(holds("<defs><g id='a'><use href='#b'/></g><g id='b'><use href='#a'/></g></defs><use href='#a'/>")
                  .count("a 0,0"),
              1);
}

TEST_F(svgFiles, partsHaveTheirOwnCoordinates) {
    const QByteArray symbol = "<symbol id='s' viewBox='-10 -10 20 20'><rect width='1' height='1'/></symbol>";
    EXPECT_TRUE(holds("<defs>" + symbol + "</defs><use href='#s' x='-10' y='-10' width='20' height='20'/>")
                    .contains("s 0,0\n"));
    // The view box of 20 by 20 fits into 80 by 40 with the smaller factor, 40 / 20 = 2. It is 40
    // wide then and centred, which shifts it by 20, and its origin at -10 adds 10 * 2: x is 40 and
    // y is 20. With preserveAspectRatio none, as below, each direction has its own factor.
    EXPECT_TRUE(
        holds("<defs>" + symbol + "</defs><use href='#s' width='80' height='40'/>").contains("s 40000,-20000 m2"));
    EXPECT_EQ(holds("<svg x='5' width='20' height='40' viewBox='0 0 10 10' preserveAspectRatio='none'>"
                    "<rect width='1' height='1'/></svg>"),
              "box 0/0 5000,0 7000,-4000");
}

TEST_F(svgFiles, brokenDocumentsFail) {
    d.deleteAllCell();
    d.currentCell = d.addCell("open");
    d.currentCell->addBox(0, 0, 5, 5, 1);
    const QString before = d.listing();
    const QByteArray whole = "<svg><g id='a'><rect width='1' height='1'/></g><use href='#a'/></svg>";
    // Cut at every length short of the whole, the file must fail without a trace in the open
    // design, even where complete elements were already read.
    for (qsizetype n = 0; n < whole.size(); ++n) {
        const madeFile cut("a.svg", whole.first(n));
        EXPECT_FALSE(d.importFile(cut.path)) << n;
        ASSERT_EQ(d.listing(), before) << n;
    }
    EXPECT_FALSE(d.openFile(madeFile("a.svg", "<svg><rect width='1' height='1'/></g></svg>").path));
    EXPECT_TRUE(reported("(line 1)"));
    EXPECT_FALSE(d.openFile(madeFile("a.svg", "<html/>").path));
    EXPECT_TRUE(reported("This is not an SVG file"));
    // Reading has to end in a plain failure however deep the groups lie.
    const QByteArray deep = "<svg>" + QByteArray("<g>").repeated(100000);
    EXPECT_FALSE(d.openFile(madeFile("a.svg", deep).path));
}

// --- writing

QByteArray saved(design& d) {
    const madeFile file("a.svg");
    EXPECT_TRUE(d.saveFile(file.path));
    return file.content();
}

TEST_F(svgFiles, records) {
    layers::num[5].setStyle(1);
    layers::num[6].setStyle(0);
    cell* inner = d.currentCell;
    // The last two letters show both ways of writing: one that exists in Latin-1 goes out as its
    // single byte, e4, and the other as a numeric reference, 0x4e2d being 20013.
    inner->cellName = "A&\"\u00e4\u4e2d";
    const std::pair<element*, const char*> cases[] = {
        {inner->addBox(0, 0, 100, 50, 5),
         "<rect x=\"0\" y=\"-0.05\" width=\"0.1\" height=\"0.05\" fill=\"#ff0000\" />\r\n"},
        {inner->addPolygon({{0, 0}, {3, 0}, {0, 4}, {0, 0}}, 6),
         "<polygon points=\"0 0 0.003 0 0 -0.004 0 0 \" stroke=\"#0000ff\" fill=\"none\" />"},
        {inner->addPath({{0, 0}, {3, 0}}, 5, 20),
         "<polyline points=\"0 0 0.003 0 \" fill=\"none\" stroke=\"#ff0000\" stroke-width=\"0.02\" />"},
        {inner->addText(5, {1, 2}, "<a\n"), "<text x=\"0.001\" y=\"-0.002\" fill=\"#ff0000\" >&lt;a </text>"},
    };
    cell* top = d.currentCell = d.addCell("top");
    element* e = top->addCellref(inner, {1000, 2000});
    e->rotate(90);
    e->scale(2);
    e->setMirrorx();
    const QByteArray text = saved(d);
    for (const auto& [shape, record] : cases) EXPECT_TRUE(text.contains(record)) << record << text.toStdString();
    EXPECT_TRUE(
        text.contains("<use xlink:href=\"#A&amp;&quot;\xe4&#20013;\" transform=\"translate(1 -2 ) rotate(90 ) scale(2 "
                      ") scale(1,-1) \" />"));
    EXPECT_TRUE(text.contains(
        "<title>top</title>\r\n<defs>\r\n<symbol id=\"A&amp;&quot;\xe4&#20013;\" overflow=\"visible\" >"));
    inner->addText(5, {1, 2}, "turned")->rotate(90);
    d.addCell("elsewhere")->addBox(0, 0, 9, 9, 5);
    saved(d);
    EXPECT_TRUE(reported("Text angles can not be saved in this format."));
    EXPECT_TRUE(reported("unseen. (elsewhere)"));
    // 50 * 1e-9 has to be written out in full digits, without an exponent.
    d.userunits = 1e-9;
    EXPECT_TRUE(saved(d).contains("height=\"0.00000005\""));
}

// Viewers cut off what lies outside of the view box.
TEST_F(svgFiles, theViewShowsAllLetters) {
    d.currentCell->addBox(0, 0, 100000, 50000, 5);
    const auto view = [this] {
        static const QRegularExpression box("viewBox=\"(\\S+) (\\S+) (\\S+) (\\S+)\"");
        const auto found = box.match(QString::fromLatin1(saved(d)));
        const auto number = [&found](int i) { return found.captured(i).toDouble(); };
        return QRectF(number(1), number(2), number(3), number(4));
    };
    d.currentCell->addText(5, {70000, 2000}, "Test chip")->setWidth(6000);
    EXPECT_EQ(view(), QRectF(0, -50, 100, 50));
    // Lettering of width 6000 is 6 user units high, and the font is measured at 600 pixels, hence
    // the division by 100. The finer size keeps rounding out of the comparison.
    QFont font("Liberation Sans");
    font.setPixelSize(600);
    const QRectF letters = QFontMetricsF(font).tightBoundingRect("Test chip");
    // One text reaches below the box and the other beyond its right side, so the view has to grow
    // both ways.
    for (const QPoint p : {QPoint(0, -2000), QPoint(90000, 48000)}) {
        d.currentCell->addText(5, p, "Test chip")->setWidth(6000);
        const QRectF written(letters.topLeft() / 100 + QPointF(p.x(), -p.y()) / 1000, letters.size() / 100);
        EXPECT_TRUE(view().contains(written)) << p.x();
    }
    EXPECT_LT(view().width(), 150);
}

TEST_F(svgFiles, hiddenLayersAreInTheFileAndNotInThePicture) {
    d.currentCell->addBox(0, 0, 100, 50, 5);
    d.currentCell->addText(5, {0, 0}, "A");
    d.currentCell->addPath({{0, 0}, {3, 0}}, 5, 20);
    layers::num[5].visible = false;
    const QByteArray text = saved(d);
    layers::num[5].visible = true;
    EXPECT_EQ(text.count("display=\"none\""), 3);
    EXPECT_EQ(saved(d).count("display"), 0);
    ASSERT_TRUE(d.openFile(madeFile("a.svg", text).path));
    EXPECT_EQ(d.currentCell->countElements(), 3);
}

TEST_F(svgFiles, cellsOfOneNameStayApart) {
    cell *small = d.currentCell, *large = d.addCell(""), *other = d.addCell(small->cellName), *top = d.addCell("top");
    // The areas 100, 250000 and 4900 differ so much that a cell lost, or drawn in place of
    // another, changes the sum.
    small->addBox(0, 0, 10, 10, 5);
    large->addBox(0, 0, 500, 500, 5);
    other->addBox(0, 0, 70, 70, 5);
    for (cell* c : {small, large, other}) top->addCellref(c, {0, 0});
    const QByteArray text = saved(d);
    ASSERT_TRUE(d.openFile(madeFile("a.svg", text).path));
    EXPECT_EQ(d.currentCell->areaLayer(5), 100 + 250000 + 4900);
}

TEST_F(svgFiles, aDesignComesBack) {
    std::mt19937 random(7);
    const auto any = [&](int from, int to) { return from + int(random() % unsigned(to - from + 1)); };
    layers::num[5].setStyle(1);
    for (int round = 0; round < 30; ++round) {
        d.deleteAllCell();
        cell *inner = d.addCell("inner"), *middle = d.addCell("mid#1 <"), *top = d.addCell("top");
        // The save starts from the current cell. The others get into the file because top refers
        // to middle and middle to inner.
        d.currentCell = top;
        inner->addBox(any(-90, 90), any(-90, 90), any(1, 90), any(1, 90), 5);
        // Coordinates stay small and whole, so each has an exact text in thousandths and the
        // listings can be compared letter by letter.
        inner->addPolygon({{0, 0}, {any(50, 90), 0}, {any(50, 90), any(50, 90)}, {0, 0}}, 6);
        inner->addPath({{0, 0}, {any(50, 90), 0}, {100, any(50, 90)}}, 5, any(0, 9))->setCap(any(0, 2));
        inner->addText(6, {any(0, 90), 7}, "A")->setWidth(any(1, 99));
        for (cell* c : {middle, top})
            for (int i = 0; i < 3; ++i) {
                element* e = c->addCellref(c == top ? middle : inner, {any(0, 9000), any(0, 9000)});
                e->rotate(any(0, 35) * 10);
                e->scale(any(1, 3) * 0.5);
                if (any(0, 1)) e->setMirrorx();
            }
        const QString before = d.listing();
        const QByteArray text = saved(d);
        ASSERT_TRUE(d.openFile(madeFile("a.svg", text).path));
        ASSERT_EQ(d.listing(), before) << round;
    }
}

}  // namespace
