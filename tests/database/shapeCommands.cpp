/*
 * Runs commands that reshape polygons and measures, through unions and differences of areas,
 * whether a part of a shape got lost. Each command comes with a bound on the area it may change:
 * fault puts one polygon into a fresh cell, selects it, runs the command and returns what exceeds
 * the bound, and tryAll does this for the whole table. Turns and mirrors are compared with the
 * same transform of the shape's union. One test switches a global setup flag off for its later
 * steps and on again at its end.
 */
#include "database/cell.h"
#include "database/element.h"
#include "geometry/regions.h"
#include "geometry/signedArea.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <functional>

namespace {

constexpr int value = 1000;

struct shapeCommand {
    const char* name;
    std::function<void(cell&)> run;
    std::function<double(const pointArray&)> change;  // how much area it may give and take
};

// Two million for each point, the closing one included, is as much as a right-angled triangle with
// legs of 2 * value. A square, with five points, may change by 1e7.
double atCorners(const pointArray& p) { return 2.0 * value * value * double(p.size()); }
// For a square with sides of 10000 this is 2000 * (40000 + 4000) = 88e6.
double atEdges(const pointArray& p) { return 2.0 * value * (p.length() + 4 * value); }
double nowhere(const pointArray& p) { return p.length(); }  // but for rounding

const shapeCommand commands[] = {
    {"add area", [](cell& c) { c.addCornerAreaSelect(value, 1, 0); }, atCorners},
    {"chamfer", [](cell& c) { c.chamferSelect(value, 0, 0); }, atCorners},
    {"large chamfer of convex corners", [](cell& c) { c.chamferSelect(2 * value, 0, 12); }, atCorners},
    {"round", [](cell& c) { c.filletRoundSelect(value, 0, 0); }, atCorners},
    {"curve", [](cell& c) { c.filletBezierSelect(value, 0, 0); }, atCorners},
    {"crop sharp angles", [](cell& c) { c.cropSharpAnglesSelect(value); }, atCorners},
    {"remove small edges", [](cell& c) { c.edgeRemoveSelect(value); }, atEdges},
    {"round to grid", [](cell& c) { c.roundSelect(value); }, atEdges},
    {"snap", [](cell& c) { c.snapShapeSelect(value); }, nowhere},
};

// Every place has to be inside once or not at all.
bool isClean(const pointArray& ring) {
    // signedArea counts a place once for each time the ring goes round it, with the sign of the
    // direction, so overlaps and loops that run backwards make it differ from the area of the
    // union. The frame further down has 100e6 + 64e6 by the first measure and 36e6 by the second.
    // The length allows for rounding.
    return std::abs(signedArea(ring) - areaOf(combined(OP_OR, {ring}))) <= ring.length();
}

// The area that a command on a shape has changed too much; a negative one when it is gone or crosses itself.
double fault(const shapeCommand& command, const pointArray& before) {
    cell c;
    element* const shape = c.addPolygon(before, 1);
    if (!shape->correct()) return 0;  // too thin for any polygon
    // Taken after correct, so that a change by clean-up alone doesn't pass for the work of the
    // command.
    const rings untreated{shape->getPoints()};
    c.selectAll();
    command.run(c);
    rings after;
    for (element* e : c.elements()) after.append(e->getPoints());
    if (after == untreated) return 0;
    // Empty needs a check of its own because all_of is true for no rings at all.
    if (after.isEmpty() || !std::all_of(after.begin(), after.end(), isClean)) return -1;
    return std::max(0.0, difference({before}, after) - command.change(before));
}

void tryAll(const pointArray& shape) {
    for (const shapeCommand& command : commands) {
        const double wrong = fault(command, shape);
        if (wrong == 0) continue;
        QString points;
        for (QPoint p : shape) points += QString("%1,%2 ").arg(p.x()).arg(p.y());
        ADD_FAILURE() << command.name << ": " << wrong << " of " << points.toStdString();
    }
}

// With the values that the dialogs propose, on shapes with necks, slits and holes, from a tenth of the value on.
TEST(shapeCommands, loseNoShape) {
    const world worlds[] = {{"tiny", 400, 1, false},  {"small", 2000, 1, false},   {"upright", 5000, 50, true},
                            {"fair", 8000, 1, false}, {"large", 100000, 1, false}, {"thin", 6000, 300, true}};
    for (const world& w : worlds)
        for (unsigned seed = 1; seed <= 15; seed++)
            for (const pointArray& shape : randomPolygons(w, seed)) tryAll(shape);
}

// Clean-up leaves crossings near corners, and all of them if the user wants that.
TEST(shapeCommands, loseNoPartOfAShapeThatCrossesItself) {
    const pointArray atCorner{{0, 0}, {0, 10000}, {6000, 8000}, {0, 5000}, {-7000, 6000}, {-6000, 1000}, {0, 0}},
        anywhere{{0, 0}, {10000, 0}, {10000, 5000}, {5000, -3000}, {0, -5000}, {0, 0}},
        frame{{0, 0},       {10000, 0},   {10000, 10000}, {0, 10000},   {0, 0}, {1000, 1000},
              {9000, 1000}, {9000, 9000}, {1000, 9000},   {1000, 1000}, {0, 0}};
    tryAll(atCorner);
    setup::defaultPolygonFixSelfintersectingPolygons = false;
    tryAll(anywhere);
    // The plus turns both lambdas into plain function pointers, which gives the list a single
    // element type.
    for (auto change : {+[](cell& c) { c.chamferSelect(10, 0, 0); }, +[](cell& c) { c.sizeadjustSelect(1); }}) {
        cell c;
        c.addPolygon(frame, 1);
        c.selectAll();
        change(c);
        // The inner square is a hole: 10000 * 10000 - 8000 * 8000 = 36e6. An offset of 1 along
        // edges of 40000 + 32000 changes about 72000, which 1e5 still allows. Only the first
        // element is measured, so the shape has to stay in one piece.
        EXPECT_NEAR(areaOf(combined(OP_OR, {c.firstElement->thisElement->getPoints()})), 36e6, 1e5);
    }
    setup::defaultPolygonFixSelfintersectingPolygons = true;
}

double signedAreaOf(const rings& shapes) {
    double sum = 0;
    for (const pointArray& ring : shapes) sum += signedArea(ring);
    return sum;
}

// Files of other programs have shapes whose parts hang together by lines without width, or touch in a point.
TEST(shapeCommands, keepAllPartsOfAShape) {
    const pointArray shapes[] = {
        {{0, 0},
         {5000, 0},
         {5000, 5000},
         {2000, 5000},
         {2000, 8000},
         {5000, 8000},
         {5000, 12000},
         {0, 12000},
         {0, 8000},
         {2000, 8000},
         {2000, 5000},
         {0, 5000},
         {0, 0}},
        {{0, 0},
         {1000, 0},
         {3000, 0},
         {4000, 0},
         {4000, 1000},
         {3000, 1000},
         {3000, 0},
         {1000, 0},
         {1000, 1000},
         {0, 1000},
         {0, 0}},
        {{2000, 0},
         {4000, 0},
         {4000, 1000},
         {2000, 1000},
         {2000, 3000},
         {4000, 3000},
         {4000, 5000},
         {2000, 5000},
         {2000, 0}},
        {{-400, 500}, {2000, -1400}, {2300, -1000}, {-1200, 900}, {-400, 500}},
    };
    const struct {
        const char* name;
        std::function<void(cell&)> run;
        double angle;  // by which it turns a shape
        bool mirrors;
    } tools[] = {
        {"turn",
         [](cell& c) {
             c.rotateSelect(30, {0, 0});
         },
         30, false},
        {"mirror",
         [](cell& c) {
             c.mirrorSelect({0, 0}, {1000, 1000});
         },
         90, true},
        {"mirror at a slanted line",
         [](cell& c) {
             // A mirror at a line through the origin equals one at the x axis and then a turn by
             // twice the line's angle. Here atan(3 / 4) is 36.87 degrees, which gives 73.74; the
             // diagonal above, at 45, gives 90.
             c.mirrorSelect({0, 0}, {4000, 3000});
         },
         73.7397952917, true},
    };
    for (const pointArray& shape : shapes)
        for (const auto& [name, run, angle, mirrors] : tools) {
            cell c;
            c.addPolygon(shape, 1);
            c.selectAll();
            run(c);
            rings after, expected = combined(OP_OR, {shape});
            for (element* e : c.elements()) after.append(e->getPoints());
            strans t;
            t.rotate(angle);
            if (mirrors) t.toggleMirror_x();
            for (pointArray& ring : expected) ring.map(t);
            EXPECT_LE(difference(after, expected), 2 * shape.length()) << name << " of " << shape.size();
            // Catches rings that overlap or run backwards, which a comparison of covered areas
            // alone may miss.
            EXPECT_NEAR(signedAreaOf(after), areaOf(expected), 2 * shape.length()) << name << " of " << shape.size();
        }
}

}  // namespace
