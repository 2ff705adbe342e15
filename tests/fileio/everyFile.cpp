/*
 * Saves a small and then a large file of each kind in the table, and checks what lies on the disk
 * when the large save meets a size limit, a kill, another group or a very long name. The fixture's
 * constructor makes the small file, whose content the tests compare with. The second part opens
 * endless or huge files with little address space. Limits that can't be raised again are set in
 * the child process of EXPECT_EXIT, so later tests keep theirs.
 */
#include "components/libraryFile.h"
#include "database/cell.h"
#include "design/layoutDesign.h"
#include "fileio/saveText.h"
#include "formats/schematic/edif.h"
#include "formats/schematic/mwx.h"
#include "formats/schematic/sheetFormat.h"
#include "fullDisk.h"
#include "macro/macroFiles.h"
#include "macro/macroText.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheet.h"
#include "setup/changeSettings.h"
#include "setup/errorreport.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"
#include "temporaryFile.h"
#include "translation/Translator.h"

#include <QFileInfo>
#include <QImage>
#include <QSettings>

#include <unistd.h>

#include <vector>

// Whatever befalls a save, the file has its old content or the new one.

namespace {

bool saveLayout(const QString& file, int size) {
    layoutDesign design;
    cell* const c = design.currentCell = design.addCell("top");
    for (int i = 1; i <= size; i++) c->addBox(i, 0, 5, 5, 1);
    return design.saveFile(file);
}

bool saveSchematic(const QString& file, int size) {
    schematicDesign design;
    design.currentSheet->read(QString("<Wire 0 0 100 -20>\n").repeated(size));
    return (file.endsWith("mwx") ? mwx::save(&design, file) : edif::save(&design, file)) == fileResult::done;
}

bool saveLibrary(const QString& file, int size) {
    // A missing file is made before libraryFile::save gets its name. The unnamed QFile closes at
    // the end of the condition and leaves an empty file behind.
    if (!QFileInfo::exists(file) && !QFile(file).open(QIODevice::WriteOnly)) return false;
    return libraryFile::save(file, QByteArray("<Component R>\n</Component>\n").repeated(size)).isNull();
}

bool saveNotes(const QString& file, int size) {
    return saveText("Notes", file, QString("a line\n").repeated(size), nullptr);
}

bool savePicture(const QString& file, int size) {
    QImage picture(size, 40, QImage::Format_RGB32);
    // The product wraps and scatters the colours, so that PNG can't pack the large picture down to
    // the small one's size. Pixels go row by row: with size 1500, i = 1501 lies at x 1, y 1.
    for (int i = 0; i < size * 40; i++) picture.setPixel(i % size, i / size, uint(i) * 2654435761u);
    return saveWhole(file, picture, "png").isNull();
}

bool saveSettings(const QString& file, int size) {
    changeSettings(file, [size](QSettings& store) {
        for (int i = 0; i < size; i++) store.setValue("group/key" + QString::number(i), size);
    });
    // Success is judged by reading back. Every key holds size, so after a large save that failed,
    // key0 still holds 3 and the comparison with 1500 gives false.
    return QSettings(file, QSettings::IniFormat).value("group/key0") == size;
}

bool saveCatalogue(const QString& file, int size) {
    Translator texts;
    for (int i = 0; i < size; i++) {
        TranslatorMessage m;
        m.context = "window";
        m.sourceText = "text " + QString::number(i);
        texts.append(m);
    }
    ConversionData data;
    return texts.save(file, data, "ts");
}

struct kind {
    const char* suffix;
    bool (*save)(const QString& file, int size);
};
const kind kinds[] = {
    {".gds", saveLayout},     {".gds.gz", saveLayout}, {".svg", saveLayout}, {".mwx", saveSchematic},
    {".edif", saveSchematic}, {".mwk", saveLibrary},   {".txt", saveNotes},  {".png", savePicture},
    {".conf", saveSettings},  {".ts", saveCatalogue},
};
// The large content has to outgrow room(). For the notes, 3 lines of 7 characters make 21 and a
// limit of 521, while 1500 lines make 10500.
constexpr int few = 3, many = 1500;

class everyFile : public testing::TestWithParam<kind> {
 protected:
    // TMPDIR leads to the second folder, where the tests can see what a save leaves outside the
    // target's folder. The variable belongs to the whole process, so the destructor removes it.
    everyFile() {
        qputenv("TMPDIR", QFile::encodeName(others.path(".")));
        EXPECT_TRUE(save(few));
        old = folder.read(name);
    }
    ~everyFile() override { qunsetenv("TMPDIR"); }

    bool save(int size) { return GetParam().save(folder.path(name), size); }
    rlim_t room() const { return rlim_t(old.size() + 500); }  // enough for a lock
    void expectNew(const QByteArray& old) {
        EXPECT_GT(folder.read(name).size(), old.size());
        EXPECT_EQ(folder.files(), QStringList(name));
    }

    const testFolder folder, others;
    QString name = QString("mine") + GetParam().suffix;
    QByteArray old;
};

}  // namespace

TEST_P(everyFile, staysWhenTheDiskIsFull) {
    {
        const fullDisk full(room());
        EXPECT_FALSE(save(many));
    }
    EXPECT_EQ(folder.read(name), old);
    EXPECT_EQ(folder.files(), QStringList(name)) << "what can't be finished would keep the disk full";
    EXPECT_TRUE(save(many));
    expectNew(old);
}

// The system ends a process that writes beyond its limit.
TEST_P(everyFile, staysWhenTheProgramIsKilled) {
    // Must run in a child process, as the hard limits are lowered too. SIGXFSZ needs its default
    // action: if it were ignored, the write would just fail and the process would live on.
    // _exit(0) is reached when nothing ended the save, and then the test fails.
    const auto saveWithin = [this](rlim_t room) {
        const rlimit limits[] = {{room, room}, {0, 0}};
        setrlimit(RLIMIT_FSIZE, &limits[0]);
        setrlimit(RLIMIT_CORE, &limits[1]);
        std::signal(SIGXFSZ, SIG_DFL);
        save(many);
        _exit(0);
    };
    EXPECT_EXIT(saveWithin(room()), testing::KilledBySignal(SIGXFSZ), "");
    EXPECT_EQ(folder.read(name), old);
    EXPECT_TRUE(save(many));
    expectNew(old);
}

// The administrator keeps the owner as well; others need a second group for this.
TEST_P(everyFile, keepsItsGroupAndMode) {
    // The first call asks for the count alone, and -1 for a failure becomes 0. The effective group
    // is removed because a new file could get it without any care.
    std::vector<gid_t> groups(std::size_t(std::max(getgroups(0, nullptr), 0)));
    groups.resize(std::size_t(std::max(getgroups(int(groups.size()), groups.data()), 0)));
    std::erase(groups, getegid());
    const bool isRoot = !geteuid();
    if (!isRoot && groups.empty()) GTEST_SKIP() << "the user has one group only";
    const uid_t owner = isRoot ? 12 : geteuid();
    const gid_t group = isRoot ? 34 : groups[0];
    const QString file = folder.path(name);
    ASSERT_EQ(chown(qPrintable(file), owner, group), 0);
    constexpr QFile::Permissions shared = QFile::ReadOwner | QFile::WriteOwner | QFile::ReadGroup | QFile::WriteGroup;
    ASSERT_TRUE(QFile::setPermissions(file, shared));
    EXPECT_TRUE(save(many));
    expectNew(old);
    const QFileInfo now(file);
    EXPECT_EQ(now.ownerId(), owner);
    EXPECT_EQ(now.groupId(), group);
    // ReadOther is in the mask but not in the expected value, so a file that others can read after
    // the save fails.
    EXPECT_EQ(now.permissions() & (shared | QFile::ReadOther), shared);
}

// As in a folder that takes no new file: there is no room for a longer name.
TEST_P(everyFile, isReplacedWhereNoOtherCanStand) {
    const QString before = folder.path(name);
    // The ending counts in the 250, so .gds.gz leaves 243 x. With the usual limit of 255 bytes, an
    // addition like .0a1b2c3d.part no longer fits. Changing the member makes save and expectNew
    // follow.
    name = QString(250 - qsizetype(qstrlen(GetParam().suffix)), u'x') + GetParam().suffix;
    ASSERT_TRUE(QFile::rename(before, folder.path(name)));
    EXPECT_TRUE(save(many));
    expectNew(old);
    EXPECT_EQ(others.files(), QStringList());
}

INSTANTIATE_TEST_SUITE_P(fileio, everyFile, testing::ValuesIn(kinds),
                         [](const auto& info) { return QString(info.param.suffix).remove('.').toStdString(); });

// --- Reading what is larger than the memory ---

static bool openDesign(const QString& file) {
    if (const sheetFormat* format = sheetFormat::find(file)) {
        schematicDesign design;
        return format->load(&design, file) != fileResult::failed;
    }
    return layoutDesign().openFile(file);
}

static void haveLittleMemory() {
    constexpr rlim_t room = 1'000'000'000;
    QFile pages("/proc/self/statm");
    // The first number of statm is the address space in pages. RLIMIT_AS counts all of it, so room
    // is added to what is in use: 50000 pages of 4096 bytes give 204800000 + 1000000000.
    const rlim_t used =
        pages.open(QIODevice::ReadOnly) ? pages.readAll().split(' ')[0].toULongLong() * rlim_t(getpagesize()) : 0;
    const rlimit little = {used + room, used + room};
    setrlimit(RLIMIT_AS, &little);
    setup::showReport = -1;  // nobody is there to read it
}

// A link in a received folder may lead to a file of the system that says that it is empty.
TEST(everyFile, withoutAnEndStaysClosed) {
    const testFolder folder;
    // Exit code 0 means refused. A report of full memory counts as a failure here, as the file
    // must be turned down before it has used up the memory.
    const auto isRefused = [](const QString& file) {
        haveLittleMemory();
        if (file.endsWith("mwk")) _exit(libraryFile::open(file) ? 1 : 0);
        if (file.endsWith("razive")) _exit(!macroText().load(file) && macroFiles(file).size() == 1 ? 0 : 1);
        _exit(openDesign(file) || errorreport::getLastReport().contains("The memory is full.") ? 1 : 0);
    };
    for (const char* name : {"a.lef", "a.def", "a.pat", "a.mwx", "a.mwk", "a.razive"}) {
        ASSERT_TRUE(QFile::link("/proc/self/pagemap", folder.path(name)));
        EXPECT_EXIT(isRefused(folder.path(name)), testing::ExitedWithCode(0), "") << name;
    }
}

TEST(everyFile, thatIsLargerThanTheMemoryEndsAsAMessage) {
    const testFolder folder;
    const auto isRefused = [](const QString& file) {
        haveLittleMemory();
        const bool isOpen = file.endsWith("mwk") ? bool(libraryFile::open(file)) : openDesign(file);
        _exit(!isOpen && (file.endsWith("mwk") || errorreport::getLastReport().contains("The memory is full.")) ? 0
                                                                                                                : 1);
    };
    for (const char* name : {"a.lef", "a.def", "a.tld", "a.csv", "a.mwx", "a.edf", "a.asc", "a.sch", "a.mwk"}) {
        const QString file = folder.write(name, "");
        // Growing a file this way writes no data, so where the file system allows holes it takes
        // hardly any disk.
        ASSERT_TRUE(QFile::resize(file, 20'000'000'000));
        EXPECT_EXIT(isRefused(file), testing::ExitedWithCode(0), "") << name;
    }
}
