#pragma once

#include <QPoint>

#include <atomic>

class cell;
class element;
class txt;

// What can be seen of elements in the cell that is shown, as the layer table and the settings for placed cells have it.

// Whether cells show what is in them, so many levels below the one that is shown, or only a frame.
bool showsContents(int level);

// Whether something of an element lies within reach of a point and can be seen there. It looks no further than the
// first shape, and into as many placed cells as there are left to look into: of all others, the frame counts.
bool isSeenNear(element* e, QPoint p, int reach, std::atomic<int>& left);

// How far the frame of the letters of a text is from a point, below 0 within it, where a unit has so many pixels. Those
// too small to be read are where their text is. What is farther away than reach, or hidden, is nowhere near.
double letterDistance(const txt& t, QPoint p, double scale, double reach);
// The same of a placed cell that has nothing but texts.
double letterDistance(element* placed, QPoint p, double scale, std::atomic<int>& left);
bool showsOnlyTexts(cell* placed);

// Whether a cell that is placed there can be seen at all: not if all that is in it lies on hidden layers. An empty one
// has its name.
bool isSeen(cell* placed);
