/*
 * Runs layout commands on a chip with eleven kinds of elements and compares the covered area of
 * each kind with one known beforehand. Each kind has its own layer, so its area can be told apart
 * afterwards. For each entry of the table a fresh mask is drawn, the command changes it, and
 * areas() flattens the result, merges it layer by layer and adds up the rings. The expected area
 * comes from the kind's own area and outline, unless the command names another for that layer.
 */
#include "design.h"

#include "boolmw/boolEngine.h"
#include "boolmw/booleanHandler.h"
#include "letterArea.h"

#include <gtest/gtest.h>

#include <functional>
#include <map>
#include <numbers>

// What commands make of each kind of element, as areas that are known without the program.

namespace {

// The length includes the edges of holes: a plate has 40000 outside and 16000 inside, 56e3
// together. It is zero for kinds whose area isn't expected to follow when edges move.
struct kind {
    const char* name;
    double area, edges;  // the length of its outline
};

constexpr double pi = std::numbers::pi;

// Each on a layer of its own.
enum layer { boxes = 1, wires, roundWires, squareWires, plates, frames, texts, placed, turned, mirrored, arrays, all };

struct mask : design {
    mask() {
        // A hole is joined to the outline by a line that runs there and back. The plate's hole
        // turns against its outline, but the frame's turns the same way, so the frame shows
        // whether a hole stays open whatever its direction.
        const pointArray plateRing{{0, 0},       {10000, 0},   {10000, 10000}, {0, 10000},   {0, 0}, {3000, 3000},
                                   {3000, 7000}, {7000, 7000}, {7000, 3000},   {3000, 3000}, {0, 0}},
            frameRing{{0, 0},       {10000, 0},   {10000, 10000}, {0, 10000},   {0, 0}, {1000, 1000},
                      {9000, 1000}, {9000, 9000}, {1000, 9000},   {1000, 1000}, {0, 0}};
        cell* parts[all];
        // Each part draws on the layer of its own placement, so that the four kinds of references
        // stay apart once they are flattened. The lower entries of parts are never set.
        for (int l = placed; l < all; l++) {
            parts[l] = make(QString("part%1").arg(l));
            parts[l]->addPolygon(plateRing, l);
        }
        setCell(make("chip"));
        cell* const c = currentCell;
        const auto at = [](int l) { return QPoint(100000 * l, 0); };
        const auto put = [&](int l, element* e) { e->move(at(l)); };
        put(boxes, c->addBox(0, 0, 10000, 6000, boxes));
        put(wires, c->addPath({{0, 0}, {20000, 0}, {20000, 10000}}, wires, 2000));
        put(roundWires, c->addPath({{0, 0}, {20000, 0}}, roundWires, 2000));
        put(squareWires, c->addPath({{0, 0}, {20000, 0}}, squareWires, 2000));
        put(plates, c->addPolygon(plateRing, plates));
        put(frames, c->addPolygon(frameRing, frames));
        put(texts, c->addText(texts, {0, 0}, "0A8"));
        for (element* e : c->elements()) {
            // Cap 1 is round, 2 is square and 0 ends flat. At a width of 2000 the straight wire
            // covers 40e6; round caps add a circle of radius 1000, square ones 2 * 1000 * 2000,
            // which makes 44e6.
            if (e->isPath()) e->setCap(e->layerNum == roundWires ? 1 : e->layerNum == squareWires ? 2 : 0);
            if (e->isText()) e->setWidth(20000);
        }
        strans turn, mirror;
        turn.rotate(30);
        mirror.toggleMirror_x();
        c->addCellref(parts[placed], at(placed));
        c->addCellref(parts[turned], at(turned))->setTrans(turn);
        c->addCellref(parts[mirrored], at(mirrored))->setTrans(mirror);
        c->addCellrefArray(parts[arrays], at(arrays), at(arrays) + QPoint(40000, 20000), 3, 2);
        selectAll();
    }

    // What other programs take for covered, on each layer.
    std::map<int, double> areas() {
        // A command may leave any selection behind, also in cells that it made, so the elements of
        // all cells are selected before the references are dissolved.
        for (cellList* l = firstCell; l; l = l->nextCell) l->thisCell->selectAll();
        flatAll();
        toPolygon();
        std::map<int, boolEngine> covered;
        for (element* e : currentCell->elements()) {
            pointArray points = e->getPoints();
            covered[e->layerNum].addPointArray(GROUP_A, &points);
        }
        std::map<int, double> sums;
        for (auto& [layer, engine] : covered) {
            engine.Do_Operation(OP_OR);
            for (const pointArray& ring : engine.results()) sums[layer] += ring.area();
        }
        return sums;
    }
};

// One row of the table: what to run and how the area changes by it. A box whose edges move by 100
// is expected at 60e6 + 100 * 32e3 = 63.2e6. The exact 10200 * 6200 = 63.24e6 differs just by the
// corners, well within the tolerance.
struct command {
    const char* name;
    std::function<void(mask&)> work;
    double times = 1;                   // as much area as before
    int grown = 0;                      // the edges of shapes have moved so far
    std::map<int, double> others = {};  // areas that the table has for this command
};

// Values is deduced from the method alone, because type_identity_t keeps the arguments out of it;
// they then convert to its parameter types. They are captured by copy, as the command runs after
// this call has returned.
template <class... Values>
command ofCell(const char* name, void (cell::*work)(Values...), std::type_identity_t<Values>... values) {
    return {name, [=](mask& m) { (m.currentCell->*work)(values...); }};
}

command changed(command c, double times, int grown = 0, std::map<int, double> others = {}) {
    c.times = times;
    c.grown = grown;
    c.others = others;
    return c;
}

// What a command makes of the shapes of each layer on a further one, in their place.
command ofLayers(const char* name, const std::function<void(mask&, int from, int to)>& make, double times = 1,
                 std::map<int, double> others = {}) {
    const auto work = [=](mask& m) {
        constexpr int further = 40;
        cell* const c = m.currentCell;
        // Placed plates have to lie in this cell as shapes of their own layers before they can be
        // selected by layer.
        m.flatAll();
        for (int l = boxes; l < all; l++) {
            c->deselectAll();
            c->selectLayer(l);
            make(m, l, l + further);
        }
        // Removes the originals by selecting everything but the results. If they stayed, the
        // results that are moved back below would be merged with them, and the area would prove
        // nothing.
        c->selectAll();
        for (int l = boxes; l < all; l++) c->deselectLayer(l + further);
        c->deleteSelect();
        for (int l = boxes; l < all; l++) {
            c->deselectAll();
            c->selectLayer(l + further);
            c->moveToLayerSelect(l);
        }
    };
    return {name, work, times, 0, others};
}

command ofLayers(const char* operation, double times = 1) {
    // Both operands are the same layer, so A+B and A*B have to give back its area and A-B nothing.
    const auto combine = [=](mask& m, int from, int to) { booleanHandler(&m).boolOnLayer(from, from, to, operation); };
    return ofLayers(operation, combine, times, {{texts, 0}});  // labels take no part
}

// By boxes that cover letters and placed cells, and all others up to a height of 3 µm.
command byBoxes(const char* name, void (cell::*clip)(), double times, std::map<int, double> others) {
    const auto work = [=](mask& m) {
        m.currentCell->deselectAll();
        // For drawn shapes the cutting boxes end at y = -50000 + 53000 = 3000. That leaves 10000 *
        // 3000 = 30e6 of the box and 21000 * 2000 + 2000 * 2000 = 46e6 of the bent wire. For
        // letters and references they end at 100000. They lie on the layer behind the last kind,
        // so their own area isn't compared.
        for (int l = boxes; l < all; l++)
            m.currentCell->addBox(100000 * l - 8000, -50000, 99000, l < texts ? 53000 : 150000, all)->select = true;
        (m.currentCell->*clip)();
    };
    return {name, work, times, 0, others};
}

pointArray square(int side) { return {{0, 0}, {side, 0}, {side, side}, {0, side}, {0, 0}}; }

TEST(areas, areWhatEachCommandHasToMakeOfThem) {
    // Some of the areas: toLines makes two flat-ended lines of 40e6 and 20e6 that share 1000 *
    // 1000 at the corner, hence 59e6. closeToPolygon turns the bent wire into a triangle of 20000
    // * 10000 / 2. A width of 4000 gives that wire 22000 * 4000 + 8000 * 4000 = 120e6.
    const command commands[] = {
        {"nothing", [](mask&) {}},
        {"move",
         [](mask& m) {
             m.at({{5, 7}}).move();
         }},
        {"mirror",
         [](mask& m) {
             m.at({{0, 0}, {10, 20}}).mirror();
         }},
        {"rotate",
         [](mask& m) {
             m.at({{3, 3}}).rotate(30);
         }},
        {"cut",
         [](mask& m) {
             m.at({{-10, 2000}, {4000000, 2001}}).cut();
         }},
        {"copy",
         [](mask& m) {
             m.selectAll(), m.at({{0, 0}, {0, 100000}}).copy();
         },
         2},
        {"copyMirror",
         [](mask& m) {
             // The axis lies at y = -90000, so a point at y lands at -180000 - y, clear of the
             // originals, and both count.
             m.at({{0, -90000}, {10, -90000}}).copyMirror();
         },
         2},
        {"arrayCopy",
         [](mask& m) {
             m.at({{0, 0}, {5000000, 100000}}).arrayCopy(2, 3);
         },
         6},
        {"scale",
         [](mask& m) {
             // The distance from the first point grows from 10 to 20, a factor of 2 and so four
             // times the area.
             m.at({{0, 0}, {10, 10}, {20, 20}}).scale();
         },
         4},
        {"toPolygon", [](mask& m) { m.toPolygon(); }},
        {"toBox", [](mask& m) { m.toBox(); }},
        {"toLines", [](mask& m) { m.toLines(); }, 1, 0, {{wires, 59e6}}},  // they end flat at the corner
        {"closeToPolygon", [](mask& m) { m.closeToPolygon(); }, 1, 0, {{wires, 100e6}}},
        {"setWidth",
         [](mask& m) { m.setWidth(4000); },
         1,
         0,
         {{wires, 120e6}, {roundWires, 80e6 + pi * 4e6}, {squareWires, 96e6}, {texts, letterArea("0A8", 4000)}}},
        {"mergeSelect", [](mask& m) { m.mergeSelect(); }},
        {"groupSimple", [](mask& m) { m.groupSimple(); }},
        {"group", [](mask& m) { m.group(); }},
        {"groupStructure", [](mask& m) { m.groupStructure(); }},
        {"flat", [](mask& m) { m.flat(); }},
        {"flatAll", [](mask& m) { m.flatAll(); }},
        {"stripIdenticalElements", [](mask& m) { m.stripIdenticalElements(); }},
        {"removeOverlap",
         [](mask& m) {
             for (int l = boxes; l < all; l++) m.removeOverlap(l);
         }},
        {"resize",
         [](mask& m) {
             // The parts have to be resized too, or the placed plates would keep their size.
             for (cellList* l = m.firstCell; l; l = l->nextCell) l->thisCell->resize(0.5);
         },
         0.25},
        ofCell("textToPolygon", &cell::textToPolygon, 30),
        ofCell("flatCellrefArray", &cell::flatCellrefArray),
        ofCell("modifyCornersSelect", &cell::modifyCornersSelect, 100.0, 1.0),
        ofCell("roundSelect", &cell::roundSelect, 100),
        ofCell("edgeRemoveSelect", &cell::edgeRemoveSelect, 100),
        ofCell("cropSharpAnglesSelect", &cell::cropSharpAnglesSelect, 100),
        ofCell("snapShapeSelect", &cell::snapShapeSelect, 100),
        ofCell("chamferSelect", &cell::chamferSelect, 100.0, 0, 0),
        ofCell("filletRoundSelect", &cell::filletRoundSelect, 100.0, 0, 0),
        ofCell("filletBezierSelect", &cell::filletBezierSelect, 100.0, 0, 0),
        ofCell("addCornerAreaSelect", &cell::addCornerAreaSelect, 100.0, 1.0, 0),
        ofCell("fractureTriangleSelect", &cell::fractureTriangleSelect, 1000000),
        ofCell("fractureTrapezoidSelect", &cell::fractureTrapezoidSelect, 1000000),
        ofCell("fractureBoxSelect", &cell::fractureBoxSelect, 1000000),
        changed(ofCell("toMeshSelect", &cell::toMeshSelect, 1000, 1000), 1, 0, {{boxes, 52e6}, {plates, 77e6}}),
        changed(ofCell("slotSelect", &cell::slotSelect, 1000, 1000, 2000, 2500, 1000), 1, 0, {{boxes, 57e6}}),
        {"toPath",
         [](mask& m) {
             // Closing the line around a hole makes a filled shape of it, so plates and frames
             // cover the full 100e6.
             m.toPath();
             m.closeToPolygon();
         },
         1,
         0,
         {{plates, 100e6}, {frames, 100e6}}},  // holes are lines of their own
        {"toCircle",
         [](mask& m) {
             // The circle passes through the corners of the box, so its radius squared is 5000 *
             // 5000 + 3000 * 3000 = 34e6.
             m.deselectAll();
             m.currentCell->selectLayer(boxes);
             m.toCircle();
         },
         1,
         0,
         {{boxes, pi * 34e6}}},
        ofLayers("triangulateSelect",
                 [](mask& m, int, int to) {
                     m.toPolygon();
                     m.currentCell->triangulateSelect(to);
                 }),
        ofLayers("outlines without their holes", [](mask& m, int, int to) { m.currentCell->detachHolesSelect(to, -1); },
                 1,
                 {{plates, 100e6},
                  {frames, 100e6},
                  {texts, 0},
                  {placed, 100e6},
                  {turned, 100e6},
                  {mirrored, 100e6},
                  {arrays, 600e6}}),
        ofLayers("holes", [](mask& m, int, int to) { m.currentCell->detachHolesSelect(-1, to); }, 0,
                 {{plates, 16e6}, {frames, 64e6}, {placed, 16e6}, {turned, 16e6}, {mirrored, 16e6}, {arrays, 96e6}}),
        ofLayers("A+B"),
        ofLayers("A*B"),
        ofLayers("A-B", 0),
        byBoxes("cropWithSelection", &cell::cropWithSelection, 1,
                {{boxes, 30e6}, {wires, 46e6}, {plates, 30e6}, {frames, 14e6}}),
        byBoxes("punchWithSelection", &cell::punchWithSelection, 0,
                {{boxes, 30e6}, {wires, 14e6}, {plates, 54e6}, {frames, 22e6}}),
        ofCell("minkowskiSumSelect", &cell::minkowskiSumSelect, square(4)),
        {"minkowskiSumSelect",
         [](mask& m) {
             m.currentCell->deselectLayer(texts);  // the edges of letters aren't known
             // The square makes a box 200 wider and 200 higher, as much as moving each of its
             // edges outwards by 100.
             m.currentCell->minkowskiSumSelect(square(200));
         },
         1, 100},
        changed(ofCell("sizeadjustSelect", qOverload<int>(&cell::sizeadjustSelect), -100), 1, -100),
        changed(ofCell("sizeadjustSelect", qOverload<int>(&cell::sizeadjustSelect), 100), 1, 100),
        changed(ofCell("sizeadjustSelect", qOverload<int, int>(&cell::sizeadjustSelect), 100, 100), 1, 100),
    };
    // By their layers. A plate is 10 µm wide and has a hole of 4 µm.
    const kind kinds[] = {
        {"box", 60e6, 32e3},
        {"wire", 60e6, 64e3},
        {"round wire", 40e6 + pi * 1e6, 40e3 + pi * 2e3},
        {"square wire", 44e6, 48e3},
        {"plate", 84e6, 56e3},
        {"frame in one line", 36e6, 72e3},
        {"letters", letterArea("0A8", 20000), 0},
        {"placed plate", 84e6, 0},
        {"turned plate", 84e6, 0},
        {"mirrored plate", 84e6, 0},
        {"array of plates", 6 * 84e6, 0},
    };
    for (const command& c : commands) {
        SCOPED_TRACE(c.name);
        mask m;
        c.work(m);
        std::map<int, double> areas = m.areas();
        for (int l = boxes; l < all; l++) {
            const kind& k = kinds[l - 1];
            const double expected = c.others.contains(l) ? c.others.at(l) : c.times * k.area + c.grown * k.edges;
            // A layer that has lost all its shapes has no entry, and areas[l] then yields 0. One
            // per cent leaves room for rounding and corners; where 0 is expected the margin is 0
            // as well, so not even a sliver may remain.
            EXPECT_NEAR(areas[l], expected, expected / 100) << k.name;
        }
    }
}

}  // namespace
