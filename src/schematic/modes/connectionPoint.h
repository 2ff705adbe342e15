#pragma once

#include "geometry/pointArray.h"

#include <QSet>

#include <vector>

class sElement;
class schematicDisplay;
class sheet;

inline constexpr int connectionReach = 7;  // in sheet units

// Where a new wire or bus would connect near a point: at a pin or a vertex, else inside a line, which then gets a
// vertex. The point itself when nothing is in reach.
QPoint wirePointNear(const sheet& s, QPoint p);
QPoint busPointNear(const sheet& s, QPoint p);

// Whether a wire could end there, or a bus. A line that passes gets its vertex only with the new element.
bool takesWire(sheet& s, QPoint p);
bool takesBus(sheet& s, QPoint p);

// Where an element at the pointer goes: a pin of it connects there when one is in reach, else its pins line up with
// those of others.
QPoint placeNear(schematicDisplay& d, const pointArray& pins);

// How far an element moves that is dragged by about this much: a pin of it connects when one is in reach. Wires
// move freely.
QPoint moveNear(const sheet& s, const sElement& e, QPoint offset);

// For elements that have come to their places: lines that were there and pass under their pins or ends connect, and so
// do all that meet at a dot, and lines that lie along each other. What came together, and only crosses, stays apart.
void joinPassingLines(const sheet& s, const std::vector<sElement*>& placed);

// The same where only some of their points have come, to these places.
void joinPassingLines(const sheet& s, const std::vector<sElement*>& placed, const QSet<QPoint>& places);
pointArray connectionPoints(const sElement& e);  // where it can meet others
