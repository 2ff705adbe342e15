/*
 * Checks what becomes of transistors that a search has found among drawn shapes, and of cells that
 * a library's macro has drawn, when names, values, libraries or files change. The fixture writes
 * two copies of one library into a temporary folder and dates the files itself, because the tests
 * depend on whether a macro is newer than the design. draw() makes a sheet together with its
 * layout cell, tell() and show() carry changes across, and placed() lists which device stands on
 * which cell. The tests run through edits, undo steps and reopenings and compare that list.
 */
#include "connectedLayers.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "design/command.h"
#include "extraction/extractionModule.h"
#include "layers/layers.h"
#include "schematic/linkedWindows.h"
#include "schematic/window/guiWorkThread2.h"

#include <QFile>
#include <QSignalSpy>
#include <QTemporaryDir>
#include <gmock/gmock.h>

namespace {

// The first three values have to agree with layerActive=1, layerPoly=2 and layerContact=3 in the
// library text, and the macros draw their box on layer 1.
enum { active = 1, poly, contact, metal, others };

// Two people have the same library, whose macro draws transistors. The design of one lies beside his.
struct sharedTransistors : linkedWindows {
    sharedTransistors() {
        connectLayers(poly, contact, metal);
        for (const char* folder : {"mine", "yours"}) {
            QDir(home.path()).mkdir(folder);
            write(QString(folder) + "/cmos.mwk", 1,
                  "<Component nmos>\n<Parameter>\n<string W 10u>\n</Parameter>\n<Prefix M>\n<Symbol>\n<Port 0 0 d>\n"
                  "<Port 0 8 g>\n<Port 0 16 s>\n</Symbol>\n<Netlist spice>\n"
                  "$devicename $node(d) $node(g) $node(s) 0 nch W=$W\n</Netlist>\n<Razive>\n[macro]\n* nmos.razive\n"
                  "</Razive>\n<Extraction MOS-default>\n<ExtractionParameter>\nlayerPoly=2\nlayerActive=1\n"
                  "layerContact=3\nports=d,s,g\n</ExtractionParameter>\n<ExtractionDeviceParameter>\nW=$widthEng\n"
                  "</ExtractionDeviceParameter>\n</Extraction>\n</Component>\n");
        }
        // The second macro is a day newer than its library and than the layout that reopenDesign()
        // dates to the first day.
        writeMacro("mine", 1, "nmos");
        writeMacro("yours", 2, "nmos");
    }
    ~sharedTransistors() override {
        // Open libraries and the layer technology are shared by the whole program, so they would
        // reach into the next test.
        close();
        layers::technologyLayerRemoveAll();
    }

    void write(const QString& name, int day, const QByteArray& text) {
        QFile file(home.filePath(name));
        // Without the flush, buffered bytes would be written when the file closes, after the date
        // was set, and would give it the current time.
        ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text) == text.size() && file.flush());
        date(&file, day);
    }
    void date(QFile* file, int day) {
        ASSERT_TRUE(file->setFileTime(QDateTime({2026, 1, day}, {12, 0}), QFileDevice::FileModificationTime));
    }
    // Draws the cell of each W anew, whatever is in there.
    void writeMacro(const QString& folder, int day, const QByteArray& prefix) {
        // The prefix shows which version of the macro has drawn a cell: with "later" and W at 10u
        // the cell is called later_10u. An existing cell is emptied first, so anything added by
        // hand is lost whenever the macro runs.
        write(folder + "/nmos.razive", day,
              "#!/usr/bin/razive\nint main(){\ndrawingField *d;\nd=razive->drawing;\nstring name;\nname=\"" + prefix +
                  "_\"+iPar(\"W\");\nif (d->existCellname(name)) {\nd->setCell(name);\nd->selectAll();\n"
                  "d->deleteSelect();\n}\nelse {\nd->newCell();\nd->currentCell->cellName=name;\n}\n"
                  "d->currentCell->addBox(0,0,9000,10000,1);\n}\n");
    }

    QString library(const QString& folder) { return home.filePath(folder + "/cmos.mwk"); }
    void open(const QString& folder) {
        components::addLib(library(folder));
        QApplication::processEvents();
    }
    void close() {
        for (const char* folder : {"mine", "yours"}) components::removeLib(library(folder));
    }
    void reopenDesign() {
        const QString sheetFile = home.filePath("yours/a.mwx"), layoutFile = home.filePath("yours/a.gds");
        ASSERT_NE(d->saveFile(sheetFile), fileResult::failed);
        ASSERT_TRUE(layout->drawing->saveFile(layoutFile));
        QFile saved(layoutFile);
        ASSERT_TRUE(saved.open(QIODevice::ReadWrite));
        // The layout counts as written on the first day at noon, whenever the test runs. Macros of
        // the second and third day are newer than that.
        date(&saved, 1);
        openDesign();
    }
    // Nothing is saved here. Called alone, it throws away what has changed since the last
    // reopenDesign().
    void openDesign() {
        ASSERT_TRUE(layout->drawing->openFile(home.filePath("yours/a.gds")));
        ASSERT_TRUE(sheets->openAlone({home.filePath("yours/a.mwx")}));
        QApplication::processEvents();
    }

    void tell() {
        d->updateNetlist();
        QApplication::processEvents();
    }
    void show(const QString& sheet) {
        d->setSheetGui(sheet);
        for (int i = 0; i < 5; i++) QApplication::processEvents();  // each window answers the other one
    }
    // A sheet with transistors, of which the layout has some as shapes. A search numbers these the other way.
    void draw(const QString& name, int count, int found) {
        sheets->newSheetGui();
        sheets->setCurrentSheetname(name);
        QApplication::processEvents();
        cell* const c = layout->drawing->currentCell;
        // Stops unless the layout has followed the new sheet, since the shapes below would land in
        // a wrong cell.
        ASSERT_EQ(c->cellName, name);
        for (int i = 0, x = 0; i < found; i++, x += 30000) {
            // The gate runs from x 4000 to 5000 and sticks out 2000 above and below the active
            // area. Metal with a contact covers 0 to 3000 on the source side and 6000 to 9000 on
            // the drain side. The pin texts lie on these shapes, the one of the gate on the part
            // that sticks out.
            c->addBox(x, 0, 9000, 10000, active);
            c->addBox(x + 4000, -2000, 1000, 14000, poly);
            for (const int left : {0, 6000}) {
                c->addBox(x + left + 1000, 1000, 1000, 8000, contact);
                c->addBox(x + left, 0, 3000, 10000, metal);
            }
            for (const auto& [layer, p, pin] :
                 {std::tuple(metal, QPoint(2000, 5000), "s"), {metal, {7000, 5000}, "d"}, {poly, {4500, 11000}, "g"}})
                c->addText(layer, p + QPoint(x, 0), pin + QString::number(i));
        }
        if (found) layout->extractionTool->extractComponent("nmos", "cmos");
        component* const nmos = components::findComponent("nmos", library("mine"));
        for (int i = 0; i < count; i++) {
            const QPoint p(100 * i, 0);
            d->currentSheet->addPlacement(nmos, p, {})->addParameter("devicename", "M" + QString::number(i + 1));
            // The ports get the names of the texts in the layout, such as d0, g0 and s0, so both
            // sides describe the same nets.
            for (const auto& [y, pin] : {std::pair(0, "d"), {8, "g"}, {16, "s"}})
                d->currentSheet->addPort(p + QPoint(0, y), pin + QString::number(i));
        }
        tell();
        // What the search can't have found comes from the sheet: with 3 devices and 2 found ones,
        // M3 is placed as a cell of the macro.
        if (count > found) placeInLayout();
    }
    // Runs the work as a step of the layout's own history, which layout->undo() can take back.
    void editLayout(const std::function<void()>& work) { changeCurrentCell(*layout->drawing, work, {}); }
    void placeInLayout() {
        editLayout([this] { layout->netlistTool->autoPlace(false, true, others, 0); });
    }

    std::string placed() {
        QStringList found;
        for (element* e : layout->drawing->findCell(d->currentSheet->sheetName)->elements())
            if (e->depend()) found += e->getDeviceName() + ' ' + e->depend()->cellName;
        found.sort();
        return found.join(", ").toStdString();
    }
    std::string verdict() {
        // The comparison needs the connections of the shapes as they are now, so they are built
        // anew before each one.
        layout->netlistTool->buildConnect();
        layout->netlistTool->raziveVersusSchematic();
        return layout->netlistTool->getLVSResults().join("; ").toStdString();
    }

    QTemporaryDir home;
};

}  // namespace

// With the mark of the search, without it in a cell that was renamed since, and beside one that was placed from the
// sheet. The keys: w gives the first transistor another W, n another name, d deletes it, b draws a box in the layout, s
// and l undo in the schematic and in the layout.
TEST_F(sharedTransistors, foundOnesTakeOnlyNames) {
    const QStringList all{"marked", "renamed", "mixed"};
    open("mine");
    for (const QString name : {"marked", "unmarked", "mixed"}) draw(name, name == "mixed" ? 3 : 2, 2);
    for (element* e : layout->drawing->findCell("unmarked")->elements())
        e->properties.edit().removeIf([](const propertyItem& p) { return p.getNum() == 40; });
    show("unmarked");
    // The sheet and its cell take the new name, but the references stay on unmarked#M1 and
    // unmarked#M2. The check below translates the name back for that reason.
    sheets->setCurrentSheetname("renamed");
    const auto check = [&](const std::string& done, const QString& name, const QString& first, const char* drawn) {
        const QString found = (name == "renamed" ? "unmarked" : name) + "#M";
        QStringList expected{first + ' ' + found + '1', "M2 " + found + '2'};
        if (name == "mixed") expected += QString("M3 ") + drawn;
        expected.sort();
        EXPECT_EQ(placed(), expected.join(", ").toStdString()) << done;
    };
    const struct {
        const char* name;
        std::function<void()> work;
        const char* drawn;
    } openings[] = {{"opened without the library", [&] { close(), reopenDesign(); }, "nmos_10u"},
                    {"Add Library", [&] { open("yours"); }, "nmos_10u"},
                    {"another checkout", [&] { open("mine"); }, "nmos_10u"},
                    {"another macro", [&] { writeMacro("yours", 3, "later"); }, "later_10u"}};
    // Each opening goes on from the state that the one before has left. Found transistors stay as
    // they are in all of them; M3 alone changes its cell, once the macro of the third day draws
    // later_10u.
    for (const auto& opening : openings) {
        opening.work();
        for (const QString& name : all) {
            show(name);
            tell();
            check(opening.name, name, "M1", opening.drawn);
            if (name == "marked") {
                EXPECT_EQ(verdict(), "No errors.") << opening.name;
            }
        }
    }

    // The steps share one history. After n, w and d the last three s take back the deletion, the
    // 20u and the name, in this order. Deleting the device leaves its drawn transistor in the
    // layout, where it counts as additional until the device returns.
    const struct {
        char key;
        const char *first, *verdict;
    } steps[] = {{'w', "M1", "different parameter"},
                 {'s', "M1", "No errors."},
                 {'b', "M1", "No errors."},
                 {'n', "M7", "different device names"},
                 {'w', "M7", "different parameter"},
                 {'d', "M7", "additional device"},
                 {'l', "M7", "additional device"},
                 {'s', "M7", "different parameter"},
                 {'s', "M7", "different device names"},
                 {'s', "M1", "No errors."}};
    for (const QString& name : all) {
        show(name);
        std::string done = name.toStdString() + ": ";
        for (const auto& step : steps) {
            done += step.key;
            // Null after d has removed the device. The steps that follow until its return don't
            // use it.
            componentPlacement* const first = device(device("M1") ? "M1" : "M7");
            if (step.key == 'w') edit(first, 1, "20u");
            if (step.key == 'n') edit(first, 0, "M7");
            if (step.key == 'd') {
                d->selectedElement = first;
                d->deleteElementUsed();
            }
            if (step.key == 'b') editLayout([this] { layout->drawing->currentCell->addBox(0, -9000, 9, 9, others); });
            if (step.key == 's') sheets->undo();
            if (step.key == 'l') layout->undo();
            QApplication::processEvents();
            // Placing again would put a macro's cell beside a found transistor if that were no
            // longer recognised as the device.
            if (step.key == 'w' || step.key == 's') placeInLayout();
            check(done, name, step.first, "later_10u");
            if (name == "marked") {
                EXPECT_THAT(verdict(), testing::HasSubstr(step.verdict)) << done;
            }
        }
    }
    edit(device("M3"), 1, "20u");
    check("a placed one", "mixed", "M1", "later_20u");
}

TEST_F(sharedTransistors, anEmptySheetTakesNoneFromTheCellOfItsName) {
    open("mine");
    // Makes a cell with one found transistor, M1, while its sheet has no device.
    draw("traced", 0, 1);
    sheets->newSheetGui();
    d->deleteSheet(d->findSheet("traced"));
    sheets->setCurrentSheetname("traced");
    QApplication::processEvents();
    part = components::findComponent("nmos", library("mine"));
    // The prefix of the component makes this device M1 as well. It meets the transistor that is
    // drawn there already, so undoing the placement must not remove that one.
    place(0);
    EXPECT_TRUE(device("M1"));
    EXPECT_EQ(placed(), "M1 traced#M1");
    sheets->undo();
    EXPECT_FALSE(device("M1"));
    EXPECT_EQ(placed(), "M1 traced#M1");
}

// Somebody may have drawn in there since. Another W still counts, also one from before.
TEST_F(sharedTransistors, anOpenedLibraryDrawsNoCellAnew) {
    open("mine");
    draw("drawn", 3, 0);
    // The box serves as a witness: the macro empties a cell before it draws, so the box disappears
    // if the cell is drawn anew.
    layout->drawing->findCell("nmos_10u")->addBox(0, 0, 9, 9, others);
    const auto drawn = [&] {
        bool isWhole = false;
        for (element* e : layout->drawing->findCell("nmos_10u")->elements()) isWhole |= e->layerNum == others;
        return placed() + (isWhole ? "" : ", and the box is gone");
    };
    const char* const before = "M1 nmos_10u, M2 nmos_10u, M3 nmos_10u";
    reopenDesign();
    EXPECT_EQ(drawn(), before);
    edit(device("M1"), 1, "20u");
    EXPECT_EQ(placed(), "M1 nmos_20u, M2 nmos_10u, M3 nmos_10u");
    openDesign();
    EXPECT_EQ(drawn(), before) << "opened again without what has changed since";
    const QSignalSpy told(sheets->worker, &guiWorkThread2::showMessage);
    open("yours");
    EXPECT_EQ(drawn(), before) << "another checkout";
    EXPECT_EQ(told.size(), 1) << "its macro is newer than the design";

    // Without the library no macro can run. The changes made meanwhile, a name for M2 and a value
    // for M1, have to wait until it is opened, while the cell linked by hand stays.
    close();
    reopenDesign();
    cell* const linked = layout->drawing->addCell("linked");
    for (element* e : layout->drawing->currentCell->elements())
        if (e->getDeviceName() == "M2") e->setCellRef(linked);
    edit(device("M2"), 0, "M8");
    device("M1")->addParameter("W", "20u");
    for (int i = 0; i < 2; i++) tell();
    EXPECT_EQ(drawn(), "M1 nmos_10u, M3 nmos_10u, M8 linked");
    QFile macro(home.filePath("yours/nmos.razive"));
    ASSERT_TRUE(macro.open(QIODevice::ReadWrite));
    // One second newer than the layout. So small a difference mustn't bring a second message.
    ASSERT_TRUE(macro.setFileTime(QDateTime({2026, 1, 1}, {12, 0, 1}), QFileDevice::FileModificationTime));
    open("yours");
    EXPECT_EQ(drawn(), "M1 nmos_20u, M3 nmos_10u, M8 linked");
    EXPECT_EQ(told.size(), 1) << "a checkout has written both files";

    writeMacro("mine", 1, "other");
    open("mine");
    d->selectedElement = device("M3");
    d->placeComponent = components::findComponent("nmos", library("mine"));
    // M3 now comes from the other copy of the library, whose macro uses the prefix "other". The
    // remaining devices keep their cells.
    d->replaceComponentElementUsed();
    EXPECT_EQ(drawn(), "M1 nmos_20u, M3 other_10u, M8 linked");
}

// A macro that gives its cells no names: each session numbers them anew.
TEST_F(sharedTransistors, aDesignThatIsOpenedAgainKeepsItsNumberedCells) {
    write("mine/nmos.razive", 1,
          "#!/usr/bin/razive\nint main(){\nrazive->drawing->newCell();\n"
          "razive->drawing->currentCell->addBox(0,0,9000,10000,1);\n}\n");
    open("mine");
    draw("drawn", 2, 0);
    const std::string before = placed();
    // Changes the cell by hand, so that drawing it anew would lose something.
    layout->drawing->currentCell->firstElement->thisElement->depend()->addBox(0, 0, 9, 9, others);
    reopenDesign();
    // Going to 20u and back runs the macro again. As it gives no names, M1 ends on a cell with
    // another number than before.
    for (const char* width : {"20u", "10u"}) edit(device("M1"), 1, width);
    EXPECT_NE(placed(), before);
    openDesign();
    EXPECT_EQ(placed(), before);
    // Opening may not draw or number anything, or the design would count as changed at once.
    EXPECT_FALSE(layout->drawing->modified());
}
