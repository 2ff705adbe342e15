/*
 * Does the work that is common to our line lexers: styleText() walks over the lines, styleLine()
 * of the derived class calls style() for parts of them, and flush() sends the collected styles to
 * the editor. One style is kept for each byte, without gaps, as the editor applies them in
 * sequence.
 */
#include "textedit/lineLexer.h"

#include <Qsci/qsciscintilla.h>

// The editor takes colour and font from the lexer for each style that has a description.
QString lineLexer::description(int) const { return language(); }

QColor lineLexer::defaultColor(int style) const {
    return style >= 0 && style < int(palette.size()) ? QColor(palette[style]) : QsciLexer::defaultColor(style);
}

QFont lineLexer::defaultFont(int style) const {
    return style == 1 ? QFont("Bitstream Vera Serif", 9) : QsciLexer::defaultFont(style);
}

void lineLexer::styleText(int start, int end) {
    QsciScintilla* document = editor();
    if (!document) return;
    const int lines = document->lines();
    int line = 0, index = 0;
    document->lineIndexFromPosition(start, &line, &index);
    // Goes back to the start of the line, because styleLine() needs a whole one.
    lineStart = document->positionFromLineIndex(line, 0);
    startStyling(styledUntil = lineStart);
    for (; lineStart < end && line < lines; line++) {
        text = document->text(line);
        lineLength = document->lineLength(line);
        styleLine(text, line);
        lineStart += lineLength;
        if (styles.size() > 100000) flush();
    }
    flush();
}

// The editor takes many styles at once much faster than one after another.
void lineLexer::flush() {
    keepUntil(lineStart);
    editor()->SendScintilla(QsciScintillaBase::SCI_SETSTYLINGEX, styles.size(), styles.constData());
    styles.clear();
}

void lineLexer::keepUntil(int position) {
    const auto at = [this](int i) { return char(editor()->SendScintilla(QsciScintillaBase::SCI_GETSTYLEAT, i)); };
    // Bytes that no call has styled get the style they already have, so that those behind them
    // don't move.
    for (int i = styledUntil; i < position; i++) styles += at(i);
    styledUntil = position;
}

// The document is UTF-8, its positions are bytes.
int lineLexer::position(qsizetype index) const {
    // Beyond ASCII a character takes more bytes in UTF-8 than units in a QString, so equal sizes
    // prove that index and byte offset agree.
    const bool ascii = text.size() == lineLength;
    return lineStart + int(ascii ? index : QStringView(text).first(index).toUtf8().size());
}

void lineLexer::style(qsizetype from, qsizetype to, int style) {
    if (from >= to) return;
    keepUntil(position(from));
    // The ranges of a line must come in ascending order: a step back would make this count
    // negative.
    styles.append(position(to) - styledUntil, char(style));
    styledUntil = position(to);
}
