#pragma once

#include "netlist/netListComparison.h"

class netListStore;

// A block may have a ground symbol inside. No pin tells of it, but in the layout its ground has to be joined to that of
// all others. Gives the devices of a netlist a pin there, under the name that the placed cell has for the node.
void addGroundPins(netList* wanted, const netList& drawn, netListStore& netlists,
                   const netListComparison::cellTest& isDrawn);
