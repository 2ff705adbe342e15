#pragma once

#include <QString>

// A name without the signs that end a word in SPICE, or begin something else there: "D(0)" is D[0], "Größe" Gr_f6_dfe.
// Nodes of some elements may have a pair of parentheses at their end all the same, and so may all names in Qucs.
QString spiceWord(const QString& name, bool withParentheses = false);

// Where a name may be part of an expression: "I-sense" is I_sense.
QString spiceOperand(const QString& name);

// SPICE knows elements by the first letter of their names, in either case. Words that begin with none of the letters
// get the first one.
QString withLetter(const QString& letters, const QString& word);
