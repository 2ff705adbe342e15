#pragma once

#include "geometry/extent.h"

class txt;

// Where the letters of a text are in pictures that know no alignment: they begin at its place, on their line. The size
// is theirs, in units of the cell.
extent letterLine(const txt* t, double size, double angle = 0);
