/*
 * Writes small ODB++ jobs into temporary folders, has a design read them, and compares the shapes,
 * layers or bounds with what the text stands for. The reader is given the path of matrix/matrix
 * and finds the features files from there; the folder goes with its madeJob, which has to live as
 * long as the reading. The writer test goes the other way: it saves a design, checks the text and
 * opens the result again. Messages are looked up in the last error report, so such a check has to
 * follow its import.
 */
#include "formats/board/odb.h"
#include "formats/layerNames.h"
#include "formats/listing.h"

#include "layers/layers.h"
#include "setup/errorreport.h"

#include <QDir>
#include <QFile>

namespace {

// A job on disk, with one step and one layer on row 5.
class madeJob {
 public:
    // Features that are null leave the folder empty, which is where the writer test starts. An
    // empty text that is not null, as from "", still writes a matrix and an empty features file.
    // The layer name goes into the matrix only; the folder stays copper.
    explicit madeJob(const QByteArray& features = {}, const QByteArray& layerName = "copper") {
        if (features.isNull()) return;
        write("matrix/matrix", "STEP {\n  COL=1\n  NAME=PCB\n}\nLAYER {\n  ROW=5\n  NAME=" + layerName + "\n}\n");
        write("steps/pcb/layers/copper/features", features);
    }
    void write(const QString& file, const QByteArray& content) {
        QDir().mkpath(QFileInfo(folder.filePath("job/" + file)).path());
        QFile out(folder.filePath("job/" + file));
        ASSERT_TRUE(out.open(QIODevice::WriteOnly));
        out.write(content);
    }
    QByteArray content(const QString& file) const {
        QFile in(folder.filePath("job/" + file));
        return in.open(QIODevice::ReadOnly) ? in.readAll() : QByteArray();
    }
    QTemporaryDir folder;
    // Members are initialised in the order of their declaration, so folder has to stay above path.
    const QString path = folder.filePath("job/matrix/matrix");
};

// What a features file holds, in micrometres.
QString holds(const QByteArray& features) {
    const madeJob job("UNITS=MM\n" + features);
    design d;
    d.databaseunits = 1e-6;
    EXPECT_TRUE(d.importFile(job.path));
    return design::listing(d.findCell("PCB")).join(" | ");
}

TEST(odbReader, everyFeature) {
    const std::pair<const char*, const char*> cases[] = {
        {"$0 r100\nL 0 0 1 0 0 P 0;1=2", "path 5/0 w100 c1 0,0 1000,0"},
        {"$0 r0\nL 0 0 1 0 0 P 0", "path 5/0 w0 c0 0,0 1000,0"},
        {"$0 s100\nL 0 0 1 0 0 P 0", "path 5/0 w100 c2 0,0 1000,0"},
        {"$0 rect20x40\nP 1 2 0 P 0 0", "box 5/0 990,2020 1010,1980"},
        {"$0 rect20x40\nP 1 2 0 P 0 1", "box 5/0 980,2010 1020,1990"},
        {"$0 rect20x40\nP 1 2 0 P 0 8 90;1=2", "box 5/0 980,2010 1020,1990"},
        {"$0 rect200x400xc50x13\nP 0 0 0 P 0 0", "polygon 5/0 -100,-150 -50,-200 100,-200 100,150 50,200 -100,200"},
        {"$0 rect20x40 I\nP 0 0 0 P 0 0", "box 5/0 -254,508 254,-508"},
        {"T 1 2 standard P 0 0.2 0.2 2.0 'isn't' 1,0", "text isn't 5/0 1000,2000"},
        {"@0 .smd\n&1 x\nF 3\n\n#", ""},
        {"S P 0\nOB 0 0 I\nOS 0 1\nOS 1 1\nOE\nSE", "polygon 5/0 0,0 1000,1000 0,1000"},
        {"$0 thr20x40xr5\nP 0 0 0 N 0 0\nL 0 0 1 0 7 P 0\nOS 1\nZ", ""},
    };
    for (const auto& [features, shapes] : cases) EXPECT_EQ(holds(features), shapes) << features;
    // These messages belong to the last case of the table, so a new case goes above it. The two
    // unsupported apertures are thr20x40xr5 and number 7, which is not defined.
    for (const char* message : {"2 unsupported aperture (L 0 0 1 0 7 P 0,thr20x40xr5)",
                                "What takes copper away is added.", "wrong format (OS 1)", "Unknown entry (Z)"})
        EXPECT_TRUE(errorreport::getLastReport().contains(message)) << message;
    // 9999999 mm would be 9999999000 units, more than the 2147483647 an int holds, so the end
    // stays at that limit.
    EXPECT_EQ(holds("$0 r100\nL 0 0 9999999 0 0 P 0"), "path 5/0 w100 c1 0,0 2147483647,0");
    EXPECT_TRUE(errorreport::getLastReport().contains("Lengths are out of range."));
}

TEST(odbReader, aJobThatJoinsADesignFindsItsLayersByName) {
    design d, alone;
    const numberedLayers table;
    const QByteArray wire = "$0 s100\nL 0 0 1 0 0 P 0\n";
    madeJob job(wire);
    job.write("steps/pcb/layers/top/features", wire);
    // Now TOP is on row 1 and copper on row 2, while the design below calls its layer 1 heater and
    // its layer 2 Top. Going by row numbers would put TOP on heater and copper on Top.
    job.write("matrix/matrix", "STEP {\nNAME=PCB\n}\nLAYER {\nROW=1\nNAME=TOP\n}\nLAYER {\nROW=2\nNAME=copper\n}\n");
    const auto uses = [](design& d, const char* name) { return d.findCell("PCB")->useLayer(layers::findLayer(name)); };
    layers::num[1].setName("heater");
    layers::num[2].setName("Top");
    for (int n : {1, 2}) d.currentCell->addBox(0, 0, 1, 1, n);
    for (bool updates : {false, true}) {
        ASSERT_TRUE(updates ? d.updateFile(job.path) : d.importFile(job.path));
        EXPECT_TRUE(uses(d, "Top") && uses(d, "copper") && !uses(d, "heater")) << updates;
        EXPECT_EQ(layers::num[1].getName() + ' ' + layers::num[2].getName(), "heater Top");
    }
    // Opened as a design of its own, the job has its rows as layer numbers.
    ASSERT_TRUE(alone.openFile(job.path));
    EXPECT_TRUE(alone.useLayer(1) && alone.useLayer(2));
}

TEST(odbReader, filesThatAreCutOffAreReported) {
    const QByteArray whole = "UNITS=MM\n$0 r100\nL 0 0 1 0 0 P 0\nS P 0\nOB 0 0 I\nOS 0 1\nOS 1 1\nOE\nSE\n";
    // Bytes cut from the end, and whether shapes are then missing. 1 takes just the last line
    // feed, 3 takes SE and leaves the surface open. 35 takes the whole surface and 36 one more
    // line feed, which leaves a complete path. 37 takes the last 0 of the L line, and 44 leaves L
    // 0 0 1 of it.
    const std::pair<qsizetype, bool> cuts[] = {{0, false},  {1, false},  {3, true},  {6, true}, {11, true},
                                               {35, false}, {36, false}, {37, true}, {44, true}};
    for (auto [cut, lacks] : cuts) {  // some at the end of a line, some before its line feed only
        design d;
        const QByteArray left = whole.chopped(cut);
        EXPECT_TRUE(d.openFile(madeJob(left).path));
        EXPECT_EQ(d.lacksShapes, lacks) << left.toStdString();
    }
}

TEST(odbReader, surfacesWithHolesAndIslandsInThem) {
    const auto square = [](int from, int to, char kind) {
        return QString("OB %1 %1 %3\nOS %1 %2\nOS %2 %2\nOS %2 %1\nOS %1 %1\nOE\n")
            .arg(from)
            .arg(to)
            .arg(kind)
            .toLatin1();
    };
    const madeJob job("U MM\nS P 0\n" + square(0, 100, 'I') + square(10, 90, 'H') + square(40, 60, 'I') + "SE\n" +
                      "S P 0\nOB 200 0 I\nOC 200 0 210 0 Y\nOE\nSE\n");
    design d;
    d.databaseunits = 1e-6;
    ASSERT_TRUE(d.importFile(job.path));
    cell* c = d.findCell("PCB");
    // In square millimetres: the outer square of 100, less the hole of 80, plus the island of 20,
    // plus a circle of radius 10. The arc ends where it starts, which means the full circle;
    // around 210,0 it reaches x 220.
    EXPECT_NEAR(c->areaLayer(5) / 1e6, 10000 - 6400 + 400 + 314, 2);
    EXPECT_EQ(c->maximum(), QPoint(220000, 100000));
}

TEST(odbReader, symbolsOfTheJob) {
    madeJob job("UNITS=MM\n$0 Corner\nP 1 2 0 P 0 1\nP 5 5 0 P 0 0\nP 9 9 0 P 0 4\n");
    job.write("symbols/corner/features", "UNITS=MM\nS P 0\nOB 0 0 I\nOS 0 1\nOS 2 0\nOE\nSE\n");
    design d;
    d.databaseunits = 1e-6;
    ASSERT_TRUE(d.importFile(job.path));
    cell* c = d.findCell("PCB");
    EXPECT_EQ(c->countElements(), 2);
    // Turned by 90 degrees, the points 0,0 0,1 2,0 become 0,0 1,0 0,-2, and placed at 1,2 they
    // reach down to 1,0. The maximum comes from the symbol at 5,5, which is not turned: 5+2 and
    // 5+1.
    EXPECT_EQ(c->minimum(), QPoint(1000, 0)) << "turned clockwise";
    EXPECT_EQ(c->maximum(), QPoint(7000, 6000));
    EXPECT_TRUE(errorreport::getLastReport().contains("Mirrored symbols are left out."));
}

TEST(odbReader, compressedFeatures) {
    // 60 round pads in a row; longer than the first width of the codes
    const char packed[] =
        "H52QVZwkoTKlR5MmCkjAACEnBgwYCqCAWEgRhESKEUHE0DjRYkeIEmWAoNHx4sSMM0DkKPkxI8kYNlhilFgDhIyaC02CBBFzRsyc"
        "LSXeGLkS6EwQOHiSNHpS4kocG5nudAgipdSMMTbKWOrxaAyRNIZelRgj5Q2RYzWSRNu1qcaaM6K2nRrTBludWIfmwDkXa9IZVvuS"
        "XXmjIt6QC7/KdCtjY43Ah22KzPFTsM2UNLhG3qpS7uaaNCAHtRkzh+bRMobWMIw6adK0Mlba4Bt5xsLUi3fGRfra8gyRNU4fBSw5"
        "N0qSOIr6rmnD82ifVWk/H5rVuMQZrivXlq19NI2FNHpHprHxt/WRImOI956y+9HMKkW/r4lD+vuYN5SPH3rDvtvwINwg33+EDbjT"
        "agH6d+BG+Z1Xg0j1OZhSDgZmFBxPDtaknoM93TVaDUMBmFYNSdngnls1PHUiRA==";
    madeJob job("");
    // The empty text made a plain features file. It goes, so that the shapes can only come from
    // the packed one.
    ASSERT_TRUE(QFile::remove(job.folder.filePath("job/steps/pcb/layers/copper/features")));
    job.write("steps/pcb/layers/copper/features.Z", QByteArray::fromBase64(packed));
    design d;
    ASSERT_TRUE(d.importFile(job.path));
    EXPECT_EQ(d.findCell("PCB")->countElements(), 60);
    EXPECT_EQ(d.findCell("PCB")->maximum().x(), 59050000);
    job.write("steps/pcb/layers/copper/features.Z", "\x1f\x9d\x90\xff\xff");
    EXPECT_FALSE(d.importFile(job.path));
}

TEST(odbReader, namesLeadNowhereElse) {
    madeJob job("", "../../../secret");
    // Followed as a path from steps/pcb/layers, the name of the layer would lead to this file, and
    // the count below would not be 0.
    job.write("secret/features", "$0 s100\nL 0 0 1 0 0 P 0\n");
    design d;
    ASSERT_TRUE(d.importFile(job.path));
    EXPECT_EQ(d.findCell("PCB")->countElements(), 0);
    EXPECT_TRUE(errorreport::getLastReport().contains("Can not open File."));
    EXPECT_FALSE(d.importFile(job.folder.filePath("none/matrix/matrix")));
}

TEST(odbWriter, theFilesOfAJob) {
    const keptLayers table;
    const madeJob job;
    design d;
    cell* inner = d.addCell("inner");
    inner->addBox(0, 0, 1000000, 500000, 5);
    inner->addPath({{0, 0}, {1000000, 0}}, 5, 254000)->setCap(1);
    // Written as it is, the line feed would start a line of its own that reads as an L record; a
    // space takes its place.
    inner->addText(5, {0, 0}, "a\nL 0 0");
    d.currentCell = d.addCell("Top Cell/2");
    d.currentCell->addCellref(inner, {0, 0});
    layers::num[5].name = "../M 1";
    ASSERT_TRUE(d.saveFile(job.path));
    EXPECT_TRUE(d.modified());
    EXPECT_EQ(job.content("matrix/matrix"),
              "STEP {\nCOL=1\nNAME=topcell_2\n}\nLAYER "
              "{\nROW=5\nCONTEXT=BOARD\nTYPE=MASK\nNAME=.._m1\nPOLARITY=POSITIVE\n}\n");
    EXPECT_EQ(job.content("steps/topcell_2/layers/.._m1/features").replace("# ODB++ file exported by Maskwerk\r\n", ""),
              "T 0.000000 0.000000 standard P 0 0.2 0.2 2.0 'a L 0 0' 1,0\n"
              "$0 r10.000000\nL 0.000000 0.000000 0.039370 0.000000 0 P 0\n"
              "S P 0\nOB 0.000000 0.000000 I\nOS 0.000000 0.019685 \nOS 0.039370 0.019685 \nOS 0.039370 0.000000 \n"
              "OS 0.000000 0.000000 \nOE\nSE\n");
    design again;
    ASSERT_TRUE(again.openFile(job.path));
    // Six decimals of an inch round the lengths: 1000000 nm are written as 0.039370 and come back
    // as 999998. The shapes of the inner cell now lie in the step itself.
    EXPECT_EQ(again.listing(),
              "topcell_2:\n  path 5/0 w254000 c1 0,0 999998,0\n  polygon 5/0 0,0 999998,0 999998,499999 0,499999\n"
              "  text a L 0 0 5/0 0,0");

    // The user is asked about links: somebody may have sent the job.
    EXPECT_EQ(odb::foreignFiles(job.path, &d), QStringList());
    const QString features = job.path.chopped(13) + "steps/topcell_2/layers/.._m1/features";
    ASSERT_TRUE(QFile::remove(features) && QFile::link("/none", features));
    EXPECT_EQ(odb::foreignFiles(job.path, &d), QStringList(features));
}

}  // namespace
