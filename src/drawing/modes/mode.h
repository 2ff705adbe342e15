#pragma once

#include "drawing/modes/canvasMode.h"

class drawingField;
class overlay;

// A mouse mode of the layout canvas. One file of this folder holds its functions side by side and defines its row; the
// table in modes.cpp names the row. A mode starts over when another cell is shown, and at no other change.
using mouseMode = canvasMode<drawingField, overlay>;

// The row of a mode number; null when there is none. The rows of add-on modes hold only the help.
const mouseMode* findMode(int number);
// Whether a mode has one of the traits above.
bool modeIs(int number, bool mouseMode::*trait);
