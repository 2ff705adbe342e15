/*
 * Runs electromask pattern files through loading, saving and updating of a design. Most inputs are
 * written as ASCII, turned into the machines' code by a helper and loaded from a temporary file;
 * the shapes are then compared as text. Several tests also look at the last error report, which
 * has to be read straight after the load or save it belongs to.
 */
#include "formats/listing.h"

#include "formats/mask/electromask.h"
#include "setup/errorreport.h"

namespace {

// Text in the code of these machines.
QByteArray ebcdic(const QByteArray& text) {
    // Characters without a rule here are dropped, so a new test text may need another line.
    QByteArray bytes;
    for (char c : text) {
        const char* letters = "ABCDEFGHI.......JKLMNOPQR........STUVWXYZ";
        if (c >= '0' && c <= '9') bytes += char(0xf0 + c - '0');
        // The dots stand for the gaps between the three runs of letters, so that the index is the
        // distance from A: J has index 16 and gives 0xd1, S has 33 and gives 0xe2.
        if (c >= 'A' && c <= 'Z') bytes += char(0xc1 + (strchr(letters, c) - letters));
        if (c == ';') bytes += char(0x5e);
        if (c == '-') bytes += char(0x60);
        if (c == '$') bytes += char(0x5b);
        if (c == '"') bytes += char(0x7f);
        if (c == '\n') bytes += char(0x15);
        if (c == ' ') bytes += char(0x40);
    }
    return bytes;
}

// One database unit is a micrometre here, so numbers in a file and coordinates in a listing agree.
// Each read starts from a design without cells, and the active layer is cut out of the listing to
// keep the expected texts short.
struct micrometres : design {
    micrometres() { databaseunits = 1e-6; }
    QString read(const QByteArray& content) {
        const madeFile file("a.pat", content);
        deleteAllCell();
        EXPECT_EQ(electromask::load(file.path, this, fileOpenType::open), fileResult::done);
        QStringList lines;
        for (element* e : currentCell->elements()) lines.prepend(listing(e));
        return lines.join(" | ").replace(QString(" %1/0").arg(activeLayer), "");
    }
};

TEST(electromask, recordsKeepWhatTheyDoNotName) {
    micrometres d;
    // X and Y are the centre: 100,200 with W10 and H20 spans 95 to 105 and 190 to 210. A counts
    // tenths of a degree, so A900 swaps the two sides. X9 and X10 in the quoted case leave no
    // trace: both boxes stay centred on x 0.
    const std::pair<const char*, const char*> cases[] = {
        {"X100Y200W10H20;", "box 95,210 105,190"},
        {"X100Y200W10H20;X300;", "box 95,210 105,190 | box 295,210 305,190"},
        {"X300Y200W10H20A900;", "polygon 290,195 310,195 310,205 290,205"},
        {"X-5W10H20;QQ;Q;5;ZZ9;", "box -10,10 0,-10 | box -10,10 0,-10 | box -10,10 0,-10"},
        {"\"X9;W2H2;X10\nY20;", "box -1,1 1,-1 | box -1,21 1,19"},
        {"W2H2X12 5;", "box -1,1 1,-1"},
    };
    for (const auto& [text, shapes] : cases) EXPECT_EQ(d.read(ebcdic(text + QByteArray("$"))), shapes) << text;
    // Plain ASCII is read as well, but x5 in small letters moves nothing and the first box comes
    // again.
    EXPECT_EQ(d.read("X100Y200W10H20;\r\nx5;\r\n$"), "box 95,210 105,190 | box 95,210 105,190");
    EXPECT_TRUE(errorreport::getLastReport().contains("use ascii encoding"));
}

TEST(electromask, aFileThatIsCutOffLacksItsEnd) {
    for (const char* end : {"X5", "", "$", "\n"}) {
        design d;
        EXPECT_TRUE(d.openFile(madeFile("a.pat", ebcdic("X100Y200W10H20;X300;" + QByteArray(end))).path));
        EXPECT_EQ(d.currentCell->countElements(), 2);
        // The view compares the characters; two plain pointers would compare addresses.
        EXPECT_EQ(d.lacksShapes, end == QByteArrayView("X5")) << end;
    }
}

TEST(electromask, rectanglesOfTheHierarchyAreWritten) {
    micrometres d;
    cell* below = d.addCell("below");
    below->addBox(0, 0, 10, 20, 3);
    d.currentCell->addCellref(below, {290, 190});
    d.currentCell->addBox(95, 190, 10, 20, 1);
    d.currentCell->addText(1, {0, 0}, "A");
    const madeFile file("a.pat");
    EXPECT_TRUE(d.saveFile(file.path));
    // The placed box has its centre at 295,200. Y is left out because it hasn't changed, and 20 by
    // 10 turned by 90 degrees is the same area as 10 by 20.
    EXPECT_EQ(file.content(), ebcdic("X100Y200W10H20A0;X295W20H10A900;$") + "\xa0");
    EXPECT_TRUE(errorreport::getLastReport().contains("Texts can not be saved in this format."));
    // turned ones come back; too small ones are told
    d.currentCell->addPolygon({{0, 0}, {30, 40}, {-10, 70}, {-40, 30}, {0, 0}}, 1);
    // The polygon is a square with sides of 50 that stands at an angle, so it can be written as a
    // turned rectangle.
    EXPECT_TRUE(d.saveFile(file.path));
    EXPECT_TRUE(d.read(file.content()).contains("polygon -40,30 0,0 30,40 -10,70"));
    // With nanometres as unit a side of 10 is 0.01 micrometres, which rounds to 0.
    d.databaseunits = 1e-9;
    EXPECT_TRUE(d.saveFile(file.path));
    EXPECT_TRUE(errorreport::getLastReport().contains("got the size 0"));
    EXPECT_TRUE(errorreport::getLastReport().contains("rounded to whole micrometres"));
}

TEST(electromask, anUpdateReplacesTheActiveLayer) {
    micrometres d;
    d.activeLayer = 2;
    d.currentCell->addBox(0, 0, 9, 9, 2);
    d.currentCell->addBox(0, 0, 9, 9, 3);
    const madeFile file("a.pat", ebcdic("W2H2;"));
    EXPECT_TRUE(d.updateFile(file.path));
    EXPECT_EQ(d.listing(), "noname:\n  box 2/0 -1,1 1,-1\n  box 3/0 0,9 9,0");
    // A failed update must leave the design as it was, including the layer it would have replaced.
    EXPECT_EQ(electromask::load("/nowhere", &d, fileOpenType::update), fileResult::failed);
    EXPECT_EQ(d.listing(), "noname:\n  box 2/0 -1,1 1,-1\n  box 3/0 0,9 9,0");
}

}  // namespace
