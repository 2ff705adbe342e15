/*
 * Opens, changes and saves files through textDisplay, the document, and textEdit, the window
 * around it, and compares the bytes on disk before and after. A document keeps the encoding and
 * line ends it was read with; a GDSII stream becomes text on reading and records again on saving.
 * Where reading or saving fails, the tests look at what is left: the old bytes, and the file name
 * or modified state that a later save depends on.
 */
#include "editor.h"
#include "fullDisk.h"

struct files : editorTest {};

// The end of the name, the file's bytes, and the text that they mean.
static const struct {
    const char* name;
    // A row whose bytes hold a zero needs an explicit length, since a plain literal would end at
    // the first zero.
    QByteArray bytes;
    const char* text;
    QByteArray saved = {};  // where it isn't the same
} encodings[] = {
    {"lf.txt", "Größe\n", "Größe\n"},
    {"crlf.txt", "a\r\nb\r\n", "a\r\nb\r\n"},
    {"latin1.txt",
     "Gr\xf6\xdf"
     "e\n",
     "Größe\n"},
    {"mark.txt",
     "\xef\xbb\xbf"
     "a\n",
     "a\n", "a\n"},
    {"utf16.txt",
     QByteArray("\xff\xfe"
                "a\0\xac\x20\n\0",
                8),
     "a€\n"},
    {"utf8.razive", "Größe", "Größe"},
    {"1252.razive", "#codec=windows-1252\r\n\x80", "#codec=windows-1252\r\n€"},
    {"near.razive", QByteArray(99, ' ') + "#codec=ISO-8859-1\n\xf6", nullptr},
    {"far.razive", QByteArray(100, ' ') + "#codec=ISO-8859-1\nö", nullptr},
    {"unknown.razive", "#codec=none\nö", "#codec=none\nö"},
    {"latin.py", "# -*- coding: latin-1 -*-\nx='\xf6'\n", "# -*- coding: latin-1 -*-\nx='ö'\n"},
    {"name.py", "x='ö' # coding:x", "x='ö' # coding:x"},
    {"wrong.mwx", "<a>\xf6</a>", "<a>ö</a>"},
};

TEST_F(files, keepTheirEncodingAndLineEnds) {
    for (const auto& row : encodings) {
        SCOPED_TRACE(row.name);
        textDisplay document;
        const QString file = write(row.name, row.bytes);
        ASSERT_TRUE(document.openFile(file));
        EXPECT_FALSE(document.modified());
        // Two rows have no text. In near.razive the declaration starts at offset 99 and counts, as
        // the single byte F6 comes out as ö; in far.razive it starts at 100 and doesn't, as its ö
        // is stored in UTF-8.
        if (row.text)
            EXPECT_EQ(document.text(), QString(row.text));
        else
            EXPECT_TRUE(document.text().endsWith(QString("ö")));

        // The change forces a real write. The x goes in at the start, and SCI_CLEAR deletes the
        // character behind the cursor, so the second save has the first text again.
        document.insert("x");
        ASSERT_TRUE(document.saveFile(file));
        EXPECT_FALSE(document.modified());
        document.setCursorPosition(0, 0);
        document.removeSelectedText();
        document.SendScintilla(QsciScintilla::SCI_CLEAR);
        ASSERT_TRUE(document.saveFile(file));
        // An empty saved means that the bytes come back unchanged. Only mark.txt differs: its
        // three leading bytes are dropped.
        EXPECT_EQ(read(row.name), row.saved.isEmpty() ? row.bytes : row.saved);
    }
}

// The third row shows that a declaration in the second line counts too. In the fifth, the colon
// behind the name isn't part of it.
TEST_F(files, findThePythonDeclaration) {
    const std::pair<const char*, const char*> rows[] = {
        {"# -*- coding: utf-8 -*-\n", "utf-8"},
        {"# vim: set fileencoding=latin-1 :\n", "latin-1"},
        {"\n# coding: cp1252\n", "cp1252"},
        {"coding=a\n", "a"},
        {"# coding: a: -*-", "a"},
        {"coding:a", ""},
        {"none\n", ""},
    };
    for (auto [text, name] : rows) EXPECT_EQ(textDisplay().pyCoding(text), name) << text;
}

// The lone byte F6 isn't valid UTF-8, so a.txt is read in a one-byte encoding. A plain text file
// may change to UTF-8 when a new character needs it; b.razive names its encoding in its own text,
// so there the save is refused.
TEST_F(files, takeCharactersThatTheirEncodingLacked) {
    textDisplay document;
    ASSERT_TRUE(document.openFile(write("a.txt", "\xf6")));
    document.insert("€");
    EXPECT_TRUE(document.saveFile(path("a.txt")));
    EXPECT_EQ(read("a.txt"), "€ö");

    ASSERT_TRUE(document.openFile(write("b.razive", "#codec=latin1\n")));
    document.append("€");
    EXPECT_FALSE(document.saveFile(path("b.razive"))) << "it would be lost";
    EXPECT_TRUE(document.modified());
    EXPECT_EQ(read("b.razive"), "#codec=latin1\n");
}

TEST_F(files, surviveWhatIsNoText) {
    textEdit* editor = open();
    // 8 bytes of signature, 4 of length and 4 of name make 16; the length is needed because of the
    // zeros.
    const QByteArray picture("\x89PNG\r\n\x1a\n\0\0\0\rIHDR", 16);
    editor->open(write("a.png", picture));
    EXPECT_EQ(editor->getFileName(), "") << "saving must not write over it";
    EXPECT_EQ(editor->drawing->title, "Open of Text-File \"" + path("a.png") + "\"");
    EXPECT_EQ(read("a.png"), picture);
}

// A script that reads another file into a document leaves it its name.
TEST_F(files, areNotWrittenOverWithTheTextOfAnother) {
    write("a.txt", "a");
    textEdit* editor = open();
    editor->open(path("a.txt"));
    ASSERT_TRUE(editor->drawing->openFile(write("b.txt", "b")));
    EXPECT_EQ(editor->getFileName(), path("a.txt"));
    {
        const whenAsked forAName("");
        // Called by name through the meta-object, so a renamed slot is noticed only at run time,
        // not by the compiler.
        QMetaObject::invokeMethod(editor, "saveGui");
    }
    EXPECT_EQ(read("a.txt"), "a");
    editor->save();  // scripts aren't
    EXPECT_EQ(read("a.txt"), "b");
    EXPECT_EQ(editor->drawing->ownFile(), path("a.txt"));
}

TEST_F(files, areNotReplacedUnaskedWhenAnotherProgramHasWrittenThem) {
    textEdit* editor = open();
    editor->open(write("a.txt", "a"));
    const auto saveGui = [editor] {
        editor->drawing->insert("x");
        QMetaObject::invokeMethod(editor, "saveGui");
    };
    // Two saves in a row show that the editor doesn't take its own writing for that of another
    // program.
    saveGui();
    saveGui();
    EXPECT_EQ(read("a.txt"), "xxa");
    for (const char* answer : {"No", "Yes"}) {
        write("a.txt", "another program's");
        const whenAsked pressed(answer);
        // Each round inserts another x, whatever the answer: after No the document holds xxxa and
        // stays modified, after Yes xxxxa is written.
        saveGui();
        EXPECT_EQ(read("a.txt"), *answer == 'Y' ? "xxxxa" : "another program's");
        EXPECT_EQ(editor->drawing->modified(), *answer == 'N');
    }
    // Nobody stands ready to answer here, so the save after a Yes has to pass without a question.
    saveGui();
    EXPECT_EQ(read("a.txt"), "xxxxxa");
}

TEST_F(files, staySafeWhenTheDiskIsFull) {
    textDisplay document;
    ASSERT_TRUE(document.openFile(write("a.txt", "old")));
    document.setText(QString(100000, 'x'));
    {
        const fullDisk full(4096);
        // 100000 characters can't fit into 4096 bytes, so writing breaks off midway. The old file
        // survives only if it isn't touched before the new text is complete.
        EXPECT_FALSE(document.saveFile(path("a.txt")));
    }
    EXPECT_TRUE(document.modified());
    EXPECT_EQ(read("a.txt"), "old");
    // A leftover of the failed attempt would be counted as a second file.
    EXPECT_EQ(QDir(dir.path()).entryList(QDir::Files).size(), 1);

    EXPECT_FALSE(document.saveFile(dir.path()));
    EXPECT_FALSE(document.saveFile(path("none/a.txt")));
}

TEST_F(files, newLinesEndLikeTheOthers) {
    textDisplay document;
    ASSERT_TRUE(document.openFile(write("a.txt", "a\r\n")));
    document.setCursorPosition(1, 0);
    // Scintilla ends a new line by the mode of the document, so openFile has to set that mode from
    // the text it read.
    document.SendScintilla(QsciScintilla::SCI_NEWLINE);
    EXPECT_EQ(document.text(), "a\r\n\r\n");
}

TEST_F(files, gdsiiIsEditedAsText) {
    const QString text =
        "HEADER: 600\r\nBGNLIB: 1 2 3 4 5 6 1 2 3 4 5 6\r\nLIBNAM:lib\r\nUNITS: 0.001 1e-09\r\nENDLIB:\r\n";
    textDisplay document;
    document.setText(text);
    ASSERT_TRUE(document.saveFile(path("a.gds")));
    const QByteArray stream = read("a.gds");
    // The first record: length 6, type 0 for HEADER, data type 2 for two-byte integers, and 0x0258
    // = 600.
    ASSERT_EQ(stream.left(6), QByteArray("\0\x06\0\x02\x02\x58", 6));

    textEdit* editor = open();
    editor->open(path("a.gds"));
    EXPECT_EQ(editor->drawing->text(), text);
    EXPECT_EQ(editor->drawing->detectType(), "GDS");
    editor->save();
    EXPECT_EQ(read("a.gds"), stream);

    editor->drawing->insert("no record\n");
    // Kept from before the save, because a report about the bad line may make another document the
    // current one.
    textDisplay* edited = editor->drawing;
    editor->save();
    EXPECT_TRUE(edited->modified()) << "a line isn't in the file";

    ASSERT_TRUE(document.saveFile(path("a.gds.gz")));
    // The trailer of gzip has 8 bytes, so cutting 12 also takes 4 from the packed data.
    editor->open(write("cut.gds", read("a.gds.gz").chopped(12)));
    EXPECT_EQ(editor->getFileName(), "") << "what could be read must not replace the rest";
}
