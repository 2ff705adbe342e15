#pragma once

class reference;

// What the hash of a reference and that of an array share: the cell's name, the angle and the magnification. Equal
// placements give equal values.
unsigned int placementHash(const reference& r, unsigned int start);
