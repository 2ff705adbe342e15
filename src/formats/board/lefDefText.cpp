/*
 * Cuts a text into words that are views into it, so the text must outlive them; advance does the
 * work, and the skips for lines and blocks repeat it until beginsLine or the wanted word stops
 * them.
 */
#include "formats/board/lefDefText.h"

#include <algorithm>
#include <cstring>

static bool isBlank(char c) { return c == ' ' || (c >= '\t' && c <= '\r') || c == '\0'; }

void lefDefText::skipBlanks() {
    for (; rest < end; ++rest) {
        if (*rest == '#') rest = std::find(rest, end, '\n');
        if (rest == end || !isBlank(*rest)) return;
        if (*rest != '\n') continue;
        ++lines;
        beginsLine = true;
    }
}

void lefDefText::advance() {
    beginsLine = false;
    skipBlanks();
    const char* const begin = rest;
    if (rest < end && *rest == '"') {
        const char* closing = std::find(rest + 1, end, '"');
        if (closing != end) {
            lines += std::count(begin, closing, '\n');
            rest = closing + 1;
        }
    }
    while (rest < end && !isBlank(*rest)) ++rest;
    // "END;" gives "END" and leaves the semicolon as the next word. A lone one stays whole, or the
    // word would be empty and look like the end of the text.
    if (rest - begin > 1 && rest[-1] == ';') --rest;
    word = QByteArrayView(begin, rest);
}

void lefDefText::skipLine() {
    do advance();
    while (!atEnd() && !beginsLine);
}

void lefDefText::skipBlock(QByteArrayView end) {
    while (!atEnd() && word != end) skipLine();
    skipLine();
}

QByteArrayView lefDefText::restOfLine() const {
    return QByteArrayView(word.begin(), std::find(word.end(), end, '\n')).trimmed();
}

bool lefDefText::isNumber(QByteArrayView w) {
    const qsizetype sign = w.startsWith('-') || w.startsWith('+') || w.startsWith('.');
    return w.size() > sign && w[sign] >= '0' && w[sign] <= '9';
}
