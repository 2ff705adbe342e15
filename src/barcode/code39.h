#pragma once

#include <QList>
#include <QString>

// Code 39: the widths of bars and spaces in turn, beginning with a bar, a narrow one being 1.
class code39 {
 public:
    // Characters without a pattern are left out. `ratio`: how wide a wide element is.
    static QList<float> encode(const QString& text, float ratio);
    static QList<float> encodeMod43(const QString& text, float ratio);  // with a check character

    // The text. One that ends in "!" tells what is wrong with the code; an empty one: this is no Code 39.
    static QString decode(const QList<float>& widths);
    static QString decodeMod43(const QList<float>& widths);
};
