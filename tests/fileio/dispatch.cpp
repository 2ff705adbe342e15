#include "drawing/design.h"
#include "layoutwindow/razive.h"
#include "netlist/netLibrary.h"
#include "setup/errorreport.h"
#include "temporaryFile.h"

namespace {

struct fileDispatch : testing::Test {
    testFolder folder;
    design d;
    fileDispatch() {
        d.deleteAllCell();
        d.currentCell = d.make("A");
        d.currentCell->addBox(0, 0, 10, 10, 1);
    }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

}  // namespace

TEST_F(fileDispatch, recordsStatementsThatRepeatTheCalls) {
    const QString name = folder.path("a\"b.gds"), literal = "\"" + folder.path("a\\\"b.gds") + "\"";
    d.startMacroRecording();
    d.saveFile(name);
    d.openFile(name);
    d.importFile(name);
    d.updateFile(name);
    const QString macro = d.stopMacroRecording();
    EXPECT_TRUE(macro.contains("razive->drawing->saveFile(" + literal + ");\nrazive->filename=" + literal +
                               ";\nrazive->drawing->openFile(" + literal + ");\nrazive->drawing->importFile(" +
                               literal + ");\nrazive->drawing->updateFile(" + literal + ");\n"))
        << macro.toStdString();
}

TEST_F(fileDispatch, gdsiiIsWrittenUnderFreeNamesOnly) {
    EXPECT_TRUE(d.saveFile(folder.path("new.lef")));
    EXPECT_TRUE(d.saveFile(folder.path("new")));
    EXPECT_TRUE(d.saveFile(folder.path("new")));  // its first bytes tell that it is GDSII
    d.setModifyChanged();
    for (const QString old : {"old.lef", "letter"}) {
        folder.write(old, "something else");
        EXPECT_FALSE(d.saveFile(folder.path(old)));
        EXPECT_EQ(folder.read(old), "something else");
        EXPECT_TRUE(d.modified());
    }
}

TEST_F(fileDispatch, aDumpMakesTheSelectionAnewAndLeavesTheDesignModified) {
    cell* c = d.currentCell;
    c->cellName = "A\nint evil;";
    c->addPolygon({{0, 0}, {10, 0}, {0, 10}, {0, 0}}, 2)->setDatatype(3);
    c->addPath({{0, 0}, {5, 0}}, 2)->setWidth(4);
    element* text = c->addText(1, {7, -3}, "say \"hi\"");
    text->setWidth(2);
    text->rotate(45);
    text->setMirrorx();
    text->scale(2.5);
    c->addCellrefArray(d.make("pad\");evil(\""), {{0, 0}, {300, 0}, {0, 400}}, 3, 2);
    for (element* e : c->elements()) e->select = !e->isBox();
    ASSERT_TRUE(d.saveFile(folder.path("x.dump.razive")));
    EXPECT_TRUE(d.modified());
    EXPECT_EQ(folder.read("x.dump.razive"), R"(#!/usr/bin/razive
#name=dump macro file: x.dump.razive
#help=dump of selected shapes in cell A int evil;


int main(){
element *e;
point p;
pointArray pa;
cell *cr;cell *c=layout->drawing->currentCell;
if (c==NULL) {c=layout->drawing->addCell()->thisCell;}

cr=layout->drawing->findCell("pad\");evil(\"");
if (cr!=NULL) {
pa.resize(3);
pa.set(0,0,0);
pa.set(1,300,0);
pa.set(2,0,400);
e=c->addCellrefArray(cr,pa,3,2);
}

p.set(7,-3);
e=c->addText(1,p,"say \"hi\"");
e->setWidth(2);
e->setPresentation(0);
e->rotate(45);
e->setMirrorx();
e->scale(2.5);

pa.resize(2);
pa.set(0,0,0);
pa.set(1,5,0);
e=c->addPath(pa,2);
e->setCap(0);
e->setWidth(4);

pa.resize(4);
pa.set(0,0,0);
pa.set(1,10,0);
pa.set(2,0,10);
pa.set(3,0,0);
e=c->addPolygon(pa,2);
e->datatype=3;

razive->drawing->scaleFull();
}
)");
}

TEST_F(fileDispatch, aBundleNamesTheFilesBesideIt) {
    ASSERT_TRUE(d.saveFile(folder.path("chip.v1.bundle.razive")));
    EXPECT_EQ(folder.files(), QStringList({"chip.v1.bundle.razive", "chip.v1.gds.gz"}));
    const QByteArray macro = folder.read("chip.v1.bundle.razive");
    EXPECT_TRUE(
        macro.contains("file f;\nstring path=f.currentPath();\nrazive->closeDesign();\n"
                       "razive->drawing->openFile(\"chip.v1.gds.gz\");\n"
                       "razive->filename=path+\"/chip.v1.gds.gz\";\n"))
        << macro.right(300).constData();
    EXPECT_FALSE(d.modified());
    d.importFile(folder.write("bad.bundle.razive", "no macro"));
    EXPECT_TRUE(reported("File cannot be loaded. No valid macro!"));
    EXPECT_EQ(d.dump(), QStringList("A: box 1 0,10 10,0"));
}

TEST(bundle, bringsTheDesignAndTheLibrariesBack) {
    const testFolder folder;
    const std::unique_ptr<razive> window(new razive(viewModeType::configured));
    window->drawing->currentCell = window->drawing->addCell("A");
    window->drawing->currentCell->addBox(0, 0, 10, 10, 1);
    netLibrary::inUse = {{1, "/lib/\"x\".CATAL"}};
    const QString bundle = folder.path("chip.bundle.razive");
    ASSERT_TRUE(window->drawing->saveFile(bundle));
    window->closeDesign();
    netLibrary::inUse.clear();
    EXPECT_EQ(window->executeMacroForce(bundle, ""), 0) << errorreport::getLastReport().toStdString();
    ASSERT_TRUE(window->drawing->findCell("A"));
    EXPECT_EQ(design::dump(window->drawing->findCell("A")), "box 1 0,10 10,0");
    EXPECT_EQ(window->currentFilename(), folder.path("chip.gds.gz"));
    ASSERT_EQ(netLibrary::inUse.size(), 1);
    EXPECT_EQ(netLibrary::inUse[0].name, "/lib/\"x\".CATAL");
    netLibrary::inUse.clear();
}
