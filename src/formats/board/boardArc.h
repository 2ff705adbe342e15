#pragma once

#include "geometry/pointArray.h"

// An arc as board formats give it, with its ends. Ends that are equal make a full circle.
pointArray boardArc(QPoint from, QPoint to, QPoint centre, bool isClockwise);
