#pragma once

#include "background/picturePlacement.h"

#include <QList>

// A point of a picture and where it belongs.
struct pointPair {
    QPointF pixel;
    QPoint target;
};

// The placement that brings the pixels closest to their targets. It changes no more than the pairs tell: one moves the
// picture, two also turn it and scale it evenly, and so do more that lie in a line. Three others stretch, shear and
// mirror it as well. The present placement itself when that is as close as whole database units allow.
picturePlacement fitPicture(const picturePlacement& present, const QList<pointPair>& pairs);
