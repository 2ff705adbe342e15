#pragma once

#include <QPoint>

class polygon;

// Whether a reader makes the same polygon, point by point, of a record that has only a centre and a radius. Other
// regular polygons would come back with more corners and another area.
// `aroundOrigin`: it makes the ring round (0, 0) and moves it, which rounds in another way.
bool fitsCircleRecord(polygon* p, bool aroundOrigin, QPoint* center, int* radius);
