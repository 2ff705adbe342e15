#pragma once

#include "geometry/pointArray.h"

#include <vector>

class sElement;
class schematicDisplay;
class sheet;

inline constexpr int connectionReach = 7;  // in sheet units

// Where a new wire or bus would connect near a point: at a pin or a vertex, else inside a line, which then gets a
// vertex. The lead of a symbol means its pin for a wire. The point itself when nothing is in reach.
QPoint wirePointNear(const sheet& s, QPoint p);
QPoint busPointNear(const sheet& s, QPoint p);

// Whether a wire could end there, or a bus. A line that passes gets its vertex only with the new element.
bool takesWire(sheet& s, QPoint p);
bool takesBus(sheet& s, QPoint p);

// Where an element at the pointer goes: a pin of it connects there when one is in reach. Along a line, and where none
// connects, its pins line up with those of others where that joins no other nets, or it comes to the grid.
QPoint placeNear(schematicDisplay& d, const pointArray& pins);

// How far something goes that hangs at the pointer with these pins, and is dragged by this offset. Where none connects,
// it goes to the place, and lines up as a placed element does. What is moved doesn't catch itself.
QPoint hangNear(schematicDisplay& d, const pointArray& pins, const std::vector<sElement*>& moved, QPoint offset,
                QPoint place, bool wires = true);
