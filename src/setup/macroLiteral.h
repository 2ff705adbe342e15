#pragma once

#include <QString>

// A text as a string literal of the macro language, quotes included. Every name that enters macro text goes through
// here, so that a name from a received file stays a name.
QString macroLiteral(const QString& text);

// A number with six decimals, or as many digits as it takes to read back the same.
QString macroLiteral(double value);
