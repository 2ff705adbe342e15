/*
 * Designs are built in memory, saved, and checked in two ways: as text, into which gds::toGdsText
 * turns the records, or by opening the file again and comparing shapes and areas. The switches in
 * setup decide what a save changes, such as boxes, paths or texts that become polygons, and the
 * fixture resets the ones it lists after each test. Further tests cover the eight-byte reals and
 * the way from edited text back to a file, which need no design.
 */
#include "boolmw/booleanHandler.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "drawing/design.h"
#include "fileio/loadProgress.h"
#include "fileio/temporaryFile.h"
#include "formats/gdsStream.h"
#include "formats/mask/gds.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QCryptographicHash>

#include <cmath>

namespace {

// The settings of the format, put back behind the test.
struct gdsWriting : testing::Test {
    testFolder folder;
    design d;
    const int maxPoints = setup::gdsMaxPoints;

    gdsWriting() { d.deleteAllCell(); }
    // These switches become false whatever they were before; gdsMaxPoints gets its earlier value
    // back. A test that changes another setting or the layer table has to restore it itself.
    ~gdsWriting() override {
        setup::gdsMaxPoints = maxPoints;
        for (bool* s :
             {&setup::gdsMultiXYRecord, &setup::gdsBoxToPolygon, &setup::gdsPathToPolygon, &setup::gdsTextToPolygon,
              &setup::gdsMapLayer, &setup::gdsOnlyStoreEnabledLayer, &setup::gdsPad2048, &setup::gdsValidate})
            *s = false;
    }

    // The records of the saved file as text.
    QStringList save() {
        EXPECT_TRUE(d.saveFile(folder.path("x.gds"))) << errorreport::getLastReport().toStdString();
        return gds::toGdsText(folder.path("x.gds")).replace("ENDEL:", ";").split("\r\n", Qt::SkipEmptyParts);
    }
    // Those of the elements of cell A.
    QString elements() { return save().join(' ').section("STRNAM:A ", 1).section(" ENDSTR:", 0, 0); }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

pointArray circle(int points, int radius) {
    pointArray ring;
    for (int i = 0; i < points - 1; ++i) {
        const double a = 2 * M_PI * i / (points - 1);
        ring.attachPoint(QPoint(int(radius * std::cos(a)), int(radius * std::sin(a))));
    }
    ring.attachPoint(QPoint(ring.first()));
    return ring;
}

}  // namespace

TEST_F(gdsWriting, everyKindOfElement) {
    cell* b = d.make("B");
    cell* a = d.make("A");
    // Takes the element out again after saving, so the next call finds its own element alone. The
    // pointer is of no use afterwards.
    const auto only = [&](element* e) {
        const QString records = elements();
        a->deleteElement(e);
        return records;
    };
    // The format mirrors first, so a turn by 90 degrees followed by mirroring is stored as
    // mirroring and a turn by 270: both lead from x,y to -y,-x. The mirror bit 0x8000 reads as
    // -32768 in a signed short.
    const auto mirrored = [](element* e) {
        e->rotate(90);
        e->setMirrorx();
        return e;
    };
    EXPECT_EQ(only(a->addBox(0, 0, 10, 20, 1)), "BOX: LAYER: 1 BOXTYP: 0 XY: 0 20 10 20 10 0 0 0 0 20 ;");
    element* path = a->addPath({{0, 0}, {50, 0}}, 2, 8);
    path->setCap(2);
    // The number 100000 doesn't fit into the two bytes of a PROATR, and the expected records lack
    // that property. The third one comes out as number 7 with an empty value.
    path->properties.append({propertyItem(5, 12), propertyItem(100000, 1), propertyItem("net 7")});
    EXPECT_EQ(only(path),
              "PATH: LAYER: 2 DTATYP: 0 PTHTYP: 2 WIDTH: 8 XY: 0 0 50 0 PROATR: 5 PROVAL:12 PROATR: 7 PROVAL:  ;");
    element* text = mirrored(a->addText(4, {7, -3}, "out"));
    text->setWidth(9);
    EXPECT_EQ(only(text),
              "TEXT: LAYER: 4 TXTTYP: 0 PRSTTN: 0 WIDTH: 9 STRANS: -32768 ANGLE: 270 XY: 7 -3 STRING:out ;");
    EXPECT_EQ(only(a->addCellref(b, {1, 2})), "SREF: SNAME:B STRANS: 0 XY: 1 2 ;");
    element* array = mirrored(a->addCellrefArray(b, {{0, 0}, {300, 0}, {0, 40}}, 3, 2));
    array->scale(2);
    EXPECT_EQ(only(array), "AREF: SNAME:B STRANS: -32768 MAG: 2 ANGLE: 270 COLROW: 3 2 XY: 0 0 300 0 0 40 ;");
}

TEST_F(gdsWriting, settingsShapeTheRecords) {
    cell* a = d.make("A");
    a->addBox(0, 0, 10, 20, 3)->setDatatype(4);
    setup::gdsBoxToPolygon = setup::gdsMapLayer = true;
    const layer kept = layers::num[3];
    // Mapping the layer alone leaves the datatype 4 of the shape. Once mapToDatatype is set to 5
    // as well, that replaces it.
    layers::num[3].mapToLayer = 30;
    EXPECT_EQ(elements(), "BONDRY: LAYER: 30 DTATYP: 4 XY: 0 20 10 20 10 0 0 0 0 20 ;");
    layers::num[3].mapToDatatype = 5;
    EXPECT_EQ(elements(), "BONDRY: LAYER: 30 DTATYP: 5 XY: 0 20 10 20 10 0 0 0 0 20 ;");
    element* other = a->addBox(0, 0, 10, 20, 30);
    save();
    EXPECT_FALSE(reported("one layer of several")) << "another datatype";
    // Now both layers end up as 30/5 in the file, where they can't be told apart again. With
    // datatype 0 they still differed.
    other->setDatatype(5);
    save();
    EXPECT_TRUE(reported("one layer of several in the file: 3 + 30."));
    a->deleteElement(other);
    setup::gdsOnlyStoreEnabledLayer = true;
    layers::num[3].disable();
    a->addBox(0, 0, 10, 20, 3)->moveToLayer(-7);
    // Six records come before the elements: header, dates and name of the library, units, dates
    // and name of the cell. ENDSTR in the seventh place means that the cell is empty.
    EXPECT_EQ(save().at(6), "ENDSTR:");
    EXPECT_TRUE(reported("2 shape on disabled layer not saved"));
    layers::num[3] = kept;
}

// Texts with a width become outlines, in the file and in the design.
TEST_F(gdsWriting, textsAsPolygons) {
    setup::gdsTextToPolygon = true;
    cell* a = d.make("A");
    a->addText(1, {0, 0}, "I")->setWidth(1000);
    a->addText(2, {0, 0}, "stays")->setWidth(0);
    d.setModifySaved();
    // The design was marked as saved just before, but counts as modified after this failed save.
    // The next one succeeds and clears the mark.
    EXPECT_FALSE(d.saveFile(folder.path("missing/x.gds")));
    EXPECT_TRUE(d.modified());
    const QString records = elements();
    EXPECT_FALSE(d.modified());
    EXPECT_TRUE(records.contains("BONDRY: LAYER: 1 "));
    EXPECT_TRUE(records.contains("STRING:stays"));
    EXPECT_EQ(a->hasText(nullptr), true);
    EXPECT_FALSE(records.contains("STRING:I"));
}

TEST_F(gdsWriting, textsThatHaveBecomePolygonsComeBack) {
    setup::gdsTextToPolygon = true;
    cell* const a = d.make("A");
    cell* const other = d.make("B");
    other->addText(1, {0, 0}, "I")->setWidth(1000);
    d.setCell(a);
    d.prepareUndo();
    a->addBox(0, 0, 10, 20, 3);
    d.setModifyAdded();
    elements();
    EXPECT_TRUE(lastNotice().startsWith("Texts have become polygons"));
    EXPECT_FALSE(other->hasText(nullptr));
    // A text of width 0 isn't converted, so this save changes nothing and the notice must be
    // empty.
    other->addText(1, {0, 0}, "has no size")->setWidth(0);
    elements();
    EXPECT_EQ(lastNotice(), "");
    // The save has made an undo step of its own, which covers a cell that isn't the current one.
    // The first undo brings the text back and leaves the box, the second takes the box away.
    d.undo();
    EXPECT_TRUE(other->hasText(nullptr));
    EXPECT_TRUE(a->firstElement);
    EXPECT_TRUE(d.modified());
    d.undo();
    EXPECT_FALSE(a->firstElement);
}

// Who opens it goes on with what he has drawn.
TEST_F(gdsWriting, aBundleKeepsItsShapes) {
    cell* a = d.make("A");
    a->addBox(0, 0, 10, 20, 3);
    a->addPath({{0, 0}, {50, 0}}, 2, 8);
    a->addText(1, {0, 0}, "I")->setWidth(1000);
    const auto shapes = [](cell* c) {
        QStringList all = design::dump(c).split("; ");
        all.sort();
        return all;
    };
    for (bool* s : {&setup::gdsTextToPolygon, &setup::gdsBoxToPolygon, &setup::gdsPathToPolygon,
                    &setup::gdsOnlyStoreEnabledLayer})
        *s = true;
    const layer kept = layers::num[3];
    layers::num[3].disable();
    for (const char* name : {"x.bundle.razive", "x.gds.gz"}) {
        EXPECT_TRUE(d.saveFile(folder.path(name)));
        design again;
        // Both rounds open the same name, so saving the bundle has to put this file beside it. The
        // switches and the disabled layer would change or drop each of the three shapes if they
        // were applied.
        EXPECT_TRUE(again.openFile(folder.path("x.gds.gz")));
        EXPECT_EQ(shapes(again.currentCell), shapes(a)) << name;
    }
    layers::num[3] = kept;
}

TEST_F(gdsWriting, longShapesAreSplitWithoutALoss) {
    setup::gdsMaxPoints = 200;
    cell* a = d.make("A");
    pointArray line;
    for (int i = 0; i < 250; ++i) line.attachPoint(QPoint(i * 10, i % 2 * 10));
    a->addPath(line, 1, 4);
    a->addPolygon(circle(1000, 100000), 2)->setDatatype(3);
    const double area = a->areaLayer(2);
    QStringList points = save().filter("XY:");
    // A space stands before each number, so 200 points make 400 of them.
    for (const QString& p : points) EXPECT_LE(p.count(' '), 400);
    EXPECT_TRUE(reported("Polygon with more than 200 points. Polygon splitted."));
    ASSERT_TRUE(d.openFile(folder.path("x.gds")));
    EXPECT_NEAR(d.currentCell->areaLayer(2), area, area * 1e-5);
    QList<qsizetype> pathSizes;
    for (element* e : d.currentCell->elements()) {
        if (e->isPath()) pathSizes << e->getPoints().size();
        EXPECT_EQ(e->getDatatype(), e->isPolygon() ? 3 : 0);
    }
    // The pieces share two points, that is one segment: 200 + 52 = 250 + 2. The piece written last
    // is listed first.
    EXPECT_EQ(pathSizes, QList<qsizetype>({52, 200}));

    setup::gdsMultiXYRecord = true;
    d.deleteAllCell();
    d.make("A")->addPolygon(circle(401, 100000), 2);
    points = save().filter("XY:");
    // The 401 points fill two records of 200 and leave one point, two numbers, for the third.
    ASSERT_EQ(points.size(), 3);
    EXPECT_EQ(points[2].count(' '), 2);
}

// Wherever a wire is split: at a right bend, a flat or a sharp one.
TEST_F(gdsWriting, aSplitWireCoversTheSame) {
    setup::gdsMaxPoints = 200;
    for (int cap : {0, 1, 2})
        for (const QPoint step : {QPoint(0, 3000), QPoint(2000, 2000), QPoint(-1500, 2500)}) {
            d.deleteAllCell();
            pointArray line;
            // Steps of 3000 to the right take turns with the given step, so the bends are alike
            // and a cut meets the same angle wherever it falls.
            for (int i = 0; i < 450; ++i) line.attachPoint(QPoint(3000, 0) * ((i + 1) / 2) + step * (i / 2));
            d.make("A")->addPath(line, 1, 400)->setCap(cap);
            const path whole(*d.firstCell->thisCell->firstElement->thisElement->getPath());
            save();
            ASSERT_TRUE(d.openFile(folder.path("x.gds")));
            EXPECT_EQ(d.currentCell->countElements(), 3);
            booleanHandler difference;
            const std::unique_ptr<element> outline(whole.convertToPolygon());
            // The whole wire is one operand and the pieces are the other. What just one of them
            // covers is the error of the split, be it a gap or an overhang.
            difference.setA(outline.get());
            for (element* e : d.currentCell->elements()) difference.setB(e);
            double area = 0;
            for (const pointArray& piece : difference.getAExorB()) area += std::abs(piece.area());
            EXPECT_LT(area, 1000) << cap << ' ' << step.x();  // a round end is rounded to the grid
        }
}

// A line through the teeth of a comb parts it without making the rest any smaller.
TEST_F(gdsWriting, combsAreSplitWithoutALoss) {
    setup::gdsMaxPoints = 1;  // as few as a record may have: 200
    const struct {
        int teeth, height, top, gap;
    } combs[] = {{100, 5000, 0, 20}, {60, 100000, 100, 100}, {300, 100, 7, 3}};
    for (const auto& [teeth, height, top, gap] : combs)
        for (bool upright : {true, false}) {
            d.deleteAllCell();
            pointArray comb{{0, -1000}};
            // A tooth has an upright flank, a top and a sloping flank that leads to the next x.
            // With top 0 two points coincide in its tip. The last tooth goes down to -1000 and
            // closes the ring, so 100 teeth make 1 + 400 + 2 = 403 points, more than a record
            // takes.
            for (int i = 0, x = 0; i < teeth; i++, x += top + 2 * gap) {
                comb << QPoint(x, 0) << QPoint(x + gap, 0) << QPoint(x + gap, height) << QPoint(x + gap + top, height);
                if (i == teeth - 1) comb << QPoint(x + gap + top, -1000) << QPoint(0, -1000);
            }
            if (!upright)
                for (QPoint& p : comb) p = QPoint(p.y(), -p.x());
            const double area = d.make("A")->addPolygon(comb, 2)->areaSelected();
            for (const QString& p : save().filter("XY:")) EXPECT_LE(p.count(' '), 400);
            EXPECT_FALSE(reported("data lost"));
            ASSERT_TRUE(d.openFile(folder.path("x.gds")));
            EXPECT_NEAR(d.currentCell->areaLayer(2), area, area * 1e-3) << teeth << ' ' << upright;
        }
}

// Rounding leaves a point or a line of what a cut takes off an acute corner.
TEST_F(gdsWriting, aSplitPolygonHasNoPartWithoutAnArea) {
    setup::gdsMaxPoints = 200;
    cell* a = d.make("A");
    for (const int step : {7, 259, 263, 279}) {
        pointArray star;
        for (int i = 0; i < 700; ++i) {
            const double angle = 2 * M_PI * i / 700, radius = 300 + i * step % 97 * 10;
            star << QPoint(qRound(radius * std::cos(angle)), qRound(radius * std::sin(angle)));
        }
        a->addPolygon(star << QPoint(star.first()), 2);
    }
    const double area = a->areaLayer(2);
    // A closed triangle has 4 points and so 8 numbers. Fewer would be a point or a line.
    for (const QString& p : save().filter("XY:")) EXPECT_GE(p.count(' '), 8) << p.toStdString();
    ASSERT_TRUE(d.openFile(folder.path("x.gds")));
    EXPECT_NEAR(d.currentCell->areaLayer(2), area, area * 1e-3);
}

// Placed cells come first, others keep the order of the list.
TEST_F(gdsWriting, structuresFollowTheCellsThatTheyPlace) {
    cell *e = d.make("E"), *c = d.make("C"), *b = d.make("B"), *a = d.make("A");
    a->addCellref(b, {0, 0});
    b->addCellref(c, {0, 0});
    a->addCellref(e, {0, 0});
    // C and E place nothing and can go first. B has to wait for C, and A for B and E.
    EXPECT_EQ(save().filter("STRNAM:").join(' '), "STRNAM:C STRNAM:E STRNAM:B STRNAM:A");
}

TEST_F(gdsWriting, aRefusedSaveKeepsTheOldFileAndTheMark) {
    const QString name = folder.write("x.gds", "precious");
    cell *a = d.make("A"), *b = d.make("B");
    a->addCellref(b, {0, 0});
    b->addCellref(a, {0, 0});
    EXPECT_FALSE(d.saveFile(name));
    EXPECT_TRUE(reported("circular cell reference, saving not possible"));
    EXPECT_EQ(folder.read("x.gds"), "precious");
    EXPECT_TRUE(d.modified());
    b->deleteRefs(a);
    EXPECT_FALSE(d.saveFile(folder.path("missing/x.gds")));
    EXPECT_TRUE(d.modified());
    EXPECT_TRUE(d.saveFile(name));
    EXPECT_FALSE(d.modified());
}

TEST_F(gdsWriting, tellsHowFarItIsOnceInAMoment) {
    cell* const c = d.addCell("A");
    for (int i = 0; i < 20000; i++) c->addBox(QRect(QPoint(i, 5), QPoint(i + 5, 0)), 1);
    int told = 0;
    QObject::connect(&d, &drawingField::message, &d, [&told] { told++; });
    const int usual = loadProgress::moment;
    // The largest moment lets a single message through in the whole save. With -1 no time has to
    // pass between two, which gives 4 for these 20000 boxes.
    for (const auto& [moment, messages] : {std::pair(std::numeric_limits<int>::max(), 1), std::pair(-1, 4)}) {
        told = 0;
        loadProgress::moment = moment;
        EXPECT_TRUE(d.saveFile(folder.path("x.gds")));
        EXPECT_EQ(told, messages);
    }
    loadProgress::moment = usual;
}

TEST_F(gdsWriting, paddingAndChecksum) {
    setup::gdsPad2048 = setup::gdsValidate = true;
    d.make("A")->addBox(0, 0, 1, 1, 1);
    ASSERT_TRUE(d.saveFile(folder.path("x.gds")));
    const QByteArray bytes = folder.read("x.gds");
    EXPECT_EQ(bytes.size(), 2048);
    EXPECT_TRUE(reported("validation ok"));
    // The checksum covers the padding too, and its line has the form that sha1sum reads.
    EXPECT_EQ(folder.read("x.gds.sha1"),
              QCryptographicHash::hash(bytes, QCryptographicHash::Sha1).toHex() + "  x.gds\n");
}

TEST_F(gdsWriting, namesInEveryScriptComeBack) {
    // The names lie within ASCII, within Latin-1 and beyond it. The last one is longer than the
    // 30000 characters that are kept.
    const QStringList names = {"ABC", QString::fromUtf8("Ä"), QString::fromUtf8("Ā€"), QString(31000, u'x')};
    for (const QString& name : names) {
        d.deleteAllCell();
        d.make("A")->addText(1, {0, 0}, name);
        ASSERT_TRUE(d.saveFile(folder.path("x.gds.gz")));
        ASSERT_TRUE(d.openFile(folder.path("x.gds.gz")));
        EXPECT_EQ(d.currentCell->firstElement->thisElement->getName(), name.left(30000));
    }
}

TEST(gds, realsAreExact) {
    // The first byte holds the sign and a power of 16 with 64 added, the other seven the fraction:
    // 41 10 is 16 * 1/16 = 1. A double has 53 bits and the fraction 56, which is why 1/3 ends in
    // 4.
    const struct {
        double value;
        const char* bytes;
    } cases[] = {{1.0, "4110000000000000"},  {-1.0, "c110000000000000"},    {0.5, "4080000000000000"},
                 {90.0, "425a000000000000"}, {0.001, "3e4189374bc6a7f0"},   {1e-9, "3944b82fa09b5a54"},
                 {0.0, "4000000000000000"},  {1.0 / 3, "4055555555555554"}, {1e300, nullptr}};
    for (const auto& c : cases) {
        QByteArray bytes;
        QDataStream stream(&bytes, QIODevice::WriteOnly);
        gds::write8ByteReal(c.value, &stream);
        if (!c.bytes) continue;  // beyond the format: any value, but no crash
        EXPECT_EQ(bytes.toHex(), c.bytes);
        EXPECT_EQ(gds::real8(reinterpret_cast<const quint8*>(bytes.constData())), c.value);
    }
}

// --- as text

TEST(gdsText, unchangedTextWritesTheSameFile) {
    const testFolder folder;
    gdsStream s;
    s.begin().cell("A B").add(gdsii::text).add(gdsii::strans, gdsii::bits, QByteArray("\x80\0", 2));
    // This fraction uses all 53 bits of a double, so the bytes come back only if the text has
    // enough digits. The string holds a line break followed by what looks like a record, which
    // must stay part of the string.
    s.real(gdsii::mag, {"401F9ADD3746F65F"})
        .longs(gdsii::xy, {-1, 2})
        .text(gdsii::string, "two words\nLAYER: 9")
        .add(gdsii::endel);
    const QString text = gds::toGdsText(folder.write("x.gds", s.end().bytes));
    EXPECT_TRUE(
        text.startsWith("HEADER: 7\r\nBGNLIB: 126 1 2 3 4 5 2026 2 3 4 5 6\r\nLIBNAM:LIB\r\nUNITS: 0.001 1e-09\r\n"));
    EXPECT_TRUE(text.contains("\r\nSTRANS: -32768\r\n"));
    EXPECT_EQ(gds::writeFromGdsText(folder.path("y.gds"), text.split('\n')), fileResult::done);
    EXPECT_EQ(folder.read("y.gds"), s.bytes);
    // behind a cut is nothing
    EXPECT_TRUE(gds::toGdsText(folder.write("cut.gds", QByteArray("\xff\xfc\x10\x03", 4))).startsWith("XY:\r\n"));
}

TEST(gdsText, editedLines) {
    // A value that can't be read or doesn't fit becomes 0 and counts as lost: 70000 is too much
    // for 16 bits, 2147483648 for 32 signed ones. 65535 fits and gives the same bytes as -1.
    // Spaces within a name stay, the \r at its end goes. Numbers behind ENDEL are no loss, as it
    // has no data.
    const struct {
        const char* line;
        QByteArray record;
        bool lost = false;
    } cases[] = {{"layer: 65535", gdsStream().shorts(gdsii::layer, {-1}).bytes},
                 {"layer: 70000", gdsStream().shorts(gdsii::layer, {0}).bytes, true},
                 {"STRNAM:  two  words  \r", gdsStream().text(gdsii::strname, "  two  words  ").bytes},
                 {"XY: 1 x", gdsStream().longs(gdsii::xy, {1, 0}).bytes, true},
                 {"XY: 1 2147483648", gdsStream().longs(gdsii::xy, {1, 0}).bytes, true},
                 {"MAG: 1,5", gdsStream().real(gdsii::mag, {"4000000000000000"}).bytes, true},
                 {"ENDEL: 1 2", gdsStream().add(gdsii::endel).bytes},
                 {" XY: 1", "", true},
                 {"unknown: 1", "", true},
                 {"no record", "", true}};
    const testFolder folder;
    for (const auto& c : cases) {
        SCOPED_TRACE(c.line);
        const QString file = folder.path("x.gds");
        QFile::remove(file);
        EXPECT_EQ(gds::writeFromGdsText(file, {c.line}), c.lost ? fileResult::partly : fileResult::done);
        EXPECT_EQ(folder.read("x.gds"), c.record);
        // With an earlier file in place the rule is stricter. What would be written in part to a
        // new file is refused here, and the old content stays.
        folder.write("x.gds", "old");
        EXPECT_EQ(gds::writeFromGdsText(file, {c.line}), c.lost ? fileResult::failed : fileResult::done);
        EXPECT_EQ(folder.read("x.gds"), c.lost ? "old" : c.record);
    }
    EXPECT_TRUE(
        gds::toGdsText(folder.path("none.gds")).endsWith("Error:\r\nCan not open File.\r\nLoading terminated\r\n"));
}

// The program that described them makes the cells anew from their parameters.
TEST_F(gdsWriting, cellsStayDescribedByParametersUntilTheyAreEdited) {
    const QString name = "$$$CONTEXT_INFO$$$";
    cell *one = d.make("ONE"), *two = d.make("TWO"), *descriptions = d.make(name);
    for (cell* part : {one, two}) {
        part->addBox(0, 0, 100, 100, 1);
        descriptions->addCellref(part, {0, 0});
    }
    ASSERT_TRUE(d.saveFile(folder.path("y.gds")) && d.openFile(folder.path("y.gds")));

    // Takes the first structure of the file and counts its references. The count of 2 shows that
    // the descriptions are written first, although they place the other cells.
    const auto described = [&] { return save().join(' ').section("STRNAM:", 1, 1).count("SNAME:"); };
    EXPECT_EQ(described(), 2);
    for (const auto join : {&layoutDesign::importFile, &layoutDesign::updateFile}) {  // which has its own descriptions
        ASSERT_TRUE((d.*join)(folder.path("y.gds")));
        EXPECT_FALSE(d.existCellname(name + '1'));
        EXPECT_EQ(described(), 2);
    }
    // A move by one unit is an edit, so the reference to TWO is left out. After ONE is edited too,
    // the cell has nothing to describe and isn't written.
    d.findCell("TWO")->firstElement->thisElement->move(QPoint(1, 0));
    EXPECT_EQ(described(), 1);
    d.findCell("ONE")->addBox(0, 0, 10, 10, 1);
    EXPECT_FALSE(save().join(' ').contains(name));
}
