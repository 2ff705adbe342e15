#pragma once

#include "netlist/files/spiceValue.h"

#include <cmath>

// A value of a device as a number. A text that is none reads as 0, which tells nothing about it.
struct comparedValue {
    explicit comparedValue(const QString& text) {
        number = text.toDouble(&isPlain);
        if (!isPlain) number = numberIn(text, false).value_or(0);
    }
    bool isCloseTo(const comparedValue& other) const {  // within a thousandth
        return number == other.number || std::abs(other.number - number) < std::abs(number + other.number) * 0.5 / 1000;
    }
    double number;
    bool isPlain;
};
