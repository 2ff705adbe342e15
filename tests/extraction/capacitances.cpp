/*
 * Tests how capacitances and inductances are computed from drawn shapes. Elements are added to a
 * fastCap model under the number of their conductor, cut into panels by setShapes or splitShapes,
 * and then solved by the built-in method or an external program; the steps have to come in this
 * order. For fastHenry, elements are added in the same way, and the program's input is written and
 * run. The results are compared with known formulas, reference values, or a second model of the
 * same shape. The fixture sets the layer heights and lends the environment variables through which
 * programs and the home folder are found.
 */
#include "database/box.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "extraction/fastCap.h"
#include "extraction/fastHenry.h"
#include "layers/layers.h"

#include <QCoreApplication>
#include <QFile>
#include <QTemporaryDir>
#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

namespace {

// One unit of the drawing is a nanometre here, so a side of 1000 is 1 μm.
constexpr double epsilon0 = 8.8541878e-12, unit = 1e-9;

// Layers 1 to 4: a cube's height, two sheets, and a wire.
struct Models : testing::Test {
    // The first value is the height where a layer begins and the second its thickness. Layer 5 is
    // a sheet 400 below the wires. The layer table is global and some tests change it, so the
    // constructor sets these again for each test.
    Models() {
        layers::num[1].set3dView(0, 1000);
        layers::num[2].set3dView(0, 0);
        layers::num[3].set3dView(100, 0);
        layers::num[4].set3dView(0, 500);
        layers::num[5].set3dView(-400, 0);
    }
    static std::unique_ptr<element> rect(int x1, int y1, int x2, int y2, int layer) {
        auto b = std::make_unique<box>();
        // The corners are given with y exchanged: QRect calls the smaller y its top, while in a
        // drawing the top is the larger one. For a square from 0 to 1000, top() is 1000 and
        // bottom() is 0.
        b->rect = QRect(QPoint(x1, y2), QPoint(x2, y1));
        b->layerNum = short(layer);
        return b;
    }
    // Names are added up to the given number, so using 1 and then 3 also creates a conductor 2
    // without shapes. Conductor 0 adds no name and gets no row in the matrix. Callers pass
    // temporaries, so the element is gone soon after the call and the model must not rely on it
    // later.
    static void add(fastCap& model, int conductor, const std::unique_ptr<element>& e) {
        while (model.conductorNames.size() < conductor)
            model.conductorNames.append(QString::number(model.conductorNames.size() + 1));
        model.addElement(e.get(), conductor, unit);
    }
    // Programs of the tests stand before those of the machine; files go to a home of their own.
    void usePrograms() {
        qputenv("PATH",
                QCoreApplication::applicationDirPath().toLocal8Bit() + "/../tests/extraction/programs:" + searchPath);
        qputenv("HOME", home.path().toLocal8Bit());
    }
    ~Models() override {
        // Put back in the destructor, so that later tests find the old values even if an assertion
        // has left the test early.
        qputenv("PATH", searchPath);
        qputenv("HOME", oldHome);
    }
    // Initialised before the constructor's body runs and before usePrograms can change anything,
    // so these are the values from outside.
    QByteArray searchPath = qgetenv("PATH"), oldHome = qgetenv("HOME");
    QTemporaryDir home;
};

}  // namespace

TEST_F(Models, aCubeHasThePublishedCapacitance) {
    // Starts at 1 so that the first model passes this comparison easily; after that, more panels
    // must bring a smaller error each time.
    double before = 1;
    for (const int panels : {50, 100, 400}) {
        fastCap model;
        add(model, 1, rect(0, 0, 1000, 1000, 1));
        model.setShapes(panels);
        model.calcCapsGauss();
        // The capacitance of a cube is 0.6607 times 4πε0 times its side, about 7.35e-17 F for 1
        // μm. The quotient less 1 is the relative error.
        const double error = std::abs(model.capacitances[0][0] / (4 * std::numbers::pi * epsilon0 * 1e-6) / 0.6607 - 1);
        EXPECT_LT(error, 0.03);
        EXPECT_LT(error, before);
        before = error;
    }
}

TEST_F(Models, equalWiresHaveEqualCapacitances) {
    fastCap model;
    for (const int i : {0, 1}) add(model, i + 1, rect(0, i * 10000, 50000, i * 10000 + 1000, 4));
    // The plane reaches 10000 beyond the wires on every side, so both have the same surroundings
    // and any difference comes from the way the panels are cut.
    add(model, 0, rect(-10000, -10000, 60000, 21000, 5));
    model.setShapes(100);
    model.calcCapsGauss();
    EXPECT_NEAR(model.capacitances[0][0] / model.capacitances[1][1], 1, 0.005);
}

// Below a narrow wire, the charges of a large plane gather: the panels are halved there. One can be too long for that.
TEST_F(Models, aWireAboveAPlaneHasFinerPanels) {
    // An expected value of 0 marks the wire that is too long for its panels, where only isCoarse
    // is checked. For the square of 100000, area over distance alone gives 8.85e-12 * 1e-8 / 4e-7
    // = 2.21e-13 F, a little below the 2.28e-13 with the field at its edges. For the narrow wire
    // it gives 4.4e-15 of 7.6e-15.
    const std::tuple<int, int, int, double> cases[] = {
        {100000, 2000, 300, 7.6e-15}, {100000, 100000, 300, 2.28e-13}, {1000000, 2000, 700, 0}};
    for (const auto& [length, width, panels, expected] : cases) {
        fastCap model;
        add(model, 1, rect(0, 0, length, width, 4));
        add(model, 0, rect(-10000, -10000, length + 10000, width + 10000, 5));
        model.setShapes(panels);
        model.calcCapsGauss();
        EXPECT_EQ(model.isCoarse, expected == 0) << length << ' ' << width;
        if (expected > 0) {
            EXPECT_NEAR(model.capacitances[0][0] / expected, 1, 0.03) << length << ' ' << width;
        }
    }
}

TEST_F(Models, platesHaveTheirFringe) {
    // Squares at a tenth of their side: between 1.4 and 1.45 times the area's value, with the field around them.
    fastCap model;
    add(model, 1, rect(0, 0, 1000, 1000, 2));
    add(model, 2, rect(0, 0, 1000, 1000, 3));
    model.setShapes(700);
    // The number given to setShapes is no upper limit: 700 are asked for, and 2048 are made, which
    // is twice 32 by 32.
    EXPECT_EQ(model.panelCount, 2048);
    model.calcCapsGauss();
    // An area of 1e-12 m² at a distance of 1e-7 m, shortened: about 8.85e-17 F without any fringe.
    const double plate = epsilon0 * 1e-6 / 0.1;
    EXPECT_NEAR(model.capacitances[0][0] / plate, 1.43, 0.03);
    // Values between two conductors are negative in this matrix, so "less than" means a stronger
    // coupling than that of the area alone.
    EXPECT_LT(model.capacitances[0][1], -plate);
    EXPECT_NEAR(model.capacitances[0][1] / model.capacitances[1][0], 1, 0.001);
    EXPECT_EQ(model.method, "full (Gauss)");
}

// However a conductor is drawn, it is the shape that its pieces form; a plate lies above it.
TEST_F(Models, piecesOfAConductorCountAsOne) {
    // The lower layer goes from 0 to 300 and the upper one from there to 1000, which is the height
    // of the cube's layer. The enum has no scope, so its names serve as layer numbers directly.
    enum { whole = 1, lower = 5, upper, plate };  // the first one is as high as the next two together
    layers::num[lower].set3dView(0, 300);
    layers::num[upper].set3dView(300, 700);
    layers::num[plate].set3dView(1500, 0);
    const pointArray corner{{0, 0}, {4000, 0}, {4000, 4000}, {3000, 4000}, {3000, 1000}, {0, 1000}, {0, 0}};
    const pointArray frame{{0, 0},       {3000, 0},    {3000, 3000}, {0, 3000},    {0, 0}, {1000, 1000},
                           {1000, 2000}, {2000, 2000}, {2000, 1000}, {1000, 1000}, {0, 0}};
    struct piece {
        int x1, y1, x2, y2, layer = whole;
    };
    const struct {
        const char* name;
        std::vector<piece> pieces;
        pointArray shape;
        // Nearly exact agreement is the rule, which is possible only if overlaps and inner borders
        // vanish before panels are made. Just the layers on one another are allowed 2 percent.
        double tolerance = 1e-6;
    } cases[] = {
        {"side by side",
         {{0, 0, 3000, 1000}, {3000, 0, 4000, 1000}},
         {{0, 0}, {4000, 0}, {4000, 1000}, {0, 1000}, {0, 0}}},
        {"twice, and with others inside",
         {{0, 0, 8000, 6000}, {0, 0, 8000, 6000}, {0, 0, 4000, 2000}, {4000, 1000, 7000, 5000}},
         {{0, 0}, {8000, 0}, {8000, 6000}, {0, 6000}, {0, 0}}},
        {"a corner of two wires", {{0, 0, 4000, 1000}, {3000, 0, 4000, 4000}}, corner},
        {"the same, touching", {{0, 0, 4000, 1000}, {3000, 1000, 4000, 4000}}, corner},
        {"a frame, whose outline runs twice along the way to its hole",
         {{0, 0, 3000, 1000}, {0, 2000, 3000, 3000}, {0, 0, 1000, 3000}, {2000, 0, 3000, 3000}},
         frame},
        {"layers on one another",
         {{0, 0, 3000, 3000, lower}, {0, 0, 3000, 3000, upper}},
         {{0, 0}, {3000, 0}, {3000, 3000}, {0, 3000}, {0, 0}},
         0.02},
    };
    // Both drawings go through the same steps with the same plate above, so a difference can come
    // only from how the conductor was drawn.
    const auto solved = [](const std::vector<std::unique_ptr<element>>& shapes) {
        fastCap model;
        for (const auto& e : shapes) add(model, 1, e);
        add(model, 2, rect(0, 0, 4000, 4000, plate));
        model.setShapes(300);
        model.calcCapsGauss();
        return model.capacitances;
    };
    for (const auto& c : cases) {
        std::vector<std::unique_ptr<element>> pieces, one;
        for (const piece& p : c.pieces) pieces.push_back(rect(p.x1, p.y1, p.x2, p.y2, p.layer));
        one.push_back(std::make_unique<polygon>(c.shape, whole));
        const CMatrix<double> drawn = solved(pieces), expected = solved(one);
        for (int i = 0; i < 2; i++)
            for (int j = 0; j < 2; j++) EXPECT_NEAR(drawn[i][j] / expected[i][j], 1, c.tolerance) << c.name << i << j;
    }
}

TEST_F(Models, theProgramForCapacitancesGetsAndGivesTheSame) {
    usePrograms();
    fastCap model;
    add(model, 1, rect(0, 0, 1000, 1000, 2));
    add(model, 3, rect(0, 3000, 2000, 4000, 2));
    add(model, 0, rect(0, 1500, 1000, 2500, 2));
    model.splitShapes(501e-9);
    model.calcCapsFastCap();
    ASSERT_EQ(model.method, "external (fastCap)");
    const CMatrix<double> theirs = model.capacitances;
    model.calcCapsGauss();
    // Indices are one less than the conductors, so 0 and 2 stand for conductors 1 and 3.
    for (const int i : {0, 2})
        for (const int j : {0, 2}) EXPECT_NEAR(theirs[i][j] / model.capacitances[i][j], 1, 0.15) << i << j;
    EXPECT_TRUE(std::isnan(theirs[1][1]) && std::isnan(model.capacitances[1][1]));  // nothing was added to it

    // Without a program to run, the input file is still written to the home folder, and the matrix
    // is set to NaN. Otherwise the values of the Gauss method from above would pass for a result.
    qputenv("PATH", "/nowhere");
    model.calcCapsFastCap();
    EXPECT_EQ(model.method, "export source\ndata only");
    EXPECT_TRUE(std::isnan(model.capacitances[0][0]));
    EXPECT_TRUE(QFile::exists(home.filePath("fastcap_in.qui")));
}

TEST_F(Models, inductancesOfAWireAndALoop) {
    usePrograms();
    const auto wire = [](pointArray points) {
        auto p = std::make_unique<path>(points, 4);
        p->width = 500;
        return p;
    };
    const int side = 1000000;
    const auto straight = wire({{0, 5 * side}, {side, 5 * side}});
    // Starts 1000 beside the point where it ends: this gap of 1 μm leaves the loop two ends
    // between which its inductance can be measured.
    const auto loop = wire({{1000, 0}, {side, 0}, {side, side}, {0, side}, {0, 0}});
    const auto name = std::make_unique<txt>();
    // Written as it is, the line break and ".end" would close the input before its time; the
    // solution below must come out regardless.
    name->setName("l 1\n.end");
    fastHenry model;
    model.lAddElement(straight.get(), 1, unit);
    model.lAddElement(loop.get(), 2, unit);
    model.lAddElement(name.get(), 2, unit);
    model.frequency = 1e6;
    model.calcLFastHenry();
    ASSERT_EQ(model.lMethod, "external (fastHenry)");
    const double l = 1e-3, w = 0.5e-6;
    // The formula for a straight bar, with width plus thickness = 1 μm in the logarithm: 2e-10 *
    // (ln 2000 + 0.5) is about 1.62 nH.
    EXPECT_NEAR(model.lInductances[0][0], 2e-7 * l * (std::log(2 * l / (2 * w)) + 0.5), 1e-12);
    // Of a square of round wire; a square cross-section has the inductance of a round one with 0.573 w as radius.
    EXPECT_NEAR(model.lInductances[1][1], 8e-7 * l * (std::log(l / (0.573 * w)) - 0.774 + 0.25), 0.05e-9);
    EXPECT_GT(model.lInductances[0][1], 0);
    EXPECT_LT(model.lInductances[0][1], 0.05 * model.lInductances[0][0]);
}

TEST_F(Models, viasAndLoosePiecesJoinTheNet) {
    const auto wire = [](pointArray points, int layer) {
        auto p = std::make_unique<path>(points, layer);
        p->width = 1000;
        return p;
    };
    struct netCase {
        const char* name;
        std::vector<std::unique_ptr<element>> shapes;
        QStringList lines;
    };
    layers::num[5].set3dView(0, 400);
    layers::num[6].set3dView(400, 300);
    layers::num[7].set3dView(700, 400);
    layers::technologyLayerRemoveAll();
    // The wires lie from 0 to 400 and from 700 to 1100, and the layer of the via fills the space
    // between them.
    for (const auto& [layer, type, level] : {std::tuple(5, 2, 0), std::tuple(6, 1, 1), std::tuple(7, 2, 2)}) {
        layers::technologyLayerAdd(layer, type);
        layers::technologyLayerSetParameter(layer, 0, level);
    }
    std::vector<netCase> cases(3);
    cases[0].name = "a via between two levels";
    cases[0].shapes.push_back(wire({{0, 0}, {10000, 0}}, 5));
    cases[0].shapes.push_back(rect(9000, -1000, 11000, 1000, 6));
    cases[0].shapes.push_back(wire({{10000, 0}, {20000, 0}}, 7));
    // The wire added last has the first nodes: N1 and N2 are on the upper level, whose middle is
    // at z = 900, and N3 and N4 on the lower one. The via joins N1 and N4 at x = 10000, which
    // leaves the outer ends N2 and N3 as terminals.
    cases[0].lines = {"N1 x=1e-05 y=0 z=9e-07 ", "E3 N1 N4 w=2e-06 h=2e-06 ", ".external N2 N3 1 "};
    cases[1].name = "a branch from the middle of a wire";
    cases[1].shapes.push_back(wire({{10000, 0}, {10000, 10000}}, 5));
    cases[1].shapes.push_back(wire({{0, 0}, {20000, 0}}, 5));
    cases[1].lines = {"E3 N1 N3 w=1e-06 h=4e-07 ", ".external N2 N4 1 "};
    cases[2].name = "the other end of a short piece is nearest";
    cases[2].shapes.push_back(wire({{0, 0}, {100, 0}}, 5));
    cases[2].shapes.push_back(wire({{5000, 0}, {5100, 0}}, 5));
    // N1 is at 5000 and N4 at 100, the closest pair with a gap of 4900. Joining the starts of both
    // pieces instead would leave the wrong ends as terminals.
    cases[2].lines = {"E3 N1 N4 w=1e-06 h=4e-07 ", ".external N2 N3 1 "};
    for (const netCase& c : cases) {
        SCOPED_TRACE(c.name);
        fastHenry model;
        for (const auto& e : c.shapes) model.lAddElement(e.get(), 1, unit);
        const QString name = home.filePath("net");
        ASSERT_TRUE(model.writeFastHenry(name));
        QFile file(name);
        ASSERT_TRUE(file.open(QIODevice::ReadOnly));
        const QStringList lines = QString(file.readAll()).split('\n');
        // Whole lines are compared, so the blank at the end of each expected one matters.
        for (const QString& line : c.lines) EXPECT_TRUE(lines.contains(line)) << lines.join('\n').toStdString();
    }
    layers::technologyLayerRemoveAll();
    EXPECT_FALSE(fastHenry().writeFastHenry("/nowhere/at/all"));
}
