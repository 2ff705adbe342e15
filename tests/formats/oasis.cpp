/*
 * Checks the reader and the writer of OASIS files. A small text language, which records turns into
 * bytes, spells out files record by record; holds opens such a file and returns the listing of the
 * design, to be compared with the expected cells and shapes. Further reader tests deal with
 * damaged files and with imports into an open design. For the writer, reopened saves a design and
 * lists what a fresh one reads back. The options in setup outlive a test, so tests that change
 * them hold a settings object.
 */
#include "formats/listing.h"

#include "database/cellref.h"
#include "database/polygon.h"
#include "formats/mask/oasis.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <zlib.h>

#include <utility>

namespace {

// Records as text: unsigned numbers as they are, signed ones with their sign, 'strings, #bytes.
QByteArray records(const QString& text) {
    QByteArray bytes;
    // Seven bits go into a byte, the lowest first, and the top bit is set while more follow: 300
    // becomes ac 02.
    const auto number = [&bytes](quint64 n) {
        for (; n > 127; n >>= 7) bytes += char(n | 128);
        bytes += char(n);
    };
    // Words end at blanks, so a string in this language cannot have one.
    for (const QString& word : text.split(' ', Qt::SkipEmptyParts)) {
        const QString rest = word.mid(1);
        if (word[0] == '\'') {
            number(quint64(rest.size()));
            bytes += rest.toLatin1();
        } else if (word[0] == '#') {
            bytes += QByteArray::fromHex(rest.toLatin1());
        } else if (word[0] == '+' || word[0] == '-') {
            // The sign is the lowest bit: +10 becomes 20 and -5 becomes 11.
            number(rest.toULongLong() << 1 | (word[0] == '-'));
        } else {
            number(word.toULongLong());
        }
    }
    return bytes;
}

// The unit is a real of kind 0, a whole number: 1000 steps in a micrometre. The 1 at the end says
// that the places of the name tables are told in the end record.
const QString start = "#2553454d492d4f415349530d0a 1 '1.0 0 1000 1 ";
// Behind the record number 2 stand twelve zeros, a pair for each of six name tables, then an empty
// padding string and a 0 for no checksum.
const QString finish = " 2 0 0 0 0 0 0 0 0 0 0 0 0 0 0 ";

QByteArray fileOf(const QString& text) { return records(start + text + finish); }

// Makes raw deflate data: the negative window size leaves out the header and checksum of zlib,
// which a compressed block does not have. The 100 spare bytes let a single call with Z_FINISH come
// to its end, also for short data that grow, and avail_out then tells how many bytes are unused.
QByteArray deflated(const QByteArray& data) {
    QByteArray out(data.size() + 100, '\0');
    z_stream z{};
    deflateInit2(&z, 9, Z_DEFLATED, -15, 8, Z_DEFAULT_STRATEGY);
    z.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(data.data()));
    z.avail_in = uInt(data.size());
    z.next_out = reinterpret_cast<Bytef*>(out.data());
    z.avail_out = uInt(out.size());
    deflate(&z, Z_FINISH);
    deflateEnd(&z);
    return out.left(out.size() - z.avail_out);
}

// Returns text, not bytes, so a block can stand among other records and even inside of another
// block. The plain size comes first, then the packed one, by which a reader finds the next record.
QString block(const QString& text) {
    const QByteArray plain = records(text), packed = deflated(plain);
    return QString("34 0 %1 %2 #%3 ").arg(plain.size()).arg(packed.size()).arg(QString(packed.toHex()));
}

// What a file with these records holds, its cells in one line each.
QString holds(const QString& text) {
    const madeFile file("a.oas", fileOf(text));
    design d;
    EXPECT_TRUE(d.openFile(file.path)) << errorreport::getLastReport().toStdString();
    return d.listing().replace("\n  ", " | ");
}

struct settings {  // puts back what a test changes
    bool cblock = setup::oasisSaveCBlock, mapLayer = setup::oasisMapLayer, trapezoid = setup::oasisSaveTrapezoid,
         ctrapezoid = setup::oasisSaveCtrapezoid, only = setup::oasisOnlyStoreEnabledLayer;
    // This also runs when a failed ASSERT leaves the test early, so the tests after it meet the
    // old values. The object has to be made before the first change.
    ~settings() {
        setup::oasisSaveCBlock = cblock;
        setup::oasisMapLayer = mapLayer;
        setup::oasisSaveTrapezoid = trapezoid;
        setup::oasisSaveCtrapezoid = ctrapezoid;
        setup::oasisOnlyStoreEnabledLayer = only;
    }
};

// A step in a list of points has its direction in the lowest bits. In kind 2 these are two bits:
// 21 is 5 << 2 | 1, five upward. In kind 3 they are three: 45 is 5 << 3 | 5, five to the left and
// five up.
TEST(oasisReader, everyRecordOfAShape) {
    // The bits of the byte behind a record number say which fields follow; the others keep their
    // last values. #7b has layer, datatype, width, height, x and y: 10 + 30 = 40 and -5 + 20 = 15.
    // In the second case #db marks a square, so 30 is both sides. Behind record 16 places are
    // relative, and +7 moves the bottom from -5 to 2.
    const std::pair<const char*, const char*> cases[] = {
        {"20 #7b 1 2 30 20 +10 -5", "box 1/2 10,15 40,-5"},
        {"20 #db 1 2 30 +10 -5 16 20 #08 +7", "box 1/2 10,25 40,-5 | box 1/2 10,32 40,2"},  // a square, then relative
        // lists of points: to the side, upward, straight, by eights, free, by changes of the step
        {"21 #3b 1 2 0 4 +10 +5 +10 +5 +100 +200", "polygon 1/2 100,200 110,200 110,205 120,205 120,210 100,210"},
        {"21 #3b 1 2 1 2 +10 +5 +0 +0", "polygon 1/2 0,0 5,0 5,10 0,10"},
        {"21 #23 1 2 2 3 40 21 42", "polygon 1/2 0,0 10,0 10,5 0,5"},
        {"21 #23 1 2 3 2 80 45", "polygon 1/2 0,0 10,0 5,5"},
        {"21 #23 1 2 4 2 41 +5 160", "polygon 1/2 0,0 20,5 10,5"},
        {"21 #23 1 2 5 2 160 162", "polygon 1/2 0,0 10,0 20,10"},
        // ends of a path: half a width further, flush, as told
        {"22 #e3 1 2 4 10 4 1 160", "path 1/2 w8 c2 0,0 10,0"},
        {"22 #e3 1 2 4 5 4 1 160", "path 1/2 w8 c0 0,0 10,0"},
        {"22 #e3 1 2 4 15 +3 -2 4 1 160 22 #58 6 +1 +1", "path 1/2 w12 c0 -2,1 9,1 | path 1/2 w8 c0 -3,0 8,0"},
        {"22 #e3 1 2 4 6 4 1 160", "path 1/2 w8 c0 0,0 14,0"},
        {"23 #63 1 2 100 40 +10 -20", "polygon 1/2 0,0 100,0 80,40 10,40"},
        {"24 #e3 1 2 40 100 -10", "polygon 1/2 0,0 40,10 40,100 0,100"},
        {"25 #63 1 2 100 40 +20", "polygon 1/2 0,0 80,0 100,40 0,40"},
        {"26 #e3 1 2 20 7 10 20 #00", "box 1/2 0,10 20,0 | polygon 1/2 0,0 20,0 10,10"},  // it implies the width
        {"19 #5b 'A 3 4 +5 -6 19 #10 +7", "text A 3/4 5,-6 | text A 3/4 7,-6"},
        {"30 5 'x 31 5 'x 9 32 5 'x 33 #1f 5 1 2 'x +3 +4 2 0 7 0 20 #60 5 6", "box 1/2 3,10 8,4"},
    };
    // Each case is a file of its own, so no value is carried over from the one before. Paths are
    // stored with half their width, which is why 4 is listed as w8, and ends of +3 and -2 turn 0,0
    // 10,0 into -3,0 8,0.
    for (const auto& [text, shapes] : cases) {
        EXPECT_EQ(holds(QString("14 'T ") + text), QString("T: | ") + shapes) << text;
    }
}

TEST(oasisReader, everyRepetition) {
    // Counts are stored less two: 1 0 1 10 100 means two columns 10 apart and three rows 100
    // apart. Kinds 4 to 7 list the gaps, so 10 5 leads to 0, 10 and 15, and the factor 3 of kinds
    // 5 and 7 makes this 0, 30 and 45. Free steps are packed: 41 is 10 << 2 | 1 and means 10,1
    // together with the +1 behind it, 18 is 1 << 4 | 1 << 1, one upward.
    const std::pair<const char*, const char*> cases[] = {
        {"1 0 1 10 100", "0,0 0,100 0,200 10,0 10,100 10,200"},
        {"2 1 10", "0,0 10,0 20,0"},
        {"3 1 10", "0,0 0,10 0,20"},
        {"4 1 10 5", "0,0 10,0 15,0"},
        {"5 1 3 10 5", "0,0 30,0 45,0"},
        {"6 1 10 5", "0,0 0,10 0,15"},
        {"7 1 3 10 5", "0,0 0,30 0,45"},
        {"8 0 0 41 +1 18", "0,0 0,1 10,1 10,2"},
        {"9 1 41 +1", "0,0 10,1 20,2"},
        {"10 1 160 18", "0,0 10,0 10,1"},
        {"11 1 3 160 18", "0,0 30,0 30,3"},
    };
    for (const auto& [repetition, places] : cases) {
        QStringList expected;
        for (const QString& p : QString(places).split(' ')) expected << "text A 1/2 " + p;
        // The listing has its shapes in the order of their text, so the places must be sorted the
        // same way.
        expected.sort();
        EXPECT_EQ(holds(QString("14 'T 19 #47 'A 1 2 ") + repetition), "T: | " + expected.join(" | ")) << repetition;
        // the one before once more, by another kind of element; without one the shape stands alone
        expected.replaceInStrings("text A", "text B");
        // Repetition 0 means the last one again. In S there is none yet. In T a box without width
        // and height brings one in and leaves no shape itself, so the text can have it only from
        // there.
        const QString again =
            holds(QString("14 'S 19 #47 'B 1 2 0 14 'T 20 #67 1 2 0 0 ") + repetition + " 19 #47 'B 1 2 0");
        EXPECT_EQ(again, "S: | text B 1/2 0,0\nT: | " + expected.join(" | ")) << repetition;
    }
}

TEST(oasisReader, placementsAndArrays) {
    const QString below = "14 'A 20 #63 1 2 5 5 14 'T ";
    // The bits of #83 mean a quarter turn and a mirror, listed as a270, and the angle 30 is listed
    // as a330: for mirrored cells the listing shows 360 less the angle of the file. The factor 2 2
    // is a real of kind 2, one divided by 2. Even repetitions stay one array, also with a slanting
    // step, but a list of gaps becomes single placements.
    const std::pair<const char*, const char*> cases[] = {
        {"17 #b2 'A +3 +4 17 #21 +5", "A 3,4 a90 | A 5,4 mirrored"},
        {"17 #83 'A", "A 0,0 mirrored a270"},
        {"18 #87 'A 2 2 0 30", "A 0,0 mirrored a330 m0.5"},
        {"17 #88 'A 1 0 1 10 20", "A 0,0 2x 10,0 3y 0,20"},
        {"17 #88 'A 3 1 20", "A 0,0 3y 0,20"},
        {"17 #88 'A 9 1 41 +1", "A 0,0 3x 10,1"},
        {"17 #88 'A 4 0 10", "A 0,0 | A 10,0"},
    };
    for (const auto& [text, placed] : cases)
        EXPECT_EQ(holds(below + text), QString("A: | box 1/2 0,5 5,0\nT: | ") + placed) << text;
}

TEST(oasisReader, propertiesBelongToTheRecordBefore) {
    // two copies share them; a reused value list; values of every kind; none behind a cell or a name
    EXPECT_EQ(holds("28 #14 'f 8 1 14 'T 28 #14 'c 8 1 20 #67 1 2 9 9 2 0 20 28 #24 'p 8 7 9 -7 28 #0c 'q 29 "
                    "20 #00 28 #44 'r 2 4 10 'a 8 5000000000 5 1 8 28 #04 's 3 'N 28 #14 'n 8 1"),
              "T: | box 1/2 0,9 9,0 p=7 p=-7 q=7 q=-7 q=7 q=-7 | box 1/2 0,9 9,0 r=0.25 r=a r=5000000000 r=-0.125 "
              "s=  | box 1/2 20,9 29,0 p=7 p=-7 q=7 q=-7 q=7 q=-7");
}

// Extracted devices have their names there. Wherever the tables stand, and beside other properties.
TEST(oasisReader, propertiesOfGdsiiKeepTheirNumbers) {
    const QString cell = "14 'T 20 #63 1 2 5 5 ", tables = "8 'S_GDS_PROPERTY 0 8 'p 1 10 'M1 0 10 'M2 1 ";
    // The first value is the number of the property and the second its text, so 8 10 14 0 becomes
    // 10 with text 0 of the table, M1. Names and texts are numbered apart: 1 is p among the names
    // and M2 among the texts.
    const QString byNumber = "28 #27 0 8 10 14 0 28 #16 1 14 1 28 #27 0 8 11 14 1 ";
    const QString byName = "28 #25 'S_GDS_PROPERTY 8 10 12 'M1 28 #14 'p 12 'M2 28 #25 'S_GDS_PROPERTY 8 11 14 1 ";
    const QList<propertyItem> expected{{10, "M1"}, {"p", "M2"}, {11, "M2"}};
    // In the second file the numbers come before the tables that explain them, in the third the
    // names are spelled out and the tables are not needed.
    for (const QString& text : {tables + cell + byNumber, cell + byNumber + tables, cell + byName + tables}) {
        design d;
        const madeFile file("a.oas", fileOf(text));
        ASSERT_TRUE(d.openFile(file.path));
        EXPECT_EQ(d.findCell("T")->firstElement->thisElement->properties.list(), expected) << text.toStdString();
        const madeFile saved("b.oas");
        // The same design opens the saved file, so the list compared below comes from what the
        // writer made.
        ASSERT_TRUE(d.saveFile(saved.path) && d.openFile(saved.path));
        EXPECT_EQ(d.findCell("T")->firstElement->thisElement->properties.list(), expected) << "saved again";
    }
}

TEST(oasisReader, whatPropertiesLoseIsTold) {
    const struct {
        const char *text, *atOpen, *atSave;
    } cases[] = {{"14 'T 28 #15 'S_BOUNDING_BOX 8 1 20 #63 1 2 5 5 28 #14 'p 12 'v", "", ""},
                 {"14 'T 28 #14 'CONTEXT 12 'v 20 #63 1 2 5 5", "", ""},
                 {"14 'T 20 #63 1 2 5 5 28 #14 'p 8 7", "", "numbers in properties are saved as texts"}};
    for (const auto& [text, atOpen, atSave] : cases) {
        design d;
        const madeFile file("a.oas", fileOf(text));
        ASSERT_TRUE(d.openFile(file.path));
        // Any text contains the empty one, so the second half is needed where no notice is
        // expected: the notice has to be empty exactly when the expected text is.
        EXPECT_TRUE(lastNotice().contains(atOpen) && lastNotice().isEmpty() == !*atOpen) << text;
        ASSERT_TRUE(d.saveFile(file.path));
        EXPECT_TRUE(lastNotice().contains(atSave) && lastNotice().isEmpty() == !*atSave) << text;
    }
}

TEST(oasisReader, propertiesOfCellsAreNeverCompressed) {
    const settings before;
    setup::oasisSaveCBlock = true;
    const QString text(40000, 'x');  // more than some programs can read in a compressed block
    // The length is given as bytes because the letters follow as hex: c0 b8 02 is 64 + (56 << 7) +
    // (2 << 14) = 40000.
    const madeFile file("a.oas",
                        fileOf("14 'A 28 #14 'p 10 #c0b802 " + QString("#78 ").repeated(40000) + "20 #63 1 2 5 5 "));
    design d;
    ASSERT_TRUE(d.openFile(file.path) && d.saveFile(file.path));
    // Deflate would shrink so uniform a text to a few bytes. Finding it whole shows that it stands
    // outside of a compressed block, although these are switched on.
    EXPECT_TRUE(file.content().contains(text.toLatin1()));
}

// Other programs describe there how they have made a cell.
TEST(oasisReader, propertiesOfCellsStayUntilTheCellIsChanged) {
    const settings before;
    setup::oasisSaveCBlock = false;
    const QString box = "20 #63 1 2 5 5 ";
    const madeFile received("a.oas", fileOf("14 'A 28 #46 0 14 1 8 5000000000 9 -7 2 10 28 #27 1 8 7 10 'seven "
                                            "28 #15 'S_BOUNDING_BOX 8 1 " +
                                            box + "14 'B 28 #14 'who 10 'me 28 #0c 'too " + box +
                                            "8 'CONTEXT 0 8 'S_GDS_PROPERTY 1 10 'P 1 "));
    // The numbers of names and texts have become the names and texts themselves, and the real 2
    // 10, one tenth, is a double of eight bytes. The 20 at the end is the first shape: it follows
    // at once, so the bounding box of the received file is not written.
    const QByteArray a = records(
        "14 'A 28 #f4 'CONTEXT 4 11 'P 8 5000000000 9 -7 7 #9a9999999999b93f "
        "28 #f5 'S_GDS_PROPERTY 2 8 7 11 'seven 20 ");
    const QByteArray b = records("14 'B 28 #f4 'who 1 11 'me 28 #f4 'too 1 11 'me 20 ");
    const madeFile saved("b.oas"), mask("b.gds");
    design d;
    // The second round opens b.oas and saves over it, so the writer's own form has to be read and
    // written again without loss.
    for (const madeFile* file : {&received, &saved}) {
        ASSERT_TRUE(d.openFile(file->path) && d.saveFile(saved.path));
        EXPECT_TRUE(saved.content().contains(a) && saved.content().contains(b)) << file->path.toStdString();
        EXPECT_FALSE(errorreport::getLastReport().contains("properties"));
    }
    ASSERT_TRUE(d.saveFile(mask.path));
    EXPECT_TRUE(errorreport::getLastReport().contains("Only OASIS files keep the properties of cells. (A,B)"));
    EXPECT_EQ(lastNotice(), "Only OASIS files keep the properties of cells.");
    EXPECT_FALSE(mask.content().contains("CONTEXT"));

    // A save with another unit, or with mapped layers, leaves the properties out of the file but
    // not out of the design: those of A are written again further below.
    const double unit = std::exchange(d.databaseunits, 5e-9);  // which makes all cells larger
    ASSERT_TRUE(d.saveFile(saved.path));
    EXPECT_FALSE(saved.content().contains("CONTEXT"));
    d.databaseunits = unit;
    setup::oasisMapLayer = true;  // which can move shapes to other layers
    ASSERT_TRUE(d.saveFile(saved.path));
    EXPECT_FALSE(saved.content().contains("CONTEXT"));
    setup::oasisMapLayer = false;

    // Changes B alone, so A has to keep its properties in the same save.
    d.findCell("B")->addBox(0, 0, 9, 9, 1);
    ASSERT_TRUE(d.saveFile(saved.path));
    EXPECT_TRUE(lastNotice().contains("Changed cells lose the properties that they had in the file."));
    EXPECT_TRUE(saved.content().contains(a) && saved.content().contains(records("14 'B 20 ")));
    // A now holds itself, which neither format can save.
    d.findCell("A")->addCellref(d.findCell("A"), {0, 0});
    for (const madeFile* file : {&saved, &mask}) EXPECT_FALSE(d.saveFile(file->path)) << "a circle";
}

TEST(oasisReader, nameTablesStandAnywhereInAnyOrder) {
    const QString cells = "13 1 20 #63 1 2 5 5 28 #16 0 13 0 13 0 17 #c0 1 17 #d0 7 +5 19 #6b 1 1 2 +4 ";
    // Each kind of name is numbered by itself: 13 1 begins cell 1, which is A, 17 #c0 1 places it
    // in cell 0, and 19 #63 1 takes text 1, which is t.
    const QString uses = "13 1 20 #63 1 2 5 5 28 #16 0 14 0 13 0 17 #c0 1 19 #63 1 3 4 ";
    const QString expected = "A: | box 1/2 0,5 5,0 p=v\nT: | A 0,0 | text t 3/4 0,0";
    // The first list has no numbers and is counted from 0 in the order of the file, so x is there
    // to give t the number 1. The second tells the numbers and has them out of order.
    const QString counted = "3 'T 3 'A 5 'x 5 't 7 'p 9 'v ", told = "4 'A 1 6 't 1 10 'v 0 8 'p 0 4 'T 0 ";
    for (const QString& names : {counted, told}) {
        EXPECT_EQ(holds(names + uses), expected);
        // With the names last, the whole file has been read by number before a single text is
        // known. The line below has them in a compressed block as well.
        EXPECT_EQ(holds(uses + names), expected);
        EXPECT_EQ(holds(uses + block(names)), expected);
    }
    // defined by text, placed by number before the table, and the other way round
    EXPECT_EQ(holds("14 'T 17 #c0 5 14 'A 4 'A 5"), "A:\nT: | A 0,0");
    EXPECT_EQ(holds("14 'T 17 #80 'A 13 5 4 'A 5"), "A:\nT: | A 0,0");
    // a number that no table explains
    EXPECT_EQ(holds("4 'x 9 14 'T 17 #c0 5 19 #60 3 4 'y 7"),
              "T: | razive#cell~5 0,0 | text razive#text~3 0/0 0,0\nrazive#cell~5:");
    EXPECT_TRUE(errorreport::getLastReport().contains("Text label is missing."));
}

TEST(oasisReader, compressedBlocksAndFiles) {
    // The second box has only an x of its own. Its size, layer and datatype come from the box
    // before, so they have to pass over the border of a block.
    const QString box = "20 #63 1 2 5 5 ", more = "20 #10 +9 ";
    EXPECT_EQ(holds("14 'T " + block(box) + more), "T: | box 1/2 0,5 5,0 | box 1/2 9,5 14,0");
    EXPECT_EQ(holds(block("14 'T " + box) + block(more)), "T: | box 1/2 0,5 5,0 | box 1/2 9,5 14,0");
    // bytes behind the compressed data belong to the block
    const QByteArray packed = deflated(records(box));
    // The stated size is two more than that of the packed data, and ff ff fills the gap. Reading
    // has to go on behind these bytes, or the next record would be taken from them. The error is
    // told, but the file opens.
    EXPECT_EQ(holds(QString("14 'T 34 0 %1 %2 #%3ffff ")
                        .arg(records(box).size())
                        .arg(packed.size() + 2)
                        .arg(QString(packed.toHex())) +
                    more),
              "T: | box 1/2 0,5 5,0 | box 1/2 9,5 14,0");
    EXPECT_TRUE(errorreport::getLastReport().contains("Error in decompression"));
}

TEST(oasisReader, layersBeyondTheTableTakeFreeOnes) {
    const settings before;
    // 70000 gets layer 255, which the file does not use, and the later boxes on 1 and 6 keep their
    // numbers. In the order of text 255 stands in front of 6.
    EXPECT_EQ(holds("14 'T 20 #63 1 2 5 5 20 #01 70000 20 #01 1 20 #01 6"),
              "T: | box 1/2 0,5 5,0 | box 1/2 0,5 5,0 | box 255/2 0,5 5,0 | box 6/2 0,5 5,0");
    // Moving a layer while reading must not switch on the mapping for saving.
    EXPECT_FALSE(setup::oasisMapLayer);
}

TEST(oasisReader, damagedAndHostileFilesEndWithAMessage) {
    const QString cell = "14 'T 20 #63 1 2 5 5 ", huge = "1000000000000000000 ";
    // Counts have to be checked before memory is taken for them. 2000000000 by 2000000000 is 4e18
    // and needs 64 bits, and a name of 10^18 letters is announced with only three bytes behind it.
    const std::pair<QString, const char*> cases[] = {
        {start + cell + "35 ", "Unknown/unsupported Record.35"},
        {start + cell + "20 #04 12 ", "Repetition unknown."},
        {start + cell + "20 #04 2 " + huge + "1 ", "Repetition is larger than the memory."},
        {start + cell + "20 #04 1 2000000000 2000000000 1 1 ", "Repetition is larger than the memory."},
        {start + cell + "20 #04 10 2000000000 ", "File is incomplete."},
        {start + cell + "21 #20 4 " + huge, "File is incomplete."},
        {start + cell + "21 #20 6 1 ", "Point list unknown."},
        {start + cell + "28 #f4 'p " + huge, "File is incomplete."},
        {start + cell + "3 " + huge + "#414243 ", "File is incomplete."},
        {start + cell + "18 #84 'A 9 ", "Unknown real format."},
        {start + cell + block(block("0")), "Compressed block inside of a compressed block."},
        {start + cell, "File is incomplete."},
        {start + "20 #63 1 2 5 5 ", "Element outside of a cell."},
        {"#2553454d492d4f415349530d0a 1 '2.0 ", "Unknown/unsupported version of OASIS: 2.0"},
        {"#2553454d492d4f415349530d0a 1 '1.0 0 0 ", "Invalid unit."},
        {"#2553454d492d4f415349530d0a 1 '1.0 2 0 ", "Invalid unit."},
        {"#2553454d492d", "File is not OASIS-Format."},
    };
    // A design that opens a damaged file keeps the shapes in front of the damage, although
    // openFile returns false. Without a finished cell there is just the empty noname.
    const QString kept = "T:\n  box 1/2 0,5 5,0";
    for (const auto& [text, message] : cases) {
        const madeFile file("a.oas", records(text));
        design d;
        EXPECT_FALSE(d.openFile(file.path)) << message;
        EXPECT_TRUE(errorreport::getLastReport().contains(message)) << errorreport::getLastReport().toStdString();
        EXPECT_EQ(d.listing(), text.contains(cell) ? kept : "noname:") << message;
        // the open design stays as it was
        design other;
        // Unit, cell name and layer differ from those of the files, so anything taken over from a
        // refused one would show.
        other.databaseunits = 2e-9;
        other.currentCell->cellName = "A";
        other.currentCell->addBox(0, 0, 9, 9, 3);
        EXPECT_FALSE(other.importFile(file.path));
        EXPECT_FALSE(other.updateFile(file.path));
        EXPECT_EQ(other.listing(), "A:\n  box 3/0 0,9 9,0");
        EXPECT_EQ(other.databaseunits, 2e-9);
    }
}

TEST(oasisReader, onlyPaddingFollowsTheEnd) {
    const QByteArray end = fileOf("14 'T 20 #63 1 2 5 5 ").leftJustified(1000, '\0');
    // Zeros behind the end are no loss. A record there is not read, but lacksShapes has to tell of
    // it.
    for (const QByteArray& more : {QByteArray(), records("20 #10 +9 ")}) {
        design d;
        // The temporary file object lives until the statement ends, so its path is good for the
        // whole call of openFile.
        EXPECT_TRUE(d.openFile(madeFile("a.oas", end + more).path));
        EXPECT_EQ(d.lacksShapes, !more.isEmpty());
    }
}

TEST(oasisReader, numbersThatDoNotFitAreReported) {
    // 4294967301 is 2^32 + 5, of which the low 32 bits leave 5. The file opens with this place and
    // a message.
    EXPECT_EQ(holds("14 'T 20 #73 1 2 5 5 +4294967301 "), "T: | box 1/2 5,5 10,0");
    EXPECT_TRUE(errorreport::getLastReport().contains("Integer with more then 32 Bit."));
    // 3000000000 is too much for an int, but it is only a width. Both edges, -2000000000 and
    // 1000000000, fit, so there is nothing to report.
    EXPECT_EQ(holds("14 'T 20 #73 1 2 3000000000 5 -2000000000 "), "T: | box 1/2 -2000000000,5 1000000000,0");
    EXPECT_FALSE(errorreport::getLastReport().contains("Bit"));
}

TEST(oasisReader, cellsJoinAnOpenDesign) {
    // The file counts in 1e-9 and the design in 2e-9, so 20 by 40 becomes 10 by 20 and the place
    // 20 becomes 10. The file places old without defining it, which means the cell of the open
    // design.
    const madeFile file("a.oas", fileOf("14 'A 20 #63 1 2 20 40 14 'T 17 #80 'A 17 #b0 'old +20 +0"));
    design d;
    d.databaseunits = 2e-9;
    d.currentCell->cellName = "old";
    d.addCell("A")->addBox(0, 0, 9, 9, 3);
    EXPECT_TRUE(d.importFile(file.path));
    EXPECT_EQ(d.listing(), "A1:\n  box 1/2 0,20 10,0\nA:\n  box 3/0 0,9 9,0\nT:\n  A1 0,0\n  old 10,0\nold:");
    // The import kept A and put the new cell beside it as A1. The update puts the shapes into A
    // itself and turns T to it, while A1 stays from the import.
    EXPECT_TRUE(d.updateFile(file.path));
    EXPECT_EQ(d.listing(), "A1:\n  box 1/2 0,20 10,0\nA:\n  box 1/2 0,20 10,0\nT:\n  A 0,0\n  old 10,0\nold:");
    EXPECT_EQ(d.databaseunits, 2e-9);
}

TEST(oasisReader, aRefusedFileNamesNoLayers) {
    design d;
    const QString before = layers::num[5].getName();
    // In the first file the layer's name comes long before the record that spoils it, the second
    // has no cell at all. A name may only count once the file is accepted.
    for (const char* content : {"11 'METAL 0 0 14 'T 20 #63 1 2 5 5 35 ", "11 'METAL 0 0 "}) {
        EXPECT_FALSE(d.importFile(madeFile("a.oas", fileOf(content)).path));
        EXPECT_EQ(layers::num[5].getName(), before) << content;
    }
}

TEST(oasisReader, aLayerOfADrawingKeepsItsName) {
    design d;
    d.currentCell->addBox(0, 0, 9, 9, 5);
    {
        const layersOfDesign::atWork drawing(d, layersOfDesign::work::join);
        layers::num[5].setName("GOLD");
        layers::num[5].inDrawings = "GOLD";
    }
    // Layer 5 is METAL in the file but GOLD here, so the file's name goes to layer 6. Joining both
    // names checks them in one comparison.
    EXPECT_TRUE(d.importFile(madeFile("a.oas", fileOf("11 'METAL 0 0 14 'T 20 #63 5 2 20 40")).path));
    const layersOfDesign::atWork own(d);
    EXPECT_EQ(layers::num[5].getName() + layers::num[6].getName(), "GOLDMETAL");
}

// --- writing

// Saves a design and opens the file again.
QString reopened(design& d, const QString& name) {
    const madeFile file(name);
    EXPECT_TRUE(d.saveFile(file.path)) << errorreport::getLastReport().toStdString();
    design again;
    EXPECT_TRUE(again.openFile(file.path)) << errorreport::getLastReport().toStdString();
    return again.listing();
}

TEST(oasisWriter, aDesignComesBackUnchanged) {
    const settings before;
    design d;
    cell* inner = d.addCell("inner");
    cell* top = d.currentCell = d.addCell("top");
    // Place, height and layer change with the periods 5, 3 and 4, so the same mixture returns only
    // after 60 boxes and fields that may be left out keep changing.
    for (int i = 0; i < 300; ++i) inner->addBox(7 * i, i % 5, 10, 10 + i % 3, i % 4);
    // As a short 40000 is -25536. The file knows no negative datatypes, so the same 16 bits have
    // to come back.
    inner->addBox(-2000000000, 0, 2000000000, 5, 1)->datatype = short(40000);
    inner->addPath({{0, 0}, {50, 0}, {50, 70}}, 2, 8)->setCap(2);
    inner->addPolygon({{0, 0}, {50, 0}, {70, 70}, {33, 20}, {0, 0}}, 2);
    inner->addPolygon({{0, 0}, {50, 0}, {60, 10}, {60, 50}, {0, 50}, {0, 0}}, 2);
    inner->addPolygon({{0, 0}, {0, 20}, {50, 20}, {50, 70}, {-50, 70}, {-50, 0}, {0, 0}}, 2);
    inner->addText(3, {5, 6}, "plain text");
    element* e = inner->addText(3, {5, 6}, QString::fromUtf8("Ω and ü"));
    e->properties.append(propertyItem("net", QString::fromUtf8("two words, ü")));
    e->properties.append(propertyItem("none"));
    e->properties.append(propertyItem(5, 7));
    top->addCellref(inner, {3, 4});
    cellref* turned = top->addCellref(inner, {3, 4});
    turned->rotate(30);
    turned->setMirrorx();
    turned->scale(2.5);
    // Whole, broken, huge and tiny factors: each has to be written as a real that gives back the
    // same number.
    for (double factor : {2.0, 0.001, 0.3, 5e12, 3e-13}) top->addCellref(inner, {3, 4})->scale(factor);
    for (QPoint a : {QPoint(100, 0), QPoint(100, 7)})
        for (auto [nx, ny] : {std::pair(1, 1), {4, 1}, {1, 3}})
            top->addCellrefArray(inner, {0, 0}, {a.x(), a.y() + 50}, nx, ny);
    top->addCellrefArray(inner, {9, 9}, {109, 59}, 4, 3);
    const QString listing = d.listing();
    ASSERT_TRUE(listing.contains("mirrored a30 m2.5"));
    // The format has no place for numbers of properties, and no array of one.
    const QString expected = QString(listing);
    // Blocks compress parts inside of the file and gz the whole of it, so the two are tried in all
    // four pairs.
    for (bool cblock : {false, true})
        for (const char* name : {"a.oas", "a.oas.gz"}) {
            setup::oasisSaveCBlock = cblock;
            EXPECT_EQ(reopened(d, name), expected) << name << cblock;
        }
}

TEST(oasisWriter, everyCompactTrapezoidIsWrittenAsSuch) {
    const settings before;
    QString text = "14 'T ";
    // Types below 8 get 90 by 20, the others 20 by 90. The step of 100 is more than the longest
    // side, so the shapes stay apart.
    for (int type = 0; type < 26; ++type)
        text += QString("26 #f3 1 2 %1 %2 +%3 ").arg(type).arg(type < 8 ? "90 20" : "20 90").arg(100 * type);
    design d;
    const madeFile file("a.oas", fileOf(text));
    ASSERT_TRUE(d.openFile(file.path));
    const QString listing = d.listing();
    qint64 sizes[2];
    // Both files have the same listing, so only the size can show that the shorter records were
    // used.
    for (bool compact : {false, true}) {
        setup::oasisSaveCtrapezoid = compact;
        const madeFile saved("b.oas");
        ASSERT_TRUE(d.saveFile(saved.path));
        sizes[compact] = saved.content().size();
        design again;
        ASSERT_TRUE(again.openFile(saved.path));
        EXPECT_EQ(again.listing(), listing);
    }
    EXPECT_LT(sizes[1], sizes[0]);
}

TEST(oasisWriter, quadrilateralsKeepTheirShape) {
    design d;
    cell* c = d.currentCell = d.addCell("T");
    const auto add = [c](pointArray points) { c->addElement(new polygon(points, short(1), short(0))); };
    add({{0, 0}, {100, 0}, {80, 40}, {10, 40}, {0, 0}});  // level, also clockwise
    add({{0, 0}, {10, 40}, {80, 40}, {100, 0}, {0, 0}});
    add({{0, 0}, {40, 10}, {40, 80}, {0, 100}, {0, 0}});   // upright
    add({{0, 0}, {100, 0}, {130, 40}, {30, 40}, {0, 0}});  // a parallelogram
    add({{0, 0}, {70, 10}, {100, 90}, {-3, 50}, {0, 0}});  // nothing special
    // From -m to m is 4294967294, more than an int holds, so differences of corners need wider
    // numbers although each corner fits.
    constexpr int m = 2147483647;                          // shapes over the whole plane
    add({{-m, -m}, {m, -m}, {m, m}, {0, 5}, {-m, m}, {-m, -m}});
    add({{-m, -m}, {m, -m}, {m - 9, m}, {-m, m}, {-m, -m}});
    add({{-m, -m}, {m, -m}, {-m, m}, {-m, -m}});
    add({{-m, -m}, {0, -m}, {m, -m + 1}, {m, m}, {-m, m}, {-m, -m}});
    c->addPath({{-m, 0}, {0, 9}, {m, 0}}, 1, 8)->setCap(2);
    const QString expected = d.listing();
    EXPECT_EQ(reopened(d, "a.oas"), expected);
    // Sides that run the same way cross: the record would make a rectangle of them.
    c->deleteLayer(1);
    add({{0, 0}, {100, 0}, {0, 100}, {100, 100}, {0, 0}});
    EXPECT_FALSE(reopened(d, "a.oas").contains("0,0 100,0 100,100 0,100 0,0"));
}

// Other programs refuse a file with an empty list of edges.
TEST(oasisWriter, shapesWithoutAnExtentAreLeftOut) {
    design d;
    cell* c = d.currentCell;
    // One corner, or three on a diagonal, have no area. The path of a single point stays, because
    // its cap lengthens it by half the width at both ends, and it comes back with the point twice.
    c->addPolygon({{5, 5}}, 1);
    c->addPolygon({{0, 0}, {50, 50}, {90, 90}}, 1);
    c->addPath({{7, 7}}, 1, 4)->setCap(2);
    EXPECT_EQ(reopened(d, "a.oas").count("1/0"), 1);
    EXPECT_TRUE(reopened(d, "a.oas").contains("path 1/0 w4 c2 7,7 7,7"));
    EXPECT_FALSE(reopened(d, "a.gds").contains("polygon"));
}

TEST(oasisWriter, valuesThatTheFormatLacks) {
    const settings before;
    setup::oasisMapLayer = true;
    design d;
    cell* c = d.currentCell = d.addCell("T");
    c->addBox(0, 0, 5, 5, 1)->layerNum = 5000;  // outside the table
    c->addBox(0, 0, 5, 5, 1)->datatype = -1;
    const madeFile file("a.oas");
    ASSERT_TRUE(d.saveFile(file.path));
    // Behind the cell's name stand two squares. #c3 has layer 1, datatype -1 as 65535 and the side
    // 5. #83 has only layer 5000 and datatype 0, as the side is still 5, and places are left out
    // because both are 0,0. Layer 5000 is written as it is although mapping is on.
    EXPECT_TRUE(file.content().contains(records("'T 20 #c3 1 65535 5 20 #83 5000 0")));
}

TEST(oasisWriter, aRefusedSaveLeavesTheOldFile) {
    // The file has content from the start, so a writer that emptied it before looking for circles
    // would be found.
    const madeFile file("a.oas", "old");
    design d;
    cell* c = d.currentCell = d.addCell("T");
    c->addCellref(c, {0, 0});
    EXPECT_FALSE(d.saveFile(file.path));
    EXPECT_TRUE(errorreport::getLastReport().contains("circular cell reference, saving not possible"));
    EXPECT_EQ(file.content(), "old");
    c->deleteRefs(c);
}

}  // namespace
