#pragma once

#include "boolmw/boolLink.h"

#include <vector>

// Cuts links where they meet, until any two of them have at most common ends, or both.
//
// A computed crossing is rounded to the grid, which bends the links that get it; they are looked at again. This comes
// to an end: a new node always lies inside the extent of the link that it cuts and is none of its ends, so the extents
// of the pieces shrink. Where that takes too long, it ends with a boolFailure.
void splitAtCrossings(std::vector<boolLink>& links, std::vector<boolLine>& lines);

// Joins links that lie on one another into links that do not, with the sum of their steps. What sums to nothing, such
// as the common border of two neighbours or the cut line to a hole, vanishes.
void mergeOverlapping(std::vector<boolLink>& links);

// The point of the grid nearest to where two lines cross that are not parallel; the same for both orders of the two.
point64 crossingOf(boolLine s, boolLine t);
