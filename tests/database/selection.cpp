/*
 * Checks how rectangles, layers and commands on a whole cell change the selection of elements and
 * of their points. The first tests use single shapes or small cells and spell out the state after
 * each call, so their steps build on one another. The last two draw random steps from a fixed seed
 * and compare a cell either with the sum over its elements or with a second cell of equal content.
 * Both change the global knownRows::length and put it back at their end.
 */
#include "database/cell.h"
#include "database/elementCount.h"
#include "database/knownRows.h"
#include "database/shapes.h"

#include <optional>
#include <random>

// What all kinds select by rectangle, on a box, a path, a polygon and a text with the same corner.
namespace {

// Each shape has a point at (0, 0) and, but for the text, others up to (100, 50), so one rectangle
// can take a part or the whole of it. The polygon repeats its first point to close the ring, which
// gives that corner two indices.
std::vector<std::unique_ptr<element>> oneOfEach(int layer) {
    std::vector<std::unique_ptr<element>> all;
    all.emplace_back(new box(0, 0, 100, 50, layer));
    all.emplace_back(new path({{0, 0}, {100, 0}, {100, 50}}, layer));
    all.emplace_back(new polygon({{0, 0}, {100, 0}, {100, 50}, {0, 0}}, layer));
    all.emplace_back(new txt(layer, {0, 0}, "label"));
    return all;
}

// The corner (0, 0) lies on the edge of aroundCorner, so the tests need edges to count as inside.
// The rectangle across lies within the box but holds none of the points.
const QRect aroundCorner = rectangle::make(-10, -10, 0, 0), aroundAll = rectangle::make(0, 0, 100, 50),
            across = rectangle::make(40, 10, 60, 20);

}  // namespace

TEST(selection, takesElementsByTheirPoints) {
    for (auto& e : oneOfEach(5)) {
        SCOPED_TRACE(e->elementName().toStdString());
        e->fSelect(across);
        EXPECT_FALSE(e->select);
        e->fSelectLayer(aroundCorner, 6);
        EXPECT_FALSE(e->select);
        // All points have to be inside here, and aroundCorner holds just (0, 0), so only the text
        // with its single point is taken.
        e->fAllSelect(aroundCorner);
        EXPECT_EQ(e->select, e->isText());
        e->fSelect(aroundCorner);
        EXPECT_TRUE(e->select);
        e->fAllDeselect(aroundAll);
        EXPECT_FALSE(e->select);
        e->pSelect(aroundAll);
        EXPECT_TRUE(e->select);
        e->fDeselect(aroundCorner);
        EXPECT_FALSE(e->select);
    }
}

// The digits of place in base 6 give the left and top of r and the width and height of the window,
// so all 1296 combinations come up. For place = 100 they are 4, 4, 2 and 0: r goes from (4, 4) to
// (7, 6), the window from (4, 4) to (6, 4), and one corner is within. fSelect then takes the
// shapes and fAllSelect doesn't. A window without width or height still has to find corners.
TEST(selection, takesRectanglesByTheirCorners) {
    cell c;
    for (int place = 0; place < 6 * 6 * 6 * 6; place++) {
        const QRect r = rectangle::make(place % 6, place / 6 % 6, place % 6 + 3, place / 6 % 6 + 2);
        const QRect window = rectangle::make(4, 4, 4 + place / 36 % 6, 4 + place / 216);
        const pointArray ring{{r.right(), r.top()},
                              {r.left(), r.top()},
                              {r.left(), r.bottom()},
                              {r.right(), r.bottom()},
                              {r.right(), r.top()}};
        int within = 0;
        for (int i = 0; i < 4; i++) within += rectangle::contains(window, ring[i]);
        for (element* e : {c.addBox(r, 1), c.addPolygon(ring, 1)}) {
            e->fSelect(window);
            EXPECT_EQ(e->select, within > 0);
            // Without this the selection made by fSelect would remain and hide what fAllSelect
            // does.
            e->deselectAll();
            e->fAllSelect(window);
            EXPECT_EQ(e->select, within == 4);
        }
    }
}

TEST(selection, leavesHiddenAndLockedLayersAlone) {
    for (const auto& [visible, locked] : {std::pair(false, false), std::pair(true, true)}) {
        layerState state(5, visible, locked);
        for (auto& e : oneOfEach(5)) {
            SCOPED_TRACE(e->elementName().toStdString());
            e->fSelect(aroundAll);
            e->pSelect(aroundAll);
            e->selectVisible();
            EXPECT_FALSE(e->select);
            // A layer that is asked for by number is selected even when hidden; only the lock
            // prevents it.
            e->selectLayer(5);
            EXPECT_EQ(e->select, !locked);
            e->select = true;
            e->fDeselect(aroundAll);
            EXPECT_TRUE(e->select);
            e->invertSelect();  // deselects on a locked layer, whatever was
            EXPECT_FALSE(e->select);
            // On the hidden layer the two calls lead from true to false and back to true; on the
            // locked one the element stays deselected.
            e->invertSelect();
            EXPECT_EQ(e->select, !locked);
        }
    }
}

// The layer of a reference is nobody's concern.
TEST(selection, takesPlacedCellsOfWhichSomethingIsSeen) {
    cell c, wires, pads, block;
    wires.addBox(0, 0, 10, 10, 5);
    pads.addBox(0, 0, 10, 10, 1);
    block.addCellref(&wires, {0, 0});
    for (cell* placed : {&wires, &pads, &block}) c.addCellref(placed, {0, 0});
    // Selects anew and names what got selected: a reference whose cell starts with another
    // reference is "block", others go by the layer of their cell's first element. The cell lists
    // its latest element first, hence "block" before 1 and 5.
    const auto visible = [&c] {
        c.deselectAll();
        c.selectVisible();
        QStringList names;
        for (element* e : c.elements())
            if (e->select)
                names << (e->depend()->firstElement->thisElement->depend()
                              ? "block"
                              : QString::number(e->depend()->firstElement->thisElement->layerNum));
        return names.join(' ').toStdString();
    };
    EXPECT_EQ(visible(), "block 1 5");
    // Hiding layer 5 takes out wires and also block, which shows that layer only through its
    // nested reference.
    for (const auto& [hidden, rest] : {std::pair(1, "block 5"), std::pair(5, "1")}) {
        const layerState state(hidden, false, false);
        EXPECT_EQ(visible(), rest);
    }
}

TEST(selection, worksOnLayersOutsideTheTable) {
    for (auto& e : oneOfEach(-7)) {
        QBitArray used(1024);
        e->useLayer(&used);
        EXPECT_EQ(used.count(true), 0);
        e->selectAll();
        EXPECT_TRUE(e->select);
    }
}

// An element is selected either as a whole, with no points counted, or by some of its points, with
// select false. Taking a corner from a whole leads to the second state, and giving back the last
// missing point returns it to the first.
TEST(selection, ofPointsAndOfTheWholeExcludeEachOther) {
    for (auto& e : oneOfEach(5)) {
        if (e->isText()) continue;
        SCOPED_TRACE(e->elementName().toStdString());
        e->selectAll();
        e->pDeselect(aroundCorner);
        EXPECT_FALSE(e->select);
        elementCount count;
        e->countSelect(&count);
        // The path has three points and loses one; the polygon has four in its ring and loses the
        // first and the last, which are the same corner.
        EXPECT_EQ(count.points, 2);
        EXPECT_EQ(e->minimumSelect(), e->isBox() ? QPoint(0, 0) : QPoint(100, 0));
        e->invertSelect();
        EXPECT_FALSE(e->select);
        EXPECT_EQ(e->minimumSelect(), QPoint(0, 0));
        e->invertSelect();
        e->pSelect(aroundCorner);
        EXPECT_TRUE(e->select);
        count = {};
        e->countSelect(&count);
        EXPECT_EQ(count.points, 0);
    }
}

TEST(selection, staysWithItsPointsWhenOthersGo) {
    path p({{0, 0}, {50, 40}, {100, 0}, {150, 40}, {200, 0}}, 1);
    p.pointSelect.setBit(3);
    // The selected (150, 40) goes from index 3 to 2 when a point before it is deleted, back to 3
    // when one is added there, and to 2 again when clean drops the repeated one.
    p.deletePoint(0);
    EXPECT_TRUE(p.pointSelect.testBit(2));
    p.addPoint(0);
    EXPECT_TRUE(p.pointSelect.testBit(3));
    p.points[1] = p.points[0];  // a repeated point, which cleaning drops
    p.clean();
    EXPECT_TRUE(p.pointSelect.testBit(2));
    EXPECT_EQ(p.pointSelect.count(), 1);

    polygon q({{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}}, 1);
    q.pointSelect.setBit(1);
    strans mirrored;
    mirrored.toggleMirror_x();
    // (100, 0) lies on the mirror axis and keeps its place, but in the reversed ring its index is
    // 3 instead of 1. A bit left at 1 would name (0, -100).
    q.map(mirrored);  // runs the other way round now
    EXPECT_EQ(q.minimumSelect(), QPoint(100, 0));
    EXPECT_EQ(q.maximumSelect(), QPoint(100, 0));
}

TEST(selection, ofPointsBelongsToOneShape) {
    const pointArray line = {{0, 0}, {50, 40}, {100, 0}};
    std::optional<path> p(std::in_place, line, 1);
    p->pointSelect.setBit(1);
    path copy = *p;
    p->pointSelect.setBit(2);
    EXPECT_EQ(copy.pointSelect.count(), 1);
    // A new path at the address of the old one must not inherit the bits that were set there.
    p.emplace(line, 1);  // in the same place
    EXPECT_FALSE(p->pointSelect.any());
    copy = *p;
    EXPECT_FALSE(copy.pointSelect.any());
}

TEST(selection, movesAlongAPolygon) {
    polygon q({{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}}, 1);
    q.pointSelect.setBit(3);
    q.nextPoint();
    // Indices 0 and 4 are the same corner, so both are set together; the next step leaves them for
    // 1 alone.
    EXPECT_TRUE(q.pointSelect.testBit(0) && q.pointSelect.testBit(4));
    q.nextPoint();
    EXPECT_TRUE(q.pointSelect.testBit(1));
    EXPECT_EQ(q.pointSelect.count(), 1);
}

TEST(selection, isCountedInALargeCellAsInASmallOne) {
    const int length = std::exchange(knownRows::length, 8);
    cell c;
    std::mt19937 random(1);
    const auto number = [&random](int end) { return int(random() % unsigned(end)); };
    for (int i = 0; i < 600; i++) c.addBox(rectangle::make(i, i * 37 % 600, i + 5, i * 37 % 600 + 5), i % 3);
    const auto area = [&] {
        const int x = number(600), y = number(600), size = 1 << number(10);
        return rectangle::make(x, y, x + size, y + size);
    };
    const std::vector<std::function<void()>> all = {[&] { c.fSelect(area()); },
                                                    [&] { c.fDeselect(area()); },
                                                    [&] { c.pSelect(area()); },
                                                    [&] { c.pDeselect(area()); },
                                                    [&] { c.selectAll(); },
                                                    [&] { c.deselectAll(); },
                                                    [&] { c.invertSelect(); },
                                                    [&] { c.selectLayer(1); },
                                                    [&] { c.deselectLayer(1); },
                                                    [&] { c.select(c.firstElement); },
                                                    [&] { c.deselect(c.firstElement); }};
    for (int i = 0; i < 500; i++) {
        const int which = number(int(all.size()));
        all[std::size_t(which)]();
        elementCount expected;
        // countSelect adds to the count it is given, so the loop sums up the elements one by one.
        for (element* e : c.elements()) e->countSelect(&expected);
        ASSERT_EQ(c.countSelect(), expected) << "after " << which << " in step " << i;
    }
    knownRows::length = length;
}

TEST(selection, byAreaIsThatOfEachElementAlone) {
    const int length = std::exchange(knownRows::length, 256);  // some areas enclose all of it, or many neighbours
    const layerState hidden(2, false, false), locked(3, true, true);
    cell part, large, plain;
    part.addBox(rectangle::make(-20, -20, 20, 20), 1);
    std::mt19937 random(1);
    const auto number = [&random](int end) { return int(random() % unsigned(end)); };
    for (int i = 0; i < 2000; i++) {
        const QPoint p(number(600), number(600)), q = p + QPoint(20, 10);
        const int kind = number(5), layer = number(4);
        // Both cells get the same elements in the same order, so their lists can be walked side by
        // side below.
        for (cell* c : {&large, &plain}) {
            if (kind == 0) c->addBox(rectangle::between(p, q), layer);
            if (kind == 1) c->addPath({p, q}, layer, 8);
            if (kind == 2) c->addPolygon({p, q, {p.x(), q.y()}}, layer);
            if (kind == 3) c->addText(layer, p, "label");
            if (kind == 4) c->addCellref(&part, p);
        }
    }
    using namespace byArea;
    using list = std::vector<areaSelection>;
    const std::pair<areaSelection, list> all[] = {{byArea::fSelect, {byArea::fSelect}},
                                                  {byArea::fAllSelect, {byArea::fAllSelect}},
                                                  {byArea::pSelect, {byArea::pSelect}},
                                                  {byArea::cSelect, {byArea::cSelect}},
                                                  {byArea::fDeselect, {byArea::fDeselect}},
                                                  {byArea::fAllDeselect, {byArea::fAllDeselect}},
                                                  {byArea::pDeselect, {byArea::pDeselect}},
                                                  {byArea::cDeselect, {byArea::cDeselect}},
                                                  {byArea::fcSelect, {byArea::fSelect, byArea::cSelect}},
                                                  {byArea::pcSelect, {byArea::pSelect, byArea::cSelect}},
                                                  {byArea::pcDeselect, {byArea::pDeselect, byArea::cDeselect}}};
    for (int i = 0; i < 400; i++) {
        if (i % 9 == 0) large.deselectAll(), plain.deselectAll();
        const int which = number(std::size(all)), x = number(500) - 50, y = number(500) - 50;
        const QRect area = rectangle::make(x, y, x + number(900) - 20, y + number(900) - 20);  // a few are none
        auto begin = beginning(std::max(number(9) - 6, 0));
        const auto& [once, steps] = all[which];
        select(&large, area, once, begin);
        // A length of more than a million, far above the 2000 elements, holds for plain only;
        // large is used with 256.
        const int few = std::exchange(knownRows::length, 1 << 20);
        // Only the first step gets begin, and exchange leaves asItIs for a second one. Two steps
        // thus apply begin once, like the single call on large.
        for (const areaSelection& step : steps) select(&plain, area, step, std::exchange(begin, asItIs));
        knownRows::length = few;
        const elementList* other = plain.firstElement;
        for (element* e : large.elements()) {
            elementCount found, expected;
            e->countSelect(&found);
            other->thisElement->countSelect(&expected);
            ASSERT_EQ(found, expected) << e->elementName().toStdString() << " after " << which << " in step " << i;
            other = other->nextElement;
        }
        ASSERT_EQ(large.countSelect(), plain.countSelect()) << "after " << which << " in step " << i;
    }
    knownRows::length = length;
}
