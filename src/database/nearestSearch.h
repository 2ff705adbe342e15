#pragma once

#include "database/element.h"
#include "geometry/rounding.h"

#include <QElapsedTimer>

// The search that picking and snapping share: the nearest element of a cell, with the rules for what takes part and for
// equal distances left to the caller. Elements that are surely farther away than the best one are not measured.
class nearestSearch {
 public:
    elementList* node = nullptr;  // of the best element
    double distance = 1.1e99;     // what elements on hidden layers report; above 1e99 nothing is found yet

    // A search that may give up looks at the clock once in so many elements.
    void limit(int elements) {
        clock.start();
        countdown = period = elements;
    }
    bool gaveUp() {
        if (period == 0 || --countdown > 0) return false;
        countdown = period;
        return clock.elapsed() > 140;
    }

    bool worthMeasuring(element* e, QPoint p) const { return distance > 1e99 || e->nearPoint(p, truncate(distance)); }

    void take(elementList* n, double d) {
        node = n;
        distance = d;
    }

 private:
    QElapsedTimer clock;
    int period = 0;
    int countdown = 0;
};
