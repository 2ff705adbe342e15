/*
 * Checks which place of a cell lies nearest to a given point: a corner, a line, the middle of a
 * line, a centre or a crossing. The helper around collects the first four searches in one value,
 * where none stands for nothing found, so a case can state its whole result at once. The first
 * table adds each shape to an empty cell and then beside elements that lack some of these places
 * and must not hide them. The last test snaps a large cell within a time limit.
 */
#include "cpuClock.h"
#include "database/designs.h"

#include <functional>

namespace {

constexpr QPoint none(2147483647, 2147483647);

struct snaps {
    QPoint point, line, middle, centre;
    bool operator==(const snaps&) const = default;
};

void PrintTo(const snaps& s, std::ostream* out) {
    for (QPoint p : {s.point, s.line, s.middle, s.centre}) *out << p.x() << "," << p.y() << "  ";
}

snaps around(cell& c, QPoint p, int range = 1000) {
    return {c.nearestPoint(p, range), c.nearestLine(p, range), c.nearestMiddleLine(p, range),
            c.nearestCenter(p, range)};
}

TEST(snapping, findsTheNearestPlaceOfEachKindOfElement) {
    const QPoint corner(100, 100), p(103, 104);
    cell part, texts, nested, nothing;
    part.addBox(0, 0, 40, 20, 1);
    texts.addText(1, {0, 0}, "a");
    nested.addCellref(&part, {0, 0});
    nested.addCellref(&texts, {500, 500});
    // From (103, 104) the side of the box at x = 100 is 3 away and the one at y = 100 is 4 away,
    // so the line is met at (100, 104). The middle (100, 110) is nearer than (120, 100).
    const snaps ofBox{corner, {100, 104}, {100, 110}, {120, 110}}, ofText{corner, none, none, none};
    const struct {
        const char* what;
        std::function<void(cell&)> add;
        snaps found;
    } cases[] = {
        {"nothing", [](cell&) {}, {none, none, none, none}},
        {"box", [&](cell& c) { c.addBox(100, 100, 40, 20, 1); }, ofBox},
        {"polygon",
         [&](cell& c) {
             c.addPolygon({corner, {140, 100}, {140, 120}, {100, 120}, corner}, 1);
         },
         ofBox},
        {"path",
         [&](cell& c) {
             c.addPath({corner, {140, 100}}, 1, 4);
         },
         {corner, {103, 100}, {120, 100}, none}},
        {"text", [&](cell& c) { c.addText(1, corner, "a"); }, ofText},
        {"reference", [&](cell& c) { c.addCellref(&part, corner); }, ofBox},
        {"nested references", [&](cell& c) { c.addCellref(&nested, corner); }, ofBox},
        {"array",
         [&](cell& c) {
             c.addCellrefArray(&part, corner, {100, 100}, 30, 20);
         },
         ofBox},
        {"turned and magnified",
         [&](cell& c) { place(&c, &part, corner, 90, 2, false); },
         {corner, {100, 104}, {80, 100}, {80, 140}}},
        {"reference to a text", [&](cell& c) { c.addCellref(&texts, corner); }, ofText},
        {"array of texts",
         [&](cell& c) {
             c.addCellrefArray(&texts, corner, {100, 100}, 30, 20);
         },
         ofText},
        {"reference to nothing", [&](cell& c) { c.addCellref(&nothing, corner); }, {none, none, none, none}},
    };
    for (const auto& s : cases) {
        SCOPED_TRACE(s.what);
        cell alone, beside;
        s.add(alone);
        EXPECT_EQ(around(alone, p), s.found);

        // What has no such place doesn't answer for what has one.
        const QPoint label(300, 300);
        beside.addText(1, label, "a");
        s.add(beside);
        beside.addCellref(&texts, label);
        beside.addCellref(&nothing, label);
        snaps found = s.found;
        if (found.point == none) found.point = label;
        EXPECT_EQ(around(beside, p), found);

        const layerState hidden(1, false, false);
        EXPECT_EQ(around(beside, p), (snaps{none, none, none, none}));
    }
}

// The range only tells whether the cell lies near enough.
TEST(snapping, findsPlacesBeyondTheRange) {
    cell c;
    c.addBox(0, 0, 1000, 800, 1);
    // The point is inside the box, so it is near enough although each result is 200 or more away.
    // At x = -6 it is 6 from the box, one more than the range.
    EXPECT_EQ(around(c, {300, 200}, 5), (snaps{{0, 0}, {300, 0}, {500, 0}, {500, 400}}));
    EXPECT_EQ(around(c, {-6, 200}, 5), (snaps{none, none, none, none}));
}

TEST(snapping, reachesThroughMagnifiedReferences) {
    cell part, larger, top;
    part.addBox(0, 0, 40, 20, 1);
    place(&larger, &part, {0, 0}, 0, 3, false);
    place(&top, &larger, {0, 0}, 0, 2, false);
    // Magnified by 3 and by 2, the box measures 240 by 120. The point is 16 from its side at x =
    // 240, just within the range of 17.
    EXPECT_EQ(around(top, {256, 72}, 17), (snaps{{240, 120}, {240, 72}, {240, 60}, {120, 60}}));
}

// Left and right of a box the line through its top may be nearer than its side.
TEST(snapping, findsTheSideOfABoxBesideItsCorner) {
    box b(0, 0, 100, 50, 1);
    polygon p({{0, 0}, {100, 0}, {100, 50}, {0, 50}, {0, 0}}, 1);
    // From (105, 48) the line through y = 50 is only 2 away, but that side ends at x = 100, so the
    // answer is (100, 48), which is 5 away.
    for (QPoint from : {QPoint(105, 48), QPoint(-5, 1), QPoint(98, 55), QPoint(2, -5), QPoint(105, 55)}) {
        QPoint ofBox = none, ofPolygon = none;
        EXPECT_EQ(b.nearestLine(from, &ofBox, 0), p.nearestLine(from, &ofPolygon, 0));
        EXPECT_EQ(ofBox, ofPolygon);
    }
}

TEST(snapping, findsCrossingsOfVisibleShapes) {
    const QPoint p(43, 46);
    const struct {
        const char* what;
        std::function<void(cell&)> add;
        QPoint found;
    } cases[] = {
        {"a box and a path",
         [](cell& c) {
             c.addPath({{40, 0}, {40, 100}}, 1, 10);
         },
         {40, 40}},
        {"a box and a polygon",
         [](cell& c) {
             c.addPolygon({{0, 0}, {100, 100}, {0, 100}, {0, 0}}, 1);
         },
         {40, 40}},
        {"the nearest, not the first",
         [](cell& c) {
             for (int x : {10, 50, 80}) c.addBox(x, 0, 100, 100, 1);
         },
         {50, 40}},
        {"hidden", [](cell& c) { c.addBox(40, 0, 20, 100, 2); }, none},
        {"a text",
         [](cell& c) {
             c.addText(1, {40, 40}, "a");
         },
         none},
        {"only what comes first",
         [](cell& c) {
             c.addBox(40, 0, 20, 100, 1);
             // The cell lists its latest shape first: the 511 small boxes, which touch no edge of
             // the others, and the tall box make 512. The wide box is number 513, and its crossing
             // at (40, 40) isn't found.
             for (int i = 0; i < 511; i++) c.addBox(44, 47, 1, 1, 1);
         },
         none},
    };
    const layerState hidden(2, false, false);
    for (const auto& s : cases) {
        cell c;
        c.addBox(0, 40, 100, 20, 1);
        s.add(c);
        EXPECT_EQ(c.nearestIntersection(p, 30), s.found) << s.what;
    }
}

TEST(snapping, manyShapesSnapInSeconds) {
    cell c;
    // Rows of 400 boxes with gaps of 2, less than the 5 to snap by, while the rows lie 99 or 100
    // apart.
    for (int i = 0; i < 200'000; i++) c.addBox(i % 400 * 102, i / 400 * 200, 100, 100 + i % 2, 1);
    c.selectAll();
    const cpuClock clock;
    c.snapShapeSelect(5);
    EXPECT_LT(clock.elapsed(), 10000);
    const elementList* const last = c.firstElement;
    // The first two elements are the last two boxes of the last row. Before snapping, their facing
    // sides are at 40698 and 40696.
    EXPECT_EQ(last->thisElement->minimum().x(), last->nextElement->thisElement->maximum().x()) << "they join";
}

}  // namespace
