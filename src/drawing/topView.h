#pragma once

#include "geometry/strans.h"

class drawingField;

// The view of the outermost cell: while a cell below it is edited in place, the canvas's own view is that one's.
strans topView(drawingField& drawing);
