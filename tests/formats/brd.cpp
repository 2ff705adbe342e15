/*
 * Imports fragments of XML board drawings and compares the shapes and placements that reach the
 * cell main. The helper board supplies the outer elements and madeFile the file; draws and extents
 * import a fragment into a design of their own and turn the result into one line to compare. The
 * last test checks that a failed import leaves the design as it was.
 */
#include "formats/listing.h"

#include "setup/errorreport.h"

namespace {

// The caller gives the board element itself, so that it can also be damaged or missing.
QByteArray board(const QByteArray& drawing) {
    return "<?xml version=\"1.0\"?>\n<!DOCTYPE eagle SYSTEM \"eagle.dtd\">\n<eagle version=\"7\"><drawing>" + drawing +
           "</drawing></eagle>";
}

// What a board has of its plain drawing; a database unit is a thousandth of a millimetre.
QString draws(const QByteArray& shapes) {
    design d;
    d.databaseunits = 1e-6;
    EXPECT_TRUE(d.importFile(madeFile("a.brd", board("<board><plain>" + shapes + "</plain></board>")).path));
    return design::listing(d.findCell("main")).join(" | ");
}

TEST(brdReader, shapes) {
    // The rectangle with R90 turns about its centre 1,0.5, so 2 by 1 becomes x 500 to 1500 and y
    // -500 to 1500. The curve of 9 degrees over 1000 units bulges by 500 * tan(2.25 degrees),
    // nearly 20, hence the added corner at 1019. The smd pad gets a second box that is 100 larger
    // on each side.
    const std::pair<const char*, const char*> cases[] = {
        {"<wire x1='0' y1='0' x2='1.5' y2='-2' width='0.2' layer='1'/>", "path 28/0 w200 c1 0,0 1500,-2000"},
        {"<wire x1='0' y1='0' x2='1' y2='0' width='0.2' layer='2' curve='0' cap='flat'><x/></wire>",
         "path 30/0 w200 c0 0,0 1000,0"},
        {"<rectangle x1='1' y1='2' x2='0' y2='0' layer='16'/>", "box 60/0 0,2000 1000,0"},
        {"<rectangle x1='0' y1='0' x2='2' y2='1' layer='16' rot='R90'/>", "box 60/0 500,1500 1500,-500"},
        {"<polygon width='0.1' layer='20'><vertex x='0' y='0'/><vertex x='1' y='0' curve='9'/><vertex x='1' "
         "y='1'/></polygon>",
         "polygon 3/0 0,0 1000,0 1019,556 1000,1000"},
        {"<polygon layer='20' pour='cutout'><vertex x='0' y='0'/><vertex x='1' y='0'/><vertex x='1' y='1'/></polygon>",
         ""},
        {"<smd name='1' x='2' y='3' dx='1' dy='0.5' layer='1' rot='R90'/>",
         "box 22/0 1650,3600 2350,2400 | box 28/0 1750,3500 2250,2500 | text 1 3/0 2000,3000"},
        {"<text x='1' y='2' size='1.27' layer='25' rot='MR90'>&gt;NAME</text>",
         "text devicename 20/0 1000,2000 mirrored a90"},
        {"<dimension><wire/></dimension>", ""},
    };
    for (const auto& [shape, drawn] : cases) EXPECT_EQ(draws(shape), drawn) << shape;
    // Reads the last report, so the dimension has to stay the last case.
    EXPECT_TRUE(errorreport::getLastReport().contains("unknown/unsupported element (dimension)"));
}

TEST(brdReader, roundShapes) {
    const auto extents = [](const QByteArray& shape) {
        design d;
        d.databaseunits = 1e-6;
        EXPECT_TRUE(d.importFile(madeFile("a.brd", board("<board>" + shape + "</board>")).path));
        // The shapes lie around the origin, so the largest x is the outer radius. A circle adds
        // half its line width: 1000 + 100 = 1100.
        QStringList all;
        for (element* e : d.findCell("main")->elements())
            if (!e->isText()) all << QString("%1:%2").arg(e->layerNum).arg(e->maximum().x());
        all.sort();
        return all.join(' ');
    };
    EXPECT_EQ(extents("<pad name='1' x='0' y='0' drill='0.8'/>"), "27:400 28:600 60:600 65:700");
    EXPECT_EQ(extents("<via x='0' y='0' drill='0.6' extent='1-16'/>"), "27:300 28:480 60:480");
    EXPECT_EQ(extents("<hole x='0' y='0' drill='3.2'/>"), "4:1600");
    EXPECT_EQ(extents("<circle x='0' y='0' radius='1' width='0.2' layer='21'/>"), "20:1100");
    EXPECT_EQ(extents("<circle x='0' y='0' radius='1' width='0' layer='21'/>"), "20:1000");
    // below the line between its ends, then above it
    EXPECT_EQ(draws("<wire x1='0' y1='0' x2='10' y2='0' curve='180'/>").count(",-5000"), 1);
    EXPECT_EQ(draws("<wire x1='0' y1='0' x2='10' y2='0' curve='-180'/>").count(",5000"), 1);
}

TEST(brdReader, elementsPlaceThePackageOfTheirLibrary) {
    // Both libraries have a package X, and its width tells which was taken: 1000 from a, 3000 from
    // b. The unknown library c gets the X of b.
    const QByteArray libraries =
        "<libraries><library name='a'><packages><package name='X'><rectangle x1='0' y1='0' x2='1' y2='2' layer='1'/>"
        "</package></packages></library><library name='b'><packages><package name='X'>"
        "<rectangle x1='0' y1='0' x2='3' y2='4' layer='1'/></package></packages></library></libraries>";
    const std::pair<const char*, const char*> cases[] = {{"library='a' rot='R90'", "1000,2000 a90"},
                                                         {"library='a' rot='MR0'", "1000,2000 mirrored a180"},
                                                         {"library='a' rot='SR22.5'", "1000,2000 a22.5"},
                                                         {"library='b'", "1000,2000"},
                                                         {"library='c'", "1000,2000"}};
    for (const auto& [attributes, placed] : cases) {
        design d;
        d.databaseunits = 1e-6;
        const QByteArray placement = "<element name='U1' package='X' x='1' y='2' " + QByteArray(attributes) + "/>";
        ASSERT_TRUE(d.importFile(
            madeFile("a.brd", board("<board>" + libraries + "<elements>" + placement + "</elements></board>")).path));
        ::element* e = d.findCell("main")->firstElement->thisElement;
        // Cuts off the cell name in front, as only the placement is compared here; the next check
        // tells the packages apart.
        EXPECT_EQ(design::listing(e).section(' ', 1), placed) << attributes;
        EXPECT_EQ(e->depend()->maximum().x(), QByteArray(attributes).contains("'a'") ? 1000 : 3000);
    }
}

TEST(brdReader, partsOnTheBottomHaveTheirPadsThere) {
    design d;
    d.databaseunits = 1e-6;
    const QByteArray package =
                         "<packages><package name='X'><smd x='1' y='0' dx='1' dy='1' layer='1'/></package></packages>",
                     elements =
                         "<elements><element package='X' x='0' y='0'/><element package='X' x='0' y='0' rot='MR0'/>"
                         "<element package='X' x='9' y='0' rot='MR90'/></elements>";
    ASSERT_TRUE(d.importFile(madeFile("a.brd", board("<board>" + package + elements + "</board>")).path));
    // The reference mirrors the shapes but leaves their layers, so the bottom needs a cell of its
    // own: 28 and 22 become 60 and 65 there. The boxes in it aren't mirrored, as the reference
    // does that, and one such cell serves both angles.
    EXPECT_EQ(design::listing(d.findCell("main")).join(" | "),
              "X 0,0 | X_bottom 0,0 mirrored a180 | X_bottom 9000,0 mirrored a90");
    EXPECT_EQ(design::listing(d.findCell("X")).join(" | "), "box 22/0 400,600 1600,-600 | box 28/0 500,500 1500,-500");
    EXPECT_EQ(design::listing(d.findCell("X_bottom")).join(" | "),
              "box 60/0 500,500 1500,-500 | box 65/0 400,600 1600,-600");

    design below;
    const QByteArray onlyBelow = "<elements><element package='X' x='0' y='0' rot='MR0'/></elements>";
    ASSERT_TRUE(below.importFile(madeFile("a.brd", board("<board>" + package + onlyBelow + "</board>")).path));
    // Nothing places the top version here, so it must not be left behind.
    EXPECT_FALSE(below.findCell("X"));
}

TEST(brdReader, aDamagedFileJoinsNothing) {
    design d;
    const QString before = d.listing();
    for (const QByteArray& text : {board("<board></plain>"), QByteArray("no board")}) {
        EXPECT_FALSE(d.importFile(madeFile("a.brd", text).path));
        EXPECT_EQ(d.listing(), before);
    }
    // Unknown elements 100000 deep have to be passed over; a reader with a call for each level
    // could use up the stack.
    EXPECT_TRUE(d.importFile(
        madeFile("a.brd", board(QByteArray("<x>").repeated(100000) + QByteArray("</x>").repeated(100000))).path));
}

}  // namespace
