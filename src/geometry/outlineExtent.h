#pragma once

#include "geometry/extent.h"

class element;

// The extent of what a shape covers. The corners and slanted ends of a wire reach beyond its minimum() and maximum(),
// which only look at its centre line and half its width.
extent outlineExtent(element& e);
