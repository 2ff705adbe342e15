/*
 * Runs macros on the open design of an editor and checks both what they give back and what they
 * leave in the design. Most tests use run(), which wraps statements in a main function, or
 * value(), which also hands out one expression or the report if the macro was stopped. The design
 * lives as long as the test, so later macros and the C++ checks see what earlier ones did. Much of
 * it is about pointers held in macro variables: once their part is deleted, using them has to stop
 * the macro with a message.
 */
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/changeMarks.h"
#include "endedWork.h"
#include "fileio/filegeneral.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/editor.h"
#include "macro/programs.h"
#include "setup/setup.h"

#include <gmock/gmock.h>

#include <QScopedValueRollback>

using testing::HasSubstr;

// Macros on an open design.
struct designMacros : testing::Test {
    // googletest builds the fixture anew for each test, so no test sees the design of another.
    // Within a test the changes add up.
    editor e;
    cell* current() { return e.drawing->currentCell; }

    // Statements of a main function.
    program run(const QString& statements) { return program("int main(){\n" + statements + "\n}\n", {}, e.window); }
    // What an expression gives after them, or the message that stopped it.
    std::string value(const QString& expression, const QString& statements = {}) {
        // The expression leaves the macro as text, through an environment variable. If the macro
        // is stopped before that, the result would say nothing, so the report is given instead and
        // can be searched for the reason.
        const program p = run(statements + "\nprocess::setEnv(\"RESULT\"," + expression + ");");
        return p.report.find("Executing abort.") == std::string::npos ? p.result.toStdString() : p.report;
    }
    QString extent() {
        const QPoint a = current()->minimum(), b = current()->maximum();
        return QString("%1,%2 %3,%4").arg(a.x()).arg(a.y()).arg(b.x()).arg(b.y());
    }
};

TEST_F(designMacros, theExtentOfACellFollowsItsElements) {
    // Both extents are asked for before setPoints(), so that one kept from then would show. The
    // box ends at 10 and the new corners at 90; above holds the cell moved by 5, so it ends at 95,
    // and 90*1000+95 is 90095. Old extents would give 10015.
    const QString before = R"(cell* c=razive->drawing->currentCell; element* e=c->addBox(0,0,10,10,1);
        cell* above=razive->drawing->addCell()->thisCell; point p; p.set(5,0);
        above->addCellref(c,p); c->maximum(); above->maximum();
        pointArray corners; corners.attach(0,0); corners.attach(90,0); corners.attach(0,90); corners.attach(0,0);
        e->setPoints(corners);)";
    EXPECT_EQ(value("c->maximum().x()*1000+above->maximum().x()", before), "90095");
}

TEST_F(designMacros, drawShapes) {
    // The box takes the two points before it, and the path starts afresh with 10,20 and a point
    // 5,5 further, at 15,25. It lies inside the box, so the extent stays that of the box.
    run("razive->drawing->activeLayer=7;\n"
        "razive->drawing->point(0,0);razive->drawing->point(100,50);razive->drawing->box();\n"
        "point p; p.set(10,20); layout->drawing->point(p); layout->drawing->pointRel(5,5);\n"
        "layout->drawing->path();");
    EXPECT_EQ(current()->countElements(), 2);
    EXPECT_EQ(extent(), "0,0 100,50");
    EXPECT_EQ(value("razive->drawing->currentCell->firstElement->thisElement->layerNum"), "7");
    EXPECT_EQ(value("c->addBox(0,0,10,10,3)->layerNum", "cell *c=razive->drawing->currentCell;"), "3");
}

TEST_F(designMacros, stopAtALayerThatIsNone) {
    for (const char* statement :
         {"razive->drawing->activeLayer=99999;", "c->addBox(0,0,10,10,99999);", "c->addText(-1,p,\"a\");",
          "c->moveToLayerSelect(1024);", "b->layerNum=99999;", "razive->drawing->moveLayer(3,-1,70000);"}) {
        // The box on layer 3 is made and selected before the wrong statement, so there is
        // something that the statement could change. Its message alone would not tell that the
        // layer was left as it was.
        const program done =
            run(QString("cell *c=razive->drawing->currentCell; point p; element *b=c->addBox(0,0,9,9,3);"
                        "c->selectAll(); %1 c->addBox(0,0,9,9,4);")
                    .arg(statement));
        EXPECT_NE(done.report.find("Executing abort."), std::string::npos) << statement;
        EXPECT_EQ(current()->firstElement->thisElement->layerNum, 3) << statement;
    }
    // 1024 is refused above and 1023 is taken, which makes it the last layer.
    EXPECT_EQ(value("razive->drawing->activeLayer", "razive->drawing->activeLayer=1023;"), "1023");
}

// A box says its two corners, which only addBox() takes. The macro goes on with what it gets.
TEST_F(designMacros, hearThatPointsHaveNoArea) {
    // addPolygon() and addA() both meet the two corners of the box, hence the 2 before the
    // message. p must still be usable, as the macro goes on to set its layer, but the polygon is
    // not in the cell: the two elements counted are the boxes on layers 3 and 7.
    const program done =
        run("cell *c=razive->drawing->currentCell; pointArray corners=c->addBox(0,0,9,9,3)->getPoints();"
            "element *p=c->addPolygon(corners,5); p->layerNum=6; razive->booleanTool->addA(corners); "
            "c->addBox(corners,7);");
    EXPECT_THAT(done.report, HasSubstr("2 The points have no area"));
    EXPECT_EQ(current()->countElements(), 2);
    EXPECT_EQ(done.code, 0);
}

TEST_F(designMacros, endInTheMidstOfAMemberWithoutAPartOfItsResult) {
    current()->addPolygon({{0, 0}, {900, 0}, {0, 900}, {0, 0}}, 1);
    // The numbers rise, so that a run that gets to its end comes after those that are cut off. A
    // finished fill adds elements, and then a later run could no longer be judged by the single
    // polygon.
    for (int questions : {1, 20, 1'000'000}) {
        const endedWork user(questions);
        // Either the whole fill is there or nothing of it: the count stays at 1 exactly when the
        // work was ended.
        const program done = run("razive->drawing->densityFill(1,70,10,20,20,300);");
        EXPECT_EQ(done.report.find("Macro abort.") != std::string::npos, user.isEnded());
        EXPECT_EQ(current()->countElements() == 1, user.isEnded()) << questions;
    }
}

TEST_F(designMacros, walkTheDesign) {
    // The boxes lie on layers 0 to 4, which add up to 10. The one on layer 3 starts at 3*10=30,
    // and the last ends at 4*10+5=45. maximum(p) writes into the variable it is given, so p.x()+r
    // is 46.
    run("cell *c=razive->drawing->currentCell; for (int i=0;i<5;i++) c->addBox(i*10,0,5,5,i);");
    const char* walk =
        "int n=0; elementList *l=razive->drawing->firstCell->thisCell->firstElement;\n"
        "while (l!=NULL) {element *e=l->thisElement; if (e->isBox()) n+=e->layerNum; l=l->nextElement;}";
    EXPECT_EQ(value("n", walk), "10");
    EXPECT_EQ(
        value("c->firstElement->firstOnLayer(3)->thisElement->minimum().x()", "cell *c=razive->drawing->currentCell;"),
        "30");
    EXPECT_EQ(value("element::distance(a,b)", "point a; point b; b.set(3,4);"), "5");
    EXPECT_EQ(value("p.x()+r", "point p; int r; cell *c=razive->drawing->currentCell; c->maximum(p); r=1;"), "46");
}

TEST_F(designMacros, fieldsAreAssigned) {
    // These settings are static and outlive the editor, so they are put back for the tests that
    // follow.
    const QScopedValueRollback width(setup::defaultPathWidth);
    const QScopedValueRollback mapped(setup::gdsMapLayer);
    // Compound assignments reach the fields as well: 250+50 is 300, and top with 1 added is top1.
    // Renaming the copy leaves the original alone. Of the colour 300 the lowest eight bits remain,
    // 300-256=44, so name and red joined give 844.
    run("razive->drawing->gridX=250; razive->drawing->gridX+=50; razive->drawing->libname=\"lib\";\n"
        "razive->drawing->currentCell->cellName=\"top\"; razive->drawing->currentCell->cellName+=1;\n"
        "razive->drawing->currentCell->copy()->cellName=\"other\"; razive->filename=\"/tmp/a.gds\";\n"
        "layers::num[5].name=\"metal\"; layers::num[5].name.setNum(8); layers::num[5].setColor(300,-1,0);\n"
        "setup::defaultPathWidth=2000; setup::gdsMapLayer=true;");
    EXPECT_EQ(e.drawing->gridX, 300);
    EXPECT_EQ(e.drawing->libname, "lib");
    EXPECT_EQ(current()->cellName, "top1");
    EXPECT_EQ(e.window->filename, "/tmp/a.gds");
    EXPECT_EQ(value("layers::num[5].name+layers::num[5].red()"), "844");
    EXPECT_EQ(value("setup::defaultPathWidth+1"), "2001");
    EXPECT_THAT(value("layers::num[1024].red()"), HasSubstr("out of range"));
    EXPECT_THAT(value("layers::num[5].mass"), HasSubstr("unknown member."));
    EXPECT_THAT(value("setup::unknown"), HasSubstr("Class setup has no member unknown"));
    EXPECT_THAT(value("components::getlibs()"), HasSubstr("Class components has no member getlibs"));
    EXPECT_THAT(value("components.getLibs()"), HasSubstr("has only static variables."));
    EXPECT_EQ(value("setup::font", "setup::font=\"2\";"), "2");
    // setup::font has no rollback here, so another macro takes the 2 away again.
    run("setup::font=\"\";");
}

TEST_F(designMacros, cellsAndReferences) {
    // Turned by 90 degrees, the box from 0 to 10 lies between -10 and 0 in x. Moved by 100 it
    // reaches from 90 to 100, while y stays from 0 to 10.
    run("cell *a=razive->drawing->addCell()->thisCell; a->cellName=\"a\"; a->addBox(0,0,10,10,1);\n"
        "point p; p.set(100,0); cell *top=razive->drawing->findCell(\"noname\"); top->addCellref(a,p)->rotate(90);");
    EXPECT_EQ(extent(), "90,0 100,10");
    EXPECT_EQ(value("razive->drawing->findTopCell()->cellName"), "noname");
    EXPECT_EQ(value("razive->drawing->setCell(\"a\")"), "true");
    EXPECT_EQ(current()->cellName, "a");
    EXPECT_EQ(value("razive->drawing->findCell(\"b\")==NULL"), "true");
    // a reference never closes a cycle, and never points at a cell that will be gone
    const char* own =
        "cell *a=razive->drawing->findCell(\"a\"); cell *top=razive->drawing->findCell(\"noname\"); point p; cell v;";
    // top already holds a, so a can hold neither top nor itself, and a reference within top can't
    // be turned towards top. v is a variable of the macro and ends with it.
    for (const char* wrong : {"a->addCellref(top,p);", "a->addCellref(a,p);", "a->addCellref(&v,p);",
                              "top->firstElement->thisElement->setCellRef(top);"})
        EXPECT_THAT(run(QString(own) + wrong).report, HasSubstr("can not be placed here")) << wrong;
}

// A variable may point at what has been deleted since; using it stops the macro, not the program.
TEST_F(designMacros, pointersIntoDeletedParts) {
    // e is on layer 1 and kept on layer 2, so deleteLayer(1) takes one and leaves the other. l is
    // the node that holds e.
    const char* make =
        "drawingField d=razive->drawing; cell *c=d->currentCell; element *e=c->addBox(0,0,10,10,1);"
        "elementList *l=c->firstElement; element *kept=c->addBox(0,0,20,20,2); ";
    for (const char* wrong : {"c->deleteLayer(1); e->layerNum=5;", "c->deleteLayer(1); l->nextElement->thisElement;",
                              "c->deleteElement(e); c->deleteElement(e);", "d->deleteCurrentCell(); c->cellName=\"x\";",
                              "c->toPolygon(); e->layerNum=5;"})
        EXPECT_THAT(run(QString(make) + wrong).report, HasSubstr("NULL pointer")) << wrong;
    EXPECT_EQ(value("kept->layerNum", QString(make) + "c->deleteLayer(1);"), "2");
    // A cell in a variable has elements of its own, which the deletion in the design does not
    // touch.
    EXPECT_EQ(value("v.firstElement->thisElement->layerNum",
                    QString(make) + "cell v; v.addBox(0,0,1,1,9); c->deleteLayer(1);"),
              "9");
}

TEST_F(designMacros, copiesLoseWhatLeavesTheDesign) {
    // copy and own hold the reference to a and a box, other holds the reference alone. When a is
    // deleted, the reference has to vanish from all three: the first two then begin with the box
    // and other is empty. The new name is set if all three conditions hold, so finding it proves
    // them together.
    run("drawingField d=razive->drawing; cell *a=d->addCell()->thisCell; a->cellName=\"a\"; point p;\n"
        "cell *top=d->findCell(\"noname\"); top->addCellref(a,p); top->addBox(0,0,5,5,1); cell *copy=top->copy();\n"
        "cell own=top; cell other; other.addCellref(a,p); d->setCell(\"a\"); d->deleteCurrentCell(); d->addCell();\n"
        "if (copy->firstElement->thisElement->isBox()) {if (own.firstElement->thisElement->isBox()) {\n"
        "if (other.firstElement==NULL) {top->cellName=\"only a box\";}}}");
    EXPECT_TRUE(e.drawing->findCell("only a box")) << errorreport::getLastReport().toStdString();
    // copy() made a cell outside the list of the design. Once the macro has ended, none of these
    // may be left.
    EXPECT_TRUE(e.drawing->looseCells.isEmpty());
}

// What a dump writes makes the same shapes again.
TEST_F(designMacros, dumpsBringShapesBack) {
    cell* a = e.drawing->addCell(QString("a"));
    a->addBox(0, 0, 10, 10, 1);
    // c is kept to compare with, so it has to outlive newCell() below, while current() is asked
    // again after the dump has run.
    cell* c = current();
    c->addBox(0, 0, 100, 50, 3)->datatype = 4;
    c->addPolygon({{0, 0}, {100, 0}, {50, 80}, {0, 0}}, 2);
    c->addPath({{0, 0}, {100, 0}, {100, 100}}, 5, 20)->setCap(2);
    // The quotes and the backslash at the end have to be escaped in the dump, or its string would
    // end in the wrong place.
    c->addText(6, {7, 8}, "a \"name\"\\")->rotate(90);
    c->addCellref(a, {200, 300})->scale(2);
    c->addCellrefArray(a, {0, 0}, {20, 30}, 3, 4)->setMirrorx();
    c->selectAll();

    QTemporaryDir folder;
    QString file = folder.filePath("dump.razive");
    ASSERT_NE(filegeneral::saveDump(file, e.drawing), fileResult::failed);
    e.drawing->newCell();
    ASSERT_EQ(e.window->executeMacroForce(file, ""), 0);
    EXPECT_EQ(current()->countElements(), 6);
    EXPECT_TRUE(current()->identical(c));
}

TEST_F(designMacros, writeTexts) {
    EXPECT_EQ(value("text->drawing->text().length()+text->countFiles()",
                    "textEdit text=razive->showNotewerk(); text->setText(\"abcd\"); text->newFile();\n"
                    "text->filename=\"x\"; text->drawing->title=\"y\";"),
              "6");
    EXPECT_THAT(value("text->countFiles()", "textEdit text;"), HasSubstr("NULL pointer"));
}

// What comes next often gets the memory of what went: no variable takes it for that.
TEST_F(designMacros, variablesNeverNameAnotherPart) {
    QTemporaryDir folder;
    QFile deck(folder.filePath("inv.cir"));
    ASSERT_TRUE(deck.open(QIODevice::WriteOnly));
    // inv has two devices, so getDevice(1) finds one. Loading the same deck a second time replaces
    // the netlist that the variables point into.
    deck.write("*\n.subckt inv a b\nR1 a b 1k\nR2 a b 1k\n.ends\n.subckt buf a b\nX1 a b inv\n.ends\n");
    deck.close();
    const QString load = "razive->netlistTool->netlistLoad(\"" + deck.fileName() + "\");";
    const QString netlist = load + "netList *n=razive->netlistTool->getLoadedNetList(\"inv\");";
    const QString sheets = "schematicDisplay *s=schematic->drawing; sheet *old=s->currentSheet; s->addSheet();";
    // Nine new boxes right after a deletion make it likely that one lands where e was.
    const QString next = "for (int i=0;i<9;i++) c->addBox(0,0,i,i,6);";
    // clear() and leave() delete parts from within an expression. A pointer that was good when the
    // statement began may therefore be dead when the value is assigned or the call is made, and
    // has to be checked after its arguments. clear() also adds a box that could take the place of
    // the old one.
    const QString globals =
        "int clear() {razive->drawing->selectAll(); razive->drawing->deleteSelect(); "
        "razive->drawing->currentCell->addBox(0,0,2,2,6); return 7;}\n"
        "string leave() {razive->drawing->setCell(\"part\"); razive->drawing->deleteCurrentCell(); return \"x\";}\n"
        "int second(element e, int layer) {return layer;}\n";
    for (const QString& use : std::initializer_list<QString>{
             "c->selectAll(); c->deleteSelect();" + next + "e->layerNum=9;",
             "c->deleteLayer(5);" + next + "e->layerNum=9;",
             "c->toPolygon();" + next + "e->layerNum=9;",
             "elementList l= *c->firstElement; elementList m=l; clear(); m.thisElement->layerNum=9;",
             "e->setDatatype(clear());",
             "e->layerNum=clear();",
             "second(*e,clear());",
             "part->cellName=leave();",
             "leave(); razive->drawing->addCell(); part->cellName=\"x\";",
             netlist + load + "n->cellname=\"x\";",
             netlist + "netListDevice *d=n->getDevice(1);" + load + "d->cellname=\"x\";",
             sheets + "s->deleteSheet(old); s->addSheet(); string t=old->sheetName;",
             sheets + "sheetList *l=s->firstSheet; while (l!=NULL) {s->deleteSheet(l->thisSheet); l=l->nextSheet;}",
             "textEdit t=razive->showNotewerk(); t->newFile(); textDisplay d=t->drawing; t->closeFile(); t->newFile(); "
             "d->title=\"x\";",
         }) {
        e.drawing->mutexChangeLock();  // a picture may be on its way
        const program p(globals +
                            "int main() {cell *c=razive->drawing->currentCell; element *e=c->addBox(0,0,1,1,5);\n"
                            "cell *part=razive->drawing->addCell()->thisCell; part->cellName=\"part\";\n" +
                            use + "}",
                        {}, e.window);
        EXPECT_THAT(p.report, HasSubstr("NULL pointer")) << use.toStdString();
        // Closing the design gives the next use a fresh start, with no layers, sheets or cells
        // named part from this one.
        e.window->closeDesign();
        e.drawing->mutexChangeUnlock();
    }
    // but it still knows that there was one
    EXPECT_EQ(value("e!=NULL",
                    "element *e=razive->drawing->currentCell->addBox(0,0,1,1,5); "
                    "razive->drawing->currentCell->deleteLayer(5);"),
              "true");
}

// Also one that the list shows already, since a file has it.
TEST_F(designMacros, namesOfLayersAreTheUsers) {
    {
        // While this object lives, layer names are set on behalf of a file, not of the user. The
        // block ends it before the two lists are compared.
        const layersOfDesign::atWork file(*e.drawing, layersOfDesign::work::join);
        layers::num[5].setName("met1");
    }
    EXPECT_NE(layersOfDesign::ofUser()[5].name, "met1");
    // The layer shows met1 already, but the assignment must not be skipped as no change, since it
    // makes the name the user's own.
    run("layers::num[5].name=\"met1\";");
    EXPECT_EQ(layersOfDesign::ofUser()[5].name, "met1");
}

// A bundle is a macro that brings a design back with the layers and libraries it was made with.
TEST_F(designMacros, bundlesAndTechnologiesComeBack) {
    QTemporaryDir folder;
    const QString file = folder.filePath("chip.bundle.razive");
    run("layers::num[5].name=\"metal \\\"1\\\"\"; layers::num[5].setColor(1,2,3); layers::num[6].disable();\n"
        "layers::technologyLayerAdd(5,2); layers::technologyLayerSetParameter(5,1,700);\n"
        "razive->netlistTool->libraryRemoveAll(); razive->netlistTool->libraryAdd(\"a \\\"b\\\"\");");
    current()->addBox(0, 0, 100, 50, 5);
    current()->cellName = "chip";
    ASSERT_NE(filegeneral::saveBundle(file, e.drawing), fileResult::failed);

    // All that the bundle should bring back is altered or removed first, so that the values
    // checked below can't be left over from before.
    run("layers::num[5].name=\"x\"; layers::enableAllLayer(); layers::technologyLayerRemoveAll();\n"
        "razive->netlistTool->libraryRemoveAll(); razive->closeDesign();");
    EXPECT_EQ(e.window->executeMacroForce(file, ""), 0) << errorreport::getLastReport().toStdString();
    EXPECT_EQ(current()->cellName, "chip");
    EXPECT_EQ(extent(), "0,0 100,50");
    EXPECT_EQ(e.window->filename, folder.filePath("chip.gds.gz"));
    EXPECT_EQ(value("layers::num[5].name+layers::num[5].blue()"), "metal \"1\"3");
    EXPECT_EQ(value("layers::num[6].isEnabled()"), "false");
    EXPECT_EQ(value("layers::technologyLayerConductorSize(5)"), "700");
    EXPECT_EQ(value("razive->netlistTool->getLibrary().at(0)"), "a \"b\"");
}

// While it runs, the windows can't answer.
TEST_F(designMacros, endWhenTheTerminalSaysSo) {
    // endsInGui is static. The run with false comes last, so the flag is off again for other
    // tests.
    for (const bool ends : {true, false}) {
        macro::endsInGui = ends;
        const program p("int main(){for (int i=0;i<1000;i++);}", {}, e.window);
        EXPECT_EQ(p.report.find("Macro abort.") != std::string::npos, ends) << p.report;
    }
}

// A pointer to what is gone stops the macro, wherever it is used.
TEST_F(designMacros, neverReachWhatIsDeleted) {
    // e is an empty element to assign from, p points at the box, and l is a copy of its node. The
    // copy lives on in the macro, but the element it names is deleted.
    const QString gone =
        "razive->drawing->currentCell->addBox(0,0,5,5,1); element e;\n"
        "element *p=razive->drawing->currentCell->firstElement->thisElement;\n"
        "elementList l= *razive->drawing->currentCell->firstElement;\n"
        "razive->drawing->selectAll(); razive->drawing->deleteSelect(); ";
    // debug(NULL) just writes its text, but a pointer to something deleted stops the macro. Had it
    // gone on, value() would give 1. The pointer s was never set and is refused as well.
    for (const char* use : {"debug(p);", "*p=e;", "e= *p;", "l.thisElement->layerNum=3;",
                            "stringList *s; "
                            "process::execute(\"true\",s);"})
        EXPECT_THAT(value("1", gone + use), HasSubstr("NULL pointer")) << use;
}

TEST_F(designMacros, copyCellsAndNodes) {
    // Copying a cell copies its elements, so c gets a third box while top keeps two, and copied
    // has three through d. Copying a node of a list copies just the node: l and n still name the
    // element and the cell of the design, so their changes show there.
    run("cell *top=razive->drawing->currentCell; top->addBox(0,0,5,5,1); top->addBox(0,0,9,9,2);\n"
        "cell c= *top; c.addBox(0,0,1,1,3); cell d; d=c; c.cellName=\"other\";\n"
        "elementList l= *top->firstElement; l.thisElement->layerNum=7; l= *l.nextElement; l.thisElement->layerNum=8;\n"
        "cellList n= *razive->drawing->firstCell; n.thisCell->cellName=\"named\";\n"
        "cell *copy=razive->drawing->addCell()->thisCell; *copy=d; copy->cellName=\"copied\";");
    EXPECT_EQ(current()->cellName, "named");
    EXPECT_EQ(current()->firstElement->thisElement->layerNum, 7);
    EXPECT_EQ(current()->firstElement->nextElement->thisElement->layerNum, 8);
    ASSERT_TRUE(e.drawing->findCell("copied"));
    EXPECT_EQ(e.drawing->findCell("copied")->countElements(), 3);
    // The other direction is refused: a macro can't overwrite a node within the design, which
    // would break its chain.
    EXPECT_THAT(value("1",
                      "elementList l= *razive->drawing->currentCell->firstElement; "
                      "*razive->drawing->currentCell->firstElement=l;"),
                HasSubstr("Error"));
}

TEST_F(designMacros, hearThatAnOperationIsNone) {
    current()->addBox(0, 0, 5, 5, 3);
    const QString call = "razive->booleanTool->boolOnLayer(3,-1,4,\"%1\");";
    // The message for an unknown operation names AxorB as a spelling that is meant, while A xor
    // passes without it.
    EXPECT_THAT(run(call.arg("A^B")).report, HasSubstr("AxorB"));
    EXPECT_THAT(run(call.arg("A xor")).report, Not(HasSubstr("AxorB")));
    EXPECT_EQ(current()->countElements(), 3);
}

// Wrong layers are refused before anything changes; NULL means nothing to do where a part may be missing.
TEST_F(designMacros, refuseLayersAndTakeNull) {
    current()->addBox(0, 0, 5, 5, 3)->select = true;
    const QString selection = "razive->drawing->currentCell->";
    // The limits count for the outcome too, not just for the arguments: moved by 2147483646, the
    // edge at 5 would come to 2147483651, beyond the largest int, 2147483647. The checks after the
    // loop show that no shape was added or moved by the refused calls.
    for (const QString& call :
         {QString("layerTranslator t; t.mapLayer(3,5000);"), QString("razive->booleanTool->mergeSelect(-7);"),
          QString("razive->booleanTool->boolOnLayer(3,-1,5000,\"A+B\");"), selection + "detachHolesSelect(-1,1024);",
          selection + "setDatatypeSelect(65536);", "point p; p.set(2147483646,0); " + selection + "moveSelect(p);",
          "point p; p.set(2000000000,0); " + selection + "mirrorSelect(p,p);"})
        EXPECT_THAT(value("1", call), HasSubstr("out of range")) << call.toStdString();
    EXPECT_EQ(current()->countElements(), 1);
    EXPECT_EQ(current()->maximum(), QPoint(5, 5));
    EXPECT_EQ(value("1", selection + "setDatatypeSelect(40000);"), "1");
    // The field is a short, so 40000 is stored as 40000-65536=-25536. Compared without the cast it
    // would seem different.
    EXPECT_EQ(current()->firstElement->thisElement->datatype, short(40000));
    EXPECT_EQ(value("c->groupStructure(NULL)",
                    "cell *c=razive->drawing->currentCell; c->relink(NULL,c); "
                    "c->relinkSelect(NULL); c->deleteElement(NULL);"),
              "0");
    // NULL asks for the first selected element, which is the box selected at the start.
    EXPECT_EQ(value("razive->drawing->currentCell->selectedElement(NULL)->layerNum"), "3");
}

TEST_F(designMacros, writeEachLayerIntoAFileOfItsOwn) {
    const QTemporaryDir folder;
    cell* const placed = e.drawing->addCell("placed");
    current()->addCellref(placed, {500, 0});
    for (cell* c : {placed, current()})
        for (const int layer : {1, 2, 3}) c->addBox(0, 0, 100, 100, layer);
    // undo() must bring back all layers in both cells before the next turn. Otherwise layers 2 and
    // 3 would be gone after the first one, and their files would be empty.
    const program p =
        run("for (int n=1;n<4;n++) {razive->drawing->deleteExceptOneLayer(n); string s=\"" + folder.path() +
            "/\"; s+=n; razive->drawing->saveFile(s+\".gds\"); razive->drawing->undo();}");
    EXPECT_EQ(p.code, 0) << p.report;
    // placed has its three boxes, and the current cell has the reference besides. This is counted
    // before the files are opened, while the pointers still belong to this design.
    for (cell* c : {placed, current()}) EXPECT_EQ(c->countElements(), c == placed ? 3 : 4);
    for (const int layer : {1, 2, 3}) {
        ASSERT_TRUE(e.drawing->openFile(folder.filePath(QString::number(layer) + ".gds")));
        EXPECT_EQ(layersIn(e.drawing->firstCell).count(true), 1);
        EXPECT_TRUE(e.drawing->useLayer(layer));
        EXPECT_EQ(e.drawing->findCell("placed")->countElements(), 1);
    }
}

// What is known of the shapes that a macro only reads stays known, and a selection is noticed wherever it writes it.
TEST_F(designMacros, markWhatTheyWriteAndNothingElse) {
    for (int i = 0; i < 20; i++) current()->addBox(i * 100, 0, 50, 50, 1);
    const elementList* const node = current()->firstElement;
    // The watch covers the memory of the first node and of its element. It starts after the boxes
    // are made, so what it notices comes from the macros.
    changeMarks::watch shapes;
    shapes.add(node, sizeof *node);
    shapes.add(node->thisElement, sizeof(element));
    shapes.close();
    const QString first = "elementList* n=razive->drawing->currentCell->firstElement; element* e=n->thisElement; ";
    // The loop reads the selection of all twenty boxes through the same kind of access that the
    // next macro uses to write it. Reading must leave no mark, or what is known of the shapes
    // would be worked out again for nothing.
    run(first + "int sum=0; while(n!=NULL){ if(n->thisElement->select) sum++; n=n->nextElement; }");
    EXPECT_TRUE(shapes.isTrue());
    const changeMarks::time before = changeMarks::begin();
    EXPECT_FALSE(shapes.isSince(changeMarks::selection, before));
    // Now the flag is written through a pointer, without any member function of the cell that
    // could report the change, and still it has to be noticed.
    run(first + "e->select=true;");
    EXPECT_TRUE(node->thisElement->select);
    EXPECT_TRUE(shapes.isSince(changeMarks::selection, before));
}
