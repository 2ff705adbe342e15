/*
 * Tests that layouts survive the way through the plug-in into the files of a library and back.
 * Most tests fill a layoutDesign, save its current cell into the library that libname or the
 * cell's properties name, and read it into a second design by openView(), openFile(), importFile()
 * or updateFile(). The results are compared as elements or, once flat() has dissolved the placed
 * cells, as sorted lists of shapes. Other tests damage the view's text on purpose, or check when a
 * design counts as modified and what errorreport tells the user.
 */
#include "fixture.h"

#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/element.h"
#include "database/txt.h"
#include "fullDisk.h"
#include "netlist/netList.h"
#include "openaccess/oaPlugInHelper.h"
#include "openaccess/selectView.h"
#include "setup/errorreport.h"

#include <QTest>

namespace {

class oaLayouts : public openAccess {
 protected:
    // saveFile() goes by this name; the file name that the tests pass to it does not choose the
    // library.
    oaLayouts() { design.libname = "lib1"; }

    void save(const QString& cell) {
        // One save writes one cell, the current one, so it has to be chosen first. It stays
        // current afterwards.
        design.setCell(cell);
        EXPECT_TRUE(design.saveFile("any.oa"));
    }

    layoutDesign design;
};

// All shapes in a cell, in any order.
QStringList flat(cell* c) {
    // This dissolves the references and arrays in c itself and changes it for good, so its
    // elements have to be counted before.
    c->selectAll();
    c->flatAllSelect();
    QStringList shapes;
    for (element* e : c->elements()) {
        pointArray points = e->getPoints();
        // Sorted by x and then y, so it does not matter where a shape begins or which way it runs.
        // A box of 10 by 10 at the origin gives " 0,10 10,0".
        std::ranges::sort(points, {}, [](QPoint p) { return std::pair(p.x(), p.y()); });
        QString text;
        for (const QPoint p : points) text += QString(" %1,%2").arg(p.x()).arg(p.y());
        shapes += text;
    }
    shapes.sort();
    return shapes;
}

strans turned(bool mirrored, double angle) {
    strans t;
    if (mirrored) t.toggleMirror_x();
    t.angle = angle;
    return t;
}

}  // namespace

TEST_F(oaLayouts, ShapesComeBackTheSame) {
    cell* c = design.addCell("shapes");
    c->addBox(-100, -50, 200, 70, 3)->setDatatype(7);
    // 40000 is above 32767, so the signed value is -25536. It has to come back the same.
    c->addPolygon({{0, 0}, {900, 0}, {500, 400}}, 4)->datatype = short(40000);
    element* wire = c->addPath({{0, 0}, {0, 500}, {700, 500}}, 5, 40);
    wire->setCap(2);
    element* label = c->addText(6, {10, 20}, "näme \"1\"");
    label->setWidth(300);
    label->setPresentation(5);
    label->setTrans(turned(true, 90));
    // A negative width is a height in pixels on the screen, not a size in the layout.
    c->addText(6, {10, 90}, "in pixels")->setWidth(-12);
    element* dot = c->addPath(pointArray{QPoint(7, 9)}, 5, 40);
    dot->setCap(1);
    element* const nothing = c->addPolygon(pointArray(), 4);
    save("shapes");
    // The cell is made into what can come back: a path of one point is kept with that point twice,
    // and a polygon without points is not kept at all.
    dot->setPoints({{7, 9}, {7, 9}});  // as it is kept
    c->deleteElement(nothing);

    layoutDesign read;
    ASSERT_TRUE(read.openFile(library + "/shapes/razive/view.oa"));
    EXPECT_EQ(read.currentCell->cellName, "shapes");
    EXPECT_EQ(read.libname, "lib1");
    EXPECT_TRUE(read.currentCell->identical(c));
}

// Spacing and counts of an array are written along the parent and read along the placed cell.
TEST_F(oaLayouts, PlacementsComeBackInAllTurns) {
    cell* inner = design.addCell("inner");
    inner->addBox(0, 0, 30, 10, 1);
    cell* outer = design.addCell("outer");
    int y = 0;
    for (const bool mirrored : {false, true}) {
        for (const double angle : {0.0, 90.0, 180.0, 270.0, 30.0}) {
            // Each of the ten rounds has a row of its own, 1000 further up, with one reference and
            // two arrays.
            outer->addCellref(inner, {0, y += 1000})->setTrans(turned(mirrored, angle));
            outer->addCellrefArray(inner, {5000, y}, {5040, y + 70}, 3, 2, turned(mirrored, angle));
            // The three points span the whole array: 120,30 over three columns and 10,140 over two
            // rows make steps of 40,10 and 5,70, which are not at right angles.
            outer->addCellrefArray(inner, pointArray{{9000, y}, {9120, y + 30}, {9010, y + 140}}, 3, 2)
                ->setTrans(turned(mirrored, angle));
        }
    }
    save("inner");
    save("outer");
    layoutDesign whole;
    // Opening outer has to fetch inner from the library too, although nobody asks for it by name.
    ASSERT_TRUE(whole.openView("lib1", "outer", "razive"));
    ASSERT_TRUE(whole.findCell("inner"));
    ASSERT_EQ(whole.currentCell->cellName, "outer");
    // Counted before flat() dissolves them: ten rounds of three elements. Each round has 1 + 6 + 6
    // boxes, which makes the 130 shapes below.
    EXPECT_EQ(whole.currentCell->countElements(), 30) << "arrays stay arrays";
    const QStringList shapes = flat(outer);
    EXPECT_EQ(shapes.size(), 130);
    EXPECT_EQ(flat(whole.currentCell), shapes);
}

// A device is known by them, and the design counts as saved with them.
TEST_F(oaLayouts, ElementsKeepTheirProperties) {
    cell* inner = design.currentCell;
    inner->cellName = "inner";
    inner->addBox(0, 0, 30, 10, 1);
    save("inner");
    propertyItem real(7);
    real.setValue(2.0F);
    // A float, an integer, texts with quotes, a backslash and a line break, and a name without a
    // value. Property 10 is the device name at a placed cell, but at a shape it is a property like
    // the others.
    const QList<propertyItem> any{
        real, {8, 3}, {10, QString("no device")}, {QString("näme"), QString("\"a\\\n")}, {QString("mark")}};
    const QList<propertyItem> resistor{{20, QString("resistor")}, {30, QString("devices")}, {10, QString("R1")}};
    cell* c = design.addCell("chip");
    const auto text = [c](int width) {
        element* const added = c->addText(1, {0, 0}, "a");
        added->setWidth(width);
        return added;
    };
    propertyItem like("height in pixels");  // as a text of such a height has it in the view
    like.setValue(-3);
    const std::pair<element*, QList<propertyItem>> elements[] = {
        {c->addBox(0, 0, 10, 10, 1), any},
        {c->addPolygon({{0, 0}, {900, 0}, {500, 400}}, 1), any},
        {c->addPolygon({{0, 0}, {900, 0}, {500, 400}}, 1), {}},
        {c->addPath({{0, 0}, {0, 500}}, 1, 40), any},
        {c->addText(1, {0, 0}, "a"), any},
        {text(300), {{-1, QString("user")}}},
        {text(300), {{-1, 5}}},
        {text(300), {like}},
        {text(-12), {like}},
        {c->addCellref(inner, {0, 0}), resistor},
        {c->addCellref(inner, {0, 0}), {{10, QString("I__5")}}},
        {c->addCellrefArray(inner, {0, 0}, {40, 70}, 3, 2), resistor},
    };
    for (const auto& [e, properties] : elements) {
        e->properties = properties;
        // The node belongs to the open design. It is cleared again before the comparison, so it
        // must not come back from the view.
        e->setNode(5);
    }
    // Marked as changed, so that the save has something to clear.
    design.setModifyChanged();
    save("chip");
    EXPECT_FALSE(design.modified());
    EXPECT_FALSE(errorreport::getLastReport().contains("properties"));

    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "chip", "razive"));
    QList<QList<propertyItem>> found, expected;
    QList<int> widths, expectedWidths;
    for (element* e : read.currentCell->elements()) {
        found.prepend(e->properties);  // each load turns the order
        widths.prepend(e->getWidth());
    }
    for (element* e : c->elements()) {
        e->clearNode();
        expected += e->properties;
        expectedWidths += e->getWidth();
    }
    EXPECT_TRUE(found == expected);
    EXPECT_EQ(widths, expectedWidths);

    // Several arrays where the units are coarser: one of them is the device.
    c = design.addCell("aslant");
    // The spans over two columns and two rows make steps of 60,15 and 5,70. In units ten times as
    // coarse these are not whole, so the array has to come back in parts. The same goes for the
    // next one, with steps of 21,17 turned by 30 degrees.
    c->addCellrefArray(inner, pointArray{{0, 0}, {120, 30}, {10, 140}}, 2, 2)->properties = resistor;
    c->addCellrefArray(inner, {7, 5}, {28, 22}, 2, 2, turned(false, 30))->properties = resistor;
    // Its steps of 60,20 and 10,70 become 6,2 and 1,7, which are whole.
    c->addCellrefArray(inner, pointArray{{0, 0}, {120, 40}, {20, 140}}, 2, 2)->setDeviceName("I__5");  // stays whole
    // Set for this save alone, so that the numbers above count as tenths of the usual unit.
    design.databaseunits = 1e-10;
    save("aslant");
    design.databaseunits = 1e-9;
    layoutDesign coarse;
    coarse.libname = "lib1";
    coarse.currentCell->cellName = "top";
    // An empty cell of this name is enough: its content comes from the library when top is opened,
    // in the units of top.
    coarse.currentCell->addCellref(coarse.addCell("aslant"), {0, 0});
    ASSERT_TRUE(coarse.saveFile("any.oa"));
    ASSERT_TRUE(read.openView("lib1", "top", "razive"));
    QStringList devices;
    for (element* e : read.findCell("aslant")->elements()) {
        const QList<propertyItem> found = e->properties;
        const qsizetype isDevice = !e->getDeviceName().isEmpty();
        const bool isResistor = found.value(0) == resistor[0];
        // Each part of a resistor keeps the properties 20 and 30. The name R1 stays with one part,
        // for which isDevice adds 1.
        EXPECT_EQ(found.size(), (isResistor ? 2 : 0) + isDevice) << "no empty name";
        devices += e->getDeviceName();
    }
    // Four parts for each of the first two arrays and one for the third.
    EXPECT_EQ(devices.size(), 9);
    EXPECT_EQ(devices.count("R1"), 2);
    EXPECT_EQ(devices.count("I__5"), 1);
}

TEST_F(oaLayouts, OnlyDevicesWithoutAReferenceAreTold) {
    cell* inner = design.addCell("inner");
    save("inner");
    cell* c = design.addCell("chip");
    netList nets;
    for (const char* name : {"R1", "I__5", "R2"}) {
        nets.devices.append(netListDevice{.devicename = name});
        // R2 stands in the netlist but gets no reference in the cell. The name is compared as a
        // QString, since comparing two plain pointers would say nothing about the text.
        if (name != QString("R2")) c->addCellref(inner, {0, 0})->setDeviceName(name);
    }
    design.setCell("chip");
    EXPECT_NE(oaAPI::helper->save(&design, &nets), fileResult::failed);
    const QString report = errorreport::getLastReport();
    EXPECT_TRUE(report.contains("R2"));
    EXPECT_FALSE(report.contains("R1") || report.contains("I__5")) << report.toStdString();
}

TEST_F(oaLayouts, DamagedPropertiesAreRefused) {
    design.currentCell->cellName = "chip";
    design.currentCell->addBox(0, 0, 10, 10, 1)->addProperty(propertyItem(8, 3));
    save("chip");
    QFile view(library + "/chip/razive/view.oa");
    ASSERT_TRUE(view.open(QIODevice::ReadWrite));
    const QByteArray text = view.readAll();
    // Otherwise the replacements below would change nothing, and the test would prove nothing.
    ASSERT_TRUE(text.contains("[8,3]"));
    const auto opens = [&](const char* properties) {
        // The same open file is emptied and written anew. Without flush() the new text might still
        // be in the buffer when openView() reads the file.
        view.resize(0);
        view.seek(0);
        view.write(QByteArray(text).replace("[8,3]", properties));
        view.flush();
        return layoutDesign().openView("lib1", "chip", "razive");
    };
    // One or three entries, a key that is not a whole number and values of a wrong kind are
    // refused. The last one breaks the text around it as well.
    for (const char* damaged :
         {"[3]", "[8,3,9]", "[8,1.5]", "[1.5,3]", "[null,3]", "[8,[]]", "[8,true]", "{}", "[8,"}) {
        EXPECT_FALSE(opens(damaged)) << damaged;
        EXPECT_TRUE(errorreport::getLastReport().contains("lib1|chip|razive")) << damaged;
    }
    // Four entries are accepted, and so is a list with a single value in it.
    for (const char* whole : {"[8,3,9,null]", "[8,[1.5]]", "[8,[null]]"}) EXPECT_TRUE(opens(whole)) << whole;
}

// A text shows the same, with the size on the screen or in the layout. A placed cell doesn't.
TEST_F(oaLayouts, OnlyReferencesLoseTheirMagnification) {
    cell* const c = design.currentCell;
    c->cellName = "chip";
    for (const int width : {0, 300}) {
        // The text stands at its own width as x, so x / 10 is the width to expect after scaling by
        // 0.1: 300 gives 30.
        element* const text = c->addText(1, {width, 0}, "a");
        text->setWidth(width);
        text->scale(0.1);
    }
    design.setModifyChanged();
    save("chip");
    EXPECT_FALSE(design.modified());
    EXPECT_FALSE(errorreport::getLastReport().contains("magnification"));
    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "chip", "razive"));
    for (element* e : read.currentCell->elements()) EXPECT_EQ(e->getWidth(), e->getPoints()[0].x() / 10);

    // A reference of double size can't be kept, so the save reports it and the design stays
    // modified.
    c->addCellref(design.addCell("inner"), {0, 0})->scale(2);
    design.setModifyChanged();
    save("chip");
    EXPECT_TRUE(design.modified());
    EXPECT_TRUE(errorreport::getLastReport().contains("magnification"));
}

// They would fill the memory as single references.
TEST_F(oaLayouts, LargeArraysAtAnyAngleStayArrays) {
    cell* via = design.addCell("via");
    via->addBox(0, 0, 10, 10, 1);
    // These are 16,000,000 places, with steps that are no longer whole once they are turned by the
    // angles below.
    constexpr int size = 4000, dx = 21, dy = 17;
    const std::pair<bool, double> turns[] = {{false, 30}, {true, 45}, {false, 300.123}};
    for (const auto& [mirrored, angle] : turns) {
        cell* c = design.addCell("vias");
        const cellrefArray* const whole =
            c->addCellrefArray(via, {7, 5}, {7 + dx, 5 + dy}, size, size, turned(mirrored, angle));
        save("vias");
        layoutDesign read;
        ASSERT_TRUE(read.openView("lib1", "vias", "razive")) << angle;
        QSet<QPoint> begins;
        int places = 0;
        for (element* e : read.currentCell->elements()) {
            const cellrefArray* a = e->getCellrefArray();
            ASSERT_TRUE(a);
            EXPECT_TRUE(a->trans == whole->trans);
            // The view may hold several interleaved arrays in place of the one. nx and ny tell how
            // many steps of the whole array lie between two neighbours in such a part.
            const int nx = a->columnStep->x() / dx, ny = a->rowStep->y() / dy;
            // This catches a remainder that the division has dropped, and a step that has become
            // askew.
            EXPECT_EQ(a->columnStep, QPoint(nx * dx, 0));
            EXPECT_EQ(a->rowStep, QPoint(0, ny * dy));
            // The column and the row of the whole array at which this part begins.
            const QPoint begin((a->pos->x() - 7) / dx, (a->pos->y() - 5) / dy);
            // Counted from there to the last index, 3999. A part that begins at 1 and has every
            // third column gets 3998 / 3 + 1 = 1333 of them.
            EXPECT_EQ(a->nx, (size - 1 - begin.x()) / nx + 1);
            EXPECT_EQ(a->ny, (size - 1 - begin.y()) / ny + 1);
            begins.insert(begin);
            places += a->nx * a->ny;
        }
        // No two parts begin at the same place, and together they have as many places as the whole
        // array.
        EXPECT_EQ(begins.size(), read.currentCell->countElements());
        EXPECT_EQ(places, size * size);
        // The next round adds a cell of this name again.
        design.deleteCell(c);
    }
}

TEST_F(oaLayouts, ABoxWiderThanANumberStaysWhole) {
    // The corners fit into an int, but the width of 4,000,000,000 does not, so anything that went
    // by the width would spoil the box.
    design.addCell("wide")->addBox(QRect(QPoint(-2000000000, -5), QPoint(2000000000, 5)), 1);
    save("wide");
    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "wide", "razive"));
    // Both start at 0,0, which lies inside the box, so they have to move out to its corners.
    QPoint lower, upper;
    read.currentCell->minimum(&lower);
    read.currentCell->maximum(&upper);
    EXPECT_EQ(lower, QPoint(-2000000000, -5));
    EXPECT_EQ(upper, QPoint(2000000000, 5));
}

TEST_F(oaLayouts, ADamagedAngleIsOneOfAFullTurn) {
    cell* inner = design.addCell("inner");
    inner->addBox(0, 0, 30, 10, 1);
    design.addCell("outer")->addCellrefArray(inner, {0, 0}, {40, 70}, 3, 2, turned(false, 90));
    save("inner");
    save("outer");
    QFile view(library + "/outer/razive/view.oa");
    ASSERT_TRUE(view.open(QIODevice::ReadOnly));
    const QByteArray text = view.readAll();
    view.close();
    // The angle of 90 stands as R270 in the view, so this is the text to damage.
    ASSERT_TRUE(text.contains("R270.000"));
    // Each damaged angle is compared with the one it means within a full turn: -90 is 270, and
    // 1e18 divided by 360 leaves 280. An infinite one counts as 0.
    for (const auto& [angle, meant] : {std::pair("-90", "270"), {"1e18", "280"}, {"inf", "0"}}) {
        QStringList shapes[2];
        // The first round writes the damaged angle, the second the one that is meant.
        for (int i = 0; i < 2; i++) {
            ASSERT_TRUE(view.open(QIODevice::WriteOnly));
            view.write(QByteArray(text).replace("270.000", i ? meant : angle));
            view.close();
            layoutDesign read;
            ASSERT_TRUE(read.openView("lib1", "outer", "razive"));
            shapes[i] = flat(read.currentCell);
        }
        // Three by two boxes are expected, so that two empty lists can't pass as equal.
        EXPECT_EQ(shapes[0].size(), 6);
        EXPECT_EQ(shapes[0], shapes[1]) << angle;
    }
}

// A design may have other layers from elsewhere, and a view when it is damaged.
TEST_F(oaLayouts, OnlyLayersOfTheProgramGoOutAndComeBack) {
    cell* c = design.addCell("chip");
    // This number is unlike the others in the cell, so replacing it in the view's text hits the
    // layer.
    c->addBox(0, 0, 5, 5, 777);
    save("chip");
    QFile view(library + "/chip/razive/view.oa");
    ASSERT_TRUE(view.open(QIODevice::ReadWrite));
    const QByteArray text = view.readAll();
    // None of these is a layer of the program: too high, negative, broken, huge, a text and no
    // value at all. The view must be refused, with a report.
    for (const char* layer : {"5000", "-3", "1.5", "1e300", "\"7\"", "null"}) {
        ASSERT_TRUE(view.resize(0) && view.seek(0));
        view.write(QByteArray(text).replace("777", layer));
        view.flush();
        layoutDesign read;
        EXPECT_FALSE(read.openView("lib1", "chip", "razive")) << layer;
        const QString told = errorreport::getLastReport();
        EXPECT_TRUE(told.contains(layer) || told.contains("Damaged view")) << layer;
    }
    // The save has to leave out the text on layer 2000 and say so. The box on layer 777 is then
    // the one element that comes back.
    c->addText(2000, {0, 0}, "high");
    save("chip");
    EXPECT_TRUE(errorreport::getLastReport().contains("2000"));
    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "chip", "razive"));
    EXPECT_EQ(read.currentCell->countElements(), 1);
}

// Their spacing isn't whole in the units of the cell that places them.
TEST_F(oaLayouts, ArraysOfFinerCellsKeepTheirPlaces) {
    // Both units are a tenth of the usual 1e-9 and 1e-3, so their ratio stays the same.
    design.databaseunits = 1e-10;
    design.userunits = 1e-4;
    cell* inner = design.addCell("inner");
    inner->addBox(0, 0, 30, 10, 1);
    cell* fine = design.addCell("fine");
    // In the coarser units the steps of 15,27 are 1.5,2.7. If the step itself were rounded to 2,
    // the last of 100 columns would be 49.5 units off, so each place has to be rounded by itself.
    for (const double angle : {0.0, 90.0}) fine->addCellrefArray(inner, {0, 0}, {15, 27}, 100, 7, turned(true, angle));
    save("inner");
    save("fine");
    layoutDesign coarse;
    coarse.libname = "lib1";
    coarse.currentCell->addCellref(coarse.addCell("fine"), {0, 0});
    coarse.currentCell->cellName = "top";
    ASSERT_TRUE(coarse.saveFile("any.oa"));

    // The cell comes once through its parent and once by a direct import. Both ways must put the 2
    // * 100 * 7 boxes at the same places.
    layoutDesign placed, imported;
    ASSERT_TRUE(placed.openView("lib1", "top", "razive"));
    ASSERT_TRUE(imported.importFile(library + "/fine/razive/view.oa"));
    const QStringList shapes = flat(placed.findCell("fine"));
    EXPECT_EQ(shapes.size(), 1400);
    EXPECT_TRUE(shapes == flat(imported.findCell("fine")));
}

// Each cell goes back to its library, and cells of one name stay two.
TEST_F(oaLayouts, CellsOfTwoLibrariesStayApart) {
    addLibrary("lib2");
    design.addCell("inv")->addBox(0, 0, 10, 10, 1);
    save("inv");
    layoutDesign other;
    other.libname = "lib2";
    other.currentCell = other.addCell("inv");
    other.currentCell->addBox(0, 0, 500, 500, 2);
    ASSERT_TRUE(other.saveFile("x.oa"));

    cell* top = design.addCell("top");
    top->addCellref(design.findCell("inv"), {0, 0});
    cell* foreign = design.addCell("inv2");
    // The name inv2 counts in this design alone. Property 1 tells the library and property 3 the
    // cell's name there, so the reference has to lead to inv of lib2.
    foreign->properties = {{1, QString("lib2")}, {3, QString("inv")}};
    top->addCellref(foreign, {1000, 0});
    save("top");

    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "top", "razive"));
    QMap<int, int> widthAt;
    for (element* e : read.currentCell->elements()) {
        // The limits start reversed, so that the first corner replaces them.
        QPoint lower(9999, 9999), upper(-9999, -9999);
        e->minimum(&lower);
        e->maximum(&upper);
        widthAt[e->getPoints()[0].x()] = upper.x() - lower.x();
    }
    EXPECT_EQ(widthAt, (QMap<int, int>{{0, 10}, {1000, 500}}));
}

// When a view is read alone, its cells can get names that others have in the design.
TEST_F(oaLayouts, AnUpdateKeepsCellsOfTwoLibrariesApart) {
    const auto savePad = [&](const QString& from, int width) {
        cell* pad = design.addCell("pad of " + from);
        // The cells have different names here, but each is stored as pad in a library of its own.
        // The widths 10, 500 and 70 tell later which pad is shown.
        pad->properties = {{1, from}, {3, QString("pad")}, {4, QString("razive")}};
        pad->addBox(0, 0, width, 10, 1);
        save(pad->cellName);
        return pad;
    };
    for (const char* name : {"kit", "newer"}) addLibrary(name);
    cell *const own = savePad("lib1", 10), *const foreign = savePad("kit", 500);
    savePad("newer", 70);
    cell* const top = design.addCell("top");
    // The cells one and two place the same pads in opposite order, so a mix-up that depends on
    // which is read first shows in one of them.
    for (const auto& [name, placed] :
         {std::pair("row", QList{own}), {"one", {own, foreign}}, {"two", {foreign, own}}}) {
        cell* c = design.addCell(name);
        for (cell* each : placed) c->addCellref(each, {0, 0});
        save(name);
        top->addCellref(c, {0, 0});
    }
    save("top");

    const auto update = [&](const QStringList& views, bool isKitGone = false) {
        layoutDesign read;
        EXPECT_TRUE(read.openView("lib1", "top", "razive"));
        // The view goes after the design has been opened, so the update has to make do with the
        // pad that is already there.
        if (isKitGone) QDir(folder.filePath("kit/pad")).removeRecursively();
        for (const QString& view : views) EXPECT_TRUE(read.updateFile(folder.filePath(view + "/razive/view.oa")));
        QStringList shapes;
        for (const char* name : {"row", "one", "two"}) shapes += flat(read.findCell(name)).join(u';');
        return shapes.join(u'|').toStdString();
    };
    const QStringList views{"lib1/one", "lib1/two"};
    const std::string before = update({});
    // The cell row has the pad of lib1, the others have both. The shapes are sorted as text, which
    // is why 500 comes before 70 further down.
    EXPECT_EQ(before, " 0,10 10,0| 0,10 10,0; 0,10 500,0| 0,10 10,0; 0,10 500,0");
    EXPECT_EQ(update(views), before);
    // The cell called pad in the design is the one of lib1, so it becomes 70 wide. The pad of kit
    // has another name there and keeps its 500.
    EXPECT_EQ(update({"newer/pad"}), " 0,10 70,0| 0,10 500,0; 0,10 70,0| 0,10 500,0; 0,10 70,0") << "the user's choice";
    // This has to come last, as it deletes the view in kit for good.
    EXPECT_EQ(update(views, true), before);
}

// Its library may be known another day. Until then the design's own cell of the name is the better one.
TEST_F(oaLayouts, AMissingCellKeepsItsLibrary) {
    cell* foreign = design.addCell("inv");
    // No library of this name is registered yet.
    foreign->properties = {{1, QString("later")}, {3, QString("inv")}};
    foreign->addBox(0, 0, 70, 70, 1);
    design.addCell("chip")->addCellref(foreign, {0, 0});
    save("chip");
    // The design has an inv with a box in it, so the update must use that one and not put an empty
    // cell in its place.
    ASSERT_TRUE(design.updateFile(library + "/chip/razive/view.oa"));
    EXPECT_EQ(flat(design.findCell("chip")).size(), 1);

    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "chip", "razive"));
    EXPECT_TRUE(errorreport::getLastReport().contains("Empty cell added. (inv)"));
    // Although inv is empty here, the saved chip must still say that it belongs to the library
    // later. The last check depends on it.
    ASSERT_TRUE(read.saveFile("any.oa"));
    EXPECT_FALSE(read.openView("later", "inv", "razive"));
    EXPECT_TRUE(errorreport::getLastReport().contains("Unknown library: later"));
    addLibrary("later");
    // This goes into the new library, as property 1 of inv names it.
    save("inv");
    ASSERT_TRUE(read.openView("lib1", "chip", "razive"));
    EXPECT_EQ(flat(read.currentCell).size(), 1);
}

// Older views have the folder in place of the library's name. It may have moved since.
TEST_F(oaLayouts, APathMeansTheLibraryOfItsName) {
    cell* inner = design.addCell("inner");
    inner->addBox(0, 0, 30, 10, 1);
    cell* outer = design.addCell("outer");
    for (const int x : {0, 100, 200}) outer->addCellref(inner, {x, 0});
    save("inner");
    save("outer");
    QFile view(library + "/outer/razive/view.oa");
    ASSERT_TRUE(view.open(QIODevice::ReadWrite));
    QByteArray text = view.readAll();
    // Each round replaces the first name that is left, six characters with its quotes. So one
    // becomes the folder of the library, the next a folder that does not exist, and the rest stay
    // names.
    for (const QString& path : {library, QString("/gone/lib1")})
        text.replace(text.indexOf("\"lib1\""), 6, '"' + path.toUtf8() + '"');
    // The new text is longer than the old one, so writing over it leaves no rest behind.
    view.seek(0);
    view.write(text);
    view.close();
    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "outer", "razive"));
    // All three references mean the same inner, so there must not be a cell for each spelling.
    EXPECT_EQ(read.cellNames().size(), 2);
    EXPECT_EQ(flat(read.currentCell), flat(outer));
}

// Saving goes by the library's name, and would write into the other one.
TEST_F(oaLayouts, ACopyOfALibraryIsNotTakenForIt) {
    design.addCell("inv");
    save("inv");
    // The last folder of this path is called lib1 too, so both would be libraries of one name.
    const QString copy = folder.filePath("backup/lib1"), view = "/inv/razive/view.oa";
    ASSERT_TRUE(QDir().mkpath(copy + "/inv/razive") && QFile::copy(library + view, copy + view));
    oaAPI::registerLibrary(copy);
    // The copy is not taken as a library, so registering must not leave its file there.
    EXPECT_FALSE(QFile::exists(copy + "/.oalib"));
    layoutDesign read;
    EXPECT_FALSE(read.openFile(copy + view));
    // Even with this file in its folder, the copy must not pass for the library that is
    // registered.
    ASSERT_TRUE(QFile::copy(library + "/.oalib", copy + "/.oalib"));
    EXPECT_FALSE(read.openFile(copy + view));
    EXPECT_TRUE(errorreport::getLastReport().contains("There is another library of this name: " + library));
    EXPECT_EQ(oaAPI::getLibName(copy), "");
    EXPECT_FALSE(oaAPI::checkLib(copy, {}, false)) << "its components would be those of the other one";
    EXPECT_TRUE(read.openFile(library + view));
}

// The plug-in's folders have names of their own.
TEST_F(oaLayouts, ViewsOfAnyNameOpenByTheirFile) {
    for (const QString name : {"größe", "data<0>", "100%", "plain"}) {
        design.addCell(name)->addBox(0, 0, 10, 10, 1);
        save(name);
        layoutDesign read;
        EXPECT_TRUE(read.openFile(oaAPI::savedFile(&design))) << errorreport::getLastReport().toStdString();
        EXPECT_EQ(read.currentCell->cellName.toStdString(), name.toStdString());
        EXPECT_FALSE(oaAPI::changedElsewhere(&read));
    }
}

// A device brings the cells that its own places, whatever the design calls by their names.
TEST_F(oaLayouts, ADeviceKeepsItsInnerCells) {
    cell* inner = design.addCell("inner");
    inner->addBox(0, 0, 10, 10, 1);
    for (const char* name : {"amp", "buffer"}) design.addCell(name)->addCellref(inner, {0, 0});
    for (const char* name : {"inner", "amp", "buffer"}) save(name);

    layoutDesign mine;
    cell* own = mine.addCell("inner");
    own->addBox(0, 0, 500, 500, 2);
    errorreport report;
    const auto place = [&](const QString& name) {
        netListDevice device;
        // A result below zero means that the cell has been loaded. The block without a layout
        // further down gives zero or more.
        EXPECT_LT(oaAPI::loadLibraryCell(&device, "", "lib1", name, "razive", &mine, &report), 0);
        const cell* made = mine.findCell(device.cellname);
        // The cell that the first element of the device places, which is its inner one.
        return made && made->firstElement ? made->firstElement->thisElement->depend() : nullptr;
    };
    cell* const first = place("amp");
    ASSERT_TRUE(first);
    // The design's own inner is another cell, so the one of the library has to come in beside it.
    EXPECT_NE(first, own);
    EXPECT_TRUE(first->identical(inner));
    EXPECT_EQ(place("buffer"), first) << "devices share it";
    first->addBox(0, 0, 1, 1, 1);
    EXPECT_EQ(place("amp"), first) << "the user has changed it";

    layoutDesign reopened;  // from a file that knows no libraries
    reopened.addCell("inner")->addBox(0, 0, 10, 10, 1);
    // The inner of this design equals the library's and is used for it. With buffer and the cell
    // that every new design has, this makes three.
    EXPECT_LT(oaAPI::loadLibraryCell(nullptr, "", "lib1", "buffer", "razive", &reopened, &report), 0);
    EXPECT_EQ(reopened.cellNames().size(), 3);

    // The box that the user has added does not count here. What counts is whether the library's
    // view has changed since it was loaded.
    mine.currentCell = first;
    EXPECT_FALSE(oaAPI::changedElsewhere(&mine));
    inner->addBox(0, 0, 20, 20, 1);
    save("inner");
    EXPECT_TRUE(oaAPI::changedElsewhere(&mine));
}

// Each look at the schematic would tell it.
TEST_F(oaLayouts, ABlockWithoutALayoutYetIsNoError) {
    errorreport report;
    EXPECT_GE(oaAPI::loadLibraryCell(nullptr, folder.path(), "lib1", "amp", "razive", &design, &report), 0);
    EXPECT_TRUE(report.getReport().contains("(amp)"));
    // The report has a rank above showReport, so it is not put before the user.
    EXPECT_GT(errorreport::getLastRang(), setup::showReport);
}

// The next save would write the cell without them.
TEST_F(oaLayouts, TheUserSeesThatParametersAreLost) {
    cell* device = design.addCell("nmos");
    // A property with a text for its name is a parameter of the cell, unlike the numbered ones.
    device->properties = {{QString("w"), QString("2u")}};
    design.addCell("pair")->addCellref(device, {0, 0});
    save("pair");
    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "pair", "razive"));
    EXPECT_TRUE(errorreport::getLastReport().contains("Parameters of a cell are ignored. (nmos)"));
    // A rank up to showReport is one that the user gets to see.
    EXPECT_LE(errorreport::getLastRang(), setup::showReport);
}

TEST_F(oaLayouts, AnImportIsFittedAndAFailureChangesNothing) {
    design.databaseunits = 1e-10;
    design.userunits = 1e-4;
    design.addCell("fine")->addBox(0, 0, 1000, 100, 1);
    save("fine");

    layoutDesign open;
    open.currentCell = open.addCell("mine");
    open.currentCell->addBox(0, 0, 7, 7, 1);
    ASSERT_TRUE(open.importFile(library + "/fine/razive/view.oa"));
    EXPECT_EQ(open.userunits, 0.001);
    QPoint upper(-99, -99);
    open.findCell("fine")->maximum(&upper);
    // The box of 1000 by 100 fine units becomes 100 by 10 in the units of the open design, which
    // stay as they were.
    EXPECT_EQ(upper, QPoint(100, 10));

    QFile damaged(library + "/fine/razive/view.oa");
    ASSERT_TRUE(damaged.open(QIODevice::ReadWrite));
    ASSERT_TRUE(damaged.resize(damaged.size() - 5));
    damaged.close();
    open.setCell("mine");
    open.libname = "own";
    // Both states are tried, as a failed load that always set the mark, or always cleared it,
    // would pass with one of them.
    for (const bool modified : {true, false}) {
        modified ? open.setModifyChanged() : open.setModifySaved();
        EXPECT_FALSE(open.updateFile(damaged.fileName()));
        EXPECT_FALSE(open.importFile("lib1|fine"));
        EXPECT_FALSE(open.openFile(damaged.fileName()));
        EXPECT_FALSE(open.openView("lib1", "none", "razive"));
        EXPECT_TRUE(open.findCell("mine") && open.findCell("fine"));
        EXPECT_EQ(open.currentCell->cellName, "mine");
        EXPECT_EQ(open.libname, "own");
        EXPECT_EQ(open.databaseunits, 1e-9);
        EXPECT_EQ(open.modified(), modified);
    }
}

// A plug-in may give up without a word.
TEST_F(oaLayouts, AViewThatEndsTooSoonChangesNothing) {
    design.addCell("inner")->addBox(0, 0, 10, 10, 1);
    design.addCell("outer")->addCellref(design.findCell("inner"), {0, 0});
    for (const char* name : {"inner", "outer"}) save(name);
    layoutDesign open;
    open.currentCell->cellName = "mine";
    open.setModifyChanged();
    const QString file = library + "/outer/razive/view.oa";
    errorreport report;
    const auto loads = [&] {
        // This stops at the first way that works, so false means that all five have failed.
        return open.openFile(file) || open.openView("lib1", "outer", "razive") || open.importFile(file) ||
               open.updateFile(file) ||
               oaAPI::loadLibraryCell(nullptr, "", "lib1", "outer", "razive", &open, &report) < 0;
    };
    QObject* const plugIn = oaAPI::helperObject;
    // With its signals blocked the plug-in delivers nothing at all.
    plugIn->blockSignals(true);
    EXPECT_FALSE(loads());
    plugIn->blockSignals(false);
    // Now the cells do arrive, but their end is not told.
    ASSERT_TRUE(QObject::disconnect(plugIn, SIGNAL(endCell()), oaAPI::helper, SLOT(endCell())));
    EXPECT_FALSE(loads());
    // The connection is put back for the last check and for later tests, which use the same
    // plug-in and helper.
    QObject::connect(plugIn, SIGNAL(endCell()), oaAPI::helper, SLOT(endCell()), Qt::DirectConnection);
    EXPECT_TRUE(open.modified());
    EXPECT_EQ(open.cellNames(), QSet<QString>{"mine"});
    EXPECT_TRUE(loads());
}

TEST_F(oaLayouts, AFullDiskLeavesTheOldView) {
    cell* c = design.addCell("chip");
    c->addBox(0, 0, 5, 5, 1);
    save("chip");
    cell* unsaved = design.addCell("new");
    // Each cell gets 999 more boxes, so that neither view fits under the limit below.
    for (int i = 1; i < 1000; i++)
        for (cell* each : {c, unsaved}) each->addBox(i, 0, 5, 5, 1);
    design.setModifyChanged();
    {
        const fullDisk full(4096);
        EXPECT_FALSE(design.saveFile("any.oa"));
        design.setCell(unsaved);
        EXPECT_FALSE(design.saveFile("any.oa"));
    }
    // The failed first save of the other cell must leave no cell behind, and chip must still have
    // its single box.
    EXPECT_EQ(oaAPI::getCellNames("lib1"), QStringList("chip"));
    EXPECT_TRUE(design.modified());
    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "chip", "razive"));
    EXPECT_FALSE(read.currentCell->firstElement->nextElement);
}

// The design counts as saved when OpenAccess holds all of it.
TEST_F(oaLayouts, OnlyTheCurrentCellIsSaved) {
    design.currentCell->cellName = "one";
    design.currentCell->addBox(0, 0, 10, 10, 1);
    design.setModifyChanged();
    ASSERT_TRUE(design.saveFile("x.oa"));
    EXPECT_FALSE(design.modified());
    cell* const two = design.addCell("two");
    ASSERT_TRUE(design.saveFile("x.oa"));
    EXPECT_FALSE(design.modified()) << "nothing is lost with an empty cell";
    two->addBox(0, 0, 10, 10, 1);
    design.setModifyChanged();
    // The current cell is still one, so the box in two is not stored and the design stays
    // modified.
    ASSERT_TRUE(design.saveFile("x.oa"));
    EXPECT_TRUE(design.modified());

    const QString known = std::exchange(design.libname, "nowhere");
    design.setCell("two");
    EXPECT_FALSE(design.saveFile("x.oa"));
    design.libname = known;  // the user chooses a library that exists
    // The library is still registered, but its folder is away.
    ASSERT_TRUE(QDir().rename(library, library + "away"));
    EXPECT_FALSE(design.saveFile("x.oa"));
    ASSERT_TRUE(QDir().rename(library + "away", library));
    EXPECT_TRUE(design.saveFile("x.oa"));
    // A cell with parameters of its own is refused.
    design.currentCell->properties = {{QString("w"), QString("2u")}};
    EXPECT_FALSE(design.saveFile("x.oa"));
}

// A design is saved once the libraries have each of its cells as it is now.
TEST_F(oaLayouts, ADesignCountsAsSavedWithItsCells) {
    cell* inner = design.currentCell;
    inner->cellName = "inner";
    inner->addBox(0, 0, 10, 10, 1);
    cell* outer = design.addCell("outer");
    outer->addCellref(inner, {0, 0});
    const auto staysSavedWith = [](layoutDesign& d, const char* name) {
        d.setCell(name);
        EXPECT_TRUE(d.saveFile("any.oa"));
        return !d.modified();
    };
    // The mark is set first, so it must be this save that clears it. staysSavedWith() leaves the
    // mark as it is and shows whether a save sets it.
    const auto isSavedWith = [&](layoutDesign& d, const char* name) {
        d.setModifyChanged();
        return staysSavedWith(d, name);
    };
    // outer is stored now, but the library has no inner yet.
    EXPECT_FALSE(isSavedWith(design, "outer"));
    EXPECT_TRUE(isSavedWith(design, "inner"));
    inner->addText(1, {0, 0}, "a");
    EXPECT_FALSE(isSavedWith(design, "outer"));
    EXPECT_TRUE(isSavedWith(design, "inner"));

    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "outer", "razive"));
    read.currentCell->addBox(0, 0, 10, 10, 1);
    // inner came from the library and has not changed since, so saving outer is enough.
    EXPECT_TRUE(isSavedWith(read, "outer"));
    read.findCell("inner")->addBox(0, 0, 10, 10, 1);
    EXPECT_FALSE(isSavedWith(read, "outer"));
    EXPECT_TRUE(isSavedWith(read, "inner"));
    // Deleting changes the list, so its beginning is read anew each time. The emptied cell differs
    // from the one that the library still holds, so it counts as a change, unlike a new cell that
    // is empty from the start.
    while (const elementList* first = read.findCell("inner")->firstElement)
        read.findCell("inner")->deleteElement(first->thisElement);
    EXPECT_FALSE(isSavedWith(read, "outer"));
    read.findCell("inner")->addBox(0, 0, 10, 10, 1);
    EXPECT_TRUE(isSavedWith(read, "inner"));
    ASSERT_TRUE(QDir().rename(library + "/inner", library + "/gone"));
    EXPECT_FALSE(staysSavedWith(read, "outer")) << "the design has the only one";
    EXPECT_TRUE(isSavedWith(read, "inner"));
    EXPECT_TRUE(isSavedWith(read, "outer"));
    // This inner has a text besides its box, so the library now differs from what the other design
    // has.
    save("inner");
    EXPECT_FALSE(staysSavedWith(read, "outer")) << "the library has another one";

    outer->firstElement->thisElement->setDeviceName("X1");
    // One of the two saves has to complete the design; the second runs when the first has not.
    EXPECT_TRUE(isSavedWith(design, "inner") || isSavedWith(design, "outer"));
}

// Who opens the library's cell would find nothing in their place.
TEST_F(oaLayouts, ALibraryThatLacksPlacedCellsIsTold) {
    for (const QStringList& order : {QStringList{"top", "mid", "via"}, {"via", "mid", "top"}}) {
        layoutDesign read;  // as from a file, which has them all
        // Each order gets a library of its own, topFirst or viaFirst, so that the second finds
        // nothing that the first has stored.
        read.libname = addLibrary(order[0] + "First").section(u'/', -1);
        read.currentCell->cellName = "top";
        cell *const mid = read.addCell("mid"), *const via = read.addCell("via");
        via->addBox(0, 0, 10, 10, 1);
        mid->addCellref(via, {0, 0});
        // mid is placed twice, but the report has to name it once.
        for (cell* placed : {mid, mid, via}) read.currentCell->addCellref(placed, {0, 0});
        read.setModifySaved();
        QStringList told;
        for (const QString& name : order) {
            read.setCell(name);
            ASSERT_TRUE(read.saveFile("any.oa"));
            const QString report = errorreport::getLastReport();
            const qsizetype at = report.indexOf("The library lacks a placed cell");
            // Takes the names between the brackets that follow the message, or nothing when there
            // is no such message.
            told += at < 0 ? "" : report.mid(at).section(u'(', 1).section(u')', 0, 0);
            // From the top down something is missing until via, the last one, is stored. From the
            // bottom up each cell finds those that it places.
            EXPECT_EQ(read.modified(), order[0] == "top" && name != order.last());
        }
        EXPECT_EQ(told, order[0] == "top" ? QStringList({"mid,via", "via", ""}) : QStringList({"", "", ""}))
            << told.join(u'|').toStdString();
    }
}

// Who opens the library's cell would see what they were before.
TEST_F(oaLayouts, ALibraryThatHasOtherPlacedCellsIsTold) {
    addLibrary("kit");
    const auto fill = [](layoutDesign& d, int width) {  // as from a file
        d.libname = "lib1";
        d.currentCell->cellName = "chip";
        // void stays empty and is not saved by any step below, and still no report may name it.
        for (const char* name : {"leaf", "pad", "void"}) d.currentCell->addCellref(d.addCell(name), {0, 0});
        for (const char* name : {"leaf", "pad"}) d.findCell(name)->addBox(0, 0, width, 10, 1);
        // This pad belongs to kit, so it is stored there and compared with the one there.
        d.findCell("pad")->properties = {{1, QString("kit")}};
        d.setModifySaved();
    };
    const auto toldWith = [](layoutDesign& d, const char* name) {
        d.setCell(name);
        EXPECT_TRUE(d.saveFile("any.oa"));
        const QString report = errorreport::getLastReport();
        const qsizetype at = report.indexOf("another version of a placed cell");
        return at < 0 ? "" : report.mid(at).section(u'(', 1).section(u')', 0, 0).toStdString();
    };
    fill(design, 10);
    // The placed cells go first, so that the libraries have them when chip is saved.
    for (const char* name : {"leaf", "pad", "chip"}) EXPECT_EQ(toldWith(design, name), "");
    EXPECT_FALSE(design.modified());

    layoutDesign second;
    // The names are the same, but the boxes are 70 wide instead of 10. Saving chip has to name
    // both cells and leave the design modified until they are saved too.
    fill(second, 70);
    EXPECT_EQ(toldWith(second, "chip"), "leaf,pad");
    EXPECT_TRUE(second.modified());
    for (const char* name : {"leaf", "pad", "chip"}) EXPECT_EQ(toldWith(second, name), "");
    EXPECT_FALSE(second.modified());

    layoutDesign read;
    ASSERT_TRUE(read.openView("lib1", "chip", "razive"));
    EXPECT_EQ(toldWith(read, "chip"), "");
    read.findCell("leaf")->addBox(0, 0, 5, 5, 1);
    EXPECT_EQ(toldWith(read, "chip"), "leaf");
}

// The next save would ask whether to replace the view that it has written itself.
TEST_F(oaLayouts, UndoLeavesACellItsView) {
    cell* c = design.currentCell;
    c->cellName = "inv";
    design.prepareUndo();
    c->addBox(0, 0, 10, 10, 1);
    ASSERT_TRUE(design.saveFile("any.oa"));
    // Undo takes back the box, but it must not take back what the design knows about the view
    // saved in between.
    design.undo();
    EXPECT_FALSE(c->firstElement);
    EXPECT_TRUE(oaAPI::foreignViews("", &design).isEmpty());
}

// The user sees what OK will open, also when only the keyboard has been there.
TEST_F(oaLayouts, TheChooserShowsWhatItOpens) {
    design.addCell("inv");
    save("inv");
    selectView chooser(nullptr);
    chooser.show();
    EXPECT_FALSE(chooser.OK->isEnabled());
    chooser.libraryList->setCurrentItem(chooser.libraryList->findItems("lib1", Qt::MatchExactly).value(0));
    // The cells come before the views, as the views are those of the chosen cell.
    for (QListWidget* list : {chooser.cellList, chooser.viewList}) {
        list->setFocus();
        // Focus alone has to choose an entry. This may take a turn of the event loop, so the test
        // waits for it.
        ASSERT_TRUE(QTest::qWaitFor([list] { return list->currentItem() != nullptr; }));
        EXPECT_TRUE(list->currentItem()->isSelected());
    }
    EXPECT_EQ(chooser.selectedCell + ' ' + chooser.selectedView, "inv razive");
    EXPECT_TRUE(chooser.OK->isEnabled());
    // Without a library there is nothing left to open.
    chooser.libraryList->setCurrentRow(-1);
    EXPECT_FALSE(chooser.OK->isEnabled());
}
