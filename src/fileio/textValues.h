#pragma once

#include <QByteArrayView>
#include <QString>

// What stands in text files of other programs.

// The whole of a file, without a byte order mark. Throws a fileFailure: with the given reason when it can't be opened.
QByteArray contentOf(const QString& fileName, const QString& notOpened);

// Throws a fileFailure where a merge of two versions has left both in a text, for somebody to choose.
void refuseUnmerged(const QByteArray& text);

// Older ones are in an 8-bit code page, where UTF-8 would make one and the same character of every letter with an
// accent.
QString decodedText(QByteArrayView text);

// Numbers with a decimal point, in any notation, with blanks around them; 0 for anything else. Made for files with
// millions of them.
double numberIn(QByteArrayView text);
int integerIn(QByteArrayView text);

// A number in fixed notation, without zeros at its end.
QByteArray fixedNumber(double value, int decimals);
// How many decimals multiples of a unit need, from the given number up.
int decimalsOf(double unit, int least);
