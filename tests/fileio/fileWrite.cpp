/*
 * Writes through fileWrite and checks the bytes, counters and hash, and above all that the old
 * file stays until close() succeeds. Calls go in the order open, write, close; a writer destroyed
 * without close() gives the save up. clearBuffer() passes the buffered bytes on but does not put
 * them in the target's place. The later tests cover links, permissions, long names, leftovers and
 * ownership.
 */
#include "fileio/fileWrite.h"

#include "temporaryFile.h"

#include <QCryptographicHash>
#include <QFileInfo>

#include <sys/resource.h>
#include <unistd.h>

#include <csignal>

TEST(fileWrite, writesBigEndianNumbersAndFixedStrings) {
    const testFolder folder;
    fileWrite file(folder.path("x"));
    ASSERT_TRUE(file.open());
    // 16909060 is 0x01020304, so the order of the bytes shows. The strings are filled with zeros
    // to 4 and cut to 3, which gives 4 + 2 + 1 + 4 + 3 = 14 bytes.
    file.writeInt32(16909060);
    file.writeInt16(-2);
    file.writeUInt8(7);
    file.writeString("AB", 4);
    file.writeString("ABCDE", 3);
    file.clearBuffer();
    EXPECT_EQ(file.bytesFlushed, 14);
    ASSERT_TRUE(file.close());
    EXPECT_EQ(folder.read("x"), QByteArray("\1\2\3\4\xff\xfe\7AB\0\0ABC", 14));
}

TEST(fileWrite, keepsTheOrderWhateverTheBufferHolds) {
    const testFolder folder;
    const QByteArray large(700000, 'x');
    fileWrite file(folder.path("x"));
    ASSERT_TRUE(file.open());
    file.writeByteArray(QByteArray(255999, 'a'));
    // The two bytes of this number lie on either side of offset 256000, and a block of 700000
    // follows at once.
    file.writeInt16(0x6262);
    file.writeByteArray(large);
    ASSERT_TRUE(file.close());
    EXPECT_EQ(folder.read("x"), QByteArray(255999, 'a') + "bb" + large);
    EXPECT_EQ(file.bytesWritten, 956001);
}

TEST(fileWrite, hashesWhatLiesOnTheDisk) {
    const testFolder folder;
    for (const QString name : {"x.gds", "x.gds.gz"}) {
        fileWrite file(folder.path(name));
        EXPECT_EQ(file.getHash(), "");
        // Hashing is asked for before open(). For the .gz name the hash and bytesWritten concern
        // the packed bytes, while bytesFlushed counts the 600000 that were given. One changed bit
        // must then make checkHash() fail, so it has to read the file again.
        file.doHash();
        ASSERT_TRUE(file.open());
        file.writeByteArray(QByteArray(600000, 'x'));
        ASSERT_TRUE(file.close());
        QByteArray bytes = folder.read(name);
        EXPECT_EQ(file.getHash(), QCryptographicHash::hash(bytes, QCryptographicHash::Sha1).toHex());
        EXPECT_EQ(file.bytesWritten, bytes.size());
        EXPECT_EQ(file.bytesFlushed, 600000);
        EXPECT_TRUE(file.checkHash());
        bytes[100] = bytes[100] ^ 1;
        folder.write(name, bytes);
        EXPECT_FALSE(file.checkHash());
    }
}

// A limit on the size of files stands for the full disk.
static bool closeOnFullDisk(fileWrite& file) {
    // With the signal ignored, a write beyond the limit fails with the error "File too large"
    // instead of ending the process. Just the soft limit is lowered, as a lowered hard limit could
    // not be restored without privileges.
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit old{};
    getrlimit(RLIMIT_FSIZE, &old);
    const rlimit small{100000, old.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);
    const bool complete = file.close();
    setrlimit(RLIMIT_FSIZE, &old);
    return complete;
}

TEST(fileWrite, anExistingFileStaysUntilTheNewOneIsComplete) {
    const testFolder folder;
    const QString name = folder.write("x", "old");
    {
        fileWrite file(name);
        ASSERT_TRUE(file.open());
        file.writeByteArray("half");
        file.clearBuffer();
        EXPECT_EQ(folder.read("x"), "old");
    }
    EXPECT_EQ(folder.read("x"), "old");
    {
        fileWrite file(name);
        ASSERT_TRUE(file.open());
        file.writeByteArray(QByteArray(200000, 'x'));
        EXPECT_FALSE(closeOnFullDisk(file));
        EXPECT_EQ(file.failure(), "The file could not be written: File too large. The old file is unchanged.");
    }
    EXPECT_EQ(folder.read("x"), "old");
    {
        // Saving through a link must change the file it leads to and keep the link itself. The
        // mode set here must survive, so others still can't read the new content.
        QFile::link(name, folder.path("link"));
        QFile::setPermissions(name, QFile::ReadOwner | QFile::WriteOwner);
        fileWrite file(folder.path("link"));
        ASSERT_TRUE(file.open());
        file.writeByteArray("new");
        ASSERT_TRUE(file.close());
    }
    EXPECT_EQ(folder.read("x"), "new");
    EXPECT_EQ(QFileInfo(name).permissions() & QFile::ReadOther, 0);
    EXPECT_EQ(folder.files(), QStringList({"link", "x"}));
}

// As in a folder that takes no new file: there is no room for a longer name.
TEST(fileWrite, anExistingFileIsReplacedWhereNoOtherCanStand) {
    const testFolder folder;
    const QString name(250, u'x');
    const QByteArray large(600000, 'n');
    folder.write(name, QByteArray(700000, 'o'));
    {
        // This writer is given up without close(), after its 600000 bytes have left the buffer.
        // The old 700000 must still be there. The second save is shorter than the old file, so a
        // tail left uncut would show in the comparison.
        fileWrite given(folder.path(name));
        ASSERT_TRUE(given.open());
        given.writeByteArray(large);
        given.clearBuffer();
    }
    EXPECT_EQ(folder.read(name).size(), 700000);
    fileWrite file(folder.path(name));
    ASSERT_TRUE(file.open());
    file.writeByteArray(large);
    ASSERT_TRUE(file.close());
    EXPECT_EQ(folder.read(name), large);
    EXPECT_EQ(QDir::temp().entryList({"maskwerk.*.part"}), QStringList());
}

// What can't be finished would only keep the disk full.
TEST(fileWrite, nothingIsLeftOfASaveThatFailed) {
    const testFolder folder;
    {
        fileWrite file(folder.path("new"));
        ASSERT_TRUE(file.open());
        file.writeByteArray(QByteArray(200000, 'x'));
        EXPECT_FALSE(closeOnFullDisk(file));
    }
    EXPECT_EQ(folder.files(), QStringList());
    folder.write("x", "old");
    folder.write("x.0a1b2c3d.part", "of a save that was killed");
    folder.write("x.notes12.part.txt", "mine");
    fileWrite atWork(folder.path("x")), file(folder.path("x"));
    ASSERT_TRUE(atWork.open());
    ASSERT_TRUE(file.open());
    // The four are x, the notes and one unfinished file for each writer. The leftover of the
    // killed save is gone by now, but the second open() must spare the file that atWork still
    // needs, or its close() would fail.
    EXPECT_EQ(folder.files().size(), 4);
    ASSERT_TRUE(atWork.close());
    ASSERT_TRUE(file.close());
    EXPECT_EQ(folder.files(), QStringList({"x", "x.notes12.part.txt"}));
}

TEST(fileWrite, aSharedFileKeepsItsGroup) {
    if (geteuid()) GTEST_SKIP() << "only the administrator can give files away";
    const testFolder folder;
    const QString name = folder.write("x", "old");
    // These ids differ from the administrator's own, which a newly made file would normally get.
    ASSERT_EQ(chown(qPrintable(name), 12, 34), 0);
    fileWrite file(name);
    ASSERT_TRUE(file.open());
    file.writeByteArray("new");
    ASSERT_TRUE(file.close());
    EXPECT_EQ(folder.read("x"), "new");
    EXPECT_EQ(QFileInfo(name).ownerId(), 12u);
    EXPECT_EQ(QFileInfo(name).groupId(), 34u);
}
