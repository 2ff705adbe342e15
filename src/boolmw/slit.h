#pragma once

#include "geometry/pointArray.h"

#include <QLine>

// What a polygon falls into when it is slit open along segments, as far as these reach.
QList<pointArray> slitOpen(const pointArray& polygon, const QList<QLine>& slits);

// The same by lines across the polygon that leave about so many points in each part, where they lie evenly: halving one
// of a million points again and again takes many times as long. A comb or a spiral stays whole, of which such lines
// would make thousands of pieces.
QList<pointArray> slitIntoParts(const pointArray& polygon, qsizetype pointsOfPart);
