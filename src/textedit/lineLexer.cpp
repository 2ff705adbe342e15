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
    lineStart = document->positionFromLineIndex(line, 0);
    for (; lineStart < end && line < lines; line++) {
        text = document->text(line);
        styleLine(text, line);
        lineStart += document->lineLength(line);
    }
    startStyling(lineStart);  // up to here all is done, also what kept its style
}

// The document is UTF-8, its positions are bytes.
int lineLexer::position(qsizetype index) const {
    return lineStart + int(QStringView(text).first(index).toUtf8().size());
}

void lineLexer::style(qsizetype from, qsizetype to, int style) {
    if (from >= to) return;
    const int first = position(from);
    startStyling(first);
    setStyling(position(to) - first, style);
}
