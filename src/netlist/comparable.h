#pragma once

class netList;
class netListStore;

// A layout and a netlist of one circuit say some things in different ways: which cells are devices, what global nodes
// join, which pins are open, what an element of SPICE is. Makes both say them in one way; they are copies. Returns the
// models that nothing tells the kind of: their devices can't be compared by it.
QStringList makeComparable(netList* drawn, netList* wanted, netListStore& netlists);
