/*
 * Checks that a cellrefArray, which stores a position, two steps and two counts, behaves like the
 * single references it stands for. Small lattices are written out with placesOf() and compared
 * place by place or against a cell of single references. Arrays too large for that are checked by
 * their last instance, by counts or by a sum over coordinates. The steps are set directly where a
 * constructor could not give the lattice, and this has to happen before the places are read.
 */
#include "database/designs.h"

#include <gtest/gtest.h>

namespace {

using points = std::vector<QPoint>;

// Columns are the outer loop, so the rows of one column follow each other. Expected lists have to
// use this order.
points placesOf(const cellrefArray& a) {
    points p;
    for (int i = 0; i < a.nx; i++)
        for (int j = 0; j < a.ny; j++) p.push_back(a.origin(i, j));
    return p;
}

TEST(cellrefArray, constructorsGiveTheLattice) {
    cell c;
    const cellrefArray byCorner(&c, {0, 0}, {100, 50}, 3, 2);
    // The second point lies one step away from the first in both directions: x gives the column
    // step, y the row step.
    EXPECT_EQ(placesOf(byCorner), (points{{0, 0}, {0, 50}, {100, 0}, {100, 50}, {200, 0}, {200, 50}}));
    cellrefArray byPoints(&c, pointArray{{0, 0}, {100, 0}, {0, 50}}, 3, 2);
    // Here the points mark the far ends of the whole array, so they are divided by the counts: 100
    // / 3 gives 33, 50 / 2 gives 25.
    EXPECT_EQ(byPoints.getPoints(), (pointArray{{0, 0}, {33, 0}, {0, 25}}));
    // what a damaged file gives
    const cellrefArray broken(&c, pointArray{{7, 8}}, 0, -5);
    // Missing points and counts below one still leave one place, at the only point given.
    EXPECT_EQ(placesOf(broken), points(1, QPoint(7, 8)));
}

// OASIS files have no arrays of one place.
TEST(cellrefArray, ofOnePlaceIsAReference) {
    cell part, c, other;
    for (int places : {1, 2}) {
        c.selectAll();
        c.deleteSelect();
        other.selectAll();
        other.deleteSelect();
        c.addCellrefArray(&part, QPoint(5, 5), QPoint(100, 100), places, 1);
        other.addCellref(&part, QPoint(5, 5));
        // Asked in both directions, since either cell may be the one that holds the array. With
        // two places the cells must differ.
        EXPECT_EQ(c.identical(&other), places == 1);
        EXPECT_EQ(other.identical(&c), places == 1);
    }
}

TEST(cellrefArray, cleaningKeepsThePlaces) {
    cell c;
    struct form {
        QPoint columnStep, rowStep, cleanColumn, cleanRow, cleanPos;
    };
    // Steps given along the wrong axes are exchanged. A step that runs backwards along an axis is
    // reversed and the position moves to the other end: three columns of -10 start at -20
    // afterwards. Oblique steps stay.
    for (const form& f : {form{{0, 10}, {20, 0}, {20, 0}, {0, 10}, {0, 0}},
                          {{-10, 0}, {0, 5}, {10, 0}, {0, 5}, {-20, 0}},
                          {{-10, 5}, {0, 5}, {-10, 5}, {0, 5}, {0, 0}},
                          {{10, 0}, {0, -5}, {10, 0}, {0, 5}, {0, -5}}}) {
        // The steps from the constructor are only placeholders; the counts 3 and 2 matter for how
        // far the position moves.
        cellrefArray a(&c, {0, 0}, {1, 1}, 3, 2);
        a.columnStep = f.columnStep;
        a.rowStep = f.rowStep;
        points before = placesOf(a);
        a.clean();
        points after = placesOf(a);
        const auto order = [](QPoint p, QPoint q) { return std::pair(p.x(), p.y()) < std::pair(q.x(), q.y()); };
        // Cleaning may number the instances differently, so only the set of places is compared.
        std::sort(before.begin(), before.end(), order);
        std::sort(after.begin(), after.end(), order);
        EXPECT_EQ(before, after);
        EXPECT_EQ(a.columnStep, f.cleanColumn);
        EXPECT_EQ(a.rowStep, f.cleanRow);
        EXPECT_EQ(a.pos, f.cleanPos);
    }
}

// An array answers like its single references, for every question and every kind of lattice.
class arrayLikeReferences : public testing::TestWithParam<std::tuple<int, double, bool, double>> {
 protected:
    void SetUp() override {
        const auto [lattice, angle, mirrored, magnification] = GetParam();
        inner.addBox(0, 0, 30, 20, 1);
        inner.addPolygon({{40, 0}, {70, 10}, {40, 35}, {40, 0}}, 2);
        // In this order: instances apart, instances that overlap, an oblique lattice, a column
        // step of zero that piles up seven columns, and parallel steps that put all instances on
        // one line.
        const std::pair<QPoint, QPoint> steps[] = {
            {{100, 0}, {0, 80}}, {{15, 0}, {0, 10}}, {{90, 40}, {-30, 70}}, {{0, 0}, {0, 60}}, {{20, 10}, {40, 20}}};
        cellrefArray* a = array.addCellrefArray(&inner, {-50, 30}, {1, 1}, 7, 5);
        a->columnStep = steps[lattice].first;
        a->rowStep = steps[lattice].second;
        a->rotate(angle);
        a->scale(magnification);
        if (mirrored) a->toggleMirrorx();
        // Runs after turning, scaling and mirroring, so that the singles get the final places and
        // the same transformation.
        for (QPoint p : placesOf(*a)) singles.addCellref(&inner, p)->trans = a->trans;
    }

    cell inner, array, singles;
};

TEST_P(arrayLikeReferences, inEveryQuestion) {
    EXPECT_EQ(array.minimum(), singles.minimum());
    EXPECT_EQ(array.maximum(), singles.maximum());
    EXPECT_EQ(array.minimumLayer(2), singles.minimumLayer(2));
    EXPECT_DOUBLE_EQ(array.areaLayer(1), singles.areaLayer(1));
    const auto distance = [](QPoint p, QPoint q) { return element::distance(p, q); };
    // Steps of 77 and 61 let the points fall differently within the cells of the lattices, also
    // well outside the array.
    for (int x = -400; x <= 900; x += 77)
        for (int y = -300; y <= 700; y += 61) {
            const QPoint p(x, y);
            SCOPED_TRACE(testing::Message() << x << ' ' << y);
            EXPECT_EQ(array.pointOnLayer(p, 1), singles.pointOnLayer(p, 1));
            const auto nearest = [&](cell& c) {
                elementList* node = c.nearestElement(p);
                return node->thisElement->nearestDistance(p);
            };
            // Distances are compared, not the elements or points found: with two equally near,
            // array and singles may choose differently.
            EXPECT_DOUBLE_EQ(nearest(array), nearest(singles));
            EXPECT_DOUBLE_EQ(distance(p, array.nearestPoint(p, 5000)), distance(p, singles.nearestPoint(p, 5000)));
            EXPECT_DOUBLE_EQ(distance(p, array.nearestLine(p, 5000)), distance(p, singles.nearestLine(p, 5000)));
            EXPECT_DOUBLE_EQ(distance(p, array.nearestCenter(p, 5000)), distance(p, singles.nearestCenter(p, 5000)));
            for (char direction = 0; direction < 4; direction++)
                EXPECT_EQ(array.findEdge(p, p + QPoint(90, 70), 1, direction),
                          singles.findEdge(p, p + QPoint(90, 70), 1, direction));
            // The first pair belongs to the array, the second to the singles. Both start with
            // equal values because the call gets pointers to them.
            int free[4] = {60, 80, 60, 80};
            array.lineDistanceLayer(p, p + QPoint(50, 0), &free[0], &free[1], 1);
            singles.lineDistanceLayer(p, p + QPoint(50, 0), &free[2], &free[3], 1);
            EXPECT_EQ(free[0], free[2]);
            EXPECT_EQ(free[1], free[3]);
        }
}

// Five lattices, three angles, mirrored or not and two magnifications make 60 cases.
INSTANTIATE_TEST_SUITE_P(all, arrayLikeReferences,
                         testing::Combine(testing::Range(0, 5), testing::Values(0.0, 90.0, 33.0), testing::Bool(),
                                          testing::Values(1.0, 2.0)));

TEST(cellrefArray, hugeArraysAnswerAtOnce) {
    cell c, top;
    c.addBox(0, 0, 4, 4, 1);
    top.addCellrefArray(&c, {0, 0}, {10, 10}, 65536, 65536);
    // The last instance starts at 65535 * 10 and is 4 wide.
    EXPECT_EQ(top.maximum(), QPoint(655354, 655354));
    // The instance at 300000,400000 reaches to 300004,400004, so its upper left corner is the
    // nearest.
    EXPECT_EQ(top.nearestPoint({300001, 400003}, 20), QPoint(300000, 400004));
    EXPECT_TRUE(top.pointOnLayer({500002, 600002}, 1));
    // With a pitch of 10 and boxes 4 wide, 7 beyond an instance is in the gap.
    EXPECT_FALSE(top.pointOnLayer({500007, 600002}, 1));
    QPoint lower, upper;
    unsigned long long shapes = 0;
    top.paintInfoGet(&lower, &upper, &shapes);
    // 65536 * 65536 is one more than 32 bits hold, so the count needs the wider type.
    EXPECT_EQ(shapes, 1ull << 32);
    // pitch 0: every instance lies at one place
    cell pile;
    pile.addCellrefArray(&c, {0, 0}, {0, 0}, 1000000, 1000000);
    EXPECT_EQ(pile.nearestPoint({5, 5}, 20), QPoint(4, 4));
    EXPECT_TRUE(pile.nearestElement({5, 5}));
    // too many to become single references
    top.selectAll();
    top.flatSelect();
    // The array stays one element rather than becoming four billion.
    EXPECT_EQ(top.countElements(), 1);
}

TEST(cellrefArray, flatteningAScaledArrayKeepsTheLastInstanceInPlace) {
    cell leaf, middle, top;
    leaf.addBox(0, 0, 2, 2, 1);
    middle.addCellrefArray(&leaf, {0, 0}, {5, 0}, 1001, 1);
    // Halving makes the pitch 2.5. The last instance belongs at 1000 * 2.5 = 2500; a step rounded
    // to 3 would put it at 3000.
    place(&top, &middle, {0, 0}, 0, 0.5, false);
    const QPoint before = top.maximum();
    top.selectAll();
    top.flatSelect();
    EXPECT_EQ(top.maximum(), before);
    EXPECT_EQ(top.countElements(), 1001);
}

// A step that is rounded once would lead the last instances astray.
TEST(cellrefArray, changedArraysKeepTheirInstancesInPlace) {
    // The last instance lies at 9990 before the change. Turned by 30 degrees this gives 8651.6 and
    // 4995, scaled by 1.25 it gives 12487.5, and by 0.25 it gives 2497.5, each rounded only at the
    // end.
    const struct {
        const char* what;
        void (*change)(cell&);
        QPoint last;
    } cases[] = {{"turned",
                  [](cell& c) {
                      c.rotateSelect(30, {0, 0});
                  },
                  {8652, 4995}},
                 {"scaled",
                  [](cell& c) {
                      c.scaleSelect({0, 0}, {100, 100}, {125, 125});
                  },
                  {12488, 0}},
                 {"in another unit", [](cell& c) { c.resize(0.25); }, {2498, 0}},
                 {"turned by a right angle",
                  [](cell& c) {
                      c.rotateSelect(90, {0, 0});
                  },
                  {0, 9990}}};
    for (const auto& [what, change, last] : cases) {
        cell leaf, top;
        leaf.addBox(-1, -1, 2, 2, 1);
        top.addCellrefArray(&leaf, {0, 0}, {10, 0}, 1000, 1)->addProperty(propertyItem(1, "kept"));
        top.selectAll();
        change(top);
        bool found = false;
        // The change may leave several elements, so one of them has to end at the expected place,
        // and each has to carry the property.
        for (element* e : top.elements()) {
            const lattice l = dynamic_cast<reference*>(e)->places();
            found |= l.at(l.nx - 1, l.ny - 1) == last;
            EXPECT_EQ(e->properties.size(), 1) << what;
        }
        EXPECT_TRUE(found) << what;
    }
    cell leaf, top;
    top.addCellref(&leaf, {5, 0});
    bool offGrid = false;
    top.resize(0.5, 2, &offGrid);
    // Half of 5 is no whole coordinate, which the call has to tell through the flag.
    EXPECT_TRUE(offGrid);
}

// All coordinates of an array added up.
static quint64 sum(const cellrefArray& a) {
    const auto steps = [](int n) { return quint64(n) * quint64(n - 1) / 2; };
    return quint64(a.nx) * quint64(a.ny) * quint64(a.pos->x() + 3ll * a.pos->y()) +
           steps(a.nx) * quint64(a.ny) * quint64(a.columnStep->x() + 3ll * a.columnStep->y()) +
           steps(a.ny) * quint64(a.nx) * quint64(a.rowStep->x() + 3ll * a.rowStep->y());
}

TEST(cellrefArray, splitsIntoWhatFileRecordsHold) {
    cell c;
    constexpr int low = std::numeric_limits<int>::min(), high = std::numeric_limits<int>::max();
    struct {
        QPoint pos, columnStep, rowStep;
        int nx, ny;
        // How many places lie beyond the range of int and can't be in a part.
        std::int64_t missing;
        int mostParts;
    } const cases[] = {
        {{0, 0}, {10, 0}, {0, 10}, 32767, 32767, 0, 1},
        {{2000000000, 0}, {1000, 0}, {0, 10}, 40000, 3, 0, 2},
        {{2000000000, 0}, {1000, 0}, {0, 10}, 147484, 3, 0, 6},  // the last column lies at the border
        {{low, low}, {65538, 0}, {0, 65538}, 65534, 65534, 0, 9},
        {{low, 0}, {131076, 0}, {131076, 0}, 32767, 32767, 32766ll * 32765 / 2, 80000},  // half of it beyond
        {{high, 0}, {1, 0}, {0, 1}, 5, 5, 20, 5},
    };
    for (const auto& t : cases) {
        // Giving the position twice avoids a second corner beyond the range of int. The real steps
        // follow directly.
        cellrefArray array(&c, t.pos, t.pos, t.nx, t.ny);
        array.columnStep = t.columnStep;
        array.rowStep = t.rowStep;
        std::int64_t count = 0;
        int parts = 0;
        quint64 sumOfParts = 0;
        const bool complete = array.split(32767, [&](const cellrefArray& part) {
            count += part.places().count();
            ++parts;
            sumOfParts += sum(part);
            EXPECT_LE(std::max(part.nx, part.ny), 32767);
            for (const auto& [step, n] : {std::pair(part.columnStep, part.nx), std::pair(part.rowStep, part.ny)}) {
                // Stricter than the last instance needs: even the point one step after it has to
                // fit.
                EXPECT_LE(part.pos->x() + std::int64_t(n) * step->x(), high);
                EXPECT_LE(part.pos->y() + std::int64_t(n) * step->y(), high);
            }
        });
        EXPECT_EQ(count, std::int64_t(t.nx) * t.ny - t.missing);
        EXPECT_EQ(complete, t.missing == 0);
        // With places missing the sum of the whole array would contain coordinates that no part
        // has.
        if (complete) {
            EXPECT_EQ(sumOfParts, sum(array));
        }
        EXPECT_LE(parts, t.mostParts);
    }
    cellrefArray endless(&c, {0, 0}, {}, high, high);
    // All places lie at the origin and none is out of range, yet the answer is false: parts of
    // this size would number more than four billion.
    EXPECT_FALSE(endless.split(32767, [](const cellrefArray&) {}));
}

}  // namespace
