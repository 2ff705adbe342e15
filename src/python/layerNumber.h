#pragma once

// What scripts pass as the layer of shapes: see layerNumber.sip.
struct layerNumber {
    int number;
    operator int() const { return number; }
};

// The same where a negative number stands for no layer.
struct layerOrNone : layerNumber {};
