#pragma once

#include "netlist/spiceElements.h"

class comparisonRun;

// The node of a netlist for pins that no device of it lists: a global one, or ground, which is one node under all of
// its names.
int nodeWithoutPins(netList* wanted, const QString& name);

// A layout and a netlist of one circuit say some things in different ways: which cells are devices, what global nodes
// join, which pins are open, what an element of SPICE is. Makes both say them in one way; they are copies. Returns what
// nobody can compare.
uncompared makeComparable(netList* drawn, netList* wanted, comparisonRun& run);
