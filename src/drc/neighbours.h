#pragma once

#include "drc/checkRun.h"

// Two shapes beside each other, at first glance and exactly.

// The outline of a shape. One with many corners may be cut short beyond the reach of another shape.
std::unique_ptr<element> outlineNear(const pairSearch::place& p, const pairSearch::place& other,
                                     std::int64_t reach = 0);
// The same, but each rectangle is a box, so that it counts the same wherever it is drawn and placed.
std::unique_ptr<element> measured(const pairSearch::place& p, const pairSearch::place& other, std::int64_t reach);

// The distance of two boxes; 0 when they touch.
double gapBetween(const QRect& a, const QRect& b);

// Whether there is a space between two shapes, and it is narrower than a limit: then each such place is reported.
bool isCloser(const pairSearch::place& a, const pairSearch::place& b, int limit, findings& found);

// Whether they share a point.
bool isTouching(const pairSearch::place& a, const pairSearch::place& b);
