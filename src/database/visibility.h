#pragma once

#include <QPoint>

#include <atomic>

class cell;
class element;

// What can be seen of elements in the cell that is shown, as the layer table and the settings for placed cells have it.

// Whether cells show what is in them, so many levels below the one that is shown, or only a frame.
bool showsContents(int level);

// Whether something of an element lies within reach of a point and can be seen there. It looks no further than the
// first shape, and into as many placed cells as there are left to look into: of all others, the frame counts.
bool isSeenNear(element* e, QPoint p, int reach, std::atomic<int>& left);

// Whether it is a text that can be seen and has its letters there, where a unit has so many pixels.
bool isWrittenAt(element* e, QPoint p, double scale);
// The same also of placed cells that have nothing but texts. Those of others would cover the wires around them.
bool showsLettersAt(element* e, QPoint p, double scale);

// Whether a cell that is placed there can be seen at all: not if all that is in it lies on hidden layers. An empty one
// has its name.
bool isSeen(cell* placed);
