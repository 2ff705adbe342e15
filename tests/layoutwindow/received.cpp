#include "app/guiWorkThread.h"
#include "background/backgroundModule.h"
#include "layers/layers.h"
#include "layoutwindow/editor.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFile>
#include <QTemporaryDir>

namespace {

// Layouts that are macros: opened like any other file, from whoever sent them.
struct received : testing::Test {
    editor e;
    QTemporaryDir folder;

    QString written(const QString& name, const QString& statements, const QString& first = "#!/usr/bin/razive") {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write((first + "\n#name=Test\n#help=\n\nint main(){\n" + statements + "\n}\n").toUtf8());
        return file.fileName();
    }
};

}  // namespace

TEST_F(received, startNoProgramsAndReachNoOtherFiles) {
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
        "\n#include \"" + other + "\"\n",
    };
    const int before = setup::fontSize;
    for (const QString& statement : statements)
        for (const QString suffix : {"bundle.razive", "dump.razive"}) {
            e.drawing->openFile(written("x." + suffix, statement));
            EXPECT_TRUE(errorreport::getLastReport().contains("\"Execute Macro\""))
                << statement.toStdString() << errorreport::getLastReport().toStdString();
        }
    e.drawing->openFile(written("x.bundle.razive", "", "#!/usr/bin/python razive"));
    EXPECT_TRUE(errorreport::getLastReport().contains("\"Python\" is switched off"));
    EXPECT_FALSE(QFile::exists(mark));
    EXPECT_TRUE(QFile::exists(other));
    EXPECT_EQ(setup::fontSize, before);
}

// The design is there when openFile returns, on every thread, whatever the macro touches first.
TEST_F(received, bringTheirDesignAtOnce) {
    e.box();
    ASSERT_TRUE(e.drawing->saveFile(folder.filePath("chip.bundle.razive")));
    const QString touching = written("touching.bundle.razive",
                                     "razive->drawing->selectAll(); razive->drawing->flat(); "
                                     "razive->drawing->prepareUndo(); razive->drawing->openFile(\"chip.gds.gz\");");
    for (const QString& file : {folder.filePath("chip.bundle.razive"), touching}) {
        e.window->closeDesign();
        EXPECT_TRUE(e.drawing->openFile(file)) << errorreport::getLastReport().toStdString();
        EXPECT_EQ(e.drawing->currentCell->countElements(), 1);
        e.window->closeDesign();
        e.window->open(file);
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        EXPECT_EQ(e.drawing->currentCell->countElements(), 1);
        EXPECT_TRUE(e.drawing->mutexChangeTryLock());
        e.drawing->mutexChangeUnlock();
    }
}

TEST_F(received, aBundleThatIsNotWrittenLeavesTheDesignModified) {
    e.box();
    e.drawing->setModifyChanged();
    ASSERT_TRUE(QDir(folder.path()).mkdir("chip.bundle.razive"));  // nobody can write a file there
    EXPECT_FALSE(e.drawing->saveFile(folder.filePath("chip.bundle.razive")));
    EXPECT_TRUE(e.drawing->modified());
    EXPECT_TRUE(errorreport::getLastReport().contains("The layout is in " + folder.filePath("chip.gds.gz")));
}
