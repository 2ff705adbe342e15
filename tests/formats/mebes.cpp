/*
 * Checks the reader of MEBES patterns, and of the job decks that place them, against files built
 * byte by byte. The helpers words, header and figure make the bytes; pattern::read writes them to
 * a file, loads it into an emptied design and returns the cells as one short text, which the tests
 * compare with places in database units. With the usual header an address unit is 250 of these.
 * The job test writes patterns and decks into one folder and goes through design::openFile and
 * importFile instead.
 */
#include "formats/listing.h"

#include "formats/mask/mebes.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QDir>

namespace {

// The high byte goes first, and bits above the sixteenth are dropped: 0x0105 gives the bytes 01
// 05.
QByteArray words(std::initializer_list<int> values) {
    QByteArray bytes;
    for (int v : values) (bytes += char(v >> 8)) += char(v);
    return bytes;
}

// A header whose address unit is 0.25 micrometres.
QByteArray header(const QByteArray& name = "AB", const QByteArray& unit = words({0x0400, 0})) {
    // The length of the name is counted in words, so a name needs an even number of letters:
    // WAFER7 gives 3. With an odd number the last letter would be read as part of the first
    // record.
    return words({0x0105}) + unit + words({100, 0, 0, 0, 0}) + "123171" + words({int(name.size() / 2)}) + name;
}

const QByteArray end = words({4});

struct pattern : design {
    QString read(const QByteArray& content, fileResult result = fileResult::done) {
        const madeFile file("a", content);
        // One pattern object serves several reads, so the cells of the last one have to go first.
        // Shapes get the active layer, here 1, and the resulting 1/0 is cut from the text.
        deleteAllCell();
        activeLayer = 1;
        EXPECT_EQ(mebes::load(file.path, this, fileOpenType::open), result)
            << errorreport::getLastReport().toStdString();
        return listing().replace("\n  ", " | ").replace(" 1/0", "");
    }
};

// The height is stored less one, above the six bits of the code: figure(16, 4) is 3 << 6 | 16 =
// 208.
int figure(int code, int height) { return (height - 1) << 6 | code; }

// In an array the figure's own place is not added: with code 14 the first copy starts at 100 * 250
// = 25000, not at 25500, and the next one 20 * 250 further. Behind code 21 the place does count,
// and the step of 8 puts the second copy 2000 higher. It is expected last because the listing does
// not follow the order of the file.
TEST(mebes, everyFigureAndItsPlace) {
    pattern d;
    const auto holds = [&](const QByteArray& records) { return d.read(header() + records + end).section(" | ", 1); };
    // Width 8, left 2, bottom 3 and height 4 reach from 500 to 10 * 250 = 2500 and from 750 to 7 *
    // 250 = 1750. The listing names the upper left corner first.
    const QByteArray box = words({figure(16, 4), 8, 2, 3});
    EXPECT_EQ(holds(box), "box 500,1750 2500,750");
    // 0.5 at the left is half an address unit: widths and places are sixteenths
    EXPECT_EQ(holds(words({figure(17, 4), 128, 8, 3, 32, 0})), "polygon 125,750 2125,750 2625,1750 625,1750");
    EXPECT_EQ(holds(words({figure(18, 4), 128, 0, 3, 32, 0})), "polygon 0,750 2000,750 2000,1750 500,1750");
    // As a signed word 0xfff0 is -16, one address unit to the left, so the right side goes from
    // 2000 to 1750.
    EXPECT_EQ(holds(words({figure(19, 4), 128, 0, 3, 0xfff0, 0xfc00})), "polygon 0,750 2000,750 1750,1750 0,1750");
    EXPECT_EQ(holds(words({figure(20, 4), 128, 0, 3, 16, 32, 0})), "polygon 0,750 2000,750 2500,1750 250,1750");
    // segments of 32768 address units and stripes of the header's 100
    EXPECT_EQ(holds(words({0x020a, 0x0307}) + box), "box 8192500,51750 8194500,50750");
    // Segments and stripes are counted from one: segment 2 adds 32768 * 250 = 8192000, stripe 3
    // adds 2 * 100 * 250 = 50000. Code 12 leads to the same place in a longer record.
    EXPECT_EQ(holds(words({12, 0, 2, 2, 3}) + box), "box 8192500,51750 8194500,50750");
    // an array of several figures, then one of the next figure only, then single ones
    EXPECT_EQ(holds(words({14, 100, 0, 20, 0, 2, 1}) + words({figure(16, 4), 4, 2, 3}) + words({15}) +
                    words({21, 0, 0, 0, 8, 0, 1, 0, 2}) + box + box),
              "box 25000,1000 26000,0 | box 30000,1000 31000,0 | box 500,1750 2500,750 | box 500,1750 2500,750 | "
              "box 500,3750 2500,2750");
    // Behind code 9 reading goes on at the next multiple of 2048 bytes of the file, so the header
    // counts in the padding.
    EXPECT_EQ(holds(words({9}).leftJustified(2048 - header().size(), '\0') + box), "box 500,1750 2500,750");
    // The first box uses up the repetition and vanishes with it, the second one stands alone.
    EXPECT_EQ(holds(words({21, 0, 1, 0, 1, 0x7fff, 0xffff, 0, 0}) + box + box), "box 500,1750 2500,750");  // no rows
    // 68 is 1 << 6 | 4, so its low six bits are those of the end record. Taking it for one would
    // lose the box behind it.
    EXPECT_EQ(holds(words({0x44}) + box), "box 500,1750 2500,750");
    EXPECT_TRUE(errorreport::getLastReport().contains("unknown code (68)"));
}

// The bare value 0x0199999a / 2^28 is 0.1 micrometres and 1.5e-9 more. Over 20 * 32768 + 20000 =
// 675360 address units this adds up to one database unit, so 67536000 is only met if the tenth is
// recognized.
TEST(mebes, headers) {
    pattern d;
    const QByteArray box = words({figure(16, 4), 8, 2, 3}) + end;
    EXPECT_EQ(d.read(header("WAFER7") + box).section(":", 0, 0), "WAFER7");
    EXPECT_EQ(d.modificationDate, QDate(1971, 12, 31));
    EXPECT_EQ(d.read(words({0x0006, 0, 0}) + "010170" + box), "noname: | box 500,1750 2500,750");
    // The year has two digits: 71 is read as 1971, but 70 as 2070.
    EXPECT_EQ(d.modificationDate, QDate(2070, 1, 1));
    // Behind 0x0000 the records follow at once: an address unit is then one database unit, and the
    // cell keeps its default name.
    EXPECT_EQ(d.read(words({0x0000}) + box), "noname: | box 2,7 10,3");
    // a tenth of a micrometre, as near as the header can say it
    EXPECT_EQ(d.read(header("AB", words({0x0199, 0x999a})) + words({0x150a, figure(16, 4), 8, 20000, 3}) + end),
              "AB: | box 67536000,700 67536800,300");
    // 12.5 database units: neighbours still meet
    const QByteArray odd = words({0x0033, 0x3333});
    // Edges are rounded, not widths: 12.5, 25 and 37.5 become 13, 25 and 38. A width rounded to 13
    // would end at 26, inside the neighbour.
    const QString shapes = d.read(header("AB", odd) + words({figure(16, 1), 1, 1, 0, figure(16, 1), 1, 2, 0}) + end);
    EXPECT_EQ(shapes, "AB: | box 13,13 25,0 | box 25,13 38,0");
    // 32768 * 255 of them are 104.4 mm
    EXPECT_EQ(d.read(header("AB", odd) + words({0xff0a, figure(16, 2), 2, 32768, 0}) + end),
              "AB: | box 104448000,25 104448025,0");
}

TEST(mebes, damagedFiles) {
    pattern d;
    const QByteArray box = words({figure(16, 4), 8, 2, 3});
    // The first file stops without an end record, the second right at the multiple of 2048 to
    // which code 9 leads. The third wants 0x7fff0000 columns and as many rows, about 4.6e18
    // copies, a product that needs 64 bits.
    const std::pair<QByteArray, const char*> cases[] = {
        {header() + box, "File corrupt."},
        {header() + box + words({9}).leftJustified(2048 - header().size() - box.size(), '\0'), "File is incomplete."},
        {header() + box + words({21, 0, 1, 0, 1, 0x7fff, 0, 0x7fff, 0}) + box, "Repetition is larger than the memory."},
    };
    for (const auto& [content, message] : cases) {
        EXPECT_EQ(d.read(content, fileResult::failed), "AB: | box 500,1750 2500,750");
        EXPECT_TRUE(errorreport::getLastReport().contains(message)) << message;
        const madeFile file("a", content);
        // A failed opening keeps the shapes in front of the damage, while the failed update leaves
        // the design with its one box.
        EXPECT_EQ(mebes::load(file.path, &d, fileOpenType::update), fileResult::failed);
        EXPECT_EQ(d.listing(), "AB:\n  box 1/0 500,1750 2500,750");
    }
}

TEST(mebesJob, placesPatternsOnAPlate) {
    QTemporaryDir folder;
    const auto write = [&folder](const QString& name, const QByteArray& content) {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(content);
        return file.fileName();
    };
    const QByteArray pattern = header() + words({figure(16, 4), 8, 2, 3}) + end;
    // The deck's ABCDEFGHIJKL is found with a dot behind nine letters, and its AB-CD without the
    // hyphen and in small letters. Both headers say AB, so one of the cells has to become AB1.
    write("ABCDEFGHI.JKL", pattern);
    write("abcd.", pattern);
    // In ROWS start, count and step in micrometres stand for x in front of the slash and for y
    // behind it: 0,3.0,1000/0,2,2000 gives three columns 1000000 apart and two rows 2000000 apart.
    // What follows a star or END has no effect.
    const QString deck = write("plate.jb",
                               "SLICE 1,14\n"
                               "OPTION AA=4\n"
                               "* a comment\n"
                               "chip 1,(3,ABCDEFGHIJKL) * (9,none)\n"
                               "$ (A, AB-CD),(1,../x)\n"
                               "ROWS 12.5,1/200,1\n"
                               "ROWS 0,3.0,1000/0,2,2000\n"
                               "ORIENT 0,D,LOC=1000, 2000,TITLEROT=90,TITLEMAG=2\n"
                               "DTITLE 5,WAFER 7\n"
                               "END\n"
                               "DTITLE 5,never\n");
    design d;
    d.activeLayer = 7;
    ASSERT_TRUE(d.openFile(deck)) << errorreport::getLastReport().toStdString();
    // Patterns are centred on their origin: 2000 by 1000 becomes -1000,500 1000,-500.
    EXPECT_EQ(d.listing(),
              "AB1:\n  box 0/0 -1000,500 1000,-500\n"
              "AB:\n  box 3/0 -1000,500 1000,-500\n"
              "plate:\n"
              "  AB 0,0 3x 1000000,0 2y 0,2000000\n"
              "  AB 12500,200000\n"
              "  AB1 0,0 3x 1000000,0 2y 0,2000000\n"
              "  AB1 12500,200000\n"
              "  box 0/0 0,127000000 127000000,0\n"
              "  text WAFER 7 5/0 1000000,2000000 a90 m2");
    EXPECT_EQ(d.currentCell->cellName, "plate");
    // The patterns went to layers 3 and 0, yet the layer that was active before is active again.
    EXPECT_EQ(d.activeLayer, 7);
    for (const char* message :
         {"unknown/unsupported command (OPTION)", "Pattern outside of the folder ignored. (../x)"})
        EXPECT_TRUE(errorreport::getLastReport().contains(message)) << message;

    // From here on only the refused import could mark the design as modified.
    d.setModifySaved();
    EXPECT_FALSE(d.importFile(write("no.jb", "Dear all\n")));
    EXPECT_FALSE(d.modified());

    // A plate without one of its patterns is shown, but not opened.
    write("part.jb", "SLICE 1,14\nCHIP 1,(3,ABCDEFGHIJKL),(3,missing)\nROWS 0/0\n");
    EXPECT_FALSE(d.openFile(folder.filePath("part.jb")));
    EXPECT_TRUE(d.listing().contains("AB 0,0")) << d.listing().toStdString();
}

}  // namespace
