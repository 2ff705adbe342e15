/*
 * Tests modes, which decide what entered points mean. An add-on mode is followed through its life
 * in a design, from setMode() over a change of cell to its destruction. The vertex modes are given
 * an element under the pointer and must fill enteredPoints with the points around the chosen
 * corner or side, which the tests compare as text.
 */
#include "design.h"

#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "drawing/baseMode.h"

#include <gtest/gtest.h>

#include <memory>

namespace {

struct tool : baseMode {
    using baseMode::baseMode;
    int id() override { return 705; }
    void init() override {
        baseMode::init();
        ++started;
    }
    // Counts the starts, to show when the design calls init() again.
    int started = 0;
};

TEST(addOnMode, startsOverInAnotherCellAndLeavesBeforeItGoes) {
    design d;
    auto t = std::make_unique<tool>(&d);
    d.setMode(nullptr);
    EXPECT_EQ(d.mode, 0);
    d.setMode(t.get());
    EXPECT_EQ(d.mode, 705);
    d.step = 3;
    // Taking and giving back the lock must not start the tool again, so the step of 3 is kept.
    ASSERT_TRUE(d.mutexChangeTryLock());
    d.mutexChangeUnlock();
    EXPECT_EQ(d.step, 3);
    d.setCell(d.make("other"));
    EXPECT_EQ(d.step, 0);
    // One start came from setMode(), the other from setCell(), which also threw away the entered
    // steps.
    EXPECT_EQ(t->started, 2);
    // The tool goes while the design still uses it. It has to sign off on its way out, or the
    // reset() below would work with a destroyed object.
    t.reset();
    EXPECT_EQ(d.mode, 0);
    d.reset();
}

struct shape : design {
    // The new element comes first in the list, so a second call in the same design hovers the
    // newer one. Snapping is off, or a mouse position like 50,-5 could move to the grid.
    void hover(element* e, QPoint mouse) {
        currentCell->addElement(e);
        hoverNode = currentCell->firstElement;
        mousePos = mouse;
        snapGrid = false;
    }
    std::string points() { return str(enteredPoints); }
    static std::string str(const pointArray& list) {
        QStringList text;
        for (QPoint p : list) text << design::str(p);
        return text.join(" ").toStdString();
    }
};

TEST(vertexModes, findTheNeighboursOfAPoint) {
    shape d;
    d.hover(new ::polygon({{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}}, 1), {});
    d.setElementMode312({0, 0});
    // A closed polygon has a neighbour on both sides even at its first point; the end of a path,
    // below, has just one.
    EXPECT_EQ(d.points(), "0,0 100,0 0,100");
    d.hover(new ::path(pointArray({{0, 0}, {100, 0}, {200, 0}}), 1), {});
    d.setElementMode312({0, 0});
    EXPECT_EQ(d.points(), "0,0 100,0");
}

TEST(vertexModes, findTheNearestSide) {
    const auto ring = [] { return new ::polygon({{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}}, 1); };
    const auto line = [](const pointArray& points) { return new ::path(points, 1); };
    const auto box = [] { return new ::box(0, 0, 100, 100, 1); };
    const pointArray straight{{0, 0}, {100, 0}}, bent{{0, 0}, {100, 0}, {100, 100}, {200, 100}};
    // For polygons and paths the second pair in moving holds the indices of the side's ends: 3,4
    // is the closing side. Then come the ends with their neighbours, as far as there are any.
    // Beyond the end of a path, as at -20,5, inserting names only that end. At 102,-9 two sides
    // are equally near, both at the corner 100,0, and the bottom one is taken.
    const struct {
        element* e;
        QPoint mouse;
        const char *inserting, *moving;
    } cases[] = {
        {ring(), {50, -5}, "0,0 100,0", "50,-5 0,1 0,100 0,0 100,0 100,100"},
        {ring(), {-5, 30}, "0,100 0,0", "-5,30 3,4 100,100 0,100 0,0 100,0"},
        {ring(), {102, -9}, "0,0 100,0", "102,-9 0,1 0,100 0,0 100,0 100,100"},
        {line(straight), {30, 3}, "0,0 100,0", "30,3 0,1 0,0 100,0"},
        {line(straight), {3, 2}, "0,0 100,0", "3,2 0,1 0,0 100,0"},
        {line(straight), {-20, 5}, "0,0", "-20,5 0,1 0,0 100,0"},
        {line(straight), {100, 0}, "100,0", "100,0 0,1 0,0 100,0"},
        {line(bent), {50, 5}, "0,0 100,0", "50,5 0,1 100,100 100,0 0,0"},
        {line(bent), {105, 50}, "100,0 100,100", "105,50 1,2 0,0 100,0 100,100 200,100"},
        {line(bent), {230, 90}, "200,100", "230,90 2,3 100,0 100,100 200,100"},
        {box(), {5, 40}, nullptr, "5,40 1,2 100,0 0,0 0,100 100,100"},
        {box(), {95, 40}, nullptr, "95,40 0,2 0,100 100,100 100,0 0,0"},
        {box(), {40, 5}, nullptr, "40,5 1,3 100,100 100,0 0,0 0,100"},
        {box(), {40, 95}, nullptr, "40,95 0,3 0,0 0,100 100,100 100,0"},
    };
    for (const auto& c : cases) {
        shape d;
        d.setView(1, 0, 0);
        d.hover(c.e, c.mouse);
        // Boxes have no entry for inserting and are only tested for moving a side.
        if (c.inserting) {
            d.setElementMode313(c.mouse);
            EXPECT_EQ(d.points(), c.inserting);
        }
        d.setElementMode314(c.mouse);
        EXPECT_EQ(d.points(), c.moving);
    }
}

}  // namespace
