#pragma once

#include "geometry/extent.h"

class element;
class reference;

// How far a point is from an outline, below 0 within it. Lines without width and texts have no inside: of a text, its
// place counts. Placed cells have a frame around what is in them; of an array it is the nearest one.
double outlineDistance(element& e, QPoint p);
double outlineDistance(const reference& r, QPoint p);
double outlineDistance(const extent& frame, QPoint p);
