/*
 * Copies selections from one design to another through QMimeData, as copying and dropping do, and
 * checks what arrives. The data holds the needed cells first, each behind those that it places,
 * and then the selected elements; layers travel in a second format. Reading makes or reuses cells,
 * finds layers, converts units and tells of problems by the message signal. Some tests compare
 * dumps or raw bytes, some paste into the design they copied from, and the last ones bring damaged
 * data and a drop onto a locked design.
 */
#include "design.h"
#include "formats/layerNames.h"

#include "database/cellrefArray.h"
#include "layers/layersOfDesign.h"

#include <QDataStream>
#include <QDropEvent>
#include <QIODevice>
#include <QMimeData>
#include <gtest/gtest.h>

#include <tuple>

namespace {

void carry(design& from, design& to) {
    QMimeData data;
    from.writeMimeData(&data);
    to.readMimeData(&data);
}

struct source : design {
    cell* b = make("B");
    cell* a = make("A");
    source() {
        b->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 2);
        a->addCellref(b, QPoint(5, 5));
        at({{0, 0}, {10, -20}}).box();
        at({{0, 0}, {9, 0}, {0, 9}}).polygon();
        at({{0, 0}, {50, 0}}).path();
        // New elements go to the front of the list, so firstElement is the path just drawn.
        currentCell->firstElement->thisElement->setWidth(12);
        at({{3, 4}}).text("Grüße");
        at({{100, 100}}).cellRef("A");
        at({{0, 0}, {100, 50}}).cellrefarray("A", 3, 2);
        selectAll();
    }
};

TEST(clipboard, carriesTheSelectionAndTheCellsItNeeds) {
    source from;
    design to;
    carry(from, to);
    QStringList copied = design::dump(to.currentCell).split("; "),
                original = design::dump(from.currentCell).split("; ");
    // Pasting puts each element in front of the one before and so turns the order round.
    std::reverse(copied.begin(), copied.end());
    EXPECT_EQ(copied, original);
    EXPECT_EQ(design::dump(to.findCell("A")), "B 1 5,5");
    EXPECT_EQ(to.findCell("B")->firstElement->thisElement->layerNum, 2);
}

TEST(clipboard, tellsOfCopiesThatNobodySees) {
    for (const bool isMoved : {false, true}) {
        source d;
        QMimeData data;
        d.writeMimeData(&data);
        // Moved after copying, the originals no longer lie under the pasted shapes, so nothing is
        // to be told.
        if (isMoved) d.currentCell->moveSelect({7, 0});
        QStringList told;
        QObject::connect(&d, &drawingField::message, [&told](const QString& text) { told << text; });
        d.readMimeData(&data);
        EXPECT_EQ(told,
                  isMoved ? QStringList() : QStringList("Shapes pasted: 6. They lie exactly on the copied ones."));
    }
}

// Where the user only hides a layer, he knows about it.
TEST(clipboard, bringsItsLayersIntoUse) {
    const keptLayers table;
    source from;
    design to;
    layers::disableAllLayer();
    layers::num[2].enabled = true;
    carry(from, to);
    const layersOfDesign::atWork own(to);
    // The pasted shapes use layers 1 and 2. Layer 1 was off and has to be switched on; 2 was
    // enabled already and isn't made visible; 3 isn't used and stays off.
    EXPECT_TRUE(layers::num[1].enabled && layers::num[1].visible);
    EXPECT_FALSE(layers::num[2].visible || layers::num[3].enabled);
}

// Mask makers have layers behind the table.
TEST(clipboard, carriesNumbersInMasks) {
    const keptLayers table;
    for (const char* const there : {"", "a shape", "a name"}) {
        design from, to;
        from.currentCell->addBox(0, 0, 9, 9, 255)->select = true;
        from.fileLayerOf[255] = 2000;
        if (!qstrcmp(there, "a shape")) to.currentCell->addBox(0, 0, 5, 5, 255);
        if (!qstrcmp(there, "a name")) layers::num[255].setName("PRBOUND");
        // The second paste has to find the layer of the first again, or the map below would hold
        // two entries for 2000.
        for (int i = 0; i < 2; ++i) carry(from, to);
        const int layer = to.currentCell->firstElement->thisElement->layerNum;
        // A shape or a name on 255 in the target makes that layer taken. The paste then goes to
        // another one, which stands for 2000 in masks instead.
        EXPECT_EQ(layer == 255, !*there) << there;
        EXPECT_EQ(to.fileLayerOf, (std::map<int, int>{{layer, 2000}}));
        const layersOfDesign::atWork own(to);
        EXPECT_EQ(layers::num[layer].getName(), "2000/0") << "who draws there sees where that goes";
    }
}

TEST(clipboard, carriesNamesAndOtherProperties) {
    source from;
    propertyItem share("share");
    share.setValue(0.1f);
    const QList<propertyItem> own{{10, "M1"}, {7, 5}, {"net", "vdd"}, {"plain"}, share};
    from.a->firstElement->thisElement->addProperty(own);
    int selected = 0;  // every other element has some
    // Elements 1, 3 and 5 get the first 1, 3 and 5 properties, the others none. After the paste
    // the order is reversed, which is why selected counts down again below.
    for (element* e : from.currentCell->elements())
        if (selected++ % 2) e->addProperty(own.first(selected - 1));
    from.currentCell->firstElement->thisElement->setNode(3);  // means nothing in another cell
    design to;
    carry(from, to);
    EXPECT_EQ(to.findCell("A")->firstElement->thisElement->properties.list(), own);
    for (element* e : to.currentCell->elements())
        EXPECT_EQ(e->properties.list(), own.first(--selected % 2 ? selected : 0)) << selected;
}

QByteArray copied(design& from) {
    QMimeData data;
    from.writeMimeData(&data);
    return data.data("application/maskwerk");
}

TEST(clipboard, recordsAreAsReadersKnowThem) {
    design d;
    cell* const part = d.make("part");
    part->addBox(0, 0, 10, 20, 2);
    d.currentCell->addCellrefArray(part, {10, 10}, {110, 60}, 3, 2);
    d.selectAll();
    // Written out in full, since a writer and a reader that changed together would still
    // understand each other, but not the data of another version.
    EXPECT_EQ(copied(d).toHex(),
              "05"
              "0004"
              "70617274"
              "01"
              "0002"
              "0000"
              "00000000"
              "00000014"
              "0000000b"
              "ffffffed"
              "06"
              "07"
              "09"
              "0000000a"
              "0000000a"
              "0003"
              "0002"
              "00000136"
              "0000000a"
              "0000000a"
              "0000006e"
              "0000000000000000"
              "3ff0000000000000"
              "00"
              "0004"
              "70617274");
}

// Who has just got a new version may have windows of the old one open.
TEST(clipboard, layersAreAsOtherVersionsKnowThem) {
    design d;
    const keptLayers table;
    layers::num[5].setName("GOLD");
    d.currentCell->addBox(0, 0, 9, 9, 5)->select = true;
    QMimeData data;
    d.writeMimeData(&data);
    // All fields are read in order and by type, down to the end of the data, so one that is added,
    // dropped or widened fails here even if its value isn't compared.
    QDataStream stream(data.data("application/maskwerk-layers"));
    qint32 layer = 0, inMasks = 0, home = 0;
    QString name, pair;
    bool isOfDrawing = true, isChosen = true, isOfFile = true;
    QColor color;
    stream >> layer >> inMasks >> home >> name >> pair >> isOfDrawing >> isChosen >> isOfFile >> color;
    EXPECT_TRUE(stream.status() == QDataStream::Ok && stream.atEnd());
    EXPECT_EQ(std::tuple(layer, inMasks, home, name), std::tuple(5, 5, -1, "GOLD"));
}

TEST(clipboard, cellsComeWholeBehindThoseThatTheyPlace) {
    source from;
    from.a->cellName = QString(3000, 'n');  // is cut alike where it is placed
    from.make("unused");
    from.currentCell->firstElement->thisElement->select = false;
    QByteArray expected;
    QDataStream stream(&expected, QIODevice::WriteOnly);
    // B comes before A, which places it. The unused cell isn't written, nor is the deselected
    // element, here the array that was drawn last.
    from.b->save(&stream);
    from.a->save(&stream);
    stream << qint8(7);
    from.currentCell->saveSelect(&stream);
    EXPECT_EQ(copied(from), expected);
    // The name is cut to 2045 characters, 0x07fd, and stands once where the cell begins and once
    // in the reference to it.
    EXPECT_EQ(expected.count(QByteArray("\x07\xfd") + QByteArray(2045, 'n')), 2);
    EXPECT_FALSE(from.a->saved);  // a file may be on its way to the disk
}

TEST(clipboard, measuresNoOtherCellAnew) {
    source from;
    design to;
    cell* const other = to.make("other");
    QPoint lower, upper;
    unsigned long long shapes = 0;
    // Both cells are measured now. Pasting must leave the figures of other standing, so its
    // paintInfoState may not fall back to 0.
    for (cell* c : {other, to.currentCell}) c->paintInfoGet(&lower, &upper, &shapes);
    carry(from, to);
    EXPECT_NE(other->paintInfoState, 0);
    to.currentCell->paintInfoGet(&lower, &upper, &shapes);
    // The array's last column lies at 2 * 100 and A reaches 5 + 10 = 15, hence 215; the single
    // reference at 100 makes 115.
    EXPECT_EQ(upper, QPoint(215, 115));
}

TEST(clipboard, carriesWhatIsLarge) {
    design d;
    cell* part = d.make("part");
    // This box is 4000000000 wide, more than an int can hold, though each of its corners fits.
    part->addBox(QRect(QPoint(-2000000000, 10), QPoint(2000000000, -10)), 1);
    cell* a = d.make("A");
    pointArray outline, line;
    // These 40000 points, like the 40000 columns below, exceed the 32767 of a signed 16-bit count.
    for (int i = 0; i < 40000; ++i) outline << QPoint(i, i * 7 % 1000);
    line = outline;
    outline << QPoint(39999, -10) << QPoint(0, -10) << outline.first();
    a->addPolygon(outline, 1);
    a->addPath(line, 1);
    a->addCellrefArray(part, {QPoint(0, 0), QPoint(40000 * 5, 0), QPoint(0, 30)}, 40000, 3);
    cellrefArray* far = a->addCellrefArray(part, {QPoint(2000000000, 0)}, 30000, 2);
    far->columnStep = QPoint(4, 1);
    // The two rows start at x = 2000000000 and 2100000000, but two whole steps would end at
    // 2200000000, beyond an int.
    far->rowStep = QPoint(100000000, 100);
    d.at({{0, 0}}).cellRef("A");
    d.selectAll();
    design other;
    carry(d, other);
    EXPECT_EQ(design::dump(other.findCell("part")), design::dump(part));
    EXPECT_EQ(design::dump(other.findCell("A")).split("; ").size(), 4);
    carry(d, d);
    EXPECT_EQ(d.findCell("A"), a) << "the pasted cell is the same";
    EXPECT_FALSE(d.existCellname("A_"));
}

TEST(clipboard, keepsThePlacesOfAnArrayInOtherUnits) {
    // The units make a factor of 2.5. A step of 1112 becomes 2780, and the array stays one
    // element. A step of 1111 would become 2777.5, and rounding it would shift the far columns, so
    // 200 single references are expected. The last lies at 99 * 2777.5 = 274972.5, rounded to
    // 274973, and the box adds 4 * 2.5 = 10.
    const struct {
        int step, elements;
        QPoint last;
    } cases[] = {{1112, 1, {2780 * 99, 2780}}, {1111, 200, {277750 - 2777, 2778}}};
    for (const auto& [step, elements, last] : cases) {
        design from, to;
        from.databaseunits = 2.5e-9;
        to.databaseunits = 1e-9;
        cell* part = from.make("part");
        part->addBox(QRect(QPoint(-4, 4), QPoint(4, -4)), 1);
        from.currentCell->addCellrefArray(part, {QPoint(0, 0), QPoint(100 * step, 0), QPoint(0, 2 * step)}, 100, 2);
        from.selectAll();
        carry(from, to);
        EXPECT_EQ(to.currentCell->countElements(), elements);
        EXPECT_EQ(to.currentCell->maximum(), last + QPoint(10, 10)) << step;
        elementCount selected;
        for (element* e : to.currentCell->elements()) e->countSelect(&selected);
        EXPECT_EQ(selected.cellrefs + selected.cellrefArrays, elements);
    }
}

TEST(clipboard, tellsWhatIsTooLongInOtherUnits) {
    design from, to;
    to.databaseunits = from.databaseunits / 10;
    // In the target's units the length is 2500000000, above the 2147483647 of an int.
    from.currentCell->addBox(0, 0, 250000000, 10, 1);
    from.selectAll();
    QString told;
    QObject::connect(&to, &drawingField::message, [&told](const QString& text) { told = text; });
    carry(from, to);
    EXPECT_EQ(told, "Lengths are out of range.");
}

TEST(clipboard, keepsEqualCellsAndMakesRoomForOthers) {
    source d;
    cell* a = d.a;
    const int copied = d.currentCell->countElements();
    // Drawn after the selection was made, so it isn't copied: twice 6 elements and this one make
    // 13.
    d.currentCell->addBox(0, 0, 10, 0, 1);
    carry(d, d);
    EXPECT_EQ(d.currentCell->countElements(), 2 * copied + 1) << "a box without height stays where it was drawn";
    EXPECT_EQ(d.findCell("A"), a);
    EXPECT_FALSE(d.existCellname("A_"));

    design to;
    cell* other = to.make("A");
    other->addBox(QRect(QPoint(0, 1), QPoint(1, 0)), 9);
    cell* user = to.make("user");
    user->addCellref(other, QPoint(0, 0));
    // With A_ taken as well, the cell that gives way has to become A__. The pasted one keeps its
    // name, while user goes on placing the old one.
    to.make("A_");
    QStringList told;
    QObject::connect(&to, &drawingField::message, [&told](const QString& text) { told << text; });
    carry(d, to);
    EXPECT_TRUE(told.value(0).endsWith(": A__")) << "who places A gets the other one";
    EXPECT_EQ(other->cellName, "A__");
    EXPECT_EQ(user->firstElement->thisElement->depend(), other);
    EXPECT_NE(to.findCell("A"), other);
}

TEST(clipboard, neverPutsACellIntoItself) {
    source from;
    from.setCell("A");
    from.selectAll();
    design to;
    // The selection is a reference to B, and the target cell itself is called B. Taking it for the
    // pasted B would make it contain itself.
    to.currentCell->cellName = "B";
    carry(from, to);
    EXPECT_FALSE(to.currentCell->depend(to.currentCell));
    for (cell* c : cellWalk(to.firstCell)) EXPECT_FALSE(c->depend(c));
}

TEST(clipboard, refusesACellThatIsPastedIntoItself) {
    source d;
    const auto cells = [&d] {
        QStringList names;
        for (cell* c : cellWalk(d.firstCell)) names << c->cellName;
        return names;
    };
    const QStringList before = cells();
    QString told;
    QObject::connect(&d, &drawingField::message, [&told](const QString& text) { told = text; });
    QMimeData data;
    d.writeMimeData(&data);
    d.setCell("A");
    d.readMimeData(&data);
    EXPECT_EQ(cells(), before);
    // A had one element. Of the six copied ones, the reference and the array that place A are left
    // out.
    EXPECT_EQ(d.currentCell->countElements(), 1 + 4) << "everything but the references to A";
    EXPECT_TRUE(told.contains("\"A\"")) << told.toStdString();
}

// What another program left on the clipboard.
TEST(clipboard, skipsWhatMakesNoSense) {
    const auto paste = [](auto write) {
        QByteArray bytes;
        QDataStream s(&bytes, QIODevice::WriteOnly);
        s << qint8(7);
        write(s);
        // Its corners are 0,20 and 10,0, and the sizes count as in QRect: 10 - 0 + 1 = 11 and 0 -
        // 20 + 1 = -19. Arriving intact, the box shows that the reader found its way past the bad
        // record before it.
        s << qint8(1) << qint16(3) << qint16(0) << qint32(0) << qint32(20) << qint32(11) << qint32(-19);  // a good box
        QMimeData data;
        data.setData("application/maskwerk", bytes);
        design d;
        d.readMimeData(&data);
        return design::dump(d.currentCell).section(' ', 1);
    };
    const QString good = "3 0,20 10,0 *";
    EXPECT_EQ(paste([](QDataStream&) {}), good);
    EXPECT_EQ(paste([](QDataStream& s) { s << qint8(0) << qint8(99); }), good);
    EXPECT_EQ(paste([](QDataStream& s) {
                  s << qint8(1) << qint16(5000) << qint16(0) << qint32(0) << qint32(9) << qint32(9) << qint32(-9);
              }),
              good);
    EXPECT_EQ(paste([](QDataStream& s) { s << qint8(2) << qint16(1) << qint16(0) << qint16(-5); }), good);
    EXPECT_EQ(paste([](QDataStream& s) {
                  s << qint8(9) << qint32(0) << qint32(0) << qint16(0) << qint16(0);
                  for (int i = 0; i < 4; ++i) s << qint32(0);
                  s << 0.0 << 0.0 << qint8(0) << qint16(1);
                  s.writeRawData("A", 1);
              }),
              good);
    // Here the length swallows the good box too, so nothing may arrive.
    EXPECT_EQ(paste([](QDataStream& s) { s << qint8(5) << qint16(32000); }), "") << "a name longer than the data";
}

TEST(clipboard, takesDropsWhileTheDesignIsFree) {
    source from;
    QMimeData data;
    from.writeMimeData(&data);
    struct : design {
        using drawingField::dropEvent;
    } to;
    const auto drop = [&] {
        QDropEvent event(QPointF(5, 5), Qt::CopyAction, &data, Qt::LeftButton, Qt::NoModifier);
        to.dropEvent(&event);
        return event.isAccepted();
    };
    // While a reader holds the design, the drop has to be refused and leave the cell untouched.
    ASSERT_TRUE(to.mutexReadTryLock());
    EXPECT_FALSE(drop());
    EXPECT_EQ(to.currentCell->firstElement, nullptr);
    to.mutexReadUnlock();
    EXPECT_TRUE(drop());
    EXPECT_EQ(to.currentCell->countElements(), 6);
    EXPECT_TRUE(to.modified());
    to.undo();
    // A single undo takes back the whole drop, including the cells that came along.
    EXPECT_EQ(to.dump(), QStringList{"noname: "});
}

}  // namespace
