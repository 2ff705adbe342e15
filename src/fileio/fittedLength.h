#pragma once

class errorreport;

void reportOutOfRange(errorreport* report);

// A length of a file, given in database units, as a coordinate. One that is too large ends at the border of the
// coordinates, and is reported as a loss.
int fittedLength(double units, errorreport* report);
