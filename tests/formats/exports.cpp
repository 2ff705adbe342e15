/*
 * Checks what is written as PostScript, as pixel pictures and as lists of points, and reads the
 * lists back. A shared fixture sets up a red layer 5 and the line ends, saves the design to a
 * temporary file and returns its bytes. Expected texts are compared literally, so coordinates,
 * units and the order of drawing all count. Notices are looked up in the last error report, so
 * they have to be checked before the next load or save.
 */
#include "formats/listing.h"

#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

// PostScript pictures and lists of points.
namespace {

// Layers and setup are global and outlive a test. The member red copies layer 5 before the
// constructor body changes it, and the destructor puts it back, also after a failed expectation.
struct exports : testing::Test {
    design d;
    layer red = layers::num[5];
    exports() {
        layers::num[5].pen.setColor(QColor(255, 0, 0));
        layers::num[5].setStyle(1);
        layers::num[5].enable();
        setup::epsEndOfLine = 1;
    }
    ~exports() override {
        layers::num[5] = red;
        // The test of the PostScript records disables this layer.
        layers::num[6].enable();
        setup::epsEndOfLine = 0;
    }
    QByteArray saved(const QString& name) {
        const madeFile file(name);
        EXPECT_TRUE(d.saveFile(file.path));
        return file.content();
    }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

TEST_F(exports, postScriptRecords) {
    cell *inner = d.currentCell, *top = d.addCell("top");
    d.currentCell = top;
    // The box on layer 6 must therefore be missing from the procedure below.
    layers::num[6].disable();
    inner->addBox(0, 0, 9, 9, 6);
    inner->addText(5, {0, 0}, "a(b)\\")->setWidth(20);
    inner->addPath({{0, 0}, {9, 0}}, 5, 20)->setCap(1);
    inner->addPolygon({{0, 0}, {9, 0}, {0, 9}, {0, 0}}, 5);
    // Added last, yet expected first in the procedure, since the largest shape is drawn first.
    inner->addBox(-100, -50, 200, 100, 5);
    element* e = top->addCellref(inner, {100, 200});
    e->rotate(90);
    e->scale(2);
    e->setMirrorx();
    top->addCellref(inner, {0, 0});
    const QByteArray text = saved("a.eps");
    EXPECT_TRUE(text.contains(
        "/i {1.000 0.000 0.000 setrgbcolor\nN\n-100 50 M\n-100 -50 L\n100 -50 L\n100 50 L\nz\n"
        "20 setlinewidth\n1 setlinecap\n1 setlinejoin\nN\n0 0 M\n9 0 L\nstroke\n0 setlinewidth\n"
        "N\n0 0 M\n9 0 L\n0 9 L\n0 0 L\nz\n"
        "A\n(Helvetica) findfont\n20 scalefont\nsetfont\nN\n0 0 M\n(a\\(b\\)\\\\) true charpath\nfill\nB\n} def\n"
        "A\n100 200 translate\n-90.000 rotate\n2.000 -2.000 S\ni\nB\nA\ni\nB\nend\n"))
        << text.toStdString();
    // The design spans -100 to 200 and -50 to 400 units. A nanometre is 0.000002835 points, so the
    // upper edge lies at 0.00113 and is rounded outwards to 0.002; rounding to the nearest would
    // cut off shapes.
    EXPECT_TRUE(text.contains("%%BoundingBox: -1 -1 1 1 \n%%HiResBoundingBox: -0.001 -0.001 0.001 0.002 \n"));
    EXPECT_TRUE(text.contains("\n0.000002835 0.000002835 S\n"));
    // A page gets a margin of 28.35 points, which is 1 cm, and the lower left corner -100,-50 is
    // moved to the origin.
    EXPECT_TRUE(saved("a.ps").contains("28.35 28.35 T\n0.000002835 0.000002835 S\n100 50 T\n"));
    d.databaseunits = 1e-13;
    // Nine decimals would turn this factor into 0 and the picture into a point, hence the
    // exponent.
    EXPECT_TRUE(saved("a.eps").contains("\n2.834645669e-10 2.834645669e-10 S\n"));
    d.databaseunits = 1e-9;
    EXPECT_FALSE(d.openFile(madeFile("a.eps", text).path));
}

// Opaque colours: what comes later lies on top.
TEST_F(exports, nothingLiesHiddenBelowALargerShape) {
    cell* const inner = d.currentCell;
    inner->addBox(0, 0, 30, 30, 5);
    // Listed in the order in which they have to be drawn, the lowest first. The text is a piece of
    // the record by which the shape is found in the file.
    const std::pair<const char*, std::function<void(cell*)>> shapes[] = {
        {"0 500 M", [](cell* c) { c->addBox(0, 0, 1000, 500, 5); }},
        {"12 setlinewidth",
         [](cell* c) {
             c->addPath({{0, 10}, {900, 10}, {900, 400}}, 5, 12);
         }},
        {"5 5 translate",
         [inner](cell* c) {
             c->addCellref(inner, {5, 5});
         }},
        {"7 7 M",
         [](cell* c) {
             c->addPolygon({{7, 7}, {12, 7}, {12, 12}, {7, 7}}, 5);
         }},
        {"(A)", [](cell* c) {
             c->addText(5, {0, 0}, "A")->setWidth(100);
         }}};
    constexpr int count = std::size(shapes);
    for (const bool backwards : {false, true}) {
        d.currentCell = d.addCell("top");
        // Both directions, so that the order of adding can't produce the right result by chance.
        for (int i = 0; i < count; ++i) shapes[backwards ? count - 1 - i : i].second(d.currentCell);
        const QByteArray text = saved("a.eps");
        qsizetype before = 0;
        for (const auto& [record, add] : shapes) {
            // A missing record gives -1 and fails the comparison too.
            const qsizetype at = text.lastIndexOf(record);
            EXPECT_GT(at, before) << record << (backwards ? " drawn last" : " drawn first");
            before = at;
        }
    }
}

TEST_F(exports, labelsWithoutASizeFitThePicture) {
    d.currentCell->addBox(0, 0, 8000, 3000, 5);
    element* const label = d.currentCell->addText(5, {0, 0}, "A");
    label->setWidth(0);
    // The size is a fiftieth of the longer side: 8000 / 50 = 160. Scaled by 0.1 the label needs
    // 1600 to look the same.
    EXPECT_TRUE(saved("a.eps").contains("\n160 scalefont"));
    label->scale(0.1);
    EXPECT_TRUE(saved("a.eps").contains("\n1600 scalefont")) << "which the document scales by 0.1";
}

// A standard cell has a few micrometres.
TEST_F(exports, tellsThatNobodyCanSeeAPicture) {
    d.currentCell->addBox(0, 0, 8000, 3000, 5);
    saved("a.eps");
    EXPECT_TRUE(reported("0.008 x 0.003 mm only"));
    EXPECT_EQ(QImage::fromData(saved("a.png")).width(), 20);
    EXPECT_TRUE(reported("20 x 15 pixels only"));
    // The same shapes bring no notice now, so the size in pixels depends on the user unit.
    d.userunits = 1;
    saved("a.png");
    EXPECT_FALSE(reported("only. "));
}

TEST_F(exports, largeCellsAreSeveralProcedures) {
    cell* inner = d.currentCell;
    d.currentCell = d.addCell("top");
    // Too many boxes for one procedure: i and j share them, and k calls both, so that the cell
    // still has a single name.
    for (int i = 0; i < 741; ++i) inner->addBox(i, 0, 1, 1, 5);
    const QByteArray text = saved("a.eps");
    EXPECT_EQ(text.count("} def\n"), 3 + 1);  // one line of the prolog ends so too
    EXPECT_TRUE(text.contains("/k {i\nj\n} def")) << text.right(300).toStdString();
}

TEST_F(exports, pointListsComeBack) {
    cell* c = d.currentCell;
    c->addText(5, {0, 0}, "A");
    c->addPath({{0, 0}, {1500, -2000}}, 5, 7);
    c->addBox(0, 0, 10, 20, 5);
    c->addPolygon({{0, 0}, {9, 0}, {0, 9}, {0, 0}}, 6);
    c->addBox(0, 0, 1, 1, 6);
    c->selectAll();
    // The first element is the one added last, the small box on layer 6, which is then missing
    // from the file.
    c->firstElement->thisElement->select = false;
    // Coordinates are in micrometres, a layer number stands before the first shape of its layer,
    // and a lone comma ends a shape. The text is left out although it is selected.
    const QByteArray text = saved("shapes.old.csv");
    EXPECT_EQ(
        text,
        "6\r\n0,0\r\n0.009,0\r\n0,0.009\r\n0,0\r\n,\r\n5\r\n0.01,0.02\r\n0.01,0\r\n0,0\r\n0,0.02\r\n0.01,0.02\r\n,\r\n"
        "0,0\r\n1.5,-2\r\n,\r\n");
    ASSERT_TRUE(d.openFile(madeFile("shapes.old.csv", text).path));
    // The path loses its width of 7, and the box returns as a polygon because its first point is
    // repeated at the end. The cell takes the file name up to the first dot.
    EXPECT_EQ(d.listing(),
              "shapes:\n  path 5/0 w0 c0 0,0 1500,-2000\n  polygon 5/0 0,0 10,0 10,20 0,20\n  polygon 6/0 0,0 9,0 0,9");
    EXPECT_EQ(d.activeLayer, 5);
    // nothing is selected: the good file stays
    const madeFile before("b.csv", text);
    EXPECT_FALSE(d.saveFile(before.path));
    EXPECT_EQ(before.content(), text);
}

TEST_F(exports, pointListsOfOtherPrograms) {
    // Unusable lines don't end a shape: 1,2 and 2,2 form one path across 1024 and abc, and 1024
    // doesn't become the layer. Empty lines do end it. The third number in a line is ignored.
    ASSERT_TRUE(d.openFile(madeFile("a.csv", "x,y\n7\n 1, 2,3\n1024\nabc\n2,2\n\n\n0,0\n1e-3,0\n,").path));
    EXPECT_EQ(d.listing(), "a:\n  path 7/0 w0 c0 0,0 1,0\n  path 7/0 w0 c0 1000,2000 2000,2000");
    EXPECT_TRUE(reported("2 Line without numbers ignored"));
    // The literal is split because a hex escape takes all hex digits that follow, here the 0 of
    // the first point. That point has to survive the byte order mark, or the polygon wouldn't
    // close.
    ASSERT_TRUE(d.openFile(madeFile("a.csv",
                                    "\xef\xbb\xbf"
                                    "0,0\n1,0\n0,1\n0,0\n")
                               .path));
    EXPECT_EQ(d.listing(), "a:\n  polygon 7/0 0,0 1000,0 0,1000");
    EXPECT_FALSE(d.openFile(madeFile("a.csv", "0;0\n1;0\n").path));
    EXPECT_TRUE(reported("File corrupt: no line has two numbers with \",\" between them."));
}

}  // namespace
