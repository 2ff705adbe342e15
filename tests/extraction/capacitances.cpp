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

constexpr double epsilon0 = 8.8541878e-12, unit = 1e-9;

// Layers 1 to 4: a cube's height, two sheets, and a wire.
struct Models : testing::Test {
    Models() {
        layers::num[1].set3dView(0, 1000);
        layers::num[2].set3dView(0, 0);
        layers::num[3].set3dView(100, 0);
        layers::num[4].set3dView(0, 500);
    }
    static std::unique_ptr<element> rect(int x1, int y1, int x2, int y2, int layer) {
        auto b = std::make_unique<box>();
        b->rect = QRect(QPoint(x1, y2), QPoint(x2, y1));
        b->layerNum = short(layer);
        return b;
    }
    static void add(fastCap& model, int conductor, const std::unique_ptr<element>& e) {
        while (model.conductorNames.size() < conductor)
            model.conductorNames.append(QString::number(model.conductorNames.size() + 1));
        model.addElement(e.get(), conductor, unit);
    }
    // Programs of the tests stand before those of the machine; files go to a home of their own.
    void usePrograms() {
        qputenv("PATH", QCoreApplication::applicationDirPath().toLocal8Bit() + "/../tests/extraction/programs:" + searchPath);
        qputenv("HOME", home.path().toLocal8Bit());
    }
    ~Models() override {
        qputenv("PATH", searchPath);
        qputenv("HOME", oldHome);
    }
    QByteArray searchPath = qgetenv("PATH"), oldHome = qgetenv("HOME");
    QTemporaryDir home;
};

}  // namespace

TEST_F(Models, aCubeHasThePublishedCapacitance) {
    double before = 1;
    for (const int panels : {50, 100, 400}) {
        fastCap model;
        add(model, 1, rect(0, 0, 1000, 1000, 1));
        model.setShapes(panels);
        model.calcCapsGauss();
        const double error = std::abs(model.capacitances[0][0] / (4 * std::numbers::pi * epsilon0 * 1e-6) / 0.6607 - 1);
        EXPECT_LT(error, 0.03);
        EXPECT_LT(error, before);
        before = error;
    }
}

TEST_F(Models, platesHaveTheirFringe) {
    // Squares at a tenth of their side: between 1.4 and 1.45 times the area's value, with the field around them.
    fastCap model;
    add(model, 1, rect(0, 0, 1000, 1000, 2));
    add(model, 2, rect(0, 0, 1000, 1000, 3));
    model.setShapes(700);
    EXPECT_EQ(model.panelCount, 2048);
    model.calcCapsGauss();
    const double plate = epsilon0 * 1e-6 / 0.1;
    EXPECT_NEAR(model.capacitances[0][0] / plate, 1.43, 0.03);
    EXPECT_LT(model.capacitances[0][1], -plate);
    EXPECT_NEAR(model.capacitances[0][1] / model.capacitances[1][0], 1, 0.001);
    EXPECT_EQ(model.method, "full (Gauss)");
}

TEST_F(Models, piecesOfAConductorCountAsOne) {
    const auto capacitanceOf = [](const std::vector<std::unique_ptr<element>>& shapes) {
        fastCap model;
        for (const auto& e : shapes) add(model, 1, e);
        model.splitShapes(251e-9);
        model.calcCapsGauss();
        return model.capacitances[0][0];
    };
    const auto list = [](auto... shapes) {
        std::vector<std::unique_ptr<element>> all;
        (all.push_back(std::move(shapes)), ...);
        return all;
    };
    const double whole = capacitanceOf(list(rect(0, 0, 2000, 1000, 1)));
    EXPECT_NEAR(capacitanceOf(list(rect(0, 0, 1000, 1000, 1), rect(1000, 0, 2000, 1000, 1))) / whole, 1, 1e-9);
    EXPECT_NEAR(capacitanceOf(list(rect(0, 0, 2000, 1000, 1), rect(0, 0, 2000, 1000, 1))) / whole, 1, 1e-9);
    // A frame, whose outline runs twice along the way to its hole.
    const pointArray frame{{0, 0},       {3000, 0},    {3000, 3000}, {0, 3000}, {0, 0}, {1000, 1000},
                           {1000, 2000}, {2000, 2000}, {2000, 1000}, {1000, 1000}, {0, 0}};
    const double holed = capacitanceOf(list(std::make_unique<polygon>(frame, 1)));
    EXPECT_GT(holed, whole);
    EXPECT_LT(holed, capacitanceOf(list(rect(0, 0, 3000, 3000, 1))) * 1.01);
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
    for (const int i : {0, 2})
        for (const int j : {0, 2}) EXPECT_NEAR(theirs[i][j] / model.capacitances[i][j], 1, 0.15) << i << j;
    EXPECT_TRUE(std::isnan(theirs[1][1]) && std::isnan(model.capacitances[1][1]));  // nothing was added to it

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
    const auto loop = wire({{1000, 0}, {side, 0}, {side, side}, {0, side}, {0, 0}});
    const auto name = std::make_unique<txt>();
    name->setName("l 1\n.end");
    fastHenry model;
    model.lAddElement(straight.get(), 1, unit);
    model.lAddElement(loop.get(), 2, unit);
    model.lAddElement(name.get(), 2, unit);
    model.frequency = 1e6;
    model.calcLFastHenry();
    ASSERT_EQ(model.lMethod, "external (fastHenry)");
    const double l = 1e-3, w = 0.5e-6;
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
    for (const auto& [layer, type, level] : {std::tuple(5, 2, 0), std::tuple(6, 1, 1), std::tuple(7, 2, 2)}) {
        layers::technologyLayerAdd(layer, type);
        layers::technologyLayerSetParameter(layer, 0, level);
    }
    std::vector<netCase> cases(3);
    cases[0].name = "a via between two levels";
    cases[0].shapes.push_back(wire({{0, 0}, {10000, 0}}, 5));
    cases[0].shapes.push_back(rect(9000, -1000, 11000, 1000, 6));
    cases[0].shapes.push_back(wire({{10000, 0}, {20000, 0}}, 7));
    cases[0].lines = {"N1 x=1e-05 y=0 z=9e-07 ", "E3 N1 N4 w=2e-06 h=2e-06 ", ".external N2 N3 1 "};
    cases[1].name = "a branch from the middle of a wire";
    cases[1].shapes.push_back(wire({{10000, 0}, {10000, 10000}}, 5));
    cases[1].shapes.push_back(wire({{0, 0}, {20000, 0}}, 5));
    cases[1].lines = {"E3 N1 N3 w=1e-06 h=4e-07 ", ".external N2 N4 1 "};
    cases[2].name = "the other end of a short piece is nearest";
    cases[2].shapes.push_back(wire({{0, 0}, {100, 0}}, 5));
    cases[2].shapes.push_back(wire({{5000, 0}, {5100, 0}}, 5));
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
        for (const QString& line : c.lines) EXPECT_TRUE(lines.contains(line)) << lines.join('\n').toStdString();
    }
    layers::technologyLayerRemoveAll();
    EXPECT_FALSE(fastHenry().writeFastHenry("/nowhere/at/all"));
}
