#pragma once

#include "geometry/pointArray.h"

class sheet;

// The corners of a new wire or bus between two points; the end of a straight one. The longer leg comes first, unless
// that meets a device and the other order doesn't; `turned` takes the one that it wouldn't take. Where both meet
// devices, the way to a connection bends between them, or leads round them.
pointArray cornersBetween(const sheet& s, QPoint from, QPoint to, bool turned, bool toConnection);

// Where a leg that ends on a line first meets it: it needn't run along that.
QPoint meetingOf(const sheet& s, QPoint from, QPoint to);

// Pieces of a new wire between free places that pass pins so closely that they look connected go through them.
void meetPins(sheet& s, pointArray* way);
