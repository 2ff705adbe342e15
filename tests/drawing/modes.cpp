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
    ASSERT_TRUE(d.mutexChangeTryLock());
    d.mutexChangeUnlock();
    EXPECT_EQ(d.step, 3);
    d.setCell(d.make("other"));
    EXPECT_EQ(d.step, 0);
    EXPECT_EQ(t->started, 2);
    t.reset();
    EXPECT_EQ(d.mode, 0);
    d.reset();
}

struct shape : design {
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
    const pointArray ring{{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}};
    shape d;
    d.hover(new ::polygon(ring, 1), QPoint(50, -5));
    d.setElementMode312({0, 0});
    EXPECT_EQ(d.points(), "0,0 100,0 0,100");
    d.setElementMode313({0, 0});
    EXPECT_EQ(d.points(), "0,0 100,0");
    d.setElementMode314({0, 0});
    EXPECT_EQ(d.points(), "50,-5 0,1 0,100 0,0 100,0 100,100");

    d.hover(new ::path(pointArray({{0, 0}, {100, 0}, {200, 0}}), 1), QPoint(-20, 5));
    d.setElementMode312({0, 0});
    EXPECT_EQ(d.points(), "0,0 100,0");
    d.setElementMode313({0, 0});
    EXPECT_EQ(d.points(), "0,0") << "beyond the end";
    d.hover(new ::path(pointArray({{0, 0}, {100, 0}}), 1), QPoint(30, 0));
    d.setElementMode314({0, 0});
    EXPECT_EQ(d.points(), "30,0 0,1 0,0 100,0");
}

TEST(vertexModes, findTheNearestSideOfABox) {
    const std::pair<QPoint, const char*> cases[] = {
        {{5, 40}, "5,40 1,2 100,100 0,100 0,0 100,0"},   {{95, 40}, "95,40 0,2 0,100 100,100 100,0 0,0"},
        {{40, 5}, "40,5 1,3 0,100 0,0 100,0 100,100"},   {{40, 95}, "40,95 0,3 0,0 0,100 100,100 100,0"},
        {{50, 50}, "50,50 0,2 0,100 100,100 100,0 0,0"},
    };
    for (const auto& [mouse, expected] : cases) {
        shape d;
        d.hover(new ::box(QRect(QPoint(0, 100), QPoint(100, 0)), 1), mouse);
        d.setElementMode314({0, 0});
        EXPECT_EQ(d.points(), expected);
        d.setElementMode313({0, 0});
        EXPECT_EQ(d.hoverNode, nullptr) << "only boxes there";
    }
}

}  // namespace
