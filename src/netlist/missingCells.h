#pragma once

class drawingField;
class layoutDesign;
class netListDevice;
class netListDevices;

// Tells the user how many devices stay without a place because no layout cell has been found for them. False: none.
bool tellMissingCells(layoutDesign& design, const netListDevices& devices);

// Nobody would see where an empty cell is placed, nor that it is. True: the user has been told.
bool tellEmptyCell(drawingField& drawing, const netListDevice& device);
