/*
 * Plays a user who works on a layout and its schematic in turns, and checks that sheets land just
 * in the files where they belong. act() carries out an action given as text while a timer answers
 * the dialogs that come up and counts the questions. The files are then read back into a design of
 * their own and compared by the names of their ports. Layouts open and save on a thread of their
 * own, so the tests serve events until it rests.
 */
#include "database/box.h"
#include "formats/schematic/sheetFormat.h"
#include "layoutwindow/editor.h"
#include "fileio/filedialog.h"
#include "schematic/sElement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "setup/saveWhole.h"

#include <QDir>
#include <QTemporaryDir>

#include <atomic>
#include <random>

namespace {

// Two schematics, and a layout with sheets of its own. A port on each sheet tells which one it is.
struct filesSideBySide : testing::Test {
    filesSideBySide() {
        write("a.mwx", {"a1", "a2"});
        write("b.mwx", {"b1"});
        editor e;
        const QPointer sheets = project::getSchematic(e.window);
        EXPECT_TRUE(sheets->open(write("chip.mwx", {"c1"})));
        e.box();
        EXPECT_TRUE(e.drawing->saveFile(file("chip.bundle.razive")));
        delete sheets;
        layout = project::newRazive();
        layout->doShow();
    }
    ~filesSideBySide() override {
        for (const project& windows : project::projects) {
            delete windows.schematicWindow;
            delete windows.raziveWindow;
        }
    }

    QString file(const QString& name) const { return folder.filePath(name); }
    QString write(const QString& name, const QStringList& ports) const {
        schematicDesign design;
        for (const QString& port : ports) {
            sheet* const s = design.blankSheet();
            // Both a.mwx and b.mwx start with a sheet chip0, so the files clash by name and the
            // ports have to tell them apart.
            s->sheetName = "chip" + QString::number(ports.indexOf(port));
            s->addPort({0, 0}, port);
        }
        EXPECT_EQ(sheetFormat::find(name)->save(&design, file(name)), fileResult::done);
        return file(name);
    }
    static std::string portsOf(const schematicDesign& design) {
        QStringList ports;
        // Repeated names stay in the list, so a sheet that is there twice shows up as "a1 a1".
        for (const sheetList* node = design.firstSheet; node; node = node->nextSheet)
            for (sElement* e : node->thisSheet->elements()) ports += e->getParameter("name");
        ports.sort();
        return ports.join(' ').toStdString();
    }
    std::string portsIn(const QString& name) const {
        schematicDesign design;
        EXPECT_NE(sheetFormat::find(name)->load(&design, file(name)), fileResult::failed);
        return portsOf(design);
    }

    // What a user does, with that button for each question.
    void act(const QString& action, const QString& button) {
        // The last word: "new.mwx" from "save as new.mwx", but "save" from "save". A name without
        // a dot is no file, so a file dialog is then cancelled.
        const QString name = action.section(' ', -1);
        QTimer answers;
        // The actions below block in their dialogs, whose event loops still run this timer.
        QObject::connect(&answers, &QTimer::timeout, [&] {
            QWidget* const dialog = QApplication::activeModalWidget();
            if (auto* choice = qobject_cast<QFileDialog*>(dialog)) {
                if (name.endsWith("razive")) choice->selectNameFilter(filedialog::raziveBundleFilter);
                return name.contains('.') ? acceptFile(choice, file(name)) : choice->reject();
            }
            for (auto* b : dialog ? dialog->findChildren<QPushButton*>() : QList<QPushButton*>())
                if (b->text().remove('&') == button) {
                    // File dialogs have returned above and don't count. A question without the
                    // wanted button stays open and holds up the test.
                    asked++;
                    return b->click();
                }
        });
        answers.start(0);
        const auto wait = [this] {
            serveUntil([this] { return !layout->workThread->isRunning() && !layout->workThread->waiting; });
        };
        if (!project::schematicBeside(layout)) layout->openSchematic();
        schematic* const sheets = project::schematicBeside(layout);
        // The order matters: later cases go by the beginning or the end of the text and would
        // catch "open chip.bundle.razive" and "save layout", too.
        if (action == "open chip.bundle.razive") {
            layout->open(file(name));
            wait();
        } else if (action.startsWith("open")) {
            sheets->openGui(file(name));
        } else if (action.startsWith("change")) {
            write(name, {"a1", "a2"});  // as a colleague
        } else if (action == "edit") {
            // Marks both as changed but leaves their content, so the files can still be compared
            // with what they held at first.
            sheets->drawing->setModifyChanged();
            layout->drawing->setModifyChanged();
        } else if (action == "save") {
            sheets->saveGui();
        } else if (action == "save layout") {
            layout->saveGui();
            wait();
        } else if (action.endsWith("razive")) {
            layout->saveAsGui();
            wait();
        } else if (action.startsWith("save")) {
            sheets->saveAsGui();
        } else if (action == "close sheets") {
            sheets->closeDesignGui();
        } else if (action == "close window") {
            // Null once the window is deleted. A window that is still visible has not closed, and
            // that ends the wait, too.
            const QPointer window = sheets;
            sheets->close();
            serveUntil([&] { return !window || window->isVisible(); });
        } else if (action == "close layout") {
            layout->closeDesignGui();
            wait();
        }
    }
    QTemporaryDir folder;
    razive* layout = nullptr;
    int asked = 0;
};

}  // namespace

// Each action after each other one, and after many pairs of them. Copies are files of their own: a sheet may come from
// both.
TEST_F(filesSideBySide, noFileGetsOrLosesSheetsUnasked) {
    QStringList actions{"open a.mwx",  "open b.mwx",   "open chip.bundle.razive",
                        "edit",        "save",         "save as chip.bundle.razive",
                        "save layout", "close sheets", "close window",
                        "close layout"};
    // A fixed seed gives the same 200 actions in each run: 100 without copies, then 100 with "save
    // as new.mwx" among them.
    std::mt19937 random(1);
    QStringList done;
    for (const bool withCopies : {false, true}) {
        if (withCopies) actions += "save as new.mwx";
        for (int step = 0; step < 100; step++) {
            done += actions.at(random() % actions.size());
            SCOPED_TRACE(done.mid(std::max<qsizetype>(done.size() - 6, 0)).join(", ").toStdString());
            act(done.last(), "No");
            const schematic* const sheets = project::schematicBeside(layout);
            QStringList ports = QString::fromStdString(sheets ? portsOf(*sheets->drawing) : "").split(' ');
            // Without copies a sheet has one file, so it must not be in the window twice.
            ASSERT_TRUE(withCopies || ports.removeDuplicates() == 0);
            // The answer is No throughout, so these files must still hold what the constructor
            // wrote.
            ASSERT_EQ(portsIn("a.mwx") + ", " + portsIn("b.mwx") + ", " + portsIn("chip.mwx"), "a1 a2, b1, c1");
        }
    }
}

TEST_F(filesSideBySide, whatTheUserWantsIsDoneAndAskedOnce) {
    // Each step goes on from the one before, so the rows can't change places. After the first
    // "open b.mwx" the window holds a1 a2 b1 but the file only b1; the Yes to the next save brings
    // them all into b.mwx, and saving again asks nothing.
    const struct {
        const char *action, *button;
        int questions;
        const char *sheets, *b;  // afterwards, in the window and in the file
    } steps[] = {
        {"open a.mwx", "", 0, "a1 a2", "b1"},
        {"save as a.bundle.razive", "No", 0, "a1 a2", "b1"},
        {"change a.mwx", "", 0, "a1 a2", "b1"},
        {"save as a.bundle.razive", "No", 1, "a1 a2", "b1"},
        {"open b.mwx", "", 0, "a1 a2 b1", "b1"},
        {"save", "Yes", 1, "a1 a2 b1", "a1 a2 b1"},
        {"save", "", 0, "a1 a2 b1", "a1 a2 b1"},
        {"open b.mwx", "", 0, "a1 a2 b1", "a1 a2 b1"},
        {"edit", "", 0, "a1 a2 b1", "a1 a2 b1"},
        {"open b.mwx", "No", 1, "a1 a2 b1", "a1 a2 b1"},
        {"open a.mwx", "", 0, "a1 a1 a2 a2 b1", "a1 a2 b1"},
        {"open a.mwx", "No", 1, "a1 a1 a2 a2 b1", "a1 a2 b1"},
    };
    for (const auto& s : steps) {
        asked = 0;
        act(s.action, s.button);
        EXPECT_EQ(asked, s.questions) << s.action;
        EXPECT_EQ(portsOf(*project::schematicBeside(layout)->drawing), s.sheets) << s.action;
        EXPECT_EQ(portsIn("b.mwx"), s.b) << s.action;
    }
}

// The sheets go with Save As, but those of a bundle are its own, too.
TEST_F(filesSideBySide, anEarlierVersionStaysWhatItWas) {
    const struct {
        const char *name, *opened, *ports;
        int questions;
    } versions[] = {{"b", "open b.mwx", "b1", 1}, {"chip", "open chip.bundle.razive", "c1", 2}};
    for (const auto& v : versions) {
        const QString name = v.name;
        act("close sheets", "No");
        act(v.opened, "No");
        act("save as " + name + "2.mwx", "No");
        // The schematic has moved on to the second file with Save As, so this port must end up
        // there and not in the first.
        project::schematicBeside(layout)->drawing->currentSheet->addPort({80, 0}, "new");
        act("save", "No");
        asked = 0;
        act("open " + name + ".mwx", "Yes");
        act("save", "No");
        EXPECT_EQ(portsIn(name + ".mwx"), v.ports);
        EXPECT_EQ(portsIn(name + "2.mwx"), v.ports + std::string(" new"));
        EXPECT_EQ(asked, v.questions) << v.name;
    }
}

// Its file had an empty sheet, or one that the user has deleted.
TEST_F(filesSideBySide, theFirstSheetOfADesignIsSavedUnasked) {
    layout->drawing->addCell("amp")->addBox(0, 0, 1000, 1000, 1);
    layout->openSchematic();
    // Nothing is drawn on the sheets yet; the first port, added below, must reach new.mwx without
    // a question.
    act("save as new.bundle.razive", "No");
    layout->drawing->setCell("amp");
    layout->openSchematic();
    schematicDisplay* const sheets = project::schematicBeside(layout)->drawing;
    sheets->currentSheet->addPort({0, 0}, "amp");
    act("save layout", "No");
    EXPECT_EQ(portsIn("new.mwx"), "amp");

    act("close sheets", "No");
    act("open b.mwx", "No");
    // b.mwx had this one sheet, so after the next save b2 stands there alone.
    sheets->deleteCurrentSheet();
    sheets->currentSheet->addPort({0, 0}, "b2");
    act("save", "No");
    EXPECT_EQ(portsIn("b.mwx"), "b2");
    EXPECT_EQ(asked, 0);
}

// Until somebody has solved their merge, the schematic is an empty window, which he closes.
TEST_F(filesSideBySide, aBundleKeepsSheetsThatCouldNotBeRead) {
    ASSERT_TRUE(saveWhole(file("chip.mwx"), "<<<<<<< HEAD\n=======\n>>>>>>> theirs\n").isNull());
    act("open chip.bundle.razive", "No");
    act("close window", "No");
    layout->drawing->setModifyChanged();
    layout->saveGui();
    // The save is over when the thread rests and the layout no longer counts as changed.
    serveUntil([this] { return !layout->workThread->isRunning() && !layout->drawing->modified(); });
    // The merge is solved now. The bundle was saved while its sheets were in no window, and still
    // has to bring them, or the last step would find no c1.
    write("chip.mwx", {"c1"});
    act("open chip.bundle.razive", "No");
    EXPECT_EQ(portsOf(*project::schematicBeside(layout)->drawing), "c1");
}

TEST_F(filesSideBySide, newSheetsGoWhereTheOthersAreUnasked) {
    act("open b.mwx", "No");
    act("save as next.bundle.razive", "No");  // has a copy of them
    // next.mwx is saved with b2 in the first round, before the schematic moves on to b2.mwx. In
    // the second round it has moved already, so b3 doesn't get there.
    for (const QString& port : QStringList{"b2", "b3"}) {
        project::schematicBeside(layout)->drawing->addSheet()->thisSheet->addPort({0, 0}, port);
        act("save", "No");
        act("save layout", "No");
        act("save as " + port + ".mwx", "No");
    }
    EXPECT_EQ(portsIn("b3.mwx"), "b1 b2 b3");
    EXPECT_EQ(portsIn("next.mwx"), "b1 b2") << "the schematic has gone on in another file since";
    EXPECT_EQ(asked, 0);
}

// Stands for a large layout.
static std::atomic<bool> isWriting, goesOn;
// Holds up the thread that saves, in the middle of its work, until the test sets goesOn. Both
// flags are atomic because two threads share them.
struct manyShapes : box {
    using box::box;
    void saveGDS(gds* file) override {
        isWriting = true;
        while (!goesOn) QThread::msleep(1);
        box::saveGDS(file);
    }
};

TEST_F(filesSideBySide, sheetsMayCloseWhileTheirBundleIsSaved) {
    act("open a.mwx", "No");
    act("save as next.bundle.razive", "No");
    layout->drawing->currentCell->addElement(new manyShapes(QRect(0, 0, 10, 10), 1));
    for (const char* closing : {"close sheets", "close window"}) {
        act("open next.mwx", "No");
        // Reset for the second round, or the shape would not stop there.
        isWriting = goesOn = false;
        layout->drawing->setModifyChanged();
        // Not through act(), which would wait for a thread that stands still until goesOn is set.
        layout->saveGui();
        serveUntil([] { return isWriting.load(); });
        act(closing, "No");
        goesOn = true;
        serveUntil([this] { return !layout->workThread->isRunning(); });
        EXPECT_EQ(portsIn("next.mwx"), "a1 a2") << closing;
    }
}
