/*
 * Runs commands of the drawing on a design that has no window and compares the shapes, the
 * recorded macro text and the entered points with fixed results. The context menu tests set the
 * selection and hoverNode by hand, because there is no pointer to find an element. The
 * crossSection tests give layers a height, cut along a line and read the pieces out of the cell
 * that the command opens. Those heights belong to layers and not to a design, so they outlive the
 * test that sets them.
 */
#include "design.h"

#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "endedWork.h"
#include "layers/layers.h"

#include <QFile>
#include <QSignalSpy>
#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

TEST(contextMenu, worksOnTheSelectionOrWhatIsUnderThePointer) {
    design d;
    for (int x : {0, 100, 200}) d.at({{x, 0}, {x + 50, 50}}).box();
    // With no selection wanted here, hoverNode decides: one of the three boxes goes. The recorded
    // text has to select that element before deleteSelect(), since a replayed macro has no pointer
    // to go by.
    d.hoverNode = d.currentCell->firstElement;
    d.startMacroRecording();
    d.contextDelete();
    EXPECT_EQ(d.currentCell->countElements(), 2);
    EXPECT_TRUE(d.macroText.endsWith("e->selectAll();}\nrazive->drawing->currentCell->deleteSelect();\n"));
    d.undo();
    EXPECT_EQ(d.currentCell->countElements(), 3);

    d.deselectAll();
    d.currentCell->firstElement->thisElement->select = true;
    // Selection and pointer name different elements here, and the selection wins: the first box
    // goes to layer 8, while the hovered one stays on layer 1.
    d.hoverNode = d.currentCell->firstElement->nextElement;
    d.activeLayer = 8;
    d.contextMoveLayer();
    EXPECT_EQ(d.currentCell->firstElement->thisElement->layerNum, 8);
    EXPECT_EQ(d.currentCell->firstElement->nextElement->thisElement->layerNum, 1);
}

TEST(contextMenu, preparesTheHandlesOfTheSelection) {
    design d;
    d.snapGrid = false;
    d.at({{0, 0}, {10, 5}}).box();
    d.selectAll();
    d.contextMoveScale();
    EXPECT_EQ(d.step, 2);
    // The first ten points are skipped. The nine that follow are the four corners, the middles of
    // the four sides and the centre; half of the height 5 is rounded up, so the middles lie at y
    // 3.
    EXPECT_EQ(d.enteredPoints.mid(10),
              QList<QPoint>({{0, 0}, {0, 5}, {10, 5}, {10, 0}, {0, 3}, {5, 5}, {10, 3}, {5, 0}, {5, 3}}));
    d.setBoxMode();
    // Holding the lock plays the part of a change that is still running. Both context commands
    // must then do nothing, so mode and step stay as setBoxMode() left them.
    ASSERT_TRUE(d.mutexChangeTryLock());
    d.contextMoveScale();
    d.contextAddTo();
    EXPECT_EQ(d.mode, 100);
    EXPECT_EQ(d.step, 0);
    d.mutexChangeUnlock();
}

TEST(contextMenu, mirrorsInPlaceAndRecordsIt) {
    design d;
    d.at({{10, 20}, {30, 60}, {10, 60}}).polygon();
    d.startMacroRecording();
    d.hoverNode = d.currentCell->firstElement;
    // The polygon spans 10,20 to 30,60, so its centre is 20,40. The second recorded point lies 10
    // above it, which makes the axis vertical at x 20 and takes the corner 10,20 to 30,20.
    d.contextMirror();
    EXPECT_TRUE(
        d.macroText.endsWith("e->selectAll();}\nrazive->drawing->point(20,40);\n"
                             "razive->drawing->point(20,50);\nrazive->drawing->mirror();\n"))
        << d.macroText.toStdString();
    EXPECT_TRUE(d.currentCell->firstElement->thisElement->getPoints().contains(QPoint(30, 20)));
}

TEST(recording, isACompleteMacro) {
    design d;
    d.startMacroRecording();
    d.macroAdd("razive->drawing->cellUp();");
    const QStringList lines = d.stopMacroRecording().split('\n');
    EXPECT_EQ(lines.first(), "#!/usr/bin/razive");
    EXPECT_TRUE(lines.at(1).startsWith("#name=created "));
    // The line with index 2 is not compared, and the name line only by its start. The last empty
    // string comes from the line break after the closing brace.
    EXPECT_EQ(lines.mid(3), QStringList({"", "", "int main(){", "razive->drawing->cellUp();", "", "}", ""}));
    d.macroAdd("late");
    EXPECT_FALSE(d.macroText.contains("late"));
}

TEST(recording, bringsBackAView) {
    design d;
    // The quote in the name must come out escaped, or it would end the string inside the macro.
    d.currentCell->cellName = "a\"b";
    d.setView(0.25, 1250, -300);
    QTemporaryDir folder;
    d.writeViewMacro(folder.path() + "/view.macro");
    QFile file(folder.path() + "/view.macro");
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    const QString text = file.readAll();
    EXPECT_TRUE(text.contains("\n#name=View file: view.macro\n"));
    EXPECT_TRUE(
        text.contains("razive->drawing->setCell(\"a\\\"b\");\nrazive->drawing->setView(0.250000000,1250,-300);\n}\n"));
    // Only the text from the third line on has to agree, as the file puts its own name into the
    // header.
    EXPECT_EQ(d.getViewMacro().section('\n', 2), text.section('\n', 2));
}

// Two legs of a U on one layer, and a box in a placed cell.
TEST(crossSection, showsTheStackAlongALine) {
    design d;
    // The first number is the height at which the layer starts, the second its thickness: layer 1
    // shows up from 100 to 150, layer 2 from 0 to 30.
    layers::num[1].set3dView(100, 50);
    layers::num[2].set3dView(0, 30);
    cell* part = d.make("part");
    part->addBox(QRect(QPoint(0, 100), QPoint(100, 0)), 2);
    d.currentCell->addPolygon(
        {{1000, 0}, {1000, 900}, {2000, 900}, {2000, 0}, {1800, 0}, {1800, 700}, {1200, 700}, {1200, 0}, {1000, 0}}, 1);
    d.currentCell->addCellref(part, QPoint(3000, 50));
    d.currentCell->addBox(QRect(QPoint(0, 900), QPoint(9000, 0)), 3);  // no height
    d.at({{500, 100}, {3050, 100}}).crossSection();
    EXPECT_EQ(d.currentCell->cellName, "crossSection_1");
    QStringList pieces;
    for (element* e : d.currentCell->elements())
        pieces << QString::number(e->layerNum) + ": " + design::str(e->minimum()) + " " + design::str(e->maximum());
    pieces.sort();
    // x counts from the start of the line at 500, so the leg from 1000 to 1200 becomes 500 to 700.
    // The placed box begins at 3000 and is cut off at the end of the line, 3050, which gives 2500
    // to 2550. The order is that of sorted text, with "1300" before "500".
    EXPECT_EQ(pieces, QStringList({"1: 1300,100 1500,150", "1: 500,100 700,150", "2: 2500,0 2550,30"}));
    layers::num[1].set3dView(0, 0);
    layers::num[2].set3dView(0, 0);
    QSignalSpy messages(&d, &drawingField::message);
    d.at({{500, 100}, {3050, 100}}).crossSection();
    EXPECT_EQ(messages.size(), 1);
}

// Few cells can show more shapes than anybody waits for.
TEST(crossSection, endsWhenTheUserWantsThat) {
    design d;
    layers::num[1].set3dView(0, 10);
    cell* const top = d.currentCell;
    cell* below = d.make("part");
    below->addBox(0, 0, 10, 10, 1);
    for (const char* name : {"a", "b", "c"}) {
        cell* const next = d.make(name);
        // Each level places the one below 1000 times 1000 times, so three levels stand for 10^18
        // boxes and the cut can't be finished by visiting them all.
        next->addCellrefArray(below, {{0, 0}, {7000, 0}, {0, 7000}}, 1000, 1000);
        below = next;
    }
    top->addCellref(below, QPoint(0, 0));
    d.setCell(top);
    const endedWork soon(3);
    d.at({{0, 0}, {20000, 20000}}).crossSection();
    // A cut that was ended opens no result cell; the user stays where he was.
    EXPECT_EQ(d.currentCell, top);
    EXPECT_TRUE(soon.isEnded());
}

// What is placed, also in arrays, is cut as if each shape were drawn by itself.
TEST(crossSection, aSlantedLineMeetsAllThatLiesOnIt) {
    design d;
    for (int i : {1, 2}) layers::num[i].set3dView(0, 10);
    cell* const part = d.make("part");
    part->addBox(0, 0, 70, 30, 1);
    part->addPath({{10, 10}, {60, 80}}, 2)->setWidth(25);
    cell* const top = d.currentCell;
    top->addCellrefArray(part, QPoint(0, 0), QPoint(100, 90), 40, 30)->rotate(90);
    // The two directions of this array, 100,-20 and 15,90, are not at right angles; together with
    // the rotated array and the mirrored cell this covers placements that a plain shift would get
    // wrong.
    top->addCellrefArray(part, {{500, 0}, {600, -20}, {515, 90}}, 25, 10);
    top->addCellref(part, QPoint(1500, 1300))->toggleMirrorx();
    const auto cut = [&](QPoint from, QPoint to) {
        // crossSection() leaves its result as the current cell, so each cut has to go back to top
        // first.
        d.setCell(top);
        d.at({from, to}).crossSection();
        QStringList pieces;
        for (element* e : d.currentCell->elements())
            pieces << QString::number(e->layerNum) + ": " + design::str(e->minimum()) + " " + design::str(e->maximum());
        pieces.sort();
        return pieces;
    };
    const std::pair<QPoint, QPoint> lines[] = {{{-2000, -300}, {4000, 2900}}, {{2500, -500}, {-2500, 1500}}};
    QList<QStringList> placed;
    for (const auto& [from, to] : lines) placed << cut(from, to);
    top->selectAll();
    // From here on top holds the shapes themselves instead of placed cells, and the same lines
    // must give the same pieces.
    top->flatAllSelect();
    for (const auto& [from, to] : lines) {
        // Without this check two empty lists would count as equal. It has to come before
        // takeFirst(), which removes the list.
        EXPECT_GT(placed.first().size(), 10);
        EXPECT_EQ(placed.takeFirst(), cut(from, to));
    }
    for (int i : {1, 2}) layers::num[i].set3dView(0, 0);
}

}  // namespace
