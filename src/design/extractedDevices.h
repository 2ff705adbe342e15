#pragma once

class QString;
class cell;
class element;

// The extraction makes a cell for each device that it finds in another one, and writes the names of its ports into it.
// That cell is called after both, CELL#DEVICE or CELL#DEVICE_2, and keeps its name when they get others.

bool isCalledAfter(const QString& device, const QString& cellName);
bool isExtractedDevice(element* e, const cell* in);  // whether an element of that cell places one
bool hasOnlyTexts(cell* device);                     // else the user has drawn in it

// A search may take away only what a search has placed. Devices from before this mark look as if placed by hand.
void setFoundBySearch(element* device);
bool isFoundBySearch(const element* device);
