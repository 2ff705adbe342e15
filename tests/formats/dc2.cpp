/*
 * Feeds short records to the dc2 reader and compares the listing of the design with the expected
 * shapes, then saves a design with a rotated cell and reads it back. Messages are looked up in the
 * last error report, so they have to be checked before the next file is opened or saved.
 */
#include "formats/graphics/dc2.h"

#include "database/cellref.h"
#include "database/path.h"
#include "formats/layerNames.h"
#include "formats/listing.h"
#include "setup/errorreport.h"

namespace {

struct dc2Files : testing::Test {
    design d;
    const numberedLayers named;

    QString holds(const QByteArray& records) {
        // The cell is called after the file name up to its first dot, which gives "a". Were the
        // first line read as a record, shapes would lie on layer 4 and not on 0.
        const madeFile file("a.b.dc2", "21 4\n" + records);  // the first line says nothing
        EXPECT_TRUE(d.openFile(file.path));
        return d.listing().replace("\n  ", " | ");
    }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

TEST_F(dc2Files, everyRecord) {
    const std::pair<const char*, const char*> cases[] = {
        {"1 2 1 -2.5 0\n0 0\n 1500  -2000 7\n", "a: | path 0/0 w3 c0 0,0 1500,-2000"},
        {"21 5 0\r\n1 3 1 0 1\r\n0 0\r\n10 0\r\n0 10\r\n", "a: | polygon 5/0 0,0 10,0 0,10"},
        {"41 1\n1\n1 2 1 1 0\n0 0\n1.5 2\n", "a: | path 0/0 w1000 c0 0,0 1500,2000"},
        {"20 30\n1\n1000\n\n4\n*\n1 2 1 1 0\n0 0\n9 9\n", "a: | path 0/0 w1 c0 0,0 9,9"},
        {"; 2\n1 2 1 1 0\n1 2 1 1 0\n5 1\n21 3\n\n", "a:"},
        {"1 1 1 1 0\n5 5\n1 2\n0 0\n9 9\n20 1\n1\n41 1\n0\n21 2000\n1 2 1 1 0\n0 0\n9 0\n",
         "a: | path 0/0 w1 c0 0,0 9,0"},
        {"1 2000000000 1 0 0\n0 0\n9 0\n", "a: | path 0/0 w0 c0 0,0 9,0"},
        {"23 1 7\nfirst metal\n23 1 1024\nx\n", "a:"},
    };
    for (const auto& [records, shapes] : cases) EXPECT_EQ(holds(records), shapes) << records;
    EXPECT_EQ(layers::num[7].name, "first metal");
    // A listed point has one comma, so these count points. Arcs go in steps of five degrees: 72
    // points for a full circle, whose end equals its start, and 36 steps with 37 points for a
    // half.
    EXPECT_EQ(holds("16 3 0\n0 0\n1000 0\n1000 0\n").count(','), 72);
    EXPECT_EQ(holds("16 3 0\n0 0\n1000 0\n-1000 0\n").count(','), 37);
    // The record promises three points and brings two; those two are kept.
    EXPECT_EQ(holds("1 3 1 0 0\n0 0\n9 0\n"), "a: | path 0/0 w0 c0 0,0 9,0");
    EXPECT_TRUE(reported("File is incomplete."));
    holds("5 1\n1\n5 0\n41 1\nx\n21 -1\n");
    for (const char* message : {"2 unsupported entity (5)", "unit of the file is no number", "layer out of range (-1)"})
        EXPECT_TRUE(reported(message)) << message;
}

TEST_F(dc2Files, theCurrentCellComesBackFlat) {
    cell *inner = d.currentCell, *top = d.addCell("top");
    inner->addBox(0, 0, 10, 20, 3);
    inner->addText(3, {0, 0}, "A");
    auto* wire = static_cast<path*>(inner->addPath({{0, 0}, {100, 0}}, 2));
    wire->width = -10;  // that no magnification changes
    wire->setCap(2);
    d.currentCell = top;
    top->addCellref(inner, {1000, 0})->rotate(90);
    // A micrometre then has 1e-6 / 3e-9 = 333.33 database units, which is the number expected in
    // the head of the file.
    d.databaseunits = 3e-9;
    const madeFile file("top.dc2");
    ASSERT_TRUE(d.saveFile(file.path));
    EXPECT_TRUE(reported("Texts can not be saved in this format."));
    EXPECT_TRUE(d.modified());
    const QByteArray text = file.content();
    EXPECT_TRUE(text.startsWith("0 0 0 0 0\r\n42 20 0 0 0 0\r\n333.333333333\r\n0 0\r\n0\r\n3\r\n16\r\n"));
    // The wire from 0 to 100 is turned upright at x = 1000. Its cap lengthens both ends by half
    // the width of 10, hence -5 to 105.
    EXPECT_TRUE(text.endsWith(
        "21 2 0 0 0 0\r\n1 2 1 10 0 10 0 1 0 255 0 0 0 1\r\n1000 -5\r\n1000 105\r\n"
        "21 3 0 0 0 0\r\n1 5 1 0 1 10 0 1 0 255 0 0 10 1\r\n980 0\r\n1000 0\r\n1000 10\r\n980 10\r\n980 0\r\n"))
        << text.right(200).toStdString();
    // Reading multiplies by 3: the width 10 becomes 30 and 105 becomes 315.
    ASSERT_TRUE(d.openFile(file.path));
    // in nanometres
    EXPECT_EQ(d.listing(), "top:\n  path 2/0 w30 c0 3000,-15 3000,315\n  polygon 3/0 2940,0 3000,0 3000,30 2940,30");
}

}  // namespace
