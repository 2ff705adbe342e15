#pragma once

#include "geometry/pointArray.h"

// What a polygon falls into when it is slit open along a segment, as far as the segment reaches.
QList<pointArray> slitOpen(const pointArray& polygon, QPoint a, QPoint b);
