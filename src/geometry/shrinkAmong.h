#pragma once

#include "geometry/pointArray.h"

// Shrinks a polygon among others that it touches or overlaps, as if all were one: what they share stays where it is.
// Puts the first piece in its place and returns the others, as pointArray::sizeAdjust() does.
QList<pointArray> shrinkAmong(pointArray& polygon, const QList<pointArray>& others, int by);
