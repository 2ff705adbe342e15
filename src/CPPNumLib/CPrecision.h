/*
 * Gives the limits of double as compile-time constants.
 */
#pragma once

#include <limits>
#include <numbers>

// The machine constants of double arithmetic.
class CPrecision {
 public:
    static constexpr double getEps() { return std::numeric_limits<double>::epsilon(); }
    static constexpr double getEpsQuad() { return getEps() * getEps(); }
    // Exact, as epsilon is 2^-52.
    static constexpr double getEpsRoot() { return 0x1p-26; }
    // The largest double with a finite square: the next one, 2^512, squares to 2^1024, which
    // overflows.
    static constexpr double getMaxRoot() { return 0x1.fffffffffffffp+511; }
    static constexpr int getBasis() { return std::numeric_limits<double>::radix; }
    static constexpr int getDigits() { return std::numeric_limits<double>::digits; }
    static constexpr double getPi() { return std::numbers::pi; }
};
