/*
 * Converts boxes, paths, polygons and texts into one another, into meshes and into copies, and
 * checks shape and attributes of the results. Sources get their attributes from dress(), and
 * converted() checks that a result still has them while it takes ownership. Where a conversion
 * yields several elements, they hang in a chain that takeChain() turns into a list of owners. A
 * conversion that is impossible returns null and leaves the source as it is.
 */
#include "database/shapes.h"

namespace {

void dress(element& e) {
    e.layerNum = 7;
    e.datatype = 3;
    e.addProperty(propertyItem(1, 2));
}

// Takes the result over; it must carry layer, datatype and properties of its source.
std::unique_ptr<element> converted(element* e) {
    // Null passes here, so a caller that expects a result has to look into it or compare it.
    EXPECT_TRUE(!e || (e->layerNum == 7 && e->datatype == 3 && e->properties.size() == 1));
    return std::unique_ptr<element>(e);
}

}  // namespace

TEST(conversions, ofBoxes) {
    box b(0, 0, 100, 50, 7);
    dress(b);
    const pointArray outline{{0, 50}, {0, 0}, {100, 0}, {100, 50}, {0, 50}};
    EXPECT_EQ(converted(b.convertToPolygon())->getPoints(), outline);
    const auto line = converted(b.convertToPath(nullptr));
    EXPECT_EQ(line->getPoints(), outline);
    EXPECT_EQ(line->getWidth(), 0);
}

TEST(conversions, ofPaths) {
    path p({{0, 0}, {100, 0}, {100, 100}, {0, 100}}, 7);
    dress(p);
    // A line without width covers no area, and its ends do not meet, so neither conversion has an
    // outline to offer.
    EXPECT_EQ(p.convertToPolygon(), nullptr);
    EXPECT_EQ(p.convertToPolygonIfClosed(), nullptr);
    EXPECT_EQ(converted(p.closeToPolygon())->areaSelected(), 10000);
    p.width = 10;
    // The centre line is 3 * 100 long and 10 wide. What a corner adds outside it loses inside, so
    // the area is exactly 3000.
    EXPECT_EQ(converted(p.convertToPolygon())->areaSelected(), 3000);

    elementList more;
    const auto first = converted(p.convertToLines(&more));
    EXPECT_EQ(first->getPoints(), pointArray({{0, 0}, {100, 0}}));
    // The first segment is the return value and the other two are chained with the last one in
    // front, so others[1] is the middle segment.
    const auto others = takeChain(more.nextElement);
    ASSERT_EQ(others.size(), 2u);
    EXPECT_EQ(others[0]->getPoints(), pointArray({{100, 100}, {0, 100}}));
    EXPECT_EQ(others[1]->getWidth(), 10);
    converted(p.convertToLines(nullptr));  // who wants only the first may say so

    path atTheEnd({{2147483000, 0}, {2147483000, 5000}}, 7);
    // Half the width moves the outline to x = 2147483000 + 1000, which is beyond the largest int,
    // 2147483647.
    atTheEnd.width = 2000;
    EXPECT_EQ(atTheEnd.convertToPolygon(), nullptr) << "there is no room for the outline";
}

TEST(conversions, ofPolygons) {
    polygon square({{0, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}}, 7);
    dress(square);
    EXPECT_EQ(converted(square.convertToBox())->getBox()->rect, rectangle::make(0, 0, 10, 10));
    // The corner at (1, 10) instead of (0, 10) tilts one side, which is enough to rule out a box
    // but not a circle.
    polygon oblique({{0, 0}, {10, 0}, {10, 10}, {1, 10}, {0, 0}}, 7);
    dress(oblique);
    EXPECT_EQ(oblique.convertToBox(), nullptr);
    EXPECT_TRUE(converted(oblique.convertToCircle())->isCircle());

    // The hole is part of the one ring: the outline walks from (0, 100) to (100, 100), round the
    // hole and back along the same line. As paths this gives two rings, one returned and one
    // chained.
    polygon frame({{0, 0},
                   {300, 0},
                   {300, 300},
                   {0, 300},
                   {0, 100},
                   {100, 100},
                   {100, 200},
                   {200, 200},
                   {200, 100},
                   {100, 100},
                   {0, 100},
                   {0, 0}},
                  7);
    dress(frame);
    elementList more;
    converted(frame.convertToPath(&more));
    EXPECT_EQ(takeChain(more.nextElement).size(), 1u);
}

TEST(conversions, toMeshes) {
    box b(0, 0, 100, 100, 7);
    EXPECT_EQ(b.convertToMesh(10, 10), nullptr);
    b.select = true;
    // Width and gap add up to the pitch, and 10 - 10 = 0 would never get from one line to the
    // next.
    EXPECT_EQ(b.convertToMesh(10, -10), nullptr);
    const auto wires = takeChain(b.convertToMesh(10, 10));
    // The pitch of 20 puts four lines in each direction, at 20, 40, 60 and 80, and the frame comes
    // last. Ends stay 5, half the width, inside the box.
    ASSERT_EQ(wires.size(), 9u);
    EXPECT_EQ(wires[0]->getPoints(), pointArray({{5, 80}, {95, 80}}));
    EXPECT_EQ(wires[7]->getPoints(), pointArray({{20, 5}, {20, 95}}));
    EXPECT_EQ(wires[8]->getPoints().first(), QPoint(5, 50));

    // A U whose arms end at a multiple of the pitch: no line may bridge its gap.
    polygon u({{0, 0}, {300, 0}, {300, 205}, {200, 205}, {200, 100}, {100, 100}, {100, 205}, {0, 205}, {0, 0}}, 7);
    u.select = true;
    for (const auto& wire : takeChain(u.convertToMesh(0, 100)))
        for (int i = 1; i < wire->getPoints().size(); i++) {
            // A segment across the gap has its middle there: from (0, 200) to (300, 200) it is
            // (150, 200). The comparisons are strict because a line may run along the edges of the
            // gap.
            const QPoint middle = (wire->getPoints().at(i - 1) + wire->getPoints().at(i)) / 2;
            EXPECT_FALSE(middle.x() > 100 && middle.x() < 200 && middle.y() > 100);
        }
}

// The cut line to the hole leaves the frame beside its upper corner.
TEST(conversions, keepMeshesOfHolesInside) {
    polygon frame({{0, 5000},
                   {-5000, 0},
                   {0, -5000},
                   {5000, 0},
                   {200, 4800},
                   {200, 2000},
                   {2000, 0},
                   {200, -2000},
                   {-2000, 0},
                   {200, 2000},
                   {200, 4800},
                   {0, 5000}},
                  7);
    dress(frame);
    frame.select = true;
    for (const auto& wire : takeChain(frame.convertToMesh(1000, 3000))) {
        wire->select = true;
        // The centre line of a wire says nothing about its width and corners, so its outline is
        // measured. The tip of the frame at y = 5000 is the limit.
        const QRect extent = converted(wire->convertToPolygon())->getPoints().dimension();
        EXPECT_LE(extent.top(), 5000);
    }
}

TEST(conversions, roundMeshesInFrontOfACutCorner) {
    for (const int cut : {0, 200}) {
        polygon plate({{0, 0}, {10000, 0}, {10000, 9900 - cut}, {9900 - cut, 10000}, {0, 9000}, {0, 0}}, 7);
        // Without a cut the plate gets one sharp corner at (10000, 10000). With 200 the corner is
        // cut off from (10000, 9700) to (9700, 10000).
        if (!cut) plate.setPoints({{0, 0}, {10000, 0}, {10000, 10000}, {0, 9000}, {0, 0}});
        plate.select = true;
        const auto wires = takeChain(plate.convertToMesh(1000, 3000));
        // The frame is the last of the chain. The cast relies on it being a path, which holds as
        // long as the plate has room for a hole.
        EXPECT_EQ(static_cast<const path&>(*wires.back()).cap, cut ? 1 : 0);
    }
}

// Other programs see a hole in a frame that folds over itself.
TEST(conversions, fillMeshesWithoutRoomInside) {
    // A frame 1000 wide needs more than 2000 in both directions. At 1300 the two sides would
    // overlap, so the whole area is filled; at 2300 an opening of 300 remains.
    for (const int size : {1300, 2300}) {
        box b(0, 0, size + 400, size, 7);
        polygon p({{0, 0}, {size + 400, 0}, {size + 400, size}, {0, size}, {0, 0}}, 7);
        for (element* e : std::initializer_list<element*>{&b, &p}) {
            dress(*e);
            e->select = true;
            const auto frame = std::move(takeChain(e->convertToMesh(1000, 9000)).back());
            EXPECT_EQ(frame->isPolygon(), size == 1300);
            if (frame->isPolygon()) {
                EXPECT_EQ(frame->areaSelected(), 1700 * 1300);
            }
        }
    }
}

TEST(conversions, copyEveryKind) {
    box b(0, 0, 10, 10, 7);
    path p({{0, 0}, {10, 0}}, 7);
    polygon q({{0, 0}, {10, 0}, {10, 10}, {0, 0}}, 7);
    txt t(7, {1, 2}, "a");
    for (element* e : std::initializer_list<element*>{&b, &p, &q, &t}) {
        dress(*e);
        e->select = true;
        const auto copy = converted(e->copy());
        EXPECT_TRUE(copy->identical(e));
        // The selection goes along with the copy, except for texts.
        EXPECT_EQ(copy->select, !e->isText());
        // The copy must have a property list of its own, or this addition would show up in the
        // source.
        copy->addProperty(propertyItem(8, 9));
        EXPECT_EQ(e->properties.size(), 1);
    }
}

TEST(conversions, followThePropertyDialog) {
    path wire({{0, 0}, {100, 0}, {100, 100}, {0, 100}}, 7);
    polygon leaning({{0, 0}, {10, 0}, {10, 10}, {1, 10}, {0, 0}}, 7);
    box b(0, 0, 100, 50, 7);
    // The made elements are counted in the chain behind the node. A true result with none made, as
    // for the wire with 2, leaves nothing new in its place; 6 gives one element for each of its
    // three segments.
    const struct {
        layerElement* edited;
        int result;
        bool replaced;
        std::size_t made;
    } cases[] = {{&wire, 0, false, 0}, {&wire, 1, false, 0},    {&wire, 2, true, 0},   {&wire, 3, false, 0},
                 {&wire, 4, true, 1},  {&wire, 6, true, 3},     {&b, 3, true, 1},      {&b, 4, true, 1},
                 {&b, 5, false, 0},    {&leaning, 3, false, 0}, {&leaning, 4, true, 1}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.result);
        elementList node(c.edited);
        EXPECT_EQ(c.edited->propertiesDone(&node, c.result), c.replaced);
        EXPECT_EQ(takeChain(node.nextElement).size(), c.made);
    }
}
