#pragma once

#include "geometry/pointArray.h"

#include <QPoint>
#include <QRect>

#include <functional>
#include <optional>
#include <vector>

class connection;
class sElement;
class sheet;
class strans;

// Changes the places of elements, and takes along what hangs on them: each pin stays connected as it was. Ends of wires
// and what names them go with a pin. Another device's pin and a wire that passes stay, and a new wire leads to them.
// Of lines, what lies in the region goes, too. But where the pins of a single device only exchange places, they take
// what lies there, as when a diode was the wrong way round. Those of blocks, and of gates, have their names for that.
// Example: a resistor goes by (48, 0), and a wire leads from its pin at (0, 32) to (0, 96). The wire has the corners
// (48, 32), (48, 64), (0, 64), (0, 96) then.
void carry(sheet& s, const std::vector<sElement*>& chosen, const strans& t, std::optional<QRect> region = {});

// The same for a device that the change gives other pins: wires go to those of the same names.
void carry(sheet& s, sElement* device, const std::function<void()>& change);

// Moves the leg of a line that is nearest to the first place aside, to the other one. All else stays where it is, and
// connected. A line with two loose ends goes as a whole.
void slide(sheet& s, connection* line, QPoint from, QPoint to);
bool isLoose(const sheet& s, const pointArray& points);  // of a line: no pin and no other line is there

// A device whose name stands at its usual place has it there afterwards, too.
void turnWithName(sElement& e, const strans& t);
