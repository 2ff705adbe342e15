#pragma once

#include "geometry/pointArray.h"

#include <QSet>

#include <vector>

class sElement;
class sheet;

// For elements that have come to their places: what looks connected there is connected. A line gets a vertex at each
// pin, port, ground and end that lies on it, and so do all lines that meet at a dot, or lie along each other. What came
// together, and lines that only cross, stay as they are. No wire stays in a device that it would short, unless it was
// drawn from one of its pins to the other.
// Example: a new wire ends at (48, 0), on one from (0, 0) to (96, 0). That gets a vertex there. Had both been pasted
// together, it would get none.
void joinPassingLines(sheet& s, const std::vector<sElement*>& placed);

// The same for what was moved or copied. Only some of its points may have come, to these places.
void joinPassingLines(sheet& s, const std::vector<sElement*>& placed, const QSet<QPoint>& places);

pointArray connectionPoints(const sElement& e);                     // where it can meet others
pointArray pinsOf(const sElement& e);                               // without the vertices inside lines
bool isAt(const sElement& e, QPoint p);                             // it can connect there, or passes as a line
std::vector<const sElement*> elementsAt(const sheet& s, QPoint p);  // all of them

void addVertex(sElement* line, QPoint p);  // where it passes
