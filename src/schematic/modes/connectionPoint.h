#pragma once

#include "geometry/pointArray.h"

#include <vector>

class sElement;
class schematicDisplay;
class sheet;

inline constexpr int connectionReach = 7;  // in sheet units

// Where a new wire or bus would connect near the pointer: at a pin or a vertex, else inside a line, which then gets a
// vertex. The lead of a symbol means its pin for a wire. Where nothing is in reach, that's a few pixels at least. The
// pointer's own place when nothing is there, either.
QPoint wirePointNear(const schematicDisplay& d);
QPoint busPointNear(const schematicDisplay& d);

// Whether a wire could end there, or a bus. A line that passes gets its vertex only with the new element.
bool takesWire(sheet& s, QPoint p);
bool takesBus(sheet& s, QPoint p);

// Where an element at the pointer goes: a pin of it connects there when one is in reach, which is that of wires for a
// single pin. Along a line, and where none connects, its pins line up with those of others where that joins no other
// nets, or it comes to the grid.
QPoint placeNear(schematicDisplay& d, const pointArray& pins);

// How far something goes that hangs at the pointer with these pins, and is dragged by this offset. Where none connects,
// it goes to the place, and lines up as a placed element does. What is moved doesn't catch itself.
QPoint hangNear(schematicDisplay& d, const pointArray& pins, const std::vector<sElement*>& moved, QPoint offset,
                QPoint place, bool wires = true);
