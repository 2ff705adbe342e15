/*
 * Pins the byte layout that save() gives boxes, paths, polygons and texts. An element goes through
 * saved() into a big-endian QDataStream, and the tests compare the bytes or their number with
 * values worked out by hand.
 */
#include "database/shapes.h"

#include <QDataStream>

namespace {

QByteArray saved(element& e) {
    QByteArray bytes;
    QDataStream stream(&bytes, QIODevice::WriteOnly);
    // No caller selects its element, so saveSelect() must write nothing and all returned bytes
    // come from save().
    e.saveSelect(&stream);
    EXPECT_TRUE(bytes.isEmpty());
    e.save(&stream);
    return bytes;
}

}  // namespace

TEST(clipboard, recordsAreAsReadersKnowThem) {
    box b(0, 0, 10, 20, 5);
    b.datatype = 2;
    // The last four numbers are 0, 20, 11 and -19: a corner, then inclusive sizes, 10 - 0 + 1 and
    // 0 - 20 + 1.
    EXPECT_EQ(saved(b).toHex(),
              "01"
              "0005"
              "0002"
              "00000000"
              "00000014"
              "0000000b"
              "ffffffed");
    path p({{1, -1}, {2, 3}}, 5);
    p.width = 100;
    p.cap = 2;
    EXPECT_EQ(saved(p).toHex(),
              "03"
              "0005"
              "0000"
              "0002"
              "00000064"
              "0002"
              "00000001"
              "ffffffff"
              "00000002"
              "00000003");
    polygon q({{0, 0}, {9, 0}, {0, 9}, {0, 0}}, 5);
    EXPECT_EQ(saved(q).left(7).toHex(),
              "02"
              "0005"
              "0000"
              "0004");
    txt t(5, {0, 0}, QString(1500, QChar(0xe4)));
    // The 1500 characters need more than one byte each when stored, and the text is cut at 2045
    // bytes.
    EXPECT_EQ(saved(t).size(), 1 + 3 * 2 + 3 * 4 + 2 * 8 + 1 + 2 + 2045);
}

TEST(clipboard, longCountsTakeMoreRoom) {
    pointArray line;
    for (int i = 0; i < 70000; i++) line.attachPoint(QPoint(i, i % 2));
    path p;
    p.points = line;
    // The count follows 1 + 3 * 2 + 4 = 11 bytes. ffff announces a 32 bit count, here 0x11170 =
    // 70000.
    EXPECT_EQ(saved(p).mid(11, 6).toHex(),
              "ffff"
              "00011170");
    EXPECT_EQ(saved(p).size(), 11 + 6 + 70000 * 8);
}
