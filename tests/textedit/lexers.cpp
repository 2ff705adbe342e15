/*
 * Checks which lexer a document gets, how the custom lexers divide a text into styles, and how the
 * result looks in width and contrast. styles() turns the styling into a string that can be written
 * down beside the text, so a changed rule shows up as a changed digit. The choice of the lexer is
 * tested through setLexer, which takes a name, and detectLexer, which takes a file name and also
 * looks at the text.
 */
#include "editor.h"

#include "textedit/lexerCif.h"

struct lexers : editorTest {};

// One digit for each byte: its style, a blank where it was never styled; "|" behind each line.
static std::string styles(const char* lexer, const QString& text) {
    textDisplay document;
    document.setText(text);
    document.setLexer(lexer);
    const int length = document.length();
    // A style that no lexer uses shows what is left alone.
    document.SendScintilla(QsciScintilla::SCI_STARTSTYLING, 0);
    // Positions and length count bytes of UTF-8, so an ü gives two digits.
    document.SendScintilla(QsciScintilla::SCI_SETSTYLING, length, 99);
    // The cast holds only for lexers that are derived from QsciLexerCustom, so other names must
    // not be passed. The direct call styles the whole text at once, without waiting for the
    // display to ask.
    static_cast<QsciLexerCustom*>(document.lexer())->styleText(0, length);
    std::string result;
    for (int i = 0; i < length; i++) {
        const long style = document.SendScintilla(QsciScintilla::SCI_GETSTYLEAT, i);
        // One character is enough for styles 0 to 9 only.
        result += style == 99 ? ' ' : char('0' + style);
        if (document.SendScintilla(QsciScintilla::SCI_GETCHARAT, i) == '\n') result += '|';
    }
    return result;
}

// To read a row, take "4N ü;" in CIF: the 4 has style 1, then N, the blank, two bytes of ü and the
// semicolon have style 4, and the line break stays unstyled, which gives "144444 |".
TEST_F(lexers, colourEachLineByItself) {
    const struct {
        const char *lexer, *text, *styles;
    } rows[] = {
        {"errorReport", "7 x:\nErrors:\n\n1 ab\n12 ab (c,d)\n", "1111 |2222222 | |6 333|55333 444444|"},
        {"errorReport", "7 x", "111"},
        {"errorReport", "t\n  f((a), b)\n    if (c):\n", "1 |33333333333 |33333333333 |"},
        {"errorReport", "t\n1 ü (é)\n0 ab\n(ab)\n", "1 |6333 44444| 3333|3333 |"},
        {"GDS", "ENDEL:\nXY: 1 2\r\nXY: 0x1", "1111100|113333333|1100000"},
        {"GDS", "UNITS: 1e-9\nMAG: inf\nSTRING:a:b\n xy: 1\n:", "111114444444|111000000|11111155555|0000000|0"},
        {"CIF", "B 1 2;\n\tBOX 1 2;x\nBoX 1;\nL CM;C\n", "133333 |111133333  |100000 |14444  |"},
        {"CIF", "DS 1;\nDF;\nDF 1;\nDD 1;\n", "11333 |11  |00    |000000|"},
        {"CIF", "4N ü;\n4A;\n(a;b)\n(a\nEND x\nB 1\n", "144444 |0000|222222|000|111111|0000|"},
        {"MEBES.JOB", "SLICE 1\nALPHA a *b\nALPHA *b\nslice 1\n", "11111555|11111555222|111115555|00000000|"},
        {"MEBES.JOB", "*!a\n* a\nEND\nEND x\n\tSLICE 1\nSLICE\tx", "3333|2222|1111|000000|000000000|1111155"},
    };
    for (const auto& row : rows) EXPECT_EQ(styles(row.lexer, row.text), row.styles) << row.lexer << '\n' << row.text;
}

TEST_F(lexers, areChosenByNameOrFile) {
    textDisplay document;
    // A document without a lexer gives an empty name, which the rows can compare like the others.
    const auto language = [&] { return document.lexer() ? document.lexer()->language() : ""; };
    const std::pair<const char*, const char*> names[] = {{"cpp", "C++"},  {"FORTRUN", "Fortran"},
                                                         {"FORTRAN", ""}, {"errorReport", "errorReport"},
                                                         {" CPP", ""},    {"Yaml", "YAML"}};
    // One document serves for the whole list, so an unknown name must also remove the lexer of the
    // row before. Case doesn't matter, but a leading blank does.
    for (auto [name, expected] : names) {
        document.setLexer(name);
        EXPECT_STREQ(language(), expected) << name;
    }
    // Only x.dump.razive depends on this line: for .razive the text decides between Python and
    // C++. In /data/my.dir/py the last dot belongs to a folder, so no lexer is found.
    document.setText("#!/usr/bin/python\n");
    const std::pair<const char*, const char*> rows[] = {
        {"a.Cpp", "C++"},  {"deck.jb", "MEBES.JOB"},    {"a.hpp", ""},           {"sheet.mwx", "XML"},
        {"a.vst", "VHDL"}, {"x.dump.razive", "Python"}, {"/data/my.dir/py", ""}, {"tcl", "TCL"},
    };
    for (auto [file, expected] : rows) {
        document.detectLexer(file);
        EXPECT_STREQ(language(), expected) << file;
    }
    // The bare word isn't enough without the #! in front.
    document.setText("python");
    document.detectLexer("a.razive");
    EXPECT_STREQ(language(), "C++");
}

TEST_F(lexers, keepTheColumnsOfNetlists) {
    for (const char* name : {"SPICE", "CPP", "PYTHON", ""}) {
        textDisplay document;
        document.setLexer(name);
        document.setText("M1 d g s b nmos W=2u\n* llllllllllllllll W\nR1 (a b)");
        // The first two lines have equally many characters, one of them mostly narrow l's in a
        // comment. Their ends meet at the same x only if the font has a fixed pitch and is the
        // same in all the styles used.
        const auto end = [&](int line) {
            const int at = int(document.SendScintilla(QsciScintilla::SCI_GETLINEENDPOSITION, line));
            return document.SendScintilla(QsciScintilla::SCI_POINTXFROMPOSITION, 0, at);
        };
        EXPECT_EQ(end(0), end(1)) << name;
    }
}

TEST_F(lexers, staysReadableOnDarkPaper) {
    const QPalette before = QApplication::palette();
    QPalette dark = before;
    dark.setColor(QPalette::Base, QColor(35, 35, 35));
    dark.setColor(QPalette::Text, Qt::white);
    // Set before the documents are made, because lexers may take their colours from the palette
    // when they are created. It belongs to the whole application and is put back at the end.
    QApplication::setPalette(dark);
    for (const char* name : {"errorReport", "GDS", "CIF", "MEBES.JOB", "CPP", "PYTHON", "XML", "SPICE"}) {
        textDisplay document;
        document.setLexer(name);
        for (int style = 0; style < 12; style++) {
            const QsciLexer* lexer = document.lexer();
            // Numbers without a description aren't styles of this lexer.
            if (lexer->description(style).isEmpty()) continue;
            // Lightness runs from 0 to 255; on the paper of 35 a colour has to be above 125.
            EXPECT_GT(std::abs(lexer->color(style).lightness() - lexer->paper(style).lightness()), 90)
                << name << ' ' << style;
        }
    }
    QApplication::setPalette(before);
}
