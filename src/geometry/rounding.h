#pragma once

#include <cmath>
#include <cstdint>
#include <limits>

// The three ways from a real number to a coordinate. Files, placements and the screen each rely on their own, so they
// are not interchangeable. All of them saturate at the ends of 32 bits; a number that is none (NaN) gives 0.

inline int saturate(double whole) {
    if (!(whole == whole)) return 0;
    if (whole >= std::numeric_limits<int>::max()) return std::numeric_limits<int>::max();
    if (whole <= std::numeric_limits<int>::min()) return std::numeric_limits<int>::min();
    return static_cast<int>(whole);
}

inline int saturate(std::int64_t whole) {
    if (whole > std::numeric_limits<int>::max()) return std::numeric_limits<int>::max();
    if (whole < std::numeric_limits<int>::min()) return std::numeric_limits<int>::min();
    return static_cast<int>(whole);
}

inline int saturatedSum(int a, int b) { return saturate(std::int64_t(a) + b); }

// To the nearest integer, halves toward plus infinity: mapped and scaled points.
inline int roundUp(double value) { return saturate(std::floor(value + 0.5)); }

// To the nearest integer, halves away from zero: lengths and everything that a user enters. element::runden is this
// one.
inline int roundAway(double value) { return saturate(std::round(value)); }

// Toward zero: screen positions.
inline int truncate(double value) { return saturate(std::trunc(value)); }
