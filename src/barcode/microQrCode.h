#pragma once

#include <QImage>
#include <QString>

// Micro QR Code of version M4, 17 modules wide, with the text as bytes.
class microQrCode {
 public:
    // A pixel for each module: 1 is dark, row 0 the top. Null for an empty text and one of more than 15 bytes.
    static QImage encode(const QString& text);
};
