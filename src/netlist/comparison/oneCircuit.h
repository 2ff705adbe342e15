#pragma once

class netList;

// A wide transistor may be drawn as several gates beside each other, a resistor as strips in a row, a capacitor as
// plates side by side. Leaves one device for all that are electrically one, with the value that they come to and a name
// that the other circuit has, too. Returns how many are gone.
//
// So may a row of gates be several ones beside each other: with the same ends, gates and lengths, and widths in the
// same ratio, nothing flows between the inner nodes of two rows.
int joinDevices(netList* circuit, const netList& other);
