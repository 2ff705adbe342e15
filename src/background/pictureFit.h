#pragma once

#include "background/picturePlacement.h"

#include <QList>

// A point of a picture and where it belongs.
struct pointPair {
    QPointF pixel;
    QPoint target;
};

// The placement that brings the pixels closest to their targets, starting from the present one. The present one itself
// when nothing better is found, or when it is as close as whole database units allow.
picturePlacement fitPicture(const picturePlacement& present, const QList<pointPair>& pairs);
