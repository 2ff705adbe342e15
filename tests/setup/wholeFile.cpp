/*
 * Writes files through wholeFile and makes the last steps fail, to see that the old file stays and
 * the new content isn't lost unnoticed. A full disk is played in two ways: fullDisk limits what
 * can be written, and the fsync() below reports the lack of room afterwards. The fixture finishes
 * a file without closing it, and its tests then let close() fail.
 */
#include "setup/wholeFile.h"

#include "fileio/temporaryFile.h"
#include "fullDisk.h"

#include <QDir>

#include <sys/syscall.h>
#include <unistd.h>

#include <cerrno>

// Some disks take all that is written, and tell only then that they have no room.
static bool isThinDiskFull = false;
// Takes the place of the C library's function in this program. The real work goes straight to the
// kernel, as a call of fsync() would end up here again.
extern "C" int fsync(int file) {
    if (isThinDiskFull) errno = ENOSPC;
    return isThinDiskFull ? -1 : int(syscall(SYS_fsync, file));
}

// Where nothing can stand beside the old file, the new one is complete elsewhere before that is touched.
class protectedFile : public testing::Test {
 protected:
    protectedFile() {
        // Has to be set before open(), so that the complete copy lands in `others`.
        qputenv("TMPDIR", QFile::encodeName(others.path(".")));
        folder.write(name, "old");
        EXPECT_TRUE(file.open() && file.write(content.constData(), content.size()) && file.finish());
        EXPECT_EQ(folder.read(name), "old");
    }
    ~protectedFile() override { qunsetenv("TMPDIR"); }

    void expectNamedCopy() {
        ASSERT_EQ(others.files().size(), 1);
        EXPECT_EQ(others.read(others.files()[0]), content);
        EXPECT_TRUE(file.failure().endsWith(others.files()[0])) << file.failure().toStdString();
    }

    const testFolder folder, others;
    // Common file systems allow names of 255 bytes, so there is hardly room for an ending that a
    // temporary file beside it could have.
    const QString name = QString(250, u'x');
    const QByteArray content = QByteArray(600000, 'n');
    wholeFile file{folder.path(name)};
};

TEST_F(protectedFile, staysWhenItsDiskIsFull) {
    {
        // Less than the 600000 bytes of the content, so the copy back breaks off. The limit ends
        // with the block, before the files are read.
        const fullDisk full(100000);
        EXPECT_FALSE(file.close());
    }
    EXPECT_EQ(folder.read(name), "old");
    expectNamedCopy();
}

TEST_F(protectedFile, hasANamedCopyWhenItCantBeReplaced) {
    // A folder of that name can't be overwritten by a file.
    ASSERT_TRUE(QFile::remove(folder.path(name)) && QDir().mkdir(folder.path(name)));
    EXPECT_FALSE(file.close());
    expectNamedCopy();
}

TEST(wholeFile, aLinkToNothingGetsItsFile) {
    const testFolder folder;
    ASSERT_TRUE(QFile::link(folder.path("new"), folder.path("link")));
    wholeFile file(folder.path("link"));
    EXPECT_TRUE(file.open() && file.write("text", 4) && file.close());
    EXPECT_EQ(folder.read("new"), "text");
    EXPECT_TRUE(QFileInfo(folder.path("link")).isSymLink());
}

TEST(wholeFile, isOnTheDiskWhenItSaysSo) {
    const testFolder folder;
    folder.write("old", "old");
    // Once with a file that has to survive, once without one, where nothing may remain.
    for (const char* name : {"old", "new"}) {
        wholeFile file(folder.path(name));
        isThinDiskFull = true;
        EXPECT_FALSE(file.open() && file.write("text", 4) && file.close()) << name;
        // Reset at once, since the flag holds for the whole program.
        isThinDiskFull = false;
        EXPECT_TRUE(file.failure().contains(qt_error_string(ENOSPC))) << file.failure().toStdString();
    }
    EXPECT_EQ(folder.files(), QStringList("old"));
    EXPECT_EQ(folder.read("old"), "old");
}
