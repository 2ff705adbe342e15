#pragma once

#include "geometry/pointArray.h"

#include <QImage>
#include <QList>

using polygonList = QList<pointArray>;

// The resistance of a flat conductor between two contacts, in squares: multiples of its sheet resistance. It is right
// within a few thousandths, however the conductor is turned.
class fastResistance {
 public:
    void setDetailsResistance(int detail);  // 0 to 100

    // Between two edges of a closed polygon; edge i begins at point i. Leaves a picture of the field.
    double calcResistance(pointArray shape, int port1, int port2);
    // Between two groups of closed polygons. Leaves a picture of the potential.
    double calcResistance(pointArray shape, polygonList contacts1, polygonList contacts2);

    int details = 0;
    double resistance = 0;  // infinite where no current flows; not a number when the shape is too fine to tell
    double eMin = 0;        // the weakest and the strongest field for 1 V, in V per database unit
    double eMax = 0;
    QImage image;
};
