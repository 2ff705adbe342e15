#pragma once

#include "geometry/pointArray.h"

#include <vector>

class sheet;

// The corners of a new wire or bus between two points; the end of a straight one. The longer leg comes first, unless
// only the other order is free; `turned` changes the order. To a connection, it leads round all that is in the way. But
// a straight piece is the user's own: it ties the pins that it passes, where it runs through no symbol.
pointArray cornersBetween(const sheet& s, QPoint from, QPoint to, bool turned, bool toConnection, bool isBus);

// The way that a line takes from one connection to another: the first free one of those that are wanted, and of all
// others. It only crosses other nets. Where there is none, it's slanted. One that the user has drawn may tie pins.
pointArray wayBetween(const sheet& s, QPoint from, QPoint to, const std::vector<pointArray>& wanted, bool isBus,
                      bool isDrawn = false);
bool isFree(const sheet& s, QPoint from, QPoint to, const pointArray& way, bool isBus);  // which may end before

std::vector<pointArray> bendsBetween(QPoint from, QPoint to);  // with one corner, or straight

// Connects nothing inside, whatever it runs over: only upright and level pieces do.
pointArray slanted(const sheet& s, QPoint from, QPoint to);
bool isSlanted(const pointArray& line);  // somewhere

// Where a leg that ends on a line first meets it: it needn't run along that.
QPoint meetingOf(const sheet& s, QPoint from, QPoint to);
pointArray shortened(const sheet& s, pointArray way);  // the same for whole legs, at its last point

// Pieces of a new wire between free places that pass pins so closely that they look connected go through them.
void meetPins(sheet& s, pointArray* way);
