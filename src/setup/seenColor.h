#pragma once

#include "setup/setup.h"

// A colour of the settings as the canvas draws it: while it is that of the background, one that can be seen there.
inline QColor seenColor(const QColor& color) {
    const QRgb background = setup::backgroundColor.rgb();
    if (color.rgb() != background) return color;
    return qGray(background) < 128 ? QColor(Qt::white) : QColor(Qt::black);
}
