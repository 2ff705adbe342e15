/*
 * Colours a text line by line with a small state machine. The state left by the line before
 * chooses the scanner for comments, tags or plain text; each scanner marks what it reads, may
 * change the state and returns where the next one goes on. The last state is stored with the line,
 * which is how markup spans several lines.
 */
#include "translation/MessageHighlighter.h"

#include <QTextEdit>

MessageHighlighter::MessageHighlighter(QTextEdit* edit) : QSyntaxHighlighter(edit->document()) {
    // The base class made the document its parent; from here on the highlighter lives as long as
    // the edit.
    setParent(edit);
    tokenFormats[EntityFormat].setForeground(Qt::red);
    tokenFormats[TagFormat].setForeground(Qt::darkMagenta);
    tokenFormats[CommentFormat].setForeground(Qt::gray);
    tokenFormats[CommentFormat].setFontItalic(true);
    tokenFormats[AttributeFormat].setForeground(Qt::black);
    tokenFormats[AttributeFormat].setFontItalic(true);
    tokenFormats[ValueFormat].setForeground(Qt::blue);
    tokenFormats[AcceleratorFormat].setFontUnderline(true);
    tokenFormats[PlaceMarkerFormat].setForeground(Qt::blue);
    // Comes last, since it needs the formats set above.
    rehighlight();
}

static bool standsAt(const QString& text, qsizetype at, QLatin1StringView what) {
    return QStringView(text).mid(at).startsWith(what);
}

void MessageHighlighter::highlightBlock(const QString& text) {
    // Before the first line this is -1, the same as OutsideMarkup. An empty line skips the loop
    // and hands the state on unchanged.
    state = previousBlockState();
    // A scanner may return the place it was given, as plain() does at a "<!--", but then it has
    // changed the state, so the loop still gets on.
    for (qsizetype pos = 0; pos < text.size();)
        pos = state == InsideComment ? comment(text, pos) : state == InsideTag ? tag(text, pos) : plain(text, pos);
    setCurrentBlockState(state);
}

qsizetype MessageHighlighter::comment(const QString& text, qsizetype from) {
    const qsizetype close = text.indexOf(QLatin1String("-->"), from);
    // Without an end mark the rest of the line is comment and the state stays for the next line.
    const qsizetype end = close < 0 ? text.size() : close + 3;
    if (close >= 0) state = OutsideMarkup;
    mark(from, end, CommentFormat);
    return end;
}

qsizetype MessageHighlighter::tag(const QString& text, qsizetype from) {
    QChar quote;
    qsizetype start = from;
    for (qsizetype p = from; p < text.size(); p++) {
        const QChar c = text[p];
        if (!quote.isNull()) {
            if (c != quote) continue;
            mark(start, p, ValueFormat);
            quote = QChar();
        } else if (c == u'\'' || c == u'"') {
            quote = c;
            start = p;
        } else if (c == u'>' || standsAt(text, p, QLatin1StringView("/>"))) {
            const qsizetype end = c == u'>' ? p + 1 : p + 2;
            mark(p, end, TagFormat);
            state = OutsideMarkup;
            return end;
        } else if (c != u' ' && c != u'\t') {
            // A name runs up to a blank or "=". In a="b" the name is a; the loop's own step then
            // passes over the "=", and the quote starts the value.
            start = p;
            do p++;
            while (p < text.size() && text[p] != u' ' && text[p] != u'\t' && text[p] != u'=');
            mark(start, p, AttributeFormat);
        }
    }
    return text.size();
}

qsizetype MessageHighlighter::plain(const QString& text, qsizetype from) {
    const qsizetype size = text.size();
    qsizetype p = from;
    while (p < size) {
        const qsizetype start = p;
        if (text[p] == u'<') {
            // Must be asked before the tag name is read, or "<!--" would pass for one.
            if (standsAt(text, p, QLatin1StringView("<!--"))) {
                state = InsideComment;
                return p;
            }
            while (p < size && text[p] != u' ' && text[p] != u'>' && text[p] != u'\t' &&
                   !standsAt(text, p, QLatin1StringView("/>")))
                p++;
            // For "<br/>" this colours "<br/" here and leaves ">" to tag(), which ends the tag
            // there.
            if (standsAt(text, p, QLatin1StringView("/>"))) p++;
            mark(start, p, TagFormat);
            state = InsideTag;
            return p;
        }
        if (text[p] == u'&' && p + 1 < size) {
            p++;
            // The letter is underlined first, as the end is not yet known. "&File" keeps that; in
            // "&amp;" the semicolon is found and the entity format replaces it for all five
            // characters.
            if (text[p].isLetterOrNumber()) mark(p, p + 1, AcceleratorFormat);
            while (p + 1 < size && text[p] != u';' && text[p].isLetterOrNumber()) p++;
            if (text[p] == u';') mark(start, p + 1, EntityFormat);
        } else if (text[p] == u'%') {
            p++;
            while (p < size && text[p].isDigit()) p++;
            // An n counts only directly after the sign: "%n" is marked whole, but of "%1n" only
            // "%1".
            if (p == start + 1 && p < size && text[p] == u'n') p++;
            mark(start, p, PlaceMarkerFormat);
        } else {
            p++;
        }
    }
    return size;
}
