#pragma once

#include <QImage>
#include <QString>

// QR Code, versions 1 to 40, with the text as bytes.
class qrCode {
 public:
    // The smallest symbol at the highest level of correction that the length of the text allows. A pixel for each
    // module: 1 is dark, row 0 the top. Null when the text is too long.
    static QImage encode(const QString& text);
};
