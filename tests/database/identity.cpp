/*
 * Compares pairs of shapes for being identical and for having the same structure, which allows a
 * different position. Hashes have to agree wherever the comparison does.
 */
#include "database/shapes.h"

TEST(identity, ofShapes) {
    const auto triangle = [](QPoint d) { return pointArray({d, d + QPoint(9, 0), d + QPoint(9, 40), d}); };
    polygon a(triangle({0, 0}), 1), moved(triangle({70, -90}), 1), started(a), reversed(a);
    // The same ring, begun at its second corner and closed there.
    started.points = {{9, 0}, {9, 40}, {0, 0}, {9, 0}};
    reversed.points.change(&pointArray::flip);
    path wire({{0, 0}, {50, 0}, {50, 7}}, 1), back({{50, 7}, {50, 0}, {0, 0}}, 1), wide(wire), wireMoved(wire);
    wide.width = 4;
    wireMoved.move({5, 6});
    box b(0, 0, 5, 6, 1), other(b), boxMoved(3, 4, 5, 6, 1);
    other.datatype = 2;
    txt t(1, {0, 0}, "a"), label(1, {0, 0}, "A"), placed(1, {0, 0}, "a"), textMoved(1, {4, 4}, "a");
    placed.presentation = 5;

    // A path may be drawn from either end, but a polygon that runs the other way round differs.
    // The presentation of a text is ignored, its capitals are not.
    const struct {
        element *a, *b;
        bool identical, sameStructure;
    } cases[] = {{&a, &started, true, true}, {&a, &reversed, false, false}, {&a, &moved, false, true},
                 {&wire, &back, true, true}, {&wire, &wide, false, false},  {&wire, &wireMoved, false, true},
                 {&b, &other, false, false}, {&b, &boxMoved, false, true},  {&t, &label, false, false},
                 {&t, &placed, true, true},  {&t, &textMoved, false, true}, {&a, &b, false, false}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.a->elementName().toStdString() + " / " + c.b->elementName().toStdString());
        EXPECT_EQ(c.a->identical(c.b), c.identical);
        EXPECT_EQ(c.a->identicalStructure(c.b), c.sameStructure);
        // Different shapes may share a hash, so equal hashes are demanded only where the shapes
        // match.
        EXPECT_TRUE(!c.identical || c.a->hash() == c.b->hash());
        EXPECT_TRUE(!c.sameStructure || c.a->hashStructure() == c.b->hashStructure());
    }
}
