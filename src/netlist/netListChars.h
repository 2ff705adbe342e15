#pragma once

#include <QString>

// The signs that netlist templates are written with: $command(argument;argument).
struct netListChars {
    QString commandChar, parameterStartChar, parameterEndChar, parameterSeparationChar;

    static netListChars usual() { return {"$", "(", ")", ";"}; }

    // The first text of a command that takes arguments.
    QString opening(const QString& word) const { return commandChar + word + parameterStartChar; }
};
