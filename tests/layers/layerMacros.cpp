/*
 * Writes the layer table out as macros, compares the files with the expected text, and then makes
 * the writing fail. Layers are set up in the static table layers::num, a writer turns them into
 * statements that rebuild them, and content() reads the file back. The later tests use a folder
 * that doesn't exist, a limit on file size and a named pipe, and look at what is left at the path
 * or at the rank of the last error report.
 */
#include "layers/layers.h"

#include "drawing/drawingField.h"
#include "fullDisk.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFile>
#include <QFileInfo>
#include <QTemporaryDir>

#include <sys/stat.h>

#include <functional>

static QString content(const QString& name) {
    QFile file(name);
    return file.open(QIODevice::ReadOnly) ? QString::fromUtf8(file.readAll()) : "unreadable";
}

TEST(LayerMacros, Technology) {
    layers::num[0] = layer();
    // Quote, backslash and line feed need escapes in the macro, or its string literal would end
    // early or break.
    layers::num[0].name = "a \"b\\\n";
    layers::num[0].setType(2);
    layers::num[0].shortkey = "Ctrl+m";
    layers::num[1] = layer();
    layers::num[1].disable();
    QTemporaryDir dir;
    const QString name = dir.filePath("t.razive");
    layers::writeLayerMacro(0, 1, name, "extra();", nullptr);
    EXPECT_EQ(content(name),
              "#!/usr/bin/razive\n#name=technology file: t.razive\n#help=technology file automatically generated\n\n\n"
              "int main(){\nlayers::enableAllLayer();\nlayers::reset3dView();\n"
              "layers::num[0].name=\"a \\\"b\\\\\\n\";\nlayers::num[0].setStyle(0);\n"
              "layers::num[0].setColor(255,0,0);\nlayers::num[0].set3dView(0,0);\n"
              "layers::num[0].shortkey=\"Ctrl+m\";\nlayers::num[1].disable();\n"
              "layers::technologyLayerRemoveAll();\nlayers::technologyLayerAdd(0,2);\n"
              "layers::technologyLayerSetParameter(0,0,0);\nlayers::technologyLayerSetParameter(0,1,1000);\n"
              "layers::technologyLayerSetParameter(0,2,1000);\nrazive->netlistTool->libraryRemoveAll();\n"
              "\nextra();\n}\n");
    // First above last is an empty range, yet the statement that clears the old technology layers
    // is still written.
    EXPECT_EQ(layers::saveTechnologyLayerMacro(3, 2), "layers::technologyLayerRemoveAll();\n");

    layers::num[0].set3dView(5, 70);
    layers::write3dSetupMacro(name, nullptr);
    EXPECT_TRUE(content(name).endsWith("int main(){\nlayers::reset3dView();\nlayers::num[0].set3dView(5,70);\n}\n"));
}

TEST(LayerMacros, FailureIsReported) {
    setup::showReport = -1;
    layers::write3dSetupMacro("/no folder/t.razive", nullptr);
    EXPECT_EQ(errorreport::getLastRang(), 0);
}

// A limit on the size of files stands for the full disk.
TEST(LayerMacros, AFullDiskLeavesTheOldFile) {
    const QTemporaryDir dir;
    const QString name = dir.filePath("t.razive");
    drawingField design;
    // Each limit lies below the size of the whole file; 40000 spaces take the first macro well
    // past 4096 bytes.
    const std::pair<qsizetype, std::function<void()>> cases[] = {
        {4096, [&] { layers::writeLayerMacro(0, 1023, name, QString(40000, ' '), nullptr); }},
        {100, [&] { layers::write3dSetupMacro(name, nullptr); }},
        {100, [&] { design.writeViewMacro(name); }},
    };
    for (const auto& [room, write] : cases) {
        write();
        const QString whole = content(name);
        // Otherwise the second write would fit under the limit and prove nothing.
        EXPECT_GT(whole.size(), room);
        {
            const fullDisk full(room);
            write();
        }
        EXPECT_EQ(content(name), whole);
        EXPECT_EQ(errorreport::getLastRang(), 0);
    }
}

TEST(LayerMacros, APipeStaysAPipe) {
    const QTemporaryDir dir;
    const QString name = dir.filePath("pipe");
    // Replacing the path by a finished temporary file would turn the pipe into a regular one.
    ASSERT_EQ(mkfifo(name.toLocal8Bit().constData(), 0600), 0);
    layers::write3dSetupMacro(name, nullptr);
    drawingField().writeViewMacro(name);
    EXPECT_FALSE(QFileInfo(name).isFile());
}
