/*
 * Reads files of known bytes through fileRead and compares what comes out, for plain and packed
 * data, text, shared blocks and damaged input. The helpers make the input: pattern gives
 * repeatable bytes and gzip packs them with fileWrite. Note that open() returns true when it
 * fails, and that eof is already set once the last byte is read.
 */
#include "fileio/fileRead.h"

#include "fileio/fileWrite.h"
#include "temporaryFile.h"

#include <zlib.h>

#include <cstring>
#include <vector>

static QByteArray gzip(const QByteArray& data) {
    const testFolder folder;
    fileWrite file(folder.path("x.gz"));
    EXPECT_TRUE(file.open());
    file.writeByteArray(data);
    EXPECT_TRUE(file.close());
    return folder.read("x.gz");
}

static QByteArray pattern(int size) {
    QByteArray bytes(size, '\0');
    // The product is unsigned and wraps; the shift comes before the cast. For i = 1 it gives
    // 324027, whose low byte is 187.
    for (int i = 0; i < size; ++i) bytes[i] = char(i * 2654435761u >> 13);
    return bytes;
}

// eof is tested before each byte, so an empty file must have it set by open() already, or one byte
// too many would be appended.
static QByteArray readAll(const QString& name, bool checkMagic = false) {
    fileRead file(name);
    if (checkMagic) file.autoCheckGzip();
    EXPECT_FALSE(file.open());
    QByteArray bytes;
    while (!file.eof) bytes.append(char(file.readUInt8()));
    return bytes;
}

// The end is known with the last byte, wherever it lies in the blocks that are read ahead.
TEST(fileRead, readsFilesOfEverySizeToTheirLastByte) {
    const testFolder folder;
    for (int size : {0, 1, 16380, 262143, 262144, 262145, 3000000}) {
        const QByteArray bytes = pattern(size);
        EXPECT_EQ(readAll(folder.write("plain", bytes)), bytes) << size;
        EXPECT_EQ(readAll(folder.write("packed.gz", gzip(bytes))), bytes) << size;
    }
}

TEST(fileRead, readsValuesAcrossBlocksAndZerosBehindTheEnd) {
    const testFolder folder;
    QByteArray bytes = pattern(262142);
    // After 262142 bytes the first number has two bytes on either side of offset 262144. The last
    // 0xff stands alone: the four-byte read fills up with zeros to 0xff000000 and sets eof, and a
    // further read gives 0 without counting as damage.
    bytes += QByteArray("\x01\x02\x03\x04\xff\xfe\x80\x00\xff", 9);
    fileRead file(folder.write("x", bytes));
    ASSERT_FALSE(file.open());
    for (int i = 0; i < 262142; i += 2) file.readInt16();
    EXPECT_EQ(file.readInt32(), 0x01020304);
    EXPECT_EQ(file.readInt16(), -2);
    EXPECT_EQ(file.readUInt16(), 0x8000);
    EXPECT_FALSE(file.eof);
    EXPECT_EQ(file.readInt32(), qint32(0xff000000));
    EXPECT_TRUE(file.eof);
    EXPECT_EQ(file.readInt32(), 0);
    EXPECT_FALSE(file.damaged());
}

// Shared bytes stay while all others are read; the last byte is never at hand.
TEST(fileRead, sharesWhatIsAtHand) {
    const testFolder folder;
    const QByteArray bytes = pattern(9000000);
    fileRead file(folder.write("x", bytes));
    ASSERT_FALSE(file.open());
    std::vector<std::pair<std::shared_ptr<const quint8>, QByteArray>> held;
    // share(n) moves on by n bytes, so take(1) yields the byte at + n and the next round starts at
    // + n + 1. The pieces are compared after the loop, when blocks read later could have
    // overwritten them.
    for (int at = 0; !file.eof;) {
        const int n = int(file.atHand().size()) / 2;
        if (n > 0) held.emplace_back(file.share(n), bytes.mid(at, n));
        EXPECT_EQ(*file.take(1), quint8(bytes[at + n]));
        at += n + 1;
    }
    for (const auto& [data, expected] : held)
        EXPECT_EQ(std::memcmp(data.get(), expected.constData(), std::size_t(expected.size())), 0);
}

TEST(fileRead, textIsLatin1OrMarkedUtf8WithoutPadding) {
    // Zeros are dropped in the middle as well as at the end. A UTF-8 mark with nothing behind it
    // is read as three Latin-1 characters. The literal before "A" is split because \xbfA would be
    // one escape.
    const struct {
        QByteArray bytes;
        QString text;
    } cases[] = {{QByteArray("AB\0\0", 4), "AB"},
                 {QByteArray("A\0B\0", 4), "AB"},
                 {"\xef\xbb\xbf"
                  "A",
                  "A"},
                 {"\xef\xbb\xbf", QString::fromLatin1("\xef\xbb\xbf")},
                 {QByteArray("\xef\xbb\xbf\xce\xa9\0", 6), QString(QChar(0x3a9))},
                 {"\xc4", QString(QChar(0xc4))}};
    const testFolder folder;
    for (const auto& c : cases) {
        fileRead file(folder.write("x", c.bytes));
        ASSERT_FALSE(file.open());
        EXPECT_EQ(file.readString(int(c.bytes.size())), c.text);
    }
}

TEST(fileRead, packedDataIsRecognisedContinuedAndCheckedForDamage) {
    const testFolder folder;
    const QByteArray bytes = pattern(100000), packed = gzip(bytes);
    EXPECT_EQ(readAll(folder.write("x.gds", packed), true), bytes);
    EXPECT_EQ(readAll(folder.write("x.gds", packed)), packed);
    EXPECT_EQ(readAll(folder.write("unpacked.gds.gz", bytes), true), bytes);
    EXPECT_EQ(readAll(folder.write("two.gz", packed + packed)), bytes + bytes);
    EXPECT_EQ(readAll(folder.write("padded.gz", packed + QByteArray(2048, '\0'))), bytes);
    // Half of the data, a trailer whose checksum and length are zeros, and no gzip data at all:
    // open() succeeds on each, and damaged() tells after reading to the end.
    for (const QByteArray& broken :
         {packed.left(packed.size() / 2), packed.chopped(8) + QByteArray(8, 0), QByteArray("no gzip data")}) {
        fileRead file(folder.write("broken.gz", broken));
        ASSERT_FALSE(file.open());
        while (!file.eof) file.readUInt8();
        EXPECT_TRUE(file.damaged());
    }
}

TEST(fileRead, canBeLeftAtAnyTime) {
    const testFolder folder;
    const QString name = folder.write("x", pattern(5000000));
    // The reader is destroyed after 0, 1 or 300000 of 5000000 bytes, so its destructor has to cope
    // with data still unread.
    for (int bytes : {0, 1, 300000}) {
        fileRead file(name);
        ASSERT_FALSE(file.open());
        for (int i = 0; i < bytes; ++i) file.readUInt8();
    }
    fileRead missing(folder.path("missing"));
    EXPECT_TRUE(missing.open());
    EXPECT_TRUE(missing.eof);
}
