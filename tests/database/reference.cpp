/*
 * Compares placed cells with geometry computed separately in floating point. The parameterised
 * tests run over angles, scales and mirroring: byHand() maps the corners, bounds collects their
 * extent, and expectExtent() compares it with what the cell reports before or after flattening.
 * The remaining tests cover nesting, empty cells, equality with hashes, and replacing a reference
 * by its contents or an array. Flattening works on the selection, so selectAll() comes before
 * flatSelect().
 */
#include "database/designs.h"
#include "database/polygon.h"

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

namespace {

struct placementCase {
    double angle;
    double magnification;
    bool mirrored;
};

// Names the tests; without it they would be called after the bytes in memory.
void PrintTo(const placementCase& c, std::ostream* out) {
    *out << '(' << c.angle << ", " << c.magnification << ", " << c.mirrored << ')';
}

// Where hand geometry puts a point of the cell: scaled, turned, then mirrored at the x axis, then moved.
QPointF byHand(const placementCase& c, QPointF p, QPoint position) {
    // The order matters, as mirroring follows the turn. For (10, 20) at 90 degrees, scale 2,
    // mirrored and placed at (1000, -300): the turn gives (-40, 20), the mirror (-40, -20), and
    // the move (960, -320).
    const double a = c.angle * std::numbers::pi / 180;
    const double x = c.magnification * (p.x() * std::cos(a) - p.y() * std::sin(a));
    const double y = c.magnification * (p.x() * std::sin(a) + p.y() * std::cos(a));
    return QPointF(x + position.x(), (c.mirrored ? -y : y) + position.y());
}

struct bounds {
    // Starts inside out, so the first point sets all four sides.
    double left = 1e99, bottom = 1e99, right = -1e99, top = -1e99;
    void add(QPointF p) {
        left = std::min(left, p.x());
        right = std::max(right, p.x());
        bottom = std::min(bottom, p.y());
        top = std::max(top, p.y());
    }
};

void expectExtent(const bounds& expected, QPoint lower, QPoint upper, double tolerance) {
    EXPECT_NEAR(lower.x(), expected.left, tolerance);
    EXPECT_NEAR(lower.y(), expected.bottom, tolerance);
    EXPECT_NEAR(upper.x(), expected.right, tolerance);
    EXPECT_NEAR(upper.y(), expected.top, tolerance);
}

class placement : public testing::TestWithParam<placementCase> {};

// The same box as addBox(10, 20, 100, 40), which takes a corner, a width and a height. Keep both
// in step.
const QPointF corners[4] = {{10, 20}, {110, 20}, {110, 60}, {10, 60}};
constexpr QPoint position(1000, -300);

TEST_P(placement, putsABoxWhereHandGeometryDoes) {
    const placementCase c = GetParam();
    testDesign design;
    cell* inner = design.add("inner");
    inner->addBox(10, 20, 100, 40, 5);
    cell* top = design.add("top");
    cellref* r = place(top, inner, position, c.angle, c.magnification, c.mirrored);
    EXPECT_NEAR(r->trans->angle, c.angle, 1e-9);

    bounds expected;
    for (QPointF p : corners) expected.add(byHand(c, p, position));
    // Half a unit for rounding to whole coordinates, and a little for floating point.
    expectExtent(expected, top->minimum(), top->maximum(), 0.51);
    expectExtent(expected, top->minimumLayer(5), top->maximumLayer(5), 0.51);
    // A layer without shapes reports the largest int as its minimum.
    EXPECT_EQ(top->minimumLayer(6), QPoint(2147483647, 2147483647));
    EXPECT_NEAR(top->areaSelected(), 4000 * c.magnification * c.magnification, 1e-6);

    // the middle of the box lies on its layer, a point beside it doesn't
    const QPointF middle = byHand(c, {60, 40}, position);
    // (60, 80) lies 20 above the box, still 10 at the smallest scale, so rounding can't bring it
    // inside.
    const QPointF beside = byHand(c, {60, 80}, position);
    EXPECT_TRUE(top->pointOnLayer(middle.toPoint(), 5));
    EXPECT_FALSE(top->pointOnLayer(beside.toPoint(), 5));
    EXPECT_TRUE(r->pointInsideElement(middle.toPoint()));
    EXPECT_FALSE(r->pointInsideElement(beside.toPoint()));
    // Searches from a point just off the corner. Even at scale 0.5 the next corner is 20 away, so
    // the nearest one is unambiguous.
    const QPoint vertex = top->nearestPoint(byHand(c, corners[2] + QPointF(3, 3), position).toPoint(), 50);
    const QPointF corner = byHand(c, corners[2], position);
    EXPECT_NEAR(vertex.x(), corner.x(), 0.51);
    EXPECT_NEAR(vertex.y(), corner.y(), 0.51);

    top->selectAll();
    top->flatSelect();
    ASSERT_EQ(top->countElements(), 1);
    element* shape = top->firstElement->thisElement;
    // A box can only have sides along the axes, so other than at quarter turns the shape becomes a
    // polygon.
    EXPECT_EQ(shape->isBox(), std::fmod(c.angle, 90) == 0);
    EXPECT_TRUE(shape->select);
    EXPECT_EQ(shape->layerNum, 5);
    expectExtent(expected, shape->minimum(), shape->maximum(), 0.51);
    // Flattened corners are rounded, and the error in area grows with the length of the sides,
    // hence with the scale.
    EXPECT_NEAR(shape->areaSelected(), 4000 * c.magnification * c.magnification, 130 * c.magnification + 1);
}

// Mapping a reference moves what it shows exactly as mapping its flattened contents does.
TEST_P(placement, mapsItsContentsAlong) {
    const placementCase c = GetParam();
    testDesign design;
    cell* inner = design.add("inner");
    inner->addPolygon({{0, 0}, {4000, 0}, {0, 1000}, {0, 0}}, 1);
    for (const placementCase outer : {placementCase{90, 1, false}, {30, 2, false}, {210, 0.5, true}, {0, 1, true}}) {
        // Built in reverse of the order in byHand(): what is called last acts on the points first.
        strans t;
        t.translate(500, 700);
        if (outer.mirrored) t.toggleMirror_x();
        t.rotate(outer.angle);
        t.scale(outer.magnification);
        cell top;
        cellref* r = place(&top, inner, position, c.angle, c.magnification, c.mirrored);
        r->map(t);
        bounds expected;
        for (QPointF p : {QPointF(0, 0), QPointF(4000, 0), QPointF(0, 1000)})
            expected.add(byHand(outer, byHand(c, p, position), {500, 700}));
        top.selectAll();
        top.flatSelect();
        ASSERT_EQ(top.countElements(), 1);
        // Wider than above because the position of the reference and then the flattened points are
        // both rounded.
        expectExtent(expected, top.minimum(), top.maximum(), 1.6);
    }
}

// 8 angles, 4 scales and 2 mirrorings make 64 cases. ValuesIn() copies them, so the local vector
// may go.
INSTANTIATE_TEST_SUITE_P(all, placement, [] {
    std::vector<placementCase> cases;
    for (double angle : {0.0, 90.0, 180.0, 270.0, 30.0, 45.0, 123.4, 300.0})
        for (double magnification : {1.0, 2.0, 0.5, 1.7})
            for (bool mirrored : {false, true}) cases.push_back({angle, magnification, mirrored});
    return testing::ValuesIn(cases);
}());

TEST(reference, nestedPlacementsCompose) {
    cell leaf, middle, top;
    place(&middle, &leaf, {10, 0}, 30, 1, false);
    place(&top, &middle, {100, 100}, 90, 1, false);
    top.selectAll();
    top.flatSelect();
    auto* r = top.firstElement->thisElement->getCellref();
    ASSERT_TRUE(r);
    // Flattening undoes one level, leaving a reference to leaf. Its position (10, 0) turns to (0,
    // 10) and moves to (100, 110), and the angles add up to 120.
    EXPECT_EQ(r->pos, QPoint(100, 110));
    EXPECT_NEAR(r->trans->angle, 120, 1e-9);

    cell mirrored;
    place(&mirrored, &middle, {0, 0}, 0, 1, true);
    mirrored.selectAll();
    mirrored.flatSelect();
    r = mirrored.firstElement->thisElement->getCellref();
    EXPECT_TRUE(r->trans->mirror_x);
    // Mirroring comes after the turn, so the angle keeps its sign.
    EXPECT_NEAR(r->trans->angle, 30, 1e-9);
}

TEST(reference, anEmptyCellHasNoExtentAndNoPoints) {
    cell empty, top;
    cellref* r = top.addCellref(&empty, {5, 5});
    EXPECT_EQ(top.minimum(), QPoint(2147483647, 2147483647));
    // Minimum and maximum are swapped extremes, which can't widen another extent. The smallest int
    // is written as a difference because 2147483648 doesn't fit an int.
    EXPECT_EQ(top.maximum(), QPoint(-2147483647 - 1, -2147483647 - 1));
    EXPECT_EQ(top.nearestPoint({0, 0}, 1000), QPoint(2147483647, 2147483647));
    EXPECT_EQ(top.nearestLine({0, 0}, 1000), QPoint(2147483647, 2147483647));
    EXPECT_FALSE(r->pointInsideElement({5, 5}));
    top.selectAll();
    top.flatSelect();
    EXPECT_EQ(top.countElements(), 0);
}

TEST(reference, hashesAgreeWithEquality) {
    cell one, other;
    // Equal names on purpose: two references are alike only if they show the same cell, not one of
    // the same name.
    one.cellName = other.cellName = "same";
    cellref a(&one, {10, 20}), b(&one, {10, 20}), moved(&one, {11, 20}), elsewhere(&other, {10, 20});
    // Neither field counts for equality, so neither may enter the hash.
    b.name = "left by a reader";
    b.layerNum = 7;
    EXPECT_TRUE(a.identical(&b));
    EXPECT_EQ(a.hash(), b.hash());
    EXPECT_FALSE(a.identical(&moved));
    EXPECT_TRUE(a.identicalStructure(&moved));
    EXPECT_EQ(a.hashStructure(), moved.hashStructure());
    EXPECT_FALSE(a.identical(&elsewhere));
}

// What the buttons of the property dialog do. The caller deletes the element afterwards and tidies up.
TEST(reference, theDialogReplacesItByItsContentsOrAnArray) {
    cell inner;
    inner.addBox(0, 0, 30, 20, 1);
    // Each result is paired with the number of elements left once the reference is deleted: none
    // for 2, the box for 3, and an array for 4.
    for (const auto& [result, expected] : {std::pair{2, 0}, {3, 1}, {4, 1}}) {
        cell c;
        cellref* r = place(&c, &inner, {100, 0}, 90, 1, false);
        ASSERT_TRUE(r->propertiesDone(c.firstElement, result));
        c.deleteElement(r);
        ASSERT_EQ(c.countElements(), expected);
        if (result != 4) continue;
        cellrefArray* a = c.firstElement->thisElement->getCellrefArray();
        // Turned by 90 degrees, the box of 30 by 20 is 20 wide and 30 high, which gives the steps
        // of the array.
        EXPECT_EQ(a->getPoints(), (pointArray{{100, 0}, {120, 0}, {100, 30}})) << "as large as it lies here";
        EXPECT_EQ(a->trans->angle, 90);
        ASSERT_TRUE(a->propertiesDone(c.firstElement, 3));
        c.deleteElement(a);
        EXPECT_EQ(c.countElements(), 4);
    }
}

}  // namespace
