#pragma once

class netList;

// A wide transistor may be drawn as several gates beside each other, and so may a row of them: with the same ends,
// gates and lengths, and widths in the same ratio, nothing flows between the inner nodes of two rows. Leaves one device
// for all that are electrically one, with the sum of their widths and a name that the other circuit has, too. Returns
// how many are gone.
int joinTransistors(netList* circuit, const netList& other);
