/*
 * Draws small layouts in an editor, runs the extraction on them and compares the devices placed in
 * the current cell with values worked out by hand. Most tests follow one path: draw shapes, call
 * extract() with a component of the internal library, then read the devices back as text through
 * found(). Later ones cover what happens to devices on a second run, on undo and when cells are
 * renamed, copied or deleted, and the last ones click through the capacitance and resistance
 * pages. Technology layers, layer settings and component libraries are global, so a test sets the
 * layers it depends on. One micrometre is 1000 drawing units throughout.
 */
#include "app/guiWorkThread.h"
#include "components/component.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "database/cellref.h"
#include "design/command.h"
#include "extraction/extractionDock.h"
#include "extraction/extractionModule.h"
#include "extraction/extractionThread.h"
#include "geometry/affine.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/editor.h"
#include "macro/programs.h"
#include "netlist/netListModule.h"
#include "simulation.h"

#include <QStatusBar>
#include <QTemporaryDir>
#include <QTemporaryFile>
#include <QTest>

namespace {

// Gives each test an editor of its own and a fresh set of components, one or two for each
// extraction method. A test that needs other settings calls define() again or changes the
// component it looks up.
struct deviceTool : testing::Test {
    editor e;
    extractionModule* tool = e.window->extractionTool;

    // The layer table may hold entries from elsewhere, so it is emptied first. Layer 12, the
    // contact layer of these components, is then the one technology layer; tests about nodes or
    // conductors replace the table with their own.
    deviceTool() {
        layers::technologyLayerRemoveAll();
        layers::technologyLayerAdd(12, 2);
        define("nmos", "M", "MOS-default", "layerPoly=10\nlayerActive=11\nlayerContact=12\nports=s,d,g",
               "l=$lengthEng\nw=$widthEng", {"l", "w"});
        define("plates", "C", "C-parallelPlate", "layerA=13\nlayerB=14\nports=plus,minus\nareaCap=1m\nedgeCap=1p",
               "value=$capEng", {"value"});
        define("film", "R", "R-thinFilm", "layerResistance=15\nlayerContact=12\nrsquare=40\nresolution=50\nports=A,B",
               "value=$resSci", {"value"});
        define("npn", "Q", "BJT-vertical",
               "layerBurried=20\nlayerContact=12\nlayerDeep=21\nlayerWell=22\nlayerDiffusion=23\nports=C,B,E", "", {});
        define("pnp", "Q", "BJT-lateral",
               "layerBurried=20\nlayerContact=12\nlayerDeep=21\nlayerWell=22\nlayerDiffusion=23\nports=C,B,E\n"
               "maximalEmitterDistance=10u",
               "", {});
    }

    // The table is static and outlives the editor. Layers left in it would count as conductors in
    // whatever test runs next.
    ~deviceTool() override { layers::technologyLayerRemoveAll(); }

    // The settings hold one key=value per line for the extraction method. The values are a
    // template for the device: with "l=$lengthEng" a gate 1000 units long gives "l=1e-06". The
    // parameters are the names that the component itself declares, and a template entry without
    // such a name leads to a message, as saysWhyDevicesAreMissing checks.
    static void define(const QString& name, const QString& prefix, const QString& method, const QString& settings,
                       const QString& values, const QStringList& parameters) {
        component* const c = components::newComponent(name, components::internalLibrary);
        c->prefix = prefix;
        c->extractionMethod = method;
        c->extractionParameter = settings;
        c->extractionDeviceParameter = values;
        // After this the list holds exactly the names given, whatever a new component starts with.
        c->parameters.clear();
        for (const QString& p : parameters) {
            componentParameter parameter;
            parameter.type = componentParameter::isDouble;
            parameter.name = p;
            c->parameters.append(parameter);
        }
    }
    // Takes two opposite corners, the lower left one first, since addBox wants a width and a
    // height.
    void box(int layer, int x1, int y1, int x2, int y2) {
        e.drawing->currentCell->addBox(x1, y1, x2 - x1, y2 - y1, layer);
    }
    // Each device as text: its name and values, and where its ports lie.
    QStringList extract(const QString& name) {
        // The lock is held while the extraction changes the cell, and released before the result
        // is read.
        e.drawing->mutexChangeLock();
        tool->extractComponent(name, components::internalLibrary);
        e.drawing->mutexChangeUnlock();
        return found();
    }
    // Reads from the first "value=" to the next blank: "C1 value=2.502e-14 plus@13:..." gives
    // 2.502e-14. A text without a value gives 0, so a comparison with an expected value fails
    // instead of passing by chance.
    static double valueOf(const QString& device) { return device.section("value=", 1).section(' ', 0, 0).toDouble(); }
    // A device is a reference with a device name, and the cell it refers to holds one text for
    // each port. Plain shapes and unnamed references are skipped. The result covers every device
    // in the current cell, not just those of the last run, which is why several tests filter it or
    // remove devices in between.
    QStringList found() {
        QStringList all;
        for (element* r : e.drawing->currentCell->elements()) {
            if (r->getDeviceName().isEmpty()) continue;
            QString text = r->getDeviceName();
            for (const componentParameter& p : r->getParameter()) text += ' ' + p.name + '=' + p.getValue();
            QStringList ports;
            for (element* port : r->depend()->elements()) {
                // Port texts are placed relative to the device, so its own point is added to get
                // the position in the cell. No turn or scale is applied, so this holds for
                // references that are merely shifted.
                const QPoint p = port->getPoints().value(0) + r->getPoints().value(0);
                // Gives for example " g@10:4500,2000": name, layer, then position. Both lists are
                // filled from the front because elements() gives what was added last first; ports
                // thus appear in the order of the "ports=" setting, on which the patterns in the
                // tests rely.
                ports.prepend(QString(" %1@%2:%3,%4").arg(port->getName()).arg(port->layerNum).arg(p.x()).arg(p.y()));
            }
            all.prepend(text + ports.join(""));
        }
        return all;
    }
};

}  // namespace

TEST_F(deviceTool, transistorsHaveTheirSizeInEveryPosition) {
    // A horizontal strip with a vertical gate, and a contact on its left part. The next pair is
    // the same transistor turned by 90 degrees. Both gates are 1000 long and cross 4000 of active
    // area, hence l=1e-06 and w=4e-06.
    box(11, 0, 0, 10000, 4000);
    box(10, 4000, -1000, 5000, 5000);
    box(12, 500, 500, 900, 900);
    box(11, 20000, 0, 24000, 10000);
    box(10, 19000, 4000, 25000, 5000);
    box(10, 30000, 0, 31000, 1000);  // poly alone
    box(11, 40000, 0, 50000, 4000);  // a gate that ends inside
    // Its poly covers y 1000 to 5000 while the active area begins at 0, so a strip of 1000 goes
    // round the gate and nothing is switched.
    box(10, 44000, 1000, 45000, 5000);
    const QStringList devices = extract("nmos");
    ASSERT_EQ(devices.size(), 2) << devices.join('\n').toStdString();
    EXPECT_TRUE(devices.join('\n').contains("l=1e-06 w=4e-06"));
    EXPECT_EQ(devices.filter("l=1e-06 w=4e-06").size(), 2);
    // The port on the contact may sit at any of its four corners, so the four counts are added.
    // The blank after "500,500" keeps a longer number from matching.
    EXPECT_EQ(devices.filter("@12:500,500 ").size() + devices.filter("@12:900,900").size() +
                  devices.filter("@12:500,900").size() + devices.filter("@12:900,500").size(),
              1)
        << devices.join('\n').toStdString();
    // The first port is on the left, or below.
    EXPECT_EQ(devices.filter(QRegularExpression("s@12:\\S+ d@11:7500,2000 g@10:4500,2000$")).size(), 1);
    // The lower part is 0 to 4000 and the upper one 5000 to 10000, so their middles are 2000 and
    // 7500. No contact is drawn here, and both ports are on layer 11.
    EXPECT_EQ(devices.filter("s@11:22000,2000 d@11:22000,7500").size(), 1);
}

TEST_F(deviceTool, aContactWithoutMetalIsNoPortBesideOthers) {
    enum { contact = 12, metal = 16 };
    // Contact and metal get successive levels, 1 and 2, so that a contact can be seen to have
    // metal above it or not.
    layers::technologyLayerAdd(metal, 2);
    for (const auto& [layer, type] : {std::pair(contact, 1), {metal, 2}})
        layers::technologyLayerSetParameter(layer, 0, type);
    box(11, 0, 0, 10000, 4000);
    box(10, 4000, -1000, 5000, 5000);
    // The metal covers y 1300 to 2000, which takes in the middle contact, 1500 to 1900, and misses
    // the other two. The pattern below accepts the four corners of that one.
    for (const int y : {500, 1500, 2500}) box(contact, 1000, y, 1400, y + 400);
    box(metal, 500, 1300, 2000, 2000);
    const QStringList devices = extract("nmos");
    EXPECT_EQ(devices.filter(QRegularExpression("s@12:1[04]00,(1500|1900) ")).size(), 1)
        << devices.join('\n').toStdString();
}

// Another project has a library of the same name.
TEST_F(deviceTool, devicesOfTheLibraryBesideTheLayoutAreFoundAgain) {
    // Both folders get a library called mine.mwk with the same component in it, so the bare name
    // "mine" is ambiguous and has to be settled by where the layout lies.
    const QTemporaryDir other, own;
    for (const QTemporaryDir* place : {&other, &own}) {
        QFile library(place->filePath("mine.mwk"));
        ASSERT_TRUE(library.open(QIODevice::WriteOnly));
        library.write(components::findComponent("nmos", components::internalLibrary)->writeComponent().toUtf8());
        library.close();
        components::addLib(library.fileName());
    }
    // Makes the layout a neighbour of the second library. Without this the name "mine" would have
    // no folder to refer to.
    e.drawing->files.setOwn(own.filePath("chip.gds"));
    box(11, 0, 0, 10000, 4000);
    box(10, 4000, -1000, 5000, 5000);
    const QString chosen = own.filePath("mine.mwk"), inMacro = "mine";
    // Runs twice with the full path and once with the bare name. The count must stay 1: a device
    // that isn't recognized as coming from the same library would be placed a second time.
    for (const QString& library : {chosen, chosen, inMacro}) {
        e.drawing->mutexChangeLock();
        tool->extractComponent("nmos", library);
        e.drawing->mutexChangeUnlock();
        EXPECT_EQ(found().size(), 1) << library.toStdString();
        // Nothing reads this object; it has to exist while the component of the device is set anew
        // below.
        const designFolder folder(e.drawing->files.own());
        // New elements come first in the list, so this is the device that was just placed.
        element* const device = e.drawing->currentCell->firstElement->thisElement;
        device->setComponent(device->getComponent());  // named as one from a sheet
    }
    // Libraries are registered globally and would otherwise stay registered after their temporary
    // folders are gone.
    for (const QTemporaryDir* place : {&other, &own}) components::removeLib(place->filePath("mine.mwk"));
}

// The diffusion between them is no conductor.
TEST_F(deviceTool, transistorsInSeriesAreConnected) {
    // Only poly is a conductor here. The gates at 2000 and 6000 split the active area into three
    // parts, and the middle one, 3000 to 6000, is both the drain of the left transistor and the
    // source of the right one. They can be joined only through the ports that the extraction
    // places.
    layers::technologyLayerRemoveAll();
    layers::technologyLayerAdd(10, 2);
    box(11, 0, 0, 9000, 4000);
    for (const int x : {2000, 6000}) box(10, x, -1000, x + 1000, 5000);
    extract("nmos");
    const QString top = e.drawing->currentCell->cellName;
    // The netlist is taken from the connections as they were last built, so this has to follow the
    // extraction.
    e.window->netlistTool->buildConnect();
    const netList* const net = e.window->netlistTool->getExtractedNetList(top);
    ASSERT_TRUE(net && net->devicesCount() == 2);
    const auto node = [&](int device, const char* pin) { return net->devices[device].getNode(pin); };
    // The order of the devices in the netlist isn't fixed. The left one is recognized by its
    // drain, which has a node, while the outer ends lead nowhere and give -1.
    const int left = node(0, "d") >= 0 ? 0 : 1;
    EXPECT_GE(node(left, "d"), 0);
    EXPECT_EQ(node(left, "d"), node(1 - left, "s"));
    EXPECT_EQ(node(left, "s"), -1);
    EXPECT_EQ(node(1 - left, "d"), -1);
    EXPECT_NE(node(0, "g"), node(1, "g"));
}

// A gate that is low when both inputs are high. Which ends of its transistors are taken for the sources depends on its
// position.
TEST_F(deviceTool, aGateSimulatesInEveryPosition) {
    if (!canSimulate()) GTEST_SKIP() << "no ngspice";
    enum { poly = 10, active, contact, metal, well };
    layers::technologyLayerRemoveAll();
    // The second number is the level in the stack: poly, contact, metal. The contact layer is
    // added as type 1 and the conductors as type 2. Active area is left out, since a conductor
    // there would short each transistor from source to drain.
    for (const auto& [layer, level] : {std::pair(poly, 0), {contact, 1}, {metal, 2}}) {
        layers::technologyLayerAdd(layer, layer == contact ? 1 : 2);
        layers::technologyLayerSetParameter(layer, 0, level);
    }
    for (const char* name : {"nmos", "pmos"}) {
        component* const c = components::findComponent(name, "devices");
        c->extractionMethod = "MOS-default";
        // Both kinds share poly and active layers, and the well alone tells them apart: the first
        // kind is looked for outside layer 14, the second inside it. Without that, each run would
        // take all four gates.
        c->extractionParameter = QString("layerPoly=10\nlayerActive=11\nlayerContact=12\nports=s,d,g\n") +
                                 (*name == 'n' ? "layerOutsideWell=14" : "layerRequiredWell=14");
        c->extractionDeviceParameter = "L=$lengthEng\nW=$widthEng";
    }
    // Layer and two corners, in micrometres. In the lower row the two transistors are in series,
    // from gnd at the left to out at the right. In the upper row they are parallel: both outer
    // ends are on vdd and the middle contact is on out.
    const int shapes[][5] = {{active, 0, 0, 15, 4},     {active, 0, 10, 15, 18}, {well, -1, 9, 16, 19},
                             {poly, 4, -1, 5, 19},      {poly, 9, -1, 10, 19},   {contact, 2, 1, 3, 2},
                             {contact, 12, 1, 13, 2},   {contact, 2, 13, 3, 14}, {contact, 7, 13, 8, 14},
                             {contact, 12, 13, 13, 14}, {metal, 1, -3, 3, 3},    {metal, 1, 13, 3, 22},
                             {metal, 1, 20, 13, 22},    {metal, 11, 13, 13, 22}, {metal, 7, 6, 8, 15},
                             {metal, 7, 6, 13, 8},      {metal, 11, 1, 13, 8}};
    // Each label lies on a shape of its net and gives that net its name. The deck below drives
    // vdd, a and b by these names, and ngspice takes gnd for node 0.
    const std::tuple<int, QPoint, const char*> labels[] = {{metal, {2, -2}, "gnd"},
                                                           {metal, {2, 21}, "vdd"},
                                                           {metal, {7, 7}, "out"},
                                                           {poly, {4, 5}, "a"},
                                                           {poly, {9, 5}, "b"}};
    QTemporaryDir folder;
    // The lower two bits are the number of quarter turns and the third bit mirrors first, which
    // makes all eight positions. In position 5 the point 15,4 is mirrored to -15,4, turned to
    // -4,-15 and scaled to -4000,-15000.
    for (int position = 0; position < 8; position++) {
        cell* const gate = e.drawing->addCell("gate" + QString::number(position));
        const auto at = [position](int x, int y) {
            QPoint p(position & 4 ? -x : x, y);
            for (int turns = position & 3; turns > 0; turns--) p = QPoint(-p.y(), p.x());
            return p * 1000;
        };
        for (const auto& [layer, x1, y1, x2, y2] : shapes) {
            // A turn or a mirror can exchange which corner is the lower left, so it is determined
            // again from both.
            const QPoint a = at(x1, y1), b = at(x2, y2), low(std::min(a.x(), b.x()), std::min(a.y(), b.y()));
            gate->addBox(low.x(), low.y(), std::abs(a.x() - b.x()), std::abs(a.y() - b.y()), layer);
        }
        for (const auto& [layer, p, name] : labels) gate->addText(layer, at(p.x(), p.y()), name);
        e.drawing->currentCell = gate;
        e.drawing->mutexChangeLock();
        // Both kinds are extracted into the same cell, and the second run must leave the devices
        // of the first alone: two of each make four.
        for (const char* name : {"nmos", "pmos"}) tool->extractComponent(name, "devices");
        e.drawing->mutexChangeUnlock();
        ASSERT_EQ(found().size(), 4) << position;

        netListModule* const netlists = e.window->netlistTool;
        netlists->buildConnect();
        const QString file = folder.filePath(gate->cellName);
        ASSERT_TRUE(netlists->saveNetlist(netlists->getExtractedNetList(gate->cellName), file, "spice"));
        QFile saved(file);
        ASSERT_TRUE(saved.open(QIODevice::ReadOnly));
        // Input b stays high while a is swept from 0 to 5 in one step, which gives two points. At
        // the first, one upper transistor conducts and the output is at 5; at the second, both
        // lower ones conduct and it is at 0.
        const QString deck = saved.readAll() + "\nV0 vdd 0 5\nVA a 0 0\nVB b 0 5\n";
        const QString output = simulated(deck, "dc VA 0 5 5\nprint v(out)[0] v(out)[1]");
        // Cuts the number out of a line such as "v(out)[1] = ...". If ngspice printed no such
        // line, the result is empty.
        const auto out = [&](int i) { return output.section(QString("v(out)[%1] = ").arg(i), 1).section('\n', 0, 0); };
        EXPECT_NEAR(out(0).toDouble(), 5, 0.01) << position << '\n' << (deck + output).toStdString();
        EXPECT_NEAR(out(1).toDouble(), 0, 0.01) << position;
        // An empty text converts to 0 and would satisfy the check before, so a missing result has
        // to be told from a low output.
        EXPECT_FALSE(out(1).isEmpty());
    }
}

// Each of them is on a node of its own.
TEST_F(deviceTool, contactsMayBeAnArray) {
    // The new cell isn't the current one: box() and the array below go to the cell that was open
    // before.
    cell* const contact = e.drawing->addCell("contact");
    contact->addBox(0, 0, 2000, 4000, 12);
    box(15, 0, 0, 40000, 4000);
    // The second and third points span the whole array, so two columns over 76000 are 38000 apart.
    // The contacts then lie at 0 to 2000 and 38000 to 40000, the two ends of the film. Taken as
    // one contact, they would leave no resistor.
    e.drawing->currentCell->addCellrefArray(contact, pointArray{{0, 0}, {76000, 0}, {0, 4000}}, 2, 1);
    EXPECT_EQ(extract("film").size(), 1);
}

TEST_F(deviceTool, saysWhyDevicesAreMissing) {
    // For cases that place nothing. The message is waited for rather than read at once, since the
    // status bar may get it a little later. The current cell must have no named device before,
    // because extract() returns them all.
    const auto says = [this](const QString& name, const QString& message) {
        EXPECT_TRUE(extract(name).isEmpty());
        serveUntil([&] { return e.window->statusBar()->currentMessage() == message; });
    };
    says("nmos", "No device was found.");
    define("typo", "M", "MOS-default", "layerPoly=polly\nlayerActive=11", "", {});
    says("typo", "No device was found: there is no layer \"polly\".");
    // A gate that runs in from the left and turns down inside the active area has no single length
    // and width.
    box(11, 0, 0, 10000, 10000);
    e.drawing->currentCell->addPath(pointArray({{-1000, 5000}, {5000, 5000}, {5000, -1000}}), 10)->setWidth(1000);
    says("nmos", "Devices may be missing: a gate has a bend or a branch.");

    // One that was placed with its shapes needs no other.
    cell* const top = e.drawing->currentCell;
    cell* const bent = e.drawing->addCell("bent");
    e.drawing->currentCell = bent;
    box(11, 0, 0, 10000, 10000);
    bent->addPath(pointArray({{-1000, 5000}, {5000, 5000}, {5000, -1000}}), 10)->setWidth(1000);
    // The reference has a component but no device name, so found() doesn't list it, yet the
    // extraction counts it as a device. Its cell holds the same bent gate as above, and the
    // message must be about the placed device instead of the bend.
    e.drawing->currentCell = e.drawing->addCell("placed");
    e.drawing->currentCell->addCellref(bent, {50000, 0})
        ->setComponent(components::findComponent("nmos", components::internalLibrary));
    says("nmos", "1 device of this kind was placed before.");
    e.drawing->currentCell = top;

    // Layers of its own keep the bent gate in this cell out of the result. The component offers
    // "W" where the template sets "w", and upper and lower case count.
    define("unsized", "M", "MOS-default", "layerPoly=20\nlayerActive=21", "l=$lengthEng\nw=$widthEng\ntc=0",
           {"W", "l"});
    box(21, 0, 0, 10000, 4000);
    box(20, 4000, -1000, 5000, 5000);
    // For cases where a device is placed but something about it is incomplete. The message may
    // begin with other text, so just its end is compared.
    const auto lacks = [this](const QString& what) {
        EXPECT_FALSE(extract("unsized").isEmpty());
        serveUntil([&] { return e.window->statusBar()->currentMessage().endsWith(what); });
    };
    lacks("the component has no parameter \"w\".");
    component* const c = components::findComponent("unsized", components::internalLibrary);
    c->readComponent("<Symbol>\n<Port 0 0 d>\n</Symbol>");
    // Appends a second setting, and below a third one, instead of replacing the first. The last
    // "ports=" must be the one that counts, or the final case would still complain about "source".
    c->extractionParameter += "\nports=d,source,g";
    lacks("the component has no port \"source\".");
    c->extractionParameter += "\nports=d,s,g";
    // The symbol now has one port more than the setting names. The device can be placed, but that
    // pin would be left open, and the user is told.
    c->readComponent("<Symbol>\n<Port 0 0 d>\n<Port 0 0 s>\n<Port 0 0 g>\n<Port 0 0 bulk>\n</Symbol>");
    lacks("doesn't connect \"bulk\".");
}

// A line across placed pads: those of an array, and one that is turned and larger.
TEST_F(deviceTool, aNodeHasTheCapacitanceOfAllItsShapes) {
    define("load", "C", "C-nodeToGround", "areaCap[30]=100u\nedgeCap[30]=1p\nareaCap[31]=1m\nports=1", "value=$capEng",
           {"value"});
    // Layer 30 becomes the only conductor. Layer 31 has an areaCap as well, so a shape on it would
    // add to the sum if it were taken for part of the node.
    layers::technologyLayerRemoveAll();
    layers::technologyLayerAdd(30, 2);
    layers::technologyLayerSetParameter(30, 0, 0);
    cell* const pad = e.drawing->addCell("pad");
    pad->addBox(0, 0, 10000, 10000, 30);
    cell* const top = e.drawing->currentCell;
    // Five columns over 100000 and two rows over 100000 give a pitch of 20000 by 50000. The line
    // at y 4000 to 5000 crosses the five pads of the first row.
    top->addCellrefArray(pad, pointArray{{0, 0}, {100000, 0}, {0, 100000}}, 5, 2);
    strans twice;
    twice.scale(2);
    twice.rotate(90);
    top->addCellref(pad, {150000, 10000})->setTrans(twice);
    box(30, 0, 4000, 160000, 5000);
    box(31, 0, 100000, 10000, 110000);  // no conductor
    const QStringList devices = extract("load");
    // Area times 100u plus outline times 1p, in metres. The line is 160 by 1 micrometres with an
    // outline of 322; a pad has 100 square micrometres and an outline of 40; the doubled pad has
    // four times the area and twice the outline.
    const double line = 160000e-9 * 1000e-9 * 1e-4 + 322000e-9 * 1e-12, one = 1e-10 * 1e-4 + 40e-6 * 1e-12,
                 large = 4e-10 * 1e-4 + 80e-6 * 1e-12;
    ASSERT_EQ(devices.size(), 1) << devices.join('\n').toStdString();  // the pads of the second row aren't connected
    // Every shape goes into the sum in full, including where the line lies over a pad. Comparing
    // the quotient with 1 makes the tolerance relative, as an absolute one would mean little for
    // values near 1e-13.
    EXPECT_NEAR(valueOf(devices[0]) / (line + 5 * one + large), 1, 1e-4);
}

// A search in the cell around has the shapes of all that goes on there.
TEST_F(deviceTool, aNodeOfPlacedCellsHasItsCapacitanceOnce) {
    define("load", "C", "C-nodeToGround", "areaCap[30]=1m\nports=1", "value=$capEng", {"value"});
    layers::technologyLayerRemoveAll();
    layers::technologyLayerAdd(30, 2);
    layers::technologyLayerSetParameter(30, 0, 0);
    cell* const top = e.drawing->currentCell;
    cell* const pads = e.drawing->addCell("pads");
    e.drawing->currentCell = pads;
    // Two separate pads, so two nodes, each with a label. In the cell on top only the one at 0
    // will be touched by another shape.
    for (const int x : {0, 20000}) {
        box(30, x, 0, x + 10000, 10000);
        pads->addText(30, QPoint(x, 0), x ? "inner" : "outer");
    }
    EXPECT_EQ(extract("load").size(), 2);
    e.drawing->currentCell = top;
    cell* const middle = e.drawing->addCell("middle");
    middle->addCellref(pads, {0, 0});
    top->addCellref(middle, {0, 0});
    // Reaches from outside to x 1000 and so overlaps the pad "outer", two levels further down. The
    // node now extends beyond its cell.
    box(30, -5000, 0, 1000, 1000);
    // Counts the devices in the netlist of a cell that needn't be the current one, which found()
    // can't do. The connections are built again each time because the extraction in between
    // changes them; -1 means that there is no netlist.
    const auto count = [this](const char* name) {
        e.window->netlistTool->buildConnect();
        const netList* const found = e.window->netlistTool->getExtractedNetList(name);
        return found ? found->devicesCount() : -1;
    };
    EXPECT_EQ(count("pads"), 2);
    EXPECT_EQ(extract("load").size(), 1);
    // The node of "outer" is now covered by the device in the top cell, so its earlier device in
    // "pads" must be gone. The one of "inner" stays, as nothing above touches that pad.
    EXPECT_EQ(count("pads"), 1);
}

// A plate, its feed line, which ends inside it, and the same line once more.
TEST_F(deviceTool, overlappingShapesCountOnceInACapacitance) {
    define("load", "C", "C-nodeToGround", "areaCap[30]=1m\nedgeCap[30]=1u\nports=1", "value=$capEng", {"value"});
    layers::technologyLayerRemoveAll();
    layers::technologyLayerAdd(30, 2);
    layers::technologyLayerSetParameter(30, 0, 0);
    box(30, 0, 0, 10000, 10000);
    box(30, 9000, 4000, 20000, 5000);
    // A path of width 1000 along y 4500 covers exactly the box before it.
    e.drawing->currentCell->addPath(pointArray({{9000, 4500}, {20000, 4500}}), 30)->setWidth(1000);
    e.drawing->currentCell->addText(30, QPoint(0, 0), "node");
    const QStringList devices = extract("load");
    ASSERT_EQ(devices.size(), 1);
    // The plate has 100 square micrometres and the line adds 10, since the first of its 11
    // micrometres lies in the plate. The outline is 40 plus two sides of 10, thus 60: the end of
    // the line replaces the piece of the plate's edge where it leaves.
    EXPECT_NEAR(valueOf(devices[0]) / (110e-12 * 1e-3 + 60e-6 * 1e-6), 1, 1e-4) << devices[0].toStdString();
}

// The tiles of the two runs cut slanted gates at different places.
TEST_F(deviceTool, noSlantedGateIsLostBetweenTiles) {
    constexpr int count = 40;
    for (int x = 0; x < count; x++)
        for (int y = 0; y < count; y++) {
            // The pitches are slightly off a round number and differ in x and y, so over 40 steps
            // the gates come to lie at many different offsets to a tile border.
            const QPoint at(x * 15013, y * 15017);
            const auto place = [&](pointArray shape, int layer) {
                shape.move(at);
                e.drawing->currentCell->addPolygon(shape, layer);
            };
            // A strip at 45 degrees, and a gate across it that sticks out on both sides. Both
            // outlines repeat their first point to close.
            place({{0, 0}, {8000, 8000}, {6000, 10000}, {-2000, 2000}, {0, 0}}, 11);
            place({{4000, 3000}, {5000, 4000}, {1000, 8000}, {0, 7000}, {4000, 3000}}, 10);
        }
    EXPECT_EQ(extract("nmos").size(), count * count);
}

TEST_F(deviceTool, capacitorsAndResistors) {
    box(13, 0, 0, 10000, 10000);
    box(14, 5000, 5000, 15000, 15000);
    const QString plates = extract("plates").value(0);
    // The plates overlap in a square of 5 by 5 micrometres: 25e-12 times 1m is 2.5e-14, and an
    // edge of 20e-6 times 1p adds 2e-17.
    EXPECT_TRUE(plates.startsWith("C1 value=2.502e-14 plus@13:")) << plates.toStdString();

    box(15, 100000, 0, 140000, 4000);
    // The contacts reach 1000 into the film at each end and leave 38000 of its 40000. That is 9.5
    // squares of 40 ohms, 380 in all.
    box(12, 99000, -500, 101000, 4500);
    box(12, 139000, -500, 141000, 4500);
    const QStringList all = extract("film").filter("R");
    ASSERT_EQ(all.size(), 1);
    const double ohms = valueOf(all[0]);
    EXPECT_NEAR(ohms, 40 * 38000 / 4000.0, 12);
}

// What is cut out of a film has rounded corners there, and a cut line to each hole.
TEST_F(deviceTool, resistorsMayBeTurned) {
    // Draws a rectangle turned about the origin as a polygon. Film and contacts must use the same
    // angle so that they keep their places relative to each other.
    const auto turnedBox = [&](int layer, QRect area, double degrees) {
        affine turn;
        turn.rotate(degrees);
        pointArray corners;
        for (const QPoint p : {area.topLeft(), area.topRight(), area.bottomRight(), area.bottomLeft(), area.topLeft()})
            corners << turn.map(p);
        e.drawing->currentCell->addPolygon(corners, layer);
    };
    // One contact lies inside the film and the other sticks out on both sides. With the second
    // kind the current runs straight over 20000 by 350, or 57.14 squares. Around the first it has
    // to spread to the full width, which makes it a little more, 57.212. QRect built from two
    // points returns just these as its corners.
    const QRect film(QPoint(0, 0), QPoint(24160, 350)), inside(QPoint(80, 80), QPoint(2080, 270)),
        across(QPoint(-200, -100), QPoint(2080, 500));
    for (const auto& [contact, squares] : {std::pair(inside, 57.212), {across, 20000 / 350.0}})
        for (const double degrees : {17, 45, 90}) {
            // Each case gets a cell of its own, so the film of the turn before is neither
            // extracted nor counted.
            e.drawing->setCell(e.drawing->addCell("turned"));
            turnedBox(15, film, degrees);
            turnedBox(12, contact, degrees);
            // The second contact is the first one mirrored at the middle of the film: 80 to 2080
            // becomes 22080 to 24080.
            turnedBox(
                12,
                QRect(QPoint(24160 - contact.right(), contact.top()), QPoint(24160 - contact.left(), contact.bottom())),
                degrees);
            const QStringList devices = extract("film");
            ASSERT_EQ(devices.size(), 1) << degrees;
            EXPECT_NEAR(valueOf(devices[0]) / (40 * squares), 1, 0.003) << degrees;
        }
}

TEST_F(deviceTool, contactsOfANodeAreOneEndOfAResistor) {
    enum { contact = 12, film = 15, metal };
    box(film, 0, 0, 100000, 10000);
    // Each end has one metal plate with two contacts under it. Taken singly, the four contacts
    // would give several resistors; joined by the metal they are two ends and give one.
    for (const int x : {0, 90000}) {
        box(metal, x, 0, x + 10000, 10000);
        for (const int y : {1000, 7000}) box(contact, x + 4000, y, x + 6000, y + 2000);
    }
    // Without any technology layer the contacts can't be assigned to nodes, so nothing is placed
    // and the message says why.
    layers::technologyLayerRemoveAll();
    EXPECT_TRUE(extract("film").isEmpty());
    QApplication::processEvents();
    EXPECT_TRUE(e.window->statusBar()->currentMessage().endsWith("on no technology layer."));
    for (const auto& [layer, type] : {std::pair(contact, 1), {metal, 2}}) {
        layers::technologyLayerAdd(layer, type);
        layers::technologyLayerSetParameter(layer, 0, type);
    }
    const QStringList devices = extract("film");
    ASSERT_EQ(devices.size(), 1) << devices.join('\n').toStdString();
    // From the inner edge of the left contacts at 6000 to that of the right ones at 94000 are
    // 88000, which is 8.8 squares at a width of 10000.
    EXPECT_NEAR(valueOf(devices[0]), 40 * 8.8, 5);
    // Once the film itself is a conductor, it connects both ends to one node and leaves nothing to
    // measure between them.
    layers::technologyLayerAdd(film, 2);
    layers::technologyLayerSetParameter(film, 0, 0);
    extract("film");
    QApplication::processEvents();
    EXPECT_TRUE(e.window->statusBar()->currentMessage().contains("is a conductor, and joins contacts."));
}

// The outline runs twice along the way to its hole.
TEST_F(deviceTool, aHoleAddsItsEdgesToACapacitor) {
    // With an edgeCap of 1 and no areaCap, the value is simply the length of the edge in metres.
    // The same shape is measured by both capacitor methods.
    define("edges", "C", "C-parallelPlate", "layerA=13\nlayerB=14\nports=plus,minus\nedgeCap=1", "value=$capEng",
           {"value"});
    define("outline", "C", "C-nodeToGround", "edgeCap[13]=1\nports=1", "value=$capEng", {"value"});
    // The second method works on nodes, so the layer of the shape must be a conductor.
    layers::technologyLayerAdd(13, 2);
    // The outer square, then a cut from its corner to the hole, round the hole and back along the
    // cut. Outer edge and hole are 120 and 40 micrometres, hence 160e-6; the cut must not count,
    // though the outline contains it twice.
    const pointArray frame{{0, 0},         {30000, 0},     {30000, 30000}, {0, 30000},     {0, 0}, {10000, 10000},
                           {10000, 20000}, {20000, 20000}, {20000, 10000}, {10000, 10000}, {0, 0}};
    box(14, 0, 0, 30000, 30000);
    e.drawing->currentCell->addPolygon(frame, 13);
    e.drawing->currentCell->addText(13, QPoint(0, 0), "node");
    for (const char* name : {"edges", "outline"}) {
        const QStringList devices = extract(name);
        ASSERT_EQ(devices.size(), 1) << name;
        EXPECT_NEAR(valueOf(devices[0]), 160e-6, 1e-9) << name;
        // Otherwise the devices of the first component would be counted with those of the second.
        tool->removeExtractedDevices();
    }
}

// Three arms that meet are a star; as a triangle each side has three times the resistance of an arm.
TEST_F(deviceTool, aFilmWithThreeContacts) {
    // Draws two equal stars far apart: a bar with contacts at both ends and a stem going down to a
    // third one. An arm is 20000 long and 2000 wide, 10 squares, and the junction adds about 0.2.
    for (const int x : {0, 100000}) {
        box(15, x - 21000, 0, x + 21000, 2000);
        box(15, x - 1000, -20000, x + 1000, 0);
        box(12, x - 22000, 0, x - 21000, 2000);
        box(12, x + 21000, 0, x + 22000, 2000);
        box(12, x - 1000, -21000, x + 1000, -20000);
    }
    // A plain film of 5 squares beside them. With three resistors for each star this makes seven
    // values.
    box(15, 0, 50000, 10000, 52000);
    box(12, -1000, 50000, 0, 52000);
    box(12, 10000, 50000, 11000, 52000);
    QList<double> ohms;
    // Divided by the 40 ohms of a square, so that the numbers below are squares.
    for (const QString& d : extract("film")) ohms.append(valueOf(d) / 40);
    std::sort(ohms.begin(), ohms.end());
    ASSERT_EQ(ohms.size(), 7);
    EXPECT_NEAR(ohms[0], 5, 0.01);
    for (int i = 1; i < 7; i++) EXPECT_NEAR(ohms[i], 3 * 10.2, 1.5);
    // The two stars yield the same set of values, so after sorting the two smallest sides must be
    // equal, wherever the star lies.
    EXPECT_EQ(ohms[1], ohms[2]);
}

TEST_F(deviceTool, bipolarTransistors) {
    box(20, 0, 0, 30000, 10000);
    box(21, 1000, 1000, 3000, 9000);
    box(12, 1500, 1500, 2500, 2500);
    box(22, 5000, 1000, 15000, 9000);
    box(12, 6000, 2000, 7000, 3000);
    // They share the collector and the base but each makes a transistor of its own, so "npn" gives
    // two.
    for (const int y : {2000, 5000}) {  // two emitters
        box(23, 10000, y, 13000, y + 2000);
        box(12, 11000, y + 500, 12000, y + 1500);
    }
    EXPECT_EQ(extract("npn").size(), 2);
    tool->removeExtractedDevices();
    // The lateral kind needs two separate wells and there is one so far.
    EXPECT_EQ(extract("pnp").size(), 0);
    // The gap between the wells is 15000 to 20000, or 5u, which is within the
    // maximalEmitterDistance of 10u.
    box(22, 20000, 1000, 24000, 9000);
    box(12, 21000, 2000, 22000, 3000);
    const QStringList lateral = extract("pnp");
    ASSERT_EQ(lateral.size(), 1);
    // The collector has to be at the contact of the first well, the larger of the two. The port is
    // on one of the contact's vertical edges, so both x values are accepted.
    EXPECT_TRUE(lateral[0].contains(" C@12:6000,") || lateral[0].contains(" C@12:7000,")) << lateral[0].toStdString();
}

TEST_F(deviceTool, devicesGoAndComeBack) {
    box(13, 0, 0, 10000, 10000);
    box(14, 0, 0, 10000, 10000);
    const int shapes = e.drawing->currentCell->countElements();
    // Goes through the macro interpreter rather than calling the tool directly, so the names and
    // arguments that macros use are tested too.
    const auto run = [&](const QString& call) {
        program("int main(){razive->extractionTool->" + call + ";}", {}, e.window);
    };
    const QString again = "extractComponent(\"plates\",\"" + components::internalLibrary + "\")";
    run(again);
    run(again);
    EXPECT_EQ(found().size(), 1);
    const QString top = e.drawing->currentCell->cellName;
    // A device brings a cell of its own, named after the cell it is placed in, a # and the device
    // name. The second run must not leave another one behind.
    EXPECT_EQ(e.drawing->cellNames(), QSet<QString>({top, top + "#C1"}));

    // A device that was deleted by hand leaves its cell: the next one gets another.
    for (element* r : e.drawing->currentCell->elements()) r->select = r->getDeviceName() == "C1";
    e.drawing->currentCell->deleteSelect();
    run(again);
    EXPECT_TRUE(e.drawing->existCellname(top + "#C1_1"));
    // Takes away the devices together with the cell that belongs to them and leaves the two drawn
    // boxes.
    run("removeExtractedDevices()");
    EXPECT_EQ(e.drawing->currentCell->countElements(), shapes);
    EXPECT_FALSE(e.drawing->existCellname(top + "#C1_1"));

    // A macro that has the netlist tool already.
    QTemporaryFile macro;
    ASSERT_TRUE(macro.open());
    macro.write(
        "#!/usr/bin/razive\n#name=\n#help=\n\nint main(){razive->netlistTool->buildConnect();razive->extractionTool->" +
        again.toUtf8() + ";}");
    macro.close();
    EXPECT_EQ(e.window->executeMacro(macro.fileName(), ""), 0);
    // The thread is checked first: found() walks through the elements and must not do so while the
    // macro may still change them.
    serveUntil([&] { return !e.window->workThread->isRunning() && found().size() == 1; });

    run("extractComponent(\"nothing\",\"\")");
    serveUntil([&] { return e.window->statusBar()->currentMessage() == "component not found"; });
}

TEST_F(deviceTool, devicesThatAreFoundAgainStayTheSame) {
    QString told;
    // Keeps just the latest message, so each check below is about the run directly before it.
    QObject::connect(e.drawing, &drawingField::message, [&](const QString& text) { told = text; });
    box(13, 0, 0, 10000, 10000);
    box(14, 0, 0, 10000, 10000);
    component* const plates = components::findComponent("plates", components::internalLibrary);
    // Two parameters that the template doesn't set. One is later left as it is and the other
    // changed by hand, to tell a default from a typed value.
    for (const char* name : {"tc", "typed"}) {
        plates->parameters.append(componentParameter());
        plates->parameters.last().name = name;
        plates->parameters.last().setString("1");
    }
    extract("plates");
    element* const first = e.drawing->currentCell->firstElement->thisElement;
    first->setDeviceName("Cin");
    QList<componentParameter> values = first->getParameter();
    values.last().setString("33u");
    first->setParameter(values);
    // Changes the defaults after the device was placed. On the next run "tc" has to follow to 2,
    // while "typed" keeps its 33u because the user set it.
    for (componentParameter& p : plates->parameters) p.setString("2");  // as the library says now
    plates->readComponent("<Symbol>\n<Port 0 0 plus>\n<Port 10 0 minus>\n</Symbol>");
    tool->manualPlace(plates);
    // One click for each port of the symbol, plus and minus. The device placed this way is the C1
    // of the messages below.
    for (const QPoint port : {QPoint(50, 50), QPoint(90, 50)}) {
        QTest::mouseMove(e.drawing, port);
        QTest::mouseClick(e.drawing, Qt::LeftButton, {}, port);
    }
    EXPECT_EQ(found().size(), 2);
    box(11, 0, 20000, 9000, 24000);
    box(10, 4000, 19000, 5000, 25000);
    extract("nmos");

    // Makes the plates twice as wide, so that the device changes its value but is still the same
    // one.
    box(13, 10000, 0, 20000, 10000);
    box(14, 10000, 0, 20000, 10000);
    const QStringList before = found();
    const QSet<QString> cells = e.drawing->cellNames();
    // The extraction becomes one step that undo takes back completely, with the values, the names
    // and the set of cells as before.
    e.drawing->prepareUndo();
    extract("plates");
    e.drawing->undo();
    EXPECT_EQ(found(), before);
    EXPECT_EQ(e.drawing->cellNames(), cells);
    const QStringList again = extract("plates");
    // The plates now measure 20 by 10 micrometres: 200e-12 times 1m plus 60e-6 times 1p is
    // 2.0006e-13. The name given by the user survives along with the value typed in.
    EXPECT_EQ(again.filter("Cin value=2.0006e-13 tc=2 typed=33u").size(), 1) << again.join('\n').toStdString();
    EXPECT_EQ(again.filter("C").size(), 2);
    EXPECT_EQ(again.filter("M1").size(), 1);
    EXPECT_EQ(told, "Not found again, but still there: C1.");

    // A gate with a bend is found no longer, and may be a transistor all the same.
    box(10, 4000, 21000, 12000, 22000);
    EXPECT_EQ(extract("nmos").filter("M1").size(), 1);
    EXPECT_TRUE(told.endsWith("still there: M1.")) << told.toStdString();

    // A setting that names no layer says nothing about the layout.
    const QString settings = std::exchange(plates->extractionParameter, "layerA=none\nlayerB=14");
    EXPECT_EQ(extract("plates"), again);
    plates->extractionParameter = settings;
    cell* const part = e.drawing->currentCell;
    // The plates are now seen from a cell that places them. They give a device here as well, and
    // the message has to name the cell in question.
    e.drawing->currentCell = e.drawing->addCell("top");
    e.drawing->currentCell->addCellref(part, {});
    EXPECT_EQ(extract("plates").size(), 1);
    EXPECT_TRUE(told.contains(' ' + part->cellName + ' ')) << told.toStdString();
    e.drawing->currentCell = part;
    // With no shape left on layers 13 and 14, the extracted device has lost its ground and goes.
    // The one placed by hand stays, which leaves one.
    for (element* shape : part->elements()) shape->layerNum = 1;
    EXPECT_EQ(extract("plates").filter("C").size(), 1);
    EXPECT_TRUE(told.startsWith("Earlier devices deleted: Cin.")) << told.toStdString();
}

TEST_F(deviceTool, aTransistorKeepsItsNameWhenANeighbourInItsRowComesOrGoes) {
    const auto gate = [this](int x) { box(10, x, -1000, x + 1000, 5000); };
    box(11, 0, 0, 13000, 4000);
    for (const int x : {500, 12000}) box(12, x, 1500, x + 500, 2000);
    for (const int x : {6000, 10000}) gate(x);
    extract("nmos");
    // Adds a word to the names so that they differ from those the extraction would give by itself.
    // A transistor that isn't recognized would thus lose its name visibly.
    for (element* r : e.drawing->currentCell->elements())
        if (r->isCellref())
            r->setDeviceName(r->getDeviceName() + (r->getPoints().value(0).x() < 4000 ? "left" : "right"));
    const QStringList before = found();
    // The new gate lies left of the others and cuts the diffusion that was the source of the first
    // one. Its source port moves with that, so the transistor can't be recognized by it; its gate
    // is still where it was.
    gate(3500);
    const QStringList more = extract("nmos");
    EXPECT_EQ(more.size(), 3);
    for (const QString& device : before) {
        const QString name = device.section(' ', 0, 0), place = device.section(" g@", 1);
        EXPECT_EQ(more.filter(name + ' ').filter("g@" + place).size(), 1) << more.join('\n').toStdString();
    }
}

TEST_F(deviceTool, aTransistorStaysTheSameWhenItIsTurnedWidenedMovedOrCopied) {
    const cell* const top = e.drawing->currentCell;
    box(11, 0, 0, 9000, 4000);
    for (const int x : {500, 8000}) box(12, x, 500, x + 500, 1000);
    // The gates reach up to 30000 so that they still cross the active area after it is widened to
    // 24000 below.
    for (const int x : {2500, 5500}) box(10, x, -1000, x + 1000, 30000);
    extract("nmos");
    // The limit of 2000 is below both gates: the point compared is that of the reference, and for
    // the left transistor it lies on the source side.
    for (element* r : top->elements())
        if (r->isCellref()) r->setDeviceName(r->getPoints().value(0).x() < 2000 ? "left" : "right");
    // Runs the extraction again and reduces each transistor to its name and the middle of its
    // gate, for example "left:3000,2000". As a set, the order in which they are found doesn't
    // matter.
    const auto gates = [&] {
        QStringList all;
        for (const QString& device : extract("nmos")) all += device.section(' ', 0, 0) + device.section(" g@10", 1);
        return QSet<QString>(all.begin(), all.end());
    };
    // Selects everything, gives the drawing the two points such a command needs and calls it.
    // Devices are changed together with their shapes here.
    const auto change = [&](QPoint a, QPoint b, void (drawingField::*command)()) {
        e.drawing->currentCell->selectAll();
        for (const QPoint p : {a, b}) e.drawing->point(p);
        (e.drawing->*command)();
    };
    change({0, 0}, {0, 10}, &drawingField::mirror);
    EXPECT_EQ(gates(), QSet<QString>({"left:-3000,2000", "right:-6000,2000"}));
    // Only the active area is changed, from 4000 to 24000 high. The middle of each channel moves
    // from y 2000 to 12000 while the devices stay behind.
    for (element* shape : top->elements())
        if (shape->layerNum == 11 && !shape->isCellref()) shape->setPoints(pointArray{{-9000, 0}, {0, 24000}});
    EXPECT_EQ(gates(), QSet<QString>({"left:-3000,12000", "right:-6000,12000"}));
    // Moves the shapes by 90000 without the devices, so these no longer lie on their transistors
    // and have to be matched to them again.
    for (element* shape : top->elements()) shape->select = !shape->isCellref();
    for (const QPoint p : {QPoint(0, 0), QPoint(0, 90000)}) e.drawing->point(p);
    e.drawing->move();
    EXPECT_EQ(gates(), QSet<QString>({"left:-3000,102000", "right:-6000,102000"}));
    // This copies the devices too. Four must remain, and the originals keep their names though
    // there are copies of them.
    change({0, 0}, {-50000, 0}, &drawingField::copy);
    const QSet<QString> copied = gates();
    EXPECT_EQ(copied.size(), 4);
    EXPECT_TRUE(copied.contains("left:-3000,102000") && copied.contains("right:-6000,102000"));
}

// In some files, each run has placed them once more, and no mark tells those from the user's own.
TEST_F(deviceTool, earlierDevicesWithoutAMarkStayUnlessTheyAreFoundAgain) {
    for (const int x : {0, 50000})
        for (const int layer : {13, 14}) box(layer, x, 0, x + 10000, 10000);
    extract("plates");
    component* const plates = components::findComponent("plates", components::internalLibrary);
    element* const device = e.drawing->currentCell->firstElement->thisElement;
    const QString name = device->getDeviceName();
    QStringList names;
    QList<int> layers;
    pointArray ports;
    // Collects the ports in the form that placeExtractedDevice takes, with positions in the cell
    // instead of relative to the device.
    for (element* text : device->depend()->elements()) {
        names.append(text->getName());
        layers.append(text->layerNum);
        ports.append(device->getPoints().value(0) + text->getPoints().value(0));
    }
    // A second device with exactly the ports of the first, under another name. One of the two has
    // to go, and the one with the chosen name stays.
    tool->placeExtractedDevice(plates, names, layers, ports, {}, "Cin");
    // Its ports lie elsewhere on the same plates and it gets the next free name, C3. As it can't
    // be shown to be an extracted one, it stays.
    tool->placeExtractedDevice(plates, {"plus", "minus"}, {13, 14}, pointArray{{1000, 1000}, {9000, 9000}}, {}, {});
    for (const int layer : {13, 14}) box(layer, 100000, 0, 120000, 10000);  // half as wide before
    // Has the ports that a plate of 10000 by 10000 would have, while the plates there are 20000
    // wide. It is to be taken for the same device and updated instead of joined by a new one.
    tool->placeExtractedDevice(plates, {"plus", "minus"}, {13, 14}, pointArray{{100000, 0}, {110000, 10000}}, {},
                               "wider");
    const QStringList all = extract("plates");
    // There were five before this run: two extracted ones and the three placed above. The double
    // of "Cin" is the one that goes.
    EXPECT_EQ(all.size(), 4) << all.join('\n').toStdString();
    EXPECT_EQ(all.filter("wider").size(), 1);
    EXPECT_EQ(all.filter("Cin").size(), 1);
    EXPECT_EQ(all.filter("C3").size(), 1);
    EXPECT_TRUE(all.filter(name + ' ').isEmpty()) << all.join('\n').toStdString();
}

TEST_F(deviceTool, devicesGoWithTheirCellUnlessOthersPlaceThem) {
    box(13, 0, 0, 10000, 10000);
    box(14, 0, 0, 10000, 10000);
    box(13, 20000, 0, 30000, 10000);
    box(14, 20000, 0, 30000, 10000);
    extract("plates");
    cell* const top = e.drawing->currentCell;
    // Two cells that look like devices of the deleted cell but must survive: one is named in the
    // same manner but was drawn by the user, the other is a real device that is also placed
    // elsewhere. The cell of C1 has neither excuse and goes.
    const QString drawn = top->cellName + "#drawn", used = top->cellName + "#C2";
    cell* const part = e.drawing->addCell(drawn);
    part->addBox(0, 0, 5, 5, 1);
    top->addCellref(part, {});
    e.drawing->addCell("other")->addCellref(e.drawing->findCell(used), {});
    e.drawing->deleteCell(top);
    EXPECT_EQ(e.drawing->cellNames(), QSet<QString>({"other", drawn, used}));
}

// They are called after the first name of the cell, and a copy of that places the same ones.
TEST_F(deviceTool, devicesOfRenamedAndCopiedCellsGoWithTheLastOne) {
    box(13, 0, 0, 10000, 10000);
    box(14, 0, 0, 10000, 10000);
    extract("plates");
    // Noted before the cell is renamed, as the device cell keeps the old name in it.
    const QString device = e.drawing->currentCell->cellName + "#C1";
    e.drawing->mutexChangeLock();  // or the canvas paints what is being changed
    e.drawing->renameCell(e.drawing->currentCell, "amp");
    e.drawing->addCell("pads#C1")->addText(1, {}, "a");  // the user's own
    e.drawing->currentCell->addCellref(e.drawing->findCell("pads#C1"), {});
    e.drawing->copyCurrentCell();
    const QTemporaryDir folder;
    // After a round trip through a GDS file, device cells must still be told from the user's
    // "pads#C1", which has a similar name.
    ASSERT_TRUE(e.drawing->saveFile(folder.filePath("amp.gds")));
    ASSERT_TRUE(e.drawing->openFile(folder.filePath("amp.gds")));

    ASSERT_TRUE(e.drawing->setCell("amp"));
    e.drawing->mutexChangeUnlock();
    const auto deleteDevices = [this] {
        for (element* r : e.drawing->currentCell->elements()) r->select = !r->getDeviceName().isEmpty();
        e.drawing->deleteSelect();
    };
    changeCurrentCell(*e.drawing, deleteDevices, {});
    e.drawing->mutexChangeLock();
    // The copy is the last cell that places the device, since it was deleted from "amp" before.
    // Undo then brings it back there, so its cell must be available again although nothing
    // referred to it any more.
    e.drawing->deleteCell(e.drawing->findCell("amp_copy"));
    e.drawing->undo();
    EXPECT_EQ(found().size(), 1);
    EXPECT_EQ(e.drawing->cellNames(), QSet<QString>({"amp", device, "pads#C1"}));
    // Now the last user of the device goes, and its cell with it. "pads#C1" stays because it was
    // drawn by hand.
    e.drawing->deleteCurrentCell();
    EXPECT_EQ(e.drawing->cellNames(), QSet<QString>({"pads#C1"}));
    e.drawing->mutexChangeUnlock();
}

TEST_F(deviceTool, undoBringsDeletedDevicesBack) {
    box(13, 0, 0, 10000, 10000);
    box(14, 0, 0, 10000, 10000);
    const int shapes = e.drawing->currentCell->countElements();
    // Three steps are recorded from here: the extraction, the small box and the removal. They are
    // undone below in reverse order, and the last undo must lead back to the two shapes.
    e.drawing->prepareUndo();
    const QStringList devices = extract("plates");
    const QSet<QString> cells = e.drawing->cellNames();
    changeCurrentCell(*e.drawing, [this] { box(1, 0, 0, 5, 5); }, {});
    e.window->extractRemove();
    EXPECT_TRUE(found().isEmpty());
    EXPECT_EQ(e.drawing->cellNames().size(), 1);
    e.drawing->undo();
    EXPECT_EQ(found(), devices);
    EXPECT_EQ(e.drawing->cellNames(), cells);
    e.drawing->undo();
    e.drawing->undo();
    EXPECT_EQ(e.drawing->currentCell->countElements(), shapes);
}

// --- The pages ---

TEST_F(deviceTool, theCapacitancePageShowsTheResult) {
    extractionWidget* const page = e.window->findChild<extractionWidget*>();
    ASSERT_TRUE(page);
    // A thickness of 0 makes flat plates. They are squares of 100 micrometres with a gap of 100
    // between them.
    layers::num[1].set3dView(0, 0);
    for (const int x : {0, 200000}) {
        e.drawing->currentCell->deselectAll();
        e.drawing->currentCell->addBox(x, 0, 100000, 100000, 1)->select = true;
        // Takes the selected shape as the next conductor and clears the selection, which is
        // checked below. So each plate is added and chosen by itself.
        page->capacitanceConductor->click();
    }
    EXPECT_EQ(page->cConductors->text(), "2");
    EXPECT_FALSE(e.drawing->currentCell->selectedElement(nullptr));
    // At this setting the page reports the full method, which the checks on the text below rely
    // on.
    page->cResolution->setValue(0);
    page->epsilon->setText("2");
    page->capacitanceCalc->click();
    EXPECT_EQ(page->capacitanceCalc->text(), "Abort");
    page->capacitanceClear->click();  // doesn't reach the calculation
    serveUntil([&] { return page->capacitanceCalc->text() == "calculation"; });
    EXPECT_EQ(page->cMethod->text(), "full (Gauss)");
    EXPECT_EQ(page->cUnit->text(), "femtoF");
    ASSERT_EQ(page->capacitanceResult->rowCount(), 3);
    // An epsilon of 2 doubles the value of about 4.1 for vacuum. The term between the two
    // conductors is negative, as usual in a capacitance matrix.
    EXPECT_NEAR(page->capacitanceResult->item(1, 1)->text().toDouble(), 2 * 4.1, 0.5);
    EXPECT_LT(page->capacitanceResult->item(1, 2)->text().toDouble(), 0);

    page->capacitanceConductor->click();
    serveUntil([&] { return e.window->statusBar()->currentMessage() == "Nothing selected!"; });
}

TEST(extractionThread, aLackOfMemoryIsNoAbort) {
    extractionThread<fastCap> thread;
    // An exception that leaves a thread would end the whole program, so the thread has to catch it
    // and keep a text instead. That text is read after wait(), when nothing writes to it any more.
    thread.work = [](fastCap&) { throw std::bad_alloc(); };
    thread.start();
    thread.wait();
    EXPECT_EQ(thread.failure, "The memory is full.");
}

// A line of 1 mm has elements that are too large for it.
TEST_F(deviceTool, theCapacitancePageSaysWhenItIsTooCoarse) {
    extractionWidget* const page = e.window->findChild<extractionWidget*>();
    // The line is 0.5 micrometres thick, and the ground plate on layer 2 lies 0.4 below it.
    // Compared with a length of 1 mm and a width of 2 micrometres, such a gap asks for very small
    // elements.
    layers::num[1].set3dView(0, 500);
    layers::num[2].set3dView(-400, 0);
    const auto add = [&](element* shape, QToolButton* as) {
        shape->select = true;
        as->click();
    };
    add(e.drawing->currentCell->addBox(0, 0, 1000000, 2000, 1), page->capacitanceConductor);
    add(e.drawing->currentCell->addBox(-10000, -10000, 1020000, 22000, 2), page->capacitanceGround);
    page->capacitanceCalc->click();
    serveUntil([&] { return page->capacitanceCalc->text() == "calculation"; });
    serveUntil([&] { return e.window->statusBar()->currentMessage().startsWith("The result is wrong"); }, 5000);
}

// With the preset "threads", none of it meets the other.
TEST_F(deviceTool, aMacroMayNameAndHideLayersMeanwhile) {
    extractionWidget* const page = e.window->findChild<extractionWidget*>();
    layers::technologyLayerAdd(1, 2);
    layers::num[1].set3dView(0, 500);
    e.window->show();
    e.drawing->setView(0.001, 0, 0);
    e.drawing->currentCell->addBox(-100000, -10000, 200000, 20000, 1);
    const QTemporaryDir folder;
    QFile file(folder.filePath("names.txt"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    // The loop goes through layers 1 to 8, as i%8+1 never reaches 9, and changes names and
    // visibility without a pause. It ends once layer 9 is called "end", so the test decides when.
    file.write(
        "#!/usr/bin/razive\n#name=\n#help=\n\nint main(){int i=0; while (layers::num[9].name!=\"end\") {i=i%8+1;\n"
        "layers::num[i].name=\"n\"+i; layers::num[i].visible=false; layers::num[i].enable(); "
        "layers::hideAllLayer();}}\n");
    file.close();
    const auto isDone = [page] { return page->resistanceCalc->text() == "calculation"; };
    const QPoint centre(e.drawing->width() / 2, e.drawing->height() / 2);
    page->resistanceShape->click();
    // At 0.001 pixels per unit the bar is 200 pixels long. The first click picks the shape and the
    // other two its ends, one pixel inside.
    for (const int x : {50, 99, -99}) {
        QTest::mouseMove(e.drawing, centre + QPoint(x, 2));
        QTest::mouseClick(e.drawing, Qt::LeftButton, {}, centre + QPoint(x, 2));
    }
    serveUntil(isDone);
    e.window->executeMacro(file.fileName(), "");
    // Until then the macro may not have begun, and the calculation would have the layers to
    // itself.
    serveUntil([&] { return e.window->workThread->macroRunning(); });
    page->resistanceCalc->click();
    // Painting, building connections and handling events all use the layers, here while the macro
    // keeps changing them and the calculation is running.
    for (int i = 0; i < 50; i++) {
        e.drawing->paint();
        e.window->netlistTool->buildConnect();
        QApplication::processEvents();
    }
    serveUntil(isDone);
    // 2.82e-08 times 200e-6 of length, divided by 20e-6 times 0.5e-6, is 0.564 ohms.
    EXPECT_NEAR(page->resistanceResult->text().toDouble(), 0.564, 0.01);
    {
        // The block limits the lifetime of this object to the one change that ends the loop of the
        // macro.
        const layersOfDesign::forRun own(e.drawing);
        layers::num[9].setName("end");
    }
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    // The macro has hidden layers in the global table, where they would stay hidden for later
    // tests.
    layers::enableAllLayer();
}

TEST_F(deviceTool, theResistancePageFollowsTheMouse) {
    extractionWidget* const page = e.window->findChild<extractionWidget*>();
    layers::num[1].set3dView(0, 500);
    EXPECT_EQ(page->resistanceRho->text(), "2.82e-08");
    EXPECT_EQ(page->resistanceResult->text(), "");
    e.window->show();
    e.drawing->setView(0.001, 0, 0);
    e.drawing->currentCell->addBox(-100000, -10000, 200000, 20000, 1);
    // The first click is at 50000,0 inside the bar. This box has a corner about 18000 away and the
    // bar none within 50000, so choosing by the nearest corner would take the box.
    e.drawing->currentCell->addBox(40000, 15000, 20000, 20000, 1);  // its corner is nearer to the click
    const QPoint centre(e.drawing->width() / 2, e.drawing->height() / 2);
    const auto click = [&](int x, int y) {
        QTest::mouseMove(e.drawing, centre + QPoint(x, y));
        QTest::mouseClick(e.drawing, Qt::LeftButton, {}, centre + QPoint(x, y));
    };
    const auto finish = [&] { serveUntil([&] { return page->resistanceCalc->text() == "calculation"; }); };
    const auto pick = [&] {
        page->resistanceShape->click();
        click(50, 0);
        click(99, 2);
        click(-99, 2);
    };
    // The third click starts the calculation, so it is enough to wait for its end.
    const auto pickBar = [&] {
        pick();
        finish();
    };
    pickBar();
    EXPECT_EQ(page->resistanceThickness->text(), "0.5");
    EXPECT_NEAR(page->resistanceResult->text().toDouble(), 0.564, 0.01);

    page->resistanceSquare->selectAll();
    // Typing a square resistance replaces the resistivity as the basis. The bar has 10 squares,
    // 200 by 20 micrometres, so 40 ohms each give 400.
    QTest::keyClicks(page->resistanceSquare, "40");
    pickBar();
    EXPECT_EQ(page->resistanceSquare->text(), "40");  // without a resistivity, a thickness tells nothing about it
    EXPECT_NEAR(page->resistanceResult->text().toDouble(), 400, 5);

    // A comb with thin fingers takes long: the user may end that, and knows nothing about it then.
    pointArray comb{{100000, 10000}, {100000, -10000}, {-100000, -10000}, {-100000, 10000}};
    // Twenty fingers, 500 wide and 140000 long, are added along the upper edge from left to right,
    // so the outline stays one closed curve.
    for (int x = -60000; x < 60000; x += 6000)
        for (const QPoint p : {QPoint(x, 10000), QPoint(x, 150000), QPoint(x + 500, 150000), QPoint(x + 500, 10000)})
            comb.append(p);
    comb.append(comb.first());
    e.drawing->currentCell->selectAll();
    e.drawing->currentCell->deleteSelect();
    e.drawing->currentCell->addPolygon(comb, 1);
    page->resistanceResolution->setValue(100);
    // Picks without waiting, since the button has to be reached while it still says "Abort".
    pick();
    EXPECT_EQ(page->resistanceCalc->text(), "Abort");
    page->resistanceCalc->click();
    finish();
    // The 400 of the run before must not stay visible, as it belongs to another shape.
    EXPECT_EQ(page->resistanceResult->text(), "");
}
