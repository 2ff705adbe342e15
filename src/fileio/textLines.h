#pragma once

#include "fileio/textValues.h"

#include <QByteArrayView>
#include <QList>

// The lines of a text in place, whichever system has written it.
class textLines {
 public:
    explicit textLines(QByteArrayView text) : rest(text) {}

    bool next(QByteArrayView* line) {  // false at the end
        if (rest.isEmpty()) return false;
        const qsizetype end = rest.indexOf('\n');
        *line = end < 0 ? rest : rest.first(end);
        rest = end < 0 ? QByteArrayView() : rest.sliced(end + 1);
        if (line->endsWith('\r')) line->chop(1);
        return true;
    }

 private:
    QByteArrayView rest;
};

// The words of a line, without the blanks between them.
inline QList<QByteArrayView> wordsOf(QByteArrayView line) {
    QList<QByteArrayView> words;
    const auto isBlank = [](char c) { return c == ' ' || c == '\t'; };
    for (qsizetype from = 0, end; from < line.size(); from = end) {
        while (from < line.size() && isBlank(line[from])) ++from;
        for (end = from; end < line.size() && !isBlank(line[end]);) ++end;
        if (end > from) words.append(line.sliced(from, end - from));
    }
    return words;
}

// A line as the detail of a message.
inline QString shownLine(QByteArrayView line) { return decodedText(line.first(std::min<qsizetype>(line.size(), 100))); }
