/*
 * Designs are saved as .sou files, one for each cell, and read back; the tests compare bytes,
 * dumped shapes and messages of the error report. The fixture starts from an emptied design in
 * units of 1e-7, the unit that a successful save leaves behind. The byte tests cut the first
 * record out of a cell's file, while the later ones go through saveFile and openFile or look at
 * what stays the same after a failure.
 */
#include "formats/mask/source.h"

#include "database/cellrefArray.h"
#include "drawing/design.h"
#include "fileio/fileRead.h"
#include "fileio/fileWrite.h"
#include "fileio/temporaryFile.h"
#include "setup/errorreport.h"

namespace {

struct sourceFiles : testing::Test {
    testFolder folder;
    design d;
    sourceFiles() {
        d.deleteAllCell();
        d.databaseunits = 1e-7;
    }
    // The first record of the cell's file, without its blocks.
    QByteArray record(cell* c) {
        EXPECT_TRUE(d.saveFile(folder.path(c->cellName + ".sou")));
        const QByteArray bytes = folder.read(c->cellName + ".sou");
        EXPECT_EQ(bytes.size() % 512, 0);
        // The first byte counts the 16-bit words that follow the two bytes of length and type: 9
        // for a box gives 2 * (9 + 1) = 20 bytes. Through quint8 a count above 127 does not turn
        // negative.
        return bytes.left(2 * (quint8(bytes[0]) + 1));
    }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

QByteArray words(std::initializer_list<int> values) {
    QByteArray bytes;
    // Low byte first: 1085, which is 0x043d, becomes 3d 04.
    for (int v : values) bytes.append(char(v)).append(char(v >> 8));
    return bytes;
}

}  // namespace

TEST_F(sourceFiles, recordsOfEveryKind) {
    cell* c = d.make("TOP");
    cell* longName = d.make("inverter_2");
    const auto only = [&](element* e) {
        const QByteArray bytes = record(c);
        // Gone again before the next call, so that the next element is once more the first record
        // of the file.
        c->deleteElement(e);
        return bytes;
    };
    EXPECT_EQ(only(c->addBox(0, 0, 100, 50, 5)), "\x09\x03" + words({5, 0, 0, 0, 0, 0, 50, 0, 100}));
    element* text = c->addText(1, {-2, 65539}, "AB");
    text->setWidth(3);
    // A coordinate takes two words, the high one first, and y comes before x: 65539 is 1 and 3,
    // then -2 is 0xffff and 0xfffe.
    EXPECT_EQ(only(text), "\x0a\x01" + words({1, 1, 3, 0xffff, 0xfffe, 0}) + QByteArray("AB \0", 4) + words({3, 0}));
    EXPECT_EQ(only(c->addPolygon({{0, 0}, {10, 0}, {10, 10}, {0, 10}, {0, 0}}, 2)),
              "\x14\x17" + words({2, 0, 14, 18, 26, 22, 0, 0, 0, 0, 0, 82, 0, 81, 0, 2, 0, 0, 0, 0}));
    EXPECT_EQ(only(c->addPath({{0, 0}, {10, 0}}, 2)), "\x0c\x17" + words({2, 0, 1085, 0, 0, 0, 0, 0, 0, 0, 0, 82}));
    element* r = c->addCellref(longName, {1, 2});
    r->rotate(270);
    r->setMirrorx();
    EXPECT_EQ(only(r), "\x08\x02" + QByteArray("invert") + words({11, 0, 2, 0, 1}));
    // Steps are stored, not the far corners: 1200 over 4 rows is 300 and 1500 over 10 columns is
    // 150. The name is cut to six characters.
    EXPECT_EQ(only(c->addCellrefArray(longName, {{0, 0}, {1500, 0}, {0, 1200}}, 10, 4)),
              "\x0c\x0a" + QByteArray("invert") + words({0, 0, 0, 0, 0, 4, 300, 10, 150}));
}

// Everything that the format can hold comes back, over many blocks. Cells and elements may change their order.
TEST_F(sourceFiles, aDesignComesBack) {
    cell *sub = d.make("SUB"), *top = d.make("TOP");
    for (int i = 0; i < 300; ++i) {
        sub->addBox(i, -i, 10, 20, i % 4);
        sub->addPolygon({{0, 0}, {100, 0}, {100, 50 + i}, {i, 70}, {0, 0}}, 3);
    }
    sub->addPath({{0, 0}, {7, 0}, {7, 9}, {-8, 10}}, 4);
    for (int i = 0; i < 8; ++i) {
        element* r = top->addCellref(sub, {i, 5});
        // Each quarter turn comes once with a plain reference and once with a mirrored array,
        // whose steps 90 / 3 = 30 and 80 / 2 = 40 are whole numbers.
        if (i % 2) r = top->addCellrefArray(sub, {{i, 1}, {i + 90, 1}, {i, 81}}, 3, 2);
        r->rotate(i / 2 * 90);
        if (i & 1) r->setMirrorx();
    }
    // A line of the dump is one cell, "name: element; element". Elements are sorted within their
    // cell and then the cells, so a mere change of order makes no difference.
    const auto contents = [this] {
        QStringList cells;
        for (const QString& line : d.dump()) {
            QStringList elements = line.section(": ", 1).split("; ");
            elements.sort();
            cells << line.section(": ", 0, 0) + ": " + elements.join("; ");
        }
        cells.sort();
        return cells;
    };
    const QStringList before = contents();
    ASSERT_TRUE(d.saveFile(folder.path("TOP.sou")));
    ASSERT_TRUE(d.openFile(folder.path("TOP.sou"))) << errorreport::getLastReport().toStdString();
    EXPECT_EQ(contents(), before);
    EXPECT_EQ(d.databaseunits, 1e-7);
    EXPECT_EQ(d.currentCell->cellName, "TOP");
    EXPECT_FALSE(d.lacksShapes);
    // The boxes alone take 300 * 20 = 6000 bytes, so a cut at 5000 loses shapes, and it falls
    // within a block of 512. The file still opens, with the gap marked in lacksShapes.
    folder.write("SUB.sou", folder.read("SUB.sou").first(5000));
    EXPECT_TRUE(d.openFile(folder.path("TOP.sou")));
    EXPECT_TRUE(d.lacksShapes);
    EXPECT_TRUE(reported("File is incomplete. (" + folder.path("SUB.sou")));
}

TEST_F(sourceFiles, cellsGetShortNamesThatDiffer) {
    for (const char* name : {"TOPCELLB", "TOPCELLA", "TOP"}) d.make(name);
    d.currentCell = d.findCell("TOP");
    d.findCell("TOP")->addCellref(d.findCell("TOPCELLB"), {0, 0});
    ASSERT_TRUE(d.saveFile(folder.path("TOP.sou")));
    // Cut to six characters both long names are TOPCEL. One of them gives up its last character
    // for a digit, and the reference in TOP follows the new name.
    EXPECT_EQ(folder.files(), QStringList({"TOP.sou", "TOPCE1.sou", "TOPCEL.sou"}));
    EXPECT_EQ(folder.read("TOPCEL.sou").size(), 512);
    EXPECT_TRUE(folder.read("TOP.sou").contains("TOPCE1"));
    EXPECT_TRUE(reported("Cell renamed (TOPCELLB to TOPCE1)"));
}

TEST_F(sourceFiles, whatDoesNotFitIsReported) {
    cell* c = d.make("TOP");
    c->addPolygon({{0, 0}, {1 << 28, 0}, {0, 10}, {0, 0}}, 1);
    EXPECT_EQ(quint8(record(c)[0]), 74);  // the end of the file
    EXPECT_TRUE(reported("Polygon cannot be saved."));
    // 600 characters need 300 words, more than the 255 that the length byte can count.
    c->addText(1, {0, 0}, QString(600, u'x'));
    EXPECT_EQ(record(c).size(), 512);
    EXPECT_TRUE(reported("Text is too long"));
}

TEST_F(sourceFiles, damagedRecordsAndMissingCells) {
    const QByteArray reference = "\x08\x02" + QByteArray("../x  ") + words({5, 0, 0, 0, 1});
    // The first two records have a type that does not go with the length, or an unknown one; they
    // are reported and stepped over. The references behind them still arrive, and so does the box,
    // on layer 0, though its type byte is 0x83 and its layer word 1024.
    folder.write("A.sou", "\x09\x02" + QByteArray(18, '\1') + "\x03\x05" + QByteArray(6, '\1') + reference + reference +
                              "\x09\x83" + words({1024, 0, 0, 0, 0, 0, 50, 0, 100}));
    folder.write("x.sou", "outside");
    ASSERT_TRUE(d.openFile(folder.path("A.sou")));
    EXPECT_EQ(design::dump(d.findCell("A")), "box 0 0,50 100,0; ../x 1 1,0; ../x 1 1,0");
    EXPECT_TRUE(reported("invalid code 2 (9)"));
    EXPECT_TRUE(reported("invalid code (5)"));
    const QStringList before = d.dump();
    EXPECT_FALSE(d.updateFile(folder.path("none.sou")));
    EXPECT_EQ(d.dump(), before);
}

TEST_F(sourceFiles, theChosenFileExistsAndOthersAreNotReplacedUnseen) {
    cell *pad = d.make("PAD"), *top = d.make("TOP");
    pad->addBox(0, 0, 10, 10, 1);
    top->addCellref(pad, {0, 0});
    d.currentCell = top;
    const QString chosen = folder.path("longname.sou"), other = folder.write("PAD.sou", "of another design");
    // The save would replace PAD.sou, which holds something else, so the file is named beforehand.
    EXPECT_EQ(source::foreignFiles(chosen, &d), QStringList(other));
    ASSERT_TRUE(d.saveFile(chosen));
    EXPECT_EQ(source::foreignFiles(chosen, &d), QStringList());
    EXPECT_EQ(source::foreignFiles(folder.path("next.sou"), &d), QStringList(other));
    EXPECT_EQ(folder.files(), QStringList({"longname.sou", "PAD.sou"}));
    ASSERT_TRUE(d.openFile(chosen));
    EXPECT_EQ(design::dump(d.findCell("longname")), "PAD 1 0,0");
    folder.write("PAD.sou", "changed meanwhile");
    EXPECT_EQ(source::foreignFiles(chosen, &d), QStringList(other));
    ASSERT_TRUE(d.saveFile(chosen));
    EXPECT_EQ(source::foreignFiles(chosen, &d), QStringList());
    // again from another cell, which must not take the place of the first one
    d.currentCell = d.findCell("PAD");
    ASSERT_TRUE(d.saveFile(chosen));
    EXPECT_EQ(folder.files(), QStringList({"longname.sou", "PAD.sou"}));
}

TEST_F(sourceFiles, aFailedSaveChangesNothing) {
    d.databaseunits = 1e-9;
    d.make("TOPCELLB");
    // A save would have to shorten names that agree in six characters and to round 1001 to 10
    // units of 1e-7, so there is something to take back when the folder turns out to be missing.
    d.make("TOPCELLA")->addBox(0, 0, 1001, 2000, 1);
    const QStringList before = d.dump();
    EXPECT_FALSE(d.saveFile(folder.path("none/TOP.sou")));
    EXPECT_EQ(d.dump(), before);
    EXPECT_EQ(d.databaseunits, 1e-9);
}

TEST_F(sourceFiles, savingAdaptsTheUnit) {
    d.databaseunits = 1e-9;
    d.make("TOP")->addBox(0, 0, 1000, 2000, 1);
    ASSERT_TRUE(d.saveFile(folder.path("TOP.sou")));
    // From 1e-9 to 1e-7 coordinates are divided by 100: 1000 and 2000 become 10 and 20 without a
    // remainder, hence no warning.
    EXPECT_EQ(d.dump(), QStringList("TOP: box 1 0,20 10,0"));
    EXPECT_EQ(d.databaseunits, 1e-7);
    EXPECT_EQ(d.userunits, 1);
    EXPECT_FALSE(reported("Precision is reduced!"));
    d.databaseunits = 1e-9;  // the corners now lie between two units of the file
    d.setCell(d.findCell("TOP"));
    ASSERT_TRUE(d.saveFile(folder.path("TOP.sou")));
    EXPECT_TRUE(reported("Precision is reduced!"));
    d.undo();
    EXPECT_EQ(d.dump(), QStringList("TOP: box 1 0,20 10,0"));
    EXPECT_EQ(d.databaseunits, 1e-9);
}

TEST_F(sourceFiles, aDesignTooLargeForTheUnitIsNotCutOff) {
    d.databaseunits = 1e-6;
    // In units of 1e-7 the width would be 2e10, beyond the 2147483647 of a 32-bit int, so the save
    // is refused and the shape kept.
    d.make("TOP")->addBox(0, 0, 2'000'000'000, 2000, 1);
    EXPECT_FALSE(d.saveFile(folder.path("TOP.sou")));
    EXPECT_EQ(d.dump(), QStringList("TOP: box 1 0,2000 2000000000,0"));
}
