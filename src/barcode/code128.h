#pragma once

#include <QList>
#include <QString>

// Code 128: the widths of bars and spaces in turn, beginning with a bar, in modules. One code set serves the whole
// text; characters that it lacks are left out.
class code128 {
 public:
    static QList<float> encode(const QString& text);   // set C for digits, A for texts without small letters, else B
    static QList<float> encodeA(const QString& text);  // codes 32 to 95
    static QList<float> encodeB(const QString& text);  // codes 32 to 126
    static QList<float> encodeC(const QString& text);  // pairs of digits, an odd number of them with a 0 in front

    // The text, with " Checksum error 1" behind it when the sum is wrong; an empty one: this is no Code 128.
    static QString decode(const QList<float>& widths);
};
