/*
 * Checks the records that a cell writes around its elements: its name in front, an end mark
 * behind, and references that carry the name of their cell. written() returns the bytes of one
 * cell, which the tests compare as hex or read back field by field.
 */
#include "database/designs.h"

#include <QDataStream>
#include <gtest/gtest.h>

namespace {

QByteArray written(cell& c) {
    QByteArray bytes;
    QDataStream stream(&bytes, QIODevice::WriteOnly);
    c.save(&stream);
    return bytes;
}

TEST(clipboardCells, aCellIsItsNameAndItsElements) {
    cell c;
    c.addBox(0, 0, 10, 20, 2);
    EXPECT_EQ(written(c).toHex(),
              "05"
              "0006"
              "6e6f6e616d65"
              "01"
              "0002"
              "0000"
              "00000000"
              "00000014"
              "0000000b"
              "ffffffed"
              "06");
    EXPECT_FALSE(c.saved);  // a file may be on its way to the disk
}

TEST(clipboardCells, arraysNameTheirLatticeByThreePoints) {
    cell inner, c;
    inner.cellName = "i";
    c.addCellrefArray(&inner, {10, 10}, {110, 60}, 3, 2);
    // Skips the start of the outer cell: one byte of tag, two of length and six of its default
    // name.
    QByteArray bytes = written(c).mid(9);
    QDataStream stream(bytes);
    qint8 tag, mirrored;
    qint16 nx, ny;
    qint32 points[6];
    double angle, magnification;
    stream >> tag >> points[0] >> points[1] >> nx >> ny >> points[2] >> points[3] >> points[4] >> points[5] >> angle >>
        magnification >> mirrored;
    EXPECT_EQ(tag, 9);
    EXPECT_EQ(nx, 3);
    EXPECT_EQ(ny, 2);
    // The spacing is 100 by 50, so the far points lie a whole count away: 10 + 3 * 100 = 310 and
    // 10 + 2 * 50 = 110.
    EXPECT_EQ(std::vector<int>(points, points + 6), (std::vector<int>{10, 10, 310, 10, 10, 110}));
    EXPECT_EQ(magnification, 1);
}

TEST(clipboardCells, longNamesAreCutAlikeInCellsAndReferences) {
    cell inner, c;
    inner.cellName = QString(3000, 'n');
    c.addCellref(&inner, {0, 0});
    // The length 0x07fd is 2045. Both records must cut at the same place, or the reference would
    // name a cell that does not exist.
    const QByteArray name = QByteArray("\x07\xfd") + QByteArray(2045, 'n');
    EXPECT_TRUE(written(inner).contains(name + '\x06'));
    EXPECT_TRUE(written(c).endsWith(name + '\x06'));
}

}  // namespace
