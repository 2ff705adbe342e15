/*
 * Drives the saving, opening, importing and updating of drawings by file name, and checks what
 * ends up on disk, in the reopened design and in the error report. Most tests share a fixture with
 * one small design and a temporary folder: they save under some name, then read the bytes or open
 * them in a second design and compare. The last two tests run a whole window, because a bundle
 * also carries settings from outside the drawing. Layers, setup options, the text coding and the
 * net libraries are global, so tests that change them have to put them back, or later ones start
 * from a different state.
 */
#include "background/backgroundModule.h"
#include "database/memoryLimit.h"
#include "drawing/design.h"
#include "fileio/fileFormat.h"
#include "fileio/filegeneral.h"
#include "formats/layerNames.h"
#include "formats/schematic/sheetFormat.h"
#include "fullDisk.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "schematic/schematicDesign.h"
#include "setup/errorreport.h"
#include "setup/netLibrary.h"
#include "setup/setup.h"
#include "temporaryFile.h"

#include <QDirIterator>
#include <QScopedValueRollback>

#include <sys/resource.h>
#include <sys/stat.h>
#include <unistd.h>

namespace {

// Each test starts with a design whose only cell, A, holds a single 10 by 10 box on layer 1. The
// tests that expect one element or the dump line "box 1 0,10 10,0" count on exactly this content.
struct fileDispatch : testing::Test {
    testFolder folder;
    design d;
    fileDispatch() {
        d.deleteAllCell();
        d.currentCell = d.make("A");
        d.currentCell->addBox(0, 0, 10, 10, 1);
    }
    // Looks at the latest report only, so it has to be asked right after the file operation it is
    // about.
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
    // Takes a picture of the whole folder as relative path and bytes. Hidden files and
    // subdirectories are included, so a forgotten temporary file or a change deep in a job tree
    // makes two pictures differ.
    std::map<QString, QByteArray> contents() const {
        std::map<QString, QByteArray> all;
        QDirIterator files(folder.path(""), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QString name = QDir(folder.path("")).relativeFilePath(files.next());
            all[name] = folder.read(name);
        }
        return all;
    }
};

}  // namespace

// The ending is compared without regard to case, and the first bytes written prove which format
// was really chosen. Opening the file again must bring back the one box of the fixture.
TEST_F(fileDispatch, aNameChoosesItsFormatInAnyCase) {
    const QByteArray gzip = "\x1f\x8b";
    // The name a.v2.gz has no format ending before .gz, and is still expected to be written
    // compressed and to open again.
    const std::pair<QString, QByteArray> names[] = {
        {"a.Oas", "%SEMI"}, {"a.oas.GZ", gzip}, {"a.Dxf", "  0"}, {"a.gds.GZ", gzip}, {"a.v2.gz", gzip}};
    for (const auto& [name, start] : names) {
        ASSERT_TRUE(d.saveFile(folder.path(name)));
        EXPECT_TRUE(folder.read(name).startsWith(start)) << name.toStdString();
        design again;
        EXPECT_TRUE(again.openFile(folder.path(name))) << name.toStdString();
        EXPECT_EQ(again.currentCell->countElements(), 1) << name.toStdString();
    }
    // These compressed forms are refused, and the refusal must come before a file is created.
    for (const QString name : {"a.dxf.gz", "a.cif.gz", "a.CIF.GZ"}) {
        EXPECT_FALSE(d.saveFile(folder.path(name))) << name.toStdString();
        EXPECT_FALSE(QFile::exists(folder.path(name)));
    }
}

// On reading, the content outranks the ending: the same GDSII bytes are opened under four endings
// of other formats, and the full dump has to match each time.
TEST_F(fileDispatch, gdsiiIsKnownUnderAnyName) {
    ASSERT_TRUE(d.saveFile(folder.path("chip.gds")));
    for (const QString name : {"chip.oas", "chip.dxf", "chip.cif", "chip.lef"}) {
        design again;
        EXPECT_TRUE(again.openFile(folder.write(name, folder.read("chip.gds")))) << name.toStdString();
        EXPECT_EQ(again.dump(), d.dump()) << name.toStdString();
    }
}

// These formats spread one design over several files, so a save that breaks off midway could leave
// new files beside old ones. The folder must be byte for byte as it was before the failed attempt.
TEST_F(fileDispatch, aFullDiskLeavesNoSetOfTwoVersions) {
    for (const QString name : {"a.gerber.razive", "job/matrix/matrix", "A.sou"}) {
        design two;
        cell* large = two.currentCell;
        large->cellName = "A";
        cell* small = two.make("B");
        small->addBox(0, 0, 10, 10, 1);
        large->addCellref(small, {0, 0});
        large->addBox(0, 0, 10, 10, 2);
        two.currentCell = large;
        ASSERT_TRUE(two.saveFile(folder.path(name)));
        const auto before = contents();
        // Both cells change and layer 3 comes into use, so files per cell and files per layer
        // would each show a half finished save. The many boxes make the output too large for the
        // space allowed below.
        small->addBox(50, 0, 10, 10, 1);
        small->addBox(90, 0, 10, 10, 3);
        for (int i = 0; i < 1000; ++i) large->addBox(20 * i, 0, 10, 10, 2);
        {
            // Space is short only while this object lives. The inner block ends it, so that the
            // same save can succeed afterwards.
            const fullDisk full(5000);
            EXPECT_FALSE(two.saveFile(folder.path(name))) << name.toStdString();
        }
        EXPECT_EQ(contents(), before) << name.toStdString();
        EXPECT_TRUE(two.saveFile(folder.path(name)));
        // Shows that the two versions do differ on disk. Without this, the comparison after the
        // failed save could pass for no reason.
        EXPECT_NE(contents(), before);
    }
}

// Those that are surely of this design go, the report names the others.
TEST_F(fileDispatch, filesOfLayersAndCellsThatAreGone) {
    // Here gone is the file that belongs to layer 2 or to cell B, and deleted says whether a later
    // save removes it once the layer has been deleted from the design.
    const struct {
        QString name, gone;
        bool deleted;
    } cases[] = {{"a.gerber.razive", "a-" + layers::num[2].getName() + ".gbx", true},
                 {"job/matrix/matrix",
                  "job/steps/a/layers/" + layers::num[2].getName().toLower().remove(' ') + "/features", true},
                 {"A.sou", "B.sou", false}};
    for (const auto& c : cases)
        for (const bool disabled : {true, false}) {
            design two;
            two.currentCell->cellName = "A";
            two.currentCell->addBox(0, 0, 10, 10, 1);
            two.currentCell->addBox(0, 0, 10, 10, 2);
            two.currentCell->addCellref(two.make("B"), {0, 0});
            two.findCell("B")->addBox(0, 0, 10, 10, 1);
            ASSERT_TRUE(two.saveFile(folder.path(c.name)));
            ASSERT_TRUE(QFile::exists(folder.path(c.gone))) << c.gone.toStdString();
            // A disabled layer still has its shapes in the design, so its file must stay and be
            // reported. After deleteLayer the shapes are gone, and the file may go too.
            if (disabled) {
                layers::num[2].disable();
            } else {
                two.deleteLayer(2);
            }
            two.deleteCell(two.findCell("B"));
            ASSERT_TRUE(two.saveFile(folder.path(c.name)));
            // The layer table does not belong to the design, so the layer must be enabled again
            // before the next round.
            layers::num[2].enable();
            // For a.gerber.razive this gives true when the layer is disabled and false when it is
            // deleted. For A.sou it is true in both rounds, so B.sou stays and is reported
            // although cell B no longer exists.
            const bool isThere = disabled || !c.deleted;
            EXPECT_EQ(QFile::exists(folder.path(c.gone)), isThere) << c.gone.toStdString();
            EXPECT_EQ(reported("Outdated file"), isThere) << c.gone.toStdString();
        }
}

TEST_F(fileDispatch, wiresKeepTheirWidth) {
    // The straight wires have width times length as area: 65 * 1000 = 65000. The diagonal of width
    // 1 would ideally have about 1414, but 2000 is expected, which is the area between the line
    // and a copy of it moved by (1,-1): 1000 * 1 + 1000 * 1.
    const struct {
        int width;
        QPoint end;
        double area;
    } wires[] = {{65, {1000, 0}, 65000}, {65, {0, -1000}, 65000}, {64, {1000, 0}, 64000}, {1, {1000, 1000}, 2000}};
    for (const auto& w : wires)
        for (const QString name : {"w.oas", "w.cif"}) {
            design one, again;
            one.currentCell->addPath({{0, 0}, w.end}, 1, w.width);
            ASSERT_TRUE(one.saveFile(folder.path(name)));
            // The report must appear for the widths 65 and 1 and must be absent for 64.
            EXPECT_EQ(reported("Wires of odd width"), w.width % 2 == 1);
            ASSERT_TRUE(again.openFile(folder.path(name)));
            EXPECT_EQ(again.currentCell->areaLayer(1), w.area) << w.width << name.toStdString();
        }
}

// No outline on the grid is as narrow as they are.
TEST_F(fileDispatch, thinSlantedWiresStay) {
    const QString layer = layers::num[1].getName();
    const pointArray lines[] = {{{0, 0}, {1000, 300}}, {{0, 0}, {1000, 0}, {2000, 300}, {3000, 0}, {3000, 1000}}};
    // Lengths of the two lines above: the slanted piece is the root of 1000² + 300², about 1044,
    // and the longer line is 1000 + 1044 + 1044 + 1000 = 4088.
    const double lengths[] = {1044, 4088};
    // Saved and opened names differ for w.gbx, since that save puts the layer name into the name
    // of the file it writes.
    for (const auto& [saved, opened] : {std::pair<QString, QString>{"w.oas", "w.oas"},
                                        {"w.cif", "w.cif"},
                                        {"w.sou", "w.sou"},
                                        {"w.gbx", "w-" + layer + ".gbx"},
                                        {"w/matrix/matrix", "w/matrix/matrix"}})
        for (int at : {0, 1})
            for (int width : {1, 2, 3})
                for (int cap : {0, 1}) {
                    design one, again;
                    one.databaseunits = 1e-7;
                    one.currentCell->addPath(lines[at], 1, width)->setCap(cap);
                    ASSERT_TRUE(one.saveFile(folder.path(saved)));
                    ASSERT_TRUE(again.openFile(folder.path(opened)));
                    again.currentCell->toPolygon();
                    // The opened file may use another database unit, so areas are converted back
                    // to the unit of the saved design. With 1e-9 against 1e-7 the factor is 0.01
                    // for a length and 0.0001 for an area.
                    const double unit = again.databaseunits / one.databaseunits;
                    double area = 0;
                    // Adds up every layer, so the check does not depend on the layer number a
                    // format gives back.
                    for (int n = 0; n < layers::count; n++) area += again.currentCell->areaLayer(n) * unit * unit;
                    // Area divided by length is the mean width. Width 1 may come back as 0.4 to
                    // 2.6 and width 3 as 2.4 to 4.6, so rounding to the grid is tolerated while a
                    // vanished wire, with 0, fails. The ends hardly matter: 3 * 3 / 1044 is below
                    // 0.01.
                    EXPECT_NEAR(area / lengths[at], width + 0.5, 1.1) << saved.toStdString() << at << width << cap;
                }
}

// Other programs describe their cells so in GDSII. Elsewhere it would be a top cell that places them all in one spot.
TEST_F(fileDispatch, descriptionsOfCellsStayInGdsii) {
    cell *top = d.make("TOP"), *descriptions = d.make("$$$CONTEXT_INFO$$$");
    top->addCellref(d.currentCell, {500, 0});
    // The description cell refers to P0, P1, P2 and TOP, all at the origin. That places it above
    // TOP in the hierarchy, where it would be taken for the top cell if nothing set it apart.
    for (int i = 0; i < 3; ++i) descriptions->addCellref(d.make(QString("P%1").arg(i)), {0, 0});
    descriptions->addCellref(top, {0, 0});
    ASSERT_TRUE(d.saveFile(folder.path("a.gds")));
    design read;
    ASSERT_TRUE(read.openFile(folder.path("a.gds")));
    // Going up from the cell that was opened must end at TOP and not at the description cell that
    // refers to it.
    read.cellUp();
    EXPECT_EQ(read.currentCell->cellName, "TOP");
    for (const QString name : {"a.oas", "a.cif", "a.dxf"}) {
        ASSERT_TRUE(read.saveFile(folder.path(name)));
        design again;
        ASSERT_TRUE(again.openFile(folder.path(name)));
        EXPECT_FALSE(again.findCell("$$$CONTEXT_INFO$$$")) << name.toStdString();
        EXPECT_EQ(again.currentCell->countElements(), 1) << name.toStdString();
    }
}

// The coding that a script chooses is for texts of other programs. Whatever it has been when a file was saved, the next
// session reads the same texts, and so does the script.
TEST_F(fileDispatch, textsStayInAnyCoding) {
    // Returns the sorted texts followed by the cell name. The name is added after sorting so that
    // it is always last, as in the lists the results are compared with.
    const auto show = [this](const QString& name) {
        EXPECT_TRUE(d.openFile(name));
        QStringList texts;
        for (element* e : d.currentCell->elements()) texts << e->getName();
        texts.sort();  // formats have them in orders of their own
        return texts << d.currentCell->cellName;
    };
    // Keep the texts in sorted order with the cell name last, or the comparison fails. "Ã¼" is
    // what the two UTF-8 bytes of "ü" look like when read as Latin-1, yet here it is a text in its
    // own right and must not be turned into "ü".
    const QStringList all{"Prüfung", "Prüfung μm", "a", "Ã¼", "Сеть", "Сеть_1"};
    for (const char* ending : {"gds", "oas"}) {
        const QString name = folder.path(QString("texts.") + ending);
        // The last entry becomes the name of the cell, the ones before it become texts inside.
        const auto save = [&](const QStringList& texts) {
            d.deleteAllCell();
            d.currentCell = d.make(texts.last());
            for (const QString& text : texts.first(texts.size() - 1)) d.currentCell->addText(1, {0, 0}, text);
            EXPECT_TRUE(d.saveFile(name));
        };
        // Each file is read twice, first with the coding that was set while saving and then with
        // none chosen. Both must give the same texts.
        for (const char* coding : {"", "UTF-8", "windows-1251", "KOI8-R", "UTF-16"}) {
            setup::setCodec(coding);
            save(all);
            EXPECT_EQ(show(name), all) << ending << coding;
            setup::setCodec("");
            EXPECT_EQ(show(name), all) << ending << coding;
        }
        for (const char* coding : {"UTF-8", "windows-1251"}) {
            // Imitates a text of another program: each byte of the coded word becomes one Latin-1
            // character, 4 of them for windows-1251 and 8 for UTF-8. It is saved with no coding
            // chosen, and choosing the right one before opening must give the word back.
            const QByteArray bytes = QStringEncoder(coding)(QString("Сеть"));
            save({QString::fromLatin1(bytes), "a"});
            setup::setCodec(coding);
            EXPECT_EQ(show(name), QStringList({"Сеть", "a"})) << ending << coding;
            setup::setCodec("");
        }
    }
}

// Stored scripts rely on that. A window asks what its user sees.
TEST_F(fileDispatch, aScriptDrawsTheCellThatIsCalledMain) {
    d.make("main")->addBox(0, 0, 70, 10, 1);
    // The current cell is still A, so TOP reaches to x = 510 while main ends at 70. The two widths
    // tell below which cell was chosen.
    d.make("TOP")->addCellref(d.currentCell, {500, 0});
    ASSERT_TRUE(d.saveFile(folder.path("a.gds")) && d.openFile(folder.path("a.gds")));
    EXPECT_EQ(d.currentCell->cellName, "TOP");
    ASSERT_TRUE(d.saveFile(folder.path("a.dxf")) && d.openFile(folder.path("a.dxf")));
    // After the DXF file the current cell must be main, with 70 as its right edge. TOP would give
    // 510.
    EXPECT_EQ(d.currentCell->maximum().x(), 70);
}

TEST_F(fileDispatch, recordsStatementsThatRepeatTheCalls) {
    // The file name contains a quotation mark, so the recorded literal needs a backslash before
    // it. Otherwise the string in the macro would end early.
    const QString name = folder.path("a\"b.gds"), literal = "\"" + folder.path("a\\\"b.gds") + "\"";
    d.startMacroRecording();
    d.saveFile(name);
    d.openFile(name);
    d.importFile(name);
    d.updateFile(name);
    const QString macro = d.stopMacroRecording();
    // The statements must follow the order of the calls. Opening records two of them, as the file
    // name of the window is set before the file is opened.
    EXPECT_TRUE(macro.contains("razive->drawing->saveFile(" + literal + ");\nrazive->filename=" + literal +
                               ";\nrazive->drawing->openFile(" + literal + ");\nrazive->drawing->importFile(" +
                               literal + ");\nrazive->drawing->updateFile(" + literal + ");\n"))
        << macro.toStdString();
}

// A name without a known ending gets GDSII, but only if the file is new or already holds GDSII.
// Other content under that name must survive.
TEST_F(fileDispatch, gdsiiIsWrittenUnderFreeNamesOnly) {
    EXPECT_TRUE(d.saveFile(folder.path("new")));
    EXPECT_TRUE(d.saveFile(folder.path("new")));  // its first bytes tell that it is GDSII
    // The length is given because the bytes start with a zero, which would otherwise end the
    // string at once.
    const QString tapeOut = folder.write("layout.strm", QByteArray("\0\6\0\2\2\x58", 6));
    EXPECT_TRUE(d.saveFile(tapeOut));
    EXPECT_TRUE(d.openFile(tapeOut));
    // Marks the design as changed, so that a refused save that wrongly counted as done would show
    // in modified().
    d.setModifyChanged();
    for (const QString old : {"old.lef", "letter"}) {
        folder.write(old, "something else");
        EXPECT_FALSE(d.saveFile(folder.path(old)));
        EXPECT_EQ(folder.read(old), "something else");
        EXPECT_TRUE(d.modified());
    }
    // Known endings that cannot be saved are refused as well. Falling back to GDSII would leave a
    // file whose name promises something else.
    for (const QString name : {"new.lef", "new.def", "new.brd", "new.jb", "new.jp2", "new.TGA", "new.pdf", "new.STL"}) {
        EXPECT_FALSE(d.saveFile(folder.path(name))) << name.toStdString();
        EXPECT_FALSE(QFile::exists(folder.path(name)));
    }
}

TEST_F(fileDispatch, noFileHasImpossibleUnits) {
    // Zero, a negative number and NaN are tried. NaN needs a case of its own because every
    // ordering comparison with it is false, so a test such as "unit <= 0" would let it pass.
    for (const auto& [user, database] : {std::pair(0.0, 1e-9), {0.001, -1.0}, {0.001, qQNaN()}}) {
        d.userunits = user;
        d.databaseunits = database;
        for (const QString name : {"a.gds", "a.oas", "a.cif"}) {
            EXPECT_FALSE(d.saveFile(folder.path(name)));
            EXPECT_TRUE(reported("units"));
            EXPECT_FALSE(QFile::exists(folder.path(name)));
        }
    }
}

// Opening a pipe normally blocks until someone opens its other end, so a reader or writer that
// doesn't check the kind of file first would hang the test rather than fail it.
TEST_F(fileDispatch, nobodyWaitsForAPipe) {
    const auto pipe = [this](const QString& file) {
        const QString name = folder.path(file);
        EXPECT_EQ(mkfifo(QFile::encodeName(name), 0600), 0) << name.toStdString();
        return name;
    };
    for (const fileFormat& format : fileFormat::all()) {
        // Builds a usable ending from the first entry of the list: a list "ab? cd" would give
        // "ab1".
        const QString suffix = QString(format.extensions).section(' ', 0, 0).replace('?', '1').remove('/');
        if (!format.load || format.word == QString("oa")) continue;
        const QString name = pipe(format.word + ('.' + suffix));
        EXPECT_FALSE(d.openFile(name)) << format.word;
        EXPECT_FALSE(d.saveFile(name) && !format.foreignFiles) << format.word;  // those write others beside it
        // The name must still exist and must still not be a regular file, which shows that no save
        // has put an ordinary file in place of the pipe.
        EXPECT_TRUE(QFileInfo::exists(name) && !QFileInfo(name).isFile()) << format.word;
    }
    schematicDesign sheets;
    for (const sheetFormat& format : sheetFormat::all()) {
        if (!format.load) continue;
        EXPECT_EQ(format.load(&sheets, pipe(format.suffixes)), fileResult::failed) << format.suffixes;
    }
    const std::unique_ptr<razive> window(new razive(viewModeType::configured));
    EXPECT_FALSE(window->netlistTool->netlistLoad(pipe("a.cir")));
    // There is no result to check. That the call returns at all is the test.
    window->backgroundTool->addBackground(pipe("a.png"));
}

// Save would write over it, and an update would empty cells and layers.
TEST_F(fileDispatch, aFileOfAnotherFormatIsNoDesign) {
    ASSERT_TRUE(d.saveFile(folder.path("chip.oas")));
    const QByteArray letter = "Dear all; WHAT a layout; HAVE a look.\n";
    const QStringList before = d.dump();
    // Each ending meets three contents: a valid design of another format, plain prose and an empty
    // file. Update and import must leave the design as it was, and opening must fail with a
    // report.
    for (const QString suffix : {"cif", "sou", "pat", "jb", "ap", "tld", "lef", "gbr", "csv"})
        for (const QByteArray& content : {folder.read("chip.oas"), letter, QByteArray("")}) {
            const QString file = folder.write("other." + suffix, content);
            EXPECT_FALSE(d.updateFile(file)) << suffix.toStdString();
            EXPECT_FALSE(d.importFile(file)) << suffix.toStdString();
            EXPECT_EQ(d.dump(), before) << suffix.toStdString();
            design other;
            EXPECT_FALSE(other.openFile(file)) << suffix.toStdString();
            EXPECT_TRUE(reported("File corrupt")) << suffix.toStdString();
        }
}

TEST_F(fileDispatch, lengthsBeyondTheCoordinatesAreReported) {
    // One length in each file is far too large. Opening still succeeds, but the design must be
    // marked by lacksShapes and the report must say why.
    const std::pair<const char*, const char*> cases[] = {
        {"a.gbr", "%FSLAX33Y33*%%MOMM*%%ADD10C,0.2*%D10*X0Y0D02*X9999999999D01*M02*"},
        {"a.csv", "0,0\n9999999,0\n"},
        {"a.lef", "MACRO m\n OBS\n LAYER 5 ;\n RECT 0 0 9999999 1 ;\n END\nEND m\nEND LIBRARY\n"},
        {"a.brd",
         "<eagle><drawing><board><plain><wire x1='0' y1='0' x2='9999999' y2='0' width='0.2' layer='1'/>"
         "</plain></board></drawing></eagle>"},
    };
    for (const auto& [name, content] : cases) {
        design other;
        EXPECT_TRUE(other.openFile(folder.write(name, content))) << name;
        EXPECT_TRUE(other.lacksShapes) << name;
        EXPECT_TRUE(reported("Lengths are out of range.")) << name;
    }
    // 300000000 fits into a 32-bit coordinate, whose limit is 2147483647. Measured in a unit ten
    // times finer than 1e-9 it becomes 3000000000 and no longer fits, so the overflow arises only
    // during the import.
    d.currentCell->addBox(0, 0, 300000000, 10, 1);
    for (const char* name : {"b.gds", "b.oas", "b.cif", "b.dc2", "b.pat"}) {
        ASSERT_TRUE(d.saveFile(folder.path(name))) << name;
        design finer;
        finer.databaseunits = 1e-10;
        EXPECT_TRUE(finer.importFile(folder.path(name))) << name;
        EXPECT_TRUE(reported("out of range.")) << name;
    }
}

TEST_F(fileDispatch, aFileWithoutCellsChangesNothing) {
    d.currentCell->cellName = "noname";
    d.setModifySaved();
    const QStringList before = d.dump();
    design other;
    const QString full = folder.path("full.gds");
    ASSERT_TRUE(other.saveFile(full));
    QByteArray bytes = folder.read("full.gds");
    // Both patterns contain zero bytes, hence the explicit lengths.
    const qsizetype from = bytes.indexOf(QByteArray("\0\x1c\5\2", 4)), to = bytes.indexOf(QByteArray("\0\4\7\0", 4));
    // indexOf gives -1 when a pattern is missing, and the cut below would then hit other bytes.
    ASSERT_TRUE(from > 0 && to > from);
    // Cuts out the cell including the four bytes of its end mark. With from = 100 and to = 160, 64
    // bytes go, and what is left is a file that has a beginning and an end but no cell.
    const QString empty = folder.write("empty.gds", bytes.remove(from, to + 4 - from));
    EXPECT_FALSE(d.updateFile(empty));
    EXPECT_FALSE(d.importFile(empty));
    EXPECT_EQ(d.dump(), before);
    EXPECT_FALSE(d.modified());
}

#if !defined(__SANITIZE_ADDRESS__)
// Left out under AddressSanitizer, which reserves a huge address range of its own and so does not
// go together with a limit on address space.
TEST_F(fileDispatch, aFileThatDoesNotFitIntoTheMemoryChangesNothing) {
    // Threads that have only just begun end the program where they find no memory.
    const QScopedValueRollback<std::uint64_t> withoutThem(memoryLimit::reserve, UINT64_MAX);
    design large;
    // The 400000 points alone take about 3.2 MB at two 4-byte coordinates each, before any
    // bookkeeping, so that the import cannot succeed within the few megabytes allowed below.
    for (int i = 0; i < 100000; ++i) large.currentCell->addPolygon({{i, 0}, {i + 9, 0}, {i + 5, 7}, {i, 0}}, 1);
    const QString gds = folder.path("large.gds"), oasis = folder.path("large.oas");
    ASSERT_TRUE(large.saveFile(gds) && large.saveFile(oasis));
    large.deleteAllCell();
    large.addCell();

    const QScopedValueRollback noWindow(setup::showReport, -1);
    const QStringList before = d.dump();
    for (const QString& name : {gds, oasis})
        for (const rlim_t megabytes : {0, 4}) {
            QFile pages("/proc/self/statm");
            ASSERT_TRUE(pages.open(QIODevice::ReadOnly));
            rlimit limit;
            getrlimit(RLIMIT_AS, &limit);
            const rlim_t old = limit.rlim_cur;
            // The first number in statm is the size of the process in pages. Times the page size
            // it is the address space in use now, to which 0 or 4 << 20 = 4194304 bytes are added.
            // Only the soft limit changes, so it can be raised again without special rights.
            limit.rlim_cur = pages.readAll().split(' ').first().toULongLong() * getpagesize() + (megabytes << 20);
            setrlimit(RLIMIT_AS, &limit);
            const bool imported = d.importFile(name);
            limit.rlim_cur = old;
            // The old limit has to return before the checks, since they and the dump need memory
            // themselves.
            setrlimit(RLIMIT_AS, &limit);
            EXPECT_FALSE(imported) << megabytes;
            EXPECT_EQ(d.dump(), before);
        }
}
#endif

// The update exchanges cell A while placeCell may still point to it. Afterwards the pointer must
// be null or belong to a cell of the design, or the next placement would use a deleted cell.
TEST_F(fileDispatch, anUpdateReplacesTheCellThatIsBeingPlaced) {
    const QString file = folder.path("A.gds");
    ASSERT_TRUE(d.saveFile(file));
    d.setCellrefMode(d.findCell("A"));
    ASSERT_TRUE(d.updateFile(file));
    EXPECT_TRUE(!d.placeCell || d.validCell(d.placeCell));
}

TEST_F(fileDispatch, aFileIsReadInItsOwnUnit) {
    d.currentCell->addBox(0, 0, 1255, 40, 2);
    ASSERT_TRUE(d.saveFile(folder.path("A.cif")));
    const QStringList before = d.dump();
    design other;
    // A unit that differs from the file's. If the design kept it while reading, 1255 steps would
    // not come back as 1255.
    other.databaseunits = 1e-6;
    ASSERT_TRUE(other.openFile(folder.path("A.cif")));
    // A dump gives a box by its upper left and lower right corners, so "1255,0" is the lower right
    // one of the box on layer 2 and must occur exactly once.
    EXPECT_EQ(other.dump().first().count("1255,0"), 1) << other.dump().join("\n").toStdString();
}

TEST_F(fileDispatch, aSaveThatLeavesSomethingOutLeavesTheDesignModified) {
    // The design is marked as changed first, so a cleared mark afterwards can only come from the
    // save, which clears it when nothing was left out.
    const auto savesAll = [this](const QString& name) {
        d.setModifyChanged();
        EXPECT_TRUE(d.saveFile(folder.path(name)));
        return !d.modified();
    };
    for (const QString name : {"A.gds", "A.oas", "A.cif", "A.sou"}) EXPECT_TRUE(savesAll(name)) << name.toStdString();
    // 1 << 28 is 268435456, a coordinate that A.sou is not expected to hold. The file is written
    // all the same, but the design stays modified.
    d.currentCell->addPolygon({{0, 0}, {1 << 28, 0}, {0, 10}, {0, 0}}, 5);
    EXPECT_FALSE(savesAll("A.sou"));
    // With these options the polygon on the disabled layer 5 is left out of both files, which has
    // to count as a loss. The options and the layer are global and are reset right after.
    setup::gdsOnlyStoreEnabledLayer = setup::oasisOnlyStoreEnabledLayer = true;
    layers::num[5].disable();
    EXPECT_FALSE(savesAll("A.gds"));
    EXPECT_FALSE(savesAll("A.oas"));
    setup::gdsOnlyStoreEnabledLayer = setup::oasisOnlyStoreEnabledLayer = false;
    layers::num[5].enable();
    d.make("B")->addCellref(d.currentCell, {0, 0})->scale(2);
    EXPECT_TRUE(savesAll("A.gds"));
    EXPECT_TRUE(savesAll("A.cif"));
}

TEST_F(fileDispatch, whatAFormatCannotHoldIsALoss) {
    const auto box = [this] { return d.currentCell->addBox(0, 0, 9, 9, 1); };
    const auto wire = [this] { return d.currentCell->addPath({{0, 0}, {90, 0}}, 1, 10); };
    const auto text = [this](const QString& words) { return d.currentCell->addText(1, {0, 0}, words); };
    // Each case adds one element, and formats lists the endings that must report the loss. An
    // empty list means that no format may report it.
    const struct {
        const char* loss;
        std::function<void()> add;
        QString formats;  // that lose it
    } cases[] = {
        {"Datatypes", [&] { box()->setDatatype(7); }, "cif dxf svg dc2 gbx sou"},
        {"Properties", [&] { box()->addProperty(propertyItem(5, "x")); }, "cif dxf svg dc2 gbx sou"},
        {"Properties", [&] { box()->setNode(3); }, ""},
        {"without their names", [&] { box()->addProperty(propertyItem("net", "x")); }, "gds"},
        {"Round path ends", [&] { wire()->setCap(1); }, "dxf dc2"},
        {"Texts", [&] { text("A"); }, "dc2 gbx"},
        {"Text sizes", [&] { text("A")->setWidth(5000); }, "oas cif"},
        {"Text sizes", [&] { text("A")->setWidth(-20); }, "oas cif svg sou"},
        {"Text sizes", [&] { text("A")->scale(2); }, ""},  // is as large as the others on the screen
        {"Text angles", [&] { text("A")->rotate(90); }, "oas cif svg"},
        {"Mirrored texts", [&] { text("A")->setMirrorx(); }, "oas cif dxf svg"},
        {"Text alignments", [&] { text("A")->setPresentation(5); }, "oas cif svg sou"},
        {"Blanks", [&] { text("two words"); }, "cif"},
        {"Line breaks", [&] { text("two\nlines"); }, "dxf svg"},
        {"characters", [&] { text(QChar(0x3a9)); }, "sou"},
    };
    for (const auto& [loss, add, formats] : cases) {
        // The functions look up the current cell when they are called, so the new cell has to
        // exist before add() runs.
        d.deleteAllCell();
        d.databaseunits = 1e-9;  // which SOURCE has changed
        d.currentCell = d.make("A");
        add();
        for (const QString format : {"gds", "oas", "cif", "dxf", "svg", "dc2", "gbx", "sou"}) {
            // The search is for a part of a string, which works as long as no ending is contained
            // in another.
            const bool isLost = formats.contains(format), isExport = QString("svg dc2 gbx").contains(format);
            for (const bool wasModified : {true, false}) {
                wasModified ? d.setModifyChanged() : d.setModifySaved();
                EXPECT_TRUE(d.saveFile(folder.path("A." + format)));
                EXPECT_EQ(reported(loss), isLost) << loss << ' ' << format.toStdString();
                EXPECT_TRUE(!isLost || errorreport::getLastRang() <= severity::error) << loss;
                if (isExport || isLost) {
                    // An export leaves the mark as it was: changed stays changed, unchanged stays
                    // unchanged. In the other formats a loss must leave the design modified even
                    // if it was not before the save.
                    EXPECT_EQ(d.modified(), !isExport || wasModified) << format.toStdString();
                }
            }
        }
    }
}

TEST_F(fileDispatch, formatsWithoutAUserUnitAreMeasuredInMicrometres) {
    for (const QString name : {"A.oas", "A.cif"}) {
        ASSERT_TRUE(d.saveFile(folder.path(name)));
        design other;
        other.userunits = 1;
        ASSERT_TRUE(other.openFile(folder.path(name)));
        // One database step of 1e-9 m is 0.001 micrometres. The value 1 that was set before must
        // not survive the opening.
        EXPECT_DOUBLE_EQ(other.userunits, 0.001) << name.toStdString();
    }
}

TEST_F(fileDispatch, cellsOfOneNameStayApart) {
    // Lists the contents of the cells that a cell places, not their names, because the names are
    // what changes in the file. Sorting removes the influence of the order.
    const auto shapesOfPlaced = [](drawingField& field, const QString& name) {
        QStringList shapes;
        for (element* e : field.findCell(name)->elements()) shapes << design::dump(e->depend());
        shapes.sort();
        return shapes;
    };
    cell* second = d.make("A");
    second->addBox(0, 0, 20, 20, 2);
    cell* top = d.make("T");
    top->addCellref(second, {0, 0});
    // The current cell is still the first A, so T places two different cells of one name.
    top->addCellref(d.currentCell, {0, 0});
    const QStringList placed = shapesOfPlaced(d, "T");
    for (const QString suffix : {"gds", "oas", "cif"}) {
        const QString file = folder.path("equal." + suffix);
        ASSERT_TRUE(d.saveFile(file));
        EXPECT_TRUE(reported("(A to A1)"));
        // Only the file gets the new name A1. The design in memory must keep its own.
        EXPECT_EQ(second->cellName, "A");
        design again;
        ASSERT_TRUE(again.openFile(file));
        EXPECT_EQ(shapesOfPlaced(again, "T"), placed) << suffix.toStdString();
        // Guards the comparison above, which would also hold for two empty lists.
        EXPECT_EQ(shapesOfPlaced(again, "T").size(), 2);
    }
}

TEST_F(fileDispatch, aDumpMakesTheSelectionAnewAndLeavesTheDesignModified) {
    cell* c = d.currentCell;
    // The name goes into a comment line of the macro. Its line break must become a blank there, or
    // "int evil;" would stand on a line of its own as a statement.
    c->cellName = "A\nint evil;";
    c->addPolygon({{0, 0}, {10, 0}, {0, 10}, {0, 0}}, 2)->setDatatype(3);
    c->addPath({{0, 0}, {5, 0}}, 2)->setWidth(4);
    element* text = c->addText(1, {7, -3}, "say \"hi\"");
    text->setWidth(2);
    text->rotate(45);
    text->setMirrorx();
    text->scale(2.5);
    c->addCellrefArray(d.make("pad\");evil(\""), {{0, 0}, {300, 0}, {0, 400}}, 3, 2);
    // Everything but the box of the fixture is selected, so no box may appear in the expected
    // macro.
    for (element* e : c->elements()) e->select = !e->isBox();
    ASSERT_TRUE(d.saveFile(folder.path("x.dump.razive")));
    EXPECT_TRUE(d.modified());
    // The text is compared exactly. The elements come in the reverse of the order in which they
    // were added: array, text, path, polygon.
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
    // Asks which existing files a save of the bundle would replace although they are not this
    // design's own.
    const auto foreign = [&] {
        return fileFormat::find("bundle.razive")->foreignFiles(folder.path("chip.v1.bundle.razive"), &d);
    };
    const QString other = folder.write("chip.v1.gds.gz", "of another design");
    EXPECT_EQ(foreign(), QStringList(other));
    // Once the design has written the file itself, it is no longer foreign, so the bundle may
    // replace it.
    ASSERT_TRUE(d.saveFile(other));
    d.currentCell->addBox(0, 0, 20, 10, 1);
    ASSERT_TRUE(d.saveFile(folder.path("chip.v1.bundle.razive")));
    EXPECT_FALSE(d.files.changedElsewhere(other));
    EXPECT_EQ(folder.files(), QStringList({"chip.v1.bundle.razive", "chip.v1.gds.gz"}));
    EXPECT_EQ(foreign(), QStringList());
    const QByteArray macro = folder.read("chip.v1.bundle.razive");
    // The design is closed before the other file is opened, and that file is named without its
    // folder. The full path is put together only when the macro runs, so both files can be moved
    // together.
    EXPECT_TRUE(
        macro.contains("file f;\nstring path=f.currentPath();\nrazive->closeDesign();\n"
                       "razive->drawing->openFile(\"chip.v1.gds.gz\");\n"
                       "razive->filename=path+\"/chip.v1.gds.gz\";\n"))
        << macro.right(300).constData();
    EXPECT_FALSE(d.modified());
    // A change from outside makes the file foreign again, although this design wrote it last.
    folder.write("chip.v1.gds.gz", "changed meanwhile");
    EXPECT_EQ(foreign(), QStringList(other));
    d.importFile(folder.write("bad.bundle.razive", "no macro"));
    EXPECT_TRUE(reported("File cannot be loaded. No valid macro!"));
    // The failed import must have added nothing, so just the two boxes drawn here remain.
    EXPECT_EQ(d.dump(), QStringList("A: box 1 0,10 20,0; box 1 0,10 10,0"));
}

// Whatever a save writes, the bundle opens as the design's own file. A statement that only some bundles have needs its
// setting here.
TEST(bundle, isKnownByAllItsStatements) {
    const testFolder folder;
    const keptLayers table;
    const QScopedValueRollback<bool> isMapped(setup::gdsMapLayer, true);
    const std::unique_ptr<razive> window(new razive(viewModeType::configured));
    // Quotation marks and a backslash in the name both need escaping in the macro. The settings
    // that follow are there to make the save write a statement for each.
    layers::num[3].setName("a \"b\" \\");
    layers::num[3].setShortkey("Ctrl+5");
    layers::num[3].setType(layerTypesType::via);
    layers::num[3].set3dView(-500, 20);
    layers::num[5].disable();
    netLibrary::add("/lib/x");
    netLibrary::add("/lib/y", true);
    window->drawing->gridauto = false;
    QImage image(9, 9, QImage::Format_RGB32);
    image.fill(Qt::white);
    ASSERT_TRUE(image.save(folder.path("photo.png")));
    // Three pictures cover three states: one as added, one hidden and one shown in a cell of its
    // own.
    for (int i = 0; i < 3; i++) window->backgroundTool->addBackground(folder.path("photo.png"));
    window->backgroundTool->hide(1);
    window->backgroundTool->showCell(2, "top");
    const QString bundle = folder.path("chip.bundle.razive");
    EXPECT_TRUE(window->drawing->saveFile(bundle));
    EXPECT_TRUE(filegeneral::isAsSaved(bundle));
    netLibrary::removeAll();
}

// Saves a bundle, clears the design, the grid and the libraries, and then runs the bundle as a
// macro. What is found afterwards can only have come from the bundle.
TEST(bundle, bringsTheDesignAndTheLibrariesBack) {
    const testFolder folder;
    const std::unique_ptr<razive> window(new razive(viewModeType::configured));
    window->drawing->currentCell = window->drawing->addCell("A");
    window->drawing->currentCell->addBox(0, 0, 10, 10, 1);
    netLibrary::removeAll();
    netLibrary::add("/lib/\"x\".CATAL");
    const QString bundle = folder.path("chip.bundle.razive");
    drawingField* const canvas = window->drawing;
    const auto grid = [&] {
        return std::array{canvas->gridX, canvas->gridY, canvas->gridOffsetX, canvas->gridOffsetY};
    };
    canvas->gridauto = false;
    // The offset in y is left alone, which is why the comparison at the end expects 0 there.
    std::tie(canvas->gridX, canvas->gridY, canvas->gridOffsetX) = std::tuple(500, 250, -3);
    ASSERT_TRUE(canvas->saveFile(bundle));
    window->closeDesign();
    // The automatic grid replaces the chosen values, so that the macro has to switch it off again
    // and bring back 500, 250 and -3.
    canvas->gridauto = true;
    canvas->setAutoGrid();
    netLibrary::removeAll();
    EXPECT_EQ(window->executeMacroForce(bundle, ""), 0) << errorreport::getLastReport().toStdString();
    ASSERT_TRUE(window->drawing->findCell("A"));
    EXPECT_EQ(design::dump(window->drawing->findCell("A")), "box 1 0,10 10,0");
    EXPECT_FALSE(canvas->gridauto);
    EXPECT_EQ(grid(), (std::array{500, 250, -3, 0}));
    // The window must go on with the drawing file beside the bundle, not with the bundle itself.
    EXPECT_EQ(window->currentFilename(), folder.path("chip.gds.gz"));
    EXPECT_EQ(netLibrary::names(), QStringList("/lib/\"x\".CATAL"));
    netLibrary::removeAll();
}
