/*
 * Feeds films of known resistance to a fastResistance solver and compares the results, which are
 * counted in squares (length over width). Contacts are given either as two edge numbers of a
 * closed outline or as two lists of polygons, and setDetailsResistance, where it is used, is
 * called before calcResistance. Some tests also read the picture or the field limits that a
 * calculation leaves in the solver. The last test lets simulated mouse clicks on a drawing supply
 * the shape and both edge numbers.
 */
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "extraction/fastResistance.h"
#include "extraction/resistorMode.h"
#include "geometry/affine.h"

#include <gtest/gtest.h>

#include <cmath>

namespace {

// The first point is repeated to close the outline. Edge n runs from point n to point n + 1, so
// with x1 < x2 and y1 < y2 edge 0 is the side at y1, 1 the one at x2, 2 the one at y2 and 3 the
// one at x1.
pointArray box(int x1, int y1, int x2, int y2) { return {{x1, y1}, {x2, y1}, {x2, y2}, {x1, y2}, {x1, y1}}; }

// Upright legs of 50 squares, as far from each other as they are wide. The first contact is edge 0, the second one lies
// across the last leg.
pointArray meander(int legs, int width) {
    const int top = 50 * width;
    pointArray left, right;
    for (int i = 0; i < legs; i++) {
        // Only the last leg gets a nonzero "last". It moves the inner side's end out to the full
        // height, so the wire ends squarely instead of leaving an opening for another leg.
        const int x = 2 * i * width, last = i + 1 == legs ? width : 0;
        // Left and right are as seen when walking along the wire, so they swap x positions on odd
        // legs, which are walked downwards.
        if (i % 2 == 0) {
            left << QPoint(x, i ? width : 0) << QPoint(x, top);
            right << QPoint(x + width, 0) << QPoint(x + width, top - width + last);
        } else {
            left << QPoint(x + width, top) << QPoint(x + width, width - last);
            right << QPoint(x, top - width) << QPoint(x, 0);
        }
    }
    pointArray outline = right;
    std::reverse(left.begin(), left.end());
    outline.append(left);
    // After the reversal left.last() is the starting point (0, 0), so prepending it closes the
    // outline and makes the first leg's end edge 0. Each side has two points per leg, which puts
    // the far end at edge 2 * legs, for example 162 for 81 legs.
    outline.prepend(left.last());
    return outline;
}

struct resistorCase {
    const char* name;
    pointArray shape;
    int port1, port2;
    double squares;
};

struct filmCase {
    const char* name;
    pointArray film;
    polygonList contacts1, contacts2;
    double squares;
};

// QPoint holds whole numbers, so at most angles the turned corners are slightly off the exact
// shape.
pointArray turned(const pointArray& points, double degrees) {
    affine turn;
    turn.rotate(degrees);
    pointArray result;
    for (const QPoint p : points) result << turn.map(p);
    return result;
}

}  // namespace

TEST(resistances, knownShapes) {
    const double corner = 0.5587;  // squares that a right angle counts
    // The ports are edge numbers. In the corner, each arm is 20000 long beyond the bend and 10000
    // wide, giving 2 + 2 squares plus the bend. In the meander, the legs without their corner
    // squares and the 80 links between them add up to 79 * 48 + 2 * 49 + 80 = 81 * 49 + 1 squares,
    // and there are two corners per link.
    const resistorCase cases[] = {
        {"a square", box(0, 0, 5000, 5000), 0, 2, 1},
        {"a bar", box(0, 0, 50000, 5000), 1, 3, 10},
        {"a bar across", box(0, 0, 50000, 5000), 0, 2, 0.1},
        {"a strip narrower than a pixel", box(0, 0, 3200000, 8000), 1, 3, 400},
        {"a wire across a chip", box(0, 0, 10000000, 350), 1, 3, 10000000 / 350.0},
        {"an upright bar far from the origin", box(9000000, -4000000, 9001000, -3990000), 0, 2, 10},
        {"a corner",
         {{0, 0}, {30000, 0}, {30000, 10000}, {10000, 10000}, {10000, 30000}, {0, 30000}, {0, 0}},
         1,
         4,
         4 + corner},
        {"a bend of 45 degrees",
         {{0, 0}, {100000, 0}, {150000, 50000}, {148000, 52000}, {98828, 2828}, {0, 2828}, {0, 0}},
         2,
         5,
         60},
        {"a meander finer than the picture", meander(81, 1000), 0, 162, 81 * 49 + 80 * 2 * corner + 1},
        {"a slanted bar", {{0, 0}, {30000, 40000}, {26000, 43000}, {-4000, 3000}, {0, 0}}, 1, 3, 10},
    };
    for (const resistorCase& c : cases)
        for (const int details : {20, 100}) {
            SCOPED_TRACE(c.name);
            fastResistance solver;
            solver.setDetailsResistance(details);
            // Dividing by the expected value makes the tolerance relative: 0.3 % for 0.1 squares
            // as well as for 28571.
            EXPECT_NEAR(solver.calcResistance(c.shape, c.port1, c.port2) / c.squares, 1, 0.003) << details;
        }
}

// Its halves have the same area with the opposite sign. A picture of many million pixels would take hours.
TEST(resistances, anOutlineThatCrossesItselfTakesNoLonger) {
    fastResistance solver;
    solver.setDetailsResistance(30);
    // The value is ignored; what counts is that the call returns and leaves a picture.
    solver.calcResistance({{0, 0}, {1000, 1000}, {1000, 0}, {0, 1000}, {0, 0}}, 1, 3);
    EXPECT_FALSE(solver.image.isNull());
}

TEST(resistances, aStraightFilmIsExact) {
    fastResistance solver;
    solver.setDetailsResistance(50);
    EXPECT_NEAR(solver.calcResistance({{0, 0}, {10000, 0}, {10000, 2000}, {0, 2000}, {0, 0}}, 1, 3), 5, 1e-9);
}

// A film with gaps cut into it from both sides in turn. Step by step, that would take minutes.
TEST(resistances, aLongFilmTakesNoLonger) {
    constexpr int strips = 32, length = 128000, width = 2000, gap = 400, pitch = width + gap;
    pointArray film{{0, 0}, {length, 0}}, left{{0, 0}};
    for (int i = 1; i < strips; i++) {
        // Odd gaps start at x = 0 and even ones at the far side. Each stops one width short of the
        // opposite side, which leaves the turn to the next strip.
        const int top = i * pitch, from = i % 2 ? 0 : length, to = i % 2 ? length - width : width;
        (i % 2 ? left : film) << QPoint(from, top - gap) << QPoint(to, top - gap) << QPoint(to, top)
                              << QPoint(from, top);
    }
    film << QPoint(length, strips * pitch - gap);
    left << QPoint(0, strips * pitch - gap);
    std::reverse(left.begin(), left.end());
    fastResistance solver;
    solver.setDetailsResistance(30);
    // With an even number of strips the path returns to x = 0, so both contacts touch the film
    // there, at the first and the last strip.
    const double squares = solver.calcResistance(film + left, polygonList{box(-width, 0, 0, width)},
                                                 polygonList{box(-width, film.last().y() - width, 0, film.last().y())});
    // 32 strips of 64 squares would give 2048; the 31 turns take off about 24, as the current cuts
    // their corners.
    EXPECT_NEAR(squares, 2024.3, 2);
}

TEST(resistances, theFieldIsStrongestAtTheInnerCorner) {
    fastResistance solver;
    solver.setDetailsResistance(30);
    solver.calcResistance({{0, 0}, {30000, 0}, {30000, 10000}, {10000, 10000}, {10000, 30000}, {0, 30000}, {0, 0}}, 1,
                          4);
    QPoint strongest;
    // If no pixel is pure red, strongest stays at (0, 0) and the check below fails.
    for (int x = 0; x < solver.image.width(); x++)
        for (int y = 0; y < solver.image.height(); y++)
            if (solver.image.pixel(x, y) == qRgb(255, 0, 0)) strongest = QPoint(x, y);
    // The first contact points along +x: the corner lies a third from two sides.
    const int third = solver.image.width() / 3;
    // Either third is accepted, so the check doesn't depend on which way the picture is turned or
    // mirrored.
    const auto isNear = [&](int v) { return std::abs(v - third) < 4 || std::abs(v - 2 * third) < 4; };
    EXPECT_TRUE(isNear(strongest.x()) && isNear(strongest.y())) << strongest.x() << ' ' << strongest.y();
    // The film counts about 4.56 squares of width 10000, so one volt across it gives roughly 1 /
    // 45600 in the straight arms; the peak must exceed that level.
    EXPECT_GT(solver.eMax, 1.0 / 50000);
    // The field fades towards the outer corner, so the range has to be wide.
    EXPECT_LT(solver.eMin, solver.eMax / 10);
}

// What has no formula comes from finite elements on nets that fit the film, with lines ever nearer to each other.
TEST(resistances, contactsMayLieAnywhereOnATurnedFilm) {
    const auto column = [](int x) {
        polygonList squares;
        for (const int y : {1500, 6500, 11300, 16300}) squares << box(x, y, x + 2200, y + 2200);
        return squares;
    };
    // In the last case the film is 3 squares long and its contacts cover 0.4 of each end.
    // Squeezing the current into them adds about 0.17 squares per end, 3.34 in all.
    const filmCase cases[] = {
        {"a strip somewhat wider than its contacts",
         box(0, 0, 241600, 3500),
         {box(800, 800, 20800, 2700)},
         {box(220800, 800, 240800, 2700)},
         57.212},
        {"four small contacts at each end", box(0, 0, 20000, 20000), column(1000), column(16800), 0.70658},
        {"a strip with heads",
         {{0, 0},
          {8000, 0},
          {8000, 2000},
          {48000, 2000},
          {48000, 0},
          {56000, 0},
          {56000, 8000},
          {48000, 8000},
          {48000, 6000},
          {8000, 6000},
          {8000, 8000},
          {0, 8000},
          {0, 0}},
         {box(2000, 2000, 6000, 6000)},
         {box(50000, 2000, 54000, 6000)},
         10.7689},
        {"contacts at a part of its ends",
         box(0, 0, 30000, 10000),
         {box(-3000, 3000, 0, 7000)},
         {box(30000, 3000, 33000, 7000)},
         3 - 2 / M_PI * std::log(std::sin(0.4 * M_PI / 2))},
    };
    for (const filmCase& c : cases)
        for (const double degrees : {0, 30, 45, 77, 90}) {
            SCOPED_TRACE(c.name);
            pointArray film = c.film;
            // Contacts that start at a positive x lie inside the film and are linked to it. This
            // precedes the turn, so every angle gets the same linked film.
            if (c.contacts1[0].dimension().left() > 0) film.link(c.contacts1 + c.contacts2);
            polygonList contacts1, contacts2;
            for (const pointArray& p : c.contacts1) contacts1 << turned(p, degrees);
            for (const pointArray& p : c.contacts2) contacts2 << turned(p, degrees);
            fastResistance solver;
            solver.setDetailsResistance(50);
            EXPECT_NEAR(solver.calcResistance(turned(film, degrees), contacts1, contacts2) / c.squares, 1, 0.003)
                << degrees;
        }
}

TEST(resistances, contactsOnTheFilm) {
    fastResistance solver;
    solver.setDetailsResistance(50);
    const pointArray film = box(0, 0, 40000, 4000);
    // The left contact is wider than the film and the right one fits exactly; both touch the whole
    // end, so 40000 / 4000 = 10 squares remain.
    const polygonList left{box(-2000, -1000, 0, 5000)}, right{box(40000, 0, 42000, 4000)};
    EXPECT_NEAR(solver.calcResistance(film, left, right), 10, 0.3);
    // This contact doesn't reach the film, so no current can flow. That differs from an empty list
    // of contacts, which gives 0 below.
    EXPECT_TRUE(std::isinf(solver.calcResistance(film, left, {box(70000, 0, 80000, 4000)})));
    EXPECT_NEAR(solver.calcResistance(meander(11, 1000), {box(0, -1000, 1000, 0)}, {box(20000, 50000, 21000, 51000)}),
                550, 4);
    EXPECT_EQ(solver.calcResistance(film, left, {}), 0);
}

TEST(resistances, withoutACurrentThereIsNoValue) {
    fastResistance solver;
    // Infinity stands for one edge used as both contacts. The zeros that follow are for unusable
    // input: two points, a box without area and an edge number past the end of the outline.
    EXPECT_TRUE(std::isinf(solver.calcResistance(box(0, 0, 100, 100), 1, 1)));
    EXPECT_EQ(solver.calcResistance({{0, 0}, {10, 0}}, 0, 1), 0);
    EXPECT_EQ(solver.calcResistance(box(5, 5, 5, 5), 0, 2), 0);
    EXPECT_EQ(solver.calcResistance(box(0, 0, 100, 100), 0, 9), 0);
    // A cut through nearly all of a bar, far finer than any picture of the bar.
    const pointArray cut{{0, 0},           {1000000, 0},    {1000000, 100000},
                         {500002, 100000}, {500002, 10000}, {500000, 10000},
                         {500000, 100000}, {0, 100000},     {0, 0}};
    // The slit is 2 wide in a bar of 1000000, and the answer is NaN rather than a plausible number
    // that ignores it.
    EXPECT_TRUE(std::isnan(solver.calcResistance(cut, 1, 7)));
}

// A user clicks one of the shapes, then the ends of the wire.
TEST(resistances, shapesThatTouchAreOneConductor) {
    const QPoint start(0, 1000), end(99000, 50000);
    const auto squares = [&](const std::function<void(drawingField&)>& draw) {
        drawingField d;
        d.paintEnabled = d.snapGrid = false;
        draw(d);
        // Neither this box nor the next may join the wire: this one is 3000 away from it, the next
        // touches its end but has a different last argument.
        d.currentCell->addBox(0, 5000, 50000, 2000, 1);  // beside the wire
        d.currentCell->addBox(98000, 50000, 2000, 2000, 2);
        resistorMode mode(&d);
        d.mouseButtons = Qt::LeftButton;
        d.keyModifiers = Qt::NoModifier;
        mode.setChooseShape();
        // The first point lies inside the wire and picks the shape; the other two lie in the
        // middle of its ends and become the ports. The position is set before both calls, since
        // neither takes one.
        for (const QPoint p : {QPoint(1000, 100), start, end}) {
            d.mousePos = p;
            mode.prepareOutput();
            mode.mousePressed();
        }
        fastResistance solver;
        solver.setDetailsResistance(50);
        return solver.calcResistance(mode.shape, mode.port1, mode.port2);
    };
    // Without the shared corner square the legs are 98000 and 48000 long and 2000 wide.
    const double expected = 49 + 24 + 0.5587;  // the legs and the corner
    EXPECT_NEAR(squares([](drawingField& d) {
                    d.currentCell->addPolygon(
                        {{0, 0}, {100000, 0}, {100000, 50000}, {98000, 50000}, {98000, 2000}, {0, 2000}, {0, 0}}, 1);
                }),
                expected, 0.5);
    // The boxes overlap in the corner square, which must count once.
    EXPECT_NEAR(squares([](drawingField& d) {
                    d.currentCell->addBox(0, 0, 100000, 2000, 1);
                    d.currentCell->addBox(98000, 0, 2000, 50000, 1);
                }),
                expected, 0.5);
    // Here the pieces merely abut, at x = 60000 and y = 2000, and two of them come from a cell
    // placed at x = 60000. Together they cover the same area as the polygon.
    EXPECT_NEAR(squares([](drawingField& d) {
                    d.currentCell->addBox(0, 0, 60000, 2000, 1);
                    cell* const part = d.addCell("part");
                    part->addBox(0, 0, 40000, 2000, 1);
                    part->addBox(38000, 2000, 2000, 48000, 1);
                    d.currentCell->addCellref(part, {60000, 0});
                }),
                expected, 0.5)
        << "with what is placed";
}
