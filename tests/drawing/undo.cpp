#include "design.h"

#include "design/command.h"

#include <QMimeData>
#include <gtest/gtest.h>

#include <functional>
#include <new>

namespace {

struct edited : design {
    edited() {
        cell* part = make("part");
        part->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 3);
        setCell(make("chip"));
        at({{0, 0}, {100, 50}}).box();
        at({{0, 0}, {100, 0}, {50, 90}}).polygon();
        at({{5, 5}, {5, 200}, {80, 200}}).path();
        at({{7, 7}}).text("label");
        at({{300, 300}}).cellRef("part");
        at({{500, 0}, {520, 30}}).cellrefarray("part", 3, 2);
        selectAll();
    }
};

// Every command goes back and forth as a whole, whatever it touched.
TEST(undo, bringsBackTheExactDesign) {
    const std::pair<const char*, std::function<void(edited&)>> commands[] = {
        {"move",
         [](edited& d) {
             d.at({{5, 7}}).move();
         }},
        {"copy",
         [](edited& d) {
             d.at({{0, 0}, {1000, 0}}).copy();
         }},
        {"mirror",
         [](edited& d) {
             d.at({{0, 0}, {0, 10}}).mirror();
         }},
        {"copyMirror",
         [](edited& d) {
             d.at({{0, 0}, {0, 10}}).copyMirror();
         }},
        {"rotate",
         [](edited& d) {
             d.at({{3, 3}}).rotate(30);
         }},
        {"scale",
         [](edited& d) {
             d.at({{0, 0}, {10, 10}, {20, 5}}).scale();
         }},
        {"cut",
         [](edited& d) {
             d.at({{-10, 20}, {400, 21}}).cut();
         }},
        {"arrayCopy",
         [](edited& d) {
             d.at({{0, 0}, {700, 900}}).arrayCopy(3, 2);
         }},
        {"alignLeft",
         [](edited& d) {
             d.at({{-40, 0}}).alignLeft();
         }},
        {"deleteSelect", [](edited& d) { d.deleteSelect(); }},
        {"mergeSelect", [](edited& d) { d.mergeSelect(); }},
        {"toPolygon", [](edited& d) { d.toPolygon(); }},
        {"toLines", [](edited& d) { d.toLines(); }},
        {"setWidth", [](edited& d) { d.setWidth(20); }},
        {"swapLayer", [](edited& d) { d.swapLayer(1, 9); }},
        {"box",
         [](edited& d) {
             d.at({{0, 0}, {9, 9}}).box();
         }},
        {"groupSimple", [](edited& d) { d.groupSimple(); }},
        {"group", [](edited& d) { d.group(); }},
        {"groupStructure", [](edited& d) { d.groupStructure(); }},
        {"paste",
         [](edited& d) {
             design other;
             other.make("part")->addBox(QRect(QPoint(0, 99), QPoint(10, 0)), 4);
             other.at({{1, 1}}).cellRef("part");
             other.selectAll();
             QMimeData data;
             other.writeMimeData(&data);
             d.readMimeData(&data);
         }},
    };
    for (const auto& [name, command] : commands) {
        SCOPED_TRACE(name);
        edited d;
        const QStringList before = d.dump();
        d.prepareUndo();
        command(d);
        const QStringList after = d.dump();
        EXPECT_NE(after, before);
        for (int round = 0; round < 2; ++round) {
            d.undo();
            EXPECT_EQ(d.dump(), before);
            d.redo();
            EXPECT_EQ(d.dump(), after);
        }
        EXPECT_TRUE(d.modified());
    }
}

TEST(undo, keepsANameGivenSince) {
    edited d;
    cell* top = d.make("top");
    top->addCellref(d.currentCell, QPoint(0, 0));
    d.prepareUndo();
    d.deleteSelect();
    d.currentCell->cellName = "renamed";
    d.undo();
    EXPECT_EQ(d.currentCell->cellName, "renamed");
    EXPECT_EQ(top->firstElement->thisElement->depend(), d.currentCell);
    d.redo();
    EXPECT_EQ(d.dump().filter("renamed").size(), 2) << "the cell and the reference to it";
}

// The current cell is another object after each step back.
TEST(undo, givesTheCurrentCellItsNameBack) {
    design other;
    other.make("chip")->addBox(QRect(QPoint(0, 99), QPoint(10, 0)), 4);
    other.at({{1, 1}}).cellRef("chip");
    other.selectAll();
    QMimeData data;
    other.writeMimeData(&data);

    edited d;
    d.deselectAll();
    const QStringList before = d.dump();
    d.prepareUndo();
    d.readMimeData(&data);
    EXPECT_EQ(d.currentCell->cellName, "chip_");
    const QStringList pasted = d.dump();
    for (int round = 0; round < 3; ++round) {
        d.prepareUndo();
        d.at({{0, 0}, {10, 10}}).box();
        d.undo();
        EXPECT_EQ(d.dump(), pasted);
    }
    for (int round = 0; round < 2; ++round) {
        d.undo();
        EXPECT_EQ(d.dump(), before);
        d.redo();
        EXPECT_EQ(d.dump(), pasted);
    }
}

TEST(undo, takesBackWhatFoundNoMemory) {
    edited d;
    const QStringList before = d.dump();
    const auto half = [&] {
        d.deleteSelect();
        throw std::bad_alloc();
    };
    EXPECT_FALSE(changeDesign(d, half, {}));
    EXPECT_EQ(d.dump(), before);
    EXPECT_TRUE(changeDesign(d, [&] { d.deleteSelect(); }, {})) << "the lock is free again";
}

TEST(undo, goesBackTwentyChanges) {
    design d;
    for (int i = 0; i < 21; ++i) {
        d.prepareUndo();
        d.at({{0, 0}, {10 + i, 10}}).box();
    }
    bool enabled = true;
    QObject::connect(&d, &drawingField::undoEnable, [&](bool on) { enabled = on; });
    for (int i = 0; i < 25; ++i) d.undo();
    EXPECT_EQ(d.currentCell->countElements(), 1);
    EXPECT_FALSE(enabled);
    d.prepareUndo();
    d.redo();
    EXPECT_EQ(d.currentCell->countElements(), 1) << "a new change ends the way forward";
}

// A snapshot that places a deleted cell could not be restored.
TEST(undo, endsWhereADeletedCellIsNeeded) {
    edited d;
    cell* unrelated = d.make("unrelated");
    d.prepareUndo();
    d.deleteSelect();
    d.deleteCell(unrelated);
    d.undo();
    EXPECT_EQ(d.currentCell->countElements(), 6);
    d.redo();
    d.deleteCell(d.findCell("part"));
    d.undo();
    EXPECT_EQ(d.currentCell->countElements(), 0);
}

TEST(undo, sharesThePointsOfLargeShapes) {
    design d;
    pointArray outline;
    for (int i = 0; i < 1000; ++i) outline << QPoint(10 * i, i % 2 * 100);
    outline << QPoint(0, 1000) << outline.first();
    element* shape = d.currentCell->addPolygon(outline, 1);
    const QPoint* points = shape->getPoints().constData();
    d.prepareUndo();
    d.undo();
    EXPECT_NE(d.currentCell->firstElement->thisElement, shape);
    EXPECT_EQ(d.currentCell->firstElement->thisElement->getPoints().constData(), points);
}

}  // namespace

// They are copied on all processors.
TEST(undo, keepsTheOrderOfManyElements) {
    design d;
    constexpr int count = 100000;
    for (int i = 0; i < count; i++) d.currentCell->addBox(i, 0, 1, 1, 1);
    const auto order = [&] {
        std::vector<int> places;
        for (element* e : d.currentCell->elements()) places.push_back(e->minimum().x());
        return places;
    };
    const std::vector<int> before = order();
    d.prepareUndo();
    d.currentCell->selectAll();
    d.currentCell->deleteSelect();
    d.undo();
    EXPECT_EQ(order(), before);
    EXPECT_EQ(int(before.size()), count);
}
