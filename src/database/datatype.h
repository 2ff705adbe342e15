#pragma once

// Datatypes have 16 bits: numbers from 32768 on are stored, and read back, as negative ones.
inline bool isDatatype(int number) { return number == short(number) || number == (number & 0xffff); }
