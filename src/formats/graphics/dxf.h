#pragma once

#include <QColor>
#include <QObject>

// DXF drawings.
class dxf : public QObject {
    Q_OBJECT
 public:
    // The colours behind the colour numbers of DXF, 1 to 255; grey for any other number.
    static QColor getColor(int index);
    static int bestColor(QColor color);  // the nearest of 1 to 253
};
