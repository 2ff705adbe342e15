#pragma once

#include "geometry/extent.h"

class element;

// The extent of what a shape covers. The corners and slanted ends of a wire reach beyond its minimum() and maximum(),
// which only look at its centre line and half its width.
extent outlineExtent(element& e);

// The extent that pictures know of any element: they have measured what it places.
extent paintedExtent(const element& e);
