#pragma once

#include <QString>

// A name without the signs that end a word in SPICE, or begin something else there: "D(0)" is D[0]. Some elements take
// parentheses all the same.
QString spiceWord(const QString& name, bool withParentheses = false);

// SPICE knows elements by the first letter of their names, in either case.
QString withLetter(const QString& letter, const QString& word);
