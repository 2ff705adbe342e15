#pragma once

#include "netlist/comparison/joinedValue.h"
#include "netlist/files/spiceValue.h"

#include <cmath>

// A value of a device, also as a number. A text that is none reads as 0, which tells nothing about it.
struct comparedValue {
    explicit comparedValue(const QString& text) : text(text) {
        number = text.toDouble(&isPlain);
        if (!isPlain) number = numberIn(text, false).value_or(0);
    }
    // Whether they are one value for a comparison: the same text, or numbers that differ by a small share.
    bool agreesWith(const comparedValue& other, double mostError = joinedValue::typedError) const {
        if (number != other.number)
            return std::abs(other.number - number) < std::abs(number + other.number) / 2 * mostError;
        return number != 0 || text == other.text || (isPlain && other.isPlain);
    }
    QString text;
    double number;
    bool isPlain;
};
