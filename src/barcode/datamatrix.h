#pragma once

#include <QImage>
#include <QString>

// Data Matrix ECC200.
class datamatrix {
 public:
    // The smallest square symbol for a text, a pixel for each module: 1 is dark, row 0 the top. Null for an empty text,
    // one that is too long, and one with characters above U+00FF. "<FNC1>" and "<GS>" stand for these two characters.
    static QImage encode(const QString& text);
};
