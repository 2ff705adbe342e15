#pragma once

#include "openaccess/oaView.h"

class cell;
class layoutDesign;

// Where the cells of a design came from, and whether the libraries still have them as they are.
namespace cellOrigin {

oaView viewOf(const cell* c);   // without a library when nobody knows it
QString nameOf(const cell* c);  // the same as "library|cell|view"; empty without a library

// That the view of a cell holds what the cell holds now, or doesn't hold all of it.
void remember(layoutDesign* design, cell* c, bool isWhole = true);
// Whether the views of all cells but the current one did when they were read or saved, and whether they are still so.
bool hadAllOthers(layoutDesign* design);
bool areOthersStillThere(layoutDesign* design);
bool hasAll(const layoutDesign* design, cell* c);  // both for one cell

}  // namespace cellOrigin
