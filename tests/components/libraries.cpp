/*
 * Checks how components are stored in library files, how they are found by name and library, and
 * which library serves a design. The LibraryFile tests save and remove blocks through components
 * that aren't registered anywhere, and compare the bytes of the file. The Components tests work on
 * the program's shared list of open libraries, so they close most of what they open to keep later
 * look-ups from finding it. A designFolder brings in the library beside a design, and
 * componentPlacement then shows which component a record leads to.
 */
#include "app/project.h"
#include "components/component.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "components/libraryFile.h"
#include "schematic/componentPlacement.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <QDateTime>
#include <QDir>
#include <QFile>
#include <QSettings>
#include <QSignalSpy>
#include <QTemporaryDir>

// A file that can't be opened gives the same empty result as an empty file.
static QByteArray read(const QString& path) {
    QFile file(path);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

// Replaces the whole content and returns the path, so that a call can stand where a path is
// needed. The file is closed by then.
static QString write(const QString& path, const QByteArray& text) {
    QFile file(path);
    EXPECT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(text);
    return path;
}

// Fills the fields directly and doesn't ask components, so the library needn't be open and no list
// changes.
static component in(const QString& library, const QString& name) {
    component c;
    c.name = name;
    c.library = library;
    return c;
}

TEST(LibraryFile, SavesMoveABlockToTheEnd) {
    QTemporaryDir folder;
    const QString path = write(folder.filePath("a.mwk"), "");
    // Replaces whole written blocks by their letter in brackets. They are trimmed first, so the
    // line ends around them stay visible and can be compared.
    const auto shape = [&] {  // [A] for a whole block
        QString text = read(path);
        for (const char* name : {"A", "B", "C"})
            text.replace(QString::fromUtf8(in("", name).writeComponent().trimmed().toUtf8()),
                         QString("[%1]").arg(name));
        return text;
    };
    const component a = in(path, "A"), b = in(path, "B"), c = in(path, "C");
    EXPECT_TRUE(a.saveToLib());
    EXPECT_EQ(shape(), "\n[A]\n");
    EXPECT_TRUE(b.saveToLib());
    EXPECT_EQ(shape(), "\n[A]\n\n[B]\n");
    // A block that is saved again isn't rewritten in its old place: the old one goes, and the new
    // one is appended after B.
    EXPECT_TRUE(a.saveToLib());
    EXPECT_EQ(shape(), "\n\n[B]\n\n[A]\n");
    EXPECT_TRUE(b.removeFromLib());
    EXPECT_EQ(shape(), "\n\n[A]\n");
    // Removing what isn't there counts as success. It still tidies up, as one of the two empty
    // lines at the start goes.
    EXPECT_TRUE(in(path, "Z").removeFromLib());
    EXPECT_EQ(shape(), "\n[A]\n");
    EXPECT_TRUE(c.saveToLib());
    EXPECT_EQ(shape(), "\n[A]\n\n[C]\n");
}

TEST(LibraryFile, IsNotKeptFromOthersByAKilledProgram) {
    QTemporaryDir folder;
    const QString path = write(folder.filePath("a.mwk"), "");
    QFile lock(write(path + ".lock", ""));
    // The lock looks as if it was last touched ten seconds ago by a program that never removed it.
    // The file has to be open for its time to be set. Saving must get past such a lock instead of
    // failing.
    ASSERT_TRUE(lock.open(QIODevice::ReadWrite) &&
                lock.setFileTime(QDateTime::currentDateTime().addSecs(-10), QFile::FileModificationTime));
    lock.close();
    EXPECT_TRUE(in(path, "A").saveToLib());
}

TEST(LibraryFile, LeavesTheRestAlone) {
    QTemporaryDir folder;
    // The single byte b5 isn't valid UTF-8, so reading the file as text and writing it back would
    // change it. The empty lines within the label must survive too.
    const QByteArray other = "<Component B>\n<Label>\n10\xb5\n\n\n\nx\n</Label>\n</Component>";  // Latin-1
    // A byte order mark comes first, the name A has a space behind it, and its block never ends.
    // It has to be read as A all the same, and to stop where B begins.
    const QString path = write(folder.filePath("a.mwk"), "\xef\xbb\xbf<Component A >\ncut off\n" + other + "\n");
    EXPECT_EQ(libraryFile::open(path)->names(), QStringList({"A", "B"}));
    EXPECT_TRUE(in(path, "A").saveToLib());
    EXPECT_TRUE(read(path).contains(other));
    // The broken A was replaced and its new block went to the end, so the order is turned round.
    EXPECT_EQ(libraryFile::open(path)->names(), QStringList({"B", "A"}));

    // The last line is cut off within the tag and names no component. A block appended after it
    // must still be readable.
    const QString cut = write(folder.filePath("cut.mwk"), "<Component old>\n</Component>\n<Component lost");
    EXPECT_TRUE(in(cut, "new").saveToLib());
    EXPECT_EQ(libraryFile::open(cut)->names(), QStringList({"old", "new"}));

    // Saving doesn't create a library that is missing; checkLib does that.
    EXPECT_FALSE(in(folder.filePath("none.mwk"), "A").saveToLib());
    EXPECT_FALSE(QFile::exists(folder.filePath("none.mwk")));
    EXPECT_FALSE(in(folder.path(), "A").saveToLib());
    EXPECT_FALSE(in("-internal-", "A").removeFromLib());
    // The temporary folder may be reached through a symbolic link, so the expected path is
    // resolved first.
    EXPECT_EQ(in(path, "A").getLibraryPath(), QFileInfo(folder.path()).canonicalFilePath());
    EXPECT_EQ(in("-internal-", "A").getLibraryPath(), "");
}

// Each look-up opens it.
TEST(LibraryFile, WaitsForSomebodyToSolveItsMergeAndTellsOnce) {
    QTemporaryDir folder;
    const QByteArray own = "<Component A>\n</Component>\n", other = "<Component B>\n</Component>\n";
    const QByteArray merged = "<<<<<<< HEAD\n" + own + "=======\n" + other + ">>>>>>> theirs\n";
    const QString path = write(folder.filePath("a.mwk"), merged);
    // While the conflict markers are in the file, saving is refused and the file keeps both sides.
    EXPECT_FALSE(in(path, "C").saveToLib());
    textDisplay* const report = project::getOpenNotewerk()->drawing;
    EXPECT_EQ(report->title, path);
    EXPECT_TRUE(report->wholeText().contains("line 1 ")) << report->wholeText().toStdString();
    // The title serves as a mark: a second report about the same file would overwrite it.
    report->title = "before";
    EXPECT_FALSE(in(path, "C").saveToLib());
    EXPECT_EQ(project::getOpenNotewerk()->drawing->title, "before");
    EXPECT_EQ(read(path), merged);
    write(path, own + other);
    EXPECT_EQ(libraryFile::open(path)->names(), QStringList({"A", "B"}));
}

TEST(Components, FindByNameAndLibrary) {
    QTemporaryDir folder;
    // R10 stands before R1, and one name begins with the other. This shows that names are compared
    // whole and that lists are sorted, with R1 before R10.
    const QString first = write(folder.filePath("std.cells.mwk"),
                                "<Component R10>\n<Label>\n10\n</Label>\n</Component>\n"
                                "<Component R1>\n<Label>\n1\n</Label>\n</Component>\n<Component both>\n</Component>\n");
    // The name is stored with &sp; for its space and is read as pad 1. The block of both has no
    // end, but still counts.
    const QString second =
        write(folder.filePath("std.io.mwk"), "<Component pad&sp;1>\n</Component>\n<Component both>\n");
    components::addLib(first);
    components::addLib(second);
    components::addLib(second);
    components::addLib(folder.filePath("missing.mwk"));
    for (const QString& file : {first, second}) {
        const QString name = QFileInfo(file).fileName();
        EXPECT_EQ(components::getLibs().count(name), 1) << "not the same as the other one's";
        EXPECT_EQ(components::getLibBase(file), name);
        // A record may hold the file name, a path whose folder is gone, or the name without its
        // ending of four characters. The three of them must lead to the library that is open now.
        for (const QString& recorded : {name, "/gone/" + name, name.chopped(4)})
            EXPECT_EQ(components::findPlaced("both", recorded)->getLibrary(), file);
    }
    // Files may name both alike: both are meant.
    EXPECT_EQ(components::getComponents("STD"), QStringList({"R1", "R10", "both", "pad 1"}));
    EXPECT_EQ(components::getComponents(second), QStringList({"both", "pad 1"}));

    component* r1 = components::findComponent("R1", "std");
    ASSERT_TRUE(r1);
    EXPECT_EQ(r1->label, "1");
    // An empty library name searches the open libraries.
    EXPECT_EQ(components::findComponent("R1", ""), r1);
    EXPECT_EQ(components::findComponent("R1", second), nullptr);
    EXPECT_EQ(components::findComponent("pad 1", "std")->getLibrary(), second);
    EXPECT_EQ(components::findComponent("both", "")->getLibrary(), second);  // the last one opened
    EXPECT_EQ(components::findComponent("R", "std"), nullptr);
    EXPECT_EQ(components::findComponent("R1", "unknown"), nullptr);
    EXPECT_EQ(components::findComponent("not_found_component", "no_lib")->parameters.size(), 2);

    // A closed library keeps what was built from it.
    components::removeLib(first);
    EXPECT_EQ(components::findComponent("R1", "std"), nullptr);
    // Opening the library again gives the same object, so pointers to its components stay valid
    // while it is closed.
    components::addLib(first);
    EXPECT_EQ(components::findComponent("R1", first), r1);

    r1->setName("R2");
    EXPECT_EQ(components::findComponent("R2", "std"), r1);
    // After this the component can't be found by its old library, without a library, or even by
    // the new library name.
    r1->setLibrary("-deleted-");
    EXPECT_EQ(components::findComponent("R2", "std"), nullptr);
    EXPECT_EQ(components::findComponent("R2", ""), nullptr);
    EXPECT_EQ(components::findComponent("R2", "-deleted-"), nullptr);

    component* made = components::newComponent("new", "-internal-");
    // Asking for a name that exists gives the component that is there, and a name of nothing but a
    // space gives none. After addComponent with the same name, the look-up gives the added one.
    EXPECT_EQ(components::newComponent("new", "-internal-"), made);
    EXPECT_FALSE(components::newComponent(" ", "-internal-"));
    EXPECT_TRUE(components::isOpenLib("-internal-"));
    component* added = components::addComponent("new", "-internal-");
    EXPECT_EQ(components::findComponent("new", "-internal-"), added);

    components::saveSettings();
    QStringList stored;
    for (int i = 0; i < QSettings().value("libraries/count").toInt(); i++)
        stored += QSettings().value("libraries/name" + QString::number(i)).toString();
    EXPECT_TRUE(stored.contains(second));
    EXPECT_FALSE(stored.contains("-internal-"));

    // Another program opens one meanwhile.
    QSettings().setValue("libraries/name" + QString::number(stored.size()), "/their/library.mwk");
    QSettings().setValue("libraries/count", stored.size() + 1);
    // Saving must take out only what this program closed. The count was raised by one for the
    // foreign entry and falls by one for second, so it is back at the old size, with the foreign
    // entry last.
    components::removeLib(second);
    components::saveSettings();
    EXPECT_EQ(QSettings().value("libraries/count").toInt(), stored.size());
    EXPECT_EQ(QSettings().value("libraries/name" + QString::number(stored.size() - 1)), "/their/library.mwk");
}

// A copied project, or one that was sent.
TEST(Components, ADesignHasThoseOfTheLibraryBesideIt) {
    QTemporaryDir first, copy, away;
    const auto library = [](const QTemporaryDir& folder) { return folder.filePath("cmos.mwk"); };
    write(library(first), "<Component pmos>\n<Label>\nfirst\n</Label>\n</Component>\n<Component old>\n</Component>\n");
    // The copy has renamed its pmos and notes the old name, so a record that asks for pmos has to
    // arrive at wide_pmos.
    write(library(copy),
          "<Component wide_pmos>\n<Label>\ncopy\n</Label>\n</Component>\n" + libraryFile::renamed("pmos", "wide_pmos"));
    // The label tells which library served. With nothing open it is the one beside the design. A
    // library the user opened comes before that, and the one beside it is then passed over. If
    // both are open, the one beside the design wins.
    const struct {
        QStringList open;
        const QTemporaryDir& place;
        const char *label, *name;
        bool isOfUser, isPassedOver;
    } cases[] = {{{}, copy, "copy", "wide_pmos cmos", false, false},
                 {{library(first)}, copy, "first", "pmos cmos", true, true},
                 {{library(first)}, away, "first", "pmos cmos", true, false},
                 {{library(first), library(copy)}, copy, "copy", "wide_pmos cmos", true, false},
                 {{library(copy), library(first)}, first, "first", "pmos cmos", true, false}};
    for (const auto& c : cases) {
        for (const QString& file : c.open) components::addLib(file);
        // The device isn't given this object, yet depends on it, so it has to exist before the
        // device is made.
        designFolder folder(c.place.filePath("chip.mwx"));
        const componentPlacement device("0 0 0 0 0 0 pmos cmos", QString());
        const QString record = device.write();
        ASSERT_TRUE(device.comp && !device.isMissing()) << c.name;
        EXPECT_EQ(device.comp->label, c.label);
        EXPECT_TRUE(record.contains(QString(" %1>").arg(c.name))) << record.toStdString();
        EXPECT_EQ(components::isOfUser(device.comp->getLibrary()), c.isOfUser);
        EXPECT_EQ(folder.passedOver.contains(library(copy)), c.isPassedOver);
        // A look-up without a library sees only what the user opened, not what the design brought
        // along.
        EXPECT_EQ(bool(components::findComponent("wide_pmos", "")), c.open.contains(library(copy)));
        for (const QString& file : c.open) components::removeLib(file);
    }
    // Elsewhere, a name doesn't tell which of two it means, if both have such a component.
    const struct {
        const char* other;
        bool isTold;
    } libraries[] = {{"<Component pmos>\n<Label>\nanother\n</Label>\n</Component>\n", true},
                     {"<Component pmos>\n<Label>\nfirst\n</Label>\n</Component>\n", false},
                     {"<Component nmos>\n</Component>\n", false}};
    for (const auto& l : libraries) {
        write(library(copy), l.other);
        // Leads from the library that was not taken to the one that serves instead.
        const QMap<QString, QString> told{{library(copy), library(first)}};
        for (const QTemporaryDir* place : {&first, &copy}) components::addLib(library(*place));
        // The first round has both libraries open and names only cmos. It then closes the copy, so
        // the second round names by its path a file that is no longer open. Both rounds must tell
        // the same.
        for (const QString& named : {QString("cmos"), library(copy)}) {
            const designFolder folder(away.filePath("chip.mwx"));
            const componentPlacement device("0 0 0 0 0 0 pmos " + named, QString());
            EXPECT_EQ(folder.namesakes, l.isTold ? told : (QMap<QString, QString>())) << l.other;
            components::removeLib(library(copy));
        }
        components::removeLib(library(first));
    }
    // One that was saved in another folder names the file.
    const QString elsewhere = write(away.filePath("alone.mwk"), "<Component part>\n</Component>\n");
    // The named library is neither open nor beside the design. Its full path is enough to find the
    // part, and the record must keep that path.
    const designFolder folder(copy.filePath("chip.mwx"));
    const componentPlacement device("0 0 0 0 0 0 part " + elsewhere, QString());
    EXPECT_TRUE(!device.isMissing() && device.write().contains(elsewhere)) << device.write().toStdString();
    EXPECT_FALSE(components::isOfUser(elsewhere));
}

// With its library, which the user had opened, while the program was closed or a sheet open.
TEST(Components, AMovedProjectHasItsDevices) {
    for (const bool wasInUse : {false, true}) {
        const QTemporaryDir place;
        const QString before = place.filePath("before"), now = place.filePath("now");
        ASSERT_TRUE(QDir().mkdir(before));
        components::addLib(write(before + "/mine.mwk", "<Component mos>\n</Component>\n<Component cap>\n"));
        if (wasInUse) {
            // The look-up makes the program read the library and build mos before the folder
            // moves.
            EXPECT_TRUE(components::findComponent("mos", "mine"));
        }
        // From here on the path in the list of open libraries leads nowhere.
        ASSERT_TRUE(QDir().rename(before, now));
        const designFolder folder(now + "/pair.mwx");
        const componentPlacement device("0 0 0 0 0 0 mos mine", QString());
        EXPECT_FALSE(device.isMissing());
        EXPECT_TRUE(device.write().contains(" mos mine>")) << device.write().toStdString();
        for (const QString& named : {QString("mine"), before + "/mine.mwk"})
            EXPECT_EQ(bool(components::findPlaced("cap", named)), !wasInUse) << named.toStdString();
        // If the library was in use, the known mos goes on serving and the moved file is passed
        // over. The part cap was never built, so it can't be found. Otherwise the moved file takes
        // over, with both parts.
        EXPECT_TRUE(folder.passedOver.isEmpty() != wasInUse);
        components::removeLib(before + "/mine.mwk");
    }
}

// The list is read once in a program, so this needs one of its own.
// A script does that, and stores it later or never.
TEST(Components, ARenamedOneStaysAndTakesThePlaceOfItsOldName) {
    QTemporaryDir folder;
    const QString path = write(folder.filePath("renamed.mwk"), ""), other = write(folder.filePath("target.mwk"), "");
    for (const char* name : {"a", "c", "d"}) EXPECT_TRUE(in(path, name).saveToLib());
    for (const QString& library : {path, other}) components::addLib(library);
    component* const renamed = components::findComponent("a", path);
    component* const moved = components::findComponent("d", path);
    // Neither change is saved, so the files still hold a and d in path. The lists must follow the
    // components in memory and not show the old entries as well.
    renamed->setName("b");
    moved->setLibrary(other);
    EXPECT_EQ(components::getComponents(path), QStringList({"b", "c"}));
    EXPECT_EQ(components::getComponents(other), QStringList("d"));
    EXPECT_EQ(components::findComponent("b", path), renamed);
    renamed->setName("a");
    EXPECT_EQ(components::getComponents(path), QStringList({"a", "c"}));
    for (const QString& library : {path, other}) components::removeLib(library);
}

TEST(Components, AMovedProgramFindsItsLibrariesAgain) {
    // With this style the child process starts the test program anew instead of continuing a copy
    // of this one, so the library list hasn't been read there yet.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const auto start = [] {
        QSettings store;
        store.setValue("libraries/count", 2);
        store.setValue("libraries/name0", "/gone/library/devices.mwk");
        store.setValue("libraries/name1", "/gone/mine/qucs.mwk");
        // The settings have to be written before the first call to components, which reads them.
        store.sync();
        const bool found = components::findComponent("resistor", "devices");
        components::saveSettings();
        // The exit code carries two results: resistor was found although the recorded folder is
        // gone, and the library that couldn't be found again kept its entry.
        exit(found && QSettings().value("libraries/name1") == "/gone/mine/qucs.mwk" ? 0 : 1);
    };
    EXPECT_EXIT(start(), testing::ExitedWithCode(0), "");
}

TEST(Components, ManyChangesAreAnnouncedOnce) {
    components::loadLibs();
    // Delivers what is still pending from loading, so that the spy counts only the changes below.
    QCoreApplication::processEvents();
    QSignalSpy changes(components::selfpointer, &components::libChanged);
    component* c = components::addComponent("many", "-internal-");
    for (int i = 0; i < 1000; i++) c->setName("many" + QString::number(i));
    // The signal waits for the event loop. One addition and 1000 renamings have to arrive as a
    // single one.
    QCoreApplication::processEvents();
    EXPECT_EQ(changes.size(), 1);
    EXPECT_TRUE(changes[0][0].toStringList().contains("-internal-"));
}

TEST(Components, ALibraryIsMadeWhenItIsMissing) {
    QTemporaryDir folder;
    EXPECT_TRUE(components::checkLib(folder.filePath("new.mwk")));
    EXPECT_TRUE(QFile::exists(folder.filePath("new.mwk")));
    // A folder isn't a library, and a missing folder on the way to the file isn't created.
    EXPECT_FALSE(components::checkLib(folder.path()));
    EXPECT_FALSE(components::checkLib(folder.filePath("no/folder.mwk")));
}
