/*
 * Checks that schematics survive mwx::save and mwx::open, also when a file is cut, merged or has
 * markup in its texts. The tests build sheets, turn some of them into blocks with useAsComponent,
 * place these on other sheets, save into a temporary folder and open the file in a second
 * schematicDesign. The results done, partly and failed tell whole files, damaged but usable ones
 * and refused ones apart. A sheet has to become a component before its subComponent is placed, and
 * again when its ports have changed.
 */
#include "formats/schematic/mwx.h"

#include "components/component.h"
#include "components/components.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"

#include <QFile>
#include <QTemporaryDir>

// A file that cannot be opened looks like an empty one here, so the tests assert that saving
// worked before they use the bytes.
static QByteArray content(const QString& path) {
    QFile file(path);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

// The sheet that is a block of another one comes first, wherever it stands in the design.
TEST(Mwx, SavesBlocksInFrontOfTheirUsers) {
    QTemporaryDir folder;
    const QString path = folder.filePath("a.mwx");
    schematicDesign design;
    // The first sheet stays the current one, so the block stands behind its user in the design and
    // the file has to turn this order round.
    sheet* const amp = design.addSheet()->thisSheet.get();
    amp->sheetName = "amp <1>";
    amp->addPort({0, 0}, "in");
    amp->useAsComponent();
    sElement* placed = design.currentSheet->addPlacement(amp->subComponent, {5, 5}, {});
    placed->addParameter("devicename", "X1");
    ASSERT_EQ(mwx::save(&design, path), fileResult::done);
    EXPECT_LT(content(path).indexOf("<Sheet amp"), content(path).indexOf("<Sheet noname"));

    schematicDesign read;
    // A new design starts with one empty sheet. Opening a file replaces it, even under another
    // name.
    read.currentSheet->sheetName = "empty";
    ASSERT_EQ(mwx::open(&read, path), fileResult::done);
    EXPECT_TRUE(read.existSheetname("amp <1>"));
    EXPECT_FALSE(read.existSheetname("empty"));
    EXPECT_EQ(read.currentSheet->sheetName, "noname");
    // The cast is not checked, so X1 has to be the name of a placed component. A null pointer
    // stays null and ends the test at the assertion.
    const auto* x1 = static_cast<componentPlacement*>(read.currentSheet->findDevicename("X1"));
    ASSERT_TRUE(x1);
    // The placement must use the block that was read with it, not the one of the design that was
    // saved, which still exists.
    EXPECT_EQ(x1->comp, read.firstSheet->thisSheet->subComponent);
    EXPECT_NE(x1->comp, amp->subComponent);

    // Once more into the same design: the names get numbers.
    ASSERT_EQ(mwx::open(&read, path), fileResult::done);
    EXPECT_EQ(read.currentSheet->sheetName, "noname_1");

    // A cut one is told, also before a whole one.
    const QByteArray whole = content(path);
    ASSERT_TRUE(QFile::resize(path, whole.size() / 2));
    EXPECT_EQ(mwx::open(&read, path), fileResult::partly);
    QFile file(path);
    // The whole file behind the half one brings an end tag. It must not hide that the first part
    // never had one.
    ASSERT_TRUE(file.open(QIODevice::Append));
    file.write(whole);
    file.close();
    EXPECT_EQ(mwx::open(&read, path), fileResult::partly);
}

// Some files have the tags in the texts as they are.
TEST(Mwx, TextsOfBlocksMayNameTheTagsOfTheFile) {
    QTemporaryDir folder;
    const QString path = folder.filePath("a.mwx"), old = folder.filePath("old.mwx");
    // A plain search for the tags would end the file early at the first text and begin it anew at
    // the second.
    for (const char* text : {"a </MaskwerkSchematic> b", "a <MaskwerkSchematic> b"}) {
        schematicDesign design;
        sheet* const amp = design.addSheet()->thisSheet.get();
        amp->sheetName = "amp";
        amp->addPort({0, 0}, "in");
        amp->useAsComponent();
        amp->subComponent->description = amp->subComponent->netlists["spice"] = text;
        design.currentSheet->addPlacement(amp->subComponent, {5, 5}, {});
        ASSERT_EQ(mwx::save(&design, path), fileResult::done);
        QFile file(old);
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        // Undoing the escapes makes a file that has the tags in its texts as they are.
        file.write(content(path).replace("&lt;", "<"));
        file.close();
        for (const QString& name : {path, old}) {
            schematicDesign read;
            EXPECT_EQ(mwx::open(&read, name), fileResult::done) << text;
            const sheet* const block = read.findSheet("amp");
            ASSERT_TRUE(block && block->subComponent && read.findSheet("noname")) << text;
            EXPECT_EQ(block->subComponent->description, text);
            EXPECT_EQ(block->subComponent->netlists["spice"], text);
            EXPECT_TRUE(block->subComponent->getSymbol()->firstElement);
        }
        schematicDesign cut;
        // Five bytes less damage the end of the file. The end tag inside of the first text must
        // not be taken for the lost one.
        ASSERT_TRUE(QFile::resize(old, content(old).size() - 5));
        EXPECT_EQ(mwx::open(&cut, old), fileResult::partly) << text;
    }
}

TEST(Mwx, NamesOfSheetsComeBack) {
    QTemporaryDir folder;
    const QString path = folder.filePath("a.mwx");
    // These names look like escapes themselves. Saved as it is, "a&lt;b" would come back as "a<b",
    // so the & needs an escape too, and reading may decode just once.
    for (const char* name : {"a&lt;b", "&amp;lt;", "&&gt;>&newline;\n", "&amp;<", "R&amp;D"}) {
        schematicDesign design, read;
        design.currentSheet->sheetName = name;
        ASSERT_EQ(mwx::save(&design, path), fileResult::done);
        ASSERT_EQ(mwx::open(&read, path), fileResult::done);
        EXPECT_EQ(read.currentSheet->sheetName, name);
    }
}

// Gives the ports of a block's symbol as they are written to a file, sorted, so that two symbols
// compare equal whatever the order of their elements. The sheet has to be a component already,
// since subComponent is used without a test.
static QStringList pins(const sheet* block) {
    QStringList list;
    for (const sElement* e : block->subComponent->getSymbol()->elements())
        if (e->isPort()) list += e->write();
    list.sort();
    return list;
}

// Neither a component of a library nor another schematic's block of its name takes its place. Then wires still end at
// its pins.
TEST(Mwx, ADeletedBlockIsMissingUntilItIsMadeAgain) {
    QTemporaryDir folder;
    const QString path = folder.filePath("a.mwx");
    schematicDesign design, read;
    sheet* const block = design.addSheet()->thisSheet.get();
    // The devices library has a component of this name, and the sheet itself uses it. A search by
    // name alone could therefore find the wrong one.
    block->sheetName = "resistor";
    block->read("<Port 0 0 a>\n<Port 90 0 y>\n<Component 0 0 0 0 0 0 resistor devices>\n</Component>\n");
    block->useAsComponent();
    // The symbol exists by now and gets this port later than the others. Made from the file in one
    // go, it still has to have its pins at the same places.
    block->addPort({-90, 0}, "clk");
    block->useAsComponent();
    const QStringList before = pins(block);
    design.currentSheet->addPlacement(block->subComponent, {5, 5}, {})->addParameter("devicename", "X1");
    block->subComponent->setLibrary(components::deletedLibrary);
    ASSERT_EQ(mwx::save(&design, path), fileResult::done);
    // This has to follow the saving: the file keeps the deleted state, while design again has a
    // block of that name, which read must not take.
    block->useAsComponent();
    ASSERT_EQ(mwx::open(&read, path), fileResult::done);
    auto* x1 = static_cast<componentPlacement*>(read.findSheet("noname")->findDevicename("X1"));
    ASSERT_TRUE(x1);
    EXPECT_TRUE(x1->isMissing());
    // Binding fails until the sheet in read is a component itself. Opening the file does not make
    // it one.
    EXPECT_FALSE(read.bind(x1));
    read.findSheet("resistor")->useAsComponent();
    EXPECT_TRUE(read.bind(x1));
    EXPECT_EQ(x1->comp, read.findSheet("resistor")->subComponent);
    EXPECT_EQ(pins(read.findSheet("resistor")), before);
}

TEST(Mwx, FailuresLeaveEverythingAsItWas) {
    QTemporaryDir folder;
    schematicDesign design;
    design.currentSheet->addGround({1, 1});
    // None of these is read in part, not even the last one, which has its sheet and both outer
    // tags but also the marks of a merge.
    for (const char* text :
         {"", "<Sheet a>\n</Sheet>", "<MaskwerkSchematic>\n</MaskwerkSchematic>", "<MaskwerkSchematic",
          "<MaskwerkSchematic>\n<Sheet a>\n<<<<<<< HEAD\n<Port 0 0 a>\n=======\n<Port 0 0 b>\n>>>>>>> theirs\n"
          "</Sheet>\n</MaskwerkSchematic>\n"}) {
        QFile file(folder.filePath("bad.mwx"));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text);
        file.close();
        EXPECT_EQ(mwx::open(&design, file.fileName()), fileResult::failed) << text;
    }
    EXPECT_TRUE(errorreport::getLastReport().contains("line 3 ")) << "where both versions of a merge begin";
    EXPECT_EQ(mwx::open(&design, folder.filePath("none.mwx")), fileResult::failed);
    // No failed file may leave a sheet behind.
    EXPECT_FALSE(design.firstSheet->nextSheet);
    EXPECT_EQ(mwx::save(&design, folder.filePath("no/folder.mwx")), fileResult::failed);
}
