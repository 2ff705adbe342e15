#pragma once

#include <QString>

// The signs that netlist templates are written with: $command(argument;argument).
struct netListChars {
    QString commandChar, parameterStartChar, parameterEndChar, parameterSeparationChar;

    static netListChars usual() { return {"$", "(", ")", ";"}; }

    // The first text of a command that takes arguments.
    QString opening(const QString& word) const { return commandChar + word + parameterStartChar; }
};

// Blanks part the words of a netlist: the name of a net, a device or a sheet is one word there.
inline QString netListWord(const QString& name) {
    QString word = name.trimmed();
    for (qsizetype i = 0; i < word.size(); i++)
        if (word.at(i).isSpace()) word[i] = u'_';
    return word;
}
