/*
 * Exercises polygons on their own and through the commands of a cell. Direct tests cover size,
 * holes, turning, cutting and the recognition of circles, sectors and rectangles. For commands,
 * selectedPolygon() prepares the input and changed() runs the command in a temporary cell and
 * hands back the result. Expected areas are worked out by hand from the sizes used.
 */
#include "boolmw/shapes.h"
#include "database/cell.h"
#include "database/shapes.h"

#include <functional>
#include <numbers>

namespace {

// An outline is closed by repeating its first point, so four corners take five points.
const pointArray square{{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}};
// A square with a square hole, joined by a cut line.
const pointArray frame{{0, 0},     {300, 0},   {300, 300}, {0, 300},   {0, 100}, {100, 100},
                       {100, 200}, {200, 200}, {200, 100}, {100, 100}, {0, 100}, {0, 0}};

// Angles are in degrees and both ends are included. From 0 to 360 the last point rounds to the
// first, which closes the outline.
pointArray arc(QPoint center, double radius, int from, int to, int step) {
    pointArray points;
    for (int a = from; a <= to; a += step)
        points.attachPoint(center + QPoint(element::runden(radius * std::cos(a * std::numbers::pi / 180)),
                                           element::runden(radius * std::sin(a * std::numbers::pi / 180))));
    return points;
}

}  // namespace

TEST(polygon, knowsItsSizeAndHoles) {
    polygon p(frame, 1);
    EXPECT_EQ(p.points.extent(), 300);
    // 300 * 300 less the hole of 100 * 100.
    EXPECT_EQ(p.areaSelected(), 80000);
    EXPECT_TRUE(p.hasHoles());
    EXPECT_FALSE(polygon(square, 1).hasHoles());
    EXPECT_FALSE(polygon({{0, 0}, {10, 0}, {0, 0}}, 1).correct());
}

TEST(polygon, keepsItsClosingPointWhenPointsGo) {
    polygon p(square, 1);
    // Bits 0 and 4 stand for the same corner, the start and its repetition. Once both are gone,
    // the outline has to be closed anew at (100, 0).
    p.pointSelect.setBit(0);
    p.pointSelect.setBit(4);
    p.deleteSelect();
    EXPECT_EQ(p.points, pointArray({{100, 0}, {100, 100}, {0, 100}, {100, 0}}));
}

TEST(polygon, turnsWithItsHole) {
    polygon p(frame, 1);
    p.select = true;
    strans quarter;
    quarter.rotate(90);
    p.mapSelectWithCheck(quarter);
    EXPECT_TRUE(p.hasHoles());
    EXPECT_EQ(p.areaSelected(), 80000);
    // A quarter turn takes (x, y) to (-y, x), so the range 0 to 300 in y becomes -300 to 0 in x.
    EXPECT_EQ(p.minimum(), QPoint(-300, 0));
    EXPECT_GT(p.getPoints().seperate().first().angle(), 350);
}

TEST(polygon, isRecognisedAsWhatItLooksLike) {
    QPoint center;
    int radius, w, h;
    double start, end, angle;
    polygon circle(arc({50, 60}, 1000, 0, 360, 10), 1);
    ASSERT_TRUE(circle.isCircle(&center, &radius));
    EXPECT_EQ(center, QPoint(50, 60));
    EXPECT_EQ(radius, 1000);
    // Steps of 45 degrees give an octagon, which must not pass for a circle.
    EXPECT_FALSE(polygon(arc({0, 0}, 1000, 0, 360, 45), 1).isCircle());
    EXPECT_FALSE(polygon(frame, 1).isCircle());

    for (bool backward : {false, true}) {
        pointArray points = arc({0, 0}, 1000, 0, 90, 5);
        if (backward) points.flip();
        points.attachPoint({0, 0});
        // The copy keeps the argument from referring into the array while that grows.
        points.attachPoint(QPoint(points.first()));
        polygon sector;
        sector.points = points;
        ASSERT_TRUE(sector.isSector(&center, &radius, &start, &end));
        EXPECT_EQ(start, 0);
        EXPECT_EQ(end, 90);
    }

    polygon flat({{0, 0}, {100, 0}, {100, 40}, {0, 40}, {0, 0}}, 1);
    ASSERT_TRUE(flat.isRectangle(&center, &w, &h, &angle));
    EXPECT_TRUE(center == QPoint(50, 20) && w == 100 && h == 40 && angle == 0);
    strans turn;
    turn.rotate(120);
    flat.map(turn);
    ASSERT_TRUE(flat.isRectangle(&center, &w, &h, &angle));
    // The side of 100 now points to 120 degrees, which is 30 + 90, so it counts as the height and
    // the side of 40 as the width. Whole coordinates cost some accuracy, hence the tolerance.
    EXPECT_NEAR(angle, 30, 1);
    EXPECT_TRUE(w == 40 && h == 100);
    EXPECT_FALSE(polygon({{0, 0}, {100, 0}, {150, 50}, {50, 50}, {0, 0}}, 1).isRectangle());  // leans
}

// What a command of its cell makes of a polygon.
static polygon changed(const polygon& before, const std::function<void(cell&)>& command) {
    cell c;
    c.addElement(new polygon(before));
    command(c);
    // Copied out because the cell ends with this function. The command has to leave a polygon as
    // the first element, and further elements are ignored.
    return *c.firstElement->thisElement->getPolygon();
}

static polygon selectedPolygon(const pointArray& points) {
    polygon p(points, 1);
    p.select = true;
    return p;
}

TEST(polygon, losesShortEdgesAndSharpCorners) {
    // The edge from (100, 0) to (100, 5) is shorter than 10. Its second point goes and the first
    // stays, which leaves a slightly slanted edge to (200, 5).
    const polygon steps = selectedPolygon({{0, 0}, {100, 0}, {100, 5}, {200, 5}, {200, 300}, {0, 300}, {0, 0}});
    EXPECT_EQ(changed(steps, [](cell& c) { c.edgeRemoveSelect(10); }).points,
              pointArray({{0, 0}, {100, 0}, {200, 5}, {200, 300}, {0, 300}, {0, 0}}));

    const auto crop = [](const pointArray& points, int size) {
        return changed(selectedPolygon(points), [size](cell& c) { c.cropSharpAnglesSelect(size); });
    };
    polygon wedge = crop({{0, 0}, {1000, 0}, {1000, 200}, {0, 0}}, 50);
    EXPECT_EQ(wedge.points.size(), 6);  // two of its corners are sharper than square
    EXPECT_EQ(wedge.points.first(), wedge.points.last());
    // The wedge rises by 200 over 1000, so it is 50 high only at x = 250. A cut of that length
    // therefore has to lie far from the tip.
    EXPECT_GT(wedge.minimum().x(), 200);
    for (int size : {50, 200, 500}) {  // corners with edges too short for it stay
        polygon slim = crop({{0, 0}, {100, 0}, {100, 300}, {50, 400}, {0, 0}}, size);
        // 27500 is the area before cropping, which may take away but never add.
        EXPECT_LE(slim.areaSelected(), 27500) << size;
        EXPECT_FALSE(slim.getPoints().selfIntersecting()) << size;
        EXPECT_EQ(slim.points.dimension().bottom(), 0) << size;
    }
    EXPECT_EQ(crop(square, 50).points, square);
    EXPECT_GT(crop({{0, 0}, {1000, 0}, {500, 1000}, {0, 0}}, 1000).areaSelected(), 0);  // as long as its sides
}

// The line that joins the hole ends within a slanted edge.
TEST(polygon, liesOnTheGridWithItsCutLines) {
    polygon p = selectedPolygon({{1, 1}, {1001, 1}, {501, 777}, {1, 1}});
    p.points.change([](pointArray& outline) { outline.link({boxRing(352, 102, 651, 203)}); });
    polygon rounded = changed(p, [](cell& c) { c.roundSelect(50); });
    EXPECT_TRUE(rounded.hasHoles());
    // No coordinate of the outline or the hole is a multiple of 50, so a corner that was left out
    // of the rounding would show here.
    for (QPoint corner : pointArray(rounded.points)) EXPECT_EQ(element::round(corner, 50), corner);
}

TEST(polygon, isCutWithAllThatItIs) {
    polygon p(square, 4);
    p.datatype = 9;
    p.addProperty(propertyItem(5, 6));
    p.select = true;
    // The line passes above the square, so there is no piece and p stays whole for the next cut.
    EXPECT_EQ(p.cutSelect({-10, 200}, {110, 200}), nullptr);
    const auto pieces = takeChain(p.cutSelect({-10, 30}, {110, 30}));
    ASSERT_EQ(pieces.size(), 1u);
    // The cut at y = 30 leaves one part in p and returns the other, 3000 and 7000 in area.
    EXPECT_EQ(p.areaSelected() + pieces[0]->areaSelected(), 10000);
    EXPECT_TRUE(pieces[0]->select && pieces[0]->datatype == 9 && pieces[0]->layerNum == 4);
    EXPECT_EQ(pieces[0]->properties.size(), 1);
}

// Treated corners may meet in the middle of an edge, and small ones consist of repeated points.
TEST(polygon, keepsItsAreaWhereTreatedCornersMeet) {
    using treatment = void (cell::*)(double, int, int);
    // A chamfer takes half the square at a corner, a round fillet the square less a quarter
    // circle, and a quadratic curve a sixth. With size 100 the chamfer takes 4 * 0.5 * 10000 =
    // 20000 of the 100000, and the cuts meet in the middle of the sides of 200.
    const struct {
        treatment treat;
        double missing;  // at each corner, per square of its size
    } cases[] = {{&cell::chamferSelect, 0.5},
                 {&cell::filletRoundSelect, 1 - std::numbers::pi / 4},
                 {&cell::filletBezierSelect, 1 / 6.0}};
    for (const auto& [treat, missing] : cases)
        for (int size : {2, 5, 8, 50, 100}) {
            const auto work = [&, treat = treat](cell& c) { (c.*treat)(size, 0, 0); };
            polygon whole = selectedPolygon(boxRing(0, 0, 500, 200));
            polygon holed = selectedPolygon(boxRing(-1000, -1000, 1000, 1000));
            holed.points.change([&](pointArray& ring) { ring.link({whole.points}); });
            EXPECT_NEAR(changed(whole, work).areaSelected(), 100000 - 4 * missing * size * size, 400) << size;
            // The hole's corners give back what the outer ones lose, so 4000000 - 100000 holds for
            // each size. Eight corners are rounded instead of four, so the tolerance doubles.
            EXPECT_NEAR(changed(holed, work).areaSelected(), 3900000, 800) << size;
        }
}

TEST(polygon, getsItsCornersTreated) {
    const auto chamfer = [](cell& c) { c.chamferSelect(20, 0, 0); };
    polygon p = changed(selectedPolygon(frame), chamfer);
    EXPECT_TRUE(p.hasHoles() && p.select);
    EXPECT_EQ(p.areaSelected(), 80000);  // what the outline loses, the hole gives back
    // Four corners become eight points, and the closing one makes nine.
    EXPECT_EQ(p.getPoints().seperate().first().size(), 9);

    polygon q(square, 1);
    // The rectangle surrounds the corner (100, 100) alone. Only that one is cut, which costs 20 *
    // 20 / 2 = 200.
    q.pSelect(rectangle::make(90, 90, 110, 110));
    q = changed(q, chamfer);
    EXPECT_EQ(q.areaSelected(), 9800);
    EXPECT_FALSE(q.select || q.partialSelected());

    q = polygon(square, 1);
    q.pSelect(rectangle::make(90, 90, 110, 110));
    q = changed(q, [](cell& c) { c.modifyCornersSelect(100, 1); });
    EXPECT_EQ(q.points, square) << "treats whole shapes only";
    EXPECT_TRUE(q.partialSelected());
}
