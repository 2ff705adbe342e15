#pragma once

class QBitArray;

// Brings these layers into use. In the design at hand, all others are out of it.
void useOnly(const QBitArray& used);
