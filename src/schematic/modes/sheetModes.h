#pragma once

#include "drawing/modes/canvasMode.h"

class schematicDisplay;
class sheetOverlay;

// A mouse mode of the schematic canvas. One file of this folder holds the functions of a subject side by side and
// defines the rows; the table in sheetModes.cpp names them.
using sheetMode = canvasMode<schematicDisplay, sheetOverlay>;

// The row of a mode number; null when there is none, as for the command mode, in which clicks do nothing.
const sheetMode* findSheetMode(int number);

namespace sheetModes {

extern const sheetMode placeComponent, wire, bus, labelNode, port, busPort, ground;
extern const sheetMode line, polygon, rectangle, circle, arc, text;
extern const sheetMode zoom, edit;

}  // namespace sheetModes
