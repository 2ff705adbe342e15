/*
 * Checks that holes can be taken out of a polygon and joined back, and that cutting and splitting
 * keep its area. A polygon with holes is one ring whose cut lines run to each hole and back.
 * seperate() turns it into a list with the outline first and the holes after it, and link() goes
 * the other way. Random polygons make the round trip, and fixed shapes check point limits, rings
 * that cannot be joined, and the time needed for 2500 holes.
 */
#include "boolmw/slit.h"
#include "cpuClock.h"
#include "geometry/regions.h"

#include <gtest/gtest.h>

namespace {

const world places[] = {{"upright", 2000, 20, true}, {"slanted", 2000000, 1, false}};

// The outline without its holes.
double areaInside(const rings& parts) {
    double area = parts.first().area();
    for (const pointArray& hole : parts.mid(1)) area -= hole.area();
    return area;
}

TEST(holes, comeApartAndGoBack) {
    for (const world& w : places)
        for (int seed = 0; seed < 400; seed++)
            for (const pointArray& polygon : randomPolygons(w, seed, 10)) {
                const double slack = w.upright ? 0 : polygon.length() * 3;
                rings parts = polygon.seperate();
                EXPECT_NEAR(areaInside(parts), polygon.area(), slack) << w.name << ' ' << seed;
                // Taking the outline off the list leaves just the holes for link(), and makes the
                // size in the message below the number of holes.
                pointArray joined = parts.takeFirst();
                joined.link(parts);
                EXPECT_LE(difference({joined}, {polygon}), slack) << w.name << ' ' << seed << " of " << parts.size();
            }
}

TEST(holes, seperateFindsNoHoleWhereThereIsNone) {
    const pointArray halfway{{50, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}, {50, 0}};  // starts within a side
    EXPECT_EQ(halfway.seperate().size(), 1);
    EXPECT_EQ(boxRing(0, 0, 10, 10).seperate(), rings{boxRing(0, 0, 10, 10)});
}

TEST(holes, areJoinedByAStraightCut) {
    const pointArray hole = boxRing(30, 30, 60, 60);
    for (auto join : {&pointArray::linkX, &pointArray::linkY}) {
        pointArray outline = boxRing(0, 0, 100, 100), inner = hole;
        inner.flip();
        EXPECT_TRUE((outline.*join)(&inner));
        // Both rings bring their five points, closing ones included. The other two are the place
        // where the cut meets the outline, passed once on the way to the hole and once on the way
        // back.
        EXPECT_EQ(outline.size(), 5 + 5 + 2);
        // The 10000 of the outline less the 900 of the hole; the cut runs back over itself and
        // adds nothing.
        EXPECT_EQ(outline.area(), 9100);
        inner = boxRing(200, 0, 300, 50);
        // A ring beside the outline is refused and must come back unchanged; an empty one is
        // refused too.
        EXPECT_FALSE((outline.*join)(&inner));
        EXPECT_EQ(inner, boxRing(200, 0, 300, 50));
        inner.clear();
        EXPECT_FALSE((outline.*join)(&inner));
    }
    // far above
    pointArray outline = boxRing(0, 0, 100, 2000000000), inner = hole;
    inner.flip();
    EXPECT_TRUE(outline.linkY(&inner));
}

TEST(holes, areCutOutWhereTheyCrossTheOutline) {
    // The second hole spans the whole width and leaves two separate halves, which the single
    // outline must still hold. The others cross a side, sit in a corner or touch a side from
    // within.
    for (const pointArray& hole :
         {boxRing(50, 50, 150, 60), boxRing(0, 40, 100, 60), boxRing(0, 0, 10, 10), boxRing(90, 20, 100, 30)}) {
        pointArray outline = boxRing(0, 0, 100, 100);
        outline.link(QList<pointArray>{hole});
        EXPECT_EQ(difference({outline}, combined(OP_A_SUB_B, {boxRing(0, 0, 100, 100)}, {hole})), 0)
            << hole.first().x();
    }
}

TEST(cuts, bothSidesAddUp) {
    for (const world& w : places)
        for (int seed = 0; seed < 300; seed++) {
            shapeSource some(w, seed);
            for (const pointArray& polygon : randomPolygons(w, seed, 5)) {
                const QRect box = polygon.dimension();
                const int x = box.left() + some.number(box.right() - box.left() + 1);
                // The line reaches 5 beyond the box at both ends, so it crosses the polygon
                // completely.
                const rings pieces = polygon.cut(QPoint(x, box.bottom() - 5), QPoint(x, box.top() + 5));
                EXPECT_LE(difference(pieces, {polygon}), w.upright ? 0 : polygon.length() * 2) << w.name << ' ' << seed;
            }
        }
    EXPECT_EQ(boxRing(0, 0, 10, 10).cut(QPoint(5, -5), QPoint(5, 15)).size(), 2);
    // A line that misses the polygon returns it as one piece.
    EXPECT_EQ(boxRing(0, 0, 10, 10).cut(QPoint(15, -5), QPoint(15, 15)), rings{boxRing(0, 0, 10, 10)});
}

TEST(cuts, splitPiecesHaveFewPoints) {
    pointArray comb{{0, 0}};
    // Each step adds a gap 10 wide and 50 deep with four points, so the comb ends up with 804
    // points.
    for (int i = 0; i < 200; i++)
        comb.append({{i * 20 + 10, 0}, {i * 20 + 10, 50}, {i * 20 + 20, 50}, {i * 20 + 20, 0}});
    comb.append({{4000, 100}, {0, 100}, {0, 0}});
    pointArray circle;
    for (int i = 0; i < 360; i++)
        circle.append(QPoint(qRound(1e6 * std::cos(i * M_PI / 180)), qRound(1e6 * std::sin(i * M_PI / 180))));
    circle.append(QPoint(circle.first()));
    pointArray plate = boxRing(0, 0, 2100, 2100);
    rings holes;
    for (int i = 0; i < 400; i++)
        holes.append(boxRing(i % 20 * 100 + 50, i / 20 * 100 + 50, i % 20 * 100 + 80, i / 20 * 100 + 90));
    plate.link(holes);
    for (const pointArray& polygon : {comb, circle, plate})
        for (int most : {10, 50, 200})
            for (bool vertical : {true, false}) {
                const rings pieces = polygon.split(most, vertical);
                for (const pointArray& piece : pieces) EXPECT_LE(piece.size(), most);
                EXPECT_NEAR(areaOf(pieces), polygon.area(), polygon.area() * 1e-4);
            }
    // A limit of 9 leaves the comb whole, although a limit of 10 is met above.
    EXPECT_EQ(comb.split(9, true), rings{comb});
    EXPECT_GT(slitIntoParts(plate, 20).size(), 100) << "holes make no pieces";
    for (QPoint& p : comb) p.ry() *= 40;
    EXPECT_EQ(slitIntoParts(comb, 50), rings{comb}) << "each tooth would make some";
}

TEST(cuts, trianglesAreHalvedUntilTheyAreSmall) {
    // One triangle is open and one closed, with areas 45000 and 2, which gives the 45002 below.
    // The box has five points and is skipped by the checks.
    rings triangles{{{0, 0}, {300, 0}, {0, 300}}, {{1, 1}, {3, 3}, {1, 3}, {1, 1}}, boxRing(0, 0, 900, 900)};
    // The passes share one list, so 2 continues from the pieces made with 100. A limit of 1 must
    // leave the list alone and comes first, while it still has three entries.
    for (int limit : {1, 100, 2}) {
        pointArray::maxSize(limit, &triangles);
        if (limit == 1) {
            EXPECT_EQ(triangles.size(), 3);
            continue;
        }
        double area = 0;
        for (const pointArray& t : triangles) {
            if (t.size() == 5) continue;
            const QPoint a = t.at(0), b = t.at(1), c = t.at(2);
            const double twice = double(b.x() - a.x()) * (c.y() - a.y()) - double(b.y() - a.y()) * (c.x() - a.x());
            // Twice the signed area: halving must not turn a triangle round.
            EXPECT_GE(twice, 0);
            area += twice / 2;
            for (QPoint side : {b - a, c - b, a - c}) EXPECT_LE(std::hypot(side.x(), side.y()), limit);
        }
        EXPECT_NEAR(area, 45002, 1000) << "middles are rounded";
    }
}

// Thousands of holes took minutes.
TEST(holes, manyAreJoinedAtOnce) {
    rings list;
    for (int x = 0; x < 50; x++)
        for (int y = 0; y < 50; y++) {
            pointArray hole;
            // The remainder makes point 24 repeat point 0 exactly, which closes the ring.
            for (int a = 0; a <= 24; a++)
                hole << QPoint(x * 1000 + int(300 * std::cos(a % 24 * M_PI / 12)),
                               y * 1000 + int(300 * std::sin(a % 24 * M_PI / 12)));
            list << hole;
        }
    // The circles have a radius of 300 and centres 1000 apart, so they touch neither each other
    // nor the edge of the plane.
    pointArray plane = boxRing(-1000, -1000, 50000, 50000);
    const double area = plane.area() - areaOf(list);
    cpuClock clock;
    plane.link(list);
    EXPECT_LT(clock.elapsed(), 3000);
    // Exact equality is possible because the cuts enclose no area and the holes' corners do not
    // move.
    EXPECT_EQ(plane.area(), area);
}

}  // namespace
