/*
 * Small .tld texts are written to a temporary folder and opened, and the listing, the units and
 * the error report are compared. A cell that a file refers to without holding it is sought in the
 * design first and then in a .tlc file of its name in the same folder.
 */
#include "formats/layerNames.h"
#include "formats/listing.h"
#include "setup/errorreport.h"

namespace {

struct tldFiles : testing::Test {
    QTemporaryDir folder;
    design d;
    const numberedLayers named;

    QString file(const QString& name, const QByteArray& content) {
        QFile f(folder.filePath(name));
        EXPECT_TRUE(f.open(QIODevice::WriteOnly));
        f.write(content);
        return f.fileName();
    }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

TEST_F(tldFiles, everyRecord) {
    // Damaged parts stand between good ones. Three points are announced for the first path, so 7 7
    // is surplus; the second announces four but breaks off after 10, and keeps its two whole
    // points. The width -7 gives a polygon. 1000 units in a mm make 1e-3 / 1000 = 1e-6.
    ASSERT_TRUE(d.openFile(file("a.tld",
                                "<?xml version>\n<TLD>\n=H\na cell\n1\n2\n1000\nmm x\n</H>\n"
                                "<L>\ntitle\nmetal1 5\npoly 1024\n"
                                "<B> boxes\n1 10 20 0 0\n\n2 0 0 5 5\n"
                                "<P>\n2 100 3\n0 0 10 0\n10 10\n7 7\n"
                                "<P>\n2 100 4\n0 0 10 0 10\n<P>\n3 -7 4\n0 0 10 0 10 10 0 0\n"
                                "<T>\n7 500 0 5\n1 2\ntwo words\n"
                                "<C>\nb\n6 100 200\n"
                                "<X>\n1 1 1 1 1\n<H>\nb\n")));
    EXPECT_EQ(
        d.listing(),
        "a cell:\n  b 100,200 mirrored a180\n  box 1/0 0,20 10,0\n  box 2/0 0,5 5,0\n  path 2/0 w100 c0 0,0 10,0\n"
        "  path 2/0 w100 c0 0,0 10,0 10,10\n  polygon 3/0 0,0 10,0 10,10\n  text two words 7/0 1,2 mirrored a270\nb:");
    EXPECT_EQ(d.databaseunits, 1e-6);
    EXPECT_EQ(d.userunits, 0.001);
    EXPECT_EQ(layers::num[5].name, "metal1");
    EXPECT_TRUE(reported("layer out of range (poly)"));
    EXPECT_TRUE(reported("File corrupt."));
    EXPECT_FALSE(d.saveFile(folder.filePath("b.tld")));
}

TEST_F(tldFiles, cellsAreFoundInTheirFiles) {
    file("sub.tlc", "<H>\nsub\n0\n0\n100\num\n<B>\n1 0 0 1 1\n<C>\ntop\n0 0 0\n<C>\nleaf\n0 0 0\n<H>\nother\n");
    file("leaf.tlc", "<B>\n1 0 0 1 1\n");
    const QString top = file("top.tld", "<H>\ntop\n0\n0\n1000\num\n<C>\nsub\n0 5 0\n<C>\n../x\n0 0 0\n");
    ASSERT_TRUE(d.openFile(top));
    EXPECT_EQ(d.databaseunits, 1e-9);
    EXPECT_TRUE(d.findCell("sub")->useLayer(1));
    // The file of sub has 100 units in a um and the design 1000, so its coordinates are multiplied
    // by 10.
    EXPECT_EQ(d.findCell("sub")->maximumLayer(1), QPoint(10, 10));  // in the unit of the design
    EXPECT_TRUE(reported("Empty cell added. (../x"));
    // cells of the open design need no file
    d.deleteAllCell();
    d.currentCell = d.addCell("sub");
    d.currentCell->addBox(0, 0, 7, 7, 3);
    d.userunits = 0.01;
    EXPECT_FALSE(d.updateFile(file("sub.tld", "<H>\ntop\n0\n0\n1000\num\n<C>\nsub\n0 5 0\n"))) << "nothing to update";
    // The folder still holds sub.tlc with a box on layer 1. Layer 3 in the listing proves that the
    // open cell was used instead, and the user unit of the design outlasts the import.
    ASSERT_TRUE(d.importFile(file("sub.tld", "<H>\ntop\n0\n0\n1000\num\n<C>\nsub\n0 5 0\n")));
    EXPECT_EQ(d.listing(), "sub:\n  box 3/0 0,7 7,0\ntop:\n  sub 5,0");
    EXPECT_EQ(d.userunits, 0.01);
}

}  // namespace
