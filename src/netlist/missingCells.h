#pragma once

class layoutDesign;
class netListDevices;

// Tells the user how many devices stay without a place because no layout cell has been found for them. False: none.
bool tellMissingCells(layoutDesign& design, const netListDevices& devices);
