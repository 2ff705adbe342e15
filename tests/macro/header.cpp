/*
 * Writes short texts to a temporary file and asks macro::isMacro whether each is a macro and which
 * name, help and shortcut its head gives. The struct does all this in its constructor, so a check
 * builds one and reads its fields. The three strings start as "old", which shows whether a value
 * was left alone.
 */
#include "macro/macro.h"

#include "setup/setup.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>

struct header {
    bool isMacro;
    QString name = "old", help = "old", shortcut = "old";

    explicit header(const QByteArray& text) {
        QTemporaryDir folder;
        QString path = folder.filePath("m");
        QFile file(path);
        if (file.open(QIODevice::WriteOnly)) file.write(text);
        file.close();
        isMacro = macro::isMacro(&path, &name, &help, &shortcut);
    }
};

TEST(macroHeader, isRecognisedByItsFirstLine) {
    setup::pythonEnabled = false;
    EXPECT_TRUE(header("#!/usr/bin/razive").isMacro);
    for (const char* text : {"", " #!/usr/bin/razive\n", "# !/usr/bin/razive\n", "#!/usr/bin/python\n", "int main(){}"})
        EXPECT_FALSE(header(text).isMacro) << text;
    setup::pythonEnabled = true;
    EXPECT_TRUE(header("#!/usr/bin/python\n").isMacro);
    // The setting is static and outlives the test, so it goes back to false.
    setup::pythonEnabled = false;
}

TEST(macroHeader, takesItsValuesFromFixedLines) {
    header all("#!/opt/razive\r\n#name= Grid\r\n# help =Draws a grid\r\n#shortcut=Ctrl+G\r\nint main(){}\r\n");
    EXPECT_EQ(all.name, " Grid");
    EXPECT_EQ(all.help, "Draws a grid");
    EXPECT_EQ(all.shortcut, "Ctrl+G");

    // Help and name have changed places, so neither is taken and all three strings keep their
    // start value.
    header shifted("#!razive\n#help=Draws a grid\n#name=Grid\n");
    EXPECT_EQ(shifted.name + shifted.help + shifted.shortcut, "oldoldold");
}

TEST(macroHeader, followsItsCodec) {
    // The literal is split because a hex escape takes every hex digit that follows, and the e
    // would become part of \x9f.
    EXPECT_EQ(header("#!razive\n#name=Gr\xc3\xb6\xc3\x9f"
                     "e\n")
                  .name,
              QString::fromUtf8("Größe"));
    EXPECT_EQ(header("#!razive\n#codec= ISO-8859-1 \n#name=Gr\xf6\xdf"
                     "e\n")
                  .name,
              QString::fromUtf8("Größe"));
    EXPECT_EQ(header("#!razive\n#codec=nonsense\n#name=Grid\n").name, "Grid");
}
