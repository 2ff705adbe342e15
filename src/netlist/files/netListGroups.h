#pragma once

#include "netlist/files/netListChars.h"

#include <QHash>

// Where the commands of one word are closed in a text: $empty(a(b)$empty(c)). Each part of the text is looked at once,
// however deep they stand in each other. The text has to stay meanwhile.
class netListGroups {
 public:
    netListGroups(const QString& text, const QString& word, const netListChars& chars)
        : text(text), key(chars.opening(word)), start(chars.parameterStartChar), end(chars.parameterEndChar) {}

    qsizetype closing(qsizetype pos);  // the end string of the command that begins at pos; -1 for none

 private:
    void look(qsizetype from);

    const QString& text;
    const QString key, start, end;
    QHash<qsizetype, qsizetype> closings;  // by the place behind the start string
    qsizetype seen = 0;
};
