/*
 * Builds small drawings in an editor, calls its statistic commands and looks for expected lines in
 * the report, whose text is read back through project::getOpenNotewerk(). The first test counts a
 * whole design, both as stored and as placed; the second counts just what is selected.
 */
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "dialogs/statistic.h"
#include "layers/layers.h"
#include "layoutwindow/editor.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

static QString shownReport() { return project::getOpenNotewerk()->drawing->wholeText(); }

static pointArray points(std::initializer_list<QPoint> list) {
    pointArray p;
    for (QPoint q : list) p << q;
    return p;
}

TEST(Statistics, CountsStoredAndShownShapes) {
    editor e;
    e.drawing->userunits = 0.001;
    cell* b = e.drawing->currentCell;
    b->cellName = "B";
    b->addBox(-1000, -500, 4000, 3000, 1);
    b->addBox(0, 0, 100, 100, 1);
    b->addPolygon(points({{0, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}}), 2);
    b->addPath(points({{0, 0}, {100, 0}, {100, 100}}), 2);
    e.window->showStatistic();
    QString report = shownReport();
    for (const char* line : {"cells: 1\n", "top cells: 1 (B)\n", "box: 2\n", "vertex: 15\n", "cell name: B\n",
                             "box: 2 (2)\n", "vertex: 15 (15)\n"})
        EXPECT_TRUE(report.contains(line)) << line << report.toStdString();
    const QString unit = e.window->getUserunits();
    // The larger box decides all of this: it starts at -1000, -500 and measures 4000 by 3000, so
    // it ends at 3000, 2500, each times 0.001.
    EXPECT_TRUE(report.contains(QString("size: 4%1 x 3%1\nminimum: -1%1, -0.5%1\nmaximum: 3%1, 2.5%1\n").arg(unit)));

    cell* a = e.drawing->addCell("?");
    a->cellName = "A";
    a->addCellref(b, QPoint(0, 0));
    a->addCellrefArray(b, QPoint(0, 0), QPoint(10, 10), 3, 4);
    e.drawing->currentCell = a;
    e.window->showStatistic();
    report = shownReport();
    // B is placed once alone and 3 * 4 times by the array, 13 times together. The numbers in
    // brackets count these: 2 * 13 boxes, 13 polygons, 15 * 13 vertices. The number before them is
    // what A holds itself.
    for (const char* line : {"cells: 2\n", "top cells: 1 (A)\n", "box: 2\n", "cellrefs: 1\n", "cellref arrays: 1\n",
                             "box: 0 (26)\n", "polygon: 0 (13)\n", "vertex: 0 (195)\n"})
        EXPECT_TRUE(report.contains(line)) << line << report.toStdString();
}

TEST(Statistics, CountsTheSelection) {
    editor e;
    cell* c = e.drawing->currentCell;
    const auto report = [&] {
        e.window->showSelectStatistic();
        return shownReport();
    };
    EXPECT_EQ(report(), "Select Statistic on Cell \"" + c->cellName +
                            "\"\n\nShapes:\n\nnone\n\n\nReferences:\n\nnone\n\n\nLayer:\n\nnone\n");
    // Layers of one name share a line of the report: a selected box on 3 and one on 4 make 2
    // metal, and the unselected third isn't counted.
    layers::num[3].setName("metal");
    layers::num[4].setName("metal");
    c->addBox(0, 0, 10, 10, 3)->select = true;
    c->addBox(0, 0, 10, 10, 4)->select = true;
    c->addBox(0, 0, 10, 10, 4);
    cell* b = e.drawing->addCell("?");
    b->cellName = "B";
    for (int i = 0; i < 3; ++i) c->addCellref(b, QPoint(i, 0))->select = true;
    EXPECT_TRUE(report().endsWith("Shapes:\n\n2 box\n\n\nReferences:\n\n3 B\n\n\nLayer:\n\n2 metal\n"));
}
