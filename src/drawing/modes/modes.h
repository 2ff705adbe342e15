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

// Every mouse mode: its row stands in the file of its subject. A new mode adds its file, a name here and a line in
// modes.cpp.
namespace modes {

extern const mouseMode normal, command;
extern const mouseMode selectElements, deselectElements, selectPoints, deselectPoints, selectCells, deselectCells;
extern const mouseMode box, polygon, path, text, cellref, cellrefArray;
extern const mouseMode node, ruler, length, elementLength, elementSize, angle;
extern const mouseMode circleFit, circleBox, circle, sector, arc, polygonArc, spiral, bezier2, bezier3;
extern const mouseMode zoom;
extern const mouseMode mirror, moveX, moveY, move, rotate, copy, cut, scale, cellOrigin;
extern const mouseMode movePoint, insertPoint, moveEdge;
extern const mouseMode properties, selectCell, cross;
extern const mouseMode alignCenter, alignCenterX, alignCenterY, center, centerX, centerY;
extern const mouseMode alignLeft, alignRight, alignTop, alignBottom, alignValue;
extern const mouseMode placeBackground, pickColor, fitBackground;
// Handled by their tools.
extern const mouseMode barcodeTool, linkTool, placeTool, routeTool, resistorTool, drcRegionTool, placeExtractedTool;

}  // namespace modes
