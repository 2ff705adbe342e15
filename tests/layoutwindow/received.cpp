/*
 * Tests what happens when a layout that is really a macro gets opened: which layers, mask numbers,
 * file name, sheets and files result, and what such a macro is refused. The fixture gives each
 * test an editor and a temporary folder, a helper that writes a macro file, and one that plays a
 * whole user session. The usual path is to draw, save, close the design, change the global tables
 * to those of another reader, open the file and compare. The layer table and the settings are
 * shared by all editors, so tests that change layers declare a keptLayers before they do, and
 * settings are changed under a rollback.
 */
#include "app/guiWorkThread.h"
#include "background/backgroundModule.h"
#include "database/cellList.h"
#include "drc/drc.h"
#include "fileio/filedialog.h"
#include "formats/layerNames.h"
#include "layers/layersOfDesign.h"
#include "layers/namesOfFiles.h"
#include "layoutwindow/editor.h"
#include "macro/macro.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"
#include "setup/netLibrary.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QDir>
#include <QFile>
#include <QScopedValueRollback>
#include <QStatusBar>
#include <QTemporaryDir>

#include <gmock/gmock.h>

#include <map>
#include <set>

namespace {

// Layouts that are macros: opened like any other file, from whoever sent them.
struct received : testing::Test {
    editor e;
    QTemporaryDir folder;

    // Puts the statements into main() below a macro header and gives the full path. The first line
    // can be replaced, as for a Python macro. A second call with the same name overwrites the
    // file. The destructor of the QFile closes it on return, so whoever opens the path next finds
    // the whole text.
    QString written(const QString& name, const QString& statements, const QString& first = "#!/usr/bin/razive") {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write((first + "\n#name=Test\n#help=\n\nint main(){\n" + statements + "\n}\n").toUtf8());
        return file.fileName();
    }

    // Opens a file, draws, and closes the design, or saves it as that file. Gives what the user was asked. He wants to
    // keep what he has drawn there.
    enum command { close, saveAs };
    static QStringList askedBy(command what, const QString& name, const QString& answer) {
        // Has its own editor, so the design and the file name of the fixture's editor stay out of
        // the session.
        editor user;
        user.window->doShow();
        user.window->open(name);
        // The window opens files on its worker thread. Drawing has to wait for its end, or the
        // shape would meet a design that is still being loaded.
        serveUntil([&] { return !user.window->workThread->isRunning(); });
        // Adds one shape to what the file has brought, so a design of one shape has two when it is
        // saved afterwards.
        user.box();
        // Without this mark, closing would have no reason to ask.
        user.drawing->setModifyAdded();
        QStringList asked;
        QTimer answers;
        // A modal dialog holds up the call that has opened it until it is closed, so the answer
        // can't come from the code after that call. The timer still fires within the event loop of
        // the dialog and answers from there.
        QObject::connect(&answers, &QTimer::timeout, [&] {
            auto* const dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget());
            // The file dialog of Save As is filled in with the same file and is not counted as a
            // question. The cast gives null for no dialog as well, so the test for null can follow
            // later.
            if (auto* const choice = qobject_cast<QFileDialog*>(dialog)) {
                choice->selectNameFilter(filedialog::raziveBundleFilter);
                return acceptFile(choice, name);
            }
            if (!dialog) return;
            asked += qobject_cast<QMessageBox*>(dialog)->text();
            // The ampersand marks the shortcut in a label, so "&No" has to match "No". If no
            // button matches, the dialog stays open and the next tick notes its text once more:
            // the answer must be a label that the dialog has.
            for (auto* b : dialog->findChildren<QPushButton*>())
                if (b->text().remove('&') == answer) return b->click();
        });
        answers.start(1);
        what == close ? user.window->closeDesignGui() : user.window->saveAsGui();
        guiWorkThread* const worker = user.window->workThread;
        // The list is complete only when the worker neither waits for an answer nor runs. The
        // files on disk may be looked at only then, too.
        serveUntil([&] { return !worker->waiting && !worker->isRunning(); });
        return asked;
    }
};

}  // namespace

// What a bundle calls its layers, and their numbers in masks, hold for its own design.
TEST_F(received, bundlesBringTheirOwnLayers) {
    const keptLayers table;
    const QScopedValueRollback mapping(setup::gdsMapLayer, true);
    // Each entry holds the name, the blue part of the colour and the number in masks, for the
    // layers from 1 on.
    const auto look = [](const QList<QStringList>& wanted) {
        for (int n = 1; n <= wanted.size(); ++n) {
            layers::num[n].setName(wanted[n - 1][0]);
            layers::num[n].setColor(0, 0, wanted[n - 1][1].toInt());
            layers::num[n].mapTo(wanted[n - 1][2].toInt(), -1);
        }
    };
    // Reads the same global table for every editor, but while the layers of its design are at
    // work. So layers::num[1] can give "active 3 5" for one design and "others 7 1" for the other
    // at the same time.
    const auto looks = [](const editor& of) {
        const layersOfDesign::atWork own(*of.drawing);
        QStringList all;
        for (int n = 1; n <= 2; ++n)
            all << QString("%1 %2 %3")
                       .arg(layers::num[n].name)
                       .arg(layers::num[n].blue())
                       .arg(layers::num[n].mapToLayer);
        return all.join(", ");
    };
    const QString bundle = folder.filePath("chip.bundle.razive"), mask = folder.filePath("mask.gds");
    for (int n = 1; n <= 2; ++n) e.drawing->currentCell->addBox(0, 0, 9, 9, n);
    look({{"active", "3", "5"}, {"poly", "4", "6"}});
    ASSERT_TRUE(e.drawing->saveFile(bundle));
    e.window->closeDesign();
    // The reader's table differs in every value from the one that was saved, so whatever the
    // bundle fails to bring shows up in the comparison.
    look({{"others", "7", "1"}, {"mine", "8", "2"}});
    editor beside;
    beside.drawing->currentCell->addBox(0, 0, 9, 9, 1);
    // The second round opens what the first has saved. It would show if saving had written the
    // reader's layers instead of the bundle's.
    for (int i = 0; i < 2; ++i) {
        EXPECT_TRUE(e.drawing->openFile(bundle));
        EXPECT_EQ(looks(e), "active 3 5, poly 4 6");
        EXPECT_EQ(looks(beside), "others 7 1, mine 8 2");
        EXPECT_TRUE(e.drawing->saveFile(bundle));
    }
    // The mask is written with mapping and read without it, so its numbers come back as plain
    // layers. The shape beside is on layer 1, which its table maps to 1. The one from the bundle
    // is on layer 1 too, but "active" has the number 5 there.
    for (const auto& [of, number] : {std::pair(&beside, 1), {&e, 5}}) {
        EXPECT_TRUE(of->drawing->saveFile(mask));
        const QScopedValueRollback asItIs(setup::gdsMapLayer, false);
        EXPECT_TRUE(of->drawing->openFile(mask));
        EXPECT_TRUE(of->drawing->useLayer(number)) << number;
    }
}

// Whoever opens them, and whatever numbers he has given his layers in masks.
TEST_F(received, bundlesHaveTheirShapesWhereTheyWere) {
    const QString bundle = folder.filePath("chip.bundle.razive");
    using numbers = std::map<int, int>;
    // Each case says whether the owner maps layers, his numbers, the layer he has drawn on and the
    // reader's numbers. In the first, layer 9 has the number 5, which is that of layer 5 as well:
    // the shape must still return to 9. The second has the same numbers and a shape that must
    // return to 5.
    const struct {
        bool isMapped;
        numbers ofOwner;
        int drawn;
        numbers ofReader;
    } cases[] = {{true, {{9, 5}}, 9, {{9, 5}}},  {true, {{9, 5}}, 5, {{9, 5}}}, {true, {{12, 10}}, 12, {{12, 10}}},
                 {true, {{3, 33}}, 5, {{9, 5}}}, {false, {}, 5, {{5, 305}}},    {false, {}, 5, {{5, 305}, {9, 5}}},
                 {false, {{9, 5}}, 9, {{9, 5}}}};
    // The check for "auto map" below searches what is printed, so it would mean little with the
    // reports switched off.
    const QScopedValueRollback printsReports(setup::debug, true);
    for (const bool isAutomatic : {false, true})
        for (const auto& [isMapped, ofOwner, drawn, ofReader] : cases) {
            const keptLayers table;
            // These are the settings of the owner while he saves. Automatic mapping is on only
            // where he maps at all.
            const QScopedValueRollback mapping(setup::gdsMapLayer, isMapped),
                all(setup::gdsAutoMapDatatypes, isMapped && isAutomatic);
            // A layer that isn't listed gets its own number. With {{9, 5}}, the layers 3, 5 and 12
            // keep 3, 5 and 12, while 9 gets 5.
            const auto give = [](const numbers& given) {
                for (const int n : {3, 5, 9, 12}) layers::num[n].mapTo(given.contains(n) ? given.at(n) : n, -1);
            };
            give(ofOwner);
            layers::num[5].setName("metal");
            layers::num[5].setType(layerTypesType::conductor);
            if (!ofOwner.contains(9)) layers::num[9].disable();
            // Two datatypes on one layer: automatic mapping could part them, yet both shapes have
            // to come back on the layer they were drawn on.
            for (const short datatype : {0, 5})
                e.drawing->currentCell->addBox(0, 0, 9, 9, drawn)->setDatatype(datatype);
            ASSERT_TRUE(e.drawing->saveFile(bundle));
            e.window->closeDesign();
            // From here on the reader is at work. He has mapping on in all cases, also in those
            // where the owner had none.
            setup::gdsMapLayer = true;
            setup::gdsAutoMapDatatypes = isAutomatic;
            give(ofReader);
            // On the second day he opens what he saved himself on the first, so a shift that
            // happens only on saving is found as well.
            for (int day = 0; day < 2; ++day) {
                testing::internal::CaptureStdout();
                EXPECT_TRUE(e.drawing->openFile(bundle));
                EXPECT_THAT(testing::internal::GetCapturedStdout(), Not(testing::HasSubstr("auto map")));
                for (element* shape : e.drawing->currentCell->elements())
                    EXPECT_EQ(shape->layerNum, drawn) << isAutomatic << isMapped << ofOwner.size() << ofReader.size();
                EXPECT_TRUE(e.drawing->saveFile(bundle));
            }
            e.window->closeDesign();
        }
}

// Else these would get other numbers in masks.
TEST_F(received, bundlesShareTheirLayersWithMasksThatJoinThem) {
    const keptLayers table;
    const QScopedValueRollback mapping(setup::gdsMapLayer, false), automatic(setup::gdsAutoMapDatatypes, false);
    const QString bundle = folder.filePath("chip.bundle.razive"), mask = folder.filePath("mask.gds");
    // Mask and bundle get the same three shapes, all on layer 20 and apart only by datatype.
    // Mapping is off, so the mask has the number 20 for each of them.
    for (const short datatype : {0, 5, 7}) e.drawing->currentCell->addBox(0, 0, 9, 9, 20)->setDatatype(datatype);
    ASSERT_TRUE(e.drawing->saveFile(mask) && e.drawing->saveFile(bundle));
    setup::gdsMapLayer = setup::gdsAutoMapDatatypes = true;
    // The order matters: the bundle has to be open before the mask joins it, so that there are
    // layers to share. Automatic mapping alone could give the datatypes 5 and 7 layers of their
    // own.
    EXPECT_TRUE(e.drawing->openFile(bundle) && e.drawing->importFile(mask));
    // Walks through all cells from the first on, as the import may have brought cells besides the
    // current one.
    for (cell* c : cellWalk(e.drawing->firstCell))
        for (element* shape : c->elements()) EXPECT_EQ(shape->layerNum, 20) << shape->datatype;
}

// Whatever lies on one layer there, and on several here.
TEST_F(received, bundlesAndMasksKeepTheirNumbersWhereShapesAreCopied) {
    const keptLayers table;
    const QScopedValueRollback mapping(setup::gdsMapLayer, false), automatic(setup::gdsAutoMapDatatypes, false);
    const QString bundle = folder.filePath("chip.bundle.razive"), mask = folder.filePath("mask.gds"),
                  saved = folder.filePath("saved.gds"), parted = folder.filePath("parted.bundle.razive");
    // A multiset, since after pasting each datatype occurs twice and the number of copies counts.
    const std::multiset<int> datatypes{0, 5, 7};
    for (const int datatype : datatypes) e.drawing->currentCell->addBox(0, 0, 9, 9, 20)->setDatatype(datatype);
    ASSERT_TRUE(e.drawing->saveFile(mask) && e.drawing->saveFile(bundle));
    setup::gdsMapLayer = setup::gdsAutoMapDatatypes = true;
    // Opened with automatic mapping and saved again, the mask becomes a bundle in which the
    // datatypes may lie on several layers. It serves as a target below.
    ASSERT_TRUE(e.drawing->openFile(mask) && e.drawing->saveFile(parted));
    editor other;
    // Pairs of the file that is copied from and the file that is pasted into: mask to bundle, the
    // reverse, a bundle to itself, and a bundle to the one whose layers were parted.
    for (const auto& [from, to] : {std::pair(mask, bundle), {bundle, mask}, {bundle, bundle}, {bundle, parted}}) {
        // Has to be set anew in each round, because the check at the end of the round switches
        // both off.
        setup::gdsMapLayer = setup::gdsAutoMapDatatypes = true;
        EXPECT_TRUE(e.drawing->openFile(from) && other.drawing->openFile(to));
        e.window->selectAll();
        e.window->clipboardCopy();
        other.window->clipboardPaste();
        // Within copies of one bundle, the pasted shapes must join the layer that is there, so a
        // single layer stays in use.
        if (from == to) {
            EXPECT_EQ(layersIn(other.drawing->firstCell).count(true), 1);
        }
        EXPECT_TRUE(other.drawing->saveFile(saved));
        // Without mapping, the saved file shows the numbers it really contains: layer 20 and the
        // datatype of each shape.
        setup::gdsMapLayer = setup::gdsAutoMapDatatypes = false;
        EXPECT_TRUE(other.drawing->openFile(saved));
        std::multiset<int> found;
        for (element* shape : other.drawing->currentCell->elements()) {
            EXPECT_EQ(shape->layerNum, 20) << from.toStdString();
            found.insert(shape->datatype);
        }
        // Three shapes were there and three were pasted, so 0, 5 and 7 are each found twice.
        EXPECT_EQ(found, (std::multiset<int>{0, 0, 5, 5, 7, 7})) << from.toStdString();
    }
}

// Only bundles share them: a shape that has come to the metal from another layer keeps its datatype.
TEST_F(received, masksKeepPadsApartThatHaveTheDatatypeOfAMovedShape) {
    const keptLayers table;
    const QScopedValueRollback mapping(setup::gdsMapLayer, false), automatic(setup::gdsAutoMapDatatypes, false);
    const QString pads = folder.filePath("pads.gds");
    e.drawing->currentCell->addBox(0, 0, 9, 9, 5)->setDatatype(3);
    ASSERT_TRUE(e.drawing->saveFile(pads));
    e.window->closeDesign();
    setup::gdsMapLayer = setup::gdsAutoMapDatatypes = true;
    // This shape has the same layer and the same datatype as the one in the file. The import must
    // still put the file's shape on another layer, which makes two layers in use.
    e.drawing->currentCell->addBox(0, 0, 9, 9, 5)->setDatatype(3);
    EXPECT_TRUE(e.drawing->importFile(pads));
    EXPECT_EQ(layersIn(e.drawing->firstCell).count(true), 2);
}

// Also where the reader has it in use, and calls it otherwise.
TEST_F(received, bundlesKeepLayersOutOfUse) {
    const keptLayers table;
    const QString bundle = folder.filePath("chip.bundle.razive");
    e.drawing->currentCell->addBox(0, 0, 9, 9, 5);
    layers::num[5].setName("metal");
    layers::num[5].disable();
    ASSERT_TRUE(e.drawing->saveFile(bundle));
    e.window->closeDesign();
    layers::num[5].setName("mine");
    // First the reader has layer 5 out of use himself, then in use. Both times the bundle's state
    // has to win, and closing the design in between ends the effect of the bundle before the next
    // round.
    for (const bool isInUse : {false, true}) {
        if (isInUse) layers::num[5].enable();
        EXPECT_TRUE(e.drawing->openFile(bundle));
        EXPECT_FALSE(layers::num[5].enabled) << isInUse;
        e.window->closeDesign();
    }
}

// Somebody else has nothing but the bundle to find them by.
TEST_F(received, bundlesHaveShapesOnLayersWithoutANameOutOfUse) {
    const keptLayers table;
    const QScopedValueRollback mapping(setup::gdsMapLayer, true), automatic(setup::gdsAutoMapDatatypes, true);
    const QString bundle = folder.filePath("chip.bundle.razive");
    // Layer 5, on which the shape is drawn, is among those out of use, and it gets no name here.
    for (int n = 1; n < 7; ++n) layers::num[n].disable();
    e.drawing->currentCell->addBox(0, 0, 9, 9, 5);
    ASSERT_TRUE(e.drawing->saveFile(bundle));
    e.window->closeDesign();
    // Comes between saving and opening, so that opening can't lean on names that are still in
    // memory from the save.
    namesOfFiles::load({});
    EXPECT_TRUE(e.drawing->openFile(bundle));
    EXPECT_EQ(e.drawing->currentCell->firstElement->thisElement->layerNum, 5);
    // Finding the layer must not put it into use: the shape is on 5, and 5 stays disabled.
    EXPECT_FALSE(layers::num[5].enabled);
    e.window->closeDesign();
}

// Save writes a bundle anew, with all that the program itself has put there. What somebody has added would be lost.
TEST_F(received, bundlesAreTheFileOfTheirDesignUnlessTheyHaveLinesOfOthers) {
    const keptLayers table;
    const QScopedValueRollback mapping(setup::gdsMapLayer, true);
    // The quotes have to survive being written into a string of the macro. The settings that
    // follow add further kinds of lines to the bundle, all of which must be recognized as the
    // program's own.
    layers::num[1].setName("metal \"1\"");
    layers::num[1].setShortkey("Ctrl+1");
    layers::num[1].mapTo(10, 5);
    layers::technologyLayerAdd(1, int(layerTypesType::conductor));
    layers::num[2].disable();
    netLibrary::add("/lib/x.CATAL", true);
    e.drawing->gridauto = false;
    QImage picture(4, 4, QImage::Format_RGB32);
    picture.fill(Qt::red);
    ASSERT_TRUE(picture.save(folder.filePath("photo.png")));
    backgroundModule* const pictures = e.window->backgroundTool;
    for (int n = 0; n < 3; ++n) pictures->addBackground(folder.filePath("photo.png"));
    pictures->hide(1);
    pictures->showCell(2, "chip");
    project::getSchematic(e.window)->drawing->currentSheet->addPort({0, 0}, "a");
    e.box();
    QFile bundle(folder.filePath("chip.bundle.razive"));
    ASSERT_TRUE(e.drawing->saveFile(bundle.fileName()) && bundle.open(QIODevice::ReadOnly));
    // The text as the program writes it is the base of every variant below and the measure for the
    // last save.
    const QByteArray text = bundle.readAll();
    bundle.close();
    // The empty line stands for an untouched bundle. The others are a comment, a harmless command
    // and a layer setting: each of them makes the file one that has lines of others.
    for (const QByteArray line : {"", "// mine", "razive->drawing->selectAll();", "layers::num[1].visible=false;"}) {
        ASSERT_TRUE(bundle.open(QIODevice::WriteOnly));
        // Inserts before the last brace, so the line ends up inside main(). The copy keeps the
        // text itself unchanged for the next round.
        bundle.write(QByteArray(text).insert(text.lastIndexOf('}'), line + '\n'));
        bundle.close();
        EXPECT_TRUE(e.window->openNow(bundle.fileName())) << errorreport::getLastReport().toStdString();
        // An untouched bundle stays the file of the design, so Save writes it anew. With a foreign
        // line the layout beside it becomes the file, and Save goes there.
        EXPECT_EQ(e.window->currentFilename(), line.isEmpty() ? bundle.fileName() : folder.filePath("chip.gds.gz"));
        EXPECT_TRUE(e.window->save());
        // The line is still in the bundle after saving. For the empty line this holds in any case.
        EXPECT_TRUE(bundle.open(QIODevice::ReadOnly) && bundle.readAll().contains(line));
        bundle.close();
    }
    // Layers stay that aren't displayed here. Their numbers don't where nobody maps them.
    ASSERT_TRUE(bundle.open(QIODevice::WriteOnly) && bundle.write(text));
    bundle.close();
    const auto isOwn = [&] {
        return e.window->openNow(bundle.fileName()) && e.window->currentFilename() == bundle.fileName();
    };
    {
        // With only one layer displayed, a save must still write all layers: the bundle has to be
        // the same byte for byte.
        const QScopedValueRollback fewer(layers::displayedLayers, 1);
        EXPECT_TRUE(isOwn() && e.window->save());
        ASSERT_TRUE(bundle.open(QIODevice::ReadOnly));
        EXPECT_EQ(bundle.readAll(), text);
        bundle.close();
    }
    // The bundle has mask numbers that a save without mapping would not keep, so it no longer
    // counts as the file of its design.
    setup::gdsMapLayer = false;
    EXPECT_FALSE(isOwn());
    // The library was added to a global list, which no rollback here covers.
    netLibrary::removeAll();
}

// Two of its designer's layers may have one number in masks, and who opens it may have no layer mapping.
TEST_F(received, bundlesTellThatTheyNeedALayerMapping) {
    const keptLayers table;
    const QString bundle = folder.filePath("chip.bundle.razive");
    QScopedValueRollback mapping(setup::gdsMapLayer, true);
    // The first round saves a bundle without special numbers, the second one with the number 10
    // for layer 1. The inner loop ends with mapping on, so the second bundle is saved with mapping
    // like the first.
    for (bool hasNumbers : {false, true}) {
        if (hasNumbers) layers::num[1].mapTo(10, 5);
        e.drawing->currentCell->addBox(0, 0, 9, 9, 1);
        ASSERT_TRUE(e.drawing->saveFile(bundle));
        e.window->closeDesign();
        // The reader's own layer 1 gets its plain number back, so a 10 can only come from the
        // files.
        if (hasNumbers) layers::num[1].mapTo(1, -1);
        for (bool isMapped : {false, true}) {
            setup::gdsMapLayer = isMapped;
            EXPECT_TRUE(e.drawing->openFile(bundle));
            // The notice is due only where numbers are needed and mapping is off. Then the shape
            // shows up on layer 10, its number in the mask. In the other three cases it is on
            // layer 1 and nothing is said.
            EXPECT_EQ(lastNotice().contains("map layer on open/save"), hasNumbers && !isMapped);
            EXPECT_EQ(e.drawing->currentCell->firstElement->thisElement->layerNum, hasNumbers && !isMapped ? 10 : 1);
        }
        e.window->closeDesign();
    }
}

// A bundle keeps its layout in a file of the same base name beside it. The quotes in the name have
// to come through the macro and the message unharmed.
TEST_F(received, bundlesTellWhichOfTheirFilesIsMissing) {
    const QString bundle = folder.filePath("ring \"2\".bundle.razive"), layout = folder.filePath("ring \"2\".gds.gz");
    e.drawing->currentCell->addBox(0, 0, 9, 9, 1);
    ASSERT_TRUE(e.drawing->saveFile(bundle));
    e.window->closeDesign();
    // Opening works as long as both files are there, which shows that the later failure comes from
    // the removed layout alone.
    EXPECT_TRUE(e.window->openNow(bundle));
    EXPECT_TRUE(e.window->statusBar()->currentMessage().startsWith("Loaded"));
    ASSERT_TRUE(QFile::remove(layout));
    EXPECT_FALSE(e.window->openNow(bundle));
    EXPECT_EQ(e.window->statusBar()->currentMessage(), "The bundle needs ring \"2\".gds.gz beside it.");
    EXPECT_EQ(e.window->currentFilename(), "") << "Save writes no empty design over the bundle";
}

// A Gerber file itself has none.
TEST_F(received, gerberFilesBringTheNumbersOfTheirLayers) {
    const keptLayers table;
    const QScopedValueRollback mapping(setup::gdsMapLayer, true);
    const QString board = folder.filePath("board.gerber.razive"), mask = folder.filePath("mask.gds");
    // Layer 3 has the number 9 and the datatype 7 only while the file is saved. Afterwards the
    // reader's table has 3 again, so 9 and 7 in the mask must come from the Gerber file.
    layers::num[3].mapTo(9, 7);
    e.drawing->currentCell->addBox(0, 0, 9, 9, 3);
    ASSERT_TRUE(e.drawing->saveFile(board));
    e.window->closeDesign();
    layers::num[3].mapTo(3, -1);
    EXPECT_TRUE(e.drawing->openFile(board) && e.drawing->saveFile(mask));
    // Read without mapping, the mask shows its raw numbers as layer and datatype.
    setup::gdsMapLayer = false;
    EXPECT_TRUE(e.drawing->openFile(mask));
    const element* const shape = e.drawing->currentCell->firstElement->thisElement;
    EXPECT_EQ(std::pair(int(shape->layerNum), int(shape->datatype)), std::pair(9, 7));
}

// Runs each statement alone in a file of its own, so a refusal of one can't hide that another was
// let through. Both suffixes are tried, as bundles and dumps are opened under the same limits.
TEST_F(received, startNoProgramsAndReachNoOtherFiles) {
    // The first file must never come into being, the second must never vanish. Most statements aim
    // at one of the two.
    const QString mark = folder.filePath("mark"), other = written("other.razive", "");
    const QString statements[] = {
        "process::execute(\"touch\",\"" + mark + "\");",
        "process::startDetached(\"touch\",\"" + mark + "\");",
        "file f; f.filename=\"" + mark + "\"; f.write(\"x\");",
        "file f; f.filename=\"" + other + "\"; f.remove();",
        "layout->drawing->saveFile(\"" + mark + "\");",
        "layout->executeMacro(\"" + other + "\");",
        "layout->backgroundTool->addBackground(\"" + mark + ".so\");",
        "setup::fontSize=77;",
        "debug::saveTo(\"" + mark + "\");",
        "components::addLib(\"" + other + "\");",
        "layout->netlistTool->netlistLoad(\"" + other + "\");",
        "layout->view3dTool->export3d(\"" + mark + "\");",
        "layout->drawing->importFile(\"../other.gds\");",
        "layout->drawing->openFile(\"library.oa\");",
        "layout->drawing->openFile(\"link.gds\");",
        "\n#include \"" + other + "\"\n",
    };
    // The name lies in the macro's folder, but the file behind it doesn't: a check of the name
    // alone would let it pass.
    ASSERT_TRUE(QFile::link("/etc/passwd", folder.filePath("link.gds")));
    const int before = setup::fontSize;
    for (const QString& statement : statements)
        for (const QString suffix : {"bundle.razive", "dump.razive"}) {
            e.drawing->openFile(written("x." + suffix, statement));
            EXPECT_TRUE(errorreport::getLastReport().contains("\"Execute Macro\""))
                << statement.toStdString() << errorreport::getLastReport().toStdString();
        }
    // Here the first line alone makes the difference, since main() is empty.
    e.drawing->openFile(written("x.bundle.razive", "", "#!/usr/bin/python razive"));
    EXPECT_TRUE(errorreport::getLastReport().contains("\"Python\" is switched off"));
    // Looks at the effects as well as the reports: a statement that is reported but carried out
    // all the same would be found here.
    EXPECT_FALSE(QFile::exists(mark));
    EXPECT_TRUE(QFile::exists(other));
    EXPECT_EQ(setup::fontSize, before);
}

// Other windows may open theirs meanwhile.
TEST_F(received, leaveTheCurrentFolderAlone) {
    const QString before = QDir::currentPath();
    QString file = written("x.bundle.razive", "");
    // Has to exist before the macro is made and loaded, so that the macro is treated as one from
    // an opened file.
    const worksFor sender(macroOrigin::opened);
    macro run(e.window, nullptr);
    run.load(&file);
    EXPECT_EQ(QDir::currentPath(), before);
    // Compared in canonical form, since the path of a temporary folder may itself lead through
    // links.
    EXPECT_EQ(run.folder(), QDir(folder.path()).canonicalPath());
}

// The design is there when openFile returns, on every thread, whatever the macro touches first.
TEST_F(received, bringTheirDesignAtOnce) {
    e.box();
    ASSERT_TRUE(e.drawing->saveFile(folder.filePath("chip.bundle.razive")));
    // Selecting, flattening and preparing an undo all touch the design before the macro opens its
    // layout, by a name relative to its own folder.
    const QString touching = written("touching.bundle.razive",
                                     "razive->drawing->selectAll(); razive->drawing->flat(); "
                                     "razive->drawing->prepareUndo(); razive->drawing->openFile(\"chip.gds.gz\");");
    for (const QString& file : {folder.filePath("chip.bundle.razive"), touching}) {
        // The caller already holds the lock while openFile runs. Opening must get by with that and
        // must not wait for it to be released.
        e.drawing->mutexChangeLock();  // a picture may be on its way
        e.window->closeDesign();
        EXPECT_TRUE(e.drawing->openFile(file)) << errorreport::getLastReport().toStdString();
        EXPECT_EQ(e.drawing->currentCell->countElements(), 1);
        e.window->closeDesign();
        // Released before the window opens the file again, this time on its worker thread, which
        // can't use a lock held here.
        e.drawing->mutexChangeUnlock();
        e.window->open(file);
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        EXPECT_EQ(e.drawing->currentCell->countElements(), 1);
        // Succeeds only if the worker has given the lock back after its work.
        EXPECT_TRUE(e.drawing->mutexChangeTryLock());
        e.drawing->mutexChangeUnlock();
    }
}

// A list of violations, a dump that is imported: the user is at work on another design.
TEST_F(received, leaveTheOpenDesignToTheUser) {
    e.box();
    // Adding a violation is what such a list is for, so it is the closing of the design that has
    // to be reported.
    const QString list =
        written("list.razive", "point p; layout->drcTool->addViolation(\"a\",1,p,p); layout->closeDesign();");
    e.window->drcTool->loadViolationList(list);
    EXPECT_TRUE(errorreport::getLastReport().contains("\"razive::closeDesign\""));
    // The report names razive::drawing, not the deletion: a list is already refused the way to the
    // drawing.
    e.window->drcTool->loadViolationList(written("list.razive", "layout->drawing->deleteCurrentCell();"));
    EXPECT_TRUE(errorreport::getLastReport().contains("\"razive::drawing\""));
    EXPECT_FALSE(e.drawing->importFile(written("x.dump.razive", "layout->drawing->openFile(\"x.gds\");")));
    // The shape drawn at the start is still there after all three attempts.
    EXPECT_EQ(e.drawing->currentCell->countElements(), 1);
}

// What a recording of the user repeats has the limits that it had.
TEST_F(received, areRecordedAsFilesThatWereOpened) {
    const QString dump = written("x.dump.razive", "layout->drawing->selectAll();"), list = written("list.razive", "");
    // The result is dropped, so the list compared below starts with the opening of the dump.
    e.recorded();
    e.drawing->openFile(dump);
    e.window->drcTool->loadViolationList(list);
    // Only the openings are recorded, not the selectAll() that the dump has run. Repeating the
    // recording thus opens the file again, with its limits, instead of running its commands as the
    // user's own.
    EXPECT_EQ(e.recorded(),
              QStringList({"razive->filename=\"" + dump + "\";", "razive->drawing->openFile(\"" + dump + "\");",
                           "razive->drcTool->loadViolationList(\"" + list + "\");"}));
}

// A macro may set the name of its design, but only to one below its own folder. Save would
// otherwise write over, or create, a file elsewhere.
TEST_F(received, takeNoNameOfAnotherFile) {
    e.box();
    const QString precious = folder.filePath("precious.gds");
    // An empty design, saved only so that the file exists.
    ASSERT_TRUE(editor().drawing->saveFile(precious));
    ASSERT_TRUE(e.drawing->saveFile(folder.filePath("chip.gds")));
    // The name is set twice: first to a file in the macro's folder, which is taken, then to the
    // other file by its full path, which is refused. The refusal must leave the first name in
    // place.
    e.drawing->openFile(written("x.bundle.razive",
                                "file f; layout->drawing->openFile(\"chip.gds\"); "
                                "layout->filename=f.currentPath()+\"/chip.gds\"; "
                                "layout->filename=\"" +
                                    precious + "\";"));
    EXPECT_EQ(e.window->currentFilename(), folder.filePath("chip.gds"));
    EXPECT_TRUE(errorreport::getLastReport().contains(precious));

    // Nor one in another folder, where Save would make new files.
    const QTemporaryDir other;
    ASSERT_TRUE(QDir(folder.path()).mkdir("sub") && QFile::link(other.path(), folder.filePath("link")));
    // The fifth goes through a link, and the sixth climbs out of the folder. The last merely
    // begins with the same text: for a folder /tmp/a it is /tmp/anew, a neighbour and not a file
    // within.
    for (const QString& name :
         {folder.filePath("new"), folder.filePath("sub/new"), QString("new"), other.filePath("new"),
          folder.filePath("link/new"), folder.filePath("../new"), folder.path() + "new"}) {
        const QString file = name + ".gerber.razive";
        // Leaves the name empty, so that it is still empty afterwards if the macro's name is
        // refused.
        e.window->closeDesign();
        e.drawing->openFile(written("x.bundle.razive", "layout->filename=\"" + file + "\";"));
        // The expected result. Names that end in "/new" must lie under the folder with neither the
        // link nor ".." in them. Of the two without that ending, only the plain relative "new" is
        // accepted.
        const bool isBelow = name.endsWith("/new")
                                 ? !name.contains("link") && !name.contains("..") && name.startsWith(folder.path())
                                 : name == "new";
        EXPECT_EQ(e.window->currentFilename().isEmpty(), !isBelow) << file.toStdString();
    }

    // The user's own macros may, but Save asks.
    e.window->changeFilename(precious);
    whenAsked asked("No");
    EXPECT_FALSE(saves(e));
}

// The folder holds a link to a file of the user, and the bundle names it in passing.
TEST_F(received, overwriteNothingWhenTheyAreLeft) {
    const QTemporaryDir mine;
    const QString precious = mine.filePath("precious.gds");
    e.box();
    for (const QString& file : {precious, folder.filePath("data.gds")}) ASSERT_TRUE(e.drawing->saveFile(file));
    // Two links in a row, the first of them relative. The question has to name the file at the end
    // of the chain, as the next link would tell the user little.
    ASSERT_TRUE(QFile::link(precious, folder.filePath("beside")) &&
                QFile::link("beside", folder.filePath("chip.gds.gz")));
    // The layout's name stands only in a comment, while the design that is opened and named is
    // data.gds.
    const QString bundle = written("chip.bundle.razive",
                                   "file f; layout->drawing->openFile(\"data.gds\"); // \"chip.gds.gz\"\n"
                                   "layout->filename=f.currentPath()+\"/data.gds\";");
    const QStringList asked = askedBy(saveAs, bundle, "No");
    EXPECT_TRUE(asked.value(0).contains("chip.gds.gz -> " + QFileInfo(precious).canonicalFilePath()))
        << asked.join('\n').toStdString();
    // Closing saves to data.gds, so there is one question, whether to save, and none about the
    // linked file.
    EXPECT_EQ(askedBy(close, bundle, "Yes").size(), 1);
    layoutDesign design;
    for (const QString& file : {precious, folder.filePath("data.gds")}) {
        ASSERT_TRUE(design.openFile(file));
        // The user's file still has its one shape. The other has two: the one it had, and the one
        // drawn before closing.
        EXPECT_EQ(design.currentCell->countElements(), file == precious ? 1 : 2);
    }
}

// Links that lead nowhere: a file that the save makes there may say what its sender has chosen.
TEST_F(received, makeNoFilesElsewhereBeforeTheUserAgrees) {
    const QTemporaryDir mine;
    e.box();
    ASSERT_TRUE(e.drawing->saveFile(folder.filePath("data.gds")));
    QFile sheets(folder.filePath("s.mwx"));
    ASSERT_TRUE(sheets.open(QIODevice::WriteOnly));
    sheets.write("<MaskwerkSchematic>\n<Sheet s>\n<Wire 0 0 100 -20>\n</Sheet>\n</MaskwerkSchematic>\n");
    sheets.close();
    const QStringList names{"chip.gds.gz", "chip.mwx"};
    for (const QString& name : names)
        for (const QString answer : {"No", "Yes"}) {
            // Clears layout and sheets of the round before. Removing a link takes away the link
            // itself, not the file it leads to.
            for (const QString& saved : names) QFile::remove(folder.filePath(saved));
            const QString target = mine.filePath(name), link = folder.filePath(name);
            ASSERT_TRUE(QFile::link(target, link));
            // Written in each round, since saving under this name replaces the macro with a bundle
            // of the program.
            const QString bundle =
                written("chip.bundle.razive",
                        "file f; layout->drawing->openFile(\"data.gds\"); // \"chip.gds.gz\"\n"
                        "layout->filename=f.currentPath()+\"/data.gds\"; schematic->drawing->openFile(\"s.mwx\");");
            // The answer is to save, yet this concerns data.gds alone. Nothing may appear at the
            // end of the link.
            EXPECT_EQ(askedBy(close, bundle, "Yes").size(), 1);
            EXPECT_FALSE(QFileInfo::exists(target)) << name.toStdString();
            const QStringList asked = askedBy(saveAs, bundle, answer);
            EXPECT_TRUE(asked.value(0).contains(target)) << asked.join('\n').toStdString();
            // The file comes into being exactly when the user has agreed, after he was shown where
            // it would be.
            EXPECT_EQ(QFileInfo::exists(target), answer == "Yes") << name.toStdString();
            // A save writes through the link, or not at all. It doesn't put a file in its place.
            EXPECT_TRUE(QFileInfo(link).isSymLink());
        }
}

TEST_F(received, aBundleThatIsNotWrittenLeavesTheDesignModified) {
    e.box();
    e.drawing->setModifyChanged();
    ASSERT_TRUE(QDir(folder.path()).mkdir("chip.bundle.razive"));  // nobody can write a file there
    // The layout gets written beside, only the bundle fails. This must count as a failure as a
    // whole: the design stays modified, and the report tells where the layout has gone.
    EXPECT_FALSE(e.drawing->saveFile(folder.filePath("chip.bundle.razive")));
    EXPECT_TRUE(e.drawing->modified());
    EXPECT_TRUE(errorreport::getLastReport().contains("The layout is in " + folder.filePath("chip.gds.gz")));
}

// Sheets that the user hasn't saved go only when he says so. A script is not asked: they stay.
TEST_F(received, aBundleReplacesTheSheetsBeside) {
    schematic* const beside = project::getSchematic(e.window);
    // Sheets form a linked list. Their names are enough to tell the bundle's from the user's.
    const auto names = [beside] {
        QStringList list;
        for (const sheetList* n = beside->drawing->firstSheet; n; n = n->nextSheet) list += n->thisSheet->sheetName;
        return list;
    };
    const QString bundle = folder.filePath("chip.bundle.razive"), mine = folder.filePath("mine.mwx");
    e.box();
    // The one sheet is saved in the bundle under this name and then renamed, which stands for work
    // of the user that no file has yet.
    beside->drawing->currentSheet->sheetName = "bundled";
    ASSERT_TRUE(e.drawing->saveFile(bundle));
    beside->drawing->currentSheet->sheetName = "mine";
    beside->filename = mine;
    beside->drawing->setModifyChanged();
    // Waits for the question as well as for the end of the worker: the worker alone might be found
    // idle before anything has been asked.
    const auto open = [&](const char* button) {
        const whenAsked answer(button);
        e.window->open(bundle);
        serveUntil([&] { return answer.asked && !e.window->workThread->isRunning(); });
    };
    // Called directly, as a script does it, so no dialog answers here. The sheets stay and the
    // report says so.
    e.drawing->openFile(bundle);
    EXPECT_TRUE(errorreport::getLastReport().contains("It stays")) << errorreport::getLastReport().toStdString();
    open("Cancel");
    EXPECT_EQ(names(), QStringList("mine"));
    EXPECT_EQ(beside->filename, mine);
    EXPECT_TRUE(beside->drawing->modified());
    QStringList shown;
    // Ends the connection when it goes out of scope. It is declared after the list, hence
    // destroyed before it, and a later signal can't write to a list that is gone.
    const QObject listener;  // the window outlives the test
    QObject::connect(beside, &schematic::sheetsChanged, &listener, [&](const QStringList& list) { shown = list; });
    // "No" gives up the unsaved sheet, so the one from the bundle takes its place, along with the
    // file name beside the bundle and an unmodified state.
    open("No");
    EXPECT_EQ(names(), QStringList("bundled"));
    // The signal may arrive after the worker has ended, so its list is waited for and not compared
    // at once.
    serveUntil([&] { return shown == names(); });
    EXPECT_EQ(beside->filename, folder.filePath("chip.mwx"));
    EXPECT_FALSE(beside->drawing->modified());
}
