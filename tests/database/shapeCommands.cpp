#include "database/cell.h"
#include "database/element.h"
#include "geometry/regions.h"
#include "geometry/signedArea.h"

#include <gtest/gtest.h>

#include <functional>

namespace {

constexpr int value = 1000;

struct shapeCommand {
    const char* name;
    std::function<void(cell&)> run;
    std::function<double(const pointArray&)> change;  // how much area it may give and take
};

double atCorners(const pointArray& p) { return 2.0 * value * value * double(p.size()); }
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
    return std::abs(signedArea(ring) - areaOf(combined(OP_OR, {ring}))) <= ring.length();
}

// The area that a command on a shape has changed too much; a negative one when it is gone or crosses itself.
double fault(const shapeCommand& command, const pointArray& before) {
    cell c;
    if (!c.addPolygon(before, 1)->correct()) return 0;  // too thin for any polygon
    c.selectAll();
    command.run(c);
    rings after;
    for (element* e : c.elements()) after.append(e->getPoints());
    if (after.isEmpty() || !std::all_of(after.begin(), after.end(), isClean)) return -1;
    return std::max(0.0, difference({before}, after) - command.change(before));
}

// With the values that the dialogs propose, on shapes with necks, slits and holes, from a tenth of the value on.
TEST(shapeCommands, loseNoShape) {
    const world worlds[] = {{"tiny", 400, 1, false},  {"small", 2000, 1, false},   {"upright", 5000, 50, true},
                            {"fair", 8000, 1, false}, {"large", 100000, 1, false}, {"thin", 6000, 300, true}};
    for (const world& w : worlds)
        for (unsigned seed = 1; seed <= 15; seed++)
            for (const pointArray& shape : randomPolygons(w, seed))
                for (const shapeCommand& command : commands) {
                    const double wrong = fault(command, shape);
                    if (wrong == 0) continue;
                    QString points;
                    for (QPoint p : shape) points += QString("%1,%2 ").arg(p.x()).arg(p.y());
                    ADD_FAILURE() << command.name << ": " << wrong << " of " << points.toStdString();
                }
}

}  // namespace
