#pragma once

class netList;
class netListDevice;

// The elements of a SPICE file keep their letter in front of what stands behind the nodes: "R 10k". Their pins have a
// place, but no name.
bool isSpiceElement(const netListDevice& device);

// Gives elements the pins and the component of the drawn devices that would be written as such elements. Without them,
// a netlist of resistors can't be compared with a layout of resistors.
void nameSpiceElements(netList* reference, const netList& layout);
