#pragma once

#include "fileio/textValues.h"

#include <QByteArrayView>
#include <QString>

// The text of a LEF or DEF file, word by word. Blanks and line ends separate words; a semicolon behind a word is one of
// its own, and so is everything between two quotation marks. A word that begins with "#" begins a comment.
class lefDefText {
 public:
    explicit lefDefText(QByteArrayView text) : rest(text.begin()), end(text.end()) {
        if (text.startsWith("\xef\xbb\xbf")) rest += 3;  // a byte order mark
        advance();
    }

    QByteArrayView word;     // the current one; empty behind the last
    bool beginsLine = true;  // whether it is the first one of its line
    qint64 lines = 1;        // up to the current word

    void advance();
    QByteArrayView take() {
        const QByteArrayView taken = word;
        advance();
        return taken;
    }
    bool accept(QByteArrayView wanted) {  // takes the word if it is this one
        if (word != wanted) return false;
        advance();
        return true;
    }
    bool atEnd() const { return word.isEmpty(); }
    void skipLine();                     // what is left of it, the current word included
    void skipBlock(QByteArrayView end);  // up to and with the line that begins with this word
    QByteArrayView restOfLine() const;   // from the current word on

    // Whether a word begins as numbers do.
    static bool isNumber(QByteArrayView w);

 private:
    void skipBlanks();

    const char *rest, *end;  // behind the current word
};
