/*
 * Checks how file names and types are worked out, first by calling the functions directly and then
 * through real dialogs. Extension, type by name, type by content and completion of names need no
 * window. The FileDialog tests arm a timer and then call the blocking dialog function, whose event
 * loop lets the timer fill in and close the window. The last folder is shared state of filedialog,
 * so the fixture sets it to a fresh folder and clears it afterwards.
 */
#include "fileio/filedialog.h"

#include "dialogs/files/sfiledialog.h"
#include "fileio/fileFormat.h"
#include "setup/setup.h"

#include <QApplication>
#include <QComboBox>
#include <QDir>
#include <QFileDialog>
#include <QImageReader>
#include <QLineEdit>
#include <QMessageBox>
#include <QRegularExpression>
#include <QTemporaryDir>
#include <QTimer>

#include <functional>

TEST(FileType, Extension) {
    // The ending is what follows the last dot of the file name, and dots in folders don't count.
    // gz and razive take the part before them along, as in gds.gz, but GZ in capitals does not. A
    // dot at the very start begins no ending: .gds has none, and .x.gz has just gz.
    struct {
        const char* name;
        const char* extension;
    } const cases[] = {
        {"/a/chip.gds", "gds"},
        {"/a/chip.v2.gds.gz", "gds.gz"},
        {"a.b.GDS.GZ", "GZ"},
        {"top.gerber.razive", "gerber.razive"},
        {".gds", ""},
        {"name.", ""},
        {"/my.dir/run.razive", "razive"},
        {"/my.dir/file", ""},
        {".x.gz", "gz"},
    };
    for (const auto& c : cases) EXPECT_EQ(filedialog::extension(c.name), c.extension) << c.name;
}

TEST(FileType, ByName) {
    // Each string holds several names, split at the spaces, that share one type. The folder /none
    // is not meant to exist, so the name alone decides. Case matters in places: a.GDS.gz is gds,
    // while a.gds.GZ in the last row has no type.
    struct {
        const char* names;
        const char* type;
    } const cases[] = {
        {"a.gds a.gds.gz a.GDS.gz a.stem", "gds"},
        {"a.GER a.gbr a.gtl a.gbo a.gbm a.gko a.gm1 a.g2", "gerber"},
        {"a.lef a.tlef", "lef"},
        {"a.pat a.8ab a.abm", "emask"},
        {"a.png a.PNG a.xpm", "pixel"},
        {"a.svg", "svg"},
        {"/job/matrix/matrix", "odb++"},
        {"a.jb a.JB", "mebes.job"},
        {"a.razive", "macro"},
        {"a.bundle.razive", "bundle.razive"},
        {"a.ger a.gt a.8abc a.Jb a.Png a.gds.GZ a.cif.gz my.top.razive gds /job/Matrix/matrix STM a.STM", ""},
    };
    for (const auto& c : cases)
        for (const QString& name : QString(c.names).split(' '))
            EXPECT_EQ(filedialog::getFileType("/none/" + name), c.type) << name.toStdString();
}

TEST(FileType, ByContent) {
    using namespace std::string_literals;
    // The s suffix keeps zeros inside the strings, which a plain literal would end at. Some
    // literals are split so that digits don't join the escape before them: \0 followed by 1 would
    // be one byte. In the mebes rows 0431 passes and 1331 does not, and the gerber text of ten
    // bytes is known while its first nine are too short.
    const std::pair<std::string, const char*> cases[] = {
        {"\0\6\0\2\0\5 abc"s, "gds"},
        {"\0\6\0\2\2\x58 abc"s, ""},
        {"%SEMI-OASIS\r\n", "oasis"},
        {"  0\r\nSECTION\r\n", "dxf"},
        {"SECTION    ", ""},
        {"999\nMade by A\n  0\nSECTION\n", "dxf"},
        {"DS 1 1 1; 9 a;", "cif"},
        {"DS;         ", ""},
        {"(a comment); DS 1 1 1;", "cif"},
        {"*G01* X0Y0", "gerber"},
        {"%FSAX24Y24*%", ""},
        {"%FSLAX24Y24*%", "gerber"},
        {"G04 x*\n%FSAX24Y24*%", "gerber"},
        {"\xef\xbb\xbf%TF.GenerationSoftware,A,B,1.0*%\n%TF.CreationDate,2026-12-28T10:00:00+01:00*%\n"
         "%TF.SameCoordinates,Original*%\nG04 Made by A*\n%FSLAX46Y46*%\n",
         "gerber"},
        {"\x89PNG\r\n\x1a\n\0\0\0"s, "pixel"},
        {"\0\1\0\0\0\0\0\0"
         "12345678"
         "0412"
         "\0\0\0\6"s,
         "mebes"},
        {"\1\3\0\0\0\0"
         "0431\0\0\0\6"s,
         "mebes"},
        {"\1\6\0\0\0\0"
         "0431\0\0\0\6"s,
         "mebes"},
        {"\1\3\0\0\0\0"
         "1331\0\0\0\6"s,
         ""},
        {"*G01* X0Y", ""},  // too short to tell
    };
    QTemporaryDir dir;
    for (const auto& [bytes, type] : cases) {
        // The file has no ending, so its content decides. Opening for writing empties it, so
        // nothing of a longer case before remains.
        QFile file(dir.filePath("file"));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(bytes.data(), qint64(bytes.size()));
        file.close();
        EXPECT_EQ(filedialog::getFileType(file.fileName()), type) << bytes;
    }
    EXPECT_EQ(filedialog::getFileType(dir.path()), "");
}

TEST(FileType, CompletesNames) {
    // Must come first, as the list of picture filters that is tested here and used below is filled
    // by this call.
    filedialog::setPixelFilter();
    ASSERT_TRUE(filedialog::pixelFilter.contains("JPEG (*.jpeg *.JPEG)"));
    ASSERT_FALSE(filedialog::pixelFilter.contains("SVG (*.svg *.SVG)"));
    // An ending that suits the filter stays, in capitals too; otherwise the filter's ending is
    // added behind it, so chip.oas becomes chip.oas.gds. Picture filters differ: pic.jpg stays
    // under PNG. For odb++ a path inside the folder is added, once. With all files allowed, a name
    // without an ending gets .gds and notes.txt stays.
    struct {
        QString name, filter, complete;
    } const cases[] = {
        {"/a/chip", filedialog::gdsFilter, "/a/chip.gds"},
        {"/a/chip.gds.gz", filedialog::gdsFilter, "/a/chip.gds.gz"},
        {"/a/chip.oas", filedialog::gdsFilter, "/a/chip.oas.gds"},
        {"/a/chip", filedialog::raziveDumpFilter, "/a/chip.dump.razive"},
        {"/a/board", filedialog::odbFilter, "/a/board/matrix/matrix"},
        {"/a/board/matrix/matrix", filedialog::odbFilter, "/a/board/matrix/matrix"},
        {"/a/pic", "JPEG (*.jpeg *.JPEG)", "/a/pic.jpeg"},
        {"/a/pic", "PNG (*.png *.PNG)", "/a/pic.png"},
        {"/a/pic.jpg", "PNG (*.png *.PNG)", "/a/pic.jpg"},
        {"/a/pic.Png", "PNG (*.png *.PNG)", "/a/pic.Png"},
        {"/a/chip.Oas", filedialog::oasisFilter, "/a/chip.Oas"},
        {"/a/chip.OAS.GZ", filedialog::oasisFilter, "/a/chip.OAS.GZ"},
        {"/a/chip.Oas", filedialog::gdsFilter, "/a/chip.Oas.gds"},
        {"/a/b.GERBER.RAZIVE", filedialog::gerberMacroFilter, "/a/b.GERBER.RAZIVE"},
        {"/a/notes", "All Files (*)", "/a/notes.gds"},
        {"/a/notes.txt", "All Files (*)", "/a/notes.txt"},
    };
    for (const auto& c : cases) EXPECT_EQ(filedialog::completeName(c.name, c.filter), c.complete);

    EXPECT_EQ(sfiledialog::completeName("/a.b/ring", "spice netlist (*.cir)"), "/a.b/ring.cir");
    EXPECT_EQ(sfiledialog::completeName("/a/ring.sp", "spice netlist (*.cir)"), "/a/ring.sp");

    // The name alone carries the picture's format to the writer.
    for (const QString& filter : filedialog::pixelFilter.filter(QRegularExpression("^(?!SVG)")))
        EXPECT_EQ(filedialog::getFileType(filedialog::completeName("/a/pic", filter)), "pixel") << filter.toStdString();
}

// Does something in the next modal window of a kind.
template <class window>
static void inNext(std::function<void(window*)> act) {
    // Call this before the function that opens the window, since that one blocks and its event
    // loop runs the timer. While another window or none is active, it tries again every 20 ms,
    // without an end.
    QTimer::singleShot(20, qApp, [act] {
        if (auto* w = qobject_cast<window*>(QApplication::activeModalWidget()))
            act(w);
        else
            inNext<window>(act);
    });
}

static void choose(const QString& name, const QString& filter = {}) {
    // The name and filter are copied, because the timer fires after choose has returned.
    inNext<QFileDialog>([=](QFileDialog* d) {
        if (!filter.isEmpty()) d->selectNameFilter(filter);
        d->findChild<QLineEdit*>()->setText(name);
        // QFileDialog keeps accept() protected while QDialog has it public. The call is virtual,
        // so the file dialog's own checks still run.
        static_cast<QDialog*>(d)->accept();
    });
}

class FileDialog : public testing::Test {
 protected:
    void SetUp() override { filedialog::setLastPath(dir.path()); }
    void TearDown() override { filedialog::setLastPath(""); }
    // The unnamed QFile closes at once and leaves an empty file.
    void make(const char* name) { QFile(dir.filePath(name)).open(QIODevice::WriteOnly); }
    QTemporaryDir dir;
};

TEST_F(FileDialog, Open) {
    make("c.gds");
    QStringList filters;
    inNext<QFileDialog>([&](QFileDialog* d) {
        filters = d->nameFilters();
        EXPECT_EQ(d->directory().path(), dir.path());
        d->reject();
    });
    EXPECT_EQ(filedialog::getOpenFileName(), "");
    ASSERT_EQ(filters.size(), 19);
    EXPECT_EQ(filters[1], filedialog::gdsFilter);
    EXPECT_EQ(filters[5], filedialog::oaFilter);
    EXPECT_EQ(filters[17], filedialog::mebesJobFilter);
    EXPECT_TRUE(filters[0].startsWith("supported Formats(*.gds "));

    choose(dir.filePath("c.gds"));
    EXPECT_EQ(filedialog::getOpenFileName(), dir.filePath("c.gds"));
    EXPECT_EQ(filedialog::getLastPath(), dir.path());
    ASSERT_TRUE(QDir(dir.path()).mkdir("razive"));
    make("razive/view.oa");
    // The file lies in the folder razive, but the folder above it is remembered, so the next
    // dialog starts beside the library and not in it.
    filedialog::setLastFile(dir.filePath("razive/view.oa"));
    EXPECT_EQ(filedialog::getLastPath(), dir.path()) << "inside of a library";
}

TEST_F(FileDialog, SaveAsksBeforeTheCompletedNameReplacesAFile) {
    make("chip.oas");
    choose("chip", filedialog::cifFilter);
    EXPECT_EQ(filedialog::getSaveFileName(""), dir.filePath("chip.cif"));
    for (auto answer : {QMessageBox::Yes, QMessageBox::No}) {
        choose("chip", filedialog::oasisFilter);
        QTimer::singleShot(60, qApp, [=] {
            inNext<QMessageBox>([=](QMessageBox* box) {
                // Armed before the click, because after No the file dialog comes back and would
                // block with nobody to close it. Rejecting it gives the empty name expected below.
                if (answer == QMessageBox::No) inNext<QFileDialog>([](QFileDialog* d) { d->reject(); });  // asks again
                box->button(answer)->click();
            });
        });
        EXPECT_EQ(filedialog::getSaveFileName("").isEmpty(), answer == QMessageBox::No);
    }
}

TEST_F(FileDialog, TheNextRevisionOfABundleIsOneUnlessItsNameSaysOtherwise) {
    // The proposed name is a bundle, so v3 without an ending becomes v3.bundle.razive, while the
    // typed .gds is kept.
    for (const auto& [typed, file] : {std::pair("v3", "v3.bundle.razive"), {"ring.gds", "ring.gds"}}) {
        choose(typed);
        EXPECT_EQ(filedialog::getSaveFileName(dir.filePath("v2.bundle.razive")), dir.filePath(file));
    }
}

TEST_F(FileDialog, SaveFollowsTheTypedEndingAndTheChosenType) {
    const QString first = filedialog::gdsFilter;
    // A typed ending like oas or gbx wins over the gds filter the dialog starts with, while v1m
    // and g2 count as part of the name and get .gds. Choosing a type swaps the ending and leaves
    // the rest: chip.g2.gds becomes chip.g2.oas. Going from gds.gz to oasis and back gives
    // chip.gds, without the gz.
    struct {
        const char* typed;
        QStringList types;  // chosen one after the other
        const char* file;
    } const cases[] = {
        {"chip.oas", {}, "chip.oas"},
        {"chip.oas.gz", {}, "chip.oas.gz"},
        {"chip.v1m", {}, "chip.v1m.gds"},
        {"chip.g2", {}, "chip.g2.gds"},
        {"chip.g2.gds", {filedialog::oasisFilter}, "chip.g2.oas"},
        {"chip.gbx", {}, "chip.gbx"},
        {"chip.GER", {}, "chip.GER"},
        {"chip.gds", {filedialog::raziveBundleFilter}, "chip.bundle.razive"},
        {"chip.gds", {filedialog::raziveBundleFilter, filedialog::oasisFilter}, "chip.oas"},
        {"chip.gds.gz", {filedialog::oasisFilter, first}, "chip.gds"},
        {"chip.gds", {filedialog::odbFilter}, "chip/matrix/matrix"},
        {"chip.gds", {"PNG (*.png *.PNG)"}, "chip.png"},
        {"chip", {filedialog::raziveDumpFilter}, "chip.dump.razive"},
    };
    for (const auto& c : cases) {
        inNext<QFileDialog>([&](QFileDialog* d) {
            d->findChild<QLineEdit*>()->setText(c.typed);
            auto* types = d->findChild<QComboBox*>("fileTypeCombo");
            for (const QString& type : c.types) {
                types->setCurrentIndex(int(d->nameFilters().indexOf(type)));
                // Setting the index in code does not send the signals of a user's choice, so they
                // are sent by hand for the dialog to react to.
                emit types->activated(types->currentIndex());
                emit types->textActivated(type);
            }
            static_cast<QDialog*>(d)->accept();
        });
        EXPECT_EQ(filedialog::getSaveFileName(""), dir.filePath(c.file));
    }
    choose(dir.filePath("ring.edif"));
    EXPECT_EQ(sfiledialog::getSaveFileName(nullptr), dir.filePath("ring.edif"));
    // The format has to be set before the dialog opens, so that ring.cir can be matched to it and
    // its name handed back through the pointer.
    setup::setNetlistFormat("spice", "$netlist(spice)");
    QString netlist;
    choose(dir.filePath("ring.cir"));
    EXPECT_EQ(sfiledialog::getSaveFileName(&netlist), dir.filePath("ring.cir"));
    EXPECT_EQ(netlist, "spice");
}

TEST_F(FileDialog, Picture) {
    choose("shot");
    EXPECT_EQ(filedialog::getImageFileName("Save Screen Shot"), dir.filePath("shot.png"));
    // noPicture returns an empty text for a name that can be a picture. JPG in capitals and a name
    // without an ending pass, and svg does not.
    for (const auto& [name, isPicture] : {std::pair("a.b/shot.JPG", true), {"shot", true}, {"shot.svg", false}})
        EXPECT_EQ(filedialog::noPicture(name).isEmpty(), isPicture) << name;
}
