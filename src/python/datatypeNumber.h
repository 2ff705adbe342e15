#pragma once

// What scripts pass as the datatype of a shape: see datatypeNumber.sip.
struct datatypeNumber {
    int number;
    operator int() const { return number; }
};
