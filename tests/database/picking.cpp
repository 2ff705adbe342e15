/*
 * Checks what a search from a point or in a window finds: corners, edges and middles of single
 * shapes, the targets for snapping, the element to take in a whole cell, and at last whether two
 * shapes overlap. Several tests ask the same question twice, once where the search is plain and
 * once where the cell is large or has known rows, and demand equal answers. Settings that the
 * tests share, such as knownRows::length and the displayed depth, are changed on the way and have
 * to be put back before the test ends.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/knownRows.h"
#include "database/outlines.h"
#include "database/nodePicking.h"
#include "database/shapes.h"
#include "database/snapTargets.h"
#include "database/textPicking.h"
#include "setup/setup.h"

#include <random>

namespace {

// The distance that a shape answers when it has nothing to offer, for instance because its layer
// is hidden.
const double none = 1.1e99;

}  // namespace

TEST(picking, findsPlacesOnABox) {
    box b(0, 0, 100, 50, 5);
    QPoint found;
    EXPECT_NEAR(b.nearestDistance({10, 60}, &found), 14.142, 0.001);
    EXPECT_EQ(found, QPoint(0, 50));
    // All four corners are equally far from the middle. The upper left one is taken.
    b.nearestDistance({50, 25}, &found);
    EXPECT_EQ(found, QPoint(0, 50));
    EXPECT_EQ(b.nearestLine({50, 60}, &found, 0), 10);
    EXPECT_EQ(found, QPoint(50, 50));
    // An edge counts only where a perpendicular from the point meets it. From (150, 60) it would
    // pass beyond the ends of all four, and a corner doesn't stand in for them.
    EXPECT_EQ(b.nearestLine({150, 60}, &found, 0), none);
    EXPECT_EQ(b.nearestMiddle({0, 0}, &found, 0), 25);
    EXPECT_EQ(found, QPoint(0, 25));
    b.nearestCenter({0, 0}, &found, 0);
    EXPECT_EQ(found, QPoint(50, 25));
    // The border belongs to the box: its corner is on the layer, one unit further is not.
    EXPECT_TRUE(b.pointOnLayer({100, 50}, 5) && !b.pointOnLayer({50, 25}, 6) && !b.pointOnLayer({101, 25}, 5));

    const layerState hidden(5, false, false);
    EXPECT_EQ(b.nearestDistance({0, 0}), none);
    EXPECT_EQ(b.nearestLine({50, 60}, &found, 0), none);
}

TEST(picking, findsPlacesOnLines) {
    path p({{0, 0}, {3, 0}, {3, 80}}, 1);
    QPoint found;
    // The middle of the first segment is at 1.5 and is rounded to 2. The distance is taken to the
    // rounded point, so it is 1 and not 1.12.
    EXPECT_EQ(p.nearestMiddle({2, 1}, &found, 0), 1);
    EXPECT_EQ(found, QPoint(2, 0));
    EXPECT_EQ(p.nearestLine({10, 30}, &found, 0), 7);
    EXPECT_EQ(found, QPoint(3, 30));
    EXPECT_EQ(p.nearestLine({10, 90}, &found, 0), none);

    path wire({{0, 0}, {100, 0}}, 1);
    EXPECT_TRUE(wire.pointNearElement({50, 10}));
    EXPECT_FALSE(wire.pointNearElement({110, 5}));
    // Without a width a path has no inside, not even on its line.
    EXPECT_FALSE(wire.pointInsideElement({50, 0}));
    wire.width = 20;
    EXPECT_TRUE(wire.pointInsideElement({50, 5}));

    pointArray zigzag;
    for (int i = 0; i < 1000; i++) zigzag << QPoint(100 * i, i % 2 * 5000);
    path longWire(zigzag, 1);
    longWire.width = 20;
    // (105, 5005) lies beyond the turn at (100, 5000) but only 7 from it, less than half the
    // width. (100, 2500) is in the middle between two strokes, about 50 from both.
    EXPECT_TRUE(longWire.pointInsideElement({50, 2505}) && longWire.pointInsideElement({105, 5005}));
    EXPECT_FALSE(longWire.pointInsideElement({100, 2500}) || longWire.pointInsideElement({50, -50}));
}

TEST(picking, neverRejectsTheNearest) {
    polygon p({{0, 0}, {1000, 0}, {1000, 1000}, {0, 1000}, {0, 0}}, 1);
    box b(0, 0, 1000, 1000, 1);
    for (QPoint from : {QPoint(1100, 1100), QPoint(-90, 500), QPoint(500, 500), QPoint(2000, -300)})
        for (element* e : std::initializer_list<element*>{&p, &b})
            EXPECT_TRUE(e->nearPoint(from, int(e->nearestDistance(from)) + 1));
}

TEST(picking, measuresBetweenOutlines) {
    polygon square({{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}}, 1);
    // Outlines that touch or cross have the distance 0, and a corner 3 and 4 away has 5. If one
    // shape lies wholly within the other, the answer is 1e10, whichever of the two is asked.
    const struct {
        box other;
        double distance;
    } cases[] = {{box(150, 0, 100, 100, 1), 50}, {box(50, 50, 100, 100, 1), 0},
                 {box(100, 100, 5, 5, 1), 0},    {box(103, 104, 5, 5, 1), 5},
                 {box(10, 10, 10, 10, 1), 1e10}, {box(-500, -500, 1000, 1000, 1), 1e10}};
    polygon clockwise = square;
    clockwise.points.change(&pointArray::flip);
    for (auto c : cases) {
        EXPECT_EQ(square.nearestDistance(&c.other), c.distance);
        EXPECT_EQ(clockwise.nearestDistance(&c.other), c.distance);
        EXPECT_EQ(c.other.nearestDistance(&square), c.distance);
    }
    txt label(1, {500, 0}, "a");
    EXPECT_EQ(square.nearestDistance(&label), 1e10);
    EXPECT_EQ(path({{500, 0}, {600, 0}}, 1).nearestDistance(&square), 0);
}

TEST(picking, findsEdgesInAWindow) {
    const QPoint upper(100, 100), lower(0, 0);
    // Directions 0 and 1 look for the greatest coordinate and so start at the lower end of the
    // window, 2 and 3 look for the smallest and start at the upper end. findEdge gets the address
    // of the starting value and changes it only for a better edge.
    const int start[] = {0, 0, 100, 100};
    const auto edges = [&](element& e) {
        std::array<int, 4> found;
        for (int d = 0; d < 4; d++) e.findEdge(upper, lower, 1, char(d), &(found[d] = start[d]));
        return found;
    };
    box b(20, 30, 50, 40, 1);
    const std::array<int, 4> sides{70, 70, 20, 30};
    EXPECT_EQ(edges(b), sides);
    // The converted polygon is a new element that the caller has to delete.
    const std::unique_ptr<element> p(b.convertToPolygon());
    EXPECT_EQ(edges(*p), sides);
    path wire({{20, 50}, {70, 50}}, 1);
    wire.width = 40;
    EXPECT_EQ(edges(wire), sides);
    // This box has only the border at x = 100 in common with the window, so the starting values
    // stay as they are.
    box beside(100, 20, 50, 40, 1);
    EXPECT_EQ(edges(beside), (std::array<int, 4>{0, 0, 100, 100}));
}

TEST(snapping, movesSelectedPointsToTheNearest) {
    // With a range of 5, targets at distances 5 and 5.66 are taken, those at 6 and 6.4 are not.
    // The other end of the target path is 500 further up and out of reach.
    const struct {
        QPoint target, snapped;
    } cases[] = {
        {{103, 104}, {103, 104}}, {{104, 104}, {104, 104}}, {{105, 104}, {100, 100}}, {{106, 100}, {100, 100}}};
    for (const auto& c : cases) {
        cell all;
        all.addPath({c.target, c.target + QPoint(0, 500)}, 1);
        polygon& p = *all.addPolygon({{100, 100}, {50, 0}, {150, 0}, {100, 100}}, 1)->getPolygon();
        // A closed polygon holds its starting point twice. Both copies are selected, so that they
        // move together and the outline stays closed.
        p.pointSelect.setBit(0);
        p.pointSelect.setBit(3);
        all.snapShapeSelect(5);
        EXPECT_EQ(p.maximumSelect(), c.snapped);
        EXPECT_EQ(p.points.first(), p.points.last());
        EXPECT_EQ(p.points.size(), 4);
    }
}

TEST(snapping, movesSidesOfBoxes) {
    box whole(0, 0, 100, 50, 1), side(0, 0, 100, 50, 1);
    whole.select = true;
    side.markEdge(0);
    for (box* b : {&whole, &side}) {
        // Each box gets targets of its own, so nothing that the first one adds reaches the second.
        // The target is 3 above the upper side, which moves there while the lower one stays: the
        // box grows from 50 to 53. The left side is 20 away, beyond the range of 5.
        snapTargets targets;
        targets.add({20, 53});
        b->snapSelectGet(&targets);
        b->snapSelectSnap(&targets, 5);
    }
    EXPECT_EQ(whole.rect, rectangle::make(0, 0, 100, 53));
    EXPECT_EQ(side.rect, rectangle::make(0, 0, 100, 53));  // its own corners are no targets
}

// A large cell is searched in parts at once. Far shapes between the near ones change nothing, also where some are
// equally near. Without the time limit, which a busy computer reaches.
TEST(picking, takesTheSameInALargeCell) {
    std::mt19937 random(3);
    // The standard fixes the numbers that mt19937 gives, but not those of the distributions, so
    // the remainder keeps the shapes the same on every platform. Steps of 10 make equal distances
    // frequent.
    const auto any = [&random](int below) { return int(random() % unsigned(below)) / 10 * 10; };
    cell small, large;
    small.addBox(2000000, 0, 5, 5, 1);  // a cell out of range isn't searched
    QHash<element*, int> numbers;
    for (int i = 0; i < 200; i++) {
        const QRect r = rectangle::make(any(100), any(100), 110 + any(100), 110 + any(100));
        // Both cells have elements of their own, whose addresses can't be compared. The common
        // number shows that the same shape was taken, and 0 stands for none or for one of the far
        // shapes.
        numbers[small.addBox(r, 1)] = numbers[large.addBox(r, 1)] = i + 1;
        for (int k = 0; k < 1000; k++) large.addBox(1000000 + 10 * k, i, 5, 5, 1);
    }
    const auto number = [&](elementList* node) { return node ? numbers.value(node->thisElement) : 0; };
    for (int i = 0; i < 30; i++) {
        const QPoint p(any(300), any(300));
        const auto picks = [&](cell& c) {
            QPoint corner, vertex;
            const std::vector<int> found{number(c.nearestElement(p)), number(c.nearestElement(p, &corner, false)),
                                         number(c.nearestForm(p, false)), number(c.nearestPoint(p, &vertex, false)),
                                         number(elementUnderPointer(&c, p, 5, everything, false).node)};
            return std::pair(found, pointArray{corner, vertex, c.nearestPoint(p, 50), c.nearestLine(p, 50),
                                               c.nearestCenter(p, 50), c.nearestIntersection(p, 50)});
        };
        EXPECT_EQ(picks(large), picks(small)) << p.x() << "," << p.y();
        // Two empty answers would be equal as well, so the small cell has to find something.
        EXPECT_NE(picks(small).first[0], 0);
    }
}

// The same with the runs that commands pass over: shapes of all kinds lie in two heaps, in no order, two at each place
// and many equal ones at another, and one lies far away. Sometimes that one and the references are all that can be
// seen.
TEST(picking, takesTheSameOfWhatRests) {
    std::mt19937 random(5);
    const auto any = [&random](int below) { return int(random() % unsigned(below)) / 10 * 10; };
    cell c, part, empty, name;
    part.addBox(10, 20, 60, 40, 2);
    name.addText(1, {0, 0}, "name");
    int x = 0, y = 0;
    for (int i = 0; i < 20000; i++) {
        // The place changes only with even i, so the odd shape that follows lies at the same one.
        // For even i, i % 4 is 0 or 2, which puts the heaps 900000 apart.
        if (i % 2 == 0) x = any(15000) + i % 4 * 450000, y = any(15000);
        const int w = 10 + any(150), h = 10 + any(150);
        const int layer = 1 + i % 3, kind = any(100);
        if (kind < 40)
            c.addBox(x, y, w, h, layer);
        else if (kind < 70)
            c.addPolygon({{x, y}, {x + w, y}, {x + w, y + h}, {x, y}}, layer);
        else if (kind < 80)
            c.addPath({{x, y}, {x + 20 * w, y}, {x + 20 * w, y + h}}, layer, 20);
        else if (kind < 90)
            c.addText(layer, {x, y}, "a");
        else
            c.addCellref(i % 7 ? &part : i % 2 ? &name : &empty, {x, y})->rotate(any(360));
    }
    for (int i = 0; i < 300; i++) c.addBox(7000, 7000, 100, 100, 1);
    c.addBox(2000000000, 2000000000, 5, 5, 2000);
    const layerState hidden(3, false, false);
    const auto picks = [&c](QPoint p) {
        QPoint corner, vertex;
        elementList *nearest = c.nearestElement(p, &corner, false), *shape = c.nearestPoint(p, &vertex, false);
        elementList* const placed = c.nearestCell(p, false);
        const QList<element*> offered{placed ? placed->thisElement : nullptr};
        // All searches run in the same cell, so the nodes themselves can be compared here.
        const std::vector<const elementList*> found{c.nearestElement(p),
                                                    nearest,
                                                    shape,
                                                    placed,
                                                    c.identicalElementPoint(nearest, corner),
                                                    c.identicalPoint(shape, vertex),
                                                    c.nearestCell(p, offered, false),
                                                    c.nearestCell(p, offered, true),
                                                    c.nearestForm(p, false),
                                                    elementUnderPointer(&c, p, 0, everything, false).node,
                                                    elementUnderPointer(&c, p, 100, shapesOnly, false).node,
                                                    elementUnderPointer(&c, p, 100, linesOnly, false).node,
                                                    elementUnderPointer(&c, p, 100, everything, false, 0.04).node,
                                                    elementUnderPointer(&c, p, 9000, everything, false).node};
        // A point beyond the range of 200 is replaced by the origin, so that only answers within
        // the range are compared.
        const auto within = [p](QPoint q) { return element::distance(p, q) <= 200 ? q : QPoint(); };
        return std::pair(found, pointArray{corner, vertex, within(c.nearestPoint(p, 200)),
                                           within(c.nearestLine(p, 200)), within(c.nearestMiddleLine(p, 200)),
                                           within(c.nearestCenter(p, 200)), c.nearestIntersection(p, 200)});
    };
    const int usual = knownRows::length;
    for (int i = 0; i < 24; i++) {
        // Every fifth round hides layers 1 and 2 as well as 3. Then only the far box on layer 2000
        // and the references are left.
        const layerState one(1, i % 5, false), two(2, i % 5, false);
        // The first round asks at the 300 equal boxes. Of the others, three in four ask within a
        // heap, the rest anywhere between and around them.
        const QPoint p = i == 0  ? QPoint(7020, 7030)
                         : i % 4 ? QPoint(any(15000) + i % 2 * 900000, any(15000))
                                 : QPoint(any(1000000), any(1000000));
        // The cell has about 20000 shapes, far fewer than 1 << 20, so this first search runs
        // without rows and gives the answers to compare with. The usual length has to be back
        // before the rows are looked for.
        knownRows::length = 1 << 20;
        const auto plain = picks(p);
        knownRows::length = usual;
        ASSERT_EQ(knownRows::found(&c).size(), 2);
        EXPECT_EQ(picks(p), plain) << p.x() << "," << p.y();
        // Selecting everything must change neither the number of rows nor what is picked.
        c.selectAll();
        ASSERT_EQ(knownRows(&c).size(), 2);
        EXPECT_EQ(picks(p), plain) << p.x() << "," << p.y();
        c.deselectAll();
        // Drops the rows, so that the plain search of the next round starts without them.
        c.rows.exchange(nullptr);
    }
}

// Two plates have their middle beside a wire, in cells of their own. A frame surrounds everything, and an array stands
// apart. Whether cells have few shapes or many changes nothing.
TEST(picking, takesWhatCanBeSeen) {
    cell c, plates, wire, outer, frame, dot, bar;
    // The plates lie at (0, 0) and (9000, 9000) and are 1000 wide, so the middle of both, (5000,
    // 5000), is empty and close to the wire that begins at (5200, 5200).
    for (const int corner : {0, 9000}) plates.addBox(corner, corner, 1000, 1000, 1);
    wire.addBox(5200, 5200, 1800, 200, 2);
    outer.addCellref(&wire, {0, 0});
    frame.addPath({{-1000, -1000}, {90000, -1000}, {90000, 90000}, {-1000, 90000}, {-1000, -1000}}, 3, 10);
    dot.addBox(0, 0, 100, 100, 1);
    bar.addBox(12000, -500, 3000, 400, 1);
    bar.addBox(12000, -100, 3000, 200, 1);
    element* const ofPlates = c.addCellref(&plates, {0, 0});
    element* const ofWire = c.addCellref(&outer, {0, 0});
    element* const ofFrame = c.addCellref(&frame, {0, 0});
    // The dots repeat every 1000 and are 100 wide. (35050, 20050) is in the middle of one, (35500,
    // 20500) halfway between four.
    element* const ofDots = c.addCellrefArray(&dot, {20000, 0}, {21000, 1000}, 30, 30);
    // This dot begins 5 to the right of the bar. The click at x = 14998 has both within its range
    // of 10, but is inside the bar.
    c.addCellref(&dot, {15005, -50});
    element* const ofBar = c.addCellref(&bar, {0, 0});
    element* const label = c.addText(4, {52000, 52000}, "a");
    const struct {
        const char* about;
        QPoint click;
        element* taken;
        int hidden = 0, depth = 0;
        bool showsCells = true;
    } cases[] = {
        {"a wire, nearer to the middle of the plates", {5250, 5250}, ofWire},
        {"beside it", {5250, 5195}, ofWire},
        {"a plate", {9500, 9500}, ofPlates},
        {"between them: the nearest middle", {4000, 4000}, ofPlates},
        {"nothing but the frame's inside", {70000, 70000}, ofFrame},
        {"a frame that can't be seen", {70000, 70000}, label, 3},
        {"a wire that can't be seen", {5800, 5300}, ofPlates, 2},
        {"a bar, with a dot close by", {14998, 0}, ofBar},
        {"a dot", {35050, 20050}, ofDots},
        {"between the dots", {35500, 20500}, ofFrame},
        {"only frames: the smaller one", {5250, 5250}, ofWire, 0, 0, false},
        {"a frame in a cell", {5250, 5250}, ofWire, 0, 1},
        {"a hidden wire has a frame in a cell", {5800, 5300}, ofWire, 2, 1},
    };
    const int usual = knownRows::length;
    // With a length of 1 even these small cells are treated as having many shapes.
    for (const int length : {usual, 1}) {
        knownRows::length = length;
        for (const auto& t : cases) {
            // A case with hidden = 0 hides nothing: the second argument is then true. Otherwise it
            // is false for the layer named.
            const layerState layer(t.hidden, !t.hidden, false);
            setup::displayCells = t.showsCells;
            setup::depthOfCellrefs = t.depth;
            EXPECT_EQ(elementUnderPointer(&c, t.click, 10, everything, false).node->thisElement, t.taken) << t.about;
        }
    }
    // These are static and would change the results of later tests.
    knownRows::length = usual;
    setup::displayCells = true;
    setup::depthOfCellrefs = 0;
}

// A unit is a pixel.
TEST(picking, takesTheNearestOutline) {
    cell c, block;
    // Two narrow bars with a gap of 80 between them. The plate below at (3020, 20) fits into the
    // gap of the second placement without touching a bar.
    for (const int x : {0, 90}) block.addBox(x, 0, 10, 100, 1);
    const auto box = [&c](int x, int y, int w, int h) { return c.addBox(x, y, w, h, 1); };
    element *const large = box(0, 0, 600, 500), *const small = box(200, 200, 100, 100);
    element *const left = box(1000, 0, 50, 50), *const right = box(1050, 0, 50, 50);
    element *const cells = c.addCellref(&block, {2000, 0}), *const covered = c.addCellref(&block, {3000, 0});
    element *const plate = box(3020, 20, 60, 60), *const wire = c.addPath({{1990, 70}, {2400, 70}}, 2);
    element* const bend = c.addPath({{5000, 0}, {5500, 0}, {5500, 500}}, 2);
    wire->setWidth(4);
    // The two arms meet in a corner at (5550, -50). The click at (5545, -45) is 64 from the bend
    // of the centre line, more than half the width, but still within that corner.
    bend->setWidth(100);
    const struct {
        const char* about;
        QPoint click;
        element* taken;
    } cases[] = {
        {"beside the large one", {-5, 250}, large},
        {"in the small one", {250, 250}, small},
        {"at its edge", {197, 250}, small},
        {"a common edge", {1049, 25}, left},
        {"from the other side", {1051, 25}, right},
        {"between the shapes of a cell", {2050, 40}, cells},
        {"where a plate lies there", {3050, 50}, plate},
        {"in a shape of a cell", {3005, 50}, covered},
        {"a wire over cells", {2095, 71}, wire},
        {"the outer corner of a bend", {5545, -45}, bend},
        {"nothing near", {4500, 2000}, bend},
    };
    for (const auto& t : cases)
        EXPECT_EQ(elementUnderPointer(&c, t.click, 4, everything, false).node->thisElement, t.taken) << t.about;
}

// An implant over a wire has nearer corners.
TEST(picking, whoAsksForANodeGetsAConductor) {
    cell c;
    element* const wire = c.addBox(0, 0, 1000, 1000, 1);
    element* const implant = c.addBox(400, 400, 200, 200, 2);
    // The last check asks far from every shape with a node. It then gets the same kind of answer
    // as an ordinary pick, not an empty one.
    const auto pick = [&](QPoint p) { return nodeUnderPointer(&c, p, 5, false).node->thisElement; };
    EXPECT_EQ(pick({450, 450}), implant);
    // From now on the wire wins at the same point, although the corners and edges of the implant
    // are nearer.
    wire->setNode(3);
    EXPECT_EQ(pick({450, 450}), wire);
    wire->move({0, 2000});
    EXPECT_EQ(pick({450, 450}), implant);
    cell block;
    block.addBox(-5000, 0, 10000, 100, 1);
    // The box now spans y from -1000 to -900. The first click below is inside it, the second is
    // 400 above it and out of range.
    element* const placed = c.addCellref(&block, {0, -1000});
    EXPECT_EQ(pick({4000, -950}), placed) << "it has nodes of its own";
    EXPECT_EQ(pick({4000, -500}), implant) << "nothing lies there";
}

// A search that looked at each place would take weeks.
TEST(picking, endsWhereArraysOfArraysLieOverEachOther) {
    cell levels[4];
    for (const int corner : {-2'000'000, 2'000'000}) levels[0].addBox(corner, corner, 100, 100, 1);
    element* array = nullptr;
    // Three levels of 100 by 100 make 10^12 places for the two boxes. The boxes are 4 million
    // apart and the steps far smaller, so the copies reach over each other everywhere.
    for (int i = 1; i < 4; i++) {
        const int side = 100'000 + 37'000 * i;
        array = levels[i].addCellrefArray(&levels[i - 1], pointArray{{0, 0}, {side, 0}, {0, side}}, 100, 100);
    }
    const picked found = elementUnderPointer(&levels[3], {30'000, 30'000}, 10, everything, false);
    ASSERT_TRUE(found.node);
    // The answer is the element in the cell that was asked, not one from the levels below.
    EXPECT_EQ(found.node->thisElement, array);
}

// An array of them has more places than its own points.
TEST(picking, findsEmptyCellsWhereverTheyArePlaced) {
    // A length of 8 lets the hundred boxes below form a row.
    const int usual = std::exchange(knownRows::length, 8);
    cell c, empty;
    // Three columns and two rows reach to (60000, 20000), which is none of the three points set
    // here. That place is 1000 from the first question. The second question is nearer to the
    // single reference, 3000 against 10000.
    c.addCellrefArray(&empty, {0, 0}, {0, 0}, 3, 2)->setPoints({{0, 0}, {30000, 0}, {0, 20000}});
    c.addCellref(&empty, QPoint(60000, 33000));
    for (int i = 0; i < 100; i++) c.addBox(i * 10, 0, 5, 5, 1);
    const auto found = [&c] {
        return std::pair(c.nearestCell(QPoint(60000, 21000), false), c.nearestCell(QPoint(60000, 30000), false));
    };
    // The first answers come before the rows are looked for, the second ones after. The check
    // between them makes sure that there are rows at all, otherwise both searches would be the
    // same.
    const auto plain = found();
    EXPECT_TRUE(plain.first->thisElement->isCellrefArray() && plain.second->thisElement->isCellref());
    EXPECT_FALSE(knownRows::found(&c).empty());
    EXPECT_EQ(found(), plain);
    knownRows::length = usual;
}

// Commands pass over what lies around a selection that is strewn over the cell, also when it has moved.
TEST(knownRows, lieAroundASelection) {
    cell c;
    constexpr int count = 400'000;
    // Every 20000th box lies at y = 500, which makes 20 among the 400000. The others lie at 0.
    for (int i = 0; i < count; i++) c.addBox(i, i % 20'000 ? 0 : 500, 1, 1, 1);
    for (const int y : {500, 600}) {
        c.deselectAll();
        // The window is one unit high and holds just the strewn boxes. The second round looks for
        // them at 600, where moveSelect has put them.
        c.fSelect(QRect(QPoint(0, y + 1), QPoint(count, y)));
        EXPECT_EQ(c.countSelect().boxes, 20);  // as after each command: rows can have stretches of memory in common
        int resting = 0;
        for (const knownRows::row& r : knownRows(&c)) resting += r.rests() ? r->elements() : 0;
        EXPECT_GT(resting, count / 2);
        c.moveSelect(QPoint(0, 100));
    }
}

TEST(overlap, countsTouching) {
    box b(0, 0, 10, 10, 1), touching(10, 0, 10, 10, 1), apart(11, 0, 10, 10, 1), within(2, 2, 3, 3, 1);
    polygon p({{0, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}}, 1), corner({{10, 10}, {20, 10}, {20, 20}, {10, 10}}, 1);
    // Neither path has a width yet. The thin one keeps it so: it lies within the box and the
    // polygon but covers nothing, and so overlaps neither.
    path wire({{-20, 5}, {-5, 5}}, 1), thin({{0, 5}, {5, 5}}, 1);
    wire.width = 4;
    txt on(1, {10, 5}, "a"), off(1, {10, 11}, "a"), same(1, {10, 5}, "b");
    const struct {
        element *a, *b;
        bool overlap;
    } cases[] = {{&b, &touching, true}, {&b, &apart, false}, {&p, &within, true}, {&within, &p, true},
                 {&p, &corner, true},   {&p, &apart, false}, {&b, &on, true},     {&b, &off, false},
                 {&on, &same, true},    {&on, &off, false},  {&p, &wire, false},  {&p, &thin, false},
                 {&b, &thin, false},    {&b, &corner, true}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.a->elementName().toStdString() + " / " + c.b->elementName().toStdString());
        // The operator is one of element and asks whether two shapes have a place in common, a
        // single point included. Both orders are checked since either side may be the one that
        // decides.
        EXPECT_EQ(*c.a && *c.b, c.overlap);
        EXPECT_EQ(*c.b && *c.a, c.overlap);
    }
    wire.cap = 2;
    // The cap lengthens the wire by half its width, from -5 to -3, and the move brings its end to
    // 0, where it touches the polygon.
    wire.move({3, 0});
    EXPECT_TRUE(p && wire);
    // A plain element has no shape, so nothing overlaps it.
    EXPECT_FALSE(p && element());
}
