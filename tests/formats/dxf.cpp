/*
 * Writes small DXF files from a compact notation, opens, imports or updates a design with them and
 * compares its listing with the expected shapes, cells and layers. Most cases go through holds(),
 * which wraps records in a complete drawing, while pairs() alone is used where the head of the
 * program's own files has to be absent. Curves are judged by end points, length or area, as their
 * corners are approximations. Later cases save a design and look at the text or read it back.
 * Reports, notices, settings and the layer table are shared, so a case checks messages before the
 * next file and puts back settings it changed.
 */
#include "formats/listing.h"

#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "formats/graphics/dxf.h"
#include "formats/layerNames.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QScopedValueRollback>

#include <random>

namespace {

// Pairs with blanks between them; "~" stands for a blank within a value.
QByteArray pairs(const QByteArray& text) {
    QByteArray lines;
    // DXF has a group code on one line and its value on the next. simplified() first turns runs of
    // blanks and line ends into single blanks; an empty word would become a line of its own and
    // swap codes and values from there on. The "~" is replaced after splitting, so it can't split
    // a value.
    for (QByteArray word : text.simplified().split(' ')) lines += word.replace('~', ' ') + "\r\n";
    return lines;
}

struct dxfFiles : testing::Test {
    design d;
    const numberedLayers named;

    // With the head of our own files, in which a number means that layer.
    bool open(const QByteArray& text) {
        // The two extents without any points are enough to make the file count as one of our own.
        // The file object has to live until openFile() returns.
        const madeFile file("a.dxf", pairs("0 SECTION 2 HEADER 9 $EXTMIN 9 $EXTMAX 0 ENDSEC " + text));
        return d.openFile(file.path);
    }
    // What a drawing of these records holds; a drawing unit is a thousand database units.
    QString holds(const QByteArray& entities, const QByteArray& before = {}) {
        EXPECT_TRUE(open(before + " 0 SECTION 2 ENTITIES " + entities + " 0 ENDSEC 0 EOF"))
            << errorreport::getLastReport().toStdString();
        return d.listing().replace("\n  ", " | ");
    }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

TEST_F(dxfFiles, everyRecord) {
    // An open outline with all its corners on one side of the line between its ends becomes a
    // polygon. A closed one with a width becomes a path that starts in the middle of its first
    // side, at 500,0, so no corner lies at its ends. SOLID names its last two corners crosswise,
    // so they are swapped. An extrusion of 230 -1 negates x. A point becomes a box of one database
    // unit: .003 and 4e-3 give 3 to 4 and 4 to 5. Two angles of one text add up, 30 and 15 to 45.
    const std::pair<const char*, const char*> cases[] = {
        {"0 LINE 8 5 10 1 20 2 11 3 21 .0005", "path 5/0 w0 c0 1000,2000 3000,1"},
        {"0 POINT 8 5 10 .003 20 4e-3", "box 5/0 3,5 4,4"},
        {"0 LWPOLYLINE 8 5 90 3 70 1 10 0 20 0 10 1 20 0 10 1 20 1", "polygon 5/0 0,0 1000,0 1000,1000"},
        {"0 LWPOLYLINE 8 5 10 0 20 0 10 1 20 0 10 1 20 1", "polygon 5/0 0,0 1000,0 1000,1000"},
        {"0 LWPOLYLINE 8 5 10 0 20 0 10 1 20 0", "path 5/0 w0 c0 0,0 1000,0"},
        // a line whose ends lie on both sides of it, in between or at a corner, and an outline that is only dented
        {"0 LWPOLYLINE 8 5 10 0 20 0 10 2 20 3 10 4 20 -3 10 6 20 0", "path 5/0 w0 c0 0,0 2000,3000 4000,-3000 6000,0"},
        {"0 LWPOLYLINE 8 5 10 0 20 0 10 2 20 3 10 3 20 0 10 5 20 -3 10 6 20 0",
         "path 5/0 w0 c0 0,0 2000,3000 3000,0 5000,-3000 6000,0"},
        {"0 LWPOLYLINE 8 5 10 0 20 0 10 2 20 3 10 3 20 0 10 4 20 3 10 6 20 0",
         "polygon 5/0 0,0 6000,0 4000,3000 3000,0 2000,3000"},
        {"0 LWPOLYLINE 8 5 70 1 10 0 20 0 10 1 20 1 10 1 20 0 10 0 20 1",
         "polygon 5/0 0,0 500,500 1000,0 1000,1000 500,500 0,1000"},
        {"0 LWPOLYLINE 8 5 70 1 43 .2 10 0 20 0 10 1 20 0 10 1 20 1",
         "path 5/0 w200 c0 500,0 1000,0 1000,1000 0,0 500,0"},
        {"0 POLYLINE 8 5 66 1 40 .2 41 .3 0 VERTEX 8 5 10 0 20 0 40 9 0 VERTEX 8 5 70 1 10 1 20 0 0 SEQEND",
         "path 5/0 w300 c0 0,0 1000,0"},
        {"0 POLYLINE 8 5 70 4 0 VERTEX 70 16 0 VERTEX 70 16 10 5 0 VERTEX 70 8 10 0 0 VERTEX 70 8 10 1 0 SEQEND",
         "path 5/0 w0 c0 0,0 1000,0"},
        {"0 POLYLINE 70 1 0 VERTEX 8 5 10 0 20 0 0 VERTEX 10 1 20 0 0 VERTEX 10 1 20 1 0 SEQEND",
         "polygon 5/0 0,0 1000,0 1000,1000"},
        {"0 SOLID 8 5 10 0 20 0 11 1 21 0 12 0 22 1 13 1 23 1", "polygon 5/0 0,0 1000,0 1000,1000 0,1000"},
        {"0 SOLID 8 5 10 0 20 0 11 1 21 0 12 1 22 1 13 1 23 1 230 -1", "polygon 5/0 -1000,0 0,0 -1000,1000"},
        {"0 SOLID 8 5 10 0 20 0 11 10 21 0 12 0 22 10 13 2 23 2", "polygon 5/0 0,0 10000,0 2000,2000 0,10000"},
        {"0 POLYLINE 8 5 70 65 0 VERTEX 70 192 10 0 20 0 0 VERTEX 70 192 10 1 20 0 0 VERTEX 70 192 10 1 20 1 "
         "0 VERTEX 70 128 71 1 72 2 73 3 0 SEQEND",
         "polygon 5/0 0,0 1000,0 1000,1000"},
        {"0 SOLID 8 5 39 .005 10 0 20 0 11 1 21 0", "path 5/0 w5 c0 0,0 1000,0"},
        {"0 TEXT 8 5 10 1 20 2 40 .5 1 a~b 50 30 50 15", "text a b 5/0 1000,2000 a45"},
        {"0 TEXT 8 5 10 1 20 2 11 3 21 4 72 1 73 2 1 A", "text A 5/0 3000,4000"},
        {"0 MTEXT 8 5 10 1 20 2 3 a~ 3 long~ 1 text", "text a long text 5/0 1000,2000"},
        {"0 TEXT 8 5 10 1 20 2 11 3 21 4 72 0 73 0 1 EOF", "text EOF 5/0 1000,2000"},
        {"0 ATTRIB 8 5 10 1 20 2 50 90 1 A", "text A 5/0 1000,2000"},
    };
    for (const auto& [record, shape] : cases) EXPECT_EQ(holds(record), QString("main: | ") + shape) << record;
    // At a radius of 1000 units, .02 degrees are about 0.35 units.
    EXPECT_EQ(holds("0 ARC 8 5 40 1 50 0 51 .02"), "main:");  // shorter than a database unit
    // Unknown records, faces and a polyline whose point has no y leave nothing in the cell, but
    // are counted in the report.
    EXPECT_EQ(holds("0 MLINE 8 5 10 1 20 2 0 3DFACE 0 3DFACE 0 LWPOLYLINE 10 5 42 1"), "main:");
    for (const char* message : {"unknown group (MLINE)", "2 open 3D files", "missing y coordinate (1)"})
        EXPECT_TRUE(reported(message)) << message;
}

// What becomes other than it is in the drawing is named.
TEST_F(dxfFiles, whatIsSimplifiedIsNamed) {
    const char *const widths = "width of polyline(s)", *const codes = "Codes for signs";
    // The second value is the message expected, or nullptr for none. One width for the whole line
    // is kept as it is and needs no message; widths that differ, or that stand at the corners, do.
    // A single percent sign, "%%" without a code letter or a plain backslash is ordinary text.
    const std::pair<const char*, const char*> cases[] = {
        {"0 POLYLINE 8 5 40 .2 41 .2 0 VERTEX 10 0 0 VERTEX 10 1 0 SEQEND", nullptr},
        {"0 POLYLINE 8 5 40 .2 41 .3 0 VERTEX 10 0 0 VERTEX 10 1 0 SEQEND", widths},
        {"0 POLYLINE 8 5 0 VERTEX 10 0 40 .2 41 .2 0 VERTEX 10 1 0 SEQEND", widths},
        {"0 LWPOLYLINE 8 5 43 .2 10 0 20 0 10 1 20 0", nullptr},
        {"0 LWPOLYLINE 8 5 39 0 43 .2 10 0 20 0 10 1 20 0", nullptr},  // how high it stands isn't how wide it is
        {"0 LWPOLYLINE 8 5 10 0 20 0 40 0 41 .2 10 1 20 0 40 .2 41 .2", widths},
        {"0 TEXT 8 5 1 50% 0 MTEXT 8 5 1 100%% 0 TEXT 8 5 1 a\\b", nullptr},
        {"0 TEXT 8 5 1 %%c50", codes},
        {"0 TEXT 8 5 1 5\\U+00B5m", codes},
        {"0 MTEXT 8 5 1 {\\fArial|b0;50}", codes},
    };
    for (const auto& [record, told] : cases) {
        holds(record);
        // This compares pointers, not texts. It works because the cases hold the variables widths
        // and codes themselves; a literal with the same words need not be equal.
        for (const char* message : {widths, codes}) EXPECT_EQ(reported(message), message == told) << record;
    }
}

// Sizes of texts: the width of a text box, or that of the letters, is none.
TEST_F(dxfFiles, textSizes) {
    // The size is the height times 1000, and for TEXT times a whole factor from group 41: 1.5
    // counts as 2 and gives 4000, .4 counts as 1 and gives 2000. Without a height the size is -10.
    const std::pair<const char*, int> cases[] = {
        {"0 TEXT 1 A 40 2", 2000},           {"0 TEXT 1 A 40 2 41 1.5", 4000},   {"0 TEXT 1 A 40 2 41 .4", 2000},
        {"0 MTEXT 1 A 40 2.5 41 100", 2500}, {"0 ATTDEF 1 A 40 2.5 41 1", 2500}, {"0 TEXT 1 A", -10},
    };
    for (const auto& [record, size] : cases) {
        holds(record);
        // The element is used without a test for null, so a record in this table has to leave one.
        EXPECT_EQ(d.currentCell->firstElement->thisElement->getWidth(), size) << record;
    }
}

TEST_F(dxfFiles, curves) {
    const auto points = [this](const QByteArray& record) {
        holds(record);
        return d.currentCell->firstElement->thisElement->getPoints();
    };
    // 72 steps of five degrees, and the first point once more at the end.
    const pointArray circle = points("0 CIRCLE 10 0 20 0 40 1");
    EXPECT_EQ(circle.size(), 73);
    // From 350 to 10 degrees the arc passes through 0 and takes four steps. Its first point is
    // 1000 + 1000 * cos(10°) = 1985 and -1000 * sin(10°) = -174; read without the wrap it would go
    // the long way round.
    const pointArray arc = points("0 ARC 10 1 20 0 40 1 50 350 51 10");
    EXPECT_EQ(arc.first(4), (pointArray{{1985, -174}, {1996, -87}, {2000, 0}, {1996, 87}}));
    EXPECT_EQ(arc.last(), QPoint(1985, 174));
    // Start and end are the same direction here, yet this is a full circle and not an empty arc.
    EXPECT_EQ(points("0 ARC 40 1 50 0 51 360").size(), 73);
    // seen from behind, the same arc lies on the left
    EXPECT_EQ(points("0 ARC 10 1 20 0 40 1 50 350 51 10 230 -1").dimension().left(), -2000);
    // A bulge is the tangent of a quarter of the arc's angle, so the arc stands off the middle of
    // its chord by the bulge times half the chord. Positive values run counterclockwise, which is
    // below a chord that goes to the right. With a chord of 100 units, 1 gives 50 below,
    // 0.41421356 gives 20.7 below and -2.41421356 gives 120.7 above.
    for (const auto& [bulge, middle] : {std::pair("1", -50), {"-1", 50}, {"0.41421356", -21}, {"-2.41421356", 121}}) {
        const pointArray p = points(QByteArray("0 POLYLINE 0 VERTEX 42 ") + bulge + " 0 VERTEX 10 .1 20 0 0 SEQEND");
        const QRect r = p.dimension();
        // dimension() has the smallest y as its bottom, so an arc below the chord is measured
        // there and one above it at the top.
        EXPECT_NEAR(middle < 0 ? r.bottom() : r.top(), middle, 1) << bulge;
        EXPECT_EQ(p.first(), QPoint(0, 0));
        EXPECT_EQ(p.last(), QPoint(100, 0));
    }
}

// A spline needs as many knots as it has control points plus its degree plus one: 4 + 3 + 1 = 8
// for a cubic curve with four points.
const QByteArray bezier = " 40 0 40 0 40 0 40 0 40 1 40 1 40 1 40 1";
// Twelve knots for nine points of degree two. The double knots split the curve into four quarters
// that meet at points on the circle.
const QByteArray roundKnots = " 40 0 40 0 40 0 40 1 40 1 40 2 40 2 40 3 40 3 40 4 40 4 40 4";

// Eight points round a circle of radius 1: corners and middles of a square, or all on the circle.
QByteArray around(int code, double cornersAt, int weightCode = 0) {
    // Points with an even number lie on the circle and have weight 1. Those between them lie at
    // cornersAt and have weight √½, which with cornersAt = √2 makes the four quarters an exact
    // circle. The ninth point is the first once more and closes it.
    QByteArray all;
    for (int i = 0; i <= 8; ++i) {
        const double angle = i * M_PI / 4, r = i % 2 ? cornersAt : 1;
        const std::pair<int, double> groups[] = {
            {code, r * std::cos(angle)}, {code + 10, r * std::sin(angle)}, {weightCode, i % 2 ? M_SQRT1_2 : 1}};
        // A weight code of 0 leaves the weights out, as for fit points, which have none.
        for (const auto& [number, value] : groups)
            if (number) all += ' ' + QByteArray::number(number) + ' ' + QByteArray::number(value, 'f', 12);
    }
    return all;
}

// The areas are those of the true curves, in square drawing units. What stands behind the paths of a hatch has places,
// too.
TEST_F(dxfFiles, filledCurves) {
    // The square is a polyline and the circle consists of two points with a bulge of 1, two half
    // circles of radius .5. "sides" is a square of area 4 whose right side is left open for an
    // arc. "corner" holds the two straight legs of a quarter ellipse. "anyOrder" lists the sides
    // of a unit square out of order and partly backwards, so the reader has to join them by their
    // ends.
    const QByteArray square = " 92 3 72 0 73 1 93 4 10 -1 20 -1 10 1 20 -1 10 1 20 1 10 -1 20 1 97 0",
                     circle = " 92 18 72 1 73 1 93 2 10 -.5 20 0 42 1 10 .5 20 0 42 1 97 0",
                     spot = " 92 0 93 1 72 3 10 0 20 0 11 .2 21 0 40 .5 50 0 51 360 73 1",
                     sides =
                         " 92 1 93 4 72 1 10 0 20 1 11 -2 21 1 72 1 10 -2 20 1 11 -2 21 -1 72 1 10 -2 20 -1 11 0 21 -1",
                     corner = " 92 1 93 3 72 1 10 0 20 0 11 2 21 0 72 1 10 0 20 1 11 0 21 0",
                     anyOrder =
                         " 92 1 93 4 72 1 10 1 20 0 11 0 21 0 72 1 10 1 20 1 11 0 21 1 72 1 10 1 20 0 11 1 21 1"
                         " 72 1 10 0 20 0 11 0 21 1";
    // The ellipse has half axes of √8 and √8 / 2, hence 4π. Nested paths alternate between filled
    // and empty: 4 for the square, less π * .5² for the circle, plus π * .2 * .1 for the spot in
    // it. An arc added to "sides" bulges out by half a circle when it runs counterclockwise; with
    // 73 0 its angles count clockwise and it cuts the same half out. The huge number of knots in
    // the first spline contradicts the twelve that follow and must not matter.
    const std::pair<QByteArray, double> cases[] = {
        {"0 ELLIPSE 10 5 20 5 11 2 21 2 40 .5", 4 * M_PI},
        {"0 ELLIPSE 10 5 20 5 11 2 21 2 40 .5 41 0 42 6.28319 230 -1", 4 * M_PI},
        {"0 SPLINE 70 12 71 2 72 2000000000" + roundKnots + around(10, M_SQRT2, 41), M_PI},
        {"0 SPLINE 70 1 71 3" + around(11, 1), M_PI},
        {"0 HATCH 10 0 20 0 30 0 2 ANSI31 91 1" + square, 4},
        {"0 HATCH 91 3" + square + circle + spot, 4 - M_PI / 4 + M_PI * .02},
        {"0 HATCH 91 1" + sides + " 72 2 10 0 20 0 40 1 50 -90 51 90 73 1", 4 + M_PI / 2},
        {"0 HATCH 91 1" + sides + " 72 2 10 0 20 0 40 1 50 90 51 270 73 0", 4 - M_PI / 2},
        {"0 HATCH 91 1" + corner + " 72 3 10 0 20 0 11 2 21 0 40 .5 50 270 51 360 73 0", M_PI / 2},
        {"0 HATCH 91 1 92 1 93 1 72 4 94 2 73 1" + roundKnots + around(10, M_SQRT2, 42), M_PI},
        {"0 HATCH 91 1" + anyOrder, 1},
    };
    // The second round appends a pattern line and two seed points to a hatch. Their groups 10 and
    // 20 are the same as those of corners, so a reader that went on collecting would change the
    // area.
    for (const auto& [record, expected] : cases)
        for (const char* behind : {"", " 75 1 76 1 78 1 53 45 43 0 44 0 98 2 10 9 20 9 10 9 20 0"}) {
            if (*behind && !record.contains("HATCH")) continue;
            holds(record + behind);
            double area = 0;
            for (element* e : d.currentCell->elements()) {
                EXPECT_TRUE(e->isPolygon()) << record.toStdString();
                // A square drawing unit is 1000 * 1000 square database units.
                area += e->getPoints().area() / 1e6;
            }
            // A circle of 72 corners has 0.13 percent less area than the true one, which stays
            // within the tolerance of 0.3 percent.
            EXPECT_NEAR(area, expected, expected * .003) << record.toStdString() << behind;
        }
}

TEST_F(dxfFiles, openCurves) {
    // The columns are the first point, the last point and the length in drawing units. Ellipses
    // and splines have their points in world coordinates, so 230 -1 doesn't negate x as it does
    // for arcs: the ellipse keeps its centre at (1, 0) and turns the other way, and the straight
    // spline stays as it is. The last spline has fit points alone, with the directions of its ends
    // in 12 and 13, and comes close to a quarter circle.
    const std::tuple<QByteArray, QPoint, QPoint, double> cases[] = {
        {"0 ELLIPSE 10 1 20 0 11 1 21 0 40 1 41 0 42 1.5707963", {2000, 0}, {1000, 1000}, M_PI / 2},
        {"0 ELLIPSE 10 1 20 0 11 1 21 0 40 1 41 0 42 1.5707963 230 -1", {1000, -1000}, {2000, 0}, M_PI / 2},
        {"0 SPLINE 71 3" + bezier + " 10 0 20 0 10 1 20 0 10 2 20 0 10 3 20 0 230 -1", {0, 0}, {3000, 0}, 3},
        {"0 SPLINE 71 3" + bezier + " 10 0 20 0 10 0 20 1 10 1 20 -1 10 1 20 0", {0, 0}, {1000, 0}, 1.6589},
        {"0 SPLINE 71 3 11 1 21 0 11 .70710678 21 .70710678 11 0 21 1 12 0 22 1 13 -1 23 0",
         {1000, 0},
         {0, 1000},
         M_PI / 2},
    };
    for (const auto& [record, first, last, length] : cases) {
        holds(record);
        element* const e = d.currentCell->firstElement->thisElement;
        EXPECT_TRUE(e->isPath() && e->getWidth() == 0) << record.toStdString();
        EXPECT_EQ(e->getPoints().first(), first) << record.toStdString();
        EXPECT_EQ(e->getPoints().last(), last) << record.toStdString();
        EXPECT_NEAR(e->getPoints().length() / 1000, length, length * .002) << record.toStdString();
    }
}

TEST_F(dxfFiles, impossibleCurvesAreNamed) {
    const QByteArray corners = " 10 0 20 0 10 1 20 0 10 1 20 1 10 0 20 1";
    // Among these are degrees that don't fit the four points, missing knots, a knot that is no
    // number, a weight of 0, a single fit point, an ellipse without an axis and a hatch edge of
    // unknown kind.
    for (const QByteArray& record :
         {"0 SPLINE 71 1000" + bezier + corners, "0 SPLINE 71 0" + bezier + corners, "0 SPLINE 71 3" + corners,
          "0 SPLINE 71 3 40 0 40 0 40 nan 40 1 40 0 40 1 40 1 40 1" + corners,
          "0 SPLINE 71 3" + bezier + " 41 1 41 0 41 1 41 1" + corners, QByteArray("0 SPLINE 71 3 11 1 21 1"),
          QByteArray("0 ELLIPSE 10 1 20 1 40 1"), "0 HATCH 75 0 98 1" + corners,
          QByteArray("0 HATCH 91 1 92 1 93 2 72 1 10 0 20 0 11 1 21 1 72 7 10 0 20 1")}) {
        // The point behind the bad shape has to arrive, so the reader must give up that one shape
        // and go on with the next record.
        EXPECT_EQ(holds(record + " 0 POINT 8 5"), "main: | box 5/0 0,1 1,0") << record.toStdString();
        // A record starts with "0", so its second word is the name that the report has to show.
        EXPECT_TRUE(reported("Shape(s) with impossible values can't be read. (" + record.split(' ')[1] + ")"))
            << record.toStdString();
    }
}

// Slots of two lines and two arcs, turned. Their numbers are rounded, but not to the grid of the design.
TEST_F(dxfFiles, arcsMeetTheirLines) {
    QByteArray outline;
    const auto add = [&outline](int code, double value) {
        outline += ' ' + QByteArray::number(code) + ' ' + QByteArray::number(value, 'f', 9);
    };
    // Slots are 12 units long and 31.7 apart, so no two of them share a point. The turns in steps
    // of 7.3 degrees bring the corners to places between the grid points.
    for (int i = 1; i <= 50; ++i) {
        const double turned = i * 7.3 * M_PI / 180, x = 31.7 * i, c = std::cos(turned), s = std::sin(turned);
        // The side 1 gives a line and the half circle at one end, -1 the same two turned by half a
        // turn about the centre. The line runs between the corners (5, 1) and (-5, 1) before
        // turning; the arc has its centre at (5, 0).
        for (int side : {1, -1}) {
            outline += " 0 LINE 8 5";
            add(10, x + side * (5 * c - s)), add(20, side * (5 * s + c));
            add(11, x + side * (-5 * c - s)), add(21, side * (-5 * s + c));
            outline += " 0 ARC 8 5";
            add(10, x + side * 5 * c), add(20, side * 5 * s), add(40, 1);
            add(50, i * 7.3 - 90 * side), add(51, i * 7.3 + 90 * side);
        }
    }
    holds(outline);
    std::map<std::pair<int, int>, int> ends;
    for (element* e : d.currentCell->elements())
        for (QPoint p : {e->getPoints().first(), e->getPoints().last()}) ++ends[{p.x(), p.y()}];
    // 50 slots have four corners each, where a line and an arc end at the same point. If one arc
    // end were rounded to another grid point than its line, there would be more than 200 different
    // ends.
    EXPECT_EQ(ends.size(), 200u);
}

const char* const block =
    " 0 SECTION 2 BLOCKS 0 BLOCK 5 1 8 0 2 B 70 0 10 1 20 0 3 B 1 x.dwg 0 POINT 8 5 10 2 20 0 0 ENDBLK 0 ENDSEC";

// The block holds a point at (1, 0) from its base.
TEST_F(dxfFiles, insertedBlocks) {
    // A reference can hold one magnification, an angle and a mirroring. Two negative factors are a
    // half turn, one negative factor is a mirroring, and 2 by 3 fits neither, so it needs a scaled
    // copy of the block. Columns turn with the insert: three columns at 90 degrees become three
    // rows. A spacing of .0005 is half a database unit, too fine for an array, so the three are
    // placed singly at 0, 0.5 and 1, rounded to 0, 1 and 1.
    const std::pair<const char*, const char*> cases[] = {
        {"0 INSERT 8 0 2 B 10 1 20 2", "B 1000,2000"},
        {"0 INSERT 2 B 10 1 20 2 41 2 42 2 50 30", "B 1000,2000 a30 m2"},
        {"0 INSERT 2 B 41 -1 42 -1", "B 0,0 a180"},
        {"0 INSERT 2 B 41 1 42 -1 50 30", "B 0,0 mirrored a330"},
        {"0 INSERT 2 B 41 -1 42 1", "B 0,0 mirrored a180"},
        {"0 INSERT 2 B 43 -1", "B 0,0"},
        {"0 INSERT 2 B 10 1 20 0 230 -1", "B -1000,0 mirrored a180"},
        {"0 INSERT 2 B 10 1 20 2 70 3 71 2 44 10 45 5", "B 1000,2000 3x 10000,0 2y 0,5000"},
        {"0 INSERT 2 B 70 3 71 0 44 10 50 90", "B 0,0 3y 0,10000 a90"},
        {"0 INSERT 2 B 70 3 44 .0005", "B 0,0 | B 1,0 | B 1,0"},
        {"0 DIMENSION 8 5 10 7 20 7 2 B 1 x", "B 0,0"},
        {"0 INSERT 2 B 0 INSERT 2 B 41 2 42 3", "B 0,0 | B_scaled_2_3 0,0"},
    };
    for (const auto& [record, placed] : cases) {
        const QString all = holds(record, block);
        EXPECT_TRUE(all.contains("B: | box 5/0 1000,1 1001,0")) << all.toStdString();
        EXPECT_TRUE(all.contains(QString("main: | ") + placed)) << record << '\n' << all.toStdString();
    }
    // Nothing places B itself here, so just the scaled copy is left. Its box was one unit large
    // and is now 2 by 3.
    EXPECT_EQ(holds("0 INSERT 2 B 41 2 42 3", block),
              "B_scaled_2_3: | box 5/0 2000,3 2002,0\nmain: | B_scaled_2_3 0,0");
    // a dimension without a block of its own takes none of the next record
    EXPECT_EQ(holds("0 DIMENSION 8 5 0 INSERT 2 B 10 1 20 2", block),
              "B: | box 5/0 1000,1 1001,0\nmain: | B 1000,2000");
    EXPECT_TRUE(reported("Name of Cellref expected."));
}

// What lies on "0" in a block follows the layer that the block is inserted on, down to the blocks in it.
TEST_F(dxfFiles, blocksTakeTheLayerOfTheirInsert) {
    // PAD has a point on "0" and one on 7, OWN has nothing on "0", and ROW inserts both on "0" and
    // PAD with unequal factors. The empty block PAD_6 takes a name that the reader would choose
    // for a copy.
    const QByteArray blocks =
        " 0 SECTION 2 BLOCKS 0 BLOCK 8 0 2 PAD 0 POINT 8 0 0 POINT 8 7 0 ENDBLK 0 BLOCK 2 OWN 0 POINT 8 7 0 ENDBLK"
        " 0 BLOCK 2 ROW 0 INSERT 8 0 2 PAD 41 2 42 1 0 INSERT 8 0 2 OWN 0 ENDBLK 0 BLOCK 2 PAD_6 0 ENDBLK 0 ENDSEC";
    const QString pad = "PAD: | box %1/0 0,1 1,0 | box 7/0 0,1 1,0\n";
    // The first layer used goes to the block itself, and a further one gets a copy: inserts on 6
    // and then 5 give PAD on 6 and PAD_5. OWN needs no copies, as it has nothing to move. In ROW
    // the layer is passed down before scaling, hence PAD_5_scaled_2_1. With PAD_6 taken, the copy
    // is called PAD_6_1.
    const std::pair<const char*, QStringList> cases[] = {
        {"0 INSERT 8 0 2 PAD", {pad.arg(0), "main: | PAD 0,0"}},
        {"0 INSERT 2 PAD 0 POINT 8 0", {pad.arg(0), "main: | PAD 0,0 | box 0/0 0,1 1,0"}},
        {"0 INSERT 100 AcDbEntity 8 5 100 AcDbBlockReference 2 PAD", {pad.arg(5), "main: | PAD 0,0"}},
        {"0 DIMENSION 8 5 2 PAD", {pad.arg(5)}},
        {"0 INSERT 8 5 2 OWN 0 INSERT 8 6 2 OWN", {"main: | OWN 0,0 | OWN 0,0"}},
        {"0 INSERT 8 6 2 PAD 0 INSERT 8 5 2 PAD 70 2 44 1",
         {pad.arg(6), "PAD_5: | box 5/0 0,1 1,0 | box 7/0 0,1 1,0", "main: | PAD 0,0 | PAD_5 0,0 2x 1000,0"}},
        {"0 INSERT 8 6 2 PAD 0 INSERT 8 5 2 ROW",
         {pad.arg(6), "PAD_5_scaled_2_1: | box 5/0 0,1 2,0 | box 7/0 0,1 2,0",
          "ROW: | OWN 0,0 | PAD_5_scaled_2_1 0,0"}},
        {"0 INSERT 8 5 2 PAD 0 INSERT 8 6 2 PAD", {pad.arg(5), "PAD_6:\nPAD_6_1: | box 6/0 0,1 1,0"}},
    };
    for (const auto& [record, parts] : cases) {
        const QString all = holds(record, blocks);
        for (const QString& part : parts) EXPECT_TRUE(all.contains(part)) << record << '\n' << all.toStdString();
    }
}

// The user's own cells may place it.
TEST_F(dxfFiles, anUpdateLeavesABlockTheLayerThatItHas) {
    const QByteArray blocks = "0 SECTION 2 BLOCKS 0 BLOCK 8 0 2 PAD 0 POINT 8 0 0 ENDBLK 0 ENDSEC ";
    holds("0 INSERT 8 gold 2 PAD", blocks);
    // The number is looked up after the drawing has been read, since reading it is what gives
    // "gold" a layer.
    const int gold = layers::findLayer("gold");
    // The insert on "heater" now comes first. Were the block given to the first layer again, PAD
    // would change from gold to heater under the cells that place it.
    const madeFile revised("a.dxf", pairs(blocks + "0 SECTION 2 ENTITIES 0 INSERT 8 heater 2 PAD 0 INSERT 8 gold 2 PAD "
                                                   "0 ENDSEC 0 EOF"));
    EXPECT_TRUE(d.updateFile(revised.path));
    EXPECT_TRUE(d.findCell("PAD")->useLayer(gold));
    EXPECT_FALSE(d.findCell("PAD_heater")->useLayer(gold));
}

// What only the earlier drawing placed goes, unless it may be the user's.
TEST_F(dxfFiles, anUpdateLeavesNoBlocksBehind) {
    const auto revision = [](const QByteArray& inserts) {
        return madeFile("a.dxf", pairs("0 SECTION 2 BLOCKS 0 BLOCK 8 0 2 PAD 0 POINT 8 0 0 ENDBLK 0 BLOCK 2 ROW"
                                       " 0 INSERT 8 0 2 PAD 0 ENDBLK 0 ENDSEC 0 SECTION 2 ENTITIES " +
                                       inserts + " 0 ENDSEC 0 EOF"));
    };
    // The first drawing needs scaled and layer copies of ROW and PAD; the second needs one PAD
    // with other factors and no ROW at all.
    const madeFile first = revision("0 INSERT 8 gold 2 ROW 41 2 42 1 0 INSERT 8 gold 2 PAD 0 INSERT 8 heater 2 ROW"),
                   second = revision("0 INSERT 8 metal 2 PAD 41 3 42 1");
    // The first value is a cell that the user's own cell places, the second what must be left.
    // Keeping ROW_scaled_2_1 also keeps PAD_scaled_2_1, which is placed inside it.
    const std::pair<QString, QString> cases[] = {
        {"", "PAD_gold PAD_scaled_3_1 main"},
        {"PAD_heater", "PAD_gold PAD_heater PAD_scaled_3_1 main"},
        {"ROW_scaled_2_1", "PAD_gold PAD_scaled_2_1 PAD_scaled_3_1 ROW_scaled_2_1 main"},
    };
    for (const auto& [used, left] : cases) {
        ASSERT_TRUE(d.openFile(first.path));
        cell* const own = d.addCell("PAD_gold");  // as the reader might have called one
        // The update replaces "main" and with it this reference. After that nothing places
        // PAD_gold, but as it may be the user's it stays and is named in the report.
        d.findCell("main")->addCellref(own, {0, 0});
        if (!used.isEmpty()) own->addCellref(d.findCell(used), {0, 0});
        EXPECT_TRUE(d.updateFile(second.path));
        EXPECT_TRUE(reported("Nothing places these cells any more. (PAD_gold)"));
        EXPECT_TRUE(lastNotice().contains("Old cells left: PAD_gold")) << lastNotice().toStdString();
        QStringList names = d.cellNames().values();
        // Sorted, as the order in which the design returns its names is of no interest here.
        names.sort();
        EXPECT_EQ(names.join(' '), left);
    }
}

// The design knows "A" and the block "X"; the file places them before they are there, and itself.
TEST_F(dxfFiles, blocksInAnyOrder) {
    const QByteArray nested =
        " 0 SECTION 2 BLOCKS 0 BLOCK 2 *Model_Space 0 ENDBLK 0 BLOCK 2 A 0 INSERT 2 B 0 INSERT 2 A 0 ENDBLK"
        " 0 BLOCK 2 B 0 POINT 8 5 0 ENDBLK 0 ENDSEC";
    // The unequal factors reach down through A into B. The insert of A in itself is dropped,
    // *Model_Space becomes no cell, and C, which no block defines, becomes an empty one.
    EXPECT_EQ(holds("0 INSERT 2 A 41 2 42 1 0 INSERT 2 C", nested),
              "A_scaled_2_1: | B_scaled_2_1 0,0\nB_scaled_2_1: | box 5/0 0,1 2,0\n"
              "C:\nmain: | A_scaled_2_1 0,0 | C 0,0");
    EXPECT_TRUE(reported("Cellref(s) can not be resolved. Empty cell added. (C)"));
}

// The entry "x" belongs to the table of line types and must not become a layer. The name of "via"
// comes after its other groups, so an entry can't be finished before the next one starts.
const char* const layerTable =
    "0 SECTION 2 TABLES 0 TABLE 2 LTYPE 0 LTYPE 2 x 0 ENDTAB 0 TABLE 2 LAYER 70 3 0 LAYER 2 metal 70 0 62 1 6 "
    "CONTINUOUS "
    "0 LAYER 70 0 62 -3 2 via 0 LAYER 2 5 0 ENDTAB 0 ENDSEC";

TEST_F(dxfFiles, layersFindTheirNumbers) {
    // Names of the table come first: metal is 1 and via is 2. "5" means its number, "new" takes 3
    // as the first free one, and the point without a layer ends up on 1.
    EXPECT_EQ(holds("0 POINT 8 via 0 POINT 8 5 0 POINT 8 new 0 POINT 8 metal 0 POINT", layerTable),
              "main: | box 1/0 0,1 1,0 | box 1/0 0,1 1,0 | box 2/0 0,1 1,0 | box 3/0 0,1 1,0 | box 5/0 0,1 1,0");
    EXPECT_EQ(layers::num[1].getName(), "metal");
    // Colour number 1 of DXF is red.
    EXPECT_EQ(layers::num[1].pen.color(), QColor(255, 0, 0));
    EXPECT_TRUE(reported("3 Add layer"));
    // an import leaves the layers alone that the design uses
    for (int n : {1, 2, 3, 4}) layers::num[n].setName(QString::number(n));
    // The design now uses the layers 1 and 2, so the names of the import below have to start at 3.
    holds("0 POINT 8 1 0 POINT 8 2");
    const madeFile file("a.dxf", pairs("0 SECTION 2 ENTITIES 0 POINT 8 x 0 POINT 8 y 0 ENDSEC 0 EOF"));
    EXPECT_TRUE(d.importFile(file.path));
    EXPECT_EQ(layers::num[2].getName(), "2");
    EXPECT_EQ(layers::num[3].getName(), "x");
}

TEST_F(dxfFiles, layersDontDependOnEarlierFiles) {
    const keptLayers table;
    // exchange() sets the flag and returns its old value, which is put back on the last line. The
    // checks in between are EXPECT and not ASSERT, which would return early and leave the flag
    // changed for later cases.
    const bool hadWindow = std::exchange(setup::loaded, true);
    const auto names = [](int count) {
        QStringList all;
        for (int n = 1; n <= count; ++n) all << layers::num[n].getName();
        return all.join(' ');
    };
    holds("0 POINT 8 gold 0 POINT 8 su8 0 POINT 8 heater", layerTable);
    // The table reserves 1, 2 and 5, so the three new names fill 3, 4 and then 6.
    EXPECT_EQ(names(6), "metal via gold su8 5 heater");
    const madeFile mask("a.gds");
    EXPECT_TRUE(d.saveFile(mask.path) && d.openFile(mask.path));
    EXPECT_EQ(names(6), "metal via gold su8 5 heater");  // a mask file has no names itself
    layers::num[2].setColor(1, 2, 3);                    // which takes no name into the table
    holds("0 POINT 8 anchor 0 POINT 8 heater");
    // Names from the earlier drawing are gone, those of unused layers too, and numbering starts at
    // 1 again.
    EXPECT_EQ(names(6), "anchor heater 3 4 5 6");
    const madeFile technology("a.lef", "LAYER well\n  TYPE MASTERSLICE ;\nEND well\nEND LIBRARY\n");
    EXPECT_TRUE(d.importFile(technology.path));
    holds("0 POINT 8 x");
    // "well" got 3 because 1 and 2 were taken at that time. It comes from a technology and
    // outlives the next drawing, while "anchor" and "heater" don't.
    EXPECT_EQ(names(6), "x 2 well 4 5 6");
    setup::loaded = hadWindow;
}

TEST_F(dxfFiles, savedDesignsKeepTheNumbersOfLayers) {
    const keptLayers table;
    const bool hadWindow = std::exchange(setup::loaded, true);
    for (const char* name : {"a.dxf", "a.cif"}) {
        holds("0 POINT 8 A 0 POINT 8 B 0 POINT 8 C");
        // Without A, numbering by order of appearance would move B to 1 and C to 2 on reading.
        // Both formats have to bring back 2 and 3.
        d.deleteLayer(1);
        const madeFile file(name);
        EXPECT_TRUE(d.saveFile(file.path) && d.openFile(file.path));
        EXPECT_EQ(layers::num[2].getName() + layers::num[3].getName(), "BC") << name;
        EXPECT_TRUE(!d.useLayer(1) && d.useLayer(2) && d.useLayer(3)) << name;
    }
    setup::loaded = hadWindow;
}

// With a layer mapping, masks have the datatype of the layer all the same.
TEST_F(dxfFiles, tellOnlyDatatypesThatAreLost) {
    element* const shape = d.currentCell->addBox(0, 0, 1, 1, 5);
    // With the mapping in force, layer 5 stands for mask layer 3 with datatype 1.
    layers::num[5].mapTo(3, 1);
    const madeFile file("a.dxf");
    for (bool isMapped : {false, true})
        for (int datatype : {0, 1, 2}) {
            // The old setting returns at the end of each turn, also if a check fails.
            const QScopedValueRollback mapping(setup::gdsMapLayer, isMapped);
            shape->datatype = datatype;
            d.saveFile(file.path);
            // Datatype 0 loses nothing. 1 is lost unless the mapping supplies it again, and 2 is
            // lost either way.
            EXPECT_EQ(reported("Datatypes can not be saved"), datatype == 2 || (datatype == 1 && !isMapped))
                << datatype;
        }
}

TEST_F(dxfFiles, whatIsNoWholeDrawingFails) {
    const QByteArray whole = pairs(QByteArray(layerTable) + block + " 0 SECTION 2 ENTITIES 0 POINT 8 5 0 ENDSEC 0 EOF");
    d.deleteAllCell();
    d.currentCell = d.addCell("open");
    d.currentCell->addBox(0, 0, 5, 5, 1);
    const QString before = d.listing();
    const std::vector<layer> table(layers::num.begin(), layers::num.end());
    for (qsizetype n = 0; n < whole.indexOf("ENDSEC\r\n  0\r\nEOF"); n += 7) {
        const madeFile cut("a.dxf", whole.first(n));
        EXPECT_FALSE(d.importFile(cut.path)) << n;
        ASSERT_EQ(d.listing(), before) << n;
        ASSERT_TRUE(std::equal(table.begin(), table.end(), layers::num.begin())) << n;
    }
    // A section, block or table without its name ends the reading, and so does a file that stops
    // inside of its head.
    const std::pair<const char*, const char*> cases[] = {
        {"0 SECTION 0 HEADER", "Section Name missing."},
        {"0 SECTION 2 HEADER 9 x", "Unexpected end of file."},
        {"0 SECTION 2 BLOCKS 0 BLOCK 8 0 0 ENDBLK", "Block Name expected."},
        {"0 SECTION 2 TABLES 0 TABLE 2 LTYPE 0 LAYER 2 x", "Layer outside layertable."},
        {"0 SECTION 2 TABLES 0 TABLE 0 x", "Table Name expected."},
    };
    for (const auto& [text, message] : cases) {
        EXPECT_FALSE(open(text));
        EXPECT_TRUE(reported(message)) << text;
    }
    EXPECT_FALSE(d.openFile(madeFile("a.dxf", "AutoCAD Binary DXF\r\n\x1a").path));
    EXPECT_TRUE(reported("Binary DXF files can not be loaded"));
    EXPECT_TRUE(open("0 SECTION 2 ENTITIES 0 POINT 8 5 0 ENDSEC"));  // only the last mark is missing
    EXPECT_TRUE(reported("Unexpected end of file."));
}

// --- writing

QByteArray saved(design& d) {
    const madeFile file("a.dxf");
    EXPECT_TRUE(d.saveFile(file.path));
    return file.content();
}

// The preference counts, and the user is told.
TEST_F(dxfFiles, aStatedUnitThatDiffersIsTold) {
    // Unit 4 is millimetre and 13 is micrometre, which agrees with how the file is read. 0 means
    // no unit and 99 is unknown, so there is nothing to contradict.
    const std::pair<const char*, const char*> cases[] = {
        {"4", "says mm, but was read in µm: 3 x 2 µm."}, {"13", ""}, {"0", ""}, {"99", ""}};
    for (const auto& [unit, notice] : cases) {
        // The variable behind the unit has a group 70 as well. Its value 1 must not replace the
        // unit.
        const QByteArray header = QByteArray("0 SECTION 2 HEADER 9 $INSUNITS 70 ") + unit + " 9 $X 70 1 0 ENDSEC";
        EXPECT_EQ(holds("0 LINE 8 5 10 0 20 0 11 3 21 2", header), "main: | path 5/0 w0 c0 0,0 3000,2000");
        const QString told = lastNotice();
        EXPECT_TRUE(*notice ? told.contains(notice) : told.isEmpty()) << unit << told.toStdString();
    }
    holds("0 INSERT 2 missing 8 0 10 1 20 1 0 LINE 8 5 10 0 20 0 11 3 21 2",
          "0 SECTION 2 HEADER 9 $INSUNITS 70 4 0 ENDSEC");
    EXPECT_TRUE(lastNotice().contains("3 x 2 µm")) << "a block that isn't there has no size";
    // With just an unresolved block in it the drawing has no extent, so there is no size to tell
    // and no notice.
    holds("0 INSERT 2 missing 8 0", "0 SECTION 2 HEADER 9 $INSUNITS 70 4 0 ENDSEC");
    EXPECT_EQ(lastNotice(), "");
}

TEST_F(dxfFiles, anImportTellsWhenTheDesignIsTooCoarse) {
    // The grid is .005, so .010 is two steps and fits, while .012 is 2.4 steps and has to be
    // rounded.
    d.userunits = .005;
    for (const char* place : {"10 .010", "10 .012"}) {
        const QByteArray point = QByteArray("0 SECTION 2 ENTITIES 0 POINT 8 1 ") + place + " 0 ENDSEC 0 EOF";
        EXPECT_TRUE(d.importFile(madeFile("a.dxf", pairs(point)).path));
        // Character 6 of the text is the last digit of the coordinate, 0 or 2.
        EXPECT_EQ(reported("Precision is reduced!"), place[6] == '2');
    }
}

TEST_F(dxfFiles, numbersKeepTheirDigits) {
    // 2147483647 is the largest int. It needs ten digits, so numbers written with fewer would come
    // back changed.
    d.currentCell->addPath({{0, -1}, {1234567, 2147483647}, {1500000000, 100000}}, 5);
    QByteArray text = saved(d);
    for (const char* pair : {" 10\r\n0\r\n 20\r\n-0.001\r\n", " 10\r\n1234.567\r\n 20\r\n2147483.647\r\n",
                             " 10\r\n1.5e+06\r\n 20\r\n100\r\n", "$EXTMAX\r\n 10\r\n1.5e+06\r\n"})
        EXPECT_TRUE(text.contains(pair)) << pair;
    // Written and read in inches, the values are converted twice and still have to meet the same
    // database units.
    setup::dxfUnits = 0.0254;
    text = saved(d);
    d.openFile(madeFile("a.dxf", text).path);
    setup::dxfUnits = 0;
    element* const read = d.currentCell->firstElement->thisElement;
    EXPECT_EQ(read->getPoints().at(1), QPoint(1234567, 2147483647));
    EXPECT_EQ(read->layerNum, 5);
    // The same text, now read with the preference reset: the stated inches no longer agree, and
    // the user has to be told.
    d.openFile(madeFile("a.dxf", text).path);
    EXPECT_TRUE(lastNotice().contains("says inch, but was read in µm")) << lastNotice().toStdString();
}

TEST_F(dxfFiles, namesAreTheirOwnInTheFile) {
    // The three names M 1, M.1 and M_1 become the same once signs are replaced, so two of them
    // need a number behind them.
    layers::num[0].name = "layer 0";
    layers::num[1].name = "M 1";
    layers::num[2].name = "M.1";
    layers::num[3].name = "M_1";
    cell* top = d.currentCell;
    top->cellName = "top";
    const QString longName(40, u'x');
    for (const QString& name : {QString("a b"), QString("a_b"), longName + "1", longName + "2", QString("main")}) {
        cell* c = d.addCell(name);
        // The length of the name picks the layer, 3 giving 1, 4 giving 2 and 41 giving 3. So the
        // three layers are in use and appear in the file.
        c->addBox(0, 0, 9, 9, 1 + c->cellName.size() % 3);
        top->addCellref(c, {0, 0});
    }
    top->addText(1, {5, 5}, "two\nlines");
    const QByteArray text = saved(d);
    // The two long names differ in their last character alone, which is lost when they are
    // shortened, so the second gets a number. Exactly one block may have each name, or inserts
    // would find the wrong one.
    for (const char* name : {"a_b", "a_b_1", "xxxxxxxxxxxxxxxxxxxxxxxxxxx", "xxxxxxxxxxxxxxxxxxxxxxxxxxx_1", "main"})
        EXPECT_EQ(text.count(QByteArray("BLOCK\r\n  8\r\n0\r\n  2\r\n") + name + "\r\n"), 1) << name;
    EXPECT_EQ(text.count("AcDbBlockReference\r\n  8\r\n0\r\n"), 5);  // whatever the first layer is called
    for (const char* name : {"M_1", "M_1_1", "M_1_2"})
        EXPECT_EQ(text.count(QByteArray("LAYER\r\n  2\r\n") + name + "\r\n"), 1) << name;
    EXPECT_TRUE(text.contains("two lines"));
}

// How far the extents of the layers of two cells lie apart at most, whatever elements they are made of.
int distance(const std::vector<QPoint>& a, const std::vector<QPoint>& b) {
    int most = 0;
    for (std::size_t i = 0; i < a.size(); ++i) most = std::max(most, (a[i] - b[i]).manhattanLength());
    return most;
}
std::vector<QPoint> extents(design& d) {
    // This changes the design itself, replacing its wires by polygons, so a design has to be saved
    // before its extents are taken.
    for (cell* c : cellWalk(d.firstCell)) c->toPolygon();  // the extent of a wire is an estimate
    cell* c = d.currentCell;
    std::vector<QPoint> all;
    // These are the layers 1 to 5, one for each kind of element in the test below.
    for (int n = 1; n < 6; ++n) all.insert(all.end(), {c->minimumLayer(n), c->maximumLayer(n)});
    return all;
}

TEST_F(dxfFiles, aDesignComesBack) {
    // The seed is fixed, so a failing round can be repeated.
    std::mt19937 random(7);
    // Both ends are included: from 1 to 3 there are 3 - 1 + 1 = 3 values.
    const auto any = [&](int from, int to) { return from + int(random() % unsigned(to - from + 1)); };
    for (int round = 0; round < 30; ++round) {
        d.deleteAllCell();
        cell *inner = d.addCell("inner"), *top = d.addCell("top");
        d.currentCell = top;
        inner->addBox(any(-90, 90), any(-90, 90), any(1, 90), any(1, 90), 1);
        inner->addPolygon({{0, 0}, {any(50, 90), 0}, {any(50, 90), any(50, 90)}, {0, 0}}, 2);
        // The width is even, so half of it is a whole number of units and the outline of the wire
        // needs no rounding for that. The cap is 0 or 2.
        inner->addPath({{0, 0}, {any(50, 90), 0}, {100, any(50, 90)}}, 3, 2 * any(0, 9))->setCap(any(0, 1) * 2);
        inner->addCircle(4, {any(0, 90), 0}, any(500, 900), any(6, 90));
        inner->addText(5, {any(0, 90), 7}, "A");
        for (int i = 0; i < 4; ++i) {
            const int columns = any(1, 3), rows = any(1, 3);
            element* e =
                any(0, 1)
                    ? static_cast<element*>(top->addCellref(inner, {any(0, 9000), any(0, 9000)}))
                    : top->addCellrefArray(
                          inner,
                          {{any(0, 9000), 5}, {any(9000, 18000), any(0, 1) * 700}, {any(0, 1) * 900, any(9000, 18000)}},
                          columns, rows);
            // Angles that are multiples of 45 degrees and factors of 0.5, 1 or 1.5 bring corners
            // between grid points, which is why the extents may differ by up to 2 units below.
            e->rotate(any(0, 7) * 45);
            e->scale(any(1, 3) * 0.5);
            if (any(0, 1)) e->setMirrorx();
        }
        // Saving comes first, as extents() would turn the wires into polygons and the file would
        // then hold none.
        const QByteArray text = saved(d);
        const std::vector<QPoint> before = extents(d);
        ASSERT_TRUE(d.openFile(madeFile("a.dxf", text).path));
        ASSERT_LE(distance(extents(d), before), 2) << round;
    }
}

}  // namespace
