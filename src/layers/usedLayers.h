#pragma once

class QBitArray;

// Brings layers into use, and out of it all that aren't among the others either.
void useOnly(const QBitArray& own, const QBitArray& others);
