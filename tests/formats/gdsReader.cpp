/*
 * Streams put together record by record are written into a temporary folder and opened as a
 * design, and the tests compare what arrives: the dump of a cell, library values, layers, the last
 * report and the last notice. Damaged files are made by cutting or overwriting bytes of a good
 * stream. A cell lists the element read last first, so expected dumps run against the order of the
 * file. The layer table and the settings are global, so a test that changes them has to put them
 * back before the next one runs.
 */
#include "formats/mask/gds.h"

#include "drawing/design.h"
#include "fileio/temporaryFile.h"
#include "formats/gdsStream.h"
#include "formats/layerNames.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QScopedValueRollback>

namespace {

// GoogleTest makes a new object for each test, so folder and design start fresh. Within a test the
// streams share one file name: a second call of file() overwrites the first file, while the design
// keeps what it has read.
struct gdsReading : testing::Test {
    testFolder folder;
    design d;

    QString file(const gdsStream& s) { return folder.write("test.gds", s.bytes); }
    bool open(const gdsStream& s) { return d.openFile(file(s)); }
    // The elements of one cell after opening.
    QString read(const gdsStream& s, const QString& cellName = "A") {
        // EXPECT and not ASSERT, since an ASSERT returns without a value and so compiles only in
        // functions that return void.
        EXPECT_TRUE(open(s)) << errorreport::getLastReport().toStdString();
        cell* c = d.findCell(cellName);
        return c ? design::dump(c) : "no such cell";
    }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

const QList<int> square = {0, 0, 10, 0, 10, 10, 0, 10, 0, 0};

}  // namespace

TEST_F(gdsReading, everyKindOfElement) {
    gdsStream s;
    s.begin().add(gdsii::bgnstr).text(gdsii::strname, "B").add(gdsii::endstr).cell("A");
    // The second outline has a corner at 0,20 in place of 0,10. That is no rectangle, so this box
    // record becomes a polygon.
    s.shape(gdsii::box, 1, square).shape(gdsii::box, 2, {0, 0, 10, 0, 10, 10, 0, 20, 0, 0});
    s.shape(gdsii::boundary, 3, square);
    s.add(gdsii::path).shorts(gdsii::layer, {4}).shorts(gdsii::datatype, {7}).shorts(gdsii::pathtype, {2});
    // A negative width is an absolute one in the format: a magnification doesn't change it. The
    // element gets the amount, so -6 becomes w6.
    s.longs(gdsii::width, {-6}).longs(gdsii::xy, {0, 0, 50, 0}).add(gdsii::endel);
    s.add(gdsii::text).shorts(gdsii::layer, {5}).shorts(gdsii::texttype, {8}).add(gdsii::presentation, 1, "\0\xff");
    s.longs(gdsii::xy, {3, 4}).text(gdsii::string, "label").add(gdsii::endel);
    s.reference("B", 100, 200).end();
    EXPECT_EQ(read(s),
              "B 1 100,200; text label 5 3,4; path 4 0,0 50,0 w6; polygon 3 0,0 10,0 10,10 0,10 0,0; "
              "polygon 2 0,0 10,0 10,10 0,20 0,0; box 1 0,10 10,0");
    element* text = d.findCell("A")->firstElement->nextElement->thisElement;
    element* path = d.findCell("A")->firstElement->nextElement->nextElement->thisElement;
    EXPECT_EQ(text->getDatatype(), 8);
    EXPECT_EQ(path->getDatatype(), 7);
    EXPECT_EQ(path->getCap(), 2);
    EXPECT_EQ(d.currentCell->cellName, "A");
    EXPECT_FALSE(d.modified());
}

// Shapes that need no look at each record come in by another way, on several processors. Here the order of two records
// keeps them out of it.
TEST_F(gdsReading, manyPlainShapesAreReadLikeSingleOnes) {
    const QList<int> outlines[] = {square,
                                   {0, 0, 0, 10, 10, 10, 10, 0, 0, 0},  // clockwise
                                   {0, 0, 10, 0, 10, 10},               // open
                                   {0, 0, 9, 9, 0, 0},                  // no area
                                   {0, 0, 40, 0, 40, 9, 30, 9, 30, 5, 20, 5, 20, 9, 10, 9, 10, 5, 0, 5, 0, 0}};
    // Builds the same shapes in both ways. With plain set the layer comes before the datatype, the
    // order that the fast way takes; otherwise the datatype comes first and the reader goes record
    // by record.
    const auto contents = [&](bool plain) {
        gdsStream s;
        s.begin().add(gdsii::bgnstr).text(gdsii::strname, "B").add(gdsii::endstr).cell("A");
        for (int i = 0; i < 12000; i++) {
            QList<int> points = outlines[i % 5];
            for (int& p : points) p += i;
            const bool box = i % 13 == 0;
            s.add(box ? gdsii::box : gdsii::boundary);
            const auto layer = [&] { s.shorts(gdsii::layer, {i % 7}); };
            if (plain) layer();
            s.shorts(box ? gdsii::boxtype : gdsii::datatype, {i % 11});
            if (!plain) layer();
            s.longs(gdsii::xy, points).add(gdsii::endel);
            // Without a layer record the box takes over the layer of the shape before: after i =
            // 999 that is 999 % 7 = 5. The fast way has to hand that layer on too.
            if (i % 1000 == 999) s.add(gdsii::box).longs(gdsii::xy, square).add(gdsii::endel);  // on the layer before
            if (i % 3000 == 50) s.reference("B", i, 0);
        }
        EXPECT_TRUE(open(s.end()));
        QStringList all;
        for (element* e : d.findCell("A")->elements()) {
            QString line = QString("%1 %2/%3").arg(e->elementName()).arg(e->layerNum).arg(e->datatype);
            for (QPoint p : e->getPoints()) line += QString(" %1,%2").arg(p.x()).arg(p.y());
            all << line;
        }
        return all;
    };
    const QStringList single = contents(false), many = contents(true);
    // One outline in five has no area and is dropped, which leaves 9600. The boxes after i = 999,
    // 1999 and so on add 12, the references at i = 50, 3050, 6050 and 9050 add 4.
    EXPECT_EQ(single.size(), 12000 * 4 / 5 + 12 + 4);
    for (int i = 0; i < std::min(single.size(), many.size()); i++) ASSERT_EQ(many[i], single[i]) << i;
    EXPECT_EQ(many.size(), single.size());
}

TEST_F(gdsReading, libraryValuesAndDatesInBothForms) {
    gdsStream s;
    ASSERT_TRUE(open(s.begin().cell("A").end()));
    EXPECT_EQ(d.fileType, "GDSII version 7");
    EXPECT_EQ(d.libname, "LIB");
    EXPECT_EQ(d.userunits, 0.001);
    EXPECT_EQ(d.databaseunits, 1e-9);
    // begin() writes this year as 126, counted from 1900, and the one of the last access as 2026.
    EXPECT_EQ(d.modificationDate, QDate(2026, 1, 2));
    EXPECT_EQ(d.accessDate, QDate(2026, 2, 3));
    EXPECT_EQ(d.accessTime, QTime(4, 5, 6));
    EXPECT_EQ(d.findCell("A")->createdDate, QDate(1999, 12, 31));
}

// The format mirrors first, then turns.
TEST_F(gdsReading, placementsLieWhereTheFormatPutsThem) {
    // The point 10,3 turned by 90 degrees lies at -3,10, mirrored at 10,-3. The third case does
    // both and doubles: 10,-3 turns to 3,10 and grows to 6,20, whereas turning first would end at
    // -6,-20. A magnification of 0 draws the cell together at the origin.
    const struct {
        int mirror;
        const char* angle;
        const char* magnification;
        QPoint place;  // of the point (10, 3) of the placed cell
    } cases[] = {{0, "425A000000000000", "4110000000000000", {-3, 10}},
                 {0x8000, "0000000000000000", "4110000000000000", {10, -3}},
                 {0x8000, "425A000000000000", "4120000000000000", {6, 20}},
                 {0, "4210E00000000000", "0000000000000000", {0, 0}}};
    for (const auto& c : cases) {
        gdsStream s;
        s.begin().cell("A").add(gdsii::sref).text(gdsii::sname, "B").shorts(gdsii::strans, {c.mirror});
        s.real(gdsii::mag, {c.magnification}).real(gdsii::angle, {c.angle}).longs(gdsii::xy, {0, 0});
        ASSERT_TRUE(open(s.add(gdsii::endel).add(gdsii::endstr).cell("B").end()));
        EXPECT_EQ(d.findCell("A")->firstElement->thisElement->getTrans().mapIn(QPoint(10, 3)), c.place) << c.angle;
    }
}

TEST_F(gdsReading, arraysKeepTheirInstances) {
    const auto array = [](QList<int> points, int nx, int ny) {
        gdsStream s;
        s.begin().cell("B").add(gdsii::endstr).cell("A").add(gdsii::aref).text(gdsii::sname, "B");
        return s.shorts(gdsii::colrow, {nx, ny}).longs(gdsii::xy, points).add(gdsii::endel).end();
    };
    ASSERT_TRUE(open(array({5, 5, 305, 5, 5, 45}, 3, 2)));
    element* e = d.findCell("A")->firstElement->thisElement;
    // The format stores where the columns and rows end, the design keeps the neighbours of the
    // first instance: 300 / 3 = 100 and 40 / 2 = 20 lead to 105,5 and 5,25.
    EXPECT_EQ(e->getPoints(), pointArray({{5, 5}, {105, 5}, {5, 25}}));
    EXPECT_EQ(e->getNx(), 3);
    // A step of a third of a unit isn't an array any more.
    EXPECT_EQ(read(array({0, 0, 10, 0, 0, 0}, 3, 1)), "B 1 7,0; B 1 3,0; B 1 0,0");
    // Without counts and points it is a single instance at the origin.
    EXPECT_TRUE(open(array({}, 0, -4)));
    EXPECT_EQ(d.findCell("A")->firstElement->thisElement->getNx(), 1);
}

TEST_F(gdsReading, referencesFindTheirCellsWhereverTheyStand) {
    gdsStream s;
    s.begin().cell("A").reference("LATER", 1, 0).reference("MISSING", 2, 0).reference("MISSING", 3, 0);
    s.reference("A", 4, 0).add(gdsii::endstr).cell("LATER").reference("A", 5, 0).end();
    // A places LATER and LATER places A, which can't both stand. The reference in LATER stays; A
    // loses its own and the one to itself.
    EXPECT_EQ(read(s, "LATER"), "A 1 5,0");
    EXPECT_EQ(design::dump(d.findCell("A")), "MISSING 1 3,0; MISSING 1 2,0");  // the others would close circles
    EXPECT_EQ(d.dump().size(), 3);
    EXPECT_TRUE(reported("Cellref(s) can not be resolved. Empty cell added. (MISSING)"));
}

// Which of them is placed must not change when the design is saved and opened again.
TEST_F(gdsReading, structuresOfOneNameGetNamesOfTheirOwn) {
    gdsStream s;
    s.begin().cell("EARLY").reference("A", 0, 0).add(gdsii::endstr);
    s.cell("A").shape(gdsii::box, 1, square).add(gdsii::endstr);
    s.cell("A").shape(gdsii::box, 2, square).add(gdsii::endstr);
    // The second structure becomes A1, and both references mean it, whether they stand before or
    // after the two. The first keeps the name A.
    EXPECT_EQ(read(s.cell("LATE").reference("A", 0, 0).end(), "LATE"), "A1 1 0,0");
    EXPECT_EQ(design::dump(d.findCell("EARLY")), "A1 1 0,0");
    EXPECT_EQ(design::dump(d.findCell("A1")), "box 2 0,10 10,0");
    EXPECT_TRUE(reported("(A to A1)"));
}

TEST_F(gdsReading, valuesThatAreMissingTakeTheirDefaults) {
    gdsStream s;
    s.begin().cell("A").add(gdsii::boundary).shorts(gdsii::layer, {0}).longs(gdsii::xy, {0, 0, 10, 0});
    s.longs(gdsii::xy, {10, 10, 0, 0}).add(gdsii::endel);                             // one shape in two records
    s.add(gdsii::boundary).add(gdsii::endel).add(gdsii::path).add(gdsii::endel);      // nothing to draw
    s.add(gdsii::text).text(gdsii::string, "x").add(gdsii::endel).add(gdsii::endel);  // where the last shape began
    // Record 21 begins an element of a kind that isn't read. Its points must not draw a shape,
    // neither alone nor with the next element.
    s.add(21).longs(gdsii::xy, square).shorts(gdsii::propattr, {1}).text(gdsii::propvalue, "lost").add(gdsii::endel);
    s.add(gdsii::layer, gdsii::int16, "").shape(gdsii::box, 1, square).end();
    EXPECT_EQ(read(s), "box 1 0,10 10,0; text x 0 0,0; polygon 0 0,0 10,0 10,10 0,0");
    EXPECT_TRUE(reported("unknown/unsupported record(s). (21)"));
}

TEST_F(gdsReading, propertiesBelongToTheirElement) {
    gdsStream s;
    // One propattr serves both values that follow, so both items come back with the number 5.
    s.begin().cell("A").add(gdsii::boundary).longs(gdsii::xy, square).shorts(gdsii::propattr, {5});
    s.text(gdsii::propvalue, "five").text(gdsii::propvalue, "more").add(gdsii::endel).shape(gdsii::box, 1, square);
    ASSERT_TRUE(open(s.end()));
    elementList* first = d.findCell("A")->firstElement;
    EXPECT_EQ(first->thisElement->properties.size(), 0);
    EXPECT_EQ(first->nextElement->thisElement->properties.list(),
              QList<propertyItem>({propertyItem(5, "five"), propertyItem(5, "more")}));
}

// --- files that aren't what they should be

TEST_F(gdsReading, damagedFilesOpenAsFarAsTheyGoAndSaySo) {
    // The last 8 bytes are endstr and endlib, 4 each. Without the endlib the file is incomplete;
    // four zeros in place of both are a record of length 0, which is corrupt. The shape before
    // them is kept either way.
    const QByteArray whole = gdsStream().begin().cell("A").shape(gdsii::box, 1, square).end().bytes;
    const struct {
        QByteArray bytes;
        QString message;
        qsizetype shapes;
    } cases[] = {{"", "File empty.", 0},
                 {whole.chopped(4), "File is incomplete.", 1},
                 {whole.chopped(8) + QByteArray(4, '\0'), "File corrupt.", 1},
                 {gdsStream().begin().shape(gdsii::box, 1, square).bytes, "File corrupt.", 0},
                 {QByteArray("\0\4\x40\0", 4), "File corrupt.", 0}};
    for (const auto& c : cases) {
        EXPECT_FALSE(d.openFile(folder.write("test.gds", c.bytes)));
        EXPECT_TRUE(reported(c.message)) << errorreport::getLastReport().toStdString();
        ASSERT_TRUE(d.currentCell);
        EXPECT_EQ(d.currentCell->countElements(), c.shapes);
        EXPECT_FALSE(d.modified());
    }
    EXPECT_FALSE(d.openFile(folder.write("letter.txt", "Dear all, this is no layout.")));
    EXPECT_TRUE(reported("File format cannot be opened in the layout window."));
    EXPECT_EQ(d.dump(), QStringList("noname: "));
}

// Other threads may not have begun with them when the reader gives up.
TEST_F(gdsReading, damagedFilesKeepAllOfTheirPlainShapes) {
    gdsStream s;
    s.begin().cell("A");
    for (int i = 0; i < 300; i++)
        s.add(gdsii::boundary)
            .shorts(gdsii::layer, {1})
            .shorts(gdsii::datatype, {0})
            .longs(gdsii::xy, square)
            .add(gdsii::endel);
    s.bytes += QByteArray(4, '\0');
    // The outcome depends on how the threads run, so one good round proves little. Repeating gives
    // a lost shape more chances to show.
    for (int i = 0; i < 20; i++) {
        EXPECT_FALSE(open(s));
        ASSERT_EQ(d.currentCell->countElements(), 300);
    }
}

// One wrong byte can take a shape away, or several. What the format allows opens without a word.
TEST_F(gdsReading, shapesThatADamagedByteHidesAreReported) {
    gdsStream s;
    s.begin().add(gdsii::bgnstr).text(gdsii::strname, "B").add(gdsii::endstr).cell("A");
    const qsizetype first = s.bytes.size();
    const QByteArray whole = s.shape(gdsii::boundary, 1, square).shape(gdsii::boundary, 2, square).end().bytes;
    // A shape takes 58 bytes: boundary 4, layer 6, points 4 + 40, endel 4. So the points begin at
    // 10 and the endel at 54. In a record, bytes 0 and 1 are the length, byte 2 is the number and
    // byte 3 the type.
    const qsizetype size = (whole.size() - 8 - first) / 2, xy = first + 10, endel = first + size - 4;
    // Byte 2 turns a record into another one, byte 1 changes its length. An endel of 58 + 4 = 62
    // bytes swallows the second shape. A boundary of 62 swallows the rest of the first and the
    // head of the second, whose layer and points still make one shape. The name record of 58 + 6 =
    // 64 swallows the first shape. In the last case both shapes arrive, but the mark is still
    // expected.
    const struct {
        qsizetype at;
        int byte;
        qsizetype shapes;
    } cases[] = {{first + 2, gdsii::layer, 1},   // where the shape begins
                 {first + 2, gdsii::node, 1},    // may have been a shape
                 {first + 2, gdsii::endlib, 0},  // ends the file
                 {xy + 2, gdsii::header, 1},     // its points
                 {endel + 2, gdsii::bgnlib, 1},  // where it ends
                 {endel + 2, gdsii::endstr, 1},
                 {endel + size + 2, gdsii::libname, 1},  // the last one
                 {endel + 1, int(size + 4), 1},          // and how long that is
                 {first + 1, int(size + 4), 1},
                 {first - 5, int(size + 6), 1},  // the name of the cell
                 {first - 32, 60, 2}};           // where it begins
    ASSERT_TRUE(d.openFile(folder.write("test.gds", whole)));
    EXPECT_FALSE(d.lacksShapes);
    for (const auto& c : cases) {
        QByteArray bytes = whole;
        bytes[c.at] = char(c.byte);
        // Opening succeeds with each of these bytes, even with the endlib that ends the file
        // early, so lacksShapes has to tell of the damage.
        EXPECT_TRUE(d.openFile(folder.write("test.gds", bytes)));
        EXPECT_EQ(d.currentCell->countElements(), c.shapes) << c.at - first << ' ' << c.byte;
        EXPECT_TRUE(d.lacksShapes) << c.at - first << ' ' << c.byte;
    }
    // Since one before has gone, two bytes within another record look like the head of one.
    QByteArray bytes = whole;
    // The head of the first shape becomes a header record of 58 bytes, which ends just where the
    // second shape begins. The lengths still fit together, and yet a shape is missing.
    bytes[first + 1] = char(size);
    bytes[first + 2] = gdsii::header;
    EXPECT_TRUE(d.openFile(folder.write("test.gds", bytes)));
    EXPECT_EQ(d.currentCell->countElements(), 1);
    EXPECT_TRUE(d.lacksShapes);
}

TEST_F(gdsReading, aFailedImportOrUpdateLeavesTheDesignAlone) {
    ASSERT_TRUE(open(gdsStream().begin().cell("A").shape(gdsii::box, 1, square).end()));
    const QStringList before = d.dump();
    gdsStream s;
    s.shorts(gdsii::header, {3})
        .text(gdsii::libname, "OTHER")
        .real(gdsii::units, {"4110000000000000", "4110000000000000"});
    // The stream breaks off without endstr and endlib, after its version, name and units have been
    // read. None of them may reach the design.
    const QString broken = file(s.cell("A").shape(gdsii::box, 2, square));
    EXPECT_FALSE(d.importFile(broken));
    EXPECT_FALSE(d.updateFile(broken));
    EXPECT_FALSE(d.updateFile(folder.path("missing.gds")));
    EXPECT_EQ(d.dump(), before);
    EXPECT_EQ(d.databaseunits, 1e-9);
    EXPECT_EQ(d.libname, "LIB");
    EXPECT_EQ(d.fileType, "GDSII version 7");
}

TEST_F(gdsReading, unitsThatAreNoneAreIgnored) {
    gdsStream s;
    s.real(gdsii::units, {"0000000000000000", "C110000000000000"}).cell("A").end();
    ASSERT_TRUE(open(s));
    EXPECT_EQ(d.userunits, 0.001);
    EXPECT_EQ(d.databaseunits, 1e-9);
    EXPECT_TRUE(reported("Invalid unit ignored."));
}

// As some programs draw ports.
TEST_F(gdsReading, shapesWithoutAnAreaAreMissedInTheStatusLine) {
    EXPECT_EQ(read(gdsStream().begin().cell("A").shape(gdsii::boundary, 1, {0, 0, 10, 0, 0, 0, 0, 0}).end()), "");
    EXPECT_EQ(lastNotice(), "1 shapes left out that cover next to nothing.");
}

// --- layers

// The layers of a file with one shape on each, in their order.
static QList<int> layersOf(cell* c) {
    QList<int> used;
    for (element* e : c->elements()) used.prepend(e->layerNum);
    return used;
}

TEST_F(gdsReading, layersBeyondTheTableLieOnFreeOnesAndKeepTheirNumbersInFiles) {
    const auto onLayers = [](std::initializer_list<int> numbers) {
        gdsStream s;
        s.begin().cell("A");
        // 40000 needs the sixteenth bit, so layer numbers have to be read as unsigned: signed, it
        // would be -25536.
        for (int n : numbers) s.shape(gdsii::box, n, square);
        return s.end();
    };
    const auto saved = [this](const QString& name) {
        EXPECT_TRUE(d.saveFile(folder.path(name)));
        EXPECT_FALSE(d.modified());
        design again;
        EXPECT_TRUE(again.openFile(folder.path(name)));
        QList<int> numbers = layersOf(again.findCell("A"));
        std::reverse(numbers.begin(), numbers.end());  // as each save does
        // fileLayerOf leads from a layer of the table to the number in the file. A layer without
        // an entry has the same number in both.
        for (int& n : numbers)
            if (again.fileLayerOf.contains(n)) n = again.fileLayerOf[n];
        return numbers;
    };
    const int last = layers::displayedLayers - 1;
    // The file uses the layer last itself, so the free ones are taken from below it: both shapes
    // of 2000 go to last - 1 and 40000 goes to last - 2.
    ASSERT_TRUE(open(onLayers({2000, 17, last, 2000, 40000})));
    EXPECT_EQ(layersOf(d.findCell("A")), QList<int>({last - 1, 17, last, last - 1, last - 2}));
    EXPECT_TRUE(reported(QString("(2000 on %1,40000 on %2)").arg(last - 1).arg(last - 2)));
    EXPECT_EQ(lastNotice(), "Layers of the file lie on others, whose names DXF and CIF have.");
    for (const QString name : {"a.gds", "a.oas"}) EXPECT_EQ(saved(name), QList<int>({2000, 17, last, 2000, 40000}));
    // what joins the design finds its layers, or none that stands for another one
    const QString more = folder.write("more.gds", onLayers({2000, last - 1, 5}).bytes);
    // Cell A exists, so the imported one becomes A1. Its 2000 joins last - 1, which stands for
    // that number already. The file's own last - 1 can't lie there, nor on last - 2 with 40000,
    // and moves to last - 3.
    ASSERT_TRUE(d.importFile(more));
    EXPECT_EQ(layersOf(d.findCell("A1")), QList<int>({last - 1, last - 3, 5}));
    ASSERT_TRUE(d.updateFile(more));
    EXPECT_EQ(saved("b.gds"), QList<int>({2000, last - 1, 5}));
    // the next design has nothing to do with it
    ASSERT_TRUE(open(onLayers({1, 17, last - 1})));
    EXPECT_EQ(layersOf(d.findCell("A")), QList<int>({1, 17, last - 1}));
    EXPECT_EQ(saved("c.gds"), QList<int>({1, 17, last - 1}));
    EXPECT_FALSE(setup::gdsMapLayer || setup::oasisMapLayer);
}

// Whatever a file has comes back with its numbers.
TEST_F(gdsReading, fixedMappings) {
    const keptLayers table;
    const QScopedValueRollback mapping(setup::gdsMapLayer, true);
    // With -1 the datatype doesn't matter: 10/0 and 10/7 both come to layer 1. With a datatype
    // just that pair is meant: 20/5 comes to layer 2, while 20/0 stays on 20.
    layers::num[1].mapTo(10, -1);
    layers::num[2].mapTo(20, 5);
    layers::num[30].mapTo(3, -1);
    // Layers 1, 2 and 30 of the table stand for other numbers, so shapes that have these numbers
    // in the file need free layers. 1 gets layer 3, which is free since 3 lies on 30. The file
    // uses 4 and 5, so 2 gets 6 and 30 gets 7.
    const struct {
        std::pair<int, int> inFile;
        int layer;
    } cases[] = {{{10, 0}, 1}, {{10, 7}, 1}, {{20, 5}, 2}, {{20, 0}, 20}, {{3, 0}, 30},     {{4, 9}, 4},
                 {{1, 0}, 3},  {{2, 0}, 6},  {{30, 1}, 7}, {{5, 0}, 5},   {{2000, 0}, 1023}};
    gdsStream s;
    s.begin().cell("A");
    QList<int> expected;
    QStringList pairs;
    for (const auto& c : cases) {
        s.shape(gdsii::box, c.inFile.first, square, c.inFile.second);
        expected << c.layer;
        pairs << QString("%1/%2").arg(c.inFile.first).arg(c.inFile.second);
    }
    EXPECT_TRUE(open(s.end()));
    EXPECT_EQ(layersOf(d.findCell("A")), expected);
    ASSERT_TRUE(d.saveFile(folder.path("mapped.gds")));
    EXPECT_FALSE(reported("one layer of several")) << errorreport::getLastReport().toStdString();
    setup::gdsMapLayer = false;
    ASSERT_TRUE(d.openFile(folder.path("mapped.gds")));
    QStringList saved;
    for (element* e : d.findCell("A")->elements())
        saved << QString("%1/%2").arg(d.fileLayerOf.contains(e->layerNum) ? 2000 : e->layerNum).arg(e->datatype);
    pairs.sort(), saved.sort();
    EXPECT_EQ(saved, pairs);

    setup::gdsMapLayer = true;
    // Now each layer of the table stands for its own number, and none is free for 2000. Its shape
    // joins layer 0 and the report says so.
    for (int n = 0; n < layers::count; ++n) layers::num[n].mapTo(n, 0);
    EXPECT_TRUE(open(gdsStream().begin().cell("A").shape(gdsii::box, 0, square).shape(gdsii::box, 2000, square).end()));
    EXPECT_EQ(layersOf(d.findCell("A")), QList<int>({0, 0}));
    EXPECT_TRUE(reported("Their shapes are on layer 0. (2000/0)")) << errorreport::getLastReport().toStdString();
}

TEST_F(gdsReading, tellsThatOnlyTheOtherMaskFormatMapsTheLayers) {
    const layer kept = layers::num[3];
    layers::num[3].mapToLayer = 31;
    for (bool* mapping : {&setup::gdsMapLayer, &setup::oasisMapLayer})
        for (const int n : {2, 3})
            for (const QString name : {"a.gds", "a.oas"}) {
                const QScopedValueRollback isOn(*mapping, true);
                d.deleteAllCell();
                d.addCell("A")->addBox(0, 0, 10, 10, n);
                ASSERT_TRUE(d.saveFile(folder.path(name)));
                // The notice is due when the shape lies on the mapped layer 3 and the file is of
                // the format whose mapping is off. That makes 2 of the 8 saves.
                const bool isMapped = (mapping == &setup::gdsMapLayer) == name.endsWith("gds");
                EXPECT_EQ(lastNotice().contains("is off for"), n == 3 && !isMapped) << n << name.toStdString();
            }
    layers::num[3] = kept;
}

// Other programs know a layer by both numbers.
TEST_F(gdsReading, tellsThatNewShapesHaveAnotherDatatype) {
    for (const QString name : {"a.gds", "a.oas"}) {
        const auto toldBySave = [&] {
            EXPECT_TRUE(d.saveFile(folder.path(name)));
            return lastNotice().toStdString();
        };
        d.deleteAllCell();
        for (int n : {3, 4}) d.addCell(n == 3 ? "A" : "B")->addBox(0, 0, 10, 10, n)->setDatatype(n == 3 ? 20 : 0);
        EXPECT_EQ(toldBySave(), "");
        ASSERT_TRUE(d.openFile(folder.path(name)));
        // These shapes have datatype 0. The file knows layer 3 as 3/20, so 3/0 is new to it. It
        // has 4/0 already, and layer 5 with no other datatype.
        for (int n : {3, 4, 5}) d.findCell("B")->addBox(0, 0, 10, 10, n);
        EXPECT_EQ(toldBySave(), "New layers in the file: 3/0.");
        EXPECT_EQ(toldBySave(), "") << "once is enough";
        ASSERT_TRUE(d.openFile(folder.path(name)));
        EXPECT_EQ(toldBySave(), "") << "the file has them";
    }
}

// Each file has its own order, and the technology belongs to the layers of the foundry.
TEST_F(gdsReading, pairsOfLayerAndDatatypeKeepWhatTheUserHasMadeOfThem) {
    const std::vector<layer> kept(std::begin(layers::num), std::end(layers::num));
    const bool hadWindow = std::exchange(setup::loaded, true);
    const auto layersFor = [&](const std::vector<std::pair<int, int>>& pairs) {
        gdsStream s;
        s.begin().cell("A");
        for (const auto& [layer, datatype] : pairs) s.shape(gdsii::box, layer, square, datatype);
        EXPECT_TRUE(open(s.end()));
        return layersOf(d.findCell("A"));
    };
    EXPECT_EQ(layersFor({{68, 20}, {68, 16}, {67, 20}}), QList<int>({68, 68, 67}));
    EXPECT_TRUE(reported("map layer on open/save")) << "two datatypes lie on one layer";
    layersFor({{68, 20}, {67, 20}});
    EXPECT_FALSE(reported("map layer on open/save"));
    setup::gdsAutoMapDatatypes = true;
    EXPECT_EQ(layersFor({{68, 20}, {68, 16}, {67, 20}, {95, 20}}), QList<int>({1, 2, 3, 4}));
    layers::num[1].setName("met1");
    layers::num[3].setType(layerTypesType::via);
    // The user has changed layers 1 and 3, so they stay with 68/20 and 67/20. Layers 2 and 4 are
    // given out anew in the order of this file: 95/20 gets 2 and 68/16 gets 4.
    EXPECT_EQ(layersFor({{95, 20}, {67, 20}, {68, 16}, {68, 20}}), QList<int>({2, 3, 4, 1}));
    EXPECT_EQ(layers::num[2].getName(), "95/20");

    // Whatever the setting was when the file was opened, or what the user has made of its numbers.
    const QString mask = folder.path("mapped.gds");
    const auto datatypes = [&] {
        EXPECT_TRUE(d.saveFile(mask));
        // With both settings off the layers show the numbers that the file really holds. The
        // settings come back when the lambda ends, so the next save runs with them on.
        const QScopedValueRollback asItIs(setup::gdsMapLayer, false), notAutomatic(setup::gdsAutoMapDatatypes, false);
        EXPECT_TRUE(d.openFile(mask));
        QStringList all;
        for (element* e : d.findCell("A")->elements()) all << QString("%1/%2").arg(e->layerNum).arg(e->datatype);
        all.sort();
        return all.join(' ');
    };
    for (int i = 0; i < 2; ++i) EXPECT_EQ(datatypes(), "67/20 68/16 68/20 95/20");
    layersFor({{5, 0}, {6, 0}});
    d.findCell("A")->addBox(0, 0, 9, 9, 5);
    EXPECT_TRUE(d.saveFile(mask));
    // Layer 5 now stands for 70 in files. Of the three shapes one comes out as 70/0, while 5/0 and
    // 6/0 of the opened file remain.
    layers::num[5].mapTo(70, -1);
    EXPECT_EQ(datatypes(), "5/0 6/0 70/0");
    setup::gdsAutoMapDatatypes = setup::gdsMapLayer = false;
    setup::loaded = hadWindow;
    std::copy(kept.begin(), kept.end(), std::begin(layers::num));
}

TEST_F(gdsReading, layerNamesStoredInTheFileComeBack) {
    const QString kept = layers::num[3].getName();
    setup::gdsStoreLayerNames = true;
    layers::num[3].setName("gate");
    d.deleteAllCell();
    d.addCell("A")->addBox(0, 0, 10, 10, 3);
    ASSERT_TRUE(d.saveFile(folder.path("named.gds")));
    // Another name in the table proves that "gate" comes out of the file and wasn't just left
    // over.
    layers::num[3].setName("other");
    ASSERT_TRUE(d.openFile(folder.path("named.gds")));
    setup::gdsStoreLayerNames = false;
    EXPECT_EQ(layers::num[3].getName(), "gate");
    EXPECT_EQ(d.dump(), QStringList("A: box 3 0,10 10,0"));
    layers::num[3].setName(kept);
}
