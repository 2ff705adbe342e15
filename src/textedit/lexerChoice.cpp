/*
 * Chooses the lexer that colours a document and fits it to the desktop. detectLexer() turns the
 * ending of a file name, or the first characters of a script, into a name, and setLexer() looks
 * that name up in a table of factories. The new lexer gets its colours and fonts before the editor
 * sees it, because the editor takes them over when the lexer is set. The document owns its lexer
 * through currentLexer.
 */
#include "textedit/lexerCif.h"
#include "textedit/lexerErrorReport.h"
#include "textedit/lexerGds.h"
#include "textedit/lexerMebes.h"
#include "textedit/textDisplay.h"

#include <Qsci/qscilexerbash.h>
#include <Qsci/qscilexerbatch.h>
#include <Qsci/qscilexercmake.h>
#include <Qsci/qscilexercpp.h>
#include <Qsci/qscilexercsharp.h>
#include <Qsci/qscilexercss.h>
#include <Qsci/qscilexerd.h>
#include <Qsci/qscilexerdiff.h>
#include <Qsci/qscilexerfortran.h>
#include <Qsci/qscilexerfortran77.h>
#include <Qsci/qscilexerhtml.h>
#include <Qsci/qscilexeridl.h>
#include <Qsci/qscilexerjava.h>
#include <Qsci/qscilexerjavascript.h>
#include <Qsci/qscilexerlua.h>
#include <Qsci/qscilexermakefile.h>
#include <Qsci/qscilexerpascal.h>
#include <Qsci/qscilexerperl.h>
#include <Qsci/qscilexerpostscript.h>
#include <Qsci/qscilexerpov.h>
#include <Qsci/qscilexerproperties.h>
#include <Qsci/qscilexerpython.h>
#include <Qsci/qscilexerruby.h>
#include <Qsci/qscilexerspice.h>
#include <Qsci/qscilexersql.h>
#include <Qsci/qscilexertcl.h>
#include <Qsci/qscilexertex.h>
#include <Qsci/qscilexerverilog.h>
#include <Qsci/qscilexervhdl.h>
#include <Qsci/qscilexerxml.h>
#include <Qsci/qscilexeryaml.h>

#include <QFontDatabase>

// Which lexer colours a document.

template <typename Lexer>
static std::unique_ptr<QsciLexer> make() {
    // Without a parent object the unique_ptr is the one owner, and nothing deletes the lexer
    // twice.
    return std::make_unique<Lexer>(nullptr);
}

static constexpr struct {
    // Compared with a name in capitals, so a row written in small letters would never be found.
    const char* name;
    std::unique_ptr<QsciLexer> (*make)();
} lexers[] = {
    {"CPP", make<QsciLexerCPP>},
    {"PYTHON", make<QsciLexerPython>},
    {"RUBY", make<QsciLexerRuby>},
    {"SPICE", make<QsciLexerSpice>},
    {"JAVA", make<QsciLexerJava>},
    {"SQL", make<QsciLexerSQL>},
    {"TCL", make<QsciLexerTCL>},
    {"VERILOG", make<QsciLexerVerilog>},
    {"VHDL", make<QsciLexerVHDL>},
    {"XML", make<QsciLexerXML>},
    {"HTML", make<QsciLexerHTML>},
    {"BASH", make<QsciLexerBash>},
    {"BATCH", make<QsciLexerBatch>},
    {"CMAKE", make<QsciLexerCMake>},
    {"CSHARP", make<QsciLexerCSharp>},
    {"CSS", make<QsciLexerCSS>},
    {"D", make<QsciLexerD>},
    {"DIFF", make<QsciLexerDiff>},
    {"FORTRAN77", make<QsciLexerFortran77>},
    {"FORTRUN", make<QsciLexerFortran>},
    {"IDL", make<QsciLexerIDL>},
    {"JAVASCRIPT", make<QsciLexerJavaScript>},
    {"LUA", make<QsciLexerLua>},
    {"MAKEFILE", make<QsciLexerMakefile>},
    {"PASCAL", make<QsciLexerPascal>},
    {"PERL", make<QsciLexerPerl>},
    {"POSTSCRIPT", make<QsciLexerPostScript>},
    {"POV", make<QsciLexerPOV>},
    {"PROPERTIES", make<QsciLexerProperties>},
    {"TEX", make<QsciLexerTeX>},
    {"YAML", make<QsciLexerYAML>},
    {"GDS", make<lexerGds>},
    {"CIF", make<lexerCif>},
    {"MEBES.JOB", make<lexerMebes>},
    {"ERRORREPORT", make<lexerErrorReport>},
};

// Lexers are made for white paper. On dark paper a colour that is too close to it gives way to its light counterpart.
static void suitDarkPaper(QsciLexer* lexer) {
    for (int style = 0; style <= QsciScintillaBase::STYLE_MAX; style++) {
        // A style without a description isn't used by this lexer.
        if (lexer->description(style).isEmpty()) continue;
        const QColor ink = lexer->color(style), paper = lexer->paper(style);
        // Lightness goes from 0 to 255. On paper of 30, ink of 140 is 110 away and stays, while
        // ink of 120 is only 90 away and is changed.
        if (std::abs(ink.lightness() - paper.lightness()) > 100) continue;
        // On paper of 30, ink of 63 becomes 192, and ink of 120 becomes 160 rather than 135, which
        // would still be hard to read. A style that has light paper of its own gets black ink. Hue
        // and saturation stay, so keywords and comments can still be told apart.
        const int light = paper.lightness() < 128 ? std::max(255 - ink.lightness(), 160) : 0;
        lexer->setColor(QColor::fromHsl(ink.hslHue(), ink.hslSaturation(), light), style);
    }
}

// Netlists have columns. Bold and italic stay; lexers of our own bring their fonts.
static void useFixedFont(QsciLexer* lexer, QFont font) {
    if (qobject_cast<QsciLexerCustom*>(lexer)) return;
    for (int style = 0; style <= QsciScintillaBase::STYLE_MAX; style++) {
        if (lexer->description(style).isEmpty()) continue;
        // Both properties are set anew for each style, so nothing is carried over from the style
        // before.
        font.setBold(lexer->font(style).bold());
        font.setItalic(lexer->font(style).italic());
        lexer->setFont(font, style);
    }
}

void textDisplay::setLexer(QString name) {
    name = name.toUpper();
    // Stays null for an empty or unknown name; the document is then shown without a lexer.
    std::unique_ptr<QsciLexer> next;
    for (const auto& row : lexers)
        if (name == QLatin1String(row.name)) next = row.make();
    const QPalette& colors = palette();
    const bool dark = colors.base().color().lightness() < 128;
    if (next && dark) suitDarkPaper(next.get());
    const QFont fixed = QFontDatabase::systemFont(QFontDatabase::FixedFont);
    if (next) useFixedFont(next.get(), fixed);
    QsciScintilla::setLexer(next.get());
    // Without a lexer there are no styles to carry the font, so the editor itself gets it.
    if (!next) setFont(fixed);
    currentLexer = std::move(next);  // the old one goes when the editor has let go of it
    // The margins and the caret take their colours from the desktop only when it is dark.
    if (!dark) return;
    setMarginsForegroundColor(colors.windowText().color());
    setMarginsBackgroundColor(colors.window().color());
    setCaretForegroundColor(colors.text().color());
}

void textDisplay::detectLexer(QString file) {
    static const QHash<QString, QString> names = {
        {"CPP", "CPP"},   {"H", "CPP"},    {"TCL", "TCL"},  {"MWK", "XML"},   {"MWX", "XML"},      {"CIF", "CIF"},
        {"PY", "PYTHON"}, {"VST", "VHDL"}, {"VBE", "VHDL"}, {"VHDL", "VHDL"}, {"JB", "MEBES.JOB"},
    };
    // "top.cif" gives "CIF". Without a dot lastIndexOf() is -1 and the whole name counts as the
    // ending, so a file called "cpp" is coloured as C++.
    const QString suffix = file.mid(file.lastIndexOf('.') + 1).toUpper();
    // An ending that isn't in the table gives an empty name, and so no lexer.
    if (suffix != "RAZIVE") return setLexer(names.value(suffix));
    // The text must be loaded before this is called. In "#!/usr/bin/python" the word begins at 11,
    // which lies within the limits below.
    const qsizetype python = text().indexOf("python");  // in the first line, behind "#!"
    setLexer(python > 0 && python < 30 ? "PYTHON" : "CPP");
}
