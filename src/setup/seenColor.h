#pragma once

#include <QColor>

// The colour of marks on a canvas, as the user has chosen it. Who draws with it gets one that can be seen there: while
// the chosen one is hardly another than the background's, white or black.
class seenColor {
 public:
    explicit seenColor(const QColor& chosen) : chosen(chosen) {}
    seenColor& operator=(const QColor& color) {
        chosen = color;
        return *this;
    }
    operator QColor() const;
    QRgb rgb() const { return QColor(*this).rgb(); }

    QColor chosen;  // for the settings alone
};
